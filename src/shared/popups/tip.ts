/*
 * Holds what the item tips share: the params they open with and the functions that fill their
 * head. showHead has showName write the plate and the name, asks ownedCount for the number, and
 * builds the picture urls from quality and icon. The types Plate and Head name only the parts
 * these functions touch, so showName also serves a component that has nothing but a plate.
 */
import { stringFormat } from '../../foundation/helpers/text';
import type { GComponent } from '../../kit/GComponent';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import type { BonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { shownQuality } from '../ui/cells';
import { getQualityColor } from '../ui/colours';
import type { Anchor } from '../ui/places';

/** What every tip about an item is opened with. */
export interface ItemTip extends Anchor {
  readonly bonuseItem: BonuseItem;
}

type Loader = { readonly kind: 'loader' };
type Text = { readonly kind: 'text' };
type Plate = { readonly loader_title: Loader; readonly label_name: Text };
type Head = Plate & { readonly loader_back: Loader; readonly loader_item: Loader; readonly label_count: Text };

/** How many the player has; of a secret art or treasure, how many fragments, which are described by its row. */
export const ownedCount = ({ type, proto }: BonuseItem): number => {
  const model = GameServerData.getInstance();
  // Other types are counted by the type alone; proto.id plays no part.
  if (type !== bonusType.item) return model.getValueTypeCount(type);
  if (LocaleData.isTheurgy(proto.id)) return model.getTheurgyFragNumber(proto.id);
  // A magic weapon is counted by its debris_id. Without a row or a debris_id the item's own id is
  // used, and an unknown count becomes 0.
  const treasure = LocaleData.isMagicWeapon(proto.id) ? LocaleData.getMagicWeaponProto(proto.id) : undefined;
  return model.getItemCount(treasure?.debris_id ?? proto.id) ?? 0;
};

/** An item's name on the plate of its quality. */
export const showName = ({ parts: { loader_title, label_name } }: GComponent<Plate>, item: BonuseItem): void => {
  const quality = shownQuality(item);
  loader_title.url = `ui://CCommon/frame_${quality}_title`;
  label_name.text = item.name;
  label_name.strokeColor = getQualityColor(quality);
};

/**
 * Overwrites the whole head, so a view that wants another picture or count sets it afterwards.
 */
export const showHead = (tip: GComponent<Head>, item: BonuseItem): void => {
  const { loader_back, loader_item, label_count } = tip.parts;
  showName(tip, item);
  loader_back.url = `ui://CCommon/daojuku_${shownQuality(item)}`;
  loader_item.url = `ui://CCommon/${item.proto.icon}`;
  label_count.text = stringFormat(StrVal.LYBACKPACK.STR2, [ownedCount(item)]);
};
