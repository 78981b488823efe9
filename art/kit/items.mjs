// Things one owns: painted pictures of 112 x 112 on clear ground, made to lie on the frames `quality_*` of pieces.mjs.
import {
  around,
  at,
  bare,
  blossom,
  deep,
  fill,
  gem,
  gold,
  hand,
  leafy,
  mirror,
  mix,
  oval,
  pale,
  r1,
  red,
  soft,
  spark,
  spokes,
  star,
  twin,
  wood,
} from './hand.mjs';
import { quality } from './style';

/** @import { ItemGroup } from './types' */

const { again, both, cord, glow, halo, line, pair, picture, put, solid, tassel } = hand({ shared: true });

// ---- equipment: eight grades, from worn cloth and bamboo to dragon gold and starlight
const grades = [
  { cloth: '#cbae7c', lining: '#8f7450', trim: '#a3b553', jewel: '#96602f', blade: '#b4c063' },
  { cloth: '#4f97bd', lining: '#f3e8d0', trim: '#dd9150', jewel: '#e2694e', blade: '#e39d60' },
  { cloth: '#bf7040', lining: '#6a4a3a', trim: '#bccace', jewel: '#7fa3ad', blade: '#c3d0d4' },
  { cloth: '#7c9df0', lining: '#f6f7fb', trim: '#e9f1f6', jewel: '#3f74ea', blade: '#e6f0f6' },
  { cloth: '#f4f5e6', lining: '#3fa387', trim: '#5fcaa6', jewel: '#22a07c', blade: '#9becd0' },
  { cloth: '#e24a32', lining: '#fff1d0', trim: '#f8c74a', jewel: '#2fb596', blade: '#f7f4e6' },
  { cloth: '#f9ba2c', lining: '#b02a1f', trim: '#ffe892', jewel: '#ec3f28', blade: '#ffd452' },
  { cloth: '#e8eefc', lining: '#4a55c0', trim: '#ffd56b', jewel: '#3fd0f2', blade: '#e4f6ff' },
].map((g, i) => ({ ...g, n: i + 1 }));
/** The ornament of a grade: patch, coin, rivets, cloud, jade disc, flower, flaming pearl, star. */
const mark = ({ n, trim, jewel }, x, y, s = 1) =>
  put(
    x,
    y,
    [
      () => fill('#8fa05e', 'M-7,-6L6,-7L7,6L-6,7Z') + line('#f3e8c8', 1.5, 'M-9,-3H-5M-8,3H-4M5,-4H9M5,3H9M-2,-9V-5M3,-9V-5M-2,5V9M3,5V9'),
      () => oval(deep(trim), 0, 0.8, 6.4) + oval(trim, 0, 0, 6) + fill(deep(trim, 0.6), 'M-2,-2H2V2H-2Z'),
      () =>
        [
          [-6, 0],
          [6, 0],
          [0, -6],
          [0, 6],
        ]
          .map(([a, b]) => oval(deep(trim, 0.6), a, b + 0.8, 2.8) + oval(pale(trim), a, b, 2.4))
          .join(''),
      () =>
        fill(deep(jewel, 0.3), 'M-10,7A5.5,5.5 0 0 1 -9,-4A7,7 0 0 1 4,-7A6.5,6.5 0 0 1 11,7Z') +
        fill(trim, 'M-9,5A4.5,4.5 0 0 1 -8,-4A6,6 0 0 1 4,-6A5.6,5.6 0 0 1 9,5Z') +
        line(jewel, 1.7, 'M-3,1.5A2.6,2.6 0 1 1 1,-1.5A3,3 0 0 1 5,1.5'),
      () => oval(deep(trim), 0, 0.8, 8) + oval(trim, 0, 0, 8) + oval(pale(trim, 0.8), 0, 0, 3),
      () => fill(trim, blossom(7.5, 6)) + oval(jewel, 0, 0, 3.6),
      () => fill(trim, 'M0,9C-11,7 -9,-4 -4,-7C-3,-4 -1,-5 0,-11C3,-6 5,-6 6,-8C11,0 9,8 0,9Z') + gem(jewel, 0, 2.5, 3.4),
      () => fill(trim, star(10, 2.8)) + oval('#fff', 0, 0, 2.4),
    ][n - 1](),
    s,
  );
/** Rows of scales, for dragon gold. */
const scales = ({ n, cloth }, x, y, w, h) =>
  n === 7
    ? line(
        deep(cloth, 0.5),
        1.6,
        Array.from({ length: h }, (_, j) => `M${x - (j % 2 ? 5 : 0)},${y + j * 7}${'q5,8 10,0'.repeat(w + (j % 2))}`).join(''),
        soft(0.75),
      )
    : '';
/**
 * The light behind equipment and weapons: grade 7 gives a yellow halo at 0.3, grade 8 a white one
 * at 0.2, and grades 1 to 6 give an empty text. item puts it before the thing, so that it lies
 * beneath, since SVG paints later shapes over earlier ones.
 */
const aura = n => (n > 6 ? halo(n > 7 ? '#ffffff' : '#ffe27a', 0, 0, 50, n > 7 ? 0.2 : 0.3) : '');
/**
 * The counterpart of aura, which item adds after the thing so that the glints lie on top. Grade 8
 * gets four in spark's own colour, grade 7 two in cream, and lower grades an empty text. The
 * places are near the corners of the picture, whatever the thing looks like.
 */
const sparks = n =>
  n > 7
    ? spark(-34, -30, 8) + spark(36, 26, 7) + spark(31, -36, 5) + spark(-36, 30, 4)
    : n > 6
      ? spark(-35, -31, 7, '#fff6c8') + spark(36, 28, 6, '#fff6c8')
      : '';

