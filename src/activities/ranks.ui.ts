/** The ranking of a festival: who leads, what each place brings, and what one must have spent to stand there. */

import { itemCell, playerHead } from '../kit/common/cells.ui';
import { sampleItem, sampleItems } from '../kit/common/samples.ui';
import type { Sample } from '../kit/draft';
import { bar, button, column, controller, frame, layout, list, loader, name, note, picture, row, seal, text, use } from '../kit/pieces';
import { rewards, taskRow } from '../kit/rows';
import { offers } from './festive.ui';

/** "Places up to 50 ask for …", between the rows. */
export const rankDes = layout(
  'LyEliteMonster',
  'group_rankDes',
  row(
    { width: 646, height: 56, pad: [0, 24], back: 'section_mid' },
    { label_des: text('', { size: 22, bold: true, color: 'gold', align: 'center', grow: 1, sample: '上榜前100需代金券消费>=30' }) },
  ),
);

/** Page 1 of `c1` is a place that nobody holds. */
export const rankItem = layout(
  'LyEliteMonster',
  'group_rankitem3',
  row(
    { width: 646, height: 116, back: 'table_row', pad: [0, 14], gap: 14 },
    { c1: controller('held', 'vacant') },
    frame(
      { width: 72, height: 76 },
      { loader_rank: loader({ at: 'fill', sample: 'medal_plain' }) },
      {
        label_rank: text('', {
          size: 28,
          bold: true,
          color: 'cream',
          stroke: 2,
          strokeColor: 'bronze',
          align: 'center',
          at: 'fill',
          margin: [0, 0, 8, 0],
          sample: '4',
        }),
      },
    ),
    frame(
      { grow: 1, height: 96 },
      { loader_pos: loader({ at: 'left', width: 130, height: 60, on: { c1: 1 }, sample: 'ui://LyEliteMonster/pic_vacant4' }) },
      row(
        { at: 'fill', gap: 14, on: { c1: 0 } },
        { group_head: use(playerHead, { size: 84 }) },
        column(
          { grow: 1, gap: 8 },
          { label_name: name('', { size: 28, sample: '白鹿先生' }) },
          { label_score: text('', { size: 26, bold: true, color: 'gold', sample: '86.2万' }) },
        ),
      ),
    ),
    { list_item: rewards({ size: 76, width: 248, margin: [20, 0], sample: 3 }) },
  ),
);

/**
 * Sample standings, one entry for each place: the name, the picture key and the score. Nothing
 * sorts them, so the order here is the ranking itself, and the scores have to be kept falling by
 * hand. The picture key is stored without its prefix; ranked puts "round_" before it. The
 * assertion keeps each entry a fixed tuple, so that unpacking it gives three texts that are known
 * to be present.
 */
const people = [
  ['沈听澜', 'js_heroine_6_1', '98.1万'],
  ['云中君', 'js_heroine_4_1', '92.4万'],
  ['燕北归', 'js_hero_5_1', '88.7万'],
  ['白鹿先生', 'js_hero_3_1', '86.2万'],
  ['阿古拉', 'js_heroine_2_1', '83.9万'],
  ['了尘', 'ren_monk_1', '79.5万'],
] as const;
/**
 * The place is the index plus one. The first three rows load their own medal and empty label_rank,
 * or the number 4 from rankItem would stand on the medal; the fourth row sets no medal and so
 * keeps the plain one, with "4" on it. Prizes shrink with the place: index 0 gives grade 8, 12
 * keys and 999 jade, index 5 gives grade 3, 7 keys and 499 jade. A ninth row would bring the first
 * grade down to 0, so the formulas need changing before the list grows that far.
 */
const ranked: readonly Sample[] = people.map(([who, look, score], index) => ({
  ...(index < 3 ? { loader_rank: `medal_${index + 1}`, label_rank: '' } : { label_rank: `${index + 1}` }),
  label_name: who,
  label_score: score,
  'group_head.loader_icon': `round_${look}`,
  ...sampleItems(
    'list_item',
    [8 - index, 'chests_box_6', '1'],
    [6, 'goods_key_5', `${12 - index}`],
    [5, 'icon_jade', `${999 - index * 100}`],
  ),
}));

