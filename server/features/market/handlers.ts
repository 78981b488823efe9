/*
 * Sells market goods for stones. A purchase needs both a table row, which sets the conditions, and
 * the player's own offer, which holds the counts; buyDataOf combines them into price, tier and
 * remainder. Payment, count, notice and goods then follow in that order.
 */
import { buyDataOf } from '../../../src/tables/market';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { handlers, refuse } from '../../core/handlers';
import { tellActivity } from '../../player/activities';
import { gainOfGoods, giveGains } from '../../player/rewards';
import { needSystem, serverDay } from '../../player/systems';
import { changeValue } from '../../player/values';
import { offersOf, refillMarket } from './market';

export const market = handlers({
  /** A tool for tests. */
  shopUp({ server, player }) {
    refillMarket(server, player);
    return undefined;
  },

  /** At the price that holds now, no more than are left at it. */
  shopBuy({ server, player, tables }, { id, num }) {
    needSystem(player, SYSYTEM_ID.SHOP);
    const row = tables.find('Activities.102.shop', 'id', id) ?? refuse('shop_not_item');
    const offer = offersOf(player).find(entry => entry.id === id) ?? refuse('shop_not_item');
    const { level } = player.info.base;
    needSystem(player, Number(row.openID));
    if (level < Number(row.levelMin) || level > Number(row.levelMax)) refuse('shop_not_unlock');
    if (serverDay(player, server) < Number(row.openServerDay)) refuse('shop_not_unlock');
    const { buy_remain, dst_price, tier } = buyDataOf(row, offer);
    // A negative number would turn the charge below into a gain.
    if (!Number.isInteger(num) || num < 1) refuse('param_error');
    if (!tier || num > buy_remain) return refuse('shop_insufficient_remaining_quantity');
    changeValue(server, player, 'stone', -num * dst_price);
    // buyCount counts upwards, the other tiers count what is left: buying 3 takes a tier from 5 to
    // 2, but buyCount from 0 to 3.
    offer[tier] += tier === 'buyCount' ? num : -num;
    tellActivity(server, player, ACTIVITY_ID.SHOP);
    return { bonusesResult: giveGains(server, player, [gainOfGoods(server, row.itemId, num * Number(row.count))]) };
  },
});
