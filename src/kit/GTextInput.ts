/*
 * Lets the player edit a text through the screen's own editor, laid over the field. A tap leads to
 * `requestFocus`, which blanks the field and opens the editor; changes come back through `#typed`,
 * and the end of editing makes the letters visible again. `#editing` spans that time and decides
 * what `pieces` yields.
 */
import { screen } from '../engine/stage';
import type { ChildData } from './data';
import { Events, GEvent } from './events';
import { GTextField } from './GTextField';
import type { Piece } from './typeset';
import { UIConfig } from './UIConfig';

/** A field to type into. A tap opens it; it tells `Events.TEXT_CHANGED` and `Events.EDIT_END`. */
export class GTextInput extends GTextField {
  password = false;
  multiline = false;
  /** 0 for any length. */
  maxLength = 0;
  editable = true;
  #prompt = '';
  #editing = false;

  /** Shown while it is empty; reads markup. */
  get promptText(): string {
    return this.#prompt;
  }
  set promptText(value: string) {
    this.#prompt = value;
    this.redraw();
  }

  override get heard(): boolean {
    return this.editable || super.heard;
  }

  /** Opens it for typing. */
  requestFocus(): void {
    if (!this.editable || !this.enabled || this.isDisposed) return;
    // Both corners are taken before the redraw below, which could shrink a field that sizes
    // itself, as it then has no pieces.
    const from = this.localToGlobal();
    const to = this.localToGlobal(this.width, this.height);
    this.#editing = true;
    this.redraw();
    screen.edit({
      place: { x: from.x, y: from.y, width: to.x - from.x, height: to.y - from.y },
      text: this.text,
      font: this.font || UIConfig.defaultFont,
      size: this.fontSize,
      color: this.color,
      maxLength: this.maxLength,
      password: this.password,
      multiline: this.multiline,
      align: this.align,
      onChange: text => this.#typed(text),
      onEnd: text => {
        // Cleared even after disposal, and before the redraw, which would otherwise still show
        // nothing.
        this.#editing = false;
        if (this.isDisposed) return;
        this.#typed(text);
        // Needed although `#typed` may have redrawn: it returns early when the last text was
        // already known.
        this.redraw();
        this.emit(Events.EDIT_END, new GEvent(Events.EDIT_END, this));
      },
    });
  }

  override setup(data: ChildData): void {
    if (data.kind === 'input') {
      this.password = data.password ?? false;
      this.multiline = data.multiline ?? false;
      this.maxLength = data.maxLength ?? 0;
      this.#prompt = data.prompt ?? '';
    }
    // Comes last because it ends in a redraw that reads the prompt and `password`.
    super.setup(data);
  }

  protected override pieces(): readonly Piece[] {
    // The screen shows what is being typed by itself.
    if (this.#editing) return [];
    if (this.text === '') return this.read(this.#prompt, true, false);
    // Typed brackets stay plain letters, since markup is off here.
    return this.read(this.password ? '●'.repeat(this.text.length) : this.text, false, false);
  }

  protected override clicked(): void {
    this.requestFocus();
  }

  /** Its view may close while the player still types. */
  protected override disposed(): void {
    super.disposed();
    if (this.#editing) screen.endEdit();
  }

  #typed(text: string): void {
    // With a `maxLength` of 3, "abcd" typed after "abc" is cut back to "abc" and tells nothing.
    // Text set by code is not cut.
    const kept = this.maxLength > 0 ? text.slice(0, this.maxLength) : text;
    if (this.isDisposed || kept === this.text) return;
    this.text = kept;
    this.emit(Events.TEXT_CHANGED, new GEvent(Events.TEXT_CHANGED, this));
  }
}
