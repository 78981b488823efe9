import type { BattleBuff, BattleSkill, BattleTrigger } from '#generated/messages';
import type { Carried, Side } from './side';

/** Rows of `Skill.buff` for what a battle does by itself; a skill may name others for what it leaves behind. */
export const buffRows = { stun: 103, wound: 104, heal: 105, rage: 106, thrownBack: 109, revive: 121, chase: 123 } as const;

/** Whoever acts, as the report names them: a side's main figure unless a pet or a retainer is given. */
export type Source = Carried['source'];
export const mainFigure = (side: Side): Source => ({ entityID: side.id, petProtoID: 0, eliteProtoID: 0, pos: 0 });

export const trigger = ({ entityID, petProtoID, eliteProtoID, pos }: Source, target: Side): BattleTrigger => ({
  entityID,
  petProtoID,
  eliteProtoID,
  pos,
  targetID: target.id,
});

/** What befalls the carriers of buffs at one moment. The playback takes removals first, then hits, then what is new. */
export class Changes {
  readonly removed: BattleBuff[] = [];
  readonly hits: BattleBuff[] = [];
  readonly added: BattleBuff[] = [];
  readonly #typeOf: (row: number) => number;

  constructor(typeOf: (row: number) => number) {
    this.#typeOf = typeOf;
  }

  get isEmpty(): boolean {
    return this.removed.length + this.hits.length + this.added.length === 0;
  }

  remove(carrier: Side, { row, source, skillId }: Carried): void {
    carrier.carried.delete(row);
    this.removed.push(this.#record(source, carrier, row, skillId));
  }

  add(carrier: Side, carried: Carried): void {
    carrier.carried.set(carried.row, carried);
    this.added.push(this.#record(carried.source, carrier, carried.row, carried.skillId));
  }

  /** Takes health; what kind of loss it is, the row says. */
  wound(carrier: Side, amount: number, row: number, source: Source, skillId = 0): void {
    const value = Math.max(1, Math.round(amount));
    carrier.health = Math.max(0, carrier.health - value);
    this.hits.push(this.#record(source, carrier, row, skillId, value, carrier.health));
  }

  heal(carrier: Side, amount: number, source: Source, skillId = 0, row: number = buffRows.heal): void {
    const value = Math.max(1, Math.round(amount));
    carrier.health = Math.min(carrier.maxHealth, carrier.health + value);
    this.hits.push(this.#record(source, carrier, row, skillId, value, carrier.health));
  }

  fillRage(carrier: Side, points: number, source: Source, skillId = 0): void {
    carrier.gainRage(points);
    this.hits.push(this.#record(source, carrier, buffRows.rage, skillId, Math.round(points), carrier.rage));
  }

  before(): Pick<BattleSkill, 'beforeAddBuff' | 'beforeHitBuff' | 'beforeRemoveBuff'> {
    return { beforeAddBuff: this.added, beforeHitBuff: this.hits, beforeRemoveBuff: this.removed };
  }

  after(): Pick<BattleSkill, 'afterAddBuff' | 'afterHitBuff' | 'afterRemoveBuff'> {
    return { afterAddBuff: this.added, afterHitBuff: this.hits, afterRemoveBuff: this.removed };
  }

  #record(source: Source, carrier: Side, row: number, skillId: number, value = 0, final = 0): BattleBuff {
    const type = this.#typeOf(row);
    return { triggerInfo: trigger(source, carrier), bufID: row, type, value: String(value), final: String(final), skillId };
  }
}
