/*
 * Lays out the sheet from which LyPetAssignAll picks a helper. The chosen pet stands at the top
 * with its shares, passives and skill, and the list to choose from lies below. When there is no
 * other pet, group_petNull takes the place of all that, while the closing note remains.
 */
import { petCell, petPassives } from '../../kit/common/pets.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  group,
  heading,
  layout,
  list,
  name,
  note,
  over,
  paper,
  prose,
  row,
  text,
  title,
  use,
} from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPET;

/**
 * Unlike the shares in LyPetAssign.ui these are not centred, as they stand under the name beside
 * the pet's face.
 */
const share = (sample: string) => text('', { size: 25, bold: true, color: 'better', grow: 1, sample });
const pet = (look: string, grade: number, level: number) => ({
  img_icon: `head_cw_${look}`,
  img_quality: `ui://CCommon/frame${grade}`,
  label_level: `${level}级`,
});

/**
 * The names label_petAttr1 to label_petAttr3 and the passives recur from LyPetAssign, because
 * showShares and showPetPassives are handed group_main of either view. The list grows into the
 * height its neighbours leave, so a taller panel means fewer rows in sight. The confirm button
 * belongs to group_petData and vanishes with it when there is nobody to choose.
 */
export default layout(
  'LyPet',
  'LyPetAssignAll',
  over(
    { btn_close: cover() },
    {
      group_main: paper(
        { label_str68: title(texts.STR68), btn_close1: close() },
        frame(
          { height: 868, grow: 1 },
          group(
            'group_petData',
            column(
              { at: 'fill', gap: 14, align: 'center' },
              row(
                { back: 'well', height: 132, pad: [0, 20], gap: 22 },
                { group_pet: use(petCell) },
                column(
                  { grow: 1, gap: 14 },
                  { label_name: name('', { size: 34, brush: true, bold: false, sample: '阿绯' }) },
                  row(
                    { gap: 8 },
                    { label_petAttr1: share('生命+1.8%'), label_petAttr2: share('攻击+1.8%'), label_petAttr3: share('防御+1.8%') },
                  ),
                ),
              ),
              petPassives(646),
              { label_str114: heading(texts.STR114) },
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
              { label_str69: heading(texts.STR69) },
              {
                list_pet: list(petCell, {
                  grow: 1,
                  columns: 5,
                  gap: [18, 20],
                  pad: [10, 8],
                  select: 'single',
                  sample: [
                    pet('fox_1', 3, 12),
                    pet('carp_2', 4, 8),
                    pet('panda_1', 2, 20),
                    pet('cat_1', 1, 1),
                    pet('owl_1', 2, 9),
                    pet('turtle_1', 1, 4),
                    pet('lamb_1', 1, 1),
                  ],
                }),
              },
              { btn_assignPetToBattle: button('gold', texts.STR64, { width: 360, height: 84 }) },
            ),
          ),
          group(
            'group_petNull',
            frame(
              { at: 'fill' },
              { label_str47: note(texts.STR48, { size: 28, align: 'center', at: 'center', y: 120, width: 400 }) },
              empty('', { hidden: false, things: ['thumb_cw_panda_1', 'thumb_cw_fox_1', 'thumb_cw_owl_1', 'thumb_cw_lamb_1'] }),
            ),
            { hidden: true },
          ),
        ),
        {
          label_str70: note(texts.STR70, {
            size: 22,
            fit: 'wrap',
            leading: 6,
            align: 'center',
          }),
        },
      ),
    },
  ),
);
