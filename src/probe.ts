import { clock } from './engine/clock';
import type { Rect } from './engine/node';
import { screen } from './engine/stage';
import { type ShownView, ViewDispatcher } from './foundation/ViewDispatcher';
import { GButton } from './kit/GButton';
import { GComponent } from './kit/GComponent';
import { GList } from './kit/GList';
import type { GObject, Point } from './kit/GObject';
import { GRoot } from './kit/GRoot';
import { GTextField } from './kit/GTextField';
import { GameServer } from './shared/GameServer';
import type { RequestName, Sent } from './state/model/group';
import type { ViewName } from './vocabulary/views';

export interface Request {
  readonly name: RequestName;
  readonly args: object;
}

/**
 * The game in words, for tests and reports: what is open, what a part says, a finger on it, and what the server was asked.
 * A path leads from part to part, like `group_main.btn_close` or `list_goods[2].btn_buy`; boxes before the first name may be
 * left out. The topmost view that has such a part is meant, unless the path begins with the name of another.
 * In the page of `?probe` this is `player`.
 */
export class Probe {
  readonly #requests: Request[] = [];
  readonly #errors: string[] = [];

  constructor() {
    GameServer.onSend = (name, args) => this.#requests.push({ name, args });
    const tell = console.error;
    console.error = (...words: readonly unknown[]) => {
      this.#errors.push(words.map(textOf).join(' '));
      tell(...words);
    };
  }

  /** The names of the open views, the lowest first; without those whose pictures are still on the way. */
  views(): ViewName[] {
    return seenViews().map(view => view.getViewCtor());
  }

  /** What a part says: its text, or that of its title. */
  text(path: string): string {
    return wordsOf(find(path));
  }

  /** Whether a player sees the part, or could by scrolling. */
  sees(path: string): boolean {
    const part = seek(path);
    return part !== undefined && hiddenBy(part) === undefined && seenViews().some(view => around(part).includes(view));
  }

  /** Where a part stands on the screen, in units of the design. */
  box(path: string): Rect {
    const part = find(path);
    const { x, y } = part.localToGlobal();
    const corner = part.localToGlobal(part.width, part.height);
    return { x, y, width: corner.x - x, height: corner.y - y };
  }

  /** A finger on a part. What is hidden, covered or disabled can't be tapped; the error says why. */
  tap(path: string): void {
    const { x, y } = this.place(path);
    screen.onTouch({ id: 0, phase: 'begin', x, y });
    screen.onTouch({ id: 0, phase: 'end', x, y });
  }

  /** Where a finger reaches the part: in its middle, or else wherever it is free. */
  place(path: string): Point {
    const part = find(path);
    const refuse = (why: string) => new Error(`${path} can't be tapped: ${why}`);
    const hidden = hiddenBy(part);
    if (hidden) throw refuse(`${nameOf(hidden)} is hidden`);
    const disabled = around(part).find(object => !object.enabled);
    if (disabled) throw refuse(`${nameOf(disabled)} is disabled`);
    const places = spots.map(([x, y]) => part.localToGlobal(part.width * x, part.height * y)).filter(isOnScreen);
    const free = places.find(({ x, y }) => reaches(GRoot.inst.hitTest(x, y), part));
    if (free) return free;
    const [first] = places;
    if (!first) throw refuse('it is off the screen');
    const hit = GRoot.inst.hitTest(first.x, first.y);
    throw refuse(hit ? `${nameOf(hit)} is in the way` : 'nothing there takes a touch');
  }

  /** The names of all requests so far, or what was sent with those of one name. */
  sent(): RequestName[];
  sent<N extends RequestName>(name: N): Sent<N>[];
  sent(name?: RequestName): unknown[] {
    if (name === undefined) return this.#requests.map(request => request.name);
    return this.#requests.filter(request => request.name === name).map(request => request.args);
  }

  /** Waits until a view is open; gives up after so many milliseconds of the game's time. */
  until(view: ViewName, ms = 10_000): Promise<void> {
    return new Promise((resolve, reject) => {
      const end = clock.now + ms;
      const look = () => {
        if (this.views().includes(view)) resolve();
        else if (clock.now >= end) reject(new Error(`${view} did not open. Open are: ${this.views().join(', ')}`));
        else clock.callLater(look);
      };
      look();
    });
  }

