/*
 * Holds the drawings for festival and event signs, each a function that returns SVG markup laid
 * out around the point 0,0. A drawing is a chain of pieces joined with +, painted from first to
 * last, so things meant to stand behind or inside others are written earlier. Repeated parts are
 * drawn once at the origin and then placed by a list of positions, which is why such parts are not
 * moved beforehand. No state is kept between calls.
 */
import { around, at, blossom, cream, deep, fill, gem, gold, jade, oval, pale, r1, red, spark, twin, wood } from '../../kit/hand';
import { again, both, cloud, cord, halo, line, put, roof, solid, tassel } from '../strokes';
import { fishy, square, tome } from './things';

/**
 * The gold caps follow the body because they cover its flat ends: they span -14 to -10 and 10 to
 * 14, over edges at -11 and 12. The ribs take a deeper shade of c, so a new colour needs no other
 * change.
 */
const lampion = (x: number, y: number, s: number, c = red) =>
  put(
    x,
    y,
    cord(gold, 2.4, 'M0,-19V-13') +
      solid(c, 'M-10,-11C-19,-7 -19,8 -10,12L10,12C19,8 19,-7 10,-11Z', line(deep(c, 0.4), 1.5, 'M-5,-12Q-11,0 -5,13M5,-12Q11,0 5,13'), 2) +
      solid(gold, square(-7, -14, 14, 4), '', 1) +
      solid(gold, square(-7, 10, 14, 4), '', 1) +
      tassel(gold, 0, 15, 0.7),
    s,
  );

