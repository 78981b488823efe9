/*
 * Follows the event of the wilds from the call in the hub through the lobby to the prizes, without
 * entering the battle itself. `enterAt` sets the server's clock and puts the player into a clan,
 * `goOn` moves the event to its next phase, and `fight` books defeats directly on the server, so
 * that tasks and rankings have something to show. What a test may tap depends on the phase, so the
 * order of the `goOn` calls is part of each story.
 */
import { expect, test } from 'vitest';
import { bookDefeat, noteMonster } from '../../../server/features/wilds/conquest';
import { clans, join } from '../../../server/player/clans';
import { enterHub, type Player } from '../game';
import { closeReward, comeBack, seen, tapEntry } from '../steps';

/** Somebody in a clan who comes to the hub at some time; on a Monday morning the lists of the eight wilds have just opened. */
const enterAt = (time: string): Promise<Player> =>
  enterHub({
    level: 60,
    allSystems: true,
    prepare(role, server) {
      // Adds the gap between the wanted time and the server's present one, in seconds: if `now()`
      // is 1000 and the wanted time 5000, the offset grows by 4000. A time without a zone is read
      // in the zone of the process that runs the tests.
      server.world.clockOffset += new Date(time).getTime() / 1000 - server.now();
      const [strongest = expect.fail()] = clans(server);
      join(server, strongest.clan, role);
    },
  });

/** The next phase comes at once. */
const goOn = async (player: Player): Promise<void> => {
  player.client.fetch('conquestNextPhase', {});
  await player.run(500);
};

/** So many monsters fall to the player. */
const fight = ({ server, role }: Player, count: number): void => {
  // Both calls are needed for one monster, as the defeat and the note for the monster are booked
  // separately. No battle screen has to be open.
  for (let fallen = 0; fallen < count; fallen++) {
    bookDefeat(server, role, 2);
    noteMonster(server, role, 1, true);
  }
};

const enterLobby = async (): Promise<Player> => {
  const player = await enterAt('2024-06-10T09:30:00');
  await seen(player, 'wilds-call', 'LyConquestSeekStart');
  player.tap('btn_enter');
  await seen(player, 'wilds-lobby', 'LyConquestSeek');
  return player;
};

// Four calls of `goOn` carry this test from the open lists to the lock, the battle, the prizes and
// the next round. Enrolment has to come before the first of them.
test('the call leads to the lobby: one enrols, takes what tasks bring during the battle, and afterwards what the places have won', async () => {
  const player = await enterLobby();
  player.tap('btn_lastwiner');
  await player.run(200);
  expect(player.tip()).toBe('暂无获胜记录');
  player.tap('btn_enter');
  await player.run(500);
  await player.picture('wilds-enrolled');
  player.tap('btn_headRank');
  await seen(player, 'wilds-bands', 'LyConquestSeekHeadRank');
  player.tap('btn_close1');
  await goOn(player);
  await player.picture('wilds-lock');
  await goOn(player);
  await player.picture('wilds-lobby-battle');

  fight(player, 17);
  await player.run(100);
  player.tap('btn_task');
  await seen(player, 'wilds-tasks', 'LyConquestSeekTask');
  player.tap('list_task[0].group_take.btn_take');
  await closeReward(player);
  await player.picture('wilds-task-taken');
  player.tap('LyConquestSeekTask.btn_close1');
  // Together with the 17 from before, 217 monsters have fallen when the battle ends; they must be
  // booked before `goOn`, while there still is a battle to count them.
  fight(player, 200);
  await goOn(player);
  await player.picture('wilds-over');

  // A function and not a value, because the red point is read once before the prizes are taken and
  // once after.
  const hasPrize = () => player.sees('LyConquestSeek.btn_reward.img_red_point');
  expect(hasPrize()).toBe(true);
  player.tap('btn_rank');
  await seen(player, 'wilds-clans', 'LyConquestSeekRank');
  player.tap('btn_gr');
  await player.run(1200);
  await player.picture('wilds-players');
  player.tap('LyConquestSeekRank.btn_close1');
  await player.run(300);
  player.tap('btn_reward');
  await seen(player, 'wilds-clan-prizes', 'LyConquestSeekRankReward');
  // Clan and personal prizes are taken separately, each on its own tab. The red point may go out
  // only when both are gone.
  for (const tab of ['btn_bp', 'btn_gr']) {
    player.tap(`LyConquestSeekRankReward.${tab}`);
    await player.run(800);
    await player.picture(`wilds-prizes-${tab}`);
    player.tap('LyConquestSeekRankReward.btn_take');
    await closeReward(player);
    expect(player.sees('LyConquestSeekRankReward.btn_take')).toBe(false);
  }
  await player.picture('wilds-prizes-taken');
  player.tap('LyConquestSeekRankReward.btn_close');
  await player.run(300);
  expect(hasPrize()).toBe(false);

  await goOn(player);
  await player.picture('wilds-next');
  // The same button gave only a tip at the start, when no round had been finished; now there are
  // winners to list.
  player.tap('btn_lastwiner');
  await seen(player, 'wilds-winners', 'LyConquestSeekWiner');
  player.tap('btn_dianzan');
  await closeReward(player);
  await player.picture('wilds-liked');
});

