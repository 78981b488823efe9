/*
 * Builds effects of light from rays, glows, glints and stroked edges: behind rewards, round frames
 * and buttons, and as separate stars. The helpers return picture strings, which the effects place
 * as named parts and move with keys under the same names. Standing states are loops, so their last
 * pose must look like the first; turning parts manage this by turning through an angle that maps
 * them onto themselves. Ray gradients are named by colour and radius, so sets of rays within one
 * picture need to differ in one of the two, and the colour has to be a hex string with its leading
 * sign.
 */
import type { RigKey } from '../kit/rig';
import { cut, P, quality } from '../kit/style';
import type { Effect, Point, Tones } from '../kit/types';
import { cycle, effect, type Part, s, wave } from './motion';
import { glint, glow, list, many, move, r1, ramp, ring, shape, twinkle, wheel } from './strokes';
import { tones } from './tones';

// long thin rays round a centre, white hot inside, gone at the rim
export const rays = (n: number, r: number, half: number, color: string, o = 0.9, start = 0, round = 360) =>
  `<radialGradient id="~ray${color.slice(1)}${r}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="${r}"><stop offset="0" stop-color="#fff6d8" stop-opacity="${o}"/><stop offset=".4" stop-color="${color}" stop-opacity="${o * 0.75}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>` +
  shape(
    many(n, i => {
      // Angle 0 points up because x uses the sine and y the negative cosine. With 12 rays over 360
      // degrees they stand 30 apart, and a half width of 7.5 leaves gaps as wide as the rays.
      const a = ((start + (round * i) / n) * Math.PI) / 180,
        p = (b: number, d: number) => `${r1(Math.sin(b) * d)},${r1(-Math.cos(b) * d)}`,
        h = (half * Math.PI) / 180;
      // The straight outer edge lies close to the radius where the gradient reaches zero, so it
      // does not show as a cut.
      return `M0,0L${p(a - h, r)}L${p(a + h, r)}Z`;
    }),
    `url(#~ray${color.slice(1)}${r})`,
  );
/** Light turning behind rewards. */
export const lightRays = (id: string, color = '#f3b93c', r = 300, n = 12): Effect =>
  effect(
    id,
    'item',
    [-r, -r, r * 2, r * 2],
    { glow: [glow(color, r * 0.75, 0.75)], wide: [rays(n, r, 7.5, color, 0.75)], thin: [rays(n, r * 0.8, 3, color, 0.95, 180 / n)] },
    {
      stand: [
        6,
        {
          glow: wave(6, v => s(1 + 0.06 * v)),
          wide: [
            [0, {}],
            [6, { rotate: 720 / n }],
          ],
          thin: [
            [0, {}],
            [6, { rotate: -360 / n }],
          ],
        },
      ],
      animation: [
        0.6,
        {
          glow: [
            [0, s(0.1, { alpha: 0 })],
            [0.5, {}, 'back'],
          ],
          wide: [
            [0, s(0.1, { alpha: 0 })],
            [0.6, {}, 'back'],
          ],
          thin: [
            [0.1, s(0.1, { alpha: 0 })],
            [0.6, {}, 'back'],
          ],
        },
      ],
    },
  );

