/*
 * Builds the creatures that ride on a wave, and the soft rounded shapes of `puffs`. `dragon` and
 * `koi` both draw their parts and hand them to `rig` together with the shared manner `afloat`.
 * Each has two rows of crests from `sea`: a darker one first in the list and a lighter one last,
 * so that the creature sits between them. The waves hang on the root and the creature on `body`,
 * so it can bob while the water keeps its place.
 */
import { P } from '../kit/style';
import { type Manner, rig } from './bodies';
import { type Dragon, dragonHead } from './heads';
import { falls } from './motions';
import { at, blob, dot, dusk, eye, flat, limb, line, points, scales, solid } from './strokes';

/**
 * Arches inside one another, the first colour outermost, with radii of 27, 20, 13 and 6. Each is
 * painted over the one before, leaving a band 7 wide. Four colours are the limit: a fifth radius
 * would be -1.
 */
const crest = (colours: readonly string[]) =>
  colours
    .map((colour, i) => flat(`M${i * 7 - 27},0A${27 - i * 7},${27 - i * 7} 0 0 1 ${27 - i * 7},0Q0,${9 - i * 2} ${i * 7 - 27},0Z`, colour))
    .join('');
/**
 * Crests stand 39 apart around 0, and each is 54 wide, so neighbours overlap. Sorting puts the
 * outermost first and the middle one on top. With 7 they run from -117 to 117, the outer ones 6
 * higher; with 6 they fall on half steps, so a back row fills the gaps of a front row.
 */
const sea = (water: string, foam: string, count: number) =>
  Array.from({ length: count }, (_, i) => i - (count - 1) / 2)
    .sort((a, b) => Math.abs(b) - Math.abs(a))
    .map(i => at(i * 39, -Math.abs(i) * 2, crest([foam, water, foam, water])))
    .join('');

/**
 * Resting means hanging 8 units higher, and death melts the figure, since there are no standing
 * legs to fold.
 */
export const afloat: Manner = { still: { y: -8 }, gait: 'float', death: falls.melt(0.7) };
/** A river dragon on its wave. */
export const dragon = ({
  skin,
  belly,
  mane,
  horn = P.gold,
  water,
  foam,
  look,
  over = '',
}: Dragon & { readonly water: string; readonly foam: string; readonly over?: string }) => {
  // An undefined `look` makes `dragonHead` use its own eye. Its `at` and `neck` are not used here,
  // because this head hangs directly on the body.
  const head = dragonHead({ skin, belly, mane, horn, look });
  // One drawing serves all four legs. The far ones get darker skin, but their claws keep the
  // colour of the horn.
  const claw = (colour: string) => solid(limb('0,-8,17 10,14,14 2,34,10'), colour) + line('M-6,40L-10,48M3,42V51M11,40L16,48', horn, 6);
  // Unlike a walking beast's, these legs hang on `body`, so they rise and sink with it. The far
  // pair comes before the trunk and the near pair after it.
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
export const koi = ({
  skin,
  spot,
  fin,
  look = eye(0, 0, 8),
  over = '',
}: {
  readonly skin: string;
  readonly spot: string;
  /**
   * Used plain for tail, back and near fin, in shade for the far fin, and a little darker for the
   * rays.
   */
  readonly fin: string;
  /**
   * Placed on the body at 84,-126, for this fish has no separate head; its `top` and `bullet`
   * points belong to the body as well.
   */
  readonly look?: string;
  readonly over?: string;
}) =>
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
 * Each entry is x, y, radius and extra half width, and becomes a bar with round ends, or a circle
 * without the last number. 10,20,8,4 gives a bar 24 by 16 from -2,12. The whole list is drawn in
 * shade first, then again in the plain colour, 2 to the right and 5 higher, so neighbours merge
 * and the shade shows only along the lower left edge.
 */
export const puffs = (colour: string, list: string) =>
  (
    [
      [dusk(colour, 0.16), 0, 0],
      [colour, 2, -5],
    ] as const
  )
    .map(([tone, dx, dy]) =>
      points(list)
        .map(
          ([x, y, r = 0, w = 0]) =>
            `<rect x="${x - r - w + dx}" y="${y - r + dy}" width="${2 * (r + w)}" height="${2 * r}" rx="${r}" fill="${tone}"/>`,
        )
        .join(''),
    )
    .join('');
