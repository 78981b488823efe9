/** Turns a layout into the components that the client loads, and says what is wrong with it. */
import type { ButtonData, ChildData, ComponentData, ControllerData, Gear, GearValue, Keep, ScrollData, TextData } from '../../src/kit/data';
import type { Cell, Draft, DraftedLayout, ListStyle, On, Page, Place, Sample, TextStyle } from '../../src/kit/draft';
import { FONT_NAME } from '../../src/vocabulary/constants/resources';
import { type Ground, groundAt } from './grounds';
import { changed, colorOf, pictureUrl, transitionOf } from './moves';
import { breaksLines, cellSpot, directionOf, gaps, type Known, Placing, type Rect, type Size, sides, textSize } from './place';
import { isLayout, isUnasked, rootOf, type Spot } from './spots';
import { collisions, type Target } from './touches';

/** What one layout becomes. Pictures are still called by the names of their recipes, `art:NAME`. */
export interface Compiled {
  readonly package: string;
  readonly name: string;
  /**
   * The layout itself stands here under its own name, and what was made inside it under longer
   * ones: a child `buy` of a layout `shop` becomes `shop.buy`, the rows of a list `items` become
   * `shop.items.row`.
   */
  readonly components: Readonly<Record<string, ComponentData>>;
  /**
   * Each begins with the package. A problem stops nothing: the components are made all the same,
   * and the caller decides what to do with the texts.
   */
  readonly problems: readonly string[];
  /** Pictures that nobody has drawn yet. */
  readonly missing: readonly string[];
  /** Shared components that it holds. */
  readonly uses: readonly DraftedLayout[];
  /** What the gallery puts into the children of a child. */
  readonly samples: ReadonlyMap<ChildData, readonly Sample[]>;
}

export interface Options {
  /**
   * Finds the recipe of a picture by its name, or nothing. Slices and heights for stretching are
   * read from it, and a picture that it does not find ends up in `missing`.
   */
  readonly known: Known;
  /** Shows what only the gallery shall show. */
  readonly samples?: boolean;
}

/**
 * What #component hands back. The url may be that of a twin made earlier. The targets are measured
 * from the upper left of the component, so whoever holds it has to move them by its own place.
 */
interface Made {
  readonly url: string;
  readonly targets: readonly Target[];
}
/** A spot with its place in the component, and the group that it belongs to. */
interface Placed {
  readonly spot: Spot;
  /**
   * Measured from the component, not from the box around it, and not yet rounded.
   */
  readonly rect: Rect;
  /**
   * The box that directly holds the spot, in the same measure as `rect`, so that both can be
   * compared without moving either. The checks for room and for texts rely on that.
   */
  readonly box: Rect;
  readonly boxSpot: Spot;
  /**
   * The name of the innermost group around it, or "" without one. A box that is a group itself
   * carries here the group outside of it, not its own name.
   */
  readonly group: string;
  /** What the groups around it say: hidden at first, or on certain pages only. */
  readonly within: { readonly on: On | undefined; readonly hidden: boolean };
}

/** What every child can have, whatever its kind. */
type Look = Partial<Omit<Extract<ChildData, { kind: 'group' }>, 'kind' | 'name' | 'arrange' | 'group' | 'keep' | 'width' | 'height'>>;

/** How wide the border of a panel is. */
const rim = 2;

/**
 * By how much a component is made larger when it is laid out again to see what its children do.
 * #keeps and `kept` have to use the same number, since the one produces the growth and the other
 * foretells it.
 */
const grown = 240;
/**
 * Only a layout of exactly this size has its touchable places held against the edges of the
 * screen.
 */
const screen: Size = { width: 750, height: 1334 };
const smallestText = 22;
const smallestTouch = 72;

/** The picture that fills it, chosen by the code where it is "". */
const sheetOf = ({ draft, style }: Spot): string | undefined => ('picture' in draft ? draft.picture : style.back);

/**
 * Rounds the edges and not the width, so that neighbours who shared an edge still share it. With x
 * 10.4 and width 20.3 the right edge 30.7 becomes 31: x is 10 and the width 21, and a neighbour
 * that begins at 30.7 begins at 31 too.
 */
const round = (rect: Rect): Rect => {
  const x = Math.round(rect.x);
  const y = Math.round(rect.y);
  return { x, y, width: Math.round(rect.x + rect.width) - x, height: Math.round(rect.y + rect.height) - y };
};

/**
 * Holds the state of one run over one layout. `run` goes down from the root: #component lays out
 * its children, #child makes each of them and calls #component again for those with children of
 * their own. Components, problems and samples gather in the fields on the way, while the touchable
 * places are returned upwards and moved into the measure of each outer component.
 */
class Compiler {
  readonly components: Record<string, ComponentData> = {};
  readonly problems: string[] = [];
  readonly missing: string[] = [];
  readonly #placing: Placing;
  /**
   * From the JSON of a component to the name it was last kept under. The order of the properties
   * is part of that text, so two components are twins only when they were built in the same order.
   */
  readonly #twins = new Map<string, string>();
  /**
   * A set, so that a shared component that is held many times is listed once.
   */
  readonly #uses = new Set<DraftedLayout>();
  /**
   * The key is the very object that lies in `children`. A copy of a child would find no samples
   * here.
   */
  readonly #samples = new Map<ChildData, readonly Sample[]>();
  /** What a transition turns or scales. */
  readonly #turned = new WeakSet<Spot>();
  /** What scrolls on a panel of its own size, whose border stays in front. */
  readonly #grounded = new WeakSet<Spot>();
  /** What lies under a component or list, seen from its upper left. */
  readonly #grounds = new WeakMap<Spot, Ground>();

