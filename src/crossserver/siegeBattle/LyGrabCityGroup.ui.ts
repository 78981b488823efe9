/*
 * Lays out the ranking of a group and supplies the clan row that the battle log shares. The row
 * takes its last cell from the caller, a score here and an attack button there, while medal, flag,
 * names and harm stay the same. Around the list stand the group's name with its chooser, a table
 * head and a legend for the advance mark. Column widths are repeated in the head by hand, so a
 * change to the row has to be carried over to it.
 */
import {
  close,
  column,
  combo,
  cover,
  frame,
  layout,
  list,
  loader,
  type Named,
  name,
  note,
  over,
  paper,
  picture,
  row,
  text,
  title,
} from '../../kit/pieces';
import { dusk } from '../siege/cells.ui';

/** A clan of a group: whose it is, what it has dealt, what its place is worth, and whether it goes on. */
export const clanRow = <const L extends Named>(last: L, width = 646, gap = 12) =>
  row(
    { width, height: 116, pad: [0, gap], gap },
    frame(
      { width: 66, height: 76 },
      { loader_rank: loader({ at: 'fill' }) },
      { label_rank: name('', { size: 28, align: 'center', at: 'fill' }) },
    ),
    { icon_flag: loader({ size: 76, sample: 'icon_bangpaiqizhihuo' }) },
    column(
      { width: 216, gap: 4 },
      { label_name: name('', { size: 28, sample: '漠北商会' }) },
      { label_bzname: note('', { sample: '帮主:沈听澜' }) },
      { label_severName: note('', { size: 22, sample: '服务器:塞外二区' }) },
    ),
    { label_harm: name('', { size: 28, color: 'worse', align: 'center', width: 108, sample: '98.1万' }) },
    last,
  );
/**
 * The pieces are stacked in order: the plain back, the own clan's highlight, the cells, then the
 * advance mark. The highlight has to come before the cells or it would cover their text; it starts
 * hidden and is switched per row. With a score of 90 the cells need 556 + 4 × 12 + 2 × 12 = 628 of
 * the 646.
 */
const clan = frame(
  { width: 646, height: 116 },
  picture('table_row', { at: 'fill' }),
  { img_me: picture('row_on', { at: 'fill', hidden: true }) },
  clanRow({ label_score: name('', { size: 28, color: 'gold', align: 'center', width: 90, sample: '100' }) }),
  { img_up: picture('up', { at: 'right', x: -8, y: 0, size: 34 }) },
);

const headed = { size: 24, color: 'pale', align: 'center' } as const;
/**
 * An entry names just what differs from the row's own samples, so the first one keeps the default
 * clan and adds a medal. The first three places fill the medal loader, the later ones the number
 * label in the same spot.
 */
export const clans = [
  { loader_rank: 'medal_1' },
  { loader_rank: 'medal_2', label_name: '青崖书院', label_bzname: '帮主:云中君', label_harm: '92.4万', icon_flag: 'icon_bangpaiqizhimu' },
  { loader_rank: 'medal_3', label_name: '江南渔社', label_bzname: '帮主:燕北归', label_harm: '88.7万', icon_flag: 'icon_bangpaiqizhishui' },
  { label_rank: '4', label_name: '寒山寺', label_bzname: '帮主:了尘', label_harm: '61.0万', icon_flag: 'icon_bangpaiqizhijin' },
  { label_rank: '5', label_name: '镜湖水寨', label_bzname: '帮主:阿古拉', label_harm: '40.2万', icon_flag: 'icon_bangpaiqizhitu' },
  { label_rank: '6', label_name: '听雨楼', label_bzname: '帮主:苏小满', label_harm: '25.6万', icon_flag: 'icon_bangpaiqizhimu' },
];

/**
 * The head uses the gap and side pad of the rows. Its clan column is 304 wide because it spans
 * flag, gap and names: 76 + 12 + 216. The list height of 696 is six rows of 116 without gaps.
 */
export default layout(
  'LyGrabCity',
  'LyGrabCityGroup',
  over(
    ...dusk,
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('小组排名'), btn_close: close() },
        row(
          { width: 646, justify: 'between' },
          { label_groupName: name('', { size: 32, width: 320, sample: 'A-逐鹿战场' }), cbox_group: combo('A-逐鹿战场') },
        ),
        column(
          { gap: 0, width: 646, grow: 1 },
          row(
            { back: 'table_head', height: 48, pad: [0, 12], gap: 12 },
            text('排名', { ...headed, width: 66 }),
            text('帮派', { ...headed, width: 304 }),
            text('伤害', { ...headed, width: 108 }),
            text('积分', { ...headed, width: 90 }),
          ),
          { list_item: list(clan, { gap: 0, height: 696, grow: 1, sample: clans }) },
        ),
        row({ gap: 10, justify: 'center' }, picture('up', { size: 30 }), note('本轮晋级的名次', { fit: 'grow' })),
      ),
    },
  ),
);
