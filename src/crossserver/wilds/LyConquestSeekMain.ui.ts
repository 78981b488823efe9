/*
 * Lays out the battle screen on a canvas of 750 by 1334. The pieces are built one by one as
 * constants and put together in battlefield, with the field at the bottom of the list and the
 * revive panel at its end. Pieces wrapped in an object under a name are the ones the code can
 * reach as parts. Shared constants such as head and corner tie together pieces that must line up,
 * so a change to one of them moves several pieces.
 */
import { air } from '../../kit/common/air.ui';
import { itemCell } from '../../kit/common/cells.ui';
import { chatStrip } from '../../kit/common/chat.ui';
import {
  back,
  button,
  type Content,
  column,
  frame,
  group,
  headline,
  layout,
  loader,
  name,
  picture,
  pressable,
  row,
  shade,
  text,
  timer,
  touch,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { ground, marker } from './cells.ui';

/**
 * Labels that never change take their words from here at once. Those with an empty text are filled
 * by the code while the battle runs.
 */
const texts = StrVal.LYCONQUESTSEEK;

/**
 * The pale caption at the start of each standing row; its partner below is the number behind it.
 */
const said = { size: 24, color: 'pale' } as const;
/**
 * The number takes all the room its caption leaves and is set to the right, so the figures of one
 * column end on one edge however long the captions are.
 */
const figure = { size: 26, bold: true, color: 'glow', align: 'right', grow: 1 } as const;
/**
 * Three such rows with two gaps of 12 make 3 * 32 + 2 * 12 = 120, which must stay within the
 * head's height of 176.
 */
const line = { height: 32 } as const;

/** Everything that tells how the battle goes stands in one frame at the head: the own standing, the map, the news below both. */
const head = { y: 12, height: 176 } as const;

/** How the player and the clan stand. */
const standing = row(
  { at: 'top left', x: 12, ...head, width: 482, back: 'tip', pad: [26, 22], gap: 26, align: 'top', through: true },
  column(
    { width: 222, gap: 12 },
    row(line, { label_str1: text(texts.STR21, said), label_selfRank: text('', { ...figure, sample: '12' }) }),
    row(line, { label_str2: text(texts.STR22, said), label_totalKill: text('', { ...figure, sample: '86' }) }),
    row(line, { label_str3: text(texts.STR23, said), label_streakKill: text('', { ...figure, sample: '7' }) }),
  ),
  column(
    { grow: 1, gap: 12 },
    row(line, { label_str4: text(texts.STR24, said), label_clanRank: text('', { ...figure, sample: '3' }) }),
    row(line, { label_str5: text(texts.STR25, said), label_clanScore: text('', { ...figure, sample: '1280' }) }),
  ),
);

/** The minimap shows what lies around the player, so much smaller. */
const share = 0.08;
/**
 * Used twice, for the minimap's frame and for the touch area btn_map, so that a tap anywhere on
 * the minimap is caught even if the frame is moved or resized.
 */
const corner = { at: 'top right', x: -12, ...head, width: 240 } as const;
/**
 * The opening in the minimap's frame, measured in screen units. It starts at y 44, below the line
 * with the remaining time, which ends at 9 + 30 = 39.
 */
const window = { x: 12, y: 44, width: 216, height: 120 } as const;
/**
 * The scrolling pane is scaled by share, so its size is divided by share to fill the opening
 * again: 216 / 0.08 = 2700 wide and 120 / 0.08 = 1500 high, which is the stretch of field seen at
 * once. The pivot at the upper left keeps its corner in place under the scaling. The name group_bg
 * stands twice, for the pane and for a layer inside it, so the way to the inner one goes through
 * both. The player's own point lies outside the pane and stays put while the pane scrolls.
 */
const miniMap = (near: readonly Content[]) =>
  frame(
    corner,
    picture('tip', { at: 'fill' }),
    {
      label_str29: text('剩余活动时间:', { size: 22, color: 'pale', x: 14, y: 9, width: 144, height: 30 }),
      label_endTime: text('', {
        size: 24,
        bold: true,
        color: 'glow',
        align: 'right',
        x: 160,
        y: 9,
        width: 66,
        height: 30,
        sample: '12:46',
      }),
    },
    {
      group_bg: frame(
        {
          x: window.x,
          y: window.y,
          width: window.width / share,
          height: window.height / share,
          scale: share,
          pivot: [0, 0],
          scroll: 'both',
          through: true,
        },
        { group_scene: frame({ x: 0, y: 0, width: 4000, height: 4000, hidden: true }) },
        { group_bg: frame({ x: 0, y: 0, width: 4000, height: 4000 }) },
        ...near,
      ),
      group_selfPoint: use(marker, {
        x: window.x + window.width / 2 - 110,
        y: window.y + window.height / 2 - 74,
        scale: 5 * share,
        through: true,
        sample: { icon: 'ui://LyConquestSeek/frame_ziji' },
      }),
    },
  );

/**
 * One picture serves all four directions by its turn: 0 points right, 90 down, 180 left and 270
 * up. The places given below lie 36 from a common middle at y -2, so 34 and -38 are the same
 * distance.
 */
const arrow = (turn: number, x: number, y: number) => picture('becomes', { at: 'center', x, y, turn, scale: 1.7, color: '#8a5a1c' });
/** The stick. Its ground and its ring light up under the finger, which may take the knob anywhere on the ground. */
const stick = frame(
  { at: 'bottom left', x: 30, y: -120, width: 244, height: 244 },
  picture('hub', { at: 'fill', alpha: 0.3 }),
  { img_di: picture('hub', { at: 'fill', alpha: 0.5, hidden: true }) },
  {
    btn_joystick: pressable(
      frame(
        { width: 244, height: 244, opaque: true },
        { btn_yuan: picture('glow', { at: 'center', size: 230, hidden: true }) },
        picture('hub_main', { at: 'center', size: 136 }),
        arrow(0, 36, -2),
        arrow(90, 0, 34),
        arrow(180, -36, -2),
        arrow(270, 0, -38),
      ),
      { at: 'center', press: 1, sound: '' },
    ),
  },
);

/** What was won waits here. */
const basket = frame(
  { at: 'bottom right', x: -20, y: -204, width: 124, height: 124 },
  {
    group_unclaimedReward: pressable(
      frame({ width: 124, height: 124 }, picture('hub', { at: 'fill' }), {
        icon: loader({ at: 'center', y: -4, size: 88, sample: 'ui://LyConquestSeek/frame_beilou2' }),
      }),
      { at: 'fill' },
    ),
  },
  row(
    { at: 'bottom', y: 4, height: 34, width: 72, pad: [0, 10], back: 'count', through: true },
    { label_unclaimedReward: text('', { size: 24, bold: true, color: 'cream', align: 'center', grow: 1, sample: '12' }) },
  ),
);

/**
 * The strip reaches from 112 to 112 + 80 = 192 above the bottom edge, and the basket starts at
 * 204, which leaves 12 between them. Inside, the item ends at 10 + 64 = 74 and the description
 * starts at 88. The progress is set to the right and ends at 322 + 86 = 408, or 16 before the
 * edge.
 */
const task = frame(
  { at: 'bottom right', x: -20, y: -112, width: 424, height: 80, opaque: true },
  picture('row', { at: 'fill' }),
  { group_item: use(itemCell, { x: 10, y: 8, size: 64, sample: { loader_icon: 'goods_tea_4', label_count: '' } }) },
  { label_dec: name('', { size: 26, x: 88, y: 22, width: 236, height: 36, sample: '击杀10个任意怪物' }) },
  {
    label_task: text('', {
      size: 26,
      bold: true,
      color: 'better',
      align: 'right',
      x: 322,
      y: 22,
      width: 86,
      height: 36,
      sample: '(10/10)',
    }),
  },
);

/** Whoever fell waits for a moment, then rises. */
const revive = frame(
  { at: 'center', y: -10, width: 470, height: 268, hidden: true, opaque: true },
  picture('message', { at: 'fill' }),
  headline('重伤倒地', { size: 44, at: 'top', y: 16, width: 400 }),
  group(
    'group_revive',
    frame({ at: 'fill' }, { label_reviveTime: timer('', { at: 'center', y: 46, width: 300, height: 52, size: 30, sample: '恢复中3秒' }) }),
  ),
  { btn_conquestRevive: button('gold', '起身再战', { at: 'center', y: 46, width: 320, height: 84, over: true, hidden: true }) },
);

/**
 * Shared by both lines of news. They end at 16 + 590 = 606, and the button starts at 726 - 8 - 108
 * = 610, so a wider line would run under it.
 */
const told = { size: 22, grow: 1 } as const;
/** The boss, and who has just made himself a name: each line shows as soon as there is something to read. */
const news = frame(
  { at: 'top', y: head.y + head.height + 6, width: 726, height: 80, through: true },
  { img_news: picture('tip', { at: 'fill', hidden: true }) },
  column(
    { x: 16, y: 8, width: 590, height: 64, gap: 0, justify: 'center' },
    group(
      'group_log',
      row(
        { width: 590, height: 32 },
        { label_log: text('', { ...told, color: 'pale', sample: '【传闻】幕后真凶正在战场肆虐，击败可获得50积分' }) },
      ),
    ),
    group(
      'group_notice',
      row(
        { width: 590, height: 32 },
        { label_notice: text('', { ...told, color: 'glow', sample: '【公告】云中君大侠一鸣惊人，达成60累计退敌' }) },
      ),
    ),
  ),
  { btn_goBoss: button('vermilion', '前往', { at: 'right', x: -8, width: 108, height: 72, size: 28 }) },
);

/** The battlefield. The code makes the map as large as the field and moves it under the player. */
export const battlefield = (figures: readonly Content[] = [], near: readonly Content[] = []) =>
  frame(
    { width: 750, height: 1334, opaque: true },
    {
      group_map: frame({ at: 'fill' }, { group_bg: use(ground, { x: 0, y: 0 }) }, { group_scene: frame({ at: 'fill' }, ...figures) }),
      group_playerMap: frame({ at: 'center', width: 2, height: 2 }),
    },
    air('petals'),
    shade(210),
    standing,
    { group_miniMap: miniMap(near) },
    { btn_map: touch({ ...corner }) },
    news,
    { group_arrow: stick },
    { group_task: task },
    basket,
    { btn_close: back({ at: 'bottom left', x: 20, y: -14 }) },
    { group_chat: use(chatStrip, { at: 'bottom', x: 50, y: -20, width: 610 }) },
    { group_conquestRevive: revive },
  );

/**
 * Built without arguments, so the scene and the minimap start with no figures and no markers;
 * those are added while the battle runs.
 */
export default layout('LyConquestSeek', 'LyConquestSeekMain', battlefield());
