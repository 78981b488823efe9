/*
 * Lays out one sheet of paper with four pages, switched by `c1`: three lasting cards and the week
 * card. The upper frame has the scenery with its figures and, over its foot, either a ribbon with
 * the daily gift or the four cards of the week. The lower frame stacks the buttons of all pages in
 * one place. The small makers at the top keep the pages alike, and the samples fill what the class
 * sets at run time.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { personFigure } from '../../kit/common/figures.ui';
import {
  button,
  close,
  column,
  controller,
  cover,
  frame,
  group,
  headline,
  layout,
  list,
  over,
  picture,
  row,
  text,
  title,
  transition,
  use,
} from '../../kit/pieces';
import { view } from '../../kit/rows';
import { rebate } from '../offers.ui';

type Thing = readonly [icon: string, quality: number, count: string];

/**
 * Turns the short form into the sample of an item cell: tea of quality 4 gets the back
 * `quality_4`.
 */
const shown = ([icon, quality, count]: Thing) => ({ loader_icon: icon, loader_back: `quality_${quality}`, label_count: count });

/** Glows while it waits. */
const glow = transition({ of: 'img_glow', time: [0, 0.6], alpha: [0, 1] }, { of: 'img_glow', time: [0.6, 1.2], alpha: [1, 0] });
/**
 * `t0`, `GroupItem` and `img_glow` are named as in `daily`, so the class can fill and light both
 * kinds in the same way. The glow rests at alpha 0 and is unseen until `t0` plays.
 */
const reward = (thing: Thing) =>
  frame(
    { width: 150, height: 150 },
    { t0: glow },
    { GroupItem: use(itemCell, { size: 150, sample: shown(thing) }) },
    { img_glow: picture('cell_on', { at: 'fill', margin: -9, alpha: 0, through: true }) },
  );

/** What one of the four gets each day; the whole card takes it. */
const daily = (words: string, thing: Thing) =>
  frame(
    { width: 312, height: 164, opaque: true },
    { t0: glow },
    picture('row', { at: 'fill' }),
    { GroupItem: use(itemCell, { size: 124, at: 'left', x: 20, sample: shown(thing) }) },
    { img_glow: picture('cell_on', { size: 140, at: 'left', x: 12, alpha: 0, through: true }) },
    headline(words, { size: 46, color: 'jade', spacing: 4, at: 'right', x: -18, width: 140 }),
    group('group_isget', frame({ at: 'fill' }, picture('seal_claimed', { at: 'right', x: -10, y: 44, width: 124 })), { hidden: true }),
  );

/**
 * `x` counts from the middle of the place, so -214 and 214 stand as a pair at equal distance.
 */
type Who = readonly [name: string, x: number, size: number];
/**
 * Scenery and ribbon share this height. The ribbon, 196 high and 8 above the foot, begins at 568
 * and covers the last 82 of a place that is 650 high. Figures there are lifted by 88 and end at
 * 562, just above it. The week's place is 400 high and its cards begin at 430, as two rows of 164
 * and a gap of 14 take 342; a lift of 18 is enough there. Whoever changes one of these heights
 * must look at the others.
 */
const wholeHeight = 772;
/** The place that the card is for, with those who live there: `height` of it can be seen. */
const place = (page: string, scenery: string, y: number, height: number, ...who: readonly Who[]) =>
  view(
    scenery,
    [375, y],
    { at: 'top', width: 682, height, on: { c1: page } },
    picture('glow', { size: 620, at: 'bottom', y: 130 }),
    ...who.map(([name, x, size]) => picture(`thumb_${name}`, { at: 'bottom', x, y: height > 400 ? -88 : -18, size })),
  );

/**
 * Shared by the buttons that stand alone in the middle, so that taking appears exactly where
 * buying was.
 */
const wide = { width: 420, height: 88, over: true } as const;
/** What a lasting card brings each day lies on a ribbon of paper over the foot of its place. */
const gain = (page: string) =>
  ({ at: 'bottom', y: -8, width: 634, height: 196, back: 'row_on', pad: [18, 26], gap: 22, justify: 'center', on: { c1: page } }) as const;
/**
 * Empty but for its sample, because the class writes the count and the name of the gift. On the
 * ribbon 582 remain between the pads; the reward of 150, the gap of 22 and these 390 fit in.
 */
const promise = (sample: string) => headline('', { size: 44, color: 'bronze', stroke: 0, spacing: 2, width: 390, sample });
/**
 * Has no name, as its words stay the same. The companions pass 190, since their list takes 330 of
 * the ribbon: two rewards of 150 with a gap of 14 need 314.
 */
const always = (width = 390) => text('终身有效', { size: 26, bold: true, color: 'better', align: 'center', width });

