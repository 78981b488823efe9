/** The six days of the spending rank: what each was about, and who won it. */
import { playerHead } from '../../kit/common/cells.ui';
import {
  back,
  cover,
  foot,
  frame,
  headline,
  layout,
  list,
  loader,
  name,
  picture,
  skeleton,
  text,
  title,
  touch,
  use,
} from '../../kit/pieces';
import { page } from '../../kit/rows';

/** A day on its stage: its matter above, who won it between the curtains, when it is below. */
const day = frame(
  { width: 344, height: 340, opaque: true },
  { loader_bg: loader({ at: 'fill', fit: 'stretch', sample: 'ui://LyActivityOpenRank/frame_ranklist_xialv·1' }) },
  picture('gift_stage', { at: 'top', y: 70, width: 320, height: 207 }),
  picture('glow', { size: 230, at: 'top', y: 62 }),
  { loader_title: loader({ at: 'top', y: 8, width: 290, height: 82, sample: 'ui://LyActivityOpenRank/word_xialv·1-2' }) },
  {
    img_xuwei: headline('虚位以待', {
      size: 42,
      color: 'pale',
      stroke: 6,
      strokeColor: 'bronze',
      at: 'top',
      y: 150,
      width: 210,
      height: 50,
      hidden: true,
    }),
  },
  {
    group_head: frame(
      { at: 'top', y: 104, width: 124, height: 124 },
      { group_icon: use(playerHead, { size: 124 }) },
      { btn_frame: touch() },
    ),
    label_name: name('', {
      color: '#c1722b',
      stroke: 5,
      strokeColor: 'cream',
      align: 'center',
      at: 'top',
      y: 232,
      width: 290,
      sample: '沈听澜',
    }),
  },
  { label_desc: text('', { size: 26, bold: true, align: 'center', at: 'bottom', y: -18, width: 316, sample: '已结束' }) },
  { img_lock: picture('mark_locked', { at: 'top left', x: -4, y: -4, hidden: true }) },
);
/**
 * Picture word, half, line of time, winner and portrait. Each word serves two days, in the order
 * `matterOf` gives: day 3 is `menke·1`, day 4 `menke·2`. The times picture the third day: what is
 * left of it is also the wait for the fourth, 09:42:10, and each later day adds 24 hours, hence
 * 33:42:10 and 57:42:10. An empty winner marks a day still ahead.
 */
const days = [
  ['xialv', 1, '已结束', '沈听澜', 'js_heroine_6_1'],
  ['xialv', 2, '已结束', '云中君', 'js_heroine_4_1'],
  ['menke', 1, '剩余时间：09:42:10', '燕北归', 'js_hero_5_1'],
  ['menke', 2, '开启倒计时：09:42:10', '', ''],
  ['miji', 1, '开启倒计时：33:42:10', '', ''],
  ['miji', 2, '开启倒计时：57:42:10', '', ''],
] as const;

/**
 * Two cells and their gap fill the width exactly, 344 + 14 + 344 = 702. Three rows take 3 × 340 +
 * 2 × 12 + 2 × 6 = 1056 of the 1062, so six days fit without scrolling and a seventh would not. In
 * the cell the lock and the vacant words start hidden while portrait and name are shown, so a
 * sample day without a winner has to turn all four round; a day with one only fills in name and
 * portrait.
 */
export default layout(
  'LyActivityOpenRank',
  'LyActivityOpenRankRecord',
  page(
    'scene_palaceOfFame',
    { btn_close: cover({ hidden: true }) },
    title('福榜日志', { y: 40, width: 390 }),
    {
      loader_effect: skeleton({ at: 'top', y: 110, width: 2, height: 2, through: true }),
      loader_effect3: skeleton({ at: 'top', x: 296, y: 92, width: 2, height: 2, scale: 0.6, through: true }),
    },
    {
      list_item: list(day, {
        width: 702,
        height: 1062,
        pad: [6, 0],
        columns: 2,
        gap: [12, 14],
        sample: days.map(([kind, part, when, who, look]) => ({
          loader_bg: `ui://LyActivityOpenRank/frame_ranklist_${kind}·${part}`,
          loader_title: `ui://LyActivityOpenRank/word_${kind}·${part}-2`,
          label_desc: when,
          ...(who
            ? { label_name: who, 'group_head.group_icon.loader_icon': `round_${look}` }
            : { group_head: 'hidden', label_name: 'hidden', img_xuwei: 'shown', img_lock: 'shown' }),
        })),
      }),
    },
    foot({ btn_back: back() }),
  ),
);
