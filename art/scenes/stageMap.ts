/*
 * Draws the tall map that lies behind the stages, in one of six seasonal colour sets. The SVG is
 * joined as a string from back to front: sky, ranges, ground, river, path, bridge, then the
 * plants, rocks and two halls, with two drifts last. The path runs through the imported stops, and
 * sizeAt sets both its width and the scale of the plants, so a change in that module moves this
 * drawing too. Plants are scattered at random and dropped where they would cover the path, the
 * river or a hall.
 */
import { sizeAt, stops } from '../../src/hub/stage/road';
import { inTurn, blend as mix } from '../kit/hand';
import { dark, light, line, rnd, standing, W } from '../kit/landscape/canvas';
import { crag, ribbon } from '../kit/landscape/ground';
import { hall, pagoda } from '../kit/landscape/houses';
import { bush, rock, tree } from '../kit/landscape/plants';
import { drift, mist, range, sky, sun } from '../kit/landscape/sky';
import type { Point, Tones } from '../kit/types';
import { snowy } from './journey/waters';
import { earth, stars, summits } from './parts';
import { picture } from './scene';

interface Land {
  /**
   * The first colour starts the sky, the second comes at .2 and the third from .33 on; the third
   * also tints the mists and drifts.
   */
  readonly air: Tones;
  readonly far: string;
  readonly near: string;
  /**
   * Also mixed into the grey of the rocks and darkened for the rim of the path.
   */
  readonly ground: string;
  /** The crowns of its trees; where it snows, they are all white. */
  readonly leaf?: readonly [string, string, string];
  readonly pond: string;
  readonly tile: string;
}
/**
 * Season is derived from this tuple and lands must hold an entry for each name, so a new season
 * does not compile until its colours are added.
 */
