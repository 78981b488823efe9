/** What the screens about clans share: the flag that a clan flies, how far it has risen, and the people in it. */
import { itemCell, playerHead, titleBadge } from '../kit/common/cells.ui';
import type { ButtonStyle, LoaderStyle, Place, Sample, TextStyle } from '../kit/draft';
import {
  button,
  column,
  controller,
  frame,
  group,
  list,
  loader,
  name,
  note,
  picture,
  pressable,
  price,
  round,
  row,
  seal,
  shape,
  text,
  title,
  touch,
  use,
} from '../kit/pieces';
import { card, rankRow, rewards } from '../kit/rows';
import { StrVal } from '../vocabulary/StrVal';

const texts = StrVal.LYCLANSOLO;

/** What a clan says of itself, on a strip with room for all that may be written. */
export const proclaimed = { width: 646, height: 84, back: 'strip', pad: [0, 24] } as const;
export const proclamation = (sample: string) =>
  text('', { size: 22, leading: 3, fit: 'cut', align: 'center', height: 76, grow: 1, longest: '字'.repeat(60), sample });

/** Titles that begin with [size=42]: every letter is of one size. */
export const heading = (words: string, style: TextStyle = {}) => title(words, { size: 42, markup: true, ...style });

/** The flag of a clan. */
export const flag = (style: LoaderStyle = {}) => loader({ size: 84, sample: 'icon_bangpaiqizhishui', ...style });

/** One of the six badges of a clan. */
export const phase = (style: LoaderStyle = {}) => loader({ size: 72, sample: 'icon_shengmingjianqi', ...style });

/** What somebody is in the clan: a member, an elite, a deputy, the leader. */
export const role = (style: LoaderStyle = {}) => loader({ width: 84, height: 34, sample: 'ui://LyClan/role10', ...style });

/** A flag on a round plate: `crest({ img_flag: flag() })`. */
export const crest = <const F extends { readonly [name: string]: ReturnType<typeof flag> }>(children: F, size = 108, style: Place = {}) =>
  frame({ width: size, height: size, ...style }, picture('hub', { size }), children);

/** A small head that stands for the number of people. */
export const people = () => picture('round_js_hero_1_1', { size: 32 });

/** A place in a list of clans: a medal for the first three, a number for the others. */
export const place = (sample = 'medal_1') =>
  frame(
    { width: 60, height: 66 },
    picture('medal_plain', { at: 'fill' }),
    { label_rank: name('', { size: 28, align: 'center', at: 'fill', margin: [0, 0, 8, 0] }) },
    { loader_rank: loader({ at: 'fill', sample }) },
  );

/** A clan in a list: its name and level, below them who leads it. */
export const clanNames = () =>
  column(
    { grow: 1, gap: 10 },
    row(
      { gap: 8 },
      { label_name: name('', { size: 30, grow: 1, sample: '江南渔社' }) },
      { label_level: text('', { size: 24, bold: true, color: 'gold', align: 'right', width: 56, sample: '12级' }) },
    ),
    row({ gap: 8 }, note('帮主', { fit: 'grow' }), { label_leaderName: note('', { grow: 1, color: 'ink', sample: '沈听澜' }) }),
  );

/** A button that does not ask to be pressed: drawn smaller than the area that a finger can hit. */
export const quiet = (tone: 'paper' | 'vermilion' | 'jade' | 'night', words: string, style: ButtonStyle & Place = {}) =>
  pressable(
    frame({ width: 124, height: 72 }, picture(`button_${tone}`, { at: 'fill', margin: [8, 0] }), {
      title: text(words, {
        size: 26,
        bold: true,
        color: tone === 'paper' ? 'ink' : 'cream',
        align: 'center',
        at: 'fill',
        margin: [8, 10, 14, 10],
      }),
    }),
    style,
    words,
  );

