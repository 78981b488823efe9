import type { Sections } from '#generated/tables';

export type Treasure = Sections['MagicWeapon.treasureShapeDescription'];
type Level = Sections['MagicWeapon.levelGrowth'];
type Star = Sections['MagicWeapon.starGrowth'];

/** What treasures do, by `gainType`; every other kind always gives attack or health. */
export const treasureGain = { cumulative: '2', economic: '3', activity: '4' } as const;

const direct: Readonly<Record<string, keyof Level>> = {
  5: 'directAttributeRedAttack',
  6: 'directAttributeRedHealth',
  7: 'directAttributeOrangeAttack',
  8: 'directAttributeOrangeHealth',
};
const cumulative: Readonly<Record<string, keyof Level>> = {
  1: 'orangePassiveSingleAttack',
  2: 'orangePassiveSingleDefense',
  3: 'orangePassiveSingleHealth',
  4: 'purplePassiveSingleAttack',
  5: 'purplePassiveSingleDefense',
  6: 'purplePassiveSingleHealth',
  7: 'bluePassiveSingleAttack',
  8: 'bluePassiveSingleDefense',
  9: 'bluePassiveSingleHealth',
};
const activity: Readonly<Record<string, keyof Level>> = {
  5: 'eventBonusAttributeOrangeTreasurePercentage',
  4: 'eventBonusAttributePurpleTreasurePercentage',
};
/** Whether it always gives attack or health. */
export const isDirect = ({ gainType }: Treasure): boolean => gainType in direct;

const columnOf = ({ gainType, cumulativeAttribute, quality }: Treasure) =>
  gainType === treasureGain.cumulative
    ? cumulative[cumulativeAttribute]
    : gainType === treasureGain.activity
      ? activity[quality]
      : direct[gainType];

/** What a treasure does at a level; of an economic one, which of its kind it is. */
export const baseEffectOf = (treasure: Treasure, level: Level | undefined): string => {
  const column = columnOf(treasure);
  return treasure.gainType === treasureGain.economic ? treasure.economic_bonus_type : ((column && level?.[column]) ?? '0');
};

/** How many times that, at a star. Economic ones do not grow. */
export const starFactorOf = ({ gainType }: Treasure, star: Star | undefined): number => {
  if (!star || gainType === treasureGain.economic) return 1;
  if (gainType === treasureGain.cumulative) return Number(star.stackable_bonus_value);
  return Number(gainType === treasureGain.activity ? star.activity_bonus_value : star.instant_bonus_value);
};

/** How often a cumulative effect has added up after so many plays, and how often it may at that level. */
export const stacksOf = (
  { stackableCount, passiveApplyTimesType }: Treasure,
  level: Level | undefined,
  plays: number,
): { readonly stacks: number; readonly cap: number } => {
  const cap = Number(passiveApplyTimesType === '1' ? level?.passiveApplyTimes1 : level?.passiveApplyTimes2);
  return { stacks: Math.min(Math.floor(plays / Number(stackableCount)), cap), cap };
};
