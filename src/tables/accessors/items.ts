import type { Sections } from '#generated/tables';
import { find, type Key } from '../find';
import type { Reader } from '../reader';

/** One numbering for every object that can be owned: the range of an id tells its kind. */
const between = (from: number, to: number) => (id: Key) => Number(id) >= from && Number(id) <= to;
export const kinds = {
  isPet: between(10001, 19999),
  isEliteMonster: between(20001, 24999),
  isEliteMonsterDebris: between(25001, 29999),
  isTheurgy: between(30001, 39999),
  isTheurgySeal: between(40001, 49999),
  isMagicWeapon: between(70001, 74999),
  isMagicWeaponFrag: between(75001, 79999),
  isItem: between(100001, 199999),
  isEquip: between(100000001, 999999999),
};

export type ItemProto = Sections['Items.item'];
export type EquipProto = Sections['Equip.equip'] | Sections['Equip.extra'];
type PetProto = Sections['Pet.items'];

/** The row of any object. Pets answer their whole list when they have no row of that id: `single()` tells the two apart. */
export type Proto =
  | ItemProto
  | EquipProto
  | PetProto
  | Sections['EliteMonster.elitemonster']
  | Sections['EliteMonster.items']
  | Sections['Theurgy.seal']
  | Sections['MagicWeapon.treasureShapeDescription'];

/** Stands for every value type that no item names. */
const UNKNOWN_VALUE_ITEM = 160002;

/** The property codes of shops are the value types of the same five names. */
const SHOP_VALUES = new Set(['2', '3', '4', '5', '6']);
const shopValue = (code: Key) => (SHOP_VALUES.has(String(code)) ? String(code) : undefined);

export const items = ({ all, first, every, firstOrAll }: Reader) => {
  const itemRows = all('Items.item');
  const ofEquip = first('Equip.equip', 'id');
  const ofExtra = first('Equip.extra', 'id');
  const qualities = all('Equip.quality');

  const getItemProto = (key: Key): ItemProto | undefined =>
    kinds.isItem(key) ? find(itemRows(), 'id', key) : (find(itemRows(), 'value', key) ?? find(itemRows(), 'id', UNKNOWN_VALUE_ITEM));
  const getEquipProto = (id: Key): EquipProto | undefined => ofEquip(id) ?? ofExtra(id);

  const own = {
    getAllItemProto: itemRows,
    /** By an item's id, or by the code of the value type that an item stands for. */
    getItemProto,
    getItemProtoBySubType: first('Items.item', 'subType'),
    getEquipProto,
    getEquipQualityProto: firstOrAll('Equip.quality', 'id'),
    getSoltQualityProto: firstOrAll('Equip.slot', 'id'),
    getAllItemMerge: all('ItemMerge.item'),
    getBonuseProtos: every('Bonuses.bonuses', 'bonusesId'),
    getPetProto: firstOrAll('Pet.items', 'id'),
    getEliteMonsterProto: first('EliteMonster.elitemonster', 'id'),
    getEliteMonsterDebProto: first('EliteMonster.items', 'id'),
    getTheurgSealByItemId: first('Theurgy.seal', 'id'),
    getMagicWeaponProto: first('MagicWeapon.treasureShapeDescription', 'id'),
    /** A fragment's row is its treasure's. */
    getMagicWeaponFragProto: first('MagicWeapon.treasureShapeDescription', 'debris_id'),
  };

  const finders: readonly (readonly [(id: Key) => boolean, (id: Key) => Proto | readonly PetProto[] | undefined])[] = [
    [kinds.isItem, getItemProto],
    [kinds.isEquip, getEquipProto],
    [kinds.isEliteMonster, own.getEliteMonsterProto],
    [kinds.isPet, own.getPetProto],
    [kinds.isTheurgySeal, own.getTheurgSealByItemId],
    [kinds.isEliteMonsterDebris, own.getEliteMonsterDebProto],
    [kinds.isMagicWeapon, own.getMagicWeaponProto],
    [kinds.isMagicWeaponFrag, own.getMagicWeaponFragProto],
  ];

  return {
    ...kinds,
    ...own,
    /** The row of any object but secret arts, by its id. */
    getProto: (id: Key) => finders.find(([isKind]) => isKind(id))?.[1](id),
    /** How many stars a quality shows: the qualities up to it that share its colour. */
    getEquipStarNumByStar: (qualityId: Key, star: Key) =>
      qualities().filter(quality => quality.star === String(star) && Number(quality.id) <= Number(qualityId)).length,
    getShopItemBonusType: shopValue,
    getShopItemBonusShopType: shopValue,
  };
};
