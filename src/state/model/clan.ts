/*
 * Keeps the player's clan and the clan contest current from replies and pushes, and passes on two
 * events of brumeIsle. Clan data is replaced whole when a clan is fetched, joined or created and
 * is otherwise patched piece by piece; an empty object means that there is no clan. The contest
 * record is missing until it is first fetched, and its setters do nothing until then. Handlers
 * change the state before they refresh red dots or views, so that these see the new values.
 */
import type { BonusesResult } from '#generated/messages';
import { fetch } from '../../foundation/request';
import { open, update } from '../../foundation/views';
import { writeLog } from '../../tables/clanLog';
import { CLAN_ROLE, CROSS_SYS_TYPE } from '../../vocabulary/constants/systems';
import { showEnterGameSend } from '../sharedEvents';
import { tables } from '../tables';
import { put, removeFirst, replaceFirst } from './common';
import { refreshDots } from './effects';
import type { Group, Reply } from './group';

/**
 * The stored contest record has the shape of this reply, so the setters below take their types
 * from it.
 */
type ClanSolo = Reply<'clanSoloGetInfo'>;

/**
 * Serves both directions: these dots are refreshed when the player enters a clan and when they
 * leave one.
 */
const showNewClan = () =>
  refreshDots(
    'LyClanApply',
    'LyClanShop',
    'LyClanTaskGet',
    'LyClanTaskEvolve',
    'LyClanBattleDuel',
    'LyClanBattleReward',
    'LyClanBattleTask',
    'LyClanMerchant',
  );

