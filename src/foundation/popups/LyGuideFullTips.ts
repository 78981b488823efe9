import type { GComponent } from '../../kit/GComponent';
import type { GTextField } from '../../kit/GTextField';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { ENTITIATTR } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';
import { stringFormat } from '../helpers/text';
import { type Anchor, placeBeside } from '../ui/places';
import { getProtoAttr } from '../ui/retainers';
import { ViewLayer } from '../ViewLayer';
import { close } from '../views';
import type ui from './LyGuideFullTips.ui';

interface Params extends Anchor {
  /** A pet, a secret art or a retainer: its id, or its row. */
  readonly protoId: string | number | { readonly id: string };
  /** Who asks; the first of the seven-day gifts shows retainers in its own way. */
  readonly style?: string;
}

type Text = { readonly kind: 'text' };
type Attrs = { readonly label_attr1: Text; readonly label_attr2: Text; readonly label_attr3: Text; readonly label_attr4: Text };

const skillDesc = (id: string | undefined): string => LocaleData.getSkillProto(id)?.desc ?? '';
const artLevels = ['', StrVal.LYTHEURGY.STR7, StrVal.LYTHEURGY.STR8, StrVal.LYTHEURGY.STR9, StrVal.LYTHEURGY.STR10];
const topLevel = 100_000;

/** What something is worth when it has been raised as far as it goes. */
export class LyGuideFullTips extends ViewLayer<typeof ui> {
  onViewCreate({ protoId, style, ...anchor }: Params): void {
    const { btn_back, group_main } = this.parts;
    const { label_name, label_note, group_pet, group_theurgy, group_elite1, group_elite2 } = group_main.parts;
    const id = typeof protoId === 'object' ? protoId.id : protoId;
    for (const group of [group_pet, group_theurgy, group_elite1, group_elite2]) group.visible = false;
    btn_back.onClick(() => close('LyGuideFullTips'));
    label_note.text = StrVal.LYPAY_SEVEBGIFTGROUP.STR101;
    const name = this.#show(id, style === 'LyPaySevenGiftGroup1' ? group_elite1 : group_elite2);
    group_main.visible = name !== undefined;
    label_name.text = name ?? '';
    placeBeside(group_main, anchor);
  }

  /** Answers the name; nothing for what has no levels. */
  #show(id: string | number, elite: GComponent<Attrs & { readonly label_level: Text; readonly label_desc: Text }>): string | undefined {
    const { group_pet, group_theurgy } = this.parts.group_main.parts;
    if (LocaleData.isPet(id)) {
      group_pet.visible = true;
      const { level_limit } = LocaleData.getPetRoot();
      group_pet.parts.label_desc.text = skillDesc(LocaleData.getPetLevelByIdLevel(id, level_limit)?.skill_id);
      const names = [ENTITIATTR.FINAL_HP, ENTITIATTR.FINAL_ATTACK, ENTITIATTR.FINAL_DEFENSE].map(attr => StrVal.ENTITI_NAMES[attr]);
      showAttrs(
        group_pet,
        LocaleData.getPetMaxAttr(id).map((num, index) => `${names[index] ?? ''}+${num}%`),
      );
      return single(LocaleData.getPetProto(id))?.name;
    }
    if (LocaleData.isTheurgy(id)) {
      group_theurgy.visible = true;
      const art = LocaleData.getTheurgyById(id);
      const phase = Number(LocaleData.getTheurgPhase(topLevel)?.phase ?? 1);
      group_theurgy.parts.label_level.text = stringFormat(artLevels[Number(art?.type)] ?? '', [phase]);
      group_theurgy.parts.label_desc.text = skillDesc(art?.phaseSkillId.split(',')[phase - 1]);
      return art?.name;
    }
    if (!LocaleData.isEliteMonster(id)) return undefined;
    elite.visible = true;
    const level = LocaleData.getEliteMonsterLevel(id, topLevel);
    const skill = LocaleData.getSkillProto(level?.skill_id);
    elite.parts.label_level.text = stringFormat(StrVal.LYELITEMONSTER.STR33, [skill?.name, level?.skill_level]);
    elite.parts.label_desc.text = skill?.desc ?? '';
    showAttrs(
      elite,
      getProtoAttr(level ?? {}).map(({ name, num }) => `${name}+${num}%`),
    );
    return LocaleData.getEliteMonsterProto(id)?.name;
  }
}

const showAttrs = ({ parts }: GComponent<Attrs>, texts: readonly string[]): void => {
  const labels: readonly GTextField[] = [parts.label_attr1, parts.label_attr2, parts.label_attr3, parts.label_attr4];
  labels.forEach((label, index) => {
    label.text = texts[index] ?? '';
    label.visible = index < texts.length;
  });
};
