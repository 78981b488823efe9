// The eight wilds: a ground that repeats without a seam, and what is scattered over it

import { inTurn } from '../kit/hand';
import { across, at, closed, dark, fill, flat, H, light, line, many, oval, rect, rnd, sown, stamp, W } from '../kit/landscape/canvas';
import { crag } from '../kit/landscape/ground';
import { bare, bush, grass, pine, reeds, rock, tree } from '../kit/landscape/plants';
import { glints } from '../kit/landscape/sky';
import { crate, flag, flame, jar } from '../kit/landscape/things';
import { P } from '../kit/style';
import type { Point } from '../kit/types';
import { album } from './album';
import { pond } from './land';
import { embers } from './ruins';

export const eightWilds = album();
/**
 * `picture` is taken off the album and called bare below, so it has to work without `eightWilds`
 * as its receiver.
 */
const { picture } = eightWilds;

// Each mark is made once and handed to `wrap` as a string, which stamps that same string at up to
// nine places one tile apart. A copy is kept only if its circle of radius r touches the tile. With
// a 640 tile, x=20, y=300, r=190 gives copies at x 20 and 660, and the second fills in what the
// first loses over the left edge. So r must cover the mark's whole reach: the largest blot has
// corners up to 150 * 1.18 = 177 out, within its 190.
picture('wilds_ground', 640, 640, () => {
  const wrap = (x: number, y: number, r: number, draw: string) =>
      [-W, 0, W]
        .map(a =>
          [-H, 0, H]
            .map(b => (x + a > -r && x + a < W + r && y + b > -r && y + b < H + r ? stamp(draw, Math.round(x + a), Math.round(y + b)) : ''))
            .join(''),
        )
        .join(''),
    blot = (w: number, c: string, o: number) => {
      // Ten corners around the origin, as 0.628 is about a tenth of a full turn. Across and down
      // take separate random factors, and 0.56 flattens the ring.
      const p = Array.from(
        { length: 10 },
        (_, j): Point => [Math.cos(j * 0.628) * w * rnd(0.78, 1.18), Math.sin(j * 0.628) * w * 0.56 * rnd(0.78, 1.18)],
      );
      return fill(closed(p), c, `fill-opacity="${o}"`);
    };
  // Later layers cover earlier ones: base colour, broad blots, small blots, cracks, then specks
  // and tufts. Fractions such as (i * 0.618) % 1 scatter the places without random calls: i=1
  // lands at x 396, i=2 at x 151.
  return (
    rect(0, 0, W, H, '#bcab74') +
    many(15, i =>
      wrap(((i * 0.618) % 1) * W, ((i * 0.387) % 1) * H, 190, blot(rnd(80, 150), inTurn(['#c6b67e', '#afa46b', '#c5af78'], i), 0.5)),
    ) +
    many(9, i => wrap(((i * 0.755) % 1) * W, ((i * 0.57) % 1) * H, 70, blot(rnd(24, 54), inTurn(['#96935a', '#d6c690'], i), 0.5))) +
    many(7, i =>
      wrap(
        ((i * 0.437) % 1) * W,
        ((i * 0.823) % 1) * H,
        80,
        line(
          inTurn(
            [`M-44,4l22,-9l18,8l26,-12M-4,3l8,16`, `M-40,-8l26,6l16,14l30,2M2,-2l14,-12`, `M-30,10l18,-14l26,2l18,-10M-12,-4l-8,-12`],
            i,
          ),
          '#7d7048',
          3,
          'stroke-linecap="round" stroke-linejoin="round" stroke-opacity=".45"',
        ),
      ),
    ) +
    many(26, i =>
      wrap(
        ((i * 0.31) % 1) * W,
        ((i * 0.618) % 1) * H,
        40,
        i % 3
          ? fill(
              many(4, () => {
                // The height comes from the one random width, so specks keep a 2 to 1 shape. Their
                // offsets stay within 24, well inside the 40 given to `wrap`.
                const w = rnd(3, 7);
                return flat(Math.round(rnd(-24, 24)), Math.round(rnd(-10, 10)), w, w * 0.5);
              }),
              i % 2 ? '#8f8354' : '#e0d2a0',
              'fill-opacity=".7"',
            )
          : grass(0, 0, 0.42, i % 2 ? '#86904f' : '#7b8a4c'),
      ),
    )
  );
});
/**
 * The origin is the middle of the lower edge, so x and y say where the tent stands. It is 140 wide
 * and 120 high before scaling: k=1.08 at (268, 172) fills x 192 to 344 and reaches up to about y
 * 42. All shades of the cloth are derived from c.
 */
