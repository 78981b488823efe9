/*
 * Draws each node's content as textured rectangles through Pixi's batching, with a shader that can
 * also take out the colours. A view holds its pieces and reports changes; the pipe then checks
 * whether the running batches still fit. If they do, the pieces are packed again into the room
 * they have; if not, they are added anew. The batcher turns rectangles into corners and indices
 * while packing. One name ties view, pipe and batcher together, and importing the module registers
 * the latter two with Pixi.
 */
import {
  type BatchableMeshElement,
  Batcher,
  type BatcherOptions,
  BatchGeometry,
  colorBitGl,
  compileHighShaderGlProgram,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type IndexBufferArray,
  type InstructionSet,
  multiplyColors,
  type RenderPipe,
  roundPixelsBitGl,
  Shader,
  type Texture,
  ViewContainer,
  type WebGLRenderer,
} from 'pixi.js';
import type { Node } from '../node';
import { rectSize } from './rects';
import type { Writing } from './texts';

const name = 'node';
const white = 0xffffff;
/**
 * These share the low 16 bits of a corner's last number. The shader takes any value from 2 up as
 * gray, so gray has to stay the highest flag.
 */
const roundFlag = 1;
const grayFlag = 2;
const none: number[] = [];

/** Rectangles of one texture file, drawn in one go. */
export class Piece implements BatchableMeshElement {
  readonly batcherName = name;
  readonly packAsQuad = false;
  readonly topology = 'triangle-list';
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  readonly uvs = none;
  readonly indices = none;
  readonly view: View;
  texture: Texture;
  /** Eight numbers each, see `rectSize`. */
  rects: readonly number[];
  /** Its own colour, blue first, and transparency. */
  tint = white;
  alpha = 1;
  /** Lies on whole pixels: sharper letters. */
  round = false;
  /** How many rectangles the running batch has room for. */
  packed = 0;
  /**
   * Pixi's batcher fills these in when the piece is added; until then they are undefined, so
   * `packed` is checked before `_batcher` is used.
   */
  declare _textureId: number;
  declare _attributeStart: number;
  declare _indexStart: number;
  declare _batcher: BatchableMeshElement['_batcher'];
  declare _batch: BatchableMeshElement['_batch'];

  constructor(view: View, texture: Texture, rects: readonly number[]) {
    this.view = view;
    this.texture = texture;
    this.rects = rects;
  }

  get positions(): number[] {
    return none;
  }
  /**
   * Counted in corners, four to a rectangle: 16 numbers are two rectangles, so 8 corners here and
   * 12 indices below.
   */
  get attributeSize(): number {
    return this.rects.length / 2;
  }
  get indexSize(): number {
    return (this.rects.length / rectSize) * 6;
  }
  get blendMode(): BatchableMeshElement['blendMode'] {
    return this.view.groupBlendMode;
  }
  get color(): number {
    const color = this.view.groupColorAlpha;
    if (this.tint === white && this.alpha === 1) return color;
    // Alpha sits in the top byte, the colour in the lower three. The shift drops fractions: 255 at
    // an alpha of 0.5 gives 127.5, stored as 127. From 128 up the shifted value is negative, which
    // comes right when it is written into the Uint32Array.
    return multiplyColors(this.tint, color & white) + (((color >>> 24) * this.alpha) << 24);
  }
}

/** What one node looks like: its pieces, then its children. */
export class View extends ViewContainer {
  override readonly renderPipeId = name;
  readonly batched = true;
  node: Node | null = null;
  writing: Writing | null = null;
  /** The shape that its content and children are cut with; hangs under it as first child. */
  cutter: View | null = null;
  pieces: readonly Piece[] = [];
  /** Those that the running batches hold. */
  batchedPieces: readonly Piece[] = [];
  #gray = false;

  constructor() {
    super({});
    this.allowChildren = true;
  }

