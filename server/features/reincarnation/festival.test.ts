/*
 * Plays the hall's festival against a running server: first the shared claiming checks, then all
 * rounds of one run, then the run of the following week. Deeds are noted directly on the server
 * while claims go in as the player's own requests. The record is read afresh for each check,
 * because settling puts a new list of states into it.
 */
import { expect, test } from 'vitest';
import { activityOf } from '../../player/activities';
import { testTaking } from '../../player/festivals/testing';
import { unlockSystems } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { enter } from '../../player/testing';

testTaking({
  day: 4,
  activityId: 30004,
  sources: [3, 3],
  deed: 'petStone',
  taskId: 1,
  payId: 380,
  task: 'takeReincarnationHallTaskBonuses',
  gift: 'takeReincarnationHallGiftsBonuses',
});

test('the hall begins its next round at nothing once everything is claimed', () => {
  const { server, player, role } = enter();
  player.ask('setopenday', { day: 4 });
  unlockSystems(server, role, true);
  const own = () => activityOf(role, '30004')?.activityReincarnationHall;
  const round = () => {
    noteDeed(server, role, 'petStone', 5000);
    for (let taskId = 1; taskId <= 8; taskId++) player.ask('takeReincarnationHallTaskBonuses', { activityId: 30004, taskId });
  };
  round();
  expect([own()?.currentReincarnation, own()?.tasksStates]).toEqual([2, []]);
  round();
  round();
  // The counter goes 1, 2, 3 and stops, so the third set of eight claimed states is kept instead
  // of being emptied.
  expect([own()?.currentReincarnation, own()?.tasksStates.length]).toEqual([3, 8]);

  // Next week it counts something else.
  player.ask('setopenday', { day: 11 });
  for (const deed of ['petStone', 'artDraw'] as const) noteDeed(server, role, deed, 10);
  const next = activityOf(role, '30011')?.activityReincarnationHall;
  // Tasks 1 to 8 belong to the theme before. Ten deeds finish 9 and 10 but not 11.
  expect(next?.tasksStates.map(({ id, state }) => [id, state]).slice(0, 3)).toEqual([
    [9, 1],
    [10, 1],
    [11, 0],
  ]);
});
