/** Ways to make a rig out of others: mirrored, renamed, put together, moved. */
import { resize } from './creatures/bodies';
import type { Pose, Rig, RigAnimation, RigKey, RigPart } from './kit/rig';

type Keys = RigAnimation['keys'];
export const mapped = <T, U>(table: Readonly<Record<string, T>>, change: (value: T, name: string) => U): Record<string, U> =>
  Object.fromEntries(Object.entries(table).map(([name, value]) => [name, change(value, name)]));

/** Facing the other way. */
export const mirrored = <R extends Rig>(rig: R): R => ({
  ...rig,
  parts: rig.parts.map(part => ({
    ...part,
    at: [-part.at[0], part.at[1]],
    draw: part.draw && `<g transform="scale(-1 1)">${part.draw}</g>`,
  })),
  points: mapped(rig.points, ([part, x, y]) => [part, -x, y] as const),
  animations: mapped(rig.animations, animation => ({
    ...animation,
    keys: mapped(animation.keys, track => track.map(([time, pose, ...ease]): RigKey => [time, turned(pose), ...ease])),
  })),
});
const turned = ({ rotate = 0, x = 0, ...pose }: Pose): Pose => ({
  ...pose,
  ...(rotate ? { rotate: -rotate } : {}),
  ...(x ? { x: -x } : {}),
});

/** The animations under the names that the game asks for, in that order; those that are not named go. */
export const playing = <R extends Rig>(rig: R, names: Readonly<Record<string, string | RigAnimation>>): R => ({
  ...rig,
  animations: mapped(names, (from, name) => {
    const animation = typeof from === 'string' ? rig.animations[from] : from;
    if (!animation) throw new Error(`A rig without the animation ${from}, wanted as ${name}`);
    return animation;
  }),
});

/** The same animation with other events, or none. */
export const telling = (animation: RigAnimation | undefined, ...events: readonly (readonly [number, string])[]): RigAnimation => ({
  length: 1,
  keys: {},
  ...animation,
  events,
});

/** Comes in once; what idles then goes on for as long as the animation loops. */
export const staying = (entrance: RigAnimation | undefined, idle: RigAnimation | undefined): RigAnimation => {
  const { length = 0, keys = {}, events = [] } = entrance ?? {};
  const later = mapped(idle?.keys ?? {}, track => track.map(([time, ...rest]): RigKey => [length + time, ...rest]));
  return {
    length: length + (idle?.length ?? 0),
    again: length,
    keys: { ...keys, ...mapped(later, (track, part) => [...(keys[part] ?? []), ...track]) },
    events,
  };
};

/** From its end to its start. */
export const backwards = ({ length, keys }: RigAnimation): RigAnimation => ({
  length,
  keys: mapped(keys, track => track.map(([time, pose]): RigKey => [length - time, pose]).reverse()),
});

/** Where a point lies when nothing moves. */
export const pointAt = (rig: Rig, name: string): readonly [number, number] => {
  const [part = '', px = 0, py = 0] = rig.points[name] ?? [];
  let [x, y] = [px, py];
  for (let joint = byName(rig, part); joint; joint = byName(rig, joint.parent)) {
    x += joint.at[0];
    y += joint.at[1];
  }
  return [x, y];
};
const byName = (rig: Rig, name: string | null | undefined): RigPart | undefined => rig.parts.find(part => part.name === name);

/** The same rig with its origin elsewhere. */
export const from = <R extends Rig>(rig: R, [x, y]: readonly [number, number]): R => ({
  ...rig,
  ...(rig.box ? { box: [rig.box[0] - x, rig.box[1] - y, rig.box[2], rig.box[3]] as const } : {}),
  parts: rig.parts.map(part => (part.parent ? part : { ...part, at: [part.at[0] - x, part.at[1] - y] })),
});

const idles = /^(stand|still|float|beat|turn)/;

export interface Member {
  readonly rig: Rig;
  readonly at?: readonly [number, number];
  readonly scale?: number;
}

/**
 * Several rigs on one stage, back to front. Each animation says what every member plays meanwhile; who is not named
 * is not seen. The first one sets the length: what idles repeats as often as fits, what happens once stays at its end.
 */
