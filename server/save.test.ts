import { mkdirSync, mkdtempSync, rmSync, truncateSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hold, portTrouble } from './claims.mjs';
import { makeClan } from './player/clans';
import { SavedGame } from './save';
import { BarePlayer, startServer } from './testing';

let folder = '';
const games: SavedGame[] = [];
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'save-'));
});
afterEach(async () => {
  for (const game of games.splice(0)) await game.close();
  rmSync(folder, { recursive: true });
});

const open = async (log = (_text: string) => {}) => {
  const game = new SavedGame(join(folder, 'saves/game'), log);
  games.push(game);
  const running = startServer({ saved: game.read() });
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

  await killed.game.close();

  const again = await open();
  expect(again.server.world.orders.get(answers[0] ?? '')).toMatchObject({ isPaid: false });
  expect(again.server.world.lastNumber).toBeGreaterThanOrEqual(Number(answers[0]));
  // He and his clan are of the same moment.
  expect(JSON.parse(again.server.world.save()).shelves.clans.list).toContainEqual(JSON.parse(JSON.stringify(clan)));
  expect(new BarePlayer(again).enter().info.clan.clanInfo?.name).toBe('钓鱼帮');

  again.server.world.orders.clear();
  expect(await again.game.saveAll(again.server.world)).toBe(true);
  await again.game.close();
  expect(again.game.read()?.orders.size).toBe(0);
  again.game.putAside();
  expect(new SavedGame(join(folder, 'saves/game'), () => {}).read()).toBeUndefined();
});

test('a damaged game is refused, also when its end is missing', async () => {
  const { game } = await open();
  await game.close();
  const file = join(folder, 'saves/game/data.mdb');
  truncateSync(file, 8192);
  expect(() => game.read()).toThrow('damaged');
  writeFileSync(file, 'what is this?'.repeat(2000));
  expect(() => game.read()).toThrow('damaged');
});

test('what could not be written is told of once, and whoever pays hears of it', async () => {
  const told: string[] = [];
  const { game, server } = await open(text => told.push(text));
  const secure = () => new Promise<boolean>(done => server.world.secure(done));
  const trouble = vi.spyOn(JSON, 'stringify').mockImplementation(() => {
    throw new Error('no space left');
  });
  expect([await secure(), await secure()]).toEqual([false, false]);
  trouble.mockRestore();
  server.world.lastNumber++;
  expect(await secure()).toBe(true);
  expect(told).toEqual([expect.stringContaining('NOT SAVED'), 'the game is saved again']);
  expect(game.read()?.lastNumber).toBe(server.world.lastNumber);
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
