import { itemCell } from '../../kit/common/cells.ui';
import {
  button,
  caption,
  close,
  column,
  cover,
  frame,
  layout,
  loader,
  name,
  note,
  over,
  paper,
  prose,
  round,
  row,
  slider,
  use,
} from '../../kit/pieces';

export default layout(
  'LyCompanion',
  'LyCompanionUse',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { pad: [0, 0, 36, 0], gap: 22 },
        frame(
          { width: 686, height: 84, margin: [10, 0, 0, 0] },
          { loader_title: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_4_title' }) },
          {
            label_name: caption('', {
              size: 36,
              brush: true,
              bold: false,
              spacing: 4,
              align: 'center',
              at: 'fill',
              margin: [0, 60],
              sample: '解乏酒',
            }),
          },
        ),
        { btn_close: close() },
        row(
          { width: 646, gap: 22 },
          {
            group_item: use(itemCell, {
              through: true,
              sample: { loader_icon: 'goods_wine_4', loader_back: 'quality_4', label_count: '3' },
            }),
          },
          column(
            { grow: 1, gap: 10 },
            {
              label_desc: prose('', {
                size: 25,
                leading: 8,
                fit: 'box',
                height: 68,
                width: 500,
                valign: 'top',
                sample: '喝一口，脚底板就又想走路了。恢复兽友游历的体力。',
              }),
            },
            { label_have: note('', { size: 24, sample: '拥有：12' }) },
          ),
        ),
        row(
          { width: 646, height: 72, gap: 36, justify: 'center' },
          { btn_sub: round('minus') },
          { slider_count: slider({ width: 370, value: 3, max: 9 }) },
          { btn_add: round('plus') },
        ),
        { label_num: name('', { size: 28, align: 'center', sample: '数量：3' }) },
        { btn_buy: button('gold', '使用', { width: 360, height: 84 }) },
      ),
    },
  ),
);
