import { stringFormat } from '../../foundation/helpers/text';
import { isBuyQuantity, isSaleOffBranch01 } from '../../foundation/platform/updateDocument';
import { GButton } from '../../kit/GButton';
import type { GComponent } from '../../kit/GComponent';
import { isRebating, type PayItem } from '../../state/bought';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { RECHARGE_RATE } from '../../vocabulary/constants/payments';
import { ACTIVITY_ID } from '../../vocabulary/constants/systems';
import { BUTTON_ICON } from '../../vocabulary/constants/ui';
import { StrVal } from '../../vocabulary/StrVal';
import { getItemIconUrl } from './cells';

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
