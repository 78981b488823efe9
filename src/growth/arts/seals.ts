import type { Theurgy } from '#generated/messages';
import type { TheurgySeal } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import type { GTextField } from '../../kit/GTextField';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';

type Loader = { readonly kind: 'loader' };
type Text = { readonly kind: 'text' };
type Face = { readonly loader_icon: Loader; readonly loader_dikuang: Loader };
type Place = Face & {
  readonly label_buff?: Text;
  readonly label_lock: Text;
  readonly group_lock: { readonly kind: 'group' };
};
/** A place, and the text of what its seal does. */
type Shown = readonly [place: GComponent<Place>, effect: GTextField];

/** The picture of a seal, or of a place that waits for one. */
export const showSealFace = ({ parts }: GComponent<Face>, seal: TheurgySeal | undefined): void => {
  parts.loader_icon.url = seal ? `ui://CCommon/${seal.icon}` : 'ui://LyTheurgy/btn_add';
  parts.loader_dikuang.url = seal ? `ui://CCommon/item_back${Number(seal.quality) + 1}` : 'ui://LyTheurgy/frame_prop add box';
};

/** The seals of an art, in places that open with its level. */
export const showSealPlaces = (places: readonly [Shown, Shown], { level, seal: seals }: Theurgy): void => {
  const { seal1Level, seal2Level } = LocaleData.getTheurgyRoot();
  places.forEach(([place, effect], index) => {
    const seal = LocaleData.getTheurgSealByItemId(seals[index]);
    const opening = index === 0 ? seal1Level : seal2Level;
    const { label_buff, group_lock, label_lock } = place.parts;
    showSealFace(place, seal);
    effect.text = seal?.desc ?? '';
    if (label_buff) label_buff.text = seal?.name ?? '';
    group_lock.visible = level < Number(opening);
    label_lock.text = stringFormat(StrVal.LYTHEURGY.STR21, [opening]);
  });
};

/** Only better arts bear a second seal. */
export const hasSecondSeal = ({ cfgId }: Theurgy): boolean =>
  LocaleData.getTheurgQua(LocaleData.getTheurgyById(cfgId)?.quality)?.sealNumber === '2';
