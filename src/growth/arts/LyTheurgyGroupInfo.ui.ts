/*
 * Lays out a window with two wells, one above the other: the art as it is, built from shared
 * pieces, and the art at its highest, built here with its own labels. The labels of the lower well
 * end in 2, which keeps them apart from those above.
 */
import { button, close, column, cover, layout, name, note, over, paper, picture, row, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { about, gains, heading, sentences } from './cells.ui';

const texts = StrVal.LYTHEURGY;

/**
 * The three values grow alike and so divide their row evenly between them.
 */
const value = (sample: string) => name('', { size: 26, grow: 1, align: 'center', color: 'better', sample });

/**
 * The upper skill text is a component with a label of the same name inside, while label_skillDes2
 * is a plain text set directly. Both are 118 high.
 */
export default layout(
  'LyTheurgy',
  'LyTheurgyGroupInfo',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        { label_title: title(texts.STR29), btn_close: close() },
        about(),
        column(
          { width: 646, back: 'well', pad: [14, 18], gap: 10 },
          { n69: heading(texts.STR44) },
          { label_skillDes: sentences(118) },
          picture('divider', { width: 606 }),
          gains(),
        ),
        column(
          { width: 646, back: 'well', pad: [14, 18], gap: 10 },
          { n79: heading(texts.STR45) },
          { label_des2: note('', { sample: '25阶 (怒气达到10000释放)' }) },
          {
            label_skillDes2: text('', {
              size: 26,
              fit: 'box',
              leading: 12,
              width: 606,
              height: 118,
              valign: 'top',
              sample: '怒气满时化出万道剑影，对全体对手造成960%伤害，并令其防御降低五成，持续四回合。',
            }),
          },
          { n81: heading(texts.STR26) },
          row(
            { width: 612, height: 40 },
            { label_gj2: value('攻击:9860') },
            { label_sm2: value('生命:98,200') },
            { label_fy2: value('防御:5120') },
          ),
        ),
        { btn_up: button('gold', texts.STR14, { width: 360, height: 84 }) },
      ),
    },
  ),
);
