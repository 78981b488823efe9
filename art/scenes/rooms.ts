// Rooms: a wall up to y = 850, posts, a painted beam, boards in front.
import { inTurn } from '../kit/hand';
import {
  across,
  at,
  dark,
  def,
  down,
  fill,
  flat,
  formed,
  glow,
  H,
  light,
  line,
  many,
  oval,
  rect,
  rnd,
  stamp,
  W,
} from '../kit/landscape/canvas';
import { brick, stairs } from '../kit/landscape/ground';
import { lattice } from '../kit/landscape/houses';
import { cloud, haze, range, sun } from '../kit/landscape/sky';
import { brazier, flame, jar, lantern, letter } from '../kit/landscape/things';
import { P } from '../kit/style';
import { bambooLeaves, boards, cane, paving } from './parts';
import { picture } from './scene';

// ---- Small things
const chest = (x: number, y: number, k: number, c = '#8a3b28') =>
  at(
    x,
    y,
    k,
    oval(0, -60, 150, 110, glow('#ffe08acc', '#ffc24a00')) +
      fill('M-66,-62C-66,-112 66,-112 66,-62Z', dark(c, 0.35)) +
      line('M-66,-62C-66,-112 66,-112 66,-62', P.gold, 6) +
      fill('M-58,-56C-40,-84 -20,-78 0,-92C22,-78 44,-82 58,-56Z', '#f5cf62') +
      fill(
        many(9, i => flat(-40 + i * 10, -64 - ((i * 7) % 19) * (1 - Math.abs(i - 4) / 5), 7, 4)),
        '#fff0b4',
      ) +
      fill('M-68,-58H68L60,0H-60Z', down(c, dark(c, 0.3))) +
      line('M-64,-54H64M-58,-4H58M-36,-56L-32,0M36,-56L32,0', P.gold, 6) +
      rect(-12, -50, 24, 26, P.gold, 'rx="3"') +
      oval(0, -38, 4, 5, '#4a2a0c'),
  );
/**
 * One heap is built around (0, 0) and then stamped at its place with scale k. A solid mound lies
 * underneath, and four rows of 17 coins go over it from the crest down, so the lower rows overlap
 * the ones behind.
 */
const gold = (x: number, y: number, k: number) =>
  stamp(
    formed(
      4,
      () =>
        fill('M-124,44C-108,4 -60,-46 -6,-52C52,-50 104,0 124,44C60,56 -60,56 -124,44Z', down('#f3c95c', '#b97f25')) +
        many(4, j =>
          fill(
            many(17, (_i, t) => {
              // With t from 0 to 1, u runs from -1 to 1 along the row. Row 0 reaches 50 to either
              // side and rises 78 in the middle, to v = -38; row 3 reaches 128 and lies level at v
              // = 40. The random shifts loosen the rows.
              const u = t * 2 - 1,
                v = 40 - (3 - j) * 26 * (1 - u * u) + rnd(-5, 5);
              return flat(u * (128 - (3 - j) * 26) + rnd(-6, 6), v, 12, 6);
            }),
            inTurn(['#ffe9a6', '#f7d067', '#ffe08a', '#f3c95c'], j),
            'stroke="#b97f25" stroke-width="1.6"',
          ),
        ),
    ),
    x,
    y,
    k,
  );

// ---- Rooms: a wall up to y = 850, posts, a painted beam, boards in front
export const post = (x: number, y: number, h: number, w = 34, c = '#a63e2b') =>
  rect(x - w / 2, y - h, w, h, across(light(c, 0.28), `${c} .4`, dark(c, 0.45))) +
  rect(x - w * 0.56, y - h, w * 1.12, 12, P.gold) +
  rect(x - w * 0.56, y - h + 26, w * 1.12, 6, P.gold) +
  fill(`M${x - w * 0.6},${y - 16}h${w * 1.2}l${w * 0.16},20h${-w * 1.52}Z`, across('#e0d4b6', '#8d7f66'));
