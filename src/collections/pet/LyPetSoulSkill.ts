/*
 * Lists the steps of a pet's soul that bring one kind of gain, or shows the new look if that is
 * the gain. Both views lie in the same sheet, and onViewCreate shows one, hides the other and
 * fills only the one shown. The pet comes from the opener as a parameter, and its soulLevel
 * decides which steps count as reached.
 */
import type { Pet } from '#generated/messages';
import type { PetSoulSculpting } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { showPetFigure } from '../../shared/ui/pets';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPetSoulSkill.ui';
import { protoOf, showFigure } from './pets';
import { attributeLine, brings, gainNames, type SoulGain } from './souls';

interface Params {
  readonly pet: Pick<Pet, 'protoId' | 'level' | 'soulLevel'>;
  readonly type: SoulGain;
}

const texts = StrVal.LYPET;
const look = 4;
/** What is reached, and what is still ahead. */
const green = 0x5b9f57;
const red = 0xcc5f57;
const grey = 0x7a7a7a;

/** Every step of a pet's soul that brings one kind of thing. */
export class LyPetSoulSkill extends ViewLayer<typeof ui> {
  onViewCreate({ pet, type }: Params): void {
    const { group_main } = this.parts;
    const { group_des, group_skin } = group_main.parts;
    const steps = LocaleData.getPetSoulSculpting(pet.protoId).filter(step => brings(step, type));
    bringUp(this, group_main);
    group_skin.visible = type === look;
    group_des.visible = type !== look;
    if (type === look) this.#showLook(pet, steps);
    else this.#showSteps(pet, type, steps);
  }

  #showLook({ protoId }: Params['pet'], steps: readonly PetSoulSculpting[]): void {
    const { loader_pet, img_quality, label_name, label_des } = this.parts.group_main.parts;
    const proto = protoOf(protoId);
    // The figure wears the skin of the last step that brings a look, while the words below name
    // the level of the first such step.
    showPetFigure(loader_pet, steps.at(-1)?.skin ?? '');
    img_quality.url = `ui://CCommon/frame_name${proto?.quality}`;
    label_name.text = proto?.name ?? '';
    label_des.text = stringFormat(texts.STR39, [steps[0]?.level]);
  }

  #showSteps(pet: Params['pet'], type: SoulGain, steps: readonly PetSoulSculpting[]): void {
    const { label_str62, list_attr, loader_self } = this.parts.group_main.parts;
    showFigure(loader_self, pet);
    label_str62.text = gainNames[type];
    list_attr.itemRenderer = (index, { parts: { label_name, label_is, label_attr, label_dec } }) => {
      const step = steps[index];
      if (!step) return;
      // The step at the pet's own level counts as reached: at soulLevel 7 the steps of levels 3
      // and 7 are green and the one of level 11 is not.
      const isReached = pet.soulLevel >= Number(step.level);
      label_attr.text = gainNames[type];
      label_name.text = stringFormat(texts.STR34, [step.level]);
      label_is.text = isReached ? texts.STR37 : texts.STR38;
      label_is.color = isReached ? green : red;
      label_dec.color = isReached ? green : grey;
      label_dec.text = type === 1 ? attributeLine(step) : type === 2 ? texts.STR36 : skillOf(pet, index);
    };
    list_attr.numItems = steps.length;
  }
}

/** The skill as the soul strengthens it, once it does at all. */
const skillOf = ({ protoId, level, soulLevel }: Params['pet'], step: number): string => {
  const row = LocaleData.getPetLevelByIdLevel(protoId, level);
  const skills = [row?.soulSkillld1, row?.soulSkillld2, row?.soulSkillld3, row?.soulSkillld4, row?.soulSkillld5];
  // The step is its index among the steps that strengthen the skill, not its level: the third of
  // them has index 2 and reads soulSkillld3. While getSoulSkillLevel gives 0, all of them show the
  // ordinary skill_id of the pet's level. A missing row or skill ends in empty words.
  const skill = LocaleData.getSoulSkillLevel(protoId, soulLevel) > 0 ? skills[step] : row?.skill_id;
  return LocaleData.getSkillProto(skill)?.desc ?? '';
};
