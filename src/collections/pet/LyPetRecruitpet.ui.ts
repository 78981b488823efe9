/*
 * Draws the reward track: a garden scene on top, the list of stops in the middle, and a row of
 * points between two arrows for the rounds. A stop joins a piece of the line, a node, the amount,
 * its rewards and the button, and holds both the grey and the gold version, so the view class only
 * has to switch visibility. The prize frame serves the items in the list as well as the box beside
 * it, which lets the same code fill both. The builder reached makes sample stops in the same
 * states.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import {
  button,
  caption,
  close,
  controller,
  cover,
  frame,
  group,
  layout,
  list,
  name,
  numbered,
  over,
  paper,
  picture,
  pressable,
  round,
  row,
  scene,
  shape,
  text,
  title,
  transition,
  use,
} from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYPET;

/** A reward: still locked, taken, or trembling to be taken. */
const prize = frame(
  { width: 84, height: 84 },
  { GroupItem: use(itemCell, { size: 84 }) },
  group(
    'group_suo',
    frame({ at: 'fill', through: true }, picture('cell_dim', { at: 'fill' }), picture('mark_locked', { at: 'top right', size: 34 })),
    { hidden: true },
  ),
  group(
    'group_isget',
    frame({ at: 'fill', through: true }, picture('cell_dim', { at: 'fill' }), picture('check_on', { at: 'center', size: 48 })),
    { hidden: true },
  ),
  {
    t0: transition(
      { of: 'GroupItem', time: [0, 0.12], turn: [0, 5] },
      { of: 'GroupItem', time: [0.12, 0.36], turn: [5, -5] },
      { of: 'GroupItem', time: [0.36, 0.48], turn: [-5, 0] },
      { of: 'GroupItem', time: [0.48, 1.6], turn: [0, 0] },
    ),
  },
);

/**
 * A flat bar turned upright. Its middle is at 12 + 38 = 50, the same as the node's 22 + 28, so the
 * line runs through the node. The two halves lie 74 apart and are 76 long, which leaves no break
 * between them.
 */
const stroke = { width: 76, height: 16, x: 12, turn: 90 } as const;
/**
 * Shared by the grey and the gold node, so that one replaces the other on the same spot. Its
 * middle is at 46 + 28 = 74, half the height of a stop.
 */
const node = { x: 22, y: 46, width: 56, height: 56 } as const;
/** A stop on the way down: its line is gold as far as one has come. */
const stop = frame(
  { width: 618, height: 148 },
  picture('row', { at: 'fill', margin: [5, 0, 5, 96] }),
  { img_gray1: picture('bar_bed', { ...stroke, y: 29 }), img_gray2: picture('bar_bed', { ...stroke, y: 103 }) },
  { img_yellow1: picture('bar_gold', { ...stroke, y: 29 }), img_yellow2: picture('bar_gold', { ...stroke, y: 103 }) },
  group('group_gray', frame({ ...node }, picture('node_off', { at: 'fill' })), { hidden: true }),
  group('group_yellow', frame({ ...node }, picture('node_on', { at: 'fill' }))),
  picture('gems_round_4', { x: 112, y: 12, size: 34 }),
  { label_consumption: name('', { size: 28, x: 152, y: 12, width: 120, height: 34, sample: '1500' }) },
  { list_item: list(prize, { x: 112, y: 52, width: 176, height: 84, arrange: 'row', gap: 8, scroll: 'horizontal', sample: 2 }) },
  frame({ x: 296, y: 52, width: 84, height: 84 }, { group_box: prize }),
  { btn_get: button('jade', '领取', { x: 484, y: 38, width: 122 }) },
  {
    group_bubble: row(
      { at: 'top left', x: 2, y: 0, height: 38, pad: [0, 12], back: 'tag_vermilion', hidden: true },
      { label_need: caption('', { size: 24, fit: 'grow', sample: '4600' }) },
    ),
  },
);

/** A round of the track. */
const point = (index: number) =>
  pressable(
    frame(
      { width: 72, height: 72 },
      { button: controller('up', 'down') },
      picture('radio_off', { at: 'center', size: 44 }),
      shape({ color: 'jade', at: 'center', width: 34, height: 34, radius: 17, on: { button: 'down' } }),
      {
        title: text('', {
          size: 24,
          bold: true,
          align: 'center',
          at: 'fill',
          change: { button: { down: { color: 'cream' } } },
          sample: `${index - 1}`,
        }),
      },
    ),
    { mode: 'radio', press: 1 },
  );

