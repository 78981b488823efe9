import { appendFileSync, existsSync, mkdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { open, type RootDatabase } from 'lmdb';
import type { Records } from './core/records';
import { type Account, DamagedGame, type Order, type Player, World } from './core/world';
import { withoutCopies } from './player/refresh';

/** Milliseconds between two saves. For who pays the next one comes sooner, and keeps whatever others have paid in this short pause too. */
const pause = 2000;
const shortPause = 200;
/** Milliseconds that a save may take from those who play before they are heard again. */
const portion = 5;
/** Milliseconds after which a save takes ever larger ones: it would never end while hundreds change at once, nor would anybody be able to pay. */
const patience = 2000;
/** So many of those who seem to be as they were are looked at after each pause: a change that nobody noted is found in time. */
const strays = 100;

type Store = RootDatabase<string, string>;
/** Names of records are kept as they are. The store's own way reads some signs in them as something else. */
const keyEncoder = {
  writeKey: (name: string, target: Buffer, start: number) => start + target.write(name, start),
  readKey: (source: Buffer, start: number, end: number) => source.toString('utf8', start, end),
};
/** What has a record of its own, as text; without one it is gone. */
type Piece = readonly [name: string, text?: string | undefined];

/** What may have changed of one kind. Each counts as seen from then on. */
function* changesOf<T>(kind: string, records: Records<T>, view: (thing: T) => unknown = thing => thing): Generator<Piece> {
  for (const id of records.touched) {
    records.touched.delete(id);
    const thing = records.get(id);
    yield [`${kind}/${id}`, thing && JSON.stringify(view(thing))];
  }
}
function* changesIn({ accounts, players, orders }: World): Generator<Piece> {
  yield* changesOf('accounts', accounts);
  yield* changesOf<Player>('players', players, withoutCopies);
  yield* changesOf('orders', orders);
}

type Notes = Pick<World, 'openedAt' | 'clockOffset' | 'lastNumber'>;

/** The world's own notes, a record for each feature. */
const notesIn = ({ openedAt, clockOffset, lastNumber, shelves }: World): Piece[] => [
  ['world', JSON.stringify({ openedAt, clockOffset, lastNumber })],
  ...Object.entries(shelves).map(([name, own]): Piece => [`shelves/${name}`, JSON.stringify(own)]),
];

/** Names of records that no longer belong to anything. */
const outdated = (store: Store, world: World): string[] => {
  const { accounts, players, orders } = world;
  const idsOf = (kind: string, records: ReadonlyMap<string, unknown>) => [...records.keys()].map(id => `${kind}/${id}`);
  const known = [
    ...idsOf('accounts', accounts),
    ...idsOf('players', players),
    ...idsOf('orders', orders),
    ...notesIn(world).map(([name]) => name),
  ];
  const names = new Set(known);
  return [...store.getKeys({ start: ' ' })].filter(name => !names.has(name));
};

const areTexts = (...values: readonly unknown[]): boolean => values.every(value => typeof value === 'string');

/** What tells whose a record is must be there. Whatever else a role lacks is completed. */
const isSound = {
  accounts: ({ userId, salt, passwordHash }: Account) => areTexts(userId, salt, passwordHash),
  players: ({ account, info, shelves }: Player) => areTexts(account, info.base.guid) && shelves instanceof Object,
  orders: ({ id, guid }: Order) => areTexts(id, guid),
  shelves: (notes: unknown) => notes instanceof Object,
  world: ({ openedAt, clockOffset, lastNumber }: Notes) => [openedAt, clockOffset, lastNumber].every(Number.isFinite),
};

/** What stands for the world's own record when that is damaged: each role knows when the game opened, and no number is given twice. */
const notesFrom = (players: readonly Player[]): Notes => ({
  openedAt: Date.parse(players.find(({ info }) => info.openTime)?.info.openTime ?? '') / 1000 || 0,
  clockOffset: 0,
  lastNumber: players.reduce((last, { info }) => Math.max(last, Number(info.base.guid)), 0) + 1e9,
});

/** Each record by itself: one that is damaged is put aside, and keeps nobody else from playing. */
const readWorld = (store: Store, putAside: (name: string, text: string) => void): World => {
  const read = <T>(name: string, text: string, judge: (thing: T) => boolean): T[] => {
    try {
      const thing: T = JSON.parse(text);
      if (judge(thing)) return [thing];
    } catch {
      // It is no JSON, or lacks what every such record has.
    }
    putAside(name, text);
    return [];
  };
  /** All of a kind, in the order in which they came. Each text is let go once it is read: together they would take more memory than the game. */
  const listOf = <T>(kind: string, judge: (thing: T) => boolean) =>
    [
      ...store
        .getRange({ start: `${kind}/`, end: `${kind}0` })
        .flatMap(({ key, value }) => read(key, value, judge).map(thing => [key.slice(kind.length + 1), thing] as const)),
    ].sort(([one], [other]) => one.length - other.length || (one < other ? -1 : 1));
  const things = <T>(kind: string, judge: (thing: T) => boolean) => listOf(kind, judge).map(([, thing]) => thing);

  const shelves: Record<string, object> = {};
  for (const [place, thing] of listOf('shelves', isSound.shelves)) {
    const [name = '', list] = place.split('/');
    if (list === undefined) Reflect.set(shelves, name, thing);
    // For a day each entry of their lists had a record of its own.
    else if (Array.isArray(thing) && shelves[name]) Reflect.set(Reflect.get(shelves[name], list), thing[0], thing[1]);
  }
  const players = things('players', isSound.players);
  const [notes = notesFrom(players)] = read('world', store.get('world') ?? '', isSound.world);
  return World.from({
    ...notes,
    accounts: things('accounts', isSound.accounts),
    players,
    orders: things('orders', isSound.orders),
    shelves,
  });
};

/** Reading the missing part of a file that was cut off would end the process. */
const isWhole = (file: string, store: Store): boolean => {
  const { lastPageNumber = 0, pageSize = 0 }: { lastPageNumber?: number; pageSize?: number } = store.getStats();
  return statSync(file).size >= (lastPageNumber + 1) * pageSize;
};

/** What the disk said follows in a promise of its own. Left alone, it would end the process. */
const causeOf = async (error: unknown): Promise<unknown> => {
  try {
    if (error instanceof Error && 'commitError' in error) await error.commitError;
  } catch (cause) {
    return causeOf(cause);
  }
  return error;
};
const reasonOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));

