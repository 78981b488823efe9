/*
 * A bare opaque frame of 750 by 1334, without any parts.
 */
import { frame, layout } from '../../kit/layout';

export default layout('CMemory', 'FmMask', frame({ width: 750, height: 1334, opaque: true }));
