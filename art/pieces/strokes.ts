/*
 * Turns colours and numbers into bits of SVG text, which callers join with `+`; what comes later
 * lies on top. Shapes take further attributes in `more`, written as they are, so it must not
 * repeat one that the shape already sets. Gradients are made apart, for the defs, and meet their
 * shapes only through the id in `url(#...)`. Nothing is kept between calls.
 */
import { around, at } from '../kit/hand';
import { grad, P } from '../kit/style';

/**
 * Read by position: `face` takes the first two for its gradient, while pins and phases use the
 * underside as their dark edge.
 */
type Pressed = readonly [top: string, foot: string, rim: string, underside: string];
/** Colours of all that can be pressed. */
export const tones = {
  jade: ['#5bb29a', P.jadeDeep, '#d9f0e2', '#173f36'],
  gold: ['#f0c765', '#b97f25', '#fff1c4', '#6d4812'],
  vermilion: ['#e2694e', '#9e3220', '#ffd9c9', '#5b190f'],
  azure: ['#69a9dc', '#2a5f9c', '#d9ecfb', '#17375c'],
  violet: ['#a67dcf', '#643a92', '#ecdffa', '#371c54'],
  paper: ['#fffaf0', '#e6d8b8', '#b99f70', '#8d7650'],
  night: ['#3f6f66', P.night, '#9cc4b4', '#0d201f'],
  dim: ['#cdc6b6', '#aca48f', '#ebe7dc', '#827963'],
} satisfies Readonly<Record<string, Pressed>>;

export const fill = (color: string, d: string, more = '') => `<path d="${d}" fill="${color}" ${more}/>`;
export const line = (color: string, width: number, d: string, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
export const rect = (color: string, x: number, y: number, w: number, h: number, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${color}" ${more}/>`;
/**
 * Half the height as radius makes the ends half circles, so `more` must not bring an `rx` of its
 * own.
 */
export const pill = (color: string, x: number, y: number, w: number, h: number, more = '') =>
  rect(color, x, y, w, h, `rx="${h / 2}" ${more}`);
export const disc = (color: string, x: number, y: number, r: number, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}" ${more}/>`;
export const oval = (color: string, x: number, y: number, rx: number, ry: number, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}" ${more}/>`;
/**
 * `r` and `wide` are half the height and half the width: 71 and 96 around (100, 75) reach from y 4
 * to 146 and from x 4 to 196.
 */
export const lozenge = (color: string, x: number, y: number, r: number, wide = r) =>
  fill(color, `M${x},${y - r}L${x + wide},${y}L${x},${y + r}L${x - wide},${y}Z`);
/**
 * The body is scaled first, then turned, then moved, so it should be drawn around (0, 0).
 */
export const put = (x: number, y: number, body: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${body}</g>`;
/**
 * The flip sends x to -x and the shift brings it back into view, at width - x.
 */
export const mirror = (width: number, body: string) => `<g transform="translate(${width} 0) scale(-1 1)">${body}</g>`;
/**
 * The body is written twice, so it must hold no ids.
 */
export const both = (width: number, body: string) => body + mirror(width, body);
export const soft = (k: number) => `opacity="${k}"`;
/**
 * The space at the end lets `soft` follow directly; the other way round the two attributes would
 * run together.
 */
export const rim = (color: string, width: number) => `stroke="${color}" stroke-width="${width}" `;

export const blossom = (r: number, n: number) => {
  // Half the chord between two neighbouring points, and 6% more, so a petal is a little flatter
  // than a half circle. For r 24 and 8 petals: 9.18 becomes 9.7.
  const bow = (r * Math.sin(Math.PI / n) * 1.06).toFixed(1);
  return `M${at(r, 0)}${around(n, a => `A${bow},${bow} 0 0 1 ${at(r, a + (2 * Math.PI) / n)}`).join('')}Z`;
};

/** A place, its colour, and how far one sees it. */
export type Stop = readonly [place: number, color: string, alpha?: number];
/**
 * Ignores what follows the second colour, so a whole entry of `tones` fits. A piece with two
 * gradients must name the second.
 */
export const face = ([top, foot]: readonly [top: string, foot: string, ...more: string[]], id = 'f') => grad(id, top, foot);
/**
 * Stops must be listed from the lowest place to the highest, for they are not sorted here. Without
 * an alpha a stop is solid.
 */
export const stops = (list: readonly Stop[]) =>
  list.map(([place, color, alpha = 1]) => `<stop offset="${place}" stop-color="${color}" stop-opacity="${alpha}"/>`).join('');
export const across = (id: string, ...list: readonly Stop[]) => `<linearGradient id="${id}">${stops(list)}</linearGradient>`;
/**
 * `cy` and `r` are shares of the shape's box: 0.5 and 0.5 put the last stop on its edge.
 */
export const orb = (id: string, cy: number, r: number, ...list: readonly Stop[]) =>
  `<radialGradient id="${id}" cy="${cy}" r="${r}">${stops(list)}</radialGradient>`;
