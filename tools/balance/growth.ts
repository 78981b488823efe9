/*
 * Turns what a simulated player has gathered into strength, with one habit for each system. A
 * habit reads the player's record and the game tables through its visitor and acts by
 * `visitor.did`, which answers undefined and takes no time when the server refuses. That is why
 * `repeat` can simply ask again until a refusal ends it, often with no check beforehand. Within a
 * visit, new pets, retainers, arts and treasures are drawn before they are chosen from or
 * levelled. Arts and refining both pay out of `spareMoney`, which keeps back the price of the next
 * pond level.
 */
import { qualityOf } from '../../server/player/pets';
import { SYSYTEM_ID } from '../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../src/vocabulary/constants/tasks';
import { type Habit, repeat } from './habits';
import type { Visitor } from './visitor';

const items = { companionJade: 120009, tea: 120007, pill: 120004, insight: 120005, coral: 120014, scroll: 120020, news: 120050 } as const;

/**
 * Falls back to 0 when no quality is found, the same value that `invitePet` uses for having no pet
 * summoned.
 */
const heart = (visitor: Visitor, protoId: number): number => Number(qualityOf(visitor.tables, protoId)?.quality_id ?? 0);

/** Takes in who is better than all at home, or of the same kind as the best; everybody when a task asks for company. */
const invitePet = (visitor: Visitor): boolean => {
  const { base, petModuleInfo } = visitor.info;
  const summoned = petModuleInfo.pet.find(({ id }) => id === base.summonPet);
  const best = summoned ? heart(visitor, summoned.protoId) : 0;
  const isSent = visitor.isSentFor(MainTaskType.animalCall);
  // Without a quality row this is NaN, and NaN <= anything is false, so such a pet is never
  // wanted.
  const price = (protoId: number) => Number(qualityOf(visitor.tables, protoId)?.currency_required_for_summon);
  const wanted = base.recruitingPets.findIndex(
    ({ petProtoId, state }) =>
      state &&
      price(petProtoId) <= visitor.has(items.companionJade) &&
      (isSent || heart(visitor, petProtoId) > best || petProtoId === summoned?.protoId),
  );
  // When nobody is wanted the index is -1 and the offer undefined. Otherwise the request below
  // counts places from 1, so index 0 is sent as position 1.
  const offer = base.recruitingPets[wanted];
  if (offer) return !!visitor.did('recruitpet', { petProtoId: offer.petProtoId, petPosition: wanted + 1 }, 5);
  // Looks up the quality one above the best, but not beyond 4: a best of 2 asks for 3, a best of 4
  // for 4 again.
  const next = visitor.tables.find('Pet.quality', 'quality_id', Math.min(4, best + 1));
  // New offers are worth paying for only if 20 jade would remain after a summon of that quality.
  // At a price of 30 this holds from 50 jade on; without a row the sum is NaN and it does not
  // hold.
  const isRich = visitor.has(items.companionJade) >= Number(next?.currency_required_for_summon) + 20;
  // A refresh also counts as success, so that the loop in `pets` comes back to look at the new
  // offers.
  return (isSent || isRich) && !!visitor.did('refreshrecruitingpets', { isADS: 0 });
};

/** The best fights, its like are taken in, the next best helps, and everybody else goes home. */
const keepPets = (visitor: Visitor): void => {
  const { base, petModuleInfo } = visitor.info;
  // Sorted by quality, then by level, into a copy. The others keep this order, which the choice of
  // the helper below relies on.
  const [best, ...others] = petModuleInfo.pet.toSorted(
    (one, other) => heart(visitor, other.protoId) - heart(visitor, one.protoId) || other.level - one.level,
  );
  if (!best) return;
  if (best.id !== base.summonPet) {
    visitor.did('summonpet', { petId: best.id });
    // Only when the best has changed are the others set back, and that happens before any of them
    // is devoured or released below.
    for (const { id, level } of others) if (level > 1) visitor.did('petreset', { petId: id });
  }
  for (const { id, protoId } of others)
    if (protoId === best.protoId) visitor.did('devourpet', { devourerPetId: best.id, preyPetId: id }, 5);
  // Pets of the best one's kind are left out here even if devouring them was refused, so they are
  // neither made helper nor released. The first of the rest is the strongest by the sorting above.
  const [helper, ...spare] = others.filter(({ protoId }) => protoId !== best.protoId);
  if (helper && best.assignPet !== helper.id) visitor.did('assignPetToBattle', { mainPetId: best.id, assignPetId: helper.id });
  for (const { id } of spare) visitor.did('petrelease', { petId: id });
};

