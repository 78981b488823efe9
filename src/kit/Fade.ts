import { Node } from '../engine/node';

/** Units over which rows fade, at most this share of the window. */
const reach = 44;
const most = 0.3;
const strips = 12;
/** They lie over each other, so that no seam is seen; the longer they reach, the thinner. */
const thickness = 0.36;
/** The corners of panels are cut. */
const corner = 8;

/** How far the fades reach into a window of this length. */
export const fadeDepth = (length: number): number => Math.min(reach, length * most);

/** Lies over one edge of a window in the colour of the ground, so that one sees that more follows there. */
export class Fade {
  readonly node = new Node();
  readonly #atEnd: boolean;
  readonly #corner: number;

  /** `isPanel`: the window is as large as the panel under it. */
  constructor(color: number, atEnd: boolean, isPanel: boolean) {
    this.#atEnd = atEnd;
    this.#corner = isPanel ? corner : 0;
    for (let index = 0; index < strips; index++) {
      const strip = new Node();
      const [height, alpha] = [(index + 1) / strips, thickness * (1 - index / strips)];
      strip.content = { kind: 'shape', width: 1, height, radius: 0, color, alpha };
      this.node.addChild(strip);
    }
  }

  /** `rest` is how much of the content lies beyond the edge. */
  show(rest: number, across: boolean, { width, height }: { readonly width: number; readonly height: number }): void {
    const { node } = this;
    const depth = fadeDepth(across ? width : height);
    node.visible = rest > 1;
    node.alpha = Math.min(1, Math.max(0, rest / depth));
    node.scaleY = this.#atEnd ? -depth : depth;
    node.scaleX = (across ? height : width) - 2 * this.#corner;
    node.rotation = across ? -90 : 0;
    node.x = across ? (this.#atEnd ? width : 0) : this.#corner;
    node.y = across ? height - this.#corner : this.#atEnd ? height : 0;
  }
}
