import type { GComponent } from './GComponent';
import type { Live, Parts } from './parts';

/** The children whose names are this one and a number. */
type Numbered<P extends Parts, N extends string> = Live<P>[Extract<keyof P, `${N}${number}`>];

/** Numbered children as a list in their order: `series(view, 'img_star')` for `img_star1` to `img_star5`. */
export const series = <P extends Parts, N extends string>(component: GComponent<P>, name: N): readonly Numbered<P, N>[] => {
  const found: [number, Numbered<P, N>][] = [];
  for (const key in component.parts) {
    if (isNumbered<P, N>(key, name)) found.push([Number(key.slice(name.length)), component.parts[key]]);
  }
  return found.sort(([a], [b]) => a - b).map(([, part]) => part);
};

const isNumbered = <P extends Parts, N extends string>(key: keyof P, name: N): key is Extract<keyof P, `${N}${number}`> =>
  typeof key === 'string' && key.startsWith(name) && /^\d+$/.test(key.slice(name.length));
