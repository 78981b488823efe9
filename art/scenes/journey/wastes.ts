/*
 * Paints three harsh lands as SVG strings: a poisonous valley, a desert post house and a
 * battlefield of swords. Each scene is a callback passed to picture that adds sky, distance, main
 * subject, ground and foreground in turn, and this order alone settles what hides what. The
 * standing motifs have their origin at the foot, so the point given to stamp is where they touch
 * the ground; the dunes instead work out their outline straight in scene coordinates. Scattered
 * things get their variety either from remainders of the index, which come out the same each time,
 * or from rnd.
 */
import { across, at, dark, down, fill, flat, light, line, many, oval, rect, rnd, stamp, W } from '../../kit/landscape/canvas';
import { crag } from '../../kit/landscape/ground';
import { tree } from '../../kit/landscape/plants';
import { drift, haze, mist, range, sky, sun } from '../../kit/landscape/sky';
import { flag, flame, jar } from '../../kit/landscape/things';
import { earth, shade, summits } from '../parts';
import { picture } from '../scene';

/**
 * The foot of the stem is at the origin and the cap reaches 256 units up, so k 1.55 gives a height
 * of about 397. One colour makes the whole cap: a lighter tint at the top, c itself halfway, a
 * darker shade at the rim. The gills are reckoned from the middle index 5: there the line drops
 * straight from 0,-126 to 0,-108, while index 0 runs from -90,-133.5 inwards to -45,-108,
 * following the upward curve of the rim. A flip of -1 mirrors the shape, so the spot at 66 moves
 * to -66 and two neighbours of the same size don't look alike.
 */
const toadstool = (x: number, y: number, k: number, c: string, flip = 1) =>
  stamp(
    fill('M-22,0C-12,-50 -16,-110 -8,-150H14C12,-110 16,-50 30,0Z', across('#efe6cf', '#a99ab0')) +
      fill(
        'M-120,-140C-112,-220 -50,-256 2,-256C56,-256 112,-218 122,-140C70,-118 -70,-118 -120,-140Z',
        down(light(c, 0.25), `${c} .5`, dark(c, 0.35)),
      ) +
      fill('M-120,-140C-70,-118 70,-118 122,-140C80,-96 -78,-96 -120,-140Z', '#d9c9d6') +
      line(
        many(11, i => `M${-90 + i * 18},${-126 + Math.abs(i - 5) * -1.5}L${(i - 5) * 9},-108`),
        '#a58cae',
        2.5,
      ) +
      fill(
        flat(-50, -190, 17, 13) + flat(14, -222, 19, 12) + flat(66, -178, 15, 12) + flat(4, -168, 14, 9) + flat(-88, -154, 9, 7),
        '#e6f59a',
      ),
    x,
    y,
    [k * flip, k],
  );
