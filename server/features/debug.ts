/*
 * Moves the clock of the world or the opening day of a player and then lets everything that
 * depends on time catch up. The clock comes first, then the world, then each player who is no
 * neighbour, because the watchers work from the new time.
 */
import { day, hour, minute } from '../core/clock';
import { handlers } from '../core/handlers';
import { isNeighbour } from '../core/world';
import { watchClansOf } from '../player/clans/life';
import { watchStamina } from '../player/companions';
import { watchDay, watchWorld } from '../player/day';
import { watchAgency } from '../player/escorts';
import { watchIsle } from '../player/isle/life';
import { watchTokens } from '../player/ladderPurse';
import { watchMarket } from '../player/market';
import { watchOutings } from '../player/outings';
import { watchPond } from '../player/pond';

/** The tools for tests that turn the world itself. Those of a feature stand with the feature. */
export const debug = handlers({
  settime({ server }, time) {
    // The offset grows with each call. Seconds are added as they are, so the other units are in
    // seconds too: 1 minute and 30 seconds add 90.
    server.world.clockOffset += time.day * day + time.hour * hour + time.min * minute + time.sec;
    watchWorld(server);
    for (const player of server.world.players.values()) {
      if (isNeighbour(player)) continue;
      watchPond(server, player);
      watchStamina(server, player);
      watchDay(server, player);
      watchAgency(server, player);
      watchMarket(server, player);
      watchTokens(server, player);
      watchOutings(server, player);
      watchClansOf(server, player);
      watchIsle(server, player);
    }
    return { time: server.now() };
  },

  setopenday({ server, player }, request) {
    player.info.openDay = request.day;
    watchDay(server, player);
    return { openDay: request.day };
  },
});
