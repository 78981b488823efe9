import type { Frame, TextPicture, TextRun } from '../engine/node';
import { signsOf } from '../engine/signs';
import type { Align, VerticalAlign } from './data';
import { advanceOf, joiner } from './fonts';

/** How letters look. */
export interface Letters {
  readonly font: string;
  readonly size: number;
  readonly color: number;
  readonly bold: boolean;
  readonly italic: boolean;
  readonly underline: boolean;
  readonly letterSpacing: number;
  readonly stroke: number;
  readonly strokeColor: number;
}

/** A stretch of text in one style, or a picture that stands in the line like a letter. */
export type Piece =
  | { readonly text: string; readonly letters: Letters; readonly glyphs?: Glyphs | undefined; readonly link?: string | undefined }
  | {
      readonly frame: Frame | null;
      readonly width: number;
      readonly height: number;
      readonly letters: Letters;
      readonly link?: string | undefined;
    };

/** Letters that are pictures. */
export interface Glyphs {
  readonly size: number;
  glyph(
    character: string,
  ): { readonly frame: Frame | null; readonly width: number; readonly height: number; readonly advance: number } | undefined;
}

export interface Setting {
  /** The width at which lines break; none for a text that only breaks where it says so. */
  readonly wrap?: number | undefined;
  /** The box in which the lines are aligned; as large as the text when absent. */
  readonly width?: number | undefined;
  readonly height?: number | undefined;
  readonly align?: Align;
  readonly verticalAlign?: VerticalAlign;
  /** Space above and below each line. */
  readonly leading?: number;
  /** Leaves out what the box has no room for, and says so by three dots. */
  readonly cut?: boolean;
  /** Makes everything smaller by this share. */
  readonly scale?: number;
}

