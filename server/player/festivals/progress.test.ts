/*
 * Checks two edges of festivals through a player's own requests and runs: refusal for lack of
 * progress, and run times around midnight.
 */
import { expect, test } from 'vitest';
import type { RequestName } from '#generated/messages';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { midnightOf } from '../../core/clock';
import { runsOf } from '../dynamicActivities';
import { enter } from '../testing';

test('whoever has not come far enough for a festival can play nothing there', () => {
  const { player } = enter();
  const refusals = (day: number, activityId: number, ...names: readonly RequestName[]) => {
    // The day comes first, since an id ends in its run's first day: 20008 is class remainder 2
    // times 10000, plus day 8.
    player.ask('setopenday', { day });
    const wish = { activityId, count: 1, goodsId: 1, teamId: 1, slotId: 2, petId: 1, id: 1, gremlinIds: '1' };
    return names.map(name => player.ask(name, wish)?.errorcode);
  };
  const outing = ['animalFairylandTeamBattle', 'animalFairylandDraw', 'takeAnimalFairylandQuickOnHookScore'] as const;
  // One, one, two and three requests make the seven equal answers.
  expect([
    ...refusals(2, 10001, 'openCelebrationExchangeGoods'),
    ...refusals(8, 20008, 'fortuneDraw'),
    ...refusals(15, 40015, 'gremlinExperienceExorcise', 'gremlinExperienceMonstersRefresh'),
    ...refusals(22, 50022, ...outing),
  ]).toStrictEqual(new Array(7).fill(PErrCode.activation_sys_insufficient));
});

test('a festival ends at the same midnight for whoever comes in the first second of a day', () => {
  const joined = enter();
  const { server, clock, player, role } = joined;
  player.close();
  // Midnight is in seconds and the clock in milliseconds, hence the factor; turning takes a
  // difference, not a time.
  clock.turn(1000 * midnightOf(server.now(), 10) - clock.now());
  player.enter();
  // Five seconds separate the two entries, so times derived from the moment of entry would differ.
  clock.turn(5000);
  expect(runsOf(role)).toStrictEqual(runsOf(enter(joined, 'later').role));
});
