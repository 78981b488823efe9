/*
 * An empty layout: one frame of 750 by 1334 without parts.
 */
import { frame, layout } from '../kit/layout';

export default layout('CMemory', 'BmGameBack', frame({ width: 750, height: 1334, through: true }));