/** Ground 12: the valley of poisons, with toadstools as tall as houses in a green fume. */
export const poisonValley = picture(
  'poison',
  81,
  () =>
    sky('#231f3a', '#4a4464 .28', '#a9bd62 .5', '#a9bd62') +
    haze(375, 700, 430, 300, '#dcf08a', 0.6) +
    range(860, summits(6, 420, 60), '#5f6a5e', { round: 1.5 }) +
    mist(600, 240, '#cfe67a', 0.6) +
    crag(20, 900, 380, 560, '#4c4a60', { lean: -0.7, n: 5, moss: '#6f8a4c' }) +
    crag(735, 900, 380, 600, '#464459', { lean: 0.7, n: 5, moss: '#6f8a4c' }) +
    toadstool(270, 872, 1, '#b0447a') +
    toadstool(500, 872, 1.08, '#8a4fb5', -1) +
    toadstool(384, 880, 1.55, '#7a3f9c') +
    toadstool(180, 884, 0.5, '#c9572f') +
    toadstool(592, 884, 0.52, '#b0447a') +
    haze(375, 860, 420, 46, '#d8f27a', 0.7) +
    (
      [
        [40, 420],
        [120, 330],
        [190, 250],
        [560, 240],
        [640, 340],
        [716, 430],
      ] as const
    )
      .map(
        ([x, l], i) =>
          line(
            `M${x},-10C${x + 34},${l * 0.3} ${x - 34},${l * 0.6} ${x + 8},${l}`,
            i % 2 ? '#33503c' : '#27402f',
            12 - (i % 3) * 2,
            'stroke-linecap="round"',
          ) +
          [0.35, 0.6, 0.85]
            .map((t, j) =>
              stamp(
                '<path d="M0,0C16,-14 44,-10 54,10C34,18 12,16 0,0Z"/>',
                x + (j % 2 ? -6 : 6),
                Math.round(l * t),
                [j % 2 ? -1 : 1, 1],
                20,
                'fill="#5b8a4a"',
              ),
            )
            .join(''),
      )
      .join('') +
    earth([878, 874, 880, 876, 880, 876], '#6f7656') +
    fill(flat(130, 930, 120, 15) + flat(640, 944, 130, 17), '#2f4a2c') +
    fill(flat(130, 928, 110, 12) + flat(640, 942, 120, 14), '#b6e04a') +
    fill(
      (
        [
          [70, 916, 9],
          [92, 896, 5],
          [150, 912, 7],
          [128, 880, 4],
          [600, 928, 8],
          [652, 922, 10],
          [636, 896, 5],
          [700, 930, 7],
          [676, 880, 4],
        ] as const
      )
        .map(([x, y, r]) => flat(x, y, r, r))
        .join(''),
      '#dcf58a',
      'opacity=".85"',
    ) +
    at(
      226,
      912,
      0.9,
      line('M0,0V-92', '#4a3a30', 10) +
        fill('M-52,-112L50,-118L54,-66L-48,-62Z', '#8a6a4c') +
        at(
          0,
          -84,
          0.55,
          fill('M-30,-20C-30,-56 30,-56 30,-20C30,-6 22,0 18,4V18H-18V4C-22,0 -30,-6 -30,-20Z', '#f3e9d2') +
            fill(`${flat(-12, -18, 8, 9) + flat(12, -18, 8, 9)}M0,-8l5,9h-10Z`, '#3a2c2c'),
        ),
    ) +
    shade(1050, '#231f3a', 0.5) +
    mist(980, 260, '#c9e66a', 0.14),
);

// a dune: sunlit towards the left, a sharp crest, shade behind it
const dune = (x: number, y: number, w: number, h: number, c: string) =>
  fill(
    `M${x - w},${y}C${x - w * 0.5},${y - h * 0.2} ${x - w * 0.3},${y - h} ${x},${y - h}C${x + w * 0.3},${y - h * 0.7} ${x + w * 0.6},${y - h * 0.1} ${x + w},${y}Z`,
    down(light(c, 0.35), c),
  ) +
  fill(
    `M${x},${y - h}C${x + w * 0.3},${y - h * 0.7} ${x + w * 0.6},${y - h * 0.1} ${x + w},${y}H${x + w * 0.1}C${x + w * 0.3},${y - h * 0.3} ${x - w * 0.16},${y - h * 0.5} ${x},${y - h}Z`,
    down(dark(c, 0.3), c),
    'opacity=".8"',
  );
/**
 * The far legs come first so that the body covers their tops, then the body, the saddle cloth and
 * its yellow band. The body path carries no fill of its own: sandPost passes the brown in as an
 * attribute when stamping, and without an inherited fill SVG would paint the body black. The other
 * coloured shapes name their own fill and ignore it. The hooves stand at y 0, so the shadow oval
 * can use the same x and y as the animal.
 */
