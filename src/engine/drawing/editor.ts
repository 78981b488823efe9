import type { TextEdit } from '../screen';
import type { PageCanvas } from './canvas';
import { css } from './texts';

/** A field of the page laid over the place of a field of the game, while the player types. */
export class Editor {
  readonly #element: HTMLInputElement | HTMLTextAreaElement;
  readonly #field: TextEdit;
  #open = true;

  constructor(parent: HTMLElement, field: TextEdit) {
    this.#field = field;
    const element = document.createElement(field.multiline ? 'textarea' : 'input');
    if (element instanceof HTMLInputElement) element.type = field.password ? 'password' : 'text';
    if (field.maxLength > 0) element.maxLength = field.maxLength;
    element.value = field.text;
    element.autocomplete = 'off';
    element.spellcheck = false;
    Object.assign(element.style, {
      position: 'fixed',
      boxSizing: 'border-box',
      margin: '0',
      padding: '0',
      border: 'none',
      outline: 'none',
      resize: 'none',
      // What the page forbids for the game's sake.
      userSelect: 'text',
      webkitUserSelect: 'text',
      webkitTouchCallout: 'default',
      background: 'transparent',
      color: css(field.color),
      fontFamily: `"${field.font}", sans-serif`,
      textAlign: field.align,
    });
    element.addEventListener('input', () => field.onChange(element.value));
    element.addEventListener('blur', () => this.close());
    element.addEventListener('keydown', event => {
      if (event instanceof KeyboardEvent && event.key === 'Enter' && !event.isComposing && !field.multiline) this.close();
    });
    this.#element = element;
    parent.append(element);
  }

  /** Must run inside the touch that asked for it, or phones show no keyboard. */
  focus(): void {
    this.#element.focus({ preventScroll: true });
    this.#element.setSelectionRange(this.#element.value.length, this.#element.value.length);
  }

  /** Follows the canvas. */
  lay(canvas: PageCanvas): void {
    const place = canvas.toPage(this.#field.place);
    Object.assign(this.#element.style, {
      left: `${place.x}px`,
      top: `${place.y}px`,
      width: `${place.width}px`,
      height: `${place.height}px`,
      fontSize: `${this.#field.size * canvas.pageScale}px`,
      lineHeight: this.#field.multiline ? '1.3' : `${place.height}px`,
    });
  }

  close(): void {
    if (!this.#open) return;
    this.#open = false;
    this.#element.remove();
    // A phone may have pushed the page up for its keyboard.
    scrollTo(0, 0);
    this.#field.onEnd(this.#element.value);
  }
}
