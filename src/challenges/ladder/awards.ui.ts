/** Places on the ladder and what they bring. */
import type { Content } from '../../kit/draft';
import { frame, group, picture, row, text } from '../../kit/pieces';
import { rewards } from '../../kit/rows';
import { gifts } from '../samples.ui';

/**
 * Hidden at first; the three medals share one spot and showAward reveals at most one. The const
 * type parameter keeps the name literal, so the part is known to the types.
 */
const medal = <const N extends string>(name: N, look: string) =>
  group(name, frame({ at: 'fill' }, picture(look, { at: 'fill', margin: [0, 18] })), { hidden: true });

/**
 * Further pieces follow at the row's end: the first-arrival list adds its outcome, the preview
 * adds nothing.
 */
export const award = <const S extends readonly Content[]>(...state: S) =>
  row(
    { back: 'table_row', height: 112, pad: [0, 18], gap: 18 },
    frame({ width: 108, height: 80 }, medal('group_top1', 'medal_1'), medal('group_top2', 'medal_2'), medal('group_top3', 'medal_3'), {
      label_top: text('', { size: 28, bold: true, align: 'center', at: 'fill' }),
    }),
    { list_rankItem: rewards({ width: 280, grow: 1, align: 'right', margin: [17, 0], size: 78, gap: 6, sample: gifts() }) },
    ...state,
  );
