import { column, layout, row, text } from '../../kit/pieces';
import { ending } from './cells.ui';

export default layout(
  'LyItemReward',
  'LyItemRewardCityLose',
  ending(
    'city_2',
    '再接再厉',
    'jade',
    column(
      { width: 690, back: 'toast', pad: [30, 50, 30, 50], gap: 18 },
      { label_desc1: text('', { size: 34, bold: true, color: 'glow', align: 'center', sample: '帮派晋级失败，保持【逐鹿战场】' }) },
      row(
        {},
        {
          label_desc2: text('', {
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
              '帮派在本轮晋级赛中，小组排名第[color=#27FF88]5[/color]名，积分[color=#27FF88]+50[/color]，总排名第[color=#27FF88]9[/color]名',
          }),
        },
      ),
    ),
  ),
);
