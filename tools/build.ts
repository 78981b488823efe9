/**
 * The build of everything that the client loads: node tools/run.mjs tools/build.ts [--strict] [step …]
 * A step runs when what it reads has changed, or when it is named. With --strict a failed step fails the build;
 * without, its last good result stays in use. A second build in the same folder waits for the first.
 */
import { createHash } from 'node:crypto';
import { mkdir, readdir, readFile, rename, stat, writeFile } from 'node:fs/promises';
import { dirname, join, resolve } from 'node:path';
import { alone } from '../server/claims.mjs';
import { load } from './load.mjs';
import type { Output, Step } from './step';

const root = process.cwd();
const target = resolve(root, 'build');

/** What a file or folder holds, not when it was written: a change of branches builds only what differs. */
const contentsOf = async (path: string): Promise<string[]> => {
  const info = await stat(path).catch(() => null);
  if (!info) return [];
  if (!info.isDirectory())
    return [
      `${path} ${createHash('sha1')
        .update(await readFile(path))
        .digest('hex')}`,
    ];
  const entries = await readdir(path);
  return (await Promise.all(entries.sort().map(entry => contentsOf(join(path, entry))))).flat();
};

const fingerprint = async (step: Step): Promise<string> => {
  const files = await Promise.all([...step.reads, `tools/steps/${step.name}.ts`].map(contentsOf));
  return createHash('sha1').update(files.flat().join('\n')).digest('hex');
};

const outputOf = (step: Step): Output => ({
  async write(path, content) {
    const file = resolve(target, path);
    const bytes = typeof content === 'string' ? Buffer.from(content) : content;
    const old = await readFile(file).catch(() => null);
    if (old?.equals(bytes)) return;
    await mkdir(dirname(file), { recursive: true });
    await writeFile(`${file}.${process.pid}.new`, bytes);
    await rename(`${file}.${process.pid}.new`, file);
  },
  read: path => readFile(resolve(target, path)),
  async cache() {
    const folder = resolve(target, 'cache', step.name);
    await mkdir(folder, { recursive: true });
    return folder;
  },
});

/** Behind the stamp of a result with remarks: a strict build looks at it again. */
const remarked = ' with remarks';
const stampFile = (step: Step) => resolve(target, 'stamps', step.name);

/** Some errors have other errors in place of a message. */
const reasonOf = (error: unknown): unknown => (error instanceof Error ? error.message || error.stack : error);

/** Every file in `tools/steps/` is a step; a broken one costs only itself. */
const loadSteps = async (): Promise<{ steps: Step[]; sound: boolean }> => {
  const files = (await readdir(resolve(root, 'tools/steps'))).filter(file => file.endsWith('.ts') && !file.endsWith('.test.ts'));
  const loaded = await Promise.allSettled(files.map(file => load(`tools/steps/${file}`)));
  const steps: Step[] = [];
  for (const [index, result] of loaded.entries()) {
    if (result.status === 'fulfilled') steps.push(result.value.step as Step);
    else console.error(`${files[index]}: does not load\n`, reasonOf(result.reason));
  }
  return { steps, sound: steps.length === files.length };
};

const buildAll = async (names: readonly string[], strict: boolean): Promise<boolean> => {
  const { steps, sound: allLoaded } = await loadSteps();
  const results = new Map<string, Promise<boolean>>();
  let sound = allLoaded;
  /** Every step has a result, be it an old one: the client can run. */
  let isComplete = true;
  const runStep = (step: Step): Promise<boolean> => {
    const known = results.get(step.name);
    if (known) return known;
    const result = (async () => {
      const before = await Promise.all(steps.filter(other => step.after?.includes(other.name)).map(runStep));
      const stamp = await fingerprint(step);
      const last = await readFile(stampFile(step), 'utf8').catch(() => '');
      const isSame = last === stamp || (!strict && last === stamp + remarked);
      if (isSame && !names.includes(step.name) && !before.includes(true)) return false;
      const start = performance.now();
      try {
        const remarks = await step.run(outputOf(step));
        for (const remark of remarks.slice(0, 40)) console.log(`  ${step.name}: ${remark}`);
        if (remarks.length > 40) console.log(`  ${step.name}: … and ${remarks.length - 40} more`);
        console.log(`${step.name}: built in ${((performance.now() - start) / 1000).toFixed(1)} s`);
        await mkdir(resolve(target, 'stamps'), { recursive: true });
        await writeFile(stampFile(step), remarks.length ? stamp + remarked : stamp);
        return true;
      } catch (error) {
        sound = false;
        if (!last) isComplete = false;
        console.error(
          `${step.name}: failed, ${last ? 'its last good result stays in use' : 'and has no earlier result'}\n`,
          reasonOf(error),
        );
        return false;
      }
    })();
    results.set(step.name, result);
    return result;
  };
  await Promise.all(steps.filter(step => !names.length || names.includes(step.name)).map(runStep));
  // A single step may have made files that nobody would find.
  const index = steps.find(step => step.name === 'index');
  if (names.length && index && !names.includes(index.name)) await index.run(outputOf(index));
  return sound || (!strict && isComplete);
};

const args = process.argv.slice(2);
const names = args.filter(arg => !arg.startsWith('--'));
const sound = await alone(target, () => buildAll(names, args.includes('--strict')));
if (!sound) process.exitCode = 1;
