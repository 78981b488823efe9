/*
 * Draws a golden-rimmed bowl heaped with coins and ingots and gives it an idle clip and a giving
 * clip. In the giving clip bowl and heap squash and spring back, while three loose coins leap out
 * one after another on tracks made by a shared helper. Those coins are separate parts, so the idle
 * clip has to hide them.
 */
import type { RigKey } from '../kit/rig';
import { P } from '../kit/style';
import type { Effect, Tones } from '../kit/types';
import { lacquer } from './chest';
import { coin, GOLD, ingot } from './gains';
import { effect, hidden, s, wave } from './motion';
import { curl, glint, glow, move, shape } from './strokes';

/** A bowl that never empties. */
export const bowl = (id: string, [deep, main, pale]: Tones = lacquer): Effect => {
  // k is 1 or -1: it sets the side and also mirrors the curl, because the negative scale turns x
  // alone.
  const swirl = (k: number) => `<g transform="translate(${k * 26} -34) scale(${k} 1)">${shape(curl(30, 13, 7, 1.1), GOLD[1])}</g>`; // a pair makes one cloud
  // The middle tone stops at x 72 where the dark one reaches 94, which leaves a shaded right
  // flank. The rim comes last and covers the upper edge of the belly at y -80.
  const pot =
    `<ellipse rx="74" ry="9" fill="${P.ink}" opacity=".28"/>` +
    shape('M-40,-14H40L50,0H-50Z', GOLD[0]) +
    shape('M-40,-14H26L32,-4H-47Z', GOLD[1]) +
    shape('M-94,-80C-94,-24 -56,-10 -40,-10H40C56,-10 94,-24 94,-80Z', deep) +
    shape('M-94,-80C-94,-24 -56,-10 -40,-10H22C42,-16 70,-36 72,-80Z', main) +
    shape('M-82,-72C-80,-44 -66,-30 -56,-24C-64,-36 -70,-52 -70,-72Z', pale, 0.8) +
    swirl(1) +
    swirl(-1) +
    `<rect x="-100" y="-90" width="200" height="17" rx="8.5" fill="${GOLD[0]}"/><rect x="-100" y="-90" width="200" height="12" rx="6" fill="#ffdc7d"/>`;
  // A hop starts at time t, peaks at 0.6 of its way with scaleX 0.2, as if the coin were seen
  // edge-on, and is gone at t + 0.8. For hop(110, 0.55) that is x 66 at 0.95 and the end at 1.35,
  // just inside the clip of 1.4.
  const heap =
      (
        [
          [-64, -6, 17, -20],
          [64, -6, 17, 20],
          [-34, -14, 18, 8],
          [38, -14, 18, -14],
          [0, -8, 17, 0],
        ] as const
      )
        .map(([x, y, r, a]) => move(x, y, 1, coin(r), a))
        .join('') +
      move(-26, -30, 0.95, ingot(1), -12) +
      move(30, -28, 0.9, ingot(1), 14) +
      move(2, -48, 1.1, ingot(1)),
    hop = (x: number, t: number): readonly RigKey[] => [
      [t, s(0.5, { alpha: 0 })],
      [t + 0.05, s(0.8)],
      [t + 0.4, { x: x * 0.6, y: -110, scaleX: 0.2 }, 'out'],
      [t + 0.75, { x, y: 10, scaleX: 1 }, 'in'],
      [t + 0.8, { x, y: 20, alpha: 0 }],
    ];
  // The coin events repeat the start times given to hop, so change both together.
  return effect(
    id,
    'ground',
    [-150, -270, 300, 290],
    {
      glow: [glow('#ffcf5a', 140, 0.8), 0, -110],
      heap: [heap, 0, -84],
      a: [coin(18), 0, -110],
      b: [coin(18), 0, -110],
      c: [coin(18), 0, -110],
      bowl: [pot],
      glints: [move(-44, -112, 1, glint(18, GOLD)) + move(34, -146, 1, glint(14, GOLD)) + move(74, -104, 1, glint(11, GOLD))],
    },
    {
      stand: [
        2,
        { glow: wave(2, v => s(1 + 0.06 * v)), a: hidden, b: hidden, c: hidden, glints: wave(2, v => ({ alpha: 0.5 + 0.5 * v })) },
      ],
      animation: [
        1.4,
        {
          glow: [
            [0, {}],
            [0.3, s(1.3), 'out'],
            [1.4, {}],
          ],
          bowl: [
            [0, {}],
            [0.14, { scaleX: 1.06, scaleY: 0.9 }, 'out'],
            [0.3, { scaleX: 0.98, scaleY: 1.04 }],
            [0.45, {}],
          ],
          heap: [
            [0, {}],
            [0.14, { y: 10 }, 'out'],
            [0.3, { y: -8 }],
            [0.45, {}],
          ],
          a: hop(-104, 0.15),
          b: hop(30, 0.35),
          c: hop(110, 0.55),
        },
        [
          [0.15, 'coin'],
          [0.35, 'coin'],
          [0.55, 'coin'],
        ],
      ],
    },
  );
};
