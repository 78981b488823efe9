/*
 * Draws a leaping carp and a lacquer chest that shakes, springs open and then glows. The carp is a
 * plain drawing computed along an arc, with no clips of its own. The chest keeps closed and opened
 * pieces as separate parts: the first clip hides the opened ones, the opening clip swaps the two
 * sets, and the last clip hides the closed ones. Most parts hang on the body, so its squash and
 * shake carry them along.
 */
import { P } from '../kit/style';
import type { Effect, Point, Tones } from '../kit/types';
import { coin, GOLD, ingot } from './gains';
import { rays } from './light';
import { effect, hidden, s, wave } from './motion';
import { disc, glow, list, move, ribbon, shape } from './strokes';

/** A carp in mid leap, bent over `sweep` degrees, its head to the right. */
export const carp = ([deep, main, pale]: Tones, sweep = 160) => {
  const at = (u: number, k = 1): Point => {
      // u runs from tail at 0 to head at 1, and the middle of the fish sits on top of the circle.
      // With sweep 160 the angles go from -170 to -10 degrees; k above 1 lies towards the back,
      // below 1 towards the belly.
      const a = ((-90 + sweep * (u - 0.5)) * Math.PI) / 180;
      return [k * 66 * Math.cos(a), k * 66 * Math.sin(a)];
    },
    tilt = (u: number) => sweep * (u - 0.5);
  // Half the body's width at u: it grows from 7 at the tail to 24 at 0.72, then closes in a
  // quarter ellipse. Both formulas give 24 there, so the outline has no step. Dividing by 0.282
  // rather than 0.28 leaves a blunt snout, about 2.9 at u = 1.
  const half = (u: number) =>
      u > 0.72 ? 24 * Math.sqrt(Math.max(0, 1 - ((u - 0.72) / 0.282) ** 2)) : 7 + 17 * Math.sin(((u / 0.72) * Math.PI) / 2) ** 1.4,
    on = (u: number, k: number, draw: string, turn = 0) => move(...at(u, k), 1, draw, tilt(u) + turn);
  // The inner copy shrinks towards the fin's own origin, leaving a dark margin around it.
  const fin = (d: string) => shape(d, deep) + move(0, 0, 0.7, shape(d, main)),
    line = (d: string) => `<path d="${d}" fill="none" stroke="${deep}" stroke-width="3" stroke-linecap="round"/>`;
  // Tail, back and belly fins come before the body, which covers their roots; the side fin goes on
  // top. The pale belly is moved inwards by 0.0085 * 66 = 0.561 of the half width and is 0.42 of
  // it wide on either side, so it reaches 0.981 and stays within the main colour.
  return (
    on(0.03, 1, fin('M8,-7C-8,-16 -26,-30 -48,-30C-40,-18 -36,-8 -38,0C-36,8 -40,18 -48,30C-26,30 -8,16 8,7Z')) +
    on(0.5, 1.3, fin('M-34,6C-30,-18 -8,-26 20,-22C14,-12 18,-2 28,6Z')) +
    on(0.4, 0.72, fin('M10,-8C-2,-4 -18,8 -24,24C-8,24 8,14 16,-6Z')) +
    shape(
      ribbon(
        u => at(u),
        u => half(u) + 3.2,
        20,
      ),
      deep,
    ) +
    shape(
      ribbon(u => at(u), half, 20),
      main,
    ) +
    shape(
      ribbon(
        u => at(0.04 + u * 0.9, 1 - half(0.04 + u * 0.9) * 0.0085),
        u => half(0.04 + u * 0.9) * 0.42,
      ),
      pale,
    ) +
    list(5, i => on(0.2 + i * 0.105, 1.08, line('M-4,-9Q5,0 -4,9'))).join('') +
    on(0.74, 1, line('M-3,-20Q9,0 -3,19')) +
    on(0.68, 0.8, fin('M8,-6C-8,-4 -22,6 -28,22C-12,24 8,14 14,0Z'), -12) +
    on(0.87, 1.1, disc(0, 0, 7, '#fff') + disc(1.5, 0.5, 4.2, P.ink)) +
    on(0.98, 0.94, line('M0,8Q4,20 14,22M3,-2Q16,0 22,8'))
  );
};

