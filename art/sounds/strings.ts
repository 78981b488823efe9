// Instruments
// Each gives one note as a Float32Array, about 1 at its loudest.
import { clamp, hz, noise, RATE, TAU } from './basics';

interface Strings {
  readonly ring: number;
  readonly sparkle: number;
  readonly pick: number;
  readonly tilt: number;
  readonly nail: number;
  readonly knock: number;
  /**
   * Width is in octaves. Order matters: the first two entries also give the pitches of the knock.
   */
  readonly body: readonly (readonly [centre: number, strength: number, width: number])[];
}
export type Plucked = 'guzheng' | 'pipa' | 'ruan';
const STRINGS: Readonly<Record<Plucked, Strings>> = {
  // ring: seconds until A3 has faded by 60 dB; sparkle: the same for its overtones at 4 kHz; pick: where along the
  // string it is plucked; tilt: how fast overtones weaken; nail: click of the plectrum; body: [Hz, strength, width]
  guzheng: {
    ring: 3.8,
    sparkle: 0.9,
    pick: 0.17,
    tilt: 0.8,
    nail: 0.06,
    knock: 0.1,
    body: [
      [190, 0.7, 0.5],
      [390, 0.9, 0.4],
      [760, 0.6, 0.4],
      [2300, 0.5, 0.5],
    ],
  },
  pipa: {
    ring: 2,
    sparkle: 0.5,
    pick: 0.11,
    tilt: 0.72,
    nail: 0.12,
    knock: 0.16,
    body: [
      [260, 0.5, 0.4],
      [480, 1.1, 0.35],
      [930, 0.9, 0.35],
      [1900, 0.4, 0.4],
    ],
  },
  ruan: {
    ring: 2,
    sparkle: 0.4,
    pick: 0.23,
    tilt: 1.1,
    nail: 0.03,
    knock: 0.14,
    body: [
      [170, 0.8, 0.5],
      [330, 1.0, 0.4],
      [620, 0.5, 0.4],
    ],
  },
};

