// Effects: rigs of few parts (as in rig.ts), so that many can play at once. Every part carries its own gradients.
// Beside a rig's fields an effect has `mount`, where its origin belongs (bottom, center or top of a figure, water, ground, item, bar, screen),
// and `box`, [x, y, width, height] around the origin, about what it covers (light and flying pieces may leave it).
import { cut, P, quality } from './style';

/** @import { Effect, Tones } from './types' */

/**
 * Three tones for every kind of power: the deep edge that reads on paper, the colour itself, the pale heart that reads on dark.
 * @type {Readonly<Record<'water' | 'gold' | 'jade' | 'fire' | 'ice' | 'bolt' | 'poison' | 'wind' | 'rose' | 'gloom' | 'blood', Tones>>}
 */
export const tones = {
  water: ['#2f7d8c', '#86cbd0', '#f4fcf4'],
  gold: ['#cf8420', '#f6c552', '#fff6d2'],
  jade: ['#1f7360', '#62c9a6', '#efffe9'],
  fire: ['#c4361c', '#f78b2d', '#ffea9c'],
  ice: ['#3a86b4', '#9bdcf2', '#f5feff'],
  bolt: ['#5b50c9', '#ffd65c', '#fffbe0'],
  poison: ['#5a2f7c', '#9a5cc0', '#c9ee6a'],
  wind: ['#3c8d78', '#a4dcc4', '#fafff4'],
  rose: ['#c2506e', '#f5a3b0', '#fff1ee'],
  gloom: ['#3d4a55', '#8394a0', '#dfe7e6'],
  blood: ['#8f2b1b', '#df5138', '#ffdcc2'],
};

// ---- drawing
const r1 = v => Math.round(v * 10) / 10;
/**
 * Calls f with the index and the fraction i / n, which stops short of 1: for n = 4 it is 0, 0.25,
 * 0.5, 0.75. That suits circles, where 1 would repeat 0. Code that needs both ends asks for n + 1
 * items and divides by n itself, as ribbon and cycle do.
 */
const list = (n, f) => Array.from({ length: n }, (_, i) => f(i, i / n));
/**
 * The pieces are joined with nothing between them, so f must return complete markup or complete
 * path commands.
 */
const many = (n, f) => list(n, f).join('');
/**
 * The opacity attribute is left out at 1 to keep the markup short. The fill may be a colour or a
 * url(#~name) reference; effect later swaps the ~ for the id.
 */
const shape = (d, fill, opacity = 1) => `<path d="${d}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;
/**
 * Coordinates and radius are rounded to a tenth here, so callers can pass computed values as they
 * are.
 */
const disc = (x, y, r, fill, opacity = 1) =>
  `<circle cx="${r1(x)}" cy="${r1(y)}" r="${r1(r)}" fill="${fill}"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`;
/**
 * SVG applies the list from right to left: the drawing is scaled, then turned clockwise by degrees
 * about its own origin, then moved. So x and y are not touched by k, and a drawing should have its
 * foot or middle at 0,0 to grow and turn about that point. A scale of k is written unrounded.
 */
const move = (x, y, k, draw, turn = 0) => `<g transform="translate(${r1(x)} ${r1(y)}) rotate(${r1(turn)}) scale(${k})">${draw}</g>`;
/** n copies on a circle, each with its top outwards. */
const wheel = (n, r, f, start = 0) => many(n, i => `<g transform="rotate(${r1(start + (360 * i) / n)}) translate(0 ${-r})">${f(i)}</g>`);
/** Soft light with a pale heart; `~` becomes the picture's own prefix. */
const glow = (color, r, o = 0.8, flat = 1, heart = '#fff4d0') => {
  // The id is made of the colour and the opacity in hundredths: #f3b93c at 0.75 becomes
  // ~f3b93c_75. Radius and flatness need no place in it, since the gradient is stretched to the
  // ellipse that uses it. The heart colour is not in it either, so two glows of one effect with
  // the same colour and opacity must also share their heart. The colour has to start with #,
  // because the first character is cut off.
  const name = `~${color.slice(1)}_${Math.round(o * 100)}`,
    stop = (at, c, k) => `<stop offset="${at}" stop-color="${c}" stop-opacity="${Math.round(o * k * 100) / 100}"/>`;
  // No gradientUnits are given, so SVG measures the gradient by the ellipse's own box; with flat
  // below 1 the light flattens together with its shape.
  return `<radialGradient id="${name}">${stop(0, heart, 1)}${stop(0.3, color, 0.8)}${stop(0.6, color, 0.32)}${stop(
    1,
    color,
    0,
  )}</radialGradient><ellipse rx="${r}" ry="${r1(r * flat)}" fill="url(#${name})"/>`;
};
/**
 * Runs from top to bottom by default; pass 1, 0 as the last two arguments to run from left to
 * right. A stop is [offset, colour, opacity], and the opacity may be left out for 1. The
 * definition paints nothing by itself: a shape in the same drawing has to name it as url(#~id).
 */
const ramp = (id, stops, x2 = 0, y2 = 1) =>
  `<linearGradient id="~${id}" x1="0" y1="0" x2="${x2}" y2="${y2}">${stops
    .map(([at, color, o = 1]) => `<stop offset="${at}" stop-color="${color}" stop-opacity="${o}"/>`)
    .join('')}</linearGradient>`;
/**
 * Builds a closed outline of 2n corners that alternate between the outer and the inner radius.
 * star(9, 62, 22) has 18 corners, 20 degrees apart, and its first tip points straight up.
 */
const star = (n, r, inner) =>
  'M' +
  list(n * 2, i => {
    // Half a turn divided by n is the step between a tip and the next notch, so that 2n steps
    // close the circle.
    const a = (Math.PI * i) / n,
      d = i % 2 ? inner : r;
    // Sine for x and minus cosine for y put angle 0 at the top and run clockwise, because y grows
    // downwards in SVG. The same pair is used for rays, hexagons and blossoms.
    return `${r1(Math.sin(a) * d)},${r1(-Math.cos(a) * d)}`;
  }).join('L') +
  'Z';
/**
 * Four curves run between the tips, each pulled towards the centre by a control point at distance
 * k on both axes. The smaller k is, the thinner the arms: for r = 10 the default of 1.2 gives
 * needles, while 2.6 gives a fuller star.
 */
const twinkle = (r, k = r * 0.12) => `M0,${-r}Q${k},${-k} ${r},0Q${k},${k} 0,${r}Q${-k},${k} ${-r},0Q${-k},${-k} 0,${-r}Z`;
/**
 * Three stars of shrinking size and thickness lie on each other. The deep one reaches 1.25 times r
 * and is half transparent, so it serves as a soft edge; r itself is the reach of the middle
 * colour.
 */
const glint = (r, /** @type {Tones} */ [deep, main, pale]) =>
  shape(twinkle(r * 1.25, r * 0.26), deep, 0.55) + shape(twinkle(r, r * 0.2), main) + shape(twinkle(r * 0.8, r * 0.1), pale);
/**
 * The deep ellipse is drawn first and half a stroke width lower, so it peeps out below the pale
 * one and gives the ring some thickness. The middle tone is not used. flat is height over width:
 * 0.27 lays the ring on the ground, 1 makes a full circle.
 */
const ring = (r, flat, /** @type {Tones} */ [deep, _main, pale], w = 5) =>
  `<g fill="none"><ellipse rx="${r}" ry="${r1(r * flat)}" cy="${w * 0.5}" stroke="${deep}" stroke-width="${w}" opacity=".7"/><ellipse rx="${r}" ry="${r1(r * flat)}" stroke="${pale}" stroke-width="${w * 0.7}"/></g>`;
/** A band along a smooth curve: at(u) is its middle, half(u) half its width. */
const ribbon = (at, half, n = 12) => {
  // Computes one edge of the band; k is -1 or 1 for the two sides. n + 1 samples cover u from 0 to
  // 1 with both ends.
  const side = k =>
    list(n + 1, i => {
      // The direction of the curve is taken from two points 0.01 before and after u. At the ends
      // this asks for at(-0.01) and at(1.01), so a curve passed in must give usable numbers a
      // little outside 0 to 1. half, in contrast, is called within 0 to 1. Where the two points
      // coincide the distance is 0, and the 1 put in its place prevents a division by zero.
      const u = i / n,
        [x, y] = at(u),
        [ax, ay] = at(u - 0.01),
        [bx, by] = at(u + 0.01),
        d = Math.hypot(bx - ax, by - ay) || 1,
        h = k * half(u);
      // Steps from the middle at a right angle to the direction. On a curve that runs to the
      // right, k = -1 lands above it and k = 1 below.
      return [x - ((by - ay) / d) * h, y + ((bx - ax) / d) * h];
    });
  // Joins the samples without corners: each inner sample is the control point of a quadratic curve
  // that ends halfway to the next sample. Neighbouring curves meet on the line between two control
  // points and so share their direction there. The edge passes near the inner samples rather than
  // through them.
  const smooth = points =>
      points
        .slice(1, -1)
        .map((p, i) => {
          // The slice dropped the first point, so index i here is sample i + 1, and i + 2 is the
          // one after it.
          const q = points[i + 2];
          // The last curve ends on the true end point instead of a midpoint. With n = 12 there are
          // 11 inner samples: i from 0 to 9 end halfway, i = 10 ends on sample 12. n must be the
          // value the samples were made with.
          return `Q${p.map(r1)} ${i < n - 2 ? p.map((v, k) => r1((v + q[k]) / 2)) : q.map(r1)}`;
        })
        .join(''),
    there = side(-1),
    back = side(1).reverse();
  // One edge is followed forwards and the other backwards, so the outline goes round the band
  // once. Without the reversal the two edges would cross.
  return `M${there[0].map(r1)}${smooth(there)}L${back[0].map(r1)}${smooth(back)}Z`;
};
/** A brush stroke along x, from 0 to `length`, bowed upwards, thickest past the middle. */
const stroke = (length, bow, w, lean = 1.5) =>
  ribbon(
    u => [length * u, -4 * bow * u * (1 - u)],
    u => (w / 2) * Math.sin(Math.PI * Math.min(1, Math.max(0, u)) ** lean),
  );
/** A line that runs to the right and rolls itself up, as wind and clouds are drawn. */
const curl = (length, r, w, turns = 1.25) =>
  ribbon(
    u => {
      // The first 45 percent of the curve is the straight run from -length to 0, with a slight
      // upward swell. It ends at 0,0, which is where the roll begins.
      if (u < 0.45) return [length * (u / 0.45 - 1), -r * 0.25 * Math.sin((u / 0.45) * Math.PI)];
      // The roll starts at the bottom of a circle centred at 0,-r: for k = 0 the angle is a
      // quarter turn and the distance r, which gives 0,0 again and joins the run without a gap.
      // The angle then decreases, so the line climbs on the right and comes back over the top.
      // 1.25 turns make 450 degrees, while the distance shrinks from r to 0.22 r.
      const k = (u - 0.45) / 0.55,
        a = Math.PI / 2 - k * turns * 2 * Math.PI,
        d = r * (1 - 0.78 * k);
      return [Math.cos(a) * d, -r + Math.sin(a) * d];
    },
    u => (w / 2) * Math.min(1, u * 2.6) * (1 - 0.55 * u),
    17,
  );

// ---- motion
const s = (k, more) => ({ scaleX: k, scaleY: k, ...more });
/**
 * One key at time 0 with alpha 0 keeps a part out of sight for a whole animation. The array is
 * shared by many tracks; tidy copies each track, so it is not changed on the way. Treat it as read
 * only.
 */
const hidden = [[0, { alpha: 0 }]];
/** Opens fast from nothing, slows down, fades. */
const spread = (t0, t1, from = 0.2, to = 1, more = {}) => [
  [t0, s(from, { alpha: 0 })],
  [t0 + (t1 - t0) * 0.1, s(from + (to - from) * 0.4)],
  [t0 + (t1 - t0) * 0.55, s(to * 0.93), 'out'],
  [t1, s(to, { ...more, alpha: 0 })],
];
/** A loop: f(u), u from 0 to 1, entered at `phase`; the step from 1 back to 0 is instant. */
const cycle = (length, phase, f, n = 8) => {
  // The grid holds n + 1 values with both 0 and 1, because f(1) and f(0) are both needed at the
  // moment where the loop jumps.
  const us = list(n + 1, i => i / n);
  // The grid is cut at phase and its two halves change places. For length 2.4 and phase 1/3 the
  // track starts with f(1/3) at 0, reaches f(1) at 1.6, has f(0) at that same 1.6, and ends with
  // f(1/3) at 2.4, so the loop closes. The strict comparisons keep a phase that lies on the grid
  // from being listed twice. phase must be at least 0 and below 1.
  return [
    ...[phase, ...us.filter(u => u > phase)].map(u => [(u - phase) * length, f(u)]),
    ...[...us.filter(u => u < phase), phase].map(u => [(1 - phase + u) * length, f(u)]),
  ];
};
/**
 * f gets the sine and cosine of one full turn, so the track begins and ends on the same pose and
 * loops without a jump. It starts at v = 0, c = 1; a part that uses c moves a quarter beat apart
 * from one that uses v.
 */
const wave = (length, f) => cycle(length, 0, u => f(Math.sin(u * 2 * Math.PI), Math.cos(u * 2 * Math.PI)), 12);
/**
 * Rounds times to thousandths and values to hundredths and keeps the easing name, if there is one,
 * as third entry. Changes below half a hundredth vanish: a scale of 1.012 is stored as 1.01. It
 * builds new arrays and objects, which is why one track can be reused in several animations.
 */
const tidy = keys =>
  Object.fromEntries(
    Object.entries(keys).map(([name, track]) => [
      name,
      track.map(([t, o, ...ease]) => [
        Math.round(t * 1000) / 1000,
        Object.fromEntries(Object.entries(o).map(([k, v]) => [k, Math.round(v * 100) / 100])),
        ...ease,
      ]),
    ]),
  );

/**
 * parts: { name: [draw, x, y, parent] }, back to front; animations: { name: [length, keys, events] }.
 * @returns {Effect}
 */
const effect = (id, mount, box, parts, animations, points = {}) => ({
  mount,
  box,
  parts: Object.entries(parts).map(([name, [draw, x = 0, y = 0, parent]]) => ({
    name,
    parent,
    at: [x, y],
    draw: draw.replaceAll('~', `${id}-`),
  })),
  points: { center: [Object.keys(parts)[0], 0, 0], ...points },
  animations: Object.fromEntries(
    Object.entries(animations).map(([name, [length, keys, events = []]]) => [name, { length, keys: tidy(keys), events }]),
  ),
});

// ---- water and light
/**
 * Rings on still water.
 * @type {(id: string, tone?: Tones, size?: number) => Effect}
 */
export const ripples = (id, tone = tones.water, r = 90) => {
  // One drawing serves all three rings; they differ only in their tracks.
  const draw = [ring(r, 0.27, tone, 5)];
  // Alpha is the smallest of 1, a fast rise and a slower fall: 0 at u = 0, full from about 0.17 to
  // 0.41, and 0 again at u = 1. So the jump from the widest ring back to the smallest is not seen.
  // The three tracks enter a third of a loop apart, so rings of different width are on the water
  // together.
  const track = phase => cycle(2.4, phase, u => s(0.08 + 0.92 * u, { alpha: Math.min(1, 6 * u, 1.7 * (1 - u)) }), 10);
  return effect(
    id,
    'water',
    [-r, -r * 0.4, r * 2, r * 0.8],
    { a: draw, b: draw, c: draw },
    {
      stand: [2.4, { a: track(0), b: track(1 / 3), c: track(2 / 3) }],
      animation: [1.5, { a: spread(0, 1.1, 0.05), b: spread(0.18, 1.3, 0.05, 0.75), c: spread(0.36, 1.5, 0.05, 0.5) }],
    },
  );
};

/**
 * A crown of water with drops, as when a float goes under.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const splash = (id, tone = tones.water) => {
  // Water is drawn as flat layers: a deep crown at the back, drops, then three nested crowns in
  // front. The front and back crowns share their shape function but have tips of their own.
  const [deep, main, pale] = tone;
  // a sheet of water torn into tips; the valleys between them are round
  const crown = (tips, foot, valley, fill) =>
    shape(
      `M${-foot},0Q${-foot * 1.05},${valley * 0.8} ${tips[0]}` +
        tips
          .slice(1)
          .map(([x, y], i) => {
            // tips was sliced by one, so tips[i] is the tip before the current one. The valley's
            // middle is 0.42 of the sum of both x values, a little nearer the centre than halfway:
            // for -74 and -46 it is -50.4.
            const [px] = tips[i],
              mx = (x + px) * 0.42;
            // Two curves make a valley, one down from the last tip and one up to the next. Both
            // control points lie at valley height, the height of the point where they meet, so the
            // floor is level there and round instead of pointed.
            return `Q${r1(px * 0.74)},${valley} ${r1(mx)},${valley}Q${r1(x * 0.74)},${valley} ${x},${y}`;
          })
          .join('') +
        `Q${foot * 1.05},${valley * 0.8} ${foot},0A${foot},${foot * 0.24} 0 0 1 ${-foot},0Z`,
      fill,
    );
  // k shrinks a list of tips in width and height for the inner crowns. Its results are rounded
  // because crown writes the tips into the path as they come.
  const tips = [
      [-74, -50],
      [-46, -92],
      [-8, -108],
      [34, -94],
      [72, -54],
    ],
    k = (tips, x, y) => tips.map(([a, b]) => [r1(a * x), r1(b * y)]);
  // The drop is drawn with a belly of radius 8, so r / 8 scales it to radius r. It leans by half
  // its x in degrees: the one at x = 88 tips 44 degrees to the right, away from the middle.
  const drop = (x, y, r) =>
    move(
      x,
      y,
      r / 8,
      shape('M0,-14C5,-4 8,0 8,4A8,8 0 1 1 -8,4C-8,0 -5,-4 0,-14Z', main) +
        shape('M0,-9C3,-3 5,0 5,3.4A5,5 0 1 1 -5,3.4C-5,0 -3,-3 0,-9Z', pale),
      x * 0.5,
    );
  // The parts are listed from back to front, so the drops fly between the two crowns. The back
  // crown rises and sinks a little before the front one, 0.22 and 0.55 against 0.26 and 0.66. The
  // drops pass their height at 0.42 and fade out at 0.86, below where they started.
  return effect(
    id,
    'water',
    [-110, -170, 220, 210],
    {
      ring: [ring(92, 0.27, tone, 6)],
      back: [
        crown(
          k(
            [
              [-60, -74],
              [-28, -112],
              [14, -122],
              [52, -86],
            ],
            1,
            1,
          ),
          42,
          -50,
          deep,
        ),
      ],
      drops: [
        [
          [-78, -74, 6],
          [-50, -118, 8],
          [-12, -140, 6],
          [32, -126, 9],
          [62, -98, 6],
          [88, -62, 7],
        ]
          .map(d => drop(...d))
          .join(''),
      ],
      front: [
        crown(tips, 46, -34, main) +
          crown(k(tips, 0.9, 0.84), 38, -22, pale) +
          crown(k(tips, 0.86, 0.66), 34, -13, main) +
          `<ellipse rx="58" ry="12" cy="2" fill="${pale}"/><ellipse rx="44" ry="7" cy="1" fill="${main}"/>`,
      ],
    },
    {
      animation: [
        1.1,
        {
          ring: spread(0.12, 1.1, 0.2, 1.1),
          back: [
            [0, { scaleX: 0.4, scaleY: 0 }],
            [0.22, {}, 'out'],
            [0.55, { scaleX: 1.2, scaleY: 0 }, 'in'],
          ],
          front: [
            [0, { scaleX: 0.4, scaleY: 0 }],
            [0.26, {}, 'out'],
            [0.66, { scaleX: 1.35, scaleY: 0 }, 'in'],
          ],
          drops: [
            [0.08, s(0.3, { alpha: 0 })],
            [0.14, s(0.45)],
            [0.42, { y: -14 }, 'out'],
            [0.74, { scaleX: 1.25, scaleY: 0.8, y: 26 }, 'in'],
            [0.86, { scaleX: 1.3, scaleY: 0.6, y: 60, alpha: 0 }],
          ],
        },
        [[0.1, 'splash']],
      ],
    },
  );
};

// long thin rays round a centre, white hot inside, gone at the rim
const rays = (n, r, half, color, o = 0.9, start = 0, round = 360) =>
  `<radialGradient id="~ray${color.slice(1)}${r}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${r}"><stop offset="0" stop-color="#fff6d8" stop-opacity="${o}"/><stop offset=".4" stop-color="${color}" stop-opacity="${o * 0.75}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
  shape(
    many(n, i => {
      // start, round and half are in degrees, 0 pointing up. A fan covers round but ends one step
      // before it, so a centred fan needs start at minus half of round less one step: 7 rays over
      // 154 degrees are 22 apart and, from -66, end at 66.
      const a = ((start + (round * i) / n) * Math.PI) / 180,
        p = (b, d) => `${r1(Math.sin(b) * d)},${r1(-Math.cos(b) * d)}`,
        h = (half * Math.PI) / 180;
      // Each ray is a triangle with its tip in the centre. All of them go into one path, so the
      // single gradient, measured from the centre to r, lies across the whole wheel.
      return `M0,0L${p(a - h, r)}L${p(a + h, r)}Z`;
    }),
    `url(#~ray${color.slice(1)}${r})`,
  );
/**
 * Light turning behind rewards.
 * @type {(id: string, color?: string, radius?: number, count?: number) => Effect}
 */
export const lightRays = (id, color = '#f3b93c', r = 300, n = 12) =>
  effect(
    id,
    'item',
    [-r, -r, r * 2, r * 2],
    { glow: [glow(color, r * 0.75, 0.75)], wide: [rays(n, r, 7.5, color, 0.75)], thin: [rays(n, r * 0.8, 3, color, 0.95, 180 / n)] },
    {
      stand: [
        6,
        {
          glow: wave(6, v => s(1 + 0.06 * v)),
          wide: [
            [0, {}],
            [6, { rotate: 720 / n }],
          ],
          thin: [
            [0, {}],
            [6, { rotate: -360 / n }],
          ],
        },
      ],
      animation: [
        0.6,
        {
          glow: [
            [0, s(0.1, { alpha: 0 })],
            [0.5, {}, 'back'],
          ],
          wide: [
            [0, s(0.1, { alpha: 0 })],
            [0.6, {}, 'back'],
          ],
          thin: [
            [0.1, s(0.1, { alpha: 0 })],
            [0.6, {}, 'back'],
          ],
        },
      ],
    },
  );

