// The brush: soft shapes from few points, lit from above and ahead
import { blend as mix } from '../kit/hand';

/** A point of an outline; of a limb, with half its width. 0 there is a sharp corner. */
type Corner = readonly [x: number, y: number, width?: number | undefined];

export const round = (n: number) => Math.round(n * 10) / 10;
/** Numbers written as 'x,y x,y,width …'. */
export const points = (text: string) =>
  text
    .trim()
    .split(/\s+/)
    .map(point => {
      const [x = 0, y = 0, ...more] = point.split(',').map(Number);
      return [x, y, ...more] as const;
    });
const curve = (list: readonly Corner[]) => {
  const at = (i: number, own: Corner) => list[(i + list.length) % list.length] ?? own;
  return `${list
    .map((b, i) => {
      const a = at(i - 1, b),
        c = at(i + 1, b),
        d = at(i + 2, b),
        out = b[2] === 0 ? 0 : 1 / 6,
        into = c[2] === 0 ? 0 : 1 / 6;
      const from = ([0, 1] as const).map(k => round(b[k] + (c[k] - a[k]) * out)),
        to = ([0, 1] as const).map(k => round(c[k] - (d[k] - b[k]) * into));
      return `${i ? '' : `M${round(b[0])},${round(b[1])}`}C${from} ${to} ${round(c[0])},${round(c[1])}`;
    })
    .join('')}Z`;
};
/** A closed soft line through points 'x,y'; 'x,y,0' is a sharp corner. */
export const blob = (text: string) => curve(points(text).map(([x, y, width]) => [x, y, width]));
/** A limb along points 'x,y,half width', round at both ends; half width 0 is a tip. */
export const limb = (text: string) => {
  const p = points(text);
  // Each point with its half width, and the way that the limb goes there.
  const way = p.map((own, i) => {
    const [a, b] = [p[Math.max(0, i - 1)] ?? own, p[Math.min(p.length - 1, i + 1)] ?? own],
      l = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
    return { x: own[0], y: own[1], w: own[2] ?? 0, dx: (b[0] - a[0]) / l, dy: (b[1] - a[1]) / l };
  });
  const side = (s: number) => way.map(({ x, y, w, dx, dy }): Corner => [x - dy * w * s, y + dx * w * s, w]);
  const cap = (end: (typeof way)[number] | undefined, s: number): readonly Corner[] =>
    end?.w ? [[end.x + end.dx * end.w * s, end.y + end.dy * end.w * s]] : [];
  const left = side(1),
    right = side(-1).reverse(),
    [first, last] = [way[0], way.at(-1)];
  if (!first?.w) right.pop();
  if (!last?.w) right.shift();
  return curve([...cap(first, -1), ...left, ...cap(last, 1), ...right]);
};
// The name of a clip comes from its path, so equal names always mean equal shapes.
const id = (text: string) => `c${[...text].reduce((h, c) => (h * 33 + c.charCodeAt(0)) >>> 0, 5381).toString(36)}`;
const shift = (d: string, dx: number, dy: number) =>
  d.replace(/(-?[\d.]+),(-?[\d.]+)/g, (_, x: string, y: string) => `${round(Number(x) + dx)},${round(Number(y) + dy)}`);
// A colour in the shade.
export const dusk = (colour: string, k = 0.28) => mix(colour, '#3a2650', k);
export const flat = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
export const line = (d: string, colour: string, width = 3, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
export const dot = (x: number, y: number, rx: number, fill: string, ry = rx, more = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;
const frame = (d: string) => {
  const p = [...d.matchAll(/(-?[\d.]+),(-?[\d.]+)/g)],
    x = p.map(point => Number(point[1])),
    y = p.map(point => Number(point[2]));
  return `M${Math.min(...x)},${Math.min(...y)}H${Math.max(...x)}V${Math.max(...y)}H${Math.min(...x)}Z`;
};
/** A shape with its marks inside it and a darker lower edge. */
export const solid = (d: string, fill: string, marks = '', depth = 7) =>
  `<clipPath id="${id(d)}"><path d="${d}"/></clipPath><g clip-path="url(#${id(d)})">${flat(frame(d), fill)}${marks}` +
  `${flat(frame(d) + shift(d, depth * 0.55, -depth), '#2a1238', 'fill-rule="evenodd" opacity=".2"')}</g>`;

export const at = (x: number, y: number, drawing: string, more = '') => `<g transform="translate(${x} ${y}) ${more}">${drawing}</g>`;
export const eye = (x: number, y: number, r = 5, colour = '#2b211b') =>
  dot(x, y, r, colour, r * 1.2) + dot(x + r * 0.35, y - r * 0.45, r * 0.36, '#fff');
/** An angry eye; `s` is 1 for the left one and -1 for the right one. */
export const glare = (x: number, y: number, s: number, colour = '#ffd65c', k = 1) =>
  at(
    x,
    y,
    flat('M-14,-9L13,1C10,12 -10,12 -14,-9Z', colour) + dot(2, 3, 3, '#2b1a20', 4.5) + line('M-17,-13L15,-2', '#2b1a20', 5),
    `scale(${s * k} ${k})`,
  );
export const curl = (x: number, y: number, r: number, colour: string, width = 4, s = 1) =>
  at(
    x,
    y,
    line(
      `M${-r},0a${r},${r} 0 0 1 ${2 * r},0a${r * 0.72},${r * 0.72} 0 0 1 ${-r * 1.44},0a${r * 0.42},${r * 0.42} 0 0 1 ${r * 0.84},0`,
      colour,
      width,
    ),
    `scale(${s} 1)`,
  );
export const scales = (colour: string, rows: readonly (readonly [number, number, number])[]) =>
  rows.map(([x, y, count]) => line(`M${x},${y}${'q8,12 16,0'.repeat(count)}`, colour, 3)).join('');

export const maw = (x: number, y: number, w: number, h: number, teeth = '#fffaf0') =>
  at(
    x,
    y,
    solid(
      blob(`${-w},-5 0,1 ${w},-5 ${w * 0.8},${h * 0.7} 0,${h} ${-w * 0.8},${h * 0.7}`),
      '#6e2230',
      dot(0, h, w * 0.6, '#d9665a', h * 0.4),
      4,
    ) + [-0.72, 0.44].map(k => flat(`M${w * k},-3l${w * 0.14},${h * 0.55}l${w * 0.14},${-h * 0.55}Z`, teeth)).join(''),
  );
export const glares = (colour: string, gap = 22, k = 1) => glare(-gap, 0, 1, colour, k) + glare(gap, 0, -1, colour, k);
