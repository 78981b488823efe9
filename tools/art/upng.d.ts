declare module 'upng-js' {
  const UPNG: {
    /** Frames of RGBA pixels; with a number of colours they are reduced to a palette. */
    encode(frames: readonly ArrayBufferLike[], width: number, height: number, colors: number): ArrayBuffer;
  };
  export default UPNG;
}
