/*
 * Draws a thunderstorm over a cracked plain, with or without its lightning. One scene body takes
 * the drawer of bolts as a parameter, and the two exported pictures differ only in their name and
 * in that drawer. Clouds, crags, glow and the cracks in the ground stay in both.
 */
import { glow, line, many, oval, rnd } from '../kit/landscape/canvas';
import { crag } from '../kit/landscape/ground';
import { lump } from '../kit/landscape/plants';
import { haze, mist, range, sky } from '../kit/landscape/sky';
import type { Point } from '../kit/types';
import { earth, shade, summits } from './parts';
import { picture } from './scene';

/**
 * Runs from (x, y) to (to, end) in eight steps, each but the last pushed sideways by up to 9% of
 * the height, so the bolt still strikes its exact end. For a fall of 515 that is about 46.
 */
export const bolt = (x: number, y: number, to: number, end: number, w: number) => {
  const p: Point[] = [[x, y]],
    n = 8,
    j = (end - y) * 0.09;
  let branch = '';
  for (let i = 1; i <= n; i++) {
    const t = i / n;
    const a = x + (to - x) * t + (i < n ? rnd(-j, j) : 0),
      b = y + (end - y) * t;
    p.push([a, b]);
    if (i === 3 || i === 5) {
      // The third step forks to the right and the fifth to the left.
      const s = i === 3 ? 1 : -1;
      branch += `M${a},${b}l${s * j * rnd(0.6, 1.2)},${j * rnd(0.6, 1)}l${s * j * rnd(-0.2, 0.4)},${j * rnd(0.4, 0.8)}l${s * j * rnd(0.6, 1.2)},${j * rnd(0.8, 1.3)}`;
    }
  }
  // The same path is stroked three times, widest and faintest first: w = 7 gives 49, 21 and a
  // white core of 7, with branches half as thick.
  const d = `M${p.map(q => q.map(Math.round)).join('L')}`;
  return (
    [
      [w * 7, '#b9a0ff', 0.16],
      [w * 3, '#d5c8ff', 0.4],
      [w, '#ffffff', 1],
    ] as const
  )
    .map(
      ([q, c, o]) =>
        line(d, c, q, `opacity="${o}" stroke-linejoin="round" stroke-linecap="round"`) +
        line(branch, c, q * 0.5, `opacity="${o}" stroke-linejoin="round"`),
    )
    .join('');
};
/** The sky of tribulation; without its lightning for a screen that has living one. */
const stormy = (name: string, lightning: typeof bolt) =>
  picture(
    name,
    67,
    () =>
      sky('#0e1026', '#2a2650 .3', '#6a5a94 .5', '#3a3664') +
      oval(375, 390, 330, 200, glow('#fff3c8', '#c9a6ff .35', '#6a5a9400')) +
      lightning(190, 600, 96, 860, 4) +
      lightning(580, 610, 672, 850, 4) +
      many(26, i => {
        // Two full turns of 13 lumps: the dark outer ring comes first, so the paler inner one
        // overlaps it.
        const a = (i / 26) * 6.283 * 2,
          r = i < 13 ? 1.25 : 0.86;
        return lump(375 + Math.cos(a) * 400 * r, 350 + Math.sin(a) * 220 * r, 130 * r, 66 * r, i < 13 ? '#2a2a50' : '#45406f');
      }) +
      range(900, summits(7, 240, 60), '#3a3664') +
      mist(700, 200, '#a99ad0', 0.5) +
      lightning(375, 390, 380, 905, 7) +
      haze(375, 390, 130, 80, '#fffbe8', 1) +
      (
        [
          [60, 920, 300],
          [700, 925, 320],
        ] as const
      )
        .map(([x, y, w], i) => crag(x, y, w, 110 + i * 40, '#5a5a7c', { n: 5, lean: i ? 0.6 : -0.6, moss: '#77789c' }))
        .join('') +
      earth([896, 884, 890, 880, 888, 882, 896], '#6c6a8c', 20) +
      line(
        'M380,905L360,930L390,952L340,990M390,952L450,980L440,1010M360,930L300,940L270,975M380,905L440,925L500,920',
        '#e9dcff',
        4,
        'opacity=".8" stroke-linejoin="round"',
      ) +
      haze(380, 908, 260, 60, '#d5c8ff', 0.7) +
      shade(1000, '#14122c', 0.7),
  );
export const tribulation = stormy('thunder', bolt);
/**
 * An empty string in place of each bolt leaves the rest of the scene as it is.
 */
export const storm = stormy('storm', () => '');
