/*
 * Lays out the sheet on which people asking to join the clan are refused or let in. A cover lies
 * behind the paper, which holds a title, a sort switch beside a button refusing everybody, the
 * list of applicants and a strip with the conditions of joining. The named parts are the ones a
 * view can reach; the unnamed pictures are decoration.
 */
import { playerHead } from '../../kit/common/cells.ui';
import {
  button,
  check,
  close,
  column,
  combo,
  cover,
  frame,
  layout,
  list,
  name,
  note,
  over,
  paper,
  picture,
  pressable,
  row,
  text,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * The tone becomes part of the picture's name, 'jade' drawing button_jade, so a new tone needs a
 * picture named the same way.
 */
const answer = (tone: 'jade' | 'vermilion', sign: string) =>
  pressable(
    frame(
      { width: 84, height: 76 },
      picture(`button_${tone}`, { at: 'fill' }),
      text(sign, { size: 36, bold: true, color: 'cream', align: 'center', at: 'center', y: -4, width: 60 }),
    ),
    { over: true },
  );

const applicant = frame(
  { height: 116 },
  picture('row', { at: 'fill' }),
  { btn_item: touch({ over: false }) },
  row(
    { at: 'fill', pad: [0, 16], gap: 14 },
    { group_head: use(playerHead, { size: 92 }) },
    column(
      { grow: 1, gap: 10 },
      { label_name: name('', { size: 28, sample: '桃花载酒' }) },
      row(
        { gap: 10 },
        { label_combatPower: text('', { size: 26, bold: true, color: 'gold', width: 106, sample: '21.4万' }) },
        { label_uid: note('', { grow: 1, sample: '1008624' }) },
      ),
    ),
    { btn_clanApproveMemberNo: answer('vermilion', '拒'), btn_clanApproveMember: answer('jade', '准') },
  ),
);

/**
 * btn_clanApproveMemberNo is named twice: in a list cell it refuses one applicant, above the list
 * everybody. The two don't clash, because a cell has parts of its own. Five rows of 116, four gaps
 * of 10 and the top pad of 12 take 632 of the frame's 640, so a sixth applicant has to be scrolled
 * to.
 */
export default layout(
  'LyClan',
  'LyClanApply',
  over(
    { btn_close: cover() },
    {
      group_clanApply: paper(
        { gap: 16 },
        { label_bxl: title(StrVal.LYCLAN.STR111), btn_close1: close() },
        row(
          { width: 646, justify: 'between' },
          { btn_sort: check('按战力排序') },
          { btn_clanApproveMemberNo: button('paper', '全部拒绝', { width: 190 }) },
        ),
        frame({ width: 646, height: 640 }, picture('well', { at: 'fill' }), {
          list_clanApply: list(applicant, {
            at: 'fill',
            pad: 12,
            gap: 10,
            sample: [
              { 'group_head.loader_icon': 'round_ren_scholar_1' },
              { label_name: '灯下剑', label_combatPower: '18.9万', 'group_head.loader_icon': 'round_js_hero_2_1' },
              { label_name: '一蓑烟', label_combatPower: '16.2万', 'group_head.loader_icon': 'round_ren_ferryman_1' },
              { label_name: '石头记账', label_combatPower: '12.5万', 'group_head.loader_icon': 'round_ren_smith_1' },
              { label_name: '阿舟', label_combatPower: '9.7万', 'group_head.loader_icon': 'round_ren_girl_1' },
            ],
          }),
          img_null: empty('还没有人想入帮'),
        }),
        column(
          { width: 646, back: 'well', pad: [8, 24], gap: 0 },
          { btn_needApply: check('允许随机加入', { selected: true }) },
          row({ gap: 16 }, { btn_mixPlayerPhase: check('最低境界') }, { cbox_mixPlayerPhase: combo('观水初成', { width: 290 }) }),
        ),
      ),
    },
  ),
);
