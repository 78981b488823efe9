/*
 * Checks that a handout cut off by a restart reaches everybody exactly once. A clock that only
 * collects calls lets the test run single turns, save the world halfway and go on in a second
 * server.
 */
import { expect, test } from 'vitest';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { startServer } from '../testing';
import { handout, playersId } from './handouts';
import { sendLetter } from './mails';
import { makeRole } from './role';

const prizes = handout('testPrizes', (server, player, place, { word }: { readonly word: string }) =>
  sendLetter(server, player, 'leftovers', { word: `${word}${place}`, attaches: '4,1' }),
);

/** Calls wait until the test has them made, one by one. */
const start = (saved?: string) => {
  // Nothing runs by itself: the test takes calls from this queue, and a call may add further ones.
  const waiting: (() => void)[] = [];
  const later = (call: () => void) => {
    waiting.push(call);
    return () => {};
  };
  const clock = { now: () => Date.UTC(2024, 5, 1, 4), later };
  return { ...startServer({ clock, saved }), waiting };
};

const addRole = (server: Server, number: number): Player => {
  const role: Player = { account: `angler${number}`, serverId: 2, info: makeRole(server, 1), lastLogin: 0, shelves: {} };
  server.world.players.set(role.info.base.guid, role);
  return role;
};
const lettersIn = ({ world }: Server) =>
  [...world.players.values()].map(({ info }) => info.mails.map(({ content }) => /第\d+/.exec(content)?.[0]));

test('a server that ends while thousands get their prizes gives the others theirs when it goes on, and nobody two', () => {
  const { server, waiting } = start();
  const players = Array.from({ length: 23 }, (_, number) => addRole(server, number));
  // The empty first place shifts everybody by one, so the first player stands at place 2.
  const places = [undefined, ...players].map(playersId);
  prizes.begin(server, places, { word: '第' });
  // A turn serves five at most, from the end of the list, so two turns leave some of the 23
  // waiting.
  for (let turn = 0; turn < 2; turn++) waiting.shift()?.();
  const given = lettersIn(server).flat();
  expect(given.length).toBeGreaterThan(0);
  expect(given.length).toBeLessThan(players.length);

  const next = start(server.world.save());
  prizes.goOn(next.server);
  // Runs until no call adds another.
  for (let call = next.waiting.shift(); call; call = next.waiting.shift()) call();
  expect(lettersIn(next.server)).toEqual(players.map((_, place) => [`第${place + 2}`]));
});
