// A player for the model's tests: what the model tells the rest of the client is written down instead of done.
import { vi } from 'vitest';
import type { PlayerBase, PlayerFullInfo } from '#generated/messages';
import type { PointRedType as DotType } from '../../vocabulary/PointRedType';
import type { GameServerData as Model } from '../GameServerData';
import type { Pushed, PushName, Reply, RequestName, Sent } from './group';

const told = vi.hoisted(() => ({ log: [] as string[], open: new Set<string>(), statics: new Map<string, object>() }));
const tell = (...words: unknown[]) =>
  void told.log.push(words.map(word => (typeof word === 'string' ? word : JSON.stringify(word))).join(' '));

vi.mock('../../foundation/views', () => {
  const open = (name: string, ...args: unknown[]) => tell('open', name, ...args);
  return {
    open,
    update: (name: string, ...news: unknown[]) => tell('update', name, ...news),
    opened: (name: string) => (told.open.has(name) ? {} : undefined),
    statics: (name: string) => told.statics.get(name),
    atOnce: { openAnotherAbove: open },
  };
});
vi.mock('../../foundation/platform/extras', () => ({
  doSdkSubmit: (_callback: unknown, { envType }: { envType: string }) => tell('role', envType),
  doSdkOnShareGame: () => {},
  tumoMd: (point: string) => tell('point', point),
}));
vi.mock('../../foundation/platform/updateDocument', () => ({ isBinaryExamine: () => false }));
vi.mock('../../foundation/GameServer', () => ({
  GameServer: { getLoginParams: () => null, getInstance: () => ({ kickClose: () => tell('kicked') }) },
}));
vi.mock('../../foundation/request', () => ({ fetch: (name: string) => tell('ask', name) }));
vi.mock('../../foundation/AudioManager', () => ({ AudioManager: { playEFT: (path: string) => tell('sound', path) } }));
vi.mock('../../foundation/ui/flow', () => ({ showMsgTip: (message: unknown) => tell('tip', message) }));
vi.mock('../../foundation/ui/enterGame', () => ({ showEnterGameSend: (type: number) => tell('fetch', type) }));
vi.mock('../PointRedData', async () => {
  const { PointRedType } = await import('../../vocabulary/PointRedType');
  const names = new Map<DotType, string>(Object.entries(PointRedType).map(([name, type]) => [type, name]));
  const tree = {
    initPointTree: () => tell('dots anew'),
    updatePointChild: (type: DotType, upid?: number) => tell('dot', names.get(type) ?? '?', ...(upid === undefined ? [] : [upid])),
    createDynaActivityBranch: ({ id }: { id: number }) => tell('branch', id),
    removeDynaActivityBranch: ({ id }: { id: number }) => tell('no branch', id),
  };
  return { PointRedData: { getInstance: () => tree } };
});

const { GameServerData } = await import('../GameServerData');
const { LocaleData } = await import('../LocaleData');
const { openStage } = await import('../../engine/stage');
const { createHeadlessHost } = await import('../../engine/headless');
const { HeadlessScreen } = await import('../../engine/HeadlessScreen');
const { setReporter } = await import('../../engine/report');

/** Seconds on the clocks of device and server. */
export const clock = { now: 1_700_000_000 };
openStage(createHeadlessHost({ now: () => clock.now * 1000 }), new HeadlessScreen());
setReporter(error => tell('error', error instanceof Error ? error.message : String(error)));

type Rows = readonly Readonly<Record<string, string>>[];
const section = (name: string, rows: Rows) => ({ [`_${name}`]: [{ _item: rows }] });
const documents: Readonly<Record<string, object>> = {
  Items: {
    _item: [
      { id: '120001', subType: '1' },
      { id: '120014', subType: '1' },
      { id: '130001', subType: '2002' },
    ],
  },
  Task: {
    _item: [
      { id: '5', type: '1' },
      { id: '61', type: '6' },
    ],
  },
  Stage: section('items', [{ id: '5', chapter_id: '1', stage_id: '5' }]),
  Ticker: { _ticker: [{ _ticker: [{ id: '1', content: '{0} 钓到了 {2}{9}' }] }] },
};
LocaleData.attach(table => ({ _root: [{ ...documents[table] }] }));

const noFund = () => ({ awardId: 0, awardExtraId: 0 });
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
  funds: { level: noFund(), stage: noFund(), evolution: noFund(), tower: noFund(), dhama: noFund() },
  ...{ monthCard: 0, monthCardDays: 0, monthCardTake: 0, lifeCard: 0, lifeCardTake: 0, petCard: 0, petCardTake: 0 },
  ...{ eliteMonsterCardTake: 0, theurgyCardTake: 0, xyTime: 0, xyBuyCount: 0, hasTakeFreeXy: 0, score: 0, xyTakeMax: 0 },
});

const call = (name: string, ...args: unknown[]): void => {
  const model = GameServerData.getInstance();
  const hook: unknown = Reflect.get(model, name);
  if (typeof hook !== 'function') throw new Error(`the model has no ${name}`);
  hook.apply(model, args);
};

type Some<T> = { [K in keyof T]?: T[K] | undefined };

/** A reply arrives, as far as the model reads it. */
export const answer = <N extends RequestName>(name: N, reply: Some<Reply<N>>, sent: Some<Sent<N>> = {}): void =>
  call(`on_${name}`, reply, sent);
/** A push arrives. */
export const push = <N extends PushName>(name: N, body: Some<Pushed<N>>): void => call(`env_${name}`, body);

/** Enters the game, or enters it again. */
export const enter = (changes: Partial<PlayerFullInfo> = {}, base: Partial<PlayerBase> = {}): Model => {
  const player = newPlayer();
  answer('entergame', { errorcode: 0, info: { ...player, ...changes, base: { ...player.base, ...base } }, time: clock.now });
  told.log = [];
  return GameServerData.getInstance();
};

/** What the rest of the client was told since the last time this was asked. */
export const heard = (): string[] => told.log.splice(0);
/** Views that are open, and classes that exist. */
export const { open: openViews, statics: viewClasses } = told;

export const restart = (): void => {
  GameServerData.destroyInstance();
  clock.now = 1_700_000_000;
  openViews.clear();
  viewClasses.clear();
  told.log = [];
};
