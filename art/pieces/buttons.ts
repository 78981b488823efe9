// Buttons and tags in every tone, ribbons in three, bars in six

import { cut, grad, P } from '../kit/style';
import { sign } from './marks';
import { sheet } from './sheet';
import { both, disc, face, fill, line, lozenge, orb, pill, rect, rim, soft, tones } from './strokes';

export const buttons = sheet();
/**
 * Taken off the sheet and called bare from here on, so add must not rely on this. The calls run as
 * the module loads, which fills the sheet before an importer reads it.
 */
const { add } = buttons;

for (const [tone, [top, foot, edge, deep]] of Object.entries(tones)) {
  // Later shapes paint over earlier ones, so the deep plate comes first. It ends at y 70 and the
  // face at 64, which leaves a 6 unit lip below.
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
  add(
    `tag_${tone}`,
    [60, 36],
    fill(deep, 'M10,2H58V25L48,35H2V10Z') +
      fill('url(#f)', 'M10,1H58V23L48,33H2V9Z') +
      line(edge, 1.5, 'M11,4H55V22L47,30H5V10Z', soft(0.7)),
    grad('f', top, foot),
    [16, 0],
  );
  // The pattern is not anchored: a new tone gets a ribbon as soon as its name merely contains one
  // of these words.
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
for (const [tone, top, foot] of [
  ['jade', '#8fdcc1', '#4a9d86'],
  ['gold', '#ffdc83', '#d09535'],
  ['vermilion', '#f79a7c', '#cf5c42'],
  ['azure', '#9ad2f5', '#4f90cb'],
  ['violet', '#d2b2f0', '#9a6fcd'],
  ['dim', '#c9bfa9', '#978b73'],
  // To be tinted.
  ['plain', '#ffffff', '#c8c8c8'],
] as const)
  add(`bar_${tone}`, [60, 20], pill('url(#f)', 0, 0, 60, 20) + pill('#fff', 6, 3, 48, 5, soft(0.38)), grad('f', top, foot), [10, 0]);
add('bar_back', [60, 28], pill('#3a3026', 1, 1, 58, 26) + pill('#5c4d3c', 3, 3, 54, 22), '', [14, 0]);
// The inner pill starts 3 units below the outer one but ends 2 above its foot (25 against 27), so
// the rim is heavier on top.
add('bar_bed', [60, 28], pill('#a9966f', 1, 1, 58, 26) + pill('#d8caa8', 3, 4, 54, 21), '', [14, 0]);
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
for (const [state, top, foot, edge, out] of [
  ['on', '#fbf5e7', '#f3e9d2', P.gold, 6],
  ['off', '#3f6f66', '#274d47', '#7fa79a', 0],
  ['dim', '#8c9a90', '#7a8a80', '#a9b5ab', 0],
] as const) {
  // Out lifts the top while the foot stays at 72: "on" starts at y 6, the others at 12. The edge
  // line is left unclosed, so no stroke crosses the foot, where the panel joins.
  add(
    `tab_${state}`,
    [120, 72],
    fill('url(#f)', `M8,72V${22 - out}L18,${12 - out}H102L112,${22 - out}V72Z`) +
      line(edge, 2, `M11,72V${23 - out}L19,${15 - out}H101L109,${23 - out}V72`),
    grad('f', top, foot),
    [30, 0],
  );
  // The same idea turned sideways: out pushes the right edge from 66 to 72, within the width of
  // 76, and the line stays open at x 0.
  add(
    `side_${state}`,
    [76, 120],
    fill('url(#f)', `M0,4H${54 + out}L${66 + out},16V104L${54 + out},116H0Z`) +
      line(edge, 2, `M0,7H${53 + out}L${63 + out},17V103L${53 + out},113H0`),
    grad('f', top, foot),
    [30, 40],
  );
}
for (const [state, top, foot, edge] of [
  ['on', '#4b9c87', P.jadeDeep, '#d9f0e2'],
  ['off', '#fffaf0', '#ece0c5', '#c3ab7f'],
  ['dim', '#ddd4c0', '#d2c8b1', '#bfb294'],
] as const)
  add(`chip_${state}`, [96, 48], pill('url(#f)', 2, 2, 92, 44, rim(edge, 2)), grad('f', top, foot), [24, 0]);

// ---- round and square buttons
for (const [name, size, tone, mark, scale] of [
  ['close', 72, 'vermilion', 'cross', 1],
  ['back', 84, 'paper', 'back', 1.3],
  ['help', 56, 'paper', 'ask', 0.86],
  ['settings', 64, 'paper', 'gear', 1.15],
  ['play', 64, 'jade', 'play', 1.1],
  ['page_left', 72, 'night', 'left', 1.1],
  ['page_right', 72, 'night', 'right', 1.1],
] as const) {
  // Measuring from the centre lets one recipe serve every size. At 72, m is 36 and the discs have
  // radius 31, with the deep one 3 units lower to show as a crescent.
  const m = size / 2,
    [, , edge, deep] = tones[tone];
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
// The sign sits at y 28, the middle of the face (2 to 54), not at the canvas middle of 30.
for (const mark of ['plus', 'minus'] as const)
  add(
    mark,
    [60, 60],
    fill(tones.jade[3], cut(2, 6, 56, 52, 12)) +
      fill('url(#f)', cut(2, 2, 56, 52, 12)) +
      line(tones.jade[2], 2, cut(6, 6, 48, 44, 10), soft(0.85)) +
      sign(mark, 30, 28),
    face(tones.jade),
  );
add(
  'hub',
  [88, 92],
  disc('#142f2c', 44, 48, 41) + disc('#2a4e48', 44, 44, 41) + disc('#fff8e6', 44, 44, 36) + disc('url(#h)', 44, 44, 33),
  orb('h', 0.35, 0.7, [0, '#fdf6e3'], [1, '#d9c39a']),
);
// Discs go from largest to smallest, since each covers the one before. Radii 97 and 91 leave a
// pale ring of 6, and the brown disc, set 7 lower, shows beneath it.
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
// Three lozenges share the centre 12,12 and shrink from 11 to 9 to 6.5, so the dark and pale ones
// remain as borders.
for (const [state, color, edge] of [
  ['on', P.gold, '#fff1c4'],
  ['off', '#7d8f82', '#cfdcd2'],
] as const)
  add(`page_${state}`, [24, 24], lozenge(P.nightDeep, 12, 12, 11) + lozenge(edge, 12, 12, 9) + lozenge(color, 12, 12, 6.5));