/** Twelve slots, each in grades 1 to 8. */
const equipment = {
  // Three designs chosen by grade: a straw hat for 1 and 2, a helmet for 3 and 4, and a crown of
  // leaves from 5 up. The first two return early, so the tests further down can count on the lower
  // grades being gone.
  headwear: g => {
    const { n, cloth, lining, trim, jewel } = g;
    // Grades 1 and 2. The chin cord comes first so that the hat covers its upper ends. Grade 1
    // carries the patch from mark, turned by 8, while grade 2 has a cloth band in its place and a
    // gem on the tip.
    if (n < 3)
      return (
        cord(n < 2 ? '#8fa05e' : cloth, 3.5, 'M-27,14Q-22,36 0,38Q22,36 27,14') +
        gem(jewel, 0, 38, 4) +
        solid(
          n < 2 ? '#dfb55c' : '#f0cf80',
          twin('M0,-34C5,-34 8,-30 12,-24C21,-11 34,2 43,13C44,18 30,26 0,26'),
          line('#a3712c', 1.6, 'M0,-34L-34,24M0,-34L-14,28M0,-34L14,28M0,-34L34,24M-13,-19Q0,-12 13,-19M-26,-4Q0,8 26,-4', soft(0.7)) +
            (n > 1 ? line(cloth, 7, 'M-16,-17Q0,-8 16,-17') : put(16, 7, mark(g, 0, 0, 1.1), 1, 8)),
          4,
        ) +
        (n > 1 ? gem(trim, 0, -33, 4.5) : '')
      );
    // Reached by grades 3 and 4, as 1 and 2 have returned. The painting order is the overlap:
    // plume, cheek pieces, dome, brow band, then the front plate with its gem. The cheek pieces
    // are given for the right side and both adds the left.
    if (n < 5)
      return (
        solid(jewel, 'M1,-28C-4,-44 -18,-46 -31,-36C-24,-35 -22,-31 -25,-26C-16,-30 -8,-30 -2,-25Z', '', 2) +
        both(deep(cloth, 0.12), 'M10,4L28,2C34,16 34,28 30,41C20,38 14,30 12,18Z', line(trim, 4, 'M30,41C20,38 14,30 12,18')) +
        solid(
          trim,
          twin('M0,-28C24,-28 33,-10 33,10L0,12'),
          line(deep(trim, 0.5), 2, 'M0,-30V10M-14,-26Q-22,-8 -20,10M14,-26Q22,-8 20,10', soft(0.5)),
          4,
        ) +
        solid(cloth, twin('M0,2Q22,2 36,8L36,18Q20,11 0,11'), '', 2) +
        solid(pale(trim), 'M0,-14L11,4L0,20L-11,4Z', '', 2) +
        gem(jewel, 0, 4, 5) +
        gem(trim, 0, -30, 4.5)
      );
    // This gold hides the imported one in the whole function, so the branches above must not use
    // the name: reading it before this line would throw. The main colour is trim for grade 5, gold
    // for 6 and cloth for 7 and 8. The antler is the right one.
    const leaf = 'M0,10C-13,0 -12,-18 0,-30C12,-18 13,0 0,10Z',
      gold = n < 8 ? '#f8c74a' : trim,
      main = n === 6 ? gold : n < 6 ? trim : cloth,
      antler = 'M24,4C42,-6 43,-22 37,-38M41,-18L30,-27';
    // The antlers, from grade 7, come first and stand behind. The right one and its mirror image
    // are joined into one path text. The five leaves go from the outermost (56 to each side) to
    // the upright one, which is the largest at 1.36 and covers the feet of the others; the gold
    // band then hides the roots.
    return (
      (n > 6 ? cord(n > 7 ? trim : '#fff3c4', 4.5, antler + mirror(antler)) : '') +
      again(solid(main, leaf, fill(n === 6 ? jewel : lining, 'M0,4C-6,-2 -6,-12 0,-20C6,-12 6,-2 0,4Z', soft(0.8)), 2), [
        [0, 12, 1, -56],
        [0, 12, 1, 56],
        [0, 12, 1.1, -29],
        [0, 12, 1.1, 29],
        [0, 12, 1.36],
      ]) +
      solid(gold, twin('M0,12C18,12 30,8 35,4L32,23Q18,31 0,31'), line(pale(gold, 0.8), 2, 'M-32,10Q0,23 32,10'), 3) +
      gem(n > 6 ? jewel : '#fff6e0', 0, 0, 4.5, 7) +
      again(gem(jewel, 0, 0, 3.4), [
        [-20, 19],
        [20, 19],
        [0, 22, 1.25],
      ]) +
      cord(gold, 2, 'M-32,20V32M32,20V32') +
      again(gem(jewel, 0, 0, 3.4, 5), [
        [-32, 34],
        [32, 34],
      ])
    );
  },
  // The sleeves are painted before the body, which covers their inner ends. The collar is built
  // from three layers inside the body's details: the dark neck opening, the under lap, and last
  // the lap that crosses on top. Sash and ornament follow, so they lie over the collar's end.
  robe: g => {
    // Grades 1 and 2 have a hem in a darker shade of their own cloth; from grade 3 on the hem is
    // trim. The same test on n makes the hem strokes wider, for example 8 against 4 on the
    // sleeves.
    const { n, cloth, lining, trim, jewel } = g,
      edge = n > 2 ? trim : deep(cloth);
    // Grade 7 leaves out the two skirt folds because scales fills that area for this grade alone;
    // for other grades scales returns an empty text. The sash takes lining for grade 1, jewel for
    // 2 to 5 and trim from 6 up. The sash gem starts at grade 5, the shoulder points at 7.
    return (
      both(deep(cloth, 0.1), 'M12,-35C24,-34 31,-22 44,4C42,14 36,23 27,27L14,-2Z', line(edge, n > 2 ? 8 : 4, 'M46,4C44,14 38,24 28,28')) +
      solid(
        cloth,
        twin('M0,-36L9,-40C18,-38 22,-32 22,-24L19,4L30,40Q16,45 0,44'),
        scales(g, -28, 14, 5, 4) +
          line(edge, n > 2 ? 7 : 3, 'M-32,40Q0,48 32,40') +
          (n === 7 ? '' : line(deep(cloth, 0.4), 1.8, 'M-10,14L-15,37M10,14L15,37', soft(0.6))) +
          fill(deep(lining, 0.6), 'M-10,-42H10L0,-20Z') +
          fill(deep(lining, 0.2), 'M-14,-42H-8L4,-17L0,-9Z') +
          fill(lining, 'M7,-42H14C12,-24 2,-8 -11,4L-22,2C-8,-8 4,-22 7,-42Z'),
        4,
      ) +
      solid(n > 5 ? trim : n < 2 ? lining : jewel, 'M-20,0Q0,6 20,0L21,9Q0,15 -21,9Z', '', 2) +
      mark(g, 0, 27, 1.05) +
      (n > 4 ? gem(n > 5 ? jewel : trim, 0, 8, 5) : '') +
      (n > 6 ? both(trim, 'M11,-39C26,-45 37,-36 40,-20C30,-22 18,-24 11,-30Z', '', 2) : '')
    );
  },
  // Painted from back to front: the rear strap, what hangs down, the front strap, the buckle. The
  // hanging piece must come before the front strap, which covers its upper end.
  belt: g => {
    const { n, cloth, lining, trim, jewel } = g;
    // The tassel is cloth for grade 3, lining for 7 and 8 and jewel for 2, 4, 5 and 6; grade 1 has
    // a plain end of cloth in its place. The buckle is a rectangle up to grade 3, cornered for 4
    // and 5, and curled from 6. Grades 1 and 2 show an open frame with a prong, higher ones a gem.
    return (
      solid(deep(n === 5 ? '#cfd6c4' : cloth, 0.5), twin('M0,-25C26,-25 42,-15 42,-2L36,8Q30,-8 0,-8')) +
      (n > 1
        ? tassel(n === 5 ? jewel : n === 3 ? cloth : n > 6 ? lining : jewel, 22, 20, 1.15, -6, trim)
        : solid(lining, 'M6,20L18,18L22,39L15,36L10,42Z', '', 2)) +
      solid(
        cloth,
        twin('M0,3C24,3 42,-5 42,-11L44,8C42,20 22,27 0,27'),
        scales(g, -45, -2, 9, 4) +
          line(n > 2 ? trim : lining, 3, 'M-44,-7Q-34,7 0,8Q34,7 44,-7M-45,10Q-30,22 0,22Q30,22 45,10') +
          again(mark(g, 0, 0), [
            [-29, 9, 0.72],
            [29, 9, 0.72],
          ]),
        3,
      ) +
      solid(
        trim,
        n < 4
          ? 'M-13,-1L13,-1L13,31L-13,31Z'
          : twin(n < 6 ? 'M0,-3L12,0L18,15L12,30L0,33' : 'M0,-7C6,-2 14,-5 17,1C22,8 19,12 19,15C19,18 22,24 17,29C14,34 6,32 0,38'),
        '',
        3,
      ) +
      (n < 3 ? fill(deep(cloth, 0.5), 'M-7,6H7V24H-7Z') + line(pale(trim), 3.5, 'M0,5V19') : gem(jewel, 0, 15, 8))
    );
  },
  // One boot is drawn around the origin and then placed twice. Since again is given no mirrored
  // copy, both toes point the same way, as a pair seen from the side.
  boots: g => {
    const { n, cloth, lining, trim } = g,
      sole = n < 2 ? '#d9b566' : '#fbf4e2';
    // Grades 1 and 2 have two creases where higher grades have a toe cap in trim. The ornament is
    // part of the boot's details and so comes with both copies. The wing at the heel starts at
    // grade 6, in trim there and in lining for 7 and 8.
    const boot =
      solid(
        cloth,
        'M-16,-36Q-3,-33 10,-36C8,-22 8,-8 11,-2C19,3 27,3 33,-3C38,-4 40,4 39,10C38,17 36,20 33,22L-18,22C-20,6 -16,-14 -16,-36Z',
        scales(g, -20, -14, 4, 5) +
          (n > 2 ? fill(trim, 'M18,26C17,12 26,0 44,-8V26Z') : line(deep(cloth, 0.5), 2.2, 'M-12,-8L7,-2M-13,2L8,4', soft(0.7))) +
          fill(n > 2 ? trim : lining, 'M-20,-40H14V-27Q-3,-22 -20,-27Z') +
          mark(g, -3, -12, 0.8),
        4,
      ) +
      solid(sole, 'M-20,20L32,20C37,18 39,13 40,9C44,17 41,27 34,29L-18,29Q-22,25 -20,20Z', '', 2) +
      (n > 5 ? solid(n > 6 ? lining : trim, 'M-16,2C-28,-1 -32,-12 -32,-22C-26,-20 -18,-16 -14,-8Z', '', 2) : '');
    // The rear boot comes first, higher up and a little smaller (0.84 against 0.88); the front one
    // then overlaps it. Swapping the two entries would put the far boot in front.
    return again(boot, [
      [8, -7, 0.84],
      [-14, 12, 0.88],
    ]);
  },
  // A single bracer is drawn upright and then placed twice with opposite tilts of 9. The grade
  // shows in the binding: crossed laces for 1 and 2, the ornament of mark from 3, and a wing from
  // 6.
  bracers: g => {
    const { n, cloth, lining, trim } = g;
    // The dark oval is the opening of the sleeve and has to follow the body to lie on it. The last
    // stroke uses the oval's own radii, 18 and 5.5, and runs along its lower half, so it reads as
    // the near rim. A change of the oval's size has to be made in both.
    const one =
      solid(
        cloth,
        'M-18,-30Q0,-22 18,-30C16,-10 13,8 12,30Q0,36 -12,30C-13,8 -16,-10 -18,-30Z',
        scales(g, -20, -16, 4, 6) +
          (n < 3 ? line(lining, 3.4, 'M-15,-12L14,-2M15,-12L-14,-2M-13,5L12,15M13,5L-12,15') : '') +
          line(trim, n > 2 ? 8 : 5, 'M-18,-27Q0,-18 18,-27M-14,28Q0,35 14,28') +
          (n > 2 ? mark(g, 0, 3, 1.1) : ''),
        4,
      ) +
      oval(deep(lining, 0.6), 0, -30, 18, 5.5) +
      line(pale(trim, 0.3), 2, 'M-18,-30A18,5.5 0 0 0 18,-30');
    // The wing is joined to the bracer before the placing, so both copies carry it on the same
    // side. The right bracer comes second and overlaps the left.
    return again(one + (n > 5 ? solid(n > 6 ? lining : trim, 'M14,-20C26,-24 30,-32 29,-42C21,-38 14,-34 13,-24Z', '', 2) : ''), [
      [-20, 1, 0.92, -9],
      [13, 8, 0.92, 9],
    ]);
  },
  // Armour for shoulders and chest, painted from the lowest plates up: two dark lames, the upper
  // plate, wings from grade 6, then the chest piece with the ornament. Each plate covers the top
  // of the one below it, so the order can't be changed freely. The whole is moved down by 6.
  shoulder: g => {
    // Grade 2 is edged in lining, the others in trim. The upper plate is trim for grades 3 and 4
    // and cloth for the rest.
    const { n, cloth, lining, trim } = g,
      edge = n === 2 ? lining : trim,
      plate = n > 2 && n < 5 ? trim : cloth;
    // In grades 5 and 6 the chest piece itself is trim. Its border therefore changes to cloth, and
    // mark gets a copy of g with a near-white trim; with the real one the ornament would have the
    // colour of its ground. Grade 2 has one more ornament on each shoulder.
    return put(
      0,
      6,
      pair(
        solid(deep(cloth, 0.2), 'M6,-18C26,-24 42,-8 44,22C36,29 24,29 15,24Z', line(edge, 5, 'M46,21C36,30 24,30 12,24')) +
          solid(deep(cloth, 0.08), 'M6,-22C24,-28 38,-14 40,9C32,17 20,17 11,13Z', line(edge, 5, 'M42,9C32,18 20,18 8,13')),
      ) +
        both(
          plate,
          'M4,-28C20,-36 34,-24 36,-4C28,4 14,6 4,1Z',
          scales(g, 4, -24, 4, 4) + line(edge, 5, 'M38,-4C28,5 14,7 2,2') + (n === 2 ? mark(g, 21, -13, 0.8) : ''),
          4,
        ) +
        (n > 5 ? pair(solid(n > 6 ? lining : trim, 'M24,-26C34,-28 38,-36 37,-44C28,-42 19,-37 17,-30Z', '', 2)) : '') +
        solid(
          [lining, lining, cloth, cloth, trim, trim, lining, lining][n - 1],
          twin('M0,-28Q8,-29 13,-36L17,-8Q14,12 0,24'),
          line(n === 5 || n === 6 ? cloth : edge, 4, 'M-17,-8Q-14,11 0,23Q14,11 17,-8') + fill(deep(lining, 0.5), 'M-13,-38Q0,-18 13,-38Z'),
        ) +
        mark(n === 5 || n === 6 ? { ...g, trim: '#fffaf0' } : g, 0, -2, 1.05),
    );
  },
  // The same drawing as the sword of the weapons group. weapons is declared further down as a
  // const; that is fine because this body runs only when called, after the module has loaded.
  weapon: g => weapons.sword(g),
  // Sixteen beads on a circle of radius 28 around (0, -14), with a pendant on top. The places are
  // worked out first and sorted into two lists, because each list gets its own gem.
  necklace: g => {
    const { n, cloth, trim, jewel } = g;
    const big = [],
      small = [];
    // around serves as a loop here and its result is dropped. Beads 0, 4, 8 and 12 go to small,
    // the other twelve to big; in spite of the names, those in small get the larger gem, 4.8
    // against 4.2. The size grows with the angle, from 0.8 at 0 to 0.8 + 0.25 * 2 = 1.3 at half a
    // turn.
    around(16, (a, i) => {
      const [x, y] = at(28, a);
      (i % 4 ? big : small).push([x, r1(y - 14), r1(0.8 + 0.25 * (1 - Math.cos(a)))]);
    });
    // The cord follows the same circle, from y = -42 to 14, and comes first so that the beads sit
    // on it. Grades 2 and 6 to 8 swap trim and jewel between the two kinds of bead. Two side drops
    // start at grade 5; the pendant is cornered up to grade 3 and curled after that.
    return put(
      0,
      0,
      cord(n > 4 ? trim : cloth, 2, 'M0,-42A28,28 0 0 1 0,14A28,28 0 0 1 0,-42') +
        again(gem(n === 2 || n > 5 ? trim : jewel, 0, 0, 4.2), big) +
        again(gem(n === 2 || n > 5 ? jewel : trim, 0, 0, 4.8), small) +
        (n > 4
          ? again(solid(trim, 'M0,-8C7,-4 7,6 0,12C-7,6 -7,-4 0,-8Z', '', 2) + gem(jewel, 0, 2, 2.4, 3.6), [
              [-17, 18, 1, 24],
              [17, 18, 1, -24],
            ])
          : '') +
        solid(trim, n < 4 ? twin('M0,10L10,15L9,32L0,41') : twin('M0,8C5,12 15,12 16,23C16,34 7,38 0,45'), '', 3) +
        gem(jewel, 0, 26, n < 4 ? 5 : 7, n < 4 ? 7 : 9),
      0.96,
    );
  },
  // A band with a cut stone on top. The stone comes from facet and changes its cut with the grade:
  // round for 1 and 2, square for 3 and 4, hexagon for 5 and 6, star for 7 and 8. These names must
  // exist in cuts.
  ring: g => {
    // The band is a circle of radius 24 around (0, 14), written as two half arcs because an SVG
    // arc whose start and end are the same point draws nothing. Metal is a fixed brown for grade
    // 1, trim for 2 to 6 and cloth for 7 and 8.
    const { n, cloth, trim, jewel } = g,
      metal = n < 2 ? '#bd8f58' : n > 6 ? cloth : trim,
      band = 'M0,-10A24,24 0 0 1 0,38A24,24 0 0 1 0,-10';
    // The band is built from strokes so that its middle stays open. The dark one of 14.6 shows 1.8
    // on either side of the one of 11; the lighter one of 7 is moved up and left by 1, which
    // leaves the shade at the lower right. The collar and the stone cover the top of the band
    // last.
    return (
      line('#23101c', 14.6, band, soft(0.5)) +
      line(deep(metal, 0.45), 11, band) +
      line(metal, 7, 'M-1,-11A24,24 0 0 1 -1,37A24,24 0 0 1 -1,-11') +
      line(pale(metal, 0.8), 2.4, 'M-23,10A22,22 0 0 1 -14,-5M8,35A22,22 0 0 0 19,25') +
      (n > 4 ? both(metal, 'M8,-14C22,-20 28,-12 32,0C24,2 14,0 8,-6Z', '', 2) : '') +
      solid(metal, twin('M0,-8L14,-14L10,-2L0,2'), '', 2) +
      put(0, -21, facet(n < 3 ? 'round' : n < 5 ? 'square' : n < 7 ? 'hexagon' : 'star', jewel, n < 3 ? 12 : n < 5 ? 15 : 18))
    );
  },
  // A carved stone on a string with a tassel. String and tassel are painted first, so the stone
  // hides the place where they meet.
  pendant: g => {
    // Colours by grade, read with n - 1, so each list must keep eight entries. For example, grade
    // 2 has a stone in trim on a string in jewel.
    const { n, cloth, lining, trim, jewel } = g,
      stone = ['#bd8f58', trim, '#a3c2ac', '#dfeaf6', trim, '#fff3d6', cloth, '#d3ecff'][n - 1],
      string = [lining, jewel, cloth, jewel, '#e2523a', jewel, lining, cloth][n - 1];
    // The outline is a cut square for grade 1, round for 2 and 3, a blossom of 4 for grades 4 and
    // 5 and of 8 from 6. The ornament gets a copy of g with its own trim: where the stone already
    // is trim, as in grades 2 and 5, it takes lining or a much paler trim so as to stand out.
    return put(
      0,
      0,
      cord(string, 3, 'M0,-24C-16,-34 -8,-44 0,-44C8,-44 16,-34 0,-24V42') +
        tassel(string, 0, 24, 1.2, 0, trim) +
        solid(
          stone,
          n < 2
            ? 'M-18,-20L18,-20L22,-14L22,16L16,22L-16,22L-22,16L-22,-14Z'
            : n < 4
              ? twin('M0,-24C14,-24 24,-14 24,0C24,14 14,24 0,24')
              : blossom(24, n < 6 ? 4 : 8, n < 6 ? 1.15 : 1.06),
          oval('none', 0, 0, 17, 17, ` stroke="${deep(stone, 0.4)}" stroke-width="2"`) +
            again(line(deep(stone, 0.4), 2, 'M-3,-22Q0,-18 3,-22'), spokes(8, 1, 22)),
          4,
        ) +
        mark({ ...g, trim: [trim, lining, trim, trim, pale(trim, 0.8), trim, '#fff', cloth][n - 1] }, 0, 0, 1.25) +
        solid(trim, 'M0,-31L6,-24L0,-17L-6,-24Z', '', 2),
      0.95,
    );
  },
  // The back panel lies beneath, the two front halves over it, then the collar, the ornament and,
  // from grade 4, a tassel. The front is given for the right side, and both makes the left.
  cloak: g => {
    const { n, cloth, lining, trim, jewel } = g;
    // Scales of grade 7 take the place of the fold line. Grades 1 and 2 have a flat collar and an
    // ornament on each half; from grade 3 the collar is eight tufts of fur. Their list ends with
    // the lowest ones, which overlap those behind.
    return (
      solid(deep(lining, 0.25), twin('M0,-34L14,-36L30,38Q14,42 0,38')) +
      both(
        cloth,
        'M3,-30L13,-38C26,-32 32,-8 35,8C38,22 43,30 43,37C37,44 32,36 27,40C23,45 18,42 14,44C15,20 11,-8 3,-30Z',
        scales(g, 0, -18, 4, 8) +
          line(n > 2 ? trim : deep(cloth), n > 2 ? 6 : 3, 'M2,-30C12,-6 15,20 14,44C18,42 23,45 27,40C32,36 37,44 43,37') +
          (n === 7 ? '' : line(deep(cloth, 0.45), 2, 'M18,-22C25,-4 27,14 28,32', soft(0.6))) +
          (n < 3 ? mark(g, 26, 14, 0.8) : ''),
        4,
      ) +
      (n < 3
        ? solid(lining, twin('M0,-26L15,-42L24,-30Q14,-18 0,-16'), '', 2)
        : again(
            oval(n < 5 ? '#efe2cc' : n > 7 ? '#fff' : n > 6 ? lining : '#fffaf0', 0, 0, 9) + oval('#6d4a52', 2, 4, 5, 3, soft(0.16) + bare),
            [
              [-22, -29],
              [22, -29],
              [-14, -35],
              [14, -35],
              [-15, -23],
              [15, -23],
              [-6, -19],
              [6, -19],
            ],
          )) +
      mark(g, 0, -16, 1) +
      (n > 3 ? tassel(jewel, 0, -8, 1, 0, trim) : '')
    );
  },
  // An open fan computed from its pivot at (0, 25). Leaf, ribs, folds and guards all take their
  // points from ray, so they stay in line when the opening or the number of steps changes; the
  // three ornaments have fixed places.
  fan: g => {
    // half is the angle from the middle to either edge, in radians. ray takes a radius and a share
    // k of it: k = -1 is the left edge, 0 the middle, 1 the right edge. The added 25 moves the
    // point from the origin to the pivot. An array put into a path text turns into x,y, which is
    // the form a path needs.
    const { n, cloth, lining, trim, jewel } = g,
      half = 1.04,
      ray = (r, k) => {
        const [x, y] = at(r, k * half);
        return [x, r1(y + 25)];
      },
      leaf = n === 5 ? '#fbfbf0' : cloth,
      steps = 8;
    // The upper edge as eight arcs, ending at k = -0.75, -0.5 and so on up to 1. Up to grade 4
    // their radius is that of the fan, 52, so they join to one smooth curve. From 5 each is a
    // scallop of radius 7: neighbouring points are about 13.5 apart, so 7 is just over half of
    // that. With fewer steps SVG would enlarge the arcs to fit.
    const top = Array.from({ length: steps }, (_, i) => `${n > 4 ? 'A7,7' : 'A52,52'} 0 0 1 ${ray(52, ((i + 1) * 2) / steps - 1)}`).join(
      '',
    );
    // The nine ribs reach out to 28 while the leaf begins at 22, so the leaf covers their ends.
    // The darker folds take every second step, from k = -1 to -0.75, then -0.5 to -0.25; they run
    // to 60, past the edge at 52. The guards and the gem on the pivot come after the leaf.
    return put(
      0,
      -2,
      cord(jewel, 2, 'M0,25Q6,32 6,38') +
        cord(n < 4 ? '#c98f4e' : trim, 3, Array.from({ length: steps + 1 }, (_, i) => `M0,25L${ray(28, (i * 2) / steps - 1)}`).join('')) +
        solid(
          leaf,
          `M${ray(52, -1)}${top}L${ray(22, 1)}A22,22 0 0 0 ${ray(22, -1)}Z`,
          Array.from({ length: steps / 2 }, (_, i) =>
            fill(deep(leaf), `M0,25L${ray(60, (i * 4) / steps - 1)}L${ray(60, ((i * 2 + 1) * 2) / steps - 1)}Z`, soft(0.45)),
          ).join('') +
            line(n > 2 ? trim : lining, 4, `M${ray(24, -1)}A24,24 0 0 1 ${ray(24, 1)}`) +
            again(mark(g, 0, 0), [
              [0, -12, 1.15],
              [-25, -1, 0.8],
              [25, -1, 0.8],
            ]),
          3,
        ) +
        cord(n < 4 ? '#b0783c' : n > 6 ? lining : trim, 4.5, `M${ray(51, -1)}L0,25L${ray(51, 1)}`) +
        gem(jewel, 0, 25, 4) +
        tassel(jewel, 6, 33, 0.8, 0, trim),
      0.91,
    );
  },
};

