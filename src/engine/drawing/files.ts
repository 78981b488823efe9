import { ImageSource, Texture as PixiTexture, type WebGLRenderer } from 'pixi.js';
import type { Texture } from '../node';
import { report } from '../report';
import { host } from '../stage';

/** What a slow phone can copy to its graphics card without the player seeing it stand still. */
const pixelsPerFrame = 700_000;
/** Where frames are slow, each has room for so much once more for every 100 ms that it took, up to five times. */
const slowFrame = 100;
const mostMore = 5;

/**
 * The picture files on the graphics card. Their decoded copies are thrown away as soon as they lie there, since a
 * phone has little memory; after the card was lost they are read again.
 */
export class PictureFiles {
  readonly #renderer: WebGLRenderer;
  readonly #onArrival: () => void;
  readonly #files = new Map<Texture, PixiTexture>();
  /** Those that are not there yet, in the order in which they were asked for. Until then nothing is seen of them. */
  readonly #waiting = new Map<PixiTexture, ImageBitmap>();
  /** Who wants to hear when one of them is. */
  readonly #hearing = new Map<PixiTexture, () => void>();
  /** How many pixels this frame has sent. */
  #sent = 0;
  #turned = performance.now();
  readonly #blank = document.createElement('canvas');

  constructor(renderer: WebGLRenderer, onArrival: () => void) {
    this.#renderer = renderer;
    this.#onArrival = onArrival;
    // It must fit into the smallest file.
    this.#blank.width = this.#blank.height = 1;
    // Then there are no frames, and nobody who would see it stand still.
    document.addEventListener('visibilitychange', () => this.#sendWaiting());
  }

  get(texture: Texture): PixiTexture {
    const known = this.#files.get(texture);
    if (known) return known;
    const { source } = texture;
    if (!(source instanceof ImageBitmap || source instanceof HTMLCanvasElement)) return PixiTexture.EMPTY;
    const isBitmap = source instanceof ImageBitmap;
    const isSpent = source.width === 0;
    const alphaMode = isBitmap ? 'premultiplied-alpha' : 'premultiply-alpha-on-upload';
    const file = new PixiTexture({ source: new ImageSource({ resource: isBitmap ? this.#blank : source, alphaMode }) });
    this.#files.set(texture, file);
    if (isSpent) void this.#readAgain(texture, file);
    else if (isBitmap) this.#send(file, source);
    return file;
  }

  /** Ends when it lies on the card. */
  prepare(texture: Texture): Promise<void> {
    const file = this.get(texture);
    return new Promise(done => {
      if (this.#waiting.has(file)) this.#hearing.set(file, done);
      else done();
    });
  }

  /** A new frame begins: more can be sent. */
  turn(): void {
    const now = performance.now();
    this.#sent = -pixelsPerFrame * Math.min(mostMore, Math.floor((now - this.#turned) / slowFrame));
    this.#turned = now;
    this.#sendWaiting();
  }

  release(texture: Texture): void {
    const file = this.#files.get(texture);
    if (!file) return;
    file.source.unload();
    this.#waiting.delete(file);
    this.#files.delete(texture);
  }

  restore(): void {
    for (const [texture, file] of this.#files)
      if (texture.source instanceof ImageBitmap && !this.#waiting.has(file)) void this.#readAgain(texture, file);
  }

  #send(file: PixiTexture, bitmap: ImageBitmap): void {
    this.#waiting.set(file, bitmap);
    this.#sendWaiting();
  }

  /** Sends what this frame has room for. A picture that is larger than that has a frame to itself. */
  #sendWaiting(): void {
    for (const [file, bitmap] of this.#waiting) {
      const pixels = bitmap.width * bitmap.height;
      if (this.#sent > 0 && this.#sent + pixels > pixelsPerFrame && !document.hidden) return;
      this.#sent += pixels;
      this.#waiting.delete(file);
      file.source.resource = bitmap;
      file.source.update();
      this.#renderer.texture.initSource(file.source);
      file.source.resource = this.#blank;
      bitmap.close();
      this.#hearing.get(file)?.();
      this.#hearing.delete(file);
      this.#onArrival();
    }
  }

  async #readAgain(texture: Texture, file: PixiTexture): Promise<void> {
    try {
      const { source } = await host.decodePicture(texture.file, await host.readAsset(texture.file));
      if (!(source instanceof ImageBitmap) || this.#files.get(texture) !== file) return;
      this.#send(file, source);
    } catch (error) {
      report(error);
    }
  }
}
