import { close, column, cover, layout, list, name, note, over, paper, row, text, title } from '../../kit/pieces';
import { rewards } from '../../kit/rows';
import { gifts } from '../samples.ui';

/** What sweeping past a floor brings. */
const floor = row(
  { back: 'row', pad: [14, 20], gap: 18 },
  column({ width: 170, gap: 8 }, { label_floor: name('', { size: 28, sample: '通关第10层' }) }, { label_desc: note('速战可获得：') }),
  { list_item: rewards({ grow: 1, sample: gifts(3) }) },
  row(
    { back: 'tag_jade', width: 112, height: 46, pad: [0, 10] },
    { label_take: text('', { bold: true, align: 'center', grow: 1, sample: '未达成' }) },
  ),
);

export default layout(
  'LyActivityMonsterTower',
  'LyActivityMonsterTowerReward',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('速战奖励'), btn_close: close() },
        {
          list_reward: list(floor, {
            width: 646,
            height: 890,
            sample: [3, 4, 5, 6, 7, 8, 9, 10].map(at => ({ label_floor: `通关第${at}层`, label_take: at < 6 ? '已完成' : '未达成' })),
          }),
        },
      ),
    },
  ),
);
