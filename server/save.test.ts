import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hold, portTrouble } from './claims.mjs';
import { clans, join as joinClan, makeClan } from './player/clans';
import { sendLetter } from './player/mails';
import { takenNames } from './player/names';
import { SavedGame } from './save';
import { BarePlayer, startServer } from './testing';
import { Writer } from './writer';

let folder = '';
const games: SavedGame[] = [];
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'save-'));
});
afterEach(async () => {
  for (const game of games.splice(0)) await game.close();
  rmSync(folder, { recursive: true });
});

const open = async () => {
  const game = new SavedGame(join(folder, 'saves/game'), () => {});
  games.push(game);
  const running = startServer({ saved: await game.read() });
  await game.keep(running.server.world);
  return { ...running, game };
};

test('a game is taken over from its former file, and an order is answered once it would outlive the server', async () => {
  const former = startServer();
  new BarePlayer(former).enter();
  mkdirSync(join(folder, 'saves'));
  writeFileSync(join(folder, 'saves/game.json'), former.server.world.save());

  const killed = await open();
  const player = new BarePlayer(killed);
  const { guid } = player.enter().info.base;
  const role = killed.server.world.players.get(guid) ?? expect.fail();
  const clan = makeClan(killed.server, role, { name: '钓鱼帮', flag: 1, needApply: 0, notice: '', declaration: '' });
  expect(player.ask('applyServerOrder', { id: 1 })).toBeUndefined();
  const answers: string[] = [];
  await vi.waitFor(() => {
    killed.clock.turn(100);
    answers.push(...killed.server.world.orders.keys());
    expect(player.replies).toContainEqual(expect.objectContaining({ order: answers[0] }));
  });

  const again = await open();
  expect(again.server.world.orders.get(answers[0] ?? '')).toMatchObject({ isPaid: false });
  expect(again.server.world.lastNumber).toBeGreaterThanOrEqual(Number(answers[0]));
  // He and his clan are of the same moment.
  expect(JSON.parse(again.server.world.save()).shelves.clans.list).toContainEqual(JSON.parse(JSON.stringify(clan)));
  expect(new BarePlayer(again).enter().info.clan.clanInfo?.name).toBe('钓鱼帮');

  again.server.world.orders.clear();
  expect(await again.game.saveAll(again.server.world)).toBe(true);
  expect((await open()).server.world.orders.size).toBe(0);
  again.game.putAside();
  expect(await new SavedGame(join(folder, 'saves/game'), () => {}).read()).toBeUndefined();
});

test('who sleeps keeps his name, hears of what comes for him, and finds all that he had', async () => {
  const first = await open();
  const roles = ['angler', 'mate'].map(account => {
    const { guid, name } = new BarePlayer(first).enter(account).info.base;
    first.server.world.sleepers.set(account, [{ guid, name }]);
    return first.server.world.players.get(guid) ?? expect.fail();
  });
  const [role = expect.fail(), mate = expect.fail()] = roles;
  const { guid, name } = role.info.base;
  const charter = { name: '钓鱼帮', flag: 1, needApply: 0, notice: '', declaration: '', isFounded: true };
  joinClan(first.server, makeClan(first.server, role, charter), mate);
  expect(await first.game.saveAll(first.server.world)).toBe(true);

  const second = await open();
  const { world } = second.server;
  expect([...world.players.values()].filter(({ account }) => account)).toEqual([]);
  expect(takenNames(second.server).has(name)).toBe(true);
  sendLetter(second.server, world.players.get(guid) ?? expect.fail(), 'refund', { word: '鱼竿' });
  expect(await second.game.saveAll(world)).toBe(true);

  const third = await open();
  const isListed = () => clans(third.server).some(({ info }) => info.name === charter.name);
  expect(isListed()).toBe(false);
  expect(third.server.world.players.has(guid)).toBe(false);
  const { info } = new BarePlayer(third).enter();
  expect(info).toMatchObject({ base: { guid, name }, mails: [{}, { content: expect.stringContaining('鱼竿') }] });
  expect(info.clan.clanMember).toHaveLength(2);
  expect(isListed()).toBe(true);
  expect(await third.game.saveAll(third.server.world)).toBe(true);
  expect((await open()).server.world.players.has(guid)).toBe(true);
});

test('a game that is just being written can be closed', async () => {
  for (const wait of [50, 100, 150, 200, 250, 300]) {
    const writer = new Writer({ path: join(folder, String(wait)) });
    writer.hand(Array.from({ length: 50_000 }, (_, number) => [`accounts/${number}`, 'somebody']));
    void writer.write();
    await setTimeout(wait);
    await writer.end();
  }
});

test('a file belongs to one server at a time, and a port that is taken is named', async () => {
  const release = await hold(folder);
  expect(await hold(folder)).toBeUndefined();
  release?.();
  expect(await hold(folder)).toBeDefined();

  const other = createServer();
  await new Promise<void>(done => other.listen(0, done));
  const address = other.address();
  const port = typeof address === 'object' && address ? address.port : 0;
  expect(await portTrouble(port)).toContain(`${port} is taken`);
  await new Promise(done => other.close(done));
  expect(await portTrouble(port)).toBeUndefined();
});
