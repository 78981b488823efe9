/*
 * Stacks a page for players and a page for clans in one frame, and two tabs choose which of them
 * shows. Both pages end in a highlighted row for the viewer's own standing, which stays in place
 * while the list above it scrolls.
 */
import { playerHead } from '../../kit/common/cells.ui';
import { close, column, cover, frame, layout, list, name, over, paper, row, tabs, text, title, use } from '../../kit/pieces';
import { empty, podium, rankHead, rankRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { arena, crest, flag, ranked, rankedClan, rankedClans, rankedPeople } from '../cells.ui';

/**
 * Shown while the tab btn_gr is chosen. The empty notice shares the list's frame, so it takes up
 * no height of its own.
 */
const players = column(
  { at: 'fill', gap: 10, on: { page: 'btn_gr' } },
  podium({ label_duelScore: text('', { sample: '雾隐岛积分:1.28万' }) }, 'scene_isleDusk'),
  column(
    { gap: 0 },
    rankHead({
      rank: { label_rank: text(StrVal.LYACTIVITY_INVASION.STR8) },
      name: { label_name: text(StrVal.LYACTIVITY_INVASION.STR9) },
      value: { label_damage: text('', { sample: '雾隐岛积分' }) },
    }),
    frame(
      { height: 288 },
      { list_rank: list(ranked('1.06万'), { at: 'fill', gap: 0, sample: rankedPeople.slice(0, 3) }) },
      { img_empty_mask: empty('还没有人上榜') },
    ),
  ),
  rankRow(
    {
      rank: { label_selfrank: text('', { sample: '36' }) },
      head: { group_head: use(playerHead) },
      name: { label_selfName: text('', { sample: '江南钓客' }) },
      value: { label_selfdamage: text('', { width: 246, sample: '雾隐岛积分:4,860' }) },
    },
    { back: 'row_on' },
  ),
);

/**
 * Shown while the tab btn_bp is chosen. The list grows into whatever height the scene and the
 * clan's own row of 116 leave.
 */
const clans = column(
  { at: 'fill', gap: 10, on: { page: 'btn_bp' } },
  arena('scene_isleDusk'),
  { list_clan: list(rankedClan('雾隐血刃:186'), { grow: 1, gap: 0, sample: rankedClans }) },
  row(
    { back: 'row_on', height: 116, pad: [0, 20], gap: 16 },
    crest({ label_flag: flag({ size: 72 }) }, 92),
    { label_clanName: name('', { grow: 1, sample: '江南渔社' }) },
    column(
      { width: 230, gap: 8 },
      { label_clanRank: text('', { size: 28, bold: true, align: 'right', sample: '排名：4' }) },
      { label_myClanRankScore: text('', { size: 26, bold: true, color: 'gold', align: 'right', sample: '雾隐血刃:160' }) },
    ),
  ),
);

/**
 * The keys given to tabs must match the page names that the two columns wait for; renaming btn_gr
 * here alone would part the players' page from its tab.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeIsleRank',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 12, pad: [46, 30, 34, 30] },
        title('雾影岛排行'),
        { btn_close: close() },
        tabs('page', { btn_gr: '个人', btn_bp: '帮派' }, { width: 646, look: 'chip', justify: 'center' }),
        frame({ width: 646, height: 950 }, players, clans),
      ),
    },
  ),
);
