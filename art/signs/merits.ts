/*
 * Turns a short compliment into a painted banner: an entry supplies the words, the key of its
 * ground colours and a function that draws its picture. `merit` calls that function inside the
 * callback it gives `paint`, and joins plate, picture and words in that order, so later marks lie
 * over earlier ones.
 */
import { fill, mix, soft, twin } from '../kit/hand';
import { cut } from '../kit/style';
import { burst } from './glyphs';
import { inked, row } from './letters';
import { shade, skin } from './moods/face';
import { shades } from './states';
import { coin, line, paint, put, solid } from './strokes';

type Merit = readonly [words: string, ground: string, draw: () => string];
/** What a companion is good at, 200 x 64: words, ground, picture. */
export const merits: Readonly<Record<string, Merit>> = {
  maoxian: [
    '打怪贼强',
    'jade',
    () =>
      put(
        0,
        1,
        fill('#fff3d6', 'M7,-8C13,-9 17,-14 16,-22C23,-15 22,-4 14,0ZM-7,-8C-13,-9 -17,-14 -16,-22C-23,-15 -22,-4 -14,0Z') +
          solid('#8a5ac0', twin('M0,-13C11,-14 18,-7 17,2C16,11 8,17 0,18'), '', 2) +
          fill('#ffe15a', 'M3,1C6,-5 11,-6 14,-5C13,2 8,4 3,1ZM-3,1C-6,-5 -11,-6 -14,-5C-13,2 -8,4 -3,1Z') +
          fill('#fff', 'M-8,8H8L5,13L2,9L0,13L-2,9L-5,13Z'),
      ),
  ],
  mojiaolaixi: [
    '暴揍玩家',
    'hot',
    () =>
      solid('#ffd34d', burst(9, 25, 0.68), '', 1) +
      solid(
        skin,
        'M-11,-12L10,-13Q16,-12 16,-5L15,7Q13,14 5,14L-7,13Q-15,12 -15,4L-16,-5Q-16,-11 -11,-12Z',
        line(shade, 2.2, 'M-8,-13V0M-1,-13V1M7,-13V0M-15,3Q-4,7 6,3'),
        2,
      ),
  ],
  tiaozhan: [
    '高性价比',
    'gold',
    () => coin(-4, 3, 1.5) + put(13, -6, solid('#5fc878', 'M0,-14L12,-1L6,-1L6,12L-6,12L-6,-1L-12,-1Z', '', 1)),
  ],
};
/**
 * `shades(tone)` has to yield a pair: both go into the plate's mix, and the second is used again
 * for the words. The inner line keeps 5 units inside the plate: -82 + 5 = -77, and 178 - 10 = 168.
 */
export const merit = ([text, tone, draw]: Merit, id: string) =>
  paint(
    id,
    () =>
      solid(mix(...shades(tone), 0.4), cut(-82, -23, 178, 46, 11), line('#ffe9b0', 1.5, cut(-77, -18, 168, 36, 8), soft(0.6)), 3) +
      put(-70, 0, draw()) +
      put(23, 0, inked(row(text, 33, 0.98), '#fffdf2', shades(tone)[1], 12)),
    200,
    64,
  );
