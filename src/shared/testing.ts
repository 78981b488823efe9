/*
 * Registers views whose lifecycle methods push a line such as `LyItemTips show` into the caller's
 * array, so a test can compare the order of calls. Each name gets a class of its own. The classes
 * are set at once, so call this before a view is opened.
 */
import { type ShownView, type ViewClass, ViewDispatcher } from '../foundation/ViewDispatcher';
import type { ViewName } from '../vocabulary/views';
import { ViewLayer } from './ViewLayer';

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
        // Without news the line ends in `undefined`.
        log.push(`${name} update ${JSON.stringify(news)}`);
      }
      override onViewDestroy(): void {
        log.push(`${name} destroy`);
      }
    }
    // Replaces logging methods of the same name, whose lines then no longer appear in `log`.
    Object.assign(Logging.prototype, extra[name]);
    return Logging;
  };
  ViewDispatcher.setClasses(Object.fromEntries(names.map(name => [name, classOf(name)])));
};
