import { column, frame, group, layout, type Move, picture, row, text, transition } from '../../kit/layout';

const hop = (dot: string, start: number): Move => ({
  of: dot,
  time: [start, start + 0.2],
  y: [0, -18],
  ease: 'QuadOut',
  repeat: 1,
  yoyo: true,
});

/** Nothing is seen of it in the first second: most answers come before one would notice. */
export default layout(
  'CMemory',
  'FmWait',
  frame(
    { width: 750, height: 1334, opaque: true },
    group(
      'group_busy',
      column(
        // Above the words on the clouds before a fight.
        { at: 'center', y: -260, width: 700, height: 150, pad: [30, 40, 20, 40], gap: 16, align: 'center', back: 'toast' },
        row(
          { gap: 26, justify: 'center' },
          {
            img_dot1: picture('page_on', { size: 34 }),
            img_dot2: picture('page_on', { size: 34 }),
            img_dot3: picture('page_on', { size: 34 }),
          },
        ),
        { label_tips: text('网络连接中，请稍后......', { size: 26, color: 'cream', align: 'center' }) },
      ),
      { alpha: 0 },
    ),
    {
      /** Played whole once, then its last second for ever. */
      trans_circle: transition(
        { of: 'group_busy', time: 0, alpha: [0, 0] },
        { of: 'group_busy', time: [1, 1.3], alpha: [0, 1] },
        hop('img_dot1', 1.5),
        hop('img_dot2', 1.7),
        hop('img_dot3', 1.9),
        hop('img_dot1', 2.5),
        hop('img_dot2', 2.7),
        hop('img_dot3', 2.9),
        { of: 'group_busy', time: 3.5, alpha: [1, 1] },
      ),
    },
  ),
);
