/*
 * Lays out the two ranking pages in one frame, where they take up the same place. The `page` tabs
 * decide which is seen: each page names its button under `on`. Each has its list above and the
 * player's or the clan's own standing in a row below.
 */
import { playerHead } from '../../kit/common/cells.ui';
import { close, column, cover, frame, layout, list, name, over, paper, row, tabs, text, title, use } from '../../kit/pieces';
import { empty, podium, rankHead, rankRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { arena, crest, flag, ranked, rankedClan, rankedClans, rankedPeople } from '../cells.ui';

/**
 * The head, the list rows and the player's own row follow the same order of rank, name and value,
 * so a change to one column concerns all three. The empty notice shares the list's frame and so
 * appears in its place.
 */
const players = column(
  { at: 'fill', gap: 10, on: { page: 'btn_gr' } },
  podium({ label_duelScore: text('', { sample: '积分:1,280' }) }, 'scene_arena'),
  column(
    { gap: 0 },
    rankHead({
      rank: { label_rank: text(StrVal.LYACTIVITY_INVASION.STR8) },
      name: { label_name: text(StrVal.LYACTIVITY_INVASION.STR9) },
      value: { label_desc: text(StrVal.LYCLANSOLO.STR47) },
    }),
    frame(
      { height: 288 },
      { list_rank: list(ranked('1,106'), { at: 'fill', gap: 0, sample: rankedPeople.slice(0, 3) }) },
      { img_empty_mask: empty('还没有人上榜') },
    ),
  ),
  rankRow(
    {
      rank: { label_selfrank: text('', { sample: '36' }) },
      head: { group_head: use(playerHead) },
      name: { label_selfName: text('', { sample: '江南钓客' }) },
      value: { label_selfdamage: text('', { width: 220, sample: '积分:486' }) },
    },
    { back: 'row_on' },
  ),
);

/**
 * `label_clanName` and `label_str94` fill the same box, and so only one should carry visible text
 * at a time: the script empties the first when it shows the second. The latter starts hidden, so
 * nothing overlaps before the reply arrives.
 */
const clans = column(
  { at: 'fill', gap: 10, on: { page: 'btn_bp' } },
  arena('scene_arena'),
  frame(
    { grow: 1 },
    { list_clan: list(rankedClan('积分:18640'), { at: 'fill', gap: 0, sample: rankedClans }) },
    { img_empty_clan: empty('帮派参赛后，才看得到这张榜') },
  ),
  row(
    { back: 'row_on', height: 116, pad: [0, 20], gap: 16 },
    crest({ label_flag: flag({ size: 72 }) }, 92),
    frame(
      { grow: 1, height: 60 },
      {
        label_clanName: name('', { at: 'fill', sample: '江南渔社' }),
        label_str94: name('', { at: 'fill', hidden: true, sample: '暂无帮派' }),
      },
    ),
    column(
      { width: 230, gap: 8 },
      { label_clanRank: text('', { size: 28, bold: true, align: 'right', sample: '排名：4' }) },
      { label_myClanRankScore: text('', { size: 26, bold: true, color: 'gold', align: 'right', sample: '积分:16020' }) },
    ),
  ),
);

/**
 * The key `page` and the button names given to `tabs` must match those in `on` of the two pages,
 * or a page loses its tie to its tab.
 */
export default layout(
  'LyClanSolo',
  'LyClanSoloRank',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 12, pad: [46, 30, 34, 30] },
        { label_title: title('', { sample: '帮派排名' }), btn_close1: close() },
        tabs('page', { btn_bp: '帮派', btn_gr: '个人' }, { width: 646, look: 'chip', justify: 'center' }),
        frame({ width: 646, height: 950 }, players, clans),
      ),
    },
  ),
);
