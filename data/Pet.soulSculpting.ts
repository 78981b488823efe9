import { type Formula, range } from '../tools/tables/formula';

/** Health, attack, defense and combo in turn. */
const ATTRIBUTES = [8, 5, 6, 13];
/** The levels that unlock the soul's skill, one step each. */
const SKILL_LEVELS = [4, 8, 12, 16, 19];

/** Only the two highest qualities of pets have a soul. */
const steps: Formula = read =>
  read('Pet.items')
    .filter(({ quality }) => Number(quality) >= 4)
    .flatMap(pet => {
      const grade = Number(pet.quality) - 3;
      return range(1, 20).map(level => ({
        id: 100 * Number(pet.id) + level,
        protoID: pet.id,
        level,
        attr: `${ATTRIBUTES[(level - 1) % ATTRIBUTES.length]},${grade * (1 + Math.floor(level / 4))}`,
        passiveSkillSlot: level % 5 ? 0 : level / 5,
        unlockSkillLevel: SKILL_LEVELS.indexOf(level) + 1,
        skin: level === 9 ? pet.soulModelId : 0,
        costID: `1,120031,${(grade + 1) * level}`,
      }));
    });
export default steps;
