/*
 * Lays out the pop-up of gifts with chosen contents. Its rows hold two forms of contents in the
 * same place: a plain list, hidden at first, and one fixed thing followed by a plus and the slots.
 * The view makes one of them visible for each gift.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { close, column, cover, layout, list, over, picture, row, timer, title, use } from '../../kit/pieces';
import { contents } from '../offers.ui';
import { booth, choice, offerRow } from './cells.ui';

/**
 * Samples of a filled and an empty slot; the dotted keys reach into the cell's inner item. Three
 * slots of 72 with two gaps of 4 fill the 224 of `list_slot` exactly, and further ones scroll.
 */
const slots = [
  { 'group_item.loader_icon': 'goods_pill_5', 'group_item.loader_back': 'quality_5', 'group_item.label_count': '5' },
  { 'group_item.loader_icon': 'plus', 'group_item.loader_back': 'cell_add', 'group_item.label_count': '' },
];

/** What is in it for sure, and what the player puts in. */
const gift = layout(
  'LyPayRecharge',
  'ChosenGiftRow',
  offerRow({
    list_item: contents(78, { width: 324, hidden: true }),
    group_choose: row({ at: 'fill', gap: 4 }, { group_item: use(itemCell, { size: 72 }) }, picture('plus', { size: 16 }), {
      list_slot: list(choice(72), { arrange: 'row', width: 224, height: 72, gap: 4, scroll: 'horizontal', sample: slots }),
    }),
  }),
);

/**
 * Inside its padding the list has 752 of height. The four sample rows of 178 with three gaps of 12
 * take 748, so they fit without scrolling, and a fifth would not.
 */
export default layout(
  'LyPayRecharge',
  'LyPayGiftDailyChoose',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 706, back: 'paper', pad: [12, 12, 30, 12], gap: 16, align: 'center', opaque: true },
        booth(
          770,
          picture('thumb_ren_boy_1', { at: 'bottom', x: -190, y: -2, size: 190 }),
          picture('chests_box_4', { at: 'bottom', x: -84, y: -10, size: 96 }),
          picture('chests_chest_6', { at: 'bottom', x: 16, y: -10, size: 112 }),
          picture('thumb_cw_fox_1', { at: 'bottom', x: 176, y: -4, size: 150 }),
        ),
        { label_time: timer('', { width: 260, sample: '09:26:18 后重置' }) },
        {
          list_item: list(gift, {
            width: 646,
            back: 'well',
            height: 780,
            pad: 14,
            gap: 12,
            sample: [
              { label_name: '自选见面礼', label_count: '每日限购：1', btn_buy: '免费' },
              { label_name: '自选随心礼包', label_count: '每日限购：2', btn_buy: '6元' },
              { c1: 'good', label_name: '自选定制礼包', label_count: '每日限购：2', btn_buy: '30元' },
              { c1: 'great', label_name: '自选称心礼包', label_count: '每日限购：1', btn_buy: '128元' },
            ],
          }),
        },
        { label_title: title('自选礼包'), btn_close: close() },
      ),
    },
  ),
);
