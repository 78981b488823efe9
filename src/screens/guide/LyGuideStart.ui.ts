import { button, frame, layout, picture, prose, row, shape, skeleton, text } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.COMMON;

/** Screens are covered also behind a phone's notch and bar. */
const everywhere = { at: 'fill', margin: [-90, 0] } as const;

/** Out of sight until the code leads the light to its place. */
const away = -700;

/** Light around what is to be tapped; the code gives it its place and size. */
const spot = (around: number, alpha = 1) =>
  frame(
    { x: away, y: 667, width: 200, height: 200, pivot: [0.5, 0.5], anchor: true, through: true },
    picture('glow', { at: 'fill', margin: -around, alpha }),
  );

/** She leads every newcomer, and stands behind what she says. */
const speaker = skeleton(
  { at: 'bottom left', x: 38, y: -296, width: 325, height: 325, scale: 1.9, pivot: [0.5, 1], through: true, sample: 'thumb_ren_maiden_1' },
  'ren_maiden',
);

const speech = frame(
  { at: 'bottom', y: -110, width: 706, height: 300, through: true },
  picture('paper', { at: 'fill' }),
  frame({ x: 340, y: -38, width: 310, height: 76 }, picture('title', { at: 'fill' }), {
    label_name: text(texts.STR102, {
      size: 44,
      brush: true,
      color: 'glow',
      spacing: 8,
      align: 'center',
      at: 'fill',
      margin: [0, 36, 4, 36],
    }),
  }),
  {
    label_desc: prose('', {
      size: 32,
      fit: 'box',
      valign: 'top',
      x: 44,
      y: 60,
      width: 618,
      height: 156,
      sample: '渡口来了位故人，说认得你的鱼竿。去见见，兴许就肯与你同船。',
    }),
    label_tips: text(texts.STR9, { size: 24, color: 'gold', align: 'center', at: 'bottom', y: -30, width: 500 }),
  },
);

/**
 * A dialogue, then a hand over what is to be tapped. The forced one darkens everything else; the code cuts the hole.
 */
export default layout(
  'LyGuideStart',
  'LyGuideStart',
  frame(
    { width: 750, height: 1334 },
    {
      group_guideforce: frame(
        { at: 'fill', opaque: true, hidden: true },
        { img_veil: picture('veil', everywhere) },
        { graph_hole: spot(90) },
        // A golden edge around the target, a little larger than the hole.
        { img_edge: picture('row_on', { x: away, y: 567, width: 200, height: 200 }) },
      ),
      group_guide: frame({ at: 'fill', hidden: true, through: true }, { graph_hole: spot(60, 0.5) }),
      loader_spine_hand: skeleton({
        x: away,
        y: 667,
        width: 340,
        height: 340,
        pivot: [0.5, 0.5],
        anchor: true,
        through: true,
        sample: 'hand',
      }),
      graph_mask: shape(everywhere),
      group_detail: frame({ at: 'fill' }, picture('veil', { ...everywhere, alpha: 0.75 }), { graph_back: shape(everywhere) }, speaker, {
        group_main: speech,
      }),
    },
    row(
      { at: 'top', y: 24, width: 702, height: 72, justify: 'between' },
      {
        btn_skipall: button('night', '全部跳过', { width: 190, hidden: true }),
        btn_skip: button('night', '跳过', { width: 150, hidden: true }),
      },
    ),
  ),
);
