/*
 * Lays out the waiting screen: a title plaque, three lurking figures, entries down both sides, and
 * a card with the countdown, the times and the main button. The button holds the wording of all
 * its states at once, and `c1` decides which is seen. `LyConquestSeek` chooses that page and fills
 * the empty texts by name, so part and page names have to change on both sides together.
 */
import { chatStrip } from '../../kit/common/chat.ui';
import {
  back,
  column,
  controller,
  entry,
  foot,
  frame,
  group,
  help,
  layout,
  name,
  note,
  picture,
  pressable,
  skeleton,
  text,
  timer,
  use,
} from '../../kit/pieces';
import { banner, page } from '../../kit/rows';
import { plaque } from '../cells.ui';

/** Who waits in the wilds: the one behind it all, and those who do his work. */
const foe = (who: string, x: number, y: number, scale: number) =>
  skeleton({ at: 'bottom', x, y, width: 318, height: 318, scale, pivot: [0.5, 1], sample: `thumb_${who}_1` }, who);
/**
 * The pivot is at the feet, so a larger scale grows upwards: the demon is 318 × 1.55, about 493
 * high, and still stands 70 above the lower edge.
 */
const lurking = frame(
  { at: 'center', y: -87, width: 750, height: 560, through: true },
  foe('yg_demon', 0, -70, 1.55),
  foe('ren_bandit', -206, -14, 1.1),
  foe('ren_pirate', 212, -14, 1.1),
);

/**
 * Shared by the four wordings of the button, so that the words keep their spot when the page
 * changes.
 */
const word = { size: 40, bold: true, spacing: 6, align: 'center', at: 'fill', margin: [0, 20, 8, 20] } as const;

/**
 * Three pages share the golden button, and 'over' alone has the paper one; a new page needs a
 * background as well as a text.
 */
export default layout(
  'LyConquestSeek',
  'LyConquestSeek',
  page(
    'scene_swordPlain',
    banner({ title: plaque('八荒探秘'), rules: { btn_detail: help() } }),
    lurking,
    column(
      { at: 'top left', x: 14, y: 176, gap: 16 },
      { btn_lastwiner: entry('medal_1', '上届魁首'), btn_headRank: entry('icon_arena', '玩法属性') },
    ),
    column(
      { at: 'top right', x: -14, y: 176, gap: 16 },
      { btn_task: entry('system_score_pass', '任务'), btn_rank: entry('icon_rank', '排行'), btn_reward: entry('icon_first_gift', '奖励') },
    ),
    column(
      { width: 702, back: 'paper', pad: [34, 34, 34, 34], gap: 12, align: 'center' },
      group(
        'group_cd',
        frame({ width: 330, height: 48 }, { label_cd: timer('', { width: 330, height: 48, size: 28, sample: '报名中：05:12:33' }) }),
      ),
      { label_battle: name('', { size: 34, align: 'center', sample: '[6月9日]20:00:00-20:15:00' }) },
      { label_time: note('', { align: 'center', sample: '活动时间：06/08 00:00:00-06/09 23:59:59' }) },
      {
        btn_enter: pressable(
          frame(
            { width: 460, height: 92 },
            { c1: controller('enrol', 'enrolled', 'enter', 'over') },
            picture('button_gold', { at: 'fill', on: { c1: ['enrol', 'enrolled', 'enter'] } }),
            picture('button_paper', { at: 'fill', on: { c1: 'over' } }),
            text('报名参战', { ...word, color: 'bronze', on: { c1: 'enrol' } }),
            text('已报名', { ...word, color: 'bronze', on: { c1: 'enrolled' } }),
            text('进入战场', { ...word, color: 'bronze', on: { c1: 'enter' } }),
            text('已结束', { ...word, color: 'ink', on: { c1: 'over' } }),
          ),
        ),
      },
    ),
    foot({ btn_close: back(), group_chat: use(chatStrip, { grow: 1 }) }),
  ),
);
