/*
 * Draws a treasure's name in two forms, a square plate and a wide brushed banner. Both take a row
 * of the table and an id, and get their colours through shades, so an unknown ground throws before
 * anything is drawn. The ids inside the picture are built from the one passed in, so two pictures
 * on the same page need different ids.
 */
import { fill, soft } from '../kit/hand';
import { cut, svg } from '../kit/style';
import { glyphOf } from './glyphs';
import { inked, row, written } from './letters';
import { cutOut, ground, shades } from './states';
import { line, put } from './strokes';

type Relic = readonly [words: string, ground: string, glyph: string];
/** The treasures of the hand: words, ground, glyph behind them. */
export const relics: Readonly<Record<string, Relic>> = {
  1: ['九阳神功', 'hot', 'fire'],
  2: ['倚天剑', 'cold', 'attack'],
  3: ['屠龙刀', 'gold', 'combo'],
  4: ['玄铁重剑', 'night', 'attack'],
  5: ['小无相功', 'violet', 'mirage'],
};
export const plate = ([text, tone, glyph]: Relic, id: string) => {
  // Spreading splits by code point, so a character stored as two UTF-16 units stays whole. With
  // four signs the foot row is centred at 48; with three, as in 倚天剑, the single last sign moves to
  // 30 and the glyph fills the free corner at 66.
  const signs = [...text],
    top = signs.slice(0, 2).join(''),
    foot = signs.slice(2).join(''),
    [, dark] = shades(tone);
  return svg(
    96,
    96,
    fill('#1a1420', cut(2, 2, 92, 92, 14)) +
      fill('#ffdf8a', cut(4, 4, 88, 88, 13)) +
      fill('#a8741f', cut(6, 7, 84, 84, 12)) +
      fill(`url(#${id}f)`, cut(8, 8, 80, 80, 11)) +
      line('#ffe9b0', 1.4, cut(12, 12, 72, 72, 9), soft(0.6)) +
      inked(put(48, 31, row(top, 36, 0.98)) + put(signs[3] ? 48 : 30, 66, row(foot, 36, 0.98)), '#fffaf0', dark, 11) +
      (signs[3] ? '' : put(66, 66, cutOut(`${id}k`, glyphOf(glyph)), 0.92)),
    ground(`${id}f`, tone),
  );
};
export const banner = ([text, tone]: Relic, id: string) => {
  // The half width x drives the brush shape: its ragged ends keep their size while the middle
  // stretches. For w = 100, x is 72, the picture is 156 wide and the centre sits at x + 6 = 78.
  const { w, h, body, defs } = written(text, 'treasure', id),
    x = w / 2 + 22,
    [light, dark] = shades(tone);
  return svg(
    w + 56,
    h + 16,
    put(
      x + 6,
      h / 2 + 8,
      fill(
        dark,
        `M${-x},6C${-x + 8},-20 ${-x + 40},-38 ${-x + 90},-40C-40,-52 60,-36 ${x - 60},-46C${x - 30},-48 ${x - 8},-40 ${x},-26L${x - 26},-20L${x - 4},-8L${x - 34},2L${x - 12},16C${x - 60},42 40,36 -20,46C-80,52 ${-x + 50},44 ${-x + 26},32L${-x + 44},24Z`,
        soft(0.9),
      ) +
        line(light, 3, `M${-x + 26},-18C${-x + 70},-40 20,-34 ${x - 44},-38M${-x + 60},38C-40,46 40,34 ${x - 70},28`, soft(0.6)) +
        body,
    ),
    defs,
  );
};
