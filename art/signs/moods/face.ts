// Moods: the fisher boy's round face, 120 x 120. Eyes stand at 15 to each side, the mouth below them; `back` lies behind the head, `front` before it.
import { deep, disc, fill, oval, soft, star } from '../../kit/hand';
import { cloud, line, put, solid, straw } from '../strokes';

/**
 * Shared so that hands drawn elsewhere match the ones here. `eyes` and `mouths` are built as soon
 * as the module loads, so these colours must stay above them.
 */
export const skin = '#ffdcb8',
  shade = '#cf8f66',
  dark = '#2b2028',
  sleeve = '#2f8d79',
  tear = '#8fd6f2';
/**
 * The inner corners lie at 0.46 of the radius: 12 gives 5.52. It must stand above `eyes`, which
 * calls it on loading.
 */
export const star5 = (r: number) => star(r, r * 0.46, 5);
/**
 * The tip points up when there is no turn. The lighter drop lies inside the darker one and leaves
 * a rim of 8 - 6.2 = 1.8 round the lower half.
 */
export const dew = (x: number, y: number, s = 1, turn?: number) =>
  put(
    x,
    y,
    fill('#3d8fb8', 'M0,-12C5,-4 8,0 8,4.4A8,8 0 0 1 -8,4.4C-8,0 -5,-4 0,-12Z') +
      fill(tear, 'M0,-9C4,-3 6.2,1 6.2,4.4A6.2,6.2 0 0 1 -6.2,4.4C-6.2,1 -4,-3 0,-9Z') +
      oval('#fff', -2.4, 4, 1.6, 2.4),
    s,
    turn,
  );
/**
 * Each eye is drawn about 0,0, since `face` moves it to its side. `tight` is the left eye's shape
 * and gets mirrored for the right. The lid of `half` is a patch of `skin`, so it blends in with
 * the default `color`.
 */
const eyes = {
  dot: oval(dark, 0, 0, 4.8, 6.4) + oval('#fff', -1.5, -2.5, 1.9, 2.2),
  small: oval(dark, 0, 0, 3),
  aside: oval('#fff', 0, 0, 7.4, 7.4) + line(dark, 2, disc(7.4)) + oval(dark, 3.2, 1, 3.6, 4.2),
  blank: oval('#fff', 0, 0, 9) + line(dark, 2, disc(9)) + oval(dark, 0, 0, 1.9),
  large:
    oval(dark, 0, 0, 9.6, 11) +
    oval('#6a4a3c', 0, 4.6, 6.4, 5) +
    oval('#fff', -3, -4, 3.8, 4.2) +
    oval('#fff', 3.8, 3, 2.2) +
    oval('#fff', -3, 5.4, 1.4),
  happy: line(dark, 4.2, 'M-7.4,3Q0,-8 7.4,3'),
  shut: line(dark, 4, 'M-7.4,-1Q0,6.6 7.4,-1'),
  tight: line(dark, 4.4, 'M-6,-7L6,0L-6,7'),
  flat: line(dark, 4.4, 'M-7,0H7') + oval(dark, 0, 3, 3.6, 3),
  half: oval(dark, 0, 1, 5, 6) + oval('#fff', -1.6, 2, 1.7) + fill(skin, 'M-8,-8H8V-1H-8Z') + line(dark, 3.4, 'M-7.6,-1H7.6'),
  spiral: line(dark, 2.8, 'M0,0Q2.4,-2.6 3.4,.6Q2.6,5.4 -2.4,4.2Q-7,1 -4,-4.6Q1.4,-9.4 7.2,-4.2Q10.4,3 5,8.6'),
  star: fill('#a8661c', star5(12)) + fill('#ffd34d', star5(9.4)),
  coin: oval('#a8661c', 0, 0, 10.4) + oval('#ffd34d', 0, 0, 8.6) + fill('#a8661c', 'M-3,-3H3V3H-3Z'),
  heart: fill('#e0354a', 'M0,11C-17,0 -13,-13 -5,-12Q-1,-11 0,-7Q1,-11 5,-12C13,-13 17,0 0,11Z') + oval('#fff', -5, -6, 2.2),
};
/**
 * Nothing clips `more` to the mouth, so tongue and teeth must be drawn to fit inside `d`.
 */
const maw = (d: string, more = '') => fill('#7a1f28', d) + more;
/**
 * Drawn about 0,0 and set at y 25 by `face`. `roar` reaches 25 + 17 = 42, just inside the chin at
 * 43, so a deeper mouth would break through the outline.
 */
