import type { Attributes } from '../battle/attributes';
import { type Fighter, petHelper, retainerHelper, strikeOf } from '../battle/fighter';
import { skillOf } from '../battle/skills';
import type { Tables } from '../core/tables';
import type { Player } from '../core/world';
import { attributesOf } from './attributes';

/** The skill of a pet: its soul may have strengthened it. */
const skillOfPet = (tables: Tables, protoId: number, level: number, soulLevel: number): number | undefined => {
  const unlocked = tables
    .findAll('Pet.soulSculpting', 'protoID', protoId)
    .filter(step => Number(step.level) <= soulLevel)
    .map(step => Number(step.unlockSkillLevel));
  const grade = tables.findAll('Pet.level', 'pet_id', protoId).findLast(row => Number(row.level) <= level);
  const souls = [grade?.soulSkillld1, grade?.soulSkillld2, grade?.soulSkillld3, grade?.soulSkillld4, grade?.soulSkillld5];
  return Number(souls[Math.max(0, ...unlocked) - 1]) || undefined;
};

const petsOf = (tables: Tables, { info }: Player) => {
  const pet = info.petModuleInfo.pet.find(({ id }) => id === info.base.summonPet);
  if (!pet) return [];
  return [petHelper(tables, pet.protoId, pet.level, 1, skillOfPet(tables, pet.protoId, pet.level, pet.soulLevel))];
};

const retainersOf = (tables: Tables, { info }: Player) => {
  const { eliteMonsterTeam, eliteMonsterBattleTeamId } = info.base;
  const team = eliteMonsterTeam[eliteMonsterBattleTeamId - 1]?.eliteMonsterId.split(';') ?? [];
  return team.slice(0, 3).flatMap((id, place) => {
    const retainer = info.elitemonsterInfo.elitemonster.find(owned => String(owned.id) === id);
    return retainer ? [retainerHelper(tables, retainer.protoId, retainer.level, place + 1)] : [];
  });
};

const artsOf = (tables: Tables, { info }: Player) =>
  info.theurgyInfo.theurgies.flatMap(({ cfgId, type, phase, status }) => {
    const skills = tables.find('Theurgy.theurgy', 'id', cfgId)?.phaseSkillId.split(',') ?? [];
    return status === 1 ? [{ type, skill: skillOf(tables, Number(skills[Math.min(phase, skills.length - 1)])) }] : [];
  });

/** A player as a battle sees him, with his own attributes or with others. */
export const playerFighter = (tables: Tables, player: Player, attributes: Attributes = attributesOf(tables, player)): Fighter => {
  const { name, character, phase, appearance, mountType, mountSkin } = player.info.base;
  const suit = tables.findAll('Character.suit', 'group', character).findLast(row => Number(row.phase) <= phase);
  return {
    name,
    attributes,
    look: { protoID: 0, character, phase, appearance, mountType, mountSkin },
    strike: strikeOf(tables, suit?.modelId),
    arts: artsOf(tables, player),
    pets: petsOf(tables, player),
    retainers: retainersOf(tables, player),
  };
};
