// Signs are the small pictures that name things.
import { hand, motifs } from '../kit/hand';

const set = hand({ lean: true });
export const { again, both, cord, halo, line, picture, put, solid, tassel } = set;
export const { cloud, coin, flame, ingot, roof, wave } = motifs(set);

export const steel = '#e6eef1',
  ink = '#2b2440',
  water = '#bfe6ea',
  straw = '#e6c27c',
  celadon = '#a9dcc8';
/** A drawing as a picture of its own, its numbers no longer than they need be. */
export const paint = (prefix: string, draw: () => string, width?: number, height?: number) =>
  picture(draw, prefix, width, height).replace(/(?:scale|opacity)[^ >]*|(\d*\.\d)\d+/g, (all, short) => short ?? all);
