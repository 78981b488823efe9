import type { Sections } from '#generated/tables';
import { rebateOf } from '../../../src/tables/rebates';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { payGiftType, payType } from '../../../src/vocabulary/constants/payments';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { day } from '../../core/clock';
import { type Context, handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import { type Order, type OrderWish, type Player, shelf, type World } from '../../core/world';
import { noteAdvert, spendAdvert } from '../../player/adverts';
import { sendLetter } from '../../player/mails';
import { notePack } from '../../player/marvels';
import { counter, findOffer, notePayment, noteSpending, type Offer, seller, tellPurchases } from '../../player/offers';
import { isUnlocked } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { amountOf, changeValue } from '../../player/values';

const priceOf = ({ row }: Offer): number => Number(row.money);

/** Some rights are told by the place in a list that their kind stands for. */
const noteRight = ({ info }: Player, kind: number): void => {
  while (info.module.length < kind) info.module.push(0);
  if (kind) info.module[kind - 1] = 1;
};

/** Notes a purchase and tells it, before anything that came with it: by this the client draws all offers. */
const note = (server: Server, player: Player, { id }: OrderWish): void => {
  const { info } = player;
  const product = server.tables.find('Pay.pay', 'id', id);
  if (product) info.payIds = [...new Set(info.payIds).add(Number(product.id))];
  if (product?.type === payType.others) noteRight(player, Number(product.value));
  tellPurchases(server, player);
};

/** The treasure bowl gives part of every price back. */
const payBack = (server: Server, player: Player, fen: number): void => {
  const vouchers = isUnlocked(player, SYSYTEM_ID.TREE_REBATE) ? rebateOf(server.tables.finders, fen) : 0;
  if (vouchers) changeValue(server, player, 'chance', vouchers);
};

/** Gifts, and what events sell, unlike cards, funds and currencies. */
const isPack = ({ tables }: Server, { id }: OrderWish): boolean => {
  const product = tables.find('Pay.pay', 'id', id);
  return !product || (product.type === payType.others && product.value === '0');
};

/** `vouchers` is what was spent of them. */
const deliver = (server: Server, player: Player, wish: OrderWish, offer: Offer, vouchers: number): void => {
  const counts = priceOf(offer) > 0 && !offer.isCurrency;
  note(server, player, wish);
  offer.give();
  if (!counts) return;
  payBack(server, player, priceOf(offer));
  if (isPack(server, wish)) notePack(server, player);
  noteSpending(server, player, priceOf(offer), vouchers);
};

/** What was paid for and can't be had any more comes back as vouchers. */
const sendBack = (server: Server, player: Player, order: Order): void =>
  sendLetter(server, player, 'refund', { word: nameOf(server, order), attaches: `${bonusType.chance},${order.money / 100}` });

const nameOf = ({ tables }: Server, { wish }: Order): string =>
  (tables.find('Pay.pay', 'id', wish.id) ?? tables.find('Pay.gift', 'id', wish.giftId))?.name ?? '';

/** The payment has arrived. An order is delivered once, however often that is said. */
export const deliverOrder = (server: Server, order: Order): void => {
  const player = server.world.players.get(order.guid);
  if (order.isPaid || !player) return;
  // What he has bought belongs to no day that he was away.
  server.attend(server, player);
  order.isPaid = true;
  server.world.orders.set(order.id, order);
  notePayment(server, player);
  const offer = findOffer(server, player, order.wish);
  if (!offer || offer.left < 1) {
    sendBack(server, player, order);
    return;
  }
  deliver(server, player, order.wish, offer, 0);
  // Who pays on a phone leaves the game for it, and sees nothing come.
  if (!server.isOnline(order.guid)) sendLetter(server, player, 'delivered', { word: nameOf(server, order) });
};

/**
 * Payments that were begun so long ago, or so many ago, are not finished any more.
 * Those that were paid are known for twice as long: the service may tell of them again.
 */
const waitFor = 30 * day;
const mostOpen = 50;
/** The numbers of his orders that may still be paid. Thousands of others lie beside them: no order looks through all. */
const begun = shelf('begunOrders', (): { ids: string[] } => ({ ids: [] }));
const dropStaleOrders = ({ orders }: World, player: Player, now: number): void => {
  // The oldest come first.
  for (const { id, isPaid, openedAt } of orders.values()) {
    if (openedAt >= now - waitFor) break;
    if (!isPaid || openedAt < now - 2 * waitFor) orders.delete(id);
  }
  const own = begun(player);
  const open = own.ids.filter(id => orders.get(id)?.isPaid === false);
  for (const id of open.slice(0, 1 - mostOpen)) orders.delete(id);
  own.ids = open.slice(1 - mostOpen);
};

const needOffer = ({ server, player }: Context, wish: OrderWish): Offer => {
  // Whoever names two things would pay for one and have the right to the other noted.
  if (wish.id && (wish.giftType || wish.giftId)) refuse('param_error');
  // Orders are kept until they are paid, with whatever was chosen.
  if (wish.ext?.length && String(wish.giftType) !== payGiftType.dailychoose) refuse('param_error');
  const offer = findOffer(server, player, wish) ?? refuse('pay_id_not_exist');
  return offer.left > 0 ? offer : refuse('pay_buy_gift_max');
};

/** Pays a price with vouchers or an advert. Answers how many vouchers that were. */
const payWithout = ({ server, player }: Context, offer: Offer): number => {
  const price = priceOf(offer);
  if (price < 0) spendAdvert(player);
  if (price <= 0) return 0;
  if (offer.isCurrency) refuse('pay_cannot_pay_chance');
  const vouchers = price / 100;
  if (amountOf(player, 'chance') < vouchers) refuse('chance_not_enough');
  changeValue(server, player, 'chance', -vouchers);
  return vouchers;
};

export const purchases = handlers({
  /** Free, for a watched ad, or for vouchers. */
  buyGiftWithChance(context, wish) {
    const offer = needOffer(context, wish);
    deliver(context.server, context.player, wish, offer, payWithout(context, offer));
  },

  /** For money: the order waits for the payment service. */
  applyServerOrder(context, wish) {
    const { server, player, now, secure } = context;
    const offer = needOffer(context, wish);
    const money = priceOf(offer);
    if (money <= 0) refuse('pay_money_error');
    dropStaleOrders(server.world, player, now);
    const payItemId = Number(offer.row.id);
    const id = String(server.world.nextNumber());
    const order = { id, guid: player.info.base.guid, payItemId, money, openedAt: now, isPaid: false, wish };
    server.world.orders.set(id, order);
    begun(player).ids.push(id);
    secure();
    return { order: id, id: payItemId };
  },

  /** Each is told of twice: with a type, to be spent on something, and without, as a deed. */
  watchad({ server, player }, { type }) {
    if (type) noteAdvert(player);
    else noteDeed(server, player, MainTaskType.surfAds, 1);
    return {};
  },
});

/** What comes of a currency pack: jade with more of it, vouchers with jade at first. */
const amountsOf = ({ type, value, data1, data2 }: Sections['Pay.pay'], isFirst: boolean) =>
  type === payType.stone
    ? { chance: 0, stone: Number(value) + Number(isFirst ? data1 : data2) }
    : { chance: Number(value), stone: isFirst ? Number(data2) : 0 };

export const currencies = seller((server, player, { id }) => {
  const row = server.tables.find('Pay.pay', 'id', id);
  if (row?.type !== payType.stone && row?.type !== payType.chance) return undefined;
  const { base, module, payIds } = player.info;
  const { chance, stone } = amountsOf(row, !payIds?.includes(Number(row.id)));
  return {
    row,
    left: Number.POSITIVE_INFINITY,
    isCurrency: row.type === payType.chance,
    give() {
      // Marks the next change of either as bought.
      server.tell(base.guid, 'payCountChanged', { module });
      if (chance) changeValue(server, player, 'chance', chance);
      if (stone) changeValue(server, player, 'stone', stone);
    },
  };
});

export const totalCharge = counter((server, player, fen) => {
  if (fen) changeValue(server, player, 'totalCharge', fen);
});
