/** A page that draws one of everything that a node can show. */
import { createBrowserHost } from '../../../src/engine/browser';
import { addFont } from '../../../src/engine/browser/fonts';
import { runFrames } from '../../../src/engine/browser/frames';
import { clock } from '../../../src/engine/clock';
import { frame } from '../../../src/engine/frame';
import { type Content, type Frame, Node, type TextRun, type Texture } from '../../../src/engine/node';
import { PixiScreen } from '../../../src/engine/PixiScreen';
import { openStage, canvas as stage } from '../../../src/engine/stage';

const paint = (file: string, width: number, height: number, draw: (context: CanvasRenderingContext2D) => void): Texture => {
  const source = document.createElement('canvas');
  Object.assign(source, { width, height });
  const context = source.getContext('2d');
  if (context) draw(context);
  return { file, width, height, source };
};
/**
 * Takes the whole texture as one frame. `area` counts its pixels, while `width`, `height` and
 * `trim` count units: 128 pixels at density 2 are 64 units.
 */
const frameOf = (texture: Texture, density = 1): Frame => {
  const [width, height] = [texture.width / density, texture.height / density];
  return {
    texture,
    area: { x: 0, y: 0, width: texture.width, height: texture.height },
    width,
    height,
    trim: { x: 0, y: 0, width, height },
  };
};

/** Four quarters: red, green, blue, yellow. */
const quarters = frameOf(
  paint('quarters', 64, 64, context => {
    for (const [index, color] of ['#e03030', '#30c040', '#3050e0', '#f0d030'].entries()) {
      context.fillStyle = color;
      context.fillRect((index % 2) * 32, Math.floor(index / 2) * 32, 32, 32);
    }
  }),
);
const panel = frameOf(
  paint('panel', 96, 96, context => {
    context.fillStyle = '#8a5a2b';
    context.roundRect(0, 0, 96, 96, 24);
    context.fill();
    context.fillStyle = '#f6ead0';
    context.beginPath();
    context.roundRect(6, 6, 84, 84, 18);
    context.fill();
  }),
);

/**
 * Without a parent the node goes onto the stage. Later children lie above earlier ones, so the
 * order of the calls below decides what covers what.
 */
const add = (content: Content | null, x: number, y: number, more: Partial<Node> = {}, parent = stage): Node => {
  const node = new Node();
  Object.assign(node, { content, x, y, ...more });
  parent.addChild(node);
  return node;
};
const picture = (frame: Frame, width = frame.width, height = frame.height, more: object = {}): Content => ({
  kind: 'picture',
  frame,
  width,
  height,
  ...more,
});
const box = (width: number, height: number, color: number, radius = 0, alpha = 1): Content => ({
  kind: 'shape',
  width,
  height,
  color,
  alpha,
  radius,
});
/**
 * One run whose baseline lies one `size` below the top. Its width is reckoned as a full `size` for
 * each character, 4 * 28 = 112 for four; `more` comes last, so a caller can give a closer one.
 */
const line = (text: string, more: Partial<TextRun> = {}): Content => {
  const size = more.size ?? 28;
  const run = { text, x: 0, y: size, width: text.length * size, font: 'Sans', size, bold: false, italic: false, underline: false };
  const look = { color: 0x3a2a1a, letterSpacing: 0, stroke: 0, strokeColor: 0, ...more };
  return { kind: 'text', width: 700, height: size * 1.4, runs: [{ ...run, ...look }], pictures: [] };
};

/** A picture file, as the build writes them. */
const drawn = quarters.texture.source;
const png = await new Promise<Blob | null>(resolve => (drawn instanceof HTMLCanvasElement ? drawn.toBlob(resolve) : resolve(null)));
/**
 * Any file name gets the same picture, the four quarters, so `decodePicture` can be tried without
 * a picture on the server.
 */
const readAsset = async (): Promise<Uint8Array> => new Uint8Array((await png?.arrayBuffer()) ?? new ArrayBuffer(0));
const host = { ...createBrowserHost(), readAsset };
const screen = await PixiScreen.open();
openStage(host, screen);
/**
 * Loading begins here but is awaited only after the first frame, so texts may be drawn before
 * their fonts are there and have to change afterwards.
 */
const loadFonts = Promise.all(['Sans', 'Sans_Bold', 'Brush'].map(name => addFont(name, `url(/${name}.ttf)`)));

