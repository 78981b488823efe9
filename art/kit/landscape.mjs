// The hand behind backgrounds and the pictures of events: sky, hills, plants, houses and what stands between them. One picture is drawn at a
// time, with its own size, its own seed and its own names for gradients and stamps.
import { blend as mix } from './hand.mjs';
import { P, svg } from './style';

/** The size of the picture that is being drawn. */
export let W = 750,
  H = 1624;
/**
 * Shared by the helpers below and unset until `paint` runs: `rnd` reads and writes `seed`, `def`
 * reads `name` and fills `defs`. `lotusLeaf` and `lotusFlower` can be built while the module loads
 * because they need none of the three.
 */
let seed, name, defs;
/** Draws a picture: the prefix keeps its gradients apart from another's on the same page, the seed repeats its chances. */
export const paint = (prefix, first, width, height, draw) => {
  // All state is replaced before `draw` runs, since `sky`, `mist` and `range` read the size while
  // they draw, and the fresh Map starts the ids at 0 again. `W` and `H` are live exports, so
  // importers see the new values too.
  [name, seed, W, H, defs] = [prefix, first, width, height, new Map()];
  const body = draw();
  // The definitions are read only after `draw` has returned, because the helpers add them as they
  // go. `replace` with a string changes the first '@' alone, so in a definition that one must be
  // the id. With the prefix 'a' the first becomes 'a-0'.
  return svg(W, H, body, [...defs].map(([text, id]) => text.replace('@', id)).join(''));
};
/** Nobody sees more than two digits after the point. */
export const trimmed = text =>
  text
    .replace(/\d*\.\d\d+/g, n => +(+n).toFixed(n > 9 ? 0 : 2))
    .replace(/ \/>/g, '/>')
    .replace(/ >/g, '>');

/**
 * Each call moves the shared seed on, so adding, dropping or reordering a single call changes what
 * is drawn by chance after it in the same stream.
 */
export const rnd = (a = 0, b = 1) => {
  // A multiplicative generator modulo 2^31 - 1. The product stays below 2^53 and is therefore
  // exact in a double. Seed 7919 becomes 133094633, a share of about 0.062. The seed should be a
  // whole number from 1 up, as 0 stays 0.
  seed = (seed * 16807) % 2147483647;
  return a + (seed / 2147483647) * (b - a);
};
/** Draws by chances of its own. */
export const sown = (first, draw) => {
  // The outer seed is put aside and set back afterwards, so however many chances `draw` uses up,
  // the drawing around it goes on as if nothing had happened.
  const kept = seed;
  seed = first;
  const body = draw();
  seed = kept;
  return body;
};
/** What has several shapes: `form` picks one. */
export const formed = (form, draw) => sown(form * 7919, draw);
/** Draws once for each value, by the same chances. */
export const alike = (values, draw) => {
  // Every value starts from this one seed, which gives the same shape in several colours, for
  // example. Afterwards the stream stands where the last drawing left it; an empty list leaves it
  // untouched.
  const kept = seed;
  return values.map(value => {
    seed = kept;
    return draw(value);
  });
};
/**
 * The share runs from 0 to 1 with both ends included: for 5 items it is 0, 0.25, 0.5, 0.75 and 1.
 * `|| 1` keeps a single item from dividing by zero and gives it the share 0.
 */
export const many = (n, f) => Array.from({ length: n }, (_, i) => f(i, i / (n - 1 || 1))).join('');
/**
 * The text is its own key, with the '@' still in it, so two shapes that ask for the same gradient
 * get the same id. Anything that varies inside the text, such as a number from `rnd`, makes a new
 * definition. The Map's size serves as the counter, so entries must not be removed while a picture
 * is drawn.
 */
export const def = text => {
  if (!defs.has(text)) defs.set(text, `${name}-${defs.size}`);
  return defs.get(text);
};
/**
 * `range` writes two alpha digits straight after a mixed colour, and `crag` mixes a colour that is
 * already mixed, so the result has to keep the form '#rrggbb'.
 */
export const dark = (c, t = 0.3) => mix(c, '#10211f', t),
  light = (c, t = 0.3) => mix(c, '#fff1cf', t);
// Colours run evenly from first to last; '#rrggbbaa .3' sets alpha and place.
export const tones = colors =>
  colors
    .map((c, i) => {
      // A place follows its colour after one blank. Without it the place comes from the index, so
      // the second of three colours lies at 0.5. A given place moves only its own colour; the
      // others keep their even share.
      const [hex, at = i / (colors.length - 1)] = c.split(' ');
      // '#fff3d277' is split into the colour #fff3d2 and the alpha 77, which is 119 of 255, an
      // opacity of about 0.47. Without alpha digits the attribute is left out and the colour is
      // opaque.
      return `<stop offset="${at}" stop-color="${hex.slice(0, 7)}"${hex[7] ? ` stop-opacity="${parseInt(hex.slice(7), 16) / 255}"` : ''}/>`;
    })
    .join('');
/**
 * Gradient units default to the box of the shape that is filled, so this runs from the top of any
 * shape to its bottom, and one definition serves shapes of every size.
 */
export const down = (...colors) => `url(#${def(`<linearGradient id="@" x2="0" y2="1">${tones(colors)}</linearGradient>`)})`;
export const across = (...colors) => `url(#${def(`<linearGradient id="@">${tones(colors)}</linearGradient>`)})`;
/**
 * Centre and radius keep their defaults, half of the shape's box, so the last colour falls on the
 * rim of an oval. Ending on alpha '00' lets a light fade out without an edge.
 */
export const glow = (...colors) => `url(#${def(`<radialGradient id="@">${tones(colors)}</radialGradient>`)})`;
export const fill = (d, color, more = '') => `<path d="${d}" fill="${color}" ${more}/>`;
export const line = (d, color, width = 2, more = '') => `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" ${more}/>`;
export const rect = (x, y, w, h, color, more = '') => `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${color}" ${more}/>`;
export const oval = (x, y, rx, ry, color, more = '') => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}" ${more}/>`;
/**
 * `[k]` turns both kinds of scale into text: 2 becomes '2' and [-1, 1] becomes '-1,1', a mirror
 * around the point. Stroke widths inside the body are scaled as well.
 */
export const at = (x, y, k, body, more = '') => `<g transform="translate(${x} ${y}) scale(${[k]})" ${more}>${body}</g>`;
// a stamp is drawn once and set down often; `form` picks one of its shapes
export const stamp = (body, x, y, /** @type {number | readonly number[]} */ k = 1, turn = 0, more = '') =>
  `<use href="#${def(`<g id="@">${body}</g>`)}" transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${k !== 1 ? ` scale(${[k]})` : ''}" ${more}/>`;
// things [y, drawing] on the ground: what stands further down is nearer
export const standing = things =>
  things
    .sort((a, b) => a[0] - b[0])
    .map(([, drawing]) => drawing)
    .join('');
// a soft line through points; a ring ends where it began
export const soft = (pts, ring) =>
  pts.slice(1).reduce(
    (d, p, i) => {
      // `i` counts within the slice, so `pts[i]` is the point before `p`; `z` comes before that
      // one and `n` after `p`. At an open end the missing neighbour is replaced by the end point
      // itself.
      const a = pts[i],
        z = pts[i - 1] ?? (ring ? pts.at(-2) : a),
        n = pts[i + 2] ?? (ring ? pts[1] : p);
      // Each stretch is a cubic curve whose handles take a sixth of the distance between the
      // neighbours, as in a Catmull-Rom spline, so directions agree where two stretches meet. For
      // the points 0,0 60,0 120,60 the first stretch is C10,0 40,-10 60,0. Results are rounded to
      // whole units.
      return `${d}C${a.map((v, j) => Math.round(v + (p[j] - z[j]) / 6))} ${p.map((v, j) => Math.round(v - (n[j] - a[j]) / 6))} ${p.map(Math.round)}`;
    },
    `M${pts[0].map(Math.round)}`,
  );
// bulges around an oval: crowns, bushes, smoke
const puff = (x, y, rx, ry, n = 11, wild = 0.1) => {
  const p = Array.from({ length: n }, (_, i) => {
    // The angle strays by at most a quarter of a step, so neighbouring points cannot change places
    // around the oval. Each point takes two chances, 22 for the usual eleven.
    const a = ((i + rnd(-0.25, 0.25)) / n) * 6.283,
      k = 1 + rnd(-wild, wild);
    return [Math.round(x + Math.cos(a) * rx * k), Math.round(y + Math.sin(a) * ry * k)];
  });
  // Neighbours are joined by arcs with a radius of 0.6 of their distance. Under 0.5 an arc could
  // not span the gap, and a larger factor makes the bulges flatter. The points run clockwise on
  // the page, so the sweep flag 1 turns the bulges outwards; `% n` joins the last point to the
  // first.
  return `${p.reduce((d, [a, b], i) => {
    const [c, e] = p[(i + 1) % n],
      r = Math.round(Math.hypot(c - a, e - b) * 0.6);
    return `${d}A${r},${r} 0 0 1 ${c},${e}`;
  }, `M${p[0]}`)}Z`;
};

// ---- Sky, hills, mist, water
export const sky = (...colors) => rect(0, 0, W, H, down(...colors));
/**
 * Three ovals from back to front: a glow that fades out at 3.4 radii, a faint ring at 1.5 and the
 * disc itself. A radius of 40 therefore lights up to 136 units around the centre.
 */
export const sun = (x, y, r, c = '#fff3d2') =>
  oval(x, y, r * 3.4, r * 3.4, glow(`${c}77`, `${c}00`)) +
  oval(x, y, r * 1.5, r * 1.5, c, 'opacity=".22"') +
  oval(x, y, r, r, c, 'opacity=".92"');
/**
 * `y` is the upper edge. The band is clear at both edges and thickest at 0.6 of its height, so no
 * border shows; `o` then weakens the whole of it.
 */