/** Plucked string: Karplus-Strong. One period, shaped by plucking point and body, circles through a soft filter. */
export function pluck(kind: Plucked, midi: number, { force = 0.8, seconds = 2, slide = 0, press = 0, seed = 1, sideways = false } = {}) {
  const { ring, sparkle, pick, tilt, nail, knock, body } = STRINGS[kind];
  const f = hz(midi),
    period = RATE / f,
    w = TAU / period,
    random = noise(seed * 131 + midi);
  // Higher notes die sooner: a guzheng's 3.8 s at 220 Hz becomes about 2.8 s at 440 Hz. The buffer
  // below stops at 0.8 of that, so the result can be shorter than seconds asks.
  const fade = ring * (220 / f) ** 0.45 * (sideways ? 1.6 : 1);
  const length = Math.ceil(Math.min(seconds, fade * 0.8) * RATE),
    out = new Float32Array(length);

  // Loop filter y = (1-s)x + s*y': choose s so that overtones at 4 kHz fade in "sparkle" seconds.
  const size = (s: number, w: number) => (1 - s) / Math.sqrt(1 - 2 * s * Math.cos(w) + s * s);
  // 6.91 is ln 1000, which is 60 dB, and the loop is passed f times a second, so wanted is the
  // gain allowed per pass: exp(-6.91 / (220 * 0.9)) is about 0.966.
  const high = (TAU * Math.max(4000, f * 2)) / RATE,
    wanted = Math.exp(-6.91 / (f * Math.min(sparkle, fade)));
  let s = 0;
  // Halving steps close in on the strongest smoothing that still passes more than wanted; s stays
  // below 0.5.
  for (let step = 0.25; step > 0.0005; step /= 2) if (size(s + step, high) > wanted) s += step;
  // Makes up for what the filter takes from the fundamental, so that it fades in the planned time;
  // the cap below 1 stops the loop from ringing on for ever.
  const gain = Math.min(0.99995, Math.exp(-6.91 / (f * fade)) / size(s, w));
  // The filter's own delay in samples at the fundamental. tune takes it off the line's delay, or
  // the note would sound flat.
  const lag = Math.atan2(s * Math.sin(w), 1 - s * Math.cos(w)) / w;

  // The first period, built overtone by overtone.
  const line = new Float32Array(2048),
    fill = Math.ceil(period) + 4;
  const top = Math.min(Math.floor(0.42 * period), 60),
    bright = 1400 + 7000 * force * force;
  let power = 0;
  for (let k = 1; k <= top; k++) {
    const fk = k * f;
    // Overtones with a node near the plucking point almost vanish: at pick 0.17 the sine leaves
    // the sixth about 0.06. A harder pluck is brighter, as the corner moves from 3150 Hz at force
    // 0.5 to 8400 Hz at 1.
    let a = Math.abs(Math.sin(Math.PI * k * pick)) / k ** tilt / Math.sqrt(1 + (fk / bright) ** 4);
    let colour = 0.8;
    for (const [centre, strength, width] of body) colour += strength * Math.exp(-((Math.log2(fk / centre) / width) ** 2));
    a *= colour * (1 + 0.15 * random());
    power += a * a;
    // Each sine sample comes from the two before it, which spares a Math.sin call per sample; y1
    // and y2 start as the two values just before entry 0.
    const turn = 2 * Math.cos(k * w),
      phase = k * k * 0.05 + random() * 0.3;
    let y1 = a * Math.sin(phase - k * w * (fill + 1)),
      y2 = a * Math.sin(phase - k * w * (fill + 2));
    for (let i = 0; i < fill; i++) {
      const y = turn * y1 - y2;
      y2 = y1;
      y1 = y;
      line[i] = (line[i] ?? 0) + y;
    }
  }
  // Evens out the power, so neither pitch nor force alters the starting level of the string.
  const level = 0.36 / Math.sqrt(power);
  for (let i = 0; i < fill; i++) line[i] = (line[i] ?? 0) * level;

  // slide: starts so many semitones off and glides in; press: left hand makes the held note sway.
  const bends = slide !== 0 || press !== 0;
  let whole = 0,
    h0 = 0,
    h1 = 0,
    h2 = 0,
    h3 = 0,
    y = 0,
    offset = 0;
  // The mask wraps correctly because line has 2048 entries. Delay and interpolation must fit in
  // them, which limits how low a note may go.
  const sample = (i: number) => line[i & 2047] ?? 0;
  const tune = (t: number) => {
    let bend = 0;
    // Full offset for 0.07 s, gone by 0.19 s: a slide of -2 stands at -0.5 semitone after 0.13 s.
    if (slide) bend += slide * (1 - clamp((t - 0.07) / 0.12, 0, 1)) ** 2;
    if (press) bend += press * clamp((t - 0.25) / 0.3, 0, 1) * Math.sin(TAU * 5 * (t - 0.25));
    const delay = period * 2 ** (-bend / 12) - lag,
      x = delay - Math.floor(delay);
    whole = Math.floor(delay);
    // Weights for reading between samples from four neighbours; at x = 0 only h1 counts, and it is
    // 1.
    h0 = (-x * (x - 1) * (x - 2)) / 6;
    h1 = ((x + 1) * (x - 1) * (x - 2)) / 2;
    h2 = (-(x + 1) * x * (x - 2)) / 2;
    h3 = ((x + 1) * x * (x - 1)) / 6;
  };
  const keep = 1 - s;
  for (let start = 0; start < length; start += 64) {
    if (start === 0 || bends) tune(start / RATE);
    for (let i = start, end = Math.min(length, start + 64); i < end; i++) {
      const p = i + fill - whole;
      const x = h0 * sample(p + 1) + h1 * sample(p) + h2 * sample(p - 1) + h3 * sample(p - 2);
      y = keep * x + s * y;
      line[(i + fill) & 2047] = y * gain;
      offset += 0.004 * (y - offset);
      out[i] = y - offset;
    }
  }

  // The inner call ends here, before it could recurse again or add a second click and knock.
  if (sideways) return out;
  if (kind === 'guzheng' && length > RATE) {
    // The string also swings sideways: weaker, longer, a hair apart in pitch, so the tone beats slowly as it fades.
    const other = pluck(kind, midi + 0.014, { force: force * 0.8, seconds: length / RATE, slide, press, seed, sideways: true });
    // At 220 Hz, 0.014 semitone is about 0.18 Hz, one slow beat in some 5.6 s.
    for (let i = 0; i < length; i++) out[i] = 0.75 * (out[i] ?? 0) + 0.27 * (other[i] ?? 0);
  }

  // Nail on string, and the knock of the body under it.
  const click = Math.min(length, Math.round(0.006 * RATE)),
    thump = Math.min(length, Math.round(0.09 * RATE));
  let last = 0;
  for (let i = 0; i < click; i++) {
    const n = random();
    out[i] = (out[i] ?? 0) + nail * force * (n - last) * (1 - i / click) ** 2;
    last = n;
  }
  for (const [centre, strength] of body.slice(0, 2)) {
    const turn = (TAU * centre) / RATE;
    for (let i = 0; i < thump; i++)
      out[i] = (out[i] ?? 0) + knock * force * strength * Math.sin(turn * i) * Math.exp((-i / RATE) * 55) * (1 - i / thump);
  }
  const rise = Math.min(length, 40),
    fall = Math.min(length, Math.round(0.06 * RATE));
  // Ramps at both ends avoid clicks, since the buffer may stop while the string still rings.
  for (let i = 0; i < rise; i++) out[i] = (out[i] ?? 0) * (i / rise);
  for (let i = 0; i < fall; i++) out[length - 1 - i] = (out[length - 1 - i] ?? 0) * (i / fall);
  return out;
}

