// Frames for square heads, 160 x 160, open from 26 to 134; grounds for what one says, 140 x 100

import { deep, disc, fill, oval, pale, r1, red, spark } from '../kit/hand';
import { cut } from '../kit/style';
import type { Spot } from '../kit/types';
import { dew } from './moods/face';
import { again, cloud, line, put, solid } from './strokes';

/**
 * A level pole, 12 high around y, from x = a to x = b. The three joints sit at shares of the
 * length, with k = -1 at the left end and k = 1 at the right: for a = -73 and b = 70, the k of 0.1
 * lands at -73 + 143 * 0.55 = 5.65. The joint strokes run from y - 8 to y + 8, 2 more than the
 * pole on either side.
 */
const pipe = (y: number, a: number, b: number, tone: string) =>
  solid(
    tone,
    `M${a},${y - 6}L${b},${y - 6}L${b},${y + 6}L${a},${y + 6}Z`,
    line(deep(tone, 0.4), 2, [-0.55, 0.1, 0.7].map(k => `M${r1(a + ((b - a) * (k + 1)) / 2)},${y - 8}v16`).join('')) +
      line(pale(tone, 0.6), 2, `M${a},${y - 3}H${b}`),
    2,
  );
/**
 * The leaf starts with its stem on 0,0 and runs right to x = 30, so turning a copy swings it about
 * the stem and the listed x and y stay the point where it is attached.
 */
const leaves = (list: readonly Spot[]) =>
  again(solid('#4f9a4a', 'M0,0C8,-9 20,-9 30,-2C20,4 8,6 0,0Z', line('#a9d98a', 1.4, 'M2,0H24'), 1), list);
/**
 * Four strokes along the square, widest first, because a wide one painted later would hide the
 * narrow ones. The tone is 10 wide over a dark 14, which leaves 2 units of dark showing on both
 * sides. The pale line runs at 54.6, along the inner edge of the tone, which lies at 60 - 5 = 55.
 */
const ringed = (tone: string, rim: string) =>
  line(deep(tone, 0.5), 14, cut(-60, -60, 120, 120, 12)) +
  line(tone, 10, cut(-60, -60, 120, 120, 12)) +
  line(rim, 2, cut(-60, -60, 120, 120, 12)) +
  line(pale(tone, 0.55), 1.6, cut(-54.6, -54.6, 109.2, 109.2, 10));
/** Frames for square heads. */
export const borders = {
  // One level pole is drawn four times at quarter turns; slightly different ends and greens keep
  // the sides from looking copied. The ends reach past 60, so the poles cross near the corners,
  // and the cord crosses at 60 must come after them to lie on top. The same cross is stroked 7
  // wide in dark and then 3.6 in light, which leaves a dark edge of 1.7.
  bamboo: () =>
    pipe(-61, -73, 70, '#7fae4a') +
    put(0, 0, pipe(-60, -70, 74, '#94bd58'), 1, 90) +
    put(0, 0, pipe(-61, -74, 68, '#86b350'), 1, 180) +
    put(0, 0, pipe(-60, -68, 73, '#9cc462'), 1, 270) +
    again(line('#5a3a22', 7, 'M-8,-8L8,8M8,-8L-8,8') + line('#d8a860', 3.6, 'M-8,-8L8,8M8,-8L-8,8'), [
      [-60, -60],
      [60, -60],
      [-60, 60],
      [60, 60],
    ]) +
    leaves([
      [54, -66, 0.9, -150],
      [56, -64, 0.9, 160],
      [60, -60, 0.8, 110],
      [-56, 66, 0.9, 20],
      [-58, 62, 0.9, -20],
      [-62, 58, 0.8, -70],
    ]),
  // The ring goes first, since bubbles, fish and drops lie on it. The fish is drawn around its own
  // 0,0 and then placed at 38,58 with scale 0.9, so its nose at x = 34 ends up at 38 + 30.6 =
  // 68.6, and it covers the right half of the lower bar.
  koi: () =>
    ringed('#4a9ac8', '#e4f4fc') +
    again(oval('#2a6aa0', 0, 0, 13) + oval('#e9f5fb', 0, 0, 10) + oval('#4d9ccc', 0, 0, 6.4), [
      [-66, 60, 0.7],
      [-52, 64, 0.9],
      [-36, 66, 0.7],
    ]) +
    put(
      38,
      58,
      solid(
        '#fffaf0',
        'M34,-16C20,-26 2,-18 -10,-4C-16,2 -22,4 -28,2L-40,-8Q-38,4 -44,12L-28,12C-16,18 0,18 14,10C26,4 36,-4 34,-16Z',
        fill(
          red,
          'M-14,-4C-6,-16 6,-20 14,-18C16,-8 4,-6 2,2C-4,6 -10,4 -14,-4ZM20,-20H40V-10C32,-6 26,-10 20,-20ZM-44,-10L-30,0L-34,14L-48,12Z',
        ) + line('#d9b9a0', 1.8, 'M20,-18Q16,-9 23,-1'),
        3,
      ) +
        oval('#241c2c', 28, -12, 2.6) +
        oval('#fff', 27, -13, 1) +
        solid('#ffd9cc', 'M2,8C0,18 -8,22 -14,22C-12,16 -10,12 -8,8Z', '', 1),
      0.9,
    ) +
    again(dew(0, 0), [
      [66, 26, 0.7, 20],
      [-64, -58, 0.8, -40],
      [-54, -67, 0.5, -60],
    ]),
  // The clouds come after the moon, so the two near -17,-52 and 18,-50 cover its lower edge; drawn
  // earlier, they would vanish behind the disc.
  moon: () =>
    ringed('#46508c', '#ffe9a8') +
    put(0, -58, solid('#ffe27a', disc(17), oval('#f2c24e', 5, 4, 4) + oval('#f2c24e', -6, -5, 2.8) + oval('#f2c24e', -3, 8, 2), 3)) +
    again(cloud(0, 0), [
      [-17, -52, 0.5],
      [18, -50, 0.56],
      [-56, 60, 0.76],
      [54, 62, 0.84],
    ]) +
    again(spark(0, 0, 7, '#fff3b0'), [
      [-60, -56],
      [60, -20, 0.7],
      [-60, 10, 0.6],
      [62, -58, 0.8],
    ]),
};
