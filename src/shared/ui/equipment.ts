import { nToFStr } from '../../foundation/helpers';
import type { GLoader } from '../../kit/GLoader';
import type { GTextField } from '../../kit/GTextField';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { EQUIPATTR } from '../../vocabulary/constants/battle';
import { StrVal } from '../../vocabulary/StrVal';
import { getQualityColor } from './colours';

/** How many attributes every piece has; what follows are its specials. */
export const basics = EQUIPATTR.AGILITY + 1;

/** One attribute of a piece, by its place in the list. */
export interface Attr {
  readonly id: number;
  readonly attr: string;
}

/** What a piece can do beyond the four basics. */
export const specialsOf = (attrs: readonly string[]): Attr[] =>
  attrs.flatMap((attr, id) => (id >= basics && attr !== '0' && attr !== '' ? [{ id, attr }] : []));

/** Specials are shares, basics are amounts. */
export const attrText = ({ id, attr }: Attr): string => (id < basics ? nToFStr(attr) : `${attr}%`);

export const attrName = ({ id }: Attr): string => StrVal.EQUIPATTR_NAMES[id] ?? '';

export const attrDesc = ({ id }: Attr): string => LocaleData.getCombatAttrs(id + 1)?.desc ?? '';

export const gradeName = (quality: string | number | undefined): string => single(LocaleData.getEquipQualityProto(quality))?.name ?? '';

/** The colour of a quality: that of its star, or its own while it has none. */
export const lookOf = (quality: string | number): number =>
  Number(single(LocaleData.getEquipQualityProto(quality))?.star ?? 0) || Number(quality);

export const plateOf = (quality: string | number): string => `ui://CCommon/frame_${lookOf(quality)}_title`;
/** A name on the plate of its quality. */
export const showQuality = (label: GTextField, plate: GLoader, quality: string | number): void => {
  label.strokeColor = getQualityColor(lookOf(quality));
  plate.url = plateOf(quality);
};
