import { stringFormat } from '../../foundation/helpers';
import type { artCell } from '../../kit/common/arts.ui';
import type { GComponent } from '../../kit/GComponent';
import type { PartsOf } from '../../kit/parts';
import { artPhaseText, showArt, showArtType } from '../../shared/ui/arts';
import { owned } from '../../shared/ui/bag';
import { setTheurgyNameColor } from '../../shared/ui/colours';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { Seal, Theurgy } from '../../state/model/records';
import { StrVal } from '../../vocabulary/StrVal';
import { hasSecondSeal } from './seals';

const texts = StrVal.LYTHEURGY;
const attrNames = StrVal.ELITEATTR_NAME;

const model = () => GameServerData.getInstance();
export const theurgyInfo = () => model().getPlayerFullInfo().theurgyInfo;
/** An art as the player has it now. */
export const current = (art: Theurgy): Theurgy => model().getTheurgyByProto(art.cfgId) ?? art;

export const levelText = (level: number | string): string => stringFormat(texts.STR28, [level]);
export const phaseText = (phase: number | string): string => stringFormat(texts.STR46, [phase]);

/** Levels and phases beyond the table find its last row. */
const top = 10_000;
export const topPhase = (): number => Number(LocaleData.getTheurgPhase(top)?.phase);
export const topLevel = (): number => Number(LocaleData.getTheurgLevelByLevel(top)?.level);

/** The free seals that an art of a type can bear, as they lie in the bag. */
export const freeSeals = (type: number): readonly Seal[] => {
  const fitting = LocaleData.getTheurgTypeById(type)?.attr.split(',') ?? [];
  return theurgyInfo().theurgySeal.filter(({ proto, placeCount = 0 }) => placeCount > 0 && fitting.includes(proto?.sealAttr ?? ''));
};
export const typeSealNumber = (type: number): number => freeSeals(type).reduce((sum, { placeCount = 0 }) => sum + placeCount, 0);

export const canBreakThrough = ({ cfgId, phase }: Theurgy): boolean =>
  phase < topPhase() && model().getTheurgyFragNumber(cfgId) >= Number(LocaleData.getTheurgPhase(phase)?.fragAmount);

/** One level further, with what the player has. */
export const canLevelUp = ({ level, phase }: Theurgy): boolean => {
  const cost = LocaleData.getTheurgLevelByLevel(level);
  return (
    level < Number(LocaleData.getTheurgPhase(phase)?.levelCap) &&
    model().getPlayerFullInfo().base.money >= Number(cost?.money) &&
    owned(LocaleData.getTheurgyRoot().levelUpItemId) >= Number(cost?.amount)
  );
};

/** Whether there is anything to do for an art. */
export const theRedPoint = (art: Theurgy): boolean => {
  const { seal1Level, seal2Level } = LocaleData.getTheurgyRoot();
  const places = hasSecondSeal(art) ? [seal1Level, seal2Level] : [seal1Level];
  const open = places.filter(level => art.level >= Number(level)).length;
  const canSeal = open > 0 && open !== art.seal.length && typeSealNumber(art.type) >= open;
  return canSeal || canBreakThrough(art) || canLevelUp(art);
};

/** An art of the player, of somebody else, or as it will be one day. */
export interface ShownArt {
  readonly cfgId: number | string;
  readonly type: number | string;
  readonly level: number;
  readonly phase: number;
}

type Text = { readonly kind: 'text' };
type About = {
  readonly loader_bg: { readonly kind: 'loader' };
  readonly group_item: { readonly kind: 'box'; readonly parts: PartsOf<typeof artCell> };
} & { readonly [K in 'label_name' | 'label_stage' | 'label_des1' | 'label_gj' | 'label_sm' | 'label_fy']: Text };

/** What every detail of an art tells: its cell, its name, when it works, and what its level gives. */
export const showAbout = ({ parts }: GComponent<About>, art: ShownArt): void => {
  const row = LocaleData.getTheurgyById(art.cfgId);
  if (!row) return;
  parts.loader_bg.url = `ui://LyTheurgy/frame_infoBg${row.quality}`;
  showArt(parts.group_item, row, levelText(art.level));
  showArtType(parts.group_item, art.type, row.quality);
  parts.label_name.text = row.name;
  setTheurgyNameColor(parts.label_name, row.quality);
  parts.label_stage.text = levelText(art.level);
  parts.label_des1.text = artPhaseText(art.type, art.phase);
  [parts.label_gj.text, parts.label_sm.text, parts.label_fy.text] = gainsAt(art.level);
};

/** Attack, health and defence that any art gives at a level. */
export const gainsAt = (level: number): readonly [string, string, string] => {
  const row = LocaleData.getTheurgLevelByLevel(level);
  return [`${attrNames.attack}:${row?.strength}`, `${attrNames.hp}:${row?.health}`, `${attrNames.defense}:${row?.defense}`];
};
