import { type Ease, ease } from '../../engine/ease';
import { FguiGTween } from '../../foundation/FguiGTween';
import { after } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { GObject, Point } from '../../kit/GObject';

type Done = (() => void) | undefined;

/** How a pop-up's panel comes up. */
export const playCommonGroupAni = (panel: GObject, done?: () => void): void => {
  panel.setPivot(0.5, 0.5);
  panel.setScale(0.5);
  const tween = FguiGTween.new(panel).to(0.5, { scaleX: 1, scaleY: 1 }, { easing: ease.CubicOut });
  if (done) tween.call(done);
  tween.start();
};

/** Both the cross on a sheet and the ground around it go by these names. */
interface Closing {
  readonly btn_close?: GObject;
  readonly btn_close1?: GObject;
}
interface Closable {
  readonly parts: Closing & { readonly btn_back?: GObject };
  close(): void;
}

/** Brings up the sheet of a screen, which closes by its cross and by a touch beside it. */
export const bringUp = (view: Closable, sheet: GObject & { readonly parts: Closing }): void => {
  playCommonGroupAni(sheet);
  const { btn_back, btn_close, btn_close1 } = view.parts;
  for (const button of [btn_back, btn_close, btn_close1, sheet.parts.btn_close, sheet.parts.btn_close1])
    button?.onClick(() => view.close());
};

/** The full sizes of what is unfolding now, and how often it was started: the second time it is still too small to tell. */
const unfolding = new WeakMap<GObject, { readonly size: number; runs: number }>();

/** Grows from a smaller width or height to the full one. */
const unfold = (object: GObject, side: 'width' | 'height', from: number, duration: number, easing: Ease, done?: () => void): void => {
  const state = unfolding.get(object) ?? { size: object[side], runs: 0 };
  state.runs++;
  unfolding.set(object, state);
  object[side] = from;
  FguiGTween.new(object)
    .to(duration, side === 'width' ? { width: state.size } : { height: state.size }, { easing })
    .call(() => {
      if (--state.runs === 0) unfolding.delete(object);
      done?.();
    })
    .start();
};

/** Opens like a book: the paper widens over what is written on it. Only `group_outvisible` waits until it lies open. */
export const playCommonGroupAniBook = (book: GComponent, done?: () => void): void => {
  const outside = book.getChild('group_outvisible');
  if (outside) outside.visible = false;
  book.clip = true;
  unfold(book, 'width', 160, 0.8, ease.SineOut, () => {
    book.clip = false;
    if (outside) outside.visible = true;
    done?.();
  });
};

/** Unrolls a result; the caller goes on at once. */
export const playCommonResultAni = (panel: GObject, done?: () => void): void => {
  unfold(panel, 'height', (unfolding.get(panel)?.size ?? panel.height) / 3, 0.5, ease.CubicOut);
  done?.();
};

/** Two movements at once, then the next step. */
const together = (tweens: readonly FguiGTween<GObject>[], next: () => void): void => {
  const done = after(tweens.length, next);
  for (const tween of tweens) tween.call(done).start();
};

/** Falls from `start`, hops twice while it drifts by `dx`, then flies to `end`, if there is one. */
export const playCommonDropAni = (done: Done, object: GObject, start: Point, dx: number, dy: number, end?: Point): void => {
  object.setPosition(start.x, start.y);
  const drift = FguiGTween.new(object).by(1, { x: dx });
  const hops = FguiGTween.new(object)
    .by(0.25, { y: -dy }, { easing: ease.CubicOut })
    .by(0.25, { y: dy }, { easing: ease.CubicIn })
    .by(0.25, { y: -dy / 2 }, { easing: ease.CubicOut })
    .by(0.25, { y: dy / 2 }, { easing: ease.CubicIn });
  together([drift, hops], () => {
    const last = FguiGTween.new(object);
    if (end) last.delay(0.25).to(0.25, { x: end.x, y: end.y }, { easing: ease.CubicOut });
    else last.delay(0.5);
    last.call(() => done?.()).start();
  });
};

/** Hops aside, then flies to `end`, where it shrinks and fades. */
export const playCommonDropToAni = (done: Done, object: GObject, start: Point, dx: number, dy: number, end: Point): void => {
  object.setPosition(start.x, start.y);
  const drift = FguiGTween.new(object).by(0.3, { x: dx });
  const hop = FguiGTween.new(object).by(0.15, { y: -dy }, { easing: ease.CubicOut }).by(0.15, { y: dy }, { easing: ease.CubicIn });
  together([drift, hop], () =>
    FguiGTween.new(object)
      .delay(0.3)
      .to(0.3, { x: end.x, y: end.y, scaleX: 0.5, scaleY: 0.5, alpha: 0 }, { easing: ease.CubicOut })
      .call(() => done?.())
      .start(),
  );
};

/** Grows by `amount` and back. */
export const playCommonScaleAni = (done: Done, object: GObject, duration: number, amount: number): void => {
  FguiGTween.new(object)
    .by(duration / 2, { scaleX: amount, scaleY: amount }, { easing: ease.CubicOut })
    .by(duration / 2, { scaleX: -amount, scaleY: -amount }, { easing: ease.CubicOut })
    .call(() => done?.())
    .start();
};
