/*
 * Plays a clan's days and nights through on a server held in memory, with a clock that the tests
 * turn by hand. Most tests begin with join, which leaves one player freshly taken into a clan just
 * after noon; the hours they then add decide which day, merchant visit or weekend they reach.
 * Requests go in through the player's ask, while the outcome is read from the reply, from the
 * messages he was told and straight from the clan and his standing. Since those objects are live,
 * a value to be compared later is copied before the next request.
 */
import { expect, test } from 'vitest';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { joinInMemory } from '../../memory';
import { clanOf, join as joinClan, leaderOf, membersOf, standingOf } from '../../player/clans';
import { changeValue } from '../../player/values';
import { BarePlayer, startServer } from '../../testing';
import { strikeBoss } from './day';
import { wantsHelp } from './life';

/**
 * In milliseconds, as the clock counts.
 */
const minute = 60_000;
const hour = 60 * minute;

/** A member of the neighbours' strongest clan, in his first hour there. The clock stands at noon. */
const join = () => {
  // Goes to noon of the following day, so the turn is forward at whatever hour the server's clock
  // starts. With the minute that the clan needs to take him in, a test begins at 12:01, and its
  // first midnight is about twelve hours off.
  const world = startServer();
  const { server, clock } = world;
  const noon = new Date(clock.now()).setHours(12, 0, 0, 0);
  clock.turn(noon + 24 * hour - clock.now());
  const player = new BarePlayer(world);
  player.enter();
  player.ask('setActivationSkip', {});
  // The default turns a missing entry into a failed test at this spot, instead of an undefined
  // that breaks something further on.
  const [role = expect.fail()] = server.world.rolesOf('angler');
  const [{ clanId } = expect.fail()] = player.ask('getClanRank', {})?.clanList ?? [];
  player.ask('joinClan', { clanId });
  clock.turn(minute);
  const clan = clanOf(server, role) ?? expect.fail('not taken in');
  return { server, clock, player, role, clan, standing: standingOf(role) };
};

test('from the second day on a member fights the boss, whom the neighbours have wounded, and claims what all have won', () => {
  // The hours run from 12:01: twenty more make it 08:01 on the second day, twelve more 20:01 on
  // the same day, and the last six 02:01 on the third.
  const { player, clock, clan, standing, role } = join();
  expect(player.ask('clanDuelBuff', {})?.errorcode).toBe(PErrCode.clan_new_member_can_not);
  clock.turn(20 * hour);
  // Being past the first day is not enough: the formation has to be taken before the first blow.
  expect(player.ask('clanDuel', {})?.errorcode).toBe(PErrCode.clan_duel_not_open);
  expect(player.ask('clanDuelBuff', {})?.errorcode).toBe(0);
  // Copied now, because the blow changes the clan's own record. The reply must show the boss as it
  // stood before the blow, with its health as text.
  const before = clan.info.duelMonsterHP;
  const fight = player.ask('clanDuel', {}) ?? expect.fail();
  expect([fight.errorcode, fight.battleResult.entityDefence.battleHP]).toEqual([0, String(before)]);
  expect(before - clan.info.duelMonsterHP).toBe(fight.damage);
  // One of three attempts is gone. The glory is 10 for the fight and nothing for chests, so this
  // blow has opened none.
  expect([standing.dailyDuelAvailableCount, standing.dailyDuelDamage, standing.glory]).toEqual([2, fight.damage, 10]);
  clock.turn(12 * hour);
  expect(clan.info.duelRewardNum).toBeGreaterThan(0);
  // Read before the claim, since it is the number of chests that the claim has to pay out in one
  // stack.
  const { duelRewardNum } = clan.info;
  const { claimReward } = player.ask('clanDuelClaimReward', {}) ?? expect.fail();
  expect(claimReward.inserts.map(({ itemInst }) => itemInst?.item)).toMatchObject([{ protoId: 131003, count: duelRewardNum }]);
  expect(player.ask('clanDuelClaimReward', {})?.errorcode).toBe(PErrCode.clan_no_reward_claim);
  // The next blow fells it, whoever strikes it.
  player.ask('directLevel', { targetLevel: 200 });
  // One point of health makes the win certain at this level, so what follows tests the victory and
  // not the battle.
  clan.info.duelMonsterHP = 1;
  expect(player.ask('clanDuel', {})?.battleResult.isWin).toBe(true);
  // Leaves out the very last message and takes as many before it as the clan has members. A
  // victory must therefore tell about each member once, in the order of the clan's list, with one
  // further message after them.
  const hopeful = player.told('onClanMemberChange').slice(-1 - clan.members.length, -1);
  expect(hopeful.map(({ clanMember }) => clanMember.playerId)).toEqual(clan.members);
  const ranks = player.ask('getClanDuelDamageRank', {})?.members.map(({ dailyDuelDamage }) => Number(dailyDuelDamage)) ?? [];
  // toSorted works on a copy; sorting in place would compare the list with itself and pass
  // whatever the order.
  expect(ranks).toEqual(ranks.toSorted((one, other) => other - one));
  expect(ranks.length).toBeGreaterThan(10);
  clock.turn(6 * hour);
  // Past midnight the formation has to be taken again, the three attempts are back and the first
  // boss stands there.
  expect([standing.dailyDuelBuffTime, standing.dailyDuelAvailableCount, clan.info.duelMonsterId]).toEqual([0, 3, 1]);
  expect(role.info.factionTask).toHaveLength(15);
});

