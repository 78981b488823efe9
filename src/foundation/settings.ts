import { host } from '../engine/stage';

/**
 * What a build is made with. The build writes it to the asset `settings.json`; nothing of it stands in the source.
 * Everybody who has the client can read it, so no server may rely on `loginSign` or `exceptionToken`.
 */
export interface Settings {
  /** A test build may pay and watch ads for show, and says so to the server. */
  readonly isTest: boolean;
  /** Address of the update document, which names all further ones. */
  readonly updateUrl: string;
  readonly trackUrl: string;
  /** Where payment notices go when the update document does not say. */
  readonly payUrl: string;
  /** Password of accounts that were made without one. Empty: each device makes its own. */
  readonly password: string;
  readonly loginSign: string;
  readonly exceptionToken: string;
  /** Signs the payment notices of test builds. A release has none. */
  readonly payKey: string;
  /** Typed into the chat of a debug build, it opens the test tools. Empty: nothing does. */
  readonly debugCommand: string;
  /** The one server on which the test tools may turn the clock. 0: none. */
  readonly clockServerId: number;
  readonly miniGame: { readonly updateUrl: string; readonly gameId: string };
}

const emptySettings: Settings = {
  isTest: false,
  updateUrl: '',
  trackUrl: '',
  payUrl: '',
  password: '',
  loginSign: '',
  exceptionToken: '',
  payKey: '',
  debugCommand: '',
  clockServerId: 0,
  miniGame: { updateUrl: '', gameId: '' },
};

export let settings: Settings = emptySettings;

export const useSettings = (given: Partial<Settings>): void => {
  settings = { ...emptySettings, ...given };
};

/** Reads the settings of this build; without them the game can't find its servers, and says so at the first of them. */
export const loadSettings = async (): Promise<void> => {
  useSettings(JSON.parse(new TextDecoder().decode(await host.readAsset('settings.json'))));
};
