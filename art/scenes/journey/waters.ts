/*
 * Paints four waterside scenes as SVG strings: a reed marsh, a frozen river, a moonlit lake and a
 * sea shore. Each callback given to picture stacks sky, far land, water, subject and near bank in
 * that order, since later markup covers earlier. The lake shows why: the moon is a full circle,
 * and the water laid over it from y 764 hides its lower part. Its left bridge and hall are drawn
 * plainly and the right ones are the same markup mirrored about W. On the sea shore the foam line
 * repeats the seven heights handed to earth, so the two lists must change together.
 */
import { blend as mix } from '../../kit/hand';
import { at, dark, down, fill, flat, glow, light, line, many, oval, rect, rnd, soft, stamp, W } from '../../kit/landscape/canvas';
import { crag } from '../../kit/landscape/ground';
import { hall } from '../../kit/landscape/houses';
import { lotus, reeds, rock } from '../../kit/landscape/plants';
import { birds, drift, glints, haze, mist, range, sky, sun } from '../../kit/landscape/sky';
import { boat } from '../../kit/landscape/things';
import { earth, shade, shore, stars, summits } from '../parts';
import { picture } from '../scene';
import { surge } from '../towers';

/**
 * One reed, rooted at the origin with its stalk ending at 14,-176 and the feathery head rising to
 * about -244. The head is nothing but thick strokes with round ends, the darker ones first and the
 * pale ones over them, so its fullness depends on the stroke width. The leaves come last and cover
 * the foot of the stalk. All colours are fixed inside the string, so a caller can vary only place,
 * size and opacity.
 */
const plume =
  '<path d="M0,0C-4,-60 -2,-120 14,-176" fill="none" stroke="#a58a58" stroke-width="3.5"/><path d="M13,-168q12,-16 34,-20M14,-184q12,-24 40,-30M13,-150q8,-10 22,-12" fill="none" stroke="#d9c49a" stroke-width="8" stroke-linecap="round"/><path d="M13,-164q0,-50 34,-80M12,-172q-8,-34 10,-70M13,-160q10,-36 40,-50M11,-152q-8,-14 -8,-34" fill="none" stroke="#f9efd8" stroke-width="8" stroke-linecap="round"/><path d="M0,0C8,-50 30,-80 56,-92C36,-70 16,-40 7,0ZM-3,0C-8,-60 -28,-90 -50,-106C-34,-76 -18,-40 -8,0Z" fill="#9c9a5c"/>';
/**
 * Spreads n reeds over the width w starting at x. Each is shifted by up to 0.4 / n of the width,
 * less than half a slot, so the clump looks uneven but keeps no large gaps: 13 reeds over 210 have
 * slots of about 16 and shift by at most 6.5. Indexes 0, 3, 6 and so on are mirrored, and width
 * and height are scaled by separate random factors. The opacity sits on the group around them, so
 * overlapping reeds fade as one and don't show through each other; n must not be zero if a reed is
 * to be drawn.
 */
const plumes = (n: number, x: number, w: number, y: number, k: number, o = 1) =>
  `<g opacity="${o}">${many(n, (i, t) => stamp(plume, Math.round(x + (t + rnd(-0.4, 0.4) / n) * w), Math.round(y + rnd(-6, 10) * k), [k * rnd(0.8, 1.15) * (i % 3 ? 1 : -1), k * rnd(0.8, 1.2)]))}</g>`;
/** Ground 2: reeds in flower, a boat asleep among them, late in a pale afternoon. */
export const reedMarsh = picture(
  'marsh',
  72,
  () =>
    sky('#8aa5a2', '#e3d3ab .28', '#fde6b0 .47', '#fde6b0') +
    sun(210, 440, 66, '#fff6dc') +
    line(
      [0, 1, 2, 3, 4, 5, 6]
        .map(i => {
          // Counting from the middle makes the flock a wedge. Index 3 has u 0 and leads at 520,
          // 330; index 0 has u -3 and lands at 388, 402, and index 6 mirrors it at 652, 402.
          // Taking the absolute value is what makes both arms trail downwards.
          const u = i - 3,
            x = 520 + u * 44,
            y = 330 + Math.abs(u) * 24;
          // The stroke starts at the left wing tip, dips to the bird's body at exactly x, y and
          // rises to the right tip, 30 units from the first. All seven birds go into one path and
          // share its width and colour.
          return `M${x - 15},${y - 7}q10,-3 15,7q5,-10 15,-7`;
        })
        .join(''),
      '#5d6a62',
      3.4,
      'stroke-linecap="round"',
    ) +
    shore(722, range(722, summits(5, 130, 130), '#b4bda0') + mist(600, 126, '#fbeecb', 0.8), '#f3e6c2', '#b9c4ac .2', '#8aa596') +
    glints(40, 210, 732, 140, 180, '#fffbe8', 0.8) +
    plumes(30, -10, 300, 752, 0.42, 0.6) +
    plumes(30, 470, 300, 752, 0.42, 0.6) +
    boat(390, 830, 1.05) +
    at(452, 800, 1, fill('M-34,2L0,-24L34,2Q0,10 -34,2Z', '#d9b060') + line('M0,-22L-14,4M0,-22L14,4', '#a57c3a', 2)) +
    line('M520,846L548,690', '#7a5a34', 6, 'stroke-linecap="round"') +
    plumes(13, -20, 210, 872, 0.95) +
    plumes(13, 560, 210, 872, 0.95) +
    earth([860, 872, 880, 884, 882, 876, 862], '#bda77c') +
    fill(flat(170, 960, 110, 11) + flat(600, 1010, 120, 13) + flat(300, 1150, 150, 15), '#cfd6bd', 'opacity=".5"') +
    plumes(5, -20, 100, 910, 1.3) +
    plumes(5, 670, 100, 910, 1.3),
);

