/*
 * Draws three small figures and their clips: a tapping hand, a swallow that brings a letter, and a
 * lucky turtle. Each is cut into parts that move on their own, and some hang on another part so
 * that its movement carries them. The looping clips end in the pose they start with, or build
 * their tracks from waves as long as the clip. The bird reuses its idle tracks while flying in and
 * out, and the turtle makes one jump track for four parts.
 */
import type { RigKey } from '../kit/rig';
import { P } from '../kit/style';
import type { Effect, Tones } from '../kit/types';
import { coin, GOLD, ingot } from './gains';
import { effect, s, spread, wave } from './motion';
import { disc, glint, list, move, ring, shape } from './strokes';

/** A hand that taps; the origin is the fingertip. */
export const hand = (id: string, sleeve: Tones = [P.jadeDeep, P.jade, '#62b09a']): Effect => {
  // finger takes the top left corner of a rounded bar, with y at the fingertip.
  const skin = '#f8d9b2',
    shade = '#e2ab7c',
    edge = '#b5764a',
    finger = (x: number, y: number, w: number, l: number) => `<rect x="${x}" y="${y}" width="${w}" height="${l}" rx="${w / 2}"/>`;
  // The pointing finger starts at y 0 and spans x from -16 to 14, which puts its tip on the
  // origin, the point that gets tapped.
  const all =
    finger(12, 56, 25, 56) +
    finger(33, 62, 24, 50) +
    finger(53, 71, 21, 42) +
    `<path d="M-16,62V112Q-14,132 4,138H54Q74,130 74,104V84H40L10,62Z"/>` +
    `<path d="M-8,128C-30,118 -44,96 -46,78Q-46,66 -35,67Q-27,68 -24,80L-12,98Z"/>` +
    finger(-16, 0, 30, 96);
  // The same shapes are painted twice: first with a stroke of 7 in the edge colour, then plain in
  // skin. The second pass covers the lines between fingers and palm, so one rim of 3.5 runs around
  // the whole hand.
  const draw =
    shape('M-6,134H64L86,214Q36,230 -34,214Z', sleeve[0]) +
    shape('M-6,134H48L62,219Q10,224 -34,214Z', sleeve[1]) +
    shape('M4,150H18L10,217Q-6,216 -14,215Z', sleeve[2]) +
    `<g fill="${edge}" stroke="${edge}" stroke-width="7" stroke-linejoin="round">${all}</g><g fill="${skin}">${all}</g>` +
    `<path d="M14,66V100M35,74V104M55,80V102" stroke="${shade}" stroke-width="4" stroke-linecap="round"/>` +
    shape('M74,96V104Q74,130 54,138H30Q60,130 62,96Z', shade, 0.7) +
    `<rect x="-8" y="7" width="14" height="17" rx="7" fill="#fff1e0"/>` +
    `<rect x="-13" y="132" width="84" height="18" rx="8" fill="${GOLD[0]}"/><rect x="-13" y="132" width="84" height="13" rx="6.5" fill="${GOLD[1]}"/>`;
  // The drawing is turned by -28 degrees about the origin, so the fingertip stays where the rings
  // are centred. The hand comes down by 0.35 and the first ring starts at 0.34; the second follows
  // at 0.48, just before the hand lifts. First and last hand keys are equal, which closes the
  // loop.
  return effect(
    id,
    'item',
    [-90, -70, 260, 260],
    { ring: [ring(58, 1, GOLD, 7)], ring2: [ring(58, 1, GOLD, 5)], hand: [move(0, 0, 0.8, draw, -28)] },
    {
      stand: [
        1.3,
        {
          hand: [
            [0, { x: 20, y: 26, scaleX: 1.06, scaleY: 1.06 }],
            [0.35, s(0.95), 'in'],
            [0.5, s(0.95)],
            [0.85, { x: 20, y: 26, scaleX: 1.06, scaleY: 1.06 }, 'out'],
            [1.3, { x: 20, y: 26, scaleX: 1.06, scaleY: 1.06 }],
          ],
          ring: spread(0.34, 1, 0.15, 1),
          ring2: spread(0.48, 1.2, 0.1, 0.75),
        },
      ],
    },
  );
};

