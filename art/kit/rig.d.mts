/** Offsets from the rest pose; degrees, units of the design. */
export interface Pose {
  readonly rotate?: number;
  readonly x?: number;
  readonly y?: number;
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly alpha?: number;
}
export type Ease = 'linear' | 'in' | 'out' | 'inout' | 'back' | 'step';
export type RigKey = readonly [time: number, pose: Pose, ease?: Ease];

export interface RigPart {
  readonly name: string;
  readonly parent?: string | null;
  /** The joint, in the parent's space. */
  readonly at: readonly [number, number];
  /** An SVG fragment whose origin is the joint; empty for a mere joint. */
  readonly draw?: string;
}

export interface RigAnimation {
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
  /** Places that move along: part, x, y. */
  readonly points: Readonly<Record<string, readonly [string, number, number]>>;
  readonly animations: Readonly<Record<string, RigAnimation>>;
  /** About what it covers: left, top, width, height around the origin. */
  readonly box?: readonly [number, number, number, number];
}

/** The offsets of one part at a time, all of them given. */
export const sample: (track: readonly RigKey[] | undefined, time: number) => Required<Pose>;
/** An SVG fragment of the rig at a moment of an animation, its origin at the rig's own. */
export const pose: (rig: Rig, animation: string, time?: number) => string;
