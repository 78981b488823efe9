import { living } from '../../kit/common/figures.ui';
import { close, column, cover, frame, layout, list, note, over, paper, picture, row, section, shape, text, title } from '../../kit/pieces';
import { view } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * Just the title and the closing note take their words from here. Sample keys with dots reach into
 * a nested list, so 'list_itemLog.1.label_log' is the second line of that day.
 */
const texts = StrVal.LYCLAN;

/** What happened, at its knot on the thread of the day. */
const line = row(
  { height: 80, pad: [0, 16, 0, 8], gap: 14 },
  frame({ width: 28, height: 80 }, shape({ at: 'center', width: 4, height: 80, color: '#cdb78c' }), picture('node_on', { size: 26 })),
  { label_log: text('', { size: 26, fit: 'box', leading: 8, height: 72, grow: 1, sample: '21:05  苏小满 加入了帮派' }) },
);

/** A day, and what happened on it. */
const day = column(
  { gap: 0, back: 'row', pad: [12, 12, 8, 12] },
  { label_createTime: section('', { sample: '2026-12-23' }) },
  {
    list_itemLog: list(line, {
      gap: 0,
      grow: 1,
      scroll: false,
      sample: [{}, { label_log: '18:40  燕北归 成为了副帮主' }, { label_log: '09:12  帮派升到了12级' }],
    }),
  },
);

/** Somebody in the clan writes down what happens. */
export default layout(
  'LyClan',
  'LyClanLog',
  over(
    { btn_close: cover() },
    {
      group_clanLog: paper(
        { gap: 14, pad: [46, 30, 30, 30] },
        { label_str58: title(texts.STR58), btn_close1: close() },
        {
          group_view: view(
            'scene_scrollStudy',
            [375, 800],
            { width: 646, height: 300, zoom: 0.87, through: true },
            living('ren_scholar', 0.72, { at: 'bottom', x: -8, y: -30 }),
            living('ren_girl', 0.62, { at: 'bottom', x: 190, y: -20 }, 'left'),
            living('cw_cat', 0.7, { at: 'bottom', x: -200, y: -14 }),
          ),
        },
        {
          list_log: list(day, {
            width: 646,
            height: 700,
            grow: 1,
            back: 'well',
            pad: 12,
            gap: 12,
            sample: [
              {},
              {
                label_createTime: '2026-12-22',
                'list_itemLog.0.label_log': '22:30  了尘 献上了300功勋',
                'list_itemLog.1.label_log': '20:15  众人击退了石纹蟾',
                'list_itemLog.2.label_log': '08:03  沈听澜 改写了帮派公告',
              },
              { label_createTime: '2026-12-21' },
            ],
          }),
        },
        { label_str57: note(texts.STR57, { align: 'center', width: 646 }) },
      ),
    },
  ),
);
