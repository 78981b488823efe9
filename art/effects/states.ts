/*
 * Builds effects that show the state of a figure or a bar: a lotus, a shell, circling stars,
 * arrows and flames. Each function draws its parts from a tone of three colours and hands them to
 * effect() with their key tracks. The lotus and the arrows play once, the stars and flames loop,
 * and the shell does both and can also break. Where looping parts run apart, the offset is added
 * to the angle, not given to cycle as its phase; sine and cosine are the same at u = 0 and 1, so
 * nothing jumps.
 */
import type { RigKey } from '../kit/rig';
import type { Effect, Point, Tones } from '../kit/types';
import { flame } from './fireAndIce';
import { cycle, effect, hidden, s, wave } from './motion';
import { disc, glow, list, many, move, r1, ring, shape, star } from './strokes';
import { tones } from './tones';

/**
 * The foot is at y = 6 and the tip at -l. The curve stays inside its control points, so the half
 * width is about 0.8 w: w = 20 makes a petal about 32 wide. As the foot lies below the origin,
 * petals turned about the origin overlap there.
 */
const petal = (l: number, w: number, fill: string) =>
  shape(`M0,6C${-w * 1.3},${-l * 0.3} ${-w * 0.8},${-l * 0.75} 0,${-l}C${w * 0.8},${-l * 0.75} ${w * 1.3},${-l * 0.3} 0,6Z`, fill);
/** A lotus of light opens under the feet; its light rises. */
export const heal = (id: string, tone: Tones = tones.jade): Effect => {
  // In fan the angle also shifts the petal, by 0.3 a degree: the one at 62 stands 18.6 to the
  // right. Later angles are drawn over earlier ones, so the lists run from the outer petals to the
  // inner.
  const [deep, main, pale] = tone,
    fan = (angles: readonly number[], l: number, w: number) =>
      angles.map(a => move(a * 0.3, 0, 1, petal(l, w, deep) + petal(l - 5, w * 0.83, main) + petal(l * 0.6, w * 0.42, pale), a)).join('');
  const leaf = (x: number, y: number, k: number) =>
    move(x, y, k, shape('M0,15C-14,4 -11,-9 0,-19C11,-9 14,4 0,15Z', deep) + shape('M0,11C-9,3 -7,-6 0,-13C7,-6 9,3 0,11Z', pale));
  // The motes lie between the back and front petals, so the leaves come up out of the flower. They
  // go on until 1.3, after the petals have folded flat at 1.2.
  return effect(
    id,
    'bottom',
    [-110, -220, 220, 250],
    {
      light: [move(0, -84, 1, glow(main, 84, 0.75, 1.35, main)) + glow(pale, 104, 0.8, 0.26, pale)],
      back: [fan([-62, 62, -32, 32, 0], 62, 20), 0, 2],
      motes: [
        (
          [
            [-58, -46, 0.8],
            [-26, -104, 1],
            [8, -60, 1.2],
            [40, -120, 0.8],
            [62, -70, 1],
            [-50, -150, 0.7],
            [16, -164, 0.8],
          ] as const
        )
          .map(([x, y, k]) => leaf(x, y, k))
          .join(''),
      ],
      front: [fan([-80, 80, -50, 50, -18, 18], 46, 17), 0, 10],
    },
    {
      animation: [
        1.3,
        {
          light: [
            [0, { scaleX: 0.3, scaleY: 0, alpha: 0 }],
            [0.35, {}, 'out'],
            [0.85, {}],
            [1.25, { scaleX: 0.6, scaleY: 1.1, alpha: 0 }, 'in'],
          ],
          back: [
            [0, { scaleX: 0.2, scaleY: 0 }],
            [0.35, {}, 'back'],
            [0.85, {}],
            [1.2, { scaleX: 1.2, scaleY: 0 }, 'in'],
          ],
          front: [
            [0.08, { scaleX: 0.2, scaleY: 0 }],
            [0.42, {}, 'back'],
            [0.85, {}],
            [1.2, { scaleX: 1.2, scaleY: 0 }, 'in'],
          ],
          motes: [
            [0.15, s(0.5, { y: 50, alpha: 0 })],
            [0.4, { y: 10 }],
            [0.95, { y: -34 }],
            [1.3, { y: -66, alpha: 0 }],
          ],
        },
        [[0.3, 'heal']],
      ],
    },
  );
};