/** Six kinds of weapon in grades 1 to 8. */
const weapons = {
  // Drawn upright with the point at (0, -53) and then turned as a whole by 42. It also serves as
  // the weapon of the equipment group, so a change shows in both.
  sword: g => {
    const { n, cloth, lining, trim, jewel, blade } = g,
      hilt = n > 1 ? cloth : lining;
    // The tassel has a turn of -52 of its own, which the 42 of the whole brings back to -10, so it
    // hangs almost straight. The darker fill on the right half of the blade makes the ridge. The
    // blade widens at its foot from grade 7; guard, grip and pommel follow and cover one another's
    // ends.
    return put(
      2,
      -4,
      tassel(n === 5 ? red : n < 2 || n > 6 ? lining : jewel, 1, 40, 1, -52, trim) +
        solid(
          blade,
          n > 6 ? 'M-6,12L-8,2L-5,-4L-6,-42L0,-53L6,-42L5,-4L8,2L6,12Z' : 'M-5.5,12L-5.5,-43L0,-53L5.5,-43L5.5,12Z',
          fill(deep(blade, 0.34), 'M0,-56L9,-44V16H0Z') +
            (n < 2 ? line(deep(blade, 0.5), 2, 'M-7,-6H7M-7,-26H7') : line(pale(blade, 0.8), 1.4, 'M0,-48V12')),
          1,
        ) +
        (n > 4 ? gem(jewel, 0, 0, 2.2, 3.6) : '') +
        solid(n < 2 ? lining : trim, n < 3 ? 'M-12,9L12,9L10,16L-10,16Z' : twin('M0,6C5,10 11,9 14,4C18,8 16,17 9,18Q4,18 0,21'), '', 2) +
        (n > 5 ? gem(jewel, 0, 13, 3) : '') +
        solid(hilt, 'M-4,17L4,17L3.4,37L-3.4,37Z', line(deep(hilt, 0.5), 1.6, 'M-6,21L6,24M-6,26L6,29M-6,31L6,34'), 1) +
        solid(trim, twin('M0,36L6,37L5,43L0,46'), '', 1),
      1,
      42,
    );
  },
  // A broad curved blade with a sash. Grades 1 and 2 have a plain guard, grade 1 also two bindings
  // on the blade, and from grade 6 three gems run along the back of the blade.
  sabre: g => {
    const { n, cloth, lining, trim, jewel, blade } = g,
      hilt = n > 1 ? cloth : lining,
      d = 'M-6,12C-4,-10 -4,-28 -14,-50C-2,-49 12,-42 15,-26C17,-12 10,2 7,12Z';
    // The sash is outside the inner put, so it keeps its own direction while blade, guard and grip
    // turn by 44; the outer put shrinks everything to 0.96. Its upper end is near (-25, 24), and
    // it would have to be moved by hand if the turn changed. It is red, apart from grades 1 and 8.
    return put(
      0,
      0,
      solid(
        n < 2 || n > 7 ? lining : red,
        'M-31,25C-38,32 -35,38 -41,45C-32,45 -28,40 -27,35C-24,41 -18,44 -11,42C-18,37 -22,31 -25,24Z',
        '',
        2,
      ) +
        put(
          0,
          0,
          solid(
            blade,
            d,
            fill(deep(blade, 0.34), 'M-8,14C-5,-10 -5,-28 -17,-52L-8,-50C2,-30 2,-8 -1,14Z') +
              (n < 2
                ? line(deep(blade, 0.5), 2, 'M-8,-6L14,-4M-8,-26L18,-28')
                : n > 5
                  ? again(gem(jewel, 0, 0, 2.4), [
                      [-4, -32],
                      [-1, -20],
                      [-0.5, -8],
                    ])
                  : ''),
            2,
          ) +
            solid(trim, n < 3 ? 'M-12,9L13,9L11,16L-10,16Z' : 'M-15,12C-12,7 12,7 16,12C13,19 -11,19 -15,12Z', '', 2) +
            solid(hilt, 'M-4,17L4,17Q6,28 2,38L-5,37Q-1,28 -4,17Z', line(deep(hilt, 0.5), 1.6, 'M-6,21L7,24M-6,26L7,29M-6,31L6,34'), 1) +
            solid(trim, 'M-7,36L3,37L2,44L-8,42Z', '', 1),
          1,
          44,
        ),
      0.96,
    );
  },
  // The head has three shapes: a plain one for grades 1 and 2, one with shoulders for 3 to 5, and
  // one with side hooks from 6. The pole changes at other grades, after 3 and after 6.
  spear: g => {
    const { n, lining, trim, jewel, blade } = g,
      pole = n < 4 ? '#c98a4c' : n < 7 ? '#b5402c' : lining;
    // The fringe is painted over the foot of the blade and the collar over the top of the fringe,
    // so both joints are hidden. The shading covers the whole right half of the head, which suits
    // all three shapes.
    return put(
      0,
      0,
      cord(pole, 5, 'M0,-14V50') +
        cord(trim, 5, 'M0,46V50') +
        solid(
          blade,
          n < 3
            ? 'M0,-54L8,-36L4,-18L-4,-18L-8,-36Z'
            : n < 6
              ? 'M0,-55L8,-38L7,-30L4,-18L-4,-18L-7,-30L-8,-38Z'
              : twin('M0,-55L8,-37L6,-29C12,-28 17,-32 18,-40C22,-28 15,-19 4,-17'),
          fill(deep(blade, 0.34), 'M0,-58H24V-14H0Z'),
          1,
        ) +
        solid(
          n < 2 ? '#8fa05e' : n > 7 ? jewel : red,
          twin('M0,-16L5,-16C13,-11 15,-1 13,9L7,4L4,12L0,6'),
          line('#6b1420', 1.4, 'M-3,-12L-6,3M3,-12L6,3', soft(0.5)),
          2,
        ) +
        solid(trim, 'M-6,-20L6,-20L6,-13L-6,-13Z', '', 1) +
        (n > 4 ? gem(jewel, 0, -32, 2.6, 4) : ''),
      1,
      42,
    );
  },
  // Drawn with an upright string and an arrow lying to the right, then turned by -45. The limb is
  // blade for grade 1, a fixed wood tone for 2 and 3, and cloth from 4.
  bow: g => {
    const { n, cloth, lining, trim, jewel, blade } = g,
      limb = n < 2 ? blade : n < 4 ? '#c98a4c' : cloth,
      shaft = n < 4 ? '#e2bb68' : trim;
    // String and arrow shaft come first, so the limb and the grip pass over the shaft. Arrowhead
    // and feathers lie clear of the limb at either end. The gem on the grip starts at grade 5.
    return put(
      -3,
      3,
      line('#fffaf0', 1.8, 'M-12,-46L-12,46') +
        cord(shaft, 3, 'M-22,0H30') +
        solid(blade, 'M43,0L28,-8L31,0L28,8Z', '', 1) +
        solid(n === 5 ? red : jewel, 'M-31,-6L-18,-6L-13,0L-18,6L-31,6L-26,0Z', '', 1) +
        solid(
          limb,
          'M-12,-50C-9,-44 -5,-43 0,-40C16,-30 21,-14 21,0C21,14 16,30 0,40C-5,43 -9,44 -12,50L-18,45C-12,38 -8,35 -4,32C8,24 11,12 11,0C11,-12 8,-24 -4,-32C-8,-35 -12,-38 -18,-45Z',
          line(trim, 6, 'M-14,-52L0,-30M-14,52L0,30') + (n < 2 ? line(deep(limb, 0.5), 2, 'M8,-18L22,-22M8,18L22,22') : ''),
          2,
        ) +
        solid(n > 5 ? trim : lining, 'M9,-11L23,-11L23,11L9,11Z', '', 2) +
        (n > 4 ? gem(jewel, 16, 0, 3.8, 5.4) : ''),
      0.94,
      -45,
    );
  },
  // A ribbed round head on a short shaft, drawn upright and turned by 40. The tassel's own -50
  // leaves it at -10, much like that of the sword.
  mace: g => {
    const { n, cloth, lining, trim, jewel, blade } = g,
      head = n < 2 ? '#bd8f58' : blade;
    // The head is drawn around its own centre and moved to (0, -25). The gem in its middle is
    // placed separately at the same point, so the two have to be moved together. The collar comes
    // after the head and covers the joint with the shaft.
    return put(
      1,
      -3,
      tassel(n === 5 ? red : n < 2 || n > 6 ? lining : jewel, 0, 41, 0.8, -50, trim) +
        cord(n < 4 ? '#c98a4c' : n > 6 ? lining : cloth, 6.5, 'M0,-6V42') +
        cord(trim, 6.5, 'M0,39V43') +
        put(
          0,
          -25,
          solid(
            head,
            blossom(21, 8, 1.2),
            line(deep(head, 0.45), 2.4, 'M0,-23V23M-2,-23C-16,-12 -16,12 -2,23M2,-23C16,-12 16,12 2,23', soft(0.7)) +
              line(n > 2 ? trim : lining, 4, 'M-24,0H24'),
            4,
          ),
        ) +
        solid(trim, 'M-8,-7L8,-7L6,1L-6,1Z', '', 1) +
        gem(n > 3 ? jewel : trim, 0, -25, n > 4 ? 6.5 : 4.5),
      1,
      40,
    );
  },
  // Two like blades, crossed. Grades 1 and 2 have a straight blade and a plain guard, higher ones
  // a curved blade and a curled guard.
  daggers: g => {
    const { n, cloth, lining, trim, jewel, blade } = g,
      hilt = n > 1 ? cloth : lining;
    // The pommel is jewel, except for grade 3, where it is trim. The shading begins at the middle
    // of the blade and runs past its right edge, as on the other blades.
    const one =
      solid(
        blade,
        n < 3 ? 'M-6,12L-6,-32L0,-44L6,-32L6,12Z' : 'M-5,12C-10,0 -10,-22 3,-46C10,-30 10,-4 5,12Z',
        fill(deep(blade, 0.34), 'M1,-50L14,-40V14H0Z') + (n < 2 ? line(deep(blade, 0.5), 2, 'M-7,-4H7M-7,-20H7') : ''),
        1,
      ) +
      solid(n < 2 ? lining : trim, n < 3 ? 'M-11,9L11,9L10,15L-10,15Z' : twin('M0,8C6,10 11,8 13,4C15,12 9,18 0,18'), '', 2) +
      solid(hilt, 'M-3.6,16L3.6,16L3.6,34L-3.6,34Z', line(deep(hilt, 0.5), 1.4, 'M-6,21L6,23M-6,26L6,28'), 1) +
      gem(n === 3 ? trim : jewel, 0, 37, 4.6);
    // The same dagger at -38 and at 38; the second lies on top where they cross. The curve is not
    // mirrored, so the two blades bend the same way round.
    return again(one, [
      [3, 1, 1, -38],
      [-3, 1, 1, 38],
    ]);
  },
};

// ---- stones with facets: the corners of eight cuts, on a circle of 1
const ngon = (n, turn = 0) => around(n, a => [Math.sin(a + turn), -Math.cos(a + turn)]);
/**
 * Corners as shares of the radius, listed in order around the stone: facet joins neighbours, so an
 * entry out of order would make crossing faces. facet also reads four corners for its shine, so a
 * cut needs at least four. The keys become the names in gems and thoughts, and ring uses four of
 * them by name.
 */
const cuts = {
  round: ngon(10, 0.314),
  square: [
    [-0.6, -0.9],
    [0.6, -0.9],
    [0.9, -0.6],
    [0.9, 0.6],
    [0.6, 0.9],
    [-0.6, 0.9],
    [-0.9, 0.6],
    [-0.9, -0.6],
  ],
  drop: [
    [0, -1.1],
    [0.42, -0.45],
    [0.78, 0.1],
    [0.74, 0.6],
    [0.36, 0.95],
    [-0.36, 0.95],
    [-0.74, 0.6],
    [-0.78, 0.1],
    [-0.42, -0.45],
  ],
  hexagon: ngon(6),
  leaf: [
    [0, -1.12],
    [0.46, -0.6],
    [0.64, 0],
    [0.46, 0.6],
    [0, 1.12],
    [-0.46, 0.6],
    [-0.64, 0],
    [-0.46, -0.6],
  ],
  shield: [
    [-0.5, -0.9],
    [0.5, -0.9],
    [0.95, -0.45],
    [0.7, 0.35],
    [0, 1.05],
    [-0.7, 0.35],
    [-0.95, -0.45],
  ],
  kite: [
    [0, -1.12],
    [0.5, -0.5],
    [0.98, 0],
    [0.5, 0.5],
    [0, 1.12],
    [-0.5, 0.5],
    [-0.98, 0],
    [-0.5, -0.5],
  ],
  star: around(12, (a, i) => [Math.sin(a), -Math.cos(a)].map(v => v * (i % 2 ? 0.8 : 1.12))),
};
/**
 * Draws a cut stone around the origin in one colour: a dark outline, one face for each pair of
 * neighbouring corners, a flat top and a shine. The shade of a face follows from where it lies, so
 * a new cut needs corners and nothing else. Used by ring and by gems.
 */
const facet = (cut, color, r) => {
  // p holds the outer corners and q those of the flat top, at 0.56 of the radius. They come from
  // the same list, so q[i] lies between the centre and p[i], and one index serves both.
  const p = cuts[cut].map(q => q.map(v => r1(v * r))),
    q = cuts[cut].map(c => c.map(v => r1(v * r * 0.56)));
  // The dark shape below has a stroke of 3 and closes the fine gaps between the faces as well as
  // giving the outline. The shine is the part of the top between the first corner and the last
  // three; for the square cut that is its left side.
  return (
    fill(deep(color, 0.75), `M${p.join('L')}Z`, ` stroke="${deep(color, 0.75)}" stroke-width="3" stroke-linejoin="round"`) +
    p
      .map((a, i) => {
        // The remainder brings the last corner back to the first, which closes the ring of faces.
        const j = (i + 1) % p.length,
          b = p[j],
          k = ((a[0] + b[0]) * 0.5 + (a[1] + b[1]) * 0.86) / r / 2;
        // k tells how far the middle of the edge lies towards the lower right, as light comes from
        // the upper left, more from above. For the square cut with r = 10, the top edge from (-6,
        // -9) to (6, -9) gives -18 * 0.86 / 10 / 2 = -0.774 and is made paler; the bottom edge
        // gives 0.774 and is made darker. The right edge gives 0.45, so it is darkened less.
        return fill(k < 0 ? pale(color, r1(-k * 0.75)) : deep(color, r1(k * 0.7)), `M${a}L${b}L${q[j]}L${q[i]}Z`);
      })
      .join('') +
    fill(pale(color, 0.25), `M${q.join('L')}Z`) +
    fill('#fff', `M${q[0]}L${q[q.length - 1]}L${q[q.length - 2]}L${q[q.length - 3]}Z`, soft(0.45))
  );
};

// ---- what is used up: six colours each, where a colour makes sense
const hues = ['#f0553a', '#f8c03c', '#3fc08e', '#4ba4f0', '#a96fe6', '#f4efe4'];
/**
 * Colours that do not change with the grade. jade is shared with the treasures further down, so a
 * new shade here recolours flute, ruler, sceptre and others too.
 */
const bamboo = '#a9c05a',
  ink = '#46506a',
  paper = '#fbf0d6',
  jade = '#5fcaa6';
/** Two arrowheads: time saved. */
const quick = put(25, 29, fill('#fff3c4', 'M-10,-9L-2,0L-10,9L-3,9L5,0L-3,-9ZM2,-9L10,0L2,9L9,9L17,0L9,-9Z'));
/**
 * A wisp that rises from its own origin, so x and y give the lower end and the scale leaves that
 * end in place. Pill, incense, tea and cauldron put it first, behind their other parts.
 */
const smoke = (x, y, s = 1) => put(x, y, line('#fff', 3, 'M0,0C-8,-6 8,-12 0,-19C-4,-23 0,-27 3,-28', soft(0.7)), s);

/**
 * One fruit around the origin, without a stalk. berries makes its copies with again, which gives
 * them their places, sizes and turns.
 */
const berry = () =>
  solid('#f04a2e', 'M0,-14C8,-14 10,-6 10,2C10,11 5,16 0,16C-5,16 -10,11 -10,2C-10,-6 -8,-14 0,-14Z', '', 3) +
  oval('#fff', -4, -5, 2, 4, soft(0.7));
/**
 * A petal that stands upright, from its foot at y = 16 to its tip at -32. All arguments after the
 * colour are gathered into the list of places, so one call paints several petals of one colour.
 * lotus calls it once for each layer.
 */
const petal = (color, ...place) =>
  again(
    solid(
      color,
      'M0,16C-15,6 -14,-16 0,-32C14,-16 15,6 0,16Z',
      fill(pale(color, 0.75), 'M0,20C-8,8 -8,0 0,-8C8,0 8,8 0,20Z', soft(0.7)),
      3,
    ),
    place,
  );

