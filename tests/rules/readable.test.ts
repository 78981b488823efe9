/** A phone is small and the sun is bright: the colours of words keep their distance from the sheets that they stand on. */
import { Resvg } from '@resvg/resvg-js';
import { expect, test } from 'vitest';
import { picture } from '../../art/index';
import { type Color, palette } from '../../src/kit/draft';
import { deepened, getQualityColor } from '../../src/shared/ui/colours';

/** What is asked of small letters; a rounded edge more or less is not seen. */
const enough = 4.4;

/** How bright somebody sees a colour, from 0 to 1. */
const brightness = (red: number, green: number, blue: number): number => {
  // Undoes the sRGB curve for each part before weighing them, since the stored values are not
  // proportional to light. Very dark parts follow a straight line, the others a power. White gives
  // 1 and black 0.
  const [r = 0, g = 0, b = 0] = [red, green, blue].map(part => {
    const share = part / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
};
/**
 * Expects 0xRRGGBB with nothing above the red, which is shifted but not masked.
 */
const of = (color: number): number => brightness(color >> 16, (color >> 8) & 255, color & 255);
const ofWord = (name: keyof typeof palette): number => of(Number.parseInt(palette[name].slice(1), 16));
/**
 * Takes the middle pixel of the drawn sheet as its ground. Each pixel has four bytes, so in a
 * sheet 10 wide and 4 high it is pixel 2 * 10 + 5 = 25, at byte 100. Alpha is ignored, so the
 * middle has to be opaque.
 */
const ofSheet = (name: string): number => {
  const { svg } = picture(name) ?? expect.fail(`there is no ${name}`);
  const { pixels, width, height } = new Resvg(svg, { font: { loadSystemFonts: false } }).render();
  const [red = 0, green = 0, blue = 0] = pixels.subarray(4 * (Math.floor(height / 2) * width + Math.floor(width / 2)));
  return brightness(red, green, blue);
};

const onPaper = ['ink', 'note', 'dim', 'gold', 'better', 'worse', 'jade'] as const satisfies readonly Color[];
const onNight = ['cream', 'pale', 'glow'] as const satisfies readonly Color[];

/**
 * The order of the two doesn't matter. Equal colours give 1, black on white 1.05 / 0.05 = 21.
 */
const contrast = (one: number, other: number): number => (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);

test.each([
  ...['paper', 'row', 'row_on', 'well', 'message', 'strip', 'input'].map(sheet => [sheet, onPaper] as const),
  ...['purse', 'tip', 'table_head'].map(sheet => [sheet, onNight] as const),
])('words can be read on %s', (sheet, words) => {
  const ground = ofSheet(sheet);
  const far = (word: keyof typeof palette): number => contrast(ofWord(word), ground);
  expect(words.filter(word => far(word) < enough).map(word => `${word}: ${far(word).toFixed(2)}`)).toEqual([]);
});

test('the colours of things and places can be read on paper once they are deep enough', () => {
  const colours = [0xffffff, 0xfab6e4, 0xfcf35b, ...Array.from({ length: 16 }, (_, quality) => getQualityColor(quality))];
  const far = colours.map(color => contrast(of(deepened(color)), ofSheet('paper')));
  expect(far.filter(one => one < enough)).toEqual([]);
  // A colour that is already dark must come back unchanged.
  expect(deepened(0x2c241c)).toBe(0x2c241c);
});
