/*
 * Lays out the sheet with the day's damage ranking: a podium, a list under its headings, and the
 * player's own line at the bottom. The parts that the script fills lie within group_main, while
 * btn_close1 covers the screen beside it.
 */
import { playerHead } from '../../kit/common/cells.ui';
import { close, column, cover, frame, layout, list, over, paper, text, title, use } from '../../kit/pieces';
import { empty, podium, rankHead, rankRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { ranked, rankedPeople } from '../cells.ui';

/**
 * Title and column headings are borrowed from the texts of another ranking, not from those of the
 * clan.
 */
const texts = StrVal.LYACTIVITY_INVASION;

/**
 * The list's frame is 384 high, which holds four ranked rows of 96 without gaps. The empty mask
 * shares that frame, so it takes no room of its own.
 */
export default layout(
  'LyClan',
  'LyClanBattleRank',
  over(
    { btn_close1: cover() },
    {
      group_main: paper(
        { gap: 12 },
        { label_title: title(texts.STR7), btn_close: close() },
        podium({ label_duelScore: text('', { sample: '伤害：98.1万' }) }, 'scene_lockPass'),
        column(
          { gap: 0, width: 646 },
          rankHead({
            rank: { label_rank: text(texts.STR8) },
            name: { label_name: text(texts.STR9) },
            value: { label_desc: text(texts.STR10) },
          }),
          frame(
            { height: 384 },
            {
              list_rank: list(ranked('86.2万'), { at: 'fill', gap: 0, sample: rankedPeople.slice(0, 4) }),
            },
            { img_empty_mask: empty('还没有人上榜') },
          ),
        ),
        rankRow(
          {
            rank: { label_selfrank: text('', { sample: '12' }) },
            head: { group_head: use(playerHead) },
            name: { label_selfName: text('', { sample: '江南钓客' }) },
            value: { label_selfdamage: text('', { width: 236, sample: '造成伤害:25.6万' }) },
          },
          { back: 'row_on', width: 646 },
        ),
      ),
    },
  ),
);