/** Things used up and materials; the grade, 1 to 6, is a colour or an amount. */
const goods = {
  // Here the grade is an amount, so the colour is ignored and n is read, the second argument that
  // item passes. Grade 1 is three berries on a twig, 2 a white bowl with seven, and 3 to 6 the
  // same bowl in gold. The bowl comes after the berries and hides the lower ones.
  berries: (_hue, n) =>
    n < 2
      ? cord('#5a8f3c', 3, 'M-2,-26L-20,-4M-2,-26L2,4M-2,-26L22,-6') +
        solid(leafy, 'M-2,-24C-14,-44 -32,-42 -42,-30C-32,-16 -14,-14 -2,-24Z', line('#2f7f4c', 2, 'M-4,-25Q-20,-32 -36,-30'), 3) +
        solid('#7cc765', 'M-2,-24C6,-44 26,-46 38,-36C32,-20 14,-14 -2,-24Z', line('#2f7f4c', 2, 'M2,-26Q16,-36 32,-35'), 3) +
        again(berry(), [
          [-23, 8, 1.15, 16],
          [25, 6, 1.15, -16],
          [2, 20, 1.3],
        ])
      : again(berry(), [
          [-16, -20, 1, 30],
          [14, -22, 1, -20],
          [-28, -6, 1, 60],
          [28, -7, 1, -50],
          [-2, -12, 1.1, 8],
          [-14, 0, 1, 70],
          [14, 0, 1, -60],
        ]) +
        solid(
          n < 3 ? '#f6fbfb' : gold,
          twin('M0,2L40,-2C40,20 30,32 16,36L14,42L0,42'),
          line(n < 3 ? '#4b8fd0' : red, 3, 'M-40,7Q0,13 40,7M-12,35H12') +
            again(line(n < 3 ? '#4b8fd0' : red, 2.4, 'M-6,0A4,4 0 1 1 0,0A4,4 0 1 1 6,0'), [
              [-20, 22],
              [0, 24],
              [20, 22],
            ]),
          4,
        ),
  // The sand alone takes the colour: one path with a level surface above, a thin stream and a heap
  // below. The posts come before the glass and the two wooden ends after it. quick was built once
  // when the module loaded, and its text is reused in every grade.
  hourglass: hue =>
    put(
      -6,
      0,
      cord(gold, 4, 'M-23,-28V28M23,-28V28') +
        solid(
          '#e6f6f6',
          twin('M0,-30L18,-30C19,-12 5,-8 4,0C5,8 19,12 18,30L0,30'),
          fill(hue, 'M-15,-15Q0,-10 15,-15L2,3V14L16,26V32H-16V26L-2,14V3Z'),
          3,
        ) +
        line('#fff', 3, 'M-12,-24Q-12,-16 -8,-12', soft(0.9)) +
        solid(wood, 'M-29,-40L29,-40L29,-29L-29,-29Z', line(gold, 2.4, 'M-30,-32H30'), 2) +
        solid(wood, 'M-29,29L29,29L29,40L-29,40Z', line(gold, 2.4, 'M-30,32H30'), 2) +
        quick,
    ),
  // Three pills in a heap, the upper one first so that the two lower ones stand in front of it.
  // The dish is painted last and covers their undersides. Dish and smoke keep their colours; the
  // pills take the hue.
  pill: hue =>
    smoke(-2, -18, 0.9) +
    again(
      solid(
        hue,
        'M0,-15A15,15 0 0 1 0,15A15,15 0 0 1 0,-15Z',
        line(pale(hue, 0.65), 2.6, 'M-16,5C-6,9 -3,-3 3,-1C8,1 5,7 1,5M4,-13C11,-10 12,-4 9,-2'),
        4,
      ) + oval('#fff', -6, -7, 3.4, 2.4, soft(0.9)),
      [
        [0, -8],
        [-17, 10],
        [17, 10],
      ],
    ) +
    solid(
      '#f6fbfb',
      twin('M0,17Q26,18 40,6C40,24 28,33 14,35L12,41L0,41'),
      line('#4b8fd0', 2.4, 'M-42,13Q-26,24 0,24Q26,24 42,13M-14,34H14') +
        again(fill('#4b8fd0', 'M0,-3L4,0L0,3L-4,0Z'), [
          [0, 29],
          [-13, 28],
          [13, 28],
        ]),
      3,
    ),
  // Grey rock first, then three crystals growing from it: two leaning out by -24 and 22, then the
  // largest, almost upright, over their feet. A pale strip on the left and a dark one on the right
  // make their faces. The sparks lie over everything.
  ore: hue =>
    solid(
      '#8f93a3',
      'M-38,18L-26,2L8,-4L32,4L41,22L34,38L-30,40Z',
      fill('#b5b8c4', 'M-26,2L-10,12L-30,26L-42,18ZM8,-6L20,10L-10,12L-26,0Z') + fill('#737889', 'M20,10L42,22L36,42L14,42Z'),
      3,
    ) +
    [
      [-16, 10, 0.9, -24],
      [16, 8, 0.95, 22],
      [0, 12, 1.25, -2],
    ]
      .map(([x, y, s, t]) =>
        put(
          x,
          y,
          solid(
            hue,
            'M-9,8L-10,-22L-1,-38L9,-24L9,8L0,13Z',
            fill(pale(hue, 0.55), 'M-12,10L-12,-22L-1,-40L-3,-20L-2,14Z') + fill(deep(hue, 0.35), 'M5,12L4,-22L-1,-38L12,-24V12Z'),
            1,
          ),
          s,
          t,
        ),
      )
      .join('') +
    spark(-26, -26, 7) +
    spark(30, -22, 5),
  // The leaves share their root at (0, 24) and go from the outermost to the middle one, which lies
  // on top. They are mapped and not placed with again because their colours differ. The const type
  // keeps each row a fixed triple, so that the type checker knows t and s as numbers and c as a
  // text. The hue shows in the three berries.
  herb: hue =>
    /** @type {const} */ ([
      [-62, '#4a9a55', 1],
      [58, '#4a9a55', 1],
      [-32, leafy, 1.15],
      [30, leafy, 1.15],
      [0, '#86cf6a', 1.25],
    ])
      .map(([t, c, s]) => put(0, 24, solid(c, 'M0,4C-11,-8 -10,-30 0,-46C10,-30 11,-8 0,4Z', line(deep(c, 0.4), 1.8, 'M0,0V-38'), 2), s, t))
      .join('') +
    solid('#86cf6a', 'M-8,18L8,18L5,30L12,42L3,40L0,43L-4,40L-12,42L-5,30Z', '', 2) +
    cord(red, 4, 'M-7,26H7') +
    again(gem(hue, 0, 0, 5.5), [
      [-16, -18],
      [17, -20],
      [1, -32, 1.15],
    ]),
  // The stem and its branch come first, then the small cap and last the large one, which hides the
  // top of the stem. The rings on the large cap are two pale curves, the inner one weaker (0.45
  // against 0.75).
  mushroom: hue =>
    solid('#e8c68a', 'M-6,-8L10,-8C6,8 8,24 16,40L-14,41C-6,26 -4,10 -6,-8Z', '', 3) +
    solid('#e8c68a', 'M10,24C18,22 22,16 24,8L32,10C30,24 22,34 12,36Z', '', 2) +
    solid(hue, 'M12,8C14,-4 40,-8 43,6C42,15 22,17 12,8Z', line(pale(hue, 0.7), 2.4, 'M16,10Q28,-2 42,8'), 3) +
    solid(
      hue,
      'M-42,-2C-42,-26 -20,-40 2,-38C26,-36 38,-22 34,-8C28,6 6,-4 -6,2C-18,10 -40,10 -42,-2Z',
      line(pale(hue, 0.75), 3, 'M-36,2C-34,-16 -16,-28 2,-26C18,-25 28,-18 30,-8') +
        line(pale(hue, 0.45), 3, 'M-26,4C-22,-10 -10,-16 2,-15C12,-14 18,-10 20,-4'),
      5,
    ),
  // Takes no colour, so all six grades show the same picture. Stalk, leaves and berries come
  // first; the root is painted last and covers the foot of the stalk at y = -14.
  ginseng: () =>
    cord('#5a8f3c', 3, 'M0,-14V-30') +
    [
      [-70, 1],
      [70, 1],
      [-28, 1.1],
      [28, 1.1],
    ]
      .map(([t, s]) => put(0, -20, solid(leafy, 'M0,2C-8,-6 -7,-18 0,-25C7,-18 8,-6 0,2Z', '', 2), s, t))
      .join('') +
    again(gem(red, 0, 0, 4.6), [
      [0, -34],
      [-6, -27],
      [6, -27],
    ]) +
    solid(
      '#f0cd8e',
      'M0,-18C10,-18 14,-10 13,-2C22,-4 28,2 34,12C26,10 20,10 15,10C16,20 24,26 26,42C16,38 8,30 1,22C-4,30 -12,40 -24,42C-20,30 -16,22 -15,10C-22,10 -28,14 -36,20C-34,8 -26,-2 -13,-2C-14,-10 -10,-18 0,-18Z',
      line('#b57f3e', 2, 'M2,4Q8,7 13,4M-14,12Q-8,15 -3,12M14,26L20,24M-16,30L-10,32'),
      4,
    ),
  // The hue is not used, as the underscore says. The dark mouth of the pot is painted over the
  // lower ends of the worms, and the pot over the front half of the mouth, so they seem to rise
  // out of it. The bright rim follows almost the same curve as the pot's upper edge.
  bait: _hue =>
    put(
      -6,
      0,
      solid(
        '#f59a8e',
        'M-6,2C-10,-12 -2,-18 6,-22C12,-26 8,-32 0,-30C-8,-28 -12,-34 -8,-39C2,-45 20,-42 21,-28C22,-16 8,-14 8,2Z',
        line('#d5655f', 2, 'M-6,-10L8,-4M-2,-18L10,-10M12,-28L20,-22M8,-34L14,-41M0,-30L-2,-41'),
        3,
      ) +
        solid(
          '#f7b1a2',
          'M12,2C12,-8 18,-12 26,-12C34,-12 36,-20 42,-16C42,-4 34,-4 28,-3C24,-2 22,0 22,4Z',
          line('#d5655f', 2, 'M18,-8L22,0M28,-12L28,-2'),
          2,
        ) +
        oval('#4d6a2a', 0, 2, 28, 8) +
        solid(
          bamboo,
          'M-28,2Q0,16 28,2L26,36Q0,48 -26,36Z',
          line('#6f8a32', 3, 'M-30,26Q0,38 30,26') + line('#d3e28c', 2.4, 'M-30,29Q0,41 30,29'),
          4,
        ) +
        line('#dbe8a0', 3, 'M-28,2Q0,15 28,2'),
    ),
  // A spool with a loose end and a hook. The wound thread lies over the lower disc, and the upper
  // disc over the thread. The windings are six curves 8 apart: y = -16 gives one that starts at
  // -20 and sags towards -10. The thread takes the hue, the spool stays wooden.
  line: hue =>
    cord('#fffaf0', 2, 'M18,12C34,14 40,24 32,34') +
    cord('#cfd8dc', 3, 'M32,33V38A5,5 0 0 1 22,38L22,35') +
    solid(deep(wood, 0.15), 'M-32,26A28,8 0 0 0 24,26L24,33A28,9 0 0 1 -32,33Z', '', 2) +
    solid(
      hue,
      'M-22,-24L14,-24Q20,0 14,26Q-4,32 -22,26Q-28,0 -22,-24Z',
      line(deep(hue, 0.45), 2, [-16, -8, 0, 8, 16, 24].map(y => `M-30,${y - 4}Q-4,${y + 6} 22,${y - 4}`).join('')),
      5,
    ) +
    oval(deep(wood, 0.3), -4, -25, 28, 10) +
    solid(wood, 'M-32,-30A28,10 0 0 1 24,-30A28,10 0 0 1 -32,-30Z', '', 2) +
    oval(deep(wood, 0.6), -4, -30, 8, 3),
  // Two tickets from one drawing: the darker one, at index 0, is turned by 12 and lies behind; the
  // other, at index 1, is turned by -10. The fish is placed on its own with the same -10 so that
  // it lies square on the front ticket; a new tilt has to be given to both.
  ticket: hue =>
    put(
      0,
      0,
      put(
        0,
        0,
        [
          [12, deep(hue, 0.25)],
          [-10, hue],
        ]
          .map(([t, c], i) =>
            put(
              i ? -1 : 3,
              i ? 4 : -6,
              solid(
                c,
                'M-40,-19L40,-19L40,-7A7,7 0 0 0 40,7L40,19L-40,19L-40,7A7,7 0 0 0 -40,-7Z',
                line(pale(c, 0.7), 2, 'M-20,-20V20', ' stroke-dasharray="4 4"') + line(pale(c, 0.7), 1.8, 'M-15,-14H35V14H-15Z'),
                3,
              ),
              1,
              t,
            ),
          )
          .join(''),
      ) + put(9, 2, fill('#fff3c4', 'M-16,0C-8,-11 6,-11 13,-2L20,-8V8L13,2C6,11 -8,11 -16,0Z') + oval(deep(hue, 0.7), -7, -2, 2), 1, -10),
      0.96,
    ),
  // The bow is made of strokes, so its hole stays clear. The circle is two half arcs, as one arc
  // can't close on itself. The shaft comes after the dark outline but before the coloured ring,
  // which covers its top. The tassel's turn of -38 cancels the 38 of the whole, so it hangs
  // straight.
  key: hue =>
    put(
      2,
      -2,
      line('#23101c', 11, 'M0,-24m-14,0a14,14 0 1 0 28,0a14,14 0 1 0 -28,0', soft(0.5)) +
        solid(hue, 'M-4,-12L4,-12L4,48L-4,48ZM4,26L16,26L16,32L12,32L12,36L16,36L16,43L4,43Z', '', 2) +
        line(deep(hue, 0.4), 8, 'M0,-24m-14,0a14,14 0 1 0 28,0a14,14 0 1 0 -28,0') +
        line(hue, 5.5, 'M-.5,-25m-14,0a14,14 0 1 0 28,0a14,14 0 1 0 -28,0') +
        solid(hue, 'M-9,-10L9,-10L7,-3L-7,-3Z', '', 2) +
        tassel(red, -11, -15, 1.2, -38),
      0.95,
      38,
    ),
  // An ink stone with a stick leaning on it; the hue is ignored, so the grades look alike. Each
  // smaller oval is painted on the one before, which makes the sunken well. The stick is drawn
  // upright, turned by 28 and placed last, with its wet end over the ink.
  ink: _hue =>
    solid('#7386a0', twin('M0,-4C28,-4 42,6 42,16L42,24C42,36 26,42 0,42'), '', 4) +
    oval('#a7b7cb', 0, 16, 40, 17) +
    oval('#5b6b86', 0, 17, 33, 13) +
    oval('#2c2f48', -6, 19, 24, 9) +
    oval('#7c88ad', -14, 16, 7, 2, soft(0.9)) +
    put(
      13,
      -10,
      solid(
        ink,
        'M-9,-32L9,-32L9,26L-9,26Z',
        fill('#2c2f48', 'M-9,18H9V28H-9Z') + line(gold, 2, 'M-5,-27H5V10H-5Z') + line(gold, 2.4, 'M0,-20V-14M-2,-8H2M0,-2V4'),
        2,
      ),
      1,
      28,
    ),
  // Drawn upright with the hair pointing down, then turned by 42. The two collars come last and
  // hide the joints of the handle with the hair and with the loop. They alone take the hue.
  brush: hue =>
    put(
      0,
      0,
      cord(red, 2.4, 'M0,-44C-8,-56 8,-56 0,-44') +
        solid(ink, 'M-6,18C-9,28 -5,40 0,54C5,40 9,28 6,18Z', fill(paper, 'M-10,14H10V27Q0,34 -10,27Z'), 2) +
        solid('#e2bb68', 'M-4.5,-40L4.5,-40L4.5,14L-4.5,14Z', line('#a3712c', 1.8, 'M-6,-20H6M-6,0H6'), 2) +
        solid(hue, 'M-6,10L6,10L7,20L-7,20Z', '', 1) +
        solid(hue, 'M-5.5,-45L5.5,-45L5.5,-36L-5.5,-36Z', '', 1),
      1.02,
      42,
    ),
  // The sticks start at y = 8, inside the bowl whose rim is at 5, and the bowl is painted last.
  // Tips, embers and smoke are given separately: the left stick ends at (-12, -20), its ember is
  // at (-12, -21) and its smoke starts at (-12, -24). Moving a stick means changing all three.
  incense: hue =>
    put(
      0,
      2,
      smoke(-12, -24, 0.7) +
        smoke(2, -30, 0.62) +
        smoke(15, -24, 0.7) +
        cord('#c98a5a', 3, 'M-4,8L-12,-20M0,8L1,-26M4,8L14,-20') +
        again(oval('#ff9a3c', 0, 0, 2.6), [
          [-12, -21],
          [1, -27],
          [14, -21],
        ]) +
        both(hue, 'M26,10C38,4 42,14 36,22L31,19C34,14 31,12 27,16Z', '', 1) +
        solid(deep(hue, 0.15), 'M-22,30L-14,30L-16,43L-21,43ZM22,30L14,30L16,43L21,43Z', '', 1) +
        solid(
          hue,
          twin('M0,5L30,5L28,12C30,26 20,36 0,36'),
          line(deep(hue, 0.4), 2.4, 'M-32,12H32') +
            again(line(deep(hue, 0.4), 2.2, 'M-6,4A4,4 0 1 1 0,4A4,4 0 1 1 6,4'), [
              [-12, 20],
              [12, 20],
            ]),
          4,
        ),
      0.95,
    ),
  // A clay gourd with a cloth stopper. The cord around the waist is painted before the tassel that
  // hangs from it. The label alone takes the hue.
  wine: hue =>
    solid('#e8b05a', twin('M0,-30L5,-30C5,-26 6,-23 8,-22C18,-18 18,-4 9,0C26,4 32,16 30,27C28,39 14,43 0,43'), '', 6) +
    solid(red, 'M-7,-40L7,-40L5,-28L-5,-28Z', '', 2) +
    cord(red, 4, 'M-10,-1Q0,3 10,-1') +
    tassel(red, 13, 0, 1, -16) +
    solid(hue, 'M0,8L14,22L0,36L-14,22Z', line('#fff6dc', 2.6, 'M0,14V28M-6,19Q0,24 6,19'), 2),
  // The smoke comes first, and the cup covers its lower end. The tea is an oval of 27 by 6 in a
  // mouth of 32 by 8, which leaves a rim all round; being 1 lower, it leaves more of the far side
  // to be seen. The hue is not used.
  tea: _hue =>
    smoke(-9, -12, 0.85) +
    smoke(8, -14, 0.95) +
    solid('#e3eef0', twin('M0,26L38,26C36,38 22,42 0,42'), line('#4b8fd0', 2, 'M-40,31Q0,38 40,31'), 2) +
    solid(
      '#fbfdfb',
      twin('M0,-8L32,-8C32,14 22,28 12,30L10,34L0,34'),
      put(0, 10, fill('#4b8fd0', blossom(7, 5)) + oval('#fff', 0, 0, 2.4)) +
        line('#4b8fd0', 2.4, 'M-24,12Q-17,5 -11,12M24,12Q17,5 11,12') +
        line('#4b8fd0', 2, 'M-36,-3Q0,6 36,-3'),
      4,
    ) +
    oval('#dfeaec', 0, -8, 32, 8) +
    oval('#b9c84e', 0, -7, 27, 6) +
    fill('#5f9a3c', 'M-8,-7Q0,-13 9,-8Q1,-3 -8,-7Z'),
  // The sprout is painted first, so the middle seed, which comes last, covers its foot at (0, 18).
  // The outer seeds lean away from each other by 34. All grades look alike, as the hue is ignored.
  seeds: _hue =>
    cord('#6fb04a', 4.5, 'M0,18C-2,4 2,-4 0,-14') +
    solid('#8ad068', 'M0,-12C-8,-32 -28,-36 -40,-28C-36,-12 -16,-4 0,-12Z', line('#3f8f4a', 2, 'M-2,-13Q-18,-24 -33,-26'), 3) +
    solid(leafy, 'M0,-12C4,-32 24,-40 37,-33C35,-16 18,-4 0,-12Z', line('#3f8f4a', 2, 'M3,-14Q18,-28 31,-31'), 3) +
    again(
      solid(
        '#c98a4c',
        'M0,-17C9,-8 13,2 11,9C9,16 4,18 0,18C-4,18 -9,16 -11,9C-13,2 -9,-8 0,-17Z',
        line('#f0c68a', 2.4, 'M-4,8Q-6,0 -1,-8'),
        3,
      ),
      [
        [-23, 25, 0.9, -34],
        [23, 25, 0.9, 34],
        [0, 24, 1.05],
      ],
    ),
  // The quill is drawn twice: a cord beneath, whose lower part sticks out below the vane, and a
  // thinner line over the vane. The dark right side and the pale tip are laid on before the barbs,
  // so the barbs show on both. The whole is turned by 38.
  feather: hue =>
    put(
      0,
      0,
      cord('#fff6e4', 3, 'M0,10V52') +
        solid(
          hue,
          'M2,-55C17,-40 18,-16 14,6L8,2L10,16L4,24L0,26L-6,22L-11,10L-5,8L-14,-2C-18,-22 -12,-44 2,-55Z',
          fill(deep(hue, 0.28), 'M2,-56C20,-40 20,0 10,20L0,28Z') +
            fill(pale(hue, 0.6), 'M-12,-38Q0,-28 16,-36L2,-60Z') +
            line(deep(hue, 0.35), 1.6, 'M0,-24L-14,-32M0,-12L-16,-20M0,0L-14,-9M0,-24L14,-32M0,-12L16,-20M0,0L14,-9', soft(0.7)),
          2,
        ) +
        line('#fff6e4', 2.4, 'M1,-44Q-1,-10 0,48'),
      1,
      38,
    ),
  // A pearl in an open shell: upper half, lower half, inner floor, glow, pearl. The last of the
  // hues is almost white already, so it gets a still lighter fixed colour in place of pale. The
  // test compares the text of the colour and has to change along with hues.
  pearl: hue =>
    solid(
      '#d8b6de',
      twin('M0,-40C10,-44 18,-40 22,-36C32,-36 38,-28 38,-20C44,-10 42,2 30,12L0,22'),
      line('#a67cb8', 2.6, 'M0,20L0,-44M0,20L-20,-38M0,20L20,-38M0,20L-38,-18M0,20L38,-18'),
      4,
    ) +
    solid(
      '#b58ac6',
      twin('M0,20L36,8C42,20 34,34 20,38Q10,42 0,42'),
      line('#8a5fa2', 2.4, 'M0,44V20M-18,40L-10,20M18,40L10,20M-34,28L-18,18M34,28L18,18'),
      4,
    ) +
    oval('#fbe6ee', 0, 15, 31, 9, bare) +
    glow(pale(hue), 0, 2, 30, 0.9) +
    solid(hue === '#f4efe4' ? '#fffdf6' : pale(hue, 0.35), 'M0,-18A19,19 0 0 1 0,20A19,19 0 0 1 0,-18Z', '', 5) +
    oval('#fff', -7, -7, 5, 4, soft(0.95)),
  // The hanging cloth is a little darker and comes first; the roll lies over its top edge. The
  // blossoms are scattered by hand, five on each part. The end of the roll is an oval with a
  // spiral at the right, and the gold band is put on last.
  silk: hue =>
    put(
      2,
      0,
      solid(
        deep(hue, 0.12),
        'M-30,-8L16,-8L20,30C14,34 10,28 4,32C-2,36 -8,30 -14,34C-20,38 -26,32 -34,36Z',
        again(fill(pale(hue, 0.6), blossom(5, 5)) + oval(hue, 0, 0, 2), [
          [-18, 8],
          [4, 6],
          [-8, 20],
          [12, 19],
          [-26, 24],
        ]) + line(gold, 3, 'M20,26C14,30 10,24 4,28C-2,32 -8,26 -14,30C-20,34 -26,28 -36,32'),
        3,
      ) +
        solid(
          hue,
          'M-36,-34L28,-34A13,17 0 0 1 28,0L-36,0A10,17 0 0 1 -36,-34Z',
          again(fill(pale(hue, 0.6), blossom(5.5, 5)) + oval(hue, 0, 0, 2), [
            [-28, -22],
            [-6, -20],
            [-18, -8],
            [6, -7],
            [12, -25],
          ]),
          5,
        ) +
        oval(pale(hue, 0.3), 29, -17, 13, 17) +
        line(deep(hue, 0.4), 2.4, 'M29,-28A9,11 0 1 0 37,-14A6,8 0 1 0 26,-20A3,4 0 0 0 30,-16') +
        solid(gold, 'M-27,-35L-19,-35L-19,1L-27,1Z', '', 2),
      0.96,
    ),
  // A sheet looks out of the envelope, which is painted over it. The last of the hues is close to
  // the colour of the paper and of the strokes of writing on the strip, so a grey blue takes its
  // place. The star on the wax is moved by its own transform to y = -12, the centre of the red
  // oval.
  letter: hue =>
    put(
      0,
      0,
      solid('#fffdf4', 'M-18,-42L20,-42L20,0L-18,0Z', line('#b7a58a', 2, 'M-10,-36V-20M-2,-36V-20M6,-36V-20M14,-36V-20'), 2) +
        solid(
          paper,
          'M-26,-28L26,-28L26,41L-26,41Z',
          fill(deep(paper, 0.18), 'M-28,-30H28L0,-10Z') +
            fill(hue === '#f4efe4' ? '#8fa3b5' : hue, 'M-9,-6H9V36H-9Z') +
            line('#fff6e4', 2.4, 'M0,1V6M-3,12H3M0,18V24M-3,29H3'),
          4,
        ) +
        oval(deep(red, 0.4), 0, -11, 10) +
        oval(red, 0, -12, 9) +
        fill('#ffd9c0', star(6, 2.6, 5), ' transform="translate(0 -12)"'),
      1,
      9,
    ),
  // Seven veins spread from one point at the foot of the leaf, (0, 16). The middle one ends at y =
  // -20, since the leaf has a notch there that reaches down to -24.
  ginkgo: hue =>
    cord(deep(hue, 0.2), 4, 'M0,14C2,26 -4,34 -12,41') +
    solid(
      hue,
      'M0,18C-12,4 -30,4 -43,-4C-42,-18 -32,-32 -18,-36C-10,-38 -4,-34 0,-24C4,-36 12,-40 20,-37C34,-32 42,-18 43,-4C30,4 12,4 0,18Z',
      line(deep(hue, 0.35), 1.8, 'M0,16L-38,-8M0,16L-30,-24M0,16L-16,-34M0,16L0,-20M0,16L16,-34M0,16L30,-24M0,16L38,-8', soft(0.7)) +
        line(pale(hue, 0.6), 4, 'M-42,-6C-40,-18 -32,-30 -18,-34M20,-35C32,-30 40,-18 42,-6', soft(0.8)),
      4,
    ),
  // Petals in layers from back to front, and lighter with each: the outer pair is darkened by 0.2,
  // the next by 0.1, the middle one has the plain hue, and the two small ones in front are paler.
  // The green leaf lies beneath them all.
  lotus: hue =>
    put(
      0,
      0,
      solid(
        '#3f9a62',
        twin('M0,16C30,14 44,22 42,30C36,40 18,42 0,42'),
        line('#8ad068', 2, 'M0,30H-36M0,30H36M0,30L-22,40M0,30L22,40'),
        3,
      ) +
        petal(deep(hue, 0.2), [-20, 10, 0.95, -62], [20, 10, 0.95, 62]) +
        petal(deep(hue, 0.1), [-13, 4, 1.05, -34], [13, 4, 1.05, 34]) +
        petal(hue, [0, 0, 1.2]) +
        petal(pale(hue, 0.2), [-13, 17, 0.8, -50], [13, 17, 0.8, 50]),
      0.93,
    ),
  // Bricks are stacked from the bottom up, so each one covers the top face of those below. The
  // label is not part of the brick, as otherwise all four would carry it; its place (-3, -15) has
  // to follow the top brick. It alone takes the hue.
  brick: hue =>
    again(
      solid(
        '#c98a62',
        'M-25,-9L-14,-18L28,-18L28,3L17,12L-25,12Z',
        fill('#efc39a', 'M-27,-9L-14,-20L30,-20L17,-9Z') +
          fill('#8f5638', 'M17,-9L30,-20V5L17,14Z') +
          line('#a5694a', 2.2, 'M-19,-2H-8M-2,5H11M-20,6H-16'),
        2,
      ),
      [
        [-20, 26],
        [21, 26],
        [1, 3],
        [2, -20, 0.94],
      ],
    ) + put(-3, -15, fill(hue, 'M-11,-7H9V6H-11Z') + line('#fff3d8', 2, 'M-7,-3H5M-7,2H5M-1,-3V2')),
  // A gold tablet on a cord, tilted by 10. The inner field is filled and then outlined, with the
  // same path written twice, so a new shape has to go into both. Cord and tassel come first and
  // vanish behind the tablet.
  command: hue =>
    put(
      0,
      -2,
      cord(red, 3.4, 'M0,-38Q-11,-48 0,-51Q11,-48 0,-38M0,38V44') +
        tassel(red, 0, 40, 0.9) +
        solid(
          gold,
          twin('M0,-42L8,-40L13,-33L25,-30L22,-18L25,24L13,30L8,40L0,42'),
          fill(deep(hue, 0.25), twin('M0,-30L17,-24L16,-14L18,19L8,25L0,32')) +
            line('#fff3c4', 1.8, twin('M0,-30L17,-24L16,-14L18,19L8,25L0,32')) +
            line('#ffe9a0', 4.2, 'M0,-20L-12,-6M0,-20L12,-6M-4,-5H4M-9,3H9L1,14M-3,11L4,19'),
          4,
        ),
      1,
      10,
    ),
};

