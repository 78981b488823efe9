/*
 * Describes the exploration screen as parts built one by one and put together in the layout at the
 * end. Two controllers decide what is seen: `event` follows what the player has come upon, `layer`
 * adds the run panel in the core. Parts name their pages through the shared constants or in their
 * own `on`. The goals on the run bar are shifted so that their node sits on the given place: for
 * 220 the frame starts at 11 and ends at 241, and the node, 42 wide at its right edge, spans 199
 * to 241 with its middle at 220.
 */
import { playerHead } from '../../kit/common/cells.ui';
import { chatStrip } from '../../kit/common/chat.ui';
import {
  back,
  bar,
  caption,
  column,
  controller,
  entry,
  frame,
  haloed,
  headline,
  help,
  layout,
  loader,
  measured,
  picture,
  pressable,
  prose,
  round,
  row,
  scene,
  shade,
  shape,
  skeleton,
  text,
  toggle,
  touch,
  transition,
  use,
} from '../../kit/pieces';
import { act, task } from './cells.ui';

/** Pages of `event`: nothing there, a monster, something else, another player, the camp. */
const search = { event: 0 } as const;
/**
 * Used on the single parts of `enemy` and not on its frame, because loader_attack in the same
 * frame has no page condition and would otherwise vanish with the foe on the other pages. Figure,
 * name, help button, health and mark therefore each carry it; a new part that belongs to a foe
 * needs it too. img_alardyMark also starts hidden, so being on the right page is not enough to
 * show it.
 */
const foe = { event: [1, 3] } as const;
/**
 * Set once on the whole `find` frame, as everything in it belongs to a found thing. The buttons in
 * `deeds` divide the pages differently: attacking and passing by cover 1, 2 and 3, choosing covers
 * 4, and marking only 1. On page 2, for instance, the find appears with the attack and pass-by
 * buttons, while on page 4 it appears with the choose button alone. Whoever adds a page has to go
 * through both divisions and raise the count of the `event` controller.
 */
const thing = { event: [2, 4] } as const;
/** The heart of the isle, where others attack. */
const core = { layer: 1 } as const;

/** Who explores, how much they can still bear, and how far the next camp is still away. */
const explorer = frame(
  { at: 'top left', x: 8, y: 8, width: 420, height: 118 },
  picture('tip', { at: 'fill', margin: [4, 0, 4, 56] }),
  {
    Group_Hard: frame(
      { at: 'left', width: 116, height: 116 },
      { group_head: use(playerHead, { size: 116, sample: { loader_icon: 'round_js_hero_3_1' } }) },
    ),
  },
  { label_combatPower: text('', { x: 124, y: 16, width: 190, height: 40, size: 32, bold: true, color: 'glow', sample: '25.62万' }) },
  { bar_energy: bar('vermilion', { x: 122, y: 66, width: 190, height: 30, ground: 'scenery', shows: 'both', max: 100, value: 86 }) },
  text('探索', { x: 322, y: 20, width: 84, size: 24, align: 'center', color: 'pale' }),
  { label_scTimes: text('', { x: 322, y: 62, width: 84, size: 28, bold: true, align: 'center', color: 'glow', sample: '3/10' }) },
);

/** The power to keep off the mist, which every search uses up. */
const breath = frame(
  { at: 'top right', x: -86, y: 14, width: 232, height: 108 },
  {
    group_add: frame(
      { at: 'top', width: 232, height: 72 },
      picture('strip', { at: 'fill', margin: [11, 10, 11, 0] }),
      { loader_item: loader({ at: 'left', size: 60, sample: 'goods_incense_4' }) },
      {
        label_number: text('', {
          x: 62,
          y: 16,
          width: 100,
          height: 40,
          ...haloed,
          size: 28,
          bold: true,
          align: 'center',
          markup: true,
          sample: '28/30',
        }),
      },
      { btn_add: round('plus', { at: 'right', size: 52 }) },
    ),
  },
  { label_hftime: caption('', { size: 22, at: 'bottom', y: -4, width: 220, align: 'center', sample: '恢复: 04:12' }) },
);

/** What has been won so far, and where. */
const zone = column(
  { at: 'top', y: 124, width: 500, height: 102, gap: 4, align: 'center' },
  { label_name: headline('', { size: 50, width: 440, spacing: 8, stroke: 4, strokeColor: 'night', sample: '受难村庄' }) },
  row(
    { height: 34, gap: 18, justify: 'center' },
    { label_myScore: caption('', { size: 24, align: 'right', width: 216, sample: '获得积分：1,260' }) },
    { label_myRank: caption('', { size: 24, width: 216, sample: '个人排行：36' }) },
  ),
);

