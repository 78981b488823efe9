/*
 * Draws gold pieces and builds two effects about items: one bursts into chips, dust and hopping
 * coins, the other covers an exchange of pieces with a flash. Coins and ingots are plain picture
 * strings around their own origin, and the burst uses the same coin for its four hopping parts.
 * Each effect pairs named parts with keys of the same names, and adds cues whose times fit those
 * keys. When keys are moved, the cues have to move with them.
 */
import type { RigKey } from '../kit/rig';
import { cut, P, quality } from '../kit/style';
import type { Effect, Point, Tones } from '../kit/types';
import { halo } from './light';
import { effect, s } from './motion';
import { disc, glint, move, r1, ribbon, shape, star } from './strokes';
import { tones } from './tones';

/**
 * Indexes run from dark to light: 0 serves for edges, 1 for faces.
 */
export const GOLD = tones.gold;
/**
 * All measures scale with r, and the first disc sits 0.1 r lower to show as a thick rim. For r 19
 * the rim drops 1.9 and the square hole is about 10.6 wide. The shine is a sliver between two arcs
 * with the same ends but radii of 0.88 r and 1.1 r.
 */
export const coin = (r: number) =>
  disc(0, r * 0.1, r, '#9a5d14') +
  disc(0, 0, r, GOLD[1]) +
  `<circle r="${r1(r * 0.76)}" fill="none" stroke="${GOLD[0]}" stroke-width="${r1(r * 0.12)}"/>` +
  shape(`M${-r * 0.28},${-r * 0.28}H${r * 0.28}V${r * 0.28}H${-r * 0.28}Z`, '#8a4f12') +
  shape(
    `M${-r * 0.86},${-r * 0.2}A${r * 0.88},${r * 0.88} 0 0 1 ${-r * 0.2},${-r * 0.86}A${r * 1.1},${r * 1.1} 0 0 0 ${-r * 0.86},${-r * 0.2}Z`,
    '#fff',
    0.7,
  );
/**
 * Both bodies share the upper edge, but the lighter belly ends at 14 and the darker at 20, so a
 * dark strip remains as the underside.
 */
export const ingot = (k: number) =>
  move(
    0,
    0,
    k,
    shape('M-34,-12C-30,16 -18,20 0,20S30,16 34,-12C22,-4 14,-2 0,-2S-22,-4 -34,-12Z', GOLD[0]) +
      shape('M-34,-12C-30,9 -18,14 0,14S30,9 34,-12C22,-4 14,-2 0,-2S-22,-4 -34,-12Z', GOLD[1]) +
      `<ellipse cy="-5" rx="17" ry="11" fill="${GOLD[0]}"/><ellipse cy="-7" rx="16" ry="11" fill="#ffdf86"/><ellipse cx="-5" cy="-11" rx="6" ry="3.4" fill="#fff" opacity=".8"/>`,
  );

/** An item falls apart into coins and dust. */
export const breakdown = (id: string, color = quality[5] ?? P.gold): Effect => {
  // The light and the dark corner meet at 1,-3, which makes a flat piece look faceted. The angle
  // comes before the scale here, while move takes the scale first.
  const chip = (x: number, y: number, a: number, k: number) =>
    move(
      x,
      y,
      k,
      shape('M-17,-6L4,-17L16,3L-3,14Z', color) + shape('M-17,-6L4,-17L1,-3Z', '#fff5d8', 0.75) + shape('M16,3L-3,14L1,-3Z', P.ink, 0.45),
      a,
    );
  // Each tone is drawn for all six discs before the next tone starts. Drawn disc by disc, dark
  // rims would cut through the cloud. A disc of 20 becomes 22 in the dark layer, 3 lower, and 14
  // in the light one, 6 higher.
  const dust = [
      [-52, 12, 20],
      [-26, -6, 28],
      [10, -12, 32],
      [42, 2, 26],
      [60, 16, 16],
      [0, 14, 30],
    ] as const,
    puff = (
      [
        ['#a98f63', 1.1, 3],
        ['#e2d1a8', 1, 0],
        ['#f8eed4', 0.7, -6],
      ] as const
    )
      .map(([fill, k, dy]) => dust.map(([x, y, r]) => disc(x, y + dy, r * k, fill)).join(''))
      .join('');
  // The coin rises to -h, falls to 56, bounces once to 40 and fades where it lies, at 1.08 x. A
  // nonzero spin takes scaleX through 0 to -1, so the coin seems to turn over; with 0 it only
  // narrows. A hop lasts one second, so t must stay within 0.25 of the effect's 1.25.
  const hop = (x: number, h: number, t: number, spin: number): readonly RigKey[] => [
    [t, s(0.3, { alpha: 0 })],
    [t + 0.04, s(0.6)],
    [t + 0.28, { x: x * 0.5, y: -h, scaleX: spin ? -1 : 0.3 }, 'out'],
    [t + 0.58, { x: x * 0.9, y: 56, scaleX: 1 }, 'in'],
    [t + 0.7, { x, y: 40, scaleX: 0.5 }, 'out'],
    [t + 0.8, { x: x * 1.08, y: 56 }, 'in'],
    [t + 1, { x: x * 1.08, y: 56, alpha: 0 }],
  ];
  // The coin cue at 0.66 is the first landing of part one, 0.08 + 0.58; the other coins land
  // between 0.63 and 0.75.
  return effect(
    id,
    'item',
    [-130, -130, 260, 220],
    {
      dust: [puff, 0, 34],
      chips: [
        (
          [
            [-34, -32, 0, 1.1],
            [24, -40, 50, 1],
            [44, 8, 110, 1.2],
            [-46, 20, 200, 0.9],
            [0, 38, 270, 1],
            [4, -4, 330, 0.8],
          ] as const
        )
          .map(([x, y, a, k]) => chip(x, y, a, k))
          .join(''),
      ],
      one: [coin(19)],
      two: [coin(19)],
      three: [coin(19)],
      four: [coin(19)],
      flash: [shape(star(8, 74, 32), GOLD[1]) + shape(star(8, 56, 26), GOLD[2])],
    },
    {
      animation: [
        1.25,
        {
          flash: [
            [0, s(0.2)],
            [0.08, s(1.1), 'out'],
            [0.24, s(0, { rotate: 40 }), 'in'],
          ],
          chips: [
            [0, s(0.7, { alpha: 0 })],
            [0.05, s(0.9), 'step'],
            [0.35, s(1.5, { rotate: 30 }), 'out'],
            [0.6, s(1.6, { rotate: 40, y: 40, alpha: 0 }), 'in'],
          ],
          dust: [
            [0.04, s(0.2, { alpha: 0 })],
            [0.12, s(0.7)],
            [0.4, s(1.05), 'out'],
            [0.85, { scaleX: 1.3, scaleY: 0.8, y: -14, alpha: 0 }],
          ],
          one: hop(-88, 70, 0.08, 1),
          two: hop(-32, 96, 0.14, 0),
          three: hop(34, 88, 0.05, 1),
          four: hop(90, 62, 0.17, 0),
        },
        [
          [0.05, 'hit'],
          [0.66, 'coin'],
        ],
      ],
    },
  );
};

