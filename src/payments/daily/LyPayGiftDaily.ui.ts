/*
 * Lays out the pop-up of daily gifts: a street scene with sellers, a line with the timer and the
 * stones, and the scrolling list of gifts. The unnamed row adds no level of its own, so the view
 * finds `label_stone` directly among the parts of `group_main`.
 */
import { close, column, cover, layout, list, over, picture, purse, row, timer, title } from '../../kit/pieces';
import { contents } from '../offers.ui';
import { booth, offerRow, offers } from './cells.ui';

/**
 * The contents are 324 wide with cells of 78, just the space that `offerRow` keeps for them.
 */
const gift = layout('LyPayRecharge', 'DailyGiftRow', offerRow({ list_item: contents(78, { width: 324 }) }));

/**
 * The widths depend on each other: 706 less a padding of 12 on both sides gives the booth's 682,
 * and the list's 646 less 14 on both sides gives the row's 618.
 */
export default layout(
  'LyPayRecharge',
  'LyPayGiftDaily',
  over(
    { btn_back: cover() },
    {
      group_main: column(
        { at: 'center', width: 706, back: 'paper', pad: [12, 12, 30, 12], gap: 16, align: 'center', opaque: true },
        booth(
          760,
          picture('clan_merchant', { at: 'bottom', x: -150, y: -4, width: 290, height: 196 }),
          picture('thumb_cw_cat_1', { at: 'bottom', x: 60, y: -6, size: 96 }),
          picture('thumb_ren_girl_1', { at: 'bottom', x: 190, y: -2, size: 190 }),
        ),
        row(
          { width: 646, justify: 'between' },
          { label_time: timer('', { width: 260, sample: '09:26:18 后重置' }) },
          { label_stone: purse('icon_jade', '3,260', { width: 180 }) },
        ),
        { list_item: list(gift, { width: 646, back: 'well', height: 840, pad: 14, gap: 12, sample: offers }) },
        { label_title: title('超值礼包'), btn_close: close() },
      ),
    },
  ),
);
