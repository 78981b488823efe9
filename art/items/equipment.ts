/*
 * Turns a grade into the SVG markup of one worn item. Each entry reads the level `n` and the
 * colours of the grade it is given, and most build a string of shapes around 0,0 in which whatever
 * is added later paints over what came before, so the order of the additions is the order of
 * depth. Thresholds on `n` swap shapes or add parts, while `mark` and `scales` put the grade's own
 * decoration on the cloth. Nothing is kept between calls, so the entries can be called in any
 * order.
 */
import { around, at, bare, blossom, deep, fill, gem, inTurn, mirror, oval, pale, r1, soft, spokes, twin } from '../kit/hand';
import type { Spot } from '../kit/types';
import { facet } from './gems';
import { type Grade, mark, scales } from './grades';
import { again, both, cord, line, pair, put, solid, tassel } from './strokes';
import { weapons } from './weapons';

/** Twelve slots, each in grades 1 to 8. */
export const equipment = {
  // Three separate designs share this slot: grades 1 and 2, grades 3 and 4, and 5 to 8. Each early
  // return narrows `n` for the code after it, so the tests must stay in rising order.
  headwear: (g: Grade) => {
    const { n, cloth, lining, trim, jewel } = g;
    // Grade 1 wears its mark as a patch on the brim; grade 2 has a cloth band and a stone at the
    // tip instead. The chin cord is painted first so that the hat covers its upper ends, and the
    // gem sits at 0,38, the cord's lowest point.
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
    // Nothing in here depends on `n`, so grades 3 and 4 differ by their colours alone. The plume
    // comes first so that the helmet covers its root.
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
    // The leaf runs from its base at 0,10 to its tip at 0,-30, so turning it about 0,0 fans the
    // tips out while the bases stay together. `antler` holds the right side only and is mirrored
    // where it is drawn. `main` is trim at grade 5, gold at 6 and cloth at 7 and 8.
    const leaf = 'M0,10C-13,0 -12,-18 0,-30C12,-18 13,0 0,10Z',
      gold = n < 8 ? '#f8c74a' : trim,
      main = n === 6 ? gold : n < 6 ? trim : cloth,
      antler = 'M24,4C42,-6 43,-22 37,-38M41,-18L30,-27';
    // The outer leaves are listed first and the upright one last. That one is scaled by 1.36 from
    // y 12, so its tip reaches 12 - 30 * 1.36 = -28.8 and its base 25.6; the gold band painted
    // next hides the bases. Antlers appear at grades 7 and 8 only, behind everything.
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
  robe: (g: Grade) => {
    // Below grade 3 the hem is a darker shade of the cloth rather than trim, and the strokes that
    // use it are thinner too.
    const { n, cloth, lining, trim, jewel } = g,
      edge = n > 2 ? trim : deep(cloth);
    // Sleeves go first so that the body covers their inner edges. The last three fills make the
    // collar: the dark opening, the lapel underneath, then the lapel that crosses over it. Sash
    // and stone trade colours to stay apart: at grade 5 a trim stone sits on a jewel sash, from
    // grade 6 a jewel stone on a trim sash.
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
  belt: (g: Grade) => {
    const { n, cloth, lining, trim, jewel } = g;
    // The dark strip at the back is painted first, then what hangs down, the front and the buckle,
    // so the buckle hides the top of neither side mark at x -29 and 29. The buckle is square up to
    // grade 3, angular at 4 and 5 and curved from 6. Its middle changes at another step: an open
    // frame with a tongue at 1 and 2, a gem from 3, so grade 3 is a square buckle with a gem.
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
  boots: (g: Grade) => {
    const { n, cloth, lining, trim } = g,
      sole = n < 2 ? '#d9b566' : '#fbf4e2';
    // One boot with its toe to the right. The sole follows the upper so that it covers the lower
    // edge, and the ornament at the heel starts at grade 6, in trim there and in lining above.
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
    // Both boots point the same way, so the shape is repeated rather than mirrored. The one set
    // higher and to the right is slightly smaller, which makes it look farther off.
    return again(boot, [
      [8, -7, 0.84],
      [-14, 12, 0.88],
    ]);
  },
  bracers: (g: Grade) => {
    const { n, cloth, lining, trim } = g;
    // Grades 1 and 2 show crossed laces where later grades carry the mark. The dark oval is the
    // opening at the top, and the pale arc after it follows only its lower half, the rim nearest
    // the viewer.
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
    // The fin is joined to `one` before repeating, so it moves and tilts with each copy; the two
    // lean 9 degrees in opposite directions.
    return again(one + (n > 5 ? solid(n > 6 ? lining : trim, 'M14,-20C26,-24 30,-32 29,-42C21,-38 14,-34 13,-24Z', '', 2) : ''), [
      [-20, 1, 0.92, -9],
      [13, 8, 0.92, 9],
    ]);
  },
  shoulder: (g: Grade) => {
    // Grade 2 is edged in lining, the others in trim. The top plate is trim at grades 3 and 4 and
    // cloth otherwise.
    const { n, cloth, lining, trim } = g,
      edge = n === 2 ? lining : trim,
      plate = n > 2 && n < 5 ? trim : cloth;
    // The plates are painted from the lowest to the highest, each covering the upper part of the
    // one before, so mostly the lower margins show. The centre piece takes one of eight colours by
    // `n - 1`. At grades 5 and 6 it is trim itself, so its edge switches to cloth and its mark
    // gets a near-white trim; the spread makes a copy for that and leaves the caller's grade
    // unchanged.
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
          inTurn([lining, lining, cloth, cloth, trim, trim, lining, lining], n - 1),
          twin('M0,-28Q8,-29 13,-36L17,-8Q14,12 0,24'),
          line(n === 5 || n === 6 ? cloth : edge, 4, 'M-17,-8Q-14,11 0,23Q14,11 17,-8') + fill(deep(lining, 0.5), 'M-13,-38Q0,-18 13,-38Z'),
        ) +
        mark(n === 5 || n === 6 ? { ...g, trim: '#fffaf0' } : g, 0, -2, 1.05),
    );
  },
  weapon: (g: Grade) => weapons.sword(g),
  necklace: (g: Grade) => {
    const { n, cloth, trim, jewel } = g;
    const big: Spot[] = [],
      small: Spot[] = [];
    // Sixteen beads on a circle of 28, moved up by 14 to lie on the cord. The factor grows from
    // 0.8 at angle 0 to 1.05 a quarter of the way round and 1.3 at the opposite side, so the beads
    // swell towards the pendant.
    around(16, (a, i) => {
      const [x, y] = at(28, a);
      // Every fourth index, 0, 4, 8 and 12, goes to `small` and the other twelve to `big`. The
      // lists get different stones: 4.8 for `small` and 4.2 for `big`, before the factor stored
      // here.
      (i % 4 ? big : small).push([x, r1(y - 14), r1(0.8 + 0.25 * (1 - Math.cos(a)))]);
    });
    // The cord's circle is two half arcs, because an SVG arc that ends where it starts draws
    // nothing. At grade 2 and from 6 on the two lists swap trim and jewel. The pendant is painted
    // late, over the lowest bead.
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
  ring: (g: Grade) => {
    // `band` is a circle of radius 24 around 0,14, again made of two halves, from y -10 to 38.
    const { n, cloth, trim, jewel } = g,
      metal = n < 2 ? '#bd8f58' : n > 6 ? cloth : trim,
      band = 'M0,-10A24,24 0 0 1 0,38A24,24 0 0 1 0,-10';
    // The ring is a stack of ever thinner strokes on nearly the same circle. The outline of 14.6
    // under the shade of 11 leaves 1.8 showing on each side, and the body is shifted by -1,-1 so
    // that more shade shows at the lower right. The stone's cut changes every two grades, but its
    // size stops growing at 18 with the hexagon of grades 5 and 6.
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
  pendant: (g: Grade) => {
    // Both lists hold one entry per grade, in order, and are read at `n - 1`; a grade added or
    // moved has to be matched in each, and in the mark's list below.
    const { n, cloth, lining, trim, jewel } = g,
      stone = inTurn(['#bd8f58', trim, '#a3c2ac', '#dfeaf6', trim, '#fff3d6', cloth, '#d3ecff'], n - 1),
      string = inTurn([lining, jewel, cloth, jewel, '#e2523a', jewel, lining, cloth], n - 1);
    // The string runs down to y 42 and is painted first, so it passes behind the stone and shows
    // above and below it. The mark gets a copied grade whose trim is chosen to stand out: at grade
    // 2 the stone is trim, so the mark uses lining.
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
        mark({ ...g, trim: inTurn([trim, lining, trim, trim, pale(trim, 0.8), trim, '#fff', cloth], n - 1) }, 0, 0, 1.25) +
        solid(trim, 'M0,-31L6,-24L0,-17L-6,-24Z', '', 2),
      0.95,
    );
  },
  cloak: (g: Grade) => {
    const { n, cloth, lining, trim, jewel } = g;
    // The lining lies behind both halves and shows where they part. Grades 1 and 2 have a flat
    // collar and an extra mark on the cloth; from grade 3 one shaded tuft is repeated at eight
    // points to make a fur collar. The tassel starts at grade 4.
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
  fan: (g: Grade) => {
    // `half` is half the opening angle in radians, so the fan spreads about 60 degrees to each
    // side. `ray` takes a radius and a position `k` from -1, the left edge, through 0, straight
    // up, to 1, the right edge.
    const { n, cloth, lining, trim, jewel } = g,
      half = 1.04,
      ray = (r: number, k: number) => {
        // Adding 25 moves the centre of the angles to the pivot at 0,25. The pair is put straight
        // into path templates, where JavaScript joins an array with a comma, giving the "x,y" that
        // SVG expects.
        const [x, y] = at(r, k * half);
        return [x, r1(y + 25)];
      },
      leaf = n === 5 ? '#fbfbf0' : cloth,
      steps = 8;
    // Eight arcs, ending at k = -0.75, -0.5 and so on up to 1. Up to grade 4 they have the radius
    // of the rim and join into one smooth curve; from grade 5 a radius of 7 makes scallops.
    // Neighbouring points are about 13.5 apart, so 7 just spans them; with fewer steps SVG would
    // have to enlarge the radius.
    const top = Array.from({ length: steps }, (_, i) => `${n > 4 ? 'A7,7' : 'A52,52'} 0 0 1 ${ray(52, ((i + 1) * 2) / steps - 1)}`).join(
      '',
    );
    // The nine ribs reach out to 28 and the leaf starts at 22, so it covers their ends. Shading
    // takes every other fold, from k = -1 to -0.75, then -0.5 to -0.25, which needs an even
    // `steps`. The two outer sticks come after the leaf, and the gem hides the point where all the
    // sticks meet.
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
