/*
 * Builds the merchant view from three pieces defined first, the stall, the price row and the
 * bargainer row, and then stacks them in one centred column. The empty texts are filled by
 * LyClanMerchant, which also moves the figure in loader_spine. The samples tell one consistent
 * story: 3000 at first, 2400 now, 600 saved.
 */
import { itemCell } from '../../kit/common/cells.ui';
import {
  button,
  close,
  column,
  cover,
  frame,
  group,
  layout,
  list,
  loader,
  name,
  note,
  numbered,
  over,
  picture,
  prose,
  row,
  skeleton,
  text,
  title,
  use,
} from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { quiet } from '../cells.ui';

const texts = StrVal.LYCLAN;

/**
 * Sample contents for the four cells, each as background, icon and count in that order. The cells
 * below take them apart by position, so the order inside a row must stay.
 */
const goods = [
  ['quality_4', 'goods_bait_4', '30'],
  ['quality_5', 'goods_key_5', '10'],
  ['quality_6', 'chests_box_6', '1'],
  ['quality_3', 'icon_coins', '3000'],
] as const;

/** Her stall on market day. */
const stall = frame(
  { width: 650, height: 560 },
  { group_view: view('scene_shopStreet', [375, 690], { width: 650, height: 560, zoom: 0.87, through: true }) },
  picture('shade', { at: 'bottom', width: 650, height: 230 }),
  loader({ at: 'bottom', x: 176, y: -146, size: 250, scale: [-1, 1], through: true }, 'thumb_zq_donkey_1'),
  { loader_spine: skeleton({ at: 'bottom', x: -150, y: -150, width: 340, height: 390, sample: 'thumb_ren_merchant_1' }) },
  frame({ at: 'top right', x: -18, y: 56, width: 318, height: 176 }, picture('speech', { at: 'fill' }), {
    label_dec: prose('', {
      x: 26,
      y: 18,
      width: 266,
      height: 108,
      fit: 'box',
      size: 28,
      leading: 8,
      valign: 'middle',
      sample: '欢迎光临，我这都是上好的宝贝！',
    }),
  }),
  row(
    { at: 'bottom', y: -18, gap: 22, justify: 'center' },
    numbered('group_goods', 1, 4, index => {
      // The numbering runs from 1 to 4 while the array starts at 0, so group_goods1 takes the
      // first entry and group_goods4 the last. The fallback covers an index outside the array,
      // which this range does not produce.
      const [back, icon, count] = goods[index - 1] ?? goods[0];
      return use(itemCell, { size: 112, sample: { loader_back: back, loader_icon: icon, label_count: count } });
    }),
  ),
);

/**
 * The starting price stands on the left and the bargained one on the right, larger and on its own
 * background. The view writes both numbers, so the texts grow with their content instead of having
 * a fixed width.
 */
const price = row(
  { width: 650, height: 96, gap: 18, justify: 'center' },
  column(
    { gap: 6, width: 170 },
    note('原价', { align: 'center' }),
    row({ gap: 4, justify: 'center' }, picture('icon_jade', { height: 34 }), {
      label_merchantStone: text('', { size: 28, color: 'dim', fit: 'grow', sample: '3000' }),
    }),
  ),
  picture('becomes', { height: 34 }),
  row(
    { back: 'row_on', height: 92, pad: [0, 26], gap: 8 },
    { label_str105: text(texts.STR105, { size: 26, color: 'note', fit: 'grow' }) },
    picture('icon_jade', { height: 56 }),
    { label_merchantPrice: name('', { size: 44, color: 'worse', fit: 'grow', sample: '2400' }) },
  ),
);

/**
 * Template for one member in the list. The bought tag is wrapped in a named group so that the view
 * can show or hide background and text together through group_status.
 */
const bargainer = row(
  { height: 52, pad: [0, 18], gap: 12 },
  { label_name: text('', { size: 26, grow: 1, sample: '1.沈听澜' }) },
  group(
    'group_status',
    row(
      { back: 'tag_jade', height: 34, pad: [0, 12] },
      { label_str66: text(texts.STR66, { size: 22, bold: true, color: 'cream', fit: 'grow' }) },
    ),
  ),
  { label_str106: note(texts.STR106, { width: 54 }) },
  { label_bargainPrice: name('', { size: 28, color: 'gold', align: 'right', width: 84, sample: '128' }) },
);

/**
 * The column has no key, so its parts hang directly on the view: the class reads
 * this.parts.btn_close1 with no main in between. With a width of 706 and 28 of padding on both
 * sides, 650 remain, which is the width given to the stall, the price row and the list.
 */
export default layout(
  'LyClan',
  'LyClanMerchant',
  over(
    { btn_close: cover() },
    column(
      { at: 'center', width: 706, back: 'paper', pad: [38, 28, 32, 28], gap: 14, align: 'center' },
      title('云游商人'),
      stall,
      price,
      row(
        { width: 650, gap: 8 },
        { label_bargainNumber: text('', { size: 26, width: 300, sample: '当前6/18人累计砍价 ' }) },
        picture('icon_jade', { height: 34 }),
        { label_coinBargain: name('', { size: 28, color: 'better', grow: 1, sample: '600' }) },
        { btn_calnPopup2: quiet('paper', '未砍价', { width: 130 }) },
      ),
      {
        list_merchantStatus: list(bargainer, {
          width: 650,
          height: 188,
          back: 'well',
          pad: [8, 4],
          gap: 4,
          sample: [{}, { label_name: '2.燕北归', label_bargainPrice: '116' }, { label_name: '3.苏小满', label_bargainPrice: '92' }],
        }),
      },
      { btn_clanMerchantBargain: button('gold', '我要砍价', { width: 420, height: 84 }) },
      { btn_close1: close() },
    ),
  ),
);