/**
 * Both dash patterns repeat every 125, as 54 + 71 and 42 + 83, so a picture 750 wide gets six
 * ornaments. The offsets start the gold at x = 35 and the red at 41, which leaves 6 of gold on
 * either side of the red. Change lengths and offsets together, or the red slips off centre.
 */
const beam = (y: number, h = 44, c = '#2f6f62') =>
  rect(0, y, W, h, down(light(c, 0.15), dark(c, 0.3))) +
  line(`M0,${y + h / 2}H750`, P.gold, h * 0.5, 'stroke-dasharray="54 71" stroke-dashoffset="-35"') +
  line(`M0,${y + h / 2}H750`, '#a63e2b', h * 0.3, 'stroke-dasharray="42 83" stroke-dashoffset="-41"') +
  rect(0, y, W, 4, P.gold) +
  rect(0, y + h - 4, W, 4, P.gold);
/**
 * The order hides the seams: the floor covers what hangs below 850 in body, the dark strip from
 * 842 to 854 covers the joint, and a shadow fades out down to 944. Body is therefore for things on
 * the wall; what stands on the floor has to be added after the room, as clanHall does with its
 * carpet and braziers.
 */
const room = (wallColor: string, boardColor: string, body: string) =>
  rect(0, 0, W, 860, down(dark(wallColor, 0.6), `${wallColor} .45`, light(wallColor, 0.06))) +
  body +
  boards(850, boardColor) +
  rect(0, 842, W, 12, dark(boardColor, 0.5)) +
  rect(0, 854, W, 90, down('#0b121166', '#0b121100'));
/**
 * The cloth is drawn one unit wide and stretched by w, so the x values in its curve are shares of
 * the width while y stays in real units. It hangs from 300, narrows to 0.16 of the width at 0.7 of
 * h and widens to 0.26 at the foot. The gold tie lies outside the stretched group: x = 0, w = 180,
 * h = 330 put it at y = 524.4, 36 wide.
 */
const drape = (x: number, w: number, h: number, c = '#8f2b1b') =>
  at(
    x,
    300,
    [w, 1],
    fill(
      `M0,0H1C1,${h * 0.3} .5,${h * 0.55} .16,${h * 0.7}C.3,${h * 0.8} .3,${h * 0.9} .26,${h}H0Z`,
      across(dark(c, 0.2), `${light(c, 0.1)} .2`, `${dark(c, 0.25)} .35`, `${light(c, 0.1)} .55`, dark(c, 0.3)),
    ),
  ) + fill(`M${x},${300 + h * 0.68}h${w * 0.2}v10h${-w * 0.2}z`, P.gold);
/**
 * Three shapes are laid over one another, widest first, so the larger ones remain as borders. The
 * near edge is 2.6 times the far one: w = 250 gives 250 at y and 650 at the foot, and the gold rim
 * grows from 8.75 to 22.75. The closing shade spans the full picture, so it darkens the floor
 * beside the carpet too.
 */
export const carpet = (y: number, w: number, c = '#a5321f') =>
  (
    [
      [1, P.gold],
      [0.93, dark(c, 0.2)],
      [0.86, c],
    ] as const
  )
    .map(([k, f]) => fill(`M${375 - (w * k) / 2},${y}h${w * k}L${375 + w * k * 1.3},${H}H${375 - w * k * 1.3}Z`, f))
    .join('') + rect(0, y, W, H - y, down('#1a0d0a00', '#1a0d0a'), 'opacity=".45"');

