/*
 * Lays out the screen for a companion's skins, 750 by 1334: the figure stands on a stage in the
 * upper part, a sideways list of skins lies on a sheet below it, and one action waits at the
 * bottom. The keys in the nested objects, such as list_skin or btn_lockSkin, name the parts that
 * can be filled or clicked later; pieces without a key are only drawn. The three action groups
 * share one spot and two of them start hidden, so whoever shows one has to hide the others, or
 * they lie on top of each other.
 */
import { beastFigure } from '../../kit/common/figures.ui';
import {
  back,
  button,
  caption,
  column,
  controller,
  foot,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  picture,
  pressable,
  row,
  shade,
  text,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { ground } from '../cells.ui';

const texts = StrVal.LYCOMPANION;

/**
 * Turns a height counted from the top into an offset from the centre, since 667 is half of the
 * 1334 the frame is high. The row of attributes at 752 comes out at 85 below the centre, the stage
 * at 640 comes out at 27 above it.
 */
const byLake = (y: number) => ({ at: 'center', y: y - 667 }) as const;

/**
 * One cell of list_skin. It works as a radio button whose controller goes between 'up' and 'down';
 * row_on belongs to 'down' and, by its negative margin, reaches 9 beyond the cell on each side.
 * The tag in group_use and the lock both start hidden, so a cell shows neither until it is told
 * to.
 */
const skin = pressable(
  frame(
    { width: 168, height: 250 },
    { button: controller('up', 'down') },
    picture('row_on', { at: 'fill', margin: -9, on: { button: 'down' } }),
    { loader_qu: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyCompanion/companion_bg3' }) },
    { img_icon: loader({ at: 'top', y: 22, size: 132, sample: 'thumb_zq_tiger_2' }) },
    {
      label_skinName: caption('', {
        size: 28,
        brush: true,
        bold: false,
        align: 'center',
        at: 'bottom',
        y: -46,
        width: 146,
        sample: '大猫',
      }),
    },
    group(
      'group_use',
      row(
        { at: 'bottom', y: -16, height: 34, width: 96, back: 'tag_jade' },
        text('已穿戴', { size: 22, bold: true, color: 'cream', align: 'center', grow: 1 }),
      ),
      { hidden: true },
    ),
    { img_lock: picture('mark_locked', { at: 'top right', x: -10, y: 10, size: 40, hidden: true }) },
  ),
  { mode: 'radio', press: 1 },
);

/** What it costs, and the button for it. */
const cost = (icon: 'img_lockDesc' | 'img_upLevelDesc') =>
  loader({ size: 48, sample: icon === 'img_lockDesc' ? 'gems_star_4' : 'gems_star_5' });
/**
 * A function and not a constant, because two rows use it and each needs a piece of its own.
 */
const amount = () => name('', { size: 28, fit: 'grow', sample: '3/1' });
const act = { width: 300, height: 84 } as const;
/**
 * The spot shared by the three action groups. Its height is the sum of what the columns hold: 50
 * for the row of the price, 6 for the gap and 84 for the button make 140. The lone button of
 * group_changeSkin sits at the bottom of the same box, so all three buttons appear at the same
 * height.
 */
const place = { at: 'bottom', x: 206, y: -16, width: 300, height: 140 } as const;

export default layout(
  'LyCompanion',
  'LyCompanionSkin',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_moonLake'),
    shade(620),
    picture('stage', { ...byLake(640), width: 400 }),
    { loader_spine: beastFigure(440, { ...byLake(636 - 150), sample: 'thumb_zq_tiger_2' }) },
    banner({ title: { label_title: text('化影') } }),
    { btn_attr: button('night', '', { at: 'top right', x: -24, y: 116, width: 180 }) },
    {
      label_str45: caption(texts.STR45, {
        size: 28,
        align: 'center',
        at: 'top right',
        x: -34,
        y: 134,
        width: 160,
        through: true,
      }),
    },
    group(
      'group_attr',
      row(
        { ...byLake(752), height: 72, width: 560, back: 'purse', pad: [0, 30, 0, 70], gap: 10 },
        { img_attrValuePer: loader({ size: 76, at: 'left', x: -12, sample: 'talent_6' }) },
        {
          label_attrValuePer1: caption('', { size: 25, color: 'glow', fit: 'grow', sample: '兽友战斗天赋+7%' }),
          label_attrValuePer2: caption('', { size: 23, grow: 1, sample: '（攻击+0.42%）' }),
        },
      ),
    ),
    column(
      { at: 'bottom', y: -168, width: 714, back: 'paper', pad: [28, 40, 28, 40], gap: 12 },
      { label_skinNum: name('', { size: 27, sample: '已拥有：1/2' }) },
      {
        list_skin: list(skin, {
          height: 262,
          arrange: 'row',
          gap: 24,
          pad: [6, 14],
          scroll: 'horizontal',
          select: 'single',
          sample: [{}, { img_icon: 'thumb_zq_tiger_1', label_skinName: '烛夜' }],
        }),
      },
    ),
    foot({ btn_close: back() }),
    { label_str26: caption(texts.STR26, { size: 30, color: 'glow', align: 'center', at: 'bottom', x: 206, y: -42, width: 300 }) },
    group(
      'group_lockSkin',
      column(
        { ...place, align: 'center', gap: 6 },
        row({ height: 50, gap: 6 }, { img_lockDesc: cost('img_lockDesc'), label_lockDesc: amount() }),
        { btn_lockSkin: button('gold', texts.STR15, act) },
      ),
      { hidden: true },
    ),
    group('group_changeSkin', frame(place, { btn_changeSkin: button('gold', texts.STR25, { ...act, at: 'bottom', over: true }) })),
    group(
      'group_upLevelSkin',
      column(
        { ...place, align: 'center', gap: 6 },
        row({ height: 50, gap: 6 }, { img_upLevelDesc: cost('img_upLevelDesc'), label_upLevelDesc: amount() }),
        { btn_upLevelSkin: button('gold', texts.STR37, { ...act, over: true }) },
      ),
      { hidden: true },
    ),
  ),
);
