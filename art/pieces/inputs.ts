/*
 * Draws form controls and small plates for numbers: tick boxes, radio buttons, switches, sliders,
 * text fields, drop-downs and counters. The two states of a control share one size, so swapping
 * them moves nothing around them. Gradients travel with their piece under short ids such as f. A
 * closing pair of numbers, where present, says what keeps its size when the piece is stretched,
 * and ornaments are placed inside those margins.
 */
import { cut, grad, P } from '../kit/style';
import { sign } from './marks';
import { sheet } from './sheet';
import { across, disc, face, fill, line, lozenge, pill, rect, rim, soft, tones } from './strokes';

export const inputs = sheet();
const { add } = inputs;

add(
  'check_off',
  [48, 48],
  fill('#fffcf4', cut(3, 3, 42, 42, 8)) + line('#d8c7a2', 3, 'M13,7H35') + line('#a98f62', 3, cut(3, 3, 42, 42, 8)),
);
add(
  'check_on',
  [48, 48],
  fill('url(#f)', cut(2, 2, 44, 44, 9)) + line(tones.jade[2], 1.5, cut(5, 5, 38, 38, 7), soft(0.7)) + sign('tick', 24, 24),
  face(tones.jade),
);
add('radio_off', [48, 48], disc('#fffcf4', 24, 24, 21, rim('#a98f62', 3)) + line('#d8c7a2', 3, 'M12,14A16,16 0 0 1 36,14'));
add('radio_on', [48, 48], disc('#fffcf4', 24, 24, 21, rim(P.jade, 4)) + disc('url(#f)', 24, 24, 12), face(tones.jade));
// The knob moves from 28 to 68, equally far from the two ends of 96. Track and knob need separate
// gradient ids, f and k, because both stand in one picture.
for (const [state, x, top, foot, edge, gem] of [
  ['off', 28, '#b5a88e', '#cbbfa6', '#93866b', '#c9b88f'],
  ['on', 68, P.jadeDeep, '#4b9c87', '#173f36', P.jade],
] as const)
  add(
    `switch_${state}`,
    [96, 56],
    pill('url(#f)', 3, 5, 90, 46, rim(edge, 2)) +
      disc('#5c4d3c', x, 30, 22, soft(0.45)) +
      disc('url(#k)', x, 27, 22, rim(P.line, 2)) +
      lozenge(gem, x, 27, 6),
    grad('f', top, foot) + grad('k', '#fffdf6', '#eadcbc'),
  );
add('slider', [60, 20], pill('#a9966f', 1, 1, 58, 18) + pill('#d3c4a2', 3, 4, 54, 14), '', [10, 0]);
// Size and margins equal those of slider, so the two line up when one is laid over the other.
add(
  'slider_fill',
  [60, 20],
  pill('url(#f)', 1, 1, 58, 18) + pill('#fff', 7, 4, 46, 4, soft(0.3)),
  grad('f', '#5bb29a', '#2d7d69'),
  [10, 0],
);
add(
  'slider_grip',
  [56, 60],
  disc('#8d7650', 28, 32, 25) + disc('url(#f)', 28, 28, 25, rim(P.gold, 3)) + line('#b99f70', 3, 'M20,21V35M28,19V37M36,21V35'),
  face(tones.paper),
);
// The stroke is centred on an outline 2 from the border, so width 4 reaches exactly to 0; a wider
// one would be cut off.
for (const [name, edge, width] of [
  ['input', '#b99f70', 2],
  ['input_on', P.jade, 4],
] as const)
  add(
    name,
    [60, 60],
    fill('#fffdf7', cut(2, 2, 56, 56, 8)) + rect('#dccdac', 10, 3, 40, 4) + line(edge, width, cut(2, 2, 56, 56, 8)),
    '',
    [20, 20],
  );
// The arrow block from 126 to 178 lies inside the 60 kept on the right, so only the part from 60
// to 120 stretches.
for (const [name, mark] of [
  ['combo', 'down'],
  ['combo_open', 'up'],
] as const)
  add(
    name,
    [180, 60],
    fill('#fffdf7', cut(2, 2, 176, 56, 8)) +
      fill('url(#f)', 'M126,2H170L178,10V50L170,58H126Z') +
      line('#a98f62', 2, cut(2, 2, 176, 56, 8)) +
      sign(mark, 152, 30, '#fff8ea', 0.9),
    grad('f', '#4b9c87', P.jadeDeep),
    [60, 0],
  );
add(
  'combo_list',
  [60, 60],
  fill('#5c4d3c', cut(2, 4, 56, 55, 8), soft(0.35)) + fill('#fffdf7', cut(2, 1, 56, 55, 8)) + line('#a98f62', 2, cut(2, 1, 56, 55, 8)),
  '',
  [20, 20],
);
add('combo_pick', [60, 52], rect(P.jade, 4, 2, 52, 48, `rx="6" ${soft(0.22)}`) + rect(P.jade, 4, 2, 6, 48, 'rx="3"'), '', [16, 0]);

// ---- plates for a number or a line of text
add('purse', [120, 44], pill('#14302d', 1, 1, 118, 42, soft(0.88)) + pill('none', 1, 1, 118, 42, rim(P.line, 2)), '', [22, 0]);
add('strip', [120, 52], pill('#f7f0e0', 1, 1, 118, 50, soft(0.93)) + pill('none', 1, 1, 118, 50, rim(P.line, 2)), '', [26, 0]);
// The clock ends at 33, inside the 40 kept on the left.
add(
  'timer',
  [120, 40],
  pill('#14302d', 1, 1, 118, 38, soft(0.85)) + disc('#fff6e0', 21, 20, 12) + line(P.vermilion, 3, 'M21,13V20L26,23'),
  '',
  [40, 0],
);
// Three gradients serve one piece: f for the emblem, s for the band and l for its two edges, the
// last two fading out to the right. The emblem ends at 64, within the 72 kept.
add(
  'power',
  [220, 64],
  rect('url(#s)', 32, 8, 188, 48) +
    rect('url(#l)', 40, 8, 180, 2) +
    rect('url(#l)', 40, 54, 180, 2) +
    lozenge('#5b190f', 34, 32, 30) +
    lozenge('url(#f)', 34, 32, 26) +
    line('#ffe08a', 1.5, 'M34,11L55,32L34,53L13,32Z') +
    sign('swords', 34, 32, '#fff1c4'),
  face(tones.vermilion) +
    across('s', [0, '#14302d', 0.95], [0.5, '#14302d', 0.8], [1, '#14302d', 0]) +
    across('l', [0, P.gold], [1, P.gold, 0]),
  [72, 0],
);
add('dot', [28, 28], disc('#fff6e4', 14, 14, 13) + disc('#d8331d', 14, 14, 10) + disc('#fff', 11, 10.5, 3, soft(0.55)));
// Only the 4 units between the two kept ends of 18 stretch, to make room for longer numbers.
add('count', [40, 36], pill('#fff6e4', 1, 1, 38, 34) + pill('#d8331d', 4, 4, 32, 28), '', [18, 0]);