/**
 * The light of a catch, by quality 0 to 15: first a gleam, then rays, a ring, beads, petals, at last all of it at once.
 * @type {(id: string, grade: number, color?: string) => Effect}
 */
export const catchLight = (id, grade, c = quality[grade]) => {
  // The size grows with the grade, from 62 at grade 0 to 167 at grade 15, and the other measures
  // here are shares of it. The keys of parts are added from back to front; their order decides
  // both what covers what and who appears first.
  const r = 62 + grade * 7,
    tone = /** @type {const} */ (['#b8741a', c, '#fff6d8']),
    parts = { glow: [glow(c, r * 1.25, 0.95)] };
  // The number of rays is 4 + grade, so 6 for grade 2 and 19 for grade 15. Above grade 8 they
  // become narrower, to leave room between them.
  if (grade > 1) parts.rays = [rays(4 + grade, r * 1.3, grade > 8 ? 6 : 8, c, 0.9)];
  // The gold rays have the same count and start half a step later, so they fall into the gaps: at
  // grade 8 there are 12 rays 30 degrees apart, and the gold ones begin at 15.
  if (grade > 7) parts.gold = [rays(4 + grade, r * 1.5, 2.4, '#f6c64f', 0.95, 180 / (4 + grade))];
  // From grade 12 petals take the place of the ring, which belongs to grades 5 to 11. Grade 15
  // gets a second, longer wreath behind the first, turned by half a petal so that its tips show
  // between the others.
  if (grade > 11)
    parts.petals = [
      [...(grade > 14 ? [[14, 1.16, 180 / 14]] : []), [14, 1, 0]]
        .map(([n, k, from]) =>
          wheel(
            n,
            r * 0.42,
            () => {
              // A pointed petal with its foot at 0,0 and its tip at -l; w pulls both sides out.
              // Three of them, each shorter and thinner than the one below, give a pale rim, the
              // colour and a pale heart.
              const leaf = (l, w) =>
                `M0,0C${r1(-w)},${r1(-l * 0.35)} ${r1(-w * 0.7)},${r1(-l * 0.75)} 0,${r1(-l)}C${r1(w * 0.7)},${r1(-l * 0.75)} ${r1(w)},${r1(-l * 0.35)} 0,0Z`;
              return (
                shape(leaf(r * 0.62 * k, r * 0.17), '#fff3cf') +
                shape(leaf(r * 0.57 * k, r * 0.14), from ? '#f3b42e' : c) +
                shape(leaf(r * 0.34 * k, r * 0.07), '#fff3cf', 0.8)
              );
            },
            from,
          ),
        )
        .join(''),
    ];
  else if (grade > 4)
    parts.ring = [
      ring(r * 0.92, 1, tone, 3 + grade * 0.3) +
        (grade > 9 ? wheel(8, r * 0.92, () => shape(twinkle(15, 4), c) + shape(twinkle(12, 3), '#fff6d8')) : ''),
    ];
  // The count rises by one every two grades: 3 at grade 3, 9 at grade 15. Inside the wheel a
  // positive y points to the centre, so the sparks lie at 0.98, 0.84 and 0.7 of r in turn instead
  // of on one circle.
  if (grade > 2)
    parts.sparks = [
      wheel(
        Math.min(9, 1 + Math.ceil(grade / 2)),
        r * 0.98,
        i => move(0, (i % 3) * r * 0.14, 1, glint(7 + grade * 0.5 + (i % 2) * 4, tone)),
        20,
      ),
    ];
  // Each angle is one step of the part's own symmetry: one petal, one ray, or one of eight beads.
  // After such a turn the picture looks as before, so the loop can jump back to 0 unnoticed. If a
  // count above changes, its angle here has to change with it. Parts without an entry breathe
  // instead of turning.
  const turn = { petals: 360 / 14, rays: 360 / (4 + grade), gold: -360 / (4 + grade), ring: 45 },
    long = 1 + grade * 0.06;
  // Builds one track per part that this grade really has, so the animations name no part that is
  // missing. The index serves as a delay.
  const each = f => Object.fromEntries(Object.keys(parts).map((name, i) => [name, f(name, i)]));
  // Parts appear 0.05 s apart in drawing order. The last opening key, at most 0.55 s, comes before
  // long - 0.3, which is 0.7 even at grade 0, so the keys stay in order of time. While the parts
  // vanish the glow shrinks to 0.4 and the others grow to 1.25.
  return effect(id, 'item', [-r * 1.5, -r * 1.5, r * 3, r * 3], parts, {
    stand: [
      3,
      each(name =>
        turn[name]
          ? [
              [0, {}],
              [3, { rotate: turn[name] }],
            ]
          : name === 'glow'
            ? wave(3, v => s(1 + 0.07 * v))
            : wave(3, v => s(1 + 0.04 * v, { alpha: 0.75 + 0.25 * v })),
      ),
    ],
    animation: [
      long,
      each((name, i) => [
        [i * 0.05, s(0.05, { alpha: 0 })],
        [i * 0.05 + 0.1, s(0.6, {})],
        [i * 0.05 + 0.35, s(1.08), 'out'],
        [long - 0.3, s(1, { rotate: (turn[name] ?? 0) * 0.6 })],
        [long, s(name === 'glow' ? 0.4 : 1.25, { alpha: 0, rotate: turn[name] ?? 0 })],
      ]),
    ],
  });
};

// the edge of a cut plate as light: a few strokes, each wider and fainter
const halo = (d, color, w = 1) =>
  `<g fill="none" stroke="${color}" stroke-linejoin="round">${[
    [22, 0.1],
    [15, 0.16],
    [9, 0.3],
    [4, 0.9],
  ]
    .map(([k, o]) => `<path d="${d}" stroke-width="${k * w}" opacity="${o}"/>`)
    .join('')}<path d="${d}" stroke="#fff8e0" stroke-width="${1.6 * w}"/></g>`;
/**
 * A glowing edge for an item frame of the given quality, with two lights that run round it.
 * @type {(id: string, grade: number, size?: number) => Effect}
 */
export const frameGlow = (id, grade, size = 112) => {
  // h is half the side of the plate, 2 inside the frame's size, and n is the length cut from each
  // corner. The same n goes to cut and into the corner list, so that the lights run on the drawn
  // edge.
  const c = quality[grade],
    h = size / 2 - 2,
    n = 14,
    light = [move(0, 0, 1, glow(c, 18, 0.8, 0.5) + shape(twinkle(9, 2.2), '#fff8e0'))];
  // The eight corners of the cut square, clockwise from the top left. Stretches alternate: from an
  // even corner along a side, from an odd one across a cut corner, whose length is about 1.4 n.
  // For size 112 that is 80 and 19.6, in all 398.4.
  const corners = [
      [-h + n, -h],
      [h - n, -h],
      [h, -h + n],
      [h, h - n],
      [h - n, h],
      [-h + n, h],
      [-h, h - n],
      [-h, -h + n],
    ],
    lengths = corners.map((_, i) => (i % 2 ? n * 1.4 : 2 * (h - n))),
    total = lengths.reduce((a, b) => a + b);
  // Makes the track of a light that goes once round in 3 s, beginning at the given corner.
  const run = start => {
    let t = 0;
    // Nine keys for eight corners: the last returns to the first corner at exactly 3 s and closes
    // the loop.
    return [
      ...list(9, i => {
        // The time of a key is the way covered so far as a share of the whole, so the light keeps
        // one speed on long sides and short corners alike. A side of 80 takes about 0.6 s, a
        // corner about 0.15 s.
        const k = (i + start) % 8,
          key = [(t / total) * 3, { x: corners[k][0], y: corners[k][1] }];
        // The length is added after the key is made, because lengths[k] is the stretch that leaves
        // corner k.
        t += lengths[k];
        return key;
      }),
    ];
  };
  // The second light starts four corners on, which is opposite the first. The edge breathes in 1.5
  // s, so its wave is laid down twice, the second time 1.5 s later, to fill the 3 s that the
  // lights need.
  return effect(
    id,
    'item',
    [-size * 0.65, -size * 0.65, size * 1.3, size * 1.3],
    { edge: [halo(cut(-h, -h, h * 2, h * 2, n), c, 0.55)], a: light, b: light },
    {
      stand: [
        3,
        {
          edge: wave(1.5, v => ({ alpha: 0.78 + 0.22 * v })).concat(
            wave(1.5, v => ({ alpha: 0.78 + 0.22 * v })).map(([t, o]) => [t + 1.5, o]),
          ),
          a: run(0),
          b: run(4),
        },
      ],
    },
  );
};

/**
 * Breathing light round a button, and a gleam that crosses it.
 * @type {(id: string, width?: number, height?: number, color?: string) => Effect}
 */
export const buttonGlow = (id, w = 240, h = 72, color = '#ffd65c') =>
  effect(
    id,
    'item',
    [-w / 2 - 20, -h / 2 - 20, w + 40, h + 40],
    {
      edge: [halo(cut(-w / 2, -h / 2, w, h, 16), color, 1.2)],
      gleam: [
        ramp(
          'gleam',
          [
            [0, '#fff', 0],
            [0.5, '#fff', 0.75],
            [1, '#fff', 0],
          ],
          1,
          0,
        ) + shape(`M-14,${-h / 2 + 4}H26L6,${h / 2 - 8}H-34Z`, 'url(#~gleam)'),
      ],
    },
    {
      stand: [
        2,
        {
          edge: wave(2, v => s(1 + 0.012 * v, { alpha: 0.7 + 0.3 * v })),
          gleam: [
            [0, { x: -w / 2 + 42, alpha: 0 }],
            [0.25, { x: -w / 4, alpha: 1 }],
            [0.7, { x: w / 4, alpha: 1 }],
            [0.95, { x: w / 2 - 34, alpha: 0 }],
            [2, { x: -w / 2 + 42, alpha: 0 }, 'step'],
          ],
        },
      ],
    },
  );

/**
 * Stars that twinkle in turn.
 * @type {(id: string, tone?: Tones, size?: number) => Effect}
 */
export const sparkle = (id, tone = tones.gold, r = 60) => {
  // Where each star sits, as shares of r, and its own size in plain units: a larger r moves the
  // stars apart but does not enlarge them.
  const places = [
    [-0.5, 0.2, 18],
    [0.15, -0.4, 26],
    [0.55, 0.45, 14],
  ];
  // Part names and track names are both made from the index, so a place added to the list gets its
  // drawing and its motion at once. In the loop a star is seen for the first half of its 1.8 s,
  // rising and sinking on half a sine wave, then stays at 0.05 with alpha 0. The entry points lie
  // a third of a loop apart, as the division by 3 assumes three places.
  return effect(
    id,
    'item',
    [-r, -r, r * 2, r * 2],
    Object.fromEntries(places.map(([x, y, k], i) => [`star${i}`, [glint(k, tone), x * r, y * r]])),
    {
      stand: [
        1.8,
        Object.fromEntries(
          places.map((_, i) => [
            `star${i}`,
            cycle(
              1.8,
              i / 3,
              u =>
                u < 0.5
                  ? s(0.05 + Math.sin(u * 2 * Math.PI), { alpha: Math.min(1, 3 * Math.sin(u * 2 * Math.PI)), rotate: u * 60 })
                  : s(0.05, { alpha: 0 }),
              12,
            ),
          ]),
        ),
      ],
      animation: [
        0.8,
        Object.fromEntries(
          places.map((_, i) => [
            `star${i}`,
            [
              [i * 0.15, s(0)],
              [i * 0.15 + 0.2, s(1.1, { rotate: 20 }), 'out'],
              [i * 0.15 + 0.5, s(0, { rotate: 45 }), 'in'],
            ],
          ]),
        ),
      ],
    },
  );
};

/**
 * A flash and flying splinters.
 * @type {(id: string, tone?: Tones, size?: number) => Effect}
 */
export const burst = (id, tone = tones.gold, r = 110) => {
  // Uneven lengths, as shares of r, keep the burst from looking like a wheel. There are eleven,
  // one for each splinter that the wheel below asks for; the two numbers must stay equal, or a
  // splinter would have no length.
  const [deep, main, pale] = tone,
    long = [0.62, 0.38, 0.5, 0.3, 0.56, 0.4, 0.66, 0.34, 0.46, 0.58, 0.32];
  // The wheel already moves a splinter out by half of r, and the length comes on top: with r = 110
  // the first tip is at 55 + 68.2 = 123.2. Deep and middle colours alternate, each with a shorter
  // pale core.
  const splinter = i =>
    shape(`M-6,0L0,${r1(-r * long[i])}L6,0L0,12Z`, i % 2 ? deep : main) + shape(`M-3,-2L0,${r1(-r * long[i] * 0.8)}L3,-2L0,8Z`, pale);
  // The flash lies on top and is largest at 0.08 s, when the splinters reach full strength; it
  // then shrinks away while they fly on. The hit event at 0.05 falls just before that peak.
  return effect(
    id,
    'center',
    [-r * 1.15, -r * 1.15, r * 2.3, r * 2.3],
    {
      glow: [glow(main, r, 0.9)],
      splinters: [wheel(11, r * 0.5, splinter, 9)],
      flash: [
        shape(star(9, r * 0.7, r * 0.3), deep, 0.8) + shape(star(9, r * 0.62, r * 0.26), main) + shape(star(9, r * 0.46, r * 0.2), pale),
      ],
    },
    {
      animation: [
        0.55,
        {
          glow: spread(0, 0.45, 0.3),
          splinters: [
            [0.03, s(0.3, { alpha: 0 })],
            [0.08, s(0.5)],
            [0.3, s(1), 'out'],
            [0.55, s(1.08, { scaleX: 1.08, alpha: 0 })],
          ],
          flash: [
            [0, s(0.2)],
            [0.08, s(1.15), 'out'],
            [0.3, s(0, { rotate: 30 }), 'in'],
          ],
        },
        [[0.05, 'hit']],
      ],
    },
  );
};

/**
 * A crown of light that lifts off the ground.
 * @type {(id: string, tone?: Tones, size?: number) => Effect}
 */
export const levelUp = (id, tone = tones.gold, h = 330) => {
  // The height h scales the blades of light and the box; widths, ground rings and motes keep their
  // size.
  const [deep, main, pale] = tone;
  // A blade stands at x, y, is l times h high and leans outwards, because its top lies at 1.12
  // times x. Its foot is slightly curved to sit on the ground ring. fill is the name of a ramp,
  // main or pale, not a colour.
  const blade = (x, y, w, l, fill) =>
    `<path d="M${-w + x},${y}L${x * 1.12 - w * 0.7},${y - l * h}H${x * 1.12 + w * 0.7}L${w + x},${y}Q${x},${y + 4} ${-w + x},${y}Z" fill="url(#~${fill})"/>`;
  // Both ramps fade to nothing at the top, which keeps the blades from ending in a hard edge. This
  // text is put in front of the blades in back and again in front, since each of those parts
  // refers to the ramps.
  const light =
    ramp('main', [
      [0, main, 0],
      [0.55, main, 0.45],
      [1, main, 0.9],
    ]) +
    ramp('pale', [
      [0, pale, 0],
      [0.5, pale, 0.6],
      [1, pale, 1],
    ]);
  const mote = (x, y, k) => move(x, y, k, shape('M0,-26L6,0L0,12L-6,0Z', deep) + shape('M0,-19L3.5,0L0,8L-3.5,0Z', pale));
  // Feet of the back blades have y from -20 to -9 and those of the front blades from 6 to 20, the
  // far and the near side of the ground ring, which is about 22 high each way. Together they form
  // a crown seen from slightly above. The front rises first and the back follows 0.08 s later.
  return effect(
    id,
    'bottom',
    [-120, -h - 10, 240, h + 50],
    {
      ground: [glow(main, 115, 0.95, 0.28) + ring(84, 0.26, tone, 6)],
      back: [
        light +
          [
            [-60, -12, 13, 0.52],
            [-30, -18, 16, 0.8],
            [4, -20, 17, 0.96],
            [40, -17, 15, 0.7],
            [66, -9, 11, 0.44],
          ]
            .map(b => blade(...b, 'main'))
            .join(''),
      ],
      wave: [ring(100, 0.26, tone, 5)],
      front: [
        light +
          [
            [-70, 6, 9, 0.36],
            [-46, 13, 13, 0.66],
            [-12, 20, 15, 0.84],
            [22, 19, 12, 0.6],
            [52, 12, 14, 0.76],
          ]
            .map(b => blade(...b, 'main') + blade(b[0], b[1], b[2] * 0.35, b[3] * 0.9, 'pale'))
            .join(''),
      ],
      motes: [
        [
          [-84, -50, 0.9],
          [-34, -96, 0.8],
          [-8, -30, 1.2],
          [30, -130, 0.9],
          [60, -40, 1.1],
          [88, -110, 0.7],
          [-64, -168, 0.7],
          [4, -190, 0.8],
        ]
          .map(m => mote(...m))
          .join(''),
      ],
    },
    {
      animation: [
        1.5,
        {
          ground: spread(0, 1.5, 0.3),
          wave: spread(0.25, 1.1, 0.4, 1.15),
          back: [
            [0.08, { scaleX: 0.6, scaleY: 0 }],
            [0.4, {}, 'out'],
            [0.9, { scaleX: 1.05, scaleY: 0.9 }],
            [1.35, { scaleX: 1.1, scaleY: 1.2, alpha: 0 }, 'in'],
          ],
          front: [
            [0, { scaleX: 0.6, scaleY: 0 }],
            [0.3, { scaleY: 1.05 }, 'out'],
            [0.8, { scaleX: 1.06, scaleY: 0.92 }],
            [1.25, { scaleX: 1.14, scaleY: 1.15, alpha: 0 }, 'in'],
          ],
          motes: [
            [0.15, { y: 50, alpha: 0 }],
            [0.35, { y: 20 }],
            [1.1, { y: -80 }],
            [1.45, { y: -130, scaleX: 0.4, alpha: 0 }],
          ],
        },
        [[0.3, 'hit']],
      ],
    },
  );
};

/**
 * Sparks of experience that fly in a bow from here to a bar; `to` is its place.
 * @type {(id: string, to?: readonly [number, number], tone?: Tones, count?: number) => Effect}
 */
export const trail = (id, to = [200, -260], tone = tones.jade, n = 5) => {
  // The deep tone is skipped, hence the empty first place.
  const [, main, pale] = tone;
  // The comet's head is at 0,0 and its tail lies to the left, so placing it at a point and turning
  // it by the direction of flight is enough to make the tail follow.
  const comet = [
    ramp(
      'tail',
      [
        [0, main, 0],
        [0.8, main],
        [1, main],
      ],
      1,
      0,
    ) +
      shape('M-130,0C-70,-2 -26,-13 0,-13A13,13 0 0 1 0,13C-26,13 -70,2 -130,0Z', 'url(#~tail)') +
      disc(0, 0, 9, pale),
  ];
  // Gives the track of spark i along a curve with three points: the start at 0,0, the bend, and
  // to.
  const fly = i => {
    // side spreads the sparks evenly about the middle: for n = 5 it is -140, -70, 0, 70, 140. The
    // bend lies a little less than halfway to the goal and is shifted by side, so the paths fan
    // out and meet again at the end. Sparks leave 0.09 s apart.
    const side = (i - (n - 1) / 2) * 70,
      bend = [to[0] * 0.1 + side * 1.4, to[1] * 0.45 + Math.abs(side) * 0.5],
      t0 = i * 0.09,
      at = u => [0, 1].map(k => 2 * u * (1 - u) * bend[k] + u * u * to[k]);
    // Eight keys, 0.085 s apart, stand for the curve, so the flight takes 0.595 s; a last key at
    // 0.66 shrinks the spark at the goal.
    return list(8, j => {
      // The power 1.3 makes the steps small at first, so the spark gathers speed. a and b are
      // points just before and after u for the direction; the lower one is held at 0, so that the
      // first key looks along the beginning of the path.
      const u = (j / 7) ** 1.3,
        a = at(Math.max(0, u - 0.02)),
        b = at(u + 0.02);
      // atan2 turns the step from a to b into the comet's angle in degrees. The scale runs from
      // 0.5 up to 1 midway and back to 0.5. The first key is invisible, so a spark that waits for
      // its turn doesn't show at the start.
      return [
        t0 + j * 0.085,
        {
          x: at(u)[0],
          y: at(u)[1],
          rotate: (Math.atan2(b[1] - a[1], b[0] - a[0]) * 180) / Math.PI,
          ...s(0.5 + 0.5 * Math.sin(Math.PI * u), { alpha: j ? 1 : 0 }),
        },
      ];
    }).concat([[t0 + 0.66, { x: to[0], y: to[1], scaleX: 0, scaleY: 0, alpha: 0 }]]);
  };
  // The names tie each part to its track and to its event.
  const names = list(n, i => `spark${i}`);
  // Every spark has a hit event at 0.6 + 0.09 i, right after it arrives at 0.595 + 0.09 i. For
  // five sparks the last hit is at 0.96, and pop, which sits at the goal, stays until the end at
  // 1.3. The box is stretched to take in both the start and the goal.
  return effect(
    id,
    'center',
    [Math.min(-110, to[0] - 60), Math.min(-60, to[1] - 60), Math.abs(to[0]) + 170, Math.abs(to[1]) + 120],
    { ...Object.fromEntries(names.map(name => [name, comet])), pop: [glow(main, 46, 0.9) + glint(24, tone), ...to] },
    {
      animation: [
        n * 0.09 + 0.85,
        {
          ...Object.fromEntries(names.map((name, i) => [name, fly(i)])),
          pop: [
            [0.58, s(0.2, { alpha: 0 })],
            [0.68, s(1)],
            [0.58 + n * 0.09, s(1.1, { rotate: 45 })],
            [n * 0.09 + 0.85, s(0.2, { rotate: 90, alpha: 0 }), 'in'],
          ],
        },
        names.map((_, i) => [0.6 + i * 0.09, 'hit']),
      ],
    },
  );
};

