/*
 * Draws a block, its print and a burst of spikes, and times them so that the print appears while
 * the block covers it. The block lands at 0.4, print and 'hit' come at 0.42, and the block lifts
 * off after 0.7. `stand` and `Close` have to hide block and burst, because a part without keys
 * stays in view, as the print does in `stand`.
 */
import { P } from '../kit/style';
import type { Effect } from '../kit/types';
import { carp } from './chest';
import { GOLD } from './gains';
import { effect, hidden, s } from './motion';
import { curl, disc, move, shape, wheel } from './strokes';

/** A golden seal with a turtle on it stamps its red print, which stays. */
export const seal = (id: string, tone: readonly [string, string] = [P.vermilion, '#fff0de']): Effect => {
  const [red, bare] = tone,
    fish = carp([red, bare, bare], 172);
  const chips = [
    [-30, 66, 2.5],
    [30, -64, 2],
    [64, 44, 2.5],
  ] as const;
  // The fish is drawn twice, half a turn apart. The inner move shifts it by 5 before it is turned,
  // so the two are pushed to opposite sides of the middle.
  const print =
    `<rect x="-72" y="-72" width="144" height="144" rx="9" fill="${red}"/><rect x="-62" y="-62" width="124" height="124" rx="4" fill="none" stroke="${bare}" stroke-width="4"/>` +
    [0, 180].map(a => move(0, 0, 0.6, move(0, -5, 1, fish), a - 35)).join('') +
    chips.map(([x, y, r]) => disc(x, y, r, bare)).join('');
  // Drawn upwards from y = 0 and placed at 74, so its foot lies just below the print's edge at 72.
  // The right 26 of the front is a side face; the rest runs from -72 to 46, and the two mirrored
  // curls are centred on its middle, -13.
  const block =
    shape('M-72,-70L-58,-92H58L72,-70V-8Q72,0 64,0H-64Q-72,0 -72,-8Z', GOLD[0]) +
    shape('M-72,-70H72V-8Q72,0 64,0H-64Q-72,0 -72,-8Z', GOLD[1]) +
    shape('M46,-70H72V-8Q72,0 64,0H46Z', GOLD[0]) +
    shape('M-58,-92H58L68,-76H-68Z', '#ffe39a') +
    `<path d="M-72,-14H72" stroke="${GOLD[0]}" stroke-width="5"/>` +
    [1, -1].map(k => `<g transform="translate(${k * 22 - 13} -28) scale(${k} 1)">${shape(curl(26, 12, 7, 1.1), GOLD[0])}</g>`).join('') +
    shape('M-46,-88C-46,-122 -20,-134 -2,-134C22,-134 40,-118 40,-88Z', GOLD[0]) +
    shape('M-46,-88C-46,-122 -20,-134 -2,-134C10,-134 20,-130 28,-118C12,-100 -12,-94 -30,-88Z', GOLD[1]) +
    disc(48, -112, 15, GOLD[0]) +
    disc(47, -113, 13, GOLD[1]) +
    disc(52, -115, 3, P.ink) +
    shape('M-54,-92h26v10h-26ZM20,-92h26v10h-26Z', GOLD[0]) +
    move(-6, -112, 0.62, shape('M-20,-12L0,-24L20,-12V12L0,24L-20,12Z', GOLD[0]) + shape('M-13,-8L0,-16L13,-8V8L0,16L-13,8Z', '#ffe39a'));
  // The spikes stand on a circle of 84 and are 15 and 26 long in turn, so before scaling the
  // longest reach 110, the half width of the box.
  return effect(
    id,
    'item',
    [-110, -190, 220, 290],
    {
      print: [move(0, 0, 1, print, -4)],
      dust: [wheel(12, 84, i => shape(`M-7,0L0,${i % 2 ? -26 : -15}L7,0Z`, P.vermilion, 0.8), 9)],
      seal: [block, 0, 74],
    },
    {
      stand: [2, { dust: hidden, seal: hidden }],
      animation: [
        1.3,
        {
          seal: [
            [0, s(1.35, { y: -190, rotate: 10, alpha: 0 })],
            [0.12, s(1.3, { y: -170, rotate: 10 })],
            [0.4, {}, 'in'],
            [0.46, { scaleX: 1.04, scaleY: 0.92 }],
            [0.7, {}],
            [1, { y: -110, rotate: -5 }, 'inout'],
            [1.3, { y: -160, rotate: -5, alpha: 0 }, 'in'],
          ],
          print: [
            [0, { alpha: 0 }],
            [0.42, s(1.04), 'step'],
            [0.55, {}],
          ],
          dust: [
            [0.4, s(0.7, { alpha: 0 })],
            [0.44, s(0.85)],
            [0.62, s(1.1), 'out'],
            [0.8, s(1.16, { alpha: 0 })],
          ],
        },
        [[0.42, 'hit']],
      ],
      Close: [
        0.4,
        {
          seal: hidden,
          dust: hidden,
          print: [
            [0, {}],
            [0.4, { alpha: 0 }],
          ],
        },
      ],
    },
  );
};
