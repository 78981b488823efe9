/*
 * Supplies props shared by several signs. square gives bare path data to pass to a painter, while
 * the others return finished markup drawn around their own origin, to be placed by the caller.
 */
import { deep, fill, gem, gold, jade, oval, twin } from '../../kit/hand';
import { both, line, put, solid, steel } from '../strokes';

export const square = (x: number, y: number, w: number, h: number) => `M${x},${y}L${x + w},${y}L${x + w},${y + h}L${x},${y + h}Z`;
/** A sword, its point up; the grip ends 41 below. */
export const sword = () =>
  solid(steel, 'M-5.4,12L-5.4,-46L0,-56L5.4,-46L5.4,12Z', fill(deep(steel, 0.34), 'M0,-60L9,-48V16H0Z'), 1) +
  solid(gold, twin('M0,8C6,11 12,10 16,5C19,15 11,20 0,19'), '', 2) +
  solid('#7c2418', 'M-4,18L4,18L3.6,37L-3.6,37Z', line(gold, 1.6, 'M-5,23L5,25M-5,29L5,31'), 1) +
  gem(jade, 0, 41, 4.8);
/**
 * The pages go first, shifted so that 5 units show at the right and 6 below the cover. The marks
 * are painted after the binding strip, so they should stay to the right of x -21 to leave it
 * visible.
 */
export const tome = (c: string, marks: string) =>
  solid('#fdf3da', 'M-27,-34L31,-34L31,40L-27,40Z', line('#cdb48a', 1.6, 'M-28,36H32M-28,33H32M28,-34V41'), 2) +
  solid(
    c,
    'M-31,-39L26,-39L26,34L-31,34Z',
    fill(deep(c, 0.3), 'M-32,-40H-21V36H-32Z') + line('#fff1c4', 2, 'M-26,-34V30M-32,-24H-21M-32,-8H-21M-32,8H-21M-32,24H-21') + marks,
    3,
  );
export const openBook = (marks = '') =>
  solid('#a23a28', 'M-44,-8L0,-2L44,-8L44,31L0,38L-44,31Z', '', 2) +
  both(
    '#fffaf0',
    'M0,-4C10,-13 26,-15 40,-12L40,25C26,22 10,24 0,33Z',
    line('#c9ab78', 2.2, 'M8,2Q20,-6 33,-4M8,10Q20,2 33,4M8,18Q20,10 33,12'),
    2,
  ) +
  marks;
/**
 * The nose is at x 18 and the tail at -22, so an unturned fish faces right. Callers that repeat it
 * pass 0, 0, 1 and leave the placing to again.
 */
export const fishy = (x: number, y: number, s: number, c = '#f0803c', turn = 0) =>
  put(
    x,
    y,
    solid(
      c,
      'M18,0C14,-11 -2,-13 -10,-3L-22,-11Q-18,0 -22,11L-10,3C-2,13 14,11 18,0Z',
      fill('#fff3dc', 'M-12,4C0,8 10,8 20,2V14H-12Z') + line(deep(c, 0.4), 1.6, 'M4,-6Q0,0 4,6'),
      2,
    ) +
      oval('#241c2c', 10.5, -2, 2.1) +
      oval('#fff', 9.8, -2.8, 0.8),
    s,
    turn,
  );