const pets: Habit = {
  name: 'pets',
  system: SYSYTEM_ID.pet,
  visit(visitor) {
    // Pets are sorted out after each arrival, so the next offer is compared with the pet that is
    // summoned by then. The last turn, in which nobody came, still runs `keepPets`.
    repeat(() => {
      const hasCome = invitePet(visitor);
      keepPets(visitor);
      return hasCome;
    });
    const { base, petModuleInfo } = visitor.info;
    repeat(() => visitor.did('leveluppet', { petId: base.summonPet }, 0.5));
    // Where a task asks for levels that the best can't have now, the helper will do.
    for (const { id } of visitor.isSentFor(MainTaskType.animalUpgrade) ? petModuleInfo.pet : [])
      repeat(() => visitor.isSentFor(MainTaskType.animalUpgrade) && visitor.did('leveluppet', { petId: id }, 0.5));
    repeat(() => visitor.did('petSoul', { id: base.summonPet }));
    // Walks a copy, since taking a bonus may change the list. A group with three bonuses gets at
    // most three requests, and one without any gets none.
    for (const { id, bonuses } of [...base.petConsumptionReward])
      repeat(() => bonuses.length && visitor.did('takeConsumptionBonuse', { groupId: id, id: 1 }), bonuses.length);
  },
};

const retainers: Habit = {
  name: 'retainers',
  system: SYSYTEM_ID.elite,
  visit(visitor) {
    const { info, tables } = visitor;
    // The choice is made anew each time, so recruiting goes on one by one when fewer than five tea
    // are left.
    repeat(() => visitor.did(visitor.has(items.tea) >= 5 ? 'recruitmultipleelitemonsters' : 'recruitsingleelitemonster', {}, 4));
    for (const itemId of [...info.base.elityMonsterDrawCardReward]) {
      const [choice] = info.elitemonsterInfo.elitemonster.toSorted((one, other) => other.level - one.level);
      const wish = { itemId, eliteMonsterProtoId: choice?.protoId ?? 0 };
      // A refusal is undefined, so `??` then asks again with a fixed retainer instead of the one
      // with the highest level.
      visitor.did('openSpecialguarantees', wish) ?? visitor.did('openSpecialguarantees', { itemId, eliteMonsterProtoId: 20011 });
    }
    for (const { id, debris_id, debris_count } of tables.rows('EliteMonster.elitemonster'))
      if (visitor.has(debris_id) >= Number(debris_count)) visitor.did('activiteEliteMonster', { eliteMonsterProtoId: id });
    const all = info.elitemonsterInfo.elitemonster;
    for (const { id } of all) repeat(() => visitor.did('levelUpEliteMonster', { eliteMonsterId: id }, 1));
    const worth = (protoId: number) => Number(tables.find('EliteMonster.elitemonster', 'id', protoId)?.quality);
    // If a quality is missing the difference is NaN, which is falsy, so the level decides then as
    // it does for equals.
    const best = all.toSorted((one, other) => worth(other.protoId) - worth(one.protoId) || other.level - one.level).map(({ id }) => id);
    // Wishes for three, two and one retainers, with 0 for an empty place. Best ids 7, 5 and 9 give
    // "7;5;9", "7;5;0" and "7;0;0".
    const teams = [3, 2, 1].map(size => [0, 1, 2].map(place => (place < size ? (best[place] ?? 0) : 0)).join(';'));
    const team = info.base.eliteMonsterTeam[0]?.eliteMonsterId;
    // Tries the largest team first and stops at the one that already stands or the first that is
    // accepted. A refused size falls through to the next smaller one.
    for (const wish of teams) if (wish === team || visitor.did('editteamcomposition', { teamId: 1, eliteMonsterIdStr: wish }, 3)) break;
    // Rows can share a resonance, so the set keeps each from being asked for more than once.
    for (const resonanceId of new Set(tables.rows('EliteMonster.encyclopedia').map(({ resonance_id }) => resonance_id)))
      repeat(() => visitor.did('activateOrUpgradeEliteMonsterEncyclopedia', { resonanceId }));
  },
};

