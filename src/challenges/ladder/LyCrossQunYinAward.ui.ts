/*
 * Lays out the preview of daily and weekly rewards: two tabs over one shared list, and below it a
 * frame with two countdowns in the same spot. Each timer is tied to a page of the tabs, so only
 * the one for the chosen tab shows; btn_month is the weekly one.
 */
import { close, column, cover, frame, layout, list, over, paper, tabs, timer, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { award } from './awards.ui';

const texts = StrVal.LYQUNYIN;

export default layout(
  'LyCrossQunYin',
  'LyCrossQunYinAward',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { label_title: title('', { markup: true, width: 440, sample: '每日奖励预览' }), btn_close1: close() },
        column({ gap: 0, width: 646 }, tabs('page', { btn_day: texts.STR41, btn_month: texts.STR40 }), {
          list_award: list(award(), { back: 'well', pad: 6, gap: 0, height: 800, sample: 9 }),
        }),
        frame(
          { width: 646, height: 40 },
          { label_time: timer('', { width: 330, at: 'center', on: { page: 'btn_day' }, sample: '08:42:10 后重置' }) },
          { label_timeMonth: timer('', { width: 330, at: 'center', on: { page: 'btn_month' }, sample: '3天8小时 后重置' }) },
        ),
      ),
    },
  ),
);
