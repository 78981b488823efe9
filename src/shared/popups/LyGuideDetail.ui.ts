/*
 * Lays out the sheet for explanations, with a plain text column and a list of rules lying over the
 * same well. The view shows one of the two and shrinks them together.
 */
import { close, column, frame, layout, list, over, paper, picture, rich, title } from '../../kit/pieces';

/** One rule under its heading. */
export const ruleRow = layout(
  'LyGuideDetail',
  'group_des',
  column(
    { width: 610, gap: 8, pad: [14, 20], back: 'row' },
    { label_name: rich('', { size: 28, bold: true, width: 570, sample: '规则一' }) },
    { label_content: rich('', { size: 26, leading: 10, width: 570, sample: '每日零点刷新挑战次数，未用完的次数不保留。' }) },
  ),
);

/**
 * The frame's height of 760 reaches the view through img_well, which fills it, so changing it
 * changes how high the sheet may grow before its words scroll.
 */
export default layout(
  'LyGuideDetail',
  'LyGuideDetail',
  over({
    group_main: paper(
      { label_title: title('规则') },
      { btn_close: close() },
      frame(
        { height: 760, width: 646 },
        {
          img_well: picture('well', { at: 'fill' }),
          group_content: column(
            { at: 'fill', pad: 24, scroll: 'vertical', opaque: true },
            { label_text: rich('', { size: 26, leading: 12, width: 598, sample: '1、每日可挑战五次。\n2、排名每日二十二点结算。' }) },
          ),
          list_allDes: list(ruleRow, { at: 'fill', pad: 16, gap: 12, over: true, hidden: true, sample: 3 }),
        },
      ),
    ),
  }),
);
