import type { Sections } from '#generated/tables';
import type { Accessors } from './index';

type Quality = Sections['Pet.quality'];

/** So often a pet must have taken in another before its passives can be changed. */
export const devoursToReroll = 5;
/** As far as a passive grows. Those of the soul are there from the start. */
export const topPassiveLevel = 10;
/** Others come by for a watched advert so often a day. */
export const refreshesByAdvert = 3;

/** The dew that leads a pet out of a level. */
export const levelCost = ({ upgrade_material_growth }: Quality, level: number): number => Number(upgrade_material_growth) * level;

/** The dew that all levels up to one have cost. */
export const dewIn = ({ upgrade_material_growth }: Quality, level: number): number =>
  (Number(upgrade_material_growth) * level * (level - 1)) / 2;

/** What comes back of the dew in a pet that goes, with two decimals. Whole drops are handed out. */
export const dewBack = ({ material_return_on_release }: Quality, dew: number): number =>
  Math.round(dew * Number(material_return_on_release)) / 100;

/** The same when it is released: it is worth some dew by itself. */
export const dewOfRelease = (quality: Quality, level: number): number =>
  dewBack(quality, dewIn(quality, level) + Number(quality.material_count_for_pet_blank_value));

interface Fighting {
  readonly protoId: number;
  readonly level: number;
  readonly soulLevel: number;
}

/** The skill that a pet fights with: what its soul has unlocked takes the place of its own. */
export const skillOfPet = (
  tables: Pick<Accessors, 'getPetSoulSculpting' | 'getPetLevelByIdLevel'>,
  { protoId, level, soulLevel }: Fighting,
): string | undefined => {
  const steps = tables.getPetSoulSculpting(protoId).filter(step => Number(step.level) <= soulLevel);
  const soul = Math.max(0, ...steps.map(({ unlockSkillLevel }) => Number(unlockSkillLevel)));
  const grade = tables.getPetLevelByIdLevel(protoId, level);
  return (
    grade && [grade.skill_id, grade.soulSkillld1, grade.soulSkillld2, grade.soulSkillld3, grade.soulSkillld4, grade.soulSkillld5][soul]
  );
};
