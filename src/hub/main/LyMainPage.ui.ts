/*
 * Builds the main page on a design area of 750 by 1334: lake, head, purses, activities, task row,
 * equipment panel and thumb buttons. The larger areas are constants that the default layout at the
 * end joins into one frame, and their order there decides what is drawn over what. Small repeated
 * or loose pieces, such as catches, activity entries and equipment places, are layouts of their
 * own, which lists or `use` fill in. Object keys become part names: MainTaskBar reads `group_task`
 * with its `c1`, and NoticeTicker reads `group_notice_b`, so renaming a key here breaks the code
 * that reaches for it.
 */
import type { Named } from '../../kit/draft';
import {
  bar,
  button,
  caption,
  controller,
  frame,
  group,
  layout,
  list,
  loader,
  numbered,
  picture,
  pressable,
  rich,
  row,
  shape,
  skeleton,
  text,
  transition,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Only STR1, STR4 and STR11 are taken from the table here; the other fixed words on the page are
 * written out where they are used.
 */
const texts = StrVal.LYMAINPAGE;

/** Upper and lower edge of the panel with what the player wears. Everything from the task line down keeps its distance to the thumb. */
const panelTop = 806;
/**
 * The panel's height is the difference of the two edges, 1092 - 806 = 286. The rows above it are
 * placed relative to `panelTop`, so they follow when that edge is moved.
 */
const panelFoot = 1092;
/**
 * Turns a height counted from the top of the 1334 design into an offset from the bottom edge, for
 * parts placed `at: 'bottom'`. It gives the place of a part's lower edge: 1092 becomes -242, which
 * is 242 above the bottom. Values above the screen's foot are therefore negative.
 */
const fromBottom = (y: number): number => y - 1334;
/** The lake stays in the middle of the screen. */
const fromMiddle = (x: number, y: number) => ({ at: 'center', x: x - 375, y: y - 667 }) as const;

/** A place for an effect whose origin is its middle. */
const spark = { width: 2, height: 2, through: true } as const;
/** Where something waits: on the rim of the picture, which is smaller than its button. */
const dot = (x: number, y = 0) => ({ img_red_point: picture('dot', { at: 'top', x, y, size: 28, hidden: true, through: true }) });
/** An invisible button over what belongs to it. */
const area = (width: number, height = width) => frame({ width, height, opaque: true });

// ---- the lake

/** Where the fisher's feet stand on the raft; the float lies before them. */
const deck = { x: 352, y: 604 } as const;
/**
 * The pivot is the middle of the lower edge, so the scale of 0.94 shrinks the figure towards its
 * feet and they stay on the raft.
 */
const figure = { width: 320, height: 400, pivot: [0.5, 1], scale: 0.94, through: true } as const;
/**
 * `fromMiddle` places the middle of a part, so half the height is taken off to bring the lower
 * edge to the deck: 604 - 200 = 404, which gives the offset (-23, -263). The mount, the role, the
 * raft and the level effects share this box and so stay in line when `deck` moves.
 */
const onDeck = { ...fromMiddle(deck.x, deck.y - figure.height / 2), ...figure } as const;
/**
 * 179 to the right of the feet and 25 below them, which is (531, 629) on the design and (156, -38)
 * from the middle. The water effect and the catches both start here.
 */
const splash = fromMiddle(deck.x + 179, deck.y + 25);

/**
 * Later children lie over earlier ones: scenery first, then the raft with the guest, then the
 * mount with the role on it, and the effects last. The background is 1624 high and its middle is
 * 145 above the screen's, so on the 1334 design it runs from -290 to 1334: it ends at the lower
 * edge and the surplus lies above the top.
 */
const lake = frame(
  { at: 'fill' },
  {
    img_lake: picture('hub_lake', { at: 'center', y: -145, width: 750, height: 1624, through: true }),
    loader_spine_lake: skeleton({ at: 'center', y: -145, width: 750, height: 1624, through: true }, 'cj_hupan'),
    group_spine_bg: frame({ ...fromMiddle(375, 420), ...spark, scale: 0.62 }, { loader_spine_bg: skeleton(spark) }),
    group_spine_heye: frame(
      onDeck,
      { loader_spine_heye: skeleton({ at: 'fill', sample: 'raft' }) },
      { loader_spine_guest: skeleton({ at: 'bottom', x: -92, y: 2, width: 2, height: 2, scale: [-0.52, 0.52] }, 'cw_otter') },
    ),
    group_spine_ram: frame(onDeck, {
      loader_spine_mount: skeleton({ at: 'fill' }),
      loader_spine_role: skeleton({ at: 'fill', sample: 'thumb_js_hero_1_1' }),
    }),
    loader_spine_upLevel: skeleton({ ...onDeck }),
    loader_spine_levelUp: skeleton({ ...onDeck }),
    loader_spine_rushui: skeleton({ ...splash, ...spark }),
  },
);

/** A catch beside the water, until the player has decided on it. */
export const caught = layout(
  'LyMainPage',
  'CaughtEquip',
  frame(
    { width: 84, height: 84, opaque: true },
    group(
      'group_equip',
      frame(
        { at: 'fill' },
        { loader_spine_quality: skeleton({ ...spark, scale: 0.75 }), img_equip: loader({ at: 'fill', sample: 'equipment_ring_5' }) },
      ),
    ),
    { loader_spine_breakdown: skeleton({ ...spark, scale: 0.75 }) },
  ),
);
/**
 * The catches wait hidden in one and the same spot at the splash. Pivot and anchor are the middle,
 * so the position means the centre of the picture and a catch can grow or shrink without drifting
 * away from the water.
 */
const catches = frame(
  { at: 'fill' },
  numbered('img_equip', 0, 13, () => use(caught, { ...splash, pivot: [0.5, 0.5], anchor: true, hidden: true, over: true })),
);

/** What a broken-down catch turns into. */
export const experience = layout(
  'LyMainPage',
  'gourp_boxExp',
  frame({ width: 40, height: 40 }, picture('icon_experience', { at: 'fill' })),
);
/**
 * Keeps the 40 by 40 box of `experience`, so the two kinds of yield appear at the same size.
 */
export const money = layout('LyMainPage', 'gourp_boxMoney', frame({ width: 40, height: 40 }, picture('icon_coins', { at: 'fill' })));

// ---- who the player is, and what they own

const head = frame(
  { x: 0, y: 0, width: 350, height: 124 },
  picture('tip', { x: 60, y: 8, width: 288, height: 110 }),
  {
    group_headtop: frame(
      { x: 2, y: 0, width: 124, height: 124 },
      {
        group_head: frame(
          { width: 124, height: 124 },
          { group_icon: frame({ width: 84, height: 84 }, { loader_icon: loader({ at: 'fill', sample: 'round_js_hero_1_1' }) }) },
          { loader_frame: loader({ width: 132, height: 132 }, 'head_1') },
          { btn_frame: pressable(area(124), { press: 1 }) },
        ),
        group_palace_point: frame({ at: 'top right', ...spark }),
      },
    ),
    label_name: text('', { x: 134, y: 11, width: 206, size: 26, bold: true, color: 'pale', sample: '江南钓客' }),
    label_level: text('', { x: 134, y: 42, width: 204, height: 28, size: 22, color: 'pale', sample: '37级·识波小成' }),
    bar_exp: bar('jade', { x: 132, y: 70, width: 206, height: 14, ground: 'scenery' }),
    // Its sparks fly from the lake to the bar.
    loader_spine_exp: skeleton({ x: 435, y: 337, ...spark }),
    label_combatPower: text('', { x: 194, y: 83, width: 146, size: 28, bold: true, color: 'glow', sample: '25.62万' }),
  },
  text('战力', { x: 134, y: 84, width: 60, size: 28, brush: true, color: 'glow' }),
);

/**
 * Draws the plate and its icon only; the amount and the button are separate parts laid over it by
 * position. The icon is 50 high on a plate of 44 and starts 4 above it, so it stands out at the
 * top and by 2 at the bottom.
 */
const purse = (icon: string) =>
  frame({ width: 126, height: 44 }, picture('purse', { at: 'fill' }), picture(icon, { height: 50, x: -6, y: -4 }));
/**
 * Takes the left edge of the plate. The text starts 44 further in to clear the icon and ends at
 * 120 of the plate's 126.
 */
const owned = (x: number, sample: string) =>
  text('', { x: x + 44, y: 22, width: 76, height: 44, size: 24, bold: true, color: 'pale', align: 'center', sample });
/** The whole purse leads to where more can be bought. */
const more = (x: number) =>
  pressable(frame({ width: 126, height: 72, opaque: true }, picture('plus', { x: 20, y: 34, size: 26 })), { x, y: 8, press: 1 });

/**
 * The numbers 358, 489 and 620 repeat by hand what the row works out: it starts at 358 and each
 * plate takes 126 plus a gap of 5, which makes 131. Changing the gap or the plate's width means
 * changing these too. The buttons are 72 high and start at 8, so they reach 14 beyond the plate
 * above and below. Coins have no plus.
 */
const purses = frame(
  { x: 0, y: 0, width: 750, height: 80 },
  row({ x: 358, y: 22, height: 44, gap: 5 }, purse('icon_voucher'), purse('icon_jade'), purse('icon_coins')),
  { label_chance: owned(358, '6'), label_stone: owned(489, '1280'), label_money: owned(620, '862013') },
  { btn_addchance: more(358), btn_addstone: more(489) },
);

/** News of the whole server, one after the other. */
const ticker = {
  group_notice_b: row(
    { x: 358, y: 76, width: 386, height: 42, pad: [0, 18], back: 'purse', hidden: true, through: true },
    {
      group_notice_s: frame(
        { grow: 1, height: 42, clip: true },
        { label_notice: rich('', { size: 24, color: 'glow', fit: 'grow', x: 0, y: 5, sample: '陆小鱼 钓到了 倚天剑' }) },
      ),
    },
  ),
};

// ---- what comes and goes around the lake

/** An entry of the activity bar, which finds its place for it. Below its name stands how long it stays, if that is known. */
export const activity = layout(
  'LyMainPage',
  'ActivityEntry',
  pressable(
    frame({ width: 104, height: 118 }, picture('hub', { at: 'top', size: 78 }), {
      loader_spine_activity: skeleton({ at: 'top', y: 38, ...spark }),
      icon: loader({ size: 62, at: 'top', y: 7, pivot: [0.5, 0.5], sample: 'system_stronger' }),
      title: caption('', { size: 22, align: 'center', at: 'top', y: 66, width: 104, sample: '我要变强' }),
      label_name: caption('', { size: 22, align: 'center', at: 'top', y: 91, width: 104, color: 'glow', sample: '17:05:07' }),
      ...dot(30, -2),
    }),
  ),
);

/** The pond that the catches come from. */
const pond = pressable(
  frame({ width: 112, height: 116 }, picture('hub', { at: 'top', size: 86 }), picture('icon_pond', { size: 74, at: 'top', y: 4 }), {
    title: caption('', { size: 22, align: 'center', at: 'top', y: 56, width: 112, color: 'glow', sample: 'lv.7' }),
    label_str11: caption(texts.STR11, { size: 24, align: 'center', at: 'bottom', width: 112 }),
    ...dot(32),
  }),
  { at: 'left', x: 2, y: -76 },
);

/** The case of the supreme treasure opens after enough casts. What flies there takes its picture from the icon. */
const finger = pressable(
  frame(
    { width: 140, height: 126 },
    {
      icon: loader({ width: 100, height: 104, at: 'top', y: 6, alpha: 0 }, 'hub_case'),
      loader_spine: skeleton({ at: 'top', y: 84, width: 2, height: 2, scale: 0.5, through: true }),
      title: caption('', {
        size: 22,
        align: 'center',
        fit: 'box',
        leading: 0,
        at: 'bottom',

        width: 112,
        height: 48,
        sample: '20次钓鱼后获得',
      }),
    },
  ),
  { at: 'right', x: -14, y: -90 },
);

/** The carp of the daily welfare jumps between the flowers. */
const carp = { ...fromMiddle(592, 520), width: 84, height: 84, hidden: true } as const;

/**
 * Activity entries are 104 wide without a gap, so seven take 728 of the 738, and three lines of
 * 118 fit into the height of 392; nothing scrolls beyond that. The carp's skeleton and the fully
 * transparent shape over it share one box and both start hidden, so they have to be shown and
 * hidden together.
 */
const events = frame(
  { at: 'fill' },
  { btn_evolution: pond, btn_finger: finger },
  // Above the light of the case, so that the time that an offer has left can be read.
  { list_activity: list(activity, { at: 'top', y: 126, width: 738, height: 392, arrange: 'flow', gap: 0, scroll: false, sample: 6 }) },
  {
    loader_spine_dailywelfare: skeleton({ ...carp, scale: 0.4, pivot: [0.5, 1], through: true }),
    graph_dailywelfare: shape({ ...carp, opacity: 0 }),
  },
);

const tools = row(
  { at: 'center', y: -200, height: 72, gap: 8 },
  { btn_testbattle: button('night', '战斗'), btn_gm: button('night', '工具'), btn_restart: button('night', '重启') },
);

/** The new level, written above the fisher: it is drawn open from left to right. */
const risen = {
  group_risen: frame(
    { ...fromMiddle(371, 318), width: 312, height: 110, hidden: true, clip: true, through: true },
    picture('ink_stroke', { x: 0, y: 12, width: 312, height: 86 }),
    {
      label_risen: text('', { x: 20, y: 8, width: 246, height: 92, size: 74, brush: true, color: 'glow', align: 'center', sample: '25级' }),
    },
  ),
  ani_risen: transition(
    { of: 'group_risen', time: 0, visible: true },
    {
      of: 'group_risen',
      time: [0, 0.25],
      size: [
        [0, 110],
        [312, 110],
      ],
      ease: 'QuadOut',
    },
    { of: 'group_risen', time: 0, alpha: [1, 1] },
    { of: 'group_risen', time: [1.1, 1.4], alpha: [1, 0] },
    { of: 'group_risen', time: 1.4, visible: false },
  ),
} as const;

// ---- what is to be done

/** There is room for two. */
const lines = { y: 8, height: 56, size: 22, fit: 'box', leading: 3 } as const;

/**
 * Page 0 of `c1` shows the reward, the description and the count; page 1 shows only the line for
 * when nothing is left to do. The strip and the claim effect belong to no page and stay under
 * both. Across the 384 the reward ends at 58, the description runs from 62 to 282 and the count
 * from 284 to 372, so a longer count needs room taken from the description.
 */
const task = frame(
  { width: 384, height: 72 },
  { c1: controller(2) },
  {
    img_di: pressable(frame({ width: 384, height: 72, opaque: true }, picture('strip', { at: 'fill', margin: [4, 0] })), { press: 1 }),
    loader_spine_get: skeleton(spark),
    group_item: frame(
      { x: 6, y: 10, width: 52, height: 52, through: true, on: { c1: 0 } },
      {
        loader_back: loader({ at: 'fill', hidden: true }),
        loader_icon: loader({ at: 'fill', sample: 'icon_berry' }),
        loader_spine_item: skeleton({ ...spark, hidden: true }),
        img_count: picture('shade', { at: 'bottom', width: 50, height: 20, hidden: true }),
        btn_frame: pressable(frame({ at: 'fill' }), { at: 'fill', through: true }),
      },
    ),
    label_dec: rich('', { ...lines, x: 62, width: 220, on: { c1: 0 }, sample: '关门一夜<br/>突破到观水小成' }),
    label_task: text('', { x: 284, y: 18, width: 88, height: 36, size: 24, bold: true, align: 'right', on: { c1: 0 }, sample: '(0/3)' }),
    label_done: text(texts.STR4, { at: 'fill', margin: [0, 20], size: 26, align: 'center', on: { c1: 1 } }),
  },
);

/**
 * The lower edge is 80 above the panel, at 726. Task and mail have fixed widths and the chat grows
 * into the rest: 718 - 384 - 78 - 2 × 10 = 236. Its text starts at 58 and is 166 wide, which
 * leaves 12 at the right; a wider task strip would eat into that. `label_quiet` lies in the place
 * of `label_content` and starts hidden, as only one of them is meant to be read at a time.
 */
const errands = row(
  { at: 'bottom', y: fromBottom(panelTop - 80), width: 718, height: 72, gap: 10 },
  { group_task: task },
  {
    group_chat: frame(
      { grow: 1, height: 72, opaque: true },
      picture('strip', { at: 'fill', margin: [4, 0] }),
      picture('system_chat', { x: 8, y: 14, size: 44 }),
      { label_content: text('', { ...lines, x: 58, width: 166, fit: 'cut', markup: true, sample: '苏小满：湖心起雾啦，谁来一起钓？' }) },
      { label_quiet: text('湖上静悄悄', { x: 58, y: 18, width: 166, height: 36, size: 24, color: 'note', hidden: true }) },
    ),
    btn_mail: pressable(
      frame(
        { width: 78, height: 72 },
        picture('hub', { at: 'top', y: -14, size: 74 }),
        { loader_spine_mail: skeleton({ at: 'top', y: 20, scale: 0.28, ...spark }) },
        { title: caption(texts.STR1, { size: 22, at: 'bottom', align: 'center', width: 78 }), ...dot(28, -16) },
      ),
    ),
  },
);

// ---- what the player raises and wears

/** A companion, an art, a mount: it stands on the edge of the panel, its name below. Until there is one, the system's own picture does. */
const raised = (words: string, system: string, sample: string, level = '31级', back = '') =>
  pressable(
    frame(
      { width: 115, height: 122 },
      {
        img_system: picture(system, { at: 'top', y: 8, size: 74, hidden: true }),
        loader_bg: loader({ size: 80, at: 'top', y: 4, ...(back ? { sample: back } : {}) }),
        icon: loader({ size: 84, at: 'top', y: 2, sample }),
        loader_spineEff: skeleton({ at: 'top', y: 44, ...spark }),
        title: caption('', { size: 22, align: 'center', at: 'top', y: 58, width: 112, sample: level }),
        img_lock: picture('mark_locked', { at: 'top', x: 28, y: 48, size: 34, hidden: true }),
        label_name: text(words, { size: 26, bold: true, color: 'glow', align: 'center', at: 'bottom', width: 112, height: 36 }),
        ...dot(36, 2),
      },
    ),
  );

/**
 * The lower edge is 40 below the panel's top, so the names, 36 high, lie from 810 to 846 on the
 * panel's head strip, which runs from 806 to 850. That only works because the page adds this row
 * after the panel. Six entries of 115 with five gaps of 3 take 705 of the 706, so a seventh would
 * not fit at this size.
 */
const growth = row(
  { at: 'bottom', y: fromBottom(panelTop + 40), width: 706, height: 122, gap: 3, justify: 'center' },
  {
    btn_pet: raised('侠侣', 'system_pet', 'thumb_cw_fox_1'),
    loader_elite: raised('门客', 'system_elite', 'head_ren_monk_1', '12级', 'quality_4'),
    btn_theurgy: raised('秘籍', 'system_theurgy', 'books_taiji_3'),
    btn_mount: raised('坐骑', 'system_mount', 'thumb_zq_horse_1', '2阶3级'),
    btn_gem: raised('修行', 'system_gem', 'gems_star_5'),
    btn_treasure: raised('珍宝', 'system_treasure', 'system_treasure', ''),
  },
);

/** A gem is worth keeping: the player has to look. */
const gemTip = frame(
  { at: 'bottom', y: fromBottom(panelTop - 70), x: 226, width: 190, height: 66, hidden: true, through: true },
  picture('speech', { at: 'fill' }),
  text('有新意念待选', { size: 24, bold: true, align: 'center', at: 'top', y: 6, width: 180 }),
);

/** A place for equipment says what belongs there while it is empty. */
export const slot = layout(
  'LyMainPage',
  'EquipSlot',
  frame({ width: 82, height: 82 }, picture('well', { at: 'fill', margin: 3 }), {
    title: text('', { size: 24, color: 'dim', align: 'center', at: 'fill', margin: [0, 6], sample: '冠帽' }),
  }),
);

/** Drawn like every other cell, so that the light of rare things fits, and shown smaller. */
const cellSize = 112;
/**
 * The step is smaller than the size, so neighbouring stars overlap by 6.
 */
const star = { size: 26, step: 20 } as const;
/**
 * The pages of `con_star`, counted from 0: page 0 stands for one star, page 4 for five.
 */
const stars = [0, 1, 2, 3, 4];
/**
 * Star number `index` is visible from page `index - 1` upwards, so page 2 shows stars 1 to 3. The
 * `x` under `change` is the same for the whole row and moves it half a step for each missing star,
 * which keeps it centred. On page 2 that is 20, so the stars reach from 23 to 89 and their middle
 * is 56, half of the cell's 112. With five stars nothing moves and they reach from 3 to 109.
 */
const wornFace = layout(
  'LyMainPage',
  'EquipFace',
  frame(
    { width: cellSize, height: cellSize },
    {
      loader_back: loader({ at: 'fill', sample: 'quality_5' }),
      loader_icon: loader({ at: 'fill', sample: 'equipment_headwear_5' }),
      loader_spine_item: skeleton(spark),
      label_count: caption('', { size: 28, align: 'right', at: 'bottom right', x: -5, y: -3, width: 100, sample: '31级' }),
      group_star: frame(
        { at: 'top', y: -8, width: cellSize, height: star.size, hidden: true, through: true },
        { con_star: controller(5) },
        numbered('img_star', 1, 5, index =>
          loader(
            {
              size: star.size,
              x: 3 + (index - 1) * star.step,
              y: 0,
              on: { con_star: stars.slice(index - 1) },
              change: { con_star: Object.fromEntries(stars.map(page => [page, { x: ((4 - page) * star.step) / 2 }])) },
            },
            'star_gold',
          ),
        ),
      ),
      btn_frame: pressable(area(cellSize), { press: 1 }),
    },
  ),
);
/**
 * The face is made for 112 and shown at 82, about 0.73 of it. The effect for new pieces stands
 * beside the face, not inside it, and therefore carries a scale of its own.
 */
export const worn = layout(
  'LyMainPage',
  'EquipWorn',
  frame({ width: 82, height: 82 }, { group_equip: use(wornFace, { size: 82 }), loader_spine_new: skeleton({ ...spark, scale: 0.7 }) }),
);

/**
 * The first gap lies between the rows and the second between the columns: 2 × 82 + 14 is exactly
 * the height of 178, and 6 × 82 + 5 × 30 = 642 fits into 648. The lists do not scroll, so there is
 * room for twelve places and no more.
 */
const slots = { at: 'top', y: 54, columns: 6, gap: [14, 30], scroll: false, width: 648, height: 178, sample: 12 } as const;
/**
 * Four of these at 150 with three gaps of 4 fill the 612 of `list_basicAttr` exactly; a wider
 * entry needs a wider list.
 */
const attribute = row(
  { width: 150, height: 40 },
  { title: text('', { size: 26, bold: true, align: 'center', grow: 1, sample: '生命 48.2万' }) },
);

/**
 * Two lists with the same `slots` lie on top of each other: `list_equip1` holds the empty places
 * with their names, `list_equip` the pieces worn over them. They must keep the same measures and
 * the same order of places, or a piece would cover the wrong name. From the top, the head strip
 * ends at 44, the places run from 54 to 232 and the attributes from 234 to 274 of the 286. The
 * arrow's picture is 40 but its button 72, which makes it easier to hit.
 */
const panel = frame(
  { at: 'bottom', y: fromBottom(panelFoot), width: 706, height: panelFoot - panelTop },
  picture('paper', { at: 'fill' }),
  picture('table_head', { at: 'top', width: 706, height: 44 }),
  {
    list_equip1: list(slot, slots),
    list_equip: list(worn, { ...slots, over: true }),
    list_basicAttr: list(attribute, {
      arrange: 'row',
      at: 'bottom left',
      x: 24,
      y: -12,
      width: 612,
      height: 40,
      gap: 4,
      scroll: false,
      sample: 4,
    }),
    btn_arrows: pressable(frame({ width: 72, height: 72, opaque: true }, picture('page_right', { size: 40 })), {
      at: 'bottom right',
      x: -6,
      y: 4,
      over: true,
    }),
  },
);

// ---- where the thumb rests

const way = (words: string, icon: string, x: number) =>
  pressable(
    frame(
      { width: 118, height: 124 },
      {
        icon: loader({ size: 84, at: 'top' }, icon),
        title: text(words, { size: 36, brush: true, color: 'glow', align: 'center', at: 'bottom', width: 118 }),
        ...dot(28, 2),
      },
    ),
    { at: 'bottom', x, y: -16 },
  );

/**
 * `marks` is generic so that the named parts a caller hands in keep their types on the finished
 * button. They come last and so lie over plate, icon and words. `x` is counted from the middle: at
 * -262 the button, 178 wide, runs from 24 to 202 of the 750.
 */
const shoulder = <P extends Named>(words: string, icon: string, x: number, marks: P) =>
  pressable(
    frame(
      { width: 178, height: 72 },
      picture('button_night', { at: 'fill', margin: [5, 0] }),
      picture(icon, { x: 16, y: 12, size: 44 }),
      { title: text(words, { size: 28, bold: true, color: 'glow', x: 62, y: 14, width: 104, height: 40, align: 'center' }) },
      marks,
    ),
    { at: 'top', x, y: 6 },
  );

/**
 * The glow, 300 wide, is larger than the button's 204 and spills over its edges on purpose of its
 * size, so it is marked `through` and adds nothing to the button. In the small purse at the foot,
 * 40 is kept free on the left for the berry, and the number takes what remains.
 */
const rod = pressable(
  frame(
    { width: 204, height: 216 },
    picture('glow', { at: 'top', y: -50, size: 300, through: true }),
    picture('hub_main', { at: 'top', size: 196 }),
    picture('hub_rod', { at: 'top', y: 26, height: 72 }),
    text('钓鱼', { size: 70, brush: true, color: 'bronze', spacing: 4, align: 'center', at: 'top', y: 92, width: 180 }),
    { loader_spine_forge: skeleton({ at: 'top', y: 98, ...spark }) },
    row({ at: 'bottom', width: 136, height: 42, back: 'purse', pad: [0, 10, 0, 40] }, picture('icon_berry', { height: 52, x: -8, y: -6 }), {
      label_physical: text('', { size: 28, bold: true, color: 'pale', align: 'center', grow: 1, sample: '128' }),
    }),
  ),
  { at: 'bottom', y: -4 },
);

/**
 * The shade and the dark ground reach 90 below the frame, past the page's lower edge. The shade
 * also begins 84 above the frame, behind the panel, which works because the page adds this part
 * before the panel. The automatic effect is centred on `btn_automation`: same `x`, and 41 is the
 * button's top of 6 plus half its height of 72, less half of the effect's own 2. Move the two
 * together. The four ways stand 128 apart on either side and leave 3 between the inner ones and
 * the rod.
 */
const thumb = frame(
  { at: 'bottom', width: 750, height: 246 },
  picture('shade', { at: 'bottom', y: 90, width: 750, height: 420, through: true }),
  shape({ at: 'bottom', y: 90, width: 750, height: 250, color: 'night', through: true }),
  {
    btn_stage: shoulder('突破', 'system_martial_road', -262, {
      // The button's own dot says that something waits; this says that the way up is free.
      group_break_point: frame(
        { at: 'top left', x: 38, y: 2, width: 34, height: 34, through: true },
        { img_red_point: picture('up', { at: 'fill', hidden: true }) },
      ),
    }),
    btn_automation: shoulder('自动', 'system_automation', 262, {
      img_lock: picture('mark_locked', { at: 'top right', x: 5, y: -7, size: 34, hidden: true }),
    }),
    loader_spine_automatic: skeleton({ at: 'top', x: 262, y: 41, scale: 0.72, ...spark, hidden: true }),
    btn_adventure: way('冒险', 'icon_adventure', -292),
    btn_clan: way('帮派', 'icon_clan', -164),
    btn_challenge: way('挑战', 'icon_challenge', 164),
    btn_home: way('家园', 'icon_home', 292),
    btn_operate: rod,
  },
);

/**
 * The order of this list is the order of drawing. The lake lies at the back, the panel covers the
 * shade of `thumb`, `growth` overlaps the panel, and the catches come later so that they pass over
 * these. `risen` brings a group and the transition that names it: the group opens to 312 in 0.25
 * seconds, stays until 1.1, fades until 1.4 and is then hidden, with its alpha set back to 1 at
 * the next start. `graph_dusk` covers the areas before it and is clear except while `ani_dawn`
 * fades it from 0.7 to 0. `as const` keeps the part names in the type.
 */
export default layout(
  'LyMainPage',
  'LyMainPage',
  frame(
    { width: 750, height: 1334, opaque: true },
    ...([lake, head, purses, ticker, events, thumb, panel, growth, errands, { group_gemTip: gemTip }, catches, risen, tools] as const),
    { graph_dusk: shape({ color: 'night', at: 'fill', margin: [-90, 0], alpha: 0, through: true }) },
    { ani_dawn: transition({ of: 'graph_dusk', time: [0, 0.18], alpha: [0.7, 0], ease: 'QuadOut' }) },
  ),
);
