/*
 * Draws four towns, from a ring of stakes to a golden double wall, each whole and in ruins. Every
 * town is a function that takes the ruined flag and returns the drawing function, and the loop at
 * the end registers both states. The last three share one wall builder and differ in what they put
 * inside it and in front of it. Strings joined later are painted on top, so each expression runs
 * from back to front, and heights above the ground are negative y.
 */
import { across, at, dark, down, fill, flat, formed, glow, light, line, many, oval, rect, stamp } from '../kit/landscape/canvas';
import { brick } from '../kit/landscape/ground';
import { cottage, pagoda, roof } from '../kit/landscape/houses';
import { tree } from '../kit/landscape/plants';
import { P } from '../kit/style';
import { album } from './album';
import { banner, breach, house, patch, rag, rubble, smoke, stakes, watchtower, wreck } from './ruins';
import { poly } from './strokes';

export const cities = album();
const { picture } = cities;

/**
 * The outer call only fixes the state; the drawing waits for the inner one. That is also why this
 * can use hayrick, a const that is set further down: by the time the inner function runs, the
 * module has loaded.
 */
const stockade = (gone: boolean) => () => {
  // The angles are radians with y pointing down, so 3.2 to 6.2 is the far half of the ring, in
  // darker wood and painted before the huts. The near half comes after them in two runs that stop
  // at 1.3 and 1.84, on either side of a quarter turn, which leaves room for the gate. The tests
  // for a gap can be true only in the ruined state.
  const wood = gone ? '#5c4a3f' : '#a8754a',
    straw = '#d8b060',
    ring = stakes(3.2, 6.2, 40, dark(wood, 0.22), a => gone && a > 4 && a < 4.7);
  return (
    at(180, 256, 1, '') +
    patch(gone ? '#857560' : '#a8a86c', gone) +
    (gone ? smoke(120, 150, 0.9) : '') +
    at(
      180,
      258,
      1,
      ring +
        fill(flat(0, -38, 136, 30), gone ? '#6e5f50' : '#c9ae78') +
        (gone
          ? wreck(58, -40, 1) + at(-66, -38, 1, `<g transform="rotate(-18)">${watchtower(0, 0, 0.8, wood)}</g>`) + rag(8, -36, 0.36)
          : cottage(66, -44, 78, 34, { tile: straw, c: '#e6cfa0', rise: 0.42 }) +
            cottage(8, -56, 58, 26, { tile: straw, c: '#dcc294', rise: 0.42 }) +
            watchtower(-66, -40, 1, wood) +
            banner(-66, -216, 0.17) +
            roof(-66, -190, 78, 30, straw, light(straw, 0.3), 0.2) +
            hayrick(112, -34, 0.32)) +
        stakes(0.02, 1.3, 50, wood, a => gone && a > 0.5 && a < 0.95) +
        stakes(1.84, 3.12, 50, wood, a => gone && a > 2.3 && a < 2.55) +
        (gone
          ? line('M-36,0V-60M34,0L46,-54', wood, 11, 'stroke-linecap="round"') +
            line('M-44,-58L30,-8', light(wood, 0.1), 9, 'stroke-linecap="round"') +
            rubble(
              [
                [-70, 14, 26],
                [86, 10, 32],
              ],
              '#6d625a',
            )
          : rect(-32, -50, 30, 50, dark(wood, 0.3)) +
            rect(2, -50, 30, 50, dark(wood, 0.3)) +
            line('M-24,-50V0M-14,-50V0M10,-50V0M22,-50V0', dark(wood, 0.5), 2.5) +
            line('M-30,-34H-4M4,-34H30M-30,-14H-4M4,-14H30', '#5a4a44', 4) +
            line('M-37,2V-78M37,2V-78', light(wood, 0.05), 12, 'stroke-linecap="round"') +
            line('M-52,-66H52', light(wood, 0.2), 10, 'stroke-linecap="round"') +
            rect(-24, -84, 48, 18, '#8f2b1b', `stroke="${P.gold}" stroke-width="2.5"`) +
            banner(-37, -74, 0.26, P.vermilion, -1) +
            banner(37, -74, 0.26)),
    )
  );
};
/**
 * The foot lies at y 0 and the middle at x 0, so x and y say where it stands and scaling doesn't
 * lift it off the ground. At k 0.32 it reaches about 26 units to each side.
 */