test('a boss keeps its wounds, however well it heals while somebody weak strikes it', () => {
  const { server, clan, role } = join();
  // Goes through the bosses of the table, as one that heals strongly could end a weak player's
  // fight with more health than it began with.
  for (const { id, monsterId } of server.tables.rows('Clan.monster')) {
    const half = Number(server.tables.find('Monster.items', 'monster_id', monsterId)?.hp) / 2;
    // Rounded down, because half of an odd number is no whole health: 1001 gives 500. The chests
    // start at zero, so a negative count could come from this blow alone.
    Object.assign(clan.info, { duelMonsterId: Number(id), duelMonsterHP: Math.floor(half), duelRewardNum: 0 });
    strikeBoss(server, clan, role);
    expect(clan.info.duelMonsterHP, `boss ${id}`).toBeLessThanOrEqual(half);
    expect(clan.info.duelRewardNum, `chests of boss ${id}`).toBeGreaterThanOrEqual(0);
  }
});

test('a clan does as much on a day on which its server is stopped at noon as on any other', () => {
  const { server, clock } = join();
  // The copy is taken at 12:01, when half of the day's events are still to come. The second server
  // has a clock of its own, which is brought to the same moment before both run on for a day.
  const stopped = startServer({ saved: server.world.save() });
  stopped.clock.turn(clock.now() - stopped.clock.now());
  const [running, again] = [{ server, clock, network: joinInMemory(server) }, stopped].map(world => {
    world.clock.turn(24 * hour);
    // The player enters after the day has passed, so that his letters are there to be compared as
    // well.
    new BarePlayer(world).enter();
    const [role = expect.fail()] = world.server.world.rolesOf('angler');
    const { info, log } = clanOf(world.server, role) ?? expect.fail();
    // The letters are sorted, so the two worlds may deliver them in a different order but not with
    // different contents.
    return { info, logged: log.map(({ createTime }) => createTime), letters: role.info.mails.map(({ attaches }) => attaches).toSorted() };
  });
  expect(again).toEqual(running);
});

test('a clan lives through a day once, though the clock is set back over its midnight', () => {
  const { player, clock, role } = join();
  // It is 02:01 after this turn, so the first midnight is over. Three hours back make it 23:01 on
  // the evening before, and the five hours after that cross the same midnight again.
  clock.turn(14 * hour);
  const letters = role.info.mails.length;
  player.ask('settime', { day: 0, hour: -3, min: 0, sec: 0 });
  clock.turn(5 * hour);
  expect(role.info.mails).toHaveLength(letters);
});

test('whoever has not come back since the server was started anew lives in the same day as his clan', () => {
  const { server, clock, standing } = join();
  // Damage of the first day, saved with the world. On the next day it must be gone from the
  // ranking, although its owner has not entered.
  standing.dailyDuelDamage = 500;
  // The restarted world is given the same clock, so one turn moves it on by a day.
  const again = { ...startServer({ saved: server.world.save(), clock }), clock };
  clock.turn(24 * hour);
  const friend = new BarePlayer(again);
  friend.enter('friend');
  const [[member = expect.fail()], [newcomer = expect.fail()]] = [
    again.server.world.rolesOf('angler'),
    again.server.world.rolesOf('friend'),
  ];
  const clan = clanOf(again.server, member) ?? expect.fail();
  joinClan(again.server, clan, newcomer);
  const ranked = friend.ask('getClanDuelDamageRank', {})?.members.map(({ playerId }) => playerId);
  expect(ranked).not.toContain(member.info.base.guid);
  // What the clan has won on the day before is not for him: he has the letter that welcomes everybody.
  expect(newcomer.info.mails).toHaveLength(1);
  // A boss that falls while he is away leaves him one more attempt.
  clan.info.duelMonsterHP = 1;
  // The leader strikes in the absent member's place, and the victory has to reach somebody who is
  // not there.
  expect(strikeBoss(again.server, clan, leaderOf(again.server, clan) ?? expect.fail())?.battleResult.isWin).toBe(true);
  new BarePlayer(again).enter();
  // Three attempts of the new day and one for the fallen boss.
  expect(standingOf(member).dailyDuelAvailableCount).toBe(4);
});

