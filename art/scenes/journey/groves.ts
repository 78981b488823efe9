/*
 * Composes a bamboo grove, a white academy by a pond and a temple between two trees, as SVG
 * strings painted from back to front. The two birds are drawn once as constants and stamped
 * several times, with a pair of factors whose negative first number turns the bird round. In the
 * temple picture the bare tree takes a callback that decides what hangs at each point it offers:
 * odd points get a red ribbon, point 6 gets the one green leaf, and the rest return an empty
 * string so that the joined markup stays whole.
 */
import { inTurn } from '../../kit/hand';
import { across, at, down, fill, line, many, oval, rect, rnd, stamp, W } from '../../kit/landscape/canvas';
import { stairs } from '../../kit/landscape/ground';
import { hall, pagoda } from '../../kit/landscape/houses';
import { bare, grass, lotus, lump, pine, rock } from '../../kit/landscape/plants';
import { glints, haze, mist, range, sky, sun } from '../../kit/landscape/sky';
import { bambooLeaves, cane, earth, paving, petals, summits, wall } from '../parts';
import { picture } from '../scene';

/** Ground 6: a sea of bamboo, a hermitage at its heart, green light all day. */
export const bambooSea = picture('bamboosea', 91, () => {
  // Scatters n canes over equal slots but leaves out those near the middle, where the haze and the
  // hall go. The gap depends on the thickness: w = 10 drops canes less than 76 from x = 375, and w
  // = 17 those less than 62. A cane at 310 is 65 away, so the thin row loses it and the thick row
  // keeps it. A dropped cane returns an empty string and its slot stays empty; the others don't
  // close up.
  const row = (n: number, y: number, w: number, c: string, o: number) =>
    `<g opacity="${o}">${many(n, i => {
      const x = Math.round(-10 + ((i + rnd(0, 0.8)) * 770) / n);
      return Math.abs(x - 375) < 96 - w * 2 ? '' : cane(x, y, y + 10, w * rnd(0.8, 1.2), c);
    })}</g>`;
  // The haze lies between the two rows, so it pales the far canes and leaves the near ones clear.
  // The hall follows the light shafts and is not tinted by them. The lanterns at 262 and 488 are
  // both 113 from the middle. The front canes grow from 18 to about 42 wide as their feet drop
  // from 896 to about 960, which makes them seem to approach. Leaves keep to x below 230 or above
  // 520; i = 9 gives 520 to 770 across and -140 to 300 down.
  return (
    sky('#4f8a68', '#c3dca6 .3', '#f1f3cc .5', '#a5c48c') +
    row(16, 860, 10, '#a9c79a', 0.6) +
    haze(375, 640, 230, 330, '#fdfde0', 0.9) +
    row(11, 866, 17, '#7fae72', 0.9) +
    mist(690, 200, '#f3f5d8', 0.5) +
    fill('M270,0H370L180,900H-60ZM520,0H570L470,900H360Z', '#fffbe0', 'opacity=".18"') +
    hall(375, 842, 190, 84, { bays: 3, base: 12, rise: 0.34, over: 1.5, tile: '#5a7a58', post: '#7a4f30', ridge: 0.4 }) +
    earth([862, 856, 852, 850, 852, 856, 862], '#8fa568') +
    stairs(375, 880, 150, 842, 110, 4, '#b9bda4') +
    [262, 488]
      .map(x =>
        at(
          x,
          886,
          0.8,
          rect(-9, -52, 18, 52, across('#c3c8b4', '#858f80')) +
            rect(-26, -8, 52, 10, '#a5ad9c', 'rx="3"') +
            rect(-20, -84, 40, 32, '#a5ad9c') +
            rect(-11, -78, 22, 22, '#ffd98a') +
            fill('M-36,-82Q-12,-92 0,-108Q12,-92 36,-82Z', '#8b9686'),
        ),
      )
      .join('') +
    (
      [
        [28, 960, 42],
        [112, 920, 27],
        [176, 896, 18],
        [590, 896, 18],
        [650, 922, 26],
        [722, 958, 42],
      ] as const
    )
      .map(([x, y, w], i) => cane(x, y, y + 10, w, i % 2 ? '#6fa862' : '#5f9a58'))
      .join('') +
    rock(150, 926, 84, 42, '#8d988c', 2) +
    rock(612, 930, 90, 46, '#8d988c') +
    grass(46, 966, 1.3) +
    grass(124, 930, 0.9) +
    grass(706, 964, 1.3) +
    grass(574, 936, 0.8) +
    many(34, i =>
      stamp(
        bambooLeaves,
        Math.round(rnd(-20, 230) + (i % 2) * 540),
        Math.round(rnd(-20, 420) - (i % 5) * 30),
        rnd(0.7, 1.4),
        Math.round(rnd(-30, 30)),
        `fill="${inTurn(['#3f7d4c', '#5b9a58', '#7fb26c'], i)}"`,
      ),
    ) +
    petals(24, 900, 600, '#c9cf86', 1.4)
  );
});

