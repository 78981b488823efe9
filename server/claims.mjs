// @ts-check
// What only one process may have at a time: a port, a saved game, the build. Plain JavaScript: `npm start` asks before anything is installed.
import { createHash } from 'node:crypto';
import { existsSync, realpathSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { basename, dirname, join, resolve } from 'node:path';

/**
 * Listens on a port, or on a socket with a path.
 * @param {number | string} place
 * @returns {Promise<import('node:net').Server>}
 */
const listen = place =>
  new Promise((done, fail) => {
    const server = createServer(socket => socket.end());
    server.once('error', fail);
    server.listen(place, () => done(server.unref()));
  });

/**
 * Says in a sentence why the server could not listen there; nothing when it could.
 * @param {number} port
 * @returns {Promise<string | undefined>}
 */
export const portTrouble = async port => {
  if (!(port >= 0 && port <= 0xffff)) return 'PORT must be a number up to 65535.';
  try {
    const server = await listen(port);
    await new Promise(done => server.close(done));
    return undefined;
  } catch (error) {
    const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';
    const why = isTaken ? 'is taken' : `cannot be used (${error instanceof Error ? error.message : error})`;
    return `Port ${port} ${why}. PORT=9000 npm start takes another one.`;
  }
};

/**
 * A path without links in it, also of what is not there yet.
 * @param {string} path
 * @returns {string}
 */
const real = path => (existsSync(path) ? realpathSync(path) : join(real(dirname(path)), basename(path)));

/**
 * The socket that stands for a file or folder. The system closes it with its process, so that nobody's end leaves anything locked.
 * @param {string} path
 */
const socketOf = path => {
  const name = `yigan-${createHash('sha1')
    .update(real(resolve(path)))
    .digest('hex')
    .slice(0, 16)}`;
  return process.platform === 'win32' ? `\\\\.\\pipe\\${name}` : join(tmpdir(), name);
};

/**
 * @param {string} socket
 * @returns {Promise<boolean>}
 */
const isHeld = socket =>
  new Promise(done => {
    const caller = connect(socket);
    caller.once('connect', () => done(true)).once('error', () => done(false));
    caller.once('connect', () => caller.destroy());
  });

/**
 * Takes a file or folder for this process, until it ends or gives it back.
 * @param {string} path
 * @returns {Promise<(() => void) | undefined>} what gives it back; nothing while another process has it
 */
export const hold = async path => {
  const socket = socketOf(path);
  const take = () => listen(socket).catch(() => undefined);
  let server = await take();
  if (!server) {
    if (await isHeld(socket)) return undefined;
    // Its holder was killed.
    rmSync(socket, { force: true });
    server = await take();
  }
  // Where no such socket can be made, everybody goes on as if alone.
  return () => void server?.close();
};

/**
 * Does something that must not be done twice at once in a folder; waits for whoever is at it.
 * @template T
 * @param {string} path
 * @param {() => Promise<T>} work
 * @returns {Promise<T>}
 */
export const alone = async (path, work) => {
  let release = await hold(path);
  if (!release) console.log('Another build is at work in this folder: waiting for it …');
  while (!release) {
    await new Promise(done => setTimeout(done, 300));
    release = await hold(path);
  }
  try {
    return await work();
  } finally {
    release();
  }
};
