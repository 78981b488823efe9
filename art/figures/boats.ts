// Things that carry and hang: rigs in the size of the figures, feet or hook on the origin

import { deep, fill, gold, line, mix, oval, pale, r1, soft } from '../kit/hand';
import type { Pose, Rig, RigAnimation, RigKey } from '../kit/rig';
import { P } from '../kit/style';
import type { Box } from '../kit/types';

/**
 * x and y place the joint inside the parent, and draw is SVG about that joint. A null parent marks
 * the root. The lists here name a parent before its children.
 */
type Part = readonly [name: string, parent: string | null, x: number, y: number, draw: string];
/**
 * Turns the short tuples into a rig with one animation, stand, the name that actor in strokes.ts
 * plays by default. A part called root has to be among them, because the point bottom hangs on it.
 * The caller's points are spread last, so a bottom of their own would win.
 */
const rig = (
  box: Box,
  parts: readonly Part[],
  points: Rig['points'],
  length: number,
  keys: RigAnimation['keys'],
): Rig & { readonly box: Box } => ({
  box,
  parts: parts.map(([name, parent, x, y, draw]) => ({ name, parent, at: [x, y], draw })),
  points: { bottom: ['root', 0, 0], ...points },
  animations: { stand: { length, keys, events: [] } },
});
/**
 * Spreads the poses evenly over the length, first at 0 and last at the end: five poses over 4 fall
 * on 0, 1, 2, 3 and 4, three on 0, 2 and 4. At least two are needed, since a single one divides 0
 * by 0. The calls here end on the pose they began with, so the loop closes without a jump.
 */
const sway = (length: number, ...poses: readonly Pose[]): readonly RigKey[] =>
  poses.map((pose, i) => [r1((length * i) / (poses.length - 1)), pose, 'inout']);
/**
 * The glow reaches opacity 0 at its rim, so no edge shows. Its middle, 0,40, is that of the lamp
 * body, and the two have to move together. The id is looked up across the whole SVG document, so
 * two rigs shown together need different ids, or both may take the gradient of the first.
 */
