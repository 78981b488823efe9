import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import type { Chance } from '../core/chance';
import type { Side } from './side';
import type { Deed, Skill } from './skills';

/** Ways to strike: what raises the damage, what lowers it, and what may make it strike again. */
export const ways = {
  strike: { enhance: 0, weaken: 0, combo: ENTITIATTR.CHANCE_COMBO },
  art: { enhance: ENTITIATTR.ENHANCE_MAGIC, weaken: ENTITIATTR.WEAKNESS_MAGIC, combo: ENTITIATTR.CHANGE_MAGIC_COMBO },
  pet: { enhance: ENTITIATTR.ENHANCE_SPIRIT_PET, weaken: ENTITIATTR.WEAKNESS_SPIRIT_PET, combo: 0 },
  retainer: { enhance: 0, weaken: 0, combo: 0 },
} as const;
export type Way = keyof typeof ways;

/** The main figure strikes, not one of its helpers. */
export const isOwn = (way: Way): boolean => way === 'strike' || way === 'art';

/** No chance is surer than this, whatever somebody wears. */
const surest = 75;
/** Everybody hits hard now and then, and slips away from a blow. */
const natural: ReadonlyMap<number, number> = new Map<number, number>([
  [ENTITIATTR.CHANCE_CRITICAL, 10],
  [ENTITIATTR.CHANCE_MISS, 5],
]);

const resistanceTo: ReadonlyMap<number, number> = new Map<number, number>([
  [ENTITIATTR.CHANCE_COMBO, ENTITIATTR.RESISTANCE_COMBO],
  [ENTITIATTR.CHANCE_COUNTER, ENTITIATTR.RESISTANCE_COUNTER],
  [ENTITIATTR.CHANCE_CRITICAL, ENTITIATTR.RESISTANCE_CRITICAL],
  [ENTITIATTR.CHANCE_MISS, ENTITIATTR.RESISTANCE_MISS],
  [ENTITIATTR.CHANGE_VAMPIRE, ENTITIATTR.RESISTANCE_VAMPIRE],
  [ENTITIATTR.CHANCE_VERTIGO, ENTITIATTR.RESISTANCE_VERTIGO],
  [ENTITIATTR.CHANGE_MAGIC_COMBO, ENTITIATTR.RESISTANCE_MAGIC_COMBO],
]);

export const amountOf = ({ deeds }: Skill, word: Deed['word']): number => deeds.find(deed => deed.word === word)?.amount ?? 0;

/** Damage of a skill in percent of attack, all blows together; each may be so much stronger than the one before. */
const percentOf = (skill: Skill): number => {
  const rising = amountOf(skill, 'rising');
  return skill.deeds.reduce((sum, { word, amount, times }) => {
    if (word === 'hit') return sum + amount;
    return word === 'blows' ? sum + amount * (times + (rising / 100) * ((times * (times - 1)) / 2)) : sum;
  }, 0);
};

export const strikes = ({ deeds }: Skill): boolean => deeds.some(({ word }) => word === 'hit' || word === 'blows');

/** What is gained beyond what the other one sets against it, as a factor; a loss leaves at least a fifth. */
export const factor = (gain: number, loss = 0): number => 1 + Math.max(-80, gain - loss) / 100;

/** Whether something happens by an attribute of `side` that `target` may resist. */
export const happens = (chance: Chance, side: Side, target: Side, attribute: number, scale = 1, more = 0): boolean => {
  if (!attribute) return false;
  const own = Math.max(0, side.value(attribute) - target.value(ENTITIATTR.IGNORE_BATTLE_ATTR));
  const resistance = Math.max(0, target.value(resistanceTo.get(attribute) ?? 0) - side.value(ENTITIATTR.IGNORE_BATTLE_RESISTANCE));
  const percent = Math.max(0, own - resistance) * scale + (natural.get(attribute) ?? 0) + more;
  return chance.happens(more >= 100 ? 100 : Math.min(surest, percent));
};

/**
 * Whether somebody begins a round: the quicker one mostly does. If he always did, he would win nearly every fight between
 * equals, since both fall in the same round.
 */
export const strikesFirst = (chance: Chance, side: Side, other: Side): boolean =>
  chance.next() < side.agility ** 2 / (side.agility ** 2 + other.agility ** 2);

/** An equal falls after about eight blows. */
export const damageOf = (chance: Chance, side: Side, target: Side, percent: number, pierce = 0): number => {
  const defense = target.defense * (1 - Math.min(100, pierce) / 100);
  const blow = (1.5 * side.attack ** 2) / (side.attack + defense);
  const final = factor(side.value(ENTITIATTR.FINAL_ADD_DAMADE), target.value(ENTITIATTR.FINAL_REDUCE_DAMADE));
  const taken = final * factor(target.sum('weak')) * factor(-target.sum('shield'));
  const luck = 0.8 + 0.4 * chance.next();
  return Math.max(1, Math.round(blow * (percent / 100) * taken * luck));
};

/** Damage of a skill that lands. */
export const blowOf = (chance: Chance, side: Side, target: Side, skill: Skill, way: Way, isCritical: boolean, more: number): number => {
  const { enhance, weaken } = ways[way];
  const despair = amountOf(skill, 'desperate') * (1 - side.health / side.maxHealth);
  const mercy = amountOf(skill, 'finish') * (1 - target.health / target.maxHealth);
  const harder = amountOf(skill, 'critical_damage') + side.value(ENTITIATTR.ENHANCE_CIRTIAL);
  const critical = isCritical ? 0.5 + factor(harder, target.value(ENTITIATTR.WEAKNESS_CIRTIAL)) : 1;
  const raised = factor(despair + mercy) * (enhance ? factor(side.value(enhance), target.value(weaken)) : 1) * critical;
  return damageOf(chance, side, target, (percentOf(skill) + more) * raised, amountOf(skill, 'pierce'));
};

/** The share of damage that comes back as health, in percent. */
export const stealOf = (side: Side, target: Side, skill: Skill, way: Way): number => {
  const own = isOwn(way) ? side.value(ENTITIATTR.CHANGE_VAMPIRE) - target.value(ENTITIATTR.RESISTANCE_VAMPIRE) : 0;
  return Math.max(0, own) + amountOf(skill, 'drain');
};

export const healingOf = (side: Side, other: Side, percent: number): number =>
  (side.maxHealth * percent * factor(side.value(ENTITIATTR.ENHANCE_HEALING), other.value(ENTITIATTR.WEAKNESS_HEALING))) / 100;