/**
 * Each row of the table holds a tier's height above the foot, its half width and its own height.
 * The lowest and widest comes first, so that every higher tier overlaps the point of the one
 * below: the first peaks at -122, while the second spans from -170 down to its corners at -82. The
 * snow starts 2 units above each peak, reaches only 0.84 to 0.86 of the half width and ends higher
 * than the needles, which leaves a dark rim showing. Trunk and ground shadow are painted before
 * the tiers, and the foot is at the origin.
 */
export const snowy = (x: number, y: number, k: number) =>
  stamp(
    oval(0, 4, 64, 9, '#b9cfd8') +
      rect(-9, -30, 18, 34, '#5a4a44') +
      (
        [
          [0, 74, 92],
          [-56, 60, 84],
          [-108, 46, 76],
        ] as const
      )
        .map(
          ([b, w, h]) =>
            fill(`M0,${b - 30 - h}L${w},${b - 26}Q0,${b - 10} ${-w},${b - 26}Z`, '#48707a') +
            fill(
              `M0,${b - 32 - h}L${w * 0.84},${b - 42}Q${w * 0.5},${b - 44} ${w * 0.36},${b - 56}Q${w * 0.1},${b - 34} ${-w * 0.16},${b - 54}Q${-w * 0.5},${b - 32} ${-w * 0.86},${b - 40}Z`,
              '#fbfdfb',
            ),
        )
        .join(''),
    x,
    y,
    k,
  );
/** Ground 14: a frozen river in falling snow, and one who waits at a hole in the ice. */
export const frozenRiver = picture(
  'snow',
  83,
  () =>
    sky('#7f98aa', '#c3d2da .28', '#eef2ef .5', '#eef2ef') +
    sun(200, 400, 50, '#ffffff') +
    range(
      800,
      [
        [60, 380, 80],
        [240, 260, 70],
        [420, 420, 90],
        [600, 300, 70],
        [730, 440, 80],
      ],
      '#f4f8f8',
      { foot: '#dbe6ea', shade: 0.34, round: 1.6 },
    ) +
    mist(620, 180, '#f4f8f6', 0.9) +
    (
      [
        [40, 0.8],
        [110, 0.6],
        [170, 0.45],
        [580, 0.45],
        [640, 0.62],
        [716, 0.85],
      ] as const
    )
      .map(([x, k]) => snowy(x, 790, k))
      .join('') +
    rect(0, 784, W, 110, down('#e6eff1', '#a9c8d3')) +
    line('M0,812L170,830L260,816L420,846L560,826L750,850M170,830L150,880M420,846L450,890', '#ffffff', 3.5, 'opacity=".9"') +
    oval(470, 862, 74, 12, '#f6fafa') +
    oval(470, 862, 56, 8, '#2f5a6c') +
    boat(300, 842, 1.15) +
    at(300, 842, 1.15, fill('M-44,-20C-36,-56 36,-56 44,-20Q34,-28 22,-22Q10,-32 -4,-24Q-20,-32 -44,-20Z', '#fbfdfb')) +
    fill('M168,836Q300,862 430,830L436,842Q300,874 172,850Z', '#f1f6f6') +
    at(
      394,
      830,
      1.05,
      fill('M-34,6C-40,-30 -20,-56 2,-58C24,-56 40,-30 34,6Z', '#9c7a4a') +
        line('M-24,4L-10,-50M-8,6L-2,-52M8,6L6,-52M22,4L12,-50', '#6e5230', 3) +
        fill('M-42,-50L2,-86L46,-50Q2,-38 -42,-50Z', '#d0a45a') +
        fill('M-26,-64L2,-88L30,-64Q2,-52 -26,-64Z', '#fbfdfb') +
        line('M20,-20L96,-66', '#5a3d26', 4, 'stroke-linecap="round"') +
        line('M96,-66L74,28', '#f6fafa', 1.8),
    ) +
    earth([878, 884, 882, 886, 880, 874], '#cddde4', 14) +
    snowy(40, 920, 1.35) +
    snowy(716, 926, 1.45) +
    fill(
      many(110, () => {
        // One radius serves both directions, so every flake is round whatever its size. It keeps
        // its fraction, as rounding would leave just a few sizes between 1.8 and 5.5.
        const q = rnd(1.8, 5.5);
        // Centres fall anywhere between 0 and 1500 down and are rounded to whole units, which is
        // too small a shift to notice. The flakes are the last layer of the scene, so they drift
        // in front of the fisherman and the near trees as well.
        return flat(Math.round(rnd(0, W)), Math.round(rnd(0, 1500)), q, q);
      }),
      '#ffffff',
      'opacity=".85"',
    ),
);

