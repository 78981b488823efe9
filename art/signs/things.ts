/*
 * Builds small emblems and props as SVG markup, drawn around the origin with y growing downwards.
 * An entry is a function, so its markup is put together when it is called, by joining the strings
 * that the stroke and kit helpers return. What is joined later is painted over what came before,
 * so the order of the terms is the order of the layers. The two talents pass an animal's head
 * through a shared medallion; the props are composed directly.
 */
import { deep, disc, fill, gem, gold, jade, oval, pale, red, spark, twin, wood } from '../kit/hand';
import { row } from './letters';
import { again, both, cord, line, put, solid, tassel } from './strokes';
import { square } from './systems/things';

/**
 * The head is joined after both discs instead of going in as a detail of the inner one, so it lies
 * on top of the whole medallion. The gold disc of radius 44 shows as a rim 6 wide around the one
 * of 38.
 */
const round = (light: string, foot: string, head: string) =>
  solid(gold, disc(44), '', 3) + solid(foot, disc(38), oval(light, 0, -12, 34, 28), 2) + head;
/**
 * Ears come first, so that the head covers their roots. The outline, ear and eye paths describe
 * the right side and leave the left to `twin` and `both`. Cheeks go under marks, and the eyes and
 * nose over them. The glints are placed by hand at -15 and 13, each one unit left of its pupil at
 * -14 and 14; mirroring them would make the eyes catch light from opposite sides.
 */
const animal = (coat: string, ear: string, cheeks: string, marks: string, eye: string) =>
  both(coat, ear, '', 2) +
  solid(coat, twin('M0,-24C22,-24 32,-8 32,6L38,16L28,18C22,30 10,34 0,34'), cheeks + marks, 4) +
  both(eye, 'M6,3C10,-5 18,-6 23,-5C22,4 14,8 6,3Z', '', 0) +
  oval('#2b2028', -14, 0.6, 2.6, 4) +
  oval('#2b2028', 14, 0.6, 2.6, 4) +
  oval('#fff', -15, -1, 1.1) +
  oval('#fff', 13, -1, 1.1) +
  fill('#2b2028', 'M-5.6,13Q0,10 5.6,13Q4,19 0,19Q-4,19 -5.6,13Z') +
  line('#2b2028', 2.4, 'M0,19V22M-8,23Q-3,28 0,22Q3,28 8,23');
/**
 * In `Props-reputation`, `replace` with a plain string changes the first `translate(` alone, which
 * lowers the letter by 18: the plaque runs from y -4 to 39, so its middle is 17.5. If `row` wrote
 * its transform differently, the letter would stay where it was without any error.
 */