test('whoever does not want to be called today is left alone until the battle begins', async () => {
  const player = await enterAt('2024-06-11T10:00:00');
  await player.until('LyConquestSeekStart');
  await player.run(900);
  player.tap('btn_check');
  const battle = player.text('LyConquestSeekStart.label_battle');
  const { activityInfo } = player.client.GameServerData.getInstance().getConquestInfo() ?? expect.fail();
  const week = 7 * 24 * 3600;
  // The server announces a start one week later, 604,800 seconds, while the call is open. The
  // spread makes a new object, so the client's own copy stays untouched and the changed label can
  // only come from the message.
  player.server.tell(player.role.info.base.guid, 'onConquestPhaseChange', { ...activityInfo, startTime: activityInfo.startTime + week });
  await player.run(1100);
  expect(player.text('LyConquestSeekStart.label_battle')).not.toBe(battle);
  player.tap('LyConquestSeekStart.btn_close');
  await comeBack(player);
  await player.run(1500);
  expect(player.views()).not.toContain('LyConquestSeekStart');
  // Two phases on, the battle begins. The call comes back in spite of the tick, and this time
  // without the box to tick.
  await goOn(player);
  await goOn(player);
  await seen(player, 'wilds-call-to-battle', 'LyConquestSeekStart');
  expect(player.sees('btn_check')).toBe(false);
});

test('the lobby and all that opens from it outlive a broken line; it leads out when the event has ended', async () => {
  const player = await enterAt('2024-06-13T21:00:00');
  await player.picture('wilds-hub');
  await tapEntry(player, '八荒探秘');
  player.tap('btn_enter');
  await player.run(200);
  expect(player.tip()).toBe('当前正在领奖期');
  player.tap('btn_task');
  await player.until('LyConquestSeekTask');
  await player.run(900);
  await player.picture('wilds-tasks-over');
  // The task screen is missing from this list because it is already open; it lies beneath the four
  // and is needed after they are closed.
  const others = ['LyConquestSeekRank', 'LyConquestSeekRankReward', 'LyConquestSeekHeadRank', 'LyConquestSeekWiner'] as const;
  for (const name of others) {
    player.client.open(name);
    await player.run(900);
  }
  player.dropLine();
  await player.run(8000);
  expect(player.views()).toEqual(expect.arrayContaining([...others]));
  for (const name of others) player.client.close(name);
  await goOn(player);
  // The event has ended, but the notice waits as long as the task screen is open. It appears once
  // the player is back in the lobby, and its button leads out to the main page.
  expect(player.views()).not.toContain('LyMsgBox');
  player.tap('LyConquestSeekTask.btn_close1');
  await player.until('LyMsgBox');
  await player.run(900);
  await player.picture('wilds-ended');
  player.tap('btn_ok');
  await player.run(900);
  expect(player.views().at(-1)).toBe('LyMainPage');
});
