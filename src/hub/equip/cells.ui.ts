/** What the screens about equipment show on each side of a comparison. */
import { layout, loader, name, picture, row, text } from '../../kit/pieces';

/** One attribute with its value; an arrow says how it compares. */
export const attrLine = layout(
  'LyMainPage',
  'AttrLine',
  row(
    { width: 280, height: 46, gap: 4, pad: [0, 4] },
    picture('divider', { at: 'bottom', y: 3, width: 280, height: 6, alpha: 0.7 }),
    { label_name: text('', { size: 26, color: 'note', grow: 1, sample: '生命' }) },
    { label_num: name('', { size: 27, align: 'right', width: 124, sample: '4120' }) },
    { img_icon: loader({ size: 30, through: true, sample: 'up' }) },
  ),
);