// ---- secret arts: twelve emblems, 13 to each side; closed ones are filled, open ones are strokes
const emblems = {
  sword: 'M12,-13L11,-6L-1,6L2,9L-1,12L-5,8L-10,13L-13,10L-8,5L-12,1L-9,-2L-6,1L6,-11Z',
  palm: 'M-5,13C-10,7 -14,2 -13,-1C-11,-3 -8,-1 -6,2V-9A2.2,2.2 0 0 1 -2,-9V-12A2.2,2.2 0 0 1 2,-12V-10A2.2,2.2 0 0 1 6,-10V-6A2.2,2.2 0 0 1 10,-6V4C10,8 8,11 7,13Z',
  fist: 'M-12,-5A3,3 0 0 1 -6,-7A3,3 0 0 1 0,-8A3,3 0 0 1 6,-7A3,3 0 0 1 12,-4V5C12,10 8,12 5,12H-5C-9,12 -12,9 -12,4ZM-9,0H3A2.6,2.6 0 0 1 3,5H-1V7H3A4.6,4.6 0 0 0 3,-2H-9Z',
  swallow: 'M-15,-10C-6,-11 0,-7 3,-2C7,-5 11,-5 14,-2L10,0C9,4 6,6 3,6L-2,15L-2,7L-11,9L-3,2C-7,-3 -10,-7 -15,-10Z',
  flame:
    'M0,14C-15,12 -13,-4 -6,-9C-6,-5 -4,-4 -3,-5C-4,-11 0,-14 4,-16C3,-10 9,-7 9,-2C11,-3 11,-5 10,-7C16,2 13,13 0,14ZM0,10C6,9 5,3 1,0C1,4 -5,4 0,10Z',
  frost:
    'M0,-14V14M-12,-7L12,7M12,-7L-12,7M-4,-12L0,-8L4,-12M-4,12L0,8L4,12M-12,-2L-7,-4L-8,-9M12,2L7,4L8,9M12,-2L7,-4L8,-9M-12,2L-7,4L-8,9',
  thunder: 'M4,-16L-10,3H-2L-5,16L10,-4H2Z',
  wind: 'M-13,-4H5A5,5 0 1 0 0,-9M-13,2H9A5,5 0 1 1 4,7M-10,8H-3',
  wave: 'M-14,11C-14,-6 -2,-14 9,-10C15,-7 14,1 8,1C4,1 3,-3 6,-5C-2,-6 -4,6 6,8H14V12H-14Z',
  lotus: 'M0,-13C6,-7 7,0 4,6C8,4 11,-1 11,-6C15,2 10,11 0,12C-10,11 -15,2 -11,-6C-11,-1 -8,4 -4,6C-7,0 -6,-7 0,-13Z',
  claw: 'M-12,-13C-7,-5 -7,4 -11,13C-3,4 -4,-6 -12,-13ZM-2,-15C3,-5 3,5 -2,15C7,5 6,-7 -2,-15ZM8,-13C13,-5 13,4 8,13C17,4 16,-6 8,-13Z',
  taiji:
    'M0,-13A13,13 0 1 0 0,13A6.5,6.5 0 0 0 0,0A6.5,6.5 0 0 1 0,-13ZM0,-8.5A2,2 0 1 0 0,-4.5A2,2 0 1 0 0,-8.5ZM0,-14.5A14.5,14.5 0 0 1 0,14.5V13A13,13 0 0 0 0,-13ZM0,4.5A2,2 0 1 1 0,8.5A2,2 0 1 1 0,4.5Z',
};
/**
 * Draws one emblem around (x, y). Whether it is filled or stroked is read from the path: one that
 * ends in Z is closed and is filled, and the even-odd rule leaves its inner outlines open, such as
 * the dot of taiji. All others are stroked with 2.8. The name must be a key of emblems, as
 * endsWith would throw on undefined.
 */
const emblem = (name, color, x, y, s = 1, turn = 0) =>
  put(x, y, emblems[name].endsWith('Z') ? fill(color, emblems[name], ' fill-rule="evenodd"') : line(color, 2.8, emblems[name]), s, turn);
/** Five grades of writing: cover, metal, sign. */
const bindings = [
  ['#c79a62', '#e8d2a2', '#6e4420'],
  ['#3f86b8', '#e4edf2', '#215a86'],
  ['#3fa37c', '#e9d58a', '#1d6a52'],
  ['#d8452f', '#f8c74a', '#a3271f'],
  ['#5c4fc4', '#ffdf7a', '#3a2f96'],
].map(([cover, metal, sign], i) => ({ cover, metal, sign, n: i + 1 }));
/**
 * Makes a set of drawing functions from the keys of an object: each(emblems, draw).palm(level)
 * calls draw('palm', level). The values in names are not handed on, so draw looks them up by name
 * where it needs them. The keys keep their order, which item relies on when a thing is asked for
 * by number.
 */
const each = (names, draw) => Object.fromEntries(Object.keys(names).map(name => [name, level => draw(name, level)]));

/** Bound books of the secret arts by emblem, grades 1 to 5. */
const books = each(emblems, (name, { cover, metal, sign, n }) =>
  put(
    1,
    0,
    solid(deep(cover, 0.4), 'M-28,-35L32,-35L32,41L-28,41Z', '', 2) +
      solid('#fdf3da', 'M-31,-37L29,-37L30,38L-30,38Z', line('#cdb48a', 1.4, 'M-32,35.5H32M-32,32.5H32M27.5,-40V40'), 1) +
      solid(
        cover,
        'M-34,-41L26,-41L26,33L-34,33Z',
        line(pale(cover, 0.75), 2, 'M18,-41V33M18,-32H28M18,-18H28M18,-4H28M18,10H28M18,24H28') +
          (n > 3 ? fill(metal, 'M-36,-43H-21L-36,-28ZM-36,35H-21L-36,20Z') : ''),
        4,
      ) +
      oval(deep(cover, 0.5), -8, -2.4, 23) +
      oval(n > 3 ? metal : '#fff3d4', -8, -4, 22) +
      emblem(name, sign, -8, -4, 1.22),
    1,
    -7,
  ),
);

/** Hanging scrolls of the secret arts by emblem, grades 1 to 5. */
const scrolls = each(emblems, (name, { cover, metal, sign, n }) => {
  // One roller, drawn around its own centre so that it can serve at the top and at the bottom. The
  // bar comes first and shows at both ends of the cover. Grade 1 has a wooden bar, the others
  // metal.
  const rod =
    solid(n < 2 ? '#96602f' : metal, 'M-38,-3L-32,-5L32,-5L38,-3L38,3L32,5L-32,5L-38,3Z', '', 1) +
    solid(cover, 'M-30,-7L30,-7Q33,0 30,7L-30,7Q-33,0 -30,-7Z', line(pale(cover, 0.6), 2, 'M-24,-8V8M24,-8V8'), 3);
  // The rollers come after the sheet and hide its edges: the sheet ends at y = -32 and 32, and the
  // rollers, 14 high, stand at -34 and 33. The side lines change from a darker cover tone to metal
  // at grade 3.
  return (
    solid(
      cover,
      'M-27,-32L27,-32L27,32L-27,32Z',
      fill('#fff3d4', 'M-22,-34H22V34H-22Z') + line(n > 2 ? metal : deep(cover, 0.2), 2, 'M-22,-34V34M22,-34V34'),
      3,
    ) +
    emblem(name, sign, 0, -1, 1.4) +
    again(rod, [
      [0, -34],
      [0, 33],
    ])
  );
});

/** Torn leaves of the secret arts by emblem, grades 1 to 5. */
const fragments = each(emblems, (name, { cover, metal, sign, n }) =>
  put(
    0,
    0,
    solid(
      '#fffaf0',
      'M-33,-33C-20,-38 0,-34 12,-37C10,-30 17,-27 15,-20C20,-18 21,-10 27,-9C24,-2 33,2 30,9C36,14 32,20 37,26C22,28 14,33 4,31C-4,38 -14,33 -22,38C-24,36 -30,36 -33,37Z',
      '',
      2,
    ) +
      solid(
        '#f7dfab',
        'M-35,-36L7,-34C5,-27 12,-24 9,-16C15,-14 15,-7 22,-5C19,2 27,6 24,12C30,17 25,21 30,24C18,24 10,29 2,27C-6,33 -14,28 -24,33L-35,33Z',
        fill(cover, 'M-36,-40H-25V40H-36Z') + line(n > 2 ? metal : pale(cover, 0.6), 2, 'M-24,-40V40') + emblem(name, sign, -1, -2, 1.45),
        4,
      ) +
      (n > 3 ? spark(26, -27, 9, metal) + spark(37, -12, 5, metal) : ''),
    1,
    6,
  ),
);

// ---- seals: round carved stones
const signs = {
  sun: 'M0,-8A8,8 0 1 1 0,8A8,8 0 1 1 0,-8ZM-1.8,-11L0,-18L1.8,-11ZM-1.8,11L0,18L1.8,11ZM11,-1.8L18,0L11,1.8ZM-11,-1.8L-18,0L-11,1.8ZM6.6,-9L12.7,-12.7L9,-6.6ZM-6.6,-9L-12.7,-12.7L-9,-6.6ZM6.6,9L12.7,12.7L9,6.6ZM-6.6,9L-12.7,12.7L-9,6.6Z',
  moon: 'M4,-17A17,17 0 1 0 17,6A13,13 0 0 1 4,-17Z',
  stars:
    'M0,-18Q1.6,-9.6 10,-8Q1.6,-6.4 0,2Q-1.6,-6.4 -10,-8Q-1.6,-9.6 0,-18ZM-11,1Q-9.7,7.7 -3,9Q-9.7,10.3 -11,17Q-12.3,10.3 -19,9Q-12.3,7.7 -11,1ZM11,1Q12.3,7.7 19,9Q12.3,10.3 11,17Q9.7,10.3 3,9Q9.7,7.7 11,1Z',
  mountain: 'M-18,13L-8,-5L-4,1L3,-15L18,13Z',
  fish: 'M-19,2C-10,-12 6,-12 12,-2L19,-10V13L12,5C6,15 -10,15 -19,2ZM-10,-1.4A2.2,2.2 0 1 0 -10,3A2.2,2.2 0 1 0 -10,-1.4ZM-3,-5Q2,2 -3,9L-1,9.6Q5,2 -1,-5.6Z',
  bird: 'M-18,-6C-10,-10 -4,-6 0,0C2,-6 6,-12 13,-11L18,-8L13,-6C13,4 8,10 0,11L-4,17L-6,11C-12,9 -16,2 -18,-6Z',
  cup: 'M-14,-14H14C14,-2 8,4 3,5V11H9V16H-9V11H-3V5C-8,4 -14,-2 -14,-14Z',
  river: 'M-17,-9Q-12.7,-15 -8.5,-9T0,-9T8.5,-9T17,-9M-17,1Q-12.7,-5 -8.5,1T0,1T8.5,1T17,1M-17,11Q-12.7,5 -8.5,11T0,11T8.5,11T17,11',
  fire: 'M0,17C-18,14 -16,-5 -7,-11C-7,-6 -5,-5 -3,-6C-5,-13 0,-17 5,-19C4,-12 11,-8 11,-2C13,-4 13,-6 12,-8C19,3 16,16 0,17ZM0,12C7,10 6,3 1,0C1,5 -6,5 0,12Z',
  grain: 'M0,17V-6M0,-8V-17M0,4L-11,-4M0,4L11,-4M0,-5L-9,-13M0,-5L9,-13M0,13L-12,6M0,13L12,6',
  axe: 'M-3,-17H3V-12C9,-12 14,-14 17,-17V7C14,3 9,1 3,1V17H-3Z',
  knot: 'M-15,-13H-4V13H-15M15,-13H4V13H15M-15,0H-10M15,0H10',
};
/** Five stones: metal, wood, water, fire, earth. */
const stones = ['#dfe6ea', '#5cbc6c', '#4b94dc', '#ea5238', '#e8b04a'];
/** Round stones by sign, grades 1 to 5 in five colours. */
const seals = each(signs, (name, stone) => {
  // cut carves the sign once in a given colour, moved by x and y. As in emblem, a path that ends
  // in Z is filled and any other is stroked. SVG applies the scale before the move here, so the
  // offset is not enlarged, whereas the stroke of 4.2 grows to about 5.4.
  const d = signs[name],
    cut = (c, x, y) =>
      d.endsWith('Z')
        ? fill(c, d, ` fill-rule="evenodd" transform="translate(${x} ${y}) scale(1.28)"`)
        : line(c, 4.2, d, ` transform="translate(${x} ${y}) scale(1.28)"`);
  // The sunken field is a dark oval of 32 with a lighter one of 30.6 on it, set off by 0.6 and 1
  // so that more shade is left at the upper left. The sign is cut twice: a pale copy moved by 1.2
  // and 1.8, then the dark one on top, which leaves a lit edge at the lower right. The group
  // thoughts uses this too, with colours from quality.
  return (
    solid(stone, 'M0,-41A41,41 0 0 1 0,41A41,41 0 0 1 0,-41Z', again(line(deep(stone, 0.5), 2.2, 'M-4,-36H4'), spokes(12)), 4) +
    oval(deep(stone, 0.55), 0, 0, 32) +
    oval(deep(stone, 0.22), 0.6, 1, 30.6) +
    line(pale(stone, 0.8), 2, 'M-29,15A32.6,32.6 0 0 0 29,15', soft(0.7)) +
    cut(pale(stone, 0.85), 1.2, 1.8) +
    cut(mix(deep(stone, 0.85), '#20182c', 0.25), 0, 0)
  );
});

