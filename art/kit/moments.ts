// The moments that answer a player: a level gained, a piece put on. And the pond, as its button shows it.
import { levelUp, replaced, tones } from './effects.mjs';
import { fill, hand, leafy, oval, pale, soft, spark } from './hand.mjs';
import type { Rig, RigKey } from './rig';
import { P, svg } from './style';

/**
 * One call to hand() supplies the tools that koi and pond share. The brush stroke further down
 * does without them and writes its path text itself.
 */
const { again, line, picture, put, solid } = hand();

/**
 * The body is drawn around 0,0 with its nose at x 26, its eye at 17 and its tail near -30, so the
 * fish faces right until pond places it. The spots are path data in those same coordinates, which
 * lets one body serve two differently marked fish.
 */
const koi = (color: string, spots: string): string =>
  solid(
    '#fff4dc',
    'M-30,-7C-24,-2 -24,2 -29,9C-20,9 -16,6 -12,3C-2,12 17,11 26,1C18,-10 -2,-12 -12,-3C-17,-6 -22,-8 -30,-7Z',
    fill(color, spots),
    2,
  ) + oval('#241c2c', 17, -1, 2.2);

/** Carps between lotus leaves, seen from above. */
const pond = (): string =>
  picture(
    () =>
      solid(
        '#a9b4ac',
        'M-44,4C-45,-16 -30,-30 -8,-31C18,-34 43,-20 44,2C45,22 28,35 4,35C-22,36 -43,24 -44,4Z',
        oval('#2c7f93', 0, 3, 36, 26) +
          oval('#58b4bf', -3, 0, 31, 21) +
          line('#dff4f6', 2.4, 'M-22,14Q-14,20 -4,18M10,-15Q19,-13 23,-7', soft(0.8)),
        3,
      ) +
      put(4, -5, koi('#e2472f', 'M-14,-14H-2L2,14H-12ZM9,-14H18V14H12Z'), 0.94, -20) +
      put(5, 17, koi('#f0a330', 'M-8,-14H10L6,14H-8Z'), 0.7, 172) +
      again(
        solid(leafy, 'M0,0L11,-5C9,-12 -10,-13 -12,-1C-13,10 8,13 12,5Z', line(pale(leafy, 0.4), 1.5, 'M-2,0L-9,-5M-2,0L-9,5M-2,0L3,8'), 2),
        [
          [-31, 14],
          [30, -17, 0.86, 150],
        ],
      ) +
      put(
        -33,
        9,
        solid(
          '#f7a8bb',
          'M-8,0C-12,-6 -8,-11 -6,-11C-5,-14 -2,-17 0,-18C2,-17 5,-14 6,-11C8,-11 12,-6 8,0C4,3 -4,3 -8,0Z',
          fill('#fff1ee', 'M-3,0C-4,-8 0,-14 0,-16C0,-14 4,-8 3,0Z'),
          2,
        ),
        1.1,
      ) +
      spark(-20, -19, 5),
    'pond-',
  );

/** One stroke of a broad brush, each hair of it drier than the last. What is written on it is gold. */
const stroke = (): string => {
  // Each row is start x, end x, height of the middle line and half the thickness. Neighbours
  // overlap: the hair at 24 covers 9 to 39 and the next one, at 37, covers 18 to 56. The uneven
  // starts and ends make the ragged edge; keep them inside 420 by 116.
  const hairs = [
    [46, 250, 16, 9],
    [22, 352, 24, 15],
    [10, 318, 37, 19],
    [4, 404, 51, 20],
    [12, 366, 65, 19],
    [8, 414, 79, 15],
    [30, 340, 92, 13],
    [64, 388, 101, 7],
  ];
  // A row is taken apart by position, so its order must stay from, to, y, width. The zeros stand
  // in for numbers a shorter row would leave undefined.
  const path = ([from = 0, to = 0, y = 0, width = 0]: readonly number[]): string => {
    // Height of the control points, which bends a hair more the further it runs. With y 51 and to
    // 404 it is 51 - 10 + 18.18 = 59.18, so the hair sags about 8; with y 16 and to 250 it sags
    // 1.25.
    const bow = y - 10 + 0.045 * to;
    // The outline runs along the upper side to a single tip 4 above the middle line, then back
    // along the lower side. For the first row the tip is 250,12.
    return `<path d="M${from},${y}Q${from + 6},${y - width} ${from + 60},${y - width}Q${to * 0.7},${bow - width} ${to},${y - 4}Q${to * 0.7},${bow + width} ${from + 50},${y + width}Q${from + 4},${y + width} ${from},${y}Z"/>`;
  };
  // Opacity sits on the group and not on the paths, so overlapping hairs don't show darker where
  // they cross.
  return svg(420, 116, `<g fill="${P.nightDeep}" opacity=".88">${hairs.map(path).join('')}</g>`);
};

