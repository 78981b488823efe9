// Motions
// All bodies share them: the same part names mean the same joints, and a key for a part that a body lacks does nothing.
// A and B are on the far side, C and D on the near one; `back` and `front` are water or cloud that slides to and fro.
import type { Pose, RigAnimation, RigKey } from '../kit/rig';
import { round } from './strokes';

/**
 * Gathers the events into a list, empty when none are given. An event is a time and a name, with
 * the time on the same scale as length.
 */
const clip = (length: number, keys: RigAnimation['keys'], ...events: readonly (readonly [number, string])[]) => ({ length, keys, events });
/**
 * Spreads the poses evenly, the first at 0 and the last at length: five poses over 0.72 fall at 0,
 * 0.18, 0.36, 0.54 and 0.72. It needs at least two, since a single pose makes the time 0 / 0,
 * which is NaN.
 */
const beat = (length: number, ...poses: readonly Pose[]): readonly RigKey[] =>
  poses.map((pose, i) => [round(((length * i) / (poses.length - 1)) * 10) / 10, pose, 'inout']);
/**
 * Equal first and last angles let a clip repeat without a jump.
 */
const swing = (length: number, ...degrees: readonly number[]) => beat(length, ...degrees.map(rotate => ({ rotate })));

/**
 * The caller's body pose peaks halfway, at 1.2. The eye keys are written by hand because beat
 * would space them evenly, while a blink has to be short: shut at 1.98, open again at 2.1.
 */
export const stand = (body: Pose) =>
  clip(2.4, {
    body: beat(2.4, {}, body, {}),
    neck: swing(2.4, 0, 2, 0),
    head: beat(2.4, {}, { rotate: 2, y: 1.5 }, {}),
    tail: swing(2.4, 0, 7, 0, -5, 0),
    armA: swing(2.4, 0, -4, 0),
    armC: swing(2.4, 0, 4, 0),
    wingA: swing(2.4, 0, 5, 0),
    wingC: swing(2.4, 0, 5, 0),
    finA: swing(2.4, 0, 12, 0),
    finC: swing(2.4, 0, 12, 0),
    lantern: swing(2.4, 0, 8, 0, -8, 0),
    back: beat(2.4, {}, { x: 9 }, {}, { x: -9 }, {}),
    front: beat(2.4, {}, { x: -7 }, {}, { x: 7 }, {}),
    eyes: [
      [0, {}],
      [1.9, {}],
      [1.98, { scaleY: 0.1 }],
      [2.1, {}],
    ],
  });

/**
 * The leg has its full length while it turns from -24 to 24 and is shortened on the way back,
 * which lifts the foot.
 */
const strideA = [
  [0, { scaleY: 0.86 }],
  [0.18, { rotate: -24 }, 'out'],
  [0.36, {}, 'in'],
  [0.54, { rotate: 24 }, 'out'],
  [0.72, { scaleY: 0.86 }, 'in'],
] as const;
/**
 * The same stride half a cycle later: the -24 that strideA has at 0.18 comes at 0.54 here. Change
 * both together or the legs fall out of step.
 */
const strideB = [
  [0, {}],
  [0.18, { rotate: 24 }, 'out'],
  [0.36, { scaleY: 0.86 }, 'in'],
  [0.54, { rotate: -24 }, 'out'],
  [0.72, {}, 'in'],
] as const;
/**
 * Timed to the root keys of the hop: rest until the crouch at 0.14, full turn at the top at 0.36,
 * back just after the landing at 0.6.
 */
const leap = (rotate: number): readonly RigKey[] => [
  [0.14, {}],
  [0.36, { rotate }, 'out'],
  [0.62, {}, 'inout'],
];
/**
 * The walk gives legs B and C one stride and A and D the other, so diagonal pairs move together.
 * The hop sends move_begin and move_end at take-off and landing, 0.14 and 0.6; the other gaits
 * span nearly the whole clip.
 */
