import { caption, column, frame, layout, loader, pressable, text } from '../../kit/pieces';

/** A retainer with name and level. */
export const retainerCell = layout(
  'LyPlayerInfo',
  'RetainerCell',
  pressable(
    column(
      { width: 124, gap: 8, align: 'center' },
      {
        item_elite: frame(
          { width: 104, height: 104 },
          { loader_back: loader({ at: 'fill', sample: 'quality_5' }), loader_icon: loader({ size: 94, sample: 'head_ren_monk_1' }) },
          { label_count: caption('', { size: 22, align: 'right', at: 'bottom right', x: -6, y: -4, width: 90, sample: '120级' }) },
        ),
      },
      { label_name: text('', { size: 24, bold: true, align: 'center', width: 124, sample: '了尘' }) },
    ),
    { mode: 'radio' },
  ),
);
