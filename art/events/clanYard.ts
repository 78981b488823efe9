/*
 * Paints a clan's courtyard as one wide picture, and its visiting merchant as a second one.
 * Buildings and props are first collected with the height they stand at, then plants are scattered
 * over the ground that is still free, and at the end sky, hills, ground, roads and the collected
 * things are joined from back to front. The scatter measures its distances from the buildings'
 * keep-out circles, the roads and the plants already set, so all of these must be known before it
 * starts.
 */
import { mounts } from '../creatures/mounts';
import { people } from '../figures/people';
import { person } from '../figures/person';
import { at, down, fill, glow, H, line, many, oval, rect, rnd, stamp, standing, type Thing, W } from '../kit/landscape/canvas';
import { crag, ribbon, stairs } from '../kit/landscape/ground';
import { hall, lattice, portal, roof } from '../kit/landscape/houses';
import { bush, grass, lotus, pine, rock, tree } from '../kit/landscape/plants';
import { birds, mist, range, sun } from '../kit/landscape/sky';
import { brazier, crate, drum, jar, lantern } from '../kit/landscape/things';
import { P } from '../kit/style';
import type { Point } from '../kit/types';
import { album } from './album';
import { shadow } from './festivalBanner';
import { fencing, meadow, pond, stone, terrace } from './land';
import { banner } from './ruins';
import { actor } from './strokes';

export const clanYard = album();
/**
 * Both belong to the album itself, so writing to places here fills the record that clanYard
 * exports.
 */
const { places, picture } = clanYard;

