declare module 'upng-js' {
  export interface Picture {
    readonly width: number;
    readonly height: number;
  }
  const upng: {
    /** Frames of RGBA pixels; with a number of colours they are reduced to a palette. */
    encode(frames: readonly ArrayBufferLike[], width: number, height: number, colors: number): ArrayBuffer;
    decode(file: ArrayBufferLike): Picture;
    toRGBA8(picture: Picture): readonly ArrayBuffer[];
  };
  export default upng;
}
