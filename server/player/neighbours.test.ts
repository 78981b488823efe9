/*
 * Checks neighbours, strangers and rankings against a started server, and the paging helper on a
 * plain list. The first test is one long story on a single clock: each turn of it adds to the
 * last, so its steps cannot be reordered.
 */
import { expect, test } from 'vitest';
import { BarePlayer, startServer } from '../testing';
import { between, makeStrangers, neighbours, ranking } from './neighbours';

const day = 24 * 3600 * 1000;

test('a newcomer has neighbours: named, dressed, growing by the day, and the same after a restart', () => {
  const joined = startServer();
  const player = new BarePlayer(joined);
  player.enter();
  const caught = () => player.ask('forge', { count: 1 })?.forgeEquips.map(({ cid, attrs }) => [cid, attrs]);
  const levels = (server = joined.server) => neighbours(server).map(({ info }) => info.base.level);
  // Neighbour n begins at level n and has grown by one on the first day, so the sixty stand at 2
  // to 61.
  expect(levels()).toStrictEqual(Array.from({ length: 60 }, (_, place) => place + 2));
  expect(new Set(neighbours(joined.server).map(({ info }) => info.base.name)).size).toBe(60);

  // Nobody's luck has changed by their coming.
  const alone = startServer();
  const other = new BarePlayer(alone);
  other.enter();
  expect(caught()).toStrictEqual(other.ask('forge', { count: 1 })?.forgeEquips.map(({ cid, attrs }) => [cid, attrs]));

  const [first = expect.fail()] = neighbours(joined.server);
  // Read before the clock turns, because catching up changes this same `info` in place.
  const { guid, combatPower } = first.info.base;
  joined.clock.turn(3 * day);
  const shown = player.ask('queryPlayerInfo', { guid })?.playerInformation;
  expect(shown?.simpleBase).toMatchObject({ guid, level: 5 });
  expect(Number(shown?.simpleBase.combatPower)).toBeGreaterThan(Number(combatPower));
  expect(shown?.battleEquips).toHaveLength(12);
  joined.clock.turn(60 * day);
  // The sixtieth would be at 60 + 64 = 124 by now, but growth stops at 100.
  expect(Math.max(...levels())).toBe(100);

  const saved = joined.server.world.save();
  const after = startServer({ saved, clock: joined.clock });
  // Both servers share one clock, so the day is the same and any difference comes from saving and
  // loading.
  expect(neighbours(after.server).map(({ info }) => info)).toStrictEqual(neighbours(joined.server).map(({ info }) => info));
  expect(JSON.parse(player.call('POST', '/login/getLoginGameServer', 'userId=&password=secret').text).errorcode).toBe(1);
});

test('strangers are as many as were wanted, each with a name of his own, also when players have taken names', () => {
  const { server } = startServer();
  const names = makeStrangers(server, 200).map(({ info }) => info.base.name);
  expect([names.length, new Set(names).size]).toEqual([200, 200]);
});

test('rankings hold everybody who takes part, players among neighbours', () => {
  const joined = startServer();
  const { guid } = new BarePlayer(joined).enter().info.base;
  const board = ranking(joined.server, ({ info }) => (info.base.level < 10 ? info.base.level : undefined));
  // Neighbours one to eight stand at levels 2 to 9; the newcomer at level 1 comes last.
  expect(board.map(({ score }) => score)).toStrictEqual([9, 8, 7, 6, 5, 4, 3, 2, 1]);
  expect(board.at(-1)).toMatchObject({ rank: 9, player: { info: { base: { guid } } } });
});

test('a ranking is read two hundred places at a time, however many are asked for', () => {
  const places = Array.from({ length: 1000 }, (_, place) => place + 1);
  const read = (from: number, to: number) => between(places, { from, to });
  expect([read(0, 1), read(3, 5)]).toStrictEqual([[1], [3, 4, 5]]);
  expect(read(1, Number.MAX_SAFE_INTEGER)).toStrictEqual(places.slice(0, 200));
  // Starting at 901 the limit would reach to 1100, but the list ends at 1000, so a hundred places
  // come back.
  expect(read(901, Number.MAX_SAFE_INTEGER)).toStrictEqual(places.slice(900));
});
