/** The pets' outing: teams that gather in the garden, a wheel under the trees, tasks, gifts and a ranking. */
import { costCell } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import type { Sample } from '../../kit/draft';
import {
  back,
  bar,
  button,
  caption,
  check,
  close,
  column,
  controller,
  cover,
  dressed,
  foot,
  frame,
  headline,
  help,
  layout,
  list,
  loader,
  message,
  name,
  numbered,
  picture,
  rich,
  row,
  shape,
  skeleton,
  subject,
  tabs,
  text,
  timer,
  touch,
  use,
} from '../../kit/pieces';
import { page, priced } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { aside, below, fair, headroom, pages } from '../festive.ui';
import { fairGift, fairGifts, fairTask, fairTasks, rankPage } from '../ranks.ui';

const texts = StrVal.LYBUDDYMASS;

/**
 * Ranking, tasks and gifts share one sheet of paper. The numbers are places in the row of tabs at
 * the foot, counted from 0, so they have to follow when a tab moves.
 */
const sheet = { page: [0, 1, 2] } as const;
/**
 * The wheel and the teams stand on the scene itself, without the paper, and have a plate behind
 * the title instead. Together with `sheet` this covers each of the five tabs once.
 */
const open = { page: [3, 4] } as const;

// ---- page 4: three teams in the garden

/** A place for one pet. Its plus stays until somebody stands there. */
const slot = (x: number, width: number) =>
  frame(
    { x, y: 26, width, height: 172, opaque: true },
    picture('stage', { at: 'bottom', y: -26, width: width - 16, height: Math.round(width * 0.3) }),
    { img_add: picture('plus', { at: 'bottom', y: -66, size: 52 }) },
    {
      loader_spine3d: skeleton({
        at: 'bottom',
        y: -48,
        width: 142,
        height: 142,
        scale: width > 150 ? 1 : 0.82,
        pivot: [0.5, 1],
        through: true,
      }),
    },
    { label_time: caption('', { size: 22, align: 'center', at: 'bottom', width }) },
  );

/**
 * One row of the list of teams. The first place is 168 wide and shows its pet in full size; the
 * other three are 142 wide, below the 150 at which `slot` changes to 0.82. They end at 682, within
 * the row's 702. The name's box is 44 wide for letters of 36, so its characters stand one below
 * the other.
 */