// ---- treasures: thirty, each of one kind
const bronze = '#e3a63c',
  flame = 'M0,12C-13,10 -12,-5 -6,-10C-6,-5 -4,-4 -3,-6C-4,-14 0,-19 4,-23C4,-14 10,-11 10,-4C12,-6 12,-8 11,-10C17,0 14,11 0,12Z';
/**
 * A flame with a brighter core, in fixed colours. It is drawn around its own origin and placed by
 * put, so lamp can use it upright and wheel small and tilted.
 */
const fire = (x, y, s = 1, turn = 0) =>
  put(x, y, solid('#ff7a2e', flame, fill('#ffd75e', 'M0,14C-8,10 -7,2 -2,-3C0,0 3,-2 3,-8C9,0 8,10 0,14Z'), 2), s, turn);
/**
 * Outline of a cloud with a flat base at y = 10, 60 wide there. orb uses it for the two small
 * clouds and, with curls added, for the large one.
 */
const cloud = 'M-30,10A10,10 0 0 1 -26,-8A14,14 0 0 1 -2,-14A13,13 0 0 1 22,-8A9,9 0 0 1 30,10Z';
/** Thirty treasures. */
const treasures = {
  // Like the other treasures it takes no arguments: their group has one level, so item lowers
  // every grade to 1. The tassel comes first and starts behind the disc. The small ornaments are
  // turned by 22.5, half of the 45 between the eight directions, and so stand between them.
  mirror: () =>
    tassel(red, 0, 26, 1) +
    put(
      0,
      -7,
      solid(gold, blossom(35, 8, 1.5), again(fill(deep(gold, 0.4), 'M0,-31L2.4,-28L0,-25L-2.4,-28Z'), spokes(8, 1, 22.5)), 4) +
        oval(deep(gold, 0.5), 0, 0, 25) +
        solid(
          '#a9e6ee',
          'M0,-23A23,23 0 0 1 0,23A23,23 0 0 1 0,-23Z',
          fill('#fff', 'M-26,4L4,-26H14L-26,14ZM-16,20L20,-16V-8L-8,20Z', soft(0.6)),
          3,
        ),
    ),
  // The clapper is painted before the bell, whose lower edge is at y = 36 in the middle; of the
  // oval, which reaches down to 41, just the lowest part shows. Each knob is a dark dot with a
  // pale one 1 higher. The red band at the top comes last and covers the foot of the loop.
  bell: () =>
    cord(bronze, 5, 'M-8,-24C-12,-42 12,-42 8,-24') +
    oval(deep(bronze, 0.6), 0, 34, 8, 7) +
    solid(
      bronze,
      twin('M0,-27C17,-27 22,-18 23,-6C24,10 27,20 34,29Q20,36 0,36'),
      line(deep(bronze, 0.5), 2.4, 'M-30,-8Q0,-2 30,-8M-34,18Q0,26 34,18') +
        line(pale(bronze, 0.6), 2.4, 'M-30,-5Q0,1 30,-5M-34,21Q0,29 34,21') +
        again(oval(deep(bronze, 0.5), 0, 1, 3.4) + oval(pale(bronze, 0.5), 0, 0, 2.8), [
          [-14, 5],
          [0, 7],
          [14, 5],
          [-15, 13],
          [0, 15],
          [15, 13],
        ]),
      6,
    ) +
    solid(red, 'M-14,-28Q0,-22 14,-28L15,-22Q0,-16 -15,-22Z', '', 1),
  // The flame is painted before the petals, which hide its base, so it seems to burn inside the
  // flower. The petals go in pairs from the outermost to the upright middle one. The gold cup then
  // covers the point where they all meet.
  lamp: () =>
    halo('#ffd75e', 0, -18, 40, 0.95) +
    fire(0, -14, 1.05) +
    solid(gold, twin('M0,16L7,16C7,26 22,28 25,36L25,41L0,41'), '', 3) +
    again(solid('#f58a9a', 'M0,10C-13,4 -13,-12 0,-22C13,-12 13,4 0,10Z', fill('#ffd3d4', 'M0,12C-6,4 -6,-2 0,-8C6,-2 6,4 0,12Z'), 2), [
      [-14, 10, 1, -66],
      [14, 10, 1, 66],
      [-9, 10, 1, -34],
      [9, 10, 1, 34],
      [0, 12, 1],
    ]) +
    solid(gold, 'M-17,13Q0,21 17,13L14,20Q0,26 -14,20Z', '', 1),
  // The shaft and the dark underside with its ribs come first, and the canopy lies over them. The
  // light hem repeats the scallops of the lower edge 3 units higher: the edge goes through (14, 8)
  // and (0, 9), the hem through (14, 5) and (0, 6). Reshaping one calls for the other.
  umbrella: () =>
    put(
      0,
      0,
      cord('#e2bb68', 4, 'M0,-10V44') +
        fill('#7c2418', 'M-42,2Q0,16 42,2L0,-12Z') +
        line('#e2bb68', 1.6, 'M0,12L-30,4M0,12L-14,6M0,12L14,6M0,12L30,4') +
        solid(
          '#f0553a',
          twin('M0,-36C16,-30 36,-14 44,3Q34,0 29,5Q18,2 14,8Q6,4 0,9'),
          line('#a3271f', 1.8, 'M0,-38L-29,5M0,-38L-14,8M0,-38V9M0,-38L14,8M0,-38L29,5', soft(0.7)) +
            again(fill('#ffe3d4', blossom(5.5, 5)) + oval(gold, 0, 0, 2), [
              [-21, -6],
              [7, -12],
              [24, -2],
              [-6, 0],
            ]) +
            line('#fff1d0', 2.4, 'M-44,0Q-34,-3 -29,2Q-18,-1 -14,5Q-6,1 0,6Q6,1 14,5Q18,-1 29,2Q34,-3 44,0'),
          5,
        ) +
        solid(gold, 'M-4,-40L4,-40L6,-32L-6,-32Z', '', 1),
      1,
      -20,
    ),
  // Drawn upright, then turned by 42; the tassels take -42 so that they hang straight. The studs
  // share x = 11, and the list holds their heights, 10 apart. The dark bridges cover the strings
  // near both ends, as they come later in the details.
  zither: () =>
    put(
      0,
      -3,
      tassel(jade, -7, 46, 0.8, -42) +
        tassel(jade, 6, 46, 0.8, -42) +
        solid(
          '#c25a34',
          twin('M0,-53L10,-52C14,-44 12,-38 10,-32C12,-26 14,-16 14,0L14,28C11,32 11,36 14,40L13,48L0,50'),
          line('#ffe9b8', 1.1, 'M-7,-50L-8,46M-3.5,-50L-4,46M0,-50V46M3.5,-50L4,46M7,-50L8,46') +
            again(
              oval(gold, 0, 0, 1.7),
              [-38, -28, -18, -8, 2, 12, 22].map(y => [11, y]),
            ) +
            fill('#5a2a2a', 'M-16,38H16V44H-16ZM-16,-48H16V-44H-16Z'),
          3,
        ),
      0.9,
      42,
    ),
  // Rings and finger holes are painted after the tube, as both lie on it. The holes share one x,
  // and the list gives their heights: the first at -27 stands apart, the other five are 8 from
  // each other. The tassel's -42 cancels the turn of the whole.
  flute: () =>
    put(
      0,
      4,
      tassel(red, 4, 30, 1.15, -42) +
        solid(jade, 'M-6.5,-56L6.5,-56L6.5,52L-6.5,52Z', line(deep(jade, 0.35), 1.6, 'M-6,-24H6M-6,22H6'), 2) +
        again(solid(gold, 'M-7.5,-4L7.5,-4L7.5,4L-7.5,4Z', '', 1), [
          [0, -52],
          [0, -34],
          [0, 34],
          [0, 48],
        ]) +
        again(
          oval('#175a48', 0, 0, 2.2, 2.8),
          [-27, -14, -6, 2, 10, 18].map(y => [-0.6, y]),
        ),
      0.9,
      42,
    ),
  // Painted by depth: smoke and handles, the two outer legs, the bowl, then the middle leg, which
  // stands in front and so overlaps the bowl. The gold rim is part of the bowl's details.
  cauldron: () =>
    smoke(0, -18, 0.8) +
    cord('#3f9c86', 6, 'M-26,-8V-27H-13V-8M26,-8V-27H13V-8') +
    solid(deep('#3f9c86', 0.2), 'M-26,18L-15,22L-17,42L-24,42ZM26,18L15,22L17,42L24,42Z', '', 2) +
    solid(
      '#4fb098',
      twin('M0,-12L38,-12L37,-4L33,-3C36,14 24,29 0,29'),
      fill(gold, 'M-40,-14H40V-4H-40Z') +
        line(deep('#4fb098', 0.5), 2.6, 'M-36,16Q0,28 36,16') +
        again(line('#f6d68a', 2.6, 'M-9,5A5,5 0 1 1 0,5V12M9,5A5,5 0 1 0 0,5'), [
          [-17, 2],
          [0, 4, 1.1],
          [17, 2],
        ]),
      5,
    ) +
    solid(deep('#4fb098', 0.05), 'M-6,25L6,25L4,43L-4,43Z', '', 2),
  // One storey, a wall with a door and a roof over it, is used four times from the ground up while
  // its size falls from 1.5 to 0.72. This order is needed because the foot of each storey covers
  // part of the roof below. The stone base comes after them and hides the bottom of the lowest
  // wall.
  pagoda: () =>
    halo('#ffe9a8', 0, 0, 48, 0.6) +
    cord(gold, 4, 'M0,-30V-42') +
    again(
      solid('#fdeec8', 'M-12,0L12,0L12,12L-12,12Z', fill('#a3271f', 'M-3.4,13V6A3.4,3.4 0 0 1 3.4,6V13Z'), 2) +
        solid(
          '#e8a92e',
          twin('M0,-9L9,-9C11,-2 17,1 27,-4C24,5 14,5 0,5'),
          line('#fff1c0', 1.8, 'M-28,-3C-17,4 -11,2 -9,-10M28,-3C17,4 11,2 9,-10'),
          2,
        ),
      [
        [0, 24, 1.5],
        [0, 7, 1.2],
        [0, -8, 0.95],
        [0, -21, 0.72],
      ],
    ) +
    solid('#8d97a8', 'M-31,38L31,38L34,44L-34,44Z', '', 1) +
    gem(red, 0, -38, 4),
  // The three swords are painted before the case, whose mouth covers their lower parts. The outer
  // two lean away by 7. The taiji emblem is closed with Z, so it is filled and the light disc
  // beneath shows through its openings.
  swordcase: () =>
    put(
      0,
      0,
      again(
        solid(gold, 'M-8,2C-8,-4 -4,-4 0,-4C4,-4 8,-4 8,2L0,6Z', '', 1) +
          solid('#4b94dc', 'M-2.8,-18L2.8,-18L2.8,-3L-2.8,-3Z', '', 1) +
          gem(red, 0, -20, 3),
        [
          [-15, -16, 1, -7],
          [0, -21],
          [15, -16, 1, 7],
        ],
      ) +
        solid(
          '#3e4f8f',
          'M-25,-16Q0,-9 25,-16L22,40Q0,47 -22,40Z',
          line(gold, 4, 'M-26,-14Q0,-7 26,-14M-24,37Q0,44 24,37') + line(gold, 1.8, 'M-17,-4V32M17,-4V32', soft(0.8)),
          4,
        ) +
        oval('#fff3d4', 0, 15, 14) +
        emblem('taiji', '#2f3f86', 0, 15, 0.85),
      1,
      10,
    ),
  // Discs of 28 and 25 leave a gold rim of 3. Both the signs on the board and the ticks are one
  // drawing turned around the centre with spokes, eight and twelve times. The two halves of the
  // needle are drawn upright and turned together by 38, and the gem covers their joint.
  compass: () =>
    solid(
      '#b5753c',
      'M-17,-41L17,-41L41,-17L41,17L17,41L-17,41L-41,17L-41,-17Z',
      again(line('#fff1c8', 2.6, 'M-6,-35H-1.5M1.5,-35H6M-6,-31H6'), spokes(8)),
      4,
    ) +
    oval(gold, 0, 0, 28) +
    oval('#fdf3da', 0, 0, 25) +
    again(line('#a3712c', 1.8, 'M0,-23V-19'), spokes(12)) +
    oval('none', 0, 0, 15, 15, ' stroke="#d3b27a" stroke-width="1.6"') +
    put(0, 0, fill(red, 'M-5,0L0,-22L5,0Z') + fill('#46506a', 'M-5,0L0,22L5,0Z'), 1, 38) +
    gem(gold, 0, 0, 4),
  // The halo stays outside put, so it is neither moved nor tilted with the gourd. The ribbon
  // starts behind the body; the cord that it belongs to is painted last, around the waist.
  gourd: () =>
    halo('#e0b4ff', 0, 4, 46, 0.5) +
    put(
      6,
      0,
      solid(red, 'M-6,-2C-18,2 -30,-6 -42,4L-35,8L-38,16C-28,8 -16,12 -4,4Z', '', 2) +
        solid(
          '#9b59d6',
          twin('M0,-28L5,-28C5,-24 7,-22 9,-21C18,-16 18,-3 9,1C27,5 33,17 31,28C28,40 14,43 0,43'),
          fill(gold, 'M-13,27A6,6 0 0 1 -10,16A9,9 0 0 1 7,14A7,7 0 0 1 13,27Z') +
            line('#7a3fb5', 2.2, 'M-4,23A4,4 0 1 1 2,18A4.4,4.4 0 0 1 8,22') +
            line(gold, 2.4, 'M-34,36Q0,46 34,36'),
          6,
        ) +
        solid(gold, 'M-8,-38L8,-38L6,-27L-6,-27Z', '', 2) +
        gem(red, 0, -40, 4) +
        cord(red, 5, 'M-10,0Q0,4 10,0'),
      1,
      8,
    ),
  // A string of fifteen beads on an oval, closed by a larger jade bead and a tassel.
  beads: () => {
    // at gives points on a circle of 1, which are then stretched to 31 across and 27 down and
    // centred on y = -10. The third value is the scale that again reads: beads 2, 7 and 12 are a
    // fifth larger.
    const ring = around(15, (a, i) => {
      const [x, y] = at(1, a);
      return [r1(x * 31), r1(y * 27 - 10), i % 5 === 2 ? 1.2 : 1];
    });
    // The cord starts at y = 17, the lowest point of the oval (27 - 10), and leads to the tassel.
    // The jade bead at 21 is painted last and hides the place where ring, cord and tassel meet.
    return (
      cord('#7c2418', 2, 'M0,17V30') +
      again(solid('#c9652f', 'M0,-6.6A6.6,6.6 0 0 1 0,6.6A6.6,6.6 0 0 1 0,-6.6Z', '', 2) + oval('#fff1d0', -2.2, -2.6, 1.7), ring) +
      tassel(red, 0, 28, 0.9) +
      gem(jade, 0, 21, 7)
    );
  },
  // The ten ticks stand at y = -36 to 36, 8 apart, and begin at the right edge; those with index 0
  // and 5 reach in to 0, the others to 4. The two end caps are one drawing, turned by 180 for the
  // lower end, so that both points look inward.
  ruler: () =>
    put(
      0,
      -1,
      tassel(red, 4, 42, 0.9, -42) +
        solid(
          jade,
          'M-9,-53L9,-53L9,50L-9,50Z',
          line('#1d6a52', 2, Array.from({ length: 10 }, (_, i) => `M10,${i * 8 - 36}H${i % 5 ? 4 : 0}`).join('')) +
            line(pale(jade, 0.8), 2, 'M-5,-40V36'),
          3,
        ) +
        again(solid(gold, 'M-11,-6L11,-6L11,6L0,10L-11,6Z', gem(red, 0, 0, 2.6), 2), [
          [0, -48],
          [0, 46, 1, 180],
        ]),
      0.9,
      42,
    ),
  // The side rings are arcs that end 0.1 beside their start, since an arc back to the very same
  // point would draw nothing. The skin covers the top of the barrel, and its rim repeats the
  // outline of the skin, so both paths have to match. The sticks lie on top.
  drum: () =>
    cord(gold, 3, 'M-37,14a5,6 0 1 0 .1,0M37,14a5,6 0 1 0 .1,0') +
    solid(
      '#e5472f',
      'M-35,-14C-41,4 -39,20 -31,31Q0,46 31,31C39,20 41,4 35,-14Z',
      line(gold, 3, 'M-42,-2Q0,16 42,-2M-42,24Q0,44 42,24') +
        again(fill(gold, 'M0,-6L6,0L0,6L-6,0Z'), [
          [-20, 19],
          [0, 23],
          [20, 19],
        ]),
      5,
    ) +
    solid(
      '#fbe9c4',
      'M0,-28C22,-28 36,-22 36,-14C36,-5 22,1 0,1C-22,1 -36,-5 -36,-14C-36,-22 -22,-28 0,-28Z',
      line('#c98a3c', 3, 'M0,-28C22,-28 36,-22 36,-14C36,-5 22,1 0,1C-22,1 -36,-5 -36,-14C-36,-22 -22,-28 0,-28'),
      3,
    ) +
    cord('#b97c42', 4, 'M-36,-38L-6,-14M36,-38L6,-14') +
    again(solid('#fff6e4', 'M0,-5A5,5 0 0 1 0,5A5,5 0 0 1 0,-5Z', '', 1), [
      [-5, -13],
      [5, -13],
    ]),
  // The gold border with its jagged edge is a larger shape behind the blue field. The emblem is an
  // open or closed path by emblem's rule; thunder ends in Z and is filled. Both cloths begin at x
  // = -20, where they cover part of the pole.
  banner: () =>
    put(
      -4,
      3,
      cord('#b97c42', 4.5, 'M-22,-32V44') +
        solid(gold, 'M-20,-32L41,-14L32,-8L37,-2L26,1L28,9L15,10L14,18L1,17L-3,24L-20,24Z', '', 1) +
        solid('#4a54c8', 'M-20,-27L27,-12L-20,17Z', '', 3) +
        emblem('thunder', '#ffe27a', -8, -7, 0.8) +
        solid('#e6f0f6', 'M-22,-48L-16,-38L-22,-30L-28,-38Z', '', 1) +
        tassel(red, -27, -30, 0.9, 10),
      0.94,
      5,
    ),
  // A board seen from a corner, with stones of two colours on it.
  chess: () => {
    // One stone, flattened to match the slanted view: 16 wide and about 11 high. It is kept as a
    // function of the colour because both players need the same shape.
    const stone = c => solid(c, 'M0,-5.4C5,-5.4 8,-3 8,0C8,4 4.6,6 0,6C-4.6,6 -8,4 -8,0C-8,-3 -5,-5.4 0,-5.4Z', '', 2);
    // The front sides of the board come first, 14 high, and the top is laid over them. The second
    // set of grid lines is the first mirrored at x = 0. The white stones are painted before the
    // dark ones, so a dark one wins where two overlap.
    return (
      solid('#a3612c', 'M-43,-4L0,24L43,-4L43,9L0,38L-43,9Z', line(gold, 2.4, 'M-44,4L0,32L44,4'), 3) +
      solid(
        '#f3cb84',
        'M0,-34L43,-4L0,24L-43,-4Z',
        line('#a3712c', 1.5, 'M-34,-10L9,18M-26,-16L17,12M-17,-22L26,6M-9,-28L34,0M34,-10L-9,18M26,-16L-17,12M17,-22L-26,6M9,-28L-34,0'),
        2,
      ) +
      again(stone('#fffdf6'), [
        [0, -23],
        [-17, -11],
        [9, 0],
        [-26, -5],
      ]) +
      again(stone('#54537a'), [
        [18, -11],
        [0, -12],
        [-9, 1],
        [0, 12],
      ])
    );
  },
  // The three chains hang straight down and come first; the pin, turned by 46, and the flower then
  // cover their upper ends. Each chain is given at three places by its x: the cord, the jade bead
  // and the red bead all use -8, 3 or 14. The five petals are one drawing turned by spokes.
  hairpin: () =>
    cord(gold, 1.8, 'M-8,-10V16M3,-10V26M14,-10V18') +
    again(gem(jade, 0, 0, 3, 4.6), [
      [-8, 12],
      [3, 20],
      [14, 13],
    ]) +
    again(gem(red, 0, 0, 3.8, 5.6), [
      [-8, 23],
      [3, 32],
      [14, 24],
    ]) +
    put(-2, 2, solid(gold, 'M-3.4,-20L3.4,-20L1.8,50L0,56L-1.8,50Z', '', 1), 1, 46) +
    put(
      8,
      -15,
      again(solid(gold, 'M0,0C-13,-8 -12,-26 0,-34C12,-26 13,-8 0,0Z', line('#fff1c0', 2, 'M0,-4V-25'), 2), [
        [0, 0, 1, -76],
        [0, 0, 1, 76],
      ]) +
        again(solid('#ff8fa0', 'M0,2C-14,-6 -12,-22 0,-26C12,-22 14,-6 0,2Z', '', 3), spokes(5)) +
        gem('#fff6e4', 0, 0, 6),
    ),
  // The rods stand at x = -27 to 27, 13.5 apart, and the list of beads repeats these values.
  // flatMap gives each rod four beads: one above the bar at -20 or -15, by odd or even index, two
  // at 20 and 12, and one at -1, or at 4 where the index divides by 3. Index 0 thus gets -15, 20,
  // 12 and 4.
  abacus: () =>
    put(
      0,
      0,
      solid(
        '#a8522c',
        'M-42,-32L42,-32L42,32L-42,32Z',
        fill('#5e2a1c', 'M-35,-25H35V-11H-35ZM-35,-6H35V25H-35Z') +
          line('#f3d49a', 1.8, 'M-27,-26V26M-13.5,-26V26M0,-26V26M13.5,-26V26M27,-26V26'),
        3,
      ) +
        again(
          solid(gold, 'M-5.4,0L-3,-3.6L3,-3.6L5.4,0L3,3.6L-3,3.6Z', '', 1),
          [-27, -13.5, 0, 13.5, 27].flatMap((x, i) => [
            [x, i % 2 ? -20 : -15],
            [x, 20],
            [x, 12],
            [x, i % 3 ? -1 : 4],
          ]),
        ) +
        again(solid('#ffe27a', 'M-6,-6L6,-6L6,6L-6,6Z', '', 1), [
          [-40, -30],
          [40, -30],
          [-40, 30],
          [40, 30],
        ]),
      0.95,
    ),
  // The hair is painted over the upper end of the handle, and the gold ring over the place where
  // they join. The handle shows again below because the hair falls away to the left.
  whisk: () =>
    cord('#8f3a26', 5.5, 'M8,-22L31,36') +
    cord(gold, 5.5, 'M28,29L31,36') +
    solid(
      '#fffdf6',
      'M8,-32C-14,-44 -38,-28 -41,-4C-43,14 -36,32 -26,42C-25,34 -24,30 -21,26C-19,33 -16,37 -11,41C-11,30 -12,22 -9,14C-6,20 -3,23 1,25C-2,10 0,-6 12,-18Z',
      line(
        '#b9c8d8',
        2,
        'M4,-27C-14,-32 -30,-18 -31,4C-32,16 -29,26 -26,32M7,-22C-8,-24 -20,-10 -20,8C-20,16 -18,22 -16,28M9,-18C-2,-14 -8,-4 -7,8',
      ),
      4,
    ) +
    solid(gold, 'M3,-32L14,-35L18,-20L7,-16Z', '', 2) +
    gem(jade, 11, -26, 3.4),
  // The bent stem is an open curve drawn as three strokes of 13, 9.5 and 6; the last is moved up
  // and left by 1 to leave a shaded edge. The curve is written out each time, so a new bend has to
  // be made in all three. The head at (-21, -20) covers its start and the gem its end at (32, 34).
  sceptre: () =>
    cord(red, 2, 'M32,34C38,36 38,38 35,42') +
    line('#23101c', 13, 'M-20,-18C0,-18 -10,6 6,12C18,16 24,24 32,34', soft(0.5)) +
    line(deep(jade, 0.35), 9.5, 'M-20,-18C0,-18 -10,6 6,12C18,16 24,24 32,34') +
    line(jade, 6, 'M-21,-19C-1,-19 -11,5 5,11C17,15 23,23 31,33') +
    solid(gold, 'M-2,2L9,5L8,17L-3,14Z', '', 1) +
    put(
      -21,
      -20,
      solid(
        jade,
        'M0,18C-10,16 -14,12 -16,8C-26,8 -26,-8 -15,-9C-16,-22 4,-27 9,-16C20,-18 26,-4 16,2C18,12 8,18 0,18Z',
        line(pale(jade, 0.8), 2.6, 'M-12,3A5,5 0 1 1 -8,-5M13,-4A5,5 0 1 0 7,-8M-6,10Q0,14 8,10'),
        4,
      ) + gem(red, 0, -2, 5.5),
    ) +
    gem(gold, 32, 34, 5),
  // The twigs spring from (0, -14), below the mouth of the vase at -19, and the vase comes last,
  // so they seem to stand in it. The leaves are placed by hand along the two curves and must be
  // moved with them. Blossom and dot on the belly share the centre (0, 20).
  vase: () =>
    cord('#4f9a4c', 2.6, 'M0,-14C0,-34 12,-42 25,-38C35,-34 37,-20 36,-4M0,-14C0,-34 -12,-40 -23,-35C-32,-30 -34,-18 -33,-6') +
    again(fill('#8ad068', 'M0,0C4,6 4,12 -1,19C-5,12 -5,6 0,0Z'), [
      [12, -38, 0.8, 20],
      [21, -39, 0.8, -16],
      [30, -35, 0.8, 24],
      [35, -25, 0.85, -24],
      [35, -20, 0.85, 28],
      [36, -5, 1, 0],
      [-11, -37, 0.8, -20],
      [-21, -36, 0.8, 16],
      [-30, -29, 0.8, -26],
      [-33, -21, 0.85, 26],
      [-33, -6, 1, 0],
    ]) +
    solid(
      '#f4fbf8',
      twin('M0,-19L11,-19C10,-12 6,-10 6,-4C8,2 23,8 23,22C23,32 14,36 12,39L13,43L0,43'),
      line('#4b8fd0', 2.4, 'M-10,-2H10M-14,37H14') +
        fill('#4b8fd0', blossom(7, 5), ' transform="translate(0 20)"') +
        oval('#fff', 0, 20, 2.4) +
        line('#4b8fd0', 2.2, 'M-21,20Q-15,13 -10,20M21,20Q15,13 10,20'),
      5,
    ),
  // One flame is drawn above the rim, leaning by 24, and then turned into eight directions. The
  // rim follows as three strokes, which cover the feet of the flames, the lightest one moved up
  // and left to leave shade. Spokes and hub are painted over the rim.
  wheel: () =>
    again(fire(0, -30, 0.72, 24), spokes(8)) +
    line('#23101c', 12, 'M0,-24A24,24 0 0 1 0,24A24,24 0 0 1 0,-24', soft(0.5)) +
    line(deep(gold, 0.5), 9, 'M0,-24A24,24 0 0 1 0,24A24,24 0 0 1 0,-24') +
    line(gold, 5.6, 'M-.6,-24.8A24,24 0 0 1 -.6,23.2A24,24 0 0 1 -.6,-24.8') +
    cord(gold, 4, 'M-21,0H21M0,-21V21') +
    gem(red, 0, 0, 7),
  // A landscape between two rollers, unrolled sideways.
  painting: () => {
    // One roller around its own centre, used for both ends: a bar that shows above and below, and
    // the blue covering over it.
    const roll =
      solid('#e2bb68', 'M-4,-36L4,-36L4,36L-4,36Z', '', 1) +
      solid('#3f86b8', 'M-6.5,-29L6.5,-29L6.5,29L-6.5,29Z', line(gold, 2, 'M-8,-24H8M-8,24H8'), 3);
    // The scene goes from far to near: sun, pale hills, dark hills, mist. The sheet ends at x =
    // -33 and 33, and the rollers at -35 and 35 are 13 wide, so they hide its edges as long as
    // they are painted last.
    return (
      solid(
        '#fdf3da',
        'M-33,-24L33,-24L33,24L-33,24Z',
        oval('#f0553a', 14, -11, 6) +
          fill('#9fc4bc', 'M-36,12C-24,-6 -18,-14 -12,-15C-4,-14 2,4 10,6C16,2 22,-2 26,-2L36,8V26H-36Z') +
          fill('#3f8a7c', 'M-36,18C-26,4 -20,6 -14,14C-4,22 8,12 16,10C24,10 30,18 36,20V26H-36Z') +
          line('#fff', 2.4, 'M-22,8H-6M4,14H18', soft(0.8)),
        3,
      ) +
      again(roll, [
        [-35, 0],
        [35, 0],
      ])
    );
  },
  // The spire is one ring used four times, from the small tip (0.28) to the widest (1.08); each
  // one overlaps the one above, and the body overlaps the last. The tassel is outside put, so the
  // shell's turn of 34 does not tilt it, and its place is given in the coordinates of the picture.
  conch: () =>
    put(
      3,
      0,
      again(
        solid(
          '#fbdcae',
          'M0,-9C12,-9 20,-5 20,1C20,8 10,11 0,11C-10,11 -20,8 -20,1C-20,-5 -12,-9 0,-9Z',
          line('#d88a4c', 2.4, 'M-22,3Q0,10 22,3'),
          3,
        ),
        [
          [0, -46, 0.28],
          [0, -40, 0.48],
          [0, -32, 0.74],
          [0, -22, 1.08],
        ],
      ) +
        solid(
          '#fbdcae',
          'M0,-20C20,-22 31,-12 30,2C29,20 14,30 6,52L-2,52C-6,36 -26,24 -27,4C-28,-12 -16,-20 0,-20Z',
          line('#d88a4c', 2.6, 'M-30,-4C-14,4 0,2 8,-4M-28,12C-18,20 -8,20 0,14M-20,28C-12,32 -6,32 0,28') +
            fill('#f5847a', 'M10,-8C24,-12 30,0 26,12C20,28 8,34 3,54C-4,34 -4,8 10,-8Z') +
            fill('#c24a50', 'M12,0C20,-2 22,6 19,13C15,23 8,30 4,40C0,28 2,10 12,0Z'),
          4,
        ),
      0.9,
      34,
    ) + tassel(red, -27, 22, 1.15, 6),
  // Two small clouds lie behind the ball and a large one in front, all with the outline of cloud.
  // The water in the ball is two soft waves, the paler one in front. The gleam is turned about the
  // point (-10, -22), which has to be the centre of its oval, or it would slide away.
  orb: () =>
    halo('#8fe0ff', 0, -8, 46, 0.9) +
    again(solid('#fffaf0', cloud, '', 3), [
      [-16, 30, 0.72],
      [17, 31, 0.76],
    ]) +
    solid(
      '#4aa9ee',
      'M0,-36A27,27 0 0 1 0,18A27,27 0 0 1 0,-36Z',
      fill('#a6ecff', 'M-30,2C-16,-8 -8,8 4,0C14,-8 20,4 30,-4V22H-30Z', soft(0.7)) +
        fill('#e4fbff', 'M-30,10C-16,2 -6,16 6,8C16,2 22,10 30,6V22H-30Z', soft(0.8)),
      6,
    ) +
    oval('#fff', -10, -22, 6.5, 4.5, `${soft(0.9)} transform="rotate(-35 -10 -22)"`) +
    put(0, 31, solid('#fffaf0', cloud, line('#c3d4e6', 2.6, 'M-15,5H-3A5.5,5.5 0 1 0 -9,-1M7,5H19'), 3)) +
    spark(28, -28, 8),
  // The pegs and the neck come first, and the body covers the foot of the neck. The strings are
  // painted last of all, because they run over both from y = -48 to the bridge at 33.
  lute: () =>
    put(
      0,
      4,
      cord(gold, 3, 'M-13,-44H13M-13,-37H13') +
        solid('#8f3a26', 'M-5,-54C-10,-58 0,-62 5,-56L6,-12L-6,-12Z', line('#ffe9b8', 1.6, 'M-6,-28H6M-6,-21H6'), 1) +
        solid(
          '#e8a458',
          twin('M0,-20C6,-20 7,-14 10,-9C24,0 28,16 24,29C19,41 8,45 0,45'),
          line('#fbe3b4', 2, 'M-7,-8H7M-8,-2H8M-9,4H9') +
            fill('#7c2f1e', 'M-15,16A5,5 0 0 1 -11,25A8,8 0 0 0 -15,16ZM15,16A5,5 0 0 0 11,25A8,8 0 0 1 15,16Z') +
            fill('#7c2f1e', 'M-11,31H11V36H-11Z'),
          5,
        ) +
        line('#fffaf0', 1.2, 'M-4,-48L-6,33M-1.4,-48L-2,33M1.4,-48L2,33M4,-48L6,33'),
      0.88,
      28,
    ),
  // The level ring is split in two: its far half is darker and painted before the ball, its near
  // half is bright and comes after it, so the ring goes around. The other rings pass in front as a
  // whole. All of them share the centre (0, -6): the large one runs from -38 to 26 with a radius
  // of 32.
  sphere: () =>
    cord(deep(gold, 0.2), 4, 'M0,24V36') +
    solid('#a8522c', 'M-22,36L22,36L26,43L-26,43Z', '', 2) +
    glow('#8fe0ff', 0, -6, 28, 0.9) +
    cord(deep(gold, 0.3), 3.4, 'M-32,-6A32,10 0 0 1 32,-6') +
    gem('#4ba4f0', 0, -6, 11) +
    cord(gold, 4, 'M0,-38A32,32 0 0 1 0,26A32,32 0 0 1 0,-38') +
    put(0, -6, cord(gold, 3.4, 'M0,-32A12,32 0 0 1 0,32A12,32 0 0 1 0,-32'), 1, 38) +
    cord('#ffe27a', 3.4, 'M-32,-6A32,10 0 0 0 32,-6') +
    again(gem(red, 0, 0, 3), [
      [0, -38],
      [-20, 19],
      [25, -26],
    ]),
  // The mast comes first, then the sails on either side of it, and the hull covers the feet of all
  // three. The waves are painted last, so the hull, which reaches down to y = 37, seems to lie in
  // the water.
  boat: () =>
    cord('#b97c42', 3.6, 'M2,-40V20') +
    solid('#f0553a', 'M4,-38C24,-36 36,-22 38,10L4,14Z', line('#ffe3c4', 2, 'M4,-26L30,-27M4,-13L38,-13M4,1L40,0'), 4) +
    solid('#fbe9c4', 'M-1,-34C-16,-24 -26,-8 -28,10L-1,14Z', line('#d3b27a', 2, 'M0,-20L-20,-12M0,-4L-28,0'), 3) +
    solid(
      jade,
      'M-42,12C-30,18 26,20 43,8C40,26 30,36 18,37L-16,37C-30,34 -40,26 -42,12Z',
      line(gold, 3, 'M-44,16C-30,23 26,25 44,13'),
      4,
    ) +
    solid(
      '#e6f7fb',
      'M-42,36C-36,28 -28,30 -24,35C-18,28 -10,29 -6,35C0,28 8,29 12,35C18,28 26,29 30,35C34,30 40,31 42,36L36,43L-36,43Z',
      '',
      2,
    ),
  // The line with its hook is outside put and hangs in the coordinates of the picture, while the
  // rod is turned by 41. That brings its tip from (0, -55) to about (36, -42), next to the start
  // of the line at (34, -40); another turn would part them. The reel is placed over the rod in the
  // same outer coordinates.
  rod: () =>
    line('#fffaf0', 1.8, 'M34,-40C40,-10 30,8 28,20') +
    cord('#d9e2ea', 2.8, 'M28,20V28A5,5 0 0 1 18,28L18,25') +
    put(
      0,
      0,
      solid(gold, 'M-1.6,-55L1.6,-55L4.5,30L-4.5,30Z', line('#a3271f', 2.4, 'M-5,-30H5M-5,-12H5M-5,6H5'), 1) +
        solid('#a3271f', 'M-5,24L5,24L5.5,54L-5.5,54Z', line(gold, 1.8, 'M-7,30L7,34M-7,37L7,41M-7,44L7,48'), 2),
      1,
      41,
    ) +
    solid(jade, 'M-10,8A10,10 0 0 1 -10,28A10,10 0 0 1 -10,8Z', '', 3) +
    gem(gold, -10, 18, 4) +
    spark(-22, -22, 9, '#fff1a8') +
    spark(-34, -4, 5, '#fff1a8'),
  // Head and tail of the animal are one path, painted first so that the shell covers where they
  // begin. The jade block comes next and hides the lower edge of the shell, and the red layer at
  // the foot covers the block's lower edge.
  stamp: () =>
    tassel(red, 31, -10, 1.1, -8) +
    solid(
      deep(jade, 0.12),
      'M14,-16L28,-17L16,-8ZM-14,-20C-24,-18 -24,-30 -33,-31C-42,-30 -42,-19 -33,-18C-28,-16 -26,-10 -14,-9Z',
      '',
      2,
    ) +
    oval('#1d4a40', -35, -26, 2) +
    solid(
      gold,
      'M-20,-9C-22,-38 22,-38 20,-9Z',
      line('#b9701c', 2, 'M-9,-34L-6,-22L6,-22L9,-34M-6,-22L-11,-12L-22,-14M6,-22L11,-12L22,-14M-11,-12L-10,-6M11,-12L10,-6'),
      4,
    ) +
    solid(
      jade,
      'M-29,-10L29,-10L29,28L-29,28Z',
      line(gold, 3, 'M-34,-4H34') + line(deep(jade, 0.5), 2.8, 'M-20,6H-9V19H-17V12M20,6H9V19H17V12M-2.4,6V20M3,6V20'),
      4,
    ) +
    solid(red, 'M-30,28L30,28L30,39L-30,39Z', '', 2),
};

