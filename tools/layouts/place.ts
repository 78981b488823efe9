/** Works out where everything stands. Rows and columns are laid out by yoga, frames and held things here. */
import Yoga, { Align, Edge, FlexDirection, Gutter, Justify, MeasureMode, type Node, Wrap } from 'yoga-layout';
import type { BoxStyle, Cell, TextStyle } from '../../src/kit/draft';
import './fonts';
import { readMarkup } from '../../src/kit/markup';
import { type Letters, typeset } from '../../src/kit/typeset';
import { FONT_NAME } from '../../src/vocabulary/constants/resources';
import { isLayout, rootOf, type Spot } from './spots';

/**
 * In the results of `arrange`, x and y count from the top left corner of the box that holds the
 * child, not from the screen.
 */
export interface Rect {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}
export interface Size {
  readonly width: number;
  readonly height: number;
}
type Sides = readonly [top: number, right: number, bottom: number, left: number];

/** Size and borders of a picture; the art answers. */
export type Known = (picture: string) => (Size & { readonly slice?: readonly [number, number, number, number] }) | undefined;

/**
 * A pair means vertical, then horizontal: [10, 20] becomes 10, 20, 10, 20. Four values pass
 * through as top, right, bottom, left.
 */
export const sides = (value: BoxStyle['pad'] = 0): Sides =>
  typeof value === 'number' ? [value, value, value, value] : value.length === 2 ? [value[0], value[1], value[0], value[1]] : value;

/** Whether a text goes on in the next line where its place ends. */
export const breaksLines = ({ fit }: TextStyle): boolean => fit === 'wrap' || fit === 'box' || fit === 'cut';

/** How much room a text takes in the game: on one line, or broken at a width. */
export const textSize = (text: string, style: TextStyle, wrap?: number): Size => {
  const { size = 26, leading = 0, spacing = 0, stroke = 0, brush, bold = false } = style;
  const font = brush ? FONT_NAME.ART_BIG : FONT_NAME.COMMON;
  const letters: Letters = { font, size, bold, letterSpacing: spacing, stroke, strokeColor: 0, color: 0, italic: false, underline: false };
  // An empty text is measured as a single space, so there is still something to typeset. A picture
  // in the text without a height becomes a square of 1.2 times the letter size, 31.2 at the
  // default 26.
  const pieces = readMarkup(text || ' ', letters, true, {
    text: (part, styled) => ({ text: part, letters: styled }),
    picture: (_, height, styled) => ({ frame: null, width: height || size * 1.2, height: height || size * 1.2, letters: styled }),
  });
  return typeset(pieces, { leading: leading / 2, ...(wrap === undefined ? {} : { wrap }) });
};

const together = (a: Sides, b: Sides): Sides => [a[0] + b[0], a[1] + b[1], a[2] + b[2], a[3] + b[3]];

const isText = ({ draft }: Spot): boolean => draft.type === 'text' || draft.type === 'rich' || draft.type === 'input';
/**
 * Even an x of 0 takes a child out of the row or column; what counts is that the value is given.
 */
const isFlowing = (spot: Spot): boolean => spot.style.at === undefined && spot.style.x === undefined && spot.style.y === undefined;

/**
 * Sizes are asked for from the outside in: `natural` and `outer` measure a spot through its
 * content, then `arrange` gives the children of one box their places at a settled size. Use one
 * instance for layouts that no longer change, since measured sizes are kept.
 */
export class Placing {
  /**
   * Kept by the identity of the spot, then by width and mode. A spot whose style or draft changes
   * after it was measured would still get its old size.
   */
  readonly #natural = new Map<Spot, Map<string, Size>>();

  readonly known: Known;

  constructor(known: Known) {
    this.known = known;
  }

