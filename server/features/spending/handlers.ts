import type { TotalCharge } from '#generated/messages';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { day, midnightOf } from '../../core/clock';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { type Player, shelf } from '../../core/world';
import { activityOf, putActivity } from '../../player/activities';
import { earnMarvel } from '../../player/marvels';
import { counter } from '../../player/offers';
import { drawRewards, giveGains } from '../../player/rewards';

/** `start` of a tier. */
const tier = { ahead: 0, claimable: 1, claimed: 2 } as const;
interface Tier {
  start: number;
}

/** Two tracks that are closed unless an event opens them, and the one for spent vouchers, which stays. */
const freshTracks = ({ tables }: Server): TotalCharge => ({
  charge: { totalCharge: 0, endTime: 0, charge: [] },
  days: { chargeDays: 0, endTime: 0, days: [] },
  perpetual: {
    money: 0,
    perpetual: tables.rows('Activities.111.perpetual').map(({ money }) => ({ money: Number(money), start: tier.ahead })),
  },
});

const tracksOf = (server: Server, player: Player): TotalCharge =>
  activityOf(player, ACTIVITY_ID.PAYACC)?.totalCharge ?? freshTracks(server);

/** The midnight that began the last day with a payment. */
const notes = shelf('spending', () => ({ paidOn: 0 }));

const reach = <T extends Tier>(tiers: readonly T[], isReached: (tier: T) => boolean): void => {
  for (const one of tiers) if (one.start === tier.ahead && isReached(one)) one.start = tier.claimable;
};

export const spendingTracks = counter((server, player, fen, vouchers) => {
  const tracks = tracksOf(server, player);
  const { charge, days, perpetual } = tracks;
  const now = server.now();
  const spent = Math.round((perpetual.money ?? 0) + 100 * vouchers);
  perpetual.money = spent;
  reach(perpetual.perpetual, ({ money }) => money <= spent);
  if (fen && charge.endTime > now) {
    charge.totalCharge += fen;
    reach(charge.charge, ({ money }) => money <= charge.totalCharge);
  }
  const today = midnightOf(now);
  if (fen && days.endTime > now && notes(player).paidOn < today) {
    notes(player).paidOn = today;
    days.chargeDays++;
    reach(days.days, tier => tier.days <= days.chargeDays);
  }
  putActivity(server, player, ACTIVITY_ID.PAYACC, { totalCharge: tracks });
});

/** Marks what waits in a track as claimed. Answers it. */
const claim = <T extends Tier>(tiers: readonly T[]): readonly T[] => {
  const due = tiers.filter(({ start }) => start === tier.claimable);
  for (const one of due) one.start = tier.claimed;
  return due;
};

/** So many draws come instead of a supreme treasure that the player owns already. */
const drawsForMarvel = 20;

/** Of a track that is opened by hand, with the prizes of the lasting one. */
const trialDays = 7;

export const spendingRewards = handlers({
  /** A tool for tests: begins the track of amounts (0) or of days (1) anew for a week, or ends it with `type` 0. */
  onOpenTotalCharge({ server, player, tables, now }, { id, type }) {
    const tracks = tracksOf(server, player);
    const endTime = type ? now + trialDays * day : 0;
    const prizes = type ? tables.rows('Activities.111.perpetual').slice(0, trialDays) : [];
    const tiers = prizes.map(({ money, bonuseID }) => ({ money: Number(money), bonuseID, start: tier.ahead }));
    if (id) tracks.days = { chargeDays: 0, endTime, days: tiers.map(({ money: _, ...one }, place) => ({ ...one, days: place + 1 })) };
    else tracks.charge = { totalCharge: 0, endTime, charge: tiers };
    putActivity(server, player, ACTIVITY_ID.PAYACC, { totalCharge: tracks });
    return undefined;
  },

  /** Everything that waits in a track: 0 for the amount, 1 for the days, 2 for vouchers. The first prize of the first two is claimed apart, with `type` 0. */
  totalCharge({ server, player, tables }, { id, type }) {
    const tracks = tracksOf(server, player);
    const { charge, days, perpetual } = tracks;
    const isMeant = (_tier: Tier, place: number) => (type ? place > 0 : place === 0);
    const rows =
      id === 2 ? claim(perpetual.perpetual).flatMap(({ money }) => tables.find('Activities.111.perpetual', 'money', money) ?? []) : [];
    const others = id === 2 ? [] : claim<Tier & { bonuseID: string }>((id ? days.days : charge.charge).filter(isMeant));
    const bonuses = [...rows, ...others].map(({ bonuseID }) => bonuseID);
    if (!bonuses.length) refuse('totalRecharge_recharge_not_enough');
    putActivity(server, player, ACTIVITY_ID.PAYACC, { totalCharge: tracks });
    const known = rows.filter(({ fingerID }) => fingerID && !earnMarvel(server, player, Number(fingerID)));
    const draws = { type: bonusType.item, protoId: Number(tables.settings('GoldFinger').raffleId), count: known.length * drawsForMarvel };
    const gains = [...drawRewards(server, bonuses.join('-')), ...(known.length ? [draws] : [])];
    return { bonusesResultArr: [giveGains(server, player, gains)] };
  },
});
