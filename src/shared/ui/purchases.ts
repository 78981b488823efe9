/*
 * Turns an offer into an order and picks how it is paid, from its price, its kind and the vouchers
 * held. Free offers, watched ads and vouchers end in `spendVouchers`; money ends in `spendMoney`,
 * which first gets an order number from the server and then calls the platform. Both keep the item
 * in shared state before they send their request, and a failed payment takes it out again. The
 * choice to skip the voucher question lives in this module until `forgetPurchases`. A daily pop-up
 * for the first payment is offered here too.
 */
import { showMsgBox, showMsgTip } from '../../foundation/flow';
import { base64Encode, stringFormat } from '../../foundation/helpers/text';
import { TimeToDateStr } from '../../foundation/helpers/time';
import { LocaleUser } from '../../foundation/LocaleUser';
import { PAY_OPTION, type PayInfo } from '../../foundation/platform/bridge';
import { doSdkPay, doSdkRewardVideoAD } from '../../foundation/platform/extras';
import { loginParams } from '../../foundation/platform/serverList';
import { getSdkId, isBinaryExamine, isBuyQuantity } from '../../foundation/platform/updateDocument';
import { request } from '../../foundation/request';
import { open, update } from '../../foundation/views';
import { keepPayItem, type PayItem, takeLastPayItem } from '../../state/bought';
import { GameServerData } from '../../state/GameServerData';
import { LocaleData } from '../../state/LocaleData';
import { bonusType } from '../../vocabulary/constants/items';
import { payType as payTypes } from '../../vocabulary/constants/payments';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { PayExquisitePage } from '../../vocabulary/enums';
import { StrVal } from '../../vocabulary/StrVal';
import { getItemIconUrl } from './cells';
import { getEnoughColorToHEX } from './colours';

/** How an order is written: gifts by their kind and own id, everything else by its id. */
interface Order {
  readonly item: PayItem;
  readonly args: {
    readonly id?: number;
    readonly giftType?: number;
    readonly giftId?: number;
    readonly ext?: readonly (number | string)[] | undefined;
    readonly index?: number | undefined;
  };
  /**
   * Called only from `spendMoney`, when the platform reports an error; a bad price or a failed ad
   * shows a tip instead.
   */
  readonly failed: (errmsg: string) => void;
}

/** The player does not want to be asked about vouchers again, until the game restarts. */
export let isSendServerPaySel = false;

/** Another player may come next. */
export const forgetPurchases = (): void => {
  takeLastPayItem();
  isSendServerPaySel = false;
};

/**
 * Buys what is on offer: free, for an ad, for vouchers or for money. What was bought comes by the server's pushes.
 * `failed` hears why the platform did not take the money.
 */
export const payRechargeItem = (
  failed: (errmsg: string) => void,
  item: PayItem,
  payType: string,
  giftType?: string | number,
  ext?: readonly (number | string)[],
  index?: number,
): void => {
  const price = Number(item.money) / 100;
  // NaN fails every comparison below, so without this check a price that is no number would fall
  // through to the voucher branches.
  if (!Number.isFinite(price)) {
    showMsgTip(StrVal.COMMON.STR8);
    return;
  }
  const own = payType === payTypes.gift ? { giftType: Number(giftType), giftId: Number(item.id), ext } : { id: Number(item.id) };
  const order: Order = { item, args: { ...own, index }, failed };
  const held = Number(GameServerData.getInstance().getPlayerFullInfo().base.chance);

  // The order of the cases matters. `payTypes.chance` is settled before vouchers are counted, so
  // such an offer with a positive price goes to money however many are held. The shortfall comes
  // before the remembered choice: with 5 held and a price of 6 that `isBuyQuantity` accepts, money
  // is offered even if questions are switched off.
  if (price === 0) spendVouchers(order);
  else if (price < 0) doSdkRewardVideoAD(errmsg => (errmsg === undefined ? spendVouchers(order) : showMsgTip(errmsg)));
  else if (payType === payTypes.chance) spendMoney(order);
  else if (held < price && isBuyQuantity(price)) offerMoney(order);
  else if (isSendServerPaySel) spendVouchers(order);
  else confirmVouchers(order, price, held);
};

