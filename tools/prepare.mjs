// What `npm start` and `npm test` have in common. Plain JavaScript without packages: nothing may be installed yet.
import { spawn } from 'node:child_process';
import { existsSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { delimiter, dirname, join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = resolve(dirname(fileURLToPath(import.meta.url)), '..');
const windows = process.platform === 'win32';

/**
 * Runs a command in the project's folder, its output shown as it comes.
 * @param {string} command
 * @param {readonly string[]} args
 * @param {NodeJS.ProcessEnv} [env]
 * @returns {Promise<boolean>} whether it ended well
 */
export const run = (command, args, env = {}) =>
  new Promise(done => {
    const child = spawn(command, args, { cwd: root, stdio: 'inherit', shell: windows, env: { ...process.env, ...env } });
    child.on('error', error => {
      console.error(`${command}: ${error.message}`);
      done(false);
    });
    child.on('exit', code => done(code === 0));
  });

/** Runs an installed package's command without going through npx.
 * @param {string} file
 * @param {readonly string[]} args
 * @param {NodeJS.ProcessEnv} [env]
 */
export const node = (file, args = [], env = {}) => run(process.execPath, [file, ...args], env);

/** Installs the locked packages when they are missing or another lock file was checked out. */
export const install = async () => {
  const lock = await readFile(join(root, 'package-lock.json'), 'utf8');
  const stamp = join(root, 'node_modules/.installed-lock');
  if (existsSync(stamp) && (await readFile(stamp, 'utf8')) === lock) return;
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
