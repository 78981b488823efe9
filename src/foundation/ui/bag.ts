import type { GLoader } from '../../kit/GLoader';
import type { GTextField } from '../../kit/GTextField';
import { GameServerData } from '../../state/GameServerData';
import { bonusType } from '../../vocabulary/constants/items';
import { open } from '../views';
import { getItemIconUrl } from './cells';
import { getEnoughColor } from './colours';
import { getBonuseItem } from './rewards';

/** How many of an item the player has. */
export const owned = (itemId: string | number): number => GameServerData.getInstance().getItemCountByProtoId(itemId);

/** Says where an item comes from. `bought` hears of a purchase that was made from there. */
export const offerItem = (itemId: string, bought?: () => void): void =>
  open('LyGuideGetItem', { bonuseItem: getBonuseItem(bonusType.item, undefined, itemId, 1), ...(bought ? { buyCall: bought } : {}) });

/** What something costs, and whether the player has it. Answers that. The colours are a style of `getEnoughColor`. */
export const showCost = (icon: GLoader, label: GTextField, itemId: string, needed: number, colours = 0): boolean => {
  const held = owned(itemId);
  icon.url = getItemIconUrl(itemId);
  label.text = `${held}/${needed}`;
  label.color = getEnoughColor(held >= needed, colours);
  return held >= needed;
};
