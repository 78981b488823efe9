/**
 * Types the slice of opentype.js that turns text into outlines: parse makes a Font from bytes, and
 * the font measures text or returns a Path. Command coordinates are optional because Z has none
 * and M and L need only x and y.
 */
declare module 'opentype.js' {
  export interface Path {
    readonly commands: readonly {
      readonly type: 'M' | 'L' | 'Q' | 'C' | 'Z';
      readonly x1?: number;
      readonly y1?: number;
      readonly x2?: number;
      readonly y2?: number;
      readonly x?: number;
      readonly y?: number;
    }[];
  }
  export interface Glyph {
    readonly advanceWidth: number;
  }
  export interface Font {
    readonly unitsPerEm: number;
    readonly ascender: number;
    readonly descender: number;
    charToGlyphIndex(char: string): number;
    charToGlyph(char: string): Glyph;
    getAdvanceWidth(text: string, size: number): number;
    getPath(text: string, x: number, y: number, size: number): Path;
  }
  const opentype: { parse(bytes: ArrayBuffer): Font };
  export default opentype;
}