/** A place in a ranking of players, from the fourth on. A touch shows who it is. */
export const ranked = (worth: string) =>
  frame(
    { height: 96 },
    rankRow(
      {
        rank: { loader_rank: loader({}, 'medal_plain'), label_rank: text('', { sample: '4' }) },
        head: { group_head: use(playerHead) },
        name: { label_name: text('', { sample: '白鹿先生' }) },
        badge: { loader_phase: use(titleBadge) },
        value: { label_duelScore: text('', { sample: worth }) },
      },
      { at: 'fill' },
    ),
    { btn_frame: touch({ over: false }) },
  );
/** Who stands there in the gallery. */
export const rankedPeople = [
  {},
  { label_rank: '5', label_name: '阿古拉', 'group_head.loader_icon': 'round_js_heroine_4_1' },
  { label_rank: '6', label_name: '苏小满', 'group_head.loader_icon': 'round_js_heroine_2_1' },
  { label_rank: '7', label_name: '了尘', 'group_head.loader_icon': 'round_ren_monk_1' },
  { label_rank: '8', label_name: '铁手阿三', 'group_head.loader_icon': 'round_ren_smith_1' },
];

/** A clan in the ranking of an event, by its score. */
export const rankedClan = (score: string) =>
  frame(
    { height: 112 },
    picture('table_row', { at: 'fill' }),
    { btn_item: touch({ over: false }) },
    row(
      { at: 'fill', pad: [0, 16], gap: 14 },
      frame({ width: 60, height: 66 }, picture('medal_plain', { at: 'fill' }), {
        label_rank: name('', { size: 28, align: 'center', at: 'fill', margin: [0, 0, 8, 0] }),
        img_rank: loader({ at: 'fill' }),
      }),
      crest({ img_flag: flag({ size: 66 }) }, 84),
      clanNames(),
      { label_score: text('', { size: 26, bold: true, color: 'gold', align: 'right', width: 210, sample: score }) },
    ),
  );
/** The place of the event above them, as high as it is behind the players: a few clans don't leave half of a sheet empty. */
export const arena = (scenery: string) => loader({ width: 646, height: 414, fit: 'cover', through: true }, scenery);
export const rankedClans = [
  { img_rank: 'medal_1' },
  { img_rank: 'medal_2', label_name: '青崖书院', label_leaderName: '白鹿先生', img_flag: 'icon_bangpaiqizhimu' },
  { img_rank: 'medal_3', label_name: '漠北商会', label_leaderName: '阿古拉', img_flag: 'icon_bangpaiqizhitu' },
  { label_rank: '4', label_name: '寒山寺', label_leaderName: '了尘', img_flag: 'icon_bangpaiqizhijin' },
  { label_rank: '5', label_name: '赤焰堂', label_leaderName: '铁手阿三', img_flag: 'icon_bangpaiqizhihuo' },
  { label_rank: '6', label_name: '八荒盟', label_leaderName: '飞鸿', img_flag: 'icon_bahuangqiz' },
  { label_rank: '7', label_name: '听雨楼', label_leaderName: '小桥听雨' },
];

const rankWord = { size: 44, brush: true, align: 'center', at: 'top', width: 180 } as const;

