import { mkdtempSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { hold, portTrouble } from './claims.mjs';
import { SavedGame } from './save';

let folder = '';
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'save-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

test('a game that cannot be saved is told once, and saved when it can be', () => {
  const logged: string[] = [];
  const file = join(folder, 'saves/game.json');
  const game = new SavedGame(file, text => logged.push(text));
  expect(game.tryWrite('one')).toBe(true);
  renameSync(join(folder, 'saves'), join(folder, 'away'));
  writeFileSync(join(folder, 'saves'), '');
  expect([game.tryWrite('two'), game.tryWrite('two')]).toStrictEqual([false, false]);
  expect(logged).toHaveLength(1);
  rmSync(join(folder, 'saves'));
  expect(game.tryWrite('two')).toBe(true);
  expect(game.read()).toBe('two');
  game.putAside();
  expect([game.read(), readFileSync(`${file}.old`, 'utf8')]).toStrictEqual([undefined, 'two']);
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
