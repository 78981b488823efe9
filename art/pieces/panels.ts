/*
 * Draws the surfaces a screen is laid on and divided by: panels, backdrops, rows, headings and
 * rules. Each piece is SVG text built from back to front, often followed by its gradients and by
 * margins that keep their size when it is stretched. Corners, points and gems lie inside those
 * margins, where stretching cannot distort them. grounds supplies the head and foot colours for
 * panels and rows, and is exported so that the same colours can be read outside.
 */
import { cut, grad, notched, P } from '../kit/style';
import { sheet } from './sheet';
import { across, both, disc, face, fill, line, lozenge, pill, rect, type Stop, soft, stops } from './strokes';

export const panels = sheet();
const { add } = panels;

/**
 * Offsets run from 0 at the top to 1 at the bottom of the shape being filled. Ids such as v repeat
 * between pieces, so they are unique only within one.
 */
const down = (id: string, ...list: readonly Stop[]) => `<linearGradient id="${id}" x2="0" y2="1">${stops(list)}</linearGradient>`;

/** What lists stand on: the colours of each sheet at its head and its foot. */
export const grounds = {
  paper: ['#fbf5e7', P.paperDeep],
  message: ['#fbf5e7', P.paperDeep],
  screen: ['#fbf5e7', '#efe5cd'],
  well: ['#e3d6b9', '#e3d6b9'],
  row: ['#fffaf0', '#f4ead3'],
  row_on: ['#fffbe9', '#ffecb4'],
  row_dim: ['#e4dbc6', '#d9ceb5'],
  // So thin that the paper beneath shows.
  table_row: ['#fcf6ea', '#fcf6ea'],
} as const;

// ---- panels
const corner = line(P.line, 2, 'M14,28H28V14');
// The corner is drawn once and flipped to the bottom left, then both repeats the pair on the
// right. It reaches 28 from the border, inside the 40 kept.
add(
  'paper',
  [120, 120],
  fill(P.nightDeep, notched(3, 3, 114, 114, 12)) +
    fill('url(#p)', notched(6, 6, 108, 108, 12)) +
    line(P.line, 2, notched(10, 10, 100, 100, 12)) +
    both(120, `${corner}<g transform="translate(0 120) scale(1 -1)">${corner}</g>`),
  face(grounds.paper, 'p'),
  [40, 40],
);
// The head steps in by 12 at its upper corners, the size passed to notched, so it follows the
// panel's outline. Its gold rule ends at 79, inside the 92 kept at the top.
add(
  'message',
  [160, 240],
  fill(P.nightDeep, notched(3, 3, 154, 234, 12)) +
    fill('url(#p)', notched(6, 6, 148, 228, 12)) +
    fill('url(#h)', 'M18,6H142V18H154V78H6V18H18Z') +
    rect(P.gold, 6, 76, 148, 3) +
    rect('#9cc4b4', 20, 13, 120, 1.5, soft(0.5)) +
    both(160, lozenge(P.gold, 28, 45, 6)),
  face(grounds.message, 'p') + grad('h', '#34645c', P.night),
  [48, 92],
);
// Only y 122 to 198 stretches in height: the upper lines end at 108.5 and the lower ones begin at
// 198. A line moved across either bound would thicken as the screen grows.
add(
  'screen',
  [160, 320],
  rect('url(#p)', 0, 0, 160, 320) +
    rect('url(#h)', 0, 0, 160, 100) +
    rect(P.gold, 0, 100, 160, 3) +
    rect(P.line, 0, 107, 160, 1.5, soft(0.6)) +
    rect(P.line, 0, 198, 160, 1.5, soft(0.6)) +
    rect(P.gold, 0, 204, 160, 3) +
    rect('url(#h)', 0, 207, 160, 113),
  face(grounds.screen, 'p') + grad('h', '#2f5d56', P.nightDeep),
  [20, 122],
);
// Both colours of this ground are the same, so a flat fill with the first one is enough.
add(
  'well',
  [60, 60],
  fill(grounds.well[0], cut(1, 1, 58, 58, 8)) + line('#c3ab7f', 2, cut(1, 1, 58, 58, 8)) + line('#b59c6f', 2, 'M9,3H51', soft(0.6)),
  '',
  [20, 20],
);
add('tip', [60, 60], fill('#112624', cut(1, 1, 58, 58, 10), soft(0.95)) + line(P.gold, 1.5, cut(4, 4, 52, 52, 8), soft(0.8)), '', [20, 20]);
add('tip_arrow', [40, 22], fill('#112624', 'M2,0H38L20,20Z') + line(P.gold, 1.5, 'M5,0L20,16L35,0', soft(0.8)));
// Margins of 0 let the whole piece stretch, so the shading spreads over the full height.
add('veil', [64, 64], rect('url(#v)', 0, 0, 64, 64), down('v', [0, '#0b1f1d', 0.78], [0.5, '#0b1f1d', 0.62], [1, '#0b1f1d', 0.82]), [0, 0]);
add(
  'shade',
  [64, 128],
  rect('url(#v)', 0, 0, 64, 128),
  down('v', [0, P.nightDeep, 0], [0.4, P.nightDeep, 0.9], [1, P.nightDeep, 0.96]),
  [0, 0],
);
// The morning sky over the challenge peak: whoever climbs out of sight fades into it.
add(
  'haze',
  [64, 128],
  rect('url(#v)', 0, 0, 64, 128),
  down('v', [0, '#5d8f94'], [0.27, '#5d8f94'], [0.76, '#80adab'], [1, '#8db8b4', 0]),
  [0, 0],
);
// The gradients are even from 96 to 144 (0.4 and 0.6 of 240) and the stretched part runs from 100
// to 140, so the fades at the ends keep their length.
add(
  'toast',
  [240, 72],
  rect('url(#t)', 0, 2, 240, 68) + rect('url(#l)', 0, 2, 240, 2) + rect('url(#l)', 0, 68, 240, 2),
  across('t', [0, '#112624', 0], [0.4, '#112624', 0.92], [0.6, '#112624', 0.92], [1, '#112624', 0]) +
    across('l', [0, P.gold, 0], [0.4, P.gold], [0.6, P.gold], [1, P.gold, 0]),
  [100, 8],
);