export const gaits = {
  walk: clip(
    0.72,
    {
      root: beat(0.72, {}, { y: -7 }, {}, { y: -7 }, {}),
      legA: strideB,
      legB: strideA,
      legC: strideA,
      legD: strideB,
      neck: swing(0.72, 0, 4, 0, 4, 0),
      head: swing(0.72, 0, 3, 0, 3, 0),
      tail: swing(0.72, 0, 12, 0, -8, 0),
      lantern: swing(0.72, 0, 14, 0, -14, 0),
    },
    [0, 'move_begin'],
    [0.7, 'move_end'],
  ),
  waddle: clip(
    0.72,
    {
      root: beat(0.72, {}, { y: -6, rotate: 5 }, {}, { y: -6, rotate: -5 }, {}),
      legA: strideB,
      legC: strideA,
      armA: swing(0.72, 0, 18, 0, -18, 0),
      armC: swing(0.72, 0, -18, 0, 18, 0),
      tail: swing(0.72, 0, 12, 0, -12, 0),
      head: swing(0.72, 0, -3, 0, 3, 0),
    },
    [0, 'move_begin'],
    [0.7, 'move_end'],
  ),
  hop: clip(
    0.8,
    {
      root: [
        [0, {}],
        [0.14, { scaleX: 1.07, scaleY: 0.86 }, 'out'],
        [0.36, { y: -52, scaleX: 0.96, scaleY: 1.05 }, 'out'],
        [0.6, {}, 'in'],
        [0.68, { scaleX: 1.07, scaleY: 0.88 }, 'out'],
        [0.8, {}, 'inout'],
      ],
      armA: leap(-50),
      armC: leap(50),
      legA: leap(20),
      legC: leap(20),
      tail: leap(-24),
    },
    [0.14, 'move_begin'],
    [0.6, 'move_end'],
  ),
  float: clip(
    0.96,
    {
      body: beat(0.96, {}, { y: -10, rotate: 3 }, {}, { y: 4, rotate: -2 }, {}),
      head: swing(0.96, 0, -4, 0, 4, 0),
      tail: swing(0.96, 0, 14, 0, -14, 0),
      armA: swing(0.96, 0, 20, 0),
      armC: swing(0.96, 0, 26, 0),
      legA: swing(0.96, 0, 16, 0, -12, 0),
      legB: swing(0.96, 0, -12, 0, 16, 0),
      legC: swing(0.96, 0, -12, 0, 16, 0),
      legD: swing(0.96, 0, 16, 0, -12, 0),
      finA: swing(0.96, 0, 30, 0),
      finC: swing(0.96, 0, 30, 0),
      back: beat(0.96, {}, { x: 16 }, {}, { x: -16 }, {}),
      front: beat(0.96, {}, { x: -14 }, {}, { x: 14 }, {}),
    },
    [0, 'move_begin'],
    [0.94, 'move_end'],
  ),
  fly: clip(
    0.8,
    {
      root: beat(0.8, { y: -14 }, { y: -34 }, { y: -14 }),
      wingA: swing(0.8, 20, -62, 20),
      wingC: swing(0.8, 16, -70, 16),
      legA: swing(0.8, 40, 48, 40),
      legC: swing(0.8, 40, 48, 40),
      neck: swing(0.8, 14, 8, 14),
      head: swing(0.8, -10, -4, -10),
      tail: swing(0.8, 0, 10, 0),
    },
    [0, 'move_begin'],
    [0.78, 'move_end'],
  ),
};

/**
 * Pulls back by 18, reaches full stretch at 0.36 and gives up 8 before it returns.
 */
const lunge = (reach: number): readonly RigKey[] => [
  [0, {}],
  [0.22, { x: -18 }, 'out'],
  [0.36, { x: reach, y: -14 }, 'in'],
  [0.48, { x: reach - 8 }, 'out'],
  [0.8, {}, 'inout'],
];
/**
 * Shares its key times with lunge, so joints and root arrive together. With 44 and -96 an arm
 * turns to 44, -96, -86.4 and back to rest.
 */
const strike = (back: number, on: number): readonly RigKey[] => [
  [0, {}],
  [0.22, { rotate: back }, 'out'],
  [0.36, { rotate: on }, 'in'],
  [0.48, { rotate: on * 0.9 }],
  [0.8, {}, 'inout'],
];
/**
 * The hit event falls at 0.36, where lunge and strike peak, so the three times have to change
 * together.
 */
const blow = (keys: RigAnimation['keys']) => clip(0.8, keys, [0.36, 'hit']);
/**
 * Punch and chop turn armC opposite ways: punch draws it to 44 and drives it to -96, chop goes
 * from -26 to 62.
 */
