import { md5 } from 'js-md5';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { showMsgBox } from '../flow';
import { HEADER_TYPE, HttpClient } from '../HttpClient';
import { stringFormat } from '../helpers/text';
import { getServerTime } from '../serverClock';
import { settings } from '../settings';
import type { PayInfo } from './bridge';
import { getSendParamsEx } from './services';

const payFailed = '购买失败，请联系官方客服。';

/** Pays for show and tells the payment service so, signed. Only test builds have the key for it. Answers what went wrong, if anything. */
export const payVirtual = (callback: (errmsg?: string) => void, order: PayInfo, payUrl: string): void => {
  if (!settings.payKey) {
    callback(payFailed);
    return;
  }
  showMsgBox({
    style: LyMsgBox.STYLE_TWO,
    title: 'SDK充值页',
    contentText: stringFormat('以下是虚拟充值付款阶段，是否购买商品“{0}”？', [order.payItemName]),
    callCancel: () => callback('充值取消。'),
    confirmText: '支付',
    callConfirm: () =>
      HttpClient.once(answer => callback(answer === 'success' ? undefined : payFailed), payUrl, {
        headerType: HEADER_TYPE.www,
        body: signedNotice(order),
      }),
  });
};

const signedNotice = (order: PayInfo): string => {
  const time = getServerTime();
  const notice = {
    account: 'orvin5512',
    addtime: time,
    custominfo: order.transParams,
    customorderid: '10001',
    money: order.payItemMoney,
    orderid: time,
    paytype: 'wechat',
    senddate: time,
    success: '1',
  };
  // In the order of their names, as the service signs them.
  const text = getSendParamsEx(notice);
  return `${text}&sign=${md5(text + settings.payKey)}`;
};