  readonly layout: DraftedLayout;
  readonly options: Options;

  constructor(layout: DraftedLayout, options: Options) {
    this.layout = layout;
    this.options = options;
    this.#placing = new Placing(options.known);
  }

  /**
   * The targets that come back from the root are already measured from the upper left of the whole
   * layout, so they can be held against the screen as they are. Those marked `cover` may reach
   * beyond it.
   */
  run(): Compiled {
    const { layout } = this;
    const spot = rootOf(layout.root);
    const size = this.#placing.outer(spot);
    const { targets } = this.#component(spot, size, layout.name, layout.name);
    if (size.width === screen.width && size.height === screen.height) {
      for (const { path, x, y, width, height, cover } of targets) {
        if (!cover && (x < 0 || y < 0 || x + width > screen.width || y + height > screen.height)) {
          this.#say(`${path} can be touched at ${box({ x, y, width, height })}, which leaves the screen`);
        }
      }
    }
    return {
      package: layout.package,
      name: layout.name,
      components: this.components,
      problems: this.problems,
      missing: this.missing,
      uses: [...this.#uses],
      samples: this.#samples,
    };
  }

  #say(problem: string): void {
    this.problems.push(`${this.layout.package}/${problem}`);
  }

  #url(name: string): string {
    return `ui://${this.layout.package}/${name}`;
  }

  /** Twins are kept once: fifty paper buttons of one size are one component. */
  #keep(name: string, data: ComponentData): string {
    // Taken before anything is stored, so the data has to be complete by now: what is changed
    // later is not seen by the search for twins.
    const text = JSON.stringify(data);
    const twin = this.#twins.get(text);
    if (twin && !this.options.samples && name !== this.layout.name) return this.#url(twin);
    this.#twins.set(text, name);
    this.components[name] = data;
    return this.#url(name);
  }

  /**
   * The steps depend on each other. The notes about what turns, what lies below and what has a
   * panel must be made before a child is built, since #look and #edges read them from the fields.
   * Nothing is reported back if they come too late; the data would just lack a pivot, a rim or a
   * ground.
   */
  #component(spot: Spot, size: Size, name: string, path: string): Made {
    const controllers: ControllerData[] = [...spot.controllers].map(([key, pages]) => ({ name: key, pages, selected: 0 }));
    const placed = this.#flatten(spot, size);
    // `keeps` and `placed` are matched by index. That holds because #flatten walks the same spots
    // in the same order, whatever the size.
    const keeps = this.#keeps(spot, size, placed);
    this.#checkBoxes(placed, path);
    this.#noteTurned(spot, placed);
    const children: ChildData[] = [];
    const targets: (readonly Target[])[] = [];
    placed.forEach((one, index) => {
      // Boxes that only place things make no child, but they still count in `index`. After a box
      // at 0, a child without a name at 1 is therefore called `n1`.
      const { spot: child } = one;
      if (isMerePlace(child)) return;
      const keep = keeps[index] ?? stays;
      // The path is for reading and falls back to the type, while the name of the component falls
      // back to the index, which has to differ between siblings.
      const own = `${path}.${child.name || child.draft.type}`;
      this.#noteGround(one, placed.slice(0, index), this.#grounds.get(spot));
      // The panel comes before the child itself, since later children are drawn over earlier ones.
      children.push(...this.#ground(one, placed, keep, controllers, path));
      this.#checkRoom(one, own);
      this.#checkPicture(child, own);
      const made = this.#child(one, `${name}.${child.name || `n${index}`}`, own, controllers, keep);
      children.push(made.data);
      this.#samples.set(made.data, samplesOf(child.draft));
      targets.push(made.targets);
    });
    children.push(...this.#groups(placed, controllers, path));
    // Each child hands in its own list, so the lists are compared here, on the level where the
    // children lie side by side. Further out they go on as one flat list.
    this.problems.push(...collisions(targets).map(problem => `${this.layout.package}/${problem}`));
    const data: ComponentData = {
      width: Math.round(size.width),
      height: Math.round(size.height),
      ...this.#control(spot, name, path),
      ...(spot.style.clip ? { clip: true } : {}),
      ...(spot.style.opaque ? { opaque: true } : {}),
      ...(spot.style.scroll ? { scroll: { direction: spot.style.scroll, bounce: true, ...this.#edges(spot, size) } } : {}),
      children,
      ...(controllers.length ? { controllers } : {}),
      ...(spot.transitions.size ? { transitions: [...spot.transitions].map(([key, draft]) => transitionOf(key, draft)) } : {}),
    };
    return { url: this.#keep(name, data), targets: targets.flat() };
  }

  /** What each child does when its component is resized: as it says, or as it does when everything is laid out at other sizes. */
  #keeps(spot: Spot, size: Size, placed: readonly Placed[]): readonly (readonly [Keep, Keep])[] {
    // One direction grows at a time, so that a change in x or width can only come from the width
    // and a change in y or height only from the height.
    const wide = this.#flatten(spot, { width: size.width + grown, height: size.height });
    const high = this.#flatten(spot, { width: size.width, height: size.height + grown });
    return placed.map(({ spot: child, rect }, index) => {
      const [across, down] = [wide[index]?.rect ?? rect, high[index]?.rect ?? rect];
      return (
        child.style.keep ?? [
          kept(rect.x, rect.width, across.x, across.width, size.width),
          kept(rect.y, rect.height, down.y, down.height, size.height),
        ]
      );
    });
  }

  /**
   * Notes the children that a move of a transition names. #look then gives them a pivot in their
   * middle although their own style says nothing of turning or scaling.
   */
  #noteTurned(spot: Spot, placed: readonly Placed[]): void {
    const moves = [...spot.transitions.values()].flatMap(transition => transition.moves);
    const turned = new Set(moves.filter(({ turn, scale }) => turn ?? scale).map(({ of }) => of));
    for (const { spot: child } of placed) if (turned.has(child.name)) this.#turned.add(child);
  }

  /** The last sheet that was laid under it, in this component or around it. */
  #noteGround({ spot, rect }: Placed, before: readonly Placed[], outer: Ground | undefined): void {
    const { back, scroll } = spot.style;
    // The search runs over the earlier siblings from the last to the first, so the sheet on top
    // wins. Sheets that say themselves that they are hidden or belong to certain pages are passed
    // over, since they are not there all the time.
    const below = before.findLast(
      ({ spot: other, rect: room }) => sheetOf(other) !== undefined && !other.style.hidden && !other.style.on && contains(room, rect),
    );
    // Its own panel comes first, because #ground lays it directly beneath. A component that does
    // not scroll is not counted here: its `back` is not taken out into a child of its own.
    const own = back && (scroll || spot.draft.type === 'list') ? { picture: back, rect } : undefined;
    const found = own ?? (below ? { picture: sheetOf(below.spot) ?? '', rect: below.rect } : outer);
    // Moved into the measure of the child, as #edges and the next level down expect. A sheet at
    // 20, 30 under a child at 50, 100 is kept at -30, -70. The outer ground is measured from this
    // component already, so the same step fits it.
    if (found) this.#grounds.set(spot, { ...found, rect: { ...found.rect, x: found.rect.x - rect.x, y: found.rect.y - rect.y } });
  }

  /** The panel behind something that scrolls stays where it is, as a child of its own. */
  #ground(
    { spot, rect, group }: Placed,
    placed: readonly Placed[],
    keep: readonly [Keep, Keep],
    controllers: readonly ControllerData[],
    path: string,
  ): readonly ChildData[] {
    const { back, scroll, on } = spot.style;
    if (spot.draft.type !== 'list' && !scroll) return [];
    // The panel need not be its own: an image of the same size beside it counts as well. #edges
    // reads this later to leave the rim free.
    if (back || placed.some(other => this.#isGround(other, rect))) this.#grounded.add(spot);
    if (!back) return [];
    const ground = round(rect);
    // Only `on` is passed on, so the panel comes and goes with the pages of what lies on it but
    // follows none of its other changes.
    const gears = on ? this.#gears({ ...spot, style: { on } }, ground, controllers, path) : [];
    const url = this.#stretched(back, ground);
    // It takes over the place, the keep and the group of what scrolls. Otherwise the two would
    // part when the component is resized or the group is hidden.
    return [{ kind: 'image', name: '', ...ground, keep, url, ...(group ? { group } : {}), ...(gears.length ? { gears } : {}) }];
  }

  /** Groups follow what they hold. */
  #groups(placed: readonly Placed[], controllers: readonly ControllerData[], path: string): readonly ChildData[] {
    return placed
      .filter(({ spot }) => spot.group)
      .map(({ spot, group }) => {
        // Only what lies directly in this group counts, by the name of its innermost group. The
        // rects are rounded first, as #child does it, so that the bounds meet the edges that are
        // really written.
        const members = placed.filter(one => one.group === spot.group && !isMerePlace(one.spot));
        const bounds = around(members.map(({ rect }) => round(rect)));
        return { kind: 'group', name: spot.group, ...bounds, ...this.#look(spot, bounds, controllers, path), ...(group ? { group } : {}) };
      });
  }

  /** Everything that belongs to a component, in drawing order, through the boxes that only place things. */
  #flatten(spot: Spot, size: Size, x = 0, y = 0, group = '', within: Placed['within'] = { on: undefined, hidden: false }): Placed[] {
    // The places come back measured from `spot`; adding x and y brings them into the measure of
    // the component. A child at 5, 5 in a box at 10, 20 lies at 15, 25.
    const places = this.#placing.arrange(spot, size);
    const box = { x, y, width: size.width, height: size.height };
    return spot.content.flatMap(child => {
      const place = places.get(child) ?? { x: 0, y: 0, width: 0, height: 0 };
      const rect = { ...place, x: x + place.x, y: y + place.y };
      const own: Placed = { spot: child, rect, box, boxSpot: spot, group, within };
      // A named box or any other kind ends the walk, because it becomes a component and is laid
      // out by its own call. A box without a name is listed itself and then followed by its
      // content, so that #groups and #checkBoxes still see it.
      if (!isMerePlace(child)) return [own];
      return [own, ...this.#flatten(child, rect, rect.x, rect.y, child.group || group, shownWith(child.style, within))];
    });
  }

  #control(spot: Spot, name: string, path: string): Pick<ComponentData, 'kind' | 'button' | 'progress' | 'slider' | 'combo'> {
    const { draft } = spot;
    if (draft.type === 'button') {
      const { mode = 'common', sound, press = 0.95 } = draft.style;
      // A press of 1 would change nothing and is left out; without a word about it the button
      // shrinks to 0.95.
      return { kind: 'button', button: { mode, ...(sound === undefined ? {} : { sound }), ...(press === 1 ? {} : { downScale: press }) } };
    }
    if (draft.type === 'progress') {
      const { min = 0, max = 100, value = 0, shows = 'none' } = draft.style;
      return { kind: 'progress', progress: { min, max, value, title: shows } };
    }
    if (draft.type === 'slider') {
      const { min = 0, max = 100, value = 0, whole = true } = draft.style;
      return { kind: 'slider', slider: { min, max, value, whole } };
    }
    if (draft.type === 'combo') {
      // The dropdown is a component of its own and as large as it wants to be. Only its url is
      // used: its touchable places are not compared with those around the combo.
      const dropdown = rootOf(draft.dropdown);
      const size = this.#placing.outer(dropdown);
      return {
        kind: 'combo',
        combo: { dropdown: this.#component(dropdown, size, `${name}.dropdown`, `${path}.dropdown`).url, rows: draft.rows },
      };
    }
    return { kind: 'component' };
  }

  #child(
    placed: Placed,
    name: string,
    path: string,
    controllers: readonly ControllerData[],
    keep: readonly [Keep, Keep],
  ): { data: ChildData; targets: readonly Target[] } {
    const { spot, group } = placed;
    const { draft } = spot;
    // From here on the rounded rect is used for everything that is written, and also as the size
    // that an inner component is laid out at.
    const rect = round(placed.rect);
    const base = {
      name: spot.name,
      ...rect,
      ...(keep[0] === 'start' && keep[1] === 'start' ? {} : { keep }),
      ...(group ? { group } : {}),
      ...this.#look(spot, rect, controllers, path),
    };
    const { over = false, cover = false, through } = spot.style;
    const { on, hidden } = shownWith(spot.style, placed.within);
    // A function, so that the size is only checked for kinds that are touched themselves. What is
    // hidden at first is marked as `over`, like something that is meant to lie above others. For a
    // button of 60 × 80 the smaller side counts, and it is reported.
    const target = (): readonly Target[] => {
      if (through) return [];
      if (Math.min(rect.width, rect.height) < smallestTouch)
        this.#say(`${path} is ${rect.width} × ${rect.height}: what is touched is at least ${smallestTouch} wide and high`);
      return [{ path, ...rect, over: over || hidden, cover, on }];
    };
    switch (draft.type) {
      case 'image': {
        const { color, tile } = draft.style;
        return {
          data: {
            kind: 'image',
            ...base,
            url: this.#stretched(draft.picture, rect),
            ...(color ? { color: colorOf(color) } : {}),
            ...(tile ? { tile } : {}),
          },
          targets: [],
        };
      }
      case 'loader': {
        const { fit = 'contain', align, valign, color, sample = '' } = draft.style;
        // The picture of the draft comes first. The sample steps in only when there is none and
        // the options ask for samples, so it never gets into a layout compiled without them.
        const url = pictureUrl(draft.picture || (this.options.samples ? sample : ''));
        return {
          data: {
            kind: 'loader',
            ...base,
            fit,
            ...(url ? { url } : {}),
            ...(color ? { color: colorOf(color) } : {}),
            ...(align || valign ? { align: [align ?? 'center', valign ?? 'middle'] } : {}),
          },
          targets: [],
        };
      }
      case 'skeleton': {
        const { skeleton } = draft;
        const { animation } = draft.style;
        return { data: { kind: 'skeleton', ...base, ...(skeleton ? { skeleton } : {}), ...(animation ? { animation } : {}) }, targets: [] };
      }
      case 'text':
      case 'rich':
        this.#checkText(placed, draft.text, draft.style, path);
        return { data: { kind: draft.type, ...base, ...this.#text(draft.text, draft.style, placed) }, targets: [] };
      case 'input': {
        const { prompt, password, maxLength, multiline } = draft.style;
        return {
          data: {
            kind: 'input',
            ...base,
            ...this.#text(draft.text, draft.style, placed),
            ...(prompt ? { prompt } : {}),
            ...(password ? { password } : {}),
            ...(maxLength ? { maxLength } : {}),
            ...(multiline ? { multiline } : {}),
          },
          targets: target(),
        };
      }
      case 'shape': {
        // Without a color the shape is written as black with an opacity of 0, so it is there but
        // not seen. With a color and no opacity the field is left out.
        const { color, opacity, radius } = draft.style;
        return {
          data: {
            kind: 'shape',
            ...base,
            color: colorOf(color ?? 'black'),
            ...(color && opacity === undefined ? {} : { opacity: color ? (opacity ?? 1) : 0 }),
            ...(radius ? { radius } : {}),
          },
          targets: [],
        };
      }
      case 'list':
        return { data: { kind: 'list', ...base, ...this.#list(spot, draft.cell, draft.style, rect, name, path) }, targets: [] };
      case 'use': {
        const { title, icon, size } = draft.style;
        // A shared layout keeps the size it was drawn at, and `size` is the width it shall have
        // here. One that is 200 wide with a `size` of 100 gets the scale 0.5.
        const own = isLayout(draft.layout) ? this.#placing.outer(rootOf(draft.layout.root)) : rect;
        if (isLayout(draft.layout)) this.#uses.add(draft.layout);
        const url = `ui://${draft.layout.package}/${draft.layout.name}`;
        const scale = size === undefined ? {} : this.#scaled(base, own, size / own.width);
        // `scale` has to follow `base`, because it replaces x, y, width and height with those of
        // the unscaled component.
        return {
          data: { kind: 'component', ...base, ...scale, url, ...(title ? { title } : {}), ...(icon ? { icon: pictureUrl(icon) } : {}) },
          targets: [],
        };
      }
      case 'controller':
      case 'transition':
      case 'group':
      case 'dressed':
        // Unlike the problems, this ends the whole run: a draft of such a kind can not be written
        // as a child at all.
        throw new Error(`${path}: a ${draft.type} has no place of its own`);
      default: {
        // Boxes with a name, buttons, sliders, progress bars and combos end up here. Each is
        // compiled as a component at the rounded size it has in this place.
        const made = this.#component(spot, rect, name, path);
        if (draft.type === 'button') {
          const page = this.#pageOf(draft.style.page, controllers, path);
          return {
            data: {
              kind: 'component',
              ...base,
              url: this.#turning(made.url, name, page),
              ...(draft.title ? { title: draft.title } : {}),
              ...(draft.icon ? { icon: pictureUrl(draft.icon) } : {}),
              ...(draft.style.selected ? { selected: true } : {}),
            },
            targets: target(),
          };
        }
        const data = { kind: 'component', ...base, url: made.url } as const;
        // Like a button, these are touched as a whole. What can be touched inside them is dropped
        // in favour of one target with their full size.
        if (draft.type === 'slider' || draft.type === 'combo') return { data, targets: target() };
        if (through) for (const one of made.targets) this.#say(`${one.path} can not be touched: ${path} lets touches through`);
        // Moves the inner targets into the measure of the component around. One at 10, 10 in a
        // child at 100, 200 lies at 110, 210. Pages that an inner target names itself win over
        // those of this child, and a hidden child marks all it holds as `over`.
        const inner = made.targets.flatMap(one => {
          const moved = { ...one, x: one.x + rect.x, y: one.y + rect.y, over: one.over || hidden, on: one.on ?? on };
          // What scrolls or clips shows only what lies in its window, so the rest of a long
          // content must not collide with things below it.
          return spot.style.scroll || spot.style.clip ? seenIn(moved, rect) : [moved];
        });
        return { data, targets: inner };
      }
    }
  }

  /** Drawn smaller or larger around its pivot, it shall still fill its place. */
  #scaled({ x, y, pivot = [0, 0], anchor }: Place & Rect & Look, { width, height }: Size, scale: number) {
    // Scaling moves the upper left unless the pivot lies there, and this makes up for it. With a
    // width of 200, a scale of 0.5 and a pivot of 0.5 it is moved by 0.5 × 200 × -0.5 = -50;
    // scaled around its middle it then begins at x again. With an anchor x and y already name the
    // pivot, so nothing is added.
    const [right, down] = anchor ? [0, 0] : [pivot[0] * width * (scale - 1), pivot[1] * height * (scale - 1)];
    return { x: x + right, y: y + down, width, height, scale: [scale, scale] as const };
  }

  /** A button that turns a page is a component of its own. */
  #turning(url: string, name: string, page: ButtonData['page']): string {
    // Looked up by the url and not by `name`, since the button may have been replaced by a twin
    // with another name.
    const data = this.components[url.slice(url.lastIndexOf('/') + 1)];
    if (!page || !data?.button) return url;
    // A copy is kept under a name of its own. Writing the page into the data itself would make all
    // twins of the button turn the same page.
    return this.#keep(`${name}.${page.controller}`, { ...data, button: { ...data.button, page } });
  }

  /** Pieces that stretch only sideways are drawn at the height that is wanted, as long as their ends have room then. */
  #stretched(picture: string, rect: Rect): string {
    // For an unknown picture the height falls back to that of the rect and the slices to 0, so its
    // name stays as it is.
    const { slice: [left, top, right, bottom] = [0, 0, 0, 0], height = rect.height } = this.options.known(picture) ?? {};
    const upright = left > 0 && top === 0 && bottom === 0;
    // The ends grow with the height. Two ends of 20 in a picture 40 high take 100 together when it
    // is drawn 100 high, so the place must be at least 100 wide.
    const fits = ((left + right) * rect.height) / height <= rect.width;
    // The wanted height goes into the name, as in `NAME@100`. It is left out where the picture has
    // that height already.
    return pictureUrl(upright && fits && height !== rect.height && rect.height > 0 ? `${picture}@${rect.height}` : picture);
  }

  #text(words: string, style: TextStyle, { boxSpot }: Placed): TextData {
    const { size = 26, color = 'ink', fit = 'shrink', valign = 'middle', stroke, leading, spacing, font, maxWidth } = style;
    // A text in a column that is centered or set to the right follows the column, unless its own
    // style says something else. Otherwise the letters would begin at the left of a text that is
    // wider than its words.
    const column =
      'align' in boxSpot.style && boxSpot.draft.type === 'box' && boxSpot.draft.direction === 'column' ? boxSpot.style.align : undefined;
    const align = style.align ?? (column === 'center' || column === 'right' ? column : undefined);
    return {
      text: words || (this.options.samples ? (style.sample ?? '') : ''),
      size,
      color: colorOf(color),
      ...(font ? { font } : style.brush ? { font: FONT_NAME.ART_BIG } : {}),
      ...(style.bold && !style.brush ? { bold: true } : {}),
      ...(style.italic ? { italic: true } : {}),
      ...(style.underline ? { underline: true } : {}),
      ...(align ? { align } : {}),
      ...(valign === 'top' ? {} : { verticalAlign: valign }),
      autoSize: ({ shrink: 'shrink', wrap: 'height', grow: 'both', box: 'none', cut: 'cut' } as const)[fit],
      ...(breaksLines(style) ? {} : { singleLine: true }),
      ...(maxWidth ? { maxWidth } : {}),
      ...(leading ? { leading: leading / 2 } : {}),
      ...(spacing ? { letterSpacing: spacing } : {}),
      ...(stroke ? { stroke, strokeColor: colorOf(style.strokeColor ?? 'night') } : {}),
      ...(style.markup ? { markup: true } : {}),
    };
  }

  /** Whether it is a panel of this very size. */
  #isGround({ spot: { draft }, rect }: Placed, wanted: Rect): boolean {
    // Compares the rounded places as text. The slice at the top must not be 0, which tells a panel
    // that stretches in height from a strip that stretches only sideways.
    return draft.type === 'image' && box(rect) === box(wanted) && Boolean(this.options.known(draft.picture)?.slice?.[1]);
  }

  #edges(spot: Spot, { height }: Size): Pick<ScrollData, 'rim' | 'ground'> {
    const under = this.#grounds.get(spot);
    // Asks for what lies under the upper and the lower edge, 0 and `height`. The two are written
    // only together: if one is not known, both are left out.
    const [start, end] = under ? groundAt(under, this.options.known, 0, height) : [];
    return { ...(this.#grounded.has(spot) ? { rim } : {}), ...(start === undefined || end === undefined ? {} : { ground: [start, end] }) };
  }

  #list(
    spot: Spot,
    cell: Cell,
    style: ListStyle,
    rect: Rect,
    name: string,
    path: string,
  ): Omit<Extract<ChildData, { kind: 'list' }>, keyof Rect | 'name' | 'kind'> {
    const { columns = 1, arrange = 'column', scroll, paged, select, align, valign, sample = 4 } = style;
    const pad = sides(style.pad);
    // What is left between the padding on the right and on the left.
    const room = rect.width - pad[1] - pad[3];
    const [lineGap, columnGap] = gaps(style.gap);
    const stretch = style.stretch ?? (arrange === 'column' && columns === 1);
    // A stretched cell shares the room after the gaps are taken off. With 660 of room, three
    // columns and a gap of 15 that is (660 - 30) / 3 = 210. In every other case the width is not a
    // number, which means that none is prescribed.
    const width = stretch && arrange === 'column' ? (room - (columns - 1) * columnGap) / columns : Number.NaN;
    const size = this.#placing.cellSize(cell, width);
    if (isLayout(cell)) this.#uses.add(cell);
    const own = this.#placing.outer(cellSpot(cell));
    // Columns that are not told how far apart they stand share the width.
    const spread = arrange === 'column' && columns > 1 && typeof style.gap !== 'object' && !stretch;
    // Gaps that are still to be shared out count as 0 here, since they can shrink to nothing. One
    // unit more than the room is let pass for the sake of rounding.
    const wanted = Math.round(own.width * columns + (spread ? 0 : columnGap * (columns - 1)));
    if (arrange === 'column' && wanted > room + 1) {
      this.#say(`${path} has room for ${Math.round(room)}, but ${columns === 1 ? 'a row wants' : `${columns} columns want`} ${wanted}`);
    }
    // The same object has to go into #grounds and into #component, because the notes are found by
    // the object and not by its content.
    const inner = cellSpot(cell);
    const ground = this.#grounds.get(spot);
    if (ground) this.#grounds.set(inner, ground);
    // A shared layout is only named here and stands in `uses`; the caller has to compile it. Any
    // other cell becomes a component of this layout, and its ground must be noted before that,
    // since what scrolls in the row asks for it.
    const row = isLayout(cell) ? `ui://${cell.package}/${cell.name}` : this.#component(inner, size, `${name}.row`, `${path}.row`).url;
    const direction = arrange === 'row' ? 'horizontal' : 'vertical';
    // Only `false` turns scrolling off. Without a word about it a list scrolls along its
    // arrangement.
    const scrolling: ScrollData | undefined =
      scroll === false
        ? undefined
        : { direction: scroll ?? direction, bounce: true, ...(paged ? { paged } : {}), ...this.#edges(spot, rect) };
    // Shared gaps are worked out from what the cells leave over: with 660 of room and three cells
    // of 200 that is 60 / 2 = 30. They are rounded down, so that the last column still fits, and
    // never fall below 0.
    return {
      row,
      arrangement: arrange === 'column' && columns > 1 ? 'columns' : arrange,
      ...(columns > 1 ? { columns } : {}),
      lineGap,
      columnGap: spread ? Math.max(0, Math.floor((room - columns * size.width) / (columns - 1))) : columnGap,
      ...(pad.some(side => side > 0) ? { margin: pad } : {}),
      ...(align || valign ? { align: [align ?? 'left', valign ?? 'top'] } : {}),
      ...(scrolling ? { scroll: scrolling } : {}),
      ...(select ? { selection: select } : {}),
      ...(stretch ? { stretchRows: true } : {}),
      ...(this.options.samples ? { sample: typeof sample === 'number' ? sample : sample.length } : {}),
    };
  }

  // ---- states

  #look(spot: Spot, rect: Rect, controllers: readonly ControllerData[], path: string): Look {
    const { style } = spot;
    const { alpha, turn, scale, hidden, through, gray, pivot, anchor } = style;
    const turns =
      turn !== undefined ||
      scale !== undefined ||
      this.#turned.has(spot) ||
      Object.values(style.change ?? {}).some(pages => Object.values(pages).some(change => change.scale ?? change.turn));
    const gears = this.#gears(spot, rect, controllers, path);
    // What turns, scales or is anchored does so around its middle unless it names another pivot.
    // The rest gets none, which keeps the data short and lets more components be twins.
    const around = pivot ?? (turns || anchor ? ([0.5, 0.5] as const) : undefined);
    return {
      ...(around ? { pivot: around } : {}),
      ...(anchor ? { anchor, x: rect.x + rect.width * (around?.[0] ?? 0), y: rect.y + rect.height * (around?.[1] ?? 0) } : {}),
      ...(scale === undefined ? {} : { scale: typeof scale === 'number' ? [scale, scale] : scale }),
      ...(turn ? { rotation: turn } : {}),
      ...(alpha === undefined ? {} : { alpha }),
      ...(hidden ? { visible: false } : {}),
      ...(through ? { touchable: false } : {}),
      ...(gray ? { grayed: true } : {}),
      ...(gears.length ? { gears } : {}),
    };
  }

  #gears({ style, draft }: Spot, rect: Rect, controllers: readonly ControllerData[], path: string): readonly Gear[] {
    const gears: Gear[] = [];
    for (const [controller, wanted] of Object.entries(style.on ?? {})) {
      const shown = this.#pages(controller, typeof wanted === 'object' ? wanted : [wanted], controllers, path);
      // Every page gets a value and not only the wanted ones. With the pages a, b and c and `on`
      // for b that is false, true, false.
      const all = controllers.find(({ name }) => name === controller)?.pages ?? [];
      gears.push({ controller, property: 'visible', pages: Object.fromEntries(all.map((_, page) => [page, shown.includes(page)])) });
    }
    for (const [controller, changes] of Object.entries(style.change ?? {})) {
      // The changes are written by page, but a gear holds one property over many pages, so they
      // are turned round here. Pages that change nothing in a property are not listed in its gear.
      const byProperty = new Map<Gear['property'], Record<number, GearValue>>();
      let seconds = 0;
      for (const [page, change] of Object.entries(changes)) {
        const [index] = this.#pages(controller, [page], controllers, path);
        if (index === undefined) continue;
        // All gears of one controller share the longest time that one of its pages asks for. With
        // 0.2 on one page and 0.5 on another both ways take 0.5.
        seconds = Math.max(seconds, change.seconds ?? 0);
        for (const [property, value] of changed(change, rect, style, draft)) {
          const pages = byProperty.get(property) ?? {};
          pages[index] = value;
          byProperty.set(property, pages);
        }
      }
      for (const [property, pages] of byProperty) gears.push({ controller, property, pages, ...(seconds ? { tween: seconds } : {}) });
    }
    return gears;
  }

  #pages(controller: string, wanted: readonly Page[], controllers: readonly ControllerData[], path: string): readonly number[] {
    const known = controllers.find(({ name }) => name === controller);
    if (!known) {
      this.#say(
        `${path} follows the controller ${controller}, but its component has ${controllers.map(({ name }) => name).join(', ') || 'none'}`,
      );
      return [];
    }
    return wanted.flatMap(page => {
      // A name goes before a number. Where the pages are called 1, 2 and 3, a wanted 1 is the
      // first page with index 0; where none is called so, it is index 1. A word that is no name
      // gives no valid index and is reported.
      const index = known.pages.indexOf(`${page}`) >= 0 ? known.pages.indexOf(`${page}`) : Number(page);
      if (known.pages[index] !== undefined) return [index];
      this.#say(`${path} follows page ${page} of ${controller}, which has the pages ${known.pages.join(', ')}`);
      return [];
    });
  }

  #pageOf(page: Readonly<Record<string, Page>> | undefined, controllers: readonly ControllerData[], path: string): ButtonData['page'] {
    // A button turns one controller only, so just the first entry is read.
    const [entry] = Object.entries(page ?? {});
    if (!entry) return undefined;
    const [index] = this.#pages(entry[0], [entry[1]], controllers, path);
    return index === undefined ? undefined : { controller: entry[0], index };
  }

  // ---- what a player would stumble over

  #checkBoxes(placed: readonly Placed[], path: string): void {
    const names = new Set<string>();
    for (const { spot } of placed) {
      // Children without a name do not clash, since "" is never put into the set.
      if (names.has(spot.name)) this.#say(`${path} has two children called ${spot.name}`);
      if (spot.name) names.add(spot.name);
      const { clip, opaque, scroll, hidden, on } = spot.style;
      if (isMerePlace(spot) && (clip || opaque || scroll)) {
        this.#say(`${path} has a box without a name that shall ${clip ? 'clip' : scroll ? 'scroll' : 'be opaque'}: only named ones can`);
      }
      // Only the first name is reported. A box with `on` is left out, as its pages can show it,
      // and so is one with a group that can be asked for.
      const [lost] = isMerePlace(spot) && hidden && !on && isUnasked(spot.group) ? namedIn(spot) : [];
      if (lost) this.#say(`${path}.${lost} lies in a hidden box without a name, which nobody can show`);
    }
  }

  #checkPicture({ draft }: Spot, path: string): void {
    // A picture without a recipe goes into `missing` and not into the problems, so that the two
    // can be told apart.
    const picture = draft.type === 'image' || draft.type === 'loader' ? draft.picture : '';
    if (picture && !this.options.known(picture)) {
      this.missing.push(`${this.layout.package}/${path} shows ${picture}, which has no recipe`);
    }
  }

  /** What a row or column has no room for ends up over something else. */
  #checkRoom({ spot, rect, box: around, boxSpot }: Placed, path: string): void {
    const { at, x, y } = spot.style;
    // What is placed by hand, lies in something that scrolls or stands in a frame may leave its
    // box, and so may images. Only the flow of a row or column is checked, with 2 units to spare.
    if ((at ?? x ?? y ?? boxSpot.style.scroll) !== undefined || spot.draft.type === 'image' || directionOf(boxSpot) === 'frame') return;
    const [right, down] = [rect.x + rect.width - around.x - around.width, rect.y + rect.height - around.y - around.height];
    if (right > 2 || down > 2) this.#say(`${path} stands out of its box by ${Math.round(Math.max(right, down))}: there is too much in it`);
  }

  #checkText({ rect, box: around }: Placed, words: string, style: TextStyle, path: string): void {
    const { size = 26, longest } = style;
    if (size < smallestText) this.#say(`${path} is ${size} high: texts begin at ${smallestText}`);
    if (
      rect.x < around.x - 1 ||
      rect.y < around.y - 1 ||
      rect.x + rect.width > around.x + around.width + 1 ||
      rect.y + rect.height > around.y + around.height + 1
    ) {
      this.#say(`${path} at ${box(rect)} stands out of its box at ${box(around)}`);
    }
    // The longest text that is expected decides, where the style names one, because the words in
    // the draft may be short or empty.
    const fullest = longest ?? words;
    // A text that breaks its lines is measured at the width it has, so that only its height can
    // become too much. The others are measured in one line.
    const wanted = textSize(fullest, style, breaksLines(style) ? rect.width : undefined);
    if (fullest && (wanted.width > rect.width + 2 || wanted.height > Math.max(rect.height, size) + 2)) {
      this.#say(
        `${path} wants ${wanted.width} × ${wanted.height} for “${fullest.slice(0, 24)}” and has ${Math.round(rect.width)} × ${Math.round(rect.height)}`,
      );
    }
  }
}