/** A swallow with a letter. */
export const mailBird = (id: string): Effect => {
  // The wing's root lies at the origin, so scaling and turning it in the flap beats it from the
  // shoulder. The far wing gets lighter tones than the near one.
  const dark = '#1d4a47',
    mid = '#2f7468',
    light = '#5aa996',
    wing = (a: string, b: string) =>
      shape(
        'M22,0C20,-46 -30,-92 -104,-104C-86,-84 -78,-72 -76,-60C-66,-60 -60,-52 -58,-42C-48,-42 -42,-34 -40,-24C-34,-20 -30,-8 -26,2C-18,22 20,20 22,0Z',
        a,
      ) + shape('M15,-4C8,-44 -30,-76 -78,-92C-64,-74 -60,-66 -58,-58C-44,-50 -36,-28 -24,-12C-12,4 12,10 15,-4Z', b);
  // Centred on the origin, so that it swings about its middle.
  const letter =
    shape('M-31,-21H31V21H-31Z', '#a8864f') +
    shape('M-29,-19H29V19H-29Z', '#fffaf0') +
    `<path d="M-29,-19L0,6L29,-19" fill="#f0e2c2" stroke="#c9a870" stroke-width="2.5"/>` +
    disc(0, 3, 8.5, P.vermilionDeep) +
    disc(0, 2, 7, P.vermilion);
  // Painted from the tail forwards: the white belly and the red face lie on the back's colour, and
  // beak and eye come last.
  const body =
    shape('M-34,-8C-64,-18 -96,-18 -128,-30C-108,-8 -84,4 -62,8C-86,14 -104,24 -118,42C-84,36 -54,28 -30,18Z', dark) +
    shape('M74,-22C72,-52 34,-62 10,-40C-10,-22 -34,-14 -54,-2C-44,26 -10,40 22,36C54,32 76,8 74,-22Z', mid) +
    shape('M72,-8C60,-4 50,-6 42,-12C28,4 -12,14 -44,12C-32,32 -4,39 22,36C48,32 66,16 72,-8Z', '#fffaf0') +
    shape('M73,-26C62,-34 50,-26 46,-14C54,-2 66,-2 72,-8C74,-14 74,-20 73,-26Z', '#e2694e') +
    shape('M71,-30L94,-18L72,-12Z', GOLD[0]) +
    shape('M71,-30L94,-18L71,-20Z', GOLD[1]) +
    disc(50, -32, 8, '#fff') +
    disc(52, -31, 5.4, P.ink) +
    disc(54, -33, 1.8, '#fff');
  // With v between -1 and 1, scaleY runs from -0.4 to 1.1; below 0 the wing is flipped over and
  // points down. Both wings share one track and stay in step.
  const flap = wave(0.5, v => ({ scaleY: 0.35 + 0.75 * v, rotate: 6 * v })),
    hover = { far: flap, near: flap, body: wave(0.5, v => ({ y: 5 * v })), letter: wave(0.5, (_v, c) => ({ rotate: 4 * c })) };
  // repeat copies a track of 0.5 seconds n times, each copy 0.5 later, so three copies fill the
  // clips of 1.5. The wing beat thus goes on while keys replaces the gentle bobbing of the body
  // with a flight path.
  const repeat = (track: readonly RigKey[], n: number) => list(n, i => track.map(([t, o]): RigKey => [t + i * 0.5, o])).flat(),
    way = (keys: readonly RigKey[]) => ({
      ...hover,
      far: repeat(flap, 3),
      near: repeat(flap, 3),
      letter: repeat(hover.letter, 3),
      body: keys,
    });
  // The body part draws nothing and just carries the others. That lets the far wing and the letter
  // lie behind the torso and still move with it. The feet reach down to y 42 and the letter's top
  // is at 56 - 21 = 35, so they overlap and seem to hold it. The arrive event comes at 1, when the
  // bird is nearly in place and starts to settle.
  return effect(
    id,
    'screen',
    [-150, -160, 270, 250],
    {
      body: [''],
      far: [wing(mid, light), 14, -30, 'body'],
      letter: [letter, 10, 56, 'body'],
      torso: [`<path d="M4,30V42M18,30V42" stroke="${GOLD[0]}" stroke-width="4.5" stroke-linecap="round"/>${body}`, 0, 0, 'body'],
      near: [wing(dark, mid), -2, -14, 'body'],
    },
    {
      stand: [0.5, hover],
      animation: [
        1.5,
        way([
          [0, { x: -460, y: -200, rotate: 24, alpha: 0 }],
          [0.1, { x: -410, y: -160, rotate: 24 }],
          [1, { x: 10, y: 14, rotate: -8 }, 'out'],
          [1.5, {}, 'inout'],
        ]),
        [[1, 'arrive']],
      ],
      Close: [
        1.5,
        way([
          [0, {}],
          [0.3, { x: -16, y: 14, rotate: -6 }, 'out'],
          [1.3, { x: 420, y: -260, rotate: -24 }, 'in'],
          [1.5, { x: 500, y: -320, rotate: -24, alpha: 0 }],
        ]),
      ],
    },
    { letter: ['letter', 0, 0] },
  );
};