/** The clan hall, inside. */
export const clanHall = picture(
  'clan',
  41,
  () =>
    room(
      '#5a3c2a',
      '#6e4a32',
      [95, 655]
        .map(
          x =>
            rect(x - 66, 400, 132, 400, down('#ffe9b8', '#e09a4c')) +
            rect(x - 66, 400, 132, 400, lattice('#4a2c1c', 33)) +
            line(`M${x - 66},400h132v400h-132Z`, '#4a2c1c', 10),
        )
        .join('') +
        rect(215, 360, 320, 490, '#6b2318') +
        rect(229, 374, 292, 462, down('#e2b454', '#a8741f')) +
        haze(375, 510, 190, 190, '#fff0c0', 0.7) +
        oval(375, 510, 98, 98, '#6b2318') +
        oval(375, 510, 88, 88, down('#c9472f', '#8f2b1b')) +
        letter('义', 375, 510, 150, '#ffe9b0') +
        cloud(280, 700, 0.5, '#f6dc9a') +
        cloud(472, 660, 0.5, '#f6dc9a'),
    ) +
    drape(0, 180, 330) +
    at(750, 0, [-1, 1], drape(0, 180, 330)) +
    carpet(852, 250) +
    stairs(375, 900, 400, 842, 340, 3, '#b59a76') +
    [210, 540].map(x => post(x, 862, 530, 36)).join('') +
    beam(296) +
    beam(340, 18, '#8f2b1b') +
    at(
      375,
      850,
      0.92,
      fill('M-70,0V-96C-70,-150 -40,-168 0,-178C40,-168 70,-150 70,-96V0Z', '#5a2a1a') +
        fill('M-56,-20V-96C-56,-138 -32,-152 0,-160C32,-152 56,-138 56,-96V-20Z', down('#d65a3e', '#8f2b1b')) +
        rect(-86, -66, 24, 66, '#7a3b24', 'rx="6"') +
        rect(62, -66, 24, 66, '#7a3b24', 'rx="6"') +
        rect(-90, -74, 32, 14, P.gold, 'rx="7"') +
        rect(58, -74, 32, 14, P.gold, 'rx="7"') +
        rect(-64, -44, 128, 26, '#e2b454', 'rx="8"') +
        rect(-64, -20, 128, 20, '#4a2216') +
        oval(0, -184, 12, 12, P.gold),
    ) +
    brazier(110, 930, 1.15) +
    brazier(640, 930, 1.15) +
    lantern(282, 372, 0.9) +
    lantern(468, 372, 0.9),
);

