/*
 * Lays the damage board on a paper above a cover: podium on top, a chart of the others below it,
 * and the player's own damage at the foot. LyActivityInvasionRank hands these parts to showBoard,
 * so both rely on the names.
 */
import { close, cover, layout, over, paper, text, title } from '../../kit/pieces';
import { podium } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { chart, own, scoredRow } from '../board.ui';

const texts = StrVal.LYACTIVITY_INVASION;

export default layout(
  'LyActivityInvasion',
  'LyActivityInvasionRank',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 12 },
        { label_title: title(texts.STR7), btn_close: close() },
        podium({ label_duelScore: text('', { sample: '伤害：98.1万' }) }, 'scene_siegeWall'),
        chart({ label_damage: text(texts.STR10) }, scoredRow, ['86.2万', '83.9万', '81.0万', '79.5万']),
        own({ label_selfdamage: text('', { width: 236, sample: '伤害：25.6万' }) }),
      ),
    },
  ),
);
