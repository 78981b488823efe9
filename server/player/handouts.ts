import { Appointments } from '../core/clock';
import type { Server } from '../core/server';
import { isNeighbour, type Player, shelf } from '../core/world';

/** Neighbours get nothing. */
export const playersId = (player: Player | undefined): string => (player && !isNeighbour(player) ? player.info.base.guid : '');

interface Round<F> {
  readonly facts: F;
  /** Whoever waits for his share, by his place. A place without one is ''. */
  readonly ids: string[];
}

export interface Handout {
  /** Goes on where it was left. */
  goOn(server: Server): void;
}

const turns = new Appointments();
/** So many get theirs before anybody else is heard. */
const atOnce = 5;

/**
 * What thousands get at the same moment, like the prizes of a board: whoever stands on a list gets his share in his turn, the last one first,
 * between the requests of those who play. The world keeps the rest of the list, and is saved as it is between two turns. So a server that
 * ends on the way gives nothing twice, and goes on when it starts again.
 */
export const handout = <F extends object>(name: string, give: (server: Server, player: Player, place: number, facts: F) => void) => {
  const notes = shelf(name, () => ({ rounds: [] as Round<F>[] }));
  const goOn = (server: Server): void => {
    const { rounds } = notes(server.world);
    const [round] = rounds;
    if (!round) return;
    // What fails for one of them keeps nothing from the others.
    goOnSoon(server);
    for (let count = 0; count < atOnce && round.ids.length; ) {
      const place = round.ids.length;
      const id = round.ids.pop();
      const player = id && server.world.players.get(id);
      if (!player) continue;
      count++;
      give(server, player, place, round.facts);
    }
    if (!round.ids.length) rounds.splice(rounds.indexOf(round), 1);
  };
  const goOnSoon = (server: Server): void => turns.make(server.clock, notes(server.world), () => goOn(server), 0);
  return {
    goOn,
    begin(server: Server, ids: readonly string[], facts: F): void {
      notes(server.world).rounds.push({ facts, ids: [...ids] });
      goOnSoon(server);
    },
  };
};
