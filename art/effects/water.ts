/*
 * Builds two water effects from flattened rings and curved sheets: rings that keep spreading, and
 * a splash that rises and falls once. Both default to the water tones and hand their parts over
 * with tracks under the same keys. The rings also have a short one-off movement beside their
 * standing one.
 */
import type { Effect, Point, Tones } from '../kit/types';
import { cycle, effect, type Part, s, spread } from './motion';
import { move, r1, ring, shape } from './strokes';
import { tones } from './tones';

/** Rings on still water. */
export const ripples = (id: string, tone: Tones = tones.water, r = 90): Effect => {
  const draw: Part = [ring(r, 0.27, tone, 5)];
  // The opacity is the smallest of three limits: it climbs to 1 by u = 1/6, holds until about u =
  // 0.41, then falls, for example to 0.51 at u = 0.7. It is 0 at both ends, which hides the jump
  // from full size back to 0.08. The three rings run this track a third of a round apart.
  const track = (phase: number) => cycle(2.4, phase, u => s(0.08 + 0.92 * u, { alpha: Math.min(1, 6 * u, 1.7 * (1 - u)) }), 10);
  return effect(
    id,
    'water',
    [-r, -r * 0.4, r * 2, r * 0.8],
    { a: draw, b: draw, c: draw },
    {
      stand: [2.4, { a: track(0), b: track(1 / 3), c: track(2 / 3) }],
      animation: [1.5, { a: spread(0, 1.1, 0.05), b: spread(0.18, 1.3, 0.05, 0.75), c: spread(0.36, 1.5, 0.05, 0.5) }],
    },
  );
};

/** A crown of water with drops, as when a float goes under. */
export const splash = (id: string, tone: Tones = tones.water): Effect => {
  const [deep, main, pale] = tone;
  // a sheet of water torn into tips; the valleys between them are round
  const crown = (tips: readonly Point[], foot: number, valley: number, fill: string) =>
    shape(
      `M${-foot},0Q${-foot * 1.05},${valley * 0.8} ${tips[0]}` +
        tips
          .slice(1)
          .map(([x, y], i) => {
            // After slice(1), index i points at the tip before this one in the full list. The
            // factor 0.42 instead of 0.5 pulls the valley inwards: between -74 and -46 it lies at
            // -50.4, not -60. Both control points share the valley's height, so the curve passes
            // through it level, without a corner.
            const [px] = tips[i] ?? [x],
              mx = (x + px) * 0.42;
            return `Q${r1(px * 0.74)},${valley} ${r1(mx)},${valley}Q${r1(x * 0.74)},${valley} ${x},${y}`;
          })
          .join('') +
        `Q${foot * 1.05},${valley * 0.8} ${foot},0A${foot},${foot * 0.24} 0 0 1 ${-foot},0Z`,
      fill,
    );
  // k scales the points themselves, not the finished drawing, so each smaller sheet can have its
  // own foot and valley. Laid over each other in main, pale and main, the sheets leave a pale rim.
  const tips = [
      [-74, -50],
      [-46, -92],
      [-8, -108],
      [34, -94],
      [72, -54],
    ] as const,
    k = (tips: readonly Point[], x: number, y: number) => tips.map(([a, b]): Point => [r1(a * x), r1(b * y)]);
  // The shape is drawn with a body radius of 8, hence r / 8. Half of x goes in as the turn, so
  // drops left and right lean opposite ways: -39 at x -78, 44 at x 88.
  const drop = (x: number, y: number, r: number) =>
    move(
      x,
      y,
      r / 8,
      shape('M0,-14C5,-4 8,0 8,4A8,8 0 1 1 -8,4C-8,0 -5,-4 0,-14Z', main) +
        shape('M0,-9C3,-3 5,0 5,3.4A5,5 0 1 1 -5,3.4C-5,0 -3,-3 0,-9Z', pale),
      x * 0.5,
    );
  // The back sheet is up at 0.22 and gone at 0.55, the front one follows at 0.26 and 0.66, and the
  // drops fade out last at 0.86. All six drops are one part and share one track.
  return effect(
    id,
    'water',
    [-110, -170, 220, 210],
    {
      ring: [ring(92, 0.27, tone, 6)],
      back: [
        crown(
          k(
            [
              [-60, -74],
              [-28, -112],
              [14, -122],
              [52, -86],
            ],
            1,
            1,
          ),
          42,
          -50,
          deep,
        ),
      ],
      drops: [
        (
          [
            [-78, -74, 6],
            [-50, -118, 8],
            [-12, -140, 6],
            [32, -126, 9],
            [62, -98, 6],
            [88, -62, 7],
          ] as const
        )
          .map(([x, y, r]) => drop(x, y, r))
          .join(''),
      ],
      front: [
        crown(tips, 46, -34, main) +
          crown(k(tips, 0.9, 0.84), 38, -22, pale) +
          crown(k(tips, 0.86, 0.66), 34, -13, main) +
          `<ellipse rx="58" ry="12" cy="2" fill="${pale}"/><ellipse rx="44" ry="7" cy="1" fill="${main}"/>`,
      ],
    },
    {
      animation: [
        1.1,
        {
          ring: spread(0.12, 1.1, 0.2, 1.1),
          back: [
            [0, { scaleX: 0.4, scaleY: 0 }],
            [0.22, {}, 'out'],
            [0.55, { scaleX: 1.2, scaleY: 0 }, 'in'],
          ],
          front: [
            [0, { scaleX: 0.4, scaleY: 0 }],
            [0.26, {}, 'out'],
            [0.66, { scaleX: 1.35, scaleY: 0 }, 'in'],
          ],
          drops: [
            [0.08, s(0.3, { alpha: 0 })],
            [0.14, s(0.45)],
            [0.42, { y: -14 }, 'out'],
            [0.74, { scaleX: 1.25, scaleY: 0.8, y: 26 }, 'in'],
            [0.86, { scaleX: 1.3, scaleY: 0.6, y: 60, alpha: 0 }],
          ],
        },
        [[0.1, 'splash']],
      ],
    },
  );
};
