// Signs: the small pictures that name things. Systems, moods of the chat, states in a fight, talents, treasures, titles, flags, badges, and brush lettering.
import {
  around,
  at,
  blossom,
  cream,
  deep,
  disc,
  fill,
  gem,
  gold,
  hand,
  jade,
  mix,
  motifs,
  oval,
  pale,
  r1,
  red,
  soft,
  spark,
  spokes,
  star,
  stone,
  twin,
  wood,
} from './hand.mjs';
import { cut, grad, svg } from './style';

/** @import { Brush, BrushName } from './types' */

const set = hand({ lean: true });
/**
 * Every tool comes from this one set, and paint later wraps the drawings with picture from the
 * same set. motifs on the next line is given that set too, so a roof or a cloud is made with the
 * same tools as the strokes around it. Keep the two lines together and in this order, since the
 * motifs need the finished set.
 */
const { again, both, cord, halo, line, picture, put, solid, tassel } = set;
const { cloud, coin, flame, ingot, roof, wave } = motifs(set);

/**
 * Plain colour names shared between pictures: steel is used for both kinds of blade, straw for the
 * boat cover in a system and the hat in the moods, celadon for the bowls in both. A changed tone
 * therefore shows in several signs. flag further down has a parameter also called ink, which hides
 * this one there.
 */
const steel = '#e6eef1',
  ink = '#2b2440',
  water = '#bfe6ea',
  straw = '#e6c27c',
  celadon = '#a9dcc8';
/**
 * Gives a closed rectangle as path text from its top left corner and its size. square(-15, -2, 30,
 * 22) becomes M-15,-2L15,-2L15,20L-15,20Z. The arguments must be numbers, because x + w with
 * strings would join the digits instead of adding them. Sums with long decimal tails stay as they
 * are here; paint shortens them later.
 */
const square = (x, y, w, h) => `M${x},${y}L${x + w},${y}L${x + w},${y + h}L${x},${y + h}Z`;
/** A sword, its point up; the grip ends 41 below. */
const sword = () =>
  solid(steel, 'M-5.4,12L-5.4,-46L0,-56L5.4,-46L5.4,12Z', fill(deep(steel, 0.34), 'M0,-60L9,-48V16H0Z'), 1) +
  solid(gold, twin('M0,8C6,11 12,10 16,5C19,15 11,20 0,19'), '', 2) +
  solid('#7c2418', 'M-4,18L4,18L3.6,37L-3.6,37Z', line(gold, 1.6, 'M-5,23L5,25M-5,29L5,31'), 1) +
  gem(jade, 0, 41, 4.8);
/**
 * The roof comes after the wall in the text and so lies over the wall's top edge. Place and scale
 * go to put once, for wall and roof together, which is why clan can draw one hut at 0,0 and leave
 * the placing of three to again.
 */
const hut = (x, y, s, tone = '#2f8d79') =>
  put(x, y, solid(cream, square(-15, -2, 30, 22), fill('#6a3a26', 'M-5,22V9A5,5 0 0 1 5,9V22Z'), 2) + roof(tone, -18, 23, 17, 12), s);
/**
 * The order hides the joins. The cord ends at -13, under the upper band, which runs from -14 to
 * -10, and the bands cover the flat ends of the body at -11 and 12. Callers choose the size with
 * s: 0.62 on the market stall, 1.6 as the main thing in celebration, 0.84 with its own colour in
 * reincarnation.
 */
const lampion = (x, y, s, c = red) =>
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
/**
 * The page block is drawn first and set off from the cover: pages reach x 31 and y 40, the cover
 * 26 and 34, so a strip 5 wide stays visible at the right and 6 high at the foot. marks is path
 * markup in the cover's own coordinates and comes after the darker spine, so it lies above it.
 */
const tome = (c, marks) =>
  solid('#fdf3da', 'M-27,-34L31,-34L31,40L-27,40Z', line('#cdb48a', 1.6, 'M-28,36H32M-28,33H32M28,-34V41'), 2) +
  solid(
    c,
    'M-31,-39L26,-39L26,34L-31,34Z',
    fill(deep(c, 0.3), 'M-32,-40H-21V36H-32Z') + line('#fff1c4', 2, 'M-26,-34V30M-32,-24H-21M-32,-8H-21M-32,8H-21M-32,24H-21') + marks,
    3,
  );
/**
 * The cover spans 44 to each side and the pages 40, which leaves a rim of 4. The page is written
 * as its right half only, and both supplies the other. marks comes last, over the pages; what a
 * caller adds after this call lies in the same place in the order.
 */
const openBook = (marks = '') =>
  solid('#a23a28', 'M-44,-8L0,-2L44,-8L44,31L0,38L-44,31Z', '', 2) +
  both(
    '#fffaf0',
    'M0,-4C10,-13 26,-15 40,-12L40,25C26,22 10,24 0,33Z',
    line('#c9ab78', 2.2, 'M8,2Q20,-6 33,-4M8,10Q20,2 33,4M8,18Q20,10 33,12'),
    2,
  ) +
  marks;
/**
 * The fish looks to the right, with its head at x 18 and its tail at -22, and turns about the
 * middle of its body. The colour stands before the turn, so a caller that wants a turn has to name
 * the colour as well, as cry does with '#f0803c', -16.
 */
const fishy = (x, y, s, c = '#f0803c', turn = 0) =>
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