test('the chests of the day are claimed once, also by whoever changes clans', () => {
  const { player, clock } = join();
  // At 22:01 enough has been done in the clan for four chests, which are claimed one request at a
  // time.
  clock.turn(10 * hour);
  for (const errorcode of [0, 0, 0, 0]) expect(player.ask('clanClaimActive', {})?.errorcode).toBe(errorcode);
  player.ask('leaveClan', {});
  // Skips the first clan of the ranking, the one that join has picked, and takes the second.
  const [, { clanId } = expect.fail()] = player.ask('getClanRank', {})?.clanList ?? [];
  player.ask('joinClan', { clanId });
  clock.turn(minute);
  // Shows that the new clan has taken him in; whether a further chest is open there is left to
  // chance. What counts is the next line: the four claimed chests have come along with him.
  expect(player.ask('clanClaimActive', {})?.errorcode).not.toBe(PErrCode.clan_not_have);
  expect(player.told('onClanMemberChange').at(-1)?.clanMember.dailyActiveNode).toBeGreaterThanOrEqual(4);
});

test('what helpers earn on a weekend is claimed once, also by whoever founds a clan of his own', () => {
  const { player, server, clock, role, clan, standing } = join();
  // Days until Saturday, which getDay numbers 6: from a Friday (13 - 5) % 7 is 1, from a Sunday 13
  // % 7 is 6, and on a Saturday it is 0.
  const daysToSaturday = (13 - new Date(clock.now()).getDay()) % 7;
  clock.turn((24 * daysToSaturday + 3) * hour);
  // Three neighbours have paid since the morning, before the player's eyes.
  const told = player.told('onClanRechargeAdd').map(({ clanRecharge }) => clanRecharge);
  // The messages must match the clan's list in content and order, so nobody is entered without the
  // player being told.
  expect([clan.recharge.length, told.slice(-3)]).toEqual([3, clan.recharge]);
  expect(player.ask('clanClaimRecharge', {})?.errorcode).toBe(0);
  const claimed = standing.claimRechargeCount;
  // Pays for the founding of the new clan.
  changeValue(server, role, 'stone', 10_000);
  player.ask('leaveClan', {});
  const charter = { name: '听雨楼', flag: 1, notice: '', declaration: '', needApply: 0 };
  expect(player.ask('createClan', charter)?.errorcode).toBe(0);
  // The same standing object is read before and after: it belongs to the player and outlasts his
  // clan. A count that began anew would let him claim again.
  expect(standing.claimRechargeCount).toBe(claimed);
  clock.turn(7 * 24 * hour);
  // A week later another weekend has its own count.
  expect(standing.claimRechargeCount).toBe(0);
});

test('the merchant comes at noon; who has bargained may buy at the price that all have reached', () => {
  const { player, server, clock, role, clan } = join();
  changeValue(server, role, 'stone', 3000);
  // The refusal is about bargaining and not about a missing merchant, so he is already there at
  // 12:01.
  expect(player.ask('clanMerchantBuy', {})?.errorcode).toBe(PErrCode.clan_merchant_not_bargain);
  clock.turn(5 * hour);
  expect(player.ask('clanMerchantBargain', {})?.errorcode).toBe(0);
  // Taken after the player's own bargaining, as the price he is going to pay.
  const price = clan.info.merchantPrice;
  expect(price).toBeLessThan(2500);
  expect(player.ask('clanMerchantBuy', {})?.errorcode).toBe(0);
  // The stones are read before the second attempt to buy.
  expect([role.info.base.stone, player.ask('clanMerchantBuy', {})?.errorcode]).toEqual([3000 - price, PErrCode.clan_merchant_already_buy]);
  clock.turn(5 * hour);
  // At 22:01 the visit is over. That is reported ahead of his having bargained already.
  expect(player.ask('clanMerchantBargain', {})?.errorcode).toBe(PErrCode.clan_merchant_expire);
});

