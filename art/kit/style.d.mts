type Tone =
  | 'ink'
  | 'inkSoft'
  | 'paper'
  | 'paperDeep'
  | 'line'
  | 'gold'
  | 'goldDeep'
  | 'jade'
  | 'jadeDeep'
  | 'vermilion'
  | 'vermilionDeep'
  | 'night'
  | 'nightDeep'
  | 'mist';
/** The palette. */
export const P: Readonly<Record<Tone, string>>;
/** Frame colours by quality, 0 (empty) to 15. */
export const quality: readonly string[];
export const svg: (width: number, height: number, body: string, defs?: string) => string;
/** A gradient from one colour to another, downwards unless told otherwise. */
export const grad: (id: string, from: string, to: string, x2?: number, y2?: number) => string;
/** The outline of a plate with notched corners: papers and pop-ups. */
export const notched: (x: number, y: number, width: number, height: number, notch: number) => string;
/** The outline of a plate with cut corners: buttons, rows, item frames. */
export const cut: (x: number, y: number, width: number, height: number, corner: number) => string;
