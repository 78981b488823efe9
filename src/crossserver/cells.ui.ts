/** What the great events share. */
import { itemCell, playerHead, titleBadge } from '../kit/common/cells.ui';
import { sampleItem } from '../kit/common/samples.ui';
import {
  type Cell,
  type Color,
  column,
  dressed,
  frame,
  group,
  type ListStyle,
  layout,
  list,
  loader,
  type Named,
  name,
  note,
  type Place,
  row,
  type Sample,
  skeleton,
  tabs,
  text,
  touch,
  use,
} from '../kit/pieces';
import { empty, podium, rankHead, rankRow } from '../kit/rows';
import { StrVal } from '../vocabulary/StrVal';

const texts = StrVal.LYCONQUESTSEEK;

/** The name of a screen on the plate of its head, where the code does not write it. */
export const plaque = (words: string) =>
  text(words, { size: 46, brush: true, color: 'glow', spacing: 8, align: 'center', at: 'fill', margin: [0, 42, 4, 42] });

/** Rewards for the gallery. */
export const prizes = [
  sampleItem(6, 'chests_chest_5', '1'),
  sampleItem(5, 'goods_tea_5', '20'),
  sampleItem(4, 'gems_drop_4', '5'),
  sampleItem(7, 'icon_jade', '300'),
  sampleItem(3, 'books_swallow_3', '2'),
];

/** Rewards in as many lines as there is room for. */
export const awards = (style: ListStyle & { readonly size?: number; readonly count?: number } = {}) => {
  const { size = 76, count = 4, ...rest } = style;
  return list(frame({ width: size, height: size }, { group_item: use(itemCell, { size }) }), {
    arrange: 'flow',
    height: size,
    gap: 8,
    valign: 'middle',
    scroll: false,
    sample: prizes.slice(0, count),
    ...rest,
  });
};

/** Which place a row of rewards is for: the first three are written with the brush. */
export const places = (height: number) => {
  const words = { x: 8, y: 0, width: 148, height, align: 'center' } as const;
  const top = (color: Color) => text('', { ...words, size: 42, brush: true, color });
  return frame(
    { at: 'fill' },
    { label_top1: top('gold'), label_top2: top('#475d6d'), label_top3: top('#84461b') },
    { label_tops: text('', { ...words, size: 28, bold: true, color: '#574e3f' }) },
  );
};
/** What stands behind it. */
export const plate = (sample: string) => loader({ at: 'fill', fit: 'stretch', sample, through: true });

/** The first three rows of them in the gallery, on plates of their own. */
export const firstThree = (plates: string) =>
  ['1', '2', '3'].map((place, index) => ({ [`label_top${place}`]: `第${'一二三'[index]}名`, img_bg: `${plates}${place}` }));

/** What the places bring: those of the clans on one page, those of their players on the other. */
export const prizePages = <const C extends Cell, const P extends Cell>(
  height: number,
  [ofClans, clans]: readonly [C, readonly Sample[]],
  [ofPlayers, players]: readonly [P, readonly Sample[]],
) =>
  column(
    { gap: 0, width: 646 },
    tabs('c1', { btn_bp: texts.STR51, btn_gr: texts.STR52 }),
    frame(
      { width: 646, height, back: 'well' },
      {
        list_clan: list(ofClans, { at: 'fill', margin: 14, on: { c1: 'btn_bp' }, sample: clans }),
        list_my: list(ofPlayers, { at: 'fill', margin: 14, on: { c1: 'btn_gr' }, sample: players }),
      },
    ),
  );

/** A title or a phase, made smaller. */
export const badge = (scale: number, place: Place = {}) =>
  dressed(use(titleBadge, { at: 'center', scale }), core => frame({ width: 220 * scale, height: 108 * scale, ...place }, core));

/** The title of a palace: 220 x 64. */
export const titlePlate = layout(
  'CCommon',
  'GroupTitlePlate',
  frame(
    { width: 220, height: 64, through: true },
    { loader_ch: loader({ at: 'fill', sample: 'title_304' }), loader3d_ch: skeleton({ width: 220, height: 54, at: 'top', x: 90, y: 27 }) },
  ),
);

// ---- rankings of players and clans, one beside the other

const clan = rankRow({
  rank: { img_rank: loader(), label_rank: text('') },
  head: { img_flag: loader({}) },
  name: { label_name: text('', { sample: '青崖书院' }) },
  note: row(
    { gap: 14 },
    {
      label_level: note('', { color: 'gold', width: 64, sample: ' 12级' }),
      label_leaderName: note('', { width: 190, sample: '江南一区' }),
    },
  ),
  value: { label_score: text('', { sample: '积分:8640' }) },
});

const width = 646;

