/*
 * Sums mono sounds into either a stereo loop or a mono effect, then adds reverb and brings the
 * result to a wanted loudness. Adding a sound writes it dry to the output and, scaled, to a
 * separate reverb send; the reverb reads that send and adds its echoes to the output; finishing
 * measures and scales the total. The calls therefore belong in the order add, reverb, finish. All
 * of them work in place, and the returned sound holds the mix's own arrays, not copies.
 */
import { RATE } from './basics';

export class Mix {
  readonly length: number;
  readonly loop: boolean;
  readonly left: Float32Array;
  readonly right: Float32Array;
  readonly hall: Float32Array;

  constructor(seconds: number, { loop = false } = {}) {
    this.length = Math.round(seconds * RATE);
    this.loop = loop;
    this.left = new Float32Array(this.length);
    this.right = loop ? new Float32Array(this.length) : this.left; // effects are mono
    this.hall = new Float32Array(this.length);
  }

  /** side: -1 left to 1 right; hall: share that goes to the reverb. What runs past the end of a loop enters its start. */
  add(sound: Float32Array, time: number, gain = 1, side = 0, hall = 0.2) {
    const { length, left, right, loop } = this;
    // Equal-power panning: at side 0 both channels get 0.707 of the gain, and the squares add up
    // to gain² at any side from -1 to 1. Effects take the full gain and ignore side.
    const toLeft = loop ? gain * Math.cos(((side + 1) * Math.PI) / 4) : gain,
      toRight = gain * Math.sin(((side + 1) * Math.PI) / 4),
      toHall = gain * hall;
    // In a loop time 0 lands at sample 4800, which is 0.15 s. The double remainder also wraps
    // negative places: -0.2 s becomes length - 1600.
    let at = Math.round(time * RATE),
      from = 0;
    // A loop begins a breath before its first beat, so that no note straddles the cut.
    if (loop) at = (((at + 4800) % length) + length) % length;
    else if (at < 0) {
      // An effect sound that starts before 0 loses its head: at -0.01 s the first 320 samples are
      // skipped.
      from = -at;
      at = 0;
    }
    while (from < sound.length) {
      // For an effect placed past the end count is zero or negative, so nothing is written. In a
      // loop a sound longer than the whole loop goes round more than once.
      const count = Math.min(sound.length - from, length - at);
      for (let i = 0; i < count; i++) {
        const x = sound[from + i] ?? 0;
        left[at + i] = (left[at + i] ?? 0) + toLeft * x;
        if (loop) right[at + i] = (right[at + i] ?? 0) + toRight * x;
        this.hall[at + i] = (this.hall[at + i] ?? 0) + toHall * x;
      }
      if (!loop) break;
      from += count;
      at = 0;
    }
    return this;
  }

  /** Eight delays that feed each other. A loop is entered with the echoes of its own end. */
  reverb(seconds = 1.5, dark = 0.35) {
    const { length, left, right, hall, loop } = this;
    const A = new Float32Array(887),
      B = new Float32Array(1013),
      C = new Float32Array(1153),
      D = new Float32Array(1301),
      E = new Float32Array(1459),
      F = new Float32Array(1621),
      G = new Float32Array(1787),
      H = new Float32Array(1951);
    // The gain per pass that brings an echo 60 dB down after the given seconds. Dividing by √8
    // cancels the growth of the eight-way sums below; without it the echoes would swell. For 887
    // samples and 1.5 s: 0.880 / 2.828 = 0.311.
    const fade = (line: Float32Array) => 10 ** ((-3 * line.length) / RATE / seconds) / Math.sqrt(8);
    const [ka, kb, kc, kd, ke, kf, kg, kh] = [fade(A), fade(B), fade(C), fade(D), fade(E), fade(F), fade(G), fade(H)];
    const keep = 1 - dark;
    let a = 0,
      b = 0,
      c = 0,
      d = 0,
      e = 0,
      f = 0,
      g = 0,
      h = 0,
      ia = 0,
      ib = 0,
      ic = 0,
      id = 0,
      ie = 0,
      jf = 0,
      ig = 0,
      ih = 0,
      floor = 0;
    // A loop first runs over its last seconds * 1.3 with the output discarded, which fills the
    // delays for a seamless start. The limit to length keeps the wrapped index in range.
    for (let i = loop ? -Math.min(length, Math.round(seconds * 1.3 * RATE)) : 0; i < length; i++) {
      const dry = hall[i < 0 ? i + length : i] ?? 0;
      // Takes out what lies below roughly 180 Hz, so that drums do not make the reverb boom.
      floor += 0.035 * (dry - floor);
      const x = dry - floor;
      // Each slot is read here before it is overwritten below, which makes the delay as long as
      // its array. The smoothing dulls the echo a little more on each pass; a larger dark dulls it
      // faster.
      a += keep * ((A[ia] ?? 0) - a);
      b += keep * ((B[ib] ?? 0) - b);
      c += keep * ((C[ic] ?? 0) - c);
      d += keep * ((D[id] ?? 0) - d);
      e += keep * ((E[ie] ?? 0) - e);
      f += keep * ((F[jf] ?? 0) - f);
      g += keep * ((G[ig] ?? 0) - g);
      h += keep * ((H[ih] ?? 0) - h);
      // Three rounds of sums and differences mix all eight lines into each other with additions
      // alone.
      const p = a + b,
        q = a - b,
        r = c + d,
        s = c - d,
        t = e + f,
        u = e - f,
        v = g + h,
        w = g - h;
      const p2 = p + r,
        r2 = p - r,
        q2 = q + s,
        s2 = q - s,
        t2 = t + v,
        v2 = t - v,
        u2 = u + w,
        w2 = u - w;
      A[ia] = x + ka * (p2 + t2);
      B[ib] = x + kb * (q2 + u2);
      C[ic] = x + kc * (r2 + v2);
      D[id] = x + kd * (s2 + w2);
      E[ie] = x + ke * (p2 - t2);
      F[jf] = x + kf * (q2 - u2);
      G[ig] = x + kg * (r2 - v2);
      H[ih] = x + kh * (s2 - w2);
      // These limits must equal the array lengths above. The lengths are primes, so the echoes
      // seldom coincide.
      if (++ia === 887) ia = 0;
      if (++ib === 1013) ib = 0;
      if (++ic === 1153) ic = 0;
      if (++id === 1301) id = 0;
      if (++ie === 1459) ie = 0;
      if (++jf === 1621) jf = 0;
      if (++ig === 1787) ig = 0;
      if (++ih === 1951) ih = 0;
      if (i >= 0) {
        if (loop) {
          // Left and right listen to different delay lines, which gives the reverb its width.
          left[i] = (left[i] ?? 0) + 0.5 * (a - c + e - g);
          right[i] = (right[i] ?? 0) + 0.5 * (b - d + f - h);
        } else left[i] = (left[i] ?? 0) + 0.35 * (a - b + c - d + e - f + g - h);
      }
    }
    return this;
  }

