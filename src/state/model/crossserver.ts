/*
 * Keeps the records of three features, conquest, siege and palace, in step with the server. Each
 * record is filled by its own info reply and may be absent before, so the setters check for it and
 * drop a change that has nowhere to go. Once a record is there, replies and pushes are merged into
 * it, and red dots, views and the hub are told. Changes of phase are compared with the held phase
 * first, so that a repeated push is not announced again. In the palace part, lists that the server
 * leaves out are filled in on arrival, because later code reads and extends them unchecked.
 */
import type { PalaceGrant, PalaceHallData } from '#generated/messages';
import { fetch } from '../../foundation/request';
import { atOnce, statics, update } from '../../foundation/views';
import { CROSS_SYS_TYPE } from '../../vocabulary/constants/systems';
import { ConquestState, GrabCityState } from '../../vocabulary/enums';
import type { GameServerData } from '../GameServerData';
import { showEnterGameSend } from '../sharedEvents';
import { complete, put, removeFirst, replaceFirst } from './common';
import { refreshDots, tellHub } from './effects';
import type { Group } from './group';
import type { Conquest, GrabCity } from './records';

/**
 * The two kinds of change that a range push can bring; another value leaves the range as it is.
 */
const ENTERED = 1;
const LEFT = 2;

/** What shows more of the wilds' record than it was opened with. */
const wildsViews = ['LyConquestSeek', 'LyConquestSeekRankReward', 'LyConquestSeekTask', 'LyConquestSeekWiner'] as const;

