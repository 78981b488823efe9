/*
 * Keeps what the player owns on shelves, one for each kind, and answers how much of something
 * there is. An instance from the server first gets its table row and kind from a `fillProto`
 * method and is then handed to an `insert` method; the `remove` methods take instance ids. Lookups
 * go either by instance id or by `protoId`, the id of the configured object, and these two must
 * not be mixed. Amounts that are plain values, such as money or festival scores, lie outside the
 * shelves and are read through a map from value type to reader.
 */
import type {
  ActivityData,
  ActivityDomainMonster,
  Item as Stack,
  Elitemonster as WireEliteMonster,
  MagicWeapon as WireMagicWeapon,
  Pet as WirePet,
} from '#generated/messages';
import { single } from '../../tables/find';
import { skillOfPet } from '../../tables/pets';
import { sumsOfRetainers } from '../../tables/retainers';
import { bonusType, INST_TYPE } from '../../vocabulary/constants/items';
import { ACTIVITY_CLASZ, ACTIVITY_ID } from '../../vocabulary/constants/systems';
import type { DynamicData } from '../../vocabulary/dynamicActivities';
import type { GameServerData } from '../GameServerData';
import { tables } from '../tables';
import type { Group } from './group';
import type { EliteMonster, EliteMonsterDebris, Item, MagicWeapon, MagicWeaponFrag, Pet, Seal, TheurgyFrag } from './records';
import type { Shelf } from './shelf';

/** Everything the player owns that has an instance id, by kind. */
export interface Shelves {
  /**
   * One `protoId` can stand on several stacks here, which is why item counts are summed.
   */
  readonly items: Shelf<Item>;
  readonly pets: Shelf<Pet>;
  readonly retainers: Shelf<EliteMonster>;
  readonly retainerFrags: Shelf<EliteMonsterDebris>;
  /**
   * The `proto` of such a fragment is the row of the art itself, looked up with `getTheurgyById`.
   */
  readonly artFrags: Shelf<TheurgyFrag>;
  readonly seals: Shelf<Seal>;
  readonly treasures: Shelf<MagicWeapon>;
  readonly treasureFrags: Shelf<MagicWeaponFrag>;
}

/** Writes onto an instance what it is; the server sends neither. */
const fill = <T extends object, Row, Kind extends number>(inst: T, proto: Row | undefined, kind: Kind) =>
  Object.assign(inst, { proto, INST_TYPE: kind });

/**
 * These amounts are told apart only by their position in `activityItem`. Without a city player, or
 * with a shorter list, the result is undefined.
 */
const siege = (index: number) => (model: GameServerData) => model.fullInfo.grabCityPlayer?.playerInfo?.activityItem?.[index];

/** What the player has in the festival of a class that runs now. */
const festival =
  (clasz: keyof DynamicData, read: (data: ActivityData) => number | undefined) =>
  (model: GameServerData): number | undefined => {
    // Only the first running activity of the class is read. If none runs, `running` is undefined
    // and so is the result, which `getValueTypeCount` turns into 0.
    const [running] = model.getDynamicActivityParamsByClasZ(clasz);
    const data = running && model.getActivityState(running.id)?.data;
    // The reader is called only when there is data, so it need not check `data` itself, only the
    // festival's own part of it.
    return data && read(data);
  };

/** What the player has of the isle. */
const isle =
  (read: (own: ActivityDomainMonster) => number | undefined) =>
  (model: GameServerData): number | undefined => {
    // The state can be missing at each step, and `read` runs only once the player's own record is
    // there.
    const own = model.getActivityState(ACTIVITY_ID.BRUMEISLE)?.data?.activityDomainMonster;
    return own && read(own);
  };
/**
 * Value types are text, so the id is compared as text: 5 matches '5'. A type not in the list gives
 * undefined.
 */
const ghosts = (type: string) => isle(({ allProperty }) => allProperty.find(({ id }) => String(id) === type)?.count);

