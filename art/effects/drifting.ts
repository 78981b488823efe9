/*
 * Fills a screen with moving scenery. The cloud effect builds four ragged banks, two from each
 * side, which slide in to cover the view and slide out again. Lanterns and petals share one helper
 * that turns a list of drawings into parts and sends each along a looping path, given as a
 * function of progress. Scatter comes from fixed formulas and a fixed table, so the same arguments
 * give the same picture.
 */
import type { Pose, RigKey } from '../kit/rig';
import type { Effect, Tones } from '../kit/types';
import { cycle, effect, type Keys, s, wave } from './motion';
import { curl, glow, list, many, move, r1, ramp, shape } from './strokes';
import { tones } from './tones';

/** Clouds that close over the whole screen and part again; the origin is its middle. */
export const clouds = (id: string, w = 750, h = 1700): Effect => {
  // Less than h / rows, so the last row starts below the lower edge: for h 1700 a step is about
  // 202, and row 9 begins at 910 or more, past 850.
  const rows = 10,
    step = h / (rows - 1.6);
  // one bank reaches from beyond the left edge to its ragged front; rows overlap downwards like scales
  const bank = (reach: number, seed: number, top: string, bottom: string) =>
    ramp(`bank${seed}`, [
      [0, top],
      [0.3, top],
      [1, bottom],
    ]) +
    many(rows, i => {
      // A repeatable scatter value from 0 up to 1 for this row and bank. j picks the number: 0
      // sets the front, 1 the height, 2 and up the puffs.
      const rnd = (j: number) => {
          const v = Math.sin(i * 127.1 + j * 311.7 + seed * 74.7) * 43758.5;
          return v - Math.floor(v);
        },
        front = reach - rnd(0) * 130,
        y = -h / 2 + (i - 0.3 + rnd(1) * 0.3) * step;
      let x = front,
        d = '',
        marks = '';
      // Puffs are laid from the front leftwards until x passes -0.6 * w, beyond the screen edge at
      // -0.5 * w.
      for (let j = 2; x > -w * 0.6; j++) {
        const r = step * (0.54 + rnd(j) * 0.28);
        x -= r;
        // A full circle as two half arcs, since one arc cannot end where it starts.
        d += `M${r1(x - r)},${r1(y)}a${r1(r)},${r1(r)} 0 1 1 ${r1(2 * r)},0a${r1(r)},${r1(r)} 0 1 1 ${r1(-2 * r)},0Z`;
        if (j === 2 || (j === 4 && rnd(9) > 0.4))
          marks += move(x + r * 0.1, y + r * 0.1, 1, shape(curl(r * 1.2, r * 0.46, r * 0.17, 1.1), bottom, 0.9));
        // With the r taken above, x moves 1.3 * r per puff, while a puff is 2 * r wide, so
        // neighbours overlap.
        x -= r * 0.3;
      }
      // The block fills in behind and below the puffs. It is 1.6 steps high and rows are at most
      // 1.3 apart, so no gap opens between them.
      return (
        `<path d="${d}M${-w * 0.75},${r1(y)}H${r1(front - step * 1.35)}V${r1(y + step * 1.6)}H${-w * 0.75}Z" fill="url(#~bank${seed})"/>` +
        marks
      );
    });
  // Banks are drawn for the left side, and flip mirrors them for the right. Shifted by 0.95 * w,
  // even a front at 130 ends at -582.5 for w 750, outside the view.
  const far = (reach: number, seed: number) => bank(reach, seed, '#dfe9dc', '#9fc0b3'),
    near = (reach: number, seed: number) => bank(reach, seed, '#fffaf0', '#cfdcd2'),
    flip = (draw: string) => `<g transform="scale(-1 1)">${draw}</g>`,
    out = w * 0.95;
  // The far banks close first and part last. The latest closing track ends at 0.1 + 0.32 = 0.42,
  // the length of Close. In cross the parting starts at 0.5, so the joined keys stay in order and
  // the covered event at 0.44 falls in the pause; the last bank is out at 1.
  const shut = (side: number, t: number): readonly RigKey[] => [
      [t, { x: side * out }],
      [t + 0.32, {}, 'out'],
    ],
    part = (side: number, t: number): readonly RigKey[] => [
      [t, {}],
      [t + 0.4, { x: side * out }, 'in'],
    ],
    closing: Keys = { left_far: shut(-1, 0), right_far: shut(1, 0.03), left: shut(-1, 0.07), right: shut(1, 0.1) },
    opening = (t: number): Keys => ({
      left: part(-1, t),
      right: part(1, t + 0.03),
      left_far: part(-1, t + 0.07),
      right_far: part(1, t + 0.1),
    }),
    parting = opening(0.5);
  return effect(
    id,
    'screen',
    [-w / 2, -h / 2, w, h],
    { left_far: [far(130, 1)], right_far: [flip(far(130, 3))], left: [near(60, 2)], right: [flip(near(60, 4))] },
    {
      stand: [
        4,
        {
          left_far: wave(4, v => ({ x: 8 * v })),
          right_far: wave(4, v => ({ x: -8 * v })),
          left: wave(4, v => ({ x: -6 * v })),
          right: wave(4, v => ({ x: 6 * v })),
        },
      ],
      Close: [0.42, closing, [[0.42, 'covered']]],
      open: [0.5, opening(0)],
      cross: [
        1,
        Object.fromEntries(Object.entries(closing).map(([bank, track]) => [bank, [...track, ...(parting[bank] ?? [])]])),
        [[0.44, 'covered']],
      ],
    },
  );
};

