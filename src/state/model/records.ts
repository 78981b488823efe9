import type {
  ActivityGlobalState,
  ActivityOpenState,
  ActivityState,
  ClanSoloPlayer,
  ConquestFighter,
  ConquestMonster,
  ConquestPlayer,
  DuelInfo,
  DynamicActivityParam,
  GiftRecord,
  GrabCityPlayer,
  PalaceHallData,
  PlayerFullInfo,
  TickerInfo,
  Elitemonster as WireEliteMonster,
  MagicWeapon as WireMagicWeapon,
  Pet as WirePet,
  Item as WireStack,
  Theurgy as WireTheurgy,
} from '#generated/messages';
import type {
  EliteMonsterElitemonster,
  EliteMonsterItems,
  ItemsItem,
  MagicWeaponTreasureShapeDescription,
  PetItems,
  TheurgySeal,
  TheurgyTheurgy,
} from '#generated/tables';
import type { INST_TYPE } from '../../vocabulary/constants/items';
import type { DynamicData } from '../../vocabulary/dynamicActivities';

/** An instance as the server sends it, with its configuration row (none when the tables do not know it) and its kind. */
type Owned<T, Row, Kind extends keyof typeof INST_TYPE> = T & {
  readonly proto: Row | undefined;
  readonly INST_TYPE: (typeof INST_TYPE)[Kind];
};

export type Item = Owned<WireStack, ItemsItem, 'ITEM'>;
export type Pet = Owned<WirePet, PetItems, 'PET'>;
export type EliteMonster = Owned<WireEliteMonster, EliteMonsterElitemonster, 'ELITEMONSTER'>;
export type EliteMonsterDebris = Owned<WireStack, EliteMonsterItems, 'ELITMONSTERDEBRIS'>;
export type TheurgyFrag = Owned<WireStack, TheurgyTheurgy, 'THEURGYFRAG'>;
export type Seal = Owned<WireStack, TheurgySeal, 'THEURGYSEAL'>;
export type MagicWeapon = Owned<WireMagicWeapon, MagicWeaponTreasureShapeDescription, 'MAGICWEAPON'>;
export type MagicWeaponFrag = Owned<WireStack, MagicWeaponTreasureShapeDescription, 'MAGICWEAPONFRAG'>;
/** `new`: won since entering the game and not looked at yet. */
export type Theurgy = WireTheurgy & { new?: boolean };

/** An activity of the server's own making; `data` is empty when it offers nothing. */
export type DynamicActivity = Omit<DynamicActivityParam, 'data'> & { readonly data: object | '' };
/** The same, of a class whose data is known. */
export type DynamicActivityOf<C extends keyof DynamicData> = DynamicActivity & { readonly clasz: C; readonly data: DynamicData[C] | '' };

export interface Notice {
  readonly tickerInfo: TickerInfo;
  readonly content: string;
}

export interface Conquest extends ConquestPlayer {
  playerRange?: ConquestFighter[];
  monsterRange?: ConquestMonster[];
}
export interface GrabCity extends GrabCityPlayer {
  /** The siege currencies before they last changed, so that screens can show the gain. */
  lastActItem: number[];
}

type With<T, Changed> = Omit<T, keyof Changed> & Changed;

interface Changed {
  readonly items: readonly Item[];
  petModuleInfo: With<PlayerFullInfo['petModuleInfo'], { readonly pet: readonly Pet[] }>;
  elitemonsterInfo: With<
    PlayerFullInfo['elitemonsterInfo'],
    { readonly elitemonster: readonly EliteMonster[]; readonly elitemonsterDebris: readonly EliteMonsterDebris[] }
  >;
  theurgyInfo: With<
    PlayerFullInfo['theurgyInfo'],
    { readonly theurgyFrag: readonly TheurgyFrag[]; readonly theurgySeal: readonly Seal[]; theurgies: Theurgy[] }
  >;
  magicWeaponModuleInfo: With<
    PlayerFullInfo['magicWeaponModuleInfo'],
    { readonly magicWeapon: readonly MagicWeapon[]; readonly magicWeaponDebris: readonly MagicWeaponFrag[] }
  >;
  activityStates: Map<string, ActivityState>;
  activityGlobalStates: Map<string, ActivityGlobalState>;
  activityOpenStates: Map<string, ActivityOpenState>;
  dynamicActivityParams: Map<string, DynamicActivity>;
  payIds: number[];
  dailyGift: GiftRecord[];
  opGift: GiftRecord[];
  xianyouGroup: GiftRecord[];
  openGift: GiftRecord[];
  duelInfo: DuelInfo;
  notice: Notice[];
  /** The events that several servers share are absent until they have been fetched. */
  clanSoloPlayer?: ClanSoloPlayer;
  conquestPlayer?: Conquest;
  grabCityPlayer?: GrabCity;
  palaceHallData?: PalaceHallData;
  chaBuyTime?: number;
  /** A payment was confirmed; the next change of vouchers or jade plays the pay sound. */
  IS_REFRESH_RECHARGE?: boolean;
}

/** The player as the server sent it on entering, kept current since. Instances are added and removed by the model alone. */
export type PlayerInfo = With<PlayerFullInfo, Changed>;
