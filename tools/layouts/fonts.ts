/*
 * Reads character widths straight from the font files and registers them under the names that the
 * game uses. This happens on import, so a module has to be loaded before text is measured with
 * these fonts.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type FontMetrics, fontSettings, registerMetrics } from '../../src/kit/fonts';
import { FONT_NAME } from '../../src/vocabulary/constants/resources';

/**
 * Packages are looked up from the working directory, so the tools have to be started where
 * package.json lies.
 */
const { resolve } = createRequire(`${process.cwd()}/package.json`);

/** The files behind the names that the game's fonts go by. "_Bold" marks the heavy cut of the font before it. */
export const fontFiles: Readonly<Record<string, string>> = {
  [FONT_NAME.COMMON]: resolve('@expo-google-fonts/noto-sans-sc/400Regular/NotoSansSC_400Regular.ttf'),
  [`${FONT_NAME.COMMON}_Bold`]: resolve('@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf'),
  [FONT_NAME.ART_BIG]: resolve('@expo-google-fonts/ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf'),
};

/** Reads only the tables that say how wide characters are: this takes a few milliseconds. */
export const readMetrics = (file: string): FontMetrics => {
  const bytes = readFileSync(file);
  // A Buffer may be a part of a larger block of memory, hence its offset and length.
  const data = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const tables = new Map<string, number>();
  // The directory starts at byte 12 with 16 bytes a table: the name comes first, the offset 8
  // bytes after it.
  for (let i = 0; i < data.getUint16(4); i++) tables.set(bytes.toString('latin1', 12 + i * 16, 16 + i * 16), data.getUint32(20 + i * 16));
  const table = (name: string): number => {
    const offset = tables.get(name);
    if (offset === undefined) throw new Error(`${file} has no table ${name}`);
    return offset;
  };
  const unitsPerEm = data.getUint16(table('head') + 18);
  const hhea = table('hhea');
  const hmtx = table('hmtx');
  const measured = data.getUint16(hhea + 34);
  const advances: Record<number, number> = {};
  for (const [code, glyph] of glyphs(data, table('cmap'))) {
    // Glyphs past the last measured one share its width: with 3 measured, glyph 7 reads entry 2.
    const advance = data.getUint16(hmtx + Math.min(glyph, measured - 1) * 4);
    // Only widths other than a full em are kept, which leaves out most Chinese characters.
    if (advance !== unitsPerEm) advances[code] = advance;
  }
  return { unitsPerEm, ascender: data.getInt16(hhea + 4), descender: data.getInt16(hhea + 6), default: unitsPerEm, advances };
};

/** Every character that the font has, with its glyph. */
function* glyphs(data: DataView, cmap: number): Generator<readonly [code: number, glyph: number]> {
  const subtables = Array.from({ length: data.getUint16(cmap + 2) }, (_, i) => cmap + data.getUint32(cmap + 8 + i * 8));
  // Format 12 goes first, as it also holds characters beyond 0xffff, which format 4 cannot.
  const wide = subtables.find(subtable => data.getUint16(subtable) === 12);
  if (wide !== undefined) {
    for (let i = 0; i < data.getUint32(wide + 12); i++) {
      const group = wide + 16 + i * 12;
      const start = data.getUint32(group);
      for (let code = start; code <= data.getUint32(group + 4); code++) yield [code, data.getUint32(group + 8) + code - start];
    }
    return;
  }
  const narrow = subtables.find(subtable => data.getUint16(subtable) === 4);
  if (narrow === undefined) return;
  // This is twice the number of segments, so it serves as the length in bytes of each array, and i
  // moves by 2.
  const count = data.getUint16(narrow + 6);
  for (let i = 0; i < count; i += 2) {
    const start = data.getUint16(narrow + 16 + count + i);
    const shift = data.getUint16(narrow + 16 + count * 2 + i);
    const at = narrow + 16 + count * 3 + i;
    const range = data.getUint16(at);
    for (let code = start; code <= data.getUint16(narrow + 14 + i) && code < 0xffff; code++) {
      // The range counts in bytes from its own place in the file, not from the start of the table.
      const glyph = range ? data.getUint16(at + range + (code - start) * 2) : code;
      // Glyph 0 means that the character is missing. The sum wraps at 65536: code 65 with shift
      // 65500 gives glyph 29.
      if (glyph || !range) yield [code, (glyph + shift) & 0xffff];
    }
  }
}

for (const [name, file] of Object.entries(fontFiles)) registerMetrics(name, readMetrics(file));
fontSettings.defaultFont = FONT_NAME.COMMON;
