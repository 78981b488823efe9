// The field of the siege: a head with the sky, below it the same piece of land as often as there are cities. The road leaves it straight, so it may also be mirrored.

import { inTurn } from '../kit/hand';
import { at, closed, down, fill, H, line, many, rect, rnd, soft, standing, type Thing, W } from '../kit/landscape/canvas';
import { ribbon } from '../kit/landscape/ground';
import { bare, grass, rock, tree } from '../kit/landscape/plants';
import { birds, mist, range, sun } from '../kit/landscape/sky';
import { brazier, flag } from '../kit/landscape/things';
import type { Point } from '../kit/types';
import { album } from './album';
import { sword, tent } from './eightWilds';

export const siegeField = album();
const { picture } = siegeField;

/**
 * The bend gives the road's x for a share t of the land's height. Within 0.05 of either end the
 * factor is 0 and x is exactly 375, so one piece meets the next, even when mirrored. It reaches
 * full swing at 0.175: t = 0.25 gives 255 and t = 0.75 gives 495.
 */
const ground = '#b5ab72',
  patches = ['#c6bd86', '#a39f68', '#bfb07a'] as const,
  bend = (t: number) => {
    // Adding 1 before the remainder lets t go slightly below 0, as the first point of the road
    // does.
    const u = (t + 1) % 1,
      calm = Math.min(u, 1 - u);
    return 375 - 120 * Math.sin(u * 6.283) * Math.min(1, Math.max(0, calm * 8 - 0.4));
  };
/**
 * The wider dark ribbon goes under the light one to form its edges. The factor k narrows these two
 * only; the ruts stay 9 to either side at any distance, the second with its dashes shifted so that
 * they don't run in step.
 */
const warPath = (pts: readonly Point[], k: (y: number) => number = () => 1) =>
  ribbon(pts, y => 34 * k(y), '#8f8152') +
  ribbon(pts, y => 26 * k(y), '#dcc894') +
  line(soft(pts.map(([x, y]) => [x - 9, y])), '#a8935c', 4, 'stroke-dasharray="16 12" stroke-opacity=".6"') +
  line(soft(pts.map(([x, y]) => [x + 9, y])), '#a8935c', 4, 'stroke-dasharray="16 12" stroke-dashoffset="14" stroke-opacity=".6"');
// the sides of the field: woods, rocks, what an army leaves behind
const flanks = (from: number, to: number, n: number) => {
  const things: Thing[] = [];
  for (let i = 0; i < n; i++) {
    // Even turns go left, odd ones right. Each thing has its own slot of the height and stays
    // within 0.1 to 0.9 of it, so y grows from turn to turn and no two share a row. From 170 to
    // 1150 with 21 things a slot is about 47 high.
    const s = i % 2,
      y = Math.round(from + ((to - from) * (i + rnd(0.1, 0.9))) / n),
      x = Math.round(s ? W - rnd(-14, 66) : rnd(-14, 66)),
      q = rnd();
    // One number decides the kind: about 62 in 100 are trees, 14 bare trees and the rest rocks.
    things.push([
      y,
      q < 0.62
        ? tree(x, y, rnd(0.56, 0.8), inTurn(['#8f9a4c', '#7f9450', '#a39a48'], i), (i % 3) + 1)
        : q < 0.76
          ? bare(x, y, 0.52, '#5a4a3c', (i % 5) + 2)
          : rock(x, y, 84, 48, '#9a9482', (i % 3) + 1),
    ]);
  }
  return things;
};
/**
 * Each drawing stands on the origin, because the placing scales about that point; a foot drawn
 * elsewhere would shift with the size.
 */
const left = {
  fence: () => line('M-74,-20H74M-50,0L-14,-58M-14,0L-50,-58M14,0L50,-58M50,0L14,-58', '#6a4528', 10, 'stroke-linecap="round"'),
  flag: () => flag(0, 0, 1),
  swords: () => sword(-30, 0, 0.9, -14) + sword(14, 4, 1, 10) + sword(52, -6, 0.8, 22),
  fire: () => brazier(0, 0, 1),
  tent: () => tent(0, 0, 1.1, '#a5533c'),
};
/**
 * The y is used twice, as the place on the page and as the thing's depth among the others.
 */
const litter = (list: readonly (readonly [kind: keyof typeof left, x: number, y: number, k: number])[]) =>
  list.map(([kind, x, y, k]): Thing => [y, at(x, y, k, left[kind]())]);
