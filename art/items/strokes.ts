// Things one owns are painted pictures of 112 x 112 on clear ground, made to lie on the frames `quality_*` of the pieces.
import { fill, hand, soft } from '../kit/hand';

export const { again, both, cord, glow, halo, line, pair, picture, put, solid, tassel } = hand({ shared: true });
export const bamboo = '#a9c05a',
  ink = '#46506a',
  paper = '#fbf0d6',
  jade = '#5fcaa6';
export const smoke = (x: number, y: number, s = 1) => put(x, y, line('#fff', 3, 'M0,0C-8,-6 8,-12 0,-19C-4,-23 0,-27 3,-28', soft(0.7)), s);

export const bronze = '#e3a63c',
  flame = 'M0,12C-13,10 -12,-5 -6,-10C-6,-5 -4,-4 -3,-6C-4,-14 0,-19 4,-23C4,-14 10,-11 10,-4C12,-6 12,-8 11,-10C17,0 14,11 0,12Z';
export const fire = (x: number, y: number, s = 1, turn = 0) =>
  put(x, y, solid('#ff7a2e', flame, fill('#ffd75e', 'M0,14C-8,10 -7,2 -2,-3C0,0 3,-2 3,-8C9,0 8,10 0,14Z'), 2), s, turn);
