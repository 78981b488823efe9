import { payType } from '../../src/vocabulary/constants/payments';
import { MainTaskType } from '../../src/vocabulary/constants/tasks';
import { type Context, handlers, refuse } from '../core/handlers';
import type { Server } from '../core/server';
import type { Order, OrderWish, Player } from '../core/world';
import { noteAdvert, spendAdvert } from '../player/adverts';
import { noteVouchers } from '../player/goldFinger';
import { noteDeed } from '../player/tasks';
import { amountOf, changeValue } from '../player/values';

interface Offer {
  readonly id: number;
  /** Fen; 0 is free, less is paid by watching an ad. */
  readonly money: number;
  readonly canBuyByVoucher: boolean;
  give(server: Server, player: Player): void;
}

/** Offers of the shop's recharge page. Gifts, cards and funds come with their screens. */
const findProduct = ({ tables }: Server, id: number | undefined): Offer | undefined => {
  const row = tables.find('Pay.pay', 'id', id);
  const currency = row?.type === payType.stone ? 'stone' : row?.type === payType.chance ? 'chance' : undefined;
  if (!row || !currency) return undefined;
  const money = Number(row.money);
  return {
    id: Number(row.id),
    money,
    canBuyByVoucher: currency !== 'chance',
    give(server, player) {
      // Bought vouchers don't count; what they pay for later does.
      if (currency !== 'chance') changeValue(server, player, 'totalCharge', Math.max(0, money));
      changeValue(server, player, currency, Number(row.value));
    },
  };
};

const findOffer = (server: Server, wish: OrderWish): Offer => findProduct(server, wish.id) ?? refuse('pay_id_not_exist');

const deliver = (server: Server, player: Player, offer: Offer) => {
  const { info } = player;
  info.payIds = [...new Set(info.payIds).add(offer.id)];
  // The first push marks the next change of a currency as bought.
  server.tell(info.base.guid, 'payCountChanged', { module: info.module });
  offer.give(server, player);
  const { payIds, xyTime, xyBuyCount, hasTakeFreeXy, score, xyTakeMax, xyflTakes, module } = info;
  server.tell(info.base.guid, 'payXyEventChanged', { payIds, xyTime, xyBuyCount, hasTakeFreeXy, score, xyTakeMax, xyflTakes, module });
};

/** The payment has arrived. An order is delivered once, however often that is said. */
export const deliverOrder = (server: Server, order: Order): void => {
  const player = server.world.players.get(order.guid);
  if (order.isPaid || !player) return;
  const offer = findOffer(server, order.wish);
  order.isPaid = true;
  deliver(server, player, offer);
};

const payWithout = ({ server, player }: Context, { money, canBuyByVoucher }: Offer) => {
  if (money > 0) {
    if (!canBuyByVoucher) refuse('pay_cannot_pay_chance');
    if (amountOf(player, 'chance') * 100 < money) refuse('chance_not_enough');
    changeValue(server, player, 'chance', -money / 100);
    noteVouchers(server, player, money / 100);
  } else if (money < 0) spendAdvert(player);
};

export const purchases = handlers({
  /** Free, for a watched ad, or for vouchers. */
  buyGiftWithChance(context, wish) {
    const offer = findOffer(context.server, wish);
    payWithout(context, offer);
    deliver(context.server, context.player, offer);
  },

  /** For money: the order waits for the payment service. */
  applyServerOrder({ server, player, now }, wish) {
    const { id: payItemId, money } = findOffer(server, wish);
    if (money <= 0) refuse('pay_money_error');
    const id = String(server.world.nextNumber());
    server.world.orders.set(id, { id, guid: player.info.base.guid, payItemId, money, openedAt: now, isPaid: false, wish });
    return { order: id, id: payItemId };
  },

  /** Each is told of twice: with a type, to be spent on something, and without, as a deed. */
  watchad({ server, player }, { type }) {
    if (type) noteAdvert(player);
    else noteDeed(server, player, MainTaskType.surfAds, 1);
    return {};
  },
});
