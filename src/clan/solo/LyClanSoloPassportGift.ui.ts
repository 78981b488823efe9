/*
 * Lays out the purchase view for a pass tier: title art over rays, then the stones with the prizes
 * of `list_item`, the full prize list, the total worth, and the buy button with its rebate badge.
 * Texts and pictures given as samples only stand for what the script puts in, since both tiers
 * share this one layout.
 */
import { rebateBadge } from '../../kit/common/cells.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import {
  button,
  column,
  cover,
  frame,
  layout,
  loader,
  name,
  note,
  over,
  paper,
  picture,
  purse,
  rays,
  row,
  text,
  use,
} from '../../kit/pieces';
import { rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * The title reaches from -52 to 98, so the top padding of 120 keeps the first row clear of it. The
 * rays run from -330 to 370 and are centred at 20, close to the title's middle at 23. The button
 * is 380 × 84 in a frame of 420 × 100, which leaves room around it for the badge at the corner.
 */
export default layout(
  'LyClanSolo',
  'LyClanSoloPassportGift',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 18, pad: [120, 30, 40, 30] },
        rays({ at: 'top', y: -330, size: 700, through: true }),
        { img_title: loader({ at: 'top', y: -52, width: 480, height: 150, sample: 'ui://LyClanSolo/word_suoxiangpimi' }) },
        row(
          { width: 646, back: 'row_on', height: 150, pad: [0, 30], gap: 20 },
          column(
            { grow: 1, gap: 8 },
            { label_str36: name(StrVal.LYCLANSOLO.STR36, { size: 28 }) },
            row({ gap: 8 }, picture('icon_jade', { height: 52 }), {
              label_passportStone: text('', { size: 38, bold: true, color: 'gold', grow: 1, sample: '1280' }),
            }),
          ),
          { list_item: rewards({ size: 104, width: 218, margin: [23, 0], sample: [sampleItem(6, 'chests_box_5', '200')] }) },
        ),
        column({ width: 646, gap: 10 }, note('升级后共可获得', { size: 26 }), {
          list_itemAll: rewards({
            size: 104,
            width: 646,
            gap: 14,
            back: 'well',
            pad: 14,
            height: 132,
            sample: [sampleItem(6, 'chests_box_5', '500'), sampleItem(5, 'gems_star_5', '500')],
          }),
        }),
        row({ gap: 10 }, note('总价值', { size: 26, fit: 'grow' }), picture('icon_jade', { height: 40 }), {
          label_giftStone: name('', { size: 32, color: 'worse', fit: 'grow', sample: '38400' }),
        }),
        frame(
          { width: 420, height: 100 },
          { btn_buy: button('gold', '128元', { at: 'bottom', width: 380, height: 84 }) },
          { group_rebeatfan: use(rebateBadge, { at: 'top right', x: 12, y: -4, through: true }) },
        ),
        { label_stone: purse('icon_jade', '', { at: 'top right', x: -20, y: -130, sample: '1280' }) },
      ),
    },
  ),
);
