/*
 * Plays the battle in the wilds on the field itself: moving, gathering, falling and rising again.
 * `enterBattle` does what a player would do before it, from the call through enrolment to the
 * field, and `thumbOn` holds the stick while the test taps elsewhere. Fights take their own
 * course, so the tests wait for a state with a generous limit instead of a fixed time.
 */
import { expect, test } from 'vitest';
import { clans, join } from '../../../server/player/clans';
import { enterHub, type Player, type RoleOptions } from '../game';

/** Somebody in a clan who has enrolled on a Monday morning and comes through the lobby as soon as the battle has begun. */
const enterBattle = async (options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({
    level: 30,
    allSystems: true,
    ...options,
    // Stands after `options`, so a `prepare` given there has no effect, while a `level` given
    // there replaces the 30.
    prepare(role, server) {
      server.world.clockOffset += new Date('2024-06-10T09:30:00').getTime() / 1000 - server.now();
      const [strongest = expect.fail()] = clans(server);
      join(server, strongest.clan, role);
    },
  });
  await player.until('LyConquestSeekStart');
  player.tap('btn_enter');
  await player.until('LyConquestSeek');
  await player.run(500);
  // Enrols the player. This has to happen before the phases below, since the lists close with the
  // first of them; after the second the same button leads to the field.
  player.tap('btn_enter');
  await player.run(300);
  for (const _ of ['the lists are closed', 'the battle begins']) {
    player.client.fetch('conquestNextPhase', {});
    await player.run(500);
  }
  player.tap('LyConquestSeek.btn_enter');
  await player.until('LyConquestSeekMain');
  await player.run(500);
  return player;
};

const thumbOn = (player: Player) => {
  const { x, y, width, height } = player.box('btn_joystick');
  // Measured once, so later moves count from the same point. A stick at x 100 with a width of 80
  // has its middle at 140, and a move by 300 touches x 440.
  const middle = { x: x + width / 2, y: y + height / 2 };
  const touch = (phase: 'begin' | 'move' | 'end', byX = 0) => player.screen.touch(phase, middle.x + byX, middle.y, 1);
  return { touch };
};

test('who holds the stick glides over the field while other fingers are free; what falls to him waits in the basket', async () => {
  const player = await enterBattle();
  const thumb = thumbOn(player);
  thumb.touch('begin');
  await player.run(500);
  // Resting a thumb on the stick is not yet a move, so nothing may be sent.
  expect(player.sent('conquestMove')).toEqual([]);
  thumb.touch('move', 300);
  await player.run(700);
  const ways: number[] = [];
  // Walking to the right shifts the map to the left, so the old x minus the new one is the way of
  // one frame. At 200 a second and 60 frames this is about 3.33, which lies between the limits of
  // 3 and 3.7; a single jerk or halt among the frames would break one of them.
  for (let frame = 0; frame < 60; frame++) {
    const { x } = player.box('group_map');
    await player.run(1000 / 60);
    ways.push(x - player.box('group_map').x);
  }
  // 200 a second, evenly.
  expect(Math.min(...ways)).toBeGreaterThan(3);
  expect(Math.max(...ways)).toBeLessThan(3.7);
  await player.picture('field-walk');

  // The thumb is still down here and is lifted only after the map has opened.
  player.tap('btn_map');
  await player.until('LyConquestSeekMap');
  await player.run(600);
  await player.picture('field-map');
  thumb.touch('end');
  player.tap('LyConquestSeekMap.btn_conquestTP');
  await player.until(() => !player.views().includes('LyConquestSeekMap'));

  await player.until(() => player.text('label_unclaimedReward') === '1', 60_000);
  await player.picture('field-basket');
  player.tap('group_unclaimedReward');
  await player.until('LyItemReward');
  await player.run(1500);
  await player.picture('field-reward');
  player.tap('LyItemReward.btn_back');
  await player.run(500);
  // How the fight goes is left open: the player has either fallen or slain something, and both
  // prove that there was one.
  expect(player.sees('group_conquestRevive') || player.text('label_totalKill') !== '0').toBe(true);
});

test('who falls rises again, also without any effects; when the line comes back after the battle, its scene is closed', async () => {
  const effects = ['daoguang', 'shouji', 'siwan'].map(name => `jm_bahuang_${name}`);
  // Three effects with two files each, so six files are missing.
  const broken = new Set(effects.flatMap(name => ['json', 'webp'].map(kind => `spine/${name}/${name}.${kind}`)));
  const player = await enterBattle({ level: 20, broken });
  await player.until(() => player.sees('group_conquestRevive'), 300_000);
  await player.run(300);
  await player.picture('field-fallen');
  // The notice of the fall comes first and the button only later, so its absence is checked before
  // waiting for it.
  expect(player.sees('btn_conquestRevive')).toBe(false);
  await player.until(() => player.sees('btn_conquestRevive'));
  player.tap('btn_conquestRevive');
  await player.run(800);
  await player.picture('field-risen');
  expect(player.sees('group_conquestRevive')).toBe(false);

  const friend = player.meet('friend');
  // Set before the line is dropped, so that the client cannot reconnect while the friend ends the
  // battle. It learns of the new phase only on its return.
  player.isOffline = true;
  player.dropLine();
  await player.run(1000);
  friend.open();
  friend.enter('friend', 2);
  friend.ask('conquestNextPhase', {});
  player.isOffline = false;
  await player.until(() => !player.views().includes('LyConquestSeekMain'), 60_000);
  expect(player.views()).toContain('LyConquestSeek');
});
