/** The server as players have it: a process of its own, on a free port of this machine. */
import { spawn } from 'node:child_process';
import { createServer } from 'node:net';

const freePort = async (): Promise<number> => {
  const server = createServer();
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  const address = server.address();
  await new Promise(done => server.close(done));
  return typeof address === 'object' && address ? address.port : 0;
};

/** Begins or goes on with the game in a folder. */
export const launch = async (folder: string): Promise<{ readonly origin: string; kill(): Promise<void> }> => {
  const port = await freePort();
  const server = spawn(process.execPath, ['tools/run.mjs', 'server/main.ts', '--save', folder], {
    env: { ...process.env, PORT: String(port) },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const ended = new Promise<void>(done => server.once('exit', () => done()));
  await new Promise<void>((done, fail) => {
    server.stdout.on('data', text => String(text).includes('http://') && done());
    ended.then(() => fail(new Error('the server did not start')));
  });
  const kill = () => {
    server.kill('SIGKILL');
    return ended;
  };
  return { origin: `http://127.0.0.1:${port}`, kill };
};