const mouths = {
  smile: line(dark, 3.6, 'M-9,-2Q0,8 9,-2'),
  small: line(dark, 3.6, 'M-4.4,0Q0,4.4 4.4,0'),
  sad: line(dark, 3.6, 'M-7,4Q0,-4 7,4'),
  flat: line(dark, 4, 'M-8,2H8'),
  smirk: line(dark, 3.6, 'M-7,2Q4,6 10,-4'),
  wave: line(dark, 3.6, 'M-11,2Q-8,-4 -5,1T1,1T7,1T12,-1'),
  open: maw(
    'M-12,-5Q0,-1 12,-5Q12,12 0,12Q-12,12 -12,-5Z',
    fill('#ff8f86', 'M-8,8Q0,1 8,8Q4,12 0,12Q-4,12 -8,8Z') + line('#fff', 3, 'M-9.4,-2.6Q0,.6 9.4,-2.6'),
  ),
  roar: maw(
    'M-18,-8Q0,-3 18,-8Q20,17 0,17Q-20,17 -18,-8Z',
    fill('#ff8f86', 'M-12,12Q0,1 12,12Q6,17 0,17Q-6,17 -12,12Z') + line('#fff', 4.4, 'M-14.6,-4.6Q0,0 14.6,-4.6'),
  ),
  wail: maw('M-13,14Q-16,-6 0,-6Q16,-6 13,14Q0,8 -13,14Z', fill('#ff8f86', 'M-9,12Q0,2 9,12Q0,8.4 -9,12Z')),
  round: maw(disc(7.4, 2), oval('#ff8f86', 0, 6, 4.4, 2.6)),
  grit:
    fill(dark, 'M-14,-6H14Q17,3 14,11H-14Q-17,3 -14,-6Z') +
    fill('#fff', 'M-12.4,-3.6H12.4Q14,3 12.4,8.6H-12.4Q-14,3 -12.4,-3.6Z') +
    line(dark, 1.8, 'M-13,2.6H13M-6.6,-4V9M0,-4V9M6.6,-4V9'),
  kiss: line(dark, 3.4, 'M-2,-5Q5,-4 0,0Q5,4 -2,5'),
};
/**
 * Drawn for the left eye, with positive x towards the nose: `cross` drops at that end, `plead`
 * rises. `calm` is empty, which makes `face` skip the brow.
 */
const brow = { calm: '', up: 'M-7,-1Q0,-6 7,-2', plead: 'M-7,2Q-1,-1 6,-6', cross: 'M-9,-5L8,3', flat: 'M-7,0H7' };
/**
 * Ribs and rings cover the upper part of the hat; the head hides much of the rest.
 */
const weave = 'M0,-10V-52M0,-10L-30,-46M0,-10L30,-46M0,-10L-50,-24M0,-10L50,-24M-30,-12A30,26 0 0 1 30,-12M-41,-12A41,35 0 0 1 41,-12';
interface Face {
  /** Both eyes, unless there is an other one. */
  readonly look?: keyof typeof eyes;
  /**
   * The eye on the right of the picture; takes `look` when left out.
   */
  readonly other?: keyof typeof eyes;
  readonly mouth?: keyof typeof mouths;
  readonly brows?: keyof typeof brow;
  readonly brow2?: keyof typeof brow;
  /**
   * Colours the head and, deepened, the ears. Hands and sleeves do not follow it.
   */
  readonly color?: string;
  readonly blush?: number;
  readonly tilt?: number;
  readonly back?: string;
  readonly front?: string;
  /**
   * Joined last inside the head's group, so it covers the features and shares their place, scale
   * and tilt.
   */
  readonly over?: string;
  /**
   * Where the head's 0,0 goes. With -5, 2, 0.92 the left eye lands at x -5 - 15 × 0.92 = -18.8,
   * before any tilt.
   */
  readonly at?: readonly [x: number, y: number, scale?: number];
  readonly hatted?: boolean;
}
/**
 * Builds the head from back to front: hat, ears, skin, cheeks, hair, eyes, brows, mouth, `over`.
 * `other` and `brow2` must come after `look` and `brows`, because a default can read only names
 * already bound. The brackets round each brow test are needed, as + binds tighter than &&.
 */
