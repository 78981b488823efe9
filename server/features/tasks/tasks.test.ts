/*
 * Checks, through a player's own requests, how task counts rise and when a reward can be taken.
 * The first case follows the main tasks from forging to a jump ahead, the second the invitation
 * tasks, whose counts depend on who enters with the player's guid.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { enter } from '../../player/testing';
import { BarePlayer } from '../../testing';

test('tasks count from the moment they open, and pay once', () => {
  const { player, info } = enter();
  player.ask('forge', { count: 1 });
  expect(player.ask('takeTaskBonuses', { id: 1001 })?.errorcode).toBe(PErrCode.task_bonuses_cannot_take);
  // Two more rounds make three forges with the one above, which is enough for task 1001. Each
  // round breaks down what was forged before it forges again.
  for (let cast = 1; cast < 3; cast++) {
    player.ask('breakdown', {});
    player.ask('forge', { count: 1 });
  }
  expect(player.ask('takeTaskBonuses', { id: 1001 })).toMatchObject({ id: 1001, bonusesResult: { money: 200 } });
  expect(player.told('taskChanged').at(-1)).toStrictEqual({ type: 1, task: { id: 1002, state: 1, count: 0 }, finishCount: 1 });
  expect(player.ask('takeTaskBonuses', { id: 1001 })?.errorcode).toBe(PErrCode.task_bonuses_cannot_take);
  expect(player.ask('finishMainTask', { taskId: 1001 })?.errorcode).toBe(PErrCode.task_must_gt_maintask_id);
  player.ask('finishMainTask', { taskId: 1004 });
  // The jump counts what it passes: 1 was finished with 1001, and 1002 and 1003 make it 3.
  expect(info).toMatchObject({ mainTaskId: 1004, mainCount: 0, finishCount: 3 });
});

test('friends who come by an invitation are counted; sharing alone is not enough, and nobody invites himself', () => {
  const { player, info, ...joined } = enter();
  const invite = (account: string, serverId: number) => new BarePlayer(joined).enter(account, serverId, 'secret', info.base.guid);
  const states = () => info.inviteTask.map(({ state, count }) => [state, count]);
  player.ask('playerShare', {});
  invite('angler', 1);
  expect(states()[0]).toStrictEqual([1, 0]);
  // The same account enters twice on one server and once on another, yet both tasks count it as
  // one friend.
  invite('friend', 2);
  invite('friend', 2);
  invite('friend', 1);
  expect(states().slice(0, 2)).toStrictEqual([
    [2, 1],
    [1, 1],
  ]);
  expect(player.ask('takeTaskBonuses', { id: 7001 })?.errorcode).toBe(0);
  expect(player.ask('takeTaskBonuses', { id: 7002 })?.errorcode).toBe(PErrCode.task_bonuses_cannot_take);
});