  get gray(): boolean {
    return this.#gray;
  }
  set gray(value: boolean) {
    if (value === this.#gray) return;
    this.#gray = value;
    this.onViewUpdate();
  }

  /**
   * The pipe compares arrays by identity, so a new array has the batches built again even if its
   * pieces are the old ones.
   */
  show(pieces: readonly Piece[]): void {
    this.pieces = pieces;
    this.onViewUpdate();
  }

  /** One piece of one texture, as nearly all nodes have; keeps its place in the batch when it can. */
  showOne(texture: Texture, rects: readonly number[]): Piece {
    const [piece = new Piece(this, texture, rects)] = this.pieces;
    piece.texture = texture;
    piece.rects = rects;
    piece.tint = white;
    piece.alpha = 1;
    piece.round = false;
    // An array of one stays as it is, since replacing it would force a rebuild. Tint, alpha and
    // rounding were reset above, so callers set them on the returned piece each time.
    if (this.pieces.length !== 1) this.pieces = [piece];
    this.onViewUpdate();
    return piece;
  }

  /** Nobody asks how large it is. */
  protected override updateBounds(): void {}
}

/** What is left of white where the colours are taken out: the grey of old paper. */
const faded = '1., 0.95, 0.86';

/** Pixi's batch shader, which can also leave out the colours. */
const createShader = (maxTextures: number): Shader =>
  new Shader({
    glProgram: compileHighShaderGlProgram({
      name,
      bits: [
        colorBitGl,
        generateTextureBatchBitGl(maxTextures),
        roundPixelsBitGl,
        {
          name: 'gray-bit',
          vertex: {
            header: 'out float vGray;',
            main: `vGray = aTextureIdAndRound.x >= ${grayFlag}. ? 1. : 0.;`,
            end: `if (aTextureIdAndRound.x == ${grayFlag + roundFlag}.) gl_Position.xy = roundPixels(gl_Position.xy, uResolution);`,
          },
          fragment: {
            header: 'in float vGray;',
            end: `finalColor.rgb = mix(finalColor.rgb, vec3(${faded}) * dot(finalColor.rgb, vec3(0.3, 0.59, 0.11)), vGray);`,
          },
        },
      ],
    }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
  });

let shader: Shader | undefined;

class NodeBatcher extends Batcher {
  static extension = { type: [ExtensionType.Batcher], name } as const;
  readonly name = name;
  geometry = new BatchGeometry();
  shader: Shader;
  /**
   * x, y, u, v, colour, then texture id with flags. `packAttributes` steps by four times this, 24,
   * for each rectangle.
   */
  vertexSize = 6;

  constructor(options: BatcherOptions) {
    super(options);
    shader ??= createShader(options.maxTextures);
    this.shader = shader;
  }

  override packAttributes(piece: Piece, floats: Float32Array, integers: Uint32Array, start: number, textureId: number): void {
    const { a, b, c, d, tx, ty } = piece.view.groupTransform;
    const { rects, color } = piece;
    // Texture 3 on a piece both round and gray gives 3 << 16 | 3. Flags of 3 have their own
    // rounding line in the shader.
    const flags = (textureId << 16) | (piece.round ? roundFlag : 0) | (piece.view.gray ? grayFlag : 0);
    let at = start;
    for (let index = 0; index < rects.length; index += rectSize) {
      const x0 = rects[index] ?? 0;
      const y0 = rects[index + 1] ?? 0;
      const x1 = rects[index + 2] ?? 0;
      const y1 = rects[index + 3] ?? 0;
      const u0 = rects[index + 4] ?? 0;
      const v0 = rects[index + 5] ?? 0;
      const u1 = rects[index + 6] ?? 0;
      const v1 = rects[index + 7] ?? 0;
      // The transform is applied here, so pieces of differently placed views can share a draw
      // call. Corners go round from x0, y0 over x1, y0 and x1, y1 to x0, y1; `packIndex` relies on
      // that order.
      floats[at] = a * x0 + c * y0 + tx;
      floats[at + 1] = b * x0 + d * y0 + ty;
      floats[at + 2] = u0;
      floats[at + 3] = v0;
      integers[at + 4] = color;
      integers[at + 5] = flags;
      floats[at + 6] = a * x1 + c * y0 + tx;
      floats[at + 7] = b * x1 + d * y0 + ty;
      floats[at + 8] = u1;
      floats[at + 9] = v0;
      integers[at + 10] = color;
      integers[at + 11] = flags;
      floats[at + 12] = a * x1 + c * y1 + tx;
      floats[at + 13] = b * x1 + d * y1 + ty;
      floats[at + 14] = u1;
      floats[at + 15] = v1;
      integers[at + 16] = color;
      integers[at + 17] = flags;
      floats[at + 18] = a * x0 + c * y1 + tx;
      floats[at + 19] = b * x0 + d * y1 + ty;
      floats[at + 20] = u0;
      floats[at + 21] = v1;
      integers[at + 22] = color;
      integers[at + 23] = flags;
      at += 24;
    }
  }

  override packIndex(piece: Piece, indices: IndexBufferArray, start: number, firstCorner: number): void {
    for (let at = start, corner = firstCorner; at < start + piece.indexSize; at += 6, corner += 4) {
      // Two triangles that share a diagonal: with a first corner of 8 they are 8, 9, 10 and 8, 10,
      // 11.
      indices[at] = corner;
      indices[at + 1] = corner + 1;
      indices[at + 2] = corner + 2;
      indices[at + 3] = corner;
      indices[at + 4] = corner + 2;
      indices[at + 5] = corner + 3;
    }
  }

  /** Every piece packs itself as a mesh. */
  override packQuadAttributes(): void {}
}

class NodePipe implements RenderPipe<View> {
  static extension = { type: [ExtensionType.WebGLPipes], name } as const;
  readonly #renderer: WebGLRenderer;

  constructor(renderer: WebGLRenderer) {
    this.#renderer = renderer;
  }

  addRenderable(view: View, instructions: InstructionSet): void {
    view.batchedPieces = view.pieces;
    for (const piece of view.pieces) {
      // Remembered for `validateRenderable`; 0 also marks a piece that was left out of the batch.
      piece.packed = piece.rects.length;
      if (piece.packed > 0) this.#renderer.renderPipes.batch.addToBatch(piece, instructions);
    }
  }

  updateRenderable(view: View): void {
    // Writes in place, which fits only while the lengths are those that `addRenderable` made room
    // for.
    for (const piece of view.pieces) if (piece.packed > 0) piece._batcher.updateElement(piece);
  }

  /** True when the batches have to be put together anew. */
  validateRenderable(view: View): boolean {
    if (view.pieces !== view.batchedPieces) return true;
    for (const piece of view.pieces) {
      if (piece.rects.length !== piece.packed) return true;
      // Succeeds when the batch already holds the texture's source, and then switches the piece to
      // it; otherwise a rebuild is needed.
      if (piece.packed > 0 && !piece._batcher.checkAndUpdateTexture(piece, piece.texture)) return true;
    }
    return false;
  }
}

extensions.add(NodeBatcher, NodePipe);
