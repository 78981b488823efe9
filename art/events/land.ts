// Land seen from above: what stands on it is seen from the front
import { inTurn } from '../kit/hand';
import { closed, dark, def, down, fill, H, light, line, many, rect, rnd, stamp, W } from '../kit/landscape/canvas';
import { P } from '../kit/style';
import type { Point } from '../kit/types';

/**
 * Strews n faint blots over the current picture. Their y follows t evenly, while x jumps by 0.618
 * of the width and wraps round, so neighbours in the list land far apart: 0, 0.618, 0.236, 0.854.
 */
export const meadow = (n: number, list: readonly [string, ...string[]], o = 0.7) =>
  many(n, (i, t) => {
    // Nine corners lie 0.698 radians apart, a ninth of a circle. Each coordinate wavers by itself,
    // so a blot reaches between 72 and 219 sideways and half of that in height.
    const w = rnd(90, 190),
      x = ((i * 0.618) % 1) * W,
      y = H * t,
      p = Array.from(
        { length: 9 },
        (_, j): Point => [x + Math.cos(j * 0.698) * w * rnd(0.8, 1.15), y + Math.sin(j * 0.698) * w * 0.5 * rnd(0.8, 1.15)],
      );
    return fill(closed(p), inTurn(list, i), `fill-opacity="${o}"`);
  });
const slabs = (x: number, y: number, w: number, h: number, c: string, more = '') => {
  // The pattern is measured in user space, so slabs stay 32 by 20 however large the terrace is,
  // instead of stretching with it.
  const id = def(
    `<pattern id="@" width="64" height="40" patternUnits="userSpaceOnUse"><rect width="64" height="40" fill="${c}"/><path d="M0,0H32V20H0ZM32,20H64V40H32Z" fill="${light(c, 0.5)}" opacity=".3"/><path d="M0,.5H64M0,20H64M32,0V20M0,20V40M63.5,20V40" stroke="${dark(c, 0.4)}" stroke-width="2" opacity=".3" fill="none"/></pattern>`,
  );
  return rect(x, y, w, h, `url(#${id})`, more);
};
// a terrace: paved top, a kerb in light, its front in shade
export const terrace = (x: number, y: number, w: number, h: number, c = '#cfc4a6', rise = 26) =>
  rect(x - 10, y + h, w + 20, rise + 12, '#2c3a2c', 'opacity=".18" rx="8"') +
  rect(x, y + h - 2, w, rise, down(dark(c, 0.12), dark(c, 0.4))) +
  line(`M${x},${y + h + rise * 0.5}H${x + w}`, dark(c, 0.5), 2, `stroke-dasharray="${Math.round(w / 9)} 2" opacity=".4"`) +
  slabs(x, y, w, h, c) +
  line(`M${x + 4},${y + 4}H${x + w - 4}V${y + h - 4}H${x + 4}Z`, light(c, 0.55), 8);
// a garden wall with tiles on it
export const fencing = (x: number, y: number, w: number, h = 46, c = '#f0e6cf', tile = '#35605c') =>
  rect(x, y - h, w, h, down(dark(c, 0.14), `${c} .3`, dark(c, 0.12))) +
  rect(x, y - 9, w, 9, '#9a9a8a') +
  rect(x - 5, y - h - 17, w + 10, 18, down(light(tile, 0.22), dark(tile, 0.3))) +
  line(`M${x},${y - h - 8}h${w}`, dark(tile, 0.5), 16, 'stroke-dasharray="2.4 8.6" opacity=".55"') +
  rect(x - 8, y - h - 24, w + 16, 9, dark(tile, 0.4), 'rx="4"') +
  line(`M${x + 4},${y - h + 1}h${w - 4}`, P.gold, 4, 'stroke-dasharray=".1 11" stroke-linecap="round"');
export const pond = (pts: readonly Point[], c = '#7fb9ac') => {
  // The middle is the mean of the corners, so it leans towards where they crowd, and an empty list
  // would give NaN. Shrinking pulls a corner 100 away to 93 at k = 0.93.
  const middle = (j: 0 | 1) => pts.reduce((n, p) => n + p[j], 0) / pts.length,
    [mx, my] = [middle(0), middle(1)],
    inner = (k: number, deep = 0) => pts.map(([x, y]): Point => [mx + (x - mx) * k, my + (y - my) * k + 5 + deep]);
  // The water lies 5 lower than the dark shape beneath it, which leaves a strip of shade along the
  // far bank.
  return fill(closed(pts), light(c, 0.62)) + fill(closed(inner(0.93)), dark(c, 0.3)) + fill(closed(inner(0.91, 5)), down(c, dark(c, 0.22)));
};
/**
 * Drawn upwards from the middle of its foot and 68 high before scaling, so x and y are where it
 * touches the ground.
 */
export const stone = (x: number, y: number, k: number) =>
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
