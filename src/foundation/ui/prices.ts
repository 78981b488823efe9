import type { PlayerBase } from '#generated/messages';
import { GButton } from '../../kit/GButton';
import type { GComponent } from '../../kit/GComponent';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { rebateOf } from '../../tables/rebates';
import { bonusType } from '../../vocabulary/constants/items';
import { payType, RECHARGE_RATE } from '../../vocabulary/constants/payments';
import { ACTIVITY_ID, SYSYTEM_ID } from '../../vocabulary/constants/systems';
import { BUTTON_ICON } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { stringFormat } from '../helpers/text';
import { isBuyQuantity, isSaleOffBranch01 } from '../platform/updateDocument';
import { ScriptTimer } from '../ScriptTimer';
import { getItemIconUrl } from './cells';
import { type PayItem, takeLastPayItem } from './purchases';
import { type BonuseItem, getBonuseItem, showItemReward } from './rewards';

/** A button, or a row that is one. */
type PriceButton = GComponent<{ readonly loader_icon: { readonly kind: 'loader' } }>;

/** An icon before the word of a button: an item's, a currency's, or that of an ad. Without one the word stands in the middle. */
export const setButtonIcon = <B extends PriceButton>(button: B, icon?: string | null, title?: string): B => {
  const { loader_icon } = button.parts;
  const word = button.getChild('title');
  if (word) word.x = word.restX - (icon ? 0 : Math.max(0, word.restX - loader_icon.restX) / 2);
  loader_icon.url = !icon ? '' : icon === BUTTON_ICON.reward_ad ? `ui://CCommon/item_value${icon}` : getItemIconUrl(icon);
  if (title !== undefined && button instanceof GButton) button.title = title;
  return button;
};

/** Writes what an offer costs on its button. With `isSaleOff` the price is that of a sale. */
export const setPayItemButtonName = <B extends PriceButton>(button: B, item: PayItem, isSaleOff = false): B => {
  const price = Number(item.money) / 100;
  if (price === 0) return setButtonIcon(button, null, StrVal.LYPAY_RECHARGE.STR303);
  if (price < 0) return setButtonIcon(button, BUTTON_ICON.reward_ad, StrVal.LYPAY_RECHARGE.STR303);
  const amount = isSaleOff ? price / RECHARGE_RATE : price;
  if (isBuyQuantity(price)) return setButtonIcon(button, null, stringFormat(StrVal.LYPAY_RECHARGE.STR3, [amount]));
  return setButtonIcon(button, bonusType.chance, String(amount));
};

const rebateRate = (): number => Number(LocaleData.getActivityXml(ACTIVITY_ID.TREE_REBATE)?.rate ?? 0);
const isRebating = (): boolean => GameServerData.getInstance().isActivationSys(SYSYTEM_ID.TREE_REBATE);

/** The vouchers that come back for the last purchase; asked once, to be shown with what was bought. */
export const getRebateBonuseItems = (): BonuseItem[] | undefined => {
  const item = takeLastPayItem();
  if (!item || item.type === payType.chance || !(Number(item.money) > 0) || !isRebating()) return undefined;
  return [getBonuseItem(bonusType.chance, undefined, undefined, rebateOf(LocaleData, Number(item.money)))];
};

/** Shows what was bought, with the vouchers that come back for it. Shows nothing when there is neither. */
export const showBought = (bonuseItems: readonly BonuseItem[] = []): void => {
  const rebateBonuseItems = getRebateBonuseItems();
  if (bonuseItems.length || rebateBonuseItems) showItemReward({ bonuseItems, ...(rebateBonuseItems && { rebateBonuseItems }) });
};

/** A pack may hold vouchers and jade. They come at once, but in pushes of their own: so long after the first one all is there. */
const together = 100;
let isComing = false;

/** Shows what a pack of vouchers or jade brings, and another one that comes meanwhile. `before` is what there was of them. */
export const showPack = (before: Pick<PlayerBase, 'chance' | 'stone'>): void => {
  if (isComing) return;
  isComing = true;
  ScriptTimer.setTimeout(() => {
    isComing = false;
    const { base } = GameServerData.getInstance().fullInfo;
    const rebateBonuseItems = getRebateBonuseItems();
    const gain = (key: 'chance' | 'stone', shown = 0) => {
      const more = Number((Number(base[key]) - Number(before[key]) - shown).toFixed(1));
      return more > 0 ? [getBonuseItem(bonusType[key], undefined, undefined, more)] : [];
    };
    // Vouchers that come back of the price have a mark of their own.
    const bonuseItems = [...gain('chance', Number(rebateBonuseItems?.[0]?.count ?? 0)), ...gain('stone')];
    if (bonuseItems.length) showItemReward({ bonuseItems, rebateBonuseItems });
  }, together);
};

/** The badge on an offer that says how much comes back. */
export const setPayItemRebateComp = (
  badge: GComponent<{ readonly label_rebate: { readonly kind: 'text' } }> | undefined,
  item: PayItem,
): void => {
  if (!badge) return;
  const price = Number(item.money) / 100;
  badge.visible = price > 0 && isRebating() && !isSaleOffBranch01();
  badge.parts.label_rebate.text = stringFormat(StrVal.LYPAY_RECHARGE.STR3, [(price * rebateRate()).toFixed(1)]);
};
