/*
 * Lays out the sheet of visits: a scrolling list of rows over a notice for the empty case. Each
 * row holds a head, a name, what was taken, how long ago, and a button to go there. LyHavenRecord
 * fills the rows and reads their type from this layout, so the names of the parts are a contract
 * with it.
 */
import { playerHead } from '../../kit/common/cells.ui';
import { button, close, column, cover, frame, layout, list, name, note, over, paper, row, text, title, use } from '../../kit/pieces';
import { empty } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYHAVEN;

/**
 * The width of 618 is the 646 of the sheet less the list's padding of 14 on both sides. Inside,
 * padding takes 36, the head 84, the button 130 and two gaps 36, which leaves 332 for the texts.
 * img_me starts hidden; the view shows it in place of btn_go on the player's own rows.
 */
const entry = row(
  { width: 618, back: 'row', pad: [14, 18], gap: 18 },
  frame({ width: 84, height: 84 }, { loader_icon: use(playerHead, { size: 122, sample: { loader_icon: 'round_js_hero_5_1' } }) }),
  column(
    { grow: 1, gap: 8 },
    row(
      { height: 34, gap: 10 },
      { label_name: name('', { size: 28, fit: 'grow', sample: '燕北归' }) },
      {
        img_me: row(
          { back: 'tag_jade', width: 48, height: 34, hidden: true },
          text('我', { size: 22, color: 'cream', align: 'center', grow: 1 }),
        ),
      },
    ),
    { label_des: text('', { size: 26, sample: '成功采集了锦绣木匣4级' }) },
    { label_time: note('', { size: 22, sample: '12分钟前' }) },
  ),
  { btn_go: button('paper', texts.STR17, { width: 130 }) },
);

/**
 * The notice and the list share one frame, with the list filling it on top, so the view has to
 * hide img_no when there are records. The empty first sample keeps the samples of the row itself;
 * a dotted key such as loader_icon.loader_icon reaches into the head cell nested in the row.
 */
export default layout(
  'LyHaven',
  'LyHavenRecord',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { label_title: title(texts.STR16), btn_close: close() },
        frame(
          { width: 646, height: 820, grow: 1, back: 'well' },
          { img_no: empty('还没有谁来取过货') },
          {
            list_all: list(entry, {
              at: 'fill',
              pad: 14,
              sample: [
                {},
                {
                  label_name: '江南钓客',
                  label_des: '成功采集了云雾茶2级',
                  'loader_icon.loader_icon': 'round_js_hero_3_1',
                  label_time: '1小时前',
                },
                {
                  label_name: '沈听澜',
                  label_des: '成功采集了青岚矿1级',
                  'loader_icon.loader_icon': 'round_js_heroine_6_1',
                  label_time: '3小时前',
                },
                {
                  label_name: '江南钓客',
                  label_des: '成功采集了锦缎3级',
                  'loader_icon.loader_icon': 'round_js_hero_3_1',
                  label_time: '昨天',
                },
                {
                  label_name: '苏小满',
                  label_des: '成功采集了玉珠5级',
                  'loader_icon.loader_icon': 'round_js_heroine_2_1',
                  label_time: '昨天',
                },
              ],
            }),
          },
        ),
      ),
    },
  ),
);
