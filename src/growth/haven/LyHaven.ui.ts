/*
 * Lays out the yard and the two windows that ask before goods are renewed, one for jade and one
 * for an advert. The view in LyHaven.ts reaches the named parts through parts and collects the six
 * tracks by their common name item, so these names are a contract between the two. The controller
 * page splits the yard: parts marked own or other appear on that page alone, and redraw picks it
 * by index, 0 for own and 1 for other. Samples fill the gallery until the view sets real values.
 */
import { air } from '../../kit/common/air.ui';
import { costCell, itemCell } from '../../kit/common/cells.ui';
import { cartFigure, travellerFigure } from '../../kit/common/figures.ui';
import {
  back,
  button,
  caption,
  check,
  column,
  controller,
  cover,
  entry,
  foot,
  frame,
  group,
  help,
  layout,
  message,
  numbered,
  over,
  picture,
  pressable,
  prose,
  row,
  scene,
  shape,
  sliding,
  subject,
  text,
  use,
} from '../../kit/pieces';
import { banner, hall, inside } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYHAVEN;

/** What lies on each track in the gallery: goods, how far they are, and who draws them. */
const goods = [
  { grade: 4, icon: 'goods_tea_4', level: '2级', at: 12, home: '00:42' },
  { grade: 5, icon: 'chests_box_5', level: '4级', at: 66, home: '12:08', raid: true },
  { grade: 3, icon: 'goods_ore_3', level: '1级', at: 50 },
  { grade: 6, icon: 'gems_drop_6', level: '5级', at: 38, own: true, home: '18:20' },
  { grade: 4, icon: 'goods_silk_4', level: '3级', at: 80, lost: '04:31' },
  { grade: 2, icon: 'goods_berries_2', level: '1级', at: 50 },
] as const;
/**
 * The entries of goods carry different keys, and this type lets track read the four optional ones
 * from any of them. home and lost are times and lead to a clock; raid and own are plain marks.
 */
type Goods = { readonly home?: string; readonly lost?: string; readonly raid?: boolean; readonly own?: boolean };

/**
 * Shared by roads and tracks, which lie in two columns over each other and must keep the same
 * step. Six lanes of 114 and five gaps of 4 make 704, the height of the frame around them; a new
 * height here has to be carried over there.
 */
const lane = { width: 702, height: 114 } as const;
/**
 * Both clocks use this one place under the cart, so only one of them can be read at a time. No
 * sample has home and lost together.
 */
const clock = { at: 'bottom', y: 2, width: 108, height: 32 } as const;
/**
 * The box for the figure on either side of the cart. At -4 and 172 in a grip 280 wide, both reach
 * 4 beyond its edge, so a new width needs a new x for the right one.
 */
const side = { width: 112, height: 110 } as const;
/**
 * The empty default matters because tracks without a time pass undefined.
 */
const hours = (sample = '') => caption('', { size: 24, align: 'center', at: 'fill', margin: [0, 14, 0, 14], sample });

/** The road from one's own gate, at the left, to the end where others wait. */
const road = (index: 1 | 2 | 3) => frame(lane, picture(`escort_road_${index}`, { at: 'bottom' }));

/** Goods on their way: both sides draw at them, and the stronger one takes them home. */
const track = (index: number) => {
  // Tracks count from 1 and the list from 0. Track 2 takes the second entry: level 4级 at 66, home
  // 12:08 and raid, so both figures and the jade clock show while the vermilion one stays hidden.
  // A number beyond the list falls back to grade 1, no icon and the start of the road.
  const { grade = 1, icon = '', level = '', at = 0, ...rest } = goods[index - 1] ?? {};
  const { home, lost, raid, own }: Goods = rest;
  // The grip carries cart, goods, figures and clocks, so they move together as the value changes.
  // Since whole is off, the value may be a fraction and goods can creep forward instead of
  // jumping. The right figure shows for lost or for raid, but its clock only for lost: a raider
  // may be there without a time. The names go crosswise: group_timeDown holds label_uptiem, and
  // group_timeUp holds label_downtiem.
  return sliding(
    frame(
      lane,
      // As far as the goods have got from the gate.
      { bar: shape({ x: 100, y: 75, width: 502, height: 4, color: '#3c8d78', opacity: 0.5, radius: 2 }) },
      {
        grip: pressable(
          frame(
            { width: 280, height: 114 },
            picture('escort_cart', { at: 'bottom', y: -2 }),
            {
              group_item: use(itemCell, {
                size: 86,
                at: 'top',
                y: -4,
                through: true,
                sample: { loader_back: `quality_${grade}`, loader_icon: icon, label_count: level },
              }),
            },
            group(
              'group_down',
              frame({ x: -4, y: 0, ...side }, { spine_down: travellerFigure(112, { at: 'bottom', sample: 'sample_carter' }) }),
              {
                hidden: !home,
              },
            ),
            group('group_up', frame({ x: 172, y: 0, ...side }, { spine_up: travellerFigure(112, { at: 'bottom', sample: 'raider' }) }), {
              hidden: !lost && !raid,
            }),
            { img_only: picture('mark_limited', { size: 38, x: 88, y: -6, hidden: !own }) },
            group('group_timeDown', frame({ ...clock, back: 'tag_jade' }, { label_uptiem: hours(home) }), { hidden: !home }),
            group('group_timeUp', frame({ ...clock, back: 'tag_vermilion' }, { label_downtiem: hours(lost) }), { hidden: !lost }),
          ),
          { press: 1 },
        ),
      },
    ),
    { value: at, whole: false },
  );
};

