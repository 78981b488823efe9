import { frame, layout, picture, text, transition } from '../../kit/layout';

/** Beside the title of whatever is open: the code moves it there. */
export default layout(
  'CMemory',
  'FmMsgTip',
  frame(
    { width: 750, height: 1334, through: true },
    {
      group: frame({ at: 'top', width: 700, height: 84, through: true }, picture('toast', { at: 'fill' }), {
        label_tip: text('', {
          size: 28,
          color: 'cream',
          fit: 'wrap',
          leading: 4,
          align: 'center',
          at: 'top',
          y: 22,
          width: 600,
          sample: '银两不足，去沧浪集看看吧',
        }),
      }),
      trans_tips: transition(
        { of: 'group', time: [0, 0.2], alpha: [0, 1], y: [40, 0], ease: 'CubicOut' },
        { of: 'group', time: [1.5, 1.9], alpha: [1, 0], y: [0, -60], ease: 'CubicIn' },
      ),
    },
  ),
);
