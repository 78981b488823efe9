import type { Server } from './core/server';
import { isNeighbour, type Player } from './core/world';
import { withoutCopies } from './player/refresh';
import { changesOf } from './refusals.testing';

const isBlank = (value: unknown): boolean => (value instanceof Object ? Object.values(value).every(isBlank) : !value);

/** What a crash would take back of a player who is changed and not noted. Notes that a feature has only opened for him are no loss. */
const lossesOf = (before: Player, after: Player): string[] => {
  const begun = Object.entries(after.shelves).filter(([name, notes]) => !(name in before.shelves) && !isBlank(notes));
  return [...changesOf(before, after), ...begun.map(([name, notes]) => `shelves.${name} is ${JSON.stringify(notes)}`)];
};

/** Whoever is changed is noted for the next save, whatever has changed him: the test in which one is forgotten fails, and tells what. */
export const watchNotes = (server: Server): void => {
  const { players } = server.world;
  const watched =
    <A extends readonly unknown[]>(call: (...args: A) => void) =>
    (...args: A): void => {
      const roles = [...players.entries()].filter(([, role]) => !isNeighbour(role));
      const before = roles.map(([guid, role]) => ({ guid, role, text: JSON.stringify(withoutCopies(role)) }));
      const noted = [...players.touched];
      players.touched.clear();
      call(...args);
      const losses = before.flatMap(({ guid, role, text }) => {
        const now = players.touched.has(guid) ? text : JSON.stringify(withoutCopies(role));
        return now === text ? [] : lossesOf(JSON.parse(text), JSON.parse(now)).map(loss => `${role.info.base.name}: ${loss}`);
      });
      for (const guid of noted) players.touched.add(guid);
      if (losses.length) throw new Error(`somebody was changed, and not noted for the next save:\n  ${losses.join('\n  ')}`);
    };
  const { clock } = server;
  const connect = server.connect.bind(server);
  const own: Pick<Server, 'clock' | 'connect' | 'http'> = {
    clock: { now: () => clock.now(), later: (call, ms) => clock.later(watched(call), ms) },
    connect(peer) {
      const session = connect(peer);
      session.receive = watched(session.receive.bind(session));
      return session;
    },
    http: watched(server.http.bind(server)),
  };
  Object.assign(server, own);
};