const team = frame(
  { width: 702, height: 206 },
  { loader_bg: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyEliteMonster/bg_paiqian0' }) },
  shape({ x: 12, y: 16, width: 52, height: 174, color: 'night', opacity: 0.55, radius: 10 }),
  {
    label_name: headline('', {
      size: 36,
      spacing: 0,
      leading: 2,
      stroke: 2,
      fit: 'box',
      at: 'left',
      x: 16,
      width: 44,
      height: 176,
      sample: '杏花溪',
    }),
  },
  { group_dz: slot(66, 168), group_dy1: slot(240, 142), group_dy2: slot(390, 142), group_dy3: slot(540, 142) },
  {
    label_addTime: caption('', { size: 26, color: 'glow', align: 'right', at: 'top right', x: -20, y: 10, width: 240, sample: '+48/分钟' }),
  },
);
/**
 * In the order in which `out` hands out its pets. The first is the wide place.
 */
const places = ['group_dz', 'group_dy1', 'group_dy2', 'group_dy3'] as const;
/**
 * Makes the sample of one team. Keys with a dot reach into a place of the row, and each pet there
 * hides the plus, since it stands where the plus was. The gain falls by 3 from place to place: for
 * 'owl' and 'monkey' the first place shows +18 and the second +15, while the other two keep their
 * plus. `places` has four names, so a fifth pet would get keys that begin with "undefined".
 */
const out = (index: number, where: string, gain: string, ...who: readonly string[]): Sample => ({
  loader_bg: `ui://LyEliteMonster/bg_paiqian${index}`,
  label_name: where,
  label_addTime: gain,
  ...Object.fromEntries(
    who.flatMap((pet, place) => [
      [`${places[place]}.img_add`, 'hidden'],
      [`${places[place]}.loader_spine3d`, `thumb_cw_${pet}_1`],
      [`${places[place]}.label_time`, `+${18 - place * 3}/分钟`],
    ]),
  ),
});

/**
 * Shared by the cost in the panel of the teams and the one in the question. Its 100 agrees with
 * the price that the question's sample text names.
 */
const crystal = { loader_item: 'gems_hexagon_4', label_number: '260/100' } as const;

/** A question on a sheet of its own, over the screen. */
const asking = frame(
  { at: 'fill', hidden: true, over: true },
  picture('veil', { at: 'fill', margin: [-90, 0] }),
  { btn_backMask: cover() },
  message(
    { opaque: false },
    touch({ sound: '' }),
    { label_title: subject(texts.STR19), btn_close: close({ x: 16, y: -18 }) },
    {
      label_des: rich('', {
        size: 28,
        leading: 12,
        align: 'center',
        width: 540,
        sample: '是否消耗100聚澜晶，立即获取1小时派遣积分（+6600）',
      }),
    },
    { group_needItem: use(costCell, { sample: crystal }) },
    { btn: button('gold', texts.STR21, { width: 300, height: 84 }) },
    { btn_gou: check(texts.STR22) },
  ),
);

/**
 * A panel over the screen, hidden at first, with what a captain adds. The names of the two ranks
 * are fixed text, and only the percentages are parts that code can fill. Its `btn_back` belongs to
 * this frame and is not the one at the foot of the screen, though both have the same name.
 */
const chances = frame(
  { at: 'fill', hidden: true, over: true },
  { btn_back: cover() },
  column(
    { at: 'center', y: 60, width: 420, back: 'tip', pad: [26, 30], gap: 14 },
    text('队长增益', { size: 30, bold: true, color: 'glow', align: 'center' }),
    row({ justify: 'between' }, text('传说侠侣', { color: 'pale' }), {
      label_gailv1: text('', { bold: true, color: 'glow', align: 'right', width: 120, sample: '10%' }),
    }),
    row({ justify: 'between' }, text('神话侠侣', { color: 'pale' }), {
      label_gailv2: text('', { bold: true, color: 'glow', align: 'right', width: 120, sample: '20%' }),
    }),
  ),
);

/**
 * The page of the teams, shown while the tab `btn_attack` is chosen. The list does not scroll, so
 * its rows have to fit: three of 206 with gaps of 12 need 642. Its margins keep 152 free above for
 * the title and the timer, and 540 below for the panel with the score, the blessing and the
 * buttons. The two panels that cover the screen come last, after everything they lie over.
 */
const dispatch = frame(
  { at: 'fill', on: { page: 'btn_attack' } },
  {
    list_allTeam: list(team, {
      at: 'fill',
      margin: [152, 24, 540, 24],
      gap: 12,
      scroll: false,
      sample: [
        out(0, '杏花溪', '+52/分钟', 'fox', 'panda', 'hare', 'otter'),
        out(1, '柳叶渡', '+38/分钟', 'dragon', 'cat', 'lamb'),
        out(2, '明月矶', '+20/分钟', 'owl', 'monkey'),
      ],
    }),
  },
  column(
    { at: 'bottom', y: -132, width: 702, back: 'paper', pad: [26, 30, 30, 30], gap: 16 },
    row(
      { gap: 18 },
      { loader_getJf: loader({ size: 100 }, 'chests_chest_4') },
      column(
        { grow: 1, gap: 10 },
        row(
          { height: 34, gap: 8 },
          { loader_icon: loader({ size: 34, sample: 'gifts_flower_4' }) },
          { label_nowScore: name('', { size: 28, grow: 1, sample: '12680' }) },
          { label_allTimeAdd: text('', { size: 26, bold: true, color: 'better', align: 'right', width: 180, sample: '+110/分钟' }) },
        ),
        row(
          { height: 32 },
          { img_pro: bar('gold', { grow: 1, height: 32, max: 5000, value: 3200 }) },
          { label_pro: name('', { size: 24, align: 'center', at: 'center', width: 300, sample: '3200/5000' }) },
        ),
      ),
    ),
    row(
      { back: 'well', height: 84, pad: [0, 16], gap: 12 },
      text('祝福', { size: 26, color: 'note', fit: 'grow' }),
      { label_buff: name('', { size: 30, color: 'gold', grow: 1, underline: true, sample: '杏花' }) },
      { group_Crystalnumber: use(costCell, { sample: crystal }) },
      { btn_refresh: button('paper', texts.STR13, { width: 184 }) },
    ),
    row(
      { gap: 20 },
      { btn_ks: button('paper', '快速挂机', { width: 250, height: 84 }), btn_get: button('gold', texts.STR14, { grow: 1, height: 84 }) },
    ),
  ),
  { btn_point: button('night', '增益', { at: 'top left', x: 20, y: 26, width: 120 }) },
  { group_gailv: chances, group_shuax: asking },
);

// ---- page 3: the wheel

/** The upper edge of the wheel. */
const top = 148;
/** Around it, from above, clockwise. */
const around = (index: number) => {
  // Twelve cells share the circle, 30 degrees apart, and cell 1 is at the top. The cosine is
  // subtracted because y grows downwards. The centre is at 375 across and `top` + 351 down, half
  // of the wheel's 702, and the 52 taken off is half a cell, since a cell is placed by its corner.
  // So cell 1 lands at x 323, y 203, and cell 4, a quarter further, at x 567, y 447.
  const angle = ((index - 1) * Math.PI) / 6;
  return { x: Math.round(375 + 244 * Math.sin(angle)) - 52, y: Math.round(top + 351 - 244 * Math.cos(angle)) - 52 };
};
/**
 * One row for each cell, in the order of the circle: a key of `plate`, the icon, the count, and
 * the text of the tag. The prizes of quality 3 are in cells 1, 5 and 9, a third of the circle
 * apart.
 */
const prizes = [
  [3, 'treasures_lamp_1', '1', '剩余1'],
  [1, 'goods_berries_4', '5', ''],
  [2, 'goods_letter_4', '1', ''],
  [1, 'goods_herb_4', '80', ''],
  [3, 'treasures_umbrella_1', '1', '剩余3'],
  [1, 'icon_jade', '30', ''],
  [2, 'goods_feather_5', '30', ''],
  [1, 'icon_coins', '4000', ''],
  [3, 'goods_feather_6', '100', ''],
  [1, 'goods_ore_4', '5', ''],
  [2, 'goods_key_5', '1', ''],
  [1, 'goods_feather_4', '8', ''],
] as const;
/**
 * The frame behind a prize, by the first number of its row. Both tables are `as const`, so a
 * quality in `prizes` that has no key here would not pass the type check.
 */
const plate = { 1: 'quality_3', 2: 'quality_5', 3: 'quality_6' } as const;

/** `pos`: nothing left to count, a tag towards the left, towards the right. */
const cell = (index: number) => {
  // Cells count from 1 and the array from 0, so cell 12 reads `prizes[11]`. An index outside the
  // table falls back to the first prize, which leaves a row to take apart in any case.
  const [quality, icon, count, left] = prizes[index - 1] ?? prizes[0];
  return frame(
    { ...around(index), width: 104, height: 104 },
    { pos: controller(3) },
    { loader_frame: loader({ at: 'center', size: 84, sample: plate[quality] }) },
    { loader_icon: loader({ at: 'center', size: 76, sample: icon }) },
    { label_number: caption('', { size: 22, align: 'right', at: 'bottom right', x: -14, y: -12, width: 80, sample: count }) },
    {
      last_time1: dressed(text('', { size: 22, bold: true, color: 'cream', align: 'center', grow: 1, sample: left }), core =>
        row(
          {
            at: 'top',
            y: -8,
            back: 'tag_vermilion',
            width: 90,
            height: 32,
            pad: [0, 6],
            change: { pos: { 1: { x: -24 }, 2: { x: 24 } } },
            on: { pos: [1, 2] },
          },
          core,
        ),
      ),
    },
  );
};

/**
 * The page of the wheel, shown while the tab `btn_total` is chosen. Wheel, cells and pointer all
 * hang on `top`, so they move together. The pointer is 360 in size and begins 171 below `top`,
 * which puts its middle at 171 + 180 = 351, the centre of the wheel; with its pivot in the middle
 * it turns about that point. Another size for the pointer needs another offset, or it would swing
 * off centre.
 */
const wheel = frame(
  { at: 'fill', on: { page: 'btn_total' } },
  picture('wheel_12', { at: 'top', y: top, size: 702 }),
  numbered('item', 1, 12, cell),
  { img_point: picture('wheel_pointer', { at: 'top', y: top + 171, size: 360, pivot: [0.5, 0.5] }) },
  living('cw_panda', 1, { at: 'bottom', x: -288, y: -458 }),
  living('cw_hare', 0.96, { at: 'bottom', x: 290, y: -454 }, 'left'),
  column(
    { at: 'bottom', y: -132, width: 702, back: 'paper', pad: [24, 34, 28, 34], gap: 8, align: 'center' },
    frame({ width: 634, height: 46 }, shape({ color: 'night', at: 'fill', radius: 23 }), {
      label_baodi: rich('', {
        size: 26,
        color: 'pale',
        align: 'center',
        at: 'center',
        width: 600,
        sample: '再抽[color=#04A100]46[/color]次, 必定出现[color=#FBEB95]稀有物品[/color]',
      }),
    }),
    row(
      { width: 634, height: 72, justify: 'between' },
      { btn_ten: check(texts.STR7), btn_skipAnim: check(texts.STR8), btn_gift: button('paper', '奖励', { width: 140 }) },
    ),
    priced(
      {
        cost: row(
          { gap: 8, justify: 'center' },
          { loader_item: loader({ size: 44, sample: 'goods_ticket_5' }) },
          { label_number: name('', { size: 28, markup: true, fit: 'grow', longest: '128/10', sample: '36/10' }) },
        ),
        action: { btn_draw: button('gold', '抽十次') },
      },
      { width: 360 },
    ),
  ),
);

/**
 * The tabs in `foot` decide the page numbers: `btn_rank` is 0 and `btn_attack` 4. `sheet`, `open`
 * and the `change` entries of the title and the timer use these numbers, and so do `outingsPage`
 * and the array of pages in LyBuddyMass.ts, so a tab can't be moved here alone. Parts that are
 * shown by a tab's name, such as `pageRank`, do not depend on the order. `btn_Mask` comes after
 * all else and over it, hidden until it is needed; the view hands it to the page of the wheel.
 */
export default layout(
  'LyEliteMonster',
  'LyBuddyMass',
  page(
    'scene_petGarden',
    { btn_close: cover({ hidden: true }) },
    fair('festival_buddies', { on: sheet }),
    frame({ at: 'top', y: 24, width: 390, height: 76, on: open }, picture('title', { at: 'fill' })),
    {
      label_title: headline('', {
        size: 46,
        spacing: 6,
        align: 'center',
        at: 'top',
        y: 36,
        width: 320,
        stroke: 2,
        sample: '侠侣踏青',
        change: { page: { 0: aside, 1: aside, 2: aside } },
      }),
    },
    frame(
      { at: 'top', y: 104, width: 200, height: 40, change: { page: { 0: below, 1: below, 2: below } } },
      { label_emailNumber: timer('', { width: 200, sample: '6天4时' }) },
    ),
    frame(
      { width: 702, grow: 1, margin: headroom, back: 'paper', on: sheet },
      {
        pageRank: frame({ at: 'fill', margin: [26, 28], on: { page: 'btn_rank' } }, rankPage('积分通过侠侣派遣获得')),
        pageTask: frame(
          { at: 'fill', margin: [22, 28, 28, 28], on: { page: 'btn_task' } },
          column({ at: 'fill', gap: 0 }, tabs('c1', { btn_2: texts.STR6, btn_1: texts.STR5 }), {
            list_all: list(fairTask, { grow: 1, back: 'well', pad: 14, sample: fairTasks(5, 'gems_hexagon_4') }),
          }),
        ),
        pageMoney: frame(
          { at: 'fill', margin: [28, 28], on: { page: 'btn_money' } },
          { list_all: list(fairGift, { at: 'fill', sample: fairGifts }) },
        ),
      },
    ),
    { btn_point: help({ at: 'top right', x: -30, y: 26 }) },
    { pageDarw: wheel, pageSend: dispatch },
    foot(
      { btn_back: back() },
      pages('page', {
        btn_rank: StrVal.LYELITEATTACK.STR1,
        btn_task: StrVal.LYELITEATTACK.STR2,
        btn_money: StrVal.LYELITEATTACK.STR3,
        btn_total: texts.STR4,
        btn_attack: texts.STR3,
      }),
    ),
    { btn_Mask: cover({ hidden: true, over: true }) },
  ),
);