const shine = (id: string, color: string, r: number) =>
  `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity=".75"/><stop offset=".4" stop-color="${color}" stop-opacity=".3"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
  oval(`url(#${id})`, 0, 40, r);
/**
 * Hangs from 0,0: cord to 14, body from 13 to 67 around 0,40, caps at both ends. The gradient runs
 * from left to right with its brightest stop at .42, so the light sits a little left of the
 * middle. The gold caps come after the ribs to cover where these meet, each over a darker copy one
 * unit lower that shows as its shadow.
 */
const lamp = (id: string, color: string) =>
  line('#8a5a1c', 3, 'M0,0V14') +
  `<linearGradient id="${id}"><stop stop-color="${deep(color, 0.12)}"/><stop offset=".42" stop-color="${mix(color, '#ffd070', 0.62)}"/><stop offset="1" stop-color="${deep(color, 0.42)}"/></linearGradient>` +
  oval(`url(#${id})`, 0, 40, 33, 27) +
  line(deep(color, 0.5), 1.8, 'M-4,14C-26,22 -26,58 -4,66M4,14C26,22 26,58 4,66M0,14V66', soft(0.55)) +
  oval('#fff3cf', -9, 29, 6, 8, ' opacity=".45" transform="rotate(24 -9 29)"') +
  fill(P.goldDeep, 'M-14,11H14V19H-14ZM-14,61H14V69H-14Z') +
  fill(gold, 'M-14,10H14V16H-14ZM-14,60H14V66H-14Z');
/**
 * Drawn about its own knot at the top, so a turn swings it from there.
 */
const lampTail = (color: string) =>
  line(gold, 2.4, 'M0,0V8') +
  oval(gold, 0, 9, 4) +
  fill(color, 'M-5,12H5L8,38Q0,41 -8,38Z') +
  line(deep(color, 0.4), 1.4, 'M-2,15L-3.4,38M2,15L3.4,38', soft(0.7));
/**
 * The tail is a child of the lantern and hangs at 68, just inside the lower cap that ends at 69.
 * The light is a child of the same parent as the lantern, so it does not turn with it. The
 * gradient ids grow from id: 'raft' gives raft-light and raft-lamp.
 */
const hung = (id: string, parent: string, x: number, y: number, color: string): readonly Part[] => [
  ['light', parent, x, y, shine(`${id}-light`, '#ffce78', 92)],
  ['lantern', parent, x, y, lamp(`${id}-lamp`, color)],
  ['tail', 'lantern', 0, 68, lampTail(color)],
];
/**
 * The keys have to match the part names in hung. The tail turns against the lantern, and as its
 * child it adds the two angles: -4 + 5 = 1 at the ends and 5 - 7 = -2 in the middle, so it hangs
 * nearly straight down. The light flickers twice in one swing.
 */
const swing = {
  lantern: sway(4, { rotate: -4 }, { rotate: 5 }, { rotate: -4 }),
  tail: sway(4, { rotate: 5 }, { rotate: -7 }, { rotate: 5 }),
  light: sway(4, { alpha: 0.9 }, { alpha: 1 }, { alpha: 0.85 }, { alpha: 1 }, { alpha: 0.9 }),
};
/** A lantern that hangs from the origin and swings. */
export const lantern = (id = 'lantern', color: string = P.vermilion): Rig & { readonly box: Box } =>
  rig([-96, -56, 192, 192], [['root', null, 0, 0, ''], ...hung(id, 'root', 0, 0, color)], { center: ['lantern', 0, 40] }, 4, swing);

/**
 * One bamboo pole: straight from x0 to x1, then bent upwards by up over 62 more units. i does
 * nothing but shift the knots, so that neighbouring poles do not have them side by side.
 */
const pole = (x0: number, x1: number, y: number, up: number, color: string, i: number) => {
  // Knots stand 78 apart, and those at or beyond x1 are dropped to keep them off the bend. For x0
  // = -178, x1 = 112 and i = 0 they fall on -154, -76, 2 and 80, while 158 goes. For i = 1 they
  // start 47 further along.
  const d = `M${x0},${y}H${x1}Q${x1 + 38},${y} ${x1 + 62},${y - up}`,
    ring = Array.from({ length: 5 }, (_, k) => x0 + 24 + ((i * 47) % 78) + k * 78).filter(x => x < x1);
  // Three strokes of one path make it round. The middle one is narrower and moved up 1.6, so
  // nearly 4 units of dark remain below it and less than 1 above; the thin light one lies higher
  // still. The last three ovals are the cut end on the left, with its hollow.
  return (
    line(mix(color, '#4a3414', 0.62), 15, d) +
    line(color, 10.5, d, ' transform="translate(0 -1.6)"') +
    line(pale(color, 0.45), 3, d, ' transform="translate(0 -4.4)"') +
    line(deep(color, 0.5), 2.6, ring.map(x => `M${x},${y - 6}v9`).join('')) +
    line(pale(color, 0.6), 1.8, ring.map(x => `M${x + 3},${y - 5.6}v6`).join('')) +
    oval(deep(color, 0.62), x0 - 2, y - 0.6, 5, 7) +
    oval(pale(color, 0.3), x0 - 3, y - 0.8, 3.6, 5.2) +
    oval(deep(color, 0.7), x0 - 3, y - 0.8, 1.5, 2.6)
  );
};
/**
 * The cord slants 9 to the left on its way from -8 to 38, which spans the raft's five poles, whose
 * middle lines lie from -4 to 30.4. It has to be drawn after them. The eight small strokes go down
 * in steps of 6 and left in steps of 1.2, which keeps them on the slant.
 */
const lashing = (x: number) =>
  line('#4c3120', 8, `M${x},-8L${x - 9},38`) +
  line('#a9773f', 4.4, `M${x},-8L${x - 9},38`) +
  line('#4c3120', 1.5, Array.from({ length: 8 }, (_, i) => `M${r1(x - 3 - i * 1.2)},${-5 + i * 6}l6,2`).join(''));
/** The bamboo raft with its lantern; a person stands on the point deck, a pet on the point guest. */
export const raft = (id = 'raft'): Rig & { readonly box: Box } =>
  rig(
    [-212, -222, 426, 278],
    [
      ['root', null, 0, 0, ''],
      ['water', 'root', -4, 36, oval('#0e2b2a', 0, 0, 200, 12, soft(0.3))],
      ['body', 'root', 0, 0, ''],
      [
        'post',
        'body',
        -150,
        6,
        line('#3a2417', 8, 'M0,4V-150Q0,-168 18,-168H38') +
          line('#6b4529', 4, 'M-1,4V-150Q-1,-169 18,-169H37') +
          line('#a9773f', 5, 'M-4,-30L4,-26M-4,-24L4,-20'),
      ],
      ...hung(id, 'post', 38, -166, P.vermilion),
      [
        'poles',
        'body',
        0,
        0,
        ['#c2a658', '#d0b668', '#dec87c', '#d2b96c', '#c4a95c']
          .map((c, i) => pole(-178 - i * 4, 112 + i * 5, r1(i * 8.6 - 4), 27 - i * 1.5, c, i))
          .join('') + [-132, -8, 108].map(lashing).join(''),
      ],
    ],
    { deck: ['body', 36, 12], guest: ['body', -62, 14] },
    4,
    {
      ...swing,
      body: sway(4, {}, { y: -2.5, rotate: 0.7 }, {}, { y: 2, rotate: -0.7 }, {}),
      water: sway(4, {}, { scaleX: 1.03 }, {}, { scaleX: 0.98 }, {}),
    },
  );
/** A boat with a roof of woven bamboo; a person stands on the point deck at its bow, another on the point guest at its stern. */
export const boat = (id = 'boat'): Rig & { readonly box: Box } =>
  rig(
    [-344, -232, 624, 276],
    [
      ['root', null, 0, 0, ''],
      ['water', 'root', 0, 22, oval('#0e2b2a', 0, 0, 252, 15, soft(0.32))],
      ['body', 'root', 0, 0, ''],
      [
        'post',
        'body',
        -212,
        -30,
        line('#3a2417', 8, 'M0,4V-126Q0,-142 -16,-142H-34') + line('#6b4529', 4, 'M-1,4V-126Q-1,-143 -16,-143H-33'),
      ],
      ...hung(id, 'post', -34, -140, P.vermilion),
      [
        'deck',
        'body',
        0,
        0,
        fill('#5b3a24', 'M-262,-58C-160,-22 160,-22 272,-66C200,0 -190,6 -262,-58Z') +
          fill('#c08a52', 'M-250,-54C-160,-24 160,-24 258,-60C190,-8 -180,-4 -250,-54Z') +
          line('#8a5a34', 2.4, 'M-210,-42L-196,-24M-160,-33L-150,-14M132,-32L126,-12M176,-38L164,-19M216,-47L202,-29'),
      ],
      [
        'roof',
        'body',
        0,
        0,
        fill('#3a2417', 'M-132,-14C-134,-150 62,-150 66,-14Z') +
          `<linearGradient id="${id}-roof" x2="0" y2="1"><stop stop-color="#e6c27c"/><stop offset="1" stop-color="#a3783c"/></linearGradient>` +
          fill(`url(#${id}-roof)`, 'M-132,-14C-134,-148 34,-148 38,-14Z') +
          line(
            '#8a6230',
            2,
            'M-124,-46Q-48,-34 32,-46M-114,-74Q-48,-62 22,-74M-96,-96Q-48,-86 4,-96M-110,-14C-112,-80 -92,-112 -66,-114M-76,-14C-78,-80 -66,-112 -50,-115M-40,-14C-40,-80 -40,-110 -38,-115M-4,-14C-4,-70 -18,-108 -28,-114',
            soft(0.5),
          ) +
          line('#6b4529', 6, 'M-132,-14C-134,-148 34,-148 38,-14') +
          line('#d9a860', 6, 'M38,-14C34,-148 -134,-148 -132,-14', ' transform="translate(0 0)" stroke-dasharray="5 16"') +
          line('#8a5a34', 6, 'M66,-14C64,-82 14,-116 -35,-116'),
      ],
      [
        'side',
        'body',
        0,
        0,
        `<linearGradient id="${id}-side" x2="0" y2="1"><stop stop-color="#9a6238"/><stop offset="1" stop-color="#4c2d1c"/></linearGradient>` +
          fill(`url(#${id}-side)`, 'M-264,-60C-160,8 170,6 274,-68C262,-8 190,28 90,32H-100C-196,28 -250,-6 -264,-60Z') +
          line('#3a2115', 2.6, 'M-246,-28C-150,22 160,20 254,-34M-214,0C-140,28 150,26 222,-4', soft(0.55)) +
          line('#e0ad62', 6, 'M-263,-60C-160,8 170,6 273,-68') +
          line('#6b4020', 2, 'M-262,-56C-160,12 170,10 272,-64') +
          fill('#c9472f', 'M226,-44L262,-62L258,-42L236,-22Z') +
          oval(gold, 246, -43, 5),
      ],
    ],
    { deck: ['body', 150, -40], guest: ['body', -170, -42] },
    5,
    {
      ...swing,
      body: sway(5, {}, { y: -3, rotate: 0.8 }, {}, { y: 2.5, rotate: -0.8 }, {}),
      water: sway(5, {}, { scaleX: 1.03 }, {}, { scaleX: 0.98 }, {}),
    },
  );
