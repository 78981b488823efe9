// The siege: four cities on their own patch of ground, each also in ruins

import { blend as mix } from '../kit/hand';
import {
  across,
  alike,
  at,
  closed,
  dark,
  down,
  fill,
  flat,
  glow,
  light,
  line,
  many,
  oval,
  rect,
  rnd,
  stamp,
} from '../kit/landscape/canvas';
import { hall } from '../kit/landscape/houses';
import { lump, rock } from '../kit/landscape/plants';
import { flag } from '../kit/landscape/things';
import { P } from '../kit/style';
import type { Point } from '../kit/types';
import { clipped } from './strokes';

const burnt = (c: string) => mix(c, '#453c3a', 0.5);
/**
 * Five puffs climb from a glow at the foot, each wider, paler and thinner than the one below. The
 * topmost sits 96 above y with radius 38 at k = 1; its own opacity of 0.32 times the group's 0.7
 * leaves about 0.22.
 */
export const smoke = (x: number, y: number, k: number, c = '#5a5252', o = 0.7) =>
  `${oval(x, y + 14 * k, 46 * k, 30 * k, glow('#ff9a4acc', '#ff7a3a00'))}<g opacity="${o}">${(
    [
      [0, 0, 13],
      [5, -17, 18],
      [-4, -38, 24],
      [9, -64, 31],
      [0, -96, 38],
    ] as const
  )
    .map(
      ([a, b, r], i) =>
        `<g opacity="${1 - i * 0.17}">${lump(Math.round(x + a * k), Math.round(y + b * k), r * k, r * k * 0.72, light(c, i * 0.09))}</g>`,
    )
    .join('')}</g>`;
// a small house: a large one further away, so that its details shrink too
export const house = (x: number, y: number, w: number, h: number, o = {}, k = 0.42) =>
  at(x, y, k, hall(0, 0, w / k, h / k, { base: 8, ...o }));
/**
 * The sparks share one path, so n of them cost a single element. They spread w to both sides of x
 * but only upwards from y: the call for a burnt patch covers x from 50 to 310 and y from 242 to
 * 272.
 */
export const embers = (n: number, x: number, y: number, w: number, h: number) =>
  fill(
    many(n, () => {
      // One draw serves both radii, which keeps the spark round.
      const q = rnd(1, 2.4);
      return flat(Math.round(x + rnd(-w, w)), Math.round(y - rnd(0, h)), q, q);
    }),
    '#ffb45c',
  );
/**
 * The ground under a city, centred on (180, 250). The dark pass, 8 lower, has to come first so
 * that the lit top covers it and leaves just an edge. In ruins the light flecks give way to
 * embers.
 */
export const patch = (c: string, gone: boolean) =>
  oval(180, 262, 176, 30, '#1d2a26', 'opacity=".22"') +
  alike([8, 0], low => {
    const p = Array.from({ length: 14 }, (_, i): Point => {
      // The same factor stretches both axes, so a corner moves along its own ray and the outline
      // cannot cross itself. Sideways it stays between about 160 and 176.
      const a = (i / 14) * 6.283,
        k = rnd(0.95, 1.05);
      return [180 + Math.cos(a) * 168 * k, 250 + low + Math.sin(a) * 31 * k];
    });
    return fill(closed(p), low ? dark(c, 0.4) : down(light(c, 0.25), c));
  }).join('') +
  (gone
    ? embers(16, 180, 272, 130, 30)
    : fill(flat(90, 262, 30, 4) + flat(250, 266, 40, 5) + flat(170, 272, 26, 3), light(c, 0.5), 'opacity=".45"'));
// a wall that has been breached: what is left of w x h
export const breach = (w: number, h: number, body: string, way = 1) =>
  clipped(
    `M${(
      [
        [-1.2, 0.2],
        [-1.2, -1.5],
        [-0.9, -1.5],
        [-0.88, -0.86],
        [-0.78, -0.84],
        [-0.76, -0.6],
        [-0.66, -0.58],
        [-0.64, -0.32],
        [-0.54, -0.3],
        [-0.5, -0.14],
        [-0.38, -0.16],
        [-0.36, -0.42],
        [-0.28, -0.44],
        [-0.26, -0.72],
        [-0.18, -0.74],
        [-0.16, -1.5],
        [0.3, -1.5],
        [0.32, -0.8],
        [0.42, -0.78],
        [0.44, -0.52],
        [0.54, -0.5],
        [0.58, -0.34],
        [0.66, -0.36],
        [0.68, -0.66],
        [0.78, -0.68],
        [0.8, -0.9],
        [0.88, -0.92],
        [0.9, -1.5],
        [1.2, -1.5],
        [1.2, 0.2],
      ] as const
    )
      .map(([a, b]) => [Math.round(a * w * way), Math.round(b * h)])
      .join('L')}Z`,
    body,
  );