export const mist = (y, h, c = '#f6ecd2', o = 0.8) => rect(0, y, W, h, down(`${c}00`, `${c} .6`, `${c}00`), `opacity="${o}"`);
export const haze = (x, y, rx, ry, c = '#fff6e0', o = 0.6) => oval(x, y, rx, ry, glow(c, `${c}99 .45`, `${c}00`), `opacity="${o}"`);
// summits [x, height, half width]; the light comes from the left, the foot melts into the air
export const range = (y, summits, color, { foot = `${color}00`, round = 2.2, rough = 4, shade = 0.5 } = {}) => {
  // `f` gives the ridge's height above `y`. Each summit is a bell that falls to about 37 percent
  // at its half width, and `round` sets how blunt it is. Adding fifth powers and taking the fifth
  // root lets the tallest summit win while the joints stay smooth: two summits of 100 in one place
  // give about 115, not 200. The random phase `a` shifts the two sines that roughen the edge.
  const a = rnd(0, 9),
    f = x =>
      summits.reduce((t, [cx, h, w]) => t + (h * Math.exp(-((Math.abs(x - cx) / w) ** round))) ** 5, 0) ** 0.2 +
      rough * (Math.sin(x / 13 + a) + Math.sin(x / 31 + a * 2));
  const edge = [];
  // The samples begin left of the picture and run past its right edge, 770 for a width of 750, so
  // the upright sides that close the shape stay out of sight.
  for (let x = -10; x <= W + 20; x += 15) edge.push([x, y - f(x)]);
  return (
    fill(`${soft(edge)}V${y}H-10Z`, down(color, `${color} .3`, foot)) +
    summits
      .map(([x, h, w]) => {
        const top = f(x);
        // A summit sunk in a much higher neighbour gets no shadow, because its own slope is not on
        // the outline. With a height of 100 and `rough` 4 the limit is 120.
        if (top > h * 1.12 + rough * 2) return '';
        const out = [[x, y - top]];
        let e = x + 12;
        // `out` holds page coordinates, so the last y times -1 plus `y` is the height of the last
        // point. The walk goes to the right while the ridge falls, forgives rises below 3 so that
        // roughness does not end it, and stops at 1.4 half widths or where the next hill climbs.
        while (e < x + w * 1.4 && f(e) < out[out.length - 1][1] * -1 + y + 3) {
          out.push([e, y - f(e)]);
          e += 12;
        }
        // Fewer than four points are at most 24 units of slope, too little for a shadow. Otherwise
        // the smooth ridge is closed by a zigzag from the foot back to the summit, and the dark
        // paint runs out at 0.8 of the way down.
        return out.length < 4
          ? ''
          : fill(
              `${soft(out)}L${x + w * 0.34},${y}L${x + w * 0.1},${y - h * 0.3}L${x + w * 0.22},${y - h * 0.48}L${x - w * 0.04},${y - h * 0.68}L${x + w * 0.1},${y - h * 0.84}Z`,
              down(dark(color, 0.4), `${dark(color, 0.4)}00 .8`),
              `opacity="${shade}"`,
            );
      })
      .join('')
  );
};
// a cloud with curls, and a thin drifting one
export const cloud = (x, y, k, c = '#fff6e0', o = 1) =>
  stamp(
    fill(
      'M-130,22C-108,20 -96,14 -88,6A25,25 0 0 1 -50,-16A36,36 0 0 1 18,-22A27,27 0 0 1 62,2C76,14 100,20 132,20C90,31 40,33 0,33C-50,33 -100,31 -130,22Z',
      c,
    ) +
      line(
        'M-40,12A24,24 0 1 1 6,6A15,15 0 1 1 -22,2A8,8 0 1 1 -8,2M28,14A16,16 0 1 1 56,10M-76,14A15,15 0 1 1 -54,16',
        mix(c, '#7f8f86', 0.35),
        3,
        'stroke-linecap="round"',
      ),
    x,
    y,
    k,
    0,
    `opacity="${o}"`,
  );
/**
 * The rows hold the shift sideways, the shift down and the length, all as shares of `w`. For a
 * width of 200 the third streak is 100 long, centred 50 to the right and 9 higher. All streaks
 * form one path, so where they overlap the half-clear colour is not laid on twice.
 */
export const drift = (x, y, w, c = '#fff6e0', o = 0.7) =>
  fill(
    [
      [0, 0, 1],
      [-0.22, 0.05, 0.6],
      [0.25, -0.045, 0.5],
      [0.1, 0.09, 0.45],
    ]
      .map(
        ([a, b, l]) =>
          `M${x + a * w - (w * l) / 2},${y + b * w}q${w * l * 0.2},${-w * 0.05} ${w * l * 0.5},${-w * 0.035}t${w * l * 0.5},${w * 0.035}q${-w * l * 0.2},${w * 0.03} ${-w * l * 0.5},${w * 0.025}t${-w * l * 0.5},${-w * 0.025}`,
      )
      .join(''),
    c,
    `opacity="${o}"`,
  );
// flat lights on water, wider towards the viewer
export const glints = (n, x, y, h, spread, c = '#fff6db', o = 0.5) =>
  fill(
    many(n, (_i, t) => {
      // `t` is the nearness, 0 at the far edge and 1 at the near one. Half widths grow from 12 to
      // 34 far away to about 34 to 95 in front, and the power 1.5 crowds the rows towards the far
      // edge. The sideways spread grows with `t` too.
      const w = rnd(12, 34) * (1 + t * 1.8),
        yy = y + h * t ** 1.5;
      return `M${x + rnd(-1, 1) * spread * (0.4 + t) - w},${yy}q${w},${-2 - t * 5} ${2 * w},0q${-w},${2 + t * 5} ${-2 * w},0`;
    }),
    c,
    `opacity="${o}"`,
  );
/**
 * The birds are one stroked path in page coordinates, so `k` is multiplied into every length and
 * into the stroke. It has to be a number here, not a pair.
 */
export const birds = (x, y, k, c = '#2c4f4a') =>
  line(
    [
      [0, 0],
      [34, -14],
      [60, 6],
      [96, -10],
    ]
      .map(
        ([a, b]) =>
          `M${x + a * k - 11 * k},${y + b * k - 5 * k}q${7 * k},${-3 * k} ${11 * k},${5 * k}q${4 * k},${-8 * k} ${11 * k},${-5 * k}`,
      )
      .join(''),
    c,
    2.4 * k,
    'stroke-linecap="round"',
  );

// ---- Plants and stones
const lotusLeaf =
  '<path d="M0,0L42,-7A46,14 0 1 1 22,-13Z" fill="#3b7a5e"/><path d="M0,0L42,-7A46,14 0 0 1 -46,2Z" fill="#2c644e"/><path d="M0,0L-30,-7M0,0L-38,4M0,0L-12,12M0,0L20,11M0,0L-4,-13" stroke="#5f9c78" stroke-width="1.6" fill="none"/>';
/**
 * Angle, scale and colour of each petal. The outermost come first, so the paler inner ones are
 * painted over them and the upright one lies on top.
 */
const lotusFlower = [
  [-68, 0.82, '#e58d95'],
  [68, 0.82, '#e58d95'],
  [-40, 0.95, '#f2a9ab'],
  [40, 0.95, '#f2a9ab'],
  [-16, 1, '#f9c7c2'],
  [18, 1, '#f9c7c2'],
  [0, 0.9, '#fde3d8'],
]
  .map(([a, k, c]) => `<path d="M0,0C-17,-16 -13,-38 0,-52C13,-38 17,-16 0,0Z" fill="${c}" transform="rotate(${a}) scale(${k})"/>`)
  .join('');
/**
 * Leaf and flower are separate stamps, so a whole pond adds two definitions at most. A `flower` of
 * 0 or false leaves the leaf alone; otherwise the blossom sits 6 units above the leaf's middle,
 * scaled with it.
 */
export const lotus = (x, y, k, flower = 1) => stamp(lotusLeaf, x, y, k) + (flower ? stamp(lotusFlower, x, y - 6 * k, k * 0.9) : '');
const fan = c =>
  `<path d="M-26,4A26,26 0 0 1 26,4Q0,9 -26,4Z" fill="${c}"/><path d="M0,4L-21,-7M0,4L-13,-16M0,4V-20M0,4L13,-16M0,4L21,-7" stroke="${light(c, 0.3)}" stroke-width="2"/>`;
/**
 * Stamps within a stamp: the argument is worked out first, so the fan is registered before the pad
 * that points at it. For one colour this costs one fan and one pad, however many are set down.
 */
const pad = (x, y, k, c) =>
  stamp(
    [
      [-44, 0],
      [44, 0],
      [-24, -14],
      [24, -14],
      [0, -26],
      [0, 2],
      [-66, 8],
      [66, 8],
    ]
      .map(([a, b]) => stamp(fan(c), a, b))
      .join(''),
    x,
    y,
    k,
  );
/**
 * A `flip` of -1 mirrors the tree around its foot, so the branch that ends at 100 ends at -100.
 * Trunk and branches are written out for each pine; only the needle pads are shared.
 */
export const pine = (x, y, k, flip = 1, c = '#2c5d4c') =>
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
 * The outline takes its chances from the running stream. Callers that want the same crown again
 * wrap it in `formed`.
 */
export const lump = (x, y, rx, ry, c) => fill(puff(x, y, rx, ry), down(light(c, 0.3), `${c} .5`, dark(c, 0.3)));
/**
 * `formed` is what makes the stamp pay: a fixed seed gives the same text for the same colour and
 * form, and only equal texts share a definition. With the running chances nearly every tree would
 * add one of its own. The lumps come after the trunk and cover its forks.
 */
export const tree = (x, y, k, c = '#4f8a68', form = 1) =>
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
export const bush = (x, y, k, c = '#4f8a68', form = 2) =>
  stamp(
    formed(form, () => lump(-34, -18, 36, 24, c) + lump(32, -16, 38, 24, c) + lump(0, -30, 40, 30, c)),
    x,
    y,
    k,
  );
/**
 * Gives path data, not an element, so that many strands can share one `fill`. The first curve goes
 * down by `l`, the second returns to the start, and the leaf is pointed at both ends with its tip
 * 0.3 * w to the side.
 */
export const strand = (x, y, w, l) =>
  `M${x},${y}c${w},${l * 0.3} ${w},${l * 0.8} ${w * 0.3},${l}c${-w * 0.9},${-l * 0.2} ${-w * 1.3},${-l * 0.7} ${-w * 0.3},${-l}`;
/**
 * The three layers of strands are painted from dark to light over the crown, 21 to a layer, each
 * layer as a single path. As in `tree`, the fixed form keeps equal willows in one definition, and
 * `flip` acts only on the `use`.
 */
