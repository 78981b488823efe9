/*
 * Lays out the ranking sheet from pieces shared with other boards: podium, chart and the player's
 * own row sit in group_main, whose parts the view hands to showBoard together.
 */
import { close, cover, layout, over, paper, title } from '../../kit/pieces';
import { podium } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { chart, own, plainRow } from '../board.ui';

export default layout(
  'LyCrossQunYin',
  'LyCrossQunYinRank',
  over(
    { btn_close1: cover() },
    {
      group_main: paper(
        { gap: 12 },
        { label_title: title(StrVal.LYACTIVITY_INVASION.STR7), btn_close: close() },
        podium({}, 'scene_challengePeak'),
        chart({}, plainRow, []),
        own({}),
      ),
    },
  ),
);
