import { returnTo } from './views';

/** What the tutorial offers to everybody else. It registers itself. */
export interface Guide {
  /** Somebody is being led right now: nothing else may open by itself. */
  readonly isGuiding: boolean;
  startGuide(guideData: {
    readonly guideType?: string;
    readonly guideDetail?: string;
    readonly isForce?: boolean;
    readonly openSysId?: string;
  }): void;
  triggerGuide(arg?: unknown): void;
  clear(): void;
}

/** All ways begin at the hub: whoever asks for one is at least brought there. */
const none: Guide = {
  isGuiding: false,
  startGuide({ isForce }) {
    if (!isForce) returnTo('LyMainPage');
  },
  triggerGuide() {},
  clear() {},
};
let current = none;

export const useGuide = (guide: Guide): void => {
  current = guide;
};

export const guide: Guide = {
  get isGuiding() {
    return current.isGuiding;
  },
  startGuide: guideData => current.startGuide(guideData),
  triggerGuide: arg => current.triggerGuide(arg),
  clear: () => current.clear(),
};
