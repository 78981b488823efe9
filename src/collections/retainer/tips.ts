import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import type { DescTip } from '../../shared/ui/cells';
import type { Anchor } from '../../shared/ui/places';
import { LocaleData } from '../../state/LocaleData';
import type ui from './LyEliteTips.ui';
import { levelText } from './retainers';

/** What a tip explains: a retainer by its skill, or whatever is described. */
export type TipParams = Anchor &
  (
    | {
        readonly eliteProto: { readonly id: string };
        /** Its level, where somebody knows it. */
        readonly eliteInfo?: { readonly eliteLevel: number } | undefined;
      }
    | { readonly descTip: DescTip }
  );

/** What a retainer does in battle at a level, and how well it has learnt it. */
export const skillTipOf = (retainerId: string, level: number): DescTip => {
  const row = LocaleData.getEliteMonsterLevel(retainerId, level);
  const skill = LocaleData.getSkillProto(row?.skill_id);
  return { name: skill?.name ?? '', level: levelText(row?.skill_level ?? ''), desc: skill?.desc ?? '' };
};

/** Writes the sheet, which grows where there is much to say. */
export const writeTip = (sheet: GComponent<PartsOf<typeof ui>['group_main']['parts']>, { name, level, desc }: DescTip): void => {
  const { label_name, label_level, label_desc } = sheet.parts;
  const below = sheet.height - label_desc.y - label_desc.height;
  label_name.text = name;
  label_level.text = level;
  label_desc.text = desc;
  sheet.height = Math.max(sheet.height, label_desc.y + label_desc.height + below);
};