export const willow = (x, y, k, flip = 1, c = '#6f9f6a', form = 1) =>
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
                // Goes from 0 up to 1 and back over the width of the crown, so the middle strands
                // begin 44 units higher and follow its arch.
                const e = Math.sin(t * 3.14);
                // Each later layer starts 14 lower and is 22 shorter. The dark strands are 100 to
                // 205 long and the light ones 56 to 161, which leaves dark ends showing below.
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
 * The path names no fill and inherits the one set on the `use`, so tufts of every colour share one
 * definition. A fill on the path itself would win over `c`.
 */
export const grass = (x, y, k, c = '#4f8a68') =>
  stamp(
    '<path d="M-18,0C-20,-14 -28,-22 -34,-26C-22,-24 -12,-14 -10,0ZM-10,0C-12,-20 -16,-32 -20,-40C-8,-32 -2,-14 0,0ZM-2,0C-2,-22 2,-38 6,-48C10,-34 8,-14 6,0ZM4,0C8,-16 16,-26 24,-32C20,-20 16,-8 14,0ZM12,0C16,-10 26,-16 34,-18C28,-12 22,-6 20,0Z"/>',
    x,
    y,
    k,
    0,
    `fill="${c}"`,
  );
/**
 * Only the blades inherit `c`; the stems and seed heads carry their own colours and look the same
 * for any value.
 */
export const reeds = (x, y, k, c = '#557a5a') =>
  stamp(
    '<path d="M-4,0C-10,-70 -30,-110 -46,-130C-24,-116 0,-70 4,0ZM2,0C0,-80 8,-130 20,-160C16,-120 14,-60 10,0ZM8,0C16,-60 40,-90 62,-104C44,-80 24,-50 16,0ZM-8,0C-20,-40 -44,-60 -64,-64C-44,-50 -24,-30 -14,0Z"/><path d="M0,0C-2,-80 -8,-130 -14,-176M6,0C12,-70 30,-120 36,-146" fill="none" stroke="#6b5a3a" stroke-width="3"/><path d="M-12,-170V-198M37,-142L42,-168" stroke="#8a5c34" stroke-width="10" stroke-linecap="round"/>',
    x,
    y,
    k,
    0,
    `fill="${c}"`,
  );
export const rock = (x, y, w, h, c = '#8a9488', form = 1) =>
  stamp(
    formed(form, () => {
      const p = Array.from({ length: 8 }, (_, i) => {
          const a = Math.PI * (1 + i / 7);
          // Eight points run over the upper half circle from left to right; the sine is negative
          // there, which is up on the page. They describe a stone 100 wide and 100 high, give or
          // take the chances, and the scale [w / 100, h / 100] brings it to size. So one form and
          // colour serves stones of all sizes.
          return [Math.round(Math.cos(a) * 50 * rnd(0.9, 1.08)), Math.round(Math.sin(a) * 100 * rnd(0.82, 1.05))];
        }),
        m = [rnd(-14, 0), rnd(-62, -46)].map(Math.round),
        all = `M${p.join('L')}Z`;
      // Over the whole outline come a light face along points 1 to 4 and a dark one along points 4
      // to 7. Both touch point 4 and the inner corner `m`, which makes the edge between light and
      // shade.
      return (
        fill(all, c, `stroke="${c}" stroke-width="5" stroke-linejoin="round"`) +
        fill(`M${p.slice(1, 5).join('L')}L${m}L${p[1][0] + 14},${-24}Z`, light(c, 0.3)) +
        fill(`M${p.slice(4).join('L')}L${m[0] + 8},0L${m}Z`, dark(c, 0.25))
      );
    }),
    x,
    y,
    [w / 100, h / 100],
  );

// ---- Buildings
export const roof = (x, y, w, h, c = '#35605c', trim = P.gold, ridge = 0.68) => {
  // Everything is measured from the middle of the eaves: `a` is half their width, `t` half the
  // ridge, `l` the lift of the corners, and `cx`, `cy` bend the sloping sides. `n` sets the rows
  // of tiles and `s` the size of the trimmings. For a roof of 200 by 50, `a` is 100, `t` 68, `l`
  // 15, `n` 10 and `s` about 0.81.
  const a = w / 2,
    t = a * ridge,
    l = h * 0.3,
    cx = t + (a - t) * 0.22,
    cy = -h * 0.32,
    n = Math.max(4, Math.round(a / 10)),
    s = Math.min(1, 0.25 + h / 90),
    eave = `M${-a},${-l}Q${-a * 0.65},0 ${-a * 0.3},0H${a * 0.3}Q${a * 0.65},0 ${a},${-l}`;
  // `eave.slice(1)` drops the M, so the left slope ends exactly where the eaves begin and the
  // outline stays one piece. The body comes first, then tile lines, eaves, sides and ridge, each
  // covering the loose ends of the one before.
  return at(
    x,
    y,
    1,
    fill(`M${-t},${-h}Q${-cx},${cy} ${eave.slice(1)}Q${cx},${cy} ${t},${-h}Z`, down(light(c, 0.18), dark(c, 0.25))) +
      line(
        many(2 * n - 1, i => {
          // Runs evenly between -1 and 1 without touching either, from -0.9 to 0.9 for n = 10. The
          // sloping sides themselves are drawn separately.
          const u = (i + 1 - n) / n;
          // The lower ends follow the eaves: level up to 0.3 of the half width, then rising with
          // the square. At u = 0.65 a tile line ends a quarter of `l` above the middle.
          return `M${t * u},${-h}Q${cx * u},${cy} ${a * 0.98 * u},${-l * (Math.max(0, Math.abs(u) - 0.3) / 0.7) ** 2}`;
        }),
        dark(c, 0.45),
        2,
        'opacity=".6"',
      ) +
      line(eave, dark(c, 0.55), 6 * s) +
      line(eave, trim, 3.6 * s, `stroke-dasharray=".1 ${9 * s}" stroke-linecap="round"`) +
      line(
        `M${-t},${-h}Q${-cx},${cy} ${-a},${-l}q${-9 * s},${-2 * s} ${-13 * s},${-14 * s}M${t},${-h}Q${cx},${cy} ${a},${-l}q${9 * s},${-2 * s} ${13 * s},${-14 * s}`,
        dark(c, 0.4),
        8 * s,
        'stroke-linecap="round"',
      ) +
      at(
        0,
        -h,
        s,
        fill(`M${-t / s - 16},-20q14,0 24,13H${t / s - 8}q10,-13 24,-13q-10,10 -12,24H${-t / s - 4}q-2,-14 -12,-24Z`, dark(c, 0.4)),
      ) +
      line(`M${-t + 8},${-h - 4}H${t - 8}`, trim, 2),
  );
};
/**
 * The pattern is measured in drawing units, not in shares of the shape, so the bars keep their
 * distance of `s` on a window of any size. Like a gradient it is used in place of a colour.
 */
export const lattice = (c, s = 12) =>
  `url(#${def(`<pattern id="@" width="${s}" height="${s}" patternUnits="userSpaceOnUse"><path d="M0,${s / 2}H${s}M${s / 2},0V${s}" stroke="${c}" stroke-width="2"/></pattern>`)})`;
// a hall on its stone base: bays between posts, doors of paper and lattice
export const hall = (
  x,
  y,
  w,
  h,
  { bays = 5, post = '#a63e2b', paper = ['#ffe9b8', '#e9a956'], tile = '#35605c', rise = 0.25, over = 1.32, base = 18, ridge = 0.68 } = {},
) => {
  // `b` is the width of a bay, `top` and `tall` place the doors so that they end on the stone
  // base, and `pw` is the post's width, 10 at most. For 200 by 100 with five bays `b` is 40,
  // `beam` 14, `top` -100, `tall` 82 and `pw` 5.6; -100 + 82 is -18, the top of the base.
  const b = w / bays,
    beam = h * 0.14,
    top = -base - h + beam + 4,
    tall = h - beam - 4,
    pw = Math.min(10, b * 0.14);
  // The order is the depth: base, dark wall, doors, beam, posts over the gaps between the doors,
  // the shadow of the eaves and last the roof, which hides the upper edge of the wall.
  return at(
    x,
    y,
    1,
    rect(-w / 2 - 22, -base, w + 44, base, down('#d9ccad', '#8d7f66')) +
      rect(-w / 2 - 22, -base, w + 44, 4, '#efe4c8') +
      rect(-w / 2, -base - h, w, h, dark(post, 0.5)) +
      many(bays, i => {
        // Leaves 0.6 of a post's width free at each side of the bay. The posts reach only 0.5 to
        // each side, so a thin dark line of wall remains beside them.
        const l = -w / 2 + i * b + pw * 0.6,
          ww = b - pw * 1.2;
        return (
          rect(l, top, ww, tall * 0.62, down(...paper)) +
          rect(l, top, ww, tall * 0.62, lattice(dark(post, 0.45))) +
          rect(l, top + tall * 0.66, ww, tall * 0.34, dark(post, 0.25)) +
          line(`M${l + ww / 2},${top}v${tall}`, dark(post, 0.6), 3)
        );
      }) +
      rect(-w / 2 - 4, -base - h, w + 8, beam, '#2f6f62') +
      line(
        `M${-w / 2},${-base - h + beam * 0.6}H${w / 2}`,
        P.gold,
        beam * 0.26,
        `stroke-dasharray="${b * 0.3} ${b * 0.7}" stroke-dashoffset="${-b * 0.35}"`,
      ) +
      many(
        bays + 1,
        i =>
          rect(-w / 2 + i * b - pw / 2, -base - h, pw, h, across(light(post, 0.2), dark(post, 0.3))) +
          rect(-w / 2 + i * b - pw * 0.7, -base - 5, pw * 1.4, 5, '#cdbf9f'),
      ) +
      rect(-w / 2 - 6, -base - h - 2, w + 12, h * 0.16, down('#14100ecc', '#14100e00')) +
      roof(0, -base - h + 4, w * over, w * rise, tile, P.gold, ridge),
  );
};
// storeys grow narrower upwards
export const pagoda = (x, y, w, floors, /** @type {{ spire?: number } & Parameters<typeof hall>[4]} */ { spire = 1, ...o } = {}) => {
  // `b` is the foot of the next storey and `k` its width; both change with each turn of the loop.
  // Storeys are written from the ground up, so each stands in front of the roof below it.
  let out = '',
    b = y,
    k = w;
  for (let i = 0; i < floors; i++) {
    // The last storey gets a ridge of 0.2, which makes the roof pointed enough to carry the spire.
    // `o` is spread last and so overrides these values for all storeys alike.
    out += hall(x, b, k, k * 0.36, { bays: 3, rise: 0.2, over: 1.5, base: i ? 4 : 14, ridge: i === floors - 1 ? 0.2 : 0.62, ...o });
    // Wall, part of the roof and base of the storey just drawn; for a width of 200 that is 72 + 32
    // + 14 = 118. The numbers repeat those given to `hall`, so a change to one needs the same
    // change to the other.
    b -= k * 0.36 + k * 0.16 + (i ? 4 : 14);
    k *= 0.84;
  }
  // A `spire` of 0 leaves the top bare; other values scale it. By now `b` lies above the last
  // storey, and the small share of `k` lowers the spire's foot into the roof.
  return (
    out +
    ((spire &&
      at(
        x,
        b + k * 0.03,
        (w / 200) * spire,
        fill('M-8,0L-3,-46H3L8,0Z', P.goldDeep) + oval(0, -20, 12, 6, P.gold) + oval(0, -34, 9, 5, P.gold) + oval(0, -50, 6, 8, P.gold),
      )) ||
      '')
  );
};

