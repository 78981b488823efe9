/*
 * Lays out the inn and the panel of odds that opens over it. Small pieces such as the milestone,
 * the road and the gift cell are built first and then placed in the large frames. The keys in
 * braces are the names by which LyEliteDraw.ts reaches the parts, through the types of these
 * layouts, so a renamed key must change there as well. Pictures and guests without a key are
 * scenery that the screen's code does not touch.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { living, personFigure } from '../../kit/common/figures.ui';
import { wallet } from '../../kit/common/wallet.ui';
import type { Place } from '../../kit/draft';
import { measured } from '../../kit/layout';
import {
  back,
  caption,
  check,
  column,
  controller,
  cover,
  entry,
  foot,
  frame,
  help,
  layout,
  list,
  loader,
  picture,
  price,
  row,
  shade,
  skeleton,
  text,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { banner, draws } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { board, ground } from '../cells.ui';

const texts = StrVal.LYELITEMONSTER;

/**
 * Turns a height measured from the top of the 1334 high screen into an offset from its middle,
 * 667. The stage at 834 thus lies at 167. The x is already an offset from the middle and passes
 * through unchanged, so -232 is left of it.
 */
const inYard = (y: number, x = 0) => ({ at: 'center', x, y: y - 667 }) as const;
/**
 * The box is next to nothing in size and only marks the spot where a skeleton is hung; the seal
 * and the clouds share it.
 */
const effect = { width: 2, height: 2, through: true } as const;

/** Somebody who is here for a cup already. */
const guest = (who: string, height: number, x: number, feet: number, looks: 'left' | 'right') =>
  living(who, height / 335, inYard(feet - 167, x), looks);

/** A chest on the way; the first mark is the start. */
const step = 132;
/**
 * The order of the pages of c1 matters: the screen's code selects 0 for 'reached' and 1 for 'far'.
 * The line starts half a step to the left, at -66, and is 132 wide, so it joins the middle of the
 * mark before to the middle of this one. Line and mark share the height 93: 88 plus half of 10,
 * and 80 plus half of 26.
 */
const milestone = frame(
  { width: step, height: 132 },
  { c1: controller('reached', 'far') },
  { line: picture('bar_gold', { x: -step / 2, y: 88, width: step, height: 10, hidden: true }) },
  {
    group_item: frame(
      { at: 'top', width: 80, height: 80 },
      { loader_back: loader({ at: 'fill', sample: 'quality_5' }), loader_icon: loader({ size: 72, at: 'center', sample: 'chests_box_5' }) },
    ),
  },
  picture('node_on', { at: 'top', y: 80, size: 26, on: { c1: 'reached' } }),
  picture('node_off', { at: 'top', y: 80, size: 26, on: { c1: 'far' } }),
  { label_score: caption('', { size: 22, align: 'center', at: 'bottom', width: step, sample: '150' }) },
);

/** The line to the first milestones. It ends where two hundred cups are; from there on the milestones themselves draw it. */
export const stride = (gap: number, place: Place) =>
  measured(frame({ width: (gap * 200) / 150, height: 18 }, { bar: picture('bar_gold', { at: 'fill', margin: 4 }) }), {
    value: 18,
    max: 200,
    ...place,
  });

/**
 * The window shows four steps, 528 of 2640, and the road scrolls as a whole while the list itself
 * does not. The bar starts in the middle of the first mark, at 66, and runs 19 steps to the middle
 * of the twentieth, at 2574. These widths are fixed for twenty places and do not follow the number
 * of milestones in the table, so a longer table needs them changed. Both bars lie at 84 with a
 * height of 18, which centres them on the marks at 93.
 */
const road = frame(
  { width: 528, height: 136, scroll: 'horizontal' },
  picture('bar_back', { x: step / 2, y: 84, width: step * 19, height: 18 }),
  { pro_score: stride(step, { x: step / 2, y: 84 }) },
  {
    list_item: list(milestone, {
      x: 0,
      y: 0,
      width: step * 20,
      height: 132,
      arrange: 'row',
      gap: 0,
      scroll: false,
      sample: [
        { 'group_item.loader_back': 'card_light', 'group_item.loader_icon': 'icon_invitation', label_score: '0' },
        { label_score: '150' },
        { label_score: '300', 'group_item.loader_icon': 'chests_chest_4', 'group_item.loader_back': 'quality_4' },
        { label_score: '450', 'group_item.loader_icon': 'chests_bag_6', 'group_item.loader_back': 'quality_6' },
        { label_score: '600' },
      ],
    }),
  },
);

/** How many cups it takes, on the cup of the button. */
const cups = (count: string) => caption(count, { size: 28, align: 'right', x: 36, y: 36, width: 40 });

/**
 * Stands twice in the screen, as group_left for the week card and group_right for the life card;
 * redraw hands each to its own helper.
 */
const gift = frame({ width: 88, height: 88 }, { GroupItem: use(itemCell, { size: 88 }) });