const veins: Habit = {
  name: 'veins',
  system: SYSYTEM_ID.gem,
  visit(visitor) {
    const { info, tables } = visitor;
    repeat(() => visitor.did('veinLearn', { count: 1 }));
    repeat(() => {
      // The last row within the vein level sets the count, which relies on the rows being in
      // ascending order of level.
      const steps = tables.rows('Vein.stamina').filter(({ level }) => Number(level) <= info.veinInfo.veinLevel);
      const count = Math.min(visitor.has(items.pill), Number(steps.at(-1)?.count));
      // Gems still pending are dealt with before new ones are drawn. A count of 0 or NaN, from no
      // pills or no matching row, ends the loop.
      if (!info.veinInfo.pendingGems.length && !(count && visitor.did('veinExcite', { count }, 2))) return false;
      repeat(() => {
        const better = info.veinInfo.pendingGems.find(({ diffCombatPower = 0 }) => diffCombatPower > 0);
        return better && visitor.did('attachGems', { gemsId: better.gid, discard: 1 }, 3);
      });
      const gemsIds = info.veinInfo.pendingGems.map(({ gid }) => gid);
      // A refused discard has to end the loop, because the same gems would otherwise stay pending
      // and come round again.
      return !gemsIds.length || visitor.did('discardGems', { gemsIds }, 1);
    });
  },
};

const mounts: Habit = {
  name: 'mounts',
  system: SYSYTEM_ID.mount,
  visit(visitor) {
    if (!visitor.info.mount) visitor.did('mountOpen', {}, 5);
    // Asks with a count of 0 first, and puts in all the coral only when that is refused. Without
    // coral the second request sends -1, as 0 would just repeat the first.
    repeat(
      () => visitor.did('mountUpgrades', { count: 0 }, 3) ?? visitor.did('mountUpgrades', { count: visitor.has(items.coral) || -1 }, 0.5),
    );
  },
};

/** The art of each kind that somebody brings along: a good one that he has pages for. */
const wearArts = (visitor: Visitor): readonly number[] => {
  const { theurgies } = visitor.info.theurgyInfo;
  const quality = (id: number) => Number(visitor.tables.find('Theurgy.theurgy', 'id', id)?.quality);
  const best = [1, 2, 3, 4].flatMap(type => {
    // Quality and phase are added up and the level breaks ties: quality 3 in phase 2 makes 5 and
    // beats quality 4 in phase 0. The filter makes a new array, so sorting leaves the record
    // alone.
    const [first] = theurgies
      .filter(art => art.type === type)
      .sort((one, other) => quality(other.cfgId) + other.phase - quality(one.cfgId) - one.phase || other.level - one.level);
    return first ? [first] : [];
  });
  // Status 1 is taken as already attached and saves the request.
  for (const { cfgId, status } of best) if (status !== 1) visitor.did('theurgyAttach', { theurgyId: cfgId });
  return best.map(({ cfgId }) => cfgId);
};

const arts: Habit = {
  name: 'arts',
  system: SYSYTEM_ID.theurgy,
  visit(visitor) {
    const { info, tables } = visitor;
    repeat(() => visitor.did('theurgyDerive', { count: visitor.has(items.scroll) >= 200 ? 10 : 1 }, 5));
    visitor.did('takeTheurgySpecialBonuses', {});
    repeat(() => visitor.did('takeTheurgySpecialLottery', {}, 4));
    const { theurgyFrag } = info.theurgyInfo;
    for (const { protoId } of [...theurgyFrag]) repeat(() => visitor.did('theurgyBreakthrough', { theurgyId: protoId }, 3));
    // Chosen after the draws and breakthroughs above, as these can change which art is best.
    // Levels and seals below go to these arts alone.
    const worn = wearArts(visitor);
    const canPay = (level: number) => visitor.spareMoney >= Number(tables.find('Theurgy.theurgyLevel', 'level', level)?.money);
    const levelOf = (id: number) => info.theurgyInfo.theurgies.find(({ cfgId }) => cfgId === id)?.level ?? 0;
    // `some` starts at the first art each time, so that one is levelled until it is too dear or
    // refused, and only then the next.
    repeat(() => worn.some(theurgyId => canPay(levelOf(theurgyId)) && visitor.did('theurgyLevelUp', { theurgyId, count: 1 }, 0.5)));
    for (const type of [1, 2, 3, 4]) visitor.did('mergeSealByType', { theurgyType: type });
    // A seal without a place count is skipped. Slots are sent as 1 and 2 but stand at 0 and 1 in
    // the record, and a filled one is left as it is.
    for (const { protoId, placeCount = 0 } of [...info.theurgyInfo.theurgySeal])
      for (const theurgyId of placeCount ? worn : [])
        for (const slot of [1, 2])
          if (!info.theurgyInfo.theurgies.find(({ cfgId }) => cfgId === theurgyId)?.seal[slot - 1])
            visitor.did('theurgyAttachSeal', { theurgyId, sealId: protoId, slot });
    for (const { id } of tables.rows('Theurgy.catalog')) repeat(() => visitor.did('theurgyCatalogLevelUp', { theurgyCatalogId: id }));
  },
};

