import { pose, type Rig } from './rig';
import { svg } from './style';
import type { Box } from './types';

const boxOf = ({ box }: Rig) => {
  if (!box) throw new Error('A rig without a box has no picture of its own.');
  return box;
};
/** Any rig as a picture of what lies in a box, [left, top, width, height] around its origin. */
export const still = (rig: Rig, [x, y, w, h]: Box = boxOf(rig), animation = 'stand', t = 0): string =>
  svg(w, h, `<g transform="translate(${-x} ${-y})">${pose(rig, animation, t)}</g>`);
