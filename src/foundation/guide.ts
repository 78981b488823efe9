import type { GComponent } from '../kit/GComponent';
import type { GList } from '../kit/GList';
import type { GObject } from '../kit/GObject';
import type { Layout, Live, Parts, PartsOf } from '../kit/parts';
import type { ViewName } from '../vocabulary/views';

/** One highlight of a guide, on the screen where it is shown. */
export interface GuideLine<L extends Layout = Layout> {
  /** What is to be tapped; where there is nothing to tap, the guide is over. */
  find(parts: Live<PartsOf<L>>): GObject | undefined;
  /** The screen behind it, which then opens without its movement. The guide goes on there, if that screen has lines for it. */
  readonly opens?: ViewName;
}

/** What a screen shows of each guide, by `GUIDE_TYPE`. It is the static `guides` of the view. */
export interface GuideLines<L extends Layout = Layout> {
  readonly [guideType: string]: GuideLine<L> | readonly GuideLine<L>[] | undefined;
}

/** The row of a list whose record has this value: an activity by its `type`, a challenge by its `id`. */
export const rowWith = <P extends Parts>(list: GList<P>, field: string, value: unknown): GComponent<P> | undefined =>
  list.rows.find(({ data }) => Reflect.get(Object(data), field) === value);

/** What a guide is started with. */
export interface GuideData {
  /** Of `GUIDE_TYPE`: which feature it leads to. */
  readonly guideType?: string;
  /** What is said first; "&" begins a new page. */
  readonly guideDetail?: string;
  /** Nothing else can be touched. */
  readonly isForce?: boolean;
  /** The activation record that is finished with it. */
  readonly openSysId?: string;
  /** It leaves no trace on the server. */
  readonly isTest?: boolean;
}

/** What the tutorial offers to everybody else. It registers itself. */
export interface Guide {
  /** Somebody is being led right now: nothing else may open by itself. */
  isGuiding(): boolean;
  startGuide(guideData: GuideData): void;
  triggerGuide(arg?: unknown): void;
  clear(): void;
}

let current: Guide | undefined;

export const useGuide = (guide: Guide): void => {
  current = guide;
};

export const guide: Guide = {
  isGuiding: () => current?.isGuiding() ?? false,
  startGuide: guideData => current?.startGuide(guideData),
  triggerGuide: arg => current?.triggerGuide(arg),
  clear: () => current?.clear(),
};
