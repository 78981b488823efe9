/*
 * Lays out the clan help window: the names of those who have paid at the top, and below them a
 * list with one task row for each number of helpers.
 */
import { bar, button, close, column, cover, layout, list, name, over, paper, row, seal, text, title } from '../../kit/pieces';
import { rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { prizes } from '../cells.ui';

/**
 * Button and seal share the action slot. The view shows the button while a reward can be claimed
 * and the seal once it has been, and neither while there are too few helpers.
 */
const help = taskRow({
  name: { label_dec: text('', { sample: '帮派助力人数达到3人' }) },
  progress: { bar_number: bar() },
  rewards: { list_bonuses: rewards({ sample: prizes.slice(0, 4) }) },
  action: { btn_clanClaimRecharge: button('jade', '领取'), label_state: seal('claimed') },
});

/**
 * `label_people` has room for two lines of names: size 26 and leading 8 make 34, and twice that is
 * the height of 68.
 */
export default layout(
  'LyGrabCity',
  'LyGrabCityClanHelp',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { label_bxl: title(StrVal.LYGRABCITY.STR74, { size: 34, markup: true }), btn_close1: close() },
        row(
          { back: 'row_on', width: 646, pad: [18, 24], gap: 16 },
          column(
            { grow: 1, gap: 8 },
            name('已为帮派助力', { size: 28 }),
            row(
              {},
              {
                label_people: text('', {
                  size: 26,
                  color: 'note',
                  fit: 'box',
                  width: 240,
                  grow: 1,
                  height: 68,
                  leading: 8,
                  valign: 'top',
                  sample: '沈听澜,燕北归,云中君,苏小满',
                }),
              },
            ),
          ),
        ),
        {
          list_help: list(help, {
            back: 'well',
            pad: 14,
            height: 760,
            sample: [{ label_dec: '帮派助力人数达到1人' }, {}, { label_dec: '帮派助力人数达到5人' }, { label_dec: '帮派助力人数达到10人' }],
          }),
        },
      ),
    },
  ),
);
