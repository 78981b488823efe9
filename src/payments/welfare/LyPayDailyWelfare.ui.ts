/*
 * Lays out a sheet with the carp above its upper edge, a row of gifts, and a button to take them.
 * The class fills the list and sets the icon and words of the button; the note at the foot starts
 * hidden.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { close, cover, layout, list, name, note, over, paper, picture, price, skeleton, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPAY_ACTIVITYS;

/**
 * Samples for the list, in the order back, icon, count. The type inferred here is an array of
 * string arrays, which doesn't tell their length; the empty defaults below keep each field a plain
 * string.
 */
const prizes = [
  ['quality_5', 'icon_jade', '50'],
  ['quality_4', 'icon_coins', '5000'],
  ['quality_3', 'icon_berry', '100'],
  ['quality_4', 'goods_ticket_4', '1'],
];

/** A carp comes up from the lake once a day and brings something along. */
export default layout(
  'LyPayActivitys',
  'LyPayDailyWelfare',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        picture('glow', { at: 'top', y: -330, size: 460, through: true }),
        skeleton(
          { at: 'top', y: -146, width: 130, height: 130, pivot: [0.5, 1], scale: 2.6, through: true, sample: 'thumb_cw_carp_1' },
          'jm_zhujiemian_yu',
        ),
        title('每日福利'),
        { btn_close: close() },
        { label_tips: name(texts.STR4, { size: 28, align: 'center', width: 600 }) },
        {
          list_item: list(itemCell, {
            arrange: 'row',
            width: 600,
            height: 112,
            gap: 20,
            align: 'center',
            scroll: 'horizontal',
            sample: prizes.map(([loader_back = '', loader_icon = '', label_count = '']) => ({ loader_back, loader_icon, label_count })),
          }),
        },
        { btn_pay: price('gold', 'play', '领取', { width: 240, height: 84 }) },
        { label_desc: note(texts.STR3, { align: 'center', at: 'bottom', y: -6, width: 600, hidden: true }) },
      ),
    },
  ),
);
