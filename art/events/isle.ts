/*
 * Draws a single tall picture of an island: sea, coast, road, three clearings and whatever grows
 * or stands between them. One short list of points feeds the road, the clearings, the scatter and
 * the record that gives the places to others, so moving a point shifts them together. Upright
 * things are gathered as a y, a drawing and an x, and join the page after the ground. The
 * hand-placed ones go in first; then a random scatter fills the gaps, testing each spot against
 * the road, the coast and what it has placed already.
 */
import { inTurn, blend as mix } from '../kit/hand';
import { at, closed, dark, down, fill, glow, light, line, many, oval, rnd, stamp, standing, type Thing } from '../kit/landscape/canvas';
import { ribbon } from '../kit/landscape/ground';
import { cottage, pagoda } from '../kit/landscape/houses';
import { bare, pine, rock, tree } from '../kit/landscape/plants';
import { drift, haze, sky } from '../kit/landscape/sky';
import { boat, fence } from '../kit/landscape/things';
import type { Point } from '../kit/types';
import { album } from './album';
import { hayrick } from './cities';
import { meadow, stone } from './land';
import { clipped } from './strokes';

export const isle = album();
const { places, picture } = isle;

/** The misty isle from above; where somebody stands in its three zones, `places.isle_map` tells. */
const zones = [
  [191, 1075],
  [468, 465],
  [381, 109],
] as const;
places.isle_map = zones;
picture('isle_map', 750, 1334, () => {
  // The x of a thing matters only to the scatter, which keeps its distance from things whose x is
  // not 0. Hand-placed things leave it at 0, so their spots have to be listed again in the test
  // for free ground.
  const [one, two, three] = zones,
    things: Thing[] = [],
    put = (y: number, drawing: string, x = 0) => things.push([y, drawing, x]);
  // Corners in order round the shore, which the test for land relies on. The outline grows about
  // (375, 640), with half as much growth in height as in width. At k = 1.13 and dy = 6 the corner
  // (690, 500) goes to about (731, 497).
  const coast = [
      [330, 34],
      [470, 30],
      [560, 110],
      [600, 230],
      [676, 350],
      [690, 500],
      [626, 640],
      [640, 760],
      [600, 900],
      [520, 1010],
      [470, 1130],
      [350, 1220],
      [200, 1236],
      [74, 1180],
      [50, 1060],
      [104, 940],
      [170, 850],
      [176, 740],
      [120, 620],
      [104, 480],
      [160, 350],
      [190, 220],
      [232, 110],
    ] as const,
    grown = (k: number, dy = 0) => closed(coast.map(([x, y]) => [375 + (x - 375) * k, 640 + (y - 640) * (1 + (k - 1) * 0.5) + dy]));
  // The order of these points counts, because the test for free ground measures along each pair of
  // neighbours.
  const road: readonly Point[] = [
    one,
    [286, 1030],
    [350, 940],
    [330, 830],
    [400, 740],
    [500, 660],
    [490, 560],
    two,
    [420, 390],
    [330, 320],
    [350, 220],
    three,
  ];
  // The ring is two half arcs, there and back, since an SVG arc that ends where it starts draws
  // nothing. For r = 66 it reaches 51 to either side, inside the edge of the disc.
  const clearing = ([x, y]: Point, c: string, r = 60) =>
    oval(x, y + 8, r, r * 0.5, dark(c, 0.45)) +
    oval(x, y, r, r * 0.5, c) +
    line(
      `M${x - r * 0.78},${y}a${r * 0.78},${r * 0.39} 0 1 0 ${r * 1.56},0a${r * 0.78},${r * 0.39} 0 1 0 ${-r * 1.56},0`,
      light(c, 0.6),
      4,
    );
  // the village by the shore
  for (const [x, y, w] of [
    [128, 1010, 62],
    [302, 1128, 72],
    [142, 1176, 76],
    [232, 1196, 58],
    [344, 1158, 60],
  ] as const)
    put(y, cottage(x, y, w, w * 0.5, { tile: '#8f7a54', c: '#d9cba8', rise: 0.4 }));
  put(1216, boat(470, 1226, 0.5) + boat(566, 1176, 0.38));
  put(1010, fence(330, 1040, 110, 0.5));
  put(1150, hayrick(404, 1136, 0.36) + hayrick(440, 1120, 0.26));
  // the outskirts: bare trees, a fallen shrine
  for (const [x, y, k, f] of [
    [560, 420, 0.6, 6],
    [610, 520, 0.5, 3],
    [236, 566, 0.55, 2],
    [214, 440, 0.5, 6],
    [560, 600, 0.5, 5],
    [196, 560, 0.56, 4],
  ] as const)
    put(y, bare(x, y, k, '#3a4248', f));
  // The jagged outline is in page coordinates, so it must move along with the shrine. Beams and
  // rocks are added outside the clip and therefore stay whole.
  put(
    470,
    oval(320, 472, 86, 12, '#2c3a3c', 'opacity=".35"') +
      clipped(
        'M230,490V350L262,372L284,340L306,372L330,352L352,392L378,384L394,424L420,490Z',
        at(320, 470, 0.5, pagoda(0, 0, 230, 2, { bays: 5, tile: '#56656a', post: '#7a5a50', paper: ['#3f4f52', '#242e30'], spire: 0 })),
      ) +
      line('M372,462L404,428M388,470l30,-16', '#4a3c38', 7, 'stroke-linecap="round"') +
      rock(398, 478, 46, 24, '#8d9894', 2) +
      rock(254, 476, 40, 20, '#8d9894'),
  );
  put(500, stone(400, 512, 0.62) + stone(540, 512, 0.62));
  // the core: spikes of rock around a whirl of light
  for (const [x, y, w, h] of [
    [246, 196, 70, 150],
    [298, 96, 46, 72],
    [470, 92, 50, 76],
    [532, 204, 78, 168],
    [292, 250, 50, 84],
    [474, 246, 46, 88],
  ] as const)
    put(
      y,
      fill(`M${x - w / 2},${y}L${x - w * 0.12},${y - h}L${x + w * 0.08},${y}Z`, down('#a79ac9', '#5a5680')) +
        fill(`M${x + w / 2},${y}L${x - w * 0.12},${y - h}L${x + w * 0.08},${y}Z`, down('#6a5f96', '#35345c')),
    );
  // A spot is taken if it is near the road, near something scattered earlier, near a hand-placed
  // thing, or in the box round the two lower clearings and the shrine. Factors of 1.4 and 1.3 on
  // the height let things stand closer behind one another than side by side: 56 across, but 40 in
  // depth. Whoever moves a house or a bare tree above must move its pair here too.
  const busy = (x: number, y: number) =>
    road.some(([a, b], i) => {
      // The last point has no successor and is paired with itself, so its three samples coincide.
      const [c, e] = road[i + 1] ?? [a, b];
      // Three samples a stretch are enough: the longest stretch is about 128, so the steps of some
      // 43 stay below the reach of 62. The 12 shifts that reach downwards, from 50 above the road
      // to 74 below it, because a tree in front of the road would hide it.
      return [0, 0.33, 0.66].some(t => Math.hypot(a + (c - a) * t - x, b + (e - b) * t - y + 12) < 62);
    }) ||
    things.some(([b, , a]) => a && Math.hypot(a - x, (b - y) * 1.4) < 56) ||
    (
      [
        [128, 1010],
        [302, 1128],
        [142, 1176],
        [232, 1196],
        [344, 1158],
        [404, 1136],
        [380, 1036],
        [560, 420],
        [610, 520],
        [236, 566],
        [214, 440],
        [560, 600],
        [196, 560],
      ] as const
    ).some(([a, b]) => Math.hypot(a - x, (b - y) * 1.3) < 58) ||
    [two, one, [320, 460], [320, 510]].some(([a, b]) => Math.abs(a - x) < 112 && y > b - 60 && y < b + 92);
  // Counts the shore's edges to the right of the spot; an odd count means land.
  const inside = (x: number, y: number) =>
    coast.reduce((odd, [a, b], i) => {
      const [c, e] = inTurn(coast, i + 1);
      // An edge counts only if its ends lie on different sides of y. That also rules out level
      // edges before the division by e - b could meet a zero.
      return b > y !== e > y && x < ((c - a) * (y - b)) / (e - b) + a ? !odd : odd;
    }, false);
  // These are 900 tries, not 900 plants: a spot that fails is dropped without a second attempt.
  for (let i = 0; i < 900; i++) {
    const x = Math.round(rnd(60, 690)),
      y = Math.round(rnd(270, 1190));
    // The margins of 34 to the sides and 22 below keep plants off the shore, as the grass is drawn
    // a little smaller than the coast tested here.
    if (busy(x, y) || !inside(x - 34, y) || !inside(x + 34, y) || !inside(x, y + 22)) continue;
    // Distance runs from 0 at y = 270 to 1 at y = 1190. Halfway, at y = 730, a tree has size 0.42
    // and a blend of 0.675; from about y = 952 the blend is full.
    const far = (y - 270) / 920,
      q = rnd();
    put(
      y,
      q < 0.72
        ? tree(x, y, 0.34 + far * 0.16, mix('#4a6a70', inTurn(['#6f9f6a', '#5b9470', '#86a860'], i), Math.min(1, far * 1.35)), (i % 3) + 1)
        : rock(x, y, 44, 26, mix('#6a7086', '#9aa394', far), (i % 3) + 1),
      x,
    );
  }
  // Painted from the bottom up. The pale shallows go from wide to narrow, then the cliff 26 lower,
  // the sand 8 lower and the grass on top, so each leaves a rim of the one before. The road's dark
  // ribbon must precede its lighter, narrower one, and the clearings cover the road's ends.
  return (
    sky('#1d2c48', '#2f6470 .4', '#4f9490') +
    many(34, (i, t) =>
      stamp(
        line('M-26,0q8,-8 16,0t16,0t16,0', '#a9d8d0', 3, 'stroke-linecap="round"'),
        Math.round(((i * 0.618) % 1) * 730 + 10),
        Math.round(20 + t * 1290),
        0.7 + t * 0.5,
        0,
        'opacity=".35"',
      ),
    ) +
    fill(grown(1.13, 6), '#bfe6da', 'fill-opacity=".2"') +
    fill(grown(1.06, 4), '#d9f0e0', 'fill-opacity=".34"') +
    fill(grown(1, 26), down('#3a3a5c', '#5f5a4c')) +
    fill(grown(1, 8), '#d8c79a') +
    fill(grown(0.955), down('#6a6796', '#5f7f86 .3', '#86a070 .62', '#a9bf7c')) +
    (
      [
        [56, 770, 1],
        [704, 866, 0.9],
        [62, 330, 0.8],
        [692, 1150, 1.1],
        [640, 120, 0.7],
      ] as const
    )
      .map(
        ([x, y, k], i) =>
          oval(x, y + 2, 58 * k, 14 * k, '#d9f0e0', 'opacity=".4"') +
          rock(x - 16 * k, y + 4, 52 * k, 34 * k, mix('#6a7086', '#9aa394', y / 1334), (i % 3) + 1) +
          rock(x + 20 * k, y + 6, 40 * k, 22 * k, mix('#6a7086', '#9aa394', y / 1334), 2) +
          (i % 2 ? pine(x - 14 * k, y - 22 * k, 0.2 * k) : ''),
      )
      .join('') +
    clipped(grown(0.955), meadow(22, ['#ffffff', '#2c4a4c', '#dfe6a8'], 0.09)) +
    oval(three[0], three[1] + 10, 210, 130, glow('#c9a8ffaa', '#9a78f000')) +
    ribbon(road, y => 9 + y / 110, dark('#8a8464', 0.2)) +
    ribbon(road, y => 6 + y / 110, '#e0d3ac') +
    clearing(one, '#d9c697', 66) +
    clearing(two, '#a9b0a0', 64) +
    clearing(three, '#8a7fc0', 66) +
    line(
      many(4, i => {
        const a = i * 1.5708,
          p = (r: number, b: number) => `${Math.round(three[0] + Math.cos(a + b) * r)},${Math.round(three[1] + Math.sin(a + b) * r * 0.5)}`;
        // Each arm swings through 1.7 radians while its radius grows from 8 to 52, with heights
        // halved to lie flat. The first runs from (389, 109) to (374, 135).
        return `M${p(8, 0)}Q${p(34, 0.6)} ${p(52, 1.7)}`;
      }),
      '#efe3ff',
      5,
      'stroke-linecap="round" stroke-opacity=".85"',
    ) +
    standing(things) +
    haze(140, 660, 230, 60, '#dfe9ea', 0.8) +
    haze(640, 700, 220, 56, '#dfe9ea', 0.75) +
    haze(620, 330, 190, 50, '#d5d6ee', 0.7) +
    haze(150, 300, 190, 54, '#d5d6ee', 0.75) +
    drift(250, 690, 330, '#eef4f0', 0.5) +
    drift(560, 380, 260, '#e3e2f6', 0.45) +
    drift(640, 1010, 240, '#eef4f0', 0.6) +
    drift(90, 1290, 300, '#eef4f0', 0.35)
  );
});
