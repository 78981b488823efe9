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
});

/** Big-endian size in the header of a PNG file; other pictures count as a hundred square. */
const pictureSize = (bytes: Uint8Array): { readonly width: number; readonly height: number } => {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  if (bytes.length < 24 || view.getUint32(0) !== 0x89504e47) return { width: 100, height: 100 };
  return { width: view.getUint32(16), height: view.getUint32(20) };
};

/** Seconds, from the headers of a wave or MPEG-4 file; others count as one second. */
export const soundLength = (bytes: Uint8Array): number => {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const find = (name: string): number => {
    const [a, b, c, d] = [...name].map(letter => letter.charCodeAt(0));
    for (let at = 0; at + 32 < bytes.length; at++)
      if (bytes[at] === a && bytes[at + 1] === b && bytes[at + 2] === c && bytes[at + 3] === d) return at;
    return -1;
  };
  const format = find('fmt ');
  const data = find('data');
  if (find('RIFF') === 0 && format > 0 && data > 0) return view.getUint32(data + 4, true) / view.getUint32(format + 16, true);
  const movie = find('mvhd');
  return movie > 0 ? view.getUint32(movie + 20) / view.getUint32(movie + 16) : 1;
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
    if (this.#place === 0) this.#heard.push({ file: this.#clip.file, volume: this.volume, loop: this.loop });
    this.playing = true;
    this.#since = clock.now;
    clock.clearOwner(this);
    if (!this.loop) clock.setTimeout(() => this.stop(), (this.#clip.duration - this.#place) * 1000, this);
  }

  pause(): void {
    if (!this.playing) return;
    this.playing = false;
    this.#place += (clock.now - this.#since) / 1000;
    clock.clearOwner(this);
  }

  stop(): void {
    this.playing = false;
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
    readAsset: file => readFile(resolve(folder, file)),
    decodePicture: async (_file, bytes) => ({ ...pictureSize(bytes), source: null }),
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
  };
};