// ---- blades
/**
 * A cut drawn with one brush stroke, from one side to the other; `angle` 0 is level, 90 falls, below 0 rises.
 * @type {(id: string, angle?: number, tone?: Tones, length?: number) => Effect}
 */
export const slash = (id, angle = 0, tone = tones.jade, length = 290) => {
  // lift moves the cut 34 to its lower side, measured in the turned frame. The stroke bows about
  // 62 to its upper side, so this shift of roughly half the bow brings the cut over the origin
  // instead of beside it.
  const [deep, main, pale] = tone,
    a = (angle * Math.PI) / 180,
    half = -length / 2,
    lift = [Math.sin(a) * -34, Math.cos(a) * 34];
  // Gives a pose at distance d along the direction of the cut, turned with it. The stroke is drawn
  // from its own origin to the right, so d = -length / 2 centres it.
  const along = (d, x = 1, y = 1) => ({ x: Math.cos(a) * d, y: Math.sin(a) * d, rotate: angle, scaleX: x, scaleY: y });
  // A thin stroke for the dry hairs of the brush: x and l are shares of the length, for where it
  // begins and how long it is.
  const hair = (x, y, l, bow, w, fill) => move(length * x, y, 1, shape(stroke(length * l, bow, w, 1), fill));
  // The cut opens from its beginning, since it grows from scaleX 0.05 at the start point. It
  // leaves by its end: the ink moves on by 0.9 of the length while it shrinks to 0.1, so its far
  // tip, at 0.9 + 0.1, stays where it is and the tail catches up. The edge does the same with 0.97
  // and 0.03. Change such a pair together. The chips repeat the angle in each key to stay aligned
  // with the cut.
  return effect(
    id,
    'center',
    [-160, -160, 320, 320],
    {
      chips: [
        [
          [92, -52, 58, 40],
          [116, -36, 80, 54],
          [128, -16, 108, 40],
          [112, -2, 128, 30],
          [60, -68, 44, 30],
        ]
          .map(([x, y, a, l]) => move(x, y, 1, shape(`M-5,0L0,${-l}L5,0L0,9Z`, deep) + shape(`M-2.5,0L0,${-l * 0.8}L2.5,0L0,5Z`, pale), a))
          .join(''),
        ...lift,
      ],
      ink: [shape(stroke(length, 62, 46, 1.3), deep) + hair(0.16, 10, 0.66, 42, 7, deep) + hair(0.3, 14, 0.4, 27, 5, main), ...lift],
      edge: [shape(stroke(length, 63, 30, 1.5), main) + shape(stroke(length * 0.98, 64, 16, 1.8), pale), ...lift],
    },
    {
      animation: [
        0.5,
        {
          ink: [
            [0, along(half, 0.05, 0.5)],
            [0.16, along(half), 'out'],
            [0.26, along(half)],
            [0.48, { ...along(half + length * 0.9, 0.1, 0.1), alpha: 0.3 }, 'in'],
            [0.49, { alpha: 0 }, 'step'],
          ],
          edge: [
            [0, along(half, 0.05, 0.5)],
            [0.12, along(half), 'out'],
            [0.2, along(half)],
            [0.4, along(half + length * 0.97, 0.03, 0.1), 'in'],
            [0.41, { alpha: 0 }, 'step'],
          ],
          chips: [
            [0.08, s(0.5, { alpha: 0, rotate: angle })],
            [0.12, s(0.8, { rotate: angle })],
            [0.3, s(1.1, { rotate: angle }), 'out'],
            [0.46, s(1.2, { rotate: angle, alpha: 0 })],
          ],
        },
        [[0.02, 'hit']],
      ],
    },
  );
};

/**
 * A crescent of sword energy that flies to the right.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const swordEnergy = (id, tone = tones.jade) => {
  // A crescent between two curves with the same end points at the top and bottom; the inner one is
  // pulled out by w less. Halfway, three quarters of that difference remain, so w = 46 gives a
  // thickness of about 34. The three crescents get thinner and paler towards the front edge.
  const [deep, main, pale] = tone,
    moon = (r, w, fill, x) =>
      move(
        x,
        0,
        1,
        shape(
          `M0,${-r}C${r * 0.9},${-r * 0.7} ${r * 0.9},${r * 0.7} 0,${r}C${r * 0.9 - w},${r * 0.45} ${r * 0.9 - w},${-r * 0.45} 0,${-r}Z`,
          fill,
        ),
      );
  // A thin lens from -l to a point near the blade. Lines further from the middle end earlier, at
  // 20 - 0.3 |y|, which follows the hollow of the crescent: 8 for y = -40.
  const streak = (y, l, k, fill) => shape(`M${-l},${y}Q0,${y - k} ${20 - Math.abs(y) * 0.3},${y}Q0,${y + k} ${-l},${y}Z`, fill, 0.85);
  // The loop of 0.4 s stretches the tail and lets it sway by 3, a quarter beat apart. In Close the
  // tail is gone at 0.18 while the blade runs on until 0.35. The bullet point lies 40 ahead of the
  // blade's origin, near its front edge.
  return effect(
    id,
    'center',
    [-150, -80, 240, 160],
    {
      tail: [
        glow(main, 70, 0.6, 0.9, pale) +
          streak(-40, 90, 5, main) +
          streak(-18, 130, 7, pale) +
          streak(8, 150, 8, main) +
          streak(30, 110, 5, pale) +
          streak(48, 74, 4, main),
      ],
      blade: [moon(74, 46, deep, -12) + moon(70, 32, main, -10) + moon(64, 14, pale, -6)],
    },
    {
      stand: [
        0.4,
        {
          tail: wave(0.4, (v, c) => ({ scaleX: 1 + 0.16 * v, y: 3 * c })),
          blade: wave(0.4, v => ({ scaleX: 1 + 0.08 * v, scaleY: 1 - 0.05 * v })),
        },
      ],
      Close: [
        0.35,
        {
          tail: [
            [0, {}],
            [0.18, { x: 50, scaleX: 0.1, alpha: 0 }, 'out'],
          ],
          blade: [
            [0, {}],
            [0.35, { x: 40, scaleX: 0.25, scaleY: 1.15, alpha: 0 }, 'out'],
          ],
        },
        [[0.02, 'hit']],
      ],
    },
    { bullet: ['blade', 40, 0] },
  );
};

// ---- the powers; the same parts strike once (`animation`) or stay as a state (`stand`)
const FLAME =
  'M0,0C-30,0 -48,-18 -44,-46C-41,-64 -28,-70 -28,-90C-14,-82 -10,-70 -12,-56C2,-70 6,-98 -6,-126C24,-110 34,-84 28,-58C37,-62 39,-72 37,-84C52,-64 52,-38 43,-20C34,-5 18,0 0,0Z';
/**
 * One outline is used three times, at full size, 0.76 and 0.44, from the deep edge to the pale
 * heart. Its foot is at 0,0, so each copy stays on the ground and a scaleY track makes the flame
 * grow upwards.
 */
const flame = (/** @type {Tones} */ [deep, main, pale], k = 1) =>
  move(0, 0, k, shape(FLAME, deep) + move(1, -2, 0.76, shape(FLAME, main)) + move(2, -3, 0.44, shape(FLAME, pale)));
/**
 * Flames from the ground.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const fire = (id, tone = tones.fire) => {
  // A flame shoots up in 0.16 s, sinks back, rises once more and then tears off upwards until t1.
  // The last fixed key is at t0 + 0.44, so t1 must be later than that to keep the keys in order.
  const [, main, pale] = tone,
    lick = (t0, t1) => [
      [t0, { scaleX: 0.3, scaleY: 0 }],
      [t0 + 0.16, { scaleY: 1.2 }, 'out'],
      [t0 + 0.3, { scaleX: 1.1, scaleY: 0.92 }],
      [t0 + 0.44, { scaleY: 1.1 }],
      [t1, { scaleX: 0.1, scaleY: 1.3, y: -40, alpha: 0 }, 'in'],
    ];
  // cycle is entered at 0 and the phase is added inside the sine instead. As the sine repeats
  // after a full turn, the start and the end of the track agree and no jump is needed.
  const burn = phase =>
    cycle(
      0.8,
      0,
      u => {
        // Height and width move against each other, 0.13 up for 0.07 in, so the flame seems to
        // keep its mass. The lean uses the cosine and so is greatest when the height is at its
        // middle.
        const v = Math.sin((u + phase) * 2 * Math.PI);
        return { scaleY: 1 + 0.13 * v, scaleX: 1 - 0.07 * v, rotate: 4 * Math.cos((u + phase) * 2 * Math.PI) };
      },
      8,
    );
  // The size picks the colour: embers above 5 take the middle tone, smaller ones the pale one.
  const ember = (x, y, r) =>
    shape(`M${x},${y - r * 1.8}Q${x + r * 1.3},${y} ${x},${y + r}Q${x - r * 1.3},${y} ${x},${y - r * 1.8}Z`, r > 5 ? main : pale);
  // The side flames stand behind the main one, smaller and with the right one mirrored, and start
  // 0.1 and 0.16 s after it. In the standing loop their phases are 0.2 and 0.6, so the three don't
  // pulse together. The embers have alpha 0 at both ends of the loop, which hides their fall back
  // to the ground.
  return effect(
    id,
    'bottom',
    [-110, -210, 220, 230],
    {
      glow: [glow(main, 105, 0.8, 0.5), 0, -20],
      left: [move(0, 0, 1, flame(tone, 0.78)), -46, 2],
      right: [`<g transform="scale(-1 1)">${flame(tone, 0.7)}</g>`, 48, 2],
      main: [flame(tone, 1.25), 0, 8],
      embers: [
        [
          [-60, -110, 5],
          [-30, -160, 6],
          [16, -178, 5],
          [44, -128, 7],
          [70, -92, 4],
          [-76, -70, 4],
        ]
          .map(e => ember(...e))
          .join(''),
      ],
    },
    {
      animation: [
        1,
        {
          glow: spread(0, 1, 0.3),
          left: lick(0.1, 0.8),
          right: lick(0.16, 0.88),
          main: lick(0, 0.95),
          embers: [
            [0.1, { y: 60, scaleX: 0.4, alpha: 0 }],
            [0.3, { y: 10 }],
            [1, { y: -40, scaleX: 1.15, alpha: 0 }],
          ],
        },
        [[0.12, 'hit']],
      ],
      stand: [
        0.8,
        {
          glow: wave(0.8, v => ({ alpha: 0.85 + 0.15 * v })),
          left: burn(0.2),
          right: burn(0.6),
          main: burn(0),
          embers: [
            [0, { y: 50, alpha: 0 }],
            [0.2, { y: 28 }],
            [0.5, { y: -6 }],
            [0.8, { y: -36, alpha: 0 }],
          ],
        },
      ],
    },
  );
};

/**
 * Three faces of one column: the whole in the middle tone, the right side darkened, a pale strip
 * on the left. The tip lies slightly left of the middle, and the foot goes 6 below the origin so
 * that it is sunk in the ground.
 */
const crystal = (w, h, /** @type {Tones} */ [deep, main, pale]) =>
  shape(`M${-w},6L${-w * 1.15},${-h * 0.7}L${-w * 0.1},${-h}L${w * 1.1},${-h * 0.74}L${w},6Z`, main) +
  shape(`M${w * 0.3},6L${w * 0.25},${-h * 0.66}L${-w * 0.1},${-h}L${w * 1.1},${-h * 0.74}L${w},6Z`, deep, 0.75) +
  shape(`M${-w * 0.7},0L${-w * 0.8},${-h * 0.62}L${-w * 0.2},${-h * 0.7}L${-w * 0.3},0Z`, pale);
/**
 * Crystals that shoot up and shatter.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const ice = (id, tone = tones.ice) => {
  // grow lets a crystal shoot up in 0.16 s from time t, but all of them stand until 0.72 and are
  // gone at 0.74, whatever t was. cluster turns rows of [x, width, height, angle] into one
  // drawing; the angle tilts a crystal about its foot.
  const [deep, main, pale] = tone,
    grow = (t, out = {}) => [
      [t, { scaleX: 0.5, scaleY: 0 }],
      [t + 0.16, {}, 'back'],
      [0.72, {}],
      [0.74, { alpha: 0, ...out }],
    ],
    cluster = (...all) => all.map(([x, w, h, a]) => move(x, 0, 1, crystal(w, h, tone), a)).join('');
  // The shards become visible between 0.7 and 0.73, just as the crystals go, and the shatter event
  // is at 0.72: the three times belong together. Their scatter comes from remainders, so it looks
  // irregular but is the same on each run: i = 0 to 4 gives offsets 0, 26, 52, 13 and 39. In the
  // standing loop the one glint jumps to a second place while its scale is 0.
  return effect(
    id,
    'bottom',
    [-120, -180, 240, 200],
    {
      frost: [glow(main, 112, 0.9, 0.26, pale)],
      back: [cluster([-34, 12, 112, -16], [30, 13, 124, 12])],
      main: [cluster([-2, 19, 156, 0])],
      front: [cluster([-58, 12, 66, -34], [60, 12, 74, 32], [-24, 13, 84, -10], [28, 11, 62, 14])],
      glint: [glint(20, tone), -12, -112],
      shards: [
        wheel(14, 34, i =>
          move(
            0,
            -((i * 37) % 5) * 13,
            0.7 + (i % 3) * 0.35,
            shape('M-8,6L-2,-18L9,2Z', i % 2 ? main : deep) + shape('M-8,6L-2,-18L0,2Z', pale),
            i * 40,
          ),
        ),
        0,
        -76,
      ],
    },
    {
      animation: [
        1.1,
        {
          frost: spread(0, 1.1, 0.3),
          back: grow(0.08),
          main: grow(0),
          front: grow(0.14),
          glint: [
            [0.3, s(0)],
            [0.45, s(1.2, { rotate: 30 }), 'out'],
            [0.62, s(0, { rotate: 70 }), 'in'],
          ],
          shards: [
            [0.7, s(0.5, { alpha: 0 })],
            [0.73, s(0.6)],
            [0.9, s(1.1, { rotate: 12 }), 'out'],
            [1.1, s(1.2, { rotate: 18, y: 40, alpha: 0 }), 'in'],
          ],
        },
        [
          [0.1, 'hit'],
          [0.72, 'shatter'],
        ],
      ],
      stand: [
        2,
        {
          frost: wave(2, v => ({ alpha: 0.8 + 0.2 * v })),
          shards: hidden,
          glint: [
            [0, s(0)],
            [0.3, s(1.1, { rotate: 30 }), 'out'],
            [0.6, s(0, { rotate: 70 }), 'in'],
            [0.9, s(0, { x: 44, y: 50 }), 'step'],
            [1.2, s(0.9, { x: 44, y: 50, rotate: 30 }), 'out'],
            [1.5, s(0, { x: 44, y: 50, rotate: 70 }), 'in'],
            [2, s(0), 'step'],
          ],
        },
      ],
    },
  );
};

// a bolt from the sky to the origin
const BOLT = 'M26,-250L-32,-146L-2,-152L-30,-70L-4,-76L-10,6L30,-104L6,-98L36,-182L8,-176L58,-250Z',
  ZAP = 'M4,-42L-16,4L-2,0L-10,40L16,-10L3,-6L16,-42Z';
/**
 * The bolt is painted twice: a wide deep stroke as the outline, then the pale fill with a narrower
 * stroke in the middle tone. w scales only the strokes, so a bolt that is enlarged afterwards can
 * be given thinner ones.
 */
const zap = (d, /** @type {Tones} */ [deep, main, pale], w = 1) =>
  `<g stroke-linejoin="round"><path d="${d}" fill="${deep}" stroke="${deep}" stroke-width="${15 * w}"/><path d="${d}" fill="${pale}" stroke="${main}" stroke-width="${8 * w}"/></g>`;
/**
 * Switches a part on and off without fading: even entries of times turn it on, odd ones off. The
 * times count from t0, but end is on the animation's own clock. flicker(0.1, [0.02, 0.14, 0.32],
 * 0.5) shows the part from 0.12 to 0.24 and from 0.42 to 0.5. The last switch is needed where the
 * number of entries is odd.
 */
