import { column, layout, row, text } from '../../kit/pieces';
import { ending } from './cells.ui';

export default layout(
  'LyItemReward',
  'LyItemRewardCityWin',
  ending(
    'city_4',
    '晋级成功',
    'gold',
    column(
      { width: 690, back: 'toast', pad: [30, 50, 30, 50], gap: 18 },
      { label_dec: text('', { size: 34, bold: true, color: 'glow', align: 'center', sample: '帮派成功晋级至【问鼎战场】' }) },
      row(
        {},
        {
          label_dec2: text('', {
            size: 26,
            color: 'pale',
            markup: true,
            fit: 'box',
            width: 240,
            grow: 1,
            height: 84,
            leading: 12,
            align: 'center',
            sample:
              '帮派在本轮晋级赛中，小组排名第[color=#27FF88]1[/color]名，积分[color=#27FF88]+100[/color]，总排名第[color=#27FF88]2[/color]名',
          }),
        },
      ),
    ),
  ),
);
