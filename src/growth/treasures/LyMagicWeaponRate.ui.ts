/*
 * Describes the view with the chances of the chest. A table of four lines stands on top, with one
 * column for whole treasures and one for pieces, and below it a scrolling area previews the
 * treasures by quality. The percentages and names are samples or first values that the view class
 * writes over.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  close,
  column,
  cover,
  frame,
  heading,
  layout,
  list,
  loader,
  name,
  note,
  over,
  paper,
  row,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYMAGIC_WEAPON;

/**
 * Shared by the four lines of the table. The row of column heads repeats its padding and gap,
 * which keeps the heads above their numbers.
 */
const line = { height: 54, pad: [0, 30], gap: 10 } as const;
/**
 * A percentage. Its width of 170 equals that of the column heads, so both end at the same right
 * edge.
 */
const value = (sample: string) => name('', { size: 28, width: 170, align: 'right', sample });

/**
 * One quality with its treasures. Five cells of 112 and four gaps of 10 make 600, within the 618
 * that the outer list leaves after its padding. The inner list doesn't scroll, because the view
 * class stretches it to its content.
 */
const preview = column(
  { width: 618, gap: 12 },
  { label_title: heading('传说预览') },
  {
    list_iner: list(
      frame(
        { width: 112, height: 142 },
        {
          group_item: use(itemCell, {
            size: 104,
            at: 'top',
            sample: { loader_back: 'quality_5', loader_icon: 'treasures_mirror_1', label_count: '' },
          }),
        },
        { label_name: text('', { size: 22, align: 'center', at: 'bottom', width: 112, sample: '照影菱花' }) },
      ),
      { columns: 5, gap: [10, 10], height: 142, scroll: false, sample: 5 },
    ),
  },
);

/**
 * The first line has just one number. An empty frame of 170 takes the place of the other, so the
 * number stands in the right-hand column.
 */
export default layout(
  'LyMagicWeapon',
  'LyMagicWeaponRate',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18 },
        { label_title: title(texts.STR14), btn_close: close() },
        column(
          { width: 646, gap: 6 },
          row(
            line,
            loader({ at: 'fill', fit: 'stretch' }, 'ui://CCommon/frame_gailvdi2'),
            { label_qua1: name(texts.STR15, { size: 28, grow: 1 }) },
            frame({ width: 170, height: 20 }),
            { label_qua11: value('62.40%') },
          ),
          row(
            { height: 32, pad: [0, 30], gap: 10 },
            frame({ grow: 1, height: 20 }),
            note('整件', { width: 170, align: 'right' }),
            note('碎片', { width: 170, align: 'right' }),
          ),
          row(
            line,
            loader({ at: 'fill', fit: 'stretch' }, 'ui://CCommon/frame_gailvdi3'),
            { label_qua2: name('普通', { size: 28, grow: 1 }) },
            { label_qua21: value('1.20%') },
            { label_qua22: value('22.00%') },
          ),
          row(
            line,
            loader({ at: 'fill', fit: 'stretch' }, 'ui://CCommon/frame_gailvdi4'),
            { label_qua3: name('卓越', { size: 28, grow: 1 }) },
            { label_qua31: value('0.60%') },
            { label_qua32: value('10.00%') },
          ),
          row(
            line,
            loader({ at: 'fill', fit: 'stretch' }, 'ui://CCommon/frame_gailvdi5'),
            { label_qua4: name('传说', { size: 28, grow: 1 }) },
            { label_qua41: value('0.30%') },
            { label_qua42: value('3.50%') },
          ),
        ),
        {
          list_item: list(preview, {
            width: 646,
            height: 590,
            back: 'well',
            pad: [14, 14],
            gap: 16,
            sample: [{ label_title: '神话预览' }, {}, { label_title: '卓越预览' }],
          }),
        },
      ),
    },
  ),
);
