// The interface in pieces: everything a screen is laid out from. pieces.md says which one to use when.
import { around, at, star } from './hand.mjs';
import { cut, grad, notched, P, quality, svg } from './style';

/**
 * Every piece by name, an SVG text. Endings: _on chosen, _off not chosen, _dim not to be had.
 * @type {Record<string, string>}
 */
export const pieces = {};

/**
 * What keeps its size when a piece is stretched: [left and right, top and bottom]. 0 at top and bottom: scale the piece to its height first.
 * @type {Record<string, readonly [number, number]>}
 */
export const slice = {};

/** Colours of all that can be pressed: top, foot, rim, underside. */
export const tones = {
  jade: ['#5bb29a', P.jadeDeep, '#d9f0e2', '#173f36'],
  gold: ['#f0c765', '#b97f25', '#fff1c4', '#6d4812'],
  vermilion: ['#e2694e', '#9e3220', '#ffd9c9', '#5b190f'],
  azure: ['#69a9dc', '#2a5f9c', '#d9ecfb', '#17375c'],
  violet: ['#a67dcf', '#643a92', '#ecdffa', '#371c54'],
  paper: ['#fffaf0', '#e6d8b8', '#b99f70', '#8d7650'],
  night: ['#3f6f66', P.night, '#9cc4b4', '#0d201f'],
  dim: ['#cdc6b6', '#aca48f', '#ebe7dc', '#827963'],
};

/**
 * Draws one piece and files it under its name; a second call with the same name would replace the
 * first. The optional last argument is what slice records: pieces without it are meant for their
 * own proportions.
 */
const add = (name, [width, height], body, defs = '', stretch) => {
  // Ids get the piece's name in front, where they are defined and where they are used: in paper,
  // id="p" becomes id="paper-p" and url(#p) becomes url(#paper-p). That lets many pieces use short
  // ids such as f and still stand in one page without taking each other's gradients.
  const text = svg(width, height, body, defs).replace(/id="|url\(#/g, `$&${name}-`);
  // A text pattern replaces the first match only, so just the outer svg element gets the
  // attribute. Without it the drawing would keep its proportions inside a stretched box and leave
  // margins.
  pieces[name] = stretch ? text.replace('<svg', '$& preserveAspectRatio="none"') : text;
  // An array counts as true even when it holds zeros, so veil with [0, 0] is listed as well.
  if (stretch) slice[name] = stretch;
};

// ---- the hand: shapes and colours
const fill = (color, d, more = '') => `<path d="${d}" fill="${color}" ${more}/>`;
/**
 * The round caps do work beyond looks: a stroke only 0.1 long, such as the foot of the bang and
 * ask signs, comes out as a round dot as wide as the line.
 */
const line = (color, width, d, more = '') =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${more}/>`;
/**
 * As in its neighbours, more is pasted in as raw attributes and therefore takes the results of
 * soft and rim or any attribute text.
 */
const rect = (color, x, y, w, h, more = '') => `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="${color}" ${more}/>`;
/**
 * The corner radius is half the height, so the ends are half circles: 60 by 20 gets a radius of
 * 10. That is why the bars below keep 10 at each end when stretched.
 */
const pill = (color, x, y, w, h, more = '') => rect(color, x, y, w, h, `rx="${h / 2}" ${more}`);
/**
 * With the colour none and a rim this becomes a ring. The stroke lies half inside and half outside
 * r, so a ring of radius 54 and width 13 reaches out to 60.5.
 */
const disc = (color, x, y, r, more = '') => `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}" ${more}/>`;
/**
 * Takes half the width and half the height, unlike rect and pill, which take full sizes from the
 * top left corner.
 */
const oval = (color, x, y, rx, ry, more = '') => `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${color}" ${more}/>`;
/**
 * Here r is half the height and wide half the width. Left out, wide equals r and gives a square
 * standing on its point; 12 and 9.5 give a shape 24 high and 19 wide.
 */
const lozenge = (color, x, y, r, wide = r) => fill(color, `M${x},${y - r}L${x + wide},${y}L${x},${y + r}L${x - wide},${y}Z`);
/**
 * SVG applies the list from the right: the body is scaled, then turned, then moved. A body drawn
 * around 0,0 therefore stays centred on x,y whatever its scale and turn, and x,y themselves are
 * not scaled.
 */
const put = (x, y, body, scale = 1, turn = 0) => `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${body}</g>`;
/**
 * Flips left and right within a piece of the given width, so x becomes width - x: in 160, a mark
 * at 28 lands at 132. The width must be the piece's own or the copy ends up off its place.
 */
const mirror = (width, body) => `<g transform="translate(${width} 0) scale(-1 1)">${body}</g>`;
/**
 * Draw the left half only; the right one follows. Gradients inside the body are flipped along with
 * it, which section_mid relies on for its fading lines.
 */
const both = (width, body) => body + mirror(width, body);
/**
 * There is no space at the end, so in a chain of attributes this goes last, as in rim(...) +
 * soft(...).
 */
const soft = k => `opacity="${k}"`;
/**
 * The space at the end is needed: other attributes are joined straight onto it, and two attributes
 * without a space between them are not valid XML.
 */
const rim = (color, width) => `stroke="${color}" stroke-width="${width}" `;

/**
 * A closed outline of n round petals, each an arc between neighbouring points on a circle of
 * radius r.
 */
const blossom = (r, n) => {
  // Half the distance between two neighbouring points, made 6 percent larger so that each petal is
  // a little flatter than a half circle. For r 24 and n 8: 24 * 0.3827 * 1.06 gives 9.7.
  const bow = (r * Math.sin(Math.PI / n) * 1.06).toFixed(1);
  // Each arc ends at the next point round the circle, where the following one begins, so the last
  // arc comes back to the start before Z closes the path.
  return `M${at(r, 0)}${around(n, a => `A${bow},${bow} 0 0 1 ${at(r, a + (2 * Math.PI) / n)}`).join('')}Z`;
};

/**
 * Reads only the first two colours, so a whole entry of tones can be handed in and its rim and
 * underside are ignored. A piece with two such gradients must give the second its own id, as
 * versus does with g.
 */
const face = (/** @type {readonly string[]} */ [top, foot], id = 'f') => grad(id, top, foot);
/**
 * Each stop is place, colour and, if wanted, opacity; without the third it is opaque. Places run
 * from 0 to 1 and must be given in rising order.
 */
const stops = list =>
  list.map(([place, color, alpha = 1]) => `<stop offset="${place}" stop-color="${color}" stop-opacity="${alpha}"/>`).join('');
/**
 * An SVG gradient runs from left to right unless told otherwise, so no direction is written. It
 * spans the shape it fills, not the whole piece, and a straight line without height has no span:
 * thin fading rules are therefore drawn as rect.
 */
const across = (id, ...list) => `<linearGradient id="${id}">${stops(list)}</linearGradient>`;
/**
 * With x2 at 0 and y2 at 1 the gradient runs from top to bottom of the shape that it fills.
 */
const down = (id, ...list) => `<linearGradient id="${id}" x2="0" y2="1">${stops(list)}</linearGradient>`;
/**
 * Both cy and r are fractions of the filled shape, and the middle stays centred sideways. A cy of
 * 0.3, as in hub_main, puts the light above the middle.
 */
const orb = (id, cy, r, ...list) => `<radialGradient id="${id}" cy="${cy}" r="${r}">${stops(list)}</radialGradient>`;

// Signs around a middle of 0,0, about 26 across: closed ones are filled, open ones are strokes.
const blade = [
    [0, -18],
    [2.3, -13],
    [2.3, 5],
    [6.5, 5],
    [6.5, 8],
    [1.8, 8],
    [1.8, 15],
  ],
  sword = [...blade, ...blade.map(([x, y]) => [-x, y]).reverse()];
/**
 * The last letter decides how a sign is drawn: one ending in Z is filled, any other is stroked, so
 * a new sign must end accordingly. The holes in lock and gear run the opposite way to their
 * outlines, or the usual fill rule would close them. For swords, one outline is turned by 45
 * degrees each way: the tip at 0,-18 goes to 12.7,-12.7 and to -12.7,-12.7.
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
    [
      [13.5, -0.16],
      [13.5, 0.16],
      [9.5, 0.24],
      [9.5, 0.54],
    ]
      .map(([r, b]) => at(r, a + b))
      .join('L'),
  ).join('L')}ZM4.5,0A4.5,4.5 0 1 0 -4.5,0A4.5,4.5 0 1 0 4.5,0Z`,
  horns:
    'M-10,-3Q-15,-8 -13,-15Q-10,-10 -5,-9H5Q10,-10 13,-15Q15,-8 10,-3Q11,4 6,9L3,13H-3L-6,9Q-11,4 -10,-3ZM-2,2L-7,-2Q-7,4 -2,2ZM2,2Q7,4 7,-2Z',
};
/**
 * The width counts only for open signs and is scaled with them: the plus in cell_add, 5 wide at
 * scale 1.8, comes out 9 wide. Filled signs get a thin stroke of their own colour, which rounds
 * their corners. A name that signs lacks throws here, while the pieces are being built.
 */
const sign = (name, x, y, color = '#fff8ea', scale = 1, width = 6) =>
  put(
    x,
    y,
    signs[name].endsWith('Z') ? fill(color, signs[name], `stroke="${color}" stroke-linejoin="round"`) : line(color, width, signs[name]),
    scale,
  );

