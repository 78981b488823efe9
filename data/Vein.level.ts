import { type Formula, range } from '../tools/tables/formula';

/** A gem that is forgotten gives 1 + its quality, a gem that is replaced and broken down its quality. */
const levels: Formula = () => range(1, 254).map(level => ({ level, exp: 10 * level + level * level }));
export default levels;
