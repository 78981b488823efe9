/** What a crowd waits for: while it plays, at midnight, and on a battlefield. */
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Server } from '../../server/core/server';
import { isleOf } from '../../server/features/isle/isle';
import { startGame } from '../../server/game';
import { loadBuild } from '../../server/load';
import { watchWorld } from '../../server/player/day';
import { SavedGame } from '../../server/save';
import { CrowdClock } from './crowd/clock';
import { Client, fill, play, type Waits } from './crowd/crowd';
import { requests } from './crowd/requests';
import { tell } from './tell';

const crowd = Number(process.env.CROWD ?? 2000);
const onField = 330;
const rate = 600;
const seconds = 20;

/** Thousands get something at once; each begins three seconds later. */
const moments = [
  ['midnight', '2026-06-05T23:59:57'],
  ["midnight of Monday with the isle's prizes", '2026-06-07T23:59:57'],
  ['the contest of the clans with its letters', '2026-06-08T09:59:57'],
] as const;

/**
 * `kind` chooses the one figure that is held against the limit, while the rest of the line shows
 * all four. Values below ten keep one decimal: 3.24 becomes 3.2 ms, and 47.6 becomes 48 ms.
 */
const tellWaits = (what: string, kind: keyof Waits, most: number, waits: Waits): void => {
  const inMs = (value: number) => `${value.toFixed(value < 10 ? 1 : 0)} ms`;
  const { half, most: p99, longest, pause } = waits;
  const rest = `half ${inMs(half)}, 99 of 100 ${inMs(p99)}, all ${inMs(longest)}; longest pause ${inMs(pause)}`;
  tell(what, waits[kind], most, inMs(waits[kind]), rest);
};

const folder = await mkdtemp(join(tmpdir(), 'crowd-'));
const clock = new CrowdClock('2026-06-05T20:00');
const server: Server = startGame({ ...loadBuild(), clock, log: text => console.log(text.slice(0, 300)) });
// Moves the opening of the world back by thirty days, 2,592,000 seconds, before any role is made.
server.world.openedAt -= 30 * 24 * 3600;
const game = new SavedGame(folder, text => console.log(text));
const since = performance.now();
const time = () => `${((performance.now() - since) / 1000).toFixed(0)} s`;
const roles = fill(server, crowd);
console.log(`     ${crowd} roles made after ${time()}`);
const clients = roles.map(role => new Client(server, role, roles));
// Gives every role a rank of its own, counted up from 100, so no two share one.
for (const [place, role] of roles.entries()) isleOf(server, role).pRankNum = 100 + place;
// The first keeping of the whole world is awaited here, so it is over before anything is measured.
await game.keep(server.world);
console.log(`     all online after ${time()}`);

/**
 * The clock is started just before the crowd plays and stopped right after, so the time between
 * two measures does not use up the seconds before a moment.
 */
const measure = async (players = clients, kinds = requests) => {
  clock.start();
  const waits = await play(players, kinds, { rate, seconds });
  clock.stop();
  return waits;
};

try {
  tellWaits(`${crowd} online, ${rate} requests a second, 99 of 100`, 'most', 50, await measure());
  // The moments stand in order of time, and the battlefield comes after them, so the clock is only
  // ever turned forward.
  for (const [moment, time] of moments) {
    clock.turnTo(time);
    tellWaits(`${moment}, the longest wait`, 'longest', 100, await measure());
  }

  const fighters = clients.slice(0, onField);
  // The order matters here: all enroll while the clock still stands on the day before, then it is
  // turned to the evening of the battle, the world is looked over, and only then do they enter.
  for (const client of fighters) client.session.receive(client.write('conquestEnroll', {}));
  clock.turnTo('2026-06-09T20:01');
  watchWorld(server);
  for (const client of fighters) client.session.receive(client.write('conquestEnterScene', {}));
  const move = (client: Client) => client.write('conquestMove', { x: 30 * client.pick(100), y: 30 * client.pick(100) });
  // Moves are the only requests here, in place of the usual mixture, and the longest pause is
  // judged instead of the waits.
  tellWaits(`a battlefield of ${onField}, a beat`, 'pause', 100, await measure(fighters, [move]));
} finally {
  // The game is closed before its folder is removed, so nothing is still to be written there.
  await game.close();
  await rm(folder, { recursive: true, force: true });
}
// Ends the process even if something still keeps it running. An error above never gets this far,
// so a failed run does not end with 0.
process.exit(0);
