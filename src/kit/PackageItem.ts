import type { AudioClip } from '../engine/host';
import type { Frame, Texture } from '../engine/node';
import type { BitmapFontData, ComponentData, ImageData } from './data';
import type { UIPackage } from './UIPackage';

export const PackageItemType = { Atlas: 'atlas', Image: 'image', Font: 'font', Sound: 'sound', Component: 'component' } as const;
export type PackageItemType = (typeof PackageItemType)[keyof typeof PackageItemType];

/** Something that shows an item. */
export interface Shower {
  readonly isDisposed: boolean;
  readonly onStage: boolean;
  /** Draws what the item holds now, be it nothing. */
  drawItem(): void;
  /** Asks the item's package for it once more. */
  reloadContentSpriteFrame(): void;
}

/** Character → its picture in a bitmap font. */
export type GlyphFrames = ReadonlyMap<string, Frame>;

interface ItemData {
  readonly image?: ImageData;
  readonly font?: BitmapFontData;
  readonly component?: ComponentData;
}

/** One thing of a package. What `asset` holds comes and goes with the atlas. */
export class PackageItem {
  /** The attached texture, frame, glyphs or clip. */
  asset: Texture | Frame | GlyphFrames | AudioClip | null = null;
  /** It shows the placeholder instead of its own. */
  isUseTemp = false;
  /** When an atlas got its texture, or somebody last ceased to show anything else; in milliseconds. */
  assetTime = 0;
  readonly showers = new Set<Shower>();
  readonly owner: UIPackage;
  readonly type: PackageItemType;
  readonly name: string;
  /** An atlas or sound: its asset path. An image or font: that of its atlas. */
  readonly file: string;
  readonly image: ImageData | undefined;
  readonly font: BitmapFontData | undefined;
  readonly component: ComponentData | undefined;

  constructor(owner: UIPackage, type: PackageItemType, name: string, file: string, data: ItemData = {}) {
    this.owner = owner;
    this.type = type;
    this.name = name;
    this.file = file;
    this.image = data.image;
    this.font = data.font;
    this.component = data.component;
  }
}
