/*
 * Lays out the item tip: shared head, divider, description, and a note on expiry in a warning
 * colour.
 */
import { divider, layout, note, prose, tip } from '../../kit/pieces';
import { tipHead } from './tips.ui';

export default layout(
  'CCommon',
  'LyItemTips',
  tip(
    tipHead(),
    divider(),
    { label_dec1: prose('', { sample: '山中云雾养出的茶，饮之神清气爽。可用于招待门客。' }) },
    { label_paseTime: note('', { color: 'worse', sample: '2天5小时后过期' }) },
  ),
);
