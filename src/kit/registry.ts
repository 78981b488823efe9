import { clock } from '../engine/clock';
import type { Content, Frame } from '../engine/node';
import { screen } from '../engine/stage';
import type { ComponentData } from './data';
import type { GlyphFrames, PackageItem, Shower } from './PackageItem';
import type { UIPackage } from './UIPackage';

/** The loaded packages by name. One that nobody has needed yet is still to be read. */
export const packages = new Map<string, UIPackage | (() => UIPackage | undefined)>();

export const packageOf = (name: string): UIPackage | undefined => {
  const known = packages.get(name);
  if (typeof known !== 'function') return known;
  packages.delete(name);
  return known();
};

/** "ui://PACKAGE/NAME", where the name may hold blanks and further strokes. */
export const splitUrl = (url: string): readonly [string, string] | undefined => {
  const stroke = url.indexOf('/', 5);
  return url.startsWith('ui://') && stroke > 0 ? [url.slice(5, stroke), url.slice(stroke + 1)] : undefined;
};

export const itemOf = (url: string): PackageItem | undefined => {
  const parts = splitUrl(url);
  return parts && packageOf(parts[0])?.getItem(parts[1]);
};

export const componentAt = (url: string): ComponentData | undefined => {
  const parts = splitUrl(url);
  return parts && packageOf(parts[0])?.components[parts[1]];
};

const missed = new Set<string>();

/** The same, for something that is to be shown: what is missing is named in the log, once. */
export const shownItem = (url: string): PackageItem | undefined => {
  const item = url ? itemOf(url) : undefined;
  if (url && !item && !missed.has(url)) {
    missed.add(url);
    console.warn(`There is no ${url}. Nothing is shown in its place.`);
  }
  return item;
};

export const frameOf = (item: PackageItem | null | undefined): Frame | null =>
  item && !item.isUseTemp && item.asset && 'trim' in item.asset ? item.asset : null;

const night = 0x142a29;
/** Lies in the place of a ground that has not come yet. Where that fills the whole screen, the screen below never shows through. */
export const groundFor = ({ width, height }: { readonly width: number; readonly height: number }): Content | null =>
  height < screen.height ? null : { kind: 'shape', width, height, color: night, alpha: 1, radius: 0 };

export const glyphsOf = (item: PackageItem | null | undefined): GlyphFrames | null =>
  item && !item.isUseTemp && item.asset instanceof Map ? item.asset : null;

/** From now on `shower` shows `item` in place of `before`. */
export const showItem = (shower: Shower, item: PackageItem | null, before: PackageItem | null): void => {
  if (item === before) return;
  if (before) {
    before.showers.delete(shower);
    before.assetTime = clock.now;
  }
  if (!item) return;
  item.showers.add(shower);
  item.owner.setImageSpriteFrame(shower, item);
};
