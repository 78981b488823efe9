import type { Pet, PlayerFullInfo, Theurgy } from '#generated/messages';
import { type Company, type Helper, petHelper, retainerHelper } from '../battle/fighter';
import { type Skill, skillOf } from '../battle/skills';
import type { Tables } from '../core/tables';
import { qualityOf } from './pets';

/** The pet at the player's side, and the one that helps it. */
const petsOf = (tables: Tables, { base, petModuleInfo }: PlayerFullInfo): Helper[] => {
  const find = (wanted: number | undefined) => petModuleInfo.pet.find(({ id }) => id === wanted);
  const helperOf = ({ protoId, level, soulLevel }: Pet, pos: number) => petHelper(tables, protoId, level, pos, soulLevel);
  const pet = find(base.summonPet);
  if (!pet) return [];
  const partner = find(pet.assignPet);
  const joins = Number(qualityOf(tables, pet.protoId)?.syncroSkillChance);
  return [helperOf(pet, 1), ...(partner ? [{ ...helperOf(partner, 2), joins }] : [])];
};

/** The retainers of the team that fights, each with his place in it from 1. */
export const teamOf = ({ base, elitemonsterInfo }: PlayerFullInfo) => {
  const team = base.eliteMonsterTeam[base.eliteMonsterBattleTeamId - 1]?.eliteMonsterId.split(';') ?? [];
  return team.flatMap((id, place) => {
    const retainer = elitemonsterInfo.elitemonster.find(owned => String(owned.id) === id);
    return retainer ? [{ retainer, place: place + 1 }] : [];
  });
};

/** What a secret art does in its phase. */
export const skillOfArt = (tables: Tables, { cfgId, phase }: Pick<Theurgy, 'cfgId' | 'phase'>): Skill => {
  const skills = tables.find('Theurgy.theurgy', 'id', cfgId)?.phaseSkillId.split(',') ?? [];
  return skillOf(tables, Number(skills[phase - 1]));
};

const artsOf = (tables: Tables, { theurgyInfo }: PlayerFullInfo) =>
  theurgyInfo.theurgies.filter(({ status }) => status === 1).map(art => ({ type: art.type, skill: skillOfArt(tables, art) }));

/** Who and what goes into battle with a player. */
export const companyOf = (tables: Tables, info: PlayerFullInfo): Company => ({
  arts: artsOf(tables, info),
  pets: petsOf(tables, info),
  retainers: teamOf(info).map(({ retainer, place }) => retainerHelper(tables, retainer.protoId, retainer.level, place)),
});
