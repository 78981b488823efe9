/*
 * Builds small pictures as SVG text, one function for each name, out of strokes and shapes around
 * the origin, with y growing downward. The pieces of a picture are joined with +, and what comes
 * later is painted over what came before, so the order runs from back to front and cannot be
 * changed freely. The icon lookup hands the chosen function uncalled to picture, together with a
 * prefix. The ventures are spread in last, so an entry there would replace one of the same name
 * here.
 */
import {
  around,
  at,
  cream,
  deep,
  disc,
  fill,
  gem,
  gold,
  inTurn,
  jade,
  leafy,
  oval,
  pale,
  r1,
  red,
  soft,
  spark,
  spokes,
  twin,
  wood,
} from '../kit/hand';
import { again, both, coin, cord, flame, halo, ingot, line, put, solid, wave } from './strokes';
import { ventures } from './ventures';

/** The doings that have a button of their own. */
export const doings: Readonly<Record<string, () => string>> = {
  // Ten marks stand in rows of four, four and two; the last row stops early to leave room for the
  // folded corner. The tick is one path stroked three times, 15, 10 and 2.6 wide, as dark rim,
  // green body and highlight, so the widest must come first.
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
  // The treasures are painted before the box, whose front hides their lower parts. The lid is a
  // group of its own, tilted by 9 degrees: its lower edge hangs near y = -17 and the box begins at
  // y = 6, and through that gap the gold is seen.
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
  // A petal points straight up from the centre and is then turned by i * 360 / 7, so the second
  // stands at about 51.4 degrees. The disc comes afterwards to cover the inner ends where the
  // petals crowd together.
  seven_days: () => {
    // The divisor 7 below is written out, so the number of colours has to stay seven for the ring
    // to close evenly.
    const hues = ['#ef4a35', '#f88a35', '#f8c63a', '#6cc060', '#3fb4a4', '#4b94e4', '#a06ae0'];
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
  // The three steps are 28 wide and stand 27 apart, so neighbours overlap by one and no gap opens
  // between them.
  rank: () => {
    // Here x is the middle of the step and y its top, while the foot is fixed at 40. The numeral
    // is drawn around its own origin and set at (y + 45) / 2: a step with its top at 10 carries it
    // at 27.5.
    const step = (c: string, x: number, y: number, n: string) =>
      solid(
        c,
        `M${x - 14},${y}L${x + 14},${y}L${x + 14},40L${x - 14},40Z`,
        fill(pale(c, 0.65), `M${x - 16},${y - 2}H${x + 16}V${y + 6}H${x - 16}Z`) + put(x, (y + 45) / 2, line(deep(c, 0.75), 3.6, n)),
        3,
      );
    // The middle step comes last of the three so that its edges lie over both neighbours. The
    // crown stands on it, and its small jewels sit at the tips, so they move with the crown's
    // outline.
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
  // One storey is drawn once and set four times from the bottom up, smaller each time. The order
  // lets the wall of a storey cover the top of the roof below: the second wall ends at 13.2, while
  // the lowest roof begins near 3.9.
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
  // Flames and horns come before the head, which hides their roots. A path given to twin begins
  // and ends on x = 0, so that its two halves join into one closed shape. The brows fall toward
  // the middle, which makes the face angry.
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
  // The angle a is in radians, and a sector spans Math.PI / 4, an eighth of the circle. Four
  // colours go twice around eight sectors, so the last, cream, meets the first, red, without a
  // clash. The dots sit half a sector further on, and the lamps at 34.5, midway between the inner
  // disc at 31 and the rim at 38. The pointer comes after the wheel and stays outside its group.
  wheel: () =>
    solid(red, 'M-16,30L16,30L24,43L-24,43Z', line(gold, 3, 'M-26,40H26'), 2) +
    put(
      0,
      -2,
      solid(gold, disc(38), '', 4) +
        oval('#8f2b1b', 0, 0, 31) +
        around(8, (a, i) => fill(inTurn([red, cream, jade, cream], i), `M0,0L${at(30, a)}A30,30 0 0 1 ${at(30, a + Math.PI / 4)}Z`)).join(
          '',
        ) +
        again(oval('#fffbe6', 0, -34.5, 2.2), spokes(16, 1, 11.25)) +
        around(8, (a, i) => oval(inTurn([gold, red, gold, jade], i), ...at(21, a + Math.PI / 8), 3.6)).join('') +
        solid(gold, disc(9), '', 2) +
        gem(red, 0, 0, 4),
    ) +
    solid('#fff1c4', 'M0,-18L-9,-38Q0,-50 9,-38Z', oval(red, 0, -37, 3.6), 2),
  // The goods are painted before the counter, which hides their lower ends. The awning's edge is
  // 86 wide and has six scallops of about 14.3; the red stripes use the same x values, so every
  // second scallop is red.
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
  // A stick turns around its own origin, not around its lower end. The one at (-14, -4) with -20
  // degrees has its top near (-24, -32) and its foot near (-7, 15), which the cup then covers.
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
  // The pale tufts lie behind the head in pairs. The eyes are set with again rather than mirrored,
  // so the glint is at the upper left in both, as from one light. The brows follow the eyes
  // because they overlap them.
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
  ...ventures,
};
