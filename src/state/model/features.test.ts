/*
 * Drives the model the way the server does and checks what it holds and whom it tells. enter
 * starts a model from partial player data, answer delivers a reply, with its request where that
 * matters, and push delivers a push. heard gives the log of what was told since its last call and
 * empties it, so a bare call to it clears the log before the step under test. The builders fill
 * the required fields with plain values, so that a test names only what it is about.
 */
import { beforeEach, expect, test } from 'vitest';
import type {
  ClanInfo,
  ClanMember,
  ConquestFighter,
  GrabCityPlayer,
  PalaceHallData,
  SiegeClan,
  SiegeMember,
  Theurgy,
} from '#generated/messages';
import { answer, enter, heard, push, restart, viewClasses } from './testing';

beforeEach(restart);

/**
 * Status 1 marks a deployed art, 0 one that is not.
 */
const art = (cfgId: number, status = 0): Theurgy => ({ cfgId, type: 1, level: 1, phase: 1, status, frag: 0, seal: [] });

// Seal 1 is held already and comes back together with seal 2, which is new. The first has to be
// replaced and the second added, which makes two entries and not three.
test('a seal that comes back from an art is not there twice', () => {
  const theurgySeal = [{ id: 1, protoId: 40001, count: 2 }];
  const model = enter({ theurgyInfo: { theurgies: [art(30001)], theurgyFrag: [], theurgySeal, theurgyCatalog: [], guaranteedCount: 0 } });
  const back = [
    { id: 1, protoId: 40001, count: 2, placeCount: 1 },
    { id: 2, protoId: 40002, count: 1, placeCount: 1 },
  ];
  answer('theurgyReset', { theurgy: { ...art(30001), level: 0 }, detachTheurgySeals: back });
  expect(model.getPlayerFullInfo().theurgyInfo.theurgySeal.map(({ id, placeCount }) => [id, placeCount])).toEqual([
    [1, 1],
    [2, 1],
  ]);
  // The id is a string here although the art holds a number, and level 0 shows that the reply's
  // art has replaced the old one.
  expect(model.getTheurgyByProto('30001')?.level).toBe(0);
});

test('arts: won ones are new, a deployed one replaces what the reply takes off', () => {
  const model = enter();
  answer('theurgyDerive', { newTheurgies: [art(30001, 1), art(30002)] });
  // The reply names the art that is taken off, the request the one that is put on. So 30001 drops
  // to status 0 and loses its mark as new with the replacement, while 30002 goes to 1 and keeps
  // the mark.
  answer('theurgyAttach', { theurgy: art(30001) }, { theurgyId: '30002' });
  expect(model.getPlayerFullInfo().theurgyInfo.theurgies.map(({ cfgId, status, new: isNew }) => [cfgId, status, isNew])).toEqual([
    [30001, 0, undefined],
    [30002, 1, true],
  ]);
});

test('lists that a reply lacks are empty afterwards', () => {
  const equip = { eid: 1, cid: 1, slot: 3, quality: 1, level: 1, attrs: '' };
  const model = enter({ forgeEquips: [equip], battleEquips: [equip] });
  // An empty reply has to clear forgeEquips. If it did not, the push after it would make two
  // entries.
  answer('breakdown', {});
  push('onForgeEquipAdd', { forgeEquip: equip });
  expect(model.getPlayerFullInfo().forgeEquips).toEqual([equip]);
  // The slot is found by string as well as by number, and an empty slot gives an empty object
  // instead of undefined.
  expect([model.newEquipShowInst('3'), model.newEquipShowInst(4)]).toEqual([equip, {}]);
});

// Two single draws and one multiple draw make 1 + 1 + 5 = 7; the replies themselves carry no
// count.
test('draws count toward the guaranteed retainer', () => {
  const model = enter();
  answer('recruitsingleelitemonster', {});
  answer('recruitsingleelitemonster', {});
  answer('recruitmultipleelitemonsters', {});
  expect(model.getPlayerFullInfo().base.elityMonsterPitySystemCount).toBe(7);
});

