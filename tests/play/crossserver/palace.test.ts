/*
 * Plays the palaces: liking their holders, being greeted by them, and living there oneself.
 * enterHall goes through the home list and returns as soon as LyPalaceMain is there; the tests
 * about greetings sent to everybody start in the hub instead. Several tests change the server's
 * world directly, by listing a holder or moving the clock, and then watch what the client makes of
 * it. Views that follow each other have to be closed one by one, because the next is awaited only
 * after that.
 */
import { expect, test } from 'vitest';
import { grantToAll } from '../../../server/features/palaces/hall';
import { neighbours } from '../../../server/player/neighbours';
import { hallOf, holders, listInPalace, newness } from '../../../server/player/palaces';
import { enterHub, type Player, type RoleOptions } from '../game';
import { closeReward, lateEvening, seen } from '../steps';

const jade = 120032;

const enterHall = async (options: RoleOptions = {}): Promise<Player> => {
  const player = await enterHub({ level: 60, allSystems: true, ...options });
  player.tap('btn_home');
  await player.until('LyHomeList');
  await player.run(300);
  const rows = player.client.opened('LyHomeList')?.parts.list_item.rows ?? [];
  // The row is found by its title, so the place of the entry in the home list does not matter.
  player.tap(`list_item[${rows.findIndex(({ parts }) => parts.label_title.text === '翠微榜')}].btn_challenge`);
  await player.until('LyPalaceMain');
  return player;
};

test("the day's like brings a greeting, jade and a blessing, in that order", async () => {
  const player = await enterHall();
  await player.run(3000);
  await player.picture('palaces');
  // The amount is copied out before the like, so the reward is measured against it: 100 before
  // would have to be 150 after.
  const { stone } = player.role.info.base;
  player.tap('btn_dianzan');
  await seen(player, 'palace-thanks', 'LyPalaceLike');
  player.tap('btn_back');
  await seen(player, 'palace-jade', 'LyItemReward');
  expect(player.role.info.base.stone).toBe(stone + 50);
  player.tap('btn_back');
  await seen(player, 'palace-blessing', 'LyPalaceBuffStart');
  player.tap('btn_back');
  await player.run(600);
  player.tap('btn_dianzan');
  await player.run(100);
  expect(player.tip()).toBe('今日已点赞');
  player.tap('btn_shenyu');
  await seen(player, 'palace-blessings', 'LyGuideDetail');
});

test('at midnight everything can be liked again, also for whoever stands before the palaces', async () => {
  const player = await enterHall({ prepare: lateEvening });
  await player.run(3000);
  // Gives the numbers of the houses, from 1 to 15, that show a red point at this moment.
  const open = () => Array.from({ length: 15 }, (_, place) => place + 1).filter(number => player.sees(`btn_house${number}.img_red_point`));
  const before = open();
  // Without this an empty list before and after midnight would be equal too, and the test would
  // prove nothing.
  expect(before.length).toBeGreaterThan(0);
  // A palace can have several holders, and the set makes sure that it is liked once. The likes go
  // out as requests, without walking through the rooms.
  const held = new Set(holders(player.server).map(({ palaceId }) => palaceId));
  for (const palaceId of held) player.client.fetch('palaceLike', { likeType: 2, param: `${palaceId}` });
  await player.run(500);
  expect(open()).toEqual([]);
  // This minute leads over midnight, and nothing is tapped in it: the points must come back in the
  // view that is already open.
  await player.run(60_000);
  expect(open()).toEqual(before);
});

test('who wins a title moves in, greets everybody once a day, and buys a look for it', async () => {
  const player = await enterHall({
    items: { [jade]: 10_000 },
    // The player himself is listed as a holder before he enters, so the hall knows him from the
    // start.
    prepare: (role, server) => listInPalace(server, role, 15),
  });
  await player.run(3000);
  player.tap('btn_house1');
  await seen(player, 'palace-room', 'LyPalaceRoom');
  player.tap('btn_dianzan');
  await player.until('LyPalaceLike');
  await player.run(600);
  player.tap('btn_back');
  await closeReward(player);
  player.tap('btn_yinghaolu');
  await seen(player, 'palace-roll', 'LyPalaceRank');
  player.tap('btn_back');
  await player.run(600);
  player.tap('LyPalaceRoom.btn_close');
  await player.run(600);
  player.tap('btn_xuanjinsi');
  await seen(player, 'palace-shop', 'LyPalaceShop');
  player.tap('list_item[0].btn_buy');
  await closeReward(player);
  await player.picture('palace-sold');
});

