// Chests and bags: six grades of body, trim and jewel

import { blossom, deep, fill, gem, oval, pale, soft, spark, twin } from '../kit/hand';
import { grades, mark } from './grades';
import { again, both, cord, halo, line, put, solid, tassel } from './strokes';

/**
 * Row order is the grade, since `n` is the index plus one; moving a row changes its shapes along
 * with its colours. The fourth row has n = 4, so a chest gets corner plates (`n > 3`) but no side
 * ornaments (`n > 4`). `as const` keeps each row a fixed triple for the destructuring.
 */
export const makes = (
  [
    ['#b97845', '#dcb878', '#f3e2ba'],
    ['#5fae5c', '#e0975a', '#f6e2b8'],
    ['#4a94d8', '#d3dde2', '#ffffff'],
    ['#a165d8', '#f0f2f8', '#7fe0ff'],
    ['#e5492f', '#f8c74a', '#3fc0a0'],
    ['#f8b92e', '#fff0b4', '#f0402a'],
  ] as const
).map(([body, trim, jewel], i) => ({ body, trim, jewel, n: i + 1 }));
/**
 * `n` is typed as a plain number, so the compiler does not check the thresholds below against the
 * number of rows.
 */
type Make = (typeof makes)[number];
/** Chests and bags in grades 1 to 6. */
export const chests = {
  // Painted back to front: glow, box, lid, band, lock. The lid ends at y -4 and the box starts at
  // -2, and the band from -8 to 1 covers that gap. Grades 1 and 2 have a keyhole; grade 3 puts a
  // small gem on the same plate, and from grade 4 both plate and gem grow.
  chest: ({ body, trim, jewel, n }: Make) =>
    (n > 5 ? halo('#ffe27a', 0, 0, 50, 0.8) : '') +
    solid(
      deep(body, 0.12),
      'M-38,-2L38,-2L36,36L30,40L-30,40L-36,36Z',
      line(deep(body, 0.5), 2, 'M-40,12H40M-40,26H40', soft(0.6)) +
        fill(trim, 'M-28,-4H-17V42H-28ZM17,-4H28V42H17Z') +
        (n > 3 ? fill(trim, 'M-40,28L-28,42H-40ZM40,28L28,42H40Z') : ''),
      4,
    ) +
    solid(
      body,
      'M-40,-4C-41,-24 -34,-36 -20,-37L20,-37C34,-36 41,-24 40,-4Z',
      line(deep(body, 0.5), 2, 'M-42,-16H42', soft(0.5)) +
        fill(trim, 'M-30,0C-30,-16 -28,-30 -20,-40H-9C-16,-30 -18,-16 -18,0ZM30,0C30,-16 28,-30 20,-40H9C16,-30 18,-16 18,0Z'),
      4,
    ) +
    solid(trim, 'M-42,-8L42,-8L42,1L-42,1Z', '', 2) +
    solid(
      n < 3 ? trim : pale(trim, 0.3),
      n < 4 ? 'M-10,-13L10,-13L10,8L0,15L-10,8Z' : twin('M0,-18C6,-14 14,-16 15,-8C15,2 12,12 0,18'),
      '',
      2,
    ) +
    (n < 3 ? oval(deep(trim, 0.8), 0, -3, 3.4) + fill(deep(trim, 0.8), 'M-1.6,-2H1.6L2.6,6H-2.6Z') : gem(jewel, 0, -1, n < 4 ? 5 : 7)) +
    (n > 4 ? both(trim, 'M26,-34C36,-34 42,-40 42,-44C32,-44 22,-42 18,-37Z', '', 1) : '') +
    (n > 5 ? spark(-30, -30, 8) + spark(31, 22, 7) : ''),
  // The front carries a patch at grade 1, a diamond at 2 and 3 and a blossom from 4 on, the last
  // two with a gem. The patch needs an equipment grade for `mark`, not a `Make`, so it borrows the
  // first one; `slice` and `join` yield an empty string if `grades` is empty. The cord is painted
  // after the body to hide where the neck meets it.
  bag: ({ body, trim, jewel, n }: Make) =>
    (n > 5 ? halo('#ffe27a', 0, 0, 50, 0.8) : '') +
    solid(
      deep(body, 0.15),
      twin('M0,-30C4,-40 10,-42 14,-38C20,-43 28,-38 26,-32C22,-26 16,-20 12,-14L0,-12'),
      line(deep(body, 0.6), 2, 'M-6,-14L-10,-32M6,-14L10,-32M0,-14V-28', soft(0.7)),
      3,
    ) +
    solid(
      body,
      twin('M0,-16L13,-16C30,-4 42,14 38,28C35,41 18,43 0,43'),
      (n > 3 ? line(trim, 5, 'M-44,30Q0,46 44,30') : '') + line(deep(body, 0.5), 2.2, 'M-9,-14Q-18,-4 -22,8M9,-14Q18,-4 22,8', soft(0.6)),
      6,
    ) +
    (n < 2
      ? grades
          .slice(0, 1)
          .map(worn => put(2, 16, mark(worn, 0, 0, 1.5), 1, -8))
          .join('')
      : put(0, 17, solid(trim, n < 4 ? 'M0,-15L15,0L0,15L-15,0Z' : blossom(16, 6), '', 2)) + gem(jewel, 0, 17, 6)) +
    cord(n < 2 ? '#e6c88c' : n > 4 ? jewel : trim, 5, 'M-13,-14Q0,-9 13,-14') +
    tassel(n < 2 ? '#e6c88c' : n > 4 ? jewel : trim, -14, -13, 1.05, 24, trim) +
    tassel(n < 2 ? '#e6c88c' : n > 4 ? jewel : trim, 14, -13, 1.05, -24, trim) +
    (n > 5 ? spark(-31, -22, 8) + spark(34, -8, 6) : ''),
  // The grades differ in colour alone until the sixth, which adds glow and sparks. The lid
  // overlaps the box by 2, and the strips on both share x -7 to 7, so they read as one ribbon. The
  // gem comes after the loops and tails to cover the point where they meet.
  box: ({ body, trim, jewel, n }: Make) =>
    (n > 5 ? halo('#ffe27a', 0, 0, 50, 0.8) : '') +
    solid(
      deep(body, 0.1),
      'M-33,-8L33,-8L31,40L-31,40Z',
      again(line(pale(body, 0.5), 2, 'M-5,0A3.4,3.4 0 1 1 0,0A3.4,3.4 0 1 1 5,0'), [
        [-20, 10],
        [20, 10],
        [-20, 26],
        [20, 26],
      ]) + fill(trim, 'M-7,-10H7V42H-7Z'),
      4,
    ) +
    solid(body, 'M-38,-22L38,-22L38,-6L-38,-6Z', fill(trim, 'M-7,-24H7V0H-7Z'), 3) +
    both(
      trim,
      'M0,-22C4,-38 18,-44 27,-38C32,-32 24,-22 0,-22Z',
      fill(deep(trim, 0.4), 'M4,-24C10,-34 18,-36 22,-33C24,-29 16,-25 4,-24Z'),
      2,
    ) +
    both(trim, 'M2,-22L20,-12L14,-8L12,-2L-2,-18Z', '', 2) +
    gem(jewel, 0, -23, 6) +
    (n > 5 ? spark(-32, -32, 7) + spark(34, 18, 7) : ''),
};