/** A place on the bar, with what it brings on one line below. */
const goal = (place: number, number: string, words: string) =>
  frame(
    { x: place - 209, y: 0, width: 230, height: 78 },
    { c1: controller(2) },
    picture('node_off', { at: 'top right', size: 42, on: { c1: 0 } }),
    picture('node_on', { at: 'top right', size: 42, on: { c1: 1 } }),
    { label_number: caption('', { size: 22, align: 'center', at: 'top right', y: 7, width: 42, sample: number }) },
    { label_title: text('', { size: 22, align: 'right', at: 'bottom right', width: 202, color: 'glow', sample: words }) },
  );

/** What is at stake in the core, and how far one has come there. */
const run = frame(
  { at: 'top', y: 236, width: 500, height: 186, on: core },
  picture('tip', { at: 'fill' }),
  row(
    { at: 'top', y: 12, width: 460, height: 36, gap: 10 },
    text('安全时间', { size: 24, color: 'pale', width: 98 }),
    { label_antime: text('', { size: 26, bold: true, color: '#79d27d', grow: 1, sample: '12:40' }) },
    { label_lsScore: text('', { size: 24, bold: true, color: 'glow', align: 'right', width: 230, sample: '临时积分：3,200' }) },
  ),
  row(
    { at: 'top', y: 36, width: 460, height: 72, gap: 8 },
    picture('weapons_daggers_6', { size: 46 }),
    { label_ts: text('', { size: 28, bold: true, color: 'pale', fit: 'grow', sample: '7' }) },
    { btn_point2: round('help', { size: 36 }) },
    row({ grow: 1, gap: 8, justify: 'end' }, text('战败损失', { size: 24, color: 'pale', width: 98 }), {
      label_down: text('', { size: 28, bold: true, color: '#ff8a70', fit: 'grow', sample: '3' }),
    }),
  ),
  { label_ownClanScore: text('', { size: 22, color: 'pale', at: 'top', y: 12, width: 464, hidden: true }) },
  {
    pro: measured(
      frame(
        { width: 462, height: 78 },
        picture('bar_back', { x: 0, y: 9, width: 444, height: 24 }),
        { bar: picture('bar_gold', { x: 4, y: 13, width: 436, height: 16 }) },
        { label_times: text('', { size: 24, bold: true, color: 'pale', x: 2, y: 45, width: 36, sample: '26' }) },
        { 1: goal(220, '20', '明天从雾隐外围出发'), 2: goal(440, '40', '明天从雾隐核心出发') },
      ),
      { at: 'bottom', y: -10, max: 40, value: 26 },
    ),
  },
);

/** Somebody who stands in the way. */
const enemy = frame(
  { at: 'center', y: -12, width: 480, height: 430 },
  { loader_monster: skeleton({ at: 'bottom', width: 340, height: 340, sample: 'thumb_ren_ghost_1', on: foe }) },
  { loader_attack: skeleton({ at: 'center', width: 2, height: 2, through: true }) },
  {
    label_monStername: headline('', {
      size: 42,
      at: 'top',
      y: 2,
      width: 240,
      spacing: 4,
      stroke: 4,
      strokeColor: 'night',
      on: foe,
      sample: '渔夫',
    }),
    btn_monsterPoint: round('help', { at: 'top', x: 180, y: -8, size: 44, on: foe }),
  },
  {
    bar_hp: measured(
      frame({ width: 408, height: 36 }, picture('bar_back', { at: 'fill' }), {
        bar: picture('bar_vermilion', { at: 'fill', margin: 5 }),
      }),
      { at: 'top', y: 58, value: 60, on: foe },
    ),
    label_hp: caption('', { size: 22, align: 'center', at: 'top', y: 62, width: 400, on: foe, sample: '血量：28.4万/47.2万' }),
  },
  {
    img_alardyMark: row(
      { at: 'top', x: -156, y: 12, width: 100, height: 36, back: 'tag_vermilion', pad: [0, 12], hidden: true, on: foe },
      text('已标记', { size: 22, bold: true, color: 'cream', align: 'center', grow: 1 }),
    ),
  },
);

/** Something that was found. */
const find = frame(
  { at: 'center', y: -12, width: 730, height: 430, on: thing },
  { loader_other: loader({ at: 'top', y: 16, size: 236, sample: 'chests_chest_3' }) },
  column(
    { at: 'bottom', width: 730, back: 'toast', pad: [12, 18, 14, 18], gap: 4, align: 'center' },
    { label_otherName: headline('', { size: 44, width: 440, sample: '前人遗物' }) },
    {
      label_otherDes: prose('', {
        color: 'pale',
        align: 'center',
        height: 76,
        fit: 'box',
        leading: 8,
        width: 690,
        sample: '一团赤红的雾在原地打转，像是谁临走前没吵完的架。点上镇魄灯，请它进匣子里消消气。',
      }),
    },
  ),
);