const camel =
  '<path d="M-17,0L-14,-24H-6L-11,0ZM11,0L8,-24H17L17,0Z" fill="#74492a"/><path d="M-31,0L-30,-22C-40,-42 -28,-50 -20,-41C-15,-60 -2,-60 3,-43C8,-60 19,-58 23,-41C30,-38 30,-52 34,-62Q42,-70 51,-61L50,-55L42,-52C43,-34 36,-26 28,-21L26,0H20L19,-18Q0,-12 -20,-18L-24,0Z"/><path d="M-19,-46Q-8,-40 3,-46L7,-24H-22Z" fill="#c9472f"/><path d="M-21,-28H6" stroke="#f3c95c" stroke-width="3"/>';
/** Ground 13: the post house among singing sands, at white noon. */
export const sandPost = picture(
  'sand',
  82,
  () =>
    sky('#2f8fa8', '#8fcfcf .26', '#fdeebb .47', '#fdeebb') +
    sun(540, 330, 56, '#fffbe0') +
    rect(0, 756, W, 140, '#e9c588') +
    dune(120, 760, 420, 220, '#e6bd78') +
    dune(640, 770, 460, 260, '#e0b36c') +
    dune(330, 830, 520, 130, '#e9c07a') +
    (
      [
        [44, 838, 1.05],
        [138, 844, 1.1],
      ] as const
    )
      .map(([x, y, k]) => oval(x, y, 40 * k, 4 * k, '#8a5f34', 'opacity=".35"') + stamp(camel, x, y, k, 0, 'fill="#9c6a3c"'))
      .join('') +
    at(
      375,
      874,
      1,
      fill('M-190,0L-178,-150H178L190,0Z', down('#e0b47a', '#b98450')) +
        line('M-178,-154H178', '#d3a468', 22, 'stroke-dasharray="30 16"') +
        fill('M-52,0V-84A52,50 0 0 1 52,-84V0Z', '#8a5a34') +
        fill('M-40,0V-82A40,40 0 0 1 40,-82V0Z', '#4a2f20') +
        [-128, 100].map(a => rect(a, -106, 28, 34, '#5a3a24', 'rx="12"')).join('') +
        line('M-170,-124H170', '#8f6238', 7, 'stroke-dasharray=".1 26" stroke-linecap="round"') +
        fill('M78,-152L89,-292H161L172,-152Z', across('#ecc48a', '#b07c4a')) +
        line('M80,-298H170', '#d3a468', 20, 'stroke-dasharray="20 15"') +
        rect(113, -262, 24, 40, '#5a3a24', 'rx="12"') +
        line('M-70,0V-92M70,0V-92', '#6a4528', 7) +
        fill('M-84,-84L-62,-128H62L84,-84Z', '#c9472f') +
        fill('M-50,-84L-37,-128H-13L-17,-84ZM17,-84L13,-128H37L50,-84Z', '#fbf0d6'),
    ) +
    flame(500, 576, 0.9) +
    earth([872, 868, 872, 876, 870, 874], '#deb473', 16) +
    line(
      many(9, (i, t) => {
        // Squaring t crowds the ripples near the horizon and spreads them towards the viewer: t
        // 0.25 gives 967.5, t 0.5 gives 1080 and t 0.75 gives 1267.5. The remainder scatters the
        // starting points between 0 and 419 without chance: indexes 1, 2 and 3 start at 311, 202
        // and 93.
        const y = 930 + 600 * t * t,
          x = (i * 311) % 420;
        // After the first curve, each t command reflects the previous control point, so the four
        // stretches of 140 units bend up, down, up, down and make a wave 560 long. Nearer waves
        // are deeper: at t 0.5 the control point is 21 units off the line, and the curve itself
        // reaches half of that.
        return `M${x},${y}q70,${-16 - 10 * t} 140,0t140,0t140,0`;
      }),
      '#b98a4c',
      4,
      'opacity=".3" stroke-linecap="round"',
    ) +
    flag(300, 724, 0.5, '#2f7f8c', '', -1) +
    jar(610, 908, 0.9) +
    jar(652, 914, 1.1, '#a8683a') +
    tree(706, 900, 1.15, '#d9962e', 3),
);

