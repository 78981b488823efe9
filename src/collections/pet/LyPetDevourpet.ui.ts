/*
 * Declares the screen on which one pet learns from another, as two sheets of equal size in one
 * frame: group_selectPet with the candidates and, over it, group_select1 with the two cards and
 * the button. Hiding the upper sheet is therefore all it takes to reach the list. One builder,
 * face, draws the learner, the prey and the cells of the list, so the same code can fill them all.
 * The controller c1 switches the right half and the text below between nobody chosen and somebody
 * chosen.
 */
import { petFigure } from '../../kit/common/figures.ui';
import { petPassives, petStars } from '../../kit/common/pets.ui';
import {
  button,
  caption,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  over,
  picture,
  row,
  section,
  text,
  title,
  use,
} from '../../kit/pieces';
import { shadows } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPET;

/** A pet on the card of its quality, with all that it can do. */
const face = (looks: 'left' | 'right' = 'right') =>
  frame(
    { width: 306, height: 586 },
    { img_quality: loader({ at: 'top', width: 306, height: 330, fit: 'stretch', sample: 'ui://LyPet/frame3' }) },
    { loader_spine: petFigure(210, { at: 'top', y: 76 }, looks) },
    {
      label_level: caption('', { size: 24, color: 'glow', at: 'top left', x: 22, y: 20, width: 100, sample: '31级' }),
      label_name: caption('', { size: 36, brush: true, bold: false, align: 'center', at: 'top', y: 222, width: 260, sample: '阿绯' }),
      group_star: use(petStars, { at: 'top', y: 272 }),
    },
    petPassives(306, { at: 'bottom' }, 2),
  );

/**
 * The face is placed without a name, so its parts count as parts of the cell itself, and showCard
 * can read label_name straight from it. img_bg lies beneath and takes the tap that chooses the
 * pet. img_lock comes last, to lie on top, and stays hidden unless the renderer finds the pet
 * locked.
 */
const candidate = frame({ width: 306, height: 586 }, { img_bg: loader({ at: 'fill', fit: 'stretch' }) }, face(), {
  img_lock: picture('mark_locked', { at: 'top right', x: -18, y: 18, size: 44, hidden: true }),
});

/** Pouring one's skill into another. */
const pouring = frame(
  { width: 646, height: 586 },
  { group_devourerPet: frame({ at: 'top left', width: 306, height: 586 }, face()) },
  {
    group_select: frame(
      { at: 'top right', width: 306, height: 586, opaque: true, on: { c1: 'none' } },
      picture('well', { at: 'top', width: 306, height: 330 }),
      picture('cell_add', { at: 'top', y: 96, size: 132 }),
      text('选一位同名侠侣', { size: 26, color: 'note', align: 'center', at: 'top', y: 360, width: 306 }),
    ),
    group_preyPet: frame({ at: 'top right', width: 306, height: 586, opaque: true, over: true, on: { c1: 'chosen' } }, face('left')),
  },
  picture('page_left', { at: 'top', y: 128, size: 76 }),
);

/**
 * The order of the children decides what covers what: group_select1 follows group_selectPet and
 * hides it at first, and btn_close1 follows both, so it can be reached from either sheet. label_zw
 * and the column of gains share a frame 84 high and take turns by c1, which keeps the button below
 * from moving once a pet is chosen. group_isPet is shown only while the list is empty.
 */
export default layout(
  'LyPet',
  'LyPetDevourpet',
  over(
    { btn_close: cover() },
    {
      group_petDevourpet: frame(
        { at: 'center', width: 706, height: 1064 },
        {
          group_selectPet: column(
            { at: 'fill', back: 'paper', pad: [60, 30, 36, 30], gap: 14, opaque: true },
            title('选择侠侣'),
            { list_preyPet: list(candidate, { grow: 1, columns: 2, gap: [22, 34], sample: 4 }) },
            group(
              'group_isPet',
              column(
                { at: 'center', width: 480, gap: 20, align: 'center' },
                shadows('thumb_cw_panda_1', 'thumb_cw_fox_1', 'thumb_cw_owl_1'),
                {
                  label_str108: note(texts.STR108, { size: 26, align: 'center' }),
                },
              ),
              { hidden: true },
            ),
          ),
          group_select1: column(
            { at: 'fill', back: 'paper', pad: [60, 30, 36, 30], gap: 14, align: 'center', opaque: true },
            { c1: controller('none', 'chosen') },
            { label_str57: title(texts.STR57) },
            { label_zk: note(texts.STR102, { size: 24, align: 'center' }) },
            pouring,
            { label_sy: section(texts.STR103) },
            frame(
              { height: 84 },
              { label_zw: note(texts.STR104, { size: 26, align: 'center', at: 'fill', on: { c1: 'none' } }) },
              column(
                { at: 'fill', gap: 10, justify: 'center', on: { c1: 'chosen' } },
                { label_addLevel: name('', { size: 28, align: 'center', sample: '随机提升1次技能' }) },
                row(
                  { height: 34 },
                  {
                    label_petAttr1: text('', { size: 26, bold: true, color: 'better', align: 'center', grow: 1, sample: '生命+2%' }),
                    label_petAttr2: text('', { size: 26, bold: true, color: 'better', align: 'center', grow: 1, sample: '攻击+2%' }),
                    label_petAttr3: text('', { size: 26, bold: true, color: 'better', align: 'center', grow: 1, sample: '防御+2%' }),
                  },
                ),
              ),
            ),
            {
              label_cg: note(texts.STR106, {
                size: 22,
                fit: 'wrap',
                leading: 8,
                align: 'center',
              }),
            },
            { btn_devourpet: button('gold', texts.STR105, { width: 360, height: 84 }) },
          ),
          btn_close1: close({ at: 'top right', x: 22, y: -38 }),
        },
      ),
    },
  ),
);
