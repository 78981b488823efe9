import type { ShopOffer } from '#generated/messages';
import type { Activities102Shop } from '#generated/tables';
import { Discount_Type } from '../../../src/vocabulary/constants/payments';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { type Chance, luckAt } from '../../core/chance';
import { Appointments, atHour, midnightOf, unlessFar } from '../../core/clock';
import type { Server } from '../../core/server';
import { isNeighbour, type Player, shelf } from '../../core/world';
import { activityOf, putActivity } from '../../player/activities';
import { watcher } from '../../player/hooks';
import { hasPaidSince } from '../../player/offers';

/** When the prices were drawn last, in seconds. */
const notes = shelf('market', () => ({ drawnAt: 0 }));
const draws = new Appointments();

export const offersOf = (player: Player): ShopOffer[] => activityOf(player, ACTIVITY_ID.SHOP)?.activityShop?.shopList ?? [];

/** A new day brings back what can be bought cheaply. */
const freshOffer = (row: Activities102Shop): ShopOffer => ({
  id: Number(row.id),
  type: Discount_Type.normal,
  freeCount: 0,
  paidDiscounts1Count: 0,
  paidDiscounts2Count: 0,
  paidDiscounts3Count: 0,
  discount1Count: Number(row.discount1_times),
  discount2Count: Number(row.discount2_times),
  discount3Count: Number(row.discount3_times),
  buyCount: 0,
});

/** Some goods are free for half a day; whoever has paid today gets better prices on others. */
const drawPrices = (luck: Chance, row: Activities102Shop, offer: ShopOffer, isPayer: boolean): void => {
  const isFree = luck.happens(Number(row.Free_probability));
  const times = isPayer && !isFree ? Number(row.paid_discounts_times) : 0;
  offer.type = isFree ? Discount_Type.free : times ? Discount_Type.discount : Discount_Type.normal;
  offer.freeCount = isFree ? Number(row.Maximum_free) : 0;
  for (const tier of ['paidDiscounts1Count', 'paidDiscounts2Count', 'paidDiscounts3Count'] as const) offer[tier] = times;
};

/** Draws the market's prices, now if it is time, and at each noon and midnight from then on. */
export const watchMarket = watcher((server, player) => {
  if (isNeighbour(player)) return;
  const { info } = player;
  const now = server.now();
  // By the calendar: a day on which summer time ends is longer than twice twelve hours.
  const [midnight, noon, tomorrow] = [midnightOf(now), atHour(now, 12), midnightOf(now, 1)];
  const drawn = notes(player);
  drawn.drawnAt = unlessFar(drawn.drawnAt, now);
  const [begun, next] = now >= noon ? [noon, tomorrow] : [midnight, noon];
  const rows = server.tables.rows('Activities.102.shop');
  if (drawn.drawnAt < begun || offersOf(player).length < rows.length) {
    const isNewDay = drawn.drawnAt < midnight;
    const luck = luckAt(info.base.guid, begun);
    const isPayer = hasPaidSince(player, midnight);
    const shopList = rows.map(row => {
      const known = isNewDay ? undefined : offersOf(player).find(offer => offer.id === Number(row.id));
      const offer = known ?? freshOffer(row);
      drawPrices(luck, row, offer, isPayer);
      return offer;
    });
    drawn.drawnAt = now;
    putActivity(server, player, ACTIVITY_ID.SHOP, { activityShop: { shopList } });
  }
  draws.make(server.clockOf(player), player, () => watchMarket(server, player), 1000 * (next + 1 - now));
});

/** Everything can be bought again, as on a new day. */
export const refillMarket = (server: Server, player: Player): void => {
  notes(player).drawnAt = 0;
  watchMarket(server, player);
};
