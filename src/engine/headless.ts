import { readFile } from 'node:fs/promises';
import { resolve } from 'node:path';
import { clock } from './clock';
import type { AudioClip, AudioOutput, AudioSource, Host, Http, KeyValueStore, Socket, SocketEvents } from './host';

/** What a player would hear. */
export interface Heard {
  readonly file: string;
  readonly volume: number;
  readonly loop: boolean;
}

export interface HeadlessOptions {
  /** Where the built assets lie. */
  readonly assets?: string;
  /** What is already stored; shared by two runs, it lets the second one remember the first. */
  readonly stored?: Map<string, string>;
  readonly credentials?: Map<string, string>;
  /** Without it every request answers status 0. */
  readonly http?: Http;
  readonly openSocket?: (url: string, events: SocketEvents) => Socket;
  readonly address?: string;
  /** Real time in milliseconds. */
  readonly now?: () => number;
  readonly random?: () => number;
  readonly onError?: (error: unknown) => void;
}

/** A machine for tests and tools: files from the build, everything else in memory, and a record of what was asked of it. */
export interface HeadlessHost extends Host {
  /** One shots and music, in the order in which they began. */
  readonly heard: Heard[];
  readonly copied: string[];
  readonly opened: string[];
  restarts: number;
}

const memoryStore = (values: Map<string, string>): KeyValueStore => ({
  get: key => values.get(key) ?? null,
  set: (key, value) => void values.set(key, value),
  remove: key => void values.delete(key),
  keys: () => [...values.keys()],
  lasts: true,
});

/** The two kinds of frames in MP3 files: kilobits a second, samples a second, samples in each. */
const fullFrames = {
  bitrates: [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320],
  rates: [44_100, 48_000, 32_000],
  samples: 1152,
};
const halfFrames = {
  bitrates: [0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160],
  rates: [22_050, 24_000, 16_000],
  samples: 576,
};

/** How many seconds an MP3 file plays, counted frame by frame. Anything else lasts no time. */
export const soundLength = (bytes: Uint8Array): number => {
  const tagged = bytes[0] === 0x49 && bytes[1] === 0x44;
  const [a = 0, b = 0, c = 0, d = 0] = bytes.subarray(6, 10);
  let at = tagged ? 10 + (a << 21) + (b << 14) + (c << 7) + d : 0;
  let seconds = 0;
  while (bytes[at] === 0xff) {
    const { bitrates, rates, samples } = (bytes[at + 1] ?? 0) & 8 ? fullFrames : halfFrames;
    const header = bytes[at + 2] ?? 0;
    const bitrate = bitrates[header >> 4];
    const rate = rates[(header >> 2) & 3];
    if (!bitrate || !rate) break;
    seconds += samples / rate;
    at += Math.floor((samples * 125 * bitrate) / rate) + ((header >> 1) & 1);
  }
  return seconds;
};

/** Plays nothing, for just as long as the sound would last. */
class SilentSource implements AudioSource {
  readonly #heard: Heard[];
  #clip: AudioClip | null = null;
  loop = false;
  volume = 1;
  playing = false;
  /** Seconds into the clip, and when it was there. */
  #place = 0;
  #since = 0;
  /** It has been heard already, and only goes on. */
  #isPaused = false;

  constructor(heard: Heard[]) {
    this.#heard = heard;
  }

  get clip(): AudioClip | null {
    return this.#clip;
  }
  set clip(clip: AudioClip | null) {
    this.stop();
    this.#clip = clip;
  }

  play(): void {
    if (!this.#clip || this.playing) return;
    if (!this.#isPaused) this.#heard.push({ file: this.#clip.file, volume: this.volume, loop: this.loop });
    this.playing = true;
    this.#since = clock.now;
    clock.clearOwner(this);
    if (!this.loop) clock.setTimeout(() => this.stop(), (this.#clip.duration - this.#place) * 1000, this);
  }

  pause(): void {
    if (!this.playing) return;
    const place = this.#place + (clock.now - this.#since) / 1000;
    this.stop();
    this.#place = place;
    this.#isPaused = true;
  }

  stop(): void {
    this.playing = this.#isPaused = false;
    this.#place = 0;
    clock.clearOwner(this);
  }

  playOneShot(clip: AudioClip, volume: number): void {
    this.#heard.push({ file: clip.file, volume, loop: false });
  }

  destroy(): void {
    this.clip = null;
  }
}

const silence = (heard: Heard[]): AudioOutput => ({
  decode: async (file, bytes) => ({ file, duration: soundLength(bytes), source: null }),
  createSource: () => new SilentSource(heard),
});

const offline: Http = {
  send(_request, done) {
    let waiting = true;
    clock.callLater(() => {
      if (waiting) done(0, '');
    });
    return {
      cancel() {
        waiting = false;
      },
    };
  },
};

export const createHeadlessHost = (options: HeadlessOptions = {}): HeadlessHost => {
  const folder = resolve(options.assets ?? 'build/assets');
  const credentials = options.credentials ?? new Map<string, string>();
  const heard: Heard[] = [];
  const copied: string[] = [];
  const opened: string[] = [];
  return {
    heard,
    copied,
    opened,
    restarts: 0,
    store: memoryStore(options.stored ?? new Map()),
    credentials: {
      save: async (name, text) => void credentials.set(name, text),
      load: async name => credentials.get(name) ?? null,
      lasts: true,
    },
    http: options.http ?? offline,
    clipboard: {
      async write(text) {
        copied.push(text);
        return true;
      },
    },
    audio: silence(heard),
    platform: 'browser',
    system: 'web',
    address: options.address ?? 'http://localhost/',
    readAsset: file => readFile(resolve(folder, file)),
    decodePicture: async () => ({ width: 1, height: 1, source: null }),
    registerFont: async () => {},
    openSocket: (url, events) => {
      if (!options.openSocket) throw new Error(`No socket can be opened here: ${url}`);
      return options.openSocket(url, events);
    },
    openAddress: url => void opened.push(url),
    restart() {
      this.restarts++;
    },
    now: options.now ?? Date.now,
    random: options.random ?? Math.random,
    onError: options.onError ?? (error => console.error(error)),
    onBack: () => {},
    onOutdated: () => {},
  };
};
