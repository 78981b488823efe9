// Sky, hills, mist, water

import { blend as mix } from '../hand';
import type { Point } from '../types';
import { dark, down, fill, glow, H, line, many, oval, rect, rnd, soft, stamp, W } from './canvas';

/**
 * W and H are read at the moment of the call, so the sky fits the picture that paint has just set
 * up.
 */
export const sky = (...colors: readonly string[]) => rect(0, 0, W, H, down(...colors));
/**
 * Two hex digits of alpha are appended to the colour, so c must be #rrggbb without alpha of its
 * own.
 */
export const sun = (x: number, y: number, r: number, c = '#fff3d2') =>
  oval(x, y, r * 3.4, r * 3.4, glow(`${c}77`, `${c}00`)) +
  oval(x, y, r * 1.5, r * 1.5, c, 'opacity=".22"') +
  oval(x, y, r, r, c, 'opacity=".92"');
/**
 * Clear at both edges and densest at 0.6 of the height: y = 100 and h = 200 put the thickest part
 * at 220.
 */
export const mist = (y: number, h: number, c = '#f6ecd2', o = 0.8) =>
  rect(0, y, W, h, down(`${c}00`, `${c} .6`, `${c}00`), `opacity="${o}"`);
export const haze = (x: number, y: number, rx: number, ry: number, c = '#fff6e0', o = 0.6) =>
  oval(x, y, rx, ry, glow(c, `${c}99 .45`, `${c}00`), `opacity="${o}"`);
// summits [x, height, half width]; the light comes from the left, the foot melts into the air
export const range = (
  y: number,
  summits: readonly (readonly [x: number, height: number, half: number])[],
  color: string,
  { foot = `${color}00`, round = 2.2, rough = 4, shade = 0.5 } = {},
) => {
  // The fifth root of summed fifth powers is a soft maximum: a lone hill of 100 stays 100, and two
  // on the same spot give about 115, not 200. The sines add roughness, shifted by a so that ranges
  // differ.
  const a = rnd(0, 9),
    f = (x: number) =>
      summits.reduce((t, [cx, h, w]) => t + (h * Math.exp(-((Math.abs(x - cx) / w) ** round))) ** 5, 0) ** 0.2 +
      rough * (Math.sin(x / 13 + a) + Math.sin(x / 31 + a * 2));
  const edge: Point[] = [];
  // Starts and ends outside the picture, so the ends of the soft line stay out of sight.
  for (let x = -10; x <= W + 20; x += 15) edge.push([x, y - f(x)]);
  return (
    fill(`${soft(edge)}V${y}H-10Z`, down(color, `${color} .3`, foot)) +
    summits
      .map(([x, h, w]) => {
        const top = f(x);
        // A lone summit rises at most 2 × rough above h. More than 1.12h beyond that means a
        // neighbour has swallowed it, and it gets no shade.
        if (top > h * 1.12 + rough * 2) return '';
        let e = x + 12,
          last = y - top;
        const out: Point[] = [[x, last]];
        // Walks down the right slope in steps of 12 and stops where the ground rises by 3 or more,
        // that is, where the next hill begins. The smaller bumps are let through.
        while (e < x + w * 1.4 && f(e) < -last + y + 3) {
          last = y - f(e);
          out.push([e, last]);
          e += 12;
        }
        // Fewer than four points is too short a slope to shade. Otherwise a jagged edge leads from
        // the foot back to the summit.
        return out.length < 4
          ? ''
          : fill(
              `${soft(out)}L${x + w * 0.34},${y}L${x + w * 0.1},${y - h * 0.3}L${x + w * 0.22},${y - h * 0.48}L${x - w * 0.04},${y - h * 0.68}L${x + w * 0.1},${y - h * 0.84}Z`,
              down(dark(color, 0.4), `${dark(color, 0.4)}00 .8`),
              `opacity="${shade}"`,
            );
      })
      .join('')
  );
};
// a cloud with curls, and a thin drifting one
export const cloud = (x: number, y: number, k: number, c = '#fff6e0', o = 1) =>
  stamp(
    fill(
      'M-130,22C-108,20 -96,14 -88,6A25,25 0 0 1 -50,-16A36,36 0 0 1 18,-22A27,27 0 0 1 62,2C76,14 100,20 132,20C90,31 40,33 0,33C-50,33 -100,31 -130,22Z',
      c,
    ) +
      line(
        'M-40,12A24,24 0 1 1 6,6A15,15 0 1 1 -22,2A8,8 0 1 1 -8,2M28,14A16,16 0 1 1 56,10M-76,14A15,15 0 1 1 -54,16',
        mix(c, '#7f8f86', 0.35),
        3,
        'stroke-linecap="round"',
      ),
    x,
    y,
    k,
    0,
    `opacity="${o}"`,
  );
/**
 * The streaks are given as shift across, shift down and length, in shares of w. They form one
 * path, so the opacity does not add up where they overlap.
 */
export const drift = (x: number, y: number, w: number, c = '#fff6e0', o = 0.7) =>
  fill(
    (
      [
        [0, 0, 1],
        [-0.22, 0.05, 0.6],
        [0.25, -0.045, 0.5],
        [0.1, 0.09, 0.45],
      ] as const
    )
      .map(
        ([a, b, l]) =>
          `M${x + a * w - (w * l) / 2},${y + b * w}q${w * l * 0.2},${-w * 0.05} ${w * l * 0.5},${-w * 0.035}t${w * l * 0.5},${w * 0.035}q${-w * l * 0.2},${w * 0.03} ${-w * l * 0.5},${w * 0.025}t${-w * l * 0.5},${-w * 0.025}`,
      )
      .join(''),
    c,
    `opacity="${o}"`,
  );
// flat lights on water, wider towards the viewer
export const glints = (n: number, x: number, y: number, h: number, spread: number, c = '#fff6db', o = 0.5) =>
  fill(
    many(n, (_i, t) => {
      // t runs from 0 at the far edge to 1 at the near one, and the half width grows with it from
      // 12–34 to about 34–95.
      const w = rnd(12, 34) * (1 + t * 1.8),
        yy = y + h * t ** 1.5;
      return `M${x + rnd(-1, 1) * spread * (0.4 + t) - w},${yy}q${w},${-2 - t * 5} ${2 * w},0q${-w},${2 + t * 5} ${-2 * w},0`;
    }),
    c,
    `opacity="${o}"`,
  );
/**
 * k is multiplied into places, wings and stroke alike, so the flock keeps its proportions at each
 * size.
 */
export const birds = (x: number, y: number, k: number, c = '#2c4f4a') =>
  line(
    (
      [
        [0, 0],
        [34, -14],
        [60, 6],
        [96, -10],
      ] as const
    )
      .map(
        ([a, b]) =>
          `M${x + a * k - 11 * k},${y + b * k - 5 * k}q${7 * k},${-3 * k} ${11 * k},${5 * k}q${4 * k},${-8 * k} ${11 * k},${-5 * k}`,
      )
      .join(''),
    c,
    2.4 * k,
    'stroke-linecap="round"',
  );
