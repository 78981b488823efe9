/*
 * Draws two town scenes: a festival night on the river and a street of shops. The night hands its
 * far bank, houses and bridge to shore as one string together with the water line at 800, then
 * lays glints, garlands and floating lights over the water; the lights grow with y, from 0.6 at
 * 880 to 1.6 at 1500, which gives the depth. The street gets its depth in the same way from three
 * pairs of shops, listed far to near so that the closer ones overlap those behind.
 */
import { inTurn } from '../kit/hand';
import { down, fill, flat, many, rect, rnd, stamp, W } from '../kit/landscape/canvas';
import { hall, pagoda } from '../kit/landscape/houses';
import { tree } from '../kit/landscape/plants';
import { glints, mist, range, sky } from '../kit/landscape/sky';
import { afloat, burst, garland, lantern } from '../kit/landscape/things';
import type { Tones } from '../kit/types';
import { paving, shore, summits } from './parts';
import { picture } from './scene';
import { arch } from './towers';

/** Festival night by the river. */
export const festivalNight = picture(
  'festival',
  65,
  () =>
    sky('#11152e', '#2c2f58 .3', '#8a5a6e .47', '#8a5a6e') +
    fill(
      many(50, () => {
        // Drawn once and used for both radii, so a star stays round; two calls would stretch it.
        const q = rnd(1, 2.4);
        return flat(rnd(0, W), rnd(20, 560), q, q);
      }),
      '#fff3d2',
      'opacity=".7"',
    ) +
    burst(190, 400, 110, '#ffb45a') +
    burst(560, 350, 130, '#f07a8a') +
    burst(390, 500, 70, '#7fd0b4') +
    shore(
      800,
      range(800, summits(5, 230, 90), '#3a3560') +
        mist(640, 160, '#c98a7a', 0.4) +
        pagoda(120, 800, 100, 5, { tile: '#2c3a5c' }) +
        hall(250, 800, 130, 44, { bays: 3, base: 5, tile: '#2c3a5c' }) +
        hall(640, 800, 190, 60, { bays: 5, base: 5, tile: '#2c3a5c' }) +
        tree(530, 800, 0.5, '#2f4a58') +
        tree(735, 800, 0.6, '#2f4a58', 3) +
        tree(30, 800, 0.5, '#2f4a58', 2) +
        arch(410, 804, 210, 50, '#9a8a90'),
      '#c98a78',
      '#5a4668 .16',
      '#25264a .5',
      '#12152c',
    ) +
    glints(50, 375, 812, 420, 420, '#ffc77a', 0.4) +
    garland(-20, 570, 770, 570, 60, 9, 0.55) +
    (
      [
        [90, 900, 0.7],
        [250, 880, 0.6],
        [520, 905, 0.75],
        [660, 880, 0.6],
        [380, 960, 0.9],
        [170, 1010, 1],
        [610, 1030, 1.1],
        [60, 1180, 1.2],
        [700, 1230, 1.3],
        [120, 1440, 1.5],
        [640, 1500, 1.6],
      ] as const
    )
      .map(([x, y, k]) => afloat(x, y, k))
      .join(''),
);

/**
 * Built at full size around the middle of its foot, then scaled by k; a side of -1 flips it for
 * the other half of the street. The tones are awning, roof tiles and wares, in that order. The
 * five pale stripes shift from -12 on the left to 20 on the right, fanning out as the awning
 * widens from 260 to 300.
 */
const shop = (x: number, y: number, k: number, side: number, [cloth, tile, goods]: Tones) =>
  stamp(
    hall(0, 0, 250, 150, { bays: 3, base: 10, rise: 0.26, tile }) +
      hall(0, -216, 200, 90, { bays: 3, base: 2, rise: 0.26, tile }) +
      fill('M-130,-128H130L150,-86H-150Z', cloth) +
      fill(
        many(5, i => `M${-130 + i * 52},-128h26l${-16 + i * 8 + 4},42h-30z`),
        '#fbf0d6',
        'opacity=".85"',
      ) +
      rect(-120, -48, 240, 48, down('#b07a48', '#6a4528')) +
      rect(-126, -54, 252, 10, '#c99a62') +
      fill(
        many(9, i => flat(-100 + i * 25, -60, 11, 10)),
        goods,
      ) +
      lantern(-128, -84, 0.55, 0) +
      lantern(128, -84, 0.55, 0),
    x,
    y,
    [k * side, k],
  );
/** The shop street. */
export const shopStreet = picture(
  'street',
  66,
  () =>
    sky('#4a7f7c', '#b8d6c6 .28', '#f8ebc8 .5', '#f8ebc8') +
    range(800, summits(6, 330, 80), '#9dbfb0') +
    mist(560, 200) +
    pagoda(375, 800, 130, 3) +
    paving(796, '#c2b08e', { eye: 300, rows: 11 }) +
    (
      [
        [250, 818, 0.5],
        [146, 852, 0.74],
        [6, 905, 1.08],
      ] as const
    )
      .map(([x, y, k], i) => {
        // Each entry gives the colours in the order shop unpacks them.
        const kinds = [
          ['#c9472f', '#35605c', '#d8a845'],
          ['#3c8d78', '#5a4a44', '#e2694e'],
        ] as const;
        // The right-hand shop stands at the mirrored x and takes the next colour set, so two shops
        // that face each other differ.
        return shop(x, y, k, 1, inTurn(kinds, i)) + shop(W - x, y, k, -1, inTurn(kinds, i + 1));
      })
      .join('') +
    garland(90, 520, 660, 520, 50, 4, 0.5, 0, '#4a3a2c') +
    garland(-20, 420, 770, 420, 70, 5, 0.8, 0, '#4a3a2c'),
);
