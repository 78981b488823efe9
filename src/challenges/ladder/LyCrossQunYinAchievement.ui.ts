import { close, cover, layout, list, note, over, paper, title } from '../../kit/pieces';
import { outcome } from '../../kit/rows';
import { award } from './awards.ui';

export default layout(
  'LyCrossQunYin',
  'LyCrossQunYinAchievement',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { label_str24: title('', { markup: true, sample: '排行奖励' }), btn_close1: close() },
        { label_str23: note('首次达到指定名次可领取对应奖励', { align: 'center' }) },
        { list_award: list(award(outcome('label_stage', '未完成')), { back: 'well', pad: 6, gap: 0, width: 646, height: 840, sample: 9 }) },
      ),
    },
  ),
);
