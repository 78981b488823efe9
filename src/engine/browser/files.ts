/** How the build hands its files to browsers, in `index.json`. All names change with what they stand for. */
export interface Served {
  /** Files that are needed together, in the order in which the game needs them. They lie one behind the other, each that long. */
  readonly packs: readonly Pack[];
  /** Where each of the other files lies. */
  readonly names: Readonly<Record<string, string>>;
}

interface Pack {
  readonly name: string;
  readonly files: Readonly<Record<string, number>>;
}

const fetchFile = async (name: string): Promise<Response> => {
  const response = await fetch(`assets/${name}`);
  if (response.status === 404) files.onGone();
  if (!response.ok) throw new Error(`${name} answers ${response.status}`);
  return response;
};

/** A phone's line breaks off now and then. After so many milliseconds each, what it broke is tried again. */
const pauses = [300, 1000, 3000];
const persist = async <T>(get: () => Promise<T>, tried = 0): Promise<T> => {
  try {
    return await get();
  } catch (error) {
    const pause = pauses[tried];
    // Whatever else fails is an answer of the server.
    if (pause === undefined || !(error instanceof TypeError)) throw error;
    await new Promise(resolve => setTimeout(resolve, pause));
    return persist(get, tried + 1);
  }
};

const fetchBytes = (name: string): Promise<Uint8Array> => persist(async () => new Uint8Array(await (await fetchFile(name)).arrayBuffer()));

let served: Promise<Served> | undefined;
/** Without an answer it is asked for again the next time. */
const readIndex = (): Promise<Served> => {
  served ??= fetchBytes('index.json')
    .then(bytes => JSON.parse(new TextDecoder().decode(bytes)))
    .catch(error => {
      served = undefined;
      throw error;
    });
  return served;
};

interface Opened {
  /** What has come and was not asked for yet. */
  readonly files: Map<string, Uint8Array>;
  /** Who waits for a file. */
  readonly hearing: Map<string, () => void>;
  readonly whole: Promise<void>;
}
const packs = new Map<string, Opened>();

/** Each file can be had as soon as it has come: on a slow line the player sees it go on. */
const receive = async (pack: Pack, { files, hearing }: Omit<Opened, 'whole'>): Promise<void> => {
  const missing = Object.entries(pack.files);
  const bytes = new Uint8Array(missing.reduce((sum, [, length]) => sum + length, 0));
  const reader = (await fetchFile(pack.name)).body?.getReader();
  let came = 0;
  let begin = 0;
  for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
    bytes.set(part.value, came);
    came += part.value.length;
    for (let [next] = missing; next && begin + next[1] <= came; [next] = missing) {
      const [file, length] = next;
      files.set(file, bytes.subarray(begin, begin + length));
      hearing.get(file)?.();
      begin += length;
      missing.shift();
    }
  }
  if (missing.length > 0) throw new TypeError(`${pack.name} was cut off`);
};

const openPack = (pack: Pack): Opened => {
  const known = packs.get(pack.name);
  if (known) return known;
  const own = { files: new Map<string, Uint8Array>(), hearing: new Map<string, () => void>() };
  const opened = { ...own, whole: persist(() => receive(pack, own)) };
  packs.set(pack.name, opened);
  opened.whole.catch(() => packs.delete(pack.name));
  return opened;
};

/** Whether the browser had it from an earlier visit. Older ones don't tell. */
const isStored = ({ name }: Pack): boolean =>
  performance.getEntriesByType('resource').some(entry => entry.name.endsWith(name) && 'transferSize' in entry && entry.transferSize === 0);

/** A phone has little memory: what is handed out is forgotten here. Whoever wants it again gets it from the browser's own store. */
const takeOut = async (pack: Pack, file: string): Promise<Uint8Array> => {
  const { files, hearing, whole } = openPack(pack);
  if (!files.has(file)) await Promise.race([whole, new Promise<void>(come => hearing.set(file, come))]);
  const bytes = files.get(file);
  files.delete(file);
  if (bytes) return bytes.slice();
  packs.delete(pack.name);
  return takeOut(pack, file);
};

/** The built files, as a browser gets them. */
export const files = {
  /** Hears that a file of this build is no longer there: the server has newer ones. */
  onGone: (): void => {},

  /**
   * Fetches the packs before anybody asks, one after the other, so that the first is not held up by the others. On the next visit they
   * need no line, only the processor, and that one is wanted until the first screen is `open`.
   */
  async fetchAhead(open: Promise<unknown>): Promise<void> {
    for (const pack of (await readIndex()).packs) {
      await openPack(pack).whole;
      if (isStored(pack)) await open;
    }
  },

  /** Where a file lies that is in no pack. */
  async addressOf(file: string): Promise<string | undefined> {
    const name = (await readIndex()).names[file];
    return name && `assets/${name}`;
  },

  async read(file: string): Promise<Uint8Array> {
    const { packs, names } = await readIndex();
    const pack = packs.find(({ files }) => file in files);
    if (pack) return takeOut(pack, file);
    const name = names[file];
    if (name === undefined) throw new Error(`the build has no ${file}`);
    return fetchBytes(name);
  },
};
