/*
 * Draws plants, stones and smoke-like lumps as SVG text, mostly through stamp, so that a shape
 * which comes out as the same text is stored once and merely referred to afterwards. Shapes with
 * chance in them are drawn inside formed, which starts from a seed made of the form number and
 * puts the picture's own seed back. The same form and colour therefore give the same text and
 * share one stamp, and planting one leaves later chances as they were. The origin is the foot of
 * the plant.
 */
import type { Point } from '../types';
import { at, dark, down, fill, formed, light, line, many, rnd, stamp } from './canvas';

// bulges around an oval: crowns, bushes, smoke
const puff = (x: number, y: number, rx: number, ry: number, n = 11, wild = 0.1) => {
  const p = Array.from({ length: n }, (_, i): Point => {
    // The chance moves a point by a quarter of a step at most, so neighbours cannot change places
    // and the outline does not cross itself.
    const a = ((i + rnd(-0.25, 0.25)) / n) * 6.283,
      k = 1 + rnd(-wild, wild);
    return [Math.round(x + Math.cos(a) * rx * k), Math.round(y + Math.sin(a) * ry * k)];
  });
  // A radius of 0.6 of the chord is just over the half that an arc needs, so each bulge is a
  // little flatter than a half circle: a chord of 50 gets 30. The points run clockwise on the
  // screen, and the sweep flag 1 therefore turns the bulges outwards. The modulo leads the last
  // arc back to the first point.
  return `${p.reduce((d, [a, b], i) => {
    const [c, e] = p[(i + 1) % n] ?? [a, b],
      r = Math.round(Math.hypot(c - a, e - b) * 0.6);
    return `${d}A${r},${r} 0 0 1 ${c},${e}`;
  }, `M${p[0]}`)}Z`;
};

const lotusLeaf =
  '<path d="M0,0L42,-7A46,14 0 1 1 22,-13Z" fill="#3b7a5e"/><path d="M0,0L42,-7A46,14 0 0 1 -46,2Z" fill="#2c644e"/><path d="M0,0L-30,-7M0,0L-38,4M0,0L-12,12M0,0L20,11M0,0L-4,-13" stroke="#5f9c78" stroke-width="1.6" fill="none"/>';
/**
 * Petals as angle, scale and colour. The outer, darker ones come first so that the pale middle one
 * lies on top.
 */
const lotusFlower = (
  [
    [-68, 0.82, '#e58d95'],
    [68, 0.82, '#e58d95'],
    [-40, 0.95, '#f2a9ab'],
    [40, 0.95, '#f2a9ab'],
    [-16, 1, '#f9c7c2'],
    [18, 1, '#f9c7c2'],
    [0, 0.9, '#fde3d8'],
  ] as const
)
  .map(([a, k, c]) => `<path d="M0,0C-17,-16 -13,-38 0,-52C13,-38 17,-16 0,0Z" fill="${c}" transform="rotate(${a}) scale(${k})"/>`)
  .join('');
/**
 * The lift of the flower is multiplied by k too, so it sits on the leaf at each size. A flower of
 * 0 leaves the leaf alone.
 */
export const lotus = (x: number, y: number, k: number, flower = 1) =>
  stamp(lotusLeaf, x, y, k) + (flower ? stamp(lotusFlower, x, y - 6 * k, k * 0.9) : '');
const fan = (c: string) =>
  `<path d="M-26,4A26,26 0 0 1 26,4Q0,9 -26,4Z" fill="${c}"/><path d="M0,4L-21,-7M0,4L-13,-16M0,4V-20M0,4L13,-16M0,4L21,-7" stroke="${light(c, 0.3)}" stroke-width="2"/>`;
/**
 * A stamp made of stamps: the fan is registered while the body is being built, and the pad then
 * holds eight references to it.
 */
const pad = (x: number, y: number, k: number, c: string) =>
  stamp(
    (
      [
        [-44, 0],
        [44, 0],
        [-24, -14],
        [24, -14],
        [0, -26],
        [0, 2],
        [-66, 8],
        [66, 8],
      ] as const
    )
      .map(([a, b]) => stamp(fan(c), a, b))
      .join(''),
    x,
    y,
    k,
  );
/**
 * A flip of -1 mirrors the tree about its foot. The needles are set down after the trunk and
 * branches to cover the branch tips.
 */
