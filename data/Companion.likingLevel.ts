import { type Formula, range } from '../tools/tables/formula';

const GAINS = [30, 3, 2, 1];

/** Liking raises four attributes in turn, and every twentieth level one of six rarer ones by a percent. */
const likingLevels: Formula = () =>
  range(1, 180).map(level => {
    const usual = (level - 1) % GAINS.length;
    const rare = level % 20 === 0;
    return {
      level,
      liking: 40 + 10 * level + Math.floor((level * level) / 4),
      attr: rare ? 5 + ((level / 20 - 1) % 6) : 1 + usual,
      value: rare ? 1 : level * (GAINS[usual] ?? 0),
    };
  });
export default likingLevels;
