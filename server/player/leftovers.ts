import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { sendLetter } from './mails';
import { type Gain, merge, writeGains } from './rewards';

/**
 * Whatever somebody has earned reaches him: by hand while its time lasts, else by mail. To be called whenever the time to claim something
 * is over, with all that still waited. `word` tells where it was earned; `letter` is one of the tables' own.
 */
export const sendLeftovers = (server: Server, player: Player, word: string, gains: readonly Gain[], letter = 'leftovers'): void => {
  if (gains.length) sendLetter(server, player, letter, { word, attaches: writeGains(merge(gains)) });
};
