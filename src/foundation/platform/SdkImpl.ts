/*
 * Takes a platform command as JSON text, picks the handler of that name and sends its reply back
 * through `onNative`, which finds the waiting caller. `doSdkExtra` branches once more by its
 * `option`. Handlers read `machine` at the time of the call, so `useMachine` may change it later.
 * Many replies come before `sendToNative` returns, so the caller must be queued beforehand, as
 * `callNative` does. Between calls the instance remembers the end of the pause between videos.
 */
import { guard } from '../../engine/report';
import { host } from '../../engine/stage';
import { LyMsgBox } from '../../vocabulary/constants/ui';
import { type MsgBoxParams, showMsgBox, showMsgTip } from '../flow';
import { random } from '../helpers/numbers';
import { stringFormat } from '../helpers/text';
import { settings } from '../settings';
import { type Commands, type ExtraArgs, type ExtraReply, onNative, PAY_OPTION, type PayInfo, type SdkExtraOption } from './bridge';
import { machine, type Query } from './machine';
import { getSandBoxUUID } from './params';

const words = {
  unknownCommand: '未定义的接口名称，调用Native接口失败。',
  unknownOption: '无此类型的操作。',
  unknownPayment: '无此类型的充值。',
  noPayment: '暂无充值购买功能。',
  payFailed: '购买失败，请联系官方客服。',
  cooling: '冷却中，还需等待{0}秒',
  testAd: '暂无广告，是否直接完成获得奖励？',
  adCancelled: '您已取消观看。',
  testShare: '以下是虚拟分享页面，你可以选择取消，还是完成分享？',
  shareDone: '完成',
  shareCancelled: '您已选择取消。',
  notWeChat: '非微信平台。',
  invitationCopied: '邀请链接已复制，快发给好友吧',
  noService: '网页版暂无在线客服。',
  notCopied: '复制失败，请重试。',
};

const adPause = 10_000;

type Answer<C extends keyof Commands> = (reply: Commands[C]['reply']) => void;
type Handlers = { readonly [C in keyof Commands]: (args: Commands[C]['args'], answer: Answer<C>) => void };
type Extras = { readonly [O in SdkExtraOption]: (args: ExtraArgs, answer: (reply: ExtraReply) => void) => void };

const done: ExtraReply = { isSuccess: '1' };
const notCopied: ExtraReply = { isSuccess: '0', errmsg: words.notCopied };

/** Answers the bridge where no native side does: through the host of mini games, or with test dialogs on a page. */
export class SdkImpl {
  static #instance: SdkImpl | null = null;
  static getInstance(): SdkImpl {
    SdkImpl.#instance ??= new SdkImpl();
    return SdkImpl.#instance;
  }

  /** When the next video may be watched. */
  #adLastTime = 0;