export const tent = (x: number, y: number, k: number, c: string) =>
  stamp(
    fill('M-70,0L-8,-92H8L70,0Z', across(light(c, 0.25), `${c} .45`, dark(c, 0.3))) +
      fill('M-20,0L0,-78L20,0Z', dark(c, 0.6)) +
      fill('M-20,0L0,-78L-8,-30L-30,0Z', light(c, 0.2)) +
      line('M-58,-14H58', '#fbf0d6', 5, 'opacity=".7"') +
      line('M0,-88V-112', '#6a4528', 5) +
      oval(0, -114, 5, 6, P.gold),
    x,
    y,
    k,
  );
/**
 * The dent in the ground lies outside the `stamp`, so it stays level while the sword tilts by
 * `turn`. That is why its radii have to be multiplied by k by hand.
 */
export const sword = (x: number, y: number, k: number, turn: number) =>
  oval(x, y, 17 * k, 5 * k, '#6f6440', 'opacity=".6"') +
  stamp(
    fill('M-5,0V-48H5V0Z', '#cfdadc') +
      fill('M0,0V-48H5V0Z', '#93a3a8') +
      rect(-15, -54, 30, 7, P.gold, 'rx="3"') +
      rect(-3.5, -76, 7, 22, '#6a2f1e') +
      oval(0, -79, 5, 5, P.gold),
    x,
    y,
    k,
    turn,
  );
/**
 * Sized from the picture's width so that a margin of 6% stays free on either side: for 220 it runs
 * from about 13 to 207. Callers put it first, beneath whatever stands on it.
 */
const soil = (w: number, y: number, c = '#8b7f50') => oval(w / 2, y, w * 0.44, w * 0.07, c, 'opacity=".5"');
// what lies flat on the ground, so that it does not look the same everywhere
const lying = (c: string, flowers: number, colours: readonly string[] = []) => {
  // The centre and radii are fixed for a 640 x 340 picture. At k=1 the corners reach at most 308
  // across and 150 down from (320, 170), which keeps them inside. Every call rolls new corners, so
  // stacked blobs do not share a rim.
  const blob = (k: number) => {
    const p = Array.from(
      { length: 12 },
      (_, j): Point => [320 + Math.cos(j * 0.5236) * 280 * k * rnd(0.84, 1.1), 170 + Math.sin(j * 0.5236) * 136 * k * rnd(0.84, 1.1)],
    );
    return closed(p);
  };
  // Three translucent layers shrink towards the middle, which gives a soft rim instead of a hard
  // edge. Where the first two overlap, they already cover 1 - 0.65 * 0.55, about 64%.
  return (
    fill(blob(1), c, 'fill-opacity=".35"') +
    fill(blob(0.84), c, 'fill-opacity=".45"') +
    fill(blob(0.6), dark(c, 0.08), 'fill-opacity=".5"') +
    many(flowers, i => {
      // Turning 2.4 radians a step while the radius grows with the square root spreads the plants
      // evenly over the oval rather than crowding its middle. Of 26, number 13 has r 0.71 and
      // lands at (472, 161).
      const a = i * 2.4,
        r = Math.sqrt(i / flowers),
        x = Math.round(320 + Math.cos(a) * 220 * r),
        y = Math.round(176 + Math.sin(a) * 100 * r);
      // Only even i reach the flowers, so i / 2 is whole and can index the colours: i=4 takes the
      // third. With an empty list the `??` falls back to the ground colour.
      return i % 2
        ? grass(x, y, 0.5, '#7b8a4c')
        : fill(
            many(5, () => flat(Math.round(x + rnd(-18, 18)), Math.round(y + rnd(-7, 7)), 4, 3)),
            colours[(i / 2) % 3] ?? c,
          );
    })
  );
};
/**
 * Each key becomes a picture name with `wilds_` in front, and `wilds` below builds the same names
 * from its own lists. The keys are plain strings to the type checker, so a renamed kind has to be
 * changed by hand in both places.
 */
