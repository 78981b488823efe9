import { assets } from '../engine/assets';
import type { Texture } from '../engine/node';
import type { SkeletonFile } from '../skeleton/data';
import { Skeleton } from '../skeleton/Skeleton';
import type { ChildData } from './data';
import { GObject, type Point } from './GObject';

/** A loaded skeleton, as the assets give it. */
export interface SkeletonAsset {
  readonly skeleton: SkeletonFile;
  readonly texture?: Texture;
  addRef(): void;
  decRef(): void;
}

const feet: Point = { x: 0.5, y: 1 };

/** Shows a skeleton. While it does, it holds a reference to it. */
export class GLoader3D extends GObject {
  /** Raised by everybody who begins to load for it, and when it is freed: what then arrives for an older number is not wanted any more. */
  wanted = 0;
  #content: Skeleton | null = null;
  #asset: SkeletonAsset | null = null;
  #anchor = feet;

  get content(): Skeleton | null {
    return this.#content;
  }
  /** What the shown skeleton was made from. */
  get asset(): SkeletonAsset | null {
    return this.#asset;
  }

  /** Tint; white for none. */
  get color(): number {
    return this.node.color;
  }
  set color(value: number) {
    this.node.color = value;
  }

  /** Shows a new skeleton, whose origin stands at `anchor`, a share of the loader's size. Nothing plays yet. */
  setSpine(asset: SkeletonAsset, anchor: Point = feet, _premultipliedAlpha = false): void {
    if (this.isDisposed) return;
    const content = new Skeleton(asset.skeleton, asset.texture);
    asset.addRef();
    this.freeSpine();
    this.#asset = asset;
    this.#content = content;
    this.#anchor = anchor;
    this.node.addChild(content.node);
    this.#place();
  }

  /** Destroys the shown skeleton. */
  freeSpine(): void {
    this.wanted++;
    this.#content?.destroy();
    this.#content = null;
    const asset = this.#asset;
    this.#asset = null;
    asset?.decRef();
  }

  override setup(data: ChildData): void {
    super.setup(data);
    if (data.kind === 'skeleton' && data.skeleton) this.#load(data.skeleton, data.animation);
  }

  protected override sized(): void {
    this.#place();
  }
  protected override disposed(): void {
    this.freeSpine();
  }

  /** What the layout shows by itself, unless code has been faster. */
  #load(name: string, animation: string | undefined): void {
    assets.load(`spine/${name}/${name}`, 'skeleton', asset => {
      if (!asset || this.isDisposed || this.#content) return;
      this.setSpine(asset);
      const { content } = this;
      content?.setAnimation(0, animation ?? content.animations[0]?.name ?? '', true);
    });
  }

  #place(): void {
    if (!this.#content) return;
    this.#content.node.x = this.width * this.#anchor.x;
    this.#content.node.y = this.height * this.#anchor.y;
  }
}
