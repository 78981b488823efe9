/*
 * Lays out the shop as a paper with a title, a shelf of goods, and a bottom row with the prestige
 * owned on the left and the prestige earned this round on the right. The goods and amounts written
 * here are samples; the script fills the shelf from its table.
 */
import { close, cover, frame, layout, over, paper, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { onShelf, owned, shelf } from '../cells.ui';

/**
 * The bottom row is 646 wide and the label on its right takes 330, which leaves 316 for the amount
 * owned.
 */
export default layout(
  'LyClanSolo',
  'LyClanSoloShop',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 14, pad: [52, 30, 34, 30] },
        { label_title: title(StrVal.LYCLANSOLO.STR5), btn_close1: close() },
        {
          list_shop: shelf('Props-reputation', '本轮声望达到3000解锁', [
            onShelf('鱼饵', 2, 'goods_bait_3', '5', '免费'),
            onShelf('云雾茶', 3, 'goods_tea_4', '2000', '310'),
            onShelf('凝神香', 4, 'goods_incense_4', '100', '930'),
            onShelf('紫毫笔', 5, 'goods_brush_5', '10', '140'),
            onShelf('精钢鱼线', 4, 'goods_line_4', '10', '63'),
            onShelf('锦盒', 6, 'chests_box_5', '10', '700'),
            onShelf('惊鸿残卷', 6, 'books_swallow_4', '1', '1500'),
            onShelf('沧海玉坠', 8, 'gems_drop_4', '1', '3100'),
            onShelf('银两', 3, 'icon_coins', '300', '1'),
          ]),
        },
        frame(
          { width: 646, height: 72 },
          { group_icon: owned('Props-reputation', '860') },
          {
            label_oncePrestige: text('', {
              size: 24,
              color: 'note',
              align: 'right',
              at: 'right',
              width: 330,
              sample: '本轮单刀赴会获得声望:400',
            }),
          },
        ),
      ),
    },
  ),
);
