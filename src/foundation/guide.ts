/** What the tutorial offers to everybody else. It registers itself; without one, nothing guides. */
export interface Guide {
  startGuide(guideData: { readonly guideType?: string; readonly guideDetail?: string }): void;
  triggerGuide(arg?: unknown): void;
  clear(): void;
}

const none: Guide = { startGuide() {}, triggerGuide() {}, clear() {} };
let current = none;

export const useGuide = (guide: Guide): void => {
  current = guide;
};

export const guide: Guide = {
  startGuide: guideData => current.startGuide(guideData),
  triggerGuide: arg => current.triggerGuide(arg),
  clear: () => current.clear(),
};