const member = (playerId: string, point = 0): ClanMember => ({
  playerId,
  playerInfo: {},
  role: 1,
  joinTime: 0,
  isOnline: true,
  dailyPoint: 0,
  clanPoint: 0,
  point,
  glory: 0,
  rare: 0,
  merchantStatus: 0,
  bargainPrice: 0,
  dailyDuelBuffTime: 0,
  dailyDuelAvailableCount: 0,
  dailyDuelDamage: 0,
  dailyDuelMonsterReward: 0,
  dailyDuelRewardNum: 0,
  dailyActiveNode: 0,
  evolveHelpLevel: 0,
  evolveHelpCount: 0,
  evolveHelper: '',
  claimRechargeCount: 0,
});
test('clan news reach the own entry, and nothing once the player has left', () => {
  const model = enter({ clan: { clanMember: [member('me'), member('you')], myselfInfo: member('me') } });
  push('onClanMemberChange', { clanMember: member('me', 30) });
  // Type 201 reads the points of the own entry, so 30 shows that the push reached it. The length
  // of 2 shows that the member was replaced and not added.
  expect([model.getValueTypeCount('201'), model.getPlayerFullInfo().clan.clanMember?.length]).toEqual([30, 2]);
  push('onKicked', {});
  // These pushes arrive after the player has left. They must neither fail on the missing lists nor
  // bring parts of the clan back, so the record stays empty.
  push('onClanMemberChange', { clanMember: member('me', 40) });
  push('onClanLogAdd', { clanLog: { type: 1, log: '', createTime: 0 } });
  push('onClanApplyRemove', { playerId: 'you' });
  expect([model.isClanHas(), model.getValueTypeCount('201'), model.getPlayerFullInfo().clan]).toEqual([false, 0, {}]);
  // Throws away what was told so far, so that only the dots from joining are counted.
  heard();
  answer('joinClan', { clanMember: [member('me')] });
  expect(heard().filter(line => line.startsWith('dot LyClan'))).toHaveLength(8);
});

test('the first of its kind is kept, though the server sends no empty lists', () => {
  const clanInfo: ClanInfo = {
    guid: 'c',
    shortId: '1',
    name: '',
    notice: '',
    declaration: '',
    contact: '',
    combatPower: '',
    level: 1,
    exp: 0,
    number: 1,
    flag: 1,
    phase: 1,
    highestPhase: 1,
    needApply: 0,
    mixPlayerPhase: 0,
    merchantTime: 0,
    merchantId: 0,
    merchantPrice: 0,
    rechargeTime: 0,
    rechargeEventId: 0,
    duelMonsterId: 0,
    duelMonsterHP: 0,
    duelBuffCount: 0,
    duelRewardNum: 0,
    dailyActiveScore: 0,
  };
  // The clan is taken out before the pushes, so the check below also needs them to write into this
  // same object.
  const { clan } = enter({ clan: { clanInfo } }).getPlayerFullInfo();
  push('onClanBuyChange', { clanBuy: { goodsId: 1, count: 1 } });
  // The same goods again: the count of 2 replaces the 1 instead of making a second entry.
  push('onClanBuyChange', { clanBuy: { goodsId: 1, count: 2 } });
  push('onClanApplyAdd', { clanApply: { playerId: 'you', playerInfo: {} } });
  expect([clan.clanBuy, clan.clanApply?.length]).toEqual([[{ goodsId: 1, count: 2 }], 1]);
});

// No clan solo, siege or conquest record exists here. Three of the replies bring 2 of item 120001
// each, one as itemInserts and two as bonusesResult, which makes 6; the other messages only have
// to pass without an error.
test('event replies that come before the event is known still give their rewards', () => {
  const model = enter();
  const money = { inserts: [{ create: 1, itemInst: { item: { id: 1, protoId: 120001, count: 2 } } }] };
  answer('clanSoloGoodsBuy', { prestige: 4, itemInserts: money.inserts });
  answer('siegeGift', { bonusesResult: money, giftLog: [] });
  answer('siegePayAward', { payAward: 1 });
  answer('siegeGuessing', {}, { guessing: ['a'] });
  answer('conquestFinishTask', { bonusesResult: money });
  push('onClanSoloStateChange', { state: 2 });
  expect(model.getItemCount(120001)).toBe(6);
});

/**
 * payAward is left out on purpose of the fields below, so an untouched defender reads as
 * undefined.
 */
const defender = (guid: string): SiegeMember => ({
  guid,
  name: guid,
  combatPower: '',
  character: 1,
  phase: 1,
  appearance: 0,
  avatar: 0,
  mountType: 0,
  mountSkin: 0,
  summonPet: 0,
  title: 0,
  titleId: 0,
  HP: 1,
  maxHP: 1,
  stamina: 0,
  staminaRecover: 0,
  donateCount: 0,
  donate: 0,
  harm: 0,
  rankOf: 1,
  rankAward: 0,
  onPay: 0,
});
/**
 * The order of the ids is the order of the members, which lets a test shuffle them.
 */
