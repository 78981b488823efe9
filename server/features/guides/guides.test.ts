/*
 * Checks on a started server that guides can be finished, unknown ones are refused, and a system's
 * present is given once.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enter } from '../../player/testing';

test('guides are finished, and the presents of new systems are taken once', () => {
  const { player } = enter();
  expect(player.ask('finishGuide', { id: 10001 })?.guideItem).toStrictEqual({ id: 10001, take: 2, finish: 1 });
  expect(player.ask('finishGuide', { id: 9 })?.errorcode).toBe(PErrCode.newguide_not_exist);
  player.ask('setActivationSkip', {});
  expect(player.ask('takeGuideBonuses', { id: 9 })).toMatchObject({ guideItem: { take: 2 }, bonusesResult: { stone: 50 } });
  // The first claim set take to 2, so asking again is refused.
  expect(player.ask('takeGuideBonuses', { id: 9 })?.errorcode).toBe(PErrCode.newguide_cannot_take);
});
