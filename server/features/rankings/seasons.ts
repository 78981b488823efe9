import { spanOf } from '../../../src/tables/bands';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { activityOf, putGlobalState } from '../../player/activities';
import { hasRun, type Run } from '../../player/dynamicActivities';
import { boardBy, type Placed, payPrize, rivalScore } from '../../player/festivals/boards';
import { season } from '../../player/hooks';
import { sendLeftovers } from '../../player/leftovers';
import { levelOn, luckOf } from '../../player/neighbours';
import { drawRewards, writeGains } from '../../player/rewards';
import { roadOf } from '../../player/road';
import { beginCounting, closeDay, openPrizes } from './openRank';

interface Band {
  readonly min: string;
  readonly max: string;
  readonly bonuseID: string;
}

const prizeAt =
  (server: Server, bands: readonly Band[]) =>
  (place: number): string | undefined => {
    const band = spanOf(bands, place);
    return band && writeGains(drawRewards(server, band.bonuseID));
  };

/**
 * By the last stage that somebody has won; among equals whoever won it first. Neighbours come as far as their level, and only just now:
 * what they grow after the last day no longer counts.
 */
export const risingStarBoard = (server: Server, viewer?: Player, lastDay = Number.POSITIVE_INFINITY): readonly Placed[] => {
  const rules = {
    scoreOf: (player: Player) => {
      const { level, curStageLevel } = player.info.base;
      return (isNeighbour(player) ? Math.min(level, levelOn(player, lastDay)) : curStageLevel) || undefined;
    },
    reachedAt: (player: Player) => (isNeighbour(player) ? server.now() : roadOf(player).wonAt),
  };
  return boardBy(server, 'risingStar', rules, viewer);
};

const globalState = { running: 1, over: 2 } as const;

/** Who comes furthest on a new server. */
export const risingStar = season({
  activity: Number(ACTIVITY_ID.RISINGSTAR),
  begin(server, { id, startTime, endTime }, player) {
    putGlobalState(server, player, { activityId: id, state: globalState.running });
    // The client names the day on which it ends.
    return { risingStar: { startTime, endTime: endTime - 1 } };
  },
  end(server, run, player) {
    putGlobalState(server, player, { activityId: run.id, state: globalState.over });
    const bands = server.tables.rows('Activities.202.bonuse');
    const { name } = server.tables.settingsOf('Activities.202');
    payPrize(server, run, player, { name, board: () => risingStarBoard(server, undefined, run.until), prizeAt: prizeAt(server, bands) });
  },
});

/** Who spends most vouchers in a day. What was won is claimed by hand. */
export const spendingRank = season({
  activity: Number(ACTIVITY_ID.OPEN_RANK),
  begin(server, _run, player) {
    beginCounting(server, player);
    return { activityOpenRank: { chance: 0, take: [] } };
  },
  renew({ activityOpenRank: own }, server, player) {
    if (own) Object.assign(own, { take: closeDay(server, player, own.take, own.chance), chance: 0 });
  },
  end(server, _run, player) {
    const { take = [], chance = 0 } = activityOf(player, ACTIVITY_ID.OPEN_RANK)?.activityOpenRank ?? {};
    // Whoever was away at the end has his last day closed only now.
    const gains = openPrizes(server, player, closeDay(server, player, take, chance));
    sendLeftovers(server, player, server.tables.settingsOf('Activities.203').name, gains, 'ranking');
  },
  spend({ activityOpenRank: own }, _fen, vouchers) {
    if (own) own.chance += vouchers;
  },
});

const paidBy = (player: Player, run: Run): number =>
  (hasRun(player, run) && activityOf(player, ACTIVITY_ID.PAYRANK)?.activityPayRank?.score) || 0;

/** By the points for what was paid during a run. A place has to be earned even where nobody else stands. Few neighbours pay at all. */
export const payBoard = (server: Server, run: Run, viewer?: Player): readonly Placed[] => {
  const bands = server.tables.rows('Activities.205.bonuse');
  const scoreOf = (player: Player) => {
    if (!isNeighbour(player)) return paidBy(player, run);
    return luckOf(player, run.from).happens(40) ? rivalScore(server, run, player, 60, 24000) : 0;
  };
  const firstOpenTo = (player: Player) => Number(bands.find(({ payMin }) => scoreOf(player) >= Number(payMin))?.min);
  const least = Number(bands.at(-1)?.payMin);
  const rules = { scoreOf: (player: Player) => (scoreOf(player) >= least ? scoreOf(player) : undefined), firstOpenTo };
  return boardBy(server, `payRank/${run.from}`, rules, viewer);
};

/** Who has paid most: a yuan is worth ten points. */
export const payRank = season({
  activity: Number(ACTIVITY_ID.PAYRANK),
  begin: () => ({ activityPayRank: { score: 0 } }),
  spend({ activityPayRank: own }, fen) {
    if (own) own.score += Math.floor(fen / 10);
  },
  end(server, run, player) {
    const { name } = server.tables.settingsOf('Activities.205');
    const bands = server.tables.rows('Activities.205.bonuse');
    payPrize(server, run, player, { name, board: () => payBoard(server, run), prizeAt: prizeAt(server, bands) });
  },
});
