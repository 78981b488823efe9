// What several scenes are put together from.
import {
  across,
  alike,
  at,
  closed,
  dark,
  down,
  fill,
  flat,
  H,
  light,
  line,
  many,
  rect,
  rnd,
  soft,
  stamp,
  W,
} from '../kit/landscape/canvas';
import { P } from '../kit/style';
import type { Point } from '../kit/types';

// ---- Sky, hills, mist, water
export const summits = (n: number, h: number, w: number) =>
  Array.from({ length: n }, (_, i): readonly [x: number, height: number, half: number] => [
    Math.round(((i + rnd(0.15, 0.85)) * 790) / n - 20),
    Math.round(h * rnd(0.45, 1)),
    Math.round(w * rnd(0.7, 1.3)),
  ]);
export const petals = (n: number, y: number, h: number, c = '#f3a6a8', k = 1) =>
  fill(
    many(n, () => {
      const x = rnd(0, W),
        b = y + rnd(0, h),
        a = rnd(0, 6.3),
        l = rnd(5, 10) * k,
        p = Math.cos(a) * l,
        q = Math.sin(a) * l;
      // Out along one curve and back along another, so the outline closes on itself. The control
      // points lie 0.7 and 0.3 of l to either side, which makes the petal lopsided: a = 0 and l =
      // 10 give 'q10,7 20,0', then 'q-10,-3 -20,0'.
      return `M${x},${b}q${p - q * 0.7},${q + p * 0.7} ${2 * p},${2 * q}q${-p + q * 0.3},${-q - p * 0.3} ${-2 * p},${-2 * q}`;
    }),
    c,
    'opacity=".85"',
  );

// ---- Plants and stones
export const bambooLeaves =
  '<path d="M0,0C7,18 7,48 1,72C-7,48 -7,18 0,0ZM0,0C13,8 30,34 35,62C16,46 3,22 0,0ZM0,0C-13,8 -28,32 -31,56C-14,42 -3,20 0,0ZM0,0C20,0 46,16 58,38C34,32 12,16 0,0ZM0,0C-20,0 -42,14 -52,32C-32,28 -12,14 0,0Z"/>';
/**
 * The foot stands at (x, y) and joints come every 5 * w going up; the remainder of x shifts them,
 * so neighbouring canes need not match. For x = 300, h = 320, w = 12 there are 5 joints, the
 * lowest (0.4 + 6 / 12) * 60 = 54 above the foot. With x from 0 up the shift stays below one
 * spacing, so no joint passes the top.
 */
export const cane = (x: number, y: number, h: number, w: number, c: string) =>
  at(
    x,
    y,
    1,
    rect(-w / 2, -h, w, h, across(light(c, 0.3), `${c} .45`, dark(c, 0.35))) +
      line(
        many(Math.floor(h / (w * 5)), i => `M${-w * 0.57},${-(i + 0.4 + (x % 7) / 12) * w * 5}h${w * 1.14}`),
        light(c, 0.45),
        w * 0.15,
      ) +
      line(
        many(Math.floor(h / (w * 5)), i => `M${-w * 0.53},${-(i + 0.4 + (x % 7) / 12) * w * 5 + w * 0.14}h${w * 1.06}`),
        dark(c, 0.4),
        w * 0.12,
      ),
  );