  /** Whether it stretches across a column, or fills a frame, when it says nothing about its size. */
  #spreads(spot: Spot): boolean {
    const { draft } = spot;
    if (draft.type === 'image') return this.known(draft.picture)?.slice !== undefined;
    if (draft.type === 'text') return draft.style.fit !== 'grow';
    return isText(spot) || draft.type === 'box' || draft.type === 'list' || draft.type === 'shape';
  }

  /** The size that it would like to have, at most or exactly as wide as told. */
  natural(spot: Spot, width = Number.NaN, exactly = false): Size {
    // The mode belongs in the key, because at most 200 and exactly 200 can give different sizes:
    // `200false` and `200true`. No width at all reads `NaNfalse`.
    const key = `${width}${exactly}`;
    const known = this.#natural.get(spot) ?? new Map<string, Size>();
    this.#natural.set(spot, known);
    const size = known.get(key) ?? this.#measure(spot, width, exactly);
    known.set(key, size);
    return size;
  }

  /** With its own width and height, where it has them. */
  outer(spot: Spot, room = Number.NaN): Size {
    const { width, height } = spot.style;
    // With both sides given, the content is not measured at all.
    if (width !== undefined && height !== undefined) return { width, height };
    // The spot's own width is binding, while `room` is just an upper limit. This way the height
    // fits the width that is really used, as with text that breaks.
    const size = this.natural(spot, width ?? room, width !== undefined);
    return { width: width ?? size.width, height: height ?? size.height };
  }

  #measure(spot: Spot, width: number, exactly: boolean): Size {
    const { draft, style } = spot;
    // NaN stands for no limit. It becomes infinity here because `Math.min` with NaN would give
    // NaN.
    const room = Number.isNaN(width) ? Number.POSITIVE_INFINITY : width;
    // Limits the width alone; the height stays as it was measured.
    const within = (size: Size): Size => ({ width: exactly ? width : Math.min(size.width, room), height: size.height });
    switch (draft.type) {
      case 'image': {
        const picture = this.known(draft.picture) ?? { width: 96, height: 96 };
        const { size } = draft.style;
        if (size !== undefined) return { width: size, height: size };
        const ratio = picture.width / picture.height;
        // A picture with borders can stretch sideways, so it keeps its height and takes the width.
        // The ones without borders go on to the lines below, which keep their proportions when one
        // side is fixed.
        if (picture.slice) return within(picture);
        // A 200 by 100 picture with a height of 50 becomes 100 wide, whatever the room.
        if (style.height !== undefined) return { width: style.height * ratio, height: style.height };
        return exactly ? { width, height: width / ratio } : within(picture);
      }
      case 'loader':
      case 'skeleton': {
        const { size } = draft.style;
        if (size !== undefined) return { width: size, height: size };
        const name = draft.type === 'loader' ? draft.picture || (draft.style.sample ?? '') : '';
        return within(this.known(name) ?? { width: 100, height: 100 });
      }
      case 'text':
      case 'rich': {
        // `longest` goes before the real text, so room can be kept for words that come later. The
        // sample counts when the text is empty.
        const words = draft.style.longest ?? (draft.text || (draft.style.sample ?? ''));
        // A text that does not break is measured on one line, and its width is cut to the room
        // afterwards.
        return within(textSize(words, draft.style, breaksLines(draft.style) ? Math.min(room, style.width ?? room) : undefined));
      }
      case 'input':
        return within({ width: 240, height: draft.style.size ?? 26 });
      case 'shape':
        // A shape has no content to measure, so it is 0 by 0 unless a width is imposed.
        return within({ width: exactly ? width : 0, height: 0 });
      case 'use': {
        const { size } = draft.style;
        const own = isLayout(draft.layout) ? this.outer(rootOf(draft.layout.root)) : { width: 100, height: 100 };
        // `size` sets the width and the height follows in proportion: a 200 by 100 layout at size
        // 50 is 25 high.
        return size === undefined ? within(own) : { width: size, height: (own.height / own.width) * size };
      }
      case 'list':
        return this.#listSize(spot, room, exactly);
      default:
        return this.#boxSize(spot, width, exactly);
    }
  }

  #listSize(spot: Spot, room: number, exactly: boolean): Size {
    const { draft } = spot;
    if (draft.type !== 'list') return { width: 0, height: 0 };
    const { columns = 1, arrange = 'column' } = draft.style;
    // The number of rows to plan for: the length of a sample list, a given number, or 4.
    const sample = typeof draft.style.sample === 'object' ? draft.style.sample.length : (draft.style.sample ?? 4);
    const [top, right, bottom, left] = sides(draft.style.pad);
    const [between, beside] = gaps(draft.style.gap);
    // Cells get a width from the list just when it is a single column of known width; the padding
    // comes off first. In the other cases a cell chooses its own size.
    const cell = this.cellSize(draft.cell, arrange === 'column' && columns === 1 && exactly ? room - left - right : Number.NaN);
    const across = arrange === 'row' ? sample : columns;
    // Seven samples in three columns need three rows. With cells of 100 by 80, gaps of 12 and no
    // padding, that makes 324 by 264.
    const rows = arrange === 'row' ? 1 : Math.ceil(sample / columns);
    const width = left + right + across * cell.width + (across - 1) * beside;
    return {
      width: exactly ? room : Math.min(width, room),
      height: top + bottom + rows * cell.height + (rows - 1) * between,
    };
  }

  /** How big one row is when it may choose. */
  cellSize(cell: Cell, width = Number.NaN): Size {
    const spot = cellSpot(cell);
    // A width set on the cell itself wins over the one handed in. Otherwise the height is measured
    // at exactly the given width.
    return spot.style.width === undefined && !Number.isNaN(width)
      ? { width, height: spot.style.height ?? this.natural(spot, width, true).height }
      : this.outer(spot);
  }

  #boxSize(spot: Spot, width: number, exactly: boolean): Size {
    if (isFrame(spot)) {
      const [top, right, bottom, left] = sides(spot.style.pad);
      let [widest, highest] = [0, 0];
      for (const child of spot.content) {
        // A filling child takes its size from the frame, so it can't help to decide it.
        if (child.style.at === 'fill') continue;
        const [above, after, below, before] = sides(child.style.margin);
        // Without a limit the width is NaN and stays NaN through the subtraction, which `outer`
        // reads as free to choose.
        const size = this.outer(child, width - left - right - before - after);
        // For a child held at an edge, x and y do not add to the frame's size. For others they do:
        // x 10 and width 100 with padding of 8 on both sides ask for 126.
        const [x, y] = child.style.at ? [0, 0] : [child.style.x ?? 0, child.style.y ?? 0];
        widest = Math.max(widest, x + size.width + before + after);
        highest = Math.max(highest, y + size.height + above + below);
      }
      const natural = widest + left + right;
      return {
        width: exactly ? width : Math.min(natural, Number.isNaN(width) ? natural : width),
        height: spot.style.height ?? highest + top + bottom,
      };
    }
    // The height is left open, so the row or column is as high as its content.
    return this.#flex(spot, width, exactly, Number.NaN, node => ({ width: node.getComputedWidth(), height: node.getComputedHeight() }));
  }

  /** Where the children of a box stand in it. */
  arrange(spot: Spot, size: Size): ReadonlyMap<Spot, Rect> {
    const places = new Map<Spot, Rect>();
    const frame = isFrame(spot);
    if (!frame) {
      this.#flex(spot, size.width, true, size.height, (root, flowing) => {
        // The index fits because `#flex` inserts the flowing children in this same order.
        flowing.forEach((child, index) => {
          const { left, top, width, height } = root.getChild(index).getComputedLayout();
          places.set(child, { x: left, y: top, width, height });
        });
      });
    }
    // Rows and columns can also hold children with `at`, x or y. Yoga never saw these, so they are
    // placed here as in a frame.
    for (const child of spot.content)
      if (frame || !isFlowing(child)) places.set(child, this.#hold(child, size, frame ? sides(spot.style.pad) : sides()));
    return places;
  }

  /** The place of something that is held at an edge of its box. */
  #hold(spot: Spot, room: Size, pad: Sides): Rect {
    const { at, x = 0, y = 0 } = spot.style;
    const margin = sides(spot.style.margin);
    const free = isFlowing(spot);
    // Padding applies to a child that names no place; one with `at`, x or y is measured from the
    // bare edge of the box, inside its own margin.
    const [top, right, bottom, left] = free ? together(pad, margin) : margin;
    const inner = { width: room.width - left - right, height: room.height - top - bottom };
    // Text in a frame keeps its own size and is centred, though `#spreads` may say yes for it.
    const fills = at === 'fill' || (free && this.#spreads(spot) && !isText(spot));
    const own = this.outer(spot, fills ? inner.width : Number.NaN);
    const width = fills && spot.style.width === undefined ? inner.width : own.width;
    const height = fills && spot.style.height === undefined ? inner.height : own.height;
    // With x or y but no `at`, the child counts from the top left; with nothing given it sits in
    // the centre.
    const edges = at ?? (free ? 'center' : 'top left');
    // An axis that the edge does not name is centred, so `top` alone means the middle of the top
    // edge.
    const across = edges.includes('left') ? 0 : edges.includes('right') ? 1 : 0.5;
    const down = edges.includes('top') ? 0 : edges.includes('bottom') ? 1 : 0.5;
    // The free space is shared out by the factor, then x and y shift the result. In a room of 300
    // with margins of 10, a child of 100 held right lands at 10 + 180 = 190.
    return { x: left + (inner.width - width) * across + x, y: top + (inner.height - height) * down + y, width, height };
  }

  /**
   * Builds a yoga tree one level deep, lays it out and hands it to `read`. The nodes are freed
   * right after, so `read` must return plain values and keep no node.
   */
  #flex<T>(spot: Spot, width: number, exactly: boolean, height: number, read: (root: Node, flowing: readonly Spot[]) => T): T {
    const { style } = spot;
    const across = isRow(spot);
    const root = Yoga.Node.create();
    root.setFlexDirection(across ? FlexDirection.Row : FlexDirection.Column);
    const [top, right, bottom, left] = sides(style.pad);
    root.setPadding(Edge.Top, top);
    root.setPadding(Edge.Right, right);
    root.setPadding(Edge.Bottom, bottom);
    root.setPadding(Edge.Left, left);
    root.setGap(Gutter.All, style.gap ?? 12);
    root.setJustifyContent(justify[style.justify ?? 'start']);
    if (style.wrap) root.setFlexWrap(Wrap.Wrap);
    const align = alignOf(spot);
    root.setAlignItems(align);
    if (exactly) root.setWidth(width);
    else if (!Number.isNaN(width)) root.setMaxWidth(width);
    // What scrolls is as long as its content.
    if (!Number.isNaN(height)) {
      if (style.scroll === undefined || style.scroll === 'horizontal') root.setHeight(height);
      else root.setMinHeight(height);
    }
    // Whether the length along the main axis is fixed: the width for a row, the height for a
    // column.
    const bound = across ? exactly : !Number.isNaN(height);
    const flowing = spot.content.filter(isFlowing);
    flowing.forEach((child, index) => {
      root.insertChild(this.#node(child, across, align, bound), index);
    });
    root.calculateLayout(undefined, undefined);
    const result = read(root, flowing);
    root.freeRecursive();
    return result;
  }

  #node(spot: Spot, across: boolean, align: Align, bound: boolean): Node {
    const { style } = spot;
    const node = Yoga.Node.create();
    const [top, right, bottom, left] = sides(style.margin);
    node.setMargin(Edge.Top, top);
    node.setMargin(Edge.Right, right);
    node.setMargin(Edge.Bottom, bottom);
    node.setMargin(Edge.Left, left);
    if (style.width !== undefined) node.setWidth(style.width);
    if (style.height !== undefined) node.setHeight(style.height);
    if (style.grow) {
      node.setFlexGrow(Number(style.grow));
      node.setFlexShrink(1);
      // With a fixed length, growing children share the space by their factors and not by their
      // content: 1 and 2 in 300 without gaps get 100 and 200. Without one, the content stays the
      // basis, so the box can still take its size from it.
      if (bound) node.setFlexBasis(0);
    } else if (isText(spot) && across) {
      // Yoga does not shrink children by default. A text in a row has to give way, so that it is
      // measured again at the smaller width and can break.
      node.setFlexShrink(1);
    }
    const spreads = style.width === undefined && this.#spreads(spot);
    // In a column, what spreads takes the full width whatever the alignment. The next line does
    // the reverse: under `fill`, a child that does not spread keeps its own width.
    if (!across && align !== Align.Stretch && spreads) node.setAlignSelf(Align.Stretch);
    if (!across && align === Align.Stretch && !spreads) node.setAlignSelf(Align.FlexStart);
    // A list in a row takes the row's full height.
    if (across && spot.draft.type === 'list') node.setAlignSelf(Align.Stretch);
    // Each child is a leaf for yoga, even when it is a box: its size comes from `natural`, which
    // may run a separate tree for its content. The height that yoga offers is not used.
    node.setMeasureFunc((width, mode) =>
      mode === MeasureMode.Undefined ? this.natural(spot) : this.natural(spot, width, mode === MeasureMode.Exactly),
    );
    return node;
  }
}

