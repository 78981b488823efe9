/*
 * Builds hair styles from a few shared shapes, each style giving up to three drawings and a joint.
 * The caller hands in the colour of the hair and that of the tie. Shine on the strands comes from
 * the hair colour: lighter as a rule, but darker where its blue is above 175, so that it still
 * shows on white hair such as #eef0ee, with blue 238. Buns are drawn before the hair on the skull,
 * which then covers their lower edge.
 */
import { channels, fill, line, oval, soft } from '../kit/hand';
import type { Point } from '../kit/types';
import { deep, pale } from './colours';

// Hair: `front` over the forehead; `tail` swings behind the body from its own joint.
const sheen = (c: string) => (channels(c)[2] > 175 ? deep(c, 0.4) : pale(c));
/**
 * The outer curve is the same as in fringe, so the two can be exchanged under the same buns. Here
 * the lower edge leaves the forehead bare.
 */
const cap = (c: string) =>
  fill(
    c,
    'M-35,-28C-42,-62 -20,-84 6,-84C34,-84 47,-62 42,-38C39,-51 32,-58 22,-61C12,-53 -4,-51 -12,-45C-15,-38 -15,-32 -17,-23C-19,-30 -24,-36 -29,-32C-31,-28 -32,-25 -33,-20Z',
  ) + line(sheen(c), 5, 'M-20,-66Q-6,-77 12,-76', soft(0.3));
/**
 * Comes down to about y -42 over the forehead and to -12 at the side.
 */
const fringe = (c: string) =>
  fill(
    c,
    'M-35,-28C-42,-62 -20,-84 6,-84C34,-84 47,-62 42,-36C40,-40 38,-43 37,-47C33,-42 28,-41 24,-42C26,-46 26,-49 25,-52C18,-43 4,-40 -10,-42C-13,-34 -14,-24 -16,-12C-20,-18 -22,-28 -27,-33C-31,-28 -32,-22 -33,-14Z',
  ) + line(sheen(c), 5, 'M-20,-66Q-6,-77 12,-76', soft(0.3));
/**
 * Shape and shine grow with r, but the tie has a fixed size, about 20 wide and starting 6 below
 * the middle. It fits the radii of 10 to 12 used here; a much larger bun would hide its knot
 * inside.
 */
const bun = (c: string, tie: string, x: number, y: number, r: number) =>
  oval(c, x, y, r, r * 0.92) +
  line(sheen(c), 2.5, `M${x - r * 0.5},${y - r * 0.3}Q${x - r * 0.2},${y - r * 0.7} ${x + r * 0.3},${y - r * 0.6}`, soft(0.35)) +
  fill(tie, `M${x - 10},${y + 6}Q${x},${y + 11} ${x + 10},${y + 6}L${x + 9},${y + 12}Q${x},${y + 16} ${x - 9},${y + 12}Z`);
/**
 * Drawn about the joint, not the head. The two light strands stay where they are whatever d is, so
 * another outline has to cover the area from x -28 to -2 and y 10 to 84.
 */
const fall = (c: string, d = 'M-20,-10C-30,20 -34,62 -46,90C-30,96 -14,92 0,96C12,92 20,60 18,20L14,-10Z') =>
  fill(c, d) + line(sheen(c), 3, 'M-14,10C-18,40 -22,58 -28,80M-2,20C-4,46 -6,64 -9,84', soft(0.22));
