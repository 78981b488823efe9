// Stand-ins for the pop-ups of rewards and purchases, until they are there.
import type { BonuseItem } from '../../foundation/ui/rewards';

export const UtilsUI = {
  showMsgPower(_power: string, _powernew: string): void {},
  showItemReward(_reward: { bonuseItems?: BonuseItem[]; rebateBonuseItems?: BonuseItem[] }): void {},
  showJumpItems(_reward: { bonuseString: string }): void {},
  getRebateBonuseItems: (): BonuseItem[] | undefined => undefined,
  getMonthCardGiveBonuseItems: (_card: string, _kind: string): BonuseItem[] => [],
};
