import { caption, column, controller, frame, layout, loader, picture, pressable, text } from '../../kit/pieces';

/** A retainer with name and level. */
export const retainerCell = layout(
  'LyPlayerInfo',
  'RetainerCell',
  pressable(
    column(
      { width: 124, gap: 8, align: 'center' },
      { button: controller('up', 'down') },
      frame(
        { width: 104, height: 104 },
        {
          item_elite: frame(
            { at: 'fill' },
            { loader_back: loader({ at: 'fill', sample: 'quality_5' }), loader_icon: loader({ size: 94, sample: 'head_ren_monk_1' }) },
            { label_count: caption('', { size: 22, align: 'right', at: 'bottom right', x: -6, y: -4, width: 90, sample: '120级' }) },
          ),
        },
        picture('cell_on', { at: 'fill', margin: -6, on: { button: 'down' } }),
      ),
      { label_name: text('', { size: 24, bold: true, align: 'center', width: 124, sample: '了尘' }) },
    ),
    { mode: 'radio' },
  ),
);
