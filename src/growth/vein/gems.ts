import type { Gem } from '#generated/messages';
import { stringFormat } from '../../foundation/helpers';
import type { GLoader } from '../../kit/GLoader';
import type { GTextField } from '../../kit/GTextField';
import { getQualityColor } from '../../shared/ui/colours';
import { type Attr, basics } from '../../shared/ui/equipment';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { StrVal } from '../../vocabulary/StrVal';

export const veinInfo = () => GameServerData.getInstance().getPlayerFullInfo().veinInfo;

export const slotName = ({ slot }: Gem): string => single(LocaleData.getVeinSoltByen(slot))?.name ?? '';
const qualityName = ({ quality }: Gem): string => LocaleData.getVeinQua()[quality - 1]?.name ?? '';

/** Gems of a set look alike, wherever they sit. */
export const gemIcon = ({ slot, setId, quality }: Gem): string => {
  const { icon = '' } = LocaleData.getVeinAttrSetById(setId) ?? single(LocaleData.getVeinSoltByen(slot)) ?? {};
  return `ui://LyVein/${icon}${quality}`;
};

export const levelText = ({ level }: Gem): string => stringFormat(StrVal.LYVEIN.STR3, [level]);

/** Its name on the plate of its quality. */
export const showName = (label: GTextField, plate: GLoader, gem: Gem, role = ''): void => {
  label.text = `${role}${qualityName(gem)}${slotName(gem)}`;
  label.strokeColor = getQualityColor(gem.quality);
  plate.url = `ui://CCommon/frame_${gem.quality}_title`;
};

/** What a gem has, in the order of all attributes. */
export const attrsOf = ({ attrs }: Gem): Attr[] => attrs.split(',').flatMap((attr, id) => (attr === '0' ? [] : [{ id, attr }]));

/** Amounts are whole, shares stand as they are. */
export const textOf = ({ id, attr }: Attr): string => (id < basics ? `${Math.floor(Number(attr))}` : `${attr}%`);

/** How many worn gems belong to a set. */
export const wornOfSet = (setId: number): number => veinInfo().battleGems.filter(gem => gem.setId === setId).length;

/** What so many gems of a set do together, and how many that is of all. */
export const effectOf = (setId: number, count: number): string => {
  const set = LocaleData.getVeinAttrSetById(setId);
  const desc = LocaleData.getSkillProto(set?.skillId.split(',')[count - 1])?.desc ?? '';
  return `${desc}  (${count}/${set?.number})`;
};
