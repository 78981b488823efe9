/*
 * Lays out the companion view: figure, name plate and side arrows over a lake scene, then a row of
 * entries and a paper panel with the liking bar, the next phase and the gifts. Controller c1 of
 * main switches between 'friend', 'locked' and 'token', and many pieces exist for only some of
 * these pages. Constants for placing, gift cells and the heart are built first and used in the
 * layout below. The view code sets the page and fills the named parts.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { beastFigure } from '../../kit/common/figures.ui';
import {
  back,
  bar,
  button,
  caption,
  check,
  column,
  controller,
  cover,
  entry,
  foot,
  frame,
  layout,
  list,
  loader,
  name,
  note,
  picture,
  pressable,
  round,
  row,
  shade,
  skeleton,
  text,
  transition,
  use,
} from '../../kit/pieces';
import { banner } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { ground, nameOn, plateOf } from '../cells.ui';

const texts = StrVal.LYCOMPANION;

/**
 * Turns a height measured from the top of the 1334 high view into an offset from its centre, 667.
 * So byLake(592) gives y -75, and byLake(452, 326) gives y -215 and x 326. Changing the view's
 * height means changing 667 too.
 */
const byLake = (y: number, x = 0) => ({ at: 'center', x, y: y - 667 }) as const;
/**
 * Shared by the two skeleton slots, which differ only in where they stand.
 */
const effect = { width: 2, height: 2, through: true } as const;

/** A gift; touched again, the chosen one is explained. */
const gift = pressable(
  frame(
    { width: 116, height: 116 },
    { button: controller('up', 'down') },
    { group_item: use(itemCell, { size: 108, at: 'center', through: true }) },
    picture('cell_on', { at: 'fill', on: { button: 'down' } }),
    { btn_select: pressable(frame({ opaque: true }), { at: 'fill', press: 1, over: true, on: { button: 'down' } }) },
  ),
  { mode: 'radio', press: 1 },
);
/**
 * Sample values for one gift cell. The dotted keys reach into the parts of group_item, so they
 * must follow the names in itemCell; grade becomes the number in the picture's name, as in
 * quality_3.
 */
const present = (icon: string, grade: number, count: string) => ({
  'group_item.loader_icon': icon,
  'group_item.loader_back': `quality_${grade}`,
  'group_item.label_count': count,
});

/**
 * Despite its name, label_liking carries the liking level, written by #showLiking. The liking
 * points themselves go to bar_liking.
 */
const heart = frame({ width: 84, height: 76 }, picture('system_companion', { at: 'fill' }), {
  label_liking: caption('', { size: 30, align: 'center', at: 'bottom', y: -4, width: 84, sample: '21' }),
});

/**
 * The three page names have to match those LyCompanionInfo assigns to c1. On 'friend' the gift
 * list and btn_increaseCompanionLiking appear; on 'locked' and 'token' the condition takes the
 * list's place in the same 124 high frame. The three large buttons in the foot overlap in one 300
 * by 84 frame, one per page, and group_number joins them on 'token'. Transition t0 brings
 * label_likingUp in within 0.25, moving from y 50 to 0, holds it until 1 and fades it out towards
 * -50 by 1.5. The label starts with alpha 0, so it is unseen until t0 plays.
 */
