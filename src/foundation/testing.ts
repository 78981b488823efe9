// What the tests of this folder stand on: a stage without a picture, and every view's component, empty.
import { HeadlessScreen } from '../engine/HeadlessScreen';
import { createHeadlessHost, type HeadlessHost, type HeadlessOptions } from '../engine/headless';
import { openStage } from '../engine/stage';
import { UIPackage } from '../kit/UIPackage';
import { viewPlaces } from '../vocabulary/views';
import { ViewDispatcher } from './ViewDispatcher';

/**
 * One description stands for every view, since the tests need only that a component of the right
 * name exists.
 */
const empty = { width: 750, height: 1334, kind: 'component', children: [] } as const;

export const startStage = (options: HeadlessOptions = {}): { readonly host: HeadlessHost; readonly screen: HeadlessScreen } => {
  const host = createHeadlessHost(options);
  const screen = new HeadlessScreen();
  openStage(host, screen);
  const places = [...viewPlaces.values()];
  // Several views can share a package, so the Set adds each package once, with the components of
  // all its views together. Two places with the same component name leave a single entry.
  for (const name of new Set(places.map(place => place.pkgName))) {
    const components = Object.fromEntries(places.filter(place => place.pkgName === name).map(place => [place.comName, empty]));
    UIPackage.addPackage({ name, atlases: [], images: {}, fonts: {}, sounds: {}, components });
  }
  // The dispatcher outlives a single call, so what an earlier test left is cleared before it is
  // set up again.
  ViewDispatcher.clear();
  ViewDispatcher.init();
  return { host, screen };
};