export const blows = {
  bite: blow({
    root: lunge(64),
    body: strike(-7, 7),
    neck: strike(-14, 16),
    head: strike(-8, 12),
    legA: strike(0, 26),
    legC: strike(0, 30),
    legB: strike(-10, -46),
    legD: strike(-16, -54),
    tail: strike(14, -20),
    wingA: strike(10, -40),
    wingC: strike(10, -46),
    finA: strike(0, 40),
    finC: strike(0, 40),
  }),
  punch: blow({
    root: lunge(50),
    body: strike(-8, 9),
    armC: strike(44, -96),
    hold: strike(10, 170),
    armA: strike(-10, 24),
    head: strike(-6, 6),
    tail: strike(10, -16),
  }),
  chop: blow({
    root: lunge(50),
    body: strike(-8, 9),
    armC: strike(-26, 62),
    hold: strike(-6, 30),
    armA: strike(14, 40),
    head: strike(-6, 6),
  }),
};

const jolt = (rotate: number): readonly RigKey[] => [
  [0, {}],
  [0.08, { rotate }, 'out'],
  [0.45, {}, 'inout'],
];
export const hurt = clip(0.45, {
  root: [
    [0, {}],
    [0.08, { x: -20 }, 'out'],
    [0.2, { x: -15 }],
    [0.45, {}, 'inout'],
  ],
  body: jolt(-8),
  head: jolt(-10),
  armA: jolt(-30),
  armC: jolt(30),
  eyes: [
    [0, {}],
    [0.06, { scaleY: 0.2 }],
    [0.3, { scaleY: 0.2 }],
    [0.36, {}],
  ],
});

/**
 * There is no return key, so the part keeps its last pose while fall fades the rig.
 */
const drop = (rotate: number, more: Pose = {}): readonly RigKey[] => [
  [0.15, {}],
  [0.55, { rotate, ...more }, 'in'],
];
/**
 * Adds what the deaths share: closed eyes, a pause and a fade. The given keys are spread last, so
 * eyes or root among them would replace the shared ones. Root keys must end before 1 to stay in
 * order.
 */
const fall = (root: readonly RigKey[], keys: RigAnimation['keys']) => {
  // The last root pose is repeated at 1 and 1.3, or the rig would drift back to rest as it fades.
  // An empty list gives no pose, hence the fallback below.
  const end = root.at(-1)?.[1];
  return clip(1.3, {
    eyes: [
      [0, {}],
      [0.15, { scaleY: 0.1 }],
    ],
    root: [...root, [1, end ?? {}], [1.3, { ...end, alpha: 0 }]],
    ...keys,
  });
};
/**
 * Topple raises the root by half while it turns, so that the lying body does not sink into the
 * ground, and the swing back to -80 is a bounce. In melt, a left of 0.6 gives height 0.6 and width
 * 1.25 - 0.15 = 1.1, and a left of 1 would keep both at 1.
 */
export const falls = {
  /** The legs of this length give way and the belly comes down. */
  fold: (leg: number) =>
    fall(
      [
        [0, {}],
        [0.12, { x: -14 }, 'out'],
      ],
      {
        body: [
          [0, {}],
          [0.12, { rotate: -6 }, 'out'],
          [0.5, { y: leg * 0.72 }, 'in'],
        ],
        neck: drop(26),
        tail: drop(34),
        wingA: drop(-30),
        wingC: drop(-38),
        legA: drop(74, { y: leg * 0.6 }),
        legC: drop(74, { y: leg * 0.6 }),
        legB: drop(-74, { y: leg * 0.6 }),
        legD: drop(-74, { y: leg * 0.6 }),
      },
    ),
  /** Over backwards; `half` is half the width of the body. */
  topple: (half: number) =>
    fall(
      [
        [0, {}],
        [0.12, { rotate: 6 }, 'out'],
        [0.5, { rotate: -88, y: -half }, 'in'],
        [0.6, { rotate: -80, y: -half }, 'out'],
        [0.7, { rotate: -88, y: -half }, 'in'],
      ],
      {
        tail: drop(70),
        armA: drop(-40),
        armC: drop(-16),
        hold: drop(34),
      },
    ),
  /** Melts until this share of its height is left. */
  melt: (left: number) =>
    fall([[0, {}]], {
      body: [
        [0, {}],
        [0.2, { y: -8, rotate: -6 }, 'out'],
        [0.9, { scaleX: 1.25 - left * 0.25, scaleY: left }, 'in'],
      ],
      tail: drop(-8),
      head: drop(14),
    }),
};
