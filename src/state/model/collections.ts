/*
 * Three groups of methods, for pets, companions and retainers, that keep the player's collections
 * in step with the server. Methods that start with on_ take a reply, some also the request behind
 * it, while those that start with env_ take a push. Both write to shared state, the player record
 * in fullInfo and the shelves, and many then have red dots evaluated again. Writes that several
 * handlers need sit in small helpers such as changePet, setExploreStamina and
 * setRecruitMilestones. Totals of companions are derived, so they have to be summed after the list
 * has changed.
 */
import { sumsOfCompanions } from '../../tables/companions';
import { single } from '../../tables/find';
import { tables } from '../tables';
import { put, removeFirst, replaceFirst } from './common';
import { refreshDots } from './effects';
import type { Group, Pushed, Reply } from './group';
import type { EliteMonster, EliteMonsterDebris, Pet, PlayerInfo } from './records';

type SentPet = Reply<'leveluppet'>['pet'];
type Companion = PlayerInfo['companionData']['companions'][number];

export const pets = {
  /** The pet that fights beside the player. */
  getProtoIdByItemInstId(): Pet | undefined {
    // Takes no id and gives the whole pet: base.summonPet is the key, and the result is undefined
    // when no owned pet has it.
    return this.shelves.pets.get(this.fullInfo.base.summonPet);
  },
  /** The model a pet wears at its soul level. */
  getPetSkinByPet(pet: Pick<Pet, 'protoId' | 'soulLevel'>): string | undefined {
    // The first row in table order that has a skin and whose level is reached wins. With skin '0'
    // at level 1 and skin 'a' at level 3, soul level 2 finds nothing and soul level 3 finds 'a'.
    const worn = tables.getPetSoulSculpting(pet.protoId).find(({ skin, level }) => skin !== '0' && Number(level) <= Number(pet.soulLevel));
    // Without such a row the pet wears the model of its prototype.
    return worn?.skin ?? single(tables.getPetProto(pet.protoId))?.modelId;
  },
  getPetNum(protoId: number | string): number {
    return this.shelves.pets.ofProto(protoId).length;
  },
  getPetByProto(protoId: number | string): Pet[] {
    // A copied list, so that a caller can sort or cut it without disturbing the shelf. The pets in
    // it are still the shared ones.
    return [...this.shelves.pets.ofProto(protoId)];
  },
  /** Untouched pets of a quality, which can be exchanged; never the one that fights. */
  getPetInstsByQuality(quality: number | string): Pet[] {
    const { summonPet } = this.fullInfo.base;
    // Quality is compared as text, since the prototype holds it that way. A pet without a
    // prototype never matches.
    return this.shelves.pets.list.filter(
      pet => pet.id !== summonPet && pet.proto?.quality === String(quality) && pet.level === 1 && pet.devourLevel === 0,
    );
  },
  /** Replaces the pet with its id; false when it is not owned. */
  replacePet(sent: SentPet): boolean {
    return this.shelves.pets.replace(this.fillProtoPet(sent));
  },
  // Merges into the held pet, so whoever already refers to it sees the change. Fields that are not
  // in the change stay, but one that is present as undefined overwrites; an unknown id is ignored.
  changePet(id: number | string, change: Partial<SentPet>): void {
    const pet = this.shelves.pets.get(id);
    if (pet) Object.assign(pet, change);
  },

  on_recruitpet({ petArr }) {
    // A list that is missing from the reply means an empty one, so the old entries must not
    // survive.
    this.fullInfo.base.recruitingPets = petArr ?? [];
  },
  on_refreshrecruitingpets({ petArr, petPitySystemCount, petDrawCount }) {
    const { base, petModuleInfo } = this.fullInfo;
    base.recruitingPets = petArr ?? [];
    base.petPitySystemCount = petPitySystemCount;
    // The draw count is taken over only with a life card; otherwise the held count stays.
    if (this.isHaveLifeCard()) petModuleInfo.petDrawCount = petDrawCount;
    refreshDots('LyPetAD');
  },
  on_summonpet({ petId }) {
    this.fullInfo.base.summonPet = petId;
    refreshDots('LyPetLevel');
  },
  on_leveluppet({ pet }) {
    // Nothing to evaluate when the pet is not owned, since then nothing was replaced.
    if (this.replacePet(pet)) refreshDots('LyPetLevel');
  },
  on_petreset({ pet }) {
    if (this.replacePet(pet)) refreshDots('LyPetLevel');
  },
  on_devourpet({ devourerPet, preyPet }) {
    // The devourer comes back in its new state and replaces the old one, while of the prey only
    // the id is used, to remove it.
    this.replacePet(devourerPet);
    this.removePetInst(preyPet.id);
  },
  on_petrelease({ pet }) {
    this.removePetInst(pet.id);
  },
  on_expandpetinventory({ petBackpackCapacity }) {
    this.fullInfo.base.petBackpackCapacity = petBackpackCapacity;
  },
  on_assignPetToBattle({ pet }) {
    this.changePet(pet.id, { assignPet: pet.assignPet });
  },
  on_refreshBuffSkill({ instID, buffArr }) {
    this.changePet(instID, { refreshBuffSkill: buffArr });
  },
  on_saveRefreshBuffSkill({ buffSkill }, { instID }) {
    // A missing buffSkill is left out of the change altogether, because a key with undefined would
    // wipe the held skill. The refreshed choices are emptied in either case.
    this.changePet(instID, { ...(buffSkill && { buffSkill }), refreshBuffSkill: [] });
  },
  on_setSoulSkiiBuff({ soulSkill }, { id }) {
    // Which pet is meant is taken from the request.
    if (soulSkill) this.changePet(id, { soulSkill });
  },
  on_petSoul({ soulSkill, soulLevel }, { id }) {
    // The level is written each time, the skill only when the reply has one, so that a plain level
    // gain keeps the held skill.
    this.changePet(id, { ...(soulSkill && { soulSkill }), soulLevel });
  },
  on_setpetpitysystem({ petProtoId }) {
    this.fullInfo.base.petPitySystemId = petProtoId;
  },
  on_togglepetlock({ petId, isLocked }) {
    this.changePet(petId, { isLock: isLocked });
  },
  on_takeConsumptionBonuse({ petConsumptionReward }) {
    this.fullInfo.base.petConsumptionReward = petConsumptionReward ?? [];
  },
  env_activityencyclopedia({ petEncyclopedia }) {
    this.fullInfo.petModuleInfo.activityPetEncyclopedia = petEncyclopedia;
  },
  env_insertPetRecord({ petProtoID }) {
    this.fullInfo.petModuleInfo.ownerPetRecord.push(petProtoID);
  },
  env_petADSCountChange({ petADSCount }) {
    this.fullInfo.petModuleInfo.petADSCount = petADSCount;
  },
  env_updateConsumptionBonuse({ petConsumption, petConsumptionReward }) {
    Object.assign(this.fullInfo.base, { petConsumption, petConsumptionReward: petConsumptionReward ?? [] });
  },
} satisfies Group;

