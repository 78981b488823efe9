/** Who goes up the mountain: the opponent before the wall, the chosen in front, everybody else to choose from. */
import { itemCell } from '../../kit/common/cells.ui';
import {
  back,
  bar,
  button,
  caption,
  column,
  cover,
  foot,
  frame,
  haloed,
  headline,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  price,
  rich,
  round,
  row,
  shape,
  skeleton,
  text,
} from '../../kit/pieces';
import { page } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/** `img_gou` ticks who is chosen. Who has not been met yet is locked, and shows how many fragments there are. */
const retainer = frame(
  { width: 154, height: 210, opaque: true, back: 'row' },
  { laoder_qua: loader({ at: 'top', y: 10, size: 104, sample: 'quality_5' }) },
  { laoder_icon: loader({ at: 'top', y: 14, size: 96, sample: 'head_ren_general_1' }) },
  { label_grade: caption('', { size: 22, align: 'right', at: 'top', x: -6, y: 86, width: 92, sample: '32级' }) },
  {
    pro_suip: bar('azure', { at: 'top', y: 122, width: 132, height: 26, value: 40 }),
    label_suip: name('', { size: 22, align: 'center', at: 'top', y: 122, width: 132, sample: '12/30' }),
  },
  { label_sore: text('', { size: 24, bold: true, color: 'gold', align: 'center', at: 'bottom', y: -18, width: 146, sample: '79~109' }) },
  {
    group_suo: frame(
      { at: 'top', y: 10, width: 104, height: 104, through: true, hidden: true },
      picture('cell_dim', { at: 'fill' }),
      picture('mark_locked', { at: 'top left' }),
    ),
    img_gou: picture('check_on', { at: 'top right', x: -8, y: 8, size: 46, hidden: true, through: true }),
  },
);
/**
 * One slot of the team; LyEliteDisperse sets both pictures for each slot, filled or not. The icon
 * of 98 leaves a rim of 5 on every side of the 108 square, where the back shows through. Five
 * slots with gaps of 20 take 5 * 108 + 4 * 20 = 620 of the 680 that list_Use is wide, and the list
 * does not scroll. Six would need 748, so an opponent with more slots calls for a smaller cell or
 * gap.
 */
const chosen = frame(
  { width: 108, height: 108 },
  { loader_back: loader({ at: 'fill', sample: 'quality_5' }) },
  { icon: loader({ at: 'center', size: 98, sample: 'head_ren_general_1' }) },
);

/**
 * Sample rows for list_Elite only; LyEliteDisperse fills the real ones from its entries. Each
 * holds the middle of a picture name, the grade, the level, the score range and whether the tick
 * shows. The first becomes quality_6 and head_ren_general_1, with the tick. The order counts as
 * well: the layout locks every index above 5, which here means scholar and guard, so a row added
 * or moved further up changes who appears locked. The const assertion keeps the type of each
 * position, so the destructuring below gets a boolean for the tick and strings for the texts.
 */
const people = [
  ['general', 6, '62级', '129~189', true],
  ['veiled', 6, '58级', '121~181', true],
  ['smith', 5, '46级', '109~159', false],
  ['healer', 5, '40级', '103~153', false],
  ['monk', 5, '38级', '101~151', false],
  ['archer', 4, '32级', '85~125', false],
  ['scholar', 4, '30级', '83~123', false],
  ['guard', 4, '24级', '77~117', false],
] as const;