/**
 * The folder that keeps a game between two runs: a database with a record for each account, role and order, and for each feature's notes
 * of the world. `Records` notes who may have changed. Each save is one transaction, and its last look at the world is of one moment between
 * two turns of the server: no crash parts what somebody gave from what came of it.
 */
export class SavedGame {
  readonly folder: string;
  /** Games were one file of text before. */
  readonly #formerFile: string;
  readonly #log: (text: string) => void;
  #store: Store | undefined;
  /** The world's own notes, as they were written last. */
  #notes = new Map<string, string | undefined>();
  #strays: Iterator<string> | undefined;
  #strayedAt = Number.NEGATIVE_INFINITY;
  /** Those who are answered as soon as the present is on the disk. */
  #waiting: ((isKept: boolean) => void)[] = [];
  /** One save follows the other. */
  #last: Promise<boolean> = Promise.resolve(true);
  #isFailing = false;
  #isClosed = false;

  constructor(path: string, log: (text: string) => void) {
    this.folder = path.replace(/\.json$/, '');
    this.#formerFile = `${this.folder}.json`;
    this.#log = log;
  }

  /** Makes room for a new game. The former one stays beside it. */
  putAside(): void {
    for (const place of [this.folder, this.#formerFile]) {
      if (!existsSync(place)) continue;
      rmSync(`${place}.old`, { recursive: true, force: true });
      renameSync(place, `${place}.old`);
    }
  }

  /** The world as it was left; nothing where a game begins. */
  read(): World | undefined {
    const store = this.#open();
    if (!store.getKeysCount({ start: ' ' })) {
      return existsSync(this.#formerFile) ? World.load(readFileSync(this.#formerFile, 'utf8')) : undefined;
    }
    return readWorld(store, (name, text) => {
      const file = join(this.folder, 'damaged.txt');
      appendFileSync(file, `${JSON.stringify(name)} ${text}\n`, { mode: 0o600, flush: true });
      this.#log(`${JSON.stringify(name)} is damaged: it was put aside in ${file}, and the game goes on without it`);
    });
  }

  /** Keeps this world from now on. */
  async keep(world: World): Promise<void> {
    await this.#write(world, true);
    if (existsSync(this.#formerFile)) renameSync(this.#formerFile, `${this.#formerFile}.old`);
    void this.#follow(world);
  }

  /** Writes all that there is. Answers whether it went well. */
  saveAll(world: World): Promise<boolean> {
    return this.#save(world, true);
  }

  /** Writes nothing more. */
  async close(): Promise<void> {
    this.#isClosed = true;
    await this.#last;
    await this.#store?.close();
    this.#store = undefined;
  }

  #open(): Store {
    if (this.#store) return this.#store;
    mkdirSync(this.folder, { recursive: true, mode: 0o700 });
    // Batches of its own would end the process when the disk is full; and what is written is on the disk.
    const batches = { overlappingSync: false, eventTurnBatching: false };
    try {
      const store = open<string, string>({ path: this.folder, noSubdir: false, encoding: 'string', keyEncoder, ...batches });
      if (isWhole(join(this.folder, 'data.mdb'), store)) {
        this.#store = store;
        return store;
      }
    } catch (error) {
      if (!(error instanceof Error && error.message.startsWith('MDB_'))) throw error;
    }
    throw new DamagedGame('the saved game is damaged');
  }

  async #follow(world: World): Promise<void> {
    for (;;) {
      const rest = new AbortController();
      world.secure = done => {
        this.#waiting.push(done);
        rest.abort();
      };
      if (!this.#waiting.length) await setTimeout(pause, undefined, { signal: rest.signal, ref: false }).catch(() => {});
      await setTimeout(shortPause, undefined, { ref: false });
      if (this.#isClosed) return;
      const waiting = this.#waiting.splice(0);
      const isKept = await this.#save(world);
      for (const done of waiting) {
        try {
          done(isKept);
        } catch (error) {
          // It is told of, and keeps nobody else from being answered, nor the game from being saved.
          this.#log(`an answer failed: ${reasonOf(error)}`);
        }
      }
    }
  }

  /** A full disk is told once, and nobody is thrown out. */
  #save(world: World, isWhole = false): Promise<boolean> {
    const save = async () => {
      try {
        await this.#write(world, isWhole || this.#isFailing);
        if (this.#isFailing) this.#log('the game is saved again');
        this.#isFailing = false;
      } catch (error) {
        const reason = reasonOf(error);
        if (!this.#isFailing) this.#log(`THE GAME IS NOT SAVED, the server keeps trying: ${reason}`);
        this.#isFailing = true;
      }
      return !this.#isFailing;
    };
    this.#last = this.#last.then(save);
    return this.#last;
  }

  /**
   * Looks at whatever may have changed between the turns of those who play, and once more at what changes meanwhile, until nothing is left.
   * If they change more than there is time for, they have to wait longer by and by.
   */
  async #write(world: World, isWhole: boolean): Promise<void> {
    const store = this.#open();
    if (isWhole) {
      this.#notes.clear();
      for (const records of [world.accounts, world.players, world.orders]) records.touchAll();
    }
    this.#touchStrays(world);
    const put = ([name, text]: Piece) => (text === undefined ? store.remove(name) : store.put(name, text));
    const begun = performance.now();
    // Nothing else keeps the process alive until all is on the disk.
    const wait = setInterval(() => {}, pause);
    const writeAll = async () => {
      if (isWhole) for (const name of outdated(store, world)) put([name]);
      for (;;) {
        const end = performance.now() + portion + Math.max(0, performance.now() - begun - patience) / 20;
        let isAll = true;
        for (const piece of changesIn(world)) {
          put(piece);
          isAll = performance.now() < end;
          if (!isAll) break;
        }
        if (isAll) break;
        await setTimeout(portion);
      }
      for (const piece of notesIn(world)) {
        const [name, text] = piece;
        if (this.#notes.get(name) === text) continue;
        this.#notes.set(name, text);
        put(piece);
      }
    };
    try {
      await store.transaction(writeAll);
    } catch (error) {
      throw await causeOf(error);
    } finally {
      clearInterval(wait);
    }
  }

  #touchStrays({ players }: World): void {
    if (performance.now() < this.#strayedAt + pause) return;
    this.#strayedAt = performance.now();
    this.#strays ??= players.keys();
    for (let count = 0; count < strays; count++) {
      const { done, value } = this.#strays.next();
      if (done) {
        this.#strays = undefined;
        return;
      }
      players.touched.add(value);
    }
  }
}
