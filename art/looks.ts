/**
 * Who can be shown, by the names of the configuration tables: a skeleton and one of its skins, "js_hero_3" in "2".
 * A skin is the same figure in other colours; "1" is the figure as it was drawn.
 */

import { recolour } from './creatures/bodies';
import { monsters } from './creatures/monsters';
import { mounts } from './creatures/mounts';
import { pets } from './creatures/pets';
import { people } from './figures/people';
import { person } from './figures/person';
import type { Rig } from './kit/rig';
import type { Look } from './kit/types';
import { skins } from './skins';

/** What a skin changes: "robe=#1f5a6a" on people, "#e27a3f>#eef2f5" (old to new) on creatures. */
const changes = (text: string, sign: string): Record<string, string> =>
  Object.fromEntries(text.split(' ').map(change => change.split(sign) as [string, string]));

const dressed = (look: Look, skin: string): Rig => person(skin ? { ...look, ...changes(skin, '=') } : look);
const dyed = (rig: Rig, skin: string): Rig => (skin ? recolour(rig, changes(skin, '>')) : rig);

const families: Readonly<Record<string, (name: string, skin: string) => Rig | undefined>> = {
  js: (name, skin) => people[name] && dressed(people[name], skin),
  dy: (name, skin) => people[name] && dressed({ ...people[name], weapon: 'rod' }, skin),
  ren: (name, skin) => people[name] && dressed(people[name], skin),
  cw: (name, skin) => pets[name] && dyed(pets[name], skin),
  yg: (name, skin) => monsters[name] && dyed(monsters[name], skin),
  zq: (name, skin) => mounts[name] && dyed(mounts[name], skin),
};

/** What the further skins change. The fisher wears the skins of the hero. */
const changesOf = (skeleton: string): readonly string[] => skins[skeleton.replace(/^dy_/, 'js_')] ?? [];

/** The skins of a skeleton, from "1" on. */
export const skinsOf = (skeleton: string): readonly string[] => ['1', ...changesOf(skeleton).map((_, index) => String(index + 2))];

const made = new Map<string, Rig>();
/** The figure of a skeleton in a skin. */
export const drawnFigure = (skeleton: string, skin: string): Rig => {
  const key = `${skeleton},${skin}`;
  const known = made.get(key);
  if (known) return known;
  const [, family = '', name = ''] = /^([a-z]+)_(.+)$/.exec(skeleton) ?? [];
  const rig = families[family]?.(name, changesOf(skeleton)[Number(skin) - 2] ?? '');
  if (!rig) throw new Error(`Nobody drew the figure ${skeleton}`);
  made.set(key, rig);
  return rig;
};

/** Every skeleton of a person or creature. */
export const figureNames: readonly string[] = [
  ...Object.keys(people).map(name => (name.startsWith('hero') ? `js_${name}` : `ren_${name}`)),
  ...Object.keys(pets).map(name => `cw_${name}`),
  ...Object.keys(monsters).map(name => `yg_${name}`),
  ...Object.keys(mounts).map(name => `zq_${name}`),
];
