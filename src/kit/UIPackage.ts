import { clock } from '../engine/clock';
import type { AudioClip } from '../engine/host';
import type { Frame, Texture } from '../engine/node';
import { whenOnStage } from './arrival';
import { makeComponent } from './create';
import type { ImageData, PackageData } from './data';
import type { GComponent } from './GComponent';
import { PackageItem, PackageItemType, type Shower } from './PackageItem';
import type { Layout, PartsOf } from './parts';
import { componentAt, itemOf, packageOf, packages, splitUrl } from './registry';

/** What the kit needs of a loaded asset, depending on its kind. */
export interface LoadedFile {
  readonly kind: string;
  readonly texture?: Texture;
  readonly clip?: AudioClip;
}

/** The pictures, fonts, sounds and components of one part of the game. */
export class UIPackage {
  /** Where the kit looks for what has been loaded: atlases and sounds. The asset cache says so. */
  static findAsset: (path: string) => LoadedFile | undefined = () => undefined;
  /** The time that `assetTime` is written in. */
  static now: () => number = () => clock.now;
  /** Path of the placeholder that stands for every atlas which is not loaded yet. */
  static tempTexFile: string | null = null;

  /** Registers a package from its document. */
  static addPackage(data: PackageData): UIPackage {
    const added = new UIPackage(data);
    packages.set(added.name, added);
    return added;
  }
  /** The same when the package is first needed: `read` then registers it. */
  static addLater(name: string, read: () => UIPackage | undefined): void {
    packages.set(name, read);
  }
  static removePackage(name: string): void {
    packages.delete(name);
  }
  static getByName(name: string): UIPackage | undefined {
    return packageOf(name);
  }
  /** What a "ui://PACKAGE/NAME" address means; nothing when unknown. */
  static getItemByURL(url: string): PackageItem | undefined {
    return itemOf(url);
  }

  /**
   * The files of all atlases that these packages are drawn with: their own, and those of others that their components cut pictures
   * from, or what these addresses lead to.
   */
  static atlasesOf(names: Iterable<string>, screens?: readonly string[]): string[] {
    const found = [...names].flatMap(name => packageOf(name) ?? []);
    const own = found.flatMap(({ items }) => items.filter(({ type }) => type === PackageItemType.Atlas).map(({ file }) => file));
    const shown = screens ? [...addressesFrom(screens)] : found.flatMap(({ components }) => addressesIn(components));
    const cut = shown.map(itemOf).flatMap(item => (item?.image ? [item.file] : []));
    return [...new Set([...own, ...cut])];
  }

  /** Throws when there is no such component. With the type of its layout it knows its parts. */
  static createObject<L extends Layout = Layout>(packageName: string, name: string): GComponent<PartsOf<L>> {
    const data = packageOf(packageName)?.components[name];
    if (!data) throw new Error(`There is no component ${name} in the package ${packageName}.`);
    return makeComponent(data);
  }
  static createFromUrl<L extends Layout = Layout>(url: string): GComponent<PartsOf<L>> {
    const [packageName, name] = splitUrl(url) ?? ['', url];
    return UIPackage.createObject<L>(packageName, name);
  }

  readonly name: string;
  readonly items: readonly PackageItem[];
  readonly components: PackageData['components'];
  /** Called before an item is used whose atlas is not loaded; the kit goes on with the item at `done(item)`. */
  onLoadFromPackage: ((done: (item: PackageItem) => void, item: PackageItem) => void) | null = null;
  readonly #byName = new Map<string, PackageItem>();
  readonly #atlases: readonly PackageItem[];
  readonly #images: PackageData['images'];

  constructor(data: PackageData) {
    this.name = data.name;
    this.components = data.components;
    this.#images = data.images;
    this.#atlases = data.atlases.map(file => new PackageItem(this, PackageItemType.Atlas, file, file));
    const cut = (atlas: number): string => data.atlases[atlas] ?? '';
    const atlasOfFont = (glyphs: Readonly<Record<string, { readonly image: string }>>): number =>
      data.images[Object.values(glyphs)[0]?.image ?? '']?.atlas ?? -1;
    this.items = [
      ...this.#atlases,
      ...Object.entries(data.components).map(
        ([name, component]) => new PackageItem(this, PackageItemType.Component, name, '', { component }),
      ),
      ...Object.entries(data.sounds).map(([name, file]) => new PackageItem(this, PackageItemType.Sound, name, file)),
      ...Object.entries(data.fonts).map(
        ([name, font]) => new PackageItem(this, PackageItemType.Font, name, cut(atlasOfFont(font.glyphs)), { font }),
      ),
      ...Object.entries(data.images).map(
        ([name, image]) => new PackageItem(this, PackageItemType.Image, name, cut(image.atlas), { image }),
      ),
    ];
    // A picture wins over a component of the same name: components are asked for by `createObject`.
    for (const item of this.items) if (item.type !== PackageItemType.Atlas) this.#byName.set(item.name, item);
  }