add(box(750, 1334, 0xd8e4dc), 0, 0);
// Slices of 28 enclose the corners of radius 24, so only straight parts stretch: the left border
// stays 6 wide, from 30 to 36.
add(picture(panel, 690, 560, { slice: [28, 28, 28, 28] }), 30, 30);
add(line('一竿江湖', { font: 'Brush', size: 90, color: 0xfff4d0, stroke: 5, strokeColor: 0x5a2a10 }), 195, 40);
add(line('钓起装备，闯荡江湖。Level 27'), 70, 180);
add(line('粗体与下划线', { bold: true, underline: true, color: 0xb03020 }), 70, 230);
add(line('字距很宽', { letterSpacing: 16, width: 180, color: 0x206040 }), 400, 230);
const mixed: Content = {
  kind: 'text',
  width: 400,
  height: 40,
  runs: [
    {
      text: '获得 ',
      x: 0,
      y: 28,
      width: 84,
      font: 'Sans',
      size: 28,
      bold: false,
      italic: false,
      underline: false,
      color: 0,
      letterSpacing: 0,
      stroke: 0,
      strokeColor: 0,
    },
    {
      text: '×300',
      x: 130,
      y: 28,
      width: 70,
      font: 'Sans',
      size: 28,
      bold: true,
      italic: false,
      underline: false,
      color: 0xc05010,
      letterSpacing: 0,
      stroke: 2,
      strokeColor: 0xffffff,
    },
  ],
  pictures: [{ frame: quarters, x: 84, y: 0, width: 36, height: 36, color: 0xffffff }],
};
add(mixed, 70, 285);
// Plain, tinted, grey, half clear, mirrored, turned round its middle.
add(picture(quarters), 70, 350);
// Tinting multiplies each part: the blue quarter, 0x3050e0, becomes 0x302870.
add(picture(quarters), 150, 350, { color: 0xff8080 });
add(picture(quarters), 230, 350, { gray: true });
add(picture(quarters), 310, 350, { alpha: 0.4 });
// Mirrored at its own x, it reaches from 454 back to 390, with green on the left.
add(picture(quarters), 454, 350, { scaleX: -1 });
add(picture(quarters), 500, 382, { pivotX: 32, pivotY: 32, rotation: 30 });
// Two tiles each way, the second ones cut to 56 and 32: the lower row shows only red and green.
add(picture(quarters, 120, 96, { tile: true }), 560, 350);
// Greyness and clearness spread to what lies below.
const group = add(null, 70, 440, { gray: true, alpha: 0.7 });
add(picture(panel, 200, 100, { slice: [28, 28, 28, 28] }), 0, 0, {}, group);
add(line('灰色按钮', { color: 0xd02020 }), 45, 30, {}, group);
add(box(200, 100, 0x2a7a5a, 30), 300, 440);
add(box(100, 100, 0xc04020, 50, 0.5), 530, 440);
// Cut at a rectangle, and the light round a button with everything else dark.
const list = add(null, 60, 640, { clip: { x: 0, y: 0, width: 300, height: 220 } });
for (let row = 0; row < 6; row++) {
  const cell = add(box(280, 60, row % 2 ? 0xf0e0c0 : 0xe0c8a0, 10), 10, row * 70 - 30, {}, list);
  add(line(`第${row}行`), 20, 10, {}, cell);
}
const lit = add(picture(quarters, 200, 100), 450, 700);
/**
 * The hole spans 440 to 660 and 690 to 810, ten more on each side than `lit`, which was added
 * before and shows through it. The clip holds the dark box, as large as the design, to 320 by 220.
 */
const shade = add(null, 390, 640, { hole: { x: 50, y: 50, width: 220, height: 120 }, clip: { x: 0, y: 0, width: 320, height: 220 } });
add(box(750, 1334, 0, 0, 0.7), 0, 0, {}, shade);
/**
 * Only the lower right quarter of the 128 has pixels. Placed at 60, 900 they begin at 124, 964,
 * and the white box below shows where the border was cut off.
 */
const trimmed: Frame = { ...quarters, width: 128, height: 128, trim: { x: 64, y: 64, width: 64, height: 64 } };
const loaded: Texture = { file: 'quarters.png', ...(await host.decodePicture('quarters.png', await readAsset())) };
add(picture(frameOf(loaded)), 250, 900);
add(box(128, 128, 0xffffff), 60, 900);
add(picture(trimmed), 60, 900);

frame.step();
await loadFonts;
frame.step();

const touches: string[] = [];
screen.onTouch = ({ phase, x, y }) => void touches.push(`${phase} ${Math.round(x)} ${Math.round(y)}`);
/**
 * `ready` comes only after the second frame, so a test that waits for it sees the texts in their
 * fonts.
 */
export const scene = { addFont, clock, runFrames, frame, lit, list, screen, stage, touches, ready: true };
Object.assign(globalThis, { scene });
