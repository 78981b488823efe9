/*
 * Answers what a player asks for his pets: refreshing and recruiting, levels, souls, passives,
 * release and devouring. A refresh stores its offers in `base.recruitingPets`, and recruiting
 * picks from them by place; a reroll likewise waits on the pet until it is saved or dropped.
 * Handlers change the stored pet itself, and where this alters strength they end with
 * `refreshPower`, after `weighPet` if the level or devour level has changed. What is spent on
 * refreshing and recruiting also goes through `countSpending`, which fills the milestones that are
 * claimed here.
 */
import type { BonusesResult, ItemRemove, Pet } from '#generated/messages';
import { devoursToReroll, dewBack, dewIn, dewOfRelease, levelCost, refreshesByAdvert, topPassiveLevel } from '../../../src/tables/pets';
import { bonusType } from '../../../src/vocabulary/constants/items';
import { SYSYTEM_ID } from '../../../src/vocabulary/constants/systems';
import { MainTaskType } from '../../../src/vocabulary/constants/tasks';
import { type Context, type ErrorName, handlers, refuse } from '../../core/handlers';
import type { Tables } from '../../core/tables';
import type { Player } from '../../core/world';
import { spendAdvert } from '../../player/adverts';
import { refreshPower } from '../../player/attributes';
import { countOf, give, needRoom, take } from '../../player/bag';
import { boostedBy, boosts } from '../../player/boosts';
import { newDay } from '../../player/hooks';
import { drawPassive, improvePassive, passivesOf, qualityOf, weighPet } from '../../player/pets';
import { drawGains, type Gain, giveGains, parseGains } from '../../player/rewards';
import { needSystem } from '../../player/systems';
import { noteDeed } from '../../player/tasks';
import { changeValue } from '../../player/values';
import { countSpending, drawPets } from './pool';

/** In a roll, the passive of that place stays. */
const kept = 1;
const jade = 'stone';

/**
 * An unknown id ends the request, so callers can use the result without a check. The passive
 * rerolls hand in an error name of their own.
 */
const findPet = ({ info }: Player, petId: number, missing: ErrorName = 'pet_not_exist'): Pet =>
  info.petModuleInfo.pet.find(({ id }) => id === petId) ?? refuse(missing);

/**
 * Puts a new list in place of the old one. The pet object itself lives on, so callers can still
 * read its level and kind for the refund.
 */
const removePet = ({ info: { petModuleInfo } }: Player, pet: Pet): void => {
  petModuleInfo.pet = petModuleInfo.pet.filter(other => other !== pet);
};

const kindOf = (tables: Tables, { protoId }: Pet) => qualityOf(tables, protoId) ?? refuse('pet_protoid_error');

/** All or nothing: several things that are asked for at once. */
const pay = (player: Player, costs: readonly Gain[]): ItemRemove[] => {
  for (const { protoId, count } of costs) if (countOf(player, protoId) < count) refuse('item_num_no_enough', protoId);
  return costs.flatMap(({ protoId, count }) => take(player, protoId, count));
};

const thing = (protoId: string | number, count: number): Gain => ({ type: bonusType.item, protoId: Number(protoId), count });

/**
 * Adds up the price of every soul level reached so far: at soul level 2, the rows of levels 1 and
 * 2. It must be asked before the soul level is set back.
 */
const soulCosts = (tables: Tables, { protoId, soulLevel }: Pet): Gain[] =>
  tables
    .findAll('Pet.soulSculpting', 'protoID', protoId)
    .filter(({ level }) => Number(level) <= soulLevel)
    .flatMap(({ costID }) => parseGains(costID));

/** What a pet leaves behind that goes. */
const giveDew = ({ server, player, tables }: Context, pet: Pet, dew: number): BonusesResult =>
  giveGains(server, player, [thing(kindOf(tables, pet).required_material_id, Math.round(dew))]);

