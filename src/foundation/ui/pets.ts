/*
 * Fills a cell with a pet's buff. The id finds the buff's row, which gives name, outline and
 * frame, while the level comes straight from the caller's data. A tap hands that same data to the
 * tips view.
 */
import type { GComponent } from '../../kit/GComponent';
import type { Parts } from '../../kit/parts';
import { LocaleData } from '../../state/LocaleData';
import { single } from '../../tables/find';
import { openAbove } from '../views';
import { anchorOf } from './places';

interface BuffCell extends Parts {
  readonly title: { readonly kind: 'text' };
  readonly label_level: { readonly kind: 'text' };
  readonly img_quality: { readonly kind: 'loader' };
  readonly group_level: { readonly kind: 'group' };
  readonly img_wenhao: { readonly kind: 'image' };
  readonly img_add: { readonly kind: 'image' };
}

/** Edge of a buff's name, by its quality. */
const edges: Readonly<Record<string, number>> = { 1: 0x2045a4, 2: 0x6a388a, 3: 0xa45120 };

/** Shows a pet's buff. A tap explains it. */
export const onPetQualityItem = (cell: GComponent<BuffCell>, buffData: { readonly buffId: number; readonly buffLevel: number }): void => {
  const { title, label_level, img_quality, group_level, img_wenhao, img_add } = cell.parts;
  const buff = single(LocaleData.getPetBuffById(buffData.buffId));
  title.text = buff?.buffName ?? '';
  // Quality 2 gives 0x6a388a; an unknown buff or a quality outside the table gives null.
  title.strokeColor = edges[buff?.buffQuality ?? ''] ?? null;
  label_level.text = buffData.buffLevel;
  img_quality.url = buff ? `ui://CCommon/frame_fangkuaidi${buff.buffQuality}` : '';
  // The cell may have shown another state before, so all three are set each time.
  group_level.visible = true;
  img_wenhao.visible = false;
  img_add.visible = false;
  cell.touchable = true;
  // The anchor is worked out at the tap, so it follows a cell that has moved since it was filled.
  cell.setClick(() => openAbove('LyPetBuffTips', { buffData, ...anchorOf(cell) }));
};
