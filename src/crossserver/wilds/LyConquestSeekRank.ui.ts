/*
 * Lays out the window of the rankings on a sheet of paper, with two tabs and, for the player rows,
 * a label for the score and one for the server.
 */
import { close, cover, layout, over, paper, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { rankings } from '../cells.ui';

const texts = StrVal.LYCONQUESTSEEK;

export default layout(
  'LyConquestSeek',
  'LyConquestSeekRank',
  over(
    { btn_close: cover() },
    {
      group_main: paper(
        { label_title: title('帮派排名'), btn_close1: close() },
        rankings(
          { btn_bp: texts.STR51, btn_gr: texts.STR52 },
          { label_duelScore: text('', { sample: '退敌数：1280' }), label_server: text('', { sample: '江南一区' }) },
        ),
      ),
    },
  ),
);
