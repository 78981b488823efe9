/*
 * Lays out the pet screen as one tree of kit pieces, with three pages that take turns as con_pet
 * changes: the pets a player keeps, three candidates to recruit, and the bonds between pets. Small
 * pieces such as place, offered and bond are built first, then used as list cells inside roster,
 * pool and bonds, which the exported layout puts together under a shared banner and foot. Object
 * keys name the parts, and on ties a part to a controller page by name, so a renamed page or part
 * must be renamed wherever it is mentioned. The sample values are example content beside texts
 * that mostly start empty.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { petFigure } from '../../kit/common/figures.ui';
import { petFace, petPassives, petStars } from '../../kit/common/pets.ui';
import { wallet } from '../../kit/common/wallet.ui';
import {
  back,
  button,
  caption,
  column,
  controller,
  cover,
  entry,
  foot,
  frame,
  group,
  help,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  pressable,
  prose,
  row,
  section,
  shade,
  skeleton,
  tabs,
  text,
  transition,
  use,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { ground } from '../cells.ui';

/**
 * Part of the wording comes from this table and part is written in place, such as 升级 or 出战, so a
 * change of wording may have to be made in either spot.
 */
const texts = StrVal.LYPET;

/** Things that stand in the garden keep to its middle, however tall the screen is. */
const inGarden = (y: number) => ({ at: 'center', y: y - 667 }) as const;
/**
 * Spread into the skeletons that play effects around a figure. The box is a mere 2 by 2, so the
 * position marks a point and not an area, and the visible size depends on the skeleton and its
 * scale. Keys written after the spread win, which is how loader_quality adds its 1.6.
 */
const effect = { width: 2, height: 2, through: true } as const;

// ---- the roster

/** A place in the pet bag: a pet, a free place, the next one to buy, or one further on. */
const place = pressable(
  frame(
    { width: 104, height: 104 },
    { c1: controller('pet', 'free', 'next', 'closed'), button: controller('up', 'down') },
    frame({ at: 'fill', on: { c1: 'pet' } }, petFace()),
    picture('cell_empty', { at: 'fill', on: { c1: 'free' } }),
    picture('cell_locked', { at: 'fill', on: { c1: 'closed' } }),
    frame(
      { at: 'fill', on: { c1: 'next' } },
      picture('cell_add', { at: 'fill' }),
      row({ at: 'bottom', y: -4, height: 32, gap: 2 }, picture('icon_jade', { size: 30 }), {
        label_cellGold: name('100', { size: 22, fit: 'grow' }),
      }),
    ),
    picture('cell_on', { at: 'fill', margin: -4, on: { button: 'down' } }),
  ),
  { mode: 'radio', press: 1 },
);

/** Pressed in: the pet may leave. */
const lock = pressable(
  frame(
    { width: 72, height: 72 },
    { button: controller('up', 'down') },
    picture('mark_locked', { width: 52, height: 52, on: { button: 'up' } }),
    picture('mark_locked', { width: 52, height: 52, alpha: 0.45, on: { button: 'down' } }),
  ),
  { ...inGarden(668), x: -172, mode: 'check' },
);

const pet = (look: string, grade: number, level: number) => ({
  img_icon: `head_cw_${look}`,
  img_quality: `ui://CCommon/frame${grade}`,
  label_level: `${level}级`,
});

/** Health, attack and defence that a pet lends its friend. */
const lent = (sample: string) => text('', { size: 25, bold: true, color: 'better', align: 'center', grow: 1, sample });

/**
 * The sizes here are worked out to fit. Margins of 606 and 16 leave 750 - 622 = 128 for the bag
 * column, which is a 104 wide place plus 12 of padding on both sides. In the lower panel 714 - 64
 * = 650 is free; the three smaller buttons and three gaps take 394 + 36 = 430, which leaves the
 * 220 that btn_leveluppet needs. The name label_petSkill occurs twice, as the scrolling frame and
 * as the prose inside it, so the text is reached through both. group_noPet starts hidden and
 * shares the panel's anchor and width, so it takes over that spot.
 */
