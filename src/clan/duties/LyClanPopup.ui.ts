/*
 * Declares three lists that lie on the same paper, each in a group of its own with its own heading
 * and title. The groups overlap completely, so the view has to leave just one of them visible.
 * Their keys group_popup1 to group_popup3 match the kinds 1 to 3 that LyClanPopup compares when it
 * is created.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import { close, column, cover, frame, group, layout, list, name, note, over, row, text, title, use } from '../../kit/pieces';
import { rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLAN;

/**
 * Shared look of the column headings, spread into each heading text so that width and alignment
 * can be added one by one.
 */
const head = { size: 24, color: 'pale' } as const;

/** Who has taken a place in the formation today. */
const formation = group(
  'group_popup1',
  frame(
    { at: 'fill' },
    column(
      { at: 'top', y: 56, width: 646, gap: 0 },
      row(
        { back: 'table_head', height: 48, pad: [0, 26] },
        text('成员', { ...head, grow: 1 }),
        text('布阵时间', { ...head, width: 160, align: 'center' }),
        text('状态', { ...head, width: 110, align: 'right' }),
      ),
      {
        list_dailyDuelBuff: list(
          row(
            { back: 'table_row', height: 72, pad: [0, 26] },
            { label_name: name('', { size: 28, grow: 1, sample: '沈听澜' }) },
            { label_dailyDuelBuffTime: note('', { width: 160, align: 'center', sample: '08:12:40' }) },
            { label_isDailyDuelBuff: text('', { size: 26, bold: true, color: 'better', width: 110, align: 'right', sample: '已布阵' }) },
          ),
          { height: 792, gap: 0, sample: 8 },
        ),
      },
    ),
    title('布阵情况'),
  ),
  { hidden: true },
);

/** Who has not bargained with the merchant yet. */
const bargainers = group(
  'group_popup2',
  frame(
    { at: 'fill' },
    column(
      { at: 'top', y: 56, width: 646, gap: 0 },
      row(
        { back: 'table_head', height: 48, pad: [0, 26] },
        { label_str52: text(texts.STR52, { ...head, grow: 1 }), label_str107: text(texts.STR107, { ...head, width: 220, align: 'right' }) },
      ),
      {
        label_merchant: list(
          row(
            { back: 'table_row', height: 72, pad: [0, 26] },
            {
              label_name: name('', { size: 28, grow: 1, sample: '了尘' }),
              label_time: note('', { width: 220, align: 'right', sample: '2小时以前' }),
            },
          ),
          { height: 792, gap: 0, sample: 5 },
        ),
      },
    ),
    { label_str108: title(texts.STR108) },
  ),
  { hidden: true },
);

/**
 * Sample rewards for a boss row. The view replaces the contents of list_duelBonuses with the
 * bonuses of the boss at that index.
 */
const spoils = [sampleItem(3, 'icon_coins', '2万'), sampleItem(4, 'goods_pill_4', '3'), sampleItem(5, 'goods_key_5', '1')];

/** What each boss of the chain brings. */
const boss = row(
  { back: 'row', height: 132, pad: [0, 16], gap: 12 },
  column({ width: 142, gap: 8 }, { label_name1: name('', { size: 28, sample: '一层挑战' }), label_name: note('', { sample: '石纹蟾' }) }),
  { list_duelBonuses: rewards({ grow: 1, margin: [24, 0], sample: spoils }) },
  { group_defeatReward: use(itemCell, { size: 84, sample: { loader_back: 'quality_4', loader_icon: 'chests_box_4', label_count: '1' } }) },
);
/**
 * This group has no hidden option, unlike the two before it, so it is the one seen until the view
 * sets all three. The widths in its heading follow the boss row below: 142 for the level, a
 * growing middle for the rewards and a narrow end for the chest. A change in one calls for the
 * same change in the other.
 */
const preview = group(
  'group_popup3',
  frame(
    { at: 'fill' },
    column(
      { at: 'top', y: 56, width: 646, gap: 10 },
      { label_str125: text(texts.STR125, { size: 23, color: 'note', align: 'center' }) },
      row(
        { back: 'table_head', height: 48, pad: [0, 20], gap: 12 },
        {
          label_str139: text(texts.STR139, { ...head, width: 142 }),
          label_str76: text(texts.STR76, { ...head, grow: 1 }),
          label_str140: text(texts.STR140, { ...head, width: 100 }),
        },
      ),
      {
        list_monster: list(boss, {
          height: 744,
          gap: 10,
          sample: [
            {},
            { label_name1: '二层挑战', label_name: '缠江蟒' },
            { label_name1: '三层挑战', label_name: '断牙山君' },
            { label_name1: '四层挑战', label_name: '铁背玄龟' },
            { label_name1: '五层挑战', label_name: '噬灯枭' },
          ],
        }),
      },
    ),
    { label_str123: title(texts.STR123) },
  ),
);

/**
 * The close button comes after the three groups and outside them, so it serves whichever is shown.
 * The frame is 940 high: in the first two groups the column starts at 56, its heading takes 48 and
 * its list 792, which ends at 896 and leaves 44 below. A taller list would have to fit into that
 * rest.
 */
export default layout(
  'LyClan',
  'LyClanPopup',
  over(
    { btn_close: cover() },
    {
      group_clanPopup: frame({ at: 'center', width: 706, height: 940, back: 'paper', opaque: true }, formation, bargainers, preview, {
        btn_close1: close(),
      }),
    },
  ),
);
