/*
 * Lays out the ranking as a podium, a chart of open rows and the player's own line, on paper over
 * a cover that closes it.
 */
import { close, cover, layout, over, paper, text, title } from '../../kit/pieces';
import { podium } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { chart, openRow, own } from '../board.ui';

const texts = StrVal.LYREMAINS;

/**
 * `showBoard` receives all of `group_main.parts`, so part names matter beyond the view.
 */
export default layout(
  'LyRemains',
  'LyRemainsRank',
  over(
    { btn_close: cover() },
    {
      group_main: paper(
        { gap: 12 },
        { label_title: title(texts.STR6), btn_close1: close() },
        podium({ label_duelScore: text('', { sample: '第32层6关' }) }, 'scene_ruinedTower'),
        chart({ label_desc: text(texts.STR16) }, openRow, ['第21层10关', '第19层2关', '第18层5关', '第17层1关']),
        own({ label_selfdamage: text('', { width: 236, sample: '第3层2关' }) }),
      ),
    },
  ),
);