export const things = {
  // The ear is given for one side, but the stripes are written out for both, as at -24 and 24.
  talent_6: () =>
    round(
      '#ffe7a8',
      '#3a4a78',
      animal(
        '#f29a3a',
        'M12,-18C14,-34 30,-36 33,-22C34,-14 30,-8 26,-6Z',
        fill('#fff4e0', 'M-40,12C-24,6 -12,8 0,16C12,8 24,6 40,12V40H-40Z'),
        line('#3b2430', 4, 'M-7,-17H7M-7,-11H7M0,-22V-5M-24,-14L-15,-10M24,-14L15,-10M-36,4L-27,4M36,4L27,4'),
        '#ffe15a',
      ),
    ),
  // The blaze narrows to x -4 and 4 between the eyes, whose inner corners are at 6, so the eyes do
  // not cover it there.
  talent_10: () =>
    round(
      '#ffc9a0',
      '#4a2438',
      animal(
        '#b8503a',
        'M8,-18L24,-41L31,-8Z',
        fill('#f6d9c0', 'M-40,14C-26,4 -10,4 0,12C10,4 26,4 40,14V40H-40Z') + fill('#6a2f26', 'M-12,-30H12L4,-2L0,8L-4,-2Z'),
        line('#ffb46a', 2.4, 'M0,-20V-10M-5,-17L0,-11L5,-17'),
        '#ffd34d',
      ),
    ),
  'Props-yubi': () =>
    cord(red, 3, 'M0,-43V-32M0,18V26') +
    solid(
      jade,
      disc(26, -7),
      line(pale(jade, 0.6), 2, disc(21, -7)) +
        again(line(deep(jade, 0.4), 2.2, 'M-4,0A3,3 0 1 1 0,0A3,3 0 1 1 4,0'), [
          [0, -23],
          [0, 10, 1, 180],
          [-16, -7, 1, -90],
          [16, -7, 1, 90],
        ]),
      5,
    ) +
    solid(deep(jade, 0.55), disc(10, -7), oval('#f7efdc', 1, -6, 9), 0) +
    gem(gold, 0, 23, 4) +
    tassel(red, -5, 24, 0.98, 8) +
    tassel(red, 5, 24, 0.98, -8) +
    spark(-25, -33, 7),
  'Props-jianling': () =>
    put(
      0,
      0,
      cord(red, 3, 'M0,-36Q-9,-43 0,-46') +
        solid(
          '#c98a4a',
          'M0,-40L15,-24L15,12L25,12L25,21L9,21L9,36L0,43L-9,36L-9,21L-25,21L-25,12L-15,12L-15,-24Z',
          line('#ffe0a8', 2.2, 'M0,-33L10,-22V14M0,-33L-10,-22V14M-20,16.5H20') +
            put(0, -5, fill('#7a4420', 'M0,-15L4,-9V6H8V10H-8V6H-4V-9Z')) +
            gem(jade, 0, 30, 3.6),
          4,
        ) +
        tassel(red, 25, 18, 0.9, -6),
      1,
      14,
    ),
  'Props-reputation': () =>
    cord(red, 3, 'M0,-36Q22,-38 30,-16') +
    tassel(red, 30, -16, 0.9, -6) +
    solid('#d8984c', 'M-10,-38Q0,-45 10,-38L13,-14L-13,-14Z', line('#8a5420', 2.2, 'M-9,-30H9M-11,-22H11'), 3) +
    solid('#c07f3a', 'M-30,-14L30,-14L34,-4L-34,-4Z', '', 2) +
    solid(
      '#d8984c',
      square(-33, -4, 66, 43),
      line('#ffe0a8', 2.2, square(-27, 2, 54, 31)) +
        `<g fill="#7a3a1c">${row('名', 33).replace('translate(', 'translate(0 18) translate(')}</g>`,
      4,
    ),
  // The leaf starts at 0,0, its stalk end, so a placement names the point where it meets the twig.
  // The sparks stand outside the `put` and do not turn with the shard.
  icon_piece: () =>
    put(
      0,
      0,
      solid(gold, 'M-30,-30C-10,-40 16,-40 34,-28L24,-10L32,4L12,16L6,38L-12,24L-28,20L-24,-4Z', '', 2) +
        solid(
          '#fbfdfc',
          'M-26,-27C-8,-35 14,-35 28,-26L19,-10L26,2L8,13L3,31L-10,20L-23,16L-19,-4Z',
          line('#3f7fc4', 2.6, 'M-14,10C-12,-6 2,-12 14,-18') +
            again(fill('#5b9edc', 'M0,0C-7,-4 -7,-11 0,-15C7,-11 7,-4 0,0Z'), [
              [-8, -4, 0.8, -60],
              [2, -10, 0.9, 30],
              [13, -17, 0.9, 60],
              [-6, 2, 0.8, 60],
              [-13, 10, 0.7, 10],
            ]),
          3,
        ),
      1.04,
      6,
    ) +
    spark(32, -33, 8, '#ffe07a') +
    spark(-34, 32, 6, '#ffe07a'),
  'Props-daggerflag': () =>
    cord(wood, 5, 'M-30,44V-38') +
    solid(
      '#f7f3e8',
      'M-28,-36C-10,-44 8,-28 40,-36L34,-10L40,16C10,24 -10,8 -28,16Z',
      line('#b9a98a', 2.4, 'M-28,-31C-10,-39 8,-23 36,-31M-28,11C-10,3 10,19 36,12') +
        put(
          5,
          -11,
          solid(
            '#7f93a3',
            'M-5,11L-7,-12C-6,-20 0,-24 9,-26C10,-14 9,-2 6,11Z',
            fill('#dfe8ee', 'M-8,14L-9,-14C-8,-20 -2,-25 2,-26C-1,-12 0,0 0,14Z'),
            1,
          ) +
            fill(gold, 'M-9,10H10V14.6H-9Z') +
            fill('#7c2418', 'M-3,14.6H4V26H-3Z'),
          1,
          44,
        ),
      3,
    ) +
    gem(gold, -30, -40, 5) +
    tassel(red, -34, -32, 0.9, 8),
  // The star is joined after the letter and so lies over it; the two have separate `put` calls
  // because they lean by different angles.
  Props_challengeletter: () =>
    put(
      0,
      0,
      solid(
        '#fff4dc',
        square(-32, -23, 64, 50),
        fill('#e9d3a4', 'M-34,-25H34L0,8Z') + line('#b9935a', 2.2, 'M-34,-25L0,8L34,-25') + fill(red, 'M-34,20H34V29H-34Z'),
        4,
      ),
      1,
      -6,
    ) +
    put(
      2,
      -2,
      solid('#6c7c8c', 'M0,-27L6,-7L26,0L6,7L0,27L-6,7L-26,0L-6,-7Z', fill('#c3d0da', 'M0,-27L0,0L-26,0L-6,-7ZM0,27L0,0L26,0L6,7Z'), 1) +
        solid(red, disc(5.4), '', 1),
      0.92,
      20,
    ) +
    tassel(red, 22, 17, 0.9, -20),
};
