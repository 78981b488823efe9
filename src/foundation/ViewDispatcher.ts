import { clock } from '../engine/clock';
import { guard, report } from '../engine/report';
import { screen } from '../engine/stage';
import { GComponent } from '../kit/GComponent';
import { GRoot } from '../kit/GRoot';
import { VIEW_EVENT } from '../vocabulary/enums';
import { StrVal } from '../vocabulary/StrVal';
import { type ViewName, viewPlaces } from '../vocabulary/views';
import { type GuideLines, guide } from './guide';
import { getViewPriority } from './priorities';
import { ResourceManager } from './ResourceManager';
import { fitToSafeArea } from './safeArea';

/** A view as the dispatcher sees it. `ViewLayer` says what each call means. */
export interface ShownView extends GComponent {
  viewResI: { resName: string; pkgName: string; comName: string };
  getViewUuid(): number;
  getViewCtor(): ViewName;
  setViewCtor(name: ViewName): void;
  getViewTarg(): number;
  setViewTarg(target: number): void;
  getIsViewMask(): boolean;
  getUiPanel(): GComponent;
  makeUiPanel(): void;
  onConstructor(params?: unknown): void;
  onViewCreate(params?: unknown): void;
  onViewShow(params?: unknown, flag?: boolean): void;
  showDots(): void;
  onViewShowFront(): void;
  onViewShowBack(): void;
  onViewUpdate(news?: unknown): void;
  redraw(): void;
  onViewReconnect(): boolean;
  onViewDispose(): void;
  onViewDestroy(): void;
}
export interface ViewClass {
  new (): ShownView;
  /** What the tutorial highlights there. */
  readonly guides?: GuideLines;
  /** Set by the tutorial: it opens once without its opening movement, since a button must not move. */
  isSkipPlayAni?: boolean;
}

/** Back, view and notification layer, from the bottom up. */
export type LayerName = 'back' | 'view' | 'noti';

export interface ViewEvent {
  readonly eventId: VIEW_EVENT;
  /** Null for events that mean a whole layer, or one view by its id. */
  readonly viewName: ViewName | null;
  /** Below 0 one view by its id, 0 every view of the name, above 0 those opened with that target. */
  readonly viewTarg: number;
  readonly params?: unknown;
  /** Runs at once, even inside another event. */
  readonly isIgnoreQueue?: boolean;
}

interface Layer {
  readonly ctn: GComponent;
  /** From the bottom up. */
  readonly views: ShownView[];
}

/** The classes that exist, by name. */
let classes: Readonly<Partial<Record<ViewName, ViewClass>>> = {};
/** None before `init` and after `clear`. */
let layers: Readonly<Record<LayerName, Layer>> | null = null;
let waiting: (() => void)[] = [];
let busy = false;
/** Built, but not to be seen yet: their pictures are on the way. Each with what shows it. */
const arriving = new Map<ShownView, () => void>();
/** Milliseconds after which a view is shown with what has come. */
const longestArrival = 600;

/**
 * Opens, stacks, tells and closes every view. Screens reach it through the words of `views.ts`.
 * Events run one after the other: one that is posted from inside a view's life-cycle call waits until the running one is through.
 * What a view throws is reported, and everybody else goes on.
 */
