import type { Sections } from '#generated/tables';
import { ENTITIATTR, monsterAttributes } from '../../src/vocabulary/constants/battle';

/** What somebody can do, as the client lists it: entry id - 1 holds attribute id of `ENTITIATTR`. */
export type Attributes = readonly number[];

export const attributeOf = (attributes: Attributes, id: number): number => attributes[id - 1] ?? 0;

/** Gains by attribute id, added up. */
export class Sum {
  readonly attributes: number[] = new Array<number>(ENTITIATTR.MAX).fill(0);

  add(id: number, amount: number): void {
    this.attributes[id - 1] = attributeOf(this.attributes, id) + amount;
  }
}

/** Health, attack, defense and agility: what is gained, what it grows by in percent, and what comes of it. */
export const basics = [
  { base: ENTITIATTR.HEALTH, percent: ENTITIATTR.HEALTH_GROWUP_PCT, final: ENTITIATTR.FINAL_HP },
  { base: ENTITIATTR.ATTACK, percent: ENTITIATTR.ATTACK_GROWUP_PCT, final: ENTITIATTR.FINAL_ATTACK },
  { base: ENTITIATTR.DEFENSE, percent: ENTITIATTR.DEFENSE_GROWUP_PCT, final: ENTITIATTR.FINAL_DEFENSE },
  { base: ENTITIATTR.SPEED, percent: ENTITIATTR.SPEED_GROWUP_PCT, final: ENTITIATTR.FINAL_SPEED },
] as const;

/** The same with health, attack, defense and agility at so many times what they are. */
export const withBasics = (attributes: Attributes, factor: number): Attributes => {
  const raised: readonly number[] = basics.map(({ final }) => final);
  return attributes.map((value, place) => (raised.includes(place + 1) ? Math.round(value * factor) : value));
};

/** The six things that happen by chance in a battle, each with what keeps it away, in the order of equipment. */
export const chances = [
  { chance: ENTITIATTR.CHANCE_COMBO, resistance: ENTITIATTR.RESISTANCE_COMBO },
  { chance: ENTITIATTR.CHANCE_COUNTER, resistance: ENTITIATTR.RESISTANCE_COUNTER },
  { chance: ENTITIATTR.CHANCE_CRITICAL, resistance: ENTITIATTR.RESISTANCE_CRITICAL },
  { chance: ENTITIATTR.CHANCE_MISS, resistance: ENTITIATTR.RESISTANCE_MISS },
  { chance: ENTITIATTR.CHANGE_VAMPIRE, resistance: ENTITIATTR.RESISTANCE_VAMPIRE },
  { chance: ENTITIATTR.CHANCE_VERTIGO, resistance: ENTITIATTR.RESISTANCE_VERTIGO },
] as const;

/** What the sixteen values of an equipment piece or a gem add to. */
export const pieceOrder: readonly number[] = [
  ...basics.map(({ base }) => base),
  ...chances.map(({ chance }) => chance),
  ...chances.map(({ resistance }) => resistance),
];

const special = [
  ENTITIATTR.FINAL_ADD_DAMADE,
  ENTITIATTR.FINAL_REDUCE_DAMADE,
  ENTITIATTR.ENHANCE_CIRTIAL,
  ENTITIATTR.ENHANCE_HEALING,
  ENTITIATTR.ENHANCE_SPIRIT_PET,
  ENTITIATTR.ENHANCE_MAGIC,
  ENTITIATTR.WEAKNESS_CIRTIAL,
  ENTITIATTR.WEAKNESS_HEALING,
  ENTITIATTR.WEAKNESS_SPIRIT_PET,
  ENTITIATTR.WEAKNESS_MAGIC,
] as const;

/** Combat power of somebody alone: one number to compare by. */
export const powerOf = (attributes: Attributes): number => {
  const total = (ids: readonly number[]) => ids.reduce((sum, id) => sum + attributeOf(attributes, id), 0);
  const { FINAL_HP, FINAL_ATTACK, FINAL_DEFENSE, FINAL_SPEED } = ENTITIATTR;
  const body = attributeOf(attributes, FINAL_HP) / 10 + total([FINAL_ATTACK, FINAL_DEFENSE, FINAL_SPEED]);
  const skill = total(chances.map(({ chance }) => chance)) / 400 + total(chances.map(({ resistance }) => resistance)) / 800;
  return Math.round(body * (1 + skill + total(special) / 200));
};

export const attributesOfMonster = (monster: Sections['Monster.items']): Attributes => {
  const sum = new Sum();
  for (const [column, id] of monsterAttributes) sum.add(id, Number(monster[column]));
  return sum.attributes;
};
