// Every sound of the game, computed from small instruments. Nothing is recorded.
//
//   music.bgm_main()   -> { rate, left, right }   a loop without a seam
//   sounds.throw()     -> { rate, left, right }   an effect; left and right are the same array
//
// Music is written in numbered notation (jianpu), see "Reading notes"; the scores stand under "Music".
// The same call always gives the same samples: all chance comes from seeds.

/** @import { Sound } from './types' */

const RATE = 32000;

/**
 * What each of them is for.
 * @type {Readonly<Record<string, string>>}
 */
export const names = {
  bgm_login: 'music: login and server choice; dawn on the river, bamboo flute over slow strings',
  bgm_main: 'music: hub and most screens; fishing in good company, light plucked figure',
  bgm_battle: 'music: battles; drums and pipa',
  eft_common_click: 'any button is pressed',
  eft_common_layer: 'a screen or pop-up opens',
  eft_common_tips: 'a short notice appears',
  eft_getitem: 'items are received',
  eft_pay_result: 'a purchase has gone through',
  eft_battle_start: 'a battle begins',
  eft_battle_hit: 'a blow lands',
  eft_battle_health: 'a fighter is healed',
  eft_battleresult_win: 'battle won',
  eft_battleresult_lost: 'battle lost',
  eft_duel_open: 'a duel is announced',
  throw: 'the fishing line is cast',
  water1: 'something bites: ordinary catch',
  water2: 'something bites: good catch',
  water3: 'something bites: rare catch',
  eft_downHero: 'a piece of equipment is put on',
  Decompose: 'equipment is taken apart',
  eft_drawCard_open2: 'level up',
};

// ---------------------------------------------------------------- Basics

const TAU = Math.PI * 2;
/**
 * MIDI note number to Hz: 69 gives 440 and 12 steps down halve it, so 57 gives 220. Fractions are
 * fine; the flute needs them for its glides and pluck for its slightly detuned second string.
 */
const hz = midi => 440 * 2 ** ((midi - 69) / 12);
const clamp = (x, low, high) => Math.min(high, Math.max(low, x));

/** White noise from -1 to 1, the same for the same seed. */
function noise(seed) {
  // Math.imul keeps the low 32 bits of the whole part, so seeds that differ only behind the
  // decimal point give the same sequence. The final "| 1" makes the state non-zero: a state of
  // zero would stay zero through the shifts below and give silence.
  let s = (Math.imul(seed + 1, 0x9e3779b1) ^ 0x5bd1e995) | 1;
  return () => {
    s ^= s << 13;
    s ^= s >>> 17;
    s ^= s << 5;
    // The shifts leave a signed 32-bit integer; the factor is 2 to the power of -31 and brings it
    // into -1 to 1.
    return s * 4.656612873077393e-10;
  };
}

/** Straight lines through [time, value] pairs. */
function curve(...points) {
  // Needs two or more points with strictly rising times, since the gap between two times is a
  // divisor. Before the first point and after the last the end values hold. curve([0, 900], [0.04,
  // 2600]) gives 1750 at t = 0.02.
  return t => {
    let i = 1;
    while (i < points.length - 1 && t > points[i][0]) i++;
    const [t0, v0] = points[i - 1],
      [t1, v1] = points[i];
    return v0 + (v1 - v0) * clamp((t - t0) / (t1 - t0), 0, 1);
  };
}

// ---------------------------------------------------------------- Instruments
// Each gives one note as a Float32Array, about 1 at its loudest.

const STRINGS = {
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
function pluck(kind, midi, { force = 0.8, seconds = 2, slide = 0, press = 0, seed = 1, sideways = false } = {}) {
  // An unknown kind throws here, as there is nothing to unpack. The defaults make a plain note;
  // Piece.pluck and run set what differs.
  const { ring, sparkle, pick, tilt, nail, knock, body } = STRINGS[kind];
  // The period is counted in samples and is seldom whole: A3 at 220 Hz takes 145.45. The whole
  // part becomes the delay and the rest is interpolated in tune.
  const f = hz(midi),
    period = RATE / f,
    w = TAU / period,
    random = noise(seed * 131 + midi);
  // Low strings ring longer: on the guzheng 3.8 s at 220 Hz become about 5.2 s at 110 Hz.
  const fade = ring * (220 / f) ** 0.45 * (sideways ? 1.6 : 1);
  // The note may come out shorter than asked: it ends at 80% of its fade, where it is some 48 dB
  // down. A guzheng A3 stops after 3.04 s whatever "seconds" says.
  const length = Math.ceil(Math.min(seconds, fade * 0.8) * RATE),
    out = new Float32Array(length);

  // Loop filter y = (1-s)x + s*y': choose s so that overtones at 4 kHz fade in "sparkle" seconds.
  const size = (s, w) => (1 - s) / Math.sqrt(1 - 2 * s * Math.cos(w) + s * s);
  // 6.91 is the natural logarithm of 1000, that is 60 dB. The loop runs f times a second, so
  // "wanted" is the factor for one round that adds up to 60 dB in the given time: 220 Hz and 0.9 s
  // make 198 rounds of 0.966. Notes above 2000 Hz are judged at their second partial instead of 4
  // kHz.
  const high = (TAU * Math.max(4000, f * 2)) / RATE,
    wanted = Math.exp(-6.91 / (f * Math.min(sparkle, fade)));
  let s = 0;
  // Search by halved steps from 0.25 down to about 0.001. A larger s lowers the filter's size at
  // "high", so s grows as long as the overtones still fade too slowly, and it ends below 0.5.
  for (let step = 0.25; step > 0.0005; step /= 2) if (size(s + step, high) > wanted) s += step;
  // The filter already takes a little from the fundamental, so that loss is divided out and the
  // fundamental fades in "fade" seconds. The cap keeps a round below 1; at 1 or more the string
  // would no longer die away.
  const gain = Math.min(0.99995, Math.exp(-6.91 / (f * fade)) / size(s, w));
  // Samples by which the loop filter delays the fundamental. tune takes them off the delay line;
  // left in, the note would sound flat.
  const lag = Math.atan2(s * Math.sin(w), 1 - s * Math.cos(w)) / w;

  // The first period, built overtone by overtone.
  const line = new Float32Array(2048),
    fill = Math.ceil(period) + 4;
  // Partials stop below 0.42 of the sample rate, 13440 Hz, so that none folds back as a false
  // tone. A harder pluck is brighter: force 0.5 puts the bend of the spectrum at 3150 Hz, force 1
  // at 8400 Hz.
  const top = Math.min(Math.floor(0.42 * period), 60),
    bright = 1400 + 7000 * force * force;
  let power = 0;
  for (let k = 1; k <= top; k++) {
    const fk = k * f;
    // A partial with a node at the plucking point is hardly excited: with pick 0.17 the sixth gets
    // sin(1.02 pi), about 0.06 in size.
    let a = Math.abs(Math.sin(Math.PI * k * pick)) / k ** tilt / Math.sqrt(1 + (fk / bright) ** 4);
    let colour = 0.8;
    // Each resonance is a bell curve over octaves, not Hz; "width" octaves away from its centre it
    // has dropped to 1/e of its strength.
    for (const [centre, strength, width] of body) colour += strength * Math.exp(-((Math.log2(fk / centre) / width) ** 2));
    a *= colour * (1 + 0.15 * random());
    power += a * a;
    // The next sample of a sine follows from the two before it, y = 2cos(kw) * y1 - y2, which
    // spares a Math.sin call per sample and partial. The k * k term in the phase spreads the
    // partials so that their peaks don't pile up.
    const turn = 2 * Math.cos(k * w),
      phase = k * k * 0.05 + random() * 0.3;
    // The two values before index 0. Counting back from "fill" gives each partial its chosen phase
    // at the index where the loop below starts to write.
    let y1 = a * Math.sin(phase - k * w * (fill + 1)),
      y2 = a * Math.sin(phase - k * w * (fill + 2));
    for (let i = 0; i < fill; i++) {
      const y = turn * y1 - y2;
      y2 = y1;
      y1 = y;
      line[i] += y;
    }
  }
  // Every pluck starts equally strong here, whatever its pitch or force. Force changes the colour,
  // nail and knock; a caller that wants a softer note must also lower the gain in Mix.add, as
  // Piece.pluck does.
  const level = 0.36 / Math.sqrt(power);
  for (let i = 0; i < fill; i++) line[i] *= level;

  // slide: starts so many semitones off and glides in; press: left hand makes the held note sway.
  const bends = slide !== 0 || press !== 0;
  let whole = 0,
    h0 = 0,
    h1 = 0,
    h2 = 0,
    h3 = 0,
    y = 0,
    offset = 0;
  // Sets the delay for time t: "whole" samples plus four weights for the fraction. It has to run
  // once before the loop reads the line, which start === 0 takes care of.
  const tune = t => {
    let bend = 0;
    // The offset holds for 0.07 s and then closes over 0.12 s, squared so that it lands gently.
    // With slide -3 it is still -0.75 semitones at 0.13 s.
    if (slide) bend += slide * (1 - clamp((t - 0.07) / 0.12, 0, 1)) ** 2;
    // The sway waits 0.25 s, grows over the next 0.3 s and swings five times a second, "press"
    // semitones to either side.
    if (press) bend += press * clamp((t - 0.25) / 0.3, 0, 1) * Math.sin(TAU * 5 * (t - 0.25));
    // A higher pitch means a shorter delay, hence the minus before bend.
    const delay = period * 2 ** (-bend / 12) - lag,
      x = delay - Math.floor(delay);
    whole = Math.floor(delay);
    // Cubic interpolation between four neighbouring samples. The weights add up to 1: x = 0 gives
    // 0, 1, 0, 0 and x = 0.5 gives -0.0625, 0.5625, 0.5625, -0.0625. Plain linear mixing would
    // dull the overtones anew in every round.
    h0 = (-x * (x - 1) * (x - 2)) / 6;
    h1 = ((x + 1) * (x - 1) * (x - 2)) / 2;
    h2 = (-(x + 1) * x * (x - 2)) / 2;
    h3 = ((x + 1) * x * (x - 1)) / 6;
  };
  const keep = 1 - s;
  for (let start = 0; start < length; start += 64) {
    // One block of 64 samples is 2 ms, fine enough for a glide. A note without slide or press is
    // tuned just once.
    if (start === 0 || bends) tune(start / RATE);
    for (let i = start, end = Math.min(length, start + 64); i < end; i++) {
      // The line is a ring of 2048 samples, and the mask 2047 works only for that power of two.
      // The longest delay, including a slide downwards, has to stay below that size.
      const p = i + fill - whole;
      const x = h0 * line[(p + 1) & 2047] + h1 * line[p & 2047] + h2 * line[(p - 1) & 2047] + h3 * line[(p - 2) & 2047];
      // Filter first, then store with the gain: what is written here comes back one period later,
      // a little duller and weaker.
      y = keep * x + s * y;
      line[(i + fill) & 2047] = y * gain;
      // Follows the slow mean of the signal, below about 20 Hz, and takes it off the output. The
      // loop filter lets a constant offset through almost undamped, so it would otherwise linger
      // under the note. The loop itself keeps the unchanged value.
      offset += 0.004 * (y - offset);
      out[i] = y - offset;
    }
  }

  // The second string ends here, before nail, knock and fades, because the note it is mixed into
  // applies them once for both. This also ends the recursion.
  if (sideways) return out;
  if (kind === 'guzheng' && length > RATE) {
    // The string also swings sideways: weaker, longer, a hair apart in pitch, so the tone beats slowly as it fades.
    const other = pluck(kind, midi + 0.014, { force: force * 0.8, seconds: length / RATE, slide, press, seed, sideways: true });
    for (let i = 0; i < length; i++) out[i] = 0.75 * out[i] + 0.27 * other[i];
  }

  // Nail on string, and the knock of the body under it.
  const click = Math.min(length, Math.round(0.006 * RATE)),
    thump = Math.min(length, Math.round(0.09 * RATE));
  let last = 0;
  for (let i = 0; i < click; i++) {
    const n = random();
    // The difference of neighbouring noise values holds mostly treble, which makes a tick rather
    // than a puff. It lasts 6 ms.
    out[i] += nail * force * (n - last) * (1 - i / click) ** 2;
    last = n;
  }
  // Just the first two body resonances knock, for 90 ms.
  for (const [centre, strength] of body.slice(0, 2)) {
    const turn = (TAU * centre) / RATE;
    for (let i = 0; i < thump; i++) out[i] += knock * force * strength * Math.sin(turn * i) * Math.exp((-i / RATE) * 55) * (1 - i / thump);
  }
  // 40 samples in, 60 ms out. The string may still sound where "length" cuts it, and without the
  // fall that would be heard as a click.
  const rise = Math.min(length, 40),
    fall = Math.min(length, Math.round(0.06 * RATE));
  for (let i = 0; i < rise; i++) out[i] *= i / rise;
  for (let i = 0; i < fall; i++) out[length - 1 - i] *= i / fall;
  return out;
}

/** Bamboo flute: one breath over several notes [{ time, length, midi, force, slide, grace }], times in seconds. */
function flute(notes, { air = 1, seed = 1 } = {}) {
  // Needs at least one note, with times in rising order and counted from the start of this breath;
  // Piece.flute shifts them. The extra 0.3 s let the air die away after the last note.
  const last = notes[notes.length - 1],
    end = last.time + last.length,
    length = Math.ceil((end + 0.3) * RATE);
  const out = new Float32Array(length),
    random = noise(seed * 977),
    block = 32;
  // Starts a third of a semitone low, so the first note is scooped into. From here on pitch,
  // loudness and phase run through all notes without a reset, which is what binds them into one
  // breath.
  let pitch = notes[0].midi - 0.35,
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
    // k only moves forward, one look at the next note per millisecond.
    while (k < notes.length - 1 && t >= notes[k + 1].time) k++;
    const note = notes[k],
      since = t - note.time,
      left = end - t;
    let aim = note.midi;
    // For a moment the player aims at another pitch, then at the note itself. Since the pitch only
    // creeps towards its aim, this gives a glide for a slide and a quick flick for a grace note.
    if (note.slide && since < 0.14) aim += note.slide;
    if (note.grace && since < 0.075) aim += note.grace;
    // One step per block of 1 ms: 9% of the distance takes about 11 ms to settle for the most
    // part, the 3.5% of a slide about 28 ms.
    pitch += (aim - pitch) * (note.slide ? 0.035 : 0.09);
    // A slow, tiny wander of pitch, around a hundredth of a semitone, so that held notes are not
    // dead straight.
    drift += (random() * 0.5 - drift) * 0.004;
    // The sway comes late, more in strength than in pitch, as breath does it.
    const sway = clamp((since - 0.35) / 0.6, 0, 1) * Math.sin(TAU * (4.7 + 0.25 * Math.sin(t)) * t);
    const swell = note.length > 1 ? 0.86 + 0.2 * Math.sin(Math.PI * clamp(since / note.length, 0, 1)) : 0.95;
    // A short dip of the air at each new note inside the breath; two equal notes in a row would
    // otherwise melt into one.
    const tongue = k > 0 && since < 0.05 ? 0.72 : 1;
    // The loudness the breath is heading for. Lower notes get more, and in the last 0.25 s it
    // sinks evenly: 0.4 + 2.4 * 0.25 is 1, so there is no step where the sinking starts. After the
    // end the aim is 0.
    const want =
      left > 0
        ? (0.25 + 0.75 * note.force) *
          (440 / hz(note.midi)) ** 0.45 *
          swell *
          tongue *
          (1 + 0.13 * sway) *
          (left < 0.25 ? 0.4 + 2.4 * left : 1)
        : 0;
    // Loudness trails its aim. The release factor 0.018 per millisecond brings it down to under 1%
    // within the 0.3 s added to the length.
    loud += (want - loud) * (want > loud ? 0.022 : left > 0 ? 0.03 : 0.018);
    // Pitch and loudness are worked out once per block and reached in 32 even steps; jumping at
    // block edges would buzz at 1000 Hz.
    const fNext = hz(pitch + 0.07 * sway + drift),
      da = (loud - a) / block,
      df = (fNext - f) / block;
    // Overtones grow with loudness, so a louder breath also sounds brighter.
    const r2 = 0.16 + 0.3 * loud,
      r3 = 0.05 + 0.17 * loud,
      r4 = 0.13 * loud,
      r5 = 0.08 * loud;
    // Centre of the band filter for the breath noise, an octave above the note. The cap holds it
    // well inside the range, since this kind of filter becomes unstable near the top.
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
      // sin((n+1)x) = 2cos(x) * sin(nx) - sin((n-1)x): one sine and one cosine give all five
      // partials.
      const s2 = c * s1,
        s3 = c * s2 - s1,
        s4 = c * s3 - s2,
        s5 = c * s4 - s3;
      const n = random();
      // "low" has to be updated before "band", which uses the new value. The same noise feeds the
      // tuned band and the plain soft hiss.
      low += g * band;
      band += g * (n - low - 0.35 * band);
      hiss += 0.35 * (n - hiss);
      out[i] = a * 0.62 * (s1 + r2 * s2 + r3 * s3 + r4 * s4 + r5 * s5) + (a * breath + puff) * (band * 0.8 + hiss * 0.45);
    }
  }
  return out;
}