const flicker = (t0, times, end) => [
  [t0, { alpha: 0 }],
  ...times.map((t, i) => [t0 + t, { alpha: i % 2 ? 0 : 1 }, 'step']),
  [end, { alpha: 0 }, 'step'],
];
/**
 * Lightning that plays over the target.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const lightning = (id, tone = tones.bolt) => {
  // A small bolt, set at x, y and turned, for the sparks around the body.
  const [deep, main, pale] = tone,
    arc = (x, y, turn) => move(x, y, 0.9, zap(ZAP, tone, 0.8), turn);
  // The second bolt is the first one mirrored and slightly smaller, lit partly at other times. The
  // star on the ground is drawn round and pressed flat by its track, to 0.4 of its height at most.
  // In the standing loop the bolts and the ground are hidden and the arcs alone jump, mirrored on
  // every second flash.
  return effect(
    id,
    'bottom',
    [-120, -260, 240, 290],
    {
      glow: [glow(deep, 118, 0.75, 1, '#e9e2ff'), 0, -90],
      a: [zap(BOLT, tone)],
      b: [`<g transform="scale(-.9 .96)">${zap(BOLT, tone)}</g>`],
      arcs: [arc(-62, -110, 30) + arc(60, -70, -50) + arc(-40, -30, 70) + arc(48, -150, 20)],
      ground: [shape(star(9, 62, 22), deep) + shape(star(9, 52, 17), main) + shape(star(9, 36, 12), pale), 0, 0],
    },
    {
      animation: [
        0.8,
        {
          glow: spread(0, 0.75, 0.5),
          a: flicker(0, [0.02, 0.12, 0.3, 0.38], 0.4),
          b: flicker(0.1, [0.02, 0.14, 0.32], 0.5),
          arcs: flicker(0.06, [0.06, 0.16, 0.24, 0.34, 0.42, 0.52], 0.7),
          ground: [
            [0, { scaleX: 0.2, scaleY: 0.06 }],
            [0.1, { scaleX: 1.2, scaleY: 0.4 }, 'out'],
            [0.55, { scaleX: 1.4, scaleY: 0 }, 'in'],
          ],
        },
        [[0.03, 'hit']],
      ],
      stand: [
        0.8,
        {
          glow: wave(0.8, v => ({ alpha: 0.5 + 0.2 * v })),
          a: hidden,
          b: hidden,
          ground: hidden,
          arcs: [
            [0, { alpha: 0 }],
            [0.1, {}, 'step'],
            [0.25, { alpha: 0 }, 'step'],
            [0.4, { scaleX: -1 }, 'step'],
            [0.55, { scaleX: -1, alpha: 0 }, 'step'],
            [0.8, { alpha: 0 }],
          ],
        },
      ],
    },
  );
};

/**
 * A low sick cloud that breathes bubbles.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const poison = (id, tone = tones.poison) => {
  // The lumps of the cloud as [x, y, radius]; all layers use this one list, so they stay aligned
  // when a lump is moved.
  const [deep, main, pale] = tone,
    lumps = [
      [-62, -10, 15],
      [-38, -24, 20],
      [-4, -30, 24],
      [32, -22, 20],
      [60, -9, 14],
      [-2, -8, 26],
      [-34, -6, 18],
      [34, -6, 18],
    ];
  // The cloud's outline comes from drawing the same discs twice: first in the deep tone at 1.16 of
  // their radius, then in the middle tone at 0.96. The whole first layer must lie below the
  // second, or the rims of single lumps would show inside the cloud. A bubble is made the same
  // way, with a white spot to the upper left.
  const cloud = (k, dy, fill) => lumps.map(([x, y, r]) => disc(x, y + dy, r * k, fill)).join(''),
    bubble = (x, y, r) => disc(x, y, r, deep) + disc(x, y, r * 0.84, pale) + disc(x - r * 0.28, y - r * 0.3, r * 0.26, '#fff');
  // swirl mirrors the curl when k is -1. rise lifts bubbles by h while they swell from 0.3 to 1.1
  // in the first half. They are invisible at u = 0 and beyond 0.9, so the jump from the top back
  // to the bottom is not seen.
  const swirl = (x, y, k, r) => move(x, y, 1, `<g transform="scale(${k} 1)">${shape(curl(r * 0.9, r, r * 0.5, 1), deep, 0.7)}</g>`),
    rise = (phase, h) => cycle(1.6, phase, u => s(0.3 + 0.8 * Math.min(1, u * 2), { y: -h * u, alpha: u > 0.9 || !u ? 0 : 1 }), 10);
  // A single rise of bubbles: in by t + 0.12, up to y by t + 0.7, then burst, growing to 1.5 while
  // they fade within a tenth of a second.
  const puff = (t, y) => [
    [t, s(0.2, { alpha: 0 })],
    [t + 0.12, s(0.8)],
    [t + 0.7, s(1.15, { y }), 'out'],
    [t + 0.8, s(1.5, { y: y - 6, alpha: 0 })],
  ];
  // One group of bubbles lies behind the cloud and the other in front of it, which gives it depth.
  // When standing, the two groups rise half a loop apart, so one is on its way while the other
  // starts again.
  return effect(
    id,
    'bottom',
    [-110, -190, 220, 210],
    {
      mist: [glow(pale, 92, 0.7, 1.05, pale), 0, -78],
      one: [bubble(-36, -20, 15) + bubble(40, -40, 10) + bubble(6, -64, 8), 0, -50],
      cloud: [cloud(1.16, 0, deep) + cloud(0.96, 2, main) + swirl(-8, -8, 1, 15) + swirl(42, -4, 1, 8)],
      two: [bubble(6, 0, 18) + bubble(-56, -18, 10) + bubble(58, -2, 12), 0, -40],
    },
    {
      animation: [
        1.2,
        {
          mist: spread(0.05, 1.15, 0.3),
          cloud: [
            [0, s(0.1)],
            [0.25, s(1.1), 'back'],
            [0.7, s(1)],
            [1.1, { scaleX: 1.25, scaleY: 0.2, alpha: 0 }, 'in'],
          ],
          one: puff(0.15, -56),
          two: puff(0.32, -70),
        },
        [[0.15, 'hit']],
      ],
      stand: [
        1.6,
        {
          mist: wave(1.6, v => ({ alpha: 0.7 + 0.2 * v })),
          cloud: wave(1.6, v => ({ scaleX: 1 + 0.04 * v, scaleY: 0.9 - 0.05 * v })),
          one: rise(0, 80),
          two: rise(0.5, 80),
        },
      ],
    },
  );
};

/**
 * A gust: lines that roll themselves up, and leaves.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const wind = (id, tone = tones.wind) => {
  // Three curls of the same line, at 0.86, 0.6 and 0.25 of the width, give edge, colour and heart.
  // The inner ones roll up a little less, 0.935 and 0.92 turns against 0.95, so they stop short
  // and the edge closes round their tip.
  const gust = (l, r) => [0.86, 0.6, 0.25].map((k, i) => shape(curl(l, r, r * k, 0.95 - i * 0.015), tone[i])).join('');
  // The leaf's lower half is darkened by a transparent shape, so one fill colour is enough. blow
  // brings a line in from the left in 0.3 s, lets it hang almost still for 0.2 s and carries it
  // off to the right; d is how far it rises or sinks on the way out.
  const leaf = (x, y, a, fill) =>
      move(x, y, 1, shape('M-15,0Q0,-11 15,0Q0,11 -15,0Z', fill) + shape('M-15,0Q0,11 15,0Z', '#2c241c', 0.18), a),
    blow = (t, d) => [
      [t, { x: -150, scaleX: 0.1, alpha: 0 }],
      [t + 0.05, { x: -130, scaleX: 0.3 }],
      [t + 0.3, {}, 'out'],
      [t + 0.5, { x: 14 }],
      [t + 0.7, { x: 150, y: d, scaleX: 0.5, alpha: 0 }, 'in'],
    ];
  // The line drifts from -70 to 80 and is longest in the middle of its way. Alpha is 0 at both
  // ends and full between a quarter and three quarters, which covers the jump back. k bends the
  // path up or down.
  const sway = (phase, k) =>
    cycle(
      1.6,
      phase,
      u => ({
        x: -70 + 150 * u,
        scaleX: 0.5 + 0.5 * Math.sin(Math.PI * u),
        y: k * Math.sin(u * Math.PI),
        alpha: Math.min(1, 4 * u, 4 * (1 - u)),
      }),
      10,
    );
  // The low line is mirrored top to bottom, so it rolls downwards. The standing phases 0, 0.4 and
  // 0.7 keep the three lines at different points of their way.
  return effect(
    id,
    'center',
    [-150, -110, 300, 220],
    {
      far: [gust(120, 22), -10, -58],
      low: [`<g transform="scale(1 -1)">${gust(160, 30)}</g>`, 30, 30],
      high: [gust(190, 42), 56, 0],
      leaves: [leaf(-70, -50, 30, '#6ea23f') + leaf(86, -30, -40, '#d9822b') + leaf(10, 56, 10, '#6ea23f') + leaf(-40, 20, 70, '#d9822b')],
    },
    {
      animation: [
        0.95,
        {
          high: blow(0, -20),
          low: blow(0.1, 20),
          far: blow(0.2, -30),
          leaves: [
            [0.05, { x: -90, scaleX: 0.3, alpha: 0 }],
            [0.2, { x: -40, rotate: 40 }],
            [0.6, { x: 30, rotate: 150 }],
            [0.9, { x: 130, y: -30, rotate: 260, alpha: 0 }, 'in'],
          ],
        },
        [[0.15, 'hit']],
      ],
      stand: [
        1.6,
        {
          high: sway(0, -10),
          low: sway(0.4, 12),
          far: sway(0.7, -6),
          leaves: [
            [0, { alpha: 0, rotate: -40, x: -40 }],
            [0.4, { x: -10 }],
            [1.2, { x: 40, rotate: 120 }],
            [1.6, { x: 70, rotate: 170, alpha: 0 }],
          ],
        },
      ],
    },
  );
};

/**
 * A bolt out of a storm cloud, high above the target.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const thunder = (id, tone = tones.bolt) => {
  // The storm cloud as [x, y, radius], wider than high; like the poison cloud it is painted in
  // several passes over one list.
  const [deep, main, pale] = tone,
    lumps = [
      [-96, 4, 26],
      [-62, -16, 36],
      [-16, -30, 44],
      [36, -22, 38],
      [78, -6, 32],
      [108, 8, 20],
      [0, 6, 40],
      [-50, 10, 30],
      [50, 12, 30],
    ];
  // Each pass has a colour, a factor for the radius and a shift. The dark one is largest, the pale
  // one smallest and 13 higher, which makes the cloud look lit from above. Passes are joined one
  // after the other, so a dark disc doesn't cover a paler neighbour.
  const cloud = /** @type {const} */ ([
    ['#252d4a', 1.12, 0],
    ['#4b5579', 0.98, -3],
    ['#7a86a8', 0.66, -13],
  ])
    .map(([fill, k, dy]) => lumps.map(([x, y, r]) => disc(x, y + dy, r * k, fill)).join(''))
    .join('');
  // The bolt is drawn 250 high and enlarged 1.6 times, which makes 400; with the cloud at -420 its
  // upper end is hidden in the cloud. Anyone who moves the cloud has to change that factor too.
  // The cloud gathers first, the first bolt lights at 0.32 and the hit follows at 0.33, together
  // with ground and stones.
  return effect(
    id,
    'bottom',
    [-150, -500, 300, 560],
    {
      glow: [glow(deep, 150, 0.9, 0.9, '#f1ecff'), 0, -50],
      a: [move(-16, 0, 1.6, zap(BOLT, tone, 0.8))],
      b: [`<g transform="translate(20 0) scale(-1.5 1.6)">${zap(BOLT, tone, 0.8)}</g>`],
      cloud: [cloud, 0, -420],
      ground: [shape(star(11, 120, 46), deep) + shape(star(11, 104, 36), main) + shape(star(11, 74, 26), pale)],
      stones: [
        [
          [-70, -20, 9],
          [-40, -56, 7],
          [34, -62, 10],
          [74, -26, 8],
          [4, -84, 6],
        ]
          .map(([x, y, r], i) =>
            move(
              x,
              y,
              1,
              shape(`M${-r},${r * 0.5}L${-r * 0.4},${-r}L${r},${-r * 0.3}L${r * 0.6},${r}Z`, P.inkSoft) +
                shape(`M${-r},${r * 0.5}L${-r * 0.4},${-r}L${r * 0.1},${r * 0.2}Z`, '#a08d70'),
              i * 50,
            ),
          )
          .join(''),
      ],
    },
    {
      animation: [
        1.3,
        {
          cloud: [
            [0, s(0.3, { alpha: 0 })],
            [0.25, s(1.05), 'back'],
            [0.9, s(1)],
            [1.3, { scaleX: 1.5, scaleY: 0.7, alpha: 0 }, 'in'],
          ],
          glow: [
            [0.3, s(0.3, { alpha: 0 })],
            [0.34, s(1.2)],
            [0.9, s(0.9, { alpha: 0 })],
          ],
          a: flicker(0.3, [0.02, 0.14, 0.2, 0.26], 0.58),
          b: flicker(0.4, [0.06, 0.1, 0.2], 0.64),
          ground: [
            [0.32, { scaleX: 0.2, scaleY: 0.06, alpha: 0 }],
            [0.34, { scaleX: 0.3, scaleY: 0.1 }],
            [0.44, { scaleX: 1.1, scaleY: 0.38 }, 'out'],
            [0.95, { scaleX: 1.3, scaleY: 0 }, 'in'],
          ],
          stones: [
            [0.34, s(0.3, { alpha: 0 })],
            [0.36, s(0.5)],
            [0.62, s(1.1, { y: -20 }), 'out'],
            [0.95, { scaleX: 1.35, scaleY: 0.7, y: 50 }, 'in'],
            [1.05, { scaleX: 1.35, scaleY: 0.6, y: 54, alpha: 0 }],
          ],
        },
        [[0.33, 'hit']],
      ],
    },
  );
};

/**
 * A petal of length l whose tip points up and whose foot goes 6 below the origin. Turned about the
 * origin, several of them overlap at the foot and form a fan.
 */
const petal = (l, w, fill) =>
  shape(`M0,6C${-w * 1.3},${-l * 0.3} ${-w * 0.8},${-l * 0.75} 0,${-l}C${w * 0.8},${-l * 0.75} ${w * 1.3},${-l * 0.3} 0,6Z`, fill);
/**
 * A lotus of light opens under the feet; its light rises.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const heal = (id, tone = tones.jade) => {
  // Each petal is turned by its angle and also shifted by 0.3 of it, so the one at -62 degrees
  // stands 18.6 to the left and the feet don't crowd into one point. Angles are listed from the
  // outside in, because later petals cover earlier ones.
  const [deep, main, pale] = tone,
    fan = (angles, l, w) =>
      angles.map(a => move(a * 0.3, 0, 1, petal(l, w, deep) + petal(l - 5, w * 0.83, main) + petal(l * 0.6, w * 0.42, pale), a)).join('');
  // A drop of light in two layers, an edge and a pale core; k is its size.
  const leaf = (x, y, k) =>
    move(x, y, k, shape('M0,15C-14,4 -11,-9 0,-19C11,-9 14,4 0,15Z', deep) + shape('M0,11C-9,3 -7,-6 0,-13C7,-6 9,3 0,11Z', pale));
  // The upright glow and the flat one on the ground form one part, whose origin is at the feet, so
  // scaleY 0 folds the light down to the ground. The back petals open first and the front ones
  // 0.08 s later; both close together at 1.2. The heal event at 0.3 falls while they unfold.
  return effect(
    id,
    'bottom',
    [-110, -220, 220, 250],
    {
      light: [move(0, -84, 1, glow(main, 84, 0.75, 1.35, main)) + glow(pale, 104, 0.8, 0.26, pale)],
      back: [fan([-62, 62, -32, 32, 0], 62, 20), 0, 2],
      motes: [
        [
          [-58, -46, 0.8],
          [-26, -104, 1],
          [8, -60, 1.2],
          [40, -120, 0.8],
          [62, -70, 1],
          [-50, -150, 0.7],
          [16, -164, 0.8],
        ]
          .map(l => leaf(...l))
          .join(''),
      ],
      front: [fan([-80, 80, -50, 50, -18, 18], 46, 17), 0, 10],
    },
    {
      animation: [
        1.3,
        {
          light: [
            [0, { scaleX: 0.3, scaleY: 0, alpha: 0 }],
            [0.35, {}, 'out'],
            [0.85, {}],
            [1.25, { scaleX: 0.6, scaleY: 1.1, alpha: 0 }, 'in'],
          ],
          back: [
            [0, { scaleX: 0.2, scaleY: 0 }],
            [0.35, {}, 'back'],
            [0.85, {}],
            [1.2, { scaleX: 1.2, scaleY: 0 }, 'in'],
          ],
          front: [
            [0.08, { scaleX: 0.2, scaleY: 0 }],
            [0.42, {}, 'back'],
            [0.85, {}],
            [1.2, { scaleX: 1.2, scaleY: 0 }, 'in'],
          ],
          motes: [
            [0.15, s(0.5, { y: 50, alpha: 0 })],
            [0.4, { y: 10 }],
            [0.95, { y: -34 }],
            [1.3, { y: -66, alpha: 0 }],
          ],
        },
        [[0.3, 'heal']],
      ],
    },
  );
};

/**
 * A shell of light round the body, marked like a tortoise's back.
 * @type {(id: string, tone?: Tones, size?: number) => Effect}
 */
export const shield = (id, tone = tones.gold, r = 126) => {
  // hex gives a six-sided plate with a corner at the top, k being the distance from its centre to
  // a corner. For r = 126 that is about 43.
  const [deep, main, pale] = tone,
    hex = k => `M${list(6, i => `${r1(Math.sin((i * Math.PI) / 3) * k)},${r1(-Math.cos((i * Math.PI) / 3) * k)}`).join('L')}Z`,
    k = r * 0.34;
  // One plate in the middle and six round it. Neighbours touch along their flat sides, which face
  // 30, 90, 150 degrees and so on, hence the half step. The distance is about the square root of 3
  // times k, here 74, which makes the plates fit without gaps.
  const cells = [
    [0, 0],
    ...list(6, i => [Math.sin(((i + 0.5) * Math.PI) / 3) * k * 1.73, -Math.cos(((i + 0.5) * Math.PI) / 3) * k * 1.73]),
  ];
  // Runs a drawing over the seven places. The shell uses it for its lines and the shards for their
  // pieces, so the pieces lie where the lines were.
  const plates = f => cells.map(([x, y], i) => move(x, y, 1, f(i))).join('');
  // Plates are hidden while the shield appears and stands. In Close they are switched on at 0.05
  // while the shell grows and fades until 0.2, so the whole seems to break into its own pattern.
  // The shell's gradient is nearly clear in the middle, which leaves the body visible.
  return effect(
    id,
    'center',
    [-r * 1.2, -r * 1.2, r * 2.4, r * 2.4],
    {
      shell: [
        `<radialGradient id="~shell"><stop offset=".45" stop-color="${main}" stop-opacity=".08"/><stop offset=".85" stop-color="${main}" stop-opacity=".5"/><stop offset="1" stop-color="${deep}" stop-opacity=".9"/></radialGradient>` +
          disc(0, 0, r, 'url(#~shell)') +
          `<g fill="none" stroke="${pale}" stroke-width="3" stroke-linejoin="round">${plates(() => `<path d="${hex(k - 4)}" opacity=".5"/>`)}<circle r="${r - 3}" stroke-width="4"/></g>`,
      ],
      shine: [
        shape(
          `M${-r * 0.82},${-r * 0.1}A${r * 0.83},${r * 0.83} 0 0 1 ${-r * 0.1},${-r * 0.82}A${r * 1.1},${r * 1.1} 0 0 0 ${-r * 0.82},${-r * 0.1}Z`,
          '#fff',
          0.85,
        ) + disc(r * 0.52, r * 0.55, 7, '#fff', 0.7),
      ],
      plates: [
        plates(i =>
          move(
            0,
            0,
            0.9 - (i % 3) * 0.12,
            shape(hex(k - 5), deep) +
              shape(hex(k - 9), main) +
              shape(`M${-k * 0.6},${-k * 0.2}L0,${-k * 0.6}L${k * 0.1},${-k * 0.2}L${-k * 0.5},${k * 0.15}Z`, pale),
            i * 17,
          ),
        ),
      ],
    },
    {
      animation: [
        1.4,
        {
          shell: [
            [0, s(0.3, { alpha: 0 })],
            [0.22, s(1), 'back'],
            [1.05, s(1)],
            [1.4, s(1.12, { alpha: 0 })],
          ],
          shine: [
            [0.1, s(0.6, { alpha: 0 })],
            [0.3, {}],
            [0.7, { rotate: 14 }],
            [1.2, { rotate: 24, alpha: 0 }],
          ],
          plates: hidden,
        },
        [[0.15, 'hit']],
      ],
      stand: [
        2,
        { shell: wave(2, v => s(1 + 0.015 * v, { alpha: 0.85 + 0.15 * v })), shine: wave(2, v => ({ rotate: 8 * v })), plates: hidden },
      ],
      Close: [
        0.6,
        {
          shell: [
            [0, {}],
            [0.08, s(1.08)],
            [0.2, s(1.12, { alpha: 0 })],
          ],
          shine: [
            [0, {}],
            [0.08, { alpha: 0 }],
          ],
          plates: [
            [0, { alpha: 0 }],
            [0.05, s(1), 'step'],
            [0.28, s(1.25, { rotate: 8 }), 'out'],
            [0.6, s(1.35, { rotate: 14, y: 60, alpha: 0 }), 'in'],
          ],
        },
        [[0.05, 'shatter']],
      ],
    },
  );
};

/**
 * Stars that circle over a dazed head.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const stun = (id, tone = tones.gold) => {
  // The round corners come from thick strokes with round joins, 7 wide for the edge and 3 for the
  // colour. That is why a star reaches further than its r.
  const [deep, main, pale] = tone,
    five = r =>
      `<path d="${star(5, r, r * 0.52)}" fill="${deep}" stroke="${deep}" stroke-width="7" stroke-linejoin="round"/><path d="${star(
        5,
        r,
        r * 0.52,
      )}" fill="${main}" stroke="${main}" stroke-width="3" stroke-linejoin="round"/>${shape(star(5, r * 0.5, r * 0.28), pale)}`;
  // The star runs on a flat ellipse, 54 wide and 15 high each way. Lowest means nearest: with sin
  // a = 1 the scale is 1.06, at the far side 0.58. The phase is added to the angle, so the loop
  // closes by itself.
  const orbit = phase =>
    cycle(
      1.5,
      0,
      u => {
        const a = (u + phase) * 2 * Math.PI;
        return s(0.82 + 0.24 * Math.sin(a), { x: 54 * Math.cos(a), y: 15 * Math.sin(a), rotate: 14 * Math.cos(a) });
      },
      16,
    );
  // The drawn ring of 52 by about 15 shows the path the stars follow; change it along with the
  // orbit. Parts keep their drawing order, so a star at the back is still painted over the ring.
  // The phases spread the three stars evenly.
  return effect(
    id,
    'top',
    [-80, -50, 160, 90],
    { orbit: [ring(52, 0.28, tone, 4)], one: [five(15)], two: [five(15)], three: [five(15)] },
    { stand: [1.5, { orbit: wave(1.5, v => ({ alpha: 0.5 + 0.2 * v })), one: orbit(0), two: orbit(1 / 3), three: orbit(2 / 3) }] },
  );
};

/**
 * Arrows that rise (or sink) through the body.
 * @type {(id: string, up?: boolean, tone?: Tones) => Effect}
 */
export const buff = (id, up = true, tone = up ? tones.gold : tones.gloom) => {
  // k is 1 for rising and -1 for sinking, and it turns everything: the arrow's shape, its place
  // and its way. The default colours depend on up as well, which works because a default may use
  // the parameters before it.
  const [deep, main, pale] = tone,
    d = 'M0,-34L42,4V30L0,-6L-42,30V4Z',
    k = up ? 1 : -1,
    arrow = [
      `<g transform="scale(1 ${k})" stroke-linejoin="round"><path d="${d}" fill="${deep}" stroke="${deep}" stroke-width="9"/>${shape(
        d,
        main,
      )}${shape('M0,-28L36,5V14L0,-18L-36,14V5Z', pale)}</g>`,
    ];
  // An arrow enters 60 behind its place, slows in the middle so that it can be read, and leaves 66
  // beyond it. size is the full scale, reached after 0.16 s.
  const go = (t, size) => [
    [t, s(size * 0.5, { y: 60 * k, alpha: 0 })],
    [t + 0.16, s(size, { y: 26 * k }), 'out'],
    [t + 0.5, s(size, { y: -16 * k })],
    [t + 0.72, s(size * 0.8, { y: -66 * k, alpha: 0 }), 'in'],
  ];
  // The three arrows stand 46 or more apart along the way. The hindmost starts first and is the
  // largest; the others follow at 0.14 and 0.26 and are smaller, so the column seems to run off in
  // the direction it points.
  return effect(
    id,
    'center',
    [-90, -140, 180, 280],
    { light: [glow(main, 72, 0.7, 1.75, main)], a: [arrow[0], 0, -44 * k], b: [arrow[0], 0, 2 * k], c: [arrow[0], 0, 46 * k] },
    {
      animation: [
        1.1,
        {
          light: [
            [0, { scaleX: 0.2, alpha: 0 }],
            [0.25, {}, 'out'],
            [0.7, {}],
            [1.05, { scaleX: 0.3, alpha: 0 }],
          ],
          a: go(0.26, 0.7),
          b: go(0.14, 0.88),
          c: go(0, 1),
        },
        [[0.2, 'hit']],
      ],
    },
  );
};

/**
 * Flames along a full rage bar; the origin is the middle of the bar.
 * @type {(id: string, width?: number, height?: number, tone?: Tones, high?: number) => Effect}
 */
export const rage = (id, w = 318, h = 14, tone = tones.fire, high = 1) => {
  // About one flame for each 26 of the width: 318 gives 12, set 26.5 apart.
  const n = Math.round(w / 26),
    row = (from, sizes) =>
      many(n, i => {
        // from shifts the row by a part of a step. The back row uses 0.1 and the front row 0.6, so
        // the front flames stand in the gaps of the back ones.
        const x = -w / 2 + (w * (i + from)) / n;
        // A flame whose middle is less than 6 from an end is left out, so none hangs over the
        // edge. At width 318 the first back flame would be at -156.35, beyond -153, and is
        // dropped, which leaves 11 there and 12 in front. Sizes repeat in turn, and the lean goes
        // through -5, 0 and 5 degrees.
        return Math.abs(x) > w / 2 - 6 ? '' : move(x, h / 2, high * sizes[i % sizes.length], flame(tone), ((i % 3) - 1) * 5);
      });
  // All flames of a row share one track: they stretch by 0.22 and sway by 3. Their feet lie near
  // the origin, on the lower edge of the bar.
  const lick = phase =>
    cycle(
      0.6,
      0,
      u => {
        const v = Math.sin((u + phase) * 2 * Math.PI);
        return { scaleY: 1 + 0.22 * v, x: 3 * Math.cos((u + phase) * 2 * Math.PI) };
      },
      8,
    );
  // The glow is made of three rounded frames, each narrower and stronger than the last, so it
  // follows a bar of any length. The rows flicker half a beat apart, and one grows while the other
  // sinks.
  return effect(
    id,
    'bar',
    [-w / 2 - 24, -60, w + 48, 90],
    {
      glow: [
        `<g fill="${tone[1]}">${[
          [20, 0.12],
          [13, 0.18],
          [6, 0.35],
        ]
          .map(
            ([k, o]) =>
              `<rect x="${-w / 2 - k}" y="${-h / 2 - k}" width="${w + 2 * k}" height="${h + 2 * k}" rx="${h / 2 + k}" opacity="${o}"/>`,
          )
          .join('')}</g>`,
      ],
      back: [row(0.1, [0.34, 0.46, 0.38, 0.5])],
      front: [row(0.6, [0.3, 0.24, 0.36])],
    },
    { stand: [0.6, { glow: wave(0.6, v => ({ alpha: 0.8 + 0.2 * v })), back: lick(0), front: lick(0.5) }] },
  );
};

