/*
 * Shows one of three sheets about a part of a build, chosen by `type` in the parameters.
 * `onViewCreate` makes the matching sheet visible, fills it and animates it. Retainers and pets go
 * to the shared panel code, while gems are filled here.
 */
import { playCommonGroupAni } from '../../shared/ui/animations';
import { stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import type ui from './LyPlayerTisp.ui';
import { type Retainer, showPet, showRetainers } from './panels';

type Params =
  | { readonly type: 1; readonly data: { readonly data: readonly Retainer[]; readonly index: number } }
  /** A set of gems, by its id. */
  | { readonly type: 2; readonly data: string }
  /** A pet, by its id. */
  | { readonly type: 3; readonly data: string };

/** More about a part of a build: retainers, gems or a pet, all fully grown. */
export class LyPlayerTisp extends ViewLayer<typeof ui> {
  onViewCreate(params: Params): void {
    const { btn_close, group_elite, group_gem1, proup_pet1 } = this.parts;
    btn_close.onClick(() => this.close());
    // The keys are the values of `type`, so a further kind needs an entry here and a branch below.
    const sheets = { 1: group_elite, 2: group_gem1, 3: proup_pet1 } as const;
    const shown = sheets[params.type];
    for (const sheet of Object.values(sheets)) sheet.visible = sheet === shown;
    if (params.type === 1) showRetainers(group_elite, params.data.data, params.data.index);
    else if (params.type === 2) this.#showGems(params.data);
    else this.#showPet(params.data);
    playCommonGroupAni(shown);
  }

  /** What each further gem of the set brings. */
  #showGems(setId: string): void {
    const { label_str105, list_gen } = this.parts.group_gem1.parts;
    const set = LocaleData.getVeinAttrSetById(setId);
    // The skills are parted by commas and stand in the order of gems worn: three ids give three
    // rows, numbered from 1. Without a set the list stays empty.
    const skills = set?.skillId.split(',') ?? [];
    label_str105.text = set?.name ?? '';
    list_gen.itemRenderer = (index, row) => {
      row.parts.label_name.text = `${set?.name}(${index + 1}/${set?.number})`;
      row.parts.label_dec.text = LocaleData.getSkillProto(skills[index])?.desc ?? '';
    };
    list_gen.numItems = skills.length;
    list_gen.resizeToFit();
    // Comes after `resizeToFit`, because the stacking depends on the final height of the list.
    stack(this.parts.group_gem1, label_str105.y, [[label_str105], [list_gen]], { gap: 14, bottom: 38 });
  }

  #showPet(petId: string): void {
    // Takes the three shares by position; one that is absent counts as 0.
    const [healthPercentage = 0, attackPercentage = 0, defensePercentage = 0] = LocaleData.getPetMaxAttr(petId);
    const gains = { healthPercentage, attackPercentage, defensePercentage };
    const level = Number(LocaleData.getPetRoot().level_limit);
    // The pet is put together from its highest level and shares, with no skills of its own to
    // list.
    showPet(this.parts.proup_pet1, { protoId: Number(petId), level, soulLevel: 0, ...gains, buffSkill: [], soulSkill: [] });
  }
}