/**
 * Named parts are reached by LyEliteDisperse under these very names, so a renamed one has to be
 * changed there too. The monster is shrunk around the middle of its lower edge, so its feet stay
 * at -12 + 420 = 408, upon the stage that spans 360 to 440, whatever the scale is. The dark square
 * of 318 at 124 sits 6 inside the frame of 330 at 118 on every side; move both together. Below,
 * the paper's 702 less 28 of padding on either side leaves 646, and four cells of 154 take 616, so
 * 30 remain for the gaps between columns.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteDisperse',
  page(
    'scene_siegeWall',
    { btn_close: cover({ hidden: true }) },
    frame({ at: 'top', y: 24, width: 390, height: 76 }, picture('title', { at: 'fill' }), {
      label_name: headline('', { size: 44, spacing: 6, at: 'fill', margin: [0, 40, 4, 40], sample: '魔教先锋' }),
    }),
    shape({ color: 'night', opacity: 0.42, radius: 14, at: 'top', x: -176, y: 124, width: 318, height: 318 }),
    {
      loader_EliteQua: loader({
        at: 'top',
        x: -176,
        y: 118,
        width: 330,
        height: 330,
        fit: 'stretch',
        through: true,
        sample: 'ui://LyEliteMonster/frame_3',
      }),
    },
    picture('stage', { at: 'top', x: -176, y: 360, width: 300, height: 80 }),
    {
      loader3D_monster: skeleton({
        at: 'top',
        x: -176,
        y: -12,
        width: 420,
        height: 420,
        scale: 0.7,
        pivot: [0.5, 1],
        through: true,
        sample: 'thumb_ren_demon_1',
      }),
    },
    column(
      { at: 'top', x: 176, y: 124, width: 330, gap: 12, align: 'center' },
      headline('预计获得', { size: 36, stroke: 2, width: 300 }),
      {
        list_Item: list(itemCell, {
          arrange: 'row',
          height: 112,
          gap: 10,
          align: 'center',
          scroll: 'horizontal',
          sample: [
            { loader_icon: 'icon_coins', loader_back: 'quality_4', label_count: '5000' },
            { loader_icon: 'goods_letter_5', loader_back: 'quality_5', label_count: '2' },
          ],
        }),
      },
      row(
        { back: 'row', width: 330, height: 104, pad: [0, 20] },
        {
          label_desScore: rich('', {
            ...haloed,
            size: 26,
            leading: 8,
            align: 'center',
            grow: 1,
            height: 72,
            sample: '当前讨伐镇压阵容可随机获得[color=#4F9A1C]225~405[/color]积分',
          }),
        },
      ),
    ),
    {
      list_Use: list(chosen, {
        at: 'top',
        y: 462,
        width: 680,
        height: 108,
        arrange: 'row',
        gap: 20,
        align: 'center',
        scroll: false,
        sample: [
          {},
          { icon: 'head_ren_veiled_1' },
          { loader_back: 'cell_empty', icon: 'plus' },
          { loader_back: 'cell_empty', icon: 'plus' },
          { loader_back: 'cell_empty', icon: 'plus' },
        ],
      }),
    },
    column(
      { width: 702, grow: 1, margin: [404, 0, 0, 0], back: 'paper', pad: [22, 28, 26, 28], gap: 8 },
      row({ height: 72, gap: 12 }, name('拥有门客', { fit: 'grow' }), note('每日0点自动恢复门客状态', { grow: 1 }), {
        btn_goDraw: button('paper', StrVal.LYELITEATTACK.STR19, { width: 180 }),
      }),
      {
        list_Elite: list(retainer, {
          columns: 4,
          grow: 1,
          gap: [12, 8],
          sample: people.map(([who, grade, level, gain, ticked], index) => ({
            laoder_qua: `quality_${grade}`,
            laoder_icon: `head_ren_${who}_1`,
            label_grade: level,
            label_sore: gain,
            ...(ticked ? { img_gou: 'shown' } : {}),
            ...(index > 5 ? { group_suo: 'shown' } : {}),
          })),
        }),
      },
    ),
    foot(
      { btn_back: back() },
      column(
        { grow: 1, gap: 0 },
        {
          group_add: row(
            { height: 72, gap: 8 },
            { loader_icon: loader({ size: 46, sample: 'goods_ticket_4' }) },
            { label_number: caption('', { size: 30, width: 60, sample: '3' }) },
            { btn_add: round('plus', { size: 44 }) },
          ),
        },
        { label_time: caption('', { size: 22, sample: '42分后获得一个' }) },
      ),
      { btn_qusan: price('gold', 'goods_ticket_4', '1讨伐', { width: 280, height: 84 }) },
    ),
  ),
);