/** Ground 17: the lake into which the moon has sunk. */
export const moonLake = picture(
  'moon',
  86,
  () =>
    sky('#0c1638', '#1f3a70 .3', '#6f8fc0 .5', '#6f8fc0') +
    stars(60, 560) +
    range(770, summits(6, 210, 80), '#2c4a7c') +
    mist(600, 170, '#a9c3e6', 0.4) +
    `<circle cx="375" cy="690" r="330" fill="${glow('#fffbe0aa', '#cfe0ff .5', '#cfe0ff00')}"/><circle cx="375" cy="690" r="186" fill="${down('#fffdf0', '#f3ecc4 .6', '#d9dcc8')}"/>` +
    fill(flat(310, 620, 34, 28) + flat(440, 590, 22, 18) + flat(420, 680, 44, 34) + flat(270, 700, 18, 14), '#dfdcb8', 'opacity=".7"') +
    rect(0, 764, W, 140, down('#dfe6ea', '#6f95c8 .2', '#2c4f8a')) +
    fill('M197,764A186,112 0 0 0 553,764Z', '#fff9dc', 'opacity=".5"') +
    glints(50, 375, 770, 100, 180, '#fffbe6', 0.9) +
    [-1, 1]
      .map(s =>
        at(
          s < 0 ? 0 : W,
          0,
          [-s, 1],
          line('M-10,806Q90,786 186,806', '#c9d3e0', 12) +
            line('M-10,784Q90,764 186,784', '#e6ecf2', 4) +
            line('M20,780V830M60,774V836M100,772V838M140,776V838M180,786V838', '#8f9fb8', 7) +
            line('M166,842V800M254,842V800', '#4a5a78', 9) +
            hall(210, 812, 96, 44, {
              bays: 3,
              base: 6,
              tile: '#3a5a8c',
              post: '#5a6a8a',
              paper: ['#fff0b8', '#f3c06a'],
              rise: 0.4,
              ridge: 0.2,
            }),
        ),
      )
      .join('') +
    earth([866, 874, 880, 882, 880, 874, 866], '#7f92b4') +
    lotus(90, 872, 0.75) +
    lotus(170, 884, 0.5) +
    lotus(650, 874, 0.8) +
    lotus(576, 886, 0.5, 0) +
    reeds(30, 916, 0.9, '#3a5a78') +
    reeds(722, 918, 1, '#3a5a78') +
    fill(
      many(30, () => {
        // Drawn once for both radii, which keeps each light round.
        const q = rnd(2, 4.5);
        // The lights stay 20 units clear of the left edge and hang between 640 and 1080, so some
        // lie over the moon and water and others over the near bank. The shade added afterwards
        // falls on the lower ones.
        return flat(rnd(20, 730), rnd(640, 1080), q, q);
      }),
      '#fff3a8',
      'opacity=".85"',
    ) +
    shade(1050, '#0c1638', 0.5),
);

/**
 * Two strokes make the branch: a thick one in c, then a thin pale one that runs along the trunk
 * and two of the arms as a gleam. The second follows the first by hand-set coordinates, so a bent
 * arm needs its gleam bent too. The trunk starts at the origin, which is where x and y put it, and
 * a flip of -1 mirrors the shape. Being inside the stamp, the thickness shrinks with the size: 14
 * units become 9.8 at k 0.7.
 */
