import { scrypt, scryptSync } from 'node:crypto';

/** Turns a password into what is kept of it, slowly on purpose. Nothing comes of it when the machine has no room for that. */
export type Hash = (password: string, salt: string, done: (hash: Uint8Array | undefined) => void) => void;

const length = 32;

/** For tests, which wait for nothing. */
export const hashNow: Hash = (password, salt, done) => done(scryptSync(password, salt, length));

/** So many at a time: files are read by the same threads. */
const mostAtOnce = 2;
/** Whoever came after so many would have given up before his turn. */
const mostWaiting = 300;
let running = 0;
const waiting: (() => void)[] = [];

/** Beside those who play. */
export const hashAside: Hash = (password, salt, done) => {
  const start = () => {
    running++;
    scrypt(password, salt, length, (error, hash) => {
      running--;
      waiting.shift()?.();
      done(error ? undefined : hash);
    });
  };
  if (running < mostAtOnce) start();
  else if (waiting.length < mostWaiting) waiting.push(start);
  else done(undefined);
};
