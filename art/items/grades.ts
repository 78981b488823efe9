// Equipment: eight grades, from worn cloth and bamboo to dragon gold and starlight

import { blossom, deep, fill, gem, oval, pale, soft, spark, star } from '../kit/hand';
import { halo, line, put } from './strokes';

/**
 * The position in this list is the grade: `map` adds `n = i + 1`, so the seventh row carries `n`
 * 7. Other code leans on both order and length. `mark` picks its ornament with `n - 1` and gives
 * '' past its eighth entry, and `group` in index.ts cuts out the row at `grade - 1`. The array
 * itself also serves as a sign: `item` adds glow and sparks where `levels === grades`, so passing
 * a copy to `group` would lose them.
 */
export const grades = [
  { cloth: '#cbae7c', lining: '#8f7450', trim: '#a3b553', jewel: '#96602f', blade: '#b4c063' },
  { cloth: '#4f97bd', lining: '#f3e8d0', trim: '#dd9150', jewel: '#e2694e', blade: '#e39d60' },
  { cloth: '#bf7040', lining: '#6a4a3a', trim: '#bccace', jewel: '#7fa3ad', blade: '#c3d0d4' },
  { cloth: '#7c9df0', lining: '#f6f7fb', trim: '#e9f1f6', jewel: '#3f74ea', blade: '#e6f0f6' },
  { cloth: '#f4f5e6', lining: '#3fa387', trim: '#5fcaa6', jewel: '#22a07c', blade: '#9becd0' },
  { cloth: '#e24a32', lining: '#fff1d0', trim: '#f8c74a', jewel: '#2fb596', blade: '#f7f4e6' },
  { cloth: '#f9ba2c', lining: '#b02a1f', trim: '#ffe892', jewel: '#ec3f28', blade: '#ffd452' },
  { cloth: '#e8eefc', lining: '#4a55c0', trim: '#ffd56b', jewel: '#3fd0f2', blade: '#e4f6ff' },
].map((g, i) => ({ ...g, n: i + 1 }));
/**
 * Derived from the table, so a colour added to the rows reaches the weapons without a second
 * declaration. `n` is typed as a plain number, not 1 to 8, so the compiler does not object to a
 * comparison with a grade that does not exist.
 */
export type Grade = (typeof grades)[number];
/** The ornament of a grade: patch, coin, rivets, cloud, jade disc, flower, flaming pearl, star. */
export const mark = ({ n, trim, jewel }: Pick<Grade, 'n' | 'trim' | 'jewel'>, x: number, y: number, s = 1) =>
  put(
    x,
    y,
    [
      () => fill('#8fa05e', 'M-7,-6L6,-7L7,6L-6,7Z') + line('#f3e8c8', 1.5, 'M-9,-3H-5M-8,3H-4M5,-4H9M5,3H9M-2,-9V-5M3,-9V-5M-2,5V9M3,5V9'),
      () => oval(deep(trim), 0, 0.8, 6.4) + oval(trim, 0, 0, 6) + fill(deep(trim, 0.6), 'M-2,-2H2V2H-2Z'),
      () =>
        (
          [
            [-6, 0],
            [6, 0],
            [0, -6],
            [0, 6],
          ] as const
        )
          .map(([a, b]) => oval(deep(trim, 0.6), a, b + 0.8, 2.8) + oval(pale(trim), a, b, 2.4))
          .join(''),
      () =>
        fill(deep(jewel, 0.3), 'M-10,7A5.5,5.5 0 0 1 -9,-4A7,7 0 0 1 4,-7A6.5,6.5 0 0 1 11,7Z') +
        fill(trim, 'M-9,5A4.5,4.5 0 0 1 -8,-4A6,6 0 0 1 4,-6A5.6,5.6 0 0 1 9,5Z') +
        line(jewel, 1.7, 'M-3,1.5A2.6,2.6 0 1 1 1,-1.5A3,3 0 0 1 5,1.5'),
      () => oval(deep(trim), 0, 0.8, 8) + oval(trim, 0, 0, 8) + oval(pale(trim, 0.8), 0, 0, 3),
      () => fill(trim, blossom(7.5, 6)) + oval(jewel, 0, 0, 3.6),
      () => fill(trim, 'M0,9C-11,7 -9,-4 -4,-7C-3,-4 -1,-5 0,-11C3,-6 5,-6 6,-8C11,0 9,8 0,9Z') + gem(jewel, 0, 2.5, 3.4),
      () => fill(trim, star(10, 2.8)) + oval('#fff', 0, 0, 2.4),
    ][n - 1]?.() ?? '',
    s,
  );
/** Rows of scales, for dragon gold. */
export const scales = ({ n, cloth }: Grade, x: number, y: number, w: number, h: number) =>
  n === 7
    ? line(
        deep(cloth, 0.5),
        1.6,
        Array.from({ length: h }, (_, j) => `M${x - (j % 2 ? 5 : 0)},${y + j * 7}${'q5,8 10,0'.repeat(w + (j % 2))}`).join(''),
        soft(0.75),
      )
    : '';
/**
 * Empty up to grade 6; grade 7 gets a warm halo with 0.3 and grade 8 a white one with 0.2. `item`
 * puts this text before the drawing, so it lies behind the thing.
 */
export const aura = (n: number) => (n > 6 ? halo(n > 7 ? '#ffffff' : '#ffe27a', 0, 0, 50, n > 7 ? 0.2 : 0.3) : '');
/**
 * Follows the same steps as `aura`: nothing up to 6, two yellowish sparks for 7, four in the
 * default colour of `spark` for 8. They sit 26 to 36 from the middle on each axis, towards the
 * corners, and `item` adds them after the drawing so that they stay on top.
 */
export const sparks = (n: number) =>
  n > 7
    ? spark(-34, -30, 8) + spark(36, 26, 7) + spark(31, -36, 5) + spark(-36, 30, 4)
    : n > 6
      ? spark(-35, -31, 7, '#fff6c8') + spark(36, 28, 6, '#fff6c8')
      : '';