// Words cut as shapes, 60 units high around 0,0.
const words = {
  1: 'M4-14l-1,14l-2,15l0,3l1,2l-1,1l-4-1l0-3l-1-6q0-13,5-30l1-2l1,0l1,7z',
  2: 'M2,11h3q2,0,2,3l-1,2q-5,5-12,5l-1-1q-2-3-2-7l1-4l1-2l7-9l5-9l1-1l-1-1l0-1l-1,0l0-1l-1,0l-3,0q-2,0-2,2l-4,6l-2,0l-2-2l0-4q0-3,4-6l1-1l0,1q3-2,6-2l4,2l1,1l2,1l2,3l0,4l-1,7l-9,13l-1,1l3,0z',
  3: 'M-6,1v-5l1-1q5-3,8-9l0-1l-2-1l-1,1l-3,3l-4,1q-2,0-2-4l1-3l1-1l4-2l0-1l1,0l1,1l1,0q3,0,5,2l1,1l1,2l1,4l-1,5l-3,4l-1,2l1,2q2,1,3,4l2,5l-1,5q-3,5-10,7l-2,0l-1,0l-2-1l-1-2l0-1l-1-1l0-2l0-3l2-2l3,0l2-1l1,0l0,1l-1,2l-1,1l0,1l1-1q5-1,5-5l-1-3l-4-2l-2,1l-1,0l-1-1l0-2z',
  新: 'M-27-22h11l-2-5l6-1l2,4l1,2h9v6h-7l5,1l-2,5l-1,1h6v6h-11v5h10v6h-10v13l0,3q-1,2-2,2q-1,1-3,1l-4,0q-1-1-1-3l-1-2l2,0h2l1-1v-13h-11v-6h11v-5h-12v-6h6l0-2l-1-4l5-1h-9zM21-27l6,5l-7,2l-7,2l-3,0v10h18v7h-5v29h-7v-29h-6l0,7l-1,8l-2,7q-1,4-3,7l-2-2l-2-1l-2-2q2-2,3-5l-5,3l-2-5l-3-4l5-3l3,4l2,5l1-2l1-9l0-8v-21l7-2l6-1l5-2zM-23,10l6,1l-3,6l-4,5q0-1-2-2l-2-1l3-5l2-4zM-18-9h7l0-2l2-3l0-2h-9l2,3l0,4z',
  热: 'M-28-5l6-2l3,0v-7h-8v-6h8v-8h7v8h6v6h-6v5l6-1v6l3-4l4,2l1-8h-7v-6h7l0-8h7l0,8h12l-1,14l0,9q1,3,2,3l1-1l0-5l3,2l2,1q0,4-1,6q0,2-2,3l-4,0q-3,0-4-2q-2-2-3-6l0-11l0-7h-6l-1,11l2,2l5,3l-4,6q-1-2-4-4l-1,0l-2,3q-3,4-7,7l-2-3l-3-3q4-2,6-6l2-2l-5-3v-1l-6,2v7q0,3-1,4q0,2-2,2q-1,1-4,1l-5,1l-1-4l-1-3l4,0l2,0l1,0l0-1v-5l-8,2zM14,16l6-3l3,4l3,5l2,3l-7,3l-2-3q-1-3-3-5l-2-4zM-21,14l7,2l-2,4q-2,2-3,5q-1,2-3,3l-6-2l2-4l3-4l2-4zM1,16l7-1l2,4l1,4q0,2,1,3l-7,2l-2-6l-2-6zM-11,16l7-1l1,6l0,6l-7,1l0-4l0-4l-1-4z',
  限: 'M21,1l5,5l-4,3q-2,1-3,3l-2,1l2,2q4,4,8,6l-2,1l-2,3l-1,2q-5-3-8-7q-3-4-5-10l-4-9h-3v17l8-2l0,3q0,2,1,3q-5,2-8,2l-4,2q-2,0-3,1l-1,0l-1-2l-1-2l-1-1l2-2l1-4v-43h27v28h-10l2,6l1,0l3-3q2-1,3-3zM-27-27h14h1l5,2l-2,9l-3,7q3,4,3,7l1,6l0,5l-2,3l-2,1l-2,0l-2,0h-2l0-3l-1-3l1,0l1,0l2,0l1-2l0-2l-1-5l-3-6l1-4l1-5l1-3h-6v47h-6zM2-10v5h13v-5zM2-21v5h13v-5z',
  荐: 'M-26-12h16l1-2h-5v-4h-12v-7h12v-3h7v3h16v-3h7v3h12v7h-12v4h-7v-4h-16v1l6,2l-1,3h29v7h-33l-4,7l-1,1v25h-7v-18l-6,4l-1-2l-2-2l-1-2q7-4,12-10l2-3h-12zM-3-2h22h1l5,3q-3,3-7,5l-4,3v1h14v6h-14v5l0,4l-3,2q-1,1-4,1l-5,0l-1-3l-1-3l4,0l2,0l1,0l1-1v-5h-16v-6h16v-3l3-3l1,0h-15z',
  阵: 'M-6-15v-7h33v7h-33M9,28v-40h7v40h-7M-4,4q0-1,0-2q-1-1-1-2q-1-1-1-2q1-1,2-2q1-1,2-3q0-1,1-3q1-2,2-5q1-3,2-7q1-3,2-6l7,1q-1,5-3,10q-2,5-4,9q-2,5-4,8q0,0,0,1q-1,0-2,1q-1,0-2,1q-1,1-1,1M-4,4v-5l4-2h27v6h-25q-2,0-4,1q-1,0-2,0M-7,17v-6h35v6h-35M-26,28v-54h14v7h-7v47h-7M-14-24v-2h2h1l5,3q-2,4-3,8q-1,4-3,8q3,3,4,6q1,3,1,6q0,3-1,5q-1,2-2,3q-1,1-2,1q0,0-1,0q-2,1-4,1q0-2-1-4q0-1-1-3q1,0,1,0q1,0,2,0q1,0,1,0q1-1,1-2q0,0,0-2q0-2-1-5q0-2-3-6q1-2,1-4q1-2,2-5q0-2,1-4q0-2,0-4',
  售: 'M-1-26l7-2l2,4l1,2h16v5h-17v3h14v4h-14v3h14v5h-14v3h19v5h-38v2h-7v-17l-4,4l-1-2l-2-2l-2-1l5-6q3-2,5-6l4-6l6,2l-2,4h10l-2-4zM-19,9h42v19h-7v-2h-27v2h-8zM16,20v-5h-27v5zM1-2h-12v3h12zM1-17h-12v3h12zM1-10h-12v3h12z',
  罄: 'M15,17h6v11h-6v-1h-36v-10h7v4h11v-5h-24v-5h9l-1-1l-3-2l4-4l3-5l7,1l-2,3h30v5h-16v3h23v5h-23v5h11zM1-13h1l0-1l-2-1l-1-1l3-2l1-2q1-1,1-3v-3h17v6l0,1l1,0h2l1,0l2,0l0,2l0,2l-1,1l-2,0h-4q-2,0-3-1l-2-2l0-3v-2h-6l0,3l-2,4l-2,2h15l1-1l3,2q-1,4-5,7l-1,1l2,1l8,1l-2,3l-1,2l-13-3l-10,3q-1-1-1-3l-2-2q4,0,8-2l-4-5h2h-4zM-24-13h23v11h-18l-2,4l-3,4l-1-1l-2-2l-1-1q2-2,3-5l1-5zM-26-25h10v-3h6v3h10v4h-10v2h9v4h-24v-4h9v-2h-10zM-3,11v-3h-10l-3,3zM12-6l3-1l2-2h-9l4,3zM-11-6h4v-3h-4zM-19-9v1l0,2h4v-3z',
  已: 'M-24-14h8v8h27v-13h-37v-7h44v30h-7v-3h-27v13l0,3l2,1l5,0h20l4,0l2-1q1-1,1-4l1-5l2,1l3,1l2,1l-1,7q-1,3-3,5l-4,2l-7,1h-20q-6,0-9-1q-3-1-5-4q-1-2-1-7z',
  购: 'M-18,0v-16h6v16q0,3-1,7q0,4-2,7q-1,4-3,7q-3,3-6,6q-1-1-2-2q-1-2-2-2q3-2,5-5q2-3,3-6q1-3,2-6q0-3,0-6M-15,15l5-3q1,2,3,4q2,1,3,3q1,2,2,4l-4,3q-1-1-3-3q-1-2-3-4q-1-2-3-4M-26,11v-37h22v37h-6v-30h-11v30h-5M3-29l7,1q-1,5-3,9q-1,4-3,8q-2,3-4,6q0,0-1-1q-1-1-2-2q-2-1-2-1q2-3,3-6q2-3,3-7q1-3,2-7M1-14l4-6h18v6h-22M20-19v-1h7q0,0,0,0q0,1,0,2q0,1,0,1q0,10-1,18q0,7,0,12q-1,4-1,7q-1,2-1,3q-2,2-3,3q-1,0-3,1q-1,0-3,0q-2,0-5,0q0-2,0-4q-1-2-2-3q2,0,4,0q2,0,3,0q1,0,1,0q1,0,1-1q1-1,1-3q1-2,1-7q0-4,1-11q0-7,0-17M-1,15v-5l3-2l13-3q1,2,1,3q0,2,0,3q-5,1-8,1q-3,1-5,2q-1,0-2,1q-1,0-2,0M-1,15q0-1,0-2q0-1-1-2q0-1-1-2q1,0,2-1q0-1,1-2q0-1,1-4q1-2,2-5q1-4,2-7l6,2q-1,3-2,7q-1,4-3,7q-1,3-3,6q0,0,0,0q-1,1-2,1q0,1-1,1q-1,1-1,1M10,0l5-2q1,2,2,5q0,3,1,5q1,3,1,4l-5,2q-1-2-1-4q-1-3-2-5q0-3-1-5z',
  领: 'M0-25h28v6h-11l-1,4l-1,1h12v28h-7v-23h-12v23h-6v-28h7l1-2q0-2,1-3h-11zM-23,14l4-3l4,3l0-1l3-4l2-5h-14v-6h17h1l5,3l-3,7l-4,7l-3,3l1,1l4,4l-5,5l-4-5l-4-4l-4-5zM11-7h6l0,12l-1,8l-1,4l3-3q1,2,4,3l4,4l3,3l-5,4l-3-3l-4-4q-2-1-3-3l-1,2q-2,3-5,5l-7,4l-2-3l-2-3l7-2l4-4l2-6l1-7l0-11zM-14-28l6,1l-2,4l3,3l5,5l3,4l-4,5l-3-4q-2-3-5-5l-2-2l-2,3q-4,6-9,10l-1-1l-2-2l-2-1q4-3,6-6l5-7l4-7zM-18-9l4-3l4,3l3,3l-5,4l-3-4q-1-2-3-3z',
};
/**
 * Characters are spaced by size and centred on x: two of them at size 42 stand at -21 and +21. The
 * division by 60 turns the shapes' height into the wanted size. An empty text draws nothing; a
 * character needs an entry in words, or the path has no usable data.
 */
