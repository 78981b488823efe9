import { assets } from '../engine/assets';
import type { Texture } from '../engine/node';
import type { SkeletonFile } from '../engine/skeletonFile';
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
/** Where lights and curtains belong, whose origin is their middle. */
const middle: Point = { x: 0.5, y: 0.5 };

/** Shows a skeleton. While it does, it holds a reference to it. */
export class GLoader3D extends GObject {
  /** Raised by everybody who begins to load for it, and when it is freed: what then arrives for an older number is not wanted any more. */
  wanted = 0;
  #content: Skeleton | null = null;
  #asset: SkeletonAsset | null = null;
  #anchor = feet;
  #lift = 0;

  get content(): Skeleton | null {
    return this.#content;
  }
  /** What the shown skeleton was made from. */
  get asset(): SkeletonAsset | null {
    return this.#asset;
  }

  /**
   * How high the skeleton's origin is above its feet, before it is scaled. An animal that is ridden has it in the saddle.
   * Whoever it is, and whoever shows it, the feet stand on the ground.
   */
  get lift(): number {
    return this.#lift;
  }

  /** Tint; white for none. */
  get color(): number {
    return this.node.color;
  }
  set color(value: number) {
    this.node.color = value;
  }

  /** Shows a new skeleton, whose feet stand at `anchor`, a share of the loader's size. Nothing plays yet. */
  setSpine(asset: SkeletonAsset, anchor: Point = feet, _premultipliedAlpha = false): void {
    if (this.isDisposed) return;
    const content = new Skeleton(asset.skeleton, asset.texture);
    asset.addRef();
    this.freeSpine();
    this.#asset = asset;
    this.#content = content;
    this.#anchor = anchor;
    this.#lift = content.data.centered ? 0 : -(content.findBone('bottom')?.worldY ?? 0);
    this.node.addChild(content.node);
    this.#place();
  }

  /** Destroys the shown skeleton. */
  freeSpine(): void {
    this.wanted++;
    this.#content?.destroy();
    this.#content = null;
    this.#lift = 0;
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
    const { x, y } = this.#content.data.centered ? middle : this.#anchor;
    this.#content.node.x = this.width * x;
    this.#content.node.y = this.height * y - this.#lift;
  }
}
