// Seals: round carved stones

import { deep, fill, mix, oval, pale, soft, spokes } from '../kit/hand';
import { each } from './arts';
import { again, line, solid } from './strokes';

/**
 * The last letter decides how a sign is carved: a path that ends in Z is filled, while the open
 * ones (river, grain, knot) are drawn as strokes. Filled signs use the even-odd rule, so an inner
 * loop, such as the eye of the fish, becomes a hole. All are centred on 0,0 and later enlarged
 * 1.28 times; the dish has radius 32, so points should stay within 25 of the middle.
 */
const signs = {
  sun: 'M0,-8A8,8 0 1 1 0,8A8,8 0 1 1 0,-8ZM-1.8,-11L0,-18L1.8,-11ZM-1.8,11L0,18L1.8,11ZM11,-1.8L18,0L11,1.8ZM-11,-1.8L-18,0L-11,1.8ZM6.6,-9L12.7,-12.7L9,-6.6ZM-6.6,-9L-12.7,-12.7L-9,-6.6ZM6.6,9L12.7,12.7L9,6.6ZM-6.6,9L-12.7,12.7L-9,6.6Z',
  moon: 'M4,-17A17,17 0 1 0 17,6A13,13 0 0 1 4,-17Z',
  stars:
    'M0,-18Q1.6,-9.6 10,-8Q1.6,-6.4 0,2Q-1.6,-6.4 -10,-8Q-1.6,-9.6 0,-18ZM-11,1Q-9.7,7.7 -3,9Q-9.7,10.3 -11,17Q-12.3,10.3 -19,9Q-12.3,7.7 -11,1ZM11,1Q12.3,7.7 19,9Q12.3,10.3 11,17Q9.7,10.3 3,9Q9.7,7.7 11,1Z',
  mountain: 'M-18,13L-8,-5L-4,1L3,-15L18,13Z',
  fish: 'M-19,2C-10,-12 6,-12 12,-2L19,-10V13L12,5C6,15 -10,15 -19,2ZM-10,-1.4A2.2,2.2 0 1 0 -10,3A2.2,2.2 0 1 0 -10,-1.4ZM-3,-5Q2,2 -3,9L-1,9.6Q5,2 -1,-5.6Z',
  bird: 'M-18,-6C-10,-10 -4,-6 0,0C2,-6 6,-12 13,-11L18,-8L13,-6C13,4 8,10 0,11L-4,17L-6,11C-12,9 -16,2 -18,-6Z',
  cup: 'M-14,-14H14C14,-2 8,4 3,5V11H9V16H-9V11H-3V5C-8,4 -14,-2 -14,-14Z',
  river: 'M-17,-9Q-12.7,-15 -8.5,-9T0,-9T8.5,-9T17,-9M-17,1Q-12.7,-5 -8.5,1T0,1T8.5,1T17,1M-17,11Q-12.7,5 -8.5,11T0,11T8.5,11T17,11',
  fire: 'M0,17C-18,14 -16,-5 -7,-11C-7,-6 -5,-5 -3,-6C-5,-13 0,-17 5,-19C4,-12 11,-8 11,-2C13,-4 13,-6 12,-8C19,3 16,16 0,17ZM0,12C7,10 6,3 1,0C1,5 -6,5 0,12Z',
  grain: 'M0,17V-6M0,-8V-17M0,4L-11,-4M0,4L11,-4M0,-5L-9,-13M0,-5L9,-13M0,13L-12,6M0,13L12,6',
  axe: 'M-3,-17H3V-12C9,-12 14,-14 17,-17V7C14,3 9,1 3,1V17H-3Z',
  knot: 'M-15,-13H-4V13H-15M15,-13H4V13H15M-15,0H-10M15,0H10',
};
/** Five stones: metal, wood, water, fire, earth. */
export const stones = ['#dfe6ea', '#5cbc6c', '#4b94dc', '#ea5238', '#e8b04a'];
/** Round stones by sign, grades 1 to 5 in five colours. */
export const seals = each(signs, (name, stone: string) => {
  // The scale acts before the shift, so x and y are in units of the picture, not of the sign. A
  // stroke grows with it: 4.2 becomes about 5.4 wide.
  const d = signs[name],
    cut = (c: string, x: number, y: number) =>
      d.endsWith('Z')
        ? fill(c, d, ` fill-rule="evenodd" transform="translate(${x} ${y}) scale(1.28)"`)
        : line(c, 4.2, d, ` transform="translate(${x} ${y}) scale(1.28)"`);
  // Painted from the bottom up: stone, dark rim, then a floor moved by 0.6,1 so that more rim
  // shows at the upper left. The sign is cut twice, first pale and shifted by 1.2,1.8, then dark
  // in place, which leaves a light edge at its lower right. With the two cuts swapped, the pale
  // one would cover the dark.
  return (
    solid(stone, 'M0,-41A41,41 0 0 1 0,41A41,41 0 0 1 0,-41Z', again(line(deep(stone, 0.5), 2.2, 'M-4,-36H4'), spokes(12)), 4) +
    oval(deep(stone, 0.55), 0, 0, 32) +
    oval(deep(stone, 0.22), 0.6, 1, 30.6) +
    line(pale(stone, 0.8), 2, 'M-29,15A32.6,32.6 0 0 0 29,15', soft(0.7)) +
    cut(pale(stone, 0.85), 1.2, 1.8) +
    cut(mix(deep(stone, 0.85), '#20182c', 0.25), 0, 0)
  );
});
