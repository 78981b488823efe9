import { figure, titleBadge } from '../../kit/common/cells.ui';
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
  name,
  note,
  picture,
  row,
  scene,
  shade,
  text,
  toggle,
  touch,
  use,
} from '../../kit/pieces';
import { crest, flag } from '../cells.ui';

/** Somebody of the other clan, and what beating them is worth. */
const opponent = (look: string, who: string, strength: string, score: string, scale: string) =>
  frame(
    { width: 226, height: 560 },
    picture('stage', { at: 'top', y: 240, width: 222 }),
    { group_spine_ram: use(figure, { size: 224, at: 'top', through: true, sample: { loader_spine_role: look } }) },
    { loader_spine_pet: petFigure(84, { at: 'top', x: 74, y: 140, sample: '' }, 'left') },
    { loader_phase: use(titleBadge, { size: 92, at: 'top', x: -76, y: 246, through: true }) },
    { btn_info: touch({ at: 'top', width: 226, height: 296, over: true }) },
    column(
      { at: 'bottom', width: 226, height: 256, back: 'row', pad: [20, 14, 12, 14], gap: 8, align: 'center' },
      { label_name: name('', { size: 30, align: 'center', sample: who }) },
      { label_combatPower: text('', { size: 26, bold: true, color: 'gold', align: 'center', sample: strength }) },
      row(
        { height: 40, gap: 8, justify: 'center' },
        { label_str47: note('积分', { fit: 'grow' }) },
        { label_winScore: name('', { size: 34, color: 'better', fit: 'grow', sample: score }) },
      ),
      { label_scoreScale: note('', { size: 22, align: 'center', sample: scale }) },
      { btn_battle: button('jade', '挑战', { width: 190 }) },
    ),
  );

/** The player, and what is left of strength and breath. */
const myself = row(
  { at: 'bottom', y: -132, width: 702, height: 292, back: 'paper', pad: [24, 30, 26, 236], gap: 0 },
  {
    group_spine_ram: use(figure, {
      size: 240,
      at: 'bottom left',
      x: -16,
      y: -32,
      through: true,
      sample: { loader_spine_role: 'thumb_js_hero_3_1' },
    }),
  },
  { loader_spine_pet: petFigure(84, { at: 'bottom left', x: 120, y: -30 }, 'left') },
  column(
    { grow: 1, gap: 10 },
    row(
      { height: 72, gap: 12 },
      picture('system_duel', { size: 44 }),
      { label_combatPower: text('', { size: 38, brush: true, color: 'gold', grow: 1, sample: '25.62万' }) },
      { btn_attr: button('paper', '属性', { width: 124 }) },
    ),
    row({ gap: 12 }, note('生命', { width: 52 }), {
      bar_hp: bar('vermilion', { grow: 1, height: 30, shows: 'both', max: 48200, value: 36150 }),
    }),
    row({ gap: 12 }, note('精力', { width: 52 }), {
      bar_energy: bar('azure', { grow: 1, height: 30, shows: 'both', max: 500, value: 455 }),
    }),
    { label_str80: note('每减少5点精力所有属性衰减1%', { size: 22 }) },
    { label_winScoreChange: name('', { size: 28, color: 'better', sample: '获得积分:120' }) },
  ),
);

export default layout(
  'LyClanSolo',
  'LyClanSoloMain',
  frame(
    { width: 750, height: 1334, opaque: true },
    scene('scene_swordPlain'),
    shade(520),
    frame(
      { at: 'top', y: 20, width: 702, height: 146 },
      picture('toast', { at: 'fill', margin: [10, 0] }),
      crest({ img_flag: flag({ size: 104, sample: 'icon_bangpaiqizhihuo' }) }, 136, { at: 'left', x: 0 }),
      column(
        { at: 'left', x: 154, width: 330, gap: 10 },
        {
          label_clanName: headline('', {
            size: 50,
            align: 'left',
            spacing: 6,
            color: 'pale',
            stroke: 2,
            strokeColor: 'night',
            sample: '漠北商会',
          }),
        },
        { label_clanServer: caption('', { color: 'glow', sample: '大漠孤烟' }) },
      ),
      column(
        { at: 'right', x: -6, width: 150, gap: 4, align: 'center' },
        { label_str50: caption('剩余', { size: 24, align: 'center' }) },
        { label_number: caption('', { size: 42, color: 'glow', align: 'center', sample: '8/12' }) },
      ),
    ),
    row(
      { at: 'center', y: -196, gap: 12 },
      {
        group_top2: opponent('thumb_ren_guard_1', '铁手阿三', '24.1万', '+46', '(积分加成:10%)'),
        group_top1: opponent('thumb_ren_general_1', '燕北归', '27.9万', '+58', '(积分加成:20%)'),
        group_top3: opponent('thumb_ren_archer_1', '阿古拉', '21.7万', '+39', '(积分加成:0%)'),
      },
    ),
    group(
      'group_onceWinCount',
      frame({ at: 'center', y: 148, width: 300, height: 84, through: true }, picture('ribbon_vermilion', { at: 'fill' }), {
        label_onceWinCount: text('', {
          size: 44,
          brush: true,
          color: 'glow',
          spacing: 4,
          align: 'center',
          at: 'fill',
          margin: [0, 60, 14, 60],
          sample: '4连胜',
        }),
      }),
    ),
    myself,
    foot({ btn_close: back() }, row({ grow: 1, gap: 10 }, { btn_skip: toggle() }, { label_skip: caption('跳过战斗') }), {
      btn_battleAll: button('gold', '一键挑战', { width: 300, height: 84 }),
    }),
  ),
);