// ---- Ground and walls
export const shade = (y: number, c = '#10211f', o = 0.5) => rect(0, y, W, H - y, down(`${c}00`, c), `opacity="${o}"`);
export const cobbles = (spots: readonly Point[], c: string) => {
  // Two sets of stones: one 8 lower, painted first and dark, so that its rim shows under the upper
  // set as thickness.
  const [under = '', over = ''] = alike([8, 0], low =>
    spots
      .map(([x, v]) => {
        // Half the width of a stone, growing toward the viewer: 26 at v = 860, 56 at v = 1260. The
        // outline is flattened to 0.3 of that in height.
        const w = 26 + (v - 860) * 0.075,
          p = Array.from({ length: 8 }, (_, j): Point => {
            const a = (j / 8) * 6.283;
            return [x + Math.cos(a) * w * rnd(0.9, 1.12), v + low + Math.sin(a) * w * 0.3 * rnd(0.88, 1.1)];
          });
        return closed(p);
      })
      .join(''),
  );
  return fill(under, dark(c, 0.45), 'opacity=".4"') + fill(over, c);
};
export const paving = (y: number, c: string, { rows = 9, eye = 420, slab = 0.24 } = {}) => {
  // The power crowds the far rows: with 9 rows the first takes about 2% of the depth, the last
  // about 18%. px lets the joints meet at x = 375, eye above the top edge, so a slab of 0.24
  // measures 101 at that edge and 202 when 420 further down.
  const row = (i: number) => y + (H - y) * (i / rows) ** 1.7,
    px = (u: number, v: number) => Math.round(375 + u * (v - y + eye)),
    tile: readonly [string[], string[], string[]] = [[], [], []];
  let joints = '';
  for (let i = 0; i < rows; i++) {
    const a = Math.round(row(i)),
      b = Math.round(row(i + 1));
    joints += `M0,${a}H750`;
    // Odd rows start half a slab later, so the joints are staggered. With the defaults such a row
    // still begins at x = -28 on the far edge; a smaller slab or eye can leave the sides without
    // joints.
    for (let u = -4.5 + (i % 2) / 2; u < 5; u++) {
      const l = u * slab,
        r = l + slab;
      if (px(r, b) < 0 || px(l, b) > W) continue;
      joints += `M${px(l, a)},${a}L${px(l, b)},${b}`;
      // Seven outcomes for three lists: indexes 3 to 6 find no list, so about four slabs in seven
      // keep the plain floor colour.
      const t = tile[Math.floor(rnd(0, 7))];
      if (t) t.push(`M${px(l, a)},${a}H${px(r, a)}L${px(r, b)},${b}H${px(l, b)}Z`);
    }
  }
  return (
    rect(0, y, W, H - y, down(light(c, 0.3), `${c} .4`, dark(c, 0.35))) +
    fill(tile[0].join(''), light(c, 0.6), 'opacity=".16"') +
    fill(tile[1].join(''), dark(c, 0.5), 'opacity=".08"') +
    fill(tile[2].join(''), '#c98a4a', 'opacity=".07"') +
    line(joints, dark(c, 0.5), 2.5, 'opacity=".28"')
  );
};
export const boards = (y: number, c: string, { eye = 420, slab = 0.17 } = {}) => {
  const px = (u: number, v: number) => Math.round(375 + u * (v - y + eye));
  let joints = '',
    tint = '';
  for (let i = -6; i < 7; i++) {
    const l = i * slab - slab / 2;
    joints += `M${px(l, y)},${y}L${px(l, H)},${H}`;
    if (i % 2) tint += `M${px(l, y)},${y}H${px(l + slab, y)}L${px(l + slab, H)},${H}H${px(l, H)}Z`;
    // Board ends without chance: i * i gives start offsets of 37 for board 1 and 58 for board 2,
    // the same left and right of the middle. The spacing grows with depth: board 0 has ends at y +
    // 30, y + 195 and y + 442.5.
    for (let v = y + 30 + ((i * i * 37) % 90); v < H; v += 150 + (v - y) * 0.5)
      joints += `M${px(l, v)},${Math.round(v)}H${px(l + slab, v)}`;
  }
  return (
    rect(0, y, W, H - y, down(light(c, 0.22), `${c} .4`, dark(c, 0.45))) +
    fill(tint, dark(c, 0.4), 'opacity=".12"') +
    line(joints, dark(c, 0.6), 3, 'opacity=".4"')
  );
};
// trodden earth; its upper edge runs through the given heights
export const earth = (tops: readonly number[], c: string, spots = 26) => {
  // The largest y is the lowest point of the upper edge; patches and stones start below it, so
  // none hangs above the ground. tops needs at least two heights, since the edge is spread by
  // dividing by length - 1.
  const y = Math.max(...tops),
    list = [light(c, 0.5), dark(c, 0.35)];
  return (
    fill(`${soft(tops.map((t, i) => [-10 + (i * 770) / (tops.length - 1), t]))}V${H}H-10Z`, down(light(c, 0.38), `${c} .4`, dark(c, 0.4))) +
    list
      .map(k =>
        fill(
          many(spots / 2, (_i, t) => {
            const w = rnd(30, 90) * (0.7 + t);
            return flat(rnd(0, W), y + 24 + (H - y) * t * t, w, w * 0.09);
          }),
          k,
          'opacity=".13"',
        ),
      )
      .join('') +
    fill(
      many(spots, (_i, t) => {
        const w = rnd(4, 9) * (0.8 + t);
        return flat(rnd(0, W), y + 16 + (H - y) * t * t, w, w * 0.45);
      }),
      dark(c, 0.25),
      'opacity=".4"',
    ) +
    fill(
      many(spots, (_i, t) => {
        const w = rnd(4, 10) * (0.8 + t);
        return flat(rnd(0, W), y + 16 + (H - y) * t * t, w, w * 0.45);
      }),
      light(c, 0.5),
      'opacity=".5"',
    )
  );
};
export const water = (y: number, ...colors: readonly string[]) => rect(0, y, W, H - y, down(...colors));
// what stands behind a shore, and once more upside down in the water
export const shore = (y: number, behind: string, ...colors: readonly string[]) =>
  stamp(behind, 0, 0) + water(y, ...colors) + stamp(behind, 0, 2 * y, [1, -1], 0, 'opacity=".28"');
