import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { World } from '../core/world';

const maxLength = 64;

const hash = (password: string, salt: string) => scryptSync(password, salt, 32);

/** Tells whether the password is the account's. An account that nobody has yet is made at once. */
export const signIn = (world: World, userId: string, password: string): boolean => {
  if (!userId || userId.length > maxLength || !password || password.length > maxLength) return false;
  const known = world.accounts.get(userId);
  if (known) return timingSafeEqual(hash(password, known.salt), Buffer.from(known.passwordHash, 'hex'));
  const salt = randomBytes(16).toString('hex');
  world.accounts.set(userId, { userId, salt, passwordHash: hash(password, salt).toString('hex') });
  return true;
};
