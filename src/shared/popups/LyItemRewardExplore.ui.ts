/*
 * Lays out the pop-up for what a journey brought, ending in the goOn hint of the reward pop-up.
 * findRow holds two alternatives in one cell, group_bonuse for a thing and group_explore for a
 * companion. The second starts hidden, and the view switches both for each row.
 */
import { wonItemCell } from '../../kit/common/cells.ui';
import { caption, column, cover, frame, layout, list, loader, over, picture, rays, ribbon, skeleton, use } from '../../kit/pieces';
import { goOn } from './LyItemReward.ui';

/** What was found on the way: a thing, or a companion who likes the player better now. */
const findRow = layout(
  'LyItemReward',
  'ExploreRow',
  frame(
    { width: 132, height: 150 },
    { group_bonuse: frame({ at: 'fill' }, { group_item: use(wonItemCell) }) },
    {
      group_explore: column(
        { at: 'fill', align: 'center', gap: 8, hidden: true },
        { img_icon: loader({ size: 108, sample: 'round_cw_fox_1' }) },
        { label_liking: caption('', { color: 'glow', sample: '+5' }) },
      ),
    },
  ),
);

/**
 * A width of 600 takes three cells of 132 with their gaps, but not four, which need at least 618.
 * So the five samples make two rows, and the twelve rows the view shows at most make four lines.
 */
export default layout(
  'LyItemReward',
  'LyItemRewardExplore',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 750, height: 760, gap: 26, align: 'center' },
        rays({ at: 'top', y: -310, through: true }),
        { back_win: picture('toast', { at: 'top', y: 220, width: 750, height: 480, through: true }) },
        { loader_spine2: skeleton({ at: 'top', y: 60, through: true }) },
        ribbon('游历所得'),
        { label_dec: caption('', { width: 640, fit: 'wrap', leading: 4, align: 'center', sample: '在芦花荡遇见了故人。' }) },
        { list_item: list(findRow, { arrange: 'flow', align: 'center', gap: [30, 40], width: 600, height: 430, sample: 5 }) },
        { label_next: goOn },
      ),
    },
  ),
);
