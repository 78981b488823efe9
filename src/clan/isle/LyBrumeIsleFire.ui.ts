/*
 * Lays out the window with the two chests, one row for each, under a scene with figures. Both rows
 * are made by `rest`, which differs by index: 1 gives the plain row with the closed chest and the
 * jade button, 2 the highlighted row with the open chest and the gold one. The index also goes
 * into the names of the parts, which `LyBrumeIsleFire.ts` looks up as `loader_1`, `list_item2` and
 * so on.
 */
import { costCell } from '../../kit/common/cells.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  layout,
  loader,
  name,
  note,
  numbered,
  over,
  paper,
  picture,
  row,
  text,
  title,
  use,
} from '../../kit/pieces';
import { rewards, view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * `words` and `how` are the texts that the player reads. `soul`, `key` and `things` are only
 * samples: at run time the view sets the icons, the cost and the rewards from the settings, so a
 * change here does not alter what a chest gives.
 */
const silver = {
  soul: 'seals_moon_3',
  key: 'treasures_bell_1',
  words: '抚魂匣',
  how: '摇一摇抚魂铃，请游魂歇一歇',
  things: [sampleItem(4, 'goods_pill_4', '2'), sampleItem(3, 'icon_coins', '5000'), sampleItem(4, 'goods_tea_4', '3')],
} as const;
/**
 * Must have the same fields as `silver`, because `rest` takes either and reads them all.
 */
const golden = {
  soul: 'seals_fire_5',
  key: 'treasures_lamp_1',
  words: '镇魄匣',
  how: '点上镇魄灯，请怒魄消消气',
  things: [sampleItem(6, 'chests_box_6', '1'), sampleItem(5, 'goods_key_5', '2'), sampleItem(6, 'gems_star_5', '1')],
} as const;

/** A chest that souls are laid to rest in, and the key that it takes. */
const rest = (index: 1 | 2, kind: typeof silver | typeof golden) =>
  row(
    { width: 646, height: 322, back: index === 2 ? 'row_on' : 'row', pad: [20, 22], gap: 22 },
    column(
      { width: 196, gap: 14, align: 'center' },
      frame(
        { width: 190, height: 186 },
        picture('glow', { size: 220, through: true }),
        picture(index === 2 ? 'chest_open' : 'chest_closed', { at: 'bottom', width: 170, height: 156 }),
        numbered('loader_', index, index, () => loader({ size: 84, at: 'top', y: -14, sample: kind.soul })),
      ),
      numbered('label_have', index, index, () =>
        text('', { size: 26, bold: true, align: 'center', sample: index === 2 ? '已拥有：3' : '已拥有：12' }),
      ),
    ),
    column(
      { grow: 1, gap: 14 },
      name(kind.words, { size: 32 }),
      note(kind.how),
      numbered('list_item', index, index, () => rewards({ size: 84, width: 380, sample: kind.things })),
      row(
        { gap: 14 },
        row(
          { back: 'strip', width: 176, height: 56, pad: [0, 8, 0, 14] },
          numbered('group_needItem', index, index, () => use(costCell, { sample: { loader_item: kind.key, label_number: '14/1' } })),
        ),
        numbered('btn_get', index, index, () =>
          button(index === 2 ? 'gold' : 'jade', StrVal.LyBRUMEISLE.STR31, { width: 186, height: 76 }),
        ),
      ),
    ),
  );

/**
 * The index and the kind are passed separately, so they have to be kept in step: 1 goes with
 * `silver` and 2 with `golden`, as in the view's `#places`. With another pairing a chest would
 * bear the other one's words above its own rewards. The last ghost is mirrored by a scale of -1,
 * so that the two on the sides face opposite ways.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeIsleFire',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 16, pad: [52, 30, 36, 30] },
        title('镇魂'),
        { btn_close: close() },
        frame(
          { width: 646, height: 216 },
          { group_view: view('scene_paperLane', [375, 800], { width: 646, height: 216, zoom: 0.87, through: true }) },
          loader({ at: 'bottom', x: -170, y: -6, size: 170, through: true }, 'thumb_ren_ghost_1'),
          loader({ at: 'bottom', x: 0, y: -4, size: 176, through: true }, 'thumb_ren_priest_1'),
          loader({ at: 'bottom', x: 170, y: -6, size: 170, scale: [-1, 1], through: true }, 'thumb_ren_ghost_1'),
        ),
        rest(1, silver),
        rest(2, golden),
      ),
    },
  ),
);
