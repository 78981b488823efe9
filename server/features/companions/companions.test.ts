/*
 * Plays the companion requests through a player who enters with given things, and checks replies,
 * bag and companion data together. Trips, gifts and duels would take very long to reach their
 * limits, so the tests turn the clock or write stamina, liking, level and phase straight into the
 * player's data before they ask. They therefore rely on that data being the live object and not a
 * copy.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enterWithThings } from '../../player/testing';

const minute = 60_000;
const [cake, lantern, wine, bell] = [120017, 120019, 120022, 150001];

const enter = (things = '') => {
  const entered = enterWithThings(things);
  return { ...entered, data: entered.info.companionData };
};

// A trip of ten leaves 1, so the newcomer began with 11. After 65 minutes two half hours are full,
// which makes 3, and the five minutes over bring nothing yet. A whole day would bring 48 more, but
// it stops at 11 and no next time is set.
test('stamina comes back every half an hour, never beyond its maximum, and wine brings it sooner', () => {
  const { player, data, countOf, clock } = enter(`${wine},5;`);
  player.ask('explore', { ten: 1 });
  expect(data.stamina).toBe(1);
  expect(player.ask('explore', { ten: 1 })?.errorcode).toBe(PErrCode.companion_explore_stamina_not_enough);
  clock.turn(65 * minute);
  expect(data.stamina).toBe(3);
  clock.turn(24 * 60 * minute);
  expect(data).toMatchObject({ stamina: 11, nextStaminaRecoverTime: 0 });
  // Somebody has waited to see whether the player would come again.
  expect(data.companionCounter.find(({ id }) => id === 2)).toMatchObject({ nowValue: 2, targetValue: 2 });
  player.ask('explore', { ten: 0 });
  // Counted after the trip, which may itself have changed what is in the bag. The trip left room
  // for one, so of the five asked for only one wine is used.
  const before = countOf(wine);
  expect(player.ask('addExploreStamina', { count: 5 })?.stamina).toBe(11);
  expect(countOf(wine)).toBe(before - 1);
});

test('what a companion has lost is found once, and never after they have met', () => {
  const { player, data, countOf } = enter();
  const keepsakes = [1, 2, 3, 4, 5, 6, 7, 8].map(number => 150000 + number);
  // Eighty times ten outings are enough for even rare things to turn up, and for a second one to
  // show if it could.
  for (let trip = 0; trip < 80; trip++) {
    data.stamina = 10;
    player.ask('explore', { ten: 1 });
  }
  expect(keepsakes.map(countOf)).toEqual(keepsakes.map(() => 1));
  const ready = data.companionCounter.filter(({ nowValue, targetValue }) => nowValue >= targetValue);
  expect(ready).toHaveLength(8);
  expect(player.ask('unlockCompanion', { companionId: 3 })?.errorcode).toBe(0);
  expect(player.ask('unlockCompanion', { companionId: 3 })?.errorcode).toBe(PErrCode.companion_unlocked);
  expect(player.ask('unlockCompanion', { companionId: 1 })?.errorcode).toBe(PErrCode.companion_insufficient_unlock);
  const [friend = expect.fail('nobody is a friend')] = data.companions;
  // Close enough to the next level for meetings in the 200 outings below to reach it.
  friend.liking = 49;
  for (let trip = 0; trip < 20; trip++) {
    data.stamina = 10;
    player.ask('explore', { ten: 1 });
  }
  expect(countOf(bell)).toBe(0);
  // The friend lives at one of the places, and was met there now and then.
  expect(friend.level).toBe(1);
  expect(data.companionAttrs[0]).toBe('30');
});

test('ten presents are as many as there are, and none is taken from a friend who cannot be dearer', () => {
  const { player, data, countOf } = enter(`${bell},1;${cake},7;${lantern},12;`);
  const give = (itemId: number, count = 10) => player.ask('increaseCompanionLiking', { companionId: 3, itemId, count });
  expect(give(cake)?.errorcode).toBe(PErrCode.companion_no_unlock);
  player.ask('unlockCompanion', { companionId: 3 });
  // Ten are meant, but only seven cakes are there, and all seven go.
  expect(give(cake)?.companion).toMatchObject({ level: 1, liking: 20 });
  expect(countOf(cake)).toBe(0);
  expect(give(cake)?.errorcode).toBe(PErrCode.companion_using_liking_item_empty);
  expect([give(wine)?.errorcode, give(lantern, -1)?.errorcode]).toEqual([PErrCode.param_error, PErrCode.param_error]);

  // Just below the top: two of the twelve lanterns reach level 180, and the other ten stay in the
  // bag.
  Object.assign(data.companions[0] ?? {}, { level: 179, liking: 9600, phase: 8 });
  expect(give(lantern)?.companion).toMatchObject({ level: 180, phase: 9, liking: 9940 });
  expect(countOf(lantern)).toBe(10);
  expect(give(lantern)?.errorcode).toBe(PErrCode.item_used_already_max);
  expect(data.companionAttrs[20]).toBe('14');
});

test('duels are fought in their order, as soon as player and friendship are ready for them', () => {
  const { player, data } = enter(`${bell},1;`);
  const duel = (duelPhase: number) => player.ask('duelCompanion', { companionId: 3, duelPhase });
  player.ask('unlockCompanion', { companionId: 3 });
  const [friend = expect.fail('nobody is a friend')] = data.companions;
  // With no duel won yet only the first is open, so neither 0 nor 2 is accepted.
  expect([duel(0), duel(2)].map(reply => reply?.errorcode)).toEqual([PErrCode.param_error, PErrCode.param_error]);
  // A newcomer with bare hands loses.
  expect(duel(1)).toMatchObject({ errorcode: 0, battleResult: { isWin: false }, companion: { duelPhase: 0 } });
  friend.duelPhase = 20;
  expect(duel(21)?.errorcode).toBe(PErrCode.companion_duel_player_not_enough);
  // The player's level is checked before the friendship, so the second refusal shows only once the
  // first is out of the way.
  player.ask('directLevel', { targetLevel: 310 });
  expect(duel(21)?.errorcode).toBe(PErrCode.companion_duel_liking_not_enough);
});