/**
 * 'next' and 'far' are both still locked; only 'next' carries the bubble with the amount spent.
 */
type State = 'taken' | 'open' | 'next' | 'far';
/**
 * The grade picks the picture behind the icon: 4 gives quality_4.
 */
type Prize = readonly [icon: string, grade: number, count: string];
const gems: Prize = ['gems_round_4', 4, '20'];
const lotus: Prize = ['goods_lotus_2', 3, '300'];
const pearl: Prize = ['goods_pearl_5', 5, '2'];

/** A stop in the gallery: how far one is, and what it brings. */
const reached = (state: State, label_consumption: string, prizes: readonly Prize[], box = false) => {
  const far = state === 'next' || state === 'far';
  // The keys are paths into nested parts: for the first reward, list_item.0.GroupItem.loader_icon.
  // The same function serves the box, where the path starts with group_box.
  const look = (where: string, [icon, grade, count]: Prize) => ({
    [`${where}.GroupItem.loader_icon`]: icon,
    [`${where}.GroupItem.loader_back`]: `quality_${grade}`,
    [`${where}.GroupItem.label_count`]: count,
    [`${where}.group_suo`]: far ? 'shown' : 'hidden',
    [`${where}.group_isget`]: state === 'taken' ? 'shown' : 'hidden',
  });
  // The looks of the prizes are merged into one object, starting from {}, so a stop without prizes
  // adds nothing. The box gets its look in either case; group_box decides whether it is seen.
  return {
    label_consumption,
    group_gray: far ? 'shown' : 'hidden',
    group_yellow: far ? 'hidden' : 'shown',
    img_yellow1: far ? 'hidden' : 'shown',
    img_yellow2: far ? 'hidden' : 'shown',
    btn_get: state === 'open' ? 'shown' : 'hidden',
    group_bubble: state === 'next' ? 'shown' : 'hidden',
    group_box: box ? 'shown' : 'hidden',
    ...Object.assign({}, ...prizes.map((one, index) => look(`list_item.${index}`, one))),
    ...look('group_box', ['chests_box_5', 6, '1']),
  };
};

/**
 * The gap of 0 lets the lines of neighbouring stops meet. In the first sample the two hidden
 * pieces come after the spread, so they override what reached returned, just as showWay leaves out
 * the line above the first stop. Six stops of 148 make 888, more than the 760 of the list. The
 * points are numbered 1 to 6 to match the six that the view class reckons with, while their sample
 * titles run from 0 to 5, because rounds count from 0.
 */
export default layout(
  'LyPet',
  'LyPetRecruitpet',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 0, pad: [30, 30, 24, 30] },
        frame(
          { width: 646, height: 250 },
          scene('scene_petGarden', { margin: 0 }),
          living('cw_panda', 0.96, { at: 'bottom', x: -244, y: -14 }),
          living('cw_fox', 1, { at: 'bottom', x: -128, y: -26 }),
          living('cw_dragon', 1.16, { at: 'bottom', x: 4, y: -14 }),
          living('cw_cat', 0.94, { at: 'bottom', x: 130, y: -28 }, 'left'),
          living('cw_monkey', 0.96, { at: 'bottom', x: 242, y: -14 }, 'left'),
          row(
            { at: 'top', y: 34, back: 'toast', width: 440, height: 50, pad: [0, 60] },
            {
              label_str28: caption(texts.STR28, {
                size: 32,
                bold: false,
                brush: true,
                color: 'glow',
                spacing: 4,
                stroke: 0,
                align: 'center',
                grow: 1,
              }),
            },
          ),
        ),
        { label_title: title(texts.STR27), btn_close1: close() },
        {
          list_bonuses: list(stop, {
            height: 760,
            back: 'well',
            pad: 14,
            gap: 0,
            sample: [
              { ...reached('taken', '1500', [gems, lotus], true), img_gray1: 'hidden', img_yellow1: 'hidden' },
              reached('open', '3000', [lotus, pearl]),
              reached('open', '4500', [gems, lotus]),
              reached('next', '6000', [gems, pearl], true),
              reached('far', '7500', [lotus, gems]),
              reached('far', '9000', [gems, pearl]),
            ],
          }),
        },
        row(
          { height: 84, gap: 0, justify: 'center' },
          { btn_left: round('page_left', { size: 56 }) },
          numbered('group_point', 1, 6, point),
          { btn_right: round('page_right', { size: 56 }) },
        ),
      ),
    },
  ),
);
