/*
 * Holds small signs as path data around 0,0 and places them in other pieces. sign looks up a path,
 * chooses between fill and stroke, and hands the result to put for position and scale. blade is
 * half a sword; sword adds its mirror image, run backwards so that the outline stays continuous.
 */
import { around, at } from '../kit/hand';
import { fill, line, put } from './strokes';

// Signs around a middle of 0,0, about 26 across: closed ones are filled, open ones are strokes.
const blade = [
    [0, -18],
    [2.3, -13],
    [2.3, 5],
    [6.5, 5],
    [6.5, 8],
    [1.8, 8],
    [1.8, 15],
  ] as const,
  sword = [...blade, ...blade.map(([x, y]) => [-x, y]).reverse()];
/**
 * swords turns the sword 45 degrees each way, so the tip 0,-18 lands on 12.7,-12.7 and on
 * -12.7,-12.7.
 */
const signs = {
  tick: 'M-11,1L-3,9L12,-8',
  cross: 'M-10,-10L10,10M10,-10L-10,10',
  plus: 'M-12,0H12M0,-12V12',
  minus: 'M-12,0H12',
  left: 'M6,-12L-6,0L6,12',
  right: 'M-6,-12L6,0L-6,12',
  up: 'M-12,6L0,-6L12,6',
  down: 'M-12,-6L0,6L12,-6',
  back: 'M-4,-13L-13,-5L-4,3M-12,-5H4A8.5,8.5 0 0 1 4,12H-6',
  ask: 'M-7,-6A7.5,7.5 0 1 1 3.5,1Q0,3 0,6M0,13.4V13.5',
  bang: 'M0,-13V3M0,12.4V12.5',
  play: 'M-7,-10L11,0L-7,10Z',
  flag: 'M-9,13V-13H-6V-12L12,-5.5L-6,1V13Z',
  lock: 'M-11,-2H-8V-6A8,8 0 0 1 8,-6V-2H11V12H-11ZM-4,-2H4V-6A4,4 0 0 0 -4,-6Z',
  swords: [1, -1]
    .map(way => `M${sword.map(([x, y]) => [Math.SQRT1_2 * (x - way * y), Math.SQRT1_2 * (way * x + y)].map(v => v.toFixed(1))).join('L')}Z`)
    .join(''),
  gear: `M${around(8, a =>
    (
      [
        [13.5, -0.16],
        [13.5, 0.16],
        [9.5, 0.24],
        [9.5, 0.54],
      ] as const
    )
      .map(([r, b]) => at(r, a + b))
      .join('L'),
  ).join('L')}ZM4.5,0A4.5,4.5 0 1 0 -4.5,0A4.5,4.5 0 1 0 4.5,0Z`,
  horns:
    'M-10,-3Q-15,-8 -13,-15Q-10,-10 -5,-9H5Q10,-10 13,-15Q15,-8 10,-3Q11,4 6,9L3,13H-3L-6,9Q-11,4 -10,-3ZM-2,2L-7,-2Q-7,4 -2,2ZM2,2Q7,4 7,-2Z',
};
/**
 * A path ending in Z is filled and any other is stroked, so the last letter of a new sign matters.
 * width counts for stroked signs only.
 */
export const sign = (name: keyof typeof signs, x: number, y: number, color = '#fff8ea', scale = 1, width = 6) =>
  put(
    x,
    y,
    signs[name].endsWith('Z') ? fill(color, signs[name], `stroke="${color}" stroke-linejoin="round"`) : line(color, width, signs[name]),
    scale,
  );
