// What the tests of this folder stand on: a stage without a picture, and every view's component, empty.
import { HeadlessScreen } from '../engine/HeadlessScreen';
import { createHeadlessHost, type HeadlessHost, type HeadlessOptions } from '../engine/headless';
import { openStage } from '../engine/stage';
import { UIPackage } from '../kit/UIPackage';
import { type ViewName, viewPlaces } from '../vocabulary/views';
import { type ShownView, type ViewClass, ViewDispatcher } from './ViewDispatcher';
import { ViewLayer } from './ViewLayer';

const empty = { width: 750, height: 1334, kind: 'component', children: [] } as const;

export const startStage = (options: HeadlessOptions = {}): { readonly host: HeadlessHost; readonly screen: HeadlessScreen } => {
  const host = createHeadlessHost(options);
  const screen = new HeadlessScreen();
  openStage(host, screen);
  const places = [...viewPlaces.values()];
  for (const name of new Set(places.map(place => place.pkgName))) {
    const components = Object.fromEntries(places.filter(place => place.pkgName === name).map(place => [place.comName, empty]));
    UIPackage.addPackage({ name, atlases: [], images: {}, fonts: {}, sounds: {}, components });
  }
  ViewDispatcher.clear();
  ViewDispatcher.init();
  return { host, screen };
};

/** Views of these names that note in `log` what the dispatcher calls; `extra` changes single ones. */
export const loggingViews = (
  log: string[],
  names: readonly ViewName[],
  extra: Partial<Record<ViewName, Partial<ShownView>>> = {},
): void => {
  const classOf = (name: ViewName): ViewClass => {
    class Logging extends ViewLayer {
      onViewCreate(_params?: unknown): void {
        log.push(`${name} create`);
      }
      override onViewShow(): void {
        log.push(`${name} show`);
      }
      override onViewShowFront(): void {
        log.push(`${name} front`);
      }
      override onViewShowBack(): void {
        log.push(`${name} back`);
      }
      override onViewUpdate(news?: unknown): void {
        log.push(`${name} update ${JSON.stringify(news)}`);
      }
      override onViewDestroy(): void {
        log.push(`${name} destroy`);
      }
    }
    Object.assign(Logging.prototype, extra[name]);
    return Logging;
  };
  ViewDispatcher.setClasses(Object.fromEntries(names.map(name => [name, classOf(name)])));
};
