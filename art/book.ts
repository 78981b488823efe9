/** The book of the library: it floats there closed, and opens when somebody reads in it. */
import { outlined } from './brush';
import { lightRays } from './effects/light';
import { fill, line, oval } from './kit/hand';
import type { Pose, Rig, RigKey } from './kit/rig';
import { P } from './kit/style';

/**
 * Keys follow each other in time, each with a pose and sometimes an easing. An empty pose means
 * the part at rest and in full view, which is how hidden parts are brought back below.
 */
type Track = readonly RigKey[];

/** Half of the open book, and what the cover shows around it. */
const width = 176;
/**
 * Half the height: a page runs from -118 to 118, and from the spine at x 0 out to 176. Everything
 * is drawn for the right side, and the left is its mirror image.
 */
const half = 118;
const margin = 10;

const silk = '#2d4a6e';
const fold = '#203653';
const thread = '#f3e6c2';
const metal = '#e8b84f';
const sepia = '#4b3a2b';
const cinnabar = '#c23b2a';

/**
 * Starts and ends at the spine with square corners; only the outer ones are rounded, by the
 * margin. It reaches x 186 and y 128 either way, so 10 of the cover shows around the pages.
 */
const board = `M0,${-half - margin}H${width}Q${width + margin},${-half - margin} ${width + margin},${-half}V${half}Q${width + margin},${half + margin} ${width},${half + margin}H0Z`;
/** A leaf that bends a little where it is bound. */
const leaf = (edge: number): string => `M0,${-half + 8}Q50,${-half - 10} ${width - edge},${-half}V${half}Q50,${half - 10} 0,${half + 8}Z`;

/** Brush signs below each other, the first one around `y`. */
const column = (words: string, x: number, y: number, size: number, step = size): string =>
  outlined(
    [...words]
      .map(
        (sign, index) =>
          `<text x="${x}" y="${y + index * step + size * 0.36}" font-family="Ma Shan Zheng" font-size="${size}" text-anchor="middle">${sign}</text>`,
      )
      .join(''),
  );

// ---- the cover: blue silk with woven clouds, sewn with a thread, its title on a slip of paper

