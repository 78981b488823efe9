import type { Rect } from '../node';
import type { Touch, TouchPhase } from '../screen';

/** The width of the design; the height follows the device, between these two. */
const designWidth = 750;
const lowest = 1334;
const highest = 1700;

/** More pixels than this across would only cost memory. */
const mostPixels = 1500;

/** Two taps that begin within so many milliseconds and page pixels are one double tap. */
const doubleTap = { time: 350, distance: 24 } as const;

/** The canvas in the page: fitted, centred and sharp, whatever becomes of the window. */
export class PageCanvas {
  readonly element: HTMLCanvasElement;
  readonly width = designWidth;
  /** Settled when the game opens. Later changes of the window only make the whole smaller or larger. */
  readonly height: number;
  /** Page pixels and canvas pixels for each unit of the design. */
  pageScale = 1;
  pixelScale = 1;
  onResize: () => void = () => {};
  /** The phone was on its side when the game opened. */
  readonly #isTurned = matchMedia('(pointer: coarse)').matches && innerWidth > innerHeight;
  /** What the window offered then, as seen by somebody who holds the phone upright. */
  readonly #upright = this.#isTurned ? { width: innerHeight, height: innerWidth } : { width: innerWidth, height: innerHeight };
  #left = 0;
  #top = 0;
  /** What the window offers while no keyboard covers it, in page pixels. */
  #room = { width: 0, height: 0 };
  /** The field that is typed into, in units of the design. */
  #field: Rect | null = null;
  readonly #down = new Set<number>();
  /** The window has changed under a finger. */
  #isLate = false;

  constructor(parent: HTMLElement) {
    const { width, height } = this.#upright;
    this.height = Math.round(Math.min(highest, Math.max(lowest, (designWidth * height) / width)));
    this.element = document.createElement('canvas');
    Object.assign(this.element.style, { position: 'fixed', touchAction: 'none', userSelect: 'none', outline: 'none' });
    parent.append(this.element);
    // What a finger has touched stays below it: the tap that puts a keyboard away still hits its button.
    addEventListener('resize', () => {
      this.#isLate = this.#down.size > 0;
      if (!this.#isLate) this.#fit();
    });
    this.#fit();
  }

  get pixelWidth(): number {
    return Math.round(this.width * this.pixelScale);
  }
  get pixelHeight(): number {
    return Math.round(this.height * this.pixelScale);
  }

  /** The part without notches and bars while the phone is upright, in units of the design, from the bottom left. */
  get safeArea(): Rect {
    const probe = document.createElement('div');
    probe.style.cssText =
      'position:fixed;visibility:hidden;padding:env(safe-area-inset-top) env(safe-area-inset-right) env(safe-area-inset-bottom) env(safe-area-inset-left)';
    document.body.append(probe);
    const style = getComputedStyle(probe);
    const inset = (side: string): number => Number.parseFloat(style.getPropertyValue(`padding-${side}`));
    const sides = [inset('left'), inset('right')] as const;
    const ends = [inset('top'), inset('bottom')] as const;
    probe.remove();
    // On its side a phone keeps as much free left and right as it needs for the notch above.
    const [top, bottom, left, right] = this.#isTurned ? [Math.max(...sides), ends[1], 0, 0] : [...ends, ...sides];
    const { width, height } = this.#upright;
    const scale = Math.min(width / this.width, height / this.height);
    const covered = (pixels: number, margin: number): number => Math.max(0, Math.round((pixels - margin) / scale));
    const [beside, above] = [(width - this.width * scale) / 2, (height - this.height * scale) / 2];
    const x = covered(left, beside);
    const y = covered(bottom, above);
    return { x, y, width: this.width - x - covered(right, beside), height: this.height - y - covered(top, above) };
  }

  /** Where a rectangle of the design lies in the page. */
  toPage({ x, y, width, height }: Rect): Rect {
    const scale = this.pageScale;
    return { x: this.#left + x * scale, y: this.#top + y * scale, width: width * scale, height: height * scale };
  }

  /** A phone's keyboard takes part of the window: meanwhile the game stays as large as it is, and this field in sight. */
  startTyping(field: Rect): void {
    this.#field = field;
    // From one field to the next the keyboard stays.
    if (this.#isCovered()) this.#fit();
  }
  endTyping(): void {
    this.#field = null;
  }

  /** Follows fingers and the left mouse button, from the first contact to its end, also outside the canvas. */
  listen(onTouch: (touch: Touch) => void, onWheel: (x: number, y: number, delta: number) => void): void {
    const { element } = this;
    const down = this.#down;
    /** The first half of what may become a double tap. */
    let last: PointerEvent | undefined;
    const isAgain = ({ timeStamp, clientX, clientY }: PointerEvent): boolean =>
      last !== undefined &&
      timeStamp - last.timeStamp < doubleTap.time &&
      Math.hypot(clientX - last.clientX, clientY - last.clientY) < doubleTap.distance;
    const place = (event: MouseEvent): { readonly x: number; readonly y: number } => ({
      x: (event.clientX - this.#left) / this.pageScale,
      y: (event.clientY - this.#top) / this.pageScale,
    });
    const tell =
      (phase: TouchPhase) =>
      (event: PointerEvent): void => {
        if (phase === 'begin') {
          if (event.button !== 0) return;
          down.add(event.pointerId);
          element.setPointerCapture(event.pointerId);
        } else if (!down.has(event.pointerId)) {
          return;
        }
        if (phase === 'end' || phase === 'cancel') down.delete(event.pointerId);
        const again = phase === 'begin' && isAgain(event);
        if (phase === 'begin') last = again ? undefined : event;
        onTouch({ id: event.pointerId, phase, again, ...place(event) });
        if (!this.#isLate || down.size) return;
        this.#isLate = false;
        this.#fit();
      };
    element.addEventListener('pointerdown', tell('begin'));
    element.addEventListener('pointermove', tell('move'));
    element.addEventListener('pointerup', tell('end'));
    element.addEventListener('pointercancel', tell('cancel'));
    element.addEventListener('contextmenu', event => event.preventDefault());
    element.addEventListener(
      'wheel',
      event => {
        event.preventDefault();
        const { x, y } = place(event);
        onWheel(x, y, event.deltaY / this.pageScale);
      },
      { passive: false },
    );
  }

  #isCovered(): boolean {
    return this.#field !== null && innerWidth === this.#room.width && innerHeight < this.#room.height;
  }

  #fit(): void {
    if (!this.#isCovered()) this.#room = { width: innerWidth, height: innerHeight };
    const { width, height } = this.#room;
    this.pageScale = Math.min(width / this.width, height / this.height);
    this.pixelScale = Math.min(this.pageScale * devicePixelRatio, mostPixels / this.width);
    this.#left = (width - this.width * this.pageScale) / 2;
    this.#top = (height - this.height * this.pageScale) / 2;
    if (this.#field) {
      const { y, height: length } = this.toPage(this.#field);
      this.#top -= Math.max(0, y + length - innerHeight);
    }
    Object.assign(this.element.style, {
      left: `${this.#left}px`,
      top: `${this.#top}px`,
      width: `${this.width * this.pageScale}px`,
      height: `${this.height * this.pageScale}px`,
    });
    this.onResize();
  }
}
