/*
 * Lays out a sheet with the item and its owned count on top, its description below, and a well
 * with the ways to get it. The back button covers the screen behind the sheet.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { button, column, cover, frame, layout, list, name, note, over, paper, picture, prose, row, title, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { namePlate } from './tips.ui';

const texts = StrVal.ACTIVITY_SHOPBUY;

/** One way to get it. */
const wayRow = layout(
  'LyGuideDetail',
  'WayRow',
  row(
    { width: 610, height: 96, back: 'row', pad: [0, 20, 0, 28], gap: 16 },
    column({ grow: 1, gap: 2 }, { label_name: name('', { sample: '商铺' }) }, { label_how: note('', { sample: '购买' }) }),
    { btn_goto: button('jade', '前往') },
  ),
);

/**
 * List and warning share one frame and one well because the view shows the warning only when the
 * list is empty. It resizes the well and moves them together, so the heights here are only a
 * start.
 */
export default layout(
  'LyGuideDetail',
  'LyGuideGetItem',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_tips: title(texts.STR1) },
        row(
          { width: 646, height: 128, gap: 22 },
          { group_item: use(itemCell) },
          column({ grow: 1, gap: 8 }, namePlate('枸杞'), { label_have: note('', { sample: '拥有：12' }) }),
        ),
        { label_desc: prose('', { width: 640, sample: '垂钓所需的饵料，每竿一枚。' }) },
        frame(
          { width: 646, height: 470 },
          { img_well: picture('well', { at: 'fill' }) },
          { list_item: list(wayRow, { at: 'fill', gap: 12, pad: 12, sample: 4 }) },
          { label_warn: note(texts.STR7, { size: 28, align: 'center', width: 600 }) },
        ),
      ),
    },
  ),
);
