// What screens are put together with beside the pieces: pictures for the buttons of the hub, raft, boat and lantern, portraits, cards, windows into scenes,
// flying numbers, the stops of the stage map, the plate of a server, the layers of the lake.
import { seal } from './effects.mjs';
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
  leafy,
  mix,
  motifs,
  oval,
  pale,
  r1,
  red,
  soft,
  spark,
  spokes,
  stone,
  twin,
  wood,
} from './hand.mjs';
import { pose } from './rig';
import { lake } from './scenes.mjs';
import { cut, grad, P, quality, svg } from './style';

/** @import { Rig } from './rig' */
/** @import { Box, Flying, FlyingName } from './types' */

// ---- pictures of places and doings: 96 x 96
const set = hand({
  // SVG applies a transform list from right to left, so the body is first scaled, then turned,
  // then moved, and a turn goes round the body's own origin. For example put(3, -24, body, 0.92,
  // 9) gives translate(3 -24) rotate(9) scale(0.92). A turn of 0 and a scale of 1 are left out of
  // the text. The scale is inserted as it stands, so a string such as '-1 1' mirrors the body from
  // left to right.
  put: (x, y, body, scale = 1, turn = 0) =>
    `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${body}</g>`,
});
/**
 * These helpers come from the set that was given the put above, so a change to put can reach the
 * pictures through them as well as through the direct calls.
 */
const { again, both, cord, halo, line, picture, put, solid, tassel } = set;
const { cloud, coin, flame, ingot, roof, wave } = motifs(set);

/**
 * The trunk stands on y 30 of its own measure and the crown gathers round y 0, so y is the height
 * of the crown and not of the foot. In the picture home it is called with y 6 and scale 0.82,
 * which sets the foot at 6 + 30 * 0.82 = 30.6, just above the plinth at 33.
 */
const petalTree = (x, y, s, c) =>
  put(
    x,
    y,
    cord('#7a4f36', 5, 'M0,30Q2,14 0,0') +
      again(solid(c, blossom(13, 7, 1.2), '', 3), [
        [-10, 0],
        [11, 2],
        [0, -10, 1.1],
      ]),
    s,
  );

/**
 * The four places of the hub.
 * @type {Readonly<Record<string, () => string>>}
 */
export const places = {
  // Paint order makes the depth: the two far hills first, then the pole, whose foot at y -24 is
  // hidden by the main peak that reaches up to -28, and last the clouds over the feet of the
  // hills. Moving the pole behind the peak in the sum would show its lower end.
  adventure: () =>
    solid('#86c2b0', 'M-43,36C-41,10 -36,-8 -27,-9C-16,-8 -12,12 -8,36Z', '', 3) +
    solid('#86c2b0', 'M12,36C16,12 20,2 29,1C38,2 42,16 43,36Z', '', 3) +
    cord('#8a5a34', 3, 'M4,-24V-43') +
    solid(red, 'M5,-44L25,-37L5,-30Z', '', 1) +
    solid(
      '#2f8d79',
      'M-26,40C-16,6 -14,-26 4,-28C20,-26 20,6 30,40Z',
      fill(deep('#2f8d79', 0.45), 'M4,-30L10,-13L4,-1L14,14L8,26L16,44H40V-30Z', soft(0.5)) +
        fill(
          '#ffe9b4',
          'M-12,44C-18,32 14,32 12,25C10,18 -8,19 -7,9C-6,1 8,2 5,-6L2,-14L5,-14L10,-6C14,5 -1,5 0,10C1,14 21,13 22,24C23,34 2,34 8,44Z',
        ),
      4,
    ) +
    cloud(-24, 33, 0.8) +
    cloud(20, 34, 0.84),
  // The cloth is painted over the pole, and the crossbar over the top edge of the cloth. The bar
  // runs from y -27 to -18, so its end gems sit at the middle, -22.5, and the tassels hang from
  // just under it at the same x of 35 on both sides.
  clan: () =>
    cord(wood, 5, 'M0,-30V43') +
    solid('#e3ebef', 'M0,-46L7,-36L4,-26L-4,-26L-7,-36Z', fill(deep('#e3ebef', 0.34), 'M0,-48H9V-24H0Z'), 1) +
    solid(
      red,
      'M-27,-20L27,-20L27,22L14,36L0,26L-14,36L-27,22Z',
      line(gold, 4.4, 'M-25,-20V21L-14,33L0,23.5L14,33L25,21V-20') +
        fill(gold, blossom(14, 6), ' transform="translate(0 2)"') +
        gem(jade, 0, 2, 5.4),
      4,
    ) +
    solid(gold, 'M-33,-27L33,-27L33,-18L-33,-18Z', '', 2) +
    again(gem(jade, 0, 0, 5), [
      [-35, -22.5],
      [35, -22.5],
    ]) +
    tassel(gold, -35, -17, 0.9) +
    tassel(gold, 35, -17, 0.9),
  // Depth comes from the stair alone: it widens from 20 at the top to 54 at the foot, and its
  // lines lie at 8, 14, 21, 29 and 37, so the gaps grow from 6 to 8 towards the viewer. The gate
  // is painted later and stands on the narrow end.
  challenge: () =>
    solid(cream, 'M-10,0L10,0L27,42L-27,42Z', line('#b59a6c', 2.2, 'M-12,8H12M-15,14H15M-19,21H19M-23,29H23M-28,37H28'), 3) +
    again(solid(red, 'M-3.6,-14L3.6,-14L3.6,12L-3.6,12Z', '', 1), [
      [-18, -2],
      [18, -2],
    ]) +
    solid(red, 'M-25,-14L25,-14L25,-7L-25,-7Z', '', 1) +
    solid(gold, 'M-9,-16L9,-16L9,-3L-9,-3Z', line('#a3271f', 2, 'M-4,-9.5H4'), 1) +
    roof('#e8a92e', -31, 35, 16, 14) +
    gem(red, 0, -39, 4) +
    cloud(-25, 31, 0.8) +
    cloud(26, 32, 0.74),
  // The house is centred on x 7 and not on 0, to leave room for the tree: the walls run from -19
  // to 33, the windows lie 18 to either side of 7, and the roof is put at 7 as a whole. Whoever
  // moves the walls must move these with them. The second roof corner is the first one mirrored by
  // the scale '-1 1'. The tree comes first so that the house covers part of it.
  home: () =>
    petalTree(-25, 6, 0.82, '#f7a3ac') +
    solid(
      cream,
      'M-19,-4L33,-4L33,34L-19,34Z',
      fill('#6a3a26', 'M-3,36V15A10,10 0 0 1 17,15V36Z') +
        fill('#ffd166', 'M0,36V15A7,7 0 0 1 14,15V36Z') +
        line('#6a3a26', 2, 'M7,8V36') +
        again(
          fill('#8a4a2c', 'M-5.4,-5.4H5.4V5.4H-5.4Z') + fill('#ffd166', 'M-4,-4H-.6V-.6H-4ZM.6,-4H4V-.6H.6ZM-4,.6H-.6V4H-4ZM.6,.6H4V4H.6Z'),
          [
            [-11, 14],
            [25, 14],
          ],
        ),
      3,
    ) +
    put(
      7,
      0,
      roof('#2f8d79', -25, 37, 26, 23) +
        again(solid('#2f8d79', 'M-4,2L5,2L5,-5Q-2,-5 -4,-9Z', '', 1), [
          [-24, -29],
          [24, -29, '-1 1'],
        ]),
    ) +
    solid(stone, 'M-36,33L38,33L41,41L-39,41Z', '', 2),
};
/**
 * The doings that have a button of their own.
 * @type {Readonly<Record<string, () => string>>}
 */
