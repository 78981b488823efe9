/*
 * Draws two night scenes, a lamplit city and a lane of lanterns, as strings of SVG markup, each
 * built inside a callback handed to picture. A callback adds its layers from back to front: sky,
 * stars, hills, mist, buildings, then the near things and a last shade. SVG paints in document
 * order, so the order of the additions decides what covers what, and moving a line can hide a
 * layer. The helpers draw one motif around its own origin and leave placing and scaling to stamp.
 * Both scenes are balanced about x 375, where the gateway stands, so a thing moved on one side
 * needs its partner moved too.
 */
import { across, at, down, fill, glow, line, many, oval, rect, rnd, soft, stamp, W } from '../../kit/landscape/canvas';
import { hall, pagoda, portal } from '../../kit/landscape/houses';
import { haze, mist, range, sky } from '../../kit/landscape/sky';
import { lantern } from '../../kit/landscape/things';
import type { Point } from '../../kit/types';
import { paving, shade, stars, summits } from '../parts';
import { picture } from '../scene';

/**
 * The fish is drawn around the middle of its body with the nose at x 106 and the tail reaching
 * back to -160, so it looks right by default. A pair with a negative first value turns it round.
 * The two on the gateway show this: at 336 with 0.33 the nose comes to 336 + 35 = 371, and at 416
 * with -0.33 to 381, so they face each other with their whiskers meeting near 376. Tail and back
 * fins are painted first so that the body overlaps their roots; eye and whiskers come last.
 */
export const carp = (x: number, y: number, k: number | Point) =>
  stamp(
    fill('M-96,-6C-132,-44 -146,-40 -152,-52C-160,-20 -148,2 -140,8C-152,18 -156,40 -140,56C-134,40 -118,30 -94,14Z', '#e8843a') +
      fill('M-20,-34C-6,-66 28,-70 44,-62C34,-54 34,-44 36,-32ZM-10,32C-18,58 -6,70 10,74C8,58 18,44 30,34Z', '#e8843a') +
      fill(
        'M-104,4C-70,-40 20,-58 74,-24C96,-10 104,0 106,8C98,22 80,34 56,40C0,52 -70,36 -104,4Z',
        down('#ffe08a', '#eea93a .6', '#d9772a'),
      ) +
      line(
        many(4, i => `M${-64 + i * 26},${-18 - i * 2}q14,20 0,42M${-52 + i * 26},${-24 - i * 2}q16,26 0,54`),
        '#c96a1f',
        3,
        'opacity=".7"',
      ) +
      fill('M56,-32C44,-8 46,20 60,38C84,32 98,20 106,8C100,-6 80,-26 56,-32Z', '#f6b94a') +
      oval(78, -6, 8, 8, '#fff') +
      oval(80, -6, 4.5, 5, '#2c241c') +
      line('M102,12q8,14 20,12M98,16q2,16 12,22', '#c96a1f', 3, 'stroke-linecap="round"'),
    x,
    y,
    k,
  );
/** Ground 9: the city of golden scales, all lamps lit at nightfall. */
export const scaleCity = picture('city', 78, () => {
  // One set of colours serves the pagoda and both rows of halls, so the city stays of a piece. It
  // is spread last into the hall options, which means a bays or base key added here would win over
  // the 3 and 4 written there. Every hall is built 150 wide and then scaled: a row entry of 130
  // gives 130 / 150, about 0.87.
  const o = { tile: '#c98f2a', post: '#8f2b1b', paper: ['#fff0b8', '#ffb84a'] };
  return (
    sky('#1d2a4c', '#4a4f78 .26', '#e79a5c .46', '#f6c06c') +
    stars(30, 360) +
    range(800, summits(5, 260, 110), '#6a5470') +
    mist(560, 200, '#ffcf86', 0.7) +
    pagoda(375, 760, 230, 5, o) +
    (
      [
        [110, 700, 130],
        [640, 700, 130],
        [215, 742, 150],
        [540, 742, 150],
      ] as const
    )
      .map(([x, y, w]) => stamp(hall(0, 0, 150, 54, { bays: 3, base: 4, ...o }), x, y, w / 150))
      .join('') +
    mist(660, 130, '#ffc874', 0.5) +
    (
      [
        [60, 806],
        [690, 806],
        [375, 808],
        [240, 812],
        [512, 812],
      ] as const
    )
      .map(([x, y]) => stamp(hall(0, 0, 150, 54, { bays: 3, base: 4, ...o }), x, y, 1.2))
      .join('') +
    mist(680, 190, '#ffcf86', 0.55) +
    paving(808, '#b48a5e', { rows: 11 }) +
    portal(375, 880, 420, 250, { tile: '#d59a2c', c: '#b8432c', board: '#2b4a5c' }) +
    carp(336, 668, [0.33, 0.33]) +
    carp(416, 668, [-0.33, 0.33]) +
    [220, 320, 430, 530].map(x => lantern(x, 738, 0.62)).join('') +
    (
      [
        [92, 1],
        [658, -1],
      ] as const
    )
      .map(([x, s]) => line(`M${x},905V670`, '#4a2c1c', 9) + haze(x, 655, 130, 100, '#ffcf7a', 0.5) + carp(x, 650, [s * 0.57, 0.57]))
      .join('') +
    shade(1100, '#2a1c34', 0.45)
  );
});

