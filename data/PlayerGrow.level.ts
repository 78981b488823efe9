import { type Formula, range } from '../tools/tables/formula';

/**
 * A level takes about 3 catches at first and 20 at level 20. From then on ponds give several at once, and the way grows longer:
 * 50 at level 30, 350 at level 60, 850 at level 80 and 1600 at level 100.
 */
const expOf = (level: number) => (level < 28 ? 3 * level * level + 17 : Math.round(level ** 4 / 250));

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
