/** Turns a rig into the two files that the game loads: parts, keys and bones, and one texture with every part's pictures. */
import { mkdir } from 'node:fs/promises';
import { resolve } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import { outlined } from '../../art/brush';
import type { Pose, Rig, RigKey } from '../../art/kit/rig';
import type { SkeletonRecipe } from '../../art/skeletons';
import type { SkeletonFile, SkeletonKey, SkeletonPicture } from '../../src/engine/skeletonFile';
import { type Drawing, draw } from './draw';
import { copyDrawing } from './pack';
import { webp } from './webp';

/** The largest side that every phone's graphics card takes. */
const largest = 2048;
/**
 * Number drops the zeros that toFixed leaves, so 1.50 is written as 1.5.
 */
const round = (value: number, digits = 2): number => Number(value.toFixed(digits));

interface Piece {
  readonly drawing: Drawing;
  /** Where its upper left corner hangs from the joint, in units. */
  readonly at: readonly [number, number];
  /**
   * Two pixels more than the drawing, for a border of one on each side. The packer sets x and y,
   * which point to the corner of that border and not to the drawing.
   */
  width: number;
  height: number;
  x: number;
  y: number;
}

interface Box {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}
/** About what a fragment covers. A whole picture says so itself: what hangs over its edges is cut off. */
const boxOf = (body: string): Box | undefined => {
  // Numbers under the mirroring group are taken as they stand, which suits a picture lying evenly
  // about x = 0: x -20 and width 40 cover -20 to 20 either way.
  const [x, y, width, height] =
    /^(?:<g transform="scale\(-1 1\)">)?<svg x="([^"]+)" y="([^"]+)" width="([^"]+)" height="([^"]+)"/.exec(body)?.slice(1).map(Number) ??
    [];
  // x and y may well be 0, so they are compared with undefined; a width or height of 0 or NaN
  // leads to measuring instead.
  if (x !== undefined && y !== undefined && width && height) return { x, y, width, height };
  return new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100">${body}</svg>`, {
    font: { loadSystemFonts: false },
  }).getBBox();
};

/** Draws one part on a sheet just large enough for it. */
const drawPart = async (fragment: string, scale: number, cache: string): Promise<Piece | undefined> => {
  const body = outlined(fragment);
  const box = boxOf(body);
  if (!box) return undefined;
  // The box is only approximate, so the sheet gets room to spare; `draw` cuts the empty border off
  // again, and the texture does not grow by it.
  const margin = 24;
  const left = Math.floor(box.x) - margin;
  const top = Math.floor(box.y) - margin;
  // The extra 1 makes up for rounding the left edge down: a box from 3.9 to 13.9 starts at 3, and
  // a width of 10 would end at 13.
  const width = Math.ceil(box.width) + 2 * margin + 1;
  const height = Math.ceil(box.height) + 2 * margin + 1;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${left} ${top} ${width} ${height}">${body}</svg>`;
  const drawing = await draw({ svg, width, height, scale }, cache);
  if (!drawing.width) return undefined;
  // The drawing's offset is in pixels of the sheet. With a left edge of -21, an offset of 30 and
  // scale 2, the picture hangs at -21 + 15 = -6 from the joint.
  const at = [round(left + drawing.left / scale), round(top + drawing.top / scale)] as const;
  return { drawing, at, width: drawing.width + 2, height: drawing.height + 2, x: 0, y: 0 };
};

/**
 * What a pose leaves out gets its value at rest: 0 for turning and moving, 1 for scales and alpha.
 * The values are told apart by position alone, so their order must stay.
 */
const offsets = ({ rotate = 0, x = 0, y = 0, scaleX = 1, scaleY = 1, alpha = 1 }: Pose): SkeletonKey[1] => [
  round(rotate),
  round(x),
  round(y),
  round(scaleX, 3),
  round(scaleY, 3),
  round(alpha),
];

const keyOf = ([time, pose, ease]: RigKey): SkeletonKey => (ease ? [round(time, 3), offsets(pose), ease] : [round(time, 3), offsets(pose)]);

/**
 * Measures the figure at rest, from the joints and pictures alone; keys that move parts further
 * out are not counted.
 */
const boundsOf = (file: Pick<SkeletonFile, 'parts' | 'scale'>): SkeletonFile['bounds'] => {
  // Adds up the offsets from the part to its root, whose parent -1 finds no part and ends the
  // recursion. A part at 10, 0 under a root at 5, -20 lies at 15, -20.
  const place = (index: number): readonly [number, number] => {
    const part = file.parts[index];
    if (!part) return [0, 0];
    const [x, y] = place(part.parent);
    return [x + part.at[0], y + part.at[1]];
  };
  const edges = file.parts.flatMap(({ picture }, index) => {
    if (!picture) return [];
    const [x, y] = place(index);
    const [left, top] = [x + picture.at[0], y + picture.at[1]];
    return [[left, top, left + picture.area[2] / file.scale, top + picture.area[3] / file.scale] as const];
  });
  // Without this, the minimum of no edges would be Infinity.
  if (!edges.length) return [0, 0, 0, 0];
  const [left, top] = [Math.min(...edges.map(edge => edge[0])), Math.min(...edges.map(edge => edge[1]))];
  const [right, bottom] = [Math.max(...edges.map(edge => edge[2])), Math.max(...edges.map(edge => edge[3]))];
  return [round(left, 0), round(top, 0), round(right - left, 0), round(bottom - top, 0)];
};

