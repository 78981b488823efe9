/*
 * Draws the sheet about a clan: a banner with crest, name, level, number of members and power over
 * a view of the yard, then what the clan says of itself, then its members. Inside the banner the
 * parts are placed by hand from the bottom edge, while the paper stacks the rest with an even gap.
 * LyClanInfo fills the named parts as the sheet opens.
 */
import { playerHead, titleBadge } from '../../kit/common/cells.ui';
import {
  caption,
  close,
  column,
  cover,
  frame,
  headline,
  layout,
  list,
  name,
  over,
  paper,
  picture,
  power,
  row,
  text,
  touch,
  use,
} from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { crest, flag, heading, people, proclaimed, proclamation, role } from '../cells.ui';

/**
 * btn_item is laid under the row and takes the tap for the whole member. The row covers the same
 * area, so it is marked through; without that it could stand between the finger and btn_item.
 */
const member = frame(
  { height: 104 },
  picture('table_row', { at: 'fill' }),
  { btn_item: touch({ over: false }) },
  row(
    { at: 'fill', pad: [0, 18], gap: 14, through: true },
    { group_head: use(playerHead, { size: 84 }) },
    column(
      { grow: 1, gap: 8 },
      { label_name: name('', { size: 28, sample: '沈听澜' }) },
      { img_role: role({ width: 88, height: 36, align: 'left' }) },
    ),
    { loader_phase: use(titleBadge, { size: 130 }) },
    { label_combatPower: text('', { size: 28, bold: true, color: 'gold', align: 'right', width: 130, sample: '98.1万' }) },
  ),
);

/**
 * With no gap, six rows of 104 fill the list's 624 exactly, so the two heights have to change
 * together if whole rows are to show. In the banner the crest runs from 18 to 166 and the texts
 * start at 182, so a larger crest has to push them along. In the samples a dotted key reaches a
 * part inside a nested component; the first entry sets the icon alone and leaves the other values
 * to the cell's own samples.
 */
export default layout(
  'LyClan',
  'LyClanInfo',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 14, pad: [50, 30, 34, 30] },
        { label_bxl: heading(StrVal.LYCLAN.STR113), btn_close1: close() },
        frame(
          { width: 646, height: 226 },
          { group_view: view('clan_yard', [500, 640], { width: 646, height: 226, through: true }) },
          picture('shade', { at: 'bottom', width: 646, height: 226 }),
          crest({ img_flag: flag({ size: 116 }) }, 148, { at: 'bottom left', x: 18, y: -18 }),
          column(
            { at: 'bottom left', x: 182, y: -18, width: 260, gap: 8 },
            {
              label_name: headline('', {
                size: 48,
                align: 'left',
                spacing: 4,
                color: 'pale',
                stroke: 2,
                strokeColor: 'night',
                sample: '江南渔社',
              }),
            },
            row({ gap: 14 }, { label_level: caption('', { color: 'glow', fit: 'grow', sample: '12级' }) }, people(), {
              label_number: caption('', { fit: 'grow', sample: '18/24' }),
            }),
            { label_guid: caption('', { size: 24, sample: '帮派编号：10086' }) },
          ),
          { label_combatPower: power('', { at: 'bottom right', x: 6, y: -20, sample: '1286万' }) },
        ),
        row(proclaimed, { label_declaration: proclamation('欢迎诸位加入，一同打造最强帮派！') }),
        {
          list_people: list(member, {
            width: 646,
            height: 624,
            gap: 0,
            sample: [
              { 'group_head.loader_icon': 'round_js_heroine_6_1' },
              {
                label_name: '燕北归',
                img_role: 'ui://LyClan/role9',
                label_combatPower: '88.7万',
                'group_head.loader_icon': 'round_js_hero_5_1',
              },
              {
                label_name: '苏小满',
                img_role: 'ui://LyClan/role2',
                label_combatPower: '61.3万',
                'group_head.loader_icon': 'round_js_heroine_2_1',
              },
              {
                label_name: '江南钓客',
                img_role: 'ui://LyClan/role1',
                label_combatPower: '25.6万',
                'group_head.loader_icon': 'round_js_hero_1_1',
              },
              {
                label_name: '了尘',
                img_role: 'ui://LyClan/role1',
                label_combatPower: '19.8万',
                'group_head.loader_icon': 'round_ren_monk_1',
              },
              {
                label_name: '阿古拉',
                img_role: 'ui://LyClan/role1',
                label_combatPower: '17.2万',
                'group_head.loader_icon': 'round_js_heroine_4_1',
              },
            ],
          }),
        },
      ),
    },
  ),
);
