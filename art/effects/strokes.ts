// What effects are drawn with.
import type { Point, Tones } from '../kit/types';

export const r1 = (v: number) => Math.round(v * 10) / 10;
/**
 * share runs from 0 to (n - 1) / n and does not reach 1. Callers that need both ends ask for n + 1
 * items and divide by n themselves.
 */
export const list = <T>(n: number, f: (i: number, share: number) => T) => Array.from({ length: n }, (_, i) => f(i, i / n));
export const many = (n: number, f: (i: number, share: number) => string) => list(n, f).join('');
export const shape = (d: string, fill: string, opacity = 1) =>
  `<path d="${d}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;
export const disc = (x: number, y: number, r: number, fill: string, opacity = 1) =>
  `<circle cx="${r1(x)}" cy="${r1(y)}" r="${r1(r)}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;
/**
 * The transforms work from right to left: scale, turn, shift. So k does not multiply x and y, and
 * the drawing turns about its own origin.
 */
export const move = (x: number, y: number, k: number, draw: string, turn = 0) =>
  `<g transform="translate(${r1(x)} ${r1(y)}) rotate(${r1(turn)}) scale(${k})">${draw}</g>`;
/** n copies on a circle, each with its top outwards. */
export const wheel = (n: number, r: number, f: (i: number) => string, start = 0) =>
  many(n, i => `<g transform="rotate(${r1(start + (360 * i) / n)}) translate(0 ${-r})">${f(i)}</g>`);
/** Soft light with a pale heart; `~` becomes the picture's own prefix. */
export const glow = (color: string, r: number, o = 0.8, flat = 1, heart = '#fff4d0') => {
  // The id holds colour and opacity but not the heart, so glows in one picture that share the
  // first two must share the heart as well. slice(1) counts on a leading #.
  const name = `~${color.slice(1)}_${Math.round(o * 100)}`,
    stop = (at: number, c: string, k: number) => `<stop offset="${at}" stop-color="${c}" stop-opacity="${Math.round(o * k * 100) / 100}"/>`;
  return `<radialGradient id="${name}">${stop(0, heart, 1)}${stop(0.3, color, 0.8)}${stop(0.6, color, 0.32)}${stop(
    1,
    color,
    0,
  )}</radialGradient><ellipse rx="${r}" ry="${r1(r * flat)}" fill="url(#${name})"/>`;
};
export const ramp = (id: string, stops: readonly (readonly [at: number, color: string, alpha?: number])[], x2 = 0, y2 = 1) =>
  `<linearGradient id="~${id}" x1="0" y1="0" x2="${x2}" y2="${y2}">${stops
    .map(([at, color, o = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${o}"/>`)
    .join('')}</linearGradient>`;
export const star = (n: number, r: number, inner: number) =>
  'M' +
  list(n * 2, i => {
    const a = (Math.PI * i) / n,
      d = i % 2 ? inner : r;
    return `${r1(Math.sin(a) * d)},${r1(-Math.cos(a) * d)}`;
  }).join('L') +
  'Z';
export const twinkle = (r: number, k = r * 0.12) => `M0,${-r}Q${k},${-k} ${r},0Q${k},${k} 0,${r}Q${-k},${k} ${-r},0Q${-k},${-k} 0,${-r}Z`;
export const glint = (r: number, [deep, main, pale]: Tones) =>
  shape(twinkle(r * 1.25, r * 0.26), deep, 0.55) + shape(twinkle(r, r * 0.2), main) + shape(twinkle(r * 0.8, r * 0.1), pale);
export const ring = (r: number, flat: number, [deep, _main, pale]: Tones, w = 5) =>
  `<g fill="none"><ellipse rx="${r}" ry="${r1(r * flat)}" cy="${w * 0.5}" stroke="${deep}" stroke-width="${w}" opacity=".7"/><ellipse rx="${r}" ry="${r1(r * flat)}" stroke="${pale}" stroke-width="${w * 0.7}"/></g>`;
/** A band along a smooth curve: at(u) is its middle, half(u) half its width. */
export const ribbon = (at: (u: number) => Point, half: (u: number) => number, n = 12) => {
  // The direction comes from points 0.01 before and after u, so `at` must cope with -0.01 and
  // 1.01. If the two coincide, `|| 1` avoids a division by 0 and the point stays on the middle
  // line.
  const side = (k: number) =>
    list(n + 1, (i): Point => {
      const u = i / n,
        [x, y] = at(u),
        [ax, ay] = at(u - 0.01),
        [bx, by] = at(u + 0.01),
        d = Math.hypot(bx - ax, by - ay) || 1,
        h = k * half(u);
      return [x - ((by - ay) / d) * h, y + ((bx - ax) / d) * h];
    });
  const smooth = (points: readonly Point[]) =>
    points
      .map((p, i) => {
        if (!i) return p.map(r1).join();
        const q = points[i + 1];
        // The points serve as control points and the curve passes through the middles between
        // them, which keeps it free of corners. The last but one ends on the last point itself, so
        // the band keeps its full length.
        return q ? `Q${p.map(r1)} ${i < n - 1 ? [r1((p[0] + q[0]) / 2), r1((p[1] + q[1]) / 2)] : q.map(r1)}` : '';
      })
      .join('');
  // The second side is reversed so that the outline goes out along one edge and back along the
  // other, without crossing over.
  return `M${smooth(side(-1))}L${smooth(side(1).reverse())}Z`;
};
/** A line that runs to the right and rolls itself up, as wind and clouds are drawn. */
export const curl = (length: number, r: number, w: number, turns = 1.25) =>
  ribbon(
    u => {
      // The run goes from -length to 0, bowed up by a quarter of r. At u = 0.45 the roll begins
      // with k = 0, which also gives 0,0, so the two pieces meet; from there the radius shrinks
      // from r to 0.22 r.
      if (u < 0.45) return [length * (u / 0.45 - 1), -r * 0.25 * Math.sin((u / 0.45) * Math.PI)];
      const k = (u - 0.45) / 0.55,
        a = Math.PI / 2 - k * turns * 2 * Math.PI,
        d = r * (1 - 0.78 * k);
      return [Math.cos(a) * d, -r + Math.sin(a) * d];
    },
    u => (w / 2) * Math.min(1, u * 2.6) * (1 - 0.55 * u),
    17,
  );
