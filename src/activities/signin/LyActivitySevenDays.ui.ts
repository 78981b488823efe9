/** Seven days in a row, a gift for each; on the seventh a retainer of legend joins. */
import { itemCell } from '../../kit/common/cells.ui';
import { living } from '../../kit/common/figures.ui';
import { button, caption, close, cover, frame, headline, layout, list, name, over, paper, picture, row, seal, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * The same table serves the view: the first three texts stand in the layout itself, while STR4 is
 * the pattern into which LyActivitySevenDays puts the number of the day.
 */
const texts = StrVal.LYACTIVITYSEVENDAYS;

/**
 * A gift in the samples of a day. The grade chooses the frame behind the icon, and a count left
 * out becomes an empty text: [6, 'books_swallow_4'] gives quality_6, that icon and no number,
 * while [5, 'goods_letter_5', '5'] gives quality_5 with a 5. In the running game the view fills
 * the cells through setUIGroupItem instead.
 */
type Gift = readonly [grade: number, icon: string, count?: string];

/** The last day is as wide as three, and golden. */
const day = (index: number, taken: boolean, ...gifts: readonly Gift[]) =>
  frame(
    { width: index === 7 ? 646 : 206, height: index === 7 ? 164 : 196, back: index === 7 ? 'row_on' : 'row' },
    {
      label_title:
        index === 7
          ? headline('', { size: 52, spacing: 2, color: 'gold', align: 'left', at: 'left', x: 34, width: 160, sample: '第7天' })
          : name('', { size: 28, align: 'center', at: 'top', y: 14, width: 180, sample: `第${index}天` }),
    },
    {
      list_bonuses: list(frame({ width: 84, height: 84 }, { GroupItem: use(itemCell, { size: 84 }) }), {
        arrange: 'row',
        gap: 10,
        align: 'center',
        valign: 'middle',
        scroll: false,
        at: 'bottom',
        y: index === 7 ? -30 : -20,
        width: index === 7 ? 300 : 190,
        height: 84,
        sample: gifts.map(([grade, icon, count = '']) => ({
          'GroupItem.loader_back': `quality_${grade}`,
          'GroupItem.loader_icon': icon,
          'GroupItem.label_count': count,
        })),
      }),
    },
    {
      group_isGet: frame(
        { at: 'fill', through: true, hidden: !taken },
        picture('row_dim', { at: 'fill', alpha: 0.55 }),
        seal('claimed', { at: 'center', y: 18 }),
      ),
    },
  );

/**
 * Three days of 206 with two gaps of 14 make 646, the width of the picture above and of the
 * seventh day below, so these sizes have to change together. The view reads all seven days
 * straight from the parts of group_main, although they lie in unnamed rows and frames; giving such
 * a row a name would move its days out of reach. btn_sevenDays and group_ok share one place, and
 * redraw shows one or the other by whether today is signed. Which days look taken here is a sample
 * too: redraw sets each seal from signNum.
 */
export default layout(
  'LyActivitySevenDays',
  'LyActivitySevenDays',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { pad: [40, 30, 34, 30], gap: 14 },
        frame(
          { width: 646, height: 276 },
          picture('festival_signin', { at: 'top', width: 646, height: 276 }),
          headline('七日签到', { size: 56, spacing: 4, stroke: 3, align: 'left', at: 'top left', x: 34, y: 52, width: 300 }),
          {
            label_str4: caption(texts.STR1, {
              size: 26,
              fit: 'box',
              leading: 10,
              valign: 'top',
              at: 'top left',
              x: 36,
              y: 142,
              width: 176,
              height: 80,
            }),
          },
        ),
        { btn_close: close() },
        row(
          { gap: 14 },
          {
            group_day1: day(1, true, [4, 'icon_jade', '100']),
            group_day2: day(2, true, [4, 'goods_berries_4', '50']),
            group_day3: day(3, true, [5, 'goods_letter_5', '5']),
          },
        ),
        row(
          { gap: 14 },
          {
            group_day4: day(4, false, [5, 'goods_herb_5', '200']),
            group_day5: day(5, false, [6, 'goods_key_5', '4']),
            group_day6: day(6, false, [6, 'books_swallow_4']),
          },
        ),
        frame(
          { width: 646, height: 164 },
          { group_day7: day(7, false, [8, 'goods_ticket_6'], [6, 'icon_jade', '888']) },
          living('ren_general', 0.56, { at: 'bottom right', x: 54, y: -6 }, 'left'),
        ),
        frame(
          { width: 360, height: 88 },
          { btn_sevenDays: button('gold', texts.STR3, { width: 360, height: 84 }) },
          {
            group_ok: frame(
              { at: 'fill', hidden: true, through: true },
              { label_str2: name(texts.STR2, { size: 32, color: 'better', align: 'center', at: 'fill' }) },
            ),
          },
        ),
      ),
    },
  ),
);
