/*
 * Checks where device passwords are kept and found again, each test on a fresh stage that stands
 * for a new device.
 */
import { afterEach, expect, test } from 'vitest';
import { LocaleUser } from '../LocaleUser';
import { useSettings } from '../settings';
import { startStage } from '../testing';
import { defaultPassword, rememberedPassword } from './password';

// Settings outlive a stage, so the build password of one test would otherwise answer in the next.
afterEach(() => useSettings({}));

test('an account without a password gets that of the build, or one that only its device knows', async () => {
  startStage();
  const made = await defaultPassword();
  expect(made).toMatch(/^[A-Za-z0-9]{16}$/);
  expect(await defaultPassword()).toBe(made);
  // A new stage has nothing stored, so another password must be made.
  startStage();
  expect(await defaultPassword()).not.toBe(made);
  useSettings({ password: '908172' });
  expect(await defaultPassword()).toBe('908172');
});

test('a guest gets in again on a device that can keep no secrets', async () => {
  const { host } = startStage();
  const refuse = () => Promise.reject(new Error('forbidden'));
  // With both calls refused, the second answer can only come from the settings of the device.
  Object.assign(host.credentials, { load: refuse, save: refuse });
  const made = await rememberedPassword();
  expect(made).toHaveLength(16);
  expect(await rememberedPassword()).toBe(made);
});

test('a password that lay open among the settings moves to protected storage', async () => {
  const { host } = startStage();
  LocaleUser.setGlobal('TAG_USER_PATH', 'old');
  expect(await rememberedPassword()).toBe('old');
  expect([LocaleUser.getGlobal('TAG_USER_PATH'), await host.credentials.load('TAG_USER_PATH')]).toEqual([undefined, 'old']);
});
