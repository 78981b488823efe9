/*
 * Starts the upgrade of a player's level and shortens its wait with items. Both handlers share
 * `base.evolveFinishTime`: zero or unset means no upgrade is running, which `evolve` needs and
 * `speedUpEvolve` refuses. The end of the wait is left to the pond functions of the player.
 */
import { minute } from '../../core/clock';
import { handlers, refuse } from '../../core/handlers';
import { take } from '../../player/bag';
import { speedUpPond, watchPond } from '../../player/pond';
import { changeValue } from '../../player/values';

export const pond = handlers({
  /** Pays for the next level, which comes when its time is over. */
  evolve({ server, player, tables, now }) {
    const { base } = player.info;
    const next = tables.find('Evolution.evolution', 'level', base.evolutionLevel + 1) ?? refuse('player_evolution_max_level');
    if (base.evolveFinishTime) refuse('player_grow_evolve_upgrading');
    changeValue(server, player, 'money', -Number(next.money));
    base.evolveFinishTime = now + minute * Number(next.time);
    // Comes after the finish time is set, since the pond is watched for that very time.
    watchPond(server, player);
    return { evolveFinishTime: base.evolveFinishTime };
  },

  /** Takes no more items than the upgrade still needs. */
  speedUpEvolve({ server, player, tables, now }, { count }) {
    const { base } = player.info;
    if (!base.evolveFinishTime) refuse('player_grow_evolve_no_upgrading');
    if (count < 1) refuse('param_error');
    const { speedUpItemId, eachSpeedUpTime } = tables.settings('Evolution');
    const seconds = minute * Number(eachSpeedUpTime);
    // With 25 minutes left and items worth 10, 2.5 is rounded up to 3, so a `count` of 5 uses 3.
    // Once the time is over the result would be zero or less, and one item is still used.
    const needed = Math.max(1, Math.ceil((base.evolveFinishTime - now) / seconds));
    const used = Math.min(count, needed);
    const itemRemoves = take(player, Number(speedUpItemId), used);
    speedUpPond(server, player, used * seconds);
    return { evolveFinishTime: base.evolveFinishTime, itemRemoves };
  },
});