export const seasons = ['spring', 'green', 'autumn', 'sand', 'snow', 'night'] as const;
type Season = (typeof seasons)[number];
/** The land of the stages in its seasons. */
const lands: Readonly<Record<Season, Land>> = {
  spring: {
    air: ['#6fa3a8', '#cfdcd0', '#fbe9dc'],
    far: '#b3c6c0',
    near: '#84a8a0',
    ground: '#a5bd7c',
    leaf: ['#f0a9b4', '#f4c3c4', '#e58da0'],
    pond: '#86c2bb',
    tile: '#4d6f70',
  },
  green: {
    air: ['#4f837c', '#b8d2c1', '#f4e8c8'],
    far: '#93b7aa',
    near: '#5d9185',
    ground: '#8fae74',
    leaf: ['#5b9470', '#7aa765', '#4c8468'],
    pond: '#7fb9ac',
    tile: '#2c5652',
  },
  autumn: {
    air: ['#6b8f9f', '#d8d6c2', '#fbe6bd'],
    far: '#b5b3a4',
    near: '#9c8a70',
    ground: '#b9a862',
    leaf: ['#d99a24', '#c9652f', '#e0b040'],
    pond: '#86b0a6',
    tile: '#5f6a66',
  },
  sand: {
    air: ['#2f8fa8', '#a3d6cf', '#fdeebb'],
    far: '#e3c088',
    near: '#d3a566',
    ground: '#dfb878',
    leaf: ['#a8a04c', '#c9a23c', '#8f9a50'],
    pond: '#5fb3b0',
    tile: '#b07c4a',
  },
  snow: {
    air: ['#7f98aa', '#c6d5dc', '#eef2ef'],
    far: '#f1f6f6',
    near: '#b9cdd6',
    ground: '#d2e0e6',
    pond: '#a3c6d4',
    tile: '#eef4f5',
  },
  night: {
    air: ['#101a3c', '#2f4a7c', '#8aa3c9'],
    far: '#4a6796',
    near: '#304a78',
    ground: '#4a6d8c',
    leaf: ['#2c5a68', '#35687a', '#264c60'],
    pond: '#a9c3e6',
    tile: '#2f4a66',
  },
};
/** The path of stages through the land, up to the last tower. */
export const stageMap = (season: Season) =>
  picture(`map-${season}`, 31, () => {
    const {
        air: [a, b, c],
        far,
        near,
        ground,
        leaf = ['#ffffff', '#ffffff', '#ffffff'],
        pond,
        tile,
      } = lands[season],
      night = season === 'night',
      snow = season === 'snow',
      bed = night ? '#a9b4c4' : snow ? '#f6ead0' : '#ecdcb2',
      river = [
        [-20, 940],
        [140, 985],
        [330, 950],
        [520, 925],
        [780, 975],
      ] as const,
      road: readonly Point[] = [[375, 1660], ...stops],
      things: (readonly [y: number, drawing: string])[] = [];
    // Tests the start and the midpoint of each road segment against the box a plant would fill.
    // With k = 0.7 a sample counts when it is less than 87 to either side, less than 105 above the
    // foot or less than 40 below it.
    const isOnRoad = (x: number, y: number, k: number) =>
      road.some(([x1, y1], i) => {
        // The last point has no successor and is paired with itself.
        const [x2, y2] = road[i + 1] ?? [x1, y1];
        return [0, 0.5].some(
          t => Math.abs(x1 + (x2 - x1) * t - x) < 90 * k + 24 && y1 + (y2 - y1) * t > y - 150 * k && y1 + (y2 - y1) * t < y + 40,
        );
      });
    // These are attempts, not plants: a rejected spot is not tried again.
    for (let i = 0; i < (season === 'sand' ? 60 : 110); i++) {
      const x = rnd(0, W),
        y = rnd(640, 1620),
        k = sizeAt(y),
        q = rnd();
      // Keeps clear the river between y 900 and 1000 and a circle around each of the two halls
      // pushed below; move a hall or the river and these numbers must follow.
      if (isOnRoad(x, y, k * 0.7) || Math.abs(y - 950) <= 50 || Math.hypot(x - 110, y - 870) <= 90 || Math.hypot(x - 655, y - 1140) <= 110)
        continue;
      const stone = rock(x, y, 80 * k, 50 * k, mix('#8d988c', ground, 0.3), (i % 3) + 1);
      const plant = snow ? snowy(x, y, k * 0.54) : tree(x, y, k * 0.62, inTurn(leaf, i), (i % 3) + 1);
      // The foot y goes with the drawing because spots come in random order and standing needs it
      // to place them. Snow has no bushes, so q = 0.7 gives a bush in spring but a stone in snow.
      things.push([y, q < 0.6 ? plant : q < 0.8 && !snow ? bush(x, y, k * 0.6, leaf[1]) : stone]);
    }
    things.push([1150, hall(655, 1150, 120, 40, { bays: 3, base: 6, tile })], [880, hall(105, 880, 84, 28, { bays: 3, base: 5, tile })]);
    return (
      sky(a, `${b} .2`, `${c} .33`, c) +
      (night ? stars(40, 420) : '') +
      sun(180, 360, 46, night ? '#eef4e4' : '#fff3d2') +
      range(600, summits(6, 300, 76), far) +
      mist(430, 150, c) +
      range(
        620,
        [
          [90, 170, 90],
          [640, 190, 100],
          [400, 90, 150],
        ],
        near,
      ) +
      crag(400, 640, 230, 120, mix('#7d8f86', near, 0.4), { n: 6 }) +
      pagoda(400, 536, 74, 4, { tile }) +
      mist(540, 120, c, 0.7) +
      earth([640, 630, 612, 606, 610, 626, 640], ground, 20) +
      ribbon(river, () => 37, light(pond, 0.6)) +
      ribbon(river, () => 29, pond) +
      ribbon(road, y => 34 * sizeAt(y) + 5, dark(ground, 0.3)) +
      ribbon(road, y => 34 * sizeAt(y), bed) +
      line('M566,985Q596,955 600,912', '#9c7040', 38, 'stroke-dasharray="7 3"') +
      line('M551,972Q578,946 581,910M581,999Q616,962 620,912', '#6a4528', 6, 'stroke-linecap="round"') +
      standing(things) +
      drift(90, 640, 240, light(c, 0.3)) +
      drift(690, 700, 220, light(c, 0.3))
    );
  });
