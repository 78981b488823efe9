/*
 * Draws a screen of 750 by 1334 with two pages in one place, friends and outings, and the tabs at
 * its foot that drive `c1`. The pages and the help buttons name the tab under which they show, so
 * `btn_xy` and `btn_yl` are keys as well as parts and have to be renamed everywhere together. The
 * samples fill cards and labels with something to look at; the code of the screen brings the real
 * values.
 */
import { figure } from '../../kit/common/cells.ui';
import {
  back,
  button,
  caption,
  check,
  column,
  controller,
  cover,
  foot,
  frame,
  help,
  layout,
  list,
  loader,
  name,
  numbered,
  picture,
  pressable,
  price,
  row,
  scene,
  shade,
  tabs,
  text,
  touch,
  use,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { ground } from '../cells.ui';

const texts = StrVal.LYCOMPANION;

/**
 * Turns a point counted from the top left of the 750 by 1334 drawing into an offset from its
 * centre, 375 and 667 being the halves. The place at (168, 566) gets -207 and -101, the player at
 * (375, 960) gets 0 and 293. Measured from the centre, the places keep their distances from one
 * another when the page is higher.
 */
const inMap = (x: number, y: number) => ({ at: 'center', x: x - 375, y: y - 667 }) as const;

// ---- friends

/** A friend, or somebody who may become one. */
const beast = pressable(
  frame(
    { width: 220, height: 318 },
    { c1: controller('friend', 'waiting', 'token', 'tokenReady', 'ready') },
    { img_qualityBg: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyCompanion/companion_bg2' }) },
    { img_icon: loader({ at: 'top', y: 24, size: 170, sample: 'thumb_zq_deer_1' }) },
    { label_name: caption('', { size: 34, brush: true, bold: false, align: 'center', at: 'bottom', y: -84, width: 190, sample: '呦呦' }) },
    { label_attr: caption('', { size: 24, color: 'glow', align: 'center', at: 'bottom', y: -54, width: 186, sample: '生命+4%' }) },
    frame({ at: 'top left', x: 10, y: 8, width: 66, height: 62, on: { c1: 'friend' } }, picture('system_companion', { at: 'fill' }), {
      label_liking: caption('', { size: 26, align: 'center', at: 'bottom', y: -2, width: 66, sample: '21' }),
    }),
    picture('mark_locked', {
      at: 'top right',
      x: -12,
      y: 12,
      width: 44,
      height: 44,
      on: { c1: ['waiting', 'token', 'tokenReady', 'ready'] },
    }),
    row(
      { at: 'bottom', y: -12, height: 40, gap: 6, on: { c1: ['token', 'tokenReady'] } },
      {
        img_itemIcon: loader({ size: 40, sample: 'gifts_lantern_4' }),
        label_number: caption('', { fit: 'grow', sample: '0/1' }),
      },
    ),
  ),
  { press: 0.97 },
);

/**
 * Makes the sample values of one card; the keys have to match the part names in `beast`. With
 * 'zq_deer_1' and 2 it gives `thumb_zq_deer_1` and `companion_bg2`. It sets no `c1`, so entries
 * for those who are not friends yet add it after the spread.
 */
const known = (look: string, grade: number, who: string, gain: string, liking: string) => ({
  img_icon: `thumb_${look}`,
  img_qualityBg: `ui://LyCompanion/companion_bg${grade}`,
  label_name: who,
  label_attr: gain,
  label_liking: liking,
});

/**
 * The three totals share what the heading leaves. The panel has 714 less 64 of padding, so 650;
 * less 136 for the heading and three gaps of 8, that is 490, or about 163 for each total.
 */
const sum = { size: 27, bold: true, color: 'better', align: 'center', grow: 1 } as const;
/**
 * Three cells of 200 with two gaps of 20 take 640 of the panel's 650. Two rows need 32 + 8 + 32 =
 * 72 of the list's 92; a third would need 112.
 */
const further = frame({ width: 200, height: 32 }, { title: text('', { size: 23, color: 'note', at: 'fill', sample: '连击+3.6%' }) });

/**
 * The numbers of panel and list hang together. The panel ends at 112 + 22 + 36 + 10 + 92 + 22 =
 * 294, and the list begins 12 lower, at 306. Three cards of 220 with two gaps of 26 take 712,
 * exactly what 750 leaves after margins of 4 and padding of 15 on both sides, so a wider card or
 * gap no longer fits three in a row.
 */
const friends = frame(
  { at: 'fill', on: { c1: 'btn_xy' } },
  column(
    { at: 'top', y: 112, width: 714, back: 'paper', pad: [22, 32, 22, 32], gap: 10 },
    row(
      { height: 36, gap: 8 },
      { label_str16: name(texts.STR16, { size: 26, width: 136 }) },
      {
        label_attr0: text('', { ...sum, sample: '生命+12%' }),
        label_attr1: text('', { ...sum, sample: '攻击+9%' }),
        label_attr2: text('', { ...sum, sample: '防御+6%' }),
      },
    ),
    {
      list_moreAttr: list(further, {
        height: 92,
        columns: 3,
        gap: [8, 20],
        sample: ['生命:1260', '攻击:315', '防御:180', '敏捷:42', '连击+3.6%', '反击+2.4%'].map(title => ({ title })),
      }),
    },
  ),
  {
    list_companion: list(beast, {
      at: 'fill',
      margin: [306, 4, 124, 4],
      columns: 3,
      gap: [18, 26],
      pad: [16, 15],
      stretch: false,
      sample: [
        known('yg_boar_1', 1, '拱拱', '生命+2%', '24'),
        known('zq_deer_1', 2, '呦呦', '生命+5%', '63'),
        known('zq_tiger_2', 3, '大猫', '攻击+10%', '88'),
        { ...known('yg_toad_1', 1, '呱太公', '防御加成', '3'), c1: 'waiting' },
        { ...known('zq_crane_2', 2, '衔竿', '攻击加成', '1'), c1: 'tokenReady', label_number: '1/1', img_itemIcon: 'goods_line_4' },
        { ...known('cw_monkey_3', 2, '松果', '攻击加成', '1'), c1: 'token', img_itemIcon: 'goods_seeds_4' },
        { ...known('yg_serpent_2', 3, '纸鸢儿', '生命加成', '1'), c1: 'token', img_itemIcon: 'goods_silk_4' },
        { ...known('zq_koi_1', 4, '醉鲤', '生命加成', '1'), c1: 'token', img_itemIcon: 'goods_wine_4' },
        { ...known('yg_wolf_2', 4, '灯影', '攻击加成', '1'), c1: 'token', img_itemIcon: 'goods_incense_4' },
      ],
    }),
  },
);

// ---- outings

/** The places of the map: where each lies, what it looks like, and who lives there. */
const places = [
  [168, 566, 'bg_river', '芦花荡', 'yg_boar_1'],
  [590, 880, 'bg_garden', '桃花坞', 'zq_deer_1'],
  [160, 856, 'bg_street', '听雨镇', 'zq_crane_2'],
  [156, 290, 'bg_bamboo', '千竿竹海', 'zq_tiger_2'],
  [592, 254, 'bg_temple2', '双树寺', 'yg_toad_1'],
  [596, 582, 'bg_lake_moon', '沉月湖', 'zq_koi_1'],
  [378, 420, 'bg_snow', '寒江雪', 'yg_wolf_2'],
] as const;

const place = (index: number) => {
  // The indices 0 to 6 all find an entry; the first one stands in for any other index, where there
  // would be nothing to take apart.
  const [x, y, view, sample, who] = places[index] ?? places[0];
  // Order counts here: the inhabitant's picture comes after the view, so it lies over it, and it
  // stands out 16 beyond the right edge. The view itself is drawn 124 high in a clipped window of
  // 120.
  return frame(
    { ...inMap(x, y), width: 214, height: 186, pivot: [0.5, 0.5], anchor: true, opaque: true },
    picture('row_on', { at: 'top', width: 212, height: 136 }),
    {
      group_view: frame(
        { at: 'top', y: 8, width: 196, height: 120, clip: true, through: true },
        picture(`${view}_s`, { at: 'center', height: 124 }),
      ),
    },
    picture(`thumb_${who}`, { at: 'bottom right', x: 16, y: -40, size: 104 }),
    frame({ at: 'bottom', width: 180, height: 50 }, picture('title', { at: 'fill' }), {
      label_name: text('', { size: 27, brush: true, color: 'glow', spacing: 2, align: 'center', at: 'fill', margin: [0, 24], sample }),
    }),
  );
};

/**
 * The player comes after the places and so is drawn over them. His figure of 320 by 400 at a scale
 * of 0.5 fills his group of 160 by 200, shrinking towards the middle of the lower edge, where the
 * feet are. One more entry in `places` shows up here only when the last number, 6, is raised with
 * it.
 */
const outings = frame(
  { at: 'fill', on: { c1: 'btn_yl' } },
  scene('scene_plain'),
  shade(260),
  numbered('group_place', 0, 6, place),
  {
    group_player: frame(
      { ...inMap(375, 960), width: 160, height: 200, pivot: [0.5, 1], anchor: true, through: true },
      {
        group_spine_ram: use(figure, {
          at: 'bottom',
          width: 320,
          height: 400,
          pivot: [0.5, 1],
          scale: 0.5,
          through: true,
          sample: { loader_spine_role: 'thumb_js_hero_1_1' },
        }),
      },
    ),
  },
  column(
    { at: 'bottom', y: -120, width: 714, gap: 8, align: 'center' },
    { label_time: caption('', { size: 24, align: 'center', sample: '12分30秒恢复1点体力' }) },
    row(
      { width: 714, height: 84, gap: 16, justify: 'center' },
      frame({ width: 190, height: 84 }, { btn_ten: check(texts.STR6, { color: 'pale', at: 'left' }), btn_openTen: touch() }),
      { btn_addExploreStamina: button('gold', '体力: 9/11', { width: 340, height: 84 }) },
      { btn_buy: price('paper', 'goods_wine_4', '+', { width: 130, height: 76 }) },
    ),
  ),
);

/**
 * `btn_xy` has to stay the first tab, because `LyCompanion` returns to it with index 0. The two
 * help buttons share one spot and take turns by tab, each opening the guide of its own page.
 */
export default layout(
  'LyCompanion',
  'LyCompanion',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_reedMarsh'),
    shade(240),
    { btn_close: cover() },
    {
      main: frame(
        { at: 'fill' },
        friends,
        outings,
        banner({ title: { label_bxl: text('', { markup: true, sample: '[size=42]兽[/size]友' }) } }),
        {
          btn_what: help({ at: 'top', x: 236, y: 24, on: { c1: 'btn_xy' } }),
          btn_what2: help({ at: 'top', x: 236, y: 24, on: { c1: 'btn_yl' } }),
        },
        foot({ btn_close1: back() }, tabs('c1', { btn_xy: '兽友', btn_yl: '游历' }, { look: 'chip' })),
      ),
    },
  ),
);
