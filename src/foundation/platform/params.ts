import { host } from '../../engine/stage';
import { FIELD_SV } from '../../vocabulary/constants/settings';
import { random } from '../helpers/numbers';
import { LocaleUser } from '../LocaleUser';

/** What the platform says when the game starts. A field that is empty leaves what was known before. */
export interface StartParams {
  readonly URL_UPDATE?: string;
  readonly SDK_BIG?: string;
  readonly SDK_SMALL?: string;
  readonly BVER?: string;
  readonly URL_TUMOTRACK?: string;
  /** JSON text of the platform table. */
  readonly sdkPlatInfo?: string;
}

/** Device and channel, for the tracking service. */
export interface PlatTable {
  gameid?: string;
  flat?: string;
  pub?: string;
  gid?: string;
  sdkbv?: string;
  os?: string;
  ua?: string;
  net?: string;
  time?: string;
  accountid?: string;
}

export let URL_UPDATE = '';
export let SDK_BIG = '';
export let SDK_SMALL = '';
export let BVER = '';
export let URL_TUMOTRACK = '';
export let sdkPlatInfo = '';
export let sdkPlatTable: PlatTable | null = null;

export const getSdkPlatInfo = (): string => sdkPlatInfo;

export const storeParams = (params: StartParams): void => {
  URL_UPDATE = params.URL_UPDATE || URL_UPDATE;
  SDK_BIG = params.SDK_BIG || SDK_BIG;
  SDK_SMALL = params.SDK_SMALL || SDK_SMALL;
  BVER = params.BVER || BVER;
  URL_TUMOTRACK = params.URL_TUMOTRACK || URL_TUMOTRACK;
  if (params.sdkPlatInfo) storePlatTable(params.sdkPlatInfo);
};

const storePlatTable = (text: string): void => {
  try {
    const table: PlatTable = JSON.parse(text);
    sdkPlatTable = { ...table, gid: table.gid || getSandBoxUUID() };
    sdkPlatInfo = table.gid ? text : JSON.stringify(sdkPlatTable);
  } catch (error) {
    console.warn('the platform table is no JSON, and is left out', error);
  }
};

/** 19 digits: the second it was made in, and chance. Guessable, so never a secret. */
export const newDeviceId = (): string => `${Math.floor(host.now() / 1000)}000${random(100_000, 999_999)}`;

/** The id of this device, made once. */
export const getSandBoxUUID = (): string => {
  const known = LocaleUser.getGlobal(FIELD_SV.SANDBOX_UUID);
  if (known) return known;
  const id = newDeviceId();
  LocaleUser.saveGlobal(FIELD_SV.SANDBOX_UUID, id);
  return id;
};
