// A rig: flat parts on joints, moved by keys. The same data draws a still here and moves a figure in the game.
//
// rig = {
//   parts: [{ name, parent, at: [x, y], draw }],      in drawing order, back to front. `at` is the joint in the parent's space
//                                                     (y grows downwards); `draw` is an SVG fragment whose origin is the joint
//   points: { bottom, center, top, bullet: [part, x, y] },   where mounts, effects and missiles attach
//   animations: { stand: { length, keys, events } },  seconds
// }
// keys   = { partName: [[t, { rotate, x, y, scaleX, scaleY, alpha }, ease], ...] }, offsets from the rest pose; degrees
// events = [[t, 'hit'], ...]
// ease   = 'linear' (when absent), 'in', 'out', 'inout', 'back', 'step'; it shapes the way TO that key

const eases = {
  linear: k => k,
  in: k => k * k,
  out: k => 1 - (1 - k) ** 2,
  inout: k => (k < 0.5 ? 2 * k * k : 1 - 2 * (1 - k) ** 2),
  back: k => 1 + 2.7 * (k - 1) ** 3 + 1.7 * (k - 1) ** 2,
  step: k => (k < 1 ? 0 : 1),
};
const rest = { rotate: 0, x: 0, y: 0, scaleX: 1, scaleY: 1, alpha: 1 };

/** The offsets of one part at time t. */
export const sample = (track, t) => {
  if (!track?.length) return rest;
  const next = track.findIndex(([time]) => time > t);
  if (next === 0) return { ...rest, ...track[0][1] };
  if (next < 0) return { ...rest, ...track.at(-1)[1] };
  const [t0, from] = track[next - 1],
    [t1, to, ease = 'linear'] = track[next];
  const k = eases[ease]((t - t0) / (t1 - t0)),
    a = { ...rest, ...from },
    b = { ...rest, ...to };
  return Object.fromEntries(Object.keys(rest).map(key => [key, a[key] + (b[key] - a[key]) * k]));
};

/** An SVG fragment of the rig in the given animation at time t, its origin at the rig's own origin (the ground between the feet). */
export const pose = (rig, animation, t = 0) => {
  const { length = 1, keys = {} } = rig.animations?.[animation] ?? {};
  const time = t > length ? t % length : t,
    byName = new Map(rig.parts.map(part => [part.name, part]));
  const place = part => {
    const o = sample(keys[part.name], time),
      [x, y] = part.at;
    return `${part.parent ? place(byName.get(part.parent)) : ''} translate(${x + o.x} ${y + o.y}) rotate(${o.rotate}) scale(${o.scaleX} ${o.scaleY})`;
  };
  const alpha = part => sample(keys[part.name], time).alpha * (part.parent ? alpha(byName.get(part.parent)) : 1);
  return rig.parts.map(part => `<g transform="${place(part)}" opacity="${alpha(part)}">${part.draw}</g>`).join('');
};