test('a greeting that is answered too late says so once, and the hub goes on', async () => {
  const player = await enterHub({ level: 60, allSystems: true });
  // expect.fail throws, so an empty hall ends the test here with a clear message and holder is
  // defined from here on.
  const [holder = expect.fail('the palaces are empty')] = holders(player.server);
  const neighbour = player.server.world.players.get(holder.playerId) ?? expect.fail('nobody lives there');
  grantToAll(player.server, neighbour, 1);
  await seen(player, 'palace-greeting', 'LyPalaceLike');
  // The greeting is already on the screen when two hours pass on the server, so the answer to it
  // comes too late.
  player.server.world.clockOffset += 2 * 3600;
  player.tap('btn_back');
  await player.run(300);
  expect(player.tip()).toBe('赐福已过期');
  await player.run(3000);
  expect(player.views()).not.toContain('LyPalaceLike');
  // One request in all: the refused answer is not sent again, and the greeting does not return.
  expect(player.sent('palaceLike')).toHaveLength(1);
});

test('the holder of a title greets everybody from the settings, once a day', async () => {
  const player = await enterHub({ level: 60, allSystems: true, prepare: (role, server) => listInPalace(server, role, 15) });
  player.tap('group_headtop.group_head.btn_frame');
  await player.until('LySetting');
  await player.run(600);
  player.tap('btn_cuiweicifu');
  await seen(player, 'palace-grant', 'LyPalaceGrant');
  player.tap('btn_send');
  await seen(player, 'palace-granted', 'LyItemReward');
  player.tap('btn_back');
  await player.run(600);
  // The second try on the same day stops at a tip and opens nothing.
  player.tap('btn_cuiweicifu');
  await player.run(100);
  expect(player.tip()).toBe('今日已发送过赐福');
});

test('whoever moves out is no longer there to be liked, also for who stands before him', async () => {
  const player = await enterHall({ prepare: lateEvening });
  const { server, client } = player;
  await player.run(3000);
  const [neighbour = expect.fail()] = neighbours(server);
  // The stays that were there are cleared, so the two added below are the only cause of red
  // points.
  hallOf(server.world).stays = [];
  // The two stays run out one after the other: the first 10 seconds from now, the second 50. Ten
  // seconds in the room outlast the first but not the second, and the fifty seconds at the end
  // outlast both.
  listInPalace(server, neighbour, 15, server.now() - newness + 10);
  listInPalace(server, neighbour, 14, server.now() - newness + 50);
  // The hall was changed behind the client's back, so it has to ask again before it can show the
  // new holders.
  client.fetch('palaceGetInfo', {});
  await player.run(600);
  // The first value is the point on one house, the second the answer for the palaces as a whole.
  // They differ while another palace can still be liked, which is the state after the first has
  // moved out.
  const hasDots = () => [player.sees('btn_house1.img_red_point'), client.statics('LyPalaceMain')?.isViewRedPointRoom()];
  expect(hasDots()).toEqual([true, true]);
  player.tap('btn_house1');
  await player.until('LyPalaceRoom');
  await player.run(10_000);
  // The room still shows the holder who has left; the tap makes it empty and takes the button
  // away.
  player.tap('btn_dianzan');
  await seen(player, 'palace-left');
  expect([player.sees('btn_dianzan'), player.sees('img_empty')]).toEqual([false, true]);
  player.tap('LyPalaceRoom.btn_close');
  await player.run(600);
  expect(hasDots()).toEqual([false, true]);
  await player.run(50_000);
  expect(hasDots()).toEqual([false, false]);
});