const coral = (x: number, y: number, k: number, c: string, flip = 1) =>
  stamp(
    line(
      'M0,0C-4,-40 4,-70 -2,-120M-2,-40C-30,-50 -40,-70 -42,-104M-26,-56C-50,-60 -62,-70 -66,-90M0,-56C26,-62 40,-84 40,-116M26,-74C46,-76 58,-88 62,-104M-1,-92C12,-104 16,-120 16,-138',
      c,
      14,
      'stroke-linecap="round"',
    ) +
      line(
        'M-4,-6C-8,-40 0,-70 -6,-116M-45,-102C-44,-80 -34,-58 -14,-48M37,-112C36,-90 26,-70 6,-62',
        light(c, 0.45),
        3.5,
        'stroke-linecap="round"',
      ),
    x,
    y,
    [k * flip, k],
  );
/** Ground 18: the shore of the last sea, where a whale has left its bones. */
export const lastSea = picture(
  'sea',
  87,
  () =>
    sky('#0f4a5c', '#3f9a9c .28', '#d9eebc .47', '#d9eebc') +
    sun(375, 560, 92, '#fffbd0') +
    drift(150, 430, 320, '#e6f5d8', 0.5) +
    drift(610, 370, 300, '#e6f5d8', 0.5) +
    birds(520, 460, 1, '#1f5a60') +
    rect(0, 660, W, 230, down('#bfe6cf', '#3fa59c .2', '#0f5f6c')) +
    glints(50, 375, 668, 130, 130, '#fffde0', 0.85) +
    many(13, (i, t) =>
      stamp(
        surge,
        Math.round(((i * 0.618) % 1) * 800 - 20),
        Math.round(716 + 120 * t),
        [(i % 2 ? 1 : -1) * (0.4 + t * 0.6), 0.4 + t * 0.5],
        0,
        'opacity=".8"',
      ),
    ) +
    crag(40, 770, 230, 330, '#2f6a70', { n: 4, lean: -0.5, moss: '#5f9a80' }) +
    crag(720, 770, 230, 400, '#2a626a', { n: 4, lean: 0.5, moss: '#5f9a80' }) +
    haze(50, 770, 190, 18, '#ffffff', 0.8) +
    haze(710, 770, 190, 18, '#ffffff', 0.8) +
    earth([828, 834, 838, 832, 838, 834, 828], '#a8b49a') +
    line(
      soft([
        [-10, 828],
        [118, 834],
        [247, 838],
        [375, 832],
        [503, 838],
        [632, 834],
        [760, 828],
      ]),
      '#f6fbf0',
      10,
      'opacity=".85"',
    ) +
    (
      [
        [0.52, 838, 0.75],
        [0.72, 856, 0.86],
        [1, 884, 1],
      ] as const
    )
      .map(([k, y, o]) => {
        // These are the measures of one pair of ribs, all taken from k: 0.52 gives a half width of
        // 130 and a height of about 224, and 1 gives 250 and 430. The list goes from the smallest,
        // farthest pair to the largest, so the near ribs are painted over the far ones, and the
        // feet step down from 838 to 884 as they approach. The weight o changes with distance too,
        // so each pair gets its own bone colour.
        const w = 250 * k,
          h = 430 * k,
          c = mix('#b9cdb8', '#fdf7e2', o);
        // One outline serves both sides, with s as the sign of the distance from x 375. For k 1
        // the right rib stands between 540 and 575, since 0.66 and 0.8 of 250 are 165 and 200, and
        // outer and inner curves meet in a single point 8 units from the centre. That leaves a gap
        // of 16 between the tips, which the oval added last covers: even at k 0.52 it is about 31
        // wide. The right rib is darkened, as if the light came from the left.
        return (
          [-1, 1]
            .map(s =>
              fill(
                `M${375 + s * w * 0.8},${y}C${375 + s * w * 1.35},${y - h * 0.5} ${375 + s * w * 0.8},${y - h} ${375 + s * 8},${y - h * 1.04}C${375 + s * w * 0.6},${y - h * 0.9} ${375 + s * w * 1.05},${y - h * 0.45} ${375 + s * w * 0.66},${y}Z`,
                s < 0 ? c : dark(c, 0.2),
              ),
            )
            .join('') + oval(375, y - h * 1.03, 30 * k, 20 * k, c)
        );
      })
      .join('') +
    coral(90, 916, 1.1, '#d9574a') +
    coral(160, 906, 0.7, '#e8935a', -1) +
    coral(668, 916, 1.15, '#c9508a') +
    coral(602, 906, 0.65, '#d9574a') +
    rock(36, 926, 90, 44, '#4f7a7a') +
    rock(728, 928, 80, 50, '#4f7a7a', 3) +
    at(
      250,
      930,
      0.5,
      fill('M-40,10C-50,-30 -20,-56 0,-56S50,-30 40,10Z', '#fbe6d0') + line('M0,8V-54M-6,8L-28,-44M6,8L28,-44', '#d9a08a', 5),
    ) +
    shade(1050, '#0f4a5c', 0.45),
);