export const conquest = {
  getConquestInfo(): Conquest | undefined {
    return this.fullInfo.conquestPlayer;
  },
  /** What came into range or moved there, and what left it. */
  changeRange<T>(range: T[], change: number, unit: T, isSame: (held: T) => boolean): void {
    // A unit that moves is sent like one that enters, so it has to replace its old entry. After a
    // at x 1, b at x 1, a at x 2 and b leaving, the range holds only a at x 2.
    if (change === ENTERED) put(range, unit, isSame);
    else if (change === LEFT) removeFirst(range, isSame);
  },
  setConquestMyInfo(change: Partial<Conquest['myInfo']>): void {
    const info = this.fullInfo.conquestPlayer?.myInfo;
    if (info) Object.assign(info, change);
  },
  setConquest(change: Partial<Conquest>): void {
    // Without a record the change is dropped, so handlers may call this before the info reply has
    // come.
    if (this.fullInfo.conquestPlayer) Object.assign(this.fullInfo.conquestPlayer, change);
  },

  on_getConquestInfo(reply) {
    // The reply itself becomes the record, and later handlers write into it.
    this.fullInfo.conquestPlayer = reply;
    for (const view of wildsViews) update(view, { isRenewed: true });
  },
  on_conquestEnroll({ combatRankOf }) {
    this.setConquestMyInfo({ isEnroll: true, combatRankOf });
  },
  on_conquestEnterScene() {
    // Makes sure that there is a list of features on entering, and keeps those already known.
    this.setConquest({ features: this.fullInfo.conquestPlayer?.features ?? [] });
  },
  on_conquestLeave() {
    // What was near holds only inside the scene, so old units must not show up on the next visit.
    this.setConquest({ features: [], playerRange: [], monsterRange: [] });
  },
  on_conquestFinishTask({ tasks, unclaimedReward }) {
    this.setConquest({ tasks: tasks ?? [], unclaimedReward: unclaimedReward ?? [] });
    refreshDots('LyConquestSeekTask');
  },
  on_conquestClaimFightReward() {
    this.setConquest({ unclaimedReward: [] });
  },
  on_conquestClaimRankReward(_reply, { type }) {
    // Type 1 is the reward for the clan's score; any other type marks the one for player kills.
    this.setConquestMyInfo(Number(type) === 1 ? { claimClanScoreReward: true } : { claimPlayerKillReward: true });
    refreshDots('LyConquestSeekReward');
  },
  on_conquestLiking() {
    this.setConquestMyInfo({ isLiking: true });
    refreshDots('LyConquestSeekWiner');
  },
  env_onConquestOpen({ isOpen }) {
    this.fullInfo.conquestOpen = isOpen;
    showEnterGameSend(CROSS_SYS_TYPE.CONQUSET);
  },
  env_onConquestPhaseChange({ phase, nextPhaseTime, startTime, endTime }) {
    const info = this.fullInfo.conquestPlayer?.activityInfo;
    // Without a record there is no earlier phase to compare with, so each push is passed to
    // showEnterGameSend.
    if (!info) {
      showEnterGameSend(CROSS_SYS_TYPE.CONQUSET);
      return;
    }
    // Has to be read before the merge below overwrites it.
    const before = info.phase;
    Object.assign(info, { phase, nextPhaseTime, startTime, endTime });
    // The times are up to date by now, but a phase that is only repeated is not announced a second
    // time.
    if (phase === before) return;
    // BATTLE and CLOSE go to the hub, LOCK passes in silence, and the remaining phases go to
    // showEnterGameSend.
    if (phase === ConquestState.BATTLE) {
      const start = statics('LyConquestSeekStart');
      if (start) start.isWaitForOpen = true;
      tellHub({ tryConquestSeek: true });
    } else if (phase === ConquestState.CLOSE) tellHub({ sendCrossServer: CROSS_SYS_TYPE.CONQUSET });
    else if (phase !== ConquestState.LOCK) showEnterGameSend(CROSS_SYS_TYPE.CONQUSET);
  },
  env_onConquestSceneChange(push) {
    this.setConquest({ scene: push });
  },
  /** Some tell only of his life: then he stands where he stood, and his defeats are what they were. */
  env_onConquestMyselfChange({ myself }) {
    const last = this.fullInfo.conquestPlayer?.myself;
    // A zero in either coordinate marks a message that tells only of life. Standing at 700, 900, a
    // message with 0, 0 and hp 0 leaves the place as it was and sets hp to 0.
    const isWhole = myself.x !== 0 && myself.y !== 0;
    // With nothing held yet there is no place to keep, so even a short message is stored as it
    // came.
    this.setConquest({ myself: isWhole || !last ? myself : { ...last, hp: myself.hp, reviveTime: myself.reviveTime } });
    // The counts of a short message are not taken over, or they would overwrite the real ones.
    if (isWhole) this.setConquestMyInfo({ streakKill: myself.streakKill, totalKill: myself.totalKill });
  },
  env_onConquestRangePlayerChange({ change, player }) {
    const event = this.fullInfo.conquestPlayer;
    if (!event) return;
    // The info reply may lack the list, and the first unit needs one to be put into.
    event.playerRange ??= [];
    this.changeRange(event.playerRange, change, player, ({ id }) => id === player.id);
  },
  env_onConquestRangeMonsterChange({ change, monster }) {
    const event = this.fullInfo.conquestPlayer;
    if (!event) return;
    event.monsterRange ??= [];
    this.changeRange(event.monsterRange, change, monster, ({ monsterForkId }) => monsterForkId === monster.monsterForkId);
  },
  env_onConquestKillChange({ attacker, streakKill, totalKill }) {
    const myself = this.fullInfo.conquestPlayer?.myself;
    // Pushes about other fighters end here, and so does any that comes before the own fighter is
    // known.
    if (myself?.id !== attacker) return;
    // The counts are held twice, in myself and in myInfo, and both have to move together.
    Object.assign(myself, { streakKill, totalKill });
    this.setConquestMyInfo({ streakKill, totalKill });
  },
  env_onConquestTaskChange(push) {
    // Only a task that is already listed is updated. Without a list the search runs over a
    // throwaway empty one.
    replaceFirst(this.fullInfo.conquestPlayer?.tasks ?? [], push, ({ taskId }) => taskId === push.taskId);
    refreshDots('LyConquestSeekTask');
  },
  env_onConquestPlayerFeatureChange({ features }) {
    // The push brings additional features, so they are appended to the held ones instead of
    // replacing them.
    this.setConquest({ features: [...(this.fullInfo.conquestPlayer?.features ?? []), ...(features ?? [])] });
  },
  env_onConquestPlayerRewardChange({ unclaimedReward }) {
    this.setConquest({ unclaimedReward: unclaimedReward ?? [] });
  },
  env_onConquestPlayerKillRankChange({ rankOf, totalKill }) {
    this.setConquestMyInfo({ playerKillRankOf: rankOf, totalKill });
  },
  env_onConquestClanScoreRankChange({ rankOf, score }) {
    const own = this.fullInfo.conquestPlayer?.myClanInfo;
    if (own) Object.assign(own, { rankOf, score });
  },
} satisfies Group;

