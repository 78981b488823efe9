// The powers; the same parts strike once (`animation`) or stay as a state (`stand`)
import type { RigKey } from '../kit/rig';
import type { Effect, Tones } from '../kit/types';
import { cycle, effect, hidden, s, spread, wave } from './motion';
import { glint, glow, move, shape, wheel } from './strokes';
import { tones } from './tones';

/**
 * The outline starts and ends at 0,0 on the ground and rises to y -126, because y grows downward.
 * Scaling the path about its origin therefore keeps the foot in place and moves only the tip.
 */
const FLAME =
  'M0,0C-30,0 -48,-18 -44,-46C-41,-64 -28,-70 -28,-90C-14,-82 -10,-70 -12,-56C2,-70 6,-98 -6,-126C24,-110 34,-84 28,-58C37,-62 39,-72 37,-84C52,-64 52,-38 43,-20C34,-5 18,0 0,0Z';
/**
 * Stacks three copies of one outline, dark to pale, at scales 1, 0.76 and 0.44. With k at 1 the
 * tips stand about 126, 98 and 58 above the ground, so each paler copy leaves a rim of the darker
 * one. The order matters: the full-size copy drawn last would cover the others.
 */
export const flame = ([deep, main, pale]: Tones, k = 1) =>
  move(0, 0, k, shape(FLAME, deep) + move(1, -2, 0.76, shape(FLAME, main)) + move(2, -3, 0.44, shape(FLAME, pale)));
/** Flames from the ground. */
export const fire = (id: string, tone: Tones = tones.fire): Effect => {
  // A lick starts flat, overshoots to 1.2, wobbles, then thins out and fades while it lifts by 40.
  // The fixed steps reach t0 + 0.44, so t1 has to be later than that; the right flame runs from
  // 0.16 to 0.88, with its last wobble at 0.6.
  const [, main, pale] = tone,
    lick = (t0: number, t1: number): readonly RigKey[] => [
      [t0, { scaleX: 0.3, scaleY: 0 }],
      [t0 + 0.16, { scaleY: 1.2 }, 'out'],
      [t0 + 0.3, { scaleX: 1.1, scaleY: 0.92 }],
      [t0 + 0.44, { scaleY: 1.1 }],
      [t1, { scaleX: 0.1, scaleY: 1.3, y: -40, alpha: 0 }, 'in'],
    ];
  // The phase is added inside the pose function, which puts the three flames of the state at
  // different points of the same 0.8 second loop. Both waves have period 1 in u, so the pose at u
  // = 1 equals the one at u = 0 and the loop closes without a jump.
  const burn = (phase: number) =>
    cycle(
      0.8,
      0,
      u => {
        // This runs from -1 to 1 once per loop.
        const v = Math.sin((u + phase) * 2 * Math.PI);
        // Height and width move against each other: v = 1 gives 1.13 high and 0.93 wide. The
        // cosine is a quarter turn apart from the sine, so the lean is greatest as the flame
        // passes its normal height.
        return { scaleY: 1 + 0.13 * v, scaleX: 1 - 0.07 * v, rotate: 4 * Math.cos((u + phase) * 2 * Math.PI) };
      },
      8,
    );
  // A drop with its tip 1.8 r above the centre and its round end r below. Only radii above 5 take
  // the main tone, here the embers of 6 and 7; the other four are pale.
  const ember = (x: number, y: number, r: number) =>
    shape(`M${x},${y - r * 1.8}Q${x + r * 1.3},${y} ${x},${y + r}Q${x - r * 1.3},${y} ${x},${y - r * 1.8}Z`, r > 5 ? main : pale);
  // In the state the embers have alpha 0 at both ends of the loop, which hides their jump from y
  // -36 back to 50.
  return effect(
    id,
    'bottom',
    [-110, -210, 220, 230],
    {
      glow: [glow(main, 105, 0.8, 0.5), 0, -20],
      left: [move(0, 0, 1, flame(tone, 0.78)), -46, 2],
      right: [`<g transform="scale(-1 1)">${flame(tone, 0.7)}</g>`, 48, 2],
      main: [flame(tone, 1.25), 0, 8],
      embers: [
        (
          [
            [-60, -110, 5],
            [-30, -160, 6],
            [16, -178, 5],
            [44, -128, 7],
            [70, -92, 4],
            [-76, -70, 4],
          ] as const
        )
          .map(([x, y, r]) => ember(x, y, r))
          .join(''),
      ],
    },
    {
      animation: [
        1,
        {
          glow: spread(0, 1, 0.3),
          left: lick(0.1, 0.8),
          right: lick(0.16, 0.88),
          main: lick(0, 0.95),
          embers: [
            [0.1, { y: 60, scaleX: 0.4, alpha: 0 }],
            [0.3, { y: 10 }],
            [1, { y: -40, scaleX: 1.15, alpha: 0 }],
          ],
        },
        [[0.12, 'hit']],
      ],
      stand: [
        0.8,
        {
          glow: wave(0.8, v => ({ alpha: 0.85 + 0.15 * v })),
          left: burn(0.2),
          right: burn(0.6),
          main: burn(0),
          embers: [
            [0, { y: 50, alpha: 0 }],
            [0.2, { y: 28 }],
            [0.5, { y: -6 }],
            [0.8, { y: -36, alpha: 0 }],
          ],
        },
      ],
    },
  );
};

