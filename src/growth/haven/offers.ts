import { showMsgTip } from '../../foundation/flow';
import { stringFormat } from '../../foundation/helpers';
import { payRechargeItem } from '../../shared/ui/purchases';
import type { ViewLayer } from '../../shared/ViewLayer';
import { showBought } from '../../state/bought';
import { LocaleData } from '../../state/LocaleData';
import { payType } from '../../vocabulary/constants/payments';
import { StrVal } from '../../vocabulary/StrVal';

/** What an offer of the agency costs in yuan, by its `payOtherType`. */
export const yuanOf = (offer: string): number => Number(LocaleData.getPayItemByOtherType(offer)?.money) / 100;
export const priceOf = (offer: string): string => stringFormat(StrVal.LYHAVEN.STR27, [yuanOf(offer)]);

export const buy = (offer: string): void => {
  const item = LocaleData.getPayItemByOtherType(offer);
  if (item) payRechargeItem(showMsgTip, item, payType.others);
};

/** Shows what comes back for whatever is bought while the view is open. */
export const showRebates = (view: ViewLayer): void => view.registerRequest(() => showBought(), 'payXyEventChanged');
