import type { Pet, PlayerFullInfo } from '#generated/messages';
import { ENTITIATTR } from '../../src/vocabulary/constants/battle';
import { ENTITI_NAMES } from '../../src/vocabulary/texts/ENTITI_NAMES';
import { basics, pieceOrder, type Sum } from '../battle/attributes';
import type { Tables } from '../core/tables';
import { qualityOf } from './pets';

/** Bonds count their attributes like equipment, but health, attack, defense and agility in percent. */
const bondOrder: readonly number[] = [...basics.map(({ percent }) => percent), ...pieceOrder.slice(basics.length)];

/** Passives name what they raise. Nothing is raised before percents begin. */
const raisedBy = (name: string): number =>
  Number(Object.keys(ENTITI_NAMES).find(id => Number(id) >= ENTITIATTR.ATTACK_GROWUP_PCT && ENTITI_NAMES[id] === name));

/** Friends who were all met, whether or not they are still here. */
export const addPetBonds = (tables: Tables, { petModuleInfo }: PlayerFullInfo, sum: Sum): void => {
  const met = new Set(petModuleInfo.ownerPetRecord.map(String));
  for (const bond of tables.rows('Pet.encyclopedia')) {
    if (!bond.activation_required_pet_id.split(',').every(id => met.has(id))) continue;
    const values = bond.attribute_type_value_percent.split(',');
    for (const [place, type] of bond.acquired_attribute_type.split(',').entries())
      sum.add(bondOrder[Number(type) - 1] ?? 0, Number(values[place]));
  }
};

/** What a pet lends, and its passives; each so many percent of it. */
const addPet = (tables: Tables, pet: Pet, sum: Sum, lentShare = 100, passiveShare = 100): void => {
  sum.add(ENTITIATTR.ATTACK_GROWUP_PCT, (pet.attackPercentage * lentShare) / 100);
  sum.add(ENTITIATTR.DEFENSE_GROWUP_PCT, (pet.defensePercentage * lentShare) / 100);
  sum.add(ENTITIATTR.HEALTH_GROWUP_PCT, (pet.healthPercentage * lentShare) / 100);
  for (const { buffId, buffLevel } of [...pet.buffSkill, ...pet.soulSkill]) {
    const passive = tables.find('Pet.buff', 'buffId', buffId);
    if (passive) sum.add(raisedBy(passive.buffEffect), (Number(passive.buffParam.split(',')[buffLevel - 1]) * passiveShare) / 100);
  }
};

const addSoul = (tables: Tables, { protoId, soulLevel }: Pet, sum: Sum): void => {
  for (const { level, attr } of tables.findAll('Pet.soulSculpting', 'protoID', protoId)) {
    const [id = 0, percent = 0] = attr.split(',').map(Number);
    if (Number(level) <= soulLevel && id) sum.add(id, percent);
  }
};

/** What pets do for a player: the one at the player's side, and a share of the one who helps it. */
export const addPets = (tables: Tables, info: PlayerFullInfo, sum: Sum): void => {
  const { pet: pets } = info.petModuleInfo;
  const summoned = pets.find(({ id }) => id === info.base.summonPet);
  if (!summoned) return;
  addPet(tables, summoned, sum);
  addSoul(tables, summoned, sum);
  const partner = pets.find(({ id }) => id === summoned.assignPet);
  const quality = partner && qualityOf(tables, partner.protoId);
  if (quality) addPet(tables, partner, sum, Number(quality.syncroDimensionApply), Number(quality.syncroBuffApply));
};
