/*
 * Synthesises a flute line as one continuous breath, so notes glide into each other instead of
 * restarting. Every 32 samples it picks the current note, moves pitch and loudness part of the way
 * to their targets, then fills the block with five harmonics plus filtered noise. Notes must come
 * sorted by time, counted from the breath's start, because the search for the current note only
 * moves forward.
 */
import { clamp, hz, noise, RATE, TAU } from './basics';
import type { Note } from './notes';

/** A note of the flute, its time in seconds. */
export type Breath = Pick<Note, 'time' | 'length' | 'force'> & Partial<Pick<Note, 'slide' | 'grace'>> & { readonly midi: number };
/** Bamboo flute: one breath over several notes [{ time, length, midi, force, slide, grace }], times in seconds. */
export function flute(notes: readonly Breath[], { air = 1, seed = 1 } = {}) {
  const [first] = notes,
    last = notes.at(-1);
  if (!first || !last) return new Float32Array();
  // The extra 0.3 s lets the loudness die away after the last note.
  const end = last.time + last.length,
    length = Math.ceil((end + 0.3) * RATE);
  const out = new Float32Array(length),
    random = noise(seed * 977),
    block = 32;
  // Starts a little low and glides up into the first note.
  let pitch = first.midi - 0.35,
    loud = 0,
    phase = 0,
    k = 0,
    drift = 0,
    band = 0,
    low = 0,
    hiss = 0;
  let a = 0,
    f = hz(pitch);
  for (let start = 0; start < length; start += block) {
    const t = start / RATE;
    while (k < notes.length - 1 && t >= (notes[k + 1]?.time ?? 0)) k++;
    const note = notes[k] ?? last,
      since = t - note.time,
      left = end - t;
    let aim = note.midi;
    if (note.slide && since < 0.14) aim += note.slide;
    if (note.grace && since < 0.075) aim += note.grace;
    // Covers a share of the remaining distance per block; slides get the smaller share, so their
    // glide is slower.
    pitch += (aim - pitch) * (note.slide ? 0.035 : 0.09);
    drift += (random() * 0.5 - drift) * 0.004;
    // The sway comes late, more in strength than in pitch, as breath does it.
    const sway = clamp((since - 0.35) / 0.6, 0, 1) * Math.sin(TAU * (4.7 + 0.25 * Math.sin(t)) * t);
    const swell = note.length > 1 ? 0.86 + 0.2 * Math.sin(Math.PI * clamp(since / note.length, 0, 1)) : 0.95;
    const tongue = k > 0 && since < 0.05 ? 0.72 : 1;
    // The last 0.25 s eases down to 0.4 and joins without a jump, as 0.4 + 2.4 * 0.25 = 1. Higher
    // notes are softer: 880 Hz gets about 0.73.
    const want =
      left > 0
        ? (0.25 + 0.75 * note.force) *
          (440 / hz(note.midi)) ** 0.45 *
          swell *
          tongue *
          (1 + 0.13 * sway) *
          (left < 0.25 ? 0.4 + 2.4 * left : 1)
        : 0;
    loud += (want - loud) * (want > loud ? 0.022 : left > 0 ? 0.03 : 0.018);
    const fNext = hz(pitch + 0.07 * sway + drift),
      da = (loud - a) / block,
      df = (fNext - f) / block;
    // Overtones grow with loudness, so a strong tone is also brighter.
    const r2 = 0.16 + 0.3 * loud,
      r3 = 0.05 + 0.17 * loud,
      r4 = 0.13 * loud,
      r5 = 0.08 * loud;
    const g = 2 * Math.sin((Math.PI * Math.min(f * 2, 7000)) / RATE);
    const breath = air * 0.075,
      puff = left > 0 ? air * 0.035 * note.force * Math.exp(-since * 28) : 0; // each note starts with a puff
    for (let i = start, stop = Math.min(length, start + block); i < stop; i++) {
      a += da;
      f += df;
      phase += f / RATE;
      if (phase > 1) phase -= 1;
      const s1 = Math.sin(TAU * phase),
        c = 2 * Math.cos(TAU * phase);
      // Each harmonic follows from the two before it, as sin((n + 1)x) = 2 cos(x) sin(nx) - sin((n
      // - 1)x), which spares four sine calls per sample.
      const s2 = c * s1,
        s3 = c * s2 - s1,
        s4 = c * s3 - s2,
        s5 = c * s4 - s3;
      const n = random();
      low += g * band;
      band += g * (n - low - 0.35 * band);
      hiss += 0.35 * (n - hiss);
      out[i] = a * 0.62 * (s1 + r2 * s2 + r3 * s3 + r4 * s4 + r5 * s5) + (a * breath + puff) * (band * 0.8 + hiss * 0.45);
    }
  }
  return out;
}
