/*
 * Lays out the red-dot tree as plain nested objects, which `PointNode` turns into nodes: a key is
 * the node's type, an object its children, a function the question of a leaf. The questions look
 * their view up only when they are called, so loading the layout asks nothing. A branch from the
 * map below is built with the upid and params of one fund or activity, and the constructor hands
 * both down to every node in it; this is how one shape serves several activities and `askFor`
 * learns which is meant. Nodes of the fixed tree have no need of params, and `ask` ignores them.
 */
import { ACTIVITY_CLASZ } from '../../vocabulary/constants/systems';
import { PointRedType } from '../../vocabulary/PointRedType';
import { type Ask, answer, ask, askFor, either } from './ask';

/** What hangs below a node: further nodes, what a leaf asks, or `never` for a leaf that stays as it is. */
export type Below = Ask | typeof never | { readonly [Name in keyof typeof PointRedType]?: Below };
/**
 * `PointNode` reads null as no children and no question, and each update then sets the leaf to not
 * red. It is still a node, so `find` returns it and a button can follow it; with the key left out
 * there would be nothing to attach to. It also adds nothing to its parent: LyPayExquisiteCards is
 * red exactly when LyPayExquisiteCardsMonth is, because its other child is a leaf of this kind.
 */
const never = null;

/**
 * Two leaves share this question, LyPayMonthCard and LyPayExquisiteCardsMonth, so both ways in
 * follow the same rule. Each leaf still keeps its own value, and an update asks only the leaves
 * below its target: one aimed at LyPayAllEntry leaves the dot under LyPayExquisite as it was. The
 * second card is asked only when the first says no. Should the first question throw, the second is
 * not reached, and the whole leaf counts as not red.
 */
const card = either(ask('LyPayMonthCard', 'isViewRedPointMonth'), ask('LyPayMonthCard', 'isViewRedPointLife'));
/**
 * Used for totalDay, right below LyPayAllEntry, and for LyPayExquisiteDailyLeiActDay, three levels
 * below LyPayExquisite. A yes climbs the whole way in one update, since children are brought in
 * line before their parents: first LyPayExquisiteDailyLeiAct, whose other child is never red, then
 * LyPayExquisiteDaily, then LyPayExquisite. Only an answer of exactly `true` counts, so a view
 * that returns a count or an object leaves the dot dark.
 */
const dayCharge = ask('LyPayAllEntry', 'isTotalDayViewRedPoint');
/**
 * Also asked by LyPayExquisiteDailyMain, so the view that answers need not be the one the node is
 * named after. The member is checked against the view's static members at compile time once the
 * view is listed in `views`; until then any string is accepted. At run time a view that is not
 * found means not red, while a found view without the member throws, which `PointNode` reports
 * once for each leaf and then counts as not red.
 */
const dailyGift = ask('LyPayGiftDaily', 'isViewRedPoint');

