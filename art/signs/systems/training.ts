/*
 * Holds the drawings for training and activity signs as functions that return SVG markup around
 * 0,0. They are assembled from shared strokes and props, and depth comes only from order: what is
 * joined later covers what came before. Several drawings depend on this to make one object look
 * stuck in, or standing inside, another, so terms cannot be reordered freely.
 */
import { cream, deep, disc, fill, gem, gold, oval, red, soft, spark, spokes, twin, wood } from '../../kit/hand';
import { row } from '../letters';
import { again, cloud, cord, flame, halo, line, put, solid, water, wave } from '../strokes';
import { openBook, square, sword, tome } from './things';

export const training = {
  // The storeys are listed from the ground up and shrink as they rise. Each one overlaps the roof
  // beneath: the second has its foot at 2 + 13 * 1.08 = 16, well below the lowest roof's top at 18
  // - 9 * 1.3 = 6.3. The water is painted afterwards so that it falls in front of them.
  monster_tower: () =>
    again(
      solid('#dfe7e4', square(-13, 0, 26, 13), fill('#7a8f96', 'M-14,-1H-9V14H-14ZM9,-1H14V14H9Z'), 2) +
        solid('#3d6f8e', twin('M0,-9L9,-9C11,-2 18,1 30,-5C27,5 14,5 0,5'), '', 2),
      [
        [0, 18, 1.3],
        [0, 2, 1.08],
        [0, -13, 0.88],
      ],
    ) +
    solid('#3d6f8e', twin('M0,-42L4,-34C8,-30 13,-28 20,-31C18,-24 10,-23 0,-23'), '', 2) +
    solid(
      water,
      'M-7,-29C-8,-36 8,-36 7,-29C12,-20 6,-12 9,0C13,12 11,24 17,36L-17,36C-11,24 -13,12 -9,0C-6,-12 -12,-20 -7,-29Z',
      fill('#fff', 'M-4,-36C-6,-20 -3,0 -6,38H0C1,10 -2,-14 0,-36Z') + line('#4fa3c4', 2.2, 'M4,-28Q2,-14 5,-2T8,34'),
      2,
    ) +
    wave(30),
  // Inside this function gem still means the imported painter, since an object key creates no
  // variable. The bead is drawn 38 above the centre, so turning its copies about 0,0 spreads them
  // into a ring. The head covers the top of the robe, and the hair covers the head.
  gem: () =>
    halo('#ffe9a0', 0, -2, 44, 0.9) +
    again(gem('#ffd34d', 0, -38, 3.6), spokes(12)) +
    solid(
      '#2f8d79',
      'M-25,27C-30,17 -18,14 -11,14C-16,2 -12,-8 0,-8C12,-8 16,2 11,14C18,14 30,17 25,27C14,32 -14,32 -25,27Z',
      fill(cream, 'M-5,-10L0,0L5,-10L8,-10L0,7L-8,-10Z') + line('#1b5c50', 2.4, 'M-20,22Q-4,16 8,25M-11,14Q-8,8 -9,2M11,14Q8,8 9,2'),
      3,
    ) +
    solid('#ffd9b8', disc(10.4, -15), '', 2) +
    solid('#2b2430', 'M-11,-13C-13,-28 13,-28 11,-13C6,-17 2,-19 0,-21C-3,-18 -7,-15 -11,-13Z', '', 1) +
    oval('#2b2430', 0, -28, 4.6) +
    line('#2b2430', 1.5, 'M-6,-13Q-4,-11 -2,-13M2,-13Q4,-11 6,-13') +
    gem('#fff3b0', 0, 15, 4),
  // A string pattern replaces only the first match, so just the first translate in the row's
  // markup gains an extra shift of 21 upwards; the rest of its transform still applies. If row
  // stopped writing a translate, the sign would silently stay at its old height. The colour on the
  // group reaches only shapes that set no fill of their own.
  theurgy: () =>
    halo('#ffe27a', 0, -8, 44, 1) +
    openBook() +
    `<g fill="#ffe98a">${row('秘', 42).replace('translate(', 'translate(0 -21) translate(')}</g>` +
    spark(-30, -22, 7) +
    spark(31, -26, 8) +
    spark(22, -42, 4),
  // One wheel is drawn at the origin and placed twice, after the cart's floor so that it overlaps
  // it. The wind lines stand outside the put, so moving the cart does not move them.
  haven_automation: () =>
    put(
      7,
      -2,
      cord(wood, 3.4, 'M-16,8V-36') +
        solid(red, 'M-15,-40L20,-30L-15,-18Z', line(gold, 3, 'M-14,-37L16,-30L-14,-21'), 2) +
        solid(
          '#c98a4c',
          square(-20, -12, 50, 26),
          line(deep('#c98a4c', 0.5), 2.4, 'M-20,-3H30M-20,6H30') + fill(gold, 'M-12,-13H-6V15H-12ZM16,-13H22V15H16Z'),
          3,
        ) +
        gem(gold, 5, -1, 5) +
        solid(wood, square(-26, 12, 62, 6), '', 1) +
        again(
          oval(deep(wood, 0.9), 0, 0, 11) +
            line('#23101c', 8, disc(11), soft(0.5)) +
            line(deep(wood, 0.45), 5, disc(11)) +
            line('#e0ad62', 3, 'M0,-9V9M-8,-4.5L8,4.5M-8,4.5L8,-4.5') +
            gem(gold, 0, 0, 3),
          [
            [-11, 27],
            [22, 27],
          ],
        ),
    ) + cord('#f4fbff', 3.6, 'M-21,-9H-36A5,5 0 1 1 -31,-17M-22,10H-44M-20,26H-38A5,5 0 1 0 -33,34'),
  // The open lid comes first, then the bell, then the chest's front. The bell's lowest bead is
  // centred at -12 + 17 = 5, behind the gold band that spans 0 to 8, so the bell seems to stand
  // inside.
  treasure: () =>
    halo('#ffe27a', 0, -16, 40, 1) +
    solid('#8a2f20', 'M-32,-4L-38,-26L38,-26L32,-4Z', fill('#4c1712', 'M-27,0L-32,-21H32L27,0Z'), 2) +
    put(
      0,
      -12,
      cord(gold, 3, 'M-4,-25A5,5 0 1 1 4,-25') +
        solid('#ffd34d', twin('M0,-24C13,-24 14,-12 15,0Q16,7 21,11Q10,15 0,15'), line('#b9741c', 2.2, 'M-18,4Q0,9 18,4'), 3) +
        gem(red, 0, 17, 4),
    ) +
    solid(red, 'M-36,4L36,4L32,40L-32,40Z', fill(gold, 'M-26,2H-19V42H-26ZM19,2H26V42H19Z') + line(deep(red, 0.4), 2, 'M-36,22H36'), 4) +
    solid(gold, square(-39, 0, 78, 8), '', 2) +
    solid('#ffe08a', 'M-8,6L8,6L8,20L0,27L-8,20Z', oval('#8a4a1c', 0, 14, 2.6), 1) +
    spark(-30, -34, 6) +
    spark(29, -37, 8),
  // The shackle's legs end at y 0, under the body's top edge at -4, which hides their ends. The
  // thin highlight follows the left leg and a quarter of the arc, stopping at -18 - 15.6 = -33.6.
  reserved: () =>
    cloud(-16, -15, 0.9, '#e3ecf2') +
    line('#23101c', 12, 'M-14,0V-18A14,14 0 0 1 14,-18V0', soft(0.5)) +
    line('#a9823c', 8.4, 'M-14,0V-18A14,14 0 0 1 14,-18V0') +
    line('#f0d28a', 2.6, 'M-15.6,0V-18A15.6,15.6 0 0 1 0,-33.6') +
    solid(
      '#d9a53e',
      'M-25,-4L25,-4L27,20C27,32 14,36 0,36C-14,36 -27,32 -27,20Z',
      line('#fff0b4', 2, 'M-20,2H20') + line('#a8701c', 2, 'M-21,27Q0,33 21,27'),
      4,
    ) +
    fill('#5a3414', 'M0,8A6,6 0 0 1 3.6,18.6L5.6,27H-5.6L-3.6,18.6A6,6 0 0 1 0,8Z') +
    cloud(-23, 29, 0.9) +
    cloud(22, 31, 0.94),
  // The opening is 40 wide and its arc has radius 20, an exact half circle. The glowing edge
  // repeats that outline after the flame, so both paths must be edited together.
  remains: () =>
    solid(
      '#8d98a0',
      'M-44,38L-36,6L-26,-2L-18,-28L-4,-42L8,-34L18,-16L28,-8L36,10L44,38Z',
      fill('#b9c3c6', 'M-4,-44L-18,-28L-12,-18L-2,-26L6,-20L10,-34Z') +
        fill(deep('#8d98a0', 0.4), 'M12,-34L20,-10L34,4L46,40H26L20,6Z', soft(0.5)),
      4,
    ) +
    solid('#3a1a1a', 'M-24,38L-24,16A20,20 0 0 1 16,16L16,38Z', '', 2) +
    flame(-4, 27, 1.08) +
    line('#f0a050', 2, 'M-24,38V16A20,20 0 0 1 16,16V38', soft(0.8)) +
    put(
      25,
      20,
      cord(wood, 6, 'M0,-8V22') + solid('#5d6b78', 'M-15,-18L13,-18L17,-12L13,-5L-15,-5Z', fill('#93a3b0', 'M-16,-19H14V-14H-16Z'), 2),
      1,
      24,
    ),
  score_pass: () =>
    put(0, 0, tome('#3f7fbe', line(gold, 2, 'M-15,-33H20V28H-15Z')), 1, -5) +
    cloud(7, -8, 1.12) +
    cloud(20, 12, 0.86, '#e4f2fb') +
    cloud(-6, 18, 0.7) +
    cord('#fff', 2.4, 'M24,-25H38A4,4 0 1 0 34,-31'),
  // Half a turn points the sword down. Its tip lands at 56 * 0.72 - 12 = 28.3, but the middle rock
  // starts at -9 and is painted later, so the blade looks driven into the stone.
  arena: () =>
    solid('#8fb3b4', 'M-44,38L-30,2L-22,8L-14,38Z', '', 3) +
    solid('#8fb3b4', 'M16,38L26,6L33,2L44,38Z', '', 3) +
    put(0, -12, sword(), 0.72, 180) +
    solid(
      '#4f7f86',
      'M-27,40L-18,12L-12,4L-7,-9L7,-9L13,2L17,16L27,40Z',
      fill('#dfeceb', 'M-8,-11L-14,5L-6,1L-1,8L6,1L12,5L8,-11Z') + fill(deep('#4f7f86', 0.45), 'M4,6L14,18L10,42H30L16,4Z', soft(0.5)),
      4,
    ) +
    cloud(-24, 32, 0.84) +
    cloud(23, 33, 0.8),
  // The fishing line drops from the rod's end at 29,-38 to y 12, and the float's top is at 20 - 12
  // = 8, so the two overlap by 4. Moving the rod's tip means moving the line and the float as
  // well.
  automation: () =>
    solid(water, 'M-2,24L44,24Q42,36 28,40L6,40Q-4,36 -2,24Z', line('#5fb3bd', 2, 'M8,33H20M28,34H36'), 2) +
    cord('#7a9f3c', 5, 'M-21,40V8M-21,10L-30,-4M-21,10L-11,-2') +
    line('#d9ecb0', 1.8, 'M-22,36V14') +
    line('#23101c', 8, 'M-42,22L4,-18', soft(0.5)) +
    cord('#c98a3c', 4.2, 'M-42,22L-4,-12Q14,-28 29,-38') +
    line('#ffe0a0', 1.4, 'M-38,17L-4,-13') +
    gem(gold, -21, 9, 5) +
    cord('#fffaf0', 1.4, 'M29,-38V12') +
    put(29, 20, solid(red, 'M0,-12C7,-10 8,-2 7,4L-7,4C-8,-2 -7,-10 0,-12Z', fill('#fff', 'M-9,-3H9V1H-9Z'), 1)) +
    line('#fff', 2.4, 'M16,25Q29,31 42,25') +
    cord(red, 2.6, 'M14,-6V2M14,8V8.2'),
};
