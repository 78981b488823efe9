// The hand behind backgrounds and the pictures of events: sky, hills, plants, houses and what stands between them. One picture is drawn at a
// time, with its own size, its own seed and its own names for gradients and stamps.

import { blend as mix } from '../hand';
import { svg } from '../style';
import type { Point } from '../types';

/** The size of the picture that is being drawn. */
export let W = 750,
  H = 1624;
let seed = 0,
  name = '',
  defs = new Map<string, string>();
/** Draws a picture: the prefix keeps its gradients apart from another's on the same page, the seed repeats its chances. */
export const paint = (prefix: string, first: number, width: number, height: number, draw: () => string) => {
  [name, seed, W, H, defs] = [prefix, first, width, height, new Map()];
  const body = draw();
  return svg(W, H, body, [...defs].map(([text, id]) => text.replace('@', id)).join(''));
};
/** Nobody sees more than two digits after the point. */
export const trimmed = (text: string) =>
  text
    .replace(/\d*\.\d\d+/g, n => `${+Number(n).toFixed(Number(n) > 9 ? 0 : 2)}`)
    .replace(/ \/>/g, '/>')
    .replace(/ >/g, '>');

export const rnd = (a = 0, b = 1) => {
  seed = (seed * 16807) % 2147483647;
  return a + (seed / 2147483647) * (b - a);
};
/** Draws by chances of its own. */
export const sown = <T>(first: number, draw: () => T): T => {
  const kept = seed;
  seed = first;
  const body = draw();
  seed = kept;
  return body;
};
/** What has several shapes: `form` picks one. */
export const formed = (form: number, draw: () => string) => sown(form * 7919, draw);
/** Draws once for each value, by the same chances. */
export const alike = <T>(values: readonly T[], draw: (value: T) => string) => {
  const kept = seed;
  return values.map(value => {
    seed = kept;
    return draw(value);
  });
};
export const many = (n: number, f: (i: number, share: number) => string) =>
  Array.from({ length: n }, (_, i) => f(i, i / (n - 1 || 1))).join('');
export const def = (text: string): string => {
  const id = defs.get(text) ?? `${name}-${defs.size}`;
  defs.set(text, id);
  return id;
};
export const dark = (c: string, t = 0.3) => mix(c, '#10211f', t),
  light = (c: string, t = 0.3) => mix(c, '#fff1cf', t);
// Colours run evenly from first to last; '#rrggbbaa .3' sets alpha and place.
export const tones = (colors: readonly string[]) =>
  colors
    .map((c, i) => {
      const [hex = '', at = i / (colors.length - 1)] = c.split(' ');
      return `<stop offset="${at}" stop-color="${hex.slice(0, 7)}"${hex[7] ? ` stop-opacity="${parseInt(hex.slice(7), 16) / 255}"` : ''}/>`;
    })
    .join('');
export const down = (...colors: readonly string[]) =>
  `url(#${def(`<linearGradient id="@" x2="0" y2="1">${tones(colors)}</linearGradient>`)})`;
export const across = (...colors: readonly string[]) => `url(#${def(`<linearGradient id="@">${tones(colors)}</linearGradient>`)})`;
export const glow = (...colors: readonly string[]) => `url(#${def(`<radialGradient id="@">${tones(colors)}</radialGradient>`)})`;
export const fill = (d: string, color: string, more = '') => `<path d="${d}" fill="${color}" ${more}/>`;
export const line = (d: string, color: string, width = 2, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" ${more}/>`;
export const rect = (x: number, y: number, w: number, h: number, color: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${color}" ${more}/>`;
export const oval = (x: number, y: number, rx: number, ry: number, color: string, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}" ${more}/>`;
export const at = (x: number, y: number, k: number | readonly number[], body: string, more = '') =>
  `<g transform="translate(${x} ${y}) scale(${[k]})" ${more}>${body}</g>`;
// a stamp is drawn once and set down often; `form` picks one of its shapes
export const stamp = (body: string, x: number, y: number, k: number | readonly number[] = 1, turn = 0, more = '') =>
  `<use href="#${def(`<g id="@">${body}</g>`)}" transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${k !== 1 ? ` scale(${[k]})` : ''}" ${more}/>`;
export type Thing = readonly [y: number, drawing: string, x?: number];
// things on the ground: what stands further down is nearer
export const standing = (things: Thing[]) =>
  things
    .sort((a, b) => a[0] - b[0])
    .map(([, drawing]) => drawing)
    .join('');
// a soft line through points; a ring ends where it began
export const soft = (pts: readonly Point[], ring = false): string => {
  const whole = (x: number, y: number) => `${Math.round(x)},${Math.round(y)}`;
  return pts
    .map((p, i) => {
      const a = pts[i - 1];
      if (!a) return `M${whole(...p)}`;
      const z = pts[i - 2] ?? (ring ? pts.at(-2) : a) ?? a,
        n = pts[i + 1] ?? (ring ? pts[1] : p) ?? p;
      return `C${whole(a[0] + (p[0] - z[0]) / 6, a[1] + (p[1] - z[1]) / 6)} ${whole(p[0] - (n[0] - a[0]) / 6, p[1] - (n[1] - a[1]) / 6)} ${whole(...p)}`;
    })
    .join('');
};

/** A soft line all around. */
export const closed = (pts: readonly Point[]) => soft([...pts, ...pts.slice(0, 1)], true);
export const flat = (x: number, y: number, w: number, h: number) => `M${x - w},${y}a${w},${h} 0 1 0 ${2 * w},0a${w},${h} 0 1 0 ${-2 * w},0`;
