// Pictures of places and doings: 96 x 96
import { hand, motifs } from '../kit/hand';

const set = hand({
  // Read from the right: the body is scaled, then turned around its own origin, then moved.
  // Neutral values write nothing.
  put: (x, y, body, scale = 1, turn = 0) =>
    `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${body}</g>`,
});
export const { again, both, cord, halo, line, picture, put, solid, tassel } = set;
export const { cloud, coin, flame, ingot, roof, wave } = motifs(set);