/** What shows more of the siege's record than it was opened with. */
const siegeViews = [
  ...(['LyGrabCity', 'LyGrabCityZone', 'LyGrabCityGroup', 'LyGrabCityReady', 'LyGrabCityAward'] as const),
  ...(['LyGrabCityGuess', 'LyGrabCityGuessReward', 'LyGrabCityGift', 'LyGrabCityClanHelp', 'LyGrabCityTower'] as const),
  'LyGrabCityZongLan' as const,
];

export const siege = {
  getGrabCityPlayer(): GrabCity | undefined {
    return this.fullInfo.grabCityPlayer;
  },
  /** The player among the defenders of the own clan's city. */
  getGrabCityClanPlayerInfo(): NonNullable<GrabCity['clanState']>['playerInfo'][number] | undefined {
    const { guid } = this.fullInfo.base;
    // Searched anew on each call, because a pushed clan record replaces the old one and may list
    // its members in another order.
    return this.fullInfo.grabCityPlayer?.clanState?.playerInfo?.find(member => member.guid === guid);
  },
  setSiegeSelf(change: Partial<GrabCity['playerInfo']>): void {
    const self = this.fullInfo.grabCityPlayer?.playerInfo;
    if (self) Object.assign(self, change);
  },
  /** Keeps what the siege currencies were, so that screens can show the gain. Bricks can be given to the city. */
  setSiegeCurrencies(activityItem: number[] | undefined): void {
    const event = this.fullInfo.grabCityPlayer;
    // Without new currencies the old comparison stays too, so a reply that lacks them does not
    // erase the last gain.
    if (!event || !activityItem) return;
    // Must come before the next line. Going from [1, 2, 3, 4] to [9, 2, 3, 4], this keeps the
    // former, and the gain is 8 of the first currency.
    event.lastActItem = event.playerInfo.activityItem;
    event.playerInfo.activityItem = activityItem;
    refreshDots('LyGrabCityReady');
  },
  setSiegeClan(clanState: GrabCity['clanState']): void {
    // A reply without a clan record leaves the held one in place.
    if (this.fullInfo.grabCityPlayer && clanState) this.fullInfo.grabCityPlayer.clanState = clanState;
  },

  on_siegeGetDatail(reply) {
    // The reply does not know lastActItem, so it starts out empty with each fresh record.
    this.fullInfo.grabCityPlayer = Object.assign(reply, { lastActItem: [] });
    refreshDots('LyGrabCity');
    for (const view of siegeViews) update(view, { isRenewed: true });
  },
  on_siegeDonate({ clanState, activityItem }) {
    this.setSiegeClan(clanState);
    // Falls back on the held currencies, so that lastActItem becomes equal to them and an earlier
    // gain is not shown again.
    this.setSiegeCurrencies(activityItem ?? this.fullInfo.grabCityPlayer?.playerInfo.activityItem);
  },
  on_siegeBattle({ activityItem, clanState }) {
    this.setSiegeCurrencies(activityItem);
    this.setSiegeClan(clanState);
  },
  on_siegeSkill({ activityItem, clanState }) {
    this.setSiegeCurrencies(activityItem);
    this.setSiegeClan(clanState);
  },
  on_siegeGift({ activityItem, giftLog }) {
    this.setSiegeCurrencies(activityItem);
    this.setSiegeSelf({ giftLog: giftLog ?? [] });
    refreshDots('LyGrabCityGift');
  },
  on_siegePayAward({ activityItem, payAward }) {
    this.setSiegeCurrencies(activityItem);
    const self = this.getGrabCityClanPlayerInfo();
    if (self) self.payAward = payAward;
    refreshDots('LyGrabCityHelp');
  },
  env_siegeOnPayMoney({ bonusesResult, activityItem, giftLog }) {
    // The bonuses are booked first and do not depend on the siege record being there.
    this.insertbonusesResult(bonusesResult);
    this.setSiegeCurrencies(activityItem);
    this.setSiegeSelf({ giftLog: giftLog ?? [] });
    refreshDots('LyGrabCityGift');
  },
  on_siegeTowerOpen({ tower, towerOpen, activityItem, towerLog }) {
    // Writes the currencies directly, so lastActItem stays as it was. towerOpen is tested against
    // undefined, since 0 is a value to be stored.
    this.setSiegeSelf({ tower, activityItem, towerLog: towerLog ?? [], ...(towerOpen !== undefined && { towerOpen }) });
  },
  on_siegeTowerAllOpen({ tower, towerOpen, towerTier, activityItem, towerLog }) {
    this.setSiegeSelf({ tower, towerTier, activityItem, towerLog: towerLog ?? [], ...(towerOpen !== undefined && { towerOpen }) });
  },
  on_siegeTowerNext({ tower, towerTier, towerLog }) {
    // The next tier begins with towerOpen at 0, set here and not read from the reply.
    this.setSiegeSelf({ tower, towerOpen: 0, towerTier, towerLog: towerLog ?? [] });
  },
  on_siegeGuessing(_reply, { guessing }) {
    const self = this.getGrabCityClanPlayerInfo();
    // The guesses are taken from the request and kept as strings.
    if (self) self.guessing = guessing.map(String);
  },
  on_siegeGuessingAward({ activityItem }) {
    this.setSiegeSelf({ activityItem });
    const self = this.getGrabCityClanPlayerInfo();
    if (self) self.guessingAward = 1;
  },
  on_siegePraiseAward({ praiseAward }) {
    this.setSiegeSelf({ praiseAward });
  },
  on_siegeRankAward() {
    const self = this.getGrabCityClanPlayerInfo();
    if (self) self.rankAward = 1;
  },
  on_siegeClanRankAward() {
    const clan = this.fullInfo.grabCityPlayer?.clanState;
    if (clan) clan.rankAward = 1;
  },
  env_siegeClanStateChage({ siegeClanState }) {
    this.setSiegeClan(siegeClanState);
    refreshDots('LyGrabCityHelp');
  },
  env_siegeStateChage({ state }) {
    const event = this.fullInfo.grabCityPlayer;
    // Stops a repeated state, which would otherwise announce and fetch once more.
    if (!event || event.state === state) return;
    // Who was away during the sign-up finds the next siege in a later phase.
    const isNext = state === GrabCityState.signUp || event.state === GrabCityState.close;
    // Only now, since isNext above still needs the state that was held before.
    event.state = state;
    if (state === GrabCityState.close) tellHub({ sendCrossServer: CROSS_SYS_TYPE.GRABCITY });
    if (isNext) showEnterGameSend(CROSS_SYS_TYPE.GRABCITY);
    // A new state brings more than its number, so the whole record is asked for again.
    fetch('siegeGetDatail', {});
  },
} satisfies Group;

