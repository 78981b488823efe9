/*
 * Lays out a shop in a popup: tabs on top, a list of goods in the middle, the player's merit at
 * the foot. The goods cell is a layout of its own, which the list repeats once for each sample.
 */
import { itemCell } from '../../../src/kit/common/cells.ui';
import { column, layout, list, row, use } from '../../../src/kit/layout';
import { amount, close, mark, name, note, popup, price, tabs, title } from '../../../src/kit/pieces';

const goods = layout(
  'LyClan',
  'GoodsCell',
  row(
    { back: 'row', pad: [14, 16], gap: 24 },
    { group_item: use(itemCell, { size: 104 }) },
    column({ grow: 1, gap: 16 }, { label_name: name('惊鸿残卷'), label_limit: note('每日限购 3/5') }),
    { btn_buy: price('jade', 'icon_merit', '120') },
    { img_hot: mark('hot') },
  ),
);

/**
 * A sample replaces only what it names, and a dotted key reaches into the item cell within the
 * goods cell. The first one changes just icon and back, so it keeps the cell's own name, limit and
 * price of 120.
 */
export default layout(
  'LyClan',
  'LyClanShop',
  popup(
    { label_title: title('帮派商店'), btn_close: close() },
    column({ gap: 0 }, tabs('c1', { btn_merit: '功勋', btn_glory: '荣耀', btn_rare: '珍稀' }), {
      list_goods: list(goods, {
        back: 'well',
        pad: 16,
        gap: 14,
        sample: [
          { 'group_item.loader_icon': 'fragments_swallow_4', 'group_item.loader_back': 'quality_6' },
          { label_name: '灵鱼饵料', label_limit: '每日限购 10/10', btn_buy: '15', 'group_item.loader_icon': 'goods_bait_3' },
          { label_name: '沧海玉坠', label_limit: '每周限购 1/1', btn_buy: '880' },
          { label_name: '锦缎行囊', label_limit: '永久限购 2/4', btn_buy: '200' },
          { label_name: '七瓣灵莲', label_limit: '每日限购 0/3', btn_buy: '99' },
        ],
      }),
    }),
    row({ justify: 'between' }, { label_merit: amount('icon_merit', '3,260') }, note('每日零点刷新')),
  ),
);
