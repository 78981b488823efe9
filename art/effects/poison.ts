/*
 * Builds the effect out of circles: a soft glow at the back, a lumpy cloud, and two groups of
 * bubbles, one drawn behind the cloud and one in front of it. The same drawings serve a single
 * burst of 1.2 and a standing loop of 1.6. In the loop the bubble groups run half a cycle apart,
 * so one is halfway up when the other starts again.
 */
import type { RigKey } from '../kit/rig';
import type { Effect, Tones } from '../kit/types';
import { cycle, effect, s, spread, wave } from './motion';
import { curl, disc, glow, move, shape } from './strokes';
import { tones } from './tones';

/** A low sick cloud that breathes bubbles. */
export const poison = (id: string, tone: Tones = tones.poison): Effect => {
  const [deep, main, pale] = tone,
    lumps = [
      [-62, -10, 15],
      [-38, -24, 20],
      [-4, -30, 24],
      [32, -22, 20],
      [60, -9, 14],
      [-2, -8, 26],
      [-34, -6, 18],
      [34, -6, 18],
    ] as const;
  // The cloud part calls this with deep at 1.16, then with main at 0.96. The lump of radius 24
  // gives discs of 27.8 and 23, so a dark rim shows round the outline as a whole.
  const cloud = (k: number, dy: number, fill: string) => lumps.map(([x, y, r]) => disc(x, y + dy, r * k, fill)).join(''),
    bubble = (x: number, y: number, r: number) =>
      disc(x, y, r, deep) + disc(x, y, r * 0.84, pale) + disc(x - r * 0.28, y - r * 0.3, r * 0.26, '#fff');
  // rise hides its bubbles at u = 0 and above 0.9, so their jump from -h back to 0 is not seen.
  const swirl = (x: number, y: number, k: number, r: number) =>
      move(x, y, 1, `<g transform="scale(${k} 1)">${shape(curl(r * 0.9, r, r * 0.5, 1), deep, 0.7)}</g>`),
    rise = (phase: number, h: number) =>
      cycle(1.6, phase, u => s(0.3 + 0.8 * Math.min(1, u * 2), { y: -h * u, alpha: u > 0.9 || !u ? 0 : 1 }), 10);
  // Lasts 0.8 from t: the calls at 0.15 and 0.32 end at 0.95 and 1.12, inside the animation's 1.2.
  const puff = (t: number, y: number): readonly RigKey[] => [
    [t, s(0.2, { alpha: 0 })],
    [t + 0.12, s(0.8)],
    [t + 0.7, s(1.15, { y }), 'out'],
    [t + 0.8, s(1.5, { y: y - 6, alpha: 0 })],
  ];
  return effect(
    id,
    'bottom',
    [-110, -190, 220, 210],
    {
      mist: [glow(pale, 92, 0.7, 1.05, pale), 0, -78],
      one: [bubble(-36, -20, 15) + bubble(40, -40, 10) + bubble(6, -64, 8), 0, -50],
      cloud: [cloud(1.16, 0, deep) + cloud(0.96, 2, main) + swirl(-8, -8, 1, 15) + swirl(42, -4, 1, 8)],
      two: [bubble(6, 0, 18) + bubble(-56, -18, 10) + bubble(58, -2, 12), 0, -40],
    },
    {
      animation: [
        1.2,
        {
          mist: spread(0.05, 1.15, 0.3),
          cloud: [
            [0, s(0.1)],
            [0.25, s(1.1), 'back'],
            [0.7, s(1)],
            [1.1, { scaleX: 1.25, scaleY: 0.2, alpha: 0 }, 'in'],
          ],
          one: puff(0.15, -56),
          two: puff(0.32, -70),
        },
        [[0.15, 'hit']],
      ],
      stand: [
        1.6,
        {
          mist: wave(1.6, v => ({ alpha: 0.7 + 0.2 * v })),
          cloud: wave(1.6, v => ({ scaleX: 1 + 0.04 * v, scaleY: 0.9 - 0.05 * v })),
          one: rise(0, 80),
          two: rise(0.5, 80),
        },
      ],
    },
  );
};
