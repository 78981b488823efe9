/*
 * Checks which gems isWanted keeps for the automatic mode. Each case lays its changes over one
 * base gem and states the settings and the expected answer.
 */
import { expect, test } from 'vitest';
import { isWanted, type VeinAutoInfo } from './automatic';

/**
 * -1 demands nothing of that attribute.
 */
const any = { battleAttr: -1, defenseAttr: -1 };
const open: VeinAutoInfo = {
  quality: 2,
  combatPower: false,
  isAnd: -1,
  isAttr1: false,
  isBuff: false,
  attr: any,
  buff: 3,
  speed: 1,
  count: 1,
};
/** Stronger than what is worn, with 连击 but no resistance. */
const gem = { gid: 1, slot: 'qian', quality: 2, level: 1, setId: 0, diffCombatPower: 5, attrs: '0,0,0,0,1.2,0,0,0,0,0,0,0,0,0,0,0' };
/**
 * isAnd stays at -1 here, which the cases expect to work like 1: power and attributes must both
 * hold.
 */
const both = { ...open, combatPower: true, isAttr1: true };
/**
 * The gem has 1.2 at place 4 but 0 at place 10, so it meets only one of the two.
 */
const lacking = { battleAttr: 4, defenseAttr: 10 };

test.each([
  ['quality alone', open, {}, true],
  ['too poor', open, { quality: 1 }, false],
  ['not stronger', { ...open, combatPower: true }, { diffCombatPower: 0 }, false],
  ['an attribute that it has', { ...open, isAttr1: true, attr: { ...any, battleAttr: 4 } }, {}, true],
  ['one of two attributes', { ...open, isAttr1: true, attr: lacking }, {}, false],
  ['both, as long as nothing else was chosen', { ...both, attr: lacking }, {}, false],
  ['both at once', { ...both, isAnd: 1, attr: lacking }, {}, false],
  ['either', { ...both, isAnd: 0, attr: lacking }, {}, true],
  ['another set', { ...open, isBuff: true }, { setId: 2 }, false],
  ['the wanted set', { ...open, isBuff: true }, { setId: 3 }, true],
] as const)('the automatic mode looks for %s', (_, info, change, isKept) => {
  expect(isWanted(info, { ...gem, ...change })).toBe(isKept);
});
