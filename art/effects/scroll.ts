/*
 * Draws one sheet and two rollers and moves the three together, so that the sheet's edges stay
 * behind the rollers while it opens and closes. Widths and heights follow from w and h.
 * `animation` ends in the pose that `stand` holds and `Close` starts from, and 'open' comes at
 * 0.85, when the sheet has reached its full width.
 */
import { P } from '../kit/style';
import type { Effect } from '../kit/types';
import { GOLD } from './gains';
import { effect, type Part } from './motion';
import { disc, ramp, shape } from './strokes';

/** A hand scroll that unrolls to both sides, with room for text. */
export const scroll = (id: string, w = 560, h = 220): Effect => {
  const x = w / 2,
    y = h / 2;
  // With h = 220 the rod runs from -136 to 136 and the barrel from -116 to 116. effect() puts the
  // same prefix for `~` into the ramp's id and into the url, so the two must keep the same name.
  const roller =
    shape(`M-8,${-y - 26}h16v${h + 52}h-16Z`, '#5a3a22') +
    [-1, 1].map(k => disc(0, k * (y + 26), 11, P.vermilionDeep) + disc(-2, k * (y + 26) - 2, 7, P.vermilion)).join('') +
    ramp(
      'roll',
      [
        [0, P.jadeDeep],
        [0.3, '#6fc0a6'],
        [0.55, P.jade],
        [1, '#17453a'],
      ],
      1,
      0,
    ) +
    `<rect x="-19" y="${-y - 6}" width="38" height="${h + 12}" rx="5" fill="url(#~roll)"/><path d="M-19,${-y + 10}H19M-19,${y - 10}H19" stroke="${GOLD[1]}" stroke-width="5"/>`;
  const sheet: Part = [
    ramp('sheet', [
      [0, '#fffaf0'],
      [1, P.paperDeep],
    ]) +
      `<rect x="${-x}" y="${-y}" width="${w}" height="${h}" fill="${P.jadeDeep}"/><rect x="${-x}" y="${
        -y + 4
      }" width="${w}" height="${h - 8}" fill="${P.jade}"/><rect x="${-x}" y="${-y + 18}" width="${w}" height="${h - 36}" fill="url(#~sheet)"/><path d="M${-x},${
        -y + 21
      }H${x}M${-x},${y - 21}H${x}" stroke="${P.gold}" stroke-width="2.5"/>`,
  ];
  // The closed scroll. With w = 560 the sheet is 11 wide and the rollers stand at -17 and 17.
  // Halfway open the sheet ends at 143 and the roller, 19 wide to each side, stands at 148.5, so
  // the edge is still covered. This holds as long as sheet and rollers share key times and easing.
  const rolled = { sheet: { scaleX: 0.02 }, left: { x: x - 17 }, right: { x: 17 - x } };
  return effect(
    id,
    'screen',
    [-x - 40, -y - 50, w + 80, h + 100],
    { sheet, left: [roller, -x], right: [roller, x] },
    {
      stand: [3, {}],
      animation: [
        1,
        {
          sheet: [
            [0, { ...rolled.sheet, scaleY: 0.3, alpha: 0 }],
            [0.2, rolled.sheet, 'out'],
            [0.85, {}, 'inout'],
          ],
          left: [
            [0, { ...rolled.left, scaleY: 0.3, alpha: 0 }],
            [0.2, { ...rolled.left, scaleX: 1.25 }, 'out'],
            [0.85, {}, 'inout'],
            [0.92, { x: 5 }],
            [1, {}],
          ],
          right: [
            [0, { ...rolled.right, scaleY: 0.3, alpha: 0 }],
            [0.2, { ...rolled.right, scaleX: 1.25 }, 'out'],
            [0.85, {}, 'inout'],
            [0.92, { x: -5 }],
            [1, {}],
          ],
        },
        [[0.85, 'open']],
      ],
      Close: [
        0.7,
        {
          sheet: [
            [0, {}],
            [0.5, rolled.sheet, 'inout'],
            [0.7, { ...rolled.sheet, scaleY: 0.3, alpha: 0 }],
          ],
          left: [
            [0, {}],
            [0.5, { ...rolled.left, scaleX: 1.25 }, 'inout'],
            [0.7, { ...rolled.left, scaleY: 0.3, alpha: 0 }],
          ],
          right: [
            [0, {}],
            [0.5, { ...rolled.right, scaleX: 1.25 }, 'inout'],
            [0.7, { ...rolled.right, scaleY: 0.3, alpha: 0 }],
          ],
        },
      ],
    },
  );
};
