/*
 * Draws the fisher boy busy with something, each entry returning a string of marks when called.
 * The work is mostly done by `face`, which gets an expression and props as ready strings. Marks
 * joined later cover earlier ones, so the order of a sum decides what is in front. Props in `over`
 * move, scale and tilt with the head; those in `front` and `back` keep the picture's own
 * coordinates and must be placed anew by hand when `at` changes. Repeated props are drawn once at
 * 0,0 and then spread by `again`.
 */
import { around, at, blossom, deep, fill, gold, oval, red, soft, spark } from '../../kit/hand';
import { again, celadon, coin, cord, ingot, line, put, solid, straw } from '../strokes';
import { fishy } from '../systems/things';
import { dew, face, fist, palm, puff, shade, skin, sleeve, zed } from './face';

/**
 * The shape runs from -13 to 10 in height, so 0,0 lies near its middle and it grows about that
 * point. `s` and `turn` go to `put` just as they come.
 */
const heart = (c: string, x: number, y: number, s?: number, turn?: number) =>
  put(
    x,
    y,
    solid(c, 'M0,10C-16,0 -13,-13 -5,-12Q-1,-11 0,-7Q1,-11 5,-12C13,-13 16,0 0,10Z', oval('#fff', -6, -6, 2.4, 1.8, soft(0.8)), 1),
    s,
    turn,
  );

/**
 * The keys are typed as plain strings, so the compiler does not catch a misspelt one. Keys such as
 * `heart` and `fist` do not hide the functions of the same name: a call inside an entry still
 * reaches the function.
 */