export const companions = {
  getCompanionData(companionId: number | string): Companion | undefined {
    // Ids are numbers in the record, hence the conversion for callers that have a string.
    return this.fullInfo.companionData.companions.find(companion => companion.companionId === Number(companionId));
  },
  replaceCompanion(changed: Companion): void {
    // Replaces only: a companion that is not in the list yet is not added here.
    replaceFirst(this.fullInfo.companionData.companions, changed, ({ companionId }) => companionId === changed.companionId);
  },
  /** Where the server does not tell what companions bring together. */
  sumCompanions(): void {
    const data = this.fullInfo.companionData;
    // The sums are merged into the same record they are computed from, so call this after the
    // companions have changed, not before.
    Object.assign(data, sumsOfCompanions(tables.getRows, data));
  },
  setExploreStamina({ stamina, staminaRecoverTime, nextStaminaRecoverTime }: Pushed<'onExploreStaminaChange'>): void {
    Object.assign(this.fullInfo.companionData, { stamina, staminaRecoverTime, nextStaminaRecoverTime });
  },

  on_explore(reply) {
    this.setExploreStamina(reply);
    // A reply without companions has changed only the stamina, so list, sums and dots are left
    // alone.
    if (!reply.companions) return;
    this.fullInfo.companionData.companions = reply.companions;
    this.sumCompanions();
    refreshDots('LyCompanionBattle');
  },
  on_addExploreStamina(reply) {
    this.setExploreStamina(reply);
  },
  env_onExploreStaminaChange(push) {
    this.setExploreStamina(push);
  },
  on_increaseCompanionLiking({ companionAttrs, companion }) {
    this.replaceCompanion(companion);
    // A new phase also makes worn looks worth more.
    this.sumCompanions();
    this.fullInfo.companionData.companionAttrs = companionAttrs ?? [];
    refreshDots('LyCompanionBattle');
  },
  on_duelCompanion({ companion }) {
    this.replaceCompanion(companion);
    refreshDots('LyCompanionBattle');
  },
  on_unlockCompanion({ companionAttrs, companion }) {
    const data = this.fullInfo.companionData;
    data.companionAttrs = companionAttrs ?? [];
    data.companions.push(companion);
    // Its entry in companionCounter goes now that the companion is in the list; without an entry
    // nothing happens.
    removeFirst(data.companionCounter, ({ id }) => id === companion.companionId);
    refreshDots('LyCompanionInfo', 'LyCompanionBattle');
  },
  on_unlockCompanionSkin({ companionSkinAttrs, companionSkin }) {
    const data = this.fullInfo.companionData;
    data.companionSkinAttrs = companionSkinAttrs ?? [];
    // A skin that is already held is replaced instead of being listed twice.
    put(data.companionSkins, companionSkin, ({ skinId }) => skinId === companionSkin.skinId);
  },
  on_changeCompanionSkin(_reply, { companionId, skinId }) {
    const companion = this.getCompanionData(companionId);
    // The skin is taken from the request and stored as a number.
    if (companion) companion.skinId = Number(skinId);
  },
  env_companionUnlockValueChanged({ companionCounter: changed }) {
    // Updates a counter that is already known; one that is not in the list is dropped.
    replaceFirst(this.fullInfo.companionData.companionCounter, changed, ({ id }) => id === changed.id);
    refreshDots('LyCompanionInfo');
  },
} satisfies Group;