/** The light of a catch, by quality 0 to 15: first a gleam, then rays, a ring, beads, petals, at last all of it at once. */
export const catchLight = (id: string, grade: number, c = quality[grade] ?? P.gold): Effect => {
  // The radius grows from 62 at grade 0 to 167 at grade 15, and nearly all other measures derive
  // from it. Parts are added below in order of appearance, and that order later sets their delays.
  const r = 62 + grade * 7,
    tone: Tones = ['#b8741a', c, '#fff6d8'],
    parts: Record<string, Part> = { glow: [glow(c, r * 1.25, 0.95)] };
  // From grade 2 on; grade 2 has 6 rays, and from grade 9 they are narrower as they get denser.
  if (grade > 1) parts.rays = [rays(4 + grade, r * 1.3, grade > 8 ? 6 : 8, c, 0.9)];
  // Half a step of offset puts the gold rays between the others: at grade 8 there are 12 rays 30
  // degrees apart, and these start at 15. The larger radius also keeps their gradient id distinct
  // if c is the same gold.
  if (grade > 7) parts.gold = [rays(4 + grade, r * 1.5, 2.4, '#f6c64f', 0.95, 180 / (4 + grade))];
  // Petals replace the ring from grade 12, so the two never occur together. Only grade 15 gets the
  // second circle, longer by 1.16 and listed first so that it lies behind.
  if (grade > 11)
    parts.petals = [
      (grade > 14
        ? ([
            [14, 1.16, 180 / 14],
            [14, 1, 0],
          ] as const)
        : ([[14, 1, 0]] as const)
      )
        .map(([n, k, from]) =>
          wheel(
            n,
            r * 0.42,
            () => {
              // A leaf grows from 0,0 up to -l, widest below its middle. The factor k lengthens it
              // but leaves the width alone.
              const leaf = (l: number, w: number) =>
                `M0,0C${r1(-w)},${r1(-l * 0.35)} ${r1(-w * 0.7)},${r1(-l * 0.75)} 0,${r1(-l)}C${r1(w * 0.7)},${r1(-l * 0.75)} ${r1(w)},${r1(-l * 0.35)} 0,0Z`;
              // Pale edge, coloured body and pale core lie on top of each other. The circle with a
              // nonzero offset is the rear one and takes gold instead of c.
              return (
                shape(leaf(r * 0.62 * k, r * 0.17), '#fff3cf') +
                shape(leaf(r * 0.57 * k, r * 0.14), from ? '#f3b42e' : c) +
                shape(leaf(r * 0.34 * k, r * 0.07), '#fff3cf', 0.8)
              );
            },
            from,
          ),
        )
        .join(''),
    ];
  else if (grade > 4)
    parts.ring = [
      ring(r * 0.92, 1, tone, 3 + grade * 0.3) +
        (grade > 9 ? wheel(8, r * 0.92, () => shape(twinkle(15, 4), c) + shape(twinkle(12, 3), '#fff6d8')) : ''),
    ];
  // Grade 3 has 3 sparks and grade 15 has 9. The remainders of i vary depth and size in a fixed
  // pattern without chance.
  if (grade > 2)
    parts.sparks = [
      wheel(
        Math.min(9, 1 + Math.ceil(grade / 2)),
        r * 0.98,
        i => move(0, (i % 3) * r * 0.14, 1, glint(7 + grade * 0.5 + (i % 2) * 4, tone)),
        20,
      ),
    ];
  // Each angle is one step of the part's own pattern, 45 for the eight beads on the ring, so the
  // state ends on a picture equal to its start. A new count of rays or petals needs the same
  // change here. Glow and sparks have no entry and pulse instead.
  const turn: Readonly<Record<string, number>> = { petals: 360 / 14, rays: 360 / (4 + grade), gold: -360 / (4 + grade), ring: 45 },
    long = 1 + grade * 0.06;
  // Walks over the parts that this grade really has, so no keys arise for a missing part. The
  // index is the order of insertion, glow first.
  const each = (f: (name: string, i: number) => readonly RigKey[]) =>
    Object.fromEntries(Object.keys(parts).map((name, i) => [name, f(name, i)]));
  // The box reaches 1.5 r, as far as the gold rays. Parts follow each other by 0.05; a fifth one
  // is up at 0.55, well before the fading starts at 0.3 from the end.
  return effect(id, 'item', [-r * 1.5, -r * 1.5, r * 3, r * 3], parts, {
    stand: [
      3,
      each(name =>
        turn[name]
          ? [
              [0, {}],
              [3, { rotate: turn[name] }],
            ]
          : name === 'glow'
            ? wave(3, v => s(1 + 0.07 * v))
            : wave(3, v => s(1 + 0.04 * v, { alpha: 0.75 + 0.25 * v })),
      ),
    ],
    animation: [
      long,
      each((name, i) => [
        [i * 0.05, s(0.05, { alpha: 0 })],
        [i * 0.05 + 0.1, s(0.6, {})],
        [i * 0.05 + 0.35, s(1.08), 'out'],
        [long - 0.3, s(1, { rotate: (turn[name] ?? 0) * 0.6 })],
        [long, s(name === 'glow' ? 0.4 : 1.25, { alpha: 0, rotate: turn[name] ?? 0 })],
      ]),
    ],
  });
};

// the edge of a cut plate as light: a few strokes, each wider and fainter
export const halo = (d: string, color: string, w = 1) =>
  `<g fill="none" stroke="${color}" stroke-linejoin="round">${(
    [
      [22, 0.1],
      [15, 0.16],
      [9, 0.3],
      [4, 0.9],
    ] as const
  )
    .map(([k, o]) => `<path d="${d}" stroke-width="${k * w}" opacity="${o}"/>`)
    .join('')}<path d="${d}" stroke="#fff8e0" stroke-width="${1.6 * w}"/></g>`;