/** A turtle that carries luck on its back. */
export const turtle = (id: string): Effect => {
  // Skin and shell have separate palettes; deep, main and pale are the shell's.
  const skin = ['#4f8f5c', '#93cc86', '#c9ecb0'] as const,
    [deep, main, pale] = ['#1f5a4b', '#3c9078', '#7cc7a6'];
  // The leg stands on y = 0, so squashing it leaves the foot on the ground.
  const leg = shape('M-17,-22H17V-8Q18,0 8,0H-10Q-18,0 -18,-8Z', skin[0]) + shape('M-15,-22H11V-8Q11,-3 4,-3H-8Q-15,-3 -15,-9Z', skin[1]),
    plate = (x: number, y: number, k: number) =>
      move(x, y, k, shape('M-20,-12L0,-24L20,-12V12L0,24L-20,12Z', pale) + shape('M-13,-8L0,-16L13,-8V8L0,16L-13,8Z', main));
  // The golden rim goes on last and hides the lower edge of the dome at y -22.
  const shell =
    shape('M-84,-22C-88,-78 -46,-106 -8,-106C34,-106 72,-78 70,-22Z', deep) +
    shape('M-84,-22C-88,-78 -46,-106 -8,-106C20,-106 44,-92 54,-66C36,-40 -10,-26 -62,-22Z', main) +
    plate(-8, -66, 1.05) +
    plate(-50, -50, 0.8) +
    plate(34, -50, 0.8) +
    `<rect x="-92" y="-34" width="170" height="20" rx="10" fill="${GOLD[0]}"/><rect x="-92" y="-34" width="170" height="14" rx="7" fill="${GOLD[1]}"/>`;
  // The neck is painted first so that the head covers its top; scarf and coin follow over it.
  const head =
    shape('M-34,30C-26,6 -20,-8 -10,-16L22,10C6,18 -2,30 -6,42Z', skin[0]) +
    disc(10, -18, 33, skin[0]) +
    disc(9, -20, 31, skin[1]) +
    shape('M-16,-38Q-2,-50 16,-48Q2,-40 -8,-28Z', skin[2]) +
    disc(20, -22, 7, P.ink) +
    disc(22.5, -25, 2.6, '#fff') +
    disc(10, -8, 6, '#f39b86', 0.8) +
    `<path d="M20,-6Q29,-3 35,-11" fill="none" stroke="${P.ink}" stroke-width="3.4" stroke-linecap="round"/>` +
    shape('M-34,24Q-16,34 -2,42L2,32Q-14,24 -28,14Z', P.vermilion) +
    move(0, 42, 1, coin(11));
  // Rear legs, head, front legs and shell are listed from back to front. In the jump they share
  // one track, but index i lifts them 44, 46, 48 and 50, so the turtle stretches a little in the
  // air. The ingot hangs on the shell and adds its own 50 to that. It must stay at 360 until the
  // end: going back to 0 would spin it in reverse. The shadow is smallest at 0.45, the top of the
  // jump, and the land event fits the squash at 0.7.
  return effect(
    id,
    'ground',
    [-135, -210, 290, 230],
    {
      shadow: [`<ellipse rx="112" ry="10" fill="${P.ink}" opacity=".28"/>`, 10],
      back: [
        shape('M-78,-26C-100,-26 -112,-18 -118,-6C-104,-10 -88,-10 -74,-12Z', skin[0]) + move(-26, -2, 0.9, leg) + move(46, -2, 0.9, leg),
      ],
      head: [head, 92, -44],
      front: [move(-56, 0, 1, leg) + move(26, 0, 1, leg)],
      shell: [shell],
      ingot: [ingot(1.05), -8, -118, 'shell'],
      glints: [move(-60, -130, 1, glint(17, GOLD)) + move(48, -136, 1, glint(13, GOLD)) + move(-92, -80, 1, glint(10, GOLD))],
    },
    {
      stand: [
        2.4,
        {
          head: wave(2.4, (v, c) => ({ rotate: 5 * v, y: 2 * c })),
          shell: wave(2.4, v => ({ scaleY: 1 + 0.018 * v })),
          ingot: wave(2.4, (_v, c) => ({ rotate: 4 * c })),
          glints: [
            [0, s(0.7, { alpha: 0 })],
            [0.5, {}],
            [1, s(1.1, { alpha: 0 })],
            [2.4, { alpha: 0 }],
          ],
        },
      ],
      animation: [
        1.2,
        {
          ...Object.fromEntries(
            ['back', 'front', 'shell', 'head'].map((name, i) => [
              name,
              [
                [0, {}],
                [0.2, { scaleY: 0.88, y: name === 'head' ? 8 : 0 }, 'out'],
                [0.45, { y: -44 - i * 2 }, 'out'],
                [0.7, { scaleY: 0.9 }, 'in'],
                [0.9, {}, 'out'],
                [1.2, {}],
              ],
            ]),
          ),
          shadow: [
            [0, {}],
            [0.2, {}],
            [0.45, s(0.75, { alpha: 0.6 }), 'out'],
            [0.7, {}, 'in'],
            [1.2, {}],
          ],
          ingot: [
            [0, {}],
            [0.25, {}],
            [0.55, { y: -50, rotate: 180 }, 'out'],
            [0.85, { rotate: 360 }, 'in'],
            [1.2, { rotate: 360 }],
          ],
          glints: [
            [0.3, s(0.3, { alpha: 0 })],
            [0.5, s(1.2), 'out'],
            [1.1, s(1.35, { alpha: 0 })],
          ],
        },
        [[0.7, 'land']],
      ],
    },
  );
};
