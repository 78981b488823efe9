/*
 * Draws a round chart as one string of SVG and publishes the middles of its twelve seats. They are
 * worked out once, when the module loads, and the same list serves the album's places and the
 * drawing, so the two agree. The order of that list matters: signs, inner drawings and joining
 * lines pick their seats by index, 0 to 7 on the outer ring and 8 to 11 on the inner.
 */
import { at, down, fill, flat, glow, line, many, oval, rect, rnd } from '../kit/landscape/canvas';
import type { Point } from '../kit/types';
import { album } from './album';

export const veinChart = album();
const { places, picture } = veinChart;

/** The sky chart of meditation: eight seats around, four within. Their middles in the order of the slots: heaven, water, mountain, thunder, wind, fire, earth, lake; moon, river, stars, flame. */
const turn = (r: number, a: number): Point => [
  Math.round(375 + Math.sin((a * Math.PI) / 180) * r),
  Math.round(375 - Math.cos((a * Math.PI) / 180) * r),
];
/**
 * Angles are degrees, clockwise from the top: turn(298, 135) gives [586, 586], at the lower right.
 * The outer eight go round in steps of 45, but the inner four go top, bottom, left, right, so
 * their indexes do not follow the circle.
 */
const seats = [...[135, 180, 225, 270, 315, 0, 45, 90].map(a => turn(298, a)), turn(176, 0), turn(176, 180), turn(176, 270), turn(176, 90)];
places.vein_chart = seats;
picture('vein_chart', 750, 750, () => {
  const circle = (r: number, c: string, w: number, more = '') =>
      `<circle cx="375" cy="375" r="${r}" fill="none" stroke="${c}" stroke-width="${w}" ${more}/>`,
    signs = ['111', '010', '100', '001', '110', '101', '000', '011'];
  // Bits are read from the top line down. A 1 is one stroke of 38, a 0 two strokes of 14 with a
  // gap of 10, so both are equally wide; '100' has its whole line on top.
  const trigram = (x: number, y: number, bits: string) =>
    line(
      [...bits]
        .map((bit, i) =>
          bit === '1' ? `M${x - 19},${y - 13 + i * 13}h38` : `M${x - 19},${y - 13 + i * 13}h14M${x + 5},${y - 13 + i * 13}h14`,
        )
        .join(''),
      '#ffe6a8',
      6,
      'stroke-opacity=".5"',
    );
  // Drawn about 0,0 and moved to the seat later, unlike trigram, which takes the seat's middle
  // itself. Entry i belongs to seat 8 + i.
  const core = [
    fill('M6,-20A20,20 0 1 0 20,6A16,16 0 0 1 6,-20Z', '#ffe6a8'),
    line('M-20,-8q7,-8 13,0t13,0t13,0M-20,4q7,-8 13,0t13,0t13,0M-20,16q7,-8 13,0t13,0t13,0', '#ffe6a8', 5),
    line('M-16,10L-4,-14L16,-2L4,14', '#ffe6a8', 3) +
      (
        [
          [-16, 10],
          [-4, -14],
          [16, -2],
          [4, 14],
        ] as const
      )
        .map(([a, b]) => oval(a, b, 5, 5, '#ffe6a8'))
        .join(''),
    fill('M0,22C-22,20 -20,-2 -9,-12C-8,-4 -5,-2 -2,-6C-4,-16 2,-22 6,-26C7,-12 20,-4 18,8C16,18 10,22 0,22Z', '#ffe6a8'),
  ];
  // c has to be a six-digit hex colour, because two digits of opacity are added to it for the
  // glow.
  const seat = ([x, y]: Point, r: number, inside: string, c: string) =>
    `${oval(x, y, r * 1.5, r * 1.5, glow(`${c}88`, `${c}00`)) + oval(x, y, r + 4, r + 4, '#0f2129') + oval(x, y, r, r, down('#28505c', '#16303e'))}<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="#d8a845" stroke-width="4"/><circle cx="${x}" cy="${y}" r="${r - 6}" fill="none" stroke="#ffe6a8" stroke-opacity=".35" stroke-width="1.6"/>${inside}`;
  const skin = '#eafff2',
    robe = down('#c9f6e2', '#6fcab0 .6', '#3f9d8a');
  // Later shapes cover earlier ones, so the sleeves lie over the lap and the breath lines over
  // face and robe. Of the ten points on those lines, index 3, low in the middle, is the larger
  // one.
  const body = at(
    375,
    372,
    0.82,
    oval(0, 20, 190, 190, glow('#d9fff0cc', '#7fe0c455 .5', '#7fe0c400')) +
      fill('M-128,118C-124,78 -60,66 0,74C60,66 124,78 128,118C118,142 60,148 0,136C-60,148 -118,142 -128,118Z', robe) +
      fill(
        'M-54,-44C-84,-24 -104,40 -112,98L-84,106C-76,72 -62,44 -46,26L-44,92H44L46,26C62,44 76,72 84,106L112,98C104,40 84,-24 54,-44C36,-56 -36,-56 -54,-44Z',
        robe,
      ) +
      fill('M-16,-52L0,-8L16,-52L26,-50L4,14H-4L-26,-50Z', '#f6fff8') +
      oval(0, 104, 34, 15, skin) +
      fill('M-34,104Q0,82 34,104Q0,96 -34,104Z', '#b9ead6') +
      oval(-98, 104, 15, 10, skin) +
      oval(98, 104, 15, 10, skin) +
      rect(-11, -66, 22, 20, '#cdeede') +
      oval(0, -92, 36, 38, skin) +
      fill('M-38,-88C-42,-138 42,-138 38,-88C30,-108 14,-116 0,-116C-14,-116 -30,-108 -38,-88Z', '#2c6a66') +
      oval(0, -138, 14, 13, '#2c6a66') +
      rect(-15, -130, 30, 6, '#f6c548', 'rx="3"') +
      line('M-22,-88q6,5 12,0M10,-88q6,5 12,0', '#2c6a66', 3.4, 'stroke-linecap="round"') +
      line('M-5,-70q5,3 10,0', '#c97a6a', 3, 'stroke-linecap="round"') +
      // the paths of breath
      line(
        'M0,-106V92M0,-30C-40,-30 -76,30 -96,98M0,-30C40,-30 76,30 96,98M0,92C-40,92 -80,100 -108,116M0,92C40,92 80,100 108,116',
        '#ffd65c',
        3.4,
        'stroke-linecap="round"',
      ) +
      (
        [
          [0, -106],
          [0, -30],
          [0, 30],
          [0, 88],
          [-46, -8],
          [46, -8],
          [-78, 44],
          [78, 44],
          [-60, 98],
          [60, 98],
        ] as const
      )
        .map(([x, y], i) => oval(x, y, 13, 13, glow('#fff3b4', '#ffd65c00')) + oval(x, y, i === 3 ? 7 : 4.6, i === 3 ? 7 : 4.6, '#fffbe0'))
        .join(''),
  );
  const link = (a: number, b: number) => `M${seats[a]}L${seats[b]}`;
  // The lines run from middle to middle, so the seats come after them and hide their ends. Joining
  // i to (i + 3) % 8 passes through 0, 3, 6, 1, 4, 7, 2, 5 and back to 0, a single star of eight
  // points. The inner lines take 8, 10, 9, 11 to go round and not across.
  return (
    oval(375, 375, 372, 372, '#0f2129') +
    oval(375, 375, 366, 366, glow('#3f8a86', '#245a66 .5', '#17344a .8', '#122a3e')) +
    fill(
      many(120, i => {
        // Close to the golden angle in radians. With the square root in r it spreads the specks
        // evenly, and the last, about 354 from the middle, stays inside the disc of 366.
        const a = i * 2.4,
          r = 356 * Math.sqrt(i / 120),
          q = rnd(0.8, 2.6);
        return flat(Math.round(375 + Math.cos(a) * r), Math.round(375 + Math.sin(a) * r), q, q);
      }),
      '#fff3d2',
      'opacity=".65"',
    ) +
    circle(364, '#a8741f', 9) +
    circle(364, '#ffe09a', 2.4) +
    circle(352, '#d8a845', 8, 'stroke-dasharray="2.5 13"') +
    circle(298, '#d8a845', 2, 'stroke-opacity=".7"') +
    circle(236, '#d8a845', 1.6, 'stroke-dasharray="3 9" stroke-opacity=".8"') +
    circle(176, '#d8a845', 1.6, 'stroke-opacity=".6"') +
    line([0, 1, 2, 3, 4, 5, 6, 7].map(i => link(i, (i + 3) % 8)).join(''), '#9fe0d0', 1.8, 'stroke-opacity=".3"') +
    line(link(8, 10) + link(10, 9) + link(9, 11) + link(11, 8), '#ffe6a8', 2.4, 'stroke-opacity=".6"') +
    body +
    seats
      .slice(0, 8)
      .map((s, i) => seat(s, 46, trigram(...s, signs[i] ?? ''), '#7fe0c4'))
      .join('') +
    seats
      .slice(8)
      .map((s, i) => seat(s, 42, at(...s, 1, `<g opacity=".5">${core[i]}</g>`), '#ffd65c'))
      .join('')
  );
});
