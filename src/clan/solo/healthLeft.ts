import type { BattleBuff, BattleResult } from '#generated/messages';

/** The kind of hit that changes rage; all others that tell an end tell health. */
const rage = 107;

/** What the defender of a battle has left at its end, as the report tells it. */
export const healthLeft = ({ entityDefence: { entityID, battleHP }, roundInfoArr }: BattleResult): number => {
  let health = battleHP;
  const hear = (hits: readonly BattleBuff[]) => {
    for (const { triggerInfo, type, final } of hits) if (triggerInfo.targetID === entityID && type !== rage && final) health = final;
  };
  for (const { startHitBuff, actionInfoArr } of roundInfoArr) {
    hear(startHitBuff);
    for (const { targetEndHP, skillData } of actionInfoArr) {
      const { triggerInfo, skillId, beforeHitBuff, afterHitBuff, addBloodInfo, petAddBloodInfo } = skillData;
      hear(beforeHitBuff);
      if (skillId && triggerInfo.targetID === entityID) health = targetEndHP;
      if (triggerInfo.entityID === entityID) health = petAddBloodInfo?.final ?? addBloodInfo?.final ?? health;
      hear(afterHitBuff);
    }
  }
  return Number(health);
};