/** A shell of light round the body, marked like a tortoise's back. */
export const shield = (id: string, tone: Tones = tones.gold, r = 126): Effect => {
  const [deep, main, pale] = tone,
    hex = (k: number) => `M${list(6, i => `${r1(Math.sin((i * Math.PI) / 3) * k)},${r1(-Math.cos((i * Math.PI) / 3) * k)}`).join('L')}Z`,
    k = r * 0.34;
  // One cell in the middle and six around it. Hexagons with a corner at the top share edges when
  // their middles are 1.73 (the root of 3) times k apart, in directions half a step off the
  // corners. For r = 126 k is 42.8 and the neighbours stand 74 away; the gaps come from drawing
  // each cell a little smaller than k.
  const cells: readonly Point[] = [
    [0, 0],
    ...list(6, (i): Point => [Math.sin(((i + 0.5) * Math.PI) / 3) * k * 1.73, -Math.cos(((i + 0.5) * Math.PI) / 3) * k * 1.73]),
  ];
  const plates = (f: (i: number) => string) => cells.map(([x, y], i) => move(x, y, 1, f(i))).join('');
  // The plates lie in front of the shell, so `animation` and `stand` must hide them. In `Close`
  // they appear at 0.05 on the same cells the shell has marked, while the shell itself is still
  // fading out until 0.2.
  return effect(
    id,
    'center',
    [-r * 1.2, -r * 1.2, r * 2.4, r * 2.4],
    {
      shell: [
        `<radialGradient id="~shell"><stop offset=".45" stop-color="${main}" stop-opacity=".08"/><stop offset=".85" stop-color="${main}" stop-opacity=".5"/><stop offset="1" stop-color="${deep}" stop-opacity=".9"/></radialGradient>` +
          disc(0, 0, r, 'url(#~shell)') +
          `<g fill="none" stroke="${pale}" stroke-width="3" stroke-linejoin="round">${plates(() => `<path d="${hex(k - 4)}" opacity=".5"/>`)}<circle r="${r - 3}" stroke-width="4"/></g>`,
      ],
      shine: [
        shape(
          `M${-r * 0.82},${-r * 0.1}A${r * 0.83},${r * 0.83} 0 0 1 ${-r * 0.1},${-r * 0.82}A${r * 1.1},${r * 1.1} 0 0 0 ${-r * 0.82},${-r * 0.1}Z`,
          '#fff',
          0.85,
        ) + disc(r * 0.52, r * 0.55, 7, '#fff', 0.7),
      ],
      plates: [
        plates(i =>
          move(
            0,
            0,
            0.9 - (i % 3) * 0.12,
            shape(hex(k - 5), deep) +
              shape(hex(k - 9), main) +
              shape(`M${-k * 0.6},${-k * 0.2}L0,${-k * 0.6}L${k * 0.1},${-k * 0.2}L${-k * 0.5},${k * 0.15}Z`, pale),
            i * 17,
          ),
        ),
      ],
    },
    {
      animation: [
        1.4,
        {
          shell: [
            [0, s(0.3, { alpha: 0 })],
            [0.22, s(1), 'back'],
            [1.05, s(1)],
            [1.4, s(1.12, { alpha: 0 })],
          ],
          shine: [
            [0.1, s(0.6, { alpha: 0 })],
            [0.3, {}],
            [0.7, { rotate: 14 }],
            [1.2, { rotate: 24, alpha: 0 }],
          ],
          plates: hidden,
        },
        [[0.15, 'hit']],
      ],
      stand: [
        2,
        { shell: wave(2, v => s(1 + 0.015 * v, { alpha: 0.85 + 0.15 * v })), shine: wave(2, v => ({ rotate: 8 * v })), plates: hidden },
      ],
      Close: [
        0.6,
        {
          shell: [
            [0, {}],
            [0.08, s(1.08)],
            [0.2, s(1.12, { alpha: 0 })],
          ],
          shine: [
            [0, {}],
            [0.08, { alpha: 0 }],
          ],
          plates: [
            [0, { alpha: 0 }],
            [0.05, s(1), 'step'],
            [0.28, s(1.25, { rotate: 8 }), 'out'],
            [0.6, s(1.35, { rotate: 14, y: 60, alpha: 0 }), 'in'],
          ],
        },
        [[0.05, 'shatter']],
      ],
    },
  );
};

/** Stars that circle over a dazed head. */
export const stun = (id: string, tone: Tones = tones.gold): Effect => {
  const [deep, main, pale] = tone,
    five = (r: number) =>
      `<path d="${star(5, r, r * 0.52)}" fill="${deep}" stroke="${deep}" stroke-width="7" stroke-linejoin="round"/><path d="${star(
        5,
        r,
        r * 0.52,
      )}" fill="${main}" stroke="${main}" stroke-width="3" stroke-linejoin="round"/>${shape(star(5, r * 0.5, r * 0.28), pale)}`;
  const orbit = (phase: number) =>
    cycle(
      1.5,
      0,
      u => {
        const a = (u + phase) * 2 * Math.PI;
        // Height and size share one sine, so a star is largest, 1.06, at its lowest point and
        // smallest, 0.58, at its highest; this makes the flat path look like a circle seen at a
        // slant.
        return s(0.82 + 0.24 * Math.sin(a), { x: 54 * Math.cos(a), y: 15 * Math.sin(a), rotate: 14 * Math.cos(a) });
      },
      16,
    );
  return effect(
    id,
    'top',
    [-80, -50, 160, 90],
    { orbit: [ring(52, 0.28, tone, 4)], one: [five(15)], two: [five(15)], three: [five(15)] },
    { stand: [1.5, { orbit: wave(1.5, v => ({ alpha: 0.5 + 0.2 * v })), one: orbit(0), two: orbit(1 / 3), three: orbit(2 / 3) }] },
  );
};

