/*
 * Makes three bursts of light: a flash with splinters, a crown of rays rising from the ground, and
 * a string of sparks that fly to a target. Each one builds its drawings from a palette, then
 * passes effect the parts, the tracks under the same names and the times of its hit events. The
 * sparks are the one case where parts, tracks and events are generated from a count, so their
 * timing is tied together by the same 0.09 step.
 */
import type { RigKey } from '../kit/rig';
import type { Effect, Point, Tones } from '../kit/types';
import { effect, type Part, s, spread } from './motion';
import { disc, glint, glow, list, move, r1, ramp, ring, shape, star, wheel } from './strokes';
import { tones } from './tones';

/** A flash and flying splinters. */
export const burst = (id: string, tone: Tones = tones.gold, r = 110): Effect => {
  // Eleven uneven shares of r, one for each splinter that wheel asks for below; a longer wheel
  // needs more entries, as a missing one counts as length 0.
  const [deep, main, pale] = tone,
    long = [0.62, 0.38, 0.5, 0.3, 0.56, 0.4, 0.66, 0.34, 0.46, 0.58, 0.32];
  const splinter = (i: number) => {
    // Negative because the splinter points up, towards smaller y: with r 110, splinter 0 gets
    // -68.2.
    const l = -r * (long[i] ?? 0);
    return shape(`M-6,0L0,${r1(l)}L6,0L0,12Z`, i % 2 ? deep : main) + shape(`M-3,-2L0,${r1(l * 0.8)}L3,-2L0,8Z`, pale);
  };
  // The flash has shrunk to nothing at 0.3, the moment the splinters reach full size, so they
  // carry the rest of the clip alone.
  return effect(
    id,
    'center',
    [-r * 1.15, -r * 1.15, r * 2.3, r * 2.3],
    {
      glow: [glow(main, r, 0.9)],
      splinters: [wheel(11, r * 0.5, splinter, 9)],
      flash: [
        shape(star(9, r * 0.7, r * 0.3), deep, 0.8) + shape(star(9, r * 0.62, r * 0.26), main) + shape(star(9, r * 0.46, r * 0.2), pale),
      ],
    },
    {
      animation: [
        0.55,
        {
          glow: spread(0, 0.45, 0.3),
          splinters: [
            [0.03, s(0.3, { alpha: 0 })],
            [0.08, s(0.5)],
            [0.3, s(1), 'out'],
            [0.55, s(1.08, { scaleX: 1.08, alpha: 0 })],
          ],
          flash: [
            [0, s(0.2)],
            [0.08, s(1.15), 'out'],
            [0.3, s(0, { rotate: 30 }), 'in'],
          ],
        },
        [[0.05, 'hit']],
      ],
    },
  );
};

/** A crown of light that lifts off the ground. */
export const levelUp = (id: string, tone: Tones = tones.gold, h = 330): Effect => {
  const [deep, main, pale] = tone;
  // A ray with its foot at x, y that leans outwards and narrows to 0.7 of its width. For x -60, y
  // -12, w 13, l 0.52 and h 330 the foot spans -73 to -47, and the top is centred on -67.2 at y
  // -183.6. The fill argument is the id of a ramp, not a colour.
  const blade = (x: number, y: number, w: number, l: number, fill: string) =>
    `<path d="M${-w + x},${y}L${x * 1.12 - w * 0.7},${y - l * h}H${x * 1.12 + w * 0.7}L${w + x},${y}Q${x},${y + 4} ${-w + x},${y}Z" fill="url(#~${fill})"/>`;
  // Both ramps are clear at the top and strongest at the foot. The back and front parts each carry
  // them, because both refer to these ids.
  const light =
    ramp('main', [
      [0, main, 0],
      [0.55, main, 0.45],
      [1, main, 0.9],
    ]) +
    ramp('pale', [
      [0, pale, 0],
      [0.5, pale, 0.6],
      [1, pale, 1],
    ]);
  const mote = (x: number, y: number, k: number) =>
    move(x, y, k, shape('M0,-26L6,0L0,12L-6,0Z', deep) + shape('M0,-19L3.5,0L0,8L-3.5,0Z', pale));
  // The box follows h with 10 to spare above: the tallest ray ends at -20 - 0.96 * 330 = -336.8
  // against a top of -340. The motes keep fixed places whatever h is. Front rays start first and
  // the back ones 0.08 later; both grow from scaleY 0 at the ground.
  return effect(
    id,
    'bottom',
    [-120, -h - 10, 240, h + 50],
    {
      ground: [glow(main, 115, 0.95, 0.28) + ring(84, 0.26, tone, 6)],
      back: [
        light +
          (
            [
              [-60, -12, 13, 0.52],
              [-30, -18, 16, 0.8],
              [4, -20, 17, 0.96],
              [40, -17, 15, 0.7],
              [66, -9, 11, 0.44],
            ] as const
          )
            .map(([x, y, w, l]) => blade(x, y, w, l, 'main'))
            .join(''),
      ],
      wave: [ring(100, 0.26, tone, 5)],
      front: [
        light +
          (
            [
              [-70, 6, 9, 0.36],
              [-46, 13, 13, 0.66],
              [-12, 20, 15, 0.84],
              [22, 19, 12, 0.6],
              [52, 12, 14, 0.76],
            ] as const
          )
            .map(([x, y, w, l]) => blade(x, y, w, l, 'main') + blade(x, y, w * 0.35, l * 0.9, 'pale'))
            .join(''),
      ],
      motes: [
        (
          [
            [-84, -50, 0.9],
            [-34, -96, 0.8],
            [-8, -30, 1.2],
            [30, -130, 0.9],
            [60, -40, 1.1],
            [88, -110, 0.7],
            [-64, -168, 0.7],
            [4, -190, 0.8],
          ] as const
        )
          .map(([x, y, k]) => mote(x, y, k))
          .join(''),
      ],
    },
    {
      animation: [
        1.5,
        {
          ground: spread(0, 1.5, 0.3),
          wave: spread(0.25, 1.1, 0.4, 1.15),
          back: [
            [0.08, { scaleX: 0.6, scaleY: 0 }],
            [0.4, {}, 'out'],
            [0.9, { scaleX: 1.05, scaleY: 0.9 }],
            [1.35, { scaleX: 1.1, scaleY: 1.2, alpha: 0 }, 'in'],
          ],
          front: [
            [0, { scaleX: 0.6, scaleY: 0 }],
            [0.3, { scaleY: 1.05 }, 'out'],
            [0.8, { scaleX: 1.06, scaleY: 0.92 }],
            [1.25, { scaleX: 1.14, scaleY: 1.15, alpha: 0 }, 'in'],
          ],
          motes: [
            [0.15, { y: 50, alpha: 0 }],
            [0.35, { y: 20 }],
            [1.1, { y: -80 }],
            [1.45, { y: -130, scaleX: 0.4, alpha: 0 }],
          ],
        },
        [[0.3, 'hit']],
      ],
    },
  );
};

