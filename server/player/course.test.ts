/*
 * Counts the prize letters of two clan events and expects as many from a server that slept through
 * two weeks as from one that kept waking.
 */
import { expect, test } from 'vitest';
import { unlockSystems } from './systems';
import { enterClanAt } from './testing';

test('members have as many prizes from a server that was off for two weeks as from one that ran on', () => {
  const prizesBy = (times: readonly string[]) => {
    const { server, player, turnTo } = enterClanAt('2024-06-02T12:00:00');
    unlockSystems(server, player, true);
    for (const time of ['2024-06-02T13:00:00', ...times]) turnTo(time);
    return ['单刀赴会帮派奖励', '攻城掠地帮派奖励'].map(title => player.info.mails.filter(mail => mail.title === title).length);
  };
  const days = Array.from({ length: 15 }, (_, day) => `2024-06-${String(day + 3).padStart(2, '0')}`);
  // Three moments on each day from 3 to 17 June; the sleeper gets just the last, 17 June at 21:00.
  const running = days.flatMap(day => [`${day}T00:00:00`, `${day}T10:00:00`, `${day}T21:00:00`]);
  expect([running, running.slice(-1)].map(prizesBy)).toEqual([
    [4, 3],
    [4, 3],
  ]);
});
