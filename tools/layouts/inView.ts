/** Drawings of more than a screen: what cannot be seen is left out. */
import { type Content, Node, type Rect } from '../../src/engine/node';

const copyOf = ({ x, y, scaleX, scaleY, rotation, pivotX, pivotY, alpha, visible, color, gray, clip, hole }: Node) => ({
  ...{ x, y, scaleX, scaleY, rotation, pivotX, pivotY, alpha, visible, color, gray, clip, hole },
});

const common = (a: Rect, b: Rect): Rect => {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  return { x, y, width: Math.min(a.x + a.width, b.x + b.width) - x, height: Math.min(a.y + a.height, b.y + b.height) - y };
};
const isEmpty = ({ width, height }: Rect): boolean => width <= 0 || height <= 0;

/** A rectangle as a node sees it that lies in it, however it is turned and scaled. */
const within = ({ x, y, scaleX, scaleY, rotation, pivotX, pivotY }: Node, around: Rect): Rect => {
  const turn = (-rotation * Math.PI) / 180;
  const corners = [0, around.width].flatMap(right =>
    [0, around.height].map(down => {
      const [byX, byY] = [around.x + right - x, around.y + down - y];
      return [
        (byX * Math.cos(turn) - byY * Math.sin(turn)) / scaleX + pivotX,
        (byX * Math.sin(turn) + byY * Math.cos(turn)) / scaleY + pivotY,
      ] as const;
    }),
  );
  const [columns, rows] = [corners.map(([column]) => column), corners.map(([, row]) => row)];
  const [left, top] = [Math.min(...columns), Math.min(...rows)];
  return { x: left, y: top, width: Math.max(...columns) - left, height: Math.max(...rows) - top };
};

/** What repeats, piece by piece, as far as it can be seen. */
const tilesOf = (content: Content, window: Rect): readonly Node[] => {
  if (content.kind !== 'picture' || !content.tile) return [];
  const { width, height } = content.frame;
  const seen = common(window, { x: 0, y: 0, width: content.width, height: content.height });
  const places = (from: number, length: number, size: number) =>
    Array.from(
      { length: Math.ceil((from + length) / size) - Math.floor(from / size) },
      (_, index) => (Math.floor(from / size) + index) * size,
    );
  return places(seen.x, seen.width, width).flatMap(x =>
    places(seen.y, seen.height, height).map(y => {
      const tile = new Node();
      Object.assign(tile, { x, y, content: { ...content, width, height, tile: false } });
      return tile;
    }),
  );
};

/** Without what lies outside of the screen or its list: that would end the pen's process. */
export const inView = (node: Node, around: Rect): Node => {
  const { clip, content } = node;
  if (!node.scaleX || !node.scaleY) return { ...copyOf(node), visible: false } as unknown as Node;
  const all = within(node, around);
  const window = clip ? common(all, clip) : all;
  if (isEmpty(window)) return { ...copyOf(node), visible: false } as unknown as Node;
  const isOutside = content && isEmpty(common(window, { x: 0, y: 0, width: content.width || 1, height: content.height || 1 }));
  const tiles = content && !isOutside ? tilesOf(content, window) : [];
  const children = [...tiles, ...node.children].map(child => inView(child, window));
  return { ...copyOf(node), content: isOutside || tiles.length ? null : content, children } as unknown as Node;
};
