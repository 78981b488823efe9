// Music
// Login and battle use G A B D E, the main piece D E F# A B and, in its quiet part, the login's notes. The effects
// keep to D E A B, which all of them share, so that nothing jars whatever is playing.
import type { Sound } from '../kit/types';
import { curve } from './basics';
import { block, drum, gong } from './drums';
import { accompany } from './notes';
import { Piece } from './piece';
import { drop, rush } from './water';

/** The same loop, entered at a later bar. */
function beginAt(bar: number, bars: number, { rate, left, right }: Sound) {
  // Moves the bars before the entry to the end. For bar 4 of 32 the cut lies at 3/32 of the
  // length, and the old end runs on into the old start, which fits because the sound is a loop.
  // subarray only looks into the source, so the copy leaves it unchanged. Bar 1 gives a cut of 0
  // and the same order as before.
  const turned = (side: Float32Array) => {
    const cut = Math.round((side.length * (bar - 1)) / bars),
      out = new Float32Array(side.length);
    out.set(side.subarray(cut));
    out.set(side.subarray(0, cut), side.length - cut);
    return out;
  };
  return { rate, left: turned(left), right: turned(right) };
}

/**
 * Each entry builds its piece from nothing on every call: parts are laid over one another on a
 * shared timeline, and finish comes last because it returns the sound. from is the bar, counted
 * from 1, where a part enters, so a part's bars must fit between it and the end of the piece.
 */
