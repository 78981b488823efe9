import { paint, trimmed } from '../kit/landscape/canvas';
import { closeUp, nearby } from './nearby';

// Backgrounds, each a function that returns a whole SVG of 750 x 1624. The middle 1334 (y from 145 to 1479) shows on every phone;
// y 145 to 285 and most of the lower half stay calm for the interface. Call a scene with a name of its own when it appears twice on a page.
export const picture =
  (label: string, first: number, draw: () => string) =>
  (prefix = label) =>
    trimmed(
      paint(prefix, first, 750, 1624, () => {
        const front = nearby[label];
        return draw() + (front ? closeUp(...front) : '');
      }),
    );
