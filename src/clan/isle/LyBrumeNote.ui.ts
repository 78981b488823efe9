/*
 * Describes the book's screen: three tabs over a scrolling list of pages. In a page, the standing
 * figure and the flat picture share one frame, and code shows the one that fits the entry. The
 * description has a fixed box of 98 in height, so a long text doesn't push the rewards down.
 * Across, a page needs 190 + 20 + 370 and pads of 18, which makes 616 of the 622 that the list
 * leaves within its own pads.
 */
import { personFigure } from '../../kit/common/figures.ui';
import {
  close,
  column,
  cover,
  frame,
  layout,
  list,
  loader,
  name,
  note,
  over,
  paper,
  picture,
  row,
  tabs,
  text,
  title,
} from '../../kit/pieces';
import { rewards } from '../../kit/rows';

/** A page of the book: who or what it is, and what it leaves behind. */
const entry = row(
  { back: 'row', height: 286, pad: [16, 18], gap: 20 },
  frame(
    { width: 190, height: 250 },
    picture('card_3', { at: 'fill' }),
    { loader3d_monster: personFigure(170, { at: 'bottom', y: -26 }) },
    { loader_img: loader({ size: 132, at: 'center' }) },
  ),
  column(
    { grow: 1, gap: 10 },
    { label_name: name('', { size: 32, sample: '渔夫' }) },
    row(
      {},
      {
        label_desc: text('', {
          size: 24,
          color: 'note',
          fit: 'box',
          leading: 8,
          height: 98,
          width: 240,
          grow: 1,
          valign: 'top',
          sample: '网还在撒，只是江早就不在这里了。他捞上来的，全是雾。',
        }),
      },
    ),
    { label_rewardName: note('', { size: 22, color: 'gold', sample: '击败奖励（概率获得）' }) },
    { list_reward: rewards({ size: 78, width: 370, sample: 4 }) },
  ),
);

/**
 * The tabs stand for zones 1 to 3 in this order, and LyBrumeNote replaces their captions with the
 * zones' names from the tables. A further zone needs a tab here and its button in that class.
 */
export default layout(
  'LyBrumeIsle',
  'LyBrumeNote',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 0 },
        title('雾岛图鉴'),
        { btn_close: close() },
        tabs('page', { btn_1: '受难村庄', btn_2: '雾隐外围', btn_3: '雾隐核心' }, { width: 646 }),
        {
          list_note: list(entry, {
            width: 646,
            height: 906,
            back: 'well',
            pad: 12,
            gap: 12,
            sample: [
              {
                label_name: '村民',
                loader3d_monster: 'thumb_ren_corpse_1',
                label_desc: '他提着一只空篮子，逢人便问回家的路。问了三十年，没有一个人答得上来。',
              },
              { loader3d_monster: 'thumb_ren_ghost_1' },
              {
                label_name: '前人遗物',
                loader_img: 'chests_chest_3',
                label_rewardName: '奖励预览（概率获得）',
                label_desc: '一只包袱挂在树杈上，结打得很仔细。打结的人，大概以为自己很快就会回来。',
              },
            ],
          }),
        },
      ),
    },
  ),
);
