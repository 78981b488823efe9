/*
 * Turns the animations of a skeleton file into flat arrays and reads poses from them at a given
 * time. `rigOf` builds the animations and the part order once per file and hands the same rig to
 * each later caller. A player fills a pose with `restPose`, lets each track's `sample` write over
 * it, and then walks `order` to place children after their parents.
 */
import type { SkeletonAnimation, SkeletonEase, SkeletonFile } from '../engine/skeletonFile';

/** Rotation, x, y, scale x, scale y, alpha. */
export const poseSize = 6;
/**
 * Turn and offsets are added to a part's place, so they rest at 0; scales and alpha multiply, so
 * they rest at 1.
 */
export const restPose = [0, 0, 0, 1, 1, 1] as const;

/**
 * The position in this list is the number that `shaped` tests, so the two must change together.
 */
const eases: readonly SkeletonEase[] = ['linear', 'in', 'out', 'inout', 'back', 'step'];
const shaped = (ease: number, k: number): number => {
  if (ease === 1) return k * k;
  if (ease === 2) return 1 - (1 - k) ** 2;
  if (ease === 3) return k < 0.5 ? 2 * k * k : 1 - 2 * (1 - k) ** 2;
  // Overshoots before it settles: 0 at k = 0, about 1.09 at k = 0.5, and 1 at k = 1.
  if (ease === 4) return 1 + 2.7 * (k - 1) ** 3 + 1.7 * (k - 1) ** 2;
  // A step keeps the earlier key's values until the next key's time comes.
  return ease === 5 ? 0 : k;
};

export interface AnimationEvent {
  readonly time: number;
  readonly stringValue: string;
}

/** An animation with its keys laid out flat, so that playing it makes no garbage. */
export class Animation {
  readonly name: string;
  /** Seconds. */
  readonly duration: number;
  /** Where a loop begins anew. */
  readonly again: number;
  readonly events: readonly AnimationEvent[];
  /** The parts that it moves. Their keys stand one after the other, from `#first[i]` to `#first[i + 1]`. */
  readonly #parts: Uint16Array;
  readonly #first: Uint16Array;
  readonly #times: Float32Array;
  /**
   * `poseSize` numbers a key, so key n begins at n * `poseSize`.
   */
  readonly #values: Float32Array;
  readonly #eases: Uint8Array;

  constructor({ name, duration, again = 0, keys, events }: SkeletonAnimation) {
    this.name = name;
    this.duration = Math.max(0.001, duration);
    // A loop must begin before the end, or playing on would use up no time and never finish. With
    // a duration of 1, an `again` of 1 becomes 0.999.
    this.again = Math.max(0, Math.min(again, this.duration - 0.001));
    this.events = events.map(([time, stringValue]) => ({ time, stringValue }));
    // A part without keys is left out, so `sample` doesn't touch what a lower track gave it.
    const tracks = Object.entries(keys).filter(([, track]) => track.length > 0);
    const all = tracks.flatMap(([, track]) => track);
    this.#parts = Uint16Array.from(tracks, ([part]) => Number(part));
    this.#first = new Uint16Array(tracks.length + 1);
    // Running sums: tracks of 3 and 2 keys give 0, 3, 5.
    for (const [index, [, track]] of tracks.entries()) this.#first[index + 1] = (this.#first[index] ?? 0) + track.length;
    this.#times = Float32Array.from(all, ([time]) => time);
    this.#values = Float32Array.from(all.flatMap(([, values]) => values));
    this.#eases = Uint8Array.from(all, ([, , ease]) => Math.max(0, eases.indexOf(ease ?? 'linear')));
  }

  /** Writes the offsets of the parts that it moves into `pose`, `poseSize` numbers a part. */
  sample(time: number, pose: Float32Array): void {
    const times = this.#times;
    const values = this.#values;
    for (let index = 0; index < this.#parts.length; index++) {
      const to = (this.#parts[index] ?? 0) * poseSize;
      const first = this.#first[index] ?? 0;
      const end = this.#first[index + 1] ?? 0;
      let next = first;
      // A key counts as passed at its very time. Of two keys at one time the later wins, and the
      // span divided by below is never zero.
      while (next < end && (times[next] ?? 0) <= time) next++;
      // Before the first key and after the last, the nearest key holds.
      if (next === first || next === end) {
        const from = (next === first ? first : end - 1) * poseSize;
        for (let i = 0; i < poseSize; i++) pose[to + i] = values[from + i] ?? 0;
        continue;
      }
      const start = times[next - 1] ?? 0;
      // The ease is that of the key ahead. Between keys at 0 and 0.5, time 0.25 gives 0.5 if
      // linear and 0.25 with `in`.
      const k = shaped(this.#eases[next] ?? 0, (time - start) / ((times[next] ?? 0) - start));
      const b = next * poseSize;
      const a = b - poseSize;
      for (let i = 0; i < poseSize; i++) pose[to + i] = (values[a + i] ?? 0) + ((values[b + i] ?? 0) - (values[a + i] ?? 0)) * k;
    }
  }
}

/** What all skeletons of one file share. */
export interface Rig {
  readonly animations: readonly Animation[];
  /**
   * Shared and growing: `findAnimation` adds the animations that it makes up.
   */
  readonly byName: Map<string, Animation>;
  /** Part indices, each after its parent's. */
  readonly order: Uint16Array;
}

const rigs = new WeakMap<SkeletonFile, Rig>();

export const rigOf = (file: SkeletonFile): Rig => {
  const known = rigs.get(file);
  if (known) return known;
  // Parents must not form a ring, since only a negative or absent parent ends the recursion. Parts
  // with parents 1, 2, -1 have depths 2, 1, 0 and the order 2, 1, 0.
  const depth = (index: number): number => {
    const parent = file.parts[index]?.parent ?? -1;
    return parent < 0 ? 0 : depth(parent) + 1;
  };
  const animations = file.animations.map(animation => new Animation(animation));
  const rig = {
    animations,
    byName: new Map(animations.map(animation => [animation.name, animation])),
    order: Uint16Array.from([...file.parts.keys()].sort((a, b) => depth(a) - depth(b))),
  };
  rigs.set(file, rig);
  return rig;
};
