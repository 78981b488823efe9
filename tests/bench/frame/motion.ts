/** What both sides of the measure show: the same pictures, letters and figures, and where each is at each step. */
import { createBrowserHost } from '../../../src/engine/browser';
import type { Frame, Node, Texture } from '../../../src/engine/node';
import type { SkeletonFile } from '../../../src/engine/skeletonFile';
import { Skeleton } from '../../../src/skeleton/Skeleton';

export const steps = 120;
/** So small that drawing costs the software renderer next to nothing: only the script's time counts here. */
export const scale = 0.1;
export const texts = 120;
const pictures = 600;

export type Place = readonly [x: number, y: number, turn: number];
export interface Moving {
  readonly frame: Frame;
  readonly places: readonly Place[];
}

/** A file of 64 pictures, as a UI package has it. */
const paint = (hue: number): Texture => {
  const source = document.createElement('canvas');
  Object.assign(source, { width: 512, height: 512 });
  const context = source.getContext('2d');
  for (let index = 0; index < 64 && context; index++) {
    context.fillStyle = `hsl(${hue + index * 3}, 60%, 50%)`;
    context.fillRect((index % 8) * 64 + 4, Math.floor(index / 8) * 64 + 4, 56, 56);
  }
  return { file: `atlas ${hue}`, width: 512, height: 512, source };
};

/** Everything circles, each thing on its own way. */
export const circle = (index: number): readonly Place[] =>
  Array.from({ length: steps }, (_, step) => {
    const angle = (step / steps) * Math.PI * 2 + index;
    return [375 + Math.cos(angle) * (100 + (index % 250)), 667 + Math.sin(angle) * (200 + (index % 400)), (angle * 180) / Math.PI];
  });

const atlases = [0, 90, 180, 270].map(paint);
export const moving: readonly Moving[] = Array.from({ length: pictures }, (_, index) => {
  const texture = atlases[index % atlases.length];
  if (!texture) throw new Error('no such atlas');
  const area = { x: (index % 8) * 64, y: Math.floor((index % 64) / 8) * 64, width: 64, height: 64 };
  return { frame: { texture, area, width: 64, height: 64, trim: { x: 0, y: 0, width: 64, height: 64 } }, places: circle(index) };
});

export interface Figure {
  readonly data: SkeletonFile;
  readonly x: number;
  readonly y: number;
  /** Each side decodes the picture for itself. */
  decode(): Promise<Texture>;
}

const names = [1, 2, 3, 4, 5, 6].flatMap(look => [`js_hero_${look}`, `js_heroine_${look}`]);
const creatures = ['carp', 'cat', 'dragon', 'fox', 'hare', 'monkey', 'owl', 'panda'].map(name => `cw_${name}`);
export const figureNames = [...names, ...creatures];

const host = createBrowserHost();
export const loadFigures = (): Promise<readonly Figure[]> =>
  Promise.all(
    figureNames.map(async (name, index) => {
      const file = `spine/${name}/${name}`;
      const picture = await host.readAsset(`${file}.webp`);
      return {
        data: JSON.parse(new TextDecoder().decode(await host.readAsset(`${file}.json`))),
        x: 100 + (index % 5) * 130,
        y: 300 + Math.floor(index / 5) * 250,
        decode: async () => ({ file, ...(await host.decodePicture(file, picture)) }),
      };
    }),
  );

export const startMoving = (data: SkeletonFile, texture?: Texture): Skeleton => {
  const skeleton = new Skeleton(data, texture);
  skeleton.setAnimation(0, 'move', true);
  return skeleton;
};

/** How a figure's parts stand at each step, as somebody would work it out beforehand. */
export const record = (data: SkeletonFile): readonly (readonly Pick<Node, (typeof recorded)[number]>[])[] => {
  const skeleton = startMoving(data);
  const all = Array.from({ length: steps }, () => {
    skeleton.update(1 / 60);
    return skeleton.node.children.map(({ x, y, rotation, scaleX, scaleY, alpha, visible }) => ({
      x,
      y,
      rotation,
      scaleX,
      scaleY,
      alpha,
      visible,
    }));
  });
  skeleton.destroy();
  return all;
};
const recorded = ['x', 'y', 'rotation', 'scaleX', 'scaleY', 'alpha', 'visible'] as const;
