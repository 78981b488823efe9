// Pictures of the events: the siege's cities and field, posters, banners, the clan's courtyard, the battlefield of the eight wilds, maps, wheels.
// `pictures[name](prefix)` gives the SVG text, `sizes[name]` its [width, height]; where one stands twice on a page, each takes a prefix of its own.
// `places[name]` lists the points in a picture where cells, markers and buttons belong; `wilds` says what stands where on the battlefield.
import { monsters, mounts, pets } from './creatures.mjs';
import { seal } from './effects.mjs';
import { people, person } from './figures.mjs';
import { blend as mix } from './hand.mjs';
import {
  across,
  afloat,
  alike,
  at,
  bare,
  birds,
  boat,
  brazier,
  brick,
  burst,
  bush,
  cloud,
  cottage,
  crag,
  crate,
  dark,
  def,
  down,
  drift,
  drum,
  fence,
  fill,
  flag,
  flame,
  flat,
  formed,
  garland,
  glints,
  glow,
  grass,
  H,
  hall,
  haze,
  jar,
  lantern,
  lattice,
  light,
  line,
  lotus,
  lump,
  many,
  mist,
  oval,
  pagoda,
  paint,
  pine,
  portal,
  range,
  rect,
  reeds,
  ribbon,
  rnd,
  rock,
  roof,
  sky,
  soft,
  sown,
  stairs,
  stamp,
  standing,
  sun,
  tones,
  tree,
  trimmed,
  W,
  willow,
} from './landscape.mjs';
import { pose } from './rig';
import { cut, P } from './style';

/** @type {Record<string, readonly [width: number, height: number]>} */
export const sizes = {};
/**
 * The prefix keeps the gradients of a picture apart from another's on the same page.
 * @type {Record<string, (prefix?: string) => string>}
 */
export const pictures = {};
/**
 * The size is on record as soon as the module loads, while the drawing runs only when
 * `pictures[label]` is called, so a draw function may use helpers declared further down. The
 * number handed to `paint` comes from the label and not from the prefix: two copies under
 * different prefixes get the same one, and renaming a picture changes it.
 */
const picture = (label, width, height, draw) => {
  sizes[label] = [width, height];
  // For a label 'ab' this gives (7 * 31 + 97) * 31 + 98 = 9832. The remainder is taken once at the
  // end, so a long label passes 2 ** 53 on the way and is rounded, but in the same way on each
  // run.
  const first = [...label].reduce((n, c) => n * 31 + c.charCodeAt(0), 7) % 99991;
  pictures[label] = (prefix = label) => trimmed(paint(prefix, first, width, height, draw));
};
/**
 * `def` takes markup with @ in place of its id and gives back the id to refer to. The path is read
 * in the coordinates of the place where the group ends up, so a clipped body inside `at` needs a
 * path in those local coordinates too.
 */
const clipped = (d, body) => `<g clip-path="url(#${def(`<clipPath id="@"><path d="${d}"/></clipPath>`)})">${body}</g>`;
/**
 * Points are rounded to whole units, [0.4, 1.6] becomes 0,2, so this suits large shapes; a detail
 * smaller than one unit would collapse.
 */
const poly = (...points) => `M${points.map(p => p.map(Math.round)).join('L')}Z`;
// somebody from the sets of figures and creatures, feet on (x, y)
const actor = (rig, x, y, k, animation = 'stand', t = 0.2) => at(x, y, k, pose(rig, animation, t));

// ---- The siege: four cities on their own patch of ground, each also in ruins
const burnt = c => mix(c, '#453c3a', 0.5);
/**
 * (x, y) is the foot of the column, where the fire glows. Five lumps climb from there, each one
 * larger, paler and thinner than the one before: their opacity falls from 1 in steps of 0.17 to
 * 0.32, and the last has its middle 96 * k above the foot.
 */
const smoke = (x, y, k, c = '#5a5252', o = 0.7) =>
  `${oval(x, y + 14 * k, 46 * k, 30 * k, glow('#ff9a4acc', '#ff7a3a00'))}<g opacity="${o}">${[
    [0, 0, 13],
    [5, -17, 18],
    [-4, -38, 24],
    [9, -64, 31],
    [0, -96, 38],
  ]
    .map(
      ([a, b, r], i) =>
        `<g opacity="${1 - i * 0.17}">${lump(Math.round(x + a * k), Math.round(y + b * k), r * k, r * k * 0.72, light(c, i * 0.09))}</g>`,
    )
    .join('')}</g>`;
// a small house: a large one further away, so that its details shrink too
const house = (x, y, w, h, o = {}, k = 0.42) => at(x, y, k, hall(0, 0, w / k, h / k, { base: 8, ...o }));
/**
 * The specks fill a box that stands on y: x - w to x + w across and y - h to y in height. All go
 * into one path, so they share a colour and cost a single element.
 */
const embers = (n, x, y, w, h) =>
  fill(
    many(n, () => {
      const q = rnd(1, 2.4);
      return flat(Math.round(x + rnd(-w, w)), Math.round(y - rnd(0, h)), q, q);
    }),
    '#ffb45c',
  );
/**
 * The ground of a city, made for a picture 360 wide. Its outline is painted twice, first 8 lower
 * in a darker colour and then in place, and the strip of the first that still shows becomes the
 * edge of the soil. The lower one has to come first or it would cover the top.
 */
const patch = (c, gone) =>
  oval(180, 262, 176, 30, '#1d2a26', 'opacity=".22"') +
  alike([8, 0], low => {
    // Fourteen points around an ellipse of 168 by 31, each moved in or out by up to 5 percent. The
    // farthest lies 168 * 1.05 = 176.4 from the middle at 180, so the points keep within the 360
    // of the picture.
    const p = Array.from({ length: 14 }, (_, i) => {
      const a = (i / 14) * 6.283,
        k = rnd(0.95, 1.05);
      return [180 + Math.cos(a) * 168 * k, 250 + low + Math.sin(a) * 31 * k];
    });
    // The first point is repeated at the end to bring the curve back to where it began. `low` is 8
    // or 0 and so also tells the edge from the top.
    return fill(soft([...p, p[0]], 1), low ? dark(c, 0.4) : down(light(c, 0.25), c));
  }).join('') +
  (gone
    ? embers(16, 180, 272, 130, 30)
    : fill(flat(90, 262, 30, 4) + flat(250, 266, 40, 5) + flat(170, 272, 26, 3), light(c, 0.5), 'opacity=".45"'));
// a wall that has been breached: what is left of w x h
const breach = (w, h, body, way = 1) =>
  clipped(
    `M${[
      [-1.2, 0.2],
      [-1.2, -1.5],
      [-0.9, -1.5],
      [-0.88, -0.86],
      [-0.78, -0.84],
      [-0.76, -0.6],
      [-0.66, -0.58],
      [-0.64, -0.32],
      [-0.54, -0.3],
      [-0.5, -0.14],
      [-0.38, -0.16],
      [-0.36, -0.42],
      [-0.28, -0.44],
      [-0.26, -0.72],
      [-0.18, -0.74],
      [-0.16, -1.5],
      [0.3, -1.5],
      [0.32, -0.8],
      [0.42, -0.78],
      [0.44, -0.52],
      [0.54, -0.5],
      [0.58, -0.34],
      [0.66, -0.36],
      [0.68, -0.66],
      [0.78, -0.68],
      [0.8, -0.9],
      [0.88, -0.92],
      [0.9, -1.5],
      [1.2, -1.5],
      [1.2, 0.2],
    ]
      .map(([a, b]) => [Math.round(a * w * way), Math.round(b * h)])
      .join('L')}Z`,
    body,
  );
/**
 * Entries are [x, y, width]; the height follows as 0.56 of the width, so 50 wide gives 28 high.
 * The shape comes from the position in the list, in turns of three, which means that reordering a
 * list changes the stones.
 */
const rubble = (list, c) => list.map(([x, y, w], i) => rock(x, y, w, w * 0.56, c, (i % 3) + 1)).join('');
// what fire leaves of a house: posts, a beam, half a roof on the ground
const wreck = (x, y, k, c = '#4a3a34') =>
  at(
    x,
    y,
    k,
    line('M-34,2V-44M-12,2V-56M14,2V-34M36,2V-50', c, 7, 'stroke-linecap="round"') +
      line('M-40,-40L-6,-56M10,-32L42,-48', light(c, 0.12), 6, 'stroke-linecap="round"') +
      fill('M-50,4L-30,-22L8,-30L26,-8L44,4Z', dark(c, 0.15)) +
      line('M-40,2L-20,-20M-26,2L-6,-24M-10,2L8,-26M8,2L20,-12', dark(c, 0.5), 2.4),
  );
/**
 * The colour comes before `way`, so a caller that mirrors a banner passes the usual vermilion by
 * hand.
 */
const banner = (x, y, k, c = P.vermilion, way = 1) => flag(x, y, k, c, '', way);
const rag = (x, y, k, way = 1) =>
  at(
    x,
    y,
    [k * way, k],
    `<g transform="rotate(14)">${line('M0,0V-190', '#3d2d24', 7)}${fill('M4,-186q22,-8 44,0l8,10l-14,18l10,16l-20,12l6,22l-18,-8l-16,14Z', burnt(P.vermilion))}</g>`,
  );

/**
 * The foot of the stake is at 0, 0 and its point rises 9 above `h`: a stake of 40 ends at -49. It
 * is 12 wide, shaded from left to right to look round.
 */
const stake = (h, c) => fill(`M-6,0V${-h}L0,${-h - 9}L6,${-h}V0Z`, across(light(c, 0.3), `${c} .5`, dark(c, 0.35)));
/**
 * Sets stakes along part of an ellipse of 148 by 38 around (0, -40), about 25 to each radian, so
 * the stretch from 3.2 to 6.2 gets 75. `lost` says at which angles the palisade is broken.
 */
const stakes = (from, to, h, c, /** @type {(angle: number) => boolean} */ lost = () => false) =>
  many(Math.round((to - from) * 25), (i, t) => {
    // Since y grows downwards, angles from 0 to pi lie on the near side and those from pi to 2 pi
    // on the far side. The heights run through h plus 0, 4, 8, 2, 6 and start again, which looks
    // uneven without using up random numbers.
    const a = from + (to - from) * t,
      x = Math.round(Math.cos(a) * 148),
      y = Math.round(Math.sin(a) * 38 - 40),
      tall = h + ((i * 7) % 5) * 2;
    // Where the palisade is broken two stakes out of three are gone, and the third is a stump 12
    // high that leans to one side or the other.
    return lost(a) ? (i % 3 ? '' : stamp(stake(12, c), x, y, 1, i % 2 ? 12 : -16)) : stamp(stake(tall, c), x, y);
  });
/**
 * The posts end at -156 without a roof of their own. The stockade sets its tower at y -40, which
 * puts the tips at -196, and lays a roof at -190 across them, so tower and roof have to be moved
 * together.
 */
const watchtower = (x, y, k, wood) =>
  at(
    x,
    y,
    k,
    line('M-26,0L-18,-104M26,0L18,-104M-24,-20L20,-60M24,-20L-20,-60M-20,-62L18,-98M20,-62L-18,-98', wood, 6, 'stroke-linecap="round"') +
      rect(-32, -108, 64, 8, dark(wood, 0.2)) +
      line('M-28,-126H28M-28,-108V-136M-10,-108V-126M10,-108V-126M28,-108V-136', light(wood, 0.2), 5) +
      line('M-24,-108V-156M24,-108V-156', wood, 5),
  );
/**
 * Takes the state of the city first and gives back the function that `picture` runs later. The
 * same curried form serves the other three cities, so one function holds both the whole city and
 * its ruins.
 */
