/*
 * Plays the ladder through a client's requests and compares the answers with the player's record
 * on the server. Each test enters at least one player on a server of its own, and the helpers arm
 * him, put him on a place or move the time. A look comes before the challenges because it draws
 * the opponents and brings the told place up to date. The numbers build on each other within a
 * test, so a step added in between shifts the tokens and scores expected after it.
 */
import { expect, test } from 'vitest';
import { ACTIVITY_ID } from '../../../src/vocabulary/constants/systems';
import { PErrCode } from '../../../src/vocabulary/PErrCode';
import { setLevel } from '../../player/level';
import { BarePlayer, startServer } from '../../testing';
import { placesAbove } from './ladder';

const token = 120021;

/**
 * Passing what an earlier call returned puts another player on the same server, which is how two
 * can meet.
 */
const enter = (joined = startServer(), name = 'climber') => {
  const player = new BarePlayer(joined);
  const { guid } = player.enter(name).info.base;
  const own = joined.server.world.players.get(guid);
  if (!own) throw new Error('the role is gone');
  player.ask('setActivationSkip', {});
  setLevel(joined.server, own, 60);
  const { info } = own;
  const tokens = () => info.items.find(({ protoId }) => protoId === token)?.count ?? 0;
  const state = () => info.activityStates.find(({ activityId }) => activityId === Number(ACTIVITY_ID.QUNYIN))?.data?.activityQunYin;
  const look = () => player.ask('queryChallengeList', {})?.opps.map(({ rank }) => rank);
  const challenge = (oppRank: number, count?: number) =>
    player.ask('challengeOpp', { oppRank, battleModelInfo: { character: 1, phase: 1 }, ...(count === undefined ? {} : { count }) });
  /** Strong enough for everybody on the mountain, or for nobody. */
  const arm = (isStrong: boolean) => {
    const attrs = ['9000000', '9000000', '900000', '900000', ...new Array<string>(12).fill('0')].join();
    info.battleEquips = isStrong ? [{ eid: 1, cid: 10101, slot: 1, quality: 1, level: 1, attrs }] : [];
  };
  // Replaces the whole ladder, so this player is the only one noted on a place. The record that
  // state reads follows with the next look.
  const hold = (place: number) => {
    const paidAt = new Date(joined.server.now() * 1000).setHours(0, 0, 0, 0);
    joined.server.world.shelves.ladder = { holders: { [place]: guid }, paidAt };
  };
  return { ...joined, player, own, info, guid, tokens, state, look, challenge, arm, hold };
};

// Shares that fall together move on to the next free place: for 4, the shares of 97, 90 and 80
// percent all round down to 3, yet 3, 2 and 1 are offered, each once.
test.each([
  ['without a place', 5001, [4850, 4500, 4000, 3500, 3000]],
  ['in the middle', 512, [496, 460, 409, 358, 307]],
  ['near the top, where shares fall together', 11, [10, 9, 8, 7, 6]],
  ['below the podium', 4, [3, 2, 1]],
  ['at the top', 1, []],
])('places offered: %s', (_what, own, places) => {
  expect(placesAbove(own)).toEqual(places);
});