  sendToNative(_eventName: string, text: string): void {
    const { cmd, args }: { readonly cmd: string; readonly args?: string } = JSON.parse(text);
    // The reply is encoded twice, as JSON text inside JSON, because `onNative` parses `args` on
    // its own. `cmd` goes back unchanged, since the waiting call is found by it.
    const answer = (reply: object) => onNative('callJS', JSON.stringify({ cmd, args: JSON.stringify(reply) }));
    // Own keys only: a `cmd` such as `toString` would otherwise find a function inherited from
    // `Object.prototype` and run it.
    const handler: unknown = Object.hasOwn(this.#handlers, cmd) ? Reflect.get(this.#handlers, cmd) : undefined;
    if (typeof handler !== 'function') answer({ errmsg: words.unknownCommand });
    else guard(() => handler(args ? JSON.parse(args) : undefined, answer));
  }

  readonly #handlers: Handlers = {
    doSdkParams: (_args, answer) => {
      const { tumo } = machine;
      if (!tumo) {
        answer({ URL_UPDATE: settings.updateUrl, SDK_BIG: '100', SDK_SMALL: '10', BVER: '1' });
        return;
      }
      tumo.tumoAutoUpdate();
      const { system, version, model } = tumo.tumoSystemInfoSync();
      const table = {
        gameid: settings.miniGame.gameId,
        flat: system.split(' ')[0],
        pub: tumo.tumoCfg().t_pub,
        gid: getSandBoxUUID(),
        sdkbv: version,
        os: system,
        ua: model,
        net: '',
      };
      answer({
        URL_UPDATE: settings.miniGame.updateUrl,
        SDK_BIG: '200',
        SDK_SMALL: '10',
        BVER: '1009',
        URL_TUMOTRACK: settings.trackUrl,
        sdkPlatInfo: JSON.stringify(table),
      });
    },
    doSdkInit: (_args, answer) => {
      // Zero is success here, for login and for payment; a video reports success with 1.
      if (machine.tumo) machine.tumo.tumoInit(({ code }) => answer({ isSuccess: code === 0 ? '1' : '0' }));
      else answer(done);
    },
    /** A page has no accounts of its own: the game's form asks. */
    doSdkLogin: (_args, answer) => {
      if (!machine.tumo) {
        answer({ isUseGameLogin: '1' });
        return;
      }
      machine.tumo.tumoLogin(({ code, msg, data }) => {
        const user = { isUseGameLogin: '0', userId: '', userPass: '' };
        // Code 0 without data counts as a failure too. The failure text falls back to an empty
        // string because `doSdkLogin` tests `errmsg` against undefined, and JSON drops undefined
        // fields: without it a refusal with no text would pass for a login.
        if (code === 0 && data) answer({ ...user, userId: data.account?.accountid ?? '', wxLoginData: data });
        else answer({ ...user, errmsg: msg ?? '' });
      });
    },
    doSdkLogout: (_args, answer) => answer(done),
    doSdkPay: (args, answer) => {
      if (args.option === PAY_OPTION.PAY_INSDK) payInSdk(args, answer);
      else answer({ errmsg: words.unknownPayment });
    },
    doSdkSubmit: ({ roleId = '', roleName = '', roleLevel = '', serverId = '', serverName = '' }, answer) => {
      const role = { playerid: roleId, playername: roleName, playerlevel: roleLevel, serverid: serverId, servername: serverName };
      // Nobody waits for the host here: the answer is `done` whether or not there is a host and
      // whatever it says of the role.
      machine.tumo?.tumoSendRole(role, () => {});
      answer(done);
    },
    doSdkPkgInfo: (_args, answer) => answer({ appName: '', pkgName: '', verName: '', verCode: '', sysInfo: '' }),
    doSdkExtra: (args, answer) => {
      const { option } = args;
      const handler = Object.hasOwn(this.#extras, option) ? this.#extras[option] : undefined;
      // The option goes back with the reply because extra calls of several options may wait at
      // once under the same `cmd`, and `onNative` tells them apart by it.
      if (handler) handler(args, reply => answer({ ...reply, option }));
      else answer({ errmsg: words.unknownOption });
    },
    doSdkInstall: (_args, answer) => answer(done),
  };

  readonly #extras: Extras = {
    REWARD_VIDEO_AD: ({ adunits = [], isAdTest }, answer) => {
      // `#adLastTime` is the end of the pause, not its start. A video that ended at 50,000 sets it
      // to 60,000; asked again at 53,500, 6,500 ms remain, and rounding up tells the player 7
      // seconds.
      const wait = this.#adLastTime - host.now();
      if (wait > 0) {
        answer({ isSuccess: '0', errmsg: stringFormat(words.cooling, [Math.ceil(wait / 1000)]) });
        return;
      }
      // Each way out below passes through here, so a cancelled or failed video starts the pause as
      // well. The refusal above does not, or asking again would prolong the wait.
      const finish = (reply: ExtraReply) => {
        this.#adLastTime = host.now() + adPause;
        answer(reply);
      };
      if (isAdTest || !machine.tumo) {
        askBox({ contentText: words.testAd }, words.adCancelled, finish);
        return;
      }
      const adunit = adunits[random(0, adunits.length - 1)];
      if (adunit === undefined) finish(done);
      else machine.tumo.tumoVideoShow(adunit, ({ code, msg }) => finish(code === 1 ? done : { isSuccess: '0', errmsg: msg ?? '' }));
    },
    ON_SHARE: ({ tumoMdId, callback }, answer) => {
      // With `tumoMdId` this reports a point, and a `callback` given along with it is ignored;
      // otherwise the content is handed to the host as a function that returns it.
      if (tumoMdId) machine.tumo?.tumoMd(tumoMdId, 0, result => console.log('tumoMd', result));
      else if (callback) machine.tumo?.tumoSetShareCallback(() => callback);
      answer(done);
    },
    SHARE_GAME: ({ shareData = {} }, answer) => {
      const { title = '', query } = shareData;
      if (machine.tumo) {
        machine.tumo.tumoShare(shareData);
        answer(done);
        return;
      }
      const share = () => (query ? copyInvitation(query, answer) : answer(done));
      askBox({ title, contentText: words.testShare, confirmText: words.shareDone }, words.shareCancelled, answer, share);
    },
    WX_QUERY: (_args, answer) => {
      const { tumo } = machine;
      // A host gives at least an empty object, so the answer there is a success. On a page the
      // query is undefined unless the address holds an invitation, and that becomes the failure.
      const query = tumo ? (tumo.tumoGetLaunchOptionsSync().query ?? {}) : readInvitation();
      answer(query ? { ...done, query, ...(tumo && { tumocfg: tumo.tumoCfg() }) } : { isSuccess: '0', errmsg: words.notWeChat });
    },
    CLEAR_STORAGE: (_args, answer) => {
      machine.tumo?.tumoClearStorage();
      answer(done);
    },
    COPY_CLIPBOARD: ({ copytext = '' }, answer) => {
      const tell = (isDone: boolean) => answer(isDone ? done : notCopied);
      if (machine.tumo) machine.tumo.tumoSetClipboardData(copytext, tell);
      else host.clipboard.write(copytext).then(tell, () => tell(false));
    },
    OPEN_KEFU: ({ kfid = '' }, answer) => {
      machine.tumo?.tumoKf(kfid, () => {});
      answer(machine.tumo ? done : { isSuccess: '0', errmsg: words.noService });
    },
    AGREE_INFO: (_args, answer) => answer({ ...done, isCheckOne: '1' }),
  };
}

