/**
 * The server to play against: node tools/run.mjs server/main.ts [--debug] [--save FILE] [--seed N]
 * PORT names the port, 8080 unless set.
 */
import { existsSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { systemClock } from './core/clock';
import { Server } from './core/server';
import { listen } from './listen';
import { loadBuild } from './load';

const saveEvery = 10_000;

const { values } = parseArgs({
  options: { debug: { type: 'boolean', default: false }, save: { type: 'string' }, seed: { type: 'string' } },
});
const log = (text: string) => console.log(`${new Date().toLocaleTimeString('sv')} ${text}`);

const server = new Server({
  ...loadBuild(),
  clock: systemClock,
  seed: values.seed === undefined ? Date.now() : Number(values.seed),
  isDebug: values.debug,
  saved: values.save !== undefined && existsSync(values.save) ? readFileSync(values.save, 'utf8') : undefined,
  log,
});

let lastSaved = '';
const save = () => {
  if (values.save === undefined) return;
  const text = server.world.save();
  if (text === lastSaved) return;
  writeFileSync(`${values.save}.new`, text, { mode: 0o600 });
  renameSync(`${values.save}.new`, values.save);
  lastSaved = text;
};

const { port } = await listen(server, Number(process.env.PORT ?? 8080));
log(`一竿江湖: http://localhost:${port}/`);

if (values.save !== undefined) setInterval(save, saveEvery);
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.once(signal, () => {
    save();
    process.exit(0);
  });
}
