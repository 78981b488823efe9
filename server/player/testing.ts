/*
 * Brings up a server with somebody on it in a known state, for tests to go on from. `enter` pairs
 * the client's side of a player with his record in the world, and the helpers for things and
 * vouchers build on it; the one for clans sets the time before anybody comes. The answers carry on
 * what starting the server gave, so that a test can act as the client and look into the record as
 * well.
 */
import { BarePlayer, startServer } from '../testing';
import { clans, join } from './clans';
import { watchWorld } from './day';
import { setLevel } from './level';
import { unlockSystems } from './systems';
import { changeValue } from './values';

/**
 * In seconds, as `server.now()` counts. A date with a time but no offset is read in the machine's
 * own zone.
 */
export const momentOf = (time: string): number => new Date(time).getTime() / 1000;

/** Somebody of level 60 in the strongest clan, at a time that can be turned on. */
export const enterClanAt = (start: string) => {
  const started = startServer();
  const { server, clock } = started;
  const turnTo = (time: string) => {
    // Adds only what is still missing, so it works from wherever the clock stands: at 1000, a
    // moment of 1600 adds 600.
    server.world.clockOffset += momentOf(time) - server.now();
    watchWorld(server);
    clock.turn(100);
  };
  // Before anybody enters, so that his record begins at that time and not at the server's own.
  turnTo(start);
  const own = new BarePlayer(started);
  own.enter();
  const player = [...server.world.players.values()].find(({ account }) => account);
  const [strongest] = clans(server);
  if (!player || !strongest) throw new Error('nobody has entered');
  setLevel(server, player, 60);
  join(server, strongest.clan, player);
  return { ...started, own, player, turnTo };
};

/** Somebody who has just come. */
export const enter = (joined = startServer(), name = 'angler') => {
  const player = new BarePlayer(joined);
  const role = joined.server.world.players.get(player.enter(name).info.base.guid);
  if (!role) throw new Error('the role is gone');
  return { ...joined, player, role, info: role.info };
};

/** Somebody to whom everything is open, with some things: `120001,3;`. */
export const enterWithThings = (things = '') => {
  const joined = enter();
  const { server, player, role, info } = joined;
  unlockSystems(server, role, true);
  if (things) player.ask('addItems', { param: things });
  const countOf = (id: number) => info.items.find(({ protoId }) => protoId === id)?.count ?? 0;
  return { ...joined, countOf };
};

/** Somebody with so many vouchers to spend. */
export const enterWithVouchers = (vouchers: number, options: Parameters<typeof startServer>[0] = {}) => {
  const { player: client, role: player, ...joined } = enter(startServer(options));
  if (vouchers) changeValue(joined.server, player, 'chance', vouchers);
  return { ...joined, client, player };
};