const cloud = (x: number, y: number, scale: number): string =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${line('#47688f', 3, 'M-22,8H20A9,9 0 0 0 16,-8A12,12 0 0 0 -6,-10A9,9 0 0 0 -20,-2A5,5 0 0 0 -22,8M-8,2A5,5 0 1 1 0,-2')}</g>`;
/**
 * The signs dx and dy point from the corner into the cover, so one path serves any corner. It runs
 * 40 along the edge, then in two curves of 20 each back to the side, 40 away from the corner.
 */
const edging = (x: number, y: number, dx: number, dy: number): string =>
  fill(metal, `M${x},${y}h${dx * 40}q${dx * -4},${dy * 16} ${dx * -20},${dy * 20}q${dx * -4},${dy * 16} ${dx * -20},${dy * 20}Z`) +
  line(
    '#fbe6a4',
    2,
    `M${x + dx * 33},${y + dy * 5}q${dx * -5},${dy * 9} ${dx * -16},${dy * 12}q${dx * -3},${dy * 11} ${dx * -12},${dy * 16}`,
  );
/**
 * Later pieces cover earlier ones. The fill hides the inner half of the thick ink line, and the
 * dark slip lies 1 to the right of the pale one and 4 below it, which makes its shadow. The
 * title's two signs stand 62 apart.
 */
const front =
  line(P.ink, 9, board) +
  fill(silk, board) +
  [
    [52, -84, 1],
    [158, -48, 0.8],
    [54, 4, 0.8],
    [158, 42, 1],
    [54, 86, 1],
  ]
    .map(([x = 0, y = 0, scale = 1]) => cloud(x, y, scale))
    .join('') +
  fill(fold, `M0,${-half - margin}H24V${half + margin}H0Z`) +
  line(thread, 3.4, `M24,${-half - 8}V${half + 8}${[-100, -50, 0, 50, 100].map(y => `M0,${y}H24`).join('')}`) +
  edging(width + margin - 1, -half - margin + 1, -1, 1) +
  edging(width + margin - 1, half + margin - 1, -1, -1) +
  fill(P.ink, 'M77,-90H135V66H77Z', ' opacity=".35"') +
  fill('#fbf1da', 'M76,-94H134V62H76Z') +
  line(cinnabar, 2.4, 'M82,-88H128V56H82Z') +
  `<g fill="${P.ink}">${column('藏经', 105, -52, 52, 62)}</g>` +
  fill(cinnabar, 'M93,34H117V52H93Z') +
  line('#fbf1da', 2, 'M99,39V47M105,39V47M111,39V47');
/**
 * Used for both halves of the open book, on the left in mirror image, so it must not carry any
 * writing.
 */
const back = line(P.ink, 9, board) + fill(fold, board) + line(metal, 2.4, `M4,${-half - 4}H${width + 4}V${half + 4}H4`);

// ---- its leaves: a swordsman's steps on the one, an old song on the other

const paper = (edge = 0): string =>
  line('#8a7350', 3, leaf(edge)) +
  fill('#fbf0d6', leaf(edge)) +
  fill('#dcc493', `M0,${-half + 8}Q12,${-half + 2} 30,${-half - 2}L14,${half + 2}L0,${half + 8}Z`, ' opacity=".5"');
const framed = line('#c9a76c', 1.6, `M26,${-half + 16}H${width - 20}V${half - 18}H26Z`);

const song = ['赵客缦胡缨', '吴钩霜雪明', '银鞍照白马', '飒沓如流星'];
/**
 * The rules fall midway between the columns of the song, which stand at 140, 107, 74 and 41. If
 * the spacing in verses() changes, these three numbers have to follow.
 */
const rules = [58, 91, 124].map(x => `M${x},${-half + 16}V${half - 18}`).join('');
/**
 * Lines go from right to left in the old manner, so the first is at x 140 and each next one 33
 * further left. The colour is open because the same verses are laid over the page again in gold.
 */
const verses = (color: string): string =>
  `<g fill="${color}">${song.map((words, index) => column(words, 140 - index * 33, -74, 27, 36)).join('')}</g>`;

/** Somebody with a sword, in a few strokes of ink. */
const step = (x: number, y: number, limbs: string, sword: string, robe: string, color: string): string =>
  `<g transform="translate(${x} ${y})">${fill(color, robe, ' opacity=".55"')}${line(color, 5, limbs)}${line(color, 2.4, sword)}${oval(color, 0, -33, 7.5)}${oval(color, 3, -42, 3.6)}</g>`;
/**
 * Takes a colour for the same reason as the verses: sepia on the page, gold when the writing
 * lights up. Both must use the same strokes to cover each other exactly.
 */
const steps = (color: string): string =>
  step(
    82,
    -42,
    'M0,-24L-3,2L-24,18L-36,20M-3,2L20,12L26,28M0,-20L24,-24M0,-20L-20,-28',
    'M22,-24L62,-31',
    'M-6,-24H6L10,6L24,14L2,20L-20,14Z',
    color,
  ) +
  step(
    96,
    50,
    'M0,-24L2,2L-14,16L-12,34M2,2L18,18L32,22M0,-20L-18,-30L-26,-42M0,-20L18,-12',
    'M-25,-40L-48,-70',
    'M-6,-24H6L12,8L20,22L-2,24L-16,16Z',
    color,
  );
const marks = fill(cinnabar, 'M136,78H150V92H136Z') + oval(cinnabar, 46, -72, 3) + oval(cinnabar, 40, 24, 3);

/**
 * Three leaves, the widest first. Each next one ends 4 earlier, so the edges of those beneath stay
 * visible as a pile.
 */
const under = [0, 4, 8].map(edge => paper(edge)).join('');
/**
 * Flips around x 0, which is the spine. Signs would come out reversed, so only drawings without
 * writing go through here.
 */
const mirrored = (draw: string): string => `<g transform="scale(-1 1)">${draw}</g>`;
/**
 * Every turning leaf carries this on its right side. Once turned it is mirrored, and so matches
 * the page that already lies on the left pile.
 */
const drawn = framed + steps(sepia) + marks;
const pileRight = under + framed + line('#dcc493', 1.4, rules) + verses(sepia);
const pileLeft = mirrored(under + drawn);

/**
 * A single key holds for the whole animation, so the part never shows.
 */
const away: Track = [[0, { alpha: 0 }]];
const leaves = ['leaf0', 'leaf1', 'leaf2', 'leaf3', 'leaf4'];
/**
 * The moment when the book lies open: its own move to the middle, the left board and the left pile
 * all end here, and the leaves are timed from it.
 */
const opened = 0.5;
/** One after the other turns from the right to the left. */
const turning = (index: number): Track => {
  // Leaf 0 starts at 0.44 and leaf 4 at 0.88. A turn takes 0.26 and the next begins after 0.11, so
  // several are in the air at once; the last lands at 1.14, within the 1.5 of the animation.
  const start = opened - 0.06 + index * 0.11;
  // The second key keeps the leaf hidden until its start, and the third shows it a thousandth
  // later; without that pair it would fade in slowly from 0. At scaleX 0 the leaf stands on edge,
  // and at -1 it lies on the left.
  return [
    [0, { alpha: 0 }],
    [start, { alpha: 0 }],
    [start + 0.001, {}],
    [start + 0.13, { scaleX: 0, scaleY: 1.08 }, 'in'],
    [start + 0.26, { scaleX: -1 }, 'out'],
  ];
};

/**
 * Hides what belongs to the open book, for both animations that show it shut. The cover, the right
 * board and the right pile stay, as they lie on top of each other.
 */
const closed: Readonly<Record<string, Track>> = {
  ...Object.fromEntries(['wide', 'thin', 'glow', 'boardLeft', 'pileLeft', 'writing', 'heart', ...leaves].map(part => [part, away])),
};
/**
 * The closed book fills only the right side, from 0 to 186, so it is moved by -93 to be centred.
 * Poses without this x put the spine in the middle, as the open book needs.
 */
const middle = -(width + margin) / 2;
const still: Pose = { x: middle };

/**
 * The last pose of start is the first of stand and of animation, so one can follow the other
 * without a jump.
 */
export const book = (): Rig => {
  // Taken by position, so this depends on lightRays() listing its parts as glow, wide and thin.
  const [glow, wide, thin] = lightRays('book', P.gold, 330).parts.map(({ draw }) => draw);
  // All parts but the book itself hang on it and follow its moves. They share the origin at the
  // spine, which is what makes a change of scaleX look like turning.
  const part = (name: string, draw = '') => ({ name, at: [0, 0] as const, draw, ...(name === 'book' ? {} : { parent: 'book' }) });
  // While the book opens, the cover shrinks to nothing at 0.34 and the left board and pile grow
  // from nothing at that same moment, with the same scaleY of 1.1, so the two read as one board
  // swinging over. Moving one of these times means moving the others.
  return {
    parts: [
      part('book'),
      part('glow', glow),
      part('wide', wide),
      part('thin', thin),
      part('boardLeft', mirrored(back)),
      part('boardRight', back),
      part('pileLeft', pileLeft),
      part('pileRight', pileRight),
      ...leaves.map(name => part(name, paper() + drawn)),
      part('cover', front),
      part('writing', verses('#e39a1f') + mirrored(steps('#e39a1f'))),
      part('heart', glow),
    ],
    points: { center: ['book', 0, 0] },
    animations: {
      stand: {
        length: 3,
        keys: {
          ...closed,
          book: [
            [0, still],
            [0.75, { ...still, y: -9 }, 'inout'],
            [1.5, still, 'inout'],
            [2.25, { ...still, y: 7 }, 'inout'],
            [3, still, 'inout'],
          ],
        },
      },
      start: {
        length: 0.8,
        keys: {
          ...closed,
          book: [
            [0, { ...still, y: -260, alpha: 0, rotate: -14 }],
            [0.15, { ...still, y: -170, rotate: -10 }],
            [0.5, { ...still, y: 12, scaleY: 0.95 }, 'in'],
            [0.65, { ...still, y: -14, scaleY: 1.03 }, 'out'],
            [0.8, still, 'inout'],
          ],
        },
      },
      animation: {
        length: 1.5,
        keys: {
          book: [
            [0, still],
            [0.18, { ...still, scaleX: 0.94, scaleY: 0.94 }, 'out'],
            [opened, { scaleX: 1.1, scaleY: 1.1 }, 'inout'],
            [1.12, { scaleX: 1.2, scaleY: 1.2 }, 'inout'],
            [1.5, { scaleX: 1.5, scaleY: 1.5 }, 'in'],
          ],
          cover: [
            [0.18, {}],
            [0.34, { scaleX: 0, scaleY: 1.1 }, 'in'],
            [0.341, { scaleX: 0, alpha: 0 }],
          ],
          boardLeft: [
            [0, { alpha: 0 }],
            [0.33, { alpha: 0 }],
            [0.34, { scaleX: 0, scaleY: 1.1 }],
            [opened, {}, 'out'],
          ],
          pileLeft: [
            [0, { alpha: 0 }],
            [0.33, { alpha: 0 }],
            [0.34, { scaleX: 0, scaleY: 1.1 }],
            [opened, {}, 'out'],
          ],
          ...Object.fromEntries(leaves.map((name, index) => [name, turning(index)])),
          writing: [
            [0, { alpha: 0 }],
            [1, { alpha: 0 }],
            [1.2, {}],
          ],
          glow: [
            [0, { alpha: 0, scaleX: 0.4, scaleY: 0.4 }],
            [opened, { alpha: 0.5, scaleX: 0.8, scaleY: 0.8 }],
            [1.2, {}],
          ],
          wide: [
            [0, { alpha: 0, scaleX: 0.2, scaleY: 0.2 }],
            [opened, { alpha: 0, scaleX: 0.2, scaleY: 0.2 }],
            [0.95, {}, 'out'],
            [1.5, { rotate: 26, scaleX: 1.3, scaleY: 1.3 }],
          ],
          thin: [
            [0, { alpha: 0, scaleX: 0.2, scaleY: 0.2 }],
            [opened, { alpha: 0, scaleX: 0.2, scaleY: 0.2 }],
            [1.05, {}, 'out'],
            [1.5, { rotate: -30, scaleX: 1.4, scaleY: 1.4 }],
          ],
          // At last there is nothing but light.
          heart: [
            [0, { alpha: 0, scaleX: 0.1, scaleY: 0.1 }],
            [0.98, { alpha: 0, scaleX: 0.1, scaleY: 0.1 }],
            [1.5, { scaleX: 4, scaleY: 4 }, 'in'],
          ],
        },
      },
    },
  };
};