/**
 * The sword stands point down: the blade ends at y 4, just below the origin, and the hilt rises to
 * about -217. Planting it therefore needs no more than a ground point, and a tilt leans it from
 * there. The blade is two halves of one colour, lighter on the left and darker on the right, which
 * gives it a ridge. The 24 distant ones vary by remainders alone: index 1 gets y 838 + 7 = 845,
 * scale 0.4 + 6 * 0.03 = 0.58 and angle 37 - 20 = 17. They use a redder colour and some
 * transparency to sink into the haze.
 */
const sword = (c = '#b9b3b0') =>
  fill('M-9,4L-10,-150H0V4Z', light(c, 0.3)) +
  fill('M9,4L10,-150H0V4Z', dark(c, 0.3)) +
  rect(-28, -160, 56, 12, '#8a6a34', 'rx="5"') +
  rect(-6, -204, 12, 46, '#4a2c28') +
  oval(0, -208, 9, 9, '#b98d45');
/** Ground 15: the plain of broken swords, under a great setting sun. */
export const swordPlain = picture(
  'swords',
  84,
  () =>
    sky('#3f1f30', '#a5403a .28', '#f59a55 .47', '#f7b268') +
    sun(375, 640, 176, '#ffd98a') +
    range(884, summits(5, 150, 120), '#9c4a40', { foot: '#8a4238' }) +
    drift(140, 470, 300, '#ffc07a', 0.6) +
    drift(600, 400, 340, '#ffc07a', 0.5) +
    many(24, (i, t) =>
      stamp(
        sword('#8a5a54'),
        Math.round(t * 750),
        838 + ((i * 7) % 12),
        0.4 + ((i * 13) % 7) * 0.03,
        ((i * 37) % 40) - 20,
        'opacity=".75"',
      ),
    ) +
    at(
      300,
      880,
      0.84,
      `<g transform="rotate(-9)">${fill('M-44,10L-46,-260H0V10Z', '#d3cfca') + fill('M44,10L46,-260H0V10Z', '#7a6f74') + line('M0,-250V0', '#5a4f58', 5) + fill('M-110,-262C-70,-300 70,-300 110,-262C70,-262 60,-250 0,-244C-60,-250 -70,-262 -110,-262Z', down('#e2b454', '#8a5a1c')) + rect(-20, -420, 40, 134, across('#7a3428', '#3a1a1a')) + line('M-20,-306L20,-326M-20,-336L20,-356M-20,-366L20,-386M-20,-396L20,-416', '#d8a845', 6) + oval(0, -436, 34, 30, '#c9953c') + oval(0, -436, 15, 13, '#c9472f')}</g>`,
    ) +
    at(
      520,
      884,
      0.9,
      `<g transform="rotate(14)">${fill('M-42,10V-150L-20,-132L-6,-176L0,-160V10Z', '#c4bfbb') + fill('M42,10V-190L22,-150L0,-160V10Z', '#6b6168')}</g>`,
    ) +
    earth([876, 868, 874, 870, 876, 870], '#95604c') +
    (
      [
        [60, 916, 1.1, -12],
        [132, 900, 0.8, 9],
        [664, 902, 0.85, -8],
        [712, 926, 1.15, 12],
        [196, 896, 0.6, 20],
        [600, 894, 0.6, -18],
      ] as const
    )
      .map(([x, y, k, a]) => oval(x, y, 30 * k, 7 * k, '#5a3430', 'opacity=".5"') + stamp(sword(), x, y, k, a))
      .join('') +
    fill(
      many(26, () => {
        // The radius is drawn once and kept, because it is needed for both width and height. Two
        // separate calls to rnd would give two different values and turn the round sparks into
        // ovals.
        const q = rnd(1.5, 4);
        // The sparks float anywhere across the picture from 420 to 1100 down, over sky and ground
        // alike. They are added after the swords and so pass in front of them, but before the
        // closing shade, which still lies over them.
        return flat(rnd(0, W), rnd(420, 1100), q, q);
      }),
      '#ffdf9a',
      'opacity=".8"',
    ) +
    shade(1100, '#3f1f30', 0.4),
);
