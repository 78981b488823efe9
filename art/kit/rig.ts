// A rig: flat parts on joints, moved by keys. The same data draws a still here and moves a figure in the game; y grows downwards.

/** Offsets from the rest pose; degrees, units of the design. */
export interface Pose {
  readonly rotate?: number;
  readonly x?: number;
  readonly y?: number;
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly alpha?: number;
}
/** It shapes the way to its key; 'linear' when absent. */
export type Ease = 'linear' | 'in' | 'out' | 'inout' | 'back' | 'step';
export type RigKey = readonly [time: number, pose: Pose, ease?: Ease];

export interface RigPart {
  readonly name: string;
  readonly parent?: string | null | undefined;
  /** The joint, in the parent's space. */
  readonly at: readonly [number, number];
  /** An SVG fragment whose origin is the joint; empty for a mere joint. */
  readonly draw?: string;
}

export interface RigAnimation {
  /** In seconds, like the times of keys and events. */
  readonly length: number;
  /** Where a loop begins anew: what comes before happens once. */
  readonly again?: number;
  readonly keys: Readonly<Record<string, readonly RigKey[]>>;
  readonly events?: readonly (readonly [number, string])[];
}

/** Flat parts on joints, moved by keys. */
export interface Rig {
  /** In drawing order, back to front. */
  readonly parts: readonly RigPart[];
  /** Places that move along, where mounts, effects and missiles attach: part, x, y. */
  readonly points: Readonly<Record<string, readonly [string, number, number]>>;
  readonly animations: Readonly<Record<string, RigAnimation>>;
  /** About what it covers: left, top, width, height around the origin. */
  readonly box?: readonly [number, number, number, number];
}

const eases: Readonly<Record<Ease, (k: number) => number>> = {
  linear: k => k,
  in: k => k * k,
  out: k => 1 - (1 - k) ** 2,
  inout: k => (k < 0.5 ? 2 * k * k : 1 - 2 * (1 - k) ** 2),
  back: k => 1 + 2.7 * (k - 1) ** 3 + 1.7 * (k - 1) ** 2,
  step: k => (k < 1 ? 0 : 1),
};
const rest: Required<Pose> = { rotate: 0, x: 0, y: 0, scaleX: 1, scaleY: 1, alpha: 1 };

/** The offsets of one part at a time, all of them given. */
export const sample = (track: readonly RigKey[] | undefined, time: number): Required<Pose> => {
  const next = track?.findIndex(([start]) => start > time) ?? -1;
  const [last, to] = [track?.at(next < 0 ? -1 : Math.max(0, next - 1)), track?.[next]];
  if (!last || !to || last === to) return { ...rest, ...last?.[1] };
  const k = eases[to[2] ?? 'linear']((time - last[0]) / (to[0] - last[0]));
  const [a, b] = [
    { ...rest, ...last[1] },
    { ...rest, ...to[1] },
  ];
  const between = (key: keyof Pose) => a[key] + (b[key] - a[key]) * k;
  return {
    rotate: between('rotate'),
    x: between('x'),
    y: between('y'),
    scaleX: between('scaleX'),
    scaleY: between('scaleY'),
    alpha: between('alpha'),
  };
};

/** An SVG fragment of the rig at a moment of an animation, its origin at the rig's own: the ground between the feet. */
export const pose = (rig: Rig, animation: string, t = 0) => {
  const { length = 1, keys = {} } = rig.animations[animation] ?? {};
  const time = t > length ? t % length : t,
    byName = new Map(rig.parts.map(part => [part.name, part]));
  const parentOf = ({ parent }: RigPart) => (parent ? byName.get(parent) : undefined);
  const place = (part: RigPart): string => {
    const o = sample(keys[part.name], time),
      [x, y] = part.at,
      parent = parentOf(part);
    return `${parent ? place(parent) : ''} translate(${x + o.x} ${y + o.y}) rotate(${o.rotate}) scale(${o.scaleX} ${o.scaleY})`;
  };
  const alpha = (part: RigPart): number => {
    const parent = parentOf(part);
    return sample(keys[part.name], time).alpha * (parent ? alpha(parent) : 1);
  };
  return rig.parts.map(part => `<g transform="${place(part)}" opacity="${alpha(part)}">${part.draw}</g>`).join('');
};
