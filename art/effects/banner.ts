/*
 * Draws the win or lose banner as named parts and gives them three timelines: an entrance, a four
 * second loop and an exit. The flag `won` picks the colours first, then the set of parts, then the
 * tracks that move them, and both outcomes share the same plate, tails and wave shapes. The tracks
 * are tied to the parts by name, so a part and its tracks must be renamed together. Width and
 * height feed the outlines, but many offsets are fixed numbers tuned to the default size.
 */
import type { Pose, RigKey } from '../kit/rig';
import { P } from '../kit/style';
import type { Effect, Tones } from '../kit/types';
import { sword } from './battle';
import { carp } from './chest';
import { GOLD } from './gains';
import { rays } from './light';
import { effect, type Part, s, wave } from './motion';
import { curl, disc, glint, glow, move, ramp, shape } from './strokes';
import { tones } from './tones';

/** The banner after a fight: a leaping carp in sunlight, or a sword left behind under a pale moon. Room for text on the plate. */
export const banner = (id: string, won = true, w = 430, h = 116): Effect => {
  // Half sizes, because the drawing is laid out around the middle of the plate: 430 by 116 spans
  // -215 to 215 and -58 to 58.
  const [deep, main, pale, trim] = won ? ['#7c2317', '#b93a26', '#df6a4c', GOLD[1]] : ['#2a343c', '#4a5a64', '#71838c', '#b9c2bd'],
    x = w / 2,
    y = h / 2;
  // Six corners: the side points lie at half height, and `n` is how far the flat top and bottom
  // stop short of them, so it must stay below the half width. These `x` and `y` hide the outer
  // ones. Three nested calls make the plate: a dark rim 6 larger, the shaded face, and a trim line
  // set in by 14 and 10.
  const hexed = (x: number, y: number, n: number) => `M${-x + n},${-y}H${x - n}L${x},0L${x - n},${y}H${-x + n}L${-x},0Z`,
    plate =
      shape(hexed(x + 6, y + 6, 34), won ? '#4e140c' : '#161d22') +
      ramp('plate', [
        [0, pale],
        [0.18, main],
        [1, deep],
      ]) +
      shape(hexed(x, y, 32), 'url(#~plate)') +
      `<path d="${hexed(x - 14, y - 10, 28)}" fill="none" stroke="${trim}" stroke-width="3"/>` +
      [-1, 1].map(k => disc(k * (x - 3), 0, 9, won ? GOLD[0] : '#71838c') + disc(k * (x - 3), -1.5, 6.5, trim)).join('');
  // One ribbon end with a swallow-tail cut; -1 mirrors it to the left. At the default size it runs
  // from 191, inside the plate's edge at 215, out to 289, with the notch at 263. The last
  // triangle, in the rim's dark colour, reads as the fold where the ribbon turns back. The outer
  // end must stay within the 90 of side room in the frame below.
  const tail = (k: number) =>
    `<g transform="scale(${k} 1)">${
      shape(`M${x - 24},-20H${x + 74}L${x + 48},${y * 0.55 + 8}L${x + 74},${y + 36}H${x - 24}Z`, deep) +
      shape(`M${x - 24},-12H${x + 60}L${x + 38},${y * 0.55 + 8}L${x + 60},${y + 28}H${x - 24}Z`, main) +
      shape(`M${x - 76},${y - 4}H${x - 23}V${y + 36}Z`, won ? '#4e140c' : '#161d22')
    }</g>`;
  // Three curls of one form, painted from large to small so that the smaller ones stay visible; a
  // tone list therefore needs three entries, outermost first. The inner `k` is a share of the
  // radius and hides the outer one, which is the mirror sign.
  const wavelet = (px: number, k: number, r: number, tone: Tones) =>
    `<g transform="translate(${px} ${-y + 4}) scale(${k} 1)">${[1.1, 0.78, 0.32].map((k, i) => shape(curl(r * 2, r, r * k, 0.9 - i * 0.02), tone[i] ?? '')).join('')}</g>`;
  // Mirrored pairs, the small outer ones painted after the large. Their places do not follow `w`:
  // 156 is well inside a half width of 215, but a plate narrower than 312 would leave the outer
  // centres past its points.
  const waves = (tone: Tones) =>
      (
        [
          [-104, 1, 31],
          [104, -1, 31],
          [-156, 1, 19],
          [156, -1, 19],
        ] as const
      )
        .map(([px, k, r]) => wavelet(px, k, r, tone))
        .join(''),
    tassel =
      `<path d="M-2,-149Q-22,-150 -24,-128" fill="none" stroke="${P.vermilionDeep}" stroke-width="4"/>` +
      shape('M-32,-130H-16L-12,-90L-21,-96L-28,-88L-37,-96Z', P.vermilion);
  // Both sets need `plate`, which carries the text. The lost sword is turned point down, and since
  // it is given a tassel argument the default one is not drawn; the separate tassel stays outside
  // that half turn, so it hangs down from the pommel. Scaled by 0.76 and tilted, the point ends
  // near y 61, just within the rim at 64; a height under about 113 would let it stick out below.
  const parts: Readonly<Record<string, Part>> = won
    ? {
        light: [rays(14, 300, 6, '#f6c552', 0.9) + glow('#f6c552', 200, 0.8), 0, -60],
        tails: [tail(1) + tail(-1), 0, 10],
        crest: [move(0, 40, 1.4, carp(['#a8301c', '#f08a3c', '#fff1cf'], 130), -16), 0, -y - 56],
        waves: [waves(tones.water)],
        plate: [plate],
        glints: [move(-x + 30, -y, 1, glint(24, GOLD)) + move(x - 70, y - 4, 1, glint(18, GOLD)) + move(126, -y - 110, 1, glint(20, GOLD))],
      }
    : {
        light: [
          glow('#b9cbd0', 210, 0.5, 1, '#e6eeee') +
            disc(0, 0, 104, '#8fa3a8') +
            disc(0, 0, 100, '#dbe4e2') +
            disc(-46, -40, 16, '#c3d0d0') +
            disc(50, -44, 11, '#c3d0d0') +
            disc(38, 0, 20, '#c3d0d0'),
          0,
          -y - 50,
        ],
        tails: [tail(1) + tail(-1), 0, 10],
        crest: [move(0, 0, 0.76, move(0, 0, 1, sword(''), 180) + tassel, 9), 0, -y - 34],
        waves: [waves(['#3d4a55', '#a9b8bd', '#e6eceb'])],
        plate: [plate],
        leaves: [
          (
            [
              [-120, -40, 20],
              [30, -90, -50],
              [150, -10, 70],
            ] as const
          )
            .map(([px, py, a]) =>
              move(px, py, 1, shape('M-17,0Q0,-10 17,0Q0,10 -17,0Z', '#6b5a45') + shape('M-17,0Q0,-10 17,0Z', '#a08d70'), a),
            )
            .join(''),
          0,
          -y - 50,
        ],
      };
  // Small and unseen at `t`, half size 0.08 later, at rest after 0.36. So `pop(0.8)` ends at 1.16,
  // and a start later than 0.84 would not finish within the 1.2 seconds of the entrance. `leave`
  // is built from the part names, so glints and leaves get their exit without being listed.
  const pop = (t: number, from: Pose = {}): readonly RigKey[] => [
      [t, s(0.2, { alpha: 0, ...from })],
      [t + 0.08, s(0.5, from)],
      [t + 0.36, {}, 'back'],
    ],
    names = Object.keys(parts),
    leave = Object.fromEntries(
      names.map((name): readonly [string, readonly RigKey[]] => [
        name,
        [
          [0, {}],
          [0.4, { scaleX: 0.8, scaleY: 0.2, alpha: 0 }, 'in'],
        ],
      ]),
    );
  // A pose names what differs from rest, so `{}` brings a part home. The sounds follow the keys:
  // the winning plate is open at 0.3, and the losing plate and sword land at 0.45 and 0.8. The
  // loops must end as they began: the light turns by 360 / 14, one step between its 14 rays, and
  // the leaves jump from y 90 back to -40 between 3.8 and 4, while their alpha is 0.
  return effect(
    id,
    'screen',
    [-x - 90, -y - 190, w + 180, h + 250],
    parts,
    won
      ? {
          animation: [
            1.2,
            {
              plate: [
                [0, { scaleX: 0, scaleY: 0.6 }],
                [0.3, {}, 'back'],
              ],
              tails: [
                [0.15, { scaleX: 0.5, alpha: 0 }],
                [0.45, {}, 'back'],
              ],
              light: pop(0.25),
              waves: [
                [0.3, { scaleY: 0 }],
                [0.55, {}, 'back'],
              ],
              crest: [
                [0.36, { y: 130, rotate: -60, alpha: 0 }],
                [0.42, { y: 80, rotate: -50 }],
                [0.7, { y: -24, rotate: 6 }, 'out'],
                [0.95, {}, 'inout'],
              ],
              glints: pop(0.8),
            },
            [
              [0.3, 'hit'],
              [0.45, 'splash'],
            ],
          ],
          stand: [
            4,
            {
              light: [
                [0, {}],
                [4, { rotate: 360 / 14 }],
              ],
              crest: wave(4, v => ({ y: 4 * v, rotate: 2 * v })),
              glints: wave(4, v => s(1 + 0.12 * v, { alpha: 0.7 + 0.3 * v })),
            },
          ],
          Close: [0.4, leave],
        }
      : {
          animation: [
            1.2,
            {
              light: [
                [0, { alpha: 0, y: 30 }],
                [0.6, {}, 'out'],
              ],
              plate: [
                [0.1, { y: -260, rotate: -8, alpha: 0 }],
                [0.16, { y: -200, rotate: -8 }],
                [0.45, { rotate: 3 }, 'in'],
                [0.6, { rotate: -1.5 }],
                [0.75, {}],
              ],
              tails: [
                [0.4, { scaleX: 0.6, scaleY: 0.4, alpha: 0 }],
                [0.7, {}, 'out'],
              ],
              crest: [
                [0.55, { y: -220, rotate: 14, alpha: 0 }],
                [0.6, { y: -180, rotate: 12 }],
                [0.8, { y: 8 }, 'in'],
                [0.88, { rotate: -4 }],
                [0.96, { rotate: 2 }],
                [1.04, {}],
              ],
              waves: [
                [0.4, { scaleX: 0.6, scaleY: 0 }],
                [0.75, {}, 'out'],
              ],
              leaves: [
                [0.6, { y: -60, alpha: 0 }],
                [0.9, { y: 0, rotate: 0 }],
                [1.2, {}],
              ],
            },
            [
              [0.45, 'hit'],
              [0.8, 'hit'],
            ],
          ],
          stand: [
            4,
            {
              light: wave(4, v => ({ alpha: 0.88 + 0.1 * v })),
              leaves: [
                [0, { y: -40, alpha: 0 }],
                [0.6, { y: -24 }],
                [1.8, { x: -16, y: 20, rotate: 14 }],
                [3.2, { x: 12, y: 66, rotate: -10 }],
                [3.8, { y: 90, alpha: 0 }],
                [4, { y: -40, alpha: 0 }],
              ],
            },
          ],
          Close: [0.4, leave],
        },
    { text: ['plate', 0, 0] },
  );
};
