/*
 * Builds the ranking dialog from the shared podium, chart and own-rank pieces, and adds the
 * tower's scene and its own score labels.
 */
import { close, cover, layout, over, paper, text, title } from '../../kit/pieces';
import { podium } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { chart, own, scoredRow } from '../board.ui';

const texts = StrVal.LYACTIVITY_MONSTERTOWER;

/**
 * The score label has a different name in the podium, the chart head and the player's own row, so
 * each is set separately.
 */
export default layout(
  'LyActivityMonsterTower',
  'LyActivityMonsterTowerRank',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 12 },
        { label_title: title(texts.STR14), btn_close: close() },
        podium({ label_duelScore: text('', { sample: '52-3层' }) }, 'scene_rapidsTower'),
        chart({ label_damage: text(texts.STR203) }, scoredRow, ['41-10层', '38-2层', '36-5层', '35-1层']),
        own({ label_selfdamage: text('', { width: 236, sample: '3-8层' }) }),
      ),
    },
  ),
);