/**
 * The three facets repeat corner points of the first outline, such as the tip at -0.1 w, -h, so a
 * change to one point must be made in the others too. For w 19 and h 156 the tip is at -1.9, -156.
 */
const crystal = (w: number, h: number, [deep, main, pale]: Tones) =>
  shape(`M${-w},6L${-w * 1.15},${-h * 0.7}L${-w * 0.1},${-h}L${w * 1.1},${-h * 0.74}L${w},6Z`, main) +
  shape(`M${w * 0.3},6L${w * 0.25},${-h * 0.66}L${-w * 0.1},${-h}L${w * 1.1},${-h * 0.74}L${w},6Z`, deep, 0.75) +
  shape(`M${-w * 0.7},0L${-w * 0.8},${-h * 0.62}L${-w * 0.2},${-h * 0.7}L${-w * 0.3},0Z`, pale);
/** Crystals that shoot up and shatter. */
export const ice = (id: string, tone: Tones = tones.ice): Effect => {
  // Growth starts at t, but the hold and the vanishing use fixed times, so all clusters go
  // together at 0.72 to 0.74, whenever they came up. Keep t + 0.16 below 0.72; the latest cluster
  // starts at 0.14 and is full at 0.3. In a cluster each crystal is tilted by its own turn.
  const [deep, main, pale] = tone,
    grow = (t: number): readonly RigKey[] => [
      [t, { scaleX: 0.5, scaleY: 0 }],
      [t + 0.16, {}, 'back'],
      [0.72, {}],
      [0.74, { alpha: 0 }],
    ],
    cluster = (...all: readonly (readonly [x: number, w: number, h: number, turn: number])[]) =>
      all.map(([x, w, h, a]) => move(x, 0, 1, crystal(w, h, tone), a)).join('');
  // The shards look scattered but follow from i alone, so the picture is the same each time: the
  // offsets run 0, 26, 52, 13, 39 and repeat, the scales 0.7, 1.05, 1.4. They appear at 0.7 to
  // 0.73, just before the crystals go, so no empty moment shows. In the state the glint changes
  // place only while its scale is 0.
  return effect(
    id,
    'bottom',
    [-120, -180, 240, 200],
    {
      frost: [glow(main, 112, 0.9, 0.26, pale)],
      back: [cluster([-34, 12, 112, -16], [30, 13, 124, 12])],
      main: [cluster([-2, 19, 156, 0])],
      front: [cluster([-58, 12, 66, -34], [60, 12, 74, 32], [-24, 13, 84, -10], [28, 11, 62, 14])],
      glint: [glint(20, tone), -12, -112],
      shards: [
        wheel(14, 34, i =>
          move(
            0,
            -((i * 37) % 5) * 13,
            0.7 + (i % 3) * 0.35,
            shape('M-8,6L-2,-18L9,2Z', i % 2 ? main : deep) + shape('M-8,6L-2,-18L0,2Z', pale),
            i * 40,
          ),
        ),
        0,
        -76,
      ],
    },
    {
      animation: [
        1.1,
        {
          frost: spread(0, 1.1, 0.3),
          back: grow(0.08),
          main: grow(0),
          front: grow(0.14),
          glint: [
            [0.3, s(0)],
            [0.45, s(1.2, { rotate: 30 }), 'out'],
            [0.62, s(0, { rotate: 70 }), 'in'],
          ],
          shards: [
            [0.7, s(0.5, { alpha: 0 })],
            [0.73, s(0.6)],
            [0.9, s(1.1, { rotate: 12 }), 'out'],
            [1.1, s(1.2, { rotate: 18, y: 40, alpha: 0 }), 'in'],
          ],
        },
        [
          [0.1, 'hit'],
          [0.72, 'shatter'],
        ],
      ],
      stand: [
        2,
        {
          frost: wave(2, v => ({ alpha: 0.8 + 0.2 * v })),
          shards: hidden,
          glint: [
            [0, s(0)],
            [0.3, s(1.1, { rotate: 30 }), 'out'],
            [0.6, s(0, { rotate: 70 }), 'in'],
            [0.9, s(0, { x: 44, y: 50 }), 'step'],
            [1.2, s(0.9, { x: 44, y: 50, rotate: 30 }), 'out'],
            [1.5, s(0, { x: 44, y: 50, rotate: 70 }), 'in'],
            [2, s(0), 'step'],
          ],
        },
      ],
    },
  );
};
