/*
 * Lets the festival run out with a step unclaimed and looks for its rewards in the mail.
 */
import { expect, test } from 'vitest';
import { activityOf } from '../../player/activities';
import { enter } from '../../player/testing';

test('what the disc of the library has earned is not lost when it goes', () => {
  const { clock, player, role } = enter();
  player.ask('setopenday', { day: 4 });
  // With 65 points and one step claimed, only later steps up to 65 are still due.
  Object.assign(activityOf(role, '114')?.activityTurntable ?? expect.fail(), { score: 65, label: 1 });
  player.ask('setopenday', { day: 7 });
  clock.turn(100);
  expect(role.info.mails.filter(({ content }) => content.includes('藏经飞盘')).map(({ attaches }) => attaches)).toEqual([
    '1,120007,5;1,120020,100',
  ]);
});
