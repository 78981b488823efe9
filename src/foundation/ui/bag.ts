import { GameServerData } from '../../state/GameServerData';
import { bonusType } from '../../vocabulary/constants/items';
import { open } from '../views';
import { getBonuseItem } from './rewards';

/** How many of an item the player has. */
export const owned = (itemId: string | number): number => GameServerData.getInstance().getItemCountByProtoId(itemId);

/** Says where an item comes from. `bought` hears of a purchase that was made from there. */
export const offerItem = (itemId: string, bought?: () => void): void =>
  open('LyGuideGetItem', { bonuseItem: getBonuseItem(bonusType.item, undefined, itemId, 1), ...(bought ? { buyCall: bought } : {}) });