const stockade = gone => () => {
  // `ring` is the far half of the palisade. In the ruins it is broken between the angles 4 and
  // 4.7, roughly from x -97 to -2.
  const wood = gone ? '#5c4a3f' : '#a8754a',
    straw = '#d8b060',
    ring = stakes(3.2, 6.2, 40, dark(wood, 0.22), a => gone && a > 4 && a < 4.7);
  // The order makes the depth: far stakes, floor, houses, then the near stakes and the gate over
  // them. The near stakes leave out the angles from 1.3 to 1.84, about 39 to each side of the
  // middle, and the gate posts at -37 and 37 fill that gap. A wider gate needs other angles.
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
 * Stands on the middle of its foot, which is 160 wide at a scale of 1, with the top 88 above. At
 * the 0.32 of the stockade that makes about 51 by 28.
 */
const hayrick = (x, y, k) =>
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
const walled = (w, h, depth, c, { brickwork = '', inside = '', face = '', gone = false, batter = 6, gate = 30 } = {}) => {
  // `w` is half the width of the near wall. The far wall is drawn at 0.78 of the size and `depth`
  // higher up, which gives the view from above: w 142 and h 66 make a far wall of about 111 and
  // 51. The battlements are dashes in proportion to the width, here 11 long with gaps of 7.
  // `inside` and `face` are finished drawings in the same coordinates, with the foot of the near
  // wall at y 0.
  const b = w * 0.78,
    up = h * 0.78,
    merlon = _y => `stroke-dasharray="${Math.round(w * 0.075)} ${Math.round(w * 0.05)}"`;
  // `floor` is used for ruins alone, where it shows through the holes. The side walls join the top
  // corners of the near wall to those of the far one, and one formula with s as -1 and 1 makes
  // both.
  const floor = fill(poly([-w, 0], [w, 0], [b, -depth], [-b, -depth]), dark(c, 0.5)),
    back = line(`M${-b},${-depth - up - 4}H${b}`, dark(c, 0.2), 9, merlon()) + rect(-b, -depth - up, 2 * b, up, dark(c, 0.3)),
    sides = fill(
      [-1, 1].map(s => poly([s * w, -h], [s * (w - 15), -h], [s * (b - 8), -depth - up], [s * b, -depth - up])).join(''),
      light(c, 0.32),
    );
  // The near wall widens by `batter` at its foot. `brickwork` is a paint laid over the same shape;
  // without it three faint courses are drawn instead. `gate` is half the width of the opening and
  // 0 leaves the wall closed: with 30 the arch springs at 33 and its top is at 33 + 28 = 61,
  // inside a frame 7 wider on each side.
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
    line(`M${-w},${-h - 5}H${w}`, c, 13, merlon()) +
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
  // What stands within goes between the far wall and the near one, so the near wall hides its
  // foot, and `face` comes last and is never clipped. In ruins the side walls are left out. Both
  // walls are cut by the same jagged outline, but the far one takes it mirrored, so that the holes
  // do not lie right behind each other.
  return (gone ? floor + breach(b, depth + up, back, -1) : back + sides) + inside + (gone ? breach(w, h, front) : front) + face;
};

/**
 * The houses within have their feet between -40 and -66, no higher than the crown of the near wall
 * at 66, which therefore covers them. A lower wall would show where they end.
 */
const earthen = gone => () => {
  const c = gone ? '#8d7058' : '#cf9f63',
    o = { tile: '#b98a4e', c: '#e9d2a6', rise: 0.36 };
  // Smoke is painted before the walls and so rises from behind them. The house above the gate and
  // the two corner towers belong to `face`, because they have to cover the crown and the ends of
  // the near wall.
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
 * The tower stands 4 lower than the foot of the wall and so seems to come forward from it. The
 * roofed house on top is drawn only while the city stands, which is why the ruins can leave out
 * `o`.
 */
const bastion = (x, c, gone, o) =>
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
/**
 * The two ruined towers break in different ways from one outline. The left one is cut by an
 * outline 150 to each side of the city's middle and keeps its outer part; the right one by a
 * mirrored outline of 60 around itself. Change the place of the left tower and it meets another
 * part of the jagged edge.
 */
const fortress = gone => () => {
  const c = gone ? '#6f6a66' : '#a3a698',
    o = { tile: '#2f5f6c' };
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

/**
 * Two rings of wall, one within the other: a complete inner city is built first and handed to the
 * outer wall as what stands inside it.
 */
const golden = gone => () => {
  const c = gone ? '#8a7c6c' : '#efdcae',
    o = { tile: '#dd9f26', post: '#b8402a' },
    bricks = brick(gone ? '#2c2622' : '#a8782c', 24, 12);
  // The inner city is shrunk to 0.74 and raised by 50. The outer wall is 48 high, so the inner
  // foot comes out just behind its crown and the whole inner face can be seen. Raise the outer
  // wall and this lift has to grow with it.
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
  // The golden halo comes before the ground and belongs to the standing city alone; the ruins get
  // three columns of smoke in its stead, again behind the walls.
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
// The position in this list makes the name: stockade is `city_1` and golden `city_4`. A city put
// in anywhere but at the end renames those after it.
[stockade, earthen, fortress, golden].forEach((city, i) => {
  picture(`city_${i + 1}`, 360, 300, city(false));
  picture(`city_${i + 1}_zero`, 360, 300, city(true));
});

/**
 * (x, y) is the upper rim of the lantern and not a foot: the paper hangs 62 below it and the
 * tassel ends at 80, both times k. The glow lies outside the stamp, so it scales its own numbers
 * by k.
 */
const paperLight = (x, y, k) =>
  oval(x, y + 30 * k, 96 * k, 96 * k, glow('#fff3c8aa', '#cfe9ff00')) +
  stamp(
    fill('M-24,0H24L30,62H-30Z', down('#fff9dc', '#f6c878')) +
      line('M-24,0H24L30,62H-30ZM-8,0L-10,62M8,0L10,62', '#8a6a44', 3) +
      rect(-14, -6, 28, 6, '#6a4528') +
      line('M0,62V80', '#c9472f', 4),
    x,
    y,
    k,
  );
/**
 * (x, y) is the point where the four corners' lines cross. The string reaches 200 * k below it and
 * is painted first, so it starts behind the cloth.
 */
const kite = (x, y, k, c) =>
  at(
    x,
    y,
    k,
    line('M0,20C-30,90 30,130 -10,200', '#ffffff', 2, 'opacity=".7"') +
      fill('M0,-44L36,0L0,40L-36,0Z', c) +
      fill('M0,-44L36,0L0,0Z', light(c, 0.4)) +
      fill('M-36,0L0,0L0,40Z', dark(c, 0.2)) +
      oval(0, -4, 9, 9, '#ffe9ae') +
      line('M0,40q-14,18 0,34t0,34', c, 5, 'stroke-linecap="round"'),
  );
/**
 * Runs across the full width of the picture, from y - 54 at the battlements to y + 10. The trial
 * banner paints its ground after it, which covers that lowest strip.
 */
const wallLine = (y, c) =>
  line(`M0,${y - 46}H${W}`, c, 16, 'stroke-dasharray="22 12"') +
  rect(0, y - 40, W, 50, down(light(c, 0.15), dark(c, 0.25))) +
  rect(0, y - 40, W, 50, brick('#2c211c', 30, 14));

// ---- Small pictures in the manner of things: 44 to each side of the middle, lit from the upper left, a dark line around all of them
const solid = (d, c, marks = '', depth = 3) =>
  fill(d, c) +
  clipped(
    d,
    `${marks}<path d="${d}" fill="${down('#fff6dc77', '#fff6dc00 .55', '#fff6dc00')}" stroke="${dark(c, 0.75)}" stroke-opacity=".4" stroke-width="${depth * 2}" transform="translate(${-depth * 0.6} ${-depth * 0.8})"/>`,
  );
/**
 * The body is stamped twice around the middle of a picture of 112. The first copy, 1 lower,
 * carries a stroke of 4.6, of which the outer half remains visible around the second copy and
 * makes the dark outline. Parts that bring a stroke of their own keep it and get no outline this
 * way.
 */
const thing = body =>
  stamp(body, 56, 57, 1, 0, 'stroke="#23101c" stroke-width="4.6" stroke-linejoin="round" opacity=".55"') + stamp(body, 56, 56);
const rods = (d, c, w) => line(d, '#23101c', w + 3.4, 'stroke-linecap="round" opacity=".5"') + line(d, c, w, 'stroke-linecap="round"');
// Drawn upright and then turned by 38 degrees as a whole. The tip at -58 would be out of bounds
// upright, but after the turn and the small shift it lies at about (35, -43), within the 44
// allowed to each side. Parts that come later lie on top.
picture('siege_crossbow', 112, 112, () =>
  thing(
    `<g transform="translate(-1 3) rotate(38)">${
      rods('M-37,-3L0,24L37,-3', '#fdf0d2', 2) +
      solid('M-8,-26H8L7,42H-7Z', '#b97c42', line('M0,-26V42', '#7a4726', 2)) +
      solid(
        'M-44,2C-40,-26 -16,-32 0,-30C16,-32 40,-26 44,2L37,1C31,-16 14,-20 0,-18C-14,-20 -31,-16 -37,1Z',
        '#e2472f',
        line('M-30,-16L-24,-24M-15,-18L-12,-31M15,-18L12,-31M30,-16L24,-24', '#f6c548', 4),
      ) +
      solid('M-19,28H19V37H-19Z', '#8a5630', '', 2) +
      solid('M-24,26H-17V39H-24ZM17,26H24V39H17Z', '#f6c548', '', 2) +
      solid('M-2.6,-42H2.6V22H-2.6Z', '#fdf0d2', '', 1) +
      solid('M0,-58L9,-40L0,-44L-9,-40Z', '#c9d9de', '', 2) +
      solid('M-2,8L-9,14V26L-2,20ZM2,8L9,14V26L2,20Z', '#4fb898', '', 1) +
      solid('M-11,-27H11V-17H-11Z', '#f6c548', oval(0, -22, 2.6, 2.6, '#a8661c'), 2)
    }</g>`,
  ),
);
/**
 * The flame trails to the upper left and is painted first, so the stone covers its root. The stone
 * is centred near (x, y); the trail needs up to 46 * k more room to the left and 44 * k above.
 */
const boulder = (x, y, k) =>
  at(
    x,
    y,
    k,
    solid(
      'M-17,6C-30,-2 -40,-14 -46,-30C-34,-27 -30,-29 -31,-38C-22,-30 -18,-32 -20,-44C-8,-36 4,-28 12,-16C20,-4 10,14 -2,18Z',
      '#ff7a2e',
      fill('M-12,8C-22,0 -30,-10 -33,-20C-24,-17 -21,-21 -21,-29C-8,-24 4,-16 8,-6Z', '#ffd75e'),
      2,
    ) +
      solid(
        'M-15,2L-8,-12L6,-15L18,-6L20,8L10,19L-4,20L-14,13Z',
        '#6a5560',
        fill('M-15,2L-8,-12L6,-15L2,-4L-6,4Z', '#94808a') +
          line('M2,-4L10,4L8,12L12,18M10,4L19,2M-6,4L-2,12L-8,16', '#ffb04a', 2.4, 'stroke-linecap="round"'),
        2,
      ),
  );
// The largest one is painted last and so lies in front. At a scale of 1.06 it reaches 36 to the
// right and 39 down from the middle of the picture.
picture('siege_fire', 112, 112, () => thing(boulder(-19, 25, 0.66) + boulder(27, -18, 0.62) + boulder(15, 18, 1.06)));

// ---- Frames
const edge = (w, h, inset, n, c, width) => line(cut(inset, inset, w - 2 * inset, h - 2 * inset, n), c, width);
/** The ground of a row for every place after those that have a band of their own. */
picture('frame_reward_no5', 120, 96, () => {
  // All shades of this row are mixed from this one colour, so changing it recolours the rim, the
  // paper and the inner line together. The three shapes are nested: the rim shows as the 2 units
  // between the first and the second.
  const c = '#7fa596';
  return (
    fill(cut(1, 1, 118, 94, 10), mix(c, '#1a120c', 0.3)) +
    fill(cut(3, 3, 114, 90, 9), down(mix(P.paper, c, 0.1), mix(P.paperDeep, c, 0.28))) +
    line(cut(7, 7, 106, 82, 7), c, 1.5, 'stroke-opacity=".5"')
  );
});
/** The medal of a place that nobody holds, and an open slot that waits for its blessing. */
picture('frame_ranking_00', 72, 76, () => {
  // A flower of eight lobes: the points lie on a circle of radius r, an eighth of a turn apart,
  // and an arc bulges between each pair.
  const petals = r => {
    // The arc's radius has to be at least half the distance between two points, which is 0.383 *
    // r. With 0.406 it is just above that and the lobes are nearly half circles: for r 23 the
    // radius is 9.3 and half the distance 8.8.
    const b = Math.round(r * 0.406 * 10) / 10,
      p = i => [Math.sin(i * 0.7854) * r, -Math.cos(i * 0.7854) * r].map(v => +v.toFixed(1));
    return `M${p(0)}${many(8, i => `A${b},${b} 0 0 1 ${p(i + 1)}`)}Z`;
  };
  // The dark flower is 1 larger and lies 2.5 lower than the light one, so it shows as a rim that
  // is thickest below.
  return (
    at(36, 35.5, 1, fill(petals(24), '#6f6a5c')) +
    at(
      36,
      33,
      1,
      fill(petals(23), down('#c8c2b0', '#938c78')) +
        oval(0, 0, 18.5, 18.5, '#e6dfcc') +
        oval(0, 0, 16.5, 16.5, '#a8a08b') +
        line('M-8,0H8', '#fffdf2', 5, 'stroke-linecap="round"'),
    )
  );
});
// The heavy line is 7 wide and inset by 3.5, so its outer side just touches the edge of the
// picture and nothing is cut off. The lighter line of 4.4 on the same path leaves 1.3 of dark on
// each side. The middle is only a veil of 0.34, so what lies beneath stays visible.
picture(
  'frame_buff',
  88,
  88,
  () =>
    fill(cut(7, 7, 74, 74, 12), P.nightDeep, 'opacity=".34"') +
    edge(88, 88, 3.5, 14, mix('#8a8474', '#1a120c', 0.7), 7) +
    edge(88, 88, 3.5, 14, '#a39c88', 4.4) +
    edge(88, 88, 7, 14, mix('#a39c88', '#fff6de', 0.6), 1.6) +
    line('M44,30L58,44L44,58L30,44ZM44,38L50,44L44,50L38,44Z', '#e6dfcc', 2.6, 'stroke-linejoin="round" opacity=".6"'),
);

/** The little stage on which a gift of the day stands: its icon belongs on `places.gift_stage`. */
picture('gift_stage', 340, 220, () => {
  // `shape` serves both as clip and as outline, which keeps the two in step. `drape` draws the
  // left curtain; for s = 1 it starts from x 340 and is scaled by -1 across, which mirrors it to
  // the right side.
  const shape = cut(5, 5, 330, 210, 12),
    drape = s =>
      at(
        s > 0 ? 340 : 0,
        0,
        [-s, 1],
        fill(
          'M0,0H96C92,60 74,104 44,126C52,150 50,176 44,206H0Z',
          across('#6f1d14', '#c9472f .4', '#8f2b1b .62', '#d4553a .8', '#7a2216'),
        ) +
          line('M26,0C26,60 22,90 14,122M52,0C50,50 42,84 26,118M78,0C74,46 60,84 34,120', '#5a160f', 3, 'opacity=".55"') +
          fill('M0,118Q30,126 50,116L53,130Q30,142 0,136Z', P.gold) +
          line('M52,124V150', P.goldDeep, 3) +
          fill('M46,146H58L61,172H43Z', P.gold),
      );
  // Light, floor, pedestal, curtains and valance go into the clip in this order, so the curtains
  // hang in front of the boards. The two frame lines stay outside the clip, or the outer half of
  // the wide one would be cut away. The top of the pedestal has its middle at (170, 172), the same
  // point that `places.gift_stage` gives; move both together.
  return (
    clipped(
      shape,
      rect(0, 0, 340, 220, down('#1f3d3a', '#35605c')) +
        oval(170, 112, 190, 150, glow('#fff0b4ee', '#ffd98a88 .4', '#ffd98a00')) +
        fill(
          many(14, i => {
            // Fourteen wedges, 2 pi / 14 = 0.4488 apart and 0.2 wide, so light fills a bit less
            // than half of the circle. Their length of 300 goes past the farthest corner, about
            // 198 away, and the clip trims them.
            const a = i * 0.4488 + 0.13,
              b = a + 0.2;
            return poly([170, 118], [170 + 300 * Math.cos(a), 118 + 300 * Math.sin(a)], [170 + 300 * Math.cos(b), 118 + 300 * Math.sin(b)]);
          }),
          '#fff6d0',
          'opacity=".2"',
        ) +
        rect(0, 164, 340, 56, down('#b9824c', '#6a4028')) +
        line(
          many(9, i => `M${170 + (i - 4) * 34},164L${170 + (i - 4) * 56},220`),
          '#4a2a1a',
          2.5,
          'opacity=".5"',
        ) +
        rect(0, 162, 340, 5, '#e2b070') +
        oval(170, 190, 88, 15, '#2c1710', 'opacity=".4"') +
        fill('M88,172V184A82,16 0 0 0 252,184V172Z', across('#b8832c', '#ffe29a .35', '#a8741f')) +
        oval(170, 172, 82, 16, '#ffe9ae') +
        oval(170, 172, 68, 12, '#c9472f') +
        line('M112,172a58,9 0 1 0 116,0a58,9 0 1 0 -116,0', P.gold, 2) +
        drape(-1) +
        drape(1) +
        fill(`M0,0H340V26${many(5, _i => `q-34,26 -68,0`)}Z`, down('#8f2b1b', '#d4553a')) +
        line(`M340,28${many(5, () => 'q-34,26 -68,0')}`, P.gold, 5) +
        many(4, i => at(68 + i * 68, 34, 0.8, line('M0,-6V4', P.goldDeep, 3) + fill('M-5,4H5L8,24H-8Z', P.gold))),
    ) +
    line(shape, P.nightDeep, 7) +
    line(cut(8, 8, 324, 204, 11), P.gold, 2.4)
  );
});

// ---- Festival banners, 702 x 300: what is going on at the right, calm air at the left for a brush title
const spark = (x, y, r, c = '#fff8dc') =>
  fill(`M${x},${y - r}Q${x},${y} ${x + r},${y}Q${x},${y} ${x},${y + r}Q${x},${y} ${x - r},${y}Q${x},${y} ${x},${y - r}Z`, c);
// rays that end within the picture: what reaches far beyond it, some renderers can't draw
const rays = (x, y, n, c, long = 300) =>
  fill(
    many(n, i => {
      // Each ray takes 2.6 of the 6.283 parts of its share, about 41 percent. The gradient is
      // centred on the same point and fades to nothing at `long`, so the ends of the rays show no
      // edge. The colour must have six hex digits, since two more are added to it for the opacity.
      const a = (i / n) * 6.283 + 0.11,
        b = a + 2.6 / n;
      return poly([x, y], [x + long * Math.cos(a), y + long * Math.sin(a)], [x + long * Math.cos(b), y + long * Math.sin(b)]);
    }),
    `url(#${def(`<radialGradient id="@" gradientUnits="userSpaceOnUse" cx="${x}" cy="${y}" r="${long}">${tones([`${c}99`, `${c}00`])}</radialGradient>`)})`,
  );
/**
 * `tops` are the heights of the land at even distances from 10 left of the picture to 10 right of
 * it: five of them in a width of 702 are 180.5 apart. At least two are needed, because the
 * distance is divided by their number less one.
 */
const ground = (tops, c, { spots = 18 } = {}) => {
  // The largest y is the lowest point of the outline. The flecks begin 8 below it, so none of them
  // can hang in the air above a dip.
  const y = Math.max(...tops);
  // The outline is closed down to the lower edge. Of the flecks one half is light and the other
  // dark, so `spots` should be an even number.
  return (
    fill(`${soft(tops.map((t, i) => [-10 + (i * (W + 20)) / (tops.length - 1), t]))}V${H}H-10Z`, down(light(c, 0.35), dark(c, 0.3))) +
    [light(c, 0.5), dark(c, 0.35)]
      .map(k =>
        fill(
          many(spots / 2, (_i, t) => flat(Math.round(rnd(0, W)), Math.round(y + 8 + (H - y) * t), Math.round(rnd(16, 44)), 3)),
          k,
          'opacity=".22"',
        ),
      )
      .join('')
  );
};
/**
 * `h` is the lowest y a star may have, as counted from the top. All stars share one path and thus
 * one colour; they differ in size and place.
 */
const starlit = (n, h, c = '#fff3d2') =>
  fill(
    many(n, () => {
      const q = rnd(0.8, 2.2);
      return flat(Math.round(rnd(0, W)), Math.round(rnd(8, h)), q, q);
    }),
    c,
    'opacity=".8"',
  );
/**
 * The veil of `air` is laid over all that `draw` gives: about 72 percent at the left edge, 53
 * percent at x 236 and nothing at x 430, so whatever should be clear has to stand right of that.
 * `air` needs six hex digits, as the opacity is appended to it. The frame is drawn after the clip
 * and keeps its full width.
 */
const festival = (label, air, draw) =>
  picture(
    label,
    702,
    300,
    () =>
      clipped(cut(4, 4, 694, 292, 14), draw() + rect(0, 0, 430, 300, across(`${air}b8`, `${air}88 .55`, `${air}00`))) +
      line(cut(4, 4, 694, 292, 14), P.nightDeep, 8) +
      line(cut(8, 8, 686, 284, 13), P.gold, 2.4),
  );
/**
 * `w` is half the width, and the height is 0.14 of that: a shadow of 74 is 148 across and about 21
 * high. It has to be painted before whoever stands on it.
 */
const shadow = (x, y, w) => oval(x, y, w, w * 0.14, '#10211f', 'opacity=".28"');

/**
 * (x, y) is the lower end, and the stick turns about it by `turn` degrees, clockwise when
 * positive. It is 74 long, with the red part at the upper end.
 */
const lot = (x, y, turn, c = '#e9c98a') =>
  at(
    x,
    y,
    1,
    `<g transform="rotate(${turn})">${rect(-6, -74, 12, 74, across(light(c, 0.4), c), 'rx="4"')}${rect(-6, -74, 12, 22, '#c9472f', 'rx="4"')}${line('M0,-44V-12', '#7a4a2a', 2.4, 'stroke-dasharray="5 4"')}</g>`,
  );
// The five sticks stand on y 190 and the vessel, painted after them, begins at 168, so their lower
// ends vanish inside it. The two single sticks are drawn later and fly clear of it.
festival(
  'festival_fortune',
  '#2c1a3c',
  () =>
    sky('#2c1a3c', '#7a3556 .45', '#f0995c .9') +
    starlit(30, 120) +
    sun(560, 96, 38, '#fff0c8') +
    range(
      236,
      [
        [120, 90, 90],
        [330, 60, 80],
        [680, 120, 90],
      ],
      '#5a2f52',
    ) +
    mist(150, 100, '#f7b070', 0.5) +
    hall(366, 246, 150, 50, { tile: '#3b2f56', post: '#8a3528' }) +
    tree(655, 250, 1.05, '#b5553c', 2) +
    many(9, i => line(`M${608 + i * 12},${92 + ((i * 37) % 46)}v${26 + (i % 3) * 8}`, i % 2 ? '#ffdf8a' : '#f2553c', 5)) +
    ground([246, 242, 244, 240, 246], '#8a4a44') +
    garland(-10, 26, 420, 20, 14, 5, 0.34) +
    shadow(548, 262, 74) +
    oval(548, 150, 150, 130, glow('#ffe6a0cc', '#ffc24a00')) +
    [
      [-26, -20],
      [-14, -9],
      [0, 2],
      [14, 12],
      [27, 22],
    ]
      .map(([x, a]) => lot(548 + x, 190, a))
      .join('') +
    fill('M506,168H590L582,262H514Z', across('#8f2b1b', '#e2573a .35', '#7a2216')) +
    rect(500, 164, 96, 11, P.gold, 'rx="5"') +
    rect(508, 250, 80, 12, P.gold, 'rx="5"') +
    oval(548, 214, 24, 24, P.gold) +
    oval(548, 214, 19, 19, '#8f2b1b') +
    spark(548, 214, 17, '#ffe6a0') +
    lot(470, 120, -38) +
    lot(640, 132, 44) +
    spark(452, 66, 12) +
    spark(628, 60, 15) +
    spark(500, 40, 8) +
    shadow(424, 268, 30) +
    actor(person(people.girl), 424, 268, 0.78, 'idea_pose', 0.9) +
    shadow(650, 272, 30) +
    actor(pets.cat, 650, 272, [-0.72, 0.72]),
);

// Fireworks come before the houses and so burst behind the roofs. The boy has a negative scale
// across, which turns him the opposite way to the girl, with the dragon between them at x 534. Its
// shadow and body come last, as it stands nearest.
festival(
  'festival_celebration',
  '#1a2148',
  () =>
    sky('#1a2148', '#5a3a72 .5', '#f08a6a') +
    starlit(40, 140) +
    burst(470, 70, 56, '#ff8a6a') +
    burst(612, 56, 48, '#ffd65c') +
    burst(380, 40, 30, '#7fe0d0') +
    burst(548, 124, 26, '#f0a0e0') +
    [
      [300, 84],
      [410, 110],
      [540, 150],
      [664, 110],
    ]
      .map(([x, w], i) => house(x, 244, w, w * 0.36, { tile: ['#2f3f66', '#3a2f5c'][i % 2], post: '#a63e2b' }, 0.5))
      .join('') +
    mist(200, 60, '#ffb088', 0.45) +
    ground([242, 240, 242, 240], '#a34a3c') +
    garland(250, 30, 710, 24, 30, 7, 0.42) +
    drum(398, 274, 0.62) +
    drum(662, 276, 0.66) +
    fill(
      many(50, () => {
        // One scrap of paper, a small tilted square. Scraps start at x 250, which keeps them out
        // of most of the space for the title; the second batch has its own path because a path has
        // one colour.
        const x = Math.round(rnd(250, 690)),
          y = Math.round(rnd(20, 250));
        return `M${x},${y}l5,3l-3,5l-5,-3Z`;
      }),
      '#ffdf7a',
    ) +
    fill(
      many(26, () => {
        const x = Math.round(rnd(250, 690)),
          y = Math.round(rnd(20, 250));
        return `M${x},${y}l6,2l-2,5l-6,-2Z`;
      }),
      '#ff8a7a',
    ) +
    /** @type {const} */ ([
      [460, people.girl, 0.78],
      [606, people.boy, -0.78],
    ])
      .map(([x, who, k]) => shadow(x, 272, 28) + actor(person(who), x, 272, [k, Math.abs(k)], 'idea_pose', 0.9))
      .join('') +
    shadow(534, 280, 44) +
    actor(pets.dragon, 534, 280, 1.12),
);

// The gate of light is drawn around its own middle at (540, 150). Its row of lights is a dashed
// line: dashes of 0.1 with round caps become dots, and with 25.7 from one to the next a circle of
// radius 98 takes about 24. Five arms, 1.2566 or a fifth of a turn apart, make the whirl. Haze
// covers the foot of the rock before the two figures are set in front of it.
festival(
  'festival_hall',
  '#16283c',
  () =>
    sky('#16283c', '#3a5a78 .5', '#a9c6c0') +
    range(
      240,
      [
        [90, 110, 80],
        [260, 80, 70],
        [660, 150, 80],
      ],
      '#35566c',
    ) +
    mist(120, 120, '#cfe2dc', 0.5) +
    oval(540, 140, 220, 180, glow('#c9f3ffcc', '#9fa8ff66 .5', '#9fa8ff00')) +
    at(
      540,
      150,
      1,
      `<circle r="112" fill="${down('#8d9aa8', '#4a5668')}"/><circle r="110" fill="none" stroke="#c9d3da" stroke-width="4"/><circle r="98" fill="none" stroke="#ffe6a8" stroke-width="5" stroke-dasharray=".1 25.6" stroke-linecap="round"/><circle r="84" fill="${glow('#ffffff', '#c9f0ff .3', '#7f8ef0 .7', '#3a3f8c')}"/>${line(
        many(5, i => {
          const a = i * 1.2566,
            p = (r, b) => `${Math.round(Math.cos(a + b) * r)},${Math.round(Math.sin(a + b) * r)}`;
          return `M${p(12, 0)}Q${p(50, 0.5)} ${p(78, 1.5)}`;
        }),
        '#ffffff',
        7,
        'stroke-linecap="round" opacity=".55"',
      )}${line(
        many(5, i => {
          const a = i * 1.2566 + 0.6,
            p = (r, b) => `${Math.round(Math.cos(a + b) * r)},${Math.round(Math.sin(a + b) * r)}`;
          return `M${p(20, 0)}Q${p(50, 0.5)} ${p(74, 1.4)}`;
        }),
        '#d9c8ff',
        4,
        'stroke-linecap="round" opacity=".6"',
      )}`,
    ) +
    crag(540, 300, 420, 62, '#5d7080', { n: 7, moss: '#6f9490' }) +
    at(540, 262, 1, stairs(0, 0, 130, -34, 84, 5, '#b7c0c2')) +
    paperLight(424, 150, 0.5) +
    paperLight(664, 132, 0.56) +
    paperLight(372, 100, 0.34) +
    haze(500, 292, 330, 34, '#e6f3ee', 0.9) +
    haze(120, 286, 260, 40, '#cfe2dc', 0.8) +
    shadow(440, 264, 24) +
    actor(person(people.veiled), 440, 264, 0.66) +
    shadow(648, 264, 24) +
    actor(person(people.ferryman), 648, 264, [-0.66, 0.66]) +
    drift(330, 220, 240, '#e6f3ee', 0.5),
);

// Glow and rays are painted before the hills and clouds, so the light seems to come from behind
// them. The book is placed after the clouds and rests on them.
festival(
  'festival_insight',
  '#1f4f4a',
  () =>
    sky('#1f4f4a', '#7fb39c .45', '#fdeab0 .95') +
    oval(540, 150, 260, 200, glow('#fffbe0', '#ffe9a088 .45', '#ffe9a000')) +
    rays(540, 172, 22, '#fffbe0', 320) +
    range(
      262,
      [
        [40, 120, 70],
        [210, 90, 60],
        [350, 130, 50],
        [690, 170, 70],
      ],
      '#4d8a7c',
    ) +
    mist(170, 90, '#fff3cc', 0.8) +
    cloud(400, 262, 0.9) +
    cloud(676, 258, 1) +
    cloud(540, 286, 1.3, '#fff9e8') +
    at(
      540,
      214,
      1,
      fill('M-104,-20Q-52,-48 0,-20Q52,-48 104,-20V42Q52,14 0,42Q-52,14 -104,42Z', '#8a5c34') +
        fill('M-98,-28Q-50,-54 0,-26V34Q-50,8 -98,34Z', across('#fffaf0', '#f3e3bd')) +
        fill('M98,-28Q50,-54 0,-26V34Q50,8 98,34Z', across('#eadfc6', '#fffaf0')) +
        line(
          'M-84,-18Q-46,-36 -14,-20M-84,-2Q-46,-20 -14,-4M-84,14Q-46,-4 -14,12M84,-18Q46,-36 14,-20M84,-2Q46,-20 14,-4M84,14Q46,-4 14,12',
          '#b79a68',
          4,
          'stroke-dasharray="16 6" opacity=".8"',
        ),
    ) +
    many(13, i => {
      // The signs wind up out of the book. Each one turns 2.4 radians further, lies 8 farther out
      // and 8 higher than the last, so the middle of the spiral climbs from y 150 to 54 over the
      // thirteen. The width is stretched by 1.3 while the height swings by just 12, which lays the
      // spiral flat.
      const a = i * 2.4,
        r = 26 + i * 8,
        x = Math.round(540 + Math.cos(a) * r * 1.3),
        y = Math.round(150 - i * 8 + Math.sin(a) * 12);
      // Four signs and three sizes take turns, so a pair comes back after twelve steps: the
      // thirteenth looks like the first.
      return at(
        x,
        y,
        0.5 + (i % 3) * 0.14,
        line(
          [
            'M-12,-6H12M0,-14V14M-9,8L9,2',
            'M-10,-10L10,-12M-12,0H12M-4,-12L-8,12M6,0V12',
            'M-10,-10H10L-8,12M-2,0L12,12',
            'M0,-14L-12,2M0,-14L12,2M-6,4H6M0,-4V14',
          ][i % 4],
          '#a8641c',
          6,
          'stroke-linecap="round" stroke-linejoin="round"',
        ),
      );
    }) +
    spark(440, 70, 13) +
    spark(640, 62, 16) +
    spark(590, 110, 9) +
    shadow(414, 272, 24) +
    actor(person(people.master), 414, 272, 0.72) +
    shadow(654, 274, 24) +
    actor(person(people.boy), 654, 274, [-0.8, 0.8], 'idea_pose', 0.9),
);

// The shadows of the animals grow with their scale, 34 * k to each side. The petals are scattered
// last and so drift in front of the animals as well as behind nothing.
festival(
  'festival_buddies',
  '#3f8a7c',
  () =>
    sky('#3f8a9a', '#a9dccb .5', '#fdf3cc') +
    sun(392, 84, 32) +
    range(
      230,
      [
        [60, 90, 90],
        [300, 60, 90],
        [470, 100, 80],
        [690, 90, 90],
      ],
      '#6fae9c',
    ) +
    mist(150, 90, '#fdf3cc', 0.7) +
    kite(470, 66, 0.8, '#e2573a') +
    kite(600, 44, 0.55, '#4a8ac9') +
    tree(380, 238, 0.62, '#f0a5b4', 3) +
    tree(676, 246, 1.25, '#f3a9b6', 1) +
    tree(610, 236, 0.7, '#f6bcc4', 2) +
    ground([234, 226, 232, 226, 236], '#8fb868') +
    many(14, i => {
      // Odd numbers give grass and even ones a group of five blossoms. Among the even numbers i %
      // 3 still takes all three values, 0, 2, 1 and so on, so each colour gets its turn.
      const x = Math.round(rnd(20, 690)),
        y = Math.round(rnd(250, 292));
      return i % 2
        ? grass(x, y, 0.4, '#6f9a50')
        : fill(
            many(5, () => flat(Math.round(x + rnd(-14, 14)), Math.round(y + rnd(-5, 5)), 3.4, 2.6)),
            ['#fbf3dd', '#f3c95c', '#f0a9ae'][i % 3],
          );
    }) +
    /** @type {const} */ ([
      ['hare', 404, 262, 0.84],
      ['panda', 470, 270, 1],
      ['fox', 548, 268, 0.92],
      ['otter', 626, 272, 1],
    ])
      .map(([who, x, y, k]) => shadow(x, y, 34 * k) + actor(pets[who], x, y, k, 'move', 0.2))
      .join('') +
    fill(
      many(30, () => {
        // Petals keep to the right of x 300 and above y 250, away from the title and from the
        // animals' feet.
        const x = Math.round(rnd(300, 700)),
          y = Math.round(rnd(20, 250));
        return `M${x},${y}q6,-4 9,2q-6,4 -9,-2`;
      }),
      '#f79bb0',
      'opacity=".9"',
    ),
);

festival(
  'festival_signin',
  '#2f6f78',
  () =>
    sky('#2f6f78', '#9fd0bc .5', '#fdeec0') +
    sun(600, 96, 46, '#fff6d6') +
    range(
      232,
      [
        [70, 100, 90],
        [260, 60, 90],
        [450, 110, 70],
        [680, 130, 80],
      ],
      '#6fa79a',
    ) +
    mist(150, 90, '#fdf1cf', 0.7) +
    hall(560, 240, 216, 56, { bays: 5, base: 10, rise: 0.24 }) +
    tree(352, 240, 0.66, '#f0a5b4', 2) +
    ground([240, 236, 238, 236, 240], '#b9a878') +
    // a lantern for each day
    line('M300,10Q500,46 702,10', '#6a4528', 4) +
    many(7, i => lantern(332 + i * 56, 46 - Math.round((i - 3) * (i - 3) * 1.5), 0.42)) +
    shadow(418, 266, 26) +
    actor(person(people.maiden), 418, 266, 0.72, 'stand', 0.4) +
    shadow(510, 274, 28) +
    actor(person(people.general), 510, 274, [-0.76, 0.76], 'stand', 0.2) +
    shadow(596, 268, 26) +
    actor(person(people.monk), 596, 268, [-0.7, 0.7], 'stand', 0.1) +
    crate(660, 276, 0.6) +
    crate(652, 244, 0.4, '#b98a56'),
);

// The wall is painted first, the flags stand on it, and the ground then covers its foot. A
// negative scale in the list of flags means a mirrored one, so size and direction are taken apart
// with abs and sign. The sparks fall between x 528 and 560, in the gap between the guard at 482
// and the monster at 620.
festival(
  'festival_trial',
  '#3a2430',
  () =>
    sky('#3a2430', '#a5523c .5', '#f6b868') +
    sun(520, 120, 54, '#ffe3a0') +
    range(
      240,
      [
        [70, 120, 90],
        [240, 90, 80],
        [420, 130, 60],
        [660, 170, 80],
      ],
      '#8a4a40',
    ) +
    mist(150, 100, '#f9c07c', 0.6) +
    wallLine(236, '#7a5a4c') +
    [
      [352, 0.46],
      [440, 0.46],
      [690, -0.46],
    ]
      .map(([x, k]) => flag(x, 214, Math.abs(k), P.vermilion, '', Math.sign(k)))
      .join('') +
    ground([240, 236, 240, 236, 240], '#a06a48') +
    shadow(620, 272, 56) +
    actor(monsters.lord, 620, 272, [-0.6, 0.6], 'attack', 0.12) +
    shadow(400, 264, 26) +
    actor(person(people.archer), 400, 264, 0.68, 'attack', 0.42) +
    shadow(482, 274, 28) +
    actor(person(people.guard), 482, 274, 0.74, 'attack', 0.36) +
    brazier(346, 270, 0.36) +
    many(8, _i => spark(Math.round(rnd(528, 560)), Math.round(rnd(170, 240)), rnd(4, 11), '#fff0b4')) +
    embers(30, 560, 260, 160, 220),
);

// ---- What drifts through the air of a place
picture('air_cloud', 340, 90, () => cloud(170, 46, 1.2, '#fffaf0', 0.62));
picture(
  'air_petal',
  30,
  24,
  () =>
    fill('M3,14C6,2 20,-1 28,6C22,8 24,12 27,16C18,24 6,22 3,14Z', across('#ffd9e0', '#f0a0b2')) +
    line('M6,14Q15,10 22,10', '#d9798f', 1.2),
);
// The glow is 40 wide to each side and so ends exactly at the edges of the picture, where it has
// faded to nothing; made larger, it would be cut off visibly.
picture(
  'air_lantern',
  80,
  96,
  () =>
    oval(40, 50, 40, 44, glow('#ffd98a99', '#ffb04a00')) +
    fill('M22,28Q40,12 58,28L62,68Q40,76 18,68Z', down('#ffe9b0', '#ffc062 .5', '#ef7a3a')) +
    line('M40,18V72M29,22L27,71M51,22L53,71', '#c95a2a', 1.4, 'opacity=".6"') +
    oval(40, 69, 13, 4, '#fff6cf'),
);

// ---- The hall of rebirth: one bridge in the mist. By the stall there are gifts; with its lanterns lit, tasks. Below y = 900 all is calm.
const hallPoster = lit => () => {
  // a, b and c are the sky from top to bottom, and hills, water, rocks and moss are mixed from
  // them, so day and evening differ mostly by these three. `span` is the height of the bridge at
  // x: 862 at both ends, x 60 and 690, and 734 in the middle at 375. Beyond the ends it stays at
  // 862, since the fraction is held between 0 and 1.
  const [a, b, c] = lit ? ['#1b2140', '#4f4a7c', '#f0b08c'] : ['#2c4a52', '#86aaa4', '#f0e6c8'],
    stone = lit ? '#8a86a8' : '#aeb4a4',
    span = x => 862 - 128 * Math.sin(Math.PI * Math.min(1, Math.max(0, (x - 60) / 630)));
  // `pale` is the one colour of mist and haze, which ties the layers of the distance together.
  const pale = lit ? '#e9c3c0' : '#f3eeda',
    tile = lit ? '#2f3358' : '#35605c';
  // Painted from far to near, with mist between the hills. The gate stands at y 742 and the
  // bridge, drawn later, has its crown at 734 and so hides the gate's foot. The reflection is the
  // arch turned over: scaled by -1 and moved to 1768, twice 884, it leaves the waterline at 884
  // where it is.
  return (
    sky(a, `${b} .3`, `${c} .5`, c) +
    (lit ? starlit(70, 420) : '') +
    sun(375, 470, 96, lit ? '#fff0cc' : '#fffbe6') +
    (lit ? '' : birds(500, 380, 0.9)) +
    range(
      800,
      [
        [70, 380, 80],
        [230, 240, 70],
        [520, 270, 70],
        [690, 420, 90],
      ],
      mix(b, c, 0.35),
    ) +
    mist(560, 220, pale, 0.8) +
    range(
      840,
      [
        [-10, 260, 120],
        [760, 280, 120],
      ],
      mix(a, b, 0.55),
    ) +
    mist(660, 200, pale, 0.7) +
    portal(375, 742, 250, 210, { tile, c: stone, board: '#8f2b1b' }) +
    haze(375, 746, 230, 34, pale, 0.9) +
    rect(0, 800, W, H - 800, down(mix(c, pale, 0.5), `${mix(b, a, 0.3)} .24`, dark(a, 0.25))) +
    glints(50, 375, 880, 420, 130, lit ? '#ffdca8' : '#fffbe6', 0.5) +
    // the bridge: its arch in the water, its body, its rail
    fill(
      `M20,884${many(16, i => {
        const x = 60 + i * 42;
        return `L${x},${Math.round(span(x))}`;
      })}L730,884H596A221,150 0 0 0 154,884Z`,
      down(light(stone, 0.3), dark(stone, 0.3)),
    ) +
    fill('M154,884A221,150 0 0 1 596,884H580A205,138 0 0 0 170,884Z', dark(stone, 0.45)) +
    line(soft(Array.from({ length: 16 }, (_, i) => [60 + i * 42, span(60 + i * 42) + 10])), light(stone, 0.5), 5) +
    `<g opacity=".22">${at(0, 1768, [1, -1], fill('M20,884Q375,560 730,884H596A221,150 0 0 0 154,884Z', dark(a, 0.2)))}</g>` +
    line(soft(Array.from({ length: 16 }, (_, i) => [60 + i * 42, span(60 + i * 42) - 34])), light(stone, 0.35), 9) +
    many(16, i => {
      // Sixteen posts, 42 apart, run from x 60 to 690. Body, light edge and rail use the same
      // sixteen places and the same `span`, so the posts meet the rail; a change in the spacing
      // has to be made in all of them.
      const x = 60 + i * 42,
        y = Math.round(span(x));
      return rect(x - 6, y - 48, 12, 54, across(light(stone, 0.4), dark(stone, 0.2))) + oval(x, y - 52, 8, 7, light(stone, 0.45));
    }) +
    crag(20, 930, 230, 130, mix(stone, a, 0.3), { n: 4, lean: -0.4, moss: mix('#7fa873', b, 0.35) }) +
    crag(732, 930, 230, 130, mix(stone, a, 0.3), { n: 4, lean: 0.4, moss: mix('#7fa873', b, 0.35) }) +
    (lit
      ? [60, 144, 228, 522, 606, 690]
          .map((x, i) => {
            // The lamp posts stand at x values that are also posts of the rail. The left three
            // reach to the right and the right three to the left, so all lamps hang towards the
            // middle, and the gap from 228 to 522 leaves the gate free.
            const y = span(x);
            return (
              line(`M${x},${Math.round(y) - 40}V${Math.round(y) - 118}h${i < 3 ? 22 : -22}`, '#2a2030', 6, 'stroke-linejoin="round"') +
              lantern(x + (i < 3 ? 22 : -22), Math.round(y) - 100, 0.62)
            );
          })
          .join('') +
        many(9, i => afloat(Math.round(110 + ((i * 0.618) % 1) * 540), 930 + i * 36, 0.5 + i * 0.06)) +
        shadow(330, 742, 20) +
        actor(person(people.ghost), 330, 748, 0.6) +
        actor(person(people.hero_1), 440, 750, 0.6, 'move', 0.1)
      : stall(150, 836, 1.06) +
        shadow(300, 762, 24) +
        actor(person(people.master), 268, 792, 0.62) +
        actor(person(people.heroine_1), 420, 744, [-0.6, 0.6], 'move', 0.1) +
        willow(694, 872, 1.05, -1, '#7fa58a')) +
    mist(866, 120, pale, 0.75) +
    drift(150, 960, 320, pale, 0.6) +
    drift(610, 1010, 360, pale, 0.5) +
    (lit ? '' : lotus(90, 1040, 0.9) + lotus(664, 1070, 1) + lotus(596, 1030, 0.6, 0)) +
    rect(0, 1100, W, H - 1100, down(`${dark(a, 0.3)}00`, dark(a, 0.3)), 'opacity=".6"')
  );
};
// a stall that sells soup: awning, counter, a pot that steams
const stall = (x, y, k) =>
  at(
    x,
    y,
    k,
    line('M-84,4V-150M84,4V-150', '#6a4528', 9) +
      rect(-92, -60, 184, 64, down('#a8754a', '#6a4528')) +
      line('M-60,-58V2M-28,-58V2M4,-58V2M36,-58V2M66,-58V2', '#54331f', 3, 'opacity=".7"') +
      rect(-100, -70, 200, 13, '#c99a62') +
      fill('M-40,-112H26C30,-88 18,-72 -7,-70C-32,-72 -44,-88 -40,-112Z', across('#6f7f86', '#2f3b42')) +
      oval(-7, -112, 33, 7, '#f3d9a0') +
      [46, 62, 78].map((a, i) => fill(`M${a - 9},-82H${a + 9}L${a + 5},-70H${a - 5}Z`, ['#fbf0d6', '#4fb898', '#fbf0d6'][i])).join('') +
      line('M-20,-124q-14,-18 0,-36t0,-34M4,-124q14,-18 0,-36t0,-34', '#ffffff', 6, 'stroke-linecap="round" opacity=".5"') +
      fill('M-112,-138L-84,-190H84L112,-138Z', '#c9472f') +
      fill('M-72,-138L-55,-190H-28L-35,-138ZM0,-138V-190H28L36,-138ZM74,-138L56,-190H84L112,-138Z', '#fbf0d6') +
      line('M-112,-138q14,16 28,0t28,0t28,0t28,0t28,0t28,0t28,0t28,0', '#8f2b1b', 5) +
      lantern(-84, -128, 0.5) +
      lantern(84, -128, 0.5),
  );
picture('poster', 750, 1624, hallPoster(false));
picture('poster1', 750, 1624, hallPoster(true));

// ---- Land seen from above: what stands on it is seen from the front
export const places = { gift_stage: [[170, 172]] };
/**
 * Uneven patches of colour to break up a plain ground. They take their colours from the list in
 * turn, and `o` sets how strongly they cover.
 */
const meadow = (n, list, o = 0.7) =>
  many(n, (i, t) => {
    // Steps of 0.618 with the whole part dropped spread the patches across without rows: in a
    // width of 750 they fall at 0, 463.5, 177, 640.5 and so on, while y goes steadily down. Nine
    // points, 0.698 apart, make the outline, half as high as it is wide.
    const w = rnd(90, 190),
      x = ((i * 0.618) % 1) * W,
      y = H * t,
      p = Array.from({ length: 9 }, (_, j) => [
        x + Math.cos(j * 0.698) * w * rnd(0.8, 1.15),
        y + Math.sin(j * 0.698) * w * 0.5 * rnd(0.8, 1.15),
      ]);
    return fill(soft([...p, p[0]], 1), list[i % list.length], `fill-opacity="${o}"`);
  });
/**
 * The paving is a pattern of 64 by 40 measured in the coordinates of the drawing and not from the
 * corner of the rectangle, so the joints of two paved areas in the same coordinates line up.
 * `more` is for further attributes.
 */
const slabs = (x, y, w, h, c, more = '') => {
  const id = def(
    `<pattern id="@" width="64" height="40" patternUnits="userSpaceOnUse"><rect width="64" height="40" fill="${c}"/><path d="M0,0H32V20H0ZM32,20H64V40H32Z" fill="${light(c, 0.5)}" opacity=".3"/><path d="M0,.5H64M0,20H64M32,0V20M0,20V40M63.5,20V40" stroke="${dark(c, 0.4)}" stroke-width="2" opacity=".3" fill="none"/></pattern>`,
  );
  return rect(x, y, w, h, `url(#${id})`, more);
};
// a terrace: paved top, a kerb in light, its front in shade
const terrace = (x, y, w, h, c = '#cfc4a6', rise = 26) =>
  rect(x - 10, y + h, w + 20, rise + 12, '#2c3a2c', 'opacity=".18" rx="8"') +
  rect(x, y + h - 2, w, rise, down(dark(c, 0.12), dark(c, 0.4))) +
  line(`M${x},${y + h + rise * 0.5}H${x + w}`, dark(c, 0.5), 2, `stroke-dasharray="${Math.round(w / 9)} 2" opacity=".4"`) +
  slabs(x, y, w, h, c) +
  line(`M${x + 4},${y + 4}H${x + w - 4}V${y + h - 4}H${x + 4}Z`, light(c, 0.55), 8);
// a garden wall with tiles on it
const fencing = (x, y, w, h = 46, c = '#f0e6cf', tile = '#35605c') =>
  rect(x, y - h, w, h, down(dark(c, 0.14), `${c} .3`, dark(c, 0.12))) +
  rect(x, y - 9, w, 9, '#9a9a8a') +
  rect(x - 5, y - h - 17, w + 10, 18, down(light(tile, 0.22), dark(tile, 0.3))) +
  line(`M${x},${y - h - 8}h${w}`, dark(tile, 0.5), 16, 'stroke-dasharray="2.4 8.6" opacity=".55"') +
  rect(x - 8, y - h - 24, w + 16, 9, dark(tile, 0.4), 'rx="4"') +
  line(`M${x + 4},${y - h + 1}h${w - 4}`, P.gold, 4, 'stroke-dasharray=".1 11" stroke-linecap="round"');
/**
 * Takes the points of the shore without repeating the first; the ring is closed here. Three shapes
 * lie on each other: the pale shore, the dark bank and the water.
 */
const pond = (pts, c = '#7fb9ac') => {
  // The bank and the water shrink towards the mean of the points, which counts each of them once
  // because `pts` is not closed. They also slip down by 5 and 10, so the bank shows mainly at the
  // far side, as seen from above: for a shore 100 above the middle the bank begins at 88 and the
  // water at 81.
  const ring = [...pts, pts[0]],
    [mx, my] = [0, 1].map(j => pts.reduce((n, p) => n + p[j], 0) / pts.length),
    inner = k => ring.map(([x, y]) => [mx + (x - mx) * k, my + (y - my) * k + 5]);
  return (
    fill(soft(ring, 1), light(c, 0.62)) +
    fill(soft(inner(0.93), 1), dark(c, 0.3)) +
    fill(
      soft(
        inner(0.91).map(([x, y]) => [x, y + 5]),
        1,
      ),
      down(c, dark(c, 0.22)),
    )
  );
};
/**
 * Stands on the middle of its foot and is 68 high at a scale of 1. Inside `hallPoster` the same
 * name means a colour and hides this function.
 */
const stone = (x, y, k) =>
  stamp(
    rect(-17, -8, 34, 8, '#8d9488') +
      rect(-5, -36, 10, 30, '#a9b0a2') +
      rect(-14, -54, 28, 20, '#8d9488') +
      rect(-9, -51, 18, 14, '#ffe9ae') +
      fill('M-22,-52L-8,-68H8L22,-52Z', '#6f776e'),
    x,
    y,
    k,
  );

/** The courtyard of a clan, to be moved sideways. Where buildings stand that one taps: the hall, errands, the shop, the merchant's carpet, the forbidden ground. */
places.clan_yard = [
  [500, 700],
  [236, 980],
  [756, 1010],
  [500, 1128],
  [244, 1290],
];
// The first five drawings put up stand where `places.clan_yard` and the carpet say one taps. Those
// points are plain numbers in both places, so a building that moves has to take its point, its
// circle in `taken` and its lane along.
picture('clan_yard', 1500, 1624, () => {
  // Each thing is [y, drawing], and y is what `standing` orders them by, so they may be put here
  // in whatever sequence is easy to read. Plants added later carry their x as a third entry.
  const things = [],
    put = (y, drawing) => things.push([y, drawing]),
    green = ['#5b9470', '#7aa765', '#4c8468'];
  // All roads are laid first 9 wider in the dark colour and then in the light one. Done road by
  // road, the border of one would run across the next wherever they meet.
  const roads = list =>
    [
      [9, '#8f8f62'],
      [0, '#e6d8b0'],
    ]
      .map(([more, c]) => list.map(([pts, w]) => ribbon(pts, () => w + more, c)).join(''))
      .join('');
  // the great hall behind its terrace
  put(
    700,
    oval(500, 706, 230, 20, '#2c3a2c', 'opacity=".25"') +
      at(
        500,
        704,
        1,
        hall(0, 0, 330, 96, { bays: 7, base: 30, rise: 0.2 }) +
          hall(0, -176, 190, 54, { bays: 5, base: 6, rise: 0.28 }) +
          stairs(0, 6, 110, -30, 92, 5) +
          rect(-52, -128, 104, 26, '#8f2b1b', `stroke="${P.gold}" stroke-width="3"`),
      ) +
      [-1, 1].map(s => lantern(500 + s * 128, 622, 0.5) + banner(500 + s * 214, 716, 0.62, P.vermilion, -s)).join(''),
  );
  // The number in front need not be where the feet are: these stand at 762 but are ranked at 742.
  put(742, [-1, 1].map(s => brazier(500 + s * 96, 762, 0.56)).join(''));
  // the house of errands: a board full of notes
  put(
    980,
    oval(236, 984, 150, 14, '#2c3a2c', 'opacity=".25"') +
      hall(236, 982, 196, 66, { bays: 5, base: 14, tile: '#8a6238', rise: 0.26 }) +
      at(
        358,
        992,
        1,
        line('M-34,0V-84M34,0V-84', '#6a4528', 8) +
          rect(-40, -80, 80, 48, '#a8754a') +
          roof(0, -80, 100, 18, '#8a6238') +
          [
            [-32, -72, 18, 24],
            [-10, -74, 20, 20],
            [14, -70, 17, 26],
            [-10, -50, 20, 14],
          ]
            .map(([a, b, w, h]) => rect(a, b, w, h, '#fbf0d6'))
            .join('') +
          line('M-28,-64h10M-6,-66h12M18,-60h9M-28,-58h8M18,-54h9', '#8a6a44', 2),
      ) +
      lantern(166, 924, 0.4) +
      lantern(306, 924, 0.4),
  );
  // the shop: an awning, and goods in front
  put(
    1010,
    oval(756, 1014, 160, 14, '#2c3a2c', 'opacity=".25"') +
      hall(756, 1010, 200, 76, { bays: 5, base: 12, tile: '#3f6f8a', rise: 0.28 }) +
      at(
        756,
        1010,
        1,
        fill('M-122,-46L-100,-84H100L122,-46Z', '#c9472f') +
          fill(
            many(5, i => {
              // The stripes widen towards the lower edge: 20 wide and 45 apart above, 24 wide and
              // 54 apart below. With five of them the last one ends exactly at the upper corner,
              // at x 100.
              const a = -100 + i * 45,
                b = -122 + i * 54;
              return `M${a},-84h20L${b + 24},-46h-24Z`;
            }),
            '#fbf0d6',
          ) +
          line(`M-122,-46${many(9, () => 'q13.5,14 27.1,0')}`, '#8f2b1b', 4),
      ) +
      crate(670, 1030, 0.62) +
      crate(710, 1036, 0.5) +
      jar(814, 1034, 0.62) +
      jar(848, 1030, 0.56, '#3f6f8a') +
      jar(878, 1036, 0.5) +
      lantern(648, 950, 0.42) +
      lantern(864, 950, 0.42),
  );
  // the forbidden ground: a cave in a rock beside the gate, chained and lit from within
  put(
    1290,
    crag(226, 1294, 330, 214, '#71807e', {
      n: 6,
      lean: -0.1,
      moss: '#7a9a6c',
      grow: { 0: (x, y) => pine(x, y, 0.42), 4: (x, y) => pine(x, y, 0.5, -1) },
    }) +
      at(
        244,
        1296,
        0.86,
        fill('M-84,0V-92A84,80 0 0 1 84,-92V0Z', '#54625f') +
          fill('M-66,0V-90A66,62 0 0 1 66,-90V0Z', '#181430') +
          oval(0, -54, 64, 62, glow('#d08affee', '#8a4fe099 .5', '#5a2fb000')) +
          [
            [-18, -78],
            [18, -78],
          ]
            .map(([a, b]) => oval(a, b, 9, 6, '#ffe27a'))
            .join('') +
          line('M-72,-118Q0,-46 74,-112M-76,-48Q-4,-20 76,-62', '#2a2e34', 9, 'stroke-dasharray="12 5" stroke-linecap="round"') +
          rect(-48, -178, 96, 30, '#5a2a1a', `stroke="${P.gold}" stroke-width="3"`),
      ) +
      brazier(150, 1312, 0.5) +
      brazier(340, 1312, 0.5),
  );
  // rocks behind the drill ground
  put(
    720,
    crag(1290, 724, 440, 330, '#71807e', {
      n: 7,
      lean: -0.1,
      moss: '#7a9a6c',
      grow: { 1: (x, y) => pine(x, y, 0.55), 4: (x, y) => pine(x, y, 0.7, -1) },
    }),
  );
  // where the merchant unpacks: a carpet under a plum tree
  put(1180, tree(690, 1196, 0.74, '#f0a5b4', 1) + tree(336, 1150, 0.56, '#f3b4be', 3) + stone(362, 1176, 0.8) + stone(638, 1176, 0.8));
  // the drill ground
  put(
    1060,
    [
      [1140, 1046],
      [1206, 1062],
      [1272, 1046],
    ]
      .map(
        ([x, y]) =>
          shadow(x, y + 2, 24) +
          stamp(
            line('M0,0V-92M-34,-66H34', '#9c7040', 11, 'stroke-linecap="round"') +
              oval(0, -104, 16, 18, '#dcb26c') +
              fill('M-18,-84H18L14,-34H-14Z', '#dcb26c') +
              line('M-17,-70H17M-16,-50H16', '#c9472f', 5),
            x,
            y,
            0.9,
          ),
      )
      .join('') +
      drum(1368, 1080, 0.7) +
      at(
        1070,
        1074,
        0.7,
        line('M-70,0V-104M70,0V-104M-84,-80H84M-84,-34H84', '#6a4528', 10, 'stroke-linecap="round"') +
          [-46, -16, 16, 46]
            .map(
              (a, i) =>
                line(`M${a},0V-140`, '#a8754a', 6) +
                fill(`M${a - 8},-134L${a},-176L${a + 8},-134Z`, '#d9e2e0') +
                fill(`M${a - 6},-132h12l3,16h-18Z`, i % 2 ? '#c9472f' : '#3c8d78'),
            )
            .join(''),
      ),
  );
  // the gate below
  put(
    1410,
    fencing(-10, 1410, 396) +
      fencing(614, 1410, 900) +
      portal(500, 1418, 236, 168, { board: '#8f2b1b' }) +
      [-1, 1].map(s => stone(500 + s * 152, 1432, 1)).join(''),
  );
  // the walls behind
  put(
    596,
    fencing(-10, 596, 290) +
      fencing(720, 596, 330) +
      [
        [60, 1],
        [186, 1],
        [800, 1],
        [930, 1],
      ]
        .map(([x]) => rect(x, 556, 40, 26, '#4d5f58') + rect(x, 556, 40, 26, lattice('#2c3a34', 10), 'stroke="#6a4528" stroke-width="3"'))
        .join(''),
  );
  // Circles as [x, y, radius] where nothing may grow: buildings, the drill ground, the pond, the
  // stairs and the space in front of them. `way` starts at 1640, below the lower edge, so the road
  // leaves the picture without an end. `way` and `lanes` are both painted as roads and kept clear
  // of plants.
  const taken = [
      [500, 640, 290],
      [236, 940, 190],
      [756, 970, 200],
      [1290, 640, 280],
      [240, 1230, 210],
      [500, 1110, 250],
      [1210, 1090, 290],
      [500, 1390, 190],
      [860, 1240, 240],
      [500, 850, 350],
      [300, 1040, 130],
      [236, 1060, 150],
      [756, 1090, 190],
      [1262, 800, 200],
    ],
    way = [
      [500, 1640],
      [500, 1360],
      [500, 1180],
      [500, 1000],
      [500, 760],
    ],
    lanes = [
      [
        [500, 1010],
        [380, 1034],
        [284, 1026],
        [236, 972],
      ],
      [
        [500, 1010],
        [590, 1034],
        [680, 1046],
        [860, 1052],
        [1030, 1058],
      ],
      [
        [500, 1344],
        [420, 1350],
        [330, 1340],
        [244, 1290],
      ],
    ];
  // Says whether a plant at this spot would stand in a building's space or on a road. Heights
  // count 1.25 times, which flattens the circles: a radius of 290 reaches 232 up and down.
  const near = (x, y) =>
    taken.some(([a, b, r]) => Math.hypot(a - x, (b - y) * 1.25) < r) ||
    [way, ...lanes].some(l =>
      l.some(([a, b], i) => {
        // The last point of a road has no next one and is paired with itself, so it is tested as a
        // single point.
        const [c, e] = l[i + 1] ?? [a, b];
        // Each piece of road is tested at four spots a quarter apart. The longest piece is 280,
        // which makes steps of 70, less than the 74 kept free, so no gap opens between them. A
        // longer piece would need more steps.
        return [0, 0.25, 0.5, 0.75].some(t => Math.hypot(a + (c - a) * t - x, b + (e - b) * t - y) < 74);
      }),
    );
  // Tries at random until 92 things stand or 900 tries are used up. Ten are there from the start,
  // so there can be at most 82 plants. The limit on tries matters, because the space left may be
  // too small.
  for (let i = 0; i < 900 && things.length < 92; i++) {
    // All three numbers are drawn before the spot is judged, so a spot that is refused uses up as
    // many as one that is taken.
    const x = Math.round(rnd(10, 1490)),
      y = Math.round(rnd(470, 1610)),
      q = rnd();
    // A spot is refused near buildings and roads, closer than 92 to another plant, or in the strip
    // of a garden wall. Only plants have a third entry, so buildings skip the second test; x is at
    // least 10 and never counts as missing. The upper wall ends at x 1050, hence the limit of
    // 1060.
    if (
      near(x, y) ||
      things.some(t => t[2] && Math.hypot(t[2] - x, (t[0] - y) * 1.5) < 92) ||
      Math.abs(y - 1390) < 46 ||
      (Math.abs(y - 580) < 40 && x < 1060)
    )
      continue;
    // Of the plants 60 percent are trees, 15 bushes, 13 rocks and 12 tufts of grass. Their
    // variants follow the number of the try and not that of the plants, so refused spots shift
    // them too.
    things.push([
      y,
      q < 0.6
        ? tree(x, y, rnd(0.5, 0.74), green[i % 3], (i % 3) + 1)
        : q < 0.75
          ? bush(x, y, 0.62, '#6f9f6a')
          : q < 0.88
            ? rock(x, y, 62, 36, '#9aa394', (i % 3) + 1)
            : grass(x, y, 0.7, '#6f9a58'),
      x,
    ]);
  }
  // Whatever lies flat, from pond and roads to terraces and carpet, is painted before `standing`,
  // so that anything upright can cover it. The sky fades out at its lower end and lets the meadow
  // show through, and the foot of the nearer hills does the same. The shade at the bottom goes
  // over everything.
  return (
    rect(0, 0, W, H, '#a3bd7c') +
    meadow(34, ['#b9cb8a', '#94b270', '#c3cc8e']) +
    rect(0, 0, W, 470, down('#4f837c', '#b8d2c1 .5', '#f4e8c8 .86', '#f4e8c800')) +
    sun(760, 250, 48) +
    birds(300, 250, 1) +
    range(
      500,
      [
        [60, 260, 110],
        [260, 190, 100],
        [470, 290, 100],
        [700, 170, 120],
        [930, 280, 110],
        [1130, 230, 90],
        [1400, 330, 130],
      ],
      '#93b7aa',
    ) +
    mist(340, 150, '#f4ecd0', 0.8) +
    range(
      540,
      [
        [160, 130, 140],
        [640, 90, 160],
        [1050, 120, 130],
        [1340, 150, 130],
      ],
      '#6f9f8a',
      { foot: '#a3bd7c00' },
    ) +
    mist(430, 150, '#f4ecd0', 0.7) +
    pond([
      [724, 1226],
      [812, 1180],
      [940, 1186],
      [1030, 1232],
      [1004, 1292],
      [890, 1312],
      [776, 1300],
    ]) +
    lotus(792, 1256, 0.62) +
    lotus(850, 1284, 0.5) +
    lotus(962, 1236, 0.66) +
    lotus(916, 1272, 0.4, 0) +
    oval(1216, 1064, 232, 66, '#8f7a52', 'opacity=".5"') +
    oval(1216, 1058, 228, 64, '#d8c08e') +
    line('M1010,1058a206,54 0 1 0 412,0a206,54 0 1 0 -412,0', '#f3e6c0', 4) +
    roads([...lanes.map(l => [l, 26]), [way, 40]]) +
    terrace(226, 700, 548, 124) +
    at(500, 850, 1, stairs(0, 14, 150, -28, 128, 5, '#d6ccb2')) +
    terrace(366, 1082, 268, 104, '#cdbb94', 14) +
    rect(400, 1098, 200, 72, '#a5321f', `stroke="${P.gold}" stroke-width="5"`) +
    rect(412, 1110, 176, 48, 'none', `stroke="${P.gold}" stroke-width="2"`) +
    standing(things) +
    rect(0, 1440, W, H - 1440, down('#2f5a4800', '#2f5a48'), 'opacity=".55"')
  );
});
/** The merchant who visits the courtyard, to be set on its carpet. */
picture(
  'clan_merchant',
  310,
  210,
  () =>
    oval(158, 192, 140, 13, '#2c3a2c', 'opacity=".25"') +
    shadow(88, 192, 44) +
    actor(mounts.donkey, 92, 192, [-0.52, 0.52]) +
    at(
      214,
      190,
      1,
      line('M0,0V-150', '#6a4528', 7) +
        fill(
          'M-84,-122Q-74,-166 0,-176Q74,-166 84,-122Q70,-134 56,-122Q42,-134 28,-122Q14,-134 0,-122Q-14,-134 -28,-122Q-42,-134 -56,-122Q-70,-134 -84,-122Z',
          '#c9472f',
        ) +
        fill(
          'M-56,-122Q-50,-160 0,-176Q-22,-156 -28,-122Q-42,-134 -56,-122ZM56,-122Q50,-160 0,-176Q22,-156 28,-122Q42,-134 56,-122Z',
          '#fbf0d6',
        ),
    ) +
    crate(248, 190, 0.66) +
    crate(240, 153, 0.46, '#b98a56') +
    jar(284, 194, 0.52, '#3f6f8a') +
    actor(person(people.merchant), 184, 194, 0.62),
);

// ---- The eight wilds: a ground that repeats without a seam, and what is scattered over it
picture('wilds_ground', 640, 640, () => {
  // Makes the tile seamless: whatever comes within r of an edge is stamped again one tile further
  // on, up to both neighbours in each direction. With r 80 a crack at x 600 appears at -40 as
  // well. r has to be at least as large as the reach of the drawing, or a piece is missing across
  // the seam. `draw` is finished text, so its random numbers were drawn once and the copies are
  // identical.
  const wrap = (x, y, r, draw) =>
      [-W, 0, W]
        .map(a =>
          [-H, 0, H]
            .map(b => (x + a > -r && x + a < W + r && y + b > -r && y + b < H + r ? stamp(draw, Math.round(x + a), Math.round(y + b)) : ''))
            .join(''),
        )
        .join(''),
    blot = (w, c, o) => {
      // Ten points, 0.628 apart, none farther out than 1.18 * w. The largest blots of 150 thus
      // reach 177, below the 190 given to `wrap`, and the small ones of 54 reach 64, below their
      // 70.
      const p = Array.from({ length: 10 }, (_, j) => [
        Math.cos(j * 0.628) * w * rnd(0.78, 1.18),
        Math.sin(j * 0.628) * w * 0.56 * rnd(0.78, 1.18),
      ]);
      return fill(soft([...p, p[0]], 1), c, `fill-opacity="${o}"`);
    };
  // Every layer spreads its pieces with its own two fractions: the second of the large blots falls
  // on (396, 248). The first piece of a layer lies on the corner and is therefore stamped four
  // times, once at each corner of the tile.
  return (
    rect(0, 0, W, H, '#bcab74') +
    many(15, i =>
      wrap(((i * 0.618) % 1) * W, ((i * 0.387) % 1) * H, 190, blot(rnd(80, 150), ['#c6b67e', '#afa46b', '#c5af78'][i % 3], 0.5)),
    ) +
    many(9, i => wrap(((i * 0.755) % 1) * W, ((i * 0.57) % 1) * H, 70, blot(rnd(24, 54), ['#96935a', '#d6c690'][i % 2], 0.5))) +
    many(7, i =>
      wrap(
        ((i * 0.437) % 1) * W,
        ((i * 0.823) % 1) * H,
        80,
        line(
          [`M-44,4l22,-9l18,8l26,-12M-4,3l8,16`, `M-40,-8l26,6l16,14l30,2M2,-2l14,-12`, `M-30,10l18,-14l26,2l18,-10M-12,-4l-8,-12`][i % 3],
          '#7d7048',
          3,
          'stroke-linecap="round" stroke-linejoin="round" stroke-opacity=".45"',
        ),
      ),
    ) +
    many(26, i =>
      wrap(
        ((i * 0.31) % 1) * W,
        ((i * 0.618) % 1) * H,
        40,
        i % 3
          ? fill(
              many(4, () => {
                // These specks end at most 24 + 7 = 31 from their middle, which keeps them within
                // the 40 given to `wrap`.
                const w = rnd(3, 7);
                return flat(Math.round(rnd(-24, 24)), Math.round(rnd(-10, 10)), w, w * 0.5);
              }),
              i % 2 ? '#8f8354' : '#e0d2a0',
              'fill-opacity=".7"',
            )
          : grass(0, 0, 0.42, i % 2 ? '#86904f' : '#7b8a4c'),
      ),
    )
  );
});
/**
 * Stands on the middle of its foot, 70 to each side, with the knob of the pole at 114, all times
 * k.
 */
const tent = (x, y, k, c) =>
  stamp(
    fill('M-70,0L-8,-92H8L70,0Z', across(light(c, 0.25), `${c} .45`, dark(c, 0.3))) +
      fill('M-20,0L0,-78L20,0Z', dark(c, 0.6)) +
      fill('M-20,0L0,-78L-8,-30L-30,0Z', light(c, 0.2)) +
      line('M-58,-14H58', '#fbf0d6', 5, 'opacity=".7"') +
      line('M0,-88V-112', '#6a4528', 5) +
      oval(0, -114, 5, 6, P.gold),
    x,
    y,
    k,
  );
/**
 * (x, y) is where the blade enters the earth. The patch of earth is painted apart from the stamp,
 * so it stays level while the sword leans by `turn` degrees.
 */
const sword = (x, y, k, turn) =>
  oval(x, y, 17 * k, 5 * k, '#6f6440', 'opacity=".6"') +
  stamp(
    fill('M-5,0V-48H5V0Z', '#cfdadc') +
      fill('M0,0V-48H5V0Z', '#93a3a8') +
      rect(-15, -54, 30, 7, P.gold, 'rx="3"') +
      rect(-3.5, -76, 7, 22, '#6a2f1e') +
      oval(0, -79, 5, 5, P.gold),
    x,
    y,
    k,
    turn,
  );
/**
 * `w` is the width of the whole picture. The shade takes 88 percent of it, so in one of 360 it
 * runs from about 22 to 338 and does not touch the edges.
 */
const soil = (w, y, c = '#8b7f50') => oval(w / 2, y, w * 0.44, w * 0.07, c, 'opacity=".5"');
// what lies flat on the ground, so that it does not look the same everywhere
const lying = (c, flowers, colours) => {
  // Twelve points around the middle of a picture of 640 by 340. The largest is 280 * 1.1 = 308
  // across and 136 * 1.1 = 150 up or down, so the points stay inside. Each call draws new random
  // numbers, and the edges of the three layers do not run parallel.
  const blob = k => {
    const p = Array.from({ length: 12 }, (_, j) => [
      320 + Math.cos(j * 0.5236) * 280 * k * rnd(0.84, 1.1),
      170 + Math.sin(j * 0.5236) * 136 * k * rnd(0.84, 1.1),
    ]);
    return soft([...p, p[0]], 1);
  };
  // The layers add up and make a soft border: the outer ring covers 35 percent, the next about 64
  // and the middle about 82.
  return (
    fill(blob(1), c, 'fill-opacity=".35"') +
    fill(blob(0.84), c, 'fill-opacity=".45"') +
    fill(blob(0.6), dark(c, 0.08), 'fill-opacity=".5"') +
    many(flowers, i => {
      // Turning by 2.4 radians while the distance grows with the square root spreads the plants
      // evenly over the oval instead of crowding the middle. With `flowers` at 0 nothing is drawn
      // here, so `colours` may be left out, as the scorched ground does.
      const a = i * 2.4,
        r = Math.sqrt(i / flowers),
        x = Math.round(320 + Math.cos(a) * 220 * r),
        y = Math.round(176 + Math.sin(a) * 100 * r);
      return i % 2
        ? grass(x, y, 0.5, '#7b8a4c')
        : fill(
            many(5, () => flat(Math.round(x + rnd(-18, 18)), Math.round(y + rnd(-7, 7)), 4, 3)),
            colours[(i / 2) % 3],
          );
    })
  );
};
/**
 * Each entry is [width, height, draw], and its key becomes part of the name of the picture. A new
 * kind can be drawn at once, but it stands on the battlefield only when `wilds` names it too. The
 * feet lie somewhat above the lower edge, to leave room for the patch of soil under them.
 */
const scattered = {
  rocks: [
    220,
    140,
    () =>
      soil(220, 120) +
      rock(78, 118, 104, 74, '#9a9482') +
      rock(148, 122, 84, 48, '#a39c88', 2) +
      rock(44, 126, 46, 26, '#8d8878', 3) +
      grass(188, 126, 0.5, '#86904f'),
  ],
  cliff: [
    360,
    370,
    () =>
      soil(360, 346) +
      crag(180, 346, 270, 190, '#94897a', { n: 5, lean: 0.2, moss: '#a3a05e', grow: { 2: (x, y) => pine(x, y, 0.5, 1, '#4f6f4a') } }) +
      rock(52, 352, 72, 40, '#9a9482', 2) +
      grass(316, 354, 0.6, '#86904f'),
  ],
  tree: [250, 284, () => soil(250, 264) + tree(125, 264, 1.18, '#8f9a4c', 1) + grass(186, 270, 0.6, '#86904f')],
  grove: [
    400,
    290,
    () =>
      soil(400, 266) +
      tree(108, 242, 0.96, '#a39a48', 2) +
      tree(284, 240, 1.06, '#8f9a4c', 3) +
      tree(194, 268, 1.14, '#7f9450', 1) +
      bush(326, 272, 0.62, '#8f9a4c') +
      rock(92, 272, 50, 28, '#9a9482', 3),
  ],
  dead: [250, 310, () => soil(250, 290) + bare(125, 288, 1, '#5a4a3c', 6) + rock(182, 294, 54, 30, '#9a9482', 2)],
  banner: [130, 260, () => soil(130, 244) + flag(40, 244, 0.9) + rock(38, 250, 56, 26, '#9a9482', 3)],
  standard: [130, 260, () => soil(130, 244) + flag(40, 244, 0.9, '#3f6f9c') + rock(38, 250, 56, 26, '#9a9482', 2)],
  camp: [
    360,
    230,
    () =>
      soil(360, 196) +
      tent(92, 178, 0.98, '#c9a268') +
      tent(268, 172, 1.08, '#a5533c') +
      flag(180, 158, 0.5) +
      at(180, 206, 0.9, line('M-30,0L30,-10M-30,-10L30,0', '#5a3a24', 9, 'stroke-linecap="round"') + flame(0, -4, 0.8)) +
      crate(326, 204, 0.5) +
      jar(36, 206, 0.5),
  ],
  swords: [
    200,
    120,
    () => soil(200, 104) + sword(52, 102, 0.8, -14) + sword(104, 106, 1, 8) + sword(150, 100, 0.72, 20) + rock(178, 108, 36, 18, '#9a9482'),
  ],
  bones: [
    260,
    150,
    () =>
      soil(260, 130) +
      [0, 1, 2, 3]
        .map(i =>
          line(
            `M${70 + i * 38},132C${52 + i * 38},${84 - i * 3} ${72 + i * 38},${42 + i * 6} ${104 + i * 38},${40 + i * 8}`,
            i % 2 ? '#e0d3b0' : '#f3e9cc',
            11 - i,
            'stroke-linecap="round"',
          ),
        )
        .join('') +
      fill('M16,132C8,108 26,90 48,92C66,94 72,112 66,132Z', '#f3e9cc') +
      oval(34, 114, 7, 8, '#5a4a3c') +
      oval(54, 114, 6, 7, '#5a4a3c') +
      grass(232, 134, 0.5, '#86904f'),
  ],
  pond: [
    460,
    250,
    () =>
      pond(
        [
          [60, 120],
          [150, 54],
          [290, 46],
          [400, 96],
          [404, 170],
          [290, 214],
          [140, 204],
        ],
        '#7fb0a4',
      ) +
      glints(9, 230, 90, 90, 90) +
      reeds(76, 150, 0.5, '#7b8a4c') +
      reeds(384, 190, 0.6, '#7b8a4c') +
      rock(330, 222, 60, 30, '#9a9482', 2),
  ],
  meadow: [640, 340, () => lying('#a5ab62', 26, ['#fbf3dd', '#f3c95c', '#f0a9ae'])],
  scorched: [640, 340, () => lying('#8f7d58', 0) + embers(16, 320, 250, 190, 160)],
  ruin: [
    300,
    200,
    () =>
      soil(300, 180) +
      [
        [60, 128],
        [124, 84],
        [214, 146],
      ]
        .map(
          ([x, h], _i) =>
            rect(x - 15, 178 - h, 30, h, across('#e0d8c2', '#a59c86')) +
            fill(`M${x - 15},${178 - h}l8,-9l9,6l7,-10l6,13Z`, '#d3cab2') +
            rect(x - 22, 166, 44, 14, '#b5ac94') +
            line(`M${x - 5},${186 - h}V164M${x + 5},${186 - h}V164`, '#8d8470', 2.4, 'opacity=".6"'),
        )
        .join('') +
      at(166, 184, 1, `<g transform="rotate(84)">${rect(-13, -74, 26, 74, across('#d9d0ba', '#9c937c'))}</g>`) +
      rock(268, 186, 56, 30, '#b5ac94', 2) +
      grass(98, 186, 0.6, '#86904f'),
  ],
};
// The names made here have to match those that `wilds` builds from its own lists. Nothing compares
// the two, so a kind that is misspelt there would name a picture that does not exist.
for (const [kind, [w, h, draw]] of Object.entries(scattered)) picture(`wilds_${kind}`, w, h, draw);
/**
 * Where they stand on the battlefield of 6400 x 6400, in drawing order: [picture, x, y], a point 16 above the middle of the picture's lower edge.
 * @type {readonly (readonly [picture: string, x: number, y: number])[]}
 */
export const wilds = sown(8, () => {
  // Rocks, trees and groves are listed twice and so are twice as likely. The list has eleven
  // different kinds, while at most five are barred at a time, so a free one is left for every
  // draw.
  const kinds = [
      'rocks',
      'tree',
      'grove',
      'swords',
      'dead',
      'banner',
      'bones',
      'cliff',
      'standard',
      'camp',
      'ruin',
      'rocks',
      'tree',
      'grove',
    ],
    last = [];
  // Lays a grid of n by n over the field and puts one picture somewhere in each square, which
  // scatters them without heaps or bare stretches. With n = 8 a square is 800 wide, and number 9
  // falls between 960 and 1440 across and 1040 and 1520 down. The sort by y at the end gives the
  // drawing order; `choose` has run before it, row by row.
  const spread = (n, choose) =>
    Array.from(
      { length: n * n },
      (_, i) =>
        /** @type {const} */ ([
          `wilds_${choose(i)}`,
          Math.round((((i % n) + rnd(0.2, 0.8)) * 6400) / n),
          Math.round(((Math.floor(i / n) + rnd(0.3, 0.9)) * 6400) / n),
        ]),
    ).sort((a, b) => a[2] - b[2]);
  // The index runs 0, 2, 4, 1, 3, so out of five squares two are meadows, two are scorched and the
  // fifth has a pond, twelve ponds in 64. They are kept in `ponds`, because upright things are
  // dropped when they land less than 330 beside one, or between 270 above and 130 below its point.
  const flats = spread(8, i => ['meadow', 'scorched', 'meadow', 'pond', 'scorched'][(i * 7) % 5]),
    ponds = flats.filter(([kind]) => kind === 'wilds_pond');
  // never the same twice among the last few, and nothing in the water
  return [
    ...flats,
    ...spread(14, () => {
      let kind;
      // Draws again as long as the kind is among the last five. That holds along a row; the square
      // above was filled fourteen steps earlier and may have the same kind.
      do kind = kinds[Math.floor(rnd(0, kinds.length))];
      while (last.includes(kind));
      // Every choice is remembered, also one that is later dropped for standing in the water, as
      // the filter runs only after all squares are filled.
      last.push(kind);
      if (last.length > 5) last.shift();
      return kind;
    }).filter(([, x, y]) => !ponds.some(([, a, b]) => Math.abs(x - a) < 330 && y > b - 270 && y < b + 130)),
  ];
});

// ---- Charts and maps
/** The misty isle from above; where somebody stands in its three zones, `places.isle_map` tells. */
places.isle_map = [
  [191, 1075],
  [468, 465],
  [381, 109],
];
picture('isle_map', 750, 1334, () => {
  // The three points are read from `places`, so moving one there also moves its clearing and the
  // end or bend of the road. The nearby houses, the shrine and the spikes have fixed coordinates
  // and would stay behind.
  const [one, two, three] = places.isle_map,
    things = [],
    put = (y, drawing, x = 0) => things.push([y, drawing, x]);
  // The shore as a ring of points, with the first not repeated. `grown` makes it larger or smaller
  // around (375, 640), half as much in height as in width, and shifts it by dy: with 1.13 and 6
  // the point (690, 500) goes to about (731, 497). `inside` tests against the same points.
  const coast = [
      [330, 34],
      [470, 30],
      [560, 110],
      [600, 230],
      [676, 350],
      [690, 500],
      [626, 640],
      [640, 760],
      [600, 900],
      [520, 1010],
      [470, 1130],
      [350, 1220],
      [200, 1236],
      [74, 1180],
      [50, 1060],
      [104, 940],
      [170, 850],
      [176, 740],
      [120, 620],
      [104, 480],
      [160, 350],
      [190, 220],
      [232, 110],
    ],
    ring = [...coast, coast[0]],
    grown = (k, dy = 0) =>
      soft(
        ring.map(([x, y]) => [375 + (x - 375) * k, 640 + (y - 640) * (1 + (k - 1) * 0.5) + dy]),
        1,
      );
  // The road from the landing side to the core passes through all three places. Besides being
  // painted it keeps trees away, so a new bend also clears the wood around it.
  const road = [
    one,
    [286, 1030],
    [350, 940],
    [330, 830],
    [400, 740],
    [500, 660],
    [490, 560],
    two,
    [420, 390],
    [330, 320],
    [350, 220],
    three,
  ];
  // A flattened disc, half as high as wide, with a darker one 8 lower as its edge. The thin ring
  // is two half arcs at 0.78 of the radius.
  const clearing = ([x, y], c, r = 60) =>
    oval(x, y + 8, r, r * 0.5, dark(c, 0.45)) +
    oval(x, y, r, r * 0.5, c) +
    line(
      `M${x - r * 0.78},${y}a${r * 0.78},${r * 0.39} 0 1 0 ${r * 1.56},0a${r * 0.78},${r * 0.39} 0 1 0 ${-r * 1.56},0`,
      light(c, 0.6),
      4,
    );
  // the village by the shore
  for (const [x, y, w] of [
    [128, 1010, 62],
    [302, 1128, 72],
    [142, 1176, 76],
    [232, 1196, 58],
    [344, 1158, 60],
  ])
    put(y, cottage(x, y, w, w * 0.5, { tile: '#8f7a54', c: '#d9cba8', rise: 0.4 }));
  put(1216, boat(470, 1226, 0.5) + boat(566, 1176, 0.38));
  put(1010, fence(330, 1040, 110, 0.5));
  put(1150, hayrick(404, 1136, 0.36) + hayrick(440, 1120, 0.26));
  // the outskirts: bare trees, a fallen shrine
  for (const [x, y, k, f] of [
    [560, 420, 0.6, 6],
    [610, 520, 0.5, 3],
    [236, 566, 0.55, 2],
    [214, 440, 0.5, 6],
    [560, 600, 0.5, 5],
    [196, 560, 0.56, 4],
  ])
    put(y, bare(x, y, k, '#3a4248', f));
  // The jagged outline is in the coordinates of the map, because the clip lies around the shrine
  // after it has been placed and scaled. Moving the shrine means moving the outline as well.
  put(
    470,
    oval(320, 472, 86, 12, '#2c3a3c', 'opacity=".35"') +
      clipped(
        'M230,490V350L262,372L284,340L306,372L330,352L352,392L378,384L394,424L420,490Z',
        at(320, 470, 0.5, pagoda(0, 0, 230, 2, { bays: 5, tile: '#56656a', post: '#7a5a50', paper: ['#3f4f52', '#242e30'], spire: 0 })),
      ) +
      line('M372,462L404,428M388,470l30,-16', '#4a3c38', 7, 'stroke-linecap="round"') +
      rock(398, 478, 46, 24, '#8d9894', 2) +
      rock(254, 476, 40, 20, '#8d9894'),
  );
  put(500, stone(400, 512, 0.62) + stone(540, 512, 0.62));
  // the core: spikes of rock around a whirl of light
  for (const [x, y, w, h] of [
    [246, 196, 70, 150],
    [298, 96, 46, 72],
    [470, 92, 50, 76],
    [532, 204, 78, 168],
    [292, 250, 50, 84],
    [474, 246, 46, 88],
  ])
    put(
      y,
      fill(`M${x - w / 2},${y}L${x - w * 0.12},${y - h}L${x + w * 0.08},${y}Z`, down('#a79ac9', '#5a5680')) +
        fill(`M${x + w / 2},${y}L${x - w * 0.12},${y - h}L${x + w * 0.08},${y}Z`, down('#6a5f96', '#35345c')),
    );
  // Says whether a spot is taken, by road, plants, buildings or open space. The road is measured
  // from a point 12 above the plant's foot. `put` gives buildings an x of 0, so the second test
  // passes them over and the list of fixed points stands in for them. The last test keeps more
  // room below a place than above it, 92 against 60, since a tree in front would rise across it.
  const busy = (x, y) =>
    road.some(([a, b], i) => {
      const [c, e] = road[i + 1] ?? [a, b];
      return [0, 0.33, 0.66].some(t => Math.hypot(a + (c - a) * t - x, b + (e - b) * t - y + 12) < 62);
    }) ||
    things.some(([b, , a]) => a && Math.hypot(a - x, (b - y) * 1.4) < 56) ||
    [
      [128, 1010],
      [302, 1128],
      [142, 1176],
      [232, 1196],
      [344, 1158],
      [404, 1136],
      [380, 1036],
      [560, 420],
      [610, 520],
      [236, 566],
      [214, 440],
      [560, 600],
      [196, 560],
    ].some(([a, b]) => Math.hypot(a - x, (b - y) * 1.3) < 58) ||
    [two, one, [320, 460], [320, 510]].some(([a, b]) => Math.abs(a - x) < 112 && y > b - 60 && y < b + 92);
  // Counts how often a line going right from (x, y) crosses the shore; every crossing flips the
  // answer, and an odd number means land.
  const inside = (x, y) =>
    coast.reduce((odd, [a, b], i) => {
      // The remainder joins the last point to the first and so closes the shore.
      const [c, e] = coast[(i + 1) % coast.length];
      // A level edge has both ends on the same side of y and drops out in the first half, so the
      // division by e - b never meets a zero.
      return b > y !== e > y && x < ((c - a) * (y - b)) / (e - b) + a ? !odd : odd;
    }, false);
  // All 900 tries are made; the spacing in `busy` is what limits the number of trees here.
  for (let i = 0; i < 900; i++) {
    const x = Math.round(rnd(60, 690)),
      y = Math.round(rnd(270, 1190));
    // The shore is tested 34 to each side and 22 below the foot, so that crown and shadow do not
    // hang over the water. The painted land is also a little smaller than the ring, which this
    // margin allows for.
    if (busy(x, y) || !inside(x - 34, y) || !inside(x + 34, y) || !inside(x, y + 22)) continue;
    // `far` is 0 at y 270 and 1 at y 1190, so it grows towards the viewer. Trees go from 0.34 to
    // 0.5 in size and from a misty blue to their full green, which they reach at y 951. `q` is
    // drawn only for a spot that is free.
    const far = (y - 270) / 920,
      q = rnd();
    // The x goes in as the third value, which makes this plant count when the next spots are
    // tested.
    put(
      y,
      q < 0.72
        ? tree(x, y, 0.34 + far * 0.16, mix('#4a6a70', ['#6f9f6a', '#5b9470', '#86a860'][i % 3], Math.min(1, far * 1.35)), (i % 3) + 1)
        : rock(x, y, 44, 26, mix('#6a7086', '#9aa394', far), (i % 3) + 1),
      x,
    );
  }
  // The island is built up from one outline: two pale rims of shallow water, the cliff 26 lower,
  // the sand 8 lower and the land at 0.955, which leaves the sand visible as a border. Road and
  // clearings lie flat and come before `standing`; haze and clouds are laid over all of it.
  return (
    sky('#1d2c48', '#2f6470 .4', '#4f9490') +
    many(34, (i, t) =>
      stamp(
        line('M-26,0q8,-8 16,0t16,0t16,0', '#a9d8d0', 3, 'stroke-linecap="round"'),
        Math.round(((i * 0.618) % 1) * 730 + 10),
        Math.round(20 + t * 1290),
        0.7 + t * 0.5,
        0,
        'opacity=".35"',
      ),
    ) +
    fill(grown(1.13, 6), '#bfe6da', 'fill-opacity=".2"') +
    fill(grown(1.06, 4), '#d9f0e0', 'fill-opacity=".34"') +
    fill(grown(1, 26), down('#3a3a5c', '#5f5a4c')) +
    fill(grown(1, 8), '#d8c79a') +
    fill(grown(0.955), down('#6a6796', '#5f7f86 .3', '#86a070 .62', '#a9bf7c')) +
    [
      [56, 770, 1],
      [704, 866, 0.9],
      [62, 330, 0.8],
      [692, 1150, 1.1],
      [640, 120, 0.7],
    ]
      .map(
        ([x, y, k], i) =>
          oval(x, y + 2, 58 * k, 14 * k, '#d9f0e0', 'opacity=".4"') +
          rock(x - 16 * k, y + 4, 52 * k, 34 * k, mix('#6a7086', '#9aa394', y / 1334), (i % 3) + 1) +
          rock(x + 20 * k, y + 6, 40 * k, 22 * k, mix('#6a7086', '#9aa394', y / 1334), 2) +
          (i % 2 ? pine(x - 14 * k, y - 22 * k, 0.2 * k) : ''),
      )
      .join('') +
    clipped(grown(0.955), meadow(22, ['#ffffff', '#2c4a4c', '#dfe6a8'], 0.09)) +
    oval(three[0], three[1] + 10, 210, 130, glow('#c9a8ffaa', '#9a78f000')) +
    ribbon(road, y => 9 + y / 110, dark('#8a8464', 0.2)) +
    ribbon(road, y => 6 + y / 110, '#e0d3ac') +
    clearing(one, '#d9c697', 66) +
    clearing(two, '#a9b0a0', 64) +
    clearing(three, '#8a7fc0', 66) +
    line(
      many(4, i => {
        // Four arms, a quarter turn apart, each bending further the farther out it goes. Heights
        // are halved like those of the clearing, and the arms end at 52, inside its radius of 66.
        const a = i * 1.5708,
          p = (r, b) => `${Math.round(three[0] + Math.cos(a + b) * r)},${Math.round(three[1] + Math.sin(a + b) * r * 0.5)}`;
        return `M${p(8, 0)}Q${p(34, 0.6)} ${p(52, 1.7)}`;
      }),
      '#efe3ff',
      5,
      'stroke-linecap="round" stroke-opacity=".85"',
    ) +
    standing(things) +
    haze(140, 660, 230, 60, '#dfe9ea', 0.8) +
    haze(640, 700, 220, 56, '#dfe9ea', 0.75) +
    haze(620, 330, 190, 50, '#d5d6ee', 0.7) +
    haze(150, 300, 190, 54, '#d5d6ee', 0.75) +
    drift(250, 690, 330, '#eef4f0', 0.5) +
    drift(560, 380, 260, '#e3e2f6', 0.45) +
    drift(640, 1010, 240, '#eef4f0', 0.6) +
    drift(90, 1290, 300, '#eef4f0', 0.35)
  );
});

/** The sky chart of meditation: eight seats around, four within. Their middles in the order of the slots: heaven, water, mountain, thunder, wind, fire, earth, lake; moon, river, stars, flame. */
const turn = (r, a) => [Math.round(375 + Math.sin((a * Math.PI) / 180) * r), Math.round(375 - Math.cos((a * Math.PI) / 180) * r)];
// Angles are degrees clockwise from the top, so 0 gives (375, 77) and 90 gives (673, 375). The
// first seat at 135 degrees is at the lower right, (586, 586). The drawing takes its signs by the
// same index, so a new order here needs `signs` and `core` in that order too.
places.vein_chart = [
  ...[135, 180, 225, 270, 315, 0, 45, 90].map(a => turn(298, a)),
  turn(176, 0),
  turn(176, 180),
  turn(176, 270),
  turn(176, 90),
];
picture('vein_chart', 750, 750, () => {
  const circle = (r, c, w, more = '') => `<circle cx="375" cy="375" r="${r}" fill="none" stroke="${c}" stroke-width="${w}" ${more}/>`,
    seats = places.vein_chart,
    signs = ['111', '010', '100', '001', '110', '101', '000', '011'];
  // The bits are read from the top line to the bottom one. A 1 is a whole line of 38; a 0 is two
  // pieces of 14 with a gap of 10. '010' is thus broken, whole, broken. The lines are 13 apart
  // with the middle one on y.
  const trigram = (x, y, bits) =>
    line(
      [...bits]
        .map((bit, i) =>
          bit === '1' ? `M${x - 19},${y - 13 + i * 13}h38` : `M${x - 19},${y - 13 + i * 13}h14M${x + 5},${y - 13 + i * 13}h14`,
        )
        .join(''),
      '#ffe6a8',
      6,
      'stroke-opacity=".5"',
    );
  // One drawing for each of the four inner seats, in the order of the last four places and centred
  // on 0, 0.
  const core = [
    fill('M6,-20A20,20 0 1 0 20,6A16,16 0 0 1 6,-20Z', '#ffe6a8'),
    line('M-20,-8q7,-8 13,0t13,0t13,0M-20,4q7,-8 13,0t13,0t13,0M-20,16q7,-8 13,0t13,0t13,0', '#ffe6a8', 5),
    line('M-16,10L-4,-14L16,-2L4,14', '#ffe6a8', 3) +
      [
        [-16, 10],
        [-4, -14],
        [16, -2],
        [4, 14],
      ]
        .map(([a, b]) => oval(a, b, 5, 5, '#ffe6a8'))
        .join(''),
    fill('M0,22C-22,20 -20,-2 -9,-12C-8,-4 -5,-2 -2,-6C-4,-16 2,-22 6,-26C7,-12 20,-4 18,8C16,18 10,22 0,22Z', '#ffe6a8'),
  ];
  // `inside` is put in as it is, in the coordinates of the chart: a trigram gets its x and y
  // directly, while the drawings in `core` are first moved with `at`. The colour needs six hex
  // digits, since the opacity for the halo is added to it.
  const seat = ([x, y], r, inside, c) =>
    `${oval(x, y, r * 1.5, r * 1.5, glow(`${c}88`, `${c}00`)) + oval(x, y, r + 4, r + 4, '#0f2129') + oval(x, y, r, r, down('#28505c', '#16303e'))}<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="#d8a845" stroke-width="4"/><circle cx="${x}" cy="${y}" r="${r - 6}" fill="none" stroke="#ffe6a8" stroke-opacity=".35" stroke-width="1.6"/>${inside}`;
  const skin = '#eafff2',
    robe = down('#c9f6e2', '#6fcab0 .6', '#3f9d8a');
  // At 0.82 the figure just fits between the inner seats: the knot of hair ends at about y 248 and
  // the rim of the upper seat at 199 + 46 = 245. A larger scale would push it under that seat. The
  // points on the paths of breath are listed by hand, and the fourth, low in the body, is drawn
  // larger.
  const body = at(
    375,
    372,
    0.82,
    oval(0, 20, 190, 190, glow('#d9fff0cc', '#7fe0c455 .5', '#7fe0c400')) +
      fill('M-128,118C-124,78 -60,66 0,74C60,66 124,78 128,118C118,142 60,148 0,136C-60,148 -118,142 -128,118Z', robe) +
      fill(
        'M-54,-44C-84,-24 -104,40 -112,98L-84,106C-76,72 -62,44 -46,26L-44,92H44L46,26C62,44 76,72 84,106L112,98C104,40 84,-24 54,-44C36,-56 -36,-56 -54,-44Z',
        robe,
      ) +
      fill('M-16,-52L0,-8L16,-52L26,-50L4,14H-4L-26,-50Z', '#f6fff8') +
      oval(0, 104, 34, 15, skin) +
      fill('M-34,104Q0,82 34,104Q0,96 -34,104Z', '#b9ead6') +
      oval(-98, 104, 15, 10, skin) +
      oval(98, 104, 15, 10, skin) +
      rect(-11, -66, 22, 20, '#cdeede') +
      oval(0, -92, 36, 38, skin) +
      fill('M-38,-88C-42,-138 42,-138 38,-88C30,-108 14,-116 0,-116C-14,-116 -30,-108 -38,-88Z', '#2c6a66') +
      oval(0, -138, 14, 13, '#2c6a66') +
      rect(-15, -130, 30, 6, '#f6c548', 'rx="3"') +
      line('M-22,-88q6,5 12,0M10,-88q6,5 12,0', '#2c6a66', 3.4, 'stroke-linecap="round"') +
      line('M-5,-70q5,3 10,0', '#c97a6a', 3, 'stroke-linecap="round"') +
      // the paths of breath
      line(
        'M0,-106V92M0,-30C-40,-30 -76,30 -96,98M0,-30C40,-30 76,30 96,98M0,92C-40,92 -80,100 -108,116M0,92C40,92 80,100 108,116',
        '#ffd65c',
        3.4,
        'stroke-linecap="round"',
      ) +
      [
        [0, -106],
        [0, -30],
        [0, 30],
        [0, 88],
        [-46, -8],
        [46, -8],
        [-78, 44],
        [78, 44],
        [-60, 98],
        [60, 98],
      ]
        .map(([x, y], i) => oval(x, y, 13, 13, glow('#fff3b4', '#ffd65c00')) + oval(x, y, i === 3 ? 7 : 4.6, i === 3 ? 7 : 4.6, '#fffbe0'))
        .join(''),
  );
  // Takes two slot numbers; a seat turns into the text x,y by itself when it is put into the path.
  const link = (a, b) => `M${seats[a]}L${seats[b]}`;
  // Lines and figure come before the seats, which cover the ends of the lines. Neighbouring slots
  // are an eighth of a turn apart, so joining each to the third after it draws a star with eight
  // points. The inner four are joined as 8, 10, 9, 11, which goes around the square of top, left,
  // bottom and right.
  return (
    oval(375, 375, 372, 372, '#0f2129') +
    oval(375, 375, 366, 366, glow('#3f8a86', '#245a66 .5', '#17344a .8', '#122a3e')) +
    fill(
      many(120, i => {
        // The square root spreads the stars evenly, and the radius stays below 356, inside the
        // golden rim at 364.
        const a = i * 2.4,
          r = 356 * Math.sqrt(i / 120),
          q = rnd(0.8, 2.6);
        return flat(Math.round(375 + Math.cos(a) * r), Math.round(375 + Math.sin(a) * r), q, q);
      }),
      '#fff3d2',
      'opacity=".65"',
    ) +
    circle(364, '#a8741f', 9) +
    circle(364, '#ffe09a', 2.4) +
    circle(352, '#d8a845', 8, 'stroke-dasharray="2.5 13"') +
    circle(298, '#d8a845', 2, 'stroke-opacity=".7"') +
    circle(236, '#d8a845', 1.6, 'stroke-dasharray="3 9" stroke-opacity=".8"') +
    circle(176, '#d8a845', 1.6, 'stroke-opacity=".6"') +
    line([0, 1, 2, 3, 4, 5, 6, 7].map(i => link(i, (i + 3) % 8)).join(''), '#9fe0d0', 1.8, 'stroke-opacity=".3"') +
    line(link(8, 10) + link(10, 9) + link(9, 11) + link(11, 8), '#ffe6a8', 2.4, 'stroke-opacity=".6"') +
    body +
    seats
      .slice(0, 8)
      .map((s, i) => seat(s, 46, trigram(...s, signs[i]), '#7fe0c4'))
      .join('') +
    seats
      .slice(8)
      .map((s, i) => seat(s, 42, at(...s, 1, `<g opacity=".5">${core[i]}</g>`), '#ffd65c'))
      .join('')
  );
});

/** Wheels of fortune; the first cell is at the top, the others follow clockwise. `places` has the middles of the cells, and last that of the hub. */
const wheel = (label, n, [a, b, rim, hub], r) => {
  // The point at distance q on the middle line of cell i, clockwise from the top. Halves are
  // allowed and give the borders: i - 0.5 and i + 0.5 enclose a cell. With twelve cells and q 244,
  // cell 3 is at (595, 351).
  const spot = (q, i) => [351 + Math.sin((i / n) * 2 * Math.PI) * q, 351 - Math.cos((i / n) * 2 * Math.PI) * q].map(v => +v.toFixed(1));
  // Filled in when the wheel is declared and not when it is drawn, so the places can be read
  // without making the picture. There are n + 1 of them.
  places[label] = [...Array.from({ length: n }, (_, i) => spot(r, i)), [351, 351]];
  picture(label, 702, 702, () => {
    // `half` is the full distance across a cell at radius 310, about 192 with ten cells and 160
    // with twelve. The discs are measured from it further down.
    const ring = (q, c, w, more = '') => `<circle cx="351" cy="351" r="${q}" fill="none" stroke="${c}" stroke-width="${w}" ${more}/>`,
      half = 2 * 310 * Math.sin(Math.PI / n);
    // Colours alternate with i % 2, so n has to be even; with an odd number the last cell and the
    // first would share a colour. Borders are drawn after the cells and the discs after the
    // borders, and the hub at last hides where everything meets.
    return (
      oval(351, 357, 344, 344, '#10211f', 'opacity=".3"') +
      oval(351, 351, 344, 344, dark(rim, 0.5)) +
      oval(351, 351, 339, 339, across(light(rim, 0.2), `${rim} .4`, dark(rim, 0.35))) +
      ring(338, light(rim, 0.5), 3) +
      ring(308, dark(rim, 0.5), 5) +
      many(2 * n, i => {
        // Two lamps to each cell, a quarter of its width in from either border, so none of them
        // sits on a border or in the middle. They take turns between pale and gold.
        const [x, y] = [351 + Math.sin(((i + 0.5) / n) * Math.PI) * 323, 351 - Math.cos(((i + 0.5) / n) * Math.PI) * 323].map(Math.round);
        return oval(x, y, 16, 16, glow('#fff0b4cc', '#ffd65c00')) + oval(x, y, 7, 7, i % 2 ? '#fffbe0' : '#ffd65c');
      }) +
      many(n, i => {
        // A cell goes from half a step before its middle line to half a step after it. The white
        // triangle covers the half before that line and gives the cell a fold.
        const [x, y] = spot(307, i - 0.5),
          [u, v] = spot(307, i + 0.5),
          c = i % 2 ? b : a;
        return (
          fill(`M351,351L${x},${y}A307,307 0 0 1 ${u},${v}Z`, c) +
          fill(`M351,351L${x},${y}L${spot(306, i)}Z`, '#ffffff', 'fill-opacity=".12"') +
          at(
            ...spot(140, i),
            0.5,
            fill(
              'M0,-26C12,-12 12,6 0,20C-12,6 -12,-12 0,-26ZM-4,18C-22,16 -30,2 -28,-10C-16,-6 -8,4 -4,18ZM4,18C22,16 30,2 28,-10C16,-6 8,4 4,18Z',
              i % 2 ? dark(b, 0.22) : light(a, 0.5),
              `transform="rotate(${Math.round((i * 360) / n)})" fill-opacity=".7"`,
            ),
          )
        );
      }) +
      line(
        many(n, i => `M351,351L${spot(308, i + 0.5)}`),
        P.gold,
        4,
      ) +
      ring(307, P.gold, 5) +
      many(n, i => {
        // The disc takes half the width of the cell at its own radius, less 7 for the rims, but at
        // most 58. Ten cells at 226 would allow 62.8 and get 58; twelve at 244 get 56.2.
        const [x, y] = spot(r, i),
          q = Math.min(58, (half * r) / 310 / 2 - 7),
          c = i % 2 ? b : a;
        return (
          oval(x, y + 2, q + 4, q + 4, dark(c, 0.45)) +
          oval(x, y, q + 3, q + 3, P.gold) +
          oval(x, y, q, q, glow(light(c, 0.72), light(c, 0.5)))
        );
      }) +
      oval(351, 356, 116, 116, '#10211f', 'opacity=".3"') +
      oval(351, 351, 112, 112, across('#ffe9a8', `${P.gold} .5`, P.goldDeep)) +
      oval(351, 351, 100, 100, hub) +
      ring(92, '#ffe6a8', 2.4) +
      ring(101, dark(P.gold, 0.5), 2) +
      sign(351, 351, 0.9, hub)
    );
  });
};
// the sign of the game, two carps in a square, on a disc of this colour
const sign = (x, y, k, c) => at(x, y, k, seal('', [c, '#fff0de']).parts.find(part => part.name === 'print')?.draw);
// The colours are the two of the cells, the rim and the hub. The wheel of twelve has its discs
// farther out, at 244, because a narrow cell is wider there: at 226 they would shrink to about 51.
wheel('wheel_10', 10, ['#c9472f', '#f0dcae', '#b8832c', '#8f2b1b'], 226);
wheel('wheel_12', 12, ['#3c8d78', '#f6c9b4', '#b8832c', '#235e50'], 244);
/** The pointer of a wheel: it turns about the middle of the picture. */
picture(
  'wheel_pointer',
  360,
  360,
  () =>
    oval(180, 186, 84, 84, '#10211f', 'opacity=".3"') +
    fill('M180,6L214,112H146Z', dark(P.vermilion, 0.5)) +
    fill('M180,14L206,112H154Z', across('#f5735c', `${P.vermilion} .5`, P.vermilionDeep)) +
    oval(180, 180, 82, 82, dark(P.goldDeep, 0.4)) +
    oval(180, 180, 78, 78, across('#fff0b4', `${P.gold} .5`, P.goldDeep)) +
    oval(180, 180, 64, 64, P.vermilionDeep) +
    oval(180, 180, 60, 60, down('#e2573a', '#a5321f')) +
    line('M128,180a52,52 0 1 0 104,0a52,52 0 1 0 -104,0', '#ffe6a8', 2.4) +
    sign(180, 180, 0.54, '#c9472f'),
);

// ---- The field of the siege: a head with the sky, below it the same piece of land as often as there are cities. The road leaves it straight, so it may also be mirrored.
const field = ['#b5ab72', '#c6bd86', '#a39f68', '#bfb07a'],
  bend = t => {
    // Adding 1 before taking the remainder lets t run a little below 0 and above 1: -1/24 becomes
    // 23/24, where the piece above would be. So the road continues across the joint.
    const u = (t + 1) % 1,
      calm = Math.min(u, 1 - u);
    // The last factor flattens the curve near the ends: it is 0 while u is within 0.05 of one and
    // reaches 1 at 0.175. The road thus leaves exactly at x 375, the middle of 750, and swings to
    // 255 at a quarter and 495 at three quarters. That middle is what lets a mirrored piece join.
    return 375 - 120 * Math.sin(u * 6.283) * Math.min(1, Math.max(0, calm * 8 - 0.4));
  };
/**
 * Border, road and two ruts lie on one another, the ruts 9 to each side of the middle line. The
 * dashes repeat after 28 and the second rut is shifted by 14, so they alternate. `k` gets the y of
 * a point and gives the factor for the width there.
 */
const warPath = (pts, /** @type {(y: number) => number} */ k = () => 1) =>
  ribbon(pts, y => 34 * k(y), '#8f8152') +
  ribbon(pts, y => 26 * k(y), '#dcc894') +
  line(soft(pts.map(([x, y]) => [x - 9, y])), '#a8935c', 4, 'stroke-dasharray="16 12" stroke-opacity=".6"') +
  line(soft(pts.map(([x, y]) => [x + 9, y])), '#a8935c', 4, 'stroke-dasharray="16 12" stroke-dashoffset="14" stroke-opacity=".6"');
// the sides of the field: woods, rocks, what an army leaves behind
const flanks = (from, to, n) => {
  const things = [];
  // Each thing has its own slice of the height and sides alternate, even ones left and odd ones
  // right, so both borders fill evenly. From 170 to 1150 with 21 things a slice is about 47, and
  // the first lands between 175 and 212. They stay within 66 of an edge or up to 14 outside it,
  // which keeps the middle free for road and cities.
  for (let i = 0; i < n; i++) {
    const s = i % 2,
      y = Math.round(from + ((to - from) * (i + rnd(0.1, 0.9))) / n),
      x = Math.round(s ? W - rnd(-14, 66) : rnd(-14, 66)),
      q = rnd();
    // About 62 percent trees, 14 bare ones and 24 rocks, as [y, drawing] for `standing`.
    things.push([
      y,
      q < 0.62
        ? tree(x, y, rnd(0.56, 0.8), ['#8f9a4c', '#7f9450', '#a39a48'][i % 3], (i % 3) + 1)
        : q < 0.76
          ? bare(x, y, 0.52, '#5a4a3c', (i % 5) + 2)
          : rock(x, y, 84, 48, '#9a9482', (i % 3) + 1),
    ]);
  }
  return things;
};
/**
 * Turns [kind, x, y, scale] into [y, drawing], so the result can be mixed with that of `flanks`.
 * The table holds functions and just the one asked for is run. A kind that is not in the table
 * stops the drawing with an error.
 */
const litter = list =>
  list.map(([kind, x, y, k]) => [
    y,
    at(
      x,
      y,
      k,
      {
        fence: () => line('M-74,-20H74M-50,0L-14,-58M-14,0L-50,-58M14,0L50,-58M50,0L14,-58', '#6a4528', 10, 'stroke-linecap="round"'),
        flag: () => flag(0, 0, 1),
        swords: () => sword(-30, 0, 0.9, -14) + sword(14, 4, 1, 10) + sword(52, -6, 0.8, 22),
        fire: () => brazier(0, 0, 1),
        tent: () => tent(0, 0, 1.1, '#a5533c'),
      }[kind](),
    ),
  ]);
picture('siege_land', 750, 1178, () => {
  // 27 points, 1178 / 24 = 49 apart, of which the first and the last lie one step outside the
  // picture, so the ribbon crosses both edges at full width. 1178 is the height of this picture
  // and has to change with it.
  const way = Array.from({ length: 27 }, (_, i) => [bend((i - 1) / 24), ((i - 1) / 24) * 1178]);
  return (
    rect(0, 0, W, H, field[0]) +
    many(16, (i, t) => {
      // The patches have their middles between 130 and 1048 and reach at most 170 * 0.5 * 1.15 =
      // 98 up or down. Both edges therefore keep the plain ground colour, and one piece meets the
      // next without a visible cut.
      const w = rnd(90, 170),
        x = ((i * 0.618) % 1) * W,
        y = 130 + 918 * t,
        p = Array.from({ length: 9 }, (_, j) => [
          x + Math.cos(j * 0.698) * w * rnd(0.8, 1.15),
          y + Math.sin(j * 0.698) * w * 0.5 * rnd(0.8, 1.15),
        ]);
      return fill(soft([...p, p[0]], 1), field[1 + (i % 3)], 'fill-opacity=".6"');
    }) +
    warPath(way) +
    many(30, (i, t) => grass(Math.round(100 + ((i * 0.618) % 1) * 550), Math.round(50 + 1080 * t), 0.5, '#8a8f50')) +
    standing([
      ...flanks(170, 1150, 21),
      ...litter([
        ['fence', 560, 330, 0.5],
        ['swords', 190, 420, 0.8],
        ['fence', 180, 790, 0.5],
        ['flag', 590, 760, 0.5],
        ['swords', 560, 1050, 0.7],
      ]),
    ])
  );
});
picture('siege_sky', 750, 1100, () => {
  // The last three points share x 375, and the final one lies below the edge at 1100. The road
  // thus leaves straight down at the place where `siege_land` takes it up.
  const way = [
    [440, 456],
    [420, 490],
    [366, 530],
    [322, 590],
    [326, 670],
    [384, 750],
    [432, 840],
    [424, 930],
    [386, 1000],
    [375, 1050],
    [375, 1100],
    [375, 1150],
  ];
  // The sky ends in the colour of the field, and the nearer hills fade out at their foot, so no
  // line shows where the land begins. The road starts in the distance with 0.16 of its width and
  // is at full width from about y 775, the width it has on the land below. Mist goes over its
  // beginning.
  return (
    rect(0, 0, W, H, field[0]) +
    rect(0, 0, W, 520, down('#3f5a68', '#c98f6a .4', '#f6cf92 .72', '#f6cf92 .84', field[0])) +
    sun(540, 250, 62, '#ffe9b8') +
    birds(170, 230, 1, '#4a4a50') +
    range(
      450,
      [
        [60, 250, 90],
        [210, 180, 80],
        [340, 290, 90],
        [500, 190, 90],
        [690, 280, 100],
      ],
      '#b08a72',
    ) +
    mist(300, 150, '#fbe0ac', 0.75) +
    range(
      480,
      [
        [-10, 130, 130],
        [240, 70, 130],
        [560, 90, 130],
        [760, 160, 130],
      ],
      '#8f8a62',
      { foot: `${field[0]}00` },
    ) +
    mist(390, 130, '#f6dca4', 0.6) +
    many(12, (i, t) => {
      // As on the land, no patch reaches the lower edge: the lowest middle is at 990 and the
      // largest half height 160 * 0.45 * 1.15 = 83, which ends at 1073 of 1100.
      const w = rnd(80, 160),
        x = ((i * 0.618) % 1) * W,
        y = 520 + 470 * t,
        p = Array.from({ length: 9 }, (_, j) => [
          x + Math.cos(j * 0.698) * w * rnd(0.8, 1.15),
          y + Math.sin(j * 0.698) * w * 0.45 * rnd(0.8, 1.15),
        ]);
      return fill(soft([...p, p[0]], 1), field[1 + (i % 3)], 'fill-opacity=".6"');
    }) +
    warPath(way, y => Math.min(1, 0.16 + Math.max(0, y - 456) / 380)) +
    mist(420, 120, '#f0d89c', 0.55) +
    many(16, (i, t) => grass(Math.round(100 + ((i * 0.618) % 1) * 550), Math.round(520 + 540 * t), 0.46, '#8a8f50')) +
    standing([
      ...flanks(560, 1070, 13),
      ...litter([
        ['tent', 610, 560, 0.5],
        ['flag', 660, 566, 0.4],
        ['fire', 560, 580, 0.4],
        ['fence', 130, 600, 0.4],
        ['swords', 540, 960, 0.7],
      ]),
    ])
  );
});