/** Stands in for a video or a share that this machine does not have. */
const askBox = (
  texts: Pick<MsgBoxParams, 'contentText' | 'confirmText' | 'title'>,
  cancelled: string,
  answer: (reply: ExtraReply) => void,
  callConfirm = () => answer(done),
): void =>
  showMsgBox({ ...texts, style: LyMsgBox.STYLE_TWO, callCancel: () => answer({ isSuccess: '0', errmsg: cancelled }), callConfirm });

/** A page is shared by its address, which names the player's role. The account is nobody's business. */
const copyInvitation = (query: string, answer: Answer<'doSdkExtra'>): void => {
  const invitation = new URLSearchParams(query);
  invitation.delete('userid');
  // A relative address of only a query replaces the whole query of the page and drops its
  // fragment, while the path stays: 'guid=7&userid=9' ends up as '?guid=7'.
  const address = new URL(`?${invitation}`, host.address);
  const tell = (isCopied: boolean) => {
    if (isCopied) showMsgTip(words.invitationCopied);
    answer(isCopied ? done : notCopied);
  };
  host.clipboard.write(address.href).then(tell, () => tell(false));
};

/** A link that somebody has stretched is no invitation: the server reads no endless request, and whoever came by it would not get in. */
const longestInvitation = 500;

/** What came along with the link that the page was opened by, when a player has shared it. */
const readInvitation = (): Query | undefined => {
  const { search, searchParams } = new URL(host.address);
  const query: Query = Object.fromEntries(searchParams);
  // The length is that of the encoded text with its question mark; exactly 500 still passes. An
  // empty `guid` counts as none.
  return query.guid && search.length <= longestInvitation ? query : undefined;
};

/** Real money only on a host that takes it. It answers failures alone: what was paid for comes from the game server. */
const payInSdk = (order: PayInfo, answer: Answer<'doSdkPay'>): void => {
  // An empty `payUrl` falls back to the settings as well, which `??` would not do.
  const payUrl = order.payUrl || settings.payUrl;
  if (order.isPayTest) {
    answer({ isUsePayVirtual: '1', payUrl });
    return;
  }
  if (!machine.tumo) {
    answer({ errmsg: words.noPayment });
    return;
  }
  machine.tumo.tumoPay(
    {
      callbackurl: payUrl,
      paymoney: Number(order.payItemMoney) / 100,
      custominfo: order.transParams,
      customorderid: order.orderId,
      productdesc: order.payItemName,
    },
    ({ code }) => {
      // After a success nothing is answered, so the call stays in the bridge's queue until a newer
      // `doSdkPay` takes its place or the queue is cleared.
      if (code !== 0) answer({ errmsg: words.payFailed });
    },
  );
};
