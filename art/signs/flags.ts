/*
 * Draws a clan's flag on a pole with one brush sign on the cloth, and lists the flags as functions
 * that build their markup when called. The entries differ in cloth, sign, trim and ink; the shape
 * is shared.
 */
import { cream, gem, gold, red, wood } from '../kit/hand';
import { row } from './letters';
import { cord, line, solid, tassel } from './strokes';

/**
 * The trim repeats the outline of the cloth without closing it, so the side along the pole stays
 * bare; change both paths together. The replace puts an extra shift in front of the sign's own
 * translate, before its scale, so -7 -9 counts in the units of the flag. It alters just the first
 * match, which suits a text of one sign that the letter table holds.
 */
const flag = (color: string, sign: string, trim = gold, ink = cream) =>
  cord(wood, 5, 'M-29,44V-36') +
  solid(
    color,
    'M-27,-34C-12,-44 2,-26 18,-26C28,-26 36,-22 45,-24C36,-14 30,-4 18,2C2,10 -8,10 -27,22Z',
    line(trim, 5, 'M-27,-34C-12,-44 2,-26 18,-26C28,-26 36,-22 45,-24C36,-14 30,-4 18,2C2,10 -8,10 -27,22') +
      `<g fill="${ink}" transform="rotate(6)">${row(sign, 33, 1).replace('translate(', 'translate(-7 -9) translate(')}</g>`,
    4,
  ) +
  gem(trim, -29, -38, 5) +
  tassel(color, -33, -30, 0.9, 8);
/** The flags of a clan. */
export const flags = {
  // The cloth is nearly white, so the sign gets a brown ink in place of the default cream, which
  // would hardly show.
  bangpaiqizhijin: () => flag('#f3efe2', '金', gold, '#a8701c'),
  bangpaiqizhimu: () => flag('#4fa866', '木'),
  bangpaiqizhishui: () => flag('#3f7fc4', '水', '#cfe6f6'),
  bangpaiqizhihuo: () => flag(red, '火'),
  bangpaiqizhitu: () => flag('#b98a4a', '土', '#fff0c4'),
  bahuangqiz: () => flag('#3a3560', '荒', gold, '#ffe08a'),
};
