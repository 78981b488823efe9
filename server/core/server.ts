import { counters, features, newDays, newPhases, sellers, watchers } from '#generated/features';
import type { Pushes, PushName } from '#generated/messages';
import { loadSchema, type Schema } from '../../src/sproto/index';
import type { Source } from '../../src/tables/reader';
import { entrance } from '../features/entrance/handlers';
import type { ForPlayer, ForWorld } from '../player/hooks';
import type { Counter, Seller } from '../player/offers';
import { completeRoles } from '../player/role';
import { allServices } from '../services/index';
import { Patches } from '../services/patches';
import { Chance } from './chance';
import type { Clock } from './clock';
import { gather, type Handlers } from './handlers';
import { type HttpAnswer, type HttpCall, type Services, serve } from './http';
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
  readonly seed?: number;
  /** Answers the requests of the debug tools. */
  readonly isDebug?: boolean;
  /** Signs the payment notices of test purchases; without it none are accepted. */
  readonly noticeKey?: string | undefined;
  /** What `save` wrote, or the world itself. */
  readonly saved?: string | World | undefined;
  readonly log?: (text: string) => void;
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
  readonly tokens: Tokens;
  readonly patches = new Patches();
  readonly troubles = new Troubles();
  readonly handlers: Handlers = gather(features);
  readonly sellers: readonly Seller[] = Object.values(sellers);
  readonly counters: readonly Counter[] = Object.values(counters);
  readonly newDays: readonly ForPlayer[] = Object.values(newDays);
  readonly newPhases: readonly ForWorld[] = Object.values(newPhases);
  readonly watchers: readonly ForPlayer[] = Object.values(watchers);
  readonly entrance = entrance;
  readonly services: Services = allServices;
  readonly #sessions = new Set<Session>();
  readonly #online = new Map<string, Session>();

  constructor(options: ServerOptions) {
    this.schema = loadSchema(options.schema);
    this.tables = new Tables(options.tables);
    this.clock = options.clock;
    this.chance = new Chance(options.seed ?? 1);
    this.world = typeof options.saved === 'string' ? World.load(options.saved) : (options.saved ?? new World());
    this.world.openedAt ||= this.now();
    this.isDebug = options.isDebug ?? false;
    this.noticeKey = options.noticeKey;
    this.log = options.log ?? (() => {});
    this.tokens = new Tokens(this.clock);
    completeRoles(this);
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
  }

  leave(session: Session): void {
    this.#sessions.delete(session);
    this.#unbind(session);
  }

  #unbind(session: Session): void {
    const guid = session.player?.info.base.guid;
    if (guid !== undefined && this.#online.get(guid) === session) this.#online.delete(guid);
  }

  isOnline(guid: string): boolean {
    return this.#online.has(guid);
  }

  /** Tells another player, if online. */
  tell<N extends PushName>(guid: string, name: N, body: Pushes[N]): void {
    this.#online.get(guid)?.push(name, body);
  }

  tellAll<N extends PushName>(name: N, body: Pushes[N]): void {
    for (const session of this.#online.values()) session.push(name, body);
  }

  /** Every open connection, for tests that drop one or send garbage over it. */
  get sessions(): readonly Session[] {
    return [...this.#sessions];
  }

  /** Answers an HTTP call, or nothing when no service has that address. */
  http(call: HttpCall): HttpAnswer | undefined {
    return serve(this, this.services, call);
  }
}
