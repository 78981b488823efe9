/*
 * Lays out a smaller reward sheet for extra gains, from the same `rewardRow` and package as
 * LyItemReward.
 */
import { caption, column, cover, frame, layout, list, ribbon, skeleton } from '../../kit/pieces';
import { rewardRow } from './LyItemReward.ui';

/**
 * The list is 160 high, enough for one line of rows of 150. Four with gaps of 30 take 618 of its
 * 640.
 */
export default layout(
  'LyItemReward',
  'LyItemRewardForge',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 720, height: 470, gap: 18, align: 'center', back: 'tip', pad: [26, 30] },
        { loader_spine2: skeleton({ at: 'top', y: 60, through: true }) },
        ribbon('额外收获', 'jade'),
        { label_str14: caption('', { sample: '钓鱼额外产出以下道具' }) },
        { list_item: list(rewardRow, { arrange: 'flow', align: 'center', gap: [30, 30], width: 640, height: 160, sample: 3 }) },
        { label_time: caption('', { size: 24, color: 'glow', sample: '3秒后自动关闭' }) },
      ),
    },
  ),
);