const city = (...guids: string[]): SiegeClan => ({
  guid: 'c',
  name: '',
  leaderName: '',
  combatPower: '',
  level: 1,
  EXP: 0,
  HP: 1,
  maxHP: 1,
  flag: 1,
  serverId: 1,
  stage: 1,
  packet: 1,
  rankOf: 1,
  rankAward: 0,
  frastRank: 0,
  score: 0,
  scoreRank: 0,
  harm: 0,
  present: 0,
  battleLevel: 1,
  defend: [],
  attack: [],
  playerInfo: guids.map(defender),
});
const siege = (): GrabCityPlayer => ({
  state: 2,
  serverList: [],
  selfRank: 1,
  bonusesLevel: 1,
  initial: 1,
  advanced: 1,
  clanTopThree: [],
  clanState: city('me', 'you'),
  timeList: { activityTime: [], applyTime: [], firstPrepareTime: [], firstFightTime: [], secondPrepareTime: [], secondFightTime: [] },
  playerInfo: { activityItem: [1, 2, 3, 4], giftLog: [], tower: [], towerOpen: 1, towerTier: 1, towerLog: [] },
});
test('the player is found again in a clan record whose order has changed', () => {
  const model = enter();
  answer('siegeGetDatail', siege());
  // The player moves from the first to the second place. A remembered position would hand the
  // award to the other member.
  push('siegeClanStateChage', { siegeClanState: city('you', 'me') });
  answer('siegePayAward', { payAward: 3 });
  expect(model.getGrabCityPlayer()?.clanState?.playerInfo.map(({ payAward }) => payAward)).toEqual([undefined, 3]);
});

test('siege currencies remember what they were', () => {
  const model = enter();
  answer('siegeGetDatail', siege());
  answer('siegeBattle', { activityItem: [9, 2, 3, 4] });
  // A battle reply without currencies changes neither the current ones nor the remembered ones, so
  // the 9 is still compared with the 1 it came from.
  answer('siegeBattle', {});
  expect([model.getValueTypeCount('222'), model.getGrabCityPlayer()?.lastActItem]).toEqual([9, [1, 2, 3, 4]]);
  // A donation without currencies does move the comparison on: the remembered list becomes the
  // current one, and no gain is left to show.
  answer('siegeDonate', {});
  expect(model.getGrabCityPlayer()?.lastActItem).toEqual([9, 2, 3, 4]);
});

test('a new siege phase is told and fetched once', () => {
  enter();
  // Comes before there is a record, so it has no state to change.
  push('siegeStateChage', { state: 1 });
  answer('siegeGetDatail', siege());
  heard();
  // The record holds state 2, so the first push is a change, announced and fetched once. The
  // second finds state 1 already held and does nothing.
  push('siegeStateChage', { state: 1 });
  push('siegeStateChage', { state: 1 });
  expect(heard()).toEqual(['fetch 5', 'ask siegeGetDatail']);
});

/**
 * y is 0, so a fighter made here counts as a message without a place unless the test sets y
 * itself.
 */
const fighter = (id: string, x: number): ConquestFighter => ({
  id,
  x,
  y: 0,
  hp: 1,
  hpMax: 1,
  size: 1,
  streakKill: 0,
  totalKill: 0,
  reviveTime: 0,
});
test('the eight wilds: phases, and who is near', () => {
  const model = enter();
  // Without a record the push goes straight to showEnterGameSend, which the log shows as fetch 3.
  push('onConquestPhaseChange', { phase: 4 });
  expect(heard()).toEqual(['fetch 3']);
  answer('getConquestInfo', { activityInfo: { phase: 2, nextPhaseTime: 0, startTime: 0, endTime: 0, sceneId: 1 } });
  heard();
  const start = { isWaitForOpen: false };
  // Gives the model a start screen whose flag it can set; the test then reads the flag back from
  // this object.
  viewClasses.set('LyConquestSeekStart', start);
  push('onConquestPhaseChange', { phase: 4 });
  // The same phase twice must send the hub only one message.
  push('onConquestPhaseChange', { phase: 4 });
  expect([start.isWaitForOpen, heard()]).toEqual([true, ['update LyMainPage {"tryConquestSeek":true}']]);
  // Phase 3 is the one that is passed over in silence.
  push('onConquestPhaseChange', { phase: 3 });
  expect(heard()).toEqual([]);
  // Change 1 enters or moves and 2 leaves: a ends up once, at its new x, and b is gone.
  for (const [change, player] of [
    [1, fighter('a', 1)],
    [1, fighter('b', 1)],
    [1, fighter('a', 2)],
    [2, fighter('b', 1)],
  ] as const)
    push('onConquestRangePlayerChange', { change, player });
  expect(model.getConquestInfo()?.playerRange).toEqual([fighter('a', 2)]);
  push('onConquestMyselfChange', { myself: { ...fighter('me', 700), y: 900 } });
  // Both coordinates are 0, so only the life counts: hp falls to 0 while the place stays at 700,
  // 900.
  push('onConquestMyselfChange', { myself: { ...fighter('me', 0), hp: 0 } });
  expect(model.getConquestInfo()?.myself).toMatchObject({ x: 700, y: 900, hp: 0 });
});

