import { type Asset, type AssetKind, assets } from '../engine/assets';
import { clock } from '../engine/clock';
import { guard, report } from '../engine/report';
import { GComponent } from '../kit/GComponent';
import type { SkeletonAsset } from '../kit/GLoader3D';
import type { GObject } from '../kit/GObject';
import { GRoot } from '../kit/GRoot';
import { GTextField } from '../kit/GTextField';
import { type PackageItem, PackageItemType } from '../kit/PackageItem';
import { UIConfig } from '../kit/UIConfig';
import { UIPackage } from '../kit/UIPackage';
import { standIn } from '../skeleton/standIn';
import { FONT_NAME, RESOURCE_DIR, SPROTO_EMPTY } from '../vocabulary/constants/resources';
import { PErrCode } from '../vocabulary/PErrCode';
import { after } from './helpers';
import { machine } from './platform/machine';

type Loaded<K extends AssetKind> = (asset?: Asset<K>) => void;
type PackageLoaded = (errorText: string | null, ok: boolean) => void;

const loadedResources = new Map<string, Asset>();
/** Without a package: it has come, and nobody has needed it yet. */
const loadedUiPackage = new Map<string, UIPackage | undefined>();
/** When each skeleton was last asked for, or seen in use. */
const loadedAssetTime = new Map<string, number>();
/** Raised by `clear`: what is still on its way then comes to nothing. */
let run = 0;
/** How much has been asked for so far, and which pictures and skeletons of it are on their way. */
let asked = 0;
const coming = new Set<number>();

const isOfKind = <K extends AssetKind>(asset: Asset | undefined, kind: K): asset is Asset & Asset<K> => asset?.kind === kind;

/** Answers at the start of a frame, never inside the call. */
const load = <K extends AssetKind>(callback: Loaded<K>, path: string, kind: K): void => {
  const begun = run;
  const number = asked++;
  if ((kind === 'texture' || kind === 'skeleton') && !loadedResources.has(path)) coming.add(number);
  assets.load(path, kind, asset => {
    coming.delete(number);
    if (begun === run) guard(callback, asset);
  });
};

