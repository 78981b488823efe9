/*
 * Draws the plate of a reward row, an empty medal, a square slot frame and a small curtained
 * stage, and enters them in one album. Depth comes from laying the same outline several times,
 * each smaller or narrower than the one below, so the order of the strokes matters. For the stage
 * the album also records in `places` where other art is to be put, and that point has to move
 * along with the drawing.
 */
import { blend as mix } from '../kit/hand';
import { across, at, down, fill, glow, line, many, oval, rect } from '../kit/landscape/canvas';
import { cut, P } from '../kit/style';
import { album } from './album';
import { clipped, poly } from './strokes';

export const frames = album();
const { picture, places } = frames;

/**
 * A stroke lies half on either side of its outline, so the inset should be at least half the
 * width. An inset of 3.5 with a width of 7 just touches the picture's edge.
 */
const edge = (w: number, h: number, inset: number, n: number, c: string, width: number) =>
  line(cut(inset, inset, w - 2 * inset, h - 2 * inset, n), c, width);
/** The ground of a row for every place after those that have a band of their own. */
picture('frame_reward_no5', 120, 96, () => {
  const c = '#7fa596';
  return (
    fill(cut(1, 1, 118, 94, 10), mix(c, '#1a120c', 0.3)) +
    fill(cut(3, 3, 114, 90, 9), down(mix(P.paper, c, 0.1), mix(P.paperDeep, c, 0.28))) +
    line(cut(7, 7, 106, 82, 7), c, 1.5, 'stroke-opacity=".5"')
  );
});
/** The medal of a place that nobody holds, and an open slot that waits for its blessing. */
picture('frame_ranking_00', 72, 76, () => {
  // Eight arcs join points an eighth of a turn apart, beginning at the top, and p(8) comes back to
  // p(0). The arc radius has to stay above half the gap between two points, about 0.383 * r; at
  // 0.406 each petal is nearly a half circle. For r=24 that is 9.7 against 9.2.
  const petals = (r: number) => {
    const b = Math.round(r * 0.406 * 10) / 10,
      p = (i: number) => [Math.sin(i * 0.7854) * r, -Math.cos(i * 0.7854) * r].map(v => +v.toFixed(1));
    return `M${p(0)}${many(8, i => `A${b},${b} 0 0 1 ${p(i + 1)}`)}Z`;
  };
  // The dark copy is one larger and sits 2.5 lower, so it shows as a shadow under the medal.
  return (
    at(36, 35.5, 1, fill(petals(24), '#6f6a5c')) +
    at(
      36,
      33,
      1,
      fill(petals(23), down('#c8c2b0', '#938c78')) +
        oval(0, 0, 18.5, 18.5, '#e6dfcc') +
        oval(0, 0, 16.5, 16.5, '#a8a08b') +
        line('M-8,0H8', '#fffdf2', 5, 'stroke-linecap="round"'),
    )
  );
});
// The 4.4 stroke over the 7 one leaves a dark rim of 1.3 on both sides.
picture(
  'frame_buff',
  88,
  88,
  () =>
    fill(cut(7, 7, 74, 74, 12), P.nightDeep, 'opacity=".34"') +
    edge(88, 88, 3.5, 14, mix('#8a8474', '#1a120c', 0.7), 7) +
    edge(88, 88, 3.5, 14, '#a39c88', 4.4) +
    edge(88, 88, 7, 14, mix('#a39c88', '#fff6de', 0.6), 1.6) +
    line('M44,30L58,44L44,58L30,44ZM44,38L50,44L44,50L38,44Z', '#e6dfcc', 2.6, 'stroke-linejoin="round" opacity=".6"'),
);

// The centre of the platform's top, whose ovals are drawn at the same (170, 172).
places.gift_stage = [[170, 172]];
/** The little stage on which a gift of the day stands: its icon belongs on `places.gift_stage`. */
picture('gift_stage', 340, 220, () => {
  // The curtain is drawn once for the left side. With s=1 it starts at x 340 with a sideways scale
  // of -1, which mirrors it onto the right.
  const shape = cut(5, 5, 330, 210, 12),
    drape = (s: number) =>
      at(
        s > 0 ? 340 : 0,
        0,
        [-s, 1],
        fill(
          'M0,0H96C92,60 74,104 44,126C52,150 50,176 44,206H0Z',
          across('#6f1d14', '#c9472f .4', '#8f2b1b .62', '#d4553a .8', '#7a2216'),
        ) +
          line('M26,0C26,60 22,90 14,122M52,0C50,50 42,84 26,118M78,0C74,46 60,84 34,120', '#5a160f', 3, 'opacity=".55"') +
          fill('M0,118Q30,126 50,116L53,130Q30,142 0,136Z', P.gold) +
          line('M52,124V150', P.goldDeep, 3) +
          fill('M46,146H58L61,172H43Z', P.gold),
      );
  // Rays, curtains and valance may run past the outline because `clipped` trims them to `shape`.
  // The floor follows the rays and hides their lower half.
  return (
    clipped(
      shape,
      rect(0, 0, 340, 220, down('#1f3d3a', '#35605c')) +
        oval(170, 112, 190, 150, glow('#fff0b4ee', '#ffd98a88 .4', '#ffd98a00')) +
        fill(
          many(14, i => {
            // Fourteen rays share the full turn at 0.4488 each, and each is 0.2 wide, so the gaps
            // are slightly wider than the rays.
            const a = i * 0.4488 + 0.13,
              b = a + 0.2;
            return poly([170, 118], [170 + 300 * Math.cos(a), 118 + 300 * Math.sin(a)], [170 + 300 * Math.cos(b), 118 + 300 * Math.sin(b)]);
          }),
          '#fff6d0',
          'opacity=".2"',
        ) +
        rect(0, 164, 340, 56, down('#b9824c', '#6a4028')) +
        line(
          many(9, i => `M${170 + (i - 4) * 34},164L${170 + (i - 4) * 56},220`),
          '#4a2a1a',
          2.5,
          'opacity=".5"',
        ) +
        rect(0, 162, 340, 5, '#e2b070') +
        oval(170, 190, 88, 15, '#2c1710', 'opacity=".4"') +
        fill('M88,172V184A82,16 0 0 0 252,184V172Z', across('#b8832c', '#ffe29a .35', '#a8741f')) +
        oval(170, 172, 82, 16, '#ffe9ae') +
        oval(170, 172, 68, 12, '#c9472f') +
        line('M112,172a58,9 0 1 0 116,0a58,9 0 1 0 -116,0', P.gold, 2) +
        drape(-1) +
        drape(1) +
        fill(`M0,0H340V26${many(5, _i => `q-34,26 -68,0`)}Z`, down('#8f2b1b', '#d4553a')) +
        line(`M340,28${many(5, () => 'q-34,26 -68,0')}`, P.gold, 5) +
        many(4, i => at(68 + i * 68, 34, 0.8, line('M0,-6V4', P.goldDeep, 3) + fill('M-5,4H5L8,24H-8Z', P.gold))),
    ) +
    line(shape, P.nightDeep, 7) +
    line(cut(8, 8, 324, 204, 11), P.gold, 2.4)
  );
});
