/*
 * Lays out the chest's tip: head, divider, description and a centred flow of cells.
 */
import { divider, layout, list, prose, tip } from '../../kit/pieces';
import { chestRow, tipHead } from './tips.ui';

export default layout(
  'CCommon',
  'LyItemBoxTips',
  tip(
    tipHead(),
    divider(),
    { label_dec1: prose('', { sample: '打开后可从下列物品中获得一件。' }) },
    { list_item: list(chestRow, { arrange: 'flow', align: 'center', gap: 14, height: 250, sample: 6 }) },
  ),
);