// ---- Small things
export const lantern = (x, y, k = 1, lit = 1) =>
  (lit ? oval(x, y + 24 * k, 76 * k, 76 * k, glow('#ffcf7a88', '#ffb04a00')) : '') +
  stamp(
    line('M0,-14V0M0,46V60', '#8a5a1c', 2.5) +
      oval(0, 23, 27, 23, across('#e8573a', '#f58a52 .4', '#a52a1a')) +
      line('M0,1C-18,8 -18,38 0,45M0,1C18,8 18,38 0,45M0,1V45', '#8f2417', 1.6, 'opacity=".7"') +
      rect(-11, -3, 22, 6, P.gold, 'rx="2"') +
      rect(-11, 43, 22, 6, P.gold, 'rx="2"') +
      fill('M-5,58H5L7,82H-7Z', '#c9472f'),
    x,
    y,
    k,
  );
// lanterns on a sagging line from (x, y) to (u, v)
export const garland = (x, y, u, v, sag, n, k, lit = 1, c = '#10202a') =>
  line(`M${x},${y}Q${(x + u) / 2},${(y + v) / 2 + sag * 2} ${u},${v}`, c, 3) +
  many(n, i => {
    // The middle of each of `n` equal parts, so no lantern hangs at the very ends: four of them
    // get 0.125, 0.375, 0.625 and 0.875.
    const t = (i + 0.5) / n,
      s = 1 - t;
    // This is the cord's own curve at `t`, with the factor 2 already multiplied into the control
    // point, hence `sag * 4` beside the `sag * 2` above. Change both together, or the lanterns
    // leave the cord. The middle of the cord hangs `sag` below the straight line, and 13 * k makes
    // room for the lantern's own short cord.
    return lantern(s * s * x + s * t * (x + u) + t * t * u, s * s * y + s * t * (y + v + sag * 4) + t * t * v + 13 * k, k, lit);
  });
/**
 * The signs lie on a field of 200, so `size / 200` is the scale, and moving back by half the size
 * centres them on the point. `sign` has to be a key of `letters`.
 */
export const letter = (sign, x, y, size, c, more) => at(x - size / 2, y - size / 2, size / 200, fill(letters[sign], c, more));
/**
 * `way` is 1 or -1 and is multiplied into the cloth's x values instead of mirroring the group,
 * because a mirror would also reverse the sign. The colours change their order with it, so the
 * darkest stays at the pole.
 */
export const flag = (x, y, k, c = P.vermilion, sign = '', way = 1) =>
  at(
    x,
    y,
    k,
    line('M0,0V-246', '#5a3d26', 7) +
      oval(0, -250, 6, 8, P.gold) +
      fill(
        `M${4 * way},-232q${22 * way},-10 ${44 * way},0t${44 * way},0V-98q${-22 * way},10 ${-44 * way},0t${-44 * way},0Z`,
        across(...(way > 0 ? [dark(c, 0.2), c, light(c, 0.15), c] : [c, light(c, 0.15), c, dark(c, 0.2)])),
      ) +
      line(`M${12 * way},-224q${18 * way},-8 ${36 * way},0t${36 * way},0V-106q${-18 * way},8 ${-36 * way},0t${-36 * way},0Z`, P.gold, 2.5) +
      (sign ? letter(sign, 48 * way, -165, 74, '#fff0cf') : ''),
  );
/**
 * Takes no colour. The glow is laid down in page coordinates behind the stamp, with its middle 20
 * units above the foot of the flame.
 */
export const flame = (x, y, k) =>
  oval(x, y - 20 * k, 90 * k, 90 * k, glow('#ffc76a99', '#ff9a3a00')) +
  stamp(
    fill('M0,0C-22,0 -24,-20 -14,-34C-10,-24 -6,-24 -4,-30C-8,-46 4,-56 8,-64C10,-48 26,-36 22,-16C20,-4 12,0 0,0Z', '#f0803a') +
      fill('M2,0C-12,0 -12,-14 -4,-22C0,-14 4,-20 6,-32C16,-20 16,0 2,0Z', '#ffdf8a'),
    x,
    y,
    k,
  );
/**
 * The flame is drawn before the bowl, with its foot at the lower edge of the rim, so bowl and rim
 * hide where it starts.
 */
export const brazier = (x, y, k) =>
  flame(x, y - 62 * k, k) +
  stamp(
    fill('M-20,-40L-30,0H-22L-8,-38ZM20,-40L30,0H22L8,-38ZM-4,-40H4V-4H-4Z', '#4a3520') +
      fill('M-38,-66H38C34,-44 20,-34 0,-34S-34,-44 -38,-66Z', across('#c9953c', '#7a5218')) +
      rect(-42, -70, 84, 8, '#e2b454', 'rx="3"'),
    x,
    y,
    k,
  );
export const jar = (x, y, k, c = '#7a4a2e') =>
  stamp(
    fill('M-18,0C-36,-14 -34,-50 -16,-62H16C34,-50 36,-14 18,0Z', across(light(c, 0.25), `${c} .4`, dark(c, 0.3))) +
      fill('M-18,-74H18L20,-60H-20Z', '#c9472f') +
      fill('M0,-48L15,-33L0,-18L-15,-33Z', '#f3e2ba'),
    x,
    y,
    k,
  );
export const crate = (x, y, k, c = '#a87a48') =>
  stamp(
    rect(-34, -56, 68, 56, c) +
      line('M-34,-56L34,0M34,-56L-34,0', dark(c, 0.25), 7) +
      line('M-31,-53H31V-3H-31Z', dark(c, 0.35), 6) +
      line('M-34,-56H34', light(c, 0.4), 3),
    x,
    y,
    k,
  );
/**
 * The studs are dashes of 0.1 with round ends. The circle of radius 59 is about 371 long, and 371
 * / 15.5 gives close to 24 studs, so the last gap hardly differs; a new radius needs a new gap.
 */
export const drum = (x, y, k) =>
  stamp(
    line('M-40,0L-22,-50M40,0L22,-50M-46,-2H46', '#4a3122', 9) +
      oval(0, -96, 66, 66, down('#d65a3e', '#8f2b1b')) +
      oval(0, -96, 52, 52, down('#fbf0d6', '#dcc69a')) +
      `<circle cy="-96" r="59" fill="none" stroke="${P.gold}" stroke-width="5" stroke-dasharray=".1 15.4" stroke-linecap="round"/>` +
      fill('M0,-96m-20,0a20,20 0 0 1 40,0a10,10 0 0 1 -20,0a10,10 0 0 0 -20,0Z', '#c9472f'),
    x,
    y,
    k,
  );

// ---- Ground and walls
export const flat = (x, y, w, h) => `M${x - w},${y}a${w},${h} 0 1 0 ${2 * w},0a${w},${h} 0 1 0 ${-2 * w},0`;
// a crag of tall blocks seen a little from above, moss on their tops; `lean` moves its highest point, `grow` sets things on blocks, by their number from the left
export const crag = (x, y, w, h, c = '#7d8f86', { n = 7, lean = 0, moss = '#7fa873', foot = dark(c, 0.2), grow = {} } = {}) =>
  Array.from({ length: n }, (_, i) => {
    // The middle of each block on a scale from -1 to 1; seven blocks run from -0.86 to 0.86.
    const u = ((i + 0.5) / n) * 2 - 1;
    // A block is highest where `u` meets `lean` and drops to 12 percent of `h` at the farthest.
    // Dividing by 1 + |lean| keeps the distance within 1. Without a lean the outer blocks of seven
    // get about 28 percent before chance. The third value is half a width of 0.8 to 1.05 steps, so
    // blocks overlap. `grow[i]` is fetched here because the sorting that follows loses the count
    // from the left.
    return [
      x + (u * w) / 2,
      h * (1 - (Math.abs(u - lean) / (1 + Math.abs(lean))) ** 1.3 * 0.88) * rnd(0.84, 1),
      (w / n) * rnd(0.8, 1.05),
      grow[i],
    ];
  })
    .sort((a, b) => b[1] - a[1])
    .map(([a, t, b, on]) => {
      // `m` is the front edge that parts the light face from the dark one, and `d` moves the back
      // corner of the top. Blocks arrive tallest first, so the low ones end up in front.
      const m = Math.round(a + b * rnd(-0.25, 0.35)),
        l = Math.round(a - b),
        r = Math.round(a + b),
        top = Math.round(y - t),
        s = Math.round(b * 0.24),
        d = Math.round(b * rnd(-0.2, 0.2));
      // Two faces, the thickness of the moss, its upper side, then whatever grows there, set just
      // below the top of the front edge so that it seems rooted.
      return (
        fill(`M${l},${y}V${top}L${m},${top + s}V${y}Z`, down(light(c, 0.22), foot)) +
        fill(`M${r},${y}V${top}L${m},${top + s}V${y}Z`, down(dark(c, 0.18), dark(foot, 0.15))) +
        fill(
          `M${l - 2},${top - 2}L${m + d},${top - s}L${r + 2},${top - 2}V${top + 7}L${m},${top + s + 8}L${l - 2},${top + 7}Z`,
          dark(moss, 0.25),
        ) +
        fill(`M${l - 2},${top - 2}L${m + d},${top - s}L${r + 2},${top - 2}L${m},${top + s}Z`, moss) +
        (on ? on(m, top + 2) : '')
      );
    })
    .join('');