const roster = frame(
  { at: 'fill', on: { con_pet: 'btn_bl' } },
  { loader_quality: skeleton({ ...inGarden(430), ...effect, scale: 1.6 }) },
  picture('stage', inGarden(602)),
  { loader_bowen: skeleton({ ...inGarden(596), ...effect }) },
  { loader_spine: petFigure(410, { ...inGarden(528), sample: 'thumb_cw_dragon_1' }) },
  { loader_levelUp: skeleton({ ...inGarden(596), ...effect, scale: 1.4 }) },
  // Who it is.
  frame(
    { ...inGarden(668), width: 250, height: 56 },
    { img_quality: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_name5' }) },
    {
      label_petName: text('', {
        size: 34,
        brush: true,
        markup: true,
        align: 'center',
        at: 'fill',
        margin: [0, 16],
        sample: '[color=#862017]敖小满[/color]',
      }),
    },
  ),
  { label_petLevel: caption('', { ...inGarden(622), size: 24, width: 260, align: 'center', color: 'glow', sample: '31级·2阶·虚灵' }) },
  { btn_togglepetlock: lock, btn_qualityDec: help({ ...inGarden(668), x: 172 }) },
  group('group_starAll', frame({ ...inGarden(720), width: 190, height: 38 }, { group_star: use(petStars) })),
  // Who else lives here.
  column(
    { at: 'fill', margin: [170, 606, 576, 16], gap: 8, align: 'center' },
    { label_petCount: caption('', { size: 24, align: 'center', sample: '侠侣(6/8)' }) },
    {
      list_pet: list(place, {
        grow: 1,
        pad: [8, 12],
        gap: 12,
        select: 'single',
        sample: [
          { ...pet('dragon_1', 5, 31), group_summonPet: 'shown', button: 'down' },
          pet('fox_1', 3, 12),
          { ...pet('carp_2', 4, 8), group_isLock: 'shown' },
          pet('panda_1', 2, 20),
          pet('cat_1', 1, 1),
        ],
      }),
    },
  ),
  // What it can do with others.
  column(
    { at: 'top right', x: -18, y: 184, gap: 16 },
    { btn_devourpet: entry('system_buddies', texts.STR57) },
    { btn_refreshBuff: entry('system_refine', texts.STR15) },
    { btn_soul: entry('system_gem', '凝魄') },
    frame(
      { width: 110, height: 108 },
      { btn_petAssign: entry('system_pet', '协同') },
      { group_petAssign: frame({ at: 'top', y: -4, width: 84, height: 84, through: true }, petFace(84)) },
    ),
  ),
  // How strong it is.
  column(
    { at: 'bottom', y: -124, width: 714, back: 'paper', pad: [24, 32, 30, 32], gap: 12 },
    row(
      { height: 36, gap: 8 },
      { label_petAttr1: lent('生命+15.5%'), label_petAttr2: lent('攻击+15.5%'), label_petAttr3: lent('防御+15.5%') },
    ),
    row(
      { back: 'well', height: 84, pad: [6, 4, 6, 18], gap: 6 },
      {
        label_petSkill: frame(
          { grow: 1, height: 70, scroll: 'vertical' },
          {
            label_petSkill: prose('', {
              size: 24,
              leading: 8,
              at: 'top left',
              width: 546,
              sample: '参战技能:（2级）端起小碗一泼，东海的浪就到了：造成140%攻击的伤害。',
            }),
          },
        ),
        btn_skillDec: help(),
      },
    ),
    row({ justify: 'between', pad: [0, 4, 0, 0] }, petPassives(562), { btn_buffDec: help() }),
    row(
      { height: 112, gap: 12, align: 'bottom' },
      {
        btn_petreset: button('paper', texts.STR59, { width: 122, height: 76 }),
        btn_petrelease: button('paper', texts.STR60, { width: 122, height: 76 }),
      },
      { btn_summonpet: button('jade', '出战', { width: 150, height: 76 }) },
      frame(
        { grow: 1, height: 112 },
        { btn_leveluppet: button('gold', '升级', { at: 'bottom', width: 220, height: 84 }) },
        group(
          'group_leveluppet',
          row(
            { at: 'top', height: 36, gap: 6, through: true },
            {
              img_leveluppet: loader({ size: 40, sample: 'goods_lotus_2' }),
              label_leveluppet: name('', { size: 26, fit: 'grow', sample: '1550' }),
            },
          ),
        ),
      ),
    ),
  ),
  group(
    'group_noPet',
    column(
      { at: 'bottom', y: -124, width: 714, height: 460, back: 'paper', pad: 40, gap: 20, align: 'center', justify: 'center' },
      picture('thumb_cw_cat_1', { size: 190 }),
      name('园子还空着', { size: 34, align: 'center' }),
      note('去「结伴」挑一位同行的侠侣吧', { size: 26, align: 'center' }),
    ),
    { hidden: true },
  ),
);

// ---- three who would come along

const offered = frame(
  { width: 224, height: 372 },
  {
    loader_select1: skeleton({ at: 'center', ...effect, scale: [1.5, 2.4] }),
    group_petItem: frame(
      { at: 'fill' },
      { img_quality: loader({ at: 'fill', margin: [14, 0, 0, 0], fit: 'stretch', sample: 'ui://LyPet/frame3' }) },
      { loader_spine: petFigure(212, { at: 'top', y: 86, sample: '' }) },
      { img_quality2: loader({ at: 'top left', x: 8, y: 0, width: 66, height: 48, sample: 'ui://LyPet/qualityItem3' }) },
      {
        label_name: caption('', { size: 34, brush: true, bold: false, align: 'center', at: 'bottom', y: -76, width: 196, sample: '阿绯' }),
        group_gold: row(
          { at: 'bottom', y: -26, height: 44, gap: 4 },
          {
            img_gold: loader({ size: 44, sample: 'gems_round_4' }),
            label_gold: caption('', { size: 28, color: 'glow', fit: 'grow', sample: '150' }),
          },
        ),
      },
      group('group_state2', frame({ at: 'fill' }, picture('seal_claimed', { at: 'center', y: -30 })), { hidden: true }),
    ),
    loader_select2: skeleton({ at: 'center', ...effect }),
    loader_upLevel: skeleton({ at: 'center', ...effect }),
  },
  {
    ani: transition(
      { of: 'group_petItem', time: [0, 0.18], alpha: [0, 1], scale: [0.7, 1.06], ease: 'CubicOut' },
      { of: 'group_petItem', time: [0.18, 0.3], scale: [1.06, 1] },
    ),
  },
);

const offer = (look: string, grade: number, who: string, cost: string) => ({
  'group_petItem.loader_spine': `thumb_cw_${look}`,
  'group_petItem.img_quality': `ui://LyPet/frame${grade}`,
  'group_petItem.img_quality2': `ui://LyPet/qualityItem${grade}`,
  'group_petItem.label_name': who,
  'group_petItem.group_gold.label_gold': cost,
});

/** Its price stands beside its word. */
const recruit = pressable(
  frame(
    { width: 426, height: 84 },
    picture('button_gold', { at: 'fill' }),
    row(
      { at: 'fill', pad: [0, 20, 8, 20], gap: 14, justify: 'center' },
      { title: text('结伴', { size: 36, bold: true, spacing: 3, color: 'bronze', fit: 'grow' }) },
      { group_gold: frame({ width: 46, height: 46 }, { loader_icon: loader({ at: 'fill', sample: 'gems_round_4' }) }) },
      { label_q: text('', { size: 32, bold: true, color: 'bronze', fit: 'grow', sample: '150' }) },
    ),
  ),
  { grow: 1, over: true },
  '结伴',
);

/**
 * One description serves both group_left and group_right in the pool, so a change here alters the
 * two together. The frame and the item cell inside it are both 92 wide, and the two numbers have
 * to be changed as a pair.
 */
const gift = frame({ width: 92, height: 92 }, { GroupItem: use(itemCell, { size: 92 }) });

/**
 * Brings its own ground and shade, which lie over the garden scene of the root while this page is
 * on. Three cards fill the list exactly, 3 × 224 + 2 × 21 = 714, and it does not scroll, so a
 * fourth would not fit. In the last row 650 - 210 - 14 leaves 426, the width recruit is drawn at.
 * While con_wish is none, label_str50 moves left by 78, the 66 of img_petSet plus the gap of 12,
 * and so begins where that picture begins. group_01 stays hidden until code shows it.
 */
const pool = frame(
  { at: 'fill', on: { con_pet: 'btn_zh' } },
  ground('scene_peachVillage'),
  shade(700),
  row(
    { at: 'top left', x: 14, y: 168, gap: 6 },
    { btn_card: entry('icon_card', '结义周卡'), btn_zs: entry('icon_recharge', '侠侣卡') },
    { group_left: gift, group_right: gift },
  ),
  frame(
    { at: 'top right', x: -18, y: 168, width: 250, height: 124 },
    {
      loader_bx: skeleton({
        at: 'top right',
        x: 20,
        y: -106,
        width: 200,
        height: 190,
        pivot: [0.5, 1],
        scale: 0.5,
        through: true,
        sample: 'chest_open',
      }),
    },
    { loader_bx3: loader({ at: 'top right', width: 150, height: 88 }) },
    { label_hxDesc: caption('', { size: 22, align: 'right', at: 'bottom right', width: 250, sample: '奖励还需消耗1400同心玉' }) },
  ),
  {
    list_recruitingPet: list(offered, {
      ...inGarden(504),
      width: 714,
      height: 372,
      arrange: 'row',
      gap: 21,
      scroll: false,
      sample: [offer('fox_1', 3, '阿绯', '150'), offer('dragon_1', 5, '敖小满', '1000'), offer('cat_1', 1, '阿橘', '30')],
    }),
  },
  { label_str61: caption(texts.STR61, { ...inGarden(718), width: 700, align: 'center' }) },
  column(
    { at: 'bottom', y: -124, width: 714, back: 'paper', pad: [26, 32, 30, 32], gap: 12 },
    { label_str51: section(texts.STR51) },
    {
      label_recruitingDec: text('', {
        size: 25,
        fit: 'box',
        leading: 8,
        height: 68,
        valign: 'top',
        sample: '狐火缭绕，对敌人造成100%攻击的伤害，并有两成机会使其迟缓一回合。',
      }),
    },
    row(
      { height: 34 },
      { label_recruitingAttr1: lent('生命+9%'), label_recruitingAttr2: lent('攻击+9%'), label_recruitingAttr3: lent('防御+9%') },
    ),
    row(
      { back: 'row', height: 84, pad: [0, 10, 0, 14], gap: 12 },
      { img_petSet: loader({ size: 66, sample: 'round_cw_fox_3' }) },
      column(
        { grow: 1, gap: 4 },
        {
          label_petSetDec: text('', {
            size: 24,
            bold: true,
            markup: true,
            sample: '再刷新出5次[color=#ff0000]神话侠侣[/color]必出[color=#ff0000]绛雪[/color]',
          }),
        },
        {
          label_str50: note('', {
            size: 22,
            change: { con_wish: { none: { x: -78, y: -18, width: 500 } } },
            sample: '刷新20次后必出神话侠侣（开通终身卡激活）',
          }),
        },
      ),
      { label_petSetCount: name('', { size: 26, width: 48, align: 'center', sample: '3/5' }) },
      { btn_petSet: button('paper', '心仪', { width: 112, over: true }) },
    ),
    row(
      { height: 112, gap: 14, align: 'bottom' },
      frame(
        { width: 210, height: 112 },
        { btn_refresh1: button('paper', texts.STR52, { at: 'bottom', width: 210, height: 84, over: true }) },
        row({ at: 'top', height: 34, gap: 4 }, picture('gems_round_4', { size: 36 }), {
          label_refresh1: name('', { size: 26, fit: 'grow', sample: '10' }),
        }),
      ),
      { btn_recruitpet: recruit },
    ),
  ),
  // Only where adverts are offered.
  group(
    'group_01',
    frame(
      { at: 'bottom left', x: 118, y: -10, width: 164, height: 106 },
      { btn_refresh2: button('azure', texts.STR53, { at: 'bottom', width: 164, over: true }) },
      { label_refresh2: caption('', { size: 22, align: 'center', at: 'top', width: 164, sample: '免费次数(3/3)' }) },
    ),
    { hidden: true },
  ),
);

// ---- who belongs together

/** A friend of the bond: a question mark until the player has had one. */
const member = column(
  { width: 104, gap: 4, align: 'center' },
  frame({ width: 96, height: 96 }, picture('quality_1', { at: 'fill' }), {
    img_icon: loader({ size: 80, at: 'center', sample: 'head_cw_fox_1' }),
  }),
  { title: text('', { size: 24, align: 'center', sample: '阿绯' }) },
);
/**
 * A line of what a bond gives, as wide as the list_attr that holds it. That list is 150 high and
 * does not scroll: three lines need 3 × 40 + 2 × 10 = 140 and fit, while four would need 190.
 */
const gain = frame(
  { width: 164, height: 40 },
  { label_attr: text('', { size: 32, bold: true, color: 'better', align: 'center', at: 'fill', sample: '攻击+6%' }) },
);
/**
 * One bond, with its friends on the left and its gains in a fixed box of 184 on the right. The
 * left column takes what is left over: inside bonds a row is 662 wide, less 36 of padding, 184 for
 * the box and a gap of 14, which makes 428. Three friends need 328 and fit whole; four need 440,
 * which is why that list scrolls sideways. The third example friend shows the look of one still
 * unknown.
 */
const bond = row(
  { back: 'row', pad: [14, 18], gap: 14 },
  column(
    { grow: 1, gap: 10 },
    { label_name: name('', { size: 30, sample: '狐言狐语' }) },
    {
      list_pet: list(member, {
        height: 132,
        arrange: 'row',
        gap: 8,
        scroll: 'horizontal',
        sample: [{}, { img_icon: 'head_cw_fox_2', title: '霜耳' }, { img_icon: 'ui://LyPet/frame_xialvren5', title: '???' }],
      }),
    },
  ),
  frame(
    { width: 184, height: 172, back: 'well' },
    {
      list_attr: list(gain, {
        at: 'center',
        width: 164,
        height: 150,
        gap: 10,
        align: 'center',
        valign: 'middle',
        scroll: false,
        sample: 1,
      }),
    },
  ),
);

/**
 * The bottom margin of 124 matches the offset of the panels on the other two pages, so the paper
 * ends at the same height above the foot. The list grows into the free height, which keeps
 * label_str55 in view below it however many bonds there are. The veil reaches 90 beyond the page
 * at top and bottom.
 */
const bonds = frame(
  { at: 'fill', on: { con_pet: 'btn_jb' } },
  picture('veil', { at: 'fill', margin: [-90, 0], alpha: 0.35 }),
  column(
    { at: 'fill', margin: [186, 18, 124, 18], back: 'paper', pad: [26, 26, 34, 26], gap: 14 },
    {
      list_encyclopedia: list(bond, {
        grow: 1,
        gap: 12,
        sample: [{}, { label_name: '龙宫小住' }, { label_name: '黑白有道' }, { label_name: '月下告假' }, { label_name: '夜航不迷路' }],
      }),
    },
    { label_str55: note(texts.STR55, { size: 25, align: 'center' }) },
  ),
);

/** One stands at a time, as the pages turn. */
const rules = { at: 'top', x: 236, y: 24, over: true } as const;

/**
 * The height of 1334 belongs together with inGarden, which subtracts half of it, 667, to measure
 * from the middle: inGarden(602) gives y -65. Changing one without the other shifts the whole
 * garden. The page names in tabs are the ones roster, pool, bonds and the parts below refer to.
 * The two wallet rows share one position, as do the three help buttons, and this works because
 * their pages never coincide. btn_close1 covers two pages and btn_close2 the third, so a further
 * page would need a way back, a help button and perhaps a wallet row of its own.
 */
export default layout(
  'LyPet',
  'LyPet',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_petGarden'),
    shade(560),
    { btn_close: cover(), btn_zhclose: cover({ hidden: true }) },
    {
      group_pet: frame(
        { at: 'fill' },
        { con_wish: controller('none', 'set') },
        roster,
        pool,
        bonds,
        banner({ title: { label_bxl: text(texts.STR24) } }),
        {
          btn_petDesc: help({ ...rules, on: { con_pet: 'btn_bl' } }),
          btn_petSummonDesc: help({ ...rules, on: { con_pet: 'btn_zh' } }),
          btn_encyclopediaDec: help({ ...rules, on: { con_pet: 'btn_jb' } }),
        },
        row(
          { at: 'top right', x: -14, y: 100, gap: 14, on: { con_pet: 'btn_bl' } },
          { group_icon3: use(wallet, { sample: { loader_item: 'goods_lotus_2', label_number: '8620' } }), group_icon2: use(wallet) },
        ),
        row(
          { at: 'top right', x: -14, y: 100, gap: 14, on: { con_pet: 'btn_zh' } },
          {
            group_icon1: use(wallet, { over: true, sample: { loader_item: 'gems_round_4', label_number: '260' } }),
            group_icon4: use(wallet, { over: true }),
          },
        ),
        foot(
          { btn_close1: back({ on: { con_pet: ['btn_bl', 'btn_jb'] } }) },
          tabs('con_pet', { btn_bl: '侠侣', btn_zh: '结伴', btn_jb: '羁绊' }, { look: 'chip' }),
        ),
        { btn_close2: back({ at: 'bottom left', x: 24, y: -16, on: { con_pet: 'btn_zh' } }) },
      ),
    },
  ),
);
