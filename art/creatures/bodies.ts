// Creatures as rigs (see rig.ts). Each faces right and stands on its origin.
import type { Pose, Rig, RigAnimation, RigKey } from '../kit/rig';
import type { Point } from '../kit/types';
import { blows, falls, gaits, hurt, stand } from './motions';
import { at, blob, dusk, flat, line, round, solid } from './strokes';

/** A colour in its own light, or in the shade of the far side. */
type Dim = (colour: string) => string;
/**
 * The place is measured from the parent's origin, with y growing downwards. A parent may stand
 * later in the list than its child, as `armC` does after `hold` in `stander`, so readers cannot
 * count on parents coming first.
 */
type Part = readonly [name: string, parent: string | null, x: number, y: number, drawing?: string];
/**
 * How a creature moves. `rig` has defaults for all but `death`, which the builders choose to suit
 * the body, for instance by the length of its legs.
 */
export interface Manner {
  readonly still?: Pose;
  readonly gait?: keyof typeof gaits;
  readonly hit?: keyof typeof blows;
  readonly death: RigAnimation;
}

/** A head on its neck: where both begin, in the measure of what carries them. */
export interface Head {
  /**
   * Measured from the neck's origin, while `eyes` is measured from the head's.
   */
  readonly at: Point;
  readonly eyes: Point;
  readonly look: string;
  readonly neck: string;
  readonly draw: string;
}
export interface Beast {
  readonly coat: string;
  readonly sock?: string;
  readonly hoof?: string;
  readonly leg?: number;
  readonly thick?: number;
  readonly hip?: number;
  readonly shoulder?: number;
  readonly stride?: number;
  readonly body?: string;
  readonly marks?: string;
  readonly neck?: Point;
  readonly rump?: Point;
  readonly head: Head;
  readonly tail: string;
  readonly under?: string;
  readonly over?: string;
  /**
   * Further parts, put at the end of the list after the eyes. They can hang on any part that
   * `beast` names.
   */
  readonly more?: readonly Part[];
  readonly seat?: Point;
}
interface Bird {
  readonly coat: string;
  readonly leg?: number;
  readonly shin?: string;
  readonly body?: string;
  readonly marks?: string;
  readonly neck?: Point;
  readonly head: Head;
  /**
   * A function and not a text, because the wing is drawn twice: once in shaded tones for the far
   * side and once in its own colours.
   */
  readonly wing: (dim: Dim) => string;
  readonly joint?: Point;
  readonly tail: string;
  readonly rump?: Point;
  readonly over?: string;
}
/**
 * `death` is left out of the inherited fields and declared again as optional, because `stander`
 * can work out a fall from the width of the shoulders.
 */
export interface Stander extends Omit<Manner, 'death'> {
  readonly coat: string;
  readonly feet?: string;
  readonly leg?: number;
  readonly thick?: number;
  readonly gap?: number;
  readonly body?: string;
  readonly marks?: string;
  readonly shoulder?: Point;
  readonly arm?: string;
  readonly armFar?: string;
  readonly hold?: readonly [x: number, y: number, drawing?: string];
  readonly neck?: Point;
  /**
   * The head hangs directly on the body at `neck`, so it needs no place and no neck drawing of its
   * own.
   */
  readonly head: Omit<Head, 'at' | 'neck'>;
  readonly tail?: string;
  readonly rump?: Point;
  readonly over?: string;
  readonly death?: RigAnimation;
  /** Draws a foot; the near one is on the side -1. */
  readonly foot?: (dim: Dim, side: number) => string;
}

/**
 * The idle pose for creatures that bring none: a stretch of 2.5% upwards.
 */
const breath: Pose = { scaleY: 1.025 };
/**
 * Turns the short tuples into a full rig. `bottom` comes before the given points, so a caller may
 * replace it. All rigs made here share the same `hurt`, and a part without a drawing gets an empty
 * text.
 */
export const rig = (
  parts: readonly Part[],
  points: Rig['points'],
  { still = breath, gait = 'walk', hit = 'bite', death }: Manner,
): Rig => ({
  parts: parts.map(([name, parent, x, y, draw = '']) => ({ name, parent, at: [x, y], draw })),
  points: { bottom: ['root', 0, 0], ...points },
  animations: { stand: stand(still), move: gaits[gait], attack: blows[hit], hurt, death },
});
/** The same rig, larger or smaller. */
export const resize = (whole: Rig, k: number): Rig => {
  // Only shifts are lengths, so only x and y are scaled; times, easing and the other pose values
  // stay. With k = 0.5 a shift of 30 becomes 15. A missing or zero shift spreads nothing, so no
  // new key appears.
  const track = (list: readonly RigKey[]) =>
    list.map(
      ([t, pose, ...ease]): RigKey => [
        t,
        { ...pose, ...(pose.x && { x: round(pose.x * k) }), ...(pose.y && { y: round(pose.y * k) }) },
        ...ease,
      ],
    );
  // Applies one change to each value of a record and keeps the names. It serves the points, the
  // animations and the key lists inside them.
  const map = <T, U>(object: Readonly<Record<string, T>>, change: (value: T) => U) =>
    Object.fromEntries(Object.entries(object).map(([name, value]) => [name, change(value)]));
  // Drawings are wrapped in a scaled group and not rewritten, so their strokes grow or shrink too.
  // An empty drawing stays empty and gets no group. Joints and points lie outside those groups, so
  // their numbers are scaled one by one.
  return {
    parts: whole.parts.map(part => ({
      ...part,
      at: [round(part.at[0] * k), round(part.at[1] * k)],
      draw: part.draw ? `<g transform="scale(${k})">${part.draw}</g>` : '',
    })),
    points: map(whole.points, ([part, x, y]) => [part, round(x * k), round(y * k)]),
    animations: map(whole.animations, animation => ({ ...animation, keys: map(animation.keys, track) })),
  };
};

