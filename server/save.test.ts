import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { hold, portTrouble } from './claims.mjs';
import { SavedGame } from './save';
import { BarePlayer, startServer } from './testing';

let folder = '';
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'save-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

test('a game is taken over from its former file, and what was paid is kept though the server is killed', () => {
  const former = startServer();
  new BarePlayer(former).enter();
  mkdirSync(join(folder, 'saves'));
  writeFileSync(join(folder, 'saves/game.json'), former.server.world.save());

  const open = () => {
    const game = new SavedGame(join(folder, 'saves/game'), () => {});
    const running = startServer({ saved: game.read() });
    game.keep(running.server.world);
    return { ...running, game };
  };
  const killed = open();
  const player = new BarePlayer(killed);
  player.enter();
  const order = player.ask('applyServerOrder', { id: 1 })?.order ?? '';
  const again = open();
  expect(again.server.world.orders.get(order)).toMatchObject({ isPaid: false });
  expect(again.server.world.lastNumber).toBeGreaterThanOrEqual(Number(order));
  again.server.world.orders.clear();
  expect(again.game.saveAll(again.server.world)).toBe(true);
  expect(open().server.world.orders.size).toBe(0);

  again.game.putAside();
  expect(new SavedGame(join(folder, 'saves/game'), () => {}).read()).toBeUndefined();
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