/**
 * Stones are painted in list order, so a later one covers an earlier one; an empty list gives an
 * empty string.
 */
export const rubble = (list: readonly (readonly [number, number, number])[], c: string) =>
  list.map(([x, y, w], i) => rock(x, y, w, w * 0.56, c, (i % 3) + 1)).join('');
// what fire leaves of a house: posts, a beam, half a roof on the ground
export const wreck = (x: number, y: number, k: number, c = '#4a3a34') =>
  at(
    x,
    y,
    k,
    line('M-34,2V-44M-12,2V-56M14,2V-34M36,2V-50', c, 7, 'stroke-linecap="round"') +
      line('M-40,-40L-6,-56M10,-32L42,-48', light(c, 0.12), 6, 'stroke-linecap="round"') +
      fill('M-50,4L-30,-22L8,-30L26,-8L44,4Z', dark(c, 0.15)) +
      line('M-40,2L-20,-20M-26,2L-6,-24M-10,2L8,-26M8,2L20,-12', dark(c, 0.5), 2.4),
  );
export const banner = (x: number, y: number, k: number, c = P.vermilion, way = 1) => flag(x, y, k, c, '', way);
/**
 * The tilt sits inside the mirrored group, so with way = -1 the pole leans to the other side as
 * well.
 */
export const rag = (x: number, y: number, k: number, way = 1) =>
  at(
    x,
    y,
    [k * way, k],
    `<g transform="rotate(14)">${line('M0,0V-190', '#3d2d24', 7)}${fill('M4,-186q22,-8 44,0l8,10l-14,18l10,16l-20,12l6,22l-18,-8l-16,14Z', burnt(P.vermilion))}</g>`,
  );

/**
 * The foot is at 0 and the point 9 above h, so a stake can be tilted about its foot when stamped.
 */
const stake = (h: number, c: string) => fill(`M-6,0V${-h}L0,${-h - 9}L6,${-h}V0Z`, across(light(c, 0.3), `${c} .5`, dark(c, 0.35)));
/**
 * A palisade along part of an ellipse, with angles in radians and 25 stakes to each: a half circle
 * gets 79. Angles with a positive sine lie on the near side, as y grows downwards. The test for
 * lost stakes gets the angle, so a gap stays in place if the spacing changes.
 */
export const stakes = (from: number, to: number, h: number, c: string, lost: (angle: number) => boolean = () => false) =>
  many(Math.round((to - from) * 25), (i, t) => {
    // The heights come from the index rather than from chance: 0, 4, 8, 2 and 6 are added in turn,
    // then the row repeats. A stake's height therefore doesn't depend on which others are lost.
    const a = from + (to - from) * t,
      x = Math.round(Math.cos(a) * 148),
      y = Math.round(Math.sin(a) * 38 - 40),
      tall = h + ((i * 7) % 5) * 2;
    // Where stakes are lost, two of three vanish and the third leaves a stump of 12, leaning by
    // turns to one side and the other.
    return lost(a) ? (i % 3 ? '' : stamp(stake(12, c), x, y, 1, i % 2 ? 12 : -16)) : stamp(stake(tall, c), x, y);
  });
/**
 * Measured from the middle of the foot, with the platform at 108 and the corner posts ending at
 * 156. The legs go first so that the platform covers their upper ends.
 */
export const watchtower = (x: number, y: number, k: number, wood: string) =>
  at(
    x,
    y,
    k,
    line('M-26,0L-18,-104M26,0L18,-104M-24,-20L20,-60M24,-20L-20,-60M-20,-62L18,-98M20,-62L-18,-98', wood, 6, 'stroke-linecap="round"') +
      rect(-32, -108, 64, 8, dark(wood, 0.2)) +
      line('M-28,-126H28M-28,-108V-136M-10,-108V-126M10,-108V-126M28,-108V-136', light(wood, 0.2), 5) +
      line('M-24,-108V-156M24,-108V-156', wood, 5),
  );