export const stairs = (x, y, w, top, tw, n, c = '#c4b99e') => {
  // Gives height, left and right of the edge after `i` steps. The power 1.35 shortens the steps
  // towards the top: from y = 100 to 0 in four steps the edges lie at 100, 68, 39, 15 and 0. The
  // width shrinks by the same `t`, so the sides stay straight.
  const p = i => {
      const t = (1 - i / n) ** 1.35,
        h = (tw + (w - tw) * t) / 2;
      return [Math.round(top + (y - top) * t), Math.round(x - h), Math.round(x + h)];
    },
    [, l, r] = p(0),
    [, a, b] = p(n),
    e = w * 0.07,
    f = tw * 0.07;
  return (
    fill(`M${l},${y}L${a},${top}H${b}L${r},${y}Z`, down(dark(c, 0.12), dark(c, 0.32))) +
    fill(
      many(n, i => {
        // Edge `i + 1` lies above edge `i`. The upper half of the space between them is painted
        // light as the tread, and the dark body left below it reads as the riser.
        const [v, q, z] = p(i + 1),
          [u] = p(i),
          k = Math.round(v + (u - v) * 0.5);
        return `M${q},${v}H${z}V${k}H${q}Z`;
      }),
      light(c, 0.25),
    ) +
    [
      [l, a, -1],
      [r, b, 1],
    ]
      .map(([m, k, s]) => fill(`M${m},${y}L${k},${top}h${f * s}L${m + e * s},${y}Z`, s < 0 ? light(c, 0.35) : dark(c, 0.2)))
      .join('')
  );
};
/**
 * The tile holds two courses, hence twice `h`. The upright joints lie at a quarter and at three
 * quarters of the width, which shifts each course by half a brick.
 */
export const brick = (c, w = 44, h = 20) =>
  `url(#${def(`<pattern id="@" width="${w}" height="${h * 2}" patternUnits="userSpaceOnUse"><path d="M0,1H${w}M0,${h + 1}H${w}M${w / 4},0V${h}M${w * 0.75},${h}V${2 * h}" stroke="${c}" stroke-width="2" opacity=".35"/></pattern>`)})`;
/**
 * Cabin first, then the hull over its lower edge. The whole boat is written out each time; only
 * its small lantern is a stamp.
 */
export const boat = (x, y, k) =>
  at(
    x,
    y,
    k,
    oval(0, 16, 130, 9, '#12302f', 'opacity=".3"') +
      fill('M-46,2C-44,-52 44,-52 46,2Z', across('#c79c58', '#8f6a36')) +
      line('M-30,-6C-28,-40 -14,-42 -10,-42M-8,-6C-8,-30 0,-44 4,-44M16,-6C18,-30 20,-40 18,-42', '#6e4f26', 2.5) +
      fill('M-128,-22C-80,4 80,4 132,-26C118,6 84,18 0,18S-110,8 -128,-22Z', '#4c3120') +
      fill('M-128,-22C-80,4 80,4 132,-26L128,-16C80,12 -80,10 -122,-12Z', '#8a5c34') +
      line('M-100,-12V-70', '#4c3120', 4) +
      lantern(-100, -66, 0.42),
  );
// a band whose width follows the depth: paths, rivers, carpets
export const ribbon = (pts, width, c) => {
  const mid = [];
  pts.slice(1).forEach((b, i) => {
    // `a` to `b` is the stretch at hand, `z` and `n` are the points around it. At the ends the
    // nearest point stands in, so two points are enough for a straight band.
    const a = pts[i],
      z = pts[i - 1] ?? a,
      n = pts[i + 2] ?? b;
    // Four samples for each stretch, at 0, 0.25, 0.5 and 0.75. The end belongs to the next
    // stretch, which would otherwise double the joint, so the very last point is added after the
    // loop: three points give nine samples.
    for (let t = 0; t < 1; t += 0.25)
      mid.push(
        [0, 1].map(
          j =>
            0.5 *
            (2 * a[j] +
              (b[j] - z[j]) * t +
              (2 * z[j] - 5 * a[j] + 4 * b[j] - n[j]) * t * t +
              (3 * a[j] - z[j] - 3 * b[j] + n[j]) * t * t * t),
        ),
      );
  });
  mid.push(pts.at(-1));
  const side = s =>
    mid.map(([x, y], i) => {
      // The direction at a sample is taken from its two neighbours, or from itself at an end. `||
      // 1` avoids dividing by zero where both fall together; such a sample gets no width.
      const [a, b] = mid[i - 1] ?? [x, y],
        [e, f] = mid[i + 1] ?? [x, y],
        l = Math.hypot(e - a, f - b) || 1,
        w = width(y) * s;
      // Steps out at a right angle to the direction. `width(y)` is half the band: 30 makes it 60
      // wide where it runs straight down. Across the page the same 30 is flattened by 0.6 to 36 in
      // all, as ground seen at a slant.
      return [x - ((f - b) / l) * w, y + ((e - a) / l) * w * 0.6];
    });
  // The second bank is walked backwards and loses its M, so both banks form one closed outline.
  // Without the reversal the band would cross itself.
  return fill(`${soft(side(1))}L${soft(side(-1).reverse()).slice(1)}Z`, c);
};
/**
 * `x` is the left end, not the middle. Posts stand 44 * k apart and there is one more than there
 * are gaps: a width of 220 gives six. A width that is no multiple of this leaves the last post
 * beside the end of the rails.
 */
export const fence = (x, y, w, k = 1, c = '#a57c4e') =>
  line(`M${x},${y - 44 * k}h${w}M${x},${y - 22 * k}h${w}`, dark(c, 0.15), 8 * k) +
  many(Math.round(w / 44 / k) + 1, i =>
    rect(x + i * 44 * k - 5 * k, y - 60 * k, 10 * k, 60 * k, across(light(c, 0.25), dark(c, 0.2)), `rx="${3 * k}"`),
  );
/**
 * Two rings of rays over a glow, 18 long ones in the given colour and 12 lighter ones at 0.62 of
 * the radius. The dashes and short gaps add up to 37 units, then a gap of 200 swallows the rest,
 * so a ray breaks into sparks.
 */
export const burst = (x, y, r, c) =>
  oval(x, y, r * 1.5, r * 1.5, glow(`${c}66`, `${c}00`)) +
  [
    [1, 18, c, 4],
    [0.62, 12, light(c, 0.6), 3],
  ]
    .map(([k, n, f, w]) =>
      line(
        many(n, i => {
          // Rays begin at 0.35 of their length from the centre, leaving the middle open, and their
          // ends sink by 0.08 of the radius as if falling.
          const a = (i / n) * 6.283,
            p = Math.cos(a) * r * k,
            q = Math.sin(a) * r * k;
          return `M${x + p * 0.35},${y + q * 0.35}Q${x + p * 0.8},${y + q * 0.8} ${x + p},${y + q + r * 0.08}`;
        }),
        f,
        w,
        'stroke-linecap="round" stroke-dasharray="14 7 6 7 3 200"',
      ),
    )
    .join('');
/**
 * Like `flame` it keeps the glow apart from the stamp. The pale oval drawn first is the shine on
 * the water under the petals.
 */
export const afloat = (x, y, k) =>
  oval(x, y - 8 * k, 70 * k, 46 * k, glow('#ffd98a99', '#ffb04a00')) +
  stamp(
    oval(0, 6, 30, 6, '#ffcf8a', 'opacity=".4"') +
      fill('M-26,-4C-18,8 18,8 26,-4L16,-2L12,-14L0,-4L-12,-14L-16,-2Z', '#e58d95') +
      fill('M-16,2C-10,-10 -6,-12 0,-16C6,-12 10,-10 16,2C8,6 -8,6 -16,2Z', '#f9c7c2') +
      fill('M0,-12C-7,-16 -3,-24 0,-30C3,-24 7,-16 0,-12Z', '#ffdf8a'),
    x,
    y,
    k,
  );
// a small house: plain walls, one door, one window; `lit` lights it
export const cottage = (x, y, w, h, { c = '#f0e6cf', tile = '#c09a55', wood = '#6a4528', lit = '#4d5f58', rise = 0.3, over = 1.3 } = {}) =>
  at(
    x,
    y,
    1,
    rect(-w / 2, -h, w, h, down(dark(c, 0.2), `${c} .4`, dark(c, 0.06))) +
      rect(-w / 2, -h * 0.1, w, h * 0.1, '#8f9688') +
      line(`M${-w / 2 + 3},0V${-h}M${w / 2 - 3},0V${-h}M${-w / 2},${-h * 0.62}H${w / 2}`, wood, w * 0.03) +
      rect(-w * 0.32, -h * 0.7, w * 0.26, h * 0.7, wood) +
      rect(-w * 0.29, -h * 0.66, w * 0.2, h * 0.66, dark(wood, 0.35)) +
      rect(w * 0.08, -h * 0.62, w * 0.27, h * 0.34, lit) +
      rect(w * 0.08, -h * 0.62, w * 0.27, h * 0.34, lattice(wood, Math.max(7, w * 0.07)), `stroke="${wood}" stroke-width="${w * 0.025}"`) +
      roof(0, -h + 4, w * over, w * rise, tile, light(tile, 0.3), 0.66),
  );
