/*
 * Lays out the gift shop of the bowl: a paper with a title, the voucher purse and a list whose
 * cell is the gift row. In that row the buy button and the sold-out label share one place, and the
 * label starts hidden until LyTreeRebateGift switches between them.
 */
import { close, column, cover, frame, group, layout, list, over, paper, purse, row, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { buy, contents, things } from '../offers.ui';

/** A gift that can be bought once in a lifetime. */
const gift = row(
  { back: 'row', pad: [14, 18], gap: 16 },
  column(
    { grow: 1, gap: 10 },
    row(
      { height: 36, gap: 12 },
      { label_name: text('', { size: 28, bold: true, grow: 1, sample: '聚宝盆30元礼包' }) },
      { label_count: text('', { size: 24, color: 'note', align: 'right', width: 190, sample: '终身限购：1' }) },
    ),
    { list_item: contents(84, { width: 420, sample: things.slice(0, 4) }) },
  ),
  frame(
    { width: 168, height: 76 },
    { btn_buy: buy('jade', '30元', { at: 'center' }) },
    group(
      'group_done',
      frame({ at: 'fill' }, { label_done: text(StrVal.LYPAY_ACTIVITYS.STR102, { size: 26, color: 'note', align: 'center', at: 'fill' }) }),
      {
        hidden: true,
      },
    ),
  ),
);

/**
 * The part names are what the view and its Row type rely on. The sample prices only fill the list
 * for show: '30' gives one row with 30 in both its name and its button.
 */
export default layout(
  'LyTreeRebate',
  'LyTreeRebateGift',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(StrVal.LYTREEREBATE.STR4), btn_close: close() },
        row({ width: 646, height: 56, justify: 'end' }, { label_chance: purse('icon_voucher', '', { width: 168, sample: '128' }) }),
        {
          list_gift: list(gift, {
            width: 646,
            height: 930,
            sample: ['30', '24', '19', '15', '12', '9', '7'].map(yuan => ({ label_name: `聚宝盆${yuan}元礼包`, btn_buy: `${yuan}元` })),
          }),
        },
      ),
    },
  ),
);
