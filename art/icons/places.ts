/*
 * Draws the hub's places as SVG text from the same strokes as the doings, painted from back to
 * front around the origin. The icon lookup tries this table before the doings, so a name found in
 * both gives the picture from here. One helper draws a tree, which the home uses.
 */
import { blossom, cream, deep, fill, gem, gold, jade, red, soft, stone, wood } from '../kit/hand';
import { again, cloud, cord, line, put, roof, solid, tassel } from './strokes';

/**
 * The point (x, y) is the top of the trunk, in the midst of the blossoms, not the foot. The foot
 * follows from the scale: with y = 6 and s = 0.82 it stands at 6 + 30 * 0.82 = 30.6.
 */
const petalTree = (x: number, y: number, s: number, c: string) =>
  put(
    x,
    y,
    cord('#7a4f36', 5, 'M0,30Q2,14 0,0') +
      again(solid(c, blossom(13, 7, 1.2), '', 3), [
        [-10, 0],
        [11, 2],
        [0, -10, 1.1],
      ]),
    s,
  );

/** The four places of the hub. */
export const places: Readonly<Record<string, () => string>> = {
  // The pole starts at y = -24, below the peak at -28, so the mountain painted after it hides its
  // end. The clouds come last and cover the feet of the hills.
  adventure: () =>
    solid('#86c2b0', 'M-43,36C-41,10 -36,-8 -27,-9C-16,-8 -12,12 -8,36Z', '', 3) +
    solid('#86c2b0', 'M12,36C16,12 20,2 29,1C38,2 42,16 43,36Z', '', 3) +
    cord('#8a5a34', 3, 'M4,-24V-43') +
    solid(red, 'M5,-44L25,-37L5,-30Z', '', 1) +
    solid(
      '#2f8d79',
      'M-26,40C-16,6 -14,-26 4,-28C20,-26 20,6 30,40Z',
      fill(deep('#2f8d79', 0.45), 'M4,-30L10,-13L4,-1L14,14L8,26L16,44H40V-30Z', soft(0.5)) +
        fill(
          '#ffe9b4',
          'M-12,44C-18,32 14,32 12,25C10,18 -8,19 -7,9C-6,1 8,2 5,-6L2,-14L5,-14L10,-6C14,5 -1,5 0,10C1,14 21,13 22,24C23,34 2,34 8,44Z',
        ),
      4,
    ) +
    cloud(-24, 33, 0.8) +
    cloud(20, 34, 0.84),
  // The crossbar reaches from -27 to -18 and so covers the upper edge of the cloth at -20. Its end
  // jewels and the tassels share x = 35 on either side.
  clan: () =>
    cord(wood, 5, 'M0,-30V43') +
    solid('#e3ebef', 'M0,-46L7,-36L4,-26L-4,-26L-7,-36Z', fill(deep('#e3ebef', 0.34), 'M0,-48H9V-24H0Z'), 1) +
    solid(
      red,
      'M-27,-20L27,-20L27,22L14,36L0,26L-14,36L-27,22Z',
      line(gold, 4.4, 'M-25,-20V21L-14,33L0,23.5L14,33L25,21V-20') +
        fill(gold, blossom(14, 6), ' transform="translate(0 2)"') +
        gem(jade, 0, 2, 5.4),
      4,
    ) +
    solid(gold, 'M-33,-27L33,-27L33,-18L-33,-18Z', '', 2) +
    again(gem(jade, 0, 0, 5), [
      [-35, -22.5],
      [35, -22.5],
    ]) +
    tassel(gold, -35, -17, 0.9) +
    tassel(gold, 35, -17, 0.9),
  // The way widens from 10 to 27 on either side of the middle, and its step lines grow longer and
  // further apart toward the viewer, which gives it depth.
  challenge: () =>
    solid(cream, 'M-10,0L10,0L27,42L-27,42Z', line('#b59a6c', 2.2, 'M-12,8H12M-15,14H15M-19,21H19M-23,29H23M-28,37H28'), 3) +
    again(solid(red, 'M-3.6,-14L3.6,-14L3.6,12L-3.6,12Z', '', 1), [
      [-18, -2],
      [18, -2],
    ]) +
    solid(red, 'M-25,-14L25,-14L25,-7L-25,-7Z', '', 1) +
    solid(gold, 'M-9,-16L9,-16L9,-3L-9,-3Z', line('#a3271f', 2, 'M-4,-9.5H4'), 1) +
    roof('#e8a92e', -31, 35, 16, 14) +
    gem(red, 0, -39, 4) +
    cloud(-25, 31, 0.8) +
    cloud(26, 32, 0.74),
  // The wall runs from -19 to 33, so its middle is x = 7, and the roof's group is shifted by as
  // much. The scale '-1 1' flips the second roof ornament, so one path serves both ends. The tree
  // is painted first and stands partly behind the wall.
  home: () =>
    petalTree(-25, 6, 0.82, '#f7a3ac') +
    solid(
      cream,
      'M-19,-4L33,-4L33,34L-19,34Z',
      fill('#6a3a26', 'M-3,36V15A10,10 0 0 1 17,15V36Z') +
        fill('#ffd166', 'M0,36V15A7,7 0 0 1 14,15V36Z') +
        line('#6a3a26', 2, 'M7,8V36') +
        again(
          fill('#8a4a2c', 'M-5.4,-5.4H5.4V5.4H-5.4Z') + fill('#ffd166', 'M-4,-4H-.6V-.6H-4ZM.6,-4H4V-.6H.6ZM-4,.6H-.6V4H-4ZM.6,.6H4V4H.6Z'),
          [
            [-11, 14],
            [25, 14],
          ],
        ),
      3,
    ) +
    put(
      7,
      0,
      roof('#2f8d79', -25, 37, 26, 23) +
        again(solid('#2f8d79', 'M-4,2L5,2L5,-5Q-2,-5 -4,-9Z', '', 1), [
          [-24, -29],
          [24, -29, '-1 1'],
        ]),
    ) +
    solid(stone, 'M-36,33L38,33L41,41L-39,41Z', '', 2),
};