export const ViewDispatcher = {
  setClasses(given: typeof classes): void {
    classes = given;
  },
  classOf: (name: ViewName): ViewClass | undefined => classes[name],

  /** Makes the three layers on an empty stage. */
  init(): void {
    const make = (): Layer => {
      const ctn = new GComponent();
      const place = fitToSafeArea(GRoot.inst.width, GRoot.inst.height, screen.safeArea);
      ctn.setPosition(place.x, place.y);
      ctn.setSize(place.width, place.height);
      ctn.setScale(place.scale);
      GRoot.inst.addChild(ctn);
      return { ctn, views: [] };
    };
    waiting = [];
    busy = false;
    layers = { back: make(), view: make(), noti: make() };
  },

  /**
   * Closes everything, for a restart. No view comes to the front while the ones above it go,
   * and what they post on their way out is not heard; nothing opens again before the next `init`.
   */
  clear(): void {
    const old = layers;
    layers = null;
    waiting = [];
    arriving.clear();
    if (old) for (const { views } of [old.back, old.noti, old.view]) for (const view of views.splice(0).reverse()) end(view);
  },

  post(where: LayerName | 'all', event: ViewEvent): void {
    const own = layers;
    if (!own) return;
    const chosen = where === 'all' ? [own.noti, own.view, own.back] : [own[where]];
    const call = () => {
      for (const layer of chosen) if (own === layers) guard(run, layer, event);
    };
    if (event.isIgnoreQueue) {
      call();
      return;
    }
    waiting.push(call);
    if (busy) return;
    busy = true;
    for (let next = waiting.shift(); next; next = waiting.shift()) next();
    busy = false;
  },

  getViewContainer: (): GComponent | undefined => layers?.view.ctn,
  getViewTop: (): ShownView | undefined => layers?.view.views.at(-1),
  isViewTop: (name: ViewName): boolean => layers?.view.views.at(-1)?.getViewCtor() === name,
  isViewExist: (name: ViewName): ShownView | undefined => layers?.view.views.findLast(view => view.getViewCtor() === name),

  /** Whether its pictures have come; until then nobody sees it. */
  isSeen: (view: ShownView): boolean => !arriving.has(view),

  /** All open views, bottom first. */
  getViews: (): readonly ShownView[] => (layers ? [...layers.back.views, ...layers.view.views, ...layers.noti.views] : []),

  /** The connection is back: each screen may ask anew for what it shows. */
  doViewReconnect(): void {
    for (const view of [...(layers?.view.views ?? [])]) guard(() => void view.onViewReconnect());
  },

  /** A new day has begun: no screen keeps yesterday's limits. */
  doViewRedraw(): void {
    for (const view of [...(layers?.view.views ?? [])]) guard(() => view.redraw());
  },
};

const run = (layer: Layer, event: ViewEvent): void => {
  const { eventId, viewName, viewTarg, params } = event;
  const { views } = layer;
  const selected = () =>
    views
      .filter(view =>
        viewTarg < 0
          ? view.getViewUuid() === viewTarg
          : view.getViewCtor() === viewName && (viewTarg === 0 || view.getViewTarg() === viewTarg),
      )
      .reverse();

  switch (eventId) {
    case VIEW_EVENT.EVENT_UPDATE:
      for (const view of selected()) guard(() => view.onViewUpdate(params));
      return;
    case VIEW_EVENT.EVENT_DESTROY:
      for (const view of selected()) closeOne(layer, view);
      return;
    case VIEW_EVENT.EVENT_CLEARALL:
      for (const view of [...views].reverse()) closeOne(layer, view);
      return;
  }
  if (viewName === null) return;
  const isOther = (view: ShownView) => view.getViewCtor() !== viewName;
  const priority = getViewPriority(viewName);

  switch (eventId) {
    case VIEW_EVENT.EVENT_PUSH: {
      const open = views.findLast(view => !isOther(view));
      if (open) reopen(layer, open, priority, params);
      else openNew(layer, viewName, priority, viewTarg, params);
      return;
    }
    case VIEW_EVENT.EVENT_PUSH_MULTI:
      openNew(layer, viewName, priority, viewTarg, params);
      return;
    case VIEW_EVENT.EVENT_CLEARTO:
      for (let top = views.at(-1); top && isOther(top); top = views.at(-1)) closeOne(layer, top);
      return;
    case VIEW_EVENT.EVENT_POP_UNTIL:
      if (!views.every(isOther)) closeAbove(layer, isOther);
      return;
    case VIEW_EVENT.EVENT_POP_TO:
      closeAbove(layer, view => getViewPriority(view.getViewCtor()) > priority);
      return;
    case VIEW_EVENT.EVENT_POP_WITH:
      closeAbove(layer, view => getViewPriority(view.getViewCtor()) >= priority);
      return;
  }
};

const openNew = (layer: Layer, name: ViewName, priority: number, viewTarg: number, params: unknown): void => {
  const View = classes[name];
  const place = viewPlaces.get(name);
  if (!View || !place) {
    tellLocked(name);
    return;
  }
  const view = new View();
  try {
    const isWhole = ResourceManager.watch(() => {
      view.setViewCtor(name);
      view.setViewTarg(viewTarg);
      view.viewResI = { resName: place.pkgName, pkgName: place.pkgName, comName: place.comName };
      view.onConstructor(params);
      view.setSize(layer.ctn.width, layer.ctn.height);
      view.makeUiPanel();
      const index = placeOf(layer, priority);
      layer.views.splice(index, 0, view);
      layer.ctn.addChildAt(view, index);
      view.onViewCreate(params);
    });
    if (layer === layers?.view) arrive(layer, view, isWhole);
  } catch (error) {
    report(error);
    drop(layer, view);
    view.dispose();
    return;
  }
  // Any of its life-cycle calls may have closed it, or everything.
  const stands = () => layer.views.includes(view);
  if (!stands()) return;
  if (layer.views.length > 1) mask(layer);
  guard(() => view.onViewShow(params, false));
  if (stands()) cameToTop(layer, view);
};