const write = (text, x, y, size, color) =>
  [...text].map((c, i) => put(x + (i - (text.length - 1) / 2) * size, y, fill(color, words[c]), size / 60)).join('');

/** What lists stand on: the colours of each sheet at its head and its foot. */
export const grounds = /** @type {const} */ ({
  paper: ['#fbf5e7', P.paperDeep],
  message: ['#fbf5e7', P.paperDeep],
  screen: ['#fbf5e7', '#efe5cd'],
  well: ['#e3d6b9', '#e3d6b9'],
  row: ['#fffaf0', '#f4ead3'],
  row_on: ['#fffbe9', '#ffecb4'],
  row_dim: ['#e4dbc6', '#d9ceb5'],
  // So thin that the paper beneath shows.
  table_row: ['#fcf6ea', '#fcf6ea'],
});

// ---- panels
const corner = line(P.line, 2, 'M14,28H28V14');
// One corner stroke becomes four: it is flipped top to bottom within the height of 120, then both
// flips the pair sideways. The corners end at about 29, inside the 40 that keep their size, so
// stretching leaves them alone.
add(
  'paper',
  [120, 120],
  fill(P.nightDeep, notched(3, 3, 114, 114, 12)) +
    fill('url(#p)', notched(6, 6, 108, 108, 12)) +
    line(P.line, 2, notched(10, 10, 100, 100, 12)) +
    both(120, `${corner}<g transform="translate(0 120) scale(1 -1)">${corner}</g>`),
  face(grounds.paper, 'p'),
  [40, 40],
);
// The dark head reaches down to 78 and its gold rule to 79, which is why 92 are kept at the top. A
// single number serves top and bottom, so the foot keeps 92 as well and only 56 of the 240
// stretch.
add(
  'message',
  [160, 240],
  fill(P.nightDeep, notched(3, 3, 154, 234, 12)) +
    fill('url(#p)', notched(6, 6, 148, 228, 12)) +
    fill('url(#h)', 'M18,6H142V18H154V78H6V18H18Z') +
    rect(P.gold, 6, 76, 148, 3) +
    rect('#9cc4b4', 20, 13, 120, 1.5, soft(0.5)) +
    both(160, lozenge(P.gold, 28, 45, 6)),
  face(grounds.message, 'p') + grad('h', '#34645c', P.night),
  [48, 92],
);
// Head and foot are both dark, with paper between. The 122 kept at each end just take in the upper
// rule at 107 and the lower one, which begins at 198 = 320 - 122. Moving either rule inward means
// raising that number.
add(
  'screen',
  [160, 320],
  rect('url(#p)', 0, 0, 160, 320) +
    rect('url(#h)', 0, 0, 160, 100) +
    rect(P.gold, 0, 100, 160, 3) +
    rect(P.line, 0, 107, 160, 1.5, soft(0.6)) +
    rect(P.line, 0, 198, 160, 1.5, soft(0.6)) +
    rect(P.gold, 0, 204, 160, 3) +
    rect('url(#h)', 0, 207, 160, 113),
  face(grounds.screen, 'p') + grad('h', '#2f5d56', P.nightDeep),
  [20, 122],
);
// Its two ground colours are the same, so a flat fill with the first one does and no gradient is
// defined. The extra line along the top edge makes it look sunk in.
add(
  'well',
  [60, 60],
  fill(grounds.well[0], cut(1, 1, 58, 58, 8)) + line('#c3ab7f', 2, cut(1, 1, 58, 58, 8)) + line('#b59c6f', 2, 'M9,3H51', soft(0.6)),
  '',
  [20, 20],
);
// Ground and frame are slightly see-through. tip_arrow repeats both colours and has to change
// along with them.
add('tip', [60, 60], fill('#112624', cut(1, 1, 58, 58, 10), soft(0.95)) + line(P.gold, 1.5, cut(4, 4, 52, 52, 8), soft(0.8)), '', [20, 20]);
// The gold line is left open at the top, where the arrow joins the edge of the tip. It has no
// stretch entry, since its point would be distorted.
add('tip_arrow', [40, 22], fill('#112624', 'M2,0H38L20,20Z') + line(P.gold, 1.5, 'M5,0L20,16L35,0', soft(0.8)));
// Nothing here has a fixed size, hence the two zeros. The middle is a little clearer than the
// ends: 0.62 against 0.78 above and 0.82 below.
add('veil', [64, 64], rect('url(#v)', 0, 0, 64, 64), down('v', [0, '#0b1f1d', 0.78], [0.5, '#0b1f1d', 0.62], [1, '#0b1f1d', 0.82]), [0, 0]);
// Clear at the top and nearly solid from 40 percent down, so it has no visible upper edge. Keep
// the first stop at opacity 0, or a hard line appears there.
add(
  'shade',
  [64, 128],
  rect('url(#v)', 0, 0, 64, 128),
  down('v', [0, P.nightDeep, 0], [0.4, P.nightDeep, 0.9], [1, P.nightDeep, 0.96]),
  [0, 0],
);
// The morning sky over the challenge peak: whoever climbs out of sight fades into it.
add(
  'haze',
  [64, 128],
  rect('url(#v)', 0, 0, 64, 128),
  down('v', [0, '#5d8f94'], [0.27, '#5d8f94'], [0.76, '#80adab'], [1, '#8db8b4', 0]),
  [0, 0],
);
// The fades end at 40 and 60 percent, which is 96 and 144 of 240. With 100 kept at each side only
// the even stretch from 100 to 140 grows, and the fades keep their length.
add(
  'toast',
  [240, 72],
  rect('url(#t)', 0, 2, 240, 68) + rect('url(#l)', 0, 2, 240, 2) + rect('url(#l)', 0, 68, 240, 2),
  across('t', [0, '#112624', 0], [0.4, '#112624', 0.92], [0.6, '#112624', 0.92], [1, '#112624', 0]) +
    across('l', [0, P.gold, 0], [0.4, P.gold], [0.6, P.gold], [1, P.gold, 0]),
  [100, 8],
);

// ---- rows, tables, headings
for (const [name, edge, width] of /** @type {const} */ ([
  ['row', '#cdb88f', 2],
  ['row_on', '#d8972b', 4],
  ['row_dim', '#c6b894', 2],
]))
  add(
    name,
    [60, 60],
    fill('url(#f)', cut(2, 2, 56, 56, 8)) + line(edge, width, cut(1 + width / 2, 1 + width / 2, 58 - width, 58 - width, 8)),
    face(grounds[name]),
    [20, 20],
  );
// Only the upper corners are cut; the foot is straight and ends in the gold rule, so rows can
// follow directly beneath it.
add(
  'table_head',
  [60, 52],
  fill('url(#f)', 'M1,52V9L9,1H51L59,9V52Z') + rect(P.gold, 0, 49, 60, 3),
  grad('f', '#3b6a61', '#274d47'),
  [16, 0],
);
// Where nobody is yet, the shadow of a row.
add(
  'ghost',
  [480, 88],
  fill(P.line, cut(2, 2, 476, 84, 8), soft(0.24)) +
    disc(P.line, 58, 44, 32, soft(0.42)) +
    fill(P.line, 'M34,64Q38,48 58,48Q78,48 82,64A32,32 0 0 1 34,64ZM58,20A13,13 0 1 1 57.9,20Z', soft(0.5)) +
    pill(P.line, 112, 22, 150, 18, soft(0.55)) +
    pill(P.line, 112, 52, 100, 14, soft(0.24)) +
    pill(P.line, 376, 34, 76, 20, soft(0.24)),
);
// The ground lets a quarter of what lies beneath through, and the only line is at the foot, so
// stacked rows are parted by one rule instead of two.
add('table_row', [60, 60], rect('#fffaf0', 0, 0, 60, 60, soft(0.75)) + rect(P.line, 0, 58, 60, 2, soft(0.5)), '', [16, 20]);
// Both pointed ends and their gold dots lie within 30 of the sides, well inside the 60 that are
// kept. The height is not sliced, so scale to the wanted height before widening.
add(
  'title',
  [240, 76],
  fill(P.nightDeep, 'M30,8H210L236,38L210,68H30L4,38Z') +
    fill('url(#f)', 'M31,11H209L232,38L209,65H31L8,38Z') +
    line(P.gold, 1.5, 'M35,17H205L223,38L205,59H35L17,38Z') +
    both(240, disc(P.gold, 24, 38, 3.5)),
  grad('f', '#2f5d56', P.night),
  [60, 0],
);
// This one has a shaped left end and fades out to the right. The darkest lozenge lies one unit
// below the red one and shows under it as its shaded edge.
add(
  'section',
  [160, 44],
  fill('url(#s)', 'M18,0H160V44H18L1,22Z') +
    lozenge(P.vermilionDeep, 20, 22.5, 12, 9.5) +
    lozenge(P.vermilion, 20, 21.5, 10.5, 8.5) +
    lozenge('#ffd9c9', 20, 20, 4, 3),
  across('s', [0, P.jade, 0.34], [1, P.jade, 0]),
  [40, 0],
);
// Only the left half is drawn, fading in from the outer edge. The ornaments end at 95 and their
// mirrored twins begin at 145, so the 40 units that stretch, from 100 to 140, are empty and leave
// room for words.
add(
  'section_mid',
  [240, 32],
  both(240, rect('url(#s)', 0, 15, 80, 2) + lozenge(P.gold, 88, 16, 7) + lozenge(P.gold, 74, 16, 3.5)),
  across('s', [0, P.line, 0], [1, P.line]),
  [100, 0],
);
// The fades take 40 percent of 160 on each side, exactly the 64 that are kept, so stretching
// lengthens only the solid part. Change the stops and the 64 together.
add('divider', [160, 8], rect('url(#s)', 0, 3, 160, 2), across('s', [0, P.line, 0], [0.4, P.line], [0.6, P.line], [1, P.line, 0]), [64, 0]);
// A knot of fixed size with no stretch entry; it would sit in the middle of a divider without
// being widened with it.
add(
  'divider_knot',
  [72, 24],
  lozenge(P.paper, 36, 12, 12) +
    line(P.gold, 2.5, 'M36,3L45,12L36,21L27,12Z') +
    lozenge(P.vermilion, 36, 12, 4) +
    both(72, lozenge(P.gold, 14, 12, 4)),
);