/** Slow bowed strings: three players, slightly apart. */
function bow(midi, { force = 0.7, seconds = 4, seed = 1 } = {}) {
  // One period is drawn into a table and read at three speeds. The extra point at the end equals
  // the first one, so interpolating after the last step needs no wrap.
  const f = hz(midi),
    size = 1024,
    wave = new Float32Array(size + 1),
    length = Math.ceil((seconds + 1.3) * RATE);
  // Partials end at 4200 Hz, far enough from half the sample rate that reading the table a few
  // cents faster stays clean.
  for (let k = 1; k * f < 4200 && k < 48; k++) {
    const fk = k * f;
    let a = 1 / k ** 1.15 / (1 + (fk / (900 + 900 * force)) ** 2);
    a *= 0.6 + 0.8 * Math.exp(-((Math.log2(fk / 290) / 0.5) ** 2)) + 0.9 * Math.exp(-((Math.log2(fk / 560) / 0.5) ** 2));
    for (let i = 0; i <= size; i++) wave[i] += a * Math.sin((TAU * k * i) / size + k * k);
  }
  let power = 0;
  for (let i = 0; i < size; i++) power += (wave[i] * wave[i]) / size;
  // Brings the table to an effective value of 0.17 whatever its partials. Force is multiplied in
  // by the envelope below, so callers must not apply it a second time; Piece.bow passes its plain
  // gain.
  const level = 0.17 / Math.sqrt(power),
    out = new Float32Array(length),
    random = noise(seed * 31 + midi);
  for (const [cents, share] of [
    [-5, 0.6],
    [0.5, 1],
    [6, 0.6],
  ]) {
    // Each player starts elsewhere in the table, with a vibrato and an attack time of their own,
    // so the three don't sound like one chorus effect.
    let p = Math.abs(random()) * size;
    const rate = 4.4 + random() * 0.5,
      shift = random() * 3,
      rise = 0.7 + 0.2 * random();
    for (let start = 0; start < length; start += 64) {
      // Table steps per sample: 220 Hz needs 7.04. 1200 cents are an octave, and the vibrato moves
      // 5 cents either way.
      const t = start / RATE,
        step = ((size * f) / RATE) * 2 ** ((cents + 5 * Math.sin(TAU * rate * t + shift)) / 1200);
      // Swells over "rise" seconds and fades from 0.1 s before the nominal end to 1.2 s after it,
      // so following notes overlap instead of leaving a hole. It is computed at both edges of a
      // block and joined by a straight line.
      const envelope = t =>
        share *
        level *
        force *
        Math.sin((Math.PI / 2) * clamp(t / rise, 0, 1)) ** 2 *
        Math.cos((Math.PI / 2) * clamp((t - seconds + 0.1) / 1.3, 0, 1)) ** 2;
      let a = envelope(t);
      const da = (envelope(t + 64 / RATE) - a) / 64;
      for (let i = start, stop = Math.min(length, start + 64); i < stop; i++) {
        const q = p | 0;
        out[i] += a * (wave[q] + (p - q) * (wave[q + 1] - wave[q]));
        a += da;
        p += step;
        if (p >= size) p -= size;
      }
    }
  }
  return out;
}

/** Anything struck: partials [ratio, strength, seconds to fade by 60 dB]; bend: pitch moves in from so many parts. */
function strike(f, partials, { seconds = 1, bend = 0, settle = 0.05, click = 0, tone = 0.5, seed = 1, soft = 0.0008 } = {}) {
  // Partials are rounded off at both ends at the bottom of this function, so a length shorter than
  // their fade is allowed.
  const length = Math.ceil(seconds * RATE),
    out = new Float32Array(length),
    random = noise(seed * 7 + Math.round(f));
  /** @type {Float32Array | null} */
  let glide = null;
  // glide holds bent time: at first it advances by 1 + bend per sample, later by 1. A drum at 98
  // Hz with bend 0.35 starts at 132 Hz; a negative bend starts low and rises. All partials read
  // the same array, so they bend together.
  if (bend) {
    glide = new Float32Array(length);
    for (let i = 0, p = 0; i < length; i++) {
      glide[i] = p;
      p += 1 + bend * Math.exp(-i / RATE / settle);
    }
  }
  for (const [ratio, strength, fade] of partials) {
    const w = (TAU * f * ratio) / RATE;
    // Partials above some 14.8 kHz are left out, as they come too near half the sample rate.
    if (w > 2.9) continue;
    // Factor per sample that makes 60 dB in "fade" seconds. Work stops at 1.2 times that, 72 dB
    // down.
    const decay = Math.exp(-6.91 / (fade * RATE)),
      stop = Math.min(length, Math.ceil(fade * 1.2 * RATE));
    if (glide) {
      let a = strength;
      for (let i = 0; i < stop; i++) {
        out[i] += a * Math.sin(w * glide[i]);
        a *= decay;
      }
    } else {
      // Without a bend a fading sine needs no Math.sin per sample: the recurrence carries the
      // decay along. y1 is the value at 0 and y2 the one at -1, which is why it is divided by
      // decay.
      const turn = 2 * decay * Math.cos(w),
        back = decay * decay;
      let y1 = 0,
        y2 = (-strength * Math.sin(w)) / decay;
      for (let i = 0; i < stop; i++) {
        out[i] += y1;
        const y = turn * y1 - back * y2;
        y2 = y1;
        y1 = y;
      }
    }
  }
  if (click) {
    let held = 0;
    const stop = Math.min(length, Math.round(0.05 * RATE));
    for (let i = 0; i < stop; i++) {
      // Soft noise on top of the tone; the nearer "tone" is to 1, the brighter the click.
      held += tone * (random() - held);
      out[i] += click * held * Math.exp((-i / RATE) * 130);
    }
  }
  const rise = Math.max(2, Math.round(soft * RATE)),
    fall = Math.min(length, Math.round(0.03 * RATE));
  for (let i = 0; i < rise; i++) out[i] *= i / rise;
  for (let i = 0; i < fall; i++) out[length - 1 - i] *= i / fall;
  return out;
}

