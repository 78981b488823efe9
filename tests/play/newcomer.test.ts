import { expect, test } from 'vitest';
import { openGame } from './game';
import { wander } from './wanderer';

/** So far the finger leads by itself; most systems are open then. */
const tower = 1071;

test('whoever only follows the main task comes from one system to the next, is kept nowhere for long, and hears of nothing twice', async () => {
  const player = openGame();
  await player.until('LyLoginNotice');
  player.tap('btn_ok');
  player.tap('check_agree');
  player.tap('btn_login');
  await player.until('LyMainPage');

  const begun = player.server.now();
  /** When each task was there, in minutes. */
  const reached = new Map<number, number>();
  await wander(player, () => {
    const { mainTaskId } = player.role.info;
    const minutes = (player.server.now() - begun) / 60;
    if (!reached.has(mainTaskId)) reached.set(mainTaskId, minutes);
    return mainTaskId >= tower || minutes - (reached.get(mainTaskId) ?? 0) > 20;
  });
  expect(player.role.info.mainTaskId).toBe(tower);
  // The first victory, the first pet, fishing that goes on by itself, and the pond, which rice hurries on.
  for (const [task, minutes] of [
    [1005, 2],
    [1010, 6],
    [1013, 8],
    [1042, 35],
  ] as const)
    expect(reached.get(task), `${task}`).toBeLessThan(minutes);
  const told = player.sent('finishGuide').map(({ id }) => Number(id));
  expect(told).toEqual([...new Set(told)]);
});
