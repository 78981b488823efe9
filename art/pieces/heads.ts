// Portraits and speech share six ornaments around 0,0; colours: light, mid, deep

import { at, star } from '../kit/hand';
import { P } from '../kit/style';
import type { Point, Tones } from '../kit/types';
import { sheet } from './sheet';
import { disc, fill, line, lozenge, mirror, put, rim } from './strokes';

export const heads = sheet();
const { add } = heads;

/**
 * The leaf grows from 0,0 to the right and turns about its root, so -90 points straight up. For r
 * 30 the control points rise 9 above the axis but drop only 6 below it, which makes the two sides
 * uneven.
 */
const leaf = (turn: number, r: number, color: string) =>
  fill(
    color,
    `M0,0C${r * 0.3},${-r * 0.3} ${r * 0.7},${-r * 0.24} ${r},0C${r * 0.7},${r * 0.16} ${r * 0.3},${r * 0.2} 0,0Z`,
    `transform="rotate(${turn})"`,
  );
/**
 * The tip is at -20 and the root at 8, so petals turn about a point above the root and overlap
 * there when fanned out. The one drawn last lies in front.
 */
const petal = (turn: number, color: string) => fill(color, 'M0,8C-10,-2 -7,-13 0,-20C7,-13 10,-2 0,8Z', `transform="rotate(${turn})"`);
interface Look {
  readonly colors: Tones;
  readonly ornament: string;
  /** Where the ornament stands on a round frame: degrees from the top, scale. */
  readonly places: readonly Point[];
}
/**
 * The order of the keys numbers the head pieces, from plain as head_0 to sun as head_7, so a look
 * put in between renames those after it. satisfies checks each entry against Look and still keeps
 * the exact keys that the bubbles refer to.
 */
