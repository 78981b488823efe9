/*
 * Lays out the tip of a chest: the common item head, a text, and a list of `chestRow` cells that
 * flows within a height of 250.
 */
import { column, cover, divider, frame, layout, list, prose } from '../../kit/pieces';
import { chestRow, tipHead, tipStyle } from './tips.ui';

export default layout(
  'CCommon',
  'LyItemBoxTips',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover() },
    {
      group_main: column(
        tipStyle,
        tipHead(),
        divider(),
        { label_dec1: prose('', { width: 424, margin: [0, 28], sample: '打开后可从下列物品中获得一件。' }) },
        { list_item: list(chestRow, { arrange: 'flow', gap: 14, height: 250, margin: [0, 28], sample: 6 }) },
      ),
    },
  ),
);
