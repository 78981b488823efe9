/*
 * Draws lightning from fixed seeds for two effects: a strike from 900 units up down to the origin,
 * and a storm sky on an 8-second round. Both take their bolts from one jagged outline that depends
 * only on its arguments, so a drawing repeats exactly. Each effect hands over its parts as SVG
 * strings together with tracks under the same keys, so a part and its track must be renamed
 * together.
 */
import type { RigKey } from '../kit/rig';
import type { Effect, Tones } from '../kit/types';
import { cycle, effect, s } from './motion';
import { flicker } from './storm';
import { disc, glow, list, many, move, r1, shape, star, wheel } from './strokes';

const heaven: Tones = ['#7a5ad0', '#c9a6ff', '#e6d8ff'];
/** A jagged way down: corners of a bolt that grows thinner, the same for the same seed. */
const jag = (seed: number, height: number, sway: number, w: number) => {
  // A repeatable fraction between 0 and 1. Math.floor rounds downwards, so a negative v works too:
  // -2.3 less -3 gives 0.7.
  const rnd = (j: number) => {
      const v = Math.sin(seed * 91.7 + j * 47.3) * 43758.5;
      return v - Math.floor(v);
    },
    n = Math.round(height / 62),
    spine = list(n + 1, (i, u) => [i && i < n ? (rnd(i) - 0.5) * sway * (1 - u * 0.4) : 0, -height * (1 - i / n)]),
    side = (k: number) => spine.map(([x = 0, y = 0], i) => `${r1(x + k * w * (1 - (0.75 * i) / n))},${r1(y)}`);
  // One edge runs from top to foot and the other back up, which closes the outline. For a height
  // of 900 there are 15 steps of 60 units, and a w of 15 shrinks to 3.75 at the foot. The first
  // and last corners have no sway, so both ends stay at x 0.
  return `M${[...side(-1), ...side(1).reverse()].join('L')}Z`;
};
/** What heaven throws: a bolt as high as the sky, out of the top of the screen into whoever stands at the origin. */
export const heavenBolt = (id: string, [deep, main, pale]: Tones = heaven): Effect => {
  const high = 900,
    bolt = (seed: number) => {
      // A fork is shifted down by its own height of 300, so its thick end lies at 0,0 before it is
      // placed and turned. The turn also goes into the seed: seed 3 gives forks from 41 and -39.
      const d = jag(seed, high, 190, 15),
        fork = (x: number, y: number, turn: number, k: number) =>
          move(x, y, k, `<path d="${jag(seed + turn, 300, 120, 10)}" transform="translate(0 300)"/>`, turn);
      const forks = fork(-20, -640, 38, 0.9) + fork(26, -430, -42, 0.75);
      return (
        `<g fill="${deep}" stroke="${deep}" stroke-width="44" stroke-linejoin="round" opacity=".35"><path d="${d}"/></g>` +
        `<g fill="${main}" stroke="${main}" stroke-width="18" stroke-linejoin="round"><path d="${d}"/>${forks}</g>` +
        `<g fill="#fff" stroke="${pale}" stroke-width="4" stroke-linejoin="round"><path d="${d}"/>${forks}</g>`
      );
    };
  // The second bolt is mirrored and comes from another seed, so the two don't lie on each other.
  // The star on the ground is held to about a third of its height, which lays it flat. The last
  // keys, at 0.7, fit inside the length of 0.75.
  return effect(
    id,
    'bottom',
    [-260, -high, 520, high + 80],
    {
      glow: [glow(main, 330, 0.9, 1, '#ffffff'), 0, -150],
      ground: [shape(star(13, 230, 90), deep) + shape(star(13, 200, 70), main) + shape(star(13, 140, 50), '#fff')],
      a: [bolt(3), 0, -170],
      b: [`<g transform="scale(-1 1)">${bolt(8)}</g>`, 0, -170],
      star: [shape(star(11, 170, 50), main) + shape(star(11, 120, 36), '#fff'), 0, -190],
      sparks: [wheel(12, 120, i => shape(`M-5,0L0,${-50 - 18 * (i % 3)}L5,0L0,10Z`, i % 2 ? main : pale), 7), 0, -170],
    },
    {
      animation: [
        0.75,
        {
          glow: [
            [0, s(0.5)],
            [0.06, s(1.25), 'out'],
            [0.7, s(0.9, { alpha: 0 })],
          ],
          a: flicker(0, [0.01, 0.16, 0.22, 0.34], 0.4),
          b: flicker(0.08, [0.06, 0.14, 0.28, 0.44], 0.56),
          ground: [
            [0, { scaleX: 0.3, scaleY: 0.1 }],
            [0.1, { scaleX: 1.15, scaleY: 0.36 }, 'out'],
            [0.6, { scaleX: 1.4, scaleY: 0 }, 'in'],
          ],
          star: [
            [0, s(0.4)],
            [0.08, s(1.2), 'out'],
            [0.34, s(0, { rotate: 40 }), 'in'],
          ],
          sparks: [
            [0, s(0.3)],
            [0.3, s(1.5), 'out'],
            [0.6, s(1.9, { alpha: 0 })],
          ],
        },
        [[0.02, 'hit']],
      ],
    },
  );
};

