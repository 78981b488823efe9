/*
 * Answers what members do for and with their clan: fighting its boss, claiming shares, helping
 * with ponds and trading. A request first fetches the clan, mostly through ownClan, which brings
 * it up to the present, and then refuses whatever the player may not do. Only after those checks
 * do the functions from day, life and claims, or the handler itself, change the clan and the
 * player's standing. The change is told to the members, and gains are handed out last, as part of
 * the reply.
 */
import type { ClanMember } from '#generated/messages';
import { bundleOf } from '../../../src/tables/clanMerchant';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { type ErrorName, handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { cardOf, summonedPet } from '../../player/card';
import { boughtBy, type Clan, clanOf, membersOf, notePayer, standingOf, tellClan, tellMember } from '../../player/clans';
import { counter } from '../../player/offers';
import { gainOfGoods, giveGains } from '../../player/rewards';
import { changeValue } from '../../player/values';
import { claimBoss, claimChest, claimHelp, isNewIn } from './claims';
import { bargain, strikeBoss, takeFormation } from './day';
import { callForHelp, helpPond, wantsHelp, watchClan } from './life';

/** The player's clan as it is now. */
const ownClan = (server: Server, player: Player): Clan => {
  // A refusal ends the request, so the callers get a clan in any case.
  const clan = clanOf(server, player) ?? refuse('clan_not_have');
  // Has to come before anything is read from the clan: the boss, the merchant and the weekend
  // depend on the hour, and the checks would otherwise judge an earlier state.
  watchClan(server, clan);
  return clan;
};

/** The same for what newcomers can do from their second day on. */
const foughtFor = (server: Server, player: Player): Clan => {
  const clan = ownClan(server, player);
  if (isNewIn(player, server.now())) refuse('clan_new_member_can_not');
  return clan;
};

/**
 * For changes that show both in the member's own entry and in the clan's data, such as a bargain
 * that marks the player and lowers the common price.
 */
const tellBoth = (server: Server, clan: Clan, player: Player): void => {
  tellMember(server, clan, player);
  tellClan(server, clan);
};

/** Gives the player his share of something that the clan has won. */
const claim = (server: Server, clan: Clan, player: Player, share: typeof claimBoss) => {
  // Each kind of share works out its own gains. An empty list means that there is nothing to
  // claim, and is refused before anybody is told.
  const gains = share(server, clan, player);
  if (!gains.length) refuse('clan_no_reward_claim');
  tellMember(server, clan, player);
  return { claimReward: giveGains(server, player, gains) };
};

/** What each tab of the shop is paid with. */
const purses: Readonly<Record<string, { readonly key: 'point' | 'glory' | 'rare'; readonly missing: ErrorName } | undefined>> = {
  1: { key: 'point', missing: 'clan_point_not_enough' },
  2: { key: 'glory', missing: 'clan_glory_not_enough' },
  3: { key: 'rare', missing: 'clan_rate_not_enough' },
};

/** The boss gives glory, which nothing else does. */
const glory = { fight: 10, chest: 20 } as const;

export const clanDuties = handlers({
  // ---- the boss

  clanDuelBuff({ server, player, now }) {
    const clan = foughtFor(server, player);
    // A time other than zero means that the formation has been taken for this day.
    if (standingOf(player).dailyDuelBuffTime) refuse('clan_duel_buff_done');
    takeFormation(server, clan, player, now);
    tellBoth(server, clan, player);
    return undefined;
  },
  clanDuel({ server, player }) {
    const clan = foughtFor(server, player);
    const { dailyDuelBuffTime, dailyDuelAvailableCount } = standingOf(player);
    // Both checks stand before the blow, because strikeBoss already changes the boss and the
    // attempts. The formation comes first, so whoever lacks both is told about that.
    if (!dailyDuelBuffTime) refuse('clan_duel_not_open');
    if (dailyDuelAvailableCount < 1) refuse('clan_duel_no_duel_count');
    // Without a result no boss is left to strike.
    const { battleResult, damage, chests } = strikeBoss(server, clan, player) ?? refuse('clan_duel_defeat_all');
    // Everybody may strike the next one once more.
    if (battleResult.isWin) tellMember(server, clan, ...membersOf(server, clan));
    // Glory for the blow itself and for each chest it opens: with two chests 10 + 20 * 2 = 50.
    const bonusesResult = giveGains(server, player, [{ type: bonusType.clanGlory, protoId: 0, count: glory.fight + glory.chest * chests }]);
    return { battleResult, bonusesResult, damage, damageRewardCount: chests };
  },
  getClanDuelDamageRank({ server, player }) {
    // Whoever has done no damage today is left out, so the list may be shorter than the clan, or
    // empty.
    const fought = membersOf(server, ownClan(server, player))
      .map(member => ({ member, damage: standingOf(member).dailyDuelDamage }))
      .filter(({ damage }) => damage)
      .sort((one, other) => other.damage - one.damage);
    const members = fought.map(({ member, damage }, place) => {
      // The card's guid goes out under the name playerId, so it is taken from the rest that is
      // spread below.
      const { guid, ...card } = cardOf(member);
      return {
        ...card,
        playerId: guid,
        model: card.avatar,
        rankOf: place + 1,
        dailyDuelDamage: damage,
        summonPetProtoId: summonedPet(member)?.protoId ?? 0,
      };
    });
    // Places count from 1. For a player who has not fought findIndex gives -1, which becomes 0: no
    // rank.
    return { myRankOf: fought.findIndex(({ member }) => member === player) + 1, members };
  },
  /** Everything that the clan has won since the last claim. */
  clanDuelClaimReward: ({ server, player }) => claim(server, foughtFor(server, player), player, claimBoss),

  // ---- chests of the day and of the weekend

  clanClaimActive: ({ server, player }) => claim(server, ownClan(server, player), player, claimChest),
  clanClaimRecharge({ server, player, now }) {
    const clan = ownClan(server, player);
    // The time is the end of the weekend's chests, and that moment itself is already too late.
    if (clan.info.rechargeTime <= now) refuse('clan_recharge_not_open');
    return claim(server, clan, player, claimHelp);
  },

  // ---- help with the pond

  clanEvolveSpeedUpReq({ server, player }) {
    const { base } = player.info;
    // Looked up directly, as this request has an error of its own for players without a clan.
    const clan = clanOf(server, player) ?? refuse('chat_player_not_clan');
    if (!base.evolveFinishTime) refuse('clan_evolve_not_help');
    // One call for each level: with 9 noted, a player at level 8 is refused until he has reached
    // 9.
    if (standingOf(player).evolveHelpLevel > base.evolutionLevel) refuse('clan_evolve_repeat_req');
    callForHelp(server, clan, player);
    return undefined;
  },
  clanEvolveSpeedUp({ server, player, tables }, { playerId }) {
    const clan = ownClan(server, player);
    // Searched among the player's own clan, so nobody outside it can be helped.
    const member = membersOf(server, clan).find(({ info }) => info.base.guid === playerId) ?? refuse('clan_member_not_exist');
    const { evolveHelper, evolveHelpCount } = standingOf(member);
    if (member === player) refuse('clan_evolve_not_myself');
    if (!wantsHelp(server, member)) refuse('clan_evolve_finish');
    // The helpers are kept as one text with commas. It is split so that whole ids are compared; a
    // search in the text would also find an id that is part of a longer one.
    if (evolveHelper.split(',').includes(player.info.base.guid)) refuse('clan_evolve_repeat');
    if (evolveHelpCount >= Number(tables.settings('Clan').evolveMostFreq)) refuse('clan_evolve_help_count_limit');
    helpPond(server, clan, member, player);
    return undefined;
  },

  // ---- trade

  clanBuyGoods({ server, player, tables }, { goodsId, count }) {
    const clan = ownClan(server, player);
    const row = tables.find('Clan.goods', 'id', goodsId) ?? refuse('clan_goods_not_exist');
    const bought = boughtBy(player);
    // A first purchase gets a record that is not in the list yet, so a refusal further down leaves
    // no trace.
    const record = bought.find(entry => entry.goodsId === goodsId) ?? { goodsId, count: 0 };
    // Needed before any reckoning: a count of -1 would make the price negative and fill the purse
    // instead of emptying it.
    if (!Number.isInteger(count) || count < 1) refuse('param_error');
    // Reaching the limit exactly is allowed: with a limit of 1 the first piece passes, and 1 + 1
    // is refused.
    if (record.count + count > Number(row.limit)) refuse('clan_goods_buy_limit');
    if (clan.info.level < Number(row.requireLevel)) refuse('clan_level_not_enough');
    if (clan.info.phase < Number(row.requirePhase)) refuse('clan_phase_not_enough');
    // Goods of a type without a purse count as not existing.
    const purse = purses[row.type] ?? refuse('clan_goods_not_exist');
    const standing = standingOf(player);
    const price = count * Number(row.amount);
    if (standing[purse.key] < price) refuse(purse.missing);
    standing[purse.key] -= price;
    // Comes after the last check and before the count grows, because a count of zero is what marks
    // the record as new.
    if (!record.count) bought.push(record);
    record.count += count;
    tellMember(server, clan, player);
    // Sends a copy, so later purchases don't change a message that is already on its way.
    server.tell(player.info.base.guid, 'onClanBuyChange', { clanBuy: { ...record } });
    return { itemInserts: giveGains(server, player, [gainOfGoods(server, row.itemId, count * Number(row.itemCount))]).inserts };
  },
  clanMerchantBargain({ server, player, chance, now }) {
    const clan = visitedBy(server, player, now);
    // Refuses both who has only bargained and who has bought as well, since either status differs
    // from zero.
    if (standingOf(player).merchantStatus) refuse('clan_merchant_already_bargain');
    bargain(server, clan, player, chance);
    tellBoth(server, clan, player);
    return {};
  },
  clanMerchantBuy({ server, player, tables, now }) {
    const clan = visitedBy(server, player, now);
    const standing: Pick<ClanMember, 'merchantStatus'> = standingOf(player);
    if (standing.merchantStatus === 0) refuse('clan_merchant_not_bargain');
    if (standing.merchantStatus === 2) refuse('clan_merchant_already_buy');
    const row = tables.find('Clan.merchant', 'id', clan.info.merchantId) ?? refuse('clan_merchant_not_exist');
    // The price is the clan's at this moment, so waiting for others to bargain may pay. The status
    // changes after the payment: were that to fail, he would not count as having bought.
    changeValue(server, player, 'stone', -clan.info.merchantPrice);
    standing.merchantStatus = 2;
    tellMember(server, clan, player);
    const gains = bundleOf(row).map(({ id, count }) => gainOfGoods(server, id, Number(count)));
    return { itemInserts: giveGains(server, player, gains).inserts };
  },
});

/** The player's clan while the merchant is there. */
const visitedBy = (server: Server, player: Player, now: number): Clan => {
  const clan = ownClan(server, player);
  // Without this check first, a clan that has no merchant time would be reported as one whose
  // merchant has left.
  if (!clan.info.merchantTime) refuse('clan_merchant_not_exist');
  if (clan.info.merchantTime <= now) refuse('clan_merchant_expire');
  return clan;
};

export const clanPayers = counter((server, player, fen) => {
  // A purchase that cost nothing makes nobody a helper of the clan.
  if (fen > 0) notePayer(server, player);
});
