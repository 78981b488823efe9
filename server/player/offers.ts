import type { Sections } from '#generated/tables';
import { kinds } from '../../src/tables/accessors/items';
import { bonusType } from '../../src/vocabulary/constants/items';
import { payType } from '../../src/vocabulary/constants/payments';
import type { Server } from '../core/server';
import { type OrderWish, type Player, shelf } from '../core/world';
import { hasRoom } from './bag';
import { sendLetter } from './mails';
import { type Gain, giveGains, writeGains } from './rewards';

type Product = Sections['Pay.pay'];

/** Something that a player may buy, as it stands for him right now. */
export interface Offer {
  /** Its row: a product or a gift pack. `money` is in fen; 0 is free, less is paid by watching an advert. */
  readonly row: Pick<Product, 'id' | 'money' | 'name'>;
  /** How many more of it he may buy. An order is paid later: whatever could stand in the way then has to be counted here. */
  readonly left: number;
  /** Vouchers are bought with money alone, and count once they are spent. */
  readonly isCurrency?: boolean;
  /** Hands it over: state first, then things and amounts, and last the push that shows them. */
  give(): void;
}

/** Finds what a player has ordered, if this is who sells it. Asked for the order, and again when it is paid. */
export type Seller = (server: Server, player: Player, wish: OrderWish) => Offer | undefined;

/** A kind of offers. Whatever `server/features` exports of these is on sale. */
export const seller = (own: Seller): Seller => own;

/** Hears of what a player has paid for: how much that was worth in fen, and how many vouchers were spent on it. */
export type Counter = (server: Server, player: Player, fen: number, vouchers: number) => void;

/** Counts spending. Whatever `server/features` exports of these is told of it. */
export const counter = (own: Counter): Counter => own;

/** To be called wherever a player pays with money or vouchers. Voucher packs don't count; what they buy does. */
export const noteSpending = (server: Server, player: Player, fen: number, vouchers: number): void => {
  for (const count of server.features.counters) count(server, player, fen, vouchers);
};

/** When a player last paid with money, in seconds. */
const payments = shelf('payments', () => ({ paidAt: 0 }));
export const notePayment = (server: Server, player: Player): void => {
  payments(player).paidAt = server.now();
};
export const hasPaidSince = (player: Player, time: number): boolean => payments(player).paidAt >= time;

/** Tells what was bought. How the score pass stands goes with it. */
export const tellPurchases = (server: Server, { info }: Player): void => {
  const { payIds, xyTime, xyBuyCount, hasTakeFreeXy, score, xyTakeMax, xyflTakes, module } = info;
  server.tell(info.base.guid, 'payXyEventChanged', { payIds, xyTime, xyBuyCount, hasTakeFreeXy, score, xyTakeMax, xyflTakes, module });
};

/** What a player wants to buy, or nothing when nobody sells it to him. */
export const findOffer = (server: Server, player: Player, wish: OrderWish): Offer | undefined => {
  for (const sell of server.features.sellers) {
    const offer = sell(server, player, wish);
    if (offer) return offer;
  }
  return undefined;
};

/** The product that was ordered, if it is one of these `payOtherType`. */
export const productOf = ({ tables }: Server, { id }: OrderWish, ...kinds: readonly string[]): Product | undefined => {
  const row = tables.find('Pay.pay', 'id', id);
  return row?.type === payType.others && kinds.includes(row.value) ? row : undefined;
};

/** The gift pack that was ordered, if it is of this `payGiftType`. */
export const giftOf = ({ tables }: Server, { giftType, giftId }: OrderWish, kind: string): Sections['Pay.gift'] | undefined =>
  String(giftType) === kind ? tables.find('Pay.gift', 'id', giftId) : undefined;

const isNamed = (id: string): boolean => Number(id) > 0;

const gainsOfContent = ({ protoId, equipId, count, btype, bvalue }: Sections['Pay.item']): Gain[] => [
  ...(isNamed(equipId) ? [{ type: bonusType.equip, protoId: Number(equipId), count: Number(count) }] : []),
  ...(isNamed(protoId) ? [{ type: bonusType.item, protoId: Number(protoId), count: Number(count) }] : []),
  ...(btype ? [{ type: btype, protoId: 0, count: Number(bvalue) }] : []),
];

/** What a gift pack always holds: `fixItems` names a group of things. */
export const contentsOf = ({ tables }: Server, group: string): Gain[] =>
  tables.findAll('Pay.item', 'groupId', group).flatMap(gainsOfContent);

/** What was chosen for a gift pack, by the ids of the options. */
export const optionsOf = ({ tables }: Server, ids: readonly number[]): Gain[] =>
  ids.flatMap(id => tables.findAll('Pay.item', 'id', id)).flatMap(gainsOfContent);

/** Hands over what was bought, before the push that shows it. Pets without a place wait in a mail. */
export const handOver = (server: Server, player: Player, gains: readonly Gain[], source = 0): void => {
  const homeless = hasRoom(player, gains) ? [] : gains.filter(({ protoId }) => kinds.isPet(protoId));
  const { inserts: itemInserts } = giveGains(
    server,
    player,
    gains.filter(gain => !homeless.includes(gain)),
  );
  if (itemInserts.length) server.tell(player.info.base.guid, 'itemInserts', { itemInserts, source });
  if (homeless.length) sendLetter(server, player, 'homeless', { attaches: writeGains(homeless) });
};
