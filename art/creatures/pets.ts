/*
 * Builds the small companions as rigs by name when the module loads. The fox, cat, turtle and lamb
 * go through cub and the upright ones through child, which wrap beast and stander and shrink the
 * result; the carp is a koi at half size. Apart from the carp, the pets get their face from baby,
 * whose eyes and cheeks an entry may replace. Coordinates in an entry are those before shrinking.
 * The table calls the helpers while it is being made, so they have to be defined above it.
 */
import { inTurn } from '../kit/hand';
import type { Rig } from '../kit/rig';
import { P } from '../kit/style';
import type { Point } from '../kit/types';
import { type Beast, beast, resize, type Stander, stander } from './bodies';
import { koi, puffs } from './floating';
import { antler, ears, type Face, roundHead } from './heads';
import { at, blob, curl, dot, dusk, eye, flat, limb, line, solid } from './strokes';

/**
 * Draws a cheek spot at the given places, half see-through so that the coat shows under it; with
 * no places it gives an empty string. The points belong to whatever drawing the result is added
 * to. In baby that is the face, but the carp adds one to its look, where 0,24 means 24 below the
 * centre of the eye.
 */
const blush = (...places: readonly Point[]) => places.map(([x, y]) => dot(x, y, 9, '#ee7f6a', 5, 'opacity=".5"')).join('');
/**
 * Fills in a young face on top of roundHead. The default look stands before the spread, so a look
 * from the entry wins, as with the panda, owl and lamb; a look passed explicitly as undefined
 * would also replace it. The front is set after the spread and joins the cheeks to the entry's own
 * front, which is painted over them, like the monkey's tuft of hair. An empty string for cheeks
 * turns them off, as the panda does, while leaving them out gives the two default spots.
 */
const baby = ({ cheeks = blush([-24, 14], [50, 14]), front = '', ...options }: Face & { cheeks?: string }) =>
  roundHead({ look: eye(-22, 0, 9) + eye(22, 0, 9), ...options, front: cheeks + front });

/**
 * A small four-legged body whose measures are defaults: the options are spread after them, so an
 * entry changes just what it names. The measures depend on one another. The turtle shortens the
 * leg from 30 to 20 and therefore brings a lower body, with its bottom point at -16 instead of
 * -24, and its own neck and rump. It still takes hip, shoulder and stride from here, so a change
 * to those moves the turtle too. The factor 0.6 comes last and applies to the finished rig,
 * overridden measures included.
 */
const cub = (options: Beast) =>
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
 * Unlike cub it adds no defaults of its own, so what an entry leaves out is settled by stander.
 * The factor is close to the 0.6 of cub but separate, and changing one leaves the other group of
 * pets at its old size.
 */
const child = (options: Stander) => resize(stander(options), 0.57);
/**
 * An arm that starts at 0,0, the shoulder joint it turns about, so another path should start there
 * as well. The last point is the hand: 8,38 for the panda, whose bamboo is held at 6,40. An entry
 * that changes the path has to move its hold to match, or the thing floats beside the hand. The
 * ginseng passes the same path with the x values negated for its far arm.
 */
const paw = (colour: string, d = '0,0,13 -10,20,13 -8,40,12') => solid(limb(d), colour, '', 5);
/**
 * The leaf grows up from its stem at 0,0 to a tip at 0,-56, and is then placed with the stem on
 * x,y. SVG applies the rightmost transform first, so the leaf is scaled and then turned, both
 * about the stem, which stays where it is. A positive turn leans it to the right: the turtle's two
 * leaves use -24 and 28 to spread apart, and the monkey's use 118 and -118 to hang down. With k at
 * 0.6 the length is 33.6. The vein runs from -4 to -44 and so stops short of both ends.
 */
const leaf = (x: number, y: number, turn: number, colour = '#7fb35a', k = 1) =>
  at(
    x,
    y,
    solid(blob('0,0,0 -14,-18 -8,-44 0,-56,0 10,-42 14,-18'), colour, line('M0,-4V-44', dusk(colour, 0.2), 3), 4),
    `rotate(${turn}) scale(${k})`,
  );
/**
 * Takes the place of a mouth for the owl and chick, which also pass an empty muzzle so that
 * nothing else is drawn there. It is in face coordinates, from 0,6 to 26,6 with the point at
 * 14,24, and so hangs centred near x 13, midway between the default cheeks at -24 and 50.
 */
const beak = (colour = '#f2b84a') => solid(blob('0,6 13,2 26,6 14,24,0'), colour, '', 3);
/**
 * A plain rounded head outline, handed over as the shape of a face. The turtle, chick and ginseng
 * use it here, and the boar and lion in the monsters module, so an edit alters all five heads. It
 * spans x -58 to 64 and y -50 to 44, and ears or marks placed near those edges have to follow it.
 * The monsters table reads it while loading, so this module should not import that one in return,
 * or the value could be read before it is set.
 */
export const fluff = '0,-50 -40,-40 -58,-4 -50,30 4,44 58,30 64,-4 44,-40';

/** Pets and spirit animals. */
export const pets: Readonly<Record<string, Rig>> = {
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
      .map((d, i) => solid(limb(d), inTurn(['#f2b84a', '#d5482f', '#3c8d78'], i), '', 4))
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
        (
          [
            [-8, -98],
            [6, -106],
            [20, -98],
          ] as const
        )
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
