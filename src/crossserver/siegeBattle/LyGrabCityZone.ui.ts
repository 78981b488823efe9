/*
 * Lays out the battlefield as one scrolling map with a fixed header, side buttons and a foot over
 * it. The map's measures hang together: the height of a land piece sets the distance between
 * cities, and that distance sets where the first city stands. City cells are drawn once for the
 * left side and shifted by a controller for the right. Callers of the zone may put in pieces of
 * their own, in which case the list's sample cities are left out.
 */
import { air } from '../../kit/common/air.ui';
import { chatStrip } from '../../kit/common/chat.ui';
import {
  back,
  bar,
  type Content,
  combo,
  controller,
  entry,
  foot,
  frame,
  group,
  help,
  layout,
  list,
  loader,
  type Place,
  picture,
  row,
  type Sample,
  shade,
  skeleton,
  text,
  timer,
  use,
} from '../../kit/pieces';
import { stars } from '../siege/cells.ui';

/** Two cities stand on the upper piece of the map, three on each that follows. */
const sky = 1100;
const land = 1178;
/**
 * Three cities share one land piece, so each gets 1178 / 3, about 392.67. A different land height
 * moves the cities along with it.
 */
export const step = land / 3;
/**
 * Land begins at 1099, one less than the sky's height, so that the two pieces overlap instead of
 * leaving a seam. Going back two steps from there gives 1099 - 785.33 = 313.67, which makes the
 * third city start exactly where the land does.
 */
export const firstCity = sky - 1 - 2 * step;

/** Flames stand on the middle of their lower edge. */
const blaze = { width: 120, height: 160, scale: 0.5, pivot: [0.5, 1], through: true } as const;

/** Cities stand to the left and to the right of the road in turn. */
const aside = (x: number, y: number, other: number, style: Place = {}): Place => ({
  x,
  y,
  change: { c1: { right: { x: other - x } } },
  ...style,
});
/**
 * Every part that changes sides moves by the same 354, for example the city from 18 to 372 and its
 * name from 92 to 446; a new part has to keep that distance or it will drift from the rest.
 * Passing 'right' merely swaps the order of the two pages, while the shift stays tied to the page
 * called right. The name ends at 92 + 166 = 258, where the first star begins, and the stars follow
 * every 31.
 */
export const city = (first: 'left' | 'right' = 'left') =>
  frame(
    { width: 750, height: step },
    { c1: first === 'left' ? controller('left', 'right') : controller('right', 'left') },
    { loader_city: loader({ ...aside(18, -6, 372), width: 360, height: 300, sample: 'ui://LyGrabCity/city_3' }) },
    {
      loader_fire1: skeleton({ ...aside(78, 20, 432), ...blaze }),
      loader_fire2: skeleton({ ...aside(188, 40, 542), ...blaze }),
    },
    {
      img_xiuzhan: row(
        { ...aside(140, 196, 494), back: 'tag_jade', width: 116, height: 44, pad: [0, 14], hidden: true, through: true },
        text('休战', { size: 28, bold: true, color: 'cream', align: 'center', grow: 1 }),
      ),
    },
    picture('tip', { ...aside(30, 252, 384), width: 336, height: 130 }),
    {
      label_name: text('', { ...aside(92, 262, 446), width: 166, height: 34, size: 28, bold: true, color: 'glow', sample: '漠北商会' }),
      label_severName: text('', { ...aside(92, 298, 446), width: 260, height: 28, size: 22, color: 'pale', sample: '塞外二区' }),
      pro_hp: bar('vermilion', { ...aside(92, 332, 446), width: 262, height: 36, ground: 'scenery', shows: 'percent', value: 76 }),
    },
    stars(index => aside(258 + index * 31, 262, 612 + index * 31, { width: 32, height: 32, through: true })),
    group(
      'group_rank',
      frame(
        { x: 0, y: 0, width: 750, height: step },
        picture('medal_plain', { ...aside(2, 274, 356), size: 84 }),
        { loader_rank: loader({ ...aside(2, 274, 356), size: 84, hidden: true }) },
        { label_rank: text('', { ...aside(14, 290, 368), width: 60, height: 40, size: 32, bold: true, align: 'center', sample: '3' }) },
      ),
    ),
    { loader_attack: skeleton({ ...aside(98, 20, 452), width: 200, height: 260, scale: 0.8, pivot: [0.5, 1], through: true }) },
  );