// ---- buttons and tags in every tone, ribbons in three, bars in six
for (const [tone, [top, foot, edge, deep]] of Object.entries(tones)) {
  // The underside ends at 70 and the face at 64, so 6 units of the dark tone show below and make
  // the button look raised. The pale band across the top is the shine; its slanted sides follow
  // the cut corners.
  add(
    `button_${tone}`,
    [120, 72],
    fill(deep, cut(2, 6, 116, 64, 16)) +
      fill('url(#f)', cut(2, 2, 116, 62, 16)) +
      line(edge, 2, cut(6, 6, 108, 54, 14), soft(0.85)) +
      fill('#fff', 'M20,9H100L107,16V26H13V16Z', soft(0.16)),
    grad('f', top, foot),
    [30, 30],
  );
  // Only the upper left and lower right corners are cut. The underside shows by 2 units here
  // instead of the button's 6, so a tag looks flatter and less like something to press.
  add(
    `tag_${tone}`,
    [60, 36],
    fill(deep, 'M10,2H58V25L48,35H2V10Z') +
      fill('url(#f)', 'M10,1H58V23L48,33H2V9Z') +
      line(edge, 1.5, 'M11,4H55V22L47,30H5V10Z', soft(0.7)),
    grad('f', top, foot),
    [16, 0],
  );
  // The test looks for these names anywhere in the tone, so a new tone whose name contains one of
  // them would get a ribbon too. The tails come first and the band covers their inner ends; the
  // dark triangle between is the fold. The tails end at 64, within the 68 kept.
  if (/vermilion|gold|jade/.test(tone))
    add(
      `ribbon_${tone}`,
      [280, 84],
      both(280, fill(foot, 'M4,22H64V80H4L22,51Z') + fill(deep, 'M40,66H64V80Z')) +
        rect(deep, 40, 6, 200, 61) +
        rect('url(#f)', 40, 4, 200, 60) +
        rect(edge, 40, 10, 200, 2, soft(0.8)) +
        rect(edge, 40, 56, 200, 2, soft(0.8)),
      grad('f', top, foot),
      [68, 0],
    );
}
// Bars have their own lighter pairs instead of taking them from tones. The plain one runs from
// white to grey, so that a tint laid over it keeps the shading from top to foot.
for (const [tone, top, foot] of [
  ['jade', '#8fdcc1', '#4a9d86'],
  ['gold', '#ffdc83', '#d09535'],
  ['vermilion', '#f79a7c', '#cf5c42'],
  ['azure', '#9ad2f5', '#4f90cb'],
  ['violet', '#d2b2f0', '#9a6fcd'],
  ['dim', '#c9bfa9', '#978b73'],
  // To be tinted.
  ['plain', '#ffffff', '#c8c8c8'],
])
  add(`bar_${tone}`, [60, 20], pill('url(#f)', 0, 0, 60, 20) + pill('#fff', 6, 3, 48, 5, soft(0.38)), grad('f', top, foot), [10, 0]);
// The bed for a bar on dark ground. It is 28 high against the bar's 20, which leaves 4 above and
// below when the bar lies in its middle.
add('bar_back', [60, 28], pill('#3a3026', 1, 1, 58, 26) + pill('#5c4d3c', 3, 3, 54, 22), '', [14, 0]);
// The same measures as bar_back in lighter colours, so the two can be exchanged without moving the
// bar.
add('bar_bed', [60, 28], pill('#a9966f', 1, 1, 58, 26) + pill('#d8caa8', 3, 4, 54, 21), '', [14, 0]);
// The points and lozenges lie within 27 of each end, inside the 40 kept. Being 44 high, the case
// leaves a frame around a 28 high bed.
add(
  'bar_case',
  [120, 44],
  fill(P.nightDeep, 'M4,22L22,5H98L116,22L98,39H22Z') +
    line(P.gold, 2, 'M8,22L24,8H96L112,22L96,36H24Z') +
    both(120, lozenge(P.gold, 20, 22, 7)),
  '',
  [40, 0],
);

// ---- tabs: above a panel, at its right side, and free
for (const [state, top, foot, edge, out] of /** @type {const} */ ([
  ['on', '#fbf5e7', '#f3e9d2', P.gold, 6],
  ['off', '#3f6f66', '#274d47', '#7fa79a', 0],
  ['dim', '#8c9a90', '#7a8a80', '#a9b5ab', 0],
])) {
  // A chosen tab reaches 6 higher: its top is at 6 where the others have 12. All states share one
  // picture size, so changing state moves nothing on the screen. The line is left open at the
  // foot, where the tab runs into the panel.
  add(
    `tab_${state}`,
    [120, 72],
    fill('url(#f)', `M8,72V${22 - out}L18,${12 - out}H102L112,${22 - out}V72Z`) +
      line(edge, 2, `M11,72V${23 - out}L19,${15 - out}H101L109,${23 - out}V72`),
    grad('f', top, foot),
    [30, 0],
  );
  // The same idea turned on its side: chosen, it reaches 72 to the right instead of 66, and its
  // line is open on the left, where the panel is.
  add(
    `side_${state}`,
    [76, 120],
    fill('url(#f)', `M0,4H${54 + out}L${66 + out},16V104L${54 + out},116H0Z`) +
      line(edge, 2, `M0,7H${53 + out}L${63 + out},17V103L${53 + out},113H0`),
    grad('f', top, foot),
    [30, 40],
  );
}
// The rim is centred on the edge of the pill, so it covers 1 to 3 from the border and stays inside
// the picture. The 24 kept at each side take in the round ends.
for (const [state, top, foot, edge] of [
  ['on', '#4b9c87', P.jadeDeep, '#d9f0e2'],
  ['off', '#fffaf0', '#ece0c5', '#c3ab7f'],
  ['dim', '#ddd4c0', '#d2c8b1', '#bfb294'],
])
  add(`chip_${state}`, [96, 48], pill('url(#f)', 2, 2, 92, 44, rim(edge, 2)), grad('f', top, foot), [24, 0]);

// ---- round and square buttons
for (const [name, size, tone, mark, scale] of /** @type {const} */ ([
  ['close', 72, 'vermilion', 'cross', 1],
  ['back', 84, 'paper', 'back', 1.3],
  ['help', 56, 'paper', 'ask', 0.86],
  ['settings', 64, 'paper', 'gear', 1.15],
  ['play', 64, 'jade', 'play', 1.1],
  ['page_left', 72, 'night', 'left', 1.1],
  ['page_right', 72, 'night', 'right', 1.1],
])) {
  // Everything below is measured from the middle m, so one recipe serves sizes from 56 to 84. The
  // gaps in the pattern skip top and foot, which face reads itself.
  const m = size / 2,
    [, , edge, deep] = tones[tone];
  // For size 72, m is 36: the dark disc has its middle at 38 and the face at 35, both with radius
  // 31, so 3 units of underside show at the foot. The sign is centred on the face, not on the
  // picture. On paper it is dark, since a cream one would vanish.
  add(
    name,
    [size, size],
    disc(deep, m, m + 2, m - 5) +
      disc('url(#f)', m, m - 1, m - 5) +
      disc('none', m, m - 1, m - 9.5, rim(edge, 2)) +
      sign(mark, m, m - 1, tone === 'paper' ? P.jadeDeep : '#fff8ea', scale),
    face(tones[tone]),
  );
}
// The numbers pick from the tone's order: 3 is the underside and 2 the rim. The mark names serve
// both as piece names and as keys of signs. The sign sits at 28 because the face runs from 2 to
// 54.
for (const mark of ['plus', 'minus'])
  add(
    mark,
    [60, 60],
    fill(tones.jade[3], cut(2, 6, 56, 52, 12)) +
      fill('url(#f)', cut(2, 2, 56, 52, 12)) +
      line(tones.jade[2], 2, cut(6, 6, 48, 44, 10), soft(0.85)) +
      sign(mark, 30, 28),
    face(tones.jade),
  );
// Discs laid one over another, each smaller than the last: foot, side, pale ring and the dished
// middle. The foot lies 4 lower than the rest, and so shows only below.
add(
  'hub',
  [88, 92],
  disc('#142f2c', 44, 48, 41) + disc('#2a4e48', 44, 44, 41) + disc('#fff8e6', 44, 44, 36) + disc('url(#h)', 44, 44, 33),
  orb('h', 0.35, 0.7, [0, '#fdf6e3'], [1, '#d9c39a']),
);
// Built like hub, but larger and with a faint ring inside the edge. Here rim and soft are chained
// on one disc, with soft last.
add(
  'hub_main',
  [216, 220],
  disc(P.nightDeep, 108, 108, 106, soft(0.8)) +
    disc('#5f3a10', 108, 115, 97) +
    disc('#fff1c8', 108, 108, 97) +
    disc('url(#h)', 108, 108, 91) +
    disc('none', 108, 108, 84, rim('#fff1c8', 2) + soft(0.5)),
  orb('h', 0.3, 0.78, [0, '#ffe9ae'], [0.62, '#dd9c35'], [1, '#95601f']),
);
// Three lozenges, each inside the one before, make dark edge, light rim and core without strokes.
// Both states have the same outline, so the row of marks stays still as the page changes.
for (const [state, color, edge] of [
  ['on', P.gold, '#fff1c4'],
  ['off', '#7d8f82', '#cfdcd2'],
])
  add(`page_${state}`, [24, 24], lozenge(P.nightDeep, 12, 12, 11) + lozenge(edge, 12, 12, 9) + lozenge(color, 12, 12, 6.5));