/** Everything that has been loaded, with one reference on each; pictures and skeletons that nobody shows any more are let go. */
export const ResourceManager = {
  init(): void {
    UIPackage.findAsset = path => ResourceManager.getCacheResource(path);
    UIPackage.now = () => clock.now;
    UIPackage.tempTexFile = SPROTO_EMPTY;
  },

  /** Lets everything go. Only `init` makes it usable again. */
  clear(): void {
    run++;
    for (const name of loadedUiPackage.keys()) UIPackage.removePackage(name);
    for (const asset of loadedResources.values()) asset.release();
    loadedUiPackage.clear();
    loadedResources.clear();
    loadedAssetTime.clear();
    void assets.releaseAll();
  },

  /** Answers with the asset, or with nothing when it can't be had: at once when it is kept here, else at the start of a frame. */
  getResourceAsync<K extends AssetKind>(callback: Loaded<K>, path: string, kind: K): void {
    if (!path) {
      callback();
      return;
    }
    const kept = loadedResources.get(path);
    if (isOfKind(kept, kind)) guard(callback, kept);
    else load(callback, path, kind);
  },

  /** Runs something. The answer tells whether all pictures and skeletons are there that were asked for meanwhile. */
  watch(ask: () => void): () => boolean {
    const first = asked;
    ask();
    const last = asked;
    return () => ![...coming].some(number => number >= first && number < last);
  },

  /** Keeps an asset; the first one of a path stays. With null it is let go. */
  setCacheResource(path: string, asset: Asset | null): void {
    const cached = loadedResources.get(path);
    if (asset && !cached) {
      loadedResources.set(path, asset);
      asset.addRef();
    } else if (!asset && cached) {
      loadedResources.delete(path);
      cached.decRef();
    }
  },

  getCacheResource(path: string): Asset | undefined {
    return loadedResources.get(path);
  },

  /** A configuration table. All of them have been loaded by the first screen. */
  getResource_Data(tableName: string): ReturnType<typeof JSON.parse> {
    const asset = ResourceManager.getCacheResource(RESOURCE_DIR.DATA_P + tableName);
    return asset?.kind === 'table' ? asset.read() : undefined;
  },

  /** Loads a UI package; with `lazy` it is read when it is first needed, and its pictures come when they are first shown. */
  loadUiPackage(callback: PackageLoaded, packageName: string, lazy: boolean): void {
    if (!packageName || loadedUiPackage.has(packageName)) {
      callback(null, true);
      return;
    }
    const path = RESOURCE_DIR.UI_P + packageName;
    if (lazy) {
      loadLater(callback, packageName, path);
      return;
    }
    ResourceManager.getResourceAsync(
      descriptor => {
        const added = descriptor && addPackage(() => descriptor.json);
        if (!added) {
          descriptor?.release();
          callback('load res fail', false);
          return;
        }
        ResourceManager.setCacheResource(path, descriptor);
        loadAll([...filesOf(added, 'texture'), ...filesOf(added, 'sound')], isWhole => {
          if (isWhole) loadedUiPackage.set(packageName, added);
          callback(isWhole ? null : 'load asset fail', isWhole);
        });
      },
      path,
      'json',
    );
  },

  /** Loads a skeleton. One that can't be had is answered with a stand-in that plays everything, so that nobody waits in vain. */
  loadSpine(callback: (data: SkeletonAsset) => void, spineName: string): void {
    const path = `${RESOURCE_DIR.SPINE_P}${spineName}/${spineName}`;
    load(
      asset => {
        if (asset) {
          loadedAssetTime.set(path, clock.now);
          ResourceManager.setCacheResource(path, asset);
        } else console.warn('载资源失败->', path);
        callback(asset ?? { skeleton: standIn(spineName), addRef() {}, decRef() {} });
      },
      path,
      'skeleton',
    );
  },

  /** Has skeletons here by the time that they are shown. */
  prepareSpines(...spineNames: readonly string[]): void {
    for (const name of spineNames) ResourceManager.loadSpine(() => {}, name);
  },

  /** Fetches the sheet that a picture lies on, so that it is there when it is first shown. Answers also when it can't be had. */
  loadPicture(callback: () => void, url: string): void {
    const item = UIPackage.getItemByURL(url);
    const file = item?.file ?? '';
    // Whoever fetches it will show it soon.
    if (item) item.assetTime = clock.now;
    ResourceManager.getResourceAsync(
      texture => {
        if (texture) ResourceManager.setCacheResource(file, texture);
        callback();
      },
      file,
      'texture',
    );
  },

  /**
   * Loads a font with its widths, or at first only the letters that are read before the game is entered: their file is small.
   * Texts that were written before it came are set anew.
   */
  loadFontTTF(fontName: string, callback?: () => void, letters: 'all' | 'first' = 'all'): void {
    ResourceManager.getResourceAsync(
      metrics => {
        if (metrics) UIConfig.registerFont(fontName, metrics.json);
        ResourceManager.getResourceAsync(
          () => {
            redrawTexts(GRoot.inst, fontName);
            callback?.();
          },
          letters === 'all' ? `font/${fontName}` : `font/first/${fontName}`,
          'font',
        );
      },
      `font/${fontName}`,
      'json',
    );
  },

  loadAllFontTTF(): void {
    UIConfig.defaultFont = FONT_NAME.COMMON;
  },

  getResVersion(): string {
    return machine.app?.velgame?.RES_VER ?? PErrCode.svn_version;
  },

  getSaveRootPath(): string {
    return machine.app?.velgame?.saveRootPath ?? '';
  },

  getFilePatchZip(): string {
    return machine.app?.velgame?.filePatchZip ?? '';
  },

  /** Lets go of one atlas a package at most: one that has come and was last shown some while ago. Several packages may have it. */
  releaseFguiAssetTex2D(minAgeMs: number): void {
    const read = [...loadedUiPackage.values()].flatMap(added => added ?? []);
    const all = read.flatMap(({ items }) => items);
    const isInUse = ({ showers, assetTime }: PackageItem): boolean => showers.size > 0 || clock.now - assetTime < minAgeMs;
    const inUse = new Set(all.filter(isInUse).map(({ file }) => file));
    for (const { items } of read) {
      const atlas = items.find(
        // Also one that was fetched ahead and has never been shown.
        ({ type, file }) => type === PackageItemType.Atlas && !inUse.has(file) && ResourceManager.getCacheResource(file),
      );
      if (!atlas) continue;
      console.log('release Texture2D ->', atlas.file);
      for (const item of all) if (item.file === atlas.file) item.owner.removeItemAsset(item);
      ResourceManager.setCacheResource(atlas.file, null);
    }
  },

  /** Lets go of the skeletons that only the cache has held for some while. */
  releaseFguiAssetSpine(minAgeMs: number): void {
    for (const [path, time] of [...loadedAssetTime]) {
      const asset = ResourceManager.getCacheResource(path);
      if (asset && asset.refCount > 1) loadedAssetTime.set(path, clock.now);
      if (!asset || asset.refCount > 1 || clock.now - time < minAgeMs) continue;
      console.log('release Spine ->', path);
      loadedAssetTime.delete(path);
      ResourceManager.setCacheResource(path, null);
    }
  },
};