/**
 * The roads come before the tracks in their shared frame, so the carts lie on top. btn_find starts
 * at 474 and the steward's button at 589, the two values of findX in the view: when he is absent,
 * btn_find moves into his place. Moving either button here means changing findX too. btn_manage
 * has no page condition because the view renews its guard numbers in other yards as well, while
 * btn_refresh, btn_pot and the steward belong to the own page. group_ad starts hidden and waits
 * for redraw to count the adverts left.
 */
export default layout(
  'LyHaven',
  'LyHaven',
  hall(scene('scene_escortYard', { margin: [-560, 0, -90, 0] }), {
    main: inside(
      { gap: 0 },
      air('petals'),
      { page: controller('own', 'other') },
      banner({ title: { label_title: text(texts.STR6, { markup: true }) }, rules: { btn_what: help() } }),
      {
        btn_record: entry('goods_brush_4', texts.STR21, { x: 20, y: 112 }),
        btn_pot: entry('icon_fortune', '拜神像', { x: 134, y: 112, on: { page: 'own' } }),
      },
      { btn_find: entry('system_haven', '寻镖', { x: 474, y: 112 }) },
      {
        btn_trusteeship: pressable(
          frame({ width: 110, height: 108 }, picture('hub', { at: 'top' }), {
            loader3d_spine: cartFigure(68, { at: 'top', y: 74 - 300, sample: 'thumb_zq_donkey_1' }),
            title: caption('掌柜', { size: 24, align: 'center', at: 'bottom', width: 110 }),
          }),
          { x: 589, y: 112, on: { page: 'own' } },
        ),
      },
      group(
        'group_ad',
        frame(
          { x: 262, y: 130, width: 194, height: 72 },
          { btn_adRefresh: button('azure', '免费刷新：2/2', { width: 194, size: 22, at: 'center' }) },
        ),
        { hidden: true },
      ),
      group(
        'group_name',
        frame({ at: 'top', y: 236, width: 420, height: 60 }, picture('ribbon_vermilion', { at: 'fill' }), {
          label_name: caption('', { size: 28, align: 'center', at: 'fill', margin: [0, 60, 10, 60], sample: '沈听澜的镖局' }),
        }),
        { on: { page: 'other' } },
      ),
      frame(
        { width: 702, height: 704 },
        column({ at: 'fill', gap: 4 }, road(1), road(2), road(3), road(1), road(2), road(3)),
        column({ at: 'fill', gap: 4 }, numbered('item', 1, 6, track)),
      ),
      frame({ width: 702, height: 16 }),
      foot(
        { btn_close: back() },
        row(
          { gap: 20 },
          { btn_refresh: button('paper', '刷新', { width: 170, height: 84, on: { page: 'own' } }) },
          {
            btn_manage: pressable(
              frame(
                { width: 360, height: 84 },
                picture('button_gold', { at: 'fill' }),
                {
                  title: text(texts.STR7, {
                    size: 36,
                    bold: true,
                    spacing: 3,
                    color: 'bronze',
                    align: 'center',
                    at: 'fill',
                    margin: [0, 120, 7, 120],
                  }),
                },
                {
                  label_free: text('', { size: 24, bold: true, color: 'bronze', at: 'left', x: 20, y: -3, width: 108, sample: '闲 【2】' }),
                },
                {
                  label_all: text('', {
                    size: 24,
                    bold: true,
                    color: 'bronze',
                    align: 'right',
                    at: 'right',
                    x: -20,
                    y: -3,
                    width: 108,
                    sample: '【6】 总 ',
                  }),
                },
              ),
            ),
          },
        ),
      ),
    ),
  }),
);

/** Asks before jade is spent on new goods. */
export const refresh = layout(
  'LyHaven',
  'group_refreshHaven',
  over(
    { btn_backMask: cover() },
    {
      main: message(
        { label_title: subject(texts.STR39) },
        { label_desc: prose(texts.STR38, { size: 28, align: 'center', width: 540 }) },
        row(
          { back: 'strip', width: 230, height: 56, pad: [0, 4, 0, 20] },
          { group_needItem: use(costCell, { sample: { loader_item: 'icon_jade', label_number: '1280/60' } }) },
        ),
        { btn_gou: check(texts.STR45, { width: 320 }) },
        row(
          { gap: 24 },
          {
            btn_close: button('paper', texts.STR44, { width: 220, height: 84 }),
            btn: button('gold', texts.STR39, { width: 270, height: 84 }),
          },
        ),
      ),
    },
  ),
);

/** Offers a rare piece of goods for watching an advert. */
export const adRefresh = layout(
  'LyHaven',
  'group_adRefresh',
  over(
    { btn_backMask: cover() },
    {
      main: message(
        {
          label_title: subject(texts.STR41),
          btn_close: pressable(frame({ width: 72, height: 72 }, picture('close')), { at: 'top right', x: 22, y: -22, over: true }),
        },
        { label_desc: prose(texts.STR42, { size: 28, width: 540 }) },
        row(
          { gap: 24 },
          {
            btn_sure: button('paper', texts.STR44, { width: 220, height: 84 }),
            btn_ad: button('azure', texts.STR43, { width: 270, height: 84 }),
          },
        ),
      ),
    },
  ),
);
