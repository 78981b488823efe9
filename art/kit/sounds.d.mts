/** Samples from -1 to 1; of an effect, both sides are the same array. */
export interface Sound {
  readonly rate: number;
  readonly left: Float32Array;
  readonly right: Float32Array;
}
/** Loops without a seam. */
export const music: Readonly<Record<string, () => Sound>>;
export const sounds: Readonly<Record<string, () => Sound>>;
/** What each of them is for. */
export const names: Readonly<Record<string, string>>;