export interface LinkArea {
  readonly link: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export interface Typeset {
  readonly width: number;
  readonly height: number;
  readonly lines: number;
  readonly runs: readonly TextRun[];
  readonly pictures: readonly TextPicture[];
  readonly links: readonly LinkArea[];
}

interface Cell {
  readonly text: string;
  readonly code: number;
  readonly width: number;
  /** How far it reaches above and below the baseline. */
  readonly above: number;
  readonly below: number;
  readonly piece: Piece;
}

interface Line {
  readonly cells: readonly Cell[];
  readonly width: number;
  readonly above: number;
  readonly below: number;
}

/** Characters stand in a square whose middle lies so high above the baseline; capitals and digits fit that too. */
const middle = 0.38;
const newline = 10;
const space = 32;
const pictureCode = 0xfffc;
/** Room on each side of a picture in a line, as a share of the letter size. */
const beside = 0.1;
const firstChinese = 0x2e80;

const closing = new Set([...',.!?;:)]}>%，。、；：？！）】》」』〉〕］｝…—·～’”％‰℃'].map(mark => mark.codePointAt(0)));
const opening = new Set([...'([{<（【《「『〈〔［｛‘“￥$'].map(mark => mark.codePointAt(0)));

/** Small pictures come from the phone, which draws them wider than its letters. */
const emojiWidth = 1.25;
const isEmoji = (sign: string, code: number): boolean => (code >= 0x1f000 && code < 0x20000) || sign.includes('\uFE0F');

/** Whether a line may end between these two: not before closing or after opening marks, and never inside a word or number. */
const mayBreak = (before: number, after: number): boolean => {
  if (after === space || closing.has(after)) return false;
  if (before === space) return true;
  if (opening.has(before)) return false;
  return before >= firstChinese || after >= firstChinese;
};

const cellsOf = (pieces: readonly Piece[], scale: number): Cell[] => {
  const cells: Cell[] = [];
  for (const piece of pieces) {
    const { letters } = piece;
    if (!('text' in piece)) {
      const height = piece.height * scale;
      const centre = middle * letters.size * scale;
      const width = (piece.width + 2 * beside * letters.size) * scale + letters.letterSpacing;
      cells.push({ text: '', code: pictureCode, width, above: height / 2 + centre, below: height / 2 - centre, piece });
      continue;
    }
    const size = (piece.glyphs?.size ?? letters.size) * scale;
    const above = size * (0.5 + middle);
    const below = size - above;
    for (const text of signsOf(piece.text)) {
      const code = text.codePointAt(0) ?? 0;
      if (code === joiner || code === 13) continue;
      const share = code === newline ? 0 : isEmoji(text, code) ? emojiWidth : advanceOf(letters.font, code, letters.bold);
      const advance = piece.glyphs ? (piece.glyphs.glyph(text)?.advance ?? piece.glyphs.size / 4) * scale : share * size;
      cells.push({ text, code, width: advance + (code === newline ? 0 : letters.letterSpacing), above, below, piece });
    }
  }
  return cells;
};

/** Where the line that begins at `start` ends: behind its last cell, and where the next one begins. */
const endOfLine = (cells: readonly Cell[], start: number, wrap: number): readonly [number, number] => {
  let width = 0;
  let lastBreak = -1;
  for (let index = start; index < cells.length; index++) {
    const cell = cells[index];
    if (!cell) break;
    if (cell.code === newline) return [index, index + 1];
    const before = cells[index - 1];
    if (index > start && before && mayBreak(before.code, cell.code)) lastBreak = index;
    width += cell.width;
    // The space between letters does not count behind the last one, and spaces may hang over the edge.
    if (cell.code === space || width - cell.piece.letters.letterSpacing <= wrap + 0.01) continue;
    const end = lastBreak > start ? lastBreak : Math.max(index, start + 1);
    return [end, end];
  }
  return [cells.length, cells.length];
};

/** Spaces at its end are left out while the line is wider than `room`. */
const lineOf = (cells: readonly Cell[], start: number, end: number, room: number, fallback: Cell | undefined): Line => {
  const own = cells.slice(start, end);
  let width = own.reduce((sum, cell) => sum + cell.width, 0);
  while (width > room + 0.01 && own.at(-1)?.code === space) width -= own.pop()?.width ?? 0;
  let above = 0;
  let below = 0;
  for (const cell of own.length > 0 ? own : fallback ? [fallback] : []) {
    above = Math.max(above, cell.above);
    below = Math.max(below, cell.below);
  }
  return { cells: own, width: Math.max(0, width - (own.at(-1)?.piece.letters.letterSpacing ?? 0)), above, below };
};

const breakLines = (cells: readonly Cell[], wrap: number): Line[] => {
  const lines: Line[] = [];
  let start = 0;
  while (start < cells.length) {
    const [end, next] = endOfLine(cells, start, wrap);
    const goesOn = next === end && end < cells.length;
    lines.push(lineOf(cells, start, end, goesOn ? 0 : wrap, cells[end]));
    start = next;
  }
  // A line feed at the end opens one more line.
  if (cells.at(-1)?.code === newline) lines.push(lineOf(cells, start, start, wrap, cells.at(-1)));
  return lines;
};

/** The lines that fit into a height. Where more follow, the last one ends in three dots. */
const cutLines = (lines: readonly Line[], { wrap = 0, height = 0, leading = 0 }: Setting): readonly Line[] => {
  const heights = lines.map(line => line.above + line.below + 2 * leading);
  let count = 1;
  for (let top = heights[0] ?? 0; count < lines.length; count++) {
    top += heights[count] ?? 0;
    if (top > height + 0.01) break;
  }
  const last = lines[count - 1];
  // An empty line is written like the first that is not.
  const piece = (last?.cells.length ? last : lines.find(({ cells }) => cells.length))?.cells.at(-1)?.piece;
  if (!last || !piece || count === lines.length) return lines;
  const dots = cellsOf([{ text: '…', letters: piece.letters }], 1);
  const cells = [...last.cells, ...dots];
  while (cells.length > 1 && lineOf(cells, 0, cells.length, wrap, undefined).width > wrap) cells.splice(-2, 1);
  return [...lines.slice(0, count - 1), lineOf(cells, 0, cells.length, wrap, undefined)];
};

/** How much of the free room lies before something, by its alignment. */
export const share = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 } as const;

