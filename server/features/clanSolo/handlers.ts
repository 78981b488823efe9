/*
 * Answers the client's requests about the clan contest and offers its packs for money. A request
 * is checked first against the contest's phase and the player's admission, then it changes the
 * shared state: the fighter's record, his team, the list of raids and the purse. The run itself is
 * carried by the functions of run.ts, while the handlers here charge for it, count it for the clan
 * and build the reply from the state that the change has left. A match or a challenge opens a run,
 * a buff must follow, and after that fights are accepted. Rewards won inside the contest pass
 * through one helper, so that they also raise the sum that unlocks goods.
 */
import type { BonusesResult, CfgCount, ClanSoloClan, ClanSoloRecord } from '#generated/messages';
import { handlers, refuse } from '../../core/handlers';
import type { Server } from '../../core/server';
import type { Player } from '../../core/world';
import { take } from '../../player/bag';
import { phaseOf } from '../../player/calendar';
import { cardOf, contenderCard } from '../../player/card';
import { clanCards } from '../../player/clans';
import { between } from '../../player/neighbours';
import { seller } from '../../player/offers';
import { gainOfGoods, giveGains, giveRewards } from '../../player/rewards';
import { amountOf, changeValue } from '../../player/values';
import { soloDays, soloState } from './calendar';
import { levelsDue, soloTasks, tasksDue } from './claims';
import { playerReward, soloInfoOf, turnClanSolo } from './course';
import {
  beginRun,
  conditionOf,
  currentRun,
  drink,
  fightOne,
  fightThrough,
  findOpponent,
  opponentCards,
  opponentClan,
  teamCard,
} from './run';
import {
  contestOf,
  fighterOf,
  findTeam,
  passLevelOf,
  placeIn,
  purse,
  type Raid,
  soloPlayers,
  soloTeams,
  type Team,
  teamOf,
  watchSoloStamina,
} from './solo';

/**
 * The wanted state picks the error, not the present one: a handler that needs the fight phase
 * refuses with clan_solo_no_fight_state whatever phase it is now.
 */
const needState = (server: Server, state: number): void => {
  if (phaseOf(server, soloDays).state === state) return;
  refuse(state === soloState.fight ? 'clan_solo_no_fight_state' : 'clan_solo_no_finish_state');
};

/** Everything that it gives is for whoever may come to it, its gifts and its shop also when his clan takes no part this time. */
const needOpen = ({ info }: Player): void => {
  // A player without any clanSoloOpen record is refused like one whose record says that it is
  // closed.
  if (!info.clanSoloOpen?.isOpen) refuse('clan_solo_no_join');
};

/** The clan that the player fights for. */
const ownTeam = (server: Server, player: Player): Team => {
  // Admission is asked before the team, so a member of a listed team who isn't admitted himself is
  // refused as well. Both cases give the same error.
  needOpen(player);
  return teamOf(server, player) ?? refuse('clan_solo_no_join');
};

const placeOf = (server: Server, player: Player): number => placeIn(soloPlayers(server), player);

const clanRecord = (server: Server, team: Team): ClanSoloClan => {
  const { clanId, name, flag, members, score, fightCount } = team;
  return { clanId, name, flag, number: members.length, score, rankOf: placeIn(soloTeams(server), team), fightCount };
};

/** One more run for the clan, which all who fight for it are told. */
const countRun = (server: Server, team: Team): number => {
  // Raised before the loop, so that the members are told the new total, the same one that goes
  // back for the reply.
  team.fightCount++;
  for (const id of team.members) server.tell(id, 'onClanSoloClanFightCountChange', { clanFightCount: team.fightCount });
  return team.fightCount;
};

/** What the client wants to know when a run has begun. */
const openingOf = (server: Server, player: Player) => ({
  ...conditionOf(server, player),
  opponentClanInfo: opponentClan(server, player) ?? refuse('clan_solo_not_found_clan'),
  opponentPlayers: opponentCards(server, player),
});

/** 1 while the prize for the place can be claimed, 2 afterwards. */
const rewardStateOf = (server: Server, player: Player): number => {
  // A claimed prize is answered before the phase is looked at, so 2 stays as long as hasClaimed is
  // set.
  if (fighterOf(server, player).hasClaimed) return 2;
  const isOver = phaseOf(server, soloDays).state === soloState.results;
  // The reward id '0' means that the place brings nothing. Then the state is 0 even while the
  // results are shown, and the claim is refused.
  return isOver && playerReward(server, player) !== '0' ? 1 : 0;
};