/** A merchant stays for a while. */
const visit = pressable(
  frame({ width: 138, height: 130 }, picture('hub', { at: 'top' }), picture('icon_market', { at: 'top', y: 11, size: 62 }), {
    title: caption('', {
      size: 22,
      align: 'center',
      fit: 'box',
      leading: 0,
      at: 'bottom',
      width: 116,
      height: 50,
      sample: '01:39:12后过期',
    }),
  }),
  { at: 'top right', x: 0, y: 556 },
);

/** What can be done now stands where the thumb is. */
const deeds = frame(
  { at: 'bottom', y: -230, width: 750, height: 236 },
  { btn_raoguo: entry('system_battle_speed', '绕过', { at: 'bottom left', x: 138, y: -44, on: { event: [1, 2, 3] } }) },
  { btn_mark: entry('pin_boss', '标记', { at: 'bottom right', x: -138, y: -44, on: { event: 1 } }) },
  {
    btn_search: act('探索', 'treasures_compass_1', { at: 'bottom', on: search }),
    btn_attack: pressable(
      frame({ width: 200, height: 200, opaque: true }, picture('hub_main', { size: 190 }), {
        icon: loader({ size: 116, sample: 'system_duel' }),
      }),
      { at: 'top', on: { event: [1, 2, 3] } },
    ),
    btn_choose: act('抉择', 'system_martial_road', { at: 'bottom', on: { event: 4 } }),
  },
  { label_attackTime: caption('', { size: 24, at: 'bottom', width: 200, align: 'center', on: { event: [1, 3] } }) },
  { label_xh: caption('', { size: 24, at: 'top', width: 400, align: 'center', on: search, sample: '本次消耗体力：1' }) },
);

/**
 * The keys are the names under which LyBrumeIsleLand reaches the parts, and the transitions find
 * their targets by the same names in `of`, so a renamed part must be changed there as well.
 * btn_needSkip has the same corner as the row with the skip toggle and comes after it, to catch
 * the touch in its place. img_red starts with alpha 0 and is seen only through the `red`
 * transition. loader3d_join stands beside `main`, not in it, because `main` is hidden while the
 * clouds cross.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeIsleLand',
  frame(
    { width: 750, height: 1334, opaque: true },
    {
      main: frame(
        { at: 'fill' },
        { event: controller(5), layer: controller(2) },
        {
          /** The lantern's light sweeps over the ground. */
          t0: transition({ of: 'loader_land', time: [0, 0.6], scale: [1, 1.08], ease: 'SineOut', repeat: 1, yoyo: true }),
          red: transition({ of: 'img_red', time: [0, 0.25], alpha: [0, 0.55], repeat: 3, yoyo: true }),
          t2: transition({ of: 'label_antime', time: [0, 0.5], alpha: [1, 0.2], repeat: 1, yoyo: true }),
        },
        { loader_land: scene('', { sample: 'scene_crowRidge' }) },
        shade(440),
        find,
        { loader3d_denglong: skeleton({ at: 'center', y: -40, width: 200, height: 300, through: true, on: search, sample: 'lantern' }) },
        enemy,
        explorer,
        breath,
        { btn_point: help({ at: 'top right', x: -10, y: 14 }) },
        zone,
        run,
        column(
          { at: 'top left', x: 8, y: 196, gap: 12 },
          {
            btn_rank: entry('icon_rank', '排行'),
            btn_reward: entry('chest_open', '奖励'),
            btn_note: entry('system_insight', '图鉴'),
            btn_sx: entry('system_stronger', '属性'),
          },
        ),
        column(
          { at: 'top right', x: -8, y: 196, gap: 12 },
          {
            btn_gift: entry('icon_first_gift', '礼包'),
            btn_chests: entry('system_treasure', '镇魂'),
            btn_rz: entry('system_buddies', '协助'),
          },
        ),
        { btn_shop: visit },
        deeds,
        { group_task: task({ at: 'bottom', y: -126 }) },
        { btn_close: back({ at: 'bottom left', x: 24, y: -16 }) },
        row({ at: 'bottom left', x: 124, y: -22, height: 72, gap: 4 }, { btn_skipAnim: toggle() }, caption('跳过', { size: 24 })),
        { btn_needSkip: touch({ at: 'bottom left', x: 124, y: -22, width: 160, height: 72 }) },
        { Group_Chat: use(chatStrip, { width: 440, at: 'bottom right', x: -20, y: -22 }) },
        { img_red: shape({ at: 'fill', margin: [-90, 0], color: 'worse', alpha: 0, through: true }) },
      ),
    },
    { loader3d_join: skeleton({ at: 'fill', margin: [-90, 0], through: true }) },
  ),
);
