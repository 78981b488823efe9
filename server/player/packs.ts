import type { GiftRecord } from '#generated/messages';
import type { PayGift } from '#generated/tables';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { contentsOf, handOver, type Offer } from './offers';

/** A gift pack whose purchases are counted in one of the player's lists. `show` tells of it, once the things are there. */
export const packOffer = (
  server: Server,
  player: Player,
  row: PayGift,
  bought: GiftRecord[],
  show: (record: GiftRecord) => void,
): Offer => {
  const known = bought.find(({ id }) => id === Number(row.id));
  return {
    row,
    left: Number(row.buyCount) - (known?.count ?? 0),
    give() {
      const record = known ?? { id: Number(row.id), count: 0 };
      if (!known) bought.push(record);
      record.count++;
      handOver(server, player, contentsOf(server, row.fixItems));
      show(record);
    },
  };
};
