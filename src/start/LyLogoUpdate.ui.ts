/*
 * Lays out the update screen over the same dawn picture as the logo screen. Logo, bar and advice
 * have the same places as there, and the bar starts at 100, where the other one ended, so the
 * change of screens is hardly seen. New here is the version at the bottom left.
 */
import { frame, layout, picture, text } from '../kit/layout';
import { bar, caption, shade } from '../kit/pieces';
import { advice, dawn } from './dawn';

export default layout(
  'LyLogoUpdate',
  'LyLogoUpdate',
  frame(
    { width: 750, height: 1334, opaque: true },
    dawn(),
    shade(420),
    picture('logo', { at: 'top', y: 104, width: 690 }),
    picture('toast', { at: 'bottom', y: -34, width: 750, height: 160 }),
    {
      label_text: caption('', {
        at: 'bottom',
        y: -240,
        width: 690,
        align: 'center',
        sample: '建议使用WIFI，正在下载资源(1.50 MB / 3.00 MB)',
      }),
      bar_loading: bar('gold', { at: 'bottom', y: -204, width: 560, ground: 'scenery', shows: 'percent', value: 100 }),
      label_notice: advice(),
      label_version: text('', { size: 22, color: '#c9dcd4', at: 'bottom left', x: 20, y: -4, width: 500, sample: '10010-1-13092-3.47.9' }),
    },
  ),
);
