import type { Content, Frame } from '../node';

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
