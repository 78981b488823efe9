/*
 * Lays out a tip with the common item head above a single text, on the sheet that `tipStyle`
 * describes.
 */
import { column, cover, divider, frame, layout, prose } from '../../kit/pieces';
import { tipHead, tipStyle } from './tips.ui';

export default layout(
  'CCommon',
  'LyItemPetTips',
  frame(
    { width: 750, height: 1334 },
    { btn_back: cover() },
    {
      group_main: column(tipStyle, tipHead(), divider(), {
        label_dec1: prose('', { width: 424, margin: [0, 28], sample: '来自雪山的灵狐，能听懂人言。' }),
      }),
    },
  ),
);
