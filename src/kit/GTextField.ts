/*
 * Lays out a text inside a field and hands the finished runs and pictures to the node to draw.
 * Setters store a value and call `redraw`, which collects pieces through `pieces` and `read`, has
 * them typeset by the `autoSize` mode, fits the field to the result where the mode asks for it,
 * and replaces the node's content. Subclasses change what is shown by overriding `pieces`. The
 * `#busy` flag drops a `redraw` instead of queueing it, so code that raises it must see to a
 * redraw afterwards. Font and picture items are taken and given back in pairs through `showItem`.
 */
import type { Align, ChildData, GearValue, TextData, VerticalAlign } from './data';
import { fontSettings } from './fonts';
import { type GearProperty, GObject } from './GObject';
import { type PieceMaker, readMarkup } from './markup';
import type { PackageItem } from './PackageItem';
import { frameOf, glyphsOf, itemOf, showItem, shownItem } from './registry';
import { fitting, type Glyphs, type Letters, type LinkArea, type Piece, type Typeset, typeset } from './typeset';

/** Layouts are rounded to whole units: a text does not become smaller for one or two. */
const slack = 2;
/**
 * Shared by all fields that have no pieces, so it must not be written to.
 */
const nothing: Typeset = { width: 0, height: 0, lines: 0, runs: [], pictures: [], links: [] };

/** A text. It is broken and measured as soon as it is set. */
export class GTextField extends GObject {
  #text = '';
  #color = 0;
  #tone: ((color: number) => number) | undefined;
  #fontSize = 26;
  #font = '';
  #bold = false;
  #italic = false;
  #underline = false;
  #align: Align = 'left';
  #verticalAlign: VerticalAlign = 'top';
  #leading = 0;
  #letterSpacing = 0;
  #stroke = 0;
  #strokeColor: number | null = 0;
  #autoSize: TextData['autoSize'] = 'none';
  #singleLine = false;
  #maxWidth = 0;
  #markup = false;

  #set = nothing;
  /** No measuring while many things are set at once, or while it changes its own size. */
  #busy = false;
  /**
   * Null while `#font` is empty, a registered name, or an address whose item holds no font.
   */
  #fontItem: PackageItem | null = null;
  /** Pictures in the text, by their addresses. */
  readonly #shown = new Map<string, PackageItem>();