/**
 * The order of the pages in `c1` is a contract with the class, which sets the page by number:
 * retainers 0, week 1, arts 2, companions 3. The class also finds the four daily cards by the
 * beginning `group_c` and matches them to table rows by position. In the foot of the week page the
 * time ends at 310 and the button to take begins at 342, so they stand side by side, while the
 * button to buy lies across both and may show only when they don't.
 */
export default layout(
  'LyEliteMonster',
  'LyPayUniteWeekCard',
  over(
    { btn_back: cover() },
    {
      main: column(
        { at: 'center', width: 706, back: 'paper', pad: [12, 12, 32, 12], gap: 20, align: 'center', opaque: true },
        { c1: controller('retainers', 'week', 'arts', 'companions') },
        frame(
          { width: 682, height: wholeHeight },
          {
            group_view0: place('retainers', 'scene_recruitInn', 750, 650, ['ren_boy_1', -214, 190], ['ren_girl_1', 214, 190]),
            group_view1: place(
              'week',
              'scene_peachVillage',
              800,
              400,
              ['ren_veiled_1', -200, 260],
              ['cw_panda_1', 0, 200],
              ['ren_scholar_1', 200, 260],
            ),
            group_view2: place('arts', 'scene_scrollStudy', 800, 650, ['ren_scholar_1', 0, 360]),
            group_view3: place(
              'companions',
              'scene_petGarden',
              800,
              650,
              ['cw_fox_1', -200, 250],
              ['cw_hare_1', 0, 290],
              ['cw_otter_1', 200, 250],
            ),
          },
          {
            loader_spine: personFigure(380, { at: 'top', y: 228, on: { c1: 'retainers' }, sample: 'thumb_ren_veiled_1' }),
          },
          column(
            { at: 'bottom', width: 642, gap: 14, on: { c1: 'week' } },
            row({ gap: 18 }, { group_c0: daily('免费', ['goods_berries_3', 3, '15']), group_c1: daily('门客', ['goods_tea_4', 4, '1']) }),
            row({ gap: 18 }, { group_c2: daily('侠侣', ['gems_round_5', 5, '15']), group_c3: daily('秘籍', ['goods_ink_5', 5, '20']) }),
          ),
          row(
            gain('retainers'),
            { group_get: reward(['goods_tea_4', 4, '1']) },
            column({ gap: 14, align: 'center' }, { label_getDesc: promise('每天1个香茗') }, always()),
          ),
          row(
            gain('arts'),
            { group_getMiji: reward(['goods_ink_5', 5, '20']) },
            column({ gap: 14, align: 'center' }, { label_getDescMiji: promise('每天20个无字密卷') }, always()),
          ),
          row(
            gain('companions'),
            {
              list_petBonuses: list(reward(['gems_round_5', 5, '15']), {
                arrange: 'row',
                align: 'center',
                width: 330,
                height: 170,
                pad: [10, 0],
                gap: 14,
                scroll: 'horizontal',
                sample: 2,
              }),
            },
            column(
              { gap: 6, align: 'center' },
              {
                // The number ends the first line.
                label_getDescPet: headline('', {
                  size: 42,
                  color: 'bronze',
                  stroke: 0,
                  spacing: 2,
                  leading: 6,
                  fit: 'box',
                  width: 190,
                  height: 104,
                  sample: '每天15个同心玉',
                }),
              },
              always(190),
            ),
          ),
        ),
        { label_title: title('', { sample: '联合周卡' }), btn_close: close() },
        frame(
          { width: 642, height: 88 },
          { btn_take: button('gold', '领取', { ...wide, at: 'center', hidden: true, on: { c1: 'retainers' } }) },
          { btn_takemiji: button('gold', '领取', { ...wide, at: 'center', hidden: true, on: { c1: 'arts' } }) },
          { btn_takePet: button('gold', '领取', { ...wide, at: 'center', hidden: true, on: { c1: 'companions' } }) },
          { btn_take2: button('gold', '一键领取', { width: 300, height: 88, at: 'right', hidden: true, on: { c1: 'week' } }) },
          group('group_pay1', frame({ at: 'fill' }, { btn_pay1: button('gold', '68元', { ...wide, at: 'center' }) }), {
            on: { c1: 'retainers' },
          }),
          group('group_pay2', frame({ at: 'fill' }, { btn_paymik1: button('gold', '68元', { ...wide, at: 'center' }) }), {
            on: { c1: 'arts' },
          }),
          group('group_pay3', frame({ at: 'fill' }, { btn_pay3: button('gold', '68元', { ...wide, at: 'center' }) }), {
            on: { c1: 'companions' },
          }),
          { btn_pay2: button('gold', '18元', { ...wide, at: 'center', on: { c1: 'week' } }) },
          { label_time: text('', { size: 30, bold: true, at: 'left', x: 10, width: 300, on: { c1: 'week' } }) },
          { group_rebeatfan: rebate({ x: -90 }) },
        ),
      ),
    },
  ),
);