const player = frame(
  { width, height: 96 },
  rankRow(
    {
      rank: { loader_rank: loader({}, 'medal_plain'), label_rank: text('', { sample: '4' }) },
      head: { group_head: use(playerHead) },
      name: { label_name: text('', { sample: '白鹿先生' }) },
      note: { label_server: text('', { sample: '江南一区' }) },
      badge: { loader_phase: use(titleBadge) },
      value: { label_duelScore: text('', { sample: '862' }) },
    },
    { at: 'fill' },
  ),
  { btn_frame: touch({ over: false }) },
);

const clans: readonly Sample[] = [
  { label_name: '漠北商会', label_score: '积分:9820', img_rank: 'medal_1', img_flag: 'icon_bangpaiqizhihuo' },
  { img_rank: 'medal_2', img_flag: 'icon_bangpaiqizhimu' },
  { label_name: '江南渔社', label_score: '积分:7310', img_rank: 'medal_3', img_flag: 'icon_bangpaiqizhishui' },
  { label_name: '寒山寺', label_score: '积分:6980', label_rank: '4', img_flag: 'icon_bangpaiqizhijin' },
  { label_name: '镜湖水寨', label_score: '积分:5125', label_rank: '5', img_flag: 'icon_bangpaiqizhitu' },
  { label_name: '听雨楼', label_score: '积分:4470', label_rank: '6', img_flag: 'icon_bangpaiqizhimu' },
  { label_name: '铁剑门', label_score: '积分:3902', label_rank: '7', img_flag: 'icon_bangpaiqizhihuo' },
];
const players: readonly Sample[] = [
  {},
  { label_rank: '5', label_name: '阿古拉', label_duelScore: '839', 'group_head.loader_icon': 'round_js_heroine_4_1' },
  { label_rank: '6', label_name: '苏小满', label_duelScore: '810', 'group_head.loader_icon': 'round_js_heroine_2_1' },
];

const headed = { size: 24, color: 'pale', width: 72 } as const;
const tall = 980;

/** The page of the clans, and one's own below it. */
const clanPage = column(
  { width, height: tall, gap: 12, on: { c1: 'btn_bp' } },
  {
    // Cut a little above the middle, where the great sword has its hilt.
    group_place: frame(
      { width, height: 300, clip: true, through: true },
      loader({ at: 'fill', margin: [0, 0, -200, 0], fit: 'cover' }, 'scene_swordPlain'),
    ),
  },
  column({ gap: 0, grow: 1 }, rankHead({ rank: column(text('排名', headed)), name: column({ grow: 1 }, text('帮派', headed)) }), {
    list_clan: list(frame({ width, height: 96 }, clan, { btn_item: touch() }), { gap: 0, grow: 1, sample: clans }),
  }),
  frame(
    { width, height: 96, back: 'row_on' },
    group(
      'group_selfclan',
      row(
        { at: 'fill', pad: [0, 22], gap: 18 },
        { label_flag: loader({ size: 76, sample: 'icon_bangpaiqizhishui' }) },
        column(
          { grow: 1, gap: 8 },
          { label_clanName: name('', { size: 28, sample: '江南渔社' }), label_clanRank: note('', { sample: '排名：3' }) },
        ),
        { label_myClanRankScore: name('', { size: 28, color: 'gold', align: 'right', width: 220, sample: '积分:7310' }) },
      ),
    ),
    { label_str94: note(texts.STR60, { size: 28, align: 'center', at: 'fill', hidden: true }) },
  ),
  { img_empty_mask1: empty('还没有帮派上榜') },
);

const playerPage = <const S extends Named>(score: S) =>
  column(
    { width, height: tall, gap: 12, on: { c1: 'btn_gr' } },
    podium(score, 'scene_swordPlain'),
    frame(
      { width, grow: 1 },
      column(
        { at: 'fill', gap: 0 },
        rankHead({
          rank: { label_rank: text(StrVal.LYACTIVITY_INVASION.STR8) },
          name: { label_name: text(StrVal.LYACTIVITY_INVASION.STR9) },
          value: { label_desc: text('') },
        }),
        { list_rank: list(player, { gap: 0, grow: 1, sample: players }) },
      ),
      { img_empty_mask: empty('还没有人上榜', { y: 24, people: 2 }) },
    ),
    row(
      { back: 'row_on', height: 96, pad: [0, 22], gap: 18 },
      { label_selfrank: name('', { size: 28, align: 'center', width: 96, sample: '128' }) },
      { group_head: use(playerHead, { size: 84 }) },
      { label_selfName: name('', { size: 28, grow: 1, sample: '江南钓客' }) },
      { label_selfdamage: name('', { size: 28, color: 'gold', align: 'right', width: 220, sample: '退敌数：86' }) },
    ),
  );

/** Clans on one page, players with the first three of them on the other: what stands below a player's name on the podium is `score`. */
export const rankings = <const T extends { readonly btn_bp: string; readonly btn_gr: string }, const S extends Named>(pages: T, score: S) =>
  column({ gap: 0 }, tabs('c1', pages, { pad: 0 }), frame({ width, height: tall }, clanPage, playerPage(score)));