/**
 * The given point is the top of the lantern's body, with the hanger rising 16 units above it. The
 * halo lies outside the stamp, so it has to multiply by k itself: at y 724 and k 1.15 its centre
 * is 724 + 34.5 = 758.5 and its radius about 110, close to the middle of the body. It comes first
 * so that the lantern is painted over its own light. Since k is used in sums here, it must be a
 * single number, not a pair.
 */
const paper = (x: number, y: number, k: number) =>
  oval(x, y + 30 * k, 96 * k, 96 * k, glow('#fff3c8aa', '#cfe6d055 .5', '#bfe0d800')) +
  stamp(
    line('M0,-16V0', '#8f9a94', 3) +
      fill('M-18,0H18C40,14 40,50 20,66H-20C-40,50 -40,14 -18,0Z', across('#e3dcc4', '#fffbe6 .4', '#cfc8b0')) +
      line('M-31,16H31M-35,32H35M-31,50H31', '#b9b196', 1.8) +
      rect(-16, -4, 32, 6, '#3a4a4c') +
      rect(-18, 63, 36, 6, '#3a4a4c') +
      line('M0,69V92', '#e9e2cc', 4),
    x,
    y,
    k,
  );
/** Ground 11: the lane of paper lanterns, deep in a quiet night. */
export const paperLane = picture('paper', 80, () => {
  // Here side is one two-storey house front, a narrower hall set 190 units above a wider one. The
  // string is built once and stamped six times, three to the left and three mirrored at W - x. The
  // list runs from the small far houses to the large near ones, so each nearer house overlaps the
  // one behind it.
  const o = { tile: '#24363e', post: '#3f4446', paper: ['#dfeee0', '#7fa79b'] },
    side = hall(0, 0, 230, 130, { bays: 3, base: 10, ...o }) + hall(0, -190, 180, 84, { bays: 3, base: 2, ...o });
  // The rope points and the lantern list below depend on each other. A hanger starts 16 * k above
  // its lantern, so the one at 170, 645 with k 0.7 begins at about 634, which is the rope's point
  // at x 170; 105, 605 with k 0.95 meets 590 in the same way. Move a rope point and its lantern
  // must follow, on both sides, because the right-hand rope is the left one mirrored about W.
  return (
    sky('#0a161c', '#17323a .28', '#3f6a6a .5', '#3f6a6a') +
    stars(24, 420, '#dfeee0') +
    range(800, summits(5, 240, 90), '#1f3f46') +
    mist(620, 190, '#a9d0c2', 0.45) +
    haze(375, 620, 300, 260, '#cfe6d0', 0.2) +
    paving(800, '#55666a', { eye: 300, rows: 11 }) +
    (
      [
        [236, 826, 0.56],
        [120, 860, 0.84],
        [-30, 910, 1.15],
      ] as const
    )
      .map(([x, y, k]) => stamp(side, x, y, k) + stamp(side, W - x, y, [-k, k]))
      .join('') +
    portal(375, 868, 330, 250, { tile: '#3a5660', c: '#98a39a', board: '#1f3036' }) +
    line('M375,700V718', '#8f9a94', 4) +
    paper(375, 724, 1.15) +
    [
      soft([
        [-20, 505],
        [30, 541],
        [105, 590],
        [170, 634],
        [218, 676],
      ]),
    ]
      .map(d => line(d, '#75827e', 3) + at(W, 0, [-1, 1], line(d, '#75827e', 3)))
      .join('') +
    (
      [
        [170, 645, 0.7],
        [580, 645, 0.7],
        [105, 605, 0.95],
        [645, 605, 0.95],
        [30, 560, 1.25],
        [720, 560, 1.25],
      ] as const
    )
      .map(([x, y, k]) => paper(x, y, k))
      .join('') +
    (
      [
        [150, 360, 0.5],
        [300, 260, 0.36],
        [470, 330, 0.46],
        [590, 230, 0.36],
        [660, 380, 0.5],
        [230, 180, 0.26],
      ] as const
    )
      .map(([x, y, k]) => paper(x, y, k))
      .join('') +
    fill(
      many(26, () => {
        // Each scrap gets its own place and size, between 900 and 1300 down the picture. The
        // outlines become one path, so the single colour and opacity below hold for all 26.
        const x = rnd(0, W),
          y = rnd(900, 1300),
          l = rnd(8, 15);
        // The first letter of each l pair is SVG's relative line command, the second the random
        // length. With a length of 10 the corners are 0,0 then 10,-3 then 13,3 then 3,6, a
        // slightly tilted parallelogram which Z closes.
        return `M${x},${y}l${l},${-l * 0.3}l${l * 0.3},${l * 0.6}l${-l},${l * 0.3}Z`;
      }),
      '#e9e6d2',
      'opacity=".55"',
    ) +
    shade(1000, '#0a161c', 0.6)
  );
});
