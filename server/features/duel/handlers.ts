/*
 * Answers the requests of the duel screen by calling the board logic in `duels.ts` and shaping
 * what comes back. Each request first passes `needSystem`. Those that show the board let `duelLog`
 * settle the neighbours' overdue attacks before a place is read, because such attacks move scores.
 * The offers and the log stay on the player between requests, so a list that is shown now decides
 * whom a later duel may name.
 */
import { bonusType } from '../../../src/vocabulary/constants/items';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { handlers, refuse } from '../../core/handlers';
import { take } from '../../player/bag';
import { boostedBy, boosts } from '../../player/boosts';
import { noteDuel } from '../../player/marvels';
import { between } from '../../player/neighbours';
import { giveGains, giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { changeValue } from '../../player/values';
import { challenge, drawOpponents, duelBoard, duelLog, listedCard, opponentOf, opponentsOf, placeOf } from './duels';

/** The arena: duels for a place on its board. */
export const duel = handlers({
  getDuelInfo({ server, player, push }) {
    needSystem(player, SYSYTEM_ID.duel);
    const duelRecord = duelLog(server, player);
    push('onDuelInfoChange', { ...placeOf(server, player), duelRecord });
    push('onDuelListChange', { duelList: opponentsOf(server, player) });
    return undefined;
  },
  getDuelRank({ server, player, tables }, range) {
    needSystem(player, SYSYTEM_ID.duel);
    // Called only for its effect: attacks that are due change points, and the ranks below must
    // already include them.
    duelLog(server, player);
    return { ...placeOf(server, player), ranks: between(duelBoard(server, player), range).map(listedCard(tables)) };
  },
  refreshDuelList({ server, player, tables }) {
    needSystem(player, SYSYTEM_ID.duel);
    // The price goes in as a negative amount, before the new draw replaces the stored offers.
    changeValue(server, player, 'money', -Number(tables.settings('Duel').refreshMoneyAmount));
    drawOpponents(server, player);
    return { duelList: opponentsOf(server, player) };
  },

  /** A ticket is spent whoever wins; only a victory pays. */
  duel({ server, player, tables }, { opponentId }) {
    needSystem(player, SYSYTEM_ID.duel);
    if (opponentId === player.info.base.guid) refuse('duel_not_duel_myself');
    const opponent = opponentOf(server, player, opponentId) ?? refuse('duel_opponent_no_in_list');
    // Taken only after the opponent is found, so a refused choice costs no ticket.
    const itemRemoves = take(player, Number(tables.settings('Evolution').duelItemId), 1);
    const { battleResult, points, otherPoints } = challenge(server, player, opponent) ?? refuse('duel_opponent_no_in_list');
    const victoryReward = battleResult.isWin ? giveRewards(server, player, tables.settings('Duel').victoryBonusesId) : { inserts: [] };
    // After a defeat the reward holds no money, so the boost is reckoned from 0.
    const more = boostedBy(tables, player.info, boosts.arenaMoney, victoryReward.money ?? 0);
    noteDeed(server, player, MainTaskType.fight, 1);
    const itemInserts = noteDuel(server, player);
    // `opponent` was read before the fight, so its score plus `otherPoints` is the new one: 1000
    // and -10 give 990. The list is already the fresh one that `challenge` drew.
    return {
      battleResult,
      itemRemoves,
      victoryReward,
      ...(itemInserts.length ? { itemInserts } : {}),
      ...(more ? { companionBoostReward: giveGains(server, player, [{ type: bonusType.money, protoId: 0, count: more }]) } : {}),
      ...placeOf(server, player),
      oppScore: opponent.score + otherPoints,
      myScoreChange: points,
      oppScoreChange: otherPoints,
      duelRecord: duelLog(server, player),
      duelList: opponentsOf(server, player),
    };
  },
});
