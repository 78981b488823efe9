/*
 * Turns an address into a package item and draws that item's frame inside the loader's box. Only
 * items with an image are kept, and `showItem` is told of the old and the new one at each change.
 * Fit, alignment and size feed `drawItem`, which puts the picture on the loader's own node, or on
 * an inner node when it must be shifted.
 */
import { Node } from '../engine/node';
import type { Align, ChildData, Fit, GearValue, VerticalAlign } from './data';
import { type GearProperty, GObject } from './GObject';
import type { PackageItem } from './PackageItem';
import { frameOf, groundFor, showItem, shownItem } from './registry';
import { share } from './typeset';

/** Shows any picture of any package by its address. A missing one shows nothing. */
export class GLoader extends GObject {
  /** What it shows at the moment. */
  _contentItem: PackageItem | null = null;
  #url = '';
  #fit: Fit = 'contain';
  #align: Align = 'center';
  #verticalAlign: VerticalAlign = 'middle';
  /** Holds a picture that does not begin in the upper left corner. */
  #inner: Node | null = null;

  get url(): string {
    return this.#url;
  }
  set url(value: string | null | undefined) {
    const url = value ?? '';
    // Null and undefined count as the empty address. Setting the same address again neither
    // redraws nor notes the gear.
    if (url === this.#url) return;
    this.#url = url;
    const before = this._contentItem;
    const item = shownItem(url);
    this._contentItem = item?.image ? item : null;
    showItem(this, this._contentItem, before);
    if (!this._contentItem) this.drawItem();
    this.noteGear('icon');
  }

  /** Tint; white for none. */
  get color(): number {
    return this.node.color;
  }
  set color(value: number) {
    this.node.color = value;
    this.noteGear('color');
  }

  get fit(): Fit {
    return this.#fit;
  }
  set fit(value: Fit) {
    this.#fit = value;
    this.drawItem();
  }
  get align(): Align {
    return this.#align;
  }
  set align(value: Align) {
    this.#align = value;
    this.drawItem();
  }
  get verticalAlign(): VerticalAlign {
    return this.#verticalAlign;
  }
  set verticalAlign(value: VerticalAlign) {
    this.#verticalAlign = value;
    this.drawItem();
  }

  override setup(data: ChildData): void {
    super.setup(data);
    if (data.kind !== 'loader') return;
    // Goes to the fields because each setter would draw at once; fit and alignment must stand
    // before the address is set below.
    this.#fit = data.fit;
    [this.#align, this.#verticalAlign] = data.align ?? ['center', 'middle'];
    if (data.color !== undefined) this.node.color = data.color;
    this.url = data.url;
  }

  reloadContentSpriteFrame(): void {
    if (this._contentItem) this._contentItem.owner.setImageSpriteFrame(this, this._contentItem);
  }

  drawItem(): void {
    const frame = frameOf(this._contentItem);
    if (!frame) {
      this.node.content = this._contentItem && this.#fit === 'cover' ? groundFor(this) : null;
      if (this.#inner) this.#inner.content = null;
      return;
    }
    // A frame side of zero is divided by as 1, so the scale stays finite.
    const [scaleX, scaleY] = scaleOf(this.#fit, this.width / (frame.width || 1), this.height / (frame.height || 1));
    const width = frame.width * scaleX;
    const height = frame.height * scaleY;
    // Negative when the picture is larger than the box: 150 wide in 100 leaves -50 to share out.
    const x = (this.width - width) * share[this.#align];
    const y = (this.height - height) * share[this.#verticalAlign];
    const slice = this._contentItem?.image?.slice;
    // The own node's position already carries the object's place and pivot, so a shift needs a
    // node of its own.
    const holder = x === 0 && y === 0 ? this.node : this.#innerAt(x, y);
    holder.content = { kind: 'picture', frame, width, height, ...(slice && { slice }) };
    // Without this, a changed alignment would leave the picture on both nodes.
    const other = holder === this.node ? this.#inner : this.node;
    if (other) other.content = null;
    const cuts = this.#fit === 'cover';
    if (cuts || this.node.clip) this.node.clip = cuts ? { x: 0, y: 0, width: this.width, height: this.height } : null;
  }

  override covers(x: number, y: number): boolean {
    // Unlike `hitTest` it asks for no listener, and the margins around a smaller picture count
    // too.
    return this._contentItem !== null && this.drawnAt(x, y);
  }

  override readGear(property: GearProperty): GearValue | undefined {
    if (property === 'color') return this.color;
    return property === 'icon' ? this.#url : super.readGear(property);
  }
  override writeGear(property: GearProperty, value: GearValue): void {
    // A value of another type falls through to the base, which changes nothing for these two
    // properties.
    if (property === 'color' && typeof value === 'number') this.color = value;
    else if (property === 'icon' && typeof value === 'string') this.url = value;
    else super.writeGear(property, value);
  }

  protected override sized(): void {
    // The base setup sets the size before there is an item, so nothing is drawn then.
    if (this._contentItem) this.drawItem();
  }
  protected override disposed(): void {
    showItem(this, null, this._contentItem);
  }

  #innerAt(x: number, y: number): Node {
    if (!this.#inner) {
      this.#inner = new Node();
      this.node.addChild(this.#inner, 0);
    }
    this.#inner.x = x;
    this.#inner.y = y;
    return this.#inner;
  }
}

const scaleOf = (fit: Fit, x: number, y: number): readonly [number, number] => {
  if (fit === 'stretch') return [x, y];
  if (fit === 'none') return [1, 1];
  // A 200x50 frame in a 100x100 box gives ratios 0.5 and 2: `cover` takes 2 (400x100), `contain`
  // 0.5 (100x25). `shrink` never enlarges: ratios 2 and 4 give 1.
  const scale = fit === 'cover' ? Math.max(x, y) : fit === 'shrink' ? Math.min(x, y, 1) : Math.min(x, y);
  return [scale, scale];
};
