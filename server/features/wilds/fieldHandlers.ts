/*
 * Turns the player's requests on the battlefield into calls of the battle's functions, which do
 * the work and leave nothing to answer here. Only the claim of the basket is settled in place and
 * returns a result.
 */
import { handlers, refuse } from '../../core/handlers';
import { giveRewards } from '../../player/rewards';
import { callNeighbours, enterField, leaveField, rise, steer, teleport } from './battle';
import { basketOf, entrantOf } from './conquest';

/** The battle of the eight wilds, as a player steers through it. */
export const conquestField = handlers({
  conquestEnterScene({ server, player }) {
    enterField(server, player);
    return undefined;
  },
  conquestLeave({ server, player }) {
    leaveField(server, player);
    return undefined;
  },
  conquestMove({ server, player }, point) {
    steer(server, player, point);
    return undefined;
  },
  conquestTP({ server, player }, point) {
    teleport(server, player, point);
    return undefined;
  },
  conquestRevive({ server, player }) {
    rise(server, player);
    return undefined;
  },

  conquestClaimFightReward({ server, player }) {
    const entrant = entrantOf(server, player);
    if (!basketOf(entrant).length) refuse('conquest_no_reward_claim');
    const bonusesResult = giveRewards(server, player, entrant.basket.join('-'));
    // Emptied after the giving: should that throw, the rewards are still there. Once empty, a
    // second claim is refused, and payOut finds nothing of it left to mail.
    entrant.basket = [];
    return { bonusesResult };
  },

  /** For tests. */
  conquestAddPlayer({ server }, { count }) {
    callNeighbours(server, count);
    return undefined;
  },
});
