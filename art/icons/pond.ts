/*
 * Draws the pond from the bottom up: stone rim, water, fish, leaves and flower. It calls picture
 * itself, with a fixed prefix for its names.
 */
import { fill, hand, leafy, oval, pale, soft, spark } from '../kit/hand';

/**
 * This set comes from hand without settings, so the put of the other icons does not apply here.
 */
const { again, line, picture, put, solid } = hand();

/**
 * The fish looks to the right, tail at x = -30 and eye at 17. A turn of 172 therefore sends the
 * second one left, almost against the first.
 */
const koi = (color: string, spots: string): string =>
  solid(
    '#fff4dc',
    'M-30,-7C-24,-2 -24,2 -29,9C-20,9 -16,6 -12,3C-2,12 17,11 26,1C18,-10 -2,-12 -12,-3C-17,-6 -22,-8 -30,-7Z',
    fill(color, spots),
    2,
  ) + oval('#241c2c', 17, -1, 2.2);

/** Carps between lotus leaves, seen from above. */
export const pond = (): string =>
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