export const doings: Readonly<Record<string, () => string>> = {
  // A wink: `look` sets the eye on the left of the picture and `other` the one on the right. The
  // darker sleeve is drawn first and a little wider, so it shows as an edge.
  thumb: () =>
    face({
      look: 'dot',
      other: 'happy',
      mouth: 'open',
      tilt: -6,
      at: [-5, 2, 0.92],
      front:
        put(
          34,
          33,
          fill(deep(sleeve, 0.3), 'M-4,22L10,-1L27,8L25,27Z') +
            fill(sleeve, 'M-1,24L11,2L25,10L24,27Z') +
            solid(
              skin,
              'M-16,-6L-8,-8C-4,-14 -8,-24 -2,-28C6,-30 8,-20 6,-9L12,-7Q18,-2 16,8Q12,18 2,18L-14,17Q-19,14 -17,9Q-20,6 -18,2Q-20,-3 -16,-6Z',
              line(shade, 2, 'M-17,1H-5M-17,9H-5M-8,-8Q-4,-6 -4,-1'),
              2,
            ),
          1.06,
        ) + spark(48, -10, 9, '#ffe07a'),
    }),
  // The scale '-1 1' mirrors the second palm, which puts the two thumbs on opposite sides.
  clap: () =>
    face({
      look: 'happy',
      mouth: 'open',
      at: [0, -8, 0.84],
      front:
        again(palm(0, 0, 0.86), [
          [-10, 43, 1, 24],
          [10, 43, '-1 1', -24],
        ]) + cord('#ffe07a', 3.4, 'M-33,27L-42,20M33,27L42,20M-37,40H-48M37,40H48'),
    }),
  // Sleeves come first, then the closed hand, then the hand that wraps it; swapping the last two
  // would put the wrong one on top.
  fist: () =>
    face({
      brows: 'cross',
      mouth: 'smile',
      at: [0, -2, 0.98],
      front:
        fill(deep(sleeve, 0.3), 'M-52,58Q-46,34 -16,36L-10,56ZM52,58Q46,34 16,36L10,56Z') +
        fill(sleeve, 'M-48,58Q-42,38 -16,39L-12,56ZM48,58Q42,38 16,39L12,56Z') +
        put(
          -3,
          43,
          solid(skin, 'M-12,-11L7,-13Q15,-12 15,-4L14,7Q12,14 4,14L-8,13Q-16,10 -16,2Z', line(shade, 2, 'M-7,-13V2M-1,-13V2M5,-13V2'), 2),
        ) +
        put(
          10,
          42,
          solid(skin, 'M-6,-16Q0,-20 5,-14Q13,-6 12,6Q9,16 -2,15L-10,11Q-12,7 -8,5Q-2,6 -1,2Z', line(shade, 1.8, 'M5,-12Q9,-2 4,8'), 2),
        ),
    }),
  // The headband is split: its tails are in `back`, behind the head, and its strip and knot in
  // `over`, so these follow the head. The burst's corners alternate between radius 26 for even `i`
  // and 17 for odd, so 16 corners make 8 points. The fist is joined after it and lies on top.
  fight: () =>
    face({
      brows: 'cross',
      mouth: 'grit',
      color: '#ffcfa0',
      hatted: false,
      at: [-4, 2, 0.98],
      back: put(
        36,
        -16,
        solid(red, 'M-8,-6C6,-16 14,-6 22,-16L18,-2C10,4 4,0 -6,6Z', '', 1) +
          solid(red, 'M-8,0C4,0 8,12 18,8L10,20C2,18 -2,10 -10,8Z', '', 1),
      ),
      over:
        solid(red, 'M-41,-10C-26,-22 26,-22 41,-10L42,0C24,-12 -24,-12 -42,0Z', oval(gold, 0, -14, 5), 2) +
        line('#c4281c', 2.4, 'M24,14L33,22M31,13L26,23'),
      front: put(-30, 33, fill('#ffd34d', `M${around(16, (a, i) => at(i % 2 ? 17 : 26, a)).join('L')}Z`)) + fist(-30, 34, 1, 20),
    }),
  // The hat is off and flying behind, so it is drawn here and `hatted` is false. Dust, legs and
  // shirt come before `face`, so the head covers the neckline: leaving the tilt aside, the chin
  // reaches -8 + 43 × 0.86, about 29, while the shirt starts near 38 - 14 = 24.
  run: () =>
    fill('#f4f1ea', 'M-56,52A7,7 0 0 1 -50,41A8,8 0 0 1 -36,40A7,7 0 0 1 -28,48A5,5 0 0 1 -28,56H-50Z') +
    cord('#fffaf0', 3, 'M-53,10H-42M-54,22H-40M-51,-6H-44') +
    put(
      8,
      38,
      line('#6b4a34', 7, 'M0,-4L-16,12L-22,6M2,-4L16,8L24,14') +
        solid(sleeve, 'M-14,-12L14,-14L18,2Q0,8 -16,3Z', fill(red, 'M-20,-5H20V0H-20Z'), 2),
    ) +
    put(-39, -34, solid(straw, 'M-22,7L0,-17L22,7Q0,14 -22,7Z', line('#a87a3c', 1.6, 'M-10,11L0,-17L10,11'), 2), 0.86, -24) +
    face({
      look: 'aside',
      mouth: 'wave',
      brows: 'plead',
      hatted: false,
      tilt: 10,
      at: [11, -8, 0.86],
      front: again(dew(0, 0), [
        [-28, 2, 0.8, 60],
        [-35, -12, 0.6, 60],
      ]),
    }),
  // Steam, cup, hands, in that order, so the fingers close over the cup. The mouth, at 25 × 0.98 =
  // 24.5, stays above the cup's rim at 42 - 13 = 29.
  tea: () =>
    face({
      look: 'shut',
      mouth: 'small',
      blush: 0.9,
      at: [0, 0, 0.98],
      front:
        puff(43, 20, 0.54) +
        put(
          0,
          42,
          solid(
            celadon,
            'M-19,-13L19,-13C19,4 11,14 0,14C-11,14 -19,4 -19,-13Z',
            line('#4f9a82', 2.2, 'M-18,-4Q-12,-9 -6,-4T6,-4T18,-4'),
            3,
          ) + oval('#d08a3a', 0, -12, 15, 2.6),
        ) +
        again(fist(0, 0), [
          [-23, 45, 0.74, 50],
          [23, 45, 0.74, -50],
        ]),
    }),
  // The flushed nose is in `over`, so it tilts with the head. The bowl follows the fist and hides
  // part of it; its scale of 1 is written out because the turn of 12 comes after it.
  wine: () =>
    face({
      look: 'happy',
      mouth: 'open',
      blush: 1,
      tilt: -8,
      at: [-6, 6, 0.94],
      over: oval('#f2705c', 0, 16, 6, 4.4, soft(0.8)),
      front:
        fist(37, 34, 0.9, 12) +
        put(
          36,
          14,
          solid('#8a4a2c', 'M-17,-9L17,-9C17,6 9,13 0,13C-9,13 -17,6 -17,-9Z', line('#d98a50', 2.4, 'M-16,-3H16'), 2) +
            oval('#fff3cf', 0, -9, 14, 3),
          1,
          12,
        ) +
        again(dew(0, 0), [
          [26, -12, 0.6, -20],
          [42, -18, 0.7, 10],
          [54, -8, 0.5, 40],
        ]),
    }),
  // The fishing line is joined before the fish, so the fish covers its lower end where they meet.
  fish: () =>
    face({
      look: 'star',
      mouth: 'roar',
      at: [-8, 8, 0.92],
      front:
        cord('#fffaf0', 1.6, 'M44,-58V-30') +
        put(42, -6, fishy(0, 0, 1.14, '#f0803c', -82)) +
        again(dew(0, 0), [
          [26, -28, 0.6, -40],
          [54, 16, 0.6, 150],
          [27, 10, 0.5, -130],
        ]),
    }),
  // The line ends at y -24, just where the boot's top edge lies (-4 - 20), so moving one means
  // moving the other. The weed is in `over` to stay on the hair when the head moves.
  empty: () =>
    face({
      look: 'flat',
      mouth: 'flat',
      blush: 0.2,
      at: [-9, 8, 0.88],
      over: solid(
        '#5a9a4c',
        'M-22,-40C-10,-48 8,-46 20,-38C26,-34 24,-22 20,-16C16,-20 18,-28 12,-30C4,-32 4,-20 -2,-18C-6,-24 -2,-32 -10,-32C-18,-32 -18,-20 -24,-14C-30,-20 -28,-34 -22,-40Z',
        '',
        2,
      ),
      front:
        cord('#fffaf0', 1.6, 'M40,-58V-24') +
        put(
          38,
          -4,
          solid(
            '#8a5a3c',
            'M-9,-20L7,-20L7,2C13,4 17,8 16,15L-9,15Z',
            fill('#5c3826', 'M-12,11H20V17H-12Z') + line('#e0b080', 2, 'M-5,-10H3M-5,-4H3') + fill('#ffdcb8', 'M9,5L16,7L12,12Z'),
            2,
          ),
        ) +
        dew(34, 22, 0.5) +
        dew(46, 30, 0.4),
    }),
  // The small block in `over` is a gold tooth, given in head units. The mouth stands at y 25 and
  // its teeth start at -4.6, so they begin near 20.4, within the block's 19 to 26. Another mouth
  // would need another place for it.
  rich: () =>
    face({
      look: 'coin',
      mouth: 'roar',
      blush: 0.8,
      at: [0, -1, 0.96],
      over: fill('#ffd34d', 'M3,19H9V26H3Z'),
      front:
        again(ingot(0, 0), [
          [-31, 42, 0.92, -8],
          [31, 42, 0.92, 8],
          [0, 47, 0.96],
        ]) +
        again(coin(0, 0), [
          [-47, -38, 0.8, 20],
          [48, -30, 0.7, -20],
          [-50, 0, 0.6],
        ]),
    }),
  // The big heart comes after the fists, so they seem to hold it from behind.
  heart: () =>
    face({
      look: 'happy',
      mouth: 'kiss',
      blush: 1,
      tilt: -6,
      at: [0, -2, 0.95],
      front:
        again(fist(0, 0), [
          [-25, 46, 0.8, 34],
          [25, 46, 0.8, -34],
        ]) +
        heart('#ee3f56', 0, 37, 1.9, 0) +
        again(heart('#ff7a8a', 0, 0), [
          [44, -30, 0.9, 16],
          [-46, -22, 0.64, -16],
        ]),
    }),
  // Without `at`, the head takes its default place, 0,4 at full size. The gloomy strokes belong to
  // the head, the drops to the picture.
  sweat: () =>
    face({
      look: 'small',
      brows: 'up',
      mouth: 'wave',
      blush: 0.3,
      over: line('#7a94b8', 2.6, 'M-31,-8V4M-25,-9V6', soft(0.7)),
      front: dew(37, -18, 1.7) + dew(-42, 0, 0.8),
    }),
  // Moon and spark are joined before `face` and so lie behind it. The quilt is in `front` and
  // covers the chin: its middle starts at 40 - 11 = 29, the chin ends at 1 + 43 = 44. The moon is
  // a wide arc of radius 17 closed by a hollow one of radius 14.
  goodnight: () =>
    put(37, -36, solid('#ffe07a', 'M4,-17A17,17 0 1 0 17,6A14,14 0 0 1 4,-17Z', '', 2)) +
    spark(-42, -40, 8, '#ffe07a') +
    face({
      look: 'shut',
      mouth: 'smile',
      blush: 0.8,
      tilt: -4,
      hatted: false,
      at: [-4, 1, 1],
      front:
        put(
          0,
          40,
          solid(
            '#4a6fb0',
            'M-54,-7Q-27,-17 0,-11Q27,-17 54,-7L56,17L-56,17Z',
            line('#fffaf0', 6, 'M-56,-6Q-27,-16 0,-10Q27,-16 56,-6') +
              again(fill('#a9c8f0', 'M9,0Q3,-6 -4,-1L-9,-5V5L-4,1Q3,6 9,0Z'), [
                [-34, 7],
                [-6, 8],
                [24, 6],
              ]),
            3,
          ),
        ) +
        zed(46, -8, 0.7) +
        zed(53, -20, 0.44),
    }),
  // `brow2` lifts the right brow alone. The rose is in `over`, drawn after the mouth, so the stem
  // crosses the lips. The fan's corner at -30,-16 is 34 from its pivot, matching the arc's radius.
  // Of the hand's two strokes the wider is laid first: (14 - 10) / 2 leaves a rim of 2 on each
  // side.
  handsome: () =>
    face({
      look: 'half',
      brows: 'cross',
      brow2: 'up',
      mouth: 'smirk',
      at: [2, -2, 0.96],
      over:
        line('#4f8f3c', 3, 'M-12,27L22,22') +
        put(25, 20, fill('#e0354a', blossom(8.4, 5)) + line('#8f1a2c', 1.8, 'M-3,0Q0,-4 3,0Q1,4 -2,2')),
      front:
        put(
          -22,
          56,
          solid('#fffaf0', 'M0,0L-30,-16A34,34 0 0 1 28,-19Z', line('#cdb48a', 1.6, 'M-22,-26L0,0L-9,-33M6,-34L0,0L19,-28'), 2) +
            line('#8a5a34', 3, 'M-30,-16L0,0L28,-19'),
        ) +
        line(shade, 14, 'M-28,56L-16,54') +
        line(skin, 10, 'M-28,56L-16,54') +
        line(shade, 2, 'M-25,51V58M-19,50V57') +
        again(spark(0, 0, 12), [
          [45, -34],
          [-47, -20, 0.7],
        ]),
    }),
};
