import type { Theurgy } from '#generated/messages';
import type { TheurgySeal } from '#generated/tables';
import { stringFormat } from '../../foundation/helpers';
import type { GComponent } from '../../kit/GComponent';
import { LocaleData } from '../../state/LocaleData';
import { StrVal } from '../../vocabulary/StrVal';

type Loader = { readonly kind: 'loader' };
type Text = { readonly kind: 'text' };
type Face = { readonly loader_icon: Loader; readonly loader_dikuang: Loader };
type Place = Face & {
  readonly label_name: Text;
  readonly label_buff?: Text;
  readonly label_lock: Text;
  readonly group_lock: { readonly kind: 'group' };
};
type Places = { readonly [K in `loader_yj${1 | 2}`]: { readonly kind: 'box'; readonly parts: Place } };

/** The picture of a seal, or of a place that waits for one. */
export const showSealFace = ({ parts }: GComponent<Face>, seal: TheurgySeal | undefined): void => {
  parts.loader_icon.url = seal ? `ui://CCommon/${seal.icon}` : 'ui://LyTheurgy/btn_add';
  parts.loader_dikuang.url = seal ? `ui://CCommon/item_back${Number(seal.quality) + 1}` : 'ui://LyTheurgy/frame_prop add box';
};

/** The seals of an art, in places that open with its level. Only better arts have the second. */
export const showSealPlaces = ({ parts }: GComponent<Places>, { cfgId, level, seal: seals }: Theurgy): void => {
  const { seal1Level, seal2Level } = LocaleData.getTheurgyRoot();
  const places = [
    [parts.loader_yj1, seal1Level],
    [parts.loader_yj2, seal2Level],
  ] as const;
  places.forEach(([place, opening], index) => {
    const seal = LocaleData.getTheurgSealByItemId(seals[index]);
    const { label_name, label_buff, group_lock, label_lock } = place.parts;
    showSealFace(place, seal);
    label_name.text = seal?.desc ?? '';
    if (label_buff) label_buff.text = seal?.name ?? '';
    group_lock.visible = level < Number(opening);
    label_lock.text = stringFormat(StrVal.LYTHEURGY.STR21, [opening]);
  });
  parts.loader_yj2.visible = LocaleData.getTheurgQua(LocaleData.getTheurgyById(cfgId)?.quality)?.sealNumber === '2';
};
