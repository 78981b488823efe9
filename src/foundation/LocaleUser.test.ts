/*
 * Checks how settings outlive a restart, using a Map as the device's storage. `start` loads the
 * engine and the settings afresh over that Map, so a second call with the same Map acts as the
 * next launch: only what was flushed into it comes back. Errors passed to the host are gathered in
 * `reported`.
 */
import { beforeEach, expect, test, vi } from 'vitest';

const KEY = 'LOCALEUSER_ROOT';

/** Starts the client anew on a device that has stored something before. */
const start = async (stored: Map<string, string>, broken?: 'forbidden') => {
  // Drops the loaded modules with the state they hold. The imports must follow it, so that the
  // stage opened here is the same one that the settings use; a static import at the top would keep
  // the old one.
  vi.resetModules();
  const { createHeadlessHost } = await import('../engine/headless');
  const { openStage } = await import('../engine/stage');
  const { HeadlessScreen } = await import('../engine/HeadlessScreen');
  const host = createHeadlessHost({ stored, onError: error => reported.push(String(error)) });
  // Stands for a device that forbids storage: reading, writing, removing and listing all throw.
  const refuse = () => {
    throw new Error('no storage');
  };
  openStage(
    broken ? { ...host, store: { ...host.store, get: refuse, set: refuse, remove: refuse, keys: refuse } } : host,
    new HeadlessScreen(),
  );
  return (await import('./LocaleUser')).LocaleUser;
};
let reported: string[] = [];
beforeEach(() => {
  reported = [];
});

test('settings come back after a restart, each player their own', async () => {
  const stored = new Map<string, string>();
  const first = await start(stored);
  // No player is set yet, so this value is lost: the '3' appears neither in the stored text nor
  // for player 123.
  first.setUser('BATTLE_SPEED', '3');
  expect(first.getGlobal('LOGIN_AGREE')).toBeUndefined();
  first.setGlobal('AUDIO_BGM_ENABLED', '1');
  // An empty text does not overwrite: the '1' from before is what gets stored.
  first.setGlobal('AUDIO_BGM_ENABLED', '');
  first.setUserId('123');
  first.setUser('BATTLE_SPEED', '2');
  // Changes stay in memory until `flush`.
  expect(stored.size).toBe(0);
  first.flush();
  expect(JSON.parse(stored.get(KEY) ?? '')).toEqual({ global: { AUDIO_BGM_ENABLED: '1' }, user: { 123: { BATTLE_SPEED: '2' } } });

  const second = await start(stored);
  expect(second.getUser('BATTLE_SPEED')).toBeUndefined();
  second.setUserId('456');
  expect(second.getUser('BATTLE_SPEED')).toBeUndefined();
  second.setUserId('123');
  expect(second.getUser('BATTLE_SPEED')).toBe('2');
  second.flush();
  // Choosing player 456 is enough to leave an empty record, though nothing was set for them.
  expect(JSON.parse(stored.get(KEY) ?? '').user).toEqual({ 123: { BATTLE_SPEED: '2' }, 456: {} });
});

// The first text is cut off and does not parse; the others are valid JSON of the wrong shape.
test.each(['{"global":', 'null', '{"user":{}}', '{"global":{},"user":[]}'])('%s begins afresh and is kept', async text => {
  const stored = new Map([[KEY, text]]);
  const settings = await start(stored);
  expect(settings.getGlobal('LOGIN_AGREE')).toBeUndefined();
  settings.setGlobal('LOGIN_AGREE', '1');
  settings.flush();
  // The unreadable text is kept word for word under a second key, while the first key takes the
  // new settings.
  expect(stored.get(`${KEY}_BROKEN`)).toBe(text);
  expect(JSON.parse(stored.get(KEY) ?? '')).toEqual({ global: { LOGIN_AGREE: '1' }, user: {} });
});

test('names of inherited members are ordinary keys', async () => {
  const stored = new Map<string, string>();
  const settings = await start(stored);
  settings.setUserId('__proto__');
  // On a plain object both names would find something inherited, and assigning to `__proto__`
  // would change the prototype instead of storing a value.
  for (const key of ['constructor', '__proto__']) {
    expect([settings.getGlobal(key), settings.getUser(key)]).toEqual([undefined, undefined]);
    settings.setGlobal(key, 'g');
    settings.setUser(key, 'u');
  }
  settings.flush();
  const again = await start(stored);
  again.setUserId('__proto__');
  expect([again.getGlobal('constructor'), again.getUser('__proto__')]).toEqual(['g', 'u']);
});

test('without storage the client plays on and says so', async () => {
  const settings = await start(new Map(), 'forbidden');
  settings.setGlobal('LOGIN_AGREE', '1');
  settings.flush();
  settings.deleteAll();
  expect(settings.getGlobal('LOGIN_AGREE')).toBeUndefined();
  expect(reported.length).toBeGreaterThan(0);
});

test('deleting all settings leaves the storage of others alone', async () => {
  const stored = new Map([['another page', 'its own']]);
  const settings = await start(stored);
  settings.setGlobal('LOGIN_AGREE', '1');
  settings.flush();
  settings.deleteAll();
  // The settings' own key is gone as well; only the foreign entry remains.
  expect([...stored]).toEqual([['another page', 'its own']]);
  expect(settings.getGlobal('LOGIN_AGREE')).toBeUndefined();
});
