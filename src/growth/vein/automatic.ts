import type { Gem } from '#generated/messages';

/** What the automatic mode looks for, and how it goes about it. */
export interface VeinAutoInfo {
  /** The lowest one that is kept. */
  readonly quality: number;
  readonly combatPower: boolean;
  /** Whether power and attributes must hold together (1), either of them (0), or there is no such choice (-1). */
  readonly isAnd: number;
  readonly isAttr1: boolean;
  readonly isBuff: boolean;
  /** Places in a gem's list of values; -1 for any. */
  readonly attr: { readonly battleAttr: number; readonly defenseAttr: number };
  /** The set that it must belong to. */
  readonly buff: number;
  readonly speed: number;
  readonly count: number;
}

/** Whether the automatic mode stops for a gem. */
export const isWanted = ({ quality, combatPower, isAnd, isAttr1, isBuff, attr, buff }: VeinAutoInfo, gem: Gem): boolean => {
  const values = gem.attrs.split(',');
  const isStronger = (gem.diffCombatPower ?? 0) > 0;
  const hasAttributes = [attr.battleAttr, attr.defenseAttr].every(place => place === -1 || values[place] !== '0');
  const holds = (): boolean => {
    if (isAnd === 1) return combatPower && isAttr1 && isStronger && hasAttributes;
    if (isAnd === 0) return combatPower && isAttr1 && (isStronger || hasAttributes);
    return (!combatPower || isStronger) && (!isAttr1 || hasAttributes);
  };
  return gem.quality >= quality && holds() && (!isBuff || gem.setId === buff);
};
