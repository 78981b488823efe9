import { type Formula, range } from '../tools/tables/formula';

/**
 * In catches that are broken down, a level takes 3 at first, 20 at level 20 and 40 at level 30. From then on ponds give several
 * at once, and the way grows longer: 300 at level 60, 800 at level 80 and 1600 at level 100.
 */
const expOf = (level: number) => 3 * level * level + 17 + Math.max(0, level - 28) ** 3;

/** Health, attack, defense, agility. */
const gainsOf = (level: number) =>
  level > 1 ? [20 + 4 * level, 3 + Math.floor(level / 2), 1 + Math.floor(level / 4), 1 + Math.floor(level / 10)] : [200, 20, 10, 10];

const levels: Formula = read => {
  const phases = read('PlayerGrow.phase');
  return range(1, 800).map(level => ({
    level,
    name: (phases.findLast(phase => Number(phase.level) < level) ?? phases[0])?.name ?? '',
    exp: expOf(level),
    baseAttrs: gainsOf(level).join(','),
  }));
};
export default levels;
