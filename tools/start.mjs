// @ts-check
// npm start: sets up everything that is missing, then serves the game. PORT=… and the server's own flags are passed on.
import { portTrouble } from '../server/claims.mjs';
import { buildAssets, buildClient, install, root, setUp } from './prepare.mjs';

const trouble = await portTrouble(Number(process.env.PORT || 8080));
if (trouble) {
  console.error(trouble);
  process.exit(1);
}
await setUp(async () => {
  await install();
  await buildAssets(false);
  if (!(await buildClient())) throw new Error('The client could not be built.');
});

// The server is this process itself: whatever ends `npm start` reaches it. Flags that come later win.
process.chdir(root);
process.argv.splice(2, 0, 'server/main.ts', '--save', 'saves/game');
await import('./run.mjs');
