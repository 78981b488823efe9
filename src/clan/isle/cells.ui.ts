/** What the screens of the isle share: the ways to the other screens and the day's task. */
import type { Place } from '../../kit/draft';
import { caption, column, entry, frame, loader, name, note, picture, pressable, row, text } from '../../kit/pieces';

export const ranks = () => ({
  btn_rank: entry('icon_rank', '排行'),
  btn_reward: entry('chest_open', '奖励'),
  btn_note: entry('system_insight', '图鉴'),
});
export const offers = () => ({ btn_gift: entry('icon_first_gift', '礼包'), btn_chests: entry('system_treasure', '镇魂') });

/** What is to be done today before noon; a touch claims it. */
export const task = (style: Place = {}) =>
  frame(
    { width: 702, height: 96, opaque: true, ...style },
    picture('row', { at: 'fill' }),
    row(
      { at: 'fill', pad: [0, 18], gap: 16 },
      frame(
        { width: 76, height: 76 },
        picture('quality_4', { at: 'fill' }),
        { loader_icon: loader({ at: 'fill', sample: 'goods_ticket_4' }) },
        { label_number: caption('', { size: 22, align: 'right', at: 'bottom right', x: -6, y: -4, width: 64, sample: '5' }) },
      ),
      column(
        { grow: 1, gap: 8 },
        { label_taskDes: name('', { size: 28, markup: true, sample: '在雾隐核心探索[color=#4d8f2d]10[/color]次' }) },
        { label_time: note('', { sample: '截止时间:12:30' }) },
      ),
      frame(
        { width: 130, height: 60 },
        { img_get: picture('seal_claimed', { height: 60, hidden: true }) },
        {
          img_lose: row(
            { at: 'center', height: 40, width: 112, back: 'tag_dim', hidden: true },
            name('已过期', { size: 24, align: 'center', grow: 1 }),
          ),
        },
        { img_red_point: picture('dot', { at: 'right' }) },
      ),
    ),
  );

/** A word on a round plate with a picture: the thing to do now. */
export const act = (words: string, look: string, style: Place = {}) =>
  pressable(
    frame(
      { width: 200, height: 208, opaque: true },
      picture('hub_main', { at: 'top', size: 176 }),
      picture(look, { at: 'top', y: 36, size: 96 }),
      {
        title: text(words, { size: 44, brush: true, color: 'glow', align: 'center', at: 'bottom', width: 200 }),
      },
    ),
    style,
  );