/** Breaks text into lines and says where everything stands. The one measure for the game, its tests and its build. */
export const typeset = (pieces: readonly Piece[], setting: Setting = {}): Typeset => {
  const { leading = 0, scale = 1 } = setting;
  const broken = breakLines(cellsOf(pieces, scale), setting.wrap ?? Number.POSITIVE_INFINITY);
  const lines = setting.cut ? cutLines(broken, setting) : broken;
  let width = 0;
  let height = 0;
  for (const line of lines) {
    width = Math.max(width, line.width);
    height += line.above + line.below + 2 * leading;
  }
  const runs: TextRun[] = [];
  const pictures: TextPicture[] = [];
  const links: LinkArea[] = [];
  const boxWidth = setting.width ?? width;
  let top = ((setting.height ?? height) - height) * share[setting.verticalAlign ?? 'top'];
  for (const line of lines) {
    const baseline = top + leading + line.above;
    setLine(line, (boxWidth - line.width) * share[setting.align ?? 'left'], baseline, scale, runs, pictures, links);
    top = baseline + line.below + leading;
  }
  return { width: Math.ceil(width), height: Math.ceil(height), lines: lines.length, runs, pictures, links };
};

const setLine = (
  line: Line,
  left: number,
  baseline: number,
  scale: number,
  runs: TextRun[],
  pictures: TextPicture[],
  links: LinkArea[],
): void => {
  let x = left;
  for (let index = 0; index < line.cells.length; ) {
    const first = line.cells[index];
    if (!first) break;
    const { piece } = first;
    const start = x;
    let text = '';
    // Everything of one piece on one line is one run.
    for (let cell: Cell | undefined = first; cell?.piece === piece; cell = line.cells[++index]) {
      if ('text' in piece && !piece.glyphs) text += cell.text;
      else placePicture(cell, x, baseline, scale, pictures);
      x += cell.width;
    }
    const width = x - start - piece.letters.letterSpacing;
    if (text) runs.push({ ...piece.letters, size: piece.letters.size * scale, text, x: start, y: baseline, width });
    if (piece.link !== undefined) {
      links.push({ link: piece.link, x: start, y: baseline - first.above, width, height: first.above + first.below });
    }
  }
};

const placePicture = (cell: Cell, x: number, baseline: number, scale: number, pictures: TextPicture[]): void => {
  const { piece } = cell;
  const shown = 'text' in piece ? piece.glyphs?.glyph(cell.text) : piece;
  if (!shown?.frame) return;
  const height = shown.height * scale;
  const y = baseline - cell.above + (cell.above + cell.below - height) / 2;
  const left = 'text' in piece ? x : x + beside * piece.letters.size * scale;
  pictures.push({ frame: shown.frame, x: left, y, width: shown.width * scale, height, color: 0xffffff });
};

interface Box {
  readonly width: number;
  readonly height: number;
  readonly leading: number;
}

/** The largest share of its size at which a text that is too large fits into a box; broken into lines if that lets it stay larger. */
export const fitting = (pieces: readonly Piece[], whole: Typeset, { width, height, leading }: Box, wraps: boolean): Setting => {
  const straight = Math.min(1, width / (whole.width || 1), height / (whole.height || 1));
  if (!wraps) return { scale: straight };
  let fits = 0;
  let high = 1;
  for (let round = 0; round < 6; round++) {
    const scale = round === 0 ? 1 : (fits + high) / 2;
    const broken = typeset(pieces, { leading, scale, wrap: width });
    if (broken.height <= height && broken.width <= width) fits = scale;
    else high = scale;
    if (fits === 1) break;
  }
  return fits > straight ? { scale: fits, wrap: width } : { scale: straight };
};