/** A document that is none of a package is reported, and read anew the next time. */
const addPackage = (read: () => Parameters<typeof UIPackage.addPackage>[0]): UIPackage | undefined => {
  try {
    const added = UIPackage.addPackage(read());
    added.onLoadFromPackage = (done, item) => loadAtlasOf(added, done, item);
    return added;
  } catch (error) {
    report(error);
    return undefined;
  }
};

/** Most of the start would be spent on reading packages that no player opens that day. */
const loadLater = (callback: PackageLoaded, packageName: string, path: string): void =>
  loadAll(
    [
      { path: SPROTO_EMPTY, kind: 'texture' as const },
      { path, kind: 'table' as const },
    ],
    isWhole => {
      const descriptor = ResourceManager.getCacheResource(path);
      if (!isWhole || descriptor?.kind !== 'table') {
        callback('load res fail', false);
        return;
      }
      loadedUiPackage.set(packageName, undefined);
      UIPackage.addLater(packageName, () => {
        const added = addPackage(descriptor.read);
        if (added) {
          loadedUiPackage.set(packageName, added);
          loadAll(filesOf(added, 'sound'), () => {});
        } else {
          loadedUiPackage.delete(packageName);
          ResourceManager.setCacheResource(path, null);
        }
        return added;
      });
      callback(null, true);
    },
  );

/** Before a picture is shown whose atlas is not there yet: fetches it, then has it drawn. */
const loadAtlasOf = (owner: UIPackage, ...[done, item]: Parameters<NonNullable<UIPackage['onLoadFromPackage']>>): void => {
  const atlas = owner.getDependAtlasItem(item);
  if (!atlas) return;
  const show = () => {
    if (item.isUseTemp) owner.reloadItemAsset(item);
    done(item);
  };
  if (!atlas.isUseTemp) {
    show();
    return;
  }
  ResourceManager.getResourceAsync(
    texture => {
      if (!texture) return;
      if (atlas.isUseTemp) {
        ResourceManager.setCacheResource(atlas.file, texture);
        owner.reloadItemAsset(atlas);
      }
      show();
    },
    atlas.file,
    'texture',
  );
};

/** Loads files and keeps them. Hears whether all came that the game can't do without. */
export const loadAll = (files: readonly { readonly path: string; readonly kind: AssetKind }[], done: (isWhole: boolean) => void): void => {
  let isWhole = true;
  const loaded = after(files.length, () => done(isWhole));
  for (const { path, kind } of files)
    ResourceManager.getResourceAsync(
      asset => {
        if (asset) ResourceManager.setCacheResource(path, asset);
        // Without a sound the game is only quieter.
        else if (kind !== 'sound') isWhole = false;
        loaded();
      },
      path,
      kind,
    );
};

const itemTypes = { texture: PackageItemType.Atlas, sound: PackageItemType.Sound } as const;
/** The files of a package, of one kind. */
const filesOf = <K extends keyof typeof itemTypes>({ items }: UIPackage, kind: K): { readonly path: string; readonly kind: K }[] =>
  items.flatMap(({ type, file }) => (type === itemTypes[kind] ? [{ path: file, kind }] : []));

const redrawTexts = (object: GObject, font: string): void => {
  if (object instanceof GTextField && (object.font || UIConfig.defaultFont) === font) object.redraw();
  if (object instanceof GComponent) for (const child of object.children) redrawTexts(child, font);
};
