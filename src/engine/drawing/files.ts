import { ImageSource, Texture as PixiTexture, type WebGLRenderer } from 'pixi.js';
import type { Texture } from '../node';
import { report } from '../report';
import { host } from '../stage';

/**
 * The picture files on the graphics card. Their decoded copies are thrown away as soon as they lie there, since a
 * phone has little memory; after the card was lost they are read again.
 */
export class PictureFiles {
  readonly #renderer: WebGLRenderer;
  readonly #onArrival: () => void;
  readonly #files = new Map<Texture, PixiTexture>();
  readonly #blank = document.createElement('canvas');

  constructor(renderer: WebGLRenderer, onArrival: () => void) {
    this.#renderer = renderer;
    this.#onArrival = onArrival;
    // It must fit into the smallest file.
    this.#blank.width = this.#blank.height = 1;
  }

  get(texture: Texture): PixiTexture {
    const known = this.#files.get(texture);
    if (known) return known;
    const { source } = texture;
    if (!(source instanceof ImageBitmap || source instanceof HTMLCanvasElement)) return PixiTexture.EMPTY;
    const isBitmap = source instanceof ImageBitmap;
    const isSpent = source.width === 0;
    const alphaMode = isBitmap ? 'premultiplied-alpha' : 'premultiply-alpha-on-upload';
    const file = new PixiTexture({ source: new ImageSource({ resource: isSpent ? this.#blank : source, alphaMode }) });
    this.#files.set(texture, file);
    if (isSpent) void this.#readAgain(texture, file);
    else if (isBitmap) this.#send(file, source);
    return file;
  }

  release(texture: Texture): void {
    this.#files.get(texture)?.source.unload();
    this.#files.delete(texture);
  }

  restore(): void {
    for (const [texture, file] of this.#files) if (texture.source instanceof ImageBitmap) void this.#readAgain(texture, file);
  }

  #send(file: PixiTexture, bitmap: ImageBitmap): void {
    this.#renderer.texture.initSource(file.source);
    file.source.resource = this.#blank;
    bitmap.close();
  }

  async #readAgain(texture: Texture, file: PixiTexture): Promise<void> {
    try {
      const { source } = await host.decodePicture(texture.file, await host.readAsset(texture.file));
      if (!(source instanceof ImageBitmap) || this.#files.get(texture) !== file) return;
      file.source.resource = source;
      file.source.update();
      this.#send(file, source);
      this.#onArrival();
    } catch (error) {
      report(error);
    }
  }
}
