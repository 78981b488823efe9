import type { Pushes, PushName } from '#generated/messages';
import { type Host, loadSchema, type Schema } from '../../src/sproto/index';
import type { Source } from '../../src/tables/reader';
import { Budget, Budgets } from './budget';
import { Chance, FreeChance } from './chance';
import type { Clock } from './clock';
import { type Entrance, gather, type Handlers } from './handlers';
import { type HttpAnswer, type HttpCall, type Services, serve } from './http';
import { type Hash, hashNow } from './passwords';
import { Patches } from './patches';
import { type Peer, Session } from './session';
import { Tables } from './tables';
import { Tokens } from './tokens';
import { Troubles } from './troubles';
import { type Player, World } from './world';

export interface ServerOptions {
  /** The compiled message schema. */
  readonly schema: Uint8Array;
  readonly tables: Source;
  readonly clock: Clock;
  /** Makes chance repeatable, and so foreseeable. */
  readonly seed?: number | undefined;
  /** Answers the requests of the debug tools. */
  readonly isDebug?: boolean;
  /** Signs the payment notices of test purchases; without it none are accepted. */
  readonly noticeKey?: string | undefined;
  /** What `save` wrote, or the world itself. */
  readonly saved?: string | World | undefined;
  readonly log?: (text: string) => void;
  readonly hash?: Hash;
}

/**
 * Wrong passwords that may be tried from one address: so many a second, and so many after a pause. Right ones only count while they are
 * looked at: thousands of phones may share one address, and all come back when the server has been restarted.
 */
const logins = { perSecond: 1, atOnce: 50 };
/**
 * Accounts that may be made from one address, where a whole school may live: each is kept for ever, with its roles. With one a minute
 * a single line would fill the memory within weeks.
 */
const newAccounts = { perSecond: 1 / 600, atOnce: 500 };

/** The id of a thing, or the strength for a stage. */
export type Need = number | 'strength';

/** What the features bring. Here is what the core asks for; `server/player/hooks.ts` adds all the rest. */
export interface Features {
  readonly handlers: readonly Handlers[];
  readonly suppliers: readonly ((server: Server, player: Player, need: Need) => void)[];
}

/** What stands above the server's core, and is handed in by whoever starts it. */
export interface Game {
  readonly features: Features;
  readonly entrance: Entrance;
  readonly services: Services;
  /** Brings somebody into the present who asks for something, or gets what he has paid for. */
  readonly attend: (server: Server, player: Player) => void;
}

/** What is needed to make something that was not there before. */
export type Maker = Pick<Server, 'tables' | 'chance' | 'world'>;

/** The game server. It knows no sockets and no HTTP: whoever carries them hands over connections and calls. */
export class Server {
  readonly schema: Schema;
  readonly tables: Tables;
  readonly clock: Clock;
  readonly chance: Chance;
  readonly world: World;
  readonly isDebug: boolean;
  readonly noticeKey: string | undefined;
  readonly log: (text: string) => void;
  readonly hash: Hash;
  readonly logins: Budgets;
  readonly newAccounts: Budgets;
  /** What each role may still ask for, on whichever line. */
  readonly requests = new WeakMap<Player, Budget>();
  readonly tokens: Tokens;
  readonly patches = new Patches();
  readonly troubles = new Troubles();
  readonly features: Features;
  readonly handlers: Handlers;
  readonly entrance: Entrance;
  readonly services: Services;
  readonly attend: Game['attend'];
  readonly #scribe: Host;
  readonly #sessions = new Set<Session>();
  readonly #online = new Map<string, Session>();
  #present: readonly Player[] | undefined;

  constructor(options: ServerOptions, { features, entrance, services, attend }: Game) {
    this.features = features;
    this.handlers = gather(features.handlers);
    this.entrance = entrance;
    this.services = services;
    this.attend = attend;
    this.schema = loadSchema(options.schema);
    this.#scribe = this.schema.host();
    this.tables = new Tables(options.tables);
    this.clock = options.clock;
    this.chance = options.seed === undefined ? new FreeChance() : new Chance(options.seed);
    this.world = typeof options.saved === 'string' ? World.load(options.saved) : (options.saved ?? new World());
    this.world.openedAt ||= this.now();
    this.isDebug = options.isDebug ?? false;
    this.noticeKey = options.noticeKey;
    this.log = options.log ?? (() => {});
    this.hash = options.hash ?? hashNow;
    this.logins = new Budgets(() => new Budget(this.clock, logins.perSecond, logins.atOnce));
    this.newAccounts = new Budgets(() => new Budget(this.clock, newAccounts.perSecond, newAccounts.atOnce));
    this.tokens = new Tokens(this.clock);
  }

