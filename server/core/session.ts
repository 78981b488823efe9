import type { Pushes, PushName, RequestName } from '#generated/messages';
import { requestRules } from '#generated/requestRules';
import type { Host } from '../../src/sproto/index';
import { upsert } from '../../src/tables/find';
import { PErrCode } from '../../src/vocabulary/PErrCode';
import { Budget } from './budget';
import { isRequestName, isSound, isTooLarge } from './check';
import { type Context, type ErrorName, type Received, Refusal } from './handlers';
import type { Server } from './server';
import type { Player } from './world';

/** The far end of a connection, whatever carries it. */
export interface Peer {
  readonly address: string;
  send(frame: Uint8Array): void;
  close(): void;
}

/** A frame tells its length in two bytes. */
const maxPackage = 0xffff;
/** Only the tools for tests ask at greater length. Endless texts and lists would keep everybody waiting while they are read. */
const longestRequest = 1 << 12;
/** Packing a piece once more makes it an eighth longer at worst. */
const pieceSize = 48_000;

/** Far above what wild tapping comes to, and entering the game. */
const requests = { perSecond: 30, atOnce: 100 };

/** Milliseconds in which somebody enters the game. Lines that nobody uses would take all places that there are. */
const patience = 60_000;

/** One connection: reads requests, answers them, and sends what the player should know. */
export class Session {
  player: Player | null = null;
  readonly peer: Peer;
  readonly #server: Server;
  readonly #host: Host;
  readonly #budget: Budget;
  #isOpen = true;
  /** Ends the wait for somebody to enter. */
  readonly #stopWaiting: () => void;
  #bigMessages = 0;
  #hasSentJunk = false;
  /** Whether the reply to the present request waits for the disk. */
  #isSecured = false;

