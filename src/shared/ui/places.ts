import { ViewDispatcher } from '../../foundation/ViewDispatcher';
import { opened } from '../../foundation/views';
import { GComponent } from '../../kit/GComponent';
import { GGroup } from '../../kit/GGroup';
import { GImage } from '../../kit/GImage';
import { GList } from '../../kit/GList';
import type { GObject, Point } from '../../kit/GObject';
import { GRoot } from '../../kit/GRoot';
import type { Layout, PartsOf } from '../../kit/parts';
import { UIPackage } from '../../kit/UIPackage';
import type { ViewLayer } from '../ViewLayer';

interface Spacing {
  readonly gap: number;
  readonly bottom: number;
  readonly least?: number;
  /** Its upper edge stays where it was; otherwise its middle does. */
  readonly hangs?: boolean;
}
/**
 * Puts rows of objects below each other, leaving out what is hidden, and makes the sheet as high as they are:
 * the box that holds them, or a picture or box that lies behind them.
 */
export const stack = (
  sheet: GObject,
  top: number,
  rows: readonly (readonly GObject[])[],
  { gap, bottom, least = 0, hangs = false }: Spacing,
): void => {
  const shown = rows.filter(row => row.some(object => object.visible));
  const heights = shown.map(row => Math.max(...row.map(object => object.height)));
  const needed = top + heights.reduce((sum, height) => sum + height + gap, 0) - gap + bottom;
  const height = Math.max(needed, least);
  if (!hangs) sheet.y += (sheet.height - height) / 2;
  sheet.height = height;
  const isBehind = rows[0]?.[0]?.parent !== sheet;
  let y = (isBehind ? sheet.y : 0) + top + (height - needed) / 2;
  shown.forEach((row, index) => {
    const rowHeight = heights[index] ?? 0;
    for (const object of row) object.y = y + (rowHeight - object.height) / 2;
    y += rowHeight + gap;
  });
};

/** Puts objects side by side in the middle of what holds them: texts may be longer or shorter than they were laid out. */
export const centre = (objects: readonly GObject[], gap: number): void => {
  const widths = objects.map(({ width }) => width + gap);
  let x = ((objects[0]?.parent?.width ?? 0) + gap - widths.reduce((sum, width) => sum + width, 0)) / 2;
  for (const [index, object] of objects.entries()) {
    object.x = x;
    x += widths[index] ?? 0;
  }
};

/** Lays a small pop-up that is no view of its own over a screen. `dispose` takes it away. */
export const layOver = <L extends Layout>(owner: GComponent, packageName: string, name: string): GComponent<PartsOf<L>> => {
  const popup = owner.addChild(UIPackage.createObject<L>(packageName, name));
  popup.name = name;
  popup.setSize(owner.width, owner.height);
  return popup;
};

/** A point of an object in coordinates of the root. A group has no space of its own: its point counts from where it stands. */
export const coverUIToRootPos = (object: GObject, { x, y }: Point = { x: 0, y: 0 }): Point =>
  object instanceof GGroup && object.parent ? object.parent.localToGlobal(object.x + x, object.y + y) : object.localToGlobal(x, y);

/** What a tip needs to stand beside the object that it explains. */
export interface Anchor {
  readonly pos: Point;
  readonly size: { readonly width: number; readonly height: number };
}
export const anchorOf = (object: GObject): Anchor => ({
  pos: coverUIToRootPos(object),
  size: { width: object.width, height: object.height },
});

/** The last picture of that name that is drawn in an object. */
const pictureIn = (object: GObject | undefined, name: string): GImage | undefined => {
  if (!object?.shown || object instanceof GList) return undefined;
  if (object instanceof GImage) return object.packageItem?.name.split('@')[0] === `art/${name}` ? object : undefined;
  if (!(object instanceof GComponent)) return undefined;
  for (const child of object.children.toReversed()) {
    const found = pictureIn(child, name);
    if (found) return found;
  }
  return undefined;
};

/** What all screens stand in: between a phone's notch and its bar. */
const layer = (): GComponent => ViewDispatcher.getViewContainer() ?? GRoot.inst;

/** What the player looks at. A pointing finger is no screen. */
const screenInFront = (): GObject | undefined => layer().children.findLast(view => view !== opened('LyGuideStart'));

/** Where a piece of that screen begins and ends in its layer: its `title`, or the `paper` of its panel. */
const pieceInFront = (name: string): { readonly top: number; readonly foot: number } | undefined => {
  const piece = pictureIn(screenInFront(), name);
  if (!piece) return undefined;
  const { x, y } = coverUIToRootPos(piece);
  const top = layer().globalToLocal(x, y).y;
  return { top, foot: top + piece.height };
};

/** Above it stands who the player is. */
const belowPlate = 126;
/** How far down a short message of that height floats: on the head of a pop-up, or below a title that has no room for it above. */
export const besideTitle = (height: number): number => {
  const title = pieceInFront('title');
  if (title && title.top < height) return Math.max(title.foot, 100);
  const head = title ?? pieceInFront('paper');
  return head ? Math.max(0, Math.min(belowPlate, head.top - height)) : belowPlate;
};

/**
 * Where a band covers neither faces nor figures: on the head of a panel that lies low, or on its upper edge; else below it,
 * also where there is room between it and the foot of the screen.
 */
export const edgeOfPanel = (): number => {
  const { height } = layer();
  const panel = pieceInFront('paper');
  if (!panel) return height * 0.86;
  const { top, foot } = panel;
  const isLow = top >= height * 0.42;
  const head = isLow ? pieceInFront('table_head') : undefined;
  if (head?.top === top) return (head.top + head.foot) / 2;
  return isLow && foot > height * 0.82 ? top : Math.min(foot + 40, height - 40);
};

/** Keeps what floats above all screens at its place on the one in front, which may still be growing or give way to another. */
export const floatOn = (floating: ViewLayer, lay: () => void): void => {
  lay();
  floating.setInterval(lay, 16);
};

/** Shows a pop-up at an object, moved sideways where it would leave the screen. */
export const showPopup = (popup: GObject, target: GObject): void => {
  GRoot.inst.showPopup(popup, target, false);
  popup.x = Math.max(0, Math.min(popup.x, GRoot.inst.width - popup.width));
};

/** Puts a tip beside the object that it explains: to its left, above it, or both; where there is no room, on the other side. */
export const placeBeside = (tip: GObject, { pos, size }: Anchor, side: 'corner' | 'left' | 'above' = 'corner'): void => {
  const { parent } = tip;
  if (!parent) return;
  const { x, y } = parent.globalToLocal(pos.x, pos.y);
  const left = side === 'above' ? x + (size.width - tip.width) / 2 : x - tip.width;
  const top = side === 'left' ? y : y - tip.height;
  tip.x = Math.min(left >= 0 ? left : x, parent.width - tip.width);
  tip.y = Math.min(top >= 0 ? top : y + size.height, parent.height - tip.height);
};