/** The courtyard of a clan, to be moved sideways. Where buildings stand that one taps: the hall, errands, the shop, the merchant's carpet, the forbidden ground. */
places.clan_yard = [
  [500, 700],
  [236, 980],
  [756, 1010],
  [500, 1128],
  [244, 1290],
];
// The buildings stand where the places say: the hall at 500,700, the errands near 236,980, the
// shop at 756,1010 and the cave near 244,1290. Moving one means moving its place, its circle in
// taken and any lane that leads to it.
picture('clan_yard', 1500, 1624, () => {
  // The y of each thing is its depth, and standing receives the whole list at the end, so the
  // calls needn't run from far to near: the gate at 1410 is put before the walls at 596. Things
  // added through put carry no x.
  const things: Thing[] = [],
    put = (y: number, drawing: string) => things.push([y, drawing]),
    green = ['#5b9470', '#7aa765', '#4c8468'];
  // All edges are laid first, 9 wider than the roads, and all surfaces after them. Done road by
  // road, the edge of one would cut across the surface of another where they meet.
  const roads = (list: readonly (readonly [way: readonly Point[], width: number])[]) =>
    (
      [
        [9, '#8f8f62'],
        [0, '#e6d8b0'],
      ] as const
    )
      .map(([more, c]) => list.map(([pts, w]) => ribbon(pts, () => w + more, c)).join(''))
      .join('');
  // the great hall behind its terrace
  put(
    700,
    oval(500, 706, 230, 20, '#2c3a2c', 'opacity=".25"') +
      at(
        500,
        704,
        1,
        hall(0, 0, 330, 96, { bays: 7, base: 30, rise: 0.2 }) +
          hall(0, -176, 190, 54, { bays: 5, base: 6, rise: 0.28 }) +
          stairs(0, 6, 110, -30, 92, 5) +
          rect(-52, -128, 104, 26, '#8f2b1b', `stroke="${P.gold}" stroke-width="3"`),
      ) +
      [-1, 1].map(s => lantern(500 + s * 128, 622, 0.5) + banner(500 + s * 214, 716, 0.62, P.vermilion, -s)).join(''),
  );
  // The depth, 742, is separate from the 762 at which the braziers are drawn. It only has to place
  // them in front of the hall at 700.
  put(742, [-1, 1].map(s => brazier(500 + s * 96, 762, 0.56)).join(''));
  // the house of errands: a board full of notes
  put(
    980,
    oval(236, 984, 150, 14, '#2c3a2c', 'opacity=".25"') +
      hall(236, 982, 196, 66, { bays: 5, base: 14, tile: '#8a6238', rise: 0.26 }) +
      at(
        358,
        992,
        1,
        line('M-34,0V-84M34,0V-84', '#6a4528', 8) +
          rect(-40, -80, 80, 48, '#a8754a') +
          roof(0, -80, 100, 18, '#8a6238') +
          (
            [
              [-32, -72, 18, 24],
              [-10, -74, 20, 20],
              [14, -70, 17, 26],
              [-10, -50, 20, 14],
            ] as const
          )
            .map(([a, b, w, h]) => rect(a, b, w, h, '#fbf0d6'))
            .join('') +
          line('M-28,-64h10M-6,-66h12M18,-60h9M-28,-58h8M18,-54h9', '#8a6a44', 2),
      ) +
      lantern(166, 924, 0.4) +
      lantern(306, 924, 0.4),
  );
  // the shop: an awning, and goods in front
  put(
    1010,
    oval(756, 1014, 160, 14, '#2c3a2c', 'opacity=".25"') +
      hall(756, 1010, 200, 76, { bays: 5, base: 12, tile: '#3f6f8a', rise: 0.28 }) +
      at(
        756,
        1010,
        1,
        fill('M-122,-46L-100,-84H100L122,-46Z', '#c9472f') +
          fill(
            many(5, i => {
              // The stripes widen with the awning: 20 wide and 45 apart along the top, 24 wide and
              // 54 apart along the bottom. The fifth runs from 80 to 100 above and from 94 to 118
              // below, still inside the cloth's edges at 100 and 122.
              const a = -100 + i * 45,
                b = -122 + i * 54;
              return `M${a},-84h20L${b + 24},-46h-24Z`;
            }),
            '#fbf0d6',
          ) +
          line(`M-122,-46${many(9, () => 'q13.5,14 27.1,0')}`, '#8f2b1b', 4),
      ) +
      crate(670, 1030, 0.62) +
      crate(710, 1036, 0.5) +
      jar(814, 1034, 0.62) +
      jar(848, 1030, 0.56, '#3f6f8a') +
      jar(878, 1036, 0.5) +
      lantern(648, 950, 0.42) +
      lantern(864, 950, 0.42),
  );
  // the forbidden ground: a cave in a rock beside the gate, chained and lit from within
  put(
    1290,
    crag(226, 1294, 330, 214, '#71807e', {
      n: 6,
      lean: -0.1,
      moss: '#7a9a6c',
      grow: { 0: (x, y) => pine(x, y, 0.42), 4: (x, y) => pine(x, y, 0.5, -1) },
    }) +
      at(
        244,
        1296,
        0.86,
        fill('M-84,0V-92A84,80 0 0 1 84,-92V0Z', '#54625f') +
          fill('M-66,0V-90A66,62 0 0 1 66,-90V0Z', '#181430') +
          oval(0, -54, 64, 62, glow('#d08affee', '#8a4fe099 .5', '#5a2fb000')) +
          (
            [
              [-18, -78],
              [18, -78],
            ] as const
          )
            .map(([a, b]) => oval(a, b, 9, 6, '#ffe27a'))
            .join('') +
          line('M-72,-118Q0,-46 74,-112M-76,-48Q-4,-20 76,-62', '#2a2e34', 9, 'stroke-dasharray="12 5" stroke-linecap="round"') +
          rect(-48, -178, 96, 30, '#5a2a1a', `stroke="${P.gold}" stroke-width="3"`),
      ) +
      brazier(150, 1312, 0.5) +
      brazier(340, 1312, 0.5),
  );
  // rocks behind the drill ground
  put(
    720,
    crag(1290, 724, 440, 330, '#71807e', {
      n: 7,
      lean: -0.1,
      moss: '#7a9a6c',
      grow: { 1: (x, y) => pine(x, y, 0.55), 4: (x, y) => pine(x, y, 0.7, -1) },
    }),
  );
  // where the merchant unpacks: a carpet under a plum tree
  put(1180, tree(690, 1196, 0.74, '#f0a5b4', 1) + tree(336, 1150, 0.56, '#f3b4be', 3) + stone(362, 1176, 0.8) + stone(638, 1176, 0.8));
  // the drill ground
  put(
    1060,
    (
      [
        [1140, 1046],
        [1206, 1062],
        [1272, 1046],
      ] as const
    )
      .map(
        ([x, y]) =>
          shadow(x, y + 2, 24) +
          stamp(
            line('M0,0V-92M-34,-66H34', '#9c7040', 11, 'stroke-linecap="round"') +
              oval(0, -104, 16, 18, '#dcb26c') +
              fill('M-18,-84H18L14,-34H-14Z', '#dcb26c') +
              line('M-17,-70H17M-16,-50H16', '#c9472f', 5),
            x,
            y,
            0.9,
          ),
      )
      .join('') +
      drum(1368, 1080, 0.7) +
      at(
        1070,
        1074,
        0.7,
        line('M-70,0V-104M70,0V-104M-84,-80H84M-84,-34H84', '#6a4528', 10, 'stroke-linecap="round"') +
          [-46, -16, 16, 46]
            .map(
              (a, i) =>
                line(`M${a},0V-140`, '#a8754a', 6) +
                fill(`M${a - 8},-134L${a},-176L${a + 8},-134Z`, '#d9e2e0') +
                fill(`M${a - 6},-132h12l3,16h-18Z`, i % 2 ? '#c9472f' : '#3c8d78'),
            )
            .join(''),
      ),
  );
  // the gate below
  put(
    1410,
    fencing(-10, 1410, 396) +
      fencing(614, 1410, 900) +
      portal(500, 1418, 236, 168, { board: '#8f2b1b' }) +
      [-1, 1].map(s => stone(500 + s * 152, 1432, 1)).join(''),
  );
  // the walls behind
  put(
    596,
    fencing(-10, 596, 290) +
      fencing(720, 596, 330) +
      (
        [
          [60, 1],
          [186, 1],
          [800, 1],
          [930, 1],
        ] as const
      )
        .map(([x]) => rect(x, 556, 40, 26, '#4d5f58') + rect(x, 556, 40, 26, lattice('#2c3a34', 10), 'stroke="#6a4528" stroke-width="3"'))
        .join(''),
  );
  // Each entry is a centre and a radius where no plant may grow. For a building the centre lies
  // above its foot, 640 for the hall that stands at 700, because the drawing rises from there. The
  // lanes begin on the line of the main way, x 500, so the roads join without a gap.
  const taken = [
      [500, 640, 290],
      [236, 940, 190],
      [756, 970, 200],
      [1290, 640, 280],
      [240, 1230, 210],
      [500, 1110, 250],
      [1210, 1090, 290],
      [500, 1390, 190],
      [860, 1240, 240],
      [500, 850, 350],
      [300, 1040, 130],
      [236, 1060, 150],
      [756, 1090, 190],
      [1262, 800, 200],
    ] as const,
    way: readonly Point[] = [
      [500, 1640],
      [500, 1360],
      [500, 1180],
      [500, 1000],
      [500, 760],
    ],
    lanes: readonly (readonly Point[])[] = [
      [
        [500, 1010],
        [380, 1034],
        [284, 1026],
        [236, 972],
      ],
      [
        [500, 1010],
        [590, 1034],
        [680, 1046],
        [860, 1052],
        [1030, 1058],
      ],
      [
        [500, 1344],
        [420, 1350],
        [330, 1340],
        [244, 1290],
      ],
    ];
  // The factor 1.25 flattens the circles: a radius of 280 reaches 280 to the sides but only 224 up
  // and down.
  const near = (x: number, y: number) =>
    taken.some(([a, b, r]) => Math.hypot(a - x, (b - y) * 1.25) < r) ||
    [way, ...lanes].some(l =>
      l.some(([a, b], i) => {
        // The last point has no successor and is paired with itself, so its four samples fall
        // together and test just the road's end.
        const [c, e] = l[i + 1] ?? [a, b];
        // Four samples stand in for the whole stretch. The longest one here is 280 units, which
        // puts them 70 apart, so circles of 74 overlap and keep at least 65 units clear between
        // them. A much longer stretch would need more points or samples.
        return [0, 0.25, 0.5, 0.75].some(t => Math.hypot(a + (c - a) * t - x, b + (e - b) * t - y) < 74);
      }),
    );
  // The limit of 900 tries ends the loop even when the yard is full. The 92 counts the ten things
  // put above as well, which leaves room for 82 plants at most.
  for (let i = 0; i < 900 && things.length < 92; i++) {
    const x = Math.round(rnd(10, 1490)),
      y = Math.round(rnd(470, 1610)),
      q = rnd();
    // Only plants carry an x as third value, so the spacing test skips the buildings, which near
    // already covers. Plants keep 92 units apart sideways but about 61 in depth. The last two
    // tests keep strips free along the front fence, over the full width, and along the walls
    // behind, where x is below 1060.
    if (
      near(x, y) ||
      things.some(t => t[2] && Math.hypot(t[2] - x, (t[0] - y) * 1.5) < 92) ||
      Math.abs(y - 1390) < 46 ||
      (Math.abs(y - 580) < 40 && x < 1060)
    )
      continue;
    // The share of q decides the kind: 60 percent trees, 15 bushes, 13 rocks and 12 grass. The x
    // at the end makes later tries keep their distance from this plant. Colour and variant follow
    // the number of the try, not of the plant.
    things.push([
      y,
      q < 0.6
        ? tree(x, y, rnd(0.5, 0.74), green[i % 3], (i % 3) + 1)
        : q < 0.75
          ? bush(x, y, 0.62, '#6f9f6a')
          : q < 0.88
            ? rock(x, y, 62, 36, '#9aa394', (i % 3) + 1)
            : grass(x, y, 0.7, '#6f9a58'),
      x,
    ]);
  }
  // The sky's gradient turns transparent over its last stretch, from about 404 to 470, so it melts
  // into the meadow instead of ending in a line. Roads come before the terraces, which cover them
  // where they cross, and the main way is last in its list so that its surface lies over the
  // lanes. Everything that stands goes on top of the ground, and the dark fade at the lower edge
  // covers even that.
  return (
    rect(0, 0, W, H, '#a3bd7c') +
    meadow(34, ['#b9cb8a', '#94b270', '#c3cc8e']) +
    rect(0, 0, W, 470, down('#4f837c', '#b8d2c1 .5', '#f4e8c8 .86', '#f4e8c800')) +
    sun(760, 250, 48) +
    birds(300, 250, 1) +
    range(
      500,
      [
        [60, 260, 110],
        [260, 190, 100],
        [470, 290, 100],
        [700, 170, 120],
        [930, 280, 110],
        [1130, 230, 90],
        [1400, 330, 130],
      ],
      '#93b7aa',
    ) +
    mist(340, 150, '#f4ecd0', 0.8) +
    range(
      540,
      [
        [160, 130, 140],
        [640, 90, 160],
        [1050, 120, 130],
        [1340, 150, 130],
      ],
      '#6f9f8a',
      { foot: '#a3bd7c00' },
    ) +
    mist(430, 150, '#f4ecd0', 0.7) +
    pond([
      [724, 1226],
      [812, 1180],
      [940, 1186],
      [1030, 1232],
      [1004, 1292],
      [890, 1312],
      [776, 1300],
    ]) +
    lotus(792, 1256, 0.62) +
    lotus(850, 1284, 0.5) +
    lotus(962, 1236, 0.66) +
    lotus(916, 1272, 0.4, 0) +
    oval(1216, 1064, 232, 66, '#8f7a52', 'opacity=".5"') +
    oval(1216, 1058, 228, 64, '#d8c08e') +
    line('M1010,1058a206,54 0 1 0 412,0a206,54 0 1 0 -412,0', '#f3e6c0', 4) +
    roads([...lanes.map(lane => [lane, 26] as const), [way, 40]]) +
    terrace(226, 700, 548, 124) +
    at(500, 850, 1, stairs(0, 14, 150, -28, 128, 5, '#d6ccb2')) +
    terrace(366, 1082, 268, 104, '#cdbb94', 14) +
    rect(400, 1098, 200, 72, '#a5321f', `stroke="${P.gold}" stroke-width="5"`) +
    rect(412, 1110, 176, 48, 'none', `stroke="${P.gold}" stroke-width="2"`) +
    standing(things) +
    rect(0, 1440, W, H - 1440, down('#2f5a4800', '#2f5a48'), 'opacity=".55"')
  );
});
/** The merchant who visits the courtyard, to be set on its carpet. */
picture(
  'clan_merchant',
  310,
  210,
  () =>
    oval(158, 192, 140, 13, '#2c3a2c', 'opacity=".25"') +
    shadow(88, 192, 44) +
    actor(mounts.donkey, 92, 192, [-0.52, 0.52]) +
    at(
      214,
      190,
      1,
      line('M0,0V-150', '#6a4528', 7) +
        fill(
          'M-84,-122Q-74,-166 0,-176Q74,-166 84,-122Q70,-134 56,-122Q42,-134 28,-122Q14,-134 0,-122Q-14,-134 -28,-122Q-42,-134 -56,-122Q-70,-134 -84,-122Z',
          '#c9472f',
        ) +
        fill(
          'M-56,-122Q-50,-160 0,-176Q-22,-156 -28,-122Q-42,-134 -56,-122ZM56,-122Q50,-160 0,-176Q22,-156 28,-122Q42,-134 56,-122Z',
          '#fbf0d6',
        ),
    ) +
    crate(248, 190, 0.66) +
    crate(240, 153, 0.46, '#b98a56') +
    jar(284, 194, 0.52, '#3f6f8a') +
    actor(person(people.merchant), 184, 194, 0.62),
);
