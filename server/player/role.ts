import type { PlayerFullInfo } from '#generated/messages';
import { newcomer } from '../../src/tables/newcomer';
import type { Maker, Server } from '../core/server';
import { countFree } from './arts';
import { equipSlots } from './equipment';
import { nameRole } from './names';
import { refreshesToMythic } from './pets';

/** What lies in the bag of somebody who has just picked up the rod. */
const firstItems = [{ protoId: 120001, count: 30 }] as const;

/** What a newcomer starts with. Daily counters are filled as his first day begins. */
export const makeRole = (server: Maker, character: number, name = nameRole(server)): PlayerFullInfo => {
  const { tables, world } = server;
  const role = newcomer();
  const { initial_pet_refresh, backpack_initial } = tables.settings('Pet');
  Object.assign(role.base, {
    guid: String(world.nextNumber()),
    uid: String(world.nextNumber()),
    name,
    character,
    recruitingPets: initial_pet_refresh.split(',').map(id => ({ petProtoId: Number(id), state: 1 })),
    petBackpackCapacity: Number(backpack_initial),
  });
  role.items = firstItems.map(item => ({ id: world.nextNumber(), ...item }));
  role.equipRefines = Array.from({ length: equipSlots }, (_, place) => ({
    slot: place + 1,
    level: 0,
    phase: 1,
    levelAttr: ['0', '0', '0'],
    phaseAttr: ['0', '0', '0'],
  }));
  role.petModuleInfo.petDrawCount = refreshesToMythic;
  role.companionData.stamina = Number(tables.rows('Companion.stamina')[0]?.maxStamina);
  role.companionData.companionCounter = tables.rows('Companion.companion').map(row => ({
    id: Number(row.id),
    counterKey: row.unlockCounterKey,
    nowValue: 0,
    targetValue: Number(row.unlockCounterValue),
  }));
  return role;
};

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null && !Array.isArray(value);

const complete = (old: object, fresh: object): void => {
  for (const [name, value] of Object.entries(fresh)) {
    const own: unknown = Reflect.get(old, name);
    // What was no number (NaN) has been saved as null.
    if (own === undefined || own === null) Reflect.set(old, name, structuredClone(value));
    else if (isRecord(own) && isRecord(value)) complete(own, value);
  }
};

/** Roles that an older server has saved get what newcomers have had since. */
export const completeRoles = (server: Server): void => {
  const { players } = server.world;
  if (!players.size) return;
  // With a name at hand: to find a free one, all others would be read, and one of them may be what is missing.
  const fresh = makeRole(server, 1, `少侠${server.world.nextNumber()}`);
  for (const { info } of players.values()) {
    complete(info, fresh);
    for (const seal of info.theurgyInfo.theurgySeal) countFree(info, seal);
  }
};