// ---- items
const GOLD = tones.gold;
/**
 * The brown disc underneath lies a tenth of r lower and shows as the coin's thickness. All
 * measures are shares of r, so a coin of any size keeps its look; the square in the middle is
 * painted, not cut out.
 */
const coin = r =>
  disc(0, r * 0.1, r, '#9a5d14') +
  disc(0, 0, r, GOLD[1]) +
  `<circle r="${r1(r * 0.76)}" fill="none" stroke="${GOLD[0]}" stroke-width="${r1(r * 0.12)}"/>` +
  shape(`M${-r * 0.28},${-r * 0.28}H${r * 0.28}V${r * 0.28}H${-r * 0.28}Z`, '#8a4f12') +
  shape(
    `M${-r * 0.86},${-r * 0.2}A${r * 0.88},${r * 0.88} 0 0 1 ${-r * 0.2},${-r * 0.86}A${r * 1.1},${r * 1.1} 0 0 0 ${-r * 0.86},${-r * 0.2}Z`,
    '#fff',
    0.7,
  );
/**
 * The same boat shape twice, the upper one shallower, gives a dark underside; ellipses on top make
 * the dome. The middle is at 0,0, and k is the scale.
 */
const ingot = k =>
  move(
    0,
    0,
    k,
    shape('M-34,-12C-30,16 -18,20 0,20S30,16 34,-12C22,-4 14,-2 0,-2S-22,-4 -34,-12Z', GOLD[0]) +
      shape('M-34,-12C-30,9 -18,14 0,14S30,9 34,-12C22,-4 14,-2 0,-2S-22,-4 -34,-12Z', GOLD[1]) +
      `<ellipse cy="-5" rx="17" ry="11" fill="${GOLD[0]}"/><ellipse cy="-7" rx="16" ry="11" fill="#ffdf86"/><ellipse cx="-5" cy="-11" rx="6" ry="3.4" fill="#fff" opacity=".8"/>`,
  );

/**
 * An item falls apart into coins and dust.
 * @type {(id: string, color?: string) => Effect}
 */
export const breakdown = (id, color = quality[5]) => {
  // A splinter of the item in its own colour, with one facet lightened and one darkened by
  // transparent shapes, so that it works for any colour passed in.
  const chip = (x, y, a, k) =>
    move(
      x,
      y,
      k,
      shape('M-17,-6L4,-17L16,3L-3,14Z', color) + shape('M-17,-6L4,-17L1,-3Z', '#fff5d8', 0.75) + shape('M16,3L-3,14L1,-3Z', P.ink, 0.45),
      a,
    );
  // One list of dust lumps is painted in three passes, from the dark rim to a pale core that sits
  // 6 higher.
  const dust = [
      [-52, 12, 20],
      [-26, -6, 28],
      [10, -12, 32],
      [42, 2, 26],
      [60, 16, 16],
      [0, 14, 30],
    ],
    puff = /** @type {const} */ ([
      ['#a98f63', 1.1, 3],
      ['#e2d1a8', 1, 0],
      ['#f8eed4', 0.7, -6],
    ])
      .map(([fill, k, dy]) => dust.map(([x, y, r]) => disc(x, y + dy, r * k, fill)).join(''))
      .join('');
  // The path of a coin: up to height h at half its way, down to 56, a small bounce to 40, and to
  // rest at 1.08 x. For x = -88, h = 70, t = 0.08 the top is at -44, -70 at 0.36 s, and it lands
  // at 0.66, when the coin event sounds. With spin the width goes through 0 to -1, a full flip;
  // without it the coin only narrows to 0.3.
  const hop = (x, h, t, spin) => [
    [t, s(0.3, { alpha: 0 })],
    [t + 0.04, s(0.6)],
    [t + 0.28, { x: x * 0.5, y: -h, scaleX: spin ? -1 : 0.3 }, 'out'],
    [t + 0.58, { x: x * 0.9, y: 56, scaleX: 1 }, 'in'],
    [t + 0.7, { x, y: 40, scaleX: 0.5 }, 'out'],
    [t + 0.8, { x: x * 1.08, y: 56 }, 'in'],
    [t + 1, { x: x * 1.08, y: 56, alpha: 0 }],
  ];
  // The flash lies on top and hides the moment at which the chips appear. The coins start between
  // 0.05 and 0.17, so they don't land in step; the last one fades out at 1.17, inside the 1.25 s
  // of the animation.
  return effect(
    id,
    'item',
    [-130, -130, 260, 220],
    {
      dust: [puff, 0, 34],
      chips: [
        [
          [-34, -32, 0, 1.1],
          [24, -40, 50, 1],
          [44, 8, 110, 1.2],
          [-46, 20, 200, 0.9],
          [0, 38, 270, 1],
          [4, -4, 330, 0.8],
        ]
          .map(c => chip(...c))
          .join(''),
      ],
      one: [coin(19)],
      two: [coin(19)],
      three: [coin(19)],
      four: [coin(19)],
      flash: [shape(star(8, 74, 32), GOLD[1]) + shape(star(8, 56, 26), GOLD[2])],
    },
    {
      animation: [
        1.25,
        {
          flash: [
            [0, s(0.2)],
            [0.08, s(1.1), 'out'],
            [0.24, s(0, { rotate: 40 }), 'in'],
          ],
          chips: [
            [0, s(0.7, { alpha: 0 })],
            [0.05, s(0.9), 'step'],
            [0.35, s(1.5, { rotate: 30 }), 'out'],
            [0.6, s(1.6, { rotate: 40, y: 40, alpha: 0 }), 'in'],
          ],
          dust: [
            [0.04, s(0.2, { alpha: 0 })],
            [0.12, s(0.7)],
            [0.4, s(1.05), 'out'],
            [0.85, { scaleX: 1.3, scaleY: 0.8, y: -14, alpha: 0 }],
          ],
          one: hop(-88, 70, 0.08, 1),
          two: hop(-32, 96, 0.14, 0),
          three: hop(34, 88, 0.05, 1),
          four: hop(90, 62, 0.17, 0),
        },
        [
          [0.05, 'hit'],
          [0.66, 'coin'],
        ],
      ],
    },
  );
};

/**
 * Two arrows chase each other round the frame, a flash hides the exchange, the new piece shines.
 * @type {(id: string, tone?: Tones, size?: number) => Effect}
 */
export const replaced = (id, tone = tones.gold, size = 112) => {
  // at follows a circle outside the frame, from -150 to -20 degrees, so over the top from left to
  // right. With size 112 the radius is 80.6, just beyond the corners of the plate.
  const [deep, main, pale] = tone,
    h = size / 2 - 2,
    r = size * 0.72,
    at = u => {
      const a = ((-150 + 130 * u) * Math.PI) / 180;
      return [Math.cos(a) * r, Math.sin(a) * r];
    };
  // The shaft is a ribbon that widens from nothing to w. The head points down before it is turned;
  // at -20 degrees the circle runs in the direction of 70, and down is 90, hence the turn of -20.
  // If the end angle in at changes, this one has to follow.
  const arrow = (w, fill) =>
      shape(
        ribbon(at, u => w * Math.max(0, u) ** 0.7),
        fill,
      ) + move(...at(1), 1, shape(`M${-w * 2.3},-2L${w * 2.3},-2L0,${w * 2.6}Z`, fill), -20),
    both = arrow(9, deep) + move(0, 0, 1, arrow(6.4, main));
  // The second pair of arrows is the first turned by half a circle. The pale plate reaches full
  // strength at 0.38, holds until 0.44 and then fades. The swap event at 0.4 lies within that
  // time, so the old item can be exchanged for the new one while it is covered.
  return effect(
    id,
    'item',
    [-size, -size, size * 2, size * 2],
    {
      arrows: [both + move(0, 0, 1, both, 180)],
      edge: [halo(cut(-h, -h, h * 2, h * 2, 14), main, 1.3)],
      plate: [shape(cut(-h, -h, h * 2, h * 2, 14), pale)],
      glints: [
        move(-h * 0.8, -h * 0.8, 1, glint(24, tone)) + move(h * 0.9, h * 0.5, 1, glint(17, tone)) + move(h * 0.5, -h, 1, glint(11, tone)),
      ],
    },
    {
      animation: [
        1,
        {
          arrows: [
            [0, s(0.8, { rotate: -140, alpha: 0 })],
            [0.12, s(0.95, { rotate: -90 })],
            [0.45, s(1, { rotate: 90 }), 'inout'],
            [0.6, s(1.2, { rotate: 130, alpha: 0 })],
          ],
          plate: [
            [0.24, { alpha: 0 }],
            [0.38, {}, 'in'],
            [0.44, {}],
            [0.62, { alpha: 0 }, 'out'],
          ],
          edge: [
            [0.36, { alpha: 0 }],
            [0.42, {}],
            [0.72, s(1.14)],
            [1, s(1.26, { alpha: 0 })],
          ],
          glints: [
            [0.44, s(0.4, { alpha: 0 })],
            [0.56, s(1.05), 'out'],
            [0.76, s(1.1)],
            [0.95, s(1.15, { alpha: 0 })],
          ],
        },
        [[0.4, 'swap']],
      ],
    },
  );
};

/** A carp in mid leap, bent over `sweep` degrees, its head to the right. */
const carp = ([deep, main, pale], sweep = 160) => {
  // The body follows a circle of radius 66. u = 0 is the tail, 0.5 the highest point and 1 the
  // nose; with a sweep of 160 degrees it runs from -170 to -10. k moves a point off that line:
  // below 1 towards the belly, above 1 towards the back.
  const at = (u, k = 1) => {
      const a = ((-90 + sweep * (u - 0.5)) * Math.PI) / 180;
      return [k * 66 * Math.cos(a), k * 66 * Math.sin(a)];
    },
    tilt = u => sweep * (u - 0.5);
  // Half the body's thickness: it grows from 7 at the tail to 24 at u = 0.72, then closes like an
  // ellipse towards the nose. Both formulas give 24 where they meet, so the outline has no step.
  // on sets a detail at a place along the body and tilts it with the curve, so the details can be
  // drawn as if the fish lay straight.
  const half = u =>
      u > 0.72 ? 24 * Math.sqrt(Math.max(0, 1 - ((u - 0.72) / 0.282) ** 2)) : 7 + 17 * Math.sin(((u / 0.72) * Math.PI) / 2) ** 1.4,
    on = (u, k, draw, turn = 0) => move(...at(u, k), 1, draw, tilt(u) + turn);
  // A fin is an edge with the same shape at 0.7 inside it; line draws scales, gill and mouth in
  // the edge colour.
  const fin = d => shape(d, deep) + move(0, 0, 0.7, shape(d, main)),
    line = d => `<path d="${d}" fill="none" stroke="${deep}" stroke-width="3" stroke-linecap="round"/>`;
  // The order makes the layers: tail, back fin and belly fin first, so the body covers their
  // roots; then the body 3.2 thicker as outline, the body itself and the pale belly. The belly
  // line moves inwards by about half the thickness at that place. Scales, gill, front fin, eye and
  // mouth come on top.
  return (
    on(0.03, 1, fin('M8,-7C-8,-16 -26,-30 -48,-30C-40,-18 -36,-8 -38,0C-36,8 -40,18 -48,30C-26,30 -8,16 8,7Z')) +
    on(0.5, 1.3, fin('M-34,6C-30,-18 -8,-26 20,-22C14,-12 18,-2 28,6Z')) +
    on(0.4, 0.72, fin('M10,-8C-2,-4 -18,8 -24,24C-8,24 8,14 16,-6Z')) +
    shape(
      ribbon(
        u => at(u),
        u => half(u) + 3.2,
        20,
      ),
      deep,
    ) +
    shape(
      ribbon(u => at(u), half, 20),
      main,
    ) +
    shape(
      ribbon(
        u => at(0.04 + u * 0.9, 1 - half(0.04 + u * 0.9) * 0.0085),
        u => half(0.04 + u * 0.9) * 0.42,
      ),
      pale,
    ) +
    list(5, i => on(0.2 + i * 0.105, 1.08, line('M-4,-9Q5,0 -4,9'))).join('') +
    on(0.74, 1, line('M-3,-20Q9,0 -3,19')) +
    on(0.68, 0.8, fin('M8,-6C-8,-4 -22,6 -28,22C-12,24 8,14 14,0Z'), -12) +
    on(0.87, 1.1, disc(0, 0, 7, '#fff') + disc(1.5, 0.5, 4.2, P.ink)) +
    on(0.98, 0.94, line('M0,8Q4,20 14,22M3,-2Q16,0 22,8'))
  );
};

/** @type {Tones} */
const lacquer = ['#7c2317', '#c2452f', '#e8775a'];
/**
 * A lacquer chest with a fish for a lock: shakes, opens, shines.
 * @type {(id: string, lacquer?: Tones, light?: string) => Effect}
 */
export const chest = (id, [deep, main, pale] = lacquer, light = '#ffd65c') => {
  // Metal fittings: band paints a shape in dark gold and again 2 higher in light gold, strap a bar
  // 16 wide whose left 10 are light.
  const band = d => shape(d, GOLD[0]) + move(0, -2, 1, shape(d, GOLD[1])),
    strap = (x, y, h) => shape(`M${x - 8},${y}h16v${h}h-16Z`, GOLD[0]) + shape(`M${x - 8},${y}h10v${h}h-10Z`, GOLD[1]);
  // The chest's box stands on the origin and is 86 high. The lighter front stops short of the
  // right side, which leaves a shaded strip there.
  const body =
    `<ellipse cy="0" rx="98" ry="11" fill="${P.ink}" opacity=".3"/>` +
    shape('M-84,-84H84L78,-8Q77,0 68,0H-68Q-77,0 -78,-8Z', deep) +
    shape('M-84,-84H62L58,-6H-66Q-72,-6 -73,-12Z', main) +
    shape('M-80,-74H60L59.5,-66H-79.5Z', pale, 0.5) +
    strap(-50, -84, 82) +
    strap(50, -84, 82) +
    band('M-86,-86H86V-74H-86Z') +
    shape('M-79,-18L-56,0H-68Q-77,0 -78,-8ZM79,-18L56,0H68Q77,0 78,-8Z', GOLD[1]);
  // The closed lid has its lower edge at 0, so when it is set at the rim and squeezed it folds
  // towards the chest.
  const lid =
    shape('M-90,0V-18C-90,-48 -70,-60 -48,-60H48C70,-60 90,-48 90,-18V0Z', deep) +
    shape('M-90,0V-18C-90,-48 -70,-60 -48,-60H42C58,-56 68,-42 68,-18V0Z', main) +
    shape('M-76,-24C-74,-42 -62,-51 -46,-52H36C42,-50 46,-47 49,-43H-40C-56,-43 -66,-36 -70,-22Z', pale, 0.75) +
    `<path d="M-58,0V-22Q-58,-44 -50,-60H-38Q-42,-44 -42,-22V0Z" fill="${GOLD[1]}"/><path d="M58,0V-22Q58,-44 50,-60H38Q42,-44 42,-22V0Z" fill="${GOLD[0]}"/>` +
    band('M-92,-10H92V3H-92Z');
  // The lock, drawn about its middle so that it can spin when it flies off.
  const fish =
    shape('M-30,0C-20,-17 8,-19 24,-3L38,-14Q35,0 38,14L24,4C8,20 -20,17 -30,0Z', GOLD[0]) +
    shape('M-27,-1C-18,-13 8,-15 22,-2L34,-10Q31,0 33,8L22,1C8,13 -18,12 -27,-1Z', '#ffdf86') +
    disc(-17, -2, 3, P.ink) +
    `<path d="M-6,-8Q0,0 -6,7M4,-8Q10,0 4,7" fill="none" stroke="${GOLD[0]}" stroke-width="2.4"/>`;
  // Each coin is turned by its own x in degrees, so the square holes don't all stand straight. The
  // two ingots and the small coin come last and lie on top.
  const heap =
    [
      [-50, 2, 15],
      [50, 2, 15],
      [-24, -2, 17],
      [26, -3, 17],
      [0, -4, 15],
    ]
      .map(([x, y, r]) => move(x, y, 1, coin(r), x))
      .join('') +
    move(-8, -16, 0.8, ingot(1), -8) +
    move(38, -10, 1, coin(12), 20);
  // Tracks for the pieces that must not be seen while the chest is closed, and for those missing
  // once it is open. They are spread into the standing states; a new piece that belongs to one
  // state only should be added here.
  const shut = { lid_open: hidden, light: hidden, heap: hidden, inside: hidden },
    open = { lid: hidden, lock: hidden };
  // The chest rests for the first half of the 1.8 s and shakes from 0.9 on, then settles. The
  // pause is part of the track, so the loop gives one shake at each round.
  const jolt = [
    [0, {}],
    [0.9, {}],
    [0.96, { rotate: -4, y: -5 }],
    [1.04, { rotate: 4, y: -8 }],
    [1.12, { rotate: -3, y: -3 }],
    [1.2, { rotate: 2 }],
    [1.28, { scaleX: 1.03, scaleY: 0.96 }],
    [1.4, {}],
    [1.8, {}],
  ];
  // The pieces have body as parent and are placed relative to it, so they go along with its
  // shaking and squashing. They may stand before it in the list, and so behind it in the picture.
  // On opening, the closed lid is squeezed flat by 0.38 and switched off at 0.39, while the open
  // one is switched on at 0.38 and unfolds; the open event is at that change. stand_2 is the loop
  // to follow.
  return effect(
    id,
    'ground',
    [-150, -260, 300, 280],
    {
      lid_open: [
        shape('M-80,2L-90,-42Q-90,-66 -64,-66H64Q90,-66 90,-42L80,2Z', GOLD[0]) +
          shape('M-74,2L-82,-40Q-82,-58 -62,-58H62Q82,-58 82,-40L74,2Z', deep) +
          shape('M-64,2L-71,-38Q-70,-48 -58,-48H58Q70,-48 71,-38L64,2Z', '#4c140d'),
        0,
        -96,
        'body',
      ],
      inside: [shape('M-84,4L-78,-14H78L84,4Z', '#3a1510'), 0, -84, 'body'],
      light: [rays(7, 190, 6, light, 0.95, -66, 154) + move(0, -6, 1, glow(light, 110, 0.95, 0.7)), 0, -92, 'body'],
      heap: [heap, 0, -90, 'body'],
      body: [body],
      lid: [lid, 0, -82, 'body'],
      lock: [fish, 0, -74, 'body'],
    },
    {
      stand: [
        1.8,
        {
          ...shut,
          body: jolt,
          lid: [
            [0, {}],
            [0.9, {}],
            [1, { y: -5, rotate: 2 }],
            [1.1, {}],
            [1.18, { y: -3, rotate: -1 }],
            [1.25, {}],
          ],
        },
      ],
      open: [
        1.1,
        {
          body: [
            [0, {}],
            [0.25, { scaleX: 1.08, scaleY: 0.86 }, 'out'],
            [0.38, { scaleX: 0.96, scaleY: 1.08, y: -10 }, 'out'],
            [0.55, { scaleX: 1.03, scaleY: 0.97 }, 'in'],
            [0.7, {}],
          ],
          lid: [
            [0.28, {}],
            [0.38, { y: -34, scaleY: 0.25 }, 'in'],
            [0.39, { alpha: 0 }, 'step'],
          ],
          lock: [
            [0.26, {}],
            [0.5, { x: 40, y: -90, rotate: 160 }, 'out'],
            [0.85, { x: 92, y: 60, rotate: 330 }, 'in'],
            [0.95, { x: 96, y: 64, rotate: 340, alpha: 0 }],
          ],
          lid_open: [
            [0, { alpha: 0 }],
            [0.38, { scaleY: 0.2 }, 'step'],
            [0.52, {}, 'back'],
          ],
          inside: [
            [0, { alpha: 0 }],
            [0.36, {}, 'step'],
          ],
          heap: [
            [0, { alpha: 0 }],
            [0.38, { y: 16, scaleY: 0.6 }, 'step'],
            [0.56, {}, 'back'],
          ],
          light: [
            [0.36, s(0.1, { alpha: 0 })],
            [0.6, s(1.15), 'out'],
            [1.1, {}],
          ],
        },
        [[0.38, 'open']],
      ],
      stand_2: [3, { ...open, light: wave(3, v => s(1 + 0.05 * v, { rotate: 3 * v, alpha: 0.88 + 0.12 * v })) }],
    },
    { light: ['light', 0, -30] },
  );
};

/**
 * A hand scroll that unrolls to both sides, with room for text.
 * @type {(id: string, width?: number, height?: number) => Effect}
 */
