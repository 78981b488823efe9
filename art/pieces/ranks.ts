// Stars, medals, phases, versus

import { around, at, star } from '../kit/hand';
import { grad, P } from '../kit/style';
import { sheet } from './sheet';
import { blossom, both, disc, face, fill, line, lozenge, put, rim, soft, tones } from './strokes';
import { words, write } from './words';

export const ranks = sheet();
const { add } = ranks;

/**
 * The stroke has the colour of the fill, so the shape grows by half the width: 7 adds 3.5 all
 * round. Round joins blunt its points.
 */
const fat = (color: string, d: string, width: number) => fill(color, d, `${rim(color, width)} stroke-linejoin="round"`);
// The small wedges turn on by 0.628, half of the fifth of a circle between two arms, so they shade
// one side of an arm and leave the other light.
for (const [tone, light, deep] of [
  ['gold', '#ffd35c', '#a8671a'],
  ['vermilion', '#f5735a', '#8a2415'],
  ['violet', '#b98be6', '#553082'],
  ['azure', '#6fbdf0', '#1f5488'],
] as const)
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
// Its lowest layer has the path, width and place of the coloured stars, so swapping one for the
// other keeps the outline.
add(
  'star_off',
  [48, 48],
  put(24, 25.5, fat('#6f6450', star(19, 9.5, 5), 7) + fat('#c4b896', star(18, 9.2, 5), 3) + fat('#a89b7c', star(15, 7.6, 5), 3)),
);
for (const [name, light, mid, deep] of [
  ['1', '#ffe9a0', '#e0a12c', '#86530f'],
  ['2', '#f4f8fa', '#a9bac4', '#566973'],
  ['3', '#f6cda2', '#c27c45', '#6d3c18'],
  ['plain', '#f3ead4', '#cbbb97', '#8d7a55'],
] as const) {
  // Drawn for the left and mirrored in a width of 72, so x 16 comes back at 56. They go in before
  // the blossoms, which hide their upper ends, and only where `words` has an entry for the name.
  const tails = both(72, fill(P.vermilionDeep, 'M16,44L8,72L20,67L27,75L36,50Z') + fill(P.vermilion, 'M20,46L14,65L22,62L28,69L36,50Z'));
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
// The order counts: the index gives both the number in the name and the petals, from one for paper
// to six for vermilion.
(['paper', 'jade', 'azure', 'violet', 'gold', 'vermilion'] as const).forEach((tone, i) => {
  const [, , edge, deep] = tones[tone],
    petals = Array.from({ length: i + 1 }, (_, k) => {
      // The petals fan out 30 degrees apart around the upright: three stand at -30, 0 and 30.
      // `rise` is the way from the middle to the edge of a lozenge of 34 in that direction, 34
      // straight up but about 24 at 45 degrees, so their feet stay under the lozenge drawn later.
      const turn = (k - i / 2) * 30,
        a = (Math.abs(turn) * Math.PI) / 180,
        rise = 34 / (Math.sin(a) + Math.cos(a));
      return fill(
        'url(#f)',
        'M0,10C13,0 11,-11 0,-19C-11,-11 -13,0 0,10Z',
        `${rim(deep, 2)} transform="rotate(${turn}) translate(0 ${-rise.toFixed(1)})"`,
      );
    }).join('');
  // The dark lozenge is 2 larger and 2 lower, so both tops meet at -35 and the dark one shows 4 at
  // the foot.
  add(
    `phase_${i + 1}`,
    [112, 108],
    put(56, 56, petals + lozenge(deep, 0, 2, 37) + lozenge('url(#f)', 0, 0, 35) + line(edge, 2, 'M0,-27L27,0L0,27L-27,0Z', soft(0.8))),
    face(tones[tone]),
  );
});
// The halves need two gradients, hence the second id `g`. The bolt comes after them to cover the
// gap from 94 to 106.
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
