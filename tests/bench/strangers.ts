/** What twenty players notice of strangers who crowd in, try passwords, or ask without end. */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { loadBuild } from '../../server/load';
import { Player } from './sockets/client';
import { launch } from './sockets/launch';
import { tell } from './tell';

const folder = await mkdtemp(join(tmpdir(), 'strangers-'));
const server = await launch(folder);
const build = loadBuild();

try {
  const players = Array.from({ length: 20 }, () => new Player(server.origin, build));
  for (const [number, player] of players.entries()) await player.enter(`player${number}`);

  /** The longest that one of them waits for an answer while something goes on. */
  const longestWait = async (work: Promise<unknown>): Promise<number> => {
    let isOver = false;
    let longest = 0;
    // Each player has one question out at a time and rests 100 ms after the answer. He looks at
    // the flag only between questions, so a wait that begins before the work ends still counts.
    const play = async (player: Player) => {
      while (!isOver) {
        const start = performance.now();
        await player.ask('forge', { count: 1 });
        longest = Math.max(longest, performance.now() - start);
        await setTimeout(100);
      }
    };
    work.finally(() => {
      isOver = true;
    });
    await Promise.all([work, ...players.map(play)]);
    return longest;
  };
  const measure = async (what: string, work: Promise<unknown>) => {
    // Lasts a second at least, so that even work that ends at once leaves each player time for
    // several questions.
    const longest = await longestWait(Promise.all([work, setTimeout(1000)]));
    tell(`${what}, the longest wait of 20 others`, longest, 50, `${longest.toFixed(0)} ms`);
  };

  await measure('nobody else', setTimeout(2000));
  const strangers = Array.from({ length: 50 }, () => new Player(server.origin, build));
  // The logins start here already; the players begin to ask in the same turn, before an answer can
  // come in.
  const crowdIn = strangers.map((stranger, number) => stranger.logIn(`stranger${number}`));
  await measure('fifty strangers log in', Promise.all(crowdIn));
  // 50 guesses over 20 accounts: the first ten get three each, the others two.
  const tries = strangers.map((stranger, number) => stranger.logIn(`player${number % 20}`, `guess${number}`));
  await measure('fifty passwords are tried', Promise.all(tries));
  const [greedy] = strangers;
  const askOn = async () => {
    await greedy?.enter('stranger0');
    for (let round = 0; round < 100 && greedy?.isOpen; round++) {
      // Nobody waits for these answers. 100 rounds of 100 questions, with 10 ms after each round,
      // make 10,000 in about a second, unless the line closes before.
      for (let count = 0; count < 100; count++) void greedy.ask('forge', { count: 1 });
      await setTimeout(10);
    }
  };
  await measure('one asks 10,000 times a second', askOn());
  if (greedy?.isOpen) throw new Error('whoever asks without end is still heard');
} finally {
  await server.kill();
  await rm(folder, { recursive: true, force: true });
}
