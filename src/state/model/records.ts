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
import type { Pushed, Reply } from './group';

type Sent = Reply<'entergame'>['info'];

/** An instance as the server sends it, with its configuration row (none when the tables do not know it) and its kind. */
type Owned<T, Row, Kind extends keyof typeof INST_TYPE> = T & {
  readonly proto: Row | undefined;
  readonly INST_TYPE: (typeof INST_TYPE)[Kind];
};

type Stack = Sent['items'][number];
export type Item = Owned<Stack, ItemsItem, 'ITEM'>;
export type Pet = Owned<Sent['petModuleInfo']['pet'][number], PetItems, 'PET'>;
export type EliteMonster = Owned<Sent['elitemonsterInfo']['elitemonster'][number], EliteMonsterElitemonster, 'ELITEMONSTER'>;
export type EliteMonsterDebris = Owned<Stack, EliteMonsterItems, 'ELITMONSTERDEBRIS'>;
export type TheurgyFrag = Owned<Stack, TheurgyTheurgy, 'THEURGYFRAG'>;
export type Seal = Owned<Stack, TheurgySeal, 'THEURGYSEAL'>;
export type MagicWeapon = Owned<Sent['magicWeaponModuleInfo']['magicWeapon'][number], MagicWeaponTreasureShapeDescription, 'MAGICWEAPON'>;
export type MagicWeaponFrag = Owned<Stack, MagicWeaponTreasureShapeDescription, 'MAGICWEAPONFRAG'>;
/** `new`: won since entering the game and not looked at yet. */
export type Theurgy = Sent['theurgyInfo']['theurgies'][number] & { new?: boolean };

export type Equip = Sent['forgeEquips'][number];
export type Base = Sent['base'];
export type Task = Sent['breakTask'][number];
export type Mail = Sent['mails'][number];
export type ChatInfo = Pushed<'chatInfoChanged'>['chatInfo'];
export type Activation = Sent['activation']['sys'][number];
export type GiftRecord = Sent['xyGift'][number];
export type Fund = Sent['funds']['level'];
export type BonusesResult = Reply<'cdkey'>['bonusesResult'];
export type ItemInsert = Reply<'forge'>['itemInserts'][number];
export type ItemRemove = Reply<'forge'>['itemRemoves'][number];
export type CostResult = Reply<'leveluppet'>['costResult'];

export type ActivityState = Sent['activityStates'][number];
export type ActivityGlobalState = Sent['activityGlobalStates'][number];
export type ActivityOpenState = Sent['activityOpenStates'][number];

/** What an activity of the server's own making offers; each class of activity has its own fields. */
export type DynamicData = Readonly<Record<string, unknown>>;
export type DynamicActivity = Omit<Sent['dynamicActivityParams'][number], 'data'> & { readonly data: DynamicData | '' };

export interface Notice {
  readonly tickerInfo: Pushed<'tickerInfoChanged'>['tickerInfo'];
  readonly content: string;
}

export type Conquest = Reply<'getConquestInfo'> & {
  playerRange?: Pushed<'onConquestRangePlayerChange'>['player'][];
  monsterRange?: Pushed<'onConquestRangeMonsterChange'>['monster'][];
};
/** `lastActItem`: the siege currencies before they last changed, so that screens can show the gain. */
export type GrabCity = Reply<'siegeGetDatail'> & { lastActItem: number[] };

type With<T, Changed> = Omit<T, keyof Changed> & Changed;

/** The player as the server sent it on entering, kept current since. Instances are added and removed by the model alone. */
export type PlayerInfo = With<
  Sent,
  {
    readonly items: readonly Item[];
    petModuleInfo: With<Sent['petModuleInfo'], { readonly pet: readonly Pet[] }>;
    elitemonsterInfo: With<
      Sent['elitemonsterInfo'],
      { readonly elitemonster: readonly EliteMonster[]; readonly elitemonsterDebris: readonly EliteMonsterDebris[] }
    >;
    theurgyInfo: With<
      Sent['theurgyInfo'],
      { readonly theurgyFrag: readonly TheurgyFrag[]; readonly theurgySeal: readonly Seal[]; theurgies: Theurgy[] }
    >;
    magicWeaponModuleInfo: With<
      Sent['magicWeaponModuleInfo'],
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
    duelInfo: NonNullable<Sent['duelInfo']>;
    notice: Notice[];
    clanSoloPlayer?: Reply<'clanSoloGetInfo'>;
    conquestPlayer?: Conquest;
    grabCityPlayer?: GrabCity;
    palaceHallData?: Reply<'palaceGetInfo'>;
    chaBuyTime?: number;
    /** A payment was confirmed; the next change of vouchers or jade plays the pay sound. */
    IS_REFRESH_RECHARGE?: boolean;
  }
>;
