// Mounts, pets, monsters and fish. Every creature is a rig (see rig.ts), faces right and stands on its origin.
import { blend as mix } from './hand.mjs';
import { P, svg } from './style';

/** @import { Pose, Rig } from './rig' */

// ---- the brush: soft shapes from few points, lit from above and ahead ----
const round = n => Math.round(n * 10) / 10;
/**
 * Turns 'x,y x,y,w' into lists of numbers. A third number is kept when given and stays undefined
 * otherwise, a difference that `curve` relies on. Without `trim`, the text before a leading space
 * would become a point [0] with no y. Spaces part the points, so none may follow a comma.
 */
const points = text =>
  text
    .trim()
    .split(/\s+/)
    .map(point => point.split(',').map(Number));
/**
 * Joins the points by a closed chain of cubic curves that pass through every one of them. The
 * tangent at a point runs parallel to the line between its neighbours, and a sixth of that line
 * sets the handle. For the corners 0,0 10,0 10,10 0,10 the piece from the second to the third has
 * handles 11.7,1.7 and 11.7,8.3, so the side bulges out a little.
 */
const curve = list => {
  // Wraps round at both ends, so the first point finds the last as its predecessor and the last
  // finds the first ones as successors. The added length is needed because -1 % n stays negative
  // in JavaScript.
  const at = i => list[(i + list.length) % list.length];
  // Each point writes the piece that leads to the next, and the last piece returns to the start. A
  // third value of exactly 0 takes the length from the handle on that side and makes a corner;
  // undefined or any other number stays smooth. Coordinates come out as absolute 'x,y' pairs, the
  // form that `shift` and `frame` search for.
  return `${list
    .map((b, i) => {
      const a = at(i - 1),
        c = at(i + 1),
        d = at(i + 2),
        out = b[2] === 0 ? 0 : 1 / 6,
        into = c[2] === 0 ? 0 : 1 / 6;
      const from = [0, 1].map(k => round(b[k] + (c[k] - a[k]) * out)),
        to = [0, 1].map(k => round(c[k] - (d[k] - b[k]) * into));
      return `${i ? '' : `M${round(b[0])},${round(b[1])}`}C${from} ${to} ${round(c[0])},${round(c[1])}`;
    })
    .join('')}Z`;
};
/** A closed soft line through points 'x,y'; 'x,y,0' is a sharp corner. */
const blob = text => curve(points(text));
/** A limb along points 'x,y,half width', round at both ends; half width 0 is a tip. */
const limb = text => {
  // Every point needs its half width here, unlike in `blob`: a missing one would turn the sides
  // into NaN.
  const p = points(text),
    unit = (a, b) => {
      // Two points on the same spot have length 0; the 1 in its place gives the direction 0,0
      // instead of a division by zero.
      const l = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
      return [(b[0] - a[0]) / l, (b[1] - a[1]) / l];
    };
  // The direction of the limb at each point: from the previous to the next one inside, and along
  // the only neighbour at the ends, because the index is held within the list. For 0,0 10,0 10,10
  // the middle gets about 0.7,0.7, which shares the bend evenly between both parts.
  const way = p.map((_, i) => unit(p[Math.max(0, i - 1)], p[Math.min(p.length - 1, i + 1)]));
  // Moves each point by its half width at right angles to the direction. For a limb that runs to
  // the right, s = 1 gives the lower side and -1 the upper. The width is handed on as third value,
  // so a width of 0 reaches `curve` as a sharp corner.
  const side = s => p.map(([x, y, w], i) => [x - way[i][1] * w * s, y + way[i][0] * w * s, w]);
  // One more point beyond an end, as far out as the limb is half wide there, rounds it off. A tip
  // has width 0 and gets none. The point has no third value, so `curve` treats it as smooth.
  const cap = (i, s) => (p[i][2] ? [[p[i][0] + way[i][0] * p[i][2] * s, p[i][1] + way[i][1] * p[i][2] * s]] : []);
  // One side is reversed because the outline goes out along the left and comes back along the
  // right; otherwise it would cross itself.
  const left = side(1),
    right = side(-1).reverse(),
    last = p.length - 1;
  // At a tip both sides fall on the same point. One copy is dropped, here at the end of the
  // reversed side and in the next line at its beginning, so that no piece of zero length spoils
  // the point.
  if (!p[0][2]) right.pop();
  if (!p[last][2]) right.shift();
  // Order matters, as this is one walk round the limb. '0,0,5 10,0,5' gives -5,0 then 0,5 and 10,5
  // then 15,0 then 10,-5 and 0,-5: start cap, one side, end cap, the other side back.
  return curve([...cap(0, -1), ...left, ...cap(last, 1), ...right]);
};
// The name of a clip comes from its path, so equal names always mean equal shapes.
const id = text => `c${[...text].reduce((h, c) => (h * 33 + c.charCodeAt()) >>> 0, 5381).toString(36)}`;
/**
 * Moves a path by adding to each 'x,y' pair in its text. This is right only for absolute commands
 * with both coordinates, as `curve` writes them; H, V or relative steps would be left alone or
 * bent out of shape. `solid` therefore needs outlines from `blob` or `limb`.
 */
const shift = (d, dx, dy) => d.replace(/(-?[\d.]+),(-?[\d.]+)/g, (_, x, y) => `${round(+x + dx)},${round(+y + dy)}`);
// A colour in the shade.
const dusk = (colour, k = 0.28) => mix(colour, '#3a2650', k);
/**
 * `more` goes into the tag as it stands and carries any further attributes, such as opacity, a
 * fill rule or a transform.
 */
