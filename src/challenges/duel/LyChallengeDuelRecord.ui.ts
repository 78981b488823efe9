/*
 * Lays out the record of duels: a sheet of paper with the tickets on top and below them a list
 * that shares its frame with a placeholder for the empty case. Each row carries a head, a name
 * with the time, two small tags for outcome and side, the group for striking back and the change
 * of score. The gain and the loss fill the same frame at the right, so only one of them may have
 * words at a time.
 */
import { playerHead } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  over,
  paper,
  round,
  row,
  text,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/** A small word on a coloured tag. */
const tag = (tone: string, words: string) =>
  row(
    { back: `tag_${tone}`, width: 76, height: 36, pad: [0, 8] },
    text(words, { size: 22, bold: true, color: tone === 'dim' ? 'ink' : 'cream', align: 'center', grow: 1 }),
  );
/**
 * Two tags in the same 76 by 36 frame, the first shown and the second hidden at the start. They
 * would cover each other, so code has to switch both. The const type parameters keep the two names
 * as literal types, by which the parts can be reached.
 */
const pair = <const A extends string, const B extends string>(a: A, first: ReturnType<typeof tag>, b: B, second: ReturnType<typeof tag>) =>
  frame({ width: 76, height: 36 }, group(a, frame({ at: 'fill' }, first)), group(b, frame({ at: 'fill' }, second), { hidden: true }));

/** A duel of the last days, and the chance to answer it. */
const record = row(
  { back: 'row', height: 132, pad: [0, 18, 0, 14], gap: 12 },
  frame({ width: 100, height: 100 }, { group_head: use(playerHead, { size: 100 }), btn_frame: touch() }),
  column(
    { grow: 1, gap: 2 },
    { label_name: text('', { size: 28, bold: true, sample: '白鹿先生' }), label_time: note('', { sample: '（08:05:09）' }) },
    row(
      { gap: 8 },
      pair('img_lost', tag('dim', '落败'), 'img_win', tag('jade', '得胜')),
      pair('img_bedo', tag('vermilion', '应战'), 'img_selfdo', tag('night', '出战')),
      { label_power: text('', { size: 24, bold: true, color: 'gold', width: 84, sample: '12.9万' }) },
    ),
  ),
  group(
    'group_counter',
    column(
      { width: 124, gap: 2, align: 'center' },
      row(
        { height: 36, gap: 2 },
        { loader_need: loader({ size: 36, sample: 'goods_ticket_4' }), label_count: text('1', { size: 26, bold: true, width: 18 }) },
      ),
      { btn_challenge: button('jade', '反击', { width: 124 }) },
    ),
  ),
  frame(
    { width: 92, height: 40 },
    { label_result: text('', { size: 24, bold: true, color: 'better', align: 'right', at: 'fill' }) },
    { label_score: text('', { size: 24, bold: true, color: 'worse', align: 'right', at: 'fill', sample: '积分-12' }) },
  ),
);

/**
 * Ordered from the latest to the oldest, as the code sorts real records: three of today with their
 * time, then three of yesterday.
 */
const days = [
  ['白鹿先生', '（08:05:09）', 'round_js_hero_4_1'],
  ['阿古拉', '（07:41:52）', 'round_js_heroine_4_1'],
  ['苏小满', '（06:12:30）', 'round_js_heroine_2_1'],
  ['唐不语', '昨天', 'round_ren_assassin_1'],
  ['了尘', '昨天', 'round_ren_monk_1'],
  ['温酒酒', '昨天', 'round_js_heroine_3_1'],
].map(([label_name = '', label_time = '', head = '']) => ({ label_name, label_time, 'group_head.loader_icon': head }));

/**
 * The icon, count and plus button lie directly in group_main under the names showTickets expects.
 */
export default layout(
  'LyChallengeDuel',
  'LyChallengeDuelRecord',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title(StrVal.LYCHALLENGE_DUEL.STR11), btn_close: close() },
        row(
          { width: 646, height: 72, gap: 8, justify: 'end' },
          {
            loader_icon: loader({ size: 56, sample: 'goods_ticket_4' }),
            label_count: name('', { fit: 'grow', sample: '2/3' }),
            btn_add: round('plus', { size: 48 }),
          },
        ),
        frame(
          { width: 646, height: 850, grow: 1 },
          { list_record: list(record, { at: 'fill', sample: days }), img_null: empty('还没有交过手') },
        ),
      ),
    },
  ),
);
