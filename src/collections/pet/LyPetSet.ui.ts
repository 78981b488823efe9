/*
 * Lays out the sheet for a wish: a well with a large portrait, a name and the words of a skill,
 * below it a sideways list of pets, and a button at the foot. The cells are radio buttons in a
 * list of single selection, so one pet is marked at a time, by the cell_on picture of the 'down'
 * state. The name and the skill words start empty, and LyPetSet sets them whenever it shows a pet.
 */
import {
  button,
  close,
  column,
  controller,
  cover,
  frame,
  heading,
  layout,
  list,
  loader,
  name,
  over,
  paper,
  picture,
  pressable,
  prose,
  row,
  text,
  title,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPET;

/** A mythic pet that may be wished for. */
const wish = pressable(
  frame(
    { width: 120, height: 158 },
    { button: controller('up', 'down') },
    picture('quality_6', { at: 'top', size: 116 }),
    { img_icon: loader({ size: 98, at: 'top', y: 9, sample: 'head_cw_fox_3' }) },
    picture('cell_on', { at: 'top', y: -3, size: 122, on: { button: 'down' } }),
    { title: text('', { size: 26, bold: true, align: 'center', at: 'bottom', width: 120, sample: '绛雪' }) },
  ),
  { mode: 'radio', press: 1 },
);

/**
 * The skill's words keep to a box of 390 by 116, so a long description does not push the list
 * below it down. The list is 158 high, exactly the height of one cell, so the two numbers have to
 * change together.
 */
export default layout(
  'LyPet',
  'LyPetSet',
  over(
    { btn_close: cover() },
    {
      group_petSet: paper(
        { gap: 22 },
        { label_str62: title(texts.STR62), btn_close1: close() },
        row(
          { back: 'well', pad: [20, 24], gap: 24 },
          {
            group_icon: frame(
              { width: 176, height: 176 },
              picture('glow', { at: 'center', size: 230 }),
              picture('quality_6', { at: 'fill' }),
              { img_icon: loader({ size: 150, at: 'center', sample: 'head_cw_fox_3' }) },
            ),
          },
          column(
            { grow: 1, gap: 12 },
            { label_name: name('', { size: 36, brush: true, bold: false, color: '#862017', sample: '绛雪' }) },
            {
              label_skillDec: prose('', {
                size: 25,
                leading: 10,
                fit: 'box',
                width: 390,
                height: 116,
                valign: 'top',
                sample: '雪落无声：对敌人造成120%攻击的伤害，并使其一回合内无法回复生命。',
              }),
            },
          ),
        ),
        { label_str63: heading(texts.STR63) },
        {
          list_pet: list(wish, {
            height: 158,
            arrange: 'row',
            gap: 10,
            scroll: 'horizontal',
            select: 'single',
            sample: [
              {},
              { img_icon: 'head_cw_dragon_1', title: '敖小满' },
              { img_icon: 'head_cw_panda_3', title: '梦觉' },
              { img_icon: 'head_cw_owl_3', title: '星垂' },
              { img_icon: 'head_cw_chick_3', title: '扶摇' },
            ],
          }),
        },
        { btn_setpetpitysystem: button('gold', texts.STR64, { width: 320, height: 84 }) },
      ),
    },
  ),
);
