/** Draws what a story shows now to build/stories/NAME.png, through the gallery's own pen. */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { renderAsync } from '@resvg/resvg-js';
import type { Picture } from '../../art/recipe';
import type { Content, Frame, Node, Rect } from '../../src/engine/node';
import type { PackageData } from '../../src/kit/data';
import { unpackWebp } from '../../tools/art/webp';
import { Sheet } from '../../tools/layouts/draw';
import { fontFiles } from '../../tools/layouts/fonts';
import { find } from '../../tools/layouts/pictures';
import { png } from '../../tools/layouts/stretch';

/** Which picture lies at a place of an atlas page. */
const names = new Map<string, string>();
const placeOf = (file: string, x: number, y: number) => `${file.split('/').at(-1)?.split('.')[0]} ${x} ${y}`;
const readNames = () => {
  const folder = 'build/assets/ui';
  for (const file of readdirSync(folder).filter(name => name.endsWith('.json'))) {
    const { name: packageName, atlases, images }: PackageData = JSON.parse(readFileSync(`${folder}/${file}`, 'utf8'));
    for (const [name, { atlas, area }] of Object.entries(images))
      names.set(placeOf(atlases[atlas] ?? '', area[0], area[1]), name.startsWith('art/') ? name.slice(4) : `ui://${packageName}/${name}`);
  }
};

/** What skeletons are made of is cut from their textures. */
const pieces = new Map<string, Picture>();
const textures = new Map<string, ReturnType<typeof unpackWebp>>();
const isPiece = ({ texture }: Frame): boolean => texture.file.startsWith('spine/');
const pieceName = ({ texture, area: { x, y } }: Frame): string => `${texture.file} ${x} ${y}`;

const cut = async (frame: Frame): Promise<void> => {
  const { file } = frame.texture;
  const texture = textures.get(file) ?? unpackWebp(readFileSync(`build/assets/${file}`));
  textures.set(file, texture);
  const { data, width: row } = await texture;
  const { x, y, width: columns, height: rows } = frame.area;
  const pixels = new Uint8Array(columns * rows * 4);
  for (let line = 0; line < rows; line++) {
    const from = ((y + line) * row + x) * 4;
    pixels.set(data.subarray(from, from + columns * 4), line * columns * 4);
  }
  const { width, height } = frame;
  const href = `data:image/png;base64,${png(pixels, columns, rows).toString('base64')}`;
  const image = `<image width="${width}" height="${height}" xlink:href="${href}"/>`;
  const head = 'xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"';
  // Curtains are drawn by themselves first and must be whole; of all others, one outside the screen would end the process then.
  const svg = height > 1000 ? `<svg ${head} width="${width}" height="${height}">${image}</svg>` : image;
  pieces.set(pieceName(frame), { width, height, svg });
};

const framesOf = (node: Node): readonly Frame[] =>
  node.visible ? [...(node.content?.kind === 'picture' ? [node.content.frame] : []), ...node.children.flatMap(framesOf)] : [];

const named = (frame: Frame): Frame => {
  const file = isPiece(frame) ? pieceName(frame) : names.get(placeOf(frame.texture.file, frame.area.x, frame.area.y));
  return { ...frame, texture: { ...frame.texture, file: file ?? '' } };
};
const contentOf = (content: Content | null): Content | null => {
  if (content?.kind === 'picture') return { ...content, frame: named(content.frame) };
  if (content?.kind === 'text') return { ...content, pictures: content.pictures.map(one => ({ ...one, frame: named(one.frame) })) };
  return content;
};
const copy = (node: Node): Node => {
  const { x, y, scaleX, scaleY, rotation, pivotX, pivotY, alpha, visible, color, gray, clip, hole } = node;
  const plain = { x, y, scaleX, scaleY, rotation, pivotX, pivotY, alpha, visible, color, gray, clip, hole };
  return { ...plain, content: contentOf(node.content), children: node.children.map(copy) } as unknown as Node;
};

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

/** Without what lies outside of the screen or its list: that would end the pen's process. */
const inView = (node: Node, around: Rect): Node => {
  const { clip, content } = node;
  if (!node.scaleX || !node.scaleY) return { ...node, visible: false } as Node;
  const all = within(node, around);
  const window = clip ? common(all, clip) : all;
  if (isEmpty(window)) return { ...node, visible: false } as Node;
  const isOutside = content && isEmpty(common(window, { x: 0, y: 0, width: content.width || 1, height: content.height || 1 }));
  return { ...node, content: isOutside ? null : content, children: node.children.map(child => inView(child, window)) } as unknown as Node;
};

export const draw = async (scene: Node, width: number, height: number, name: string): Promise<void> => {
  if (!names.size) readNames();
  const wanted = framesOf(scene).filter(frame => isPiece(frame) && !pieces.has(pieceName(frame)));
  await Promise.all(wanted.map(cut));
  const svg = new Sheet({ picture: url => pieces.get(url) ?? find(url), samples: () => undefined }).page(
    inView(copy(scene), { x: 0, y: 0, width, height }),
    width,
    height,
    '#16242e',
  );
  const font = { loadSystemFonts: false, fontFiles: Object.values(fontFiles), defaultFontFamily: 'Noto Sans SC' };
  mkdirSync('build/stories', { recursive: true });
  writeFileSync(`build/stories/${name}.png`, (await renderAsync(svg, { font })).asPng());
};
