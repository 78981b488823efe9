import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { Server } from '../core/server';
import type { Account } from '../core/world';

const maxLength = 64;

/**
 * The passwords that were right, as digests that only this process can make. The hash is slow on purpose; whoever comes back after a
 * lost line should not need it again.
 */
const proven = new WeakMap<Account, Uint8Array>();
const key = randomBytes(32);
const digest = (text: string) => createHmac('sha256', key).update(text).digest();
/** Takes as long wherever they differ. Texts of different lengths differ too. */
const isSame = (one: string, other: string) => timingSafeEqual(digest(one), digest(other));

export interface Login {
  readonly address: string;
  readonly userId: string;
  readonly password: string;
}
/** Too many from one address must wait: their passwords are not even looked at. */
export type Verdict = 'right' | 'wrong' | 'later';

/** What can be told at once. */
const judge = (server: Server, { address, userId, password }: Login): Verdict | undefined => {
  if (!userId || userId.length > maxLength || !password || password.length > maxLength) return 'wrong';
  const account = server.world.accounts.get(userId);
  const known = account && proven.get(account);
  if (known && timingSafeEqual(digest(password), known)) return 'right';
  return server.logins.take(address) && (account || server.newAccounts.take(address)) ? undefined : 'later';
};

/** Tells whether the password is the account's. An account that nobody has yet is made at once. */
export const signIn = (server: Server, login: Login, done: (verdict: Verdict) => void): void => {
  const { userId, password } = login;
  const { accounts } = server.world;
  const verdict = judge(server, login);
  if (verdict) {
    done(verdict);
    return;
  }
  const salt = accounts.get(userId)?.salt ?? randomBytes(16).toString('hex');
  server.hash(password, salt, hash => {
    const passwordHash = hash && Buffer.from(hash).toString('hex');
    const account = accounts.get(userId);
    if (!passwordHash) done('later');
    // The name was taken meanwhile, perhaps by himself.
    else if (account && account.salt !== salt) signIn(server, login, done);
    else if (account && !isSame(passwordHash, account.passwordHash)) done('wrong');
    else {
      const own = account ?? { userId, salt, passwordHash };
      if (!account) accounts.set(userId, own);
      proven.set(own, digest(password));
      server.logins.giveBack(login.address);
      done('right');
    }
  });
};
