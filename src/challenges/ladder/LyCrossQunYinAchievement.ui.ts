import { close, cover, frame, group, layout, list, note, over, paper, picture, text, title } from '../../kit/pieces';
import { award } from './awards.ui';

/** The words are dark at first, and pale on the tag that comes with the deed. */
const reached = frame(
  { width: 108, height: 44 },
  group('group_stage', frame({ at: 'fill' }, picture('tag_jade', { at: 'fill' })), { hidden: true }),
  { label_stage: text('', { size: 26, bold: true, align: 'center', at: 'fill', sample: '未完成' }) },
);

export default layout(
  'LyCrossQunYin',
  'LyCrossQunYinAchievement',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { label_str24: title('', { markup: true, sample: '排行奖励' }), btn_close1: close() },
        { label_str23: note('首次达到指定名次可领取对应奖励', { align: 'center' }) },
        { list_award: list(award(reached), { back: 'well', pad: 6, gap: 0, width: 646, height: 840, sample: 9 }) },
      ),
    },
  ),
);
