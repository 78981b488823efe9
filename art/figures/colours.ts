import { channels, mix } from '../kit/hand';
import { P } from '../kit/style';

/** The shade of a colour: white goes to mist, warm to brown, cool to night. */
export const deep = (c: string, k = 0.25) => {
  const [r, g, b] = channels(c),
    white = Math.min(r, g, b) > 175;
  return mix(c, white ? '#6d9cae' : r - b > 45 ? '#4f1d1c' : '#0e1f38', white ? k * 1.4 : k);
};
export const pale = (c: string, k = 0.3) => mix(c, '#fff6de', k);
export const gold = '#e6b955',
  steel = '#e9f0f0',
  wood = '#8a5a33',
  woodDeep = '#5a3a22',
  red = P.vermilion,
  straw = '#dcb56c',
  dark = '#2b2320';
