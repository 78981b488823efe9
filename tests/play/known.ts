import type { Server } from '../../server/core/server';
import type { Player as Role } from '../../server/core/world';

/** What somebody has who has played before. */
export interface Known {
  /** How many of each id lie in the bag, beside what a newcomer has. Pets, retainers and so on have ids too. */
  readonly items?: Readonly<Record<number, number>>;
  readonly level?: number;
  readonly values?: Readonly<Partial<Record<'money' | 'stone' | 'physical' | 'chance', number>>>;
  /** Wears what players of the level wear. */
  readonly dressed?: boolean;
  /** The main task that the player has come to. */
  readonly task?: number;
  /** Opens every system, whatever it asks for. */
  readonly allSystems?: boolean;
  /** Whatever else the server knows of the player before the game is entered. */
  readonly prepare?: (role: Role, server: Server) => void;
}

export const fail = (why: string): never => {
  throw new Error(why);
};

/** The one that newcomers are sent to. */
export const serverId = 2;

/** Gives the first account a role to which nothing is explained any more, and for which no welcome waits. */
export const makeKnown = (backend: typeof import('./server'), server: Server, options: Known): Role => {
  const { items = {}, level, values = {}, dressed, task, allSystems, prepare } = options;
  const [account = fail('nobody has an account yet')] = server.world.accounts.keys();
  const role: Role = { account, serverId, info: backend.makeRole(server, 1), lastLogin: 0, shelves: {} };
  server.world.players.set(role.info.base.guid, role);
  backend.refreshRole(role, server);
  if (level) backend.setLevel(server, role, level);
  if (task) backend.skipToTask(server, role, task);
  if (allSystems) backend.unlockSystems(server, role, true);
  for (const system of role.info.activation.sys) system.finish = 1;
  role.info.isTakeCreateBonuses = true;
  // No neighbour greets everybody at noon.
  backend.hallOf(server.world).grantedAt = Number.MAX_SAFE_INTEGER;
  for (const [id, count] of Object.entries(items)) backend.give(server, role, Number(id), count);
  for (const name of ['money', 'stone', 'physical', 'chance'] as const) backend.changeValue(server, role, name, values[name] ?? 0);
  // A story that asks for the offer of the first purchase takes this away.
  role.info.firstPay = { isLast: 1, items: [] };
  prepare?.(role, server);
  if (dressed) {
    const others = backend.neighbours(server);
    const alike = others.find(({ info }) => info.base.level >= role.info.base.level) ?? others.at(-1);
    role.info.battleEquips = structuredClone(alike?.info.battleEquips ?? []);
  }
  return role;
};

let lastId = 900_000;
/** A plain hat as the server keeps it, or another piece; `attrs` names the values that are not 0 by their places. */
export const piece = ({
  attrs = {},
  ...more
}: {
  readonly slot?: number;
  readonly quality?: number;
  readonly attrs?: Readonly<Record<number, number>>;
} = {}) => ({
  eid: ++lastId,
  cid: 10101,
  slot: 1,
  quality: 1,
  level: 1,
  attrs: Array.from({ length: 16 }, (_, place) => attrs[place] ?? 0).join(),
  ...more,
});