/** Parts that one skin draws and another does not would shift all that follow. */
const sameParts = (rigs: readonly Rig[]): boolean => new Set(rigs.map(rig => rig.parts.map(part => part.name).join())).size === 1;

export const buildSkeleton = async (
  name: string,
  { skins, scale, centered }: SkeletonRecipe,
): Promise<{ file: SkeletonFile; texture: Uint8Array }> => {
  const cache = resolve('build/cache/pictures');
  await mkdir(cache, { recursive: true });
  // The first skin supplies joints, points, box and animations; the others only add pictures.
  const [rig] = skins;
  // Skins are matched by part index further down, so they need the same names in the same order.
  // An empty list of skins ends here too.
  if (!rig || !sameParts(skins)) throw new Error(`${name}: its skins have different parts`);

  // A set, so that a drawing shared by several parts or skins is drawn and packed once.
  const drafts = new Set(skins.flatMap(skin => skin.parts.flatMap(part => part.draw || [])));
  const pieces = new Map(await Promise.all([...drafts].map(async draft => [draft, await drawPart(draft, scale, cache)] as const)));
  const packer = new MaxRectsPacker<Piece>(largest, largest, 0, { smart: true, pot: false, square: false });
  // Drafts with nothing visible stay in the map as undefined, and their parts are written without
  // a picture.
  packer.addArray([...pieces.values()].filter(piece => piece !== undefined));
  const [page] = packer.bins;
  if (packer.bins.length > 1) throw new Error(`${name}: its parts do not fit on one texture`);
  // With nothing to pack there is no page, and the texture becomes a single transparent pixel.
  const [width, height] = [page?.width ?? 1, page?.height ?? 1];
  const pixels = new Uint32Array(width * height);
  for (const piece of page?.rects ?? []) copyDrawing(piece, pixels, width, 1);

  const pictureOf = (draft: string | undefined): SkeletonPicture | undefined => {
    const piece = draft ? pieces.get(draft) : undefined;
    // Steps over the border that `copyDrawing` fills with an edge of 1; this 1, that edge and the
    // 2 added in `drawPart` have to change together.
    return piece && { area: [piece.x + 1, piece.y + 1, piece.drawing.width, piece.drawing.height], at: piece.at };
  };
  const indexOf = (part: string | null | undefined): number => rig.parts.findIndex(other => other.name === part);
  const parts = rig.parts.map(({ name: part, parent, at: [x, y], draw: draft }) => {
    const picture = pictureOf(draft);
    return { name: part, parent: parent ? indexOf(parent) : -1, at: [round(x), round(y)] as const, ...(picture ? { picture } : {}) };
  });
  // Further skins are numbered from "2", as the first is the file's own set of parts.
  const clothes = skins.slice(1).map((skin, index) => [
    String(index + 2),
    Object.fromEntries(
      skin.parts.flatMap(({ draw: draft }, part) => {
        // Only a drawing that differs from the first skin's is listed, under the index of its
        // part.
        const picture = draft === rig.parts[part]?.draw ? undefined : pictureOf(draft);
        return picture ? [[part, picture]] : [];
      }),
    ),
  ]);
  const file: SkeletonFile = {
    name,
    scale,
    bounds: rig.box ? [round(rig.box[0], 0), round(rig.box[1], 0), round(rig.box[2], 0), round(rig.box[3], 0)] : boundsOf({ parts, scale }),
    ...(centered ? { centered } : {}),
    parts,
    bones: Object.fromEntries(Object.entries(rig.points).map(([bone, [part, x, y]]) => [bone, [indexOf(part), round(x), round(y)]])),
    ...(clothes.length ? { skins: Object.fromEntries(clothes) } : {}),
    animations: Object.entries(rig.animations).map(([animation, { length, again, keys, events = [] }]) => ({
      name: animation,
      duration: round(length, 3),
      ...(again ? { again: round(again, 3) } : {}),
      keys: Object.fromEntries(
        Object.entries(keys).flatMap(([part, track]) => {
          const index = indexOf(part);
          // A track for a part that the rig does not have is left out, as -1 would be no valid
          // index.
          return index < 0 ? [] : [[index, track.map(keyOf)]];
        }),
      ),
      events: events.map(([time, text]) => [round(time, 3), text] as const),
    })),
  };
  return { file, texture: await webp(new Uint8Array(pixels.buffer), width, height) };
};