/** The nodes that are always there, below the root. */
export const tree: Below = {
  LySetting: { LyPalaceGrantTips: { LyPalaceGrant: ask('LyPalaceGrant', 'isViewRedPoint') } },
  LyMount: { LyMountSkin: ask('LyMountSkin', 'isViewRedPoint'), LyMountLevelUp: ask('LyMount', 'isViewRedPointLevelUp') },
  LyHomeList: {
    LyPalaceMain: {
      LyPalaceRoom: ask('LyPalaceMain', 'isViewRedPointRoom'),
      LyPalaceDianZan: ask('LyPalaceMain', 'isViewRedPointDianZan'),
    },
    LyHaven: ask('LyHaven', 'isViewRedPoint'),
    LyEquipRefine: {
      LyEquipRefineBreak: ask('LyEquipRefine', 'isRedPointBreak'),
      LyEquipRefineLevelUp: ask('LyEquipRefine', 'isRedPointLevelUp'),
      LyEquipRefineBrokenLen: ask('LyEquipRefine', 'isRedPointBrokenLen'),
    },
    LyCompanion: {
      LyCompanionInfo: ask('LyCompanion', 'isViewRedPoint'),
      LyCompanionBattle: ask('LyCompanion', 'isViewRedPointBattle'),
    },
    LyCharacter: ask('LyCharacter', 'isViewRedPoint'),
    LyBackPack: { LyBackPackMerge: ask('LyBackPack', 'isViewPointMerge') },
  },
  LyChallengeList: {
    LyChallengeDuel: { LyChallengeDuelMatch: ask('LyChallengeDuelMatch', 'isViewRedPoint') },
    LyActivityKingMonster: ask('LyActivityKingMonster', 'isViewRedPoint'),
    LyActivityInvasion: { LyActivityInvasionBattle: ask('LyActivityInvasion', 'isViewRedPoint') },
    LyActivityMonsterTower: { LyActivityMonsterTowerBattle: ask('LyActivityMonsterTower', 'isViewRedPointBattle') },
    LyCrossQunYin: ask('LyCrossQunYin', 'isViewRedPoint'),
    LyRemains: { LyRemainsRank: ask('LyRemains', 'isViewRedPoint'), LyRemainsTask: ask('LyRemains', 'isViewRedPoint1') },
  },
  LyStage: { LyStageBattle: ask('LyStage', 'isViewRedPointBattle'), LyStageReward: ask('LyStageReward', 'isViewRedPoint') },
  LyActivityMonsterTowerAuto: ask('LyActivityMonsterTower', 'isViewRedPointAuto'),
  LyPayFirstGift: {
    LyPayFirstGiftDay: ask('LyPayFirstGift', 'isViewRedPointDay'),
    LyPayFirstGiftGroup: ask('LyPayFirstGift', 'isViewRedPointGroup'),
  },
  LyPaySevenGiftGroup: ask('LyPaySevenGiftGroup', 'isViewRedPoint'),
  LyPayAllEntry: {
    LyPayGiftDaily: dailyGift,
    LyPayGiftDailyChoose: ask('LyPayGiftDailyChoose', 'isViewRedPoint'),
    LyPayMonthCard: card,
    totalCharge: ask('LyPayAllEntry', 'isTotalChargeViewRedPoint'),
    totalDay: dayCharge,
  },
  LyPayExquisite: {
    LyPayExquisiteDaily: {
      LyPayExquisiteDailyLeiAct: { LyPayExquisiteDailyLeiActTotal: never, LyPayExquisiteDailyLeiActDay: dayCharge },
      LyPayExquisiteDailyMain: dailyGift,
    },
    LyPayExquisiteLeiTotal: ask('LyPayExquisite', 'isViewRedPointLeiTotal'),
    LyPayExquisiteCards: { LyPayExquisiteCardsMonth: card, LyPayExquisiteCardsWeek: never },
    LyPayExquisiteFundAll: never,
  },
  LyFriendInvite: ask('LyFriendInvite', 'isViewRedPoint', false),
  LyTreeRebate: {
    LyTreeRebatePool: ask('LyTreeRebate', 'isViewRedPointPool'),
    LyTreeRebateTask: ask('LyTreeRebate', 'isViewRedPointTask'),
    LyTreeRebateGift: ask('LyTreeRebateGift', 'isViewRedPoint'),
  },
  LyActivityOpenRank: { LyActivityOpenRankBonuse: ask('LyActivityOpenRank', 'isViewRedPointBonuse') },
  LyFairyGift: {
    LyFairyGiftScore: ask('LyFairyGift', 'LyFairyGiftScore'),
    LyFairyGiftTask: ask('LyFairyGift', 'LyFairyGiftTask'),
    LyFairyGift3: ask('LyFairyGift', 'LyFairyGift3'),
  },
  LyConquestSeek: {
    LyConquestSeekWiner: ask('LyConquestSeekWiner', 'isViewRedPoint'),
    LyConquestSeekTask: ask('LyConquestSeekTask', 'isViewRedPoint'),
    LyConquestSeekReward: ask('LyConquestSeekRankReward', 'isViewRedPoint'),
  },
  LyActivitySevenDays: ask('LyActivitySevenDays', 'isViewRedPoint'),
  LyEliteMonster: {
    LyEliteMonsterDraw: {
      LyEliteDraw: ask('LyEliteDraw', 'isViewRedPoint'),
      LyEliteCard: ask('LyPayUniteWeekCard', 'isViewRedPointElite'),
    },
    LyEliteFullDer: ask('LyEliteMonster', 'isViewRedPointFull'),
    LyEliteMonsterGroup: ask('LyEliteGroup', 'isViewRedPoint'),
  },
  LyTheurgy: {
    LyTheurgyDrawBtn: { LyTheurgyDrawADbtn: ask('LyTheurgyDraw', 'freeADBtn'), LyTheurgyDrawTenbtn: ask('LyTheurgyDraw', 'tenDrawBtn') },
    TheurgyRed: ask('LyTheurgy', 'isNoUpSeal'),
    LyTheurgyGroup: ask('LyTheurgyGroup', 'isViewRedPointGroup'),
  },
  LyPet: { LyPetAD: ask('LyPet', 'isViewRedPointAd'), LyPetLevel: ask('LyPet', 'isViewRedPointLevel') },
  LyBreakStage: {
    LyBreakStageBreak: ask('LyBreakStage', 'isViewRedPointBreak'),
    LyBreakStageTake: ask('LyBreakStage', 'isViewRedPointTake'),
  },
  LyGoldFinger: {
    LyGoldFingerPump: ask('LyGoldFinger', 'isViewRedPointPump', false),
    LyGoldFingerLevel: {
      LyGoldFingerUpgrade: ask('LyGoldFingerUpgrade', 'isViewRedPointUpgrade'),
      LyGoldFingerCanUse: ask('LyGoldFingerUpgrade', 'isViewRedPointCanUse'),
    },
  },
  LyEvolution: { LyEvolutionLevelUp: ask('LyEvolution', 'cnaUpLevel'), LyEvolutionSpeed: ask('LyEvolution', 'canAddSpeed') },
  LyVein: { LyVeinSatori: ask('LyVeinSatori', 'learnNumber'), LyVeinStimule: ask('LyVein', 'isViewRedPointStimule') },
  LyDemonPath: ask('LyDemonPath', 'inViewRedPoint'),
  LyClan: {
    LyClanShop: ask('LyClanShop', 'isViewRedPoint'),
    LyClanApply: ask('LyClanApply', 'isViewRedPoint'),
    LyClanTask: { LyClanTaskGet: ask('LyClanTask', 'isViewRedPoint'), LyClanTaskEvolve: ask('LyClanTask', 'isViewRedPointEvolve') },
    LyClanBattle: {
      LyClanBattleDuel: ask('LyClanBattle', 'isViewRedPointDuel'),
      LyClanBattleTask: ask('LyClanBattleTask', 'isViewRedPointTask'),
      LyClanBattleReward: ask('LyClanBattleReward', 'isViewRedPointReward'),
    },
    LyClanMerchant: ask('LyClanMerchant', 'isViewRedPoint'),
  },
  LyClanSolo: {
    LyClanSoloPhysical: ask('LyClanSolo', 'isViewRedPoint'),
    LyClanSoloShop: ask('LyClanSoloShop', 'isViewRedPointShop'),
    LyClanSoloGift: ask('LyClanSoloGift', 'isViewRedPointGift'),
    LyClanSoloTask: ask('LyClanSoloTask', 'isViewRedPointTask'),
    // The pass has no way in: nobody is called to it.
    LyClanSoloPassport: never,
  },
  LyBrumeIsle: {
    LyBrumeIsJoin: {
      LyBrumeIsMarkGet: ask('LyBrumeIsle', 'isRedPointMarkDie'),
      LyBrumeFullPower: ask('LyBrumeIsle', 'isRedPointFullPower'),
    },
    LyBrumeIsFire: ask('LyBrumeIsleFire', 'isRedPoint'),
    LyBrumeIsGift: ask('LyBrumeIsleGift', 'inViewRedPointGift'),
  },
  LyGrabCity: {
    LyGrabCityReady: ask('LyGrabCityReady', 'isRedPoint'),
    LyGrabCityGift: ask('LyGrabCityGift', 'inViewRedPointGift'),
    LyGrabCityHelp: ask('LyGrabCityClanHelp', 'isRedPointView'),
  },
  LyMagicWeapon: { LyMagicWeaponUporAct: ask('LyMagicWeapon', 'isRedPoint') },
};