const flat = (d, fill, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;
/**
 * An open stroke with round ends and joints. Used among the marks of a `solid` it may run far
 * beyond the shape, because the clip there cuts it off.
 */
const line = (d, colour, width = 3, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
/**
 * The colour stands between the two radii: `ry` comes after `fill` and repeats `rx` when left out,
 * which gives a circle. dot(4, 24, 24, colour, 15) is 24 half wide and 15 half high.
 */
const dot = (x, y, rx, fill, ry = rx, more = '') => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`;
/**
 * The box round all number pairs of a path, handles included. A cubic curve stays within the hull
 * of its points and handles, so the box surely covers the shape, though it may be somewhat larger.
 * `solid` fills this box and lets the clip do the cutting.
 */
const frame = d => {
  const p = [...d.matchAll(/(-?[\d.]+),(-?[\d.]+)/g)],
    [x, y] = [1, 2].map(i => p.map(m => +m[i]));
  // `solid` also joins this box with a copy of the outline moved by 0.55 of the depth to the right
  // and the full depth up, under the even-odd rule. What the copy does not cover is darkened: with
  // depth 7 the move is 3.85,-7, which leaves a strip along the lower and rear edge.
  return `M${Math.min(...x)},${Math.min(...y)}H${Math.max(...x)}V${Math.max(...y)}H${Math.min(...x)}Z`;
};
/** A shape with its marks inside it and a darker lower edge. */
const solid = (d, fill, marks = '', depth = 7) =>
  `<clipPath id="${id(d)}"><path d="${d}"/></clipPath><g clip-path="url(#${id(d)})">${flat(frame(d), fill)}${marks}` +
  `${flat(frame(d) + shift(d, depth * 0.55, -depth), '#2a1238', 'fill-rule="evenodd" opacity=".2"')}</g>`;

/**
 * `more` stands after the translation and thus works in the drawing's own coordinates: 'scale(-1
 * 1)' mirrors it about its own origin, wherever it is put.
 */
const at = (x, y, drawing, more = '') => `<g transform="translate(${x} ${y}) ${more}">${drawing}</g>`;
/**
 * The pupil is a fifth taller than wide, with a white glint up and ahead. Radius 5 puts a glint of
 * 1.8 at 1.75,-2.25 from its middle. Everything follows `r`, so babies and grown animals share
 * this.
 */
const eye = (x, y, r = 5, colour = '#2b211b') => dot(x, y, r, colour, r * 1.2) + dot(x + r * 0.35, y - r * 0.45, r * 0.36, '#fff');
/** An angry eye; `s` is 1 for the left one and -1 for the right one. */
const glare = (x, y, s, colour = '#ffd65c', k = 1) =>
  at(
    x,
    y,
    flat('M-14,-9L13,1C10,12 -10,12 -14,-9Z', colour) + dot(2, 3, 3, '#2b1a20', 4.5) + line('M-17,-13L15,-2', '#2b1a20', 5),
    `scale(${s * k} ${k})`,
  );
/**
 * A spiral of three half circles with radii r, 0.72 r and 0.42 r, each starting where the one
 * before ended. For r = 10 the ends lie at -10, 10, -4.4 and 4. `s` = -1 mirrors it, so that curls
 * on two sides can wind against each other.
 */
const curl = (x, y, r, colour, width = 4, s = 1) =>
  at(
    x,
    y,
    line(
      `M${-r},0a${r},${r} 0 0 1 ${2 * r},0a${r * 0.72},${r * 0.72} 0 0 1 ${-r * 1.44},0a${r * 0.42},${r * 0.42} 0 0 1 ${r * 0.84},0`,
      colour,
      width,
    ),
    `scale(${s} 1)`,
  );

// ---- motions ----
// All bodies share them: the same part names mean the same joints, and a key for a part that a body lacks does nothing.
// A and B are on the far side, C and D on the near one; `back` and `front` are water or cloud that slides to and fro.
const clip = (length, keys, ...events) => ({ length, keys, events });
/**
 * Spreads the poses evenly over the length, from 0 to the very end. Five poses in 0.72 fall on 0,
 * 0.18, 0.36, 0.54 and 0.72, the same times that the strides below use. Times are rounded to
 * hundredths, since `round` keeps one decimal of the tenfold value. At least two poses are needed;
 * a single one would divide by zero.
 */
const beat = (length, ...poses) => poses.map((pose, i) => [round(((length * i) / (poses.length - 1)) * 10) / 10, pose, 'inout']);
/**
 * Short form of `beat` for parts that only turn: each number becomes the rotation of one pose. A
 * list that starts and ends on the same value closes the loop without a jump.
 */
const swing = (length, ...degrees) => beat(length, ...degrees.map(rotate => ({ rotate })));

/**
 * The resting loop. `body` is the pose at the middle of the 2.4: a slight stretch for breathing
 * creatures, a rise for floating ones. Every track ends as it began, so it can repeat without a
 * jerk. The eyes stay open until 1.9, are nearly shut at 1.98 and open again by 2.1.
 */
const stand = body =>
  clip(2.4, {
    body: beat(2.4, {}, body, {}),
    neck: swing(2.4, 0, 2, 0),
    head: beat(2.4, {}, { rotate: 2, y: 1.5 }, {}),
    tail: swing(2.4, 0, 7, 0, -5, 0),
    armA: swing(2.4, 0, -4, 0),
    armC: swing(2.4, 0, 4, 0),
    wingA: swing(2.4, 0, 5, 0),
    wingC: swing(2.4, 0, 5, 0),
    finA: swing(2.4, 0, 12, 0),
    finC: swing(2.4, 0, 12, 0),
    lantern: swing(2.4, 0, 8, 0, -8, 0),
    back: beat(2.4, {}, { x: 9 }, {}, { x: -9 }, {}),
    front: beat(2.4, {}, { x: -7 }, {}, { x: 7 }, {}),
    eyes: [
      [0, {}],
      [1.9, {}],
      [1.98, { scaleY: 0.1 }],
      [2.1, {}],
    ],
  });

/**
 * One leg through a whole step: shortened while it passes under the body, swung one way, straight,
 * swung the other way, shortened again. The times are fixed to the walk of 0.72, so a gait of
 * another length needs its own keys.
 */
const strideA = [
  [0, { scaleY: 0.86 }],
  [0.18, { rotate: -24 }, 'out'],
  [0.36, {}, 'in'],
  [0.54, { rotate: 24 }, 'out'],
  [0.72, { scaleY: 0.86 }, 'in'],
];
/**
 * The same step half a period later: its pose at 0.18 is that of `strideA` at 0.54, and its pose
 * at 0.36 that of `strideA` at 0.72. The two must be changed together, or the legs no longer
 * alternate.
 */
const strideB = [
  [0, {}],
  [0.18, { rotate: 24 }, 'out'],
  [0.36, { scaleY: 0.86 }, 'in'],
  [0.54, { rotate: -24 }, 'out'],
  [0.72, {}, 'in'],
];
/**
 * A turn of a limb in time with the hop: still until the take-off at 0.14, full at the top of the
 * jump at 0.36, and back at 0.62, just after the landing.
 */
const leap = rotate => [
  [0.14, {}],
  [0.36, { rotate }, 'out'],
  [0.62, {}, 'inout'],
];
/**
 * Ways of moving, chosen by the `gait` of a rig. In the walk A and D share one stride and B and C
 * the other; A and C are hind legs, B and D front legs, so diagonal pairs step together. The two
 * events mark the time in which the creature gets ahead. A hop has it only from 0.14 to 0.6, while
 * it is off the ground, where the others have it for nearly the whole loop. Moving these times
 * apart from the keys would make it slide on the spot.
 */
const gaits = {
  walk: clip(
    0.72,
    {
      root: beat(0.72, {}, { y: -7 }, {}, { y: -7 }, {}),
      legA: strideB,
      legB: strideA,
      legC: strideA,
      legD: strideB,
      neck: swing(0.72, 0, 4, 0, 4, 0),
      head: swing(0.72, 0, 3, 0, 3, 0),
      tail: swing(0.72, 0, 12, 0, -8, 0),
      lantern: swing(0.72, 0, 14, 0, -14, 0),
    },
    [0, 'move_begin'],
    [0.7, 'move_end'],
  ),
  waddle: clip(
    0.72,
    {
      root: beat(0.72, {}, { y: -6, rotate: 5 }, {}, { y: -6, rotate: -5 }, {}),
      legA: strideB,
      legC: strideA,
      armA: swing(0.72, 0, 18, 0, -18, 0),
      armC: swing(0.72, 0, -18, 0, 18, 0),
      tail: swing(0.72, 0, 12, 0, -12, 0),
      head: swing(0.72, 0, -3, 0, 3, 0),
    },
    [0, 'move_begin'],
    [0.7, 'move_end'],
  ),
  hop: clip(
    0.8,
    {
      root: [
        [0, {}],
        [0.14, { scaleX: 1.07, scaleY: 0.86 }, 'out'],
        [0.36, { y: -52, scaleX: 0.96, scaleY: 1.05 }, 'out'],
        [0.6, {}, 'in'],
        [0.68, { scaleX: 1.07, scaleY: 0.88 }, 'out'],
        [0.8, {}, 'inout'],
      ],
      armA: leap(-50),
      armC: leap(50),
      legA: leap(20),
      legC: leap(20),
      tail: leap(-24),
    },
    [0.14, 'move_begin'],
    [0.6, 'move_end'],
  ),
  float: clip(
    0.96,
    {
      body: beat(0.96, {}, { y: -10, rotate: 3 }, {}, { y: 4, rotate: -2 }, {}),
      head: swing(0.96, 0, -4, 0, 4, 0),
      tail: swing(0.96, 0, 14, 0, -14, 0),
      armA: swing(0.96, 0, 20, 0),
      armC: swing(0.96, 0, 26, 0),
      legA: swing(0.96, 0, 16, 0, -12, 0),
      legB: swing(0.96, 0, -12, 0, 16, 0),
      legC: swing(0.96, 0, -12, 0, 16, 0),
      legD: swing(0.96, 0, 16, 0, -12, 0),
      finA: swing(0.96, 0, 30, 0),
      finC: swing(0.96, 0, 30, 0),
      back: beat(0.96, {}, { x: 16 }, {}, { x: -16 }, {}),
      front: beat(0.96, {}, { x: -14 }, {}, { x: 14 }, {}),
    },
    [0, 'move_begin'],
    [0.94, 'move_end'],
  ),
  fly: clip(
    0.8,
    {
      root: beat(0.8, { y: -14 }, { y: -34 }, { y: -14 }),
      wingA: swing(0.8, 20, -62, 20),
      wingC: swing(0.8, 16, -70, 16),
      legA: swing(0.8, 40, 48, 40),
      legC: swing(0.8, 40, 48, 40),
      neck: swing(0.8, 14, 8, 14),
      head: swing(0.8, -10, -4, -10),
      tail: swing(0.8, 0, 10, 0),
    },
    [0, 'move_begin'],
    [0.78, 'move_end'],
  ),
};

/**
 * The path of the whole creature in an attack: 18 back to gather itself, forward to `reach` by
 * 0.36, 8 less at 0.48, and home at 0.8. It faces right, so a positive x is towards its target.
 */
const lunge = reach => [
  [0, {}],
  [0.22, { x: -18 }, 'out'],
  [0.36, { x: reach, y: -14 }, 'in'],
  [0.48, { x: reach - 8 }, 'out'],
  [0.8, {}, 'inout'],
];
/**
 * The turning of one part at the same times as `lunge`: wind up to `back`, strike to `on`, keep
 * nine tenths of it for a moment, return. strike(-14, 16) passes through -14, 16, 14.4 and 0.
 */
const strike = (back, on) => [
  [0, {}],
  [0.22, { rotate: back }, 'out'],
  [0.36, { rotate: on }, 'in'],
  [0.48, { rotate: on * 0.9 }],
  [0.8, {}, 'inout'],
];
/**
 * The event falls on 0.36, where both `lunge` and `strike` reach their farthest point. Whoever
 * shifts that key must shift the event too, or the blow lands before or after it is seen.
 */
const blow = keys => clip(0.8, keys, [0.36, 'hit']);
/**
 * Attacks, chosen by the `hit` of a rig. `bite` is led by neck and head and has keys for four
 * legs, wings and fins alike, so beasts, birds and fish can share it. The other two are led by
 * `armC`, the near arm. A held thing hangs on that arm and turns with it, so the `hold` key comes
 * on top: in a punch the arm goes to -96 while the thing turns 170 the other way.
 */
const blows = {
  bite: blow({
    root: lunge(64),
    body: strike(-7, 7),
    neck: strike(-14, 16),
    head: strike(-8, 12),
    legA: strike(0, 26),
    legC: strike(0, 30),
    legB: strike(-10, -46),
    legD: strike(-16, -54),
    tail: strike(14, -20),
    wingA: strike(10, -40),
    wingC: strike(10, -46),
    finA: strike(0, 40),
    finC: strike(0, 40),
  }),
  punch: blow({
    root: lunge(50),
    body: strike(-8, 9),
    armC: strike(44, -96),
    hold: strike(10, 170),
    armA: strike(-10, 24),
    head: strike(-6, 6),
    tail: strike(10, -16),
  }),
  chop: blow({
    root: lunge(50),
    body: strike(-8, 9),
    armC: strike(-26, 62),
    hold: strike(-6, 30),
    armA: strike(14, 40),
    head: strike(-6, 6),
  }),
};

/**
 * Thrown out of place within 0.08 and back only by 0.45: the fast start and slow end make it read
 * as a blow received.
 */
const jolt = rotate => [
  [0, {}],
  [0.08, { rotate }, 'out'],
  [0.45, {}, 'inout'],
];
/**
 * One clip for all rigs. The creature is pushed 20 back, still stands 15 back at 0.2 and then
 * recovers, with the eyes pinched from 0.06 to 0.3. Everything ends in the neutral pose, so
 * standing or walking can follow at once. It holds no event.
 */
const hurt = clip(0.45, {
  root: [
    [0, {}],
    [0.08, { x: -20 }, 'out'],
    [0.2, { x: -15 }],
    [0.45, {}, 'inout'],
  ],
  body: jolt(-8),
  head: jolt(-10),
  armA: jolt(-30),
  armC: jolt(30),
  eyes: [
    [0, {}],
    [0.06, { scaleY: 0.2 }],
    [0.3, { scaleY: 0.2 }],
    [0.36, {}],
  ],
});

/**
 * A part that goes limp: it waits until 0.15, reaches its turn at 0.55 and has no key that leads
 * back, because a fallen creature stays down. `more` adds other changes to that last pose, such as
 * a sinking joint.
 */
const drop = (rotate, more = {}) => [
  [0.15, {}],
  [0.55, { rotate, ...more }, 'in'],
];
/**
 * The common frame of every death. The last pose of the root is held until 1 and fades to nothing
 * by 1.3, so the given root keys must end before 1. It is repeated in the fading key because that
 * key would otherwise lead back to the neutral pose. The eyes close by 0.15. `keys` comes last, so
 * a death may replace even these tracks.
 */
const fall = (root, keys) =>
  clip(1.3, {
    eyes: [
      [0, {}],
      [0.15, { scaleY: 0.1 }],
    ],
    root: [...root, [1, root.at(-1)[1]], [1.3, { ...root.at(-1)[1], alpha: 0 }]],
    ...keys,
  });
/**
 * Deaths are functions, because how far a body falls depends on its size. In `fold` a leg of 54
 * lowers the body by about 39 and the leg joints by about 32, while the legs turn 74 outwards.
 * `topple` turns the root to -88 and lifts it by `half`, so that the body lies on the ground and
 * not in it, with one small bounce at 0.6. `melt` widens what it flattens: a height of 0.7 goes
 * with a width of 1.075.
 */
const falls = {
  /** The legs of this length give way and the belly comes down. */
  fold: leg =>
    fall(
      [
        [0, {}],
        [0.12, { x: -14 }, 'out'],
      ],
      {
        body: [
          [0, {}],
          [0.12, { rotate: -6 }, 'out'],
          [0.5, { y: leg * 0.72 }, 'in'],
        ],
        neck: drop(26),
        tail: drop(34),
        wingA: drop(-30),
        wingC: drop(-38),
        legA: drop(74, { y: leg * 0.6 }),
        legC: drop(74, { y: leg * 0.6 }),
        legB: drop(-74, { y: leg * 0.6 }),
        legD: drop(-74, { y: leg * 0.6 }),
      },
    ),
  /** Over backwards; `half` is half the width of the body. */
  topple: half =>
    fall(
      [
        [0, {}],
        [0.12, { rotate: 6 }, 'out'],
        [0.5, { rotate: -88, y: -half }, 'in'],
        [0.6, { rotate: -80, y: -half }, 'out'],
        [0.7, { rotate: -88, y: -half }, 'in'],
      ],
      {
        tail: drop(70),
        armA: drop(-40),
        armC: drop(-16),
        hold: drop(34),
      },
    ),
  /** Melts until this share of its height is left. */
  melt: left =>
    fall([[0, {}]], {
      body: [
        [0, {}],
        [0.2, { y: -8, rotate: -6 }, 'out'],
        [0.9, { scaleX: 1.25 - left * 0.25, scaleY: left }, 'in'],
      ],
      tail: drop(-8),
      head: drop(14),
    }),
};

// ---- rigs ----
/** @type {Pose} */
const breath = { scaleY: 1.025 };
/**
 * Brings the short form of the builders into the shape of a `Rig`: each part is a row of name,
 * parent, joint and drawing, and a missing drawing becomes ''. The builders list far parts before
 * near ones. A parent may stand later than its child, as `armC` after `hold` in `stander`. Every
 * rig gets the point `bottom` at its origin and the same five animations; `death` has no default
 * and must be given.
 */
const rig = (parts, points, { still = breath, gait = 'walk', hit = 'bite', death }) => ({
  parts: parts.map(([name, parent, x, y, draw = '']) => ({ name, parent, at: [x, y], draw })),
  points: { bottom: ['root', 0, 0], ...points },
  animations: { stand: stand(still), move: gaits[gait], attack: blows[hit], hurt, death },
});
/**
 * The same rig, larger or smaller.
 * @type {(rig: Rig, factor: number) => Rig}
 */
export const resize = (whole, k) => {
  // Only shifts are lengths and must grow; turns, stretches and alpha hold for any size, and so do
  // the times. A pose without x or y, or with 0, spreads nothing and stays as it is. The rest of
  // the key, the easing if there is one, is carried over.
  const track = list =>
    list.map(([t, pose, ...ease]) => [
      t,
      { ...pose, ...(pose.x && { x: round(pose.x * k) }), ...(pose.y && { y: round(pose.y * k) }) },
      ...ease,
    ]);
  // Like `map` on a list, but for the values of an object, with its names kept. It serves points,
  // animations and the tracks within them.
  const map = (object, change) => Object.fromEntries(Object.entries(object).map(([name, value]) => [name, change(value)]));
  // Joints, points and shifts get new numbers, while drawings are only wrapped in a scaled group.
  // Their paths, and with them the names of the clips, stay as they were, and strokes thicken in
  // proportion. For the tiger at 1.1 a joint at -72,-48 moves to -79.2,-52.8. The result is a new
  // rig; the old one is not touched.
  return {
    parts: whole.parts.map(part => ({
      ...part,
      at: [round(part.at[0] * k), round(part.at[1] * k)],
      draw: part.draw ? `<g transform="scale(${k})">${part.draw}</g>` : '',
    })),
    points: map(whole.points, ([part, x, y]) => [part, round(x * k), round(y * k)]),
    animations: map(whole.animations, animation => ({ ...animation, keys: map(animation.keys, track) })),
  };
};

/**
 * The same rig in other colours, `{ old: new }`; the darker tones made from them follow.
 * @type {(rig: Rig, colours: Readonly<Record<string, string>>) => Rig}
 */
export const recolour = (whole, colours) => {
  // Pairs the old colour with the new one at each hundredth of shade, so dusk(old, 0.28) becomes
  // dusk(new, 0.28). The list is reversed because a Map keeps the last entry for a key: where
  // rounding gives two steps the same tone, the lighter step wins, and the plain colour is entered
  // last. Shades that are not whole hundredths may find no partner.
  const tones = new Map(
    Object.entries(colours).flatMap(([from, to]) =>
      Array.from({ length: 101 }, (_, i) => /** @type {const} */ ([dusk(from, i / 100), dusk(to, i / 100)])).reverse(),
    ),
  );
  // One pass over the text, so a colour just put in is not replaced again, and two colours can be
  // swapped. Only six small hex digits are matched; tones without an entry stay. Points and
  // animations are shared with the old rig, not copied.
  return {
    ...whole,
    parts: whole.parts.map(part => ({ ...part, draw: (part.draw ?? '').replace(/#[0-9a-f]{6}\b/g, tone => tones.get(tone) ?? tone) })),
  };
};

/** Four legs, seen from the side. `hip` and `shoulder` place the near legs, `stride` the far ones; `marks` lie on the coat, `under` and `over` behind and before it. */
const beast = ({
  coat,
  sock = coat,
  hoof = '#4a3833',
  leg = 54,
  thick = 17,
  hip = -72,
  shoulder = 44,
  stride = 32,
  body = '90,-96 76,-124 16,-122 -50,-130 -96,-114 -102,-82 -76,-54 0,-46 68,-52',
  marks = '',
  neck = [62, -108],
  rump = [-94, -112],
  head,
  tail,
  under = '',
  over = '',
  more = /** @type {unknown[][]} */ ([]),
  seat = [-16, -122],
}) => {
  // One side of a leg as shares of its thickness, from the thigh down to the sole. With thickness
  // 17 and length 54 the front side runs through about 23,-6.8, 16.2,27, 18.7,49 and 15.3,54: wide
  // at the top, slim at the knee, wider again above the hoof.
  const w = thick,
    half = s =>
      [
        [1.35, -w * 0.4],
        [0.95, leg * 0.5],
        [1.1, leg - 5],
        [0.9, leg],
      ].map(([k, y]) => `${s * w * k},${y}`);
  // One walk round the leg: the top, down one side, and up the other, which is why the second half
  // is reversed. The origin is the joint. The part is placed at a height of -leg, so the sole at
  // `leg` comes to stand on the ground.
  const shape = blob([`0,${-w * 1.7}`, ...half(-1), ...half(1).reverse()].join(' '));
  // `dim` receives every colour, so the far legs get `dusk` and the near ones a function that
  // changes nothing. Sock and hoof are wide strips, cut to the leg by `solid`; the hoof comes
  // second and covers the lower end of the sock. Without a sock colour the strip has that of the
  // coat and does not show.
  const foot = dim =>
    solid(
      shape,
      dim(coat),
      flat(`M-40,${leg * 0.45}H40V${leg + 9}H-40Z`, dim(sock)) + flat(`M-40,${leg - 13}H40V${leg + 9}H-40Z`, dim(hoof)),
      5,
    );
  // Far legs come before the trunk and near ones after it, and `over` after those, so a rug hangs
  // over the thighs. The legs are fixed to the root, not the body, and so the feet stay put when
  // the body breathes or turns. `seat` belongs to the body, which lets a rider move with it.
  // Additional parts go last and may name any earlier part as parent.
  return rig(
    [
      ['root', null, 0, 0],
      ['body', 'root', 0, 0],
      ['legA', 'root', hip + stride, -leg, foot(dusk)],
      ['legB', 'root', shoulder + stride, -leg, foot(dusk)],
      ['tail', 'body', ...rump, tail],
      ['neck', 'body', ...neck, head.neck],
      ['trunk', 'body', 0, 0, under + solid(blob(body), coat, marks)],
      ['legC', 'root', hip, -leg, foot(c => c)],
      ['legD', 'root', shoulder, -leg, foot(c => c)],
      ['saddle', 'body', 0, 0, over],
      ['head', 'neck', ...head.at, head.draw],
      ['eyes', 'head', ...head.eyes, head.look],
      ...more,
    ],
    { center: ['body', 0, -90], top: ['head', 0, -60], bullet: ['head', 70, 10], seat: ['body', ...seat] },
    { death: falls.fold(leg) },
  );
};
/** Two thin legs and a pair of raised wings; `wing` draws one, in tones that it is given. */
const bird = ({
  coat,
  leg = 74,
  shin = '#4a4a4a',
  body = '74,-116 40,-140 -20,-142 -78,-120 -92,-100 -40,-76 20,-70 64,-86',
  marks = '',
  neck = [56, -116],
  head,
  wing,
  joint = [34, -126],
  tail,
  rump = [-76, -112],
  over = '',
}) => {
  // A leg from hip to toes in one stroke, with a bent knee at half length. It starts 6 above the
  // joint to be hidden in the body. For a length of 74 the foot stands at 71, which leaves room
  // for half the width of the stroke.
  const foot = colour => line(`M0,-6L-5,${leg * 0.5}L0,${leg - 3}M-12,${leg - 3}H16M0,${leg - 3}L12,${leg - 9}`, colour, 7);
  // `wing` is called twice, once in shaded tones for the far side, turned by 18 and set 16 further
  // ahead so that it shows behind the near one. Only the legs A and C exist; keys for the other
  // two in the shared clips find no part. Head and neck are built as in a beast, with the eyes as
  // a part of their own so that they can blink.
  return rig(
    [
      ['root', null, 0, 0],
      ['body', 'root', 0, 0],
      ['wingA', 'body', joint[0] + 16, joint[1], at(0, 0, wing(dusk), 'rotate(18)')],
      ['legA', 'root', 20, -leg, foot(dusk(shin))],
      ['legC', 'root', -8, -leg, foot(shin)],
      ['tail', 'body', ...rump, tail],
      ['neck', 'body', ...neck, head.neck],
      ['trunk', 'body', 0, 0, solid(blob(body), coat, marks)],
      ['wingC', 'body', ...joint, wing(c => c)],
      ['saddle', 'body', 0, 0, over],
      ['head', 'neck', ...head.at, head.draw],
      ['eyes', 'head', ...head.eyes, head.look],
    ],
    { center: ['body', 0, -100], top: ['head', 0, -40], bullet: ['head', 60, 0], seat: ['body', -14, -132] },
    { gait: 'fly', death: falls.fold(leg) },
  );
};
/** Upright on two legs, with two arms; `hold` is [x, y, drawing] of a thing in the near hand. */
const stander = ({
  coat,
  feet = coat,
  leg = 26,
  thick = 15,
  gap = 20,
  body = '0,-98 -30,-84 -42,-48 -30,-20 0,-14 30,-20 42,-48 30,-84',
  marks = '',
  shoulder = [30, -80],
  arm = '',
  armFar = arm,
  hold = /** @type {[x: number, y: number, drawing?: string]} */ ([0, 40]),
  neck = [2, -126],
  head,
  tail = '',
  rump = [-30, -34],
  over = '',
  gait = 'waddle',
  hit = 'punch',
  still = breath,
  death = falls.topple(Math.max(58, shoulder[0] + 18)),
  foot = (dim, _side) =>
    solid(
      blob(`${-thick},-12 ${-thick * 0.9},${leg - 6} ${-thick * 0.7},${leg} ${thick * 1.3},${leg} ${thick * 1.4},${leg - 10} ${thick},-12`),
      dim(feet),
      '',
      5,
    ),
}) =>
  rig(
    [
      ['root', null, 0, 0],
      ['body', 'root', 0, 0],
      ['tail', 'body', ...rump, tail],
      ['armA', 'body', ...shoulder, armFar],
      ['legA', 'root', gap, -leg, foot(dusk, 1)],
      ['legC', 'root', -gap, -leg, foot(c => c, -1)],
      ['trunk', 'body', 0, 0, solid(blob(body), coat, marks) + over],
      ['head', 'body', ...neck, head.draw],
      ['eyes', 'head', ...head.eyes, head.look],
      ['hold', 'armC', ...hold],
      ['armC', 'body', -shoulder[0], shoulder[1], arm],
    ],
    { center: ['body', 0, -60], top: ['head', 0, -60], bullet: ['armC', 0, 40] },
    { gait, hit, still, death },
  );

// ---- heads ----
const antler = colour =>
  ['0,-30,6 -2,-56,5 -16,-78,4 -20,-104,0', '-2,-52,4 16,-68,4 20,-98,0', '-14,-76,3 -30,-84,3 -42,-102,0']
    .map(d => solid(limb(d), colour, '', 3))
    .join('');
/** A long face from the side, on a neck: horses, oxen, deer. */
const longHead = ({ coat, snout, mane = '', ear = 30, behind = '', front = '', ring = coat }) => ({
  at: [28, -66],
  eyes: [22, -4],
  look: eye(0, 0, 7),
  neck:
    (mane ? solid(blob('-34,6 -34,-40 -14,-82 16,-104 40,-80 20,-40 0,10'), mane) : '') + solid(limb('-8,6,31 8,-26,30 28,-62,27'), coat),
  draw:
    behind +
    (ear
      ? solid(limb(`-12,-26,6 ${-22 - ear * 0.2},${-34 - ear * 0.5},${8 + ear * 0.12} ${-28 - ear * 0.3},${-40 - ear},0`), dusk(coat))
      : '') +
    solid(limb('0,-4,37 32,8,31 60,20,25'), coat, flat(blob('50,-44 40,8 54,60 102,60 102,-14'), snout) + dot(22, -4, 16, ring, 17)) +
    (ear
      ? solid(
          limb(`4,-28,8 0,${-38 - ear * 0.5},${10 + ear * 0.12} ${-2 - ear * 0.1},${-46 - ear},0`),
          coat,
          flat(limb(`4,-26,2 0,${-38 - ear * 0.5},${4 + ear * 0.1} ${-1 - ear * 0.1},${-38 - ear},0`), '#dda596'),
        )
      : '') +
    dot(73, 10, 3.5, dusk(snout, 0.6), 5) +
    line('M60,34Q70,36 78,29', dusk(snout, 0.45), 3.5) +
    front,
});
/** A dragon's head from the side, on a neck. */
/** @typedef {{ skin: string, belly: string, mane: string, horn?: string, neck?: string, look?: string | undefined }} Dragon */
const dragonHead = (
  /** @type {Dragon} */ { skin, belly, mane, horn = P.gold, neck = '', look = dot(0, 0, 10, '#fff8e4', 11) + eye(3, 0, 7) },
) => ({
  at: [26, -66],
  eyes: [24, -18],
  look,
  neck,
  draw:
    solid(blob('10,-38 -24,-54 -64,-58,0 -44,-38 -80,-26,0 -50,-12 -74,16,0 -36,16 -44,44,0 4,32'), mane) +
    at(-18, 4, antler(dusk(horn)), 'rotate(-24)') +
    solid(limb('-6,12,17 34,16,14 70,8,9'), belly) +
    flat(blob('24,4 84,-8 70,8 40,12'), '#a53a2c') +
    solid(blob('-30,8 -32,-20 -12,-42 18,-46 42,-34 62,-32 78,-44 96,-38 104,-18 92,-4 56,-2 30,8 10,24 -16,24'), skin) +
    flat('M84,-4L79,9L73,-4ZM62,-3L57,7L52,-2Z', '#fffaf0') +
    at(-4, 2, antler(horn), 'rotate(-16)') +
    solid(blob('2,-30 18,-46 46,-42,0 36,-30 18,-30'), mane, '', 3) +
    dot(90, -26, 3.5, dusk(skin, 0.7), 4.5) +
    line('M94,-12C116,-6 126,-24 114,-38', horn, 4.5),
});
/** @typedef {{ coat?: string, ears?: string, muzzle?: string, marks?: string, nose?: string, mouth?: string, front?: string, shape?: string, look?: string }} Face */
/** A round face, turned a little to the right: cats, bears, cubs. */
const roundHead = (
  /** @type {Face} */ {
    coat,
    ears = '',
    muzzle = '#fff6e6',
    marks = '',
    nose = '#8d4535',
    mouth = flat(blob('5,9 13,7 21,9 13,19'), nose) + line('M1,23Q8,30 13,22Q18,30 25,23', nose, 3),
    front = '',
    shape = '0,-48 -36,-38 -54,-4 -58,22 -34,36 4,40 42,36 62,22 58,-4 38,-38',
    look = eye(-21, 0, 6.5) + eye(21, 0, 6.5),
  },
) => ({
  at: [0, 0],
  eyes: [12, -2],
  look,
  neck: '',
  draw: ears + solid(blob(shape), coat, marks + (muzzle && dot(4, 24, 24, muzzle, 15) + dot(22, 24, 24, muzzle, 15))) + mouth + front,
});
/**
 * One outline gives both ears, the left as a mirror image. They lie evenly about x = 4, not 0,
 * because the face is turned a little to the right: the usual 36 puts them at -32 and 40. The
 * inside is the same outline at 0.55 of the size, lowered by 3.
 */
const ears = (d, coat, inner, x = 36, y = -34) =>
  [-1, 1].map(s => at(4 + s * x, y, solid(blob(d), coat) + at(1, 3, flat(blob(d), inner), 'scale(.55)'), `scale(${s} 1)`)).join('');
/**
 * Half transparent, so the coat shows through and one red suits every colour. Each place is the
 * middle of a cheek, in the coordinates of the drawing that it is added to.
 */
const blush = (...places) => places.map(([x, y]) => dot(x, y, 9, '#ee7f6a', 5, 'opacity=".5"')).join('');
/**
 * A round head with larger eyes, 9 instead of 6.5, and red cheeks. `look` stands before the
 * options and can be replaced, while `front` stands after them and always begins with the cheeks.
 * It is taken out of the options first, so that a fringe or a hat is joined to the cheeks and does
 * not push them out; `cheeks: ''` leaves them away.
 */
const baby = (/** @type {Face & { cheeks?: string }} */ { cheeks = blush([-24, 14], [50, 14]), front = '', ...options }) =>
  roundHead({ look: eye(-22, 0, 9) + eye(22, 0, 9), ...options, front: cheeks + front });

// ---- mounts ----
const cushion = (colour, trim = P.gold) =>
  solid(blob('-50,-12 -10,-6 30,-12 36,0 34,12 -10,18 -54,12 -56,0'), colour, line('M-60,6Q-10,14 40,6', trim, 5)) +
  [-48, 29].map(x => line(`M${x},12v8`, trim, 5) + line(`M${x},22v12`, colour, 8)).join('');
/**
 * Drawn where it lies on the back of a beast, at heights from -136 to -76, and so passed as `over`
 * without being placed; a cushion has its own origin and needs `at`. The pattern in `more` lies
 * under the border.
 */
const rug = (colour, trim = P.gold, more = '') =>
  solid(blob('-52,-136 -10,-126 32,-130 38,-88 34,-80 -10,-76 -54,-82 -58,-88'), colour, more + line('M-60,-90Q-10,-82 40,-88', trim, 5));
/**
 * The solid end starts at 34, a little before the stroke ends at 40, so no gap opens between them.
 * The origin is the root of the tail, the point where `rump` fixes it.
 */
const tuft = (coat, tip) => line('M0,0C-14,8 -20,22 -18,40', coat, 9) + solid(limb('-19,34,7 -22,54,11 -16,74,0'), tip);
/**
 * Reaches past the body at both ends and below. It belongs in `marks`, where the outline of the
 * trunk trims it to a light belly; put in `over`, it would spill out.
 */
const underside = colour => flat(blob('100,-66 20,-72 -80,-66 -80,-30 100,-30'), colour);
/**
 * Each row is [x, y, count], a start and a number of arcs, each 16 wide. Rows look like
 * overlapping scales when they start half an arc apart: in the river dragon one begins at -78 with
 * 9 arcs and ends at 66, the next begins at -70. What sticks out is cut by the shape around it.
 */
const scales = (colour, rows) => rows.map(([x, y, count]) => line(`M${x},${y}${'q8,12 16,0'.repeat(count)}`, colour, 3)).join('');
/**
 * Drawn in the coordinates of the body, like the rug. The seams between the plates run beyond the
 * outline on purpose and are trimmed by it. The rim is a stroke 16 wide along the lower edge,
 * added after the seams to cover their ends.
 */
const shell = (colour, rim) =>
  solid(
    blob('-112,-62 -100,-104 -56,-136 -6,-142 44,-128 78,-92 84,-58 70,-46 -98,-46'),
    colour,
    line(
      'M-92,-70L-62,-104L-6,-106L44,-100L70,-66M-62,-104L-72,-140M-6,-106V-150M44,-100L58,-140M-34,-60L-6,-106M26,-60L-6,-106',
      dusk(colour),
      5,
    ) + line('M-120,-56C-60,-44 30,-44 90,-56', rim, 16),
  );
/**
 * Bows inside one another, each 7 smaller than the one before: radii 27, 20, 13 and 6 for four
 * colours. All end on the right at their own radius, and their lower edge dips less each time.
 * Four is the limit, since a fifth would have the radius -1.
 */
const crest = colours =>
  colours
    .map((colour, i) => flat(`M${i * 7 - 27},0A${27 - i * 7},${27 - i * 7} 0 0 1 ${27 - i * 7},0Q0,${9 - i * 2} ${i * 7 - 27},0Z`, colour))
    .join('');
/**
 * Crests stand 39 apart, evenly about the middle: 7 of them reach from -117 to 117, 6 from -97.5
 * to 97.5. They are sorted from the outside in, so the middle one is painted last and overlaps its
 * neighbours on both sides alike. Each place further out also lies 2 higher.
 */
const sea = (water, foam, count) =>
  Array.from({ length: count }, (_, i) => i - (count - 1) / 2)
    .sort((a, b) => Math.abs(b) - Math.abs(a))
    .map(i => at(i * 39, -Math.abs(i) * 2, crest([foam, water, foam, water])))
    .join('');
/**
 * Returns a function, as `bird` asks for the wing twice and passes the tone to use. The second and
 * third colour are large areas further and further out, cut off by slanted edges and trimmed to
 * the wing, so the last one only reaches the tips. The crane gives the same white twice and gets
 * dark tips alone.
 */
const plume = (d, colours) => dim =>
  solid(
    blob(d),
    dim(colours[0]),
    flat('M-66,-180L-10,60H-200V-200Z', dim(colours[1])) + flat('M-110,-220L-60,60H-240V-200Z', dim(colours[2])),
  );
/**
 * A raised wing seen from its joint at the origin, spreading up and back. The five points with a
 * third value of 0 are the sharp ends of the feathers; the soft points between them are the
 * notches.
 */
const wings =
  '14,4 2,-28 -28,-64 -76,-94 -128,-108,0 -116,-88 -146,-80,0 -126,-64 -146,-48,0 -120,-40 -134,-20,0 -100,-20 -106,2,0 -64,-4 -30,16 0,20';

/**
 * Options shared by the mounts that ride on waves or cloud. At rest the body rises by 8 instead of
 * stretching, and in death it sinks to 0.7 of its height rather than folding legs. Nothing is said
 * of the attack, so they bite.
 */
const afloat = { still: { y: -8 }, gait: 'float', death: falls.melt(0.7) };
/** A river dragon on its wave. */
const dragon = (
  /** @type {Dragon & { water: string, foam: string, over?: string }} */ { skin, belly, mane, horn = P.gold, water, foam, look, over = '' },
) => {
  // Only the drawing and the eyes are used from this. The place and neck that `dragonHead` also
  // gives are left aside, because here the neck is part of the trunk and the head hangs on the
  // body. An undefined `look` falls back to the default there.
  const head = dragonHead({ skin, belly, mane, horn, look });
  // The nails take the horn colour even on the far side; only the skin is shaded, by the colour
  // passed in. They are painted after the leg and reach down to 51.
  const claw = colour => solid(limb('0,-8,17 10,14,14 2,34,10'), colour) + line('M-6,40L-10,48M3,42V51M11,40L16,48', horn, 6);
  // Two rows of waves hold the body between them: the duller `back` first of all, set 16 higher,
  // and `front` last. Both belong to the root and slide on their own while the body bobs. The legs
  // hang on the body here, not on the root as in a beast, because they tread no ground and should
  // rise with it. The shared `belly` line is cut by the skin, so it can be a broad stroke.
  return rig(
    [
      ['root', null, 0, 0],
      ['back', 'root', 0, 0, at(-6, -16, sea(dusk(water, 0.2), water, 6))],
      ['body', 'root', 0, 0],
      ['legA', 'body', 66, -66, claw(dusk(skin))],
      ['legB', 'body', -34, -58, claw(dusk(skin))],
      [
        'tail',
        'body',
        -98,
        -108,
        solid(limb('14,12,23 -16,-18,18 -24,-54,12 -10,-88,7'), skin) +
          solid(blob('-8,-72 -32,-86 -60,-120,0 -34,-112 -32,-148,0 -10,-124 10,-146,0 10,-108 6,-86'), mane),
      ],
      [
        'trunk',
        'body',
        0,
        0,
        solid(
          blob(
            '-86,-106 -78,-130,0 -54,-102 -44,-126,0 -26,-100 -10,-126,0 8,-104 28,-132,0 40,-114 44,-150,0 60,-144 56,-174,0 90,-176 60,-80 -60,-70',
          ),
          mane,
        ) +
          solid(
            limb('-106,-116,20 -76,-84,30 -10,-72,37 50,-84,36 82,-122,29 88,-164,25'),
            skin,
            scales(dusk(skin, 0.2), [
              [-78, -98, 9],
              [-70, -84, 8],
            ]) +
              line('M-130,-104C-100,-44 0,-22 56,-44C106,-64 120,-120 114,-184', belly, 30) +
              line(
                'M-106,-70L-93,-82M-72,-44L-64,-60M-34,-30L-30,-46M6,-28V-43M46,-36L40,-51M82,-64L70,-74M104,-98L90,-104M110,-136L97,-139',
                dusk(belly, 0.25),
                4,
              ),
          ) +
          over,
      ],
      ['legC', 'body', 40, -56, claw(skin)],
      ['legD', 'body', -64, -54, claw(skin)],
      ['head', 'body', 84, -174, head.draw],
      ['eyes', 'head', ...head.eyes, head.look],
      ['front', 'root', 0, 0, sea(water, foam, 7)],
    ],
    { center: ['body', 0, -100], top: ['head', 0, -60], bullet: ['head', 90, 0], seat: ['body', -16, -106] },
    afloat,
  );
};
/** A great carp on its wave. */
const koi = ({ skin, spot, fin, look = eye(0, 0, 8), over = '' }) =>
  rig(
    [
      ['root', null, 0, 0],
      ['back', 'root', 0, 0, at(-6, -16, sea('#6fa69a', '#8fc7b6', 6))],
      ['body', 'root', 0, 0],
      [
        'tail',
        'body',
        -98,
        -120,
        solid(
          blob('18,14 -14,0 -44,-40 -42,-100,0 -18,-70 0,-46 14,-74 34,-98,0 40,-50 32,-6'),
          fin,
          line('M8,0L-26,-76M14,-4L26,-72M10,0L2,-60', dusk(fin, 0.15), 4),
        ),
      ],
      ['finA', 'body', 52, -62, solid(blob('-10,-6 10,-6 34,16 50,48,0 10,36 -10,16'), dusk(fin))],
      [
        'trunk',
        'body',
        0,
        0,
        solid(blob('-74,-120 -66,-176,0 -34,-160 0,-124'), fin, line('M-60,-170L-50,-120M-44,-166L-30,-116', dusk(fin, 0.15), 4)) +
          solid(
            limb('-102,-122,15 -66,-98,33 -10,-88,50 46,-100,47 90,-128,28'),
            skin,
            flat(blob('-120,-170 -70,-150 -54,-100 -80,-70 -120,-90'), spot) +
              flat(blob('-30,-160 24,-160 34,-110 6,-84 -30,-100'), spot) +
              dot(82, -148, 22, spot, 18) +
              scales(dusk(skin, 0.14), [
                [-74, -90, 7],
                [-66, -76, 7],
                [-54, -62, 6],
              ]) +
              line('M54,-154Q36,-112 56,-64', dusk(skin, 0.18), 4),
          ) +
          line('M116,-124Q108,-116 100,-118', '#a5523f', 4) +
          line('M110,-110Q120,-98 112,-86', spot, 5) +
          over,
      ],
      ['eyes', 'body', 84, -126, look],
      [
        'finC',
        'body',
        22,
        -60,
        solid(blob('-12,-8 12,-8 26,16 22,50,0 -6,34 -20,12'), fin, line('M0,0L14,40M-4,4L0,34', dusk(fin, 0.15), 4)),
      ],
      ['front', 'root', 0, 0, sea('#7fbfae', '#eef8ec', 7)],
    ],
    { center: ['body', 0, -100], top: ['body', 40, -150], bullet: ['body', 112, -110], seat: ['body', -10, -136] },
    afloat,
  );
/**
 * Each entry is 'x,y,r' or 'x,y,r,w', where w draws the ball out to both sides: '0,-28,24,100'
 * becomes a bar 248 wide and 48 high with round ends. All balls are painted in the shade first and
 * then all in the colour, moved by 2,-5. In two whole passes the light ones hide every inner
 * shadow, so a dark edge is left only below and behind the whole heap.
 */
const puffs = (colour, list) =>
  [
    [dusk(colour, 0.16), 0, 0],
    [colour, 2, -5],
  ]
    .map(([tone, dx, dy]) =>
      points(list)
        .map(
          ([x, y, r, w = 0]) =>
            `<rect x="${x - r - w + dx}" y="${y - r + dy}" width="${2 * (r + w)}" height="${2 * r}" rx="${r}" fill="${tone}"/>`,
        )
        .join(''),
    )
    .join('');
/** A cloud to sit on. */
const cloud = ({ light, shade, rim }) =>
  rig(
    [
      ['root', null, 0, 0],
      ['body', 'root', 0, 0],
      [
        'tail',
        'body',
        -64,
        -56,
        puffs(shade, '-20,4,40 -40,-44,34 -20,-84,28 12,-108,20 -56,20,18,24') +
          curl(-18, -84, 15, rim, 5) +
          curl(-42, -40, 17, rim, 5, -1) +
          curl(14, -107, 10, rim, 4),
      ],
      ['back', 'body', 70, -60, puffs(shade, '0,-4,36 34,12,26')],
      [
        'trunk',
        'body',
        0,
        0,
        puffs(light, '-86,-44,32 -36,-62,42 26,-66,46 82,-44,34 0,-28,24,100 0,-12,12,60') +
          curl(-88, -42, 16, rim, 5, -1) +
          curl(-30, -56, 22, rim, 5) +
          curl(34, -58, 24, rim, 5) +
          curl(88, -40, 17, rim, 5, -1),
      ],
      ['saddle', 'body', 0, -104, cushion(P.vermilion)],
      ['front', 'root', 0, 0, puffs(light, '-92,-8,10,40 92,-14,9,30')],
    ],
    { center: ['body', 0, -60], top: ['body', 0, -110], bullet: ['body', 110, -60], seat: ['body', -8, -108] },
    afloat,
  );

/**
 * Mounts, from the humblest to the grandest; a rider sits on the point `seat`.
 * @type {Readonly<Record<string, Rig>>}
 */
export const mounts = {
  donkey: beast({
    coat: '#a59d97',
    sock: '#e5dccf',
    marks: underside('#e5dccf'),
    over: rug('#d9b978', '#b98d45', line('M-40,-140V-70M-22,-140V-70M-4,-140V-70M14,-140V-70', '#c7a35f', 4)),
    tail: tuft('#a59d97', '#4d423f'),
    head: longHead({ coat: '#a59d97', snout: '#f1e7d8', ring: '#e5dccf', mane: '#4d423f', ear: 50 }),
  }),
  ox: beast({
    coat: '#66777f',
    hoof: '#39424a',
    thick: 21,
    neck: [66, -88],
    body: '94,-88 84,-120 40,-138 -10,-128 -60,-130 -98,-114 -104,-82 -76,-50 0,-40 72,-48',
    over: rug('#c7a35f', P.paper),
    tail: tuft('#66777f', '#39424a'),
    head: longHead({
      coat: '#66777f',
      snout: '#c3cac6',
      ear: 0,
      behind: solid(limb('-6,-26,11 -40,-30,12 -66,-52,9 -70,-84,0'), '#cbbd9c'),
      front:
        solid(limb('4,-30,13 -26,-44,13 -46,-70,9 -38,-102,0'), '#efe4c8') +
        solid(limb('0,-12,9 -26,-8,12 -46,2,0'), '#66777f', flat(limb('-6,-10,2 -26,-6,6 -40,1,0'), '#dda596')) +
        '<circle cx="82" cy="19" r="8" fill="none" stroke="#d8a845" stroke-width="4"/>',
    }),
  }),
  horse: beast({
    coat: '#b55f3c',
    sock: '#f3e4cd',
    over: rug(P.jade),
    tail: solid(blob('4,-8 -24,-18 -52,10 -48,50 -70,84,0 -34,82 -36,100,0 -6,60 6,14'), '#43292a'),
    head: longHead({
      coat: '#b55f3c',
      snout: '#f3e4cd',
      mane: '#43292a',
      ear: 16,
      behind: solid(blob('10,-40 -20,-46 -50,-24 -52,6 -72,26,0 -48,30 -54,56,0 -16,48 4,10'), '#43292a'),
      front: solid(blob('-8,-40 16,-44 36,-28 42,-6,0 20,-18 0,-22'), '#43292a'),
    }),
  }),
  deer: beast({
    coat: '#f2e3c6',
    sock: '#d9a65c',
    hoof: '#7a5233',
    thick: 14,
    leg: 62,
    over: rug(P.vermilion),
    tail: solid(blob('8,-6 -14,-18 -26,-6 -16,10 6,12'), '#fffaf0'),
    marks: dot(-72, -104, 6, '#fff') + dot(-84, -86, 5, '#fff') + dot(-66, -84, 5, '#fff'),
    head: longHead({ coat: '#f2e3c6', snout: '#fffaf0', ear: 14, behind: at(-14, 4, antler(dusk(P.gold))), front: antler(P.gold) }),
  }),
  turtle: beast({
    coat: '#8fb878',
    hoof: '#e9dfb8',
    leg: 34,
    thick: 23,
    hip: -70,
    shoulder: 34,
    stride: 34,
    body: '84,-60 70,-84 -60,-84 -104,-62 -96,-40 0,-32 76,-40',
    neck: [74, -64],
    rump: [-100, -54],
    tail: solid(limb('10,0,10 -14,6,7 -30,2,0'), '#8fb878'),
    head: {
      at: [30, -44],
      eyes: [22, -8],
      look: eye(0, 0, 7),
      neck: solid(limb('-24,8,24 10,-8,22 28,-40,20'), '#8fb878'),
      draw:
        solid(limb('2,0,33 36,6,27'), '#8fb878', dot(26, -8, 14, '#cfe0a8')) +
        line('M34,20Q48,22 58,12', '#4d6b45', 4) +
        solid(blob('10,-22 26,-30 44,-24,0 28,-20'), '#fffaf0', '', 3),
    },
    over: shell(P.jade, '#e9dfb8') + at(-4, -134, cushion(P.vermilion)),
    more: [
      ['pole', 'body', -92, -98, line('M0,0C-6,-50 -10,-110 -40,-126', '#6d4a2e', 7)],
      [
        'lantern',
        'pole',
        -40,
        -124,
        line('M0,0V12', P.gold, 3) +
          solid(
            blob('0,10 -20,18 -24,34 -18,52 0,58 18,52 24,34 20,18'),
            '#e2694e',
            line('M-8,8Q-14,34 -8,60M8,8Q14,34 8,60', '#f6b48a', 3),
          ) +
          line('M-10,11H10M-10,57H10M0,60V76', P.gold, 5),
      ],
    ],
  }),
  crane: bird({
    coat: '#fffaf0',
    over: at(-4, -134, cushion(P.jade)),
    tail: solid(blob('10,-14 -30,-12 -60,10,0 -36,10 -48,28,0 -16,22 10,10'), '#33343c'),
    wing: plume(wings, ['#fffaf0', '#fffaf0', '#33343c']),
    head: {
      at: [30, -92],
      eyes: [12, -3],
      look: eye(0, 0, 5.5),
      neck: solid(limb('-10,8,24 20,-16,18 30,-50,13 26,-86,13'), '#fffaf0', flat('M0,-100H60V-46L20,-30Z', '#33343c')),
      draw:
        solid(limb('16,2,9 44,8,6 76,16,0'), '#c9b27a', '', 4) +
        solid(limb('-4,0,21 12,1,18'), '#fffaf0', dot(6, -20, 22, P.vermilion, 11)),
    },
  }),
  tiger: resize(
    beast({
      coat: '#eba045',
      hoof: '#fff1da',
      thick: 20,
      leg: 48,
      neck: [76, -128],
      over: rug(P.night),
      marks:
        underside('#fff1da') +
        line('M-92,-100Q-78,-96 -70,-84M-98,-84Q-84,-80 -78,-70M-76,-128Q-70,-112 -62,-104M52,-128Q54,-112 62,-104', '#5a3324', 8),
      tail: solid(
        limb('6,4,11 -24,0,12 -40,-26,12 -34,-58,12'),
        '#eba045',
        line('M-30,14L-22,-16M-54,-8L-26,-24M-56,-36L-20,-38', '#5a3324', 8) + dot(-34, -66, 18, '#5a3324', 12),
      ),
      head: roundHead({
        coat: '#eba045',
        ears: ears('-14,10 -16,-14 2,-24 18,-10 16,14', '#eba045', '#fff1da'),
        marks:
          dot(-9, -18, 9, '#fff1da', 6) +
          dot(33, -18, 9, '#fff1da', 6) +
          line('M-2,-44H26M0,-35H24M12,-46V-26M-60,-4L-42,0M-62,12L-46,12M66,-4L54,0M68,12L56,12', '#5a3324', 6),
      }),
    }),
    1.1,
  ),
  koi: koi({ skin: '#fffaf0', spot: '#e2573a', fin: '#f9b98f', over: at(-2, -142, cushion(P.night)) }),
  cloud: cloud({ light: '#fff6e6', shade: '#f3c9b4', rim: '#d99a83' }),
  qilin: beast({
    coat: '#5a86b0',
    sock: '#f2c14e',
    hoof: P.goldDeep,
    over: rug(P.vermilion),
    marks:
      underside('#f4ead3') +
      scales('#46709a', [
        [-100, -110, 3],
        [-104, -98, 3],
        [-100, -86, 3],
        [40, -106, 3],
        [44, -94, 3],
      ]),
    tail: solid(blob('8,-8 -14,-20 -26,-56 -56,-78,0 -54,-44 -78,-40,0 -56,-16 -66,8,0 -30,14 6,12'), '#f2b84a'),
    head: dragonHead({
      skin: '#5a86b0',
      belly: '#f4ead3',
      mane: '#f2b84a',
      horn: '#fff1d0',
      neck: solid(limb('-8,6,31 8,-26,30 28,-62,27'), '#5a86b0'),
    }),
  }),
  phoenix: bird({
    coat: '#e2694e',
    shin: P.gold,
    over: at(-4, -134, cushion(P.night)),
    marks: flat(blob('34,-50 32,-80 50,-100 72,-124 120,-150 120,-50'), '#f7c765'),
    tail:
      [
        '10,0,12 -40,6,13 -84,-16,11 -94,-56,15 -76,-84,0',
        '10,6,12 -46,30,12 -96,22,9 -116,-12,15 -104,-42,0',
        '10,10,11 -40,52,10 -84,62,7 -116,44,13 -122,14,0',
      ]
        .map((d, i) => solid(limb(d), ['#f2b84a', '#e2694e', '#3c8d78'][i]))
        .join('') +
      dot(-92, -58, 7, P.jade, 9) +
      dot(-114, -14, 7, P.gold, 9) +
      dot(-114, 40, 6, P.gold, 8),
    wing: plume(wings, ['#e2694e', '#f2b84a', '#3c8d78']),
    head: {
      at: [30, -86],
      eyes: [14, -3],
      look: eye(0, 0, 6),
      neck: solid(
        limb('-10,8,28 18,-16,20 32,-48,15 26,-82,15'),
        '#e2694e',
        flat(blob('-24,40 -6,16 16,-8 26,-40 70,-70 70,40'), '#f7c765'),
      ),
      draw:
        ['-4,-14,4 -24,-36,7 -48,-44,0', '2,-16,4 -8,-46,8 -28,-68,0', '8,-16,4 10,-46,8 4,-74,0']
          .map(d => solid(limb(d), P.gold, '', 3))
          .join('') +
        solid(limb('18,2,10 36,6,6 52,16,0'), '#ffdf9a', '', 4) +
        solid(limb('-4,0,24 12,1,20'), '#e2694e', dot(14, -2, 12, '#fff1da', 11)),
    },
  }),
  dragon: dragon({
    skin: '#3f9c8c',
    belly: '#f4e6c0',
    mane: '#e2694e',
    water: '#7fbfae',
    foam: '#eef8ec',
    over: at(-8, -104, cushion(P.vermilion)),
  }),
};

// ---- pets ----
const cub = options =>
  resize(
    beast({
      leg: 30,
      thick: 13,
      hip: -42,
      shoulder: 10,
      stride: 28,
      neck: [30, -112],
      rump: [-56, -62],
      body: '50,-60 40,-86 0,-82 -42,-82 -62,-58 -50,-28 0,-24 40,-28',
      ...options,
    }),
    0.6,
  );
/**
 * Pets on two legs are drawn at full size and shrunk at the end, so the same numbers for
 * shoulders, arms and heads serve pets and monsters. All options below are therefore in the larger
 * measure.
 */
const child = options => resize(stander(options), 0.57);
/**
 * The first point lies at 0,0, which is the shoulder, so that the arm turns about it. Another path
 * changes the gesture: the ginseng spreads its arms with one that ends high at -46,-10 and mirrors
 * it for the far side.
 */
const paw = (colour, d = '0,0,13 -10,20,13 -8,40,12') => solid(limb(d), colour, '', 5);
/**
 * Grows upwards from the end of its stem at the origin, 56 long, so `turn` swings it about the
 * stem and several leaves at one point make a tuft. The size acts before the turn.
 */
const leaf = (x, y, turn, colour = '#7fb35a', k = 1) =>
  at(
    x,
    y,
    solid(blob('0,0,0 -14,-18 -8,-44 0,-56,0 10,-42 14,-18'), colour, line('M0,-4V-44', dusk(colour, 0.2), 3), 4),
    `rotate(${turn}) scale(${k})`,
  );
/**
 * Passed as `mouth`, it replaces the nose and smile that a round head would draw. The third value
 * 0 in the last point makes the tip at 14,24 sharp.
 */
const beak = (colour = '#f2b84a') => solid(blob('0,6 13,2 26,6 14,24,0'), colour, '', 3);
/**
 * A plain round head without cheeks or chin, for `shape`. Like the standard one it is centred on x
 * = 4, so ears, eyes and mouth fit it unchanged.
 */
const fluff = '0,-50 -40,-40 -58,-4 -50,30 4,44 58,30 64,-4 44,-40';

/**
 * Pets and spirit animals.
 * @type {Readonly<Record<string, Rig>>}
 */
export const pets = {
  fox: cub({
    coat: '#e27a3f',
    sock: '#5a3a33',
    hoof: '#5a3a33',
    marks: dot(40, -50, 24, '#fff6e6', 26),
    tail: solid(
      blob('8,8 -20,14 -58,-6 -72,-50 -50,-92,0 -30,-52 -10,-20 10,-8'),
      '#e27a3f',
      flat(blob('-90,-50 -60,-54 -50,-44 -30,-60 -40,-110 -80,-110'), '#fff6e6'),
    ),
    head: baby({
      coat: '#e27a3f',
      nose: '#4a2f2b',
      shape: '0,-42 -36,-34 -52,-2 -74,24,0 -40,38 4,46 48,38 82,24,0 58,-2 38,-34',
      ears: ears('-16,12 -12,-18 4,-48,0 16,-14 18,14', '#e27a3f', '#5a3a33'),
      marks: flat(blob('-80,20 -40,6 -10,14 4,0 18,14 50,6 90,20 40,60 -40,60'), '#fff6e6'),
    }),
  }),
  cat: cub({
    coat: '#fff3df',
    sock: '#fff3df',
    hoof: '#fff3df',
    marks: dot(-40, -80, 26, '#e39a4c', 20) + dot(0, -86, 14, '#4d423f', 12),
    over: line('M6,-72Q30,-60 54,-74', P.vermilion, 9) + dot(32, -60, 9, P.gold),
    tail: solid(limb('6,6,9 -24,0,9 -34,-30,9 -20,-58,9'), '#fff3df', dot(-20, -60, 18, '#e39a4c')),
    head: baby({
      coat: '#fff3df',
      muzzle: '#fff3df',
      nose: '#d9745f',
      ears: ears('-18,12 -16,-18 0,-38,0 16,-16 18,14', '#fff3df', '#f0b3a2'),
      marks: flat(blob('-70,-60 -14,-60 -10,-20 -34,-8 -64,-14'), '#e39a4c') + flat(blob('70,-60 24,-60 20,-26 40,-12 64,-14'), '#4d423f'),
    }),
  }),
  hare: child({
    gait: 'hop',
    coat: '#f7f2ea',
    arm: paw('#f7f2ea'),
    tail: dot(-8, 4, 14, '#fff'),
    over: solid(blob('-32,-90 0,-80 32,-90 34,-76 0,-66 -34,-76'), P.vermilion),
    head: baby({
      coat: '#f7f2ea',
      muzzle: '#fff',
      nose: '#e58a7c',
      ears: ears('-14,14 -20,-40 -4,-86 12,-46 12,14', '#f7f2ea', '#f3b8ab', 22),
    }),
  }),
  panda: child({
    coat: '#fbf6ea',
    feet: '#3a3336',
    thick: 18,
    arm: paw('#3a3336', '0,0,16 -6,22,16 8,38,14'),
    hold: [
      6,
      40,
      at(
        0,
        0,
        line('M0,24V-36M-5,-6h10', '#6f9a4a', 8) + leaf(0, -34, 10, '#7fb35a', 0.6) + leaf(0, -26, -70, '#7fb35a', 0.6),
        'rotate(-38)',
      ),
    ],
    marks: flat('M-60,-110H60V-66Q0,-50 -60,-66Z', '#3a3336'),
    body: '0,-98 -36,-84 -50,-48 -36,-16 0,-10 36,-16 50,-48 36,-84',
    head: baby({
      coat: '#fbf6ea',
      cheeks: '',
      look: dot(-21, 1, 9, '#fff', 10) + dot(21, 1, 9, '#fff', 10) + eye(-19, 1, 6.5) + eye(23, 1, 6.5),
      muzzle: '#fff',
      nose: '#3a3336',
      ears: ears('-18,12 -22,-10 0,-24 20,-10 16,12', '#3a3336', '#3a3336', 40),
      marks:
        '<g fill="#3a3336"><ellipse cx="-13" cy="3" rx="17" ry="21" transform="rotate(28 -13 3)"/><ellipse cx="37" cy="3" rx="17" ry="21" transform="rotate(-28 37 3)"/></g>',
    }),
  }),
  monkey: child({
    coat: '#b9793f',
    arm: paw('#b9793f', '0,0,12 -14,22,11 2,42,11'),
    hold: [
      22,
      36,
      leaf(-8, 14, 118, '#7fb35a', 0.6) +
        leaf(10, 14, -118, '#7fb35a', 0.6) +
        solid(blob('4,-32,0 -10,-16 -22,0 -14,18 2,22 18,18 26,0 14,-16'), '#f9c9a8', dot(4, -26, 26, '#ee8f7a', 22), 5),
    ],
    marks: dot(4, -46, 26, '#f6dcb4', 30),
    rump: [-32, -30],
    tail: solid(limb('6,4,7 -26,6,7 -44,-18,7 -34,-46,7 -14,-42,6 -18,-28,5'), '#b9793f', '', 4),
    head: baby({
      coat: '#b9793f',
      muzzle: '',
      nose: '#8d5435',
      ears: ears('-10,14 -24,0 -16,-20 6,-18 10,10', '#b9793f', '#f6dcb4', 52, -2),
      marks: flat(blob('12,-18 -10,-28 -30,-14 -34,10 -20,34 10,40 44,34 58,10 54,-14 34,-28'), '#f6dcb4'),
      front: solid(blob('-8,-44 0,-66 12,-56 22,-70 26,-44'), '#b9793f', '', 4),
    }),
  }),
  owl: child({
    coat: '#8c6a52',
    body: '0,-104 -40,-88 -54,-50 -38,-14 0,-6 38,-14 54,-50 40,-88',
    feet: '#f2b84a',
    leg: 14,
    thick: 10,
    marks: dot(4, -44, 34, '#f3e2c4', 38) + line('M-16,-62l8,8l8,-8M8,-62l8,8l8,-8M-4,-42l8,8l8,-8', '#b58d68', 4),
    shoulder: [44, -80],
    arm: solid(blob('10,-8 -10,-8 -22,24 -10,62,0 8,44'), '#6f5140'),
    head: baby({
      coat: '#8c6a52',
      muzzle: '',
      mouth: beak(),
      shape: '4,-46 -24,-44 -58,-66,0 -58,-4 -48,28 4,42 56,28 66,-4 66,-66,0 32,-44',
      look: eye(-20, 0, 11) + eye(20, 0, 11),
      marks: dot(-9, 0, 27, '#f3e2c4') + dot(33, 0, 27, '#f3e2c4'),
    }),
  }),
  otter: child({
    coat: '#8a6248',
    body: '0,-98 -30,-84 -44,-44 -36,-14 0,-8 36,-14 44,-44 30,-84',
    arm: paw('#8a6248', '0,0,12 -10,20,11 14,34,10'),
    hold: [
      24,
      32,
      at(
        0,
        0,
        solid(blob('-22,0 -6,-12 16,-8 26,0 40,-12,0 36,2 42,14,0 26,6 12,10 -8,10'), '#7db4c4', dot(-12, -3, 2.5, '#2b211b'), 4),
        'rotate(-20)',
      ),
    ],
    marks: dot(4, -50, 26, '#ecd3b0', 40),
    rump: [-30, -24],
    tail: solid(limb('10,0,14 -30,12,12 -62,2,6'), '#8a6248'),
    head: baby({
      coat: '#8a6248',
      muzzle: '#ecd3b0',
      nose: '#3f2b26',
      ears: ears('-10,12 -14,-4 0,-14 12,-4 10,12', '#8a6248', '#6b4a38', 46, -22),
      front: solid(blob('-70,-22 4,-86,0 78,-22 4,-10'), '#dcb56c', line('M-34,-10L4,-86M-4,-4V-86M42,-10L4,-86', '#b98d45', 3)),
    }),
  }),
  turtle: cub({
    coat: '#9cc47c',
    hoof: '#9cc47c',
    leg: 20,
    thick: 13,
    neck: [50, -72],
    rump: [-56, -34],
    tail: solid(limb('8,0,8 -14,2,0'), '#9cc47c'),
    body: '50,-40 40,-60 -40,-60 -62,-40 -50,-20 0,-16 40,-20',
    over:
      solid(
        blob('-70,-36 -66,-76 -30,-108 10,-104 44,-74 46,-40 30,-32 -60,-30'),
        '#b07a4a',
        line('M-62,-60L-34,-78L4,-76L40,-60M-34,-78L-40,-110M4,-76L12,-110M-14,-40L-16,-78', '#8a5a38', 4) +
          line('M-76,-38Q-10,-26 52,-40', '#f0deb4', 12),
      ) +
      leaf(-14, -102, -24) +
      leaf(-10, -102, 28),
    head: baby({ coat: '#9cc47c', muzzle: '', nose: '#5d8048', mouth: line('M2,18Q14,28 26,18', '#5d8048', 4), shape: fluff }),
  }),
  chick: child({
    gait: 'hop',
    coat: '#ee7a48',
    body: '0,-96 -36,-84 -50,-50 -36,-16 0,-8 36,-16 50,-50 36,-84',
    feet: '#d9a23a',
    leg: 14,
    thick: 8,
    marks: dot(10, -40, 32, '#ffe7ad', 36),
    shoulder: [42, -72],
    arm: solid(blob('10,-8 -10,-8 -34,20 -34,40,0 -18,36 -14,52,0 8,34'), '#f2b84a'),
    rump: [-36, -40],
    tail: ['8,0,9 -30,-14,11 -58,-58,0', '8,6,9 -40,4,12 -82,-26,0', '8,12,9 -34,24,10 -76,14,0']
      .map((d, i) => solid(limb(d), ['#f2b84a', '#d5482f', '#3c8d78'][i], '', 4))
      .join(''),
    head: baby({
      coat: '#ee7a48',
      muzzle: '',
      mouth: beak('#ffd27a'),
      shape: fluff,
      marks: dot(12, 14, 50, '#ffe7ad', 30),
      ears: ['0,-40,8 -18,-66,11 -44,-80,0', '6,-40,8 2,-76,12 -8,-104,0', '14,-40,8 26,-66,10 34,-88,0']
        .map(d => solid(limb(d), '#f2b84a', '', 4))
        .join(''),
    }),
  }),
  carp: resize(koi({ skin: '#ffe3a0', spot: '#f0a03c', fin: '#f6a55c', look: eye(0, 0, 14) + blush([0, 24]) }), 0.5),
  ginseng: child({
    gait: 'hop',
    coat: '#ecc78e',
    arm: paw('#ecc78e', '0,0,11 -18,12,9 -34,4,6 -46,-10,0'),
    armFar: paw('#ecc78e', '0,0,11 18,12,9 34,4,6 46,-10,0'),
    feet: '#ecc78e',
    over: solid(blob('0,-34 -26,-44 -22,-78 0,-84 22,-78 26,-44'), P.vermilion, dot(0, -58, 9, P.gold)),
    head: baby({
      coat: '#ecc78e',
      muzzle: '',
      nose: '#b3743f',
      mouth: line('M2,14Q12,26 22,14', '#a3623a', 4),
      shape: fluff,
      marks: line('M-60,16q14,6 24,2M66,18q-12,6 -20,2M-14,-44q14,6 30,0', '#cf9f62', 4),
      ears:
        leaf(0, -40, -58) +
        leaf(8, -40, 58) +
        leaf(2, -42, -20) +
        leaf(6, -42, 24) +
        [
          [-8, -98],
          [6, -106],
          [20, -98],
        ]
          .map(
            ([x, y]) => line(`M4,-44L${x},${y}`, '#7fb35a', 4) + dot(x, y, 9, '#d8331d') + dot(x - 2, y - 3, 3, '#fff', 3, 'opacity=".6"'),
          )
          .join(''),
    }),
  }),
  lamb: cub({
    coat: '#5a4a4a',
    hoof: '#3a3034',
    thick: 10,
    marks: '',
    tail: puffs('#fff6e6', '0,0,14'),
    over:
      puffs('#fff6e6', '-40,-60,26 -20,-84,26 14,-84,26 36,-60,24 0,-46,26 -28,-44,22 24,-42,20') +
      curl(-30, -66, 11, '#e6cfb4', 4) +
      curl(8, -58, 13, '#e6cfb4', 4),
    head: baby({
      coat: '#6a5654',
      muzzle: '',
      nose: '#f3c9b4',
      look: dot(-21, 1, 10, '#fff', 11) + dot(21, 1, 10, '#fff', 11) + eye(-19, 1, 7) + eye(23, 1, 7),
      shape: '4,-38 -30,-34 -44,0 -34,30 4,46 42,30 52,0 38,-34',
      ears: ears('10,-8 -20,-14 -40,0 -20,12 10,10', '#6a5654', '#d9a08c', 44, -6),
      front: puffs('#fff6e6', '-18,-42,18 4,-52,20 28,-42,18') + curl(-36, -26, 13, P.gold, 8, -1) + curl(46, -26, 13, P.gold, 8),
    }),
  }),
  dragon: child({
    coat: '#52b09c',
    arm: paw('#52b09c', '0,0,12 -10,18,11 12,34,10'),
    hold: [22, 34, dot(0, 0, 15, P.goldDeep) + dot(1, -2, 13, '#ffd65c') + dot(4, -6, 4.5, '#fff')],
    marks: dot(6, -46, 26, '#fbeec4', 42) + line('M-20,-66H34M-22,-50H34M-20,-34H32', '#e2cf98', 3),
    rump: [-34, -28],
    tail:
      solid(blob('-50,-30 -66,-44 -66,-78,0 -50,-64 -40,-84,0 -32,-62 -24,-40'), '#e2694e', '', 4) +
      solid(limb('10,4,16 -24,4,13 -44,-14,9 -46,-36,6'), '#52b09c'),
    head: baby({
      coat: '#52b09c',
      shape: '4,-46 -36,-38 -54,-6 -46,24 4,40 54,24 62,-6 44,-38',
      muzzle: '',
      mouth:
        solid(blob('14,4 -16,2 -30,18 -18,36 14,40 46,36 58,18 44,2'), '#fbeec4', '', 4) +
        dot(0, 14, 3.5, '#3c8d78') +
        dot(28, 14, 3.5, '#3c8d78') +
        line('M0,26Q14,34 28,26', '#a5623f', 3.5),
      ears:
        at(-14, -16, antler(P.gold), 'scale(.8)') +
        at(26, -16, antler(P.gold), 'scale(-.8 .8)') +
        solid(blob('-40,-20 -74,-30,0 -60,-6 -80,10,0 -44,16'), '#e2694e', '', 4) +
        solid(blob('48,-20 82,-30,0 68,-6 88,10,0 52,16'), '#e2694e', '', 4),
    }),
  }),
};

// ---- monsters ----
const maw = (x, y, w, h, teeth = '#fffaf0') =>
  at(
    x,
    y,
    solid(
      blob(`${-w},-5 0,1 ${w},-5 ${w * 0.8},${h * 0.7} 0,${h} ${-w * 0.8},${h * 0.7}`),
      '#6e2230',
      dot(0, h, w * 0.6, '#d9665a', h * 0.4),
      4,
    ) + [-0.72, 0.44].map(k => flat(`M${w * k},-3l${w * 0.14},${h * 0.55}l${w * 0.14},${-h * 0.55}Z`, teeth)).join(''),
  );
/**
 * Two angry eyes, the right one mirrored so that both brows slope down to the middle. `gap` is
 * half the distance between them, since the part `eyes` lies at the centre of the face.
 */
const glares = (colour, gap = 22, k = 1) => glare(-gap, 0, 1, colour, k) + glare(gap, 0, -1, colour, k);
/**
 * A jagged ridge along a straight line, such as the bristles on a back. It belongs in `under`,
 * behind the coat, which then hides the straight lower edge.
 */
const spikes = ([x0, y0], [x1, y1], count, height, colour) => {
  const dx = (x1 - x0) / count,
    dy = (y1 - y0) / count;
  // Each tooth is two relative steps: up to a tip that leans back by 0.3 of the height, then down
  // to the foot of the next. Together they add up to dx,dy. For the wolf, 7 teeth over 140 give dx
  // = 20 and dy of about -1.7, so the steps are -6,-20.9 and 26,19.1. Rounding may shift the far
  // end by a few tenths.
  return flat(
    `M${x0},${y0}` +
      `l${round(-height * 0.3)},${round(dy / 2 - height)}l${round(dx + height * 0.3)},${round(dy / 2 + height)}`.repeat(count) +
      'Z',
    colour,
  );
};
/**
 * The handle passes through the origin, where the hand holds it, with 40 below and the head ending
 * at -190. The studs are marks of the head, so those near its edge are cut to its outline. The
 * shaft ends at -90, just inside the head, which covers the joint.
 */
const mace =
  line('M0,40V-90', '#5a3d2b', 13) +
  solid(
    blob('0,-190 -30,-176 -36,-120 -20,-84 20,-84 36,-120 30,-176'),
    '#6b6470',
    [
      [-18, -160],
      [12, -164],
      [-22, -128],
      [10, -130],
      [-6, -146],
      [-6, -108],
    ]
      .map(([x, y]) => flat(`M${x - 7},${y + 6}L${x},${y - 9}L${x + 7},${y + 6}Z`, '#e5dcc8'))
      .join(''),
  );

/**
 * The fingers come first and disappear under the wrist. The colour is an argument because the toad
 * needs the arm twice: once as its moving near arm, and once shaded and mirrored within `over`,
 * where it is fixed to the trunk and does not swing.
 */
const frogArm = colour =>
  line('M-20,72L-8,62M-8,62V74M-8,62L6,72', dusk(colour, 0.2), 9) + solid(limb('0,-4,19 -10,30,15 -8,58,12'), colour);

/**
 * Monsters, from a wolf to the lord of the mountain.
 * @type {Readonly<Record<string, Rig>>}
 */
export const monsters = {
  wolf: resize(
    beast({
      coat: '#5f6880',
      sock: '#454b60',
      hoof: '#454b60',
      thick: 18,
      leg: 56,
      neck: [72, -140],
      body: '92,-100 80,-140 30,-140 -40,-126 -92,-118 -100,-86 -74,-62 -10,-58 70,-54',
      under: spikes([-70, -122], [70, -134], 7, 20, '#454b60'),
      marks: flat(blob('110,-120 52,-100 66,-84,0 54,-72 70,-60,0 64,-48 110,-30'), '#d5d6d8'),
      tail: solid(
        blob('10,8 -24,14 -52,-4 -86,-10,0 -66,-28 -90,-50,0 -64,-54 -66,-84,0 -34,-58 -10,-28 8,-14'),
        '#5f6880',
        flat('M-20,-90L-60,10H-120V-90Z', '#454b60'),
      ),
      head: roundHead({
        coat: '#5f6880',
        shape: '4,-46 -36,-38 -52,-14 -82,0,0 -62,14 -74,34,0 -44,34 4,52 52,34 82,34,0 70,14 90,0,0 60,-14 44,-38',
        muzzle: '',
        look: glares('#ffd65c'),
        ears: ears('-18,12 -16,-18 4,-54,0 16,-16 18,14', '#5f6880', '#353a4d', 36),
        marks: flat(blob('12,-8 -10,8 -70,14 -70,60 100,60 100,14 34,8'), '#d5d6d8'),
        mouth: maw(12, 24, 26, 20) + flat(blob('0,6 12,2 24,6 12,20'), '#2e2a38'),
      }),
    }),
    1.05,
  ),
  boar: resize(
    beast({
      coat: '#7a5546',
      sock: '#4f3730',
      thick: 19,
      leg: 42,
      neck: [80, -92],
      body: '96,-84 84,-128 30,-150 -40,-130 -96,-108 -102,-74 -76,-40 0,-32 76,-38',
      under: spikes([-80, -118], [74, -138], 8, 26, '#3f2c2c'),
      marks: line('M-70,-104q20,8 34,2M-50,-84q24,8 40,2', '#6a483b', 6),
      tail: line('M0,0C-18,-4 -26,-20 -14,-26C-4,-28 -4,-14 -16,-12', '#7a5546', 7),
      head: roundHead({
        coat: '#8f6852',
        look: glares('#ffb03c', 24, 0.9),
        muzzle: '',
        shape: fluff,
        ears: spikes([-20, -30], [44, -30], 4, 44, '#3f2c2c') + ears('-16,12 -26,-6 -22,-34,0 8,-20 18,10', '#8f6852', '#5f4238', 46),
        marks: dot(12, 40, 60, '#7a5546', 18),
        mouth:
          solid(limb('-20,42,9 -34,34,8 -38,10,0'), '#f4ead0', '', 3) +
          solid(limb('44,42,9 58,34,8 62,10,0'), '#f4ead0', '', 3) +
          solid(
            blob('12,6 -16,10 -24,28 -14,44 12,48 38,44 48,28 40,10'),
            '#c78a76',
            dot(2, 26, 5, '#5a3430', 8) + dot(24, 26, 5, '#5a3430', 8),
          ),
      }),
    }),
    1.25,
  ),
  toad: resize(
    stander({
      gait: 'hop',
      death: falls.melt(0.6),
      coat: '#7f9e4c',
      // Replaces the usual leg by a broad folded one of fixed size. It ignores `thick`, and its
      // lowest points at 32 agree with `leg: 32`; change both together, or the toad will hover or
      // sink. Only `dim` is used, so both legs have the same outline.
      foot: dim => solid(blob('-40,-30 -54,0 -46,22 -54,32 40,32 30,20 34,-10 10,-36'), dim('#7f9e4c'), '', 6),
      leg: 32,
      gap: 66,
      body: '0,-130 -66,-112 -92,-60 -76,-18 0,-4 76,-18 92,-60 66,-112',
      marks: dot(8, -40, 62, '#f2e6b8', 56),
      shoulder: [44, -74],
      armFar: '',
      arm: frogArm('#7f9e4c'),
      neck: [4, -118],
      over:
        at(54, -74, frogArm(dusk('#7f9e4c', 0.12)), 'scale(-1 1)') +
        line('M-50,-96Q8,-60 66,-96', P.vermilion, 8) +
        dot(8, -66, 21, P.goldDeep) +
        dot(7, -68, 19, '#f2c14e') +
        '<rect x="1" y="-74" width="12" height="12" fill="#a8741f"/>',
      head: {
        eyes: [4, -42],
        look: glare(-46, 0, 1, '#ffe08a', 1.1) + glare(46, 0, -1, '#ffe08a', 1.1),
        draw:
          solid(
            blob('0,-34 -22,-44 -40,-70 -68,-58 -74,-30 -92,0 -70,30 4,42 78,30 100,0 82,-30 76,-58 48,-70 30,-44'),
            '#7f9e4c',
            dot(-46, 16, 7, '#68853c') +
              dot(-60, 2, 5, '#68853c') +
              dot(62, 18, 7, '#68853c') +
              dot(74, 2, 5, '#68853c') +
              dot(4, -20, 7, '#68853c'),
          ) +
          line('M-72,4Q4,44 80,4', '#44572c', 5) +
          dot(-6, -4, 3, '#44572c') +
          dot(14, -4, 3, '#44572c'),
      },
    }),
    1.1,
  ),
  snake: rig(
    [
      ['root', null, 0, 0],
      ['body', 'root', 0, 0],
      ['tail', 'body', -84, -18, solid(limb('30,4,16 -14,4,13 -44,-16,9 -50,-46,0'), '#4a9a72')],
      [
        'trunk',
        'body',
        0,
        0,
        /** @type {const} */ ([
          ['-78,-26,26 0,-20,28 78,-26,26', 0],
          ['-54,-64,24 0,-58,26 56,-64,24', 1],
          ['-30,-100,21 4,-96,22 36,-100,21', 2],
        ])
          .map(([d, i]) =>
            solid(
              limb(d),
              '#4a9a72',
              line(`M-110,${-6 - i * 38}Q0,${8 - i * 38} 110,${-6 - i * 38}`, '#f0e3ae', 15) +
                [-64, -32, 0, 32, 64].map(x => flat(`M${x - 12},${-36 - i * 37}l12,-14l12,14l-12,12Z`, '#2d6b54')).join(''),
            ),
          )
          .join(''),
      ],
      [
        'neck',
        'body',
        2,
        -104,
        solid(
          blob('-24,14 -30,-20 -60,-64 -54,-112 0,-138 54,-112 58,-64 28,-20 26,14'),
          '#2d6b54',
          line('M-50,-96Q-40,-60 -20,-40M50,-96Q40,-60 20,-40', '#f2c14e', 6),
        ) +
          solid(
            limb('2,14,24 0,-40,22 6,-96,24'),
            '#4a9a72',
            flat('M-8,30V-120H34V30Z', '#f0e3ae') + line('M-8,8H34M-8,-14H34M-8,-36H34M-8,-58H34M-8,-80H34', '#d3c284', 4),
          ),
      ],
      [
        'head',
        'neck',
        6,
        -112,
        line('M26,32Q34,52 28,62M28,62l-8,10M28,62l10,8', '#d8331d', 5) +
          solid(
            blob('4,-40 -36,-34 -52,-4 -34,26 14,40 56,26 68,-2 44,-34'),
            '#4a9a72',
            flat(blob('12,-40 2,-27 12,-12 22,-27'), '#f2c14e'),
          ) +
          flat('M-14,22l6,18l7,-15ZM30,25l7,15l6,-18Z', '#fffaf0') +
          line('M-34,12Q14,36 56,12', '#1f4a3b', 5) +
          dot(6, 6, 3, '#1f4a3b') +
          dot(22, 6, 3, '#1f4a3b'),
      ],
      ['eyes', 'head', 12, -8, glares('#ff8a5c', 26)],
    ],
    { center: ['body', 0, -80], top: ['head', 0, -50], bullet: ['head', 40, 20] },
    { gait: 'hop', death: falls.melt(0.45) },
  ),
  crab: stander({
    death: falls.melt(0.5),
    coat: '#d5482f',
    leg: 52,
    gap: 34,
    // Each foot is a fan of three jointed legs that move as one. `s` is 1 for the far side and -1
    // for the near one and mirrors the fan outwards. The ends at 50 and 52 match `leg`. The tone
    // passes through `dim`, so the far fan is darker.
    foot: (dim, s) =>
      ['0,-22,11 44,-22,9 66,8,7 70,50,0', '-8,-12,11 22,-4,9 36,20,7 36,52,0', '-16,-8,10 -2,10,9 4,30,7 -2,52,0']
        .map(d => at(0, 0, solid(limb(d), dim('#c23e28'), '', 4), `scale(${s} 1)`))
        .join(''),
    body: '4,-156 -64,-148 -96,-110 -76,-66 0,-48 84,-66 104,-110 72,-148',
    marks: flat(blob('4,-92 -90,-96 -80,-40 90,-40 98,-96'), '#f6cfa0') + line('M-60,-78Q4,-66 70,-78M-50,-64Q4,-54 60,-64', '#d9a574', 4),
    shoulder: [84, -112],
    neck: [4, -140],
    armFar:
      solid(limb('-6,0,13 26,6,12 36,-30,13'), dusk('#d5482f', 0.15)) +
      at(38, -50, solid(blob('-8,24 -30,-4 -26,-46 8,-66,0 2,-30 10,-22 26,-56,0 38,-20 24,16'), '#d5482f'), 'rotate(10)'),
    hit: 'chop',
    hold: [
      -40,
      -46,
      line('M0,116V-94', '#6d4a2e', 8) +
        solid(blob('0,-160,0 -14,-120 -6,-94 6,-94 14,-120'), '#dfe6e6', '', 5) +
        line('M-12,-90H12', P.gold, 7) +
        solid(blob('-6,-86 6,-86 10,-58 0,-48 -10,-58'), P.vermilionDeep),
    ],
    arm:
      solid(limb('6,0,13 -28,10,12 -38,-24,13'), '#d5482f') +
      at(-40, -46, solid(blob('8,24 30,-4 26,-40 -6,-58,0 0,-26 -8,-18 -24,-50,0 -38,-16 -24,16'), '#d5482f'), 'scale(.95)'),
    head: {
      eyes: [4, -32],
      look:
        dot(-30, -14, 15, '#fff8e4') +
        dot(34, -14, 15, '#fff8e4') +
        dot(-26, -13, 6.5, '#2b211b', 8) +
        dot(38, -13, 6.5, '#2b211b', 8) +
        line('M-48,-30L-16,-20M52,-30L22,-20', '#5b190f', 7),
      draw:
        line('M-26,10V-40M34,10V-40', '#c23e28', 11) +
        solid(blob('4,-66,0 -12,-40 -50,-24 -62,0 4,12 70,0 58,-24 20,-40'), P.night, line('M-70,-4Q4,10 80,-4', P.gold, 9)) +
        dot(4, -22, 8, P.gold) +
        solid(blob('4,-62 -6,-84 -36,-104,0 -8,-110 24,-96 18,-74'), P.vermilion) +
        maw(4, 28, 26, 15),
    },
  }),
  lion: resize(
    beast({
      coat: '#93a69c',
      sock: '#93a69c',
      hoof: '#7c9087',
      thick: 22,
      leg: 48,
      neck: [68, -136],
      marks:
        line('M-60,-120l14,16l-8,12l16,14M10,-60l-10,-12l8,-8', '#6f8279', 4) +
        flat(blob('-90,-140 30,-140 30,-112 14,-118 0,-108 -20,-116 -36,-106 -56,-118 -80,-112'), '#7fa35a'),
      over:
        line('M30,-92Q66,-62 104,-92', P.vermilion, 12) +
        dot(70, -66, 14, P.goldDeep) +
        dot(69, -68, 12, '#f2c14e') +
        line('M62,-66H76', P.goldDeep, 3),
      tail: puffs('#7c9087', '-14,-10,18 -34,-30,20 -26,-58,18 -48,-52,12') + curl(-30, -38, 13, '#5f746a', 5),
      head: roundHead({
        coat: '#a7b8ad',
        look: glares('#ffcf4a', 23),
        muzzle: '',
        shape: fluff,
        nose: '#5f746a',
        ears:
          puffs('#7c9087', '-52,-30,24 -66,2,22 -54,34,22 -20,-54,24 20,-60,24 54,-50,22 74,-20,22 78,14,22 58,40,20 -20,50,18 24,54,18') +
          [
            [-54, -30],
            [-68, 4],
            [-54, 34],
            [-20, -56],
            [20, -62],
            [56, -50],
            [78, -18],
            [80, 14],
          ]
            .map(([x, y]) => curl(x, y, 10, '#5f746a', 4))
            .join(''),
        mouth:
          solid(blob('12,0 -10,6 -14,18 12,22 38,18 34,6'), '#8da197') +
          dot(4, 13, 3.5, '#5f746a') +
          dot(20, 13, 3.5, '#5f746a') +
          maw(12, 26, 32, 18),
        front: line('M-26,-20Q-10,-32 4,-18M50,-20Q34,-32 20,-18', '#7c9087', 8),
      }),
    }),
    1.12,
  ),
  tree: stander({
    hit: 'chop',
    coat: '#7a5a40',
    leg: 30,
    gap: 34,
    // Roots in place of a foot, with sharp ends to both sides. The points reach 28 to 34 around
    // the ground line that `leg: 30` sets, so they spread on it unevenly. Both legs use the same
    // shape, and only the tone differs.
    foot: dim => solid(blob('-22,-30 -30,10 -58,28,0 -20,24 -6,34,0 6,22 40,30,0 18,4 20,-30'), dim('#7a5a40')),
    body: '0,-210 -44,-190 -50,-110 -62,-40 -30,-16 30,-16 62,-40 50,-110 44,-190',
    marks:
      line('M-36,-190Q-44,-110 -40,-40M30,-60Q38,-40 34,-20M-12,-70Q-18,-40 -12,-16', '#62452f', 6) +
      line('M-70,-86Q4,-64 70,-86', P.vermilion, 9),
    over: [
      [-26, -76],
      [6, -70],
      [38, -76],
    ]
      .map(([x, y]) => flat(`M${x - 6},${y}h12l-2,26l-4,-5l-5,5Z`, '#fff1cf'))
      .join(''),
    shoulder: [44, -136],
    arm:
      solid(limb('-50,-10,7 -84,-14,5 -104,-34,0'), '#7a5a40') +
      solid(limb('8,0,13 -34,6,11 -62,-24,8 -84,-70,0'), '#7a5a40') +
      puffs('#5f8f5a', '-84,-66,16 -66,-76,14'),
    armFar:
      solid(limb('50,-10,7 84,-14,5 104,-34,0'), dusk('#7a5a40', 0.15)) +
      solid(limb('-8,0,13 34,6,11 62,-24,8 84,-70,0'), dusk('#7a5a40', 0.15)) +
      puffs('#4f7d55', '84,-66,16 66,-76,14'),
    neck: [4, -150],
    head: {
      eyes: [6, -8],
      look:
        flat(blob('-38,-14,0 -10,-4 -12,10 -28,12'), '#ffd65c') +
        flat(blob('42,-14,0 14,-4 16,10 32,12'), '#ffd65c') +
        dot(-20, 3, 4, '#6e2230') +
        dot(24, 3, 4, '#6e2230'),
      draw:
        puffs('#4f7d55', '-60,-60,34 -24,-92,38 30,-96,38 68,-62,34') +
        puffs('#6a9a5e', '-38,-52,30 4,-72,36 46,-52,30') +
        [
          [-62, -74],
          [-16, -104],
          [40, -88],
          [66, -56],
          [4, -66],
        ]
          .map(([x, y]) => dot(x, y, 6, '#f09a9d'))
          .join('') +
        line('M-34,-30L-4,-16M46,-30L16,-16', '#4a3324', 9) +
        maw(6, 24, 26, 22, '#d9c39a'),
    },
  }),
  demon: stander({
    coat: '#3a3152',
    leg: 20,
    // It hovers, so the legs are drawn as nothing. The parts themselves remain in the rig, and the
    // keys of the float gait still find them.
    foot: () => '',
    still: { y: -9 },
    gait: 'float',
    death: falls.melt(0.1),
    body: '0,-190 -52,-164 -66,-100 -48,-50 -70,-10,0 -30,-26 -16,0,0 4,-24 30,4,0 34,-28 70,-14,0 52,-56 68,-104 54,-164',
    marks: flat(blob('0,-130 -30,-80 -10,-30 14,-60 36,-30 30,-90'), '#54467a') + dot(4, -104, 12, '#9fe0d0') + dot(4, -104, 6, '#fff'),
    shoulder: [50, -142],
    neck: [4, -176],
    arm:
      solid(limb('6,0,16 -34,20,13 -50,64,11'), '#3a3152') +
      ['-58,66,6 -72,86,5 -70,106,0', '-50,70,6 -54,94,5 -48,114,0', '-42,68,6 -36,88,5 -26,102,0']
        .map(d => solid(limb(d), '#9fe0d0', '', 3))
        .join(''),
    armFar:
      solid(limb('-6,0,16 34,20,13 50,64,11'), '#2e2744') +
      ['58,66,6 72,86,5 70,106,0', '50,70,6 54,94,5 48,114,0', '42,68,6 36,88,5 26,102,0']
        .map(d => solid(limb(d), '#7fc0b4', '', 3))
        .join(''),
    tail: solid(
      blob('40,-150 -30,-130 -56,-60 -48,-6 -92,32,0 -30,20 -4,34,0 40,18 78,34,0 100,18 152,30,0 116,-14 112,-70 100,-130'),
      '#54467a',
      '',
      1,
    ),
    head: roundHead({
      coat: '#3a3152',
      muzzle: '',
      look: glares('#9fe0d0', 23, 1.15),
      shape: '4,-50 -36,-42 -56,-6 -78,24,0 -40,34 4,46 48,34 86,24,0 64,-6 44,-42',
      ears: [
        '-30,-20,16 -64,-44,12 -58,-92,0',
        '40,-20,16 72,-44,12 66,-92,0',
        '-12,-36,16 -30,-70,11 -14,-112,0',
        '20,-36,16 38,-66,11 30,-104,0',
        '4,-40,14 0,-86,10 16,-134,0',
      ]
        .map((d, i) => solid(limb(d), i < 2 ? '#54467a' : '#6c5a9a'))
        .join(''),
      mouth: flat('M-24,16L-12,26L0,18L12,28L24,18L36,26L48,16L34,38L12,42L-10,38Z', '#9fe0d0'),
    }),
  }),
  serpent: resize(
    dragon({
      skin: '#4b4668',
      belly: '#c9a7b4',
      mane: '#c9472f',
      horn: '#e5dcc8',
      water: '#5f7f94',
      foam: '#c9dbe0',
      look: at(4, 0, glare(0, 0, -1, '#ffd65c', 1.1)),
    }),
    1.15,
  ),
  lord: resize(
    stander({
      death: falls.topple(126),
      coat: '#c65a44',
      leg: 46,
      gap: 40,
      thick: 27,
      feet: '#3b3038',
      body: '0,-214 -76,-196 -100,-130 -80,-50 0,-34 80,-50 100,-130 76,-196',
      marks:
        flat('M-120,-100Q0,-76 120,-100V0H-120Z', '#e0a040') +
        line('M-70,-74l10,30M-40,-66l4,28M-4,-62v30M34,-66l-4,28M66,-74l-10,30', '#5a3324', 9),
      shoulder: [84, -176],
      neck: [4, -208],
      over:
        solid(
          blob('-60,-190 4,-160 68,-190 60,-120 4,-98 -52,-120'),
          P.night,
          line('M-60,-186Q4,-150 68,-186M-50,-122Q4,-100 58,-122', P.gold, 8),
        ) +
        dot(4, -138, 19, P.gold) +
        dot(4, -138, 10, P.vermilion) +
        line('M-84,-94Q4,-70 92,-94', P.gold, 12),
      armFar: solid(limb('-6,4,30 26,40,25 24,84,21'), dusk('#c65a44', 0.15), line('M-10,66L60,74', P.gold, 12)) + puffs(P.night, '4,2,28'),
      hold: [-34, 86, at(0, 0, mace, 'rotate(-14)')],
      arm:
        solid(limb('6,4,30 -28,40,26 -32,84,22'), '#c65a44', line('M-70,66L10,72', P.gold, 12)) +
        puffs(P.night, '-4,2,32') +
        dot(-6, -2, 9, P.gold),
      head: roundHead({
        coat: '#c65a44',
        muzzle: '',
        nose: '#7c2f24',
        look: glares('#ffe08a', 23, 1.1),
        shape: fluff,
        ears:
          solid(
            blob('4,-70 -50,-60 -90,-40,0 -72,-20 -98,4,0 -74,16 -84,44,0 -40,50 4,70 52,50 94,44,0 84,16 108,4,0 82,-20 98,-40,0 56,-60'),
            '#f4ead8',
          ) +
          solid(limb('-34,-30,15 -70,-46,13 -76,-92,0'), P.gold) +
          solid(limb('42,-30,15 78,-46,13 84,-92,0'), P.gold),
        marks: flat(blob('12,-52 2,-36 12,-20 22,-36'), P.gold),
        mouth:
          solid(blob('12,2 -4,10 -2,20 12,18 26,20 28,10'), '#a94634', '', 3) +
          maw(12, 28, 28, 16) +
          flat('M-14,40l5,-22l8,20ZM38,40l-5,-22l-8,20Z', '#fffaf0'),
        front:
          solid(blob('-34,-24 -10,-12 2,-14,0 -8,-26 -44,-40,0'), '#f4ead8', '', 3) +
          solid(blob('58,-24 34,-12 22,-14,0 32,-26 68,-40,0'), '#f4ead8', '', 3),
      }),
    }),
    1.06,
  ),
};

// ---- fish and other catches ----
/** A catch as an SVG text of 160 x 120, drawn around its middle. */
const picture = drawing => svg(160, 120, at(80, 60, drawing));
/**
 * Tail fins with their root at the origin, reaching back along negative x. Their size is fixed and
 * does not follow the length of the fish. The first and last points lie at 8 or 10, ahead of the
 * root, so that the body can cover them. The names are the values that `tail` accepts.
 */
const tails = {
  fan: '8,-6 -14,-24 -30,-26 -26,0 -30,26 -14,24 8,6',
  cut: '10,-7 -12,-24 -34,-32,0 -20,0 -34,32,0 -12,24 10,7',
  veil: '10,-7 -10,-34 -40,-44 -34,-20 -46,-6,0 -34,8 -48,38 -16,36 10,7',
};
/** A fish: `long` and `tall` are half its length and height, `tail` is fan, cut or veil, `crest` the fin on its back as [from, to, height]. */
const fishBody = ({
  back,
  belly,
  fin = dusk(back),
  long = 50,
  tall = 30,
  tail = 'cut',
  crest = [-22, 24, 15],
  marks = '',
  over = '',
  behind = '',
  look = eye(long * 0.62, -tall * 0.16, 6.5),
}) => {
  // `half` and `reach` turn shares of the body into lengths, so marks such as gill, mouth and fin
  // keep their place on a fish of any size. `from` and `to` are plain lengths along the back and
  // must be chosen to suit `long`.
  const [from, to, high] = crest,
    half = k => round(tall * k),
    reach = k => round(long * k);
  // The body as shares of its half length and half height, from the nose along the back to the
  // tail and home along the belly. With 50 and 30 the nose is at 55,4.2, the top of the back at
  // 0,-30 and the narrow end at -50, between -7.8 and 7.8. Negative heights are up.
  const outline = [
    [1.1, 0.14],
    [0.9, -0.44],
    [0.5, -0.86],
    [0, -1],
    [-0.6, -0.56],
    [-1, -0.26],
    [-1, 0.26],
    [-0.6, 0.6],
    [0, 1],
    [0.56, 0.84],
    [0.92, 0.52],
  ]
    .map(([x, y]) => `${reach(x)},${half(y)}`)
    .join(' ');
  // Tail, back fin and belly fin are painted before the body, which hides their roots; the breast
  // fin, mouth and eye come after it. The belly colour is a large shape with a curved upper edge,
  // trimmed by the outline, and `marks` lie above it. The fish is moved 12 ahead because the tail
  // needs room behind, and shrunk to 0.96.
  return at(
    12,
    0,
    behind +
      at(-long + 4, 0, solid(blob(tails[tail]), fin, line('M4,0L-22,-18M4,0L-24,0M4,0L-22,18', dusk(fin, 0.2), 2.5), 4)) +
      solid(
        blob(`${from},${-tall + 8} ${from - 8},${-tall - high} ${(from + to) / 2},${-tall - high + 2} ${to},${-tall + 6}`),
        fin,
        '',
        4,
      ) +
      solid(blob(`-8,${tall - 8} -26,${tall + 10} -10,${tall + 8} 8,${tall - 4}`), fin, '', 4) +
      solid(
        blob(outline),
        back,
        flat(blob(`${-long - 20},4 0,${half(0.3)} ${long + 20},6 ${long},60 ${-long - 20},60`), belly) +
          marks +
          line(`M${reach(0.42)},${half(-0.5)}Q${reach(0.26)},${half(0.1)} ${reach(0.42)},${half(0.6)}`, dusk(back, 0.3), 3),
        5,
      ) +
      solid(blob(`${reach(0.22)},4 ${reach(0.1)},13 -14,21 -9,7`), fin, '', 3) +
      line(`M${long + 2},${half(0.3)}Q${long - 5},${half(0.42)} ${long - 10},${half(0.32)}`, dusk(back, 0.55), 3) +
      look +
      over,
    'scale(.96)',
  );
};

/**
 * Catches: pictures of 160 x 120 by name, from common fish to river treasures.
 * @type {Readonly<Record<string, string>>}
 */
export const fish = Object.fromEntries(
  Object.entries({
    crucian: fishBody({
      back: '#8f9a6b',
      belly: '#e6e3c4',
      marks: scales('#75805a', [
        [-44, -10, 5],
        [-36, 0, 4],
      ]),
    }),
    perch: fishBody({
      back: '#5f8f86',
      belly: '#e3eee0',
      long: 52,
      tall: 25,
      marks: line('M-30,-30V2M-14,-30V4M2,-30V4M18,-30V2', '#3f6c66', 6),
    }),
    mandarin: fishBody({
      back: '#d0a04a',
      belly: '#f3e3b0',
      fin: '#a8743a',
      tail: 'fan',
      tall: 31,
      crest: [-26, 28, 15],
      marks: dot(-30, -8, 8, '#7c5330', 6) + dot(-10, -14, 10, '#7c5330', 7) + dot(12, -10, 7, '#7c5330', 6) + dot(-12, 6, 6, '#7c5330', 4),
    }),
    catfish: fishBody({
      back: '#566274',
      belly: '#c9ced2',
      long: 50,
      tall: 24,
      tail: 'fan',
      crest: [-4, 16, 13],
      over: line('M50,4C62,0 62,-14 54,-22M48,12C62,14 64,26 54,32M40,16C46,26 42,36 34,38', '#39424f', 3.5),
    }),
    goldfish: fishBody({
      back: '#ee7f3a',
      belly: '#ffd08a',
      fin: '#f6a15c',
      long: 36,
      tall: 32,
      tail: 'veil',
      crest: [-22, 14, 16],
      marks: scales('#d9662a', [
        [-28, -8, 3],
        [-26, 4, 3],
      ]),
      look: dot(24, -8, 11, '#fff1da') + eye(26, -8, 6.5),
    }),
    koi: fishBody({
      back: '#fffaf0',
      belly: '#fff',
      fin: '#ffc9a8',
      tall: 28,
      marks: dot(-30, -8, 15, '#e2573a', 14) + dot(4, -16, 17, '#e2573a', 13) + dot(40, -20, 12, '#e2573a', 9),
      over: line('M50,12Q58,18 54,26', '#e2573a', 3.5),
    }),
    puffer: fishBody({
      back: '#d9a84e',
      belly: '#fffaf0',
      long: 38,
      tall: 38,
      tail: 'fan',
      crest: [-24, -4, 4],
      behind: Array.from({ length: 18 }, (_, i) =>
        flat('M-5,-36L0,-49L5,-36Z', '#b5863a', `transform="rotate(${i * 20}) scale(1.02 .98)"`),
      ).join(''),
      marks: dot(-14, -20, 6, '#8a6230') + dot(4, -26, 5, '#8a6230') + dot(-24, -6, 5, '#8a6230'),
    }),
    eel:
      solid(
        limb('-76,10,0 -56,24,9 -30,12,14 -6,-6,16 22,4,16 44,8,16 56,-16,17'),
        '#b0813e',
        line('M-70,30Q-40,40 -22,24T8,12T40,24T74,2', '#f0d48c', 9) + line('M-34,-2l6,8M-12,-20l4,9M14,-10l-2,9', '#8f6630', 4),
        5,
      ) +
      eye(58, -22, 6) +
      line('M71,-12Q64,-7 57,-10', '#5f4020', 3),
    shrimp:
      line('M34,-22C58,-44 66,-30 70,-40M36,-18C56,-30 70,-18 74,-24', '#d9745f', 3) +
      line('M10,20L4,38M-4,22L-14,38M-18,18L-30,30M24,14L22,32', '#c9604c', 4) +
      solid(
        blob('44,-18,0 20,-34 -14,-32 -44,-12 -50,16 -66,34,0 -40,40 -34,52,0 -22,30 -28,8 -8,10 20,12 38,2'),
        '#f29a7c',
        line('M8,-36Q0,-8 10,16M-10,-36Q-18,-8 -10,14M-28,-28Q-32,-6 -24,12M-46,-14Q-40,6 -26,12', '#d9745f', 4),
        5,
      ) +
      eye(28, -16, 5),
    crab:
      line('M-34,10L-56,6L-62,20M-32,18L-50,22L-52,36M34,10L56,6L62,20M32,18L50,22L52,36', '#4f6a5a', 7) +
      [-1, 1]
        .map(s =>
          at(
            s * 40,
            -10,
            line('M-10,8L4,-4', '#5f7f6c', 10) +
              solid(blob('0,4 -10,-16 -2,-34 10,-38,0 6,-24 14,-22 24,-34,0 26,-14 14,4'), '#6f9480', '', 4),
            `scale(${s} 1)`,
          ),
        )
        .join('') +
      line('M-12,-14V-26M12,-14V-26', '#5f7f6c', 6) +
      solid(blob('0,-22 -30,-16 -42,4 -28,24 0,30 28,24 42,4 30,-16'), '#7da28c', line('M-20,4Q-10,12 0,4Q10,12 20,4', '#55776a', 4)) +
      eye(-12, -28, 5) +
      eye(12, -28, 5),
    clam:
      solid(
        blob('-52,6 -46,-26 -14,-46 20,-44 48,-22 52,6 0,-4'),
        '#8a7fa6',
        line('M0,0L-36,-40M0,0L-12,-54M0,0L14,-54M0,0L40,-40', '#6c6289', 4),
      ) +
      dot(0, 6, 42, '#f6d3d6', 12) +
      dot(0, 2, 14, '#fffaf0') +
      dot(-4, -3, 5, '#fff') +
      dot(3, 6, 9, '#e9d9e6', 7, 'opacity=".6"') +
      solid(
        blob('-52,6 -26,14 0,10 26,14 52,6 44,32 14,44 -14,44 -44,32'),
        '#9d92b8',
        line('M0,60L-34,14M0,60L-12,12M0,60L12,12M0,60L34,14', '#7b7198', 4),
      ),
    moonfish:
      dot(10, 0, 62, '#a9c9f2', 50, 'opacity=".28"') +
      fishBody({
        back: '#4b62a8',
        belly: '#9fb7ea',
        fin: '#7c8fd0',
        long: 44,
        tall: 34,
        tail: 'veil',
        crest: [-18, 16, 12],
        marks: [
          [-24, -8],
          [-6, -18],
          [8, -6],
          [-12, 8],
          [-30, 8],
          [4, 14],
        ]
          .map(([x, y]) => flat(`M${x},${y - 6}l2,4l4,2l-4,2l-2,4l-2,-4l-4,-2l4,-2Z`, '#fff3c4'))
          .join(''),
      }),
    arowana: fishBody({
      back: '#d8a03a',
      belly: '#f7d67a',
      fin: '#c9652f',
      long: 54,
      tall: 25,
      tail: 'fan',
      crest: [-40, -8, 11],
      marks: scales('#b57d24', [
        [-54, -10, 6],
        [-50, 0, 6],
        [-40, 10, 5],
      ]),
      over: line('M56,10Q66,8 66,0', '#c9652f', 3.5),
    }),
    dragoncarp: fishBody({
      back: '#3f9c8c',
      belly: '#f4e6c0',
      fin: '#e2694e',
      long: 46,
      tall: 29,
      tail: 'veil',
      crest: [-28, 18, 15],
      marks: scales('#2f7d70', [
        [-46, -8, 5],
        [-38, 2, 4],
      ]),
      over:
        at(18, -14, antler(P.gold), 'scale(.42)') +
        at(32, -10, antler(P.gold), 'scale(.42)') +
        line('M50,10C62,14 66,2 60,-6', P.gold, 3.5),
    }),
    boot:
      solid(
        blob('-30,-46 6,-50 12,-44 12,0 30,10 54,14 58,36 20,40 -30,38 -32,0'),
        '#7c5a44',
        line('M-40,-30H20', '#5d4232', 8) + line('M-40,34H64', '#4a3429', 12) + dot(-8, 4, 10, '#7f9e4c', 7),
      ) + line('M-30,-44C-44,-30 -36,-10 -46,6M6,-48C18,-40 14,-30 22,-22', '#5f8f4c', 5),
    bottle: at(
      0,
      0,
      solid(
        blob('-50,-18 -50,18 10,20 30,10 48,8 48,-8 30,-10 10,-20'),
        '#a9d6cb',
        solid(blob('-38,-9 -38,9 6,9 6,-9'), '#f6e6bf', line('M-16,-12V12', P.vermilion, 6), 3) +
          line('M-40,-14H8', '#fff', 4, 'opacity=".7"'),
      ) + solid(blob('44,-10 44,10 60,8 60,-8'), '#b07a4a', '', 3),
      'rotate(-24)',
    ),
    chest:
      solid(blob('-50,-6 -46,-34 -30,-42 30,-42 46,-34 50,-6'), '#a5623a', line('M-28,-50V0M28,-50V0', P.gold, 8)) +
      solid(
        blob('-50,-6,0 50,-6,0 48,38 40,42 -40,42 -48,38'),
        '#8a4f2e',
        line('M-28,-6V50M28,-6V50', P.gold, 8) + line('M-54,-4H54', P.goldDeep, 7),
      ) +
      solid(blob('-10,-14 10,-14 12,6 0,14 -12,6'), P.gold, dot(0, -3, 3.5, P.ink), 3),
  }).map(([name, drawing]) => [name, picture(drawing)]),
);
