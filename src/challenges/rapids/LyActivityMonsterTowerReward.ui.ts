/*
 * Builds the dialog of sweep prizes: a title and one scrolling list whose rows show a floor, its
 * prizes and whether it was reached. The row is assembled from the shared task row, with an
 * outcome label where other tasks might offer an action.
 */
import { close, cover, layout, list, note, over, paper, text, title } from '../../kit/pieces';
import { outcome, rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { gifts } from '../samples.ui';

const texts = StrVal.LYACTIVITY_MONSTERTOWER;

/** What sweeping past a floor brings. */
const floor = taskRow({
  name: { label_floor: text('', { grow: 0, fit: 'grow', sample: '通关第2100层' }), label_desc: note(texts.STR102) },
  rewards: { list_item: rewards({ sample: gifts(4) }) },
  action: outcome('label_take', '未达成'),
});

/**
 * The samples set only label_floor, for floors 3 to 10; the other parts of each row keep the
 * samples given in the row itself.
 */
export default layout(
  'LyActivityMonsterTower',
  'LyActivityMonsterTowerReward',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR101), btn_close: close() },
        {
          list_reward: list(floor, {
            back: 'well',
            pad: 14,
            width: 646,
            height: 890,
            sample: [3, 4, 5, 6, 7, 8, 9, 10].map(at => ({ label_floor: `通关第${at}层` })),
          }),
        },
      ),
    },
  ),
);
