/*
 * Describes the banner that shows a combat power figure with its gain or loss, set over two
 * skeleton animations and brought in by a short entrance movement.
 */
import { frame, layout, picture, skeleton, text, transition } from '../../kit/pieces';

/**
 * Without an `x` a figure starts at 260, so the green and the red label share one spot and would
 * overlap if both were filled.
 */
const figure = (color: 'glow' | '#8fe0a6' | '#ff9a85', sample: string, x = 260) =>
  text('', { size: 44, brush: true, color, fit: 'grow', at: 'left', x, sample });

/**
 * `t0` targets `mian` alone: the panel fades in while shrinking from 1.4 to full size, and the
 * skeletons beside it keep their own scale.
 */
export default layout(
  'LyGuideDetail',
  'FmGuideFifgtPower',
  frame(
    { width: 750, height: 1334, through: true },
    {
      // The code lays it on the edge of the panel that is open.
      group_main: frame(
        { at: 'center', width: 750, height: 120, through: true },
        { loader_spine: skeleton({ at: 'center', through: true }) },
        { loader_spine2: skeleton({ at: 'center', through: true }) },
        {
          mian: frame({ at: 'center', width: 520, height: 72, through: true }, picture('power', { at: 'fill' }), {
            label_power: figure('glow', '12.80万', 110),
            label_green: figure('#8fe0a6', '+3200'),
            label_red: figure('#ff9a85', '-100'),
            img_green: picture('up', { size: 40 }),
            img_red: picture('down', { size: 40 }),
          }),
        },
        {
          t0: transition({ of: 'mian', time: [0, 0.3], alpha: [0, 1], scale: [1.4, 1], ease: 'CubicOut' }),
        },
      ),
    },
  ),
);
