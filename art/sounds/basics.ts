// Every sound of the game is computed from small instruments. Nothing is recorded.
//
//   music.bgm_main()   -> { rate, left, right }   a loop without a seam
//   sounds.throw()     -> { rate, left, right }   an effect; left and right are the same array
//
// Music is written in numbered notation (jianpu), see notes.ts; the scores stand in music.ts.
// The same call always gives the same samples: all chance comes from seeds.
import type { Point } from '../kit/types';

export const RATE = 32000;

export const TAU = Math.PI * 2;
export const hz = (midi: number) => 440 * 2 ** ((midi - 69) / 12);
export const clamp = (x: number, low: number, high: number) => Math.min(high, Math.max(low, x));

/** White noise from -1 to 1, the same for the same seed. */
export function noise(seed: number) {
  let s = (Math.imul(seed + 1, 0x9e3779b1) ^ 0x5bd1e995) | 1;
  return () => {
    s ^= s << 13;
    s ^= s >>> 17;
    s ^= s << 5;
    return s * 4.656612873077393e-10;
  };
}

/** Straight lines through [time, value] pairs. */
export function curve(...points: readonly Point[]) {
  return (t: number) => {
    let i = 1;
    while (i < points.length - 1 && t > (points[i]?.[0] ?? 0)) i++;
    const [t0, v0] = points[i - 1] ?? [0, 0],
      [t1, v1] = points[i] ?? [t0, v0];
    return v0 + (v1 - v0) * clamp((t - t0) / (t1 - t0), 0, 1);
  };
}
