/** Draws what a story shows now to build/stories/NAME.png, through the gallery's own pen. */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { renderAsync } from '@resvg/resvg-js';
import type { Picture } from '../../art/recipe';
import type { Content, Frame, Node } from '../../src/engine/node';
import type { PackageData } from '../../src/kit/data';
import { unpackWebp } from '../../tools/art/webp';
import { Sheet } from '../../tools/layouts/draw';
import { fontFiles } from '../../tools/layouts/fonts';
import { inView } from '../../tools/layouts/inView';
import { find } from '../../tools/layouts/pictures';
import { png } from '../../tools/layouts/stretch';

/** Which picture lies at a place of an atlas page. */
const names = new Map<string, string>();
/**
 * Folder and ending are dropped, so the atlas named in a package and the texture file of a frame
 * give the same key: a/main.webp at 12, 40 becomes "main 12 40".
 */
const placeOf = (file: string, x: number, y: number) => `${file.split('/').at(-1)?.split('.')[0]} ${x} ${y}`;
const readNames = () => {
  const folder = 'build/assets/ui';
  for (const file of readdirSync(folder).filter(name => name.endsWith('.json'))) {
    const { name: packageName, atlases, images }: PackageData = JSON.parse(readFileSync(`${folder}/${file}`, 'utf8'));
    // Pictures under art/ are known to the pen by their bare path, hence the cut of four
    // characters; the rest get an address made of package and name.
    for (const [name, { atlas, area }] of Object.entries(images))
      names.set(placeOf(atlases[atlas] ?? '', area[0], area[1]), name.startsWith('art/') ? name.slice(4) : `ui://${packageName}/${name}`);
  }
};

/** What skeletons and the numbers of a fight are made of is cut from their textures. */
const pieces = new Map<string, Picture>();
/**
 * Holds the pending result of unpacking, not the pixels. It is stored before anything is awaited,
 * so pieces cut side by side from one file share a single unpacking.
 */
const textures = new Map<string, ReturnType<typeof unpackWebp>>();
/**
 * Depends on the names being read already: before that, the digits of a fight would not be
 * recognised.
 */
const isPiece = ({ texture, area }: Frame): boolean =>
  texture.file.startsWith('spine/') || names.get(placeOf(texture.file, area.x, area.y))?.includes('/font_bmp_') === true;
/**
 * Keeps the full path, unlike placeOf, because these textures need not belong to an atlas.
 */
const pieceName = ({ texture, area: { x, y } }: Frame): string => `${texture.file} ${x} ${y}`;

/**
 * Copies the frame's rectangle out of its texture, row by row, and wraps it as a PNG inside an SVG
 * image. The image takes the frame's size, which may differ from the area's, so the pixels are
 * stretched to fit.
 */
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

const framesIn = (content: Content | null): readonly Frame[] => {
  if (content?.kind === 'picture') return [content.frame];
  return content?.kind === 'text' ? content.pictures.map(({ frame }) => frame) : [];
};
/**
 * A hidden node ends the walk for its whole branch, so nothing is cut for parts that will not be
 * drawn.
 */
const framesOf = (node: Node): readonly Frame[] => (node.visible ? [...framesIn(node.content), ...node.children.flatMap(framesOf)] : []);

/**
 * Swaps the texture's file for the key by which the pen looks the picture up. An unknown place
 * gets an empty key.
 */
const named = (frame: Frame): Frame => {
  const file = isPiece(frame) ? pieceName(frame) : names.get(placeOf(frame.texture.file, frame.area.x, frame.area.y));
  return { ...frame, texture: { ...frame.texture, file: file ?? '' } };
};
const contentOf = (content: Content | null): Content | null => {
  if (content?.kind === 'picture') return { ...content, frame: named(content.frame) };
  if (content?.kind === 'text') return { ...content, pictures: content.pictures.map(one => ({ ...one, frame: named(one.frame) })) };
  return content;
};
/**
 * The scene belongs to the running game, so new names go into a copy. Fields are listed by hand:
 * one that the pen comes to need must be added here, or it will be missing from the picture.
 */
const copy = (node: Node): Node => {
  const { x, y, scaleX, scaleY, rotation, pivotX, pivotY, alpha, visible, color, gray, clip, hole } = node;
  const plain = { x, y, scaleX, scaleY, rotation, pivotX, pivotY, alpha, visible, color, gray, clip, hole };
  return { ...plain, content: contentOf(node.content), children: node.children.map(copy) } as unknown as Node;
};

export const draw = async (scene: Node, width: number, height: number, name: string): Promise<void> => {
  // Reading the built packages once is enough, but it has to come first, as everything below asks
  // for names.
  if (!names.size) readNames();
  const wanted = framesOf(scene).filter(frame => isPiece(frame) && !pieces.has(pieceName(frame)));
  // All pieces must be ready before the page is drawn, since the lookup in the sheet cannot wait.
  await Promise.all(wanted.map(cut));
  const svg = new Sheet({ picture: url => pieces.get(url) ?? find(url), samples: () => undefined }).page(
    inView(copy(scene), { x: 0, y: 0, width, height }),
    width,
    height,
    '#16242e',
  );
  // System fonts are left out, so the text looks the same on each machine.
  const font = { loadSystemFonts: false, fontFiles: Object.values(fontFiles), defaultFontFamily: 'Noto Sans SC' };
  mkdirSync('build/stories', { recursive: true });
  writeFileSync(`build/stories/${name}.png`, (await renderAsync(svg, { font })).asPng());
};
