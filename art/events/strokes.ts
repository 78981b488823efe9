/*
 * Cuts a drawing to an outline, turns points into a closed path, and sets a posed rig at a place,
 * with an error when the rig is missing.
 */
import { at, def } from '../kit/landscape/canvas';
import { pose, type Rig } from '../kit/rig';
import type { Point } from '../kit/types';

export const clipped = (d: string, body: string) =>
  `<g clip-path="url(#${def(`<clipPath id="@"><path d="${d}"/></clipPath>`)})">${body}</g>`;
/**
 * Rounds to whole units: [1.4, 2.6] and [5, 7] give M1,3L5,7Z.
 */
export const poly = (...points: readonly Point[]) => `M${points.map(p => p.map(Math.round)).join('L')}Z`;
// somebody from the sets of figures and creatures, feet on (x, y)
export const actor = (rig: Rig | undefined, x: number, y: number, k: number | Point, animation = 'stand', t = 0.2) => {
  if (!rig) throw new Error(`Nobody stands at ${x}, ${y}`);
  return at(x, y, k, pose(rig, animation, t));
};
