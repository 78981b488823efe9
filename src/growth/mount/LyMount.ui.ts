/*
 * Lays out the stable view: a banner, the yard with the rider and the mount's name, the row of
 * kinds between two arrows, the panel with level, attributes and cost, and a foot with the way
 * back. Small helpers build the repeated attribute lines. The view code reaches the parts by the
 * keys they stand under here, so a key that is renamed must be renamed there as well.
 */
import { figure } from '../../kit/common/cells.ui';
import {
  back,
  bar,
  button,
  caption,
  column,
  entry,
  foot,
  frame,
  group,
  haloed,
  help,
  layout,
  list,
  loader,
  name,
  note,
  numbered,
  picture,
  price,
  round,
  row,
  scene,
  shape,
  skeleton,
  text,
  use,
} from '../../kit/pieces';
import { banner, hall, inside } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { mountCell, tick } from './cells.ui';

const texts = StrVal.LYMOUNT;

const bases = ['生命4,120', '攻击412', '防御268'] as const;
const nexts = ['4,210', '421', '274'] as const;
/**
 * Samples only: when the view draws, it takes the names from the shared resistances.
 */
const resists = ['抗击晕', '抗暴击', '抗连击', '抗闪避', '抗反击', '抗吸血'] as const;
/**
 * The index counts from 1, like the label names, so label_attr4 takes resists[3]. The text itself
 * starts empty and is set by #showStage.
 */
const resistance = (index: number) => text('', { size: 24, grow: 1, sample: `${resists[index - 1]}+24%`, longest: '抗击晕+108%' });
/** A base attribute now, and on the next level. */
const base = <N extends 1 | 2 | 3>(line: N) =>
  row(
    { height: 36, gap: 8 },
    numbered('label_base', line, line, () => name('', { size: 26, width: 162, align: 'right', sample: bases[line - 1] ?? '' })),
    picture('becomes', { size: 24 }),
    { [`label_base${line}n`]: name('', { size: 26, grow: 1, align: 'right', color: 'better', sample: nexts[line - 1] ?? '' }) } as {
      /**
       * TypeScript types a computed template key as a plain string, which would lose the part
       * name. The cast brings it back for each line, so that base(2) yields label_base2n and the
       * view code can use that name with its type.
       */
      readonly [K in `label_base${N}n`]: ReturnType<typeof name>;
    },
  );

/**
 * Some parts share one place, and the view decides which is seen. In the yard, label_used,
 * btn_used and btn_active sit in the same frame, and in the cost row so do group_level and
 * btn_upstage. btn_active and btn_upstage begin hidden, until #showStage and #showCost set them.
 * loader_spine_exp measures just 2 by 2, because it only marks where the feeding effect is played.
 * The resistance column starts with an empty row of 36, so that its lines stand level with the
 * three base lines, which have headings above them.
 */
export default layout(
  'LyMount',
  'LyMount',
  hall(scene('scene_stableYard', { margin: [-420, 0, -90, 0] }), {
    group_main: inside(
      { gap: 6 },
      banner({ title: { label_title: text(texts.STR1) }, rules: { btn_detail: help() } }),
      // The yard: who rides there, and how the mount is called.
      frame(
        { at: 'center', y: -312, width: 750, height: 510 },
        shape({ color: 'black', opacity: 0.16, radius: 20, at: 'bottom', y: -6, width: 320, height: 36 }),
        { group_spine_ram: use(figure, { size: 372, at: 'bottom', y: -22, through: true, sample: { loader_spine_role: 'sample_rider' } }) },
        { loader_spine_exp: skeleton({ at: 'bottom', y: -170, width: 2, height: 2, through: true }) },
        column(
          { at: 'top left', x: 28, y: 30, gap: 8 },
          { label_name: caption('', { size: 52, bold: false, brush: true, color: 'glow', stroke: 4, width: 230, sample: '符箓' }) },
          { label_singer: caption('', { size: 26, width: 230, sample: '抗闪避+31.2%' }) },
        ),
        { btn_clothes: entry('gifts_kite_5', texts.STR9, { at: 'top right', x: -20, y: 24 }) },
        frame(
          { at: 'bottom right', x: -20, y: -40, width: 168, height: 72 },
          { label_used: caption('', { size: 28, align: 'center', color: 'glow', at: 'center', width: 168, sample: '' }) },
          { btn_used: button('jade', texts.STR5, { at: 'center' }) },
          { btn_active: price('jade', 'icon_jade', '480', { at: 'center', hidden: true, over: true }) },
        ),
      ),
      row(
        { width: 702, height: 184, gap: 18, justify: 'center' },
        { btn_arrow_l: round('page_left') },
        {
          list_mount: list(mountCell, {
            arrange: 'row',
            width: 500,
            height: 184,
            gap: 40,
            valign: 'middle',
            scroll: 'horizontal',
            sample: [{ loader_icon: 'thumb_zq_turtle_1' }, { loader_icon: 'thumb_zq_tiger_1' }, { loader_icon: 'thumb_zq_phoenix_1' }],
          }),
        },
        { btn_arrow_r: round('page_right') },
      ),
      column(
        { width: 702, back: 'paper', pad: [22, 32, 26, 32], gap: 8 },
        row(
          { height: 52, gap: 16, pad: [0, 72, 0, 0] },
          { label_stagelevel: name('', { size: 32, width: 170, sample: '3阶24级' }) },
          { bar_progress: bar('gold', { grow: 1, value: 40, shows: 'both' }) },
        ),
        { btn_tips: round('help', { size: 48, at: 'top right', x: -22, y: 12 }) },
        row(
          { back: 'well', pad: [8, 16], gap: 19 },
          column(
            { width: 282, gap: 2 },
            row(
              { height: 36, gap: 8 },
              {
                label_tipbase: note(texts.STR6, { width: 100 }),
                label_tipc: note(texts.STR7, { width: 54, align: 'right' }),
                label_tipn: note(texts.STR8, { grow: 1, align: 'right' }),
              },
            ),
            base(1),
            base(2),
            base(3),
          ),
          column(
            { grow: 1, gap: 2 },
            row({ height: 36 }),
            row({ gap: 8, height: 36 }, numbered('label_attr', 1, 2, resistance)),
            row({ gap: 8, height: 36 }, numbered('label_attr', 3, 4, resistance)),
            row({ gap: 8, height: 36 }, numbered('label_attr', 5, 6, resistance)),
          ),
        ),
        { label_desc: note('', { align: 'center', height: 32, sample: '所有座驾等级共享，再提升6级之后可进阶。' }) },
        row(
          { gap: 8 },
          { btn_check: tick() },
          { label_quick: text(texts.STR13, { size: 26, width: 108 }) },
          row(
            { back: 'strip', width: 178, height: 56, pad: [0, 8, 0, 14], gap: 8 },
            {
              loader_icon: loader({ size: 48, sample: 'goods_ore_3' }),
              label_need: name('', { ...haloed, size: 28, grow: 1, sample: '86/6' }),
            },
          ),
          frame(
            { grow: 1, height: 84 },
            group(
              'group_level',
              frame({ at: 'fill' }, { btn_uplevel: button('gold', texts.STR12, { at: 'center', width: 236, height: 84 }) }),
            ),
            { btn_upstage: button('gold', texts.STR11, { at: 'center', width: 236, height: 84, hidden: true, over: true }) },
          ),
        ),
      ),
      foot({ btn_close: back() }),
    ),
  }),
);
