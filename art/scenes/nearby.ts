// What lies nearest to the eye on a ground: the middle stays clear for those who fight, the foot grows dim

import { dark, standing } from '../kit/landscape/canvas';
import { grass, rock } from '../kit/landscape/plants';
import { haze } from '../kit/landscape/sky';
import { shade } from './parts';

/**
 * The string's order is the paint order: a pale glow around (375, 1030), then the darkening from y
 * = 1120 down, then stones and grass over both. The darkening beneath cannot dim them, so the
 * nearer ones are darkened by hand, from 0.1 or 0.15 around y = 1200 to 0.25 or 0.3 near 1500. The
 * first number of an entry is the y its drawing stands on and is written again inside the call;
 * change both together. Give night as a six-digit hex colour, since shade appends 00 for its clear
 * end.
 */
export const closeUp = (night: string, stone: string, leaf: string) =>
  haze(375, 1030, 330, 90, '#fff6e0', 0.34) +
  shade(1120, night, 0.42) +
  standing([
    [1168, rock(54, 1168, 130, 62, stone, 2)],
    [1182, grass(122, 1182, 1.3, leaf)],
    [1192, grass(64, 1192, 1.9, dark(leaf, 0.15))],
    [1204, rock(706, 1204, 150, 74, stone, 3)],
    [1214, rock(628, 1214, 56, 24, dark(stone, 0.1), 1)],
    [1222, grass(668, 1222, 1.8, dark(leaf, 0.15))],
    [1330, grass(322, 1330, 1.7, dark(leaf, 0.25))],
    [1336, rock(372, 1336, 84, 34, dark(stone, 0.2), 1)],
    [1342, grass(420, 1342, 1.3, dark(leaf, 0.25))],
    [1490, rock(86, 1490, 170, 70, dark(stone, 0.25), 3)],
    [1500, grass(160, 1500, 2.4, dark(leaf, 0.3))],
    [1506, grass(640, 1506, 2.6, dark(leaf, 0.3))],
  ]);
/** By the label of the ground: what the foot fades into, its stones, what grows between them. */
export const nearby: Readonly<Record<string, readonly [night: string, stone: string, leaf: string]>> = {
  village: ['#24443e', '#8d9c93', '#5b9470'],
  marsh: ['#5a4a30', '#a09678', '#a3a05c'],
  peach: ['#2f5a3c', '#a9ad97', '#5f9a58'],
  crows: ['#2a1e22', '#7a6a68', '#54443f'],
  rain: ['#1f3036', '#71858a', '#5a8276'],
  bamboosea: ['#1f4a30', '#84967c', '#3f7d4c'],
  academy: ['#4a5a52', '#aab0a0', '#6f9f86'],
  lock: ['#22282e', '#6f7a80', '#5f7468'],
  city: ['#2a1c34', '#8a6a5c', '#7a6a3c'],
  twins: ['#5a3c24', '#b39a7c', '#c98a34'],
  paper: ['#0a161c', '#4c5f66', '#3f5f5c'],
  poison: ['#231f3a', '#5a5670', '#6f8f4c'],
  sand: ['#7a4f24', '#c9a06a', '#a5924c'],
  snow: ['#5a7f94', '#dfe9ee', '#a3bfc9'],
  swords: ['#3f1f30', '#7a4a44', '#8a5a3c'],
  drum: ['#101f2c', '#5f747a', '#4a6660'],
  moon: ['#0c1638', '#5a6a9a', '#4f7a9a'],
  sea: ['#0f4a5c', '#5a8a88', '#3f9a86'],
  stars: ['#1f1a48', '#7a6aa8', '#8f7ac0'],
  gate: ['#1f4040', '#74908a', '#5b9478'],
};
