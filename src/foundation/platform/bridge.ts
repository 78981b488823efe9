import { guard } from '../../engine/report';
import { above } from '../above';
import { machine, type Query, type ShareData, type WxLoginData } from './machine';
import type { StartParams } from './params';
import { SdkImpl } from './SdkImpl';

/** What the platform can be asked for under `doSdkExtra`. */
export const SdkExtraOption = {
  REWARD_VIDEO_AD: 'REWARD_VIDEO_AD',
  SHARE_GAME: 'SHARE_GAME',
  ON_SHARE: 'ON_SHARE',
  WX_QUERY: 'WX_QUERY',
  CLEAR_STORAGE: 'CLEAR_STORAGE',
  COPY_CLIPBOARD: 'COPY_CLIPBOARD',
  OPEN_KEFU: 'OPEN_KEFU',
  AGREE_INFO: 'AGREE_INFO',
} as const;
export type SdkExtraOption = keyof typeof SdkExtraOption;

export const PAY_OPTION = { PAY_INSDK: 'PAY_INSDK' } as const;

/** An order as the platform's payment gets it. Prices are in fen. */
export interface PayInfo {
  readonly option: string;
  readonly payURL: string;
  readonly orderId: string;
  readonly payItemId: string;
  readonly payItemName: string;
  readonly payItemMoney: string;
  readonly payItemDesc: string;
  readonly serverId: number;
  readonly serverName: string;
  readonly roleId: string;
  readonly roleName: string;
  readonly roleLevel: string;
  readonly transParams: string;
  readonly isPayTest?: boolean;
  readonly payUrl?: string;
}

/** What is told of a role to the platform. */
export type RoleReport = Readonly<Record<string, string | number>>;

export interface ExtraArgs {
  readonly option: SdkExtraOption;
  readonly adunits?: readonly string[];
  readonly isAdTest?: boolean;
  readonly shareData?: ShareData;
  readonly callback?: ShareData;
  readonly tumoMdId?: string;
  readonly copytext?: string;
  readonly kfid?: string;
}

/** Every reply carries `errmsg`, a text for the player, when something went wrong. */
interface Failure {
  readonly errmsg?: string;
}
export interface ExtraReply extends Failure {
  /** "1" or "0". */
  readonly isSuccess?: string;
  readonly option?: string;
  readonly query?: Query;
  readonly tumocfg?: Query;
  readonly isCheckOne?: string;
}

/** The commands of the platform with what they take and answer. */
export interface Commands {
  doSdkParams: { args: undefined; reply: StartParams & Failure };
  doSdkInit: { args: undefined; reply: Failure & { readonly isSuccess?: string } };
  doSdkLogin: {
    args: undefined;
    reply: Failure & {
      readonly userId?: string;
      readonly userPass?: string;
      readonly nickname?: string;
      readonly isUseGameLogin?: string;
      readonly wxLoginData?: WxLoginData;
    };
  };
  doSdkLogout: { args: undefined; reply: Failure };
  doSdkPay: { args: PayInfo; reply: Failure & { readonly isUsePayVirtual?: string; readonly payUrl?: string } };
  doSdkSubmit: { args: RoleReport; reply: Failure };
  doSdkPkgInfo: {
    args: undefined;
    reply: {
      readonly appName?: string;
      readonly pkgName?: string;
      readonly verName?: string;
      readonly verCode?: string;
      readonly sysInfo?: string;
    };
  };
  doSdkExtra: { args: ExtraArgs; reply: ExtraReply };
  doSdkInstall: { args: undefined; reply: Failure & { readonly isSuccess?: string } };
}

interface Pending {
  readonly cmd: string;
  readonly option: string | undefined;
  callback(reply: object): void;
}

/** One call of each command waits at a time, of the extra ones one of each option; a newer call takes the older one's place. */
let sendQueue: Pending[] = [];

export const clearCalls = (): void => {
  sendQueue = [];
};

export const callNative = <C extends keyof Commands>(
  callback: (reply: Commands[C]['reply']) => void,
  cmd: C,
  ...[args]: Commands[C]['args'] extends undefined ? [] : [args: Commands[C]['args']]
): void => {
  const option = args && 'option' in args && cmd === 'doSdkExtra' ? String(args.option) : undefined;
  sendQueue = [...sendQueue.filter(call => call.cmd !== cmd || call.option !== option), { cmd, option, callback }];
  const text = JSON.stringify(args ? { cmd, args: JSON.stringify(args) } : { cmd });
  if (machine.app) machine.app.bridge.send('callNative', text);
  else SdkImpl.getInstance().sendToNative('callNative', text);
};

/** Hears the platform. Answers that nobody waits for are dropped. */
export const onNative = (_eventName: string, text: string): void => {
  const { cmd, args }: { readonly cmd?: string; readonly args?: string } = JSON.parse(text);
  if (cmd === 'envSdkLogout') {
    above.restartGame();
    return;
  }
  const reply: { readonly option?: string } = args ? JSON.parse(args) : {};
  // An answer that does not name its option belongs to the newest call.
  const call = sendQueue.findLast(
    call => call.cmd === cmd && (reply.option === undefined || (call.option ?? reply.option) === reply.option),
  );
  if (!call) return;
  sendQueue = sendQueue.filter(other => other !== call);
  guard(() => call.callback(reply));
};

export const registerCallJs = (): void => {
  if (machine.app) machine.app.bridge.onReply = (eventName, text) => guard(onNative, eventName, text);
};