export const pine = (x: number, y: number, k: number, flip = 1, c = '#2c5d4c') =>
  at(
    x,
    y,
    [k * flip, k],
    fill('M-16,0C-6,-60 -30,-110 -8,-160C6,-196 34,-214 30,-262L42,-264C48,-214 22,-190 12,-154C-4,-106 26,-62 18,0Z', '#5a4130') +
      fill('M2,0C8,-60 -14,-110 2,-156C14,-190 44,-210 38,-263L42,-264C48,-214 22,-190 12,-154C-4,-106 26,-62 18,0Z', '#3f2c22') +
      line(
        'M-8,-120C-40,-130 -70,-128 -96,-150M4,-170C40,-176 66,-170 100,-190M20,-206C-10,-220 -30,-220 -52,-236',
        '#4c3528',
        9,
        'stroke-linecap="round"',
      ) +
      pad(-104, -150, 1, c) +
      pad(108, -190, 0.95, c) +
      pad(-56, -238, 0.85, c) +
      pad(40, -272, 1.05, c),
  );
/**
 * Takes its chances straight from the current seed; outside formed, each call gives another
 * outline. The colour must be written as #rrggbb, because a place is appended to it.
 */
export const lump = (x: number, y: number, rx: number, ry: number, c: string) =>
  fill(puff(x, y, rx, ry), down(light(c, 0.3), `${c} .5`, dark(c, 0.3)));
/**
 * The colour is part of the stamp's body, so a new colour or form adds another shape to the
 * picture, while place and size add just a reference.
 */
export const tree = (x: number, y: number, k: number, c = '#4f8a68', form = 1) =>
  stamp(
    formed(
      form,
      () =>
        fill('M-13,0C-6,-40 -10,-66 -34,-96L-26,-102C-8,-84 -3,-80 0,-80C5,-88 14,-100 30,-112L37,-105C16,-82 9,-40 15,0Z', '#5a4130') +
        lump(-44, -126, 54, 40, c) +
        lump(44, -134, 56, 42, c) +
        lump(-4, -166, 60, 44, c),
    ),
    x,
    y,
    k,
  );
export const bush = (x: number, y: number, k: number, c = '#4f8a68', form = 2) =>
  stamp(
    formed(form, () => lump(-34, -18, 36, 24, c) + lump(32, -16, 38, 24, c) + lump(0, -30, 40, 30, c)),
    x,
    y,
    k,
  );
/**
 * The two curves are relative and cancel out, (0.3w, l) and then (-0.3w, -l), so the leaf ends
 * where it began and needs no closing.
 */
export const strand = (x: number, y: number, w: number, l: number) =>
  `M${x},${y}c${w},${l * 0.3} ${w},${l * 0.8} ${w * 0.3},${l}c${-w * 0.9},${-l * 0.2} ${-w * 1.3},${-l * 0.7} ${-w * 0.3},${-l}`;
export const willow = (x: number, y: number, k: number, flip = 1, c = '#6f9f6a', form = 1) =>
  stamp(
    formed(
      form,
      () =>
        fill('M-20,0C-10,-80 -26,-150 10,-226C20,-246 30,-250 44,-256L50,-250C40,-236 30,-220 26,-196C10,-130 20,-70 22,0Z', '#4c3a2c') +
        lump(-30, -262, 64, 34, dark(c, 0.2)) +
        lump(84, -264, 66, 34, dark(c, 0.2)) +
        lump(26, -292, 78, 42, c) +
        [dark(c, 0.3), c, light(c, 0.25)]
          .map((f, j) =>
            fill(
              many(21, (_i, t) => {
                // Highest in the middle, so the strands start along the arch of the crown, up to
                // 44 above its ends.
                const e = Math.sin(t * 3.14);
                // Each lighter layer starts 14 lower but is 22 shorter, so on average it ends 8
                // higher and the darker strands show beneath it.
                return strand(-96 + t * 246 + rnd(-5, 5), -262 - e * 44 + j * 14, 6.5, rnd(70, 175) + 30 - j * 22);
              }),
              f,
            ),
          )
          .join(''),
    ),
    x,
    y,
    [k * flip, k],
  );
/**
 * The colour sits on the reference and is inherited by the path, so grass of all colours shares
 * one stamp.
 */
export const grass = (x: number, y: number, k: number, c = '#4f8a68') =>
  stamp(
    '<path d="M-18,0C-20,-14 -28,-22 -34,-26C-22,-24 -12,-14 -10,0ZM-10,0C-12,-20 -16,-32 -20,-40C-8,-32 -2,-14 0,0ZM-2,0C-2,-22 2,-38 6,-48C10,-34 8,-14 6,0ZM4,0C8,-16 16,-26 24,-32C20,-20 16,-8 14,0ZM12,0C16,-10 26,-16 34,-18C28,-12 22,-6 20,0Z"/>',
    x,
    y,
    k,
    0,
    `fill="${c}"`,
  );