/** Where the amount of each value type stands. */
const amounts: ReadonlyMap<string, (model: GameServerData) => number | undefined> = new Map([
  [bonusType.money, ({ fullInfo }) => fullInfo.base.money],
  [bonusType.physical, ({ fullInfo }) => fullInfo.base.physical],
  [bonusType.chance, ({ fullInfo }) => Number(fullInfo.base.chance)],
  [bonusType.stone, ({ fullInfo }) => fullInfo.base.stone],
  [bonusType.exp, ({ fullInfo }) => fullInfo.base.exp],
  [bonusType.opencelescore, festival(ACTIVITY_CLASZ.OPENCELEBRATION, data => data.activityOpenCelebration?.score)],
  [bonusType.elitescore, festival(ACTIVITY_CLASZ.ELITEMONSTOR_LL, data => data.activityGremlinExperience?.attackCount)],
  [bonusType.fortunescore, festival(ACTIVITY_CLASZ.FORTUNE, data => data.activityFortune?.score)],
  [bonusType.buddyCrystal, festival(ACTIVITY_CLASZ.BUDDYMASS, data => data.activityAnimalFairyland?.crystal)],
  [bonusType.buddyToken, festival(ACTIVITY_CLASZ.BUDDYMASS, data => data.activityAnimalFairyland?.pumpCount)],
  [bonusType.buddyScore, festival(ACTIVITY_CLASZ.BUDDYMASS, data => data.activityAnimalFairyland?.score)],
  [bonusType.duelscore, ({ fullInfo }) => fullInfo.duelInfo.duelScore],
  [bonusType.xianyuanScore, ({ fullInfo }) => fullInfo.score],
  [bonusType.qunyin, model => model.getActivityState(ACTIVITY_ID.QUNYIN)?.data?.activityQunYin?.score],
  [bonusType.clanPoint, ({ fullInfo }) => fullInfo.clan.myselfInfo?.point],
  [bonusType.clanGlory, ({ fullInfo }) => fullInfo.clan.myselfInfo?.glory],
  [bonusType.clanRare, ({ fullInfo }) => fullInfo.clan.myselfInfo?.rare],
  [bonusType.clansolo, ({ fullInfo }) => fullInfo.clanSoloPlayer?.clanSoloMyselfInfo?.prestige],
  [bonusType.brumeIslePower, isle(({ energy }) => energy)],
  [bonusType.brumeIsleScore, isle(({ pRankNum }) => pRankNum)],
  [bonusType.brumeIsleClanScore, isle(({ tempZoneInfo }) => tempZoneInfo.gRankNum)],
  [bonusType.brumeIsleBox1, ghosts(bonusType.brumeIsleBox1)],
  [bonusType.brumeIsleBox2, ghosts(bonusType.brumeIsleBox2)],
  [bonusType.grabCityTiger, siege(0)],
  [bonusType.grabCitysw, siege(1)],
  [bonusType.grabCityDonate, siege(2)],
  [bonusType.grabCityDraw, siege(3)],
] satisfies [string, (model: GameServerData) => number | undefined][]);

