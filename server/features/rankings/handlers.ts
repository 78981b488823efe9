/*
 * Answers the ranking screens: rising stars, payers, and the daily rankings of a new server, whose
 * prizes are also handed out here. The three views follow one path: check that the activity exists
 * for the player, fetch the placed entries, pick out his own place, and turn the top of the list
 * into cards. Prizes depend on the states in the player's activity record, which move from open to
 * taken.
 */
import type { PlayerCard } from '#generated/messages';
import { rankedDays } from '../../../src/tables/openRank';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { type Context, handlers, refuse } from '../../core/handlers';
import type { Player } from '../../core/world';
import { activityOf, tellActivity } from '../../player/activities';
import { cardOf, summonedPet } from '../../player/card';
import { runOf } from '../../player/dynamicActivities';
import type { Placed } from '../../player/festivals/boards';
import { mostListed } from '../../player/neighbours';
import { giveGains } from '../../player/rewards';
import { serverDay } from '../../player/systems';
import { openPrizes, openRanking, takeState } from './openRank';
import { payBoard, risingStarBoard } from './seasons';

/**
 * `worth` must return a fresh object, as the card of the player is written into it. Where both
 * have a field, the card wins.
 */
const cards = (entries: readonly Placed[], worth: (entry: Placed) => PlayerCard): PlayerCard[] =>
  entries.filter(({ rank }) => rank <= mostListed).map(entry => Object.assign(worth(entry), cardOf(entry.player)));

/**
 * Searches the full entries and not the shortened cards, so a player below the listed places still
 * learns his rank. The callers turn a missing entry into rank 0.
 */
const own = (entries: readonly Placed[], player: Player): Placed | undefined => entries.find(entry => entry.player === player);

const runFor = ({ player }: Context, activity: string) => runOf(player, Number(activity)) ?? refuse('activity_not_exist');

/** The rankings of a new server, and the one of those who pay. */
export const rankings = handlers({
  risingStar(context) {
    runFor(context, ACTIVITY_ID.RISINGSTAR);
    const { server, player } = context;
    const entries = risingStarBoard(server, player);
    const { rank: rankOf = 0, score = 0 } = own(entries, player) ?? {};
    const ranks = cards(entries, ({ player: other, rank, score: stage }) => ({
      rankOf: rank,
      score: stage,
      summonPetProtoId: summonedPet(other)?.protoId ?? 0,
    }));
    return { ranks, selfRank: { rankOf, score } };
  },

  getPayRankInfo(context) {
    const { server, player } = context;
    const entries = payBoard(server, runFor(context, ACTIVITY_ID.PAYRANK), player);
    const ranks = cards(entries, ({ rank, score }) => ({ rankOf: rank, score }));
    return { ranks, selfRank: { rankOf: own(entries, player)?.rank ?? 0 } };
  },

  /** All places come at once, on the first page. */
  viewOpenRanks(context, { page, day }) {
    const { server, player } = context;
    runFor(context, ACTIVITY_ID.OPEN_RANK);
    const today = serverDay(player, server);
    // Days count from 1, and those still to come are refused: on day 3 of the server, day 4 can't
    // be viewed. Days after `rankedDays` have no ranking.
    if (day < 1 || day > Math.min(today, rankedDays)) refuse('param_error');
    const entries = openRanking(server, day, today, player);
    const { rank: selfrank = 0, score: value = 0 } = own(entries, player) ?? {};
    // Further pages are empty, but the player's own rank and value come with them all the same.
    const data = page === 1 ? cards(entries, ({ rank, score }) => ({ rank, value: score, realPeople: 1 })) : [];
    return { data, selfrank, value };
  },

  takeOpenRankBonuses({ server, player }) {
    const record = activityOf(player, ACTIVITY_ID.OPEN_RANK)?.activityOpenRank ?? refuse('activity_not_exist');
    if (!record.take.includes(takeState.open)) refuse('open_rank_cannot_take');
    // The prizes are worked out while the states still read open. The next step marks them taken,
    // so a second request is refused.
    const gains = openPrizes(server, player, record.take);
    record.take = record.take.map(state => (state === takeState.open ? takeState.taken : state));
    tellActivity(server, player, ACTIVITY_ID.OPEN_RANK);
    return { bonusesResult: giveGains(server, player, gains) };
  },
});
