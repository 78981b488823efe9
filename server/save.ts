import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import type { RootDatabase, RootDatabaseOptionsWithPath } from 'lmdb';
import type { Records } from './core/records';
import { DamagedGame, type Player, World } from './core/world';
import { ownGlobalStates } from './player/activities';
import { sleepingClans } from './player/clans';
import { type Piece, Writer } from './writer';

/** Milliseconds between two saves. For who pays the next one comes sooner, with whoever else pays just then. */
const pause = 2000;
const shortPause = 30;
/** Milliseconds that a look at the world may take from its players, and that they have before the next one. */
const lookTime = 5;
/** Of those who seem to be as they were, so many are looked at after each pause. */
const strays = 100;

/** What belongs to all is copied into a role again whenever its player comes in. */
const withoutCopies = (player: Player): Player => ({
  ...player,
  info: { ...player.info, clan: {}, chatHistory: {}, activityGlobalStates: ownGlobalStates(player) },
});

const recordsOf = ({ accounts, players, orders, sleepers }: World) => [accounts, players, orders, sleepers];

/** What may have changed of one kind. Each counts as seen from then on. */
function* piecesOf<T>(kind: string, records: Records<T>, view: (thing: T) => T = thing => thing): Generator<Piece> {
  for (const id of records.touched) {
    records.touched.delete(id);
    const thing = records.get(id);
    yield [`${kind}/${id}`, thing === undefined ? undefined : JSON.stringify(view(thing))];
  }
}
function* touchedPieces({ accounts, players, orders, sleepers }: World): Generator<Piece> {
  yield* piecesOf('accounts', accounts);
  yield* piecesOf('players', players, withoutCopies);
  yield* piecesOf('orders', orders);
  yield* piecesOf('sleepers', sleepers);
}

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

interface Note {
  readonly name: string;
  readonly thing: unknown;
  text(): string;
}

/** A feature's notes of the world. What stands in their lists has records of its own: a clan that changes is written without the others. */
function* notesOf(name: string, notes: unknown): Generator<Note> {
  const rest: Record<string, unknown> = { ...(isRecord(notes) ? notes : {}) };
  for (const [field, list] of Object.entries(rest)) {
    if (!isRecord(list) || !Object.values(list).some(isRecord)) continue;
    rest[field] = Array.isArray(list) ? [] : {};
    for (const [place, entry] of Object.entries(list).entries())
      yield { name: `shelves/${name}/${field}/${String(place).padStart(8, '0')}`, thing: entry[1], text: () => JSON.stringify(entry) };
  }
  yield { name: `shelves/${name}`, thing: notes, text: () => JSON.stringify(rest) };
}

/** Puts together again what `notesOf` has made; the notes themselves come before their lists. */
const joinNotes = (records: Iterable<{ readonly key: string; readonly value: string }>): World['shelves'] => {
  const shelves: Record<string, Record<string, object>> = {};
  for (const { key, value } of records) {
    const [, name = '', field] = key.split('/');
    if (field === undefined) shelves[name] = JSON.parse(value);
    else {
      const [id, entry] = JSON.parse(value);
      Reflect.set(shelves[name]?.[field] ?? {}, id, entry);
    }
  }
  return shelves;
};

type Store = RootDatabase<string, string>;

const rangeOf = (kind: string) => ({ start: `${kind}/`, end: `${kind}0` });

/** Reads one thing when somebody asks for it. Clients may name anything. */
const readerOf =
  <T>(store: Store, kind: string) =>
  (id: string): T | undefined => {
    const text = id && id.length < 200 ? store.get(`${kind}/${id}`) : undefined;
    return text === undefined ? undefined : JSON.parse(text);
  };

const damaged = () => new DamagedGame('the saved game is damaged');

/** A file that was cut off would end the process as soon as its missing part is read. */
const isWhole = (folder: string, stats: object): boolean => {
  const { lastPageNumber = 0, pageSize = 0 }: { lastPageNumber?: number; pageSize?: number } = stats;
  return statSync(join(folder, 'data.mdb')).size >= (lastPageNumber + 1) * pageSize;
};

