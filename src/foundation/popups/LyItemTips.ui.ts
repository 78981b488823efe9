/*
 * Lays out the tip of an ordinary item: the common head, its description, and a note in the
 * `worse` colour for the time it has left.
 */
import { column, cover, divider, frame, layout, note, prose } from '../../kit/pieces';
import { tipHead, tipStyle } from './tips.ui';

export default layout(
  'CCommon',
  'LyItemTips',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover() },
    {
      group_main: column(
        tipStyle,
        tipHead(),
        divider(),
        { label_dec1: prose('', { width: 424, margin: [0, 28], sample: '山中云雾养出的茶，饮之神清气爽。可用于招待门客。' }) },
        { label_paseTime: note('', { color: 'worse', margin: [0, 28], sample: '2天5小时后过期' }) },
      ),
    },
  ),
);
