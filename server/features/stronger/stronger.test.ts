/*
 * Praises a build twice through a client and checks that only the first time counts.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enter } from '../../player/testing';

test('a build is praised once', () => {
  const { player } = enter();
  player.ask('setActivationSkip', {});
  // Both lists follow the table of builds; build 3 has the third place.
  expect(player.ask('strongerPraise', { praise: 3 })).toMatchObject({ praise: [0, 0, 1, 0, 0, 0, 0], data: [0, 0, 1, 0, 0, 0, 0] });
  expect(player.ask('strongerPraise', { praise: 3 })?.errorcode).toBe(PErrCode.param_error);
});
