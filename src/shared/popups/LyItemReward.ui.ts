/*
 * Lays out the reward pop-up and supplies two pieces that its sister pop-ups reuse: rewardRow for
 * a single reward and goOn for the hint that a tap continues. The panel puts the ribbon, the
 * rewards, a rebate strip and goOn in a column, with a band and effect anchors placed freely
 * around them. The view chooses between the two lists and moves the blocks once it knows how many
 * rewards there are.
 */
import { wonItemCell } from '../../kit/common/cells.ui';
import {
  caption,
  column,
  cover,
  frame,
  layout,
  list,
  loader,
  over,
  picture,
  rays,
  ribbon,
  shape,
  skeleton,
  text,
  use,
} from '../../kit/pieces';

/** One reward with its name; a corner mark says where it comes from. */
export const rewardRow = layout(
  'LyItemReward',
  'RewardRow',
  frame(
    { width: 132, height: 150 },
    { group_item: use(wonItemCell) },
    { loader_superscript: loader({ at: 'top left', x: 4, y: -6, width: 52, height: 36, through: true }) },
  ),
);

/** Whatever screen lies below, its words do not mix with these. */
export const goOn = frame(
  { width: 330, height: 42, through: true },
  shape({ at: 'fill', color: 'night', opacity: 0.7, radius: 21 }),
  caption('【点击空白区域继续】', { size: 24, align: 'center', at: 'center', width: 320 }),
);

/**
 * Both lists share group_outani, and only list_item starts visible. It flows and does not scroll,
 * so the view gives it ten entries at most, while list_item10 takes the longer runs in four fixed
 * columns. The place and height of back_win are only a beginning, since unrollBehind sets both.
 * group_rebate starts hidden and keeps its height of 96 for the view to reserve.
 */
export default layout(
  'LyItemReward',
  'LyItemReward',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', y: 10, width: 750, height: 916, gap: 26, align: 'center' },
        rays({ at: 'top', y: -310, through: true }),
        { back_win: picture('toast', { at: 'top', y: 130, width: 750, height: 620, through: true }) },
        { loader_spine2: skeleton({ at: 'top', y: 0, width: 2, height: 60, through: true }) },
        { loader_spine: skeleton({ at: 'top', y: 0, width: 2, height: 60, through: true }) },
        { title_win: frame({ width: 548, height: 110, through: true }, ribbon('恭喜获得')) },
        {
          group_outani: frame(
            { width: 700, height: 590 },
            {
              list_item: list(rewardRow, {
                arrange: 'flow',
                align: 'center',
                gap: [30, 34],
                at: 'top',
                width: 640,
                height: 510,
                scroll: false,
                sample: 10,
              }),
              list_item10: list(rewardRow, { columns: 4, gap: [24, 34], at: 'top', width: 640, height: 590, over: true, hidden: true }),
            },
          ),
        },
        {
          group_rebate: frame(
            { width: 690, height: 96, through: true, hidden: true },
            picture('toast', { at: 'fill' }),
            { img_back: picture('rays', { size: 240, at: 'left', x: -30 }) },
            { loader_spine_back: skeleton({ at: 'left', x: 89, width: 2, height: 2, through: true }) },
            picture('icon_voucher', { size: 60, at: 'left', x: 60 }),
            { loader_spine_light: skeleton({ at: 'left', x: 89, width: 2, height: 2, through: true }) },
            {
              label_chance: caption('', { size: 36, color: 'glow', at: 'left', x: 150, width: 110, sample: '6.3' }),
              label_tips: text('代金券已返还', { size: 24, color: 'pale', fit: 'wrap', at: 'right', x: -40, width: 380, leading: 6 }),
            },
          ),
        },
        { label_next: goOn },
      ),
    },
  ),
);
