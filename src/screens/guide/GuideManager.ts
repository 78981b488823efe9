import { clock } from '../../engine/clock';
import { isWaiting, lockMask, unlockMask } from '../../foundation/flow';
import { type Guide, type GuideData, useGuide } from '../../foundation/guide';
import { after } from '../../foundation/helpers';
import { request } from '../../foundation/request';
import { ViewDispatcher } from '../../foundation/ViewDispatcher';
import { isOnTop, open, opened, returnTo, statics } from '../../foundation/views';
import type { GObject } from '../../kit/GObject';
import { GameServerData } from '../../state/GameServerData';
import { GUIDE_TYPE } from '../../vocabulary/constants/systems';
import type { ViewName } from '../../vocabulary/views';
import { type Step, stepsOf } from './steps';

/** Hears which guide has ended, if one ran, and whether the server agreed. */
type Done = (guide: GuideData | undefined, isFinished: boolean) => void;

/** Offers: whoever leads there opens them himself, and this guide waits for the next one. */
const offers: readonly (string | undefined)[] = [
  GUIDE_TYPE.ACTIVITY_SHOP,
  GUIDE_TYPE.MONTH_CARD,
  GUIDE_TYPE.DAILY_GIFT,
  GUIDE_TYPE.LEI_TOTAL,
];

/** An answer is on its way, or a catch, which may still open the screen. */
const isComing = (view: ViewName): boolean => isWaiting() || (view === 'LyAttachEquip' && opened('LyMainPage')?.isFishing === true);

const letSkip = (view: ViewName | undefined, isSkipPlayAni: boolean): void => {
  const shown = view && ViewDispatcher.classOf(view);
  if (shown?.isSkipPlayAni !== undefined) shown.isSkipPlayAni = isSkipPlayAni;
};

/** Leads the player from wherever they are to the hub, and from there into a feature, one highlight at a time. */
class Manager implements Guide {
  guideData: GuideData | undefined;
  guideStep = 0;
  #steps: readonly Step[] = [];
  /** The guide whose highlight is on the screen, or under the player's finger; it may have ended with it. */
  #shown: GuideData | undefined;

  isGuiding(): boolean {
    return this.guideData !== undefined || this.#shown !== undefined;
  }

  startGuide(guide: GuideData): void {
    if (!guide.guideDetail && !Number(guide.guideType)) return;
    const steps = stepsOf(guide);
    this.clear();
    this.guideData = guide;
    this.#steps = steps;
    const isWelcome = guide.guideType === GUIDE_TYPE.TASK_WELCOME;
    letCompare(isWelcome);
    // Coming to the front, the hub goes on with it.
    if (steps.length && !isWelcome && !isOnTop('LyMainPage')) returnTo('LyMainPage');
    else this.triggerGuide();
  }

  /** Another screen has come to the front: perhaps the one that the guide waits for. */
  triggerGuide(): void {
    const guide = this.guideData;
    const top = ViewDispatcher.getViewTop();
    const step = this.#steps[this.guideStep];
    if (!guide || !top || this.#shown || (step && step.view !== top.getViewCtor()) || offers.includes(guide.guideType)) return;
    if (!step) {
      if (guide.guideDetail) this.doGuideStart(undefined, guide.guideDetail, undefined, guide.isForce);
      this.doFinishGuide(undefined, guide);
      return;
    }
    const { parts } = top.getUiPanel();
    const target = step.find(parts);
    const next = step.next?.(parts) ?? this.guideStep + 1;
    if (target) {
      this.doGuideStart(target, step.detail, isHit => this.#answered(guide, isHit, step, next), guide.isForce, step.isLit);
      letSkip(step.opens, true);
    }
    if (!target || next >= this.#steps.length) this.doFinishGuide(undefined, guide);
  }

  /** Shows one highlight, or only says something. */
  doGuideStart(
    guideObject: GObject | undefined,
    detail: string | undefined,
    clickCall: ((isHit: boolean) => void) | undefined,
    isForce: boolean | undefined,
    isLit?: boolean,
  ): void {
    const guide = this.guideData;
    this.#shown = guide;
    open('LyGuideStart', {
      guideObject,
      detail,
      isForce,
      isLit,
      clickCall: isHit => {
        if (this.#shown === guide) this.#shown = undefined;
        clickCall?.(isHit);
      },
    });
  }

  /** The highlight is gone: the player has tapped its target, or has turned to something else. */
  #answered(guide: GuideData, isHit: boolean, { opens }: Step, next: number): void {
    if (!isHit) letSkip(opens, false);
    if (guide !== this.guideData || next >= this.#steps.length) return;
    if (!isHit) {
      this.doFinishGuide(undefined, guide);
      return;
    }
    this.guideStep = next;
    this.triggerGuide();
    const view = this.#steps[next]?.view;
    if (view && !opened(view)) this.#await(guide, view);
  }

  /** The tap was to open the next screen. When nothing comes of it, as with a feature that is still locked, the guide is over. */
  #await(guide: GuideData, view: ViewName): void {
    lockMask();
    const look = (): void => {
      const isPending = guide === this.guideData && !opened(view);
      if (isPending && isComing(view)) {
        clock.callLater(look);
        return;
      }
      unlockMask();
      if (!isPending) return;
      letSkip(view, false);
      this.doFinishGuide(undefined, guide);
    };
    clock.callLater(look);
  }

  /** The player has seen enough of it. */
  finishCurrGuide(done: Done): void {
    if (this.guideData) {
      this.doFinishGuide(done, this.guideData);
      return;
    }
    this.clear();
    done(undefined, true);
  }

  /** Ends a guide, and lets the server know where it keeps a record of it. One that the server refuses to end comes again. */
  doFinishGuide(done: Done | undefined, guide: GuideData): void {
    const id = Number(guide.openSysId ?? 0);
    const model = GameServerData.getInstance();
    const end = (): void => {
      if (guide === this.guideData) this.#forget();
      done?.(guide, true);
    };
    if (guide.isTest || !id || !model.isActivationSysGuide(id)) {
      end();
      return;
    }
    model.setVirGuidesFinish(id, true);
    request('finishGuide', { id }, end, () => {
      model.setVirGuidesFinish(id, false);
      done?.(guide, false);
    });
  }

  /** For test builds: nothing is explained any more. */
  testfinishAllGuide(done: () => void): void {
    this.clear();
    const pending = GameServerData.getInstance()
      .getActivationSysAll()
      .filter(({ finish }) => finish === 0);
    const count = after(pending.length, done);
    for (const { id } of pending) request('finishGuide', { id }, count);
  }

  clear(): void {
    this.#forget();
    this.#shown = undefined;
  }

  #forget(): void {
    this.guideData = undefined;
    this.guideStep = 0;
    letCompare(false);
  }
}

/** The newcomer's first catches are compared in the middle of a guide. */
const letCompare = (isGuideCanPush: boolean): void => {
  const compare = statics('LyAttachEquip');
  if (compare) compare.isGuideCanPush = isGuideCanPush;
};

export const GuideManager = new Manager();
useGuide(GuideManager);
