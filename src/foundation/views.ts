/**
 * How one screen opens another: by name, so that no view imports a view.
 * Names and records are checked against the classes in `src/views.ts`, of which only the types are read here.
 */
import { clock } from '../engine/clock';
import { VIEW_EVENT } from '../vocabulary/enums';
import type { ViewName } from '../vocabulary/views';
import { type LayerName, type ShownView, type ViewClass, ViewDispatcher } from './ViewDispatcher';

type Views = typeof import('../views').views;

/** What a view is opened with: the parameters of its `onViewCreate`. */
export type Args<N> = N extends keyof Views
  ? InstanceType<Views[N]> extends { onViewCreate(...args: infer A): void }
    ? A
    : []
  : [record?: unknown];

/** What an open view can be told: the parameters of its `onViewUpdate`. */
export type News<N> = N extends keyof Views
  ? InstanceType<Views[N]> extends { onViewUpdate(...args: infer A): void }
    ? A extends []
      ? [news?: unknown]
      : A
    : []
  : [news?: unknown];

/** Static members of a view that nobody has written yet: whatever is asked for, there is none. */
type Unwritten = Readonly<Record<string, ((...args: readonly unknown[]) => never) | undefined>>;

type Classes = { readonly [N in ViewName]?: N extends keyof Views ? Views[N] : Unwritten };
type Opened<N extends ViewName> = N extends keyof Views ? InstanceType<Views[N]> : ShownView;

const classes: Classes = {};
export type ViewClasses = Readonly<Partial<Record<ViewName, ViewClass>>>;

/** Gives the game its views. Comes before the first one opens. */
export const useViews = (views: ViewClasses): void => {
  Object.assign(classes, views);
  ViewDispatcher.setClasses(views);
};

/** The static members of a view: predicates for red dots, helpers that other folders call. Undefined while nobody has written it. */
export const statics = <N extends ViewName>(name: N): Classes[N] => classes[name];

const { EVENT_PUSH, EVENT_PUSH_MULTI, EVENT_UPDATE, EVENT_DESTROY, EVENT_CLEARTO } = VIEW_EVENT;

const doors = (isIgnoreQueue: boolean) => {
  const post = (where: LayerName | 'all', eventId: VIEW_EVENT, view: ViewName | number, params?: unknown) =>
    ViewDispatcher.post(where, {
      eventId,
      viewName: typeof view === 'number' ? null : view,
      viewTarg: typeof view === 'number' ? view : 0,
      params,
      isIgnoreQueue,
    });
  return {
    /** Opens a screen or pop-up, or brings the one that is open to the front. */
    open: <N extends ViewName>(name: N, ...args: Args<N>) => post('view', EVENT_PUSH, name, args[0]),
    /** Opens another one, whether or not one is open. */
    openAnother: <N extends ViewName>(name: N, ...args: Args<N>) => post('view', EVENT_PUSH_MULTI, name, args[0]),
    /** The same above all screens: tips, frames, what must not be covered. */
    openAbove: <N extends ViewName>(name: N, ...args: Args<N>) => post('noti', EVENT_PUSH, name, args[0]),
    openAnotherAbove: <N extends ViewName>(name: N, ...args: Args<N>) => post('noti', EVENT_PUSH_MULTI, name, args[0]),
    /** Tells the open views of that name, or the one with that id, what has changed. Nothing happens when none is open. */
    update: <N extends ViewName>(view: N | number, ...news: News<N>) => post('all', EVENT_UPDATE, view, news[0]),
    /** Closes the open views of that name, or the one with that id, wherever they stand. */
    close: (view: ViewName | number) => post('all', EVENT_DESTROY, view),
  };
};

/**
 * From a tap or a reply these have done their work when they return.
 * From inside a view's own life-cycle call they wait until that view stands.
 */
export const { open, openAnother, openAbove, openAnotherAbove, update, close } = doors(false);

/** Opens a screen with new content, also when one of that name is open: a battle, its result, a comparison. */
export const openAnew = <N extends ViewName>(name: N, ...args: Args<N>): void => {
  close(name);
  open(name, ...args);
};

/** The same without waiting, for what must appear even while a view is being built: tips, the busy overlay. */
export const atOnce = doors(true);

/** Opens what works unseen, below all screens. */
export const openBehind = (name: ViewName): void => ViewDispatcher.post('back', { eventId: EVENT_PUSH, viewName: name, viewTarg: 0 });

/** Closes everything above the topmost view of that name. */
export const returnTo = (name: ViewName): void => ViewDispatcher.post('view', { eventId: EVENT_CLEARTO, viewName: name, viewTarg: 0 });

/** The open screen of that name, if there is one. */
export function opened<N extends ViewName>(name: N): Opened<N> | undefined;
export function opened(name: ViewName): ShownView | undefined {
  return ViewDispatcher.isViewExist(name);
}

/** Runs something as soon as a screen is seen that was opened just now. */
export const whenSeen = (name: ViewName, call: () => void): void => {
  const look = (mayOpen: boolean): void => {
    const view = opened(name);
    if (view ? ViewDispatcher.isSeen(view) : !mayOpen) call();
    else clock.callLater(() => look(false));
  };
  look(true);
};

export const isOnTop = (name: ViewName): boolean => ViewDispatcher.isViewTop(name);