export const clan = {
  isClanHas(): boolean {
    // A clan counts only once its info has a guid, so the empty object that leave() stores gives
    // false.
    return Boolean(this.fullInfo.clan.clanInfo?.guid);
  },
  // The common end of leaving, dissolving and being kicked. The clan is emptied first, so that the
  // chat and the dots are refreshed for a player without one.
  leave(): void {
    this.fullInfo.clan = {};
    this.forgetClanTalk();
    showNewClan();
  },

  on_getMyClanInfo(reply) {
    // Only stores the reply. When the fetch comes from env_onClanInfoChange, the callback there
    // refreshes the dots.
    this.fullInfo.clan = reply;
  },
  on_joinClan(reply) {
    this.fullInfo.clan = reply;
    showNewClan();
  },
  on_createClan(reply) {
    this.fullInfo.clan = reply;
    showNewClan();
  },
  on_transferLeader(reply) {
    this.fullInfo.clan = reply;
  },
  on_leaveClan() {
    this.leave();
  },
  on_dissolveClan() {
    this.leave();
  },
  env_onKicked() {
    this.leave();
  },
  on_clanKickMember({ clanInfo }, { playerId }) {
    const members = this.fullInfo.clan.clanMember ?? [];
    // A member who is no longer listed, for example because env_onClanMemberChange has already
    // removed them, ends the handler before clanInfo is touched.
    if (!members.some(member => member.playerId === playerId)) return;
    removeFirst(members, member => member.playerId === playerId);
    this.fullInfo.clan.clanInfo = clanInfo;
  },
  on_clanDesignateMember({ clanMember }) {
    // Without a held member list this works on a throwaway array and leaves the state as it was.
    replaceFirst(this.fullInfo.clan.clanMember ?? [], clanMember, ({ playerId }) => playerId === clanMember.playerId);
    refreshDots('LyClanApply');
  },
  on_clanApproveMember({ clanApply, clanMember }) {
    // Missing lists become empty ones. This matters for clanMember, since env_onClanMemberChange
    // ignores changes while there is no list.
    Object.assign(this.fullInfo.clan, { clanApply: clanApply ?? [], clanMember: clanMember ?? [] });
    refreshDots('LyClanApply');
  },
  on_clanRename({ clanInfo }) {
    this.fullInfo.clan.clanInfo = clanInfo;
  },
  on_clanEditInfo({ clanInfo }) {
    this.fullInfo.clan.clanInfo = clanInfo;
  },
  on_clanBuyGoods() {
    refreshDots('LyClanShop');
  },
  on_clanMerchantBargain: () => refreshDots('LyClanMerchant'),
  on_clanClaimActive() {
    refreshDots('LyClanTaskGet');
  },
  on_clanDuelBuff: () => refreshDots('LyClanBattleDuel'),
  on_clanDuel: () => refreshDots('LyClanBattleReward', 'LyClanBattleTask', 'LyClanBattleDuel'),
  on_clanDuelClaimReward() {
    refreshDots('LyClanBattleReward');
  },

  // Any other push that finds no clan changes nothing.
  /** Whoever hears of a clan without having one has just been taken in. */
  env_onClanInfoChange({ clanInfo }) {
    if (this.isClanHas()) {
      this.fullInfo.clan.clanInfo = clanInfo;
      refreshDots('LyClan');
    } else
      fetch('getMyClanInfo', {}, () => {
        // Waits for the reply, because until then no clan is held and the dots would be worked out
        // without it.
        showNewClan();
        update('LyClanJoin', {});
      });
  },
  /** Who has no role any more is gone. */
  env_onClanMemberChange({ clanMember }) {
    const { clan: own } = this.fullInfo;
    if (!own.clanMember) return;
    const isSame = ({ playerId }: typeof clanMember) => playerId === clanMember.playerId;
    if (clanMember.role === CLAN_ROLE.not_member) removeFirst(own.clanMember, isSame);
    else put(own.clanMember, clanMember, isSame);
    // The player's own entry is held apart from the list, so a change that concerns them has to be
    // written to both. Changes to other members end here.
    if (own.myselfInfo?.playerId !== clanMember.playerId) return;
    own.myselfInfo = clanMember;
    refreshDots('LyClan');
  },
  env_onClanApplyChange({ clanApply }) {
    if (this.isClanHas()) this.fullInfo.clan.clanApply = clanApply ?? [];
  },
  env_onClanApplyAdd({ clanApply }) {
    if (this.isClanHas()) {
      // There can be a clan without a list of applications yet, and the push below needs one.
      this.fullInfo.clan.clanApply ??= [];
      this.fullInfo.clan.clanApply.push(clanApply);
    }
    refreshDots('LyClanApply');
  },
  env_onClanApplyRemove({ playerId }) {
    const { clan: own } = this.fullInfo;
    // Builds a new array rather than editing the held one, so a reference taken earlier keeps the
    // removed application.
    if (own.clanApply) own.clanApply = own.clanApply.filter(apply => apply.playerId !== playerId);
    refreshDots('LyClanApply');
  },
  env_onClanLogAdd({ clanLog }) {
    const { clan: own } = this.fullInfo;
    if (this.isClanHas()) own.clanLog = writeLog(own.clanLog ?? [], clanLog, Number(tables.getClanRoot().clanLogLimit));
  },
  env_onClanBuyChange({ clanBuy }) {
    // Has to come before the list is created, or purchases would end up in the empty object that
    // stands for having no clan.
    if (!this.isClanHas()) return;
    this.fullInfo.clan.clanBuy ??= [];
    put(this.fullInfo.clan.clanBuy, clanBuy, ({ goodsId }) => goodsId === clanBuy.goodsId);
  },
  env_onClanRechargeAdd({ clanRecharge }) {
    if (!this.isClanHas()) return;
    this.fullInfo.clan.clanRecharge ??= [];
    // Matched by player, where purchases above are matched by goods.
    put(this.fullInfo.clan.clanRecharge, clanRecharge, ({ playerId }) => playerId === clanRecharge.playerId);
  },
  env_onMerchantCreate({ merchantTime }) {
    const { clanInfo } = this.fullInfo.clan;
    // Only the time is patched, and only if clan info is held; the view and the dot are refreshed
    // either way.
    if (clanInfo) clanInfo.merchantTime = merchantTime;
    update('LyClan', {});
    refreshDots('LyClanMerchant');
  },
  // Heard by views alone.
  env_onClanDuelLogClean() {},
  env_onDuelBuffAdd() {},
  env_onClanDailyRefresh() {},
} satisfies Group;

