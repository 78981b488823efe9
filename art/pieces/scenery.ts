// Light, and what figures stand on

import { around, at } from '../kit/hand';
import { grad, P } from '../kit/style';
import { sign } from './marks';
import { sheet } from './sheet';
import { disc, face, fill, line, lozenge, orb, oval, put, rect, rim, soft, tones } from './strokes';

/**
 * The calls below fill it while the module loads. Names must differ, since a second piece of the
 * same name replaces the first.
 */
export const scenery = sheet();
const { add } = scenery;

// The last stop is fully clear and lies on the disc's edge, so no outline shows.
add(
  'glow',
  [240, 240],
  disc('url(#g)', 120, 120, 120),
  orb('g', 0.5, 0.5, [0, '#fff3c4', 0.9], [0.25, '#ffe29a', 0.7], [0.6, '#ffc765', 0.28], [1, '#ffb04a', 0]),
);
// Fourteen wedges, 0.2 radians wide and about 0.45 apart. They are one path because the gradient
// is measured on the box of the whole shape; separate wedges would each fade around a middle of
// their own.
add(
  'rays',
  [640, 640],
  put(320, 320, fill('url(#g)', around(14, a => `M0,0L${at(320, a - 0.1)}L${at(320, a + 0.1)}Z`).join(''))),
  orb('g', 0.5, 0.5, [0, '#fff3c4', 0.85], [0.4, '#ffd98a', 0.42], [1, '#ffb95c', 0]),
);
// The wall's lower arc has the radii of the top, 196 and 48, but lies 18 lower, so a band of even
// height shows in front. The top must come after the wall to cover its back.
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
// The slanted cap ends at x 16 and the inlay's corner lies at y 42; the borders of 24 and 46 reach
// past both. Move these details and the borders must follow. The inlay has no line at the foot.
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
] as const)
  add(`node_${state}`, [40, 40], lozenge(deep, 20, 21, 18) + lozenge(light, 20, 19, 14) + lozenge('#fff', 20, 17, 5));
for (const state of ['closed', 'open', 'taken']) {
  // Only a taken chest turns grey; closed and open share their colours and differ in the lid.
  const [light, wood, dark, trim, deep] =
    state === 'taken' ? ['#bfb39c', '#9a8e77', '#71664f', '#ddd3bd', '#867a64'] : ['#de6a4c', '#a5351f', '#5f1a10', '#ffd35c', '#b97f25'];
  // Coins reach down to y 55 with their rims, just as far as the trim that is laid over them
  // later.
  const gold =
    fill('#f0b93a', 'M20,50C26,32 38,38 42,30C50,22 58,30 64,32C74,34 80,40 84,50Z') +
    (
      [
        [34, 42],
        [52, 36],
        [68, 42],
        [44, 46],
        [60, 46],
      ] as const
    )
      .map(([x, y]) => disc('#ffdf7d', x, y, 8, rim('#c98a26', 2)))
      .join('');
  // The closed lid's straps stand at 24 to 36 and 68 to 80, in line with those of the box. A lid
  // thrown back shows the dark inside, with gold only when open, so a taken chest looks empty.
  const lid =
    state === 'closed'
      ? fill('url(#f)', 'M12,50V36C12,21 21,13 34,13H70C83,13 92,21 92,36V50Z') +
        fill(trim, 'M24,50V17Q29,13 36,13V50ZM80,50V17Q75,13 68,13V50Z') +
        line('#fff', 3, 'M42,19H62', soft(0.5))
      : fill(wood, 'M14,46L20,14Q21,8 28,8H76Q83,8 84,14L90,46Z') + fill(dark, 'M22,46L27,17H77L82,46Z') + (state === 'open' ? gold : '');
  // The pale disc is 3 larger than the jade one and leaves a ring that parts the badge from the
  // wood.
  const done = disc('#fff6e4', 82, 76, 18) + disc(P.jade, 82, 76, 15) + sign('tick', 82, 76, '#fff', 0.75);
  // Back to front: the lid and gold come first so that the box and its trim hide their lower
  // edges, and the badge comes last.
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
] as const)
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
