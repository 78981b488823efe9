/*
 * Draws weapons as SVG text, each by a function that takes one row of the grade table. The row
 * gives the colours, and its number `n` chooses outlines and ornaments through thresholds, so one
 * function covers the plain and the splendid forms. Pieces are joined in painting order, what lies
 * behind first, and `put` then sets the whole in place, scales and turns it. The functions keep no
 * state; index.ts picks the row, calls them and adds the glow of the highest grades.
 */
import { blossom, deep, fill, gem, pale, red, soft, twin } from '../kit/hand';
import type { Grade } from './grades';
import { again, cord, line, put, solid, tassel } from './strokes';

/** Six kinds of weapon in grades 1 to 8. */
export const weapons = {
  // Thresholds add up: cross lines and a bar guard in grade 1, a curved guard from 3, a gem on the
  // blade from 5, one on the guard from 6, a waisted blade from 7.
  sword: (g: Grade) => {
    const { n, cloth, lining, trim, jewel, blade } = g,
      hilt = n > 1 ? cloth : lining;
    // The tassel comes first and so hangs behind: red in grade 5, lining in 1, 7 and 8, jewel in
    // the others.
    return put(
      2,
      -4,
      tassel(n === 5 ? red : n < 2 || n > 6 ? lining : jewel, 1, 40, 1, -52, trim) +
        solid(
          blade,
          n > 6 ? 'M-6,12L-8,2L-5,-4L-6,-42L0,-53L6,-42L5,-4L8,2L6,12Z' : 'M-5.5,12L-5.5,-43L0,-53L5.5,-43L5.5,12Z',
          fill(deep(blade, 0.34), 'M0,-56L9,-44V16H0Z') +
            (n < 2 ? line(deep(blade, 0.5), 2, 'M-7,-6H7M-7,-26H7') : line(pale(blade, 0.8), 1.4, 'M0,-48V12')),
          1,
        ) +
        (n > 4 ? gem(jewel, 0, 0, 2.2, 3.6) : '') +
        solid(n < 2 ? lining : trim, n < 3 ? 'M-12,9L12,9L10,16L-10,16Z' : twin('M0,6C5,10 11,9 14,4C18,8 16,17 9,18Q4,18 0,21'), '', 2) +
        (n > 5 ? gem(jewel, 0, 13, 3) : '') +
        solid(hilt, 'M-4,17L4,17L3.4,37L-3.4,37Z', line(deep(hilt, 0.5), 1.6, 'M-6,21L6,24M-6,26L6,29M-6,31L6,34'), 1) +
        solid(trim, twin('M0,36L6,37L5,43L0,46'), '', 1),
      1,
      42,
    );
  },
  sabre: (g: Grade) => {
    // Only grade 1 wraps the hilt in the lining colour.
    const { n, cloth, lining, trim, jewel, blade } = g,
      hilt = n > 1 ? cloth : lining,
      d = 'M-6,12C-4,-10 -4,-28 -14,-50C-2,-49 12,-42 15,-26C17,-12 10,2 7,12Z';
    // Two nested placings: the cloth at the lower left is drawn where it will lie, and only the
    // weapon inside turns by 44.
    return put(
      0,
      0,
      solid(
        n < 2 || n > 7 ? lining : red,
        'M-31,25C-38,32 -35,38 -41,45C-32,45 -28,40 -27,35C-24,41 -18,44 -11,42C-18,37 -22,31 -25,24Z',
        '',
        2,
      ) +
        put(
          0,
          0,
          solid(
            blade,
            d,
            fill(deep(blade, 0.34), 'M-8,14C-5,-10 -5,-28 -17,-52L-8,-50C2,-30 2,-8 -1,14Z') +
              (n < 2
                ? line(deep(blade, 0.5), 2, 'M-8,-6L14,-4M-8,-26L18,-28')
                : n > 5
                  ? again(gem(jewel, 0, 0, 2.4), [
                      [-4, -32],
                      [-1, -20],
                      [-0.5, -8],
                    ])
                  : ''),
            2,
          ) +
            solid(trim, n < 3 ? 'M-12,9L13,9L11,16L-10,16Z' : 'M-15,12C-12,7 12,7 16,12C13,19 -11,19 -15,12Z', '', 2) +
            solid(hilt, 'M-4,17L4,17Q6,28 2,38L-5,37Q-1,28 -4,17Z', line(deep(hilt, 0.5), 1.6, 'M-6,21L7,24M-6,26L7,29M-6,31L6,34'), 1) +
            solid(trim, 'M-7,36L3,37L2,44L-8,42Z', '', 1),
          1,
          44,
        ),
      0.96,
    );
  },
  spear: (g: Grade) => {
    // The pole is brown to grade 3, red to 6, then lining.
    const { n, lining, trim, jewel, blade } = g,
      pole = n < 4 ? '#c98a4c' : n < 7 ? '#b5402c' : lining;
    // The shade covers x from 0 to 24, which darkens only the right half of the head. Tuft and
    // collar come later to hide where head and pole meet.
    return put(
      0,
      0,
      cord(pole, 5, 'M0,-14V50') +
        cord(trim, 5, 'M0,46V50') +
        solid(
          blade,
          n < 3
            ? 'M0,-54L8,-36L4,-18L-4,-18L-8,-36Z'
            : n < 6
              ? 'M0,-55L8,-38L7,-30L4,-18L-4,-18L-7,-30L-8,-38Z'
              : twin('M0,-55L8,-37L6,-29C12,-28 17,-32 18,-40C22,-28 15,-19 4,-17'),
          fill(deep(blade, 0.34), 'M0,-58H24V-14H0Z'),
          1,
        ) +
        solid(
          n < 2 ? '#8fa05e' : n > 7 ? jewel : red,
          twin('M0,-16L5,-16C13,-11 15,-1 13,9L7,4L4,12L0,6'),
          line('#6b1420', 1.4, 'M-3,-12L-6,3M3,-12L6,3', soft(0.5)),
          2,
        ) +
        solid(trim, 'M-6,-20L6,-20L6,-13L-6,-13Z', '', 1) +
        (n > 4 ? gem(jewel, 0, -32, 2.6, 4) : ''),
      1,
      42,
    );
  },
  bow: (g: Grade) => {
    // Grade 1 takes the blade colour for the limb, 2 and 3 a fixed brown, higher ones the cloth.
    const { n, cloth, lining, trim, jewel, blade } = g,
      limb = n < 2 ? blade : n < 4 ? '#c98a4c' : cloth,
      shaft = n < 4 ? '#e2bb68' : trim;
    // The arrow points along x, not upwards like the blades, hence the turn of -45 instead of
    // about 42. String and arrow come before the limb and pass beneath it.
    return put(
      -3,
      3,
      line('#fffaf0', 1.8, 'M-12,-46L-12,46') +
        cord(shaft, 3, 'M-22,0H30') +
        solid(blade, 'M43,0L28,-8L31,0L28,8Z', '', 1) +
        solid(n === 5 ? red : jewel, 'M-31,-6L-18,-6L-13,0L-18,6L-31,6L-26,0Z', '', 1) +
        solid(
          limb,
          'M-12,-50C-9,-44 -5,-43 0,-40C16,-30 21,-14 21,0C21,14 16,30 0,40C-5,43 -9,44 -12,50L-18,45C-12,38 -8,35 -4,32C8,24 11,12 11,0C11,-12 8,-24 -4,-32C-8,-35 -12,-38 -18,-45Z',
          line(trim, 6, 'M-14,-52L0,-30M-14,52L0,30') + (n < 2 ? line(deep(limb, 0.5), 2, 'M8,-18L22,-22M8,18L22,22') : ''),
          2,
        ) +
        solid(n > 5 ? trim : lining, 'M9,-11L23,-11L23,11L9,11Z', '', 2) +
        (n > 4 ? gem(jewel, 16, 0, 3.8, 5.4) : ''),
      0.94,
      -45,
    );
  },
  mace: (g: Grade) => {
    const { n, cloth, lining, trim, jewel, blade } = g,
      head = n < 2 ? '#bd8f58' : blade;
    // The head is drawn about its own middle and put at 0,-25; the gem must use that same point.
    return put(
      1,
      -3,
      tassel(n === 5 ? red : n < 2 || n > 6 ? lining : jewel, 0, 41, 0.8, -50, trim) +
        cord(n < 4 ? '#c98a4c' : n > 6 ? lining : cloth, 6.5, 'M0,-6V42') +
        cord(trim, 6.5, 'M0,39V43') +
        put(
          0,
          -25,
          solid(
            head,
            blossom(21, 8, 1.2),
            line(deep(head, 0.45), 2.4, 'M0,-23V23M-2,-23C-16,-12 -16,12 -2,23M2,-23C16,-12 16,12 2,23', soft(0.7)) +
              line(n > 2 ? trim : lining, 4, 'M-24,0H24'),
            4,
          ),
        ) +
        solid(trim, 'M-8,-7L8,-7L6,1L-6,1Z', '', 1) +
        gem(n > 3 ? jewel : trim, 0, -25, n > 4 ? 6.5 : 4.5),
      1,
      40,
    );
  },
  daggers: (g: Grade) => {
    const { n, cloth, lining, trim, jewel, blade } = g,
      hilt = n > 1 ? cloth : lining;
    // One upright dagger about its own origin. Grade 3 alone takes the trim colour for its pommel.
    const one =
      solid(
        blade,
        n < 3 ? 'M-6,12L-6,-32L0,-44L6,-32L6,12Z' : 'M-5,12C-10,0 -10,-22 3,-46C10,-30 10,-4 5,12Z',
        fill(deep(blade, 0.34), 'M1,-50L14,-40V14H0Z') + (n < 2 ? line(deep(blade, 0.5), 2, 'M-7,-4H7M-7,-20H7') : ''),
        1,
      ) +
      solid(n < 2 ? lining : trim, n < 3 ? 'M-11,9L11,9L10,15L-10,15Z' : twin('M0,8C6,10 11,8 13,4C15,12 9,18 0,18'), '', 2) +
      solid(hilt, 'M-3.6,16L3.6,16L3.6,34L-3.6,34Z', line(deep(hilt, 0.5), 1.4, 'M-6,21L6,23M-6,26L6,28'), 1) +
      gem(n === 3 ? trim : jewel, 0, 37, 4.6);
    // The same text twice, leaning 38 to either side, so the pair crosses.
    return again(one, [
      [3, 1, 1, -38],
      [-3, 1, 1, 38],
    ]);
  },
};
