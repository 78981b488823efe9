/*
 * Lays out the task window: a scrolling list of task rows under a title, with a note below. The
 * row template gives each task a name, a bar, its rewards and a corner for its state, which the
 * view fills row by row.
 */
import { bar, button, close, column, cover, frame, layout, list, note, onSeal, over, paper, seal, text, title } from '../../kit/pieces';
import { ahead, rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { prizes } from '../cells.ui';

const texts = StrVal.LYCONQUESTSEEK;

/**
 * The corner stacks two sets of parts in the same 168 by 76: button and seal for a finished task,
 * mark and caption for one still running. The view must hide what does not apply, or they overlap.
 */
const task = taskRow({
  name: { label_name: text('', { sample: '击杀10个任意怪物' }) },
  progress: { bar_count: bar() },
  rewards: { list_item: rewards({ sample: prizes.slice(0, 3) }) },
  action: frame(
    { width: 168, height: 76 },
    {
      group_take: frame(
        { at: 'fill' },
        { btn_take: button('jade', texts.STR45, { at: 'center' }) },
        { img_done: seal('done', { at: 'center', hidden: true }), label_done: onSeal(texts.STR44) },
      ),
    },
    {
      img_ahead: ahead({ hidden: true }),
      label_init: text(texts.STR43, { size: 32, bold: true, spacing: 3, align: 'center', at: 'center', y: -3, width: 160 }),
    },
  ),
});

/**
 * Here btn_close is the cover behind the paper and btn_close1 the button on it.
 */
export default layout(
  'LyConquestSeek',
  'LyConquestSeekTask',
  over(
    { btn_close: cover() },
    {
      group_main: paper(
        { label_title: title(texts.STR41), btn_close1: close() },
        column(
          { gap: 0 },
          {
            list_task: list(task, {
              back: 'well',
              pad: 14,
              height: 870,
              sample: [
                {},
                { label_name: '对boss造成任意伤害' },
                { label_name: '击杀15个任意怪物' },
                { label_name: '击杀20个任意怪物' },
                { label_name: '击杀30个任意怪物' },
              ],
            }),
          },
        ),
        { label_desc: note(texts.STR42, { align: 'center' }) },
      ),
    },
  ),
);
