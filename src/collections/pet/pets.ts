/** What the screens of pets ask of the player's record and the tables. */
import type { BonusesResult, ItemInsert, Pet as SentPet } from '#generated/messages';
import type { PetQuality } from '#generated/tables';
import { bestFirst, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { GLoader3D } from '../../kit/GLoader3D';
import { owned } from '../../shared/ui/bag';
import { getQualityColor1 } from '../../shared/ui/colours';
import { showPetFigure } from '../../shared/ui/pets';
import type { ViewLayer } from '../../shared/ViewLayer';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Pet } from '../../state/model/records';
import { showItemReward } from '../../state/rewards';
import { single } from '../../tables/find';
import { levelCost } from '../../tables/pets';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPet.ui';

const texts = StrVal.LYPET;

/** The garden, whose pages have files of their own. */
export type PetScreen = ViewLayer<typeof ui>;

export const model = (): GameServerData => GameServerData.getInstance();
/** The live record: read anew for everything that is drawn. */
export const player = () => model().getPlayerFullInfo();

export const protoOf = (protoId: number | string) => single(LocaleData.getPetProto(protoId));
export const qualityOf = (protoId: number | string): PetQuality | undefined => LocaleData.getPetQualityById(protoOf(protoId)?.quality);

/** A pet's name in the colour of its quality. */
export const colouredName = (protoId: number | string): string => {
  const proto = protoOf(protoId);
  return stringFormat('[color={0}]{1}[/color]', [getQualityColor1(proto?.quality ?? ''), proto?.name]);
};

/** The pet itself, as its soul lets it look. */
export const showFigure = (loader: GLoader3D, pet: Pick<SentPet, 'protoId' | 'soulLevel'>): void =>
  showPetFigure(loader, model().getPetSkinByPet(pet) ?? '');

type Lines = { readonly [K in `label_petAttr${1 | 2 | 3}`]: { readonly kind: 'text' } };
/** Which part of its strength a pet lends to the one that it helps. */
export const showShares = ({ parts }: GComponent<Lines>, pet: SentPet): void => {
  const share = Number(qualityOf(pet.protoId)?.syncroDimensionApply) / 100;
  parts.label_petAttr1.text = stringFormat(texts.STR1, [(pet.healthPercentage * share).toFixed(1)]);
  parts.label_petAttr2.text = stringFormat(texts.STR2, [(pet.attackPercentage * share).toFixed(1)]);
  parts.label_petAttr3.text = stringFormat(texts.STR3, [(pet.defensePercentage * share).toFixed(1)]);
};

/** What comes back from a pet that is gone, if anything does. */
export const showGains = (result: BonusesResult, inserts: readonly ItemInsert[] = []): void => {
  const bonuseString = model().bonusesResultsToString([result, { inserts: [...inserts] }]);
  if (bonuseString) showItemReward({ bonuseString });
};

/** What the next level costs. */
export const nextLevel = ({ protoId, level }: Pick<SentPet, 'protoId' | 'level'>) => {
  const quality = qualityOf(protoId);
  return { itemId: quality?.required_material_id ?? '', count: quality ? levelCost(quality, level) : 0 };
};
export const isAtTop = ({ level }: Pick<SentPet, 'level'>): boolean => level >= Number(LocaleData.getPetRoot().level_limit);
export const canRise = (pet: Pick<SentPet, 'protoId' | 'level'>): boolean => {
  const { itemId, count } = nextLevel(pet);
  return !isAtTop(pet) && owned(itemId) >= count;
};

export const petOf = (petId: number): Pet | undefined => player().petModuleInfo.pet.find(({ id }) => id === petId);
export const isSummoned = ({ id }: Pick<Pet, 'id'>): boolean => id === player().base.summonPet;

/** Who is at the player's side comes first, then the best ones. */
export const rosterOf = (pets: readonly Pet[], summoned: number): readonly Pet[] =>
  bestFirst(pets, pet => [Number(pet.id === summoned), Number(pet.proto?.quality), pet.level, pet.protoId, pet.devourLevel]);

const steps = 6;
const soulSkillOf = (pet: SentPet): string => LocaleData.getSkillProto(model().getPetSoulSkillIdByPet(pet))?.desc ?? '';
/** What a pet does in battle, and how well it has learnt it. */
export const skillLine = (pet: SentPet, skill = soulSkillOf(pet)): string => {
  const step = steps - (LocaleData.getPetLevelByIdLevel1(pet.protoId, pet.level) ?? steps);
  return stringFormat(texts.STR134, [step, skill]);
};
/** The skill of a level, without what the soul adds. */
export const skillAt = (protoId: number | string, level: number): string =>
  LocaleData.getSkillProto(LocaleData.getPetLevelByIdLevel(protoId, level)?.skill_id)?.desc ?? '';