/** How likely a quality is: a whole retainer, or fragments. */
const chance = row(
  { height: 64, gap: 14 },
  frame(
    { width: 376, height: 56 },
    { loader_full: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_gailvdi5' }) },
    {
      label_name: caption('', { size: 28, at: 'left', x: 34, width: 120, sample: '传说' }),
      label_1: caption('', { size: 28, align: 'right', at: 'right', x: -40, width: 140, sample: '1.5%' }),
    },
  ),
  frame(
    { grow: 1, height: 56 },
    { loader_suip: loader({ at: 'fill', fit: 'stretch', sample: 'ui://CCommon/frame_gailvdi5' }) },
    { label_2: caption('', { size: 28, align: 'center', at: 'fill', sample: '12%' }) },
  ),
);

/** Opened by the code over the whole screen. */
export const odds = layout(
  'LyEliteMonster',
  'group_mainGL',
  frame(
    { width: 750, height: 1334 },
    board(
      510,
      { label_title: title(texts.STR51) },
      row(
        { height: 30, gap: 14 },
        text('整位门客', { size: 24, color: 'note', align: 'center', width: 376 }),
        text('门客残帖', { size: 24, color: 'note', align: 'center', grow: 1 }),
      ),
      {
        list_gl: list(chance, {
          grow: 1,
          gap: 10,
          scroll: false,
          sample: [2, 3, 4, 5, 6].map((grade, index) => ({
            loader_full: `ui://CCommon/frame_gailvdi${grade}`,
            loader_suip: `ui://CCommon/frame_gailvdi${grade}`,
            label_name: ['常见', '普通', '卓越', '传说', '神话'][index] ?? '',
            label_1: `${[9, 6, 3, 1.5, 0.5][index]}%`,
            label_2: `${[26, 22, 16, 12, 4][index]}%`,
          })),
        }),
      },
    ),
  ),
);

/**
 * What belongs to the inn sits in the one frame mian, so the code can hide it or stop its touches
 * with a single flag. The clouds of loader3d_join stand outside it, because mian is hidden while
 * they begin. The same goes for btn_back, which is why #stamp has to switch off both. It comes
 * before mian, so that the buttons of the inn lie above it. The advert button starts hidden, and
 * redraw shows it while adverts are left.
 */
export default layout(
  'LyEliteMonster',
  'LyEliteDraw',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_recruitInn'),
    shade(560),
    { btn_back: cover() },
    {
      mian: frame(
        { at: 'fill' },
        // The guests of the house, and who invites them.
        guest('ren_smith', 270, -262, 696, 'right'),
        guest('ren_healer', 236, 286, 636, 'left'),
        { loader_role: personFigure(450, { ...inYard(752 - 167, -10), sample: 'thumb_ren_maiden_1' }, 'left') },
        guest('ren_drunkard', 262, 268, 884, 'left'),
        // An invitation, and the seal that comes down on it.
        picture('stage', { ...inYard(834, -232), width: 216, height: 62 }),
        picture('icon_invitation', { ...inYard(806, -232), size: 116 }),
        { loader_dask: skeleton({ ...inYard(800, -232), ...effect, scale: 0.8 }) },
        banner({
          title: { label_title: text('结交门客') },
          purses: { group_add1: use(wallet, { sample: { loader_item: 'goods_tea_4', label_number: '12' } }), group_add2: use(wallet) },
        }),
        column(
          { at: 'top left', x: 12, y: 104, gap: 10, align: 'center' },
          { btn_card: entry('icon_card', '结义周卡'), btn_zs: entry('icon_recharge', '门客卡') },
        ),
        row({ at: 'top right', x: -20, y: 256, gap: 10 }, { group_left: gift, group_right: gift }),
        row(
          { at: 'top right', x: -10, y: 178, height: 72, gap: 0 },
          { label_glDesc: caption(texts.STR11, { size: 26, fit: 'grow' }), btn_gl: help() },
        ),
        column(
          { at: 'bottom', y: -128, width: 702, gap: 12, align: 'center' },
          row(
            { width: 702, height: 136, gap: 12 },
            { draw: road },
            frame(
              { width: 130, height: 136 },
              {
                loader_bx: skeleton({
                  at: 'bottom',
                  y: -28,
                  width: 200,
                  height: 190,
                  pivot: [0.5, 1],
                  scale: 0.58,
                  through: true,
                  sample: 'chest_closed',
                }),
              },
              {
                btn_bx: touch(),
                n108: caption('', { size: 22, align: 'center', at: 'bottom', width: 130, through: true, sample: '3000' }),
              },
            ),
          ),
          draws({
            hint: { label_baodi: text('', { sample: '再喝46杯, 必定出现 (传说)  (神话) 门客' }) },
            one: frame(
              { width: 300, height: 84 },
              { btn_one: price('paper', 'goods_tea_4', '吸引', { width: 300, height: 84 }) },
              cups('1'),
            ),
            ten: frame(
              { width: 360, height: 84 },
              { btn_five: price('gold', 'goods_tea_4', '强烈吸引', { width: 360, height: 84 }) },
              cups('5'),
            ),
          }),
        ),
        foot(
          { btn_close: back() },
          { label_drawTimes: caption('', { size: 25, markup: true, align: 'center', width: 360, sample: '今日剩余可招募99999次数' }) },
          { btn_skip: check('跳过动画', { color: 'pale' }) },
        ),
        { btn_ad: price('azure', 'play', '免费结交 2/2', { at: 'bottom', y: -560, width: 300, hidden: true }) },
      ),
      loader3d_join: skeleton({ at: 'center', ...effect }),
    },
  ),
);
