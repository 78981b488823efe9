/*
 * Lays out the clan's shop: a paper with a heading, three tabs, a shelf of goods and a strip with
 * the player's merit below it. It holds no behaviour. The keys, such as `list_shop` and
 * `img_empty`, name the parts that other code reaches through the layout's type.
 */
import { close, cover, frame, layout, over, paper, tabs, text } from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { heading, onShelf, owned, shelf } from '../cells.ui';

/**
 * The tabs are grouped under the name `type`, yet no part written here is tied to one of its
 * pages. Unlike the tabs of the tasks' window, a change of tab therefore needs code that fills
 * `list_shop` anew.
 */
export default layout(
  'LyClan',
  'LyClanShop',
  over(
    { btn_close: cover() },
    {
      group_clanShop: paper(
        { gap: 0, pad: [50, 30, 34, 30] },
        { label_bxl: heading(StrVal.LYCLAN.STR114), btn_close1: close() },
        tabs('type', { btn_shop1: '功勋', btn_shop2: '荣耀', btn_shop3: '珍稀' }, { width: 646 }),
        {
          list_shop: shelf('icon_merit', '帮派等级达到5级解锁', [
            onShelf('鱼饵', 2, 'goods_bait_3', '10', '免费'),
            onShelf('云雾茶', 3, 'goods_tea_4', '1', '120'),
            onShelf('凝神香', 4, 'goods_incense_4', '5', '260'),
            onShelf('惊鸿残卷', 6, 'books_swallow_4', '1', '6600'),
            onShelf('沧海玉坠', 8, 'gems_drop_4', '1', '3200'),
            onShelf('银两', 3, 'icon_coins', '2万', '1000'),
            onShelf('精钢鱼线', 4, 'goods_line_4', '20', '180'),
            onShelf('紫毫笔', 5, 'goods_brush_5', '2', '420'),
            onShelf('锦盒', 6, 'chests_box_5', '1', '880'),
          ]),
          img_empty: empty('珍稀的货还在路上', { things: ['treasures_umbrella_1', 'gems_drop_4', 'scrolls_lotus_5'] }),
        },
        frame(
          { width: 646, height: 84 },
          {
            group_gold: owned('icon_merit', '3,260'),
          },
          text('每日零点刷新', { size: 24, color: 'note', align: 'right', at: 'bottom right', y: -20, width: 200 }),
        ),
      ),
    },
  ),
);
