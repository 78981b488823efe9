import { BarePlayer, startServer } from '../testing';
import { clans, join } from './clans';
import { watchWorld } from './day';
import { setLevel } from './level';
import { unlockSystems } from './systems';
import { changeValue } from './values';

export const momentOf = (time: string): number => new Date(time).getTime() / 1000;

/** Somebody of level 60 in the strongest clan, at a time that can be turned on. */
export const enterClanAt = (start: string) => {
  const started = startServer();
  const { server, clock } = started;
  const turnTo = (time: string) => {
    server.world.clockOffset += momentOf(time) - server.now();
    watchWorld(server);
    clock.turn(100);
  };
  turnTo(start);
  const own = new BarePlayer(started);
  own.enter();
  const player = [...server.world.players.values()].find(({ account }) => account);
  const [strongest] = clans(server);
  if (!player || !strongest) throw new Error('nobody has entered');
  setLevel(server, player, 60);
  join(server, strongest.clan, player);
  return { server, own, player, turnTo };
};

/** Somebody to whom everything is open, with some things: `120001,3;`. */
export const enterWithThings = (things = '') => {
  const joined = startServer();
  const player = new BarePlayer(joined);
  const role = joined.server.world.players.get(player.enter().info.base.guid);
  if (!role) throw new Error('the role is gone');
  unlockSystems(joined.server, role, true);
  if (things) player.ask('addItems', { param: things });
  const { info } = role;
  const countOf = (id: number) => info.items.find(({ protoId }) => protoId === id)?.count ?? 0;
  return { ...joined, player, info, countOf };
};

/** Somebody with so many vouchers to spend. */
export const enterWithVouchers = (vouchers: number, options: Parameters<typeof startServer>[0] = {}) => {
  const joined = startServer(options);
  const client = new BarePlayer(joined);
  const { guid } = client.enter().info.base;
  const player = joined.server.world.players.get(guid);
  if (!player) throw new Error('nobody has entered');
  if (vouchers) changeValue(joined.server, player, 'chance', vouchers);
  return { ...joined, client, player };
};
