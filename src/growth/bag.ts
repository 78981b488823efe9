/** What growing costs, and where it comes from. */
import { getBonuseItem } from '../foundation/ui/rewards';
import { open } from '../foundation/views';
import { GameServerData } from '../state/GameServerData';
import { bonusType } from '../vocabulary/constants/items';

/** How many of an item the player has. */
export const owned = (itemId: string): number => GameServerData.getInstance().getItemCountByProtoId(itemId);

/** Says where an item comes from. `bought` hears of a purchase that was made from there. */
export const offerItem = (itemId: string, bought?: () => void): void =>
  open('LyGuideGetItem', { bonuseItem: getBonuseItem(bonusType.item, undefined, itemId, 1), ...(bought ? { buyCall: bought } : {}) });
