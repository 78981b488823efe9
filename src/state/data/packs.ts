/*
 * Turns rows of the pay item table into the bonus items they contain, found either by group or by
 * the row's own id. Only the lookup by group adds equipment; an unknown key gives an empty list.
 */
import type { Sections } from '#generated/tables';
import { findAll, type Key } from '../../tables/find';
import { bonusType } from '../../vocabulary/constants/items';
import { type BonuseItem, getBonuseItem } from '../rewards';
import { tables } from '../tables';

type Content = Sections['Pay.item'];

/** "0" and "" name nothing. */
const isNamed = (id: string) => id.length > 1;

const bonus = (type: string, id: string | undefined, count: string) => getBonuseItem(type, undefined, id, count);
/**
 * The two parts are independent: protoId goes with count and btype with bvalue, so one row yields
 * none, one or two entries, the item first.
 */
const itemsAndValues = ({ protoId, count, btype, bvalue }: Content): BonuseItem[] => [
  ...(isNamed(protoId) ? [bonus(bonusType.item, protoId, count)] : []),
  ...(btype === '' ? [] : [bonus(btype, undefined, bvalue)]),
];
const everything = (content: Content): BonuseItem[] => [
  ...(isNamed(content.equipId) ? [bonus(bonusType.equip, content.equipId, content.count)] : []),
  ...itemsAndValues(content),
];

/** What is in the packs that are sold. */
export const packs = {
  getPayChooseBonuseItemsByGroup: (groupId: Key): BonuseItem[] =>
    findAll(tables.getRows('Pay.item'), 'groupId', groupId).flatMap(everything),
  getPayChooseBonuseItems: (id: Key): BonuseItem[] => findAll(tables.getRows('Pay.item'), 'id', id).flatMap(itemsAndValues),
};
