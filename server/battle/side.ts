import type { BattleEntity } from '#generated/messages';
import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import { attributeOf } from './attributes';
import type { Fighter, Helper } from './fighter';
import type { Deed, Word } from './skills';

export const fullRage = 10_000;

/** What a skill left on a side. A side carries each row of `Skill.buff` once. */
export interface Carried {
  readonly row: number;
  readonly type: number;
  readonly deeds: readonly Deed[];
  /** The last round that it works in. */
  readonly until: number;
  readonly skillId: number;
  /** Whom the report names as its source. */
  readonly source: Readonly<{ entityID: number; petProtoID: number; eliteProtoID: number; pos: number }>;
  /** Attack of who left it, for what burns. */
  readonly attack: number;
}

const inReport = ({ protoID, pos }: Helper) => ({ protoID, pos });

/** One of the two sides of a battle, as it stands at the moment. */
export class Side {
  readonly id: number;
  readonly fighter: Fighter;
  readonly maxHealth: number;
  health: number;
  rage = 0;
  readonly carried = new Map<number, Carried>();
  /** Damage that is taken up in place of health. */
  armour = 0;
  turnsToLose = 0;
  /** Whoever has just lost a turn gets the next one. */
  isAlert = false;
  readonly entity: BattleEntity;

  constructor(id: number, fighter: Fighter) {
    this.id = id;
    this.fighter = fighter;
    this.maxHealth = Math.max(1, Math.round(attributeOf(fighter.attributes, ENTITIATTR.FINAL_HP)));
    this.health = Math.min(this.maxHealth, fighter.health ?? this.maxHealth);
    this.entity = {
      entityID: id,
      ...fighter.look,
      battleHP: String(this.health),
      battleMaxHP: String(this.maxHealth),
      battleAnger: 0,
      battleMaxAnger: fullRage,
      petInfoArr: fighter.pets.map(inReport),
      eliteInfoArr: fighter.retainers.map(retainer => ({ ...inReport(retainer), eliteLevel: retainer.level })),
    };
  }

  get isDown(): boolean {
    return this.health <= 0;
  }

  /** Everything that the carried deeds of a word come to. */
  sum(word: Word, attribute = 0): number {
    let total = 0;
    for (const { deeds } of this.carried.values()) {
      for (const deed of deeds) if (deed.word === word && deed.attribute === attribute) total += deed.amount;
    }
    return total;
  }

  /** An attribute with everything that raises or lowers it now. */
  value(attribute: number): number {
    return attributeOf(this.fighter.attributes, attribute) + this.#change(attribute);
  }

  get attack(): number {
    return this.#basic(ENTITIATTR.FINAL_ATTACK, ENTITIATTR.ATTACK_GROWUP_PCT);
  }

  get defense(): number {
    return this.#basic(ENTITIATTR.FINAL_DEFENSE, ENTITIATTR.DEFENSE_GROWUP_PCT);
  }

  get agility(): number {
    return this.#basic(ENTITIATTR.FINAL_SPEED, ENTITIATTR.SPEED_GROWUP_PCT);
  }

  gainRage(points: number): void {
    this.rage = Math.max(0, Math.min(fullRage, Math.round(this.rage + points)));
  }

  #change(attribute: number): number {
    return this.sum('up', attribute) - this.sum('down', attribute);
  }

  #basic(final: number, percent: number): number {
    return Math.max(1, attributeOf(this.fighter.attributes, final) * Math.max(0.1, 1 + this.#change(percent) / 100));
  }
}