/**
 * The values are functions, so importing this module draws nothing; a picture is made when its
 * entry is called.
 */
export const momentPictures: Readonly<Record<string, () => string>> = { icon_pond: pond, ink_stroke: stroke };

/**
 * As the only key of a track, as for wave in flare or arrows in landed, it hides a part this
 * animation has no use for. As the last key it ends a fade.
 */
const gone = (time: number): RigKey => [time, { alpha: 0 }];

/** Light shoots up from the ground; then it lifts off. Both together take half a second, since nobody fishes meanwhile. */
export const ascent = (): Rig => ({
  ...levelUp('ascent', tones.gold, 360),
  animations: {
    flare: {
      length: 0.2,
      keys: {
        ground: [
          [0, { scaleX: 0.3, scaleY: 0.3, alpha: 0.4 }],
          [0.2, {}, 'out'],
        ],
        back: [
          [0, { scaleX: 0.5, scaleY: 0 }],
          [0.2, {}, 'out'],
        ],
        front: [
          [0, { scaleX: 0.5, scaleY: 0 }],
          [0.2, {}, 'out'],
        ],
        wave: [gone(0)],
        motes: [
          [0, { y: 70, alpha: 0 }],
          [0.2, { y: 20 }, 'out'],
        ],
      },
    },
    lift: {
      length: 0.3,
      keys: {
        ground: [[0, {}], gone(0.3)],
        wave: [
          [0, { scaleX: 0.5, scaleY: 0.5 }],
          [0.3, { scaleX: 1.5, scaleY: 1.5, alpha: 0 }, 'out'],
        ],
        back: [
          [0, {}],
          [0.3, { y: -40, scaleX: 1.1, scaleY: 1.15, alpha: 0 }, 'in'],
        ],
        front: [
          [0, {}],
          [0.3, { y: -60, scaleX: 1.14, scaleY: 1.1, alpha: 0 }, 'in'],
        ],
        motes: [
          [0, { y: 20 }],
          [0.3, { y: -90, alpha: 0 }, 'out'],
        ],
      },
    },
  },
});

/** The place flashes the moment that a piece arrives. */
export const landed = (): Rig => {
  // The tracks below name parts of this rig: arrows, plate, edge and glints. A part renamed there
  // must be renamed here too.
  const swap = replaced('landed');
  // The order matters: animations comes after the spread and so replaces the borrowed set as a
  // whole, while the rest of the rig is kept.
  return {
    ...swap,
    animations: {
      stand: {
        length: 0.6,
        keys: {
          arrows: [gone(0)],
          plate: [
            [0, { alpha: 0.95 }],
            [0.08, {}],
            [0.3, { alpha: 0 }, 'out'],
          ],
          edge: [
            [0, { scaleX: 0.9, scaleY: 0.9 }],
            [0.25, { scaleX: 1.25, scaleY: 1.25 }, 'out'],
            [0.6, { scaleX: 1.6, scaleY: 1.6, alpha: 0 }, 'out'],
          ],
          glints: [
            [0, { scaleX: 0.3, scaleY: 0.3 }],
            [0.2, { scaleX: 1.25, scaleY: 1.25 }, 'out'],
            [0.4, { scaleX: 1.35, scaleY: 1.35 }],
            [0.6, { scaleX: 1.5, scaleY: 1.5, alpha: 0 }],
          ],
        },
      },
    },
  };
};
