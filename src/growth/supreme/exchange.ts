/** What the three exchanges of supreme treasures share: something of the player's becomes another of the same quality. */
import type { Item } from '#generated/messages';
import type { GoldFingerAbility } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { Events } from '../../kit/events';
import type { GButton } from '../../kit/GButton';
import type { GComponent } from '../../kit/GComponent';
import type { GList } from '../../kit/GList';
import type { GObject } from '../../kit/GObject';
import type { Layout, Live, Parts } from '../../kit/parts';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { fitSheet, setFguiGlistDelayNumItems } from '../../shared/ui/lists';
import { ViewLayer } from '../../shared/ViewLayer';
import { StrVal } from '../../vocabulary/StrVal';
import { usesLeft } from './marvels';
import type { amounts } from './select.ui';

/** Where a use of the day is spent. After a lost answer it may be gone, with what was given. */
export class UseView<L extends Layout> extends ViewLayer<L> {
  override onViewReconnect(): boolean {
    this.close();
    return true;
  }
}

export class Exchange<Own extends { readonly protoId: number }, Kind extends { readonly id: string }> {
  /** Of all that can be given and received. */
  readonly quality: string;
  /** The server chooses what comes. */
  readonly isRandom: boolean;
  wish: Kind | undefined;
  #own: Own | undefined;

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
    if (Number(this.wish?.id) === own?.protoId) this.wish = undefined;
  }

  /** Nothing is missing any more. */
  get isReady(): boolean {
    return this.#own !== undefined && (this.isRandom || this.wish !== undefined);
  }
}

type Page = GComponent<{ readonly btn_close: { readonly kind: 'button'; readonly parts: Parts } }>;
interface Pages {
  /** What can be given, what becomes of it, and what can be chosen. */
  readonly group_main: Page;
  readonly group_main2: Page;
  readonly group_main3: Page;
}
interface Screen {
  readonly parts: Pages & { readonly btn_back: GObject };
  close(): void;
}

/** The first page comes up, and each can be left. */
export const openPages = (screen: Screen): void => {
  const { btn_back, group_main, group_main2, group_main3 } = screen.parts;
  playCommonGroupAni(group_main);
  btn_back.onClick(() => screen.close());
  for (const page of [group_main, group_main2, group_main3]) page.parts.btn_close.onClick(() => screen.close());
};

export const turnTo = ({ group_main, group_main2, group_main3 }: Pages, page: keyof Pages): void => {
  group_main.visible = page === 'group_main';
  group_main2.visible = page === 'group_main2';
  group_main3.visible = page === 'group_main3';
};

type Slider = Live<ReturnType<typeof amounts>['parts']>;

/** How many are given away: at least one. */
class Amount {
  count = 1;
  readonly #parts: Slider;

  constructor(parts: Slider) {
    this.#parts = parts;
    const { slider_count, btn_sub, btn_add } = parts;
    slider_count.min = 0;
    this.limit(1);
    slider_count.on(Events.STATUS_CHANGED, () => this.#take(slider_count.value));
    btn_sub.onClick(() => this.#take(this.count - 1));
    btn_add.onClick(() => this.#take(this.count + 1));
  }

  /** Never more than that. */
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

interface Offer<P extends Parts> {
  readonly list_item: GList<P>;
  readonly group_empty: GObject;
  readonly btn_comfirm: GButton;
}

/** Fragments, of which the player gives as many as the day allows. */
export class FragmentExchange<Kind extends { readonly id: string }> extends Exchange<Item, Kind> {
  readonly #ability: GoldFingerAbility;
  readonly #amount: Amount;

  constructor(ability: GoldFingerAbility, slider: Slider) {
    super(ability);
    this.#ability = ability;
    this.#amount = new Amount(slider);
  }

  get count(): number {
    return this.#amount.count;
  }
  get usesText(): string {
    return stringFormat(StrVal.LYGOLDFINGER.STR301, [usesLeft(this.#ability)]);
  }

  /** Lists what can be given, the first of it chosen. `show` fills a cell and answers with the frame around it. */
  offer<P extends Parts>(
    { list_item, group_empty, btn_comfirm }: Offer<P>,
    stacks: readonly Item[],
    show: (cell: GComponent<P>, stack: Item) => GButton,
  ): void {
    const [first] = stacks;
    group_empty.visible = !first;
    btn_comfirm.enabled = first !== undefined;
    list_item.itemRenderer = (index, cell) => {
      const stack = stacks[index];
      if (!stack) return;
      const frame = show(cell, stack);
      frame.selected = stack === this.own;
      frame.setClick(() => {
        this.#choose(stack);
        list_item.numItems = stacks.length;
      });
    };
    if (first) this.#choose(first);
    setFguiGlistDelayNumItems(list_item, stacks.length);
    fitSheet(list_item);
  }

  #choose(stack: Item): void {
    this.own = stack;
    this.#amount.limit(Math.min(stack.count, Math.max(1, usesLeft(this.#ability))));
  }
}
