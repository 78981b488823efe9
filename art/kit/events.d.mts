type Point = readonly [x: number, y: number];
/** The pictures of events, maps and wheels; the prefix keeps one's gradients apart from another's on the same page. */
export const pictures: Readonly<Record<string, (prefix?: string) => string>>;
export const sizes: Readonly<Record<string, readonly [width: number, height: number]>>;
/** Where cells, markers and buttons belong in a picture. */
export const places: Readonly<Record<'gift_stage' | 'clan_yard' | 'isle_map' | 'vein_chart' | 'wheel_10' | 'wheel_12', readonly Point[]>>;
/** What stands where on the battlefield of 6400 x 6400, in drawing order: the point lies 16 above the middle of the picture's lower edge. */
export const wilds: readonly (readonly [picture: string, x: number, y: number])[];
