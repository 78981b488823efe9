/*
 * Lays out the battle screen: the attacked city at the top, the defender on the right facing the
 * attacker on the left, and below them a panel with possible rewards, stamina and the attack
 * button. What appears and vanishes together is wrapped in a named group, so the view can switch
 * it with a single visible flag. Texts and bars get their real values from the view, which reaches
 * them by the names given here.
 */
import { figure } from '../../kit/common/cells.ui';
import { chatStrip } from '../../kit/common/chat.ui';
import { petFigure } from '../../kit/common/figures.ui';
import {
  back,
  bar,
  button,
  caption,
  column,
  foot,
  frame,
  group,
  headline,
  layout,
  loader,
  note,
  picture,
  round,
  row,
  skeleton,
  text,
  use,
} from '../../kit/pieces';
import { page } from '../../kit/rows';
import { awards, badge } from '../cells.ui';

/**
 * With the pivot at the middle of the lower edge, a figure is scaled from its feet and stays on
 * its stage.
 */
const ground = { at: 'bottom', pivot: [0.5, 1], through: true } as const;

/** The city that is attacked: whose it is, and how much of it still stands. */
const target = frame(
  { at: 'top', y: 14, width: 706, height: 138 },
  picture('tip', { at: 'fill' }),
  { icon_flag: loader({ x: 22, y: 24, size: 92, sample: 'icon_bangpaiqizhihuo' }) },
  { label_atkName: text('', { x: 126, y: 20, width: 340, height: 42, size: 32, bold: true, color: 'glow', sample: '漠北商会  12级' }) },
  { label_atkSever: text('', { x: 480, y: 26, width: 200, height: 34, size: 24, color: 'pale', align: 'right', sample: '塞外二区' }) },
  { pro_atkHp: bar('vermilion', { x: 126, y: 74, width: 554, height: 42, ground: 'scenery', shows: 'percent', value: 64 }) },
);

/** Who holds the city now. */
const defender = group(
  'group_atkSpine',
  frame(
    { at: 'center', x: 180, y: -137, width: 350, height: 560 },
    picture('stage', { at: 'bottom', x: 34, y: -34, width: 300, height: 92 }),
    {
      group_atkspine_ram: use(figure, {
        ...ground,
        x: 34,
        y: -72,
        scale: 1,
        sample: { loader_spine_role: 'thumb_js_hero_5_1' },
      }),
    },
    {
      loader_atkSpine_pet: petFigure(140, { at: 'bottom', x: 128, y: -64, sample: 'thumb_cw_panda_1' }, 'left'),
    },
    picture('tip', { at: 'top', y: 40, width: 300, height: 104 }),
    row(
      { at: 'top', y: 48, width: 270, gap: 4 },
      { group_phase: badge(0.4) },
      { label_atkPeopleName: caption('', { size: 30, width: 190, sample: '燕北归' }) },
    ),
    { pro_atkselfHp: bar('vermilion', { at: 'top', y: 102, width: 262, height: 30, ground: 'scenery', value: 58 }) },
    { loader_attlck: skeleton({ at: 'center', y: 40, width: 2, height: 2, through: true }) },
  ),
);

/**
 * Both fighters' frames are 350 wide with their centres 180 to either side of the middle, which
 * leaves a gap of 10 between them. The negative horizontal scale mirrors this figure so that it
 * faces the defender. When it lunges, the view moves only the figure and loader_xuli; the stage,
 * the pet and the name plate stay behind.
 */
const attacker = frame(
  { at: 'center', x: -180, y: -37, width: 350, height: 560 },
  picture('stage', { at: 'bottom', x: -34, y: -34, width: 300, height: 92 }),
  {
    group_selfSpine_ram: use(figure, {
      ...ground,
      x: -34,
      y: -72,
      scale: [-1.05, 1.05],
      sample: { loader_spine_role: 'thumb_js_hero_3_1' },
    }),
  },
  { loader_selfSpine_pet: petFigure(140, { at: 'bottom', x: -122, y: -62 }) },
  { loader_xuli: skeleton({ at: 'center', y: 40, width: 2, height: 2, through: true }) },
  row(
    { at: 'bottom', y: 8, width: 346, height: 56, pad: [0, 14, 0, 4], back: 'purse', gap: 4 },
    { group_selfPhase: badge(0.4) },
    { label_selfName: caption('', { size: 28, color: 'glow', width: 132, sample: '江南钓客' }) },
    picture('icon_arena', { size: 36 }),
    { label_combatPower: caption('', { size: 26, width: 96, sample: '25.6万' }) },
  ),
);

/**
 * Stamina and tallies share one place: label_power and group_hf lie over each other, and the view
 * shows the one or the other depending on whether stamina is left. group_hf starts hidden so that
 * both are not seen before the first refresh. The countdown below has a group of its own, since it
 * can go with either.
 */
const strength = frame(
  { width: 230, height: 92 },
  { label_power: text('', { at: 'center', y: -10, width: 230, size: 30, bold: true, align: 'center', sample: '体力：1/1' }) },
  group(
    'group_hf',
    row(
      { at: 'top', y: -6, width: 230, height: 72, gap: 6, justify: 'center' },
      { loader_hf: loader({ size: 56, sample: 'icon_merit' }) },
      { label_fh: text('', { size: 30, bold: true, width: 60, align: 'center', sample: '3' }) },
      { btn_add: round('plus', { size: 44, over: true }) },
    ),
    { hidden: true },
  ),
  group(
    'group_fullPower',
    frame(
      { at: 'bottom', width: 230, height: 32 },
      { label_timeref: note('', { at: 'fill', align: 'center', sample: '00:42后恢复1体力' }) },
    ),
  ),
);

/**
 * The attack row and the text for a destroyed city share one frame of 642 by 100, so that swapping
 * them does not move the panel. The row fits into it: 230 for the stamina, a gap of 24 and 360 for
 * the button make 614. The text starts hidden and shows only once the city has fallen.
 */
const fight = page(
  'scene_lockPass',
  target,
  defender,
  attacker,
  column(
    { width: 702, back: 'paper', pad: [26, 30, 30, 30], gap: 14, align: 'center' },
    note('成功击败城池防守玩家有几率获得:', { size: 26, align: 'center' }),
    { list_rewardItem: awards({ size: 80, count: 5, align: 'center' }) },
    frame(
      { width: 642, height: 100 },
      group(
        'group_atkBtn',
        row({ at: 'fill', gap: 24, justify: 'center' }, strength, { btn_attack: button('gold', '攻城', { width: 360, height: 92 }) }),
      ),
      { label_cityLose: headline('该城池已被摧毁', { size: 52, color: 'worse', at: 'center', width: 600, hidden: true }) },
    ),
  ),
  foot({ btn_close: back(), Group_Chat: use(chatStrip, { grow: 1 }) }),
);

/**
 * The view's class takes its type from this layout, so renaming a part here shows up as a type
 * error wherever the class uses it.
 */
export default layout('LyGrabCity', 'LyGrabCityBattle', fight);
