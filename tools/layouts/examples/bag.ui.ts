/*
 * Describes one bag screen as nested pieces, with sample words in place of live data. From top to
 * bottom come the head with the purse, tabs over a grid of cells, the details of one item with its
 * two buttons, and the foot. The keys name the parts, so a renamed key is a renamed part.
 */
import { itemCell } from '../../../src/kit/common/cells.ui';
import {
  back,
  button,
  check,
  column,
  combo,
  foot,
  head,
  headline,
  layout,
  list,
  name,
  prose,
  purse,
  row,
  screen,
  tabs,
  text,
  use,
} from '../../../src/kit/pieces';

/**
 * Twenty sample cells in five columns make four rows.
 */
export default layout(
  'LyBackPack',
  'LyBackPack',
  screen(
    head({ label_title: headline('行囊'), label_coins: purse('icon_coins', '8.62万', { at: 'right', x: -20 }) }),
    column(
      { gap: 0, grow: 1 },
      tabs('c1', { btn_all: '全部', btn_goods: '材料', btn_gifts: '礼包', btn_fish: '鱼获' }),
      column(
        { back: 'well', pad: [12, 20], grow: 1 },
        row({ justify: 'between' }, { cbox_quality: combo('全部品质'), btn_usable: check('只看可用') }),
        { list_item: list(itemCell, { columns: 5, gap: 28, grow: 1, sample: 20 }) },
      ),
    ),
    column(
      { back: 'row', pad: 22 },
      row(
        { gap: 24, align: 'top' },
        { group_item: use(itemCell, { size: 108 }) },
        column({ grow: 1, gap: 16 }, { label_name: name('七瓣灵莲'), label_des: prose('灵宠升阶所需，湖心夜钓可得。\n拥有 12') }),
      ),
      row(
        { justify: 'end', gap: 24 },
        { btn_sell: button('paper', '出售', { width: 196 }), btn_use: button('gold', '使用', { width: 300 }) },
      ),
    ),
    foot({ btn_close: back(), label_room: text('已用 86 / 120', { size: 28, color: 'pale', grow: 1 }), btn_sort: button('paper', '整理') }),
  ),
);
