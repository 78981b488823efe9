/*
 * Lists what levels 1 to 200 give and cost; money and amount are 0 at the top, where no step
 * follows.
 */
import { type Formula, range } from '../tools/tables/formula';

const TOP = 200;

const levels: Formula = () =>
  range(1, TOP).map(level => ({
    level,
    money: level < TOP ? 200 * level : 0,
    amount: level < TOP ? 55 + 15 * level : 0,
    strength: 8 * level + Math.floor((level * level) / 10),
    health: 60 * level + Math.floor((level * level * 3) / 4),
    defense: 4 * level + Math.floor((level * level) / 20),
  }));
export default levels;