/**
 * The standing bird looks right and has its feet at y = 0, so the y given to stamp is the ground
 * it stands on. The legs come first so that the body hides their upper ends, and the eye comes
 * last to stay visible on the head. Turned round at 262 with a factor of -0.74, its beak reaches
 * back to about 213, close to that of the bird at 150, which ends at 216.
 */
const egret =
  line('M-4,0V-46M10,0V-46', '#4a4f45', 3.5) +
  fill('M-60,-34C-36,-58 -8,-80 18,-72C36,-66 32,-46 10,-41C-12,-36 -30,-40 -60,-34Z', '#fffdf4') +
  line('M14,-60C46,-76 12,-98 24,-124', '#fffdf4', 10, 'stroke-linecap="round"') +
  fill('M-60,-34C-36,-56 -12,-66 12,-60C4,-44 -18,-40 -60,-34Z', '#d5dfd6') +
  line('M24,-130C8,-130 0,-122 -6,-112', '#fffdf4', 3.4, 'stroke-linecap="round"') +
  oval(27, -127, 10, 7.5, '#fffdf4') +
  fill('M34,-132L66,-121L34,-122Z', '#e2a23c') +
  oval(29, -128, 2, 2, '#2c241c');
/**
 * The origin lies in the body here, not at the feet, so stamp places the middle of the flying
 * bird. The grey far wing comes before the body and the white near wing after it, which puts one
 * behind and one in front. From trailing feet to beak it measures 198, so the factor 0.55 makes it
 * about 109 long; the higher birds get smaller factors and look farther away.
 */
const soar =
  line('M-40,2L-96,12M-40,5L-92,18', '#4a4f45', 3) +
  fill('M-2,-6C-40,-30 -56,-66 -50,-108C-24,-88 8,-54 26,-8Z', '#d5dfd6') +
  fill('M-48,4C-20,-14 20,-16 42,-8C54,-4 56,-18 68,-18L76,-12C62,2 44,12 20,12C-8,14 -30,10 -48,4Z', '#fffdf4') +
  fill('M-6,-4C-12,-46 10,-92 54,-118C56,-80 52,-34 28,-2Z', '#fffdf4') +
  fill('M70,-18L102,-10L72,-9Z', '#e2a23c');
