// Glyphs for states and talents: within 17 of 0,0, cream with an accent
import { around, at, fill, oval } from '../kit/hand';
import { line, put } from './strokes';

/**
 * These plain colour strings stand above the table because the table is built while the module
 * loads, and reading a const before its own line has run throws. Changing one recolours the glyphs
 * that use it, along with the signs that borrow those glyphs.
 */
export const c = '#fffaf0',
  blood = '#ff6a5a',
  sun = '#ffd75e',
  sky = '#a9e2fb',
  herb = '#a8ec8a',
  veil = '#d9b8ff';
/**
 * The shield is kept as a bare path, without a colour, so that the glyphs can fill it, crack it or
 * shrink it as they need. The star takes 2 * n corners, at r for an even index and at r * k for an
 * odd one: burst(8, 18, 0.5) gives 16 corners, in turn 18 and 9 from the middle. As the count is
 * even, the last corner is an inner one and the closing line keeps the zigzag whole. A k near 1
 * gives blunt teeth, a small one thin rays. The dark tone is painted on top where a glyph should
 * look pierced.
 */
export const guard = 'M0,-17L14,-12V-1C14,9 7,14 0,18C-7,14 -14,9 -14,-1V-12Z',
  burst = (n: number, r: number, k: number) => `M${around(2 * n, (a, i) => at(i % 2 ? r * k : r, a)).join('L')}Z`,
  gap = '#2c2430';
/**
 * The sword stands upright with its point at y = -18, and glyphs turn it as they place it. Its
 * crossbar spans -9 to 9 across and 5 to 9.4 down; the golden bars laid over it in several glyphs
 * repeat those numbers, so move them together. The helper below shifts first and scales second, so
 * x and y are not scaled while the path is: the drop of the bleed glyph, whose tip is at -9,
 * placed at y = 8 with scale 1.2, has its tip at 8 - 10.8 = -2.8.
 */
export const blade = 'M0,-18L4,-12V5H9V9.4H2.8V17H-2.8V9.4H-9V5H-4V-12Z',
  small = (d: string, x: number, y: number, s: number, color = c) => fill(color, d, ` transform="translate(${x} ${y}) scale(${s})"`);
/**
 * This glyph has a name of its own because the beads take it directly, while the table lists the
 * same string for lookups by name. The lines go over the green body: a six-sided plate in the
 * middle and six spokes from its corners out to the rim.
 */
export const shell =
  fill(herb, 'M0,-17C14,-17 18,-6 17,3C16,13 8,17 0,17C-8,17 -16,13 -17,3C-18,-6 -14,-17 0,-17Z') +
  line('#2f6b3c', 2.6, 'M-6,-6L0,-10L6,-6V4L0,8L-6,4ZM0,-10V-17M6,-6L14,-10M6,4L13,10M0,8V17M-6,4L-13,10M-6,-6L-14,-10');
