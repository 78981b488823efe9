// The hand behind things, signs and figures: colours, strokes and outlines, and what is put together from them. All of it is SVG text.

import { svg } from './style';
import type { Spot } from './types';

// ---- colours
export const gold = '#f6c548',
  red = '#e2472f',
  jade = '#4fb898',
  wood = '#b97c42',
  cream = '#fdf0d2',
  leafy = '#5fb35c',
  stone = '#d8cfbd';
/** Red, green and blue of '#rrggbb'. */
export const channels = (c: string): readonly [number, number, number] => {
  const channel = (i: number) => parseInt(c.slice(i, i + 2), 16);
  return [channel(1), channel(3), channel(5)];
};
const mixing = (between: (from: number, to: number, share: number) => number) => (a: string, b: string, k: number) => {
  const to = channels(b);
  const mixed = channels(a).map((v, i) => Math.round(Math.min(255, Math.max(0, between(v, to[i] ?? v, k)))));
  return `#${mixed.map(v => v.toString(16).padStart(2, '0')).join('')}`;
};
export const mix = mixing((from, to, k) => from + (to - from) * k);
/** The same for scenes and creatures: where the result lies between two values, it may take the other one. */
export const blend = mixing((from, to, k) => from * (1 - k) + to * k);
/** What a colour turns to in the shade: white to mist, warm to wine, cool to night. */
const dusk = (c: string) => {
  const [r, g, b] = channels(c);
  return Math.min(r, g, b) > 165 ? (r - b > 12 ? '#966a50' : '#5a7396') : r - b > 35 ? '#6b1420' : '#0d1f4a';
};
/** The same colour in the shade, and in the light. */
export const deep = (c: string, k = 0.3): string => mix(c, dusk(c), k);
export const pale = (c: string, k = 0.4) => mix(c, '#fffaf0', k);

// ---- strokes; `more` is further attributes
const rounded = ' stroke-linecap="round" stroke-linejoin="round"';
const stroke = (color: string, width: number, d: string, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}"${more}/>`;
export const fill = (color: string, d: string, more = ''): string => `<path d="${d}" fill="${color}"${more}/>`;
export const line = (color: string, width: number, d: string, more = ''): string => stroke(color, width, d, rounded + more);
export const oval = (color: string, x: number, y: number, rx: number, ry: number = rx, more = ''): string =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}"${more}/>`;
export const soft = (k: number) => ` opacity="${k}"`;
/** Without the dark line around everything. */
export const bare = ' stroke="none"';
/** A glint of light. */
export const spark = (x: number, y: number, r: number, color = '#fff') =>
  fill(color, `M${x},${y - r}Q${x},${y} ${x + r},${y}Q${x},${y} ${x},${y + r}Q${x},${y} ${x - r},${y}Q${x},${y} ${x},${y - r}Z`, bare);
export const gem = (color: string, x: number, y: number, rx: number, ry = rx) =>
  oval(deep(color, 0.6), x, y, r1(rx + 1.2), r1(ry + 1.2)) +
  oval(color, x, y, rx, ry) +
  oval('#fff', r1(x - rx * 0.3), r1(y - ry * 0.4), r1(rx * 0.36), r1(ry * 0.28), soft(0.85));

// ---- outlines
/** One digit after the point is as fine as anybody sees. */
export const r1 = (v: number) => +v.toFixed(1);
/** One after the other, and then again from the first. */
export const inTurn = <L extends readonly [unknown, ...unknown[]]>(list: L, i: number): L[number] => list[i % list.length] ?? list[0];
/** n things on a circle, from the top clockwise. */
export const around = <T>(n: number, draw: (angle: number, i: number) => T) =>
  Array.from({ length: n }, (_, i) => draw((i * 2 * Math.PI) / n, i));
/** The point at an angle from the top, clockwise. */
export const at = (r: number, a: number): readonly [x: number, y: number] => [r1(r * Math.sin(a)), r1(-r * Math.cos(a))];
export const disc = (r: number, y = 0) => `M0,${y - r}A${r},${r} 0 0 1 0,${y + r}A${r},${r} 0 0 1 0,${y - r}Z`;
export const star = (outer: number, inner: number, n = 4) => `M${around(2 * n, (a, i) => at(i % 2 ? inner : outer, a)).join('L')}Z`;
/** A flower of n petals; k above 1 rounds them. */
export const blossom = (r: number, n: number, k = 1.06) => {
  const bow = r1(r * Math.sin(Math.PI / n) * k);
  return `M${at(r, 0)}${around(n, a => `A${bow},${bow} 0 0 1 ${at(r, a + (2 * Math.PI) / n)}`).join('')}Z`;
};
/** An outline seen in a mirror; its points are written x,y. */
export const mirror = (d: string) => d.replace(/(-?[\d.]+),/g, (_, x: string) => `${-Number(x)},`);
/** The right half of an outline, from the middle above to the middle below, and its mirror image. */
export const twin = (half: string) => {
  const steps = [...half.matchAll(/[MLCQ]([^MLCQ]*)/g)].map(([, t = '']) => t.trim().split(/[ ,]+/).map(Number));
  const back = steps.slice(1).map((p, i) => {
    const [x = 0, y = 0] = steps[i]?.slice(-2) ?? [];
    const list = [`${-x},${y}`];
    for (let k = 0; k < p.length - 2; k += 2) list.unshift(`${-(p[k] ?? 0)},${p[k + 1]}`);
    return 'LQC'.charAt(list.length - 1) + list.join(' ');
  });
  return `${half + back.reverse().join('')}Z`;
};
/** Places for `again`: n of them, turned about the middle. */
export const spokes = (n: number, scale = 1, from = 0): readonly Spot[] =>
  Array.from({ length: n }, (_, i) => [0, 0, scale, r1(from + (i * 360) / n)]);