// ---- chests and bags: six grades of body, trim and jewel
const makes = [
  ['#b97845', '#dcb878', '#f3e2ba'],
  ['#5fae5c', '#e0975a', '#f6e2b8'],
  ['#4a94d8', '#d3dde2', '#ffffff'],
  ['#a165d8', '#f0f2f8', '#7fe0ff'],
  ['#e5492f', '#f8c74a', '#3fc0a0'],
  ['#f8b92e', '#fff0b4', '#f0402a'],
].map(([body, trim, jewel], i) => ({ body, trim, jewel, n: i + 1 }));
/** Chests and bags in grades 1 to 6. */
const chests = {
  // The body comes first, then the lid, the band over their joint, and the lock. Features add up
  // with the grade: a keyhole up to 2, a gem from 3, corner fittings and a curled lock from 4,
  // wings from 5, halo and sparks at 6. The grade is read from the n in makes, not from the second
  // argument.
  chest: ({ body, trim, jewel, n }) =>
    (n > 5 ? halo('#ffe27a', 0, 0, 50, 0.8) : '') +
    solid(
      deep(body, 0.12),
      'M-38,-2L38,-2L36,36L30,40L-30,40L-36,36Z',
      line(deep(body, 0.5), 2, 'M-40,12H40M-40,26H40', soft(0.6)) +
        fill(trim, 'M-28,-4H-17V42H-28ZM17,-4H28V42H17Z') +
        (n > 3 ? fill(trim, 'M-40,28L-28,42H-40ZM40,28L28,42H40Z') : ''),
      4,
    ) +
    solid(
      body,
      'M-40,-4C-41,-24 -34,-36 -20,-37L20,-37C34,-36 41,-24 40,-4Z',
      line(deep(body, 0.5), 2, 'M-42,-16H42', soft(0.5)) +
        fill(trim, 'M-30,0C-30,-16 -28,-30 -20,-40H-9C-16,-30 -18,-16 -18,0ZM30,0C30,-16 28,-30 20,-40H9C16,-30 18,-16 18,0Z'),
      4,
    ) +
    solid(trim, 'M-42,-8L42,-8L42,1L-42,1Z', '', 2) +
    solid(
      n < 3 ? trim : pale(trim, 0.3),
      n < 4 ? 'M-10,-13L10,-13L10,8L0,15L-10,8Z' : twin('M0,-18C6,-14 14,-16 15,-8C15,2 12,12 0,18'),
      '',
      2,
    ) +
    (n < 3 ? oval(deep(trim, 0.8), 0, -3, 3.4) + fill(deep(trim, 0.8), 'M-1.6,-2H1.6L2.6,6H-2.6Z') : gem(jewel, 0, -1, n < 4 ? 5 : 7)) +
    (n > 4 ? both(trim, 'M26,-34C36,-34 42,-40 42,-44C32,-44 22,-42 18,-37Z', '', 1) : '') +
    (n > 5 ? spark(-30, -30, 8) + spark(31, 22, 7) : ''),
  // Grade 1 shows the patch of worn clothes: mark picks its ornament by the n of the object it
  // gets, so it is handed grades[0] and not the colours of the bag. Grades 2 and 3 have a diamond,
  // 4 to 6 a blossom. The colour of the cord is chosen three times by the same rule, for the cord
  // and both tassels.
  bag: ({ body, trim, jewel, n }) =>
    (n > 5 ? halo('#ffe27a', 0, 0, 50, 0.8) : '') +
    solid(
      deep(body, 0.15),
      twin('M0,-30C4,-40 10,-42 14,-38C20,-43 28,-38 26,-32C22,-26 16,-20 12,-14L0,-12'),
      line(deep(body, 0.6), 2, 'M-6,-14L-10,-32M6,-14L10,-32M0,-14V-28', soft(0.7)),
      3,
    ) +
    solid(
      body,
      twin('M0,-16L13,-16C30,-4 42,14 38,28C35,41 18,43 0,43'),
      (n > 3 ? line(trim, 5, 'M-44,30Q0,46 44,30') : '') + line(deep(body, 0.5), 2.2, 'M-9,-14Q-18,-4 -22,8M9,-14Q18,-4 22,8', soft(0.6)),
      6,
    ) +
    (n < 2
      ? put(2, 16, mark(grades[0], 0, 0, 1.5), 1, -8)
      : put(0, 17, solid(trim, n < 4 ? 'M0,-15L15,0L0,15L-15,0Z' : blossom(16, 6), '', 2)) + gem(jewel, 0, 17, 6)) +
    cord(n < 2 ? '#e6c88c' : n > 4 ? jewel : trim, 5, 'M-13,-14Q0,-9 13,-14') +
    tassel(n < 2 ? '#e6c88c' : n > 4 ? jewel : trim, -14, -13, 1.05, 24, trim) +
    tassel(n < 2 ? '#e6c88c' : n > 4 ? jewel : trim, 14, -13, 1.05, -24, trim) +
    (n > 5 ? spark(-31, -22, 8) + spark(34, -8, 6) : ''),
  // The ribbon on the body and on the lid has the same width, from x = -7 to 7, so it runs on
  // across the edge. Loops, tails and gem follow to form the bow. The shape is the same in all
  // grades; the colours change, and grade 6 adds a halo and sparks.
  box: ({ body, trim, jewel, n }) =>
    (n > 5 ? halo('#ffe27a', 0, 0, 50, 0.8) : '') +
    solid(
      deep(body, 0.1),
      'M-33,-8L33,-8L31,40L-31,40Z',
      again(line(pale(body, 0.5), 2, 'M-5,0A3.4,3.4 0 1 1 0,0A3.4,3.4 0 1 1 5,0'), [
        [-20, 10],
        [20, 10],
        [-20, 26],
        [20, 26],
      ]) + fill(trim, 'M-7,-10H7V42H-7Z'),
      4,
    ) +
    solid(body, 'M-38,-22L38,-22L38,-6L-38,-6Z', fill(trim, 'M-7,-24H7V0H-7Z'), 3) +
    both(
      trim,
      'M0,-22C4,-38 18,-44 27,-38C32,-32 24,-22 0,-22Z',
      fill(deep(trim, 0.4), 'M4,-24C10,-34 18,-36 22,-33C24,-29 16,-25 4,-24Z'),
      2,
    ) +
    both(trim, 'M2,-22L20,-12L14,-8L12,-2L-2,-18Z', '', 2) +
    gem(jewel, 0, -23, 6) +
    (n > 5 ? spark(-32, -32, 7) + spark(34, 18, 7) : ''),
};