export const instances = {
  // The fields are written onto the object passed in and that same object is returned, so the
  // reply and the shelf share it. An id without a table row leaves `proto` undefined, which
  // readers must expect. The other fill methods work the same way with their own table and kind.
  fillProtoItem: (inst: Stack): Item => fill(inst, tables.getItemProto(inst.protoId), INST_TYPE.ITEM),
  fillProtoPet: (inst: WirePet): Pet => fill(inst, single(tables.getPetProto(inst.protoId)), INST_TYPE.PET),
  fillProtoElitemonster: (inst: WireEliteMonster): EliteMonster =>
    fill(inst, tables.getEliteMonsterProto(inst.protoId), INST_TYPE.ELITEMONSTER),
  fillProtoElitemonsterDebris: (inst: Stack): EliteMonsterDebris =>
    fill(inst, tables.getEliteMonsterDebProto(inst.protoId), INST_TYPE.ELITMONSTERDEBRIS),
  fillProtoTheurgyFrag: (inst: Stack): TheurgyFrag => fill(inst, tables.getTheurgyById(inst.protoId), INST_TYPE.THEURGYFRAG),
  fillProtoTheurgySeal: (inst: Stack): Seal => fill(inst, tables.getTheurgSealByItemId(inst.protoId), INST_TYPE.THEURGYSEAL),
  fillProtoMagicWeapon: (inst: WireMagicWeapon): MagicWeapon => fill(inst, tables.getMagicWeaponProto(inst.protoId), INST_TYPE.MAGICWEAPON),
  fillProtoMagicWeaponFrag: (inst: Stack): MagicWeaponFrag =>
    fill(inst, tables.getMagicWeaponFragProto(inst.protoId), INST_TYPE.MAGICWEAPONFRAG),

  // Takes an instance that has already been filled; the shelf is given it as it is.
  insertItemInst(inst: Item): void {
    this.shelves.items.add(inst);
  },
  insertPetInst(inst: Pet): void {
    this.shelves.pets.add(inst);
  },
  insertElitemonster(inst: EliteMonster): void {
    this.shelves.retainers.add(inst);
    // Who comes out of a chest brings no new sums along.
    const { elitemonsterInfo } = this.fullInfo;
    // The sums are worked out again after the retainer is on the shelf and stored as text, so 12
    // and 30 become '12' and '30'. Removing a retainer does not do this.
    elitemonsterInfo.activityEliteMonsterAttrs = sumsOfRetainers(tables.getRows, elitemonsterInfo).map(String);
  },
  insertElitemonsterDebris(inst: EliteMonsterDebris): void {
    this.shelves.retainerFrags.add(inst);
  },
  insertTheurgyFrag(inst: TheurgyFrag): void {
    this.shelves.artFrags.add(inst);
  },
  insertTheurgySeal(inst: Seal): void {
    this.shelves.seals.add(inst);
  },
  insertMagicWeaponFrag(inst: MagicWeaponFrag): void {
    this.shelves.treasureFrags.add(inst);
  },

  // Expects the instance id, not the `protoId`.
  removeItemInst(id: number | string): void {
    this.shelves.items.remove(id);
  },
  removePetInst(id: number | string): void {
    this.shelves.pets.remove(id);
  },
  removeElitemonsterInst(id: number | string): void {
    this.shelves.retainers.remove(id);
  },
  removeElitemonsterDebrisInst(id: number | string): void {
    this.shelves.retainerFrags.remove(id);
  },
  removeTheurgyFrag(id: number | string): void {
    this.shelves.artFrags.remove(id);
  },
  removeTheurgySeal(id: number | string): void {
    this.shelves.seals.remove(id);
  },
  removeMagicWeaponFrag(id: number | string): void {
    this.shelves.treasureFrags.remove(id);
  },

  /** Any owned instance but pets and treasures, which change by their own messages. */
  getGlobalInst(id: number | string | undefined) {
    // Lets callers pass an optional id without checking it first.
    if (id === undefined) return undefined;
    const { items, retainers, retainerFrags, artFrags, seals, treasureFrags } = this.shelves;
    // The shelves are asked in turn and the first hit wins, so the order would matter only if two
    // kinds shared an id.
    return items.get(id) ?? retainers.get(id) ?? retainerFrags.get(id) ?? artFrags.get(id) ?? seals.get(id) ?? treasureFrags.get(id);
  },

  getItems(): readonly Item[] {
    // This is the shelf's own list, not a copy made here; the readonly type keeps callers from
    // changing it past the shelf.
    return this.shelves.items.list;
  },
  getItemInstByProtoId(protoId: number | string): Item | undefined {
    // With several stacks of one item this is just the first; use `getItemCountByProtoId` for the
    // amount.
    return this.shelves.items.ofProto(protoId)[0];
  },
  getItemCountByProtoId(protoId: number | string): number {
    // Two stacks of 30 and 12 give 42, and no stack gives 0.
    return this.shelves.items.ofProto(protoId).reduce((sum, { count }) => sum + count, 0);
  },

  /** How many of a configured object the player has; nothing for kinds that are not counted. */
  getItemCount(protoId: number | string): number | undefined {
    const { retainers, retainerFrags, pets, seals, treasureFrags } = this.shelves;
    // The tests run from top to bottom and the first kind that claims the id decides how it is
    // counted.
    if (tables.isItem(protoId)) return this.getItemCountByProtoId(protoId);
    // Gear gives a plain 0, unlike the undefined at the end, so it is a known kind of which the
    // player has none to count.
    if (tables.isEquip(protoId)) return 0;
    // Retainers are owned or not: the answer is 1 even if the shelf held two.
    if (tables.isEliteMonster(protoId)) return retainers.ofProto(protoId).length ? 1 : 0;
    // Kinds that stack read the count of their first record and do not add up further ones, as
    // items do.
    if (tables.isEliteMonsterDebris(protoId)) return retainerFrags.ofProto(protoId)[0]?.count ?? 0;
    // Pets have no count of their own, so each instance is one: three of a kind give 3.
    if (tables.isPet(protoId)) return pets.ofProto(protoId).length;
    if (tables.isTheurgySeal(protoId)) return seals.ofProto(protoId)[0]?.count ?? 0;
    if (tables.isMagicWeaponFrag(protoId)) return treasureFrags.ofProto(protoId)[0]?.count ?? 0;
    // Callers can tell this from 0, which means a counted kind the player has none of. Treasures
    // have no test above, though their fragments do.
    return undefined;
  },

  /** How much of a value type (`bonusType`) the player has. */
  getValueTypeCount(type: string): number {
    // The reader gets the whole model. The fallback covers an unknown type, a reader that found
    // nothing, and NaN, which `Number` gives for a missing `chance`. It must be `||`, because `??`
    // would let NaN through.
    return amounts.get(type)?.(this) || 0;
  },

  // Needs just these three fields, so it also works for a pet that is not on the shelf or has not
  // been filled.
  getPetSoulSkillIdByPet: (pet: Pick<WirePet, 'protoId' | 'level' | 'soulLevel'>): string | undefined => skillOfPet(tables, pet),
} satisfies Group;
