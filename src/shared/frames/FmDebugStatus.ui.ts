/*
 * One line of white, black-edged text at the top left of a frame that lets touches through; the
 * view fills it.
 */
import { frame, layout, text } from '../../kit/pieces';

export default layout(
  'CMemory',
  'FmDebugStatus',
  frame(
    { width: 750, height: 1334, through: true },
    {
      label_servertime: text('', {
        size: 22,
        color: 'white',
        stroke: 3,
        strokeColor: 'black',
        at: 'top left',
        x: 8,
        y: 4,
        width: 320,
        sample: '2024-06-01 12:00:00',
      }),
    },
  ),
);
