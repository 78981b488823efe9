/*
 * Runs the saved game against real database files, in a temporary folder made anew for each test.
 * The usual path is to start a server on what `open` has read, change its world, save, close, and
 * open the same folder again to compare. `read` comes before `keep`, which writes the whole world
 * of the server started from it. The last test is about claims on files and ports instead.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, truncateSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { open as openStore } from 'lmdb';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CLAN_ROLE } from '../src/vocabulary/constants/systems';
import { hold, portTrouble } from './claims.mjs';
import { join as joinClan, makeClan } from './player/clans';
import { SavedGame } from './save';
import { BarePlayer, startServer } from './testing';

let folder = '';
const games: SavedGame[] = [];
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'save-'));
});
afterEach(async () => {
  // Closing twice does no harm, and is needed where a test calls `read` after `close`, since that
  // opens the store anew.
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
  // The server's clock is turned by hand, but saves follow real time. `secure` cuts the rest of
  // 2000 ms short, so an answer can come after little more than 200 ms, within the 1000 ms that
  // `waitFor` allows by default.
  await vi.waitFor(() => {
    killed.clock.turn(100);
    answers.push(...killed.server.world.orders.keys());
    expect(player.replies).toContainEqual(expect.objectContaining({ order: answers[0] }));
  });

  await killed.game.close();

  const again = await open();
  expect(again.server.world.orders.get(answers[0] ?? '')).toMatchObject({ isPaid: false });
  expect(again.server.world.lastNumber).toBeGreaterThanOrEqual(Number(answers[0]));
  expect(again.server.world.players.get(guid)?.info.base.ip).toBe('');
  // He and his clan are of the same moment.
  expect(JSON.parse(again.server.world.save()).shelves.clans.list).toContainEqual(JSON.parse(JSON.stringify(clan)));
  expect(new BarePlayer(again).enter().info.clan.clanInfo?.name).toBe('钓鱼帮');

  again.server.world.orders.clear();
  // A whole save compares the names in the store with those in the world, and removes records of
  // orders that are gone.
  expect(await again.game.saveAll(again.server.world)).toBe(true);
  await again.game.close();
  expect(again.game.read()?.orders.size).toBe(0);
  again.game.putAside();
  expect(new SavedGame(join(folder, 'saves/game'), () => {}).read()).toBeUndefined();
});

test('whoever pays is answered also while others change without a pause', async () => {
  const running = await open();
  const { players, secure } = running.server.world;
  const { guid } = new BarePlayer(running).enter().info.base;
  const writeSlowly = () => {
    for (const end = performance.now() + 20; performance.now() < end; );
  };
  // `JSON.stringify` calls this whenever the role is written, which then takes 20 ms where a
  // portion starts with 5. The timer touches the role again in the pauses between, so the save
  // ends only once portions have grown: after 2400 ms one lasts 5 + 400 / 20 = 25 ms, and the role
  // fits in. That leaves time before the 4000 ms below.
  Object.assign(players.get(guid)?.shelves ?? {}, { slow: { toJSON: writeSlowly } });
  const changes = setInterval(() => players.touched.add(guid), 1);
  const isKept = new Promise<boolean>(done => secure(done));
  expect(await Promise.race([isKept, setTimeout(4000, 'too late')])).toBe(true);
  clearInterval(changes);
});

test('a damaged game is refused, also when its end is missing', async () => {
  const { game } = await open();
  await game.close();
  const file = join(folder, 'saves/game/data.mdb');
  // With pages of 4096 bytes this keeps the first two, from which LMDB can still open the file.
  // The last page they tell of lies past the end, so the comparison of sizes refuses it.
  truncateSync(file, 8192);
  expect(() => game.read()).toThrow('damaged');
  writeFileSync(file, 'what is this?'.repeat(2000));
  expect(() => game.read()).toThrow('damaged');
});

test('a damaged record is put aside and named, and everybody else plays', async () => {
  const told: string[] = [];
  const { game, ...joined } = await open();
  const [leader, member, guest] = ['leader', 'member', 'guest'].map(name => new BarePlayer(joined).enter(name).info.base.guid);
  const roleOf = (guid = '') => joined.server.world.players.get(guid) ?? expect.fail();
  const clan = makeClan(joined.server, roleOf(leader), { name: '钓鱼帮', flag: 1, needApply: 0, notice: '', declaration: '' });
  joinClan(joined.server, clan, roleOf(member));
  await game.saveAll(joined.server.world);
  await game.close();
  const store = openStore<string, string>({ path: game.folder, noSubdir: false, encoding: 'string' });
  for (const name of [`players/${leader}`, 'accounts/guest', 'world']) store.putSync(name, store.get(name)?.slice(0, -9) ?? '');
  // A single sign may be wrong: this role has no name any more.
  store.putSync(`players/${member}`, store.get(`players/${member}`)?.replaceAll('"name":', '"nane":') ?? '');
  await store.close();

  const again = await open(text => told.push(text));
  const enter = (name: string, password?: string) => new BarePlayer(again).enter(name, 2, password).info;
  expect(enter('member').clan).toMatchObject({ clanInfo: { name: '钓鱼帮', number: 1 }, myselfInfo: { role: CLAN_ROLE.leader } });
  expect(enter('member').base.name).toContain('少侠');
  // He begins anew, with a number that nobody has.
  expect(Number(enter('leader').base.guid)).toBeGreaterThan(Number(guest));
  expect(() => enter('guest', 'of a stranger')).toThrow();
  // The world's own record was cut as well: the time comes from the `openTime` of a role that is
  // left, and numbers go on 1e9 above the highest role.
  expect(again.server.world.openedAt).toBe(joined.server.world.openedAt);
  // Roles are read first, then the world's notes, then accounts, hence this order. The member is
  // not told of: his record still has its account and guid, which is all that is asked of it
  // besides shelves.
  expect(told).toEqual([leader, 'world', 'guest'].map(name => expect.stringContaining(`${name}" is damaged`)));
  expect(readFileSync(join(game.folder, 'damaged.txt'), 'utf8')).toContain(`"players/${leader}" {"account":"leader"`);
});

test('a name of any signs is read again', async () => {
  // Keys hold these names as plain UTF-8 behind `accounts/`. One that was read back differently
  // would be taken for outdated at the next whole save.
  const names = ['\u0001'.repeat(64), '\u0000', `${'a'.repeat(60)}\u0003`, '界'.repeat(64), '__proto__'];
  const { game, server } = await open();
  for (const userId of names) server.world.accounts.set(userId, { userId, salt: '', passwordHash: '' });
  await game.saveAll(server.world);
  await game.close();
  const again = await open();
  expect(new Set(again.server.world.accounts.keys())).toEqual(new Set(names));
  expect(await again.game.saveAll(again.server.world)).toBe(true);
});

test('what could not be written is told of once, and whoever pays hears of it', async () => {
  const told: string[] = [];
  const { game, server } = await open(text => told.push(text));
  const secure = () => new Promise<boolean>(done => server.world.secure(done));
  // The world's notes become text at each save, so this makes one fail even when no role was
  // touched.
  const trouble = vi.spyOn(JSON, 'stringify').mockImplementation(() => {
    throw new Error('no space left');
  });
  expect([await secure(), await secure()]).toEqual([false, false]);
  trouble.mockRestore();
  // A failed save may have crossed off ids that it never wrote, so the next one writes everything.
  // The new number shows that it reached the disk.
  server.world.lastNumber++;
  expect(await secure()).toBe(true);
  expect(told).toEqual([expect.stringContaining('NOT SAVED'), 'the game is saved again']);
  expect(game.read()?.lastNumber).toBe(server.world.lastNumber);
});

test('a file belongs to one server at a time, and a port that is taken is named', async () => {
  const release = await hold(join(folder, 'game'));
  // The link leads back to its own folder, so `link/game` is the same file by another name and has
  // to be refused too.
  symlinkSync(folder, join(folder, 'link'));
  for (const name of ['game', 'link/game']) expect(await hold(join(folder, name))).toBeUndefined();
  release?.();
  expect(await hold(join(folder, 'game'))).toBeDefined();

  const other = createServer();
  await new Promise<void>(done => other.listen(0, done));
  const address = other.address();
  const port = typeof address === 'object' && address ? address.port : 0;
  expect(await portTrouble(port)).toContain(`${port} is taken`);
  await new Promise(done => other.close(done));
  expect(await portTrouble(port)).toBeUndefined();
});