// a tree without leaves
// `on` hangs or sets something on its tips
export const bare = (x, y, k, c = '#33302f', form = 1, /** @type {(x: number, y: number, tip: number) => string} */ on = () => '') =>
  stamp(
    formed(form, () => {
      // One path for each level of branching, so that all branches of one thickness are a single
      // element. The index is the number of splits still to come: 4 is the first limb, 0 the
      // twigs.
      const d = ['', '', '', '', ''];
      let tips = 0,
        more = '';
      // Draws a branch from (a, b) in the direction `w`, in radians, with the length `l`, and then
      // two shorter ones from its end. `v` bends the curve only; the end point keeps to `w`.
      const grow = (a, b, w, l, n) => {
        const e = Math.round(a + Math.cos(w) * l),
          f = Math.round(b + Math.sin(w) * l),
          v = w + rnd(-0.3, 0.3);
        d[n] += `M${a},${b}Q${Math.round(a + (Math.cos(v) * l) / 2)},${Math.round(b + (Math.sin(v) * l) / 2)} ${e},${f}`;
        // The left branch is finished before the right one, so the tips are numbered from 0 in
        // that order. Four splits give 16 tips. `on` gets the tip in the tree's own unscaled
        // units, and any `rnd` it calls shifts the branches still to grow.
        if (n) {
          grow(e, f, w - rnd(0.25, 0.65), l * rnd(0.62, 0.86), n - 1);
          grow(e, f, w + rnd(0.25, 0.65), l * rnd(0.62, 0.86), n - 1);
        } else more += on(e, f, tips++);
      };
      // Starts a little inside the top of the trunk at -74, so no gap shows; -1.6 radians is
      // almost straight up.
      grow(0, -70, -1.6, 62, 4);
      // What hangs on the tips is added last and so lies over all the branches. The list of widths
      // is read by the same index as `d`: 21 for the limb, 3 for the twigs.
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
// a gate of honour: four posts, three roofs
export const portal = (x, y, w, h, { tile = '#35605c', c = '#b9b4a2', board = '#8f2b1b' } = {}) =>
  at(
    x,
    y,
    1,
    [-0.5, -0.24, 0.24, 0.5]
      .map((u, i) => {
        // `i % 3` is 0 for the first and the last post, so the outer two reach 0.76 of the height
        // and the inner two all of it.
        const t = i % 3 ? h : h * 0.76,
          p = w * 0.055;
        // The foot is twice as wide as the post and is painted over it. The beams, the board and
        // the roofs follow later and cover the tops.
        return (
          rect(u * w - p / 2, -t, p, t, across(light(c, 0.35), dark(c, 0.3))) +
          rect(u * w - p, -h * 0.07, p * 2, h * 0.07, across(light(c, 0.2), dark(c, 0.35)))
        );
      })
      .join('') +
      rect(-w * 0.53, -h * 0.66, w * 1.06, h * 0.06, down(light(c, 0.3), dark(c, 0.2))) +
      rect(-w * 0.53, -h * 0.78, w * 0.28, h * 0.05, c) +
      rect(w * 0.25, -h * 0.78, w * 0.28, h * 0.05, c) +
      rect(-w * 0.27, -h * 0.94, w * 0.54, h * 0.3, down(light(c, 0.2), dark(c, 0.2))) +
      rect(-w * 0.17, -h * 0.89, w * 0.34, h * 0.19, board, `stroke="${P.gold}" stroke-width="${w * 0.012}"`) +
      roof(-w * 0.4, -h * 0.78, w * 0.38, w * 0.1, tile) +
      roof(w * 0.4, -h * 0.78, w * 0.38, w * 0.1, tile) +
      roof(0, -h * 0.95, w * 0.72, w * 0.15, tile),
  );
// Signs, outlined on a field of 200 x 200, so that no font is needed.
const letters = {
  一: 'M153,89q3-1,5-1q2-1,9,1q6,1,9,2q2,1,5,4q2,3,3,4q1,2,1,6q1,8-2,11q-3,3-9,2q-5-1-6-1q-1-1-12-3q-12-3-27-3q-16,0-41,2q-25,1-29,2q-20,6-21,7q0,1-4,1q-3,0-5-1q-4-2-9-7q-5-5-5-6q0-1,2-3q2-2,4-3q9-3,17-4q8-1,28-3q16-2,23-2q7-1,24-2q18-1,26-1q11,0,14-2z',
  竿: 'M109,68q1-1,8,1q4,2,5,3q1,1,1,4q0,3-3,6q-3,2-6,2q-2-1-2,0q-1,0,0,2q1,1,1,4q0,3,0,4q-1,2,0,3q0,1,3,1q3,0,15,0q18-1,19-1q1-1,5-1q4,0,5,0q1,1,4,3q4,4,4,7q1,3,0,4q0,1-2,2q-4,3-14,1q-6-2-17-2q-10-1-17,0q-3,0-4,1q0,0-1,2q-1,3-1,31q0,19,0,25q0,5-1,8q-2,4-3,6q-1,2-3,7q-2,5-2,6q0,1-2,3q-4,4-7,0q-1-1-2-9q-1-9-1-13q0-3,0-34l0-31l-3,0q-4,0-10,2l-13,3q-6,1-8,4q-2,2-3,2q-1,0-3,0q-3-2-6-2q-2-1-4-3q-2-2-2-4q1-2,2-3q2-1,8-3q18-6,32-7q9-1,10-1q0-1,1-7q0-5,1-7q0-1,0-1q-1-1-3,0q-4,0-7-2q-4-2-4-4q0-6,20-9q9-2,10-3zM70,47q3-1,3-2q0,0,3,0q3,0,8,3q7,5,7,8q0,4-3,7q-4,2-7,2q-1-1-6-6q-6-7-7-8q-1-2,2-4zM129,44q3,0,10,3q7,4,8,5q2,4-2,9q-3,3-5,3q-2,1-5-1q-2-1-7-8q-5-6-5-7q0-3,6-4zM69,18q2-1,2-1q0,0,3,2q2,2,2,3q1,1,1,4q0,4,0,4q0,1,2,1q5-2,8-4q1-1,6,0q4,1,5,3q2,3,1,6q-1,2-5,3q-3,1-5,2q-3,1-8,0q-5-1-7-2q-1-2-3-1q-2,2-5,5q-1,3-2,4q-1,1-5,4l-6,5q-2,2-5,4q-3,2-3,2q0,1-3,2q-1,1-4,1q-3,1-4,1q-2,0-3-1q0,0,4-4q6-7,15-17l5-6q1-2,2-3q1-2,3-4q1-2,1-2q0-1,2-4q1-3,1-4q0-1,2-2q1-1,3-1zM116,16q0-4,1-6q2-1,2-1q0,0,3,2q3,2,5,4q3,3,3,4q1,2-1,5q-1,2-1,3q1,0,4-1q3-1,6-2l3-2l5,1q3,2,4,2q1,1,2,3q0,3-1,5q-2,3-5,3l-8,2q-4,0-6,0q-1-1-3-1q-2,0-4-1q-1-1-1-1q-1,0-2,2q-2,3-4,6q-1,4-3,5q-1,1-1,2q0,1-6,6l-4,3q-4,3-5,4q-1,1-2,0q-2,0-4,1q-1,1-4,2l-2,1l2-3q2-3,3-4q2-2,5-5q3-4,3-5q1-1,6-11q4-5,4-7q1-1,3-7q2-6,3-9z',
  江: 'M66,100q4-5,5-1q0,2-2,7q-4,9-8,14q-2,3-4,7q-2,5-5,11q-3,7-3,9q-1,3-2,6q-1,3-2,8q-1,4-1,7q0,3,0,3q1,0,2,3q2,2,2,4q0,1-4,5q-2,3-4,3q-1,1-3,1q-3,0-6-2q-2-1-3-3q-2-3-2-4q0-1-2-4q-3-3-4-5q-1-1-1-3q1-3,2-3q2-1,4-4q11-14,18-25l9-13l8-12q4-6,6-9zM15,83q0-1-1-3q-1-1-1-2q1-2,7-2q9,0,17,4q7,3,6,8q-1,6-7,8q-3,2-4,2q-1,0-3-1q-2-1-7-6q-6-6-7-8zM130,60q3,0,4-1q1-1,8-1q4,0,6,1q1,0,3,1q1,2,2,3q0,1,0,4q0,4-1,5q0,1-2,3q-3,2-6,2q-8-2-13-1q-3,0-3,1q-1,0,0,2q1,4,0,21q-1,17-2,22q0,1,1,1q0,1,4,1q3,0,8,0q5,0,14-1q13,0,17,0q4,0,7,1q7,2,9,5q2,2,1,8q-1,3-2,4q0,1-2,3q-3,1-5,1q-2,0-7-2q-3-1-7-2q-3,0-14-1q-30-1-53,4q-6,1-8,1q-1,0-2,2q-2,1-3,1q-2,0-2,1q-1,0-4,0q-3-1-3,0q0,1-1,1q-1-1-2-1q-1,0-5-3q-2-2-3-3q-1-1-1-3q0-2,2-3q1-1,9-3q11-2,20-5q8-2,10-2q1-1,1-2q0-2,1-2q1-2,2-21q2-20,1-20q-11-1-14-3q-6-4-6-6q0-2,4-4q4-2,9-4q5-1,15-3q9-2,13-2zM53,24q6-1,10,0q5,1,10,5q4,3,5,5q0,1,0,4q0,6-5,10q-6,4-11,1q-4-2-9-9q-5-7-6-12q0-2,1-3q0,0,5-1z',
  湖: 'M55,100q1,0,1-1q1,0-3,8q-3,8-3,8q0,1-2,4q-4,9-6,21l-1,6l2,2l3,2l-2,5q-2,4-3,7q-1,2-5,4q-3,2-5,2q-1-1-3-4q-2-4-3-5q-1-1,0-1q1,0-1-1q-1-1-1-3q0-2-2-3q-1-1-1-7q0-6,1-7q0-1,3,0q2,0,4-2q2-3,8-11q6-9,9-14q2-3,6-7q3-3,4-3zM21,68q4-1,6-1q3,0,7,2q4,2,6,4q1,2,0,8q0,4-1,6q-1,1-5,4q-3,2-5,1q-1-2-3-4q-2-2-2-3q0-1-2-3q-2-2-2-4q0-1-2-4q-1-2,0-3q1-2,0-2l3-1zM131,50q0-1,3-4q2-3,9-5q7-3,18-2q13,0,20,4q2,2,2,6q0,4-1,6q-2,3-3,45q0,13-1,20q-1,8-1,27q0,18,1,20q3,2-4,12q-4,6-5,8q-3,4-8,4q-4-1-6-2q-1-1-2-4q-1-4-3-6q-2-3-2-4q0,0-2-2q-3-2-3-3q0-2-1-4q-2-2-1-3q0,0,8,2q8,2,8,2q3,0,3-27l0-17l-3,0q-4-1-13,1q-7,1-8,1q-1,1-3,6q-3,9-6,14q-3,4-3,5q0,0-1,1q-1,0-1,1q0,2-8,8q-7,6-9,6q-1,0-6,3q-4,3-5,3q-2,0,5-8q4-4,9-10q6-6,6-7q0,0,2-4q3-4,5-10q3-7,3-8q1-1,1-3q0-2,2-7q1-4,1-9q0-6,1-9q0-2-1-5q-1-2,1-4q1-1,2-13q1-15,3-15q1,0,3,1q2,2,3,5q1,2,1,8q0,8,1,8q1,0,7-2q6-3,8-3q2,0,2,0q1-1,1-3q0-2,0-12q1-11,0-13q-1-2-6-2q-10,0-16,4q-1,1-4,0q-3,0-3-1zM161,100q0-6-1-7q-1-1-4,0q-3,1-4,1q-1-1-4,1q-2,2-4,2q-3,1-4,2q0,1-1,4q0,2,0,5q-1,2,0,2q0,0,6-1q5-1,11-2l5,0l0-7zM51,23q3,0,5,0q1,0,6,1q3,0,6,2q4,2,4,5q1,1,2,3q1,2-1,6q-3,7-9,7q-5,1-11-5q-3-4-6-9q-4-5-4-6q0-3,8-4zM91,22q4-2,5-2q2,0,6,4q4,3,4,5q0,1,1,3q2,3,1,3q-3,0-3,10q0,5-1,8q0,2,0,3q0,0,2,0q3,0,3-1q1-1,8-1q6,0,7,1q3,4,1,9q-2,3-2,5q-1,1-9,1q-9,1-10,1q-3,2-5,12q-1,5-3,6l-1,2l5,1q6,0,8-2q0-1,1-1q1,0,3,1q3,2,5,2q2,0,4,1q2,1,3,2q1,3-2,7q-2,4-6,7q-2,1-2,3q0,1-3,3q-2,1-3,2q-2,1-2,2q-1,1-1,1q1,2,5,2q1,0,1,5q-1,5-3,6q-3,2-10,2q-7,1-9,2q-3,1-4,3q-3,6-6,0q-8-14-8-16q0,0-2-5q-4-9-4-13q0-2,1-3q1-2,2-2q2,0,7-3q4-2,6-5q1-3,1-10l1-7l-3,0q-2,0-4,1q-4,3-9-1q-3-2-3-4q0-2,2-4q2-1,10-4q9-4,9-4q0,0,1-9q1-8,2-16l0-10l3-3zM99,104q0-1-2-2q-3,0-7,1q-3,0-5,1q-5,3-6,5q-1,3,2,9q2,3,2,4q1,0,3,0q2,0,4-3q2-2,6-8q3-6,3-7z',
  酒: 'M116,136q9-2,15-2q3,0,5,0q1,1,3,2q3,2,3,4q0,1,1,2q1,1-1,5q-2,4-4,4q-2,1-8,0q-7,0-15,0q-9,0-11,1q-2,1-4,1q-1,0-5-2q-4-3-5-5q-1-1,0-2q0,0,4-2q9-4,22-6zM114,109q1-1,7,0q6,0,7,1q3,2,4,5q1,4-1,6q-1,3-16,4q-9,1-10,2q-2,0-6-3q-6-7-5-8q1-1,10-3q9-3,10-4zM62,91q2-2,2-1q0,2-2,6q-15,31-17,37q-1,4-2,6q-1,1-1,5q0,4,2,5q1,1,1,2q0,2,1,3q2,2,0,6q-3,4-7,6q-5,3-7,2q-2-1-5-6q-3-6-4-6q-2-1-2-4q0-4-1-6q-1-3-1-4q0-1,2-3q2-2,3-2q3,0,5-2q3-3,13-16q9-13,14-20q4-6,6-8zM18,62q1-3,13,1q6,2,8,3q2,1,3,4q4,7-2,13q-2,3-3,3q-1,1-4,1q-3,0-4-2q-1-2-6-6q-6-7-8-12q-1-3,0-3q1,0,3-2zM47,19q3-1,7-1q4,0,8,2q4,2,4,3q0,1,2,2q4,4,4,10q0,2,0,2q0,1,1,0q7-2,34-7q26-5,38-6q10,0,12-1q1-1,11-1q9,0,12,1q2,1,4,5q2,3,1,6q0,5-6,8q-5,2-9-1q-6-5-18-5q-5,0-14,1q-8,1-9,1q-1,0,1,6q2,6,2,7q0,1,8,2q7,0,10,2q4,1,9,7q3,3,3,5q1,1,0,3q-2,8-2,21q0,12,1,18l2,15q1,9,2,12q1,6,1,17q-1,11-4,15q-1,1-1,4q0,2-1,3q-1,1-3,5q-2,3-4,5q-2,1-3,4q-2,4-5,3q-2,0-2-1q0-2-4-6q-4-5-6-6q-2-1-6-5q-3-5-3-6q0-1,6-1q6,0,8-1q8-4,5-38q-1-15-1-21q0-4-2-6q-1-1-7-2q-9,0-12-6q-3-5-3-20q0-11,0-12q0,0-1,0q-1,0-2,0q-1,0-1,1q-1,2-2,9q0,12-5,20q-4,8-15,15q-4,3-5,6q-1,4-1,29q0,15-1,20q0,4-1,5q-2,3-3,2q-1-1-1-1q0-2-1-3q-1-2-1-4q0-1-1-5q-2-8,0-14q1-3,2-15q0-11,1-13q0-3,1-13q1-11,2-16q2-10-1-13l-2-3l4-2q3-2,4-3q1-1,6-4q5-2,7-3q1,0,1-7q0-5-1-6q-1,0-9,1q-6,1-7,3q-1,1-3,0q-2-1-4-1q-3,0-5-1q-2-1-1-4q0-3-1-2q-1,0-2,2q-2,3-4,3q-2,0-3,0q-1-1-4-4q-9-10-13-13q-2-1-2-2q0-1,1-2q1-3,3-4zM120,46l0-6l-3,0q-6,0-7,3q0,1,2,1q1,0,3,4q2,5,4,5q1-1,1-7zM138,62q-2-1-4-1q-3,0-4,1q0,2-1,11q-1,9,0,9q1,1,4,2q3,0,6,1l2,1l0-11q-1-8-1-10q0-2-2-3zM97,85q3-6,4-13q0-7-1-7q-1,0-4,2q-2,1-3,3q-1,1-1,5q-2,6-2,14q-1,9-1,9q0,0,1-1q0,0,1-2q1-1,2-2q1-2,2-4q1-2,2-4z',
  镖: 'M146,149q0-1,1-2q1-2,5-2q10,2,18,5q4,2,5,2q2,0,4,1q2,2,1,6q0,3-1,7q-1,4-3,6q-5,6-13-6q-3-5-6-7q-2-1-7-5q-4-5-4-5zM139,118q7,0,24,0q14-1,17,0q2,1,2,6q0,5-4,7q-3,2-9-1q-2-2-13-2q-11-1-17,0l-4,1l1,1q2,1,2,4q0,2,1,12q0,14,1,20q0,5-1,11q-2,5-4,8q-2,2-4,5q-2,4-3,4q-1,0-3-2q-2-1-3-2q-1-1-5-5l-7-8q-4-4-5-4q-2,0-6,3q-3,3-5,3q-2,0-3-7q-2-8,0-10q2-1,2-3q0-1,4-6q4-5,4-5q0-1,1-2q2-2,3-4q2-2,3-2q1,0,3,2q2,3,2,6q0,2-4,8q-4,7-4,9q0,1,7,4q7,4,8,4q2-1,4-5q1-3,1-21q1-17,0-17q-1,0-7,1q-8,2-15,7q-5,5-10,1q-3-3-2-5q1,0,2-1q0-3,14-8q6-2,15-4q9-2,17-3zM132,98q7-1,11,0q4,2,3,7q0,3-2,4q-2,1-9,1q-8,0-11,2q-4,1-6,1q-2,0-4-3q-2-2-2-4q1-3,2-3q1-1,6-2q7-1,12-3zM66,76q14-4,17,1q1,1,1,4q0,2-2,5q-2,2-4,2q-2,0-5,1q-2,1-2,1q0,1,0,3l0,3l5,0q5-1,6,1q2,1,2,4q0,4-1,5q-1,2-5,3q-5,1-6,2q-1,1-1,7q-1,6-1,11q0,4,0,5q1,0,4-2q3-3,14-14q10-10,10-7q-1,1-2,3q-2,3-4,8q-2,4-2,5q0,1-1,1q0,0-3,4q-3,3-3,5q-1,1-2,2l-4,9q-2,4-7,11q-7,12-10,15q-3,4-5,4q-1,0-3-2q-2-2-2-3q0-2-2-6q-5-8,0-13q2-2,3-3q0-2,1-3q3-4,3-18q1-11,0-11q-1,0-3,1q-2,1-2,2q0,1-1,2q-2,2-3,2q-2,0-4-2q-3-1-4-3q-2-3,1-7q2-2,10-6q6-3,8-4q1-1,1-3q1-3,1-5q-1-3-3-4q-3-1-6-4q-1-1-1-2q0,0,1-1q1-2,1-2q0-1,5-4q5-2,10-3zM78,43q7-2,12-2q5,1,7,2q1,2,1,6q0,5-1,6q-1,1-9,1q-7,0-11,1q-5,1-9,0q-4-2-3-6q1-2,3-3q3-2,10-5zM139,45q0-2,2-5q2-2,4-2q2,1,3,3q2,2,2,4q0,3,1,3q1,0,12,3q12,3,15,4q3,2,7,3q3,1,4,2q0,2,0,6q0,6-7,18q-2,4-3,6q-2,3-4,3q-2,0-6,4q-3,4-5,4q-2,0-5-1q-2-2-2-3q0-1-3-2q-2-2-4-4q-1-1-7-2q-5-2-9-2q-5,0-10,2q-6,1-8,3q-3,2-4,2q-1,0-2,1q-1,1-2,1q0,0-2-1q-2-2-2-3q-1-1-4-7q-2-4-4-8q-1-3-1-8q-1-2,0-7q1-4,3-5q1-2,6-4q4-2,6-2q2,0,5-6q0-2,4-1q3,1,3,4q1,1,6,0q6-1,8,0q1,0,2,0q0-1,1-3zM136,58q-2-1-4-1q-3,0-5,1q-2,1-2,2q-1,1-1,4q0,4,1,8q1,3,2,3q1,1,4-4q3-5,4-9q2-4,1-4zM158,61q-6-2-7-2q-1,0-3,2q-1,2-1,3q0,1-2,2q-1,1-1,2q0,1-2,5l-2,3l6,1q6,0,9,2q2,1,3,1q0,0,2-1q2-3,3-7q2-4,2-6q0-2-1-3q-1-1-6-2zM115,66q0-4,0-4q-1-1-3-1q-2,0-5,2q-3,2-3,3q0,3,4,13q2,2,2,3q1,0,3,0q3-1,3-2q1-1,0-5q-1-4-1-9zM140,24q3-1,8-1q5,0,6,1q1,1,1,6q0,4-1,5q-2,1-7,0q-5-1-14,0q-10,0-13,1q-4,3-7,0q-1-1,0-3q1-2,1-3q0-1,4-3q5-1,11-2q6-1,11-1zM65,18q2-1,3-1q1,0,3,2q3,2,5,2q1,0,3,3l3,2l-3,4q-4,7-6,7q-1,0-4,5q-3,5-3,5q-1,0-2,2q-5,9-7,11q-1,1-5,7q-12,19-24,32q-7,7-9,10q-2,2-5,4q-3,2-3,1q-1,0,2-4q3-4,4-5q0-2,4-7q4-5,4-5q0-1,3-6q4-4,11-17q8-13,8-14q0-1,1-3q1-1,3-6l4-9q2-4,4-9q4-10,6-11z',
  武: 'M118,40q3-1,5,0q1,1,7,4q10,4,10,11q0,3-2,5q-1,2-4,4q-3,2-6,2q-2,0-5-2q-3-1-3-2q0-1-3-5q-3-3-3-4q0-1-3-4q-5-5,2-7q3-1,5-2zM87,33q0-14,1-17q1-2,2-2q2,1,6,3q2,2,3,3q0,1,0,3q0,4,1,6q0,6,0,20q0,10,2,25l1,3l5,0q6,0,6-1q1,0,6,0q6,0,7,1q2,1,4,4q1,2,1,4q0,2-2,4q-1,2-2,2q-1,1-3,0l-10-1q-6-1-8,0q-1,0,0,3q2,9,8,19q2,3,4,6q6,11,16,23q11,13,19,19q4,2,10,5q5,2,8,2q3,0,7-5q4-4,5-8q1-2,2-2q1-1,2,1q0,1-2,8q-1,7-2,15q0,12-3,17q-1,1-4,2q-5,2-13,0q-8-2-15-8q-7-5-15-13q-8-9-11-14q-1-1-5-8q-5-7-10-17q-10-21-12-26q-2-6-4-13q-1-5-3-5q-1-1-9,1q-8,1-11,2q-2,1-5,2q-4,1,0,3q5,4,5,12q0,4,0,4q1,0,4-1q3-2,3-2q1-1,6-1q5,0,7,1q2,1,1,6q-1,5-4,5q-4,0-12,3q-4,1-4,3q-1,2,0,7q0,4,0,5q-1,2,1,1q3,0,15-6q6-3,7-3q0,1-2,3q-3,2-3,4q-1,2-6,9q-5,7-9,10q-4,4-8,6q-22,11-26,15q-2,1-5,1q-4,0-6-2q-3-2-3-3q0-2-1-3q-1-1-1-2q1-1,1-2q0-2,1-4q1-2,3-3q2,0,4-6q1-5,2-11q0-21,0-25q0-3,2-5l2-2l3,2q3,2,4,3q0,3,0,18q0,14-1,16q-2,3,3,2q1-1,3-1q3-2,4-3q1-1,1-3q0-2,0-25q0-22,1-23q1-1,0-1q-2,0-10,3q-9,4-13,6q-7,3-9,3q-4,0-10-4l-2-2l3-3q3-3,6-5q3-2,15-5q11-4,17-5l14-3q9-2,15-4l6,0l0-7q-1-13-2-13q-1,0-3,2q-4,5-16,8q-2,1-3,1q-2,1-3,1q0,0,1-2q1-3,0-4q0-2-4-1q-4,0-5-2q-2-2-6-5q-3-2-3-2q0-1,2-3q4-4,19-8q4-2,5-3q1-1,5,0q8,1,9,6q2,3,2-2q0-3,1-12z',
  义: 'M96,58q3-9,3-10q1-1,2-1q1,0,6,3q4,3,4,4q1,2,3,6q3,4,2,8q0,3-3,10q-4,8-4,9q-1,1-5,8q-3,6-7,12l-3,5l3,3q6,7,20,15q14,9,23,12q5,2,9,4q3,2,7,3q3,0,7,2q9,4,13,4q2,0,7,4q4,3,4,5q0,1-3,4q-3,2-4,2q-2,0-2,1q-1,1-4,1q-3,0-3,1q-1,0-4,1q-3,0-7,2q-4,2-9,2q-3,1-5,0q-2,0-6-2q-11-5-25-15q-7-5-24-22q-1-1-2-2q-6-6-8-6q-2,0-6,4q-1,1-1,2q-9,8-19,14q-11,8-13,10q-1,1-12,6q-10,5-12,5q-4,1-4,0q-1-2,2-4q5-3,21-20q16-16,26-27l6-7l-2-3q-3-4-14-15q-3-4-7-9q-2-4-3-5q0-2-1-6q0-5,1-6q1-1,3,0q4,1,18,11q13,11,14,15q3,6,10-9q0-1,0-1q3-7,8-28zM62,35q0-2,1-3q0,0,3,0q8,1,16,10q2,3,3,4q0,1,0,5q0,4-1,8q-2,5-4,5q-2,0-5,0q-3-1-3-2q0-1-2-4q-3-3-6-9q-3-7-3-9q0-2,1-5z',
  钓: 'M110,107q2-2,4-2q2-1,8-1q6,0,11,3q4,2,4,3q1,1,2,5q2,12-3,16q-4,4-10-4q-1-2-4-3q-6-5-9-8l-2-3q-3-3-1-6zM79,74q3-1,4-1q1,1,3,4q3,3,4,5q0,2,0,4q-1,3-2,5q-2,1-4,1q-3-1-8,0q-3,0-4,1q0,1,0,2q1,2,3,5q2,3,2,5q0,3,1,3q0,0,4-1q3,0,4,0q1,1,3,3q3,3,4,4q0,1,0,3q-1,5-7,5q-2,0-6,1q-5,1-5,1q-1,1-1,4q-1,3-2,15q0,12,0,13q0,0,10-9q9-10,11-10q2,0,2,1q0,1,0,3q0,2-3,8q-2,5-5,7q-3,3-5,9q-2,3-4,6q-3,4-3,6q-1,1-3,4q-3,3-4,6q-2,2-4,4q-2,2-3,2q-4,0-6-15q0-2-2-4q-1-1,0-4q0-2,1-2q1,0,3-5q1-2,1-5q1-3,1-14q0-15-1-15q-2,0-5,3q-4,2-7,4q-3,3-4,3q-1,0-5-3q-4-3-4-4q0-1-1-3q-1-1,1-3q2-1,8-3q10-5,15-7q4-2,4-4q1-1,2-10q0-5,0-5q-1-1-4,0q-1,1-6,0q-5-1-5-2q-1-7,0-8q1,0,8-3q7-2,14-5q6-4,7-4q1,0,3-1zM146,65q6,0,8,0q2,0,6,1q4,0,9,2q6,2,8,3q2,3,3,6q0,2,1,4q1,1,0,6q-2,5-2,7q0,3-1,19q-2,16-3,20q-1,5-2,10q-1,6-3,13q-1,8-5,14q-3,5-3,6q0,1-4,5q-3,4-5,5q-3,3-6,6q-4,3-6,3q-2,0-6,2q-5,2-5,1q0,0-1-3q-1-3-1-4q0-2-5-7q-4-4-9-6q-6-3-11-10q-3-3-3-4q0-1,0-4l0-2l2,1q3,2,5,3q1,2,8,5q5,2,7,2q1,1,7,0q7,0,10-2q2-1,5-5q3-4,4-7q1-3,3-6q2-3,3-8q0-4,1-9q1-7,3-22q2-15,3-22q0-5-1-7q-1-3-9-4q-8-1-13,1q-3,2-5,1q-3,0-3-1q0-1-2-2q-3-1-3-3q0-5,21-8zM66,15q3-1,7,2q6,6,7,11q0,3,0,4q-1,1-3,3q-3,3-5,8q-3,5-3,6q1,0,6-2q4-3,9-4q4-2,7-1q2,0,3,1q0,1,2,4q3,3,3,4q0,3-2,4q-2,2-5,2q-4,0-7,1q-6,3-9,0q-2-1-3-1q-2,0-4-2q-2-3-3-2q-1,1-3,5q-2,4-2,5q0,1-1,2q-1,1-1,3q0,1-4,5q-4,4-4,5q0,1-6,7q-2,1-2,2q0,2-11,13q-11,11-13,11q-2,0,4-11q6-10,8-13q3-5,4-7q1-2,4-8q2-3,3-6q1-3,3-7q2-5,4-10q4-9,10-21q6-12,7-13zM128,14q0-1,2-2q2,0,5,2q3,0,6,3q4,2,4,3q0,1,1,1q1,0,1,1q0,1,0,1q-1,0-1,1q0,2-1,3q-2,1-2,4q-1,4-1,4q-1,0-1,3q0,2-1,3q-2,3-5,13q-3,9-7,13q-1,1-3,5q-3,3-3,3q-1,0-3,3q-2,3-3,5q-1,1-3,4q-3,3-11,11q-7,7-8,7q-4,0,9-21q1-2,4-7q2-6,3-8q1-2,3-6l2-7q1-2,3-7q2-5,2-8q2-6,4-14q3-10,2-12q0,0,1,0q1,0,1-1z',
};
