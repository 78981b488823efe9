import { FIELD_SV } from '../../vocabulary/constants/settings';
import { StrVal } from '../../vocabulary/StrVal';
import { lockWait, unlockWait } from '../flow';
import { LocaleUser } from '../LocaleUser';
import { open } from '../views';
import { callNative } from './bridge';
import { defaultPassword } from './password';
import { fillGameServerMergeStates, type ServerInfo, serverInfo, setServerInfo, setUserInfo, type UserInfo, userInfo } from './serverList';
import { doGetLoginGameServerIter } from './services';

/** Hears the user and the servers, or first of all what went wrong; `isRefused` when the login service itself said no. */
export type LoggedIn = (errmsg: string, user: UserInfo | null, servers: ServerInfo | null, isRefused?: boolean) => void;

/** The account form answers with a user, or with a text for the player. */
export type AccountResult = (user: UserInfo | undefined, errmsg?: string) => void;

/** Logs in through the platform, or through the game's own form where there is none, then reads the server list. */
export const doSdkLogin = (callback: LoggedIn, isFirst: boolean): void => {
  lockWait();
  callNative(reply => {
    unlockWait();
    if (reply.errmsg !== undefined) loggedIn(callback, undefined, reply.errmsg);
    else if (reply.isUseGameLogin === '1') showLoginAccountUI((user, errmsg) => loggedIn(byForm(callback), user, errmsg), isFirst);
    else
      defaultPassword().then(password => {
        const { userId = '', userPass, nickname = '', wxLoginData } = reply;
        loggedIn(callback, { userId, userPass: userPass || password, nickname, ...(wxLoginData ? { wxLoginData } : {}) });
      });
  }, 'doSdkLogin');
};

/** After a refusal the form would send the same wrong password again and again; so it waits for the player the next time. */
const byForm =
  (callback: LoggedIn): LoggedIn =>
  (errmsg, user, servers, isRefused) => {
    if (isRefused) {
      LocaleUser.saveGlobal(FIELD_SV.LOGIN_CH_ACC, '1');
    }
    callback(errmsg, user, servers);
  };

const loggedIn = (callback: LoggedIn, user: UserInfo | undefined, errmsg = ''): void => {
  setUserInfo(user ?? null);
  if (user) getGameServerList(callback);
  else callback(errmsg, null, null);
};

export const showLoginAccountUI = (callback: AccountResult, isFirst: boolean): void => open('LyLoginAccount', { callback, isFirst });

/** Reads the servers of the user who is logged in, or takes those that are known. */
export const getGameServerList = (callback: LoggedIn, useCached = false, noWait = false): void => {
  if (!userInfo) {
    callback(StrVal.PLATFORM.STR104, null, null);
    return;
  }
  if (useCached && serverInfo) {
    callback('', userInfo, serverInfo);
    return;
  }
  const asker = userInfo;
  if (!noWait) lockWait();
  doGetLoginGameServerIter((info, errmsg, isRefused) => {
    if (!noWait) unlockWait();
    if (!info || userInfo !== asker) {
      callback(errmsg || StrVal.PLATFORM.STR104, null, null, isRefused);
      return;
    }
    setServerInfo(info);
    fillGameServerMergeStates();
    callback('', userInfo, info);
  });
};
