/*
 * Plays seven days of signing in through a client and checks both the answers and the record left
 * behind.
 */
import { expect, test } from 'vitest';
import { enterWithVouchers } from '../../player/testing';
import { signInOf } from './signIn';

test('one signs in once a day, and after seven days nobody asks any more', () => {
  const { clock, client, player } = enterWithVouchers(0);
  client.ask('setActivationSkip', {});
  const sign = () => client.ask('sevenDays', { tid: 1 })?.errorcode === 0;
  const days = Array.from({ length: 7 }, () => {
    const signed = [sign(), sign()];
    clock.turn(24 * 3600_000);
    return signed;
  });
  expect(days).toEqual(new Array(7).fill([true, false]));
  // The turn after the seventh day leaves `signStart` at 1, because `start` is set.
  expect(signInOf(player)).toMatchObject({ signNum: 7, signStart: 1, start: 1 });
});
