/** The market: a stall in the street, its goods on shelves of three. */
import { itemCell } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import {
  back,
  button,
  column,
  controller,
  cover,
  foot,
  frame,
  layout,
  list,
  name,
  note,
  picture,
  row,
  seal,
  shape,
  text,
  timer,
  title,
  use,
} from '../../kit/pieces';
import { page } from '../../kit/rows';
import { awning, counter, post, topUp } from '../festive.ui';

/** `c1`: the full price, free, a rare discount, a common one. */
const ticket = { at: 'top left', x: 2, y: 50, width: 74, height: 38, pad: [0, 8], gap: 0, justify: 'center' } as const;
/**
 * One style for the word on the free tag and for both halves of a discount, so that number and
 * sign read as a single phrase. The number comes first and counts tenths of the old price that are
 * still to be paid: the default samples go from 100 to 30, which reads 3折. label_off1 spreads this
 * style and adds its own sample; whatever is changed here changes all three texts together.
 */
const factor = { size: 24, bold: true, color: 'cream', fit: 'grow' } as const;

/** `c2`: one price, the old one and the new, sold out. */
const goods = frame(
  { width: 210, height: 300, back: 'row' },
  { c1: controller(4), c2: controller(3) },
  { label_name: name('', { size: 26, align: 'center', at: 'top', y: 14, width: 190, longest: '大还丹碎片', sample: '云雾茶' }) },
  { group_item: use(itemCell, { size: 112, at: 'top', y: 54, through: true }) },
  { label_limit: note('', { size: 22, align: 'center', at: 'top', y: 176, width: 196, longest: '限购：200/200', sample: '限购：10' }) },
  { btn_buy: button('jade', '', { at: 'bottom', y: -14, width: 184, on: { c2: [0, 1] } }) },
  row(
    { at: 'bottom', y: -24, width: 160, height: 52, gap: 6, justify: 'center', through: true, on: { c2: 0 } },
    picture('icon_jade', { height: 42 }),
    { label_need: text('', { size: 32, bold: true, color: 'cream', fit: 'grow', sample: '100' }) },
  ),
  row(
    { at: 'bottom', y: -24, width: 168, height: 52, gap: 6, justify: 'center', through: true, on: { c2: 1 } },
    picture('icon_jade', { height: 42 }),
    frame(
      { height: 30 },
      { label_need1: text('', { size: 24, color: '#eef8f1', fit: 'grow', longest: '500', sample: '100' }) },
      shape({ color: '#f4c9a8', at: 'center', y: 1, width: 46, height: 3 }),
    ),
    { label_need2: text('', { size: 32, bold: true, color: 'glow', fit: 'grow', longest: '450', sample: '30' }) },
  ),
  row({ ...ticket, back: 'tag_jade', on: { c1: 1 } }, text('免费', factor)),
  picture('tag_violet', { ...ticket, on: { c1: 2 } }),
  picture('tag_vermilion', { ...ticket, on: { c1: 3 } }),
  row({ ...ticket, on: { c1: [2, 3] } }, { label_off1: text('', { ...factor, sample: '3' }), label_off2: text('折', factor) }),
  seal('sold_out', { at: 'bottom', y: -16, on: { c2: 2 } }),
);

/**
 * Puts a sample cell into the state with the old price struck through beside the new one. It is
 * spread into the first three samples, whose c1 then picks the tag, and their numbers have to
 * agree by hand: 40 and 12 go with the default 3折, since 12 is three tenths of 40, and 50 goes
 * with 5折, since the old price is left at its default of 100. A free article has c1 at 1 and a new
 * price of 0.
 */
const sale = { c2: '1' } as const;

/**
 * The width is used up to the last unit: 702 less 20 of padding on either side, less 4 on either
 * side within the list, leaves 654, which is three cells of 210 and two gaps of 12. A wider cell
 * or gap therefore needs room from somewhere else. The paper's top margin of 288 keeps the goods
 * below the stall and its people. The nine samples make three full shelves and between them show
 * free, both discounts, sold out and an empty limit; those that leave out c1 and c2 show the plain
 * price.
 */
export default layout(
  'LyActivityShop',
  'LyActivityShop',
  page(
    'scene_shopStreet',
    { btn_close: cover({ hidden: true }) },
    title('坊市', { y: 24 }),
    row(
      { at: 'top', y: 108, width: 702, justify: 'between' },
      topUp('label_chance', 'btn_addchance', 'icon_voucher', '36'),
      topUp('label_stone', 'btn_add', 'icon_jade', '1280'),
    ),
    post(270, { at: 'top', x: -322, y: 214 }),
    post(270, { at: 'top', x: 322, y: 214 }),
    living('ren_girl', 0.94, { at: 'top', x: -50, y: 262 }),
    living('ren_drunkard', 0.86, { at: 'top', x: 140, y: 206 }, 'left'),
    column(
      { grow: 1, width: 702, margin: [288, 0, 0, 0], gap: 0, back: 'paper', pad: [38, 20, 24, 20] },
      {
        list_item: list(goods, {
          columns: 3,
          gap: [14, 12],
          grow: 1,
          pad: [8, 4],
          sample: [
            { label_name: '灵鱼饵', ...sampleItem(3, 'goods_bait_4', '10'), c1: '1', ...sale, label_need2: '0', label_limit: '限购：3' },
            { label_name: '云雾茶', ...sampleItem(4, 'goods_tea_4'), c1: '3', ...sale, label_need1: '40', label_need2: '12' },
            { label_name: '朱果', ...sampleItem(5, 'goods_berries_5', '200'), c1: '2', ...sale, label_off1: '5', label_need2: '50' },
            { label_name: '灵玉髓', ...sampleItem(6, 'gems_drop_5', '10') },
            { label_name: '名帖', ...sampleItem(4, 'goods_letter_4'), c2: '2', label_limit: '' },
            { label_name: '剑谱残页', ...sampleItem(7, 'fragments_sword_4', '20'), label_limit: '限购：8/500' },
            { label_name: '千年参', ...sampleItem(8, 'goods_ginseng_6') },
            { label_name: '玄铁', ...sampleItem(5, 'goods_ore_5', '10') },
            { label_name: '铜钱', ...sampleItem(2, 'chests_bag_4', '1万') },
          ],
        }),
      },
    ),
    living('cw_cat', 0.9, { at: 'top', x: -226, y: 344 }),
    counter(722, { at: 'top', y: 466 }),
    awning(702, { at: 'top', y: 200 }),
    foot(
      { btn_back: back() },
      { label_tips: text('适度游戏，理性消费', { size: 24, color: 'pale', align: 'center', grow: 1 }) },
      { label_time: timer('', { width: 250, sample: '09:42:10 后刷新' }) },
    ),
  ),
);
