/*
 * Holds only the target icon, anchored at its middle, so its position is its centre.
 */
import { frame, layout, loader } from '../../kit/pieces';

export default layout(
  'CCommon',
  'FmDropItemTo',
  frame({ width: 750, height: 1334, through: true }, { loader_icon: loader({ size: 62, pivot: [0.5, 0.5], anchor: true, through: true }) }),
);
