/*
 * Builds the table of monster rigs by name, once, when the module loads. The wolf, boar and lion
 * go through beast and the toad and crab through stander, while the snake lists its own parts,
 * with a name, a parent, a position and mostly a drawing. Drawings are SVG strings joined with
 * plus signs, so what comes later in a sum is painted over what comes before. Negative y is up,
 * and heads lie toward positive x. The demons are spread in last, so a demon with the same name as
 * an entry here would replace it.
 */
import type { Rig } from '../kit/rig';
import { P } from '../kit/style';
import type { Point } from '../kit/types';
import { beast, resize, rig, stander } from './bodies';
import { demons } from './demons';
import { puffs } from './floating';
import { ears, roundHead } from './heads';
import { falls } from './motions';
import { fluff } from './pets';
import { at, blob, curl, dot, dusk, flat, glare, glares, limb, line, maw, round, solid } from './strokes';

/**
 * Draws a row of pointed teeth from the first point to the second as one path, closed straight
 * along the base. The tips stand above the base and lean toward negative x, which is backwards for
 * a creature that faces positive x; swapping the two points does not turn the lean round. The wolf
 * and boar pass such a row as under, and the boar has a second one behind its ears.
 */
const spikes = ([x0, y0]: Point, [x1, y1]: Point, count: number, height: number, colour: string) => {
  // The step from one tooth to the next. The wolf's row runs from -70,-122 to 70,-134 with 7
  // teeth, so dx is 20 and dy about -1.71. The count has to be a whole number: the division uses
  // it as given but repeat drops a fraction, so 7.5 would draw 7 narrower teeth and stop short of
  // the end.
  const dx = (x1 - x0) / count,
    dy = (y1 - y0) / count;
  // The second stroke of a tooth takes back the lean and height of the first, so the pair moves
  // the pen by dx,dy. For the boar's 4 teeth, 44 high, from -20,-30 to 44,-30, dx is 16 and dy 0:
  // the strokes are -13.2,-44 and 29.2,44 before rounding, a net 16,0, and four of them end at
  // 44,-30. The repeat binds to the strokes alone, so M is written once. As the strokes are
  // relative, a rounding error is carried on and grows with the count.
  return flat(
    `M${x0},${y0}` +
      `l${round(-height * 0.3)},${round(dy / 2 - height)}l${round(dx + height * 0.3)},${round(dy / 2 + height)}`.repeat(count) +
      'Z',
    colour,
  );
};

/**
 * The toad's arm, drawn from the shoulder at its own origin. The three toes fan out from -8,62 and
 * are painted first, so the limb, which ends at -8,58, covers the place where they meet. The toad
 * uses the drawing twice: plain as arm, and mirrored by scale(-1 1) inside over, with armFar left
 * empty so that the second arm is not drawn there as well.
 */
const frogArm = (colour: string) =>
  line('M-20,72L-8,62M-8,62V74M-8,62L6,72', dusk(colour, 0.2), 9) + solid(limb('0,-4,19 -10,30,15 -8,58,12'), colour);

/** Monsters, from a wolf to the lord of the mountain. */
export const monsters: Readonly<Record<string, Rig>> = {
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
      // The fill goes through dim, which the body code supplies, so that a foot can get another
      // shade than the coat. Unlike the crab's, this foot takes no second argument and keeps one
      // outline, longer toward negative x, wherever it is used. The coat colour is written out
      // again here, as in the arms and head, so a recoloured toad needs the change in those places
      // too.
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
        (
          [
            ['-78,-26,26 0,-20,28 78,-26,26', 0],
            ['-54,-64,24 0,-58,26 56,-64,24', 1],
            ['-30,-100,21 4,-96,22 36,-100,21', 2],
          ] as const
        )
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
    // A foot here is three jointed legs in one string, so they move as one part. The second
    // argument becomes the horizontal factor of scale: 1 leaves the legs as written, and -1 sends
    // the first one's tip from 70,50 to -70,50. The points are already relative to the leg's own
    // origin, hence the 0,0 given to at. The join keeps out the commas that an array turned into
    // text would gain.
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
          (
            [
              [-54, -30],
              [-68, 4],
              [-54, 34],
              [-20, -56],
              [20, -62],
              [56, -50],
              [78, -18],
              [80, 14],
            ] as const
          )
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
  ...demons,
};
