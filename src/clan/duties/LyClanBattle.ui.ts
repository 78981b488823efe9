/*
 * Lays out the screen of the clan's boss: the scene with the figure and its health bar on top, two
 * panels with the spoils and the formation side by side below it, and the button to act at the
 * bottom. The script reads its parts by these names, typed from the default export, so a rename
 * has to be made in both. Frames, rows and columns without a name add no level: bar_blood lies
 * inside the scene, yet is read directly from group_clanBattle.parts. What is given as a sample or
 * as the bar's value is replaced by the script.
 */
import { beastFigure } from '../../kit/common/figures.ui';
import { sampleItem } from '../../kit/common/samples.ui';
import {
  button,
  caption,
  close,
  column,
  cover,
  entry,
  frame,
  headline,
  help,
  layout,
  measured,
  name,
  note,
  over,
  picture,
  row,
  text,
  title,
} from '../../kit/pieces';
import { rewards, view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { quiet } from '../cells.ui';

const texts = StrVal.LYCLAN;

/** The health of the boss, which the whole clan wears down. */
const blood = measured(
  frame({ width: 598, height: 50 }, picture('bar_case', { at: 'fill' }), {
    bar: picture('bar_vermilion', { at: 'fill', margin: [12, 34, 12, 34] }),
    title: caption('', { size: 24, align: 'center', at: 'fill' }),
  }),
  { shows: 'both', max: 1876504, value: 1216000, at: 'bottom', y: -54 },
);

/** The gate of the forbidden ground, and who has broken out of it. */
const ground = frame(
  { width: 650, height: 640 },
  { group_view: view('scene_lockPass', [375, 770], { width: 650, height: 640, zoom: 0.87, through: true }) },
  picture('shade', { at: 'bottom', width: 650, height: 240 }),
  { loader_spine: beastFigure(420, { at: 'bottom', y: -126, sample: 'thumb_yg_toad_1' }, 'left') },
  {
    label_monsterName: headline('', {
      at: 'top left',
      x: 22,
      y: 14,
      width: 300,
      size: 56,
      align: 'left',
      color: 'pale',
      stroke: 3,
      strokeColor: 'night',
      sample: '石纹蟾',
    }),
    label_str74: caption(texts.STR74, { at: 'top left', x: 24, y: 84, size: 24, color: 'glow', width: 240 }),
  },
  { btn_duelDesc: help({ at: 'top right', x: -20, y: 8 }) },
  column(
    { at: 'top right', x: -2, y: 92, gap: 8 },
    {
      btn_rank: entry('icon_rank', texts.STR77),
      btn_task: entry('system_martial_road', texts.STR76),
      btn_reward: entry('chest_open', texts.STR75),
    },
  ),
  { bar_blood: blood },
  {
    label_str20: caption('', {
      at: 'bottom',
      y: -14,
      size: 24,
      width: 630,
      align: 'center',
      sample: '每造成血量最大值5%的伤害，为帮派赢得挑战宝箱x1',
    }),
  },
);

/**
 * Shared by both panels, so that they stay equally high beside each other.
 */
const panel = { height: 224, back: 'well', pad: [20, 18, 14, 18], gap: 14 } as const;

/**
 * Grows into what the formation leaves: of 650 across, less 300 and a gap of 14, that is 336. The
 * sample of 13/20 agrees with the bar's sample health at 5 percent a chest, and the button opens
 * LyClanPopup with tispType 3.
 */
const spoils = column(
  { ...panel, grow: 1 },
  { label_str78: name(texts.STR78, { size: 28 }), btn_calnPopup3: quiet('paper', '预览', { width: 104, at: 'top right', x: -10, y: 2 }) },
  {
    list_duelBonuses: rewards({
      sample: [sampleItem(4, 'chests_box_4', '5'), sampleItem(3, 'icon_coins', '2万'), sampleItem(5, 'goods_pill_4', '3')],
    }),
  },
  row({ gap: 10 }, picture('chest_closed', { height: 46 }), note('剩余宝箱', { grow: 1 }), {
    label_damageReward: name('', { size: 28, color: 'gold', align: 'right', width: 96, sample: '13/20' }),
  }),
);

/**
 * Keeps a fixed width, so the spoils take up any change to it. The script writes how many have
 * taken a place, out of the most there can be, and the bonus that they add up to; the button opens
 * LyClanPopup with tispType 1.
 */
const formation = column(
  { ...panel, width: 300 },
  { label_str79: name(texts.STR79, { size: 28 }), btn_calnPopup1: quiet('paper', '成员', { width: 104, at: 'top right', x: -10, y: 2 }) },
  row(
    { gap: 14, height: 84 },
    picture('icon_xiuxingzhu6', { size: 84 }),
    column({ grow: 1, gap: 6 }, { label_duelBuffCount: name('', { size: 32, sample: '12/20' }) }, note('人已布阵')),
  ),
  { label_duelBuffAttr: text('', { size: 26, bold: true, color: 'better', sample: '基础属性+12%' }) },
);

/**
 * btn_clanDuelBuff and btn_clanDuel have the same size and place, so just one may be visible at a
 * time. The first starts hidden, and #showFormation chooses between them on each redraw.
 */
export default layout(
  'LyClan',
  'LyClanBattle',
  over(
    { btn_close: cover() },
    {
      group_clanBattle: frame(
        { at: 'center', width: 706, height: 1100, pivot: [0.5, 0.5], anchor: true, back: 'paper', opaque: true },
        column(
          { at: 'center', width: 706, height: 1100, pad: [38, 28, 30, 28], gap: 16, align: 'center' },
          { label_str73: title(texts.STR73) },
          ground,
          row({ gap: 14 }, spoils, formation),
          frame(
            { width: 650, height: 128 },
            {
              label_dailyDuelCount: text('', { size: 26, color: 'note', align: 'center', at: 'top', width: 400, sample: '挑战次数：3' }),
            },
            { btn_clanDuelBuff: button('jade', texts.STR61, { at: 'bottom', width: 420, height: 84, hidden: true, over: true }) },
            { btn_clanDuel: button('gold', '挑战', { at: 'bottom', width: 420, height: 84 }) },
          ),
          { btn_close1: close() },
        ),
      ),
    },
  ),
);