test('a fight costs a token, a victory brings place and score, and who was passed gives way', () => {
  const { look, challenge, arm, tokens, state, own, hold } = enter();
  // Nobody has been drawn yet, so even a place that the next look offers is refused.
  expect(challenge(4850)?.errorcode).toBe(PErrCode.qunyin_opp_is_not_in_list);
  // The top three are shown along with the five places on offer, but cannot be challenged from
  // here, as the next line proves.
  expect(look()).toEqual([1, 2, 3, 3000, 3500, 4000, 4500, 4850]);
  expect(challenge(1)?.errorcode).toBe(PErrCode.qunyin_opp_is_not_in_list);
  expect(challenge(3000, 5)?.errorcode).toBe(PErrCode.qunyin_cannot_quick_low_player);
  // None of the refusals above has cost a token.
  expect(tokens()).toBe(10);

  expect(challenge(3000)).toMatchObject({ errorcode: 0, battleResult: { isWin: false } });
  expect(state()).toMatchObject({ rank: 0, highRank: 0, score: 0 });
  arm(true);
  expect(challenge(3000)).toMatchObject({ errorcode: 0, battleResult: { isWin: true } });
  expect(state()).toMatchObject({ rank: 3000, highRank: 3000, score: 10 });
  // Two fights, one lost and one won, cost two of the ten tokens; only the victory brought its 10
  // points.
  expect(tokens()).toBe(8);
  expect(challenge(3000)?.errorcode).toBe(PErrCode.qunyin_cannot_challenge_self);

  // Fallen far back, he meets those whom he has passed.
  arm(false);
  // His best place stays 3000, so everybody between that and 4000 counts as passed.
  hold(4000);
  // 2910 is 97 percent of 3000 and belongs to his old place; after the look, 97 percent of 4000
  // offers 3880.
  expect(challenge(2910)?.errorcode).toBe(PErrCode.qunyin_refresh_opp_first);
  look();
  const crushed = challenge(3880);
  expect(crushed).toMatchObject({ errorcode: 0 });
  expect(crushed?.battleResult).toBeUndefined();
  expect(state()).toMatchObject({ rank: 3880, highRank: 3000, score: 20 });
  // Three tokens are gone, so seven are left and eight rounds are too many.
  expect(challenge(3881, 8)?.errorcode).toBe(PErrCode.qunyin_challenge_item_not_enough);
  // His supreme treasure brings bait for every second fight.
  own.info.goldFinger.ids = [{ id: 1, level: 3 }];
  // Seven fights make three full pairs, hence three pieces of bait.
  expect(challenge(3881, 7)).toMatchObject({ errorcode: 0, itemInserts: [{ addCount: 3 }] });
  // Seven rounds add 70 to the 20 he had, and the place stays since 3881 lies below his own.
  expect(state()).toMatchObject({ rank: 3880, score: 90 });
  // An item that is used up leaves the list instead of staying with a count of 0.
  expect(own.info.items.some(({ protoId }) => protoId === token)).toBe(false);
  expect(challenge(3881, 0)?.errorcode).toBe(PErrCode.qunyin_challenge_item_not_enough);
});

test('tokens come back one an hour up to ten, and can be bought beyond that, so many a day', () => {
  const { look, challenge, tokens, player, info } = enter();
  // The first look also starts the recovery of tokens that the rest of this test waits for.
  look();
  challenge(4850);
  challenge(4850);
  expect(tokens()).toBe(8);
  player.ask('settime', { day: 0, hour: 1, min: 0, sec: 0 });
  expect(tokens()).toBe(9);
  player.ask('settime', { day: 0, hour: 9, min: 0, sec: 0 });
  // Recovery stops at ten, however much time has passed.
  expect(tokens()).toBe(10);
  expect(player.ask('qunyin_buy', { count: 1 })?.errorcode).toBe(PErrCode.stone_not_enough);
  info.base.stone = 2000;
  expect(player.ask('qunyin_buy', { count: -1 })?.errorcode).toBe(PErrCode.param_error);
  expect(player.ask('qunyin_buy', { count: 10 })).toMatchObject({ errorcode: 0, itemInserts: [{ addCount: 10 }] });
  expect(player.ask('qunyin_buy', { count: 1 })?.errorcode).toBe(PErrCode.qunyin_buybook_max);
  // Ten bought tokens go beyond the ten that recovery allows, at 100 stone each. With 1000 stone
  // left, the refusal before this comes from the daily limit and not from the price.
  expect([tokens(), info.base.stone]).toEqual([20, 1000]);
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  expect(player.ask('qunyin_buy', { count: 1 })?.errorcode).toBe(0);
});

