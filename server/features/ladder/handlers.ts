/*
 * Answers what a client asks of the ladder: opponents, challenges, rewards for arrival, the score
 * shop, tokens and the log. Each request first passes the check that the system is open to the
 * player, then its own refusals, and only then changes something. Places and fights are settled by
 * the ladder module, tokens and score by the purse. A refusal does not return, so the code after
 * it can rely on what was checked.
 */
import { nextArrival } from '../../../src/tables/ladder';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { type Context, handlers, refuse } from '../../core/handlers';
import { noteLadderFights } from '../../player/marvels';
import { gainOfGoods, giveGains, giveRewards } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { notePlays, treasurePlays } from '../../player/treasures/plays';
import { changeValue } from '../../player/values';
import { catchUpAttacks, drawOpponents, fightFor, ladderLog, ladderPage, opponentsOf, takePlace, tellPlace, wayTo } from './ladder';
import { buyTokens, changeScore, ladderOf, ladderRules, spendTokens, tellLadder, watchTokens } from './purse';

const need = ({ player }: Context): void => needSystem(player, SYSYTEM_ID.qunyin);

/** A place on the mountain for everybody, and whoever wins takes that of the other. */
export const ladder = handlers({
  queryChallengeList(context) {
    const { server, player } = context;
    need(context);
    // With a recovery time already noted, another look leaves the running recovery alone.
    if (player.info.chaRecoverTime === undefined) watchTokens(server, player);
    // Attacks that are due can cost the player his place, so they come before the place is told
    // and the opponents are read.
    catchUpAttacks(server, player);
    tellPlace(server, player);
    return { activityState: ladderOf(player), opps: opponentsOf(server, player) };
  },

  refreshQunYinList(context) {
    const { server, player, tables } = context;
    need(context);
    const { base } = player.info;
    const { refreshCount, refreshStone } = ladderRules(tables);
    if (base.qunyinRefreshCount >= Number(refreshCount)) refuse('qunyin_refresh_count_max');
    changeValue(server, player, 'stone', -Number(refreshStone));
    // Counted after the payment: if that throws, neither the count nor the opponents have changed.
    base.qunyinRefreshCount++;
    drawOpponents(server, player);
    return { qunyinRefreshCount: base.qunyinRefreshCount, opps: opponentsOf(server, player) };
  },

  /** A token is spent whoever wins; only victories bring score. Whoever has been passed before is beaten without a fight. */
  challengeOpp(context, { oppRank, count }) {
    const { server, player, tables, chance } = context;
    need(context);
    // Somebody on place 4000 whose best was 3000 crushes 3880 without a fight; once on 3880, he
    // can beat 3881 only the quick way, which moves nobody.
    const way = wayTo(server, player, oppRank);
    // Any count that is given asks for quick rounds, so even a count of 1 is refused for an
    // opponent who stands above.
    if (count !== undefined && way !== 'quick') refuse('qunyin_cannot_quick_low_player');
    const rounds = count ?? 1;
    // The button for many rounds names as many as there are tokens: without any, none.
    if (rounds < 1) refuse('qunyin_challenge_item_not_enough');
    // Tokens go before anything is fought or moved, so whoever has too few keeps his place and
    // score as they were.
    const itemRemoves = spendTokens(server, player, rounds);
    const battleResult = way === 'fight' ? fightFor(server, player, oppRank, chance) : undefined;
    // Only a crushed opponent's place is taken here; after a fight that is left to fightFor.
    if (way === 'crush') takePlace(server, player, oppRank);
    // Without a battle result the rounds count as won. Seven quick rounds at a score of 10 bring
    // 70, while a lost fight brings nothing.
    if (battleResult?.isWin ?? true) changeScore(server, player, rounds * Number(ladderRules(tables).score));
    notePlays(server, player, treasurePlays.arena, rounds);
    noteDeed(server, player, 'ladderFight', rounds);
    const itemInserts = noteLadderFights(server, player, rounds);
    return {
      itemRemoves,
      ...(battleResult ? { battleResult } : {}),
      ...(itemInserts.length ? { itemInserts } : {}),
      ...(way === 'quick' ? {} : { opps: opponentsOf(server, player) }),
    };
  },

  /** Rewards for the best place so far come one after the other, from the last place up. */
  takeQunYinAchievement(context, { id }) {
    const { server, player, tables } = context;
    need(context);
    const own = ladderOf(player);
    const taken = own.taid ?? [];
    if (taken.includes(id)) refuse('qunyin_has_taked_achievement');
    // The number of rewards already taken picks the next one, so none can be skipped.
    const next = nextArrival(tables.rows('Activities.704.achievement'), taken.length) ?? refuse('qunyin_has_no_achievement');
    // A smaller number is a better place: a best of 2500 earns the reward for 3000 but not that
    // for 2000. A best of 0 means no place yet and needs its own check, since 0 would pass the
    // comparison.
    if (id !== Number(next.rank) || !own.highRank || own.highRank > id) refuse('qunyin_has_not_reach_achievement');
    own.taid = [...taken, id];
    tellLadder(server, player);
    return { bonusesResult: giveRewards(server, player, next.bonusesId) };
  },

  scoreShopBuy(context, { id, count }) {
    const { server, player, tables } = context;
    need(context);
    const own = ladderOf(player);
    const goods = tables.find('Activities.704.shop', 'id', id) ?? refuse('item_not_exist');
    // What was bought before counts too: with a limit of 5, one more after five makes 6 and is
    // refused.
    const bought = (own.shop.find(one => one.id === id)?.count ?? 0) + count;
    // A negative count would make the price negative and so raise the score instead of lowering
    // it.
    if (count < 1) refuse('param_error');
    if (bought > Number(goods.buyCount)) refuse('qunyin_shop_buy_max');
    const price = count * Number(goods.score);
    if (own.score < price) refuse(own.score ? 'qunyin_score_not_enough' : 'qunyin_has_no_score');
    // The old entry is replaced by one with the new total, so each article stands in the list
    // once.
    own.shop = [...own.shop.filter(one => one.id !== id), { id, count: bought }];
    changeScore(server, player, -price);
    return { bonusesResult: giveGains(server, player, [gainOfGoods(server, goods.itemId, count * Number(goods.count))]) };
  },

  qunyin_buy(context, { count }) {
    need(context);
    return { itemInserts: buyTokens(context.server, context.player, count) };
  },

  viewRankInfo(context, { page }) {
    need(context);
    return { result: ladderPage(context.server, page) };
  },
  queryChallengeLog(context, { page }) {
    need(context);
    const result = ladderLog(context.server, context.player);
    // The whole log goes out as page 1; a later page is refused just like an empty log.
    if (page !== 1 || !result.length) refuse('qunyin_has_no_challenge_log');
    return { result };
  },
});