export const music: Readonly<Record<string, () => Sound>> = {
  /** Dawn on the river. 18 bars: prelude 2, first theme 8 (question 4, answer 4), second theme 8. */
  bgm_login() {
    // Four beats to the bar give 72 beats, about 74.5 s at this tempo.
    const piece = new Piece({ bars: 18, tempo: 58 });
    // Sixteen bars from bar 3, so the melody leaves the two bars of prelude to the strings and
    // ends with the loop.
    piece.flute(
      `1=G4
      mp 5, - ~2. (3)     | 5 - - v (3 5)        | 6. (5) 3 (2 3)       | 2 - - 0   |
      mp < 3. (5) 6 1'    | mf 2' - > (1' 6) 5 v | 6. (*5) (3 5) 2      | p 1 - - 0 |
      mp 0 (5 6) < ~1' 2' | f 3' - > 2'. (1') v  | mf 6 (1' 6) 5 -      | mp 3 - - 0 |
      mp (2 3) ~5 - (6 5) | 3 (2 1) 6, - v       | 1. (*2) > (3 2) 6,   | p 5, - - 0 |`,
      { from: 3, gain: 0.44, side: 0.08, hall: 0.5, air: 1.3 },
    );
    // Covers all 18 bars. Broken chords lie under the flute, and livelier figures in bars 6, 10,
    // 14 and 18 fill the places where it holds its last note and rests.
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
    // The lowest of three bowed lines that together make the chords: bar 3 has 1, here, 3, in the
    // second and 5, in the third. They change in step, so a chord has to be altered in all three,
    // and each must keep its 18 bars.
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
    // The top line sits to the right, the lowest to the left and the middle one near the centre,
    // which spreads the chord across the room.
    piece.bow(
      `1=G4 p 5, - - - | 6, - - - | 5, - - - | 1 - - - | 6, - - - | 5, - - - | mp 1 - - - | 2 - - - | 1 - 6, - | p 5, - - - |
      1 - - - | mp 3 - - - | 1 - 2 - | p 1 - - - | 5, - - - | 1 - - - | 5, - 6, - | 2 - - - |`,
      { gain: 0.54, side: 0.5 },
    );
    // Strokes fall in bars 1, 7, 11 and 15: the opening, the answer of the first theme, the start
    // of the second theme and its middle. The score stops after bar 15 and leaves the last three
    // bars without a bell.
    piece.bell(
      `1=G4 p 2' - - - | 0 - - - | 0 - - - | 0 - - - | 0 - - - | 0 - - - | 5' - - - | 0 - - - | 0 - - - | 0 - - - | 3' - - - | 0 - - - | 0 - - - | 0 - - - | 5' - - - |`,
      { gain: 0.2, hall: 0.9, seconds: 3.5 },
    );
    piece.air(420, 0.13, 1.3, { side: -0.4, seed: 3 }).air(900, 0.06, 1.1, { side: 0.5, seed: 4, waves: 14 });
    // These times are seconds, not bars. With another tempo the notes would move and the drops
    // would stay, so the last one must remain inside the piece's length.
    (
      [
        [3.1, 620],
        [21.7, 780],
        [22.0, 930],
        [38.2, 560],
        [55.4, 840],
        [55.6, 690],
      ] as const
    ).forEach(([t, f]) => {
      piece.mix.add(drop(f, 0.14), t, 0.12, 0.5, 0.9);
    });
    return piece.finish(-19, 2.4, 0.4);
  },

  /** Fishing in good company. 40 bars in five parts of 8: theme, flute, theme passed around, quiet water (in G), all. */
  bgm_main() {
    // 160 beats, about 104 s. The five parts enter at bars 1, 9, 17, 25 and 33.
    const piece = new Piece({ bars: 40, tempo: 92 });
    // Shared settings for the parts below. They are spread first and then overridden: with gain:
    // 1.25 after ...theme the gain is 1.25, while side 0.12, hall 0.22 and ring 1.8 remain. Spread
    // last, they would undo the override.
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
    // The last string gives the harmony of eight bars, with two chords in a bar where two numbers
    // stand, as in 6 1. The letters in the patterns stand in for chord notes, so one rhythm serves
    // several chords.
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
    // Silent except at the end of every second bar, where the flute holds a note or rests: beat 4
    // in bars 10 and 14, beats 3 and 4 in bars 12 and 16. If the flute line changes, these fills
    // have to be checked against it.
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
    // The answers in bars 18 and 20 start on beat 3, just where the pipa rests. In bar 22 the pipa
    // runs on and the flute stays silent.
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
    // The first note of each chord here is the number in the ruan's chord line above, down to the
    // two halves of 6 1 and 2 5. Change both together.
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
    // 1=G4 puts the same figures five semitones above 1=D4. Neither ruan nor drums play in bars 25
    // to 32, so these broken chords carry the pulse. The double brackets in the last bar pack four
    // notes into a beat and run upwards into the full part that follows.
    piece.pluck(
      'guzheng',
      `1=G4
      mp 1,, (5,, 1,) 3, - | 6,, (3, 6,) mp (1 2) ~3 | p 1,, (5,, 1,) 3, - | 2,, (6,, 2,) mp (5 3) 2 |
      p 1,, (5,, 1,) 3, -  | 2,, (6,, 2,) 6, - | 6,, (3, 6,) 2,, (6,, 2,) | 5,, (2, 5,) ((6, 2 3 5)) ((6 2' 3' 5')) |`,
      { ...theme, from: 25, gain: 0.8, side: -0.15, hall: 0.35, ring: 2.6 },
    );
    // Together with the next line this holds open fifths, apart from a third in bar 29, one voice
    // on either side.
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
    // Long notes at a lower gain than the flute has elsewhere in the piece, so that it lies behind
    // the guzheng's theme.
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
    // Plays on beats 2 and 3 of bars 36 and 40, where the theme holds its closing note. The second
    // figure also leads back to the start of the loop.
    piece.pluck(
      'pipa',
      `1=D4
      p 0 - - -   | 0 - - - | 0 - - - | 0 (3' 5') (3' 1') 0 | 0 - - - | 0 - - - | 0 - - - | 0 (5 1') (3' 5') 0 |`,
      { ...theme, from: 33, gain: 0.8, side: 0.4 },
    );

    // Links the letters of the drum rows to sounds. The seed changes the noise, and for w also the
    // pitch by 3 Hz a step, so strokes with different seeds are not copies. Keys are small
    // letters; the capitals in the rows have no entry of their own.
    const kit = {
      d: { sound: (seed: number) => drum(118, 0.5, seed), level: 0.32 },
      w: { sound: (seed: number) => block(932 + seed * 3, seed), level: 0.3, side: 0.45, hall: 0.3 },
      s: { sound: (seed: number) => rush(0.07, () => 4600, curve([0, 0], [0.008, 1], [0.06, 0]), 0.9, seed), level: 0.26, side: -0.4 },
    };
    // A bar has 16 places, four to a beat, about 0.16 s each at this tempo. The first s, in the
    // fifth place, falls on beat 2. A missing or extra dot would shift the rest of its bar.
    piece.drums(
      `....s.....s...w. | ....s.....s..... | ....s.....s...w. | ....s...s.s.w...
               | ....s.....s...w. | ....s.....s..... | ....s.....s...w. | ....s...w.w.....`,
      kit,
      { from: 1 },
    );
    // Two bars, four times over, make the eight bars of the part. The closing bar line keeps the
    // repeats apart.
    piece.drums('d.....s...d.s... | d.....s...d.s.w. |'.repeat(4), kit, { from: 9 });
    // The last bar falls silent after beat 3, which clears the way for the quiet part.
    piece.drums(
      `D...s.w.d...s... | D...s...d.w.s.w. | D...s.w.d...s... | D...s...w.w.W...
               | D...s.w.d...s... | D...s...d.w.s.w. | D...s.w.d...s... | D...s.w.D.......`,
      kit,
      { from: 17 },
    );
    // The last bar thins out, because the loop returns to bar 1, where only light strokes play.
    piece.drums(
      `D...s.w.d.d.s... | D...s...d.w.s.w. | D...s.w.d.d.s... | D...s...w.w.W...
               | D...s.w.d.d.s... | D...s...d.w.s.w. | D...s.w.d...s... | D.....w...w.....`,
      kit,
      { from: 33 },
    );
    // Written in D although the part around it is in G: 1'' here is the D that the G scores would
    // call 5', so it fits the G and D held by the bows in bar 25.
    piece.bell(`1=D4 mp 1'' - - - | 0 - - - | 0 - - - | 0 - - - | 2'' - - - | 0 - - - | 0 - - - | 5' - - - |`, {
      from: 25,
      gain: 0.17,
      hall: 0.8,
      seconds: 3,
    });
    piece.air(480, 0.07, 1.2, { side: -0.4, seed: 5 }).air(850, 0.035, 1, { side: 0.5, seed: 6, waves: 13 });
    // Seconds again. Part 4 lasts from about 62.6 to 83.5 s, so four of the five drops fall into
    // the quiet water and one into the flute's part.
    (
      [
        [31.2, 640],
        [66.1, 720],
        [66.35, 880],
        [74.3, 590],
        [81.0, 800],
      ] as const
    ).forEach(([t, f]) => {
      piece.mix.add(drop(f, 0.14), t, 0.13, 0.5, 0.8);
    });
    // The second value shrinks as the tempo grows: 2.4 at 58, 1.6 at 92, 1.1 at 126. The first is
    // -19 in all three pieces.
    return piece.finish(-19, 1.6, 0.35);
  },

  /** Drums and pipa. 32 bars: entry 4, theme 8, low pipa and flute 8, theme in quick notes 8, drums 4. */
  bgm_battle() {
    // 128 beats, about 61 s. The parts enter at bars 1, 5, 13, 21 and 29.
    const piece = new Piece({ bars: 32, tempo: 126 });
    const lead = { gain: 0.85, side: 0.15, hall: 0.16, ring: 0.9 },
      low = { gain: 0.62, side: -0.25, hall: 0.1, ring: 0.5 };
    // Each chord is a root, a note between and the octave, with no third. Above 3 the middle note
    // is 6, a fourth, because a fifth would leave the five-note scale. There are three notes per
    // chord, and the patterns of this piece keep to a, b and c. A number used in a chord line
    // needs an entry here.
    const chords = {
      1: ['1,,', '5,,', '1,'],
      2: ['2,,', '6,,', '2,'],
      3: ['3,,', '6,,', '3,'],
      5: ['5,,', '2,', '5,'],
      6: ['6,,', '3,', '6,'],
    };
    // Used under both statements of the theme, at bars 5 and 21, so a change here alters both.
    const gallop = ['(a a) ((0 c b c)) (a b) ((c b a b))', '(a a) ((0 c b c))/(a b) (c b)'];

    piece.pluck('ruan', `1=G4 mf ${accompany(['(a a) (0 a) (c b) (a b)', '(a a) (0 a)/(c b) a'], '6 | 6 | 6 | 2 3', chords)}`, {
      ...low,
      from: 1,
    });
    // A plus sign joins notes struck together. The longer ring of 2 replaces the 0.5 from low, so
    // these few chords sound on over the short notes of the ruan.
    piece.pluck('guzheng', `1=G4 f 6,,+3,+6, - - - | 0 - - - | 6,,+3,+6, - - - | 2,+6, - 3,+6, - |`, {
      ...low,
      from: 1,
      gain: 0.7,
      ring: 2,
    });
    // Bar 4 swells from mp to f and runs up to the theme in bar 5. It is also the bar with which
    // the returned sound begins.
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
    // Enters on beat 3 of bars 14 and 16, where the pipa has its rests. A bar that opens with a
    // dash carries the note before it over the bar line, so it cannot be moved on its own.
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

    // The theme of bar 5 in quick notes: its opening 6, (6, 1) (2 3) 5 turns into groups of four
    // to the beat, about 0.12 s a note.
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
    // Same patterns as at bar 5, but bar 26 has the chords 1 6 where the first statement stays on
    // 1.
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
    // Three bars of rest keep the place, so that the two notes fall in bar 32 and lead back into
    // bar 1.
    piece.pluck(
      'pipa',
      `1=G4
      mf 0 - - -             | 0 - - -        | 0 - - -                | mp < 3,% - f 5,% - |`,
      { ...lead, from: 29 },
    );

    // The drums weigh far more here than in the main piece: d has level 0.72 against 0.32. The
    // seed also moves the pitch of w, by 4 Hz a step.
    const kit = {
      d: { sound: (seed: number) => drum(96, 0.8, seed), level: 0.72, hall: 0.12 },
      t: { sound: (seed: number) => drum(168, 0.45, seed + 5), level: 0.4, side: 0.3, hall: 0.15 },
      w: { sound: (seed: number) => block(740 + seed * 4, seed), level: 0.55, side: 0.4, hall: 0.2 },
      g: { sound: (seed: number) => gong(440, 1.6, seed), level: 0.42, side: -0.3, hall: 0.4 },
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
    // Ends on beat 3 of bar 28, a short gap before the closing drums.
    piece.drums(
      `D..dt.t.D.d.T.tt | D..d..t.d.d.T.t. | D..dt.t.D.d.T.tt | D..dt.t.D...T.tt
               | D..dt.t.D.d.T.tt | D..d..t.d.d.T.t. | D..dt.t.D.d.T.tt | D..D..T.D.......`,
      kit,
      { from: 21 },
    );
    // The final bar fills up to a stroke in all of its last eight places, a roll that drives into
    // bar 1.
    piece.drums(`D..t..t.D.t.t.t. | D..t..t.Dtt.T... | D..t..t.D.t.t.t. | D.t.D.t.DtttTtTt`, kit, { from: 29 });
    // A second layer over the drum rows of the same bars: calls add to the mix and replace
    // nothing. The w stands in the middle of each beat here, while the next row shifts two of them
    // forward.
    piece.drums('..w...w...w...w. |'.repeat(8), kit, { from: 5 });
    piece.drums('..w..w....w..w.. |'.repeat(8), kit, { from: 21 });
    // One gong on the first beat of each part except the entry; the dots fill the bar to its 16
    // places.
    for (const from of [5, 13, 21, 29]) piece.drums('g...............', kit, { from });
    // A newcomer's battle lasts eight seconds: it begins with the upbeat to the theme.
    return beginAt(4, 32, piece.finish(-19, 1.1, 0.4));
  },
};
