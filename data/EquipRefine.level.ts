/*
 * Lists what refining gives at levels 0 to 200 and its price, which is 0 at the top, where no step
 * follows.
 */
import { type Formula, range } from '../tools/tables/formula';

const TOP = 200;

const levels: Formula = () =>
  range(0, TOP).map(level => ({
    level,
    attack: 3 * level + Math.floor((level * level) / 10),
    health: 25 * level + level * level,
    defense: 2 * level + Math.floor((level * level) / 16),
    money: level < TOP ? 100 + 60 * level : 0,
    itemCount: level < TOP ? 1 + Math.floor((level * level) / 200) : 0,
  }));
export default levels;
