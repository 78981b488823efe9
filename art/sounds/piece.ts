/*
 * Reads note texts and drum grids, renders the events with synthesised instruments and lays the
 * sounds into one looping mix that the parts share. Each part method turns bars and beats into
 * seconds, adds its sounds and returns the piece, so parts can be chained. A running count feeds
 * some of the noise seeds, so adding or reordering parts also shifts small deviations in later
 * ones. finish returns the mix's result, which ends the chain.
 */
import { clamp, noise, RATE, TAU } from './basics';
import { bell } from './drums';
import { Mix } from './mix';
import { read } from './notes';
import { bow, type Plucked, pluck } from './strings';
import { rush } from './water';
import { type Breath, flute } from './winds';

/** A piece of music: plays note texts on instruments into a loop. */
/** A drum by its letter: what it sounds like, how loud, and where. */
interface Drum {
  readonly sound: (seed: number) => Float32Array;
  readonly level?: number;
  readonly side?: number;
  readonly hall?: number;
}

export class Piece {
  readonly beat: number;
  readonly beats: number;
  readonly bars: number;
  readonly mix: Mix;
  /**
   * Raised by pluck, bow and drums to vary their seeds; flute and bell leave it alone.
   */
  private parts = 0;

  constructor({ bars, tempo, beats = 4 }: { readonly bars: number; readonly tempo: number; readonly beats?: number }) {
    this.beat = 60 / tempo;
    this.beats = beats;
    this.bars = bars;
    this.mix = new Mix(bars * beats * this.beat, { loop: true });
  }

  /** from: first bar, counted from 1. */
  notes(text: string, from: number) {
    const notes = read(text, { beats: this.beats }),
      start = (from - 1) * this.beats;
    // Beats become seconds here: at tempo 120 with four beats a bar, beat 1 of a text with from =
    // 3 lands at (1 + 8) * 0.5 = 4.5 s.
    return notes.map(n => ({ ...n, time: (n.time + start) * this.beat, length: n.length * this.beat }));
  }

  pluck(kind: Plucked, text: string, { from = 1, gain = 1, side = 0, hall = 0.2, ring = 1.6 } = {}) {
    const seed = ++this.parts * 1000,
      random = noise(seed);
    this.notes(text, from).forEach((note, i) => {
      const hold = note.length,
        press = kind === 'guzheng' && hold > 1.1 && !note.tremolo ? 0.14 : 0;
      // Chord notes are strummed in written order, 14 ms apart, except in tremolo.
      note.midis.forEach((midi, j) => {
        // Low strings to the left, high ones to the right; never quite on the beat, never quite alike.
        const place = clamp(side + (midi - 66) / 90, -1, 1),
          late = 0.004 * random() + j * 0.014;
        if (note.tremolo) {
          const count = Math.max(2, Math.round(hold * 12.5)),
            gap = hold / count;
          for (let k = 0; k < count; k++) {
            // The first stroke is full, the rest swell from about 0.55 to 0.8 midway and back. A
            // hold of 0.8 s gives 10 strokes, 0.08 s apart.
            const force = note.force * (k === 0 ? 1 : 0.55 + 0.25 * Math.sin((Math.PI * k) / count)) * (1 + 0.08 * random());
            this.mix.add(
              pluck(kind, midi, { force, seconds: k === count - 1 ? ring : gap * 2.5, seed: seed + i * 40 + k }),
              note.time + k * gap + 0.005 * random(),
              gain * force,
              place,
              hall,
            );
          }
        } else {
          // Inside pluck, force shapes the tone but not the string's starting level, so it is
          // applied again as gain.
          const force = note.force * (1 + 0.07 * random());
          this.mix.add(
            pluck(kind, midi, { force, seconds: Math.max(ring, hold + 0.4), slide: note.slide, press, seed: seed + i }),
            note.time + late,
            gain * force,
            place,
            hall,
          );
        }
      });
    });
    return this;
  }

