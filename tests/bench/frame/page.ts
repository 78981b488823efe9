/**
 * One busy scene, twice: bare PixiJS objects, and the game's nodes. Both are moved by the same values,
 * worked out beforehand, and timed frame by frame, in turns.
 */
import { Container, ImageSource, Texture as PixiTexture, Rectangle, Sprite, WebGLRenderer } from 'pixi.js';
import { createBrowserHost } from '../../../src/engine/browser';
import { frame } from '../../../src/engine/frame';
import { type Frame, Node, type Texture } from '../../../src/engine/node';
import { PixiScreen } from '../../../src/engine/PixiScreen';
import { canvas, openStage } from '../../../src/engine/stage';

const pictures = 600;
const texts = 120;
const skeletons = 20;
const parts = 16;
const steps = 120;
/** So small that drawing costs the software renderer next to nothing: only the script's time counts here. */
const scale = 0.1;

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
const atlases = [0, 90, 180, 270].map(paint);

const areaOf = (index: number) => ({ x: (index % 8) * 64, y: Math.floor((index % 64) / 8) * 64, width: 64, height: 64 });

/** Place and turn of thing `index` at each step. */
const motion = (index: number): readonly (readonly [number, number, number])[] =>
  Array.from({ length: steps }, (_, step) => {
    const angle = (step / steps) * Math.PI * 2 + index;
    return [375 + Math.cos(angle) * (100 + (index % 250)), 667 + Math.sin(angle) * (200 + (index % 400)), (angle * 180) / Math.PI];
  });
const partMotion = (index: number): readonly (readonly [number, number, number])[] =>
  Array.from({ length: steps }, (_, step) => {
    const swing = Math.sin((step / steps) * Math.PI * 2 + index);
    return [swing * 4, 10 + swing * 2, swing * 20];
  });

interface Mover {
  move(step: number): void;
}

const startBare = async (): Promise<(step: number) => void> => {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 750 * scale, height: 1334 * scale, antialias: false, gcActive: false, skipExtensionImports: true });
  document.body.append(renderer.canvas);
  const files = atlases.flatMap(({ source }) => (source instanceof HTMLCanvasElement ? [new ImageSource({ resource: source })] : []));
  const root = new Container({ scale });
  const movers: Mover[] = [];
  const cut = (index: number): PixiTexture => {
    const { x, y, width, height } = areaOf(index);
    const source = files[index % 4];
    return new PixiTexture({ ...(source && { source }), frame: new Rectangle(x, y, width, height) });
  };
  const put = (sprite: Sprite, parent: Container, places: readonly (readonly [number, number, number])[]): void => {
    parent.addChild(sprite);
    movers.push({
      move(step) {
        const [x, y, turn] = places[step] ?? [0, 0, 0];
        sprite.position.set(x, y);
        sprite.angle = turn;
      },
    });
  };
  for (let index = 0; index < pictures; index++) put(new Sprite(cut(index)), root, motion(index));
  for (let index = 0; index < texts; index++) put(new Sprite(writeText(index)), root, motion(index));
  for (let index = 0; index < skeletons; index++) {
    const figure = new Container();
    root.addChild(figure);
    figure.position.set(100 + (index % 5) * 130, 200 + Math.floor(index / 5) * 250);
    let parent = figure;
    for (let part = 0; part < parts; part++) {
      const sprite = new Sprite(cut(part));
      sprite.allowChildren = true;
      put(sprite, parent, partMotion(part));
      parent = part % 4 === 3 ? figure : sprite;
    }
  }
  return step => {
    for (const mover of movers) mover.move(step);
    renderer.render(root);
  };
};

const writeText = (index: number): PixiTexture => {
  const source = document.createElement('canvas');
  Object.assign(source, { width: 100, height: 30 });
  const context = source.getContext('2d');
  if (context) {
    context.font = '22px sans-serif';
    context.fillText(`第${index}行`, 0, 22);
  }
  return new PixiTexture({ source: new ImageSource({ resource: source }) });
};

const startNodes = async (): Promise<(step: number) => void> => {
  openStage(createBrowserHost(), await PixiScreen.open());
  const movers: Mover[] = [];
  const cut = (index: number): Frame => {
    const texture = atlases[index % 4];
    if (!texture) throw new Error('no such atlas');
    return { texture, area: areaOf(index), width: 64, height: 64, trim: { x: 0, y: 0, width: 64, height: 64 } };
  };
  const put = (node: Node, parent: Node, places: readonly (readonly [number, number, number])[]): void => {
    parent.addChild(node);
    movers.push({
      move(step) {
        const [x, y, turn] = places[step] ?? [0, 0, 0];
        node.x = x;
        node.y = y;
        node.rotation = turn;
      },
    });
  };
  const picture = (index: number): Node => {
    const node = new Node();
    node.content = { kind: 'picture', frame: cut(index), width: 64, height: 64 };
    return node;
  };
  for (let index = 0; index < pictures; index++) put(picture(index), canvas, motion(index));
  for (let index = 0; index < texts; index++) {
    const node = new Node();
    const run = {
      text: `第${index}行`,
      x: 0,
      y: 22,
      width: 80,
      font: 'sans-serif',
      size: 22,
      bold: false,
      italic: false,
      underline: false,
    };
    const runs = [{ ...run, color: 0, letterSpacing: 0, stroke: 0, strokeColor: 0 }];
    node.content = { kind: 'text', width: 100, height: 30, runs, pictures: [] };
    put(node, canvas, motion(index));
  }
  for (let index = 0; index < skeletons; index++) {
    const figure = new Node();
    canvas.addChild(figure);
    figure.x = 100 + (index % 5) * 130;
    figure.y = 200 + Math.floor(index / 5) * 250;
    let parent = figure;
    for (let part = 0; part < parts; part++) {
      const node = picture(part);
      put(node, parent, partMotion(part));
      parent = part % 4 === 3 ? figure : node;
    }
  }
  return step => {
    if (step >= 0) for (const mover of movers) mover.move(step);
    frame.step();
  };
};

const bare = await startBare();
const nodes = await startNodes();
/** Waits until the graphics side has caught up, or it would stop the script in the middle of a frame. */
const settle = (): void => {
  for (const element of document.querySelectorAll('canvas')) {
    const context = element.getContext('webgl2');
    context?.readPixels(0, 0, 1, 1, context.RGBA, context.UNSIGNED_BYTE, new Uint8Array(4));
  }
};
const runs = { bare, nodes, still: () => nodes(-1) };

/** Median milliseconds of script for each frame. */
const measure = async (rounds: number): Promise<Record<string, number>> => {
  const times: Record<string, number[]> = { bare: [], nodes: [], still: [] };
  for (let round = 0; round < rounds; round++) {
    await new Promise(requestAnimationFrame);
    for (const [name, run] of Object.entries(runs)) {
      settle();
      const start = performance.now();
      run(round % steps);
      times[name]?.push(performance.now() - start);
    }
  }
  return Object.fromEntries(
    Object.entries(times).map(([name, list]) => [name, list.sort((a, b) => a - b)[Math.floor(list.length / 2)] ?? 0]),
  );
};
Object.assign(globalThis, { measure });
