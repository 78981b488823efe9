/*
 * Lays out a sheet with an art's header, its skill text and its gains, over a cover that fills the
 * space behind. It has no seal places, and its text box is 190 high. The names main and
 * label_skillDes are what the view class writes to, so they must change together with it.
 */
import { close, column, cover, layout, over, paper, picture, text, title } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';
import { about, gains, heading } from './cells.ui';

const texts = StrVal.LYTHEURGY;

/** An art as it will be once: at its highest phase and level. */
export default layout(
  'LyTheurgy',
  'LyTheurgyInfoStronger',
  over(
    { btn_back: cover() },
    {
      main: paper(
        { gap: 18 },
        { label_title: title(texts.STR29), btn_close: close() },
        about(),
        column(
          { width: 646, back: 'well', pad: [14, 18], gap: 10 },
          { n69: heading(texts.STR5) },
          {
            label_skillDes: text('', {
              size: 26,
              fit: 'box',
              leading: 12,
              width: 606,
              height: 190,
              valign: 'top',
              sample: '怒气满时化出万道剑影，对全体对手造成960%伤害，并令其防御降低五成，持续四回合。',
            }),
          },
          picture('divider', { width: 606 }),
          gains(),
        ),
      ),
    },
  ),
);
