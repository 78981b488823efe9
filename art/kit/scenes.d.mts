/** A background of 750 x 1624; the prefix keeps its gradients apart from another's on the same page. */
export type Scene = (prefix?: string) => string;
export const scenes: Readonly<Record<string, Scene>>;
/** The battle ground of each chapter, by the name its picture has in the game. */
export const grounds: Readonly<Record<string, Scene>>;
/** Where the landmark of a battle ground begins, from above. */
export const landmarks: Readonly<Record<string, number>>;
/** The name of the game on a stroke of ink, 700 x 320. */
export const logo: (prefix?: string) => string;
