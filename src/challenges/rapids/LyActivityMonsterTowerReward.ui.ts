import { close, column, cover, frame, layout, list, name, note, over, paper, picture, row, text, title } from '../../kit/pieces';
import { rewards } from '../../kit/rows';
import { gifts } from '../samples.ui';

/** What sweeping past a floor brings. */
const floor = row(
  { back: 'row', pad: [12, 20, 16, 20], gap: 18 },
  column({ grow: 1, gap: 8 }, { label_desc: note('速战可获得：') }, { list_item: rewards({ width: 360, sample: gifts(4) }) }),
  column(
    { width: 200, gap: 12, align: 'center' },
    { label_floor: name('', { size: 28, align: 'center', width: 200, sample: '通关第2100层' }) },
    frame(
      { width: 118, height: 46 },
      { img_done: picture('tag_jade', { at: 'fill' }) },
      { label_take: text('', { bold: true, align: 'center', at: 'fill', sample: '未达成' }) },
    ),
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
            back: 'well',
            pad: 14,
            width: 646,
            height: 890,
            sample: [3, 4, 5, 6, 7, 8, 9, 10].map(at => ({ label_floor: `通关第${at}层`, label_take: at < 6 ? '已完成' : '未达成' })),
          }),
        },
      ),
    },
  ),
);