/** What the contest itself brings also counts as won in it. */
const giveInContest = (server: Server, player: Player, bonusesId: string): BonusesResult => {
  const result = giveRewards(server, player, bonusesId);
  // A result without a clansolo amount adds 0; without the fallback the sum would become NaN and
  // every later comparison with it would be false.
  fighterOf(server, player).oncePrestige += result.clansolo ?? 0;
  return result;
};

/** Notes a purchase of the day. */
const note = (bought: CfgCount[], cfgId: number, count: number, limit: string): void => {
  // A first purchase gets a record that isn't in the list yet. It is pushed after both checks, so
  // a refused order leaves no empty entry behind.
  const record = bought.find(entry => entry.cfgId === cfgId) ?? { cfgId, count: 0 };
  // The count may come straight from the client. Zero, negative numbers and fractions stop here,
  // before a caller takes any payment.
  if (!Number.isInteger(count) || count < 1) refuse('param_error');
  // The limit itself can still be reached: with a limit of 5 and 3 already noted, 2 more pass and
  // 3 more are refused.
  if (record.count + count > Number(limit)) refuse('clan_solo_buy_limit');
  // A count of 0 is the sign of a new record, so this has to be asked before the count is raised.
  if (!record.count) bought.push(record);
  record.count += count;
};

/** The latest raids of a kind, as the client lists them. */
const recordsOf = (server: Server, isMeant: (raid: Raid) => boolean): ClanSoloRecord[] =>
  contestOf(server)
    .raids.filter(isMeant)
    .slice(-Number(server.tables.settings('ClanSolo').recordListMax))
    .reverse()
    .flatMap(({ id, playerId, clanId, targetId, winCount, loss, at }) => {
      const player = server.world.players.get(playerId);
      const [clan, target] = [findTeam(server, clanId), findTeam(server, targetId)];
      // A raid whose player or either clan can't be found is left out. That happens after the cut
      // to recordListMax, so the list can be shorter than the setting allows.
      if (!player || !clan || !target) return [];
      const clans = { playerClanInfo: teamCard(clan), playerClanId: clanId, targetClanInfo: teamCard(target) };
      return [{ id, playerInfo: cardOf(player), ...clans, winCount, preLossScore: -loss, createTime: at }];
    });