/**
 * The one state that lights a fund's dot. It needs a comparison of its own, because `ask` and
 * `askFor` accept nothing but `true`, and `1 === true` is false: with them a fund would stay dark
 * even in this state. The comparison is strict here too, so a state given as the string '1' would
 * not match.
 */
const CLAIMABLE = 1;
/**
 * `code` is the params of the node that asks, so two funds of the same type run this one function
 * and differ only in what they pass. Both fund types ask LyPayFunds, also the one under
 * LyPayExquisiteFunds. While that view is not found the answer is undefined, which is not 1, and
 * the dot stays dark. As a function and not an object, it makes the fund's node a leaf without
 * children.
 */
const fund: Ask = code => answer('LyPayFunds', 'getFundState', code) === CLAIMABLE;

/** What comes and goes: a leaf for each fund, a branch for each activity that the server has made. */
export const branches: ReadonlyMap<PointRedType, Below> = new Map<PointRedType, Below>([
  [PointRedType.LyPayFunds, fund],
  [PointRedType.LyPayExquisiteFunds, fund],
  [
    PointRedType.LyActivityOpenCelebration,
    {
      LyActivityOpenCelebrationScore: askFor('LyActivityOpenCelebration', 'isViewRedPointScore'),
      LyActivityOpenCelebrationTask: askFor('LyActivityOpenCelebration', 'isViewRedPointTask'),
      LyActivityOpenCelebrationGifts: askFor('LyActivityOpenCelebration', 'isViewRedPointGifts'),
    },
  ],
  [
    PointRedType.LyActivityReincarnationHall,
    {
      LyActivityReincarnationHallTask: askFor('LyActivityReincarnationHall', 'isViewRedPointTask'),
      LyActivityReincarnationHallGifts: askFor('LyActivityReincarnationHall', 'isViewRedPointGifts'),
    },
  ],
  [
    PointRedType.LyActivityFortune,
    {
      LyActivityFortuneDraw: askFor('LyActivityFortune', 'isViewRedPointDraw'),
      LyActivityFortuneDraw10: askFor('LyActivityFortune', 'isViewRedPointDraw', 10),
      LyActivityFortuneScore: askFor('LyActivityFortune', 'isViewRedPointScore'),
      LyActivityFortuneTask: askFor('LyActivityFortune', 'isViewRedPointTask'),
      LyActivityFortuneGifts: askFor('LyActivityFortune', 'isViewRedPointGifts'),
    },
  ],
  [
    PointRedType.LyEliteAttack,
    {
      LyEliteAttackTask: askFor('LyEliteAttack', 'inViewRedPointTask'),
      LyEliteAttackGift: askFor('LyEliteAttack', 'inViewRedPointGift'),
      LyEliteAttackToUp: askFor('LyEliteAttack', 'inViewRedPointToUp'),
    },
  ],
  [
    PointRedType.LyBuddyMass,
    {
      LyBuddyMassTask: askFor('LyBuddyMass', 'inViewRedPointTask'),
      LyBuddyMassGift: askFor('LyBuddyMass', 'inViewRedPointGift'),
      LyBuddyMassScore: askFor('LyBuddyMass', 'inViewRedPointFullScore'),
    },
  ],
  [
    PointRedType.LyPsychicInsight,
    {
      LyPsychicInsightTask: askFor('LyPsychicInsight', 'inViewRedPointTask'),
      LyPsychicInsightShenmai: askFor('LyPsychicInsight', 'inViewRedPointShenmai'),
      LyPsychicInsightGift: askFor('LyPsychicInsight', 'inViewRedPointGift'),
    },
  ],
]);

/** The branch of an activity, by its class; fixed activities may have none. */
export const activityBranches: ReadonlyMap<number | undefined, PointRedType> = new Map([
  [ACTIVITY_CLASZ.OPENCELEBRATION, PointRedType.LyActivityOpenCelebration],
  [ACTIVITY_CLASZ.FORTUNE, PointRedType.LyActivityFortune],
  [ACTIVITY_CLASZ.REINCARNATIONHALL, PointRedType.LyActivityReincarnationHall],
  [ACTIVITY_CLASZ.ELITEMONSTOR_LL, PointRedType.LyEliteAttack],
  [ACTIVITY_CLASZ.BUDDYMASS, PointRedType.LyBuddyMass],
  [ACTIVITY_CLASZ.PSYCHICINSIGHT, PointRedType.LyPsychicInsight],
]);
