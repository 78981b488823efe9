/*
 * Leads a clan member through one round of the eight wilds, from the call in the hub to the
 * winners of the finished round. The helpers set the clock and the clan before the player enters,
 * then move the server from phase to phase by request, so no real waiting for the schedule is
 * needed. Defeats are booked directly on the server, while enrolling, claiming and looking at the
 * lists go through taps. The order matters: what can be tapped depends on the phase and on the
 * defeats booked so far.
 */
import { expect, test } from 'vitest';
import { clans, join } from '../../server/player/clans';
import { bookDefeat, noteMonster } from '../../server/player/conquest';
import { enterHub, type Player, type RoleOptions } from './game';

/** Somebody in a clan who comes to the hub on a Monday morning, when the lists of the eight wilds have just opened. */
const enterOnMonday = async (options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({
    ...{ level: 60, allSystems: true, ...options },
    // Standing after the spread options, this prepare replaces the caller's, which is therefore
    // called by hand at the end, once clock and clan are set.
    prepare(role, server) {
      // The offset counts in seconds, while getTime gives milliseconds. Adding the difference to
      // the present server time lands on half past nine, local time.
      server.world.clockOffset += new Date('2024-06-10T09:30:00').getTime() / 1000 - server.now();
      const [strongest = expect.fail()] = clans(server);
      join(server, strongest.clan, role);
      options.prepare?.(role, server);
    },
  });
  await player.until('LyConquestSeekStart');
  await player.run(900);
  return player;
};

/** The next phase comes at once. */
const goOn = async (player: Player): Promise<void> => {
  // Nothing waits for the answer itself; the 500 ms that follow give the new phase time to arrive.
  player.client.fetch('conquestNextPhase', {});
  await player.run(500);
};

/** So many monsters fall to the player. */
const fight = ({ server, role }: Player, count: number): void => {
  // Each round books one defeat and notes one monster, so calls add up: 17 and later 200 make 217
  // of both.
  for (let fallen = 0; fallen < count; fallen++) {
    bookDefeat(server, role, 2);
    noteMonster(server, role, 1, true);
  }
};

const seen = async (player: Player, name: Parameters<Player['until']>[0], picture: string): Promise<void> => {
  await player.until(name);
  await player.run(1200);
  await player.picture(picture);
};

const enterLobby = async (): Promise<Player> => {
  const player = await enterOnMonday();
  await player.picture('wilds-call');
  player.tap('btn_enter');
  await seen(player, 'LyConquestSeek', 'wilds-lobby');
  return player;
};

test('the call leads to the lobby: one enrols, takes what tasks bring during the battle, and afterwards what the places have won', async () => {
  const player = await enterLobby();
  // Nobody has won yet, so the button only brings a tip. After the round the same button opens the
  // list of winners.
  player.tap('btn_lastwiner');
  await player.run(200);
  expect(player.tip()).toBe('暂无获胜记录');
  player.tap('btn_enter');
  await player.run(500);
  await player.picture('wilds-enrolled');
  player.tap('btn_headRank');
  await seen(player, 'LyConquestSeekHeadRank', 'wilds-bands');
  player.tap('btn_close1');
  await goOn(player);
  await player.picture('wilds-lock');
  await goOn(player);
  await player.picture('wilds-battle');

  fight(player, 17);
  await player.run(100);
  player.tap('btn_task');
  await seen(player, 'LyConquestSeekTask', 'wilds-tasks');
  player.tap('list_task[0].group_take.btn_take');
  await player.until('LyItemReward');
  await player.run(1500);
  player.tap('LyItemReward.btn_back');
  await player.run(800);
  await player.picture('wilds-task-taken');
  player.tap('LyConquestSeekTask.btn_close1');
  // These have to fall before the next phase ends the battle.
  fight(player, 200);
  await goOn(player);
  await player.picture('wilds-over');

  player.tap('btn_rank');
  await seen(player, 'LyConquestSeekRank', 'wilds-clans');
  player.tap('btn_gr');
  await player.run(1200);
  await player.picture('wilds-players');
  player.tap('LyConquestSeekRank.btn_close1');
  await player.run(300);
  player.tap('btn_reward');
  await seen(player, 'LyConquestSeekRankReward', 'wilds-clan-prizes');
  // Each tab has a prize of its own. The button must be gone after taking, and is there again on
  // the second tab.
  for (const tab of ['btn_bp', 'btn_gr']) {
    player.tap(`LyConquestSeekRankReward.${tab}`);
    await player.run(800);
    await player.picture(`wilds-prizes-${tab}`);
    player.tap('LyConquestSeekRankReward.btn_take');
    await player.until('LyItemReward');
    await player.run(1500);
    player.tap('LyItemReward.btn_back');
    await player.run(500);
    expect(player.sees('LyConquestSeekRankReward.btn_take')).toBe(false);
  }
  await player.picture('wilds-prizes-taken');
  player.tap('LyConquestSeekRankReward.btn_close');

  await goOn(player);
  await player.picture('wilds-next');
  player.tap('btn_lastwiner');
  await seen(player, 'LyConquestSeekWiner', 'wilds-winners');
  player.tap('btn_dianzan');
  await player.until('LyItemReward');
  await player.run(1500);
  player.tap('LyItemReward.btn_back');
  await player.run(500);
  await player.picture('wilds-liked');
}, 60_000);
