import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { sweepNumber } from '../../tables/sweeps';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { getQuickData } from '../counters';

const model = () => GameServerData.getInstance();

export const getKingItems = () => LocaleData.getRows('Activities.105.item');
type Demon = ReturnType<typeof getKingItems>[number];

/** How the player stands with a demon: `state` 1 can be fought, 2 has been beaten. */
export const getKingMonsterData = (id: number | string) =>
  model()
    .getActivityState(ACTIVITY_ID.KING_MONSTER)
    ?.data?.activityKingMonster?.data.find(demon => demon.id === Number(id));

/** The phase in which a demon shows himself. */
export const phaseOf = ({ conditionID }: Demon): number => Number(LocaleData.getConditionItem(conditionID)?.paramList);

/** What a sweep costs and brings: the next one today, or the one with that number. */
export const getKingSpeedInfo = (group: string, count?: number) => {
  const { quickMax, quickCnt } = getQuickData();
  const sweeps = LocaleData.getRows('Activities.105.quick').filter(({ groupID }) => groupID === group);
  return { quickMax, quickRem: quickMax - quickCnt, quickItem: sweepNumber(sweeps, count ?? quickCnt + 1) };
};

export interface Ladder {
  /** The demon beaten last, who can be swept; -1 without one. */
  readonly speedIdx: number;
  /** The last who shows himself. */
  readonly openIdx: number;
  /** Who is to be fought next, or else the one beaten last. */
  readonly chalIdx: number;
}

/** Where the player stands among the demons. */
export const getAtcIndexs = (): Ladder => {
  const { phase } = model().getPlayerFullInfo().base;
  const open = getKingItems()
    .map((demon, index) => ({ index, phase: phaseOf(demon), state: getKingMonsterData(demon.id)?.state }))
    .filter(demon => phase >= demon.phase);
  const speedIdx = open.findLast(({ state }) => state === 2)?.index ?? -1;
  const next = open.find(({ state }) => state === 1)?.index;
  return { speedIdx, openIdx: open.at(-1)?.index ?? -1, chalIdx: next ?? Math.max(0, speedIdx) };
};