  get text(): string {
    return this.#text;
  }
  set text(value: string | number) {
    // Null and undefined become the empty text, and a number its digits. An equal text ends here,
    // without a new layout or a note to the gear.
    const text = String(value ?? '');
    if (text === this.#text) return;
    this.#text = text;
    this.redraw();
    this.noteGear('text');
  }

  get color(): number {
    return this.#color;
  }
  set color(value: number) {
    if (value === this.#color) return;
    this.#color = value;
    this.redraw();
    this.noteGear('color');
  }
  /** Mixes the colour before it is drawn; `color` stays what was given. */
  set tone(value: (color: number) => number) {
    // Compared by identity: a newly written function counts as a change even if it mixes the same
    // way.
    if (value === this.#tone) return;
    this.#tone = value;
    this.redraw();
  }

  get fontSize(): number {
    return this.#fontSize;
  }
  set fontSize(value: number) {
    if (value === this.#fontSize) return;
    this.#fontSize = value;
    this.redraw();
    this.noteGear('fontSize');
  }

  /** A registered name, or the "ui://" address of a bitmap font; "" for the default font. */
  get font(): string {
    return this.#font;
  }
  set font(value: string) {
    if (value === this.#font) return;
    // The item has to be exchanged first, since the layout takes its glyphs from `#fontItem`.
    this.#useFont(value);
    this.redraw();
  }

  get bold(): boolean {
    return this.#bold;
  }
  /**
   * Unlike `text` or `color`, this setter does not compare: an equal value lays the text out again
   * too.
   */
  set bold(value: boolean) {
    this.#bold = value;
    this.redraw();
  }
  get italic(): boolean {
    return this.#italic;
  }
  set italic(value: boolean) {
    this.#italic = value;
    this.redraw();
  }
  get underline(): boolean {
    return this.#underline;
  }
  set underline(value: boolean) {
    this.#underline = value;
    this.redraw();
  }

  /** Also the side that stays where it is when the field grows with its text. */
  get align(): Align {
    return this.#align;
  }
  set align(value: Align) {
    this.#align = value;
    this.redraw();
  }
  get verticalAlign(): VerticalAlign {
    return this.#verticalAlign;
  }
  set verticalAlign(value: VerticalAlign) {
    this.#verticalAlign = value;
    this.redraw();
  }

  /** Space above and below each line. */
  get leading(): number {
    return this.#leading;
  }
  set leading(value: number) {
    this.#leading = value;
    this.redraw();
  }
  get letterSpacing(): number {
    return this.#letterSpacing;
  }
  set letterSpacing(value: number) {
    this.#letterSpacing = value;
    this.redraw();
  }

  /** Width of the edge around the letters. */
  get stroke(): number {
    return this.#stroke;
  }
  set stroke(value: number) {
    this.#stroke = value;
    this.redraw();
  }
  /** Null draws no edge, whatever its width. */
  get strokeColor(): number | null {
    return this.#strokeColor;
  }
  set strokeColor(value: number | null) {
    this.#strokeColor = value;
    this.redraw();
  }

  get autoSize(): TextData['autoSize'] {
    return this.#autoSize;
  }
  set autoSize(value: TextData['autoSize']) {
    this.#autoSize = value;
    this.redraw();
  }
  get singleLine(): boolean {
    return this.#singleLine;
  }
  set singleLine(value: boolean) {
    this.#singleLine = value;
    this.redraw();
  }
  /** Where a text that makes its own width breaks into lines; 0 for nowhere. */
  get maxWidth(): number {
    return this.#maxWidth;
  }
  /**
   * Has an effect only while `autoSize` is 'both'; the other modes do not read it.
   */
  set maxWidth(value: number) {
    this.#maxWidth = value;
    this.redraw();
  }
  /** Reads [color=…], [size=…], [img] and [u]. */
  get markup(): boolean {
    return this.#markup;
  }
  set markup(value: boolean) {
    this.#markup = value;
    this.redraw();
  }

  /** How much room the letters take. */
  get textWidth(): number {
    return this.#set.width;
  }
  get textHeight(): number {
    return this.#set.height;
  }
  /**
   * Areas of the last layout, in the field's own coordinates; they are replaced at each redraw.
   */
  get links(): readonly LinkArea[] {
    return this.#set.links;
  }

  /** Measures and draws it anew, as after its font has arrived. */
  redraw(): void {
    // Stops the recursion that `#grow` would start, as `setSize` can lead back here through
    // `sized`. After disposal, setters still store their value but draw nothing.
    if (this.#busy || this.isDisposed) return;
    this.#busy = true;
    // Must come before `pieces`, which enters the pictures that the text still names into `#shown`
    // again.
    this.#releasePictures();
    const pieces = this.pieces();
    this.#set = pieces.length === 0 ? nothing : this.#typeset(pieces);
    // An empty text shrinks the field to 0 by 0 in this mode; under 'height' it keeps its width.
    if (this.#autoSize === 'both') this.#grow(this.#set.width, this.#set.height);
    else if (this.#autoSize === 'height') this.#grow(this.width, this.#set.height);
    this.#busy = false;
    const { runs, pictures } = this.#set;
    // Width and height are read after `#grow`, so the content carries the final size.
    this.node.content =
      runs.length + pictures.length === 0 ? null : { kind: 'text', width: this.width, height: this.height, runs, pictures };
  }

  /**
   * A full layout and not just a repaint, because glyph widths come from frames that may have
   * arrived only now.
   */
  drawItem(): void {
    this.redraw();
  }
  reloadContentSpriteFrame(): void {
    // The list is a copy: a redraw set off on the way may empty and refill `#shown` without
    // disturbing the loop.
    for (const item of [this.#fontItem, ...this.#shown.values()]) item?.owner.setImageSpriteFrame(this, item);
  }

  override setup(data: ChildData): void {
    // Keeps the many values set below, the size among them, from each causing a layout; the one
    // `redraw` at the end does for all.
    this.#busy = true;
    super.setup(data);
    if (data.kind === 'text' || data.kind === 'rich' || data.kind === 'input') this.setupText(data);
    this.#busy = false;
    this.redraw();
  }

  override readGear(property: GearProperty): GearValue | undefined {
    if (property === 'text') return this.#text;
    if (property === 'color') return this.#color;
    return property === 'fontSize' ? this.#fontSize : super.readGear(property);
  }
  /**
   * Goes through the setters, so a gear's value is drawn at once and an equal one costs nothing.
   */
  override writeGear(property: GearProperty, value: GearValue): void {
    if (property === 'text') this.text = String(value);
    else if (property === 'color') this.color = Number(value);
    else if (property === 'fontSize') this.fontSize = Number(value);
    else super.writeGear(property, value);
  }

  /**
   * Writes the fields directly, past setters that would redraw and note gears. Only the font needs
   * its method, which exchanges the shown item.
   */
  protected setupText(data: TextData): void {
    this.#text = data.text;
    this.#useFont(data.font ?? '');
    this.#fontSize = data.size;
    this.#color = data.color;
    this.#bold = data.bold ?? false;
    this.#italic = data.italic ?? false;
    this.#underline = data.underline ?? false;
    this.#align = data.align ?? 'left';
    this.#verticalAlign = data.verticalAlign ?? 'top';
    this.#autoSize = data.autoSize;
    this.#singleLine = data.singleLine ?? false;
    this.#maxWidth = data.maxWidth ?? 0;
    this.#leading = data.leading ?? 0;
    this.#letterSpacing = data.letterSpacing ?? 0;
    this.#stroke = data.stroke ?? 0;
    // A missing colour becomes 0 and not null, so for a text from data the width alone decides
    // whether it has an edge.
    this.#strokeColor = data.strokeColor ?? 0;
    this.#markup = data.markup ?? false;
  }

  /** What is to be set, in the order of reading. */
  protected pieces(): readonly Piece[] {
    // Line breaks become spaces, so that words on both sides of one stay apart.
    const text = this.#singleLine ? this.#text.replace(/\n/g, ' ') : this.#text;
    return this.read(text, this.#markup, false);
  }

  /**
   * Turns a text into pieces that start from the field's own style. Without markup the whole text
   * is a single piece. An address whose font item is missing falls back to the default font, and a
   * null edge colour becomes an edge of width 0. `tone` is applied to the field's colour only, as
   * `readMarkup` is not given it.
   */
  protected read(text: string, markup: boolean, rich: boolean): readonly Piece[] {
    if (text === '') return [];
    const letters: Letters = {
      font: this.#fontItem ? this.#font : this.#font.startsWith('ui://') || this.#font === '' ? fontSettings.defaultFont : this.#font,
      size: this.#fontSize,
      color: this.#tone ? this.#tone(this.#color) : this.#color,
      bold: this.#bold,
      italic: this.#italic,
      underline: this.#underline,
      letterSpacing: this.#letterSpacing,
      stroke: this.#strokeColor === null ? 0 : this.#stroke,
      strokeColor: this.#strokeColor ?? 0,
    };
    const glyphs = this.#glyphs();
    const make: PieceMaker = {
      text: (part, style, link) => ({ text: part, letters: style, glyphs, link }),
      picture: (url, size, style, link) => this.#picture(url, size, style, link),
    };
    return markup ? readMarkup(text, letters, rich, make) : [make.text(text, letters, undefined)];
  }

  /**
   * Line breaks and alignment depend on the size.
   */
  protected override sized(): void {
    this.redraw();
  }
  protected override disposed(): void {
    this.#releasePictures();
    showItem(this, null, this.#fontItem);
  }

  /**
   * Picks the limits by mode: 'both' breaks at `maxWidth` only, 'height' at the field's width,
   * 'none' and 'cut' work within the whole box.
   */
  #typeset(pieces: readonly Piece[]): Typeset {
    const common = { align: this.#align, verticalAlign: this.#verticalAlign, leading: this.#leading };
    const { width, height } = this;
    if (this.#autoSize === 'both') return typeset(pieces, { ...common, wrap: this.#maxWidth || undefined });
    if (this.#autoSize === 'height') return typeset(pieces, { ...common, wrap: width, width });
    const box = { ...common, width, height };
    if (this.#autoSize === 'none') return typeset(pieces, { ...box, wrap: this.#singleLine ? undefined : width });
    if (this.#autoSize === 'cut') return typeset(pieces, { ...box, wrap: width, cut: true });
    // The remaining mode tries the text unbroken first. In a field 100 wide a line of 102 is kept
    // as it is, while one of 103 goes to `fitting`, which may break lines unless `singleLine` is
    // set.
    const whole = typeset(pieces, box);
    if (whole.width <= width + slack && whole.height <= height + slack) return whole;
    return typeset(pieces, { ...box, ...fitting(pieces, whole, box, !this.#singleLine) });
  }

  /** Takes the size of its text; the side that it is aligned to stays. */
  #grow(width: number, height: number): void {
    // Growing from 100 to 140 moves `x` left by 20 when centred and by 40 when aligned right. An
    // anchor takes its share off: with `pivotX` 0.5 a centred text does not move.
    const wider = width - this.width;
    const held = this.pivotAsAnchor ? this.pivotX : 0;
    this.setSize(width, height);
    if (this.#align === 'center') this.x -= (0.5 - held) * wider;
    else if (this.#align === 'right') this.x -= (1 - held) * wider;
  }

  #useFont(font: string): void {
    this.#font = font;
    const item = font.startsWith('ui://') ? shownItem(font) : undefined;
    const before = this.#fontItem;
    this.#fontItem = item?.font ? item : null;
    // `showItem` may call `drawItem` back, and that redraw is dropped, since the callers redraw
    // themselves. The old value is restored because `setup` already holds the flag when it comes
    // through here.
    const wasBusy = this.#busy;
    this.#busy = true;
    showItem(this, this.#fontItem, before);
    this.#busy = wasBusy;
  }

  #glyphs(): Glyphs | undefined {
    const item = this.#fontItem;
    const font = item?.font;
    if (!font) return undefined;
    const frames = glyphsOf(item);
    return {
      size: font.size,
      // A character that the font lacks gives undefined. One whose frame has not arrived has no
      // size, but still its `advance`.
      glyph: character => {
        const glyph = font.glyphs[character];
        if (!glyph) return undefined;
        const frame = frames?.get(character) ?? null;
        return { frame, width: frame?.width ?? 0, height: frame?.height ?? 0, advance: glyph.advance };
      },
    };
  }

  /** Texts carry what other people wrote: only pictures of the own packages are shown. */
  #picture(url: string, size: number, letters: Letters, link: string | undefined): Piece | undefined {
    const item = itemOf(url.trim());
    if (!item?.image) return undefined;
    // Entered once per address, however often the text repeats it, so that `#releasePictures`
    // gives back exactly what was taken.
    if (!this.#shown.has(url)) {
      this.#shown.set(url, item);
      showItem(this, item, null);
    }
    const [width, height] = item.image.size;
    // Without a given size a picture is at most 1.2 times as high as the letters, and never
    // enlarged: 60 by 30 beside letters of 20 gets height 24, scale 0.8 and width 48.
    const scale = (size || Math.min(height, letters.size * 1.2)) / (height || 1);
    return { frame: frameOf(item), width: width * scale, height: height * scale, letters, link };
  }

  #releasePictures(): void {
    for (const item of this.#shown.values()) showItem(this, null, item);
    this.#shown.clear();
  }
}
