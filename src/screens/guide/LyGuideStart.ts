import type { Rect } from '../../engine/node';
import { confirm } from '../../foundation/flow';
import { BUILD_CURRENT } from '../../foundation/platform';
import { close } from '../../foundation/views';
import { Events } from '../../kit/events';
import type { GObject } from '../../kit/GObject';
import { GRoot } from '../../kit/GRoot';
import { showSpine } from '../../shared/ui/effects';
import { ViewLayer } from '../../shared/ViewLayer';
import { UI_EFF_NAME } from '../../vocabulary/constants/resources';
import { BUILD_TYPE } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { GuideManager } from './GuideManager';
import type ui from './LyGuideStart.ui';
import { Speech } from './Speech';

interface Params {
  /** What is to be tapped; nothing for a mere dialogue. */
  readonly guideObject: GObject | undefined;
  /** What is said first; "&" begins a new page. */
  readonly detail: string | undefined;
  /** Nothing but the target can be touched. Else the first touch anywhere closes this. */
  readonly isForce: boolean | undefined;
  /** The page has just opened: it stays bright, until somebody taps beside the target. */
  readonly isLit?: boolean | undefined;
  /** Hears once, after everything that the tap has done, whether the target was tapped. */
  readonly clickCall: (isHit: boolean) => void;
}

/** Seconds until whoever speaks stands there. */
const dawn = 0.1;
const skipAfter = 2000;
/** How far the golden edge stands off the target. */
const edge = 8;

/** Says something, then points at what is to be tapped. */
export class LyGuideStart extends ViewLayer<typeof ui> {
  /** Of the one that was opened last. */
  static isForce = false;

  #isForce = false;
  #guideObject: GObject | undefined;
  #clickCall: Params['clickCall'] | undefined;
  #isClickObject = false;
  /** The free one has made way for a touch that has not ended yet. */
  #isTouched = false;
  /** Where the light lies now. */
  #place: Rect = { x: 0, y: 0, width: 0, height: 0 };

  onViewCreate({ guideObject, detail, isForce = false, isLit = false, clickCall }: Params): void {
    const { loader_spine_hand, btn_skip, btn_skipall, group_detail, group_guideforce } = this.parts;
    LyGuideStart.isForce = this.#isForce = isForce;
    this.#guideObject = guideObject;
    this.#clickCall = clickCall;
    btn_skip.onClick(() => this.#askToSkip());
    btn_skipall.onClick(() => GuideManager.testfinishAllGuide(() => this.#leave(false)));
    showSpine(loader_spine_hand, UI_EFF_NAME.spine_guidehand);
    if (isLit) group_guideforce.parts.img_veil.alpha = 0;
    group_detail.visible = Boolean(detail);
    if (detail) {
      // It would count across the speaker's face.
      close('FmGuideFifgtPower');
      group_detail.alpha = 0;
      this.viewTween(group_detail).to(dawn, { alpha: 1 }).start();
      new Speech(this, detail, () => this.#showGroupGuide());
    } else this.#showGroupGuide();
  }

  override onViewDestroy(): void {
    GRoot.inst.off(Events.TOUCH_BEGIN, this.#onTouchBegin);
    if (!this.#isTouched) this.#tell(false);
  }

  /** The target may still be finding its place: the light comes two frames later. */
  #showGroupGuide(): void {
    const { group_detail, group_guideforce, group_guide } = this.parts;
    group_detail.visible = false;
    group_guideforce.visible = this.#isForce;
    group_guide.visible = !this.#isForce;
    this._partner.callLater(() => this._partner.callLater(() => this.#showGroupGuideDelay()));
  }

  #showGroupGuideDelay(): void {
    const { graph_mask, btn_skip, btn_skipall } = this.parts;
    graph_mask.visible = false;
    this.setViewBehaviour(true);
    if (!this.#isForce) {
      GRoot.inst.on(Events.TOUCH_BEGIN, this.#onTouchBegin);
      return;
    }
    this.#onClickEnv();
    btn_skipall.visible = BUILD_CURRENT === BUILD_TYPE.ALPHA;
    this.setTimeout(() => {
      btn_skip.visible = true;
    }, skipAfter);
  }

  /** The light follows its target. When that is gone, nobody has to wait for it. */
  override onBehaviourLateUpdate(): void {
    const target = this.#guideObject;
    if (!target || !this.#isThere(target)) {
      this.#leave(false);
      return;
    }
    const panel = this.getUiPanel();
    const corner = target.localToGlobal();
    const opposite = target.localToGlobal(target.width, target.height);
    const { x, y } = panel.globalToLocal(corner.x, corner.y);
    const end = panel.globalToLocal(opposite.x, opposite.y);
    const place = { x, y, width: end.x - x, height: end.y - y };
    if (isSame(place, this.#place)) return;
    this.#place = place;
    this.#point(place);
  }

  /** It can be tapped on the screen right below: neither disabled, nor hidden, nor back with its list, nor covered by another screen. */
  #isThere(target: GObject): boolean {
    if (!target.enabled) return false;
    const below = this.parent?.getChildAt(this.parent.getChildIndex(this) - 1);
    let part: GObject | null = target;
    while (part?.shown && part !== below) part = part.parent;
    return part !== null && part === below && part.shown;
  }

  #point(place: Rect): void {
    const { x, y, width, height } = place;
    const { group_guideforce, group_guide, loader_spine_hand } = this.parts;
    const { img_edge } = group_guideforce.parts;
    const { graph_hole } = (this.#isForce ? group_guideforce : group_guide).parts;
    const across = Math.hypot(width, height);
    graph_hole.setSize(across, across);
    for (const part of [graph_hole, loader_spine_hand]) part.setPosition(x + width / 2, y + height / 2);
    img_edge.setSize(width + 2 * edge, height + 2 * edge);
    img_edge.setPosition(x - edge, y - edge);
    group_guideforce.hole = place;
  }

  // ---- the finger

  readonly #onClickTarget = (): void => {
    this.#isClickObject = true;
  };

  /** Everything that the touch has done is done. */
  readonly #onTouchEndLate = (): void => {
    if (this.#isForce && !this.#isClickObject) {
      this.viewTween(this.parts.group_guideforce.parts.img_veil).to(0.2, { alpha: 1 }).start();
      return;
    }
    this.#leave(this.#isClickObject);
  };

  /** The free one makes way at once; whether this touch means the target shows at its end. */
  readonly #onTouchBegin = (): void => {
    this.#isTouched = true;
    this.#onClickEnv();
    this.close();
  };

  #onClickEnv(): void {
    this.#guideObject?.on(Events.CLICK_BEFORE, this.#onClickTarget);
    GRoot.inst.on(Events.TOUCH_END_LATE, this.#onTouchEndLate);
  }
  #offClickEnv(): void {
    this.#guideObject?.off(Events.CLICK_BEFORE, this.#onClickTarget);
    GRoot.inst.off(Events.TOUCH_END_LATE, this.#onTouchEndLate);
  }

  #askToSkip(): void {
    confirm(StrVal.COMMON.STR23, () =>
      GuideManager.finishCurrGuide((_guide, isFinished) => {
        if (isFinished) this.#leave(false);
      }),
    );
  }

  /** The guide goes on before another screen comes to the front. */
  #leave(isHit: boolean): void {
    this.#tell(isHit);
    this.close();
  }

  #tell(isHit: boolean): void {
    const tell = this.#clickCall;
    this.#clickCall = undefined;
    this.#offClickEnv();
    tell?.(isHit);
  }
}

const isSame = (one: Rect, other: Rect): boolean =>
  one.x === other.x && one.y === other.y && one.width === other.width && one.height === other.height;
