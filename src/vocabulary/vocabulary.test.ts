/*
 * Checks that the tables of texts and codes agree with each other, so that a code added to one
 * without its counterpart fails here and not in front of a player.
 */
import { expect, test } from 'vitest';
import { PErrCode } from './PErrCode';
import { StrVal } from './StrVal';
import { VarVal } from './VarVal';
import { viewPlaces } from './views';

test('every failure has words, and no words stand for a failure that does not exist', () => {
  // Object.values of a numeric enum gives the names as well as the codes, so only numbers are
  // kept.
  const codes = new Set(Object.values(PErrCode).filter(code => typeof code === 'number'));
  // Both sides are sorted as text, 10 before 9, which is harmless as long as both do it alike.
  expect(Object.keys(StrVal.ERRCODE).map(Number).sort()).toEqual([...codes].sort());
  expect(StrVal.ERRCODE[PErrCode.signed_in]).toBe('成就任务已全部完成');
  expect(StrVal.ERRCODE[22]).toBeUndefined();
});

test('reward texts list the isle and clan values in the order that players know', () => {
  const order = Object.keys(VarVal.bonusType);
  expect([order[0], order.at(-1), order.length]).toEqual(['item', 'equip', 33]);
  expect(order.slice(order.indexOf('clansolo'), -5)).toEqual([
    ...['clansolo', 'springScore'],
    ...['brumeIsleScore', 'brumeIsleClanScore', 'brumeIslePower', 'brumeIsleBox1', 'brumeIsleBox2', 'grabCityTiger'],
  ]);
});

test('every way of getting an item has a name and a how', () => {
  // Codes from 10001 on are exempt from needing texts.
  const ways = Object.values(VarVal.GUIDE_TYPE).filter(code => Number(code) < 10001);
  expect(ways.filter(code => !StrVal.GETITEM_NAMES[code] || !StrVal.GETITEM_HOWS[code])).toEqual([]);
});

test('every view lies in a package that is loaded at start', () => {
  const packages = new Set<string>(['LyLogo', ...Object.values(VarVal.PACKAGE_FGUIS)]);
  expect([...viewPlaces].filter(([, place]) => !packages.has(place.pkgName))).toEqual([]);
});

test('a lookup finds no text under the names that every object has', () => {
  // A plain object would answer with the constructor inherited from Object.prototype.
  const column: string = 'constructor';
  expect(StrVal.ELITEATTR_NAME[column]).toBeUndefined();
});