/** A screen comes up with all its pictures. Until they are there, one sees what was there before, and fingers wait. */
const arrive = (layer: Layer, view: ShownView, isWhole: () => boolean): void => {
  if (isWhole() || layer.views.length === 1) return;
  const begun = clock.now;
  const panel = view.getUiPanel();
  const { opaque } = view;
  view.alpha = 0;
  view.opaque = true;
  panel.touchable = false;
  arriving.set(view, () => {
    arriving.delete(view);
    view.alpha = 1;
    view.opaque = opaque;
    panel.touchable = true;
    mask(layer);
  });
  const look = (): void => {
    if (isWhole() || clock.now - begun >= longestArrival) arriving.get(view)?.();
    else if (arriving.has(view)) clock.callLater(look);
  };
  clock.callLater(look);
};

/** Screens that nobody has written yet are locked for everybody. */
const tellLocked = (name: ViewName): void => {
  console.warn(`there is no view ${name} yet`);
  if (!classes.FmMsgTip) return;
  const { EVENT_PUSH_MULTI: eventId } = VIEW_EVENT;
  ViewDispatcher.post('noti', { eventId, viewName: 'FmMsgTip', viewTarg: 0, params: StrVal.COMMON.STR8, isIgnoreQueue: true });
};

const reopen = (layer: Layer, view: ShownView, priority: number, params: unknown): void => {
  const from = layer.views.indexOf(view);
  const to = placeOf(layer, priority) - 1;
  if (to !== from) {
    layer.views.splice(from, 1);
    layer.views.splice(to, 0, view);
    layer.ctn.setChildIndex(view, to);
    mask(layer);
  }
  guard(() => view.onViewShow(params, false));
  if (to !== from) cameToTop(layer, view);
};

const cameToTop = (layer: Layer, view: ShownView): void => {
  if (layer.views.at(-1) !== view) return;
  const covered = layer.views.at(-2);
  callFront(layer);
  if (covered && layer.views.includes(covered)) guard(() => covered.onViewShowBack());
};

const callFront = (layer: Layer): void => {
  const top = layer.views.at(-1);
  if (!top || !layers) return;
  const isScreen = layer === layers.view;
  guard(() => top.showDots());
  guard(() => top.onViewShowFront());
  if (isScreen) guard(() => guide.triggerGuide(null));
};

const closeOne = (layer: Layer, view: ShownView): void => {
  const index = layer.views.indexOf(view);
  if (index < 0) return;
  const wasTop = index === layer.views.length - 1;
  drop(layer, view);
  end(view);
  if (index === 0) return;
  mask(layer);
  if (wasTop) callFront(layer);
};

/** Closes from the top as long as `goes`, then lets the one that remains on top come forward, once. */
const closeAbove = (layer: Layer, goes: (view: ShownView) => boolean): void => {
  const before = layer.views.length;
  for (let top = layer.views.at(-1); top && goes(top); top = layer.views.at(-1)) {
    drop(layer, top);
    end(top);
  }
  if (layer.views.length === before || layer.views.length === 0) return;
  mask(layer);
  callFront(layer);
};

/** Above all views whose priority is the same or lower. */
const placeOf = (layer: Layer, priority: number): number =>
  layer.views.findLastIndex(view => getViewPriority(view.getViewCtor()) <= priority) + 1;

/** Shows the views from the top down to the first that covers everything, and hides the rest. */
const mask = (layer: Layer): void => {
  let covered = false;
  for (const view of [...layer.views].reverse()) {
    view.visible = !covered;
    covered ||= view.getIsViewMask() && !arriving.has(view);
  }
};

const drop = (layer: Layer, view: ShownView): void => {
  const index = layer.views.indexOf(view);
  if (index < 0) return;
  layer.views.splice(index, 1);
  arriving.delete(view);
  // Nobody shall look at what lies further below in between.
  for (const other of layer.views.slice(index)) arriving.get(other)?.();
};

const end = (view: ShownView): void => {
  view.dispose();
  guard(() => {
    view.onViewDispose();
    view.onViewDestroy();
  });
};
