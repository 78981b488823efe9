/*
 * Lays out the sheet on which LyPetAssign shows the helper of a pet. Two groups share one frame
 * and take turns: group_assignPet with the helper's figure, shares, passives and skill, and
 * group_assignPetNo with a button to pick one. The view's redraw switches between them, and a note
 * stays below both.
 */
import { petFigure } from '../../kit/common/figures.ui';
import { petPassives, petStars } from '../../kit/common/pets.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  group,
  layout,
  name,
  note,
  over,
  paper,
  picture,
  pressable,
  prose,
  row,
  text,
  title,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPET;

/**
 * The row's three shares grow equally, so they stay in even columns whatever their text.
 */
const share = (sample: string) => text('', { size: 26, bold: true, color: 'better', align: 'center', grow: 1, sample });

/**
 * Used by both groups, so the scene stays the same when a helper appears or goes.
 */
const garden = [picture('scene_petGarden', { at: 'center', y: 30 }), picture('stage', { at: 'bottom', y: -42, width: 320, height: 90 })];
/**
 * The scene picture is cut off at the edge of its 340 high frame. The pet's figure stands beside
 * this part and not in it, so it is not cut.
 */
const view = { at: 'fill', clip: true, through: true } as const;

/**
 * Groups and unnamed frames add no step to a path: the view finds btn_select and btn_change
 * directly in group_main.parts, so names must be unique across both groups. The height of 836 is
 * shared out tightly. Without petPassives the first group needs 604 for its rows and 84 for six
 * gaps, which leaves 148 for the passives. group_assignPetNo starts hidden until the first redraw
 * decides.
 */
export default layout(
  'LyPet',
  'LyPetAssign',
  over(
    { btn_close: cover() },
    {
      group_main: paper(
        { gap: 14, pad: [60, 30, 36, 30] },
        { label_str42: title(texts.STR42), btn_close1: close() },
        frame(
          { height: 836 },
          group(
            'group_assignPet',
            column(
              { at: 'fill', gap: 14, align: 'center' },
              frame(
                { height: 340 },
                { group_view: frame(view, ...garden) },
                { loader_pet: petFigure(250, { at: 'bottom', y: -84 }) },
                { group_star: use(petStars, { at: 'bottom', y: -10 }) },
                { btn_change: button('paper', '更换', { at: 'bottom right', x: -14, y: -12, width: 130 }) },
              ),
              row(
                { height: 34 },
                { label_petAttr1: share('生命+4.5%'), label_petAttr2: share('攻击+4.5%'), label_petAttr3: share('防御+4.5%') },
              ),
              row(
                { height: 40, gap: 12 },
                {
                  label_str125: name(texts.STR125, { size: 28, fit: 'grow' }),
                  label_str43: note('', { size: 24, grow: 1, sample: '卓越侠侣有14%生效' }),
                },
              ),
              petPassives(646),
              row(
                { height: 40, gap: 12 },
                {
                  label_str44: name(texts.STR44, { size: 28, fit: 'grow' }),
                  label_str45: note(texts.STR45, { size: 24, grow: 1 }),
                },
              ),
              {
                label_skill: prose('', {
                  size: 25,
                  leading: 8,
                  fit: 'box',
                  height: 66,
                  valign: 'top',
                  sample: '参战技能:（2级）狐火缭绕，对敌人造成120%攻击的伤害。',
                }),
              },
              { btn_assignPetToBattle: button('gold', texts.STR64, { width: 360, height: 84 }) },
            ),
          ),
          group(
            'group_assignPetNo',
            column(
              { at: 'top', width: 646, height: 420, gap: 26, align: 'center' },
              frame(
                { height: 340 },
                { group_viewNo: frame(view, ...garden) },
                {
                  btn_select: pressable(frame({ width: 150, height: 150 }, picture('cell_add', { at: 'fill' })), {
                    over: true,
                    at: 'bottom',
                    y: -92,
                  }),
                },
              ),
              { label_str47: note(texts.STR48, { size: 28, align: 'center' }) },
            ),
            { hidden: true },
          ),
        ),
        { label_str46: note(texts.STR46, { size: 22, align: 'center' }) },
      ),
    },
  ),
);
