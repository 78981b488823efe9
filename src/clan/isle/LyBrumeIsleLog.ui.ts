/*
 * Describes the screen on which clan members see the monsters that others have marked and can go
 * to help. The row template named marked serves each entry of list_all, so a part's name within a
 * row is the same from one entry to the next. In a row, group_attack and group_get fill the same
 * corner of 130 by 160, and group_get starts hidden; a new row therefore offers the help button
 * until code swaps the two. The remaining time keeps its own place at the foot of that corner,
 * whichever group shows.
 */
import { personFigure } from '../../kit/common/figures.ui';
import {
  bar,
  button,
  close,
  column,
  cover,
  frame,
  group,
  help,
  layout,
  list,
  name,
  note,
  over,
  paper,
  picture,
  row,
  text,
  timer,
  title,
} from '../../kit/pieces';
import { empty, rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/** A monster that somebody of the clan has marked: whoever has time helps. */
const marked = row(
  { back: 'row', height: 210, pad: [14, 16], gap: 16 },
  frame(
    { width: 150, height: 180 },
    picture('quality_3', { at: 'fill' }),
    { loader3d_monster: personFigure(150, { at: 'bottom', y: -10, sample: 'thumb_ren_ghost_1' }) },
    {
      img_me: row(
        { at: 'top left', x: -6, y: -6, width: 72, height: 34, back: 'tag_vermilion', pad: [0, 8], hidden: true },
        text('我的', { size: 22, bold: true, color: 'cream', align: 'center', grow: 1 }),
      ),
    },
  ),
  column(
    { grow: 1, gap: 8 },
    row(
      { gap: 10 },
      { label_monstername: name('', { size: 28, width: 120, sample: '渔夫' }) },
      { label_zone: note('', { size: 24, grow: 1, sample: '受难村庄' }) },
    ),
    { label_name: note('', { sample: '苏小满' }) },
    { bar_hp: bar('vermilion', { width: 262, shows: 'percent', value: 62 }) },
    { list_item: rewards({ size: 68, width: 262, sample: 3 }) },
  ),
  frame(
    { width: 130, height: 160 },
    group('group_attack', frame({ at: 'fill' }, { btn_attack: button('jade', '协助', { width: 130 }) })),
    group(
      'group_get',
      frame(
        { at: 'fill' },
        { btn_get: button('gold', StrVal.LyBRUMEISLE.STR34, { width: 130, over: true }) },
        { img_fail: picture('pin_done', { at: 'top', height: 44 }) },
      ),
      { hidden: true },
    ),
    { group_time: frame({ at: 'bottom', width: 138, height: 40 }, { label_time: timer('', { width: 138, sample: '1:12:40' }) }) },
  ),
);

/**
 * The cover comes first so that the paper lies over it; in the other order it would lie over the
 * paper and its buttons. The list and group_null share one frame, with group_null placed over the
 * list, so code must show it only when no row is there.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeIsleLog',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 14 },
        title('帮派协助'),
        { btn_close: close() },
        row(
          { width: 646, height: 72, gap: 10 },
          { label_xzNumber: text('', { size: 28, bold: true, grow: 1, sample: '协助次数: 17' }) },
          { btn_point: help() },
        ),
        frame(
          { width: 646, height: 912, grow: 1, back: 'well' },
          {
            list_all: list(marked, {
              at: 'fill',
              margin: 12,
              gap: 12,
              sample: [
                { loader3d_monster: 'thumb_ren_ghost_1' },
                { label_monstername: '守夜犬', label_zone: '雾隐外围', label_name: '燕北归', loader3d_monster: 'thumb_yg_wolf_1' },
                { label_monstername: '石像鬼', label_zone: '雾隐外围', label_name: '沈听澜', loader3d_monster: 'thumb_yg_lion_1' },
                { label_monstername: '摆渡人', label_zone: '雾隐核心', label_name: '了尘', loader3d_monster: 'thumb_ren_ferryman_1' },
              ],
            }),
          },
          { group_null: empty('雾里还没有人求援') },
        ),
      ),
    },
  ),
);