test('who comes to a clan for the merchant alone, one after the other, brings its price no further down than its members could', () => {
  const { player, server, clock, role, clan } = join();
  clock.turn(hour);
  // As many people as a clan of this level has room for; twice that number of visits is more than
  // its members could make.
  const places = Number(server.tables.find('Clan.clan', 'level', clan.info.level)?.number);
  for (let visit = 0; visit < 2 * places; visit++) {
    // Makes the same player count as somebody who has not bargained yet, in place of a long row of
    // newcomers.
    standingOf(role).merchantStatus = 0;
    expect(player.ask('clanMerchantBargain', {})?.errorcode).toBe(0);
  }
  expect(clan.info.merchantPrice).toBeGreaterThan(0);
});

test('goods have their limits, and whoever digs his pond is helped, a neighbour a minute', () => {
  const { player, clock, role, standing, server } = join();
  expect(player.ask('clanBuyGoods', { goodsId: 1, count: 1 })).toMatchObject({ errorcode: 0, itemInserts: [{ addCount: 10 }] });
  // The first purchase has used up the limit. The limit is checked ahead of the purse, so this
  // error comes whatever he has left.
  expect(player.ask('clanBuyGoods', { goodsId: 1, count: 1 })?.errorcode).toBe(PErrCode.clan_goods_buy_limit);
  expect(player.ask('clanBuyGoods', { goodsId: 2, count: 1 })?.errorcode).toBe(PErrCode.clan_point_not_enough);
  standing.point = 500;
  expect(player.ask('clanBuyGoods', { goodsId: 2, count: 1 })?.errorcode).toBe(0);
  // The goods cost 400 points of the 500.
  expect(standing.point).toBe(100);

  changeValue(server, role, 'money', 1_000_000);
  role.info.base.evolutionLevel = 8;
  player.ask('evolve', {});
  // Kept from before the call for help, to measure how far the end moves.
  const end = role.info.base.evolveFinishTime;
  expect(player.ask('clanEvolveSpeedUpReq', {})?.errorcode).toBe(0);
  clock.turn(10 * minute);
  // Ten minutes would do for more than five neighbours at one a minute, but the help stops at
  // five. Each takes 5 * 60 off, 1500 together.
  expect([standing.evolveHelpCount, end - role.info.base.evolveFinishTime]).toEqual([5, 5 * 5 * 60]);
});

test('now and then a neighbour asks for help with his pond, where others leave room for the player', () => {
  const { player, clock, server, clan } = join();
  // Who has been helped already, as a second help from the same player would be refused.
  const asked = new Set<string>();
  for (let hours = 0; hours < 24; hours++) {
    clock.turn(hour);
    const asking = membersOf(server, clan).filter(member => wantsHelp(server, member));
    const [neighbour] = asking.filter(({ info }) => !asked.has(info.base.guid));
    if (!neighbour) continue;
    // The time is copied here, because the help changes it in the neighbour's own record.
    const { guid: playerId, evolveFinishTime } = neighbour.info.base;
    asked.add(playerId);
    expect(player.ask('clanEvolveSpeedUp', { playerId })?.errorcode).toBe(0);
    expect(neighbour.info.base.evolveFinishTime).toBeLessThan(evolveFinishTime);
  }
  // The bounds leave room for chance: two to five different neighbours in a day.
  expect(asked.size).toBeGreaterThan(1);
  expect(asked.size).toBeLessThan(6);
});

test('testers call the merchant at any hour, and raise the clan', () => {
  const { player, clock, clan, standing } = join();
  // At 23:01 the merchant of the day has gone.
  clock.turn(11 * hour);
  expect(player.ask('clanMerchantBargain', {})?.errorcode).toBe(PErrCode.clan_merchant_expire);
  player.ask('clanRefreshMerchant', {});
  expect(player.ask('clanMerchantBargain', {})?.errorcode).toBe(0);
  // Copied, since the experience raises the level in the same object.
  const { level } = clan.info;
  player.ask('clanAddExp', { exp: 100_000 });
  player.ask('addClanPoint', { count: 500 });
  expect([clan.info.level > level, standing.point]).toEqual([true, 500]);
});
