/*
 * Draws a tile of countryside seen from above whose edges match, so copies can be laid side by
 * side. River and road are sine curves that repeat over the width or height, and what comes near
 * an edge is also drawn at the opposite one. Flat patches and fields go into one list; hills,
 * trees, stones and grass go into another, after random places have been tested against the curves
 * and one another. The flat list is painted first, then the river, the road and its bridge, and
 * the upright things last.
 */
import { inTurn, blend as mix } from '../kit/hand';
import { at, closed, dark, down, fill, H, light, line, rect, rnd, stamp, standing, type Thing, W } from '../kit/landscape/canvas';
import { ribbon } from '../kit/landscape/ground';
import { grass, rock, tree } from '../kit/landscape/plants';
import type { Point } from '../kit/types';
import { picture } from './scene';

/** Plains seen from above; the picture joins itself on all four sides. */
export const plain = picture('plain', 68, () => {
  const things: Thing[] = [],
    ground: Thing[] = [],
    wrap = (x: number, y: number, r: number, draw: string, list = things) =>
      [-W, 0, W].forEach(a => {
        [-H, 0, H].forEach(b => {
          // A copy is kept where its reach r touches the picture: x = 10 with r = 60 also appears
          // at x = 760. r has to cover the whole drawing, or the seam cuts it.
          if (x + a > -r && x + a < W + r && y + b > -r && y + b < H + r) list.push([y + b, stamp(draw, x + a, y + b)]);
        });
      });
  // n is the number of steps in a full wave. The river's 8 steps of 93.75 make 750 and the road's
  // 16 of 101.5 make 1624, so waves of 8 and 4 or 16 and 8 steps meet themselves at the edges.
  const wave = (i: number, n: number, p: number) => Math.sin((i / n + p) * 6.283),
    river = Array.from({ length: 12 }, (_, i): Point => [(i - 1) * 93.75, 700 + 80 * wave(i, 8, 0) + 26 * wave(i, 4, 0.2)]),
    road = Array.from({ length: 19 }, (_, i): Point => [300 + 110 * wave(i, 16, 0.1) + 40 * wave(i, 8, 0.3), (i - 1) * 101.5]);
  const clear = (x: number, y: number, r: number) =>
    road.every(([a, b]) => Math.hypot(a - x, b - y) > 70 + r * 0.6) && river.every(([a, b]) => Math.hypot(a - x, b - y) > 80 + r * 0.6);
  for (let i = 0; i < 16; i++) {
    const w = rnd(90, 190),
      p = Array.from(
        { length: 9 },
        (_, j): Point => [Math.cos(j * 0.698) * w * rnd(0.8, 1.15), Math.sin(j * 0.698) * w * 0.55 * rnd(0.8, 1.15)],
      );
    wrap(((i * 0.618) % 1) * W, (i / 16) * H, 230, fill(closed(p), inTurn(['#b9cb8a', '#9ab674', '#c6cc8e'], i), 'opacity=".7"'), ground);
  }
  const hill = (k: number, c: string) =>
    at(
      0,
      0,
      k,
      fill('M-92,6C-64,-10 -52,-84 -20,-104C-4,-112 8,-84 22,-78C44,-70 60,-10 92,6Q0,34 -92,6Z', down(c, mix(c, '#9ab674', 0.75))) +
        fill(
          'M-20,-104C-4,-112 8,-84 22,-78C44,-70 60,-10 92,6Q44,20 8,21L-4,-10L10,-40L-14,-66Z',
          down(dark(c, 0.3), `${dark(c, 0.3)}00`),
          'opacity=".6"',
        ),
    );
  const field = (c: string) =>
    fill('M-60,0L0,-30L60,0L0,30Z', c) + line('M-45,-7.5L15,22.5M-30,-15L30,15M-15,-22.5L45,7.5', light(c, 0.4), 3, 'opacity=".7"');
  const taken: (readonly [x: number, y: number, r: number])[] = [],
    far = (a: number, b: number, size: number) => Math.min(Math.abs(a - b), size - Math.abs(a - b));
  for (let i = 0; i < 400 && taken.length < 34; i++) {
    const x = Math.round(rnd(0, W)),
      y = Math.round(rnd(0, H)),
      q = taken.length % 8,
      r = inTurn([100, 60, 70, 50, 30, 60, 74, 34], q);
    // far measures the short way round: 20 and 740 are 30 apart across the width. A rejected try
    // leaves taken.length as it was, so the next try seeks a place for the same kind of thing.
    if (!clear(x, y, r) || taken.some(([a, b, p]) => Math.hypot(far(a, x, W), far(b, y, H)) < r + p)) continue;
    taken.push([x, y, r]);
    if (q === 0)
      (
        [
          [-46, -14, 0.7],
          [40, -8, 0.8],
          [0, 14, 1],
        ] as const
      ).forEach(([a, b, k]) => {
        wrap(x + a, y + b, 130, hill(k, '#6f9c86'));
      });
    else if (q === 2)
      (
        [
          ['#d9c06a', 0, 0],
          ['#a8bf5a', 62, 31],
          ['#c9b25e', -62, 31],
          ['#b5c868', 0, 62],
        ] as const
      )
        .slice(0, (i % 3) + 2)
        .forEach(([c, a, b]) => {
          wrap(x + a, y + b - 30, 80, field(c), ground);
        });
    else if (q === 3) wrap(x, y, 60, rock(0, 0, 60, 40, '#9aa394', (i % 3) + 1));
    else if (q === 4 || q === 7)
      (
        [
          [-20, 0],
          [24, 8],
        ] as const
      ).forEach(([a, b]) => {
        wrap(x + a, y + b, 50, grass(0, 0, 0.5, '#7da363'));
      });
    else
      (
        [
          [0, 0],
          [38, 12],
          [-30, 16],
          [8, 30],
          [-50, -8],
          [54, -14],
        ] as const
      )
        .slice(0, q)
        .forEach(([a, b], j) => {
          wrap(x + a, y + b, 70, tree(0, 0, 0.34, inTurn(['#5b9470', '#6fa06a'], j), (j % 3) + 1));
        });
  }
  // The bridge has fixed coordinates, so it has to be moved along with the point where road and
  // river cross.
  return (
    rect(0, 0, W, H, '#a9bf7f') +
    ground.map(t => t[1]).join('') +
    ribbon(river, () => 34, '#e0dfb4') +
    ribbon(river, () => 26, '#7fb9ac') +
    ribbon(road, () => 17, '#d3bd88') +
    ribbon(road, () => 12, '#ecdcb2') +
    line('M284,686L265,730L242,776', '#9c7040', 34, 'stroke-dasharray="7 3"') +
    line('M266,684L247,726L224,770M302,690L283,734L260,780', '#6a4528', 5, 'stroke-linecap="round"') +
    standing(things)
  );
});
