/** The book of the library: it floats there closed, and opens when somebody reads in it. */
import { lightRays } from './kit/effects.mjs';
import { fill, line, oval } from './kit/hand.mjs';
import type { Pose, Rig, RigKey } from './kit/rig.mjs';
import { P } from './kit/style.mjs';

type Track = readonly RigKey[];

/** Half of the open book, and what the cover shows around it. */
const width = 176;
const half = 118;
const margin = 10;

const cover = '#5c4fc4';
const metal = '#ffdf7a';
const deep = '#3a2f96';

const board = `M0,${-half - margin}H${width}Q${width + margin},${-half - margin} ${width + margin},${-half}V${half}Q${width + margin},${half + margin} ${width},${half + margin}H0Z`;
/** A leaf that bends a little where it is bound. */
const leaf = (edge: number): string => `M0,${-half + 8}Q50,${-half - 10} ${width - edge},${-half}V${half}Q50,${half - 10} 0,${half + 8}Z`;

const taiji = (radius: number): string => {
  const dot = radius / 6;
  return (
    oval(P.ink, 0, 3, radius + 7) +
    oval(metal, 0, 0, radius + 6) +
    oval('#fff6d8', 0, 0, radius) +
    fill(
      deep,
      `M0,${-radius}A${radius},${radius} 0 0 1 0,${radius}A${radius / 2},${radius / 2} 0 0 1 0,0A${radius / 2},${radius / 2} 0 0 0 0,${-radius}Z`,
    ) +
    oval('#fff6d8', 0, radius / 2, dot) +
    oval(deep, 0, -radius / 2, dot)
  );
};

const corner = (x: number, y: number, dx: number, dy: number): string => fill(metal, `M${x},${y}h${dx * 38}L${x},${y + dy * 38}Z`);
const front =
  line(P.ink, 10, board) +
  fill(cover, board) +
  fill('#7d71dd', `M6,${-half - 4}H${width - 4}V${-half + 8}H6Z`) +
  corner(width + 6, -half - 6, -1, 1) +
  corner(width + 6, half + 6, -1, -1) +
  line(metal, 3, `M26,${-half + 12}H${width - 16}V${half - 12}H26Z`) +
  line('#c9c2ff', 4, `M14,${-half - 6}V${half + 6}${[-90, -45, 0, 45, 90].map(y => `M2,${y}H14`).join('')}`) +
  `<g transform="translate(101 0)">${taiji(46)}</g>`;
const back = line(P.ink, 10, board) + fill(deep, board);

const columns = (color: string, size: number): string =>
  [40, 68, 96, 124, 152]
    .map((x, index) => line(color, size, `M${x},${-half + 24}V${half - 26 - 22 * (index % 3)}`, ' stroke-dasharray="9 7"'))
    .join('');
const paper = (edge = 0): string =>
  line(P.ink, 5, leaf(edge)) +
  fill('#fdf3da', leaf(edge)) +
  fill('#e3cfa2', `M0,${-half + 8}Q12,${-half + 2} 26,${-half - 1}L12,${half + 2}L0,${half + 8}Z`, ' opacity=".55"');
/** Many leaves, one of which lies on top. */
const pile = [0, 4, 8].map(edge => paper(edge)).join('') + columns('#cdb48a', 4);
const mirrored = (draw: string): string => `<g transform="scale(-1 1)">${draw}</g>`;

const away: Track = [[0, { alpha: 0 }]];
const leaves = ['leaf0', 'leaf1', 'leaf2', 'leaf3', 'leaf4'];
const opened = 0.5;
/** One after the other turns from the right to the left. */
const turning = (index: number): Track => {
  const start = opened - 0.06 + index * 0.11;
  return [
    [0, { alpha: 0 }],
    [start, { alpha: 0 }],
    [start + 0.001, {}],
    [start + 0.13, { scaleX: 0, scaleY: 1.08 }, 'in'],
    [start + 0.26, { scaleX: -1 }, 'out'],
  ];
};

const closed: Readonly<Record<string, Track>> = {
  ...Object.fromEntries(['wide', 'thin', 'glow', 'boardLeft', 'pileLeft', 'writing', 'heart', ...leaves].map(part => [part, away])),
};
const middle = -(width + margin) / 2;
const still: Pose = { x: middle };

