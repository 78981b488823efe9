/*
 * Replays a battle report against a running copy of both sides and lists whatever does not add up.
 * The walk goes round by round: buffs at the start first, then the actions in order, each moving
 * health and carried buffs forward. Later checks rest on the state that earlier steps left, so no
 * step may change its place. An empty list means that no check failed.
 */
import type { BattleAction, BattleBuff, BattleEntity, BattleResult, BattleTrigger } from '#generated/messages';

interface Figure {
  readonly entity: BattleEntity;
  health: number;
  rage: number;
  readonly buffs: Set<number>;
}

const stun = 104;
/**
 * These are compared with the `bufID` that a figure carries, whereas `stun` and the two sets below
 * are compared with a buff's `type`.
 */
const stunRows = [102, 103, 120];
const woundsBy = new Set([101, 102, 110, 113, 115, 116]);
const healsBy = new Set([105, 106]);

/** Follows a report as the playback does, and names what does not fit together. */
export const faultsIn = (report: BattleResult): string[] => {
  const faults: string[] = [];
  const figures = [report.entityAttack, report.entityDefence].map(
    (entity): Figure => ({ entity, health: Number(entity.battleHP), rage: entity.battleAnger, buffs: new Set() }),
  );
  const figureOf = (id: number) => figures.find(({ entity }) => entity.entityID === id);
  let place = '';
  const check = (isRight: boolean, fault: string) => {
    if (!isRight) faults.push(`${place}: ${fault}`);
  };

  const checkTrigger = ({ entityID, petProtoID, eliteProtoID, pos, targetID }: BattleTrigger) => {
    const entity = figureOf(entityID)?.entity;
    check(figureOf(targetID) !== undefined, `nobody is ${targetID}`);
    const pet = entity?.petInfoArr?.slice(0, 2).some(one => one.protoID === petProtoID && one.pos === pos);
    const retainer = entity?.eliteInfoArr?.slice(0, 3).some(one => one.protoID === eliteProtoID && one.pos === pos);
    // A pet's id counts before a retainer's; with both 0 the fighter itself acts. Comparing with
    // true makes an absent list a fault too.
    check(
      (petProtoID ? pet : eliteProtoID ? retainer : entity !== undefined) === true,
      `${entityID}/${petProtoID}/${eliteProtoID} does not take part`,
    );
  };

  // Removals come before additions, so a buff that is renewed in one step is still carried
  // afterwards.
  const change = (removed: readonly BattleBuff[], hits: readonly BattleBuff[], added: readonly BattleBuff[]) => {
    for (const { triggerInfo, bufID, type } of removed) {
      const carrier = figureOf(triggerInfo.targetID);
      check(carrier?.buffs.delete(bufID) === true, `buff ${bufID} goes, but was not carried`);
      // The buff has already left the set here, so only another one can be found.
      if (type === stun) check(![...(carrier?.buffs ?? [])].some(other => other === 103 || other === 120), 'one stun of two ends');
    }
    for (const { triggerInfo, type, value, final } of hits) {
      const carrier = figureOf(triggerInfo.targetID);
      checkTrigger(triggerInfo);
      if (!carrier) continue;
      const max = Number(carrier.entity.battleMaxHP);
      // Health stops at 0: a loss of 50 from 30 must lead to 0, not to -20.
      if (woundsBy.has(type)) check(Number(final) === Math.max(0, carrier.health - Number(value)), `a loss of ${value} leads to ${final}`);
      if (healsBy.has(type)) check(Number(final) === Math.min(max, carrier.health + Number(value)), `a gain of ${value} leads to ${final}`);
      // This must look before health is overwritten below; type 106 may start from 0.
      if (type === 105) check(carrier.health > 0, 'a fallen figure heals');
      // The report's figure is taken even when it was wrong, so that one bad sum does not spoil
      // those after it.
      if (woundsBy.has(type) || healsBy.has(type)) carrier.health = Number(final);
    }
    for (const { triggerInfo, bufID } of added) {
      checkTrigger(triggerInfo);
      figureOf(triggerInfo.targetID)?.buffs.add(bufID);
    }
  };

  const act = (action: BattleAction) => {
    const { skillData: skill } = action;
    const { triggerInfo } = skill;
    checkTrigger(triggerInfo);
    change(skill.beforeRemoveBuff, skill.beforeHitBuff, skill.beforeAddBuff);
    const [own, target] = [figureOf(triggerInfo.entityID), figureOf(triggerInfo.targetID)];
    if (!own || !target) return;
    if (skill.skillId) {
      const isMain = !triggerInfo.petProtoID && !triggerInfo.eliteProtoID;
      // Pets and retainers may act while their fighter is stunned. A stun that went in the step
      // before the blow no longer counts.
      check(!isMain || !stunRows.some(row => own.buffs.has(row)), 'somebody acts who is stunned');
      check(own.health > 0 && target.health > 0, 'somebody acts after the end');
      const end = Number(action.targetEndHP);
      check(end === Math.max(0, target.health - Number(action.targetAddHP)), `a blow of ${action.targetAddHP} leads to ${end}`);
      check(!action.targetMiss || action.targetAddHP === '0', 'a blow that missed hurts');
      target.health = end;
      for (const blood of [skill.addBloodInfo, skill.petAddBloodInfo]) {
        if (!blood) continue;
        // With 80 health and a value of 30, anything from 80 to 110 passes.
        check(Number(blood.final) >= own.health && Number(blood.final) <= own.health + Number(blood.value), 'stolen life does not add up');
        own.health = Number(blood.final);
      }
    }
    change(skill.afterRemoveBuff, skill.afterHitBuff, skill.afterAddBuff);
  };

  report.roundInfoArr.forEach((round, index) => {
    place = `round ${index + 1}`;
    const fallen = figures[1];
    if (round.repMonsterArr.length && fallen) {
      check(fallen.health === 0, 'somebody steps in for one who stands');
      // The newcomer takes over the same figure, id and carried buffs included. The entity is
      // copied, so the report stays as it was.
      Object.assign(fallen, { health: Number(round.targetEndHP), entity: { ...fallen.entity, battleMaxHP: round.targetEndMaxHP } });
    }
    change(round.startRemoveBuff, round.startHitBuff, round.startAddBuff);
    round.actionInfoArr.forEach((action, number) => {
      place = `round ${index + 1}, action ${number + 1}`;
      // Undefined after a round's last action, so a promised follow-up must come within the same
      // round.
      const next = round.actionInfoArr[number + 1]?.skillData.triggerInfo;
      const { entityID, targetID } = action.skillData.triggerInfo;
      if (action.cooperateAttack) check(next?.entityID === entityID, 'nobody joins');
      if (action.comboCnt) check(next?.entityID === entityID, 'the combo does not go on');
      if (action.targetCounter) check(next?.entityID === targetID, 'the counter is missing');
      act(action);
    });
  });
  place = 'the end';
  const [attacker, defender] = figures;
  // The attacker wins only when the defender is at 0 and he still stands.
  check(report.isWin === (defender?.health === 0 && (attacker?.health ?? 0) > 0), 'the wrong side has won');
  check(report.roundInfoArr.length <= 15, 'it takes too long');
  return faults;
};
