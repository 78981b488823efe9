import { GameServerData } from '../state/GameServerData';
import { LocaleData } from '../state/LocaleData';
import { ACTIVITY_ID } from '../vocabulary/constants/systems';

const dataOf = (activity: string) => GameServerData.getInstance().getActivityState(activity)?.data;

export interface QuickCount {
  /** How often heart demons can be swept in a day, and how often they have been today. */
  readonly quickMax: number;
  readonly quickCnt: number;
}

export const getQuickData = (): QuickCount => ({
  quickMax: LocaleData.getKingMonsterMaxCount(),
  quickCnt: dataOf(ACTIVITY_ID.KING_MONSTER)?.activityKingMonster?.quickCnt ?? 0,
});

/** Sweeps that are left today. A card that ended since may have allowed more than there are now. */
export const quickLeft = ({ quickMax, quickCnt }: QuickCount = getQuickData()): number => Math.max(0, quickMax - quickCnt);

const invasionsADay = (): number => Number(LocaleData.getActivityXml(ACTIVITY_ID.INVASION)?.challengeCount ?? 0);

/** How often the invader can still be fought today, and how often he has been. */
export const getRemainCount = (): number => dataOf(ACTIVITY_ID.INVASION)?.activityInvasion?.challengeCount ?? invasionsADay();
export const getChallengeCount = (): number => invasionsADay() - getRemainCount();