  /** Server time in seconds. */
  now(): number {
    return Math.floor(this.clock.now() / 1000) + this.world.clockOffset;
  }

  connect(peer: Peer): Session {
    const session = new Session(this, peer);
    this.#sessions.add(session);
    return session;
  }

  /** Binds a connection to a role; an older connection of the same role ends. */
  enter(session: Session, player: Player): void {
    this.#unbind(session);
    const older = this.#online.get(player.info.base.guid);
    if (older && older !== session) {
      older.push('replaceuser', {});
      older.close();
    }
    session.player = player;
    this.#online.set(player.info.base.guid, session);
    this.#present = undefined;
    this.world.players.touched.add(player.info.base.guid);
  }

  leave(session: Session): void {
    this.#sessions.delete(session);
    const { player } = session;
    if (player) {
      player.lastLogin = this.now();
      this.world.players.touched.add(player.info.base.guid);
    }
    this.#unbind(session);
  }

  #unbind(session: Session): void {
    const guid = session.player?.info.base.guid;
    if (guid === undefined || this.#online.get(guid) !== session) return;
    this.#online.delete(guid);
    this.#present = undefined;
  }

  isOnline(guid: string): boolean {
    return this.#online.has(guid);
  }

  /** Tells another player, if online, what has become of him. */
  tell<N extends PushName>(guid: string, name: N, body: Pushes[N]): void {
    this.world.players.touched.add(guid);
    this.#online.get(guid)?.push(name, body);
  }

  /**
   * The same for what thousands may hear of at one moment: each is told in his turn, between those who ask for something. Whoever has
   * come anew until then has seen it.
   */
  tellSoon<N extends PushName>(guid: string, name: N, body: Pushes[N]): void {
    this.world.players.touched.add(guid);
    const session = this.#online.get(guid);
    if (session) this.clock.later(() => session.push(name, body), 0);
  }

  /** Writes a push once, for several players. */
  write<N extends PushName>(name: N, body: Pushes[N]): Uint8Array {
    return this.#scribe.request(name, body);
  }

  /** Tells a player what was written, if online. */
  pass(guid: string, message: Uint8Array): void {
    this.#online.get(guid)?.pass(message);
  }

  /** Tells several players the same. */
  tellEach<N extends PushName>(players: Iterable<Player>, name: N, body: Pushes[N]): void {
    const message = this.write(name, body);
    for (const { info } of players) this.pass(info.base.guid, message);
  }

  /** The same, each in his turn: to write to thousands of lines takes longer than anybody should wait. */
  tellEachSoon<N extends PushName>(players: Iterable<Player>, name: N, body: Pushes[N]): void {
    const message = this.write(name, body);
    for (const { info } of players) {
      const session = this.#online.get(info.base.guid);
      if (session) this.clock.later(() => session.pass(message), 0);
    }
  }

  tellAll<N extends PushName>(name: N, body: Pushes[N]): void {
    this.tellEach(this.present, name, body);
  }

  /** Everybody who is online. */
  get present(): readonly Player[] {
    this.#present ??= [...this.#online.values()].flatMap(({ player }) => player ?? []);
    return this.#present;
  }

  /** The clock for what matters to somebody only while he plays: who has left is brought into the present when he comes back. */
  clockOf({ info }: Player): Clock {
    const whilePlaying = (call: () => void) => () => {
      if (this.isOnline(info.base.guid)) call();
    };
    return { now: () => this.clock.now(), later: (call, ms) => this.clock.later(whilePlaying(call), ms) };
  }

  /** Somebody had too little of something: whoever can offer more hears of it. */
  noteNeed(player: Player, need: Need): void {
    for (const supply of this.features.suppliers) supply(this, player, need);
  }

  /** Every open connection, for tests that drop one or send garbage over it. */
  get sessions(): readonly Session[] {
    return [...this.#sessions];
  }

  /** Answers an HTTP call, with nothing when no service has that address. */
  http(call: HttpCall, done: (answer?: HttpAnswer) => void): void {
    serve(this, this.services, call, done);
  }
}
