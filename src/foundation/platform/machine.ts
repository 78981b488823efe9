/**
 * What only some machines have, each behind a small interface: the native app, and the host of mini games.
 * Whoever starts the client there hands it over with `useMachine`; a browser has nothing of it.
 */
export interface NativeBridge {
  send(eventName: string, text: string): void;
  /** Set by the client: hears the answers. */
  onReply: (eventName: string, text: string) => void;
}

/** Files of the native app. Paths are whole. */
export interface Files {
  exists(path: string): boolean;
  readText(path: string): string;
  readBytes(path: string): Uint8Array;
  write(path: string, content: string | Uint8Array): void;
  remove(path: string): void;
  isDirectory(path: string): boolean;
  makeDirectory(path: string): void;
  removeDirectory(path: string): void;
}

/** Fetches big files. What it has so far lies in the file named `path` and ".tmp", and it goes on from there. */
export interface Downloader {
  start(
    url: string,
    path: string,
    events: { onProgress(received: number, expected: number): void; onSuccess(): void; onError(text: string): void },
  ): void;
}

export interface NativeApp {
  readonly bridge: NativeBridge;
  readonly files: Files;
  readonly downloader: Downloader;
  /** What the app knows of itself at start. */
  readonly velgame?: { readonly RES_VER: string; readonly saveRootPath: string; readonly filePatchZip: string };
}

export interface TumoAnswer {
  readonly code: number;
  readonly msg?: string;
  readonly data?: WxLoginData;
}
export interface WxLoginData {
  readonly account?: { readonly accountid?: string; readonly extdata1?: string };
}
export interface TumoPay {
  readonly callbackurl: string;
  readonly paymoney: number;
  readonly custominfo: string;
  readonly customorderid: string;
  readonly productdesc: string;
}
export interface ShareData {
  readonly title?: string | undefined;
  readonly imageUrl?: string | undefined;
  readonly query?: string | undefined;
}
export type Query = Readonly<Record<string, string | undefined>>;

/** The publisher's object on a host of mini games. */
export interface Tumo {
  tumoAutoUpdate(): void;
  tumoCfg(): Query;
  tumoSystemInfoSync(): { readonly system: string; readonly version: string; readonly model: string };
  tumoInit(done: (answer: TumoAnswer) => void): void;
  tumoLogin(done: (answer: TumoAnswer) => void): void;
  tumoPay(order: TumoPay, done: (answer: TumoAnswer) => void): void;
  tumoSendRole(role: Readonly<Record<string, unknown>>, done: (answer: TumoAnswer) => void): void;
  tumoVideoShow(adunit: string, done: (answer: TumoAnswer) => void): void;
  tumoMd(pointId: string, value: number, done: (answer: unknown) => void): void;
  tumoSetShareCallback(content: () => ShareData): void;
  tumoShare(content: ShareData): void;
  tumoGetLaunchOptionsSync(): { readonly query?: Query };
  tumoClearStorage(): void;
  tumoSetClipboardData(text: string, done: (done: boolean) => void): void;
  tumoKf(kfid: string, done: (answer: unknown) => void): void;
  tumoRestartMiniProgram(events: { success(): void; fail(): void }): void;
}

export interface Machine {
  readonly app?: NativeApp;
  readonly tumo?: Tumo;
}

export let machine: Machine = {};

export const useMachine = (given: Machine): void => {
  machine = given;
};
