/*
 * Builds lightning, a gust of wind and a thunderbolt. Lightning and thunder draw their bolts with
 * zap and switch them on and off with flicker; both set 'hit' 0.01 after the first bolt lights up.
 * Their ground bursts are round stars that the keys press flat with a small scaleY. Wind moves
 * lines made by curl across the origin and fades them at both ends of the way. Lightning and wind
 * also have a `stand` loop, while thunder plays once.
 */
import type { RigKey } from '../kit/rig';
import { P } from '../kit/style';
import type { Effect, Tones } from '../kit/types';
import { cycle, effect, hidden, s, spread, wave } from './motion';
import { curl, disc, glow, move, shape, star } from './strokes';
import { tones } from './tones';

// a bolt from the sky to the origin
const BOLT = 'M26,-250L-32,-146L-2,-152L-30,-70L-4,-76L-10,6L30,-104L6,-98L36,-182L8,-176L58,-250Z',
  ZAP = 'M4,-42L-16,4L-2,0L-10,40L16,-10L3,-6L16,-42Z';
/**
 * Strokes are centred on the path, so with w = 1 the deep one reaches 7.5 out and the main one 4,
 * which leaves a dark rim of 3.5. w changes the strokes and not the path.
 */
const zap = (d: string, [deep, main, pale]: Tones, w = 1) =>
  `<g stroke-linejoin="round"><path d="${d}" fill="${deep}" stroke="${deep}" stroke-width="${15 * w}"/><path d="${d}" fill="${pale}" stroke="${main}" stroke-width="${8 * w}"/></g>`;
/**
 * times count from t0, but end is on the animation's own clock and must come after the last of
 * them. Even entries switch on, odd ones off: flicker(0.1, [0.02, 0.14, 0.32], 0.5) is lit from
 * 0.12 to 0.24 and from 0.42 to 0.5. After an odd number of times it is end that switches off.
 */
export const flicker = (t0: number, times: readonly number[], end: number): readonly RigKey[] => [
  [t0, { alpha: 0 }],
  ...times.map((t, i): RigKey => [t0 + t, { alpha: i % 2 ? 0 : 1 }, 'step']),
  [end, { alpha: 0 }, 'step'],
];
/** Lightning that plays over the target. */
export const lightning = (id: string, tone: Tones = tones.bolt): Effect => {
  const [deep, main, pale] = tone,
    arc = (x: number, y: number, turn: number) => move(x, y, 0.9, zap(ZAP, tone, 0.8), turn);
  // a is lit from 0.02 to 0.12 and 0.3 to 0.38, b from 0.12 to 0.24 and 0.42 to 0.5, so the bolt
  // and its mirror image take turns. In `stand` the second flash of the arcs has scaleX -1, so one
  // drawing sparks in two sets of places.
  return effect(
    id,
    'bottom',
    [-120, -260, 240, 290],
    {
      glow: [glow(deep, 118, 0.75, 1, '#e9e2ff'), 0, -90],
      a: [zap(BOLT, tone)],
      b: [`<g transform="scale(-.9 .96)">${zap(BOLT, tone)}</g>`],
      arcs: [arc(-62, -110, 30) + arc(60, -70, -50) + arc(-40, -30, 70) + arc(48, -150, 20)],
      ground: [shape(star(9, 62, 22), deep) + shape(star(9, 52, 17), main) + shape(star(9, 36, 12), pale), 0, 0],
    },
    {
      animation: [
        0.8,
        {
          glow: spread(0, 0.75, 0.5),
          a: flicker(0, [0.02, 0.12, 0.3, 0.38], 0.4),
          b: flicker(0.1, [0.02, 0.14, 0.32], 0.5),
          arcs: flicker(0.06, [0.06, 0.16, 0.24, 0.34, 0.42, 0.52], 0.7),
          ground: [
            [0, { scaleX: 0.2, scaleY: 0.06 }],
            [0.1, { scaleX: 1.2, scaleY: 0.4 }, 'out'],
            [0.55, { scaleX: 1.4, scaleY: 0 }, 'in'],
          ],
        },
        [[0.03, 'hit']],
      ],
      stand: [
        0.8,
        {
          glow: wave(0.8, v => ({ alpha: 0.5 + 0.2 * v })),
          a: hidden,
          b: hidden,
          ground: hidden,
          arcs: [
            [0, { alpha: 0 }],
            [0.1, {}, 'step'],
            [0.25, { alpha: 0 }, 'step'],
            [0.4, { scaleX: -1 }, 'step'],
            [0.55, { scaleX: -1, alpha: 0 }, 'step'],
            [0.8, { alpha: 0 }],
          ],
        },
      ],
    },
  );
};

