/*
 * Draws one package item as the content of its node. `setup` looks the item up and hands it to
 * `showItem`; `drawItem` builds the content from the item's frame, the current size and the tile
 * flag, and runs again when the size changes. Disposal passes the item to `showItem` once more,
 * this time as the old one.
 */
import type { ChildData, GearValue } from './data';
import { type GearProperty, GObject } from './GObject';
import type { PackageItem } from './PackageItem';
import { frameOf, groundFor, showItem, shownItem } from './registry';

/** A picture of a package that stays the same. */
export class GImage extends GObject {
  /** What it shows; its `file` names the atlas. */
  packageItem: PackageItem | null = null;
  #tile = false;

  /** Tint; white for none. */
  get color(): number {
    return this.node.color;
  }
  set color(value: number) {
    this.node.color = value;
    this.noteGear('color');
  }

  override setup(data: ChildData): void {
    super.setup(data);
    if (data.kind !== 'image') return;
    this.#tile = data.tile ?? false;
    // Written to the node directly, so a colour from the layout does not go through `noteGear` as
    // one from the setter does.
    if (data.color !== undefined) this.node.color = data.color;
    this.packageItem = shownItem(data.url) ?? null;
    showItem(this, this.packageItem, null);
  }

  reloadContentSpriteFrame(): void {
    if (this.packageItem) this.packageItem.owner.setImageSpriteFrame(this, this.packageItem);
  }

  drawItem(): void {
    const frame = frameOf(this.packageItem);
    const slice = this.packageItem?.image?.slice;
    this.node.content = frame && {
      kind: 'picture',
      frame,
      width: this.width,
      height: this.height,
      tile: this.#tile,
      ...(slice && { slice }),
    };
    // A tiled image without a frame takes its content from `groundFor` instead.
    if (!frame && this.#tile) this.node.content = groundFor(this);
  }

  override covers(x: number, y: number): boolean {
    return this.packageItem !== null && this.drawnAt(x, y);
  }

  override readGear(property: GearProperty): GearValue | undefined {
    return property === 'color' ? this.color : super.readGear(property);
  }
  override writeGear(property: GearProperty, value: GearValue): void {
    if (property === 'color' && typeof value === 'number') this.color = value;
    else super.writeGear(property, value);
  }

  protected override sized(): void {
    // The content carries its own width and height, so a new size needs new content.
    if (this.packageItem) this.drawItem();
  }
  protected override disposed(): void {
    showItem(this, null, this.packageItem);
  }
}
