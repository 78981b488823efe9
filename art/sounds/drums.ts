/*
 * Renders struck sounds as mono sample arrays by adding fading sine partials, with an optional
 * burst of noise at the start. One general routine does the work, and the instruments below it are
 * tables of partials and settings passed to it. The arrays hold dry sound at RATE; placing, reverb
 * and final loudness are left to the caller. A seed changes the noise burst and nothing else, so
 * it has no effect where click is 0.
 */
import { hz, noise, RATE, TAU } from './basics';

/** Anything struck: partials [ratio, strength, seconds to fade by 60 dB]; bend: pitch moves in from so many parts. */
export function strike(
  f: number,
  partials: readonly (readonly [ratio: number, strength: number, seconds: number])[],
  { seconds = 1, bend = 0, settle = 0.05, click = 0, tone = 0.5, seed = 1, soft = 0.0008 } = {},
) {
  // The pitch goes into the seed too, so two notes with the same seed but different pitch get
  // different clicks.
  const length = Math.ceil(seconds * RATE),
    out = new Float32Array(length),
    random = noise(seed * 7 + Math.round(f));
  let glide: Float32Array | null = null;
  // glide holds the running phase in samples instead of the plain index. With bend 0.35 a 98 Hz
  // drum starts near 132 Hz and sinks to 98; a negative bend starts below and rises.
  if (bend) {
    glide = new Float32Array(length);
    for (let i = 0, p = 0; i < length; i++) {
      glide[i] = p;
      p += 1 + bend * Math.exp(-i / RATE / settle);
    }
  }
  for (const [ratio, strength, fade] of partials) {
    const w = (TAU * f * ratio) / RATE;
    // 2.9 radians per sample is about 14.8 kHz at this rate. Partials above it are dropped because
    // beyond π they would fold back as wrong, lower tones.
    if (w > 2.9) continue;
    // 6.91 is about ln 1000, so the partial is 60 dB down after fade seconds. It is cut at 1.2
    // times that, near -72 dB.
    const decay = Math.exp(-6.91 / (fade * RATE)),
      stop = Math.min(length, Math.ceil(fade * 1.2 * RATE));
    if (glide) {
      let a = strength;
      for (let i = 0; i < stop; i++) {
        out[i] = (out[i] ?? 0) + a * Math.sin(w * (glide[i] ?? 0));
        a *= decay;
      }
    } else {
      // With a steady pitch each sample follows from the two before it, which spares a sine per
      // sample. y2 starts as the value one step before zero, so the output is strength * decay^i *
      // sin(w * i).
      const turn = 2 * decay * Math.cos(w),
        back = decay * decay;
      let y1 = 0,
        y2 = (-strength * Math.sin(w)) / decay;
      for (let i = 0; i < stop; i++) {
        out[i] = (out[i] ?? 0) + y1;
        const y = turn * y1 - back * y2;
        y2 = y1;
        y1 = y;
      }
    }
  }
  // The noise passes a one-pole low-pass: tone 1 leaves it bright, small values dull it. Its decay
  // has all but silenced it when the 50 ms end.
  if (click) {
    let held = 0;
    const stop = Math.min(length, Math.round(0.05 * RATE));
    for (let i = 0; i < stop; i++) {
      held += tone * (random() - held);
      out[i] = (out[i] ?? 0) + click * held * Math.exp((-i / RATE) * 130);
    }
  }
  // Both ramps reach exactly 0 at the outer samples. The closing 30 ms matter when seconds is
  // shorter than the longest partial, which would otherwise stop with a click.
  const rise = Math.max(2, Math.round(soft * RATE)),
    fall = Math.min(length, Math.round(0.03 * RATE));
  for (let i = 0; i < rise; i++) out[i] = (out[i] ?? 0) * (i / rise);
  for (let i = 0; i < fall; i++) out[length - 1 - i] = (out[length - 1 - i] ?? 0) * (i / fall);
  return out;
}

// Phones play little below 150 Hz: the drums carry their weight in the partials above it.
export const drum = (f = 98, seconds = 0.8, seed = 1) =>
  strike(
    f,
    [
      [1, 0.4, 0.6],
      [1.59, 0.46, 0.5],
      [2.14, 0.42, 0.42],
      [2.65, 0.28, 0.32],
      [3.16, 0.22, 0.24],
      [4.1, 0.14, 0.16],
      [5.3, 0.08, 0.1],
    ],
    { seconds, bend: 0.35, settle: 0.035, click: 1, tone: 0.25, seed },
  );
export const block = (f = 880, seed = 1) =>
  strike(
    f,
    [
      [1, 0.6, 0.11],
      [1.52, 0.3, 0.07],
      [2.71, 0.2, 0.04],
    ],
    { seconds: 0.16, click: 0.3, tone: 0.5, seed },
  );
/**
 * The partials at 1 and 1.007 beat against each other, about 3.6 times a second at 520 Hz.
 */
export const gong = (f = 520, seconds = 1.6, seed = 1) =>
  strike(
    f,
    [
      [1, 0.42, 1.5],
      [1.007, 0.2, 1.3],
      [1.48, 0.2, 0.9],
      [2.03, 0.2, 0.9],
      [2.74, 0.12, 0.6],
      [3.51, 0.09, 0.45],
      [4.63, 0.05, 0.3],
    ],
    { seconds, bend: -0.09, settle: 0.11, click: 0.2, tone: 0.4, seed, soft: 0.002 },
  );
/**
 * The fade times scale with seconds, so a shorter bell dies away sooner instead of being cut off.
 */
export const bell = (midi: number, seconds = 1.6, seed = 1) =>
  strike(
    hz(midi),
    [
      [1, 0.5, seconds],
      [1.0016, 0.22, seconds * 0.9],
      [2.002, 0.2, seconds * 0.6],
      [2.99, 0.12, seconds * 0.35],
      [4.17, 0.07, seconds * 0.2],
      [5.43, 0.04, seconds * 0.12],
    ],
    { seconds, click: 0.06, tone: 0.7, seed, soft: 0.0015 },
  );