/**
 * Posts nearer than gap to the middle are left out, while panels and handrail run on. At step 125
 * the middle posts stand 62.5 from the centre, so gap = 70 drops two and the default 0 drops none.
 * Keep step above 44 * k, or the inner panels lose their width.
 */
export const rail = (y: number, c = '#b9b4a2', step = 125, k = 1, gap = 0) =>
  many(
    Math.ceil(W / step) + 1,
    i =>
      rect(i * step - step / 2 + 12 * k, y - 54 * k, step - 24 * k, 40 * k, dark(c, 0.12)) +
      rect(i * step - step / 2 + 22 * k, y - 46 * k, step - 44 * k, 24 * k, light(c, 0.25), `rx="${12 * k}"`),
  ) +
  rect(0, y - 64 * k, W, 12 * k, light(c, 0.3)) +
  rect(0, y - 16 * k, W, 16 * k, c) +
  many(Math.ceil(W / step) + 1, i =>
    Math.abs(i * step - step / 2 - 375) < gap
      ? ''
      : at(
          i * step - step / 2,
          y,
          k,
          rect(-12, -78, 24, 78, across(light(c, 0.35), dark(c, 0.25))) +
            fill(
              'M-15,-78H15C15,-92 8,-90 6,-96C12,-104 6,-112 0,-116C-6,-112 -12,-104 -6,-96C-8,-90 -15,-92 -15,-78Z',
              across(light(c, 0.45), dark(c, 0.15)),
            ),
        ),
  );
/**
 * Built upward from the eave at y. The dashed line is 18 thick, so its short dashes become upright
 * grooves 12 apart; the gold dashes of .1 become dots through their round caps.
 */
export const tiles = (x: number, y: number, w: number, c = '#35605c') =>
  rect(x, y - 18, w, 18, down(light(c, 0.2), dark(c, 0.3))) +
  line(`M${x},${y - 9}h${w}`, dark(c, 0.5), 18, 'stroke-dasharray="2.5 9.5" opacity=".6"') +
  rect(x - 4, y - 26, w + 8, 9, dark(c, 0.4), 'rx="4"') +
  line(`M${x + 4},${y}h${w - 4}`, P.gold, 5, 'stroke-dasharray=".1 12" stroke-linecap="round"');
export const wall = (x: number, y: number, w: number, h: number, c = '#f0e6cf') =>
  rect(x, y - h, w, h, down(dark(c, 0.18), `${c} .25`, dark(c, 0.1))) + rect(x, y - 16, w, 16, '#9a9a8a') + tiles(x - 6, y - h, w + 12);

// ---- The grounds of the journey: level and clear from y = 893, each with its own weather and hour
export const stars = (n: number, h: number, c = '#fff3d2') =>
  fill(
    many(n, () => {
      const q = rnd(1, 2.8);
      return flat(rnd(0, W), rnd(20, h), q, q);
    }),
    c,
    'opacity=".8"',
  );
export const rain = (n: number, c = '#e6f0f0', o = 0.4, lean = -10) =>
  line(
    many(n, () => {
      // One l for both directions keeps the strokes parallel whatever their length; lean is the
      // sideways run for 44 down.
      const l = rnd(0.6, 1.6);
      return `M${Math.round(rnd(0, 780))},${Math.round(rnd(0, 1500))}l${Math.round(lean * l)},${Math.round(44 * l)}`;
    }),
    c,
    2.4,
    `opacity="${o}" stroke-linecap="round"`,
  );