export const troupe = (
  members: Readonly<Record<string, Member>>,
  animations: Readonly<Record<string, Readonly<Record<string, string>>>>,
): Rig => {
  const cast = mapped(members, ({ rig, at, scale = 1 }) => ({ at: at ?? ([0, 0] as const), rig: scale === 1 ? rig : resize(rig, scale) }));
  return {
    parts: Object.entries(cast).flatMap(([name, { at, rig }]): readonly RigPart[] => [
      { name, at },
      ...rig.parts.map(part => ({ ...part, name: `${name}.${part.name}`, parent: part.parent ? `${name}.${part.parent}` : name })),
    ]),
    points: { center: [Object.keys(cast)[0] ?? '', 0, 0] },
    animations: mapped(animations, roles => {
      const [lead = '', act = ''] = Object.entries(roles)[0] ?? [];
      const { length = 1, events = [], again } = cast[lead]?.rig.animations[act] ?? {};
      const keys: Record<string, readonly RigKey[]> = {};
      for (const [name, { rig }] of Object.entries(cast)) {
        const role = roles[name];
        const played = role === undefined ? undefined : rig.animations[role];
        if (role && !played) throw new Error(`${name} cannot play ${role}`);
        if (played) {
          const idle = idles.test(role ?? '');
          for (const [part, track] of Object.entries(idle ? fitted(played, length) : played.keys)) keys[`${name}.${part}`] = track;
        }
        if (role === undefined) keys[name] = [[0, { alpha: 0 }]];
      }
      return { length, keys, events, ...(again ? { again } : {}) };
    }),
  };
};

/** Repeats the keys of a shorter animation until the length is full. */
const fitted = ({ length: own, keys }: RigAnimation, length: number): Keys => {
  const times = Math.max(1, Math.round(length / own));
  if (times === 1 && own <= length) return keys;
  const stretch = length / (times * own);
  return mapped(keys, track =>
    Array.from({ length: times }, (_, turn) =>
      track.map(
        ([time, pose, ...ease]): RigKey => [(turn * own + time) * stretch, pose, ...(time === 0 && turn > 0 ? (['step'] as const) : ease)],
      ),
    ).flat(),
  );
};

/** A picture as a part around its middle. What lies beyond its edges stays cut off. */
export const fragment = (svg: string): string => {
  const [, width = '0', height = '0'] = /<svg[^>]*? width="([\d.]+)" height="([\d.]+)"/.exec(svg) ?? [];
  const inner = svg.replace(/^<svg[^>]*>/, '');
  return `<svg x="${-Number(width) / 2}" y="${-Number(height) / 2}" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${inner}`;
};

const wave = (length: number, ...poses: readonly Pose[]): readonly RigKey[] =>
  poses.map((pose, index): RigKey => [(length * index) / (poses.length - 1), pose, 'inout']);

/** One picture that floats, beats, shakes or jumps, as the animation's name says. */
export const puppet = (draw: string): Rig => ({
  parts: [{ name: 'picture', at: [0, 0], draw }],
  points: { center: ['picture', 0, 0] },
  animations: {
    still: { length: 1, keys: {} },
    float: { length: 3, keys: { picture: wave(3, {}, { y: -8 }, {}, { y: 6 }, {}) } },
    beat: { length: 1.2, keys: { picture: wave(1.2, {}, { scaleX: 1.08, scaleY: 1.08 }, {}) } },
    turn: {
      length: 4,
      keys: {
        picture: [
          [0, {}],
          [4, { rotate: 360 }],
        ],
      },
    },
    shake: {
      length: 0.9,
      keys: { picture: wave(0.9, {}, { rotate: -12 }, { rotate: 11 }, { rotate: -9 }, { rotate: 7 }, {}) },
      events: [[0.8, 'hit']],
    },
    rise: {
      length: 1.4,
      keys: {
        picture: [
          [0, { scaleX: 0.3, scaleY: 0.3, alpha: 0 }],
          [0.25, { scaleX: 1.15, scaleY: 1.15 }, 'back'],
          [0.9, { y: -60 }, 'out'],
          [1.4, { y: -110, alpha: 0 }],
        ],
      },
    },
    pop: {
      length: 0.6,
      keys: {
        picture: [
          [0, { scaleX: 1.8, scaleY: 1.8, alpha: 0 }],
          [0.25, {}, 'in'],
          [0.35, { scaleX: 0.94, scaleY: 0.94 }],
          [0.6, {}, 'out'],
        ],
      },
      events: [[0.25, 'hit']],
    },
    burst: {
      length: 0.24,
      keys: {
        picture: [
          [0, {}],
          [0.24, { scaleX: 1.7, scaleY: 1.7, alpha: 0 }, 'in'],
        ],
      },
    },
  },
});