  /** Brings the sound to a loudness (LUFS; for effects that of their loudest 0.4 s) and rounds off peaks near 0.88. */
  finish(loudness: number) {
    const { length, left, right, loop } = this;
    if (loop) {
      // A little clarity above 2 kHz for small speakers.
      for (const side of [left, right]) {
        let low = 0;
        // Starts 300 samples before the seam so the filter has settled at sample 0. Those samples
        // are read before the pass changes them.
        for (let i = -300; i < length; i++) {
          const x = side[i < 0 ? i + length : i] ?? 0;
          low += 0.33 * (x - low);
          if (i >= 0) side[i] = x + 0.7 * (x - low);
        }
      }
    } else {
      // The last 30% of an effect fades to exactly 0, which covers notes and echoes cut by the
      // end. It comes before the measuring, so the loudness counts the faded sound.
      const fall = Math.round(length * 0.3);
      for (let i = 0; i < fall; i++) left[length - 1 - i] = (left[length - 1 - i] ?? 0) * Math.sin(((Math.PI / 2) * i) / fall) ** 2;
    }
    const gain = 10 ** ((loudness - measure(left, right, loop)) / 20),
      knee = 0.6,
      room = 0.28;
    // In an effect left and right are one array; a second pass would apply gain and rounding
    // twice. Above 0.6 peaks bend smoothly towards 0.88: 0.8 becomes about 0.77.
    for (const side of loop ? [left, right] : [left]) {
      for (let i = 0; i < length; i++) {
        const x = (side[i] ?? 0) * gain,
          size = Math.abs(x);
        side[i] = size <= knee ? x : Math.sign(x) * (knee + room * Math.tanh((size - knee) / room));
      }
    }
    return { rate: RATE, left, right };
  }
}

/** Loudness after ITU-R BS.1770. */
function measure(left: Float32Array, right: Float32Array, whole: boolean) {
  // One entry per 0.1 s, and three empty ones so that sounds shorter than 0.4 s still fill a
  // window.
  const steps = new Float64Array(Math.ceil(left.length / 3200) + 3);
  const K = Math.tan((Math.PI * 1681.97) / RATE),
    V = 10 ** (3.99984 / 20),
    W = V ** 0.49966677,
    Q = 0.70717;
  const n = 1 + K / Q + K * K,
    b0 = (V + (W * K) / Q + K * K) / n,
    b1 = (2 * (K * K - V)) / n,
    b2 = (V - (W * K) / Q + K * K) / n;
  const a1 = (2 * (K * K - 1)) / n,
    a2 = (1 - K / Q + K * K) / n;
  const L = Math.tan((Math.PI * 38.1355) / RATE),
    m = 1 + L / 0.50033 + L * L,
    c1 = (2 * (L * L - 1)) / m,
    c2 = (1 - L / 0.50033 + L * L) / m;
  for (const side of left === right ? [left] : [left, right]) {
    let x1 = 0,
      x2 = 0,
      y1 = 0,
      y2 = 0,
      z1 = 0,
      z2 = 0;
    for (let i = 0, step = 0; i < side.length; step++) {
      let sum = 0;
      for (const stop = Math.min(side.length, i + 3200); i < stop; i++) {
        const x = side[i] ?? 0,
          y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        // Uses y1 and y2 before they move on: the second filter needs the first one's two previous
        // outputs.
        const z = y - 2 * y1 + y2 - c1 * z1 - c2 * z2;
        x2 = x1;
        x1 = x;
        y2 = y1;
        y1 = y;
        z2 = z1;
        z1 = z;
        sum += z * z;
      }
      // A mono effect counts twice, as it will sound from both speakers.
      steps[step] = (steps[step] ?? 0) + (left === right ? 2 * sum : sum);
    }
  }
  const windows: number[] = [];
  const power = (i: number) => steps[i] ?? 0;
  for (let i = 0; i < steps.length - 3; i++) windows.push((power(i) + power(i + 1) + power(i + 2) + power(i + 3)) / 12800);
  const level = (power: number) => -0.691 + 10 * Math.log10(power + 1e-12),
    mean = (list: readonly number[]) => list.reduce((a, b) => a + b, 0) / list.length;
  if (!whole) return level(Math.max(...windows));
  // A loop's loudness leaves out windows more than 10 dB below the average, so quiet passages do
  // not drag it down.
  const gate = level(mean(windows)) - 10;
  return level(mean(windows.filter(power => level(power) > gate)));
}
