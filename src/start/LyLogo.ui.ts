import { frame, layout, picture } from '../kit/layout';
import { bar, button, caption, shade } from '../kit/pieces';
import { advice, dawn } from './dawn';

/** Everything that it shows lies in its own package, which is the first that is loaded. */
export default layout(
  'LyLogo',
  'LyLogo',
  frame(
    { width: 750, height: 1334, opaque: true },
    dawn(),
    shade(420),
    { img_logo: picture('logo', { at: 'top', y: 104, width: 690 }) },
    { logo_addiction: picture('toast', { at: 'bottom', y: -34, width: 750, height: 160 }) },
    {
      label_text: caption('', { at: 'bottom', y: -240, width: 640, align: 'center', sample: '请稍后，正在加载资源。' }),
      bar_loading: bar('gold', { at: 'bottom', y: -204, width: 560, ground: 'scenery', shows: 'percent', value: 0 }),
      label_notice: advice(),
      btn_clear: button('night', '清理缓存', { at: 'top right', x: -20, y: 20, hidden: true }),
      btn_retry: button('gold', '重试', { at: 'bottom', y: -300, width: 300, height: 84, hidden: true }),
    },
  ),
);
