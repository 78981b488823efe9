/*
 * Describes the screen for readying a city as two pages over one landscape, switched by the tabs
 * at the foot through the shared selector c1. The city page shows the level, its progress and two
 * gift cards; the clan page shows the player, the totals and the list of members. LyGrabCityReady
 * fills the named parts, so a name changed here must change there too. The sample values only
 * stand for what that class writes.
 */
import { air } from '../../kit/common/air.ui';
import { costCell, playerHead } from '../../kit/common/cells.ui';
import {
  back,
  bar,
  button,
  caption,
  column,
  cover,
  foot,
  frame,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  row,
  shade,
  tabs,
  text,
  use,
} from '../../kit/pieces';
import { personRow } from '../../kit/rows';
import { awards, badge, plaque } from '../cells.ui';
import { stars } from './cells.ui';

/**
 * The key c1 and the value btn_cc must match the tabs call in the layout below, since the page is
 * tied to its tab by these names alone.
 */
const cityPage = { c1: 'btn_cc' } as const;
/**
 * A press of btn_jg does two things: the tabs turn c1 to this page, and LyGrabCityReady fills it
 * by its own handler on the same button.
 */
const clanPage = { c1: 'btn_jg' } as const;

/** One way to give something for the city: what it brings, what it costs. */
const gift = { width: 322, height: 356, back: 'row', pad: [18, 14, 16, 14], gap: 10, align: 'center' } as const;

/**
 * The widths in the lower sheet depend on each other: 702 less 24 of padding on both sides leaves
 * 654, which is the width of the heading row and of the bar, and also two gift cards of 322 with a
 * gap of 10. The stars are placed by index: 0, 1 and 2 give x of -74, 0 and 74, and the middle one
 * sits 14 higher, at -503 against -489. Only the money card counts gifts left, because bricks are
 * given all at once.
 */
const city = frame(
  { at: 'fill', on: cityPage },
  { loader_city: loader({ at: 'center', y: -254, width: 560, height: 467, sample: 'ui://LyGrabCity/city_3' }) },
  stars(index => ({ at: 'center', x: (index - 1) * 74, y: index === 1 ? -503 : -489, size: 72 })),
  column(
    { at: 'bottom', y: -132, width: 702, back: 'paper', pad: [26, 24, 26, 24], gap: 14, align: 'center' },
    row(
      { width: 654, gap: 14 },
      row(
        { back: 'tag_gold', width: 84, height: 40, pad: [0, 8] },
        { label_clanLevel: text('', { size: 26, bold: true, color: 'bronze', align: 'center', grow: 1, sample: '8级' }) },
      ),
      { label_clanname: name('', { size: 32, width: 300, sample: '江南渔社' }) },
      { label_name: note('', { grow: 1, align: 'right', sample: '江南钓客' }) },
    ),
    { pro_hp: bar('gold', { width: 654, height: 36, value: 62, shows: 'both' }) },
    row(
      { gap: 16, justify: 'center' },
      { label_hpAdd: name('', { size: 28, width: 190, align: 'right', sample: '生命+35%' }) },
      picture('becomes'),
      { label_nextHpAdd: name('', { size: 28, color: 'better', width: 190, sample: '生命+40%' }) },
    ),
    row(
      { gap: 10 },
      column(
        gift,
        { label_addExp1: name('', { size: 26, align: 'center', sample: '城池经验+100' }) },
        { list_item: awards({ size: 76, count: 3, align: 'center' }) },
        row({ gap: 8, height: 34, justify: 'center' }, note('剩余次数', { fit: 'grow' }), {
          label_gxNumber1: name('', { size: 26, color: 'better', width: 50, sample: '3' }),
        }),
        frame(
          { width: 230, height: 52 },
          { group_needItem1: use(costCell, { at: 'center', sample: { loader_item: 'icon_coins', label_number: '8.62万/1万' } }) },
        ),
        { btn_gx1: button('jade', '贡献', { width: 260 }) },
      ),
      column(
        gift,
        { label_addExp2: name('', { size: 26, align: 'center', sample: '城池经验+300' }) },
        { list_item2: awards({ size: 76, count: 3, align: 'center' }) },
        row({ height: 34, justify: 'center' }, note('筑城砖一次全数献上')),
        frame(
          { width: 230, height: 52 },
          { group_needItem2: use(costCell, { at: 'center', sample: { loader_item: 'icon_piece', label_number: '12/1' } }) },
        ),
        { btn_gx2: button('gold', '高级贡献', { width: 260 }) },
      ),
    ),
  ),
);