/** Arrows that rise (or sink) through the body. */
export const buff = (id: string, up = true, tone: Tones = up ? tones.gold : tones.gloom): Effect => {
  // k turns the direction over in three places: the arrow's drawing, the places of a, b and c, and
  // the offsets in go. They must change together, or sinking arrows would no longer mirror the
  // rising ones.
  const [deep, main, pale] = tone,
    d = 'M0,-34L42,4V30L0,-6L-42,30V4Z',
    k = up ? 1 : -1,
    arrow = `<g transform="scale(1 ${k})" stroke-linejoin="round"><path d="${d}" fill="${deep}" stroke="${deep}" stroke-width="9"/>${shape(
      d,
      main,
    )}${shape('M0,-28L36,5V14L0,-18L-36,14V5Z', pale)}</g>`;
  // A track lasts 0.72, so the calls at 0, 0.14 and 0.26 end at 0.72, 0.86 and 0.98, within the
  // 1.1. c stands last in the direction of travel and starts first, so the movement runs from the
  // tail of the column to its head.
  const go = (t: number, size: number): readonly RigKey[] => [
    [t, s(size * 0.5, { y: 60 * k, alpha: 0 })],
    [t + 0.16, s(size, { y: 26 * k }), 'out'],
    [t + 0.5, s(size, { y: -16 * k })],
    [t + 0.72, s(size * 0.8, { y: -66 * k, alpha: 0 }), 'in'],
  ];
  return effect(
    id,
    'center',
    [-90, -140, 180, 280],
    { light: [glow(main, 72, 0.7, 1.75, main)], a: [arrow, 0, -44 * k], b: [arrow, 0, 2 * k], c: [arrow, 0, 46 * k] },
    {
      animation: [
        1.1,
        {
          light: [
            [0, { scaleX: 0.2, alpha: 0 }],
            [0.25, {}, 'out'],
            [0.7, {}],
            [1.05, { scaleX: 0.3, alpha: 0 }],
          ],
          a: go(0.26, 0.7),
          b: go(0.14, 0.88),
          c: go(0, 1),
        },
        [[0.2, 'hit']],
      ],
    },
  );
};

/** Flames along a full rage bar; the origin is the middle of the bar. */
export const rage = (id: string, w = 318, h = 14, tone: Tones = tones.fire, high = 1): Effect => {
  // w = 318 gives 12 flames a row, 26.5 apart. Below w = 13 n is 0 and the rows are empty.
  const n = Math.round(w / 26),
    row = (from: number, sizes: readonly number[]) =>
      many(n, i => {
        const x = -w / 2 + (w * (i + from)) / n;
        // Leaves out flames within 6 of the bar's ends. With w = 318 the first of the back row
        // would stand at -156.35, beyond -153, and is dropped. i counts on regardless, so the
        // sizes and tilts of the others stay as they are.
        return Math.abs(x) > w / 2 - 6 ? '' : move(x, h / 2, high * (sizes[i % sizes.length] ?? 1), flame(tone), ((i % 3) - 1) * 5);
      });
  // The rows get phases 0 and 0.5, so one stretches to 1.22 while the other shrinks to 0.78.
  const lick = (phase: number) =>
    cycle(
      0.6,
      0,
      u => {
        const v = Math.sin((u + phase) * 2 * Math.PI);
        return { scaleY: 1 + 0.22 * v, x: 3 * Math.cos((u + phase) * 2 * Math.PI) };
      },
      8,
    );
  // The three glow bars lie on each other, so the light thickens inwards: within the smallest the
  // opacity is 1 - 0.88 * 0.82 * 0.65, about 0.53. rx grows with k to keep the ends half round.
  return effect(
    id,
    'bar',
    [-w / 2 - 24, -60, w + 48, 90],
    {
      glow: [
        `<g fill="${tone[1]}">${(
          [
            [20, 0.12],
            [13, 0.18],
            [6, 0.35],
          ] as const
        )
          .map(
            ([k, o]) =>
              `<rect x="${-w / 2 - k}" y="${-h / 2 - k}" width="${w + 2 * k}" height="${h + 2 * k}" rx="${h / 2 + k}" opacity="${o}"/>`,
          )
          .join('')}</g>`,
      ],
      back: [row(0.1, [0.34, 0.46, 0.38, 0.5])],
      front: [row(0.6, [0.3, 0.24, 0.36])],
    },
    { stand: [0.6, { glow: wave(0.6, v => ({ alpha: 0.8 + 0.2 * v })), back: lick(0), front: lick(0.5) }] },
  );
};
