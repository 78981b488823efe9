/*
 * Lays out the roll as a sheet of paper over a cover, with a title, a close button and a list. A
 * row holds head, name with server, title badge, and at the right a mark or number above the date.
 * The mark and the number fill the same small frame, which works because the view leaves one of
 * the two empty.
 */
import { playerHead } from '../../kit/common/cells.ui';
import { close, column, cover, frame, layout, list, name, note, over, paper, row, text, title, touch, use } from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { badge } from '../cells.ui';

/** Somebody who has held the palace. */
const holder = row(
  { back: 'row', height: 122, pad: [0, 20], gap: 16 },
  frame(
    { width: 100, height: 100 },
    { group_head: frame({ at: 'fill' }, { group_icon: use(playerHead, { size: 100 }), btn_frame: touch() }) },
  ),
  column({ width: 170, gap: 10 }, { label_name: name('', { sample: '沈听澜' }) }, { label_server: note('', { sample: '(江南一区)' }) }),
  { loader_phase: badge(0.5) },
  column(
    { width: 150, gap: 10 },
    frame(
      { width: 150, height: 34 },
      { label_new: text('', { at: 'fill', size: 26, bold: true, color: 'worse', align: 'right', sample: '' }) },
      { label_rank: text('', { at: 'fill', size: 26, bold: true, color: 'gold', align: 'right', sample: '第4位侠客' }) },
    ),
    { label_time: note('', { align: 'right', sample: '2026/6/9' }) },
  ),
);

/**
 * The name here is LyPalaceRecord, while the view is opened as LyPalaceRank, so a search for one
 * does not find the other. The notice for an empty roll shares the frame with the list, and the
 * view shows it only when there are no records.
 */
export default layout(
  'LyPalace',
  'LyPalaceRecord',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(StrVal.LYPALACE.STR5), btn_close: close() },
        frame(
          { width: 646, height: 860, grow: 1, back: 'well' },
          {
            list_record: list(holder, {
              at: 'fill',
              margin: 14,
              sample: [
                { label_new: '新晋侠客', label_rank: '', 'group_head.group_icon.loader_icon': 'round_js_heroine_6_1' },
                { label_name: '燕北归' },
                { label_name: '云中君', label_rank: '第3位侠客' },
                { label_name: '白鹿先生', label_rank: '第2位侠客' },
                { label_name: '阿古拉', label_rank: '第1位侠客' },
              ],
            }),
            img_empty: empty('还没有人入主此宫'),
          },
        ),
      ),
    },
  ),
);
