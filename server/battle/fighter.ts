import type { BattleEntity } from '#generated/messages';
import { skillOfPet } from '../../src/tables/pets';
import type { Tables } from '../core/tables';
import { type Attributes, attributesOfMonster } from './attributes';
import { type Skill, skillOf } from './skills';

/** A pet or a retainer that stands beside a fighter. */
export interface Helper {
  readonly protoID: number;
  /** Its place in the line-up, from 1. */
  readonly pos: number;
  readonly level: number;
  readonly skill: Skill;
  /** It only helps another one: in so many percent of the turns of pets it strikes too. */
  readonly joins?: number;
}

/** A secret art that is worn: 1 breaks out when rage is full, 2 joins an attack of the fighter, 3 one of the pet. */
interface Art {
  readonly type: number;
  readonly skill: Skill;
}

/** What stands by a fighter: his secret arts, and who fights beside him. */
export interface Company {
  readonly arts: readonly Art[];
  readonly pets: readonly Helper[];
  readonly retainers: readonly Helper[];
}

/** Everything that a battle needs to know of one side. */
export interface Fighter extends Company {
  readonly name: string;
  readonly attributes: Attributes;
  readonly look: Pick<BattleEntity, 'protoID' | 'character' | 'phase' | 'appearance' | 'mountType' | 'mountSkin'>;
  /** Skill row of a plain attack. */
  readonly strike: number;
  /** What is left of it from an earlier battle; all of it when absent. */
  readonly health?: number;
}

/** What company does to combat power, as a factor. */
export const worthOf = ({ arts, pets, retainers }: Company): number =>
  Math.sqrt(
    [
      ...[...arts, ...retainers].map(({ skill }) => skill.worth),
      ...pets.map(({ skill, joins = 100 }) => (skill.worth * joins) / 100),
    ].reduce((sum, worth) => sum + (1 + worth / 100) ** 2 - 1, 1),
  );

const plainStrike = 1000001;

/** The plain attack of a figure, by its model. */
export const strikeOf = (tables: Tables, modelId: string | undefined): number =>
  Number(tables.find('Character.model', 'id', modelId)?.normalSkill ?? plainStrike);

export const petHelper = (tables: Tables, protoID: number, level: number, pos: number, soulLevel = 0): Helper => {
  const skillId = skillOfPet(tables.finders, { protoId: protoID, level, soulLevel });
  return { protoID, pos, level, skill: skillOf(tables, Number(skillId)) };
};

export const retainerHelper = (tables: Tables, protoID: number, level: number, pos: number): Helper => {
  const rows = tables.findAll('EliteMonster.level', 'elite_monster_id', protoID);
  const row = rows[Math.min(level, rows.length - 1)];
  return { protoID, pos, level, skill: skillOf(tables, Number(row?.skill_id)) };
};

/** An opponent of the tables. Its helpers have only begun to learn. */
export const monsterFighter = (tables: Tables, monsterId: string | number): Fighter | undefined => {
  const monster = tables.find('Monster.items', 'monster_id', monsterId);
  if (!monster) return undefined;
  const retainers = [monster.rune_1, monster.rune_2, monster.rune_3].map(Number).filter(Boolean);
  return {
    name: monster.monster_name,
    attributes: attributesOfMonster(monster),
    look: { protoID: Number(monsterId), character: 0, phase: 0, appearance: 0, mountType: 0, mountSkin: 0 },
    strike: strikeOf(tables, monster.modelId),
    arts: [],
    pets: Number(monster.pet_id) ? [petHelper(tables, Number(monster.pet_id), 1, 1)] : [],
    retainers: retainers.map((id, place) => retainerHelper(tables, id, 1, place + 1)),
  };
};