/**
 * Shared by the four figures of the clan page. It is spread before the other settings, so a single
 * figure can add its own, as label_allHp does with its colour.
 */
const fact = { size: 26, bold: true, align: 'right', grow: 1 } as const;
/**
 * The margins of 130 and 132 keep this page clear of the title above and the tabs below. The upper
 * sheet takes the height it needs, and the sheet with the members grows into the rest. The samples
 * agree with each other: a base of 820万 with 35% more makes 1107万, so the total already holds the
 * bonus written after it.
 */
const clan = column(
  { at: 'fill', margin: [130, 24, 132, 24], gap: 16, on: clanPage },
  column(
    { back: 'paper', pad: [24, 28, 24, 28], gap: 14 },
    row(
      { gap: 18 },
      { group_head: use(playerHead, { size: 112 }) },
      column(
        { grow: 1, gap: 12 },
        row({ gap: 8 }, { group_title: badge(0.5) }, note('战力', { fit: 'grow' }), {
          label_combatPower: name('', { size: 30, color: 'gold', grow: 1, sample: '256120' }),
        }),
        { pro_selfhp: bar('jade', { width: 480, height: 32, value: 88, shows: 'percent' }) },
      ),
    ),
    row(
      { gap: 30 },
      row({ grow: 1 }, note('帮派人数', { width: 110 }), { label_clanNumber: text('', { ...fact, sample: '28' }) }),
      row({ grow: 1 }, note('城池等级', { width: 110 }), { label_clanLevel2: text('', { ...fact, sample: '8' }) }),
    ),
    row(
      { gap: 30 },
      row({ grow: 1 }, note('基础生命', { width: 110 }), { label_baseHp: text('', { ...fact, sample: '820万' }) }),
      row({ grow: 1 }, note('总生命', { width: 80 }), { label_allHp: text('', { ...fact, color: 'better', sample: '1107万+(35%)' }) }),
    ),
  ),
  column(
    { back: 'paper', pad: 20, grow: 1 },
    {
      list_all: list(
        personRow({
          head: { group_head: use(playerHead) },
          name: { label_name: text('', { sample: '沈听澜', width: 204 }) },
          badge: { group_title: badge(0.4) },
          facts: { pro_hp: bar('jade', { width: 300, height: 26, value: 100 }) },
          value: { label_combatPower: text('', { sample: '981304' }) },
        }),
        {
          grow: 1,
          sample: [
            { 'group_head.loader_icon': 'round_js_heroine_6_1' },
            { label_name: '燕北归', label_combatPower: '887450', 'group_head.loader_icon': 'round_js_hero_5_1' },
            { label_name: '云中君', label_combatPower: '862093', 'group_head.loader_icon': 'round_js_heroine_4_1' },
            { label_name: '苏小满', label_combatPower: '610277', 'group_head.loader_icon': 'round_js_heroine_2_1' },
            { label_name: '江南钓客', label_combatPower: '256120' },
          ],
        },
      ),
    },
  ),
);

/**
 * The scenery and its shade come first so that the pages lie over them. label_look is tied to
 * neither page and therefore stays in sight on both. btn_back is hidden but has to exist, because
 * LyGrabCityReady puts a click handler on it as well as on btn_close.
 */
export default layout(
  'LyGrabCity',
  'LyGrabCityReady',
  frame(
    { width: 750, height: 1334, opaque: true },
    picture('siege_land', { at: 'top', y: 880 }),
    picture('siege_sky', { at: 'top', y: -200 }),
    air('clouds'),
    shade(200),
    frame({ at: 'top', y: 24, width: 390, height: 76 }, picture('title', { at: 'fill' }), plaque('城池备战')),
    city,
    clan,
    {
      label_look: caption('贡献统计', {
        at: 'top right',
        x: -20,
        y: 26,
        width: 120,
        height: 72,
        size: 26,
        underline: true,
        align: 'right',
      }),
    },
    { btn_back: cover({ hidden: true }) },
    foot({ btn_close: back() }, tabs('c1', { btn_cc: '城池', btn_jg: '帮众' }, { look: 'chip' })),
  ),
);