const scattered: Readonly<Record<string, readonly [width: number, height: number, draw: () => string]>> = {
  rocks: [
    220,
    140,
    () =>
      soil(220, 120) +
      rock(78, 118, 104, 74, '#9a9482') +
      rock(148, 122, 84, 48, '#a39c88', 2) +
      rock(44, 126, 46, 26, '#8d8878', 3) +
      grass(188, 126, 0.5, '#86904f'),
  ],
  cliff: [
    360,
    370,
    () =>
      soil(360, 346) +
      crag(180, 346, 270, 190, '#94897a', { n: 5, lean: 0.2, moss: '#a3a05e', grow: { 2: (x, y) => pine(x, y, 0.5, 1, '#4f6f4a') } }) +
      rock(52, 352, 72, 40, '#9a9482', 2) +
      grass(316, 354, 0.6, '#86904f'),
  ],
  tree: [250, 284, () => soil(250, 264) + tree(125, 264, 1.18, '#8f9a4c', 1) + grass(186, 270, 0.6, '#86904f')],
  grove: [
    400,
    290,
    () =>
      soil(400, 266) +
      tree(108, 242, 0.96, '#a39a48', 2) +
      tree(284, 240, 1.06, '#8f9a4c', 3) +
      tree(194, 268, 1.14, '#7f9450', 1) +
      bush(326, 272, 0.62, '#8f9a4c') +
      rock(92, 272, 50, 28, '#9a9482', 3),
  ],
  dead: [250, 310, () => soil(250, 290) + bare(125, 288, 1, '#5a4a3c', 6) + rock(182, 294, 54, 30, '#9a9482', 2)],
  banner: [130, 260, () => soil(130, 244) + flag(40, 244, 0.9) + rock(38, 250, 56, 26, '#9a9482', 3)],
  standard: [130, 260, () => soil(130, 244) + flag(40, 244, 0.9, '#3f6f9c') + rock(38, 250, 56, 26, '#9a9482', 2)],
  camp: [
    360,
    230,
    () =>
      soil(360, 196) +
      tent(92, 178, 0.98, '#c9a268') +
      tent(268, 172, 1.08, '#a5533c') +
      flag(180, 158, 0.5) +
      at(180, 206, 0.9, line('M-30,0L30,-10M-30,-10L30,0', '#5a3a24', 9, 'stroke-linecap="round"') + flame(0, -4, 0.8)) +
      crate(326, 204, 0.5) +
      jar(36, 206, 0.5),
  ],
  swords: [
    200,
    120,
    () => soil(200, 104) + sword(52, 102, 0.8, -14) + sword(104, 106, 1, 8) + sword(150, 100, 0.72, 20) + rock(178, 108, 36, 18, '#9a9482'),
  ],
  bones: [
    260,
    150,
    () =>
      soil(260, 130) +
      [0, 1, 2, 3]
        .map(i =>
          line(
            `M${70 + i * 38},132C${52 + i * 38},${84 - i * 3} ${72 + i * 38},${42 + i * 6} ${104 + i * 38},${40 + i * 8}`,
            i % 2 ? '#e0d3b0' : '#f3e9cc',
            11 - i,
            'stroke-linecap="round"',
          ),
        )
        .join('') +
      fill('M16,132C8,108 26,90 48,92C66,94 72,112 66,132Z', '#f3e9cc') +
      oval(34, 114, 7, 8, '#5a4a3c') +
      oval(54, 114, 6, 7, '#5a4a3c') +
      grass(232, 134, 0.5, '#86904f'),
  ],
  pond: [
    460,
    250,
    () =>
      pond(
        [
          [60, 120],
          [150, 54],
          [290, 46],
          [400, 96],
          [404, 170],
          [290, 214],
          [140, 204],
        ],
        '#7fb0a4',
      ) +
      glints(9, 230, 90, 90, 90) +
      reeds(76, 150, 0.5, '#7b8a4c') +
      reeds(384, 190, 0.6, '#7b8a4c') +
      rock(330, 222, 60, 30, '#9a9482', 2),
  ],
  meadow: [640, 340, () => lying('#a5ab62', 26, ['#fbf3dd', '#f3c95c', '#f0a9ae'])],
  scorched: [640, 340, () => lying('#8f7d58', 0) + embers(16, 320, 250, 190, 160)],
  ruin: [
    300,
    200,
    () =>
      soil(300, 180) +
      (
        [
          [60, 128],
          [124, 84],
          [214, 146],
        ] as const
      )
        .map(
          ([x, h], _i) =>
            rect(x - 15, 178 - h, 30, h, across('#e0d8c2', '#a59c86')) +
            fill(`M${x - 15},${178 - h}l8,-9l9,6l7,-10l6,13Z`, '#d3cab2') +
            rect(x - 22, 166, 44, 14, '#b5ac94') +
            line(`M${x - 5},${186 - h}V164M${x + 5},${186 - h}V164`, '#8d8470', 2.4, 'opacity=".6"'),
        )
        .join('') +
      at(166, 184, 1, `<g transform="rotate(84)">${rect(-13, -74, 26, 74, across('#d9d0ba', '#9c937c'))}</g>`) +
      rock(268, 186, 56, 30, '#b5ac94', 2) +
      grass(98, 186, 0.6, '#86904f'),
  ],
};
for (const [kind, [w, h, draw]] of Object.entries(scattered)) picture(`wilds_${kind}`, w, h, draw);
/** Where they stand on the battlefield of 6400 x 6400, in drawing order: [picture, x, y], a point 16 above the middle of the picture's lower edge. */
export const wilds: readonly (readonly [picture: string, x: number, y: number])[] = sown(8, () => {
  // Rocks, tree and grove are listed twice, so a single draw picks each of them 2 times in 14 and
  // any other kind 1 in 14.
  const kinds = [
      'rocks',
      'tree',
      'grove',
      'swords',
      'dead',
      'banner',
      'bones',
      'cliff',
      'standard',
      'camp',
      'ruin',
      'rocks',
      'tree',
      'grove',
    ] as const,
    last: string[] = [];
  // One item for each cell of an n by n grid, jittered inside its cell so that neighbours neither
  // line up nor clump. With n=8 a cell is 800 wide: i=10 is column 2, row 1, so x falls in 1760 to
  // 2240 and y in 1040 to 1520. Sorting by y makes nearer things cover farther ones, but `choose`
  // has already run in cell order by then.
  const spread = (n: number, choose: (i: number) => string) =>
    Array.from(
      { length: n * n },
      (_, i) =>
        [
          `wilds_${choose(i)}`,
          Math.round((((i % n) + rnd(0.2, 0.8)) * 6400) / n),
          Math.round(((Math.floor(i / n) + rnd(0.3, 0.9)) * 6400) / n),
        ] as const,
    ).sort((a, b) => a[2] - b[2]);
  // Stepping by 7 through five names gives meadow, meadow, scorched, scorched, pond, and rows of
  // eight shift that pattern from row to row. The flats go first in the result because everything
  // upright is drawn over them.
  const flats = spread(8, i => inTurn(['meadow', 'scorched', 'meadow', 'pond', 'scorched'], i * 7)),
    ponds = flats.filter(([kind]) => kind === 'wilds_pond');
  // never the same twice among the last few, and nothing in the water
  return [
    ...flats,
    ...spread(14, () => {
      let kind: string;
      // The loop is sure to find a kind, since `last` holds at most five of the eleven different
      // ones. Shortening `kinds` to five or fewer different names could make it run forever.
      do kind = inTurn(kinds, Math.floor(rnd(0, kinds.length)));
      while (last.includes(kind));
      // Remembered before the pond filter runs, so a thing that is later dropped still blocks its
      // kind for the next five picks.
      last.push(kind);
      if (last.length > 5) last.shift();
      // The box reaches farther up than down because a pond's point lies near its lower edge, with
      // most of the water above it. A pond at (2000, 3000) drops whatever stands between x 1670
      // and 2330 and y 2730 and 3130.
      return kind;
    }).filter(([, x, y]) => !ponds.some(([, a, b]) => Math.abs(x - a) < 330 && y > b - 270 && y < b + 130)),
  ];
});
