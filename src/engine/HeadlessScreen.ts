import type { Node, Rect, Texture } from './node';
import type { Screen, TextEdit, Touch, TouchPhase } from './screen';

/** Draws nothing. Tests give it a size, touch it by coordinates, and type into the open field. */
export class HeadlessScreen implements Screen {
  width: number;
  height: number;
  safeArea: Rect;
  onTouch: (touch: Touch) => void = () => {};
  onWheel: (x: number, y: number, delta: number) => void = () => {};
  /** The field that is being typed into. */
  field: TextEdit | null = null;
  /** How many frames were drawn. */
  frames = 0;
  /** Files that were given back. */
  readonly released: string[] = [];
  #typed = '';

  constructor(height = 1334, safeArea?: Rect) {
    this.width = 750;
    this.height = height;
    this.safeArea = safeArea ?? { x: 0, y: 0, width: 750, height };
  }

  draw(_root: Node, changes: readonly Node[]): void {
    for (const node of changes) node.changes = 0;
    this.frames++;
  }

  async prepare(): Promise<void> {}

  release(texture: Texture): void {
    this.released.push(texture.file);
  }

  edit(field: TextEdit): void {
    this.endEdit();
    this.field = field;
    this.#typed = field.text;
  }

  /** Types into the open field, as a player would: the whole text anew, cut at its longest. */
  type(text: string): void {
    const field = this.field;
    if (!field) throw new Error('No field is open to type into.');
    this.#typed = field.maxLength > 0 ? text.slice(0, field.maxLength) : text;
    field.onChange(this.#typed);
  }

  /** The player leaves the field. */
  endEdit(): void {
    const field = this.field;
    this.field = null;
    field?.onEnd(this.#typed);
  }

  touch(phase: TouchPhase, x: number, y: number, id = 0): void {
    this.onTouch({ id, phase, x, y });
  }

  /** A finger down and up again at one place. */
  tap(x: number, y: number): void {
    this.touch('begin', x, y);
    this.touch('end', x, y);
  }
}
