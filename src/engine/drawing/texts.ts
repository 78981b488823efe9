import { ImageSource, Texture, type WebGLRenderer } from 'pixi.js';
import type { Content, TextRun } from '../node';
import { signsOf } from '../signs';

type Text = Extract<Content, { kind: 'text' }>;

/** Letters drawn once: the texture, and the rectangle of the design that it covers. */
export interface Writing {
  readonly texture: Texture;
  readonly rect: readonly [number, number, number, number];
  readonly key: string;
  readonly runs: readonly TextRun[];
  /** Pixels of the canvas for each unit of the design. */
  readonly scale: number;
  users: number;
}

/** How many writings are kept that nobody shows: labels that come back, digits that count. */
const keptUnused = 60;

export const css = (color: number): string => `#${color.toString(16).padStart(6, '0')}`;
const fontOf = ({ italic, bold, size, font }: TextRun): string =>
  `${italic ? 'italic ' : ''}${bold ? 'bold ' : ''}${size}px "${font}", sans-serif`;

/** What the letters cover, outline, slant and tails included. */
const reach = (runs: readonly TextRun[]): readonly [number, number, number, number] => {
  const sides = runs.map(({ x, y, width, size, stroke }) => {
    const margin = stroke + size * 0.25;
    return [x - margin, y - size - margin, x + width + margin, y + margin + size * 0.1] as const;
  });
  return [
    Math.min(...sides.map(side => side[0])),
    Math.min(...sides.map(side => side[1])),
    Math.max(...sides.map(side => side[2])),
    Math.max(...sides.map(side => side[3])),
  ];
};

type Pen = (text: string, x: number, y: number) => void;

const write = (context: CanvasRenderingContext2D, { text, x, y, letterSpacing }: TextRun, pen: Pen): void => {
  if (!letterSpacing) {
    pen(text, x, y);
    return;
  }
  let place = x;
  for (const letter of signsOf(text)) {
    pen(letter, place, y);
    place += context.measureText(letter).width + letterSpacing;
  }
};

/**
 * Draws the texts of the game and shares what is equal. Nothing is drawn twice that reads the same. All are written on one sheet and
 * kept by the graphics card: a canvas for each would take longer to make than to write on, and its memory beside.
 */
export class Writings {
  /** Pixels of the canvas for each unit of the design. */
  scale = 1;
  readonly #renderer: WebGLRenderer;
  readonly #sheet = document.createElement('canvas');
  readonly #context = this.#sheet.getContext('2d', { willReadFrequently: true });
  readonly #blank = document.createElement('canvas');
  readonly #all = new Set<Writing>();
  readonly #byKey = new Map<string, Writing>();
  readonly #unused = new Set<Writing>();

  constructor(renderer: WebGLRenderer) {
    this.#renderer = renderer;
  }

  get(text: Text): Writing | undefined {
    const runs = text.runs.filter(run => run.text.trim() !== '' || run.underline);
    if (runs.length === 0) return undefined;
    const key = `${this.scale} ${JSON.stringify(runs)}`;
    const known = this.#byKey.get(key);
    const writing = known ?? this.#draw(runs, key);
    this.#byKey.set(key, writing);
    this.#unused.delete(writing);
    writing.users++;
    return writing;
  }

  leave(writing: Writing): void {
    if (--writing.users > 0) return;
    this.#unused.add(writing);
    for (const oldest of this.#unused) {
      if (this.#unused.size <= keptUnused) break;
      this.#free(oldest);
    }
  }

  /** Forgets what was drawn with another scale or before a font had come. Those in use stay until they are left. */
  forget(): void {
    for (const writing of this.#unused) this.#free(writing);
    this.#byKey.clear();
  }

  /** Writes everything again, after the graphics card was lost. */
  restore(): void {
    for (const { texture, runs, scale } of this.#all) {
      this.#write(runs, scale);
      texture.source.resource = this.#sheet;
      texture.source.update();
      this.#send(texture);
    }
  }

  #send({ source }: Texture): void {
    this.#renderer.texture.initSource(source);
    source.resource = this.#blank;
  }

  #free(writing: Writing): void {
    this.#all.delete(writing);
    this.#unused.delete(writing);
    if (this.#byKey.get(writing.key) === writing) this.#byKey.delete(writing.key);
    writing.texture.destroy(true);
  }

  #draw(runs: readonly TextRun[], key: string): Writing {
    const { scale } = this;
    const rect = this.#write(runs, scale);
    const texture = new Texture({ source: new ImageSource({ resource: this.#sheet }) });
    this.#send(texture);
    const writing = { texture, rect, key, runs, scale, users: 0 };
    this.#all.add(writing);
    return writing;
  }

  /** Answers with the rectangle of the design that the sheet then shows. */
  #write(runs: readonly TextRun[], scale: number): Writing['rect'] {
    const sides = reach(runs);
    const left = Math.floor(sides[0] * scale);
    const top = Math.floor(sides[1] * scale);
    const canvas = this.#sheet;
    const context = this.#context;
    if (!context) throw new Error('The browser has no canvas to write on.');
    canvas.width = Math.max(1, Math.ceil(sides[2] * scale) - left);
    canvas.height = Math.max(1, Math.ceil(sides[3] * scale) - top);
    context.setTransform(scale, 0, 0, scale, -left, -top);
    context.lineJoin = 'round';
    context.fontKerning = 'none';
    // All outlines lie under all letters, or one run would cover its neighbour.
    for (const run of runs.filter(({ stroke }) => stroke > 0)) {
      context.font = fontOf(run);
      context.lineWidth = run.stroke * 2;
      context.strokeStyle = css(run.strokeColor);
      write(context, run, (text, x, y) => context.strokeText(text, x, y));
    }
    for (const run of runs) {
      context.font = fontOf(run);
      context.fillStyle = css(run.color);
      write(context, run, (text, x, y) => context.fillText(text, x, y));
      if (run.underline) context.fillRect(run.x, run.y + run.size * 0.12, run.width, Math.max(1, run.size / 16));
    }
    return [left / scale, top / scale, (left + canvas.width) / scale, (top + canvas.height) / scale];
  }
}
