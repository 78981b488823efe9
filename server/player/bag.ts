import type { Equip, Item, ItemInsert, ItemInst, ItemRemove, PlayerFullInfo } from '#generated/messages';
import { kinds } from '../../src/tables/accessors/items';
import { MainTaskType } from '../../src/vocabulary/constants/tasks';
import { refuse } from '../core/handlers';
import type { Server } from '../core/server';
import type { Player } from '../core/world';
import { countFree } from './arts';
import { refreshPower } from './attributes';
import { countKeepsake } from './companions';
import { makeExtra } from './equipment';
import { earnPortrait } from './looks';
import { makePet } from './pets';
import { noteDeed } from './tasks';
import { piecesOf } from './treasures/treasures';

/** A list of stacks, and the name that a new stack goes by in messages. */
interface Shelf {
  readonly list: Item[];
  readonly name: 'item' | 'elitemonsterdebris' | 'theurgyFrag' | 'theurgySeal' | 'magicweapondebris';
  /** Brings up to date what a stack tells beside its count. */
  readonly settle?: (stack: Item) => void;
}

/** Where things of an id lie that come in stacks. Arts are owned page by page. */
const shelfOf = (info: PlayerFullInfo, protoId: number): Shelf | undefined => {
  if (kinds.isItem(protoId)) return { list: info.items, name: 'item' };
  if (kinds.isEliteMonsterDebris(protoId)) return { list: info.elitemonsterInfo.elitemonsterDebris, name: 'elitemonsterdebris' };
  if (kinds.isTheurgy(protoId)) return { list: info.theurgyInfo.theurgyFrag, name: 'theurgyFrag' };
  if (kinds.isTheurgySeal(protoId)) {
    return { list: info.theurgyInfo.theurgySeal, name: 'theurgySeal', settle: seal => countFree(info, seal) };
  }
  if (kinds.isMagicWeaponFrag(protoId)) return { list: info.magicWeaponModuleInfo.magicWeaponDebris, name: 'magicweapondebris' };
  return undefined;
};

/** How many there are to spend: a seal that is set into an art stays there. */
export const countOf = ({ info }: Player, protoId: number): number => {
  const { list = [], name } = shelfOf(info, protoId) ?? {};
  const free = ({ count, placeCount = 0 }: Item) => (name === 'theurgySeal' ? placeCount : count);
  return list.reduce((sum, item) => sum + (item.protoId === protoId ? free(item) : 0), 0);
};

interface Thing {
  readonly protoId: number;
  readonly count: number;
}

/** Pets need a place each. */
export const hasRoom = ({ info }: Player, things: readonly Thing[]): boolean => {
  const pets = things.reduce((sum, { protoId, count }) => sum + (kinds.isPet(protoId) ? count : 0), 0);
  return !pets || info.petModuleInfo.pet.length + pets <= info.base.petBackpackCapacity;
};
/** To be asked before anything changes. */
export const needRoom = (player: Player, things: readonly Thing[]): void => {
  if (!hasRoom(player, things)) refuse('bag_pet_not_enough');
};

/** What arrives is a copy: the stack may grow on before the message is written. */
const arrival = (itemInst: ItemInst): ItemInsert => ({ create: 1, itemInst: structuredClone(itemInst) });

const addToStack = ({ world }: Server, { list, name, settle }: Shelf, protoId: number, count: number): ItemInsert => {
  const stack = list.find(item => item.protoId === protoId);
  if (stack) {
    stack.count += count;
    settle?.(stack);
    return { itemid: stack.id, addCount: count };
  }
  const item = { id: world.nextNumber(), protoId, count };
  settle?.(item);
  list.push(item);
  return arrival({ [name]: item });
};

const addRetainer = (server: Server, player: Player, protoId: number): ItemInsert[] => {
  const { elitemonster } = player.info.elitemonsterInfo;
  const row = server.tables.find('EliteMonster.elitemonster', 'id', protoId);
  // One is enough of everybody: the next becomes what he is made from.
  if (elitemonster.some(owned => owned.protoId === protoId)) return give(server, player, Number(row?.debris_id), Number(row?.debris_count));
  const retainer = { id: server.world.nextNumber(), protoId, level: 1 };
  elitemonster.push(retainer);
  earnPortrait(server, player, 'retainer', protoId);
  refreshPower(server, player);
  noteDeed(server, player, MainTaskType.gremlinActivite);
  return [arrival({ elitemonster: retainer })];
};

