/*
 * Lets a tester move his own clan on at once: points, experience, a new day, the merchant, the
 * recharge event. Each tool hands its alteration to one helper, which refuses a player without a
 * clan, applies the alteration and then tells the members and the clan, so the news goes out with
 * the new values. The merchant's tool also sends a message of its own afterwards.
 */
import { hour, midnightOf } from '../../core/clock';
import { type Context, handlers, refuse } from '../../core/handlers';
import { type Clan, clanOf, membersOf, renewMember, standingOf, tellClan, tellMember } from '../../player/clans';
import { beginDay, gainClanExp, gainPoints, welcomeMerchant } from './day';

/** Changes the tester's clan, and tells everybody in it. */
const change = ({ server, player }: Context, alter: (clan: Clan) => void): undefined => {
  const clan = clanOf(server, player) ?? refuse('clan_not_have');
  alter(clan);
  tellMember(server, clan, ...membersOf(server, clan));
  tellClan(server, clan);
};

/** Tools for tests. */
export const clanTools = handlers({
  addClanPoint(context, { count }) {
    return change(context, () => {
      gainPoints(context.player, count);
      standingOf(context.player).glory += count;
    });
  },
  clanAddExp(context, { exp }) {
    return change(context, clan => gainClanExp(context.server, clan, exp));
  },
  clanRefreshDaily(context) {
    return change(context, clan => {
      // Members and clan get the same midnight, so their day counts from its start and not from
      // the moment of the call.
      const midnight = midnightOf(context.now);
      for (const member of membersOf(context.server, clan)) renewMember(context.server, member, midnight);
      beginDay(context.server, clan, midnight);
    });
  },
  clanRefreshMerchant(context) {
    const { server, player, now } = context;
    change(context, clan => {
      for (const member of membersOf(server, clan)) Object.assign(standingOf(member), { merchantStatus: 0, bargainPrice: 0 });
      welcomeMerchant(server, clan, now);
      // Set after the welcome, so that these two hours stand whatever it wrote, and agree with the
      // time told below.
      clan.info.merchantTime = now + 2 * hour;
    });
    for (const id of clanOf(server, player)?.members ?? []) server.tell(id, 'onMerchantCreate', { merchantTime: now + 2 * hour });
    return undefined;
  },
  clanStartRechargeAct(context) {
    return change(context, clan => {
      Object.assign(clan.info, { rechargeEventId: 1, rechargeTime: context.now + 48 * hour });
      clan.recharge = [];
    });
  },
});
