/*
 * Lets strength run short three times across a midnight and counts the offers told so far: the
 * second shortage falls on a new day, yet adds none.
 */
import { expect, test } from 'vitest';
import { hour } from '../../core/clock';
import { enterWithVouchers } from '../../player/testing';

test('what is still on offer after midnight does not come a second time', () => {
  const { server, clock, client, player } = enterWithVouchers(0);
  client.ask('setActivationSkip', {});
  const offerAfter = (hours: number) => {
    clock.turn(hours * hour * 1000);
    server.noteNeed(player, 'strength');
    clock.turn(100);
    // The count is cumulative, so an unchanged number means nothing new was offered.
    return client.told('expiredGiftsAdd').length;
  };
  // At 23, 1 and 3 o'clock; a group stays for three hours and a half.
  expect([offerAfter(19), offerAfter(2), offerAfter(2)]).toEqual([1, 1, 2]);
});
