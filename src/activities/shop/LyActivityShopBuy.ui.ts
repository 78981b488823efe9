/** How many of one thing: the sheet of every shop. */
import { itemCell } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  headline,
  layout,
  loader,
  name,
  note,
  over,
  paper,
  rich,
  round,
  row,
  slider,
  use,
} from '../../kit/pieces';

export default layout(
  'LyActivityShop',
  'LyActivityShopBuy',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { pad: [64, 40, 40, 40], gap: 26 },
        frame(
          { at: 'top', y: -46, width: 420, height: 84 },
          { loader_title: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_5_title' }) },
          {
            label_name: headline('', {
              ...{ size: 42, spacing: 4, color: 'pale', stroke: 3, at: 'fill', margin: [0, 50, 4, 50], sample: '千年参' },
            }),
          },
        ),
        { btn_close: close() },
        row(
          { back: 'well', pad: [22, 24], gap: 24, width: 626 },
          {
            group_item: use(itemCell, {
              size: 124,
              sample: { loader_back: 'quality_5', loader_icon: 'goods_ginseng_6', label_count: '3' },
            }),
          },
          column(
            { grow: 1, gap: 12 },
            { label_have: name('', { size: 26, color: 'gold', sample: '拥有：12' }) },
            {
              label_desc: note('', {
                ...{ size: 24, fit: 'box', leading: 10, height: 72, valign: 'top' },
                sample: '长在断崖背阴处，须如龙尾。侠侣服下，功力大进。',
              }),
            },
          ),
        ),
        column(
          { width: 626, gap: 6, align: 'center' },
          { label_num: name('', { size: 34, align: 'center', width: 400, sample: '数量：3' }) },
          row(
            { gap: 18 },
            { btn_sub: round('minus'), slider_count: slider({ width: 420, max: 10, value: 3, min: 1 }), btn_add: round('plus') },
          ),
        ),
        column(
          { width: 360, gap: 12, align: 'center' },
          row(
            { back: 'strip', width: 320, height: 56, pad: [0, 20], gap: 8, justify: 'center' },
            { loader_icon: loader({ size: 48, sample: 'icon_jade' }) },
            { label_cost: rich('', { size: 28, bold: true, fit: 'grow', longest: '128000/12800', sample: '1280/300' }) },
          ),
          { btn_buy: button('gold', '购买', { width: 360, height: 84 }) },
        ),
      ),
    },
  ),
);
