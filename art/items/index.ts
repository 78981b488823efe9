import { quality } from '../kit/style';
import type { ItemGroup } from '../kit/types';
import { bindings, books, fragments, scrolls } from './arts';
import { chests, makes } from './chests';
import { equipment } from './equipment';
import { gems } from './gems';
import { gifts } from './gifts';
import { aura, grades, sparks } from './grades';
import { seals, stones } from './seals';
import { picture } from './strokes';
import { goods } from './supplies';
import { treasures } from './treasures';
import { weapons } from './weapons';

const hues = ['#f0553a', '#f8c03c', '#3fc08e', '#4ba4f0', '#a96fe6', '#f4efe4'];

interface Group {
  /** Each thing by name, in a grade from 1 on. */
  readonly things: Readonly<Record<string, (grade: number) => string>>;
  readonly levels: readonly unknown[];
}
const group = <L>(things: Readonly<Record<string, (level: L, grade: number) => string>>, levels: readonly L[]): Group => {
  const graded = (draw: (level: L, grade: number) => string) => (grade: number) =>
    levels
      .slice(grade - 1, grade)
      .map(level => draw(level, grade))
      .join('');
  return { things: Object.fromEntries(Object.entries(things).map(([name, draw]) => [name, graded(draw)])), levels };
};
/** Every group: its things by name, and one entry for each grade. */
export const groups: Readonly<Record<ItemGroup, Group>> = {
  equipment: group(equipment, grades),
  weapons: group(weapons, grades),
  goods: group(goods, hues),
  books: group(books, bindings),
  scrolls: group(scrolls, bindings),
  fragments: group(fragments, bindings),
  seals: group(seals, stones),
  treasures: group(treasures, ['']),
  chests: group(chests, makes),
  gems: group(gems, hues),
  gifts: group(gifts, hues),
  thoughts: group({ ...gems, ...seals }, quality.slice(1, 10)),
};
/** The picture of a thing by group, name or index (from 0), and grade (from 1; a higher one than there is gives the highest): an SVG text. */
export const item = (group: ItemGroup, name: string, grade = 1): string => {
  const { things, levels } = groups[group],
    names = Object.keys(things),
    key = things[name] ? name : (names[Number(name)] ?? ''),
    n = Math.max(1, Math.min(grade, levels.length)),
    draw = things[key],
    shining = levels === grades;
  if (!draw) throw new Error(`Nobody drew ${name} among the ${group}`);
  return picture(
    () => (shining ? aura(n) : '') + draw(n) + (shining ? sparks(n) : ''),
    (12960 + Object.keys(groups).indexOf(group) * 1000 + names.indexOf(key) * 10 + n).toString(36),
    112,
  );
};
