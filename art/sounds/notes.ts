// Reading notes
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

const LOUD: Readonly<Record<string, number>> = { pp: 0.38, p: 0.5, mp: 0.62, mf: 0.75, f: 0.88, ff: 1 };
const MIDDLE = 0.75;
const SCALE = [0, 0, 2, 4, 5, 7, 9, 11];
const KEYS: Readonly<Record<string, number>> = { C: 0, D: 2, E: 4, F: 5, G: 7, A: 9, B: 11 };

export interface Note {
  time: number;
  length: number;
  midis: number[];
  force: number;
  slide: number;
  grace: number;
  tremolo: boolean;
  stress: boolean;
  legato: boolean;
}

export function read(text: string, { home = 60, beats = 4 } = {}): readonly Note[] {
  const notes: Note[] = [],
    marks: { readonly time: number; readonly level: number; readonly moves?: boolean }[] = [];
  let time = 0,
    end = -1,
    unit = 1,
    bar = 1,
    barStart = 0,
    barText = '',
    level = MIDDLE;
  let last: Note | null = null;
  for (const word of text.match(/1=[A-G]#?\d|[()|<>-]|[pmf]+|[^\s()|<>-]+/g) ?? []) {
    if (word !== '|') barText += `${word} `;
    if (word === '(') unit /= 2;
    else if (word === ')') unit *= 2;
    else if (word === '-') {
      time += unit;
      if (last) {
        last.length += unit;
        end = time;
      }
    } else if (word === 'v') {
      if (last) last.length -= 0.2;
      last = null;
      end = -1;
    } else if (word === '|') {
      if (Math.abs(time - barStart - beats) > 1e-6) throw new Error(`bar ${bar} has ${time - barStart} beats, not ${beats}: ${barText}`);
      bar++;
      barStart = time;
      barText = '';
    } else if (LOUD[word]) {
      level = LOUD[word];
      marks.push({ time, level });
    } else if (word === '<' || word === '>') marks.push({ time, level, moves: true });
    else if (word.startsWith('1=')) {
      const [, letter = '', sharp, octave] = /1=(.)(#?)(\d)/.exec(word) ?? [];
      home = 12 + 12 * Number(octave) + (KEYS[letter] ?? 0) + (sharp ? 1 : 0);
    } else {
      const parts = word.match(/^([~*]?)([0-7][',]*(?:\+[0-7][',]*)*)(\.?)([%!]?)$/);
      if (!parts) throw new Error(`bar ${bar}: can't read "${word}"`);
      const [, before, pitches = '', dot, after] = parts,
        degree = pitches.charAt(0),
        length = unit * (dot ? 1.5 : 1);
      if (degree === '0') last = null;
      else {
        const midis = pitches
          .split('+')
          .map(p => home + (SCALE[Number(p.charAt(0))] ?? 0) + 12 * (p.split("'").length - p.split(',').length));
        // Slides start from the neighbour in the five-note scale.
        const below = '14'.includes(degree) ? -3 : '5'.includes(degree) ? -3 : -2;
        last = {
          time,
          length,
          midis,
          force: 0,
          slide: before === '~' ? below : 0,
          grace: before === '*' ? ('36'.includes(degree) ? 3 : 2) : 0,
          tremolo: after === '%',
          stress: after === '!',
          legato: end === time,
        };
        notes.push(last);
      }
      time += length;
      if (last) end = time;
    }
  }
  for (const note of notes) {
    let i = marks.length - 1;
    while (i >= 0 && (marks[i]?.time ?? 0) > note.time + 1e-6) i--;
    const mark: (typeof marks)[number] = marks[i] ?? { level: MIDDLE, time: 0 },
      next = marks[i + 1];
    note.force =
      mark.moves && next ? mark.level + ((next.level - mark.level) * (note.time - mark.time)) / (next.time - mark.time) : mark.level;
    if (note.stress) note.force = Math.min(1, note.force * 1.2);
  }
  return notes;
}

/** Accompaniment: a, b, c, d in the figure stand for the notes of each bar's chords, low to high. */
const CHORDS: Readonly<Record<string, readonly string[]>> = {
  1: ['1,', '5,', '1', '3'],
  2: ['2,', '6,', '2', '5'],
  3: ['3,', '6,', '3', '5'],
  5: ['5,,', '2,', '5,', '2'],
  6: ['6,,', '3,', '6,', '1'],
};
export function accompany(figures: readonly string[], chords: string, table = CHORDS) {
  const bars = chords
    .trim()
    .split(/\s*\|\s*/)
    .filter(Boolean);
  return `${bars
    .map((bar, i) => {
      const names = bar.split(/\s+/),
        figure = (figures[i % figures.length] ?? '').split('/');
      return figure
        .map((part, j) => part.replace(/[abcd]/g, x => table[names[Math.min(j, names.length - 1)] ?? '']?.['abcd'.indexOf(x)] ?? ''))
        .join(' ');
    })
    .join(' | ')} |`;
}
