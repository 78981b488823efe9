/*
 * Lays out a small dialog for one line of text, used for the clan's name and its contact alike,
 * with a price strip that only renaming needs.
 */
import { button, close, cover, field, layout, loader, message, over, row, subject, text } from '../../kit/pieces';
import { StrVal } from '../../vocabulary/StrVal';

/**
 * `group_needItem` is a named row, so `LyClanRevise` reaches icon and price through its `parts`
 * and hides the strip in one go.
 */
export default layout(
  'LyClan',
  'LyClanRevise',
  over(
    { btn_close: cover() },
    {
      main: message(
        { label_title: subject('', { sample: '更改名称' }), btn_close1: close({ x: 20, y: -20 }) },
        { label_revise: field('', { width: 520, size: 32, align: 'center', sample: '江南渔社' }) },
        {
          group_needItem: row(
            { back: 'strip', width: 236, height: 56, pad: [0, 16], gap: 8, justify: 'center' },
            {
              loader_item: loader({ size: 46, sample: 'icon_jade' }),
              label_number: text('', { size: 26, bold: true, color: 'better', align: 'center', grow: 1, sample: '1280/300' }),
            },
          ),
        },
        { btn_revise: button('gold', StrVal.LYCLAN.STR72, { width: 320, height: 84 }) },
      ),
    },
  ),
);