/**
 * Builds the picture's address from level and state: level 3 in ruins gives city_3_zero, level 4
 * standing gives city_4.
 */
const kind = (level: number, ruined = false) => `ui://LyGrabCity/city_${level}${ruined ? '_zero' : ''}`;
/**
 * The third entry has no names and so shows those of the city cell itself. Four entries match the
 * four steps of height given to the city list.
 */
export const cities: readonly Sample[] = [
  { label_name: '江南渔社', label_severName: '江南一区', label_rank: '1', loader_city: kind(4) },
  { label_name: '虚境盟', label_severName: '虚境服', label_rank: '2', loader_city: kind(2) },
  { label_rank: '3', loader_city: kind(3, true) },
  { label_name: '听雨楼', label_severName: '江南一区', label_rank: '4', loader_city: kind(1) },
];
/**
 * Order is depth here: sky, land, clouds, then cities, so clouds pass behind the cities. Standing
 * pieces come last and sit inside the scrolling frame, which makes them move with the map; the
 * list then gets a sample of 0 so that its cities do not show through beneath them.
 */
const map = (standing?: readonly Content[]) =>
  frame(
    { at: 'fill', scroll: 'vertical' },
    { sky: picture('siege_sky', { x: 0, y: 0 }) },
    {
      list_land: list(frame({ width: 750, height: land }, { img_land: picture('siege_land', { at: 'fill', pivot: [0.5, 0.5] }) }), {
        x: 0,
        y: sky - 1,
        width: 750,
        height: land,
        gap: 0,
        scroll: false,
        sample: 1,
      }),
    },
    air('clouds', { x: 0, y: 0 }),
    air('clouds', { x: 0, y: 940 }),
    {
      list_city: list(city(), {
        x: 0,
        y: firstCity,
        width: 750,
        height: 4 * step,
        gap: 0,
        scroll: false,
        sample: standing ? 0 : cities,
      }),
    },
    ...(standing ?? []),
  );

/**
 * The clock has a group of its own so that it can be hidden as a whole in phases without a
 * countdown. Its frame is centred by numbers, 158 + 410 / 2 = 363, half of the header's 726, and
 * must be moved by hand if either width changes.
 */
const header = frame(
  { at: 'top', y: 12, width: 726, height: 210 },
  picture('tip', { at: 'fill' }),
  { icon_flag: loader({ x: 20, y: 18, size: 88, sample: 'icon_bangpaiqizhishui' }) },
  { label_name: text('', { x: 116, y: 20, width: 300, height: 38, size: 30, bold: true, color: 'glow', sample: '江南渔社 12级' }) },
  { bar_hp: bar('jade', { x: 116, y: 66, width: 300, height: 34, ground: 'scenery', value: 82, shows: 'both' }) },
  { cbox_group: combo('A-逐鹿战场', { x: 438, y: 16 }) },
  { label_rank: text('', { x: 24, y: 118, width: 200, height: 32, size: 24, bold: true, color: 'pale', sample: '分组排名: 1' }) },
  {
    label_rankDes: text('', {
      x: 236,
      y: 118,
      width: 470,
      height: 32,
      size: 24,
      color: 'pale',
      align: 'right',
      sample: '本轮将晋级小组内前3名帮派',
    }),
  },
  group(
    'group_time',
    frame(
      { x: 158, y: 158, width: 410, height: 42 },
      { label_time: timer('', { at: 'fill', width: 410, height: 42, sample: '第二轮开启倒计时：23:29:58' }) },
    ),
  ),
);

/** The field with its cities on both sides of the road. */
export const zone = (standing?: readonly Content[]) =>
  frame(
    { width: 750, height: 1334, opaque: true },
    { group_map: map(standing) },
    { main_ui: header },
    { btn_point: help({ at: 'top right', x: -20, y: 226 }) },
    shade(150),
    row(
      { at: 'bottom right', x: -14, y: -112, gap: 6 },
      {
        btn_rank: entry('icon_rank', '小组排名'),
        btn_zhanbao: entry('system_score_pass', '战报'),
        btn_gongcheng: entry('siege_crossbow', '攻城利器'),
      },
    ),
    foot({ btn_close: back(), Group_Chat: use(chatStrip, { grow: 1 }) }),
  );

/**
 * Called without standing pieces, so the city list shows its four samples.
 */
export default layout('LyGrabCity', 'LyGrabCityZone', zone());