export default layout(
  'LyCompanion',
  'LyCompanionInfo',
  frame(
    { width: 750, height: 1334, opaque: true },
    ground('scene_moonLake'),
    shade(620),
    { btn_close: cover() },
    {
      main: frame(
        { at: 'fill' },
        { c1: controller('friend', 'locked', 'token') },
        picture('stage', { ...byLake(592), width: 400 }),
        { loader_spine: beastFigure(430, { ...byLake(588 - 150), sample: 'thumb_zq_deer_1' }) },
        { loader_spine_level: skeleton({ ...byLake(330), ...effect }), loader_spine_exp: skeleton({ ...byLake(560), ...effect }) },
        { img_quality: plateOf({ ...byLake(656), sample: 'ui://CCommon/frame_name2' }) },
        { label_name: nameOn('[color=#2f669f]呦呦[/color]', byLake(656)) },
        {
          label_likingUp: caption('', {
            ...byLake(250),
            size: 34,
            color: 'glow',
            width: 500,
            align: 'center',
            alpha: 0,
            sample: '好感度提升30点',
          }),
        },
        { label_likingStage: caption('', { ...byLake(206), size: 26, width: 500, align: 'center', hidden: true }) },
        {
          t0: transition(
            { of: 'label_likingUp', time: [0, 0.25], alpha: [0, 1], y: [50, 0] },
            { of: 'label_likingUp', time: [1, 1.5], alpha: [1, 0], y: [0, -50] },
          ),
        },
        // The left one leads on, the right one back.
        { btn_right: round('page_left', byLake(452, -326)), btn_left: round('page_right', byLake(452, 326)) },
        banner({ title: { label_bxl: text(texts.STR13, { markup: true }) } }),
        row(
          { ...byLake(754), height: 108, gap: 40 },
          {
            btn_likingdDtails: entry('system_fortune', '好感'),
            btn_battle: entry('system_duel', '切磋', { on: { c1: 'friend' } }),
            btn_skin: entry('system_insight', '化影'),
          },
        ),
        column(
          { at: 'bottom', y: -124, width: 714, back: 'paper', pad: [26, 34, 32, 34], gap: 16 },
          row(
            { height: 76, gap: 16 },
            heart,
            column(
              { grow: 1, gap: 10 },
              row(
                { height: 30, gap: 6 },
                {
                  label_str19: note(texts.STR19, { size: 24, fit: 'grow' }),
                  label_upAttr: name('', { size: 25, color: 'better', grow: 1, sample: '生命+120' }),
                },
              ),
              { bar_liking: bar('vermilion', { height: 30, width: 546, value: 64, shows: 'both' }) },
            ),
          ),
          row(
            { back: 'well', height: 96, pad: [0, 22], gap: 16 },
            column(
              { grow: 1, gap: 8 },
              { label_likingDec: note('', { size: 24, sample: '好感等级达到40级解锁' }) },
              row(
                { gap: 24 },
                {
                  label_mainAttr: name('', { size: 27, color: 'better', fit: 'grow', sample: '生命+3%' }),
                  label_sideAttr: name('', { size: 27, color: 'better', grow: 1, sample: '暴击+2%' }),
                },
              ),
            ),
          ),
          frame(
            { height: 124 },
            {
              list_likingProp: list(gift, {
                at: 'fill',
                arrange: 'row',
                align: 'center',
                gap: 24,
                scroll: false,
                select: 'single',
                on: { c1: 'friend' },
                sample: [present('gifts_cake_3', 3, '12'), present('gifts_kite_4', 4, '3'), present('gifts_lantern_5', 5, '1')],
              }),
              label_lockDec: column(
                { at: 'fill', gap: 12, justify: 'center', on: { c1: ['locked', 'token'] } },
                {
                  label_lockDec: name('', { size: 28, align: 'center', sample: '以旧铃铛结识' }),
                  label_lockNum: name('', { size: 28, align: 'center', color: 'worse', sample: '(0/1)' }),
                },
              ),
            },
          ),
        ),
        foot(
          { btn_close1: back() },
          { label_str29: text(texts.STR20, { at: 'left', hidden: true }) },
          { btn_isTen: check(texts.STR20, { color: 'pale', on: { c1: 'friend' } }) },
          frame(
            { width: 300, height: 84 },
            {
              btn_increaseCompanionLiking: button('gold', '赠礼', { width: 300, height: 84, on: { c1: 'friend' } }),
              btn_lock: button('gold', '解锁', { width: 300, height: 84, on: { c1: 'locked' } }),
              btn_lock1: button('gold', '结识', { width: 300, height: 84, on: { c1: 'token' } }),
            },
          ),
        ),
        {
          group_number: row(
            { at: 'bottom', x: -60, y: -32, height: 52, gap: 8, on: { c1: 'token' } },
            {
              img_itemIcon: loader({ size: 52, sample: 'goods_key_4' }),
              label_number: caption('', { size: 28, fit: 'grow', sample: '0/1' }),
            },
          ),
        },
      ),
    },
  ),
);
