/** The scene with PixiJS alone: sprites, and values that were worked out beforehand. */
import { Container, ImageSource, Texture as PixiTexture, Rectangle, Sprite, WebGLRenderer } from 'pixi.js';
import type { Texture } from '../../../src/engine/node';
import { circle, type Figure, moving, type Place, record, scale, texts } from './motion';

/**
 * One source for each picture file. Sprites cut from the same atlas then share one texture on the
 * graphics card, which lets PixiJS draw them in batches.
 */
const sources = new Map<Texture, ImageSource>();
const cut = (texture: Texture, x: number, y: number, width: number, height: number): PixiTexture => {
  const { source: resource } = texture;
  if (!(resource instanceof ImageBitmap || resource instanceof HTMLCanvasElement)) throw new Error(`${texture.file} is no picture`);
  const source = sources.get(texture) ?? new ImageSource({ resource });
  sources.set(texture, source);
  return new PixiTexture({ source, frame: new Rectangle(x, y, width, height) });
};

/**
 * Draws a label once, before anything is measured. Afterwards it moves like any other picture, so
 * no step pays for text.
 */
const write = (text: string): PixiTexture => {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width: 100, height: 30 });
  const context = canvas.getContext('2d');
  if (context) context.font = '22px sans-serif';
  context?.fillText(text, 0, 22);
  return new PixiTexture({ source: new ImageSource({ resource: canvas }) });
};

export const startBare = async (figures: readonly Figure[]): Promise<(step: number) => void> => {
  const renderer = new WebGLRenderer();
  // Comes to 75 × 133.4 pixels, with the scene shrunk by the root's scale to fit.
  await renderer.init({ width: 750 * scale, height: 1334 * scale, antialias: false, gcActive: false, skipExtensionImports: true });
  document.body.append(renderer.canvas);
  const root = new Container({ scale });
  const movers: ((step: number) => void)[] = [];

  const circling = (sprite: Sprite, places: readonly Place[]): void => {
    root.addChild(sprite);
    movers.push(step => {
      const [x, y, turn] = places[step] ?? [0, 0, 0];
      sprite.position.set(x, y);
      sprite.angle = turn;
    });
  };
  for (const { frame, places } of moving) {
    const { x, y, width, height } = frame.area;
    circling(new Sprite(cut(frame.texture, x, y, width, height)), places);
  }
  for (let index = 0; index < texts; index++) circling(new Sprite(write(`第${index}行`)), circle(index));

  for (const { data, x, y, decode } of figures) {
    const texture = await decode();
    const figure = new Container({ x, y });
    root.addChild(figure);
    // All poses are worked out here, so a step of the measure only copies numbers.
    const poses = record(data);
    for (const [index, { picture }] of data.parts.entries()) {
      // Parts without a picture are skipped, but index keeps counting them, because the poses are
      // listed by part.
      if (!picture) continue;
      const sprite = new Sprite(cut(texture, ...picture.area));
      // The pivot is in the picture's own pixels and is scaled along with the sprite. With
      // data.scale 0.5 and a pose scale of 1, the sprite is drawn at 2: an offset of 10 gives a
      // pivot of -5, which moves the picture by 5 × 2 = 10. Pivot and scale have to use the same
      // data.scale, or the parts drift from their bones.
      sprite.pivot.set(-picture.at[0] * data.scale, -picture.at[1] * data.scale);
      figure.addChild(sprite);
      movers.push(step => {
        const pose = poses[step]?.[index];
        if (!pose) return;
        sprite.visible = pose.visible;
        sprite.position.set(pose.x, pose.y);
        sprite.scale.set(pose.scaleX / data.scale, pose.scaleY / data.scale);
        sprite.angle = pose.rotation;
        sprite.alpha = pose.alpha;
      });
    }
  }
  return step => {
    // Every mover has to run before the one render, so that the picture shows a single step
    // throughout.
    for (const move of movers) move(step);
    renderer.render(root);
  };
};
