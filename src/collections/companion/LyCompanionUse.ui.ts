/*
 * Lays out the sheet that asks how many of an item to use, with its counter above one button;
 * LyCompanionUse reaches all of it through group_main.
 */
import { button, close, cover, layout, over, paper } from '../../kit/pieces';
import { howMany } from '../../kit/rows';

export default layout(
  'LyCompanion',
  'LyCompanionUse',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { pad: [64, 40, 40, 40], gap: 26 },
        { btn_close: close() },
        howMany({ name: '解乏酒', desc: '喝一口，脚底板就又想走路了。恢复兽友游历的体力。', icon: 'goods_wine_4' }),
        { btn_buy: button('gold', '使用', { width: 360, height: 84 }) },
      ),
    },
  ),
);
