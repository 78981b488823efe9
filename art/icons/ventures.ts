/*
 * More pictures for the table of doings, which spreads this one into itself; an entry added here
 * can thus be found by its name without being listed elsewhere. They are built in the same way, as
 * SVG text around the origin with later pieces over earlier ones. Many rest on that order: what
 * stands behind or inside something is drawn whole, and the piece in front hides the rest.
 */
import { blossom, cream, deep, disc, fill, gem, gold, jade, leafy, oval, pale, red, soft, spark, spokes, twin, wood } from '../kit/hand';
import { again, coin, cord, flame, halo, ingot, line, put, roof, solid, tassel, wave } from './strokes';

export const ventures: Readonly<Record<string, () => string>> = {
  // The wheel comes last because its top, at 27 - 14 = 13, reaches over the cart's floor. Its rim
  // is made of three rings, from the widest and darkest to the narrowest and lightest. Three lines
  // through the hub make six spokes, 60 degrees apart.
  escort: () =>
    cord(wood, 3.6, 'M-22,16V-40') +
    solid(red, 'M-21,-42L18,-30L-21,-16Z', line(gold, 3, 'M-20,-40L15,-30L-20,-18'), 2) +
    cord(wood, 5, 'M-36,18H30L43,8') +
    solid(
      '#c98a4c',
      'M-14,-10L28,-10L28,16L-14,16Z',
      line(deep('#c98a4c', 0.5), 2.4, 'M-14,-1H28M-14,8H28') + fill(gold, 'M-8,-12H-2V18H-8ZM16,-12H22V18H16Z'),
      3,
    ) +
    solid(gold, 'M2,-4L12,-4L12,5L7,9L2,5Z', '', 1) +
    solid(wood, 'M-40,15L34,15L34,22L-40,22Z', '', 2) +
    put(
      -4,
      27,
      oval(deep(wood, 0.9), 0, 0, 14) +
        line('#23101c', 10, disc(14), soft(0.5)) +
        line(deep(wood, 0.55), 7, disc(14)) +
        line(wood, 3, disc(14.6)) +
        line(wood, 3.4, 'M0,-12V12M-10.4,-6L10.4,6M-10.4,6L10.4,-6') +
        gem(gold, 0, 0, 4),
    ),
  // The trunk starts at y = -6, just under the upper edge of the rock, which is painted over it.
  // The pavilion's wall ends at 4 - 8 = -4 and so stands in the grass. The water closes the
  // picture at the foot of the rock.
  isle: () =>
    cord('#7a4f36', 4.6, 'M16,-6C12,-14 22,-20 18,-30') +
    again(solid(leafy, 'M-17,5C-17,-4 -8,-6 -6,-8C0,-13 8,-10 10,-6C16,-6 18,2 16,5Z', '', 2), [
      [17, -32],
      [29, -17, 0.78],
      [7, -18, 0.64],
    ]) +
    solid(
      '#9aa9a8',
      'M-39,30L-35,10L-27,4L-24,-7L22,-9L28,6L36,10L41,30Z',
      fill('#7fc36e', 'M-42,8L-26,2L-26,-11H24L30,4L42,8L35,14L23,9L16,-1H-14L-20,11L-34,15Z') +
        fill(deep('#9aa9a8', 0.4), 'M-4,2L4,14L-2,32H-20L-10,14ZM24,10L34,16L38,32H18Z', soft(0.5)),
      3,
    ) +
    put(
      -12,
      -8,
      solid(cream, 'M-10,-9L10,-9L10,4L-10,4Z', fill('#b3321f', 'M-11,-9H-7V4H-11ZM7,-9H11V4H7ZM-1.8,-9H1.8V4H-1.8Z'), 1) +
        roof('#e8a92e', -21, 20, 13, 4) +
        gem(red, 0, -25, 3),
    ) +
    wave(28),
  // The wall's upper edge steps between -6 and 0, and through the notches the tower behind is
  // seen. The upright joints stand at other x values from one row to the next, as in laid stone.
  // The gate is painted last, so the long lines of the wall may run straight through behind it.
  siege: () =>
    again(flame(0, 0), [
      [-31, -11, 0.9, -6],
      [31, -11, 0.9, 6],
    ]) +
    solid(
      cream,
      'M-18,-18L18,-18L18,-4L-18,-4Z',
      fill('#b3321f', 'M-18,-18H-14V-4H-18ZM14,-18H18V-4H14ZM-6,-18H-3V-4H-6ZM3,-18H6V-4H3Z'),
      2,
    ) +
    roof('#4d6a78', -36, 32, 20, 13) +
    solid(
      '#a79a8c',
      'M-42,-6L-32,-6L-32,0L-24,0L-24,-6L-14,-6L-14,0L-5,0L-5,-6L5,-6L5,0L14,0L14,-6L24,-6L24,0L32,0L32,-6L42,-6L42,41L-42,41Z',
      line(
        deep('#a79a8c', 0.5),
        1.8,
        'M-44,10H44M-44,20H44M-44,30H44M-32,0V10M32,0V10M-36,10V20M-24,20V30M36,10V20M24,20V30M-34,30V41M34,30V41',
        soft(0.6),
      ),
      4,
    ) +
    solid(
      '#8a4a2c',
      'M-15,41L-15,22A15,15 0 0 1 15,22L15,41Z',
      line('#4a2216', 2.4, 'M0,4V42') +
        again(oval(gold, 0, 0, 1.9), [
          [-9, 20],
          [-4, 20],
          [4, 20],
          [9, 20],
          [-9, 28],
          [-4, 28],
          [4, 28],
          [9, 28],
          [-9, 36],
          [-4, 36],
          [4, 36],
          [9, 36],
        ]),
      3,
    ),
  // A sword is drawn upright and set twice at (0, 4), turned by 45 degrees to either side, so the
  // two cross at that point. The tip at -56 comes to about (39.6, -35.6) for the right one. Twelve
  // studs stand 30 degrees apart, shifted by 15.
  arena: () =>
    solid(red, disc(30), '<circle r="20" fill="none" stroke="#ffcf9a" stroke-width="2.4"/>', 4) +
    line('#23101c', 10, disc(30), soft(0.5)) +
    line(deep(gold, 0.4), 7.4, disc(30)) +
    line(gold, 4.4, disc(30.4)) +
    again(oval('#fff4c8', 0, -30, 2.2), spokes(12, 1, 15)) +
    again(
      solid('#eef4f6', 'M-5.4,12L-5.4,-46L0,-56L5.4,-46L5.4,12Z', fill(deep('#dfe9ee', 0.34), 'M0,-60L9,-48V16H0Z'), 1) +
        solid(gold, twin('M0,8C6,11 12,10 16,5C19,15 11,20 0,19'), '', 2) +
        solid('#7c2418', 'M-4,18L4,18L3.6,37L-3.6,37Z', line(gold, 1.6, 'M-5,23L5,25M-5,29L5,31'), 1) +
        gem(jade, 0, 41, 4.8),
      [
        [0, 4, 1, -45],
        [0, 4, 1, 45],
      ],
    ),
  // It is built from the terrace upward, and the order hides the joints: the lower roof lies over
  // the top of the hall, and the upper storey ends at -13, just inside the roof that begins at
  // -14.
  palace: () =>
    halo('#ffe27a', 0, -4, 44, 1) +
    solid('#fff6e0', 'M-38,30L38,30L43,42L-43,42Z', line('#d3b27a', 2, 'M-44,36H44') + fill(red, 'M-8,28H8L11,44H-11Z'), 2) +
    solid(
      '#b3321f',
      'M-28,8L28,8L28,31L-28,31Z',
      fill('#ffe9b0', 'M-21,12H-10V31H-21ZM10,12H21V31H10Z') +
        fill('#5a1a14', 'M-6,31V14H6V31Z') +
        again(line(gold, 3, 'M0,6V32'), [
          [-25, 0],
          [-8, 0],
          [8, 0],
          [25, 0],
        ]),
      2,
    ) +
    roof(gold, -14, 42, 24, 20) +
    solid('#b3321f', 'M-15,-22L15,-22L15,-13L-15,-13Z', line(gold, 2.4, 'M-9,-24V-12M-3,-24V-12M3,-24V-12M9,-24V-12'), 1) +
    roof(gold, -36, 28, 16, 10) +
    gem(red, 0, -40, 3.4),
  // The letter reaches up to -38 and the envelope only to -24, so 14 units of paper stay in sight.
  // The outer put tilts both by -8 degrees together with the seal; the tassel lies outside it and
  // has a turn of its own.
  invitation: () =>
    put(
      0,
      0,
      solid('#fffaf0', 'M-24,-38L26,-38L26,26L-24,26Z', line('#d8c096', 2, 'M-14,-28H16M-14,-21H16'), 2) +
        solid(
          red,
          'M-30,-24L30,-24L30,38L-30,38Z',
          fill(deep(red, 0.3), 'M-32,-26H32L0,6Z') + line(gold, 2.6, 'M-26,-20V34H26V-20') + line(gold, 2.4, 'M-32,-26L0,6L32,-26'),
          4,
        ) +
        put(0, 8, solid(gold, blossom(12, 5), '', 2) + gem('#fff1c4', 0, 0, 4)),
      1,
      -8,
    ) + tassel(gold, 25, 24, 1, -10),
  // The facets share their inner corners, such as (-9, -11) and (9, 5), so a corner must be moved
  // in every facet that uses it. The pale ones have their strongest share, 0.75, at the upper left
  // and the dark ones lie below and to the right, so the light comes from there. The middle is
  // left in plain jade.
  recharge: () =>
    halo('#9ff0d0', 0, -8, 40, 0.8) +
    put(
      0,
      -11,
      solid(
        jade,
        'M0,-30L18,-18L18,8L0,24L-18,8L-18,-18Z',
        fill(pale(jade, 0.75), 'M0,-32L-20,-18L-9,-11L0,-17Z') +
          fill(pale(jade, 0.4), 'M-20,-18L-9,-11L-9,5L-20,10Z') +
          fill(pale(jade, 0.2), 'M0,-32L20,-18L9,-11L0,-17Z') +
          fill(deep(jade, 0.4), 'M20,-18L9,-11L9,5L20,10ZM0,26L9,5L20,10Z') +
          fill(deep(jade, 0.25), 'M0,26L-9,5L-20,10Z'),
        1,
      ),
    ) +
    ingot(-22, 18, 0.92, -6) +
    ingot(20, 17, 0.92, 6) +
    ingot(-1, 29, 1.08) +
    spark(-28, -26, 8) +
    spark(29, -30, 6),
  // The rear card is a little smaller and turned by 14 degrees, the front one by -7, so they
  // spread like a fan. The moon is made of two arcs between the same ends, the long way out with
  // radius 16 and back with 13, which leaves a crescent. The cloud is painted over its lower part.
  card: () =>
    put(
      8,
      0,
      solid(
        red,
        'M-20,-32L20,-32L26,-26L26,30L20,36L-20,36L-26,30L-26,-26Z',
        line(gold, 2.4, 'M-17,-27H17L21,-23V27L17,31H-17L-21,27V-23Z'),
        3,
      ),
      0.94,
      14,
    ) +
    put(
      -6,
      0,
      solid(
        '#2f6fb0',
        'M-20,-34L20,-34L26,-28L26,32L20,38L-20,38L-26,32L-26,-28Z',
        line(gold, 2.6, 'M-17,-29H17L21,-25V29L17,33H-17L-21,29V-25Z') +
          fill('#ffe58a', 'M2,-20A16,16 0 1 0 15,2A13,13 0 0 1 2,-20Z') +
          fill('#fff', 'M-16,22A5,5 0 0 1 -13,13A7,7 0 0 1 0,10A6,6 0 0 1 11,14A4.6,4.6 0 0 1 14,22Z') +
          spark(10, -14, 5),
        4,
      ),
      1,
      -7,
    ),
  // The trunk begins at y = 20, inside the pot that is painted later. The coins follow the leaves
  // in order to hang in front of them, and the pot's rim comes last to cover the upper edge of its
  // body.
  fund: () =>
    cord('#8a5a34', 6, 'M0,20C-4,8 4,0 0,-12M0,2L-14,-10M0,-2L15,-8') +
    again(solid(leafy, blossom(13, 7, 1.2), '', 3), [
      [-20, -12],
      [20, -10],
      [-10, -26, 1.1],
      [12, -27, 1.1],
      [0, -14, 1.1],
    ]) +
    coin(-24, -6, 0.74) +
    coin(-9, -24, 0.8) +
    coin(13, -30, 0.74) +
    coin(24, -8, 0.8) +
    coin(5, -9, 0.74) +
    solid(
      '#4b94dc',
      'M-24,16L24,16L18,40L-18,40Z',
      line('#dff0fb', 2.6, 'M-26,24H26') +
        again(line('#dff0fb', 2.2, 'M-5,0A3.4,3.4 0 1 1 0,0A3.4,3.4 0 1 1 5,0'), [
          [-10, 33],
          [10, 33],
        ]),
      4,
    ) +
    solid('#6fb0ee', 'M-28,12L28,12L28,19L-28,19Z', '', 2),
  // Ingots and coins are drawn whole and sink behind the bowl, which follows them. Its outline is
  // given as a right half from (0, 4) to (0, 41), and the rim rises to -4 at the sides. The middle
  // ornament is larger than the outer two, 1.05 against 0.9, which makes the bowl look round.
  treasure_bowl: () =>
    halo('#ffe27a', 0, -6, 42, 1) +
    ingot(0, -22, 1) +
    ingot(-20, -8, 0.92, -10) +
    ingot(20, -8, 0.92, 10) +
    coin(-4, -6, 0.8, -10) +
    coin(12, -2, 0.7) +
    solid(
      red,
      twin('M0,4Q26,4 42,-4C43,18 30,30 16,34L18,41L0,41'),
      line(gold, 4, 'M-44,3Q0,14 44,3M-20,38H20') +
        again(line(gold, 2.8, 'M-9,4A5.4,5.4 0 1 1 0,4A5.4,5.4 0 1 1 9,4'), [
          [-20, 18, 0.9],
          [0, 21, 1.05],
          [20, 18, 0.9],
        ]),
      5,
    ) +
    spark(-30, -32, 7) +
    spark(32, -30, 8),
};