/**
 * Dark, middle and pale, the order in which the palettes are taken apart; the bowl uses it as its
 * default too.
 */
export const lacquer: Tones = ['#7c2317', '#c2452f', '#e8775a'];
/** A lacquer chest with a fish for a lock: shakes, opens, shines. */
export const chest = (id: string, [deep, main, pale]: Tones = lacquer, light = '#ffd65c'): Effect => {
  // The lighter band is the same shape 2 higher, so a thin dark edge shows below it.
  const band = (d: string) => shape(d, GOLD[0]) + move(0, -2, 1, shape(d, GOLD[1])),
    strap = (x: number, y: number, h: number) =>
      shape(`M${x - 8},${y}h16v${h}h-16Z`, GOLD[0]) + shape(`M${x - 8},${y}h10v${h}h-10Z`, GOLD[1]);
  const body =
    `<ellipse cy="0" rx="98" ry="11" fill="${P.ink}" opacity=".3"/>` +
    shape('M-84,-84H84L78,-8Q77,0 68,0H-68Q-77,0 -78,-8Z', deep) +
    shape('M-84,-84H62L58,-6H-66Q-72,-6 -73,-12Z', main) +
    shape('M-80,-74H60L59.5,-66H-79.5Z', pale, 0.5) +
    strap(-50, -84, 82) +
    strap(50, -84, 82) +
    band('M-86,-86H86V-74H-86Z') +
    shape('M-79,-18L-56,0H-68Q-77,0 -78,-8ZM79,-18L56,0H68Q77,0 78,-8Z', GOLD[1]);
  // The origin is on the lid's lower edge, so squashing it in the opening clip presses it down to
  // the seam and not to its middle.
  const lid =
    shape('M-90,0V-18C-90,-48 -70,-60 -48,-60H48C70,-60 90,-48 90,-18V0Z', deep) +
    shape('M-90,0V-18C-90,-48 -70,-60 -48,-60H42C58,-56 68,-42 68,-18V0Z', main) +
    shape('M-76,-24C-74,-42 -62,-51 -46,-52H36C42,-50 46,-47 49,-43H-40C-56,-43 -66,-36 -70,-22Z', pale, 0.75) +
    `<path d="M-58,0V-22Q-58,-44 -50,-60H-38Q-42,-44 -42,-22V0Z" fill="${GOLD[1]}"/><path d="M58,0V-22Q58,-44 50,-60H38Q42,-44 42,-22V0Z" fill="${GOLD[0]}"/>` +
    band('M-92,-10H92V3H-92Z');
  // Drawn around the origin, so the lock tumbles about its own middle when it flies off.
  const fish =
    shape('M-30,0C-20,-17 8,-19 24,-3L38,-14Q35,0 38,14L24,4C8,20 -20,17 -30,0Z', GOLD[0]) +
    shape('M-27,-1C-18,-13 8,-15 22,-2L34,-10Q31,0 33,8L22,1C8,13 -18,12 -27,-1Z', '#ffdf86') +
    disc(-17, -2, 3, P.ink) +
    `<path d="M-6,-8Q0,0 -6,7M4,-8Q10,0 4,7" fill="none" stroke="${GOLD[0]}" stroke-width="2.4"/>`;
  // The coins take their x as their angle too, so they lean outwards: -50 degrees on the far left,
  // 0 in the centre.
  const heap =
    (
      [
        [-50, 2, 15],
        [50, 2, 15],
        [-24, -2, 17],
        [26, -3, 17],
        [0, -4, 15],
      ] as const
    )
      .map(([x, y, r]) => move(x, y, 1, coin(r), x))
      .join('') +
    move(-8, -16, 0.8, ingot(1), -8) +
    move(38, -10, 1, coin(12), 20);
  // Two opposite lists: what a closed chest must not show, and what an opened one must not. A new
  // part that belongs to one state needs an entry here.
  const shut = { lid_open: hidden, light: hidden, heap: hidden, inside: hidden },
    open = { lid: hidden, lock: hidden };
  // Still until 0.9 and again from 1.4, so the loop of 1.8 rests between shakes and joins up
  // without a jump.
  const jolt = [
    [0, {}],
    [0.9, {}],
    [0.96, { rotate: -4, y: -5 }],
    [1.04, { rotate: 4, y: -8 }],
    [1.12, { rotate: -3, y: -3 }],
    [1.2, { rotate: 2 }],
    [1.28, { scaleX: 1.03, scaleY: 0.96 }],
    [1.4, {}],
    [1.8, {}],
  ] as const;
  // In the opening clip the lid is squashed flat by 0.38 and switched off at 0.39, while the
  // raised lid and the heap are switched on at 0.38, together with the open event. The steps hide
  // the swap inside the fastest movement; shift these times together. The raised lid is listed
  // before the body, so it stands behind it.
  return effect(
    id,
    'ground',
    [-150, -260, 300, 280],
    {
      lid_open: [
        shape('M-80,2L-90,-42Q-90,-66 -64,-66H64Q90,-66 90,-42L80,2Z', GOLD[0]) +
          shape('M-74,2L-82,-40Q-82,-58 -62,-58H62Q82,-58 82,-40L74,2Z', deep) +
          shape('M-64,2L-71,-38Q-70,-48 -58,-48H58Q70,-48 71,-38L64,2Z', '#4c140d'),
        0,
        -96,
        'body',
      ],
      inside: [shape('M-84,4L-78,-14H78L84,4Z', '#3a1510'), 0, -84, 'body'],
      light: [rays(7, 190, 6, light, 0.95, -66, 154) + move(0, -6, 1, glow(light, 110, 0.95, 0.7)), 0, -92, 'body'],
      heap: [heap, 0, -90, 'body'],
      body: [body],
      lid: [lid, 0, -82, 'body'],
      lock: [fish, 0, -74, 'body'],
    },
    {
      stand: [
        1.8,
        {
          ...shut,
          body: jolt,
          lid: [
            [0, {}],
            [0.9, {}],
            [1, { y: -5, rotate: 2 }],
            [1.1, {}],
            [1.18, { y: -3, rotate: -1 }],
            [1.25, {}],
          ],
        },
      ],
      open: [
        1.1,
        {
          body: [
            [0, {}],
            [0.25, { scaleX: 1.08, scaleY: 0.86 }, 'out'],
            [0.38, { scaleX: 0.96, scaleY: 1.08, y: -10 }, 'out'],
            [0.55, { scaleX: 1.03, scaleY: 0.97 }, 'in'],
            [0.7, {}],
          ],
          lid: [
            [0.28, {}],
            [0.38, { y: -34, scaleY: 0.25 }, 'in'],
            [0.39, { alpha: 0 }, 'step'],
          ],
          lock: [
            [0.26, {}],
            [0.5, { x: 40, y: -90, rotate: 160 }, 'out'],
            [0.85, { x: 92, y: 60, rotate: 330 }, 'in'],
            [0.95, { x: 96, y: 64, rotate: 340, alpha: 0 }],
          ],
          lid_open: [
            [0, { alpha: 0 }],
            [0.38, { scaleY: 0.2 }, 'step'],
            [0.52, {}, 'back'],
          ],
          inside: [
            [0, { alpha: 0 }],
            [0.36, {}, 'step'],
          ],
          heap: [
            [0, { alpha: 0 }],
            [0.38, { y: 16, scaleY: 0.6 }, 'step'],
            [0.56, {}, 'back'],
          ],
          light: [
            [0.36, s(0.1, { alpha: 0 })],
            [0.6, s(1.15), 'out'],
            [1.1, {}],
          ],
        },
        [[0.38, 'open']],
      ],
      stand_2: [3, { ...open, light: wave(3, v => s(1 + 0.05 * v, { rotate: 3 * v, alpha: 0.88 + 0.12 * v })) }],
    },
    { light: ['light', 0, -30] },
  );
};