const addTreasure = (server: Server, player: Player, protoId: number): ItemInsert[] => {
  const treasure = server.tables.find('MagicWeapon.treasureShapeDescription', 'id', protoId) ?? refuse('item_not_exist');
  const pieces = piecesOf(server.tables, player.info, treasure);
  return give(server, player, pieces.protoId, pieces.count);
};

const addPet = (server: Server, player: Player, protoId: number): ItemInsert => {
  const { info } = player;
  const { pet: pets, ownerPetRecord } = info.petModuleInfo;
  if (pets.length >= info.base.petBackpackCapacity) refuse('bag_pet_not_enough');
  const pet = makePet(server, protoId);
  pets.push(pet);
  if (!ownerPetRecord.includes(protoId)) {
    ownerPetRecord.push(protoId);
    earnPortrait(server, player, 'pet', protoId);
    server.tell(info.base.guid, 'insertPetRecord', { petProtoID: protoId });
    // It may complete a bond.
    refreshPower(server, player);
  }
  return arrival({ pet });
};

/** Equipment waits among the catches for a decision, and tells how much stronger it would make its owner. */
export const deliver = (server: Server, player: Player, forgeEquip: Equip): ItemInsert => {
  const { info } = player;
  info.forgeEquips.push(forgeEquip);
  refreshPower(server, player);
  server.tell(info.base.guid, 'onForgeEquipAdd', { forgeEquip });
  return arrival({ equip: forgeEquip });
};

/** Gives something to own, whatever its id stands for, and tells what to show for it. */
export function give(server: Server, player: Player, protoId: number, count: number): ItemInsert[] {
  if (count < 1) return [];
  const shelf = shelfOf(player.info, protoId);
  if (shelf) {
    const insert = addToStack(server, shelf, protoId, count);
    countKeepsake(server, player, protoId, countOf(player, protoId));
    return [insert];
  }
  const times = Array.from({ length: count });
  if (kinds.isEliteMonster(protoId)) return times.flatMap(() => addRetainer(server, player, protoId));
  if (kinds.isMagicWeapon(protoId)) return times.flatMap(() => addTreasure(server, player, protoId));
  if (kinds.isPet(protoId)) return times.map(() => addPet(server, player, protoId));
  if (kinds.isEquip(protoId)) return times.map(() => deliver(server, player, makeExtra(server, protoId) ?? refuse('item_not_exist')));
  return refuse('item_not_exist');
}

const takeFrom = ({ list, settle }: Shelf, stack: Item, count: number): ItemRemove => {
  stack.count -= count;
  settle?.(stack);
  if (stack.count > 0) return { itemid: stack.id, count };
  list.splice(list.indexOf(stack), 1);
  return { itemid: stack.id, count, destory: 1 };
};

/** Takes so many of a kind, from one stack after the other. Refuses to take what is not there. */
export const take = (player: Player, protoId: number, count: number): ItemRemove[] => {
  if (countOf(player, protoId) < count) refuse('item_num_no_enough', protoId);
  const shelf = shelfOf(player.info, protoId);
  let rest = count;
  return (shelf?.list.filter(item => item.protoId === protoId) ?? []).flatMap(stack => {
    const taken = Math.min(rest, stack.count);
    rest -= taken;
    return shelf && taken ? [takeFrom(shelf, stack, taken)] : [];
  });
};

/** Takes from one stack of the bag that the player points at. */
export const takeStack = ({ info }: Player, instId: number, count: number): ItemRemove[] => {
  const stack = info.items.find(({ id }) => id === instId) ?? refuse('item_not_exist');
  if (count < 1 || stack.count < count) refuse('item_num_no_enough');
  return [takeFrom({ list: info.items, name: 'item' }, stack, count)];
};
