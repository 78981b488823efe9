import { itemCell } from '../../kit/common/cells.ui';
import { button, close, cover, layout, message, name, over, prose, round, row, slider, subject, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/** How many items go into shortening the upgrade. */
export default layout(
  'LyMainPage',
  'group_addSpeed',
  over(
    { btn_backMask: cover() },
    {
      group_main: message(
        { label_title: subject(StrVal.LYEVOLUTION.STR10), btn_close: close({ y: -30 }) },
        { group_item: use(itemCell) },
        {
          label_time: prose('', {
            markup: true,
            align: 'center',
            size: 28,
            width: 540,
            sample: '升级时间：1小时30分 [color=#5B9F57](25分钟)[/color]',
          }),
        },
        row(
          { gap: 36, justify: 'center' },
          { btn_jian: round('minus') },
          { pro: slider({ width: 300, min: 0 }) },
          { btn_add: round('plus') },
        ),
        { label_number: name('', { align: 'center', width: 300, sample: '数量:5' }) },
        { btn_sure: button('gold', '确定', { width: 300, height: 84 }) },
      ),
    },
  ),
);
