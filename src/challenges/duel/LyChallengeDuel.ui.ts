/*
 * Lays out the arena's main view as a column pushed to the lower edge: banner, paper panel with
 * the board and the player's own score, and a foot with the buttons. The podium belongs to the
 * panel but is lifted out of it: it starts 404 above and is 492 high, so its lowest 88 reach into
 * the panel, within the 96 kept free by the top padding.
 */
import { back, button, column, cover, foot, frame, help, layout, row, scene, shade, text } from '../../kit/pieces';
import { banner, podium } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { chart, own, scoredRow } from '../board.ui';

/**
 * STR21 words the duel button here and also the title of the view that button opens.
 */
const texts = StrVal.LYCHALLENGE_DUEL;

/** The best three stand in the arena itself; the board hangs below them. */
export default layout(
  'LyChallengeDuel',
  'LyChallengeDuel',
  frame(
    { width: 750, height: 1334 },
    scene('scene_arena', { margin: [-520, 0, 0, 0] }),
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'fill', pad: [180, 24, 132, 24], justify: 'end', align: 'center', opaque: true },
        shade(240),
        banner({ title: { label_title: text('', { sample: '江湖擂台' }) }, rules: { btn_detail: help() } }),
        column(
          { width: 702, back: 'paper', pad: [96, 28, 28, 28] },
          frame(
            { at: 'top', y: -404, width: 642, height: 492 },
            podium({ label_duelScore: text('', { size: 24, sample: '擂台积分：1980' }) }, ''),
          ),
          chart({ label_damage: text(texts.STR8) }, scoredRow, ['1764', '1720', '1688', '1651']),
          own({ label_selfscore: text('', { width: 236, sample: '当前积分：1042' }) }),
        ),
        foot(
          { btn_close: back() },
          row(
            { gap: 16 },
            { btn_record: button('paper', '日志', { width: 140 }), btn_reward: button('paper', '奖励', { width: 140 }) },
            { btn_duel: button('gold', texts.STR21, { width: 260, height: 84 }) },
          ),
        ),
      ),
    },
  ),
);
