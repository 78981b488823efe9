/** What the game asks of the machine that it runs on. A browser, a test or a native shell gives its own. */
export interface Host {
  readonly store: KeyValueStore;
  readonly credentials: CredentialStore;
  readonly http: Http;
  readonly clipboard: { write(text: string): Promise<boolean> };
  readonly audio: AudioOutput;
  /** "browser", "native" or "minigame". */
  readonly platform: string;
  /** "and", "ios", "win" or "web". */
  readonly system: string;
  /** The page's own address, with whatever the link to it brought along. */
  readonly address: string;
  /** Reads a built asset below `assets/`, like `data/Items.json`. */
  readAsset(file: string): Promise<Uint8Array>;
  /** Decodes a picture file. Headless, nobody looks at it. */
  decodePicture(file: string, bytes: Uint8Array): Promise<{ readonly width: number; readonly height: number; readonly source: unknown }>;
  /** Makes the font of a built asset usable under a name. */
  registerFont(name: string, file: string): Promise<void>;
  openSocket(url: string, events: SocketEvents): Socket;
  openAddress(url: string): void;
  /** Starts the program afresh; in a browser the page loads again. */
  restart(): void;
  /** Real time in milliseconds, for server time and stored dates. The frame clock is another. */
  now(): number;
  random(): number;
  /** Called by the host with what nobody caught. */
  onError: (error: unknown) => void;
  /** The player pressed the phone's back key. If he does it again before he touches the game, he leaves. */
  onBack: () => void;
  /** The build that this game came with is no longer served. */
  onOutdated: () => void;
}

export interface KeyValueStore {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
  keys(): readonly string[];
  /** False when the machine forbids it or has no room: then all is forgotten with the page. */
  readonly lasts: boolean;
}

/** Keeps texts encrypted under a key that cannot be read out. */
export interface CredentialStore {
  save(name: string, text: string): Promise<void>;
  load(name: string): Promise<string | null>;
  /** Whether what is kept outlives the page's tab. */
  readonly lasts: boolean;
}

export interface HttpRequest {
  readonly method: 'GET' | 'POST';
  readonly url: string;
  readonly headers?: Readonly<Record<string, string>>;
  readonly body?: string | Uint8Array;
}

export interface Http {
  /** Answers `status` 0 when nothing came back, else also its `reason` in words, where the server gives one. The caller sets the time limit by `cancel`. */
  send(request: HttpRequest, done: (status: number, text: string, reason?: string) => void): { cancel(): void };
}

export interface SocketEvents {
  onOpen(): void;
  onMessage(bytes: Uint8Array): void;
  onClose(): void;
  onError(): void;
}

/** Throws on a malformed address. */
export interface Socket {
  send(bytes: Uint8Array): void;
  close(): void;
}

export interface AudioClip {
  readonly file: string;
  readonly duration: number;
  readonly source: unknown;
}

export interface AudioOutput {
  decode(file: string, bytes: Uint8Array): Promise<AudioClip>;
  /** The one source for music: keeps its place while paused. */
  createSource(): AudioSource;
}

export interface AudioSource {
  clip: AudioClip | null;
  loop: boolean;
  volume: number;
  readonly playing: boolean;
  play(): void;
  pause(): void;
  stop(): void;
  playOneShot(clip: AudioClip, volume: number): void;
  destroy(): void;
}
