/*
 * Describes the server chooser: two paper tabs on top, the list of servers below them, and a
 * legend of the status icons at the foot. A tab is a radio button whose `button` controller
 * switches picture and text colour between 'up' and 'down'. Tabs and rows are templates:
 * LyLoginServerList sets how many there are and fills each through the keys `title`,
 * `loader_status` and `img_new`.
 */
import { controller, frame, layout, list, loader, picture, pressable, row, text } from '../kit/layout';
import { close, cover, name, note, over, paper, title } from '../kit/pieces';
import { empty } from '../kit/rows';

/** A leaf of paper: the one that is open lies above the other. */
const leaf = pressable(
  frame(
    { width: 200, height: 72 },
    { button: controller('up', 'down') },
    picture('well', { at: 'fill', margin: [8, 10, -12, 10], on: { button: 'up' } }),
    picture('tab_on', { at: 'fill', on: { button: 'down' } }),
    {
      title: text('全部服务器', {
        size: 28,
        bold: true,
        align: 'center',
        at: 'fill',
        margin: [12, 10, 0, 10],
        color: '#715d42',
        change: { button: { down: { color: '#16191a' } } },
      }),
    },
  ),
  { mode: 'radio', press: 1 },
);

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

/**
 * Takes its icons from the same package as the rows, so that the legend shows exactly what
 * `loader_status` can show.
 */
const legend = (icon: string) => loader({ size: 26 }, `ui://LyLogin/${icon}`);

/**
 * `img_empty` shares the frame with `list_server` and is made visible only when a tab has no rows.
 * The frame's margin of -20 pulls it up under the tabs, so that the open leaf seems to grow out of
 * the sheet.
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
          list_item: list(leaf, {
            arrange: 'row',
            gap: 14,
            height: 72,
            scroll: false,
            pad: [0, 16],
            sample: 2,
            margin: [10, 0, 0, 0],
          }),
        },
        frame(
          { height: 690, width: 646, margin: [-20, 0, 0, 0] },
          { list_server: list(serverRow, { at: 'fill', gap: 12, pad: 12, back: 'well', sample: 6 }) },
          { img_empty: empty('在哪儿都还没有角色') },
        ),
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
