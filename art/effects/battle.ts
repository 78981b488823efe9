/*
 * Draws a straight sword, which the banner also uses, and the effect that opens a fight: two such
 * swords cross above a brushed band that carries the text. The band is built from many strokes
 * along one shared curve, and the swords move on mirrored tracks. The effect can play in one go,
 * or as `clash` and later `leave`, which must meet in the same pose: swords crossed at 45 degrees,
 * band open, glow at full size.
 */
import type { RigKey } from '../kit/rig';
import { P } from '../kit/style';
import type { Effect } from '../kit/types';
import { GOLD } from './gains';
import { effect, hidden, s } from './motion';
import { disc, glow, ribbon, shape, star } from './strokes';

// a straight sword, point up; the origin lies on the blade where two swords cross
export const sword = (
  tassel = `<path d="M4,148Q22,158 16,176" fill="none" stroke="${GOLD[0]}" stroke-width="4"/>` +
    shape('M9,174H24L29,212L20,206L14,214L5,206Z', GOLD[1]),
) =>
  shape('M-13,70V-170L0,-204L13,-170V70Z', '#49646b') +
  shape('M-10,70V-168L0,-196V70Z', '#f3faf6') +
  shape('M0,70V-196L10,-168V70Z', '#a9c6c8') +
  shape('M-4,60V-150L0,-164V60Z', '#cfe2df') +
  shape('M-38,84C-40,66 -22,62 -13,68H13C22,62 40,66 38,84C28,78 18,84 10,88H-10C-18,84 -28,78 -38,84Z', GOLD[0]) +
  shape('M-35,79C-34,68 -22,65 -13,71H13C20,67 28,67 32,71C22,72 18,80 10,83H-10C-18,79 -28,74 -35,79Z', GOLD[1]) +
  `<rect x="-8" y="86" width="16" height="48" rx="3" fill="${P.jadeDeep}"/><path d="M-8,96L8,90M-8,108L8,102M-8,120L8,114M-8,131L8,126" stroke="${P.gold}" stroke-width="3"/>` +
  disc(0, 140, 12, GOLD[0]) +
  disc(-1, 139, 9, GOLD[1]) +
  tassel;