/** Says in a sentence why nothing can be kept. */
export class Unkept extends Error {
  override name = 'Unkept';
}

/** It comes ready to run for the usual machines alone. */
const loadStore = () =>
  import('lmdb').catch(() => {
    const machine = `${process.platform} ${process.arch}`;
    throw new Unkept(`No game can be kept on this kind of machine (${machine}). "node tools/run.mjs server/main.ts" plays without.`);
  });

/** The folder that keeps a game between two runs, with a record for each role and each thing of the world's. */
export class SavedGame {
  readonly folder: string;
  /** Games were one file of text before. */
  readonly #formerFile: string;
  readonly #log: (text: string) => void;
  readonly #options: RootDatabaseOptionsWithPath;
  #writer: Writer | undefined;
  /** What was read; who sleeps is still read from it. */
  #store: Store | undefined;
  /** The records that the world's notes have on the disk, and what each is about; nothing where that has to be written again. */
  #noted = new Map<string, unknown>();
  #strays: Iterator<string> | undefined;
  #straysDue = 0;
  /** Those who are answered as soon as the present is on the disk. */
  #waiting: ((isKept: boolean) => void)[] = [];
  #isFailing = false;
  #isClosed = false;

  constructor(path: string, log: (text: string) => void) {
    this.folder = path.replace(/\.json$/, '');
    this.#formerFile = `${this.folder}.json`;
    this.#log = log;
    // What is written is on the disk; and batches of its own would end the process when that is full.
    this.#options = { path: this.folder, noSubdir: false, encoding: 'string', overlappingSync: false, eventTurnBatching: false };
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
  async read(): Promise<World | undefined> {
    this.#store = await this.#open();
    if (this.#store.doesExist('world')) return this.#readFrom(this.#store);
    return existsSync(this.#formerFile) ? World.load(readFileSync(this.#formerFile, 'utf8')) : undefined;
  }

  /** Keeps this world from now on. */
  async keep(world: World): Promise<void> {
    await (await this.#open()).close();
    const trouble = await this.#write(world);
    if (trouble) throw new Unkept(`The game cannot be kept in ${this.folder}: ${trouble}. --save FILE names another place.`);
    if (existsSync(this.#formerFile)) renameSync(this.#formerFile, `${this.#formerFile}.old`);
    void this.#follow(world);
  }

  /** Writes all that there is. Answers whether it went well. */
  async saveAll(world: World): Promise<boolean> {
    for (const records of recordsOf(world)) records.touchAll();
    return this.#note(await this.#write(world));
  }

  /** Writes nothing more. */
  async close(): Promise<void> {
    this.#isClosed = true;
    await this.#writer?.end();
    await this.#store?.close();
  }

  async #open(): Promise<Store> {
    const { open } = await loadStore();
    mkdirSync(this.folder, { recursive: true, mode: 0o700 });
    try {
      const store = open<string, string>(this.#options);
      if (isWhole(this.folder, store.getStats())) return store;
    } catch (error) {
      if (!(error instanceof Error && error.message.startsWith('MDB_'))) throw error;
    }
    throw damaged();
  }

  #readFrom(store: Store): World {
    try {
      const list = (kind: string) => [...store.getRange(rangeOf(kind)).map(({ value }) => JSON.parse(value))];
      const notes = [...store.getRange(rangeOf('shelves'))];
      const sleepers = [...store.getRange(rangeOf('sleepers'))].map(({ key, value }) => [key.slice(9), JSON.parse(value)] as const);
      const asleep = new Set<string>(sleepers.flatMap(([, own]) => own).map(({ guid }) => `players/${guid}`));
      const awake = [...store.getKeys(rangeOf('players'))].filter(key => !asleep.has(key));
      const world = World.from({
        ...JSON.parse(store.get('world') ?? ''),
        accounts: [],
        // In the order in which they came.
        players: awake.map(key => JSON.parse(store.get(key) ?? '')).sort((one, other) => one.info.base.guid - other.info.base.guid),
        orders: list('orders').sort((one, other) => one.id - other.id),
        shelves: joinNotes(notes),
      });
      for (const [account, own] of sleepers) {
        world.sleepers.set(account, own);
        for (const { name } of own) world.sleepingNames.add(name);
      }
      world.accounts.read = readerOf(store, 'accounts');
      world.players.read = readerOf(store, 'players');
      this.#noted = new Map(notes.map(({ key }) => [key, undefined]));
      for (const { touched } of recordsOf(world)) touched.clear();
      return world;
    } catch {
      throw damaged();
    }
  }

  async #follow(world: World): Promise<void> {
    while (!this.#isClosed) {
      const rest = new AbortController();
      world.secure = done => {
        this.#waiting.push(done);
        rest.abort();
      };
      if (!this.#waiting.length) await setTimeout(pause, undefined, { signal: rest.signal, ref: false }).catch(() => {});
      await setTimeout(shortPause, undefined, { ref: false });
      await this.#saveChanges(world);
    }
  }

  /**
   * Looks at whatever may have changed, between the turns of those who play, and once more at what changes meanwhile. When nothing is
   * left all is of the same moment, and is written together: no crash parts what somebody gave from what came of it.
   */
  async #saveChanges(world: World): Promise<void> {
    const begun = performance.now();
    this.#touchStrays(world);
    // If they change more than there is time for, they have to wait longer by and by.
    while (!this.#look(world, lookTime + (performance.now() - begun) / 1000)) await setTimeout(lookTime);
    const waiting = this.#waiting.splice(0);
    const isKept = this.#note(await this.#write(world));
    for (const done of waiting) done(isKept);
  }

  /** What nobody noted is found in time. */
  #touchStrays({ players }: World): void {
    if (performance.now() < this.#straysDue) return;
    this.#straysDue = performance.now() + pause;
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

  /** Hands over what may have changed, for so many milliseconds. Answers whether that was all. */
  #look(world: World, time = Number.POSITIVE_INFINITY): boolean {
    const end = performance.now() + time;
    const writer = this.#writerFor(world);
    for (const piece of touchedPieces(world)) {
      writer.hand([piece]);
      if (performance.now() > end) break;
    }
    return recordsOf(world).every(({ touched }) => !touched.size);
  }

  /** Writes the world as it is at this moment. Answers what went wrong. */
  async #write(world: World): Promise<string> {
    this.#look(world);
    const { openedAt, clockOffset, lastNumber, shelves } = world;
    const notes = Object.entries(shelves).flatMap(([name, own]) => [...notesOf(name, own)]);
    const noted = new Map(notes.map(({ name, thing }) => [name, thing]));
    const gone = [...this.#noted.keys()].filter(name => !noted.has(name));
    const writer = this.#writerFor(world);
    const asleep = sleepingClans(world);
    const own = notes.filter(({ name, thing }) => !asleep.has(thing) || this.#noted.get(name) !== thing);
    writer.hand([
      ['world', JSON.stringify({ openedAt, clockOffset, lastNumber })],
      ...own.map(({ name, text }): Piece => [name, text()]),
      ...gone.map((name): Piece => [name]),
    ]);
    this.#noted = noted;
    const trouble = await writer.write();
    if (trouble) for (const name of gone) this.#noted.set(name, undefined);
    return trouble;
  }

  /** A new one knows nothing of what the last one had. */
  #writerFor(world: World): Writer {
    if (this.#writer && !this.#writer.isLost) return this.#writer;
    if (this.#writer) for (const records of recordsOf(world)) records.touchAll();
    for (const name of this.#noted.keys()) this.#noted.set(name, undefined);
    this.#writer = new Writer(this.#options);
    return this.#writer;
  }

  /** A full disk is told once, and nobody is thrown out. */
  #note(trouble: string): boolean {
    if (trouble && !this.#isFailing) this.#log(`THE GAME IS NOT SAVED, the server keeps trying: ${trouble}`);
    if (!trouble && this.#isFailing) this.#log('the game is saved again');
    this.#isFailing = trouble !== '';
    return !trouble;
  }
}
