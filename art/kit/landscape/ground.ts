/*
 * Turns a few numbers into SVG text for the ground of a scene: cliffs, steps, brickwork and
 * winding bands. Parts are painted in the order they stand in the returned string, so later ones
 * cover earlier ones. Gradients and patterns are registered through def for the picture being
 * drawn, and crag also draws on its seed. Calls therefore belong inside the draw function given to
 * paint, and reordering them changes the chances that follow.
 */
import type { Point } from '../types';
import { dark, def, down, fill, light, many, rnd, soft } from './canvas';

// a crag of tall blocks seen a little from above, moss on their tops; `lean` moves its highest point, `grow` sets things on blocks, by their number from the left
export const crag = (
  x: number,
  y: number,
  w: number,
  h: number,
  c = '#7d8f86',
  { n = 7, lean = 0, moss = '#7fa873', foot = dark(c, 0.2), grow = {} as Readonly<Record<number, (x: number, y: number) => string>> } = {},
) =>
  Array.from({ length: n }, (_, i) => {
    // With n = 7 the middle block has u = 0 and can reach h; the outermost, at 0.857, get about
    // 0.28h before chance. Dividing by 1 + |lean| keeps the distance within 1, so heights stay
    // positive. grow[i] is picked here because the sort below, tallest first, loses the numbering.
    const u = ((i + 0.5) / n) * 2 - 1;
    return [
      x + (u * w) / 2,
      h * (1 - (Math.abs(u - lean) / (1 + Math.abs(lean))) ** 1.3 * 0.88) * rnd(0.84, 1),
      (w / n) * rnd(0.8, 1.05),
      grow[i],
    ] as const;
  })
    .sort((a, b) => b[1] - a[1])
    .map(([a, t, b, on]) => {
      const m = Math.round(a + b * rnd(-0.25, 0.35)),
        l = Math.round(a - b),
        r = Math.round(a + b),
        top = Math.round(y - t),
        s = Math.round(b * 0.24),
        d = Math.round(b * rnd(-0.2, 0.2));
      // b is a half width, so neighbours overlap and the shorter block hides the foot of the
      // taller.
      return (
        fill(`M${l},${y}V${top}L${m},${top + s}V${y}Z`, down(light(c, 0.22), foot)) +
        fill(`M${r},${y}V${top}L${m},${top + s}V${y}Z`, down(dark(c, 0.18), dark(foot, 0.15))) +
        fill(
          `M${l - 2},${top - 2}L${m + d},${top - s}L${r + 2},${top - 2}V${top + 7}L${m},${top + s + 8}L${l - 2},${top + 7}Z`,
          dark(moss, 0.25),
        ) +
        fill(`M${l - 2},${top - 2}L${m + d},${top - s}L${r + 2},${top - 2}L${m},${top + s}Z`, moss) +
        (on ? on(m, top + 2) : '')
      );
    })
    .join('');
export const stairs = (x: number, y: number, w: number, top: number, tw: number, n: number, c = '#c4b99e') => {
  const p = (i: number): readonly [y: number, left: number, right: number] => {
      // The power makes near steps taller: with n = 10 the lowest takes about 13% of the height,
      // the highest about 4%.
      const t = (1 - i / n) ** 1.35,
        h = (tw + (w - tw) * t) / 2;
      return [Math.round(top + (y - top) * t), Math.round(x - h), Math.round(x + h)];
    },
    [, l, r] = p(0),
    [, a, b] = p(n),
    e = w * 0.07,
    f = tw * 0.07;
  return (
    fill(`M${l},${y}L${a},${top}H${b}L${r},${y}Z`, down(dark(c, 0.12), dark(c, 0.32))) +
    fill(
      many(n, i => {
        const [v, q, z] = p(i + 1),
          [u] = p(i),
          k = Math.round(v + (u - v) * 0.5);
        // Lights the upper half of a step; the base colour left below it reads as the riser.
        return `M${q},${v}H${z}V${k}H${q}Z`;
      }),
      light(c, 0.25),
    ) +
    (
      [
        [l, a, -1],
        [r, b, 1],
      ] as const
    )
      .map(([m, k, s]) => fill(`M${m},${y}L${k},${top}h${f * s}L${m + e * s},${y}Z`, s < 0 ? light(c, 0.35) : dark(c, 0.2)))
      .join('')
  );
};
/**
 * Two courses make one tile, their joints at a quarter and three quarters of w, which shifts them
 * by half a brick.
 */
export const brick = (c: string, w = 44, h = 20) =>
  `url(#${def(`<pattern id="@" width="${w}" height="${h * 2}" patternUnits="userSpaceOnUse"><path d="M0,1H${w}M0,${h + 1}H${w}M${w / 4},0V${h}M${w * 0.75},${h}V${2 * h}" stroke="${c}" stroke-width="2" opacity=".35"/></pattern>`)})`;
// a band whose width follows the depth: paths, rivers, carpets
export const ribbon = (pts: readonly Point[], width: (y: number) => number, c: string) => {
  const mid: Point[] = [];
  pts.slice(1).forEach((b, i) => {
    const a = pts[i] ?? b,
      z = pts[i - 1] ?? a,
      n = pts[i + 2] ?? b;
    // Four points for each span of a Catmull-Rom curve; at either end the missing neighbour is
    // replaced by the end point. Three points give 2 × 4 + 1 = 9.
    for (let t = 0; t < 1; t += 0.25) {
      const along = (j: 0 | 1) =>
        0.5 *
        (2 * a[j] + (b[j] - z[j]) * t + (2 * z[j] - 5 * a[j] + 4 * b[j] - n[j]) * t * t + (3 * a[j] - z[j] - 3 * b[j] + n[j]) * t * t * t);
      mid.push([along(0), along(1)]);
    }
  });
  mid.push(...pts.slice(-1));
  const side = (s: number) =>
    mid.map(([x, y], i): Point => {
      const [a, b] = mid[i - 1] ?? [x, y],
        [e, f] = mid[i + 1] ?? [x, y],
        l = Math.hypot(e - a, f - b) || 1,
        w = width(y) * s;
      // Steps sideways from the course by width(y), which is thus half the band; the vertical part
      // is cut to 0.6 because the ground is seen at a slant.
      return [x - ((f - b) / l) * w, y + ((e - a) / l) * w * 0.6];
    });
  return fill(`${soft(side(1))}L${soft(side(-1).reverse()).slice(1)}Z`, c);
};