/** The newest grant that was not answered yet, or all of them with the newest first. Answered ones are forgotten on the way. */
function getGrantInfo(this: GameServerData): PalaceGrant | undefined;
function getGrantInfo(this: GameServerData, all: true): PalaceGrant[] | undefined;
function getGrantInfo(this: GameServerData, all?: true): PalaceGrant | PalaceGrant[] | undefined {
  const hall = this.fullInfo.palaceHallData;
  if (!hall) return undefined;
  // Written back, so an answered grant is gone for good, even if the list of answers is replaced
  // later. Both lists have to exist here, which on_palaceGetInfo sees to.
  hall.grantInfo = hall.grantInfo.filter(({ playerId }) => !hall.likeInfo.grant.includes(playerId));
  // Pushes append, so the newest is last. With a, b and c, of which c is answered, this gives b,
  // or b and a for all; toReversed leaves the held order alone.
  return all ? hall.grantInfo.toReversed() : hall.grantInfo.at(-1);
}

/**
 * The nested lists need a call of their own, since complete fills only the top level of a record.
 */
const allLikes = (likeInfo: PalaceHallData['likeInfo']) => complete(likeInfo, { palace: [], grant: [] });

export const palace = {
  getPalaceHallData(): PalaceHallData | undefined {
    return this.fullInfo.palaceHallData;
  },
  getPalaceShopIsBuy(goodsId: number | string): boolean {
    return this.fullInfo.palaceBuyGoods.includes(String(goodsId));
  },
  /** Who holds and held the title, the newest first. */
  getPalaceInfos(palaceId: number | string): PalaceHallData['palaceInfo'] {
    const held = this.fullInfo.palaceHallData?.palaceInfo?.filter(info => info.palaceId === Number(palaceId)) ?? [];
    // Sorting happens in place, which is fine on the fresh array from filter; the record keeps its
    // order.
    return held.sort((a, b) => b.startTime - a.startTime);
  },
  /** 0: nobody to like, 1: can be liked, 2: liked already. Without a palace, today's like. */
  getSelfPalaceLike(palaceId?: number | string): 0 | 1 | 2 {
    const liked = this.fullInfo.palaceHallData?.likeInfo;
    if (!liked) return 0;
    // Counts 0 and an empty id as no palace too.
    if (!palaceId) return liked.daily ? 2 : 1;
    if (liked.palace?.includes(Number(palaceId))) return 2;
    // Checked after the likes. With holders in 3 and 4 and a like given to 4, palace 3 gives 1,
    // palace 4 gives 2 and palace 5 gives 0.
    return this.getPalaceInfos(palaceId).length ? 1 : 0;
  },
  getSelfPalaceState(): number {
    return this.fullInfo.palaceHallData?.grantState ?? 0;
  },
  getGrantInfo,
  setPalaceLikeExpire(playerId: string): void {
    // Only marks the grant of this player as answered; the next getGrantInfo takes it off the
    // list.
    this.fullInfo.palaceHallData?.likeInfo.grant.push(playerId);
  },
  setPalace(change: Partial<PalaceHallData>): void {
    if (this.fullInfo.palaceHallData) Object.assign(this.fullInfo.palaceHallData, change);
  },

  on_palaceGetInfo(reply) {
    // likeInfo comes after the spread so that the completed one wins over the one in the reply.
    this.fullInfo.palaceHallData = { ...complete(reply, { palaceInfo: [], grantInfo: [] }), likeInfo: allLikes(reply.likeInfo) };
    refreshDots('LyPalaceMain', 'LyPalaceGrant');
    for (const view of ['LyPalaceMain', 'LyPalaceRoom'] as const) update(view, { isRenewed: true });
  },
  on_palaceLike({ buffId }, { likeType }) {
    // A like of another type, or one that brings no buff, leaves the held buff alone.
    if (Number(likeType) === 1 && buffId !== undefined) this.setPalace({ buffId });
  },
  on_palaceGrant() {
    this.setPalace({ grantState: 2 });
    refreshDots('LyPalaceGrant');
  },
  on_palaceBuyGoods(_reply, { goodsId }) {
    this.fullInfo.palaceBuyGoods.push(String(goodsId));
  },
  env_onPalaceReceiveGrant(push) {
    this.fullInfo.palaceHallData?.grantInfo.push(push);
    // The hub is told even when there is no palace record to add the grant to.
    tellHub({ receiveGrant: true });
  },
  env_onPalaceBuffEffect({ buffId, buffCount }) {
    this.setPalace({ buffId, buffCount });
    atOnce.openAnotherAbove('FmPalaceBuffHit', { buffId });
  },
  env_onPalaceListed({ palaceInfo }) {
    this.fullInfo.palaceHallData?.palaceInfo.push(palaceInfo);
    refreshDots('LyPalaceMain', 'LyPalaceGrant');
  },
  env_onPalaceMyInfoChange({ grantState, likeInfo, buffId, buffCount }) {
    // The pushed likes replace the held ones whole and may lack lists as well, so they are
    // completed again before getGrantInfo searches them.
    this.setPalace({ grantState, likeInfo: allLikes(likeInfo), buffId, buffCount });
    refreshDots('LyPalaceMain', 'LyPalaceGrant');
  },
} satisfies Group;