/** Sparks of experience that fly in a bow from here to a bar; `to` is its place. */
export const trail = (id: string, to: readonly [number, number] = [200, -260], tone: Tones = tones.jade, n = 5): Effect => {
  const [, main, pale] = tone;
  // The comet has its head at the origin and its tail to the left, so it faces along x. The
  // rotation computed in fly relies on that.
  const comet: Part = [
    ramp(
      'tail',
      [
        [0, main, 0],
        [0.8, main],
        [1, main],
      ],
      1,
      0,
    ) +
      shape('M-130,0C-70,-2 -26,-13 0,-13A13,13 0 0 1 0,13C-26,13 -70,2 -130,0Z', 'url(#~tail)') +
      disc(0, 0, 9, pale),
  ];
  const fly = (i: number): readonly RigKey[] => {
    // The path is a quadratic curve from the origin, whose zero start point drops out of the
    // formula, through the pull of bend to the target. The sides fan out evenly around 0: -140,
    // -70, 0, 70, 140 for n 5. With the default target the first spark bends towards [-176, -47]
    // and the middle one towards [20, -117].
    const side = (i - (n - 1) / 2) * 70,
      bend = [to[0] * 0.1 + side * 1.4, to[1] * 0.45 + Math.abs(side) * 0.5] as const,
      t0 = i * 0.09,
      along = (k: 0 | 1, u: number) => 2 * u * (1 - u) * bend[k] + u * u * to[k],
      at = (u: number): Point => [along(0, u), along(1, u)];
    const way = list(8, (j): RigKey => {
      // The power makes the start slow: step 1 of 7 is at about 0.08 of the curve instead of 0.14.
      // Points 0.02 before and after give the direction; the lower one is held at 0, while the
      // upper may run slightly past the target.
      const u = (j / 7) ** 1.3,
        a = at(Math.max(0, u - 0.02)),
        b = at(u + 0.02);
      // Sparks are half size at both ends and full size midway; alpha 0 on the first key lets them
      // fade in.
      return [
        t0 + j * 0.085,
        {
          x: at(u)[0],
          y: at(u)[1],
          rotate: (Math.atan2(b[1] - a[1], b[0] - a[0]) * 180) / Math.PI,
          ...s(0.5 + 0.5 * Math.sin(Math.PI * u), { alpha: j ? 1 : 0 }),
        },
      ];
    });
    // The last point of the way falls at t0 + 0.595, then the spark shrinks away on the target.
    return [...way, [t0 + 0.66, { x: to[0], y: to[1], scaleX: 0, scaleY: 0, alpha: 0 }]];
  };
  const names = list(n, i => `spark${i}`);
  // The box holds both the origin and the target with a margin: for [200, -260] it runs from -110
  // to 260 across and from -320 to 60 down. Hits come at 0.6 + i * 0.09, right as spark i arrives,
  // and the glint at the target stays lit meanwhile.
  return effect(
    id,
    'center',
    [Math.min(-110, to[0] - 60), Math.min(-60, to[1] - 60), Math.abs(to[0]) + 170, Math.abs(to[1]) + 120],
    { ...Object.fromEntries(names.map(name => [name, comet])), pop: [glow(main, 46, 0.9) + glint(24, tone), ...to] },
    {
      animation: [
        n * 0.09 + 0.85,
        {
          ...Object.fromEntries(names.map((name, i) => [name, fly(i)])),
          pop: [
            [0.58, s(0.2, { alpha: 0 })],
            [0.68, s(1)],
            [0.58 + n * 0.09, s(1.1, { rotate: 45 })],
            [n * 0.09 + 0.85, s(0.2, { rotate: 90, alpha: 0 }), 'in'],
          ],
        },
        names.map((_, i) => [0.6 + i * 0.09, 'hit']),
      ],
    },
  );
};
