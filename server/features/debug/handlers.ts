import { day, hour, minute } from '../../core/clock';
import { handlers } from '../../core/handlers';
import { isNeighbour } from '../../core/world';
import { watchDay, watchWorld } from '../../player/day';
import { watchPlayer } from '../../player/refresh';

/** The tools for tests that turn the world itself. Those of a feature stand with the feature. */
export const debug = handlers({
  settime({ server }, time) {
    server.world.clockOffset += time.day * day + time.hour * hour + time.min * minute + time.sec;
    watchWorld(server);
    for (const player of server.world.players.values()) if (!isNeighbour(player)) watchPlayer(server, player);
    return { time: server.now() };
  },

  setopenday({ server, player }, request) {
    player.info.openDay = request.day;
    watchDay(server, player);
    return { openDay: request.day };
  },
});
