/*
 * Builds the badge of a rank as SVG text from a tone, a mark and a number i that decides how rich
 * it is. The marks are drawn around the origin, some here and some taken from the glyphs, and
 * badge sets them on a disc through cutOut. Ribbon, wings and petals are laid down before the
 * blossom and disc, which cover their inner ends.
 */
import { at, blossom, disc, fill, gem, gold, jade, oval, r1, red } from '../kit/hand';
import { blade, burst, c, gap, glyphOf, sky, small, sun } from './glyphs';
import { cutOut } from './states';
import { again, line, put, solid } from './strokes';

/**
 * Horns go first so that the head overlaps them; mouth and eye are laid on in the gap colour.
 */
export const dragonMark =
  fill(sun, 'M-3,-8L-17,-18Q-15,-8 -7,-3ZM3,-10L-4,-20Q4,-19 9,-10Z') +
  fill(
    c,
    'M-15,16L-13,9L-18,8L-12,2L-16,-2C-10,-2 -9,-9 0,-10C8,-11 10,-5 17,-5C20,-4 20,1 17,3L7,4L12,6L16,5C17,10 12,12 7,11C3,10 2,9 0,9C1,12 3,14 6,16Z',
  ) +
  fill(gap, 'M-1,-5L7,-2Q2,1 -1,-5Z') +
  oval(gap, 16, -2, 1.1) +
  line(sun, 2, 'M14,3Q20,8 16,14');
/**
 * The three bars and the upright on the forehead form 王.
 */
export const tigerMark =
  fill(c, 'M-13,-17Q-7,-18 -4,-13H4Q7,-18 13,-17Q17,-13 14,-8Q19,6 9,14Q0,19 -9,14Q-19,6 -14,-8Q-17,-13 -13,-17Z') +
  line(gap, 2.4, 'M-4,-10H4M-4,-6H4M0,-10V-2M-4,-2H4M-17,4L-11,3M17,4L11,3M-15,10L-10,8M15,10L10,8M-3,11Q0,13 3,11') +
  oval(gap, -7, 2, 2) +
  oval(gap, 7, 2, 2) +
  fill(gap, 'M-3,6H3L0,9Z');
/**
 * The line and the list of stars hold the same seven points, so change both together; the line
 * returns to 5,-3 to close the bowl.
 */
export const dipper =
  line(sky, 2.2, 'M-16,-10L-8,-13L-1,-8L5,-3L4,8L15,11L17,0L5,-3') +
  (
    [
      [-16, -10],
      [-8, -13],
      [-1, -8],
      [5, -3],
      [4, 8],
      [15, 11],
      [17, 0],
    ] as const
  )
    .map(([x, y]) => small(burst(4, 6, 0.4), x, y, 1, sun))
    .join('');
/**
 * The gap half lies on the left and swells to the right at the bottom, so each dot takes the
 * colour of the opposite half.
 */
export const taiji =
    oval(c, 0, 0, 16) + fill(gap, 'M0,-16A16,16 0 0 0 0,16A8,8 0 0 0 0,0A8,8 0 0 1 0,-16Z') + oval(gap, 0, -8, 2.6) + oval(c, 0, 8, 2.6),
  globe = fill(sun, burst(12, 18, 0.76)) + oval(c, 0, 0, 11) + fill('#3f8f9c', 'M-11,1L-5,-6L-1,-1L4,-8L11,1A11,11 0 0 1 -11,1Z');
export type Marked = readonly [tone: string, mark: string];
/** The ranks of a clan: a badge that gathers petals, ribbon and crown. */
export const badges: Readonly<Record<string, Marked>> = {
  shengmingjianqi: ['#d9ccab', dragonMark],
  fengmangbilu: [jade, put(0, 0, fill(c, blade))],
  weimingyuanyang: ['#5b9edc', glyphOf('rise')],
  shengweihaodang: ['#9a6cd0', glyphOf('rage')],
  mingdongtianxia: ['#ef9a2e', tigerMark],
  xiongbahuanyu: ['#e2472f', globe],
};
/**
 * The second entry mirrors a shape, so ribbon and wings are drawn for one side only.
 */
const sides = [
  [0, 0],
  [0, 0, '-1 1'],
] as const;
/**
 * There are i + 1 petals; the ribbon comes from i = 2, the wings from 4 and the crown from 5.
 */
export const badge = ([tone, mark]: Marked, i: number) =>
  (i > 1 ? again(solid(red, 'M4,14L22,10L27,43L17,37L9,44Z', '', 2), sides) : '') +
  (i > 3
    ? again(solid(gold, 'M18,-6C30,-8 38,-16 44,-26C46,-8 40,8 24,14Z', line('#a8661c', 2, 'M24,2L40,-12M26,8L38,0'), 2), sides)
    : '') +
  again(
    solid(tone, 'M0,8C-14,-2 -11,-13 0,-20C11,-13 14,-2 0,8Z', '', 2),
    Array.from({ length: i + 1 }, (_, k) => {
      // Centres the fan on 0: i = 2 gives -0.62, 0 and 0.62 radians.
      const a = (k - i / 2) * 0.62;
      // Place, scale and turn; 57.3 converts radians to degrees, so 0.62 becomes about 35.5.
      return [...at(25, a), 1, r1(a * 57.3)];
    }),
  ) +
  solid(gold, blossom(29, 8), '', 3) +
  solid(tone, disc(23), `<circle r="21" fill="none" stroke="#fff6d8" stroke-width="1.8"/>`, 3) +
  put(0, 0, cutOut('m', mark), 0.94) +
  (i > 4 ? put(0, -38, solid('#ffdf7a', 'M-12,7L-15,-7L-6,-1L0,-10L6,-1L15,-7L12,7Z', '', 1) + gem(red, 0, 3, 2.6)) : '');
