/*
 * Opens chests and merges material through a player's requests, and checks the error codes, what
 * leaves the bag and what comes in. The first test works down a single bag, so its steps hang on
 * their order: stacks shrink as it goes, and later counts rest on earlier refusals having left
 * them alone.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enter } from '../../player/testing';

test('chests open for what they promise, as many as there are', () => {
  const { player, info } = enter();
  player.ask('setActivationSkip', {});
  player.ask('addItems', { param: '130001,3;130014,7;123008,2;' });
  // The first entry was in the bag before the three stacks were added, so it serves as the item
  // that is no chest.
  const [bait, random, chosen, letter] = info.items.map(({ id }) => id);
  expect(player.ask('openChest', { instId: bait ?? 0, count: 1 })?.errorcode).toBe(PErrCode.item_not_chest);
  expect(player.ask('openChest', { instId: random ?? 0, count: 4 })?.errorcode).toBe(PErrCode.item_num_no_enough);
  expect(player.ask('openChest', { instId: random ?? 0, count: 3 })?.itemRemoves).toStrictEqual([{ itemid: random, count: 3, destory: 1 }]);

  const choose = (instId: number | undefined, count: number, index: number) =>
    player.ask('openChest', { instId: instId ?? 0, count, chestSelectArr: [{ index, count }] });
  expect(choose(chosen, 1, 9)?.errorcode).toBe(PErrCode.item_chest_choose_error);
  expect(choose(chosen, 7, 1)?.errorcode).toBe(PErrCode.bag_pet_not_enough);
  // The refusal came before takeStack, so all seven chests are still there.
  expect(info.items.find(({ id }) => id === chosen)?.count).toBe(7);
  expect(choose(chosen, 6, 2)?.bonusesResult.inserts).toHaveLength(6);
  expect(info.petModuleInfo.pet.map(({ protoId }) => protoId)).toStrictEqual(new Array(6).fill(15002));

  // The second retainer of a kind becomes what the first one is made from.
  expect(choose(letter, 2, 1)?.bonusesResult.inserts).toMatchObject([
    { itemInst: { elitemonster: { protoId: 20039 } } },
    { itemInst: { elitemonsterdebris: { protoId: 25039, count: 30 } } },
  ]);
});

test('recipes take their material, and nothing comes from nothing', () => {
  const { player } = enter();
  player.ask('addItem', { protoId: 120010, count: 25 });
  // One merge takes 10 pieces: 25 fall short of the 30 for three, but cover the 20 for two.
  expect(player.ask('mergeItem', { mergeId: 13, count: 3 })?.errorcode).toBe(PErrCode.item_num_no_enough);
  expect(player.ask('mergeItem', { mergeId: 13, count: 0 })?.errorcode).toBe(PErrCode.param_error);
  expect(player.ask('mergeItem', { mergeId: 13, count: 2 })).toMatchObject({
    itemInserts: [{ addCount: 2 }],
    itemRemoves: [{ count: 20 }],
  });
});
