import { host } from '../../engine/stage';
import { settings } from '../settings';

const storedUnder = 'DEVICE_PASSWORD';
const letters = 'ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz23456789';

/** The password of accounts that were made without one: that of the build, or one that only this device knows. */
export const defaultPassword = async (): Promise<string> => {
  if (settings.password) return settings.password;
  const known = await host.credentials.load(storedUnder);
  if (known) return known;
  const made = Array.from(crypto.getRandomValues(new Uint8Array(16)), byte => letters[byte % letters.length]).join('');
  await host.credentials.save(storedUnder, made);
  return made;
};
