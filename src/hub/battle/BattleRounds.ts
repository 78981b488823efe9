import type { BattleAction, BattleBuff, BattleResult, BattleTrigger } from '#generated/messages';
import type { BattleField } from './BattleField';
import type { BattleObject } from './BattleObject';
import { BattleStrike, type Join } from './BattleStrike';
import { lookOfMonster, nameOfMonster } from './effects';

export interface BuffChanges {
  readonly added: readonly BattleBuff[];
  readonly hits: readonly BattleBuff[];
  readonly removed: readonly BattleBuff[];
}

/** Around each change of buffs, so that the eye can follow. Seconds. */
const pause = 0.2;

/** Plays a report: round after round, action after action. Rounds and actions are counted from 1. */
export class BattleRounds {
  readonly field: BattleField;
  /** Once the battle has ended or been skipped, nothing new begins. */
  isBattleResult = false;
  readonly #report: BattleResult;
  readonly #onRound: (round: number) => void;
  readonly #onEnd: () => void;

  constructor(field: BattleField, report: BattleResult, onRound: (round: number) => void, onEnd: () => void) {
    this.field = field;
    this.#report = report;
    this.#onRound = onRound;
    this.#onEnd = onEnd;
  }

  get count(): number {
    return this.#report.roundInfoArr.length;
  }

  playRound(roundIdx: number): void {
    if (roundIdx > this.count) {
      this.#onEnd();
      return;
    }
    this.#onRound(roundIdx);
    this.playAction(roundIdx, 1);
  }

  /** With a join it runs beside the action before it. */
  playAction(roundIdx: number, actionIdx: number, join?: Join): void {
    const round = this.#report.roundInfoArr[roundIdx - 1];
    if (this.isBattleResult || !round) return;
    const begin = (): void => {
      const action = round.actionInfoArr[actionIdx - 1];
      if (!action) {
        this.playRound(roundIdx + 1);
        return;
      }
      const { beforeAddBuff, beforeHitBuff, beforeRemoveBuff } = action.skillData;
      const before = { added: beforeAddBuff, hits: beforeHitBuff, removed: beforeRemoveBuff };
      this.handlerBuffDatas(before, () => new BattleStrike(this, round.actionInfoArr, action, roundIdx, join).playActionStart());
    };
    if (actionIdx > 1) {
      begin();
      return;
    }
    this.replaceModel(round.repMonsterArr, { hp: round.targetEndHP, maxHP: round.targetEndMaxHP, anger: round.targetEndAnger });
    this.handlerBuffDatas({ added: round.startAddBuff, hits: round.startHitBuff, removed: round.startRemoveBuff }, begin);
  }

  /** Who acts in that action, or first in the rounds after it. */
  getNextActionBattleObject(roundIdx: number, actionIdx: number): BattleObject | undefined {
    const [round, ...later] = this.#report.roundInfoArr.slice(roundIdx - 1);
    const next: BattleAction | undefined =
      round?.actionInfoArr[actionIdx - 1] ?? later.find(({ actionInfoArr }) => actionInfoArr.length > 0)?.actionInfoArr[0];
    return next && this.actorOf(next.skillData.triggerInfo);
  }

  actorOf({ entityID, petProtoID, eliteProtoID, pos }: BattleTrigger): BattleObject | undefined {
    return this.field.getBattleObject(entityID, petProtoID, eliteProtoID, pos);
  }

  /** Lets buffs come, work and go, with time to see it; then goes on. */
  handlerBuffDatas(changes: BuffChanges, then: () => void): void {
    const due = this.#tested(changes);
    if (due.added.length + due.hits.length + due.removed.length === 0) {
      then();
      return;
    }
    this.field.wait(pause, () => {
      this.#apply(due);
      this.field.tryPlayAllDiedAnimation();
      this.field.wait(pause, then);
    });
  }
  /** The same at once. */
  handlerDoBuffDatas(changes: BuffChanges): void {
    this.#apply(this.#tested(changes));
  }

  /** Monsters that stepped in for the defender: the last one is seen, and each that fell leaves a chest. */
  replaceModel(monsters: readonly number[], values: { readonly hp?: string; readonly maxHP?: string; readonly anger?: number } = {}): void {
    const defender = this.field.getRightEntityBattleObject();
    const last = monsters.at(-1);
    if (!defender || last === undefined) return;
    defender.replace(lookOfMonster(last), nameOfMonster(last), values.hp, values.maxHP, values.anger);
    for (const _ of monsters) this.field.invasion?.playBossDropAni(defender);
  }

  #apply({ added, hits, removed }: BuffChanges): void {
    const carrierOf = ({ triggerInfo }: BattleBuff) => this.field.getBattleObject(triggerInfo.targetID);
    for (const buff of removed) carrierOf(buff)?.buffs.buffRemove(buff);
    for (const buff of hits) carrierOf(buff)?.buffs.buffHit(buff, this.actorOf(buff.triggerInfo));
    for (const buff of added) carrierOf(buff)?.buffs.buffInsert(buff, this.actorOf(buff.triggerInfo));
  }

  /** The test editor tries one buff on the defender in place of all others. */
  #tested(changes: BuffChanges): BuffChanges {
    const bufID = Number(this.field.testResShow?.buffId ?? 0);
    if (!bufID) return changes;
    const { entityID } = this.#report.entityDefence;
    const triggerInfo = { entityID, petProtoID: 0, eliteProtoID: 0, pos: 0, targetID: entityID };
    return { ...changes, added: [{ triggerInfo, bufID, type: 0, value: '0', final: '0', skillId: 0 }] };
  }
}
