/*
 * Finds rows about pets, companions and retainers by id, level or rank. `collections` takes
 * section readers from the `Reader` and borrows the pet and retainer lookups of `items` through
 * `objects`. The constants at its top are functions, and rows are fetched when a finder calls
 * them, so keep those calls inside the finders: the accessors can be built before the tables are
 * loaded. Finders that search for a reached level with `findLast` rely on rows standing in rising
 * order. Rows belong to the shared tables and must not be changed by callers.
 */
import type { Sections } from '#generated/tables';
import { byId, findAll, findLevel, type Key, scan, single, sortOnce } from '../find';
import type { Reader } from '../reader';
import type { items } from './items';

type Duel = Sections['Companion.duel'];

/**
 * Reads "15,20" as [15, 20]. An empty text gives [0], not an empty list, because `Number('')` is
 * 0.
 */
const numbers = (text: string) => text.split(',').map(Number);
/**
 * Player level decides first, and liking only between equal player levels. `>=` lets the later of
 * two equal duels win.
 */
const isBetter = (duel: Duel, best: Duel) =>
  Number(duel.playerLevel) > Number(best.playerLevel) ||
  (duel.playerLevel === best.playerLevel && Number(duel.likingLevel) >= Number(best.likingLevel));

export const collections = ({ list, all, first, every, firstOrAll, root }: Reader, objects: ReturnType<typeof items>) => {
  const pets = all('Pet.items');
  const grades = all('Pet.level');
  const petMilestones = all('Pet.specialGuarantees');
  const souls = list('Pet.soulSculpting');
  const getPetRoot = root('Pet');
  const getPetQualityById = first('Pet.quality', 'quality_id');
  const gradesOf = (petId: Key) => findAll(grades(), 'pet_id', petId);
  // Sorted by id before the search, so the steps of one soul come in that order whatever the order
  // in the table.
  const getPetSoulSculpting = (protoId: Key) => findAll(sortOnce(souls(), byId), 'protoID', protoId);

  const likingPhases = all('Companion.likingPhase');
  const likingLevels = all('Companion.likingLevel');
  const duels = all('Companion.duel');
  const staminaBands = all('Companion.stamina');

  const retainerLevels = all('EliteMonster.level');
  const fragments = all('EliteMonster.items');
  const getOneTypeEncyclopedia = every('EliteMonster.encyclopedia', 'resonance_id');
  const levelsOf = (id: Key) => findAll(retainerLevels(), 'elite_monster_id', id);

  return {
    getPetRoot,
    getPetQualityById,
    // Without `exceptId` the ids are compared with the text "undefined", so no numbered pet is
    // left out.
    getPetProtosByQuality: (quality: Key, exceptId?: Key) => findAll(pets(), 'quality', quality).filter(pet => pet.id !== String(exceptId)),
    /** The grade that a pet of that level has reached. */
    getPetLevelByIdLevel: (petId: Key, level: Key) => gradesOf(petId).findLast(grade => Number(grade.level) <= Number(level)),
    /** The grade that begins at exactly that level. */
    getPetLevelByIdLevel2: (petId: Key, level: Key) => gradesOf(petId).findLast(grade => grade.level === String(level)),
    /** Which grade a pet has reached, counted from its last one: 1 is the highest. */
    getPetLevelByIdLevel1: (petId: Key, level: Key): number | undefined => {
      // With grades at 10, 20, 30, 40 and 50, level 35 reaches the one at place 2, and 5 - 2 gives
      // 3. A level below the first grade has no place, -1, and gives undefined rather than a
      // number past the end.
      const own = gradesOf(petId);
      const place = own.findLastIndex(grade => Number(grade.level) <= Number(level));
      return place < 0 ? undefined : own.length - place;
    },
    /** Highest grade first. */
    getPetLevelByIdId: (petId: Key) => gradesOf(petId).reverse(),
    getEncyclopedia: all('Pet.encyclopedia'),
    getPetBackpackByIndex: firstOrAll('Pet.backpack', 'backpack_expansion'),
    getPetrefreshBuffGroupByLockCnt: firstOrAll('Pet.refreshBuffGroup', 'lockCnt'),
    getPetBuffById: firstOrAll('Pet.buff', 'buffId'),
    getPetSoulBuffById: firstOrAll('Pet.soulBuff', 'buffId'),
    getPetPool: all('Pet.pool'),
    getPetSpecialGuarantees: all('Pet.specialGuarantees'),
    /** The next milestone, or all of them when none is left. */
    getPetSpecialGuarantees1: (count: Key): Sections['Pet.specialGuarantees'] | readonly Sections['Pet.specialGuarantees'][] =>
      petMilestones().find(({ consumption }) => Number(consumption) > Number(count)) ?? petMilestones(),
    getPetSoulSculpting,
    getPetSoulSculptingByLevel: (protoId: Key, level: Key) => scan(getPetSoulSculpting(protoId), 'level', level),
    /** How often a soul of that level has strengthened the pet's skill. */
    getSoulSkillLevel: (protoId: Key, level: Key) =>
      getPetSoulSculpting(protoId).filter(step => step.unlockSkillLevel !== '0' && Number(step.level) <= Number(level)).length,
    /** The three dimension values of a pet: at its caps when no level or rank is given. */
    getPetMaxAttr: (petId: Key, level?: number, rank?: number): number[] => {
      // Each value is initial + level * gain per upgrade + rank * gain per devour. `??` keeps a
      // level or rank of 0 as a real value; only a missing one is replaced by the limit from the
      // root. Initial 15 with gains 2 and 5 at level 10 and rank 1 gives 15 + 20 + 5 = 40. A pet
      // without a row or quality gives an empty list.
      const quality = getPetQualityById(single(objects.getPetProto(petId))?.quality);
      if (!quality) return [];
      const { level_limit, rank_limit } = getPetRoot();
      const levelGains = numbers(quality.dimensional_gain_per_upgrade);
      const rankGains = numbers(quality.dimensional_gain_per_devour);
      return numbers(quality.initial_dimensional_value).map(
        (initial, k) =>
          initial + (level ?? Number(level_limit)) * (levelGains[k] ?? 0) + (rank ?? Number(rank_limit)) * (rankGains[k] ?? 0),
      );
    },

    getCompanionRoot: root('Companion'),
    getCompanionById: first('Companion.companion', 'id'),
    getCompanionLikingByPhase: first('Companion.likingPhase', 'phase'),
    /** The phase that a liking level has reached, or all of them below the first. */
    getCompanionLikingByLevel: (level: Key): Sections['Companion.likingPhase'] | readonly Sections['Companion.likingPhase'][] => {
      const phases = likingPhases();
      // A phase counts as reached when its own threshold is met and that of the following row is
      // not. The last row has no follower, so any level from its threshold upwards stays there.
      const reached = phases.find((phase, place) => {
        const next = phases[place + 1];
        return Number(phase.likingLevel) <= Number(level) && !(next && Number(next.likingLevel) <= Number(level));
      });
      return reached ?? phases;
    },
    getCompanionLikingLevelByLevel: first('Companion.likingLevel', 'level'),
    // Both ends are included; `from` above `to` gives an empty list.
    getCompanionArrLikingLevelByLevel: (from: Key, to: Key) =>
      likingLevels().filter(({ level }) => Number(from) <= Number(level) && Number(level) <= Number(to)),
    getCompanionlikingValueByItemId: first('Companion.likingValue', 'itemId'),
    getCompanionAttrById: firstOrAll('Companion.attr', 'id'),
    getCompanionDuelById: every('Companion.duel', 'companionId'),
    getCompanionExplore: all('Companion.explore'),
    getCompanionStaminaByLevel: (level: Key) => staminaBands().findLast(({ playerLevel }) => Number(playerLevel) <= Number(level)),
    getCompanionSkin: every('Companion.skin', 'companionId'),
    getCompanionSkinById: first('Companion.skin', 'id'),
    /** The last duel with a companion before one that asks for more than the player has. */
    getCompanionDuelByPlayer: (playerLevel: Key, likingLevel: Key, companionId: Key): Duel | undefined => {
      const own = findAll(duels(), 'companionId', companionId);
      // A liking level of 0, or one that is no number, is treated as 1.
      const liking = Number(likingLevel) || 1;
      const beyond = own.findIndex(duel => Number(duel.playerLevel) > Number(playerLevel) || Number(duel.likingLevel) > liking);
      // The duel before the first one out of reach, which relies on the order of the table. When
      // the very first is already out of reach, `Math.max` still gives that one, so a result does
      // not prove that the player may fight it.
      if (beyond >= 0) return own[Math.max(0, beyond - 1)];
      // Nothing is out of reach, so the most demanding duel is chosen by comparison, not by place.
      // A companion without duels gives undefined.
      return own.reduce<Duel | undefined>((best, duel) => (!best || isBetter(duel, best) ? duel : best), undefined);
    },

    getEliteMonsterRoot: root('EliteMonster'),
    getEliteMonsterDebProtosByQuality: (quality: Key, exceptId?: Key) =>
      findAll(fragments(), 'quality', quality).filter(fragment => fragment.id !== String(exceptId)),
    getEliteMonsterByDebrisid: first('EliteMonster.elitemonster', 'debris_id'),
    getEliteMonsterLevel: (id: Key, level: Key) => findLevel(levelsOf(id), 'level', level),
    getEliteDrawReward: first('EliteMonster.specialguarantees', 'id'),
    getEliteMonsterEncyclopedia: all('EliteMonster.encyclopedia'),
    getOneTypeEncyclopedia,
    getEliteMonsterEncyclopediaById: (resonanceId: Key, level: Key) => {
      const steps = getOneTypeEncyclopedia(resonanceId);
      // A level without a step of its own gets the last step; undefined comes back only when the
      // resonance has no steps at all.
      return scan(steps, 'resonance_level', level) ?? steps.at(-1);
    },
    getEliteMonsMaxLevel: (resonanceId: Key) => getOneTypeEncyclopedia(resonanceId).length,
    /** The first level of each skill of a retainer. */
    getEliteMonsterAllSkill: (id: Key) => {
      // "0" counts as seen from the start, so levels without a skill are left out. `seen.add`
      // returns the set, which is truthy, so the filter records a skill and keeps its row in one
      // go: skills 0, 7, 7, 8 keep the rows of the first 7 and of 8.
      const seen = new Set(['0']);
      return levelsOf(id).filter(({ skill_id }) => !seen.has(skill_id) && seen.add(skill_id));
    },
    /** The retainers that fight beside an opponent. */
    getEliteMonsterByMonsterProto: (monster: Pick<Sections['Monster.items'], 'rune_1' | 'rune_2' | 'rune_3'>) =>
      [monster.rune_1, monster.rune_2, monster.rune_3].flatMap(rune => (rune.length > 1 ? (objects.getEliteMonsterProto(rune) ?? []) : [])),
  };
};
