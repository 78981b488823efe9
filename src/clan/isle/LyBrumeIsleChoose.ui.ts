/*
 * Lays out the camp's choice as two cards side by side, with figures above and a row of entries
 * below, and a map on a layer over it all. What belongs only to the core zone starts hidden and
 * shares its place with the counterpart for the other zones: two of the buttons and `group_zone3`.
 * `LyBrumeIsleChoose.ts` switches between them by visibility alone, so nothing has to move. It
 * also hides `main` and shows `main_map` when the marker sets out.
 */
import type { Color } from '../../kit/draft';
import {
  button,
  close,
  column,
  cover,
  entry,
  frame,
  group,
  headline,
  layout,
  loader,
  name,
  note,
  over,
  picture,
  rich,
  row,
  shape,
  text,
  title,
  transition,
} from '../../kit/pieces';
import { rewards, view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LyBRUMEISLE;

/**
 * Two cards of 316 and the gap of 14 between them fill the column's 646. Less 14 of padding on
 * either side, 288 is left inside, the width of the scene at the top of each card.
 */
const card = { width: 316, height: 676, back: 'row', pad: [14, 14, 18, 14], gap: 10, align: 'center' } as const;
const word = { size: 60, width: 280, spacing: 14 } as const;
/**
 * A fixed box of the same size on both cards, so that the length of a text does not shift the
 * reward and the button below it.
 */
const why = { size: 24, color: 'note', align: 'center', width: 284, height: 132, fit: 'box', leading: 8, valign: 'top' } as const;
/**
 * Centred in a frame of the same 280 by 80, so both buttons of a card lie exactly on each other.
 * That is why one of them must be hidden at any time.
 */
const go = { at: 'center', width: 280, height: 80 } as const;

/** To stay by the fire: a reward at once. */
const stay = column(
  card,
  frame(
    { width: 288, height: 208 },
    { group_camp: view('scene_battleBamboo', [330, 920], { width: 288, height: 208, zoom: 0.8, through: true }) },
    loader({ at: 'bottom', x: 44, y: -8, size: 130, through: true }, 'ui://LyBrumeIsle/frame_gouhuo'),
    loader({ at: 'bottom', x: -66, y: -10, size: 148, through: true }, 'thumb_js_hero_3_1'),
  ),
  { label_name1: headline('', { ...word, color: 'jade', sample: '慎行' }) },
  { label_desc1: name('', { size: 26, align: 'center', sample: '稳健行事,徐徐图之' }) },
  {
    label_likaiDec: rich(texts.STR11, { ...why }),
  },
  {
    list_item: rewards({
      width: 272,
      sample: [
        { 'group_item.loader_icon': 'icon_arena', 'group_item.label_count': '500' },
        { 'group_item.loader_back': 'quality_5', 'group_item.loader_icon': 'chests_box_4', 'group_item.label_count': '2' },
        { 'group_item.loader_back': 'quality_4', 'group_item.loader_icon': 'goods_pill_4', 'group_item.label_count': '3' },
      ],
    }),
  },
  frame(
    { width: 280, height: 80 },
    { btn_shengxing: button('jade', '慎行', go), btn_shenru: button('jade', '深入', { ...go, hidden: true, over: true }) },
  ),
);

/** To go where more can be won, and lost. */
const leave = column(
  card,
  frame(
    { width: 288, height: 208 },
    { group_road: view('isle_map', [468, 380], { width: 288, height: 208, zoom: 0.72, through: true }) },
    picture('pin_here', { at: 'center', y: -30, height: 92 }),
  ),
  { label_name2: headline('', { ...word, color: 'worse', sample: '争锋' }) },
  { label_desc2: name('', { size: 26, align: 'center', sample: '火中取栗,胜者为王' }) },
  { label_likaiDec2: rich('', { ...why, sample: '立刻前往下一层，面临更高的挑战与远高于当前层次的奖励' }) },
  row(
    { width: 280, height: 84, gap: 14, justify: 'center' },
    picture('chest_closed', { height: 66 }),
    picture('chest_open', { height: 84 }),
    picture('chest_closed', { height: 66 }),
  ),
  frame(
    { width: 280, height: 80 },
    { btn_zhenfeng: button('gold', '争锋', go), btn_likai: button('gold', '离开', { ...go, hidden: true, over: true }) },
  ),
);

/**
 * The type parameter keeps the label's own key, such as `label_lsScore`, in the type of the row.
 * With a plain record the name would be lost, and the view could not reach the label as a typed
 * part.
 */
const now = <V extends Readonly<Record<string, ReturnType<typeof text>>>>(words: string, value: V) =>
  row({ grow: 1, height: 40, gap: 10 }, note(words, { fit: 'grow', color: 'pale' }), value);
/**
 * Markup has to be on, because the view writes the new value within a colour tag; without it the
 * tag would be shown as plain characters.
 */
const change = (sample: string) => text('', { size: 26, bold: true, color: 'pale', markup: true, align: 'right', grow: 1, sample });
const big = (color: Color, sample: string) => text('', { size: 46, brush: true, color, align: 'center', sample });

/**
 * The group comes after the row with rank and score and fills the same frame, so once visible it
 * covers them, with the night shape as its ground. Its two lines of 40, the gap of 6 and the
 * padding of 14 above and below make 114 of the 116 in height. A third line would not fit.
 */
const figures = frame(
  { width: 646, height: 116 },
  row(
    { at: 'fill', back: 'well', pad: [0, 26], gap: 20 },
    column({ grow: 1, gap: 4 }, note('个人排行', { align: 'center' }), { label_rank: big('gold', '36') }),
    column({ grow: 1, gap: 4 }, note('个人积分', { align: 'center' }), { label_score: big('ink', '1260') }),
  ),
  group(
    'group_zone3',
    column(
      { at: 'fill', pad: [14, 22], gap: 6 },
      shape({ at: 'fill', radius: 12, color: 'night' }),
      row({ gap: 30 }, now('临时积分', { label_lsScore: change('3200->5700') }), now('离开倍率', { label_lkbeil: change('1.2 -> 1.3') })),
      row(
        { gap: 30 },
        now('个人积分', { label_playerScore: change('1260->4460') }),
        now('个人排行', { label_scoreRank: change('36 -> 12') }),
      ),
    ),
    { hidden: true },
  ),
);

/** The isle from above; a marker moves from zone to zone. */
const map = frame(
  { at: 'center', width: 750, height: 1334, hidden: true, opaque: true },
  { t0: transition({ of: 'group_mapTx', time: [0, 0.35], scale: [1, 1.3], ease: 'SineOut', repeat: 1, yoyo: true }) },
  shape({ at: 'top', y: -400, width: 750, height: 500, color: '#1d2c48' }),
  shape({ at: 'bottom', y: 400, width: 750, height: 500, color: '#4f9490' }),
  picture('isle_map'),
  {
    group_mapTx: frame({ x: 133, y: 923, width: 116, height: 152, pivot: [0.5, 1], anchor: true }, picture('pin_here', { at: 'fill' }), {
      loader_icon: loader({ at: 'top', y: 12, size: 86, sample: 'round_js_hero_3_1' }),
    }),
  },
);

/**
 * The map comes last and is opaque, so it lies over the choice when shown. Its marker is anchored
 * at the middle of its foot: drawn at (133, 923) with a size of 116 by 152, the foot is at 133 +
 * 58 = 191 and 923 + 152 = 1075, the first of the `places` in `LyBrumeIsleChoose.ts`. Positions
 * set there therefore mean the foot, and a new size or pivot would put the marker beside its goal.
 * `t0` swells the marker to 1.3 and, by its one repeat in reverse, brings it back to its size.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeIsleChoose',
  over(
    { btn_back: cover() },
    {
      main: frame(
        { at: 'center', width: 750, height: 1126, pivot: [0.5, 0.5] },
        { img_paper: picture('paper', { at: 'top', y: 36, width: 706, height: 1090 }) },
        { label_title: title(texts.STR6, { at: 'top', y: 0 }) },
        { btn_close: close({ x: 0, y: 0 }) },
        column(
          { at: 'top', y: 92, width: 646, gap: 14 },
          row(
            { height: 40, pad: [0, 26], justify: 'between' },
            { label_power: text('', { size: 26, bold: true, width: 280, sample: '剩余体力: 28/30' }) },
            { label_saveTime: text('', { size: 26, bold: true, color: 'better', width: 280, align: 'right', sample: '安全时间: 12:40' }) },
          ),
          figures,
          row({ gap: 14 }, stay, leave),
          row(
            { width: 646, height: 128, pad: [12, 0, 8, 0], gap: 12, justify: 'center' },
            shape({ at: 'fill', radius: 12, color: 'night' }),
            { btn_rank: entry('icon_rank', '排行'), btn_reward: entry('chest_open', '奖励'), btn_note: entry('system_insight', '图鉴') },
            { btn_gift: entry('icon_first_gift', '礼包'), btn_chests: entry('system_treasure', '镇魂') },
          ),
        ),
      ),
    },
    { main_map: map },
  ),
);
