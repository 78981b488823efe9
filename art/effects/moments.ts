// The moments that answer a player: a level gained, a piece put on.

import { pond } from '../icons/pond';
import type { Rig, RigKey } from '../kit/rig';
import { P, svg } from '../kit/style';
import { levelUp } from './bursts';
import { replaced } from './gains';
import { tones } from './tones';

/** One stroke of a broad brush, each hair of it drier than the last. What is written on it is gold. */
const stroke = (): string => {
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
  const path = ([from = 0, to = 0, y = 0, width = 0]: readonly number[]): string => {
    const bow = y - 10 + 0.045 * to;
    return `<path d="M${from},${y}Q${from + 6},${y - width} ${from + 60},${y - width}Q${to * 0.7},${bow - width} ${to},${y - 4}Q${to * 0.7},${bow + width} ${from + 50},${y + width}Q${from + 4},${y + width} ${from},${y}Z"/>`;
  };
  return svg(420, 116, `<g fill="${P.nightDeep}" opacity=".88">${hairs.map(path).join('')}</g>`);
};

export const momentPictures: Readonly<Record<string, () => string>> = { icon_pond: pond, ink_stroke: stroke };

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
  const swap = replaced('landed');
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
