import { type Formula, range } from '../tools/tables/formula';

/** A level takes about 3 casts at first, 20 at level 20 and 50 from level 42 on, when every catch is broken down. */
const expOf = (level: number) => (level < 43 ? 3 * level * level + 17 : 130 * level - 100);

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