export const book = (): Rig => {
  const [glow, wide, thin] = lightRays('book', P.gold, 330).parts.map(({ draw }) => draw);
  const part = (name: string, draw = '') => ({ name, at: [0, 0] as const, draw, ...(name === 'book' ? {} : { parent: 'book' }) });
  return {
    parts: [
      part('book'),
      part('glow', glow),
      part('wide', wide),
      part('thin', thin),
      part('boardLeft', mirrored(back)),
      part('boardRight', back),
      part('pileLeft', mirrored(pile)),
      part('pileRight', pile),
      ...leaves.map(name => part(name, paper() + columns('#cdb48a', 4))),
      part('cover', front),
      part('writing', columns('#f3b93c', 8) + mirrored(columns('#f3b93c', 8))),
      part('heart', glow),
    ],
    points: { center: ['book', 0, 0] },
    animations: {
      stand: {
        length: 3,
        keys: {
          ...closed,
          book: [
            [0, still],
            [0.75, { ...still, y: -9 }, 'inout'],
            [1.5, still, 'inout'],
            [2.25, { ...still, y: 7 }, 'inout'],
            [3, still, 'inout'],
          ],
        },
      },
      start: {
        length: 0.8,
        keys: {
          ...closed,
          book: [
            [0, { ...still, y: -260, alpha: 0, rotate: -14 }],
            [0.15, { ...still, y: -170, rotate: -10 }],
            [0.5, { ...still, y: 12, scaleY: 0.95 }, 'in'],
            [0.65, { ...still, y: -14, scaleY: 1.03 }, 'out'],
            [0.8, still, 'inout'],
          ],
        },
      },
      animation: {
        length: 1.5,
        keys: {
          book: [
            [0, still],
            [0.18, { ...still, scaleX: 0.94, scaleY: 0.94 }, 'out'],
            [opened, { scaleX: 1.1, scaleY: 1.1 }, 'inout'],
            [1.12, { scaleX: 1.2, scaleY: 1.2 }, 'inout'],
            [1.5, { scaleX: 1.5, scaleY: 1.5 }, 'in'],
          ],
          cover: [
            [0.18, {}],
            [0.34, { scaleX: 0, scaleY: 1.1 }, 'in'],
            [0.341, { scaleX: 0, alpha: 0 }],
          ],
          boardLeft: [
            [0, { alpha: 0 }],
            [0.33, { alpha: 0 }],
            [0.34, { scaleX: 0, scaleY: 1.1 }],
            [opened, {}, 'out'],
          ],
          pileLeft: [
            [0, { alpha: 0 }],
            [0.84, { alpha: 0 }],
            [0.85, {}],
          ],
          ...Object.fromEntries(leaves.map((name, index) => [name, turning(index)])),
          writing: [
            [0, { alpha: 0 }],
            [1, { alpha: 0 }],
            [1.2, {}],
          ],
          glow: [
            [0, { alpha: 0, scaleX: 0.4, scaleY: 0.4 }],
            [opened, { alpha: 0.5, scaleX: 0.8, scaleY: 0.8 }],
            [1.2, {}],
          ],
          wide: [
            [0, { alpha: 0, scaleX: 0.2, scaleY: 0.2 }],
            [opened, { alpha: 0, scaleX: 0.2, scaleY: 0.2 }],
            [0.95, {}, 'out'],
            [1.5, { rotate: 26, scaleX: 1.3, scaleY: 1.3 }],
          ],
          thin: [
            [0, { alpha: 0, scaleX: 0.2, scaleY: 0.2 }],
            [opened, { alpha: 0, scaleX: 0.2, scaleY: 0.2 }],
            [1.05, {}, 'out'],
            [1.5, { rotate: -30, scaleX: 1.4, scaleY: 1.4 }],
          ],
          // At last there is nothing but light.
          heart: [
            [0, { alpha: 0, scaleX: 0.1, scaleY: 0.1 }],
            [0.98, { alpha: 0, scaleX: 0.1, scaleY: 0.1 }],
            [1.5, { scaleX: 4, scaleY: 4 }, 'in'],
          ],
        },
      },
    },
  };
};
