// @ts-check
// What `npm start` and `npm test` have in common. Plain JavaScript without packages: nothing may be installed yet.
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { delimiter, dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { alone } from '../server/claims.mjs';
import './parent.mjs';

export const root = resolve(dirname(fileURLToPath(import.meta.url)), '..');
const windows = process.platform === 'win32';

/** The packages run on these versions alone, as `engines` in package.json says. */
const checkNode = () => {
  const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);
  if (major > 22 || (major === 22 && minor >= 12) || (major === 20 && minor >= 19)) return;
  throw new Error(`Node.js 20.19, 22.12 or newer is needed; this is ${process.versions.node}.`);
};

/**
 * Does what must be done first, one process at a time. When it fails this process says why and ends.
 * @param {() => Promise<void>} work
 */
export const setUp = async work => {
  try {
    checkNode();
    await alone(root, work);
  } catch (error) {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  }
};

/**
 * Runs a command in the project's folder, its output shown as it comes. It ends with this process.
 * @param {string} command
 * @param {readonly string[]} args
 * @param {NodeJS.ProcessEnv} [env]
 * @returns {Promise<boolean>} whether it ended well
 */
export const run = (command, args, env = {}) =>
  new Promise(done => {
    const child = spawn(command, args, { cwd: root, stdio: 'inherit', shell: windows, env: { ...process.env, ...env } });
    const stop = () => void child.kill();
    const leave = () => process.exit(1);
    process.on('exit', stop).on('SIGTERM', leave);
    /** @param {boolean} isGood @param {string} [why] */
    const end = (isGood, why) => {
      process.off('exit', stop).off('SIGTERM', leave);
      if (why) console.error(`${[command, ...args].join(' ')}: ${why}`);
      done(isGood);
    };
    child.on('error', error => end(false, error.message));
    child.on('exit', (code, signal) => end(code === 0, signal ? `ended from outside by ${signal}, perhaps for want of memory` : undefined));
  });

/** Runs an installed package's command without going through npx.
 * @param {string} file
 * @param {readonly string[]} args
 * @param {NodeJS.ProcessEnv} [env]
 */
export const node = (file, args = [], env = {}) => run(process.execPath, [file, ...args], env);

/**
 * What a lock file has installed. The project's own entry comes before it.
 * @param {string} lock
 */
const packagesOf = lock => lock.slice(lock.indexOf('"node_modules/'));

/** Installs the locked packages when they are missing or others were checked out. */
export const install = async () => {
  const lock = await readFile(join(root, 'package-lock.json'), 'utf8');
  const stamp = join(root, 'node_modules/.installed-lock');
  if (existsSync(stamp) && packagesOf(await readFile(stamp, 'utf8')) === packagesOf(lock)) return;
  console.log('Installing packages …');
  if (!(await run('npm', ['ci', '--no-audit', '--no-fund'])))
    throw new Error('The packages could not be installed: is the package registry within reach?');
  await writeFile(stamp, lock);
};

/** @param {boolean} strict whether a failed step stops everything */
export const buildAssets = async strict => {
  if (!(await node('tools/run.mjs', ['tools/build.ts', ...(strict ? ['--strict'] : [])])))
    throw new Error('The assets could not be built.');
};

/** The page and its program, from the assets. */
export const buildClient = () => alone(join(root, 'dist'), () => node('node_modules/vite/bin/vite.js', ['build', '--logLevel', 'warn']));

/** The path of a Chromium or Chrome, or nothing. `CHROMIUM` names another one. */
export const findChromium = () => {
  const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
  const places = [
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
    ...['PROGRAMFILES', 'PROGRAMFILES(X86)', 'LOCALAPPDATA'].map(key =>
      join(process.env[key] ?? '', 'Google/Chrome/Application/chrome.exe'),
    ),
  ];
  const onPath = (process.env.PATH ?? '').split(delimiter).flatMap(folder => names.map(name => join(folder, name)));
  return [process.env.CHROMIUM ?? '', ...onPath, ...places].find(file => file && existsSync(file));
};
