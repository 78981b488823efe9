/** Somebody who plays over a real socket. */
import { createHash } from 'node:crypto';
import { WebSocket } from 'ws';
import type { Arguments, Reply, RequestName } from '#generated/messages';
import { type Decoded, type Host, loadSchema } from '../../../src/sproto/index';
import { PErrCode } from '../../../src/vocabulary/PErrCode';

interface Build {
  readonly schema: Uint8Array;
  readonly noticeKey: string | undefined;
}

interface Ticket {
  readonly token: string;
  readonly servers: readonly { readonly url: string }[];
}

/**
 * Keeps one socket and one count of sessions. `enter` has to finish before other requests are made
 * with `ask`, since it opens the socket and takes the replies; `logIn` and `pay` go over HTTP and
 * need no socket.
 */
export class Player {
  readonly #origin: string;
  readonly #build: Build;
  readonly #host: Host;
  /**
   * Who waits for which reply, by session number. Numbers are never used twice, so an old entry
   * cannot catch a later reply.
   */
  readonly #waiting = new Map<number, (reply: Decoded) => void>();
  #socket: WebSocket | undefined;
  #session = 0;

  constructor(origin: string, build: Build) {
    this.#origin = origin;
    this.#build = build;
    this.#host = loadSchema(build.schema).host();
  }

  get isOpen(): boolean {
    return this.#socket?.readyState === WebSocket.OPEN;
  }

  /** What the login service gives him; nothing when it refuses. */
  async logIn(userid: string, password = 'secret'): Promise<Ticket | undefined> {
    const { data } = JSON.parse(await this.#post('/login/getLoginGameServer', `userId=${userid}&password=${password}`));
    // `data` is itself a JSON text inside the JSON answer, so it is parsed a second time.
    return data ? JSON.parse(data) : undefined;
  }

  async enter(userid: string): Promise<void> {
    // A refused login leaves no address, and the socket's constructor throws on an empty one, so
    // `enter` fails at once.
    const { token = '', servers = [] } = (await this.logIn(userid)) ?? {};
    const socket = new WebSocket(servers[0]?.url ?? '');
    this.#socket = socket;
    await new Promise((done, fail) => socket.once('open', done).once('error', fail));
    // An error event without a listener would be thrown and end the process, for instance when the
    // server is killed during play. The listener above serves for one error only.
    socket.on('error', () => {});
    socket.on('message', data => {
      // Skips the two bytes of length that stand before each message, the same frame that `ask`
      // writes.
      const message = this.#host.dispatch(data instanceof Uint8Array ? data.subarray(2) : new Uint8Array());
      // Only responses go to somebody who waits; what the server sends of its own accord is read
      // and dropped.
      if (message.kind === 'response') this.#waiting.get(message.session)?.(message.content);
    });
    const ticket = {
      userid,
      serverid: 2,
      token,
      version: PErrCode.content_version,
      serverName: '',
      platform: 10010,
      clientInformation: '',
    };
    const { errorcode } = await this.ask('entergame', { ...ticket, nickname: '' });
    // An account without a character gets one made from the same ticket, so `enter` serves new and
    // old players alike.
    if (errorcode === PErrCode.user_login_nochar) await this.ask('createcharcter', { ...ticket, sex: 1, character: 1 });
  }

  /** Never comes back when the server is killed meanwhile. */
  ask<N extends RequestName>(name: N, content: Arguments<N>): Promise<Reply<N>> {
    const session = ++this.#session;
    const message = this.#host.request(name, content, session);
    // The length goes first in two bytes, the high one before the low: 300 becomes 1 and 44. Two
    // bytes reach up to 65,535.
    this.#socket?.send(Uint8Array.of(message.length >> 8, message.length & 0xff, ...message));
    // The waiting entry is set in the same turn as the sending, so no reply can be handled before
    // it is there.
    return new Promise(done => this.#waiting.set(session, reply => isReplyTo(name, reply) && done(reply)));
  }

  /** Tells the server that an order was paid, as the payment service does. */
  async pay(order: string, id: number, money: number): Promise<boolean> {
    const text = `custominfo=some-one-${id}-${order}&money=${money}&success=1`;
    // The sign covers the text exactly as it is sent, with the key behind it, so the order of the
    // fields matters. The sign itself is added only afterwards.
    const sign = createHash('md5')
      .update(text + this.#build.noticeKey)
      .digest('hex');
    return (await this.#post('/payServer/channel/pravel/pay', `${text}&sign=${sign}`)) === 'success';
  }

  /**
   * Gives back the body whatever the HTTP status is, so the callers judge by the text alone.
   */
  async #post(path: string, body: string): Promise<string> {
    return (await fetch(this.#origin + path, { method: 'POST', body })).text();
  }
}

/** The codec has read it by the schema that the types are made from. */
const isReplyTo = <N extends RequestName>(_name: N, reply: unknown): reply is Reply<N> => reply !== undefined;
