/*
 * Builds two pictures, a terrace under the stars and a gate above falls, as SVG strings in which
 * later pieces cover earlier ones. Groups such as the ringed globe, its stand and the floor
 * pattern are drawn around the origin and then placed by at, so their inner numbers are offsets
 * and not picture coordinates. The second picture borrows its falls, surge and carp from other
 * scenes and builds its two stone banks with a local helper.
 */
import { across, at, dark, down, fill, flat, glow, light, line, many, oval, rect, rnd, stamp, W } from '../../kit/landscape/canvas';
import { crag, stairs } from '../../kit/landscape/ground';
import { portal } from '../../kit/landscape/houses';
import { pine, rock } from '../../kit/landscape/plants';
import { cloud, haze, mist, range, sky } from '../../kit/landscape/sky';
import { P } from '../../kit/style';
import { earth, paving, rail, shade, stars, summits } from '../parts';
import { picture } from '../scene';
import { falls, surge } from '../towers';
import { carp } from './nights';

/** Ground 19: the terrace above the clouds from which stars are picked, before daybreak. */
export const starTerrace = picture('stars', 88, () => {
  // The ellipse has no centre of its own, so SVG puts it at 0,0 and the rotation turns it about
  // its middle; use it inside at, or it lands in the corner. A negative angle turns it
  // anticlockwise: ring(146, 46, -24, 11) is 292 wide and lifts its right end by 24 degrees.
  const ring = (rx: number, ry: number, a: number, w: number, c = '#f0c860') =>
    `<ellipse rx="${rx}" ry="${ry}" fill="none" stroke="${c}" stroke-width="${w}" transform="rotate(${a})"/>`;
  // The stand comes before the rings and must meet them: its post ends at 912 - 176 = 736, and the
  // big ring, centred on 592 with radius 150, has its lowest point at 742. Move one and the other
  // has to follow. The floor spokes step by 0.785, an eighth of a turn, and end on 270 by 82 to
  // match the inner floor ring.
  return (
    sky('#141238', '#3f2f70 .26', '#b86a9a .42', '#ffcfa6 .52') +
    at(
      375,
      300,
      1,
      `<g transform="rotate(-28)">${
        oval(0, 0, 640, 100, glow('#e6d5ff77', '#a58ae044 .5', '#a58ae000')) +
        fill(
          many(60, () => {
            const q = rnd(1, 2.6);
            return flat(rnd(-440, 440), rnd(-34, 34), q, q);
          }),
          '#fff3d2',
          'opacity=".8"',
        )
      }</g>`,
    ) +
    stars(120, 640) +
    fill(
      (
        [
          [150, 300],
          [600, 250],
          [500, 400],
          [90, 470],
          [670, 460],
          [280, 210],
        ] as const
      )
        .map(([x, y], i) => {
          // The radius runs through 13, 19 and 25 and then starts again, so the six stars come in
          // three sizes.
          const r = 13 + (i % 3) * 6;
          // Each of the four curves uses the star's centre as its control point, which pulls the
          // sides inward and leaves sharp tips. For the first star the tips are at (150, 287),
          // (163, 300), (150, 313) and (137, 300).
          return `M${x},${y - r}Q${x},${y} ${x + r},${y}Q${x},${y} ${x},${y + r}Q${x},${y} ${x - r},${y}Q${x},${y} ${x},${y - r}Z`;
        })
        .join(''),
      '#fff8dc',
    ) +
    cloud(90, 720, 1.4, '#f3b9c0') +
    cloud(660, 700, 1.5, '#f3b9c0') +
    cloud(380, 770, 1.9, '#ffd5c4') +
    cloud(40, 820, 1.9, '#ffe3d0') +
    cloud(720, 820, 1.9, '#ffe3d0') +
    haze(375, 560, 250, 250, '#ffe9a8', 0.5) +
    rail(884, '#b3aed2', 125, 0.9) +
    paving(880, '#8d89b4') +
    at(
      375,
      912,
      1,
      stairs(0, 0, 360, -62, 250, 4, '#a9a5cc') +
        fill('M-86,-62L-58,-110H58L86,-62Z', across('#d5d0ee', '#75709c')) +
        fill('M-20,-110L-12,-176H12L20,-110Z', P.goldDeep) +
        line('M-56,-108C-120,-130 -160,-190 -140,-262M56,-108C120,-130 160,-190 140,-262', '#c9953c', 14, 'stroke-linecap="round"'),
    ) +
    at(
      375,
      592,
      1,
      ring(150, 150, 0, 15, '#c9953c') +
        ring(150, 150, 0, 5) +
        ring(146, 46, -24, 11) +
        ring(146, 52, 38, 9, '#e2b454') +
        ring(52, 146, 12, 9, '#c9953c') +
        line('M-110,-122L110,122', '#fff0b4', 5) +
        oval(0, 0, 58, 58, glow('#ffffff', '#fff0b4 .5', '#fff0b400')) +
        oval(0, 0, 24, 24, '#fffbe0'),
    ) +
    at(
      375,
      1110,
      1,
      `<g opacity=".35">${
        ring(300, 92, 0, 5, '#ffe9b0') +
        ring(270, 82, 0, 2.5, '#ffe9b0') +
        line(
          many(8, i => {
            const a = i * 0.785;
            return `M${Math.round(Math.cos(a) * 90)},${Math.round(Math.sin(a) * 27)}L${Math.round(Math.cos(a) * 270)},${Math.round(Math.sin(a) * 82)}`;
          }),
          '#ffe9b0',
          3,
        )
      }</g>`,
    ) +
    shade(1050, '#1f1a48', 0.5)
  );
});

