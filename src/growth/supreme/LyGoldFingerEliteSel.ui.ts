/*
 * Lays out three sheets over one cover: the owned fragments, the exchange itself and the kinds to
 * wish for. Only the first is visible at the start, and the view turns between them. Part names
 * such as btn_comfirm and list_item occur on more than one sheet; they don't clash, because each
 * is reached through the parts of its own sheet.
 */
import { itemCell } from '../../kit/common/cells.ui';
import { close, cover, frame, layout, list, note, over, paper, picture, row, text, title, use } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { amounts, chosen, nothingToGive, sure } from './select.ui';

const shard = { loader_back: 'quality_5', loader_icon: 'round_ren_maiden_1', label_count: '25' } as const;
/**
 * A fragment with its name below, shared by the first and the third sheet. Marked ones keep the
 * sample count of 25. The others blank it, since the later spread wins, and this suits the wishes,
 * which the view draws with a count of 0.
 */
const line = (marked: boolean) =>
  frame(
    { width: 140, height: 168 },
    { group_item: use(itemCell, { size: 112, at: 'top', y: 6, sample: { ...shard, ...(marked ? {} : { label_count: '' }) } }) },
    { label_name: text('', { size: 24, align: 'center', at: 'bottom', y: -4, width: 138, sample: '解语残帖' }) },
  );
/**
 * Dotted keys reach into the cell: 'maiden' with grade 5 gives the icon round_ren_maiden_1 on the
 * back quality_5.
 */
const who = (label_name: string, face: string, grade: number) => ({
  label_name,
  'group_item.loader_icon': `round_ren_${face}_1`,
  'group_item.loader_back': `quality_${grade}`,
});
const owned = [
  who('解语残帖', 'maiden', 5),
  who('青囊残帖', 'healer', 5),
  who('小渡残帖', 'ferryman', 5),
  who('铁头残帖', 'monk', 5),
  who('夜来残帖', 'assassin', 5),
  who('花旦残帖', 'opera', 5),
];
/**
 * Used by both lists, so a change here alters the owned fragments and the wishes alike. With four
 * columns, the six samples fill one row and half of the next.
 */
const grid = { at: 'fill', back: 'well', columns: 4, align: 'center', gap: [14, 10], pad: [16, 14], sample: owned } as const;

/** Own and new, side by side. */
const side = { width: 250, height: 290 } as const;

/**
 * On the second sheet the right-hand parts end in 2, which keeps what is wished for apart from
 * what is given.
 */
export default layout(
  'LyGoldFinger',
  'LyGoldFingerEliteSel',
  over(
    { btn_back: cover() },
    {
      group_main: paper(
        { gap: 18 },
        title('选择残帖'),
        { btn_close: close() },
        frame(
          { width: 646, height: 560, grow: 1 },
          { list_item: list(frame({ width: 140, height: 168 }, line(true), { btn_frame: chosen(4, 40) }), grid) },
          nothingToGive(StrVal.LYGOLDFINGER.STR305, 'thumb_ren_monk_1', 'thumb_ren_smith_1', 'thumb_ren_archer_1'),
        ),
        amounts(),
        { btn_comfirm: sure() },
      ),
      group_main2: paper(
        { gap: 22, hidden: true },
        title('门客互换'),
        { btn_close: close() },
        { label_count: note('', { size: 26, align: 'center', width: 600, sample: '今日剩余次数：10次' }) },
        row(
          { width: 646, back: 'well', pad: [16, 20], justify: 'center', gap: 20 },
          frame(
            side,
            picture('row', { at: 'fill' }),
            { group_item: use(itemCell, { size: 150, at: 'top', y: 40, sample: shard }) },
            { label_name: text('', { size: 28, align: 'center', at: 'bottom', y: -36, width: 230, sample: '解语残帖' }) },
          ),
          picture('becomes', { size: 56 }),
          frame(
            side,
            picture('row_on', { at: 'fill' }),
            { group_item2: use(itemCell, { size: 150, at: 'top', y: 40, sample: { ...shard, loader_icon: 'help' } }) },
            { label_name2: text('', { size: 28, align: 'center', at: 'bottom', y: -36, width: 230, sample: '随机' }) },
          ),
        ),
        { btn_comfirm: sure() },
      ),
      group_main3: paper(
        { gap: 18, hidden: true },
        title('选择门客'),
        { btn_close: close() },
        frame(
          { width: 646, height: 740, grow: 1 },
          { list_item: list(frame({ width: 140, height: 168, opaque: true }, line(false)), grid) },
        ),
      ),
    },
  ),
);