/**
 * A pair is the gap between rows, then the one between columns.
 */
export const gaps = (gap: number | readonly [number, number] = 12): readonly [number, number] =>
  typeof gap === 'number' ? [gap, gap] : gap;

/** A row of a list, as a component. */
export const cellSpot = (cell: Cell): Spot => {
  // Takes a layout or a bare box; anything else stops with an error here, before it can be
  // measured.
  const root = isLayout(cell) ? cell.root : 'draft' in cell ? cell : undefined;
  if (!root) throw new Error('A list wants a layout made with layout(), or a box.');
  return rootOf(root);
};

/** The direction of a box, or of the box that a control is made of. */
export const directionOf = (spot: Spot): 'row' | 'column' | 'frame' => {
  // A control is unwrapped through its `box` until a real box appears. A draft with no box inside
  // counts as a frame.
  let { draft } = spot;
  while (draft.type !== 'box') {
    if (!('box' in draft)) return 'frame';
    draft = draft.box.draft;
  }
  return draft.direction;
};
const isFrame = (spot: Spot): boolean => directionOf(spot) === 'frame';
const isRow = (spot: Spot): boolean => directionOf(spot) === 'row';

const justify: Readonly<Record<NonNullable<BoxStyle['justify']>, Justify>> = {
  start: Justify.FlexStart,
  center: Justify.Center,
  end: Justify.FlexEnd,
  between: Justify.SpaceBetween,
  around: Justify.SpaceAround,
};
/**
 * `top` and `left` give the same result, since the direction of the box decides which axis is
 * meant. Without an alignment, rows centre their children and columns start at the left.
 */
const alignOf = (spot: Spot): Align => {
  const { align } = spot.style;
  if (align === 'fill') return Align.Stretch;
  if (align === 'top' || align === 'left') return Align.FlexStart;
  if (align === 'bottom' || align === 'right') return Align.FlexEnd;
  if (align) return Align.Center;
  return isRow(spot) ? Align.Center : Align.FlexStart;
};
