/*
 * Makes water sounds from sines and filtered noise. Two functions return bare sample buffers; the
 * other two place such buffers, and for a splash a struck tone too, straight into the caller's mix
 * and return nothing.
 */
import type { Point } from '../kit/types';
import { clamp, curve, noise, RATE, TAU } from './basics';
import { strike } from './drums';
import type { Mix } from './mix';

/** A drop falls in: the air bubble sings, rising. */
export const drop = (f: number, seconds = 0.12, rise = 0.5) => {
  const length = Math.ceil(seconds * RATE),
    out = new Float32Array(length);
  for (let i = 0, p = 0; i < length; i++) {
    const x = i / length;
    // Phase is summed step by step, so the pitch can rise without a break: 800 Hz with rise 0.5
    // ends near 1200 Hz.
    p += (TAU * f * (1 + rise * x * x)) / RATE;
    out[i] = Math.sin(p) * Math.min(1, i / 50) * Math.exp(-5 * x) * (1 - x);
  }
  return out;
};

/** Moving air or water: noise around centre(t) Hz, as loud as strength(t); width 0.1 (whistles) to 2 (rushes). */
export function rush(seconds: number, centre: (time: number) => number, strength: (time: number) => number, width = 0.8, seed = 1) {
  const length = Math.ceil(seconds * RATE),
    out = new Float32Array(length),
    random = noise(seed * 53);
  let low = 0,
    band = 0,
    a = 0;
  for (let start = 0; start < length; start += 32) {
    // Filter and loudness are set every 32 samples. The upper clamp holds g down, as this kind of
    // filter blows up when g grows too large.
    const t = start / RATE,
      g = 2 * Math.sin((Math.PI * clamp(centre(t), 40, 5000)) / RATE),
      da = (strength(t) - a) / 32;
    // A narrow band resonates more, so it is turned down.
    const scale = Math.sqrt(width) * 0.9;
    for (let i = start, stop = Math.min(length, start + 32); i < stop; i++) {
      low += g * band;
      band += g * (random() - low - width * band);
      a += da;
      out[i] = a * band * scale;
    }
  }
  return out;
}

/** Many small bubbles between two moments, from one pitch to another. */
export function bubbles(mix: Mix, count: number, [from, to]: Point, [low, high]: Point, gain: number, seed: number) {
  const random = noise(seed);
  for (let i = 0; i < count; i++) {
    // Pitch moves by ratio: from 400 to 1600 Hz, the middle is 800 Hz before the random shift.
    const x = i / count,
      f = low * (high / low) ** clamp(x + 0.35 * random(), 0, 1);
    mix.add(
      drop(f, 0.05 + 0.04 * (1 + random()), 0.3 + 0.4 * Math.abs(random())),
      from + (to - from) * x + 0.02 * random(),
      gain * (0.6 + 0.4 * random()),
      0,
      0.3,
    );
  }
}
/** Water thrown up and falling back. */
export function splash(mix: Mix, time: number, size: number, gain: number, seed: number) {
  // Bigger splashes last longer and fade more slowly: size 1 runs 0.75 s at decay 5, size 0 runs
  // 0.25 s at 11. The closing ramp would reach zero 0.01 s past the buffer, so it does not turn
  // negative.
  mix.add(
    rush(
      0.25 + 0.5 * size,
      curve([0, 900], [0.04, 2600], [0.25 + 0.5 * size, 1100]),
      t => Math.min(1, t / 0.012) * Math.exp(-t * (11 - 6 * size)) * (1 - t / (0.26 + 0.5 * size)),
      1.1,
      seed,
    ),
    time,
    gain,
    0,
    0.3,
  );
  mix.add(
    strike(
      150 - 40 * size,
      [
        [1, 0.8, 0.22],
        [1.9, 0.4, 0.14],
      ],
      { seconds: 0.3, bend: 0.8, settle: 0.03 },
    ),
    time,
    gain * 0.6,
    0,
    0.1,
  );
}
