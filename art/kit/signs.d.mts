export interface Brush {
  readonly fill: readonly [string, string];
  readonly edge: string;
  readonly glow: string;
  readonly size: number;
  /** How many degrees the line rises to the right. */
  readonly rise: number;
  /** How wide the signs stand, as a share of their size. */
  readonly gap: number;
}
/** Every sign by name: a function that gives the SVG text. */
export const signs: Readonly<Record<string, () => string>>;
export const brushes: Readonly<Record<'skill' | 'word' | 'treasure', Brush>>;
/** Faces for the chat. */
export const moods: Readonly<Record<string, () => string>>;
/** The outline of a sign on a field of 88, or nothing if the table lacks it. */
export const letter: (sign: string) => string | undefined;
/** Brush lettering; signs that the table lacks need the brush font. */
export const lettering: (text: string, style?: keyof typeof brushes | Partial<Brush>, id?: string) => string;
/** How a chat bubble stretches: left and right, top and bottom keep their size. */
export const bubbleSlice: readonly [number, number];
/** What states and talents are drawn with: fragments within 17 of the origin. */
export const glyphs: Readonly<Record<string, string>>;