/** The same rig in other colours, `{ old: new }`; the darker tones made from them follow. */
export const recolour = (whole: Rig, colours: Readonly<Record<string, string>>): Rig => {
  // For each pair, 101 shades of the old colour lead to the equally dark shades of the new one.
  // They are reversed because a later entry wins in a Map: where rounding makes two shades equal,
  // the lighter step is kept. Between two pairs that share a shade, the later pair wins.
  const tones = new Map(
    Object.entries(colours).flatMap(([from, to]) =>
      Array.from({ length: 101 }, (_, i) => [dusk(from, i / 100), dusk(to, i / 100)] as const).reverse(),
    ),
  );
  // Only six-digit codes in lower case are looked up; short ones like #fff and tones that match no
  // shade stay. All is replaced in one pass, so two colours can be swapped without the second
  // change undoing the first.
  return {
    ...whole,
    parts: whole.parts.map(part => ({ ...part, draw: (part.draw ?? '').replace(/#[0-9a-f]{6}\b/g, tone => tones.get(tone) ?? tone) })),
  };
};

/** Four legs, seen from the side. `hip` and `shoulder` place the near legs, `stride` the far ones; `marks` lie on the coat, `under` and `over` behind and before it. */
export const beast = ({
  coat,
  sock = coat,
  hoof = '#4a3833',
  leg = 54,
  thick = 17,
  hip = -72,
  shoulder = 44,
  stride = 32,
  body = '90,-96 76,-124 16,-122 -50,-130 -96,-114 -102,-82 -76,-54 0,-46 68,-52',
  marks = '',
  neck = [62, -108],
  rump = [-94, -112],
  head,
  tail,
  under = '',
  over = '',
  more = [],
  seat = [-16, -122],
}: Beast): Rig => {
  // One side of a leg from top to bottom, where `s` is -1 for the left and 1 for the right. The
  // factors widen it at the thigh and above the hoof: with 17 thick and 54 long, the right side
  // runs through 22.95,-6.8 and 16.15,27 and 18.7,49 to 15.3,54.
  const w = thick,
    half = (s: number) =>
      (
        [
          [1.35, -w * 0.4],
          [0.95, leg * 0.5],
          [1.1, leg - 5],
          [0.9, leg],
        ] as const
      ).map(([k, y]) => `${s * w * k},${y}`);
  // Down the left side and back up the right: without the reversal the outline would cross itself.
  // The top point lies 1.7 thicknesses above the joint, so that the leg reaches into the body.
  const shape = blob([`0,${-w * 1.7}`, ...half(-1), ...half(1).reverse()].join(' '));
  // The sock starts at 45% of the leg and the hoof covers the lowest 13 units over it. Where no
  // sock is given it has the coat's colour and does not show. `dim` must shade all three colours,
  // or the far legs would look near.
  const foot = (dim: Dim) =>
    solid(
      shape,
      dim(coat),
      flat(`M-40,${leg * 0.45}H40V${leg + 9}H-40Z`, dim(sock)) + flat(`M-40,${leg - 13}H40V${leg + 9}H-40Z`, dim(hoof)),
      5,
    );
  // Each leg starts at -leg and is `leg` long, so the feet meet the ground at 0. Legs hang on the
  // root and not on the body, which can therefore breathe without lifting them. With the defaults
  // the near legs stand at -72 and 44, the far ones at -40 and 76. The far legs are listed before
  // the trunk, the near ones after it.
  return rig(
    [
      ['root', null, 0, 0],
      ['body', 'root', 0, 0],
      ['legA', 'root', hip + stride, -leg, foot(dusk)],
      ['legB', 'root', shoulder + stride, -leg, foot(dusk)],
      ['tail', 'body', ...rump, tail],
      ['neck', 'body', ...neck, head.neck],
      ['trunk', 'body', 0, 0, under + solid(blob(body), coat, marks)],
      ['legC', 'root', hip, -leg, foot(c => c)],
      ['legD', 'root', shoulder, -leg, foot(c => c)],
      ['saddle', 'body', 0, 0, over],
      ['head', 'neck', ...head.at, head.draw],
      ['eyes', 'head', ...head.eyes, head.look],
      ...more,
    ],
    { center: ['body', 0, -90], top: ['head', 0, -60], bullet: ['head', 70, 10], seat: ['body', ...seat] },
    { death: falls.fold(leg) },
  );
};
/** Two thin legs and a pair of raised wings; `wing` draws one, in tones that it is given. */
export const bird = ({
  coat,
  leg = 74,
  shin = '#4a4a4a',
  body = '74,-116 40,-140 -20,-142 -78,-120 -92,-100 -40,-76 20,-70 64,-86',
  marks = '',
  neck = [56, -116],
  head,
  wing,
  joint = [34, -126],
  tail,
  rump = [-76, -112],
  over = '',
}: Bird): Rig => {
  // One stroke makes the shank, bent 5 units back at half its length, and three toes. It stops 3
  // units short of the ground because the line is 7 wide.
  const foot = (colour: string) => line(`M0,-6L-5,${leg * 0.5}L0,${leg - 3}M-12,${leg - 3}H16M0,${leg - 3}L12,${leg - 9}`, colour, 7);
  // The far wing uses the same drawing in shade, 16 units further forward and turned by 18
  // degrees, so that it shows behind the near one. It comes before the trunk in the list and the
  // near wing after it.
  return rig(
    [
      ['root', null, 0, 0],
      ['body', 'root', 0, 0],
      ['wingA', 'body', joint[0] + 16, joint[1], at(0, 0, wing(dusk), 'rotate(18)')],
      ['legA', 'root', 20, -leg, foot(dusk(shin))],
      ['legC', 'root', -8, -leg, foot(shin)],
      ['tail', 'body', ...rump, tail],
      ['neck', 'body', ...neck, head.neck],
      ['trunk', 'body', 0, 0, solid(blob(body), coat, marks)],
      ['wingC', 'body', ...joint, wing(c => c)],
      ['saddle', 'body', 0, 0, over],
      ['head', 'neck', ...head.at, head.draw],
      ['eyes', 'head', ...head.eyes, head.look],
    ],
    { center: ['body', 0, -100], top: ['head', 0, -40], bullet: ['head', 60, 0], seat: ['body', -14, -132] },
    { gait: 'fly', death: falls.fold(leg) },
  );
};
/** Upright on two legs, with two arms; `hold` is [x, y, drawing] of a thing in the near hand. */
export const stander = ({
  coat,
  feet = coat,
  leg = 26,
  thick = 15,
  gap = 20,
  body = '0,-98 -30,-84 -42,-48 -30,-20 0,-14 30,-20 42,-48 30,-84',
  marks = '',
  shoulder = [30, -80],
  arm = '',
  armFar = arm,
  hold = [0, 40],
  neck = [2, -126],
  head,
  tail = '',
  rump = [-30, -34],
  over = '',
  gait = 'waddle',
  hit = 'punch',
  still = breath,
  death = falls.topple(Math.max(58, shoulder[0] + 18)),
  foot = dim =>
    solid(
      blob(`${-thick},-12 ${-thick * 0.9},${leg - 6} ${-thick * 0.7},${leg} ${thick * 1.3},${leg} ${thick * 1.4},${leg - 10} ${thick},-12`),
      dim(feet),
      '',
      5,
    ),
}: Stander): Rig =>
  rig(
    [
      ['root', null, 0, 0],
      ['body', 'root', 0, 0],
      ['tail', 'body', ...rump, tail],
      ['armA', 'body', ...shoulder, armFar],
      ['legA', 'root', gap, -leg, foot(dusk, 1)],
      ['legC', 'root', -gap, -leg, foot(c => c, -1)],
      ['trunk', 'body', 0, 0, solid(blob(body), coat, marks) + over],
      ['head', 'body', ...neck, head.draw],
      ['eyes', 'head', ...head.eyes, head.look],
      ['hold', 'armC', ...hold],
      ['armC', 'body', -shoulder[0], shoulder[1], arm],
    ],
    { center: ['body', 0, -60], top: ['head', 0, -60], bullet: ['armC', 0, 40] },
    { gait, hit, still, death },
  );
/**
 * Makes a function that fits `wing` of a bird. The first colour fills the outline; the second
 * covers what lies left of a slanting edge, and the third a smaller piece further out, so it must
 * be drawn last. All three go through `dim`, which gives the far wing its shade.
 */
export const plume = (d: string, colours: readonly [string, string, string]) => (dim: Dim) =>
  solid(
    blob(d),
    dim(colours[0]),
    flat('M-66,-180L-10,60H-200V-200Z', dim(colours[1])) + flat('M-110,-220L-60,60H-240V-200Z', dim(colours[2])),
  );
/**
 * An outline for a raised wing. It starts and ends close to 0,0, where the wing is joined to the
 * body, and has five feather tips on the left, each with 0 as its third number.
 */
export const wings =
  '14,4 2,-28 -28,-64 -76,-94 -128,-108,0 -116,-88 -146,-80,0 -126,-64 -146,-48,0 -120,-40 -134,-20,0 -100,-20 -106,2,0 -64,-4 -30,16 0,20';
