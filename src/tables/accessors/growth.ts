/*
 * Builds the lookups for what a player raises over time: arts, veins, magic weapons, gold fingers,
 * evolution, levels and equipment refining. The section readers are made once at the top, and the
 * accessors call them for rows at each use. Lookups for magic weapons build on one another: the
 * bonus of a treasure needs its level row and perhaps its star row, and the set lookups share one
 * way of reading members. Several results depend on the order of the rows in their table.
 */
import type { Sections } from '#generated/tables';
import { byId, findAll, findLevel, type Key, scan, sortOnce } from '../find';
import type { Reader, SectionName } from '../reader';
import { baseEffectOf, starFactorOf, type Treasure } from '../treasures';

/** Which part of an ability's data is its top value, by its function. */
const TOP_VALUE: Readonly<Record<string, number>> = { 5: 2, 7: 2, 13: 1, 14: 2 };

export const growth = ({ list, all, first, firstOrAll, firstOrLast, root }: Reader) => {
  // Ties findLevel to one section and its level column. The type parameter lets only columns of
  // that section through and keeps its row type in the result.
  const byLevel = <S extends SectionName>(section: S, column: keyof Sections[S]) => {
    const rows = all(section);
    return (level: Key): Sections[S] | undefined => findLevel(rows(), column, level);
  };
  const arts = all('Theurgy.theurgy');
  const lotteryMilestones = all('Theurgy.specialGuarantees');
  const learnBands = all('Vein.learn');
  const treasures = list('MagicWeapon.treasureShapeDescription');
  const stars = all('MagicWeapon.starGrowth');
  const sets = all('MagicWeapon.setBonus');
  const fingers = list('GoldFinger.list');
  const abilities = all('GoldFinger.ability');
  const playerLevels = all('PlayerGrow.level');

  const getMagicWeaponLevel = byLevel('MagicWeapon.levelGrowth', 'level');
  // Narrowed to one treasure first, since the star rows of different treasures share a section and
  // the star alone could hit another treasure's row.
  const getMagicWeaponStar = (treasureId: Key, star: Key) => findLevel(findAll(stars(), 'treasure_id', treasureId), 'starlevel', star);
  // The ids stay text and are not trimmed, so whoever compares them has to turn a numeric id into
  // a string first.
  const membersOf = (set: Sections['MagicWeapon.setBonus']) => set.associated_treasure_id_group.split(',');
  // Gives the first matching row in table order; a set has several rows, one for each of its
  // levels.
  const getMagicWeaponGroup = (treasureId: Key) => sets().find(set => membersOf(set).includes(String(treasureId)));

  return {
    getTheurgyRoot: root('Theurgy'),
    getTheurgyById: first('Theurgy.theurgy', 'id'),
    // Without exceptId the comparison is with the text 'undefined', so no row with a real id is
    // dropped.
    getTheurgFragProtosByQuality: (quality: Key, exceptId?: Key) =>
      findAll(arts(), 'quality', quality).filter(art => art.id !== String(exceptId)),
    getTheurgTypeById: first('Theurgy.type', 'id'),
    getTheurgQua: first('Theurgy.quality', 'id'),
    getTheurgLevel: all('Theurgy.theurgyLevel'),
    getTheurgLevelByLevel: byLevel('Theurgy.theurgyLevel', 'level'),
    getTheurgPhase: byLevel('Theurgy.phase', 'phase'),
    getTheurgCatalogs: all('Theurgy.catalog'),
    getTheurgCatalogLevel: byLevel('Theurgy.catalogLevel', 'level'),
    getTheurgAttr: first('Theurgy.attr', 'id'),
    getTheurgAllGuarantees: all('Theurgy.specialGuarantees'),
    // Strictly greater, so a count that has just reached a milestone moves on to the next: with
    // times 10 and 30, a count of 10 gives the row of 30, and 30 gives undefined. The rows have to
    // be in ascending order of time, because the first match wins.
    getTheurgNextGuarantees: (count: Key) => lotteryMilestones().find(({ time }) => Number(time) > Number(count)),
    getTheurgProbability: first('Theurgy.specialProbability', 'id'),

    getVeinRoot: root('Vein'),
    getVeinSoltById: firstOrAll('Vein.slot', 'id'),
    getVeinSoltByen: firstOrAll('Vein.slot', 'en'),
    getVeinLevel: first('Vein.level', 'level'),
    /** The band that holds a level. The first band is what nobody has learnt yet; -1 asks for the last. */
    getVeinLearn: (level: Key) => {
      const bands = learnBands();
      const learnt = Number(level);
      // Both ends of a band belong to it. A level that fits none of the bands after the first gets
      // the last one, which is how -1 works; an empty table gives undefined.
      return bands.slice(1).find(band => Number(band.levelLower) <= learnt && learnt <= Number(band.levelUpper)) ?? bands.at(-1);
    },
    getVeinQua: all('Vein.quality'),
    getVeinAttrSet: all('Vein.attrSet'),
    getVeinAttrSetById: first('Vein.attrSet', 'id'),
    getVeinAttrNumber: first('Vein.attrNumber', 'id'),
    getVeinStamina: all('Vein.stamina'),

    getMagicWeaponRoot: root('MagicWeapon'),
    /** Lowest quality first. */
    getMagicWeaponProtos: () => sortOnce(treasures(), (a, b) => Number(a.quality) - Number(b.quality) || byId(a, b)),
    getMagicWeapon: first('MagicWeapon.treasureShapeDescription', 'id'),
    getMagicWeaponStar,
    getMagicWeaponLevel,
    getMagicWeaponTypeRate: first('MagicWeapon.poolOutput', 'type'),
    getMagicWeaponGroup,
    // Gives whole set rows, not ids, and every level row of a set that has the treasure, where
    // getMagicWeaponGroup stops at the first.
    getMagicWeaponGroupOtherAllId: (treasureId: Key) =>
      sets().flatMap(set => membersOf(set).flatMap(member => (member === String(treasureId) ? [set] : []))),
    // The ids of all members as text, the given treasure included; empty when it belongs to no
    // set.
    getMagicWeaponGroupOtherId: (treasureId: Key) => {
      const set = getMagicWeaponGroup(treasureId);
      return set ? membersOf(set) : [];
    },
    /** The sets, each with its levels. */
    getMagicWeaponGroups: () => {
      // A Map keeps the order of insertion, so sets come in the order they first appear and their
      // rows in table order, even when they are not adjacent: set ids 1, 2, 1 give two groups, of
      // two rows and one.
      const groups = new Map<string, Sections['MagicWeapon.setBonus'][]>();
      for (const set of sets()) groups.set(set.set_id, [...(groups.get(set.set_id) ?? []), set]);
      return [...groups.values()];
    },
    /** The special bonus of a treasure at a level, multiplied by its star when it has one. */
    getMagicWeaponAttrAdd: (treasure: Treasure, level: Key, star?: Key): string => {
      const base = baseEffectOf(treasure, getMagicWeaponLevel(level));
      // A star that is missing, 0 or '0' leaves the base text untouched. Otherwise the product
      // gets exactly one decimal: a base of 12 and a factor of 1.5 give '18.0'.
      return Number(star) ? (Number(base) * starFactorOf(treasure, getMagicWeaponStar(treasure.id, star))).toFixed(1) : base;
    },

    getGoldFingerRoot: root('GoldFinger'),
    getGoldFingerItems: () => sortOnce(fingers(), byId),
    getGoldFingerItem: first('GoldFinger.list', 'id'),
    getGoldFingerRaffleItems: all('GoldFinger.raffle'),
    // Narrowed by type first, so that a row of the same level but another type cannot be returned.
    getGoldFingerLevelItem: (type: Key, level: Key) => scan(findAll(abilities(), 'type', type), 'level', level),
    // Positions count from 0: data '3,10,20' gives 20 for function 5 and 10 for function 13. A
    // function without an entry looks at position -1, which finds nothing, so the result is 0, as
    // it is when the data is too short.
    getGoldFingerLevelItemMax: ({ functionType, data }: Sections['GoldFinger.ability']) =>
      Number(data.split(',')[TOP_VALUE[functionType] ?? -1] ?? 0),

    getEvolutionRoot: root('Evolution'),
    getEvolutions: all('Evolution.evolution'),
    getEvolutionByLevel: byLevel('Evolution.evolution', 'level'),
    getEvolutionsStamina: all('Evolution.stamina'),
    getEvolutionsDrop: all('Evolution.drop'),

    getPlayerGrowByLevel: firstOrLast('PlayerGrow.level', 'level'),
    // Takes the last row as the highest level, so the table has to be in ascending order.
    getPlayerGrowByMaxLevel: () => playerLevels().at(-1),
    getPlayerMaxLevel: () => playerLevels().at(-1)?.level,
    getPlayerGrowArrByLevel: (level: Key) => playerLevels().filter(row => Number(row.level) <= Number(level)),
    getPlayerPhaseById: first('PlayerGrow.phase', 'id'),
    getPlayerPhase: all('PlayerGrow.phase'),

    getEquipRefineRoot: root('EquipRefine'),
    getEquipRefineLevel: firstOrLast('EquipRefine.level', 'level'),
    getEquipRefinePhase: firstOrLast('EquipRefine.phase', 'phase'),
    getEquipRefineAdd: firstOrLast('EquipRefine.add', 'id'),
  };
};
