/*
 * Crops a rig to a small portrait centred near the eyes. It drops what the hands hold, sizes the
 * view from the rig's top point, adds up offsets to find the eyes, then wraps the posed figure in
 * a clipped frame.
 */
import { r1 } from '../kit/hand';
import { pose, type Rig } from '../kit/rig';
import { svg } from '../kit/style';

const held = ['weapon', 'rod', 'rod2', 'rod3', 'tip', 'line', 'float', 'catch', 'string', 'arrow', 'trail', 'hold'];
/** A head and shoulders, 102 x 102: in a circle of air, to lie under a round head frame, or with cut corners on clear ground. */
export const portrait = (rig: Rig, round: boolean): string => {
  const parts = rig.parts.filter(part => !held.includes(part.name)),
    [at, , y] = rig.points.top ?? ['head', 0, 0],
    person = parts.some(part => part.name === 'hips'),
    fish = at !== 'head',
    size = y * (person ? -1.24 : fish ? -1.5 : -2.6);
  let [u, v] = [0, 0];
  // Parent offsets are summed without turns, so this is the place at rest. At scale 1 a person's
  // eyes come to 16, -178.
  for (
    let part = parts.find(part => part.name === 'eyes') ?? parts.find(part => part.name === at);
    part;
    part = parts.find(other => other.name === part.parent)
  ) {
    u += part.at[0];
    v += part.at[1];
  }
  // For a person with top at -100, size is 124 and the scale about 0.82.
  const k = r1(10200 / size) / 100,
    prefix = round ? 'face' : 'bust',
    circle = (more: string) => `<circle cx="51" cy="51" r="51"${more}/>`;
  // The clip sits outside the scaled group, so it stays in frame units.
  return svg(
    102,
    102,
    `${round ? circle(` fill="url(#${prefix}-air)"`) : ''}<g clip-path="url(#${prefix}-round)"><g transform="translate(51 51) scale(${k}) translate(${r1(size * (fish ? 0.12 : 0.08) - u)} ${r1(size * 0.08 - v)})">${pose({ ...rig, parts }, 'stand', 0.2)}</g></g>`,
    `<radialGradient id="${prefix}-air" cy=".3" r=".75"><stop stop-color="#fdf3dc"/><stop offset="1" stop-color="#a9c5b6"/></radialGradient><clipPath id="${prefix}-round">${round ? circle('') : '<path d="M12,0H90L102,12V90L90,102H12L0,90V12Z"/>'}</clipPath>`,
  );
};
