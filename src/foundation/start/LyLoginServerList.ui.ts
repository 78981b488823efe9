/*
 * Lays out the choice of a server: tabs on top, the servers of a tab below them, and a legend for
 * the status icons at the foot. The rows are exported separately, as `serverRow`.
 */
import { layout, list, loader, picture, pressable, row } from '../../kit/layout';
import { close, cover, name, note, over, paper, tab, title } from '../../kit/pieces';

/** One server, with the player's role on it. */
export const serverRow = layout(
  'LyLogin',
  'ServerRow',
  pressable(
    row(
      { width: 610, height: 84, back: 'row', pad: [0, 24], gap: 16 },
      { loader_status: loader({ size: 36, sample: 'ui://LyLogin/icon_liuchang' }) },
      { title: name('', { grow: 1, sample: '烟波渡@沈青舟' }) },
      { img_new: picture('mark_new') },
    ),
    { press: 0.98 },
  ),
);

const legend = (icon: string) => loader({ size: 26 }, `ui://LyLogin/${icon}`);

/**
 * Seven rows of 84, six gaps of 12 and the padding of 12 at both ends take 684 of the 690 that
 * `list_server` is high.
 */
export default layout(
  'LyLogin',
  'LyLoginServerList',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { label_title: title('服务器') },
        { btn_close: close() },
        {
          list_item: list(tab('全部服务器', { width: 200 }), {
            arrange: 'row',
            gap: 14,
            height: 72,
            scroll: false,
            pad: [0, 16],
            sample: 2,
            margin: [10, 0, 0, 0],
          }),
        },
        { list_server: list(serverRow, { height: 690, gap: 12, pad: 12, back: 'well', sample: 6, margin: [-20, 0, 0, 0] }) },
        row(
          { gap: 12, height: 40, justify: 'center' },
          legend('icon_liuchang'),
          { title2: note('流畅', { width: 70 }) },
          legend('icon_baoman'),
          { title3: note('爆满', { width: 70 }) },
          legend('icon_weihu'),
          { title1: note('维护', { width: 70 }) },
        ),
      ),
    },
  ),
);