/** The systems of the game, in the order of the hub. */
const systems = {
  // Painted from back to front: far hill, near hill, water, boat. The near hill ends at y 22 and
  // the water begins at 17, so the later water hides the foot of the hill. The boat has its own
  // group at -6,21 and can move without touching the shore; its pole comes first there, so that
  // cover and hull hide the lower end.
  adventure: () =>
    solid('#9fd0c0', 'M-44,20C-38,-6 -28,-16 -22,-16C-12,-14 -4,4 0,20Z', '', 3) +
    solid(
      '#2f8d79',
      'M-20,22C-8,-10 0,-43 14,-43C27,-42 34,-10 44,22Z',
      fill(deep('#2f8d79', 0.4), 'M14,-44L20,-26L14,-12L24,4L18,26H46V-44Z', soft(0.5)) +
        fill('#f4fbf4', 'M-2,-22L6,-27L12,-20L19,-27L29,-20L26,-46H2Z'),
      4,
    ) +
    solid(water, 'M-44,17L44,17Q42,36 26,41L-26,41Q-42,36 -44,17Z', line('#5fb3bd', 2.4, 'M-38,24H-24M20,25H38M10,36H26M-30,36H-18'), 2) +
    put(
      -6,
      21,
      cord(wood, 2.6, 'M17,-4L26,-30') +
        solid(straw, 'M-14,1C-14,-17 9,-17 11,1Z', line('#a3783c', 1.8, 'M-10,-4H8M-4,-14V0M3,-14V0'), 2) +
        solid('#a5623a', 'M-29,-6Q0,5 29,-10Q25,9 10,13L-12,13Q-25,9 -29,-6Z', line('#e8b578', 2.4, 'M-28,-4Q0,8 28,-7'), 2),
    ),
  // The posts reach y 26 and the plank begins at 22, so the plank has to come after them to hide
  // their feet. Both swords are one drawing turned by -45 and 45 degrees about a shared point,
  // which keeps the crossing in the middle when the scale of 0.74 is changed in both entries.
  duel: () =>
    again(solid(wood, square(-4, 0, 8, 24), fill(red, 'M-5,5H5V11H-5Z'), 1), [
      [-37, 2],
      [37, 2],
    ]) +
    cord(red, 3, 'M-37,9Q0,16 37,9') +
    put(
      0,
      -8,
      again(sword(), [
        [0, -1, 0.74, -45],
        [0, -1, 0.74, 45],
      ]),
    ) +
    solid('#d9a860', 'M-36,22L36,22L44,31L-44,31Z', '', 1) +
    solid('#a5623a', square(-44, 30, 88, 12), line('#7a4428', 2, 'M-30,30V43M-15,30V43M0,30V43M15,30V43M30,30V43'), 2),
  // The colour #4a2c26 is used twice on purpose: the first shape lies behind the neck and shows
  // only past its back edge, the last one falls over the brow. Change both together. Eyes, nostril
  // and straps follow the head because they would vanish under it otherwise.
  mount: () =>
    solid('#4a2c26', 'M-8,-33C-30,-30 -42,-6 -40,34L-24,40L0,-20Z', line('#7a4d3c', 2, 'M-14,-24Q-30,-6 -32,24'), 3) +
    solid(
      '#b9733f',
      'M-27,42C-30,12 -20,-14 -4,-27L-5,-44L8,-33C19,-30 25,-20 28,-8L39,8C44,17 38,27 28,26C20,25 14,19 6,16C3,22 5,32 12,42Z',
      fill('#fff4e0', 'M12,-34C21,-27 25,-17 29,-7L36,2L28,4C20,-6 14,-20 8,-30Z') +
        fill(deep('#b9733f', 0.35), 'M-30,44C-22,20 -8,12 6,15C2,22 5,32 14,46Z', soft(0.6)),
      4,
    ) +
    oval('#2a1a18', 12, -9, 4, 5) +
    oval('#fff', 10.8, -11, 1.5) +
    oval('#6a3426', 33, 13, 2, 2.6) +
    cord(red, 3, 'M-9,-16Q8,-2 18,18M17,13Q26,11 31,1') +
    gem(gold, 18, 13, 3.4) +
    solid('#4a2c26', 'M-2,-40C8,-40 14,-32 11,-22C6,-28 0,-30 -6,-30Z', '', 1) +
    cord('#6cc060', 3, 'M29,23Q37,19 41,10M29,23Q38,27 43,22M29,23Q33,32 39,34') +
    oval('#ffd75e', 41, 9, 3),
  // The upper storey sits in a group at x -6, which is the middle of the ground floor: square(-34,
  // 0, 56, 32) runs from -34 to 22. The two roofs are one drawing at -20 and, at 0.6 of the size,
  // at -41; the smaller comes later and lies over the larger. Moving the ground floor means moving
  // this group too.
  haven: () =>
    solid(
      cream,
      square(-34, 0, 56, 32),
      fill('#6a3a26', 'M-15,33V16A9,9 0 0 1 3,16V33Z') +
        fill('#ffd166', 'M-12,33V17A6,6 0 0 1 0,17V33Z') +
        fill('#8a4a2c', 'M-30,11H-20V21H-30ZM8,11H18V21H8Z'),
      3,
    ) +
    put(
      -6,
      0,
      solid(cream, square(-12, -30, 24, 12), fill(red, 'M-8,-29H8V-18H-8Z'), 1) +
        again(roof('#3d6f8e', 0, 38, 24, 20), [
          [0, -20],
          [0, -41, 0.6],
        ]),
    ) +
    solid(stone, square(-42, 31, 84, 9), '', 2) +
    cord(wood, 4, 'M30,36V-32') +
    solid(red, 'M29,-31L4,-21L29,-5Z', line(gold, 3, 'M28,-29L7,-21L28,-8'), 2) +
    coin(22, -19, 0.5) +
    gem(gold, 30, -34, 4),
  // The big disc is the backdrop and must come first. The rod starts at 6,6 and is painted before
  // the figure, whose body then covers its lower end. The thin line ends at y 10, close above the
  // bead at 12, so the bead sits on the end of the line. The clouds come last and hide the lower
  // edge of the figure.
  king_monster: () =>
    solid('#6f86a8', disc(40), oval('#dfe9f2', 12, -14, 17) + fill('#8da2c0', 'M-44,18Q0,4 44,18V44H-44Z'), 4) +
    cord('#171a30', 3, 'M6,6L40,-30') +
    cord('#dfe9f2', 1, 'M40,-30V10') +
    gem(red, 40, 12, 3.4) +
    solid(ink, 'M-24,38C-27,14 -20,0 -8,-4C4,-2 14,12 14,38Z', fill('#453a66', 'M-26,40C-26,14 -18,0 -8,-4C-14,10 -16,24 -14,40Z'), 2) +
    solid('#221b36', 'M-32,-3C-24,-11 -12,-20 -6,-30C0,-20 13,-12 21,-4C8,2 -20,3 -32,-3Z', '', 2) +
    oval('#ff5a3c', -8, 5, 2.8, 3.4) +
    oval('#ff5a3c', 3, 5, 2.8, 3.4) +
    cloud(-25, 30, 0.84, '#e6eef6') +
    cloud(20, 33, 0.9, '#e6eef6'),
  // One toe is drawn upright around 0,0 and placed four times. The outer two are smaller, at 0.82,
  // and lean further out, by -24 and 26 degrees against -8 and 10 for the inner ones. The box
  // comes after the paw, so it looks as if it stood in front.
  companion: () =>
    solid(
      '#f08a3c',
      'M-8,-6C8,-8 20,8 21,20C21,32 8,34 -6,34C-20,34 -34,32 -34,20C-33,8 -22,-6 -8,-6Z',
      fill('#fff0dc', 'M-7,4C3,4 10,13 10,20C10,27 2,26 -6,26C-14,26 -23,27 -23,20C-23,13 -16,4 -7,4Z'),
      4,
    ) +
    again(solid('#f08a3c', 'M0,-14C8,-14 11,-6 10,2C9,10 -9,10 -10,2C-11,-6 -8,-14 0,-14Z', oval('#fff0dc', 0, 1, 5, 6), 2), [
      [-34, -10, 0.82, -24],
      [-18, -28, 1, -8],
      [5, -28, 1, 10],
      [22, -9, 0.82, 26],
    ]) +
    put(
      25,
      27,
      solid(
        '#fff2cc',
        'M-18,-6L0,-14L18,-6L18,7L0,16L-18,7Z',
        fill('#e8bd66', 'M-20,-6L0,3V20L-20,8Z') + fill('#d9a24c', 'M20,-6L0,3V20L20,8Z'),
        1,
      ) +
        again(solid('#ffb52e', blossom(3.6, 4), '', 0), [
          [-6, -6],
          [4, -9],
          [5, -3],
        ]),
    ),
  // The outlines given to twin run down the right side only, from the top at x 0 back to x 0 at
  // the foot, so edits there change both sides alike. The inner fills are written for the whole
  // width. The pupils follow the red eyes because they have to lie on them.
  invasion: () =>
    solid(
      '#3b3152',
      twin('M0,-43C22,-43 31,-24 31,-6C32,12 42,28 42,41Q22,34 0,42'),
      fill('#57497a', 'M-44,44C-40,20 -33,12 -32,-6C-31,-26 -20,-43 0,-44C-16,-30 -22,-10 -20,10C-20,26 -26,34 -28,44Z') +
        fill(red, 'M-12,44L0,16L12,44Z'),
      4,
    ) +
    solid('#17111f', twin('M0,-28C13,-28 20,-16 20,-4C20,10 10,20 0,22'), '', 1) +
    both('#ff4a34', 'M3,0C6,-8 12,-11 17,-11C18,-4 12,3 3,0Z', '', 0) +
    oval('#ffe08a', -9, -4, 1.6, 2.6) +
    oval('#ffe08a', 9, -4, 1.6, 2.6) +
    solid(gold, 'M-12,22L0,17L12,22L0,30Z', '', 1) +
    gem(red, 0, 23, 3.4),
  pet: () => {
    // Draws one of the two figures from robe and head, with 16 down built in. Hair and eyes are
    // left out since they differ between the two; they are added below in field coordinates, so a
    // change of x here has to be repeated there by hand.
    const one = (x, robe, trim) =>
      put(
        x,
        16,
        solid(robe, 'M-18,26C-19,8 -10,2 0,2C10,2 19,8 18,26Z', fill(trim, 'M-7,0L0,13L7,0L11,0L0,20L-11,0Z'), 3) +
          solid('#ffd9b8', disc(11, -5), '', 2),
      );
    // The pole is drawn first and the umbrella near the end, so the figures stand before the pole
    // and under the cloth. The eyes sit at x -21, -13, 14 and 22, about 4 to each side of the two
    // faces, and come after the hair so that no strand covers them.
    return (
      cord(wood, 3.6, 'M0,-38V20') +
      one(-18, '#2f8d79', cream) +
      one(18, '#ee8f9c', cream) +
      solid('#2b2430', 'M-31,13C-33,-6 -6,-8 -6,10C-12,8 -18,5 -21,2C-23,7 -27,11 -31,13Z', '', 1) +
      solid('#2b2430', 'M31,18C35,-6 6,-9 5,12C10,11 16,8 19,2C22,8 26,10 28,18Z', '', 1) +
      gem('#ffb0bc', 27, 2, 3) +
      [-21, -13, 14, 22].map(x => oval('#2b2430', x, 13, 1.5, 2)).join('') +
      solid(
        red,
        'M0,-42C24,-42 42,-26 44,-6Q36,-13 28,-7Q21,-13 14,-8Q7,-13 0,-8Q-7,-13 -14,-8Q-21,-13 -28,-7Q-36,-13 -44,-6C-42,-26 -24,-42 0,-42Z',
        fill(pale(red, 0.35), 'M0,-44C-10,-32 -14,-20 -14,-4H14C14,-20 10,-32 0,-44Z') +
          line('#ffe2bd', 2, 'M0,-42C-18,-32 -26,-20 -28,-6M0,-42C18,-32 26,-20 28,-6M0,-42V-6'),
        3,
      ) +
      gem(gold, 0, -42, 4)
    );
  },
  // The three huts are placed last, the middle one at the very end and a little larger at 1.04, so
  // that it overlaps its neighbours and seems nearest. They also hide the foot of the pole, which
  // reaches y 32.
  clan: () =>
    cord(wood, 4.6, 'M-14,32V-38') +
    solid(
      red,
      'M-13,-36C4,-44 16,-28 38,-36L32,-18L40,-1C18,5 4,-9 -13,-1Z',
      line(gold, 3.2, 'M-11,-32C4,-39 16,-23 34,-30L28,-18L35,-5C18,-1 4,-13 -11,-6') +
        put(9, -19, fill(gold, blossom(9, 5)) + gem(jade, 0, 0, 3)),
      3,
    ) +
    gem(gold, -14, -40, 4) +
    again(hut(0, 0, 1, '#3d6f8e'), [
      [-24, 22, 0.9],
      [24, 22, 0.9],
      [0, 25, 1.04],
    ]),
  // The parts of the bowl share the middle x -12: its wall runs from -40 to 16, its foot from -36
  // to 12, and both ovals of the opening are set at -12. Move them together. The dark oval comes
  // before the smaller one for the drink, which leaves a rim of 5 at the sides.
  elite: () =>
    put(
      18,
      -8,
      solid(cream, square(-17, -30, 34, 58), fill(red, 'M-10,-23H10V21H-10Z') + line('#ffe7b0', 2.4, 'M-4,-16V12M4,-16V2'), 3),
      1,
      11,
    ) +
    cord('#f6fbff', 3.2, 'M-20,-16Q-28,-23 -20,-30T-20,-43M-6,-16Q-14,-23 -6,-30T-6,-40') +
    solid(
      celadon,
      'M-40,-10L16,-10C16,16 4,28 -12,28C-28,28 -40,16 -40,-10Z',
      line('#5ea68e', 2.4, 'M-36,6Q-30,0 -24,6T-12,6T0,6T12,6'),
      4,
    ) +
    oval(deep(celadon, 0.3), -12, -10, 28, 6.4) +
    oval('#d08a3a', -12, -9, 23, 4.4) +
    solid(celadon, 'M-36,30Q-12,24 12,30Q6,41 -12,41Q-30,41 -36,30Z', '', 2),
  // The storeys are listed from the ground up and shrink from 1.3 over 1.08 to 0.88, so each later
  // storey lies over the roof of the one before it. The top roof needs its own shape with a point.
  // The falling water and the wave come last because they hide the front and the foot of the
  // tower.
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
  // Inside this function gem still means the imported drawing tool. A key of an object literal
  // makes no variable, so the entry called gem doesn't hide it.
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
  // row writes its own translate for a sign of the table, and the replacement puts a shift of 21
  // upwards in front of it. This works for one sign, as replace with a string changes the first
  // match only, and only for a sign that letters holds: the font fallback carries no translate, so
  // the shift would be lost without notice.
  theurgy: () =>
    halo('#ffe27a', 0, -8, 44, 1) +
    openBook() +
    `<g fill="#ffe98a">${row('秘', 42).replace('translate(', 'translate(0 -21) translate(')}</g>` +
    spark(-30, -22, 7) +
    spark(31, -26, 8) +
    spark(22, -42, 4),
  // The cart is a group at 7,-2, with the flag, the load and the wheels in its own coordinates.
  // The streaks of wind stand outside it and stay where they are when the cart is moved. One wheel
  // is drawn and placed at -11 and 22, so both change together.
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
  // The chest is split so that the bell can stand inside. The open back is drawn first, then the
  // bell, then the front. The bell's rim lies at about 15 - 12 = 3, and the gold edge of the chest
  // from 0 to 8 is painted over it; drawn in another order the bell would hang before the chest.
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
  // The bow of the lock is the same path stroked twice, dark at 12 and then bronze at 8.4, which
  // leaves a dark rim of 1.8 on both sides. Its ends at y 0 are hidden by the body, which begins
  // at -4 and comes later. The light line runs on a radius of 15.6 instead of 14 to lie towards
  // the outer edge.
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
  // The opening runs from x -24 to 16 with an arc of radius 20, so its middle is -4, and the flame
  // stands there. The glowing line repeats the outline of the opening after the flame. If the
  // opening changes, the line and the flame have to follow.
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
  // The cover is tilted by 5 degrees on its own, and the clouds are added outside that group, so
  // they stay level. They come later because they are meant to cover parts of the book.
  score_pass: () =>
    put(0, 0, tome('#3f7fbe', line(gold, 2, 'M-15,-33H20V28H-15Z')), 1, -5) +
    cloud(7, -8, 1.12) +
    cloud(20, 12, 0.86, '#e4f2fb') +
    cloud(-6, 18, 0.7) +
    cord('#fff', 2.4, 'M24,-25H38A4,4 0 1 0 34,-31'),
  // The sword is turned by 180 degrees at 0.72 around 0,-12. Its pommel, 41 below the middle in
  // the drawing, ends up near -12 - 29.5 = -41.5, and the point near -12 + 40.3 = 28.3. The rock
  // begins at y -9 and is painted afterwards, so the blade seems to be stuck in it.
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
  // The lower red mark, M14,8V8.2, is a stroke only 0.2 long. What one sees of it comes from the
  // width and the caps of the stroke, so it turns into a line as soon as the length grows. The
  // dark line under the rod is its shadow edge and has to come before it.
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
  // The two roofs are one drawing, the upper at 0.66, listed from below so that the smaller lies
  // on top. Wall pieces are painted before them and disappear under the eaves. The clouds come
  // last and cover the lower edge of the hall.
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
  // The toes are circles made of a single arc that ends 0.1 beside its start, such as -4 to -3.9.
  // SVG leaves out an arc whose two ends are the same, so closing the gap would make the toe
  // vanish. The footprints are handed to tome as its marks and lean with the book by 5 degrees.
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
  // Ten points alternate between the radii 29 and 13, which makes five tips. The lighter facets go
  // from the middle to two neighbouring points, and their angles are steps of a fifth of Math.PI:
  // steps 0 and 2 use 29, steps 1 and 3 use 13. If the radii or the number of points change, the
  // facets have to change with them.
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
  // The edge of the awning is six arcs of radius 7.2 over widths of 14.3 or 14.4, so each is about
  // half a circle. The pale stripes use the same x values, 28.7, 14.3 and 0, and must move with
  // the arcs. The crate is painted after the fish and hides their lower half.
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
  // The ribbon is laid over box and lid as one cross, which is why it comes after both. The knot
  // sits at y -17, three below the group at -20, and covers the place where the two loops meet.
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
  // The coins are painted before the bag, so that their lower parts seem to be inside. A full
  // circle is written as two half arcs from -14 to 14 and back, because one arc can't return to
  // its own start. The cord around the neck comes after the bag to cover its upper edge.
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
  // One rod is drawn upright and placed four times, in pairs mirrored by hand: x 31 and 24, turned
  // by 9 and 4 degrees, with the signs changed on the left. The card follows and covers the
  // middle, so the rods show only at the sides.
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
  // Six small days fill a grid of four columns, 16.2 apart. Days 0 to 3 stand at y -7, days 4 and
  // 5 at y 17 under the first two columns. The free place at the lower right is taken by the gold
  // tile from x 1 to 33 for the seventh. Each tick starts 3 to the right of its cell.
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
  // The crackers hang left and right of the string in turn, at x -6 or 7 and turned by 28 or -28
  // degrees, and are listed from the top down. The spark at the foot has 16 points alternating
  // between 14 and 7, hence eight tips.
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
    // One fish is bent around the middle, with its head at the top left and its tail fin at the
    // lower right. The path must stay on its own side of the centre, since the same shape is used
    // again after half a turn.
    const koi = c =>
      solid(
        c,
        'M-4,-41C16,-44 36,-32 38,-8C39,-2 37,4 34,10L41,22L28,18L20,28L22,12C26,-8 14,-22 -4,-23C-12,-26 -12,-38 -4,-41Z',
        fill('#fff6e0', 'M12,-43C20,-38 18,-28 10,-20L22,-22L26,-38Z') + line(deep(c, 0.35), 1.8, 'M2,-41Q7,-32 2,-23M36,8L26,6'),
        3,
      ) +
      oval('#241c2c', -4, -34, 2.6) +
      oval('#fff', -5, -35, 1);
    // The second fish is turned by 180 degrees about 0,0: an eye at -4,-34 comes to 4,34 and the
    // tail tip at 41,22 to -41,-22, so the two chase each other. The lantern is painted last, in
    // the open space between them.
    return halo('#ffe27a', 0, 0, 40, 1) + koi('#f0643c') + put(0, 0, koi('#4a86c8'), 1, 180) + lampion(0, 0, 0.84, '#f6a53c');
  },
  // The three plain sticks reach down to y 20 and the jar begins at about -6, so the jar has to be
  // drawn later to hold them. The long stick with marks is a separate drawing, turned by 28
  // degrees, and it too stands before the jar in the order.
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
  // The staff is the same path twice, a dark stroke of 10 under a brown one of 6.4, with a thin
  // light line beside it. The hat is a group of its own, painted later, so it can lean against the
  // staff with a turn of -10 degrees and keep its cords and bead in place.
  retainer_trial: () =>
    put(
      18,
      2,
      line('#23101c', 10, 'M4,40L-2,-22Q-4,-38 8,-38Q18,-36 15,-26', soft(0.5)) +
        line('#8a5a34', 6.4, 'M4,40L-2,-22Q-4,-38 8,-38Q18,-36 15,-26') +
        line('#cf9a62', 2, 'M2,34L-4,-22Q-5,-36 6,-39') +
        tassel(red, -1, -12, 0.9),
      1.04,
      8,
    ) +
    put(
      -7,
      9,
      solid(deep(straw, 0.45), 'M-36,12Q0,30 36,12Q0,2 -36,12Z', '', 1) +
        solid(
          straw,
          'M-37,12C-24,0 -8,-16 0,-31C8,-16 24,0 37,12C20,22 -20,22 -37,12Z',
          line('#a3783c', 1.8, 'M0,-31L-20,18M0,-31L0,22M0,-31L20,18M-12,-12Q0,-7 12,-12M-24,0Q0,9 24,0') +
            fill(deep(straw, 0.3), 'M0,-31L10,24H40V10Z', soft(0.35)),
          3,
        ) +
        cord(red, 2.4, 'M-22,18Q-12,32 -2,28M22,18Q10,32 -2,28') +
        gem(gold, -2, 28, 3),
      1,
      -10,
    ),
  insight: () =>
    halo('#fff0a8', 0, -22, 30, 1) +
    openBook() +
    put(0, -24, solid('#ffe04a', 'M0,-18Q2,-3 17,0Q2,3 0,18Q-2,3 -17,0Q-2,-3 0,-18Z', oval('#fff', 0, 0, 5), 1)) +
    cord('#fff6c8', 2.4, 'M-17,-38L-22,-43M17,-38L22,-43M-26,-24H-33M26,-24H33'),
  // The veins of a blossom are one short line repeated by spokes(5), which must agree with the 5
  // petals asked of blossom. The twig comes before the blossoms and the kite string before the
  // kite, so that their ends are covered.
  buddies: () =>
    cord('#8a5a34', 4.6, 'M-42,38Q-18,36 0,24T34,10M-10,30Q-8,18 -16,10M14,17Q24,26 36,27') +
    again(solid('#f79aa8', blossom(8.6, 5), again(line('#c84a5c', 1.4, 'M0,0V-4'), spokes(5)), 2) + oval('#ffe9a0', 0, 0, 2.2), [
      [-17, 8],
      [3, 23, 0.9],
      [36, 28, 0.84],
      [35, 8, 0.9],
      [-30, 35, 0.9],
    ]) +
    cord('#fffaf0', 1.6, 'M6,-6Q14,12 4,20') +
    put(
      -1,
      -20,
      solid(
        '#4b94dc',
        'M0,-7C12,-24 30,-24 38,-14C30,-10 26,-4 16,0L8,4L12,22L0,14L-12,22L-8,4L-16,0C-26,-4 -30,-10 -38,-14C-30,-24 -12,-24 0,-7Z',
        fill(red, 'M0,-9L7,2L0,14L-7,2Z') + line('#ffe9a0', 2.4, 'M12,-11Q22,-18 32,-14M-12,-11Q-22,-18 -32,-14'),
        3,
      ) + gem(gold, 0, -7, 4),
      1,
      10,
    ),
  // The three arrows are 24 apart, at -29, -5 and 19. The sword is built upright and turned by 42
  // degrees only at the end, so its parts can be edited in straight coordinates.
  battle_speed: () =>
    again(solid('#ff9a2e', 'M-11,-22L3,-22L19,0L3,22L-11,22L5,0Z', fill('#ffe07a', 'M-12,-23H4L20,0H5Z', soft(0.8)), 2), [
      [-29, 0],
      [-5, 0],
      [19, 0],
    ]) +
    put(
      4,
      6,
      solid(steel, 'M-7,10L-8,-18C-8,-34 0,-42 10,-46C14,-30 12,-8 8,10Z', fill(deep(steel, 0.34), 'M11,-48C8,-30 4,-10 4,12H14V-40Z'), 2) +
        solid(gold, square(-13, 8, 27, 7), '', 1) +
        solid('#7c2418', square(-5, 14, 11, 20), line(gold, 1.8, 'M-6,20H7M-6,27H7'), 1) +
        gem(jade, 0.5, 37, 4.6),
      0.96,
      42,
    ),
  // The green bubble at the back has its tail to the right, the white one in front has it to the
  // left, and the order of the two groups makes the overlap. The fish is added inside the second
  // group and moves with that bubble.
  chat: () =>
    put(
      11,
      -11,
      solid(jade, 'M-18,-26L20,-26Q32,-26 32,-14L32,6Q32,18 20,18L16,18L20,29L5,18L-18,18Q-30,18 -30,6L-30,-14Q-30,-26 -18,-26Z', '', 4),
    ) +
    put(
      -7,
      10,
      solid(
        '#fffaf0',
        'M-22,-22L20,-22Q32,-22 32,-10L32,9Q32,21 20,21L-8,21L-23,32L-20,21L-22,21Q-35,21 -35,9L-35,-10Q-35,-22 -22,-22Z',
        '',
        4,
      ) + fishy(0, 0, 1.14),
    ),
  companion_explore: () =>
    solid(
      '#f08a3c',
      'M6,2C14,-22 16,-42 36,-43C46,-34 44,-12 30,4C26,10 20,14 14,14Z',
      fill('#fff0dc', 'M22,-46C24,-32 36,-24 48,-28V-46Z') + line('#c86420', 2, 'M14,2Q24,-10 26,-22'),
      3,
    ) +
    put(
      -6,
      0,
      solid(
        '#4b7fc4',
        twin('M0,-4C20,-6 34,8 34,22C34,36 20,41 0,41'),
        again(fill('#cfe4f8', blossom(4.6, 5)), [
          [-18, 16],
          [2, 26],
          [20, 12],
          [18, 32],
          [-22, 32],
        ]),
        5,
      ),
    ) +
    put(-6, -5, both('#4b7fc4', 'M0,4C6,-12 18,-18 26,-13C28,-4 14,5 0,4Z', '', 2) + solid('#6f9fdc', disc(7.4), '', 1)),
  // Ingot and coins are listed before the bowl, whose rim then covers their lower halves. The
  // nearer coins at x -10 and 10 come after the outer ones and overlap them. The rays start above
  // the gold and need no cover.
  treasure_bowl: () =>
    halo('#ffe27a', 0, -8, 45, 1) +
    cord('#fff0a8', 3, 'M-17,-28L-22,-41M0,-32V-45M17,-28L22,-41M-31,-16L-41,-24M31,-16L41,-24') +
    ingot(0, -12, 1.06) +
    coin(-21, 0, 0.9) +
    coin(21, 0, 0.9) +
    coin(-10, 2, 0.8) +
    coin(10, 3, 0.8) +
    solid(
      '#e8a92e',
      twin('M0,8Q26,8 41,0C42,20 30,32 16,35L19,42L0,42'),
      line('#fff3b0', 3.6, 'M-44,7Q0,17 44,7') +
        fill('#b3321f', 'M0,16L7,23L0,30L-7,23Z') +
        line('#a8661c', 2.6, 'M-31,18A5,5 0 1 1 -22,20M31,18A5,5 0 1 0 22,20M-20,39H20'),
      5,
    ),
  stronger: () =>
    halo('#ffb46a', 0, -10, 38, 0.8) +
    solid(
      '#f3bd8c',
      'M-43,41C-44,22 -34,8 -18,6C-10,-1 2,0 9,6L14,-10L33,-8C37,12 34,30 22,41Z',
      line('#c07a4c', 2.4, 'M9,6Q12,14 4,21M-30,31Q-16,22 -2,26'),
      4,
    ) +
    put(
      22,
      -23,
      solid(
        '#f3bd8c',
        'M-14,-14Q-12,-20 -6,-19Q0,-22 6,-18Q14,-18 16,-10L15,4Q12,14 2,14L-8,12Q-17,8 -16,-2Z',
        line('#c07a4c', 2.2, 'M-7,-19Q-9,-10 -6,-3M1,-20Q0,-10 1,-3M9,-17Q9,-9 8,-3M-16,0Q0,6 10,0'),
        3,
      ),
    ) +
    solid(red, 'M11,-9L36,-7L36,2L9,1Z', '', 1) +
    solid(red, 'M-43,24C-30,12 -20,12 -12,17L-17,28C-26,24 -34,28 -42,36Z', line('#ffb38a', 2, 'M-42,30C-32,18 -22,18 -14,22'), 2) +
    put(-19, -21, solid('#ffd34d', 'M0,-21L17,-3L8,-3L8,15L-8,15L-8,-3L-17,-3Z', '', 2)),
  // The clouds are added one after another from the thin ones high up to the wide ones at y 24 to
  // 32, and these hide the flat foot of the island at y 24. Without them the lower edge would
  // stand bare before the disc.
  isle: () =>
    solid('#a9c8cc', disc(40, -2), oval('#fff3cf', -16, -20, 9), 3) +
    solid(
      '#2f7f74',
      'M-30,24C-22,16 -20,2 -10,-8C-4,-16 -2,-38 6,-41C14,-38 14,-18 20,-8C28,4 28,16 36,24Z',
      fill('#5fae7a', 'M-32,26C-24,12 -18,4 -10,-8L-2,2L4,-10L10,4L20,-8L38,26H28L18,12L6,22L-6,10L-16,24Z', soft(0.8)) +
        fill(deep('#2f7f74', 0.4), 'M6,-42L10,-18L18,2L36,26H46L20,-40Z', soft(0.35)),
      3,
    ) +
    cloud(-23, 3, 0.62) +
    cloud(28, -6, 0.56) +
    cloud(-22, 24, 0.94) +
    cloud(20, 25, 1) +
    cloud(-2, 32, 0.9),
  refine: () =>
    solid(
      '#5d6b78',
      'M-42,-2L-22,-6L36,-6L36,6C24,8 16,12 14,20L22,34L22,41L-22,41L-22,34L-12,20C-14,12 -30,12 -42,-2Z',
      fill('#9fb0bc', 'M-46,-8H40V-1H-36Z') + line('#3a444e', 2, 'M-22,34H22'),
      4,
    ) +
    solid('#ff8a3c', square(-14, -12, 38, 7), fill('#ffe07a', 'M-2,-13H12V-4H-2Z'), 1) +
    put(
      10,
      -25,
      cord(wood, 6, 'M6,2L30,2') + solid('#46525e', 'M-13,-14L8,-14L8,17L-13,17Z', fill('#8b9aa6', 'M-14,-15H-7V18H-14Z'), 2),
      1,
      -32,
    ) +
    cord('#ffd34d', 3, 'M-12,-18L-22,-30M-18,-12L-34,-18M-4,-20L-6,-34') +
    spark(-30, -34, 7, '#ffe07a') +
    spark(-40, -10, 5, '#ffe07a') +
    spark(-16, -42, 4, '#ffe07a'),
  // The log and its iron head are a group turned by -12 degrees about -4,24. The wheels are placed
  // outside that group, both at y 36, so they stay level on the ground while the log points
  // upwards. They follow it in the order to cover its lower edge.
  siege: () =>
    solid(
      '#a79a8c',
      'M-42,-32L-33,-32L-33,-26L-25,-26L-25,-32L-15,-32L-15,-26L-6,-26L-6,-32L6,-32L6,-26L15,-26L15,-32L25,-32L25,-26L33,-26L33,-32L42,-32L42,30L-42,30Z',
      line(deep('#a79a8c', 0.5), 1.8, 'M-44,-16H44M-44,-4H44M-44,8H44M-34,-16V-4M34,-16V-4M-26,-4V8M26,-4V8', soft(0.6)),
      4,
    ) +
    solid(
      '#7c4028',
      'M-18,30L-18,2A18,18 0 0 1 18,2L18,30Z',
      line('#4a2216', 2.4, 'M0,-18V30') +
        again(oval(gold, 0, 0, 2), [
          [-9, -4],
          [9, -4],
          [-9, 6],
          [9, 6],
        ]),
      3,
    ) +
    cord('#fff0a8', 3, 'M9,-8L18,-18M15,-1L27,-7') +
    put(
      -4,
      24,
      solid(
        wood,
        square(-40, -9, 46, 17),
        line(deep(wood, 0.45), 2, 'M-42,-3H6M-42,3H6') + fill(red, 'M-32,-10H-26V9H-32ZM-14,-10H-8V9H-14Z'),
        3,
      ) + solid('#5d6b78', 'M4,-12L12,-12L22,0L12,11L4,11Z', '', 2),
      1,
      -12,
    ) +
    again(oval(deep(wood, 0.9), 0, 0, 8) + line(deep(wood, 0.3), 4, disc(7)) + gem(gold, 0, 0, 2.4), [
      [-32, 36],
      [-8, 36],
    ]),
  // The plate, its rim and the crown share one group turned by 8 degrees. Cord and tassel are
  // added outside it with coordinates already chosen for the tilted plate, so another tilt means
  // placing both anew.
  privilege_card: () =>
    put(
      0,
      2,
      solid(
        jade,
        'M-17,-35L17,-35L26,-26L26,27L17,36L-17,36L-26,27L-26,-26Z',
        line(gold, 3.4, 'M-14,-29H14L20,-23V24L14,30H-14L-20,24V-23Z') + fill(pale(jade, 0.55), 'M-30,-38H6L-30,18Z', soft(0.35)),
        4,
      ) + put(0, 1, solid(gold, `M-13,10L-16,-8L-7,-1L0,-13L7,-1L16,-8L13,10Z`, line('#fff3b0', 2, 'M-12,6H12'), 1) + gem(red, 0, 3, 2.6)),
      1,
      8,
    ) +
    cord(red, 3, 'M5,-33Q8,-43 12,-43') +
    tassel(red, -5, 36, 0.7, 8) +
    spark(-31, -24, 8) +
    spark(33, 20, 6),
};
/** A drawing as a picture of its own, its numbers no longer than they need be. */
const paint = (prefix, draw, width, height) =>
  picture(draw, prefix, width, height).replace(/(?:scale|opacity)[^ >]*|(\d*\.\d)\d+/g, (all, short) => short ?? all);

// ---- moods: the fisher boy's round face, 120 x 120. Eyes stand at 15 to each side, the mouth below them; `back` lies behind the head, `front` before it.
const skin = '#ffdcb8',
  shade = '#cf8f66',
  dark = '#2b2028',
  sleeve = '#2f8d79',
  tear = '#8fd6f2';
/**
 * The colour stands first here, before the place, unlike in fishy or dew. Scale and turn may be
 * left out, as rising hearts in the mood of the same name do: they are then handed on to put as
 * undefined, and again sets them for each copy.
 */
const heart = (c, x, y, s, turn) =>
  put(
    x,
    y,
    solid(c, 'M0,10C-16,0 -13,-13 -5,-12Q-1,-11 0,-7Q1,-11 5,-12C13,-13 16,0 0,10Z', oval('#fff', -6, -6, 2.4, 1.8, soft(0.8)), 1),
    s,
    turn,
  );
/**
 * Five tips, with the inner corners at 0.46 of the outer radius. Only the outer radius is asked
 * for, so stars of different size keep one shape: star5(12) gets inner corners at 5.52, and a
 * star5(9.4) laid over it leaves an even rim.
 */
const star5 = r => star(r, r * 0.46, 5);
/**
 * A drop with its tip up and its round end at the foot, so the turn tells where it flies to. The
 * rim isn't a stroke: the dark shape has a radius of 8 and the light one 6.2, which leaves 1.8
 * around it and grows or shrinks with s.
 */
const dew = (x, y, s = 1, turn) =>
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
 * Ready pieces of markup around 0,0, used for either eye as they are. face mirrors the right one
 * only when look is tight; the others keep highlight and pupil on the same side in both eyes, so
 * aside glances one way. half covers the upper part of the eye with the plain skin tone, so it
 * fits a face that keeps the default color.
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
 * Fills an open mouth in dark red and puts tongue and teeth after it, so that they lie inside the
 * opening. The shapes in more are not cut off by the mouth; their paths have to stay within d.
 */
const maw = (d, more = '') => fill('#7a1f28', d) + more;
/**
 * Each mouth is drawn around 0,0 and face sets it at 0,25 in the coordinates of the head. The
 * largest, roar, reaches about 20 to each side and 17 down, which still lies inside the chin at y
 * 43: 25 + 17 = 42. A bigger mouth would run over the edge of the face.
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
 * Paths for the left brow, where larger x means nearer to the nose; face mirrors them for the
 * right. cross therefore falls from -5 outside to 3 inside. calm is an empty string on purpose:
 * face tests the text and draws no brow for it, as it would for a name that isn't listed.
 */
const brow = { calm: '', up: 'M-7,-1Q0,-6 7,-2', plead: 'M-7,2Q-1,-1 6,-6', cross: 'M-9,-5L8,3', flat: 'M-7,0H7' };
/**
 * The ribs and rings of the hat start from 0,-10, a little above the middle of the head. Most of
 * this is hidden by the head later, so only the outer ends show around the hair.
 */
const weave = 'M0,-10V-52M0,-10L-30,-46M0,-10L30,-46M0,-10L-50,-24M0,-10L50,-24M-30,-12A30,26 0 0 1 30,-12M-41,-12A41,35 0 0 1 41,-12';
/**
 * other follows look and brow2 follows brows unless they are given, so one name sets both sides.
 * The place has to be given with three numbers, since a list passed in replaces [0, 4, 1] as a
 * whole. Hat, head, eyes, mouth and over share the group and move with its scale and tilt; back
 * and front stay in field coordinates, behind and before it. The mirrored right eye depends on
 * look being tight, not on other.
 */
const face = ({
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
  at: [x, y, s] = [0, 4, 1],
  hatted = true,
}) =>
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
 * face draws this before the head, which covers the middle and leaves a brim: the hat is 54 wide
 * to each side, the head 41. It is a function declared after face, which works because the moods
 * are drawn on demand, when the whole module has been read.
 */
const hatBehind = () =>
  solid(straw, 'M0,-54C30,-54 54,-36 54,-11C54,12 30,26 0,26C-30,26 -54,12 -54,-11C-54,-36 -30,-54 0,-54Z', line('#a87a3c', 1.8, weave), 3);
// Hands: an open palm, a fist, a fist with its thumb up.
const fingers = 'M-7,0L-10,-11M-2.4,-3L-3.4,-15M3,-3L4,-14.6M8,0L11,-10M-7,6L-14,2';
/**
 * All the darker shapes come first and the skin shapes after them, so fingers and palm melt into
 * one hand with a rim only outside. The rim is 1.6 everywhere: strokes of 9.4 under 6.2, circles
 * of 11.6 under 10. Putting each finger's two strokes together would draw lines across the palm.
 */