/** The whole page; `hint` says what the score comes from. */
export const rankPage = (hint: string) =>
  column(
    { at: 'fill', gap: 12 },
    row(
      { height: 40, gap: 8, pad: [0, 14] },
      { loader_jz: loader({ size: 36, sample: 'icon_voucher' }) },
      { label_xfdesc: note('', { width: 194, longest: '累积消费：88888', sample: '累积消费：1260' }) },
      { label_des: note(hint, { grow: 1, align: 'right' }) },
    ),
    { list_rank: list(rankItem, { grow: 1, gap: 0, sample: ranked }) },
    row(
      { back: 'row_on', height: 124, pad: [0, 14], gap: 14 },
      { label_rank: name('', { size: 28, align: 'center', width: 92, longest: '未上榜', sample: '128' }) },
      { group_head: use(playerHead, { size: 84, sample: { loader_icon: 'round_js_hero_1_1' } }) },
      column(
        { grow: 1, gap: 8 },
        { label_name: name('', { size: 28, sample: '江南钓客' }) },
        { label_myScore: text('', { size: 26, bold: true, color: 'gold', sample: '25.6万' }) },
      ),
      {
        list_item: rewards({
          size: 76,
          width: 248,
          margin: [24, 0],
          sample: [sampleItem(4, 'chests_box_3'), sampleItem(4, 'icon_jade', '100')],
        }),
      },
    ),
  );

/** What the festivals of pets, retainers and scrolls ask for. */
export const fairTask = taskRow({
  item: { group_item: use(itemCell) },
  name: { label_des: text('', { sample: '钓鱼 200 次' }) },
  progress: { bar_count: bar('jade', { shows: 'both', max: 200, value: 120 }) },
  action: { btn_go: button('paper', '前往'), btn_get: button('jade', '领取'), get: seal('claimed') },
});

/** And what they offer. */
export const fairGift = taskRow({
  name: { label_des: text('', { sample: '见面礼' }) },
  note: { label_day: text('', { size: 22, sample: '每日限购：2' }) },
  rewards: { list_item: rewards() },
  // The button only says that it costs jade.
  rebate: {
    group_price: row({ gap: 6, width: 100, justify: 'end', hidden: true }, picture('icon_jade', { size: 34 }), {
      label_price: text('', { size: 26, bold: true, fit: 'grow', longest: '8888', sample: '60' }),
    }),
  },
  action: { btn_go: button('jade', '免费领取'), get: seal('claimed') },
});

/**
 * Button captions matched by position with the rows that offers returns, and a row past the fifth
 * gets an empty caption. The second must stay the one bought with jade, because fairGifts shows
 * group_price at index 1 and nowhere else. Before the caption is set, fairGifts drops
 * group_rebeatfan and the button icon from each offer, so neither reaches the fairGift row.
 */
const prices = ['免费领取', '钻石购买', '6 元', '30 元', '98 元'];
/** Gifts as the gallery shows them. */
export const fairGifts: readonly Sample[] = offers('btn_go', 'label_des').map(({ group_rebeatfan, 'btn_go.icon': _, ...gift }, index) => ({
  ...gift,
  btn_go: prices[index] ?? '',
  ...(index === 1 ? { group_price: 'shown' } : {}),
}));

/**
 * Position decides the state of each row as well as its words. The first can be claimed, so
 * btn_get takes the place of btn_go; the one at index 5 is already claimed and shows the seal; the
 * four between keep the button that leads to the task. Adding words in front of the last entry
 * would move the seal to another task. Amounts rise by 5 from 10, so the third row earns 20 and
 * the last 35.
 */
const doings = ['钓鱼 200 次', '镖局收获 10 次', '江湖擂台挑战 5 次', '坐骑升级 5 次', '打通经脉 3 次', '分享给好友'];
/** Tasks as the gallery shows them: each earns some of `icon`. */
export const fairTasks = (grade: number, icon: string): readonly Sample[] =>
  doings.map((words, index) => ({
    label_des: words,
    ...sampleItem(grade, icon, `${10 + index * 5}`),
    ...(index === 0 ? { btn_go: 'hidden', btn_get: 'shown' } : index === 5 ? { btn_go: 'hidden', get: 'shown' } : {}),
  }));
