/*
 * Holds the recipes for the game's short effects. A recipe places plucked, struck, blown and water
 * sounds on a fresh mix at times in seconds from its start; the wrapper then adds reverb and sets
 * the loudness. Nothing is rendered until an entry is called, and another call renders it anew.
 * Because the whole mix is scaled at the end, the gains inside a recipe matter only relative to
 * one another.
 */
import type { Sound } from '../kit/types';
import { curve, hz, noise } from './basics';
import { bell, block, drum, gong, strike } from './drums';
import { Mix } from './mix';
import { type Plucked, pluck } from './strings';
import { bubbles, drop, rush, splash } from './water';
import { flute } from './winds';

/** hall: seconds of reverb. Loudness is that of the loudest 0.4 s, so short taps read lower than they seem. */
const effect = (seconds: number, loudness: number, hall: number, build: (mix: Mix) => void) => () => {
  // The order is fixed: build fills the reverb send, reverb reads it, and finish fades and scales
  // the sum of both. Sounds added after reverb would stay dry.
  const mix = new Mix(seconds);
  build(mix);
  return mix.reverb(hall, 0.35).finish(loudness);
};
/**
 * MIDI note numbers; hz turns 69 into 440 Hz, and adding 12 raises a note by an octave.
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
/**
 * Plays notes one after another with rising force: four notes get 0.7, 0.7625, 0.825 and 0.8875.
 * options is spread last, so { force: 1 } levels that rise and a given seconds replaces 1.4. A gap
 * near 0.01 sounds as a strum, one near 0.08 as single notes.
 */
const run = (mix: Mix, kind: Plucked, midis: readonly number[], time: number, gap: number, gain: number, options = {}) => {
  for (const [i, midi] of midis.entries()) {
    const sound = pluck(kind, midi, { force: 0.7 + (0.25 * i) / midis.length, seconds: 1.4, seed: i + 3, ...options });
    mix.add(sound, time + i * gap, gain, 0, 0.25);
  }
};