// ---- choices and inputs
add(
  'check_off',
  [48, 48],
  fill('#fffcf4', cut(3, 3, 42, 42, 8)) + line('#d8c7a2', 3, 'M13,7H35') + line('#a98f62', 3, cut(3, 3, 42, 42, 8)),
);
// The same 48 by 48 as check_off, so ticking changes only the picture and not the layout.
add(
  'check_on',
  [48, 48],
  fill('url(#f)', cut(2, 2, 44, 44, 9)) + line(tones.jade[2], 1.5, cut(5, 5, 38, 38, 7), soft(0.7)) + sign('tick', 24, 24),
  face(tones.jade),
);
// The arc is the shade under the upper edge; it lies well inside the ring and is dropped in the
// chosen state.
add('radio_off', [48, 48], disc('#fffcf4', 24, 24, 21, rim('#a98f62', 3)) + line('#d8c7a2', 3, 'M12,14A16,16 0 0 1 36,14'));
// The outer circle keeps its radius of 21 while the rim goes from 3 to 4, so it grows by only half
// a unit on each side.
add('radio_on', [48, 48], disc('#fffcf4', 24, 24, 21, rim(P.jade, 4)) + disc('url(#f)', 24, 24, 12), face(tones.jade));
// The knob's two places mirror each other: 96 - 28 = 68. If the width changes, both have to move.
// The knob has a gradient k of its own beside the track's f.
for (const [state, x, top, foot, edge, gem] of /** @type {const} */ ([
  ['off', 28, '#b5a88e', '#cbbfa6', '#93866b', '#c9b88f'],
  ['on', 68, P.jadeDeep, '#4b9c87', '#173f36', P.jade],
]))
  add(
    `switch_${state}`,
    [96, 56],
    pill('url(#f)', 3, 5, 90, 46, rim(edge, 2)) +
      disc('#5c4d3c', x, 30, 22, soft(0.45)) +
      disc('url(#k)', x, 27, 22, rim(P.line, 2)) +
      lozenge(gem, x, 27, 6),
    grad('f', top, foot) + grad('k', '#fffdf6', '#eadcbc'),
  );
// The empty track. Its size and kept ends must match slider_fill, which is laid over it.
add('slider', [60, 20], pill('#a9966f', 1, 1, 58, 18) + pill('#d3c4a2', 3, 4, 54, 14), '', [10, 0]);
// Has the same outline as the track, so the two cover each other exactly at equal width. Below 20
// wide the two round ends no longer fit side by side.
add(
  'slider_fill',
  [60, 20],
  pill('url(#f)', 1, 1, 58, 18) + pill('#fff', 7, 4, 46, 4, soft(0.3)),
  grad('f', '#5bb29a', '#2d7d69'),
  [10, 0],
);
// The grip is higher than the 20 of the track and keeps its size. Its dark disc, 4 lower, serves
// as the underside, and the three strokes mark where to take hold.
add(
  'slider_grip',
  [56, 60],
  disc('#8d7650', 28, 32, 25) + disc('url(#f)', 28, 28, 25, rim(P.gold, 3)) + line('#b99f70', 3, 'M20,21V35M28,19V37M36,21V35'),
  face(tones.paper),
);
// Both states draw their line along the same outline, 2 from the border. A width of 4 just reaches
// the picture's edge, so a thicker one would be cut off.
for (const [name, edge, width] of [
  ['input', '#b99f70', 2],
  ['input_on', P.jade, 4],
])
  add(
    name,
    [60, 60],
    fill('#fffdf7', cut(2, 2, 56, 56, 8)) + rect('#dccdac', 10, 3, 40, 4) + line(edge, width, cut(2, 2, 56, 56, 8)),
    '',
    [20, 20],
  );
// The coloured box with the arrow begins at 126, and the right 60 that are kept begin at 120, so a
// wider field never stretches the arrow. The left side keeps 60 as well because slice has one
// number for both.
for (const [name, mark] of [
  ['combo', 'down'],
  ['combo_open', 'up'],
])
  add(
    name,
    [180, 60],
    fill('#fffdf7', cut(2, 2, 176, 56, 8)) +
      fill('url(#f)', 'M126,2H170L178,10V50L170,58H126Z') +
      line('#a98f62', 2, cut(2, 2, 176, 56, 8)) +
      sign(mark, 152, 30, '#fff8ea', 0.9),
    grad('f', '#4b9c87', P.jadeDeep),
    [60, 0],
  );
// The first shape is a soft shadow, 3 lower than the list itself. The line comes last so that it
// covers the edge where the two meet.
add(
  'combo_list',
  [60, 60],
  fill('#5c4d3c', cut(2, 4, 56, 55, 8), soft(0.35)) + fill('#fffdf7', cut(2, 1, 56, 55, 8)) + line('#a98f62', 2, cut(2, 1, 56, 55, 8)),
  '',
  [20, 20],
);
// Two strengths of one colour: a thin wash across the line, through which the list shows, and a
// solid bar at its left. The bar ends at 10, inside the 16 kept.
add('combo_pick', [60, 52], rect(P.jade, 4, 2, 52, 48, `rx="6" ${soft(0.22)}`) + rect(P.jade, 4, 2, 6, 48, 'rx="3"'), '', [16, 0]);

// ---- plates for a number or a line of text
add('purse', [120, 44], pill('#14302d', 1, 1, 118, 42, soft(0.88)) + pill('none', 1, 1, 118, 42, rim(P.line, 2)), '', [22, 0]);
// The light counterpart of purse. The second pill has no fill and only draws the rim, so the rim
// stays solid while the ground is see-through.
add('strip', [120, 52], pill('#f7f0e0', 1, 1, 118, 50, soft(0.93)) + pill('none', 1, 1, 118, 50, rim(P.line, 2)), '', [26, 0]);
// The clock reaches to x 33 and so keeps its shape within the 40. Text has to start to the right
// of it.
add(
  'timer',
  [120, 40],
  pill('#14302d', 1, 1, 118, 38, soft(0.85)) + disc('#fff6e0', 21, 20, 12) + line(P.vermilion, 3, 'M21,13V20L26,23'),
  '',
  [40, 0],
);
// Three gradients are joined into one text of definitions: f for the lozenge, s for the plate and
// l for the two gold rules. The lozenge is drawn after the plate to cover its left end, and at 64
// it lies within the 72 kept.
add(
  'power',
  [220, 64],
  rect('url(#s)', 32, 8, 188, 48) +
    rect('url(#l)', 40, 8, 180, 2) +
    rect('url(#l)', 40, 54, 180, 2) +
    lozenge('#5b190f', 34, 32, 30) +
    lozenge('url(#f)', 34, 32, 26) +
    line('#ffe08a', 1.5, 'M34,11L55,32L34,53L13,32Z') +
    sign('swords', 34, 32, '#fff1c4'),
  face(tones.vermilion) +
    across('s', [0, '#14302d', 0.95], [0.5, '#14302d', 0.8], [1, '#14302d', 0]) +
    across('l', [0, P.gold], [1, P.gold, 0]),
  [72, 0],
);
// Fixed in size, for a mark without a number; count uses the same red and cream and can grow
// wider.
add('dot', [28, 28], disc('#fff6e4', 14, 14, 13) + disc('#d8331d', 14, 14, 10) + disc('#fff', 11, 10.5, 3, soft(0.55)));
// Of the 40 units, 18 are kept at each side and the 4 between them stretch, so one digit sits in a
// near circle and longer numbers in a pill.
add('count', [40, 36], pill('#fff6e4', 1, 1, 38, 34) + pill('#d8331d', 4, 4, 32, 28), '', [18, 0]);

// ---- item frames: colour climbs from stone to radiance, and the last six wear gold corners. The rim tells the quality; the ground
// is dark and quiet, so that a thing of the same colour stands out from it
for (const [i, color] of quality.entries()) {
  // The number in the name is the place in quality, counted from 0; the gold corners begin at 10.
  // One corner is drawn and turned about the middle, 56,56, in quarter turns. The colour lies over
  // the dark ground at 0.2 in the middle and 0.95 at the rim, so a thing placed there stands on
  // the quietest part.
  add(
    `quality_${i}`,
    [112, 112],
    fill(P.ink, cut(2, 2, 108, 108, 14)) +
      fill('url(#q)', cut(5, 5, 102, 102, 13)) +
      fill('#2a2321', cut(11, 11, 90, 90, 10)) +
      fill('url(#in)', cut(11, 11, 90, 90, 10)) +
      fill('none', cut(11, 11, 90, 90, 10), rim('#211a17', 2)) +
      (i > 9
        ? [0, 90, 180, 270]
            .map(turn => fill('#ffd35c', 'M4,29V15L15,4H29L22,11H18L11,18V22Z', `${rim('#7a4c0e', 1.5)} transform="rotate(${turn} 56 56)"`))
            .join('')
        : ''),
    across('q', [0, '#fff5d8'], [0.22, color], [1, color]) + orb('in', 0.46, 0.72, [0, color, 0.2], [0.55, color, 0.34], [1, color, 0.95]),
  );
}
// Only add has a fifth entry. For the others dash is undefined, and line then falls back to its
// empty default, which leaves the edge unbroken.
for (const [state, color, edge, body, dash] of [
  ['empty', '#d6c7a4', '#b59c6f', lozenge('#c3b18a', 56, 56, 15)],
  ['add', '#efe6cf', P.jade, sign('plus', 56, 56, P.jade, 1.8, 5), 'stroke-dasharray="13 9"'],
  ['locked', '#a99c82', '#86785d', sign('lock', 56, 55, '#f2e8d0', 1.8)],
])
  add(
    `cell_${state}`,
    [112, 112],
    fill(color, cut(3, 3, 106, 106, 14)) + rect('#8d7650', 17, 6, 78, 5, soft(0.35)) + line(edge, 3, cut(4, 4, 104, 104, 13), dash) + body,
  );
