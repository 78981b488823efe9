/*
 * Turns an id into a preview of a pet, secret art or retainer at its highest level, on a sheet
 * placed beside an anchor. `bestOf` chooses the lookup by the kind of id, and each lookup returns
 * the same shape, so the view fills its labels without knowing the kind. Texts come first, then
 * visibility, then stacking, because each step reads what the one before has set.
 */
import { series } from '../../kit/series';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { ENTITIATTR } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';
import { stringFormat } from '../helpers/text';
import { artPhaseText, artSkill } from '../ui/arts';
import { type Anchor, placeBeside, stack } from '../ui/places';
import { getProtoAttr } from '../ui/retainers';
import { ViewLayer } from '../ViewLayer';
import { close } from '../views';
import type ui from './LyGuideFullTips.ui';

type Id = string | number;

interface Params extends Anchor {
  /** A pet, a secret art or a retainer: its id, or its row. */
  readonly protoId: Id | { readonly id: string };
}

/** Something at its highest level. */
interface Best {
  /**
   * Undefined when the table row is missing; the view then writes an empty text.
   */
  readonly name: string | undefined;
  readonly level?: string;
  readonly desc: string | undefined;
  readonly attrs?: readonly string[];
}

/**
 * Asked for in place of a real level for secret arts and retainers. Pets take `level_limit` from
 * their root row instead.
 */
const topLevel = 100_000;

/** What something is worth when it has been raised as far as it goes. */
export class LyGuideFullTips extends ViewLayer<typeof ui> {
  onViewCreate({ protoId, ...anchor }: Params): void {
    const { btn_back, group_main } = this.parts;
    const { label_name, label_note, label_level, label_desc } = group_main.parts;
    const attrs = series(group_main, 'label_attr');
    const best = bestOf(typeof protoId === 'object' ? protoId.id : protoId);
    btn_back.onClick(() => close('LyGuideFullTips'));
    // An id of no known kind hides the whole group. The lines below still run, and write empty
    // texts.
    group_main.visible = best !== undefined;
    label_note.text = StrVal.LYPAY_SEVEBGIFTGROUP.STR101;
    label_name.text = best?.name ?? '';
    label_level.text = best?.level ?? '';
    label_desc.text = best?.desc ?? '';
    // Paired by position: a label without an attribute is emptied, and an attribute beyond the
    // last label is not shown.
    attrs.forEach((label, index) => {
      label.text = best?.attrs?.[index] ?? '';
    });
    // A pet has no `level` and a secret art no `attrs`, so those labels are empty and hidden here.
    const lines = [label_level, label_desc, ...attrs];
    for (const label of lines) label.visible = label.text !== '';
    stack(
      group_main,
      label_level.y,
      lines.map(label => [label]),
      { gap: 10, bottom: 36 },
    );
    placeBeside(group_main, anchor);
  }
}

/** Nothing for what has no levels. */
const bestOf = (id: Id): Best | undefined => {
  if (LocaleData.isPet(id)) return bestPet(id);
  if (LocaleData.isTheurgy(id)) return bestArt(id);
  return LocaleData.isEliteMonster(id) ? bestRetainer(id) : undefined;
};

const bestPet = (id: Id): Best => {
  const { level_limit } = LocaleData.getPetRoot();
  // Must keep the order of `getPetMaxAttr`, since name and number meet by index: 120 at index 0
  // becomes the name of `FINAL_HP` followed by `+120%`.
  const names = [ENTITIATTR.FINAL_HP, ENTITIATTR.FINAL_ATTACK, ENTITIATTR.FINAL_DEFENSE].map(attr => StrVal.ENTITI_NAMES[attr]);
  return {
    name: single(LocaleData.getPetProto(id))?.name,
    desc: LocaleData.getSkillProto(LocaleData.getPetLevelByIdLevel(id, level_limit)?.skill_id)?.desc,
    attrs: LocaleData.getPetMaxAttr(id).map((num, index) => `${names[index] ?? ''}+${num}%`),
  };
};

const bestArt = (id: Id): Best => {
  const art = LocaleData.getTheurgyById(id);
  // Without a phase row the art is described at phase 1.
  const phase = Number(LocaleData.getTheurgPhase(topLevel)?.phase ?? 1);
  return {
    name: art?.name,
    level: artPhaseText(art?.type, phase),
    desc: artSkill(id, phase)?.desc,
  };
};

const bestRetainer = (id: Id): Best => {
  const level = LocaleData.getEliteMonsterLevel(id, topLevel);
  const skill = LocaleData.getSkillProto(level?.skill_id);
  return {
    name: LocaleData.getEliteMonsterProto(id)?.name,
    level: stringFormat(StrVal.LYELITEMONSTER.STR33, [skill?.name, level?.skill_level]),
    desc: skill?.desc,
    attrs: getProtoAttr(level ?? {}).map(({ name, num }) => `${name}+${num}%`),
  };
};
