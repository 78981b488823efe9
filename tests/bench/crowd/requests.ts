/** What players ask for while they play. */
import type { Arguments, RequestName } from '#generated/messages';
import { shelf } from '../../../server/core/world';
import type { Client } from './crowd';

/**
 * Binds a request's name to a function that makes its arguments, and returns a function that
 * writes the finished frame for a given client. The arguments are made anew each time a request is
 * written, not when the list is built, so they follow what the player has by then: at stage 12,
 * challengestage asks for 13. Where the player has nothing to name, the entries fall back on 0 or
 * an empty text, so a request still goes out. N ties the arguments to the name for the compiler,
 * while the result no longer mentions it, so that all entries fit into one list.
 */
const ask =
  <N extends RequestName>(name: N, make: (client: Client) => Arguments<N>) =>
  (client: Client): Uint8Array =>
    client.write(name, make(client));

/**
 * Makes one request for each name, all with empty arguments. Spread into the list below, each name
 * counts as a single entry, and play picks entries at random with equal chances. The fishing
 * block, in contrast, repeats its six entries eight times and so holds 48 places.
 */
const plain = (...names: PlainName[]) => names.map(name => ask(name, () => ({})));
/**
 * Keeps the names of requests that can be sent without arguments. For each name the type asks
 * whether an empty record would do as its arguments; if a field is required, the name turns into
 * never and drops out of the union. A request that gains a required field therefore no longer
 * compiles in plain, and has to move to ask with a function that fills it.
 */
type PlainName = { [N in RequestName]: Record<string, never> extends Arguments<N> ? N : never }[RequestName];

/**
 * The range that all the ranking requests here ask for: places 1 to 50.
 */
const top = () => ({ from: 1, to: 50 });
/** What the players were offered, as the server remembers it. */
const duels = shelf('duel', () => ({ offers: [] as string[] }));
/**
 * challengeOpp takes the last rank in above. As long as the list is empty, it asks for rank 0
 * instead.
 */
const ladder = shelf('ladder', () => ({ above: [] as number[] }));