// The frame is 128 against the cell's 112, so centred on a cell it stands out by 8 all round. The
// pale pass comes first and is 4 wider than the gold one, which leaves 2 of light on each side of
// it. Each pass thickens the corners.
add(
  'cell_on',
  [128, 128],
  [
    ['#fff6d6', 8, 13],
    ['#e39a1f', 4, 9],
  ]
    .map(
      ([color, thin, thick]) =>
        line(color, thin, cut(6, 6, 116, 116, 18)) +
        line(color, thick, 'M7,38V24L24,7H38M90,7H104L121,24V38M121,90V104L104,121H90M38,121H24L7,104V90'),
    )
    .join(''),
);
// What is taken or still closed stands back, and can be seen all the same.
add('cell_dim', [112, 112], fill('#172422', cut(2, 2, 108, 108, 14), soft(0.3)));

// ---- marks on a corner, seals across a card
for (const [name, tone, text, symbol] of [
  ['new', 'jade', '新'],
  ['hot', 'vermilion', '热'],
  ['ad', 'azure', '', 'play'],
  ['sold_out', 'dim', '售罄'],
  ['claimed', 'paper', '', 'tick'],
  ['limited', 'violet', '限'],
  ['locked', 'night', '', 'lock'],
  ['recommended', 'gold', '荐'],
  ['deployed', 'vermilion', '阵'],
]) {
  // Two characters at size 25 need 50 and get 68; one character or a sign gets 42. Pale and grey
  // grounds take a dark mark, all others cream.
  const w = text.length > 1 ? 68 : 42,
    [, , edge, deep] = tones[tone],
    color = { dim: '#574e3f', paper: P.jadeDeep }[tone] ?? '#fffaf0';
  // A symbol wins over the text, so an entry should give only one of the two. The heights never
  // change, and the width enters each path from the right edge, which keeps the cut corners alike
  // at 42 and 68.
  add(
    `mark_${name}`,
    [w, 38],
    fill(deep, `M10,3H${w - 2}V26L${w - 12},37H2V11Z`) +
      fill('url(#f)', `M10,1H${w - 2}V24L${w - 12},34H2V9Z`) +
      line(edge, 1.5, `M11,4H${w - 5}V23L${w - 13},31H5V10Z`, soft(0.6)) +
      (symbol ? sign(symbol, w / 2, 17.5, color, 0.82) : write(text, w / 2, 17.5, 25, color)),
    face(tones[tone]),
  );
}
// The tilt of -10 degrees is given to put, so plate, line and words turn together. For done the
// empty text leaves a bare plate with the same frame. Two characters at 42 take up 84 of the
// plate's 120.
for (const [name, text, tone] of [
  ['sold_out', '售罄', 'vermilion'],
  ['claimed', '已领', 'jade'],
  ['bought', '已购', 'jade'],
  // For the system's own words.
  ['done', '', 'jade'],
])
  add(
    `seal_${name}`,
    [140, 92],
    put(
      70,
      46,
      fill(tones[tone][1], cut(-60, -31, 120, 62, 10), soft(0.95)) +
        line(tones[tone][2], 2.5, cut(-54, -25, 108, 50, 7)) +
        write(text, 0, 0, 42, '#fff6e4'),
      1,
      -10,
    ),
  );

// ---- stars, medals, phases, versus
const fat = (color, d, width) => fill(color, d, `${rim(color, width)} stroke-linejoin="round"`);
// Two stars with thick strokes of their own colour give rounded tips, the dark one showing as an
// edge. The shade covers one half of each ray: from the middle to the tip and on to the notch,
// 0.628 or a fifth of a half turn further.
for (const [tone, light, deep] of [
  ['gold', '#ffd35c', '#a8671a'],
  ['vermilion', '#f5735a', '#8a2415'],
  ['violet', '#b98be6', '#553082'],
  ['azure', '#6fbdf0', '#1f5488'],
])
  add(
    `star_${tone}`,
    [48, 48],
    put(
      24,
      25.5,
      fat(deep, star(19, 9.5, 5), 7) +
        fat(light, star(17.5, 9, 5), 4) +
        fill(deep, around(5, a => `M0,0L${at(19, a)}L${at(10, a + 0.628)}Z`).join(''), soft(0.22)) +
        line('#fff', 2.5, 'M-9,-5L-2,-6L0,-13', soft(0.7)),
    ),
  );
// The dark star has the same measures and stroke as in the lit ones, so a star can light up
// without growing or shifting.
add(
  'star_off',
  [48, 48],
  put(24, 25.5, fat('#6f6450', star(19, 9.5, 5), 7) + fat('#c4b896', star(18, 9.2, 5), 3) + fat('#a89b7c', star(15, 7.6, 5), 3)),
);
// The names 1, 2 and 3 are also keys of words, and that decides about the ribbons and the number.
// plain has no entry there and so gets neither, which leaves its middle free.
for (const [name, light, mid, deep] of [
  ['1', '#ffe9a0', '#e0a12c', '#86530f'],
  ['2', '#f4f8fa', '#a9bac4', '#566973'],
  ['3', '#f6cda2', '#c27c45', '#6d3c18'],
  ['plain', '#f3ead4', '#cbbb97', '#8d7a55'],
]) {
  // Only one tail of each colour is drawn, and both adds the other side. They are put beneath the
  // medal, which hides their upper ends.
  const tails = both(72, fill(P.vermilionDeep, 'M16,44L8,72L20,67L27,75L36,50Z') + fill(P.vermilion, 'M20,46L14,65L22,62L28,69L36,50Z'));
  // The dark blossom is 2.5 lower and one unit larger, so it shows as edge and underside. Numbers
  // come last, over the disc.
  add(
    `medal_${name}`,
    [72, 76],
    (words[name] ? tails : '') +
      put(36, 35.5, fill(deep, blossom(24, 8))) +
      put(36, 33, fill('url(#f)', blossom(23, 8)) + disc(mid, 0, 0, 18.5, rim(light, 2))) +
      (words[name] ? write(name, 36, 33, 38, '#fffdf2') : ''),
    grad('f', light, mid),
  );
}
// The place in the list sets both the number in the name and the count of petals: paper is phase_1
// with one, vermilion phase_6 with six. Changing the order changes what a phase looks like.
['paper', 'jade', 'azure', 'violet', 'gold', 'vermilion'].forEach((tone, i) => {
  // The petals are made from the same gradient f as the lozenge, which is defined once for the
  // piece.
  const [, , edge, deep] = tones[tone],
    petals = Array.from({ length: i + 1 }, (_, k) => {
      // Petals stand 30 degrees apart, evenly about the top: three at -30, 0 and 30, six from -75
      // to 75. The rise is the distance from the middle to the edge of a lozenge of half height 34
      // in that direction: 34 straight up, 34 / (0.5 + 0.866) = 24.9 at 30 degrees. A fixed
      // distance would leave some floating.
      const turn = (k - i / 2) * 30,
        a = (Math.abs(turn) * Math.PI) / 180,
        rise = 34 / (Math.sin(a) + Math.cos(a));
      // The petal is first moved up and then turned about the middle, so it points outward. In the
      // other order all would be shifted straight up.
      return fill(
        'url(#f)',
        'M0,10C13,0 11,-11 0,-19C-11,-11 -13,0 0,10Z',
        `${rim(deep, 2)} transform="rotate(${turn}) translate(0 ${-rise.toFixed(1)})"`,
      );
    }).join('');
  // The petals come first because the lozenge has to cover their lower ends.
  add(
    `phase_${i + 1}`,
    [112, 108],
    put(56, 56, petals + lozenge(deep, 0, 2, 37) + lozenge('url(#f)', 0, 0, 35) + line(edge, 2, 'M0,-27L27,0L0,27L-27,0Z', soft(0.8))),
    face(tones[tone]),
  );
});
// The halves have a gradient each, f and g, so both sides take their tone's colours. Every letter
// is drawn twice, first with a broad dark stroke and then plain, which keeps it readable over both
// halves and the bolt.
add(
  'versus',
  [200, 150],
  lozenge(P.nightDeep, 100, 75, 71, 96) +
    fill('url(#f)', 'M94,16V134L14,75Z') +
    fill('url(#g)', 'M106,16V134L186,75Z') +
    fill('#ffe08a', 'M112,2L84,70H102L88,148L118,80H98Z', rim(P.nightDeep, 3)) +
    ['M42,50H58L66,80L74,50H90L74,102H58Z', 'M156,50H122L112,59V72L120,80H141V90H112V102H147L156,94V79L148,70H127V62H156Z']
      .map(letter => fat(P.nightDeep, letter, 7) + fill('#fff8e6', letter))
      .join(''),
  face(tones.jade) + face(tones.vermilion, 'g'),
);

// ---- portraits and speech share six ornaments around 0,0; colours: light, mid, deep
const leaf = (turn, r, color) =>
  fill(
    color,
    `M0,0C${r * 0.3},${-r * 0.3} ${r * 0.7},${-r * 0.24} ${r},0C${r * 0.7},${r * 0.16} ${r * 0.3},${r * 0.2} 0,0Z`,
    `transform="rotate(${turn})"`,
  );
/**
 * Turned about 0,0, close to the petal's foot, so several with different turns open like a flower.
 * Later ones lie on top: in lotus the upright petal comes last.
 */
