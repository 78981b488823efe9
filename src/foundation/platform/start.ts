import { assets } from '../../engine/assets';
import { setReporter } from '../../engine/report';
import { host } from '../../engine/stage';
import { BUILD_TYPE, TUMO_TRACKID } from '../../vocabulary/enums';
import { ResourceManager } from '../ResourceManager';
import { loadSettings } from '../settings';
import { callNative, clearCalls, registerCallJs } from './bridge';
import { clearExceptions, postGameError } from './errors';
import { storeParams } from './params';
import { postSdkPointData } from './services';
import { setBuildCurrent } from './updateDocument';

export const regErrorHandler = (): void => {
  setReporter(postGameError);
  host.onError = postGameError;
};

/**
 * Starts the game: from here on errors are reported, assets are found, and the platform has said where its servers are.
 * Answers what went wrong, or nothing when the first screen may open.
 */
export const init = async (): Promise<string | undefined> => {
  regErrorHandler();
  setBuildCurrent(BUILD_TYPE.BETA);
  registerCallJs();
  await Promise.all([assets.open(), loadSettings()]);
  ResourceManager.init();
  return doSdkParams();
};

const doSdkParams = (): Promise<string | undefined> =>
  new Promise(resolve =>
    callNative(reply => {
      if (reply.errmsg === undefined) {
        storeParams(reply);
        postSdkPointData(TUMO_TRACKID.INIT_GAME);
      }
      resolve(reply.errmsg);
    }, 'doSdkParams'),
  );

/** Forgets what belongs to one run, before a restart. */
export const clear = (): void => {
  clearCalls();
  clearExceptions();
  ResourceManager.clear();
};
