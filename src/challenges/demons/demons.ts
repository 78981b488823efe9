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
  const quickItem = sweepNumber(LocaleData.getRows('Activities.105.quick'), group, count ?? quickCnt + 1);
  return { quickMax, quickRem: quickMax - quickCnt, quickItem };
};

export interface Ladder {
  /** The demon beaten last, who can be swept; -1 without one. */
  readonly speedIdx: number;
  /** The last who shows himself. */
  readonly openIdx: number;
  /** Who is to be fought next, or else the one beaten last. */
  readonly chalIdx: number;
}

/** The demons in their order, each with the phase in which he shows himself. */
export const ladderOf = (demons: readonly { readonly phase: number; readonly state?: number | undefined }[], phase: number): Ladder => {
  const isOpen = (demon: { readonly phase: number }) => phase >= demon.phase;
  const speedIdx = demons.findLastIndex(demon => isOpen(demon) && demon.state === 2);
  const next = demons.findIndex(demon => isOpen(demon) && demon.state === 1);
  return { speedIdx, openIdx: demons.findLastIndex(isOpen), chalIdx: next < 0 ? Math.max(0, speedIdx) : next };
};

/** Where the player stands among the demons. */
export const getAtcIndexs = (): Ladder =>
  ladderOf(
    getKingItems().map(demon => ({ phase: phaseOf(demon), state: getKingMonsterData(demon.id)?.state })),
    model().getPlayerFullInfo().base.phase,
  );
