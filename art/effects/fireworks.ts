/*
 * Draws three rockets that climb one after another and open into flowers of light, as a single
 * effect that plays once. One table of places feeds both the pictures and the keys, and the index
 * in it ties together a rocket, its blossom, its gradients, its palette entry and its start time.
 * Part names must therefore match between the two halves of the effect call. The bang cues are
 * computed from the same start times, so a change to the timing has to be made in both.
 */
import type { Effect, Tones } from '../kit/types';
import { effect, type Part, s } from './motion';
import { disc, glow, many, r1, ramp, shape, wheel } from './strokes';
import { tones } from './tones';

/** Three rockets, three blossoms of light. */
export const fireworks = (id: string, palette: readonly Tones[] = [tones.gold, tones.blood, tones.jade]): Effect => {
  // Each row holds the x and y of the burst and the full scale of its blossom.
  const places = [
    [-120, -120, 0.95],
    [130, -60, 0.85],
    [10, -210, 1.2],
  ] as const;
  // The index in the gradient id keeps the three blossoms from sharing colours. The second ring of
  // petals is turned by 180 / 14 degrees, half a step, so it fills the gaps of the first. The
  // helper at takes a distance outward and one sideways: for angle 0, length 112 and width 5 it
  // gives 5,-112, one corner of a petal that points up.
  const blossom = ([_deep, main, pale]: Tones, i: number) =>
    `<radialGradient id="~fire${i}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="122"><stop offset=".2" stop-color="${main}" stop-opacity="0"/><stop offset=".62" stop-color="${main}"/><stop offset="1" stop-color="${pale}"/></radialGradient>` +
    (
      [
        [14, 112, 5, 0],
        [14, 84, 4, 180 / 14],
        [9, 50, 3.4, 8],
      ] as const
    )
      .map(
        ([n, l, w, from]) =>
          `<path d="${many(n, j => {
            const a = ((from + (360 * j) / n) * Math.PI) / 180,
              at = (d: number, k: number) => `${r1(Math.sin(a) * d + Math.cos(a) * k)},${r1(-Math.cos(a) * d + Math.sin(a) * k)}`;
            return `M0,0L${at(l, -w)}A${w},${w} 0 0 1 ${at(l, w)}Z`;
          })}" fill="url(#~fire${i})"/>`,
      )
      .join('') +
    wheel(14, 124, () => disc(0, 0, 3, main));
  // The tail hangs 110 below the origin and the tip is only 8 above it, so it is the head that
  // arrives at the burst point.
  const rocket = ([_deep, main, pale]: Tones, i: number) =>
    ramp(`tail${i}`, [
      [0, pale],
      [1, main, 0],
    ]) + shape('M0,-8C6,-2 5,10 0,110C-5,10 -6,-2 0,-8Z', `url(#~tail${i})`);
  return effect(
    id,
    'screen',
    [-270, -360, 540, 600],
    Object.fromEntries(
      places.flatMap(([x, y], i): readonly (readonly [string, Part])[] => {
        // A palette shorter than three is filled up with gold; entries after the third are not
        // used.
        const tone = palette[i] ?? tones.gold;
        return [
          [`rocket${i}`, [rocket(tone, i), x, y]],
          [`blossom${i}`, [glow(tone[1], 130, 0.6, 1, tone[1]) + blossom(tone, i), x, y]],
        ];
      }),
    ),
    {
      animation: [
        2.8,
        Object.fromEntries(
          places.flatMap(([x, y, k], i) => {
            // Starts are 0, 0.45 and 0.9, so the last blossom is gone at 2.75, inside the length
            // of 2.8.
            const t = i * 0.45;
            // Keys are offsets from the burst point, hence 240 - y: every rocket starts at height
            // 240, the lower edge of the box. The first one starts at x -120 + 36 = -84.
            return [
              [
                `rocket${i}`,
                [
                  [t, { y: 240 - y, x: -x * 0.3, rotate: x * 0.06, alpha: 0 }],
                  [t + 0.06, { y: 190 - y, x: -x * 0.25, rotate: x * 0.06 }],
                  [t + 0.6, { rotate: x * 0.02 }, 'out'],
                  [t + 0.66, { alpha: 0, scaleY: 0.2 }],
                ],
              ],
              [
                `blossom${i}`,
                [
                  [t + 0.58, s(0.08, { alpha: 0 })],
                  [t + 0.62, s(0.25 * k)],
                  [t + 1, s(k), 'out'],
                  [t + 1.35, s(k * 1.06, { y: 8 })],
                  [t + 1.85, s(k * 1.08, { y: 34, alpha: 0 }), 'in'],
                ],
              ],
            ];
          }),
        ),
        places.map((_, i) => [i * 0.45 + 0.6, 'bang']),
      ],
    },
  );
};
