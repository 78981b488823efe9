/*
 * Keeps the buffs of one battle participant and turns buff reports into what is seen: health and
 * anger bars, flying numbers, effects on the body, icons and a retainer's skill name. Insertion
 * and removal change the carried list and redraw the icons from it, whereas a hit leaves the list
 * alone and looks up its handler by type. Results are taken from the report and not calculated
 * here.
 */
import type { BattleBuff } from '#generated/messages';
import type { Sections } from '#generated/tables';
import type { GLoader3D } from '../../kit/GLoader3D';
import { LocaleData } from '../../state/LocaleData';
import type { BattleObject } from './BattleObject';
import { buffEffectOf } from './effects';
import { DamageTextType } from './FlyingTexts';

/** What a buff does. */
export const BattleBuffType = {
  type_add_attr: 1,
  type_damage_appent: 101,
  type_damage_burn: 102,
  type_freezing: 103,
  type_vertigo: 104,
  type_restoreHP: 105,
  type_riseRestoreHP: 106,
  type_restoreAnger: 107,
  type_defenceChangeAck: 108,
  type_easyDamage: 109,
  type_lossHP: 110,
  type_damageMaxPct: 111,
  type_damageCounter: 113,
  type_fireAir: 114,
  type_add_attr_steal: 115,
  type_damage_costHp: 116,
} as const;

type Hit = (carrier: BattleObject, buff: BattleBuff) => void;

/**
 * Health is set to `final`, and `value` is only the number that flies up: with 120 and 380, the
 * bar goes to 380 whatever it showed before.
 */
const harm: Hit = (carrier, { value, final }) => {
  carrier.setCurrHP(final);
  carrier.field.showDamageText(carrier, DamageTextType.Damage, value);
};
const heal: Hit = (carrier, { value, final }) => {
  carrier.setCurrHP(final);
  carrier.field.showDamageText(carrier, DamageTextType.Cure, value);
};

/** What is seen of a hit, beside its effect. Kinds that are not here only play that. */
const hits = new Map<number, Hit>([
  [BattleBuffType.type_damage_appent, harm],
  [BattleBuffType.type_damage_burn, harm],
  [BattleBuffType.type_lossHP, harm],
  [BattleBuffType.type_damageCounter, harm],
  [BattleBuffType.type_add_attr_steal, harm],
  [BattleBuffType.type_damage_costHp, harm],
  [BattleBuffType.type_restoreHP, heal],
  [BattleBuffType.type_restoreAnger, (carrier, { final }) => carrier.setCurrAnger(final)],
  [
    BattleBuffType.type_riseRestoreHP,
    (carrier, buff) => {
      // `rise` clears the mark of having fallen but leaves health alone, so without this the next
      // check for the dead would let the carrier fall again.
      heal(carrier, buff);
      carrier.rise();
    },
  ],
]);

interface Carried {
  /**
   * Replaced when the same buff comes again, while the table row and the effect stay those of the
   * first time.
   */
  bufData: BattleBuff;
  readonly bufItem: Sections['Skill.buff'] | undefined;
  /** Its effect, if it stays as long as the buff. */
  readonly bufLoader3D: GLoader3D | undefined;
}

/** The buffs that a participant carries, in the order in which they came. */
export class BattleBuffs {
  readonly #carrier: BattleObject;
  #battleBuffs: Carried[] = [];

  constructor(carrier: BattleObject) {
    this.#carrier = carrier;
  }

  /**
   * A buff without a table row yields an empty string, so places here match those in the list.
   */
  get icons(): readonly string[] {
    return this.#battleBuffs.map(({ bufItem }) => bufItem?.icon ?? '');
  }

  /** One that is carried already takes the new data, and only an effect that plays once is seen again. */
  buffInsert(buff: BattleBuff, source: BattleObject | undefined): void {
    const carried = this.#battleBuffs.find(({ bufData }) => bufData.bufID === buff.bufID);
    if (carried) {
      carried.bufData = buff;
      if (!carried.bufLoader3D) this.#playEffect(buff, false);
    } else {
      const isLasting = buffEffectOf(buff.bufID)?.isLasting ?? false;
      const loader = this.#playEffect(buff, isLasting);
      // An effect that plays once removes itself at its end, so its loader is not kept; the
      // missing loader also lets a repeat play it again.
      this.#battleBuffs.push({
        bufData: buff,
        bufItem: LocaleData.getSkillBuffItem(buff.bufID),
        bufLoader3D: isLasting ? loader : undefined,
      });
      this.#drawIcons();
    }
    this.#announce(buff, source);
  }

  buffHit(buff: BattleBuff, source: BattleObject | undefined): void {
    hits.get(buff.type)?.(this.#carrier, buff);
    // Leaves current health as the hit set it; a maximum of zero or none changes nothing.
    if (buff.battleMaxHP) this.#carrier.setCurrHP(undefined, buff.battleMaxHP);
    this.#playEffect(buff, false);
    this.#announce(buff, source);
  }

  /** The end of one stun is the end of all. */
  buffRemove({ bufID, type }: BattleBuff): void {
    const isStun = type === BattleBuffType.type_vertigo;
    // With stuns 7 and 9 carried, the end of 7 removes both, so the later end of 9 finds nothing
    // and must not warn.
    const ending = this.#battleBuffs.filter(({ bufData }) => (isStun ? bufData.type === type : bufData.bufID === bufID));
    if (ending.length === 0 && !isStun) console.warn('error remove buff id ->', bufID);
    this.#battleBuffs = this.#battleBuffs.filter(buff => !ending.includes(buff));
    for (const { bufLoader3D } of ending) if (bufLoader3D) this.#carrier.field.removeEffect(bufLoader3D);
    if (ending.length > 0) this.#drawIcons();
  }

  #playEffect({ bufID }: BattleBuff, isLasting: boolean): GLoader3D | undefined {
    const effect = buffEffectOf(bufID);
    return effect && this.#carrier.playEffect(effect.spine, effect.point, isLasting);
  }

  #drawIcons(): void {
    // Cells read `icons` by index, so the list must be changed before this is called. Pets and
    // retainers have no health values and draw none.
    const list = this.#carrier.isEntity() ? this.#carrier.displayObj?.parts.group_topui.parts.list_bufficon : undefined;
    if (list) list.numItems = this.#battleBuffs.length;
  }

  /** A retainer says what it does. */
  #announce({ skillId }: BattleBuff, source: BattleObject | undefined): void {
    if (source?.isElite()) source.field.doEliteAttack(source, LocaleData.getSkillProto(skillId)?.name ?? '');
  }
}
