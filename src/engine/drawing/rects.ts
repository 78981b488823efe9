import type { Content, Frame, Rect } from '../node';

type Picture = Extract<Content, { kind: 'picture' }>;

/** A stretch of one axis: where it is drawn, and which part of the whole picture (0 to its length) it shows. */
interface Stretch {
  readonly at: number;
  readonly to: number;
  readonly from: number;
  readonly until: number;
}

/** The borders keep their size, or share what little there is. */
const sliced = (length: number, picture: number, before: number, after: number): readonly Stretch[] => {
  const shrink = Math.min(1, length / (before + after || 1));
  const start = before * shrink;
  const end = length - after * shrink;
  return [
    { at: 0, to: start, from: 0, until: before },
    { at: start, to: end, from: before, until: picture - after },
    { at: end, to: length, from: picture - after, until: picture },
  ];
};

const tiled = (length: number, picture: number): readonly Stretch[] => {
  const result: Stretch[] = [];
  for (let at = 0; at < length && picture > 0; at += picture) {
    const to = Math.min(length, at + picture);
    result.push({ at, to, from: 0, until: to - at });
  }
  return result;
};

/** Leaves out the empty border that the picture file does not hold. */
const trimmed = (stretches: readonly Stretch[], at: number, length: number): readonly Stretch[] =>
  stretches.flatMap(stretch => {
    const from = Math.max(stretch.from, at);
    const until = Math.min(stretch.until, at + length);
    if (until <= from || stretch.to <= stretch.at) return [];
    const scale = (stretch.to - stretch.at) / (stretch.until - stretch.from);
    return [{ at: stretch.at + (from - stretch.from) * scale, to: stretch.to - (stretch.until - until) * scale, from, until }];
  });

/** How many numbers stand for one rectangle: x and y of two corners, then u and v of both. */
export const rectSize = 8;

/** A frame laid over a rectangle. */
export const frameRect = ({ texture, area, width, height, trim }: Frame, x: number, y: number, w: number, h: number): number[] => [
  x + (trim.x * w) / width,
  y + (trim.y * h) / height,
  x + ((trim.x + trim.width) * w) / width,
  y + ((trim.y + trim.height) * h) / height,
  area.x / texture.width,
  area.y / texture.height,
  (area.x + area.width) / texture.width,
  (area.y + area.height) / texture.height,
];

/** The rectangles that a picture is drawn with: one, up to nine when it has borders, many when it is tiled. */
export const pictureRects = ({ frame, width, height, slice, tile }: Picture): readonly number[] => {
  if (!slice && !tile) return frameRect(frame, 0, 0, width, height);
  const { texture, area, trim } = frame;
  const [left, top, right, bottom] = slice ?? [0, 0, 0, 0];
  const across = tile ? tiled(width, frame.width) : sliced(width, frame.width, left, right);
  const down = tile ? tiled(height, frame.height) : sliced(height, frame.height, top, bottom);
  const u = (x: number): number => (area.x + ((x - trim.x) / trim.width) * area.width) / texture.width;
  const v = (y: number): number => (area.y + ((y - trim.y) / trim.height) * area.height) / texture.height;
  const columns = trimmed(across, trim.x, trim.width);
  return trimmed(down, trim.y, trim.height).flatMap(row =>
    columns.flatMap(column => [column.at, row.at, column.to, row.to, u(column.from), v(row.from), u(column.until), v(row.until)]),
  );
};

/** Larger than anything that is drawn. */
const everywhere: Rect = { x: -5000, y: -5000, width: 10_000, height: 10_000 };

/** Covers one rectangle, or everything, without a hole in it: above the hole, left and right of it, below. */
export const cutRects = (clip: Rect | null, hole: Rect | null): readonly number[] => {
  const { x, y, width, height } = clip ?? everywhere;
  const [right, bottom] = [x + width, y + height];
  const inside = (value: number, from: number, to: number): number => Math.max(from, Math.min(to, value));
  const left = inside(hole?.x ?? right, x, right);
  const top = inside(hole?.y ?? bottom, y, bottom);
  const far = inside(hole ? hole.x + hole.width : right, x, right);
  const low = inside(hole ? hole.y + hole.height : bottom, y, bottom);
  const sides = [
    [x, y, right, top],
    [x, top, left, low],
    [far, top, right, low],
    [x, low, right, bottom],
  ];
  return sides.flatMap(([x0 = 0, y0 = 0, x1 = 0, y1 = 0]) => (x1 > x0 && y1 > y0 ? [x0, y0, x1, y1, 0, 0, 1, 1] : []));
};
