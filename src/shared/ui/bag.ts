import { isBinaryExamine, isMiniGameOniOS } from '../../foundation/platform/updateDocument';
import { open } from '../../foundation/views';
import type { GLoader } from '../../kit/GLoader';
import type { GObject } from '../../kit/GObject';
import type { GTextField } from '../../kit/GTextField';
import { GameServerData } from '../../state/GameServerData';
import { getBonuseItem } from '../../state/rewards';
import { bonusType } from '../../vocabulary/constants/items';
import { PayExquisitePage } from '../../vocabulary/enums';
import { getItemIconUrl } from './cells';
import { getEnoughColor } from './colours';

/** How many of an item the player has. */
export const owned = (itemId: string | number): number => GameServerData.getInstance().getItemCountByProtoId(itemId);

/** Says where an item comes from. `bought` hears of a purchase that was made from there. */
export const offerItem = (itemId: string, bought?: () => void): void =>
  open('LyGuideGetItem', { bonuseItem: getBonuseItem(bonusType.item, undefined, itemId, 1), ...(bought ? { buyCall: bought } : {}) });

/** A purse that shows jade, and leads to where more of it is sold. */
export const hangJadePurse = (purse: GObject, icon: GLoader): void => {
  icon.url = getItemIconUrl(bonusType.stone);
  purse.visible = !(isBinaryExamine() && isMiniGameOniOS());
  purse.onClick(() => open('LyPayExquisite', { page: PayExquisitePage.RECHARGE, type: bonusType.stone }));
};

/** What something costs, and whether the player has it. Answers that. The colours are a style of `getEnoughColor`. */
export const showCost = (icon: GLoader, label: GTextField, itemId: string, needed: number, colours = 0): boolean => {
  const held = owned(itemId);
  icon.url = getItemIconUrl(itemId);
  label.text = `${held}/${needed}`;
  label.color = getEnoughColor(held >= needed, colours);
  return held >= needed;
};