/** A box without a name, which leaves its children to the component around it. */
const isMerePlace = ({ draft, component }: Spot): boolean => draft.type === 'box' && !component;
/** The names that the component around a box finds in it. */
const namedIn = (spot: Spot): readonly string[] =>
  spot.content
    .flatMap(child => (isMerePlace(child) ? [isUnasked(child.group) ? '' : child.group, ...namedIn(child)] : child.name))
    .filter(Boolean);
/**
 * What #keep leaves unsaid: a child that holds to the upper left on both axes has no `keep` in the
 * data.
 */
const stays = ['start', 'start'] as const;

const samplesOf = (draft: Draft): readonly Sample[] => {
  // A sample has several meanings. Only objects, alone or in an array, are handed on; a number of
  // rows or a sample text gives none, and the string of a skeleton is wrapped into one.
  const sample = 'style' in draft && 'sample' in draft.style ? draft.style.sample : undefined;
  if (draft.type === 'skeleton' && typeof sample === 'string') return [{ skeleton: sample }];
  return typeof sample === 'object' ? [sample].flat() : [];
};

const box = ({ x, y, width, height }: Rect): string => `${Math.round(x)}, ${Math.round(y)}, ${Math.round(width)} × ${Math.round(height)}`;

/** When something is shown that says so itself and lies in groups that do. */
const shownWith = ({ on, hidden = false }: Place, within: Placed['within']): Placed['within'] => ({
  on: on && within.on ? { ...within.on, ...on } : (on ?? within.on),
  hidden: hidden || within.hidden,
});