const palm = (x, y, s = 1, turn = 0) =>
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
 * The sleeve comes first and the knuckles last. What is handed over as thumb lies between them, so
 * its root disappears behind the fist and only the part beyond the outline shows. The sleeve
 * points down before turning, and the turn swings it around the middle of the hand.
 */
const fist = (x, y, s = 1, turn = 0, thumb = '') =>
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
const zed = (x, y, s, c = '#5a7fb8') => put(x, y, line(c, 4.4, 'M-6,-7H6L-6,7H6'), s);
/**
 * Just cloud in one off-white tone, so that steam and snorts look alike in every mood that uses
 * it.
 */
const puff = (x, y, s) => cloud(x, y, s, '#f4f1ea');

/**
 * The moods of the chat.
 * @type {Readonly<Record<string, () => string>>}
 */
export const moods = {
  // A mood returns bare shapes around 0,0 without an svg element; the sign named frame_please
  // wraps this one on a field of 120. The joined hands are given as front, so they stay upright at
  // 0,44 whatever happens to the head, and cover the chin.
  please: () =>
    face({
      look: 'large',
      brows: 'plead',
      mouth: 'small',
      blush: 0.8,
      front:
        put(
          0,
          44,
          fill(deep(sleeve, 0.3), 'M-7,-4L-30,14H30L7,-4Z') +
            fill(sleeve, 'M-7,-1L-26,14H26L7,-1Z') +
            solid(skin, 'M0,-22C6,-22 10,-12 11,0L8,11L-8,11L-11,0C-10,-12 -6,-22 0,-22Z', line(shade, 2.2, 'M0,-22V12'), 2),
        ) +
        spark(-45, -26, 9, '#ffe07a') +
        spark(46, -30, 7, '#ffe07a'),
    }),
  // The head is shrunk to 0.92 and moved 7 to the left to make room for the waving hand at x 38.
  // The hand is in front and therefore not scaled with the head.
  hello: () =>
    face({
      look: 'happy',
      mouth: 'open',
      tilt: -7,
      at: [-7, 4, 0.92],
      front: palm(38, 18, 1.1, 12) + cord('#fffaf0', 3, 'M53,-9Q57,-3 56,4M25,-9Q20,-5 19,1'),
    }),
  // Everything but the blush comes from the defaults of face, so this is the plain face to look at
  // when a default is changed.
  smile: () => face({ blush: 0.75 }),
  // The tears fly off sideways: a drop points upwards by itself and is turned by 62 or 80 degrees,
  // with the opposite sign on the right. The second pair is smaller, at 0.6, and higher, which
  // reads as further away.
  laugh: () =>
    face({
      look: 'tight',
      mouth: 'roar',
      tilt: -11,
      blush: 0.8,
      at: [0, 5, 0.94],
      front: again(dew(0, 0), [
        [-47, 6, 0.9, 62],
        [46, -10, 0.9, -62],
        [-47, -14, 0.6, 80],
        [44, -28, 0.6, -80],
      ]),
    }),
  // One stream is drawn under the right eye, from x 8 to 34, and a scale of -1 mirrors it for the
  // left. The streams are given as over, so they stay fixed to the eyes. They run down to y 56,
  // where the pool in front covers their ends, and the fish comes after the pool to lie in it.
  cry: () =>
    face({
      look: 'shut',
      brows: 'plead',
      mouth: 'wail',
      at: [0, 0, 1],
      over: [-1, 1]
        .map(
          s =>
            `<g transform="scale(${s} 1)">` +
            fill('#3d8fb8', 'M8,11Q15,16 23,11C30,24 32,40 34,56H9C12,40 10,24 8,11Z') +
            fill(tear, 'M10,14Q15,18 21,14C27,26 29,40 31,56H12C14,40 12,26 10,14Z') +
            line('#fff', 2.4, 'M17,22Q21,38 21,52') +
            '</g>',
        )
        .join(''),
      front:
        put(
          0,
          48,
          solid(tear, 'M-54,3Q-46,-7 -36,-2Q-26,-9 -14,-3Q0,-9 14,-3Q26,-9 36,-2Q46,-7 54,3Q50,10 40,10L-40,10Q-50,10 -54,3Z', '', 2),
        ) + fishy(0, 43, 0.74, '#f0803c', -16),
    }),
  // The head is lowered to y 11 and shrunk to 0.85, which leaves space for the flames above. They
  // are given as back, so hat and head hide their lower ends. The puffs at the sides and the vein
  // belong to the front and keep their size.
  angry: () =>
    face({
      color: '#f58a6a',
      look: 'small',
      brows: 'cross',
      mouth: 'grit',
      blush: 0.9,
      at: [0, 11, 0.85],
      back: again(flame(0, 0), [
        [-22, -27],
        [22, -27],
        [0, -30, 1.1],
      ]),
      front:
        again(puff(0, 0, 0.54), [
          [-43, 12],
          [43, 12],
        ]) + cord('#c4281c', 3.4, 'M22,-24Q27,-22 26,-17M33,-24Q28,-22 29,-17M22,-13Q27,-15 26,-20M33,-13Q28,-15 29,-20'),
    }),
  // The finger is written once from x 8 to 20 and mirrored towards the middle. For s = -1 it
  // starts at -23 and reaches -3, for s = 1 it starts at 23 and reaches 3, so the tips nearly
  // touch. The fists come after the fingers and cover where they begin.
  shy: () =>
    face({
      look: 'shut',
      brows: 'plead',
      mouth: 'wave',
      blush: 1,
      tilt: 7,
      over: line('#e0503c', 2.2, 'M-32,20L-29,15M-27,21L-24,16M-22,21L-19,16M20,21L23,16M25,21L28,16M30,20L33,15'),
      front:
        [-1, 1]
          .map(
            s =>
              `<g transform="translate(${s * 23} 47) scale(${-s} 1)">${line(shade, 8.6, 'M8,-4L20,-6') + line(skin, 5.6, 'M8,-4L20,-6')}</g>`,
          )
          .join('') +
        again(fist(0, 0), [
          [-25, 46, 0.8, 60],
          [25, 46, 0.8, -60],
        ]),
    }),
  // The third argument of fill is attribute text and needs its leading space. Here it moves two
  // circles to 20,27: the darker of 14.4 under the lighter of 12.6 leaves a rim of 1.8. The bubble
  // is part of over and nods with the head, while the letters float in front.
  sleepy: () =>
    face({
      look: 'half',
      mouth: 'round',
      tilt: 9,
      at: [-4, 7, 0.98],
      over:
        fill('#3d8fb8', disc(14.4), ' transform="translate(20 27)"') +
        fill('#c9eefb', disc(12.6), ' transform="translate(20 27)"') +
        line('#fff', 3, 'M12,24Q14,18 20,17.4'),
      front: zed(33, -37, 0.9) + zed(48, -46, 0.6) + zed(48, -24, 0.5),
    }),
  // The ring shows only its near half. The arc goes from -44 to 44 at y -30 with sweep 0, so it
  // sags to about y -21 before the hat. Fish and stars are set on or near that line by hand and
  // have to follow if its radii of 46 and 13 change.
  dizzy: () =>
    face({
      look: 'spiral',
      brows: 'plead',
      mouth: 'wave',
      tilt: -6,
      color: '#f0e2b0',
      front:
        line('#23101c', 5, 'M-44,-30A46,13 0 0 0 44,-30', soft(0.35)) +
        line('#ffe9a0', 2.4, 'M-44,-30A46,13 0 0 0 44,-30') +
        again(fishy(0, 0, 1), [
          [-24, -22, 0.7, 14],
          [26, -21, 0.7, -14],
        ]) +
        again(solid('#ffd34d', star5(10), '', 1), [
          [0, -17],
          [46, -34, 0.8],
          [-46, -34, 0.8],
        ]),
    }),
  // The two halves of the face are meant to differ, so other and brow2 are given besides look and
  // brows. The question mark is stroked dark at 12.4 and then gold at 7.6; its dot is a stroke of
  // only 0.4 that lives from the width of the line.
  question: () =>
    face({
      look: 'dot',
      other: 'small',
      brows: 'up',
      brow2: 'flat',
      mouth: 'sad',
      tilt: -10,
      at: [-7, 7, 0.94],
      front:
        put(
          41,
          -27,
          line('#23101c', 12.4, 'M-10,-10C-10,-26 13,-26 12,-10C11,0 0,0 0,10M0,21V21.4', soft(0.6)) +
            line('#ffd34d', 7.6, 'M-10,-10C-10,-26 13,-26 12,-10C11,0 0,0 0,10M0,21V21.4'),
        ) + fist(22, 49, 0.76, -24),
    }),
  // other closes just the right eye for a wink. The hand is drawn here as a whole with its thumb,
  // since its fingers are seen from the side and the lines of fist run the other way.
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
  // The second hand is the first one mirrored: the scale is handed over as the text '-1 1' instead
  // of a number, and the turn changes its sign. The palms overlap in the middle, and the right one
  // lies on top because it is listed later.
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
  // The key has the name of the helper fist but doesn't hide it, nor is the helper used here. The
  // closed hand at -3,43 is drawn first and the flat one at 10,42 after it, so that the second
  // wraps around the first; both sleeves come before them.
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
  // The hat is left out because the headband needs the brow. The band is part of over and tilts
  // with the head, while its loose ends are in back, so they come out from behind. The burst has
  // 16 points between 26 and 17 and is drawn before the fist at nearly the same spot.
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
  // Dust, legs and the lost hat are painted before the face, so the head covers the neck of the
  // body. hatted is false because the hat flies behind at -39,-34; with the default there would be
  // two. The head is moved forward to x 11 and leans by 10 degrees.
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
  // The order inside front makes the grip: steam, then the bowl, then the fists, which lie over
  // the bowl's edges at 19 to each side. The fists are turned inwards by 50 degrees in opposite
  // directions.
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
  // Here the fist comes before the bowl, so the bowl stands in the hand and hides the fingers, the
  // other way round than in tea. The red nose belongs to over and is placed in the coordinates of
  // the head.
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
  // The fish looks to the right by itself, so a turn of -82 degrees points its head up. Its mouth
  // comes to about 45,-26, just under the end of the line at 44,-30. Another scale or turn moves
  // the mouth away from the line.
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
  // The weed on the hair is part of over and stays with the head when it is moved to -9,8. The
  // boot hangs outside on its own line, and the line ends at y -24, where the top of the boot
  // begins: -4 - 20.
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
  // The gold tooth is a small rectangle given as over, in the coordinates of the head. The mouth
  // is set at y 25 there, so the tooth from 19 to 26 falls into the upper row. The coins and
  // ingots are in front and keep their own sizes.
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
  // The calls of heart here reach the helper above, not this entry, because a key makes no
  // variable. The fists are drawn before the big heart, which covers their inner edges and so
  // seems to be held.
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
  // The gloomy strokes go into over so that they keep to the brow, and the drops into front. The
  // drop at the right is drawn at 1.7 of its size, and its rim becomes thicker in the same
  // measure.
  sweat: () =>
    face({
      look: 'small',
      brows: 'up',
      mouth: 'wave',
      blush: 0.3,
      over: line('#7a94b8', 2.6, 'M-31,-8V4M-25,-9V6', soft(0.7)),
      front: dew(37, -18, 1.7) + dew(-42, 0, 0.8),
    }),
  // Moon and star come before the face in the text, so a larger head would cover them and not the
  // other way round. The crescent is a long arc of radius 17 closed by a flatter return of 14. The
  // blanket is in front and hides the chin, and the hat is off.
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
  // The fan opens around its pivot 0,0: its corners at -30,-16 and 28,-19 lie about 34 away, the
  // radius of the arc. The finger strokes come after it, shade at 14 under skin at 10, and cover
  // the pivot. The flower is in over because it is held by the mouth and must move with it.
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

// ---- brush letters: each sign a few rings of points, two characters a point, on a field of 88
const letters = {
  璇: 'aHdHjIkIkKjNcUaVgWiZi[g\\a]`dghsmvpsrntks`mXeQoKsLqSbWQXQYRY^\\a\\S]O^M`PaSbRbL\\MWOTOTMYJ HGIGLILPPQSSPcOiLmInGlBe:l;hA]CWBUEQ KXKUJTF^CdGeIeK^ 4A5A6C8E8J<K8Q8Z9^<\\<]8f0o-p*n(j0c1U,S+P2L3C 87<6>7?:==8=4?/=/;0: X1Y0[1_4\\=g;i?hB\\EYDTJNOSFREFG>J<I<G=FHBF=E3J4K6N<MAR@TAV<',
  玑: "6@8?:A;C:E?G=J;L:N:V>W>Y<]6_+f&c'`)^2Y3Q3N/P,N,M.K4H5B HCI>K>MANFMTJ\\FcBg9m6m=fD\\FV 69>7A7B8A<@=9=1@->-</; P6Z6^8`9`;]@ZJZW]]`adchdldpasWxbwhukomindm]jXeU`TZUDV:O;L=I<H;I9",
  阁: 'NPTPZQYUVYY\\VaKaIdFaCTGR QSLSGUHZI\\N[ 5M6>8=;A9H6k5n4o2m1g2e3_ O1T0b1j3m5k<kOkZmkisgvdxbx[tYrWmWl`nblbdaO_Q]QMICS>U:UIGEE?I>HACK7M8N9M<HBLCO>O:S9U:W;V=QE^JbMa5]4V4P5K6J5J3 =0;-<+=+E-G0F4D5?4',
  主: 'X=Z=`>b?bA`DTDMDQHRQXPYP[R]U\\XZZRZQj]jniqlsqntarDr:t3x-u+r-p8mEkFZDZ>]<[:Y<VGRHEFE>G<I7E7BD? E3C0D,K-O0P2R6Q8P:K<',
  昆: '3Q4P7S7W@SCSDTCY8_7gD]F]Cc5s3v1w/t-n.l0j3c2S A+N*W,Z.Z1X8VERLPOO_VVYP^R_U[[OdOiQlUn^odnilljmgoaqhqqovlxezYyQvNtKpHgILKLJIHHBH?J>L<M:J9F9?81:- L/A/=0>8F7G7H8G<?=?A@DKAN2M/',
  仑: ">J>HAHCIEKDXJPNIOISKTOTQQTLYB`CiDlGnPnTnZk]e][_^bffjgmgpet_wUyGwBu>o<k<d4h6f<_ 8CG+K-L/J6R;^EgJvOwPwQuSnVkXhYaTVJG9>D2Q-U'X)T",
  月: 'J4K3N7O?S>Y>Z?[AZEPGOINPVOZO[Q[TZVRWLYGaCg=l7o@bC]GL R+X*a+g/fNfegkfqdw^y\\yZtQn[m\\k\\]].Y-S.K0J/K.N,',
  桂: 'XMZM]O^UbTeVdZ^[^dpdqfqhpknlejUjQjKlGjGiJgUdU[Q\\O[QXVWVP Y,]-`/_9g9h:i;h>g?b>_>]GjFtEuGvIvMrNjL]KQMKOGNHLRHTDV?Q@O>P=V9X0 =,=+@-B0C4B7B;H;I>HABAABBF@K@OHPIQISHWFX?S?t>w;x8v7r9T+a(b2T:C1H,F,D/A;=;3',
  丹: "E<F;K;O>QBOEMFKEG@ I0T1_3b6aGsGvIxLxOvQeOaObian^qYtNlUlXjYgXNLOBP=^:b6g.l.k8^;V;R9R-V'T&R'P*O<J>5B2 OHWGW5R3N3F3B5A6C:BI",
  霞: 'YXZX_Z_[_]YgYi_mkrmtmuby[tTnPqJuDvCvBuJpQjQiMaM]O^P] V`V_P`Te TIXG[J\\KZPZVVVQXNVTQUNPMOL =D>DAFAH@K<G;E D,K*P*R,Q/L0N4T4V2Y2Z4g7j8o<p?oAmBkBhA^CYGVETETBO>Q8O8N;MIKKMMKSJX?[?_F]G]G`Fb>d>hFdHdDj>p>x<z:w9s5q4n:j;T>U@WBVDTEO>Q=P<OHJGEH9C9D<C?A>>:9=5D5G1K.H.D3969=7H4H2D/C.C- d;]9W8T;[Ab>',
  玄: 'E.G-M0O1Q6Q=q>s?uAuDtFrGhD]CJDMFMJCVJVMXVHWF\\J]N]PTYFlMlRkVhUdVbXb\\c`fclcs`w^v]uXmSrMtBw?t>lChGa=c;c9a9Y:X:V=UDMHGID:F1I.J+I)G)E-D:@H>E2',
  铁: "80:/>0A4?7<::=C:E:H<G?F@<B9A9>'O(K1@ U.V-W-[3[>b>c>d@dBbC[DZMiKlLmNmPkQ`Q[QZS]Xa^eblhwnwpktamWaSgKm<tEmLeP\\QSHVBV>W=_=eCaEa=p;u9w7v5t3m5k6h6Z1^/].\\.Z7U7P4O3M8JAGCGDJBL>M>RDQFQRNSEPEOENIKKGNENIFL;N;Q@S@",
  华: 'IZIQKMQQRYiWmZm]l`ja]^S_RkOvNyMzKxKvI`>c5g0c1`3^9] P+Q*R*U,T7\\/^/`1`4_6U>T?T@VDXF^GeFi@jJhNcPWOSKQGOBIDHDP;O/ @1D*F,G.G1@9C;D@COAS?Q=M>??:6B4C',
  宫: '=`E]U]__``acZtTuQsFsDtBw@x>u9h:a SbFa?c>eAmCnSmUjVdVb F6D0E-G,K-M.N7\\8g;o?pCnEjGcF]HZJVSTURVFWCYAU>L=J=G>DOCVC\\Ec?b>_=O;L;J<F;==9?8@7K4M2N/J.C599:E7 QHJGBIDPFROQ',
  瑶: 'A7C6E7F:F<>=8@5@4;;8 j6l6p9q:p=fD^Hf= W0[,_.`0`2[7_:a=_A]BZ@X9V9R<U@TEVFXHWJbIhIhMgNdO_NaVoVsVtWt[q]j[cZa[`ifhg`kamdoqnukwjwhugodoVqLuItJnP`S`TbPlXjX]X\\W\\JaH`H]NZXWZOVPTPMWG[@c0n,l*g+f7`8Q4Q2N8I:B;@=@?B@D@FCGDKDL?N>[?[FYHWOMRGODL?H?',
  台: 'OW\\W`XeZf\\e_biar`t]vXtNtIvGxDxBvAt=b=]>\\EY Y^O^G_D`FjGnWnZcZ` A>N+S/U3U5S7K=BGMFVCWCV@X=Z;[;_=eCfHfLdOaO]MYHNN>T:Q8J',
  梧: 'S]Z\\b]k`lakeglemfofsdt]rYqVrRuPtKgIa `bZaRbPcOdOfQlTn]l_i :,>,A/?<G<H?HAFB@A>G>KCNCTLQQKRHNIKFMDSAU8Q8N6N5R3f2h5g7f8]7Z7Z:Y@]AbAiCiGgKgNeOeQuQwRwTvWsYeVXVOVDY=V<r;v8x6w5o7b7V,b&d3P8D7C4C.F+D+B0?8> ]GXGUP[Q^H',
  桐: '`CdBhChEfHZJVGYE R>T?VAUHUPVO[McLhNjQfVhYh[g]e]_\\Z^WYTRSfTiSkQmOmOjNjMfO[Q@ _T`Q_P\\PYR[X^V ]4e4m5s8u;t@tGsMuktqqvlzivbqcp^m]jenjnlmlcj;g:^:U<R:S8 A*E*F-F9L9P<N>E@HGDLLMNONRLUKVDPBs?u=q<m=T+d*e)d=G>D=A7F3E1C6?>;@,',
  云: 'JRKRNTPWPYOZDcCeKeQcUaU[Z[_^ccdidlbn_p]nXjVeRkMnBp<p;o8i9g:e jHpIvLvOvQsSpSjPgPPP@R8T3V0Y.Z)X(U(R+P7MOJ J5O4V5Y7Y=V?N?HAFAA=@:@8C6',
  上: 'D3G2K3M4O;NFUC\\E]I]J[LSNNNLdicrdufvhvktmqnjkfjNjJjFnBj7n0r+q(n(m(l,j9f<dBeCdDYE;',
  琉: "HSJTLVL^KfIkFpBt@t@rFf QPURVUVlUnTpRoPm 8:>:?;@=@?>@9@;C=H?H@J?L;N;YCTDVBZ;`-j*k'g'd(c2]3W3P2P.Q-P-N.L3J3F5A5@1A/A-@-=/< O.P,T-W2X5j6l8k;h=a;R;T>TAOELIWFWAY?_AdFeHdLbN_N`S_[`gbjemnmpkrdsdwnvttvowhwbt]o[kZfZO[N]M[KRMHQGQEPDMFHN=M<K=F?D@B>B<C:O7N0",
  璃: 'YNZM]N^P^SmWqXsZs]r^ookvgyby^tYp]ocofmidi\\iZeY^WY_^_^Z`Zc[e^gagefgcg`dZgSiPgP`VWRXNZM`PnPrOrMqKnI_F]IXMVWS \\6]6_8_:]>`BaE_FYBTEPFPHeFf>f=h=k?lAkJkNiNcKYKRMOOMQLQKOK@L@NAPFV>T;T9V9Y; ?5C5E6E8C;=;??>DBDEFCI>L=YAWDWFWFYE\\>_;b7c4f3i0j+g+c6\\7N4P2P1N1K2H8F8>8=3>2>1<1:48 V.U+X*\\-]1j1l3l5j6e5\\5U5M8J6J5L3V2',
  七: 'F5G4H4L7LFdAj@r@tCuEuGsIqJeILLLWN[P^W`bbifkhjkinfpdp^mUkNgJbH^FVFN4S0W,W)S*Q+PEGE;',
  星: ';M=MAPBRBS5`/c8V F,N+X,^.b0c3`9`?^FXMTPUQYP_QaRbT`WWVTVS[Z\\\\^]`[cSbSlakjkmmoporntkues_rJs@v:y7x4u4s6q=oHnJmJcEfAcC`J^JWCZAY@WBVJSKJIJGMDMCL>B<1=0?. U/K.D0@2C8I6O6Q6S9R<K<D@FDMCQDUCX;X3X0',
  金: ':d;cAfBkAl>m;l8g MJRJSNQPLPJPNRNUVVWYT\\Y^ZcZdXfMkKn^p`r_u^w\\wPuDu=v7y5x2v3t6r@pBoDlD]@_;\\;[=YEWER@Q?P@NBM S\\M\\LgT] G0H.K+P.Q1N6R8]EdJkPxVxYsZl]h[bWZON?I<AF8P)Y&Y(U1O9G@=',
  乌: 'T_Y_[`\\cZfPfJg?i9l4l2k3h8e B=D<F>ETGTSR`RhUjVl[jihnbv[zX{VzRrKlMl[n_f`^`ZXXLYF[B`A`>Z?SA? R3X3[4\\5]9[EYIVMSNOMHGPGQES>T8Q7J9G8I5 E)G)J+K.K1<A8C5D6B:=;:=8',
  殿: "5e;b:e;g;j9m7m3i3g F`KbNdOhMkKkIjEcDb @2F0G0M3N5G>I@IBHCCC;F9F7M8N:M;I<G@KDKGDIFLJNJQLTEU7V4Y3_2c2f4g6d>dCgEjEpGqJpMmNgMbJ^B_6Z6Y7[:ZDXHTLOPKOGUQVSUUVZ]]SZSVUTSTR_OcOfQfS_ahgwmynxpotlsdoZgRmMpWcT]L[@[=]:\\5`1`'j%k-]0U6>8=9A@>C:C5>577666593 COCN?O?VAVBU :Q6R4Y:X",
  蓬: "6G9G=J<L:O9W:[>`@fCgHdPaP^K_H^QYQVMXIVKTQQSLVOZO\\PZTWUVVWW[W]Y[[W\\W_e]g^h`hbgbWcWmtnwpwqwrmyjz[xPu;k8k4m0s,s+q,m5e7b2X4M*R(R'P+M QiQeLfGiQl U=Z>[@VH`IfKgNfQcRSLISBX?XNJIHHGJFQFSBR@ 65=6?9<=8>5?5;3745 V-W+X*[-Z2]1a2b3b4_6X5IFAJCGK?H<H9B8G4F.H-K/L9M;O;Q:S6",
  莱: '=-@-C/F<E@D@@:=;;9;7?5=1 U)W)Z+[.[2_1a2c5a7W8O>R@X@ZB[EXG[H[KZMTQlRmSmVmXkXSVPWPXS\\[`njplpnooeq_nXiP`OvMzK{IxHsIkI`=k2r.s.q0o5k6iA_GXBX<Z7\\5^2]1[2Y4XAT?N@JCKFMGPFSJRJHDIBH@FAEJBK>M<R3 VGPGOM',
  扶: "81:2=4>6>8=?B@CBBD>E=F=OAO=T=U=o9v7v-k3m4l6g6\\,e(d&b%a'^6T6F3G0J-H,F,E.D7A67 T.U.X1X<b;c>bB[BYBWLiKnLoNlS`QYQXQXR]Zb_gcrhxlwoqplrjqcm]hT\\PcKjEoBoAoAnKaOXORGUDTCRCQFOPMQDKCIAQ=Q2R0",
  桑: 'Xf`gjjknjrgtdsXh S*V*Y,T5]9^=d@dDaF`HiLkPiTgU[MPRRTSZiYlXqZr^r`oa`_S`RsMzKyHrHqJpJnJaAbBe@o>s;u9m?b:c2g/f,c+b8^K\\KTHTFU@Q4X0X=N;K;HAIDDCC8F7E8CA?I8J7E4E3M3Q.P-M-E/D-G, P:O:H>KAIFFKHNHSOOVKRGREZG]B]AYAUCRCQAV>',
  乾: ';JAJAK@L7O5O5L :W;W?X@\\J[K[L]K_J`?a>r=u<x9v7q8b2d,h*h(f)c+b8^9Y XN\\N^P^R[XY`Yf[i^jcjkjniper]s]tcvgvkvnqris\\rYqTmSjSbUTTTNVMULTOQ :.<,@/A0@5H4J5K6J:I;@:?>>AIBNEQ<T/U.W,[/\\3[6WAa@cAcD`EYFUGSGMNKRFWCWAU>U5X4Z0S.M.H1E8B8=8<3>1>/>.<0:879/ DE7F4I3J5TAPCK',
  坤: 'V+Z*]-_0^4^7m;q=r@pLnRjVdZaW^S]S[qZxWzVxVtUSPTOWMWKTIL?Y2e1e/e-c,a-_7W8E4F1E0B2A9=:0<0@2A5A:D;E=EAAC@PIIH@I;O8U7U. V?V;L=L@LEUB e=_;]>]@aAbEbG]G]M`MbOeJeFf? UISHNJOOUN',
  九: 'B3D/G1H3FESCWEWHUJQVQ_TdWg]hngqet_vkuosrotku^tUpPlLfK_KXNIEJBU:c.m)q5`:T<M3Q/P/O0M3K>F',
  阳: 'W:]:f<k>nAkKkhfobq^p\\lWgXe^g`e_dSfPjNiLgM@P= _@W@RBQERLXJ]I_J`MaA `R`O]RRTR_[]`^ D-F,K-M.O0M4J7BBFGHKIPISGZD^@^:Y9X8d9r7v5x1t0n1f3@5;6989:;<>:A9R:S@SAOAL@J<G<D=@B4>429191644',
  神: 'C;D;I=I?@LCKGMIPISGTETBQAR@bAg>j;g;f<S0a-c,b9O?C:D4H0G1E8@?> @+C,G1H6F8C8@5>.?+ W*Z(`-_:l;q>rAoMlRiWeXbS`S_S]t[{Z|XzWrWaWTUTSVQTKDKANBPEQFVDW>T>N@L?O=W:V+ e=_=_BbCdEbG_H_L`MdMhGi?h> WLWIRKTOWO',
  功: 'G<N<O=P?OAMCIBFCETOQPQQRF[7d0j)e(c+`:X;J;D8F6F2D2B:> a0b/f1h4h9eDqHtJvMohin`r_p[kXgXf_hahddg^iVjNhIdIcJ]XTfFrAtAsHmNeUXXQYJUKRIUG[D_2',
  倚: 'DWPSSSWTXTXWU\\VaKcIeHfDaCX I]M[NXKXHZ nHsHuIvLvNbMbcbn^vYzV{SuMrKoPpVpYoZm[d[NNOFQAT=S<Q>PENQK^I 8E9E<H:a<g8m5k3g5]6K7G X=]=c?eAeFcG`FX?W> =/>-B/C1B4:@,N(P(O1D Q+Q)R(U)W+W.W3a3b4b7a8V9R@PCIHEJEHL>N;M:L;K;H:G7O5',
  天: 'K<L;P>QBQFXF[DbEdFeIcLQLPMPPSWW]_dqqrsrtlvgybvVjRcMZIbDh=m5r1s.r:j?eC^FVHNCO;S8Q8N;LIG Q1W0X1Z3X9U9N;<8=6I4',
  剑: '<W<V?ZAZB_@c>c:^:\\ FTIUKXLZJ]H]EZEW TQUQYSZUYWT]KdRcSdUhUlEm:p6n5l5kDeGcM\\ FIKHNINMMNENAP?P=M ]G_GaJaQdPbXb^``]_[Z G/H/N1N2N4I:P<ZC[FZJXKVKG=AF9N5R/U.U.T6K:F h/j.l0o5n<nPomnthyex\\rYn^pdpgkg<f1',
  屠: '[*]*b,c1b2\\8^:\\>S?U@VC]D_E_G^IVJVN[MaEdGfJdMsNuOvQuTsUhTaS^TZWaYe\\drbv^zZzWsQsPtNwKxItIc;i9i9gH^JZPWST=Y;^6e+q(s0e7U9L=2>1?1B4A??RNONKHKFIHGOEOAP?J@E@D?C>H;S8W0N0F2E2D0H.Y+ Z\\T[N_McUbXbXdXfVgNiNnVmZm[\\',
  龙: 'MPNOOPQTPZQ^XRZQ]T\\YQgRiTlXn\\odoinoksawpttrwkxZxRtOqLlDrDoLfKV V3W2[3`5b9a=^>Z<U5U4 H1J0K2O7LB`BbEbG`JYIKIGXAe9o2u,x.u4n;c@WBMBK=L:M7K6H8FDCF5',
  刀: 'M7V7^7j;m>n@kJjYegbk\\qXrTsRpPkKdRgVgZa]X^L_=U<S=VBVCPOIZ<f*s8dBXN@Q=M=A??<?;C8',
  重: "M7O7Q:R@s>u>wAwBvDsF_CTCRERHaIdKeMaX]_ZaVaS^R^Qc`bae`g^iRiQndnipjrjtgxZuPtDw<y7u9t<rIoJiEjAk=i>g?fJcJ_I_B`A`>Z:N;LIHID9H1K-M(K'H)G-FJ@J; WLRLRPVPXRUURURXVXWWYO JPILAN?O>P@UIR JXIVGVBXAYC\\IZ R+S+X0X1X3?<<<E5N-",
  小: 'aQeQiRnUsXuZu^seqepdj__V^S 6T<P<Q:c7f4e2d0a0_1[ O5R5T6W:X=WAWDWYVkSsOuMvJt@hAgJjKiMgNNN;M7',
  无: 'K_KUMPNPQQSTP[PbQfThWibjhimep\\q\\r^sctjsootlu_vVtPpNmKg G7I7J8NBhDjHjKgM]IMHJRF]Ae9m*t-p8e<_ASCKBJ@J:K6N4O0M/K/J1H6FDCE; S/\\/_4_6]7M5C6>7<6;4;2?1',
  相: 'a7f7l8p:r<pRrnnuixhxft_oamfkghfjdkZlVpToSmQfTRT=U;Y9 e;];Y<W>Y?XAXHZGaFdGeIdKcL[NXNWTaScTdUbY\\ZZ[W[WcXfcegfg?g< D,G-H/I;L:O:Q;R=OAI@HAICHFGMMPNSKXGWDoAt?s=m?a?S,b,_5U@D@A<B8E4C4@9=A;C.',
  除: 'Xa`cigjjiogodoZd ?aB^C`DcAl=o;l;h;e MFNCPCRDSFVF[F\\H\\KTLTRaQdRfTeVdWTWStRwNzLyDpCnJpLoMaMXCZA\\>\\;Y<X?WMTMNFNDMCLEJMH P*Q*S+U.R3Y7f@uGvIvJlNjM_FN8J>=L>R:X7Y0T/T.i/s.u,w*t(o)h,@,?-?/B/O7P7N3F3D89791>-=+;*9:2;0>0A1B3B5;?9C:F;HH8',
  恶: '6_7^:l2r1r0q/i Y][]_`edjhklknjpevaxUxJuCp?i?f@eDhFkMoZo_n`l_iY` FZFYIYO\\P^ObMcJcF^ cXjYp[r^qdmejca[aZ U+Y,\\.[4Y5U5TB^6c8e;b>UHTKVKbJgJmOlSiTcTSSPSNULTFU:W5Y2\\1\\.Z,X-V4S@O@J=M;M8K6G6B7?:?=C@AA?B6>7;694:2B/ N5K5G5GNKNLL',
  务: 'HOLPMVRWXZVfSpOuJwEoJmMiO[LZEe@j:o1t2r?cB]B\\B[>\\<\\;Y>XEV D-E,H-J/K1B9A;I>O7M5N3Q2W4Y6Y8S=PC]KwSxUwWl[h[XSHIAO;S,X&Z*V=JDE>=5C3D3C5?=6',
  尽: "AjAiGgPiTlUoUrQvKtBl DSGSNUOWO[L]I]AU R.U.W/Y1Z3Y6U=V@VBUCPBQE\\NeTuZw]kbha_\\XWRPIDGC@F:U4_.e'i0[5Q9F>2E/ N4N2I2E3A6B:C?M<",
  抽: 'X1[1_5^EmGvLs\\qalhfkembl^g[fTfOiLfL`HN@W?h=n9s6s3n/k.f/e2i8i9]-d)b(_)]-Z9T:I9I3K.K/H1F:C<7=4>4@5B8BAGAJCIFGGBGAPHLIJJIUEVCW2 bI_I^I]PcPdQeSbU]V\\^bac`f[jMiK VJUIPJKLNSVQ UYUVPXP\\RaU`',
  薪: "3e5e6f7j5n3q2q0p0m1h >+@+A+E5E9F<FBLAOCOELGLJHPPO_>c@cD_GTNVPWS_R`MbLeNfQqPsRsUpWgWdvcy`|^{^y_XXZWaTiPnGrEsKkEfDpAt?v<q9n:m>m>l?_7b5b3a8^?[@WAVCWEZLYM\\M^F^EbEcJcOfQ_QXQTKT@U5X-[+Z+X-W9S7M8K=M=Q>QCMGG=H9I6G7F?C<?=>?=B>A9<::7?2=- V(X'\\+\\-Z2c2d3d7a7W6P=JAQ5",
  止: 'K/P1S4TGYE_EbFcIbL_N[OWQSNRNQeqetiupnp[mOmMoGn7p/t*q)o*n9i:M;H<H?L@gDgEdGeIcJ6',
  沸: '=T>R>U7h9k9n7q3q1o/i/e2c -H3H5I7K7O4P0O-K,I :9:7;6A8C:C?@@=> Y)[*]-]6g9h<g>cE\\D\\LkMqOrQqVm^dhbh\\`[rXzWzV{VqVPRRP\\KeFk>p=qFdK\\MULTIVB^AXEPFEHEJGNEN@L@J>O;P2S5S9W8X- _?`<^;]<\\@]@^@ W=V<T=S@SCWB WIVFSHSNVL NMNKJKIQMP fP]P\\]c^e\\iVjQ',
  斩: 'a-e.h0h2f5Y;S<U9 =+@+B.?5K5M5M7M;K<D:>;:F:H?H@BAAB@EBFGJHKJKLFNFTOTQVRRSBT=W?YG^EaBgDoCrEsHqJgKfmduay_v_q_J[KYMXRVWR^McJeN\\FZDiCmBo@k?Z6\\/`-`,^,\\.Z6W?U?N:O6R4Q3M4I7C9;5<3;3:57:6',
  草: 'W)Z)^-\\2e2g6e8Z7Q@[A_C`D`F\\OXUTVQTMUQVSZeZkZl\\m_i`Y_S_RrPwN{L{LzKtJ`D`4e1c1a3_KZKVMUJUHWEV?EADL@P9I9I:J?H@E?B;>;<::8A4A0@.A,D,F-I3S3U/V* WDODEGDIEIIHNGQGRHRKIMHNGPNNTNVLWGWE',
  根: "].`.d1f3b<`F`I^LWNSQOQLhX_UZSVTRURYU_QeKgIhIlNlPkReT]Y^YhaufxixjxkqmmojocjY`PmMuIvGtErDlEiHdI\\K:L8N:O<O>Z;[3O5N3R1 XEYAXAODOLXG :;;0<.?0A2@:F;H=G@FA@B@E>JBMCOBR=S<m;p9r6o5j7Z7U3Z,_'b&a'^0S9F9C/H,G+F/B9>",
  事: 'I/J*K)R-R/j/m1n4n6l7b4R5R8Z9`:c=b@^C\\FSFRGRIYJ^IaKcMcQkRlWjXaW^[`_`a_aRaRlNxK{E{Cw9m:mCqFqGpIjJbAc>b=a@_J]JX:[6Z5X5W8VIRIM@P>O>N@MIJIHIGDGCJAJ?G<<@:I8I6I5@659170524H0 J?I<B=@?BDJB W<R<RAXAY< YNRMRQXQ WXXVRWR\\X\\',
  半: '=3?2B3F2G<C>@<<6<5 K)M)Q,R7Z.^/a4`5^6U<Q>S?]=aA^DXDRDROcNjMnNpRoTnVdTRUQsOyN{LzKrJV;Y4\\/Z.X/W9SJPJFDG@J>H;F<DGAJ>J,K*',
  倍: 'OX`WbYf[g^g`aiclcnbpapXnRoPpOuNuMtJnGaG]G[IZ Zg\\`[]U\\O^L`OiXi Z?\\=^=a@bDbE]JgJmIsKvMvQtSrSgP[PWPSTNRJRAU=T<\\<r:v9w6s5n6c7P9K:K<K=M>O?OKMIFIBKBNEPLWE O.U/X1Z3Z7a6e7g9g;d<Y;O=K?H>G<H:R8N1 @-C.F0E6@:3L+T(U8<',
  步: '?PANCPCWC\\A`=^<U MKOJSMS\\XU\\N^LaLePYcMo>x5{7xKfOaK[LK M*O*T,S4[3^5[9V9S;RClBoEoIlK^IQH>L7N5P/N.L0JAE@C@3C2F4F=FDKDL0',
  高: 'H[S[V]W_SdUfThRiJjGlElCg@a@^A\\ N_G_EaGeJeLc E)K*N+P.R2b3d5a8X8Y:XSgXk[l]igcu\\{X{VyUsPnRnZn^k`da``\\^ZUXNXEXBZ@Y<[8]7_;o9r8r5n2\\3ZATAN@LAKBGB?A=B;F9H:H?P=P7M9H8A:<<:<8:89;7F3C+C* PEPCPBIDGFIHNGPH PPPMGOFQFSOS',
  升: 'H0J/M1N3N5A>:@;> U*Y)[*\\,]8\\@]Bj@mAnEnHlI^I\\J]t[yX{WzVrURUKNLJNG\\Ce@i5q8j?`AYAP>Q7U1S/Q0P5MAHB@C?F?IETDT,',
  突: 'JFLFOINUUURPSNUNYQ\\TaRdTgVhXhZd[aZ^YOZRaXh\\klrntmvdy`y\\vUpKbGkAr4y1z8t?lCdF\\D\\?];^8a5a3_3\\;YGWIH BAD?EAGBGF@L9P G*H*M,N2O4d6k9m;m?kAiBb@YB\\F]H\\KYMVKN@O@S?YB^>_<_;X:P9O9L;J:H9@:9=6I4K2K0I0B597798G4F,',
  飞: 'I3J3N5Q7N>NKOIW@Z;^=^CSK\\O`RaU`X^Y[YWUNNNQPXT\\Ybbggikhmdn^o^qhsnqrnuev_tTmLbI\\FUEKF;C;<=8?4B2A0@0=68',
  猛: 'X0^0a2b3a6]8Z;\\@hAjBkEkGiH]G\\LYVaVjYkYk\\iejfsfvjrndlWmNnFqDq@o@mAlJiG`G]IZRWMNTOVGLJIJGGJEVAT9U7W7Y4X3V4N7L6L4P2 W]WZS[TbTfVc `[][Zf`eb] O]N\\J_MhQgPc A/B-C-E0F2>>?ED@FCGE@P?e>n<r6w0p/l6l7j:a:[:Y7[2a*e(e6T:N9D-N8=6:38365585<8',
  进: '2:3968;9=;=?8E6D5?2; W+X+\\/^7b8d;b?^@]HdGiHlJlMkOjP_P]Q]fZkWjVhUcVSUQNRJ_DgQksmvnvomuhyTvHr>n7l4l1n.r,s(o*l0g3c1]0Q*T(R(P2J7J8M8Q4W3Z4[5^9b:e@fE[GS?V<T;Q<OHKHCEDBAB>I;I4J2L3N4P7P:U9U/ UEUAPAOJUI',
  挠: "<0>.B1B4A9G8H;F?B>A@@JEH@P@j?m=p7v/k.h4i6h8c8X,b)b&^'\\*Y9O:@4B1D/C.A0?:;;4 Q-R,S,W6`3d5b9]:Z;Y<\\Ba;d>eA_G`GeJjKlJnEpEoLpQnUkUdTcVaX\\W^[]f_kbmfnlnomrctcxnvsswmxdw`u\\rYlXhX\\[WSXT[RcPhIqFsCsIkM`NZMZJ\\I\\GZHWQTaRZLTOOOWGS>M@K?L<Q8P0",
  一: 'fKiJoKsNtPtUsVrWbUTU>V1Z.X*T,Q6O',
  把: "Z9a9f;h=h@dEbIaQ]RTSNTJTI\\KbMeQg]ghgpdqatYuewhwkwmsqlres]rSqOoKlIjGfFcFUGCHBIBKEKOONPLR?O@M@L>L<O; \\>U>VCVKZI\\E ;0</?2?5?<E>F?GAED@C?E=NEI=U<Z<l9s5u+j3k5j6e7[3].b,b'a'_(]8S8D0G-E,D.C9?92",
  蹬: 'MeKbNaRdSgRiQiNh \\_^^aa_e[j`jdijilmkoSoGsDqDoEnRjZc ZO]O`PcS_X^][^U_R`Q`P`M]KVKT ZTVTQVPXR[S[YXZV VIYI]J]K\\MRNNMPK Q6T7U9RAMJIO?W9Y9^@\\B]A_=d7f-m,n)l&j%h&f+d*T,T.T0a3`4]5M6L9M:Q@QBOFJDEEAF@KEO<N;L<J<H;H: <5A5C6D9D;B>?C>DAG;J;K8K4L1P/L*?*<09<6 ;<;;8;.>0F2G6E W2W1Y3]:`4c6d9c;_?aAd=i6m:n;l>j?dDdEkKvRyUyWnYlXgS^H[CX=',
  腿: 'J6L5O8P>N@K@H;H7 4281>1B2D4C=CGLDNDPFQINKKSLXP]PaUcYdwgyhxjoojo^mLfEgCeAo=s<s9q7m3j:j<h=e=U:W2Y0a-f)j%n*b,\\/M1924 <585475<5C8B=C=9 =R<I4I4Q:Q<S KaGXFQFKCNCdDdEb ]1e1j3l6i<gDfFdHbHYKXY^T[Q[O]NbPiJkKlNfRlVmYn[l]i]`VVbS`S^TWU8W6W3 a6a5\\5X7Y<a: aA`?Y@YFaB',
  顶: '^i`ieilnprpuowlyiy^k [O_R`V^a[gXlSoHvDwOmVcW^YR D<M<N=N?MBACDEDGDbCe@j;o7p6o2i.e-b1d8d:c;`=[>C2F/D.B4? e3p3s5s6q9i8`9`<YB^BfBiClEkdjfeidhcdbbc`cF[EWFUGUKTaRdPgOeN_PJMKX:T:Q=O=K:J8L7U5',
  牛: '>7A/G3H6G8=A6E2F8? L:M)N(Q*U,W/W9[9^<\\AX?V@UMcLgKmNoPnTlV`TWTTUStQzN|LwKsLUAV9Y7[0X/V0T:QLNLCICE@F>L<',
  角: 'H0M(R,R/Y-^/`1_3[5R<_>b@dBdEbJaQa_boat_x[|XwSsPpTpXpZo[mZFYBQBREQIUJWMVNRPQTXTYVZWXXRYQZPlOpNpMpKjJ[F\\B[Aq@t>u<n=a?D@CK=R6T3R0N2K4B;:? LCICBGBWC[DYLVLQGRDPFNLK',
  缩: 'C^E]F^Cb2n/o+k,h bJlJmLmNlPdO`ShUlXkmirfuar`o[oYrXsVqVpVXYT[PVQUNXL aY^Y[\\[^a_b``cZdZjdid]cZ SDTCVCWEXGPTRUSWQgRqPuNuKtNXH\\G]F\\ W/X.[0b8i9r<t?sCpDdEh@h>c<]=X;U;O>LIJKIJGHHAH@G@@G7S?QAQCTCX;Z4^2^/[/X7K.N+L*I,E0@;1=1?2@8>8>9<84B5C;B>BE8I:J;N9V8U1',
  头: 'VdYd^fchhljoksjxfyawXjTg 8C=CBGCLAO@O>N9I7E B1D1L4N;L>I?E<A5A3 T+X+\\/]2VQgPmPoRoUmXjXeWTWSXMeGm=u8x5y@kJY>Z8]6_3a/]/Z1Y5W?ULRQ<',
  火: '4J6J?D<M=S:W8W6V2N3J FFH,K*N,P.NFOMQLXE_<b=hBiEeIbH^IPPUZ^fdksssvmwgzez\\rTiN`KXEa;l4r+u+t7j>aCV',
  子: '=/E-S-V,X,^0`4O?THmJqLsOqRnTeQZPVPVcThRoOsKvGxDwBq>n<iGkJiLfN`NPBQ3V/U+R-O0MLIIAI?N;S2R2J2D3@5=3<0',
  顺: '\\g\\e_digniojqopsntks^i =>>=@>B@BCBVA\\@]=\\<W 3;4:5:8?7V2c/g*j*h0[2R g4q4s6t8s;q;j9`9`=]BjClFk^ichdfeb_cIbG_GXHVIT^SbRbP\\RHSEVDWBZ:W:R<P:P8R7V6 GAH/J-K-N.O1N<MYMlPiVa[N]O`Q]_YgTmNpLvIwGtEpGb',
  手: 'Q(T)W+X.V0Q4S7T:\\9^;_>^@]AUAUKoIsLtNrQqQaPUPSqOwI|Du;n9l;kEoInJlLfLR?T4X1[-Y*U,S/RMLMBICBF@D?AB@L<L7K7><;<',
  牵: 'NKRKSLTPXQWUTWS[_[a\\b^a__`S`RqN{MxL`Ab<e:e9c9a<`L[MUIWHUHTAZ<^;]ENHPIRKRMQ B5H3J+K)M*O,O2V2\\3]5]8Y8N8K?GESDN=P;T;Y=]@]B]EeHjJlMkOiP^T]SaL]JRHEIAJ:O9X7Z5Z3W3R7K=I@FF<G8B:?8?6',
  鱼: 'cnimpopqptovnw]tJt:v5x2z/x-u.t2rFo F+G*I+K,M/I5U4Y6\\8Y;METE]HcJdLdVbb^hYlWkQeOdLeIfGeFf?k=g=d;a9T9LGELAQ9M9F;D9C:;B7B9?@5 TKMKPMQOSPTRTUQXQ^S^UbW`Y\\ZOZL GRHKBM>O?VCT H[GXCY@Y@^BaEaG_',
  醉: '8];\\>]?_=b6e1c0b1` :R=R?S?U=X6Y2Y1W2V U*V)X*\\-]3f3h4h6g8b7f=bDjFmHnJmNjNaGaFZL\\N_SnRqTsVrXpYbX^Y]p[yY{WyVwUYL[I[IiFoBo=i<g@gBdBQ>O<M;C9C6M0T/i,i+d,[/F.C5@5;6989:?;><:<7580;-8-614:2F1K2L5L6A7@>G@ICHHMCQ;S;T<T?RDVGXJ]Aa8Z9V8Q:L9M7V4 BB?B>E?IAJBJBH 5D4C1E0P3K PGOGHLIVVTVMRJ',
  竹: '>R@QBRDTEUEeDjBn?m=j `IbIeJfNemdrbv^x\\wZtWrRn]o^n`l EEIDNENJFMCL?I <9<6>6C;AB7O-Y7G:@ Z1[-\\+`.c1]@l<p>q?pC_G^F[DTLLRRIW=Y7',
  拳: "=0=/?/E1E4D7A7@5=2 H.J)M*N,N4R0V*X*\\,\\.[1T6[7[9[;Y<S;M;JBMAM>N>P?RAgAmBnDnFmIlJdGXFWGbQlWv[w]w_o`kchba^YVOFIF@SGPMKOKRMRNPQMRPVVVUZQZQ^_^`a^cRdQoPtMxG{>u=rCtHrJlJeDe=g:e;c=bJ_J[B]@[AYJWIS<X2_(d'd8S?K@I?I7L3K1H2GCCE<B<>>==<;?9F7",
  桃: 'N<O<Q>SBSHQYN_JdEhBiI_LYLWG\\E]AZLPNONMJLGIJFNG Z4\\4`7^Ie?h?kAkCiG^O_PfRkVi[g[_U_[``bddeofrcu]vdyjwmtojobn^jZdY\\YTXSYP 90:0<0?4=8>=B>DBDCBD?C=D?H<NBPDQESDUAW<S;h;q:s8t5r4k6c6U)c&e%c.X7F6F.J,I+F+E.D8@84',
  雨: '@EDDE;G9I;K>KCRDTAWEeGjJlRjhgpav]xYwWrPnNlOk\\j^e`Y`O^KZJVJ[P[QYTUVSXX\\Z`XcSdSaNYRQPNOIJHIeGiDjCiCfCI=J?KAMAP?S;R8W8X=[>^?a;d:c8a5Z9P9K7K1N0P0R4l1o.m,i-b,L7G T2U2\\4^7[:S8E8>::=4:56:5C3',
  瞪: 'HcIbNcOeOhMiJhHf ZO\\OaPcRbU^Y_[^^a_ba^eYhUjeikjnkmojqep[oLqFsDrApBnBmQjVe[^U^Q_OaN`K\\HVHTNQ XTPTMUMVOZPZVY T1U1V1Z6b3e4h7h9`AfFoLyPyQnTgQ]IZLSLOMLJGP>V>k;p9q5l6j7h7d/i+m%k%g)d*b-=-:28<7A;@BA@GBJ9F:E9E8H6O5R6T8MHVFZEYCU: ^:\\:\\<]< 8?8:3;0=1?2F8E ?PDI?C>R 8K5K1M1Q8P 8Z8W7V0X0`8]',
  眼: '16;3A2F8DBBf?i;d9`3b-g(f&d,_0;1;3A6?;?;748/:.8 ;F;E:D2G2L:I ;S;O2Q1W2[7X:X Y,[,^-e2aJ_L\\NXLQPZU_PdJgIiJkNjR^Yg`wgxixkqmnomoej[_PoMuIxGwCrCoElHbJ6K5M7N<R:V9W9Y<X>W@NAMIWEY@Z1P3O2N1Q/ OROPNPNQNiZ]W[T]TZVX',
  泼: "7W9V9W2i0n1q0t.u,u)q(j+h 'L)J-K/M0Q/T-T*S'N 4767:8<:<>:A8A5=39 ]5a6e8f=d?b@a?Z9Z6 N0P.R2R7PB_@bAcBaFVFPGMPXO\\P^S_VY`hhvmwnuqorktht]oSgJoCq?q>oGiNbIZ<k5q3rA\\HJHICJ<P;M;HC<D<E?DDJC VTVSRSNUS[",
  墨: '@4@3B3E4F6F:E:C9@5 6[8Z9[7b5e3e1c/a/] aXfXm[o^nambkcibd\\aY AXEWJYK^L\\N]Q_RcWdXeYgXiSiRpfrgtfydzZwOwBx:z8y6w8uDrGoInIjClAk?j@gIdJ`HaF`AY PWRVZZX_V_T^PX H*O*[,`-d0e3]BXFWIPIOKOMPN_N`Q_TNSKTFT?V<U:S=PINIJCK@J@IAHIEIAGACBBDAF>B91:/@, K.H.B/=1=5A>F=I; R.N.O/P3S/ X/T.V1V3U6Q9P;U=X;[1Z0 SEVDRAP@OD',
  逆: 'UCUBWBZDZM[N^N`FcFgHhKgUeZ`\\][\\U[UU`ReNiVl]msnuoupjzXxAq8q2t0r.p8i6g2\\2T,Y)W)U4M8L:L;O8U7Z8\\;c?gIiNaQVFZDXCUFPHHIGKHNKNQROTD 44:5=6?9=>;?:?6<3835 H/K/O2P5O9M9I6G1 \\*b+d-d.^5W:d9g;f>d?^>U?IBHBE@G>R:X1',
  水: '>H@HDKELCV?_4l.p(s0j7`:X<P6S0X-T-R0O<J G,I+L,N0N3MIPNSNYG^A`<c<e=gBfDcGSQ[Zf`tgvivkkofnXcR\\MUMnJuGxDx?r;n:mBmEkG1F-',
  须: ']ichiimkspqvmxkwgs^l]j BNCMEMHQITHW;h0q*u,q;\\ ZK]K_R^][eXjUmFuHrQgUbW[ >?A=EBDE@J:P2U/V0T j/o.r/t2s5p6g4]4_8Z=e>k?mAlcggdbdCcA`AZAUDSUT_RaQbObN`N]OEW8X4L7J7I5L3V1 @,A,D/E2E3@88?2A2?88',
  茶: 'VgZg`icobr_s\\rUh =d?gDd@l?r=s:t9s7m:f JQKQMROXRWWXZ\\W]T]O]MuKzHyDrGpH_@b>a<_HZIT <.>.A0B2E=EADCBB@?<A8?9<>8<1 U*X*[.Z6^5c5e9e<Z=V;MBMC^PkXt[v\\u]ibe`_\\XVKF@U:Z/c(e:QECG>J>K@L?S2',
  笑: 'RBTAWBWFWHQLSORShQjRkUjXiY_XSYSZT\\]gjpqrrtrvpwmxizcxYpPcLiCr3z0zAlEgI`J[@];_7^6[7Z;XKTLM@P=P?MMF \\<`<f@gCeFdGbFX>Z< @1B.F/G1L1N3N7M9K9E7@<H=I@GDEECC??@<3G,L:<>5 W*Y*].]3`1g0h2h5g7`8Z6R?HGR9U2V*',
  个: 'FQFJHHJHMJPONWMtLwIyGwErFd H+I+O-O0M5S8cCwMxPlTeQ\\JN;K98N/V&Z&X2M9DB5',
  呵: 'P@V>ZA[CUMWOWTLVKZJ[HXEHCFFC QFREOEHHINMM /8;6B8D9D:C==G@I?N8N1P1T/U-U,P(<*: 7@::3;.=.B0J4F n.s/v1v2u4t6o4d3g6i:gAfMfkepcsau]v[sRmKfSj[k_f`_a3V4O6H9D8B6E4J2W0g/',
  气: 'MKRJUJVLVNTWU`Vd[jbmenhmkjnaojrmrqqunyj{cz[wUrQkNcMZOPNOBQ<T5X2X1V2T;OAM I>M<P=R@QBIDCFAF?E?B?A P.S/U1V4U6M7G9D7C4D3 >)@*C,D-C09=.F,G94',
  成: '7P6F<K=RHOKPMSKbGhClBl>h:d6i+r2g6]7W EUETDT=W;aAcBbD] [1_1d5d8b:_;Z7X4 L+N+Q-S>Y>Z?[A[DUDUIYVZV[T^K`LeQdT`X]^^bdhlmokqdsqrwpyjyev\\nWgJpJnPgTaPULEEFAI=FACL@',
  霜: 'SM]McPdRdSb[as_x\\y[xXsVrUqRqNsLrNP XPUPRQRURWWWYYYZX\\R\\Q`QaV`XaXcWdQeQhQjVjYnZm[jZTZQ AQBLDIHMGPKQLSLTHUEZJ]J`JaHbE`CjCuBw@x?t@d@a6k/o.o8d?X=X8[5Y6X8VAS ;B<BAE@H?J<J;J:D K+U+X-X0U1P0K0L1O5S6U4W4X5e7i6p9q<pAlDhBfB^Ec<[:R?\\D]H\\K[LYKNCKJIKGHF9A9@:C<C?BA@B?A<;9=5?4A3I2L0N.N-J-F3:5:=7G6I0C2@0?/D- S8N8M?Q;',
  毛: 'C;D;H=J@N?S?U@VBVDTEKFIFHLHOWOZMbPdQeSdVaWVVKVHWGXHbJhMkTm_ngnjlmiofq`tgukuqttmxfzPxGrAk@f?X6[0^-])[)X,W@Q@I9L6J5I6G9EAB ;8J*M+O.P1L5I76?5=',
  护: '>5?0@-B,D-F0E:J;K=I@E@DJIGKGCSBmBpIfL^PNQDQ>U;[9Y6X1X/Y-\\-a2b4c9n:q;s=qAkFiIkJlLkO_N[OXPVSR^LjCt@u<w7s1n0k1j9l:k;f<Z3e1d,b+^,\\.Z<P=A3E0D0B2?>; f>]=X>W@XBXI`IcHf@',
  体: "5>;3<1?2B5A8@;5G,O'R'Q Q-S,V0U<V=c=e>f@fBdD[CWCVFVHaUm]vbxdvengmiigaa_dTeRvQwPxOwNvMfIgFiCgBeCbE`N_NSB]9e8g8l6o5o3m1i0h2e4P5K7J:N9_?YGOLEJEGFCH?G>F@CBAN>O3P/ VVUTU^]^",
  掀: "\\4\\1_0c5_EmDnDoGnJlLiPgQbUbYg`wmxnvoopmpfj`aZiQnNsLsJoKbKNFPEXC^:h9q6s3r,m+k,j0j4j5[1^*f&c&a'_5U6J3K2M+I6B7581:1<3;>A@BBH<L5M5Q8P<HC=I<H>E;F:I;O@L:T:e=b@[BUBGEHGLKJKHMFNFPHSGYG gIfH^JYQQYQkUh[_\\[^MaLbMbTfM XKQMQWTS",
  锅: '\\Y]X_Xh[gbecba\\\\ BHEHFKEL?N?RDSFTFVEWAX@Y>a>f?fG_H_H`?o<u9u6s6o8k9\\8[4_1]0\\2Y:T:Q8P5O7L<J W2e1m4n5n:i<f@fF\\GaLlNpQrSplmrjudxcxat]q\\ncnemfkiaiWiSgQbP_PV^NeNiPoOqMqKpJlHYHTJQNOXLYGXGVISGO;N5Q3 a6Y6T8S9VB[A]@c7 WQVPSQMTNaSZ ;3>,B.D0D2C4A5=<I9K;K>I?>A;@3K/O,Q-M4B',
  俯: "^XcXeZf_ccab[\\[Z gAh@iAlCmKuKwLvOtQoPnQm[nojufxex_s\\ndpfmgafP^RZTXQZN[NfLfD T,Z,^-`1a5j4n4q9l<h:^:T;O=OHMTSKX@[B\\E[ITQWTVfWiRnPlOfP`PUJZAe<i<k>m=q:s8s6q4l7[8L3R-W)Z'Z5E<7>1?0=/@.B/G3D7;G=J?M=Y;e<fB^FUHNJAK?J<K;L9V6V4Q-R,",
  冲: '95=5B8C;A?>?;=8886 U*V)[.Z2Z8i9n<o=kEgIiKiNgP[OZSYoWxU{SxSsSOOPNTMTJPED9V8]7_4`2_0[/XDBF=L:S8S. SBR=K?IAJFNLRK ^=Z=ZJ`IbEc?',
  以: '\\b^bierjqpotluitbk\\e\\d 0F2F5H8L=\\HR>e7m5q1t0s.p-k-h/f1f4d5`5Z3O/G C=D<H<N?PAPELGIFDBC? ^;`;f?dHaP[\\X`OhBp;qHhP_XP\\>',
  静: 'X.Y,[-].^/]1[3T8K?L> :+<*?-?3F3H4G8A7?8?;C;D?D@@@?EGEPEWA]:^8\\7\\4^4b4e4g6g;]@eAkDlElIsIvJvMuOoNlNjSkWiYeZaY^Z_k^q[wVzUzQuLrGlEqAu<o<n?l@i?S>Q8R6S6W;V<V=X<[5\\4_<^<_=a;d4e4o3q2p1k3T3Q5O=MDNGQGbGhHkPnToVnWjWZQ\\M[PXWUXPRQLSJRMOWKWHXESGPLIJ@J3K+O(M)K*I9F9A5B2@5>9<97682:19082593 bE\\EYE_JbIcF aO`N^O^T`T`S',
  制: ']=_<a@aJdHeJdN`Z^\\[YYR[L[= k.l.o/q4p?pOqonujxgxdwar]ncniki3 E,G,K-K5R4U7R;J<JAXBZDZGZHXIQGJGJMVPWQWVSdNiKdJ`N^O\\OSJRIXHpFuDvCuBpCSAS=U<Z>d=f;g:f8c7S<OCMCH9I0M.L-J.H4E3B8;:3?4@7D6 D?D<==6ECB',
  动: 'A1G1H5G8::8864 ]8`.a,b,h1cAnBqEsGrOpWlcfj`n[lYhUdHo;xM`UQXGSHRGRDLC?EBGBH7X=WDTBNCMFMHNMSOVNYL\\I\\FW?]8`2b1a/]0W6P<F5H1K-I+F1C;@K=R=TBYA[@ gFcFaG^RW`Zb\\c_ab\\iJiF',
  漫: '[Y\\X_Za[b]a_[ialtrusuvpwjzhzbxUoFw@x>wJqQkIbH^L_X[ W`ObTf 8V<P>P>S8b5j5o2r/s*l)h*e-d )F*F/H2K3N1Q/R,R,O)K gFhEpHrJrKnSe[`XVWLZHYI\\H\\DY?L>JMGWFeF VJVILJNLONPNOTSP aJ\\JXQdQeL ILIKFLCNHWMUJQ 7/9.?1A3A7@;=;::6:6652 ]*_*e-h0g3d7`>[DWARANCMCKBJ?G0G/I-O+ Y/Q.K0L6V3W3X5W8M;M=Q=X;\\0\\/',
  流: "DTESGTHWGaEh=r7uAdD[ MSORQUPjPkMlKhLd 9R:R:S3c2j3l2o/q,q(l(g WNZO[Q\\f^i`lemimokqjubv`wouspvkwbu\\qYlWe (F+F0H2J1M/O,N(H'G DHN=P>P?IHPGVEUAV@XA\\DaJ_L\\NZMWHPNKPGQBOBJ 4635445273<5>7>9<;:< K-N.Q0U7^6c7f9f<c=^;O;G=B@@??>?<L8K0",
  杵: 'V-W-Z0[2Z4MAHEFFGCN:T/ >+@)C+B7D6H9H>F@CADCBFBHGIKLZIZBY@]>Y:Y8\\6d3h5h:e;^>bAdDdHoGsHvIuLsNhMdMar`w^z]z\\uZNNQKQGQBL@l>n<m:g;Q*^)_(_6N;E<B5D2B1@3?<9=,',
  光: '=c@SASEWCd@i7s1w:i 9>::=;?=B;BDAG>G;E9@ FIF.H*N.O/MCNBR>Z2`5`9_;TEMIkImJoNkQ\\OQNSTR`RjUmWo_ohomnolqdtptssulydyYxUvPsNoMjMOCO9Q1T/V+T+R,PCK',
  算: 'KQOQPRPTGVEUES IKOJQKQNEOEL X9\\:`<`>`A]AY=W; @9C9G;G?FAEABA?< <.>+C/E1J1K3K4H6C44A0C0A87 U(W([*Z-X1_0b0e1e4Y6V4Q;JBVA\\D]GZMY`ZddchbkcndnhljfiYhYwX{V|T|S{ShLiJjGoCt<z9{9y?rBk7o2m2l3k7iDeEaG`JbKeRdS]Q\\K\\E^CcAcBFGCO8R0 REIFEHDJDZSWSISE',
  你: 'e[l[s^ucuetgriohe] DaIVKTLZJfGiEiCe WNXMYM]Q]j[sUwLmSlTkViWd <K=J>K@P>`?o>q=r:q8l:a:O \\>i>n@oAoDmGjIcM^N_JcC\\BSDRDSA A2A1I7J9I:?D4T,]*^)^.T6H P6S.V,\\2\\5W<IKENCNL@',
  倒: '9I9H:H>K>L<T;g;k=r<t9u6s4k8K T@U?Y@^D`I_L\\M[MXLVH R5Z5]5^7^:U;U<Q@KIMITGPMUQYQZSZTZUVWU\\Z\\\\`YbLhElAj@eL_KZHZFXLTMPMOEQCNCJDGGEL=K=F=E<D: @-@,F1G2F4?=7I.U)X5D mCo+p+s-u1tTubumttrwkyixgudscp_k`kfnhnjllim\\lJhRgYdYcYaT`QbLbDfEgKlF',
  霉: 'JPQPWQYRZTZXiYkZl[k^h_a^Z^Yf]h]k[mXmSvPyMzJzGvFtLrOnPlDk;o:m9k:f>_9`3b1a1`1^2]@ZCRFQ RURTMTNWPYSX IUHTFUEYFZJY R_S]L^J^MaOdPeRe F`F^D_AeHe =?@?CCBF@H=D L*S*V+W,V/S0M/N1U2X1\\3l9n:n=m?k@e@aAa@b:\\8Y=[A\\EZFWFUESBP@P=T7O7N9MGUGWIWLHMFL=U:X9V:SAJDDFDIHHCH8H7C8D;C>@=?98<7@7D6G4H2G0C1<57H2I0I/B1@0?.@,',
  鳞: 'AbEbGcHfGhAh:i5j1m,j-h0g H\\OQRUUUYWYYQiKnBsJiNeKaK^Q_R\\RXQVH`Fa cOeOgPhTlUmWmXhZh_q`rbrcpelchcfwezd{bvbc^cYfWeVdWbZa\\V]UbU b\\bY_Y^_b_ `E`DbDhFmHnKnNlPjOaH P3R3V5W;T;R9P5 :/<-=-?1>389/?/>0;2: Z+\\)_-_/^:f0h/j0j4h7d9^<a<i<m=o?nAlBgA^A]N[UYUXPXFPNIRGXBa@a>]<[6\\5^4^2Y/J/H1F;A@8?6?4A3C3G6I:H<D=?AFCJEJGIPQHUATAPALCJBJ@O>W=X< ?JBKBF>E>J 8H8F4G4I4L8K APAN=O<V@V 8S8P4Q4T5W8W',
  万: 'ONRM]NaQcSa_]iWqStPuOtJnFkDhEgJiPjTeW\\XTWROQNP N<O<S?TBLQ>c9g1k<[COK= g0m/q3r8o:\\9K;7@3D.B,?,>/;?6J4',
  点: '7i9i6m6s5w3y/y-w+s,l2l WpTkTiVg\\j^m]p[rYr BgHhOhMlLqKtHtFsCoBj cfeeigrmsqrupxmxjuch H+J+N.N4U4W4X5X8W;O=NCdHfHhJiLgP^Y[ZX^K]?^<Z8O7J8G<HFDG- TILIJJFI@L@MDUPTUNXJWJ',
  百: 'R/n/r0t4r7o9i7c5S4N=KB\\C_EaH_k[rWuTtSrOoMkOjTkUhVWUHQGIGGGDJCNCSPQRRRUQWPXBYCdPaQcRfPjKjCkBo@o>i?W>O=LF7C678591;,9*7+5-422',
  回: 'KDNCSDUEVGULQQSTSVRXPYD[BYAV=HAE KIGHDJEQGQ D7R7Z9d<m@oBn[lggoct^vZwXvToNgMgEg>i:g9k6l2h2U0F1?3=8: M=F<@=:?5B6E7S9c9d=aO^UaUcTfXg]c`\\aTbD`B\\@U>',
  春: 'G/H*J(M,N0_0b0c3b6M5L:U;U=SAKAJELEOCRE]F^I]LUJVKYPdYh\\uaxdxfwgliefZ\\XcYmXtVwR|LtMsQqQoRhRVKVFWCYB`K^L^L`KdCfBmKkMlMnLqCsBvAx?v>q?m?a?[>X3b(h&h5Y:R=M9N7M7KAFBC=D:B:@>=D<E6;74:171553F0 QNNJIJBTKQRR',
  声: '[HeIhJjLjOeWbZ[YSZK^Gh@s6|4{<qAiCcFLLJ ^L\\KZLYSZU^U`QaN QNQMNOLVLXQV T.T)V(Z*\\1f1i3i5g6^6\\6[8Z=b=f?fBdD^CWDRDNFMFKDKAR>S7N8I:G8F6J4T2',
  暗: 'TQ_RdTfVeqbv\\yXtUsTrPrMuLsJpJmL]KWNT [UTUQVP]W\\Y]Y^XaQcOeOmYlZoZp\\o]n^`^W]V 96?6B7E:E<CACMQJNENAO?R@UBVETIUJZC^=_<b=d@aD]HiIrIuLtQsQpRhOZNQOIPFSCSBjAn>q7j8c0e-l,l*j)d-B.=/=1?2K6I:I;:4:1=.<.927 :P6O1Q0W0_9\\ S,T*V*Z-]1\\4f5g8f:Z9R:N<M;K:L8V5',
  雪: 'HSNSWS[TaZa\\__]dZsVwPvGw@uDrOnRhQfGg@fAcEaN^S_T^TZSYLYD[>Y>W@V C0L-R,U/U0T2M3O7U7W6^8n8q:s@sBoChC]Hd>c>]=]@XBWF`KaMaO`P^QZPVPVMSJPEQCV<O;NNMPKQIOHLH<E<E=F@FBCD?G@IDMDOBQ?Q<P;L>C?>;?6B5D5M4O1Q/Q+N+H3=6>=;?8D9G8H7I4D2',
  里: 'K4P4Z5`7d:d>`M\\SYWQSQWQZQ[]Y_\\_a\\cQcPmimnnooprptovkwftctMs?u;v9x7x5w2t2s2r7pGmHc?e<b<a=_H\\ITGTBV?U:B9<;9=7E5 Q9H9><@EJAJ<K:P:Q=QAWAYBX:V: XFRFQMWL IKHGCJAIBPIO',
  红: '`FcFgHhKgNcNaP_\\^`j_s`uavduhtjpkdgWhNiJlGkFmDo:r4u-r/n2l?hCgFhHeSaV_WPTPROQMRKWH =0>/@0B2B43G=FH7M9N:N=AK8X@VDWFYE^9b2g/e.c,]-Z0X6O,S)Q(L*I-F',
  满: '=X@T>Z8f8o5q2q.l-g3c -H/G2G7I8L7Q5S2R,J,I :4@5B6C:B=?><<85 ^+_+b,f0d4d9j8m8o9q=p>m?g>c>\\HgIhLgOeOaM^NbPbTnVrYs[pjnpjucyax^s[p[ocoeifhag\\c[aVfRiSeObIgLoKrJsIrFnCZDYFWNTPOSPVSZR[N[MSNLQJPJNKMMLXI[>T>R?SGSHRIPGM?IBGAF@G<L:L2P3Q9[8\\.], ZXUWSYR]U_VbX^ NXLYH[H_If eZaY]^c`gbgZ',
  则: '@@A?CAEFDWA_H`MbPfPjMmJmCh?b<g8k3n0p8c<[>T>G X:Y:[;\\@]H_H\\T]XY\\W[VYUTVK C0J0N1Q3R6PBPZO]L_I]H[G3B3>4:7;::Q;Z9\\7]5[4W4S8693:2 e/e-h+m-n/mAnjnpjvhxdybx`tZmcmelfk',
  盈: 'W*X)Z*\\+]-\\0Y2V6_9d<e=e@aM_S[X`Xf[g\\g`alkknmonproukvgt\\tGu>w3{/w/t5q?o9_9\\CXRWKQRRVQYK\\A\\>[=V=Q>P?RBOGSKSNROPPKMBTBRGJDH>Q:T4W4V;M?DC3G5H8F?O>N8T.S-O.F/@2?1?0G, FEJEKCICEDDE O[I[KeN` E\\@]=_BlDnGmGkFfE^ Y]U\\TbNlWl\\^',
  大: 'H0L1Q5OG\\F`GdJdMbNXKOKPRUY\\bbhsrvtfycx^tXmLZGdAk7r/v-w:j@aC[EUFL>N9Q6O4L8JGGG4',
  梦: 'TZSUTT[T^V_X_ZYaWeWiVmQnKtEx@{<{>yErLjLiIfIaPc NLQLSPPUH]=dHV ^?b?nEoGnKlMhK^B]@ W.X*Y(\\+]2c1d2e3d6]7\\;\\J[OYRWRVPUDNIGNKFFCDPBV@U?P?E5O/S/R6H=<=;8=79A5B.C*E*G,F4L3N4N8G9F:F=L@OCT:T9R9Q8Q6W3',
  场: ']M_MaRY[Nf@mSY THVHWIXLWNMWA^QJ 8983<0?4>;C;F=F?EA>A=SFLHLAV2g0h*d*c-^5X7D6C4F/D.B1@7= a.c.d/g5^:UBcDkFsKtNtQp_ik`s]uYvVtTpPnOiSkYk]hb`gWiPiKeH\\GTGKJIJKG[4U5O7M6L4S1',
  夜: ':S;R=R>V=t;w9x8x7v6o8] WF^G`K]WW`Wb_gqlsnsomriufu_rOjIn>s@oKdF]EZFXGWHWP]SXOUNPONVPWLUKTIUG =@??CBCCBE5Z.a+b5R LCN>P>SBSEKPCW@X@WJG C-D,G,K.M2M7h5j9j<h>f>U<A=5?2B0B.@->.=/<79E7',
  航: "TJ^HcIcKaO`V`^accefgjhqgseu]wjuopqkqco`l\\f[a\\LVMUZRcMjFmP^SL :H<H?H@J@L=M;L9I C=I=J>J@HEGONOOPPROUGUFnDr@u:n?l@iA\\AU:V7X7[=\\>^=`;a6]2f,l)n(m0_2Y+\\'['Z(X2T4D6F7I8RAPAA8B7A:? U2V1Y2^4`8_<m<o=o@lBdAZATCPENDNAY=U4 ?0@/C1F3F6<:4?",
  濯: '5]>Q?R6g6h9j9m7p3r1q/m-k-f +E1E4G6K4O2P/N*H*F :.>.D2E4D8@::;<8<5:28/ d+i+m.k4iInJoKmOeOcPcRhRjShWdWcZj[k\\j^i_c_bglfofsitksmqm[mQoOoNwLyKyIwHsIX=b9dGUOHOBGGDGCEDCM;Q;P7N:I:H9H7J5M5Q6P1I2I1L/T-X/Z1W>WEXFZE\\FcKbG^D_CbBc>\\AX?_:c9c6^7[6Z4`2d3d._/]-`, QPZLZJXG [RZPSSOQNRPTObOkZhZbVbRaV^[\\[YWZSY[T',
  缨: '>\\@[A\\@`1m.n+l+i,g L.T.Y0XDVHTHRCR2N2K3K>KFN;O9P9P:P?OHTJTLSPMLESERHLGIFEH1I/ 8.:.=0=2950A9??7A7D:C<>B4Q;O>O?P?T=W0^.^+[+U4G*L(J(F)C0; a-h-k/m1lCkGiIoMoPmSlSbKaJbH^LYQYUYX[X^UaXtXvYu[s_g]c]a^^fgmjpjtgwdw`pXlQpIsEsQjNiMeMcO_EcBaC_F\\RYTR\\J\\8]4\\1^. e0b0^2_Cb:c9d9e=bGhIfEf1 Z_Y]V^TbXc',
  打: "ZVYH\\GbLak`p]tZvVwMoUnYkZd QCl>u@wAwCtFmE`ESGNJJHIFMD <-=,@.B1A<H=J?IBCBAC@NHJJIJKDO?T>r=u9w6v3q/m0m5n7m8[3`.e,f(d'b'`(_8S9F8F2J-H+E:?;1",
  怪: "RUSQUOXSYW_WbYc[b]Z^YfefhgjjhnfoUmLpHqCmBkCjPgP_L_I\\KZQX 'O(L-B.B/B0F3E3F0M.X+X)X&R V2]3^4`6`8ZCZEkLuOwQwRmWkW`QVJOPHTAV>U=T>SGNQFQDL=N;U@W;W7V6O7L6P3 90:0=2==F>G@GEFHCHAG>C=C<N;p:s7t4s3q3k5^76",
  贼: "6N7N:Q:T8e5k1p+u'w1g4S /D0B3D3E2Q1`0f/f-e,_ `4a3h3j5j9g<e<`8 S.T-V-Z1Z>[Ae@jBjEiGgH\\G\\J`TbOdMgMgOiPjSd]falhpkqkshubucvmxqwtuvpvjtcl^eTmNpXd[_[^YYWZSYR_PfLlEr>o9j9g?fBgHkIgK\\H]E\\Cd?e=d=a<=5=/?.?.=3;9:@;E>F@DFEYKVNMQPRTWSWRUHOILKJKGJEHEGHFTBS4",
  强: 'RITHUCXC[D^HjJnLoNnRg^f_a\\]]\\edecae`larlrpprnslsgkVmOoIqFqEoElFkTgU]P^PcOcK]GOGMIL URTMONLPOXTW aN]M\\VbVdO >0F0H1I4C?BEAF6G6I5O<NAPDSEWCdAl<t6w1q,l3l7i;a<[<U:T5U3V/\\-Y,T.N0E1C:@<>=<>5;56757363371 T-Y,a-c-h0g6e=d@cB`C]BVBSDRFQEOAM6K1N. \\1W0Q2Q4S=\\;_2',
  暴: 'G*V*^.^2[8W=T>S@SAXAYCVFRFRJgIkKmMmNjRbPTP^Xq`sascsdodgg`dX]Od[j]l\\oZqXqMiMrLuIyGzDy@qEqEpFb;s8r6o8lAd=_0i,k+k5_<V>S6V2X,V,S3PALBJAH>H<G=FACBB?A=>8/=+ P-F-B-=/=0>4G0K0M1M4L4B6>4@:J8P8T/S. L=C>F@FBHBKB KHJFGGFHFKKJ OQMPFQFS@Z?\\F`FVGUJULWNZN_TX',
  揍: 'WlWk]ldpdrcu`w^w S+V,X.X5c5e6f9e:c:^9W9W?]?_@_B]CWCUIWIXGZHeHhIiMhNfO_M^M^NcUk\\raxdxgliigdcddbf^eXeTnJuFwFvNmPgPfOfGiEhEgJeQcR^S]V_Wbca\\WXMTMROL[PYVT[W[Y[[X\\U\\I^=k:w8x5y/q+o+l*k1m4l5i5\\*d(c%`&^)\\7S7C4D1F-C-B2>7=9/:.;.=/>0>;C;E>DA?A>B>NHHGLLJODKDJDJCP?Q:J<G;G9I8R5 FOEO=V=eD\\JRKOHP',
  玩: "NLOKQLSMSOR[OdGlBoIdLZ WI[J]M\\R\\]]b_fciihlgods\\wiunpqgq_o[lXgWd ^CdCjDlGiJ\\HUIJKFNBKBJCILFTD 5A6=:?;@;E>F@H@J;M:YBWDXE[C]=`2g.l,l(i'e4\\4R4P0P.P+L4H :6?5A6C9B<:<3>0=/<.:09 W3[3^4^6\\:U:Q;M8M6N5",
  家: 'L@RASBSDNGFNNRORWLZF\\F_J_MUVUW[\\kdnfmhcl[hSaQmNtIxCz9pDrGpIlKfKXJXF^Ad6l5l5kB\\GTESCW@Z6b3d3c<Y@S6X6W7SBKHEFE?G<G<EAC F*G*M-O2e6i:i=f@c@`?ZAY@\\=]8O6J8F7D7>8:;7C3H2H0F0A57E3E,',
  性: '.C0B3G1M2R,V*S(N X,\\-`2`5_?g?h?iAiCgE`G_MgMiOiPhSgUaU`U^`m`p`vbvftiqigiYiNjIlFjAgCdUaVVPXMVLTPQWOWHSHOFGN?SGFEI>E=C<L;n<t:w7x5v4n6c889-;-A1>6=@FAHBHEN7O5S8V;QCWA',
  价: 'JGNJPNOUKaIdDi<mBdF\\HS Q+S+V,W/R8Z;cBoHwJyLxMmQgN`I^M]u\\x[yYxVtWFXE[DR<P<O<GE;P;S:a;h<k;m9n6n4m3i3g3e4c5[5J+S%U*L2D=1?1@2B4C7;C8F;I<LG?O-',
  比: "0@1<5=7>8@7H9H;ECFDGEKDMBN7S6^CTAZ6h/p,q*p'k(f*c-b._0V KSLFL1N-O-Q.T1U3R=QRWI^;`9b9h@hBfDcFWUQZQ_RcThVi`lflljnipfs_t^ufwkwourrujw\\uWtSrPnNkLdK^G_KY",
  木: 'L)N)P-Q;^:e;g>dBY@R@QGZQe[oaudveugphjjij_bRRPkNvL{KzIuHO@Z7a+h(i5\\BKGBAC4F0D/B/@8=H;I.J*',
  土: 'I@J4K3M4T9SCSH^GcJcNaPXOSOQclcperhrkpmmnhl_kGl<o5r3r.p-m/k:hGeHP?S;R8O9N<LHI',
  荒: 'EjF\\GZJ^JmHrFsEo <Z>[@^?g>l8u0{6s9m:g;\\ OWRXVZVhVmWn\\oapiolmnhohqrnvjybyXwUuQqPnP\\ N/O*P)S+U.S3Z3Z7Z8Q8J>JC^BbCbG`IVGCGDQNOROTRTTRVIWAZ>S?P>I6K1N.K-JCCA>@A?A>?<;8;6:68:59-=/?3@4@8A<B=D=H>I=',
  名: '_3c4j7k9k;i=f?aGUX^VjTpWsZq_hkllmnmrltjubt\\tYvWuVxTyQuK`Df9n3q+sAbMVPRKNHJMGVJZD_;_9]7]5]4 f]^]P`Tn\\l^kcd S/V+Y,[/[5V7J@DCM8',
  秘: "j?o@uCwFuJrKpJiBiA :<<;=<?AEAHCFF?I=PBQGTHMLGMHNJMUJZIZGXEZB[=W;p;r9t8r7m8Z7Z1`+e'f)c1Y7L1O-R)Q'O+K8D R<S;V>X>YCXHUHSFR@ _2a2c4e8e;bP`[d[kYlVjMjKmMqTuXvZv]sbneef[dOmJoV`RWQQQMRMSNXUYXZW\\M^>]:]8^8^3 ;4?1A0D2D67<2>3:",
  酒: 'V___a`bcaf_fVfOgKeKcNa UT[T]W\\YQ[LW >L?K?L6b6d7f7i4m1n-h+b0_ +?.?5A6E3I1J,E)@ 8,<,@-B1C4R1h-q.t0t3s5q6h4\\5]:e<kAjNlclijpdxbxZnZm`makbhb\\aQZNXKW>U?THRLIUHkGmFmDdHGHDFBJ?P<P7M7G9C7B5@7?76/ X8X5T6S6W;X: `?^>\\?\\GaIaA NIOEO@LBKHJO',
};
/**
 * Turns one ring of the table into a closed path. Two characters make a point, and 35 is taken
 * from each code, so ## is 0,0. A space can't be a coordinate since it parts the rings. Characters
 * left over at the end of an odd ring are dropped without notice, as the pattern asks for pairs. A
 * doubled backslash in the table is a single character.
 */
const ring = text => {
  // The last point read, needed because the steps after the first are relative. It starts anew for
  // every ring, and a ring begins with an absolute M, so rings can be joined in any order without
  // shifting one another.
  let [a, b] = [0, 0];
  // The first point is written as it is, the later ones as steps from the point before. The points
  // 0,0 and 2,0 and 2,2 give M0 0l2 0 0 2z: the letter l stands once and the following pairs
  // repeat it. a and b may change only after the step has been worked out. Dropping the space
  // before a minus is allowed in path data and keeps the text short.
  return `${[...text.matchAll(/../g)]
    .map(([p], i) => {
      const [x, y] = [p.charCodeAt(0) - 35, p.charCodeAt(1) - 35],
        step = i ? [x - a, y - b] : [x, y];
      [a, b] = [x, y];
      return (i ? (i > 1 ? ' ' : 'l') : 'M') + step.join(' ');
    })
    .join('')
    .replace(/ -/g, '-')}z`;
};
/** The outline of a sign on a field of 88, or nothing if the table lacks it. */
export const letter = sign => letters[sign]?.split(' ').map(ring).join('');
/** A row of signs around 0,0; those that the table lacks are set in the brush font. */
const row = (text, size, gap = 1, down = false) =>
  [...text]
    .map((sign, i, all) => {
      // Spreads the signs evenly about the middle. Four signs of size 34 with gap 1.02 stand 34.68
      // apart, at -52.02, -17.34, 17.34 and 52.02; a single sign has k = 0. down puts the same
      // steps on the y axis. The text is split by code points, so a sign outside the basic plane
      // still counts as one.
      const k = (i - (all.length - 1) / 2) * size * gap,
        [x, y] = down ? [0, k] : [k, 0],
        d = letter(sign);
      // An outline is placed by its upper left corner, hence half a size is taken off both ways,
      // and its field of 88 is scaled to the size: 76 / 88 gives 0.86 with two decimals. A letter
      // of the font is centred by text-anchor and placed by its baseline, so it needs 0.36 of the
      // size downwards instead. Neither sets a fill, which lets the surrounding group colour them.
      return d
        ? `<path transform="translate(${r1(x - size / 2)} ${r1(y - size * 0.5)}) scale(${(size / 88).toFixed(2)})" d="${d}"/>`
        : `<text x="${r1(x)}" y="${r1(y + size * 0.36)}" font-family="Ma Shan Zheng" font-size="${size}" text-anchor="middle">${sign}</text>`;
    })
    .join('');
/**
 * The stroke is centred on the outline and painted under the fill, so of a width of 12 only the
 * outer 6 are seen and the strokes of the sign keep their weight. This holds sign by sign: the
 * edge of a later sign can still lie over the one before. written avoids that with separate
 * layers.
 */
const inked = (body, color, edge, width) =>
  `<g fill="${color}" stroke="${edge}" stroke-width="${width}" paint-order="stroke" stroke-linejoin="round">${body}</g>`;

/** How brush words look: the fill from top to foot, edge, outer glow, size, how many degrees they rise, how wide the signs stand. */
export const brushes = {
  skill: { fill: ['#fff6c8', '#ffc53a'], edge: '#7a1d10', glow: '#ff8a3c', size: 76, rise: 5, gap: 0.9 },
  word: { fill: ['#fffdf0', '#ffd873'], edge: '#1d4a40', glow: '#6fd0a8', size: 76, rise: 0, gap: 0.96 },
  // On a gold button.
  deed: { fill: ['#5c3510', '#43260b'], edge: '#f7dc9a', glow: '#f7dc9a', size: 76, rise: 0, gap: 0.96 },
  treasure: { fill: ['#fffdf0', '#ffcf5a'], edge: '#5b2412', glow: '#ffb84a', size: 92, rise: 0, gap: 0.94 },
};
/**
 * Builds the parts of a lettering without closing it into a picture, because two callers need
 * them: lettering sets the body in the middle of an svg of its own size, and banner puts a brush
 * stroke behind it first. The body is centred on 0,0, and defs has to go into the same svg, since
 * the fill refers to it by id.
 */
const written = (text, style, id) => {
  // The given style is laid over the skill brush, so a partial one needs only what differs. A name
  // that isn't listed leaves the skill look. long is the span of the signs before turning: four
  // signs of the skill brush give 76 * (1 + 3 * 0.9) = 281.2. lean is the sine of the rise and
  // tells how much height that length adds.
  const {
      fill: [a, b],
      edge,
      glow,
      size,
      rise,
      gap,
    } = { ...brushes.skill, ...(brushes[style] ?? style) },
    n = [...text].length,
    lean = Math.sin((rise * Math.PI) / 180),
    long = size * (1 + (n - 1) * gap);
  // The letters stand in the text once, as the last layer, and are used twice before it: for a
  // glow of a fifth of the size, then for the edge, set 2 lower. The group with the id has no fill
  // of its own, so each use can bring another; the gradient therefore sits on the group around it.
  // The gradient runs from 0 to 88 in the coordinates of a sign's outline. A negative turn lifts
  // the right end.
  return {
    w: Math.ceil(long + 26),
    h: Math.ceil(size * 1.02 + 24 + long * lean),
    defs: `<linearGradient id="${id}f" gradientUnits="userSpaceOnUse" y1="0" y2="88" x2="0"><stop offset=".2" stop-color="${a}"/><stop offset=".85" stop-color="${b}"/></linearGradient>`,
    body: `<g transform="rotate(${-rise})" stroke-linejoin="round"><use href="#${id}w" stroke="${glow}" stroke-opacity=".5" stroke-width="${r1(size / 5)}"/><use href="#${id}w" fill="${edge}" stroke="${edge}" stroke-width="${r1(size / 8)}" y="2"/><g fill="url(#${id}f)"><g id="${id}w">${row(text, size, gap)}</g></g></g>`,
  };
};
/**
 * Brush lettering out of any text: signs of the table as outlines, others in the font Ma Shan Zheng.
 * @type {(text: string, style?: BrushName | Partial<Brush>, id?: string) => string}
 */
export const lettering = (text, style = 'skill', id = `l${[...text].map(c => c.codePointAt(0)?.toString(36)).join('')}`) => {
  // The default id is made from the code points in base 36, so the same text gives the same id on
  // each call: 七 becomes lfer. Ids are looked up across a whole document, so the same word in two
  // styles on one page needs an id of its own for each. The signs registered below pass one.
  const { w, h, defs, body } = written(text, style, id);
  // The body is drawn around 0,0, so it is moved by half the size. With the skill brush and four
  // signs that is a field of 308 by 127, the sizes being rounded up so that nothing is cut at the
  // edge.
  return svg(w, h, put(w / 2, h / 2, body), defs);
};

// ---- glyphs for states and talents: within 17 of 0,0, cream with an accent
const c = '#fffaf0',
  blood = '#ff6a5a',
  sun = '#ffd75e',
  sky = '#a9e2fb',
  herb = '#a8ec8a',
  veil = '#d9b8ff';
/**
 * burst makes a star from 2n points, the even ones at r and the odd ones at r * k: burst(8, 18,
 * 0.5) alternates between 18 and 9. These stand before glyphs because that table is built as the
 * module loads. gap is a dark colour here; in row and written the same name is the spacing of
 * signs and hides this one.
 */
const guard = 'M0,-17L14,-12V-1C14,9 7,14 0,18C-7,14 -14,9 -14,-1V-12Z',
  burst = (n, r, k) => `M${around(2 * n, (a, i) => at(i % 2 ? r * k : r, a)).join('L')}Z`,
  gap = '#2c2430';
/**
 * blade is shared by attack, reckless, mighty and a badge, and several of them lay the same gold
 * bar from 5 to 9.4 over its guard, so that the two must keep the same heights. small moves first
 * and scales afterwards, which means s changes the size of the shape but not the place x, y.
 */
const blade = 'M0,-18L4,-12V5H9V9.4H2.8V17H-2.8V9.4H-9V5H-4V-12Z',
  small = (d, x, y, s, color = c) => fill(color, d, ` transform="translate(${x} ${y}) scale(${s})"`);
/**
 * Kept as a constant because the glyph of that name and the first bead both use it. The pattern
 * lines run out to the rim at about 17, so the fill has to come first.
 */
const shell =
  fill(herb, 'M0,-17C14,-17 18,-6 17,3C16,13 8,17 0,17C-8,17 -16,13 -17,3C-18,-6 -14,-17 0,-17Z') +
  line('#2f6b3c', 2.6, 'M-6,-6L0,-10L6,-6V4L0,8L-6,4ZM0,-10V-17M6,-6L14,-10M6,4L13,10M0,8V17M-6,4L-13,10M-6,-6L-14,-10');
/**
 * What states and talents are drawn with.
 * @type {Readonly<Record<string, string>>}
 */
export const glyphs = {
  life: fill(blood, 'M0,16C-23,1 -19,-15 -8,-15Q-2,-15 0,-8Q2,-15 8,-15C19,-15 23,1 0,16Z') + oval('#fff', -8, -8, 3, 2.4),
  attack: put(0, 0, fill(c, blade) + fill(sun, 'M-9,5H9V9.4H-9Z'), 1, 40),
  defence: fill(c, guard) + fill(sky, 'M0,-12.6L10,-9V-1C10,6 5,10 0,13Z'),
  speed:
    fill(c, 'M-6,-16H5V2C10,3 15,5 15,13H-8Q-9,0 -6,-16Z') +
    fill(sun, 'M-8,13H15V17H-8ZM-4,-9L-19,-14L-16,-8L-20,-7L-15,-2L-18,0L-12,4L-5,2Z'),
  combo: /** @type {const} */ ([
    [-4, -4, sun],
    [2, 2, c],
    [8, 8, sun],
  ])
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
    ['M-17,-9L-8,0L-17,9V3L-13,0L-17,-3Z', 'M-9,-13L4,0L-9,13V5L-4,0L-9,-5Z'].map((d, i) => fill([sun, c][i], d)).join('') +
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
/** @type {Readonly<Record<string, readonly [string, string]>>} */
const grounds = {
  hot: ['#e8703a', '#8a2416'],
  cold: ['#62aee4', '#1f4f86'],
  gold: ['#e2a63c', '#865212'],
  jade: ['#4fb093', '#1a574a'],
  violet: ['#a274d6', '#4a2874'],
  night: ['#74839c', '#2a364c'],
  herb: ['#7cb64e', '#33601f'],
};
/**
 * Small arrows for the third word of a state. They are filled without an edge of their own; state
 * puts a dark stroke on the group around them so that they stand out from the glyph.
 */
const marks = { up: fill('#8cf08a', 'M0,-8L8,1H3.4V8H-3.4V1H-8Z'), down: fill('#ff8a70', 'M0,8L8,-1H3.4V-8H-3.4V-1H-8Z') };
/**
 * Opens the pair of a tone into the two colours of a gradient, light first. The tone has to be a
 * key of grounds: spreading a missing entry throws, so a misspelt tone shows up as soon as the
 * sign is drawn.
 */
const ground = (id, tone) => grad(id, ...grounds[tone]);
/** The glyph with a dark edge under it. */
const cutOut = (id, body, width = 4) =>
  `<use href="#${id}" stroke="#1a1420" stroke-width="${width}" opacity=".6" y="1"/><g id="${id}">${body}</g>`;
/** States in a fight, by number: ground, glyph, and whether it rises or falls. */
const states = {
  101: 'hot fire',
  102: 'cold ice',
  103: 'gold stun',
  104: 'hot bleed',
  105: 'jade heal',
  106: 'violet rage',
  107: 'herb poison',
  108: 'hot cracked',
  109: 'night thorns',
  110: 'gold attack up',
  111: 'jade defence up',
  112: 'night attack down',
  113: 'gold combo up',
  114: 'jade dodge up',
  115: 'cold counter up',
  116: 'violet leech up',
  117: 'night slow',
  118: 'jade shell',
  119: 'violet drain',
  120: 'violet mirage',
  121: 'hot rise',
  122: 'cold cleanse',
  123: 'night chase',
  124: 'night sacrifice',
  125: 'jade gale',
  126: 'hot reckless',
};
/**
 * Draws a state from its short text. The ids f for the ground and k for the glyph are added to the
 * id of the sign, so several states can stand in one document without taking each other's colours.
 */
const state = (text, id) => {
  // The words are tone, glyph and an optional arrow: gold attack up gives all three, hot fire
  // leaves mark undefined. The order is fixed and a single space parts the words; the names have
  // to be keys of grounds, glyphs and marks.
  const [tone, name, mark] = text.split(' ');
  // The origin is moved to the middle, as glyphs are drawn around 0,0. The squares lie inside one
  // another, 23 and then 21 to each side, which leaves a dark rim of 2. With an arrow the glyph
  // moves by -2,-1 and shrinks to 0.92 to free the lower right corner. Round caps on the group are
  // needed by the very short strokes in some glyphs.
  return svg(
    48,
    48,
    `<g transform="translate(24 24)" stroke-linejoin="round" stroke-linecap="round">` +
      fill('#1a1420', cut(-23, -23, 46, 46, 9)) +
      fill(`url(#${id}f)`, cut(-21, -21, 42, 42, 8)) +
      line('#fff', 1.4, cut(-20, -20, 40, 40, 7.6), soft(0.4)) +
      put(mark ? -2 : 0, mark ? -1 : 0, cutOut(`${id}k`, glyphs[name]), mark ? 0.92 : 1) +
      (mark ? put(13.4, 12.6, `<g stroke="#1a1420" stroke-width="3.4" paint-order="stroke">${marks[mark]}</g>`, 0.96) : '') +
      '</g>',
    ground(`${id}f`, tone),
  );
};
/** Talents of companions, by number; `ward` puts a shield around the glyph. */
const talents = {
  2101: 'hot life',
  2102: 'gold attack',
  2103: 'jade defence',
  2104: 'cold speed',
  2201: 'gold combo',
  2202: 'cold counter',
  2203: 'hot critical',
  2204: 'jade dodge',
  2205: 'violet leech',
  2206: 'violet stun',
  2207: 'night combo ward',
  2208: 'night counter ward',
  2209: 'night critical ward',
  2210: 'night dodge ward',
  2211: 'night leech ward',
  2212: 'night stun ward',
  2301: 'hot mighty',
  2302: 'jade shell',
  2303: 'night rupture',
  2304: 'gold bond',
  2305: 'violet secret',
  2306: 'cold balm',
};
/**
 * Works like state, with the same two ids, but on a round field of 72. The text has the same form
 * too, except that its third word asks for a shield.
 */
const talent = (text, id) => {
  // Any third word would switch the shield on, as ward is only tested for being there. wall is
  // kept once because its path is needed twice, for the dark edge and for the glass above it.
  const [tone, name, ward] = text.split(' '),
    wall = 'M0,-25L21,-18V-2C21,13 11,21 0,26C-11,21 -21,13 -21,-2V-18Z';
  // The circles shrink from 35 over 33 and 31 to 29, which makes the gold ring around the ground.
  // Alone a glyph is enlarged to 1.2 and reaches 17 * 1.2 = 20.4. With a shield it goes down to
  // 0.84, about 14.3, so that it fits inside walls 21 to each side. The shield is painted before
  // the glyph and lies behind it.
  return svg(
    72,
    72,
    `<g transform="translate(36 36)" stroke-linejoin="round" stroke-linecap="round">` +
      oval('#1a1420', 0, 0.6, 35, 35) +
      oval('#ffe2a0', 0, 0, 33) +
      oval('#a8741f', 0, 0.8, 31) +
      oval(`url(#${id}f)`, 0, 0, 29) +
      line('#fff', 1.6, 'M-24,-13A27,27 0 0 1 24,-13', soft(0.45)) +
      (ward
        ? `${line('#122036', 6.4, wall, soft(0.5))}<path d="${wall}" fill="#9fd0f2" fill-opacity=".28" stroke="#d9f1ff" stroke-width="3"/>`
        : '') +
      put(0, 0, cutOut(`${id}k`, glyphs[name]), ward ? 0.84 : 1.2) +
      '</g>',
    ground(`${id}f`, tone),
  );
};

// ---- words on ribbons, plates and banners
/** The moves of companions by number: a new one is one entry here. */
const moves = {
  11001: '挠一把',
  11002: '蹬腿',
  11003: '顶牛角',
  11004: '缩头',
  11005: '火星子',
  12001: '顺手牵鱼',
  12002: '醉竹拳',
  12003: '桃子雨',
  12004: '瞪眼',
  12005: '泼墨',
  12006: '逆水',
  13001: '须须茶',
  13002: '笑一个',
  13003: '呵气成霜',
  13004: '金毛护体',
  13005: '掀锅',
  13006: '俯冲',
  13007: '以静制动',
  14001: '漫天流火',
  14002: '一杵月光',
  14003: '算你倒霉',
  14004: '金鳞万点',
  14005: '百草回春',
  14006: '无声',
  14007: '暗流',
  15001: '雪里一点红',
  15002: '小满则盈',
  15003: '大梦一场',
  15004: '夜航',
  15005: '九万里',
  15006: '濯缨',
};
/** Words for what is gained. */
const cards = {
  chuewujin: '除恶务尽',
  chouxinzhifei: '抽薪止沸',
  zhancaochugen: '斩草除根',
  shibangongbei: '事半功倍',
  bubugaosheng: '步步高升',
  tufeimengjin: '突飞猛进',
};
/** Titles by number; the first digit is the rank of the ribbon. */
const titles = {
  101: '璇玑阁主',
  102: '昆仑阁主',
  103: '月桂阁主',
  104: '丹霞阁主',
  105: '玄铁阁主',
  201: '月华宫主',
  202: '瑶台宫主',
  203: '梧桐宫主',
  204: '云上宫主',
  205: '琉璃宫主',
  206: '七星宫主',
  301: '金乌殿主',
  302: '蓬莱殿主',
  303: '扶桑殿主',
  304: '乾坤殿主',
};
/**
 * The four colours are read by position in ribbon: light, foot, rim, dark. The keys are the first
 * digits of the title numbers, so titles starting with a 4 would need an entry here and one in
 * crests.
 */
const ribbons = {
  1: ['#74b4e6', '#25578f', '#e2f2ff', '#12304f'],
  2: ['#b088da', '#58307f', '#f3e4ff', '#2d1547'],
  3: ['#f6cd62', '#b06f18', '#fff6cf', '#5a3208'],
};
/** What hangs on a ribbon: clouds, lotus, sun. */
const crests = {
  1: '<path d="M-12,6A6,6 0 0 1 -8,-4A8,8 0 0 1 6,-6A5.6,5.6 0 0 1 12,6ZM-5,2Q-6,-3 -1,-3Q4,-2 1,2"/>',
  2: '<path d="M0,7C-5,2 -5,-6 0,-11C5,-6 5,2 0,7ZM-3,7C-12,6 -15,0 -15,-6C-9,-5 -5,0 -3,7ZM3,7C12,6 15,0 15,-6C9,-5 5,0 3,7Z"/>',
  3: `<path d="${burst(8, 12.4, 0.62)}"/><circle r="4.4" fill="#c9472f"/>`,
};
/**
 * rank picks colours and crest from the same key, which arrives as text because it is cut from the
 * number of the title; object keys are text as well, so it fits.
 */
const ribbon = (text, rank, id) => {
  // Only the left end of the ribbon is drawn. The fold at the foot uses the dark tone and comes
  // last, so that it looks like the back of the band where it passes behind the plate.
  const [light, foot, rim, dark] = ribbons[rank],
    tail =
      fill(dark, 'M1,20H42V59H1L12,40Z') +
      fill(foot, 'M4,22H42V56H5L15,39Z') +
      line(rim, 1.2, 'M9,25H30M10,53H30', soft(0.5)) +
      fill(dark, 'M24,51L42,59V51Z');
  // The right end is the left one mirrored by 220 - x, so 1 to 42 becomes 178 to 219. The plate
  // from 22 to 198 comes afterwards and covers both inner ends. Four signs take 34 * (1 + 3 *
  // 1.02), about 138, and run from 41 to 179, just clear of the crests at 26 and 194. A fifth sign
  // would run into them.
  return svg(
    220,
    64,
    tail +
      `<g transform="translate(220 0) scale(-1 1)">${tail}</g>` +
      fill(dark, cut(22, 7, 176, 47, 10)) +
      fill(`url(#${id}f)`, cut(24, 9, 172, 43, 9)) +
      line(rim, 1.5, cut(28, 13, 164, 35, 7), soft(0.7)) +
      put(110, 32, inked(row(text, 34, 1.02), '#fffdf2', dark, 12)) +
      [26, 194].map(x => put(x, 31, `<g fill="${rim}" stroke="${dark}" stroke-width="2">${crests[rank]}</g>`, 0.86)).join(''),
    grad(`${id}f`, light, foot),
  );
};
/** The treasures of the hand: words, ground, glyph behind them. */
const relics = {
  1: ['九阳神功', 'hot', 'fire'],
  2: ['倚天剑', 'cold', 'attack'],
  3: ['屠龙刀', 'gold', 'combo'],
  4: ['玄铁重剑', 'night', 'attack'],
  5: ['小无相功', 'violet', 'mirage'],
};
/**
 * Writes the name in two lines on a square plate. The glyph of the entry is drawn only for a name
 * of three signs, where the lower line has a free place.
 */
const plate = ([text, tone, glyph], id) => {
  // The first two signs form the upper line and the rest the lower one, so the names have to be
  // three or four signs long: three signs of 36 in one line would need about 107 of the 96 there
  // are. dark is the second colour of the ground and serves as the edge of the writing.
  const signs = [...text],
    top = signs.slice(0, 2).join(''),
    foot = signs.slice(2).join(''),
    [, dark] = grounds[tone];
  // signs[3] tells the two layouts apart. With four signs the lower line is centred at 48; with
  // three the single sign moves to 30 and the glyph takes 66. The rectangles are laid over each
  // other from 92 down to 80, which gives the dark, light and bronze rims.
  return svg(
    96,
    96,
    fill('#1a1420', cut(2, 2, 92, 92, 14)) +
      fill('#ffdf8a', cut(4, 4, 88, 88, 13)) +
      fill('#a8741f', cut(6, 7, 84, 84, 12)) +
      fill(`url(#${id}f)`, cut(8, 8, 80, 80, 11)) +
      line('#ffe9b0', 1.4, cut(12, 12, 72, 72, 9), soft(0.6)) +
      inked(put(48, 31, row(top, 36, 0.98)) + put(signs[3] ? 48 : 30, 66, row(foot, 36, 0.98)), '#fffaf0', dark, 11) +
      (signs[3] ? '' : put(66, 66, cutOut(`${id}k`, glyphs[glyph]), 0.92)),
    ground(`${id}f`, tone),
  );
};
/**
 * Sets a treasure's name in one line on a brush stroke. It takes the same entries as plate but
 * reads only words and tone. The letters come from written, so the stroke can follow the width of
 * the text.
 */
const banner = (/** @type {readonly string[]} */ [text, tone], id) => {
  // x is half the length of the brush stroke: half the lettering plus 22, so that it sticks out on
  // both sides. Three signs give w = 291 and x = 167.5, four give 378 and 211.
  const { w, h, body, defs } = written(text, 'treasure', id),
    x = w / 2 + 22,
    [light, dark] = grounds[tone];
  // The group stands at x + 6, which is the middle of w + 56, and 8 lower than the middle of the
  // lettering for the 16 added to the height. Most points are counted from one of the two ends, so
  // the ragged tips keep their form while the middle stretches. The text has to come after both
  // strokes.
  return svg(
    w + 56,
    h + 16,
    put(
      x + 6,
      h / 2 + 8,
      fill(
        dark,
        `M${-x},6C${-x + 8},-20 ${-x + 40},-38 ${-x + 90},-40C-40,-52 60,-36 ${x - 60},-46C${x - 30},-48 ${x - 8},-40 ${x},-26L${x - 26},-20L${x - 4},-8L${x - 34},2L${x - 12},16C${x - 60},42 40,36 -20,46C-80,52 ${-x + 50},44 ${-x + 26},32L${-x + 44},24Z`,
        soft(0.9),
      ) +
        line(light, 3, `M${-x + 26},-18C${-x + 70},-40 20,-34 ${x - 44},-38M${-x + 60},38C-40,46 40,34 ${x - 70},28`, soft(0.6)) +
        body,
    ),
    defs,
  );
};
/** What a companion is good at, 200 x 64: words, ground, picture. */
const merits = {
  maoxian: [
    '打怪贼强',
    'jade',
    () =>
      put(
        0,
        1,
        fill('#fff3d6', 'M7,-8C13,-9 17,-14 16,-22C23,-15 22,-4 14,0ZM-7,-8C-13,-9 -17,-14 -16,-22C-23,-15 -22,-4 -14,0Z') +
          solid('#8a5ac0', twin('M0,-13C11,-14 18,-7 17,2C16,11 8,17 0,18'), '', 2) +
          fill('#ffe15a', 'M3,1C6,-5 11,-6 14,-5C13,2 8,4 3,1ZM-3,1C-6,-5 -11,-6 -14,-5C-13,2 -8,4 -3,1Z') +
          fill('#fff', 'M-8,8H8L5,13L2,9L0,13L-2,9L-5,13Z'),
      ),
  ],
  mojiaolaixi: [
    '暴揍玩家',
    'hot',
    () =>
      solid('#ffd34d', burst(9, 25, 0.68), '', 1) +
      solid(
        skin,
        'M-11,-12L10,-13Q16,-12 16,-5L15,7Q13,14 5,14L-7,13Q-15,12 -15,4L-16,-5Q-16,-11 -11,-12Z',
        line(shade, 2.2, 'M-8,-13V0M-1,-13V1M7,-13V0M-15,3Q-4,7 6,3'),
        2,
      ),
  ],
  tiaozhan: [
    '高性价比',
    'gold',
    () => coin(-4, 3, 1.5) + put(13, -6, solid('#5fc878', 'M0,-14L12,-1L6,-1L6,12L-6,12L-6,-1L-12,-1Z', '', 1)),
  ],
};
const merit = ([text, tone, draw], id) =>
  paint(
    id,
    () =>
      solid(mix(...grounds[tone], 0.4), cut(-82, -23, 178, 46, 11), line('#ffe9b0', 1.5, cut(-77, -18, 168, 36, 8), soft(0.6)), 3) +
      put(-70, 0, draw()) +
      put(23, 0, inked(row(text, 33, 0.98), '#fffdf2', grounds[tone][1], 12)),
    200,
    64,
  );

// ---- flags, badges, beads, heads, things
const flag = (color, sign, trim = gold, ink = cream) =>
  cord(wood, 5, 'M-29,44V-36') +
  solid(
    color,
    'M-27,-34C-12,-44 2,-26 18,-26C28,-26 36,-22 45,-24C36,-14 30,-4 18,2C2,10 -8,10 -27,22Z',
    line(trim, 5, 'M-27,-34C-12,-44 2,-26 18,-26C28,-26 36,-22 45,-24C36,-14 30,-4 18,2C2,10 -8,10 -27,22') +
      `<g fill="${ink}" transform="rotate(6)">${row(sign, 33, 1).replace('translate(', 'translate(-7 -9) translate(')}</g>`,
    4,
  ) +
  gem(trim, -29, -38, 5) +
  tassel(color, -33, -30, 0.9, 8);
/** The flags of a clan. */
const flags = {
  // gold is the default trim and is named here only to reach the fourth argument: cream signs
  // would hardly show on this pale cloth. The sign of a flag has to be in letters, because flag
  // shifts it by rewriting the translate that row gives an outline, and the font fallback has
  // none.
  bangpaiqizhijin: () => flag('#f3efe2', '金', gold, '#a8701c'),
  bangpaiqizhimu: () => flag('#4fa866', '木'),
  bangpaiqizhishui: () => flag('#3f7fc4', '水', '#cfe6f6'),
  bangpaiqizhihuo: () => flag(red, '火'),
  bangpaiqizhitu: () => flag('#b98a4a', '土', '#fff0c4'),
  // Another dark and light pair with its own ink. The lettering goes into the inner part of the
  // cloth, so it is drawn together with the trim and before the knob and the tassel.
  bahuangqiz: () => flag('#3a3560', '荒', gold, '#ffe08a'),
};
/**
 * A fixed piece of markup around 0,0 rather than a function, since a badge and a bead use it
 * unchanged; size and dark edge are added where it is placed.
 */
const dragonMark =
  fill(sun, 'M-3,-8L-17,-18Q-15,-8 -7,-3ZM3,-10L-4,-20Q4,-19 9,-10Z') +
  fill(
    c,
    'M-15,16L-13,9L-18,8L-12,2L-16,-2C-10,-2 -9,-9 0,-10C8,-11 10,-5 17,-5C20,-4 20,1 17,3L7,4L12,6L16,5C17,10 12,12 7,11C3,10 2,9 0,9C1,12 3,14 6,16Z',
  ) +
  fill(gap, 'M-1,-5L7,-2Q2,1 -1,-5Z') +
  oval(gap, 16, -2, 1.1) +
  line(sun, 2, 'M14,3Q20,8 16,14');
/**
 * Shared in the same way by a badge and a bead. The stripes and eyes use the dark tone gap and
 * need the pale head under them, so the fill stays first.
 */
const tigerMark =
  fill(c, 'M-13,-17Q-7,-18 -4,-13H4Q7,-18 13,-17Q17,-13 14,-8Q19,6 9,14Q0,19 -9,14Q-19,6 -14,-8Q-17,-13 -13,-17Z') +
  line(gap, 2.4, 'M-4,-10H4M-4,-6H4M0,-10V-2M-4,-2H4M-17,4L-11,3M17,4L11,3M-15,10L-10,8M15,10L10,8M-3,11Q0,13 3,11') +
  oval(gap, -7, 2, 2) +
  oval(gap, 7, 2, 2) +
  fill(gap, 'M-3,6H3L0,9Z');
/**
 * The line and the seven stars repeat the same corners, so a star that is moved has to be moved in
 * both places. The path ends by going back to 5,-3, which closes the bowl without adding an eighth
 * star. The stars come after the line and cover its corners.
 */
const dipper =
  line(sky, 2.2, 'M-16,-10L-8,-13L-1,-8L5,-3L4,8L15,11L17,0L5,-3') +
  [
    [-16, -10],
    [-8, -13],
    [-1, -8],
    [5, -3],
    [4, 8],
    [15, 11],
    [17, 0],
  ]
    .map(([x, y]) => small(burst(4, 6, 0.4), x, y, 1, sun))
    .join('');
/**
 * The dark half is one path: a half circle of 16 down the left side, then half circles of 8 back
 * up, one bulging to the right and one biting into the left. So the upper small circle is pale and
 * the lower one dark, and the dots at -8 and 8 take the opposite colour. Changing one sweep flag
 * would spoil the curve.
 */
const taiji =
    oval(c, 0, 0, 16) + fill(gap, 'M0,-16A16,16 0 0 0 0,16A8,8 0 0 0 0,0A8,8 0 0 1 0,-16Z') + oval(gap, 0, -8, 2.6) + oval(c, 0, 8, 2.6),
  globe = fill(sun, burst(12, 18, 0.76)) + oval(c, 0, 0, 11) + fill('#3f8f9c', 'M-11,1L-5,-6L-1,-1L4,-8L11,1A11,11 0 0 1 -11,1Z');
/** The ranks of a clan: a badge that gathers petals, ribbon and crown. */
const badges = {
  shengmingjianqi: ['#d9ccab', dragonMark],
  fengmangbilu: [jade, put(0, 0, fill(c, blade))],
  weimingyuanyang: ['#5b9edc', glyphs.rise],
  shengweihaodang: ['#9a6cd0', glyphs.rage],
  mingdongtianxia: ['#ef9a2e', tigerMark],
  xiongbahuanyu: ['#e2472f', globe],
};
/**
 * Two placements, one as drawn and one mirrored by the scale text '-1 1'. Ribbons and wings of a
 * badge are therefore drawn for the right side only.
 */
const sides = [
  [0, 0],
  [0, 0, '-1 1'],
];
/**
 * i is the position in the table, counted from 0, and decides the ornament: i + 1 petals, ribbons
 * from the third badge, wings from the fifth, a crown on the sixth. The order of badges is thus
 * their rank, and an entry put in between changes the look of those after it. Ribbons and wings
 * come first so that the disc covers their roots.
 */
const badge = ([tone, mark], i) =>
  (i > 1 ? again(solid(red, 'M4,14L22,10L27,43L17,37L9,44Z', '', 2), sides) : '') +
  (i > 3
    ? again(solid(gold, 'M18,-6C30,-8 38,-16 44,-26C46,-8 40,8 24,14Z', line('#a8661c', 2, 'M24,2L40,-12M26,8L38,0'), 2), sides)
    : '') +
  again(
    solid(tone, 'M0,8C-14,-2 -11,-13 0,-20C11,-13 14,-2 0,8Z', '', 2),
    Array.from({ length: i + 1 }, (_, k) => {
      // Spreads the petals evenly about the top, 0.62 radians apart. Three petals stand at -0.62,
      // 0 and 0.62, a single one at 0, and six reach 1.55 to each side, almost a quarter turn.
      const a = (k - i / 2) * 0.62;
      // The entry has the form that again expects: place, scale, turn. The turn is in degrees, so
      // the angle is multiplied by 57.3, about 180 / Math.PI; 0.62 becomes some 35.5. Both use the
      // same a, which keeps the petals pointing outwards.
      return [...at(25, a), 1, r1(a * 57.3)];
    }),
  ) +
  solid(gold, blossom(29, 8), '', 3) +
  solid(tone, disc(23), `<circle r="21" fill="none" stroke="#fff6d8" stroke-width="1.8"/>`, 3) +
  put(0, 0, cutOut('m', mark), 0.94) +
  (i > 4 ? put(0, -38, solid('#ffdf7a', 'M-12,7L-15,-7L-6,-1L0,-10L6,-1L15,-7L12,7Z', '', 1) + gem(red, 0, 3, 2.6)) : '');
/** The beads of the mind, by their number: tone and mark. */
const beads = {
  1: ['#3f7f74', shell],
  2: ['#3fa866', dragonMark],
  3: ['#a9b6c4', tigerMark],
  4: ['#e8502e', glyphs.rise],
  5: ['#4a5fd0', dipper],
  6: ['#e8a92e', taiji],
};
/**
 * The cord is drawn before the ball, and the gold cap after it, so that the cap covers the joint.
 * The bright spot lies above the mark as a reflection. Its rotate names its own centre -14,-19;
 * without these two numbers it would swing around the middle of the ball.
 */
const bead = ([tone, mark]) =>
  halo(pale(tone, 0.3), 0, 0, 46, 1) +
  cord(gold, 4, 'M0,-43V-32') +
  solid(tone, disc(34, 1), oval(pale(tone, 0.35), 0, 20, 26, 16, soft(0.6)) + oval(deep(tone, 0.35), 0, -30, 40, 22, soft(0.35)), 5) +
  put(0, 3, cutOut('m', mark), 1.14) +
  oval('#fff', -14, -19, 8, 4.6, ' opacity=".8" transform="rotate(-32 -14 -19)"') +
  solid(gold, 'M-9,-38L9,-38L7,-30L-7,-30Z', '', 1) +
  gem(red, 0, -41, 3.4);
/**
 * A gold disc of 44 under one of 38 gives a ring of 6. head comes last and may reach over the
 * ring, as nothing here cuts it.
 */
const round = (light, foot, head) => solid(gold, disc(44), '', 3) + solid(foot, disc(38), oval(light, 0, -12, 34, 28), 2) + head;
/**
 * The ears are painted first so that the head covers their roots. Eyes are mirrored by both, but
 * pupils and highlights are placed one by one: the highlights sit 1 to the left of each pupil, at
 * -15 and 13, as light from one side would fall. The parameter marks hides the arrows of the same
 * name.
 */
const animal = (coat, ear, cheeks, marks, eye) =>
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
 * The keys are the full names of the signs, since this table is registered with an empty prefix.
 * Those with a hyphen have to be quoted, and a new key must not match a name made by another
 * table.
 */
const things = {
  // ear is given for the right side only. The white of the cheeks is the third argument and the
  // stripes the fourth; animal joins them in this order, so the stripes lie on the white.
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
  // The same head with other ears and colours. The dark wedge on the brow is part of the cheeks
  // argument, so the light lines given as marks come out on top of it.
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
  // The gold shape follows the pale one corner by corner, a few units further out, and so makes an
  // uneven broken rim. A corner moved in one path has to be moved in the other as well.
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
  // The letter leans by -6 degrees in its own group, and the throwing star is turned by 20 in
  // another, so that either can be moved alone. The star and the tassel come later and lie on the
  // paper.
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

// ---- frames for square heads, 160 x 160, open from 26 to 134; grounds for what one says, 140 x 100
const pipe = (y, a, b, tone) =>
  solid(
    tone,
    `M${a},${y - 6}L${b},${y - 6}L${b},${y + 6}L${a},${y + 6}Z`,
    line(deep(tone, 0.4), 2, [-0.55, 0.1, 0.7].map(k => `M${r1(a + ((b - a) * (k + 1)) / 2)},${y - 8}v16`).join('')) +
      line(pale(tone, 0.6), 2, `M${a},${y - 3}H${b}`),
    2,
  );
/**
 * The leaf grows from 0,0 to x 30, so the place in the list is its stem and the turn swings the
 * tip around it. Several leaves with nearly the same place make a bunch.
 */
const leaves = list => again(solid('#4f9a4a', 'M0,0C8,-9 20,-9 30,-2C20,4 8,6 0,0Z', line('#a9d98a', 1.4, 'M2,0H24'), 1), list);
/**
 * Strokes on one square, 60 to each side. The widest, 14, covers 53 to 67, and the 10 over it
 * leaves an edge of 2 on both sides. The last line is a square of its own at 54.6 near the
 * opening. A wider first stroke would cut into the space kept for the head.
 */
const ringed = (tone, rim) =>
  line(deep(tone, 0.5), 14, cut(-60, -60, 120, 120, 12)) +
  line(tone, 10, cut(-60, -60, 120, 120, 12)) +
  line(rim, 2, cut(-60, -60, 120, 120, 12)) +
  line(pale(tone, 0.55), 1.6, cut(-54.6, -54.6, 109.2, 109.2, 10));
/** Frames for square heads. */
const borders = {
  // Each side is written as an upper pipe and turned by 90, 180 or 270 degrees, with slightly
  // different lengths and tones so that the four don't look alike. Where they cross, the later one
  // would lie on top; the lashings at the corners come afterwards and hide this.
  bamboo: () =>
    pipe(-61, -73, 70, '#7fae4a') +
    put(0, 0, pipe(-60, -70, 74, '#94bd58'), 1, 90) +
    put(0, 0, pipe(-61, -74, 68, '#86b350'), 1, 180) +
    put(0, 0, pipe(-60, -68, 73, '#9cc462'), 1, 270) +
    again(line('#5a3a22', 7, 'M-8,-8L8,8M8,-8L-8,8') + line('#d8a860', 3.6, 'M-8,-8L8,8M8,-8L-8,8'), [
      [-60, -60],
      [60, -60],
      [-60, 60],
      [60, 60],
    ]) +
    leaves([
      [54, -66, 0.9, -150],
      [56, -64, 0.9, 160],
      [60, -60, 0.8, 110],
      [-56, 66, 0.9, 20],
      [-58, 62, 0.9, -20],
      [-62, 58, 0.8, -70],
    ]),
  // The fish comes after the frame and the rings of water, so it lies over both. Its tail at
  // 34,-16 comes to about y 43.6, which is inside the opening that starts near 54: it is meant to
  // overlap the lower edge of the portrait.
  koi: () =>
    ringed('#4a9ac8', '#e4f4fc') +
    again(oval('#2a6aa0', 0, 0, 13) + oval('#e9f5fb', 0, 0, 10) + oval('#4d9ccc', 0, 0, 6.4), [
      [-66, 60, 0.7],
      [-52, 64, 0.9],
      [-36, 66, 0.7],
    ]) +
    put(
      38,
      58,
      solid(
        '#fffaf0',
        'M34,-16C20,-26 2,-18 -10,-4C-16,2 -22,4 -28,2L-40,-8Q-38,4 -44,12L-28,12C-16,18 0,18 14,10C26,4 36,-4 34,-16Z',
        fill(
          red,
          'M-14,-4C-6,-16 6,-20 14,-18C16,-8 4,-6 2,2C-4,6 -10,4 -14,-4ZM20,-20H40V-10C32,-6 26,-10 20,-20ZM-44,-10L-30,0L-34,14L-48,12Z',
        ) + line('#d9b9a0', 1.8, 'M20,-18Q16,-9 23,-1'),
        3,
      ) +
        oval('#241c2c', 28, -12, 2.6) +
        oval('#fff', 27, -13, 1) +
        solid('#ffd9cc', 'M2,8C0,18 -8,22 -14,22C-12,16 -10,12 -8,8Z', '', 1),
      0.9,
    ) +
    again(dew(0, 0), [
      [66, 26, 0.7, 20],
      [-64, -58, 0.8, -40],
      [-54, -67, 0.5, -60],
    ]),
  // The moon at y -58 sits on the upper bar, and the two small clouds at -52 and -50 come after it
  // to veil its lower part. The larger clouds rest on the lower corners, and the sparks are added
  // last.
  moon: () =>
    ringed('#46508c', '#ffe9a8') +
    put(0, -58, solid('#ffe27a', disc(17), oval('#f2c24e', 5, 4, 4) + oval('#f2c24e', -6, -5, 2.8) + oval('#f2c24e', -3, 8, 2), 3)) +
    again(cloud(0, 0), [
      [-17, -52, 0.5],
      [18, -50, 0.56],
      [-56, 60, 0.76],
      [54, 62, 0.84],
    ]) +
    again(spark(0, 0, 7, '#fff3b0'), [
      [-60, -56],
      [60, -20, 0.7],
      [-60, 10, 0.6],
      [62, -58, 0.8],
    ]),
};
/**
 * Takes the look once and returns a function that draws the bubble for either side. For others
 * only the outline is mirrored, by 140 - x, which brings the tail from 135 to 5; ornaments stay
 * where they are and must suit both. more lies under the ornament. They should keep out of the
 * stretching middle, x 48 to 92, unless they may grow wide. The attribute put into the svg tag
 * lets the picture stretch freely; $& brings back the matched text.
 */
const say =
  (light, mid, ornament, more = '') =>
  isOwn =>
    svg(
      140,
      100,
      fill(
        light,
        'M104,10H28A16,16 0 0 0 12,26V72A16,16 0 0 0 28,88H104A16,16 0 0 0 120,72V44L135,34L120,28V26A16,16 0 0 0 104,10Z',
        ` stroke="${mid}" stroke-width="2.5" stroke-linejoin="round"${isOwn ? '' : ' transform="translate(140 0) scale(-1 1)"'}`,
      ) +
        more +
        `<g stroke-linecap="round" stroke-linejoin="round">${ornament}</g>`,
    ).replace('<svg', '$& preserveAspectRatio="none"');
/** Grounds for words, with the tail to the right for one's own, to the left for those of others. They stretch as `bubbleSlice` tells: left and right 48, top and bottom 46 keep their size. */
const bubbles = {
  banner: say(
    '#fff3dc',
    '#b0492e',
    line('#6b4529', 3, 'M6,58V97M6,60H30') +
      `<g fill="${red}" stroke="#7a2114" stroke-width="1.6"><path d="M9,62H29V90L19,84L9,90Z"/></g><g fill="#fff3d6">${put(19, 73.4, row('酒', 18))}</g>`,
    line('#d9a07a', 1.4, 'M20,15H112', soft(0.8)),
  ),
  lotus: say(
    '#e2f4da',
    '#4f9460',
    fill('#2f7a50', 'M2,84C4,70 22,64 36,72C44,78 42,92 30,96C16,99 2,96 2,84Z') +
      fill('#5aae6c', 'M4,82C6,70 22,66 34,73C41,79 39,89 29,93C16,96 4,93 4,82Z') +
      line('#b9e6b0', 1.4, 'M20,80L8,78M20,80L14,70M20,80L30,72M20,80L36,84M20,80L26,92M20,80L10,90') +
      dew(26, 79, 0.4, 90) +
      dew(14, 85, 0.3, 90),
    put(106, 17, dew(0, 0, 0.34)) + put(114, 22, dew(0, 0, 0.24)),
  ),
  dove: say(
    '#edf5fb',
    '#6d96bc',
    `<g stroke="#47698c" stroke-width="1.8">${fill('#fff', 'M42,76C36,72 31,74 28,79C24,82 18,84 12,82L3,86L10,91C20,96 32,92 36,82L42,79Z')}${fill('#dbe8f3', 'M28,80C24,70 14,62 5,62C5,74 12,84 22,85Z')}</g>` +
      oval('#23354a', 35.6, 77, 1.3) +
      fill('#f0a03c', 'M41,76L46,78.4L41,79.4Z') +
      fill(red, 'M26,90H33V95H26Z'),
  ),
};
/**
 * How a bubble stretches: [left and right, top and bottom] keep their size.
 * @type {readonly [number, number]}
 */
export const bubbleSlice = [48, 46];

/**
 * Every sign by name: a function that gives the SVG text.
 * @type {Record<string, () => string>}
 */
export const signs = {};
/**
 * Registers a sign under its name. Nothing is drawn yet: make runs when somebody calls the
 * function, and again on each further call.
 */
const give = (name, make) => {
  // The number of signs so far makes an id that no other sign has, fixed at registration and the
  // same for every drawing. This needs new names: registering a name twice replaces the first
  // entry without raising the count, and the next sign would then get the same id as the
  // replacement. Adding a sign in the middle shifts the ids after it.
  const id = `g${Object.keys(signs).length}`;
  // make receives the id and uses it as the start of the ids inside the picture, so that signs
  // placed in one document keep their own gradients and outlines.
  signs[name] = () => make(id);
};
/**
 * Registers a whole table under name plus key, so 101 in states becomes buff_101. make gets the
 * entry, its id, its position and its key, and may ignore the later ones, as most of the makers
 * below do.
 */
const all = (table, name, make) => {
  // Object.entries gives keys that are whole numbers in rising order and the others as they are
  // written. For badges, whose keys are words, the position i is therefore the order in the
  // source, which badge relies on.
  for (const [i, [key, value]] of Object.entries(table).entries()) give(name + key, id => make(value, id, i, key));
};
/**
 * Adapts a plain drawing function to all and sends it through paint, which cuts numbers to one
 * decimal: 12.3456 becomes 12.3, without rounding. Text starting with scale or opacity is left
 * whole up to the next space, since 0.86 cut to 0.8 would be a visible change. Sizes left out
 * reach picture as undefined.
 */
const drawn = (w, h) => (draw, id) => paint(id, draw, w, h);
// The first table to be registered, so system_adventure has the id g0 and system_duel g1.
all(systems, 'system_', drawn());
// The moods get the larger field of 120. Their keys share the prefix frame_ with merits further
// down, so a key used in one table is taken for the other.
all(moods, 'frame_', drawn(120));
// state has just the parameters text and id and can be handed over directly; position and key are
// passed too and fall away.
all(states, 'buff_', state);
all(talents, 'passive_', talent);
// The first character of the key is the rank: 204 gives 2 and so the second set of colours and
// crest. Keys reach this point as text, which is why key[0] works on a number.
all(titles, 'title_', (text, id, _i, key) => ribbon(text, key[0], id));
// The id of the sign replaces the default that lettering would make from the text, so the same
// words in another sign don't share a gradient. The words are signs of the table or, failing that,
// letters of the brush font.
all(moves, 'skill_', (text, id) => lettering(text, 'skill', id));
all(cards, 'word_', (text, id) => lettering(text, 'word', id));
// Gives the square plates, finger_1 to finger_5. The wide form of the same entries follows under
// names with _2 at the end.
all(relics, 'finger_', plate);
// The suffix stands after the key, which all can't do, so give is called directly. The name
// finger_1_2 can't meet a plate's name as long as the keys of relics are plain numbers.
for (const [key, relic] of Object.entries(relics)) give(`finger_${key}_2`, id => banner(relic, id));
all(merits, 'frame_', merit);
all(flags, 'icon_', drawn());
// The position is handed on as the rank, so this is where the order of the table turns into
// petals, ribbons, wings and crown. The badge is built inside the function given to paint, when
// the picture is asked for.
all(badges, 'icon_', (look, id, i) => paint(id, () => badge(look, i)));
all(beads, 'icon_xiuxingzhu', (look, id) => paint(id, () => bead(look)));
// No prefix, so these names are taken straight from the table and could replace a sign registered
// earlier if a key were the same.
all(things, '', drawn());
// The field is 160, as the frames are drawn 60 to each side plus the width of their strokes and
// ornaments.
all(borders, 'border_', drawn(160));
// Here say is the function already filled with a look and waits only for the side; the name hides
// the outer say inside the loop. give hands over an id, which isn't needed, as the bubbles define
// nothing that has to be referred to.
for (const [key, say] of Object.entries(bubbles)) {
  give(`bubble_${key}`, () => say(true));
  // The form for the words of others, with the tail to the left. It is drawn from the same entry,
  // so a new bubble in the table yields both names.
  give(`bubble_${key}_other`, () => say(false));
}
