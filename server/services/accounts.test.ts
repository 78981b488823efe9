/*
 * Tests signIn with a hash that answers at once or is held back until the test lets it go, so that
 * logins can overlap in a known order. The limits by address are measured by turning the clock.
 * The last test calls the real hashAside for the length of its queue.
 */
import { expect, test, vi } from 'vitest';
import { Budget, Budgets } from '../core/budget';
import { type Hash, hashAside } from '../core/passwords';
import { startServer } from '../testing';
import { type Login, signIn } from './accounts';

/** The real one takes its time. */
const quickHash: Hash = (password, salt, done) => done(Buffer.from(salt + password));

const enter = (isBusy = false) => {
  const late: (() => void)[] = [];
  const { server, clock } = startServer({
    hash: (password, salt, done) => {
      if (isBusy) late.push(() => quickHash(password, salt, done));
      else quickHash(password, salt, done);
    },
  });
  const logIn = (login: Partial<Login> = {}) => {
    const verdicts: string[] = [];
    signIn(server, { address: '::ffff:192.0.2.1', userId: 'angler', password: 'secret', ...login }, verdict => verdicts.push(verdict));
    return verdicts;
  };
  const finish = () => {
    // A login may start another hash while this runs. It joins the end of the same array, and the
    // loop still reaches it.
    for (const call of late) call();
  };
  return { server, clock, logIn, finish };
};

test('of two who want the same new name the first has it, whoever taps twice is let in', () => {
  const { logIn, finish } = enter(true);
  // Three logins find no account and draw three salts. The first makes the account; the others see
  // a foreign salt and start again, where secret is known by its digest and other is hashed and
  // refused.
  const verdicts = [logIn(), logIn({ password: 'other' }), logIn()];
  expect(verdicts.flat()).toEqual([]);
  finish();
  expect(verdicts).toEqual([['right'], ['wrong'], ['right']]);
});

test('nobody tries passwords without end, and who lives elsewhere or was right before does not notice', () => {
  const { clock, logIn } = enter();
  logIn();
  const tries = Array.from({ length: 60 }, (_, number) => logIn({ password: `guess${number}` })[0]);
  // 50 wrong guesses are looked at and 10 put off. The right password passes without using the
  // allowance, and one second brings back one guess.
  expect(tries.filter(verdict => verdict === 'later')).toHaveLength(10);
  expect([logIn(), logIn({ address: '::ffff:192.0.2.2', password: 'guess' })]).toEqual([['right'], ['wrong']]);
  clock.turn(1000);
  expect([logIn({ password: 'guess' }), logIn({ password: 'guess' })]).toEqual([['wrong'], ['later']]);
});

test('a whole school may make its accounts at once, but nobody without end, and whoever has one is let in', () => {
  const { server, clock, logIn } = enter();
  const come = (number: number) => logIn({ address: `2001:db8:7:${number.toString(16)}::1`, userId: `stranger${number}` });
  for (let number = 0; number < 520; number++) come(number);
  expect(server.world.accounts.size).toBe(500);
  clock.turn(24 * 3600_000);
  for (let number = 520; number < 1020; number++) come(number);
  // One more account every ten minutes makes 144 in a day.
  expect(server.world.accounts.size).toBe(500 + 144);
  expect([logIn({ userId: 'stranger0' }), logIn({ address: 'there' })]).toEqual([['right'], ['right']]);
});

test('those who come from ever more networks are not all counted again at each call', () => {
  const now = vi.fn(() => 0);
  const budgets = new Budgets(() => new Budget({ now, later: () => () => {} }, 1, 50));
  for (let network = 0; network < 5000; network++) budgets.take(`2001:${network.toString(16)}::1`);
  // Going through all the networks at each call would take millions of looks at the clock; this
  // allows ten a call.
  expect(now.mock.calls.length).toBeLessThan(50_000);
});

test('an account whose hash was damaged lets nobody in, and the server goes on', () => {
  const { server, logIn } = enter();
  // This text is shorter than a real hash. Comparing digests gives both sides equal length,
  // without which timingSafeEqual would throw.
  server.world.accounts.set('angler', { userId: 'angler', salt: 'salt', passwordHash: 'cut off' });
  expect(logIn()).toEqual(['wrong']);
});

test('nobody waits behind thousands of others', () => {
  const done = vi.fn();
  for (let times = 0; times < 310; times++) hashAside('secret', 'salt', done);
  // 302 calls find a place; the other 8 are told at once, without a hash, which signIn reports as
  // later.
  expect(done.mock.calls).toEqual(Array(8).fill([undefined]));
});