/** Ground 7: the academy of white egrets by its ink pond, in clean morning air. */
export const egretAcademy = picture(
  'academy',
  76,
  () =>
    sky('#3f8ba6', '#a9d8dc .28', '#f2f3dd .48', '#f2f3dd') +
    sun(375, 380, 84, '#fffbe8') +
    range(800, summits(6, 420, 70), '#a5cdc9') +
    mist(560, 220, '#f5f6e6') +
    range(
      820,
      [
        [60, 250, 100],
        [700, 270, 100],
      ],
      '#6fa89a',
    ) +
    wall(-10, 838, 770, 84, '#fbf8ec') +
    hall(375, 846, 400, 92, { bays: 7, base: 14, rise: 0.14, over: 1.2, tile: '#3f6a78', post: '#5a6f6a', paper: ['#fffdf0', '#dfe6d0'] }) +
    hall(375, 706, 290, 74, { bays: 5, base: 4, rise: 0.2, tile: '#3f6a78', post: '#5a6f6a', paper: ['#fffdf0', '#dfe6d0'] }) +
    pine(70, 850, 1.25) +
    pine(690, 850, 1.15, -1) +
    rect(0, 836, W, 44, down('#9fc9c4', '#3f6f72')) +
    glints(18, 375, 842, 32, 400, '#ffffff', 0.7) +
    lotus(250, 866, 0.55) +
    lotus(520, 862, 0.5) +
    lotus(440, 872, 0.45, 0) +
    paving(876, '#cfd0bf') +
    rect(0, 872, W, 8, '#f6f4e6') +
    stamp(egret, 150, 888, 1) +
    stamp(egret, 262, 882, [-0.74, 0.74]) +
    stamp(egret, 600, 888, [-1.05, 1.05]) +
    stamp(soar, 210, 460, 1.15) +
    stamp(soar, 560, 400, [-0.85, 0.85]) +
    stamp(soar, 340, 300, 0.55),
);

/** Ground 10: the temple between two trees, one alive and one that only seems asleep. */
export const twinTrees = picture(
  'twins',
  79,
  () =>
    sky('#6c9cb8', '#cfdcd6 .26', '#fdebc4 .47', '#fdebc4') +
    sun(375, 430, 70, '#fff0cc') +
    range(800, summits(6, 350, 80), '#b3b0ae') +
    mist(540, 220, '#fbead0') +
    wall(-10, 862, 770, 96, '#d9a04c') +
    pagoda(375, 868, 230, 3, { tile: '#4c5a5c', post: '#9c3a28' }) +
    paving(862, '#bfae8c') +
    oval(120, 896, 130, 16, '#d8a230') +
    at(
      120,
      898,
      1,
      fill(
        'M-46,4C-20,-30 -26,-120 -34,-190C-40,-240 -70,-270 -96,-300L-80,-312C-50,-286 -26,-262 -8,-240C0,-290 10,-320 34,-350L50,-338C30,-300 26,-250 30,-190C34,-110 24,-30 52,4Z',
        '#5a4130',
      ),
    ) +
    at(
      112,
      520,
      1,
      lump(-110, 30, 110, 74, '#d99a24') +
        lump(120, 24, 116, 78, '#d99a24') +
        lump(-60, -50, 120, 80, '#e6b038') +
        lump(84, -70, 120, 80, '#e6b038') +
        lump(10, 0, 130, 76, '#eebb48') +
        lump(10, -130, 100, 66, '#f3c95c'),
    ) +
    bare(634, 900, 2.15, '#6a5a54', 4, (a, b, i) =>
      i % 2
        ? fill(`M${a - 3},${b}q5,12 0,22t1,${14 + (i % 3) * 5}h5q-4,-8 0,${-14 - (i % 3) * 5}t0,-22Z`, '#c9472f')
        : i === 6
          ? fill(`M${a},${b}c-4,-14 8,-22 18,-20c0,12 -8,20 -18,20`, '#86b05a')
          : '',
    ) +
    at(
      375,
      905,
      0.62,
      fill('M-50,-70H50C56,-40 40,-22 0,-22S-56,-40 -50,-70Z', '#4f6f64') +
        rect(-56, -78, 112, 10, '#8fa898', 'rx="4"') +
        line('M-34,-28L-40,0M34,-28L40,0', '#3f5f56', 10),
    ) +
    petals(60, 560, 900, '#e0a22e', 1.5),
);