/**
 * Blades inherit the colour of the reference; the stems and heads carry strokes of their own and
 * keep them.
 */
export const reeds = (x: number, y: number, k: number, c = '#557a5a') =>
  stamp(
    '<path d="M-4,0C-10,-70 -30,-110 -46,-130C-24,-116 0,-70 4,0ZM2,0C0,-80 8,-130 20,-160C16,-120 14,-60 10,0ZM8,0C16,-60 40,-90 62,-104C44,-80 24,-50 16,0ZM-8,0C-20,-40 -44,-60 -64,-64C-44,-50 -24,-30 -14,0Z"/><path d="M0,0C-2,-80 -8,-130 -14,-176M6,0C12,-70 30,-120 36,-146" fill="none" stroke="#6b5a3a" stroke-width="3"/><path d="M-12,-170V-198M37,-142L42,-168" stroke="#8a5c34" stroke-width="10" stroke-linecap="round"/>',
    x,
    y,
    k,
    0,
    `fill="${c}"`,
  );
export const rock = (x: number, y: number, w: number, h: number, c = '#8a9488', form = 1) =>
  stamp(
    formed(form, () => {
      // Eight points over the half circle from left to right by way of the top, in a shape about
      // 100 wide and 100 high. The stamp's scale brings it to w and h.
      const p = Array.from({ length: 8 }, (_, i): Point => {
          const a = Math.PI * (1 + i / 7);
          return [Math.round(Math.cos(a) * 50 * rnd(0.9, 1.08)), Math.round(Math.sin(a) * 100 * rnd(0.82, 1.05))];
        }),
        m: Point = [Math.round(rnd(-14, 0)), Math.round(rnd(-62, -46))],
        [, [left] = m] = p,
        all = `M${p.join('L')}Z`;
      // The lit face uses points 1 to 4 and the dark one 4 to 7. They share point 4 and the inner
      // point m, so no gap opens along the edge.
      return (
        fill(all, c, `stroke="${c}" stroke-width="5" stroke-linejoin="round"`) +
        fill(`M${p.slice(1, 5).join('L')}L${m}L${left + 14},${-24}Z`, light(c, 0.3)) +
        fill(`M${p.slice(4).join('L')}L${m[0] + 8},0L${m}Z`, dark(c, 0.25))
      );
    }),
    x,
    y,
    [w / 100, h / 100],
  );
// a tree without leaves
// `on` hangs or sets something on its tips
export const bare = (
  x: number,
  y: number,
  k: number,
  c = '#33302f',
  form = 1,
  on: (x: number, y: number, tip: number) => string = () => '',
) =>
  stamp(
    formed(form, () => {
      // One path for each thickness, filled by the level n, so 31 branches need just five path
      // elements.
      const d = ['', '', '', '', ''];
      let tips = 0,
        more = '';
      // Draws a branch from (a, b) at angle w with length l, then two shorter ones from its end
      // until n is 0. From n = 4 that makes 1 + 2 + 4 + 8 + 16 branches. Tips are numbered 0 to 15
      // in the order they are reached, the branch with the smaller angle first.
      const grow = (a: number, b: number, w: number, l: number, n: number) => {
        const e = Math.round(a + Math.cos(w) * l),
          f = Math.round(b + Math.sin(w) * l),
          v = w + rnd(-0.3, 0.3);
        d[n] += `M${a},${b}Q${Math.round(a + (Math.cos(v) * l) / 2)},${Math.round(b + (Math.sin(v) * l) / 2)} ${e},${f}`;
        if (n) {
          grow(e, f, w - rnd(0.25, 0.65), l * rnd(0.62, 0.86), n - 1);
          grow(e, f, w + rnd(0.25, 0.65), l * rnd(0.62, 0.86), n - 1);
        } else more += on(e, f, tips++);
      };
      // Angles are in radians with y pointing down, so -1.6 is almost straight up.
      grow(0, -70, -1.6, 62, 4);
      return (
        fill('M-30,4C-12,-16 -14,-50 -11,-74H11C13,-50 12,-16 32,4Z', c) +
        d.map((p, n) => line(p, c, [3, 5, 8, 13, 21][n], 'stroke-linecap="round"')).join('') +
        more
      );
    }),
    x,
    y,
    k,
  );
