/*
 * Puts an enrolled player on the battlefield and steers by touch, with the map opened while the
 * stick is held. Setup goes through requests: enrol, two phases onward, enter the scene, open the
 * view. The walk and the fight are pictured and logged rather than compared with numbers; what
 * must happen is that a reward turns up in the basket and can be taken.
 */
import { expect, test } from 'vitest';
import { enterHub, type Player, type RoleOptions } from './game';

/** Somebody who has enrolled and stands on the field, a moment after the battle has begun. */
const enterBattle = async (options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({
    level: 30,
    allSystems: true,
    ...options,
    prepare(role, server) {
      server.world.clockOffset += new Date('2024-06-10T12:00:00').getTime() / 1000 - server.now();
      options.prepare?.(role, server);
    },
  });
  const { client } = player;
  client.fetch('conquestEnroll', {});
  await player.run(300);
  // Enrolling has to come first, as the first of these two steps closes the lists.
  for (const _ of ['the lists are closed', 'the battle begins']) {
    client.fetch('conquestNextPhase', {});
    await player.run(500);
  }
  // The view opens only in the callback, once the server has answered the request to enter.
  client.request('conquestEnterScene', {}, () => client.open('LyConquestSeekMain'));
  await player.until('LyConquestSeekMain');
  await player.run(500);
  return player;
};

const myself = (player: Player) => player.client.GameServerData.getInstance().getConquestInfo()?.myself ?? expect.fail('nobody is on the field');
const mapX = (player: Player) => player.box('group_map').x;

test('who holds the stick glides over the field, finds a monster, and takes the reward from the basket', async () => {
  const player = await enterBattle();
  await player.picture('wilds-battle');
  const { x, y, width, height } = player.box('btn_joystick');
  const thumb = { x: x + width / 2, y: y + height / 2 };
  const start = myself(player).x;
  // The stick is held by touch 1 until its end is sent further down, so the map button is tapped
  // while the player still walks.
  player.screen.touch('begin', thumb.x, thumb.y, 1);
  player.screen.touch('move', thumb.x + 300, thumb.y, 1);
  await player.run(400);
  const ways: number[] = [];
  for (let frame = 0; frame < 60; frame++) {
    const before = mapX(player);
    await player.run(1000 / 60);
    // The map slides left as the player goes right, so before minus after is positive: from -100
    // to -104 gives 4.
    ways.push(before - mapX(player));
  }
  console.log(ways.map(way => way.toFixed(1)).join(' '));
  await player.picture('wilds-walk');
  // Another finger is free.
  player.tap('btn_map');
  await player.until('LyConquestSeekMap');
  await player.run(600);
  await player.picture('wilds-map');
  player.screen.touch('end', thumb.x, thumb.y, 1);
  player.tap('LyConquestSeekMap.btn_close');
  console.log(start, myself(player).x, player.sent('conquestMove').length);
  for (let i = 0; i < 12; i++) {
    await player.run(250);
    await player.picture(`wilds-fight${i}`);
  }
  await player.until(() => player.text('label_unclaimedReward') !== '0', 60_000);
  await player.picture('wilds-basket');
  player.tap('group_unclaimedReward');
  await player.until('LyItemReward');
  await player.run(1500);
  await player.picture('wilds-reward');
}, 60_000);
