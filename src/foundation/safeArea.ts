import type { Rect } from '../engine/node';

/**
 * Where a layer lies on the screen: it reaches a little into the notch and further into the bar below,
 * and screens wider than 9:16 show it in their middle, smaller as a whole.
 * The safe rectangle counts from the bottom left, the layer from the top left.
 */
export const fitToSafeArea = (W: number, H: number, safe: Rect): Rect & { readonly scale: number } => {
  const { width } = safe;
  let { x: left, y: top, height } = safe;
  if (safe.y > 0) {
    const inset = H - safe.y - safe.height;
    const cut = Math.floor(0.3 * inset);
    top = Math.max(0, inset - cut);
    height = Math.min(Math.floor(cut + safe.height + 0.65 * safe.y), H - top);
  }
  if (width / height <= 9 / 16) return { x: left, y: top, width, height, scale: 1 };
  const shown = (height / 16) * 9;
  left = Math.floor(0.5 * (W - shown));
  height = Math.floor((width / shown) * height);
  return { x: left, y: top, width, height, scale: shown / width };
};