const holder = (palaceId: number, startTime: number) => ({ palaceId, playerId: 'x', startTime, playerInfo: {} });
/**
 * Set up so that each answer differs: palace 3 has two holders, palace 4 is liked already, and the
 * grant of c is answered.
 */
const hall: PalaceHallData = {
  palaceInfo: [holder(3, 1), holder(3, 5), holder(4, 2)],
  grantInfo: ['a', 'b', 'c'].map(playerId => ({ playerId, palaces: [3], grantCfgId: 1 })),
  likeInfo: { daily: 0, palace: [4], grant: ['c'] },
  grantState: 1,
  buffId: 0,
  buffCount: 0,
};
test('palaces: holders, likes and grants', () => {
  const model = enter();
  // Before the record arrives the getters give their empty answers instead of failing.
  expect([model.getSelfPalaceLike(), model.getGrantInfo(), model.getPalaceInfos(3)]).toEqual([0, undefined, []]);
  answer('palaceGetInfo', hall);
  expect(model.getPalaceInfos('3').map(({ startTime }) => startTime)).toEqual([5, 1]);
  // No palace asks for today's like, which is still open. Palace 3 can be liked, 4 is liked, and 5
  // has no holder.
  expect([undefined, '3', '4', 5].map(id => model.getSelfPalaceLike(id))).toEqual([1, 1, 2, 0]);
  expect([model.getGrantInfo()?.playerId, model.getGrantInfo(true)?.map(({ playerId }) => playerId)]).toEqual(['b', ['b', 'a']]);
  model.setPalaceLikeExpire('b');
  expect(model.getGrantInfo()?.playerId).toBe('a');
  const likeInfo = { daily: 1, palace: [], grant: [] };
  // The typed object has to name the list, so it is removed afterwards to send the push without
  // it.
  Reflect.deleteProperty(likeInfo, 'grant');
  push('onPalaceMyInfoChange', { likeInfo });
  // The answers are empty after the push, yet b does not return, because the getGrantInfo call
  // above has already dropped it from the grants.
  expect([model.getSelfPalaceLike(), model.getGrantInfo()?.playerId]).toEqual([2, 'a']);
});

test('a first month card gives its reward, also when no card was ever told of, and ends', () => {
  const model = enter({ lifeCard: 1 });
  // Removes the field that enter may have filled in, to imitate a player who was never told of a
  // card.
  Reflect.deleteProperty(model.getPlayerFullInfo(), 'monthCardDays');
  push('payCardChanged', { monthCard: 1, monthCardDays: 30, lifeCard: 1 });
  expect(heard().filter(line => line.startsWith('reward'))).toEqual(['reward {"bonuseItems":["card 1"]}']);
  // The card is the same and only its daily take has changed, so no second reward may appear.
  push('payCardChanged', { monthCard: 1, monthCardDays: 30, monthCardTake: 1, lifeCard: 1 });
  expect([model.isHaveMonthCard(), heard().filter(line => line.startsWith('reward'))]).toEqual([true, []]);
  // A push without monthCard ends the month card and leaves the life card untouched.
  push('payCardChanged', { lifeCard: 1 });
  expect([model.isHaveMonthCard(), model.isHaveLifeCard()]).toEqual([false, true]);
});

// Fund 7 follows the level, 8 the stage and 9 the evolution level. Funds 10 and 11 give 0 with
// this player, and type 1 has no measure at all.
test.each([
  ['7', 12],
  ['8', 40],
  ['9', 3],
  ['10', 0],
  ['11', 0],
  ['1', undefined],
])('fund %s is measured by what it rewards', (type, level) => {
  const model = enter({}, { level: 12, curStageLevel: 40, evolutionLevel: 3 });
  expect(model.getFundLevel(type)).toBe(level);
  answer('takeFundsBonuses', { awardId: 2, awardExtraId: 1 }, { payOtherType: type });
  // For type 1 the taken awards are not recorded, so its state still reads as zeros after the same
  // reply.
  expect(model.getFundState(type)).toEqual(type === '1' ? { awardId: 0, awardExtraId: 0 } : { awardId: 2, awardExtraId: 1 });
});
