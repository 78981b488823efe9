/** Every piece of the interface by name, an SVG text. */
export const pieces: Readonly<Record<string, string>>;
/** What keeps its size when a piece is stretched: left and right, top and bottom. */
export const slice: Readonly<Record<string, readonly [number, number]>>;
/** Colours of all that can be pressed: top, foot, rim, underside. */
export const tones: Readonly<Record<string, readonly [string, string, string, string]>>;