const looks = {
  plain: { colors: [P.paper, '#3f6f66', P.nightDeep], ornament: '', places: [] },
  jade: {
    colors: ['#d9f0e2', '#4b9c87', '#173f36'],
    ornament: lozenge('#173f36', 0, 0, 12) + lozenge('#ffd35c', 0, 0, 9) + lozenge('#fff', 0, -2, 3),
    places: [
      [0, 1],
      [90, 1],
      [180, 1],
      [270, 1],
    ],
  },
  bamboo: {
    colors: ['#e3efcf', '#6a9c4c', '#2c4f24'],
    ornament:
      leaf(-152, 30, '#3f8a4a') +
      leaf(-28, 30, '#3f8a4a') +
      leaf(-118, 26, '#69b25c') +
      leaf(-62, 26, '#69b25c') +
      leaf(-90, 22, '#2f6f3c'),
    places: [
      [32, 0.85],
      [214, 1.2],
    ],
  },
  lotus: {
    colors: ['#fde6e2', '#d98088', '#7e3540'],
    ornament: petal(-62, '#e88c93') + petal(62, '#e88c93') + petal(-32, '#f3a9ab') + petal(32, '#f3a9ab') + petal(0, '#fcd0ce'),
    places: [
      [142, 0.75],
      [218, 0.75],
      [180, 1.1],
    ],
  },
  wave: {
    colors: ['#deeff8', '#4585b5', '#173a58'],
    ornament: (
      [
        [-15, -4],
        [15, -4],
        [0, 3],
      ] as const
    )
      .map(([x, y]) => disc('#2a6aa0', x, y, 13) + disc('#e9f5fb', x, y, 9.5) + disc('#4d9ccc', x, y, 6))
      .join(''),
    places: [
      [124, 0.6],
      [236, 0.6],
      [148, 0.7],
      [212, 0.7],
      [180, 0.8],
    ],
  },
  cloud: {
    colors: ['#fff2cd', '#d8a845', '#6d4812'],
    ornament:
      fill('#fff3cf', 'M-24,8A9,9 0 0 1 -17,-7A13,13 0 0 1 6,-11A10,10 0 0 1 20,-4A7,7 0 0 1 22,8Z', rim('#c98a26', 2.5)) +
      line('#c98a26', 2.5, 'M-12,2A6,6 0 1 1 -4,4M4,3A5,5 0 1 1 12,3'),
    places: [
      [48, 0.8],
      [136, 0.75],
      [222, 1.1],
    ],
  },
  flame: {
    colors: ['#ffe0cb', '#c9472f', '#5b190f'],
    ornament:
      fill(
        '#d8431f',
        'M0,12C-17,10 -16,-6 -9,-13C-9,-8 -6,-7 -5,-8C-6,-16 0,-21 5,-24C4,-16 9,-14 9,-8C12,-9 12,-12 11,-15C18,-6 17,10 0,12Z',
      ) + fill('#ffc24a', 'M0,10C-9,8 -8,-1 -3,-6C-2,-2 2,-4 2,-10C8,-4 10,8 0,10Z'),
    places: [
      [-62, 0.7],
      [62, 0.7],
      [-33, 0.85],
      [33, 0.85],
      [0, 1],
    ],
  },
  sun: {
    colors: ['#fff1c4', '#a35bb0', '#43205a'],
    ornament: fill('#f2b52f', star(20, 10, 8), rim('#a8671a', 2)) + disc(P.vermilion, 0, 0, 7, rim('#fff1c4', 2)),
    places: [
      [180, 0.75],
      [-40, 0.65],
      [40, 0.65],
      [0, 1.1],
    ],
  },
} satisfies Readonly<Record<string, Look>>;
for (const [
  i,
  {
    colors: [light, mid, deep],
    ornament,
    places,
  },
] of Object.values<Look>(looks).entries()) {
  // Three strokes follow one circle of radius 54, widest first: deep covers 47.5 to 60.5, mid 50
  // to 58, light 53 to 55. The reverse order would hide the narrow ones. The middle stays open,
  // and ornaments go over the rings, later places over earlier ones.
  add(
    `head_${i}`,
    [160, 160],
    (
      [
        [deep, 13],
        [mid, 8],
        [light, 2],
      ] as const
    )
      .map(([color, width]) => disc('none', 80, 80, 54, rim(color, width)))
      .join('') +
      places
        .map(([turn, scale]) => {
          // 58 sets the ornaments 4 outside the middle of the ring; a turn of 180 gives 80,138, at
          // the bottom.
          const [x, y] = at(58, (turn * Math.PI) / 180);
          return put(80 + x, 80 + y, ornament, scale);
        })
        .join(''),
  );
}
// A place that nobody holds yet: somebody with a hat could.
add(
  'head_vacant',
  [160, 160],
  disc('#274943', 80, 80, 52) +
    fill('#3f6d63', 'M40,114C44,96 62,92 80,92C98,92 116,96 120,114A52,52 0 0 1 40,114Z') +
    disc('#3f6d63', 80, 76, 19) +
    fill('#5c8b7f', 'M80,42C88,42 104,62 116,70C104,77 56,77 44,70C56,62 72,42 80,42Z') +
    (
      [
        [P.nightDeep, 13],
        ['#8fb3a6', 5],
      ] as const
    )
      .map(([color, width]) => disc('none', 80, 80, 54, rim(color, width)))
      .join(''),
);
// i counts this list, not looks: chat_other_2 is lotus while head_2 is bamboo.
(['plain', 'bamboo', 'lotus', 'wave', 'cloud', 'flame'] as const).forEach((look, i) => {
  // Colours come from the argument, the ornament from the current look. So chat_own_0 wears jade's
  // colours with the empty ornament of plain.
  const bubble = ({ colors: [light, mid] }: Look) =>
    fill(
      light,
      'M36,10H112A16,16 0 0 1 128,26V72A16,16 0 0 1 112,88H36A16,16 0 0 1 20,72V44L5,34L20,28V26A16,16 0 0 1 36,10Z',
      `${rim(mid, 2.5)} stroke-linejoin="round"`,
    ) + put(118, 82, looks[look].ornament, 0.62);
  // The tail ends at y 44, inside the 46 kept at the top, and the ornament sits in the kept lower
  // right corner, so neither is distorted when the bubble grows.
  add(`chat_other_${i}`, [140, 100], bubble(looks[look]), '', [48, 46]);
  // Mirroring within the width of 140 moves the tail to the right. For i = 0 jade replaces plain,
  // so the two sides differ in colour too.
  add(`chat_own_${i}`, [140, 100], mirror(140, bubble(looks[i ? look : 'jade'])), '', [48, 46]);
});
// The tail lies within the 48 kept at the left and at the bottom, so stretching leaves its shape
// alone.
add(
  'speech',
  [120, 116],
  fill(
    '#fffaf0',
    'M26,6H94A20,20 0 0 1 114,26V70A20,20 0 0 1 94,90H46L20,112L26,90A20,20 0 0 1 6,70V26A20,20 0 0 1 26,6Z',
    `${rim(P.inkSoft, 3)} stroke-linejoin="round"`,
  ),
  '',
  [48, 48],
);
