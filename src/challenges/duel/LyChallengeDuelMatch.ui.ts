/*
 * Lays out the choice of an opponent as a sheet of paper over a full-size btn_back: own power and
 * tickets on top, the list in the middle, the price and button of a refresh below. In a row as
 * wide as the list, 646, the padding takes 32, the two gaps 28, the head 104 and the right column
 * 152, which leaves 330 for the name, power and prizes.
 */
import { playerHead } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  layout,
  list,
  loader,
  name,
  over,
  paper,
  picture,
  power,
  round,
  row,
  text,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { rewards } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { gifts } from '../samples.ui';

/**
 * STR21 titles the sheet and STR22 words the refresh button; the same table serves the other duel
 * views.
 */
const texts = StrVal.LYCHALLENGE_DUEL;

/** Somebody of about the same strength, and what a victory brings. */
const opponent = row(
  { back: 'row', pad: [12, 16], gap: 14 },
  frame({ width: 104, height: 104 }, { group_head: use(playerHead, { size: 104 }), btn_frame: touch() }),
  column(
    { grow: 1, gap: 8 },
    row(
      { gap: 14 },
      { label_name: text('', { size: 28, bold: true, width: 146, sample: '白鹿先生' }) },
      picture('icon_arena', { height: 34 }),
      { label_power: text('', { size: 26, bold: true, color: 'gold', width: 110, sample: '12.86万' }) },
    ),
    { list_item: rewards({ gap: 8, sample: gifts(3) }) },
  ),
  column(
    { width: 152, gap: 8, align: 'center' },
    { label_score: text('', { size: 24, color: 'note', align: 'center', width: 152, sample: '积分：1042' }) },
    { btn_challenge: button('jade', '挑战', { width: 152 }) },
  ),
);

/**
 * Name, power, score and head of the sample opponents, ordered by falling power as the code sorts
 * the real ones.
 */
const others = [
  ['唐不语', '13.2万', '1088', 'round_ren_assassin_1'],
  ['白鹿先生', '12.9万', '1061', 'round_js_hero_4_1'],
  ['温酒酒', '12.1万', '1042', 'round_js_heroine_3_1'],
  ['了尘', '11.8万', '1030', 'round_ren_monk_1'],
  ['苏小满', '10.6万', '996', 'round_js_heroine_2_1'],
];

/**
 * The first name is the one the duel layouts share, the second is this view's own. loader_icon,
 * label_count and btn_add must keep their names and stay direct parts of group_main, since
 * showTickets takes them from there. The dotted key in the sample reaches into the nested head of
 * a row.
 */
export default layout(
  'LyChallengeDuel',
  'LyChallengeDuelMatch',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR21), btn_close: close() },
        row(
          { width: 646, height: 72, justify: 'between' },
          { label_combatPower: power('', { sample: '12.64万' }) },
          row(
            { gap: 8 },
            {
              loader_icon: loader({ size: 56, sample: 'goods_ticket_4' }),
              label_count: name('', { fit: 'grow', longest: '999/10', sample: '2/3' }),
              btn_add: round('plus', { size: 48 }),
            },
          ),
        ),
        {
          list_match: list(opponent, {
            width: 646,
            height: 800,
            sample: others.map(([label_name = '', label_power = '', score = '', head = '']) => ({
              label_name,
              label_power,
              label_score: `积分：${score}`,
              'group_head.loader_icon': head,
            })),
          }),
        },
        row(
          { width: 646, justify: 'between' },
          row({ gap: 8 }, picture('icon_coins', { height: 52 }), { label_need: name('', { size: 28, width: 220, sample: '8.62万/200' }) }),
          { btn_refresh: button('paper', texts.STR22, { width: 200 }) },
        ),
      ),
    },
  ),
);
