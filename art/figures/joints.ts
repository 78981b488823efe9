// Motion. A pose names the joints it turns: degrees, or [degrees, x, y, scaleX, scaleY, alpha]; what a frame leaves out stays as it was.
// Besides the joints: stepN, stepF [x, y, tilt] move the near and the far foot, which otherwise stay planted; aim is the weapon's own angle
// (0 forward, -90 up); grip [x, y] is where the other hand holds it; pull draws a bow; hook is where the float lies; wind blows loose things back.
import type { Ease, RigAnimation, RigKey } from '../kit/rig';
import type { Point } from '../kit/types';

/** What a joint does: how far it turns, or all of [degrees, x, y, scaleX, scaleY, alpha]. */
type Bend = number | readonly number[];
export interface Stance {
  readonly aim?: number;
  readonly armN?: number;
  readonly armF?: number;
  readonly wind?: number;
  readonly pull?: number;
  readonly nock?: number;
  readonly bob?: number;
  readonly grip?: Point | null;
  readonly hook?: Point | null;
  readonly [joint: string]: Bend | null | undefined;
}
/** How somebody stands between two motions. */
export type Home = Stance & { readonly aim: number; readonly armN: number; readonly armF: number };
type Frame = readonly [time: number, stance: Stance | 'loop', ease?: Ease];
export type Move = readonly [length: number, frames: readonly Frame[], events?: readonly (readonly [name: string, time: number])[]];
export interface Joints {
  readonly size: number;
  readonly reach: number;
  /** The hand that holds the weapon: the near or the far one. */
  readonly hand: 'N' | 'F';
  /** Where each joint sits on its parent. */
  readonly joint: Readonly<Record<string, Point>>;
}
/** All joints at one moment. */
type Posture = Record<string, Bend | null | undefined>;

export const D = 180 / Math.PI,
  round = (v: number) => Math.round(v * 100) / 100;
const all = (bend: Bend | null | undefined): readonly number[] => (typeof bend === 'number' ? [bend] : (bend ?? []));
const angle = (bend: Bend | null | undefined) => all(bend)[0] ?? 0;
const turn = (p: Posture, names: readonly string[]) => names.reduce((sum, name) => sum + angle(p[name]), 0);
const spread = { rotate: 0, x: 0, y: 0, scaleX: 1, scaleY: 1, alpha: 1 };

/** Angles of two bones a and b that reach dx, dy; a knee bends forward (-1), an elbow back (1). */
const bones = (dx: number, dy: number, a: number, b: number, bend: number): Point => {
  const d = Math.max(Math.abs(a - b) + 1, Math.min(Math.hypot(dx, dy), a + b - 0.01)),
    inner = (x: number, y: number, z: number) => Math.acos((x * x + y * y - z * z) / (2 * x * y)) * D;
  return [Math.atan2(-dx, dy) * D + bend * inner(a, d, b), bend * (inner(a, b, d) - 180)];
};
/** Where the last of these joints is, seen from the first one's parent, and how far it is turned. */
const follow = (rig: Joints, p: Posture, names: readonly string[]) =>
  names.reduce<readonly [x: number, y: number, angle: number]>(
    ([x, y, a], name) => {
      const [r = 0, ox = 0, oy = 0] = all(p[name]),
        [jx, jy] = rig.joint[name] ?? [0, 0],
        px = jx + ox * rig.size,
        py = jy + oy * rig.size,
        c = Math.cos(a / D),
        s = Math.sin(a / D);
      return [x + px * c - py * s, y + px * s + py * c, a + r];
    },
    [0, 0, 0],
  );

