/*
 * Checks when onReachEquip lets auto-fishing stop for a catch, by laying small changes over one
 * base of settings. Each case gives its name, the changed settings, the catch and the expected
 * answer.
 */
import { beforeAll, expect, test } from 'vitest';
import type { Equip } from '#generated/messages';
import { tablesWith } from '../../../server/testing';
import { LocaleData } from '../../state/LocaleData';
import { type automationData, onReachEquip } from './AutoFishing';

// onReachEquip asks LocaleData for rows before it looks at the quality, so tables must be attached
// before the cases run.
beforeAll(() => LocaleData.attach(tablesWith({})));

/**
 * Places in the comma-separated values of attrs, counted from 0.
 */
const critical = 6;
const resistance = 12;
const any = { battleAttr: -1, defenseAttr: -1 };
const settings: automationData = {
  quality: 4,
  combatPower: false,
  isAnd: false,
  isAttr1: false,
  isAttr2: false,
  attr1: any,
  attr2: any,
  speed: 1.5,
  count: 1,
  ticket: false,
  itemTisp: false,
};
const wantsCritical = { isAttr1: true, attr1: { ...any, battleAttr: critical } };
const both = { ...wantsCritical, combatPower: true, isAnd: true };
/**
 * Builds sixteen values, '0' everywhere but '1.5' at the places in specials; onReachEquip takes
 * '0' as lacking the attribute.
 */
const equip = (quality: number, diffCombatPower: number, ...specials: readonly number[]): Equip => ({
  eid: 1,
  cid: 1,
  slot: 1,
  level: 1,
  quality,
  diffCombatPower,
  attrs: Array.from({ length: 16 }, (_, place) => (specials.includes(place) ? '1.5' : '0')).join(),
});

// A bought piece skips the filters: quality 1 against the 4 asked, and power -9, still stop it.
// With isAnd, power 120 without the attribute does not; without isAnd it does.
test.each<readonly [string, Partial<automationData>, Equip, boolean]>([
  ['nothing but the quality is asked', {}, equip(4, -9), true],
  ['below the quality', { ...wantsCritical }, equip(3, 9, critical), false],
  ['power and attribute, both there', both, equip(5, 120, critical), true],
  ['power and attribute, no attribute', both, equip(5, 120), false],
  ['power and attribute, no power', both, equip(5, 0, critical), false],
  ['power or attribute, power alone', { ...both, isAnd: false }, equip(5, 120), true],
  ['power or attribute, neither', { ...both, isAnd: false }, equip(5, -1), false],
  [
    'the second filter is enough',
    { ...wantsCritical, isAttr2: true, attr2: { ...any, defenseAttr: resistance } },
    equip(5, 0, resistance),
    true,
  ],
  [
    'one filter asks for two attributes',
    { isAttr1: true, attr1: { battleAttr: critical, defenseAttr: resistance } },
    equip(5, 0, critical),
    false,
  ],
  ['a weak piece that was paid for', both, { ...equip(1, -9), cid: 100100021 }, true],
  ['a filter that is not ticked', { attr1: { ...any, battleAttr: critical }, combatPower: true }, equip(5, 0, critical), false],
])('auto-fishing stops: %s', (_name, chosen, caught, isReached) => {
  expect(onReachEquip({ ...settings, ...chosen }, caught)).toBe(isReached);
});
