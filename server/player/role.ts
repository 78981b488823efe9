import type { PlayerBase, PlayerFullInfo } from '#generated/messages';
import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import type { Maker, Server } from '../core/server';
import { countFree } from './arts';
import { equipSlots } from './equipment';
import { nameRole } from './names';
import { refreshesToMythic } from './pets';

/** Lists of attributes are complete from the start. */
const noAttributes = (length: number): string[] => new Array<string>(length).fill('0');

/** What lies in the bag of somebody who has just picked up the rod. */
const firstItems = [{ protoId: 120001, count: 30 }] as const;
const noTeam = '0;0;0';

const makeBase = (server: Maker, character: number): PlayerBase => ({
  guid: String(server.world.nextNumber()),
  uid: String(server.world.nextNumber()),
  name: nameRole(server),
  renameNum: 0,
  sex: 1,
  welcome: 0,
  ip: '',
  level: 1,
  phase: 1,
  exp: 0,
  money: 0,
  physical: 0,
  stone: 0,
  chance: '0',
  combatPower: '0',
  totalCharge: 0,
  character,
  appearance: 0,
  avatar: 0,
  avatarBorder: 0,
  chatBubble: 0,
  title: 0,
  mountType: 0,
  mountSkin: 0,
  curStageLevel: 0,
  curChapterReward: 0,
  evolutionLevel: 1,
  evolveFinishTime: 0,
  summonPet: 0,
  recruitingPets: server.tables
    .settings('Pet')
    .initial_pet_refresh.split(',')
    .map(id => ({ petProtoId: Number(id), state: 1 })),
  petBackpackCapacity: Number(server.tables.settings('Pet').backpack_initial),
  petPitySystemId: 0,
  petPitySystemCount: 0,
  petConsumption: 0,
  petConsumptionReward: [{ id: 1, bonuses: [] }],
  eliteMonsterTeam: [{ eliteMonsterId: noTeam }, { eliteMonsterId: noTeam }, { eliteMonsterId: noTeam }],
  eliteMonsterBattleTeamId: 1,
  elityMonsterDrawCardReward: [],
  elityMonsterDrawCardRewardCount: 0,
  elityMonsterPitySystemCount: 0,
  theurgyDeriveSpecialCount: 0,
  theurgyDeriveSpecialBonusesList: '',
  qunyinRefreshCount: 0,
});

/** What a newcomer starts with. Daily counters are filled as his first day begins. */
export const makeRole = (server: Maker, character: number): PlayerFullInfo => ({
  base: makeBase(server, character),
  items: firstItems.map(item => ({ id: server.world.nextNumber(), ...item })),
  forgeEquips: [],
  battleEquips: [],
  equipRefineInfo: { level: 0, phase: 1, slot: 0, addId: 0 },
  equipRefines: Array.from({ length: equipSlots }, (_, place) => ({
    slot: place + 1,
    level: 0,
    phase: 1,
    levelAttr: noAttributes(3),
    phaseAttr: noAttributes(3),
  })),
  veinInfo: { veinLevel: 1, veinExp: 0, learnLevel: 0, battleGems: [], pendingGems: [], attrs: noAttributes(16) },
  goldFinger: { score: 0, forge: 0, ids: [], param: [] },
  clan: {},
  petModuleInfo: { pet: [], petADSCount: 0, petDrawCount: refreshesToMythic, ownerPetRecord: [], activityPetEncyclopedia: [] },
  elitemonsterInfo: {
    elitemonster: [],
    elitemonsterDebris: [],
    activityEliteMonsterAttrs: noAttributes(27),
    activityEliteMonsterEncyclopedia: [],
    eliteMonsterRecruitLimit: 0,
  },
  theurgyInfo: { theurgies: [], theurgyFrag: [], theurgySeal: [], theurgyCatalog: [], guaranteedCount: 0 },
  magicWeaponModuleInfo: {
    magicWeapon: [],
    magicWeaponDebris: [],
    magicWeaponAttrs: [],
    magicWeaponEncyclopedia: [],
    magicWeaponADSCount: 0,
    magicWeaponFreeRecruit: 0,
    magicWeaponSafeCount: 0,
    magicWeaponTotalCount: 0,
  },
  companionData: {
    stamina: Number(server.tables.rows('Companion.stamina')[0]?.maxStamina),
    staminaRecoverTime: 0,
    nextStaminaRecoverTime: 0,
    companions: [],
    companionCounter: server.tables.rows('Companion.companion').map(row => ({
      id: Number(row.id),
      counterKey: row.unlockCounterKey,
      nowValue: 0,
      targetValue: Number(row.unlockCounterValue),
    })),
    companionSkins: [],
    companionAttrs: noAttributes(23),
    companionSkinAttrs: noAttributes(23),
  },
  activation: { sys: [] },
  mails: [],
  chatHistory: {},
  blacklist: [],
  mainTaskId: 0,
  mainState: 0,
  mainCount: 0,
  finishCount: 0,
  rebateTaskId: 0,
  rebateState: 0,
  rebateCount: 0,
  breakTask: [],
  xianyuanTask: [],
  factionTask: [],
  inviteTask: [],
  ad: [],
  activityStates: [],
  activityGlobalStates: [],
  activityOpenStates: [],
  dynamicActivityParams: [],
  personalization: [],
  personalizationAttr: noAttributes(30),
  playerEntityAttr: noAttributes(ENTITIATTR.MAX),
  isTakeCreateBonuses: false,
  xyGift: [],
  rebateGift: [],
  module: [],
  funds: {},
  monthCard: 0,
  monthCardDays: 0,
  monthCardTake: 0,
  lifeCard: 0,
  lifeCardTake: 0,
  eliteMonsterCardTake: 0,
  theurgyCardTake: 0,
  petCard: 0,
  petCardTake: 0,
  xyTime: 0,
  xyBuyCount: 0,
  hasTakeFreeXy: 0,
  score: 0,
  xyTakeMax: 0,
  xyflTakes: [],
  palaceBuyGoods: [],
});

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null && !Array.isArray(value);

const complete = (old: object, fresh: object): void => {
  for (const [name, value] of Object.entries(fresh)) {
    const own: unknown = Reflect.get(old, name);
    if (own === undefined) Reflect.set(old, name, structuredClone(value));
    else if (isRecord(own) && isRecord(value)) complete(own, value);
  }
};

/** Roles that an older server has saved get what newcomers have had since. */
export const completeRoles = (server: Server): void => {
  const { players } = server.world;
  if (!players.size) return;
  const fresh = makeRole(server, 1);
  for (const { info } of players.values()) {
    complete(info, fresh);
    for (const seal of info.theurgyInfo.theurgySeal) countFree(info, seal);
  }
};