/** A gust: lines that roll themselves up, and leaves. */
export const wind = (id: string, tone: Tones = tones.wind): Effect => {
  // Three bands on nearly the same curve, each thinner than the one below it. The turns fall from
  // 0.95 to 0.935 and 0.92, so each upper band stops a little short and leaves a rim round the
  // rolled end.
  const gust = (l: number, r: number) =>
    [0.86, 0.6, 0.25].map((k, i) => shape(curl(l, r, r * k, 0.95 - i * 0.015), tone[i] ?? '')).join('');
  const leaf = (x: number, y: number, a: number, fill: string) =>
      move(x, y, 1, shape('M-15,0Q0,-11 15,0Q0,11 -15,0Z', fill) + shape('M-15,0Q0,11 15,0Z', '#2c241c', 0.18), a),
    blow = (t: number, d: number): readonly RigKey[] => [
      [t, { x: -150, scaleX: 0.1, alpha: 0 }],
      [t + 0.05, { x: -130, scaleX: 0.3 }],
      [t + 0.3, {}, 'out'],
      [t + 0.5, { x: 14 }],
      [t + 0.7, { x: 150, y: d, scaleX: 0.5, alpha: 0 }, 'in'],
    ];
  // x runs from -70 to 80 and then jumps back, which is not seen because alpha is 0 at both ends.
  // Here the phase has to go to cycle, which moves the jump within the loop: with 0.4 the track
  // starts in full view at x = -10 and jumps at 0.96.
  const sway = (phase: number, k: number) =>
    cycle(
      1.6,
      phase,
      u => ({
        x: -70 + 150 * u,
        scaleX: 0.5 + 0.5 * Math.sin(Math.PI * u),
        y: k * Math.sin(u * Math.PI),
        alpha: Math.min(1, 4 * u, 4 * (1 - u)),
      }),
      10,
    );
  // low is turned over, so its end rolls downwards. The leaves are one part, so rotate swings them
  // round the origin together instead of turning each on its spot.
  return effect(
    id,
    'center',
    [-150, -110, 300, 220],
    {
      far: [gust(120, 22), -10, -58],
      low: [`<g transform="scale(1 -1)">${gust(160, 30)}</g>`, 30, 30],
      high: [gust(190, 42), 56, 0],
      leaves: [leaf(-70, -50, 30, '#6ea23f') + leaf(86, -30, -40, '#d9822b') + leaf(10, 56, 10, '#6ea23f') + leaf(-40, 20, 70, '#d9822b')],
    },
    {
      animation: [
        0.95,
        {
          high: blow(0, -20),
          low: blow(0.1, 20),
          far: blow(0.2, -30),
          leaves: [
            [0.05, { x: -90, scaleX: 0.3, alpha: 0 }],
            [0.2, { x: -40, rotate: 40 }],
            [0.6, { x: 30, rotate: 150 }],
            [0.9, { x: 130, y: -30, rotate: 260, alpha: 0 }, 'in'],
          ],
        },
        [[0.15, 'hit']],
      ],
      stand: [
        1.6,
        {
          high: sway(0, -10),
          low: sway(0.4, 12),
          far: sway(0.7, -6),
          leaves: [
            [0, { alpha: 0, rotate: -40, x: -40 }],
            [0.4, { x: -10 }],
            [1.2, { x: 40, rotate: 120 }],
            [1.6, { x: 70, rotate: 170, alpha: 0 }],
          ],
        },
      ],
    },
  );
};