  /** What was reported as an error so far. */
  errors(): readonly string[] {
    return this.#errors;
  }
}

const seenViews = () => ViewDispatcher.getViews().filter(ViewDispatcher.isSeen);

const textOf = (word: unknown): string => (word instanceof Error ? (word.stack ?? word.message) : String(word));

/** From an object up to the root. */
const around = (object: GObject): GObject[] => {
  const chain: GObject[] = [];
  for (let next: GObject | null = object; next; next = next.parent) chain.push(next);
  return chain;
};

/** Shares of a part's width and height, the middle first. */
const shares = [0.5, 0.25, 0.75, 0.1, 0.9, 0.04, 0.96];
const spots = shares.flatMap(y => shares.map(x => [x, y] as const));

const isOnScreen = ({ x, y }: Point): boolean => x >= 0 && y >= 0 && x < screen.width && y < screen.height;

/** Whether a touch there means the part, or the row or button that it is a piece of. */
const reaches = (hit: GObject | null, part: GObject): boolean =>
  hit !== null && (around(hit).includes(part) || (around(part).includes(hit) && !isScreen(hit)));

const isScreen = (object: GObject): boolean =>
  object === GRoot.inst || ViewDispatcher.getViews().some(view => view === object || view.getUiPanel() === object);

const hiddenBy = (part: GObject): GObject | undefined => around(part).find(object => !object.shown);

/** A place in words: the view, and the names on the way down. */
const nameOf = (object: GObject): string => {
  const chain = around(object);
  const view = ViewDispatcher.getViews().find(open => chain.includes(open));
  const names = chain.slice(0, view ? chain.indexOf(view) : undefined).map(({ name }) => name);
  return [view?.getViewCtor() ?? 'the root', ...names.reverse().filter(Boolean)].join('.');
};

/** The nearest part of that name below, one that is shown before one that is not. */
const nearest = (from: GComponent, name: string): GObject | undefined => {
  let hidden: GObject | undefined;
  let level: readonly GObject[] = from.children;
  while (level.length) {
    const named = level.filter(object => object.name === name);
    const shown = named.find(object => !hiddenBy(object));
    if (shown) return shown;
    hidden ??= named[0];
    level = level.flatMap(object => (object instanceof GComponent && !(object instanceof GList) ? object.children : []));
  }
  return hidden;
};

const step = (from: GObject, word: string, isFirst: boolean): GObject | undefined => {
  const [, name = '', index] = /^([^[]*)(?:\[(\d+)\])?$/.exec(word) ?? [];
  if (!(from instanceof GComponent)) return undefined;
  const part = isFirst ? nearest(from, name) : from.getChild(name);
  if (index === undefined) return part;
  if (part instanceof GList) return part.getRow(Number(index));
  return part instanceof GComponent ? part.getChildAt(Number(index)) : undefined;
};

const seekIn = (view: ShownView, path: string): GObject | undefined => {
  let part: GObject | undefined = view.getUiPanel();
  for (const [index, word] of path.split('.').entries()) part = part && step(part, word, index === 0);
  return part;
};

const seek = (path: string): GObject | undefined => {
  const [first = '', ...rest] = path.split('.');
  for (const view of [...ViewDispatcher.getViews()].reverse()) {
    const part = view.getViewCtor() === first ? seekIn(view, rest.join('.')) : seekIn(view, path);
    if (part) return part;
  }
  return undefined;
};

const find = (path: string): GObject => {
  const part = seek(path);
  if (part) return part;
  const names = ViewDispatcher.getViews().map(view => view.getViewCtor());
  throw new Error(`no open view has a part "${path}". Open are: ${names.join(', ') || 'none'}`);
};

const wordsOf = (part: GObject): string => {
  if (part instanceof GTextField) return part.text;
  if (part instanceof GButton) return part.title;
  const title = part instanceof GComponent ? part.getChild('title') : undefined;
  if (!title) throw new Error(`${nameOf(part)} says nothing`);
  return wordsOf(title);
};