  /** Notes that follow each other without a rest are one breath. */
  flute(text: string, { from = 1, gain = 1, side = 0, hall = 0.35, air = 1 } = {}) {
    const breaths: Breath[][] = [];
    // The first note is never legato, because read starts with end = -1, so a legato note has a
    // breath to join. A rest or a "v" opens a new one.
    for (const note of this.notes(text, from)) {
      const sung = { ...note, midi: note.midis[0] ?? 0 };
      if (note.legato) breaths.at(-1)?.push(sung);
      else breaths.push([sung]);
    }
    // flute counts from the start of its own buffer, so times are made relative to the breath. It
    // enters 0.03 s early because its loudness takes time to build.
    breaths.forEach((breath, i) => {
      const start = breath[0]?.time ?? 0;
      this.mix.add(
        flute(
          breath.map(n => ({ ...n, time: n.time - start })),
          { air, seed: i + 1 },
        ),
        start - 0.03,
        gain,
        side,
        hall,
      );
    });
    return this;
  }

  bow(text: string, { from = 1, gain = 1, side = 0, hall = 0.3 } = {}) {
    this.parts++;
    // Bows enter 0.25 s early to make up for an attack of roughly 0.7 s.
    for (const [i, n] of this.notes(text, from).entries())
      for (const midi of n.midis)
        this.mix.add(bow(midi, { force: n.force, seconds: n.length, seed: i + this.parts * 50 }), n.time - 0.25, gain, side, hall);
    return this;
  }

  bell(text: string, { from = 1, gain = 1, side = 0.3, hall = 0.5, seconds = 2.4 } = {}) {
    for (const n of this.notes(text, from))
      for (const midi of n.midis) this.mix.add(bell(midi, seconds), n.time, gain * n.force, side, hall);
    return this;
  }

  /** Drums: each bar is 16 steps, one letter a step. Capitals are strong, "." is silent. */
  drums(text: string, kit: Readonly<Record<string, Drum>>, { from = 1, gain = 1 } = {}) {
    // Holds three takes per letter, made on first use. Adding the bar number to the step gives the
    // same step another take in the next bar.
    const made: Record<string, readonly Float32Array[]> = {},
      random = noise(++this.parts * 77);
    text
      .trim()
      .split('|')
      .map(bar => bar.replace(/\s/g, ''))
      .filter(Boolean)
      .forEach((bar, b) => {
        // Steps are quarter beats, so 16 holds only for four beats; a piece in three needs 12.
        if (bar.length !== this.beats * 4) throw new Error(`drum bar ${from + b} has ${bar.length} steps: ${bar}`);
        [...bar].forEach((letter, step) => {
          if (letter === '.') return;
          const key = letter.toLowerCase(),
            drum = kit[key],
            strong = letter !== key;
          if (!drum) throw new Error(`drum bar ${from + b} asks for ${letter}, which the kit lacks`);
          const { sound, side = 0, hall = 0.15, level = 1 } = drum;
          made[key] ??= [sound(1), sound(2), sound(3)];
          const take = made[key][(step + b) % 3] ?? sound(1);
          const time = ((from + b - 1) * this.beats + step / 4) * this.beat + 0.003 * random();
          this.mix.add(take, time, gain * level * (strong ? 1 : 0.55) * (1 + 0.08 * random()), side, hall);
        });
      });
    return this;
  }

  /** River or wind under the music; its end fades into its start. */
  air(centre: number, strength: number, width: number, { gain = 1, side = 0, seed = 1, waves = 9 } = {}) {
    // Two extra seconds run past the loop's end and overlap its start. The square-root fades keep
    // the summed power level: 0.5 s in, 0.25 + 0.75 = 1. Keep waves a whole number, so that both
    // sines meet themselves at the seam.
    const whole = this.mix.length / RATE,
      extra = 2;
    const sound = rush(
      whole + extra,
      t => centre * (1 + 0.25 * Math.sin((TAU * t * (waves + 2)) / whole)),
      t =>
        strength *
        (0.7 + 0.3 * Math.sin((TAU * t * waves) / whole + seed)) *
        Math.sqrt(clamp(t / extra, 0, 1)) *
        Math.sqrt(clamp((whole + extra - t) / extra, 0, 1)),
      width,
      seed,
    );
    this.mix.add(sound, 0, gain, side, 0.05);
    return this;
  }

  finish(loudness: number, hall = 1.7, dark = 0.35) {
    return this.mix.reverb(hall, dark).finish(loudness);
  }
}
