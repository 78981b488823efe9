/*
 * Packs five small pictures and checks the placement data together with the pixels it points to.
 * The mocked worker keeps each raw page instead of encoding it, so `colorAt` can read colours back
 * where the data says they lie.
 */
import { expect, test, vi } from 'vitest';
import { svg } from '../../art/kit/style';
import { packPictures } from './pack';

/** The pages before they become files. */
const drawn = vi.hoisted((): { readonly pixels: Uint8Array; readonly width: number }[] => []);
vi.mock('./workers', () => ({
  async inWorker(_task: string, page: (typeof drawn)[number]) {
    // Pages arrive in the order of their atlas numbers, since packPictures calls this for each
    // sheet before any of them waits; `colorAt` relies on that.
    drawn.push(page);
    return page.pixels;
  },
}));

const square = (x: number, y: number, size: number, color: string): string =>
  `<rect x="${x}" y="${y}" width="${size}" height="${size}" fill="${color}"/>`;

test('pictures lie on the pages where their data says, without their empty borders', async () => {
  const dot = { svg: svg(40, 40, square(10, 20, 8, '#ff0000')), width: 40, height: 40, scale: 2 };
  const button = { svg: svg(30, 20, square(4, 4, 10, '#0000ff')), width: 30, height: 20, scale: 1, slice: [4, 4, 4, 4] as const };
  const scene = { svg: svg(600, 100, square(0, 0, 600, '#00ff00')), width: 600, height: 100 };
  const nothing = { svg: svg(10, 10, ''), width: 10, height: 10 };
  const { images } = await packPictures(new Map(Object.entries({ dot, again: dot, button, scene, nothing })));

  // At scale 2 the square starts at pixel 20, 40 and is 16 pixels wide. The trim is divided back
  // into units, the area stays in pixels.
  expect(images.dot).toMatchObject({ size: [40, 40], trim: [10, 20, 8, 8] });
  expect(images.dot?.area.slice(2)).toEqual([16, 16]);
  expect(images.again?.area).toEqual(images.dot?.area);
  // What stretches keeps its borders.
  expect(images.button).toMatchObject({ slice: [4, 4, 4, 4] });
  expect(images.button?.area.slice(2)).toEqual([30, 20]);
  // With 600 units the scene exceeds the limit of 512 and gets a page of its own.
  expect(images.scene?.atlas).not.toBe(images.dot?.atlas);
  expect(images.nothing?.area.slice(2)).toEqual([0, 0]);

  const colorAt = (name: string, dx: number, dy: number): readonly number[] => {
    const { atlas = 0, area: [x, y] = [0, 0] } = images[name] ?? {};
    const { pixels, width } = drawn[atlas] ?? expect.fail();
    const at = ((y + dy) * width + x + dx) * 4;
    return [...pixels.subarray(at, at + 4)];
  };
  expect(colorAt('dot', 0, 0)).toEqual([255, 0, 0, 255]);
  expect(colorAt('dot', 15, 15)).toEqual([255, 0, 0, 255]);
  expect(colorAt('button', 4, 4)).toEqual([0, 0, 255, 255]);
  expect(colorAt('button', 0, 0)[3]).toBe(0);
  expect(colorAt('scene', 599, 99)).toEqual([0, 255, 0, 255]);
});