/** A bolt out of a storm cloud, high above the target. */
export const thunder = (id: string, tone: Tones = tones.bolt): Effect => {
  const [deep, main, pale] = tone,
    lumps = [
      [-96, 4, 26],
      [-62, -16, 36],
      [-16, -30, 44],
      [36, -22, 38],
      [78, -6, 32],
      [108, 8, 20],
      [0, 6, 40],
      [-50, 10, 30],
      [50, 12, 30],
    ] as const;
  // Each colour goes over the whole list of lumps before the next begins; otherwise the dark disc
  // of one lump would cover the light of its neighbour. The lump of radius 44 gets discs of 49.3,
  // 43.1 and 29, the lighter ones shifted upwards.
  const cloud = (
    [
      ['#252d4a', 1.12, 0],
      ['#4b5579', 0.98, -3],
      ['#7a86a8', 0.66, -13],
    ] as const
  )
    .map(([fill, k, dy]) => lumps.map(([x, y, r]) => disc(x, y + dy, r * k, fill)).join(''))
    .join('');
  // At scale 1.6 the bolts' tops move from -250 to -400. The cloud stands at -420 and comes after
  // them in the list, so it covers their upper ends; moving it further up or back would bare them.
  return effect(
    id,
    'bottom',
    [-150, -500, 300, 560],
    {
      glow: [glow(deep, 150, 0.9, 0.9, '#f1ecff'), 0, -50],
      a: [move(-16, 0, 1.6, zap(BOLT, tone, 0.8))],
      b: [`<g transform="translate(20 0) scale(-1.5 1.6)">${zap(BOLT, tone, 0.8)}</g>`],
      cloud: [cloud, 0, -420],
      ground: [shape(star(11, 120, 46), deep) + shape(star(11, 104, 36), main) + shape(star(11, 74, 26), pale)],
      stones: [
        (
          [
            [-70, -20, 9],
            [-40, -56, 7],
            [34, -62, 10],
            [74, -26, 8],
            [4, -84, 6],
          ] as const
        )
          .map(([x, y, r], i) =>
            move(
              x,
              y,
              1,
              shape(`M${-r},${r * 0.5}L${-r * 0.4},${-r}L${r},${-r * 0.3}L${r * 0.6},${r}Z`, P.inkSoft) +
                shape(`M${-r},${r * 0.5}L${-r * 0.4},${-r}L${r * 0.1},${r * 0.2}Z`, '#a08d70'),
              i * 50,
            ),
          )
          .join(''),
      ],
    },
    {
      animation: [
        1.3,
        {
          cloud: [
            [0, s(0.3, { alpha: 0 })],
            [0.25, s(1.05), 'back'],
            [0.9, s(1)],
            [1.3, { scaleX: 1.5, scaleY: 0.7, alpha: 0 }, 'in'],
          ],
          glow: [
            [0.3, s(0.3, { alpha: 0 })],
            [0.34, s(1.2)],
            [0.9, s(0.9, { alpha: 0 })],
          ],
          a: flicker(0.3, [0.02, 0.14, 0.2, 0.26], 0.58),
          b: flicker(0.4, [0.06, 0.1, 0.2], 0.64),
          ground: [
            [0.32, { scaleX: 0.2, scaleY: 0.06, alpha: 0 }],
            [0.34, { scaleX: 0.3, scaleY: 0.1 }],
            [0.44, { scaleX: 1.1, scaleY: 0.38 }, 'out'],
            [0.95, { scaleX: 1.3, scaleY: 0 }, 'in'],
          ],
          stones: [
            [0.34, s(0.3, { alpha: 0 })],
            [0.36, s(0.5)],
            [0.62, s(1.1, { y: -20 }), 'out'],
            [0.95, { scaleX: 1.35, scaleY: 0.7, y: 50 }, 'in'],
            [1.05, { scaleX: 1.35, scaleY: 0.6, y: 54, alpha: 0 }],
          ],
        },
        [[0.33, 'hit']],
      ],
    },
  );
};
