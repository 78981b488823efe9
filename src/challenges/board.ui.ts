/** The board that all challenges share: three on the podium, the others below each other, oneself at the foot. */
import { playerHead, titleBadge } from '../kit/common/cells.ui';
import type { Named } from '../kit/draft';
import { column, controller, frame, list, loader, row, text, touch, use } from '../kit/pieces';
import { empty, rankHead, rankRow, rewards } from '../kit/rows';
import { StrVal } from '../vocabulary/StrVal';
import { gifts } from './samples.ui';

/** Who stands on a board in the gallery. */
const guests = [
  ['白鹿先生', 'round_js_hero_4_1', 'phase_5'],
  ['阿古拉', 'round_js_heroine_4_1', 'phase_4'],
  ['苏小满', 'round_js_heroine_2_1', 'phase_4'],
  ['了尘', 'round_ren_monk_1', 'phase_4'],
  ['铁面都统', 'round_ren_iron_1', 'phase_3'],
  ['温酒酒', 'round_js_heroine_3_1', 'phase_3'],
  ['唐不语', 'round_ren_assassin_1', 'phase_3'],
] as const;

const place = { loader_rank: loader({}, 'medal_plain'), label_rank: text('', { sample: '4' }) };
const who = { label_name: text('', { sample: '白鹿先生' }) };
const badge = { loader_phase: use(titleBadge) };

/** From the fourth on. A touch on the head tells about the player. */
export const scoredRow = rankRow(
  {
    rank: place,
    head: frame({ width: 84, height: 84 }, { group_head: use(playerHead, { size: 84 }), btn_frame: touch() }),
    name: who,
    badge,
    value: { label_duelScore: text('') },
  },
  { gap: 14 },
);
/** The same where the whole row is touched. */
export const openRow = rankRow(
  { rank: place, head: { group_head: use(playerHead) }, name: who, badge, value: { label_duelScore: text('') } },
  { gap: 14, opaque: true },
);
/** And where places are all that counts. */
export const plainRow = rankRow({ rank: place, head: { group_head: use(playerHead) }, name: who, badge }, { opaque: true });

/** What a place brings: it is written on its medal. Further down a row speaks of many places, which stand beside it. */
export const prizeRow = row(
  { back: 'table_row', height: 112, pad: [0, 18], gap: 18 },
  frame(
    { width: 210, height: 80 },
    { places: controller('one', 'many') },
    { loader_rank: loader({ at: 'left', width: 72, height: 76 }) },
    {
      label_rank: text('', {
        at: 'left',
        y: -4,
        width: 72,
        size: 28,
        bold: true,
        align: 'center',
        change: { places: { many: { x: 76, y: 4, width: 134 } } },
      }),
    },
  ),
  { list_item: rewards({ grow: 1, align: 'right', margin: [14, 0], sample: gifts() }) },
);
export const medals = ['medal_1', 'medal_2', 'medal_3'].map(loader_rank => ({ loader_rank }));

type Row = typeof scoredRow | typeof openRow | typeof plainRow;

/** The columns and everybody from the fourth on. `heads` names the third column, `scores` are for the gallery. */
export const chart = <const H extends Named, const R extends Row>(heads: H, one: R, scores: readonly string[], height = 384) =>
  column(
    { gap: 0, width: 646 },
    rankHead({
      rank: { label_rank: text(StrVal.LYACTIVITY_INVASION.STR8) },
      name: { label_name: text(StrVal.LYACTIVITY_INVASION.STR9) },
      value: heads,
    }),
    frame(
      { height, back: 'table_row' },
      {
        list_rank: list(one, {
          at: 'fill',
          gap: 0,
          sample: guests.slice(0, Math.ceil(height / 96)).map(([label_name, head, phase], index) => ({
            label_name,
            label_rank: `${index + 4}`,
            'group_head.loader_icon': head,
            'loader_phase.loader_phase': phase,
            ...(scores[index] ? { label_duelScore: scores[index] } : {}),
          })),
        }),
        img_empty_mask: empty('榜上还有空位', height < 340 ? { people: 2 } : {}),
      },
    ),
  );

/** Below the others: oneself, with what `value` names. */
export const own = <const V extends Named>(value: V) =>
  rankRow(
    {
      rank: { label_selfrank: text('', { sample: '128' }) },
      head: { group_head: use(playerHead, { sample: { loader_icon: 'round_js_hero_3_1' } }) },
      name: { label_selfName: text('', { sample: '江南钓客' }) },
      value,
    },
    { back: 'row_on', width: 646 },
  );
