// Effects are rigs of few parts (as in rig.ts), so that many can play at once. Every part carries its own gradients.
// Beside a rig's fields an effect has `mount`, where its origin belongs (bottom, center or top of a figure, water, ground, item, bar, screen),
// and `box`, [x, y, width, height] around the origin, about what it covers (light and flying pieces may leave it).
import type { Pose, Rig, RigKey } from '../kit/rig';
import type { Box, Effect } from '../kit/types';
import { list } from './strokes';

export type Keys = Readonly<Record<string, readonly RigKey[]>>;
export type Part = readonly [draw: string, x?: number, y?: number, parent?: string];
type Animation = readonly [length: number, keys: Keys, events?: readonly (readonly [time: number, name: string])[]];

export const s = (k: number, more: Pose = {}) => ({ scaleX: k, scaleY: k, ...more });
export const hidden: readonly RigKey[] = [[0, { alpha: 0 }]];
/** Opens fast from nothing, slows down, fades. */
export const spread = (t0: number, t1: number, from = 0.2, to = 1, more: Pose = {}): readonly RigKey[] => [
  [t0, s(from, { alpha: 0 })],
  [t0 + (t1 - t0) * 0.1, s(from + (to - from) * 0.4)],
  [t0 + (t1 - t0) * 0.55, s(to * 0.93), 'out'],
  [t1, s(to, { ...more, alpha: 0 })],
];
/** A loop: f(u), u from 0 to 1, entered at `phase`; the step from 1 back to 0 is instant. */
export const cycle = (length: number, phase: number, f: (u: number) => Pose, n = 8): readonly RigKey[] => {
  const us = list(n + 1, i => i / n);
  return [
    ...[phase, ...us.filter(u => u > phase)].map((u): RigKey => [(u - phase) * length, f(u)]),
    ...[...us.filter(u => u < phase), phase].map((u): RigKey => [(1 - phase + u) * length, f(u)]),
  ];
};
export const wave = (length: number, f: (sine: number, cosine: number) => Pose) =>
  cycle(length, 0, u => f(Math.sin(u * 2 * Math.PI), Math.cos(u * 2 * Math.PI)), 12);
const tidy = (keys: Keys): Keys =>
  Object.fromEntries(
    Object.entries(keys).map(([name, track]) => [
      name,
      track.map(
        ([t, o, ...ease]): RigKey => [
          Math.round(t * 1000) / 1000,
          Object.fromEntries(Object.entries(o).map(([k, v]) => [k, Math.round(v * 100) / 100])),
          ...ease,
        ],
      ),
    ]),
  );

/** parts: { name: [draw, x, y, parent] }, back to front; animations: { name: [length, keys, events] }. */
export const effect = (
  id: string,
  mount: string,
  box: Box,
  parts: Readonly<Record<string, Part>>,
  animations: Readonly<Record<string, Animation>>,
  points: Rig['points'] = {},
): Effect => ({
  mount,
  box,
  parts: Object.entries(parts).map(([name, [draw, x = 0, y = 0, parent]]) => ({
    name,
    parent,
    at: [x, y],
    draw: draw.replaceAll('~', `${id}-`),
  })),
  points: { center: [Object.keys(parts)[0] ?? '', 0, 0], ...points },
  animations: Object.fromEntries(
    Object.entries(animations).map(([name, [length, keys, events = []]]) => [name, { length, keys: tidy(keys), events }]),
  ),
});
