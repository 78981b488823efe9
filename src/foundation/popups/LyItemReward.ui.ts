/*
 * Lays out the screen that presents won rewards, and exports the row its lists are made of, which
 * LyItemRewardForge uses too. Two lists share one frame, and the second starts hidden, as does the
 * strip about a rebate below them; code that fills the screen has to show whichever it needs.
 */
import { namedItemCell } from '../../kit/common/cells.ui';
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
  row,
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
    { group_item: use(namedItemCell) },
    { loader_superscript: loader({ at: 'top left', x: 4, y: -6, width: 52, height: 36, through: true }) },
  ),
);

/**
 * In `list_item` four rows of 132 with gaps of at least 30 would need 618 of its 600, so three
 * stand side by side. `list_item10` sets four columns over a width of 620, where rows and gaps of
 * at most 24 take no more than 600.
 */
export default layout(
  'LyItemReward',
  'LyItemReward',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', y: 10, width: 750, height: 760, gap: 26, align: 'center', through: true },
        rays({ at: 'top', y: -310, through: true }),
        { loader_spine: skeleton({ at: 'top', y: 60, through: true }), loader_spine2: skeleton({ at: 'top', y: 60, through: true }) },
        { title_win: ribbon('恭喜获得') },
        {
          group_outani: frame(
            { width: 700, height: 430, through: true },
            {
              list_item: list(rewardRow, {
                arrange: 'flow',
                align: 'center',
                gap: [30, 40],
                at: 'top',
                width: 600,
                height: 430,
                scroll: false,
                sample: 6,
              }),
              list_item10: list(rewardRow, { columns: 4, gap: [24, 22], at: 'top', width: 620, height: 430, over: true, hidden: true }),
            },
          ),
        },
        {
          group_rebate: row(
            { width: 620, height: 84, back: 'toast', justify: 'center', gap: 12, hidden: true },
            { loader_spine_back: skeleton({ at: 'center', through: true }), loader_spine_light: skeleton({ at: 'center', through: true }) },
            { img_back: picture('icon_voucher', { size: 56 }) },
            { label_chance: caption('', { size: 34, color: 'glow', sample: '+6.3' }) },
            { label_tips: text('已返还代金券', { size: 24, color: 'pale', width: 360 }) },
          ),
        },
        caption('【点击空白区域继续】', { size: 24, through: true }),
      ),
    },
  ),
);
