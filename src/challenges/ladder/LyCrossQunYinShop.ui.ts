/*
 * Lays out the shop: a figure over the sheet's upper left corner, a strip with the balance, and
 * goods in three columns. The strip and the cards hold the parts that the view fills by name,
 * among them btn_buy, which is both price and button.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { close, cover, layout, list, loader, name, over, paper, price, row, skeleton, text, title, use } from '../../kit/pieces';
import { card } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Fills the four slots of the shared card. The item is the common cell, which the view fills
 * through setUIGroupItem like item cells elsewhere.
 */
const goods = card({
  name: { label_name: text('') },
  item: { group_item: use(itemCell) },
  note: { label_limit: text('', { sample: '每日限购：5' }) },
  action: { btn_buy: price('jade', 'Props-jianling', '30') },
});
/**
 * Sample goods: name, picture, amount, price and quality grade, where a grade of 3 picks
 * quality_3. Without `as const` each row would widen to an array of strings and numbers, and the
 * destructuring in the list's sample would lose the type of each column.
 */
const stock = [
  ['灵鱼饵料', 'goods_bait_4', '10', '30', 3],
  ['钓线', 'goods_line_4', '5', '60', 4],
  ['铜钱', 'icon_coins', '5000', '20', 2],
  ['枸杞', 'icon_berry', '100', '30', 3],
  ['云雾茶', 'goods_tea_4', '10', '40', 4],
  ['江湖令', 'goods_ticket_4', '10', '30', 5],
  ['惊鸿残卷', 'books_swallow_4', '10', '60', 6],
  ['沧海玉坠', 'gems_drop_4', '1', '70', 6],
  ['锦盒', 'chests_box_4', '20', '40', 5],
] as const;

/** What victories on the ladder buy; its keeper looks over the edge. */
export default layout(
  'LyCrossQunYin',
  'LyCrossQunYinShop',
  over(
    { btn_close: cover() },
    {
      main: paper(
        skeleton(
          {
            at: 'top left',
            x: -20,
            y: -297,
            width: 311,
            height: 311,
            pivot: [0.5, 1],
            scale: [-0.61, 0.61],
            through: true,
            sample: 'thumb_ren_master_1',
          },
          'ren_master',
        ),
        { label_str27: title(StrVal.LYQUNYIN.STR27, { markup: true }), btn_close1: close() },
        {
          group_icon: row(
            { back: 'strip', width: 260, height: 56, pad: [0, 18], gap: 10, justify: 'center' },
            { loader_icon: loader({ size: 48 }, 'Props-jianling'), label_number: name('', { size: 28, fit: 'grow', sample: '1260' }) },
          ),
          list_shop: list(goods, {
            columns: 3,
            width: 646,
            height: 850,
            sample: stock.map(([label_name, icon, count, btn_buy, grade]) => ({
              label_name,
              btn_buy,
              'group_item.loader_icon': icon,
              'group_item.loader_back': `quality_${grade}`,
              'group_item.label_count': count,
            })),
          }),
        },
      ),
    },
  ),
);