// one block of a crag, with a level top to build on
const ledge = (l: number, r: number, t: number, y: number, c: string, moss = '#7fa873') => {
  // The front corner stands at 62 percent of the width, so r must be greater than l. From 150 to
  // 306 it falls at 246.72, giving a wide left face and a narrow right one.
  const m = l + (r - l) * 0.62;
  // Both faces meet at the front corner, 14 below t, the left one lighter and the right one
  // darker. The dark moss has to come before the bright top: the top covers most of it and leaves
  // a rim 8 or 9 high. With t = 632 the top runs from 616 at the back to 646 in front.
  return (
    fill(`M${l},${y}V${t}L${m},${t + 14}V${y}Z`, down(light(c, 0.22), dark(c, 0.2))) +
    fill(`M${r},${y}V${t}L${m},${t + 14}V${y}Z`, down(dark(c, 0.18), dark(c, 0.35))) +
    fill(`M${l - 2},${t - 2}L${m - 20},${t - 16}L${r + 2},${t - 2}V${t + 7}L${m},${t + 22}L${l - 2},${t + 7}Z`, dark(moss, 0.25)) +
    fill(`M${l - 2},${t - 2}L${m - 20},${t - 16}L${r + 2},${t - 2}L${m},${t + 14}Z`, moss)
  );
};
/** Ground 20: the dragon gate on top of its falls, at sunrise. */
export const dragonGate = picture(
  'gate',
  89,
  () =>
    sky('#1f6478', '#7fc0b8 .26', '#ffe6a0 .44', '#ffe6a0') +
    oval(375, 470, 420, 420, glow('#fffbe0', '#ffe9a0 .35', '#ffe9a000')) +
    fill(
      many(12, i => {
        // The start angle of 0.1 keeps the first ray off the horizontal.
        const a = (i / 12) * 6.283 + 0.1,
          b = a + 0.16;
        // The rays leave from the centre of the glow, (375, 470). Rounding shortens the markup:
        // ray 0 ends at (1171, 550) and (1148, 676).
        return `M375,470L${Math.round(375 + 800 * Math.cos(a))},${Math.round(470 + 800 * Math.sin(a))}L${Math.round(375 + 800 * Math.cos(b))},${Math.round(470 + 800 * Math.sin(b))}Z`;
      }),
      '#fffbe4',
      'opacity=".25"',
    ) +
    range(860, summits(6, 380, 70), '#8fbfb0') +
    mist(600, 200, '#fff3cc', 0.8) +
    rect(250, 628, 250, 30, '#9fd3cc') +
    ledge(150, 306, 632, 880, '#6d9290') +
    ledge(444, 600, 632, 880, '#64888a') +
    falls(375, 630, 150, 236) +
    crag(40, 890, 380, 470, '#567a7a', { n: 5, lean: -0.6, grow: { 3: (x, y) => pine(x, y, 0.62) } }) +
    crag(716, 890, 380, 500, '#4f7274', { n: 5, lean: 0.6, grow: { 1: (x, y) => pine(x, y, 0.62, -1) } }) +
    portal(375, 634, 370, 220, { tile: '#c98f2a', c: '#d9cdb0', board: '#b8432c' }) +
    rect(0, 838, W, 60, down('#dff2e6', '#5fa8a4')) +
    many(9, (i, t) => stamp(surge, Math.round(t * 760), 866 + (i % 3) * 9, [(i % 2 ? 1 : -1) * 0.7, 0.62])) +
    haze(375, 850, 300, 44, '#ffffff', 0.95) +
    at(548, 664, 1, `<g transform="rotate(-52)">${carp(0, 0, 0.7)}</g>`) +
    at(228, 770, 1, `<g transform="rotate(-128) scale(1 -1)">${carp(0, 0, 0.46)}</g>`) +
    fill(
      many(22, i => {
        // A single radius for both directions keeps the drop round.
        const q = rnd(2.5, 7);
        // Odd drops fall on the right, between 470 and 570, even ones on the left, between 190 and
        // 290, so each side gets eleven.
        return flat(i % 2 ? rnd(470, 570) : rnd(190, 290), rnd(780, 846), q, q);
      }),
      '#ffffff',
      'opacity=".9"',
    ) +
    earth([884, 880, 876, 880, 884], '#86a096') +
    fill(flat(190, 960, 130, 12) + flat(560, 1010, 140, 14) + flat(340, 1180, 170, 16), '#d3efe4', 'opacity=".35"') +
    rock(60, 926, 140, 66, '#64807c') +
    rock(700, 930, 130, 74, '#64807c', 3),
);
