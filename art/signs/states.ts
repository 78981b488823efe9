/*
 * Turns short specs such as 'gold attack up' into round or square badges. A spec is split at its
 * spaces into a ground, a glyph name and an optional third word; the ground becomes a gradient in
 * the picture's definitions and the glyph is laid over it with a dark edge. The caller's id is
 * extended with f for the gradient and k for the glyph, so it has to be unique on the page.
 */
import { fill, oval, soft } from '../kit/hand';
import { cut, grad, svg } from '../kit/style';
import { glyphOf } from './glyphs';
import { line, put } from './strokes';

/**
 * The lighter colour comes first and the darker second; callers of shades unpack them by that
 * position.
 */
const grounds: Readonly<Record<string, readonly [string, string]>> = {
  hot: ['#e8703a', '#8a2416'],
  cold: ['#62aee4', '#1f4f86'],
  gold: ['#e2a63c', '#865212'],
  jade: ['#4fb093', '#1a574a'],
  violet: ['#a274d6', '#4a2874'],
  night: ['#74839c', '#2a364c'],
  herb: ['#7cb64e', '#33601f'],
};
const marks: Readonly<Record<string, string>> = {
  up: fill('#8cf08a', 'M0,-8L8,1H3.4V8H-3.4V1H-8Z'),
  down: fill('#ff8a70', 'M0,8L8,-1H3.4V-8H-3.4V-1H-8Z'),
};
/** The two colours of a ground. */
export const shades = (tone = ''): readonly [string, string] => {
  // A missing tone becomes the empty string, which is no key here, so it ends in the same error as
  // a misspelt one.
  const pair = grounds[tone];
  if (!pair) throw new Error(`No ground is called ${tone}`);
  return pair;
};
export const ground = (id: string, tone: string | undefined) => grad(id, ...shades(tone));
/** The glyph with a dark edge under it. */
export const cutOut = (id: string, body: string, width = 4) =>
  `<use href="#${id}" stroke="#1a1420" stroke-width="${width}" opacity=".6" y="1"/><g id="${id}">${body}</g>`;
/** States in a fight, by number: ground, glyph, and whether it rises or falls. */
export const states = {
  101: 'hot fire',
  102: 'cold ice',
  103: 'gold stun',
  104: 'hot bleed',
  105: 'jade heal',
  106: 'violet rage',
  107: 'herb poison',
  108: 'hot cracked',
  109: 'night thorns',
  110: 'gold attack up',
  111: 'jade defence up',
  112: 'night attack down',
  113: 'gold combo up',
  114: 'jade dodge up',
  115: 'cold counter up',
  116: 'violet leech up',
  117: 'night slow',
  118: 'jade shell',
  119: 'violet drain',
  120: 'violet mirage',
  121: 'hot rise',
  122: 'cold cleanse',
  123: 'night chase',
  124: 'night sacrifice',
  125: 'jade gale',
  126: 'hot reckless',
};
/**
 * The third word must be a key of marks. For 'gold attack up' the glyph shrinks to 0.92 and shifts
 * by -2 and -1 to make room for the arrow at the lower right; 'hot fire' has no third word, so its
 * glyph stays centred at full size.
 */
export const state = (text: string, id: string) => {
  const [tone, name, mark] = text.split(' ');
  return svg(
    48,
    48,
    `<g transform="translate(24 24)" stroke-linejoin="round" stroke-linecap="round">` +
      fill('#1a1420', cut(-23, -23, 46, 46, 9)) +
      fill(`url(#${id}f)`, cut(-21, -21, 42, 42, 8)) +
      line('#fff', 1.4, cut(-20, -20, 40, 40, 7.6), soft(0.4)) +
      put(mark ? -2 : 0, mark ? -1 : 0, cutOut(`${id}k`, glyphOf(name)), mark ? 0.92 : 1) +
      (mark ? put(13.4, 12.6, `<g stroke="#1a1420" stroke-width="3.4" paint-order="stroke">${marks[mark]}</g>`, 0.96) : '') +
      '</g>',
    ground(`${id}f`, tone),
  );
};
/** Talents of companions, by number; `ward` puts a shield around the glyph. */
export const talents = {
  2101: 'hot life',
  2102: 'gold attack',
  2103: 'jade defence',
  2104: 'cold speed',
  2201: 'gold combo',
  2202: 'cold counter',
  2203: 'hot critical',
  2204: 'jade dodge',
  2205: 'violet leech',
  2206: 'violet stun',
  2207: 'night combo ward',
  2208: 'night counter ward',
  2209: 'night critical ward',
  2210: 'night dodge ward',
  2211: 'night leech ward',
  2212: 'night stun ward',
  2301: 'hot mighty',
  2302: 'jade shell',
  2303: 'night rupture',
  2304: 'gold bond',
  2305: 'violet secret',
  2306: 'cold balm',
};
export const talent = (text: string, id: string) => {
  // Here the third word is only tested for being present. The shield outline is shared by a dark
  // stroke of 6.4 and a pale one of 3, leaving 1.7 of dark on either side.
  const [tone, name, ward] = text.split(' '),
    wall = 'M0,-25L21,-18V-2C21,13 11,21 0,26C-11,21 -21,13 -21,-2V-18Z';
  // The discs are off centre by small amounts to suggest thickness: the bronze one, lowered by
  // 0.8, shows 1.2 above the ground and 2.8 below it. The lowest edge is at 36 + 0.6 + 35 = 71.6,
  // just inside the 72.
  return svg(
    72,
    72,
    `<g transform="translate(36 36)" stroke-linejoin="round" stroke-linecap="round">` +
      oval('#1a1420', 0, 0.6, 35, 35) +
      oval('#ffe2a0', 0, 0, 33) +
      oval('#a8741f', 0, 0.8, 31) +
      oval(`url(#${id}f)`, 0, 0, 29) +
      line('#fff', 1.6, 'M-24,-13A27,27 0 0 1 24,-13', soft(0.45)) +
      (ward
        ? `${line('#122036', 6.4, wall, soft(0.5))}<path d="${wall}" fill="#9fd0f2" fill-opacity=".28" stroke="#d9f1ff" stroke-width="3"/>`
        : '') +
      put(0, 0, cutOut(`${id}k`, glyphOf(name)), ward ? 0.84 : 1.2) +
      '</g>',
    ground(`${id}f`, tone),
  );
};
