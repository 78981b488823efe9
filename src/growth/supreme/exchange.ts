/** What the three exchanges of supreme treasures share: something of the player's becomes another of the same quality. */
import type { GoldFingerAbility } from '#generated/tables';
import { Events } from '../../kit/events';
import type { GObject } from '../../kit/GObject';
import type { Live } from '../../kit/parts';
import type { amounts } from './select.ui';

export class Exchange<Own extends { readonly protoId: number }, Kind extends { readonly id: string }> {
  /** Of all that can be given and received. */
  readonly quality: string;
  /** The server chooses what comes. */
  readonly isRandom: boolean;
  #own: Own | undefined;
  #wish: Kind | undefined;

  constructor({ data }: GoldFingerAbility) {
    const [quality = '', mode = ''] = data.split(',');
    this.quality = quality;
    this.isRandom = mode === '0';
  }

  get own(): Own | undefined {
    return this.#own;
  }
  /** Nothing becomes what it was before. */
  set own(own: Own | undefined) {
    this.#own = own;
    if (Number(this.#wish?.id) === own?.protoId) this.#wish = undefined;
  }

  get wish(): Kind | undefined {
    return this.#wish;
  }
  set wish(wish: Kind | undefined) {
    this.#wish = wish;
  }

  /** Nothing is missing any more. */
  get isReady(): boolean {
    return this.#own !== undefined && (this.isRandom || this.#wish !== undefined);
  }
}

interface Pages {
  /** What can be given, what becomes of it, and what can be chosen. */
  readonly group_main: GObject;
  readonly group_main2: GObject;
  readonly group_main3: GObject;
}

export const turnTo = ({ group_main, group_main2, group_main3 }: Pages, page: keyof Pages): void => {
  group_main.visible = page === 'group_main';
  group_main2.visible = page === 'group_main2';
  group_main3.visible = page === 'group_main3';
};

type Parts = Live<ReturnType<typeof amounts>['parts']>;

/** How many are given away: at least one. */
export class Amount {
  count = 1;
  readonly #parts: Parts;

  constructor(parts: Parts) {
    this.#parts = parts;
    const { slider_count, btn_sub, btn_add } = parts;
    slider_count.min = 0;
    this.limit(1);
    slider_count.on(Events.STATUS_CHANGED, () => this.#take(slider_count.value));
    btn_sub.onClick(() => this.#take(this.count - 1));
    btn_add.onClick(() => this.#take(this.count + 1));
  }

  limit(most: number): void {
    this.#parts.slider_count.max = most;
    this.#take(this.count);
  }

  #take(wanted: number): void {
    const { slider_count } = this.#parts;
    this.count = Math.max(1, Math.min(wanted, slider_count.max));
    slider_count.value = this.count;
    slider_count.parts.label_num.text = this.count;
  }
}
