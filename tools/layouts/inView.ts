/** Drawings of more than a screen: what cannot be seen is left out. */
import { type Content, Node, type Rect } from '../../src/engine/node';

const copyOf = ({ x, y, scaleX, scaleY, rotation, pivotX, pivotY, alpha, visible, color, gray, clip, hole, content, children }: Node) => ({
  x,
  y,
  scaleX,
  scaleY,
  rotation,
  pivotX,
  pivotY,
  alpha,
  visible,
  color,
  gray,
  clip,
  hole,
  content,
  children,
});

const common = (a: Rect, b: Rect): Rect => {
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  return { x, y, width: Math.min(a.x + a.width, b.x + b.width) - x, height: Math.min(a.y + a.height, b.y + b.height) - y };
};
const isWithin = (a: Rect, b: Rect): boolean =>
  a.x >= b.x && a.y >= b.y && a.x + a.width <= b.x + b.width && a.y + a.height <= b.y + b.height;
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

const piece = (x: number, y: number, content: Content): Node => Object.assign(new Node(), { x, y, content });

/** What repeats and what is far larger than the window, as far as it can be seen. */
const piecesOf = (content: Content, window: Rect): readonly Node[] => {
  const seen = common(window, { x: 0, y: 0, width: content.width, height: content.height });
  if (content.kind === 'shape' && !content.radius) {
    return [piece(seen.x, seen.y, { ...content, width: seen.width, height: seen.height })];
  }
  if (content.kind !== 'picture' || !content.tile) return [];
  const { width, height } = content.frame;
  const places = (from: number, length: number, size: number) => {
    const first = Math.floor(from / size);
    return Array.from({ length: Math.ceil((from + length) / size) - first }, (_, index) => (first + index) * size);
  };
  const whole = { ...content, width, height, tile: false };
  return places(seen.x, seen.width, width).flatMap(x => places(seen.y, seen.height, height).map(y => piece(x, y, whole)));
};

/** Without what lies outside of the screen or its list: that would end the pen's process. */
export const inView = (node: Node, around: Rect): Node => {
  const { clip, content } = node;
  if (!node.scaleX || !node.scaleY) return { ...copyOf(node), visible: false } as unknown as Node;
  const all = within(node, around);
  const window = clip ? common(all, clip) : all;
  if (isEmpty(window)) return { ...copyOf(node), visible: false } as unknown as Node;
  const isOutside = content && isEmpty(common(window, { x: 0, y: 0, width: content.width || 1, height: content.height || 1 }));
  const pieces = content && !isOutside ? piecesOf(content, window) : [];
  const children = [...pieces.map(copyOf), ...node.children.map(child => inView(child, window))];
  const shown = { content: isOutside || pieces.length ? null : content, children };
  // A cut that cuts nothing would move the pen's own edges.
  return { ...copyOf(node), ...shown, clip: clip && isWithin(all, clip) ? null : clip } as unknown as Node;
};
