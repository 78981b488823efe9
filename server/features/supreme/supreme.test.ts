/*
 * Checks the supreme treasures through a client: draws and their marks, the exchange of pets,
 * stars, the finest equipment and the bait that comes back. Most tests set the owned treasures
 * directly, since earning them would take many draws, and then compare the answers with the
 * player's data.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { makePiece } from '../../player/equipment';
import { enter } from '../../player/testing';

/**
 * Treasures are written straight into the player's data, past the rules for earning them. `things`
 * lists an id and a count for each item, with a semicolon after each.
 */
const enterWith = (treasures: readonly (readonly [id: number, level: number])[], things = '') => {
  const joined = enter();
  joined.info.goldFinger.ids = treasures.map(([id, level]) => ({ id, level }));
  if (things) joined.player.ask('addItems', { param: things });
  return joined;
};
const all = [1, 2, 3, 4, 5].map(id => [id, 5] as const);

test('whoever owns all five draws on for everything else, and the score never falls', () => {
  const { player, info } = enterWith(all, '120039,1500;');
  // With nothing left to earn, no draw may come back empty, so five results are due each time. The
  // 300 rounds use up all 1500 items at 10 points each, which makes 15,000.
  for (let time = 0; time < 300; time++) expect(player.ask('pumpGoldFinger', { count: 5 })?.bonusesArr).toHaveLength(5);
  expect([info.goldFinger.score, info.goldFinger.ids.length]).toEqual([15_000, 5]);
});

test('vouchers bring the next treasures closer: marks that were passed are made good by the next draws', () => {
  const { player, info } = enterWith([[1, 0]], '120039,5;');
  info.base.chance = '34000';
  for (let time = 0; time < 52; time++) player.ask('buyGiftWithChance', { id: 8 });
  expect(info.goldFinger.score).toBeGreaterThan(33_333);
  // Two of the five draws bring the treasures whose marks the vouchers had passed; only the other
  // three have results.
  expect(player.ask('pumpGoldFinger', { count: 5 })?.bonusesArr).toHaveLength(3);
  expect(info.goldFinger.ids.map(({ id }) => id)).toEqual([1, 2, 3]);
});

test('a pet that is locked, helps another, or was raised stays', () => {
  const { player, info } = enterWith([[2, 1]], '14001,1;14002,1;14003,1;14004,1;14005,1;13001,1;');
  const [locked, helped, helper, raised, free, common] = info.petModuleInfo.pet;
  if (!locked || !helped || !helper || !raised || !free || !common) return expect.fail('pets are missing');
  locked.isLock = 1;
  // `assignPet` is set on the one that is helped, and the helper is the one that must stay.
  helped.assignPet = helper.id;
  raised.soulLevel = 1;
  const swap = ({ id }: { readonly id: number }, protoId = 14006) => player.ask('replacePetInst', { petId: id, protoId });
  // The last three fail on quality or choice: a pet of another quality, a wish outside the
  // quality, and a wish for the kind it already is.
  expect(
    [swap(locked), swap(helper), swap(raised), swap(common), swap(free, 15001), swap(free, 14005)].map(reply => reply?.errorcode),
  ).toEqual([
    ...[PErrCode.pet_is_locked, PErrCode.animalFairyland_pet_battled, PErrCode.param_error],
    ...new Array(3).fill(PErrCode.goldfinger_replace_quality_error),
  ]);
  // The six refusals before used up nothing, so the one exchange of the day is still free.
  expect(swap(free)?.pet.protoId).toBe(14006);
  // The limit is checked before the pet, so this refusal says nothing about the helped pet itself.
  expect(swap(helped)?.errorcode).toBe(PErrCode.goldfinger_pet_replace_max);
  expect(info.petModuleInfo.pet).toHaveLength(6);
});

test('the second treasure makes pets stronger, and the heavy sword brings more than the best cast', () => {
  const { player, info, server } = enterWith([], '14001,1;120040,500;');
  const [pet] = info.petModuleInfo.pet;
  const power = () => Number(info.base.combatPower);
  player.ask('summonpet', { petId: pet?.id ?? 0 });
  const before = power();
  info.goldFinger.ids = [
    { id: 2, level: 3 },
    { id: 4, level: 4 },
  ];
  // The price is that of the step from three stars to four.
  expect(player.ask('levelUpGoldFinger', { id: 2 })).toMatchObject({ errorcode: 0, itemRemoves: [{ count: 70 }] });
  expect(power()).toBeGreaterThan(before);
  const equip = player.ask('onReplaceEquip', { slot: 3 })?.equip;
  if (!equip) return expect.fail('nothing was brought');
  const healthOf = ({ attrs }: { readonly attrs: string }) => Number(attrs.split(',')[0]);
  // Fifty pieces rolled by chance from the same one are the measure; the best of them must still
  // have less health.
  const casts = Array.from({ length: 50 }, () => healthOf(makePiece(server, equip)));
  expect(healthOf(equip)).toBeGreaterThan(Math.max(...casts));
  expect(info.forgeEquips).toMatchObject([{ eid: equip.eid, slot: 3 }]);
  // The piece comes with the answer alone, so the client must not be told of it a second time.
  expect(player.told('onForgeEquipAdd')).toEqual([]);
});

test('the first supreme treasure comes with catches, and gives bait back', () => {
  const { player, info } = enter();
  player.ask('addItem', { protoId: 120001, count: 100 });
  const cast = () => {
    player.ask('breakdown', {});
    return player.ask('forge', { count: 1 })?.itemInserts.length ?? 0;
  };
  const given = Array.from({ length: 40 }, cast);
  expect(info.goldFinger).toMatchObject({ forge: 20, ids: [{ id: 1, level: 0 }] });
  expect(info.activation.sys).toContainEqual({ id: 10010, take: 2, finish: 0 });
  expect(given.lastIndexOf(1)).toBe(39);
  // One cast in forty answered with an insert, and the line above shows that it was the last.
  expect(given.filter(Boolean)).toHaveLength(1);
});
