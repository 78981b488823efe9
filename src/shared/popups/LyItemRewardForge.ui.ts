import { caption, column, cover, frame, layout, list, picture, ribbon, skeleton } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { rewardRow } from './LyItemReward.ui';

/** Above the sheet where the player decides on the catch: nobody has to wait for this one. */
export default layout(
  'LyItemReward',
  'LyItemRewardForge',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover({ at: 'top', margin: 0, width: 750, height: 430 }) },
    {
      group_main: column(
        { at: 'top', width: 720, height: 430, gap: 18, align: 'center', pad: [26, 30] },
        { back_win: picture('tip', { at: 'fill' }) },
        { loader_spine2: skeleton({ at: 'top', y: 60, through: true }) },
        ribbon('额外收获', 'jade'),
        { label_str14: caption(StrVal.LYMAINPAGE.STR14) },
        { list_item: list(rewardRow, { arrange: 'flow', align: 'center', gap: [30, 30], width: 640, height: 160, sample: 3 }) },
        { label_time: caption('', { size: 24, color: 'glow', sample: '3秒后自动关闭' }) },
      ),
    },
  ),
);
