import { Node } from '../engine/node';
import { guard } from '../engine/report';
import type { Align, ChildData, ListData, VerticalAlign } from './data';
import { Events, GEvent, ItemEvent } from './events';
import { GButton } from './GButton';
import { GComponent } from './GComponent';
import type { GObject } from './GObject';
import { ItemPool } from './ItemPool';
import { Lines } from './lines';
import type { Parts } from './parts';
import { componentAt } from './registry';
import { share } from './typeset';

/** A row at work. `slot` counts on beyond the last row in a list without ends; else it is the index. */
interface Entry<P extends Parts> {
  slot: number;
  readonly url: string;
  readonly row: GComponent<P>;
}

/**
 * Rows of one kind, made from the layout's cell: set `itemRenderer`, then `numItems`. A virtual list makes only the rows
 * that can be seen, and uses them again; whoever wants a row asks `getRow(index)`.
 */
export class GList<out P extends Parts = Parts> extends GComponent {
  /** While set, added rows appear only when the function that it is given is called. */
  delayOnChildAdd: ((reveal: () => void) => void) | null = null;
  /** Rows that are not shown now. */
  readonly itemPool = new ItemPool();
  selection: ListData['selection'];

  #url = '';
  #arrangement: ListData['arrangement'] = 'column';
  #columns = 1;
  #lineGap = 0;
  #columnGap = 0;
  #margin: readonly [number, number, number, number] = [0, 0, 0, 0];
  #alignment: readonly [Align, VerticalAlign] = ['left', 'top'];
  #stretch = false;
  #virtual = false;
  #loop = false;

  #count = 0;
  /** In the order of their slots. */
  #entries: Entry<P>[] = [];
  readonly #byRow = new Map<GObject, Entry<P>>();
  readonly #selected = new Set<number>();
  #lines = new Lines(0, 1);
  #contentWidth = 0;
  #contentHeight = 0;
  /** While rows are drawn, what happens to them does not start anything anew. */
  #busy = false;
  #afterwards: (() => void) | null = null;
  /** Rows that still wait to appear, with the fill that they belong to: a new fill lets the old one wait in vain. */
  readonly #veiled = new Map<GObject, object>();
  #fill = {};
  #hook: GList['delayOnChildAdd'] = null;

  /** Draws row number `index`. */
  itemRenderer(_index: number, _item: GComponent<P>): void {}
  /** The address of a row's component, where they differ. */
  itemProvider(_index: number): string {
    return this.#url;
  }

