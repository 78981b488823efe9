import { GObject } from './GObject';
import type { PackageItem } from './PackageItem';

/** A picture of a package that stays the same. */
export class GImage extends GObject {
  /** What it shows; its `file` names the atlas. */
  packageItem: PackageItem | null = null;
  color = 0xffffff;
  reloadContentSpriteFrame(): void {}
}
