import { doings } from './doings';
import { places } from './places';
import { picture } from './strokes';

/** The picture of a place or doing, by name. */
export const icon = (name: string, prefix = `x${name}`): string => {
  const draw = places[name] ?? doings[name];
  if (!draw) throw new Error(`Nobody drew the icon ${name}`);
  return picture(draw, `${prefix}-`);
};