  /** Setting the same number draws every row anew. */
  get numItems(): number {
    return this.#count;
  }
  set numItems(value: number) {
    if (this.isDisposed) return;
    this.#count = Math.max(0, Math.floor(value || 0));
    for (const index of this.#selected) if (index >= this.#count) this.#selected.delete(index);
    this.#hook = this.delayOnChildAdd;
    this.#fill = {};
    if (!this.#hook) this.#unveil();
    this.#refill(true);
    this.#hook = null;
  }

  /** Makes only the rows that can be seen. */
  get virtual(): boolean {
    return this.#virtual;
  }
  set virtual(value: boolean) {
    if (value === this.#virtual) return;
    this.#virtual = value;
    if (value && !this.scrollPane) this.enableScroll(new Node(), { direction: this.#across ? 'horizontal' : 'vertical' });
    this.scroll.moved = value ? () => this.#fillWindow(false) : null;
    this.#refill(false);
  }

  /** Goes on with the first row after the last. All rows are equally large, and only those that can be seen are made. */
  get loop(): boolean {
    return this.#loop;
  }
  set loop(value: boolean) {
    if (value === this.#loop) return;
    this.#loop = value;
    if (value) this.virtual = true;
    this.scroll.endless = value;
    const nearest = (place: number): number => Math.round(place / this.#pitch) * this.#pitch;
    this.scroll.snap = value ? (x, y) => (this.#across ? { x: nearest(x), y } : { x, y: nearest(y) }) : null;
    this.#refill(false);
  }

  /** Address of the component of a row. */
  get row(): string {
    return this.#url;
  }
  set row(value: string) {
    this.#url = value;
    this.#refill(false);
  }
  get lineGap(): number {
    return this.#lineGap;
  }
  set lineGap(value: number) {
    this.#lineGap = value;
    this.#refill(false);
  }
  get columnGap(): number {
    return this.#columnGap;
  }
  set columnGap(value: number) {
    this.#columnGap = value;
    this.#refill(false);
  }
  /** Top, right, bottom, left. */
  get margin(): readonly [number, number, number, number] {
    return this.#margin;
  }
  set margin(value: readonly [number, number, number, number]) {
    this.#margin = value;
    this.#refill(false);
  }

  /** The rows that exist now, in their order. */
  get rows(): readonly GComponent<P>[] {
    return this.#entries.map(entry => entry.row);
  }
  /** The row that shows this index, if there is one now. */
  getRow(index: number): GComponent<P> | undefined {
    return this.#entries.find(entry => this.#indexOf(entry.slot) === index)?.row;
  }
  /** The index that a row shows, also for something inside the row; -1 for none. */
  indexOf(object: GObject): number {
    let row: GObject | null = object;
    while (row && row.parent !== this) row = row.parent;
    const entry = row && this.#byRow.get(row);
    return entry ? this.#indexOf(entry.slot) : -1;
  }
  /** The index of the first row that can be seen. */
  get firstVisible(): number {
    const place = this.#across ? this.scroll.x : this.scroll.y;
    const seen = this.#entries.find(({ row }) => (this.#across ? row.x + row.width : row.y + row.height) > place + 0.5);
    return seen ? this.#indexOf(seen.slot) : 0;
  }

  /** The first selected index, or -1. Setting it by code tells nobody. */
  get selectedIndex(): number {
    return this.#selected.size > 0 ? Math.min(...this.#selected) : -1;
  }
  set selectedIndex(value: number) {
    this.#selected.clear();
    if (value >= 0 && value < this.#count) this.#selected.add(value);
    this.#markSelected(true);
  }
  clearSelection(): void {
    this.#selected.clear();
    this.#markSelected(true);
  }

  /** Called with the index and the row that were tapped. */
  onClickItem(handler: (index: number, row: GComponent<P>, event: ItemEvent) => void): void {
    this.on(Events.CLICK_ITEM, event => {
      const entry = this.#byRow.get(event.item);
      if (entry) handler(event.index, entry.row, event);
    });
  }

  /** Brings a row into view; with `first` to the upper (or left) edge. An index past the end means the last row. */
  scrollToItem(index: number, animated = false, first = false): void {
    this.#whenFilled(() => {
      if (this.#count === 0) return;
      this.#follow(() => this.#placeFor(Math.max(0, Math.min(Math.floor(index) || 0, this.#count - 1)), first), animated);
    });
  }

  scrollToEnd(animated = false): void {
    this.#whenFilled(() => this.#follow(() => (this.#across ? this.scroll.maxX : this.scroll.maxY), animated));
  }

  /** How long the list is with all its rows, `most` of them at most. */
  fittingLength(most = this.#count): number {
    const last = Math.min(most, this.#count) - 1;
    const [start, size] = last < 0 ? [0, 0] : this.#spanOf(last);
    const [, right, bottom] = this.#margin;
    return start + size + (this.#across ? right : bottom);
  }

  resizeToFit(most?: number): void {
    if (this.#across) this.width = this.fittingLength(most);
    else this.height = this.fittingLength(most);
  }

  override get contentSize(): { readonly width: number; readonly height: number } {
    return { width: this.#contentWidth, height: this.#contentHeight };
  }

  override setup(data: ChildData): void {
    if (data.kind === 'list') {
      this.#busy = true;
      this.#url = data.row;
      this.#arrangement = data.arrangement;
      this.#columns = Math.max(1, data.columns ?? 1);
      this.#lineGap = data.lineGap ?? 0;
      this.#columnGap = data.columnGap ?? 0;
      this.#margin = data.margin ?? [0, 0, 0, 0];
      this.#alignment = data.align ?? ['left', 'top'];
      this.#stretch = data.stretchRows ?? false;
      this.selection = data.selection;
      if (data.scroll) this.enableScroll(new Node(), data.scroll);
      this.#busy = false;
    }
    super.setup(data);
  }

  override childChanged(child: GObject): void {
    const entry = this.#byRow.get(child);
    if (this.#busy || !entry || child.parent !== this) return;
    if (this.#virtual) this.#fillWindow(false);
    else this.#arrange();
  }

  override rowClicked(row: GObject, event: GEvent): void {
    const entry = this.#byRow.get(row);
    if (!entry || this.isDisposed) return;
    const index = this.#indexOf(entry.slot);
    if (this.selection === 'multiple') {
      if (!this.#selected.delete(index)) this.#selected.add(index);
    } else if (this.selection !== 'none') {
      this.#selected.clear();
      this.#selected.add(index);
    }
    this.#markSelected(false);
    this.emit(Events.CLICK_ITEM, new ItemEvent(Events.CLICK_ITEM, this, entry.row, index, event.x, event.y));
  }

  protected override sized(right: number, down: number): void {
    super.sized(right, down);
    this.#refill(false);
  }

  protected override disposed(): void {
    super.disposed();
    this.itemPool.dispose();
    this.#entries = [];
    this.#byRow.clear();
    this.#veiled.clear();
  }

  /** Whether rows follow each other from left to right. */
  get #across(): boolean {
    return this.#arrangement === 'row';
  }
  /** How far apart two rows begin when nothing else is known of them. */
  get #pitch(): number {
    const size = this.#designedSize();
    return Math.max(1, this.#across ? size.width + this.#columnGap : size.height + this.#lineGap);
  }
  /** How many rows stand side by side. */
  get #perLine(): number {
    if (this.#arrangement === 'columns') return this.#columns;
    if (this.#arrangement !== 'flow') return 1;
    const [, right, , left] = this.#margin;
    return Math.max(1, Math.floor((this.width - left - right + this.#columnGap) / (this.#designedSize().width + this.#columnGap || 1)));
  }

  #indexOf(slot: number): number {
    return this.#loop && this.#count > 0 ? ((slot % this.#count) + this.#count) % this.#count : slot;
  }

  #designedSize(): { readonly width: number; readonly height: number } {
    const data = componentAt(this.#url);
    return { width: this.#stretched('width') ?? data?.width ?? 0, height: this.#stretched('height') ?? data?.height ?? 0 };
  }

  /** The side of a row that follows the list, if it does. */
  #stretched(side: 'width' | 'height'): number | undefined {
    if (!this.#stretch || (side === 'height') !== this.#across) return undefined;
    const [top, right, bottom, left] = this.#margin;
    if (this.#across) return this.height - top - bottom;
    const columns = this.#arrangement === 'columns' ? this.#columns : 1;
    return (this.width - left - right - (columns - 1) * this.#columnGap) / columns;
  }

  #refill(redraw: boolean): void {
    if (this.#busy || this.isDisposed) return;
    if (this.#virtual) {
      this.#lines = new Lines(Math.ceil(this.#count / this.#perLine), this.#pitch, this.#lines);
      this.#fillWindow(redraw);
    } else {
      this.#work(() => this.#show(0, this.#count - 1, redraw));
      this.#arrange();
    }
  }

  /** Runs something that draws rows, then what the rows asked for meanwhile. */
  #work(draw: () => void): void {
    this.#busy = true;
    try {
      draw();
    } finally {
      this.#busy = false;
    }
  }

  #whenFilled(call: () => void): void {
    if (this.#busy) this.#afterwards = call;
    else call();
  }

  #finish(): void {
    const call = this.#afterwards;
    this.#afterwards = null;
    call?.();
  }

  #follow(place: () => number, animated: boolean): void {
    const { scroll } = this;
    scroll.follow(() => (this.#across ? { x: place(), y: scroll.y } : { x: scroll.x, y: place() }), animated);
  }

  /** How far to scroll so that a row can be seen. */
  #placeFor(index: number, first: boolean): number {
    const [start, size] = this.#spanOf(index);
    const place = this.#across ? this.scroll.x : this.scroll.y;
    const view = this.#across ? this.scroll.viewWidth : this.scroll.viewHeight;
    const edge = this.scroll.dimEdge;
    return first || start - edge < place ? Math.max(0, start - edge) : Math.max(place, start + size + edge - view);
  }

  /** Where a row begins along the list, and how long it is. The margin belongs to the first one. */
  #spanOf(index: number): readonly [number, number] {
    if (this.#loop) return [index * this.#pitch, this.#pitch];
    const margin = this.#across ? this.#margin[3] : this.#margin[0];
    const [start, size] = this.#virtual ? this.#lineOf(index, margin) : this.#rowAt(index);
    return start <= margin ? [0, start + size] : [start, size];
  }
  #lineOf(index: number, margin: number): readonly [number, number] {
    const line = Math.floor(index / this.#perLine);
    return [margin + this.#lines.startOf(line), this.#lines.sizeOf(line) - (this.#across ? this.#columnGap : this.#lineGap)];
  }
  #rowAt(index: number): readonly [number, number] {
    const row = this.#entries[index]?.row;
    if (!row) return [0, 0];
    return this.#across ? [row.x, row.width] : [row.y, row.height];
  }

  // ---- the rows that exist

  /** Sees to it that exactly these slots have rows. */
  #show(first: number, last: number, redraw: boolean): void {
    const spare: Entry<P>[] = [];
    const kept = new Map<number, Entry<P>>();
    for (const entry of this.#entries) {
      const stays = entry.slot >= first && entry.slot <= last && entry.url === this.itemProvider(this.#indexOf(entry.slot));
      if (stays) kept.set(entry.slot, entry);
      else spare.push(entry);
    }
    const entries: Entry<P>[] = [];
    for (let slot = first; slot <= last; slot++) {
      const known = kept.get(slot);
      const entry = known ?? this.#take(slot, spare);
      entries.push(entry);
      if (this.#hook && (!known || (redraw && this.#veiled.has(entry.row)))) this.#veil(entry.row, this.#hook, this.#fill);
      this.#stretchRow(entry.row);
      if (!known || redraw) this.#draw(entry);
    }
    for (const entry of spare) this.#park(entry);
    this.#entries = entries;
    entries.forEach(({ row }, index) => {
      if (this.getChildAt(index) !== row) this.setChildIndex(row, index);
    });
  }

  #take(slot: number, spare: Entry<P>[]): Entry<P> {
    const url = this.itemProvider(this.#indexOf(slot));
    const index = spare.findIndex(entry => entry.url === url);
    const [used] = index < 0 ? [] : spare.splice(index, 1);
    if (used) {
      // It shows something else from now on, just as if it had been in the pool.
      tellParked(used.row, () => {});
      used.slot = slot;
      return used;
    }
    // The build made the rows from the very layout whose type is P.
    const row: GComponent<P> = Object(this.itemPool.take(url));
    const entry = { slot, url, row };
    row.opaque = true;
    this.#byRow.set(row, entry);
    this.addChild(row);
    return entry;
  }

  #park({ row, url }: Entry<P>): void {
    this.#byRow.delete(row);
    this.#veiled.delete(row);
    row.veiled = false;
    tellParked(row, () => {
      this.removeChild(row);
      if (!row.isDisposed) this.itemPool.park(url, row);
    });
  }

  #draw({ slot, row }: Entry<P>): void {
    const index = this.#indexOf(slot);
    this.#mark(row, index, false);
    guard(() => this.itemRenderer(index, row));
  }

  #stretchRow(row: GComponent<P>): void {
    if (!this.#stretch) return;
    row.setSize(this.#stretched('width') ?? row.width, this.#stretched('height') ?? row.height);
  }

  #veil(row: GComponent<P>, hook: (reveal: () => void) => void, fill: object): void {
    row.veiled = true;
    this.#veiled.set(row, fill);
    guard(hook, () => {
      if (this.#veiled.get(row) !== fill) return;
      this.#veiled.delete(row);
      row.veiled = false;
    });
  }

  #unveil(): void {
    for (const row of this.#veiled.keys()) row.veiled = false;
    this.#veiled.clear();
  }

  #markSelected(byCode: boolean): void {
    for (const { slot, row } of this.#entries) this.#mark(row, this.#indexOf(slot), byCode);
  }

  /** Radio buttons exclude each other; ticks are the row's own unless the list selects. */
  #mark(row: GObject, index: number, byCode: boolean): void {
    if (!(row instanceof GButton) || row.mode === 'common' || this.selection === 'none') return;
    if (row.mode === 'radio' || this.selection !== undefined || byCode) row.selected = this.#selected.has(index);
  }

  // ---- where they stand

  /** All rows one after the other. */
  #arrange(): void {
    this.#work(() => {
      const [top, right, bottom, left] = this.#margin;
      const perLine = this.#arrangement === 'columns' ? this.#columns : this.#arrangement === 'column' ? 1 : Number.POSITIVE_INFINITY;
      const edge = this.#arrangement === 'flow' ? this.width - right : Number.POSITIVE_INFINITY;
      let x = left;
      let y = top;
      let lineHeight = 0;
      let inLine = 0;
      let width = 0;
      for (const { row } of this.#entries) {
        if (inLine >= perLine || (inLine > 0 && x + row.width > edge + 0.5)) {
          x = left;
          y += lineHeight + this.#lineGap;
          lineHeight = 0;
          inLine = 0;
        }
        put(row, x, y);
        width = Math.max(width, x + row.width);
        lineHeight = Math.max(lineHeight, row.height);
        x += row.width + this.#columnGap;
        inLine++;
      }
      this.#settle(this.#count > 0 ? width + right : 0, this.#count > 0 ? y + lineHeight + bottom : 0);
    });
    this.scrollPane?.refresh();
    this.#finish();
  }

  /** Takes the content's size, and puts what is smaller than the list where it is aligned to. */
  #settle(width: number, height: number): void {
    this.#contentWidth = width;
    this.#contentHeight = height;
    const x = Math.max(0, this.width - width) * share[this.#alignment[0]];
    const y = Math.max(0, this.height - height) * share[this.#alignment[1]];
    if (x === 0 && y === 0) return;
    for (const { row } of this.#entries) row.setPosition(row.x + x, row.y + y);
  }

  /** Makes and places what can be seen. */
  #fillWindow(redraw: boolean): void {
    if (this.#busy || this.isDisposed) return;
    this.#work(() => {
      if (this.#loop) this.#fillRing(redraw);
      else this.#fillLines(redraw);
    });
    this.scroll.refresh();
    this.#finish();
  }

  #fillLines(redraw: boolean): void {
    const perLine = this.#perLine;
    const [top, right, bottom, left] = this.#margin;
    const before = this.#across ? left : top;
    let draws = redraw;
    // Rows may turn out smaller than they were taken for; then there is room for more.
    for (let round = 0; round < 8; round++) {
      const place = (this.#across ? this.scroll.x : this.scroll.y) - before;
      const view = this.#across ? this.scroll.viewWidth : this.scroll.viewHeight;
      const first = this.#lines.at(place);
      const last = this.#lines.at(place + view);
      const anchor = this.#entries.find(({ slot }) => slot >= first * perLine && slot < (last + 1) * perLine);
      const anchorLine = anchor ? Math.floor(anchor.slot / perLine) : -1;
      const anchored = this.#lines.startOf(anchorLine);
      this.#show(first * perLine, Math.min(this.#count, (last + 1) * perLine) - 1, draws);
      if (!this.#measure(perLine)) break;
      // What was seen already stays where it is when rows before it come out larger.
      const shift = anchorLine > 0 ? this.#lines.startOf(anchorLine) - anchored : 0;
      if (shift !== 0) this.scroll.shift(this.#across ? shift : 0, this.#across ? 0 : shift);
      draws = false;
    }
    for (const { slot, row } of this.#entries) {
      const start = before + this.#lines.startOf(Math.floor(slot / perLine));
      const column = slot % perLine;
      if (this.#across) put(row, start, top);
      else put(row, left + column * (row.width + this.#columnGap), start);
    }
    const gap = this.#across ? this.#columnGap : this.#lineGap;
    const length = this.#count > 0 ? before + this.#lines.total - gap + (this.#across ? right : bottom) : 0;
    const { width, height } = this.#designedSize();
    if (this.#across) this.#settle(length, top + height + bottom);
    else this.#settle(left + perLine * (width + this.#columnGap) - this.#columnGap + right, length);
  }

  /** Learns how large the rows really are; answers whether any was taken for something else. */
  #measure(perLine: number): boolean {
    const gap = this.#across ? this.#columnGap : this.#lineGap;
    const sizes = new Map<number, number>();
    for (const { slot, row } of this.#entries) {
      const line = Math.floor(slot / perLine);
      sizes.set(line, Math.max(sizes.get(line) ?? 0, this.#across ? row.width : row.height));
    }
    let news = false;
    for (const [line, size] of sizes) news = this.#lines.set(line, Math.max(1, size + gap)) || news;
    return news;
  }

  #fillRing(redraw: boolean): void {
    const pitch = this.#pitch;
    const round = pitch * this.#count;
    if (round === 0) {
      this.#show(0, -1, redraw);
      return;
    }
    const across = this.#across;
    const turns = Math.floor((across ? this.scroll.x : this.scroll.y) / round);
    if (turns !== 0) {
      this.scroll.shift(across ? -turns * round : 0, across ? 0 : -turns * round);
      for (const entry of this.#entries) entry.slot -= turns * this.#count;
    }
    const place = across ? this.scroll.x : this.scroll.y;
    const view = across ? this.scroll.viewWidth : this.scroll.viewHeight;
    this.#show(Math.floor(place / pitch), Math.ceil((place + view) / pitch) - 1, redraw);
    const [top, , , left] = this.#margin;
    for (const { slot, row } of this.#entries) put(row, across ? slot * pitch : left, across ? top : slot * pitch);
    this.#contentWidth = across ? round : this.width;
    this.#contentHeight = across ? this.height : round;
  }
}

const put = (row: GObject, x: number, y: number): void => {
  row.setPosition(x + (row.pivotAsAnchor ? row.pivotX * row.width : 0), y + (row.pivotAsAnchor ? row.pivotY * row.height : 0));
};

const tellParked = (row: GObject, park: () => void): void => {
  row.emit(Events.RETURNPOOL_BEFORE, new GEvent(Events.RETURNPOOL_BEFORE, row));
  park();
  row.emit(Events.RETURNPOOL_AFTER, new GEvent(Events.RETURNPOOL_AFTER, row));
};
