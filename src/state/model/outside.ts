// Stand-ins for the parts of the client that the player model asks, until they are there.
import type {
  ActivationSys,
  EliteMonsterElitemonster,
  EliteMonsterItems,
  ItemsItem,
  MagicWeaponTreasureShapeDescription,
  PetItems,
  PetLevel,
  PetSoulSculpting,
  StageItems,
  TaskItem,
  TheurgySeal,
  TheurgyTheurgy,
  TickerTicker,
} from '#generated/tables';
import type { PointRedType } from '../../vocabulary/PointRedType';
import type { DynamicActivity } from './records';

export interface BonuseItem {
  readonly type: string;
}
interface PayGift {
  readonly fixItems: string;
  readonly giftGroupId: string;
  readonly buyCount: string;
}
type Id = number | string;
const within = (id: Id, from: number, to: number) => Number(id) >= from && Number(id) <= to;

export const LocaleData = {
  isItem: (id: Id) => within(id, 100001, 199999),
  isEquip: (id: Id) => within(id, 100000001, 999999999),
  isPet: (id: Id) => within(id, 10001, 19999),
  isEliteMonster: (id: Id) => within(id, 20001, 24999),
  isEliteMonsterDebris: (id: Id) => within(id, 25001, 29999),
  isTheurgySeal: (id: Id) => within(id, 40001, 49999),
  isMagicWeaponFrag: (id: Id) => within(id, 75001, 79999),
  getItemProto: (_id: Id): ItemsItem | undefined => undefined,
  getPetProto: (_id: Id): PetItems | undefined => undefined,
  getEliteMonsterProto: (_id: Id): EliteMonsterElitemonster | undefined => undefined,
  getEliteMonsterDebProto: (_id: Id): EliteMonsterItems | undefined => undefined,
  getTheurgyById: (_id: Id): TheurgyTheurgy | undefined => undefined,
  getTheurgSealByItemId: (_id: Id): TheurgySeal | undefined => undefined,
  getMagicWeaponProto: (_id: Id): MagicWeaponTreasureShapeDescription | undefined => undefined,
  getMagicWeaponFragProto: (_id: Id): MagicWeaponTreasureShapeDescription | undefined => undefined,
  getPetSoulSculpting: (_protoId: Id): readonly PetSoulSculpting[] => [],
  getPetLevelByIdLevel: (_id: Id, _level: number): PetLevel | undefined => undefined,
  getPayGiftItem: (_id: Id): PayGift | undefined => undefined,
  getPayChooseBonuseItemsByGroup: (_group: Id): BonuseItem[] => [],
  getPayChooseBonuseItems: (_option: Id): BonuseItem[] => [],
  getStageItem: (_id: Id): StageItems | undefined => undefined,
  getTaskRoot: (_id: Id): TaskItem | undefined => undefined,
  getTickerItem: (_id: Id): TickerTicker | undefined => undefined,
  getActivation: (_id: Id): ActivationSys | undefined => undefined,
};

export const LocaleUser = { setUserId(_id: string): void {} };

const tree = {
  updatePointChild(_type: PointRedType, _upid?: number): void {},
  createDynaActivityBranch(_activity: DynamicActivity): void {},
  removeDynaActivityBranch(_activity: DynamicActivity): void {},
};
export const PointRedData = { getInstance: () => tree };

const session = {
  kickClose(): void {},
  send(_callback: (reply: { errorcode: number }) => void, _name: 'siegeGetDatail'): void {},
};
export const GameServer = {
  getInstance: () => session,
  getLoginParams: (): { readonly serverItem: { readonly serverId: number; readonly name: string } } | undefined => undefined,
};

export const PlatformAPI = {
  isBinaryExamine: (): boolean => false,
  doSdkSubmit(_callback: (reply: { errmsg?: string }) => void, _role: object): void {},
  doSdkOnShareGame(_callback: null, _query: unknown): void {},
  tumoMd(_point: string): void {},
};

export const AudioManager = { playEFT(_path: string): void {} };

export const UtilsUI = {
  showMsgTip(_message: unknown): void {},
  showMsgPower(_power: string, _powernew: string): void {},
  showItemReward(_reward: { bonuseItems?: BonuseItem[]; rebateBonuseItems?: BonuseItem[] | undefined }): void {},
  showJumpItems(_reward: { bonuseString: string }): void {},
  showEnterGameSend(_type?: number): void {},
  getRebateBonuseItems: (): BonuseItem[] | undefined => undefined,
  getMonthCardGiveBonuseItems: (_card: string, _kind: string): BonuseItem[] => [],
};

export const UtilsTool = {
  stringFormat: (format: string, values: readonly unknown[]) =>
    format.replace(/\{(\d+)\}/g, (_, index) => String(values[Number(index)] ?? '')),
  getUnixTimeMilliseconds: (text: string) => new Date(text.replace(' ', 'T')).getTime(),
};

export const now = (): number => Date.now();
