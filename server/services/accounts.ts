import { createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { Account, World } from '../core/world';

const maxLength = 64;

const hash = (password: string, salt: string) => scryptSync(password, salt, 32);

/**
 * The passwords that were right, as digests that only this process can make. The hash is slow on purpose and holds up everybody;
 * whoever comes back after a lost line should not need it again.
 */
const proven = new WeakMap<Account, Uint8Array>();
const key = randomBytes(32);
const digest = (password: string) => createHmac('sha256', key).update(password).digest();

const isRight = (account: Account, password: string): boolean => {
  const known = proven.get(account);
  if (known && timingSafeEqual(digest(password), known)) return true;
  if (!timingSafeEqual(hash(password, account.salt), Buffer.from(account.passwordHash, 'hex'))) return false;
  proven.set(account, digest(password));
  return true;
};

/** Tells whether the password is the account's. An account that nobody has yet is made at once. */
export const signIn = (world: World, userId: string, password: string): boolean => {
  if (!userId || userId.length > maxLength || !password || password.length > maxLength) return false;
  const known = world.accounts.get(userId);
  if (known) return isRight(known, password);
  const salt = randomBytes(16).toString('hex');
  const account = { userId, salt, passwordHash: hash(password, salt).toString('hex') };
  world.accounts.set(userId, account);
  proven.set(account, digest(password));
  return true;
};
