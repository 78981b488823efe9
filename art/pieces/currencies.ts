/*
 * Draws a set of 64 x 64 game icons and three small arrows of 28 x 28 while the module loads. The
 * icons are painted in layers, back to front: a dark base set a little lower, a body filled from
 * url(#f), then lights and details. The gradient f travels with its icon as the last argument of
 * add, and a body without it would have no colour to refer to.
 */
import { around, star } from '../kit/hand';
import { grad, P } from '../kit/style';
import { sign } from './marks';
import { sheet } from './sheet';
import { blossom, disc, face, fill, line, oval, put, rect, rim, soft, tones } from './strokes';

export const currencies = sheet();
const { add } = currencies;

/**
 * Centred on 0,0 so that put can place it twice. It refers to the gradient f without defining it;
 * the piece that uses the coin must bring it along.
 */
const coin =
  disc('#9a6414', 0, 2.5, 19) +
  disc('url(#f)', 0, 0, 19) +
  disc('none', 0, 0, 14.5, rim('#a8711c', 2) + soft(0.7)) +
  rect('#7a4c0e', -5.5, -5.5, 11, 11) +
  line('#fff', 3, 'M-13,-9A16,16 0 0 1 -3,-15.5', soft(0.7));
// The second coin overlaps the first and so stands in front.
add('icon_coins', [64, 64], put(39, 24, coin) + put(24, 37, coin), grad('f', '#ffe08a', '#e0a030'));
// around hands out angles in radians while put turns in degrees, hence the conversion.
add(
  'icon_jade',
  [64, 64],
  disc('#145a4c', 32, 33.5, 28) +
    disc('url(#f)', 32, 32, 27) +
    disc('none', 32, 32, 21, rim('#d5f7ea', 2.5) + soft(0.75)) +
    around(4, a => put(32, 32, line('#1c7561', 3, 'M-4,-13.5A3.4,3.4 0 1 1 1,-13'), 1, (a * 180) / Math.PI)).join('') +
    disc('#145a4c', 32, 32, 10.5) +
    disc('#f7efdc', 32, 33, 8) +
    line('#fff', 3.5, 'M13,22A22,22 0 0 1 22,13', soft(0.85)) +
    disc(P.vermilionDeep, 32, 6.5, 5) +
    disc(P.vermilion, 32, 5.5, 4),
  grad('f', '#9aecd2', '#2c9a7d'),
);
add(
  'icon_voucher',
  [64, 64],
  put(
    32,
    32,
    fill('#7a2114', 'M-28,-15H28V-5A5,5 0 0 0 28,6V17H-28V6A5,5 0 0 0 -28,-5Z') +
      fill('url(#f)', 'M-28,-18H28V-7A5,5 0 0 0 28,4V14H-28V4A5,5 0 0 0 -28,-7Z') +
      line('#ffd9c9', 2, 'M-14,-13V9', 'stroke-dasharray="4 4"') +
      put(7, -2, fill('#ffe08a', star(10, 5, 5))),
    1,
    -14,
  ),
  grad('f', '#f0805f', '#c23e28'),
);
const berry = oval('#8a2010', 0, 0, 9.5, 17) + oval('url(#f)', 0, -1.5, 9.5, 16) + oval('#fff', -3.5, -7, 2, 4.5, soft(0.65));
// The upright berry comes last and covers the inner sides of the two that lean 24 degrees either
// way.
add(
  'icon_berry',
  [64, 64],
  fill('#3f8a4a', 'M33,15C26,3 12,4 7,10C13,20 24,21 33,15Z') +
    fill('#69b25c', 'M33,15C40,4 52,5 57,11C49,20 40,20 33,15Z') +
    put(17, 36, berry, 1, 24) +
    put(48, 36, berry, 1, -24) +
    put(32.5, 43, berry),
  grad('f', '#ff7350', '#cf331b'),
);
add(
  'icon_experience',
  [64, 64],
  disc('#25507e', 32, 34, 27) +
    disc('url(#f)', 32, 32, 27) +
    put(32, 32, fill('#fff', star(20, 7, 4), soft(0.95))) +
    disc('#fff', 20, 18, 4, soft(0.6)),
  grad('f', '#9fdcff', '#3a7fc0'),
);
add(
  'icon_merit',
  [64, 64],
  fill('#5f3a10', 'M10,6H54V44L32,61L10,44Z') +
    fill('url(#f)', 'M10,4H54V41L32,57L10,41Z') +
    line('#ffe9ae', 2, 'M15,9H49V39L32,51L15,39Z') +
    put(32, 27, fill('#fff1c4', blossom(8, 5)) + disc(P.vermilion, 0, 0, 4.5)),
  face(tones.jade),
);
add(
  'icon_arena',
  [64, 64],
  fill('#3f2410', 'M32,5Q41,5 43,12H54V46Q52,56 32,62Q12,56 10,46V12H21Q23,5 32,5Z') +
    fill('url(#f)', 'M32,3Q41,3 43,10H54V43Q52,53 32,59Q12,53 10,43V10H21Q23,3 32,3Z') +
    line('#f3c99a', 2, 'M15,15H49V42Q47,49 32,54Q17,49 15,42Z') +
    sign('swords', 32, 32, '#fff1c4', 0.95) +
    disc('#3f2410', 32, 9, 2.5),
  grad('f', '#cf8a50', '#84481d'),
);
add('up', [28, 28], fill('#2f9a5b', 'M14,2L26,15H19V26H9V15H2Z'));
// The outline of up with each y taken from 28, so the tip 14,2 becomes 14,26.
add('down', [28, 28], fill(P.vermilion, 'M14,26L26,13H19V2H9V13H2Z'));
add('becomes', [28, 28], sign('right', 14, 14, P.line, 0.8, 5));
