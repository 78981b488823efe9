/*
 * Lays out a gold ribbon off the centre of the screen, with a bronze headline that stays empty
 * until the view fills it.
 */
import { frame, headline, layout, picture } from '../../kit/pieces';

export default layout(
  'LyPalaceLike',
  'FmPalaceBuffHit',
  frame(
    { width: 750, height: 1334, through: true },
    {
      group_main: frame({ at: 'center', y: -200, width: 548, height: 110, through: true }, picture('ribbon_gold', { at: 'fill' }), {
        label_name: headline('', { size: 54, color: 'bronze', width: 420, margin: [0, 0, 20, 0], sample: '鸿运当头' }),
      }),
    },
  ),
);
