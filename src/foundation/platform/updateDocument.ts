/*
 * Keeps the update document and answers what it says for this build. Each getter reads it anew at
 * the moment of the call, and the switches of a build go through getUpdateSelInfo, which compares
 * the entries with the versions in params. The start parameters and the document must therefore
 * both be stored before an answer means anything. Until then, and for missing fields, the getters
 * fall back to off, an empty text or a default.
 */
import { BUILD_TYPE } from '../../vocabulary/enums';
import { PErrCode } from '../../vocabulary/PErrCode';
import { random } from '../helpers/numbers';
import { ResourceManager } from '../ResourceManager';
import type { ShareData } from './machine';
import { BVER, SDK_BIG, SDK_SMALL, sdkPlatTable } from './params';

/**
 * Ids may come as number or text, so they are brought to one type before they are compared.
 */
type Id = string | number;
/**
 * Judged by Boolean: 1 and true are on, 0, '' and absence are off, but the text '0' is on.
 */
type Flag = unknown;

/** What holds for one installed build. */
export interface BuildEntry {
  /**
   * '*' fits every build, while an absent id is no wildcard and does not fit. The same goes for
   * the next two.
   */
  readonly sdkb?: Id;
  readonly sdks?: Id;
  readonly bver?: Id;
  readonly loginUrl?: string;
  readonly payUrl?: string;
  readonly isExpire?: Flag;
  readonly isUpdate?: Flag;
  readonly isPayTest?: Flag;
  readonly isAdTest?: Flag;
  readonly isExamine?: Flag;
  readonly isDebug?: Flag;
  readonly symbol?: string;
  readonly hideSO?: Id;
  /**
   * Absent means 0, so no payment is asked for.
   */
  readonly optChatRMB?: Id;
  /**
   * Servers per page of the login service's list; 100 when absent.
   */
  readonly loginPageS?: Id;
}

export interface PatchVersion {
  readonly ver: Id;
  readonly md5: string;
}

/**
 * Everything is optional because it comes from outside: the fetch checks only that there is a
 * build entry.
 */
export interface UpdateData {
  readonly selectBins?: readonly BuildEntry[];
  readonly exceptionUrl?: string;
  readonly copyright?: string;
  readonly copyrightUrl?: string;
  readonly linkAgreement?: string;
  readonly linkPolicy?: string;
  /**
   * Without this list every amount can be paid; an empty list allows none.
   */
  readonly buyQuantity?: readonly Id[];
  readonly images?: readonly { readonly title: string; readonly imageUrl: string }[];
  readonly adunits?: readonly string[];
  readonly kfid?: string;
  readonly ipAddressUrl?: string;
  readonly patchUrl?: string;
  readonly versions?: readonly PatchVersion[];
  readonly versions_and?: readonly PatchVersion[];
  readonly versions_ios?: readonly PatchVersion[];
}

/** ALPHA shows test tools. */
export let BUILD_CURRENT: BUILD_TYPE = BUILD_TYPE.BETA;
/**
 * Importers see the binding change but can't assign to it, so changes have to go through this
 * function.
 */
export const setBuildCurrent = (type: BUILD_TYPE): void => {
  BUILD_CURRENT = type;
};

/** Empty until the update screen has fetched it; no switch or link is read before. */
export let updateData: UpdateData = {};
/**
 * Replaces the whole document; fields that the new one lacks are gone, not carried over.
 */
export const setUpdateData = (data: UpdateData): void => {
  updateData = data;
};
export const getUpdateData = (): UpdateData => updateData;

/** The first entry that fits this build; the last one when none does. */
export const getUpdateSelInfo = (): BuildEntry => {
  // Compared as text: 1009 fits '1009', but '01009' does not.
  const fits = (wanted: Id | undefined, own: string) => wanted === '*' || String(wanted) === own;
  // The search stops at the first fit, so an entry of stars hides whatever stands behind it. With
  // no entries at all the result is {}, and callers need no check for null.
  const bins = updateData.selectBins ?? [];
  return bins.find(bin => fits(bin.sdkb, SDK_BIG) && fits(bin.sdks, SDK_SMALL) && fits(bin.bver, BVER)) ?? bins.at(-1) ?? {};
};

/**
 * Joined without a separator: '200' and '10' give '20010', which the login service gets as the
 * platform.
 */
export const getSdkId = (): string => `${SDK_BIG}${SDK_SMALL}`;
export const getBinaryVersion = (): string => BVER;
export const getProtocolVersion = (): string => PErrCode.content_version;
/** What the start and login screens show as the version. */
export const getFullVersion = (): string => [getSdkId(), BVER, ResourceManager.getResVersion(), getProtocolVersion()].join('-');

export const isBinaryExpire = (): boolean => Boolean(getUpdateSelInfo().isExpire);
export const isBinaryAllowUpdate = (): boolean => Boolean(getUpdateSelInfo().isUpdate);
export const isBinaryPayTest = (): boolean => Boolean(getUpdateSelInfo().isPayTest);
export const isBinaryAdTest = (): boolean => Boolean(getUpdateSelInfo().isAdTest);
/** A build for reviewers: no paid offers, no activities, no ads. */
export const isBinaryExamine = (): boolean => Boolean(getUpdateSelInfo().isExamine);
export const isBinaryDebug = (): boolean => Boolean(getUpdateSelInfo().isDebug);
export const isSaleOffBranch01 = (): boolean => true;
export const isSaleOffBranch01Mine = (): boolean => false;
export const isSaleOffBranch01_dorvex = (): boolean => getUpdateSelInfo().symbol === 'dorvex';
/**
 * A build under examination shows no picture whatever hideSO says; elsewhere only 1 or '1' hides
 * it.
 */
export const isSaleOffBranch01ShowImg = (): boolean => !isBinaryExamine() && String(getUpdateSelInfo().hideSO) !== '1';
/**
 * False as long as there is no platform table. Case does not matter: 'iOS' and 'IOS' both fit.
 */
export const isMiniGameOniOS = (): boolean => sdkPlatTable?.flat?.toLowerCase() === 'ios';
/**
 * Follows the constant above and not the document, so it is true for every build.
 */
export const isAutoLoginGamePlat = (): boolean => isSaleOffBranch01();
/** What a player must have paid before they may chat. */
export const getChatLimitRMB = (): number => Number(getUpdateSelInfo().optChatRMB ?? 0);
export const getLoginPageSize = (): string => String(getUpdateSelInfo().loginPageS ?? '100');

export const getCopyrightText = (): string => updateData.copyright ?? '';
export const getLinkAgreement = (): string => updateData.linkAgreement ?? '';
export const getLinkPolicy = (): string => updateData.linkPolicy ?? '';
/**
 * Joined as they are, so loginUrl has to bring its own slash: 'login/' and 'getAnnounment' give
 * 'login/getAnnounment'.
 */
export const getLoginCmdUrl = (command: string): string => `${getUpdateSelInfo().loginUrl ?? ''}${command}`;
export const getPayUrl = (): string => getUpdateSelInfo().payUrl ?? '';

/** Whether this many yuan can be paid with real money. */
export const isBuyQuantity = (amount: number | string): boolean =>
  !updateData.buyQuantity || updateData.buyQuantity.some(allowed => Number(allowed) === Number(amount));

/** A picture to share the game with, and its title. */
export const getShareImageInfo = (): ShareData => {
  // An empty list has nothing at any index, so the answer is then {}, without title or picture.
  const images = updateData.images ?? [];
  return images[random(0, images.length - 1)] ?? {};
};