export const scroll = (id, w = 560, h = 220) => {
  // Half the width and height; the sheet is centred on the origin.
  const x = w / 2,
    y = h / 2;
  // One roller, longer than the sheet at both ends and 38 wide, used for the left and the right
  // side. Its ramp runs across, from left to right, to make it look round.
  const roller = [
    shape(`M-8,${-y - 26}h16v${h + 52}h-16Z`, '#5a3a22') +
      [-1, 1].map(k => disc(0, k * (y + 26), 11, P.vermilionDeep) + disc(-2, k * (y + 26) - 2, 7, P.vermilion)).join('') +
      ramp(
        'roll',
        [
          [0, P.jadeDeep],
          [0.3, '#6fc0a6'],
          [0.55, P.jade],
          [1, '#17453a'],
        ],
        1,
        0,
      ) +
      `<rect x="-19" y="${-y - 6}" width="38" height="${h + 12}" rx="5" fill="url(#~roll)"/><path d="M-19,${-y + 10}H19M-19,${y - 10}H19" stroke="${GOLD[1]}" stroke-width="5"/>`,
  ];
  // The sheet is two green rectangles, a paper one that leaves a border of 18 at the top and
  // bottom, and a gold line along each border.
  const sheet = [
    ramp('sheet', [
      [0, '#fffaf0'],
      [1, P.paperDeep],
    ]) +
      `<rect x="${-x}" y="${-y}" width="${w}" height="${h}" fill="${P.jadeDeep}"/><rect x="${-x}" y="${
        -y + 4
      }" width="${w}" height="${h - 8}" fill="${P.jade}"/><rect x="${-x}" y="${-y + 18}" width="${w}" height="${h - 36}" fill="url(#~sheet)"/><path d="M${-x},${
        -y + 21
      }H${x}M${-x},${y - 21}H${x}" stroke="${P.gold}" stroke-width="2.5"/>`,
  ];
  // The pose when rolled up. At width 560 the rollers move by 263 and so stand at -17 and 17, side
  // by side, and the sheet shrinks to 0.02, about 11 wide, which they cover.
  const rolled = { sheet: { scaleX: 0.02 }, left: { x: x - 17 }, right: { x: 17 - x } };
  // Sheet and rollers reach and leave the rolled pose at the same times with the same easing.
  // Between the two poses the paper's edge is at most 11.4 from the roller's middle, less than its
  // half width of 19, so no gap opens. Change these keys together. The rollers then give way by 5
  // and settle; the open event at 0.85 marks the moment when the sheet is fully spread.
  return effect(
    id,
    'screen',
    [-x - 40, -y - 50, w + 80, h + 100],
    { sheet, left: [roller[0], -x], right: [roller[0], x] },
    {
      stand: [3, {}],
      animation: [
        1,
        {
          sheet: [
            [0, { ...rolled.sheet, scaleY: 0.3, alpha: 0 }],
            [0.2, rolled.sheet, 'out'],
            [0.85, {}, 'inout'],
          ],
          left: [
            [0, { ...rolled.left, scaleY: 0.3, alpha: 0 }],
            [0.2, { ...rolled.left, scaleX: 1.25 }, 'out'],
            [0.85, {}, 'inout'],
            [0.92, { x: 5 }],
            [1, {}],
          ],
          right: [
            [0, { ...rolled.right, scaleY: 0.3, alpha: 0 }],
            [0.2, { ...rolled.right, scaleX: 1.25 }, 'out'],
            [0.85, {}, 'inout'],
            [0.92, { x: -5 }],
            [1, {}],
          ],
        },
        [[0.85, 'open']],
      ],
      Close: [
        0.7,
        {
          sheet: [
            [0, {}],
            [0.5, rolled.sheet, 'inout'],
            [0.7, { ...rolled.sheet, scaleY: 0.3, alpha: 0 }],
          ],
          left: [
            [0, {}],
            [0.5, { ...rolled.left, scaleX: 1.25 }, 'inout'],
            [0.7, { ...rolled.left, scaleY: 0.3, alpha: 0 }],
          ],
          right: [
            [0, {}],
            [0.5, { ...rolled.right, scaleX: 1.25 }, 'inout'],
            [0.7, { ...rolled.right, scaleY: 0.3, alpha: 0 }],
          ],
        },
      ],
    },
  );
};

/**
 * Clouds that close over the whole screen and part again; the origin is its middle.
 * @type {(id: string, width?: number, height?: number) => Effect}
 */
export const clouds = (id, w = 750, h = 1700) => {
  // Ten rows are laid 1 / 8.4 of the height apart, 202 for 1700, so the first starts above the
  // upper edge and the last reaches past the lower one.
  const rows = 10,
    step = h / (rows - 1.6);
  // one bank reaches from beyond the left edge to its ragged front; rows overlap downwards like scales
  const bank = (reach, seed, top, bottom) =>
    ramp(`bank${seed}`, [
      [0, top],
      [0.3, top],
      [1, bottom],
    ]) +
    many(rows, i => {
      // A repeatable random number from 0 up to 1, made of row, j and seed: it keeps the fraction
      // of a large sine, and subtracting the floor makes that work for negative values too. The
      // same arguments give the same cloud each time. j = 0 is used for the row's front and 1 for
      // its height.
      const rnd = j => {
          const v = Math.sin(i * 127.1 + j * 311.7 + seed * 74.7) * 43758.5;
          return v - Math.floor(v);
        },
        front = reach - rnd(0) * 130,
        y = -h / 2 + (i - 0.3 + rnd(1) * 0.3) * step;
      // x walks from the front to the left; d collects the discs and marks the curls painted on
      // them.
      let x = front,
        d = '',
        marks = '';
      // j starts at 2 because 0 and 1 are taken. The walk ends beyond -0.6 of the width, past the
      // screen's left edge at -0.5.
      for (let j = 2; x > -w * 0.6; j++) {
        // The radius lies between 0.54 and 0.82 of the row distance, so the lumps reach well into
        // the neighbouring rows.
        const r = step * (0.54 + rnd(j) * 0.28);
        // Moving by r before drawing puts the disc's right rim on x, so the first lump touches
        // front exactly. After drawing, another 0.3 r is taken off, less than a full radius, so
        // neighbours overlap.
        x -= r;
        d += `M${r1(x - r)},${r1(y)}a${r1(r)},${r1(r)} 0 1 1 ${r1(2 * r)},0a${r1(r)},${r1(r)} 0 1 1 ${r1(-2 * r)},0Z`;
        // The first lump of a row gets a curl, and the third one in about three rows out of five,
        // so the pattern is not too regular.
        if (j === 2 || (j === 4 && rnd(9) > 0.4))
          marks += move(x + r * 0.1, y + r * 0.1, 1, shape(curl(r * 1.2, r * 0.46, r * 0.17, 1.1), bottom, 0.9));
        x -= r * 0.3;
      }
      // The discs and a block that fills the area behind and below them are one path, so they
      // share one fill and show no seams. The curls are painted after it, in the bottom colour.
      return (
        `<path d="${d}M${-w * 0.75},${r1(y)}H${r1(front - step * 1.35)}V${r1(y + step * 1.6)}H${-w * 0.75}Z" fill="url(#~bank${seed})"/>` +
        marks
      );
    });
  // The far banks are darker and reach up to 130 past the middle, the near ones up to 60; the
  // right side is the same drawing mirrored, with a different seed. out is how far a bank is moved
  // aside: 712 at width 750, so that even the far front ends up at about -582, off the screen.
  const far = (reach, seed) => bank(reach, seed, '#dfe9dc', '#9fc0b3'),
    near = (reach, seed) => bank(reach, seed, '#fffaf0', '#cfdcd2'),
    flip = draw => `<g transform="scale(-1 1)">${draw}</g>`,
    out = w * 0.95;
  // side is -1 for the left and 1 for the right. Closing takes 0.32 s for each bank and opening
  // 0.4, with starts up to 0.1 apart. In closing the far banks go first, in opening the near ones.
  const shut = (side, t) => [
      [t, { x: side * out }],
      [t + 0.32, {}, 'out'],
    ],
    part = (side, t) => [
      [t, {}],
      [t + 0.4, { x: side * out }, 'in'],
    ],
    closing = { left_far: shut(-1, 0), right_far: shut(1, 0.03), left: shut(-1, 0.07), right: shut(1, 0.1) },
    opening = t => ({ left: part(-1, t), right: part(1, t + 0.03), left_far: part(-1, t + 0.07), right_far: part(1, t + 0.1) }),
    parting = opening(0.5);
  // The last bank arrives at 0.1 + 0.32 = 0.42, which is both the length of Close and the time of
  // its covered event. cross puts the opening, which starts at 0.5, behind the closing in one
  // track for each bank. Its covered event at 0.44 lies in the short time when nothing moves, so
  // the scene can be changed there. If the closing gets longer, 0.42, 0.44 and 0.5 all have to
  // move.
  return effect(
    id,
    'screen',
    [-w / 2, -h / 2, w, h],
    { left_far: [far(130, 1)], right_far: [flip(far(130, 3))], left: [near(60, 2)], right: [flip(near(60, 4))] },
    {
      stand: [
        4,
        {
          left_far: wave(4, v => ({ x: 8 * v })),
          right_far: wave(4, v => ({ x: -8 * v })),
          left: wave(4, v => ({ x: -6 * v })),
          right: wave(4, v => ({ x: 6 * v })),
        },
      ],
      Close: [0.42, closing, [[0.42, 'covered']]],
      open: [0.5, opening(0)],
      cross: [
        1,
        Object.fromEntries(Object.entries(closing).map(([bank, track]) => [bank, [...track, ...parting[bank]]])),
        [[0.44, 'covered']],
      ],
    },
  );
};

// things that drift over the screen in a loop, each on its own way
const spots = [0.12, 0.74, 0.4, 0.92, 0.26, 0.6, 0.04, 0.84, 0.5, 0.18, 0.68, 0.34];
/**
 * Entry points are 0.382 of a loop apart, wrapped at 1: 0.1, 0.482, 0.864, 0.246. This spreads any
 * number of things over the loop without bunching. way gives the pose for u, and the alpha set
 * after it wins over one from way; it is 0 at both ends and full after an eighth of the way, which
 * hides the jump back.
 */
const drift = (id, /** @type {readonly [number, number]} */ [w, h], things, seconds, way) =>
  effect(id, 'screen', [-w / 2, -h / 2, w, h], Object.fromEntries(things.map((draw, i) => [`p${i}`, [draw]])), {
    stand: [
      seconds,
      Object.fromEntries(
        things.map((_, i) => [
          `p${i}`,
          cycle(seconds, (i * 0.382 + 0.1) % 1, u => ({ ...way(u, i, w, h), alpha: Math.min(1, 8 * u, 8 * (1 - u)) }), 12),
        ]),
      ),
    ],
  });

/**
 * Sky lanterns that rise.
 * @type {(id: string, size?: readonly [number, number], count?: number) => Effect}
 */
export const lanterns = (id, size = [750, 1000], n = 7) => {
  // The ramp's id is glow, while the glow helper makes its id from a colour, so the two
  // definitions in this drawing don't collide.
  const lantern =
    ramp('glow', [
      [0, '#c9472f'],
      [0.55, '#f08a3c'],
      [1, '#ffe08a'],
    ]) +
    glow('#ffb04d', 74, 0.6, 1.1, '#ffd98a') +
    shape('M-27,32C-34,0 -36,-34 -20,-46Q0,-56 20,-46C36,-34 34,0 27,32Q0,40 -27,32Z', 'url(#~glow)') +
    `<path d="M-9,35C-13,0 -13,-34 -7,-50M9,35C13,0 13,-34 7,-50" fill="none" stroke="#8f2b1b" stroke-width="2" opacity=".4"/><ellipse cy="33" rx="27" ry="6" fill="#8f2b1b"/><ellipse cy="33" rx="22" ry="4" fill="#fff1b8"/>`;
  // Stepping by 3 through the count mixes the sizes, from 0.7 up to below 1.6: for n = 7 the
  // second lantern is 1.09. A lantern goes from 0.56 of the height below the middle to 0.56 above
  // it, beyond both edges, and shrinks by a quarter on the way as if it moved off. The sideways
  // places repeat after twelve.
  return drift(
    id,
    size,
    list(n, i => move(0, 0, 0.7 + (((i * 3) % n) / n) * 0.9, lantern)),
    12,
    (u, i, w, h) => ({
      x: (spots[i % 12] - 0.5) * w * 0.9 + 26 * Math.sin(u * 6 + i),
      y: h * (0.56 - 1.12 * u),
      rotate: 5 * Math.sin(u * 9 + i),
      ...s(1 - 0.25 * u),
    }),
  );
};

/**
 * Petals that fall.
 * @type {(id: string, size?: readonly [number, number], count?: number, tone?: Tones) => Effect}
 */
export const petals = (id, size = [750, 1000], n = 12, [deep, main, pale] = tones.rose) => {
  // The petal is a notched shape whose left half is painted pale, with a deep mark at its foot.
  const one =
    shape('M0,18C-16,10 -18,-10 -5,-18L0,-13L5,-18C18,-10 16,10 0,18Z', main) +
    shape('M0,18C-16,10 -18,-10 -5,-18L0,-13C-6,-2 -6,8 0,18Z', pale) +
    shape('M0,18C-4,12 -4,6 0,0C4,6 4,12 0,18Z', deep, 0.7);
  // Petals fall from just above the field to just below it and drift 150 to the left; the offset
  // 0.38 instead of 0.5 starts them further right to make up for it. The width swings between 0.35
  // and 1, which looks like a petal turning over as it falls.
  return drift(
    id,
    size,
    list(n, i => move(0, 0, 0.8 + (((i * 3) % n) / n) * 0.9, one)),
    9,
    (u, i, w, h) => ({
      x: (spots[i % 12] - 0.38) * w - 150 * u + 34 * Math.sin(u * 13 + i),
      y: h * (1.08 * u - 0.54),
      rotate: 70 * Math.sin(u * 9 + i * 2) + i * 40,
      scaleX: 0.35 + 0.65 * Math.abs(Math.cos(u * 8 + i)),
    }),
  );
};

/**
 * Three rockets, three blossoms of light.
 * @type {(id: string, palette?: readonly Tones[]) => Effect}
 */
export const fireworks = (id, palette = [tones.gold, tones.blood, tones.jade]) => {
  // Place and final size of each blossom. The index also picks the tones, so a palette passed in
  // needs at least three entries.
  const places = [
    [-120, -120, 0.95],
    [130, -60, 0.85],
    [10, -210, 1.2],
  ];
  // The gradient is measured in the drawing's own units, from the centre out to 122, and is clear
  // up to a fifth of that. So the strokes of all three wreaths fade in along one common scale, and
  // the centre stays open. Each stroke is a wedge with a round end; the second wreath starts half
  // a step later, to fill the gaps of the first.
  const blossom = (/** @type {Tones} */ [_deep, main, pale], i) =>
    `<radialGradient id="~fire${i}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="122"><stop offset=".2" stop-color="${main}" stop-opacity="0"/><stop offset=".62" stop-color="${main}"/><stop offset="1" stop-color="${pale}"/></radialGradient>` +
    [
      [14, 112, 5, 0],
      [14, 84, 4, 180 / 14],
      [9, 50, 3.4, 8],
    ]
      .map(
        ([n, l, w, from]) =>
          `<path d="${many(n, j => {
            const a = ((from + (360 * j) / n) * Math.PI) / 180,
              at = (d, k) => `${r1(Math.sin(a) * d + Math.cos(a) * k)},${r1(-Math.cos(a) * d + Math.sin(a) * k)}`;
            return `M0,0L${at(l, -w)}A${w},${w} 0 0 1 ${at(l, w)}Z`;
          })}" fill="url(#~fire${i})"/>`,
      )
      .join('') +
    wheel(14, 124, () => disc(0, 0, 3, main));
  // The rocket's head is near the origin and its trail hangs 110 below, fading out downwards. The
  // index in the ramp's id keeps the three rockets apart.
  const rocket = (/** @type {Tones} */ [_deep, main, pale], i) =>
    ramp(`tail${i}`, [
      [0, pale],
      [1, main, 0],
    ]) + shape('M0,-8C6,-2 5,10 0,110C-5,10 -6,-2 0,-8Z', `url(#~tail${i})`);
  // Rocket and blossom of a pair have the same place, so the rocket arrives where the blossom
  // opens.
  return effect(
    id,
    'screen',
    [-270, -360, 540, 600],
    Object.fromEntries(
      places.flatMap(([x, y], i) => [
        [`rocket${i}`, [rocket(palette[i], i), x, y]],
        [`blossom${i}`, [glow(palette[i][1], 130, 0.6, 1, palette[i][1]) + blossom(palette[i], i), x, y]],
      ]),
    ),
    {
      animation: [
        2.8,
        Object.fromEntries(
          places.flatMap(([x, y, k], i) => {
            // The pairs start 0.45 s apart; the third ends at 0.9 + 1.85 = 2.75, inside the 2.8 s.
            // Offsets count from the blossom's place: y = 240 - y starts each rocket at height 240
            // whatever its goal, and x = -0.3 x starts it nearer the middle, so the three fan out.
            // The blossom shows from 0.58 on, and the bang is at 0.6, when the rocket arrives.
            const t = i * 0.45;
            return [
              [
                `rocket${i}`,
                [
                  [t, { y: 240 - y, x: -x * 0.3, rotate: x * 0.06, alpha: 0 }],
                  [t + 0.06, { y: 190 - y, x: -x * 0.25, rotate: x * 0.06 }],
                  [t + 0.6, { rotate: x * 0.02 }, 'out'],
                  [t + 0.66, { alpha: 0, scaleY: 0.2 }],
                ],
              ],
              [
                `blossom${i}`,
                [
                  [t + 0.58, s(0.08, { alpha: 0 })],
                  [t + 0.62, s(0.25 * k)],
                  [t + 1, s(k), 'out'],
                  [t + 1.35, s(k * 1.06, { y: 8 })],
                  [t + 1.85, s(k * 1.08, { y: 34, alpha: 0 }), 'in'],
                ],
              ],
            ];
          }),
        ),
        places.map((_, i) => [i * 0.45 + 0.6, 'bang']),
      ],
    },
  );
};

// ---- things and creatures
/**
 * A hand that taps; the origin is the fingertip.
 * @type {(id: string, sleeve?: Tones) => Effect}
 */
export const hand = (id, sleeve = [P.jadeDeep, P.jade, '#62b09a']) => {
  // A finger is a bar whose ends are rounded by half its width.
  const skin = '#f8d9b2',
    shade = '#e2ab7c',
    edge = '#b5764a',
    finger = (x, y, w, l) => `<rect x="${x}" y="${y}" width="${w}" height="${l}" rx="${w / 2}"/>`;
  // The whole hand without colours, so that it can be painted twice: once filled and with a thick
  // stroke in the edge colour, then in skin colour on top. The outline then runs round the hand as
  // a whole, and no lines show where fingers, palm and thumb overlap.
  const all =
    finger(12, 56, 25, 56) +
    finger(33, 62, 24, 50) +
    finger(53, 71, 21, 42) +
    `<path d="M-16,62V112Q-14,132 4,138H54Q74,130 74,104V84H40L10,62Z"/>` +
    `<path d="M-8,128C-30,118 -44,96 -46,78Q-46,66 -35,67Q-27,68 -24,80L-12,98Z"/>` +
    finger(-16, 0, 30, 96);
  // From back to front: the sleeve in three tones, the hand with its outline, the folds between
  // the fingers, the shade on the right, the nail and the gold cuff that covers the wrist.
  const draw =
    shape('M-6,134H64L86,214Q36,230 -34,214Z', sleeve[0]) +
    shape('M-6,134H48L62,219Q10,224 -34,214Z', sleeve[1]) +
    shape('M4,150H18L10,217Q-6,216 -14,215Z', sleeve[2]) +
    `<g fill="${edge}" stroke="${edge}" stroke-width="7" stroke-linejoin="round">${all}</g><g fill="${skin}">${all}</g>` +
    `<path d="M14,66V100M35,74V104M55,80V102" stroke="${shade}" stroke-width="4" stroke-linecap="round"/>` +
    shape('M74,96V104Q74,130 54,138H30Q60,130 62,96Z', shade, 0.7) +
    `<rect x="-8" y="7" width="14" height="17" rx="7" fill="#fff1e0"/>` +
    `<rect x="-13" y="132" width="84" height="18" rx="8" fill="${GOLD[0]}"/><rect x="-13" y="132" width="84" height="13" rx="6.5" fill="${GOLD[1]}"/>`;
  // The pointing finger's tip is drawn at about 0,0, so the turn of -28 degrees and the scale
  // leave it on the origin. The finger comes down at 0.35 and stays until 0.5; the first ring
  // starts with the touch at 0.34 and the second, fainter in size, at 0.48. All are back in their
  // first pose or faded by 1.3.
  return effect(
    id,
    'item',
    [-90, -70, 260, 260],
    { ring: [ring(58, 1, GOLD, 7)], ring2: [ring(58, 1, GOLD, 5)], hand: [move(0, 0, 0.8, draw, -28)] },
    {
      stand: [
        1.3,
        {
          hand: [
            [0, { x: 20, y: 26, scaleX: 1.06, scaleY: 1.06 }],
            [0.35, s(0.95), 'in'],
            [0.5, s(0.95)],
            [0.85, { x: 20, y: 26, scaleX: 1.06, scaleY: 1.06 }, 'out'],
            [1.3, { x: 20, y: 26, scaleX: 1.06, scaleY: 1.06 }],
          ],
          ring: spread(0.34, 1, 0.15, 1),
          ring2: spread(0.48, 1.2, 0.1, 0.75),
        },
      ],
    },
  );
};

/**
 * A swallow with a letter.
 * @type {(id: string) => Effect}
 */
