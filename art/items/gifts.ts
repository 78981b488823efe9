/*
 * Turns one colour into the SVG markup of a present. Each entry takes a hue and joins shapes
 * around 0,0 from back to front, with `pale` and `deep` deriving lighter and darker tones where
 * they are needed. Parts that should look alike in every colour, such as gold fittings, skin or
 * crust, have fixed colours. No state is shared between the entries.
 */
import { blossom, deep, fill, gold, leafy, oval, pale, r1, red, soft, spokes, twin } from '../kit/hand';
import { again, both, cord, halo, line, put, solid, tassel } from './strokes';

/** Presents, in six colours where a colour makes sense. */
export const gifts = {
  // The two gold caps come last because they cover the joints: the upper one the end of the
  // hanging cord, the lower one the top of the tassel.
  lantern: (hue: string) =>
    halo(pale(hue, 0.3), 0, -2, 48, 0.7) +
    cord('#b0783c', 2.6, 'M0,-32V-44') +
    tassel(hue, 0, 26, 1, 0, gold) +
    solid(
      hue,
      twin('M0,-27L12,-27C30,-24 38,-14 38,-2C38,10 30,20 12,24L0,24'),
      fill('#ffe9a0', twin('M0,-27L6,-27C16,-18 16,14 6,24L0,24'), soft(0.55)) +
        line(deep(hue, 0.4), 2, 'M-10,-28C-28,-18 -28,14 -10,25M10,-28C28,-18 28,14 10,25M-3,-28C-9,-18 -9,14 -3,25M3,-28C9,-18 9,14 3,25'),
      5,
    ) +
    solid(gold, 'M-14,-33L14,-33L14,-25L-14,-25Z', '', 2) +
    solid(gold, 'M-14,21L14,21L14,28L-14,28Z', '', 2),
  // The tail and wings are painted before the body, which covers their roots. The pupils sit 0.4
  // further in and down than the whites.
  kite: (hue: string) =>
    cord('#fff6e4', 2, 'M0,14C8,26 -6,30 2,43') +
    both(deep(hue, 0.1), 'M0,10L22,40L12,42L6,32L2,38Z', '', 2) +
    both(
      hue,
      'M0,-14C14,-26 34,-26 43,-38C44,-18 30,2 0,8Z',
      line('#fff3c4', 3, 'M6,-8C18,-14 32,-18 42,-30') + oval('#fff3c4', 17, -7, 4) + oval(gold, 31, -18, 3.4),
      3,
    ) +
    solid(
      '#46506a',
      twin('M0,-34C8,-34 11,-26 9,-18C12,-4 8,12 0,22'),
      fill('#fff6e4', twin('M0,-12C6,-8 6,8 0,16')) +
        oval('#fff', -4, -25, 3) +
        oval('#fff', 4, -25, 3) +
        oval('#241c2c', -3.6, -24.6, 2.2) +
        oval('#241c2c', 3.6, -24.6, 2.2),
      3,
    ) +
    fill(gold, 'M-2.6,-20H2.6L0,-15Z'),
  // The hue colours only the small dot in the middle. A plain SVG group flattens the blossom to
  // 0.62 of its height, so that it seems to lie on top of the cake; its radius of 15 becomes 9.3
  // upwards but stays 15 sideways.
  cake: (hue: string) =>
    solid('#f6fbfb', twin('M0,16L42,16C42,30 26,38 0,38'), line('#4b8fd0', 2.4, 'M-44,21Q-26,33 0,33Q26,33 44,21'), 3) +
    solid(
      '#c97a34',
      twin('M0,-10L32,-8L32,12C30,22 16,26 0,26'),
      line('#8f4d1c', 2, 'M-24,-4V22M-14,0V26M-4,2V28M6,2V28M16,0V26M26,-4V22', soft(0.6)),
      4,
    ) +
    solid(
      '#eaa84e',
      'M-33,-9C-34,-14 -30,-19 -25,-20C-22,-26 -14,-29 -9,-27C-4,-31 6,-31 10,-27C16,-29 23,-26 25,-20C30,-19 34,-14 33,-9C32,-3 28,1 23,1C19,5 12,7 7,5C3,8 -5,8 -8,5C-14,7 -20,5 -23,1C-29,1 -33,-4 -33,-9Z',
      '',
      3,
    ) +
    put(
      0,
      -11,
      `<g transform="scale(1 .62)">${fill('#b9661f', blossom(15, 6)) + fill('#f7cc7c', blossom(12, 6)) + oval(hue, 0, 0, 5.5)}</g>`,
    ),
  flower: (hue: string) => {
    // `r` scales the whole bloom. Petals and dots get it through `spokes`, but the centre is drawn
    // once without `again`, so its radius is multiplied by hand: 4.6 * 0.58 is about 2.7. The
    // centre goes last to cover the petals' inner ends.
    const bloom = (r: number, c: string) =>
      again(
        solid(
          c,
          'M0,3C-14,-4 -17,-20 -8,-26C-5,-28 -2,-27 0,-25C2,-27 5,-28 8,-26C17,-20 14,-4 0,3Z',
          line(deep(c, 0.3), 1.6, 'M0,-4V-15M0,-4L-5,-14M0,-4L5,-14'),
          3,
        ),
        spokes(5, r),
      ) +
      again(oval('#ffe9a0', 0, -7.5, 1.8), spokes(6, r)) +
      oval(gold, 0, 0, r1(4.6 * r));
    // The small bloom is paler and painted before the large one, so it seems to stand behind. Both
    // cover the ends of their stems.
    return (
      cord('#4a9a55', 3.4, 'M2,6C4,20 0,30 -6,41M1,24C-8,20 -16,20 -22,16') +
      solid(leafy, 'M0,32C8,16 26,14 38,22C30,36 12,42 0,32Z', line('#2f7f4c', 1.8, 'M3,31L31,23'), 2) +
      put(-24, 17, bloom(0.58, pale(hue, 0.3))) +
      put(6, -11, bloom(1.08, hue))
    );
  },
  // The head reaches down to y 10 and the robe starts at 0, so the head has to follow the robe to
  // cover the neckline. The red bands come last, tilted 50 degrees in opposite directions, where
  // the hair knots meet the head.
  doll: (hue: string) =>
    both('#3a2c34', 'M12,-34A9,9 0 0 1 30,-30A9,9 0 0 1 12,-28Z', '', 2) +
    solid(
      hue,
      twin('M0,0C20,0 34,12 34,26C34,38 20,43 0,43'),
      fill(pale(hue, 0.8), 'M-6,-2H6L1,14H-1Z') +
        line(gold, 3, 'M-36,34Q0,46 36,34') +
        again(fill('#fff3c4', blossom(5, 5)) + oval(hue, 0, 0, 1.8), [
          [-19, 22],
          [19, 22],
          [0, 25],
        ]),
      5,
    ) +
    solid(
      '#ffe3c4',
      twin('M0,-32C20,-32 30,-20 29,-8C28,4 16,10 0,10'),
      fill('#3a2c34', 'M-34,-36H34V-10C28,-14 24,-18 20,-24Q0,-14 -20,-24C-24,-18 -28,-14 -34,-10Z') +
        oval('#ff9a8a', -18, 0, 5, 3.4, soft(0.6)) +
        oval('#ff9a8a', 18, 0, 5, 3.4, soft(0.6)),
      3,
    ) +
    line('#3a2c34', 2.6, 'M-14,-5Q-10,-10 -6,-5M6,-5Q10,-10 14,-5') +
    line(red, 2.4, 'M-4,2Q0,5.5 4,2') +
    again(line(red, 5, 'M-5,0H5'), [
      [-15, -28, 1, -50],
      [15, -28, 1, 50],
    ]),
};