/**
 * Lets each edge be off by 1, so that rounding does not part a sheet from what fills it exactly.
 */
const contains = (outer: Rect, { x, y, width, height }: Rect): boolean =>
  outer.x <= x + 1 && outer.y <= y + 1 && outer.x + outer.width >= x + width - 1 && outer.y + outer.height >= y + height - 1;

/** What can be touched of something in a window: nothing, when it lies outside. */
const seenIn = (one: Target, window: Rect): readonly Target[] => {
  const x = Math.max(one.x, window.x);
  const y = Math.max(one.y, window.y);
  const width = Math.min(one.x + one.width, window.x + window.width) - x;
  const height = Math.min(one.y + one.height, window.y + window.height) - y;
  return width > 0 && height > 0 ? [{ ...one, x, y, width, height }] : [];
};

const around = (rects: readonly Rect[]): Rect => {
  // Without this an empty group would get infinite bounds, as the minimum of nothing is Infinity.
  if (!rects.length) return { x: 0, y: 0, width: 0, height: 0 };
  const x = Math.min(...rects.map(rect => rect.x));
  const y = Math.min(...rects.map(rect => rect.y));
  return {
    x,
    y,
    width: Math.max(...rects.map(rect => rect.x + rect.width)) - x,
    height: Math.max(...rects.map(rect => rect.y + rect.height)) - y,
  };
};

