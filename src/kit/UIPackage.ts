import type { Asset, AssetKind } from '../engine/assets';
import type { PackageData } from './data';
import type { GComponent } from './GComponent';
import { makers } from './makers';
import type { PackageItem } from './PackageItem';
import type { Layout, PartsOf } from './parts';

/** The pictures, fonts, sounds and components of one part of the game. */
export class UIPackage {
  /** Where the kit looks for what has been loaded: atlases, sounds, package documents. The asset cache sets it. */
  static findAsset: (path: string) => Asset<AssetKind> | undefined = () => undefined;
  /** Tells the time that `assetTime` is written with. The asset cache sets its own. */
  static now: () => number = () => Date.now();
  /** Path of the placeholder that stands for atlases which are not loaded yet; none while all are loaded whole. */
  static tempTexFile: string | null = null;

  /** Registers a package from its loaded document (`ui/NAME`), or from the document itself. */
  static addPackage(_source: string | PackageData): UIPackage {
    throw new Error('not yet');
  }
  static removePackage(_name: string): void {}
  static getByName(_name: string): UIPackage | undefined {
    return undefined;
  }
  /** What a "ui://PACKAGE/NAME" address means; nothing when unknown. */
  static getItemByURL(_url: string): PackageItem | undefined {
    return undefined;
  }
  /** Throws when there is no such component. With the type of its layout it knows its parts. */
  static createObject<L extends Layout = Layout>(_packageName: string, _name: string): GComponent<PartsOf<L>> {
    throw new Error('not yet');
  }
  static createFromUrl<L extends Layout = Layout>(_url: string): GComponent<PartsOf<L>> {
    throw new Error('not yet');
  }

  readonly items: readonly PackageItem[] = [];
  /** Called before an item is used whose atlas may not be loaded; the kit goes on with the item at `done(item)`. */
  onLoadFromPackage: ((done: (item: PackageItem) => void, item: PackageItem) => void) | null = null;

  readonly name: string;

  constructor(name: string) {
    this.name = name;
  }

  /** The atlas that an item is cut from. */
  getDependAtlasItem(_item: PackageItem): PackageItem | undefined {
    return undefined;
  }
  /** Attaches the item's own asset, now that it is loaded, and has everybody who shows it draw it anew. */
  reloadItemAsset(_item: PackageItem): void {}
  /** Detaches the item's asset; the next use goes through the load hook again. */
  removeItemAsset(_item: PackageItem): void {}
}

void makers;
