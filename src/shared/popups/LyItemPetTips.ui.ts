/*
 * Lays out the pet tip: shared head, divider and description.
 */
import { divider, layout, prose, tip } from '../../kit/pieces';
import { tipHead } from './tips.ui';

export default layout(
  'CCommon',
  'LyItemPetTips',
  tip(tipHead(), divider(), { label_dec1: prose('', { sample: '来自雪山的灵狐，能听懂人言。' }) }),
);
