/*
 * Lays out the fighting view from top to bottom: a banner with the other clan, three opponent
 * cards, the ribbon for a streak, the panel of the player, and a foot with the buttons. The cards
 * are named groups, so each keeps its parts to itself and LyClanSoloMain can fill all three with
 * one method. The panel of the player is placed without a name, so its bars and labels belong to
 * the view directly. That is why both can use names such as group_spine_ram and label_combatPower
 * without getting in each other's way.
 */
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
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { crest, flag } from '../cells.ui';

/**
 * Captions that never change are taken from here or written out in place. Labels that start empty
 * are filled by LyClanSoloMain, which finds them by their part names.
 */
const texts = StrVal.LYCLANSOLO;

/** Somebody of the other clan, and what beating them is worth. Whoever stands in the middle is the strongest. */
const opponent = (look: string, who: string, strength: string, score: string, scale: string, size = 200) =>
  frame(
    { width: 230, height: 636 },
    picture('stage', { at: 'top', y: 324, width: 226 }),
    { group_spine_ram: use(figure, { size, at: 'top', y: 360 - size * 1.25, through: true, sample: { loader_spine_role: look } }) },
    { loader_spine_pet: petFigure(66, { at: 'top', x: 70, y: 252, sample: '' }, 'left') },
    { btn_info: touch({ at: 'top', width: 230, height: 372, over: true }) },
    column(
      { at: 'bottom', width: 230, height: 256, back: 'row', pad: [24, 14, 14, 14], gap: 6, align: 'center' },
      { label_name: name('', { size: 28, align: 'center', sample: who }) },
      row({ height: 38, gap: 6, justify: 'center' }, picture('system_duel', { size: 34 }), {
        label_combatPower: text('', { size: 26, bold: true, color: 'gold', fit: 'grow', sample: strength }),
      }),
      row(
        { height: 40, gap: 8, justify: 'center' },
        { label_str47: note(texts.STR47, { fit: 'grow' }) },
        { label_winScore: name('', { size: 34, color: 'better', fit: 'grow', sample: score }) },
      ),
      { label_scoreScale: note('', { size: 22, align: 'center', sample: scale }) },
      { btn_battle: button('jade', '挑战', { width: 200 }) },
    ),
    { loader_phase: use(titleBadge, { size: 124, at: 'top', y: 354, through: true }) },
  );

/** The player, and what is left of strength and breath. */
const myself = frame(
  { at: 'bottom', y: -128, width: 710, height: 268 },
  picture('paper', { at: 'fill' }),
  { group_ground: view('scene_swordPlain', [250, 890], { at: 'left', x: 28, width: 222, height: 212 }) },
  {
    group_spine_ram: use(figure, {
      size: 200,
      at: 'bottom left',
      x: 42,
      y: -34,
      through: true,
      sample: { loader_spine_role: 'sample_rider' },
    }),
  },
  { loader_spine_pet: petFigure(88, { at: 'bottom left', x: 146, y: -30 }, 'left') },
  column(
    { at: 'right', x: -28, width: 414, gap: 10 },
    row(
      { height: 72, gap: 12 },
      picture('system_duel', { size: 48 }),
      { label_combatPower: text('', { size: 36, bold: true, color: 'gold', grow: 1, sample: '25.62万' }) },
      { btn_attr: button('paper', '属性', { width: 124 }) },
    ),
    row({ gap: 12 }, note('生命', { width: 52 }), {
      bar_hp: bar('vermilion', { grow: 1, height: 32, shows: 'both', max: 48200, value: 36150 }),
    }),
    row({ gap: 12 }, note('精力', { width: 52 }), {
      bar_energy: bar('azure', { grow: 1, height: 32, shows: 'both', max: 500, value: 455 }),
    }),
    { label_str80: note(texts.STR80, { size: 22 }) },
  ),
  row(
    { at: 'top left', x: 26, y: -20, height: 44, back: 'tag_gold', pad: [0, 18] },
    { label_winScoreChange: text('', { size: 26, bold: true, color: 'bronze', align: 'center', width: 180, sample: '获得积分:120' }) },
  ),
);

/**
 * The card for the highest score, group_top1, is listed second to stand in the middle, and it is
 * drawn at 226 instead of 200. The figure's y in opponent makes up for the size: 360 - 200 * 1.25
 * is 110, and 360 - 226 * 1.25 is 77.5, so y plus 1.25 times the size stays 360 for all. In a card
 * btn_info ends at 372, while the column with btn_battle starts at 636 - 256 = 380, so the two do
 * not overlap. Three cards of 230 and two gaps of 8 take 706 of the 750.
 */
export default layout(
  'LyClanSolo',
  'LyClanSoloMain',
  frame(
    { width: 750, height: 1334, opaque: true },
    // Lifted, so that the three stand on the ground.
    scene('scene_swordPlain', { margin: [-430, 0, -90, 0] }),
    shade(480),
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
        { label_str50: caption(texts.STR50, { size: 24, align: 'center' }) },
        { label_number: caption('', { size: 42, color: 'glow', align: 'center', sample: '8/12' }) },
      ),
    ),
    row(
      { at: 'center', y: -188, gap: 8 },
      {
        group_top2: opponent('thumb_ren_guard_1', '铁手阿三', '24.1万', '+46', '(积分加成:10%)'),
        group_top1: opponent('thumb_ren_general_1', '燕北归', '27.9万', '+58', '(积分加成:20%)', 226),
        group_top3: opponent('thumb_ren_archer_1', '阿古拉', '21.7万', '+39', '(积分加成:0%)'),
      },
    ),
    group(
      'group_onceWinCount',
      frame({ at: 'center', y: 178, width: 300, height: 84, through: true }, picture('ribbon_vermilion', { at: 'fill' }), {
        label_onceWinCount: text('', {
          size: 38,
          bold: true,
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
