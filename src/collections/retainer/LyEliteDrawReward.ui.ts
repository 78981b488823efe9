/*
 * Lays out the result scene: a row of up to five cards over a darkened inn, with the tea count and
 * the draw button beneath. A card is built in layers, from the quality ground through the clipped
 * figure to the frame, the count and the back. The two draw buttons share one place, and the view
 * shows the group that fits the number drawn.
 */
import { personFigure } from '../../kit/common/figures.ui';
import {
  back,
  button,
  caption,
  column,
  foot,
  frame,
  group,
  layout,
  list,
  loader,
  picture,
  ribbon,
  row,
  shade,
  skeleton,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { ground } from '../cells.ui';

const texts = StrVal.LYELITEMONSTER;

/**
 * An effect is anchored by a tiny box in the middle of its parent, and its size on screen comes
 * from the scale given at each use.
 */
const effect = { at: 'center', width: 2, height: 2, through: true } as const;
/**
 * Five cards of 138 and four gaps of 9 make 726, exactly the width of list_all. A wider card or
 * gap no longer fits the row.
 */
const size = { width: 138, height: 346 } as const;

/** A card that comes down with its back up and turns over. */
const card = frame(
  { ...size, pivot: [0.5, 0.5] },
  { loader_3deffect: skeleton({ ...effect, scale: [0.9, 1.2] }) },
  { loader_di: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyEliteMonster/frame_getD5' }) },
  {
    loader_icon: frame(
      { at: 'fill', margin: 6, through: true, clip: true },
      { loader_icon: personFigure(236, { at: 'bottom', y: -90, sample: 'thumb_ren_fox_1' }) },
    ),
  },
  { loader_qua: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyEliteMonster/frame_get5' }) },
  {
    label_count: caption('', {
      size: 36,
      stroke: 5,
      strokeColor: 'cream',
      align: 'center',
      at: 'bottom',
      y: -30,
      width: 120,
      sample: '30',
    }),
  },
  { n9: picture('card_back', { at: 'fill', hidden: true }) },
  { loader_card: skeleton({ ...effect, scale: 1.4 }) },
);

/**
 * One grade picks both the ground and the frame: grade 5 gives frame_getD5 behind the figure and
 * frame_get5 in front of it.
 */
const drawn = (who: string, grade: number, count: string) => ({
  'loader_icon.loader_icon': `thumb_ren_${who}`,
  loader_di: `ui://LyEliteMonster/frame_getD${grade}`,
  loader_qua: `ui://LyEliteMonster/frame_get${grade}`,
  label_count: count,
});

/**
 * group_five and group_one fill the same frame of 360 by 84, and group_one starts hidden; the view
 * sets both when it knows how many cards there are. The skip button sits in the foot and is hidden
 * once the cards have turned.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteDrawReward',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_recruitInn'),
    picture('veil', { at: 'fill', margin: [-90, 0], alpha: 0.6 }),
    shade(420),
    { loade3d_light: skeleton({ ...effect, y: -40, scale: 2 }) },
    picture('rays', { at: 'center', y: -40, size: 960, alpha: 0.55 }),
    ribbon('高朋满座', 'vermilion', { at: 'center', y: -370 }),
    {
      list_all: list(card, {
        at: 'center',
        y: -40,
        width: 726,
        height: 390,
        arrange: 'row',
        align: 'center',
        gap: 9,
        scroll: false,
        sample: [
          drawn('girl_1', 2, '30'),
          drawn('scholar_2', 3, '30'),
          drawn('fox_1', 5, '30'),
          drawn('monk_1', 4, '1'),
          drawn('opera_1', 3, '1'),
        ],
      }),
    },
    column(
      { at: 'bottom', y: -160, width: 400, gap: 14, align: 'center' },
      row(
        { height: 52, gap: 10, justify: 'center' },
        { icon: loader({ size: 56, sample: 'goods_tea_4' }), label_number: caption('', { size: 28, fit: 'grow', sample: '7/5' }) },
      ),
      frame(
        { width: 360, height: 84 },
        group('group_five', frame({ at: 'fill' }, { btn_five: button('gold', texts.STR50, { width: 360, height: 84 }) })),
        group('group_one', frame({ at: 'fill' }, { btn_one: button('gold', texts.STR50, { width: 360, height: 84, over: true }) }), {
          hidden: true,
        }),
      ),
    ),
    foot({ btn_back: back() }, { btn_page: button('night', '跳过', { width: 150 }) }),
  ),
);
