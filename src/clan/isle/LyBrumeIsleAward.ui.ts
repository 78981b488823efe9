/*
 * Lays out the reward window with two pages in one frame, of which the tabs show one at a time:
 * `btn_bp` the clan's and `btn_gr` the player's own. Both pages have the same build: a list of
 * awards, a row with one's own standing and a button to claim, and a closing note. The empty
 * labels hold only samples here and get their values at run time.
 */
import { button, close, column, cover, frame, layout, list, name, note, over, paper, row, tabs, title } from '../../kit/pieces';
import { award, awards, crest, flag } from '../cells.ui';

/**
 * The list's 732, the row's 112 and two gaps of 12 make 868, which leaves 24 of the frame's 892
 * for the note below. A change to one height has to be made up for in another.
 */
const rows = { width: 646, height: 732, back: 'well', pad: 12, gap: 10, sample: awards } as const;
const mine = { back: 'row_on', width: 646, height: 112, pad: [0, 24], gap: 20 } as const;
const later = (sample: string) => note('', { align: 'center', width: 646, sample });

const players = column(
  { at: 'fill', gap: 12, on: { page: 'btn_gr' } },
  { list_my: list(award, rows) },
  row(
    mine,
    column(
      { grow: 1, gap: 8 },
      row(
        { gap: 10 },
        { label_str7: note('我的排名:', { size: 26, fit: 'grow' }), label_myRank: name('', { grow: 1, color: 'gold', sample: '36' }) },
      ),
      row({ gap: 10 }, { label_str8: note('我的积分:', { size: 26, fit: 'grow' }), label_myScore: name('', { grow: 1, sample: '4860' }) }),
    ),
    { btn_myGet: button('gold', '领取', { width: 200, height: 80 }) },
  ),
  { label_str43: later('活动结算通过邮件自动发放奖励') },
);

/**
 * Fills the same frame as `players`, so the two must answer to different tabs or they would lie on
 * top of each other.
 */
const clans = column(
  { at: 'fill', gap: 12, on: { page: 'btn_bp' } },
  { list_clan: list(award, rows) },
  row(
    mine,
    crest({ img_clanFlag: flag({ size: 70 }) }, 88),
    column(
      { grow: 1, gap: 8 },
      { label_clanName: name('', { size: 30, sample: '江南渔社' }) },
      row(
        { gap: 10 },
        {
          label_str24: note('帮派排名:', { size: 26, fit: 'grow' }),
          label_clanRank: name('', { grow: 1, color: 'gold', sample: '排名：4' }),
        },
      ),
    ),
    { btn_clanGet: button('gold', '领取', { width: 200, height: 80, over: true }) },
  ),
  { label_str44: later('活动结算通过邮件自动发放奖励') },
);

export default layout(
  'LyBrumeIsle',
  'LyBrumeIsleAward',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 0, pad: [46, 30, 34, 30] },
        { label_title: title('', { sample: '帮派奖励' }), btn_close1: close() },
        tabs('page', { btn_bp: '帮派', btn_gr: '个人' }, { width: 646 }),
        frame({ width: 646, height: 892 }, players, clans),
      ),
    },
  ),
);