interface Hair {
  readonly front: string;
  /**
   * Only loose has this, a lock apart from the front.
   */
  readonly over?: string;
  readonly tail?: string;
  /**
   * The joint of the tail on the head. The styles that have a tail give this too, since the tail
   * is drawn from 0,0 there.
   */
  readonly at?: Point;
}
export const hairs: Readonly<Record<string, (color: string, tie: string) => Hair>> = {
  none: () => ({ front: '' }),
  short: (c: string) => ({ front: cap(c) }),
  knot: (c: string, tie: string) => ({ front: bun(c, tie, -2, -92, 12) + cap(c) }),
  tail: (c: string, tie: string) => ({
    front: cap(c) + oval(c, -18, -84, 10, 9) + fill(tie, 'M-27,-84L-17,-92L-11,-84L-21,-76Z'),
    at: [-24, -86],
    tail:
      fill(c, 'M8,-2C-12,-18 -44,-4 -46,30C-48,52 -40,66 -50,88C-30,80 -22,60 -22,40C-22,22 -12,8 6,6Z') +
      line(sheen(c), 3, 'M-6,-4C-28,0 -34,20 -34,46', soft(0.25)),
  }),
  long: (c: string, tie: string) => ({ front: bun(c, tie, -6, -90, 10) + cap(c), at: [-14, -44], tail: fall(c) }),
  // The tie is not used: these two knots are plain ovals, and the fringe over them hides where
  // they join the head.
  lady: (c: string, _tie: string) => ({
    front:
      oval(c, -16, -88, 15, 11, ' transform="rotate(-24 -16 -88)"') +
      oval(c, 6, -92, 12, 10) +
      line(sheen(c), 2.5, 'M-24,-90Q-18,-97 -10,-95M0,-97Q6,-101 12,-97', soft(0.35)) +
      fringe(c),
    at: [-14, -40],
    tail: fall(c),
  }),
  buns: (c: string, tie: string) => ({ front: bun(c, tie, -24, -82, 12) + bun(c, tie, 26, -86, 11) + fringe(c) }),
  // Four ovals 15 apart and 20 high, so they overlap into one plait. They drift left and get
  // narrower, from 10 at the top to 7 for the last at -15,53. The tie at 58 covers the end of that
  // one, and the loose tip starts just inside the tie.
  braid: (c: string, tie: string) => ({
    front: fringe(c),
    at: [-26, -24],
    tail:
      [0, 1, 2, 3].map(i => oval(c, -6 - i * 3, 8 + i * 15, 10 - i, 10)).join('') +
      fill(tie, 'M-24,58H-10L-12,66H-22Z') +
      fill(c, 'M-22,65H-12L-17,84Z'),
  }),
  wild: (c: string) => ({
    front:
      fill(
        c,
        'M-33,-14C-46,-20 -52,-30 -52,-40C-48,-38 -46,-38 -43,-40C-52,-50 -54,-62 -52,-72C-48,-66 -44,-64 -40,-64C-42,-78 -34,-92 -22,-98C-23,-92 -20,-88 -16,-86C-8,-98 8,-102 20,-98C15,-94 14,-91 16,-88C28,-92 40,-84 46,-72C42,-73 40,-72 38,-70C48,-60 48,-46 43,-34C42,-44 38,-50 32,-54C32,-49 30,-46 27,-43C26,-50 22,-55 16,-57C15,-51 11,-47 5,-45C6,-49 5,-52 2,-54C-6,-50 -13,-44 -16,-22C-20,-30 -25,-35 -29,-32C-32,-28 -33,-22 -33,-14Z',
      ) + line(sheen(c), 4, 'M-26,-68Q-10,-84 12,-82', soft(0.25)),
  }),
  // Passes its own outline to fall, with a ragged lower end.
  loose: (c: string) => ({
    front:
      fill(
        c,
        'M-36,-10C-46,-60 -22,-86 6,-86C36,-86 48,-62 44,-34C42,-20 42,-8 38,4C34,-8 38,-24 36,-40C28,-48 20,-54 14,-62C8,-48 2,-46 -6,-40C-10,-30 -10,-10 -12,6C-24,2 -30,0 -36,-10Z',
      ) + line(sheen(c), 4, 'M-22,-66Q-8,-78 10,-77', soft(0.25)),
    over: fill(c, 'M-16,8C-20,-20 -16,-48 14,-62C10,-44 2,-26 4,2C-6,-2 -12,-2 -16,8Z'),
    at: [-14, -40],
    tail: fall(c, 'M-24,-10C-34,20 -36,62 -50,96C-38,92 -36,104 -26,108C-18,96 -12,106 -2,102C12,98 24,60 20,20L16,-10Z'),
  }),
};
