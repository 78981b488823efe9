/*
 * Draws a sheet with two task lists that share one frame. The `page` tabs pick between them:
 * `btn_gr` shows `list_task`, `btn_bp` shows `list_clanTask`. Both lists use the same row from
 * `task`, so a change to that row shows on both pages.
 */
import { sampleItem } from '../../kit/common/samples.ui';
import { bar, button, close, cover, frame, layout, list, over, paper, seal, tabs, text, title } from '../../kit/pieces';
import { rewards, taskRow } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';

const texts = StrVal.LYCLANSOLO;

/**
 * The words passed in are a sample for the label, whose own text is empty. The row holds two
 * buttons and the seal at once; nothing here picks one by the state of the task.
 */
const task = (words: string) =>
  taskRow({
    name: { label_dec: text('', { sample: words }) },
    progress: { bar_num: bar('jade', { max: 5, value: 5 }) },
    rewards: {
      list_item: rewards({
        sample: [sampleItem(5, 'Props-reputation', '50'), sampleItem(4, 'goods_pill_4', '2'), sampleItem(3, 'icon_coins', '1万')],
      }),
    },
    action: { btn_takeTaskBonuses: button('jade', texts.STR45), btn_go: button('paper', texts.STR46), label_state3: seal('claimed') },
  });
/**
 * Shared, so that rows keep their place when the tab changes. `as const` keeps 'fill' a literal
 * type instead of a plain string.
 */
const rows = { at: 'fill', margin: 12, gap: 12 } as const;

export default layout(
  'LyClanSolo',
  'LyClanSoloTask',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { gap: 0 },
        { label_title: title(texts.STR6), btn_close1: close() },
        tabs('page', { btn_gr: texts.STR10, btn_bp: texts.STR9 }, { width: 646 }),
        frame(
          { width: 646, height: 862, back: 'well' },
          {
            list_task: list(task('累计出战5次'), {
              ...rows,
              on: { page: 'btn_gr' },
              sample: [
                {},
                { label_dec: '累计出战7次' },
                { label_dec: '累计出战9次' },
                { label_dec: '累计出战11次' },
                { label_dec: '累计出战13次' },
              ],
            }),
            list_clanTask: list(task('帮派总出战50次'), {
              ...rows,
              on: { page: 'btn_bp' },
              sample: [
                {},
                { label_dec: '帮派总出战75次' },
                { label_dec: '帮派总出战100次' },
                { label_dec: '帮派总出战125次' },
                { label_dec: '帮派总出战150次' },
              ],
            }),
          },
        ),
      ),
    },
  ),
);
