/*
 * Draws the sheet for joining a clan: scenery with a few figures, a search field, the list of
 * clans, and two buttons for founding a clan or joining without picking one. The figures have no
 * names and stay as drawn here. btn_joinClan is named both in the cell, for that clan, and below
 * the list, where the request names no clan.
 */
import {
  button,
  close,
  cover,
  field,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  over,
  paper,
  picture,
  row,
  text,
  touch,
} from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { clanNames, crest, flag, heading, people, place } from '../cells.ui';

const texts = StrVal.LYCLAN;

/**
 * The right end of the row holds three things in one frame of 150 by 112: group_number at the top,
 * the button at the bottom, and group_selfApply over the whole. LyClanJoin shows either
 * group_selfApply or the number, with the button beside the latter if there is room.
 * group_selfApply starts hidden, as its words would otherwise lie over the others until the row is
 * filled.
 */
const clan = frame(
  { height: 132 },
  picture('row', { at: 'fill' }),
  { btn_item: touch({ over: false }) },
  row(
    { at: 'fill', pad: [0, 16], gap: 14 },
    place(''),
    crest({ img_flag: flag({ size: 72 }) }, 92),
    clanNames(),
    frame(
      { width: 150, height: 112 },
      group(
        'group_number',
        row(
          { at: 'top', height: 32, gap: 6, justify: 'center' },
          { img_ren: people() },
          { label_number: text('', { size: 24, color: 'note', fit: 'grow', sample: '18/24' }) },
        ),
      ),
      { btn_joinClan: button('jade', texts.STR85, { at: 'bottom', width: 150, over: true }) },
      group(
        'group_selfApply',
        frame({ at: 'fill' }, { label_str84: name(texts.STR84, { size: 28, color: 'better', align: 'center', at: 'center', width: 150 }) }),
        {
          hidden: true,
        },
      ),
    ),
  ),
);

/**
 * Four rows of 132, three gaps of 10 and two pads of 12 make 528 + 30 + 24 = 582, the exact height
 * of the list, so these sizes have to change together. In the last row btn_joinClan grows into the
 * 356 that btn_clanFound with 270 and the gap of 20 leave of 646.
 */
export default layout(
  'LyClan',
  'LyClanJoin',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 16, pad: [54, 30, 34, 30] },
        { label_title: heading(texts.STR19), btn_close1: close() },
        {
          group_gate: view(
            'clan_yard',
            [500, 668],
            { width: 646, height: 250, through: true },
            loader({ at: 'bottom', x: -208, y: -10, size: 150 }, 'thumb_ren_general_1'),
            loader({ at: 'bottom', x: -112, y: 4, size: 138 }, 'thumb_js_heroine_3_1'),
            loader({ at: 'bottom', x: 0, y: -4, size: 164 }, 'thumb_js_hero_4_1'),
            loader({ at: 'bottom', x: 108, y: 4, size: 134 }, 'thumb_ren_monk_1'),
            loader({ at: 'bottom', x: 206, y: -8, size: 146 }, 'thumb_ren_maiden_1'),
          ),
        },
        row(
          { width: 646, gap: 14 },
          { label_str80: note(texts.STR80, { width: 104 }) },
          { label_searchClanInfo: field('输入帮派名或帮派编号') },
          { btn_searchClanInfo: button('paper', texts.STR83, { width: 130 }) },
        ),
        {
          list_clan: list(clan, {
            width: 646,
            height: 582,
            back: 'well',
            pad: 12,
            gap: 10,
            sample: [
              { loader_rank: 'medal_1' },
              {
                label_name: '青崖书院',
                label_leaderName: '白鹿先生',
                loader_rank: 'medal_2',
                img_flag: 'icon_bangpaiqizhimu',
                label_number: '22/22',
                btn_joinClan: '申请',
              },
              { label_name: '漠北商会', label_leaderName: '阿古拉', loader_rank: 'medal_3', img_flag: 'icon_bangpaiqizhitu' },
              { label_name: '寒山寺', label_leaderName: '了尘', label_rank: '4', img_flag: 'icon_bangpaiqizhijin' },
            ],
          }),
        },
        row(
          { gap: 20, width: 646 },
          { btn_clanFound: button('paper', texts.STR82, { width: 270, height: 84 }) },
          { btn_joinClan: button('gold', texts.STR81, { grow: 1, height: 84 }) },
        ),
      ),
    },
  ),
);