// Phones play little below 150 Hz: the drums carry their weight in the partials above it.
const drum = (f = 98, seconds = 0.8, seed = 1) =>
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
/**
 * Without a bend, so strike takes its quicker path. The slowest partial is cut off after 0.13 s,
 * inside the 0.16 s.
 */
const block = (f = 880, seed = 1) =>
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
 * The negative bend lets the pitch rise into place, 520 Hz from 473 Hz. The partials 1 and 1.007
 * lie 3.6 Hz apart and shimmer against each other.
 */
const gong = (f = 520, seconds = 1.6, seed = 1) =>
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
 * Fades are shares of "seconds", so a longer bell keeps its character. Striking has no force here;
 * callers put it into the gain.
 */
const bell = (midi, seconds = 1.6, seed = 1) =>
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
/** A drop falls in: the air bubble sings, rising. */
const drop = (f, seconds = 0.12, rise = 0.5) => {
  const length = Math.ceil(seconds * RATE),
    out = new Float32Array(length);
  for (let i = 0, p = 0; i < length; i++) {
    const x = i / length;
    // The phase is summed sample by sample because the pitch moves: it climbs with the square of
    // time from f to f * (1 + rise), so 620 Hz ends at 930 Hz by default.
    p += (TAU * f * (1 + rise * x * x)) / RATE;
    out[i] = Math.sin(p) * Math.min(1, i / 50) * Math.exp(-5 * x) * (1 - x);
  }
  return out;
};

/** Moving air or water: noise around centre(t) Hz, as loud as strength(t); width 0.1 (whistles) to 2 (rushes). */
function rush(seconds, centre, strength, width = 0.8, seed = 1) {
  const length = Math.ceil(seconds * RATE),
    out = new Float32Array(length),
    random = noise(seed * 53);
  // The filter's memory runs on through all blocks. centre and strength are asked once per
  // millisecond, and "a" walks to the new strength in 32 steps, so short curves don't click.
  let low = 0,
    band = 0,
    a = 0;
  for (let start = 0; start < length; start += 32) {
    // The centre is held between 40 and 5000 Hz whatever the curve gives, to keep the filter
    // stable.
    const t = start / RATE,
      g = 2 * Math.sin((Math.PI * clamp(centre(t), 40, 5000)) / RATE),
      da = (strength(t) - a) / 32;
    // A narrow band rings up louder than a wide one; the square root evens that out.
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

// ---------------------------------------------------------------- Mixing

class Mix {
  constructor(seconds, { loop = false } = {}) {
    // The length is fixed here. An effect loses what runs past it, while a loop carries it over to
    // its start.
    this.length = Math.round(seconds * RATE);
    this.loop = loop;
    this.left = new Float32Array(this.length);
    // For effects both names point to one array, so writing left is enough, and writing both would
    // count twice. measure and finish rely on this identity.
    this.right = loop ? new Float32Array(this.length) : this.left; // effects are mono
    // Collects the sends to the reverb. Nothing of it is heard until reverb runs, so the order is
    // add, then reverb, then finish.
    this.hall = new Float32Array(this.length);
  }

  /** side: -1 left to 1 right; hall: share that goes to the reverb. What runs past the end of a loop enters its start. */
  add(sound, time, gain = 1, side = 0, hall = 0.2) {
    const { length, left, right, loop } = this;
    // Quarter-circle panning: the middle gives 0.71 to each side, so the power stays equal as a
    // sound moves. The single channel of an effect takes the plain gain and ignores side.
    const toLeft = loop ? gain * Math.cos(((side + 1) * Math.PI) / 4) : gain,
      toRight = gain * Math.sin(((side + 1) * Math.PI) / 4),
      toHall = gain * hall;
    let at = Math.round(time * RATE),
      from = 0;
    // A loop begins a breath before its first beat, so that no note straddles the cut.
    if (loop) at = (((at + 4800) % length) + length) % length;
    else if (at < 0) {
      // An effect can't begin before 0, so the part of the sound that would is skipped.
      from = -at;
      at = 0;
    }
    while (from < sound.length) {
      // If the sound starts after the end of an effect, count is negative and nothing is written.
      const count = Math.min(sound.length - from, length - at);
      for (let i = 0; i < count; i++) {
        const x = sound[from + i];
        left[at + i] += toLeft * x;
        if (loop) right[at + i] += toRight * x;
        this.hall[at + i] += toHall * x;
      }
      if (!loop) break;
      // In a loop the rest goes on from index 0, as many times round as the sound needs.
      from += count;
      at = 0;
    }
    return this;
  }

  /** Eight delays that feed each other. A loop is entered with the echoes of its own end. */
  reverb(seconds = 1.5, dark = 0.35) {
    // Delays of 28 to 61 ms. All are prime numbers, so their echoes rarely fall together and ring.
    // The same numbers stand in the wrap tests at the end of the loop; both places must change
    // together.
    const spans = [887, 1013, 1153, 1301, 1459, 1621, 1787, 1951],
      { length, left, right, hall, loop } = this;
    const [A, B, C, D, E, F, G, H] = spans.map(n => new Float32Array(n));
    // Gain per pass so that any path fades by 60 dB in "seconds": for 887 samples and 1.5 s this
    // is 0.88. The division by the root of 8 balances the mixing of eight lines below, which would
    // otherwise raise the level each time round.
    const k = spans.map(n => 10 ** ((-3 * n) / RATE / seconds) / Math.sqrt(8));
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
    // For a loop the reverb first runs through the end of the piece at negative i, without
    // writing, so the delays already hold its echoes when sample 0 comes.
    for (let i = loop ? -Math.min(length, Math.round(seconds * 1.3 * RATE)) : 0; i < length; i++) {
      const dry = hall[i < 0 ? i + length : i];
      // Takes the range below roughly 180 Hz out of what enters the hall; bass with long echoes
      // would turn muddy.
      floor += 0.035 * (dry - floor);
      const x = dry - floor;
      // Each line is read here, before the same slot is overwritten further down, which is what
      // makes it as long as its span. The low-pass makes echoes lose treble with every pass, more
      // so with a higher "dark".
      a += keep * (A[ia] - a);
      b += keep * (B[ib] - b);
      c += keep * (C[ic] - c);
      d += keep * (D[id] - d);
      e += keep * (E[ie] - e);
      f += keep * (F[jf] - f);
      g += keep * (G[ig] - g);
      h += keep * (H[ih] - h);
      // Sums and differences in three rounds, the last one inside the writes below. Each line
      // thereby gets all eight outputs with its own pattern of signs, and no energy is added or
      // lost apart from k.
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
      A[ia] = x + k[0] * (p2 + t2);
      B[ib] = x + k[1] * (q2 + u2);
      C[ic] = x + k[2] * (r2 + v2);
      D[id] = x + k[3] * (s2 + w2);
      E[ie] = x + k[4] * (p2 - t2);
      F[jf] = x + k[5] * (q2 - u2);
      G[ig] = x + k[6] * (r2 - v2);
      H[ih] = x + k[7] * (s2 - w2);
      if (++ia === 887) ia = 0;
      if (++ib === 1013) ib = 0;
      if (++ic === 1153) ic = 0;
      if (++id === 1301) id = 0;
      if (++ie === 1459) ie = 0;
      if (++jf === 1621) jf = 0;
      if (++ig === 1787) ig = 0;
      if (++ih === 1951) ih = 0;
      if (i >= 0) {
        // In a loop the two sides hear different lines, which makes the hall wide. An effect takes
        // all eight, at a lower level.
        if (loop) {
          left[i] += 0.5 * (a - c + e - g);
          right[i] += 0.5 * (b - d + f - h);
        } else left[i] += 0.35 * (a - b + c - d + e - f + g - h);
      }
    }
    return this;
  }

  /** Brings the sound to a loudness (LUFS; for effects that of their loudest 0.4 s) and rounds off peaks near 0.88. */
  finish(loudness) {
    const { length, left, right, loop } = this;
    if (loop) {
      // A little clarity above 2 kHz for small speakers.
      for (const side of [left, right]) {
        let low = 0;
        // Starts 300 samples early on the end of the loop, so the filter is settled at sample 0
        // and the seam stays smooth. Those samples are read before they are changed.
        for (let i = -300; i < length; i++) {
          const x = side[i < 0 ? i + length : i];
          low += 0.33 * (x - low);
          if (i >= 0) side[i] = x + 0.7 * (x - low);
        }
      }
    } else {
      // The last 30% of an effect fades to zero, since its reverb would otherwise be cut off at
      // the fixed length.
      const fall = Math.round(length * 0.3);
      for (let i = 0; i < fall; i++) left[length - 1 - i] *= Math.sin(((Math.PI / 2) * i) / fall) ** 2;
    }
    // The gain comes from the level before rounding, so a sound with strong peaks ends slightly
    // below the asked loudness. Silence stays silence, as the gain multiplies zeros.
    const gain = 10 ** ((loudness - measure(left, right, loop)) / 20),
      knee = 0.6,
      room = 0.28;
    // The one array of an effect must be scaled once, not twice.
    for (const side of loop ? [left, right] : [left]) {
      for (let i = 0; i < length; i++) {
        const x = side[i] * gain,
          size = Math.abs(x);
        // Below 0.6 nothing changes. Above it the curve continues at the same slope and bends
        // towards 0.88: 1.0 becomes about 0.85.
        side[i] = size <= knee ? x : Math.sign(x) * (knee + room * Math.tanh((size - knee) / room));
      }
    }
    return { rate: RATE, left, right };
  }
}

/** Loudness after ITU-R BS.1770. */
function measure(left, right, whole) {
  // One slot per 0.1 s and three empty ones behind, so that a sound shorter than a 0.4 s window
  // still gets a window.
  const steps = new Float64Array(Math.ceil(left.length / 3200) + 3);
  // Two filters imitate the ear before the power is taken: this first one lifts the treble, the
  // second, from L on, removes the deep bass. Their factors are computed from RATE, so they follow
  // if it changes.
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
        const x = side[i],
          y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        // Second filter, fed with the first one's output. It reads y1 and y2 before they move on,
        // so the order of the lines below matters.
        const z = y - 2 * y1 + y2 - c1 * z1 - c2 * z2;
        x2 = x1;
        x1 = x;
        y2 = y1;
        y1 = y;
        z2 = z1;
        z1 = z;
        sum += z * z;
      }
      // An effect is measured once and counted double, because the same signal comes from both
      // sides.
      steps[step] += left === right ? 2 * sum : sum;
    }
  }
  const windows = [];
  // Windows of four slots, starting 0.1 s apart. The divisor stays 12800 even when the sound
  // covers part of the window.
  for (let i = 0; i < steps.length - 3; i++) windows.push((steps[i] + steps[i + 1] + steps[i + 2] + steps[i + 3]) / 12800);
  // The tiny addend keeps the logarithm finite for silence.
  const level = power => -0.691 + 10 * Math.log10(power + 1e-12),
    mean = list => list.reduce((a, b) => a + b, 0) / list.length;
  if (!whole) return level(Math.max(...windows));
  // Passages 10 dB below the average don't count, so quiet bars don't push up the gain of a piece.
  // The loudest window lies above this gate, so the list is not empty.
  const gate = level(mean(windows)) - 10;
  return level(mean(windows.filter(power => level(power) > gate)));
}