/** Two arrows chase each other round the frame, a flash hides the exchange, the new piece shines. */
export const replaced = (id: string, tone: Tones = tones.gold, size = 112): Effect => {
  // With size 112 the plate reaches 54 from the centre and the arrows circle at about 80.6, clear
  // of its cut corners.
  const [deep, main, pale] = tone,
    h = size / 2 - 2,
    r = size * 0.72,
    at = (u: number): Point => {
      // The arc runs from -150 to -20 degrees as u goes from 0 to 1, over the top of the frame,
      // since -90 points up.
      const a = ((-150 + 130 * u) * Math.PI) / 180;
      // For size 112, u = 1 gives about 75.8, -27.6, where the arrowhead sits.
      return [Math.cos(a) * r, Math.sin(a) * r];
    };
  // The tail widens from nothing to w. Without the max a negative u would give NaN, as a
  // fractional power of a negative number has no real value. The head points down before it is
  // turned by -20, the angle at which the arc ends, so it follows the path; change both together.
  const arrow = (w: number, fill: string) =>
      shape(
        ribbon(at, u => w * Math.max(0, u) ** 0.7),
        fill,
      ) + move(...at(1), 1, shape(`M${-w * 2.3},-2L${w * 2.3},-2L0,${w * 2.6}Z`, fill), -20),
    both = arrow(9, deep) + move(0, 0, 1, arrow(6.4, main));
  // The second arrow is the first turned by 180 degrees. The plate is opaque from 0.38 to 0.44 and
  // the swap cue falls at 0.4, so an exchange made on the cue is hidden; keep the cue inside that
  // span.
  return effect(
    id,
    'item',
    [-size, -size, size * 2, size * 2],
    {
      arrows: [both + move(0, 0, 1, both, 180)],
      edge: [halo(cut(-h, -h, h * 2, h * 2, 14), main, 1.3)],
      plate: [shape(cut(-h, -h, h * 2, h * 2, 14), pale)],
      glints: [
        move(-h * 0.8, -h * 0.8, 1, glint(24, tone)) + move(h * 0.9, h * 0.5, 1, glint(17, tone)) + move(h * 0.5, -h, 1, glint(11, tone)),
      ],
    },
    {
      animation: [
        1,
        {
          arrows: [
            [0, s(0.8, { rotate: -140, alpha: 0 })],
            [0.12, s(0.95, { rotate: -90 })],
            [0.45, s(1, { rotate: 90 }), 'inout'],
            [0.6, s(1.2, { rotate: 130, alpha: 0 })],
          ],
          plate: [
            [0.24, { alpha: 0 }],
            [0.38, {}, 'in'],
            [0.44, {}],
            [0.62, { alpha: 0 }, 'out'],
          ],
          edge: [
            [0.36, { alpha: 0 }],
            [0.42, {}],
            [0.72, s(1.14)],
            [1, s(1.26, { alpha: 0 })],
          ],
          glints: [
            [0.44, s(0.4, { alpha: 0 })],
            [0.56, s(1.05), 'out'],
            [0.76, s(1.1)],
            [0.95, s(1.15, { alpha: 0 })],
          ],
        },
        [[0.4, 'swap']],
      ],
    },
  );
};