export const retainers = {
  getLyEliteMonsterByProto(protoId: number | string): EliteMonster | null {
    // With several of the same prototype the first on the shelf is taken, and null stands for
    // none.
    return this.shelves.retainers.ofProto(protoId)[0] ?? null;
  },
  getEliteMonsterById(id: number | string): EliteMonster | null {
    return this.shelves.retainers.get(id) ?? null;
  },
  getEliteMonsterDebByProtoId(protoId: number | string): EliteMonsterDebris | null {
    return this.shelves.retainerFrags.ofProto(protoId)[0] ?? null;
  },
  getEliteItemInstsByQuality(quality: number | string): EliteMonsterDebris[] {
    return this.shelves.retainerFrags.list.filter(({ proto }) => proto?.quality === String(quality));
  },
  /** Draws count toward the guaranteed retainer here, since no reply says how far that is. */
  countRecruits(draws: number): void {
    // Two single draws and one multiple draw add 1 + 1 + 5 = 7.
    this.fullInfo.base.elityMonsterPitySystemCount += draws;
  },
  setRecruitMilestones({
    elityMonsterDrawCardRewardCount,
    elityMonsterDrawCardReward,
  }: Pick<Reply<'recruitsingleelitemonster'>, 'elityMonsterDrawCardRewardCount' | 'elityMonsterDrawCardReward'>): void {
    Object.assign(this.fullInfo.base, {
      elityMonsterDrawCardRewardCount,
      elityMonsterDrawCardReward: elityMonsterDrawCardReward ?? [],
    });
  },

  on_recruitsingleelitemonster(reply) {
    this.countRecruits(1);
    this.fullInfo.elitemonsterInfo.eliteMonsterRecruitLimit = reply.eliteMonsterRecruitLimit;
    this.setRecruitMilestones(reply);
    refreshDots('LyEliteMonster');
  },
  on_recruitmultipleelitemonsters(reply) {
    // A multiple draw counts as five, and so does the draw for an ad below.
    this.countRecruits(5);
    refreshDots('LyEliteMonster');
    this.fullInfo.elitemonsterInfo.eliteMonsterRecruitLimit = reply.eliteMonsterRecruitLimit;
    this.setRecruitMilestones(reply);
  },
  on_recruitEliteMonsterForAd(reply) {
    this.countRecruits(5);
    this.fullInfo.elitemonsterInfo.eliteMonsterRecruitLimit = reply.eliteMonsterRecruitLimit;
    refreshDots('LyEliteMonster');
    this.setRecruitMilestones(reply);
  },
  on_openSpecialguarantees({ elityMonsterDrawCardReward }) {
    this.fullInfo.base.elityMonsterDrawCardReward = elityMonsterDrawCardReward ?? [];
    refreshDots('LyEliteMonster');
  },
  on_activiteEliteMonster({ attrs }) {
    this.fullInfo.elitemonsterInfo.activityEliteMonsterAttrs = attrs ?? [];
    refreshDots('LyEliteMonster');
  },
  on_levelUpEliteMonster({ elitemonster, attrs }) {
    // The retainer passes through fillProtoElitemonster before it takes the place of the held one.
    this.shelves.retainers.replace(this.fillProtoElitemonster(elitemonster));
    this.fullInfo.elitemonsterInfo.activityEliteMonsterAttrs = attrs ?? [];
    refreshDots('LyEliteMonster');
  },
  on_activateOrUpgradeEliteMonsterEncyclopedia({ resonanceId, resonanceLevel, attrs }) {
    const info = this.fullInfo.elitemonsterInfo;
    // The first activation adds an entry, and an upgrade replaces the one with the same
    // resonanceId, so each id has one level.
    put(info.activityEliteMonsterEncyclopedia, { resonanceId, resonanceLevel }, held => held.resonanceId === resonanceId);
    info.activityEliteMonsterAttrs = attrs ?? [];
    refreshDots('LyEliteMonsterGroup');
  },
  env_onEliteMonsterRecruitReset({ eliteMonsterRecruitLimit }) {
    this.fullInfo.elitemonsterInfo.eliteMonsterRecruitLimit = eliteMonsterRecruitLimit;
  },
  on_editteamcomposition({ eliteMonsterTeam }) {
    this.fullInfo.base.eliteMonsterTeam = eliteMonsterTeam ?? [];
  },
  on_setelitemonsterbattleteamid({ teamId }) {
    this.fullInfo.base.eliteMonsterBattleTeamId = teamId;
  },
} satisfies Group;
