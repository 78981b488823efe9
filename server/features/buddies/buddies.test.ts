/*
 * Plays the festival through a player's requests and by turning the clock: teams fill a pool,
 * points are taken under different blessings, and the wheel is turned until its limited prizes are
 * gone. Each test has a world of its own from enter. Crystals, tokens, blessings and an almost
 * full pool are written straight into the record, which own looks up anew at each call.
 */
import { expect, test } from 'vitest';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { activityOf } from '../../player/activities';
import { give } from '../../player/bag';
import { testTaking } from '../../player/festivals/testing';
import { BarePlayer, startServer } from '../../testing';

const hour = 3_600_000;
const activityId = 50022;

/** A player on the festival's first day, with a fox of quality 5 and two friends of quality 1. */
const enter = () => {
  const world = startServer();
  const player = new BarePlayer(world);
  player.enter();
  const [role = expect.fail()] = world.server.world.rolesOf('angler');
  player.ask('setopenday', { day: 22 });
  player.ask('setActivationSkip', {});
  const own = () => activityOf(role, String(activityId))?.activityAnimalFairyland ?? expect.fail('no festival');
  for (const protoId of [15001, 11003, 11004]) give(world.server, role, protoId, 1);
  // The pets just given stand last in the list, in the order given, so 15001 is the captain.
  const [captain = 0, first = 0, second = 0] = role.info.petModuleInfo.pet.slice(-3).map(({ id }) => id);
  return { ...world, player, own, captain, first, second };
};

test('pets in teams gather points by the minute; each goes along once, and a captain has to fit', () => {
  const { clock, player, own, captain, first, second } = enter();
  const send = (teamId: number, slotId: number, petId: number) =>
    player.ask('animalFairylandTeamBattle', { activityId, teamId, slotId, petId })?.errorcode;
  const take = () => player.ask('takeAnimalFairylandPoolScore', { activityId });
  const quick = () => player.ask('takeAnimalFairylandQuickOnHookScore', { activityId });
  // With nobody sent out, pool and pace are both 0. The quick round notices that before it looks
  // at the crystals, which are also missing.
  expect([take()?.errorcode, quick()?.errorcode]).toEqual([
    PErrCode.animalFairyland_pool_not_score,
    PErrCode.animalFairyland_not_battle_pet,
  ]);
  expect([send(1, 1, first), send(1, 5, first), send(9, 1, captain), send(1, 2, 12)]).toEqual([
    PErrCode.animalFairyland_pet_quality_error,
    PErrCode.animalFairyland_slot_not_exist,
    PErrCode.animalFairyland_team_not_exist,
    PErrCode.pet_not_exist,
  ]);
  // 7 and 1 points a minute, and 35% more for the captain's team; the second friend goes alone.
  expect([send(1, 1, captain), send(1, 2, first), send(2, 2, first), send(1, 2, first), send(2, 2, second)]).toEqual([0, 0, 0, 0, 0]);
  // The first friend went to team 2 and back, yet stands in one slot only; empty slots hold 0 and
  // are filtered out.
  expect(
    own()
      .teamsInfo.flatMap(({ slotsInfo }) => slotsInfo.map(({ petId }) => petId))
      .filter(Boolean),
  ).toEqual([captain, first, second]);
  // (7 + 1) × 1.35 + 1 is 11.8 points a minute, so 708 in an hour; the bounds allow for up to
  // three fewer.
  clock.turn(hour);
  // Read from the last message and not from the record, which shows that the player is told while
  // the pool fills.
  const pool = player.told('activityStateChanged').at(-1)?.activityState.data?.activityAnimalFairyland?.poolScore ?? 0;
  expect(pool).toBeGreaterThanOrEqual(705);
  expect(pool).toBeLessThanOrEqual(708);

  // The apricot's blessing adds 5%.
  expect(take()?.addScore).toBe(Math.floor(own().score));
  // Even the lowest pool allowed above, 705, comes to 740 with the 5%.
  expect(own().score).toBeGreaterThanOrEqual(740);
  expect(quick()?.errorcode).toBe(PErrCode.animalFairyland_crystal_not_enough);
  own().crystal = 60;
  own().buffState = { id: 5 };
  // This blessing adds half to a quick round, so 708 becomes 1062. Of the 60 crystals 30 are spent
  // here and 30 on the refresh below.
  expect([quick()?.addScore, own().crystal]).toEqual([Math.floor(708 * 1.5), 30]);
  player.ask('animalFairylandRefreshBuff', { activityId });
  expect([own().buffState?.id === 5, own().crystal]).toEqual([false, 0]);

  // Who is let go gathers no more, not even for somebody who leaves the game at once.
  expect(player.ask('petrelease', { petId: captain })?.errorcode).toBe(0);
  const { score } = own();
  // The refresh left a random blessing. This one adds nothing to points that are taken, so the
  // sums below are certain.
  own().buffState = { id: 3 };
  player.close();
  clock.turn(hour);
  player.enter();
  take();
  // Two friends without a captain bring 2 points a minute, 120 an hour; with the captain it would
  // be far more.
  expect(own().score - score).toBeLessThan(125);
  clock.turn(hour);
  expect(take()?.addScore).toBe(120);
  own().poolScore = 19_990;
  clock.turn(hour);
  // 19,990 and 120 would be 20,110, but the pool stops at its maximum.
  expect(own().poolScore).toBe(20000);
});

test('every fiftieth turn of the wheel is a rare one, and what is there once is won once', () => {
  const { player, own } = enter();
  const turn = (count: number) => player.ask('animalFairylandDraw', { activityId, count });
  expect([turn(1)?.errorcode, turn(-1)?.errorcode]).toEqual([PErrCode.animalFairyland_pump_count_not_enough, PErrCode.param_error]);
  own().pumpCount = 2000;
  const drawn = Array.from({ length: 200 }, () => turn(10)?.ids ?? []).flat();
  // Refused turns are not counted, so the turns at index 49, 99 and so on are the ones that are
  // due.
  const fiftieth = drawn.filter((_, index) => index % 50 === 49);
  expect([drawn.length, new Set(fiftieth).size > 1, fiftieth.every(place => [1, 5, 9].includes(place))]).toEqual([2000, true, true]);
  // Places 1 and 5 run out after one and three wins, however many turns follow.
  expect([1, 5].map(place => drawn.filter(other => other === place).length)).toEqual([1, 3]);
  expect(own().pumpCount).toBe(0);
});

testTaking({
  day: 22,
  activityId: 50022,
  sources: [4, 4],
  deed: MainTaskType.cutTree,
  taskId: 1,
  payId: 390,
  task: 'takeAnimalFairylandTaskBonuses',
  gift: 'takeAnimalFairylandGiftsBonuses',
});