export const hayrick = (x: number, y: number, k: number) =>
  stamp(
    formed(
      9,
      () =>
        fill('M-80,0C-84,-40 -50,-84 0,-88C52,-84 84,-40 80,0Z', down('#f0cf80', '#b98a3c')) +
        line('M-56,-8L-30,-60M-24,-6L-8,-74M10,-6L8,-78M40,-8L24,-64M64,-10L48,-42', '#a3742c', 4, 'opacity=".6"'),
    ),
    x,
    y,
    k,
  );

// a wall seen from the front and a little from above: its back, its sides, what stands within, its face
const walled = (
  w: number,
  h: number,
  depth: number,
  c: string,
  { brickwork = '', inside = '', face = '', gone = false, batter = 6, gate = 30 } = {},
) => {
  // The back wall is drawn at 0.78 of the front for distance: w 142 and h 66 give 110.8 and 51.5.
  // The battlements are a thick dashed line whose dashes follow the width, here 11 on and 7 off.
  const b = w * 0.78,
    up = h * 0.78,
    merlon = `stroke-dasharray="${Math.round(w * 0.075)} ${Math.round(w * 0.05)}"`;
  // The back reaches depth + up above the ground, since it stands depth higher on the picture and
  // is up tall. The side strips join the front's upper corners to the back's, so they depend on
  // the same four numbers.
  const floor = fill(poly([-w, 0], [w, 0], [b, -depth], [-b, -depth]), dark(c, 0.5)),
    back = line(`M${-b},${-depth - up - 4}H${b}`, dark(c, 0.2), 9, merlon) + rect(-b, -depth - up, 2 * b, up, dark(c, 0.3)),
    sides = fill(
      [-1, 1].map(s => poly([s * w, -h], [s * (w - 15), -h], [s * (b - 8), -depth - up], [s * b, -depth - up])).join(''),
      light(c, 0.32),
    );
  // The face is wider at the foot by batter. With brickwork the same outline is filled a second
  // time with the pattern; without it three wavy seams are drawn. A gate of 0 leaves the opening
  // out. Otherwise its frame reaches 2.1 * gate + 5 high, 68 for a gate of 30, which should stay
  // near or below h. The studs on the doors are dashes of almost no length whose round caps turn
  // them into dots.
  const front =
    fill(poly([-w - batter, 0], [-w, -h], [w, -h], [w + batter, 0]), down(light(c, 0.22), dark(c, 0.3))) +
    (brickwork
      ? fill(poly([-w - batter, 0], [-w, -h], [w, -h], [w + batter, 0]), brickwork)
      : line(
          many(3, i => `M${-w - 3},${-h * (0.28 + i * 0.24)}q${w * 0.5},5 ${w},0t${w + 4},0`),
          dark(c, 0.35),
          2,
          'opacity=".45"',
        )) +
    line(`M${-w},${-h - 5}H${w}`, c, 13, merlon) +
    line(`M${-w},${-h}H${w}`, light(c, 0.45), 5) +
    (gate
      ? fill(`M${-gate - 7},0V${-gate * 1.1}A${gate + 7},${gate + 5} 0 0 1 ${gate + 7},${-gate * 1.1}V0Z`, light(c, 0.35)) +
        fill(`M${-gate},0V${-gate * 1.1}A${gate},${gate - 2} 0 0 1 ${gate},${-gate * 1.1}V0Z`, gone ? '#1f1816' : '#6a2f1e') +
        (gone
          ? line(
              `M${-gate + 4},-4L${gate * 0.5},${-gate * 1.3}M${-gate * 0.2},-2L${gate - 4},${-gate}`,
              '#5c4032',
              6,
              'stroke-linecap="round"',
            )
          : line(`M0,0V${-gate * 2}`, '#2c1710', 3) +
            line(
              many(3, i => `M${-gate + 6},${-8 - i * gate * 0.44}H-4M6,${-8 - i * gate * 0.44}H${gate - 4}`),
              P.gold,
              4.5,
              'stroke-dasharray=".1 8" stroke-linecap="round"',
            ))
      : '');
  // What stands inside comes after the back and before the front, so the front wall hides its
  // foot; face comes last and may overlap the wall. In ruins the side strips give way to the bare
  // floor, and back and front are broken separately, each with its own half width and height.
  return (gone ? floor + breach(b, depth + up, back, -1) : back + sides) + inside + (gone ? breach(w, h, front) : front) + face;
};

