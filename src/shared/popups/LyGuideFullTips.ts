/*
 * Shows what a pet, a secret art or a retainer is worth at its highest level. The id's kind picks
 * both the sheet and the function that gathers its values from the tables into one common shape. A
 * single routine then writes that shape into the sheet, hides lines without words, stacks the rest
 * and places the sheet beside the component it was asked from.
 */
import { stringFormat } from '../../foundation/helpers/text';
import type { GComponent } from '../../kit/GComponent';
import { series } from '../../kit/series';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { ENTITIATTR } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';
import { artPhaseText, artSkill } from '../ui/arts';
import { type Anchor, placeBeside, stack } from '../ui/places';
import { getProtoAttr } from '../ui/retainers';
import { ViewLayer } from '../ViewLayer';
import type ui from './LyGuideFullTips.ui';

type Id = string | number;

interface Params extends Anchor {
  /** A pet, a secret art or a retainer: its id, or its row. */
  readonly protoId: Id | { readonly id: string };
  /** The component from which it is asked for. */
  readonly style?: string;
}

type Text = { readonly kind: 'text' };
/**
 * What the sheets have in common. The level and the attributes are optional, since a pet's sheet
 * has no level line and an art's has no attributes.
 */
type Sheet = { readonly [K in 'label_name' | 'label_desc']: Text } & {
  readonly [K in 'label_level' | `label_attr${1 | 2 | 3 | 4}`]?: Text;
};

/** Something at its highest level. */
interface Best {
  readonly name: string | undefined;
  readonly level?: string;
  readonly desc: string | undefined;
  readonly attrs?: readonly string[];
}

/**
 * Handed to the lookups of arts and retainers as a level beyond what is reached in play; pets use
 * the limit from their own table instead.
 */
const topLevel = 100_000;

/** What something is worth when it has been raised as far as it goes. What has no levels shows nothing. */
export class LyGuideFullTips extends ViewLayer<typeof ui> {
  onViewCreate({ protoId, style, ...anchor }: Params): void {
    const { btn_back, ...sheets } = this.parts;
    const id = typeof protoId === 'object' ? protoId.id : protoId;
    btn_back.onClick(() => this.close());
    // Every part but btn_back counts as a sheet here, so another part added to the layout would be
    // hidden too. An id of none of the three kinds leaves only the back button.
    for (const sheet of Object.values(sheets)) sheet.visible = false;
    if (LocaleData.isPet(id)) show(sheets.group_pet, bestPet(id), anchor);
    else if (LocaleData.isTheurgy(id)) show(sheets.group_theurgy, bestArt(id), anchor);
    else if (LocaleData.isEliteMonster(id))
      show(style === 'LyPaySevenGiftGroup1' ? sheets.group_elite1 : sheets.group_elite2, bestRetainer(id), anchor);
  }
}

const show = (sheet: GComponent<Sheet>, best: Best, anchor: Anchor): void => {
  const { label_name, label_level, label_desc } = sheet.parts;
  const attrs = series(sheet, 'label_attr');
  label_name.text = best.name ?? '';
  label_desc.text = best.desc ?? '';
  if (label_level) label_level.text = best.level ?? '';
  attrs.forEach((label, index) => {
    // Labels beyond the attributes given are emptied, which hides them below.
    if (label) label.text = best.attrs?.[index] ?? '';
  });
  const lines = [label_level, label_desc, ...attrs].filter(label => label !== undefined);
  for (const label of lines) label.visible = label.text !== '';
  const rows = lines.map(label => [label]);
  // Stacking starts where the first changing line stands: the level, or the description on a sheet
  // without one.
  stack(sheet, (label_level ?? label_desc).y, rows, { gap: 10, bottom: 36 });
  sheet.visible = true;
  // Placed last, once stacking has settled the sheet's height.
  placeBeside(sheet, anchor);
};

const bestPet = (id: Id): Best => {
  const { level_limit } = LocaleData.getPetRoot();
  // Paired with the numbers by position, so the order must match that of getPetMaxAttr: a first
  // number of 120 reads as the health name followed by "+120%".
  const names = [ENTITIATTR.FINAL_HP, ENTITIATTR.FINAL_ATTACK, ENTITIATTR.FINAL_DEFENSE].map(attr => StrVal.ENTITI_NAMES[attr]);
  return {
    name: single(LocaleData.getPetProto(id))?.name,
    desc: LocaleData.getSkillProto(LocaleData.getPetLevelByIdLevel(id, level_limit)?.skill_id)?.desc,
    attrs: LocaleData.getPetMaxAttr(id).map((num, index) => `${names[index] ?? ''}+${num}%`),
  };
};

const bestArt = (id: Id): Best => {
  const art = LocaleData.getTheurgyById(id);
  // An art whose phase can't be found is shown at phase 1.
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
