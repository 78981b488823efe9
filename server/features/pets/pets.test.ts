/*
 * Plays the pet handlers through a client's requests and checks error codes, stored state and the
 * bag. `enter` gives the player a list of things by id and count, and its `change` sets fields on
 * a pet directly, to reach states that would take many requests. The tests cover devouring, the
 * growth of power, the milestones of spending, and refusals for want of room or means.
 */
import { expect, test } from 'vitest';
import type { Pet } from '#generated/messages';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enterWithThings } from '../../player/testing';

const enter = (things: string) => {
  const { info, ...entered } = enterWithThings(things);
  const pets = info.petModuleInfo.pet;
  // `pets` is the list as it was on entering. `removePet` puts a new list in its place, so these
  // places keep meaning the first pets.
  const change = (place: number, pet: Partial<Pet>) => Object.assign(pets[place] ?? expect.fail('there is no such pet'), pet);
  return { ...entered, info, change, ids: pets.map(({ id }) => id), power: () => Number(info.base.combatPower) };
};

test('a pet takes in its twin with all that this one took in; others are refused', () => {
  const { player, info, change, ids, countOf } = enter('15001,3;15002,1;');
  const [main = 0, twin = 0, locked = 0, other = 0] = ids;
  change(0, { devourLevel: 37 });
  change(1, { devourLevel: 4, level: 3 });
  change(2, { isLock: 1 });
  const devour = (preyPetId: number, devourerPetId = main) => player.ask('devourpet', { devourerPetId, preyPetId })?.errorcode;
  expect([devour(main), devour(other), devour(locked)]).toEqual([
    PErrCode.pet_not_same_protoid,
    PErrCode.pet_not_same_protoid,
    PErrCode.pet_is_locked,
  ]);
  // A summoned pet cannot be devoured, so the twin is first put at the player's side to see the
  // refusal, then relieved by the other.
  player.ask('summonpet', { petId: twin });
  expect(devour(twin)).toBe(PErrCode.pet_not_devour_summon_pet);
  player.ask('summonpet', { petId: main });
  expect(devour(twin)).toBe(0);
  const [pet] = info.petModuleInfo.pet;
  expect(pet).toMatchObject({ id: main, devourLevel: 40, attackPercentage: 15 + 40 * 3 });
  expect(pet?.buffSkill.length).toBeLessThanOrEqual(4);
  // Four fifths of 200 and 400.
  expect(countOf(120008)).toBe(480);
  expect(info.petModuleInfo.pet).toHaveLength(3);
});

test('whoever stands beside the player makes them stronger: by soul, by a chosen passive, by a partner', () => {
  const { player, change, ids, power } = enter('15001,1;15002,1;120031,100;');
  const [id = 0, partner = 0] = ids;
  const powers = [power()];
  const step = (ask: () => { readonly errorcode: number } | undefined) => {
    expect(ask()?.errorcode).toBe(0);
    powers.push(power());
  };
  step(() => player.ask('summonpet', { petId: id }));
  step(() => player.ask('assignPetToBattle', { mainPetId: id, assignPetId: partner }));
  // A known passive replaces those drawn by chance, so it is certain which choice is a repeat.
  change(0, { buffSkill: [{ buffId: 2301, buffLevel: 1 }] });
  for (let level = 1; level <= 5; level++) expect(player.ask('petSoul', { id })?.soulLevel).toBe(level);
  powers.push(power());
  const choose = (buffId: number, slot = 1) => player.ask('setSoulSkiiBuff', { id, slot, buffId });
  // The pet already has 2301, and the soul has no second place for 2302.
  expect([choose(2301), choose(2101), choose(2302, 2)].map(reply => reply?.errorcode)).toEqual(new Array(3).fill(PErrCode.param_error));
  step(() => choose(2302));
  // The only place is filled by now, so another passive is refused.
  expect(choose(2303)?.errorcode).toBe(PErrCode.param_error);
  // Equal to its own sorted set means that every step raised the power, with no two values alike.
  expect(powers).toEqual([...new Set(powers)].sort((a, b) => a - b));
});

test('what is spent on pets opens milestones, and the next round begins with the first point beyond the last', () => {
  const { player, info, countOf } = enter('120009,100;');
  info.base.petConsumption = 4490;
  const spend = () => player.ask('refreshrecruitingpets', { isADS: 0 })?.errorcode;
  const take = (groupId: number, id: number) => player.ask('takeConsumptionBonuse', { groupId, id })?.errorcode;
  expect(spend()).toBe(0);
  // Only milestones passed by this very spending are listed. Those below the total that was set by
  // hand do not appear.
  expect(info.base.petConsumptionReward).toEqual([{ id: 1, bonuses: [3] }]);
  info.base.petConsumption = 29_990;
  spend();
  expect(info.base.petConsumptionReward).toEqual([{ id: 1, bonuses: [3, 20] }]);
  // The spending before ended within the first round. This one goes beyond it, so a second round
  // opens, still empty.
  spend();
  expect(info.base.petConsumptionReward).toEqual([
    { id: 1, bonuses: [3, 20] },
    { id: 2, bonuses: [] },
  ]);
  // The later place is taken first, as taking place 1 would move the other one up. After both, the
  // round is gone and a further claim finds nothing.
  expect([take(1, 3), take(1, 2), take(1, 1), take(1, 1)]).toEqual([
    PErrCode.pet_con_bonuse_not_exist,
    0,
    0,
    PErrCode.pet_con_bonuse_not_exist,
  ]);
  expect(info.base.petConsumptionReward).toEqual([{ id: 2, bonuses: [] }]);
  expect(countOf(131004)).toBe(1);
});

test('nobody gets a pet, a place or a refresh for nothing', () => {
  const { player, info } = enter('11001,6;120009,30;');
  const offer = (petProtoId: number, petPosition: number) => player.ask('recruitpet', { petProtoId, petPosition })?.errorcode;
  // The first kind is not on offer, the second stands at another place, and the third fits but the
  // six pets fill the bag.
  expect([offer(15001, 1), offer(11001, 2), offer(11001, 1)]).toEqual([
    PErrCode.pet_not_recruitingPets,
    PErrCode.pet_not_recruitingPets,
    PErrCode.bag_pet_not_enough,
  ]);
  expect(player.ask('expandpetinventory', {})?.errorcode).toBe(PErrCode.stone_not_enough);
  expect(player.ask('refreshrecruitingpets', { isADS: 1 })?.errorcode).toBe(PErrCode.ad_count_not_enough);
  info.base.stone = 300;
  for (const places of [7, 8]) expect(player.ask('expandpetinventory', {})?.petBackpackCapacity).toBe(places);
  // The two new places make room, so the last refusal comes from the price: the first recruit has
  // left too little.
  expect([offer(11001, 1), offer(11001, 1), offer(11005, 2)]).toEqual([0, PErrCode.pet_already_recruit, PErrCode.item_num_no_enough]);
  expect(info.base.stone).toBe(0);
});
