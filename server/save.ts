import { existsSync, mkdirSync, readFileSync, renameSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { open, type RootDatabase } from 'lmdb';
import { DamagedGame, type Order, type Player, World } from './core/world';

/** Milliseconds that a look at the world may take from its players. */
const lookTime = 5;
/** Milliseconds until a full disk is tried again. */
const respite = 10_000;
/** Of those who are away, each round looks at one in so many. */
const awayShare = 10;

/** What has a record of its own; without a value it is forgotten. */
type Piece = readonly [name: string, value?: unknown];

const orderPiece = (order: Order): Piece => [`orders/${order.id}`, order];
/** The clan and the chat are copied into the role again whenever its player comes in. */
const rolePiece = (player: Player): Piece => [
  `players/${player.info.base.guid}`,
  { ...player, info: { ...player.info, clan: {}, chatHistory: {} } },
];

const damaged = () => new DamagedGame('the saved game is damaged');

/** A file that was cut off would end the process as soon as its missing part is read. */
const isWhole = (folder: string, stats: object): boolean => {
  const { lastPageNumber = 0, pageSize = 0 }: { lastPageNumber?: number; pageSize?: number } = stats;
  return statSync(join(folder, 'data.mdb')).size >= (lastPageNumber + 1) * pageSize;
};

const openStore = (folder: string): RootDatabase<string, string> => {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  try {
    // Batches of its own would end the process when the disk is full.
    const store = open<string, string>({ path: folder, noSubdir: false, encoding: 'string', eventTurnBatching: false });
    if (isWhole(folder, store.getStats())) return store;
  } catch (error) {
    if (!(error instanceof Error && error.message.startsWith('MDB_'))) throw error;
  }
  throw damaged();
};

/** Why a write in the background has failed: the store tells it by a promise of its own. */
const reasonOf = async (error: unknown): Promise<unknown> => {
  if (!(error instanceof Error && 'commitError' in error)) return error;
  return Promise.resolve(error.commitError).catch((reason: unknown) => reason);
};

/** The folder that keeps a game between two runs, with a record for each role and each thing of the world's. */
export class SavedGame {
  readonly folder: string;
  /** Games were one file of text before. */
  readonly #formerFile: string;
  readonly #log: (text: string) => void;
  readonly #justLeft = new Set<string>();
  #store: RootDatabase<string, string> | undefined;
  #round: Iterator<Piece> | undefined;
  #rounds = 0;
  #isWriting = false;
  #isFailing = false;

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
    if (!store.doesExist('world')) return existsSync(this.#formerFile) ? World.load(readFileSync(this.#formerFile, 'utf8')) : undefined;
    try {
      const records = (kind: string) => store.getRange({ start: `${kind}/`, end: `${kind}0` });
      const list = (kind: string) => [...records(kind).map(({ value }) => JSON.parse(value))];
      const shelves = records('shelves').map(({ key, value }) => [key.slice(8), JSON.parse(value)]);
      return World.from({
        ...JSON.parse(store.get('world') ?? ''),
        accounts: list('accounts'),
        // In the order in which they came.
        players: list('players').sort((one, other) => one.info.base.guid - other.info.base.guid),
        orders: list('orders').sort((one, other) => one.id - other.id),
        shelves: Object.fromEntries(shelves),
      });
    } catch {
      throw damaged();
    }
  }

  /** Keeps this world from now on. */
  keep(world: World): void {
    const isNew = !this.#open().doesExist('world');
    this.#write(world, isNew ? this.#pieces(world) : []);
    if (existsSync(this.#formerFile)) renameSync(this.#formerFile, `${this.#formerFile}.old`);
    world.secure = order => {
      const player = world.players.get(order.guid);
      this.#write(world, [orderPiece(order), ...(player ? [rolePiece(player)] : [])]);
    };
  }

  /** Writes what has changed of the next few pieces, while people play. The disk is waited for in the background. */
  async saveSome(world: World, isOnline: (guid: string) => boolean): Promise<void> {
    if (this.#isWriting) return;
    this.#isWriting = true;
    this.#round ??= this.#pieces(world, this.#isDue(isOnline));
    const some = this.#next(this.#round);
    try {
      // The pieces are read when their turn has come: what was written meanwhile is never older than they are.
      await this.#open().transaction(() => this.#put(world, some));
      if (!this.#round) this.#noteSuccess();
    } catch (error) {
      this.#noteFailure(await reasonOf(error));
      await setTimeout(respite);
    }
    this.#isWriting = false;
  }

  /** Writes all that has changed. Returns whether it went well. */
  saveAll(world: World): boolean {
    try {
      this.#write(world, this.#pieces(world));
      this.#noteSuccess();
      return true;
    } catch (error) {
      this.#noteFailure(error);
      return false;
    }
  }

  #open(): RootDatabase<string, string> {
    this.#store ??= openStore(this.folder);
    return this.#store;
  }

  /** Chooses whoever plays or has just left, and a few of the others. */
  #isDue(isOnline: (guid: string) => boolean): (guid: string) => boolean {
    let count = this.#rounds++;
    return guid => {
      const hasLeft = this.#justLeft.delete(guid);
      if (isOnline(guid)) this.#justLeft.add(guid);
      return hasLeft || isOnline(guid) || count++ % awayShare === 0;
    };
  }

  *#pieces({ accounts, players, orders, shelves }: World, isDue = (_guid: string) => true): Generator<Piece> {
    for (const [name, notes] of Object.entries(shelves)) yield [`shelves/${name}`, notes];
    for (const account of accounts.values()) yield [`accounts/${account.userId}`, account];
    for (const name of [...this.#open().getKeys({ start: 'orders/', end: 'orders0' })]) if (!orders.has(name.slice(7))) yield [name];
    for (const order of orders.values()) yield orderPiece(order);
    for (const [guid, player] of players) if (isDue(guid)) yield rolePiece(player);
  }

  /** As many as there is time for. */
  *#next(round: Iterator<Piece>): Generator<Piece> {
    const end = performance.now() + lookTime;
    while (performance.now() < end) {
      const { done, value } = round.next();
      if (done) {
        this.#round = undefined;
        return;
      }
      yield value;
    }
  }

  /** All or nothing, and on the disk when this returns. */
  #write(world: World, pieces: Iterable<Piece>): void {
    this.#open().transactionSync(() => this.#put(world, pieces));
  }

  /** The world's numbers go with every write: none may be given twice. */
  #put({ openedAt, clockOffset, lastNumber }: World, pieces: Iterable<Piece>): void {
    const store = this.#open();
    const put = ([name, value]: Piece) => {
      const text = JSON.stringify(value);
      if (text === undefined) store.remove(name);
      else if (text !== store.get(name)) store.put(name, text);
    };
    put(['world', { openedAt, clockOffset, lastNumber }]);
    for (const piece of pieces) put(piece);
  }

  /** Everything was looked at, and there was room for it. */
  #noteSuccess(): void {
    if (this.#isFailing) this.#log('the game is saved again');
    this.#isFailing = false;
  }

  /** A full disk is told once, and nobody is thrown out. */
  #noteFailure(error: unknown): void {
    if (!this.#isFailing) this.#log(`THE GAME IS NOT SAVED, the server keeps trying: ${error instanceof Error ? error.message : error}`);
    this.#isFailing = true;
    this.#round = undefined;
  }
}