export const clanSolo = handlers({
  clanSoloGetInfo({ server, player }) {
    // Both calls come before the fighter is read, so that whatever they change is already in the
    // reply. A player without a team gets an answer too, with hasJoin false and no clan of his
    // own.
    turnClanSolo(server);
    watchSoloStamina(server, player);
    const fighter = fighterOf(server, player);
    const team = teamOf(server, player);
    return {
      clanSoloInfo: soloInfoOf(server, player),
      clanSoloMyselfInfo: {
        ...conditionOf(server, player),
        hasJoin: team !== undefined,
        isLiking: fighter.isLiking,
        score: fighter.score,
        rankOf: placeOf(server, player),
        physical: fighter.physical,
        nextPhysicalRecoverTime: fighter.recoversAt,
        winCount: fighter.winCount,
        prestige: purse(player).prestige,
        oncePrestige: fighter.oncePrestige,
        passport: 0,
        passportLevel: passLevelOf(server, fighter.winCount),
        lowPassportClaimedLevel: fighter.passClaims.low,
        midPassportClaimedLevel: fighter.passClaims.mid,
        highPassportClaimedLevel: fighter.passClaims.high,
        playerTaskCount: fighter.playerTasks,
        clanTaskCount: fighter.clanTasks,
        claimRankReward1: rewardStateOf(server, player),
      },
      myselfClanInfo: team && clanRecord(server, team),
      opponentClanInfo: opponentClan(server, player),
      opponentPlayers: opponentCards(server, player),
      clanSoloBuyGoods: purse(player).goods,
      clanSoloBuyGift: purse(player).gifts,
    };
  },

  /** Costs a point of stamina, or a dagger flag when there is none. */
  clanSoloFightMatch({ server, player, tables, chance }) {
    needState(server, soloState.fight);
    const team = ownTeam(server, player);
    const fighter = fighterOf(server, player);
    // A finished run stays on the fighter until the next one replaces it, so isOver decides here
    // and not whether there is a run.
    if (fighter.run && !fighter.run.isOver) refuse('clan_solo_fighting');
    // The own team is left out by identity, which works because teamOf hands out the very object
    // that the contest holds.
    const others = contestOf(server).teams.filter(other => other !== team);
    // Clans of two, where a run ends before it has begun, are met as seldom as they have people.
    const target = chance.weighted(others, ({ members }) => members.length) ?? refuse('clan_solo_not_found_clan');
    // Has to stand before the stamina is lowered. With 1 point left no item is taken and the point
    // goes; the other way round the last point would cost an item as well.
    const itemRemoves = fighter.physical ? [] : take(player, Number(tables.settings('ClanSolo').physicalItemId), 1);
    if (fighter.physical) fighter.physical--;
    // Called after the spending and before the stamina and its recovery time are read for the
    // reply.
    watchSoloStamina(server, player);
    beginRun(server, player, target.clanId, 0);
    const { physical, recoversAt: nextPhysicalRecoverTime } = fighter;
    return { ...openingOf(server, player), physical, nextPhysicalRecoverTime, clanFightCount: countRun(server, team), itemRemoves };
  },

  clanSoloBuyBuff({ server, player, tables }, { buffId }) {
    needState(server, soloState.fight);
    // A buffId of 0 marks a run without a buff, so a run can take one and no second. With no open
    // run, currentRun refuses first.
    if (currentRun(server, player).buffId) refuse('clan_solo_already_buff');
    const { cost } = tables.find('ClanSolo.buff', 'id', buffId) ?? refuse('clan_solo_no_buff');
    // Paid before the buff takes effect: should the payment be refused, the run stays as it was. A
    // buff that costs nothing skips the payment.
    if (Number(cost)) changeValue(server, player, 'stone', -Number(cost));
    drink(server, player, buffId);
    return { ...conditionOf(server, player), itemInserts: [] };
  },

  /** One opponent, or all that come when none is named. */
  clanSoloFight({ server, player, tables }, { opponentId }) {
    needState(server, soloState.fight);
    const team = ownTeam(server, player);
    const run = currentRun(server, player);
    const fighter = fighterOf(server, player);
    if (!run.buffId) refuse('clan_solo_not_buy_buff');
    // The wins of all the player's runs count here, not those of the present one. Whoever has
    // exactly quickBattleWinCount of them may already fight through.
    if (opponentId === undefined && fighter.winCount < Number(tables.settings('ClanSolo').quickBattleWinCount)) {
      refuse('clan_solo_can_not_quick_fight');
    }
    // Either way the points are those of this request: of one fight, or the sum of all that were
    // fought. A single battle to show exists only in the first case.
    const bout =
      opponentId === undefined
        ? { points: fightThrough(server, player, run), battleResult: undefined }
        : fightOne(server, player, run, findOpponent(server, player, run, opponentId));
    // Score and place are copied when clanRecord is called, so it has to be called after the bout.
    const { score: clanScore, rankOf: clanRankOf } = clanRecord(server, team);
    return {
      ...conditionOf(server, player),
      prestige: purse(player).prestige,
      oncePrestige: fighter.oncePrestige,
      passportLevel: passLevelOf(server, fighter.winCount),
      winCount: fighter.winCount,
      playerScore: fighter.score,
      playerRankOf: placeOf(server, player),
      clanScore,
      clanRankOf,
      opponentPlayers: opponentCards(server, player),
      itemInserts: [],
      battleResult: bout.battleResult,
      isEnd: run.isOver,
      score: fighter.score,
      scoreChange: bout.points,
      lossScoreChange: run.loss,
      opponentClanScoreChange: run.loss,
      fightFrom: run.from,
    };
  },

  /** Who has won it all. */
  getClanSoloFinishInfo({ server }) {
    needState(server, soloState.results);
    const [best] = soloPlayers(server);
    // An empty ranking is answered too: there is no best player then, and the list of clans is
    // simply shorter than three.
    return {
      top1PlayerId: best?.one.info.base.guid ?? '',
      top3ClanInfo: soloTeams(server)
        .slice(0, 3)
        .map(({ one }) => teamCard(one)),
    };
  },
  clanSoloLike({ server, player, tables }) {
    needOpen(player);
    needState(server, soloState.results);
    const fighter = fighterOf(server, player);
    // One thanks for each fighter's record: the flag is set before the stone is given, and a
    // second request ends here.
    if (fighter.isLiking) refuse('clan_solo_repeat_like');
    fighter.isLiking = true;
    // The amount comes from the settings of the Palace, so a change there changes this gift too.
    const stone = Number(tables.settings('Palace').palaceLikeStone);
    changeValue(server, player, 'stone', stone);
    return { stone, itemInserts: [] };
  },

  getClanSoloChallengeList({ server }) {
    // The raids of the player's own clan are listed as well; clanSoloChallenge refuses them when
    // one is picked.
    return { recordList: recordsOf(server, () => true) };
  },
  /** Who has beaten the player's own clan. */
  getClanSoloCounterList({ server, player }) {
    // Without a team this is undefined, which equals no clan id, so the list stays empty.
    const own = teamOf(server, player)?.clanId;
    return { recordList: recordsOf(server, ({ targetId }) => targetId === own) };
  },
  /** A letter leads straight to the clan of whoever has made a name for himself. */
  clanSoloChallenge({ server, player, tables }, { recordId, from }) {
    needState(server, soloState.fight);
    const team = ownTeam(server, player);
    const { run } = fighterOf(server, player);
    if (run && !run.isOver) refuse('clan_solo_fighting');
    // Zero must not get through: beginRun keeps this value, and endRun pays the higher prestige of
    // a challenge when it isn't 0. A match passes 0.
    if (from !== 1 && from !== 2) refuse('param_error');
    // The clan to fight is the one that made the raid, not the one that suffered it.
    const { clanId } = contestOf(server).raids.find(({ id }) => id === recordId) ?? refuse('clan_solo_not_found_record');
    if (clanId === team.clanId) refuse('clan_solo_not_fight_my_clan');
    // A challenge costs this item and leaves the stamina alone. It is taken after the checks on
    // the run and the record, so those refusals cost nothing.
    const itemRemoves = take(player, Number(tables.settings('ClanSolo').challengeItemId), 1);
    beginRun(server, player, clanId, from);
    return { ...openingOf(server, player), clanFightCount: countRun(server, team), itemRemoves, itemInserts: [] };
  },

  getClanSoloClanRanks({ server, player }, range) {
    const places = soloTeams(server);
    const own = teamOf(server, player);
    // The general card of a clan is laid down first and the team's card over it, so where both
    // have a field the contest's value counts. A clan without a general card still appears with
    // its team's data.
    const cards = clanCards(server, player);
    return {
      clanRanks: between(places, range).map(({ one, score }) => ({
        ...cards.find(({ clanId }) => clanId === one.clanId),
        ...teamCard(one),
        score,
      })),
      myClanRankOf: placeIn(places, own),
      myClanRankScore: own?.score ?? 0,
    };
  },
  getClanSoloPlayerRanks({ server, player }, range) {
    const places = soloPlayers(server);
    // The player's own score is read from his fighter and not from the list, so it doesn't depend
    // on his having a place there.
    return {
      playerRanks: between(places, range).map(({ one, ...place }) => contenderCard({ player: one, ...place })),
      myRankOf: placeIn(places, player),
      myRankScore: fighterOf(server, player).score,
    };
  },
  clanSoloClaimRankReward({ server, player }) {
    if (rewardStateOf(server, player) !== 1) refuse('clan_solo_no_reward_claim');
    // Set before the reward is handed out. From here on rewardStateOf answers 2, and a repeated
    // claim is refused.
    fighterOf(server, player).hasClaimed = true;
    return { bonusesResult: giveInContest(server, player, playerReward(server, player)) };
  },

  /** The next task of a kind: 1 the player's own, 2 those of the clan. */
  clanSoloFinishTask({ server, player }, { type }) {
    needOpen(player);
    const fighter = fighterOf(server, player);
    if (type !== 1 && type !== 2) return refuse('param_error');
    // Takes the first task that is due; several due tasks need as many requests. With an empty
    // list the default value is evaluated, and that refuses.
    const [task = refuse('clan_solo_no_reward_claim')] = tasksDue(server, player, type);
    // The type picks the name of the counter to raise, so this one line serves both kinds of task.
    fighter[soloTasks[type]]++;
    const bonusesResult = giveInContest(server, player, task.bonusesId);
    return { playerTaskCount: fighter.playerTasks, clanTaskCount: fighter.clanTasks, bonusesResult };
  },
  clanSoloGoodsBuy({ server, player, tables }, { goodsId, count }) {
    needOpen(player);
    const row = tables.find('ClanSolo.goods', 'id', goodsId) ?? refuse('param_error');
    const own = purse(player);
    // The count is still unchecked here. A negative one gives a negative price that passes the
    // comparison below, so note must stay ahead of the deduction.
    const price = count * Number(row.prestige);
    // Measured by what the contest has brought, not by what is left in the purse, so spending
    // doesn't lock goods again.
    if (fighterOf(server, player).oncePrestige < Number(row.unlock)) refuse('clan_solo_once_prestige_not_enough');
    if (own.prestige < price) refuse('clan_solo_prestige_not_enough');
    note(own.goods, goodsId, count, row.dailyLimit);
    own.prestige -= price;
    // The row says how many pieces one unit holds: 3 units of a row with 10 pieces give 30.
    const { inserts } = giveGains(server, player, [gainOfGoods(server, row.itemId, count * Number(row.count))]);
    return { prestige: own.prestige, clanSoloBuyGoods: own.goods, itemInserts: inserts };
  },
  /** Those that cost money are ordered elsewhere. */
  clanSoloGiftBuy({ server, player, tables }, { giftId }) {
    needOpen(player);
    const row = tables.find('ClanSolo.gift', 'id', giftId);
    // An unknown gift is refused here too, since its type is undefined. Gifts of type '2' are sold
    // through soloGifts.
    if (row?.type !== '1') return refuse('param_error');
    const { gifts } = purse(player);
    // Asked before the purchase is noted, so that a player who can't pay doesn't use up his limit.
    if (amountOf(player, 'stone') < Number(row.param)) refuse('stone_not_enough');
    note(gifts, giftId, 1, row.dailyLimit);
    // A price of 0 makes a free gift: nothing is deducted, but it has counted towards the daily
    // limit all the same.
    if (Number(row.param)) changeValue(server, player, 'stone', -Number(row.param));
    return { bonusesResult: giveRewards(server, player, row.bonusesId), clanSoloBuyGift: gifts };
  },

  /** All levels that were reached since the last time. */
  clanSoloClaimPassportReward({ server, player }) {
    const { passClaims, winCount } = fighterOf(server, player);
    // Worked out before the claimed level is moved up, since the question is what has been reached
    // beyond it.
    const gains = levelsDue(server, player);
    if (!gains.length) refuse('clan_solo_no_reward_claim');
    // passClaims is the fighter's own object, so this is kept. The middle and high levels go back
    // as they were.
    passClaims.low = passLevelOf(server, winCount);
    return {
      itemInserts: giveGains(server, player, gains).inserts,
      lowPassportClaimedLevel: passClaims.low,
      midPassportClaimedLevel: passClaims.mid,
      highPassportClaimedLevel: passClaims.high,
    };
  },

  /** For tests. */
  clanSoloAddPrestige({ server, player }, { prestige }) {
    purse(player).prestige += prestige;
    fighterOf(server, player).oncePrestige += prestige;
    return undefined;
  },
});

