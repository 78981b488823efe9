import type { Letters, Piece } from './typeset';

/** What texts with pictures and picture letters need to know of the packages. */
export interface PieceMaker {
  text(text: string, letters: Letters, link: string | undefined): Piece;
  /** Nothing for an address that is not to be shown. */
  picture(url: string, size: number, letters: Letters, link: string | undefined): Piece | undefined;
}

interface Style {
  readonly letters: Letters;
  readonly link: string | undefined;
}

/** `[color=#ff0000]`, `[/color]`; rich texts write the same with `<` and `>`. */
const bracketTag = /\[(\/?)(color|size|img|u|b|i)(?:=([^\]\s]*))?\]/gi;
const richTag = /\[(\/?)(color|size|img|u|b|i)(?:=([^\]\s]*))?\]|<(\/?)(color|size|u|b|i|outline|on|br)\b(?:=([^\s>]*))?([^>]*)>/gi;

const colorOf = (value: string | undefined, otherwise: number): number => {
  const digits = (value ?? '').replace(/^#/, '');
  // Eight digits carry an opacity, which letters don't have.
  return /^([\da-f]{6}|[\da-f]{8})$/i.test(digits) ? Number.parseInt(digits.slice(0, 6), 16) : otherwise;
};
const sizeOf = (value: string | undefined, otherwise: number): number => Math.min(400, Number(value) || otherwise);
const attribute = (attributes: string, name: string): string | undefined => {
  const found = new RegExp(`\\b${name}\\s*=\\s*(?:'([^']*)'|"([^"]*)"|([^\\s'"]+))`, 'i').exec(attributes);
  return found?.[1] ?? found?.[2] ?? found?.[3];
};

const styled = (style: Style, tag: string, value: string | undefined, attributes: string): Style => {
  const { letters } = style;
  if (tag === 'color') return { ...style, letters: { ...letters, color: colorOf(value, letters.color) } };
  if (tag === 'size') return { ...style, letters: { ...letters, size: sizeOf(value, letters.size) } };
  if (tag === 'b') return { ...style, letters: { ...letters, bold: true } };
  if (tag === 'i') return { ...style, letters: { ...letters, italic: true } };
  if (tag === 'u') return { ...style, letters: { ...letters, underline: true } };
  if (tag === 'outline') {
    const stroke = sizeOf(attribute(attributes, 'width'), letters.stroke);
    return { ...style, letters: { ...letters, stroke, strokeColor: colorOf(attribute(attributes, 'color'), letters.strokeColor) } };
  }
  return { ...style, link: attribute(attributes, 'param') ?? '' };
};

/** Reads markup into pieces. What is no tag, or closes none, stays as it is written. */
export const readMarkup = (text: string, letters: Letters, rich: boolean, make: PieceMaker): Piece[] => {
  const pieces: Piece[] = [];
  const open: { readonly tag: string; readonly before: Style }[] = [];
  let style: Style = { letters, link: undefined };
  let done = 0;
  const write = (until: number): void => {
    if (until > done) pieces.push(make.text(text.slice(done, until), style.letters, style.link));
  };
  const pattern = new RegExp(rich ? richTag : bracketTag);
  for (let found = pattern.exec(text); found; found = pattern.exec(text)) {
    const closes = (found[1] || found[4]) === '/';
    const tag = (found[2] ?? found[5] ?? '').toLowerCase();
    if (closes) {
      const index = open.findLastIndex(entry => entry.tag === tag);
      const entry = open[index];
      if (!entry) continue;
      write(found.index);
      style = entry.before;
      open.splice(index);
    } else if (tag === 'br') {
      write(found.index);
      pieces.push(make.text('\n', style.letters, undefined));
    } else if (tag === 'img') {
      const end = text.toLowerCase().indexOf('[/img]', pattern.lastIndex);
      if (end < 0) continue;
      write(found.index);
      const picture = make.picture(text.slice(pattern.lastIndex, end), Number(found[3]) || 0, style.letters, style.link);
      if (picture) pieces.push(picture);
      pattern.lastIndex = end + '[/img]'.length;
    } else {
      write(found.index);
      open.push({ tag, before: style });
      style = styled(style, tag, found[3] ?? found[6], found[7] ?? '');
    }
    done = pattern.lastIndex;
  }
  write(text.length);
  return pieces;
};

/** Makes a text that somebody else wrote harmless before it is put into one with markup: its brackets are only brackets. */
export const escapeMarkup = (text: string): string => text.replace(/[[<]/g, '$&\u2060');
