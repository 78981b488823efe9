// Small pictures in the manner of things: 44 to each side of the middle, lit from the upper left, a dark line around all of them
import { at, dark, down, fill, line, oval, stamp } from '../kit/landscape/canvas';
import { album } from './album';
import { clipped } from './strokes';

export const siegeWeapons = album();
const { picture } = siegeWeapons;

/**
 * A second copy of the outline is moved up and left and cut to the first. At depth 3 it has a
 * stroke of 6 and moves by -1.8 and -2.4, so its dark edge shows inside the lower right, and the
 * cut removes what falls outside. Marks go beneath this shading and are cut too, so they may run
 * past the outline.
 */
const solid = (d: string, c: string, marks = '', depth = 3) =>
  fill(d, c) +
  clipped(
    d,
    `${marks}<path d="${d}" fill="${down('#fff6dc77', '#fff6dc00 .55', '#fff6dc00')}" stroke="${dark(c, 0.75)}" stroke-opacity=".4" stroke-width="${depth * 2}" transform="translate(${-depth * 0.6} ${-depth * 0.8})"/>`,
  );
/**
 * The first stamp lies one unit lower with a wide dark stroke; the second covers its middle and
 * leaves the rim. 56 is half of the 112 units both pictures measure, so bodies are drawn about
 * 0,0.
 */
const thing = (body: string) =>
  stamp(body, 56, 57, 1, 0, 'stroke="#23101c" stroke-width="4.6" stroke-linejoin="round" opacity=".55"') + stamp(body, 56, 56);
/**
 * The dark line beneath is 3.4 wider, so 1.7 of it shows along each side.
 */
const rods = (d: string, c: string, w: number) =>
  line(d, '#23101c', w + 3.4, 'stroke-linecap="round" opacity=".5"') + line(d, c, w, 'stroke-linecap="round"');
picture('siege_crossbow', 112, 112, () =>
  thing(
    `<g transform="translate(-1 3) rotate(38)">${
      rods('M-37,-3L0,24L37,-3', '#fdf0d2', 2) +
      solid('M-8,-26H8L7,42H-7Z', '#b97c42', line('M0,-26V42', '#7a4726', 2)) +
      solid(
        'M-44,2C-40,-26 -16,-32 0,-30C16,-32 40,-26 44,2L37,1C31,-16 14,-20 0,-18C-14,-20 -31,-16 -37,1Z',
        '#e2472f',
        line('M-30,-16L-24,-24M-15,-18L-12,-31M15,-18L12,-31M30,-16L24,-24', '#f6c548', 4),
      ) +
      solid('M-19,28H19V37H-19Z', '#8a5630', '', 2) +
      solid('M-24,26H-17V39H-24ZM17,26H24V39H17Z', '#f6c548', '', 2) +
      solid('M-2.6,-42H2.6V22H-2.6Z', '#fdf0d2', '', 1) +
      solid('M0,-58L9,-40L0,-44L-9,-40Z', '#c9d9de', '', 2) +
      solid('M-2,8L-9,14V26L-2,20ZM2,8L9,14V26L2,20Z', '#4fb898', '', 1) +
      solid('M-11,-27H11V-17H-11Z', '#f6c548', oval(0, -22, 2.6, 2.6, '#a8661c'), 2)
    }</g>`,
  ),
);
/**
 * Flame first, then the stone over it, in one group so that k sizes both together.
 */
const boulder = (x: number, y: number, k: number) =>
  at(
    x,
    y,
    k,
    solid(
      'M-17,6C-30,-2 -40,-14 -46,-30C-34,-27 -30,-29 -31,-38C-22,-30 -18,-32 -20,-44C-8,-36 4,-28 12,-16C20,-4 10,14 -2,18Z',
      '#ff7a2e',
      fill('M-12,8C-22,0 -30,-10 -33,-20C-24,-17 -21,-21 -21,-29C-8,-24 4,-16 8,-6Z', '#ffd75e'),
      2,
    ) +
      solid(
        'M-15,2L-8,-12L6,-15L18,-6L20,8L10,19L-4,20L-14,13Z',
        '#6a5560',
        fill('M-15,2L-8,-12L6,-15L2,-4L-6,4Z', '#94808a') +
          line('M2,-4L10,4L8,12L12,18M10,4L19,2M-6,4L-2,12L-8,16', '#ffb04a', 2.4, 'stroke-linecap="round"'),
        2,
      ),
  );
// The largest comes last, to lie over the two smaller ones.
picture('siege_fire', 112, 112, () => thing(boulder(-19, 25, 0.66) + boulder(27, -18, 0.62) + boulder(15, 18, 1.06)));
