/*
 * Draws round wheels with any even number of cells in two alternating colours, and a pointer to
 * lay over them. One function turns an angle counted in cells into a point, and sectors, petals,
 * dividing lines and cell discs take their places from it, so they stay in line with the positions
 * put into the album. Wheel and pointer share one sign in the hub, taken from the part of the seal
 * named print, or left blank if there is none.
 */
import { seal } from '../effects/seal';
import { r1 } from '../kit/hand';
import { across, at, dark, down, fill, glow, light, line, many, oval } from '../kit/landscape/canvas';
import { P } from '../kit/style';
import type { Point } from '../kit/types';
import { album } from './album';

export const wheels = album();
const { places, picture } = wheels;

/** Wheels of fortune; the first cell is at the top, the others follow clockwise. `places` has the middles of the cells, and last that of the hub. */
const wheel = (label: string, n: number, [a, b, rim, hub]: readonly [string, string, string, string], r: number) => {
  // i counts cells from the top and may be a half, which is a border between two. With n = 12,
  // spot(244, 3) is a quarter turn: [595, 351].
  const spot = (q: number, i: number): Point => [
    r1(351 + Math.sin((i / n) * 2 * Math.PI) * q),
    r1(351 - Math.cos((i / n) * 2 * Math.PI) * q),
  ];
  // Set outside the drawing callback, so the positions do not wait for the picture to be drawn.
  // The hub has index n.
  places[label] = [...Array.from({ length: n }, (_, i) => spot(r, i)), [351, 351]];
  picture(label, 702, 702, () => {
    const ring = (q: number, c: string, w: number, more = '') =>
        `<circle cx="351" cy="351" r="${q}" fill="none" stroke="${c}" stroke-width="${w}" ${more}/>`,
      half = 2 * 310 * Math.sin(Math.PI / n);
    return (
      oval(351, 357, 344, 344, '#10211f', 'opacity=".3"') +
      oval(351, 351, 344, 344, dark(rim, 0.5)) +
      oval(351, 351, 339, 339, across(light(rim, 0.2), `${rim} .4`, dark(rim, 0.35))) +
      ring(338, light(rim, 0.5), 3) +
      ring(308, dark(rim, 0.5), 5) +
      many(2 * n, i => {
        // Two lamps to a cell, set off by half a step. With n = 10 they stand at 9, 27, 45 degrees
        // and so on, clear of the cell middles at 0 and 36 and the border at 18.
        const x = Math.round(351 + Math.sin(((i + 0.5) / n) * Math.PI) * 323),
          y = Math.round(351 - Math.cos(((i + 0.5) / n) * Math.PI) * 323);
        return oval(x, y, 16, 16, glow('#fff0b4cc', '#ffd65c00')) + oval(x, y, 7, 7, i % 2 ? '#fffbe0' : '#ffd65c');
      }) +
      many(n, i => {
        // The sector reaches half a cell to each side, which puts cell 0 upright at the top.
        // Colours alternate by i, so an odd n would set two cells of colour a side by side, the
        // last and the first.
        const [x, y] = spot(307, i - 0.5),
          [u, v] = spot(307, i + 0.5),
          c = i % 2 ? b : a;
        // The white triangle lightens the half of the sector before its middle, which gives each
        // cell a fold.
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
        // half * r / 310 is the distance between neighbouring cell middles. Half of it less 7
        // keeps the discs apart, even with their rims of 4. For 12 cells at 244 that is 63.2 - 7,
        // about 56; for 10 cells at 226 it would be about 63, so the limit of 58 holds.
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
const sign = (x: number, y: number, k: number, c: string) =>
  at(x, y, k, seal('', [c, '#fff0de']).parts.find(part => part.name === 'print')?.draw ?? '');
// The calls stand below sign, because drawing a wheel uses that const.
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
