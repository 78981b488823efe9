/** Fills what a profile and the showcase tell about mounts, gems, retainers and pets. */
import type { Elitemonster, Mount, Pet, VeinInfo } from '#generated/messages';
import { nToFStr, stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { series } from '../../kit/series';
import { basics } from '../../shared/ui/equipment';
import { resistances, strengthAt } from '../../shared/ui/mounts';
import { petPortrait, showPetPassives } from '../../shared/ui/pets';
import { getProtoAttr } from '../../shared/ui/retainers';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { profileGemAttrs } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';
import type { retainerCell } from './cells.ui';
import type { elitePopup, gemPopup, mountPopup, petPopup } from './panels.ui';

/**
 * Derives the parts of a panel from its layout, so a key that the layout lacks fails to compile
 * here.
 */
type Panel<L> = GComponent<PartsOf<L>>;

const texts = StrVal.LYPLAYERINFO;
const levelText = (level: number | string): string => stringFormat(texts.STR4, [level]);

/** `name` is that of what is seen: a look covers the mount itself. */
export const showMount = (panel: Panel<typeof mountPopup>, { stage, level }: Mount, name: string, picture: string): void => {
  const { parts } = panel;
  const row = LocaleData.getMountStageItem(stage);
  parts.img_icon.url = picture;
  parts.label_name.text = stringFormat(texts.STR2, [name, stage, level]);
  // A stage without a row gives an empty list, and the value labels are then cleared instead of
  // keeping the figures of an earlier mount.
  const strength = row ? strengthAt(row, level) : [];
  series(panel, 'label_baseName').forEach((label, index) => {
    label.text = StrVal.EQUIPATTR_NAMES[index] ?? '';
  });
  series(panel, 'label_base').forEach((label, index) => {
    label.text = strength[index] ?? '';
  });
  series(panel, 'label_resisName').forEach((label, index) => {
    label.text = resistances[index] ?? '';
  });
  // The row holds one resistance figure, which is written beside every resistance name.
  for (const label of series(panel, 'label_resis')) label.text = stringFormat(texts.STR1, [row?.resis]);
};

/** How many gems of each set are worn, in the order in which the sets come. */
const countSets = ({ battleGems }: VeinInfo): readonly (readonly [setId: number, count: number])[] => {
  // A Map keeps the order in which keys were first added, and raising a count does not move its
  // key. Gems of the sets 3, 5, 3 give [3, 2] and then [5, 1].
  const counts = new Map<number, number>();
  // A `setId` of 0 marks no set here and is left out.
  for (const { setId } of battleGems) if (setId) counts.set(setId, (counts.get(setId) ?? 0) + 1);
  return [...counts];
};

export const showGems = ({ parts }: Panel<typeof gemPopup>, vein: VeinInfo): void => {
  const { img_icon, label_name, list_errArr, list_gen } = parts;
  img_icon.url = 'ui://CCommon/z_miji_Soul';
  label_name.text = stringFormat(texts.STR7, [vein.veinLevel]);
  list_errArr.itemRenderer = (index, row) => {
    const value = `+${nToFStr(vein.attrs[index] ?? 0)}`;
    // `profileGemAttrs` maps a row to its place among the names, while the value is read at the
    // row's own index, so `vein.attrs` must follow the order of that constant. Rows before
    // `basics` are plain amounts; from `basics` on they carry a percent sign.
    row.parts.label_txt.text = `${StrVal.EQUIPATTR_NAMES[profileGemAttrs[index] ?? 0]} ${value}${index < basics ? '' : '%'}`;
  };
  list_errArr.numItems = profileGemAttrs.length;
  const sets = countSets(vein);
  list_gen.itemRenderer = (index, row) => {
    const [setId = 0, count = 0] = sets[index] ?? [];
    const set = LocaleData.getVeinAttrSetById(setId);
    row.parts.label_name.text = `${set?.name}(${count})`;
    // The set lists one skill for each number of gems, so the count picks the one reached: two
    // gems read index 1. A count beyond the list finds no text and leaves the line empty.
    row.parts.label_dec.text = LocaleData.getSkillProto(set?.skillId.split(',')[count - 1])?.desc ?? '';
  };
  list_gen.numItems = sets.length;
};

export type Retainer = Pick<Elitemonster, 'protoId' | 'level'>;

export const showFace = ({ parts: { label_name, item_elite } }: Panel<typeof retainerCell>, { protoId, level }: Retainer): void => {
  const proto = LocaleData.getEliteMonsterProto(protoId);
  // An unknown retainer leaves the cell as it was.
  if (!proto) return;
  label_name.text = proto.name;
  item_elite.parts.loader_back.url = `ui://CCommon/item_back${proto.quality}`;
  item_elite.parts.loader_icon.url = `ui://CCommon/${LocaleData.getModelShowInfo(proto.modelId).icon_square}`;
  item_elite.parts.label_count.text = levelText(level);
};

/** All of them in a row, above what the chosen one can do. */
export const showRetainers = ({ parts }: Panel<typeof elitePopup>, retainers: readonly Retainer[], chosen = 0): void => {
  const { list_elite } = parts;
  list_elite.itemRenderer = (index, cell) => {
    const retainer = retainers[index];
    if (retainer) showFace(cell, retainer);
  };
  list_elite.numItems = retainers.length;
  // Hung before the first selection; from then on a tap changes the lower half of the panel
  // without drawing the row of faces again.
  list_elite.onClickItem(index => showRetainer(parts, retainers[index]));
  list_elite.selectedIndex = chosen;
  // The click handler answers taps, so the retainer chosen at the start is filled in directly.
  showRetainer(parts, retainers[chosen]);
};

const showRetainer = (parts: Panel<typeof elitePopup>['parts'], retainer: Retainer | undefined): void => {
  const row = retainer && LocaleData.getEliteMonsterLevel(retainer.protoId, retainer.level);
  // With no retainer at that index, or no row for its level, the texts already on the panel stay.
  if (!row) return;
  const { label_skillName, label_skillLevel, label_skillDec, list_attr } = parts;
  const skill = LocaleData.getSkillProto(row.skill_id);
  label_skillName.text = skill?.name ?? '';
  // Takes the level of the row found, not the one asked for, so that it agrees with the skill and
  // the gains read from the same row.
  label_skillLevel.text = levelText(row.level);
  label_skillDec.parts.label_dec.text = skill?.desc ?? '';
  const gains = getProtoAttr(row);
  // Replaced on each call, since it closes over the gains of this retainer; the count is set
  // afterwards so that the new renderer draws the lines.
  list_attr.itemRenderer = (index, line) => {
    const { name = '', num = 0 } = gains[index] ?? {};
    line.parts.label_name.text = name;
    line.parts.label_value.text = stringFormat(texts.STR6, [num]);
  };
  list_attr.numItems = gains.length;
};

type Grown = 'level' | 'soulLevel' | 'healthPercentage' | 'attackPercentage' | 'defensePercentage';

/**
 * Asks for just the fields it uses, which lets the sheet about a build pass a pet made up on the
 * spot as well as a real one.
 */
export const showPet = (panel: Panel<typeof petPopup>, pet: Pick<Pet, 'protoId' | Grown | 'buffSkill' | 'soulSkill'>): void => {
  const { parts } = panel;
  const name = single(LocaleData.getPetProto(pet.protoId))?.name ?? '';
  const row = LocaleData.getPetLevelByIdLevel(pet.protoId, pet.level);
  parts.img_icon.url = petPortrait(pet.protoId);
  parts.label_name.text = stringFormat(texts.STR5, [pet.level, pet.soulLevel, name]);
  parts.label_skill.text = name;
  // Prefers the level of the row, as the skill text below comes from it, and falls back to the
  // pet's own level when no row is found.
  parts.label_level.text = levelText(row?.level ?? pet.level);
  parts.label_skillDec.parts.label_dec.text = LocaleData.getSkillProto(row?.skill_id)?.desc ?? '';
  // Must keep the order of the first attribute names, because label and value are matched by index
  // alone: index 1 is attack in both.
  const shares = [pet.healthPercentage, pet.attackPercentage, pet.defensePercentage];
  series(panel, 'label_attrName').forEach((label, index) => {
    label.text = StrVal.EQUIPATTR_NAMES[index] ?? '';
  });
  series(panel, 'label_attr').forEach((label, index) => {
    label.text = stringFormat(texts.STR6, [shares[index]]);
  });
  // Gets the same panel and pet, and fills in the part about passive skills.
  showPetPassives(panel, pet);
};
