import type { Pet } from '#generated/messages';
import { topPassiveLevel } from '../../src/tables/pets';
import type { Maker } from '../core/server';
import type { Tables } from '../core/tables';

/** With a life card, so many refreshes are sure to bring a mythic pet. */
export const refreshesToMythic = 20;

/** A pet has so many passives of its own. */
const mostPassives = 4;

export const qualityOf = (tables: Tables, protoId: number) =>
  tables.find('Pet.quality', 'quality_id', tables.find('Pet.items', 'id', protoId)?.quality);

/** What a pet lends its friend, in percent: as its kind promised, and more with every level and every other that it took in. */
export const weighPet = (tables: Tables, pet: Pet): void => {
  const quality = qualityOf(tables, pet.protoId);
  const numbers = (text = '') => text.split(',').map(Number);
  const byLevel = numbers(quality?.dimensional_gain_per_upgrade);
  const byDevour = numbers(quality?.dimensional_gain_per_devour);
  const [attack = 0, defense = 0, health = 0] = numbers(quality?.initial_dimensional_value).map((initial, place) => {
    const percent = initial + (pet.level - 1) * (byLevel[place] ?? 0) + pet.devourLevel * (byDevour[place] ?? 0);
    return Math.round(100 * percent) / 100;
  });
  pet.attackPercentage = attack;
  pet.defensePercentage = defense;
  pet.healthPercentage = health;
};

/** Draws a passive that is not among those; 0 when there is no other. */
export const drawPassive = ({ tables, chance }: Maker, except: readonly number[]): number => {
  const free = tables.rows('Pet.buff').filter(({ buffId }) => !except.includes(Number(buffId)));
  return Number(chance.weighted(free, ({ refreshBuffWeight }) => Number(refreshBuffWeight))?.buffId ?? 0);
};

/** Every passive that a pet has, or may get by a roll that waits. */
export const passivesOf = ({ buffSkill, soulSkill, refreshBuffSkill }: Pet): number[] => [
  ...[...buffSkill, ...soulSkill].map(({ buffId }) => buffId),
  ...refreshBuffSkill,
];

const learn = (maker: Maker, pet: Pet): void => {
  const buffId = drawPassive(maker, passivesOf(pet));
  if (buffId) pet.buffSkill.push({ buffId, buffLevel: 1 });
};

/** Raises one of its passives by a level, or brings a new one while there is room. */
export const improvePassive = (maker: Maker, pet: Pet): void => {
  const hasRoom = pet.buffSkill.length < mostPassives;
  const growing = pet.buffSkill.filter(({ buffLevel }) => buffLevel < topPassiveLevel);
  const passive = maker.chance.pick(hasRoom ? [...growing, undefined] : growing);
  if (passive) passive.buffLevel++;
  else if (hasRoom) learn(maker, pet);
};

/** A pet as it comes aboard. */
export const makePet = (maker: Maker, protoId: number): Pet => {
  const pet: Pet = {
    id: maker.world.nextNumber(),
    protoId,
    level: 1,
    devourLevel: 0,
    soulLevel: 0,
    assignPet: 0,
    isLock: 0,
    buffSkill: [],
    soulSkill: [],
    refreshBuffSkill: [],
    attackPercentage: 0,
    defensePercentage: 0,
    healthPercentage: 0,
  };
  weighPet(maker.tables, pet);
  const count = Number(qualityOf(maker.tables, protoId)?.initial_passive_count ?? 0);
  for (let known = 0; known < count; known++) learn(maker, pet);
  return pet;
};
