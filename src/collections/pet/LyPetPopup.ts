/*
 * Shows one of three explanations in the same popup: the odds of the qualities, the skill steps of
 * one pet, or the passives there are. The type in the params picks a sheet, the others are hidden,
 * and main is fitted to the sheet before its list is filled. Each list sets its renderer first and
 * numItems after it, and the renderer reads table rows by index.
 */
import type { Pet } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import { bringUp } from '../../shared/ui/animations';
import { onPetQualityItem } from '../../shared/ui/pets';
import { ViewLayer } from '../../shared/ViewLayer';
import { LocaleData } from '../../state/LocaleData';
import { topPassiveLevel } from '../../tables/pets';
import { StrVal } from '../../vocabulary/StrVal';
import type ui from './LyPetPopup.ui';

/** 1 tells how likely each quality comes by, 2 what a pet will learn, 3 which passives there are. */
type Params = { readonly type: 1 | 3 } | { readonly type: 2; readonly petData: Pick<Pet, 'protoId'> };

const texts = StrVal.LYPET;

/** Explains pets in general, or what one of them will learn. */
export class LyPetPopup extends ViewLayer<typeof ui> {
  onViewCreate(params: Params): void {
    const { main } = this.parts;
    const { group_gl, group_skill, group_quality } = main.parts;
    const sheets = { 1: group_gl, 2: group_skill, 3: group_quality } as const;
    const sheet = sheets[params.type];
    for (const other of Object.values(sheets)) other.visible = other === sheet;
    // Each is as high as it needs, and stands in the middle.
    const height = sheet.y + sheet.height;
    // Needs the old height, so it comes before the next line: for a main 900 high and a sheet that
    // ends at 640, main moves down by 130.
    main.y += (main.height - height) / 2;
    main.height = height;
    if (params.type === 1) this.#showOdds();
    else if (params.type === 2) this.#showSkills(params.petData.protoId);
    else this.#showPassives();
    bringUp(this, main);
  }

  #showOdds(): void {
    const { list_quality } = this.parts.main.parts;
    const pool = LocaleData.getPetPool();
    list_quality.itemRenderer = (index, { parts: { label_tage, label_gv, loader_bg } }) => {
      const { quality, qualityname = '', weights } = pool[index] ?? {};
      label_tage.text = qualityname;
      label_gv.text = `${weights}%`;
      // The picture's number is one above the quality: quality 3 takes frame_gailvdi4.
      loader_bg.url = `ui://CCommon/frame_gailvdi${Number(quality) + 1}`;
    };
    list_quality.numItems = pool.length;
  }

  #showSkills(protoId: number): void {
    const { list_skill } = this.parts.main.parts;
    // Turned round before numbering, so the last row given becomes step 1.
    const steps = LocaleData.getPetLevelByIdId(protoId).reverse();
    list_skill.itemRenderer = (index, { parts: { label_name, label_lock, label_dec } }) => {
      const { level, skill_id } = steps[index] ?? {};
      label_name.text = stringFormat(texts.STR113, [texts.STR114, index + 1]);
      // Levels are text in the table, hence the comparison with '1'.
      label_lock.text = level === '1' ? texts.STR111 : stringFormat(texts.STR112, [level]);
      label_dec.text = LocaleData.getSkillProto(skill_id)?.desc ?? '';
    };
    list_skill.numItems = steps.length;
  }

  #showPassives(): void {
    const { list_buff } = this.parts.main.parts;
    const passives = LocaleData.getRows('Pet.buff');
    // No pet stands behind these cells, so each passive is shown at topPassiveLevel.
    list_buff.itemRenderer = (index, cell) =>
      onPetQualityItem(cell, { buffId: Number(passives[index]?.buffId), buffLevel: topPassiveLevel });
    list_buff.numItems = passives.length;
  }
}