/** Slow bowed strings: three players, slightly apart. */
export function bow(midi: number, { force = 0.7, seconds = 4, seed = 1 } = {}) {
  const f = hz(midi),
    size = 1024,
    wave = new Float32Array(size + 1),
    length = Math.ceil((seconds + 1.3) * RATE);
  for (let k = 1; k * f < 4200 && k < 48; k++) {
    const fk = k * f;
    let a = 1 / k ** 1.15 / (1 + (fk / (900 + 900 * force)) ** 2);
    a *= 0.6 + 0.8 * Math.exp(-((Math.log2(fk / 290) / 0.5) ** 2)) + 0.9 * Math.exp(-((Math.log2(fk / 560) / 0.5) ** 2));
    // Entry 1024 repeats entry 0, so the reader below can take q + 1 without wrapping.
    for (let i = 0; i <= size; i++) wave[i] = (wave[i] ?? 0) + a * Math.sin((TAU * k * i) / size + k * k);
  }
  let power = 0;
  for (const y of wave.subarray(0, size)) power += (y * y) / size;
  const level = 0.17 / Math.sqrt(power),
    out = new Float32Array(length),
    random = noise(seed * 31 + midi);
  for (const [cents, share] of [
    [-5, 0.6],
    [0.5, 1],
    [6, 0.6],
  ] as const) {
    let p = Math.abs(random()) * size;
    const rate = 4.4 + random() * 0.5,
      shift = random() * 3,
      rise = 0.7 + 0.2 * random();
    for (let start = 0; start < length; start += 64) {
      const t = start / RATE,
        step = ((size * f) / RATE) * 2 ** ((cents + 5 * Math.sin(TAU * rate * t + shift)) / 1200);
      // The fall begins 0.1 s before the note's written end and lasts 1.3 s; the extra time in
      // length holds that tail.
      const envelope = (t: number) =>
        share *
        level *
        force *
        Math.sin((Math.PI / 2) * clamp(t / rise, 0, 1)) ** 2 *
        Math.cos((Math.PI / 2) * clamp((t - seconds + 0.1) / 1.3, 0, 1)) ** 2;
      let a = envelope(t);
      // The level moves in a straight line within each block, so it does not step audibly.
      const da = (envelope(t + 64 / RATE) - a) / 64;
      for (let i = start, stop = Math.min(length, start + 64); i < stop; i++) {
        const q = p | 0;
        const y = wave[q] ?? 0;
        out[i] = (out[i] ?? 0) + a * (y + (p - q) * ((wave[q + 1] ?? 0) - y));
        a += da;
        p += step;
        if (p >= size) p -= size;
      }
    }
  }
  return out;
}