/** What states and talents are drawn with. */
export const glyphs: Readonly<Record<string, string>> = {
  life: fill(blood, 'M0,16C-23,1 -19,-15 -8,-15Q-2,-15 0,-8Q2,-15 8,-15C19,-15 23,1 0,16Z') + oval('#fff', -8, -8, 3, 2.4),
  attack: put(0, 0, fill(c, blade) + fill(sun, 'M-9,5H9V9.4H-9Z'), 1, 40),
  defence: fill(c, guard) + fill(sky, 'M0,-12.6L10,-9V-1C10,6 5,10 0,13Z'),
  speed:
    fill(c, 'M-6,-16H5V2C10,3 15,5 15,13H-8Q-9,0 -6,-16Z') +
    fill(sun, 'M-8,13H15V17H-8ZM-4,-9L-19,-14L-16,-8L-20,-7L-15,-2L-18,0L-12,4L-5,2Z'),
  combo: (
    [
      [-4, -4, sun],
      [2, 2, c],
      [8, 8, sun],
    ] as const
  )
    .map(([x, y, k]) => fill(k, 'M-14,8C-10,-6 -1,-14 11,-15C3,-9 -4,-2 -14,8Z', ` transform="translate(${x} ${y})"`))
    .join(''),
  counter: line(c, 6, 'M-11,14V-3A10,10 0 0 1 9,-3V1') + fill(sun, 'M-1,1H19L9,16Z'),
  critical: fill(sun, burst(8, 18, 0.5)) + fill(blood, burst(8, 11, 0.5)) + oval(c, 0, 0, 3),
  dodge:
    line(c, 3.8, 'M-16,-5H5A5.6,5.6 0 1 0 0,-12') +
    line(sky, 3.8, 'M-13,2H11A5.4,5.4 0 1 1 6,9') +
    line(c, 3.8, 'M-16,9H-3A3.6,3.6 0 1 1 -6,15'),
  leech:
    fill(c, 'M-16,-15Q0,-9 16,-15L10,5L5,-7Q0,-6 -5,-7L-10,5Z') + fill(blood, 'M0,-2C4,4 7,8 7,11.5A7,7 0 0 1 -7,11.5C-7,8 -4,4 0,-2Z'),
  stun:
    line(sun, 3.8, 'M0,2Q4,-3 6,2Q6,9 -2,8Q-10,5 -7,-4Q-1,-13 9,-8Q17,-1 13,9') +
    small(burst(5, 7, 0.45), -12, -12, 1) +
    small(burst(5, 5, 0.45), -10, 14, 1),
  fire:
    fill('#ffb04a', 'M0,17C-16,15 -15,-3 -8,-9C-8,-4 -5,-3 -4,-5C-5,-12 -1,-16 5,-19C4,-11 13,-8 13,2C16,10 10,17 0,17Z') +
    fill('#fff3b0', 'M0,17C-9,15 -7,5 -2,1C0,4 3,2 3,-3C10,4 9,16 0,17Z'),
  ice: around(6, (_a, i) => `<g transform="rotate(${i * 60})">${line(i % 2 ? sky : c, 3.2, 'M0,0V-17M-5,-15L0,-10L5,-15')}</g>`).join(''),
  bleed:
    fill(c, 'M-17,8C-10,-8 2,-16 17,-17C8,-9 -4,2 -17,8Z') +
    small('M0,-9C4,-3 6,0 6,3.4A6,6 0 0 1 -6,3.4C-6,0 -4,-3 0,-9Z', 7, 8, 1.2, blood) +
    small('M0,-9C4,-3 6,0 6,3.4A6,6 0 0 1 -6,3.4C-6,0 -4,-3 0,-9Z', -6, 13, 0.7, blood),
  heal: fill(herb, 'M-13,11C-20,-10 -2,-18 16,-16C17,2 6,17 -13,11Z') + line('#2f6b3c', 2.4, 'M-16,16Q-8,2 8,-8') + oval(c, 8, 10, 5.4),
  rage: fill(sun, 'M4,-18L-12,3H-3L-6,18L12,-6H3Z'),
  poison:
    fill(herb, 'M0,-16C12,-16 17,-8 16,0C15,6 11,7 9,9V15H-9V9C-11,7 -15,6 -16,0C-17,-8 -12,-16 0,-16Z') +
    oval(gap, -6.4, -1, 4.2, 4.6) +
    oval(gap, 6.4, -1, 4.2, 4.6) +
    line(gap, 2.2, 'M-3.4,10V15M3.4,10V15'),
  cracked: fill(c, guard) + line('#8f2b1b', 3.4, 'M3,-17L-4,-6L5,0L-3,8L1,17'),
  thorns: fill(blood, burst(10, 18, 0.68)) + small(guard, 0, 0, 0.68),
  slow:
    oval(sun, 1, -3, 12, 12) +
    line('#8a5a1c', 2.6, 'M1,-3Q4,-6 6,-2Q6,4 0,4Q-7,2 -5,-6Q0,-13 8,-9') +
    fill(c, 'M-18,-1Q-15,-7 -11,-3L-9,7H14Q18,9 17,14H-12Q-17,11 -18,-1Z') +
    line(c, 2.4, 'M-16,-3L-18,-11M-13,-4L-11,-12'),
  shell,
  drain:
    oval(sky, 0, 6, 10) +
    oval('#fff', -3, 3, 3) +
    fill(c, 'M-9,-18C-20,-8 -19,8 -8,15C-13,5 -12,-5 -4,-13ZM9,-18C20,-8 19,8 8,15C13,5 12,-5 4,-13ZM-4,-18H4L0,-2Z'),
  mirage:
    [-1, 1]
      .map(
        s =>
          `<g transform="scale(${s} 1)">${fill(veil, 'M1,-2C3,-16 18,-18 17,-7C17,-1 9,2 1,1Z') + fill(c, 'M1,1C8,1 14,5 11,11C8,17 2,11 1,4Z')}</g>`,
      )
      .join('') + line(sun, 2.8, 'M0,-6V9M0,-6L-4,-13M0,-6L4,-13'),
  rise:
    fill(
      sun,
      'M0,17C-2,7 -5,6 -10,5C-17,2 -18,-6 -17,-14C-12,-8 -7,-8 -4,-5C-6,-12 -3,-17 3,-17L8,-13L3,-11L4,-5C7,-8 12,-8 17,-14C18,-6 17,2 10,5C5,6 2,7 0,17Z',
    ) + fill(blood, 'M0,13C-2,6 -2,2 0,-2C2,2 2,6 0,13Z'),
  cleanse:
    fill(c, 'M0,-18Q1.6,-1.6 18,0Q1.6,1.6 0,18Q-1.6,1.6 -18,0Q-1.6,-1.6 0,-18Z') +
    small(burst(4, 6, 0.3), 12, -12, 1, sun) +
    small(burst(4, 6, 0.3), -12, 12, 1, sun),
  chase:
    ['M-17,-9L-8,0L-17,9V3L-13,0L-17,-3Z', 'M-9,-13L4,0L-9,13V5L-4,0L-9,-5Z'].map((d, i) => fill(i ? c : sun, d)).join('') +
    fill(blood, 'M1,-17L18,0L1,17V7L7,0L1,-7Z'),
  sacrifice:
    fill(blood, 'M-2,15C-23,1 -19,-15 -8,-15Q-4,-15 -2,-10L-6,-3L1,2L-4,8Z') +
    fill(c, 'M3,15C23,1 19,-15 8,-15Q4,-15 2,-10L-1,-4L6,1L1,8Z'),
  gale: line(c, 4, 'M-15,-14H15M-11,-7H17') + line(sky, 4, 'M-12,0H11M-6,7H9') + line(c, 4, 'M-4,14H3'),
  reckless:
    fill(sky, guard, ' transform="translate(-3 1)"') +
    put(3, 0, line(gap, 4, blade) + fill(c, blade) + fill(sun, 'M-9,5H9V9.4H-9Z'), 1.04, 38),
  mighty: put(0, 4, fill(c, blade) + fill(sun, 'M-9,5H9V9.4H-9Z'), 0.86) + line(sun, 3.6, 'M0,-18V-18.4M-8,-10L-14,-16M8,-10L14,-16'),
  rupture: fill(blood, burst(9, 19, 0.45)) + fill(sun, burst(9, 9, 0.5)),
  bond:
    fill(c, 'M-18,-7L-8,-10L2,-5L9,1Q11,5 7,7L1,11Q-3,13 -7,9L-12,5H-18Z') +
    fill(sun, 'M18,-7L8,-10L-3,-6Q-7,-2 -3,1L2,0L9,7L12,5H18Z') +
    line('#7a4a2c', 1.8, 'M-3,1L2,0L9,7M-2,9L2,11M3,8L6,10'),
  secret:
    fill('#ff9a3c', 'M0,18C-19,16 -18,-4 -10,-10C-10,-5 -7,-4 -6,-6C-6,-13 -1,-17 5,-20C4,-12 17,-8 15,4C17,12 12,18 0,18Z') +
    fill(c, 'M-8,-3H8V12H-8Z') +
    fill('#8f2b1b', 'M-10,-5H-7V14H-10ZM7,-5H10V14H7Z') +
    line('#8f2b1b', 1.8, 'M-3,1H3M-3,5H3M-3,9H1'),
  balm:
    fill(herb, 'M-18,2C-12,16 10,20 18,2C12,5 8,6 0,6C-8,6 -12,5 -18,2Z') +
    fill(sky, 'M0,-18C5,-10 8,-6 8,-2A8,8 0 0 1 -8,-2C-8,-6 -5,-10 0,-18Z') +
    oval('#fff', -3, -3, 2, 3),
};
/**
 * Looks a glyph up by name and stops with an error when there is none. The beads call it while
 * their table is being built, so a misspelt name there fails on import and not at the moment of
 * drawing.
 */
export const glyphOf = (name = ''): string => {
  const glyph = glyphs[name];
  // Without this check the lookup would hand back undefined, and joining that into markup would
  // write the word "undefined" into the picture.
  if (!glyph) throw new Error(`Nobody drew the glyph ${name}`);
  return glyph;
};