  constructor(server: Server, peer: Peer) {
    this.#server = server;
    this.#host = server.schema.host();
    this.#budget = new Budget(server.clock, requests.perSecond, requests.atOnce);
    this.peer = peer;
    this.#stopWaiting = server.clock.later(() => {
      if (!this.player) this.close();
    }, patience);
  }

  push<N extends PushName>(name: N, body: Pushes[N]): void {
    this.pass(this.#host.request(name, body));
  }

  close(): void {
    this.closed();
    this.peer.close();
  }

  /** The connection is gone. */
  closed(): void {
    this.#isOpen = false;
    this.#stopWaiting();
    this.#server.leave(this);
  }

  receive(frame: Uint8Array): void {
    // A client that was replaced may go on talking; nobody listens.
    if (!this.#isOpen) return;
    if (!this.mayAsk()) {
      this.#server.log(`${this.#who()}: asks for too much, and was closed`);
      this.close();
      return;
    }
    const length = ((frame[0] ?? 0) << 8) | (frame[1] ?? 0);
    if (frame.length < 2 || length !== frame.length - 2) {
      this.#drop(`a frame of ${frame.length} bytes that tells of ${length}`);
      return;
    }
    if (length > longestRequest && !this.#server.isDebug) {
      this.#drop(`a request of ${length} bytes`);
      return;
    }
    try {
      const message = this.#host.dispatch(frame.subarray(2));
      if (message.kind !== 'request') this.#drop('a reply that nobody asked for');
      else if (isTooLarge(message.session ?? 0)) this.#drop('a request whose number no reply can name');
      else this.#answer(message.name, message.session, message.content);
    } catch (error) {
      this.#drop(`a message that cannot be read (${error instanceof Error ? error.message : error})`);
    }
  }

  /** Whoever comes on a new line has no more to ask for than on the last one. */
  mayAsk(player = this.player, cost = 1): boolean {
    const budget = player ? upsert(this.#server.requests, player, () => this.#budget) : this.#budget;
    return budget.take(cost);
  }

  /** Whoever sends junk may send much of it: the first is told. */
  #drop(what: string): void {
    if (!this.#hasSentJunk) this.#server.log(`${this.#who()}: ${what} was dropped, and so is whatever else cannot be read`);
    this.#hasSentJunk = true;
  }

  #answer(name: string, session: number | null, content: unknown): void {
    this.#isSecured = false;
    const reply = isRequestName(name) ? this.#ask(name, content) : this.#refuse(name, 'param_error', 'is no request');
    if (session === null) return;
    if (!this.#isSecured) this.#respond(name, session, reply);
    else
      this.#server.world.secure(isKept =>
        this.#respond(name, session, isKept ? reply : this.#refuse(name, 'unknown_error', 'could not be saved')),
      );
  }

  #respond(name: string, session: number, reply: object): void {
    const message = this.#pack(name, session, reply);
    const respond = () => this.pass(message, this.#server.troubles.splits(name));
    const delay = this.#server.troubles.delayOf(name);
    if (delay) this.#server.clock.later(respond, delay);
    else respond();
  }

  #ask<N extends RequestName>(name: N, content: unknown): object {
    const server = this.#server;
    if (requestRules[name].debug && !server.isDebug) return this.#refuse(name, 'param_error', 'needs a server with --debug');
    if (server.troubles.refuses(name)) return this.#refuse(name, 'unknown_error', 'is refused by the test');
    if (!isSound(name, content)) return this.#refuse(name, 'param_error', 'came with arguments that are missing or out of range');
    try {
      return { errorcode: 0, ...(server.entrance[name]?.(this, server, content) ?? this.#handle(name, content)) };
    } catch (error) {
      if (error instanceof Refusal) {
        if (this.player && error.missing) server.noteNeed(this.player, error.missing);
        return { errorcode: error.code };
      }
      return this.#refuse(name, 'unknown_error', `failed: ${error instanceof Error ? error.stack : error}`);
    }
  }

  #handle<N extends RequestName>(name: N, content: Received<N>): object {
    const { player } = this;
    const server = this.#server;
    if (!player) return this.#refuse(name, 'user_not_ingame', 'came before entering');
    const handler = server.handlers[name];
    if (!handler) return this.#refuse(name, 'unknown_error', 'has no handler');
    server.attend(server, player);
    const { tables, chance } = server;
    server.world.players.touched.add(player.info.base.guid);
    const secure = () => {
      this.#isSecured = true;
    };
    const context: Context = { player, server, tables, chance, now: server.now(), push: (push, body) => this.push(push, body), secure };
    return handler(context, content) ?? {};
  }

  #refuse(name: string, reason: ErrorName, why: string): { errorcode: number } {
    this.#server.log(`${this.#who()}: "${name}" ${why}`);
    return { errorcode: PErrCode[reason] };
  }

  #pack(name: string, session: number, reply: object): Uint8Array {
    try {
      return this.#host.respond(name, session, reply);
    } catch (error) {
      const refusal = this.#refuse(
        name,
        'unknown_error',
        `has a reply that cannot be sent: ${error instanceof Error ? error.message : error}`,
      );
      return this.#host.respond(name, session, refusal);
    }
  }

  #who(): string {
    return this.player?.info.base.name ?? this.peer.address;
  }

  /** Sends what was written already, perhaps for several. */
  pass(message: Uint8Array, inPieces = false): void {
    if (!this.#isOpen) return;
    if (message.length > maxPackage || inPieces) this.#sendPieces(message);
    else {
      const frame = new Uint8Array(message.length + 2);
      frame[0] = message.length >> 8;
      frame[1] = message.length & 0xff;
      frame.set(message, 2);
      this.peer.send(frame);
    }
  }

  #sendPieces(message: Uint8Array): void {
    const index = ++this.#bigMessages;
    const size = Math.min(pieceSize, Math.ceil(message.length / 2));
    this.push('bigdataHeader', { index, len: message.length });
    for (let start = 0; start < message.length; start += size) {
      this.push('bigdataContent', { index, data: message.subarray(start, start + size) });
    }
  }
}
