import type { Node, Rect, Texture } from './node';

export type TouchPhase = 'begin' | 'move' | 'end' | 'cancel';

/** One finger (or the mouse), in units of the design from the upper left. */
export interface Touch {
  readonly id: number;
  readonly phase: TouchPhase;
  /** The second half of a double tap begins. */
  readonly again?: boolean;
  readonly x: number;
  readonly y: number;
}

/** What draws the nodes and hears the touches: a browser's canvas, or nothing at all. */
export interface Screen {
  /** 750 wide; the height follows the device. */
  readonly width: number;
  readonly height: number;
  /** The part without notches and bars, its origin at the bottom left. */
  readonly safeArea: Rect;
  onTouch: (touch: Touch) => void;
  onWheel: (x: number, y: number, delta: number) => void;
  /** Draws the tree below `root`, given the nodes that changed since the last frame. */
  draw(root: Node, changes: readonly Node[]): void;
  /** Makes a picture file ready to be drawn, a little at each frame, and ends when it is. What is shown before that appears then. */
  prepare(texture: Texture): Promise<void>;
  /** Frees what it keeps for a picture file. */
  release(texture: Texture): void;
  /**
   * Lets the player type into a field at this place; answers each change, and the end. The caller hides its own text
   * meanwhile. Call it inside the touch that asks for it, or phones show no keyboard.
   */
  edit(field: TextEdit): void;
  /** Takes the open field away, if there is one; what was typed stays. */
  endEdit(): void;
}

export interface TextEdit {
  readonly place: Rect;
  readonly text: string;
  readonly font: string;
  readonly size: number;
  readonly color: number;
  readonly maxLength: number;
  readonly password: boolean;
  readonly multiline: boolean;
  readonly align: 'left' | 'center' | 'right';
  onChange(text: string): void;
  onEnd(text: string): void;
}
