/*
 * Checks that the first mount is refused while its system is locked, granted once it is unlocked,
 * and refused again the second time.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enter } from '../../player/testing';

test('the first mount comes once', () => {
  const { player } = enter();
  expect(player.ask('mountOpen', {})?.errorcode).toBe(PErrCode.activation_sys_insufficient);
  player.ask('setActivationSkip', {});
  expect(player.ask('mountOpen', {})?.mount).toMatchObject({ tid: 1, stage: 1 });
  expect(player.ask('mountOpen', {})?.errorcode).toBe(PErrCode.mount_is_open);
});
