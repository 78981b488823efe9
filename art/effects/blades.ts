/*
 * Builds two sword effects from filled shapes and keyframe clips. Both stack dark, middle and pale
 * copies of an outline and hand effect named parts plus tracks under the same names. The cut is
 * drawn along x and turned to its angle by the tracks; the crescent has a looping clip and a
 * closing one that fades it out.
 */
import type { Effect, Tones } from '../kit/types';
import { effect, s, wave } from './motion';
import { glow, move, ribbon, shape } from './strokes';
import { tones } from './tones';

/** A brush stroke along x, from 0 to `length`, bowed upwards, thickest past the middle. */
const stroke = (length: number, bow: number, w: number, lean = 1.5) =>
  ribbon(
    u => [length * u, -4 * bow * u * (1 - u)],
    u => (w / 2) * Math.sin(Math.PI * Math.min(1, Math.max(0, u)) ** lean),
  );

/** A cut drawn with one brush stroke, from one side to the other; `angle` 0 is level, 90 falls, below 0 rises. */
export const slash = (id: string, angle = 0, tone: Tones = tones.jade, length = 290): Effect => {
  // The lift shifts parts 34 across the cut, towards the hollow side of the bow, to bring the
  // bowed stroke nearer the centre: [0, 34] at angle 0, [-34, 0] at 90.
  const [deep, main, pale] = tone,
    a = (angle * Math.PI) / 180,
    half = -length / 2,
    lift = [Math.sin(a) * -34, Math.cos(a) * 34] as const;
  // A pose d away from the centre on the line of the cut. A stroke starts at its own x = 0, so
  // scaleX stretches it away from that point.
  const along = (d: number, x = 1, y = 1) => ({ x: Math.cos(a) * d, y: Math.sin(a) * d, rotate: angle, scaleX: x, scaleY: y });
  const hair = (x: number, y: number, l: number, bow: number, w: number, fill: string) =>
    move(length * x, y, 1, shape(stroke(length * l, bow, w, 1), fill));
  // On the way out the start runs forward while the stroke shrinks, so the far end stays put: with
  // length 290, ink moves to -145 + 261 = 116 and keeps 29, ending at 145. The two shares must add
  // up to 1, as 0.97 and 0.03 do for edge.
  return effect(
    id,
    'center',
    [-160, -160, 320, 320],
    {
      chips: [
        (
          [
            [92, -52, 58, 40],
            [116, -36, 80, 54],
            [128, -16, 108, 40],
            [112, -2, 128, 30],
            [60, -68, 44, 30],
          ] as const
        )
          .map(([x, y, a, l]) => move(x, y, 1, shape(`M-5,0L0,${-l}L5,0L0,9Z`, deep) + shape(`M-2.5,0L0,${-l * 0.8}L2.5,0L0,5Z`, pale), a))
          .join(''),
        ...lift,
      ],
      ink: [shape(stroke(length, 62, 46, 1.3), deep) + hair(0.16, 10, 0.66, 42, 7, deep) + hair(0.3, 14, 0.4, 27, 5, main), ...lift],
      edge: [shape(stroke(length, 63, 30, 1.5), main) + shape(stroke(length * 0.98, 64, 16, 1.8), pale), ...lift],
    },
    {
      animation: [
        0.5,
        {
          ink: [
            [0, along(half, 0.05, 0.5)],
            [0.16, along(half), 'out'],
            [0.26, along(half)],
            [0.48, { ...along(half + length * 0.9, 0.1, 0.1), alpha: 0.3 }, 'in'],
            [0.49, { alpha: 0 }, 'step'],
          ],
          edge: [
            [0, along(half, 0.05, 0.5)],
            [0.12, along(half), 'out'],
            [0.2, along(half)],
            [0.4, along(half + length * 0.97, 0.03, 0.1), 'in'],
            [0.41, { alpha: 0 }, 'step'],
          ],
          chips: [
            [0.08, s(0.5, { alpha: 0, rotate: angle })],
            [0.12, s(0.8, { rotate: angle })],
            [0.3, s(1.1, { rotate: angle }), 'out'],
            [0.46, s(1.2, { rotate: angle, alpha: 0 })],
          ],
        },
        [[0.02, 'hit']],
      ],
    },
  );
};

/** A crescent of sword energy that flies to the right. */
export const swordEnergy = (id: string, tone: Tones = tones.jade): Effect => {
  // Outer and inner curve meet at the tips, and the middle is 0.75 * w thick. The x shifts line up
  // the three front edges: 0.675 * 74 - 12 is about 38, and the other two come to about 37.
  const [deep, main, pale] = tone,
    moon = (r: number, w: number, fill: string, x: number) =>
      move(
        x,
        0,
        1,
        shape(
          `M0,${-r}C${r * 0.9},${-r * 0.7} ${r * 0.9},${r * 0.7} 0,${r}C${r * 0.9 - w},${r * 0.45} ${r * 0.9 - w},${-r * 0.45} 0,${-r}Z`,
          fill,
        ),
      );
  // The right end draws back as y leaves 0, following the crescent: 17.6 at y 8, but 8 at y -40.
  const streak = (y: number, l: number, k: number, fill: string) =>
    shape(`M${-l},${y}Q0,${y - k} ${20 - Math.abs(y) * 0.3},${y}Q0,${y + k} ${-l},${y}Z`, fill, 0.85);
  return effect(
    id,
    'center',
    [-150, -80, 240, 160],
    {
      tail: [
        glow(main, 70, 0.6, 0.9, pale) +
          streak(-40, 90, 5, main) +
          streak(-18, 130, 7, pale) +
          streak(8, 150, 8, main) +
          streak(30, 110, 5, pale) +
          streak(48, 74, 4, main),
      ],
      blade: [moon(74, 46, deep, -12) + moon(70, 32, main, -10) + moon(64, 14, pale, -6)],
    },
    {
      stand: [
        0.4,
        {
          tail: wave(0.4, (v, c) => ({ scaleX: 1 + 0.16 * v, y: 3 * c })),
          blade: wave(0.4, v => ({ scaleX: 1 + 0.08 * v, scaleY: 1 - 0.05 * v })),
        },
      ],
      Close: [
        0.35,
        {
          tail: [
            [0, {}],
            [0.18, { x: 50, scaleX: 0.1, alpha: 0 }, 'out'],
          ],
          blade: [
            [0, {}],
            [0.35, { x: 40, scaleX: 0.25, scaleY: 1.15, alpha: 0 }, 'out'],
          ],
        },
        [[0.02, 'hit']],
      ],
    },
    { bullet: ['blade', 40, 0] },
  );
};
