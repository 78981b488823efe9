import type { Pet } from '#generated/messages';
import type { Server } from '../core/server';

/** A pet as it comes aboard. */
export const makePet = ({ tables, chance, world }: Server, protoId: number): Pet => {
  const kind = tables.find('Pet.items', 'id', protoId);
  const quality = tables.find('Pet.quality', 'quality_id', kind?.quality);
  const [attack = 0, defense = 0, health = 0] = quality?.initial_dimensional_value.split(',').map(Number) ?? [];
  const free = [...tables.rows('Pet.buff')];
  const buffSkill = Array.from({ length: Number(quality?.initial_passive_count ?? 0) }, () => {
    const passive = chance.weighted(free, ({ refreshBuffWeight }) => Number(refreshBuffWeight));
    if (passive) free.splice(free.indexOf(passive), 1);
    return { buffId: Number(passive?.buffId ?? 0), buffLevel: 1 };
  });
  return {
    id: world.nextNumber(),
    protoId,
    level: 1,
    devourLevel: 0,
    soulLevel: 0,
    assignPet: 0,
    isLock: 0,
    buffSkill,
    soulSkill: [],
    refreshBuffSkill: [],
    attackPercentage: attack,
    defensePercentage: defense,
    healthPercentage: health,
  };
};
