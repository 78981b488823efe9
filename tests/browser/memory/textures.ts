/** Counts what lies on the graphics card. Comes before the page has drawn anything. */
const sizes = new Map<WebGLTexture, number>();
/** By the unit of the card that is turned to. */
const bound = new Map<number, WebGLTexture | null>();
let unit = 0;
const keep = (width: number, height: number): void => {
  const texture = bound.get(unit);
  if (texture) sizes.set(texture, 4 * width * height);
};

const card = WebGL2RenderingContext.prototype;
const { activeTexture, bindTexture, texImage2D, texStorage2D, deleteTexture } = card;
card.activeTexture = function (which) {
  unit = which;
  activeTexture.call(this, which);
};
card.bindTexture = function (target, texture) {
  bound.set(unit, texture);
  bindTexture.call(this, target, texture);
};
card.texStorage2D = function (target, levels, format, width, height) {
  keep(width, height);
  texStorage2D.call(this, target, levels, format, width, height);
};
card.texImage2D = function (...args: readonly unknown[]) {
  const [, , , width, height, source] = args;
  // Short calls have a picture that knows its size.
  if (args.length > 6) keep(Number(width), Number(height));
  else if (source instanceof ImageBitmap || source instanceof HTMLCanvasElement) keep(source.width, source.height);
  return Reflect.apply(texImage2D, this, args);
};
card.deleteTexture = function (texture) {
  if (texture) sizes.delete(texture);
  deleteTexture.call(this, texture);
};

/** Bytes. */
export const pictureBytes = (): number => [...sizes.values()].reduce((sum, size) => sum + size, 0);
