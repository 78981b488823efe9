/*
 * Lays out the rewards: a sheet with two figures facing off in a window on the arena, a timer at
 * its lower edge, and two tabs above the list of ranks. The sample rows start with the medals and
 * go on with single places and ranges, where a range also switches places to many.
 */
import { living } from '../../kit/common/figures.ui';
import { close, column, cover, frame, layout, list, over, paper, picture, tabs, timer, title } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { medals, prizeRow } from '../board.ui';

/**
 * STR4 and STR3 word the tabs and, in the code, the title of the page chosen. The code tells the
 * weekly page by the name btn_week, so that name has to stay the same in both.
 */
const texts = StrVal.LYCHALLENGE_DUEL;

export default layout(
  'LyChallengeDuel',
  'LyChallengeDuelReward',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 16, pad: [46, 30, 30, 30] },
        { label_title: title('每日奖励'), btn_close: close() },
        frame(
          { width: 646, height: 300 },
          {
            group_view: view(
              'scene_arena',
              [375, 850],
              { width: 646, height: 300, zoom: 0.87, through: true },
              living('ren_veiled', 0.7, { at: 'bottom', x: -150, y: -58 }),
              living('ren_drunkard', 0.7, { at: 'bottom', x: 150, y: -58 }, 'left'),
              picture('versus', { at: 'bottom', y: -104, size: 92 }),
            ),
          },
          { label_time: timer('', { at: 'bottom', y: -10, width: 330, sample: '倒计时 08:42:10' }) },
        ),
        column({ gap: 0, width: 646 }, tabs('page', { btn_day: texts.STR4, btn_week: texts.STR3 }), {
          list_reward: list(prizeRow, {
            back: 'well',
            pad: 6,
            gap: 0,
            height: 640,
            sample: [
              ...medals,
              ...['4', '5', '6~10', '501~9999', '21~50'].map(label_rank => ({
                label_rank,
                loader_rank: 'medal_plain',
                places: label_rank.includes('~') ? 'many' : 'one',
              })),
            ],
          }),
        }),
      ),
    },
  ),
);