// things that drift over the screen in a loop, each on its own way
const spots = [0.12, 0.74, 0.4, 0.92, 0.26, 0.6, 0.04, 0.84, 0.5, 0.18, 0.68, 0.34];
/**
 * Shares of the width; thing 12 gets the same spot as thing 0 again.
 */
const spotOf = (i: number) => spots[i % 12] ?? 0;
/** Where thing i is on its way, u from 0 to 1, in an air of w x h. */
type Way = (u: number, i: number, w: number, h: number) => Pose;
/**
 * The phases 0.1, 0.482, 0.864, 0.246 and so on spread the things along their ways. Alpha fades
 * over the first and last eighth, which hides the jump from the end back to the start. It is set
 * after the pose, so an alpha returned by way is overwritten.
 */
const drift = (id: string, [w, h]: readonly [number, number], things: readonly string[], seconds: number, way: Way) =>
  effect(id, 'screen', [-w / 2, -h / 2, w, h], Object.fromEntries(things.map((draw, i) => [`p${i}`, [draw]])), {
    stand: [
      seconds,
      Object.fromEntries(
        things.map((_, i) => [
          `p${i}`,
          cycle(seconds, (i * 0.382 + 0.1) % 1, u => ({ ...way(u, i, w, h), alpha: Math.min(1, 8 * u, 8 * (1 - u)) }), 12),
        ]),
      ),
    ],
  });

/** Sky lanterns that rise. */
export const lanterns = (id: string, size: readonly [number, number] = [750, 1000], n = 7): Effect => {
  const lantern =
    ramp('glow', [
      [0, '#c9472f'],
      [0.55, '#f08a3c'],
      [1, '#ffe08a'],
    ]) +
    glow('#ffb04d', 74, 0.6, 1.1, '#ffd98a') +
    shape('M-27,32C-34,0 -36,-34 -20,-46Q0,-56 20,-46C36,-34 34,0 27,32Q0,40 -27,32Z', 'url(#~glow)') +
    `<path d="M-9,35C-13,0 -13,-34 -7,-50M9,35C13,0 13,-34 7,-50" fill="none" stroke="#8f2b1b" stroke-width="2" opacity=".4"/><ellipse cy="33" rx="27" ry="6" fill="#8f2b1b"/><ellipse cy="33" rx="22" ry="4" fill="#fff1b8"/>`;
  // Seven lanterns get seven sizes from 0.7 to about 1.47. They rise from 0.56 * h to -0.56 * h,
  // so they start and end outside the box.
  return drift(
    id,
    size,
    list(n, i => move(0, 0, 0.7 + (((i * 3) % n) / n) * 0.9, lantern)),
    12,
    (u, i, w, h) => ({
      x: (spotOf(i) - 0.5) * w * 0.9 + 26 * Math.sin(u * 6 + i),
      y: h * (0.56 - 1.12 * u),
      rotate: 5 * Math.sin(u * 9 + i),
      ...s(1 - 0.25 * u),
    }),
  );
};

/** Petals that fall. */
export const petals = (
  id: string,
  size: readonly [number, number] = [750, 1000],
  n = 12,
  [deep, main, pale]: Tones = tones.rose,
): Effect => {
  const one =
    shape('M0,18C-16,10 -18,-10 -5,-18L0,-13L5,-18C18,-10 16,10 0,18Z', main) +
    shape('M0,18C-16,10 -18,-10 -5,-18L0,-13C-6,-2 -6,8 0,18Z', pale) +
    shape('M0,18C-4,12 -4,6 0,0C4,6 4,12 0,18Z', deep, 0.7);
  // Petals slide 150 to the left as they fall, so their starts are shifted right by using 0.38 in
  // place of 0.5. The changing scaleX, never below 0.35, looks like a petal turning over.
  return drift(
    id,
    size,
    list(n, i => move(0, 0, 0.8 + (((i * 3) % n) / n) * 0.9, one)),
    9,
    (u, i, w, h) => ({
      x: (spotOf(i) - 0.38) * w - 150 * u + 34 * Math.sin(u * 13 + i),
      y: h * (1.08 * u - 0.54),
      rotate: 70 * Math.sin(u * 9 + i * 2) + i * 40,
      scaleX: 0.35 + 0.65 * Math.abs(Math.cos(u * 8 + i)),
    }),
  );
};
