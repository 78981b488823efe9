/*
 * Lays out a titled sheet with a scroll well of rows. In each row the name takes the room that is
 * left beside a description of fixed width, aligned to the right.
 */
import { close, layout, list, name, note, over, paper, row, title } from '../../kit/pieces';

const descRow = layout(
  'LyGuideDetail',
  'DescRow',
  row(
    { width: 610, height: 64, back: 'row', pad: [0, 24] },
    { label_name: name('', { size: 28, grow: 1, sample: '上上签' }) },
    { label_desc: note('', { size: 26, align: 'right', width: 260, sample: '5%' }) },
  ),
);

export default layout(
  'LyGuideDetail',
  'LyGuideDesc',
  over({
    group_main: paper(
      { label_title: title('概率') },
      { btn_close: close() },
      { list_item: list(descRow, { width: 646, height: 620, grow: 1, back: 'well', pad: 16, gap: 10, sample: 6 }) },
    ),
  }),
);
