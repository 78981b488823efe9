// Festival banners, 702 x 300: what is going on at the right, calm air at the left for a brush title
import { across, dark, down, fill, flat, H, light, line, many, oval, rect, rnd, soft, W } from '../kit/landscape/canvas';
import { cut, P } from '../kit/style';
import { clipped } from './strokes';

export const spark = (x: number, y: number, r: number, c = '#fff8dc') =>
  fill(`M${x},${y - r}Q${x},${y} ${x + r},${y}Q${x},${y} ${x},${y + r}Q${x},${y} ${x - r},${y}Q${x},${y} ${x},${y - r}Z`, c);
/**
 * `tops` are heights of the skyline at even steps from 10 left of the picture to 10 right of it.
 * It needs at least two, as the step divides by length - 1.
 */
export const ground = (tops: readonly number[], c: string, { spots = 18 } = {}) => {
  // The largest y is the lowest dip, so specks placed below it cannot float in the sky.
  const y = Math.max(...tops);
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
export const starlit = (n: number, h: number, c = '#fff3d2') =>
  fill(
    many(n, () => {
      const q = rnd(0.8, 2.2);
      return flat(Math.round(rnd(0, W)), Math.round(rnd(8, h)), q, q);
    }),
    c,
    'opacity=".8"',
  );
/**
 * Returns a function, so the scene is drawn only when asked for. The veil goes over the scene and
 * fades out at x 430. `air` must be a six-digit hex colour, because two alpha digits are appended.
 */
export const festival = (air: string, draw: () => string) => () =>
  clipped(cut(4, 4, 694, 292, 14), draw() + rect(0, 0, 430, 300, across(`${air}b8`, `${air}88 .55`, `${air}00`))) +
  line(cut(4, 4, 694, 292, 14), P.nightDeep, 8) +
  line(cut(8, 8, 686, 284, 13), P.gold, 2.4);
export const shadow = (x: number, y: number, w: number) => oval(x, y, w, w * 0.14, '#10211f', 'opacity=".28"');