// ---- small pictures
const lit =
  '<linearGradient id="lit" x2=".7" y2="1"><stop stop-color="#fff6dc" stop-opacity=".5"/><stop offset=".5" stop-color="#fff6dc" stop-opacity="0"/></linearGradient>';
const placed =
  (lean: boolean) =>
  (x: number, y: number, body: string, scale: number | string = 1, turn = 0) => {
    const how = (x || y ? `translate(${x} ${y})` : '') + (turn ? `rotate(${turn})` : '') + (scale === 1 ? '' : `scale(${scale})`);
    return lean && !how ? body : `<g transform="${how}">${body}</g>`;
  };

/**
 * What a set of small pictures is drawn with: shapes around a middle of 0,0, lit from the upper left, a dark line around all of them.
 * A `lean` set says how lines end once for the whole picture, a `shared` one writes the marks of a pair once; `put` sets a drawing down.
 */
export const hand = ({ lean = false, shared = false, put = placed(lean) } = {}) => {
  // What a picture repeats is numbered; its light lies behind everything.
  let made = 0,
    behind = '';
  const thread = lean ? stroke : line;

  /** A shape with its marks inside it, in light and shade. */
  const solid = (color: string, d: string, marks = '', depth = 3) => {
    const i = made++;
    const shape = lean
      ? `<clipPath id="c${i}"><path id="s${i}" d="${d}"/></clipPath><use href="#s${i}" fill="${color}"/>`
      : `<g fill="${color}"><path id="s${i}" d="${d}"/></g><clipPath id="c${i}"><use href="#s${i}"/></clipPath>`;
    return `${shape}<g clip-path="url(#c${i})">${marks}<use href="#s${i}" fill="url(#lit)" stroke="${dusk(color)}" stroke-opacity=".36" stroke-width="${depth * 2}" x="${r1(-depth * 0.6)}" y="${r1(-depth * 0.8)}"/></g>`;
  };
  /** A drawing as it stands at its first place, and at all others. */
  const repeated = (drawing: string): [first: string, other: (more?: string) => string] => {
    const i = made++;
    return [`<g id="r${i}">${drawing}</g>`, (more = '') => `<use href="#r${i}"${more}/>`];
  };
  /** The same shape on the right and, mirrored, on the left; both lit from the upper left. */
  const both = (color: string, d: string, marks = '', depth = 3) => {
    const [left, right] = marks && shared ? repeated(marks) : [marks, () => marks];
    return solid(color, mirror(d), left && `<g transform="scale(-1 1)">${left}</g>`, depth) + solid(color, d, right(), depth);
  };
  /** A drawing and its mirror image. */
  const pair = (drawing: string) => {
    const [left, right] = repeated(drawing);
    return left + right(' transform="scale(-1 1)"');
  };
  /** The same drawing at several places [x, y, scale, turn]. */
  const again = (drawing: string, places: readonly Spot[]) => {
    const [first, other] = repeated(drawing);
    return places.map(([x, y, scale, turn], k) => put(x, y, k ? other() : first, scale, turn)).join('');
  };
  /** A cord or stem: a line that belongs to the outline. */
  const cord = (color: string, width: number, d: string) => thread('#23101c', width + 3.6, d, soft(0.5)) + thread(color, width, d);
  const tassel = (color: string, x: number, y: number, scale = 1, turn = 0, knot = '#f4c44e') =>
    put(
      x,
      y,
      fill(color, 'M-3,2L3,2L6,17Q0,20 -6,17Z') + thread(deep(color, 0.45), 1.1, 'M-1.6,6L-2.8,17M1.4,6L2.2,17') + oval(knot, 0, 1, 3.6, 3),
      scale,
      turn,
    );
  const glow = (color: string, x: number, y: number, r: number, k = 0.8) => {
    const i = made++;
    return (
      `<radialGradient id="g${i}"><stop stop-color="${color}" stop-opacity="${k}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
      oval(`url(#g${i})`, x, y, r, r, bare)
    );
  };
  /** Light behind the whole picture. */
  const halo = (...light: [color: string, x: number, y: number, r: number, alpha?: number]) => {
    behind += glow(...light);
    return '';
  };
  /** A whole picture; `prefix` keeps its ids apart from those of others on the same page. */
  const picture = (draw: () => string, prefix: string, width = 96, height = width) => {
    made = 0;
    behind = '';
    const body = draw();
    const [x, y] = [width / 2, height / 2];
    return svg(
      width,
      height,
      `${behind && put(x, y, behind)}<use href="#all" stroke="#23101c" stroke-width="4.6"${lean ? '' : ' stroke-linejoin="round"'} opacity=".55" y="1"/><g id="all" transform="translate(${x} ${y})"${lean ? rounded : ''}>${body}</g>`,
      lean && !body.includes('url(#lit)') ? '' : lit,
    ).replace(/id="|url\(#|href="#/g, `$&${prefix}`);
  };
  return { line: thread, put, solid, both, pair, again, cord, tassel, glow, halo, picture };
};

/** What many icons and signs show; `hand` is the one that draws them. */
export const motifs = ({ line, put, solid }: Pick<ReturnType<typeof hand>, 'line' | 'put' | 'solid'>) => {
  const cloud = (x: number, y: number, s = 1, c = '#fffaf0') =>
    put(
      x,
      y,
      solid(
        c,
        'M-22,8A8,8 0 0 1 -19,-6A11,11 0 0 1 0,-11A10,10 0 0 1 17,-6A7,7 0 0 1 22,8Z',
        line('#c9d6dd', 2.4, 'M-12,4H-3A4.4,4.4 0 1 0 -8,-1M5,4H14'),
        3,
      ),
      s,
    );
  const flame = (x: number, y: number, s = 1) =>
    put(
      x,
      y,
      solid(
        '#ff7a2e',
        'M0,12C-13,10 -12,-5 -6,-10C-6,-5 -4,-4 -3,-6C-4,-14 0,-19 4,-23C4,-14 10,-11 10,-4C12,-6 12,-8 11,-10C17,0 14,11 0,12Z',
        fill('#ffd75e', 'M0,14C-8,10 -7,2 -2,-3C0,0 3,-2 3,-8C9,0 8,10 0,14Z'),
        2,
      ),
      s,
    );
  const coin = (x: number, y: number, s = 1, turn = 0) =>
    put(
      x,
      y,
      solid(gold, disc(11), `<circle r="7.6" fill="none" stroke="#fff0b4" stroke-width="1.6"/>${fill('#a8661c', 'M-3,-3H3V3H-3Z')}`, 2),
      s,
      turn,
    );
  const ingot = (x: number, y: number, s = 1, turn = 0) =>
    put(
      x,
      y,
      solid('#ffdf7a', 'M-12,-2C-12,-16 12,-16 12,-2Z', '', 2) +
        solid(gold, 'M-22,-9C-14,-3 14,-3 22,-9C23,6 14,13 0,13C-14,13 -23,6 -22,-9Z', line('#fff0b4', 2, 'M-20,-5C-12,1 12,1 20,-5'), 3),
      s,
      turn,
    );
  /** A curved roof: half its width, height, half its ridge. */
  const roof = (color: string, y: number, w: number, h: number, ridge: number, trim = '#fff1c0') =>
    solid(
      color,
      twin(
        `M0,${y}L${ridge},${y}C${ridge + 2},${y + h * 0.6} ${r1(w * 0.72)},${y + h * 0.82} ${w},${r1(y + h * 0.56)}C${r1(w * 0.9)},${y + h} ${r1(w * 0.6)},${y + h} 0,${y + h}`,
      ),
      line(
        deep(color, 0.5),
        1.6,
        [-0.75, -0.45, -0.15, 0.15, 0.45, 0.75]
          .map(u => `M${r1(u * ridge)},${y}Q${r1(u * ridge * 1.1)},${y + h * 0.6} ${r1(u * w)},${y + h}`)
          .join(''),
        soft(0.6),
      ) +
        line(
          trim,
          2,
          `M${-w},${r1(y + h * 0.7)}C${r1(-w * 0.8)},${y + h - 1} ${r1(-w * 0.5)},${y + h - 1} 0,${y + h - 1}C${r1(w * 0.5)},${y + h - 1} ${r1(w * 0.8)},${y + h - 1} ${w},${r1(y + h * 0.7)}`,
        ),
      2,
    ) + solid(deep(color, 0.35), `M${-ridge - 3},${y - 4}L${ridge + 3},${y - 4}L${ridge + 1},${y + 1}L${-ridge - 1},${y + 1}Z`, '', 1);
  const wave = (y: number, s = 1) =>
    put(
      0,
      y,
      solid(
        '#dff4f6',
        'M-44,8C-40,-4 -28,-4 -24,2C-18,-6 -10,-6 -6,2C0,-6 8,-6 12,2C18,-6 28,-6 32,2C36,-2 42,0 44,8L38,15L-38,15Z',
        line('#5fb3bd', 2.4, 'M-34,8Q-28,3 -22,8M-8,9Q-2,4 4,9M18,8Q24,3 30,8'),
        2,
      ),
      s,
    );
  return { cloud, flame, coin, ingot, roof, wave };
};