const treasures: Habit = {
  name: 'treasures',
  system: SYSYTEM_ID.magicWeapon,
  visit(visitor) {
    const { magicWeaponModuleInfo: module } = visitor.info;
    repeat(() => visitor.did('recruitMagicWeapon', { consumptionCount: visitor.has(items.news) >= 10 ? 10 : 1, isAds: false }, 5));
    for (const { id, debris_id, activationDebrisCount } of visitor.tables.rows('MagicWeapon.treasureShapeDescription'))
      if (visitor.has(debris_id) >= Number(activationDebrisCount)) visitor.did('activationMagicWeapon', { protoId: id }, 4);
    for (const { id } of module.magicWeapon) repeat(() => visitor.did('advanceMagicWeapon', { magicWeaponId: id }));
    // Sorted again before each upgrade, so the lowest level goes first and the treasures rise
    // together. If it is refused the next lowest is tried; the loop ends when all refuse.
    repeat(() =>
      module.magicWeapon
        .toSorted((one, other) => one.level - other.level)
        .some(({ id }) => visitor.did('upgradeMagicWeapon', { magicWeaponId: id }, 0.5)),
    );
    visitor.did('exchangeMagicWeapon', {});
  },
};

const refining: Habit = {
  name: 'refining',
  system: SYSYTEM_ID.EquipRefine,
  visit(visitor) {
    const { info, tables } = visitor;
    const canPay = () => visitor.spareMoney >= Number(tables.find('EquipRefine.level', 'level', info.equipRefineInfo.level)?.money);
    const ironFromSteel = tables.find('ItemMerge.item', 'mergeItemId', tables.settings('EquipRefine').phaseUpItemId);
    const phase = () => tables.find('EquipRefine.phase', 'phase', info.equipRefineInfo.phase);
    // Both the refining level and the player's level must have reached what the phase asks. A
    // missing row gives NaN and so no merging.
    const needsIron = () => info.equipRefineInfo.level >= Number(phase()?.level) && info.base.level >= Number(phase()?.playerLevel);
    repeat(() => needsIron() && visitor.did('mergeItem', { mergeId: ironFromSteel?.id ?? 0, count: 1 }), 5);
    // A new phase is tried before each level, and the level is paid for only if `spareMoney`
    // covers it.
    repeat(() => visitor.did('equipRefinePhaseUp', {}, 3) ?? (canPay() && visitor.did('equipRefineLevelUp', {}, 0.5)));
    repeat(() => visitor.did('equipRefineActivateAdd', {}));
  },
};

const supreme: Habit = {
  name: 'supreme treasures',
  visit(visitor) {
    // This habit names no system that has to be open, so it checks for itself whether there is
    // anything to level.
    if (!visitor.info.goldFinger.ids.length) return;
    repeat(() => visitor.did('pumpGoldFinger', { count: 1 }, 4));
    for (const { id } of visitor.info.goldFinger.ids) repeat(() => visitor.did('levelUpGoldFinger', { id }));
  },
};

/** What makes a player stronger, beside the catch. */
export const growth: readonly Habit[] = [pets, retainers, veins, mounts, arts, treasures, refining, supreme];