export const festivals = {
  // The upper storey is painted before the roofs, which then overlap its top and bottom edges; the
  // clouds come last to hide the foot of the wall.
  palace: () =>
    halo('#fff0a8', 0, -6, 44, 0.9) +
    solid(
      '#b3321f',
      square(-26, 3, 52, 24),
      fill('#ffe9b0', 'M-19,8H-8V27H-19ZM8,8H19V27H8Z') + fill('#5a1a14', 'M-5,27V10H5V27Z') + line(gold, 3, 'M-23,0V30M23,0V30'),
      2,
    ) +
    solid('#b3321f', square(-15, -26, 30, 9), '', 1) +
    again(roof('#3b9b84', 0, 42, 23, 18), [
      [0, -18],
      [0, -38, 0.66],
    ]) +
    gem(gold, 0, -41, 3) +
    cord(gold, 2, 'M32,2V24') +
    solid(red, 'M27,7C21,9 21,17 27,19L37,19C43,17 43,9 37,7Z', '', 1) +
    again(cloud(0, 0), [
      [-21, 31],
      [19, 33, 0.94],
    ]),
  // Each toe is an arc that ends 0.1 beside its start, since an SVG arc whose two ends coincide
  // draws nothing. The placements swing from side to side while y climbs from 17 to -24, so the
  // prints seem to walk up the page.
  martial_road: () =>
    put(
      0,
      0,
      tome(
        '#b9843e',
        fill('#fdf3da', 'M-16,-34H22V29H-16Z') +
          again(
            fill(
              '#5c4330',
              'M-3,8C-6,2 -5,-5 -1,-6C4,-6 4,0 3,4Q3,10 0,11Q-2,11 -3,8ZM-4,-9A2,2 0 1 1 -3.9,-9M0,-11A1.8,1.8 0 1 1 .1,-11M4,-9A1.6,1.6 0 1 1 4.1,-9',
            ),
            [
              [-7, 17, 0.92, 16],
              [6, 8, 0.92, 16],
              [-4, -5, 0.92, -4],
              [10, -14, 0.92, 12],
              [-5, -24, 0.82, 4],
            ],
          ),
      ),
      1,
      5,
    ),
  // Ten corners alternate between radius 29 and 13, which gives five points. The pale facets reuse
  // those radii at multiples of a tenth of a turn, so a change to either radius must be made there
  // too. The tail is painted first and the star covers its upper end.
  rising_star: () =>
    halo('#fff0a8', 12, -12, 32, 1) +
    solid(
      '#7fc4e8',
      'M-42,40C-36,10 -18,-10 2,-20L22,2C6,8 -14,20 -42,40Z',
      fill('#d9f2fb', 'M-44,42C-26,18 -10,2 8,-10L14,-4C-4,8 -20,22 -44,42Z'),
      2,
    ) +
    put(
      13,
      -13,
      solid(
        '#ffd34d',
        `M${around(10, (a, i) => at(i % 2 ? 13 : 29, a)).join('L')}Z`,
        fill('#fff3b0', `M0,0L${at(29, 0)}L${at(13, -Math.PI / 5)}ZM0,0L${at(29, -Math.PI * 0.4)}L${at(13, -Math.PI * 0.6)}Z`),
        3,
      ),
      1,
      12,
    ) +
    spark(-30, -22, 7) +
    spark(-14, -36, 5) +
    spark(31, 26, 6),
  // The awning's 86 units are split into six scallops of about 14.3, each an arc of radius 7.2,
  // just enough to span the gap as a half circle. The cream stripes start and stop at the same
  // breaks, such as 14.3 and 28.7, and have to move with them.
  market: () =>
    cord(wood, 4, 'M-33,-12V36M33,-12V36') +
    fill('#6a3a26', 'M-31,-10H31V16H-31Z') +
    again(fishy(0, 0, 1), [
      [-12, 11, 0.62],
      [13, 8, 0.62],
    ]) +
    solid(wood, 'M-38,16L38,16L35,40L-35,40Z', line(deep(wood, 0.5), 2, 'M-40,28H40') + line(gold, 3, 'M-42,19H42'), 3) +
    solid(
      jade,
      'M-32,-40L32,-40L43,-14A7.2,7.2 0 0 1 28.7,-14A7.2,7.2 0 0 1 14.3,-14A7.2,7.2 0 0 1 0,-14A7.2,7.2 0 0 1 -14.3,-14A7.2,7.2 0 0 1 -28.7,-14A7.2,7.2 0 0 1 -43,-14Z',
      fill(cream, 'M-21,-42H-10.7L-14.3,-14V-4H-28.7V-14ZM0,-42H10.7L14.3,-14V-4H0V-14ZM21.4,-42H32L43,-14V-4H28.7V-14Z'),
      3,
    ) +
    again(lampion(0, 0, 0.62), [
      [-35, 7],
      [35, 7],
    ]),
  daily_welfare: () =>
    solid(
      '#d9a860',
      'M-31,-12L31,-12L33,37L-33,37Z',
      fill(pale('#d9a860', 0.5), 'M-33,-14H33V-4H-33Z') + line('#b07c3a', 2, 'M-22,6L-16,12M18,20L24,26M-24,26L-18,30'),
      4,
    ) +
    solid('#f3d79a', 'M-31,-12L-18,-25L18,-25L31,-12Z', '', 2) +
    cord(red, 5, 'M0,-25V37M-32,13H32') +
    put(
      0,
      -20,
      both(red, 'M0,4C4,-12 18,-22 26,-16C30,-8 16,4 0,4Z', fill(deep(red, 0.4), 'M5,1C10,-8 17,-13 21,-11C22,-6 14,0 5,1Z'), 2) +
        gem(gold, 0, 3, 5),
    ) +
    cord(red, 3.4, 'M-3,-14L-12,2M3,-14L12,2') +
    spark(-35, -26, 7, '#fff6c8') +
    spark(36, -24, 5, '#fff6c8'),
  // The rings are painted before the purse, so its body hides their lower parts and they seem to
  // rise from the neck. A ring needs two half arcs, because one arc cannot return to its own
  // start.
  recharge: () =>
    halo('#9ff0d0', 0, -16, 38, 0.9) +
    again(
      solid(
        '#5fcaa8',
        'M0,-14A14,14 0 0 1 0,14A14,14 0 0 1 0,-14Z',
        oval('#1f6f5c', 0, 0, 5.4) + line('#c9f6e4', 2, 'M-9,-3A9.4,9.4 0 0 1 -2,-9.4'),
        2,
      ),
      [
        [-16, -17, 1],
        [16, -18, 1],
        [0, -27, 1.1],
      ],
    ) +
    solid(
      red,
      twin('M0,-8L22,-8C19,-2 26,4 34,14C44,32 30,41 16,41L0,41'),
      line(gold, 3, 'M-15,22A6,6 0 1 1 -7,22M7,22A6,6 0 1 1 15,22M-30,34Q0,42 30,34') +
        line(deep(red, 0.35), 2, 'M-12,-6Q-14,4 -20,10M12,-6Q14,4 20,10M0,-6V8'),
      5,
    ) +
    cord(gold, 4.6, 'M-21,-4Q0,3 21,-4') +
    tassel(gold, 20, -2, 0.9, -14),
  // The gold frame sits 4.5 inside the card on every side: 38 - 29 and 66 - 57 are both 9.
  // Resizing the card means changing both squares.
  invitation: () =>
    again(cord('#8f2b1b', 3.8, 'M0,-42V40') + line('#ffcf8a', 2, 'M0,-42V-30'), [
      [-31, 2, 0.95, -9],
      [-24, 2, 0.95, -4],
      [31, 2, 0.95, 9],
      [24, 2, 0.95, 4],
    ]) +
    put(
      0,
      1,
      solid(
        red,
        square(-19, -31, 38, 66),
        line(gold, 2.4, square(-14.5, -26.5, 29, 57)) + fill(cream, 'M-7.5,-20H7.5V17H-7.5Z') + line('#b59a6c', 2.2, 'M-3,-14V10M3,-14V4'),
        3,
      ) +
        put(0, 26, solid(gold, blossom(8, 5), '', 1)) +
        gem('#fff1c4', 0, 26, 2.6),
    ),
  // Six small ticked tiles surround one big seventh. The column is i % 4 and the row changes after
  // i = 3, so tiles 4 and 5 start the second row at x -31 and -14.8, and the two columns left over
  // hold the big tile at 1,14. A tick starts 3 right of and 10 below its tile's corner.
  seven_days: () =>
    halo('#ffe27a', 23, 24, 26, 1) +
    solid(
      '#fffaf0',
      square(-37, -26, 74, 66),
      [0, 1, 2, 3, 4, 5]
        .map(
          i =>
            fill(i % 2 ? '#bfe3d4' : '#d6efe4', square(-31 + (i % 4) * 16.2, i > 3 ? 17 : -7, 13, 19)) +
            line('#2f8d79', 2.6, `M${r1(-28 + (i % 4) * 16.2)},${i > 3 ? 27 : 3}l3,3l5,-6`),
        )
        .join(''),
      3,
    ) +
    solid(red, square(-39, -38, 78, 22), line('#ffd9c0', 2, 'M-42,-20H42'), 3) +
    again(cord(gold, 4, 'M0,-6V8'), [
      [-20, -38],
      [20, -38],
    ]) +
    solid('#ffcf3a', square(1, 14, 32, 25), '', 2) +
    line('#a3271f', 4, 'M12,20H23L16,33') +
    spark(36, 12, 8),
  // The crackers alternate in side and slant down the string. The burst uses sixteen corners at
  // radius 14 and 7, giving eight points, and is painted over the string's lower end.
  celebration: () =>
    lampion(-14, -4, 1.6) +
    put(
      28,
      -8,
      cord('#8a5a34', 2.6, 'M0,-34V34') +
        again(solid(red, 'M-4,-7L4,-7L4,7L-4,7Z', fill(gold, 'M-5,-8H5V-4.6H-5ZM-5,4.6H5V8H-5Z'), 1), [
          [-6, -22, 1, 28],
          [7, -14, 1, -28],
          [-6, -3, 1, 28],
          [7, 5, 1, -28],
          [-6, 16, 1, 28],
        ]),
    ) +
    put(28, 31, solid('#ffb52e', `M${around(16, (a, i) => at(i % 2 ? 7 : 14, a)).join('L')}Z`, '', 1) + oval('#fff6c8', 0, 0, 4.6)) +
    spark(-36, -34, 7, '#fff0a8') +
    spark(-36, 34, 6, '#fff0a8'),
  reincarnation: () => {
    // The fish is drawn off centre but measured from 0,0, so half a turn about that point carries
    // the eye from -4,-34 to 4,34 and sets the second fish head to tail with the first. Shifting
    // its path would break the ring they form.
    const koi = (c: string) =>
      solid(
        c,
        'M-4,-41C16,-44 36,-32 38,-8C39,-2 37,4 34,10L41,22L28,18L20,28L22,12C26,-8 14,-22 -4,-23C-12,-26 -12,-38 -4,-41Z',
        fill('#fff6e0', 'M12,-43C20,-38 18,-28 10,-20L22,-22L26,-38Z') + line(deep(c, 0.35), 1.8, 'M2,-41Q7,-32 2,-23M36,8L26,6'),
        3,
      ) +
      oval('#241c2c', -4, -34, 2.6) +
      oval('#fff', -5, -35, 1);
    return halo('#ffe27a', 0, 0, 40, 1) + koi('#f0643c') + put(0, 0, koi('#4a86c8'), 1, 180) + lampion(0, 0, 0.84, '#f6a53c');
  },
  // The sticks reach down to y 20 while the holder's rim is at -6; the holder is painted after
  // them and hides the rest. The stick at 15,-28 is placed separately, higher and tilted further.
  fortune: () =>
    again(solid('#f3d690', square(-3.4, -26, 6.8, 46), fill(red, 'M-5,-28H5V-18H-5Z'), 1), [
      [-12, 0, 1, -18],
      [-3, -3, 1, -5],
      [12, 0, 1, 18],
    ]) +
    put(
      15,
      -28,
      solid('#ffe7a0', square(-5, -15, 10, 36), fill(red, 'M-6,-16H6V-7H-6Z') + line('#a3271f', 2, 'M0,-2V14M-3,3H3M-3,9H3'), 1),
      1,
      28,
    ) +
    solid('#2f8d79', 'M-23,-6Q0,2 23,-6L19,39Q0,46 -19,39Z', line(gold, 4.6, 'M-25,-2Q0,6 25,-2M-22,35Q0,42 22,35'), 5) +
    put(0, 19, solid(cream, 'M0,-11L11,0L0,11L-11,0Z', '', 1) + gem(red, 0, 0, 3.4)) +
    cord('#fff6c8', 2.4, 'M-6,-34L-10,-42M-18,-26L-27,-32M32,-12L39,-10'),
};