/** Each as often as it stands here. */
export const requests = [
  // Fishing, again and again.
  ...Array.from({ length: 8 }, () => [
    ask('forge', () => ({ count: 1 })),
    ask('attachEquip', ({ role }) => ({ breakdown: 1, equipId: role.info.forgeEquips[0]?.eid ?? 0 })),
    ask('attachEquip', ({ role }) => ({ breakdown: 0, equipId: role.info.forgeEquips[0]?.eid ?? 0 })),
    ask('breakdown', ({ role }) => ({ equipIds: role.info.forgeEquips.map(({ eid }) => eid) })),
    ask('challengestage', ({ role }) => ({ stageId: role.info.base.curStageLevel + 1 })),
    ask('takeTaskBonuses', ({ role }) => ({ id: role.info.mainTaskId })),
  ]).flat(),
  ...plain('claimchapterreward', 'evolve', 'watchad', 'playerShare', 'takeWelfare', 'takeCreateBonuses'),
  ...plain('equipRefineLevelUp', 'expandpetinventory', 'recruitsingleelitemonster', 'recruitmultipleelitemonsters'),
  ...plain('quickTakeMailBonuses', 'quickDeleteMails', 'mountOpen', 'towerFight', 'towerRanks', 'challengeInvasion'),
  ...plain('getDuelInfo', 'refreshDuelList', 'queryChallengeList', 'refreshQunYinList'),
  ...plain('remainsBattle', 'remainsAward', 'remainsRank', 'palaceGetInfo'),
  ...plain('enterHaven', 'exitHaven', 'getHavencollectingInProgress', 'refreshHavenRandomPlayers', 'refreshHavenResource'),
  ...plain('hireAndTrainMouse', 'openTreasureHaven'),
  ...plain('getMyClanInfo', 'getClanRank', 'clanDuel', 'clanDuelBuff', 'getClanDuelDamageRank', 'clanClaimActive', 'clanMerchantBargain'),
  ...plain('clanEvolveSpeedUpReq', 'clanDuelClaimReward', 'getServerGroupList', 'enterDomainActivity', 'toSearch', 'zoneEventDone'),
  ...plain('getClanMarkMonsterList', 'getConquestInfo', 'clanSoloGetInfo', 'siegeGetDatail'),
  ...plain(
    'siegegroupPlayerRank',
    'siegeGroupScoreClanRank',
    'exitRoomHaven',
    'getClanSoloChallengeList',
    'getClanSoloCounterList',
    'siegeClanCombatPowerRank',
  ),
  ask('duel', ({ role }) => ({ opponentId: duels(role).offers[0] ?? '' })),
  ask('getDuelRank', top),
  ask('challengeOpp', ({ role }) => ({ oppRank: ladder(role).above.at(-1) ?? 0, battleModelInfo: { character: 1, phase: 1 } })),
  ask('viewRankInfo', () => ({ page: 1 })),
  ask('queryChallengeLog', () => ({ page: 1 })),
  ask('getInvasionRank', top),
  ask('getDomainPRank', top),
  ask('getDomainGRank', top),
  ask('getConquestPlayerKillRank', top),
  ask('getConquestClanScoreRank', top),
  ask('getClanSoloPlayerRanks', top),
  ask('getClanSoloClanRanks', top),
  ask('queryPlayerInfo', ({ other }) => ({ guid: other().info.base.guid })),
  ask('enterRoomHaven', ({ other }) => ({ roomPlayerId: other().info.base.guid })),
  ask('gatheringHavenResources', ({ pick }) => ({ mouseCount: 1, id: pick(6) })),
  ask('gatheringRecall', ({ pick }) => ({ mouseCount: 0, id: pick(6) })),
  ask('plunderingHavenResources', ({ other, pick }) => ({ mouseCount: 1, id: pick(6), targetPlayerId: other().info.base.guid })),
  ask('getMembersByClan', ({ other }) => ({ clanId: other().info.clan.clanInfo?.guid ?? '' })),
  ask('searchClanInfo', () => ({ keyword: '1' })),
  ask('clanBuyGoods', () => ({ goodsId: 1, count: 1 })),
  ask('sendMsgChat', () => ({ content: '今日鱼汛，谁去寒江？', channelType: 2, activityId: 0 })),
  ask('readMail', ({ role }) => ({ mailId: role.info.mails[0]?.id ?? 0 })),
  ask('palaceGetHistoryInfo', () => ({ palaceId: 1 })),
  ask('palaceLike', () => ({ likeType: 1 })),
  ask('refreshrecruitingpets', () => ({ isADS: 0 })),
  ask('recruitpet', ({ role }) => ({ petPosition: 1, petProtoId: role.info.base.recruitingPets[0]?.petProtoId ?? 0 })),
  ask('leveluppet', ({ role }) => ({ petId: role.info.petModuleInfo.pet[0]?.id ?? 0 })),
  ask('summonpet', ({ role }) => ({ petId: role.info.petModuleInfo.pet[0]?.id ?? 0 })),
  ask('mountUpgrades', () => ({ count: 1 })),
  ask('veinLearn', () => ({ count: 1 })),
  ask('recruitMagicWeapon', () => ({ consumptionCount: 1, isAds: false })),
  ask('togglepetlock', ({ role }) => ({ isLocked: 0, petId: role.info.petModuleInfo.pet[0]?.id ?? 0 })),
  ask('veinExcite', () => ({ count: 1 })),
  ask('discardGems', ({ role }) => ({ gemsIds: role.info.veinInfo.pendingGems.map(({ gid }) => gid) })),
  ask('theurgyDerive', () => ({ count: 1 })),
  ask('shopBuy', () => ({ id: 1, num: 1 })),
  ask('strongerPraise', () => ({ praise: 1 })),
];
