// Stones with facets: the corners of eight cuts, on a circle of 1
import { around, deep, fill, pale, r1, soft, spark } from '../kit/hand';
import type { Point } from '../kit/types';
import { each } from './arts';

/**
 * Corners of a regular polygon, the first one straight up when `turn` is 0. The round cut passes
 * 0.314, half of a tenth of a circle, which puts a flat edge on top instead.
 */
const ngon = (n: number, turn = 0) => around(n, (a): Point => [Math.sin(a + turn), -Math.cos(a + turn)]);
/**
 * Corners must follow one another around the outline, since `facet` joins each to the next.
 */
const cuts = {
  round: ngon(10, 0.314),
  square: [
    [-0.6, -0.9],
    [0.6, -0.9],
    [0.9, -0.6],
    [0.9, 0.6],
    [0.6, 0.9],
    [-0.6, 0.9],
    [-0.9, 0.6],
    [-0.9, -0.6],
  ],
  drop: [
    [0, -1.1],
    [0.42, -0.45],
    [0.78, 0.1],
    [0.74, 0.6],
    [0.36, 0.95],
    [-0.36, 0.95],
    [-0.74, 0.6],
    [-0.78, 0.1],
    [-0.42, -0.45],
  ],
  hexagon: ngon(6),
  leaf: [
    [0, -1.12],
    [0.46, -0.6],
    [0.64, 0],
    [0.46, 0.6],
    [0, 1.12],
    [-0.46, 0.6],
    [-0.64, 0],
    [-0.46, -0.6],
  ],
  shield: [
    [-0.5, -0.9],
    [0.5, -0.9],
    [0.95, -0.45],
    [0.7, 0.35],
    [0, 1.05],
    [-0.7, 0.35],
    [-0.95, -0.45],
  ],
  kite: [
    [0, -1.12],
    [0.5, -0.5],
    [0.98, 0],
    [0.5, 0.5],
    [0, 1.12],
    [-0.5, 0.5],
    [-0.98, 0],
    [-0.5, -0.5],
  ],
  star: around(12, (a, i): Point => {
    const k = i % 2 ? 0.8 : 1.12;
    return [Math.sin(a) * k, -Math.cos(a) * k];
  }),
} satisfies Readonly<Record<string, readonly Point[]>>;
export const facet = (cut: keyof typeof cuts, color: string, r: number) => {
  // `q` is the same outline at 0.56 of the size, the flat top of the stone. Equal indexes in `p`
  // and `q` are matching corners.
  const p = cuts[cut].map(([x, y]): Point => [r1(x * r), r1(y * r)]),
    q = cuts[cut].map(([x, y]): Point => [r1(x * r * 0.56), r1(y * r * 0.56)]);
  return (
    fill(deep(color, 0.75), `M${p.join('L')}Z`, ` stroke="${deep(color, 0.75)}" stroke-width="3" stroke-linejoin="round"`) +
    p
      .map((a, i) => {
        const j = (i + 1) % p.length,
          b = p[j] ?? a,
          k = ((a[0] + b[0]) * 0.5 + (a[1] + b[1]) * 0.86) / r / 2;
        // `k` weighs the middle of the edge as light from the upper left: negative is paler,
        // positive darker. For the top edge of the square cut it is -1.8 * 0.86 / 2 = -0.774, so
        // it is paled by about 0.58. Dividing by `r` keeps the shading the same at any size.
        return fill(k < 0 ? pale(color, r1(-k * 0.75)) : deep(color, r1(k * 0.7)), `M${a}L${b}L${q[j]}L${q[i]}Z`);
      })
      .join('') +
    fill(pale(color, 0.25), `M${q.join('L')}Z`) +
    fill('#fff', `M${q[0]}L${q[q.length - 1]}L${q[q.length - 2]}L${q[q.length - 3]}Z`, soft(0.45))
  );
};

/** Gems of the veins: eight cuts in six colours. */
export const gems = each(cuts, (cut, hue: string) => facet(cut, hue, 39) + spark(-24, -26, 9) + spark(25, 24, 5));