export const mailBird = id => {
  // wing paints a large shape in a and a smaller one in b on it. The two wings get different
  // pairs, lighter for the far one, so they stand apart from each other.
  const dark = '#1d4a47',
    mid = '#2f7468',
    light = '#5aa996',
    wing = (a, b) =>
      shape(
        'M22,0C20,-46 -30,-92 -104,-104C-86,-84 -78,-72 -76,-60C-66,-60 -60,-52 -58,-42C-48,-42 -42,-34 -40,-24C-34,-20 -30,-8 -26,2C-18,22 20,20 22,0Z',
        a,
      ) + shape('M15,-4C8,-44 -30,-76 -78,-92C-64,-74 -60,-66 -58,-58C-44,-50 -36,-28 -24,-12C-12,4 12,10 15,-4Z', b);
  // The letter is centred on its seal, which lets it swing about that point.
  const letter =
    shape('M-31,-21H31V21H-31Z', '#a8864f') +
    shape('M-29,-19H29V19H-29Z', '#fffaf0') +
    `<path d="M-29,-19L0,6L29,-19" fill="#f0e2c2" stroke="#c9a870" stroke-width="2.5"/>` +
    disc(0, 3, 8.5, P.vermilionDeep) +
    disc(0, 2, 7, P.vermilion);
  // The swallow looks to the right: tail, body, white belly, throat, beak and eye, each laid over
  // the one before.
  const body =
    shape('M-34,-8C-64,-18 -96,-18 -128,-30C-108,-8 -84,4 -62,8C-86,14 -104,24 -118,42C-84,36 -54,28 -30,18Z', dark) +
    shape('M74,-22C72,-52 34,-62 10,-40C-10,-22 -34,-14 -54,-2C-44,26 -10,40 22,36C54,32 76,8 74,-22Z', mid) +
    shape('M72,-8C60,-4 50,-6 42,-12C28,4 -12,14 -44,12C-32,32 -4,39 22,36C48,32 66,16 72,-8Z', '#fffaf0') +
    shape('M73,-26C62,-34 50,-26 46,-14C54,-2 66,-2 72,-8C74,-14 74,-20 73,-26Z', '#e2694e') +
    shape('M71,-30L94,-18L72,-12Z', GOLD[0]) +
    shape('M71,-30L94,-18L71,-20Z', GOLD[1]) +
    disc(50, -32, 8, '#fff') +
    disc(52, -31, 5.4, P.ink) +
    disc(54, -33, 1.8, '#fff');
  // The wings beat by scaling from -0.4 to 1.1 of their height, so they fold through the middle
  // and below it. The body bobs in the same beat, and the letter swings a quarter beat apart.
  const flap = wave(0.5, v => ({ scaleY: 0.35 + 0.75 * v, rotate: 6 * v })),
    hover = { far: flap, near: flap, body: wave(0.5, v => ({ y: 5 * v })), letter: wave(0.5, (_v, c) => ({ rotate: 4 * c })) };
  // repeat lays copies of a half-second track one behind the other; it keeps time and pose and no
  // easing, which wave doesn't set. Three copies fill the 1.5 s of a flight. way takes the
  // hovering tracks and replaces the bobbing of the body with the path of the flight.
  const repeat = (track, n) => list(n, i => track.map(([t, o]) => [t + i * 0.5, o])).flat(),
    way = keys => ({ ...hover, far: repeat(flap, 3), near: repeat(flap, 3), letter: repeat(hover.letter, 3), body: keys });
  // The other four parts have body as parent, so one track moves the whole bird. The swallow
  // itself is in torso, a part of its own, which lets the far wing and the letter lie behind it
  // and the near wing in front. The bird reaches its place at 1 s, when arrive is sent, and
  // settles after that.
  return effect(
    id,
    'screen',
    [-150, -160, 270, 250],
    {
      body: [''],
      far: [wing(mid, light), 14, -30, 'body'],
      letter: [letter, 10, 56, 'body'],
      torso: [`<path d="M4,30V42M18,30V42" stroke="${GOLD[0]}" stroke-width="4.5" stroke-linecap="round"/>${body}`, 0, 0, 'body'],
      near: [wing(dark, mid), -2, -14, 'body'],
    },
    {
      stand: [0.5, hover],
      animation: [
        1.5,
        way([
          [0, { x: -460, y: -200, rotate: 24, alpha: 0 }],
          [0.1, { x: -410, y: -160, rotate: 24 }],
          [1, { x: 10, y: 14, rotate: -8 }, 'out'],
          [1.5, {}, 'inout'],
        ]),
        [[1, 'arrive']],
      ],
      Close: [
        1.5,
        way([
          [0, {}],
          [0.3, { x: -16, y: 14, rotate: -6 }, 'out'],
          [1.3, { x: 420, y: -260, rotate: -24 }, 'in'],
          [1.5, { x: 500, y: -320, rotate: -24, alpha: 0 }],
        ]),
      ],
    },
    { letter: ['letter', 0, 0] },
  );
};

/**
 * A turtle that carries luck on its back.
 * @type {(id: string) => Effect}
 */
export const turtle = id => {
  // Two sets of three tones, one for skin and one for the shell.
  const skin = ['#4f8f5c', '#93cc86', '#c9ecb0'],
    [deep, main, pale] = ['#1f5a4b', '#3c9078', '#7cc7a6'];
  // The leg hangs from its origin upwards, with the foot at 0; a plate is a six-sided scale with a
  // pale rim, sized by k.
  const leg = shape('M-17,-22H17V-8Q18,0 8,0H-10Q-18,0 -18,-8Z', skin[0]) + shape('M-15,-22H11V-8Q11,-3 4,-3H-8Q-15,-3 -15,-9Z', skin[1]),
    plate = (x, y, k) =>
      move(x, y, k, shape('M-20,-12L0,-24L20,-12V12L0,24L-20,12Z', pale) + shape('M-13,-8L0,-16L13,-8V8L0,16L-13,8Z', main));
  // The shell with its three plates; the gold rim comes last and covers the shell's lower edge.
  const shell =
    shape('M-84,-22C-88,-78 -46,-106 -8,-106C34,-106 72,-78 70,-22Z', deep) +
    shape('M-84,-22C-88,-78 -46,-106 -8,-106C20,-106 44,-92 54,-66C36,-40 -10,-26 -62,-22Z', main) +
    plate(-8, -66, 1.05) +
    plate(-50, -50, 0.8) +
    plate(34, -50, 0.8) +
    `<rect x="-92" y="-34" width="170" height="20" rx="10" fill="${GOLD[0]}"/><rect x="-92" y="-34" width="170" height="14" rx="7" fill="${GOLD[1]}"/>`;
  // Neck, head, cheek, eye, mouth and scarf with a coin; the origin is near the neck, so nodding
  // turns the head from there.
  const head =
    shape('M-34,30C-26,6 -20,-8 -10,-16L22,10C6,18 -2,30 -6,42Z', skin[0]) +
    disc(10, -18, 33, skin[0]) +
    disc(9, -20, 31, skin[1]) +
    shape('M-16,-38Q-2,-50 16,-48Q2,-40 -8,-28Z', skin[2]) +
    disc(20, -22, 7, P.ink) +
    disc(22.5, -25, 2.6, '#fff') +
    disc(10, -8, 6, '#f39b86', 0.8) +
    `<path d="M20,-6Q29,-3 35,-11" fill="none" stroke="${P.ink}" stroke-width="3.4" stroke-linecap="round"/>` +
    shape('M-34,24Q-16,34 -2,42L2,32Q-14,24 -28,14Z', P.vermilion) +
    move(0, 42, 1, coin(11));
  // The ingot has the shell as parent: it breathes with the shell, and in the jump its own 50 come
  // on top of the shell's 48. Body parts crouch and leap with the same times, each 2 higher than
  // the one before, so the turtle stretches a little. The shadow stays on the ground and shrinks
  // meanwhile. The land event is at 0.7; the ingot comes down later, at 0.85, after one full turn.
  return effect(
    id,
    'ground',
    [-135, -210, 290, 230],
    {
      shadow: [`<ellipse rx="112" ry="10" fill="${P.ink}" opacity=".28"/>`, 10],
      back: [
        shape('M-78,-26C-100,-26 -112,-18 -118,-6C-104,-10 -88,-10 -74,-12Z', skin[0]) + move(-26, -2, 0.9, leg) + move(46, -2, 0.9, leg),
      ],
      head: [head, 92, -44],
      front: [move(-56, 0, 1, leg) + move(26, 0, 1, leg)],
      shell: [shell],
      ingot: [ingot(1.05), -8, -118, 'shell'],
      glints: [move(-60, -130, 1, glint(17, GOLD)) + move(48, -136, 1, glint(13, GOLD)) + move(-92, -80, 1, glint(10, GOLD))],
    },
    {
      stand: [
        2.4,
        {
          head: wave(2.4, (v, c) => ({ rotate: 5 * v, y: 2 * c })),
          shell: wave(2.4, v => ({ scaleY: 1 + 0.018 * v })),
          ingot: wave(2.4, (_v, c) => ({ rotate: 4 * c })),
          glints: [
            [0, s(0.7, { alpha: 0 })],
            [0.5, {}],
            [1, s(1.1, { alpha: 0 })],
            [2.4, { alpha: 0 }],
          ],
        },
      ],
      animation: [
        1.2,
        {
          ...Object.fromEntries(
            ['back', 'front', 'shell', 'head'].map((name, i) => [
              name,
              [
                [0, {}],
                [0.2, { scaleY: 0.88, y: name === 'head' ? 8 : 0 }, 'out'],
                [0.45, { y: -44 - i * 2 }, 'out'],
                [0.7, { scaleY: 0.9 }, 'in'],
                [0.9, {}, 'out'],
                [1.2, {}],
              ],
            ]),
          ),
          shadow: [
            [0, {}],
            [0.2, {}],
            [0.45, s(0.75, { alpha: 0.6 }), 'out'],
            [0.7, {}, 'in'],
            [1.2, {}],
          ],
          ingot: [
            [0, {}],
            [0.25, {}],
            [0.55, { y: -50, rotate: 180 }, 'out'],
            [0.85, { rotate: 360 }, 'in'],
            [1.2, { rotate: 360 }],
          ],
          glints: [
            [0.3, s(0.3, { alpha: 0 })],
            [0.5, s(1.2), 'out'],
            [1.1, s(1.35, { alpha: 0 })],
          ],
        },
        [[0.7, 'land']],
      ],
    },
  );
};

/**
 * A bowl that never empties.
 * @type {(id: string, lacquer?: Tones) => Effect}
 */
export const bowl = (id, [deep, main, pale] = lacquer) => {
  const swirl = k => `<g transform="translate(${k * 26} -34) scale(${k} 1)">${shape(curl(30, 13, 7, 1.1), GOLD[1])}</g>`; // a pair makes one cloud
  // The bowl stands on the origin with its rim at -90. The foot is drawn first and the body over
  // it; the pair of swirls and the rim come last.
  const pot =
    `<ellipse rx="74" ry="9" fill="${P.ink}" opacity=".28"/>` +
    shape('M-40,-14H40L50,0H-50Z', GOLD[0]) +
    shape('M-40,-14H26L32,-4H-47Z', GOLD[1]) +
    shape('M-94,-80C-94,-24 -56,-10 -40,-10H40C56,-10 94,-24 94,-80Z', deep) +
    shape('M-94,-80C-94,-24 -56,-10 -40,-10H22C42,-16 70,-36 72,-80Z', main) +
    shape('M-82,-72C-80,-44 -66,-30 -56,-24C-64,-36 -70,-52 -70,-72Z', pale, 0.8) +
    swirl(1) +
    swirl(-1) +
    `<rect x="-100" y="-90" width="200" height="17" rx="8.5" fill="${GOLD[0]}"/><rect x="-100" y="-90" width="200" height="12" rx="6" fill="#ffdc7d"/>`;
  // The heap is centred on its own origin and rounded at the top by ingots. hop throws a coin up
  // 110 within 0.4 s, narrowed as if it turned, and lets it fall to x; it fades in the last 0.05
  // s, so it has no need to land on anything.
  const heap =
      [
        [-64, -6, 17, -20],
        [64, -6, 17, 20],
        [-34, -14, 18, 8],
        [38, -14, 18, -14],
        [0, -8, 17, 0],
      ]
        .map(([x, y, r, a]) => move(x, y, 1, coin(r), a))
        .join('') +
      move(-26, -30, 0.95, ingot(1), -12) +
      move(30, -28, 0.9, ingot(1), 14) +
      move(2, -48, 1.1, ingot(1)),
    hop = (x, t) => [
      [t, s(0.5, { alpha: 0 })],
      [t + 0.05, s(0.8)],
      [t + 0.4, { x: x * 0.6, y: -110, scaleX: 0.2 }, 'out'],
      [t + 0.75, { x, y: 10, scaleX: 1 }, 'in'],
      [t + 0.8, { x, y: 20, alpha: 0 }],
    ];
  // Heap and coins come before the bowl in the list, so the bowl hides the lower part of the heap
  // and coins seem to jump out from inside. They start at 0.15, 0.35 and 0.55, each with its own
  // coin event; the last is gone at 1.35, inside the 1.4 s. The heap sinks and rises with the
  // bowl's squash.
  return effect(
    id,
    'ground',
    [-150, -270, 300, 290],
    {
      glow: [glow('#ffcf5a', 140, 0.8), 0, -110],
      heap: [heap, 0, -84],
      a: [coin(18), 0, -110],
      b: [coin(18), 0, -110],
      c: [coin(18), 0, -110],
      bowl: [pot],
      glints: [move(-44, -112, 1, glint(18, GOLD)) + move(34, -146, 1, glint(14, GOLD)) + move(74, -104, 1, glint(11, GOLD))],
    },
    {
      stand: [
        2,
        { glow: wave(2, v => s(1 + 0.06 * v)), a: hidden, b: hidden, c: hidden, glints: wave(2, v => ({ alpha: 0.5 + 0.5 * v })) },
      ],
      animation: [
        1.4,
        {
          glow: [
            [0, {}],
            [0.3, s(1.3), 'out'],
            [1.4, {}],
          ],
          bowl: [
            [0, {}],
            [0.14, { scaleX: 1.06, scaleY: 0.9 }, 'out'],
            [0.3, { scaleX: 0.98, scaleY: 1.04 }],
            [0.45, {}],
          ],
          heap: [
            [0, {}],
            [0.14, { y: 10 }, 'out'],
            [0.3, { y: -8 }],
            [0.45, {}],
          ],
          a: hop(-104, 0.15),
          b: hop(30, 0.35),
          c: hop(110, 0.55),
        },
        [
          [0.15, 'coin'],
          [0.35, 'coin'],
          [0.55, 'coin'],
        ],
      ],
    },
  );
};

/**
 * A golden seal with a turtle on it stamps its red print, which stays.
 * @type {(id: string, tone?: readonly [string, string]) => Effect}
 */
export const seal = (id, tone = [P.vermilion, '#fff0de']) => {
  // The fish takes the print's red as its edge colour and the bare tone for the rest, so on the
  // red ground its outlines and scales look like cuts.
  const [red, bare] = tone,
    fish = carp([red, bare, bare], 172);
  // Small bare spots on the print, where the ink didn't take.
  const chips = [
    [-30, 66, 2.5],
    [30, -64, 2],
    [64, 44, 2.5],
  ];
  // Two fish at 0.6 of their size, half a turn apart, chase each other round the middle; the shift
  // of -5 is made before the turn, so it moves both outwards alike.
  const print =
    `<rect x="-72" y="-72" width="144" height="144" rx="9" fill="${red}"/><rect x="-62" y="-62" width="124" height="124" rx="4" fill="none" stroke="${bare}" stroke-width="4"/>` +
    [0, 180].map(a => move(0, 0, 0.6, move(0, -5, 1, fish), a - 35)).join('') +
    chips.map(([x, y, r]) => disc(x, y, r, bare)).join('');
  // The golden block stands on its origin: front, shaded right side, bevelled top, swirls, and
  // then the turtle with a plate on its back.
  const block =
    shape('M-72,-70L-58,-92H58L72,-70V-8Q72,0 64,0H-64Q-72,0 -72,-8Z', GOLD[0]) +
    shape('M-72,-70H72V-8Q72,0 64,0H-64Q-72,0 -72,-8Z', GOLD[1]) +
    shape('M46,-70H72V-8Q72,0 64,0H46Z', GOLD[0]) +
    shape('M-58,-92H58L68,-76H-68Z', '#ffe39a') +
    `<path d="M-72,-14H72" stroke="${GOLD[0]}" stroke-width="5"/>` +
    [1, -1].map(k => `<g transform="translate(${k * 22 - 13} -28) scale(${k} 1)">${shape(curl(26, 12, 7, 1.1), GOLD[0])}</g>`).join('') +
    shape('M-46,-88C-46,-122 -20,-134 -2,-134C22,-134 40,-118 40,-88Z', GOLD[0]) +
    shape('M-46,-88C-46,-122 -20,-134 -2,-134C10,-134 20,-130 28,-118C12,-100 -12,-94 -30,-88Z', GOLD[1]) +
    disc(48, -112, 15, GOLD[0]) +
    disc(47, -113, 13, GOLD[1]) +
    disc(52, -115, 3, P.ink) +
    shape('M-54,-92h26v10h-26ZM20,-92h26v10h-26Z', GOLD[0]) +
    move(-6, -112, 0.62, shape('M-20,-12L0,-24L20,-12V12L0,24L-20,12Z', GOLD[0]) + shape('M-13,-8L0,-16L13,-8V8L0,16L-13,8Z', '#ffe39a'));
  // The block's foot is at 74, near the lower edge of the print at 72. It comes down at 0.4; the
  // print is switched on at 0.42 with the hit event, while the block is still squashed on it, and
  // stays when the block lifts off after 0.7. In the standing state the print alone is left, and
  // Close fades it.
  return effect(
    id,
    'item',
    [-110, -190, 220, 290],
    {
      print: [move(0, 0, 1, print, -4)],
      dust: [wheel(12, 84, i => shape(`M-7,0L0,${i % 2 ? -26 : -15}L7,0Z`, P.vermilion, 0.8), 9)],
      seal: [block, 0, 74],
    },
    {
      stand: [2, { dust: hidden, seal: hidden }],
      animation: [
        1.3,
        {
          seal: [
            [0, s(1.35, { y: -190, rotate: 10, alpha: 0 })],
            [0.12, s(1.3, { y: -170, rotate: 10 })],
            [0.4, {}, 'in'],
            [0.46, { scaleX: 1.04, scaleY: 0.92 }],
            [0.7, {}],
            [1, { y: -110, rotate: -5 }, 'inout'],
            [1.3, { y: -160, rotate: -5, alpha: 0 }, 'in'],
          ],
          print: [
            [0, { alpha: 0 }],
            [0.42, s(1.04), 'step'],
            [0.55, {}],
          ],
          dust: [
            [0.4, s(0.7, { alpha: 0 })],
            [0.44, s(0.85)],
            [0.62, s(1.1), 'out'],
            [0.8, s(1.16, { alpha: 0 })],
          ],
        },
        [[0.42, 'hit']],
      ],
      Close: [
        0.4,
        {
          seal: hidden,
          dust: hidden,
          print: [
            [0, {}],
            [0.4, { alpha: 0 }],
          ],
        },
      ],
    },
  );
};

// a straight sword, point up; the origin lies on the blade where two swords cross
const sword = (
  tassel = `<path d="M4,148Q22,158 16,176" fill="none" stroke="${GOLD[0]}" stroke-width="4"/>` +
    shape('M9,174H24L29,212L20,206L14,214L5,206Z', GOLD[1]),
) =>
  shape('M-13,70V-170L0,-204L13,-170V70Z', '#49646b') +
  shape('M-10,70V-168L0,-196V70Z', '#f3faf6') +
  shape('M0,70V-196L10,-168V70Z', '#a9c6c8') +
  shape('M-4,60V-150L0,-164V60Z', '#cfe2df') +
  shape('M-38,84C-40,66 -22,62 -13,68H13C22,62 40,66 38,84C28,78 18,84 10,88H-10C-18,84 -28,78 -38,84Z', GOLD[0]) +
  shape('M-35,79C-34,68 -22,65 -13,71H13C20,67 28,67 32,71C22,72 18,80 10,83H-10C-18,79 -28,74 -35,79Z', GOLD[1]) +
  `<rect x="-8" y="86" width="16" height="48" rx="3" fill="${P.jadeDeep}"/><path d="M-8,96L8,90M-8,108L8,102M-8,120L8,114M-8,131L8,126" stroke="${P.gold}" stroke-width="3"/>` +
  disc(0, 140, 12, GOLD[0]) +
  disc(-1, 139, 9, GOLD[1]) +
  tassel;
/**
 * Two swords clash over a band of ink with room for text.
 * @type {(id: string, width?: number) => Effect}
 */
export const battleStart = (id, w = 750) => {
  // one stroke of red ink: pressed down, drawn, lifted, the last hairs dry
  const sweep = (half, from, to, fill, y = 0, n = 30) =>
    shape(
      ribbon(
        u => {
          // v is the place along the whole band and u the place along this stroke. Position
          // depends on v alone, so a hair that covers from 0.5 to 0.99 lies on the same curve as
          // the broad stroke.
          const v = from + (to - from) * u;
          // v = 0 is the left edge of the width and 1 the right. The band arches by 15 at the
          // middle and falls by 26 from end to end; y shifts a hair up or down within it.
          return [w * (v - 0.5), y - 60 * v * (1 - v) + 26 * (v - 0.5)];
        },
        u => half * Math.min(1, 13 * Math.max(0, u)) ** 0.5 * Math.min(1, 3.2 * Math.max(0, 1 - u)) ** 0.7,
        n,
      ),
      fill,
    );
  // The broad stroke with its darker edge comes first. Four strokes that begin at the middle or
  // later and end at different places make the frayed right end. Thin lighter and darker lines,
  // drawn with 8 samples instead of 30, give the grain of the brush.
  const band =
    sweep(62, 0.02, 0.97, P.vermilionDeep, 5) +
    sweep(58, 0.03, 0.95, '#bd3f29') +
    [
      [9, 0.5, 0.99, -30],
      [7, 0.62, 0.985, -12],
      [8, 0.55, 1, 8],
      [6, 0.6, 0.97, 27],
    ]
      .map(([half, a, b, y]) => sweep(half, a, b, '#bd3f29', y))
      .join('') +
    /** @type {const} */ ([
      [3.5, 0.1, 0.5, -36, '#e2694e'],
      [3, 0.3, 0.8, -28, '#e2694e'],
      [3.5, 0.45, 0.93, 20, P.vermilionDeep],
      [3, 0.12, 0.6, 38, P.vermilionDeep],
      [2.6, 0.66, 0.96, -3, P.vermilionDeep],
    ])
      .map(([half, a, b, y, fill]) => sweep(half, a, b, fill, y, 8))
      .join('');
  // k is 1 for the left sword and -1 for the right one. It flies in, turns past the final 45
  // degrees to 52, springs back to 38 at the clash and settles at 0.66. Keys after that hold the
  // pose and carry it away. The first five keys are used alone in clash, so a key added before
  // them or among them changes what that slice takes.
  const fly = k => [
    [0.12, { x: -430 * k, y: -120, rotate: -150 * k, alpha: 0 }],
    [0.16, { x: -380 * k, y: -100, rotate: -130 * k }],
    [0.42, { rotate: 52 * k }, 'in'],
    [0.5, { x: -16 * k, rotate: 38 * k }, 'out'],
    [0.66, { rotate: 45 * k }],
    [1.45, { rotate: 45 * k }],
    [1.7, { x: -300 * k, y: -140, rotate: -20 * k, alpha: 0 }, 'in'],
  ];
  // The flash of the clash, the same for both ways of playing it: largest at 0.48, gone at 0.75.
  const spark = [
    [0.4, s(0)],
    [0.48, s(1.4), 'out'],
    [0.56, s(1.15, { rotate: 10 })],
    [0.75, s(0, { rotate: 50 }), 'in'],
  ];
  // Takes a sword from the crossed pose to the same last pose as in fly. It has to begin at 45
  // degrees times k, where clash ends, or the swords would jump.
  const part = k => [
    [0, { rotate: 45 * k }],
    [0.28, { x: -300 * k, y: -140, rotate: -20 * k, alpha: 0 }, 'in'],
  ];
  // The right sword is a mirrored drawing and also has a mirrored track. Swords, glow and spark
  // share the place 0, -90, where the blades cross, so all turn and grow about it; the hit event
  // is at 0.42, when the blades meet. Text hangs on the band and moves with it.
  return effect(
    id,
    'screen',
    [-w / 2, -270, w, 440],
    {
      band: [band, 0, 84],
      glow: [glow('#ffd65c', 210, 0.8), 0, -90],
      left: [sword(), 0, -90],
      right: [`<g transform="scale(-1 1)">${sword()}</g>`, 0, -90],
      spark: [shape(star(10, 96, 24), GOLD[0]) + shape(star(10, 84, 19), GOLD[1]) + shape(star(10, 58, 16), GOLD[2]), 0, -90],
    },
    {
      animation: [
        1.8,
        {
          band: [
            [0, { scaleX: 0, scaleY: 0.3 }],
            [0.3, {}, 'out'],
            [1.5, {}],
            [1.75, { scaleY: 0, scaleX: 1.1 }, 'in'],
          ],
          left: fly(1),
          right: fly(-1),
          glow: [
            [0.4, s(0.2, { alpha: 0 })],
            [0.46, s(1.1)],
            [1.2, s(0.9, { alpha: 0.5 })],
            [1.5, s(0.7, { alpha: 0 })],
          ],
          spark,
        },
        [[0.42, 'hit']],
      ],
      // The same in two halves: between them the swords stay crossed for as long as it takes.
      clash: [
        0.75,
        {
          band: [
            [0, { scaleX: 0, scaleY: 0.3 }],
            [0.3, {}, 'out'],
          ],
          left: fly(1).slice(0, 5),
          right: fly(-1).slice(0, 5),
          glow: [
            [0.4, s(0.2, { alpha: 0 })],
            [0.46, s(1.3)],
            [0.75, s(1)],
          ],
          spark,
        },
        [[0.42, 'hit']],
      ],
      leave: [
        0.5,
        {
          band: [
            [0, {}],
            [0.24, { scaleY: 0, scaleX: 1.1 }, 'in'],
          ],
          left: part(1),
          right: part(-1),
          glow: [
            [0, {}],
            [0.2, s(1.8, { alpha: 0 })],
          ],
          spark: hidden,
        },
      ],
    },
    { text: ['band', 0, 0] },
  );
};