/** Gems of the veins: eight cuts in six colours. */
const gems = each(cuts, (cut, hue) => facet(cut, hue, 39) + spark(-24, -26, 9) + spark(25, 24, 5));

/** Presents, in six colours where a colour makes sense. */
const gifts = {
  // The warm panel in the middle is half clear, so the hue shines through it, and the dark ribs
  // are drawn over it. The gold ends come last and cover the upper and lower edges of the shade as
  // well as the start of the tassel.
  lantern: hue =>
    halo(pale(hue, 0.3), 0, -2, 48, 0.7) +
    cord('#b0783c', 2.6, 'M0,-32V-44') +
    tassel(hue, 0, 26, 1, 0, gold) +
    solid(
      hue,
      twin('M0,-27L12,-27C30,-24 38,-14 38,-2C38,10 30,20 12,24L0,24'),
      fill('#ffe9a0', twin('M0,-27L6,-27C16,-18 16,14 6,24L0,24'), soft(0.55)) +
        line(deep(hue, 0.4), 2, 'M-10,-28C-28,-18 -28,14 -10,25M10,-28C28,-18 28,14 10,25M-3,-28C-9,-18 -9,14 -3,25M3,-28C9,-18 9,14 3,25'),
      5,
    ) +
    solid(gold, 'M-14,-33L14,-33L14,-25L-14,-25Z', '', 2) +
    solid(gold, 'M-14,21L14,21L14,28L-14,28Z', '', 2),
  // Tail, wings and body overlap in that order, so the body hides where the others begin. The eyes
  // are written out for both sides: each dark dot sits 0.4 inward and down from the centre of its
  // white one. The hue colours the wings and, a little darker, the tail.
  kite: hue =>
    cord('#fff6e4', 2, 'M0,14C8,26 -6,30 2,43') +
    both(deep(hue, 0.1), 'M0,10L22,40L12,42L6,32L2,38Z', '', 2) +
    both(
      hue,
      'M0,-14C14,-26 34,-26 43,-38C44,-18 30,2 0,8Z',
      line('#fff3c4', 3, 'M6,-8C18,-14 32,-18 42,-30') + oval('#fff3c4', 17, -7, 4) + oval(gold, 31, -18, 3.4),
      3,
    ) +
    solid(
      '#46506a',
      twin('M0,-34C8,-34 11,-26 9,-18C12,-4 8,12 0,22'),
      fill('#fff6e4', twin('M0,-12C6,-8 6,8 0,16')) +
        oval('#fff', -4, -25, 3) +
        oval('#fff', 4, -25, 3) +
        oval('#241c2c', -3.6, -24.6, 2.2) +
        oval('#241c2c', 3.6, -24.6, 2.2),
      3,
    ) +
    fill(gold, 'M-2.6,-20H2.6L0,-15Z'),
  // The pattern on the crust is drawn flat and pressed to 0.62 of its height with a group of its
  // own, so that it seems to lie on the rounded top. The transform stands inside put, which then
  // moves the finished pattern up by 11. The dot in the middle is the one part in the hue.
  cake: hue =>
    solid('#f6fbfb', twin('M0,16L42,16C42,30 26,38 0,38'), line('#4b8fd0', 2.4, 'M-44,21Q-26,33 0,33Q26,33 44,21'), 3) +
    solid(
      '#c97a34',
      twin('M0,-10L32,-8L32,12C30,22 16,26 0,26'),
      line('#8f4d1c', 2, 'M-24,-4V22M-14,0V26M-4,2V28M6,2V28M16,0V26M26,-4V22', soft(0.6)),
      4,
    ) +
    solid(
      '#eaa84e',
      'M-33,-9C-34,-14 -30,-19 -25,-20C-22,-26 -14,-29 -9,-27C-4,-31 6,-31 10,-27C16,-29 23,-26 25,-20C30,-19 34,-14 33,-9C32,-3 28,1 23,1C19,5 12,7 7,5C3,8 -5,8 -8,5C-14,7 -20,5 -23,1C-29,1 -33,-4 -33,-9Z',
      '',
      3,
    ) +
    put(
      0,
      -11,
      `<g transform="scale(1 .62)">${fill('#b9661f', blossom(15, 6)) + fill('#f7cc7c', blossom(12, 6)) + oval(hue, 0, 0, 5.5)}</g>`,
    ),
  // A sprig with two flowers of different size, both made by the inner function bloom.
  flower: hue => {
    // A flower of size r around the origin: five petals, six stamens and a centre. Petals and
    // stamens get their size through spokes. The centre is a single oval outside again, so its
    // radius is multiplied by r here: 4.6 * 1.08 is about 5, and 4.6 * 0.58 about 2.7.
    const bloom = (r, c) =>
      again(
        solid(
          c,
          'M0,3C-14,-4 -17,-20 -8,-26C-5,-28 -2,-27 0,-25C2,-27 5,-28 8,-26C17,-20 14,-4 0,3Z',
          line(deep(c, 0.3), 1.6, 'M0,-4V-15M0,-4L-5,-14M0,-4L5,-14'),
          3,
        ),
        spokes(5, r),
      ) +
      again(oval('#ffe9a0', 0, -7.5, 1.8), spokes(6, r)) +
      oval(gold, 0, 0, r1(4.6 * r));
    // Stem and leaf come first and run behind the flowers. The small, paler bloom follows and the
    // large one is last, so that it stands in front.
    return (
      cord('#4a9a55', 3.4, 'M2,6C4,20 0,30 -6,41M1,24C-8,20 -16,20 -22,16') +
      solid(leafy, 'M0,32C8,16 26,14 38,22C30,36 12,42 0,32Z', line('#2f7f4c', 1.8, 'M3,31L31,23'), 2) +
      put(-24, 17, bloom(0.58, pale(hue, 0.3))) +
      put(6, -11, bloom(1.08, hue))
    );
  },
  // The knots of hair come first, then the robe, then the head, which covers the lower part of the
  // knots and the neck of the robe. The fringe is part of the head's details. Eyes and mouth are
  // drawn on top, and last the two ribbons, tilted by -50 and 50.
  doll: hue =>
    both('#3a2c34', 'M12,-34A9,9 0 0 1 30,-30A9,9 0 0 1 12,-28Z', '', 2) +
    solid(
      hue,
      twin('M0,0C20,0 34,12 34,26C34,38 20,43 0,43'),
      fill(pale(hue, 0.8), 'M-6,-2H6L1,14H-1Z') +
        line(gold, 3, 'M-36,34Q0,46 36,34') +
        again(fill('#fff3c4', blossom(5, 5)) + oval(hue, 0, 0, 1.8), [
          [-19, 22],
          [19, 22],
          [0, 25],
        ]),
      5,
    ) +
    solid(
      '#ffe3c4',
      twin('M0,-32C20,-32 30,-20 29,-8C28,4 16,10 0,10'),
      fill('#3a2c34', 'M-34,-36H34V-10C28,-14 24,-18 20,-24Q0,-14 -20,-24C-24,-18 -28,-14 -34,-10Z') +
        oval('#ff9a8a', -18, 0, 5, 3.4, soft(0.6)) +
        oval('#ff9a8a', 18, 0, 5, 3.4, soft(0.6)),
      3,
    ) +
    line('#3a2c34', 2.6, 'M-14,-5Q-10,-10 -6,-5M6,-5Q10,-10 14,-5') +
    line(red, 2.4, 'M-4,2Q0,5.5 4,2') +
    again(line(red, 5, 'M-5,0H5'), [
      [-15, -28, 1, -50],
      [15, -28, 1, 50],
    ]),
};

/**
 * @param {Readonly<Record<string, (level: any, grade: number) => string>>} things
 * @param {readonly unknown[]} levels
 */
const group = (things, levels) => ({ things, levels });
/**
 * Every group: its things by name, and one entry for each grade.
 * @type {Readonly<Record<ItemGroup, ReturnType<typeof group>>>}
 */
export const groups = {
  equipment: group(equipment, grades),
  weapons: group(weapons, grades),
  goods: group(goods, hues),
  books: group(books, bindings),
  scrolls: group(scrolls, bindings),
  fragments: group(fragments, bindings),
  seals: group(seals, stones),
  treasures: group(treasures, ['']),
  chests: group(chests, makes),
  gems: group(gems, hues),
  gifts: group(gifts, hues),
  thoughts: group({ ...gems, ...seals }, quality.slice(1, 10)),
};
/**
 * The picture of a thing by group, name or index (from 0), and grade (from 1; a higher one than there is gives the highest): an SVG text.
 * @type {(group: ItemGroup, name: string, grade?: number) => string}
 */
export const item = (group, name, grade = 1) => {
  // A name that is no key is taken as a position: '2' in goods finds no thing of that name and
  // gives names[2], pill. If that fails too, key is undefined and the call below throws. The grade
  // should be a whole number; 0 becomes 1, and 9 in goods becomes 6. shining compares the list
  // itself, so it holds for equipment and weapons, which both pass grades; a copy of the list
  // would lose the light.
  const { things, levels } = groups[group],
    names = Object.keys(things),
    key = things[name] ? name : names[name],
    n = Math.max(1, Math.min(grade, levels.length)),
    level = levels[n - 1],
    shining = levels === grades;
  // The drawing is handed over as a function, with the light first and the glints last. The second
  // argument is a short text that differs for each group, thing and grade: goods, berries, grade 1
  // gives 12960 + 2000 + 0 + 1 = 14961, or bjl in base 36. 12960 is a00 there, so the text begins
  // with a letter. Steps of 10 and 1000 leave room for 9 grades and 100 things; reordering groups
  // or things changes it.
  return picture(
    () => (shining ? aura(n) : '') + things[key](level, n) + (shining ? sparks(n) : ''),
    (12960 + Object.keys(groups).indexOf(group) * 1000 + names.indexOf(key) * 10 + n).toString(36),
    112,
  );
};
