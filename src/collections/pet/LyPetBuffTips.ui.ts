/*
 * Lays out the tip as a column with no height of its own, over a cover that takes the closing tap.
 * label_level starts hidden, since the level also stands in the markup of label_name.
 */
import { column, cover, divider, frame, layout, name, text } from '../../kit/pieces';

export default layout(
  'LyPet',
  'LyPetBuffTips',
  frame(
    { width: 750, height: 1334 },
    { btn_close: cover() },
    {
      main: column(
        { x: 190, y: 380, width: 360, back: 'tip', pad: [22, 28, 26, 28], gap: 10, opaque: true },
        {
          label_name: name('', { size: 28, color: 'cream', markup: true, sample: '最终增伤  [color=#F6B768]3级[/color]' }),
          label_level: text('', { size: 22, hidden: true, sample: '3级' }),
        },
        divider(),
        { label_dec: text('', { size: 27, bold: true, color: 'glow', sample: '最终增伤+1.5%' }) },
      ),
    },
  ),
);