/**
 * The banner after a fight: a leaping carp in sunlight, or a sword left behind under a pale moon. Room for text on the plate.
 * @type {(id: string, won?: boolean, width?: number, height?: number) => Effect}
 */
export const banner = (id, won = true, w = 430, h = 116) => {
  // The outcome picks four colours, three tones and the trim; w and h are the plate's size, and
  // the ornaments round it keep their own.
  const [deep, main, pale, trim] = won ? ['#7c2317', '#b93a26', '#df6a4c', GOLD[1]] : ['#2a343c', '#4a5a64', '#71838c', '#b9c2bd'],
    x = w / 2,
    y = h / 2;
  // A plate with a point at each side: x and y are half its size and n the depth of the points.
  // The dark one is 6 larger each way and serves as an edge.
  const hexed = (x, y, n) => `M${-x + n},${-y}H${x - n}L${x},0L${x - n},${y}H${-x + n}L${-x},0Z`,
    plate =
      shape(hexed(x + 6, y + 6, 34), won ? '#4e140c' : '#161d22') +
      ramp('plate', [
        [0, pale],
        [0.18, main],
        [1, deep],
      ]) +
      shape(hexed(x, y, 32), 'url(#~plate)') +
      `<path d="${hexed(x - 14, y - 10, 28)}" fill="none" stroke="${trim}" stroke-width="3"/>` +
      [-1, 1].map(k => disc(k * (x - 3), 0, 9, won ? GOLD[0] : '#71838c') + disc(k * (x - 3), -1.5, 6.5, trim)).join('');
  // One end of the ribbon behind the plate, mirrored for k = -1. Both tones share the notch at the
  // end, and the dark triangle near the plate is the fold.
  const tail = k =>
    `<g transform="scale(${k} 1)">${
      shape(`M${x - 24},-20H${x + 74}L${x + 48},${y * 0.55 + 8}L${x + 74},${y + 36}H${x - 24}Z`, deep) +
      shape(`M${x - 24},-12H${x + 60}L${x + 38},${y * 0.55 + 8}L${x + 60},${y + 28}H${x - 24}Z`, main) +
      shape(`M${x - 76},${y - 4}H${x - 23}V${y + 36}Z`, won ? '#4e140c' : '#161d22')
    }</g>`;
  // A rolling wave on the upper edge of the plate, in three layers that get thinner and roll up a
  // little less, so the edge closes round the tip. The k inside the map is the layer's thickness
  // and hides the outer k, which mirrors the wave.
  const wavelet = (px, k, r, tone) =>
    `<g transform="translate(${px} ${-y + 4}) scale(${k} 1)">${[1.1, 0.78, 0.32].map((k, i) => shape(curl(r * 2, r, r * k, 0.9 - i * 0.02), tone[i])).join('')}</g>`;
  // Two large waves nearer the middle and two small ones outside, each pair facing each other. The
  // tassel is for the sword of the lost fight.
  const waves = tone =>
      [
        [-104, 1, 31],
        [104, -1, 31],
        [-156, 1, 19],
        [156, -1, 19],
      ]
        .map(([px, k, r]) => wavelet(px, k, r, tone))
        .join(''),
    tassel =
      `<path d="M-2,-149Q-22,-150 -24,-128" fill="none" stroke="${P.vermilionDeep}" stroke-width="4"/>` +
      shape('M-32,-130H-16L-12,-90L-21,-96L-28,-88L-37,-96Z', P.vermilion);
  // Both outcomes share the names light, tails, crest, waves and plate; only glints and leaves
  // differ. The tracks further down are chosen by the same condition, so a part added to one side
  // needs its track on that side. The lost sword is turned point down, and its tassel is drawn
  // outside that turn so that it still hangs downwards.
  const parts = won
    ? {
        light: [rays(14, 300, 6, '#f6c552', 0.9) + glow('#f6c552', 200, 0.8), 0, -60],
        tails: [tail(1) + tail(-1), 0, 10],
        crest: [move(0, 40, 1.4, carp(['#a8301c', '#f08a3c', '#fff1cf'], 130), -16), 0, -y - 56],
        waves: [waves(tones.water)],
        plate: [plate],
        glints: [move(-x + 30, -y, 1, glint(24, GOLD)) + move(x - 70, y - 4, 1, glint(18, GOLD)) + move(126, -y - 110, 1, glint(20, GOLD))],
      }
    : {
        light: [
          glow('#b9cbd0', 210, 0.5, 1, '#e6eeee') +
            disc(0, 0, 104, '#8fa3a8') +
            disc(0, 0, 100, '#dbe4e2') +
            disc(-46, -40, 16, '#c3d0d0') +
            disc(50, -44, 11, '#c3d0d0') +
            disc(38, 0, 20, '#c3d0d0'),
          0,
          -y - 50,
        ],
        tails: [tail(1) + tail(-1), 0, 10],
        crest: [move(0, 0, 0.76, move(0, 0, 1, sword(''), 180) + tassel, 9), 0, -y - 34],
        waves: [waves(['#3d4a55', '#a9b8bd', '#e6eceb'])],
        plate: [plate],
        leaves: [
          [
            [-120, -40, 20],
            [30, -90, -50],
            [150, -10, 70],
          ]
            .map(([px, py, a]) =>
              move(px, py, 1, shape('M-17,0Q0,-10 17,0Q0,10 -17,0Z', '#6b5a45') + shape('M-17,0Q0,-10 17,0Z', '#a08d70'), a),
            )
            .join(''),
          0,
          -y - 50,
        ],
      };
  // pop lets a part spring up from 0.2 within 0.36 s; from adds fields to its first two poses.
  // leave is built from the names of the chosen parts, so it folds the whole banner whichever
  // outcome is shown.
  const pop = (t, from = {}) => [
      [t, s(0.2, { alpha: 0, ...from })],
      [t + 0.08, s(0.5, from)],
      [t + 0.36, {}, 'back'],
    ],
    names = Object.keys(parts),
    leave = Object.fromEntries(
      names.map(name => [
        name,
        [
          [0, {}],
          [0.4, { scaleX: 0.8, scaleY: 0.2, alpha: 0 }, 'in'],
        ],
      ]),
    );
  // The sun turns by 360 / 14 degrees in its loop, one step of its 14 rays, so it can start again
  // unnoticed; both numbers must change together. In victory the carp leaps at 0.45, with the
  // splash event. In defeat the plate drops at 0.45 and the sword strikes at 0.8, each with a hit.
  // The falling leaves are invisible at both ends of their loop.
  return effect(
    id,
    'screen',
    [-x - 90, -y - 190, w + 180, h + 250],
    parts,
    won
      ? {
          animation: [
            1.2,
            {
              plate: [
                [0, { scaleX: 0, scaleY: 0.6 }],
                [0.3, {}, 'back'],
              ],
              tails: [
                [0.15, { scaleX: 0.5, alpha: 0 }],
                [0.45, {}, 'back'],
              ],
              light: pop(0.25),
              waves: [
                [0.3, { scaleY: 0 }],
                [0.55, {}, 'back'],
              ],
              crest: [
                [0.36, { y: 130, rotate: -60, alpha: 0 }],
                [0.42, { y: 80, rotate: -50 }],
                [0.7, { y: -24, rotate: 6 }, 'out'],
                [0.95, {}, 'inout'],
              ],
              glints: pop(0.8),
            },
            [
              [0.3, 'hit'],
              [0.45, 'splash'],
            ],
          ],
          stand: [
            4,
            {
              light: [
                [0, {}],
                [4, { rotate: 360 / 14 }],
              ],
              crest: wave(4, v => ({ y: 4 * v, rotate: 2 * v })),
              glints: wave(4, v => s(1 + 0.12 * v, { alpha: 0.7 + 0.3 * v })),
            },
          ],
          Close: [0.4, leave],
        }
      : {
          animation: [
            1.2,
            {
              light: [
                [0, { alpha: 0, y: 30 }],
                [0.6, {}, 'out'],
              ],
              plate: [
                [0.1, { y: -260, rotate: -8, alpha: 0 }],
                [0.16, { y: -200, rotate: -8 }],
                [0.45, { rotate: 3 }, 'in'],
                [0.6, { rotate: -1.5 }],
                [0.75, {}],
              ],
              tails: [
                [0.4, { scaleX: 0.6, scaleY: 0.4, alpha: 0 }],
                [0.7, {}, 'out'],
              ],
              crest: [
                [0.55, { y: -220, rotate: 14, alpha: 0 }],
                [0.6, { y: -180, rotate: 12 }],
                [0.8, { y: 8 }, 'in'],
                [0.88, { rotate: -4 }],
                [0.96, { rotate: 2 }],
                [1.04, {}],
              ],
              waves: [
                [0.4, { scaleX: 0.6, scaleY: 0 }],
                [0.75, {}, 'out'],
              ],
              leaves: [
                [0.6, { y: -60, alpha: 0 }],
                [0.9, { y: 0, rotate: 0 }],
                [1.2, {}],
              ],
            },
            [
              [0.45, 'hit'],
              [0.8, 'hit'],
            ],
          ],
          stand: [
            4,
            {
              light: wave(4, v => ({ alpha: 0.88 + 0.1 * v })),
              leaves: [
                [0, { y: -40, alpha: 0 }],
                [0.6, { y: -24 }],
                [1.8, { x: -16, y: 20, rotate: 14 }],
                [3.2, { x: 12, y: 66, rotate: -10 }],
                [3.8, { y: 90, alpha: 0 }],
                [4, { y: -40, alpha: 0 }],
              ],
            },
          ],
          Close: [0.4, leave],
        },
    { text: ['plate', 0, 0] },
  );
};

// ---- the tribulation
/** @type {Tones} */
const heaven = ['#7a5ad0', '#c9a6ff', '#e6d8ff'];
/** A jagged way down: corners of a bolt that grows thinner, the same for the same seed. */
const jag = (seed, height, sway, w) => {
  // The same kind of repeatable random number as in the clouds, from the seed and the corner's
  // index.
  const rnd = j => {
      const v = Math.sin(seed * 91.7 + j * 47.3) * 43758.5;
      return v - Math.floor(v);
    },
    n = Math.round(height / 62),
    spine = list(n + 1, (i, u) => [i && i < n ? (rnd(i) - 0.5) * sway * (1 - u * 0.4) : 0, -height * (1 - i / n)]),
    side = k => spine.map(([x = 0, y = 0], i) => `${r1(x + k * w * (1 - (0.75 * i) / n))},${r1(y)}`);
  // Down one side and up the other, as in ribbon, but with straight lines.
  return `M${[...side(-1), ...side(1).reverse()].join('L')}Z`;
};
/**
 * What heaven throws: a bolt as high as the sky, out of the top of the screen into whoever stands at the origin.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const heavenBolt = (id, [deep, main, pale] = heaven) => {
  // jag draws a bolt that ends at the origin; moving a fork down by its own height of 300 makes it
  // begin there instead, so that it hangs from its place on the bolt and turns about it. Adding
  // the turn to the seed gives each fork a shape of its own.
  const high = 900,
    bolt = seed => {
      const d = jag(seed, high, 190, 15),
        fork = (x, y, turn, k) => move(x, y, k, `<path d="${jag(seed + turn, 300, 120, 10)}" transform="translate(0 300)"/>`, turn);
      const forks = fork(-20, -640, 38, 0.9) + fork(26, -430, -42, 0.75);
      // Three layers over one path: a wide faint halo, the coloured edge and the white core. The
      // halo leaves out the forks, which keeps them thinner than the main bolt.
      return (
        `<g fill="${deep}" stroke="${deep}" stroke-width="44" stroke-linejoin="round" opacity=".35"><path d="${d}"/></g>` +
        `<g fill="${main}" stroke="${main}" stroke-width="18" stroke-linejoin="round"><path d="${d}"/>${forks}</g>` +
        `<g fill="#fff" stroke="${pale}" stroke-width="4" stroke-linejoin="round"><path d="${d}"/>${forks}</g>`
      );
    };
  // The first bolt lights at 0.01, just before the hit at 0.02, and again at 0.22; the mirrored
  // one, from another seed, lights at 0.14 and 0.36, which falls near the gaps of the first.
  // Ground star and sparks start large at once, so the blow has no build-up.
  return effect(
    id,
    'bottom',
    [-260, -high, 520, high + 80],
    {
      glow: [glow(main, 330, 0.9, 1, '#ffffff'), 0, -150],
      ground: [shape(star(13, 230, 90), deep) + shape(star(13, 200, 70), main) + shape(star(13, 140, 50), '#fff')],
      a: [bolt(3), 0, -170],
      b: [`<g transform="scale(-1 1)">${bolt(8)}</g>`, 0, -170],
      star: [shape(star(11, 170, 50), main) + shape(star(11, 120, 36), '#fff'), 0, -190],
      sparks: [wheel(12, 120, i => shape(`M-5,0L0,${-50 - 18 * (i % 3)}L5,0L0,10Z`, i % 2 ? main : pale), 7), 0, -170],
    },
    {
      animation: [
        0.75,
        {
          glow: [
            [0, s(0.5)],
            [0.06, s(1.25), 'out'],
            [0.7, s(0.9, { alpha: 0 })],
          ],
          a: flicker(0, [0.01, 0.16, 0.22, 0.34], 0.4),
          b: flicker(0.08, [0.06, 0.14, 0.28, 0.44], 0.56),
          ground: [
            [0, { scaleX: 0.3, scaleY: 0.1 }],
            [0.1, { scaleX: 1.15, scaleY: 0.36 }, 'out'],
            [0.6, { scaleX: 1.4, scaleY: 0 }, 'in'],
          ],
          star: [
            [0, s(0.4)],
            [0.08, s(1.2), 'out'],
            [0.34, s(0, { rotate: 40 }), 'in'],
          ],
          sparks: [
            [0, s(0.3)],
            [0.3, s(1.5), 'out'],
            [0.6, s(1.9, { alpha: 0 })],
          ],
        },
        [[0.02, 'hit']],
      ],
    },
  );
};

/**
 * A sky that gathers itself: banks of cloud drift around its burning eye, and far away lightning plays. The origin is the middle of the screen.
 * @type {(id: string, tone?: Tones) => Effect}
 */
export const stormSky = (id, [, main, pale] = heaven) => {
  // A bank is a row of discs, about one for each 0.8 r of width: 1100 at r = 120 gives 11. It is
  // painted once for each entry of fills, which holds colour, factor for the radius and shift in
  // parts of r.
  const bank = (seed, w, r, fills) =>
      fills
        .map(([fill, k, dy]) =>
          many(Math.round(w / (r * 0.8)), (i, u) => {
            // The number depends on seed and index but not on the fill, so all layers of a lump
            // share its place and size and the paler ones sit inside the darker.
            const v = Math.sin(seed * 12.9 + i * 78.2) * 43758.5,
              rnd = v - Math.floor(v);
            // One number sets both height and radius, between 0.7 and 1.2 of r, so lower lumps are
            // also the larger ones.
            return disc(-w / 2 + w * u + r * 0.4, (rnd - 0.5) * r * 0.9 + dy * r, r * (0.7 + 0.5 * rnd) * k, fill);
          }),
        )
        .join(''),
    dark = /** @type {const} */ ([
      ['#252446', 1, 0.2],
      ['#2f2d55', 0.94, 0],
      ['#3a3765', 0.7, -0.2],
    ]),
    lit = /** @type {const} */ ([
      ['#2f2d57', 1, 0.2],
      ['#3e3a6b', 0.94, 0],
      ['#4f4982', 0.68, -0.22],
    ]),
    far = (seed, k) =>
      move(0, 0, k, `<path d="${jag(seed, 300, 150, 5)}" fill="#fff" stroke="${pale}" stroke-width="7" stroke-linejoin="round"/>`),
    drift = (way, phase) => cycle(8, phase, u => ({ x: way * Math.sin(u * 2 * Math.PI), y: 10 * Math.cos(u * 2 * Math.PI) })),
    play = (...times) => [
      [0, { alpha: 0 }],
      ...times.flatMap(t => [
        [t, {}, 'step'],
        [t + 0.07, { alpha: 0 }, 'step'],
        [t + 0.12, {}, 'step'],
        [t + 0.36, { alpha: 0 }, 'step'],
      ]),
      [8, { alpha: 0 }],
    ];
  // The times of sheet are those of left, right and near taken together, so the sky lights up
  // whenever a bolt shows; add a time in both places. The eye pulses four times in size and seven
  // times in brightness per loop, both whole numbers, so it closes; 56 steps give eight for each
  // of the quicker beats. The banks sway with different widths, directions and phases.
  return effect(
    id,
    'screen',
    [-375, -812, 750, 1624],
    {
      eye: [glow(main, 300, 0.9, 0.66, '#fff8df'), 0, -420],
      sheet: [glow(pale, 620, 0.5, 0.6, '#ffffff'), 0, -240],
      left: [far(5, 1.1), -285, 60],
      right: [far(11, 1), 290, 40],
      near: [far(17, 1.6), 235, 130],
      back: [bank(1, 1100, 120, dark), 0, -640],
      west: [bank(2, 520, 96, lit), -330, -330],
      east: [bank(5, 520, 90, lit), 340, -380],
      front: [bank(9, 1100, 104, dark), 0, -790],
    },
    {
      stand: [
        8,
        {
          eye: cycle(8, 0, u => s(1 + 0.12 * Math.sin(u * 8 * Math.PI), { alpha: 0.75 + 0.25 * Math.sin(u * 14 * Math.PI) }), 56),
          sheet: play(0.9, 1.7, 2.6, 3.4, 4.3, 5.1, 6.3, 7.2),
          left: play(0.9, 2.6, 4.3, 6.3),
          right: play(1.7, 5.1, 7.2),
          near: play(3.4, 6.3),
          back: drift(110, 0),
          west: drift(90, 0.3),
          east: drift(-96, 0.55),
          front: drift(-120, 0.1),
        },
      ],
    },
  );
};

/**
 * Every effect by name.
 * @type {Readonly<Record<string, Effect>>}
 */
export const effects = {
  splash: splash('splash'),
  ripples: ripples('ripples'),
  ...Object.fromEntries(quality.map((_, i) => [`catch_${i}`, catchLight(`catch_${i}`, i)])),
  ...Object.fromEntries(quality.map((_, i) => [`frame_${i}`, frameGlow(`frame_${i}`, i)])),
  button_glow: buttonGlow('button_glow'),
  rays: lightRays('rays'),
  sparkle: sparkle('sparkle'),
  burst: burst('burst'),
  level_up: levelUp('level_up'),
  exp_trail: trail('exp_trail'),
  slash_across: slash('slash_across', 6),
  slash_down: slash('slash_down', 78),
  slash_up: slash('slash_up', -42),
  sword_energy: swordEnergy('sword_energy'),
  fire: fire('fire'),
  ice: ice('ice'),
  lightning: lightning('lightning'),
  poison: poison('poison'),
  wind: wind('wind'),
  thunder: thunder('thunder'),
  heal: heal('heal'),
  shield: shield('shield'),
  stun: stun('stun'),
  buff_up: buff('buff_up'),
  buff_down: buff('buff_down', false),
  rage: rage('rage'),
  breakdown: breakdown('breakdown'),
  replaced: replaced('replaced'),
  chest: chest('chest'),
  scroll: scroll('scroll'),
  clouds: clouds('clouds'),
  lanterns: lanterns('lanterns'),
  petals: petals('petals'),
  fireworks: fireworks('fireworks'),
  hand: hand('hand'),
  mail_bird: mailBird('mail_bird'),
  turtle: turtle('turtle'),
  treasure_bowl: bowl('treasure_bowl'),
  seal: seal('seal'),
  battle_start: battleStart('battle_start'),
  victory: banner('victory'),
  defeat: banner('defeat', false),
};
