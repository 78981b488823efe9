import { handlers } from '../core/handlers';
import { watchPond } from '../player/pond';

const day = 24 * 3600;

/** The tools for tests that turn the world itself. Those of a feature stand with the feature. */
export const debug = handlers({
  settime({ server }, time) {
    server.world.clockOffset += time.day * day + time.hour * 3600 + time.min * 60 + time.sec;
    for (const player of server.world.players.values()) watchPond(server, player);
    return { time: server.now() };
  },

  setopenday({ player }, request) {
    player.info.openDay = request.day;
    return { openDay: request.day };
  },
});
