import type { PlayerBase, PlayerFullInfo } from '#generated/messages';

const newBase = (): PlayerBase => ({
  ...{ guid: 'me', uid: '1', name: '阿青', renameNum: 1, sex: 1, welcome: 0, ip: '', level: 1, phase: 1, exp: 0 },
  ...{ money: 0, physical: 0, stone: 100, chance: '120', combatPower: '500', totalCharge: 0 },
  ...{ character: 1, appearance: 0, avatar: 0, avatarBorder: 0, chatBubble: 0, title: 0, mountType: 0, mountSkin: 0 },
  ...{ curStageLevel: 4, curChapterReward: 0, evolutionLevel: 1, evolveFinishTime: 0, qunyinRefreshCount: 0 },
  ...{ summonPet: 0, recruitingPets: [], petBackpackCapacity: 0, petPitySystemId: 0, petPitySystemCount: 0 },
  ...{ petConsumption: 0, petConsumptionReward: [], eliteMonsterTeam: [], eliteMonsterBattleTeamId: 1 },
  ...{ elityMonsterDrawCardReward: [], elityMonsterDrawCardRewardCount: 0, elityMonsterPitySystemCount: 0 },
  ...{ theurgyDeriveSpecialCount: 0, theurgyDeriveSpecialBonusesList: '' },
});
/** Somebody who has just begun, for tests. */
export const newPlayer = (): PlayerFullInfo => ({
  base: newBase(),
  ...{ items: [], forgeEquips: [], battleEquips: [], equipRefines: [], clan: {}, activation: { sys: [] } },
  equipRefineInfo: { level: 0, phase: 0, slot: 1, addId: 0 },
  veinInfo: { veinLevel: 1, veinExp: 0, learnLevel: 0, battleGems: [], pendingGems: [], attrs: [] },
  goldFinger: { score: 0, forge: 0, ids: [], param: [] },
  petModuleInfo: { pet: [], petADSCount: 0, petDrawCount: 0, ownerPetRecord: [], activityPetEncyclopedia: [] },
  elitemonsterInfo: {
    ...{ elitemonster: [], elitemonsterDebris: [], activityEliteMonsterAttrs: [], activityEliteMonsterEncyclopedia: [] },
    eliteMonsterRecruitLimit: 0,
  },
  theurgyInfo: { theurgies: [], theurgyFrag: [], theurgySeal: [], theurgyCatalog: [], guaranteedCount: 0 },
  magicWeaponModuleInfo: {
    ...{ magicWeapon: [], magicWeaponDebris: [], magicWeaponAttrs: [], magicWeaponEncyclopedia: [] },
    ...{ magicWeaponADSCount: 0, magicWeaponFreeRecruit: 0, magicWeaponSafeCount: 0, magicWeaponTotalCount: 0 },
  },
  companionData: {
    ...{ stamina: 0, staminaRecoverTime: 0, nextStaminaRecoverTime: 0 },
    ...{ companions: [], companionCounter: [], companionSkins: [], companionAttrs: [], companionSkinAttrs: [] },
  },
  ...{ mails: [], chatHistory: {}, blacklist: [], ad: [], breakTask: [], xianyuanTask: [], factionTask: [], inviteTask: [] },
  ...{ mainTaskId: 0, mainState: 0, mainCount: 0, finishCount: 0, rebateTaskId: 0, rebateState: 0, rebateCount: 0 },
  ...{ activityStates: [], activityGlobalStates: [], activityOpenStates: [], dynamicActivityParams: [] },
  ...{ personalization: [], personalizationAttr: [], playerEntityAttr: [], isTakeCreateBonuses: false },
  ...{ xyGift: [], rebateGift: [], module: [], xyflTakes: [], palaceBuyGoods: [] },
  ...{ funds: {}, monthCard: 0, monthCardDays: 0, monthCardTake: 0, lifeCard: 0, lifeCardTake: 0, petCard: 0, petCardTake: 0 },
  ...{ eliteMonsterCardTake: 0, theurgyCardTake: 0, xyTime: 0, xyBuyCount: 0, hasTakeFreeXy: 0, score: 0, xyTakeMax: 0 },
});
