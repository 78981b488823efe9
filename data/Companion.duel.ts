/*
 * Each companion gets the same climb, from player level 1 and liking 1 in the first duel to 596
 * and 80 in the thirtieth; only ids and names differ.
 */
import { type Formula, range } from '../tools/tables/formula';

/**
 * Three wins to a rank: 7 won gives place 2 and step 1.
 */
const RANKS = ['初出茅庐', '渐入江湖', '小有薄名', '一方好手', '名动数州', '独当一面', '久负盛名', '罕逢敌手', '开宗立派', '一代宗师'];
const STEPS = ['前期', '中期', '后期'];

/** Thirty duels with each companion, in ten ranks of three steps. */
const duels: Formula = read =>
  read('Companion.companion').flatMap(({ id, name }) =>
    range(0, 29).map(won => ({
      id: 100 * Number(id) + won + 1,
      companionId: id,
      name,
      phase: won + 1,
      phaseName: `${RANKS[Math.floor(won / 3)]}·${STEPS[won % 3]}`,
      bonusesId: 730001 + won,
      playerLevel: 1 + Math.floor((won * (12 * won + 63)) / 20),
      likingLevel: 1 + Math.floor((79 * won * won) / 841),
      monsterId: 9000001 + 1000 * Number(id) + won,
    })),
  );
export default duels;