/** A glowing edge for an item frame of the given quality, with two lights that run round it. */
export const frameGlow = (id: string, grade: number, size = 112): Effect => {
  // The same n cuts the corners of the edge and of the path the lights take, so they stay on the
  // line.
  const c = quality[grade] ?? P.gold,
    h = size / 2 - 2,
    n = 14,
    light: Part = [move(0, 0, 1, glow(c, 18, 0.8, 0.5) + shape(twinkle(9, 2.2), '#fff8e0'))];
  // Points go clockwise from the left end of the top side. Even entries of lengths are straight
  // sides, odd ones cut corners, with 1.4 for the root of 2. For size 112 that is 80 and 19.6, in
  // total 398.4.
  const corners: readonly Point[] = [
      [-h + n, -h],
      [h - n, -h],
      [h, -h + n],
      [h, h - n],
      [h - n, h],
      [-h + n, h],
      [-h, h - n],
      [-h, -h + n],
    ],
    lengths = corners.map((_, i) => (i % 2 ? n * 1.4 : 2 * (h - n))),
    total = lengths.reduce((a, b) => a + b);
  // A pulse of 1.5 seconds, used twice below to fill the loop of 3; the copy is shifted by 1.5.
  const glimmer = wave(1.5, v => ({ alpha: 0.78 + 0.22 * v }));
  // Gives each corner a time in proportion to the distance covered, so the light keeps an even
  // speed on long and short stretches.
  const run = (start: number): readonly RigKey[] => {
    // Running distance, shared by the calls below, which must come in order of i.
    let t = 0;
    // Nine keys for eight corners: the last one is the starting corner again, at time 3, which
    // closes the loop.
    return list(9, i => {
      // Time is taken before this stretch is added, so the first key is at 0 and the second at 80
      // / 398.4 * 3, about 0.6.
      const k = (i + start) % 8,
        [x, y] = corners[k] ?? [0, 0],
        time = (t / total) * 3;
      t += lengths[k] ?? 0;
      return [time, { x, y }];
    });
  };
  // Starting at corners 0 and 4 keeps the two lights opposite each other all the way round.
  return effect(
    id,
    'item',
    [-size * 0.65, -size * 0.65, size * 1.3, size * 1.3],
    { edge: [halo(cut(-h, -h, h * 2, h * 2, n), c, 0.55)], a: light, b: light },
    {
      stand: [
        3,
        {
          edge: [...glimmer, ...glimmer.map(([t, o]): RigKey => [t + 1.5, o])],
          a: run(0),
          b: run(4),
        },
      ],
    },
  );
};

/** Breathing light round a button, and a gleam that crosses it. */
export const buttonGlow = (id: string, w = 240, h = 72, color = '#ffd65c'): Effect =>
  effect(
    id,
    'item',
    [-w / 2 - 20, -h / 2 - 20, w + 40, h + 40],
    {
      edge: [halo(cut(-w / 2, -h / 2, w, h, 16), color, 1.2)],
      gleam: [
        ramp(
          'gleam',
          [
            [0, '#fff', 0],
            [0.5, '#fff', 0.75],
            [1, '#fff', 0],
          ],
          1,
          0,
        ) + shape(`M-14,${-h / 2 + 4}H26L6,${h / 2 - 8}H-34Z`, 'url(#~gleam)'),
      ],
    },
    {
      stand: [
        2,
        {
          edge: wave(2, v => s(1 + 0.012 * v, { alpha: 0.7 + 0.3 * v })),
          gleam: [
            [0, { x: -w / 2 + 42, alpha: 0 }],
            [0.25, { x: -w / 4, alpha: 1 }],
            [0.7, { x: w / 4, alpha: 1 }],
            [0.95, { x: w / 2 - 34, alpha: 0 }],
            [2, { x: -w / 2 + 42, alpha: 0 }, 'step'],
          ],
        },
      ],
    },
  );

/** Stars that twinkle in turn. */
export const sparkle = (id: string, tone: Tones = tones.gold, r = 60): Effect => {
  // Positions are fractions of r, but the third number is a fixed glint size that does not grow
  // with r.
  const places = [
    [-0.5, 0.2, 18],
    [0.15, -0.4, 26],
    [0.55, 0.45, 14],
  ] as const;
  // In the state a star shows only for the first half of its cycle, brightest and largest at u =
  // 0.25 with scale 1.05, and its rotation resets while alpha is 0. Shifts of a third spread the
  // three stars over the loop. Played once, they start 0.15 apart, and the last ends at 0.8, the
  // full length.
  return effect(
    id,
    'item',
    [-r, -r, r * 2, r * 2],
    Object.fromEntries(places.map(([x, y, k], i) => [`star${i}`, [glint(k, tone), x * r, y * r]])),
    {
      stand: [
        1.8,
        Object.fromEntries(
          places.map((_, i) => [
            `star${i}`,
            cycle(
              1.8,
              i / 3,
              u =>
                u < 0.5
                  ? s(0.05 + Math.sin(u * 2 * Math.PI), { alpha: Math.min(1, 3 * Math.sin(u * 2 * Math.PI)), rotate: u * 60 })
                  : s(0.05, { alpha: 0 }),
              12,
            ),
          ]),
        ),
      ],
      animation: [
        0.8,
        Object.fromEntries(
          places.map((_, i) => [
            `star${i}`,
            [
              [i * 0.15, s(0)],
              [i * 0.15 + 0.2, s(1.1, { rotate: 20 }), 'out'],
              [i * 0.15 + 0.5, s(0, { rotate: 45 }), 'in'],
            ],
          ]),
        ),
      ],
    },
  );
};
