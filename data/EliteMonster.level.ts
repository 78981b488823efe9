/*
 * Writes 61 rows for each retainer, levels 0 to 60, from the attribute:step pairs in `grow`.
 */
import { type Formula, range } from '../tools/tables/formula';

/**
 * These columns are written as 0 first and the gains spread over them; the other way round, the
 * zeros would wipe the gains out.
 */
const ATTRIBUTES = [
  ...['hp', 'attack', 'defense', 'spd', 'stun', 'critical_hit', 'combo', 'eva', 'counter', 'lifesteal'],
  ...['stun_resis', 'crit_resis', 'combo_resis', 'eva_resis', 'counter_resis', 'lifesteal_resis', 'final_damage', 'final_reduction'],
  ...['enhanced_blast', 'weakening_blast', 'enhanced_treatment', 'weakening_treatment', 'enhanced_pets', 'weakening_pets'],
];

/** Levels raise the attributes of a retainer's `grow` in turn, one step each; every fifth level raises the skill instead. */
const levels: Formula = read =>
  read('EliteMonster.elitemonster').flatMap(({ id, name, grow }) => {
    const number = Number(id) - 20000;
    const gains = grow.split(' ').map(gain => gain.split(':'));
    return range(0, 60).map(level => {
      // Level 0 has skill 0, yet its `skill_id` below still points at the first step.
      const skill = level ? Math.floor(level / 5) + 1 : 0;
      const raises = level - Math.floor(level / 5);
      // With three gains and 7 raises, the places get 3, 2 and 2 steps.
      const gained = gains.map(([attribute = '', step], place) => [
        attribute,
        Number(step) * Math.max(0, Math.floor((raises - 1 - place) / gains.length) + 1),
      ]);
      return {
        id: 100 * number + level,
        elite_monster_id: id,
        name,
        level,
        upgrade_cost: level ? 20 + 10 * Math.floor(level / 5) : 30,
        skill_level: skill,
        skill_id: 1600000 + 100 * number + Math.max(1, skill),
        ...Object.fromEntries(ATTRIBUTES.map(attribute => [attribute, 0])),
        ...Object.fromEntries(gained),
      };
    });
  });
export default levels;