export const clanSolo = {
  /** Stores what came of the player's own contest record; before the first fetch there is none. */
  setClanSolo(change: Partial<ClanSolo['clanSoloMyselfInfo']>): void {
    // Fields that the change does not name keep their values. One that is named but undefined
    // overwrites what is held, so callers have to leave out what they do not know.
    const myself = this.fullInfo.clanSoloPlayer?.clanSoloMyselfInfo;
    if (myself) Object.assign(myself, change);
  },
  setClanSoloRecord(change: Partial<ClanSolo>): void {
    // Merges at the top level only: a list or nested record in the change replaces the held one
    // whole.
    if (this.fullInfo.clanSoloPlayer) Object.assign(this.fullInfo.clanSoloPlayer, change);
  },
  setClanSoloClan(change: Partial<NonNullable<ClanSolo['myselfClanInfo']>>): void {
    // The clan's side of the contest can be missing even when the record is there, so it is
    // checked on its own.
    const own = this.fullInfo.clanSoloPlayer?.myselfClanInfo;
    if (own) Object.assign(own, change);
  },

  /** Counts the prestige that the contest has brought: no push tells of it. */
  countClanSoloPrize(result: BonusesResult): void {
    const { prestige = 0, oncePrestige = 0 } = this.fullInfo.clanSoloPlayer?.clanSoloMyselfInfo ?? {};
    const won = result.clansolo ?? 0;
    // Both totals grow by the same amount: 30 won on top of 100 and 20 makes 130 and 50. A result
    // without contest prestige adds 0, and without a record the setter drops the sum.
    this.setClanSolo({ prestige: prestige + won, oncePrestige: oncePrestige + won });
  },

  on_clanSoloGetInfo(reply) {
    // Replaces the whole record, including whatever the setters have merged into it. From the
    // first reply on they have something to write to.
    this.fullInfo.clanSoloPlayer = reply;
    refreshDots('LyClanSolo');
  },
  on_clanSoloFightMatch(reply) {
    const { physical, nextPhysicalRecoverTime, energy, fightHP, isFighting, combatPower, buffId, onceWinCount, fightCount } = reply;
    this.setClanSolo({ physical, nextPhysicalRecoverTime, energy, fightHP, isFighting, combatPower, buffId, onceWinCount, fightCount });
    // Clears the score change of the previous fight; on_clanSoloFight brings the next one.
    this.setClanSolo({ winScoreChange: 0 });
    this.setClanSoloRecord({ opponentClanInfo: reply.opponentClanInfo, opponentPlayers: reply.opponentPlayers ?? [] });
    // The player's and the clan's records both have a fightCount. The reply tells them apart by
    // name, and mixing them up would overwrite one with the other.
    this.setClanSoloClan({ fightCount: reply.clanFightCount });
    refreshDots('LyClanSoloTask', 'LyClanSoloPhysical');
  },
  on_clanSoloChallenge(reply) {
    const { buffId, fightHP, fightHPMax, fightAttrs, combatPower, isFighting, onceWinCount, fightCount, energy } = reply;
    this.setClanSolo({ buffId, fightHP, fightHPMax, fightAttrs, combatPower, isFighting, onceWinCount, fightCount, energy });
    this.setClanSolo({ winScoreChange: 0 });
    this.setClanSoloRecord({ opponentClanInfo: reply.opponentClanInfo, opponentPlayers: reply.opponentPlayers ?? [] });
    this.setClanSoloClan({ fightCount: reply.clanFightCount });
    refreshDots('LyClanSoloTask');
  },
  on_clanSoloFight(reply) {
    const { prestige, oncePrestige, passportLevel, winCount, onceWinCount, energy } = reply;
    const { fightHP, fightHPMax, fightAttrs, combatPower, isFighting, winScoreChange } = reply;
    // Prestige comes as finished totals here, so it is set directly. Running it through
    // countClanSoloPrize would add it on top of what is held.
    this.setClanSolo({ prestige, oncePrestige, passportLevel, winCount, onceWinCount, energy });
    this.setClanSolo({ fightHP, fightHPMax, fightAttrs, combatPower, isFighting, winScoreChange });
    this.setClanSolo({ score: reply.playerScore, rankOf: reply.playerRankOf });
    // Score and rank go by the same names in both records: the player's are stored above, the
    // clan's here.
    this.setClanSoloClan({ score: reply.clanScore, rankOf: reply.clanRankOf });
    this.setClanSoloRecord({ opponentPlayers: reply.opponentPlayers ?? [] });
    refreshDots('LyClanSoloPassport');
  },
  on_clanSoloBuyBuff({ fightHP, fightHPMax, fightAttrs, combatPower }, { buffId }) {
    // The reply does not supply the buff, so its id is taken from the request and stored as a
    // number.
    this.setClanSolo({ fightHP, fightHPMax, fightAttrs, combatPower, buffId: Number(buffId) });
  },
  on_clanSoloFinishTask({ playerTaskCount, clanTaskCount, bonusesResult }) {
    // A count that is missing or 0 leaves the held one alone; without the check a missing one
    // would be written over it as undefined.
    if (playerTaskCount) this.setClanSolo({ playerTaskCount });
    if (clanTaskCount) this.setClanSolo({ clanTaskCount });
    this.countClanSoloPrize(bonusesResult);
    refreshDots('LyClanSoloTask');
  },
  on_clanSoloClaimRankReward({ bonusesResult }) {
    this.countClanSoloPrize(bonusesResult);
    this.setClanSolo({ claimRankReward1: 2 });
  },
  on_clanSoloGoodsBuy({ prestige, clanSoloBuyGoods }) {
    // The reply gives the prestige after the purchase, so nothing is subtracted here.
    this.setClanSolo({ prestige });
    this.setClanSoloRecord({ clanSoloBuyGoods: clanSoloBuyGoods ?? [] });
    refreshDots('LyClanSoloShop');
  },
  on_clanSoloGiftBuy({ clanSoloBuyGift }) {
    this.setClanSoloRecord({ clanSoloBuyGift: clanSoloBuyGift ?? [] });
    refreshDots('LyClanSoloGift');
  },
  on_clanSoloClaimPassportReward({ lowPassportClaimedLevel, midPassportClaimedLevel, highPassportClaimedLevel }) {
    this.setClanSolo({ lowPassportClaimedLevel, midPassportClaimedLevel, highPassportClaimedLevel });
    refreshDots('LyClanSoloPassport');
  },
  on_clanSoloLike() {
    this.setClanSolo({ isLiking: true });
  },
  env_onClanSoloPhysicalChange({ physical, nextPhysicalRecoverTime }) {
    this.setClanSolo({ physical, nextPhysicalRecoverTime });
  },
  env_onClanSoloClanFightCountChange({ clanFightCount }) {
    this.setClanSoloClan({ fightCount: clanFightCount });
    refreshDots('LyClanSoloTask');
  },
  env_onClanSoloPayGift({ bonusesResult, clanSoloBuyGift }) {
    // The bonuses are passed on even when no contest record is held; only the gift list below
    // depends on one.
    this.insertbonusesResult(bonusesResult);
    this.setClanSoloRecord({ clanSoloBuyGift: clanSoloBuyGift ?? [] });
  },
  env_onClanSoloPayPassport({ passport }) {
    this.setClanSolo({ passport });
    refreshDots('LyClanSoloPassport');
  },
  env_onClanSoloOpen({ clanSoloOpen }) {
    // Kept outside the contest record, so it can be stored before that has ever been fetched.
    this.fullInfo.clanSoloOpen = clanSoloOpen;
    showEnterGameSend(CROSS_SYS_TYPE.CLANSOLO);
  },
  env_onClanSoloShopRefresh({ clanSoloBuyGoods, clanSoloBuyGift }) {
    // The setter would skip a missing record by itself; returning here also spares the refresh of
    // the dots.
    if (!this.fullInfo.clanSoloPlayer) return;
    this.setClanSoloRecord({ clanSoloBuyGoods: clanSoloBuyGoods ?? [], clanSoloBuyGift: clanSoloBuyGift ?? [] });
    refreshDots('LyClanSoloShop', 'LyClanSoloGift');
  },
  env_onClanSoloStateChange({ state, nextStateTime, startTime, endTime }) {
    const info = this.fullInfo.clanSoloPlayer?.clanSoloInfo;
    if (!info) return;
    // Stored at once, so the new state and times already hold while the fetch is under way. Its
    // reply then replaces the whole record through on_clanSoloGetInfo.
    Object.assign(info, { state, nextStateTime, startTime, endTime });
    // Who takes part, and how, has changed with it.
    fetch('clanSoloGetInfo', {}, () => update('LyClanSolo', {}));
  },
} satisfies Group;

export const brumeIsle = {
  env_onDomainGiftBonuses({ bonusesResult }) {
    this.insertbonusesResult(bonusesResult);
  },
  env_onDomainBattleEvent({ domianBattleInfo }) {
    // The whole battle info goes to the view as its argument. Events with another value of this
    // field open nothing.
    if (domianBattleInfo.isLeaveMaxZone === 1) open('LyBrumeIsleDown', domianBattleInfo);
  },
} satisfies Group;
