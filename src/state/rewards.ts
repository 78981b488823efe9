import type { BonusesResult } from '#generated/messages';
import { openAnother, openAnotherAbove } from '../foundation/views';
import { single } from '../tables/find';
import { bonusType } from '../vocabulary/constants/items';
import { GameServerData } from './GameServerData';
import { tables } from './tables';

type Id = string | number;

/** A row of any table that describes an object, as far as cells and tips read it. */
export interface BonuseProto {
  readonly id: string;
  readonly name: string;
  readonly quality: string;
  /** Its picture in the package CCommon. */
  readonly icon: string;
  readonly icon2?: string;
  readonly desc?: string;
  readonly modelId?: string;
  readonly subType?: string;
  readonly data?: string;
  readonly expires?: string;
  /** Ways to get it, joined by ",". */
  readonly getParam?: string;
  readonly value?: string;
}

/** One reward, ready to be shown. */
export interface BonuseItem {
  /** A member of `bonusType`. */
  readonly type: string;
  readonly proto: BonuseProto;
  readonly count: string;
  readonly name: string;
  readonly desc: string;
}

type Described = readonly [proto: BonuseProto | undefined, desc?: string | undefined];

const skillDesc = (skillId: string | undefined): string | undefined => tables.getSkillProto(skillId)?.desc;

/** The row of an object and what is said of it, by the range of its id. */
const describe = (id: Id): Described => {
  if (tables.isItem(id)) {
    const item = tables.getItemProto(id);
    return [item, item?.desc];
  }
  if (tables.isEquip(id)) return [tables.getEquipProto(id)];
  if (tables.isEliteMonster(id)) {
    const retainer = tables.getEliteMonsterProto(id);
    const icon = tables.getModelShowInfo(retainer?.modelId ?? '').icon_square;
    return [retainer && { ...retainer, icon }, skillDesc(tables.getEliteMonsterLevel(id, 0)?.skill_id)];
  }
  if (tables.isEliteMonsterDebris(id)) {
    const debris = tables.getEliteMonsterDebProto(id);
    return [debris, debris?.desc];
  }
  if (tables.isMagicWeapon(id) || tables.isMagicWeaponFrag(id)) {
    const treasure = tables.isMagicWeapon(id) ? tables.getMagicWeaponProto(id) : tables.getMagicWeaponFragProto(id);
    return [treasure && { ...treasure, icon: treasure.img_id }, treasure?.description];
  }
  if (tables.isTheurgy(id)) {
    const art = tables.getTheurgyById(id);
    return [art, skillDesc(art?.phaseSkillId.split(',')[0])];
  }
  if (tables.isTheurgySeal(id)) return [tables.getTheurgSealByItemId(id)];
  if (tables.isPet(id)) {
    const pet = single(tables.getPetProto(id));
    return [pet && { ...pet, icon: tables.getModelShowInfo(pet.modelId).icon_square }, pet?.description];
  }
  return [undefined];
};

const missed = new Set<string>();

/** What no table knows is shown without name and picture. */
const unknown = (type: string, id: Id): BonuseProto => {
  const what = `${type},${id}`;
  if (!missed.has(what)) console.warn(`no table describes the reward ${what}`);
  missed.add(what);
  return { id: String(id), name: '', quality: '0', icon: '' };
};

/** One reward: an object by its id, or an amount of a value type. */
export const getBonuseItem = (type: Id, _rate: unknown, id: Id | undefined, count: Id): BonuseItem => {
  const code = String(type);
  const isObject = code === bonusType.item || code === bonusType.equip;
  const value = isObject ? undefined : tables.getItemProto(code);
  const [found, desc = ''] = code === bonusType.item ? describe(id ?? '') : isObject ? [tables.getEquipProto(id)] : [value, value?.desc];
  const proto = found ?? unknown(code, id ?? '');
  return { type: code, proto, count: String(count), name: proto.name, desc };
};

/** What a shop sells: something to own, or an amount of a value. */
export const goodOf = (itemId: string, count: string | number): BonuseItem =>
  tables.isItem(itemId) ? getBonuseItem(bonusType.item, undefined, itemId, count) : getBonuseItem(itemId, undefined, undefined, count);

/** Several objects in one entry: ids joined by "-", and their counts likewise. */
const objectsOf = (type: string, rate: unknown, ids: string, joinedCounts: string): BonuseItem[] => {
  const counts = joinedCounts.split('-');
  return ids.split('-').map((id, index) => getBonuseItem(type, rate, id, counts[index] ?? ''));
};

/** Reads one entry of a reward text: "1,id,count", "1,id-id,count-count" or "type,amount". */
export const getBonuseItemsInStr = (entry: string, items: BonuseItem[]): BonuseItem[] => {
  const [type = '', second = '', third = ''] = entry.split(',');
  if (entry.includes('-')) items.push(...objectsOf(type, undefined, second, third));
  else if (type === bonusType.item || type === bonusType.equip) items.push(getBonuseItem(type, undefined, second, third));
  else items.push(getBonuseItem(type, undefined, undefined, second));
  return items;
};

/** Reads a reward text, as the server, the tables and the player model write them: entries joined by ";". */
export const getBonuseItemsByString = (text: string | null | undefined): BonuseItem[] => {
  const parts = (text ?? '').split(':');
  const items: BonuseItem[] = [];
  for (const entry of (parts[2] || parts[0] || '').split(';')) if (entry) getBonuseItemsInStr(entry, items);
  return items;
};

/** The rewards of groups of the reward table, whose ids are joined by "-". */
export const getBonuseItemsByBonusesId = (ids: string): BonuseItem[] =>
  ids
    .split('-')
    .flatMap(id => tables.getBonuseProtos(id))
    .flatMap(({ type, protoId, count, point, rate }) => {
      if (type === '0') return [];
      if (type !== bonusType.item) return [getBonuseItem(type, rate, undefined, point)];
      return objectsOf(type, rate, protoId, count);
    });

/** The same things from several sources, each shown once with its sum. */
export const summed = (items: readonly BonuseItem[]): BonuseItem[] => {
  const sums = new Map<string, BonuseItem>();
  for (const item of items) {
    const key = `${item.type},${item.proto.id}`;
    sums.set(key, { ...item, count: String(Number(item.count) + Number(sums.get(key)?.count ?? 0)) });
  }
  return [...sums.values()];
};

/** What the reward pop-up shows. Each list but the first carries a mark of its own. */
export interface ItemRewardParams {
  readonly bonuseItems?: readonly BonuseItem[] | undefined;
  /** Read when there are no `bonuseItems`. */
  readonly bonuseString?: string | undefined;
  readonly bonuseStringCompanion?: string | undefined;
  readonly bonuseStringPalace?: string | undefined;
  /** The rebate of a purchase, in vouchers. */
  readonly rebateBonuseItems?: readonly BonuseItem[] | undefined;
  readonly doneCall?: (() => void) | undefined;
}

export const showItemReward = (params: ItemRewardParams): void => openAnother('LyItemReward', params);

/** Shows what a reply has brought. */
export const showBonusesResult = (result: BonusesResult): void =>
  showItemReward({ bonuseString: GameServerData.getInstance().bonusesResultsToString([result]) });

/** What a catch has brought beside. */
export const showItemRewardForge = (params: { readonly bonuseString: string }): void => openAnotherAbove('LyItemRewardForge', params);
