import type { Align, Fit, VerticalAlign } from './data';
import { GObject } from './GObject';
import type { PackageItem } from './PackageItem';

/** Shows any picture of any package by its address. */
export class GLoader extends GObject {
  /** What it shows at the moment. */
  _contentItem: PackageItem | null = null;
  url = '';
  color = 0xffffff;
  fit: Fit = 'contain';
  align: Align = 'center';
  verticalAlign: VerticalAlign = 'middle';
  reloadContentSpriteFrame(): void {}
}
