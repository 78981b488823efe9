import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

/** The three faces of the game, as files. */
const resolve = createRequire(`${process.cwd()}/package.json`).resolve;
export const fontFiles = {
  regular: resolve('@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf'),
  bold: resolve('@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf'),
  brush: resolve('@expo-google-fonts/ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf'),
};
export type Face = keyof typeof fontFiles;

/** Answers a character's width as a share of the letters' height. */
type Widths = (code: number) => number;

/** Reads only the two tables that say how wide a character is: this must take a few milliseconds. */
const readWidths = (file: string): Widths => {
  const bytes = readFileSync(file);
  const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const tables = new Map<string, number>();
  for (let i = 0; i < data.getUint16(4); i++) tables.set(bytes.toString('latin1', 12 + i * 16, 16 + i * 16), data.getUint32(20 + i * 16));
  const table = (name: string): number => {
    const offset = tables.get(name);
    if (offset === undefined) throw new Error(`${file} has no table ${name}`);
    return offset;
  };
  const perEm = data.getUint16(table('head') + 18);
  const measured = data.getUint16(table('hhea') + 34);
  const hmtx = table('hmtx');
  const cmap = table('cmap');
  let groups = 0;
  for (let i = 0; i < data.getUint16(cmap + 2); i++) {
    const subtable = cmap + data.getUint32(cmap + 8 + i * 8);
    if (data.getUint16(subtable) === 12) groups = subtable;
  }
  const segments = groups ? 0 : cmap + data.getUint32(cmap + 8);
  const glyphOf = (code: number): number => {
    if (groups) {
      let low = 0;
      let high = data.getUint32(groups + 12) - 1;
      while (low <= high) {
        const middle = (low + high) >> 1;
        const group = groups + 16 + middle * 12;
        if (code < data.getUint32(group)) high = middle - 1;
        else if (code > data.getUint32(group + 4)) low = middle + 1;
        else return data.getUint32(group + 8) + code - data.getUint32(group);
      }
      return 0;
    }
    const count = data.getUint16(segments + 6);
    for (let i = 0; i < count; i += 2) {
      if (code > data.getUint16(segments + 14 + i)) continue;
      const start = data.getUint16(segments + 16 + count + i);
      if (code < start) return 0;
      const delta = data.getUint16(segments + 16 + count * 2 + i);
      const at = segments + 16 + count * 3 + i;
      const range = data.getUint16(at);
      if (!range) return (code + delta) & 0xffff;
      const glyph = data.getUint16(at + range + (code - start) * 2);
      return glyph ? (glyph + delta) & 0xffff : 0;
    }
    return 0;
  };
  return code => data.getUint16(hmtx + Math.min(glyphOf(code), measured - 1) * 4) / perEm;
};

const faces = new Map<Face, Widths>();

/** The width of a text without its markup. */
export const textWidth = (text: string, face: Face, size: number, spacing = 0): number => {
  let widths = faces.get(face);
  if (!widths) {
    widths = readWidths(fontFiles[face]);
    faces.set(face, widths);
  }
  let width = 0;
  for (const character of text) width += widths(character.codePointAt(0) ?? 0) * size + spacing;
  return width;
};
