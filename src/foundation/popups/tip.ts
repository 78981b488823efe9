/*
 * Fills the head that item tips share. `showHead` writes into any component that has the parts of
 * `Head`, and takes the number from `ownedCount`, which reads the player's state at that moment;
 * the label does not follow later changes by itself.
 */
import type { GComponent } from '../../kit/GComponent';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { StrVal } from '../../vocabulary/StrVal';
import { stringFormat } from '../helpers/text';
import { shownQuality } from '../ui/cells';
import { getQualityColor } from '../ui/colours';
import type { Anchor } from '../ui/places';
import type { BonuseItem } from '../ui/rewards';

/** What every tip about an item is opened with. */
export interface ItemTip extends Anchor {
  readonly bonuseItem: BonuseItem;
}

/**
 * These names match the parts that `tipHead` lays out; rename them in both places or neither.
 */
type Head = {
  readonly loader_title: { readonly kind: 'loader' };
  readonly loader_item: { readonly kind: 'loader' };
  readonly label_name: { readonly kind: 'text' };
  readonly label_count: { readonly kind: 'text' };
};

/** How many the player has; of a secret art or treasure, how many fragments, which are described by its row. */
export const ownedCount = ({ type, proto }: BonuseItem): number => {
  const model = GameServerData.getInstance();
  // Anything but an item is counted by its type alone.
  if (type !== bonusType.item) return model.getValueTypeCount(type);
  if (LocaleData.isTheurgy(proto.id)) return model.getTheurgyFragNumber(proto.id);
  // A treasure is counted by its `debris_id`; without a treasure row the item's own id is used.
  const treasure = LocaleData.isMagicWeapon(proto.id) ? LocaleData.getMagicWeaponProto(proto.id) : undefined;
  return model.getItemCount(treasure?.debris_id ?? proto.id) ?? 0;
};

export const showHead = (tip: GComponent<Head>, item: BonuseItem, quality = shownQuality(item)): void => {
  const { loader_title, loader_item, label_name, label_count } = tip.parts;
  loader_title.url = `ui://CCommon/daojuku_${quality}`;
  loader_item.url = `ui://CCommon/${item.proto.icon}`;
  label_name.text = item.name;
  label_name.color = getQualityColor(quality);
  label_count.text = stringFormat(StrVal.LYBACKPACK.STR2, [ownedCount(item)]);
};