export const face = ({
  look = 'dot',
  other = look,
  mouth = 'smile',
  brows = 'calm',
  brow2 = brows,
  color = skin,
  blush = 0.5,
  tilt = 0,
  back = '',
  front = '',
  over = '',
  at: [x, y, s = 1] = [0, 4, 1],
  hatted = true,
}: Face) =>
  back +
  put(
    x,
    y,
    (hatted ? hatBehind() : '') +
      oval(deep(color, 0.22), 0, 8, 47, 8) +
      solid(color, 'M0,-32C27,-32 41,-14 41,8C41,31 22,43 0,43C-22,43 -41,31 -41,8C-41,-14 -27,-32 0,-32Z', '', 3) +
      oval('#f2705c', -27, 18, 7.6, 5, soft(blush)) +
      oval('#f2705c', 27, 18, 7.6, 5, soft(blush)) +
      fill(
        dark,
        'M-42,5C-46,-24 -24,-40 0,-40C24,-40 46,-24 42,5C39,-4 35,-11 29,-14C22,-9 13,-12 8,-19C3,-12 -6,-9 -14,-13C-22,-15 -29,-11 -33,-6C-37,-2 -40,1 -42,5ZM-6,-37C-12,-48 0,-55 9,-49C4,-47 4,-42 7,-37Z',
      ) +
      line('#6d5a70', 4, 'M-24,-25Q-12,-34 4,-33', soft(0.7)) +
      put(-15, 7, eyes[look]) +
      put(15, 7, look === 'tight' ? `<g transform="scale(-1 1)">${eyes[other]}</g>` : eyes[other]) +
      (brow[brows] && put(-15, -8, line(dark, 3.8, brow[brows]))) +
      (brow[brow2] && put(15, -8, `<g transform="scale(-1 1)">${line(dark, 3.8, brow[brow2])}</g>`)) +
      put(0, 25, mouths[mouth]) +
      over,
    s,
    tilt,
  ) +
  front;
/**
 * May stand below `face` because it runs only when a face is drawn, by which time the module has
 * loaded.
 */
const hatBehind = () =>
  solid(straw, 'M0,-54C30,-54 54,-36 54,-11C54,12 30,26 0,26C-30,26 -54,12 -54,-11C-54,-36 -30,-54 0,-54Z', line('#a87a3c', 1.8, weave), 3);
// Hands: an open palm, a fist, a fist with its thumb up.
const fingers = 'M-7,0L-10,-11M-2.4,-3L-3.4,-15M3,-3L4,-14.6M8,0L11,-10M-7,6L-14,2';
/**
 * All of the shade is laid before any of the skin, so no outline shows where fingers meet the
 * palm. Both leave the same rim: (9.4 - 6.2) / 2 = 1.6 round the fingers and 11.6 - 10 = 1.6 round
 * the palm.
 */
export const palm = (x: number, y: number, s = 1, turn = 0) =>
  put(
    x,
    y,
    fill(deep(sleeve, 0.3), 'M-9,12H9L12,27H-12Z') +
      fill(sleeve, 'M-7,12H7L10,25H-10Z') +
      line(shade, 9.4, fingers) +
      oval(shade, 0, 5, 11.6, 11.6) +
      line(skin, 6.2, fingers) +
      oval(skin, 0, 5, 10, 10),
    s,
    turn,
  );
/**
 * `thumb` takes ready marks, not a flag. They go between sleeve and hand, so the hand covers the
 * thumb's root, and they turn and scale along with it.
 */
export const fist = (x: number, y: number, s = 1, turn = 0, thumb = '') =>
  put(
    x,
    y,
    fill(deep(sleeve, 0.3), 'M-10,9H10L13,27H-13Z') +
      fill(sleeve, 'M-8,9H8L11,25H-11Z') +
      thumb +
      solid(
        skin,
        'M-8,-11L8,-11Q14,-11 14,-4L13,6Q12,13 5,13L-6,13Q-13,13 -14,5L-14,-4Q-14,-11 -8,-11Z',
        line(shade, 2, 'M-6.4,-12V0M0,-12V1M6.4,-12V0'),
        2,
      ),
    s,
    turn,
  );
export const zed = (x: number, y: number, s: number, c = '#5a7fb8') => put(x, y, line(c, 4.4, 'M-6,-7H6L-6,7H6'), s);
export const puff = (x: number, y: number, s: number) => cloud(x, y, s, '#f4f1ea');