export const pets = handlers({
  /** Three others come by, for a price or for a watched advert. */
  refreshrecruitingpets({ server, player, tables }, { isADS }) {
    needSystem(player, SYSYTEM_ID.pet);
    const { base, petModuleInfo } = player.info;
    const { refresh_cost_item, refresh_cost_number } = tables.settings('Pet');
    if (isADS && petModuleInfo.petADSCount < 1) refuse('pet_ads_not_enough');
    if (isADS) {
      // This can refuse as well, when the player has no adverts left in general, so it comes
      // before the pets' own count goes down.
      spendAdvert(player);
      petModuleInfo.petADSCount--;
      server.tell(base.guid, 'petADSCountChange', { petADSCount: petModuleInfo.petADSCount });
    }
    const itemRemoves = isADS ? [] : take(player, Number(refresh_cost_item), Number(refresh_cost_number));
    // Only refreshes that were paid for count towards the milestones.
    if (!isADS) countSpending(server, player, Number(refresh_cost_number));
    base.recruitingPets = drawPets(server, player);
    // The counts are read after the draw, because `drawPets` changes them.
    const { recruitingPets: petArr, petPitySystemCount } = base;
    return { petArr, itemRemoves, petPitySystemCount, petDrawCount: petModuleInfo.petDrawCount };
  },

  recruitpet({ server, player, tables }, { petProtoId, petPosition }) {
    needSystem(player, SYSYTEM_ID.pet);
    const { recruitingPets } = player.info.base;
    // Positions count from 1. One outside the list finds no offer, and the comparison of kinds
    // then refuses it.
    const offer = recruitingPets[petPosition - 1];
    if (offer?.petProtoId !== petProtoId) return refuse('pet_not_recruitingPets');
    if (!offer.state) refuse('pet_already_recruit');
    // Room is checked before the price is taken, so a full bag costs the player nothing.
    needRoom(player, [{ protoId: petProtoId, count: 1 }]);
    const price = Number(qualityOf(tables, petProtoId)?.currency_required_for_summon);
    const itemRemoves = take(player, Number(tables.settings('Pet').summon_currency_item), price);
    // A state of 0 marks the offer as used. It stays in the list, so the places of the others do
    // not shift.
    offer.state = 0;
    const itemInserts = give(server, player, petProtoId, 1);
    countSpending(server, player, price);
    noteDeed(server, player, MainTaskType.animalCall, 1);
    const pet = itemInserts[0]?.itemInst?.pet ?? refuse('pet_protoid_error');
    return { pet, petArr: recruitingPets, itemRemoves, itemInserts };
  },

  /** The mythic pet that the player wishes for. */
  setpetpitysystem({ player, tables }, { petProtoId }) {
    if (!tables.settings('Pet').guarantees_choice.split(',').includes(String(petProtoId))) refuse('pet_protoid_error');
    // Only the wish changes. `petPitySystemCount` stays, so progress towards the guarantee is kept
    // when the player changes his mind.
    player.info.base.petPitySystemId = petProtoId;
    return { petProtoId };
  },

  summonpet({ server, player }, { petId }) {
    player.info.base.summonPet = findPet(player, petId).id;
    refreshPower(server, player);
    noteDeed(server, player, MainTaskType.summonPet);
    return { petId };
  },

  leveluppet({ server, player, tables }, { petId }) {
    const pet = findPet(player, petId);
    const kind = kindOf(tables, pet);
    if (pet.level >= Number(tables.settings('Pet').level_limit)) refuse('pet_level_is_max');
    // The price belongs to the level that the pet has now, so it is taken before the level goes
    // up.
    const itemRemoves = take(player, Number(kind.required_material_id), levelCost(kind, pet.level));
    pet.level++;
    weighPet(tables, pet);
    refreshPower(server, player);
    noteDeed(server, player, MainTaskType.animalUpgrade, 1);
    return { costResult: { itemRemoves }, pet };
  },

  togglepetlock({ player }, { petId, isLocked }) {
    const pet = findPet(player, petId);
    pet.isLock = isLocked ? 1 : 0;
    return { petId, isLocked: pet.isLock };
  },

  /** Back to the first level and without a soul. All that went into both comes back. */
  petreset({ server, player, tables }, { petId }) {
    const pet = findPet(player, petId);
    const kind = kindOf(tables, pet);
    // A pet at level 1 without a soul has nothing to give back, and is refused before the fee is
    // charged.
    if (pet.level <= 1 && pet.soulLevel < 1) refuse('param_error');
    changeValue(server, player, jade, -Number(kind.currency_cost_on_reset));
    // Both refunds are read from the pet's present levels, so they must be reckoned before the
    // next step resets them.
    const back = [thing(kind.required_material_id, dewIn(kind, pet.level)), ...soulCosts(tables, pet)];
    // The chosen soul passives go along with their places. The devour level and the pet's own
    // passives are left alone.
    Object.assign(pet, { level: 1, soulLevel: 0, soulSkill: [] });
    weighPet(tables, pet);
    const bonusesResult = giveGains(server, player, back);
    refreshPower(server, player);
    return { costResult: { itemRemoves: [] }, bonusesResult, pet };
  },

  /** It leaves, and part of what it has cost comes back. */
  petrelease(context, { petId }) {
    const { server, player, tables } = context;
    const pet = findPet(player, petId);
    const kind = kindOf(tables, pet);
    if (pet.isLock) refuse('pet_is_locked');
    // Neither the pet at the player's side nor his last one can be released.
    if (pet.id === player.info.base.summonPet || player.info.petModuleInfo.pet.length < 2) refuse('param_error');
    removePet(player, pet);
    const bonusesResult = giveDew(context, pet, dewOfRelease(kind, pet.level));
    // The boost is reckoned from the price of summoning such a pet and paid in the summon
    // currency, apart from the dew.
    const more = boostedBy(tables, player.info, boosts.petRelease, Number(kind.currency_required_for_summon));
    const boostItemInserts = give(server, player, Number(tables.settings('Pet').summon_currency_item), more);
    // It may have helped the one at the player's side.
    refreshPower(server, player);
    return { pet, bonusesResult, boostItemInserts };
  },

  /** One pet takes in another of its kind, with all that this one has taken in before. */
  devourpet(context, { devourerPetId, preyPetId }) {
    const { server, player, tables } = context;
    const devourerPet = findPet(player, devourerPetId);
    const preyPet = findPet(player, preyPetId);
    const most = Number(tables.settings('Pet').rank_limit);
    // The same pet given twice would pass the comparison of kinds, so it is ruled out by itself.
    if (devourerPet === preyPet || devourerPet.protoId !== preyPet.protoId) refuse('pet_not_same_protoid');
    if (preyPet.isLock) refuse('pet_is_locked');
    if (preyPet.id === player.info.base.summonPet) refuse('pet_not_devour_summon_pet');
    if (devourerPet.devourLevel >= most) refuse('pet_max_star');
    removePet(player, preyPet);
    const before = devourerPet.devourLevel;
    // The prey counts as one rank plus the ranks it has gathered. With a limit of 40, a pet at 37
    // that takes in one at 4 would come to 42 and stops at 40.
    devourerPet.devourLevel = Math.min(most, before + preyPet.devourLevel + 1);
    // One improvement for each rank really gained: three in the case of 37 to 40, not five.
    for (let time = before; time < devourerPet.devourLevel; time++) improvePassive(server, devourerPet);
    weighPet(tables, devourerPet);
    const kind = kindOf(tables, preyPet);
    const dew = dewIn(kind, preyPet.level);
    const bonusesResult = giveDew(context, preyPet, dewBack(kind, dew));
    // The boost is reckoned from all the dew that went into the prey, not from the reduced part
    // that `dewBack` returns.
    const more = boostedBy(tables, player.info, boosts.petDevour, dew);
    const boostItemInserts = give(server, player, Number(kind.required_material_id), more);
    refreshPower(server, player);
    return { devourerPet, preyPet, bonusesResult, boostItemInserts };
  },

  /** Another pet helps this one. */
  assignPetToBattle({ server, player }, { mainPetId, assignPetId }) {
    const pet = findPet(player, mainPetId);
    if (mainPetId === assignPetId) refuse('param_error');
    // A pet has one helper at a time; a new one replaces the former.
    pet.assignPet = findPet(player, assignPetId).id;
    refreshPower(server, player);
    return { pet };
  },

  /** One more place for pets. Every place has a row in the table. */
  expandpetinventory({ server, player, tables }) {
    const { base } = player.info;
    const places = tables.rows('Pet.backpack');
    const bought = base.petBackpackCapacity - Number(tables.settings('Pet').backpack_initial);
    // The number of places bought so far is also the index of the next row: with none bought, row
    // 0 sets the price.
    const next = places[bought];
    // The capacity starts with the initial places, so it can reach the number of rows while the
    // index still finds one. The second check stops it there.
    if (!next || base.petBackpackCapacity >= places.length) return refuse('pet_backpackCapacity_is_max');
    changeValue(server, player, jade, -Number(next.currency_cost_number));
    base.petBackpackCapacity++;
    return { petBackpackCapacity: base.petBackpackCapacity, itemRemoves: [] };
  },

  /** `id` is the place of a milestone among those that wait in its round, from 1. */
  takeConsumptionBonuse({ server, player, tables }, { groupId, id }) {
    const { base } = player.info;
    const group = base.petConsumptionReward.find(round => round.id === groupId);
    // A missing round or a place outside its list gives undefined here, which finds no milestone
    // and is refused below.
    const milestone = tables.find('Pet.specialGuarantees', 'id', group?.bonuses[id - 1]);
    if (!group || !milestone) return refuse('pet_con_bonuse_not_exist');
    // Those behind it move up by one: after place 1 of [3, 20] is taken, 20 waits at place 1. The
    // filter then keeps the last round even if empty, since `countSpending` is still filling it.
    group.bonuses.splice(id - 1, 1);
    // A round that is over and empty has nothing more to show.
    base.petConsumptionReward = base.petConsumptionReward.filter(
      (round, place, rounds) => round.bonuses.length || place === rounds.length - 1,
    );
    // A box of 0 means that the milestone has none.
    const box = Number(milestone.box) ? [thing(milestone.box, 1)] : [];
    const bonusesResult = giveGains(server, player, [...drawGains(server, milestone.bonuses), ...box]);
    return { petConsumptionReward: base.petConsumptionReward, bonusesResult };
  },

  /** Rolls new passives, which wait for the player's word. Those that are locked stay, and all keep their levels. */
  refreshBuffSkill({ server, player, tables }, { instID, lockArr }) {
    const pet = findPet(player, instID, 'pet_clear_skill_not_pet');
    if (pet.devourLevel < devoursToReroll) refuse('pet_clear_skill_not_level');
    const locked = pet.buffSkill.filter((_, place) => lockArr[place]);
    // With every place locked there is nothing to roll. A pet without passives is refused here
    // too, as 0 is not below 0.
    if (locked.length >= pet.buffSkill.length) refuse('pet_clear_skill_not_error');
    const price = tables.find('Pet.refreshBuffGroup', 'lockCnt', locked.length) ?? refuse('pet_clear_skill_not_error');
    const itemRemoves = pay(player, parseGains(price.costID));
    // Passives that stay and those of the soul cannot be drawn. The ones about to be replaced are
    // not in this list, so a roll may bring them back.
    const taken = [...locked, ...pet.soulSkill].map(({ buffId }) => buffId);
    pet.refreshBuffSkill = pet.buffSkill.map((_, place) => {
      if (lockArr[place]) return kept;
      const buffId = drawPassive(server, taken);
      // Each draw is excluded from those after it, so one roll holds no passive twice.
      taken.push(buffId);
      return buffId;
    });
    return { costResult: { itemRemoves }, instID, buffArr: pet.refreshBuffSkill };
  },

  saveRefreshBuffSkill({ server, player }, { instID, isSave }) {
    const pet = findPet(player, instID, 'pet_clear_skill_not_pet');
    const roll = pet.refreshBuffSkill;
    if (!roll.length) refuse('pet_clear_skill_not_buff');
    // The roll is used up whether it is saved or not, so a second answer to it is refused.
    pet.refreshBuffSkill = [];
    if (!isSave) return {};
    pet.buffSkill = pet.buffSkill.map((passive, place) => {
      // A place for which the roll has no entry keeps its passive, just like a locked one.
      const buffId = roll[place] ?? kept;
      return buffId === kept ? passive : { ...passive, buffId };
    });
    refreshPower(server, player);
    return { buffSkill: pet.buffSkill };
  },

  /** Condenses the soul by a level, which may open a place for another passive. */
  petSoul({ server, player, tables }, { id }) {
    const pet = findPet(player, id);
    const steps = tables.findAll('Pet.soulSculpting', 'protoID', pet.protoId);
    const next = steps.find(({ level }) => Number(level) === pet.soulLevel + 1) ?? refuse('pet_level_is_max');
    const itemRemoves = pay(player, parseGains(next.costID));
    pet.soulLevel++;
    // A `buffId` of 0 marks an open place, which `setSoulSkiiBuff` looks for.
    if (Number(next.passiveSkillSlot)) pet.soulSkill.push({ buffId: 0, buffLevel: 0 });
    refreshPower(server, player);
    return { costResult: { itemRemoves }, soulSkill: pet.soulSkill, soulLevel: pet.soulLevel };
  },

  /** Fills an open place of the soul with a passive that the pet does not have. */
  setSoulSkiiBuff({ server, player, tables }, { id, slot, buffId }) {
    const pet = findPet(player, id);
    const place = pet.soulSkill[slot - 1];
    // A slot that does not exist gives undefined, which is not 0 either, so this also refuses it.
    // A filled place cannot be changed; only `petreset` clears it.
    if (place?.buffId !== 0 || !tables.find('Pet.soulBuff', 'buffId', buffId) || passivesOf(pet).includes(buffId))
      return refuse('param_error');
    Object.assign(place, { buffId, buffLevel: topPassiveLevel });
    refreshPower(server, player);
    return { soulSkill: pet.soulSkill };
  },
});

/**
 * Each new day sets the advert refreshes back to the full number. Those left over are not added to
 * it.
 */
export const renewPets = newDay((server, { info }) => {
  info.petModuleInfo.petADSCount = refreshesByAdvert;
  server.tell(info.base.guid, 'petADSCountChange', { petADSCount: refreshesByAdvert });
});