picture('siege_land', 750, 1178, () => {
  // Starts one step above the piece and ends one below, at y = -49 and 1227, so the ribbon's ends
  // lie beyond the edges and no cap shows at the seam.
  const way = Array.from({ length: 27 }, (_, i): Point => [bend((i - 1) / 24), ((i - 1) / 24) * 1178]);
  return (
    rect(0, 0, W, H, ground) +
    many(16, (i, t) => {
      // The blots keep clear of the seams: the largest reaches 98 up and down, so with centres
      // from 130 to 1048 they stay between 32 and 1146 of 1178.
      const w = rnd(90, 170),
        x = ((i * 0.618) % 1) * W,
        y = 130 + 918 * t,
        p = Array.from(
          { length: 9 },
          (_, j): Point => [x + Math.cos(j * 0.698) * w * rnd(0.8, 1.15), y + Math.sin(j * 0.698) * w * 0.5 * rnd(0.8, 1.15)],
        );
      return fill(closed(p), inTurn(patches, i), 'fill-opacity=".6"');
    }) +
    warPath(way) +
    many(30, (i, t) => grass(Math.round(100 + ((i * 0.618) % 1) * 550), Math.round(50 + 1080 * t), 0.5, '#8a8f50')) +
    standing([
      ...flanks(170, 1150, 21),
      ...litter([
        ['fence', 560, 330, 0.5],
        ['swords', 190, 420, 0.8],
        ['fence', 180, 790, 0.5],
        ['flag', 590, 760, 0.5],
        ['swords', 560, 1050, 0.7],
      ]),
    ])
  );
});
picture('siege_sky', 750, 1100, () => {
  // The last points hold x at 375 and go on past the lower edge at 1100, so the road leaves where
  // the land below takes it up.
  const way = [
    [440, 456],
    [420, 490],
    [366, 530],
    [322, 590],
    [326, 670],
    [384, 750],
    [432, 840],
    [424, 930],
    [386, 1000],
    [375, 1050],
    [375, 1100],
    [375, 1150],
  ] as const;
  // The sky's gradient ends in the ground colour at 520, which hides the line between them. The
  // road begins at 0.16 of its width at y = 456 and is full from about 775; the mist drawn after
  // it veils the thin start.
  return (
    rect(0, 0, W, H, ground) +
    rect(0, 0, W, 520, down('#3f5a68', '#c98f6a .4', '#f6cf92 .72', '#f6cf92 .84', ground)) +
    sun(540, 250, 62, '#ffe9b8') +
    birds(170, 230, 1, '#4a4a50') +
    range(
      450,
      [
        [60, 250, 90],
        [210, 180, 80],
        [340, 290, 90],
        [500, 190, 90],
        [690, 280, 100],
      ],
      '#b08a72',
    ) +
    mist(300, 150, '#fbe0ac', 0.75) +
    range(
      480,
      [
        [-10, 130, 130],
        [240, 70, 130],
        [560, 90, 130],
        [760, 160, 130],
      ],
      '#8f8a62',
      { foot: `${ground}00` },
    ) +
    mist(390, 130, '#f6dca4', 0.6) +
    many(12, (i, t) => {
      const w = rnd(80, 160),
        x = ((i * 0.618) % 1) * W,
        y = 520 + 470 * t,
        p = Array.from(
          { length: 9 },
          (_, j): Point => [x + Math.cos(j * 0.698) * w * rnd(0.8, 1.15), y + Math.sin(j * 0.698) * w * 0.45 * rnd(0.8, 1.15)],
        );
      return fill(closed(p), inTurn(patches, i), 'fill-opacity=".6"');
    }) +
    warPath(way, y => Math.min(1, 0.16 + Math.max(0, y - 456) / 380)) +
    mist(420, 120, '#f0d89c', 0.55) +
    many(16, (i, t) => grass(Math.round(100 + ((i * 0.618) % 1) * 550), Math.round(520 + 540 * t), 0.46, '#8a8f50')) +
    standing([
      ...flanks(560, 1070, 13),
      ...litter([
        ['tent', 610, 560, 0.5],
        ['flag', 660, 566, 0.4],
        ['fire', 560, 580, 0.4],
        ['fence', 130, 600, 0.4],
        ['swords', 540, 960, 0.7],
      ]),
    ])
  );
});