// ---------------------------------------------------------------- Reading notes
//
// Numbered notation:  1 2 3 4 5 6 7  degrees, 0 rest;  1' an octave up, 1, an octave down (also twice)
//   5        one beat                 (5 6)   each half as long; ((5 6 5 3)) a quarter
//   5 - -    held one more each       5.      half as long again
//   1+5      together                 |       bar line: the bar is counted, a wrong one is reported
//   ~5       slides up into the note  *5      with a short grace note from above
//   5%       tremolo                  5!      stressed
//   v        the flute takes a breath
//   pp p mp mf f ff   loudness;  < or >  grows or fades from here to the next mark
//   1=G4     where 1 lies from here on

const LOUD = { pp: 0.38, p: 0.5, mp: 0.62, mf: 0.75, f: 0.88, ff: 1 };
/**
 * Semitones above 1 for the digits 1 to 7. Slot 0 is a filler: 0 is a rest and doesn't get here.
 */
const SCALE = [0, 0, 2, 4, 5, 7, 9, 11];

/** @typedef {{ time: number, length: number, midis: number[], force: number, slide: number, grace: number, tremolo: boolean, stress: boolean, legato: boolean }} Note */

export function read(text, { home = 60, beats = 4 } = {}) {
  // Two passes: the first gathers notes and loudness marks, the second gives notes their force,
  // because a growing passage depends on a mark that comes later. All times and lengths are in
  // beats.
  const notes = [],
    marks = [];
  // "end" is where the last sounding note stops, -1 for none; a note that begins exactly there is
  // tied to it by breath. "unit" is the current length of a plain digit.
  let time = 0,
    end = -1,
    unit = 1,
    bar = 1,
    barStart = 0,
    barText = '',
    level = LOUD.mf;
  /** @type {Note | null} */
  let last = null;
  // Brackets, bars, dashes and the signs < and > are words of their own, so they need no spaces
  // around them. Empty text gives no notes.
  for (const word of text.match(/1=[A-G]#?\d|[()|<>-]|[pmf]+|[^\s()|<>-]+/g) ?? []) {
    if (word !== '|') barText += `${word} `;
    // Each bracket halves, so ((5 6 5 3)) plays at a quarter beat and fills one beat.
    if (word === '(') unit /= 2;
    else if (word === ')') unit *= 2;
    else if (word === '-') {
      // After a rest or a breath there is no last note, and a dash merely lets time pass. A dash
      // right after a bar line still lengthens the note before it.
      time += unit;
      if (last) {
        last.length += unit;
        end = time;
      }
    } else if (word === 'v') {
      // The breath takes 0.2 beats from the note before it; time itself doesn't move, so the bar
      // still adds up. Clearing "end" makes the next note start a new breath.
      if (last) last.length -= 0.2;
      last = null;
      end = -1;
    } else if (word === '|') {
      // Checked where a bar line stands, so an unclosed last bar would go unchecked.
      if (Math.abs(time - barStart - beats) > 1e-6) throw new Error(`bar ${bar} has ${time - barStart} beats, not ${beats}: ${barText}`);
      bar++;
      barStart = time;
      barText = '';
    } else if (word in LOUD) {
      level = LOUD[word];
      marks.push({ time, level });
    } else if (word === '<' || word === '>') marks.push({ time, level, moves: true });
    else if (word.startsWith('1=')) {
      const [, letter, sharp, octave] = word.match(/1=(.)(#?)(\d)/);
      // G4 gives 12 + 48 + 7 = 67. It replaces the home of the call from this word on.
      home = 12 + 12 * octave + { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 }[letter] + (sharp ? 1 : 0);
    } else {
      // An optional ~ or *, one or more digits with octave signs joined by +, an optional dot, an
      // optional % or !. Anything else stops with the bar number.
      const parts = word.match(/^([~*]?)([0-7][',]*(?:\+[0-7][',]*)*)(\.?)([%!]?)$/);
      if (!parts) throw new Error(`bar ${bar}: can't read "${word}"`);
      const [, before, pitches, dot, after] = parts,
        length = unit * (dot ? 1.5 : 1);
      if (pitches[0] === '0') last = null;
      else {
        // Octaves are counted by splitting at the signs: with 1=G4 the word 6,, gives 67 + 9 - 24
        // = 52.
        const midis = pitches.split('+').map(p => home + SCALE[p[0]] + 12 * (p.split("'").length - p.split(',').length));
        // Slides start from the neighbour in the five-note scale.
        const below = '14'.includes(pitches[0]) ? -3 : '5'.includes(pitches[0]) ? -3 : -2;
        // For a chord the first digit decides slide and grace. Force is filled in below. legato
        // may compare exactly, because lengths are whole numbers of halved units and carry no
        // rounding error.
        last = {
          time,
          length,
          midis,
          force: 0,
          slide: before === '~' ? below : 0,
          grace: before === '*' ? ('36'.includes(pitches[0]) ? 3 : 2) : 0,
          tremolo: after === '%',
          stress: after === '!',
          legato: end === time,
        };
        notes.push(last);
      }
      // Rests move time on but leave "end" behind, so the note after a rest is not legato.
      time += length;
      if (last) end = time;
    }
  }
  for (const note of notes) {
    let i = marks.length - 1;
    // Finds the last mark at or before the note, so of several marks at one moment the last
    // written counts. Before the first mark mf holds.
    while (i >= 0 && marks[i].time > note.time + 1e-6) i--;
    const mark = marks[i] ?? { level: LOUD.mf, time: 0 },
      next = marks[i + 1];
    // The next mark lies after the note, so the divisor is above zero. A < or > with no mark
    // behind it keeps its level. From p 0.5 to f 0.88, halfway gives 0.69.
    note.force =
      mark.moves && next ? mark.level + ((next.level - mark.level) * (note.time - mark.time)) / (next.time - mark.time) : mark.level;
    if (note.stress) note.force = Math.min(1, note.force * 1.2);
  }
  return notes;
}

/** Accompaniment: a, b, c, d in the figure stand for the notes of each bar's chords, low to high. */
const CHORDS = {
  1: ['1,', '5,', '1', '3'],
  2: ['2,', '6,', '2', '5'],
  3: ['3,', '6,', '3', '5'],
  5: ['5,,', '2,', '5,', '2'],
  6: ['6,,', '3,', '6,', '1'],
};
/**
 * Writes note text for read. Figures repeat in turn over the bars, and "/" splits a figure among
 * the chords of its bar; with fewer chords than parts the last one serves the rest. 'a (0 c)/a (d
 * c)' over '6 1' becomes "6,, (0 6,) 1, (3 1)". With a table of three notes per chord, d would
 * yield a word that read rejects.
 */
export function accompany(figures, chords, table = CHORDS) {
  const bars = chords
    .trim()
    .split(/\s*\|\s*/)
    .filter(Boolean);
  // The closing bar line makes read check the last bar as well.
  return `${bars
    .map((bar, i) => {
      const names = bar.split(/\s+/),
        figure = figures[i % figures.length].split('/');
      return figure
        .map((part, j) => part.replace(/[abcd]/g, x => table[names[Math.min(j, names.length - 1)]]['abcd'.indexOf(x)]))
        .join(' ');
    })
    .join(' | ')} |`;
}

/** A piece of music: plays note texts on instruments into a loop. */
class Piece {
  constructor({ bars, tempo, beats = 4 }) {
    // Seconds per beat. The loop length follows from it: 40 bars of 4 at tempo 92 are 104.3 s.
    this.beat = 60 / tempo;
    this.beats = beats;
    this.bars = bars;
    this.mix = new Mix(bars * beats * this.beat, { loop: true });
    // Numbers the parts to seed their chance, so pluck, bow and drums differ from part to part.
    // Adding or moving such a call changes the fine detail of those after it.
    this.parts = 0;
  }

  /** from: first bar, counted from 1. */
  notes(text, from) {
    const notes = read(text, { beats: this.beats }),
      start = (from - 1) * this.beats;
    // From here on times and lengths are seconds within the piece.
    return notes.map(n => ({ ...n, time: (n.time + start) * this.beat, length: n.length * this.beat }));
  }

  pluck(kind, text, { from = 1, gain = 1, side = 0, hall = 0.2, ring = 1.6 } = {}) {
    const seed = ++this.parts * 1000,
      random = noise(seed);
    this.notes(text, from).forEach((note, i) => {
      // Held guzheng notes over 1.1 s get a slight sway of the left hand.
      const hold = note.length,
        press = kind === 'guzheng' && hold > 1.1 && !note.tremolo ? 0.14 : 0;
      note.midis.forEach((midi, j) => {
        // Low strings to the left, high ones to the right; never quite on the beat, never quite alike.
        const place = clamp(side + (midi - 66) / 90, -1, 1),
          late = 0.004 * random() + j * 0.014;
        if (note.tremolo) {
          // About 12.5 strokes a second, at least two. Two beats at tempo 126 are 0.95 s and get
          // 12 strokes. Each is cut at two and a half gaps so they don't pile up; just the last
          // one rings out. A slide is not passed on here.
          const count = Math.max(2, Math.round(hold * 12.5)),
            gap = hold / count;
          for (let k = 0; k < count; k++) {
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
          // Force goes in twice on purpose of sound: into pluck for the colour and into the gain
          // for the loudness, which pluck evens out.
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
  flute(text, { from = 1, gain = 1, side = 0, hall = 0.35, air = 1 } = {}) {
    const breaths = [];
    for (const note of this.notes(text, from)) {
      // The first note of a text is not legato, so there is a breath to add to from the start.
      if (!note.legato) breaths.push([]);
      // The flute plays one voice: of a chord it takes the first note written.
      breaths[breaths.length - 1].push({ ...note, midi: note.midis[0] });
    }
    breaths.forEach((breath, i) => {
      // flute counts from the start of the breath, so that start is taken off here and given to
      // the mix instead. It enters 0.03 s early, because the air needs a moment to build up.
      const start = breath[0].time;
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

  bow(text, { from = 1, gain = 1, side = 0, hall = 0.3 } = {}) {
    this.parts++;
    // Starts 0.25 s ahead, since a bowed note takes half a second or more to swell. In bar 1 that
    // time is negative and lands at the end of the loop.
    for (const [i, n] of this.notes(text, from).entries())
      for (const midi of n.midis)
        this.mix.add(bow(midi, { force: n.force, seconds: n.length, seed: i + this.parts * 50 }), n.time - 0.25, gain, side, hall);
    return this;
  }

  bell(text, { from = 1, gain = 1, side = 0.3, hall = 0.5, seconds = 2.4 } = {}) {
    // The written length has no effect; "seconds" sets how long each bell rings.
    for (const n of this.notes(text, from))
      for (const midi of n.midis) this.mix.add(bell(midi, seconds), n.time, gain * n.force, side, hall);
    return this;
  }

  /** Drums: each bar is 16 steps, one letter a step. Capitals are strong, "." is silent. */
  drums(text, kit, { from = 1, gain = 1 } = {}) {
    // Three takes per letter, made on first use and then shared, which saves computing each stroke
    // anew.
    const made = {},
      random = noise(++this.parts * 77);
    text
      .trim()
      .split('|')
      .map(bar => bar.replace(/\s/g, ''))
      .filter(Boolean)
      .forEach((bar, b) => {
        // Empty bars were dropped before this check, so a doubled bar line does no harm, but a
        // silent bar needs its full row of dots.
        if (bar.length !== this.beats * 4) throw new Error(`drum bar ${from + b} has ${bar.length} steps: ${bar}`);
        [...bar].forEach((letter, step) => {
          if (letter === '.') return;
          // A letter missing from the kit throws here.
          const key = letter.toLowerCase(),
            { sound, side = 0, hall = 0.15, level = 1 } = kit[key],
            strong = letter !== key;
          made[key] ??= [sound(1), sound(2), sound(3)];
          const takes = made[key];
          const time = ((from + b - 1) * this.beats + step / 4) * this.beat + 0.003 * random();
          // Adding b shifts the choice from bar to bar, so the same step doesn't get the same take
          // in neighbouring bars.
          this.mix.add(takes[(step + b) % 3], time, gain * level * (strong ? 1 : 0.55) * (1 + 0.08 * random()), side, hall);
        });
      });
    return this;
  }

  /** River or wind under the music; its end fades into its start. */
  air(centre, strength, width, { gain = 1, side = 0, seed = 1, waves = 9 } = {}) {
    // Two seconds longer than the loop: the surplus wraps onto the first two seconds. One fades
    // out while the other fades in, with square roots so that their powers add up to 1. "waves"
    // must be a whole number, or centre and strength wouldn't meet at the seam.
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

  finish(loudness, hall = 1.7, dark = 0.35) {
    // The hall has to be in before the loudness is measured.
    return this.mix.reverb(hall, dark).finish(loudness);
  }
}

// ---------------------------------------------------------------- Music
// Login and battle use G A B D E, the main piece D E F# A B and, in its quiet part, the login's notes. The effects
// keep to D E A B, which all of them share, so that nothing jars whatever is playing.

/** The same loop, entered at a later bar. */
function beginAt(bar, bars, { rate, left, right }) {
  // Moves the first bars behind the last ones; this works because the end already leads into the
  // start. Bar 4 of 32 cuts at 3/32. Each side gets a new array.
  const turned = side => {
    const cut = Math.round((side.length * (bar - 1)) / bars),
      out = new Float32Array(side.length);
    out.set(side.subarray(cut));
    out.set(side.subarray(0, cut), side.length - cut);
    return out;
  };
  return { rate, left: turned(left), right: turned(right) };
}

/** @type {Readonly<Record<string, () => Sound>>} */
export const music = {
  /** Dawn on the river. 18 bars: prelude 2, first theme 8 (question 4, answer 4), second theme 8. */
  bgm_login() {
    const piece = new Piece({ bars: 18, tempo: 58 });
    // The flute waits two bars, so "from" is 3 and its 16 bars end with the piece at bar 18.
    piece.flute(
      `1=G4
      mp 5, - ~2. (3)     | 5 - - v (3 5)        | 6. (5) 3 (2 3)       | 2 - - 0   |
      mp < 3. (5) 6 1'    | mf 2' - > (1' 6) 5 v | 6. (*5) (3 5) 2      | p 1 - - 0 |
      mp 0 (5 6) < ~1' 2' | f 3' - > 2'. (1') v  | mf 6 (1' 6) 5 -      | mp 3 - - 0 |
      mp (2 3) ~5 - (6 5) | 3 (2 1) 6, - v       | 1. (*2) > (3 2) 6,   | p 5, - - 0 |`,
      { from: 3, gain: 0.44, side: 0.08, hall: 0.5, air: 1.3 },
    );
    piece.pluck(
      'guzheng',
      `1=G4
      mf (5,, 2,) (5, 6,) 2 -     | (5,, 2,) (5, 2) ~5 (3 2)      |
      p 1,, (5,, 3,) 5, -         | 6,, (3, 5,) 1 -               | 2,, (6,, 2,) 6, -         | 5,, (2, 5,) mp (6 5) (3 2) |
      p 1,, (5,, 3,) 5, -         | 5,, (2, 5,) 6, -              | 6,, (3, 6,) 2,, (6,, 2,)  | 1,, (5,, 1,) mp ((5, 1 3 5)) 1' |
      p 6,, (3, 6,) 1 -           | mp 1,,+1, (5, 1) 3 -          | p 6,, (3, 6,) 5,, (2, 5,) | 6,, (3, 6,) mp (3' 2') (1' 6) |
      p 1,, (5,, 3,) 5, -         | 6,, (3, 6,) 1 -               | 1,, (5,, 3,) 2,, (6,, 2,) | 5,, (2, 5,) (5, 2) 5 |`,
      { gain: 0.88, side: -0.2, hall: 0.35, ring: 3 },
    );
    // This and the next two calls are three voices of one chord, low on the left to high on the
    // right. They change bar by bar together, so a new harmony has to be entered in all three.
    piece.bow(
      `1=G4 p 5,, - - - | 5,, - - - | 1, - - - | 6,, - - - | 2, - - - | 5,, - - - | mp 1, - - - | 5,, - - - | 6,, - 2, - | p 1, - - - |
      6,, - - - | mp 1, - - - | 6,, - 5,, - | p 6,, - - - | 1, - - - | 6,, - - - | 1, - 2, - | 5,, - - - |`,
      { gain: 0.62, side: -0.45 },
    );
    piece.bow(
      `1=G4 p 2, - - - | 2, - - - | 3, - - - | 3, - - - | 6, - - - | 2, - - - | mp 3, - - - | 2, - - - | 3, - 6, - | p 5, - - - |
      3, - - - | mp 5, - - - | 3, - 2, - | p 3, - - - | 3, - - - | 3, - - - | 3, - 2, - | 2, - - - |`,
      { gain: 0.6, side: 0.1 },
    );
    piece.bow(
      `1=G4 p 5, - - - | 6, - - - | 5, - - - | 1 - - - | 6, - - - | 5, - - - | mp 1 - - - | 2 - - - | 1 - 6, - | p 5, - - - |
      1 - - - | mp 3 - - - | 1 - 2 - | p 1 - - - | 5, - - - | 1 - - - | 5, - 6, - | 2 - - - |`,
      { gain: 0.54, side: 0.5 },
    );
    piece.bell(
      `1=G4 p 2' - - - | 0 - - - | 0 - - - | 0 - - - | 0 - - - | 0 - - - | 5' - - - | 0 - - - | 0 - - - | 0 - - - | 3' - - - | 0 - - - | 0 - - - | 0 - - - | 5' - - - |`,
      { gain: 0.2, hall: 0.9, seconds: 3.5 },
    );
    // Two layers with 9 and 14 swells per loop, so their peaks don't move in step.
    piece.air(420, 0.13, 1.3, { side: -0.4, seed: 3 }).air(900, 0.06, 1.1, { side: 0.5, seed: 4, waves: 14 });
    // Drops are placed in seconds, not beats: a new tempo would not move them with the music.
    [
      [3.1, 620],
      [21.7, 780],
      [22.0, 930],
      [38.2, 560],
      [55.4, 840],
      [55.6, 690],
    ].forEach(([t, f]) => {
      piece.mix.add(drop(f, 0.14), t, 0.12, 0.5, 0.9);
    });
    return piece.finish(-19, 2.4, 0.4);
  },

  /** Fishing in good company. 40 bars in five parts of 8: theme, flute, theme passed around, quiet water (in G), all. */
  bgm_main() {
    const piece = new Piece({ bars: 40, tempo: 92 });
    // Shared settings; later keys in each call override them.
    const theme = { gain: 0.95, side: 0.12, hall: 0.22, ring: 1.8 },
      figure = { gain: 0.72, side: -0.25, hall: 0.15, ring: 1 };

    // 1: a bobber that dips and comes up again
    piece.pluck(
      'guzheng',
      `1=D4
      mf (1 5) 3 (6) 5 (3) | 2 - - (3 5)    | (6 1') 5 (3) 6 (5)     | ~3 - - 0 |
      mf (1 5) 3 (6) 5 (1') | f 2' - > (1' 6) 5 | mf (3 6) 5 (3) 2 (6,) | mp 1 - - 0 |`,
      { ...theme, from: 1, gain: 1.25 },
    );
    // Four figures serve eight bars, so they come round twice. In bar 8 the split figure meets a
    // single chord, which then serves both halves.
    piece.pluck(
      'ruan',
      `1=D4 mp ${accompany(
        ['a (0 c) (0 d) c', 'a (c d) (0 c) b', 'a (0 c) (0 d) c', 'a (0 c)/a (d c)'],
        '1 | 5 | 6 | 6 1 | 1 | 2 5 | 2 | 1',
      )}`,
      { ...figure, from: 1, gain: 1 },
    );

    // 2: the flute sings, the strings flow
    piece.flute(
      `1=D4
      mp 6 - (5 6) 1'     | mf 2'. (3') 1' - v | 6. (*1') (6 5) 3       | 5 - - 0 |
      mp 3 - (2 3) 5      | mf 6. (1') 5 - v   | (3 5) (3 2) (3 5) > ~6 | - - - p 0 |`,
      { from: 9, gain: 0.36, side: 0.15 },
    );
    piece.pluck(
      'ruan',
      `1=D4 mp ${accompany(
        ['(a b) (c b) (d b) (c b)', '(a b) (c d)/(a b) (c d)', '(a c) (b c) (d c) (b c)', '(a b) (c b) d -'],
        '6 | 5 1 | 6 | 5 | 1 | 6 1 | 1 2 | 6',
      )}`,
      { ...figure, from: 9 },
    );
    // Speaks in bars 10, 12, 14 and 16, filling the ends of the flute's phrases.
    piece.pluck(
      'guzheng',
      `1=D4
      p 0 - - -            | 0 - 0 (5' 3')   | 0 - - -                | 0 - (2' 1') (6 5) |
      p 0 - - -            | 0 - 0 (3' 1')   | 0 - - -                | 0 - ((1 2 3 5)) (6 5) |`,
      { ...theme, from: 9, gain: 0.95 },
    );

    // 3: pipa asks, flute answers
    piece.pluck(
      'pipa',
      `1=D4
      mf (1 5) ((3 5 6 1')) 5 (3 5) | 2 - 0 -       | (6 1') ((6 5 3 5)) 6 (5 6) | 3 - 0 - |
      mf (1 5) 3 (6) 5 (1')         | f 2' (3' 2') > (1' 6) 5 | mf (3 6) ((5 6 5 3)) 2 (6, 2) | 1 - - 0 |`,
      { ...theme, from: 17, gain: 1.0, side: 0.25 },
    );
    piece.flute(
      `1=D4
      0 - - -                       | mp 0 - (2' 1') (6 5) | 6 0 0 -              | 0 - (3 5) ~6 |
      5 0 0 -                       | 0 - - -       | mp 0 - 5 -                | 3 - - 0 |`,
      { from: 17, gain: 0.36, side: -0.1 },
    );
    piece.pluck(
      'ruan',
      `1=D4 mp ${accompany(
        ['a (0 c) d (0 c)', 'a (b c) (d c) b', '(a c) (0 c) (d c) 0', 'a (0 b)/a (c d)'],
        '1 | 5 | 6 | 6 1 | 1 | 2 5 | 2 | 1',
      )}`,
      { ...figure, from: 17 },
    );
    piece.pluck(
      'guzheng',
      `1=D4
      p 1, - 5, - | 5,, - 2, - | 6,, - 3, - | 6,, - 1, - | 1, - 5, - | 2, - 5,, - | 2, - 6,, - | 1, - - - |`,
      { ...theme, from: 17, gain: 0.85, side: -0.1 },
    );

    // 4: mist on the water; the tune moves to G and the figure rests
    piece.flute(
      `1=G4
      p 3 - ~2. (1)        | 6, - - 0        | mp 1. (2) 3 5          | 2 - - 0 |
      mp 5 - 3. (5)        | mf 6 (*5 3) 2 - v | > (3 2) 1 (6, 1) 2     | p 5, - - 0 |`,
      { from: 25, gain: 0.38, side: 0.1, hall: 0.5, air: 1.3 },
    );
    // Its last bar runs upwards in quick notes and leads back into the full theme in D.
    piece.pluck(
      'guzheng',
      `1=G4
      mp 1,, (5,, 1,) 3, - | 6,, (3, 6,) mp (1 2) ~3 | p 1,, (5,, 1,) 3, - | 2,, (6,, 2,) mp (5 3) 2 |
      p 1,, (5,, 1,) 3, -  | 2,, (6,, 2,) 6, - | 6,, (3, 6,) 2,, (6,, 2,) | 5,, (2, 5,) ((6, 2 3 5)) ((6 2' 3' 5')) |`,
      { ...theme, from: 25, gain: 0.8, side: -0.15, hall: 0.35, ring: 2.6 },
    );
    piece.bow(`1=G4 p 1, - - - | 6,, - - - | 1, - - - | 2, - - - | 1, - - - | 2, - - - | 6,, - 2, - | 5,, - - - |`, {
      from: 25,
      gain: 0.46,
      side: -0.4,
    });
    piece.bow(`1=G4 p 5, - - - | 3, - - - | 5, - - - | 6, - - - | 3, - - - | 6, - - - | 3, - 6, - | 2, - - - |`, {
      from: 25,
      gain: 0.42,
      side: 0.4,
    });

    // 5: everyone together
    piece.pluck(
      'guzheng',
      `1=D4
      mf (1 5) 3 (6) 5 (3) | 2 - (0 6,) (1 2) | (3 5) 6 (1') 6 (5) | ~3 - - (5 6) |
      f (1' 6) 5 (3) 6 (5)   | mf 2 (3 5) ~6 -  | > (5 3) (2 3) (6, 1) 2 | mp 1 - - 0 |`,
      { ...theme, from: 33, gain: 0.85 },
    );
    piece.flute(
      `1=D4
      p 5 - 3 -            | 5 - 6 - v        | mp 1' - 6 -            | 5 - 3 - v |
      mp 5 - 1' -          | mf 2' - 1' 6 v   | > 5 - 2 -              | p 3 - - 0 |`,
      { from: 33, gain: 0.27, side: -0.2 },
    );
    piece.pluck(
      'ruan',
      `1=D4 mp ${accompany(
        ['(a b) (0 c) (d c) (0 c)', 'a (c d) (b c) d', '(a c) (0 d) (0 c) b', 'a (0 c)/a (d c)'],
        '1 | 5 | 6 | 6 1 | 1 | 2 6 | 1 2 | 1',
      )}`,
      { ...figure, from: 33 },
    );
    piece.pluck(
      'pipa',
      `1=D4
      p 0 - - -   | 0 - - - | 0 - - - | 0 (3' 5') (3' 1') 0 | 0 - - - | 0 - - - | 0 - - - | 0 (5 1') (3' 5') 0 |`,
      { ...theme, from: 33, gain: 0.8, side: 0.4 },
    );

    // Each sound gets a take number from 1 to 3 as seed, and the wood block also shifts its pitch
    // a little: 935, 938 and 941 Hz.
    const kit = {
      d: { sound: seed => drum(118, 0.5, seed), level: 0.32 },
      w: { sound: seed => block(932 + seed * 3, seed), level: 0.3, side: 0.45, hall: 0.3 },
      s: { sound: seed => rush(0.07, () => 4600, curve([0, 0], [0.008, 1], [0.06, 0]), 0.9, seed), level: 0.26, side: -0.4 },
    };
    piece.drums(
      `....s.....s...w. | ....s.....s..... | ....s.....s...w. | ....s...s.s.w...
               | ....s.....s...w. | ....s.....s..... | ....s.....s...w. | ....s...w.w.....`,
      kit,
      { from: 1 },
    );
    // The text must end with a bar line before it is repeated, or the last bar would join the
    // first of the next round and fail the check for 16 steps.
    piece.drums('d.....s...d.s... | d.....s...d.s.w. |'.repeat(4), kit, { from: 9 });
    piece.drums(
      `D...s.w.d...s... | D...s...d.w.s.w. | D...s.w.d...s... | D...s...w.w.W...
               | D...s.w.d...s... | D...s...d.w.s.w. | D...s.w.d...s... | D...s.w.D.......`,
      kit,
      { from: 17 },
    );
    // Bars 25 to 32 have no drums, so this part starts at 33.
    piece.drums(
      `D...s.w.d.d.s... | D...s...d.w.s.w. | D...s.w.d.d.s... | D...s...w.w.W...
               | D...s.w.d.d.s... | D...s...d.w.s.w. | D...s.w.d...s... | D.....w...w.....`,
      kit,
      { from: 33 },
    );
    piece.bell(`1=D4 mp 1'' - - - | 0 - - - | 0 - - - | 0 - - - | 2'' - - - | 0 - - - | 0 - - - | 5' - - - |`, {
      from: 25,
      gain: 0.17,
      hall: 0.8,
      seconds: 3,
    });
    piece.air(480, 0.07, 1.2, { side: -0.4, seed: 5 }).air(850, 0.035, 1, { side: 0.5, seed: 6, waves: 13 });
    [
      [31.2, 640],
      [66.1, 720],
      [66.35, 880],
      [74.3, 590],
      [81.0, 800],
    ].forEach(([t, f]) => {
      piece.mix.add(drop(f, 0.14), t, 0.13, 0.5, 0.8);
    });
    return piece.finish(-19, 1.6, 0.35);
  },

  /** Drums and pipa. 32 bars: entry 4, theme 8, low pipa and flute 8, theme in quick notes 8, drums 4. */
  bgm_battle() {
    const piece = new Piece({ bars: 32, tempo: 126 });
    const lead = { gain: 0.85, side: 0.15, hall: 0.16, ring: 0.9 },
      low = { gain: 0.62, side: -0.25, hall: 0.1, ring: 0.5 };
    // Three notes per chord and lower than in the general table, so the figures of this piece may
    // use just a, b and c.
    const chords = {
      1: ['1,,', '5,,', '1,'],
      2: ['2,,', '6,,', '2,'],
      3: ['3,,', '6,,', '3,'],
      5: ['5,,', '2,', '5,'],
      6: ['6,,', '3,', '6,'],
    };
    // The double brackets give the sixteenths. The second figure changes chord halfway, for bars
    // with two names.
    const gallop = ['(a a) ((0 c b c)) (a b) ((c b a b))', '(a a) ((0 c b c))/(a b) (c b)'];

    piece.pluck('ruan', `1=G4 mf ${accompany(['(a a) (0 a) (c b) (a b)', '(a a) (0 a)/(c b) a'], '6 | 6 | 6 | 2 3', chords)}`, {
      ...low,
      from: 1,
    });
    piece.pluck('guzheng', `1=G4 f 6,,+3,+6, - - - | 0 - - - | 6,,+3,+6, - - - | 2,+6, - 3,+6, - |`, {
      ...low,
      from: 1,
      gain: 0.7,
      ring: 2,
    });
    piece.pluck(
      'pipa',
      `1=G4
      mf 0 - - -             | 0 - (3, 5,) 6, | 0 - (6, 5,) 1          | mp < ((6, 1 6, 1)) ((2 1 2 3)) f ((5 3 5 6)) 0 |`,
      { ...lead, from: 1 },
    );

    piece.pluck(
      'pipa',
      `1=G4
      f 6,! (6, 1) (2 3) 5 | 3 (2 1) ~2 -  | 3! (3 5) (6 5) 3                | 2 (1 2) 6,% - |
      f 6,! (6, 1) (2 3) 5 | ~6 (5 3) 5% - | ((6 5 3 5)) (3 2) ((3 2 1 2)) (1 6,) | mf 6,% - - 0 |`,
      { ...lead, from: 5 },
    );
    piece.pluck('ruan', `1=G4 mf ${accompany(gallop, '6 | 2 | 6 | 2 6 | 6 | 1 | 6 2 | 6', chords)}`, { ...low, from: 5 });

    piece.pluck(
      'pipa',
      `1=G4
      mf (3, 5,) 6, (1) 6, (5,) | 3, - 0 - | (5, 6,) 1 (2) 1 (6,)      | 5, - 0 - |
      f 3. (5) 6 (5 6)       | 1' (6 5) 6% - | (5 3) (2 3) (5 6) (3 5) | 3% - - 0 |`,
      { ...lead, from: 13 },
    );
    piece.flute(
      `1=G4
      0 - - -                | mf 0 - (3 5) ~6 | - - 0 -               | mf 0 - (5 6) ~1' |
      - 0 0 -                | mp 0 - 3 -    | 5 - 2 -                 | 3 - - 0 |`,
      { from: 13, gain: 0.42, side: -0.15, hall: 0.3 },
    );
    piece.pluck(
      'ruan',
      `1=G4 mf ${accompany(['(a 0) (a b) (0 a) (c b)', '(a a) (0 b) (c b) (a b)'], '6 | 6 | 1 | 5 | 6 | 1 6 | 2 | 3', chords)}`,
      { ...low, from: 13 },
    );

    piece.pluck(
      'pipa',
      `1=G4
      f ((6, 6, 6, 1)) ((2 2 2 3)) 5 (3 5) | ((3 5 3 2)) (1 2) 2% - | ((3 3 3 5)) ((6 6 6 5)) 3 (5 3) | ((2 3 2 1)) (2 1) 6,% - |
      f 6! (6 5) (6 1') ~2'                | 1' (6 5) 6% - | ((6 5 3 5)) ((3 2 1 2)) ((3 5 3 2)) (1 6,) | 6,% - - 0 |`,
      { ...lead, from: 21 },
    );
    piece.pluck(
      'guzheng',
      `1=G4
      mf 6,, - 3, -                        | 2, - 6, -              | 6,, - 3, -                      | 2, - 6,, - |
      mf 6,,+6, - 3, -                     | 1, - 6, -              | 6,, - 2, -                      | 6,,+3,+6, - - 0 |`,
      { ...low, from: 21, gain: 0.7, ring: 1.4 },
    );
    piece.pluck('ruan', `1=G4 mf ${accompany(gallop, '6 | 2 | 6 | 2 6 | 6 | 1 6 | 6 2 | 6', chords)}`, { ...low, from: 21 });

    piece.pluck('ruan', `1=G4 mf ${accompany(['(a a) (0 a) (c a) (0 b)', '(a a) (0 a) (c b) (a b)'], '6 | 6 | 2 | 3', chords)}`, {
      ...low,
      from: 29,
    });
    piece.flute(
      `1=G4
      mp 0 - - (5, 6,)       | 3 - - (2 3)    | ~2 - (1 2) 5           | 3 - - 0 |`,
      { from: 29, gain: 0.36, side: -0.15, hall: 0.4 },
    );
    piece.pluck(
      'pipa',
      `1=G4
      mf 0 - - -             | 0 - - -        | 0 - - -                | mp < 3,% - f 5,% - |`,
      { ...lead, from: 29 },
    );

    // The small drum adds 5 to its seed, so its noise differs from that of the big one.
    const kit = {
      d: { sound: seed => drum(96, 0.8, seed), level: 0.72, hall: 0.12 },
      t: { sound: seed => drum(168, 0.45, seed + 5), level: 0.4, side: 0.3, hall: 0.15 },
      w: { sound: seed => block(740 + seed * 4, seed), level: 0.55, side: 0.4, hall: 0.2 },
      g: { sound: seed => gong(440, 1.6, seed), level: 0.42, side: -0.3, hall: 0.4 },
    };
    piece.drums(`D.....t.D...t... | D.....t.D...t.t. | D.....t.D...t... | D...t.t.D.D.tttt`, kit, { from: 1 });
    piece.drums(
      `D..d..t.D.d.T... | D..d..t.d.d.T.t. | D..d..t.D.d.T... | D..dt.t.D...T.tt
               | D..d..t.D.d.T... | D..d..t.d.d.T.t. | D..d..t.D.d.T... | D..d..T.D.D.tttt`,
      kit,
      { from: 5 },
    );
    piece.drums(
      `D.....t.....t... | D.....t...d.T.t. | D.....t.....t... | D.....t...d.T.tt
               | D..d..t.D.d.T... | D..d..t.d.d.T.t. | D..d..t.D.d.T.t. | D...D...D.D.TtTt`,
      kit,
      { from: 13 },
    );
    piece.drums(
      `D..dt.t.D.d.T.tt | D..d..t.d.d.T.t. | D..dt.t.D.d.T.tt | D..dt.t.D...T.tt
               | D..dt.t.D.d.T.tt | D..d..t.d.d.T.t. | D..dt.t.D.d.T.tt | D..D..T.D.......`,
      kit,
      { from: 21 },
    );
    piece.drums(`D..t..t.D.t.t.t. | D..t..t.Dtt.T... | D..t..t.D.t.t.t. | D.t.D.t.DtttTtTt`, kit, { from: 29 });
    // Laid over the drum bars above as a part of its own, with its own seed.
    piece.drums('..w...w...w...w. |'.repeat(8), kit, { from: 5 });
    piece.drums('..w..w....w..w.. |'.repeat(8), kit, { from: 21 });
    // One gong stroke opens each section after the entry; these bars must follow if the sections
    // move.
    for (const from of [5, 13, 21, 29]) piece.drums('g...............', kit, { from });
    // A newcomer's battle lasts eight seconds: it begins with the upbeat to the theme.
    return beginAt(4, 32, piece.finish(-19, 1.1, 0.4));
  },
};

// ---------------------------------------------------------------- Effects

/** hall: seconds of reverb. Loudness is that of the loudest 0.4 s, so short taps read lower than they seem. */
const effect = (seconds, loudness, hall, build) => () => {
  // Runs anew at each call and returns fresh arrays. build places its sounds in the mix, whose
  // length is fixed; whatever passes it is dropped.
  const mix = new Mix(seconds);
  build(mix);
  return mix.reverb(hall, 0.35).finish(loudness);
};
/**
 * MIDI numbers. Sums such as E6 + 5 reach notes without a name here, in that case A6 at 93.
 */
const D4 = 62,
  E4 = 64,
  A4 = 69,
  B4 = 71,
  D5 = 74,
  E5 = 76,
  A5 = 81,
  B5 = 83,
  D6 = 86,
  E6 = 88;

/** Many small bubbles between two moments, from one pitch to another. */
function bubbles(mix, count, [from, to], [low, high], gain, seed) {
  const random = noise(seed);
  for (let i = 0; i < count; i++) {
    // Pitch climbs by equal ratios, as the ear hears it: from 420 to 1200 Hz the middle is 710 Hz,
    // not 810. Chance may push a bubble out of order, but the clamp keeps it inside the range.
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
function splash(mix, time, size, gain, seed) {
  // A larger size lasts longer and dies away more slowly. The last factor divides by 0.26 where
  // the length has 0.25, so strength stays just above zero to the end.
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
  // The thump underneath: bigger is deeper, 150 Hz down to 110 Hz, starting at 1.8 times that
  // pitch for a moment.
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
const run = (mix, kind, midis, time, gap, gain, options = {}) => {
  for (const [i, midi] of midis.entries()) {
    // Force grows along the run, for four notes 0.7, 0.76, 0.83, 0.89, and brightens rather than
    // loudens them. options come last, so a caller can replace force, length or seed.
    const sound = pluck(kind, midi, { force: 0.7 + (0.25 * i) / midis.length, seconds: 1.4, seed: i + 3, ...options });
    mix.add(sound, time + i * gap, gain, 0, 0.25);
  }
};

/** @type {Readonly<Record<string, () => Sound>>} */
export const sounds = {
  eft_common_click: effect(0.14, -23, 0.2, mix => {
    // The string lasts 0.13 s to fit the 0.14 s of the effect.
    mix.add(block(784, 2), 0, 0.8, 0, 0.1).add(pluck('ruan', A4, { seconds: 0.13, force: 0.6 }), 0.002, 0.5, 0, 0.1);
  }),
  eft_common_layer: effect(0.6, -19, 0.7, mix => {
    // a scroll unrolls, two strings greet
    mix.add(rush(0.3, curve([0, 700], [0.28, 2400]), curve([0, 0], [0.12, 1], [0.3, 0]), 0.9, 2), 0, 0.3, 0, 0.2);
    run(mix, 'guzheng', [A4, D5], 0.07, 0.08, 0.7);
  }),
  eft_common_tips: effect(0.8, -19, 0.9, mix => {
    mix.add(bell(B5, 0.6), 0, 0.5, 0, 0.3).add(bell(E6, 0.7), 0.1, 0.42, 0, 0.3).add(block(980, 1), 0, 0.2);
  }),
  eft_getitem: effect(1.1, -16, 0.9, mix => {
    mix.add(drop(620, 0.12), 0, 0.5, 0, 0.3);
    run(mix, 'guzheng', [A4, D5, E5, A5], 0.04, 0.075, 0.8);
    mix.add(bell(D6, 0.9), 0.3, 0.3, 0, 0.4);
  }),
  eft_pay_result: effect(1.5, -16, 1.1, mix => {
    // coins into a bowl, then a full chord
    [
      [0, 2350],
      [0.07, 2790],
      [0.12, 2490],
      [0.2, 2960],
    ].forEach(([t, f], i) => {
      mix.add(
        strike(
          f,
          [
            [1, 0.5, 0.22],
            [1.43, 0.35, 0.16],
            [2.1, 0.2, 0.1],
          ],
          { seconds: 0.25, click: 0.2, tone: 0.8, seed: i },
        ),
        t,
        0.32,
        0,
        0.2,
      );
    });
    run(mix, 'guzheng', [D4, A4, D5, E5, A5], 0.26, 0.04, 0.75);
    // Comes in just after the last of the five strings, which sounds at 0.42 s.
    mix.add(bell(D6, 1.1), 0.44, 0.32, 0, 0.4).add(bell(A5, 1.1), 0.44, 0.25, 0, 0.4);
  }),
  eft_battle_start: effect(2, -15, 1, mix => {
    // drum roll that gathers speed, gong
    [0, 0.3, 0.54, 0.72, 0.86, 0.97, 1.06].forEach((t, i) => {
      // The gaps shrink from 0.3 to 0.09 s while the gain rises from 0.4 to 0.82.
      mix.add(drum(156, 0.5, i), t, 0.4 + 0.07 * i, 0, 0.12).add(block(587, i), t, 0.3 + 0.05 * i, 0, 0.1);
    });
    // The gong starts at 1.16 and lasts 0.84 s, which fills the 2 s exactly.
    mix.add(drum(124, 0.8, 9), 1.16, 1.05, 0, 0.2).add(gong(440, 0.84, 2), 1.16, 0.75, 0, 0.3);
    run(mix, 'pipa', [E4, A4, E5], 1.16, 0.012, 0.9);
  }),
  eft_battle_hit: effect(0.36, -19, 0.4, mix => {
    mix.add(rush(0.05, curve([0, 900], [0.045, 3200]), curve([0, 0], [0.02, 1], [0.05, 0]), 0.6, 4), 0, 0.45);
    // The blow falls at 0.02 s, when the swish above is at its loudest.
    mix.add(drum(180, 0.32, 3), 0.02, 1, 0, 0.15).add(block(520, 4), 0.02, 1, 0, 0.1);
    mix.add(
      rush(
        0.12,
        () => 1500,
        t => Math.exp(-t * 40),
        1.4,
        5,
      ),
      0.02,
      0.7,
      0,
      0.1,
    );
  }),
  eft_battle_health: effect(1.2, -17, 1.2, mix => {
    // Called directly, so the times are seconds from 0. Each note begins where the one before it
    // ends, which makes one rising breath.
    mix.add(
      flute([
        { time: 0, length: 0.13, midi: A4, force: 0.5 },
        { time: 0.13, length: 0.13, midi: B4, force: 0.6 },
        { time: 0.26, length: 0.45, midi: E5, force: 0.7 },
      ]),
      0,
      0.6,
      0,
      0.4,
    );
    [B5, E6, A5 + 12].forEach((midi, i) => {
      mix.add(bell(midi, 0.7), 0.3 + 0.09 * i, 0.2 - 0.03 * i, 0, 0.4);
    });
    bubbles(mix, 5, [0.02, 0.4], [500, 1100], 0.16, 3);
  }),
  eft_battleresult_win: effect(2.5, -15, 1.2, mix => {
    run(mix, 'pipa', [A4, B4, D5], 0, 0.11, 0.8);
    // Three repeated strokes, each harder, continue the run in nearly the same rhythm and lead to
    // the chord at 0.78 s.
    [0.33, 0.45, 0.57].forEach((t, i) => {
      mix.add(pluck('pipa', E5, { force: 0.8 + 0.08 * i, seed: i }), t, 0.8, 0, 0.2);
    });
    run(mix, 'guzheng', [D4, A4, D5, A5], 0.78, 0.022, 0.95, { seconds: 1.7 });
    mix
      .add(drum(100, 0.6, 1), 0, 0.55, 0, 0.1)
      .add(drum(112, 0.5, 2), 0.45, 0.45, 0, 0.1)
      .add(drum(96, 0.8, 3), 0.78, 0.9, 0, 0.2);
    mix.add(gong(587, 1.3, 1), 0.78, 0.32, 0, 0.3);
    // Starts at 0.76, so its long top note enters at 0.92, after the chord has been struck.
    mix.add(
      flute([
        { time: 0, length: 0.16, midi: A5, force: 0.55 },
        { time: 0.16, length: 0.85, midi: D6, force: 0.72 },
      ]),
      0.76,
      0.42,
      0,
      0.4,
    );
  }),
  eft_battleresult_lost: effect(2.4, -17, 1.5, mix => {
    // no blame: a sigh, and the river goes on
    mix.add(pluck('guzheng', B4, { force: 0.7, slide: 2, seconds: 1.6 }), 0, 0.8, 0, 0.35);
    mix.add(pluck('guzheng', A4, { force: 0.62, seconds: 1.6, seed: 2 }), 0.36, 0.75, 0, 0.35);
    // A positive slide starts above the note, here two semitones, and sinks into it. press adds
    // the sway on the held tone.
    mix.add(pluck('guzheng', E4, { force: 0.6, slide: 2, press: 0.2, seconds: 1.6, seed: 3 }), 0.76, 0.85, 0, 0.35);
    mix.add(pluck('guzheng', E4 - 12, { force: 0.5, seconds: 1.5, seed: 4 }), 0.78, 0.6, 0, 0.3);
    mix.add(drum(104, 0.7, 2), 0.78, 0.3, 0, 0.3).add(drop(540, 0.13), 1.5, 0.16, 0, 0.7);
  }),
  eft_duel_open: effect(1.7, -16, 1.1, mix => {
    // a blade leaves its sheath, strings are struck
    mix.add(rush(0.4, curve([0, 1500], [0.36, 4600]), curve([0, 0], [0.3, 0.8], [0.36, 1], [0.4, 0]), 0.35, 7), 0, 0.3, 0, 0.3);
    mix.add(
      strike(
        1976,
        [
          [1, 0.4, 0.8],
          [1.51, 0.3, 0.6],
          [2.26, 0.2, 0.4],
        ],
        { seconds: 0.9, soft: 0.01 },
      ),
      0.34,
      0.16,
      0,
      0.4,
    );
    run(mix, 'pipa', [E4, A4, B4, E5], 0.42, 0.014, 0.9);
    // The same chord again with force 1, which replaces the rising force of run.
    run(mix, 'pipa', [E4, A4, B4, E5], 0.72, 0.01, 1, { force: 1 });
    mix.add(drum(104, 0.5, 1), 0.42, 0.7, 0, 0.15).add(drum(92, 0.8, 2), 0.72, 1, 0, 0.2);
  }),
  throw: effect(0.75, -19, 0.6, mix => {
    // rod swings, line runs off the reel, float touches down at 0.38
    mix.add(rush(0.24, curve([0, 350], [0.12, 1700], [0.24, 600]), curve([0, 0], [0.11, 1], [0.24, 0]), 0.5, 3), 0, 0.8, 0, 0.15);
    // Ten clicks. i is raised before it is used for the gap, so gaps grow from 0.017 s on; the
    // last click falls at 0.33 s, before the float lands. Pitch and gain sink along the way, as if
    // the line were running out.
    for (let i = 0, t = 0.14; t < 0.36; i++, t += 0.016 + 0.0011 * i)
      mix.add(block(1250 - 9 * i, i % 3), t, 0.25 * (1 - (t - 0.14) / 0.25), 0, 0.1);
    mix.add(drop(520, 0.13, 0.8), 0.39, 0.75, 0, 0.35).add(drop(760, 0.08), 0.47, 0.3, 0, 0.35);
    splash(mix, 0.38, 0.05, 0.22, 2);
  }),
  water1: effect(0.8, -20, 0.7, mix => {
    mix.add(drop(430, 0.16, 0.8), 0, 0.9, 0, 0.3).add(drop(610, 0.1), 0.11, 0.5, 0, 0.3);
    // The three catches share one build-up: splash size 0.15, 0.5 and 1, with 4, 11 and 18
    // bubbles. Keep that order when tuning one of them.
    splash(mix, 0.01, 0.15, 0.35, 3);
    bubbles(mix, 4, [0.18, 0.42], [560, 900], 0.22, 4);
  }),
  water2: effect(1.2, -16, 0.8, mix => {
    splash(mix, 0, 0.5, 0.7, 5);
    bubbles(mix, 11, [0.05, 0.62], [420, 1200], 0.34, 5);
    run(mix, 'guzheng', [A4, D5, E5], 0.24, 0.09, 0.5);
  }),
  water3: effect(1.8, -15, 1.1, mix => {
    mix.add(rush(0.3, curve([0, 260], [0.3, 1500]), curve([0, 0], [0.26, 1], [0.3, 0]), 0.7, 6), 0, 0.5, 0, 0.2);
    splash(mix, 0.24, 1, 0.95, 6);
    splash(mix, 0.46, 0.5, 0.4, 7);
    bubbles(mix, 18, [0.28, 1], [380, 1700], 0.36, 7);
    // Eight notes end at 0.79 s, just ahead of the bells at 0.86 s.
    run(mix, 'guzheng', [D4, A4, B4, D5, E5, A5, B5, D6], 0.36, 0.062, 0.75);
    mix
      .add(bell(D6, 0.9), 0.86, 0.34, 0, 0.4)
      .add(bell(E6 + 5, 0.8), 0.95, 0.2, 0, 0.4)
      .add(drum(110, 0.6, 4), 0.24, 0.55, 0, 0.15);
  }),
  eft_downHero: effect(0.75, -19, 0.6, mix => {
    // it sits: thud, clasp, a ring of metal
    mix
      .add(drum(190, 0.35, 6), 0, 0.7, 0, 0.1)
      .add(block(620, 2), 0, 0.5, 0, 0.1)
      .add(block(930, 1), 0.085, 0.45, 0, 0.15);
    mix.add(
      strike(
        hz(A5),
        [
          [1, 0.4, 0.55],
          [1.5, 0.3, 0.45],
          [2.76, 0.16, 0.25],
        ],
        { seconds: 0.6, soft: 0.002 },
      ),
      0.085,
      0.36,
      0,
      0.3,
    );
    // Sounds together with the second wood block and the metal at 0.085 s, so the three are heard
    // as one clasp.
    mix.add(pluck('pipa', D5, { seconds: 0.6, force: 0.7 }), 0.085, 0.5, 0, 0.2);
  }),
  Decompose: effect(1.2, -19, 1, mix => {
    // comes apart, and what was inside rises
    const random = noise(12);
    mix.add(block(420, 3), 0, 0.9, 0, 0.1);
    // Sixteen knocks fall from about 1500 to 600 Hz, scattered by up to 200 Hz, while their gain
    // drops to a quarter. The seeded chance is drawn in order, pitch then time, so swapping the
    // two would change the sound.
    for (let i = 0; i < 16; i++)
      mix.add(block(1500 - 60 * i + 200 * random(), i % 3), 0.03 + 0.022 * i + 0.008 * random(), 0.34 * (1 - i / 20), 0, 0.2);
    mix.add(
      rush(0.6, curve([0, 2600], [0.5, 700]), t => Math.min(1, t / 0.02) * Math.exp(-t * 7), 0.9, 8),
      0.01,
      0.4,
      0,
      0.25,
    );
    [A5, B5, E6].forEach((midi, i) => {
      // The bells rise from 0.42 s on, after the last knock at about 0.36 s.
      mix.add(bell(midi, 0.6), 0.42 + 0.08 * i, 0.22, 0, 0.5);
    });
  }),
  eft_drawCard_open2: effect(2.4, -15, 1.4, mix => {
    // a hand sweeps across all strings
    run(mix, 'guzheng', [D4, E4, A4, B4, D5, E5, A5, B5, D6, E6], 0, 0.058, 0.62);
    // The sweep's last string sounds at 0.52 s; after a short wait the chord falls at 0.66 s. The
    // flute's second note, the first bell and the drum are set to meet it there, so these times
    // must move together.
    run(mix, 'guzheng', [D4, A4, D5, A5], 0.66, 0.02, 0.95, { seconds: 1.7 });
    mix.add(
      flute([
        { time: 0, length: 0.3, midi: A4, force: 0.5 },
        { time: 0.3, length: 0.95, midi: D5, force: 0.72 },
      ]),
      0.36,
      0.5,
      0,
      0.4,
    );
    [D6, E6 + 5, D6 + 12].forEach((midi, i) => {
      mix.add(bell(midi, 1.3), 0.66 + 0.1 * i, 0.3 - 0.06 * i, 0, 0.5);
    });
    mix.add(drum(100, 0.7, 2), 0.66, 0.5, 0, 0.15);
  }),
};
