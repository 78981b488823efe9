/*
 * Wraps platform commands in functions with plain callbacks. Calls under `doSdkExtra` go through
 * `extra`, which turns replies into one convention: undefined for success, a text for failure.
 * That text may be empty, so callers must compare with undefined instead of testing for truth. A
 * newer call of the same command and option replaces one still waiting, whose callback is then not
 * heard. The last launch query is kept here for later readers.
 */
import type { GAME_POINT } from '../../vocabulary/enums';
import { AudioManager } from '../AudioManager';
import { above } from '../above';
import { fetch } from '../request';
import { update } from '../views';
import { callNative, type ExtraArgs, type ExtraReply, type PayInfo, type RoleReport, SdkExtraOption } from './bridge';
import type { Query, ShareData } from './machine';
import { payVirtual } from './payVirtual';
import { setServerInfo, setUserInfo } from './serverList';
import { getSendParamsEx } from './services';
import { getPayUrl, getShareImageInfo, isBinaryAdTest, isBinaryPayTest, updateData } from './updateDocument';

/** Hears nothing on success, else a text for the player. */
export type Told = (errmsg?: string) => void;

/** Last launch query and publisher configuration of the host of mini games. */
export let sdkWXQuery: Query | undefined;
export let sdkWXCfg: Query | undefined;

/**
 * Only '1' is a success: a reply with no `isSuccess`, as for an unknown option, is a failure, and
 * one without a text gives ''.
 */
const extra = (args: ExtraArgs, done: (errmsg: string | undefined, reply: ExtraReply) => void): void =>
  callNative(reply => done(reply.isSuccess === '1' ? undefined : (reply.errmsg ?? ''), reply), 'doSdkExtra', args);

export const doSdkInit = (callback: (reply: { readonly errmsg?: string }) => void): void => callNative(callback, 'doSdkInit');

export const doSdkLogout = (callback: (reply: { readonly errmsg?: string }) => void): void =>
  callNative(reply => {
    // Cleared before the callback runs, so that it already finds nobody logged in, and also when
    // the reply carries an `errmsg`.
    setUserInfo(null);
    setServerInfo(null);
    callback(reply);
  }, 'doSdkLogout');

/** Tells the platform of the role. */
export const doSdkSubmit = (callback: (reply: { readonly errmsg?: string }) => void, report: RoleReport): void =>
  callNative(callback, 'doSdkSubmit', report);

export const doSdkPkgInfo = (callback: (reply: { readonly sysInfo?: string; readonly verName?: string }) => void): void =>
  callNative(callback, 'doSdkPkgInfo');

/** Pays with real money. What was bought comes from the game server. */
export const doSdkPay = (callback: Told, payInfo: PayInfo): void => {
  // Test mode and address are set last, so they override whatever `payInfo` brings along.
  const order: PayInfo = { ...payInfo, isPayTest: isBinaryPayTest(), payUrl: getPayUrl() };
  callNative(
    reply => {
      if (reply.isUsePayVirtual === '1') payVirtual(callback, order, reply.payUrl ?? '');
      else callback(reply.errmsg);
    },
    'doSdkPay',
    order,
  );
};

/** Tells the server that an ad was watched, and shows what it gave. */
export const sendwatchad = (): void => {
  if (above.isGameEnter()) fetch('watchad', { type: 1 }, ({ itemInserts }) => update('LyMainPage', { flyingItems: itemInserts }));
};

/** Shows a video; the player who has the privilege skips it. */
export const doSdkRewardVideoAD = (callback: Told, skip?: unknown): void => {
  // A skipped video counts as watched: the server is told and the callback hears success.
  if (skip) {
    sendwatchad();
    callback();
    return;
  }
  extra({ option: SdkExtraOption.REWARD_VIDEO_AD, adunits: updateData.adunits ?? [], isAdTest: isBinaryAdTest() }, errmsg => {
    if (errmsg === undefined) sendwatchad();
    callback(errmsg);
    // The video has silenced the music.
    AudioManager.setBGMPause(true);
    AudioManager.setBGMPause(false);
  });
};

/** What the host's own share menu sends. */
export const doSdkOnShareGame = (callback?: Told | null, query?: Readonly<Record<string, string>>): void => {
  const content: ShareData = { ...getShareImageInfo(), query: query && getSendParamsEx(query) };
  extra({ option: SdkExtraOption.ON_SHARE, callback: content }, errmsg => callback?.(errmsg));
};

export const doSdkShareGame = (callback: Told, shareData: ShareData): void => {
  // The shared image info is spread last, so where it names the same fields it wins over
  // `shareData`, which stays as it is only if it has its own `imageUrl`.
  const content = shareData.imageUrl ? shareData : { ...shareData, ...getShareImageInfo() };
  extra({ option: SdkExtraOption.SHARE_GAME, shareData: content }, callback);
};

export const doSdkGetWXQuery = (callback: (errmsg: string | undefined, query?: Query, cfg?: Query) => void): void =>
  extra({ option: SdkExtraOption.WX_QUERY }, (errmsg, reply) => {
    // A success without a query keeps the earlier pair; a new query replaces both, even if its
    // `tumocfg` is missing. After a failure the callback gets the text alone, though an older
    // query may still be stored.
    if (errmsg === undefined && reply.query) {
      sdkWXQuery = reply.query;
      sdkWXCfg = reply.tumocfg;
    }
    if (errmsg === undefined) callback(undefined, sdkWXQuery, sdkWXCfg);
    else callback(errmsg);
  });

export const doSdkCopyToClipboard = (callback: Told, text: string): void =>
  extra({ option: SdkExtraOption.COPY_CLIPBOARD, copytext: text }, callback);

export const doSdkOpenKeFu = (callback: Told): void => extra({ option: SdkExtraOption.OPEN_KEFU, kfid: updateData.kfid ?? '' }, callback);

export const doSdkGetAgreeInfo = (callback: (errmsg: string | undefined, reply?: ExtraReply) => void): void =>
  extra({ option: SdkExtraOption.AGREE_INFO }, (errmsg, reply) => callback(errmsg, reply));

/** Reports a point of the game. */
export const tumoMd = (pointId: GAME_POINT): void => extra({ option: SdkExtraOption.ON_SHARE, tumoMdId: pointId }, () => {});
