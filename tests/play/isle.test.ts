/*
 * Explores the isle until the server has counted ten searches, taking pictures on the way.
 * Progress is read from the server's state through `isleOf`, not from the screen, and the loop
 * ends by that count. The first event of a type is fought and its rewards closed; a repeated one
 * is passed by.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player, type RoleOptions } from './game';

const day = 24 * 3600;

/** A member of a clan who comes to the jetty on the Wednesday of the isle's week, an hour after it has opened. */
const enterJetty = async (options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({
    allSystems: true,
    level: 80,
    ...options,
    prepare: (role, server) => {
      const { tables, chance, world } = server;
      const date = new Date(server.now() * 1000);
      // Moves forward by 0 to 6 days to a Wednesday: from Friday (10 - 5) % 7 = 5 days, from
      // Sunday 10 % 7 = 3, from Wednesday 0.
      date.setDate(date.getDate() + ((10 - date.getDay()) % 7));
      world.clockOffset += date.setHours(11, 0, 0, 0) / 1000 - server.now();
      // Has to follow the shift of the clock, or the five days would be counted from the old time.
      world.openedAt = server.now() - 5 * day;
      server.handlers.joinClan?.({ player: role, server, tables, chance, now: server.now(), push: () => {} }, {});
      // Runs last, so a test's own `prepare` finds the clock and the clan in place and can still
      // change them.
      options.prepare?.(role, server);
    },
  });
  player.client.open('LyBrumeIsle');
  await player.until('LyBrumeIsle');
  await player.run(600);
  return player;
};
const isleOf = (player: Player) => {
  const isle = player.role.info.activityStates.find(({ activityId }) => activityId === 120)?.data?.activityDomainMonster;
  return isle ?? expect.fail('the server knows nothing of the isle');
};

/** Closes whatever has opened above the island. */
const goOn = async (player: Player): Promise<void> => {
  await player.run(1500);
  while (player.views().some(name => name === 'LyItemReward' || name === 'LyBattleResult')) {
    player.tap(player.views().includes('LyBattleResult') ? 'LyBattleResult.btn_back' : 'LyItemReward.btn_back');
    await player.run(800);
  }
};

test('ten explorations bring the camp', async () => {
  const player = await enterJetty();
  await player.picture('isle');
  player.tap('btn_join');
  await player.until('LyBrumeIsleLand');
  await player.run(3000);
  player.tap('btn_skipAnim');
  const seen = new Set<number>();
  while (isleOf(player).searchCnt < 10) {
    player.tap('btn_search');
    await player.run(2000);
    const type = isleOf(player).eventList?.[0]?.type ?? 0;
    if (!seen.has(type)) {
      seen.add(type);
      await player.picture(`isle-event-${type}`);
      player.tap('btn_attack');
      await player.run(1500);
      await player.picture(`isle-result-${type}`);
      await goOn(player);
      await player.picture(`isle-after-${type}`);
    }
    // After the tenth search the event is left alone, so that the camp can be pictured.
    if (isleOf(player).eventList?.length && isleOf(player).searchCnt < 10) player.tap('btn_raoguo');
    await player.run(500);
  }
  await player.picture('isle-camp');
});
