/** The newest line of the chat, at the foot of screens where many players meet. A tap opens the room. */
import { frame, layout, picture, text } from '../pieces';

export const chatStrip = layout(
  'CCommon',
  'GroupChat',
  frame(
    { width: 594, height: 72, opaque: true },
    picture('strip', { at: 'fill', margin: [4, 0] }),
    picture('system_chat', { at: 'left', x: 14, size: 48 }),
    {
      label_content: text('', {
        at: 'fill',
        margin: [8, 26, 8, 72],
        size: 24,
        fit: 'cut',
        markup: true,
        sample: '苏小满：今晚八点，谁来一起走一趟？',
      }),
      label_quiet: text('说点什么吧', { at: 'fill', margin: [8, 26, 8, 72], size: 24, color: 'note', hidden: true }),
    },
  ),
);