/** The study of secret arts. */
export const scrollStudy = picture('study', 42, () => {
  // The pattern starts at y = 382 like the shelf, and 3 * 64 = 192 by 8 * 58.5 = 468 fills it
  // exactly, so no compartment is cut. A new size for the shelf needs a new size or count here.
  const cells = `url(#${def(
    `<pattern id="@" y="382" width="64" height="58.5" patternUnits="userSpaceOnUse"><rect width="64" height="58" fill="#2a1c14"/>${(
      [
        [14, 44, '#e8d5a8'],
        [32, 44, '#c9a86a'],
        [50, 44, '#e8d5a8'],
        [23, 29, '#d8bf88'],
        [41, 29, '#b5573c'],
      ] as const
    )
      .map(([x, y, c]) => `<circle cx="${x}" cy="${y}" r="8.5" fill="${c}"/><circle cx="${x}" cy="${y}" r="3" fill="#5a3d26"/>`)
      .join('')}<path d="M0,56H64M1,0V58" stroke="#7a5233" stroke-width="5"/></pattern>`,
  )})`;
  // x is the left edge, and 558 + 192 = 750 sets the second shelf flush with the right side of the
  // picture.
  const shelf = (x: number) =>
    at(x, 0, 1, rect(0, 382, 192, 468, cells) + line('M0,382H192V850H0Z', '#7a5233', 12) + rect(-12, 366, 216, 16, '#94683f'));
  // The view is cut to radius 136. The frame, 16 thick at radius 142, covers 134 to 150 and so
  // hides the cut edge.
  const moon = def('<clipPath id="@"><circle cx="375" cy="560" r="136"/></clipPath>');
  // View, window, shelves and beam belong to the room's body; rug and table come after it, on the
  // floor. The flame has its own coordinates: the candle's middle is 375 - 152 + 7 = 230 and its
  // top 930 - 96 = 834, so moving the table means moving flame and haze too. The haze comes last,
  // to lie over what it lights.
  return (
    room(
      '#3d4f49',
      '#5b4433',
      `<g clip-path="url(#${moon})">${rect(230, 420, 290, 290, down('#1f4650', '#7fa79b'))}${sun(420, 500, 34, '#fdf3d2')}${range(
        690,
        [
          [290, 110, 60],
          [400, 70, 60],
          [490, 130, 50],
        ],
        '#4d7a78',
      )}${cane(300, 720, 320, 12, '#4c8468')}${cane(326, 720, 320, 8, '#4c8468')}${stamp(bambooLeaves, 312, 470, 0.7, 10, 'fill="#3f7d5c"')}${stamp(bambooLeaves, 290, 530, 0.6, -20, 'fill="#2f6650"')}</g><circle cx="375" cy="560" r="142" fill="none" stroke="#7a5233" stroke-width="16"/><circle cx="375" cy="560" r="134" fill="none" stroke="#b98d55" stroke-width="3"/>` +
        shelf(0) +
        shelf(558) +
        beam(300, 40, '#4c5b46'),
    ) +
    oval(375, 960, 330, 46, '#7d3b2a') +
    oval(375, 957, 300, 38, '#a5573a') +
    oval(375, 956, 270, 31, '#8f4630') +
    at(
      375,
      930,
      1,
      rect(-190, -74, 380, 16, down('#b07a48', '#7a4f2e'), 'rx="6"') +
        fill('M-170,-58H-140L-150,0H-166ZM170,-58H140L150,0H166Z', '#5a3a22') +
        rect(-140, -58, 280, 12, '#5a3a22') +
        fill('M-90,-84H70V-74H-90Z', '#f6ecd2') +
        oval(-92, -80, 9, 9, '#c9a86a') +
        oval(72, -80, 9, 9, '#c9a86a') +
        line('M110,-74V-106M122,-74V-112M134,-74V-104', '#5a3a22', 4) +
        rect(102, -92, 40, 18, '#3c8d78', 'rx="4"') +
        rect(-152, -96, 14, 22, '#f3e2ba'),
    ) +
    flame(230, 834, 0.42) +
    lantern(530, 356, 0.9) +
    haze(230, 820, 260, 200, '#ffc76a', 0.2)
  );
});

/** The treasure vault. */
export const treasureVault = picture(
  'vault',
  43,
  () =>
    rect(0, 0, W, 870, down('#12211f', '#35504a .5', '#4a665c')) +
    rect(0, 280, W, 590, brick('#0f1e1c', 90, 46)) +
    haze(375, 640, 420, 380, '#ffd98a', 0.45) +
    fill('M235,870V560A140,150 0 0 1 515,560V870Z', '#8d8a72') +
    fill('M259,870V562A116,126 0 0 1 491,562V870Z', down('#ffe3a0', '#d99a3a')) +
    fill('M259,870V562A116,126 0 0 1 491,562V870Z', glow('#fffbe0', '#ffd98a00')) +
    paving(860, '#6f7a6c') +
    [70, 190, 560, 680].map(x => post(x, 868, 560, 40, '#3c6f62')).join('') +
    beam(286, 40, '#7a5218') +
    gold(120, 900, 1.25) +
    gold(640, 905, 1.3) +
    gold(375, 880, 1.2) +
    chest(375, 880, 1.5) +
    chest(110, 930, 1, '#2f6f62') +
    chest(650, 935, 1.05, '#3b5f8a') +
    jar(220, 925, 1, '#3c8d78') +
    jar(545, 930, 0.9, '#8a4fb5') +
    gold(30, 960, 0.7) +
    gold(735, 965, 0.7),
);