  getItem(name: string): PackageItem | undefined {
    return this.#byName.get(name);
  }

  /** The atlas that an item is cut from. */
  getDependAtlasItem(item: PackageItem): PackageItem | undefined {
    if (item.type !== PackageItemType.Image && item.type !== PackageItemType.Font) return undefined;
    return this.#atlases.find(atlas => atlas.file === item.file);
  }

  /** Gives `shower` what there is of the item: its own picture, or the placeholder until the atlas has come. */
  setImageSpriteFrame(shower: Shower, item: PackageItem): void {
    if (!item.asset || item.isUseTemp) this.#attach(item);
    shower.drawItem();
    if (!item.isUseTemp) return;
    this.onLoadFromPackage?.(() => {
      if (!shower.isDisposed && !item.isUseTemp) shower.drawItem();
    }, item);
  }

  /** The clip of a sound, when it is loaded. */
  getClip(item: PackageItem): AudioClip | undefined {
    return item.type === PackageItemType.Sound ? UIPackage.findAsset(item.file)?.clip : undefined;
  }

  /** Attaches the item's own asset, now that it is loaded, and has everybody who shows it draw it anew. */
  reloadItemAsset(item: PackageItem): void {
    if (item.type === PackageItemType.Atlas) {
      this.#attachAtlas(item);
      return;
    }
    this.#attach(item);
    for (const shower of [...item.showers]) shower.drawItem();
  }

  /** Detaches the item's asset. Who still shows it asks for it again as soon as it is on the stage. */
  removeItemAsset(item: PackageItem): void {
    item.asset = null;
    item.isUseTemp = false;
    for (const shower of [...item.showers]) {
      shower.drawItem();
      clock.callLater(() => whenOnStage(shower, () => shower.reloadContentSpriteFrame()));
    }
  }

  #attachAtlas(atlas: PackageItem): Texture | undefined {
    const own = textureAt(atlas.file);
    const texture = own ?? (UIPackage.tempTexFile === null ? undefined : textureAt(UIPackage.tempTexFile));
    if (own && atlas.asset !== own) atlas.assetTime = UIPackage.now();
    atlas.asset = texture ?? null;
    atlas.isUseTemp = !own;
    return texture;
  }

  #attach(item: PackageItem): void {
    const atlas = this.getDependAtlasItem(item);
    const texture = atlas && (atlas.asset && !atlas.isUseTemp && 'source' in atlas.asset ? textureIn(atlas) : this.#attachAtlas(atlas));
    item.isUseTemp = atlas?.isUseTemp ?? true;
    if (!texture) item.asset = null;
    else if (item.image) item.asset = cut(item.image, texture);
    else if (item.font) item.asset = this.#cutGlyphs(item.font.glyphs, texture);
  }

  #cutGlyphs(glyphs: Readonly<Record<string, { readonly image: string }>>, texture: Texture): Map<string, Frame> {
    const frames = new Map<string, Frame>();
    for (const [character, { image }] of Object.entries(glyphs)) {
      const data = this.#images[image];
      if (data) frames.set(character, cut(data, texture));
    }
    return frames;
  }
}

const addressesIn = (components: object): readonly string[] => JSON.stringify(components).match(/ui:\/\/[^"]+/g) ?? [];
/** With those that their parts name. */
const addressesFrom = (urls: readonly string[], known = new Set<string>()): ReadonlySet<string> => {
  for (const url of urls) {
    if (known.has(url)) continue;
    known.add(url);
    addressesFrom(addressesIn(componentAt(url) ?? {}), known);
  }
  return known;
};

const textureAt = (path: string): Texture | undefined => UIPackage.findAsset(path)?.texture;

const textureIn = (atlas: PackageItem): Texture | undefined =>
  atlas.asset && 'file' in atlas.asset && 'width' in atlas.asset ? atlas.asset : undefined;

const cut = ({ area, size, trim }: ImageData, texture: Texture): Frame => {
  const [x, y, width, height] = area;
  const [left, top, trimWidth, trimHeight] = trim ?? [0, 0, size[0], size[1]];
  return {
    texture,
    area: { x, y, width, height },
    width: size[0],
    height: size[1],
    trim: { x: left, y: top, width: trimWidth, height: trimHeight },
  };
};
