/*
 * Lays out the sheet of first-arrival rewards: a title, a centred note and a list whose rows are
 * the shared award row with an outcome added, which the view sets to reached or not.
 */
import { close, cover, layout, list, note, over, paper, title } from '../../kit/pieces';
import { outcome } from '../../kit/rows';
import { StrVal } from '../../vocabulary/StrVal';
import { award } from './awards.ui';

const texts = StrVal.LYQUNYIN;

export default layout(
  'LyCrossQunYin',
  'LyCrossQunYinAchievement',
  over(
    { btn_close: cover() },
    {
      main: paper(
        { label_str24: title(texts.STR24, { markup: true }), btn_close1: close() },
        { label_str23: note(texts.STR23, { align: 'center' }) },
        { list_award: list(award(outcome('label_stage', '未完成')), { back: 'well', pad: 6, gap: 0, width: 646, height: 840, sample: 9 }) },
      ),
    },
  ),
);
