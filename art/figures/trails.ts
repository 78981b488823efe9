/*
 * Draws the mark of each kind of attack as SVG, mostly the given colour with a near-white shape
 * over it. person.ts looks them up by attack name and hangs the result on the hips.
 */
import { fill, line, oval, soft } from '../kit/hand';

// What a strike leaves in the air for a moment.
export const trails = {
  slash: (c: string) =>
    fill(c, 'M-86,-123A150,150 0 0 1 136,63A190,190 0 0 0 -86,-123Z', soft(0.7)) +
    fill('#fffdf2', 'M-20,-149A150,150 0 0 1 142,48A196,196 0 0 0 -20,-149Z', soft(0.8)),
  // The arrow function delays the lookup until trails exists; naming trails.slash directly here
  // would throw.
  smash: (c: string) => trails.slash(c),
  thrust: (c: string) => fill(c, 'M40,0Q120,-16 210,0Q120,16 40,0Z', soft(0.7)) + fill('#fffdf2', 'M90,0Q150,-7 210,0Q150,7 90,0Z'),
  shoot: (c: string) => trails.thrust(c),
  cast: (c: string) =>
    line(c, 7, 'M60,-40A52,52 0 1 1 30,30M74,-6A30,30 0 1 0 96,-26', soft(0.7)) +
    line('#fffdf2', 3, 'M70,-46A56,56 0 0 1 118,10M54,4A26,26 0 0 0 90,26') +
    (
      [
        [120, -44],
        [36, -34],
        [112, 36],
      ] as const
    )
      .map(([x, y]) =>
        fill(
          '#fffdf2',
          `M${x},${y - 9}L${x + 2.5},${y - 2.5}L${x + 9},${y}L${x + 2.5},${y + 2.5}L${x},${y + 9}L${x - 2.5},${y + 2.5}L${x - 9},${y}L${x - 2.5},${y - 2.5}Z`,
        ),
      )
      .join(''),
  // Five wedges fan out 35 degrees apart around the fist at 74, -4.
  punch: (c: string) =>
    [-70, -35, 0, 35, 70].map(a => fill(c, 'M16,-4L40,0L16,4Z', ` transform="translate(74 -4) rotate(${a})"`)).join('') +
    oval('#fffdf2', 74, -4, 12, 12, soft(0.8)),
};