/** Packs for money: some are only for who has bought another one today. */
export const soloGifts = seller((server, player, { id }) => {
  // A gift for money holds the id of its payment in param, where a gift of type '1' holds its
  // price in stone. The type keeps a price that happens to equal the id from being taken for the
  // pack.
  const gift = server.tables.findAll('ClanSolo.gift', 'param', id).find(({ type }) => type === '2');
  const row = server.tables.find('Pay.pay', 'id', gift?.param);
  if (!gift || !row || !player.info.clanSoloOpen?.isOpen) return undefined;
  const boughtOf = (giftId: string) => purse(player).gifts.find(({ cfgId }) => cfgId === Number(giftId))?.count ?? 0;
  // A lock of '0' means none; otherwise it names the gift that has to be bought first. Until then
  // nothing is left to buy, whatever the daily limit says.
  const isLocked = gift.lock !== '0' && !boughtOf(gift.lock);
  return {
    row,
    left: isLocked ? 0 : Number(gift.dailyLimit) - boughtOf(gift.id),
    give() {
      // Noted before the message is sent, so that the list in it already holds this purchase. The
      // limit is checked once more on the way.
      note(purse(player).gifts, Number(gift.id), 1, gift.dailyLimit);
      const bonusesResult = giveRewards(server, player, gift.bonusesId);
      server.tell(player.info.base.guid, 'onClanSoloPayGift', { bonusesResult, clanSoloBuyGift: purse(player).gifts });
    },
  };
});
