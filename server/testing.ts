import type { Arguments, Pushes, PushName, Reply, RequestName } from '#generated/messages';
import type { Socket } from '../src/engine/host';
import { type Decoded, type Host, loadSchema } from '../src/sproto/index';
import type { TableDocument } from '../src/tables/document';
import type { Source } from '../src/tables/reader';
import { PErrCode } from '../src/vocabulary/PErrCode';
import type { Clock } from './core/clock';
import type { Server, ServerOptions } from './core/server';
import { startGame } from './game';
import { loadBuild } from './load';
import { joinInMemory, memoryHost, type Network } from './memory';
import { watchNotes } from './notes.testing';
import { watchRefusals } from './refusals.testing';

/** A clock that stands still until it is turned. */
export class HandClock implements Clock {
  #now: number;
  readonly #waiting = new Set<{ readonly at: number; readonly call: () => void }>();

  constructor(startedAt = Date.UTC(2024, 5, 1, 4)) {
    this.#now = startedAt;
  }

  now(): number {
    return this.#now;
  }

  later(call: () => void, ms: number): () => void {
    const entry = { at: this.#now + ms, call };
    this.#waiting.add(entry);
    return () => this.#waiting.delete(entry);
  }

  /** Runs what is due on the way, in its order. */
  turn(ms: number): void {
    const end = this.#now + ms;
    for (;;) {
      let next: { readonly at: number; readonly call: () => void } | undefined;
      for (const entry of this.#waiting) if (entry.at <= end && (!next || entry.at < next.at)) next = entry;
      if (!next) break;
      this.#waiting.delete(next);
      this.#now = next.at;
      next.call();
    }
    this.#now = end;
  }
}

let build: ReturnType<typeof loadBuild> | undefined;

/** The built tables, some of them replaced by a test's own. */
export const tablesWith =
  (own: Readonly<Record<string, TableDocument>>): Source =>
  name => {
    build ??= loadBuild();
    return own[name] ?? build.tables(name);
  };

/** A server with the built tables, on a clock in the test's hands. */
export const startServer = (options: Partial<ServerOptions> = {}) => {
  build ??= loadBuild();
  const clock = new HandClock();
  const logged: string[] = [];
  const server = startGame({ ...build, clock, seed: 1, isDebug: true, log: text => logged.push(text), ...options });
  watchRefusals(server);
  const network = joinInMemory(server);
  watchNotes(server);
  return { server, clock, logged, network };
};

interface TurnedServer {
  readonly server: Server;
  readonly clock: Pick<HandClock, 'turn'>;
  readonly network: Network;
}

/** A player without a game: a bare connection that speaks the schema. */
export class BarePlayer {
  readonly pushes: { readonly name: string; readonly body: Decoded }[] = [];
  isOpen = false;
  readonly #network: Network;
  readonly #clock: Pick<HandClock, 'turn'>;
  readonly #host: Host;
  readonly #replies = new Map<number, Decoded>();
  readonly #big = new Map<unknown, { readonly length: unknown; bytes: number[] }>();
  #socket: Socket | undefined;
  #session = 0;

  constructor({ server, clock, network }: TurnedServer) {
    this.#network = network;
    this.#clock = clock;
    this.#host = loadSchema(server.schema.compiled).host();
  }

  /** Asks an HTTP service and waits for its answer. */
  call(method: 'GET' | 'POST', url: string, body?: string): { readonly status: number; readonly text: string } {
    let answer = { status: 0, text: '' };
    this.#network.http.send({ method, url, ...(body === undefined ? {} : { body }) }, (status, text) => {
      answer = { status, text };
    });
    this.#clock.turn(100);
    return answer;
  }

  open(url = `ws://${memoryHost}/game`): void {
    this.#socket = this.#network.openSocket(url, {
      onOpen: () => {
        this.isOpen = true;
      },
      onMessage: frame => this.#receive(frame.subarray(2)),
      onClose: () => {
        this.isOpen = false;
      },
      onError: () => {},
    });
    this.#clock.turn(100);
  }

  close(): void {
    this.#socket?.close();
    this.#clock.turn(100);
  }

  /** Sends bytes as they are. */
  send(frame: Uint8Array): void {
    this.#socket?.send(frame);
    this.#clock.turn(100);
  }

  /** Sends a request and turns the clock until its reply is there, `wait` ms at most. */
  ask<N extends RequestName>(name: N, content: Arguments<N>, wait = 100): Reply<N> | undefined {
    const session = ++this.#session;
    const message = this.#host.request(name, content, session);
    const frame = new Uint8Array(message.length + 2);
    frame.set([message.length >> 8, message.length & 0xff]);
    frame.set(message, 2);
    this.#socket?.send(frame);
    this.#clock.turn(wait);
    const reply = this.#replies.get(session);
    return isReplyTo(name, reply) ? reply : undefined;
  }

  /** Every reply so far. */
  get replies(): readonly Decoded[] {
    return [...this.#replies.values()];
  }

  /** Every push of a name so far. */
  told<N extends PushName>(name: N): Pushes[N][] {
    return this.pushes
      .filter(push => push.name === name)
      .map(({ body }) => body)
      .filter(body => isPush(name, body));
  }

  /** Logs in by the login service, and enters the game with a role that is made when there is none; `fromguid` has invited it. */
  enter(userid = 'angler', serverid = 2, password = 'secret', fromguid?: string): Reply<'entergame'> {
    const form = new URLSearchParams({ platform: '10010', userId: userid, password, pageNo: '1', pageSize: '100', sign: '' });
    const answer: { readonly data: string } = JSON.parse(this.call('POST', '/login/getLoginGameServer', String(form)).text);
    const { token }: { readonly token: string } = JSON.parse(answer.data);
    this.open();
    const ticket = { userid, serverid, token, version: PErrCode.content_version, serverName: '', platform: 10010, clientInformation: '' };
    const reply = this.ask('entergame', { ...ticket, nickname: '' });
    const entered =
      reply?.errorcode === PErrCode.user_login_nochar ? this.ask('createcharcter', { ...ticket, sex: 1, character: 1, fromguid }) : reply;
    if (entered?.errorcode !== 0) throw new Error(`not let in: error ${entered?.errorcode}`);
    return entered;
  }

  #receive(message: Uint8Array): void {
    const incoming = this.#host.dispatch(message);
    const { name, content } = incoming;
    if (incoming.kind === 'response') {
      this.#replies.set(incoming.session, content);
    } else if (name === 'bigdataHeader') {
      this.#big.set(content.index, { length: content.len, bytes: [] });
    } else if (name === 'bigdataContent') {
      const big = this.#big.get(content.index);
      if (big && content.data instanceof Uint8Array) big.bytes.push(...content.data);
      if (big?.bytes.length === big?.length) this.#receive(Uint8Array.from(big?.bytes ?? []));
    } else this.pushes.push({ name: incoming.name, body: content });
  }
}

/** The codec has read them by the schema that the types are made from. */
const isReplyTo = <N extends RequestName>(_name: N, reply: unknown): reply is Reply<N> => reply !== undefined;
const isPush = <N extends PushName>(_name: N, body: unknown): body is Pushes[N] => body !== undefined;