/** A sky that gathers itself: banks of cloud drift around its burning eye, and far away lightning plays. The origin is the middle of the screen. */
export const stormSky = (id: string, [, main, pale]: Tones = heaven): Effect => {
  const bank = (seed: number, w: number, r: number, fills: readonly (readonly [fill: string, size: number, rise: number])[]) =>
      fills
        .map(([fill, k, dy]) =>
          many(Math.round(w / (r * 0.8)), (i, u) => {
            // The value depends on seed and i but not on the fill, so the three layers put their
            // discs in the same columns. Each later layer is smaller, lighter and higher, which
            // makes every puff look lit from above.
            const v = Math.sin(seed * 12.9 + i * 78.2) * 43758.5,
              rnd = v - Math.floor(v);
            return disc(-w / 2 + w * u + r * 0.4, (rnd - 0.5) * r * 0.9 + dy * r, r * (0.7 + 0.5 * rnd) * k, fill);
          }),
        )
        .join(''),
    dark = [
      ['#252446', 1, 0.2],
      ['#2f2d55', 0.94, 0],
      ['#3a3765', 0.7, -0.2],
    ] as const,
    lit = [
      ['#2f2d57', 1, 0.2],
      ['#3e3a6b', 0.94, 0],
      ['#4f4982', 0.68, -0.22],
    ] as const,
    far = (seed: number, k: number) =>
      move(0, 0, k, `<path d="${jag(seed, 300, 150, 5)}" fill="#fff" stroke="${pale}" stroke-width="7" stroke-linejoin="round"/>`),
    drift = (way: number, phase: number) =>
      cycle(8, phase, u => ({ x: way * Math.sin(u * 2 * Math.PI), y: 10 * Math.cos(u * 2 * Math.PI) })),
    play = (...times: readonly number[]): readonly RigKey[] => [
      [0, { alpha: 0 }],
      ...times.flatMap((t): readonly RigKey[] => [
        [t, {}, 'step'],
        [t + 0.07, { alpha: 0 }, 'step'],
        [t + 0.12, {}, 'step'],
        [t + 0.36, { alpha: 0 }, 'step'],
      ]),
      [8, { alpha: 0 }],
    ];
  // Each time given to play makes a double flash: on at t, off at t + 0.07, on again at t + 0.12,
  // off at t + 0.36. Times must therefore rise by more than 0.36 and end before 7.64. The sheet
  // lists every time used by left, right and near, so the sky lights up with each bolt; a new time
  // there belongs in the sheet too.
  return effect(
    id,
    'screen',
    [-375, -812, 750, 1624],
    {
      eye: [glow(main, 300, 0.9, 0.66, '#fff8df'), 0, -420],
      sheet: [glow(pale, 620, 0.5, 0.6, '#ffffff'), 0, -240],
      left: [far(5, 1.1), -285, 60],
      right: [far(11, 1), 290, 40],
      near: [far(17, 1.6), 235, 130],
      back: [bank(1, 1100, 120, dark), 0, -640],
      west: [bank(2, 520, 96, lit), -330, -330],
      east: [bank(5, 520, 90, lit), 340, -380],
      front: [bank(9, 1100, 104, dark), 0, -790],
    },
    {
      stand: [
        8,
        {
          eye: cycle(8, 0, u => s(1 + 0.12 * Math.sin(u * 8 * Math.PI), { alpha: 0.75 + 0.25 * Math.sin(u * 14 * Math.PI) }), 56),
          sheet: play(0.9, 1.7, 2.6, 3.4, 4.3, 5.1, 6.3, 7.2),
          left: play(0.9, 2.6, 4.3, 6.3),
          right: play(1.7, 5.1, 7.2),
          near: play(3.4, 6.3),
          back: drift(110, 0),
          west: drift(90, 0.3),
          east: drift(-96, 0.55),
          front: drift(-120, 0.1),
        },
      ],
    },
  );
};
