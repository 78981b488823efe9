/*
 * Lays out the dialog in which an amount is chosen: a sheet of paper over a covering btn_back,
 * with the picker on top, then the strip with the cost, then the button that buys.
 */
import { button, close, column, cover, layout, loader, over, paper, rich, row } from '../../kit/pieces';
import { howMany } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * The sample 1280/300 has what is held first and the total price second, the order in which
 * LyActivityShopBuy writes it.
 */
export default layout(
  'LyActivityShop',
  'LyActivityShopBuy',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { pad: [64, 40, 40, 40], gap: 26 },
        { btn_close: close() },
        howMany({ name: '千年参', desc: '长在断崖背阴处，须如龙尾。侠侣服下，功力大进。', icon: 'goods_ginseng_6' }),
        column(
          { width: 360, gap: 12, align: 'center' },
          row(
            { back: 'strip', width: 320, height: 56, pad: [0, 20], gap: 8, justify: 'center' },
            { loader_icon: loader({ size: 48, sample: 'icon_jade' }) },
            { label_cost: rich('', { size: 28, bold: true, fit: 'grow', longest: '128000/12800', sample: '1280/300' }) },
          ),
          { btn_buy: button('gold', StrVal.ACTIVITY_SHOPBUY.STR5, { width: 360, height: 84 }) },
        ),
      ),
    },
  ),
);
