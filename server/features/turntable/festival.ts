/*
 * Keeps each player's record of the turntable festival and works out from it what can be claimed
 * or bought. The season begins the record, renews its daily parts and sends what was left
 * unclaimed when it ends. Steps and gifts left are worked out from the record on demand, and
 * taking a gift is written back and told to the client. Gifts for money use the same counting
 * through an offer.
 */
import type { Sections } from '#generated/tables';
import { turntableSource } from '../../../src/vocabulary/constants/items';
import { FortuneGiftType as giftType } from '../../../src/vocabulary/constants/payments';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { activityOf, tellActivity } from '../../player/activities';
import { season } from '../../player/hooks';
import { sendLeftovers } from '../../player/leftovers';
import { handOver, type Offer } from '../../player/offers';
import { drawRewards } from '../../player/rewards';

type Gift = Sections['Activities.114.gift'];

const freeDraws = 1;
/** `lock` of a gift that is sold once, however often the days begin anew. */
const onceOnly = '-1';

export const turntableSeason = season({
  activity: Number(ACTIVITY_ID.TURNTABLE),
  begin: (_server, { endTime }) => ({
    activityTurntable: { endTime, score: 0, free: freeDraws, label: 0, lock: 0, daysGiftsRecords: [] },
  }),
  renew({ activityTurntable: own }) {
    // Score, label and lock stay, so the way to the great prize goes on over the days, and a gift
    // that is sold once stays sold although its record is cleared.
    if (own) Object.assign(own, { free: freeDraws, daysGiftsRecords: [] });
  },
  end(server, _run, player) {
    // The steps are read from the player's record, so it still has to be there when this runs.
    const gains = stepsDue(server, player).flatMap(({ bonuseId }) => drawRewards(server, bonuseId));
    sendLeftovers(server, player, server.tables.settingsOf('Activities.114').name, gains, 'festival');
  },
});

export const turntableOf = (player: Player) => activityOf(player, ACTIVITY_ID.TURNTABLE)?.activityTurntable;

/** On the way to the great prize: what was reached and not claimed. */
export const stepsDue = ({ tables }: Server, player: Player): readonly Sections['Activities.114.total'][] => {
  // `label` is how many steps are claimed, so the slice skips that many rows. With label 1 and
  // score 65, the first row is left out and later ones up to 65 are due.
  const { label = 0, score = 0 } = turntableOf(player) ?? {};
  return tables
    .rows('Activities.114.total')
    .slice(label)
    .filter(({ count }) => Number(count) <= score);
};

/** How many more of a gift the player can have; some come only after another. */
export const giftsLeft = (player: Player, { id, lock, maxBuyCount }: Gift): number => {
  const own = turntableOf(player);
  const tookOf = (gift: string) => own?.daysGiftsRecords.find(record => record.id === Number(gift))?.tookCount ?? 0;
  // Three kinds of lock: once only is open until `own.lock` is set, '0' is open at any time, and
  // anything else names a gift that must have been taken since the last renewal.
  const isOpen = lock === onceOnly ? !own?.lock : lock === '0' || tookOf(lock) > 0;
  return own && isOpen ? Number(maxBuyCount) - tookOf(id) : 0;
};

/**
 * Checks no limit itself: callers have to ask `giftsLeft` first.
 */
export const countGift = (server: Server, player: Player, { id, lock }: Gift): void => {
  const own = turntableOf(player);
  if (!own) return;
  const known = own.daysGiftsRecords.find(record => record.id === Number(id));
  if (known) known.tookCount++;
  else own.daysGiftsRecords.push({ id: Number(id), tookCount: 1 });
  // The day's records are emptied by `renew`, so the sale also needs this mark, which lasts.
  if (lock === onceOnly) own.lock = 1;
  tellActivity(server, player, ACTIVITY_ID.TURNTABLE);
};

/** A gift beside the turntable, sold by its row of the Pay table. */
export const turntableOffer = (server: Server, player: Player, payId: number | undefined): Offer | undefined => {
  const row = server.tables.find('Pay.pay', 'id', payId);
  // A paid gift names its row of the Pay table in `param`.
  const gift = server.tables.findAll('Activities.114.gift', 'type', giftType.recharge).find(({ param }) => param === row?.id);
  if (!row || !gift || !turntableOf(player)) return undefined;
  return {
    row,
    left: giftsLeft(player, gift),
    give() {
      // Counts the gift when it is handed over, not when it is offered, so an offer that is not
      // taken up uses nothing.
      countGift(server, player, gift);
      handOver(server, player, drawRewards(server, gift.bonusesId), turntableSource);
    },
  };
};
