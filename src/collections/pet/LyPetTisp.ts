/*
 * Shows one pet in a popup after it was recruited, took in another or rose a level. `onViewCreate`
 * fills what the three cases share, makes one of three groups visible by `type`, and hands over to
 * the method that writes that group's texts. The sheet is laid out last, once visibility, texts
 * and the number of passives are settled, and the hint below it is placed from the result.
 */
import type { Pet } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { series } from '../../kit/series';
import { playCommonGroupAni } from '../../shared/ui/animations';
import { onPetQualityItem, showPetStars } from '../../shared/ui/pets';
import { stack } from '../../shared/ui/places';
import { ViewLayer } from '../../shared/ViewLayer';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPetTisp.ui';
import { colouredName, protoOf, showFigure, skillAt } from './pets';

/** 1 a new pet, 2 one that took in another, 3 one that has learnt something by its level. `oldPet` is how it was before. */
type Params = { readonly type: 1 | 3; readonly pet: Pet } | { readonly type: 2; readonly pet: Pet; readonly oldPet: Pet };

const texts = StrVal.LYPET;
const names = [texts.STR19, texts.STR20, texts.STR21];
/**
 * Health, attack, defence: names, values and numbered labels meet by index alone, so this order
 * must match `names` and the text lines in `#showWelcome`.
 */
const valuesOf = ({ healthPercentage, attackPercentage, defensePercentage }: Pet) => [
  healthPercentage,
  attackPercentage,
  defensePercentage,
];
const percent = (value: number | undefined): string => stringFormat(texts.STR13, [value]);

/** A pet shows itself: what it is, or what has become of it. */
export class LyPetTisp extends ViewLayer<typeof ui> {
  onViewCreate(params: Params): void {
    const { type, pet } = params;
    const { btn_close, group_petTisp } = this.parts;
    const { img_quality, loader_spine, label_petName, group_recruitpet, group_devourpet, group_levelpet } = group_petTisp.parts;
    btn_close.onClick(() => this.close());
    playCommonGroupAni(group_petTisp);
    img_quality.url = `ui://LyPet/frame_quality${protoOf(pet.protoId)?.quality}`;
    label_petName.text = colouredName(pet.protoId);
    showFigure(loader_spine, pet);
    group_recruitpet.visible = type === 1;
    group_devourpet.visible = type === 2;
    group_levelpet.visible = type === 3;
    this.#showPassives(pet, type === 2 ? params.oldPet : undefined);
    if (type === 1) this.#showWelcome(pet);
    else if (type === 2) this.#showDevoured(pet, params.oldPet);
    else this.#showLevel(pet);
    const { img_sheet, list_buff, label_next } = group_petTisp.parts;
    const rows = [[group_recruitpet], [group_devourpet], [group_levelpet], [list_buff]];
    stack(img_sheet, 32, rows, { gap: 20, bottom: 36, hangs: true });
    // Read after `stack`, since the hint hangs 24 below the sheet as it is then: a sheet at y 584
    // and 400 high puts it at 1008.
    label_next.y = img_sheet.y + img_sheet.height + 24;
  }

  /** After a devour, what is new or better is marked. */
  #showPassives({ buffSkill }: Pet, oldPet: Pet | undefined): void {
    const { list_buff } = this.parts.group_petTisp.parts;
    list_buff.itemRenderer = (index, cell) => {
      const passive = buffSkill[index];
      if (!passive) return;
      onPetQualityItem(cell, passive);
      // Found by `buffId`, so a passive that moved to another place is not taken for a new one.
      // With 7 at level 1 before, and 7 at level 2 plus 9 now, 7 gets `img_up` and 9 gets
      // `img_new`; without an old pet neither mark shows.
      const before = oldPet?.buffSkill.find(({ buffId }) => buffId === passive.buffId);
      cell.parts.img_new.visible = oldPet !== undefined && !before;
      cell.parts.img_up.visible = before !== undefined && before.buffLevel !== passive.buffLevel;
    };
    list_buff.numItems = buffSkill.length;
  }

  #showWelcome(pet: Pet): void {
    const { group_petTisp } = this.parts;
    const lines = [texts.STR10, texts.STR11, texts.STR12];
    series(group_petTisp, 'label_attr').forEach((label, place) => {
      label.text = stringFormat(lines[place] ?? '', [valuesOf(pet)[place]]);
    });
  }

  #showDevoured(pet: Pet, oldPet: Pet): void {
    const { group_petTisp } = this.parts;
    const { c1, group_starOld, group_starNew } = group_petTisp.parts;
    // Page 1 is `first` in the layout, where the old stars and the arrow are absent; a pet that
    // had already devoured, say at level 3, gets page 0, `again`.
    c1.selectedIndex = oldPet.devourLevel === 0 ? 1 : 0;
    showPetStars(group_starOld, oldPet.devourLevel);
    showPetStars(group_starNew, pet.devourLevel);
    const columns = [
      [series(group_petTisp, 'label_attrOldName'), names],
      [series(group_petTisp, 'label_attrOldAttr'), valuesOf(oldPet).map(percent)],
      [series(group_petTisp, 'label_attrNew'), valuesOf(pet).map(percent)],
    ] as const;
    for (const [labels, words] of columns)
      labels.forEach((label, place) => {
        label.text = words[place] ?? '';
      });
  }

  #showLevel(pet: Pet): void {
    const { group_petTisp } = this.parts;
    const { list_buff, label_level, label_newLevel, label_skill } = group_petTisp.parts;
    // Hides the list that `#showPassives` has just filled, and has to happen before `onViewCreate`
    // stacks the rows.
    list_buff.visible = false;
    // The former level is reckoned, not passed: a pet now at 20 shows 19 and 20, which holds for a
    // rise of one level at a time.
    label_level.text = stringFormat(texts.STR9, [pet.level - 1]);
    label_newLevel.text = stringFormat(texts.STR9, [pet.level]);
    series(group_petTisp, 'label_attrName').forEach((label, place) => {
      label.text = names[place] ?? '';
    });
    series(group_petTisp, 'label_attrLevel').forEach((label, place) => {
      label.text = percent(valuesOf(pet)[place]);
    });
    label_skill.text = skillAt(pet.protoId, pet.level);
  }
}