const earthen = (gone: boolean) => () => {
  const c = gone ? '#8d7058' : '#cf9f63',
    o = { tile: '#b98a4e', c: '#e9d2a6', rise: 0.36 };
  // The corner blocks at -142 and 142 repeat the half width given to walled and cover the ends of
  // the wall, so these numbers have to change together.
  return (
    patch(gone ? '#85735e' : '#b3a468', gone) +
    (gone ? smoke(236, 150, 1) + smoke(110, 170, 0.6) : '') +
    at(
      180,
      256,
      1,
      walled(142, 66, 52, c, {
        gone,
        gate: 27,
        inside: gone
          ? wreck(-78, -60, 0.9) + wreck(70, -66, 1)
          : tree(-112, -62, 0.42, '#7a9a58', 2) +
            cottage(-66, -62, 66, 34, o) +
            cottage(70, -66, 72, 36, o) +
            tree(120, -58, 0.36, '#86a35c', 3) +
            cottage(104, -40, 54, 40, o),
        face: gone
          ? rag(-36, -56, 0.36, -1) +
            rubble(
              [
                [-84, 10, 44],
                [-60, 18, 28],
                [80, 12, 50],
                [112, 14, 26],
              ],
              '#a3805f',
            )
          : house(0, -68, 96, 30, { tile: '#8a6238', post: '#8a4a2c', rise: 0.3 }) +
            [-142, 142]
              .map(
                x =>
                  rect(x - 16, -84, 32, 84, across(light(c, 0.3), dark(c, 0.25))) +
                  line(`M${x - 16},-88H${x + 16}`, c, 10, 'stroke-dasharray="8 4"'),
              )
              .join('') +
            banner(-142, -84, 0.3, '#2f7f6c') +
            banner(142, -84, 0.3, '#2f7f6c', -1),
      }),
    )
  );
};

/**
 * The options take their type from house's fifth parameter, so they follow any change there. They
 * are spread after the defaults, so a caller can override bays, rise or over. A ruined tower gets
 * no roof, and o is then not read at all.
 */
const bastion = (x: number, c: string, gone: boolean, o: Parameters<typeof house>[4] = {}) =>
  at(
    x,
    4,
    1,
    rect(-27, -122, 54, 122, across(light(c, 0.28), `${c} .5`, dark(c, 0.3))) +
      rect(-27, -122, 54, 122, brick('#2c2a28', 22, 11)) +
      rect(-31, -128, 62, 9, light(c, 0.4)) +
      fill('M-5,-76h10v20h-10Z', '#2c2a28') +
      (gone ? '' : house(0, -126, 48, 22, { bays: 3, rise: 0.36, over: 1.5, ...o })),
  );