/** What a child did when its component grew. */
const kept = (start: number, length: number, laterStart: number, laterLength: number, room: number): Keep => {
  const ratio = room > 0 ? (room + grown) / room : 1;
  // Each way foretells start and length after the growth. A child at 500 with a length of 80 in
  // 600 is expected at 740 by `end` and at 620 by `center`; found at 740, it is `end`. In a
  // component without any length the ratio is 1, which makes `scale` the same as `start`.
  const ways: readonly (readonly [Keep, number, number])[] = [
    ['start', start, length],
    ['end', start + grown, length],
    ['both', start, length + grown],
    ['center', start + grown / 2, length],
    ['scale', start * ratio, length * ratio],
  ];
  const miss = (way: readonly [Keep, number, number]): number => Math.abs(way[1] - laterStart) + Math.abs(way[2] - laterLength);
  // A later way must be better by more than 0.5, so the order of the list settles ties. A child
  // that fills its component from 0 fits both `both` and `scale` and becomes `both`.
  return ways.reduce((best, way) => (miss(way) < miss(best) - 0.5 ? way : best))[0];
};

/**
 * Makes a new compiler for each layout, so twins are not shared between two of them.
 */
export const compile = (layout: DraftedLayout, options: Options): Compiled => new Compiler(layout, options).run();