export const sounds: Readonly<Record<string, () => Sound>> = {
  eft_common_click: effect(0.14, -23, 0.2, mix => {
    mix.add(block(784, 2), 0, 0.8, 0, 0.1).add(pluck('ruan', A4, { seconds: 0.13, force: 0.6 }), 0.002, 0.5, 0, 0.1);
  }),
  eft_common_layer: effect(0.6, -19, 0.7, mix => {
    // a scroll unrolls, two strings greet
    mix.add(rush(0.3, curve([0, 700], [0.28, 2400]), curve([0, 0], [0.12, 1], [0.3, 0]), 0.9, 2), 0, 0.3, 0, 0.2);
    // The strings last 1.4 s but the mix ends at 0.6 s. Mix.add drops what runs over, and the fade
    // in finish, from 0.42 s on, hides the cut.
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
    (
      [
        [0, 2350],
        [0.07, 2790],
        [0.12, 2490],
        [0.2, 2960],
      ] as const
    ).forEach(([t, f], i) => {
      // The coins fall at uneven gaps of 70, 50 and 80 ms, and the index as seed gives each its
      // own click.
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
    // Five strings 40 ms apart end at 0.42, so the two bells at 0.44 crown the finished chord.
    run(mix, 'guzheng', [D4, A4, D5, E5, A5], 0.26, 0.04, 0.75);
    mix.add(bell(D6, 1.1), 0.44, 0.32, 0, 0.4).add(bell(A5, 1.1), 0.44, 0.25, 0, 0.4);
  }),
  eft_battle_start: effect(2, -15, 1, mix => {
    // drum roll that gathers speed, gong
    [0, 0.3, 0.54, 0.72, 0.86, 0.97, 1.06].forEach((t, i) => {
      // The gaps shrink from 0.3 to 0.09 s while the drum gain climbs from 0.4 to 0.82. The index
      // also serves as seed, so no two strokes are identical.
      mix.add(drum(156, 0.5, i), t, 0.4 + 0.07 * i, 0, 0.12).add(block(587, i), t, 0.3 + 0.05 * i, 0, 0.1);
    });
    // Drum, gong and strum meet at 1.16. The gong lasts 0.84 s and so ends exactly with the 2 s
    // mix.
    mix.add(drum(124, 0.8, 9), 1.16, 1.05, 0, 0.2).add(gong(440, 0.84, 2), 1.16, 0.75, 0, 0.3);
    run(mix, 'pipa', [E4, A4, E5], 1.16, 0.012, 0.9);
  }),
  eft_battle_hit: effect(0.36, -19, 0.4, mix => {
    // The rush is at its loudest 20 ms in, the moment at which drum and block strike.
    mix.add(rush(0.05, curve([0, 900], [0.045, 3200]), curve([0, 0], [0.02, 1], [0.05, 0]), 0.6, 4), 0, 0.45);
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
    // Note times inside the phrase count from its own start, and each note begins where the one
    // before ends. The offset given to add then moves the whole phrase.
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
    // bubbles and splash are handed the mix itself, while drop and rush return samples that still
    // have to be added.
    bubbles(mix, 5, [0.02, 0.4], [500, 1100], 0.16, 3);
  }),
  eft_battleresult_win: effect(2.5, -15, 1.2, mix => {
    run(mix, 'pipa', [A4, B4, D5], 0, 0.11, 0.8);
    // Three equal notes with force 0.8, 0.88 and 0.96 press towards the chord at 0.78, where the
    // gong and the heaviest drum join.
    [0.33, 0.45, 0.57].forEach((t, i) => {
      mix.add(pluck('pipa', E5, { force: 0.8 + 0.08 * i, seed: i }), t, 0.8, 0, 0.2);
    });
    run(mix, 'guzheng', [D4, A4, D5, A5], 0.78, 0.022, 0.95, { seconds: 1.7 });
    mix
      .add(drum(100, 0.6, 1), 0, 0.55, 0, 0.1)
      .add(drum(112, 0.5, 2), 0.45, 0.45, 0, 0.1)
      .add(drum(96, 0.8, 3), 0.78, 0.9, 0, 0.2);
    mix.add(gong(587, 1.3, 1), 0.78, 0.32, 0, 0.3);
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
    // This note and the one an octave lower are 20 ms apart and form the low close of the falling
    // line B, A, E.
    mix.add(pluck('guzheng', E4, { force: 0.6, slide: 2, press: 0.2, seconds: 1.6, seed: 3 }), 0.76, 0.85, 0, 0.35);
    mix.add(pluck('guzheng', E4 - 12, { force: 0.5, seconds: 1.5, seed: 4 }), 0.78, 0.6, 0, 0.3);
    mix.add(drum(104, 0.7, 2), 0.78, 0.3, 0, 0.3).add(drop(540, 0.13), 1.5, 0.16, 0, 0.7);
  }),
  eft_duel_open: effect(1.7, -16, 1.1, mix => {
    // a blade leaves its sheath, strings are struck
    mix.add(rush(0.4, curve([0, 1500], [0.36, 4600]), curve([0, 0], [0.3, 0.8], [0.36, 1], [0.4, 0]), 0.35, 7), 0, 0.3, 0, 0.3);
    // No click and a slow 10 ms rise: the metal swells out of the rush, which peaks at 0.36,
    // instead of sounding struck.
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
    // The same chord again, but with full force on all four strings and a tighter strum, so the
    // second blow outweighs the first.
    run(mix, 'pipa', [E4, A4, B4, E5], 0.72, 0.01, 1, { force: 1 });
    mix.add(drum(104, 0.5, 1), 0.42, 0.7, 0, 0.15).add(drum(92, 0.8, 2), 0.72, 1, 0, 0.2);
  }),
  throw: effect(0.75, -19, 0.6, mix => {
    // rod swings, line runs off the reel, float touches down at 0.38
    mix.add(rush(0.24, curve([0, 350], [0.12, 1700], [0.24, 600]), curve([0, 0], [0.11, 1], [0.24, 0]), 0.5, 3), 0, 0.8, 0, 0.15);
    // i is raised before the step is computed, so the gaps grow from 17.1 ms by 1.1 ms at a time
    // and the reel slows down. Ten clicks fit before 0.36, the last near 0.33. The gain would turn
    // negative past 0.39, which the loop's limit prevents.
    for (let i = 0, t = 0.14; t < 0.36; i++, t += 0.016 + 0.0011 * i)
      mix.add(block(1250 - 9 * i, i % 3), t, 0.25 * (1 - (t - 0.14) / 0.25), 0, 0.1);
    mix.add(drop(520, 0.13, 0.8), 0.39, 0.75, 0, 0.35).add(drop(760, 0.08), 0.47, 0.3, 0, 0.35);
    splash(mix, 0.38, 0.05, 0.22, 2);
  }),
  water1: effect(0.8, -20, 0.7, mix => {
    mix.add(drop(430, 0.16, 0.8), 0, 0.9, 0, 0.3).add(drop(610, 0.1), 0.11, 0.5, 0, 0.3);
    // The three water effects form a scale: the bubble calls get 4, 11 and 18, and the target
    // loudness goes from -20 to -16 to -15. Changing one alters the step to its neighbours.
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
    // Eight notes 62 ms apart climb from 0.36 to about 0.79, and the bells at 0.86 and 0.95 carry
    // the rise on.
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
    // Shares the time 0.085 with the second block and the pipa, so the three blend into one clasp.
    // If one is moved, move all.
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
    mix.add(pluck('pipa', D5, { seconds: 0.6, force: 0.7 }), 0.085, 0.5, 0, 0.2);
  }),
  Decompose: effect(1.2, -19, 1, mix => {
    // comes apart, and what was inside rises
    const random = noise(12);
    mix.add(block(420, 3), 0, 0.9, 0, 0.1);
    // Pitch and time draw from one random stream in turn, so an extra draw would change all later
    // clicks. The jitter of 8 ms either way is less than half the 22 ms step, which keeps the
    // clicks in order. Pitch falls from about 1500 to 600 Hz, give or take 200.
    for (let i = 0; i < 16; i++)
      mix.add(block(1500 - 60 * i + 200 * random(), i % 3), 0.03 + 0.022 * i + 0.008 * random(), 0.34 * (1 - i / 20), 0, 0.2);
    // The envelope opens in 20 ms to avoid a click, then decays to under 2% by 0.6 s.
    mix.add(
      rush(0.6, curve([0, 2600], [0.5, 700]), t => Math.min(1, t / 0.02) * Math.exp(-t * 7), 0.9, 8),
      0.01,
      0.4,
      0,
      0.25,
    );
    [A5, B5, E6].forEach((midi, i) => {
      mix.add(bell(midi, 0.6), 0.42 + 0.08 * i, 0.22, 0, 0.5);
    });
  }),
  eft_drawCard_open2: effect(2.4, -15, 1.4, mix => {
    // a hand sweeps across all strings
    run(mix, 'guzheng', [D4, E4, A4, B4, D5, E5, A5, B5, D6, E6], 0, 0.058, 0.62);
    run(mix, 'guzheng', [D4, A4, D5, A5], 0.66, 0.02, 0.95, { seconds: 1.7 });
    // The phrase begins at 0.36 so that its long second note, 0.3 s in, lands at 0.66 together
    // with the chord, the first bell and the drum.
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
