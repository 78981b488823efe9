/*
 * Lays out the popup for a battle's account: a title, a close button and one text in a vertically
 * scrolling frame.
 */
import { close, frame, layout, popup, prose, title } from '../../kit/pieces';

export default layout(
  'LyBattleMain',
  'LyBattleDetail',
  popup(
    { label_title: title('战报') },
    { btn_close: close() },
    {
      group_content: frame(
        { width: 640, height: 900, scroll: 'vertical' },
        { label_text: prose('', { width: 640, size: 24, x: 0, y: 0, sample: '第1回合' }) },
      ),
    },
  ),
);