const fortress = (gone: boolean) => () => {
  const c = gone ? '#6f6a66' : '#a3a698',
    o = { tile: '#2f5f6c' };
  // In ruins the left tower is broken where it stands, while the right one is drawn at 0, broken
  // there and then moved to 132, so its break is measured from its own middle. The whole towers
  // share the roof options of the halls.
  return (
    patch(gone ? '#77706a' : '#8fa070', gone) +
    (gone ? smoke(96, 140, 0.9) + smoke(250, 150, 0.75) : '') +
    at(
      180,
      254,
      1,
      walled(136, 76, 50, c, {
        gone,
        gate: 30,
        brickwork: brick('#2c2a28', 26, 13),
        inside: gone
          ? wreck(-70, -72, 1) + wreck(44, -84, 1.2)
          : house(-74, -72, 86, 30, o) + house(76, -72, 86, 30, o) + at(0, -96, 0.5, pagoda(0, 0, 190, 2, { ...o, bays: 5, spire: 1 })),
        face: gone
          ? breach(150, 118, bastion(-132, c, gone)) +
            at(132, 0, 1, breach(60, 130, bastion(0, c, gone), -1)) +
            rag(-130, -84, 0.44) +
            rubble(
              [
                [-92, 14, 52],
                [-54, 18, 30],
                [70, 14, 58],
                [108, 20, 34],
                [20, 18, 22],
              ],
              '#85807a',
            )
          : [-132, 132].map(x => bastion(x, c, gone, o)).join('') +
            house(0, -80, 100, 28, o) +
            banner(-84, -78, 0.34) +
            banner(84, -78, 0.34, P.vermilion, -1),
      }),
    )
  );
};

const golden = (gone: boolean) => () => {
  const c = gone ? '#8a7c6c' : '#efdcae',
    o = { tile: '#dd9f26', post: '#b8402a' },
    bricks = brick(gone ? '#2c2622' : '#a8782c', 24, 12);
  // A complete inner town, passed on as the inside of the outer one. Scaled by 0.74, its foot is
  // about 107 units to each side, within the outer back wall's 117. Its wall runs from y -50 to
  // about -96, and the outer front is 48 high, so its battlements cover the inner foot and the
  // rest rises above them.
  const inner = at(
    0,
    -50,
    0.74,
    walled(138, 62, 40, gone ? c : '#f6e6bc', {
      gone,
      gate: 24,
      brickwork: bricks,
      inside: gone
        ? wreck(-70, -60, 1.1) + wreck(60, -64, 1.3)
        : house(-94, -62, 88, 34, o) + house(94, -62, 88, 34, o) + at(0, -66, 0.6, pagoda(0, 0, 214, 3, { ...o, bays: 5, spire: 1 })),
    }),
  );
  // The glow comes first so that it lies behind everything, and only the whole town has it.
  // Math.sign(-x) gives 1 on the left and -1 on the right, which mirrors the two banners.
  return (
    (gone ? '' : oval(180, 128, 178, 128, glow('#ffe9a0cc', '#ffd76a66 .5', '#ffd76a00'))) +
    patch(gone ? '#7d7264' : '#c3b878', gone) +
    (gone ? smoke(180, 128, 0.9) + smoke(84, 164, 0.8) + smoke(290, 170, 0.7) : '') +
    at(
      180,
      256,
      1,
      walled(150, 48, 44, c, {
        gone,
        gate: 21,
        brickwork: bricks,
        inside: inner,
        face: gone
          ? rag(60, -40, 0.4) +
            at(-20, -74, 0.8, rag(0, 0, 0.4, -1)) +
            rubble(
              [
                [-112, 12, 40],
                [-70, 18, 50],
                [76, 14, 54],
                [120, 16, 30],
                [-18, 20, 24],
              ],
              '#a3927c',
            ) +
            fill('M40,10l34,-16l10,9l-30,15Z', '#b98a34')
          : house(0, -50, 76, 21, o) +
            [-150, 150]
              .map(
                x =>
                  rect(x - 15, -68, 30, 68, across('#fff6dc', '#c9a45c')) +
                  house(x, -68, 32, 16, { bays: 3, rise: 0.4, over: 1.5, ...o }, 0.3),
              )
              .join('') +
            [-86, 86].map(x => banner(x, -48, 0.28, P.vermilion, Math.sign(-x))).join(''),
      }),
    )
  );
};
// The position in this list makes the number in the label: stockade is city_1 and golden city_4. A
// change of order would put other drawings under the same labels; the ruined states end in _zero.
[stockade, earthen, fortress, golden].forEach((city, i) => {
  picture(`city_${i + 1}`, 360, 300, city(false));
  picture(`city_${i + 1}_zero`, 360, 300, city(true));
});