const petal = (turn, color) => fill(color, 'M0,8C-10,-2 -7,-13 0,-20C7,-13 10,-2 0,8Z', `transform="rotate(${turn})"`);
/** @type {Readonly<Record<string, { colors: readonly string[], ornament: string, places: readonly (readonly number[])[] }>>} */
const looks = {
  plain: { colors: [P.paper, '#3f6f66', P.nightDeep], ornament: '', places: [] },
  jade: {
    colors: ['#d9f0e2', '#4b9c87', '#173f36'],
    ornament: lozenge('#173f36', 0, 0, 12) + lozenge('#ffd35c', 0, 0, 9) + lozenge('#fff', 0, -2, 3),
    places: [
      [0, 1],
      [90, 1],
      [180, 1],
      [270, 1],
    ],
  },
  bamboo: {
    colors: ['#e3efcf', '#6a9c4c', '#2c4f24'],
    ornament:
      leaf(-152, 30, '#3f8a4a') +
      leaf(-28, 30, '#3f8a4a') +
      leaf(-118, 26, '#69b25c') +
      leaf(-62, 26, '#69b25c') +
      leaf(-90, 22, '#2f6f3c'),
    places: [
      [32, 0.85],
      [214, 1.2],
    ],
  },
  lotus: {
    colors: ['#fde6e2', '#d98088', '#7e3540'],
    ornament: petal(-62, '#e88c93') + petal(62, '#e88c93') + petal(-32, '#f3a9ab') + petal(32, '#f3a9ab') + petal(0, '#fcd0ce'),
    places: [
      [142, 0.75],
      [218, 0.75],
      [180, 1.1],
    ],
  },
  wave: {
    colors: ['#deeff8', '#4585b5', '#173a58'],
    ornament: [
      [-15, -4],
      [15, -4],
      [0, 3],
    ]
      .map(([x, y]) => disc('#2a6aa0', x, y, 13) + disc('#e9f5fb', x, y, 9.5) + disc('#4d9ccc', x, y, 6))
      .join(''),
    places: [
      [124, 0.6],
      [236, 0.6],
      [148, 0.7],
      [212, 0.7],
      [180, 0.8],
    ],
  },
  cloud: {
    colors: ['#fff2cd', '#d8a845', '#6d4812'],
    ornament:
      fill('#fff3cf', 'M-24,8A9,9 0 0 1 -17,-7A13,13 0 0 1 6,-11A10,10 0 0 1 20,-4A7,7 0 0 1 22,8Z', rim('#c98a26', 2.5)) +
      line('#c98a26', 2.5, 'M-12,2A6,6 0 1 1 -4,4M4,3A5,5 0 1 1 12,3'),
    places: [
      [48, 0.8],
      [136, 0.75],
      [222, 1.1],
    ],
  },
  flame: {
    colors: ['#ffe0cb', '#c9472f', '#5b190f'],
    ornament:
      fill(
        '#d8431f',
        'M0,12C-17,10 -16,-6 -9,-13C-9,-8 -6,-7 -5,-8C-6,-16 0,-21 5,-24C4,-16 9,-14 9,-8C12,-9 12,-12 11,-15C18,-6 17,10 0,12Z',
      ) + fill('#ffc24a', 'M0,10C-9,8 -8,-1 -3,-6C-2,-2 2,-4 2,-10C8,-4 10,8 0,10Z'),
    places: [
      [-62, 0.7],
      [62, 0.7],
      [-33, 0.85],
      [33, 0.85],
      [0, 1],
    ],
  },
  sun: {
    colors: ['#fff1c4', '#a35bb0', '#43205a'],
    ornament: fill('#f2b52f', star(20, 10, 8), rim('#a8671a', 2)) + disc(P.vermilion, 0, 0, 7, rim('#fff1c4', 2)),
    places: [
      [180, 0.75],
      [-40, 0.65],
      [40, 0.65],
      [0, 1.1],
    ],
  },
};
// Numbers follow the order in looks: plain is head_0, jade head_1 and sun head_7. Add a new look
// at the end, since one in between would renumber those after it.
for (const [
  i,
  {
    colors: [light, mid, deep],
    ornament,
    places,
  },
] of Object.values(looks).entries()) {
  // Three rings on the same radius, broadest first, so that each leaves the edges of the one
  // before in sight: 13 dark, 8 middle, 2 light. In the other order the dark ring would hide the
  // rest. The middle stays open for the portrait.
  add(
    `head_${i}`,
    [160, 160],
    /** @type {const} */ ([
      [deep, 13],
      [mid, 8],
      [light, 2],
    ])
      .map(([color, width]) => disc('none', 80, 80, 54, rim(color, width)))
      .join('') +
      places
        .map(([turn, scale]) => {
          // Turns are listed in degrees and at takes radians. The radius of 58 sets the ornaments
          // slightly outside the ring's own 54.
          const [x, y] = at(58, (turn * Math.PI) / 180);
          // Only the scale is passed and no turn, so ornaments stay upright wherever they sit on
          // the ring: a flame always burns upward.
          return put(80 + x, 80 + y, ornament, scale);
        })
        .join(''),
  );
}
// A place that nobody holds yet: somebody with a hat could.
add(
  'head_vacant',
  [160, 160],
  disc('#274943', 80, 80, 52) +
    fill('#3f6d63', 'M40,114C44,96 62,92 80,92C98,92 116,96 120,114A52,52 0 0 1 40,114Z') +
    disc('#3f6d63', 80, 76, 19) +
    fill('#5c8b7f', 'M80,42C88,42 104,62 116,70C104,77 56,77 44,70C56,62 72,42 80,42Z') +
    [
      [P.nightDeep, 13],
      ['#8fb3a6', 5],
    ]
      .map(([color, width]) => disc('none', 80, 80, 54, rim(color, width)))
      .join(''),
);
// The place in this list gives the bubble's number, so these numbers are not those of the
// portraits: bamboo is head_2 but chat_other_1.
['plain', 'bamboo', 'lotus', 'wave', 'cloud', 'flame'].forEach((look, i) => {
  // Draws the bubble with its tail on the left and the look's ornament at the lower right, at 0.62
  // of its size. The ornament comes after the bubble and lies over its edge.
  const bubble = (/** @type {{ colors: readonly string[] }} */ { colors: [light, mid] }) =>
    fill(
      light,
      'M36,10H112A16,16 0 0 1 128,26V72A16,16 0 0 1 112,88H36A16,16 0 0 1 20,72V44L5,34L20,28V26A16,16 0 0 1 36,10Z',
      `${rim(mid, 2.5)} stroke-linejoin="round"`,
    ) + put(118, 82, looks[look].ornament, 0.62);
  // The tail ends at 44, within the 46 kept at the top, so a longer message grows below it.
  add(`chat_other_${i}`, [140, 100], bubble(looks[look]), '', [48, 46]);
  // One's own bubble is the mirrored one, with tail on the right and ornament on the left. At 0 it
  // takes jade in place of plain, so that the two sides differ in colour as well.
  add(`chat_own_${i}`, [140, 100], mirror(140, bubble(looks[i ? look : 'jade'])), '', [48, 46]);
});
// The tail lies between x 20 and 46 and hangs from 90 down to 112. With 48 kept on every side it
// falls in the lower left corner and is not stretched.
add(
  'speech',
  [120, 116],
  fill(
    '#fffaf0',
    'M26,6H94A20,20 0 0 1 114,26V70A20,20 0 0 1 94,90H46L20,112L26,90A20,20 0 0 1 6,70V26A20,20 0 0 1 26,6Z',
    `${rim(P.inkSoft, 3)} stroke-linejoin="round"`,
  ),
  '',
  [48, 48],
);

// ---- light, and what figures stand on
add(
  'glow',
  [240, 240],
  disc('url(#g)', 120, 120, 120),
  orb('g', 0.5, 0.5, [0, '#fff3c4', 0.9], [0.25, '#ffe29a', 0.7], [0.6, '#ffc765', 0.28], [1, '#ffb04a', 0]),
);
// Fourteen wedges, each 0.2 radians wide and starting about 0.45 after the last, so the gaps are
// slightly broader than the rays. The gradient reaches opacity 0 at the rim, which hides the
// wedges' straight ends.
add(
  'rays',
  [640, 640],
  put(320, 320, fill('url(#g)', around(14, a => `M0,0L${at(320, a - 0.1)}L${at(320, a + 0.1)}Z`).join(''))),
  orb('g', 0.5, 0.5, [0, '#fff3c4', 0.85], [0.4, '#ffd98a', 0.42], [1, '#ffb95c', 0]),
);
// The side wall uses the same half axes as the top, 196 and 48, only 18 lower, so the rims run
// parallel. The top is drawn after the wall and covers its straight upper edge.
add(
  'stage',
  [420, 130],
  oval('#0b1f1d', 210, 76, 206, 50, soft(0.3)) +
    fill('#1d3f3a', 'M14,54V72A196,48 0 0 0 406,72V54Z') +
    oval('url(#f)', 210, 54, 196, 48) +
    oval('none', 210, 54, 176, 41, rim(P.gold, 2.5) + soft(0.8)) +
    oval('#fff6d8', 210, 54, 120, 27, soft(0.16)),
  grad('f', '#5d9a8c', '#2f655c'),
);
// The slanted top and the gold edge lie within the upper 46, so a taller step only lengthens the
// front. The inner line is left open at the foot for the same reason: it runs on to the ground.
add(
  'podium',
  [120, 120],
  rect('url(#f)', 2, 26, 116, 94) +
    fill('#7fb3a4', 'M2,26L16,4H104L118,26Z') +
    rect(P.gold, 2, 25, 116, 3) +
    fill('none', 'M10,120V42H110V120', rim('#9cc4b4', 2) + soft(0.4)),
  grad('f', '#3f7a6e', P.night),
  [24, 46],
);

