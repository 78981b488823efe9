/*
 * Lays out the award panel with two tabs that share one frame, the clans' list beside the players'
 * one.
 */
import { close, column, cover, frame, layout, name, note, over, paper, row, tabs, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { awardList, byMail, ownPlace, playerAwards } from '../cells.ui';

/**
 * Stands on the page of btn_bp, so this key must match the one given to tabs below. The player's
 * page comes ready made as playerAwards.
 */
const clans = column(
  { at: 'fill', gap: 12, on: { page: 'btn_bp' } },
  { list_clan: awardList() },
  row(
    ownPlace,
    { label_clanName: name('', { size: 32, grow: 1, sample: '江南渔社' }) },
    {
      label_str24: note(StrVal.LYCLANSOLO.STR24, { size: 26, fit: 'grow' }),
      label_clanRank: name('', { size: 32, color: 'gold', width: 110, sample: '4' }),
    },
  ),
  { label_str44: byMail() },
);

export default layout(
  'LyClanSolo',
  'LyClanSoloAward',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 0, pad: [46, 30, 34, 30] },
        { label_title: title('', { sample: '帮派奖励' }), btn_close1: close() },
        tabs('page', { btn_bp: '帮派', btn_gr: '个人' }, { width: 646 }),
        frame({ width: 646, height: 892 }, playerAwards, clans),
      ),
    },
  ),
);