// ---- rows, tables, headings
for (const [name, edge, width] of [
  ['row', '#cdb88f', 2],
  ['row_on', '#d8972b', 4],
  ['row_dim', '#c6b894', 2],
] as const)
  add(
    name,
    [60, 60],
    fill('url(#f)', cut(2, 2, 56, 56, 8)) + line(edge, width, cut(1 + width / 2, 1 + width / 2, 58 - width, 58 - width, 8)),
    face(grounds[name]),
    [20, 20],
  );
add(
  'table_head',
  [60, 52],
  fill('url(#f)', 'M1,52V9L9,1H51L59,9V52Z') + rect(P.gold, 0, 49, 60, 3),
  grad('f', '#3b6a61', '#274d47'),
  [16, 0],
);
// Where nobody is yet, the shadow of a row.
add(
  'ghost',
  [480, 88],
  fill(P.line, cut(2, 2, 476, 84, 8), soft(0.24)) +
    disc(P.line, 58, 44, 32, soft(0.42)) +
    fill(P.line, 'M34,64Q38,48 58,48Q78,48 82,64A32,32 0 0 1 34,64ZM58,20A13,13 0 1 1 57.9,20Z', soft(0.5)) +
    pill(P.line, 112, 22, 150, 18, soft(0.55)) +
    pill(P.line, 112, 52, 100, 14, soft(0.24)) +
    pill(P.line, 376, 34, 76, 20, soft(0.24)),
);
add('table_row', [60, 60], rect('#fffaf0', 0, 0, 60, 60, soft(0.75)) + rect(P.line, 0, 58, 60, 2, soft(0.5)), '', [16, 20]);
// The points and gold dots lie in the 60 kept at each end; only the straight edges between them
// lengthen.
add(
  'title',
  [240, 76],
  fill(P.nightDeep, 'M30,8H210L236,38L210,68H30L4,38Z') +
    fill('url(#f)', 'M31,11H209L232,38L209,65H31L8,38Z') +
    line(P.gold, 1.5, 'M35,17H205L223,38L205,59H35L17,38Z') +
    both(240, disc(P.gold, 24, 38, 3.5)),
  grad('f', '#2f5d56', P.night),
  [60, 0],
);
add(
  'section',
  [160, 44],
  fill('url(#s)', 'M18,0H160V44H18L1,22Z') +
    lozenge(P.vermilionDeep, 20, 22.5, 12, 9.5) +
    lozenge(P.vermilion, 20, 21.5, 10.5, 8.5) +
    lozenge('#ffd9c9', 20, 20, 4, 3),
  across('s', [0, P.jade, 0.34], [1, P.jade, 0]),
  [40, 0],
);
// The line grows in up to 80 and the gems end at 95, within the 100 kept; the 40 in the middle
// hold no drawing, so nothing is distorted.
add(
  'section_mid',
  [240, 32],
  both(240, rect('url(#s)', 0, 15, 80, 2) + lozenge(P.gold, 88, 16, 7) + lozenge(P.gold, 74, 16, 3.5)),
  across('s', [0, P.line, 0], [1, P.line]),
  [100, 0],
);
// The kept ends of 64 hold exactly the fades, 0.4 of 160, so only the full-strength middle
// stretches.
add('divider', [160, 8], rect('url(#s)', 0, 3, 160, 2), across('s', [0, P.line, 0], [0.4, P.line], [0.6, P.line], [1, P.line, 0]), [64, 0]);
add(
  'divider_knot',
  [72, 24],
  lozenge(P.paper, 36, 12, 12) +
    line(P.gold, 2.5, 'M36,3L45,12L36,21L27,12Z') +
    lozenge(P.vermilion, 36, 12, 4) +
    both(72, lozenge(P.gold, 14, 12, 4)),
);