/** What a place in the ranking brings. Page 0 of `c1` has a title to wear, page 1 has none. */
export const award = frame(
  { height: 144 },
  { c1: controller(2) },
  { img_bg: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyClanSolo/frame_reward_no4' }) },
  frame(
    { at: 'left', x: 12, width: 190, height: 144 },
    frame(
      { at: 'fill', change: { c1: { 0: { y: -22 } } } },
      {
        label_top1: text('', { ...rankWord, at: 'center', color: '#7a4d08' }),
        label_top2: text('', { ...rankWord, at: 'center', color: '#475d6d' }),
        label_top3: text('', { ...rankWord, at: 'center', color: '#84461b' }),
        label_tops: text('', { ...rankWord, at: 'center', size: 36, color: 'note' }),
      },
    ),
    {
      img_title: use(titleBadge, {
        size: 170,
        at: 'bottom',
        y: 10,
        on: { c1: 0 },
        sample: { loader_ch: 'title_301', loader_phase: 'glow' },
      }),
    },
  ),
  { list_award: rewards({ at: 'right', x: -16, width: 400, size: 90, gap: 10, sample: 4 }) },
);
export const awards = [
  { label_top1: '第一名', img_bg: 'ui://LyClanSolo/frame_reward_no1' },
  { label_top2: '第二名', img_bg: 'ui://LyClanSolo/frame_reward_no2' },
  { label_top3: '第三名', img_bg: 'ui://LyClanSolo/frame_reward_no3' },
  { label_tops: '4~6名' },
  { label_tops: '7~10名' },
  { label_tops: '11~20名' },
];

/** What stands on a page of them: the list, the line of one's own place below it, and when they come. */
export const awardList = () => list(award, { width: 646, height: 732, back: 'well', pad: 12, gap: 10, sample: awards });
export const ownPlace = { back: 'row_on', width: 646, height: 112, pad: [0, 24], gap: 20 } as const;
export const byMail = () => note(StrVal.LYCLANSOLO.STR43, { align: 'center', width: 646 });

/** The page with what players win. The other one tells the same of their clans. */
export const playerAwards = column(
  { at: 'fill', gap: 12, on: { page: 'btn_gr' } },
  { list_my: awardList() },
  row(
    ownPlace,
    column(
      { grow: 1, gap: 8 },
      row(
        { gap: 10 },
        { label_str7: note(texts.STR7, { size: 26, fit: 'grow' }), label_myRank: name('', { grow: 1, color: 'gold', sample: '36' }) },
      ),
      row({ gap: 10 }, { label_str8: note(texts.STR8, { size: 26, fit: 'grow' }), label_myScore: name('', { grow: 1, sample: '4860' }) }),
    ),
    { btn_myGet: button('gold', '领取', { width: 200, height: 80 }) },
  ),
  { label_str43: byMail() },
);

/** Goods for a currency of the clans. What is locked lies in shadow and says what it waits for. */
export const goods = (currency: string, waits: string) =>
  card(
    {
      name: { label_name: text('', { sample: '云雾茶' }) },
      item: { group_item: use(itemCell) },
      note: { label_limit: text('', { sample: '每日限购：3' }) },
      action: frame(
        { width: 178, height: 76 },
        group('group_buy', frame({ at: 'fill' }, { btn_buy: price('jade', currency, '120', { width: 178 }) })),
        group('group_over', frame({ at: 'fill' }, seal('sold_out', { height: 70 })), { hidden: true }),
      ),
      mark: group(
        'group_lock',
        frame({ at: 'fill' }, shape({ at: 'fill', margin: 4, color: 'night', opacity: 0.72, radius: 10 }), {
          label_lock: text('', {
            size: 26,
            bold: true,
            color: 'glow',
            align: 'center',
            fit: 'box',
            leading: 8,
            at: 'center',
            width: 170,
            height: 120,
            sample: waits,
          }),
        }),
        { hidden: true },
      ),
    },
    { width: 200 },
  );
/** All that is sold for it. */
export const shelf = (currency: string, waits: string, sample: readonly Sample[]) =>
  list(goods(currency, waits), { columns: 3, width: 646, height: 916, back: 'well', pad: 12, gap: [12, 8], sample });
/** What stands there in the gallery. */
export const onShelf = (words: string, grade: number, icon: string, count: string, cost: string) => ({
  label_name: words,
  'group_item.loader_back': `quality_${grade}`,
  'group_item.loader_icon': icon,
  'group_item.label_count': count,
  'btn_buy.title': cost,
});
/** How much one has of a currency, and the way to more. */
export const owned = (icon: string, amount: string) =>
  row(
    { at: 'bottom left', width: 300, height: 72, back: 'strip', pad: [0, 0, 0, 18], gap: 8 },
    {
      loader_icon: loader({ size: 50, sample: icon }),
      label_number: name('', { grow: 1, sample: amount }),
      btn_add: round('plus', { size: 50 }),
    },
  );
