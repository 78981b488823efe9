import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import { isNeighbour, type Player } from '../../core/world';
import { activityOf, putGlobalState } from '../activities';
import type { Run } from '../dynamicActivities';
import { luckOf } from '../neighbours';
import { drawGains, writeGains } from '../rewards';
import type { Season } from './festival';
import { payPrize } from './prizes';

interface Band {
  readonly min: string;
  /** Nothing where the band has no end. */
  readonly max: string;
  readonly bonuseID: string;
}

const prizeAt =
  (server: Server, bands: readonly Band[]) =>
  (place: number): string | undefined => {
    const band = bands.find(({ min, max }) => place >= Number(min) && place <= (Number(max) || Number.POSITIVE_INFINITY));
    return band && writeGains(band.bonuseID.split('-').flatMap(id => drawGains(server, id)));
  };

/** The last stage that somebody has won. Neighbours come as far as their level. */
export const stageOf = (player: Player): number | undefined =>
  (isNeighbour(player) ? player.info.base.level : player.info.base.curStageLevel) || undefined;

const globalState = { running: 1, over: 2 } as const;

/** Who comes furthest on a new server. */
export const risingStar: Season = {
  begin(server, { id, startTime, endTime }, player) {
    putGlobalState(server, player, { activityId: id, state: globalState.running });
    return { risingStar: { startTime, endTime } };
  },
  end(server, run, player) {
    putGlobalState(server, player, { activityId: run.id, state: globalState.over });
    const bands = server.tables.rows('Activities.202.bonuse');
    const { name } = server.tables.settingsOf('Activities.202');
    payPrize(server, run, player, { name, scoreOf: stageOf, prizeAt: prizeAt(server, bands) });
  },
};

/** Who spends most vouchers in a day. What was won is claimed by hand. */
export const spendingRank: Season = {
  begin: () => ({ activityOpenRank: { chance: 0, take: [] } }),
  spend({ activityOpenRank: own }, _fen, vouchers) {
    if (own) own.chance += vouchers;
  },
};

/** Points for what was paid during a run. Few neighbours pay at all, and they do it little by little. */
export const payScoreOf =
  (server: Server, { from, startTime, endTime }: Run) =>
  (player: Player): number | undefined => {
    if (!isNeighbour(player)) return activityOf(player, ACTIVITY_ID.PAYRANK)?.activityPayRank?.score || undefined;
    const luck = luckOf(player, from);
    const total = luck.happens(40) ? Math.round(60 * 400 ** luck.next()) : 0;
    const passed = Math.min(1, (server.now() - startTime) / (endTime - startTime));
    return 10 * Math.floor((total * passed) / 10) || undefined;
  };

/** Who has paid most: a yuan is worth ten points. */
export const payRank: Season = {
  begin: () => ({ activityPayRank: { score: 0 } }),
  spend({ activityPayRank: own }, fen) {
    if (own) own.score += Math.floor(fen / 10);
  },
  end(server, run, player) {
    const { name } = server.tables.settingsOf('Activities.205');
    const bands = server.tables.rows('Activities.205.bonuse');
    const scoreOf = payScoreOf(server, run);
    const score = scoreOf(player) ?? 0;
    // A place has to be earned, even where nobody else stands.
    const open = bands.filter(({ payMin }) => score >= Number(payMin));
    const first = Number(open[0]?.min ?? Number.POSITIVE_INFINITY);
    payPrize(server, run, player, { name, scoreOf, prizeAt: place => prizeAt(server, open)(Math.max(place, first)) });
  },
};