// ---- milestones
for (const [state, deep, light] of [
  ['off', '#a9966f', '#e3d6b9'],
  ['on', '#8a5a12', '#ffd35c'],
])
  add(`node_${state}`, [40, 40], lozenge(deep, 20, 21, 18) + lozenge(light, 20, 19, 14) + lozenge('#fff', 20, 17, 5));
// The states share one body and differ in lid, colours and the mark on top, so a chest keeps its
// place when it is opened or emptied.
for (const state of ['closed', 'open', 'taken']) {
  // Closed and open share the bright set; only a taken chest gets the faded one.
  const [light, wood, dark, trim, deep] =
    state === 'taken' ? ['#bfb39c', '#9a8e77', '#71664f', '#ddd3bd', '#867a64'] : ['#de6a4c', '#a5351f', '#5f1a10', '#ffd35c', '#b97f25'];
  // The heap reaches down to 50, where the body begins, so its straight lower edge is hidden
  // behind the front. The first coins stand further back and the later two overlap them.
  const gold =
    fill('#f0b93a', 'M20,50C26,32 38,38 42,30C50,22 58,30 64,32C74,34 80,40 84,50Z') +
    [
      [34, 42],
      [52, 36],
      [68, 42],
      [44, 46],
      [60, 46],
    ]
      .map(([x, y]) => disc('#ffdf7d', x, y, 8, rim('#c98a26', 2)))
      .join('');
  // A closed lid is a dome with two bands that meet the straps of the body at 24 to 36 and 68 to
  // 80. Otherwise the lid is tipped back and shows its dark inside, with gold only in the open
  // state.
  const lid =
    state === 'closed'
      ? fill('url(#f)', 'M12,50V36C12,21 21,13 34,13H70C83,13 92,21 92,36V50Z') +
        fill(trim, 'M24,50V17Q29,13 36,13V50ZM80,50V17Q75,13 68,13V50Z') +
        line('#fff', 3, 'M42,19H62', soft(0.5))
      : fill(wood, 'M14,46L20,14Q21,8 28,8H76Q83,8 84,14L90,46Z') + fill(dark, 'M22,46L27,17H77L82,46Z') + (state === 'open' ? gold : '');
  // The tick sits at the lower right corner and is drawn over everything else, but only for a
  // taken chest.
  const done = disc('#fff6e4', 82, 76, 18) + disc(P.jade, 82, 76, 15) + sign('tick', 82, 76, '#fff', 0.75);
  // The lid must come first: the body and the trim at 46 then cover its lower edge and the foot of
  // the gold, so the heap seems to lie inside.
  add(
    `chest_${state}`,
    [104, 96],
    lid +
      fill(wood, 'M12,50H92V82L86,90H18L12,82Z') +
      rect(deep, 24, 50, 12, 40) +
      rect(deep, 68, 50, 12, 40) +
      rect(trim, 10, 46, 84, 9) +
      rect(deep, 10, 55, 84, 3) +
      fill(trim, 'M42,44H62V62L52,70L42,62Z', rim(deep, 2)) +
      disc(deep, 52, 55, 4) +
      (state === 'taken' ? done : ''),
    grad('f', light, wood),
  );
}

// ---- map markers: the point is the place
for (const [name, tone, mark] of [
  ['here', 'vermilion', 'flag'],
  ['task', 'gold', 'bang'],
  ['foe', 'azure', 'swords'],
  ['boss', 'violet', 'horns'],
  ['done', 'jade', 'tick'],
  ['locked', 'dim', 'lock'],
])
  add(
    `pin_${name}`,
    [68, 88],
    oval('#0b1f1d', 34, 82, 13, 4, soft(0.35)) +
      fill(tones[tone][3], 'M34,82C15,58 6,48 6,33A28,28 0 0 1 62,33C62,48 53,58 34,82Z') +
      fill('url(#f)', 'M34,77C17,55 9,46 9,32A25,25 0 0 1 59,32C59,46 51,55 34,77Z') +
      disc('#fff8e8', 34, 32, 18.5) +
      sign(mark, 34, 32, tones[tone][1], 0.85, 5.5),
    face(tones[tone]),
  );

// ---- what is counted and spent
const coin =
  disc('#9a6414', 0, 2.5, 19) +
  disc('url(#f)', 0, 0, 19) +
  disc('none', 0, 0, 14.5, rim('#a8711c', 2) + soft(0.7)) +
  rect('#7a4c0e', -5.5, -5.5, 11, 11) +
  line('#fff', 3, 'M-13,-9A16,16 0 0 1 -3,-15.5', soft(0.7));
// The coin is drawn around 0,0 and names a gradient f, which the piece using it must define, as
// here. The second coin lies in front of the first.
add('icon_coins', [64, 64], put(39, 24, coin) + put(24, 37, coin), grad('f', '#ffe08a', '#e0a030'));
// around hands over radians and put wants degrees, hence the conversion: the four marks are turned
// by quarter turns about the middle. The hole is a pale disc and not an opening, so the ground
// behind doesn't show through.
add(
  'icon_jade',
  [64, 64],
  disc('#145a4c', 32, 33.5, 28) +
    disc('url(#f)', 32, 32, 27) +
    disc('none', 32, 32, 21, rim('#d5f7ea', 2.5) + soft(0.75)) +
    around(4, a => put(32, 32, line('#1c7561', 3, 'M-4,-13.5A3.4,3.4 0 1 1 1,-13'), 1, (a * 180) / Math.PI)).join('') +
    disc('#145a4c', 32, 32, 10.5) +
    disc('#f7efdc', 32, 33, 8) +
    line('#fff', 3.5, 'M13,22A22,22 0 0 1 22,13', soft(0.85)) +
    disc(P.vermilionDeep, 32, 6.5, 5) +
    disc(P.vermilion, 32, 5.5, 4),
  grad('f', '#9aecd2', '#2c9a7d'),
);
// The arcs bite a half round notch into each short side. The dark copy is 3 lower and forms the
// edge, and the whole is tilted in one go by put.
add(
  'icon_voucher',
  [64, 64],
  put(
    32,
    32,
    fill('#7a2114', 'M-28,-15H28V-5A5,5 0 0 0 28,6V17H-28V6A5,5 0 0 0 -28,-5Z') +
      fill('url(#f)', 'M-28,-18H28V-7A5,5 0 0 0 28,4V14H-28V4A5,5 0 0 0 -28,-7Z') +
      line('#ffd9c9', 2, 'M-14,-13V9', 'stroke-dasharray="4 4"') +
      put(7, -2, fill('#ffe08a', star(10, 5, 5))),
    1,
    -14,
  ),
  grad('f', '#f0805f', '#c23e28'),
);
/**
 * Like the coin, it relies on the piece to define f. The shine lies off the middle, and so turns
 * along when a berry is tilted.
 */
const berry = oval('#8a2010', 0, 0, 9.5, 17) + oval('url(#f)', 0, -1.5, 9.5, 16) + oval('#fff', -3.5, -7, 2, 4.5, soft(0.65));
// The upright berry comes last and overlaps the two that lean outward; the leaves are drawn first
// and stay behind the fruit.
add(
  'icon_berry',
  [64, 64],
  fill('#3f8a4a', 'M33,15C26,3 12,4 7,10C13,20 24,21 33,15Z') +
    fill('#69b25c', 'M33,15C40,4 52,5 57,11C49,20 40,20 33,15Z') +
    put(17, 36, berry, 1, 24) +
    put(48, 36, berry, 1, -24) +
    put(32.5, 43, berry),
  grad('f', '#ff7350', '#cf331b'),
);
// The star has four points and a small inner radius, which makes it a spark. It is slightly
// see-through, and the dark disc 2 lower gives the edge.
add(
  'icon_experience',
  [64, 64],
  disc('#25507e', 32, 34, 27) +
    disc('url(#f)', 32, 32, 27) +
    put(32, 32, fill('#fff', star(20, 7, 4), soft(0.95))) +
    disc('#fff', 20, 18, 4, soft(0.6)),
  grad('f', '#9fdcff', '#3a7fc0'),
);
// The shield's lower point is at 61 for the dark copy and 57 for the face, so the edge looks
// thicker towards the tip. The flower is the medals' blossom with five petals.
add(
  'icon_merit',
  [64, 64],
  fill('#5f3a10', 'M10,6H54V44L32,61L10,44Z') +
    fill('url(#f)', 'M10,4H54V41L32,57L10,41Z') +
    line('#ffe9ae', 2, 'M15,9H49V39L32,51L15,39Z') +
    put(32, 27, fill('#fff1c4', blossom(8, 5)) + disc(P.vermilion, 0, 0, 4.5)),
  face(tones.jade),
);
// Plate, face and inner line follow one outline, each drawn inside the last. The crossed swords
// come from signs, so they change along with those on pins and the power plate.
add(
  'icon_arena',
  [64, 64],
  fill('#3f2410', 'M32,5Q41,5 43,12H54V46Q52,56 32,62Q12,56 10,46V12H21Q23,5 32,5Z') +
    fill('url(#f)', 'M32,3Q41,3 43,10H54V43Q52,53 32,59Q12,53 10,43V10H21Q23,3 32,3Z') +
    line('#f3c99a', 2, 'M15,15H49V42Q47,49 32,54Q17,49 15,42Z') +
    sign('swords', 32, 32, '#fff1c4', 0.95) +
    disc('#3f2410', 32, 9, 2.5),
  grad('f', '#cf8a50', '#84481d'),
);
// A gain, told by colour as well as by direction. Height 2 is the tip and 26 the foot.
add('up', [28, 28], fill('#2f9a5b', 'M14,2L26,15H19V26H9V15H2Z'));
// The same arrow turned over, each height being 28 minus that of the other, so both take up equal
// room beside a number.
add('down', [28, 28], fill(P.vermilion, 'M14,26L26,13H19V2H9V13H2Z'));
// Uses the right sign again in a quiet line colour, between an old value and a new one. At scale
// 0.8 its width of 5 comes out as 4.
add('becomes', [28, 28], sign('right', 14, 14, P.line, 0.8, 5));
