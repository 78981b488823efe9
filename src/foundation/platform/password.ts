import { host } from '../../engine/stage';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { LocaleUser } from '../LocaleUser';
import { settings } from '../settings';

const storedUnder = 'DEVICE_PASSWORD';
const letters = 'ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz23456789';

/** Protected storage may be forbidden or broken: then the device forgets, but nobody waits in vain. */
const load = (name: string): Promise<string | null> =>
  host.credentials.load(name).catch(error => {
    console.warn('protected storage can not be read', error);
    return null;
  });
const save = (name: string, text: string): Promise<boolean> =>
  host.credentials.save(name, text).then(
    () => true,
    error => {
      console.warn('protected storage can not be written', error);
      return false;
    },
  );

/**
 * The password of accounts that were made without one: that of the build, or one that only this device knows. Where protected storage ends
 * with the tab, or refuses, that one lies among the settings: a guest would never get in again.
 */
export const defaultPassword = async (): Promise<string> => {
  if (settings.password) return settings.password;
  const known = (await load(storedUnder)) ?? LocaleUser.getGlobal(storedUnder);
  if (known) return known;
  const made = Array.from(crypto.getRandomValues(new Uint8Array(16)), byte => letters[byte % letters.length]).join('');
  const isKept = await save(storedUnder, made);
  if (!isKept || !host.credentials.lasts) LocaleUser.saveGlobal(storedUnder, made);
  return made;
};

/** The one that was typed last. A password that an older version left among the settings is moved to protected storage. */
export const rememberedPassword = async (): Promise<string> => {
  const known = await load(FIELD_SV.TAG_USER_PATH);
  if (known) return known;
  const old = LocaleUser.getGlobal(FIELD_SV.TAG_USER_PATH);
  if (!old) return defaultPassword();
  if (await rememberPassword(old)) {
    LocaleUser.removeGlobal(FIELD_SV.TAG_USER_PATH);
    LocaleUser.flush();
  }
  return old;
};

export const rememberPassword = (password: string): Promise<boolean> => save(FIELD_SV.TAG_USER_PATH, password);
