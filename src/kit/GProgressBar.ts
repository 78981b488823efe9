import { GTween, type Tweener } from '../engine/tween';
import type { ComponentData } from './data';
import { GComponent } from './GComponent';
import type { GObject } from './GObject';
import { GTextField } from './GTextField';
import type { Parts } from './parts';

type Shows = NonNullable<ComponentData['progress']>['title'];

/** Its child `bar` (`bar_v` for an upright one) shows how far the value is from min to max, its child `title` tells it. */
export class GProgressBar<out P extends Parts = Parts> extends GComponent<P> {
  #min = 0;
  #max = 100;
  #value = 0;
  #shows: Shows = 'none';
  #text: string | null = null;
  /** How long the bar is when it is full. */
  #fullWidth = 0;
  #fullHeight = 0;
  #moving: Tweener | null = null;

  get min(): number {
    return this.#min;
  }
  set min(value: number) {
    this.#min = value;
    this.refresh();
  }
  get max(): number {
    return this.#max;
  }
  set max(value: number) {
    this.#max = value;
    this.refresh();
  }
  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    this.#value = value;
    this.refresh();
  }

  /** What `title` tells in place of the value. */
  get text(): string {
    return this.#text ?? this.#words();
  }
  set text(value: string | null) {
    this.#text = value;
    this.refresh();
  }

  /** Moves the value there in so many seconds. */
  tweenValue(value: number, seconds: number): Tweener {
    this.#moving?.kill();
    this.#moving = GTween.to(this.#value, value, seconds).setTarget(this, 'value');
    return this.#moving;
  }

  /** 0 to 1. */
  get share(): number {
    return this.#max > this.#min ? Math.max(0, Math.min(1, (this.#value - this.#min) / (this.#max - this.#min))) : 0;
  }

  protected get bar(): GObject | undefined {
    return this.getChild('bar') ?? this.getChild('bar_v');
  }
  protected get fullWidth(): number {
    return this.#fullWidth;
  }

  override construct(data: ComponentData): void {
    super.construct(data);
    const { bar } = this;
    this.#fullWidth = bar?.width ?? 0;
    this.#fullHeight = bar?.height ?? 0;
    const range = data.progress ?? data.slider;
    if (range) {
      this.#min = range.min;
      this.#max = range.max;
      this.#value = range.value;
    }
    this.#shows = data.progress?.title ?? 'none';
    this.refresh();
  }

  protected override sized(right: number, down: number): void {
    super.sized(right, down);
    if (this.#fullWidth === 0 && this.#fullHeight === 0) return;
    const keep = this.bar?.keep;
    if (keep?.[0] === 'both' || keep?.[0] === 'scale') this.#fullWidth += right;
    if (keep?.[1] === 'both' || keep?.[1] === 'scale') this.#fullHeight += down;
    this.refresh();
  }

  protected refresh(): void {
    const { bar } = this;
    if (bar?.name === 'bar') bar.width = this.#fullWidth * this.share;
    else if (bar) bar.height = this.#fullHeight * this.share;
    const title = this.getChild('title');
    if (title instanceof GTextField && (this.#text !== null || this.#shows !== 'none')) title.text = this.text;
  }

  #words(): string {
    const value = Math.round(this.#value);
    if (this.#shows === 'percent') return `${Math.floor(this.share * 100)}%`;
    if (this.#shows === 'both') return `${value}/${this.#max}`;
    return this.#shows === 'value' ? `${value}` : '';
  }
}