test('two players meet on the ladder: who is beaten moves down, is told, and reads of it', () => {
  const first = enter();
  const second = enter(first, 'rival');
  first.look();
  first.arm(true);
  first.challenge(4850);
  second.look();
  expect(second.challenge(4850)).toMatchObject({ errorcode: 0, battleResult: { isWin: false } });
  // A player is defended by what he wears at the moment, so the first one has to be disarmed
  // before the rival can win.
  first.arm(false);
  second.arm(true);
  // Remembers how many messages came before the fight, so that only those caused by it are looked
  // at.
  const moved = first.player.pushes.length;
  expect(second.challenge(4850)).toMatchObject({ errorcode: 0, battleResult: { isWin: true } });
  // The loser does not fall off the ladder but moves one place down.
  expect([first.state()?.rank, second.state()?.rank]).toEqual([4851, 4850]);
  expect(first.player.pushes.slice(moved).map(({ name }) => name)).toContain('activityStateChanged');
  const log = first.player.ask('queryChallengeLog', { page: 1 })?.result;
  // The log keeps the places from before the fight: 0 for a rival who had none, 4850 for the
  // defender.
  expect(log?.[0]).toMatchObject({ attId: second.guid, attRank: 0, defId: first.guid, defRank: 4850, isWin: 1 });
});

test('near the top a neighbour attacks every day, and each place is paid at midnight', () => {
  const { player, info, hold, look, state } = enter();
  player.ask('settime', { day: 8, hour: 0, min: 0, sec: 0 });
  // Comes after the jump in time, so that paidAt is the midnight of the new day.
  hold(15);
  look();
  expect(state()?.rank).toBe(15);
  player.ask('settime', { day: 1, hour: 0, min: 0, sec: 0 });
  // Also for who only ever asks for others to fight.
  info.base.stone = 20;
  expect(player.ask('refreshQunYinList', {})?.errorcode).toBe(0);
  // Unarmed he has lost his place to one of those who stood below.
  expect(state()?.rank).toBeGreaterThan(15);
  // The lengths have to agree too, so this also proves that one day brought exactly one attack.
  expect(player.ask('queryChallengeLog', { page: 1 })?.result).toMatchObject([{ defId: info.base.guid, defRank: 15, isWin: 1 }]);
  const letters = info.mails.filter(({ senderName }) => senderName === '华山论剑');
  expect(letters.map(({ title }) => title)).toContain('华山论剑每日奖励');
  // He is paid for place 15, although he has lost it by now.
  expect(letters[0]?.content).toContain('第15阶');
  expect(letters[0]?.attaches).toBe('102,200;4,50');
});

test('whoever plays on without a look at the mountain is attacked there as well', () => {
  const { clock, hold, look, state } = enter();
  hold(15);
  look();
  // The clock is turned by milliseconds, here two days. No request follows, so the attack must
  // have reached his record without one.
  clock.turn(2 * 24 * 3_600_000);
  expect(state()?.rank).toBeGreaterThan(15);
});

test('first arrivals are claimed in their order, and the score buys so much a day', () => {
  const { player, info, hold, look, state } = enter();
  look();
  const claim = (id: number) => player.ask('takeQunYinAchievement', { id })?.errorcode;
  const buy = (id: number, count: number) => player.ask('scoreShopBuy', { id, count })?.errorcode;
  // The reward for 5000 is the first in line, but he has held no place so far.
  expect(claim(5000)).toBe(PErrCode.qunyin_has_not_reach_achievement);
  expect(buy(1, 1)).toBe(PErrCode.qunyin_has_no_score);
  hold(2500);
  look();
  // The claims run from left to right: 3000 has to wait for 5000, and 2000 is out of reach with a
  // best place of 2500.
  expect([claim(3000), claim(5000), claim(5000), claim(3000), claim(2000)]).toEqual([
    PErrCode.qunyin_has_not_reach_achievement,
    ...[0, PErrCode.qunyin_has_taked_achievement],
    ...[0, PErrCode.qunyin_has_not_reach_achievement],
  ]);
  // 100 and 150 came with them.
  expect(state()?.score).toBe(250);
  const bait = () => info.items.find(({ protoId }) => protoId === 120001)?.count ?? 0;
  const before = bait();
  // Refused purchases take nothing, so the five that succeed still find the full score of 250.
  expect([buy(1, 6), buy(2, 5), buy(1, 0), buy(1, 5), buy(1, 1)]).toEqual([
    ...[PErrCode.qunyin_shop_buy_max, PErrCode.qunyin_score_not_enough, PErrCode.param_error],
    ...[0, PErrCode.qunyin_shop_buy_max],
  ]);
  // Five purchases cost 150, or 30 each, and bring 10 pieces of bait apiece.
  expect([state()?.score, bait()]).toEqual([100, before + 50]);
});