/** Two swords clash over a band of ink with room for text. */
export const battleStart = (id: string, w = 750): Effect => {
  // one stroke of red ink: pressed down, drawn, lifted, the last hairs dry
  const sweep = (half: number, from: number, to: number, fill: string, y = 0, n = 30) =>
    shape(
      ribbon(
        u => {
          // `v` is the place along the whole band, so a stroke from 0.3 to 0.8 still lies on the
          // common curve. With `w` 750 the curve runs from -375,-13 through 0,-15 to 375,13. The
          // thickness is full from about u 0.08 to 0.69 and tapers outside that; the inner
          // `Math.max` keeps a negative number from reaching a fractional power, which would give
          // NaN.
          const v = from + (to - from) * u;
          return [w * (v - 0.5), y - 60 * v * (1 - v) + 26 * (v - 0.5)];
        },
        u => half * Math.min(1, 13 * Math.max(0, u)) ** 0.5 * Math.min(1, 3.2 * Math.max(0, 1 - u)) ** 0.7,
        n,
      ),
      fill,
    );
  // The dark stroke is 4 thicker per side and 5 lower, so it shows about 9 below the red one and
  // hardly at all above. The four thin red strokes run past 0.95, where the main one stops, and
  // make the split dry end.
  const band =
    sweep(62, 0.02, 0.97, P.vermilionDeep, 5) +
    sweep(58, 0.03, 0.95, '#bd3f29') +
    (
      [
        [9, 0.5, 0.99, -30],
        [7, 0.62, 0.985, -12],
        [8, 0.55, 1, 8],
        [6, 0.6, 0.97, 27],
      ] as const
    )
      .map(([half, a, b, y]) => sweep(half, a, b, '#bd3f29', y))
      .join('') +
    (
      [
        [3.5, 0.1, 0.5, -36, '#e2694e'],
        [3, 0.3, 0.8, -28, '#e2694e'],
        [3.5, 0.45, 0.93, 20, P.vermilionDeep],
        [3, 0.12, 0.6, 38, P.vermilionDeep],
        [2.6, 0.66, 0.96, -3, P.vermilionDeep],
      ] as const
    )
      .map(([half, a, b, y, fill]) => sweep(half, a, b, fill, y, 8))
      .join('');
  // `k` is 1 for the left sword and -1 for the right; height is not mirrored. The blades meet at
  // 0.42, swing past to 52 degrees, spring back to 38 and settle at 45. `clash` takes the first
  // five keys, so the settling key at 0.66 must stay the fifth.
  const fly = (k: number): readonly RigKey[] => [
    [0.12, { x: -430 * k, y: -120, rotate: -150 * k, alpha: 0 }],
    [0.16, { x: -380 * k, y: -100, rotate: -130 * k }],
    [0.42, { rotate: 52 * k }, 'in'],
    [0.5, { x: -16 * k, rotate: 38 * k }, 'out'],
    [0.66, { rotate: 45 * k }],
    [1.45, { rotate: 45 * k }],
    [1.7, { x: -300 * k, y: -140, rotate: -20 * k, alpha: 0 }, 'in'],
  ];
  // Opens around the hit at 0.42 and is back to nothing at 0.75, exactly when `clash` ends.
  const spark = [
    [0.4, s(0)],
    [0.48, s(1.4), 'out'],
    [0.56, s(1.15, { rotate: 10 })],
    [0.75, s(0, { rotate: 50 }), 'in'],
  ] as const;
  // Starts from the settled 45 degrees and flies to the same end as the last key of `fly`; change
  // the two together, or the swords jump when `leave` begins.
  const part = (k: number): readonly RigKey[] => [
    [0, { rotate: 45 * k }],
    [0.28, { x: -300 * k, y: -140, rotate: -20 * k, alpha: 0 }, 'in'],
  ];
  // The right sword is a mirrored drawing, so the tassels match too. In `leave` the spark is
  // hidden outright, since without a track of its own nothing here would say that it has already
  // gone out.
  return effect(
    id,
    'screen',
    [-w / 2, -270, w, 440],
    {
      band: [band, 0, 84],
      glow: [glow('#ffd65c', 210, 0.8), 0, -90],
      left: [sword(), 0, -90],
      right: [`<g transform="scale(-1 1)">${sword()}</g>`, 0, -90],
      spark: [shape(star(10, 96, 24), GOLD[0]) + shape(star(10, 84, 19), GOLD[1]) + shape(star(10, 58, 16), GOLD[2]), 0, -90],
    },
    {
      animation: [
        1.8,
        {
          band: [
            [0, { scaleX: 0, scaleY: 0.3 }],
            [0.3, {}, 'out'],
            [1.5, {}],
            [1.75, { scaleY: 0, scaleX: 1.1 }, 'in'],
          ],
          left: fly(1),
          right: fly(-1),
          glow: [
            [0.4, s(0.2, { alpha: 0 })],
            [0.46, s(1.1)],
            [1.2, s(0.9, { alpha: 0.5 })],
            [1.5, s(0.7, { alpha: 0 })],
          ],
          spark,
        },
        [[0.42, 'hit']],
      ],
      // The same in two halves: between them the swords stay crossed for as long as it takes.
      clash: [
        0.75,
        {
          band: [
            [0, { scaleX: 0, scaleY: 0.3 }],
            [0.3, {}, 'out'],
          ],
          left: fly(1).slice(0, 5),
          right: fly(-1).slice(0, 5),
          glow: [
            [0.4, s(0.2, { alpha: 0 })],
            [0.46, s(1.3)],
            [0.75, s(1)],
          ],
          spark,
        },
        [[0.42, 'hit']],
      ],
      leave: [
        0.5,
        {
          band: [
            [0, {}],
            [0.24, { scaleY: 0, scaleX: 1.1 }, 'in'],
          ],
          left: part(1),
          right: part(-1),
          glow: [
            [0, {}],
            [0.2, s(1.8, { alpha: 0 })],
          ],
          spark: hidden,
        },
      ],
    },
    { text: ['band', 0, 0] },
  );
};
