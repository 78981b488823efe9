/*
 * Lists price and bonuses of levels 1 to 100, most of them in plain proportion to the level.
 */
import { type Formula, range } from '../tools/tables/formula';

const TOP = 100;

/**
 * The single passives keep orange, purple and blue at 3 to 2 to 1, so a change to one belongs in
 * all three. Level 99 still costs 302, level 100 nothing.
 */
const levels: Formula = () =>
  range(1, TOP).map(level => ({
    level,
    consumeItemId: 120051,
    consumeQuantity: level < TOP ? 5 + 3 * level : 0,
    directAttributeRedAttack: 60 * level,
    directAttributeRedHealth: 420 * level,
    directAttributeOrangeAttack: 40 * level,
    directAttributeOrangeHealth: 280 * level,
    orangePassiveSingleAttack: 6 * level,
    orangePassiveSingleDefense: 3 * level,
    orangePassiveSingleHealth: 42 * level,
    purplePassiveSingleAttack: 4 * level,
    purplePassiveSingleDefense: 2 * level,
    purplePassiveSingleHealth: 28 * level,
    bluePassiveSingleAttack: 2 * level,
    bluePassiveSingleDefense: level,
    bluePassiveSingleHealth: 14 * level,
    eventBonusAttributeOrangeTreasurePercentage: 3 + level / 10,
    eventBonusAttributePurpleTreasurePercentage: 2 + level / 20,
    passiveApplyTimes1: 10 + level,
    passiveApplyTimes2: 30 + 2 * level,
  }));
export default levels;