export const doings = {
  // The day marks stand 15 apart in both directions, four to a row, but the last row stops after
  // two to leave the folded corner free. The tick is one path drawn three times, 15, 10 and 2.6
  // wide: the widest leaves a dark edge of 2.5 around the green, and the thinnest, slightly
  // shifted, is the gleam.
  sign_in: () =>
    solid('#f3dfb6', 'M-31,-22L35,-22L35,42L-31,42Z', '', 2) +
    solid(
      '#fffaf0',
      'M-34,-24L32,-24L32,26L18,39L-34,39Z',
      again(fill('#e5cf9e', 'M0,-4.6L4.6,0L0,4.6L-4.6,0Z'), [
        [-23, -6],
        [-8, -6],
        [7, -6],
        [22, -6],
        [-23, 9],
        [-8, 9],
        [7, 9],
        [22, 9],
        [-23, 24],
        [-8, 24],
      ]) + fill('#dcc391', 'M18,40V26H32Z'),
      3,
    ) +
    solid(red, 'M-36,-36L34,-36L34,-17L-36,-17Z', line('#ffd9c0', 2, 'M-40,-21H40'), 3) +
    cord(gold, 4.4, 'M-17,-43V-29M15,-43V-29') +
    line('#17493c', 15, 'M-8,14L3,25L24,0') +
    line(jade, 10, 'M-8,14L3,25L24,0') +
    line(pale(jade, 0.6), 2.6, 'M-9,12L3,22L22,-1'),
  // The lid is a group of its own, tilted by 9 degrees and lifted to y -24, so its lower edge lies
  // near -17 while the box begins at 6. Light, ingots and gem are painted before both and show
  // through that gap. Box and lid must stay later in the sum, or the treasure would lie in front
  // of them.
  first_gift: () =>
    halo('#ffe27a', 0, -4, 43, 1) +
    oval('#fff3b8', 0, -3, 33, 15, ' stroke="none"') +
    ingot(-17, 1, 0.8, -8) +
    ingot(17, 1, 0.8, 8) +
    gem(jade, 0, -3, 9, 11) +
    solid(
      red,
      'M-34,6L34,6L31,41L-31,41Z',
      fill(gold, 'M-7,0H7V43H-7Z') +
        again(line('#ffb38a', 2, 'M-5,0A3.4,3.4 0 1 1 0,0A3.4,3.4 0 1 1 5,0'), [
          [-20, 20],
          [20, 20],
          [-20, 32],
          [20, 32],
        ]),
      4,
    ) +
    put(
      3,
      -24,
      solid(red, 'M-37,-5L37,-5L37,8L-37,8Z', fill(gold, 'M-7,-7H7V10H-7Z'), 3) +
        both(
          gold,
          'M0,-5C4,-18 16,-22 23,-17C27,-12 19,-5 0,-5Z',
          fill(deep(gold, 0.4), 'M4,-7C9,-14 15,-17 19,-14C20,-11 14,-8 4,-7Z'),
          2,
        ) +
        gem(jade, 0, -6, 5),
      0.92,
      9,
    ) +
    spark(-36, -8, 7) +
    spark(38, 0, 5),
  // Seven petals, one for each hue, are the same upright shape turned round the origin. The
  // numeral at the end is drawn as a path, so the picture needs no font.
  seven_days: () => {
    // The number of hues is tied to the divisor 7 in the turn below: with more or fewer colours
    // the petals would overlap or leave a gap.
    const hues = ['#ef4a35', '#f88a35', '#f8c63a', '#6cc060', '#3fb4a4', '#4b94e4', '#a06ae0'];
    // Petal i is turned by i * 360 / 7 degrees, so the fourth, with i = 3, stands at about 154.
    // The petals begin 4 from the centre, and the disc is painted after them to cover the place
    // where their points crowd together.
    return (
      hues
        .map((c, i) =>
          put(
            0,
            0,
            solid(c, 'M0,-4C-17,-14 -17,-36 0,-44C17,-36 17,-14 0,-4Z', line(pale(c, 0.6), 2, 'M0,-18V-34'), 3),
            1,
            r1((i * 360) / 7),
          ),
        )
        .join('') +
      solid('#ffe9a0', disc(17), '', 3) +
      line('#b3321f', 5.4, 'M-6,-7H7L-1,9')
    );
  },
  // The three blocks share the floor at y 40 and differ in the height of their tops: -2 for the
  // first place, 10 for the second and 16 for the third, which makes them 42, 30 and 24 tall.
  rank: () => {
    // Here x is the middle of a block, y its top and n the path of its numeral around its own
    // origin. The numeral is set at (y + 45) / 2, a little below the middle of the face: for the
    // top at 10 that is 27.5, for the top at -2 it is 21.5. It therefore follows when a block is
    // made higher.
    const step = (c, x, y, n) =>
      solid(
        c,
        `M${x - 14},${y}L${x + 14},${y}L${x + 14},40L${x - 14},40Z`,
        fill(pale(c, 0.65), `M${x - 16},${y - 2}H${x + 16}V${y + 6}H${x - 16}Z`) + put(x, (y + 45) / 2, line(deep(c, 0.75), 3.6, n)),
        3,
      );
    // The blocks are 28 wide but stand 27 apart, so neighbours overlap by 1 and no gap can show.
    // The gold block comes last of the three to lie over both others, and the crown follows it.
    return (
      step('#b9cad6', -27, 10, 'M-4,-5Q0,-9 4,-5Q5,-1 -4,7H5') +
      step('#e09a5c', 27, 16, 'M-4,-6H4L-1,-1Q6,0 4,5Q0,9 -5,6') +
      step(gold, 0, -2, 'M-3,-6L1,-9V8') +
      solid(gold, twin('M0,-36L8,-20L20,-30L16,-6L0,-4'), line('#fff0b4', 2, 'M-18,-9Q0,-5 18,-9'), 3) +
      gem(red, 0, -14, 4) +
      again(gem(jade, 0, 0, 3), [
        [-20, -31],
        [20, -31],
        [0, -38, 1.2],
      ])
    );
  },
  // The storeys go from the bottom up, growing smaller from 1.35 to 0.68, so that the walls of
  // each upper one are painted over the ridge of the roof below. In reverse order the lower roofs
  // would cover the upper walls. The finial is drawn first because the top roof has to hide its
  // foot, and the wave last because it washes over the base.
  tower: () =>
    cord(gold, 4, 'M0,-34V-44') +
    again(
      solid(
        cream,
        'M-13,0L13,0L13,12L-13,12Z',
        fill('#b3321f', 'M-14,-1H-9V13H-14ZM9,-1H14V13H9Z') + fill('#6a3a26', 'M-4,13V5A4,4 0 0 1 4,5V13Z'),
        2,
      ) +
        solid(
          '#2f8d79',
          twin('M0,-9L9,-9C11,-2 18,1 29,-5C26,5 14,5 0,5'),
          line('#bff0dc', 1.8, 'M-30,-4C-18,4 -12,2 -9,-10M30,-4C18,4 12,2 9,-10'),
          2,
        ),
      [
        [0, 16, 1.35],
        [0, 0, 1.1],
        [0, -14, 0.88],
        [0, -26, 0.68],
      ],
    ) +
    gem(red, 0, -41, 3.6) +
    wave(30),
  // Flames and horns come before the head, which hides where they begin. The pupils at x -14 and
  // 14 have to stay within the eye shapes, which span 5 to 27 from the middle, and the brows cross
  // the tops of the eyes, so both are painted after them.
  invasion: () =>
    again(flame(0, 0), [
      [-22, -14, 0.95, -20],
      [22, -14, 0.95, 20],
      [0, -19, 1.1],
    ]) +
    both('#f3e3bd', 'M14,-14C22,-16 29,-26 28,-42C42,-34 44,-12 28,-2Z', line('#b59a6c', 2, 'M26,-14L35,-10M30,-24L39,-22'), 3) +
    solid(
      '#7a4bb0',
      twin('M0,-22C16,-26 30,-14 31,2C31,18 20,26 14,34L0,42'),
      fill(deep('#7a4bb0', 0.5), 'M-34,10C-20,8 -14,22 -16,46H-40ZM34,10C20,8 14,22 16,46H40Z', soft(0.5)) +
        fill('#f0b63a', 'M0,-24L6,-14L0,-4L-6,-14Z'),
      4,
    ) +
    both('#ffe15a', 'M5,3C12,-8 22,-8 27,-6C26,6 14,10 5,3Z', '', 1) +
    line('#2c1738', 4.5, 'M-28,-10L-4,0M28,-10L4,0') +
    oval('#2c1738', -14, 0, 2.6, 4) +
    oval('#2c1738', 14, 0, 2.6, 4) +
    solid(
      '#3a1430',
      'M-15,16Q0,10 15,16Q12,31 0,32Q-12,31 -15,16Z',
      fill('#fff', 'M-14,12L-7,14L-9,24ZM14,12L7,14L9,24ZM-5,34L-2,26L1,34Z'),
      1,
    ),
  // Eight sectors of 45 degrees take their colours from a list of four, as do the dots, which sit
  // half a sector further on, in the middle of the field. The two lists are matched: red and jade
  // fields get gold dots, and the cream ones get red or jade, so a dot does not vanish in its
  // field. The studs at 34.5 are midway between the face of 31 and the rim of 38. The pointer
  // stands outside the group and is painted last, over the rim.
  wheel: () =>
    solid(red, 'M-16,30L16,30L24,43L-24,43Z', line(gold, 3, 'M-26,40H26'), 2) +
    put(
      0,
      -2,
      solid(gold, disc(38), '', 4) +
        oval('#8f2b1b', 0, 0, 31) +
        around(8, (a, i) => fill([red, cream, jade, cream][i % 4], `M0,0L${at(30, a)}A30,30 0 0 1 ${at(30, a + Math.PI / 4)}Z`)).join('') +
        again(oval('#fffbe6', 0, -34.5, 2.2), spokes(16, 1, 11.25)) +
        around(8, (a, i) => oval([gold, red, gold, jade][i % 4], ...at(21, a + Math.PI / 8), 3.6)).join('') +
        solid(gold, disc(9), '', 2) +
        gem(red, 0, 0, 4),
    ) +
    solid('#fff1c4', 'M0,-18L-9,-38Q0,-50 9,-38Z', oval(red, 0, -37, 3.6), 2),
  // The goods are painted before the counter, whose top at y 12 hides their lower edges. The
  // awning has six scallops across 86 units, 14.33 each, so an arc radius of 7.2 is just over half
  // a scallop and makes nearly a half circle. The red stripes use the same dividing points, 28.7
  // and 14.3, and have to be changed together with them.
  market: () =>
    cord(wood, 4, 'M-34,-10V36M34,-10V36') +
    fill('#6a3a26', 'M-32,-8H32V14H-32Z') +
    again(solid(gold, disc(7), '', 2), [
      [-22, 9],
      [-12, 7],
    ]) +
    again(solid(red, disc(6.4), '', 2), [[-17, 2]]) +
    solid('#e6f3f6', 'M4,12C-2,4 0,-4 5,-6L5,-9L13,-9L13,-6C18,-4 20,4 14,12Z', line('#4b8fd0', 2, 'M0,1H20'), 2) +
    solid(leafy, 'M20,12C18,2 28,-6 30,4Q30,10 28,12Z', '', 2) +
    solid(wood, 'M-39,12L39,12L36,40L-36,40Z', line(deep(wood, 0.5), 2, 'M-40,24H40') + line(gold, 3, 'M-42,15H42'), 3) +
    coin(0, 29, 0.8) +
    solid(
      cream,
      'M-32,-36L32,-36L43,-12A7.2,7.2 0 0 1 28.7,-12A7.2,7.2 0 0 1 14.3,-12A7.2,7.2 0 0 1 0,-12A7.2,7.2 0 0 1 -14.3,-12A7.2,7.2 0 0 1 -28.7,-12A7.2,7.2 0 0 1 -43,-12Z',
      fill(red, 'M-32,-38H-21L-28.7,-12V-2H-43V-12ZM-10.7,-38H0V-2H-14.3V-12ZM10.7,-38H21.4L28.7,-12V-2H14.3V-12Z'),
      3,
    ) +
    solid(gold, 'M-35,-42L35,-42L35,-35L-35,-35Z', '', 2),
  // The sticks share one drawing and differ in place and turn, fanning from -20 to 21 degrees.
  // Their lower ends are not finished in any way: the cup is painted afterwards and covers them.
  fortune: () =>
    again(solid('#f3d690', 'M-3.4,-30L3.4,-30L3.4,20L-3.4,20Z', fill(red, 'M-5,-32H5V-21H-5Z'), 1), [
      [-14, -4, 1, -20],
      [-6, -8, 1, -9],
      [14, -4, 1, 21],
      [6, -14, 1, 6],
    ]) +
    solid(red, 'M-22,-10Q0,-3 22,-10L19,38Q0,46 -19,38Z', line(gold, 5, 'M-24,-6Q0,1 24,-6M-22,35Q0,42 22,35'), 5) +
    coin(0, 18, 1.16) +
    spark(-33, -20, 7, '#fff6c8') +
    spark(34, -28, 6, '#fff6c8'),
  // The face is built from back to front: curls, ears, head, mouth, eyes, brows, nose and jewel.
  // Both eyes are the same stack of four ovals moved sideways and not mirrored, so the pupils look
  // the same way and the gleam lies to the left in both.
  celebration: () =>
    again(solid('#fffaf0', disc(9.4), '', 2), [
      [-33, 2],
      [33, 2],
      [-33, 16],
      [33, 16],
      [-24, 28],
      [24, 28],
      [-9, 34],
      [9, 34],
    ]) +
    both(
      red,
      'M19,-22C25,-38 39,-38 42,-28C43,-16 34,-11 28,-10Z',
      fill('#ffd166', 'M25,-20C30,-30 37,-30 39,-26C38,-18 34,-15 30,-15Z'),
      2,
    ) +
    solid(
      red,
      twin('M0,-33C22,-35 36,-22 35,-2C35,14 26,25 16,27L0,28'),
      fill(gold, 'M0,-36L11,-24L0,-9L-11,-24Z') + line(gold, 3.4, 'M-24,10A5,5 0 1 1 -31,7M24,10A5,5 0 1 0 31,7'),
      4,
    ) +
    solid(
      '#8f1f18',
      'M-20,11Q0,20 20,11Q19,33 0,34Q-19,33 -20,11Z',
      fill('#ff9a8a', 'M-12,38Q0,20 12,38Z') + line('#fff', 4, 'M-18,15Q0,24 18,15'),
      2,
    ) +
    again(oval(gold, 0, 0, 11) + oval('#fff', 0, 0, 8.8) + oval('#241c2c', 0.6, -0.6, 5.6) + oval('#fff', -1.4, -2.8, 2.2), [
      [-15, -5],
      [15, -5],
    ]) +
    both('#fffaf0', 'M3,-15C7,-29 27,-32 33,-17C25,-21 12,-20 3,-15Z', '', 2) +
    solid(jade, 'M0,0C8,-2 14,3 13,8C8,14 -8,14 -13,8C-14,3 -8,-2 0,0Z', '', 2) +
    gem(gold, 0, -36, 6),
  // The load is drawn before the bed of the cart, and the wheel last. The wheel is one ring
  // stroked 10, 7 and 3 wide, which leaves a dark edge on both sides without a separate outline.
  // Its spokes are three full diameters 60 degrees apart: 10.4 and 6 are 12 times the sine and
  // cosine of 60 degrees.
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
  // The rock is painted after the tree and covers the foot of its trunk at y -6. The small house
  // follows because it stands in front on the top of the rock, and the wave closes the picture
  // over the lower edge of the stone.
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
  // From back to front: flames, the keep with its roof, the wall, the gate. The wall hides the
  // foot of the keep, so the keep needs no lower edge. The gate's arch is a half circle of radius
  // 15 that springs at y 22 and peaks at 7. Its studs leave x 0 free for the seam between the two
  // leaves.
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
  // One upright sword is placed twice, turned by 45 degrees to either side around its own origin
  // at (0, 4). The tip lies 60 below the edge of nothing but 56 above that origin, which puts it
  // about 39.6 to the side and up, at y -35.6, still inside the 96 square. A longer blade would
  // leave the picture at the corners.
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
  // The lower roof is painted before the upper wall, so the upper storey seems to rise out of it,
  // and the upper roof then covers the top of that wall. Two of the four columns stand at x 8,
  // over the edges between door and windows, and therefore come after those fills.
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
  // The outer group turns letter, cover and seal together by -8 degrees, and the inner group only
  // sets the seal on the point of the flap. The sheet begins 14 above the cover and the rest of it
  // is hidden. The tassel is outside the group and has a turn of its own.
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
  // The facets are five fills over a plain jade body, paler at the upper left and deeper at the
  // lower right, so the light seems to come from the upper left. They share the inner corners at x
  // 9 and -9; if one of them is moved, it must be moved in the neighbouring facets too. The field
  // in the middle is left uncovered and shows the plain colour.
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
  // The red card is painted first, smaller at 0.94 and leaning right by 14 degrees, and the blue
  // one over it leans left by 7. Both outlines cut their corners by 6, and the gold line inside
  // follows the same form.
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
  // The coins come after the leaves in order to hang in front of them. The pot is painted over the
  // foot of the trunk at y 20, and its rim, a separate shape from 12 to 19, covers the seam where
  // the body begins at 16.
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
  // Ingots and coins are drawn whole and the bowl is painted over their lower parts, which makes
  // the heap look as if it lay inside. The bowl is given as its right half, from the middle at x 0
  // outward, and twin makes the outline from it.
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
/**
 * The picture of a place or doing, by name.
 * @type {(name: string, prefix?: string) => string}
 */
export const icon = (name, prefix = `x${name}`) => picture(places[name] ?? doings[name], `${prefix}-`);

// ---- things that carry and hang: rigs in the size of the figures, feet or hook on the origin
const rig = (box, parts, points, length, keys) => ({
  box,
  parts: parts.map(([name, parent, x, y, draw]) => ({ name, parent, at: [x, y], draw })),
  points: { bottom: ['root', 0, 0], ...points },
  animations: { stand: { length, keys, events: [] } },
});
/**
 * Spreads the poses evenly over the length and turns them into keys of time, pose and easing:
 * three poses over 4 fall at 0, 2 and 4, five at 0, 1, 2, 3 and 4. At least two poses are needed,
 * since a single one would divide by zero. The callers here end on the pose they began with, so a
 * repeated animation has no jump.
 */
const sway = (length, ...poses) => poses.map((pose, i) => [r1((length * i) / (poses.length - 1)), pose, 'inout']);
/**
 * The glow is centred on (0, 40), the middle of the lantern's body in lamp, and fades to nothing
 * at r. The gradient is written next to the oval that uses it, so the part carries its own
 * definition; the id must therefore be unique in the page.
 */
const shine = (id, color, r) =>
  `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity=".75"/><stop offset=".4" stop-color="${color}" stop-opacity=".3"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
  oval(`url(#${id})`, 0, 40, r);
/**
 * All is measured down from the hook at the origin: cord to 14, then a body around (0, 40) with
 * radii 33 and 27, from 13 to 67. The gold caps at top and bottom are laid over darker ones of the
 * same width that reach 3 lower, which gives them a shaded underside.
 */
const lamp = (id, color) =>
  line('#8a5a1c', 3, 'M0,0V14') +
  `<linearGradient id="${id}"><stop stop-color="${deep(color, 0.12)}"/><stop offset=".42" stop-color="${mix(color, '#ffd070', 0.62)}"/><stop offset="1" stop-color="${deep(color, 0.42)}"/></linearGradient>` +
  oval(`url(#${id})`, 0, 40, 33, 27) +
  line(deep(color, 0.5), 1.8, 'M-4,14C-26,22 -26,58 -4,66M4,14C26,22 26,58 4,66M0,14V66', soft(0.55)) +
  oval('#fff3cf', -9, 29, 6, 8, ' opacity=".45" transform="rotate(24 -9 29)"') +
  fill(P.goldDeep, 'M-14,11H14V19H-14ZM-14,61H14V69H-14Z') +
  fill(gold, 'M-14,10H14V16H-14ZM-14,60H14V66H-14Z');
/**
 * Drawn from an origin of its own, which hung sets 68 below the lantern's hook. That is just above
 * the end of the dark lower cap at 69, so no gap opens between the two.
 */
const lampTail = color =>
  line(gold, 2.4, 'M0,0V8') +
  oval(gold, 0, 9, 4) +
  fill(color, 'M-5,12H5L8,38Q0,41 -8,38Z') +
  line(deep(color, 0.4), 1.4, 'M-2,15L-3.4,38M2,15L3.4,38', soft(0.7));
/**
 * Gives three parts in the form that rig expects: name, parent, x, y, drawing. Light and lantern
 * hang side by side on the given parent, while the tail is a child of the lantern and goes along
 * with its swing. The names have to match the keys of swing. The id goes into both gradient ids,
 * so two lanterns on one page need different ones.
 */
const hung = (id, parent, x, y, color) => [
  ['light', parent, x, y, shine(`${id}-light`, '#ffce78', 92)],
  ['lantern', parent, x, y, lamp(`${id}-lamp`, color)],
  ['tail', 'lantern', 0, 68, lampTail(color)],
];
/**
 * The tail turns against the lantern that carries it: at the start -4 and 5 add up to 1 degree, in
 * the middle 5 and -7 to -2, so the tail hangs nearly straight while the lantern tilts. The light
 * does not turn; it flickers between 0.85 and 1, and begins and ends at 0.9.
 */
const swing = {
  lantern: sway(4, { rotate: -4 }, { rotate: 5 }, { rotate: -4 }),
  tail: sway(4, { rotate: 5 }, { rotate: -7 }, { rotate: 5 }),
  light: sway(4, { alpha: 0.9 }, { alpha: 1 }, { alpha: 0.85 }, { alpha: 1 }, { alpha: 0.9 }),
};
/**
 * A lantern that hangs from the origin and swings.
 * @type {(id?: string, color?: string) => Rig & { readonly box: Box }}
 */
export const lantern = (id = 'lantern', color = P.vermilion) =>
  rig([-96, -56, 192, 192], [['root', null, 0, 0, ''], ...hung(id, 'root', 0, 0, color)], { center: ['lantern', 0, 40] }, 4, swing);

/**
 * One bamboo pole lies straight from x0 to x1 at height y, and then its tip bends up by `up` over
 * another 62. The index i serves to shift the knots, so that those of neighbouring poles do not
 * line up. The raft sets its poles 8.6 apart though they are 15 thick, so each later pole covers
 * the lower part of the one before.
 */
const pole = (x0, x1, y, up, color, i) => {
  // The knots are 78 apart, and their start moves by 47 for each pole, modulo 78. For the first
  // pole, from -178 to 112, they fall at -154, -76, 2 and 80; the fifth, at 158, is dropped
  // because it would lie on the bend. Five candidates are enough for any pole up to 414 long, as a
  // sixth could come no earlier than that.
  const d = `M${x0},${y}H${x1}Q${x1 + 38},${y} ${x1 + 62},${y - up}`,
    ring = Array.from({ length: 5 }, (_, k) => x0 + 24 + ((i * 47) % 78) + k * 78).filter(x => x < x1);
  // The same path is stroked three times, thinner and lighter each time and shifted further up, so
  // a dark edge stays below and the gleam lies on top. The three ovals at the end form the cut
  // left face, with the hollow last.
  return (
    line(mix(color, '#4a3414', 0.62), 15, d) +
    line(color, 10.5, d, ' transform="translate(0 -1.6)"') +
    line(pale(color, 0.45), 3, d, ' transform="translate(0 -4.4)"') +
    line(deep(color, 0.5), 2.6, ring.map(x => `M${x},${y - 6}v9`).join('')) +
    line(pale(color, 0.6), 1.8, ring.map(x => `M${x + 3},${y - 5.6}v6`).join('')) +
    oval(deep(color, 0.62), x0 - 2, y - 0.6, 5, 7) +
    oval(pale(color, 0.3), x0 - 3, y - 0.8, 3.6, 5.2) +
    oval(deep(color, 0.7), x0 - 3, y - 0.8, 1.5, 2.6)
  );
};
/**
 * The rope slants 9 to the left over a fall of 46. The eight short turns follow that slope: each
 * is 6 lower and 1.2 further left, and 6 * 9 / 46 is about 1.2. From -8 to 38 it spans all the
 * poles of the raft, whose heights run from about -4 to 30.
 */
const lashing = x =>
  line('#4c3120', 8, `M${x},-8L${x - 9},38`) +
  line('#a9773f', 4.4, `M${x},-8L${x - 9},38`) +
  line('#4c3120', 1.5, Array.from({ length: 8 }, (_, i) => `M${r1(x - 3 - i * 1.2)},${-5 + i * 6}l6,2`).join(''));
/**
 * The bamboo raft with its lantern; a person stands on the point deck, a pet on the point guest.
 * @type {(id?: string) => Rig & { readonly box: Box }}
 */
export const raft = (id = 'raft') =>
  rig(
    [-212, -222, 426, 278],
    [
      ['root', null, 0, 0, ''],
      ['water', 'root', -4, 36, oval('#0e2b2a', 0, 0, 200, 12, soft(0.3))],
      ['body', 'root', 0, 0, ''],
      [
        'post',
        'body',
        -150,
        6,
        line('#3a2417', 8, 'M0,4V-150Q0,-168 18,-168H38') +
          line('#6b4529', 4, 'M-1,4V-150Q-1,-169 18,-169H37') +
          line('#a9773f', 5, 'M-4,-30L4,-26M-4,-24L4,-20'),
      ],
      ...hung(id, 'post', 38, -166, P.vermilion),
      [
        'poles',
        'body',
        0,
        0,
        ['#c2a658', '#d0b668', '#dec87c', '#d2b96c', '#c4a95c']
          .map((c, i) => pole(-178 - i * 4, 112 + i * 5, r1(i * 8.6 - 4), 27 - i * 1.5, c, i))
          .join('') + [-132, -8, 108].map(lashing).join(''),
      ],
    ],
    { deck: ['body', 36, 12], guest: ['body', -62, 14] },
    4,
    {
      ...swing,
      body: sway(4, {}, { y: -2.5, rotate: 0.7 }, {}, { y: 2, rotate: -0.7 }, {}),
      water: sway(4, {}, { scaleX: 1.03 }, {}, { scaleX: 0.98 }, {}),
    },
  );
/**
 * A boat with a roof of woven bamboo; a person stands on the point deck at its bow, another on the point guest at its stern.
 * @type {(id?: string) => Rig & { readonly box: Box }}
 */
export const boat = (id = 'boat') =>
  rig(
    [-344, -232, 624, 276],
    [
      ['root', null, 0, 0, ''],
      ['water', 'root', 0, 22, oval('#0e2b2a', 0, 0, 252, 15, soft(0.32))],
      ['body', 'root', 0, 0, ''],
      [
        'post',
        'body',
        -212,
        -30,
        line('#3a2417', 8, 'M0,4V-126Q0,-142 -16,-142H-34') + line('#6b4529', 4, 'M-1,4V-126Q-1,-143 -16,-143H-33'),
      ],
      ...hung(id, 'post', -34, -140, P.vermilion),
      [
        'deck',
        'body',
        0,
        0,
        fill('#5b3a24', 'M-262,-58C-160,-22 160,-22 272,-66C200,0 -190,6 -262,-58Z') +
          fill('#c08a52', 'M-250,-54C-160,-24 160,-24 258,-60C190,-8 -180,-4 -250,-54Z') +
          line('#8a5a34', 2.4, 'M-210,-42L-196,-24M-160,-33L-150,-14M132,-32L126,-12M176,-38L164,-19M216,-47L202,-29'),
      ],
      [
        'roof',
        'body',
        0,
        0,
        fill('#3a2417', 'M-132,-14C-134,-150 62,-150 66,-14Z') +
          `<linearGradient id="${id}-roof" x2="0" y2="1"><stop stop-color="#e6c27c"/><stop offset="1" stop-color="#a3783c"/></linearGradient>` +
          fill(`url(#${id}-roof)`, 'M-132,-14C-134,-148 34,-148 38,-14Z') +
          line(
            '#8a6230',
            2,
            'M-124,-46Q-48,-34 32,-46M-114,-74Q-48,-62 22,-74M-96,-96Q-48,-86 4,-96M-110,-14C-112,-80 -92,-112 -66,-114M-76,-14C-78,-80 -66,-112 -50,-115M-40,-14C-40,-80 -40,-110 -38,-115M-4,-14C-4,-70 -18,-108 -28,-114',
            soft(0.5),
          ) +
          line('#6b4529', 6, 'M-132,-14C-134,-148 34,-148 38,-14') +
          line('#d9a860', 6, 'M38,-14C34,-148 -134,-148 -132,-14', ' transform="translate(0 0)" stroke-dasharray="5 16"') +
          line('#8a5a34', 6, 'M66,-14C64,-82 14,-116 -35,-116'),
      ],
      [
        'side',
        'body',
        0,
        0,
        `<linearGradient id="${id}-side" x2="0" y2="1"><stop stop-color="#9a6238"/><stop offset="1" stop-color="#4c2d1c"/></linearGradient>` +
          fill(`url(#${id}-side)`, 'M-264,-60C-160,8 170,6 274,-68C262,-8 190,28 90,32H-100C-196,28 -250,-6 -264,-60Z') +
          line('#3a2115', 2.6, 'M-246,-28C-150,22 160,20 254,-34M-214,0C-140,28 150,26 222,-4', soft(0.55)) +
          line('#e0ad62', 6, 'M-263,-60C-160,8 170,6 273,-68') +
          line('#6b4020', 2, 'M-262,-56C-160,12 170,10 272,-64') +
          fill('#c9472f', 'M226,-44L262,-62L258,-42L236,-22Z') +
          oval(gold, 246, -43, 5),
      ],
    ],
    { deck: ['body', 150, -40], guest: ['body', -170, -42] },
    5,
    {
      ...swing,
      body: sway(5, {}, { y: -3, rotate: 0.8 }, {}, { y: 2.5, rotate: -0.8 }, {}),
      water: sway(5, {}, { scaleX: 1.03 }, {}, { scaleX: 0.98 }, {}),
    },
  );

/**
 * Serves as the default for the box in still, and a default is worked out only when the argument
 * is left out. A rig that has no box can therefore still be drawn if the caller passes one;
 * otherwise this stops with a clear message before the box is taken apart.
 */
const boxOf = (/** @type {Rig} */ { box }) => {
  if (!box) throw new Error('A rig without a box has no picture of its own.');
  return box;
};
/**
 * Any rig as a picture of what lies in a box, [left, top, width, height] around its origin.
 * @type {(rig: Rig, box?: Box, animation?: string, time?: number) => string}
 */
export const still = (rig, [x, y, w, h] = boxOf(rig), animation = 'stand', t = 0) =>
  svg(w, h, `<g transform="translate(${-x} ${-y})">${pose(rig, animation, t)}</g>`);

/**
 * Names of parts that a portrait leaves out, compared letter for letter. Leaving out a part does
 * not leave out its children, so a new part that hangs on one of these needs its own name in the
 * list.
 */
const held = ['weapon', 'rod', 'rod2', 'rod3', 'tip', 'line', 'float', 'catch', 'string', 'arrow', 'trail', 'hold'];
/**
 * A head and shoulders, 102 x 102: in a circle of air, to lie under a round head frame, or with cut corners on clear ground.
 * @type {(rig: Rig, round: boolean) => string}
 */
export const portrait = (rig, round) => {
  // The point `top` supplies the part it is fixed to and its height, which must be negative, as up
  // is negative here. The size is how many units of the rig the portrait spans. At a height of
  // -100 that is 124 for a rig with hips, 150 for one whose top is not on a part named head, and
  // 260 for the rest. The test for hips goes first, so it wins if both apply.
  const parts = rig.parts.filter(part => !held.includes(part.name)),
    [at, , y] = rig.points.top,
    person = parts.some(part => part.name === 'hips'),
    fish = at !== 'head',
    size = y * (person ? -1.24 : fish ? -1.5 : -2.6);
  // Collects the place of the eyes, or of the part that carries the top if there are no eyes,
  // measured from the origin of the rig. If neither part is found, it stays at (0, 0).
  let [u, v] = [0, 0];
  // Each part's place is relative to its parent, so the loop climbs from parent to parent and adds
  // them up. Eyes at (4, -20) on a head at (0, -60) on a root at (0, 0) give (4, -80). It ends
  // when no part has the parent's name, which is the case at the root. Turns and scales of the
  // pose are not counted.
  for (
    let part = parts.find(part => part.name === 'eyes') ?? parts.find(part => part.name === at);
    part;
    part = parts.find(other => other.name === part.parent)
  ) {
    u += part.at[0];
    v += part.at[1];
  }
  // The scale comes to 102 / size, so that `size` units of the rig fill the picture. The prefix
  // depends on the form alone: portraits of one form share their ids, and as the definitions below
  // do not depend on the rig either, those repeated ids stand for the same thing.
  const k = r1(10200 / size) / 100,
    prefix = round ? 'face' : 'bust',
    circle = more => `<circle cx="51" cy="51" r="51"${more}/>`;
  // Read from the inside out: the eyes are moved to the origin with a small offset, the figure is
  // scaled, and then it is set on the middle at 51. The offset of 0.08 of the size becomes 0.08 *
  // 102, about 8, so the eyes lie near (59, 59), or near (63, 59) where the offset to the right is
  // 0.12. The clip sits on the outer group, so it is not scaled with the figure. The rig itself is
  // not changed, as pose gets a copy with the shorter list of parts.
  return svg(
    102,
    102,
    `${round ? circle(` fill="url(#${prefix}-air)"`) : ''}<g clip-path="url(#${prefix}-round)"><g transform="translate(51 51) scale(${k}) translate(${r1(size * (fish ? 0.12 : 0.08) - u)} ${r1(size * 0.08 - v)})">${pose({ ...rig, parts }, 'stand', 0.2)}</g></g>`,
    `<radialGradient id="${prefix}-air" cy=".3" r=".75"><stop stop-color="#fdf3dc"/><stop offset="1" stop-color="#a9c5b6"/></radialGradient><clipPath id="${prefix}-round">${round ? circle('') : '<path d="M12,0H90L102,12V90L90,102H12L0,90V12Z"/>'}</clipPath>`,
  );
};

// ---- cards to turn over: 164 x 276
const plate = (id, [rim, middle, edge], more) =>
  svg(
    164,
    276,
    fill(P.ink, cut(1, 1, 162, 274, 16)) +
      fill(`url(#${id}-rim)`, cut(4, 4, 156, 268, 15)) +
      fill(`url(#${id}-in)`, cut(10, 10, 144, 256, 12)) +
      more,
    grad(`${id}-rim`, '#fff6da', rim, 0.6) +
      `<radialGradient id="${id}-in" cy=".36" r=".78"><stop stop-color="${middle}"/><stop offset="1" stop-color="${edge}"/></radialGradient>`,
  );
/**
 * The r is the distance from the centre to a corner, so the lozenge is 2 * r wide and high.
 */
const lozenge = (color, x, y, r) => fill(color, `M${x},${y - r}L${x + r},${y}L${x},${y + r}L${x - r},${y}Z`);
/**
 * The face of a card by quality, 0 to 15: room for a picture above, for a name and stars below.
 * @type {(grade: number, id?: string) => string}
 */
export const cardFace = (grade, id = `card${grade}`) => {
  // The grade is an index into quality, so it has to be a whole number within that table. Ornament
  // grows in steps: up to 4 the frame is plain, from 5 on it has corner pieces, and from 10 on the
  // trim turns to a fixed gold and the corners get a lozenge.
  const c = quality[grade],
    trim = grade > 9 ? '#ffe08a' : pale(c, 0.7);
  // Sixteen rays start from (82, 92), the middle of the picture field, and each is 0.18 radians
  // wide. At a length of 220 they pass the farthest corner inside the rim, about 188 away, so the
  // clip trims them and their ends stay unseen. The dark field from y 162 down belongs to the same
  // clip. The corner piece is drawn once for the upper left and turned by 90, 180 and 270 degrees
  // on the corners of the inner frame.
  return plate(
    id,
    [c, mix(c, '#ffffff', 0.16), mix(c, '#1a120c', 0.72)],
    `<clipPath id="${id}-cut"><path d="${cut(10, 10, 144, 256, 12)}"/></clipPath><g clip-path="url(#${id}-cut)">` +
      fill(
        '#fffbe8',
        around(
          16,
          a => `M82,92L${[a - 0.09, a + 0.09].map(b => [82 + 220 * Math.sin(b), 92 - 220 * Math.cos(b)].map(r1)).join('L')}Z`,
        ).join(''),
        soft(0.15),
      ) +
      fill(mix(c, '#1a120c', 0.7), 'M0,162H164V276H0Z', soft(0.6)) +
      '</g>' +
      `<path d="${cut(16, 16, 132, 244, 9)}" fill="none" stroke="${trim}" stroke-width="1.6" opacity=".6"/>` +
      line(trim, 1.6, 'M34,162H68M96,162H130', soft(0.6)) +
      lozenge(trim, 82, 162, 5) +
      lozenge(trim, 72, 162, 2.6) +
      lozenge(trim, 92, 162, 2.6) +
      (grade > 4
        ? [
            [16, 16, 0],
            [148, 16, 90],
            [148, 260, 180],
            [16, 260, 270],
          ]
            .map(([x, y, a]) =>
              put(x, y, fill(trim, 'M-6,22V6L6,-6H22L16,1H8L1,8V16Z') + (grade > 9 ? lozenge(trim, 12, 12, 4) : ''), 1, a),
            )
            .join('')
        : ''),
  );
};
/**
 * The back of a card: two carps in a seal.
 * @type {(id?: string) => string}
 */
export const cardBack = (id = 'back') => {
  // One fish scale: three half circles of radius 15, 10 and 5, open below, standing on the same
  // base line.
  const scale = (x, y) => [15, 10, 5].map(r => `M${x - r},${y}A${r},${r} 0 0 1 ${x + r},${y}`).join('');
  // The scales are 30 apart, which is their full width, and every second row is shifted by half of
  // that, so they interlock. Rows and columns run past the clip on all sides to leave no bare
  // edge. The lozenges at y 50 and 226 lie 88 above and below the centre at 138, where the print
  // of the seal is placed.
  return plate(
    id,
    [P.gold, '#33766a', P.nightDeep],
    line(
      '#8fd0b8',
      1.4,
      Array.from({ length: 17 }, (_, j) =>
        Array.from({ length: 6 }, (_, i) => scale(i * 30 - 3 + (j % 2) * 15, 22 + j * 15)).join(''),
      ).join(''),
      ` opacity=".13" clip-path="url(#${id}-cut)"`,
    ) +
      `<clipPath id="${id}-cut"><path d="${cut(19, 19, 126, 238, 9)}"/></clipPath>` +
      `<path d="${cut(18, 18, 128, 240, 10)}" fill="none" stroke="${P.gold}" stroke-width="2"/>` +
      [
        [0, 0],
        [1, 1],
      ]
        .map(([, k]) =>
          [
            [82, 7],
            [62, 4],
            [102, 4],
          ]
            .map(([x, r]) => lozenge(P.gold, x, k ? 226 : 50, r))
            .join(''),
        )
        .join('') +
      put(82, 138, seal(id).parts.find(part => part.name === 'print')?.draw, 0.62, 4),
  );
};
/**
 * Soft light around a card or any other plate of this size; the picture is 80 larger on each side.
 * @type {(color?: string, size?: readonly [number, number], id?: string) => string}
 */
export const softLight = (color = P.gold, [w, h] = [164, 276], id = 'light') => {
  // The light fades over 110 units, of which 30 lie under the card and 80 outside. The card's edge
  // is thus at 30 / 110, about 0.27, and the stops keep the opacity at 0.9 up to there before it
  // falls. The inner rectangle is 60 smaller than the card in both directions, 104 by 216 for the
  // default size, so a size must be larger than 60 each way.
  const stops = [
      [0, 0.8, 0.9],
      [0.27, 0.65, 0.9],
      [0.42, 0.25, 0.66],
      [0.62, 0, 0.34],
      [0.82, 0, 0.1],
      [1, 0, 0],
    ]
      .map(([at, white, alpha]) => `<stop offset="${at}" stop-color="${mix(color, '#fffbe8', white)}" stop-opacity="${alpha}"/>`)
      .join(''),
    x = w - 60,
    y = h - 60;
  // The halo is put together from one quarter disc and one strip, both 110 deep. They use the same
  // stops, one outward from a point and one along a line, so the colours meet without a seam where
  // they touch.
  const corner = fill(`url(#${id}-corner)`, 'M0,0H110A110,110 0 0 1 0,110Z'),
    side = (long, a, b, turn) => `<path d="M0,0H${long}V110H0Z" fill="url(#${id}-side)" transform="translate(${a} ${b}) rotate(${turn})"/>`;
  // The quarter disc is mirrored into the four corners by scales of 1 and -1, and the strip is
  // turned so that its fading side points outward. The width adds up as 110 + 104 + 110 = 324,
  // which is the card's 164 plus 80 on both sides. The middle is filled with the same opacity,
  // 0.9, with which the gradients begin.
  return svg(
    w + 160,
    h + 160,
    [
      [1, 1],
      [-1, 1],
      [1, -1],
      [-1, -1],
    ]
      .map(([a, b]) => `<g transform="translate(${a < 0 ? 110 : 110 + x} ${b < 0 ? 110 : 110 + y}) scale(${a} ${b})">${corner}</g>`)
      .join('') +
      side(x, 110, 110 + y, 0) +
      side(x, 110 + x, 110, 180) +
      side(y, 110 + x, 110 + y, -90) +
      side(y, 110, 110, 90) +
      `<path d="M110,110h${x}v${y}h${-x}Z" fill="${mix(color, '#fffbe8', 0.95)}" opacity=".9"/>`,
    `<radialGradient id="${id}-corner" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="110">${stops}</radialGradient><linearGradient id="${id}-side" gradientUnits="userSpaceOnUse" x1="0" y1="0" x2="0" y2="110">${stops}</linearGradient>`,
  );
};

// ---- windows into a scene
/** Where to look in a scene: the middle of the view, its width, and how high the floor lies for those who stand in it. */
export const views = {
  petGarden: [392, 790, 540, 902],
  stableYard: [375, 772, 560, 888],
  recruitInn: [375, 764, 590, 890],
  scrollStudy: [375, 766, 710, 924],
  escortYard: [375, 772, 570, 892],
  treasureVault: [375, 800, 590, 930],
};
/** A framed window into a scene (its SVG text); `inside` is drawn in the scene's own measure, the foot of the view grows dark for a name in white. */
export const view = (scene, [x, y, wide], [w, h] = [343, 340], inside = '', id = 'view') => {
  // The factor k is how many units of the scene go into one unit of the picture. The height of the
  // view follows from it, so the scene is not distorted. With the place petGarden and the default
  // size, k is 540 / 343, about 1.574, and the view shows from x 122 a piece 540 wide and about
  // 535 high. The fourth number of a place is not read here.
  const k = wide / w,
    edge = (inset, n) => cut(inset, inset, w - 2 * inset, h - 2 * inset, n);
  // The inner svg has the view box of the scene, so scene and `inside` keep their own coordinates,
  // while frame and shade are measured in the picture and stay equally thick at any zoom. The dark
  // foot begins at 0.7 of the height. The dark stroke covers 0 to 3 from the edge and the gold one
  // 3 to 5, over the line of the clip at 4. Ids count for the whole page, so those in the scene
  // must differ from the two made here.
  return svg(
    w,
    h,
    fill(P.nightDeep, edge(0, 12)) +
      `<g clip-path="url(#${id}-cut)"><svg width="${w}" height="${h}" viewBox="${x - wide / 2} ${r1(y - (h * k) / 2)} ${wide} ${r1(h * k)}">${scene}${inside}</svg><path d="M0,${r1(h * 0.7)}H${w}V${h}H0Z" fill="url(#${id}-foot)"/></g><path d="${edge(4, 10)}" fill="none" stroke="${P.gold}" stroke-width="2"/><path d="${edge(1.5, 11.4)}" fill="none" stroke="${P.nightDeep}" stroke-width="3"/>`,
    `<clipPath id="${id}-cut"><path d="${edge(4, 10)}"/></clipPath><linearGradient id="${id}-foot" x2="0" y2="1"><stop stop-color="#14302d" stop-opacity="0"/><stop offset=".6" stop-color="#14302d" stop-opacity=".9"/><stop offset="1" stop-color="#14302d"/></linearGradient>`,
  );
};

// ---- layers of the lake
const elements = text => {
  // Cuts markup into its outermost elements, each with all it contains: '<g><path/></g><use/>'
  // gives '<g><path/></g>' and '<use/>'. Text between the outermost elements is lost. The markup
  // must be well formed, and no attribute may contain a closing angle bracket, since the pattern
  // ends a tag at the first one.
  const list = [];
  // The depth counts the elements still open, and `from` is where the current outermost one began.
  let depth = 0,
    from = 0;
  // An opening tag adds 1 to the depth, a closing tag takes 1 away, and a tag that closes itself
  // leaves it as it was.
  for (const tag of text.matchAll(/<(\/?)\w[^>]*?(\/?)>/g)) {
    if (!depth) from = tag.index;
    depth += tag[1] ? -1 : tag[2] ? 0 : 1;
    // Back at depth 0 an outermost element is complete, whether by its closing tag or because it
    // closed itself, and the slice includes that last tag.
    if (!depth) list.push(text.slice(from, tag.index + tag[0].length));
  }
  return list;
};
/**
 * Makes the function for one layer. Each call draws the whole lake with the given prefix and cuts
 * it up anew, and `choose` picks from the named lists. The cut goes by the order of the elements
 * and by one colour, so a change in how the lake is drawn can move things from one layer to
 * another.
 */
const layer =
  choose =>
  (prefix = 'lake') => {
    // The first element that is a use marks the shore, and the unbroken run of use elements at the
    // end is the lotus; what lies between them is the water. The birds are recognised by their
    // colour alone. If no element had that colour, the layer of birds would be empty and nothing
    // would be taken out of the sky, but without a use for the shore the next step throws.
    const [, defs, body] = lake(prefix).match(/<defs>(.*?)<\/defs>(.*)<\/svg>$/s),
      all = elements(body),
      shore = all.findIndex(part => part.startsWith('<use')),
      flowers = all.findLastIndex(part => !part.startsWith('<use')) + 1,
      birds = all.findIndex(part => part.includes('#2c4f4a'));
    // The shore is drawn by reference, so its content has to be fetched from the definitions by
    // the id the use points to. The outer group tags are stripped to reach its children, since
    // otherwise the splitting would return the group as one piece. Attributes of that group and of
    // the use are not carried over.
    const [, name] = all[shore].match(/#([\w-]+)/),
      behind = elements(
        elements(defs)
          .find(part => part.includes(`id="${name}"`))
          .replace(/^<g[^>]*>|<\/g>$/g, ''),
      );
    // All layers have the full size of the scene, so they can be stacked without offsets, and all
    // carry the full definitions, so references keep working. The pavilion is the last three
    // children of the shore, which ties this to their order. The call to flat lets a layer choose
    // one list or several, as the sky does with sky and hills.
    return svg(
      750,
      1624,
      choose({
        sky: all.slice(0, shore).filter((_, i) => i !== birds),
        hills: behind.slice(0, -3),
        pavilion: behind.slice(-3),
        water: all.slice(shore + 1, flowers),
        birds: [all[birds]],
        lotus: all.slice(flowers),
      })
        .flat()
        .join(''),
      defs,
    );
  };
/**
 * The lake in five layers, back to front; together they are the scene `lake`. Sky and hills.
 * @type {(prefix?: string) => string}
 */
export const lakeSky = layer(part => [part.sky, part.hills]);
/**
 * The birds over the lake.
 * @type {(prefix?: string) => string}
 */
export const lakeBirds = layer(part => part.birds);
/**
 * The pavilion on the far shore, with its trees.
 * @type {(prefix?: string) => string}
 */
export const lakePavilion = layer(part => part.pavilion);
/**
 * The water with all that is mirrored in it.
 * @type {(prefix?: string) => string}
 */
export const lakeWater = layer(part => part.water);
/**
 * The lotus in front.
 * @type {(prefix?: string) => string}
 */
export const lakeLotus = layer(part => part.lotus);

// ---- words and numbers that fly up in a fight
const brush = 'Ma Shan Zheng';
/**
 * How they are written: `width` is the whole edge, drawn under the fill; `slant` is how many degrees the line rises to the right; a `word` stands above the number in its own size and colour.
 * @type {Readonly<Record<FlyingName, Flying>>}
 */
export const flying = {
  damage: { font: brush, size: 64, fill: '#fff4dc', edge: '#9c2f1e', width: 10, slant: 0, sample: '3280' },
  critical: {
    font: brush,
    size: 100,
    fill: '#ffd34d',
    edge: '#7a1d10',
    width: 13,
    slant: 6,
    word: '暴击',
    wordSize: 64,
    wordFill: '#ffe7a3',
    sample: '12860',
  },
  healing: { font: brush, size: 60, fill: '#c4f7d0', edge: '#17443a', width: 10, slant: 0, sample: '+3200' },
  dodge: { font: brush, size: 60, fill: '#d8f1ff', edge: '#1f4a72', width: 10, slant: 4, sample: '闪避' },
  block: { font: brush, size: 60, fill: '#ffe0ad', edge: '#57371b', width: 10, slant: 0, sample: '格挡' },
  combo: { font: brush, size: 68, fill: '#f2dcff', edge: '#4c2474', width: 11, slant: 6, sample: '连击×3' },
};
/**
 * One of them as a picture that needs no font: digits, + - × and the words of the table.
 * @type {(name: FlyingName, text?: string) => string}
 */
export const flyingPicture = (name, text = flying[name].sample) => {
  // Entries without a word have no wordSize, and the default 0 makes its share in the size and in
  // the base line below vanish.
  const { size, fill: color, edge, width, slant, word, wordSize = 0, wordFill } = flying[name];
  /** How wide it is, and what draws it at a height. */
  const row = (text, size, color) => {
    // The x is the pen's position on the signs' own field of 100, before any scaling.
    let x = 0;
    // Spreading the text goes by whole characters. Each one must be in the table of signs: an
    // unknown one, even a space, has no entry to take apart and throws.
    const d = [...text]
      .map(sign => {
        // Moving the starting points is enough to move a sign, because all other commands in the
        // table are relative. New outlines must keep to this, with a capital M only for starts and
        // whole numbers after it. In '3280' the 3 and the 2 take 36 + 38 = 74, so the start 30,-70
        // of the 8 becomes 104,-70.
        const [wide, shape] = signs[sign],
          moved = shape.replace(/M(-?\d+),?(-?\d+)/g, (_, a, b) => `M${+a + x},${b}`);
        // The pen moves on only after the sign has been shifted, so the first one stays at 0 and
        // the final x is the full width.
        x += wide;
        return moved;
      })
      .join('');
    // Returns the width in picture units, and a function that draws the row centred on x 0 with
    // its base line at y. The path is scaled by size / 100, so the edge is divided by the same
    // factor: for size 64 a width of 10 is written as 15.6 and appears as 10 again. The stroke is
    // painted under the fill, so its inner half is covered and the signs keep their form.
    return /** @type {const} */ ([
      (x * size) / 100,
      y =>
        `<path d="${d}" transform="translate(${r1((-x * size) / 200)} ${r1(y)}) scale(${size / 100})" fill="${color}" stroke="${edge}" stroke-width="${r1((width * 100) / size)}" stroke-linejoin="round" paint-order="stroke"/>`,
    ]);
  };
  // The picture is made large enough for the edge and for the slant, which lifts the far end by
  // wide * lean. For '3280' the row is 151 * 0.64 = 96.64 wide, and without slant or word the
  // picture is 117 by 78. For the critical sample, 177 wide with a slant of 6 degrees, it is 210
  // by 202.
  const [wide, number] = row(text, size, color),
    [wider, head] = word ? row(word, wordSize, wordFill) : [0, (/** @type {number} */ _y) => ''],
    lean = Math.sin((slant * Math.PI) / 180),
    w = Math.ceil(Math.max(wide, wider) + width * 2 + wordSize * lean),
    h = Math.ceil(size * 1.06 + wordSize + width + wide * lean);
  // In SVG a positive turn goes clockwise, so the minus makes the line rise to the right. For the
  // critical sample the word has its base line at -32 and the number at 36 + 32 = 68. The number
  // is drawn second, so its edge lies over the word where they meet.
  return svg(
    w,
    h,
    `<g transform="translate(${w / 2} ${r1(h / 2)}) rotate(${-slant})">${head(size * -0.32) + number(size * 0.36 + wordSize / 2)}</g>`,
  );
};
// Outlines of the signs: width and shape on a field of 100, the base line at 0.
const signs = {
  0: [
    40,
    'M39-51q0,12-4,23q-3,12-11,19q-4,4-8,4q-2,0-4-2q-9-10-9-25q0-11,4-23q4-12,10-19l2-2q2-2,6-2l4,1q10,5,10,26zM31-58q0-8-5-11q-3-1-5,3q-3,9-3,17l0,7l1,3q-2,1-3,0l-1-3q-3,6-3,13q0,13,2,13l2-2q11-15,15-34l0-6z',
  ],
  1: [21, 'M19-64l-3,23l-2,25l0,4l1,4q-7,2-7-1l-1-4q-2-6-2-10q0-23,8-51q1-3,2-3q4,4,4,13z'],
  2: [
    38,
    'M24-23l6-1q2,0,2,5q0,2-2,4q-7,8-18,8q-2,0-3-2q-3-4-3-10q0-6,1-8l2-3l13-14q5-7,8-16l0-3l-2-2l-8-1q-2,0-3,2q-1,6-6,10l-3,1q-2,0-3-3l-1-7q0-5,7-10q7-3,11-3q4,0,7,3l5,4q2,1,3,4l1,7q0,4-3,11q-5,12-14,22q-1,2,3,2z',
  ],
  3: [
    36,
    'M9-41l0-7l2-2q9-5,12-14q1-3-2-3q-2,3-7,5l-6,2q-4,0-4-6l1-5q0-2,2-3l7-2l0-3l3,2l3,0q3,0,7,4l2,2q4,5,4,9q0,4-3,8q-2,5-4,7l-3,4l3,3l5,7q3,4,3,8q0,4-2,8q-5,10-17,12l-3,1l-4-2l-3-3l-1-5l0-7q0-3,3-4l5-1l4,0q2,1,0,4l-2,3q10-3,10-10q0-3-3-5q-2-3-5-3l-3,1l-3,1l-1-6z',
  ],
  4: [
    44,
    'M36-45q4,0,6,2q2,2,2,4q0,2-2,3l-7,3l-1,14l-1,12l-1,3l-3-1l-1-3q-1-3-2-3l-1-9l0-10l-9,2q-8,0-10-8q-2-9-2-15q0-13,27-28l3,0q3,2,3,7l1,6l-2,21zM27-60q-2,0-8,7q-6,8-6,10l4,1l9-1l1-7l1-9l-1-1z',
  ],
  5: [
    38,
    'M12-78l4,0l8,0l3-1q3,0,5,2q2,2,2,4q0,2-2,3q-6,5-14,5l-3,6q10,2,15,10q4,8,4,18q0,9-4,16q-7,10-15,10q-5,0-7-7l-2-8q0-2,3-4l10-8q2,3,0,6l-1,4q9-6,9-16q0-4-3-7q-2-3-7-3q-5,0-9,5q-4-8-4-13q0-5,6-19q1-3,2-3z',
  ],
  6: [
    41,
    'M10-26q0,6,3,6l-1-4q0-8,4-14q4-7,10-11q2-2,4-2q4,0,6,4q3,4,3,8q-1,18-13,30q-4,4-7,4q-4,0-6-2l-3-2q-6-8-6-24q0-11,3-20q4-9,11-19l5-4q3-2,6-2q2,0,3,2l1,5q0,3-2,6q-1,3-5,3q-13,14-16,36zM30-36q0-2-2-2q-5,4-8,9l-4,9q3-1,7-6l7-9l0-1z',
  ],
  7: [
    34,
    'M15-61l-4-1l-4,2q-2,0-3-3l-1-7q0-7,2-7l2,2l3,1l3,0l14-1l3,0q3-1,6,1q2,3,2,5l-1,3l-2,2l-5,10l-9,22l3,5l-3,9l-3,9q-1,3-3,3l-2-2q-2-5-2-12l1-12q1-6,3-10l3-11l4-9l-7,1z',
  ],
  8: [
    37,
    'M30-70q5,5,5,12q0,6-9,17q8,8,8,20q0,7-4,11q-4,5-12,5q-10,0-14-10q-2-4-2-8l1-6q1-3,4-6q3-5,9-10q-6-7-6-13q0-7,8-15q4-5,8-5q2,0,3,2l2,6zM29-63q0-2-2-3l-9,8l-1,3l3,6q6-7,9-13l0-1zM26-23q2-2,2-5q0-2-5-9l-7,6l-6,7l-2,2q0,2,7,2q7,0,11-3z',
  ],
  9: [
    37,
    'M14-28l0,6q4,2,7-5q3-6,3-10q-3,1-3,2l-3,2q-4,1-5,0q-5-2-7-6q-2-5-2-10q0-5,2-9q4-11,13-18q2-2,4-2l3,1q10,7,10,26q0,24-15,43q-3,2-5,2q-3,0-5-2l-2-7l-1-7q0-2,2-3l3-2l1-1zM27-62q0-7-2-7q-6,6-13,22q4,0,7-3l4-5l4-5z',
  ],
  '+': [
    40,
    'M23-30l1,10q0,3-3,3q-1,0-3-4q-2-3-2-5l0-6l-10-1q-3,0-3-5q0-3,3-3l10,0q0-4,2-9q1-4,3-4l3,1q3,1,3,3l-2,6l-1,4l11,0l2,2q1,5-3,5l-11,0l0,3z',
  ],
  '-': [35, 'M14-22q-3,0-7-2q-3-1-3-5l5-2l5,1l6-1l5-1l4,1q2,2,2,4q0,4-17,5z'],
  '×': [
    40,
    'M36-29q1,2,0,3l-3,1q-2,0-5-2l-7-6l-9,8q-2,3-4,3q-2,0-2-3l1-4l9-8l-9-6l-3-4l2-2l3-1q4,2,12,9q6-6,10-8l4-1l2,3l-2,3l-2,2l-3,2l-4,3l5,3l3,2l2,2l0,1z',
  ],
  暴: [
    100,
    'M41-81l10,0l5,1q1-1,6,1l5,3l1,3l-3,5q-1,3-5,8l-3,2q-3,1-3,3l5,1q2,3,0,4l-3,1q-3,0-3,3l8,2l9,0l6-1l3,0l3,2l2,2l-1,4l-2,2l-5-1q-1-1-7-1l-11-1l3,4l5,4q3,3,6,4l12,5l3,1l4,2l0,3l-4,1l-5,1l-5,2l-4-2q-4-2-5-4l-4-3l-3-2q-1-1-3,1l-5,4l-3,2l2,2l4,1l5,2l4,3q1,1,0,3l-1,3l-2,2q-2,0-3-2l-3-2l-3-2l-3-2l-2-2q-1,0-1,6l0,5l-1,4l-2,3l-3,2l-3-1l-2-3l-2-4q-2-3-1-3l4,0q3-2,3-9l0-8l-2,2l-2,3l-2,3q-5,7-5,9q-1,3-4,2l-2-2l-1-4l4-3l6-5l2-2l-2-3l-3-3l-4,3l-5,4l-3,2l-5,3l-3,1q-1,0,2-3l3-2l4-5l2-3l5-5q3-5,4-5q2-4,1-4l-6,2q-5,2-5,3l-3,1l-3-1l-2-2q-1-3,0-3l13-5l5-2l4-1l2-2q-2-2-4-2l-2-2l4-3l2-2q-2,0-4-2q-2-2-2-4l-3-11l-1-3q0-3,1-4q2-2,10-3zM51-77l-11-1l-9,2q-3,2-2,3q1,4,2,3l4-2l5-2l5,0l3,0l0,4l-3,1q-5,0-8,2l-3,0l-4-2l1,4l2,3l11-3l7,0l2-4l3-6l-5-2zM46-59q0-1-6,0l-3,1l2,2l1,3l3,0l3-1l0-5zM45-47q-1-2-3-2q-2,2-2,4q1,2,3,2l3-1l-1-3zM50-37q-3-1-6,0l-4,0l-1,3l-3,4l-3,3l-2,3l6,3q2,2,3,1l0-6l0-5l3-1l3,0l1,3l1,3l1,3q-1,3,0,3l2-3l2-3l2-2q-5-7-5-9z',
  ],
  击: [
    100,
    'M46-76l2-2l3,1q5,3,4,7q-1,5,0,6q0,2,3,1l3,0l3,0q4,0,5,1q-1,6-3,7l-6,1q-5-1-5,0l-1,3l0,5q0,3,2,3l7,0l9-1q5,1,9,0q9,0,11,4l1,4l-2,2l-5,1l-4,0l-8-2q-14-1-18,0l-2,4l-1,10l0,9l6,2l6,0l0-4l0-6l-1-5q4-4,11,3l1,9l0,12l-1,4l-2,2q-1,2-3,2q-4-1-5-3l-2-4l-3-2l-5,0q-3,0-4,1l-4,2l-3,2l-2-2q-2-3-5-1l-9,4l-2,2l-2-2l-2-2q-2-3-1-4l3-10l2-7l1-6l2-2l2,2q2,3,2,6l0,4l-1,3l0,4q1-2,3-2l3,0l3-1l1-12l0-12l-5,1q-12,0-19,3l-7,1l-3-1l-1-3q1-3,5-4l6-2l10-1l15-1l0-7l0-6q-4,0-5,1q-3,0-4,1l-3-1q-4-2-4-3l2-2l3-1l6-1l5-2l1-3l0-7l2-3z',
  ],
  闪: [
    100,
    'M23-59q3-1,4,0l2,2l-2,7q0,3-1,4l0,3l-1,5l0,5l0,8l0,4l2-3l5-7l3-6q3-3,4-7l2-3l2-3l2-4q0-3,1-4l3,1q3,1,4,3l2,2l-1,3l-4,7q0,2,2,2q5,0,11,3q5,4,5,8l-1,4l-3,3q-2,1-4,0q-3,0-5-4q-2-4-3-4l-3-5l-2-2l-2,2l-3,4l-7,7l-5,4l-4,1l-2,6l1,7q-1,3-3,4q-3,3-4,0q-1-1-1-5l0-6q2-5,2-8l0-8l1-12l1-9l0-4l2-5zM56-72l11,1q7,0,9,1l3,2l3,4l0,4l0,4q-1,2-1,12l0,11q1,2,1,11q0,10,1,11l0,4l0,3l-2,5q-1,3-2,3l-4,3l-2,2l-4-4q-3-1-3-2l-4-3l-3-1q-3-5-1-5l3,1q3,2,5,2l5-1l2-2l2-2l0-10l-1-14l-1-12q-1-20-4-22q0-1-4-1l-7,0q-5,0-8,2q-4,0-3-3q1-2,3-2l6-2zM25-77l2-2l3,0q5,1,8,5l3,3l0,4q-1,3-4,4q-3,1-5-1q-3-2-6-8l-1-3l0-2z',
  ],
  避: [
    100,
    'M56-54q1-1,3,0q3,0,3,1l0,5q-1,2-3,2q-3-1-4-3q-1-3,1-5zM48-69l4,0q3,2,3,4q1,2-1,3l-1,3l-1,3q-1,1-1,4l0,4l-3,1l-4,1l-3,2l-3,3q2,1,5,0l4-1q1-1,3,0l3,2l3-2l4-1l2-2l5-5l3-4l1-3l1-3l3,1l2,3q0,3-1,3l-3,3l-3,4l6-1l3,1q1,4,0,4q-1,1-5,1l-5,0l2,3q1,2,3,2q2-1,4,0l2,2l-1,3q-2,2-5,2l-3,0l0,4l0,4l-1,6l0,6q0,3-1,4l5,1q2,1,8,1l8,1q4,2,1,4l-7,4l-2,3q-3,1-4,0l-4-1l-7-1l-6-1q-8-1-22-8l-9-4q-4-1-6,0q-5,0-10,8q-2,3-3,1l-3-2q-2-2,1-5l4-4l4-4l4-2l-3-11l-1-9q0-5,1-6l-4,3l-3,2l-4-3l1-3l5-3l4-3l2-2l5,0q2,0,4,2q1,3,0,4l-3,3l-2,5q-1,3,0,6l1,3q1,1,4-4l3-7l1-5q2-3,2-5l1-4l2-5l1-3l3,3q0,5,1,5l2-3l2-5l0-4l-4,2q-2,1-4,0l1-3l3-2l4-2q2,0,2-1zM54-26q-1-4,0-5l4-1l3-1l3-1l0-3q0-2-2-2l-3,1l-3,1q-3,0-3,1l-2,5l0,4l0,3q-1,2-5,3q-2,0-2,2l-3,3l-3-3l-3-7l-1-3l-2,2l-3,4q-2,3,0,4l3,5l3,1q6,1,13,4l6,2l8,2l2-2l0-12l0-9l-5,1q-4,2-5,1zM45-35q-2-2-5,0q-2,2-1,3l2,3q2,0,3-2l1-4zM19-71q2-1,4,1l3,1l3,2l1,4l-1,3l-2,2l-3,1l-4,1q-3,2-3,1l2-2l2-3l-3-3q-4-5-2-7q3,0,3-1zM61-80l4,1l3,1l3,2l1,3q1,1,0,3l-1,3q4,0,5,1q1,4,0,4l-7,0l-7,1q-1,1-4,1q-2-1-1-3l3-1l3-1q1-2,0-5l-1-4l-2-3l1-3z',
  ],
  格: [
    100,
    'M54-26l7,0l6,0q2,1,3,0l6,2l3,1q1,4,0,6l-2,2l-3,4l-2,4q5,0,5,2l-1,3q-2,2-4,2l-3,0l-6-1l-4,1l-4,3l-3-3l-2-3q-4-7-6-15l1-5l9-3zM65-19q0-1-4-1l-6,1l-4,1q-1,1,1,6l3,4l3-1l3-1l2-5q3-4,2-4zM50-62l3-5l1-4l3-3l3,3q2,4-1,8l-2,2l-1,3l3,3l2-2l1-3q-2-3,0-6l4-1l3,1l4,2l-1,6l-4,6l-1,3l6,5l2,2l6,3l5,3l4,2l3,1l4,2q1,2-1,3q0,1-3,1l-3,1l-5,3l-4-1l-3-2q-10-7-16-14q-2-1-3,0l-8,6l-9,7l-11,4l-2,3l0,6l0,6q2,4,1,7q-1,3-3,4l-3,0l-2-6q-1-4,0-6l1-4l0-7l1-5l0-4q-1-1-9,6l-5,4l-5,4q0-4,2-5l2-3l4-6l4-5l2-3l2-3l2-4q1-2-4,0l-4,1l-3-2q0-3,1-3l3-2l7-2l2-2q1,0,1-3l1-4l0-6q0-4,1-4q0-3,3-1l3,3l-1,3l-1,6l0,4q0,1,3,0q3,0,3,1q1,1,0,3l-2,2q-3,1-2,2q1,1-2,5l-2,3q0,1,5,2l4,0l1,3l-1,3q5-2,9-6l5-7q3-3,1-6l-3-2l-7,5l-3,2l5-10l4-6zM36-29l-4-2l-2-2l0,6l0,3l3-2l3-3z',
  ],
  挡: [
    100,
    'M66-30l3-1l3,2l0,3l0,3q-4,2-7,2l-6,0q-3,1-4,0l-2-2q0-3,3-4l10-3zM61-74q8,0,10,2q1,3,0,7l-1,9l0,5l0,4l2-2l4-6l3-4l3-3l2-3l2-3l3,1l5,2q1,2,0,4l-1,3l-2,2q-4,0-9,4l-3,2l-3,3l-4,3l-3,3l6,0l6,0l3,2l5,2l0,6l-1,8q0,5-1,6l-1,3l-1,3l-1,3l-2,2q0,3-2,3l-2,2l-3,1q-2,0-2-2l-3-2l-6,1l-7,1l-4,1q-6-3-5-6l2-2l4-1q5-2,13-3l4-1q2-4,4-13l0-7q-1-3-6-2l-10,0l-4,1l-2,2l-3,0l-1-3l3-2l5-2l2-6l1-16q0-10,1-12zM30-76q2,0,4,2l2,3l0,6q0,4-1,5q2,1,4,0l5,1q2,0,2,2q4,1,8,4l2,2l-1,3l-2,2l-2,2l-3-2l-2-4l-2-2l-3,0q-3-2-5,0q-1,0-1,3l0,6q3,0,7-2l3-2q1,1-3,6l-2,3l-3,2l-3,3l-1,12q0,18-1,20l-3,5l-3,2l-3-3l-2-2l-2-4l-1-3l5,0l2-6l1-10l0-4l-4,2l-4,4l-2,2l-2,2q-2,2-5,1l-4-2q0-4,1-5l2-2l9-5l7-5l3-3l1-8l0-3l-2-2l-6,2l-3,2l-4-2q0-3,1-3l2-2l5-2l5-1q2-1,3-8q0-10,1-12z',
  ],
  连: [
    100,
    'M17-68l5-1l4,2q2,0,2,2l1,3l-1,5l-3,3q-2,0-4-2l-2-4l-2-3l-1-3l1-2zM49-74q0-3,1-3q3-1,4,0l1,3q1,1,0,4q2,1,8,1l6,0l3,1q3,3,0,4q-3,1-6,0q-3-1-8,0l-5,0l-2,3l-1,3l-2,6q-2,4-1,4l3-1q3,0,3-1q1,0,1-3l0-4l5-1q4,2,4,6l4,1l3,1q4,3,1,5q-2,2-5,2l-3-1l0,4q-1,4,0,5l7,1l6,0q6,3,3,6l-3,1l-4-1l-5-1l-4,0l-2,10q0,7-1,9q1,3,7,3l14,1l9,0l3,2l2,2q-7,2-11,6l-4,3q-2,1-3,0l-4,0l-5-1l-6-1l-10-2l-12-5l-9-3l-6-1l-5,0l-3,2l-2,3q-3,1-5,0l-1-4l3-2q2-3,5-4l3-3l1-3l-2-3l-1-3l-2-7l0-5q1-5,0-5l-5,2q-1,2-3,1l-3-3l3-3l10-4q4,0,6,2l0,5l-2,11l4,5l4,3l3,3l1,4q2,2,7,3l9,2l3,1l0-10l0-9q0-1-3,0q-3,0-4,1q-3,0-5,2l-4,1l-2-3l3-3l3-1l3-1l5-1l4-1l0-5q1-4,0-4l-3,0l-6,4l-2,2q-3-1-4-4q-1-1,0-4q0-2,2-3l2-4l3-8l1-3q-1-1-4,0l-4,1q-1-2,0-3q0-1,7-3l2-2l2-5z',
  ],
};

// ---- the stage map
const grounds = {
  done: ['#fbf3dd', '#4fa58e', '#d9f2e2'],
  here: ['#fff6d2', '#f0b93a', '#fffbe6'],
  open: ['#fbf3dd', '#e2cf9f', '#f6ebcb'],
  locked: ['#cfcabb', '#a9a491', '#bdb8a6'],
  boss: ['#f3c9a4', '#b93a26', '#f6b48a'],
};
/**
 * A stage, 120 x 72, its middle at (60, 32): done, here, open, locked or boss.
 * @type {(kind: 'done' | 'here' | 'open' | 'locked' | 'boss', id?: string) => string}
 */
export const stageNode = (kind, id = kind) => {
  // The three colours are the stone's rim, the sunk field in it and the sign on that field. The
  // kinds here and boss stand out by a glow in place of a shadow.
  const [rim, inlay, sign] = grounds[kind],
    shining = kind === 'here' || kind === 'boss';
  // The stone gets its thickness from two darker bands under the top disc: they reach 9 and 5
  // lower, the deeper one painted first. The field is two ovals slightly apart, which leaves a
  // dark crescent at its upper edge, as if it were sunk. The sign is drawn as seen from above and
  // flattened by 0.41, close to the field's own 16 to 39. For the boss it is a star with eight
  // points, alternating between radius 30 and 13; a locked stage has none.
  return svg(
    120,
    72,
    (shining ? oval(`url(#${id}-glow)`, 60, 36, 60, 34) : oval('#23301c', 60, 46, 54, 22, soft(0.22))) +
      fill(mix(rim, '#4a3a20', 0.6), 'M10,32V41A50,22 0 0 0 110,41V32Z') +
      fill(mix(rim, '#4a3a20', 0.35), 'M10,32V37A50,22 0 0 0 110,37V32Z') +
      oval(rim, 60, 32, 50, 22) +
      oval(mix(inlay, '#3a2414', 0.3), 60, 31.4, 39, 16) +
      oval(inlay, 60, 32.6, 39, 15.6) +
      `<g transform="translate(60 32.6) scale(1 .41)">${kind === 'locked' ? '' : `${fill(sign, kind === 'boss' ? `${around(8, (a, i) => `${i ? 'L' : 'M'}${at(30, a)}L${at(13, a + Math.PI / 8)}`).join('')}Z` : blossom(26, kind === 'here' ? 8 : 5), soft(0.85))}<circle r="9" fill="${inlay}"/>`}</g>`,
    shining
      ? `<radialGradient id="${id}-glow"><stop offset=".5" stop-color="#ffd65c" stop-opacity=".9"/><stop offset="1" stop-color="#ffd65c" stop-opacity="0"/></radialGradient>`
      : '',
  );
};
// ---- the plate of a server
/** The light of a server. */
const lights = { smooth: '#7fe0a4', busy: '#ffc95c', full: '#f5735c', fresh: '#74c8ff', closed: '#a9b3ac', dark: '#3d5f57' };
/**
 * The plate on which the chosen server stands, 440 x 64.
 * @type {(state?: 'smooth' | 'busy' | 'full' | 'fresh' | 'closed' | 'dark', id?: string) => string}
 */
export const serverPlate = (state = 'smooth', id = `server-${state}`) => {
  // The state changes nothing on the plate but this colour, which serves for both the lamp and its
  // halo.
  const light = lights[state];
  // The outer border is 3 wide and set in by 1.5, so it ends exactly at the edge of the picture,
  // and its corner radius of 30.5 is half its height, which rounds the ends fully. The halo keeps
  // its full strength up to 0.3 * 20 = 6, inside the lamp's radius of 8, so what is seen around
  // the lamp is already fading. No name is drawn on the plate.
  return svg(
    440,
    64,
    `<rect x="1.5" y="1.5" width="437" height="61" rx="30.5" fill="url(#${id}-in)" stroke="#b98d4c" stroke-width="3"/><rect x="5" y="5" width="430" height="54" rx="27" fill="none" stroke="#fff1c8" stroke-opacity=".16" stroke-width="1.5"/>` +
      line('#d8a845', 1.6, 'M326,16V48', soft(0.55)) +
      line('#ffe6a8', 3.4, 'M404,24L412,32L404,40') +
      oval(`url(#${id}-light)`, 36, 32, 20) +
      oval(light, 36, 32, 8) +
      oval('#fff', 33.4, 29, 2.6, 2, soft(0.8)),
    grad(`${id}-in`, '#2a544c', '#14302d') +
      `<radialGradient id="${id}-light"><stop offset=".3" stop-color="${light}" stop-opacity=".55"/><stop offset="1" stop-color="${light}" stop-opacity="0"/></radialGradient>`,
  );
};