const confirmVouchers = (order: Order, price: number, held: number): void => {
  const icon = getItemIconUrl(bonusType.chance);
  const name = LocaleData.getItemProto(bonusType.chance)?.name ?? '';
  const { STR35, STR36, STR37 } = StrVal.COMMON;
  showMsgBox({
    style: LyMsgBox.STYLE_THREE,
    contentText: stringFormat(STR36, [name, icon, price, getEnoughColorToHEX(false), order.item.name]),
    callConfirm: isChecked => {
      // Written on confirmation only; an unticked box stores false, so the next purchase asks
      // again.
      isSendServerPaySel = isChecked;
      spendVouchers(order);
    },
    oth: { checkBoxText: STR35, needCountText: stringFormat(STR37, [icon, getEnoughColorToHEX(true), held, price]) },
  });
};

/** Too few vouchers: the player can pay with money, or buy vouchers first. */
const offerMoney = (order: Order): void =>
  showMsgBox({
    style: LyMsgBox.STYLE_TWO,
    contentText: StrVal.COMMON.STR401,
    cancelText: StrVal.COMMON.STR402,
    // Cancelling is what pays: it carries this same order on to money, while confirming sends no
    // order and opens the recharge page.
    callCancel: () => spendMoney(order),
    callConfirm: () => {
      const page = PayExquisitePage.RECHARGE;
      update('LyPayExquisite', { switchToPage: page, type: bonusType.chance });
      open('LyPayExquisite', { page, type: bonusType.chance });
    },
    oth: { grayCancel: true },
  });

const spendVouchers = ({ item, args }: Order): void => {
  // Kept before the request goes out, so that it is already there when the server's push arrives.
  keepPayItem(item);
  request('buyGiftWithChance', args, undefined, takeLastPayItem);
};

const spendMoney = ({ item, args, failed }: Order): void => {
  keepPayItem(item);
  request(
    'applyServerOrder',
    args,
    ({ order, id }) => {
      if (order === undefined) return;
      doSdkPay(
        errmsg => {
          if (errmsg === undefined) return;
          // The platform took no money, so the kept item is withdrawn before the caller hears of
          // the failure.
          takeLastPayItem();
          failed(errmsg);
        },
        payInfoOf(item, order, String(id)),
      );
    },
    takeLastPayItem,
  );
};

const payInfoOf = (item: PayItem, orderId: string, payItemId: string): PayInfo => {
  const { base } = GameServerData.getInstance().getPlayerFullInfo();
  const serverId = loginParams?.serverItem.serverId ?? 0;
  // `transParams` is joined with '-', so '+' and '/' of base64 become ',' and '_', and the name
  // brings no separator of its own.
  const name = base64Encode(base.name).replaceAll('+', ',').replaceAll('/', '_');
  return {
    option: PAY_OPTION.PAY_INSDK,
    payURL: '',
    orderId,
    payItemId,
    payItemName: item.name,
    payItemMoney: String(item.money),
    payItemDesc: item.desc,
    serverId,
    serverName: loginParams?.serverItem.name ?? '',
    roleId: String(base.guid),
    roleName: base.name,
    roleLevel: String(base.level),
    transParams: [loginParams?.userInfo.userId ?? '', name, serverId, getSdkId(), payItemId, orderId].join('-'),
  };
};

/** Offers the first payment's gift, once a day each time the hub comes forward (1) and after a lost battle (2). */
export const tryShowPayFirstGift = (kind: 1 | 2): boolean => {
  const model = GameServerData.getInstance();
  // Leaving here does not touch the stored date, so the day's turn is not used up.
  if (!model.getFirstPayItems(1) || isBinaryExamine()) return false;
  // Each kind has its own key, so both can show on the same day, counted by the server's clock.
  const key = kind === 1 ? FIELD_SV.PAY_FIRSTGIFTSTART : FIELD_SV.PAY_FIRSTGIFTLOST;
  const today = TimeToDateStr(model.getServerTime());
  if (LocaleUser.getUser(key) === today) return false;
  LocaleUser.saveUser(key, today);
  open('LyPayFirstGift');
  return true;
};
