// npm start: sets up everything that is missing, then serves the game. PORT=… and the server's own flags are passed on.
import { buildAssets, install, node } from './prepare.mjs';

const version = process.versions.node.split('.').map(Number);
if ((version[0] ?? 0) < 20) {
  console.error(`Node.js 20 or newer is needed; this is ${process.versions.node}.`);
  process.exit(1);
}
try {
  await install();
  await buildAssets(false);
  if (!(await node('node_modules/vite/bin/vite.js', ['build', '--logLevel', 'warn']))) throw new Error('The client could not be built.');
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
}
process.exit((await node('tools/run.mjs', ['server/main.ts', ...process.argv.slice(2)])) ? 0 : 1);