const solve = (rig: Joints, now: Stance): Posture => {
  const p: Posture = { ...now },
    { hand, size, joint } = rig,
    { aim = 0, wind = 0, pull = 0, nock = 0, bob = 0, hook } = now,
    other = hand === 'N' ? 'F' : 'N',
    [lean = 0, hx = 0, hy = 0] = all(now.hips);
  let { grip } = now;
  for (const [side, thigh] of [
    ['N', 32],
    ['F', 30],
  ] as const)
    if (p[`leg${side}`] == null) {
      const [sx = 0, sy = 0, tilt = 0] = all(p[`step${side}`]),
        [up, low] = bones(sx - hx, thigh + 36 + sy - hy, thigh, 36, -1);
      Object.assign(p, { [`leg${side}`]: up - lean, [`shin${side}`]: low, [`foot${side}`]: tilt - up - low });
    }
  p.skirtN ??= angle(p.legN) * 0.45 + wind * 0.15;
  p.skirtF ??= angle(p.legF) * 0.45 + wind * 0.1;
  if (joint.weapon) p.weapon = [aim - turn(p, ['hips', 'body', `arm${hand}`, `fore${hand}`])];
  if (joint.string) {
    Object.assign(p, { string: [0, 0, 0, Math.max(0.02, pull)], arrow: [0, -34 * pull, 0, 1, 1, nock] });
    if (nock) grip = [-16 - 34 * pull, 0];
  }
  if (joint.weapon && grip) {
    const [x, y, a] = follow(rig, p, [`arm${hand}`, `fore${hand}`, 'weapon']),
      c = Math.cos(a / D),
      s = Math.sin(a / D),
      [sx, sy] = joint[`arm${other}`] ?? [0, 0],
      [gx, gy] = [grip[0] * rig.reach, grip[1] * rig.reach];
    [p[`arm${other}`], p[`fore${other}`]] = bones(x + gx * c - gy * s - sx, y + gx * s + gy * c - sy, 28 * size, 29 * size, 1);
  }
  if (joint.tip) {
    p.rod2 = p.rod3 = p.rod; // the rod bends, the line runs from its tip to the float
    const [x, y, a] = follow(rig, { ...p, tip: 0 }, ['root', 'hips', 'body', 'armN', 'foreN', 'weapon', 'rod', 'rod2', 'rod3', 'tip']),
      [vx, vy] = hook ? [hook[0] - x, hook[1] - y] : [0, 40],
      down = Math.atan2(-vx, vy) * D,
      long = Math.hypot(vx, vy);
    Object.assign(p, { tip: down - a, line: [0, 0, 0, 1, long / 100], float: [bob - down, 0, long / size] });
  }
  return p;
};

/** One animation from whole-body frames [[t, pose, ease], ...], t from 0 to 1; the last pose may be 'loop'. */
export const clip = (rig: Joints, [length, frames, events = []]: Move): RigAnimation => {
  let now: Stance = {},
    first: Stance | undefined;
  const poses = frames.map(([t, stance, ease]) => {
    now = stance === 'loop' ? (first ?? now) : { ...now, wind: 0, ...stance };
    first ??= now;
    return { time: t * length, p: solve(rig, now), wind: now.wind ?? 0, ease };
  });
  const keys: Record<string, readonly RigKey[]> = {},
    loop = frames.at(-1)?.[1] === 'loop';
  for (const name of Object.keys(rig.joint))
    if (poses.some(({ p }) => p[name]))
      keys[name] = poses.map(({ time, p, ease }): RigKey => {
        const key: Record<string, number> = {};
        Object.entries(spread).forEach(([what, rest], i) => {
          const v = all(p[name])[i] ?? rest;
          if (v !== rest) key[what] = round(i === 1 || i === 2 ? v * rig.size : v);
        });
        const how = name === 'trail' && key.alpha !== 0 ? 'step' : ease;
        return how ? [round(time), key, how] : [round(time), key];
      });
  for (const [name, gain, after] of [
    ['cloak', 1, ['hips', 'body']],
    ['tail', 1.1, ['hips', 'body', 'head']],
    ['sash', 0.9, ['hips']],
    ['charm', 0.7, ['hips']],
    ['ribbon', 0.4, ['hips', 'body']],
  ] as const)
    if (rig.joint[name]) {
      // loose things hang straight or fly in the wind, on a damped spring
      const want = (t: number) => {
        const k = Math.max(
            1,
            poses.findIndex(({ time }) => time >= t - 0.001),
          ),
          [a, b] = [poses[k - 1], poses[k]];
        if (!a || !b) return 0;
        const f = (t - a.time) / (b.time - a.time),
          at = ({ p, wind }: typeof a) => Math.max(-50, Math.min(70, (wind - 0.75 * turn(p, after)) * gain));
        return at(a) + (at(b) - at(a)) * f;
      };
      const steps = Math.round(length * 60),
        track: RigKey[] = [];
      let angle = want(0),
        speed = 0;
      for (let lap = loop ? 3 : 0; lap >= 0; lap--)
        for (let i = 0; i <= steps; i++) {
          if (!lap && (i % 5 === 0 || i === steps)) track.push([round((i * length) / steps), { rotate: round(angle) }]);
          speed += ((want((i * length) / steps) - angle) * 130 - speed * 9) / 60;
          angle += speed / 60;
        }
      const [start] = track,
        end = track.pop();
      if (end) track.push(loop && start ? [end[0], start[1]] : end);
      keys[name] = track;
    }
  return { length, keys, events: events.map(([name, t]) => [round(t * length), name] as const) };
};
