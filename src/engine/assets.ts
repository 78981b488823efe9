import { clock } from './clock';
import type { AudioClip } from './host';
import type { Texture } from './node';
import type { SkeletonFile } from './skeletonFile';
import { host, screen } from './stage';

/** A document that the build wrote: whoever reads it names its type. */
type Document = ReturnType<typeof JSON.parse>;

/** What each kind of asset holds. */
interface Contents {
  json: { readonly json: Document };
  /** A document that is parsed when it is first read. Then it throws, should it be broken. */
  table: { readonly read: () => Document };
  bytes: { readonly bytes: Uint8Array };
  texture: { readonly texture: Texture };
  sound: { readonly clip: AudioClip };
  /** The name under which texts find it. */
  font: { readonly font: string };
  skeleton: { readonly skeleton: SkeletonFile; readonly texture: Texture };
}

export type AssetKind = keyof Contents;

/** A loaded file, kept until it is released or the last of its holders lets go. */
export type Asset<K extends AssetKind = AssetKind> = { [Kind in K]: Holding & { readonly kind: Kind } & Contents[Kind] }[K];

type Cache = { readonly [K in AssetKind]: Map<string, Promise<Asset<K> | undefined>> };

const kindsByEnding = new Map<string, AssetKind>([
  ['json', 'json'],
  ['bin', 'bytes'],
  ['png', 'texture'],
  ['jpg', 'texture'],
  ['webp', 'texture'],
  ['mp3', 'sound'],
  ['ogg', 'sound'],
  ['wav', 'sound'],
  ['m4a', 'sound'],
  ['ttf', 'font'],
  ['otf', 'font'],
  ['woff2', 'font'],
]);

class Holding {
  /** Like `data/Items`: below the assets' folder, without ending. */
  readonly path: string;
  refCount = 0;
  readonly #free: () => void;

  constructor(path: string, free: () => void) {
    this.path = path;
    this.#free = free;
  }

  addRef(): void {
    this.refCount++;
  }

  /** The last one frees it. */
  decRef(): void {
    if (this.refCount > 0 && --this.refCount === 0) this.#free();
  }

  /** Frees it, whoever holds it. The next load reads the file anew. */
  release(): void {
    this.refCount = 0;
    this.#free();
  }
}

/** Every file of the build by its path; a skeleton has two. */
let files = new Map<string, readonly string[]>();
const missed = new Set<string>();
const cache: Cache = {
  json: new Map(),
  table: new Map(),
  bytes: new Map(),
  texture: new Map(),
  sound: new Map(),
  font: new Map(),
  skeleton: new Map(),
};

const endingOf = (file: string): string => file.slice(file.lastIndexOf('.') + 1);
const withoutEnding = (file: string): string => file.slice(0, file.lastIndexOf('.'));

const fileOf = (path: string, kind: AssetKind): string => {
  const file = files.get(path)?.find(name => kindsByEnding.get(endingOf(name)) === kind);
  if (file === undefined) throw new Error('the build has no such file');
  return file;
};

const parse = (bytes: Uint8Array): Document => JSON.parse(new TextDecoder().decode(bytes));
const readJson = async (path: string): Promise<Document> => parse(await host.readAsset(fileOf(path, 'json')));

const messageOf = (error: unknown): unknown => (error instanceof Error ? error.message : error);

const closingBrace = 0x7d;
/** One that was cut off is found out at once. */
const readTable = async (path: string): Promise<() => Document> => {
  let bytes: Uint8Array | undefined = await host.readAsset(fileOf(path, 'json'));
  if (bytes.at(-1) !== closingBrace) throw new Error('its end is missing');
  let document: Document;
  return () => {
    try {
      if (bytes) document = parse(bytes);
    } catch (error) {
      throw new Error(`Asset ${path}: ${messageOf(error)}`);
    }
    bytes = undefined;
    return document;
  };
};

const readTexture = async (path: string): Promise<Texture> => {
  const file = fileOf(path, 'texture');
  const texture: Texture = { file, ...(await host.decodePicture(file, await host.readAsset(file))) };
  await screen.prepare(texture);
  return texture;
};

const readers: { readonly [K in AssetKind]: (path: string) => Promise<Contents[K]> } = {
  json: async path => ({ json: await readJson(path) }),
  table: async path => ({ read: await readTable(path) }),
  bytes: async path => ({ bytes: await host.readAsset(fileOf(path, 'bytes')) }),
  texture: async path => ({ texture: await readTexture(path) }),
  sound: async path => {
    const file = fileOf(path, 'sound');
    return { clip: await host.audio.decode(file, await host.readAsset(file)) };
  },
  font: async path => {
    const font = path.slice(path.lastIndexOf('/') + 1);
    await host.registerFont(font, fileOf(path, 'font'));
    return { font };
  },
  skeleton: async path => {
    const [skeleton, texture] = await Promise.all([readJson(path), readTexture(path)]);
    return { skeleton, texture };
  },
};

const read = async <K extends AssetKind>(path: string, kind: K): Promise<Asset<K> | undefined> => {
  try {
    const contents = await readers[kind](path);
    const free = (): void => {
      if (cache[kind].delete(path) && 'texture' in contents) screen.release(contents.texture);
    };
    return Object.assign(new Holding(path, free), { kind }, contents);
  } catch (error) {
    cache[kind].delete(path);
    if (!missed.has(path)) console.warn(`Asset ${path}: ${messageOf(error)}. Going on without it.`);
    missed.add(path);
    return undefined;
  }
};

/** The files that the build made, by their paths. */
export const assets = {
  /** Reads the list of all files. Comes before everything else. */
  async open(): Promise<void> {
    const list: readonly string[] = JSON.parse(new TextDecoder().decode(await host.readAsset('index.json')));
    files = new Map();
    for (const file of list) files.set(withoutEnding(file), [...(files.get(withoutEnding(file)) ?? []), file]);
  },

  /**
   * Loads an asset, or finds it loaded, and answers at the start of a frame. A file that is missing or broken is
   * answered with nothing and named in the log, once.
   */
  load<K extends AssetKind>(path: string, kind: K, done: (asset: Asset<K> | undefined) => void): void {
    const loading = cache[kind].get(path) ?? read(path, kind);
    cache[kind].set(path, loading);
    loading.then(asset => clock.callLater(() => done(asset)));
  },

  /** The paths in a folder and below, like `data` or `ui`. */
  list: (folder: string): readonly string[] => [...files.keys()].filter(path => path.startsWith(`${folder}/`)),

  /** Fetches those pictures that nobody has loaded yet, one after the other, so that they are at hand later. */
  async preload(paths: readonly string[]): Promise<void> {
    const pictures = paths.flatMap(path => (cache.texture.has(path) ? [] : (files.get(path) ?? [])));
    for (const file of pictures) if (kindsByEnding.get(endingOf(file)) === 'texture') await host.readAsset(file).catch(() => undefined);
  },

  /** Frees everything, whoever holds it. */
  async releaseAll(): Promise<void> {
    const loading = Object.values(cache).flatMap(kind => [...kind.values()]);
    for (const asset of await Promise.all(loading)) asset?.release();
  },
} as const;
